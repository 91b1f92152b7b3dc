"""Draws the cellar under the stage, with the wheels that move the sceneries.  python3 abyss.py"""
import json, os, sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '..', '..', 'interface', 'source'))
from stage import *
import random

random.seed(5)
OUT = '../battle/fields/'


def planks(y0, y1, width, colours, gap=2.5):
    """Boards side by side: two sheets, so that every second one stands out a little."""
    d = ['', '']
    for i, x in enumerate(range(L - 10, R + 10, width)):
        d[i % 2] += f'M{x} {y0}H{x + width - gap:g}V{y1}H{x}Z'
    return P(d[0], colours[0], 0) + P(d[1], colours[1], 1)


def scratches():
    """Songs as they are heard from below: a stroke for a loud beat, a dot for a soft one."""
    d = ''
    for x, y, k in [(x, y, 0.8 + random.random() * 0.5) for y in (-60, 20, 96, 176, 300, 368) for x in range(L + 30, R - 60, 148)]:
        if random.random() < 0.3:
            continue
        x += random.randint(-24, 24)
        y += random.randint(-14, 14)
        for i in range(random.choice((3, 4, 4, 4))):
            top, length = (0, 26) if i % 3 == 0 else (11, 4)
            d += bar(x + i * 13 * k, y + top * k, x + i * 13 * k + random.randint(-2, 2), y + (top + length) * k, 4, 2.4)
    return P(d, '#9C7FB0', None, 'scratches', 'opacity=".55"')


def hole(x, y, r):
    n = 12
    w = 2 * math.pi * (r + 12) / n - 5
    stones = ''.join(
        P(
            f'M{-w/2:.1f} -13H{w/2:.1f}L{w/2-5:.1f} 13H{5-w/2:.1f}Z',
            ('#6B5478', '#5C4769')[i % 2],
            0,
            x=f'transform="translate({x + (r + 12) * math.sin(2 * math.pi * i / n):.1f} {y - (r + 12) * math.cos(2 * math.pi * i / n):.1f}) rotate({360 * i / n:g})"',
        )
        for i in range(n)
    )
    return C(x, y, r + 3, '#0C0818', 'cut') + C(x, y + r * 0.2, r * 0.62, '#1C1436', None) + stones


back = bg('#1A1330') + planks(U - 10, 520, 74, ('#30234A', '#382A54')) + C(667, 440, 560, 'url(#lamp)', None, 'opacity=".42"') + scratches()
back += hole(667, 250, 96) + hole(-70, 210, 64) + hole(1404, 210, 64.3)
back += ''.join(P(f'M{L-20} {y}H{R+20}V{y+h}H{L-20}Z', c, 2) for y, h, c in ((46, 26, '#523A5C'),)) + beam(667, 667, 520, 210, 'cool', o=0.75)


def post(x, w=34):
    s = P(f'M{-w/2} 0V{U-480}H{w/2}V0Z', '#7A5364', 2) + P(f'M{w/2-9} 0V{U-480}H{w/2}V0Z', '#5E3E52', None)
    s += P(f'M{-w/2-5} -190H{w/2+5}V-176H{-w/2-5}ZM{-w/2-5} -56H{w/2+5}V-42H{-w/2-5}Z', '#2E2038', 0) + P(f'M{-w/2-8} 0V-20H{w/2+8}V0Z', '#5E3E52', 1)
    return G(s, x, 474)


def crate(x, k=1, c='#8E6048'):
    return G(
        P('M-36 0V-52H36V0Z', c, 1) + P('M-36 -8L28 -52H36V-44L-28 0H-36Z', '#6A4436', None) + P('M-40 -58H40V-48H-40ZM-40 -6H40V4H-40Z', '#A9775A', 0),
        x,
        470,
        k,
    )


coil = lambda x, k=1: G(''.join(E(0, -6 - i * 9, 30 - i, 9, ('#D8B98A', '#B99466')[i % 2], 0) for i in range(4)), x, 470, k)
middle = strip([(0, 446), (667, 446), (1334, 446)], '#261B38', 1, 480) + ''.join(post(x) for x in (-148, 368, 966, 1482))
middle += P(f'M{L-20} 108H{R+20}V138H{L-20}Z', '#7A5364', 2) + P(f'M{L-20} 130H{R+20}V138H{L-20}Z', '#5E3E52', None)
middle += ''.join(P(bar(x + s * 14, 250, x + s * 122, 132, 17), '#6A475A', 1) for x in (-148, 368, 966, 1482) for s in (-1, 1))
middle += ''.join(
    lantern(x, y, k, c, True, 400) for x, y, k, c in ((470, 214, 0.95, teal), (864, 214, 0.951, teal), (-30, 230, 0.9, saff), (1364, 230, 0.901, saff))
)
middle += (
    crate(60)
    + crate(126, 0.74, '#7A5364')
    + crate(1250, 1.01)
    + crate(1184, 0.75, '#7A5364')
    + coil(196, 0.9)
    + coil(1110, 0.901)
    + crate(-80, 1.2)
    + crate(1420, 1.21)
)


def floor_():
    b = floor(452, '#7A5262', '#4A3046', '#B98C9C', n=14, gap=84, gap2=190) + E(667, 546, 620, 104, 'url(#glow)', k='opacity=".45"')
    b += P(f'M{L-20} 628H{R+20}V{D+20}H{L-20}Z', '#130D20', 2) + P(f'M{L-20} 628H{R+20}V652H{L-20}Z', '#3E2A48', 0)
    return b + ''.join(
        E(x, 622, 58, 46, 'url(#lamp)', k='opacity=".8"')
        + P(f'M{x-26:g} 638A26 27 0 0 1 {x+26:g} 638Z', saffD, None)
        + P(f'M{x-18:g} 638A18 19 0 0 1 {x+18:g} 638Z', '#FFF0B8', None)
        for x in (round(667 + i * 1750 / 15, 1) for i in range(-7, 8))
    )


cloth = ('#4A3262', '#402B56', '#2E1F40')
sides = folds([84, 62, 34, 4, -34, -78, -124, -170], U - 10, D + 10, cloth, 1, 10)
front = (
    G(sides, id='curtain-left')
    + f'<g id="curtain-right" transform="translate(1334 0) scale(-1 1)">{sides}</g>'
    + pelmet(cloth, '#2A1D3C', 11, 54, 14, '#B98C5A')
)


def sheet(name, art):
    save(f'{OUT}abyss-{name}.svg', R - L, D - U, art, BOX)


os.makedirs(os.path.join(HERE, '..', 'fields'), exist_ok=True)
for name, art in (('back', back), ('middle', middle), ('ground', floor_()), ('front', front)):
    sheet(name, art)


# ---- the works: everything is drawn around its own middle and hung up by its bone --------------------------------
def gear(r, teeth, depth, width=0.5):
    d = ''
    for i in range(teeth):
        for t, q in ((-width / 2 - 0.08, r), (-width / 2 + 0.06, r + depth), (width / 2 - 0.06, r + depth), (width / 2 + 0.08, r)):
            a = 2 * math.pi * (i + t) / teeth
            d += f'{"L" if d else "M"}{q * math.cos(a):.1f} {q * math.sin(a):.1f}'
    return d + 'Z'


def disc(r):
    return f'M{r:g} 0A{r:g} {r:g} 0 1 0 {-r:g} 0A{r:g} {r:g} 0 1 0 {r:g} 0Z'


def wheel(r, teeth, c, dark, light, spokes):
    s = P(''.join(bar(0, 0, (r - 14) * math.cos(a), (r - 14) * math.sin(a), 20, 15) for a in (2 * math.pi * i / spokes for i in range(spokes))), dark, 1)
    s += f'<path fill="{c}" fill-rule="evenodd" filter="url(#p2)" d="{gear(r, teeth, 17)}{disc(r - 34)}"/>'
    s += ''.join(C((r - 17) * math.cos(a), (r - 17) * math.sin(a), 5, light, None) for a in (2 * math.pi * (i + 0.5) / spokes for i in range(spokes)))
    return s + C(0, 0, 32, c, 1) + C(0, 0, 17, light, 0) + C(0, 0, 7, dark, None)


bag = (
    P('M-2.5 -640H2.5V-30H-2.5Z', '#C9A678', None)
    + P('M-9 -40H9L7 -28Q34 -12 30 22Q26 46 0 46Q-26 46 -30 22Q-34 -12 -7 -28Z', '#B98A5E', 1)
    + P('M-10 -32H10V-25H-10Z', verm, 0)
    + P('M-21 10Q0 18 21 10V16Q0 24 -21 16Z', '#8E6444', None)
)
groups = dict(wheel=wheel(150, 20, '#A06A4E', '#6E4638', '#F2B33D', 8), cog=wheel(88, 12, '#7F6A94', '#54446A', '#C9B8DC', 6), bag=bag)
save('../battle/stage/abyss-works.svg', 400, 900, ''.join(f'<g id="{i}">{s}</g>' for i, s in groups.items()), (-200, -660, 400, 900))
T_ = 16
bones, loop = [dict(name='root', pivot=[0, 0])], {}


def hang(name, group, x, y, **tracks):
    bones.append(dict(name=name, pivot=[0, 0], parent='root', group=group))
    loop[name] = dict(dict(move=[[0, x - 667, y - 375]]), **tracks)


def sink(x, y, way, shift=0):
    """Down and up again, as a weight does when the wheel winds the rope."""
    a, b = (y, y + way) if not shift else (y + way, y)
    return dict(move=[[0, x - 667, a - 375], [T_ / 2, x - 667, b - 375, 'in-out'], [T_, x - 667, a - 375, 'in-out']])


for x, way in ((190, 1), (1144, -1)):
    hang(f'bag-{x}', 'bag', x + way * 168, 200, **sink(x + way * 168, 190, 130))
    hang(f'rope-{x}', 'bag', x - way * 172, 200, **sink(x - way * 172, 190, 130, 1))
    hang(f'wheel-{x}', 'wheel', x, 226, rotate=[[0, 0], [T_, way * 360]])
    hang(f'cog-{x}', 'cog', x + way * 190, 60, rotate=[[0, 9], [T_, 9 - way * 600]])
json.dump(
    dict(scale=1, density=0.6, bones=bones, animations=dict(loop=dict(length=T_, loop=0, bones=loop))),
    open(os.path.join(HERE, '..', 'stage', 'abyss-works.json'), 'w'),
    separators=(',', ':'),
)
