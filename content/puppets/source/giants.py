"""Two bosses with a build of their own: シジマ, the sheet with the eight holes, and 大シミ, who eats scripts. Both face right."""
import math, re, os
import kit, enemies
from kit import *
from kit import P, F, C, E, L, T
from enemies import at, torn, CORE, GLOW
from engine import Rig, Move, key as k

PORTRAIT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../characters/shijima.svg')


def turn(x, y, a):
    a = math.radians(a)
    return x * math.cos(a) - y * math.sin(a), x * math.sin(a) + y * math.cos(a)


def chain(x, y, *parts):
    """joints of an arm that hangs down: (length, angle of the part) -> [(x, y, angle)…]"""
    o = []
    for l, a in parts:
        o.append((x, y, a))
        dx, dy = turn(0, l, a)
        x, y = x + dx, y + dy
    return o


def moved(B, dx, dy):
    a = f'translate({dx} {dy})'
    art = lambda s: {f: T(x, a) for f, x in s.items()} if isinstance(s, dict) else s and T(s, a)
    return {b: (p, (x + dx, y + dy) if p else (x, y), art(s)) for b, (p, (x, y), s) in B.items()}


# ---------- シジマ: folded in three, like a letter ----------
def holes(low, lit):
    """The outlines of the Kings, as in her portrait: three above the fold, five below it."""
    o = ''
    for x, y, q, d in re.findall(r'<g transform="translate\((\d+),(\d+)\) scale\(([.\d]+)\)"><path d="([^"]+)" fill="url\(#deep\)"', open(PORTRAIT).read()):
        x, y = int(x) - 350, int(y) - 1000
        if (y > -250) != low:
            continue
        y += 34 * low
        shape = F(d, '#FFFDF2' if lit else 'url(#deep)') + ('' if lit else f'<path d="{d}" fill="none" stroke="#FFFFFF" stroke-width="3" opacity=".6"/>')
        o += (C(x, y - 70, 96, 'url(#white)') if lit else '') + T(shape, f'translate({x} {y}) scale({q})')
    return o


def sad_eyes():
    R = {}
    for f in FACES[:5]:
        o = ''
        for s in (-1, 1):
            x, y = 14 + s * (56 if s > 0 else 60), -712
            q = 1.12 if s > 0 else 1.2
            e = dict(
                normal=C(0, 0, 60, 'url(#glow)', ' opacity=".45"')
                + F('M-34,-16C-26,-42 22,-36 34,-2C28,32 -24,34 -34,-16Z' if s > 0 else 'M34,-16C26,-42 -22,-36 -34,-2C-28,32 24,34 34,-16Z', '#FFF0B0')
                + E(5, 3, 15, 21, '#3A2A5C')
                + C(-1, -6, 6, '#FFFFFF')
                + L(f'M{-s*36},-17C{-s*26},-46 {s*24},-40 {s*40},4', '#3A2A5C', 6),
                effort=C(0, 0, 70, 'url(#white)', ' opacity=".8"')
                + F(f'M{-s*36},-6C{-s*20},-20 {s*18},-24 {s*36},-14C{s*32},32 {-s*26},36 {-s*36},-6Z', '#FFF3B8')
                + E(6, 5, 11, 16, '#3A2A5C')
                + C(1, -2, 4, '#FFFFFF')
                + L(f'M{-s*40},-6C{-s*20},-24 {s*18},-28 {s*42},-16', '#3A2A5C', 7),
                hurt=L(f'M{s*24},-22L{-s*18},0L{s*24},20', '#3A2A5C', 8),
                singing=C(0, 0, 110, 'url(#white)') + E(0, 0, 33, 36, '#FFFFFF') + E(0, 0, 25, 28, '#FFF6D0'),
                closed=L('M-30,0C-18,22 18,22 30,0M-24,10L-32,18M24,10L32,18', '#3A2A5C', 7),
            )[f]
            o += T(e, f'translate({x} {y}) scale({q*.93:.2f} {q})')
        if f in ('normal', 'closed', 'hurt'):
            o += ''.join(L(f'M{14+s*26},{-772}Q{14+s*56},-796 {14+s*90},{-768}', '#A89CC8', 7) for s in (-1, 1))
        R[f] = o
    R['blink'] = R['closed']
    return R


def sheet():
    W[0] = 3
    s = lambda d, f, w=1: P(d, f, w)
    tear = lambda y, q: f'M-330,4L-330,{y}{torn(-330,336,y,17,44,q)}C304,-120 262,-270 246,-384Q0,-360 -246,-384C-262,-270 -304,-120 -330,4Z'
    hem = P(tear(32, 8), '#FFFFFF', 0.7) + P(tear(20, 7), 'url(#low)')
    body = s(
        'M-258,-332Q0,-284 258,-332C246,-400 222,-480 206,-560C196,-606 166,-636 112,-650H-112C-166,-636 -196,-606 -206,-560C-222,-480 -246,-400 -258,-332Z',
        'url(#mid)',
    )
    line = (
        lambda y, h, x=0: f'<path d="M{x},{y}V{y+h}" stroke="#A89CC8" stroke-width="4" opacity=".45"/><path d="M{x+4},{y}V{y+h}" stroke="#FFFFFF" stroke-width="3" opacity=".8"/>'
    )
    old = lambda d, f, w=1: T(P(d, f, w), 'translate(-350 -1000)')
    curl = lambda q: old(
        f'M{350+q*96},96C{350+q*176},110 {350+q*210},190 {350+q*204},280C{350+q*200},340 {350+q*232},380 {350+q*222},430C{350+q*214},470 {350+q*170},474 {350+q*160},440C{350+q*154},416 {350+q*174},400 {350+q*190},412C{350+q*194},380 {350+q*164},340 {350+q*160},280C{350+q*156},200 {350+q*146},140 {350+q*96},96Z',
        'url(#curl)',
    )
    lock = lambda q: old(
        f'M{350+q*84},108C{350+q*120},150 {350+q*134},220 {350+q*132},290C{350+q*130},330 {350+q*146},352 {350+q*138},380C{350+q*130},400 {350+q*108},396 {350+q*108},376C{350+q*116},340 {350+q*104},300 {350+q*104},250C{350+q*104},190 {350+q*100},150 {350+q*84},108Z',
        '#A99CCB',
        0.7,
    )
    veil = P(
        'M0,-956C90,-958 160,-908 176,-812C190,-738 184,-660 200,-592Q104,-536 0,-532Q-104,-536 -200,-592C-184,-660 -190,-738 -176,-812C-160,-908 -90,-958 0,-956Z',
        '#A99CCB',
    ) + P(
        'M0,-942C80,-946 144,-902 162,-810C176,-738 170,-670 188,-606Q100,-552 0,-548Q-100,-552 -188,-606C-170,-670 -176,-738 -162,-810C-144,-902 -80,-946 0,-942Z',
        'url(#top)',
        0.8,
    )
    head = (
        veil
        + P('M14,-916C76,-928 118,-888 128,-824C138,-738 110,-634 18,-602C-80,-634 -108,-738 -102,-824C-94,-888 -52,-928 12,-926Z', 'url(#mask)')
        + lock(-1)
        + T(lock(1), 'translate(10 0)')
    )
    arm = lambda c: P('M-30,-6Q0,-34 30,-6C40,50 30,120 22,172H-22C-34,120 -42,50 -30,-6Z', c)
    fore = lambda c: P('M-24,-4Q0,-24 24,-4C36,44 18,100 15,150H-15C-26,100 -36,50 -24,-4Z', c)
    hand = lambda c: P(
        'M-15,-8H15C28,8 32,26 30,46L36,86Q36,98 26,96Q19,95 17,84L13,56L12,98Q11,110 1,110Q-9,110 -9,98L-8,56L-15,86Q-18,97 -28,94Q-36,90 -33,79L-25,44C-27,34 -32,32 '
            '-39,40L-52,54Q-60,61 -66,53Q-70,46 -62,37L-41,12Q-29,-4 -15,-8Z',
        c,
    )
    B = {
        'root': (None, (0, 0), None),
        'hem': ('root', (0, -30), hem + line(-372, 370) + holes(1, 0)),
        'body': ('hem', (0, -336), body + line(-640, 328) + holes(0, 0)),
        'head': ('body', (0, -590), head),
        'lit-hem': ('hem', (0, -200), holes(1, 1)),
        'lit-body': ('body', (0, -460), holes(0, 1)),
        'curl-far': ('head', (130, -870), T(curl(1), 'translate(8 0)')),
        'curl-near': ('head', (-130, -870), curl(-1)),
        'seal': ('body', (60, -450), None),
        'face': ('head', (14, -712), sad_eyes()),
    }
    for q, x, c, a in (('far', 178, '#B4A8D3', (-38, -14, -6)), ('near', -180, 'url(#ribbon)', (44, 16, -4))):
        (x0, y0, a0), (x1, y1, a1), (x2, y2, a2) = chain(x, -560, (160, a[0]), (146, a[1]), (1, a[2]))
        for b, p, xx, yy, aa, art in (('arm-', 'body', x0, y0, a0, arm), ('fore-', 'arm-' + q, x1, y1, a1, fore), ('hand-', 'fore-' + q, x2, y2, a2, hand)):
            art = art(c) if q == 'near' or b != 'hand-' else T(art(c), 'scale(-1 1)')
            B[b + q] = (p, (round(xx, 1), round(yy, 1)), at(art, n(xx), n(yy), aa))
    defs = (
        DEFS
        + GLOW
        + grad('top', '#E9E2F5', '#B3A6D4')
        + grad('mask', '#FFFFFF', '#E6DDF2')
        + grad('curl', '#FFFFFF', '#DCD3EC')
        + grad('ribbon', '#EFEAF8', '#C9BEE2')
        + grad('deep', '#1B1838', '#3A2F66')
    )
    defs += ''.join(
        f'<linearGradient id="{i}" x1="0" y1="0" x2="0" y2="1"><stop offset="{o}" stop-color="#AFA2CE"/><stop offset="{o+.3:g}" stop-color="{a}"/><stop offset="1" stop-color="{b}"/></linearGradient>'
        for i, o, a, b in (('mid', 0.26, '#E4DDF1', '#D9D0EA'), ('low', 0.1, '#DDD5EC', '#C3B7DC'))
    )
    defs += '<radialGradient id="white"><stop stop-color="#FFFFFF" stop-opacity=".95"/><stop offset=".45" stop-color="#E9F0FF" stop-opacity=".5"/><stop offset="1" stop-color="#C9D4FF" stop-opacity="0"/></radialGradient>'
    order = [
        'arm-far',
        'fore-far',
        'hand-far',
        'hem',
        'lit-hem',
        'body',
        'lit-body',
        'head',
        'face',
        'curl-far',
        'curl-near',
        'arm-near',
        'fore-near',
        'hand-near',
    ]
    B = moved(B, 0, -60)  # she hovers: the hem was drawn below the ground
    return B, order, defs, 1, (-460, -1060, 920, 1090)


# ---------- 大シミ: silver plates, reading glasses, a belly full of stories ----------
A = VERM  # what the skins recolour


def scale_(r, belly=1):
    """one ring of the body, head end to the right, belly below"""
    teeth = lambda x, q: ''.join(f'a{n(r*.2*q)},{n(r*.2*q)} 0 0 0 {n(r*.03)},{n(r*.33*q)}' for _ in range(4))
    shell = (
        lambda x, q: f'M{n(r*.72)},{n(-r*.6*q)}C{n(r*.4)},{n(-r*1.08*q)} {n(r*(x+.5))},{n(-r*1.12*q)} {n(r*x)},{n(-r*.82*q)}{teeth(x,q)}Q{n(r*.1)},{n(r*.84*q)} {n(r*.76)},{n(r*.4*q)}Q{n(r)},{n(-r*.1)} {n(r*.72)},{n(-r*.6*q)}Z'
    )
    o = ''
    if belly:
        o = P(f'M{n(r*.8)},{n(r*.1)}Q{n(r*.86)},{n(r*.9)} {n(r*.1)},{n(r*.94)}Q{n(-r*.7)},{n(r*.92)} {n(-r*.78)},{n(r*.2)}Z', '#F3E7CC', 0.8)
        o += ''.join(F(f'M{n(-r*a)},{n(r*y)}H{n(r*b)}V{n(r*y+5)}H{n(-r*a)}Z', '#B9A98C') for y, a, b in ((0.6, 0.5, 0.62), (0.72, 0.42, 0.4), (0.84, 0.2, 0.3)))
    return (
        o
        + enemies.P(shell(-0.96, 1), A)
        + P(shell(-0.7, 0.985), 'url(#silver)', 0.9, '#F4F8FB')
        + L(f'M{n(-r*.52)},{n(-r*.74)}Q{n(r*.1)},{n(-r*.98)} {n(r*.5)},{n(-r*.56)}', '#FFFFFF', r * 0.06).replace('/>', ' opacity=".7"/>')
    )


def glasses_eyes():
    R = {}
    for f in FACES[:5]:
        o = ''
        for x, y, q in ((-2, 0, 1.18), (78, 6, 0.94)):
            lens = C(0, 0, 39, '#2A2440') + C(0, 0, 39, 'url(#glow)', ' opacity=".5"')
            e = dict(
                normal=C(0, 0, 30, '#FFF3B8') + E(7, 5, 13, 16, '#3A1C3C') + C(2, -2, 5, '#FFFFFF'),
                effort=F('M-31,-16L31,-2Q30,30 0,30Q-31,28 -31,-16Z' if q < 1 else 'M-31,-4L31,-18Q30,30 0,30Q-31,28 -31,-4Z', '#FFD05A')
                + E(7, 8, 8, 11, '#B3261E'),
                hurt=L('M-16,-16L14,0L-16,16' if q > 1 else 'M16,-16L-14,0L16,16', '#FFF3B8', 8),
                singing=C(0, 0, 30, '#FFF3B8') + F(stard_(18), '#B3261E'),
                closed=L('M-22,2Q0,18 22,2', '#FFF3B8', 7),
            )[f]
            rim_ = f'<circle r="40" fill="none" stroke="#C97F1E" stroke-width="11"/><circle r="40" fill="none" stroke="#FFD873" stroke-width="6"/>' + L(
                'M-24,-20Q-16,-30 -4,-30', '#FFFFFF', 5
            ).replace('/>', ' opacity=".75"/>')
            o += T(lens + e + rim_, f'translate({x} {y}) scale({q*.96:.2f} {q})')
        R[f] = T(L('M42,-8Q48,-16 54,-6', '#F2B33D', 9) + o, 'translate(118 -432)')
    R['blink'] = R['closed']
    return R


def stard_(r):
    return 'M' + 'L'.join(f'{n((r if i%2==0 else r*.45)*math.sin(math.pi*i/5))},{n(-(r if i%2==0 else r*.45)*math.cos(math.pi*i/5))}' for i in range(10)) + 'Z'


def silverfish():
    W[0] = 3
    D = '#5B6B86'
    leg = lambda c: P('M-15,-6Q0,-22 15,-6L24,44Q44,50 40,66H0Q-8,30 -15,-6Z', c)
    claw = lambda c: P('M-17,-8Q0,-26 17,-8C30,40 40,66 78,74L96,62L92,82L108,90L84,100C30,104 -8,56 -17,-8Z', c)
    feeler = lambda c, q: P(f'M-7,0C-20,-90 {20*q},-190 {150*q},-230C{186*q},-240 {210*q},-216 {196*q},-196C{176*q},-206 {60*q},-196 7,0Z', c, 0.8)
    bristle = lambda l: P(f'M10,-13Q{-l*.5:.0f},-26 {-l},8Q{-l*.5:.0f},0 10,13Z', D, 0.8)
    head = (
        P('M-104,6C-116,-92 -40,-142 46,-132C130,-124 166,-60 156,8C148,66 70,92 0,84C-60,78 -98,56 -104,6Z', 'url(#silver)', 1, '#F4F8FB')
        + enemies.P('M-104,6C-116,-92 -40,-142 46,-132L66,-126C-10,-122 -66,-70 -60,8Q-58,50 -30,78C-74,66 -100,44 -104,6Z', A)
        + P('M-36,2C-40,-64 20,-92 74,-88C128,-82 148,-46 142,4C134,44 74,62 30,58C-10,54 -34,38 -36,2Z', '#2F3A54', 0.8)
    )
    lip = P('M-40,-14C10,-34 66,-30 96,4L74,22L60,8L44,24L28,10L12,22L-6,8Q-30,10 -40,-14Z', '#EEF2F6', 0.8)
    jaw = P('M-40,2C-10,-4 10,0 22,8L36,-6L50,10L64,-4L84,14C70,50 14,58 -30,36Q-46,20 -40,2Z', '#C3CDD9', 0.8)
    page = lambda a, c: P(a, c, 0.8)
    script = (
        enemies.P('M-74,-96L4,-78L82,-100L84,78L4,100L-76,82Z', A)
        + page('M-66,-88L2,-70V90L-66,72Z', '#FFF8EA')
        + page('M6,-70L74,-90L70,-62L52,-54L58,-34L42,-20L54,-2L74,-6L76,70L6,90Z', '#F1E4C8')
        + ''.join(F(f'M-56,{y}L-8,{y+12}V{y+18}L-56,{y+6}Z', '#B9A98C') for y in (-66, -44, -22, 0, 22, 44))
        + ''.join(F(f'M14,{y+12}L{x},{y+2}V{y+8}L14,{y+18}Z', '#B9A98C') for y, x in ((-66, 50), (-44, 40), (-22, 34), (0, 40), (22, 62), (44, 62)))
    )
    ring = lambda x, y, r, a, **o: at(scale_(r, **o), x, y, a)
    B = {
        'root': (None, (0, 0), None),
        'body': ('root', (-40, -30), ring(-64, -112, 118, -22)),
        'rear': ('body', (-130, -92), ring(-172, -90, 98, -6)),
        'rump': ('rear', (-226, -76), ring(-262, -74, 76, 4)),
        'tip': ('rump', (-300, -66), ring(-334, -58, 54, 10)),
        'bristle-1': ('tip', (-376, -60), at(bristle(170), -372, -62, 22)),
        'bristle-2': ('tip', (-378, -52), at(bristle(200), -376, -52, 2)),
        'bristle-3': ('tip', (-374, -44), at(bristle(130), -370, -42, -12)),
        'chest': ('body', (10, -150), ring(26, -184, 118, -62)),
        'neck': ('chest', (62, -250), ring(66, -296, 112, -82)),
        'head': ('neck', (84, -370), at(head, 104, -428)),
        'face': ('head', (150, -430), glasses_eyes()),
        'lip': ('head', (150, -372), at(lip, 146, -366, 2)),
        'jaw': ('head', (112, -356), at(jaw, 148, -348, 4)),
        'seal': ('head', (190, -350), None),
        'feeler-far': ('head', (120, -540), at(feeler('#7C8CA6', 1), 122, -536, 14)),
        'feeler-near': ('head', (60, -548), at(feeler(D, 1), 62, -540, -16)),
        'arm-far': ('neck', (120, -232), at(claw('#7C8CA6'), 124, -236, -42)),
        'arm-near': ('neck', (74, -214), at(claw(D), 78, -216, -30)),
        'script': ('arm-near', (180, -190), at(script, 214, -196, 10)),
        'foot-1': ('body', (20, -60), at(leg(D), 22, -66)),
        'foot-2': ('body', (-70, -60), at(leg(D), -68, -66)),
        'foot-3': ('rear', (-170, -60), at(leg('#7C8CA6'), -166, -66)),
    }
    order = [
        'bristle-1',
        'bristle-3',
        'bristle-2',
        'feeler-far',
        'arm-far',
        'foot-3',
        'foot-2',
        'foot-1',
        'tip',
        'rump',
        'rear',
        'body',
        'chest',
        'neck',
        'feeler-near',
        'head',
        'jaw',
        'lip',
        'face',
        'script',
        'arm-near',
    ]
    return moved(B, 115, 0), order, DEFS + GLOW + grad('silver', '#EDF2F6', '#8FA0B6'), 1, (-460, -820, 1060, 860)


ALL = {'boss-sheet': sheet, 'boss-silverfish': silverfish}

# ---------- how they move ----------
c_, s_, pi = math.cos, math.sin, math.pi
wave = lambda a, ph=0, q=1: (lambda u: a * s_(2 * pi * (q * u - ph)))


def rig(B, chan, soft):
    return Rig({b: (p, v) for b, (p, v, _) in B.items()}, chan, soft)


BASE = dict(x=('root', 'move', 0), y=('root', 'move', 1), r=('root', 'rotate', 0), sx=('root', 'scale', 0), sy=('root', 'scale', 1))
# シジマ: h, w, n bend the three folds; down, low, hh and bs lay them over each other; a, b, c are the far arm, d, e, f the near one; k widens her
SHEET = dict(
    BASE,
    h=('hem', 'rotate', 0),
    w=('body', 'rotate', 0),
    n=('head', 'rotate', 0),
    bs=('body', 'scale', 1),
    low=('body', 'move', 1),
    down=('head', 'move', 1),
    k=('hem', 'scale', 0),
    hh=('hem', 'scale', 1),
    a=('arm-far', 'rotate', 0),
    b=('fore-far', 'rotate', 0),
    c=('hand-far', 'rotate', 0),
    d=('arm-near', 'rotate', 0),
    e=('fore-near', 'rotate', 0),
    f=('hand-near', 'rotate', 0),
    ax=('arm-far', 'scale', 1),
    dx=('arm-near', 'scale', 1),
)
RIBBONS = {
    'fore-far': dict(f=1.5, z=0.3, g=0.25, drag=0.04, lift=0.03, max=26, ph=0.5),
    'fore-near': dict(f=1.4, z=0.3, g=0.25, drag=0.04, lift=-0.03, max=26, ph=0.9),
    'hand-far': dict(f=1.9, z=0.25, g=0.2, drag=0.05, max=30, ph=1),
    'hand-near': dict(f=1.8, z=0.25, g=0.2, drag=0.05, max=30, ph=1.4),
    'curl-far': dict(f=1.8, z=0.3, g=0.35, drag=0.02, lift=0.03, max=12, sw=0.5, ph=0.4),
    'curl-near': dict(f=1.7, z=0.3, g=0.35, drag=0.02, lift=-0.03, max=12, sw=0.5, ph=0.8),
}
FOLDED = dict(hh=-0.5, bs=1, down=174, a=34, d=-40, b=30, e=-34, n=4)
WIDE = dict(a=-96, b=-16, c=-10, d=92, e=14, f=10)


def sheet_moves():
    M = {}
    shine = {}
    hover = dict(y=lambda u: -10 - 9 * s_(2 * pi * u), h=wave(1.6), w=wave(2.2, 0.12), n=wave(2.6, 0.26), a=wave(4, 0.2), d=wave(-4, 0.25))
    M['00_idle'] = Move(3, loop=0, sway=(5, 1), face=[(0, 'normal'), (2.1, 'blink'), (2.24, 'normal')], fn=hover)
    M['01_run'] = Move(
        1.2,
        loop=0,
        sway=(6, 1),
        wind=(230, 0),
        face=[(0, 'normal')],
        fn=dict(
            y=lambda u: -26 - 12 * s_(2 * pi * u),
            h=lambda u: 9 + 2 * s_(2 * pi * u),
            w=lambda u: 7 + 3 * s_(2 * pi * (u - 0.15)),
            n=lambda u: -5 + 3 * s_(2 * pi * (u - 0.3)),
            a=lambda u: -10 + 6 * s_(2 * pi * u),
            d=lambda u: 26 + 6 * s_(2 * pi * (u - 0.2)),
        ),
    )
    # a white hand pushes: slowly, and nothing withstands it
    M['10_attack'] = Move(
        1.4,
        k(0.3, x=-22, y=-14, h=-5, w=-6, n=-7, a=-20, b=-70, c=-20, d=12),
        k(0.4, 'linear', x=-24, a=-24, b=-76),
        k(0.62, 'acc', x=46, y=-10, h=7, w=10, n=-2, a=-62, b=26, c=-88, ax=0.16, d=26),
        k(0.86, 'out', x=60, h=9, w=12, a=-66, b=30, c=-92, ax=0.2),
        k(1.1, 'in-out', x=20, h=2, w=2, a=-30, b=0, c=-30, ax=0),
        k(1.4, 'in-out', rest=1),
        face=[(0, 'normal'), (0.2, 'effort'), (1.05, 'normal')],
        hit=0.62,
    )
    # cold wind out of the eight holes
    M['20_skill_01'] = Move(
        1.8,
        k(0.5, x=-26, y=-24, h=-7, w=-9, n=-10, k=0.05, a=-40, d=44, c=-20, f=20),
        k(0.62, 'linear', x=-28, n=-12),
        k(0.76, 'acc', x=26, y=-8, h=6, w=9, n=9, k=-0.04, a=26, b=18, d=48, e=20, c=0, f=0),
        *[k(0.84 + i * 0.08, 'linear', x=28 if i % 2 else 22, w=10 if i % 2 else 7, n=10 if i % 2 else 7) for i in range(6)],
        k(1.8, 'in-out', rest=1),
        wind=lambda t: (380 * max(0, min(1, (t - 0.72) / 0.08, (1.36 - t) / 0.2)), 0),
        face=[(0, 'closed'), (0.5, 'effort'), (0.74, 'singing'), (1.36, 'normal')],
        hit=0.78,
    )
    shine['20_skill_01'] = [[0, 0], [0.66, 0], [0.74, 1], [1.3, 1], [1.42, 0]]
    # she rises, and folds over the guardian like a letter
    M['21_skill_02'] = Move(
        1.9,
        k(0.56, 'out', x=-10, y=-60, h=-4, w=-6, n=-8, hh=0.06, a=-104, b=-24, c=-14, d=98, e=24, f=14),
        k(0.74, 'linear', y=-66, w=-7),
        k(1, 'acc', x=70, y=-22, h=8, w=19, n=15, hh=-0.05, a=-30, b=26, c=-10, d=-74, e=-22, f=-6),
        k(1.22, 'out', x=76, h=8, w=21, n=17, a=-24, d=-80),
        k(1.9, 'in-out', rest=1),
        face=[(0, 'normal'), (0.3, 'closed'), (0.7, 'effort'), (1.3, 'closed'), (1.65, 'normal')],
        hit=1,
    )
    # 白紙: folded up small, then open as wide as the stage, and all eight holes shine white
    M['30_special_skill_01'] = Move(
        3,
        k(0.3, y=-24, h=-3, n=-6, a=-20, d=20),
        k(0.74, 'in', y=0, h=4, w=3, **{**FOLDED, 'n': 12}),
        *[k(0.8 + i * 0.06, 'linear', x=4 if i % 2 else -4) for i in range(8)],
        k(1.3, 'linear', x=0, down=184),
        k(1.56, 'back', y=-74, h=-4, w=-5, n=-8, bs=0, down=0, k=0.08, hh=0.07, **WIDE),
        k(1.8, 'linear', y=-80, a=-100, d=96),
        k(2.2, 'in-out', y=-66, h=-3, w=-3, n=-6, a=-92, d=88),
        k(2.6, 'in-out', y=-16, h=3, w=4, n=6, k=0, hh=0, a=-20, d=20, b=0, c=0, e=0, f=0),
        k(3, 'in-out', rest=1),
        wind=lambda t: (0, 500 * max(0, min(1, (t - 1.36) / 0.1, (2.1 - t) / 0.3))),
        face=[(0, 'normal'), (0.4, 'closed'), (1.3, 'effort'), (1.46, 'singing'), (2.3, 'closed'), (2.7, 'normal')],
        hit=1.54,
    )
    shine['30_special_skill_01'] = [[0, 0], [1.44, 0], [1.54, 1, 'out'], [2.1, 1], [2.26, 0, 'in']]
    M['80_dying'] = Move(
        2.2,
        loop=0,
        sway=(4, 1),
        face=[(0, 'hurt'), (1.1, 'closed'), (1.5, 'hurt')],
        fn=dict(
            y=lambda u: 2 - 3 * s_(2 * pi * u),
            low=lambda u: 46 + 7 * s_(2 * pi * u),
            down=lambda u: 34 + 8 * s_(2 * pi * (u - 0.1)),
            h=lambda u: -2 + 1.5 * s_(2 * pi * u),
            w=lambda u: 8 + 2 * s_(2 * pi * (u - 0.1)),
            n=lambda u: 14 + 4 * s_(2 * pi * (u - 0.2)),
            a=lambda u: 16,
            d=lambda u: -16,
            b=lambda u: 10,
            e=lambda u: -10,
        ),
    )
    hit = M['85_hit_start'] = Move(
        0.3,
        k(0.1, 'snap', x=-26, h=-7, w=-10, n=-13, a=-30, d=36, k=-0.04, low=10),
        k(0.3, 'out', x=-30, h=-5, w=-8, n=-4, a=-20, d=26, low=6),
        face=[(0, 'hurt')],
        back=False,
    )
    M['86_hit_end'] = Move(
        0.6, k(0.3, 'in-out', x=-8, h=3, w=4, n=6, a=4, d=-4, low=0, k=0), k(0.6, 'in-out', rest=1), after=hit, face=[(0, 'hurt'), (0.3, 'normal')]
    )
    wait = M['91_battle_start_idle'] = Move(
        3,
        loop=0,
        sway=(2, 1),
        face=[(0, 'closed')],
        fn={
            **{q: (lambda u, v=v: v) for q, v in FOLDED.items()},
            'down': lambda u: 174 + 6 * s_(2 * pi * (u - 0.1)),
            'n': lambda u: 5 + 2 * s_(2 * pi * (u - 0.2)),
        },
    )
    M['90_battle_start'] = Move(
        3,
        k(0.3, down=184, n=10),
        k(0.8, 'back', hh=0, bs=0, h=2, n=6),
        k(1, 'linear', down=182),
        k(1.5, 'back', down=0, y=-20, n=-8, w=-4, a=0, d=0, b=0, e=0),
        k(1.9, 'out', y=-54, h=-3, w=-4, n=-8, k=0.05, **WIDE),
        k(2.3, 'in-out', y=-46, a=-90, d=86),
        k(3, 'in-out', rest=1),
        after=wait,
        face=[(0, 'closed'), (1.5, 'blink'), (1.62, 'normal'), (1.84, 'effort'), (2.5, 'normal')],
        hit=1.9,
    )
    shine['90_battle_start'] = [[0, 0], [1.6, 0], [1.9, 0.6, 'in'], [2.6, 0, 'in-out']]
    # she doesn't cheer; she turns once, and bows her head to the quiet
    M['91_battle_win'] = Move(
        4.2,
        k(0.4, 'out', y=-40, n=-6, a=-40, d=40),
        k(0.7, 'in', sx=-2, y=-56),
        k(1, 'out', sx=0, y=-40),
        k(1.5, 'in-out', y=-8, n=12, w=5, a=-22, b=-84, c=-20, d=-10, e=-62),
        k(2.85, 'in-out', y=-18, n=8, w=3),
        k(4.2, 'in-out', y=-8, n=12, w=5),
        loop=1.5,
        sway=(3, 2),
        face=[(0, 'normal'), (1.3, 'closed')],
    )
    M['92_battle_lose'] = Move(
        3.6,
        k(0.4, 'out', y=-16, h=-3, n=-8, a=-14, d=14),
        k(1, 'in-out', y=0, hh=-0.4, bs=0.67, a=20, d=-24, n=6),
        k(1.6, 'in-out', **FOLDED),
        k(2.6, 'in-out', down=182, n=8),
        k(3.6, 'in-out', **FOLDED),
        loop=1.6,
        sway=(2, 1),
        face=[(0, 'hurt'), (0.6, 'closed')],
    )
    M['95_color_change'] = Move(
        1.1, k(0.2, y=-10, n=-6), k(0.45, 'in', sx=-2, y=-40), k(0.7, 'out', sx=0), k(1.1, 'in-out', rest=1), face=[(0, 'closed'), (0.8, 'normal')], hit=0.54
    )

    def lamps(name, a):
        for b in ('lit-hem', 'lit-body'):
            a['bones'][b] = {'alpha': shine.get(name, [[0, 0]])}
        return a

    return SHEET, RIBBONS, M, lamps


# 大シミ: t, u are the tail's rings, b, c, q, n the body's up to the head; j the jaw; m, l the arms, p the script; e to g the feet
FISH = dict(
    BASE,
    b=('body', 'rotate', 0),
    bw=('body', 'scale', 0),
    bh=('body', 'scale', 1),
    t=('rear', 'rotate', 0),
    u=('rump', 'rotate', 0),
    v=('tip', 'rotate', 0),
    c=('chest', 'rotate', 0),
    q=('neck', 'rotate', 0),
    n=('head', 'rotate', 0),
    j=('jaw', 'rotate', 0),
    i=('lip', 'rotate', 0),
    m=('arm-near', 'rotate', 0),
    l=('arm-far', 'rotate', 0),
    p=('script', 'rotate', 0),
    px=('script', 'move', 0),
    py=('script', 'move', 1),
    ps=('script', 'scale', 0),
    pz=('script', 'scale', 1),
    e=('foot-1', 'rotate', 0),
    f=('foot-2', 'rotate', 0),
    g=('foot-3', 'rotate', 0),
)
FEELERS = {
    'feeler-near': dict(f=1.9, z=0.18, g=0.3, drag=-0.05, lift=0.03, max=34, ph=0.4),
    'feeler-far': dict(f=1.7, z=0.18, g=0.3, drag=-0.05, lift=0.03, max=34, ph=0.9),
    **{f'bristle-{i}': dict(f=1.6 + i * 0.2, z=0.25, g=0.3, drag=0.03, lift=0.05, max=22, ph=i * 0.7) for i in (1, 2, 3)},
}
REAR = dict(b=-4, c=-14, q=-12, n=16, t=4, u=5)
DIVE = dict(b=2, c=19, q=17, n=14, t=-5, u=-7, m=-14, l=-10, p=-14)


def silverfish_moves():
    M = {}
    read = lambda u: (u * 3 % 1)  # three lines, then the next page
    M['00_idle'] = Move(
        3.6,
        loop=0,
        sway=(6, 2),
        face=[(0, 'normal'), (2.5, 'blink'), (2.62, 'normal')],
        fn=dict(
            bh=lambda u: -0.012 * (1 - c_(4 * pi * u)),
            c=wave(1.2, 0, 2),
            q=wave(1.4, 0.1, 2),
            n=lambda u: 2 + (-7 + 12 * read(u) if read(u) < 0.85 else 3.2 - 68 * (read(u) - 0.85)) * 0.7,
            t=wave(1.6, 0.1, 2),
            u=wave(2.4, 0.25, 2),
            m=wave(1.6, 0.2, 2),
            l=wave(1.6, 0.3, 2),
            j=lambda u: 9 * max(0, s_(2 * pi * 9 * u)) if 0.3 < u < 0.62 else 0,
        ),
    )
    M['01_run'] = Move(
        0.8,
        loop=0,
        wind=(180, 0),
        sway=(4, 2),
        face=[(0, 'normal')],
        fn=dict(
            y=lambda u: -12 * abs(s_(2 * pi * u)),
            bw=wave(0.05, 0.1),
            b=wave(6),
            t=wave(13, 0.2),
            u=wave(17, 0.42),
            v=wave(14, 0.6),
            c=lambda u: 14 - 11 * s_(2 * pi * (u - 0.1)),
            q=lambda u: 10 - 9 * s_(2 * pi * (u - 0.25)),
            n=lambda u: -16 + 9 * s_(2 * pi * (u - 0.4)),
            e=wave(34),
            f=wave(34, 0.5),
            g=wave(34, 0.25),
            m=lambda u: -10 + 6 * s_(2 * pi * u),
            l=lambda u: -10 + 6 * s_(2 * pi * (u - 0.3)),
        ),
    )
    nibble = lambda t, x: (k(t, 'out', x=x - 16, n=4, j=30, i=-12), k(t + 0.09, 'acc', x=x, n=13, j=0, i=0))
    M['10_attack'] = Move(
        1.3,
        k(0.22, x=-24, j=22, i=-10, m=16, l=16, p=-10, **REAR),
        k(0.29, 'linear', x=-26),
        k(0.4, 'acc', x=72, j=0, i=0, **DIVE),
        *nibble(0.5, 74),
        *nibble(0.66, 78),
        *nibble(0.82, 80),
        k(1.3, 'in-out', rest=1),
        face=[(0, 'normal'), (0.1, 'effort'), (0.95, 'normal')],
        hit=0.4,
    )
    M['20_skill_01'] = Move(
        1.7,
        k(0.3, x=-34, bh=-0.06, j=10, m=24, l=24, **REAR),
        k(0.6, 'out', x=10, y=-100, r=-14, bh=0.05, j=46, i=-26, b=-8, c=-22, q=-16, n=10, t=12, u=14, e=30, f=24, g=20),
        k(0.72, 'linear', y=-106, r=-10),
        k(0.86, 'acc', x=104, y=0, r=4, bh=-0.07, j=0, i=0, e=0, f=0, g=0, **DIVE),
        *[k(0.94 + i * 0.07, 'linear', n=10 if i % 2 else 2, x=106) for i in range(4)],
        k(1.34, x=30, y=-16, r=0, bh=0, b=0, c=-4, q=-4, n=4, t=0, u=0, m=8, l=8, p=0),
        k(1.7, 'in-out', rest=1),
        face=[(0, 'normal'), (0.2, 'effort'), (1.3, 'closed'), (1.55, 'normal')],
        hit=0.86,
    )
    # the silver comes off in a cloud
    M['21_skill_02'] = Move(
        1.7,
        k(0.3, bh=-0.05, bw=0.03, c=10, q=10, n=12, t=-6, u=-8, m=14, l=14),
        k(0.5, 'back', bh=0.04, bw=-0.02, c=-12, q=-10, n=-6, t=16, u=22, v=16, m=-16, l=-30),
        *[
            k(
                0.56 + i * 0.07,
                'linear',
                b=(3 if i % 2 else -3),
                c=-12 + (5 if i % 2 else -5),
                q=-10 + (-5 if i % 2 else 5),
                n=-6 + (6 if i % 2 else -6),
                t=16 + (5 if i % 2 else -5),
                u=22 + (-7 if i % 2 else 7),
            )
            for i in range(9)
        ],
        k(1.7, 'in-out', rest=1),
        face=[(0, 'closed'), (0.42, 'effort'), (1.2, 'normal')],
        hit=0.56,
    )
    # he eats his own script first, and is all the stronger for it
    munch = [
        e
        for i in range(4)
        for e in (
            k(0.62 + i * 0.16, 'out', j=32, i=-12, n=2),
            k(0.7 + i * 0.16, 'acc', j=0, i=0, n=10, bw=0.02 * (i + 1), bh=0.015 * (i + 1), ps=-0.24 * (i + 1), pz=-0.24 * (i + 1)),
        )
    ]
    M['30_special_skill_01'] = Move(
        3,
        k(0.46, m=-38, l=-30, p=-6, py=-16, n=10, q=3, j=24, i=-10),
        *munch,
        k(1.36, bh=-0.06, bw=0.14, x=-40, m=14, l=14, j=8, py=0, **REAR),
        *[k(1.4 + i * 0.05, 'linear', x=-42 if i % 2 else -36) for i in range(4)],
        k(1.78, 'out', x=30, y=-150, r=-18, bh=0.1, bw=0.04, j=54, i=-32, b=-8, c=-24, q=-18, n=10, t=14, u=16, e=34, f=28, g=24),
        k(1.9, 'linear', y=-158, r=-12),
        k(2.04, 'acc', x=140, y=0, r=6, bh=-0.12, bw=0.1, j=0, i=0, e=0, f=0, g=0, **DIVE),
        k(2.2, 'out', x=136, bh=0.02, bw=0, r=2),
        k(2.5, x=40, y=-20, r=0, b=0, c=-6, q=-6, n=6, t=0, u=0, m=0, l=0, p=0, bh=0),
        k(2.62, y=0, ps=-0.96, pz=-0.96),
        k(2.8, 'back', x=8, ps=0, pz=0, n=0),
        k(3, 'in-out', rest=1),
        face=[(0, 'normal'), (0.4, 'singing'), (1.3, 'effort'), (2.4, 'closed'), (2.75, 'normal')],
        hit=2.04,
    )
    M['80_dying'] = Move(
        1.8,
        loop=0,
        sway=(3, 2),
        face=[(0, 'hurt'), (0.9, 'closed'), (1.2, 'hurt')],
        fn=dict(
            bh=lambda u: -0.07 + 0.02 * s_(4 * pi * u),
            b=lambda u: 2,
            c=lambda u: 14 + 2 * s_(4 * pi * u),
            q=lambda u: 14 + 3 * s_(4 * pi * (u - 0.08)),
            n=lambda u: 6 + 5 * s_(4 * pi * (u - 0.16)),
            t=lambda u: -3,
            u=lambda u: -4,
            j=lambda u: 10 + 8 * s_(4 * pi * u),
            m=lambda u: 26,
            l=lambda u: 22,
            p=lambda u: 16,
        ),
    )
    hit = M['85_hit_start'] = Move(
        0.26,
        k(0.09, 'snap', x=-26, b=-5, c=-16, q=-14, n=-10, j=26, i=-14, m=-20, l=-26, p=-16, t=8, u=10),
        k(0.26, 'out', x=-30, c=-12, q=-10, n=-4, t=4, u=6),
        face=[(0, 'hurt')],
        back=False,
    )
    M['86_hit_end'] = Move(
        0.5,
        k(0.24, 'in-out', x=-8, b=0, c=6, q=6, n=6, j=0, i=0, m=6, l=6, p=4, t=-2, u=-3),
        k(0.5, 'in-out', rest=1),
        after=hit,
        face=[(0, 'hurt'), (0.24, 'normal')],
    )
    # asleep behind his book
    S = dict(c=22, q=20, n=2, m=-50, l=-40, p=6, bh=-0.05, t=-3, u=-6)
    wait = M['91_battle_start_idle'] = Move(
        3,
        loop=0,
        sway=(3, 1),
        face=[(0, 'closed')],
        fn={
            **{q: (lambda u, v=v: v) for q, v in S.items()},
            'bh': lambda u: -0.05 + 0.025 * s_(2 * pi * u),
            'q': lambda u: 20 + 2.5 * s_(2 * pi * (u - 0.1)),
            'm': lambda u: -50 + 3 * s_(2 * pi * (u - 0.15)),
        },
    )
    M['90_battle_start'] = Move(
        2.8,
        k(0.3, 'out', n=-14, q=10),
        k(0.5, n=-10),
        k(0.8, 'in-out', m=-6, l=-6, n=-4, p=0),
        k(1.15, bh=-0.08, bw=0.05, c=16, q=14, n=8, m=10, l=10),
        k(1.5, 'back', bh=0.05, bw=-0.02, b=-4, c=-18, q=-14, n=-2, j=48, i=-28, m=-24, l=-40, t=16, u=20, v=12),
        *[k(1.58 + i * 0.08, 'linear', n=-2 + (4 if i % 2 else -4), c=-18 + (2 if i % 2 else -2)) for i in range(7)],
        k(2.8, 'in-out', rest=1),
        after=wait,
        face=[(0, 'closed'), (0.3, 'blink'), (0.42, 'normal'), (1.2, 'effort'), (2.3, 'normal')],
        hit=1.5,
    )
    M['91_battle_win'] = Move(
        2.6,
        k(0.3, bh=-0.06, c=8, n=8),
        k(0.6, 'out', y=-56, bh=0.05, c=-14, q=-10, n=-8, m=-34, l=-34, e=24, f=24, g=24, t=14, u=16),
        k(0.8, 'in', y=0, bh=-0.05, c=0, q=0, n=4, e=0, f=0, g=0, t=0, u=0),
        k(1, bh=0, m=-36, l=-28, n=6, py=-10),
        *[e for i in range(5) for e in (k(1.08 + i * 0.32, 'out', j=28, i=-10, n=0), k(1.24 + i * 0.32, 'acc', j=0, i=0, n=9))],
        k(2.6, 'linear', j=0, i=0, n=6),
        loop=1,
        sway=(4, 2),
        face=[(0, 'singing')],
    )
    H = dict(c=18, q=16, n=10, m=-58, l=-46, p=2, bh=-0.1, bw=0.04, t=-4, u=-10, v=-14)  # hides behind it
    M['92_battle_lose'] = Move(
        2.8,
        k(0.3, 'snap', x=-20, c=-12, q=-10, n=-10, j=24),
        k(0.8, 'in-out', x=-34, j=0, **H),
        *[k(1 + i * 0.1, 'linear', x=-36 if i % 2 else -33) for i in range(8)],
        k(2.2, 'in-out', n=-6, m=-46),
        k(2.4, n=-6),
        k(2.6, 'snap', **H),
        k(2.8, 'linear', x=-34),
        loop=0.9,
        face=[(0, 'hurt'), (1.9, 'normal'), (2.5, 'hurt')],
    )
    M['95_color_change'] = Move(
        1.1,
        k(0.2, bh=-0.1, c=10, q=10),
        k(0.45, 'in', sx=-2, y=-50, bh=0.04, c=-8, q=-8),
        k(0.7, 'out', sx=0, y=0),
        k(0.8, bh=-0.06, c=4, q=4),
        k(1.1, 'in-out', rest=1),
        face=[(0, 'closed'), (0.8, 'normal')],
        hit=0.54,
    )
    return FISH, FEELERS, M, lambda name, a: a


SIZE = {'boss-sheet': dict(scale=0.4, density=0.8), 'boss-silverfish': dict(scale=0.6)}  # her gauge must stand above her eyes
MOVES = {'boss-sheet': sheet_moves, 'boss-silverfish': silverfish_moves}


def animations(name, B):
    chan, soft, M, more = MOVES[name]()
    r = rig(B, chan, soft)
    o = {}
    for a, m in M.items():
        m.name = a
        o[a] = more(a, r.bake(m))
    return o
