"""Writes pages/: the book on stagecraft that lies open beside each screen. A page is one picture with its own words. python3 pages.py [NAME …]"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
sys.path.insert(0, os.path.join(here, '../../piece_trade/source'))
from diagrams import *
from kitchen import scrap
from items import glint

W, H = 1000, 540
QUEST, UNIT, TRAIN, BOARD, PROPS, DRAW, TRADE, PASS = verm, blue, '#C9702E', plum, moss, '#8E2A4A', teal, '#B07A1E'


def page(colour, title, lines, s):
    """The diagram's middle is at 0, 0: it may fill 920 × 310. Nothing lies at the lower right, where the button is."""
    pale = mix(colour, white, 0.86)
    b = P(rr(0, 0, W, H, 14), '#F3E4C4', None) + P(rr(12, 12, W - 24, H - 24, 8), '#FFF9EC', None) + P(rr(24, 84, W - 48, 332, 10), pale, None)
    b += P(''.join(f'M{x} {y}h3v3h-3Z' for x in range(44, 970, 42) for y in range(104, 410, 42)), mix(colour, white, 0.68), None)
    d, (left, _, right, _) = outline(title, 38)
    w = right - left
    b += P(f'M0 22H{w+92:.0f}L{w+70:.0f} 51L{w+92:.0f} 80H0Z', mix(colour, '#000000', 0.2), 1) + P(f'M0 22H{w+84:.0f}L{w+62:.0f} 50L{w+84:.0f} 75H0Z', colour, None)
    b += G(P(d, white, None), 36 - left, 63)
    for i, line in enumerate(lines.split('\n')):
        d, (left, *_) = outline(line, 30)
        b += G(P(d, ink, None), 44 - left, 458 + i * 44)
    return b + G(s, 500, 250)


def hand(x, y, k=1, r=0):
    """Somebody points at it."""
    skin, edge = '#F9D3B4', '#D99A78'
    s = P('M-13 40L-17 96H25L23 40Z', white, 1) + P('M-18 92H27V108H-18Z', verm, 0)
    s += P('M-8 -38Q-8 -46 0 -46Q8 -46 8 -38V-6Q26 -8 27 8V26Q27 44 10 46H-6Q-18 44 -22 30L-28 14Q-28 4 -18 6L-8 16Z', skin, 1)
    return G(s + P('M8 -4H10V12H8ZM17 -4H19V12H17Z', edge, None), x, y, k, r=r)


def pennant(x, y, k=1, c=verm):
    return G(P('M-3 0V-74H3V0Z', '#8A5A3C', 0) + P('M3 -74L50 -58L3 -40Z', c, 1) + E(0, 0, 13, 5, '#1B1030', None, 'opacity=".25"'), x, y, k)


def times(n, x, y, c=ink, size=40):
    return words(f'×{n}', x, y, size, c)


tick = lambda x, y, k=1: G(C(0, 0, 25, '#4FA05E', 1) + on('check', 0, 0, 0.62), x, y, k)


# ---- the stages -----------------------------------------------------------------------------------------------------------------
def chart(sea, line, places, flags):
    """The map, with three of its places."""
    s = P(cut(640, 292, 20, -320, -146), '#E3D2AE', 1) + P(cut(620, 272, 16, -310, -136), sea, None)
    s += P('M-186 40Q-100 -60 0 -10Q90 40 190 -40', 'none', None, x=f'stroke="{line}" stroke-width="9" stroke-dasharray="2 20" stroke-linecap="round"')
    return s + ''.join(G(art('quests/' + n), x, y, 0.98) + pennant(x + 44, y - 16, 0.8, f) for (n, x, y), f in zip(places, flags))


def quest_1():
    s = chart('#5FB0C4', '#DDF1F5', (('market', -196, 30), ('theatre', 0, -6), ('harbour', 196, 20)), (saff, verm, saff))
    ap = P(ticket(150, 84, 9, 8), verm, 1) + P(ticket(136, 70, 8, 7), white, None, x='transform="translate(7 7)"')
    return G(s, -100, 0) + hand(-64, 34, 1.05, -14) + G(G(ap, -75, -42) + on('stamina', -34, 0, 0.9) + words('AP', 24, 0, 34, ink), 356, -44, r=6) + arrow(356, 54, 1, 180)


def quest_2():
    s = ''.join(G(star(0, 4, 66, saffD, 1, 0.5) + star(0, 0, 62, 'url(#foil)', None, 0.5), x, y, k) for x, y, k in ((-350, 6, 0.94), (-222, -16, 1.1), (-94, 6, 0.941)))
    s += words('勝つ', -350, 108, 28, ink) + words('HP半分', -222, 108, 28, ink) + words('もうひとつ', -88, 108, 28, ink)
    ring = C(0, 4, 92, tealD, 1) + C(0, 0, 88, teal, None) + G(on('auto', 0, 0, 2), 0, 0)
    return s + arrow(54, -6, 1.5) + G(ring, 234, -6) + lantern(392, -10, 2, verm)


def quest_3():
    moon = G(P('M8 -34A34 34 0 1 0 34 14A28 28 0 0 1 8 -34Z', '#FFE08A', 1), -272, -96, 0.9)
    s = chart('#22305E', '#6A7AB0', (('harbour-night', -196, 30), ('forest-night', 0, -6), ('moon-gate-night', 196, 20)), (plum, vermD, plum)) + moon
    t = ''.join(on('ticket', 0, -96 + i * 54, 1.35, (-6, 4, -3)[i]) for i in range(3))
    return G(s, -100, 0) + G(t, 316, 16) + words('1日', 316, -136, 30, ink) + on('cloth', 410, -30, 1.3) + on('scissors', 410, 56, 1.3)


# ---- the troupe -----------------------------------------------------------------------------------------------------------------
def unit_1():
    b = P('M-440 88H440L460 150H-460Z', '#C98B5A', 1) + P('M-440 88H440V95H-440Z', '#EBBE90', None)
    b += P('M-460 -155H-380Q-390 0 -440 90H-460ZM460 -155H380Q390 0 440 90H460Z', verm, 1)
    s = ''
    for i, n in enumerate(('red', 'blue', 'green', 'black')):
        x = -270 + i * 180
        s += card(x, -34, n, 1.42, 0, 'url(#foil)') + ''.join(card(x - 40 + j * 40, 104, m, 0.42) for j, m in enumerate(('yellow', 'green', 'red') if i % 2 else ('blue', 'yellow', 'black')))
    return b + s


def unit_2():
    shield_ = G(art('values/shield-blue'), -320, 0, 3.1)
    blows = ''.join(to(x, y, x2, y2, verm, 20) for x, y, x2, y2 in ((-120, -96, -240, -50), (-112, 2, -232, 2), (-120, 100, -240, 52)))
    hp = ''.join(G(P('M0 26Q-34 2 -24 -16Q-12 -28 0 -12Q12 -28 24 -16Q34 2 0 26Z', '#4FA05E', 0), -436, y, 1) for y in (-60, 0, 60))
    king = G(body(verm) + heads.red(), 68, 84, 1.6)
    think = C(122, 12, 12, white, 1) + C(150, -18, 17, white, 1) + P('M170 -60Q150 -140 240 -136Q300 -170 360 -134Q446 -136 436 -66Q452 0 370 8Q300 34 240 8Q166 10 170 -60Z', white, 2)
    foe = lambda x, n, v, c: G(art('values/dungeon-battle-' + n), x, -78, 1.7) + gauge(x - 46, -22, 92, v, c)
    ring = f'<circle cx="366" cy="-74" r="58" fill="none" stroke="{verm}" stroke-width="9" filter="url(#p0)"/>'
    return P('M-16 -140H-12V140H-16Z', creamD, None) + hp + blows + shield_ + king + think + foe(244, '1', 0.9, '#4FA05E') + foe(366, '2', 0.25, verm) + ring


# ---- growth ---------------------------------------------------------------------------------------------------------------------
def king(who, x, y, k, c, trim=None):
    coat = P('M-27 44Q-26 18 0 18Q26 18 27 44V58H-27Z', c, 0)
    if trim:
        coat = P('M-36 60Q-34 14 0 14Q34 14 36 60Z', trim, 1) + P('M-27 60Q-26 18 0 18Q26 18 27 60Z', c, 0) + P('M-3 20H3V60H-3Z', 'url(#foil)', None) + ''.join(star(s * 16, 40, 6, 'url(#foil)', None) for s in (-1, 1))
    return G(coat + getattr(heads, who)(), x, y, k)


def training_1():
    s = king('red', -350, 40, 1.5, cream) + gauge(-410, 126, 120, 0.25, sky) + arrow(-246, 20, 1.1)
    s += on('medal-bronze', -156, 40, 1.7) + on('medal-silver', -66, 24, 1.95) + on('medal-gold', 36, 10, 2.3) + on('coin', -110, 110, 1) + on('coin', -20, 112, 1.2) + on('coin', 76, 112, 1)
    return s + arrow(146, 20, 1.3) + rays(322, 6, 100, 134, -60, 60) + king('red', 322, 14, 2.1, cream) + gauge(230, 126, 184, 1, saff)


def training_2():
    s = king('blueking', -350, 22, 1.7, blueD) + gauge(-420, 126, 140, 1, saff) + arrow(-226, 16, 1.2)
    s += on('thread', -130, -30, 2) + on('cloth', -20, -34, 2) + on('scissors', -70, 76, 1.9, 12)
    s += arrow(76, 16, 1.3) + rays(262, 6, 112, 146, -60, 60) + king('blueking', 262, 10, 2, blueD, '#F6EBD6') + gauge(150, 126, 224, 0.6, saff)
    return s + card(430, -60, 'green', 0.62) + card(430, 40, 'yellow', 0.62)


# ---- boards ---------------------------------------------------------------------------------------------------------------------
def panel(x, y, kind, icon='', k=1):
    """open, next or shut"""
    d = art(dict(open='values/plate-open', next='values/plate-selectable', shut='values/plate-lock')[kind])
    return G(d + (art('values/ability-' + icon) if icon else ''), x, y, k)


def road(*p, c='#C9B48C', w=13):
    return P('M' + 'L'.join(f'{x} {y}' for x, y in p), 'none', None, x=f'stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"')


def board_1():
    p = [(-380, 0), (-230, -70), (-230, 70), (-80, 0), (80, -70), (80, 70), (240, 0)]
    s = road(p[0], p[1], p[3], p[2], p[0], c=saff) + road(p[3], p[4], p[6], p[5], p[3])
    s += ''.join(panel(*q, 'open', i, 1.5) for q, i in zip(p[:4], ('physic-attack', 'max-hp', 'speed', 'physic-defense')))
    s += panel(*p[4], 'next', 'magic-attack', 1.6) + panel(*p[5], 'next', 'max-hp', 1.601) + panel(*p[6], 'shut', 'rare', 1.5)
    return s + hand(112, 4, 1.1, -12) + on('paper', 372, -64, 1.6) + on('paper-gold', 420, 40, 1.5)


def board_2():
    s = card(-380, 0, 'red', 1.25, -7) + card(-300, 8, 'red', 1.251, 6) + arrow(-170, 4, 1.2)
    s += scrap(-60, -34, 1.6, -12, '#E9604A', saff) + scrap(-20, 54, 1.5, 24, '#F7B4A4', verm) + arrow(76, 4, 1.2)
    s += rays(264, 6, 136, 176, -50, 50) + road((160, 8), (390, 8), c=saff, w=16) + panel(264, 8, 'open', 'active-skill', 2.8)
    return s + panel(410, 8, 'next', 'speed', 1.3)


def board_3():
    king_ = lambda c, d, frame: G(P('M-52 -70H52V70H-52Z', frame, 1) + P('M-42 -60H42V60H-42Z', c, 'cut') + P(''.join(f'M0 10L{80*math.cos(a-.12):.0f} {10+80*math.sin(a-.12):.0f}L{80*math.cos(a+.12):.0f} {10+80*math.sin(a+.12):.0f}Z' for a in (math.pi * i / 7 for i in range(14))), d, None, x='clip-path="url(#window)"') + G(heads.red(), 0, 14, 1.02))
    s = '<clipPath id="window"><path d="M-42 -60H42V60H-42Z"/></clipPath>' + road((-360, 10), (-190, 10), (-60, -70), (90, -70), c=saff) + road((-190, 10), (-60, 90), (90, 90), c=verm)
    s += card(-370, 4, 'red', 1.5) + panel(-190, 10, 'open', 'active-skill', 1.5) + G(art('values/root-sacred') + star(0, 0, 21, 'url(#foil)', 0, 0.42, 8), -40, -70, 1.6) + G(art('values/root-tyrant') + P('M-20 14L-24 -12L-12 0L0 -20L12 0L24 -12L20 14Z', verm, 0), -40, 90, 1.6)
    s += arrow(82, -70, 1) + arrow(82, 90, 1, 0, verm)
    return s + G(king_('#FFF6DC', '#FFE08A', 'url(#foil)'), 216, -20, 1.7, r=-5) + G(king_('#3A1220', '#8E1F2E', '#1E0E1A'), 376, 14, 1.641, r=6)


# ---- props ----------------------------------------------------------------------------------------------------------------------
def artifact_1():
    s = on('feather', -390, -40, 1.8) + on('polishing-cloth', -310, 56, 1.8) + on('polishing-stone', -226, -44, 1.7) + arrow(-110, 6, 1.3)
    s += rays(92, 10, 130, 168, -60, 60) + G(art('equipment/scales-gold'), 92, 14, 3.5) + glint(186, -80, 22, white) + glint(0, 90, 16, white)
    return s + gauge(8, 134, 168, 0.8, saff) + on('brass-pin', 300, -44, 1.8) + arrow(300, 50, 1, -90) + gauge(244, 96, 190, 0.55, saff) + P('M434 96H452V113H434Z', saff, 0) + on('gold-gear', 410, -40, 1.4)


def artifact_2():
    slip = lambda x, y, r, c, d, n: G(P('M-34 -74H34V74H-34Z', white, 1) + P('M-34 -74H34V-44H-34Z', c, None) + words(n, 0, -59, 22, white) + P('M-20 -30H20V-22H-20ZM-20 -8H20V0H-20ZM-20 14H8V22H-20Z', creamD, None) + d, x, y, r=r)
    s = on('fortune', -350, 4, 3) + arrow(-210, 4, 1.3)
    s += slip(-86, 10, -8, '#4FA05E', on('state-speed-up', 0, 50, 0.5), '小吉') + slip(18, -6, 0, blue, on('state-defence-up', 0, 50, 0.5), '中吉') + slip(122, 10, 8, verm, on('state-attack-up', 0, 50, 0.5), '大吉')
    return s + arrow(232, 4, 1.2) + G(art('equipment/cup-silver'), 360, 4, 3) + tick(426, 84, 1.1)


# ---- drawing cards --------------------------------------------------------------------------------------------------------------
def gacha_1():
    way = 'M-86 140V-56Q-86 -140 0 -140Q86 -140 86 -56V140Z'
    s = P('M-104 140V-56Q-104 -158 0 -158Q104 -158 104 -56V140Z', 'url(#foil)', 1) + P(way, '#FFE9A6', 'cut') + card(6, 34, 'yellow', 1.2)
    s += P('M-86 140V-56Q-86 -104 -50 -124L-150 -150V166Z', verm, 2) + P('M-104 -60L-138 -70V40L-104 40ZM-104 66H-138V130L-104 118Z', vermD, None) + C(-76, 30, 8, 'url(#foil)', 0)
    light = P('M-20 140H86L260 160H-60Z', '#FFE08A', None, x='opacity=".6"')
    gems = ''.join(on(n, x, y, k, r) for n, x, y, k, r in (('crystal-free', -404, 26, 1.9, -10), ('crystal-paid', -330, 44, 1.7, 8), ('crystal-free', -360, -46, 1.5, 4)))
    rates = P('M-90 -96H90V96H-90Z', white, 2) + P('M-90 -96H90V-62H-90Z', DRAW, None) + words('ガチャ詳細', 0, -79, 24, white)
    rates += ''.join(G(art('values/rarity-' + n), -46, y, 0.86) + P(rr(-4, y - 7, w, 14, 7), c, None) for n, y, w, c in (('ssr', -36, 14, saff), ('sr', 12, 34, sky), ('r', 60, 78, '#C98B4A')))
    return gems + arrow(-226, 6, 1.2) + G(light + s, 26, 6) + G(rates, 350, 0, 1.1, r=4)


def gacha_2():
    s = card(-400, -2, 'blue', 1.05, -8) + card(-330, 4, 'blue', 1.051, 6) + arrow(-224, 4, 1) + scrap(-126, -20, 1.5, 16, '#5E9EC8', white) + scrap(-98, 50, 1.2, -24, '#BFDDEE', blueD)
    s += P('M-34 -130H-30V130H-34Z', creamD, None)
    heap = ''.join(on('crown', x, y, 1.25, r) for x, y, r in ((36, 40, -10), (116, 42, 10), (76, -14, 0)))
    return s + heap + arrow(192, 4, 1) + card(290, 12, 'green', 0.9, -8) + card(420, 12, 'black', 0.901, 8) + top_card(354, 6, 'red', 1.2, False) + hand(372, 96, 0.9, -14)


# ---- trading --------------------------------------------------------------------------------------------------------------------
def exchange_1():
    s = ''
    for i, (n, c) in enumerate((('frame-coin', '#8A5AB0'), ('coin', saffD), ('bottle', teal), ('paint', blue))):
        x = -300 + i * 200
        roof = ''.join(P(f'M{x-80+j*32} -74h32v28a16 13 0 0 1 -32 0Z', (c, cream)[j % 2], 1) for j in range(5))
        s += P(f'M{x-72} -60h8V70h-8ZM{x+64} -60h8V70h-8Z', '#8A5A3C', 0) + P(f'M{x-64} -50H{x+64}V60H{x-64}Z', mix(c, '#1B1030', 0.62), None) + on(n, x, 12, 1.6) + P(f'M{x-80} 60H{x+80}V130H{x-80}Z', '#B5793E', 1) + P(f'M{x-80} 60H{x+80}V70H{x-80}Z', '#D9A468', None) + roof + lantern(x, -116, 1.1, c)
    return s


def exchange_2():
    s = scrap(-410, -30, 1.5, 10, '#7FB7D9', blueD) + scrap(-360, 40, 1.6, 50, '#E9604A', saff) + scrap(-420, 56, 1.2, -30, '#9DBB66', mossD)
    s += arrow(-270, 4, 1) + on('bottle', -172, 0, 2.4) + arrow(-74, 4, 1) + on('paint', 28, 0, 2.2) + arrow(130, 4, 1) + on('art-supplies', 228, 0, 2.1)
    return s + arrow(318, 4, 0.8) + panel(404, 4, 'open', 'rare', 1.3)


# ---- the season -----------------------------------------------------------------------------------------------------------------
def pass_1():
    t = P(ticket(880, 170, 20, 12), saffD, 2) + P(ticket(860, 150, 18, 10), '#FFF3D6', None, x='transform="translate(10 10)"')
    s = ''
    for i, n in enumerate(('paper', 'medal-silver', 'thread', 'bouquet', 'ticket-star')):
        x = 130 + i * 155
        s += P(f'M{x+76} 18h3v134h-3Z' if i < 4 else 'M0 0Z', creamD, None) + on(n, x, 70, 1.35)
        s += G(C(0, 0, 24, verm, None) + C(0, 0, 20, '#FFF3D6', None) + C(0, 0, 17, verm, None) + star(0, 0, 11, '#FFF3D6', None), x, 128, r=-12) if i < 3 else f'<circle cx="{x}" cy="128" r="20" fill="none" stroke="{creamD}" stroke-width="4" stroke-dasharray="6 6"/>'
    tasks = ''.join(G(P('M-70 -25H70V25H-70Z', white, 1) + P('M-50 -4H20V4H-50Z', creamD, None) + tick(44, 0, 0.66), x, -112, r=r) for x, r in ((-330, -4), (-170, 3), (-10, -2)))
    return tasks + arrow(110, -112, 1) + words('+100pt', 236, -112, 42, PASS) + G(t + s, -440, -36, 1)


def pass_2():
    def seat(x, c, d, gold):
        s = P('M-70 -110Q-70 -140 0 -140Q70 -140 70 -110V30H-70Z', d, 2) + P('M-54 -100Q-54 -122 0 -122Q54 -122 54 -100V20H-54Z', c, 'cut')
        s += P('M-92 -20H-62V70H-92ZM62 -20H92V70H62Z', '#8A5A3C', 1) + P('M-72 20H72V56H-72Z', 'url(#foil)' if gold else c, 1) + P('M-78 56H78V78H-78Z', d, 1) + P('M-80 78H-62V116H-80ZM62 78H80V116H62Z', '#6A422C', 0)
        return G(s + (crown(0, -60, 62, 1) if gold else star(0, -56, 24, d, None)), x, 16)
    gifts = lambda y, items: ''.join(on(n, 190 + i * 92, y, 1.2) for i, n in enumerate(items))
    row = lambda y, c: P(rr(140, y - 46, 310, 92, 12), c, 1)
    return seat(-330, '#A83A44', '#7A2430', False) + seat(-80, '#8A4A8E', '#5A2A60', True) + row(-70, white) + gifts(-70, ('medal-bronze', 'paper', 'coin')) + row(60, '#FFE9A6') + gifts(60, ('medal-gold', 'paper-gold', 'ticket-star'))


PAGES = {
    'quest-1': (QUEST, 'つぎの舞台へ', '地図の旗にふれて、舞台をえらびます。\n舞台に立つにはAPがいります。', quest_1),
    'quest-2': (QUEST, 'スターを3つ', '条件をみたして勝つと、スターがつきます。\n3つそろえば、オート周回ができます。', quest_2),
    'quest-3': (QUEST, '夜の舞台', 'ハードは、舞台ごとに1日3回まで。\n手ごわいけれど、よい布やはさみが見つかります。', quest_3),
    'unit-1': (UNIT, '一座をくむ', '主役は4人まで。\n下にかざったサブの肖像画も、力をくれます。', unit_1),
    'unit-2': (UNIT, '盾と作戦', '盾は、みんなのHPをまもります。\n「思考変更」で、だれをねらうかを決められます。', unit_2),
    'training-1': (TRAIN, 'レベルを上げる', '勲章とゴールドで、王が育ちます。\n肖像画がちがっても、育つのは王その人です。', training_1),
    'training-2': (TRAIN, 'グレードを上げる', 'レベルがいっぱいになったら、糸と布で衣装がえ。\nレベルの上限がのびて、サブの場所もふえます。', training_2),
    'board-1': (BOARD, 'となりへ、となりへ', 'ひらいたパネルの、となりがひらけます。\n素材を使って、道をのばしましょう。', board_1),
    'board-2': (BOARD, '大きなパネル', '大きなパネルには、その肖像画の「欠片」がいります。\n同じ肖像画がかさなると、欠片になります。', board_2),
    'board-3': (BOARD, 'もうひとつの姿', '道のいちばん奥で、肖像画が姿をかえることも。\n姿がかわると、必殺スキルもかわります。', board_3),
    'artifact-1': (PROPS, 'みがく', '羽根や布でみがくと、レベルが上がります。\nびょうを打つと、上限がのびます。', artifact_1),
    'artifact-2': (PROPS, 'おみくじを引く', '特性は、おみくじで引きなおせます。\nいまの特性はみんな入れかわり、もとにはもどせません。', artifact_2),
    'gacha-1': (DRAW, '扉のむこう', 'クリスタルで、王たちの肖像画に会えます。\n出る割合は「ガチャ詳細」に書いてあります。', gacha_1),
    'gacha-2': (DRAW, 'かさなったら', '同じ肖像画は「欠片」に。\nクリスタルで引くとたまる王冠でも、肖像画をえらべます。', gacha_2),
    'exchange-1': (TRADE, '4つの屋台', 'いらないものを、いるものに。\n屋台ごとに、使える品がちがいます。', exchange_1),
    'exchange-2': (TRADE, '小瓶と絵具', 'あまった「欠片」は小瓶に、小瓶は絵具に。\n絵具で、アビリティボードの画材がもらえます。', exchange_2),
    'pass-1': (PASS, '通し券', '任務でポイントをためると、パスレベルが上がります。\nレベルごとに、ごほうびが待っています。', pass_1),
    'pass-2': (PASS, 'プレミアム席', '「プレミアム」にすると、ごほうびが2列に。\n先に上がったレベルのぶんも、もらえます。', pass_2),
}

def write(pages):
    """All of them, or those that were asked for."""
    drawn = {n: page(c, t, w, f()) for n, (c, t, w, f) in pages.items() if n in sys.argv[1:] or not sys.argv[1:]}
    paper.ROOT = os.path.join(here, '..')
    for n, s in drawn.items():
        save(f'pages/{n}.svg', W, H, s)


if __name__ == '__main__':
    write(PAGES)
