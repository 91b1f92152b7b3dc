"""ヒナタ in ゆかた: for a card and as his second dress in the stories."""
from newcomers import yellow
from kit import *
from kit import P, G
import poses
from poses import arm, band, way


def burst(x, y, r, c, k=8, w=5):
    return (
        f'<path d="'
        + ''.join(
            f'M{pts(x+r*.4*math.cos(a),y+r*.4*math.sin(a))}L{pts(x+r*math.cos(a),y+r*math.sin(a))}' for a in [math.pi * 2 * i / k + 0.2 for i in range(k)]
        )
        + f'" stroke="{c}" stroke-width="{w}" stroke-linecap="round"/>'
    )


CLOTH = 'url(#yukata)'


def sleeve_wide(E, W, K):
    """A straight paper sleeve: the arm comes out of it, its pocket hangs down."""
    a, b = way(E, W, -44), way(W, E, 18)
    d = math.hypot(b[0] - a[0], b[1] - a[1])
    u, v = (b[0] - a[0]) / d, (b[1] - a[1]) / d
    q = lambda p, s, t: (p[0] + v * s * -1 + u * t, p[1] + u * s + v * t)
    side = K.get('pocket', 1) * (1 if a[0] < b[0] else -1)
    up = q(a, -40 * side, 0), q(b, -40 * side, 0)
    lo = q(a, 92 * side, -8), q(b, 70 * side, 8)
    m = ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2)
    c = q(m, 34 * side, 0)
    return (
        P(limb(*E, *W, 50, 38), K['skin'], 'p2')
        + P('M' + 'L'.join(pts(*p) for p in (up[0], up[1], lo[1], lo[0])) + 'Z', CLOTH, 'p3')
        + P('M' + 'L'.join(pts(*p) for p in (up[0], q(a, -40 * side, 13), q(a, 92 * side, 5), lo[0])) + 'Z', VERM, 'p1')
        + burst(*c, 30, SAFF)
    )


poses.WEAR['yukata'] = dict(up=(CLOTH, 78, 70), fore=sleeve_wide, hand=1.06)


def mask(x, y, r, s=1):
    """A paper fox, worn on the side of the head."""
    return (
        f'<g transform="translate({x},{y}) rotate({r}) scale({s})">'
        + P('M-50,-30L-58,-92L-22,-62H22L58,-92L50,-30C56,10 26,52 0,62C-26,52 -56,10 -50,-30Z', WHITE, 'p2')
        + P('M-48,-76L-30,-58L-46,-42ZM48,-76L30,-58L46,-42Z', VERM, None)
        + '<path d="M-34,-12Q-22,-24 -10,-8M34,-12Q22,-24 10,-8" fill="none" stroke="#2A2440" stroke-width="6" stroke-linecap="round"/>'
        + P('M-7,34H7L0,44Z', INK, None)
        + P('M0,-50L8,-38L0,-26L-8,-38Z', VERM, None)
        + '<path d="M-44,14L-26,18M-40,28L-24,28M44,14L26,18M40,28L24,28" stroke="#D9432F" stroke-width="4" stroke-linecap="round"/></g>'
    )


def fan(x, y):
    """An うちわ with a sun on it."""
    return (
        f'<g transform="translate({x},{y}) rotate(6) scale(.96)">'
        + P('M-6,110L-5,-30H5L6,110Z', '#B98A4E', 'p1')
        + f'<g filter="url(#p2)"><ellipse cy="-112" rx="92" ry="88" fill="#FFF8EA"/></g>'
        + P('M-92,-104C-60,-140 -20,-84 20,-110S80,-120 92,-100A92,88 0 0 1 -92,-104Z', TEAL, None)
        + burst(0, -128, 52, VERM, 12, 7)
        + f'<circle cy="-128" r="17" fill="{VERM}"/>'
        + '<path d="M0,-26V-60M-3,-26L-34,-50M3,-26L34,-50" stroke="#B98A4E" stroke-width="3"/></g>'
    )


def yukata():
    K = yellow()
    K['defs'] += grad('yukata', '#3E4A92', '#262C62')
    S = K['skin']
    K['behind'] = G(
        'bow',
        P('M350,760L196,668C176,720 180,800 204,846Z', mix(VERM, INK, 0.2), 'p3') + P('M350,760L504,668C524,720 520,800 496,846Z', mix(VERM, INK, 0.2), 'p3'),
    )
    K['body'] = G(
        'body',
        P('M322,520C300,546 250,548 222,582L250,720H450L478,582C450,548 400,546 378,520Z', S, 'p2'),
        P('M208,584C240,546 284,538 308,528L372,700L470,900H196L236,740Z', CLOTH, 'p3'),
        P('M308,522L286,534C300,600 324,650 356,690L366,668C336,630 318,580 308,522Z', '#5A68B4', 'p1')
        + P('M492,584C460,546 416,538 392,528L318,690L240,900H504L464,740Z', CLOTH, 'p3'),
        P('M392,522L416,534C404,610 352,690 268,760L252,742C330,680 384,600 392,522Z', WHITE, 'p1')
        + P('M398,526L420,536C408,614 356,694 274,764L262,752C342,690 394,606 398,526Z', '#5A68B4', None),
        *(
            burst(x, y, r, c)
            for x, y, r, c in ((250, 630, 26, '#F08A9A'), (436, 640, 30, SAFF), (430, 858, 30, '#7FD0C0'), (270, 866, 28, SAFF), (350, 878, 22, '#F08A9A'))
        ),
        P('M230,716Q350,746 470,716L474,806Q350,838 226,806Z', VERM, 'p2', id='obi'),
        P('M228,752Q350,782 472,752V768Q350,798 228,768Z', SAFF, 'p1'),
        P('M332,756H368V792H332Z', 'url(#gold)', 'p1'),
    )
    K['neck'] = P('M314,430H386V530Q350,570 314,530Z', 'url(#neck)', None)
    K['collar'] = ''
    K['top'] = K['top'].replace('fill="#2C8C8C"', 'fill="#D9432F"', 1) + mask(112, -112, 24, 0.92)
    return K


def standing():
    """The dress for stories: the face stays where it is in the everyday picture."""
    K = yukata()
    K['id'] = 'yellow-yukata'
    K['arm_l'] = arm(K, 'l', (250, 600), (150, 716), (252, 792), 'fist', -60, kind='yukata')
    K['pocket'] = -1
    K['arm_r'] = arm(K, 'r', (450, 600), (546, 716), (566, 622), 'fist', 0, prop=fan, kind='yukata')
    return K
