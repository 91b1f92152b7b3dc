"""Writes road/, doors/ and lights/: the way that a draw takes, and the doors behind which the cards wait. python3 road.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from backgrounds import house

paper.ROOT = os.path.join(here, '..')
both = lambda s: G(s) + f'<g transform="translate(1334 0) scale(-1 1)">{s}</g>'

# An evening like others, and one to remember. The five sheets stand one behind the other, and together make the picture at the start.
CALM = dict(
    sky='#191A3E', rings=('#222453', '#2D2F6C', '#3C3F8A', '#565AAE', '#8288D4'), moon='#F4EFD8', ray=None, cloud='#4A4E92', star='#DDE4FF',
    castle=('#2A2C62', '#343775'), roof=('#4A4D9A', '#5A4E94'), light='#FFD98A', wood=('#17404C', '#1D4F58', '#13353F'), ground='#20254C',
    walls=('#3B3470', '#453C80', '#312B60'), roofs=('#2C6C86', '#6B3A6E', '#2F4E8A'), cloth=('#2E4E8C', '#284479', '#203664'), board='#2B2A5C', gold='#AEB9E6',
)
RARE = dict(
    sky='#7A1F3E', rings=('#9A2C40', '#BE3F3C', '#DE6436', '#F4933F', '#FCC25C'), moon='#FFF0BE', ray='#B0363E', cloud='#F7B267', star='#FFF0BE',
    castle=('#8E2B4C', '#A63750'), roof=('#F2B33D', '#E0703A'), light='#FFF0BE', wood=('#B4582C', '#C9732E', '#96452C'), ground='#6E2244',
    walls=('#6A2450', '#7C2B56', '#581C46'), roofs=('#E8A23A', '#C8452F', '#E0703A'), cloth=RED, board=plum, gold=saff,
)


def sky(p):
    b = bg(p['sky'])
    if p['ray']:
        b += G(''.join(P(f'M667 330L{667+1300*math.cos(a-.07):.0f} {330+1300*math.sin(a-.07):.0f}L{667+1300*math.cos(a+.07):.0f} {330+1300*math.sin(a+.07):.0f}Z', p['ray'], 1) for a in (math.pi * i / 13 for i in range(26))))
    b += rings(667, 330, *zip((560, 450, 350, 260, 184), p['rings'])) + C(667, 330, 120, p['moon'], 2) + C(667, 330, 300, 'url(#glow)', None, 'opacity=".6"')
    b += ''.join(cloud(*a, p['cloud']) for a in ((250, 190, 0.8), (1100, 150, 0.95), (60, 330, 0.62), (1270, 320, 0.7)))
    return b + sparkle([(330, 70, 12), (470, 130, 8), (890, 90, 10), (990, 230, 8), (150, 90, 9), (1230, 60, 12), (380, 250, 7), (-90, 180, 12), (1430, 170, 11)], p['star'])


def castle(p):
    a, b = p['castle']
    s = P(f'M{L-20} 350Q180 330 380 392Q500 424 590 452V476H{L-20}Z', b, 2)
    s += ''.join(tower(x, 440, w, h, a, p['roof'][i % 2], t, n, light=p['light']) for i, (x, w, h, t, n) in enumerate(
        ((300, 54, 190, 0, 3), (372, 70, 130, 1, 2), (440, 50, 214, 0, 4), (502, 58, 104, 2, 1), (216, 66, 150, 1, 2), (130, 52, 206, 0, 3), (40, 70, 140, 2, 2), (-60, 56, 190, 0, 3))))
    return both(s + P(f'M{L-20} 420Q260 410 420 436Q520 448 570 456V476H{L-20}Z', a, 1))


def wood(p):
    a, b, c = p['wood']
    s = ''.join(tree(x, 486, k, (a, b)[i % 2], i % 2) for i, (x, k) in enumerate(
        ((400, 1.25), (330, 2.1), (262, 1.6), (180, 2.5), (96, 1.9), (10, 2.8), (-80, 2.2), (-160, 2.9))))
    return both(s + P(f'M{L-20} 440Q200 436 330 458Q420 468 470 480V504H{L-20}Z', c, 1))


def town(p):
    a, b, c = p['walls']
    r = p['roofs']
    s = house(-110, 552, 300, 470, c, r[2], r[0]) + house(190, 552, 286, 330, a, r[0], r[1])
    lamp = P('M-4 0V-196H4V0Z', '#241B3A', 0) + P('M-16 -196H16L11 -236H-11Z', '#FFE3A0', 0) + P('M-20 -240H20V-232H-20ZM-18 -196H18V-190H-18Z', '#241B3A', 0) + C(0, -214, 80, 'url(#lamp)', None, 'opacity=".7"')
    return both(s + G(lamp, 366, 552)) + garland(150, 190, 1184, 190, 34, 15, (p['gold'], r[1], p['moon'], r[0]), flags=True, k=1.1)


def cloth(p):
    """One side; the other is its mirror."""
    return folds([118, 92, 66, 34, -4, -42, -82, -122], U - 10, D + 10, p['cloth'])


def top(p):
    return pelmet(p['cloth'], p['board'], gold=p['gold'], y=10)


def floor_():
    """As it is seen from 300 above, from the horizon down. It goes along with the eye, so nothing on it may tell how far it lies."""
    way = lambda x, w, c: P(f'M667 375L{667+x*5/3:.1f} {D}H{667+(x+w)*5/3:.1f}Z', c, None)
    s = P(f'M{L} 375H{R}V{D}H{L}Z', '#5C4686', None) + ''.join(way(x, 5, '#463468') for x in range(-2600, 2600, 128))
    return s + way(-240, 480, saff) + way(-220, 440, vermD) + way(-196, 392, verm)


def inlay():
    return P('M150 10L270 150L150 290L30 150Z', vermD, None) + star(150, 156, 66, saff, None, 0.5)


# ---- doors: the foot of each is at 0, 0; its way is 460 wide and 640 high -------------------------------------------------------
WAY = 'M-230 0V-410A230 230 0 0 1 230 -410V0Z'
KINDS = dict(
    r=dict(wall='#28506E', dark='#1E3E58', pattern='#2E5A7B', edge='#C99B62', rim='#8A6238', leaf='#4E8FB8', panel='#3A7299', metal='#EBD9B4', floor='#17304A', lamp='#BFE2F5'),
    sr=dict(wall='#54305F', dark='#40224C', pattern='#623A6E', edge='#E4E2F2', rim='#9C93BC', leaf='#9A5FA8', panel='#7C4389', metal='#FFFFFF', floor='#2E1838', lamp='#F2CFFF'),
    ssr=dict(wall='#9C2430', dark='#7A1826', pattern='#B0303A', edge='url(#foil)', rim='#C07A1C', leaf='#FFF0C4', panel='#F6D98C', metal='url(#foil)', floor='#5A1020', lamp='#FFE9A6'),
)


def leaf(n):
    """The left one; its hinge is at -230."""
    k = KINDS[n]
    half = 'M-230 0V-410A230 230 0 0 1 -1 -640V0Z'
    s = P(half, k['leaf'], 1)
    if n == 'r':
        s += P(''.join(f'M{x} 0h3V{-640+top}h-3Z' for x, top in ((-176, 70), (-120, 28), (-62, 8))), k['panel'], None)
        s += P('M-226 -130H-70L-56 -116L-70 -102H-226ZM-226 -440H-70L-56 -426L-70 -412H-226Z', k['metal'], 1) + star(-118, -270, 46, k['metal'], 1)
    elif n == 'sr':
        s += P('M-204 -26V-220H-26V-26ZM-204 -246V-400A206 206 0 0 1 -26 -604V-246Z', k['panel'], 'cut')
        s += lace(-112, -380, 70, 14, '#E4E2F2', None, 1) + star(-112, -380, 44, '#9A5FA8', 0) + P('M-115 -196L-60 -123L-115 -50L-170 -123Z', '#E4E2F2', 1) + star(-115, -123, 26, '#9A5FA8', None)
    else:
        s += P('M-206 -24V-224H-24V-24ZM-206 -250V-402A208 208 0 0 1 -24 -606V-250Z', 'url(#foil)', 1) + P('M-192 -38V-210H-38V-38ZM-192 -264V-404A194 194 0 0 1 -38 -586V-264Z', verm, 'cut')
        s += G(''.join(P('M0 0L-10 -86L0 -108L10 -86Z', '#FFE08A', None, x=f'transform="rotate({i*30})"') for i in range(12)) + C(0, 0, 46, 'url(#foil)', 0) + star(0, 0, 32, white, 0), -115, -388)
        s += crown(-115, -96, 104, 1)
    return s + C(-26, -240, 13, k['metal'], 1) + P('M-30 -232A20 20 0 1 0 -22 -232L-23 -226A13 13 0 1 1 -29 -226Z', k['metal'], 0)


def frame(n):
    k = KINDS[n]
    ring = 'M-276 0V-410A276 276 0 0 1 276 -410V0H230V-410A230 230 0 0 0 -230 -410V0Z'
    s = P(ring, k['edge'], 2) + P('M-282 0V-34H-226V0ZM282 0V-34H226V0Z', k['rim'], 1)
    on = lambda r: [(r * math.cos(a), -410 - r * math.sin(a)) for a in (math.pi * i / 12 for i in range(13))] + [(q * r, y) for q in (-1, 1) for y in range(-340, -40, 66)]
    if n == 'r':
        s += ''.join(C(x, y, 5, k['rim'], None) for x, y in on(253)) + star(0, -662, 44, '#F2B33D', 2)
    elif n == 'sr':
        s += ''.join(star(x, y, 11, '#9A5FA8', None) for x, y in on(253))
        s += ''.join(G(P('M0 0Q70 -74 150 -62Q120 -26 70 -16Q96 -2 60 12Q26 20 0 10Z', white, 1), 22 * q, -660, (q, 1)) for q in (-1, 1)) + star(0, -664, 58, '#E4E2F2', 2) + star(0, -664, 34, '#9A5FA8', None)
    else:
        s += ''.join(C(x, y, 8, '#FFF8DC', 0) for x, y in on(253))
        s += ''.join(P('M-15 0L-26 -92L0 -112L26 -92L15 0Z', ('url(#foil)', verm)[i % 2], 1, x=f'transform="translate(0 -640) rotate({-72+i*24})"') for i in range(7)) + crown(0, -620, 150, 2)
    return s


def wall(n, hole=True):
    """The room around it. The foot of the door is at 667, 675."""
    k = KINDS[n]
    w = f'M{L-20} {U-20}H{R+20}V675H{L-20}Z' + ('M437 675V265A230 230 0 0 1 897 265V675Z' if hole else '')
    s = P(w, k['wall'], None, x='fill-rule="evenodd"')
    dots = [(x + (j % 2) * 56, y) for j, y in enumerate(range(U + 30, 600, 84)) for x in range(L + 20, R + 30, 112) if abs(x + (j % 2) * 56 - 667) > 330 or y < -40]
    if n == 'r':
        s += P(''.join(f'M{x} {y-15}L{x+11} {y}L{x} {y+15}L{x-11} {y}Z' for x, y in dots), k['pattern'], None)
    else:
        s += P(''.join(stard(x, y, 17, 0.4, 4 if n == 'sr' else 5) for x, y in dots), k['pattern'], None)
    s += P(f'M{L-20} 560H352V675H{L-20}ZM982 560H{R+20}V675H982Z', k['dark'], 1) + P(f'M{L-20} 552H352V564H{L-20}ZM982 552H{R+20}V564H982Z', k['edge'], 0)
    light = C(0, 0, 190, 'url(#lamp)', None, 'opacity=".75"') + P('M-8 20H8V84H-8Z', k['rim'], 0) + P('M-30 -34Q0 -52 30 -34L20 26H-20Z', k['lamp'], 1) + P('M-34 -42H34V-32H-34ZM-24 24H24V34H-24Z', k['edge'], 0)
    s += both(G(light, 196, 300, 1.25))
    s += P(f'M{L-20} 672H{R+20}V{D+20}H{L-20}Z', k['floor'], 2)
    return s + P(f'M447 675H887L1010 {D+20}H324Z', k['edge'], 0) + P(f'M465 675H869L980 {D+20}H354Z', k['panel'] if n != 'ssr' else verm, None)


def torn(n, side):
    """The whole room with its closed door is one sheet, which tears in two."""
    y = list(range(U - 20, D + 41, 34))
    x = [667 + (26, -18, 9, -30, 20, -7, 31, -22)[i % 8] * 1.3 for i in range(len(y))]
    far = L - 20 if side < 0 else R + 20
    edge = lambda d: f'M{far} {U-20}' + ''.join(f'L{a+d*(1+(i%3)*.5):.0f} {b}' for i, (a, b) in enumerate(zip(x, y))) + f'L{far} {D+40}Z'
    door = leaf(n) + f'<g transform="scale(-1 1)">{leaf(n)}</g>' + frame(n)
    return P(edge(-side * 13), white, 2) + f'<clipPath id="half"><path d="{edge(0)}"/></clipPath><g clip-path="url(#half)">' + wall(n, False) + G(door, 667, 675) + '</g>'


# ---- the lights of the ten cards ---------------------------------------------------------------------------------------------
def lamp(c, light, kind):
    s = P('M-1.500 -78H1.500V-30H-1.500Z', ink, None)
    if kind < 2:
        s += P('M-15 -34H15V-26H-15ZM-15 26H15V34H-15Z', ink, 0) + P('M-14 -26Q-44 0 -14 26H14Q44 0 14 -26Z', c, 1) + P('M-6 -26Q-18 0 -6 26H6Q18 0 6 -26Z', light, None)
    elif kind == 2:
        s += P('M-17 -36H17V-28H-17Z', ink, 0) + P('M-17 -28L-38 0L-17 28H17L38 0L17 -28Z', c, 1) + P('M-8 -28L-18 0L-8 28H8L18 0L8 -28Z', light, None) + P('M-14 28H14V34H-14ZM-1.500 34H1.500V52H-1.500Z', ink, None)
    else:
        s += star(0, 2, 46, 'url(#foil)', 1, 0.54) + star(0, 2, 27, light, None, 0.54)
    return s


if __name__ == '__main__':
    for name, look in (('calm', CALM), ('rare', RARE)):
        # Each as large as what it shows: left, top, width, height.
        for part, box in ((sky, BOX), (castle, (L, 190, 1750, 290)), (wood, (L, 150, 1750, 360)), (town, (L, 40, 1750, 520)), (cloth, (L, U, 360, 1000)), (top, (L, U, 1750, 240))):
            save(f'road/{name}-{part.__name__}.svg', box[2], box[3], part(look), box)
    save('road/floor.svg', R - L, D - 375, floor_(), (L, 375, R - L, D - 375))
    save('road/inlay.svg', 300, 300, inlay())
    for n in KINDS:
        save(f'doors/wall-{n}.svg', R - L, D - U, wall(n), BOX)
        save(f'doors/frame-{n}.svg', 640, 780, frame(n), (-320, -770, 640, 780))
        save(f'doors/leaf-{n}.svg', 250, 660, leaf(n), (-240, -650, 250, 660))
        if n != 'ssr':
            save(f'doors/torn-{n}-left.svg', 960, 1000, torn(n, -1), (L, U, 960, 1000))
            save(f'doors/torn-{n}-right.svg', 960, 1000, torn(n, 1), (R - 960, U, 960, 1000))
    for i, (c, light) in enumerate((('#454064', '#5A5478'), ('#3E86B8', '#DDF2FF'), ('#9A4FB0', '#FAE0FF'), (saff, white))):
        save(f'lights/{i}.svg', 120, 170, lamp(c, light, i), (-60, -85, 120, 170))
    save('lights/glow.svg', 256, 256, C(128, 128, 128, 'url(#white)', None), extra={'white': rad('white', (0, '#FFFFFF', 1), (0.3, '#FFFFFF', 0.55), (0.65, '#FFFFFF', 0.16), (1, '#FFFFFF', 0))})
