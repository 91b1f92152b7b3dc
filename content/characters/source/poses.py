"""Arms that reach where a card wants them, in the sleeves of each King. Points are px of the 700 x 900 portrait."""
import math
from kit import *
from kit import P, G


def way(A, B, d, side=0.0):
    """The point d px beyond B on the way from A, and so much to the side."""
    l = math.hypot(B[0] - A[0], B[1] - A[1])
    u, v = (B[0] - A[0]) / l, (B[1] - A[1]) / l
    return B[0] + u * d - v * side, B[1] + v * d + u * side


def band(E, W, d, w, t, c, f='p1'):
    """A bracelet: t px wide, d px before the wrist."""
    a = [way(E, W, -d, w / 2), way(E, W, -d, -w / 2), way(E, W, -d - t, -w / 2), way(E, W, -d - t, w / 2)]
    return P('M' + 'L'.join(pts(*p) for p in a) + 'Z', c, f)


def drape(E, W, h=210):
    """ヨイ's wide sleeve hangs from the forearm."""
    (ax, ay), (bx, by) = way(E, W, -24), way(W, E, 10)
    if abs(ax - bx) < 90:  # an upright arm: the sleeve is a ring round it
        m, t = (ax + bx * 2) / 3, (ay + by * 2) / 3
        ax, ay, bx, by = m - 40, t - 4, m + 40, t - 4
    elif ax > bx:
        ax, ay, bx, by = bx, by, ax, ay
    m = (ax + bx) / 2
    w = (bx - ax) / 2 + 46
    y = max(ay, by) + h
    k = 0.87
    return (
        P(f'M{pts(ax,ay-12,bx,by-12)}C{pts(bx+22,by+h*.4,m+w-8,y-h*.4,m+w,y)}H{n(m-w)}C{pts(m-w+8,y-h*.4,ax-22,ay+h*.4,ax,ay-12)}Z', 'url(#coat)', 'p3')
        + P(f'M{pts(m+w,y,m-w,y,m-w+4,y-32,m+w-4,y-32)}Z', 'url(#gold)', 'p1')
        + ''.join(f'<circle cx="{m+i*34:.0f}" cy="{y-62:.0f}" r="{10-abs(i)*3}" fill="#F6D98A"/>' for i in (-1, 0, 1))
    )


#         upper arm: colour, widths; forearm; size of the hand
C = 'url(#coat)'
WEAR = dict(
    red=dict(up=(C, 78, 62), fore=lambda E, W, K: sleeve(*E, *W, 64, 96, C, K.get('trim', VERM), teeth=4), hand=1.05),
    blue=dict(up=(C, 80, 64), fore=lambda E, W, K: sleeve(*E, *W, 74, 86, C, SAFF), hand=1.1, skin=WHITE),
    green=dict(up=('#8A4B32', 108, 86), fore=lambda E, W, K: sleeve(*E, *W, 90, 94, '#8A4B32', 'url(#gold)', tw=20), hand=1.2),
    black=dict(up=(None, 50, 44), fore=lambda E, W, K: P(limb(*E, *W, 44, 36), K['skin'], 'p2') + drape(E, W, K.get('hang', 210)), hand=1.0),
    yellow=dict(
        up=(None, 62, 50),
        fore=lambda E, W, K: P(limb(*E, *W, 50, 38), K['skin'], 'p2') + band(E, W, 8, 50, 19, K.get('cuff', TEAL)) + band(E, W, 32, 52, 13, 'url(#gold)'),
        hand=1.06,
    ),
    white=dict(up=(C, 92, 78), fore=lambda E, W, K: sleeve(*E, *W, 80, 94, C, PLUM, tw=20), hand=1.06),
    ember=dict(
        up=(None, 104, 82),
        fore=lambda E, W, K: P(limb(*E, *W, 80, 58), K['skin'], 'p2') + band(E, W, 14, 72, 30, '#7A2A26') + band(E, W, 24, 74, 9, 'url(#gold)', None),
        hand=1.14,
    ),
    **{
        'player-man': dict(up=(CREAM, 88, 72), fore=lambda E, W, K: sleeve(*E, *W, 72, 86, CREAM, '#8A4B3A'), hand=1.12),
        'player-woman': dict(up=(CREAM, 80, 66), fore=lambda E, W, K: sleeve(*E, *W, 66, 82, CREAM, '#3E5C86'), hand=1.02),
    },
    coral=dict(up=(None, 52, 46), fore=lambda E, W, K: P(limb(*E, *W, 46, 34), K['skin'], 'p2') + band(E, W, 8, 48, 20, 'url(#pink)'), hand=0.97),
)


def grip(x, y, rot, skin, s=1, flip=1):
    """Thumb and two fingers hold something small; it sits at (0, -40), the wrist is at the bottom."""
    return stroke_hand(
        x,
        y,
        rot,
        skin,
        s,
        flip,
        [(-16, 6, -28, -24, 13), (-28, -24, -6, -40, 12), (0, -6, 4, -38, 13), (13, -4, 22, -34, 12), (20, 4, 32, -22, 12)],
        'M-22,-2Q0,-18 24,-4Q26,16 14,32L13,50H-13L-14,32Q-25,16 -22,-2Z',
    )


def tray(x, y, rot, skin, s=1, flip=1):
    """Flat hand that carries something on it; the wrist is at the left."""
    dk = mix(skin, '#7A2F2A', 0.32)
    return (
        f'<g id="hand" filter="url(#p2)"><g transform="translate({x},{y}) rotate({rot}) scale({s*flip},{s})"><path d="M-52,-12Q-20,-14 0,-8L44,-10Q56,-9 54,0Q52,5 40,5L50,8Q52,17 40,17L6,18Q-18,20 -52,14Z" fill="{skin}"/>'
        f'<path d="M-20,-8Q-4,-30 14,-26Q22,-20 12,-14L2,-4" fill="{skin}"/><path d="M14,5H40M-8,-6Q2,-2 6,-8" fill="none" stroke="{dk}" stroke-width="1.8" stroke-linecap="round"/></g></g>'
    )


HANDS = dict(palm=palm, point=point, pluck=pluck, grip=grip)


def arm(K, side, S, E, W, hand='palm', rot=0, flip=None, prop='', over='', s=None, kind=None, up=True, pins=True):
    """Shoulder, elbow, wrist. rot turns the hand against the forearm; a fist and a tray stand as rot says.
    prop(x, y) or text lies below the fingers, over above them; (x, y) is the middle of the hand."""
    w = WEAR[kind or K['id']]
    c, a, b = w['up']
    s = s or w['hand']
    skin = w.get('skin', K['skin'])
    c = c or K['skin']
    flip = flip or (1 if side == 'l' else -1)
    x, y = (round(v, 1) for v in way(E, W, 32 * s))
    g = math.degrees(math.atan2(W[1] - E[1], W[0] - E[0])) + 90
    h = {'fist': lambda: fist(x, y, rot, skin, s, flip), 'tray': lambda: tray(x, y, rot, skin, s, flip)}.get(
        hand, lambda: HANDS[hand](x, y, round(g + rot, 1), skin, s, flip)
    )()
    t = lambda p: p(x, y) if callable(p) else p
    return (
        (G('arm-' + side, P(limb(*S, *E, a, b), c, 'p2')) if up else '')
        + G('forearm-' + side, (G('prop', t(prop)) if prop else ''), h, w['fore'](E, W, K), t(over))
        + ((brad(*S) if up else '') + brad(*E) if pins else '')
    )


def put(c, x, y, r=0, s=1, sx=None):
    return f'<g transform="translate({n(float(x))},{n(float(y))}) rotate({r}) scale({n(float(sx or s))},{n(float(s))})">{c}</g>'
