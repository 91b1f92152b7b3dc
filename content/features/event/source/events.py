"""Writes art/: what each event shows of itself, a folder for each. The packer puts the figures between a picture and its front. python3 events.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
from signs import *
from quests import on
import board
import buffs
import festival
import props
import scripts
import stars
import vignettes

BW, BH = 600, 240  # the large banner; the small one is its middle
OUT = {}


def put(name, w, h, s, box=None):
    OUT[name] = (w, h, s, box)


def place(name, s):
    """A place that fills the screen."""
    OUT[name] = (R - L, D - U, s, BOX)


# ---- names ----------------------------------------------------------------------------------------------------------------------
def logo(small, large, size, colour, edge, behind='', front=''):
    """420 × 170: two lines cut from one sheet."""
    s = behind + words(small, -8, -46, 34, white, edge, 15, 1) + words(large, 0, 18, size, colour, edge, 22, 1)
    return s + front


LOGOS = {
    1: logo('ゆかたと', '紙の花火', 78, '#FFC65A', festival.DEEP, festival.firework(136, -34, 50, verm, saff, 14, False) + festival.firework(-158, -36, 34, '#7FD0C4', white, 12, False)),
    2: logo('ヒサメの', '星見げいこ', 66, '#DDF0FF', stars.DEEP, P('M-150 -64L-96 -48L104 -66L158 -40', 'none', None, x='stroke="#7FB0DC" stroke-width="3" stroke-dasharray="6 6"'), ''.join(star(x, y, r, '#FFE08A', 1, 0.4, 4) for x, y, r in ((-154, -60, 18), (108, -62, 21), (164, -38, 12)))),
    3: logo('ぱりぱり、もぐもぐ', '大シミ退治', 68, '#E6EDF4', scripts.DEEP, '', scripts.bitten(168, -44, 0.46, 14, seed=3)),
    4: logo('ナギサの', '道具部屋探検', 56, '#BFF0E6', props.DEEP, '', lantern(124, -48, 1.15, teal, False)),
    5: logo('はじめての夜', 'こけら落とし', 58, '#FFE3A8', '#5A2A1E'),
}
for e, s in LOGOS.items():
    put(f'{e}/logo', 420, 170, s, (-210, -85, 420, 170))


# ---- posters --------------------------------------------------------------------------------------------------------------------
def poster(scenery, e, x=0, y=0, k=0.38, shade='#140C26'):
    """The place in small, the name at the left."""
    b = G(scenery, BW / 2 - 667 * k + x, BH / 2 - 375 * k + y, k)
    b += f'<linearGradient id="dim"><stop stop-color="{shade}" stop-opacity=".62"/><stop offset="1" stop-color="{shade}" stop-opacity="0"/></linearGradient>' + P(f'M0 0H400V{BH}H0Z', 'url(#dim)', None)
    return b + G(LOGOS[e], 186, 126, 0.83)


def cloth(x, w, c, d, h=BH):
    """A drawn curtain, seen from the stage's front; its left edge is lifted a little."""
    s = ''
    for i in range(int(w / 34), -1, -1):
        u = x + i * 34
        s += P(f'M{u} -10H{u+46}Q{u+40} {h*.5:g} {u+46} {h+10}H{u-8+i*2}Q{u+10} {h*.6:g} {u} -10Z', (c, d)[i % 2], 1)
    return s


def opening():
    b = P(f'M0 0H{BW}V{BH}H0Z', '#B9824E', None) + P(''.join(f'M{x} 0h30V{BH}h-30Z' for x in range(0, BW, 60)), '#C08A56', None)
    b += ''.join(C(400, 130, r, c, 1) for r, c in ((210, '#D9A468'), (150, '#E9BD80'), (96, '#F7D9A0')))
    b += garland(-20, 10, 330, 4, 26, 7, (verm, white, saff, teal), flags=True, glow=False, k=0.8)
    return b + words('こけら落とし', 164, 112, 49, white, '#5A2A1E', 12, 1) + words('はじめての夜', 168, 176, 28, '#FFF0C8', '#5A2A1E', 8)


put('1/banner', BW, BH, poster(festival.river('late'), 1, 0, 60, 0.4))
put('2/banner', BW, BH, poster(stars.summit('night'), 2, 60, 0, 0.44))
put('3/banner', BW, BH, poster(scripts.hall('hard'), 3, 40, 0, 0.44))
put('4/banner', BW, BH, poster(props.room(0), 4, 110, -10, 0.5))
put('5/banner', BW, BH, opening())
put('5/banner-front', BW, BH, cloth(492, 140, verm, '#C23A2C') + P('M482 -6H640V14H482Z', saff, 1))

# ---- places ---------------------------------------------------------------------------------------------------------------------
for group, when in (('normal', 'dusk'), ('hard', 'night'), ('extra', 'late')):
    place(f'1/{group}', festival.river(when))
    place(f'2/{group}', stars.land(when))
    place(f'3/{group}', scripts.hall(group))
for when in ('dusk', 'night'):
    place(f'1/street-{when}', festival.street(when))
put('3/front', 1750, 260, scripts.front())
put('3/page-1', 90, 110, scripts.finished(0, 0, 0.7, -6), (-45, -55, 90, 110))
put('3/page-2', 90, 110, scripts.bitten(0, 0, 0.7, 8, seed=5), (-45, -55, 90, 110))
for n in props.FLOORS:
    place(f'4/floor-{n}', props.room(n))

# ---- event 1: what stands in front of the moving sky ----------------------------------------------------------------------------
def booth():
    """900 × 700: the counter behind which ヒナタ and コダマ sell paper for the fireworks."""
    s = P('M0 560H900V700H0Z', '#9C6238', 3) + P('M0 540H900V566H0Z', '#D9A468', 1) + P('M50 582H850V720H50Z', mix(ORANGE, '#1B1030', 0.2), 'cut') + words('紙の花火、あります', 450, 620, 52, white, festival.DEEP, 13)
    cone = lambda x, c, r: G(P('M-26 -60L0 20L26 -60Z', c, 1) + P('M-30 -66Q0 -54 30 -66L26 -52Q0 -42 -26 -52Z', white, 0) + P('M-18 -66L-12 -84L-2 -70L6 -88L12 -70L22 -80L18 -62Z', saff, 0), x, 536, 1, r=r)
    s += ''.join(cone(x, c, r) for x, c, r in ((90, verm, -6), (150, teal, 4), (214, plum, -3), (742, saffD, 5), (806, verm, -5)))
    return s


ORANGE = festival.ORANGE
put('1/booth', 900, 700, booth())
put('1/empty', 900, 700, festival.firework(120, 140, 104, '#F0806A', '#FFD98A') + festival.firework(790, 110, 92, '#7FD0C4', white, 12))
for i, (a, b, n) in enumerate((('#F0806A', '#FFD98A', 14), ('#F2B33D', verm, 16), ('#7FD0C4', white, 12), ('#D98AC4', '#FFE3B4', 14))):
    put(f'1/sky/firework-{i+1}', 300, 300, festival.firework(0, 0, 118, a, b, n), (-150, -150, 300, 300))
place('1/sky/evening', festival.evening('late', False))
place('1/sky/bank', festival.bank('late'))
put('1/sky/lanterns', 820, 260, garland(90, 60, 730, 60, 60, 9, (verm, saff, ORANGE), k=1.2))
place('2/sky/heaven', stars.heaven('late'))
place('2/album', stars.summit('late'))
put('2/sky/wheel', 1700, 1700, stars.wheel(), (-850, -850, 1700, 1700))
flake = ''.join(f'<g transform="rotate({r})">' + P('M-2 0V-26H2V0ZM-2 -12L-10 -20L-8 -22L0 -15L8 -22L10 -20L2 -12Z', white, None) + '</g>' for r in range(0, 360, 60))
put('2/sky/flake', 60, 60, flake, (-30, -30, 60, 60))
put('2/sky/drift', 700, 900, P('M0 900Q90 806 220 826Q330 768 440 812Q600 780 700 900Z', '#DCE8F8', 2) + P('M30 900Q140 852 270 868Q420 836 560 872Q630 880 670 900Z', white, 0))
put('2/dais', 760, 190, stars.dais(), (-380, -72, 760, 190))
put('2/sky/comet', 320, 80, P('M8 44L250 26V54Z', '#DDEBFF', None, x='opacity=".5"') + P('M90 42L260 32V48Z', white, None, x='opacity=".8"') + star(272, 40, 30, '#FFE08A', 0, 0.4, 4))
put('1/sky/crowd', 1750, 220, festival.crowd(700, '#1A1236'), (L, 655, 1750, 220))


def lapels():
    """What a keeper wears at a fair, laid over コダマ's own clothes: a band on his brow and a happi."""
    half = P('M352 588L300 560L196 640L150 900H300L286 760Z', ORANGE, 2) + P('M352 588L300 560L268 584L318 900H352Z', festival.DEEP, 1) + P('M306 610L318 606L340 900H330Z', white, None)
    s = half + f'<g transform="translate(704 0) scale(-1 1)">{half}</g>' + C(206, 736, 34, white, 0) + words('祭', 206, 736, 44, verm)
    return s


put('1/none', 700, 900, P('M0 0H1V1H0Z', white, None, x='opacity="0"'))
put('1/happi', 700, 900, lapels())


def market():
    """Inside the stall: shelves with what may be taken along, and the river behind."""
    b = festival.river('night')
    b += P(f'M{L-20} {U-20}H{R+20}V{D+20}H{L-20}Z', '#3A1D2E', None, x='opacity=".55"')
    b += P(f'M{L-20} 620H{R+20}V{D+20}H{L-20}Z', '#9C6238', 3) + P(f'M{L-20} 620H{R+20}V634H{L-20}Z', '#D9A468', None) + P(''.join(f'M{x} 670h180v190h-180Z' for x in range(L, R, 210)), '#84502C', 'cut')
    b += P(''.join(f'M{x} {U}h26V640h-26Z' for x in (-60, 1368)), '#8A5A3C', 1)
    b += ''.join(P(f'M{L-8+i*98} {U-20}h98V20a49 36 0 0 1 -98 0Z', ORANGE if i % 2 else cream, 2) for i in range(18))
    return b + ''.join(lantern(x, 110, 1.7, verm, True, 60) for x in (40, 250, 460, 1294)) + on('sugar-stars', 60, 590, 1.5) + on('bouquet', 1290, 580, 1.7)


place('1/market', market())


# ---- what can be won ------------------------------------------------------------------------------------------------------------
def feature(c, s, line):
    """460 × 340: the best of the rewards, in the light."""
    b = P(rr(0, 0, 460, 340, 16), mix(c, '#140C26', 0.35), None) + f'<clipPath id="pane"><path d="{rr(0, 0, 460, 340, 16)}"/></clipPath><g clip-path="url(#pane)">'
    b += P(''.join(f'M230 150L{230+420*math.cos(t-.1):.0f} {150+420*math.sin(t-.1):.0f}L{230+420*math.cos(t+.1):.0f} {150+420*math.sin(t+.1):.0f}Z' for t in (math.pi * i / 8 for i in range(16))), c, None)
    b += C(230, 150, 150, mix(c, '#FFF3D0', 0.3), 1) + C(230, 150, 108, mix(c, '#FFF3D0', 0.62), 1) + '</g>'
    return b + G(s, 230, 150) + words(line, 230, 300, 34, white, mix(c, '#140C26', 0.7), 10)


put('1/feature', 460, 340, feature('#C9603A', on('ticket-star', 0, 0, 3.6) + on('coin', -120, 70, 1.2) + on('bouquet', 122, 56, 1.4), '目玉のごほうび'))
put('2/feature', 460, 340, feature('#4A78B8', on('ticket-star', 0, 0, 3.8), '主役チケット'))
put('3/feature', 460, 340, feature('#6E8098', on('ticket-star', 0, 0, 3.4) + on('gold-gear', -124, 62, 1.5) + on('medal-gold', 124, 56, 1.5), '退治のごほうび'))
put('3/ranking', 460, 340, feature('#8A6AA0', G(crown(0, 0, 180, 1), 0, 50) + on('frame-coin', -126, 74, 1.3) + on('frame-coin', 126, 74, 1.301), 'ランキングのごほうび'))


def complete(c, d):
    """640 × 330: everything has been fetched. Whoever held the event stands at the right."""
    b = P(rr(0, 0, 640, 330, 16), d, None) + f'<clipPath id="pane"><path d="{rr(0, 0, 640, 330, 16)}"/></clipPath><g clip-path="url(#pane)">'
    b += P(''.join(f'M460 200L{460+640*math.cos(t-.09):.0f} {200+640*math.sin(t-.09):.0f}L{460+640*math.cos(t+.09):.0f} {200+640*math.sin(t+.09):.0f}Z' for t in (math.pi * i / 9 for i in range(18))), mix(d, c, 0.35), None)
    b += C(470, 190, 170, mix(c, d, 0.3), 1) + C(470, 190, 128, c, 1) + '</g>'
    rnd = random.Random(9)
    b += ''.join(G(P('M-9 -5L8 -8L10 5L-7 8Z', rnd.choice((verm, saff, teal, white, blush, sky)), 0), rnd.randint(20, 620), rnd.randint(14, 300), 1, r=rnd.randint(0, 180)) for _ in range(26))
    return b + words('ぜんぶ', 166, 112, 66, white, d, 18, 1) + words('いただきました！', 176, 196, 41, '#FFE08A', d, 14, 1)


put('1/complete', 640, 330, complete('#F2B33D', '#7A2A3A'))
put('2/complete', 640, 330, complete('#BFD8F2', '#27427A'))
put('3/complete', 640, 330, complete('#E8A060', '#3A465A'))


def gate(c, dark, text, size, left, right):
    """360 × 146: the way to an event's stages."""
    s = P(cut(348, 128, 16, 6, 4), mix(c, '#1B1030', 0.5), 2) + P(cut(348, 120, 16, 6, 4), 'url(#foil)', None) + P(cut(336, 108, 13, 12, 10), c, None)
    return s + right + left + words(text, 184, 66, size, white, dark, size * 0.26)


put('1/gate', 360, 146, gate(ORANGE, festival.DEEP, 'お祭りへ', 50, lantern(48, 64, 1.7, verm, False), festival.firework(310, 40, 34, '#FFD98A', verm, 12, False)))


put('3/edge', 1750, 220, scripts.gnawed(1750, 220))

# ---- little signs, 64 × 64 ------------------------------------------------------------------------------------------------------
ICON = (-32, -32, 64, 64)
fish = P('M-24 26Q-28 -20 0 -22Q28 -20 24 26Z', '#A9B7C6', 1) + P('M-24 10Q0 20 24 10V18Q0 28 -24 18Z', verm, None) + ''.join(C(x, -4, 9, white, 0) + C(x * 0.9, -3, 4, ink, None) for x in (-10, 10)) + P('M-6 -20Q-10 -30 -20 -30M6 -20Q10 -30 20 -30', 'none', None, x='stroke="#7F93A8" stroke-width="4" stroke-linecap="round"')
arch = P('M-26 28V-4Q-26 -28 0 -28Q26 -28 26 -4V28Z', '#8A5A3C', 1) + P('M-18 28V-2Q-18 -20 0 -20Q18 -20 18 -2V28Z', '#0F3A44', 'cut') + P('M-9 28V4Q-9 -8 0 -8Q9 -8 9 4V28Z', teal, 0) + star(0, 12, 7, '#FFE08A', None, 0.4, 4)
put('1/icon', 64, 64, festival.firework(0, 0, 27, verm, saff, 12, False), ICON)
put('2/icon', 64, 64, C(0, 0, 27, '#35589A', 1) + star(0, 0, 23, '#FFE08A', 0, 0.4, 4) + star(14, -14, 6, white, None, 0.4, 4) + star(-14, 13, 5, white, None, 0.4, 4), ICON)
put('3/icon', 64, 64, G(fish, 0, 2, 0.94), ICON)
put('4/icon', 64, 64, arch, ICON)
put('3/point', 64, 64, P('M-20 -29H20V29L0 17L-20 29Z', '#CFD9E2', 1) + P('M-20 -29H20V-19H-20Z', '#7F93A8', None) + words('点', 0, -1, 27, scripts.DEEP), ICON)

put('4/board/table', 600, 520, board.table())
for i, s in enumerate(board.things()):
    put(f'4/board/prop-{i+1}', 130, 130, s, (-65, -72, 130, 130))
put('4/board/fog', 240, 130, board.cloud_(), (-120, -70, 240, 130))
put('4/board/marker', 150, 100, board.marker(), (-75, -50, 150, 100))
for name, s in buffs.BUFFS.items():
    put(f'4/buff-{name}', 64, 64, G(s, 0, 0, 0.88), ICON)
for kind in ('open', 'unlock', 'lock', 'pass'):
    put(f'4/road-{kind}', 80, 200, props.road(kind))

for name, s in vignettes.all_().items():
    put(name, 208, 184, s, (-104, -106, 208, 184))

if __name__ == '__main__':
    paper.ROOT = os.path.join(here, '..')
    homes = {'1': 'event_story', '2': 'event_star', '3': 'event_strong_boss', '4': 'event_dungeon', '5': 'event'}
    for name, (w, h, s, box) in OUT.items():
        if not sys.argv[1:] or any(name.startswith(a) for a in sys.argv[1:]):
            save(f'../{homes[name[0]]}/art/{name[2:]}.svg', w, h, s, box)
