"""Writes those of the pages that explain the events. python3 event_pages.py [NAME …]"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
for folder in ('event', 'event_story'):
    sys.path.insert(0, os.path.join(here, f'../../{folder}/source'))
from pages import *
from buffs import BUFFS
from festival import firework
from props import road as carpet
from resources import ohineri, stall_ticket
from scripts import bitten
import vignettes

FESTIVAL, STARS, SCRIPTS, DUNGEON = '#D9662A', '#4A82C0', '#6E6A94', teal


def clock(x, y, k, text):
    s = C(0, 4, 58, '#5E5A7E', 1) + C(0, 0, 55, white, 0) + ''.join(P('M-2.500 -46H2.500V-38H-2.500Z', creamD, None, x=f'transform="rotate({a})"') for a in range(0, 360, 30))
    return G(s + P('M0 0V-55A55 55 0 0 1 47.600 27.500Z', saff, None, x='opacity=".55"') + P('M-3 4V-38H3V4Z', ink, None) + G(P('M-3 4V-26H3V4Z', ink, None), r=120) + C(0, 0, 6, verm, 0) + words(text, 0, 84, 32, ink), x, y, k)


def long_bar(x, y, w, v, marks, c=saff):
    """A gauge with what waits along it."""
    s = P(rr(0, -15, w, 30, 15), '#3A335A', 1) + P(rr(5, -10, (w - 10) * v, 20, 10), c, None)
    return G(s + ''.join(P(f'M{w*q:g} -15V-34', 'none', None, x='stroke="#3A335A" stroke-width="4"') + G(C(0, 3, 36, creamD, 0) + C(0, 0, 36, white if q > v else '#FFE9A6', None) + m, w * q, -70) for q, m in marks), x, y)


# ---- ゆかたと紙の花火 -------------------------------------------------------------------------------------------------------------
def festival_1():
    script = P('M-17 -22H12L19 -15V22H-17Z', white, 0) + P('M-10 -10H11V-7H-10ZM-10 0H11V3H-10ZM-10 10H4V13H-10Z', sandD, None)
    s = G(vignettes.festival_()['4'], -346, 6, 1.3) + arrow(-192, 10, 1) + G(ohineri(), -92, 14, 1.8) + G(ohineri(), -128, 50, 1.2) + G(ohineri(), -52, 54, 1.201) + arrow(18, 10, 1.1)
    return s + long_bar(72, 84, 360, 0.62, ((0.2, script), (0.55, on('ticket', 0, 0, 0.9)), (0.9, G(card(0, 0, 'yellow', 0.44, 0, 'url(#foil)')))))


def festival_2():
    king_ = G(P('M-46 70Q-44 20 0 20Q44 20 46 70Z', FESTIVAL, 1) + P('M-13 22L0 44L13 22Z', cream, 0) + heads.green(), 0, -92, 1.35)
    b = P('M-104 -180H-94V0H-104ZM94 -180H104V0H94Z', '#8A5A3C', 0) + king_ + P('M-124 -30H124V50H-124Z', '#B5793E', 1) + P('M-124 -30H124V-18H-124Z', '#D9A468', None)
    b += on('cloth', -78, -48, 1) + on('paper-gold', 74, -48, 1) + ''.join(P(f'M{-126+i*36} -226H{-90+i*36}V-180A18 16 0 0 1 {-126+i*36} -180Z', FESTIVAL if i % 2 else cream, 1) for i in range(7))
    s = G(stall_ticket(), -372, 24, 2.1) + G(stall_ticket(), -340, -46, 1.6) + arrow(-230, 10, 1.3) + G(b, -50, 92, 0.98)
    plus = G(star(0, 0, 62, verm, 1, 0.8, 12) + words('+50%', 0, 0, 34, white), 400, -76, 0.96)
    return s + P('M122 -120H126V130H122Z', creamD, None) + rays(290, 12, 118, 150, -60, 30, 22) + card(290, 16, 'yellow', 1.5, -4, 'url(#foil)') + plus


def festival_3():
    s = G(vignettes.ears(), -270, 6, 2) + firework(-420, -96, 34, verm, saff, 12, False)
    return s + clock(36, -26, 1.3, '60分') + arrow(170, 0, 1.2) + G(art('values/shield-red'), 318, 0, 2.7) + ''.join(star(x, y, r, saff, 0, 0.42, 4) for x, y, r in ((222, -84, 15), (414, -90, 18), (418, 86, 13)))


# ---- ヒサメの星見げいこ -----------------------------------------------------------------------------------------------------------
def stars_1():
    s = G(vignettes.stars_()['4'], -326, 44, 1.35) + ''.join(star(x, y, r, 'url(#foil)', 1, 0.5) for x, y, r in ((-400, -104, 30), (-326, -122, 38), (-252, -104, 30))) + arrow(-152, 10, 1.2)
    gift = lambda n, k=0.9: on(n, 0, 0, k)
    count = lambda n, x: star(x - 14, 118, 12, saffD, None) + words(str(n), x + 12, 118, 24, ink)
    w = 470
    return s + long_bar(-56, 74, w, 0.56, ((0.22, gift('coin')), (0.5, gift('ticket-star', 0.94)), (0.78, gift('cloth')))) + ''.join(count(n, -56 + w * q) for n, q in ((3, 0.22), (6, 0.5), (9, 0.78)))


def stars_2():
    nine = ''.join(star(-410 + i % 3 * 62, -62 + i // 3 * 62, 27, 'url(#foil)', 0 if i % 2 else 1, 0.5) for i in range(9))
    slate = P('M-92 -74H92V74H-92Z', '#8A5A3C', 1) + P('M-80 -62H80V62H-80Z', '#2E4A46', 'cut') + ''.join(tick(-50, y, 0.62) + P(f'M-22 {y-4}H{w}V{y+4}H-22Z', '#DCE9E0', None) for y, w in ((-32, 56), (4, 40))) + P(f'M-62 28H-38V52H-62ZM-58 32V48H-42V32Z', '#DCE9E0', None, x='fill-rule="evenodd"') + P('M-22 36H50V44H-22Z', '#DCE9E0', None)
    return nine + arrow(-186, 0, 1.2) + G(vignettes.shadows('#F0806A'), -42, 16, 1.72) + arrow(98, 0, 1) + G(slate, 244, 0, 1.05) + on('crystal-free', 396, -38, 1.5, 8) + on('crystal-free', 416, 46, 1.3, -8)


# ---- 大シミ退治 -------------------------------------------------------------------------------------------------------------------
def bug(c='#9FB0C2', k=1, x=0, y=0, ribbon=verm):
    """The silverfish as a face over whatever he has in his hands."""
    s = P('M-34 40Q-40 -34 0 -36Q40 -34 34 40Z', c, 1) + P('M-33 16Q0 30 33 16V27Q0 41 -33 27Z', ribbon, None) + P('M-10 -34Q-16 -62 -42 -62M10 -34Q16 -62 42 -62', 'none', None, x=f'stroke="{mix(c, ink, 0.3)}" stroke-width="6" stroke-linecap="round"')
    s += ''.join(C(q, -8, 14, saff, 0) + C(q, -8, 10.500, white, None) + C(q * 0.9, -6, 4.600, ink, None) for q in (-14, 14))
    return G(s, x, y, k)


def hourglass(x, y, k, text):
    s = P('M-40 -64H40V-54H-40ZM-40 54H40V64H-40Z', '#8A5A3C', 1) + P('M-30 -54H30Q30 -18 5 0Q30 18 30 54H-30Q-30 18 -5 0Q-30 -18 -30 -54Z', '#D8ECF4', 1)
    return G(s + P('M-20 -26H20Q14 -12 2 -2H-2Q-14 -12 -20 -26ZM-26 50Q-18 26 0 22Q18 26 26 50ZM-1.500 -4H1.500V26H-1.500Z', saff, None) + words(text, 0, 92, 32, ink), x, y, k)


def silverfish_1():
    pile = ''.join(P(f'M{-66+o} {y}V{y-20}H{62+o}V{y}Z', '#E8ECF2', 0) + P(f'M{-14+o} {y}V{y-20}H{4+o}V{y}Z', c, None) for y, o, c in ((110, 0, verm), (88, 8, '#5E9EC8'), (66, -4, verm)))
    marks = ''.join(G(P('M-15 -52H15V44L0 32L-15 44Z', (verm, saff, teal, blue, plum)[i], 1) + words(str(i + 1), 0, -22, 24, white), 246 + i * 42, -14 + (i % 2) * 8) for i in range(5))
    return bug(k=1.7, x=-300, y=-16) + G(pile, -300, 14) + bitten(-156, -40, 0.8, 16, seed=2) + hourglass(30, -18, 1.15, '30分') + P('M152 -120H156V130H152Z', creamD, None) + marks + words('1日5回', 330, 88, 34, ink)


def silverfish_2():
    troupe = lambda x, names, grey: ''.join(card(x + i % 2 * 82, -44 + i // 2 * 104, n, 0.74) for i, n in enumerate(names)) + (P(f'M{x-42} -98H{x+124}V114H{x-42}Z', '#EDEBF2', None, x='opacity=".66"') if grey else '')
    s = troupe(-404, ('red', 'blue', 'green', 'black'), True) + arrow(-212, 10, 1.1, 180, '#A9A4BC')
    s += bug(k=1.6, x=-16, y=-12) + gauge(-96, 90, 160, 0.42, verm) + star(46, 12, 24, '#FFE08A', 0, 0.5, 8) + arrow(170, 10, 1.1, 180)
    return s + troupe(288, ('yellow', 'black', 'green', 'blue'), False)


def silverfish_3():
    part = lambda x, s, t: C(x, -30, 58, white, 1) + G(s, x, -30) + words(t, x, 62, 30, ink)
    plus = lambda x: P(f'M{x-4} -48H{x+4}V-34H{x+18}V-26H{x+4}V-12H{x-4}V-26H{x-18}V-34H{x-4}Z', ink, None)
    s = part(-384, star(0, 0, 40, verm, 0, 0.5, 8) + star(0, 0, 20, '#FFE08A', None, 0.5, 8), '傷') + plus(-306) + part(-228, bug(k=0.72, y=8), '退治') + plus(-150) + part(-72, on('state-speed-up', 0, 0, 1.3), 'はやさ')
    s += arrow(36, -28, 1.2)
    step = lambda x, h, c, n: P(f'M{x-56} 118V{118-h}H{x+56}V118Z', c, 1) + words(n, x, 118 - h + 34, 34, white)
    s += step(180, 78, '#A9B7C6', '2') + step(400, 58, '#C98B4A', '3') + step(290, 118, saffD, '1')
    return s + G(C(0, 0, 34, '#F6EBD6', 0) + G(heads.blueking(), 0, 4, 0.9), 180, 2) + G(C(0, 0, 34, '#F6EBD6', 0) + G(heads.black(), 0, 4, 0.86), 400, 22) + rays(290, -46, 56, 80, -60, 60, 30) + G(C(0, 0, 40, '#FFE9A6', 0) + G(heads.red(), 0, 6, 0.86), 290, -44)


# ---- ナギサの道具部屋探検 ----------------------------------------------------------------------------------------------------------
def tile(kind, icon, x, y, k=1.7):
    return G(art('values/dungeon-tile-' + kind) + (G(art('values/dungeon-' + icon), 0, -18) if icon else ''), x, y, k)


def way(x0, y0, x1, y1, kind):
    l, a = math.hypot(x1 - x0, y1 - y0), math.degrees(math.atan2(x1 - x0, y0 - y1))
    return G(G(carpet(kind), -40, -200), x0, y0, (0.42, l / 200), r=a)


def props_1():
    p = [(-390, 20), (-210, -50), (-210, 90), (-10, 20), (180, -50), (180, 90), (370, 20)]
    s = way(*p[0], *p[1], 'open') + way(*p[0], *p[2], 'lock') + way(*p[1], *p[3], 'unlock') + way(*p[2], *p[3], 'lock') + ''.join(way(*a, *b, 'lock') for a, b in ((p[3], p[4]), (p[3], p[5]), (p[4], p[6]), (p[5], p[6])))
    s += tile('goal', 'start', *p[0]) + tile('plain', '', *p[1]) + tile('reward', 'reward-1', *p[2]) + tile('battle', 'battle-1', *p[3]) + tile('care', 'recover', *p[4]) + tile('fog', 'unknown', *p[5]) + tile('goal', 'end', *p[6])
    me = P('M-13 30Q-14 4 0 4Q14 4 13 30Z', '#3E5C86', 0) + C(0, -8, 15, '#F8D8BE', 0) + P('M-16 -4Q-18 -26 0 -27Q18 -26 16 -4Q10 -14 -2 -15Q-10 -13 -16 -4Z', '#7A4A32', 0)
    return s + G(me, -210, -92, 1.4) + hand(20, 68, 0.86, -14)


def props_2():
    heart = 'M0 26Q-34 2 -24 -16Q-12 -28 0 -12Q12 -28 24 -16Q34 2 0 26Z'
    hp = lambda x: G(P(heart, '#4FA05E', 0), x - 70, -98, 0.9) + gauge(x - 40, -106, 110, 0.55, '#4FA05E')
    s = way(-356, 40, -104, 40, 'open') + tile('battle', 'battle-2', -356, 40, 2) + tile('battle', 'battle-4', -104, 40, 2) + hp(-356) + arrow(-216, -98, 0.6) + hp(-84)
    s += P('M40 -130H44V140H40Z', creamD, None) + G(art('values/tension-1'), 124, 6, 2.1) + arrow(262, 6, 1.2) + on('bouquet', 232, -86, 1.3) + on('sugar-stars', 296, -84, 1.2)
    return s + rays(382, 6, 62, 86, -70, 70, 28) + G(art('values/tension-4'), 382, 6, 2.2)


def props_3():
    b = G(P('M-110 120V10H110V120Z', '#A9744C', 1) + P('M-110 10H110V28H-110ZM-110 102H110V120H-110ZM-96 34L-78 28L96 96L78 102Z', '#7A4E32', 0), -300, 0)
    back = ''.join(G(BUFFS[n], x, y, 1.25, r=r) for n, x, y, r in (('sword', -372, -44, -10), ('raincoat', -300, -62, 0), ('chorus', -226, -40, 10)))
    s = back + b + arrow(-128, 20, 1.3)
    for i, n in enumerate(('rice-ball', 'wand', 'slide')):
        x = 16 + i * 176
        s += (rays(x, 6, 108, 134, -50, 50, 25) if i == 1 else '') + P(cut(148, 182, 14, x - 74, -80), teal if i == 1 else sandD, 1) + P(cut(134, 168, 11, x - 67, -73), white, None) + G(BUFFS[n], x, 10, 1.8)
    return s + hand(212, 74, 0.84, -14)


PAGES = {
    'festival-1': (FESTIVAL, 'おひねりをためる', '舞台で勝つと、おひねりが集まります。\nためた数に合わせて、お話やごほうびがひらきます。', festival_1),
    'festival-2': (FESTIVAL, 'コダマの屋台', '屋台券は、コダマの屋台で交換できます。\n「ボーナス肖像画」を編成すると、おひねりがふえます。', festival_2),
    'festival-3': (FESTIVAL, '耳が見えたら', '勝ったあとに、赤オオミミがあらわれることも。\n60分のうちなら、何度でもいどめます。', festival_3),
    'stars-1': (STARS, 'スターを集める', 'ひとつの舞台に、スターは3つ。\n3つたまるごとに、ごほうびがもらえます。', stars_1),
    'stars-2': (STARS, '影とのけいこ', 'スターが9つで、影がけいこの相手をします。\n課題もこなすと、クリスタルがもらえます。', stars_2),
    'silverfish-1': (SCRIPTS, '30分の勝負', '大シミにいどめるのは1日5回。\nひとつの挑戦は30分です。APはいりません。', silverfish_1),
    'silverfish-2': (SCRIPTS, '交代で、もう一度', '大シミの傷は、つぎの出撃まで残ります。\n出た王は休ませて、べつの一座で続きをどうぞ。', silverfish_2),
    'silverfish-3': (SCRIPTS, 'スコアとランキング', '傷をあたえて、はやく追いはらうほど高いスコアに。\nいちばんよいスコアで、月ごとの順位がきまります。', silverfish_3),
    'props-1': (DUNGEON, '道をえらぶ', 'となりのマスへ進み、奥の扉をめざします。\n戦いは3AP、ほかは1APです。', props_1),
    'props-2': (DUNGEON, '傷も気分も、そのまま', 'HPと王の気分は、つぎの戦いに持ちこします。\nすねた王には、献上品をどうぞ。', props_2),
    'props-3': (DUNGEON, '小道具の力', '見つけた小道具は、帰るまで力をかしてくれます。\n帰っても、いちばん奥の記録は残ります。', props_3),
}

if __name__ == '__main__':
    write(PAGES)
