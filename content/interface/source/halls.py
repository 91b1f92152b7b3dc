"""Rooms of the theatre behind lists and panels: calm in the middle, things at the edges. 1750 × 1000 like all backgrounds."""
import random, sys
from stage import *
from backgrounds import KING, goods
from items import ITEMS, brass
from icons import I, S
from quests import holes, SHINE, coins
from signs import words
import heads

H = {}


def on(n, x, y, k=1, r=0):
    return G(ITEMS.get(n) or I.get('item-' + n) or I[n], x, y, k, r=r)


def bulbs(x0, x1, y, n, board='#3A2348', r=9):
    """A board of lamps, as over a theatre's entrance."""
    s = (x1 - x0) / (n - 1)
    return (
        ''.join(E(x0 + s * i, y + 50, 130, 110, 'url(#lamp)', k='opacity=".34"') for i in range(0, n, 3))
        + P(f'M{x0-30} {y-20}H{x1+30}V{y+20}H{x0-30}Z', board, 2)
        + P(f'M{x0-30} {y-20}H{x1+30}V{y-15}H{x0-30}ZM{x0-30} {y+15}H{x1+30}V{y+20}H{x0-30}Z', saff, None)
        + ''.join(C(x0 + s * i, y, r, '#FFE9B0', 0) for i in range(n))
    )


def planks(y, c, line, edge, gap=104, gap2=210):
    return floor(y, c, line, edge, n=14, gap=gap, gap2=gap2)


def drape(c, d, e, w=150):
    """A curtain at each side, outside 4:3."""
    one = folds([w - 208 + 60, w - 230, w - 270, w - 310], U - 10, D + 10, (c, d, e))
    return one + f'<g transform="translate(1334 0) scale(-1 1)">{one}</g>'


def dado(y, h, c, d, e, w=148):
    """Wooden panels along the foot of a wall."""
    n = int((R - L) / w) + 2
    return (
        P(f'M{L-20} {y}H{R+20}V{y+h}H{L-20}Z', c, 1)
        + P(''.join(f'M{667+(i-n/2)*w+14:.0f} {y+20}h{w-28}v{h-38}h-{w-28}Z' for i in range(n)), d, 'cut')
        + P(f'M{L-20} {y-8}H{R+20}V{y+4}H{L-20}Z', e, 0)
    )


def stripes(c, w=58):
    return P(''.join(f'M{x} {U-20}h{w/2:g}V{D+20}h-{w/2:g}Z' for x in range(L - 20, R + 20, w)), c, None)


# ---- the entrance hall, and the doors in it --------------------------------------------------------------------------
def foyer():
    b = bg('#553060') + stripes('#5D376A') + E(667, 260, 820, 330, 'url(#lamp)', k='opacity=".25"')
    b += dado(392, 100, '#43264E', '#381E42', saff) + bulbs(-190, 1524, 86, 40)
    b += P(f'M{L-20} {U-20}H{R+20}V66H{L-20}Z', '#3A1F45', 2) + pelmet(('#8A4A8E', '#7A4080', '#5E3068'), '#2E1838', 11, 44, -46)
    b += words('本日の演目', 667, 30, 40, '#FFE9B0') + ''.join(star(667 + q * x, 30, r, saff, 0) for q in (-1, 1) for x, r in ((140, 15), (184, 10), (218, 7)))  # on high screens
    b += P(f'M{L-20} 480H{R+20}V{D+20}H{L-20}Z', '#8C4A4A', 2) + P(f'M{L-20} 480H{R+20}V487H{L-20}Z', '#B97060', None)
    X = lambda i, y: 667 + i * (110 + 150 * (y - 487) / (D - 487))
    ys = (487, 530, 594, 690, D + 20)
    o = ''
    for q, (y0, y1) in enumerate(zip(ys, ys[1:])):
        for i in range(-11, 11):
            if (i + q) % 2:
                o += f'M{X(i,y0):.0f} {y0}H{X(i+1,y0):.0f}L{X(i+1,y1):.0f} {y1}H{X(i,y1):.0f}Z'
    b += P(o, '#7E4044', None) + E(667, 560, 760, 60, 'url(#glow)', k='opacity=".16"')
    rug = lace(0, 0, 300, 44, saff, None, 2) + C(0, 0, 284, '#A8323A', 0) + lace(0, 0, 236, 36, '#8A2632', None, 0) + C(0, 0, 190, '#C2453E', 0) + P(stard(0, 0, 176, 0.56, 8), '#A8323A', 0)
    b += f'<g transform="translate(667 622) scale(1.5 .34)">{rug}</g>' + G(crown(0, 0, 120, 0), 667, 634, (1.2, 0.6))
    post = lambda x: G(P('M-26 0Q-26 -12 0 -12Q26 -12 26 0Z', saffD, 1) + P('M-5 -8V-120H5V-8Z', saff, 0) + C(0, -126, 13, 'url(#foil)', 1), x, 560)
    rope = lambda x, q: S(f'M{x} 448Q{x+q*90} 520 {x+q*180} 448', verm, 11, 1)
    return b + rope(-60, -1) + rope(1394, 1) + post(-60) + post(1394)


H['foyer'] = foyer()

# ---- tables seen from above ------------------------------------------------------------------------------------------
def boards(c, d, n=7):
    h = (D - U) / n
    random.seed(3)
    b = bg(c) + ''.join(P(f'M{L-20} {U+i*h:.0f}H{R+20}v{h:.0f}H{L-20}Z', d, None) for i in range(1, n, 2))
    return b + P(''.join(f'M{random.randint(L,R-500)} {U+i*h+q:.0f}h{random.randint(200,520)}v3h-400Z' for i in range(n) for q in (40, 90)), '#2A1620', None, x='opacity=".22"')


def roll(x, y, l, r, c=cream, band=verm):
    """A rolled sheet."""
    return G(P(f'M0 -22H{l}V22H0Z', c, 2) + P(f'M0 6H{l}V22H0Z', mix(c, '#6B4A3A', 0.25), None) + E(l, 0, 9, 22, mix(c, '#6B4A3A', 0.4), 0) + E(l, 0, 4, 11, '#6B4A3A', None) + P(f'M{l*.42:.0f} -23H{l*.42+20:.0f}V23H{l*.42:.0f}Z', band, 0), x, y, r=r)


def pencil(x, y, r, c, l=150):
    return G(P(f'M0 -7H{l}L{l+26} 0L{l} 7H0Z', '#E9CF9C', 1) + P(f'M0 -7H{l}V7H0Z', c, None) + P(f'M0 -2H{l}V2H0Z', mix(c, '#FFFFFF', 0.3), None) + P(f'M{l+17} -2.4L{l+26} 0L{l+17} 2.4Z', ink, None) + P('M-14 -7H0V7H-14Z', blush, 0), x, y, r=r)


def desk():
    b = boards('#8A5A40', '#80533B')
    b += P(cut(572, 640, 20, 10, 78), '#24473F', 3) + f'<path d="{cut(548,616,14,22,90)}" fill="none" stroke="{saff}" stroke-width="3"/>'
    b += E(980, 380, 460, 380, 'url(#lamp)', k='opacity=".35"')
    box = P('M-210 -150H210V120H-210Z', '#5E3A2E', 3) + P('M-192 -132H192V102H-192Z', '#3A2220', 'cut')
    letter = lambda x, y, r, c, s: G(P('M-70 -48H70V48H-70Z', c, 1) + P('M-70 -48L0 8L70 -48Z', mix(c, '#6B4A3A', 0.16), 0) + C(0, 6, 13, s, 0), x, y, r=r)
    b += G(box + letter(-110, -30, -8, cream, verm) + letter(10, -46, 5, '#DDF1FA', blue) + letter(118, -24, -3, cream, plum) + P('M-214 10H214V134H-214Z', '#6E4634', 2) + P('M-70 50H70V92H-70Z', saff, 0) + P('M-56 60H56V66H-56ZM-56 76H30V82H-56Z', saffD, None), 330, -24)
    b += on('letter', 1440, 160, 2, 12) + on('letter', 1410, 270, 1.8, -14) + on('letter', -130, 300, 2, -10) + on('letter', -110, 420, 1.8, 14)
    b += C(1440, 500, 54, '#3A2440', 2) + C(1440, 496, 41, '#1B1030', 'cut') + on('feather', 1462, 446, 2.3, 6)
    stamp = lambda x, y, c: G(P('M-30 8Q-30 -4 0 -4Q30 -4 30 8V26H-30Z', c, 1) + P('M-9 -4V-34H9V-4Z', '#8A5A3C', 0) + C(0, -46, 18, '#A9744C', 1), x, y, 1.3)
    b += stamp(-120, 610, verm) + stamp(-30, 800, teal) + roll(200, 806, 260, 4) + pencil(560, 800, -6, verm) + pencil(1000, 808, 5, blue) + on('thread', 1250, 800, 1.7, 20)
    return b + C(1180, -60, 30, '#C5372A', 1) + C(1180, -60, 20, '#A42A24', 0) + on('scissors', 1330, -66, 1.6, 70) + pencil(720, -66, 4, teal)


H['desk'] = desk()


def playbill():
    """The stage before the evening begins: a night-blue cloth, two lights on it, and room for what is given."""
    b = bg('#1E2C54') + P(''.join(f'M{x} {U-20}h46Q{x+60} 300 {x+46} {D+20}h-46Q{x+14} 300 {x} {U-20}Z' for x in range(L - 30, R + 20, 92)), '#243461', None)
    b += sparkle(((90, 150, 9), (230, 96, 6), (330, 220, 6), (640, 120, 8), (700, 240, 5), (980, 90, 7), (1130, 210, 6), (1250, 130, 9), (-90, 260, 8), (1420, 280, 8), (180, 420, 6), (1180, 430, 6)), '#FFE9B0')
    b += beam(250, 400, 640, 330, o=0.5) + beam(1084, 934, 640, 330, o=0.5)
    b += floor(596, '#6A4434', '#54342A', '#B5784E') + E(380, 664, 330, 40, 'url(#glow)', k='opacity=".35"') + E(954, 664, 330, 40, 'url(#glow)', k='opacity=".35"')
    one = folds([118, 84, 44, 4, -40, -90, -140], U - 10, D + 10, RED)
    b += one + f'<g transform="translate(1334 0) scale(-1 1)">{one}</g>' + lamps(742)
    return b + pelmet(y=34, badge=False)


H['playbill'] = playbill()


def post():
    """Where letters to the theatre arrive: pigeonholes for them, and the box on the square, seen through the open door."""
    b = bg('#46707A') + stripes('#4C7882', 66) + E(1040, 280, 560, 400, 'url(#lamp)', k='opacity=".45"')
    # the door, and the street behind it
    b += P('M862 640V150Q862 40 1050 40Q1238 40 1238 150V640Z', '#6A4434', 3) + P('M882 640V156Q882 60 1050 60Q1218 60 1218 156V640Z', '#8CC3DC', 'cut')
    b += '<clipPath id="street"><path d="M882 640V156Q882 60 1050 60Q1218 60 1218 156V640Z"/></clipPath><g clip-path="url(#street)">' + C(1050, 420, 250, '#ABD3DD', 1) + C(1050, 430, 176, '#F3DDA0', 1) + cloud(930, 150, 0.6) + ''.join(
        tower(*a) for a in ((920, 560, 44, 190, '#A79AC4', '#7C6AA4', 0, 3, verm), (1180, 560, 50, 230, '#B7ABD0', '#6B5A98', 0, 3, teal))) + P('M860 540Q960 510 1050 530Q1150 512 1240 540V660H860Z', '#8DB35E', 1) + P('M990 660Q1010 580 1040 534H1062Q1090 580 1110 660Z', '#E3D2A2', None) + '</g>'
    box = P('M-62 190V-70Q-62 -130 0 -130Q62 -130 62 -70V190Z', verm, 2) + P('M-74 -64Q-70 -142 0 -142Q70 -142 74 -64Z', vermD, 1) + P('M-36 -30H36V-14H-36Z', '#4A1A22', 'cut') + P('M-40 10H40V70H-40Z', white, 1) + star(0, 40, 18, verm, None) + P('M-72 182H72V204H-72Z', vermD, 1)
    b += G(box, 1050, 436)
    # pigeonholes, some with letters in them
    random.seed(12)
    b += P(f'M{L-20} 60H428V620H{L-20}Z', '#6A4434', 3)
    holes_, letters = '', ''
    for x in range(-206, 410, 104):
        for y in range(78, 600, 76):
            holes_ += f'M{x} {y}h94v64h-94Z'
            if random.random() < 0.6:
                letters += G(P('M-34 -20H34V20H-34Z', random.choice((cream, '#DDF1FA', '#F9D9C4', '#DCEDBD')), 0) + C(0, 0, 6, random.choice((verm, teal, plum)), None), x + 47, y + 40, r=random.randint(-8, 8))
    b += P(holes_, '#3A2430', 'cut') + letters
    b += P(f'M{L-20} 620H{R+20}V{D+20}H{L-20}Z', '#7A5240', 2)
    return b + on('letter', 1370, 250, 2, 10) + on('letter', 1450, 330, 1.9, -12) + pelmet(('#2F7580', '#286872', '#1E505A'), '#12303A', 11, 40, -40)


H['post'] = post()


def post_counter():
    """The counter before whoever brings a letter."""
    s = P(f'M{L-20} 642H{R+20}V{D+20}H{L-20}Z', '#8A5A40', 3) + P(f'M{L-20} 634H{R+20}V652H{L-20}Z', '#B5784E', 1) + P(''.join(f'M{x} 684h230v140h-230Z' for x in range(L - 60, R, 260)), '#7A4E36', 'cut')
    stamp = lambda x, y, c: G(P('M-30 8Q-30 -4 0 -4Q30 -4 30 8V26H-30Z', c, 1) + P('M-9 -4V-34H9V-4Z', '#8A5A3C', 0) + C(0, -46, 18, '#A9744C', 1), x, y, 1)
    return s + stamp(914, 608, verm) + stamp(1190, 608, teal)


# ---- behind the families of quests -------------------------------------------------------------------------------------------
def corridor():
    """Eight dressing rooms, one for each King."""
    b = bg('#1F4450') + stripes('#234B58') + E(667, 300, 860, 330, 'url(#lamp)', k='opacity=".2"')
    for i in range(8):
        x = 667 + (i - 3.5) * 212
        a, d = KING[i]
        a, d = mix(a, '#1B3A48', 0.42), mix(d, '#142C38', 0.5)
        b += P(f'M{x-76:.0f} 520V250Q{x-76:.0f} 166 {x:.0f} 166Q{x+76:.0f} 166 {x+76:.0f} 250V520Z', '#16303A', 2) + P(f'M{x-66:.0f} 520V252Q{x-66:.0f} 178 {x:.0f} 178Q{x+66:.0f} 178 {x+66:.0f} 252V520Z', a, 'cut')
        b += P(f'M{x-48:.0f} 500V290H{x+48:.0f}V500Z', d, 'cut') + star(x, 236, 20, saff, 1) + C(x + 50, 400, 6, saff, 0)
        b += C(x, 110, 86, 'url(#lamp)', None, 'opacity=".6"') + P(f'M{x-18:.0f} 118Q{x-16:.0f} 92 {x:.0f} 92Q{x+16:.0f} 92 {x+18:.0f} 118Z', saff, 1) + C(x, 120, 8, '#FFE9B0', None)
    b += dado(470, 60, '#16303A', '#122830', saff, 212) + pelmet(('#2F7580', '#286872', '#1E505A'), '#12303A', 11, 40, -40)
    b += P(f'M{L-20} 520H{R+20}V{D+20}H{L-20}Z', '#3A2A3E', 2) + P(f'M{L-20} 590H{R+20}V840H{L-20}Z', '#8A2F3A', 1) + P(f'M{L-20} 604H{R+20}V612H{L-20}ZM{L-20} 818H{R+20}V826H{L-20}Z', saff, None)
    return b + P(''.join(f'M{x} 715L{x+26} 689L{x+52} 715L{x+26} 741Z' for x in range(L, R, 104)), '#7A2632', None)


H['kings'] = corridor()


def treasury():
    """The till: pigeon holes with drawers, a round safe, and a counter."""
    b = bg('#24507A') + E(667, 330, 880, 420, 'url(#lamp)', k='opacity=".22"')
    cell = ''.join(f'M{x+6} {y+6}h104v74h-104Z' for x in range(L - 10, R, 116) for y in range(-110, 500, 86))
    b += P(cell, '#1F466C', 'cut') + ''.join(E(x + 58, y + 52, 11, 6, '#3F6E98', None) for x in range(L - 10, R, 116) for y in range(-110, 500, 86))
    safe = C(0, 0, 176, '#17344F', 3) + C(0, 0, 156, '#3A6E9C', 1) + C(0, 0, 120, '#2F6088', 'cut') + ''.join(C(138 * math.cos(a), 138 * math.sin(a), 9, saff, 0) for a in [i * math.pi / 6 for i in range(12)])
    safe += G(P('M-9 -84H9V84H-9ZM-84 -9H84V9H-84Z', saff, 1), r=45) + C(0, 0, 30, 'url(#foil)', 1)
    b += G(safe, -30, 300) + G(safe, 1364, 300)
    b += P(f'M{L-20} 590H{R+20}V{D+20}H{L-20}Z', '#7A4A34', 3) + P(f'M{L-20} 590H{R+20}V616H{L-20}Z', '#A86C48', 0) + P(''.join(f'M{x} 650h210v190h-210Z' for x in range(L - 20, R, 240)), '#6A3E2C', 'cut')
    b += G(coins(-120, 592, 9) + coins(-70, 596, 5) + coins(-20, 592, 11) + coins(34, 597, 4), 0, 0) + G(coins(1300, 597, 4) + coins(1350, 592, 10) + coins(1402, 596, 6) + coins(1452, 592, 12)) + on('coin', 100, 574, 1, 0) + on('coin', 1240, 574, 1.001, 0)
    return b + pelmet(('#3E78A8', '#356A98', '#24507A'), '#12304C', 11, 40, -40)


H['treasury'] = treasury()


def rehearsal():
    """Mirrors, a rail to hold on to, and medals on the wall."""
    b = bg('#A4533F') + stripes('#AB5A45')
    for x in (-140, 163, 466, 769, 1072, 1375):
        b += P(f'M{x-6} 96H{x+292}V520H{x-6}Z', '#7A3628', 2).replace('M-146', 'M-146') + P(f'M{x+8} 110H{x+278}V508H{x+8}Z', '#C98A74', 'cut') + P(f'M{x+40} 508L{x+180} 110H{x+230}L{x+90} 508ZM{x+112} 508L{x+252} 110H{x+266}L{x+126} 508Z', '#D39A84', None)
    b += E(667, 300, 880, 360, 'url(#lamp)', k='opacity=".3"') + bulbs(-190, 1524, 70, 40, '#6E2E22') + pelmet(('#D9604A', '#C9523E', '#A83E2E'), '#5A241C', 11, 40, -44)
    b += P(f'M{L-20} 404H{R+20}V418H{L-20}Z', '#E9B070', 2) + ''.join(P(f'M{x-6} 396H{x+6}V452H{x-6}Z', saffD, 1) for x in range(-160, 1540, 303))
    b += planks(540, '#C98B5A', '#A46A40', '#E9B98A')
    b += on('medal-gold', -110, 250, 2.4) + on('medal-silver', 1440, 250, 2.4)
    ball = lambda x, y, k, c: G(C(0, 0, 44, c, 2) + P('M-44 0Q0 22 44 0Q0 -6 -44 0Z', white, None) + star(0, -16, 12, saff, None), x, y, k)
    return b + ball(-70, 650, 1, teal) + ball(10, 690, 0.7, plum) + G(P('M-70 0H70V-24H-70ZM-54 -24H54V-48H-54Z', '#8A3A44', 2) + P('M-70 -24H70V-18H-70Z', saff, None), 1380, 690, 1.1)


H['rehearsal'] = rehearsal()


def workshop():
    """Sheets, threads and tools on hooks."""
    b = bg('#4C7048') + P(''.join(f'M{x} {y}a4 4 0 1 0 8 0a4 4 0 1 0 -8 0Z' for x in range(L, R, 40) for y in range(-100, 500, 40)), '#426340', None)
    b += E(667, 320, 880, 400, 'url(#lamp)', k='opacity=".28"')
    hook = lambda n, x, y, k, r=0: C(x, y - 40 * k, 6, saff, 0) + on(n, x, y, k, r)
    b += ''.join(hook(*a) for a in (('scissors', -130, 130, 2.2, 20), ('feather', -20, 130, 2), ('thread', -130, 300, 2), ('cloth', -20, 310, 2), ('scissors', 1460, 300, 2.2, -20), ('feather', 1350, 300, 2.001), ('thread', 1460, 130, 2.001), ('paper', 1350, 130, 2)))
    b += P(f'M{L-20} 400H60V420H{L-20}ZM1274 400H{R+20}V420H1274Z', '#8A5A3C', 2)
    b += pelmet(('#7FA35A', '#6E9350', '#557840'), '#2A4230', 11, 40, -40)
    b += P(f'M{L-20} 560H{R+20}V{D+20}H{L-20}Z', '#A9744C', 3) + P(f'M{L-20} 560H{R+20}V572H{L-20}Z', '#C99468', None) + P(''.join(f'M{L-20} {y}H{R+20}v3H{L-20}Z' for y in (640, 730, 820)), '#8E5E3C', None)
    b += roll(-180, 600, 200, 8, '#F3E4C4', verm) + roll(-190, 660, 230, -4, '#DDF1FA', teal) + roll(1290, 610, 210, -7, '#F9D9C4', plum) + roll(1300, 670, 200, 5, '#DCEDBD', saff)
    random.seed(11)
    bit = lambda x, y, k, r, c: G(P('M-20 -8L-4 -16L18 -10L24 4L6 12L-16 9Z', c, 1), x, y, k, r=r)
    return b + ''.join(bit(random.randint(L, R), random.randint(770, 860), random.choice((0.8, 1, 1.3)), random.randint(0, 360), random.choice((verm, saff, teal, white, blush, sky))) for _ in range(24))


H['workshop'] = workshop()


def ruins():
    """The sheet from which the Kings were cut hangs in the dark."""
    b = bg('#150F2A') + rings(667, 360, (860, '#1A1334'), (660, '#20183E'), (460, '#271E4A'))
    top = ''.join(f'Q{-73+i*212} {-14 if i%2 else -52} {33+i*212} -36' for i in range(8))
    foot = ''.join(f'Q{1407-i*212} {500 if i%2 else 462} {1301-i*212} 480' for i in range(8))
    sheet_ = P(f'M-179 -36{top}L1513 480{foot}Z', '#6E5FA0', 3)
    b += P('M-60 -140H-54V-30H-60ZM1388 -140H1394V-30H1388ZM664 -140H670V-36H664Z', '#8E6A3A', 0) + sheet_
    hs = holes()
    for i, n in enumerate(('red', 'blue', 'green', 'yellow', 'white', 'black')):
        x = 667 + (i - 2.5) * 262
        t = f'transform="translate({x:.0f} 440) scale(1.5)"'
        a, c, d = SHINE[n]
        # It is dark behind the sheet: whoever was cut out of it shines on his card.
        night = mix('#1A1334', d, 0.35)
        b += f'<g {t}><path d="{hs[n]}" fill="#8476B4" stroke="#8476B4" stroke-width="8"/><path d="{hs[n]}" fill="{night}"/></g>'
        b += f'<clipPath id="hole{i}"><path d="{hs[n]}" {t}/></clipPath><g clip-path="url(#hole{i})">' + C(x, 470, 190, mix(night, c, 0.14), None)
        b += ''.join(star(x + dx, dy, r, mix(c, '#FFFFFF', 0.4), None, 0.34, 4) for dx, dy, r in ((-52, 262, 9), (34, 232, 6), (58, 292, 10), (-16, 316, 7), (-78, 330, 5))) + '</g>'
    b += P(f'M{L-20} 560H{R+20}V{D+20}H{L-20}Z', '#241B45', 3) + P(f'M{L-20} 560H{R+20}V568H{L-20}Z', '#4A3D7C', None) + E(667, 640, 700, 60, 'url(#cool)', k='opacity=".18"')
    random.seed(21)
    bit = lambda x, y, k, r, c: G(P('M-30 -8L-6 -20L26 -12L34 6L8 16L-22 12Z', c, 1), x, y, k, r=r)
    b += ''.join(bit(random.randint(L, R), random.randint(600, 850), random.choice((0.6, 0.9, 1.2)), random.randint(0, 360), random.choice(('#8476B4', '#A497C6', '#C9BDE0', verm, saff))) for _ in range(30))
    return b + lantern(-110, 200, 1.3, '#8A5AB0', True, 330) + lantern(1444, 200, 1.301, '#8A5AB0', True, 330)


H['ruins'] = ruins()


# ---- rooms behind the scenes -------------------------------------------------------------------------------------------------
def backstage():
    """Flats seen from behind, ropes and sandbags; four cards stand on the boards."""
    b = bg('#2B2230') + P(''.join(f'M{x+(30 if (y//34)%2 else 0)} {y}h54v28h-54Z' for x in range(L - 30, R, 60) for y in range(-120, 540, 34)), '#322836', None)
    b += E(667, 250, 780, 330, 'url(#lamp)', k='opacity=".3"')
    flat = lambda w, h, c: P(f'M0 0V-{h}H{w}V0Z', '#8A6A4C', 3) + P(f'M14 -14V-{h-14}H{w-14}V-14Z', c, 'cut') + P(f'M14 -{h/2+8:g}H{w-14}V-{h/2-8:g}H14ZM{w/2-8:g} -14V-{h-14}H{w/2+8:g}V-14Z', '#7A5C42', 0) + P(f'M14 -{h*.3:g}L{w*.3:g} -14H{w*.3+18:g}L14 -{h*.3+18:g}Z', '#7A5C42', 0)
    b += G(flat(230, 560, '#C9B08A'), -196, 560) + G(flat(170, 470, '#BDA37C'), 6, 574) + G(flat(230, 560, '#C9B08A'), 1300, 560) + G(flat(170, 470, '#BDA37C'), 1158, 574)
    rope_ = lambda x, y: P(f'M{x-4} {U-20}H{x+4}V{y}H{x-4}Z', '#B98B52', 0)
    bag = lambda x, y, c='#8A7458': rope_(x, y) + P(f'M{x-8} {y-4}H{x+8}L{x+28} {y+30}Q{x+32} {y+84} {x} {y+86}Q{x-32} {y+84} {x-28} {y+30}Z', c, 2) + P(f'M{x-12} {y}H{x+12}V{y+9}H{x-12}Z', verm, 0)
    b += ''.join(rope_(x, 560) for x in (208, 1126)) + bag(-60, 50) + bag(96, 14, '#9A8464') + bag(1238, 20, '#9A8464') + bag(1400, 60)
    b += P(f'M{L-20} {U-20}H{R+20}V-20H{L-20}Z', '#1D1622', 2) + ''.join(P(f'M{x-16} -22H{x+16}L{x+26} 8H{x-26}Z', '#5A4A5E', 1) + E(x, 10, 22, 6, '#FFE9B0', None) + beam(x, x, 620, 150, y=8, o=0.35) for x in (337, 557, 777, 997))
    b += planks(560, '#7A5240', '#5E3C30', '#A87858')
    b += G(P('M-60 0V-84H60V0Z', '#5E4034', 2) + P('M-66 -92H66V-78H-66ZM-66 -8H66V6H-66Z', '#7A5644', 0) + star(0, -42, 20, saff, 0), -120, 700, 1.2) + roll(1346, 690, 190, -6) + roll(1360, 726, 170, 3, '#DDF1FA', teal)
    # What lies about in front is seen on high screens.
    chalk = lambda x, y: G(P('M-26 -4H26V4H-26ZM-7 -13H7V13H-7Z', '#C9A98A', None), x, y)
    b += ''.join(chalk(x, 716) for x in (217, 517, 817, 1117)) + on('crown', 110, 806, 1.8, -10) + on('thread', 384, 826, 1.5, 24) + on('scissors', 666, 822, 1.6, 78)
    return b + on('feather', 950, 812, 2, 14) + on('paper', 1220, 816, 1.8, -10)


H['backstage'] = backstage()


def wings():
    """The stage just before a play: four lights are on, and beyond it shows where the journey goes. Hence without a wall."""
    b = ''.join(beam(x, x, 640, 190, y=-30, o=0.62) for x in (217, 517, 817, 1117))
    b += planks(556, '#8A4F36', '#6B3A28', '#D08A52') + ''.join(E(x, 612, 150, 26, 'url(#lamp)', k='opacity=".7"') for x in (217, 517, 817, 1117))
    return b + wing(w=66) + pelmet(y=76, drop=50) + lamps(708)


H['wings'] = wings()


def dressing():
    """The long mirror bar with its lamps."""
    b = bg('#45203C') + stripes('#4C2543') + E(667, 330, 860, 380, 'url(#lamp)', k='opacity=".3"')
    b += P(f'M{L-20} 112H{R+20}V560H{L-20}Z', '#3A1A34', 'cut') + P(f'M{L-20} 560H{R+20}V572H{L-20}Z', saffD, 0)
    b += ''.join(P(f'M{x} 120L{x-150} 556H{x-90}L{x+60} 120Z', '#41203A', None) for x in range(L, R + 200, 300))
    b += bulbs(-190, 1524, 96, 22, '#6A2F52', 15)
    b += P(f'M{L-20} 634H{R+20}V{D+20}H{L-20}Z', '#7A4636', 3) + P(f'M{L-20} 634H{R+20}V650H{L-20}Z', '#A4664A', 0) + P(''.join(f'M{x} 690h250v130h-250Z' for x in range(L - 60, R, 290)), '#6A3A2E', 'cut') + ''.join(C(x + 125, 752, 9, saff, 1) for x in range(L - 60, R, 290))
    head = lambda c, h: P('M-22 0H22V-10H-22ZM-6 -8V-40H6V-8Z', '#A9744C', 1) + P('M-26 -70A26 30 0 0 1 26 -70Q26 -38 0 -38Q-26 -38 -26 -70Z', '#F3E4C4', 1) + h
    wig = P('M-34 -52Q-44 -112 0 -112Q44 -112 34 -52Q26 -80 0 -84Q-26 -80 -34 -52Z', saff, 1) + ''.join(C(x, y, 12, saffD, 0) for x, y in ((-36, -52), (36, -52), (-36, -34), (36, -34)))
    hat = P('M-50 -78Q-20 -124 6 -120Q34 -116 48 -80Q0 -98 -50 -78Z', blueD, 1) + P('M-50 -78Q0 -98 48 -80L42 -72Q0 -88 -42 -70Z', white, 0)
    b += G(head(0, wig), -120, 636, 1.5) + G(head(0, hat), 1450, 636, 1.5)
    puff = G(P('M-34 0V-30H34V0Z', blush, 1) + P('M-38 -28H38V-38H-38Z', white, 0) + C(0, -52, 20, white, 1) + P('M-5 -66H5V-84H-5Z', saff, 0), 0, 0)
    return b + G(puff, -20, 636, 1.2) + on('bouquet', 1350, 590, 1.7) + G(P('M-70 0Q-74 -16 -62 -18H62Q74 -16 70 0Z', teal, 1) + P('M-60 -18Q-64 -34 -52 -36H54Q64 -34 60 -18Z', verm, 1) + P('M-52 -36Q-54 -50 -44 -52H46Q54 -50 50 -36Z', saff, 1), 1230, 636, 0.9)


H['dressing'] = dressing()


def gallery():
    """Where pictures hang."""
    b = bg('#213A38') + stripes('#24403D', 84) + P(''.join(f'M{x} {y}l12 -18l12 18l-12 18Z' for x in range(L, R, 84) for y in range(-60, 460, 90)), '#274644', None)
    b += ''.join(beam(x, x, 470, 190, y=20, o=0.34) for x in (-120, 142, 404, 667, 930, 1192, 1454))
    b += P(f'M{L-20} {U-20}H{R+20}V10H{L-20}Z', '#142826', 2) + P(f'M{L-20} 6H{R+20}V20H{L-20}Z', saffD, 1) + P(f'M{L-20} 6H{R+20}V10H{L-20}Z', saff, None)
    b += ''.join(P(f'M{x-20} 20H{x+20}L{x+12} 44H{x-12}Z', saff, 1) + E(x, 45, 14, 4, '#FFE9B0', None) for x in (-120, 142, 404, 667, 930, 1192, 1454))
    pic = lambda x, y, w, h, s: P(f'M{x} {y}l{w/2:g} -60l{w/2:g} 60', 'none', None, x=f'stroke="{saffD}" stroke-width="3"') + P(f'M{x-10} {y}h{w+20}v{h+20}h-{w+20}Z', 'url(#foil)', 2) + P(f'M{x} {y+10}h{w}v{h}h-{w}Z', s, 'cut')
    b += pic(-190, 120, 130, 170, '#7AB8D7') + P('M-190 300V250L-150 210L-110 250L-90 232L-60 262V300Z', '#6E8F4E', 0) + C(-96, 166, 16, '#FFF3C8', 0)
    b += pic(1394, 120, 130, 170, '#3A2F5E') + P('M1394 300V270H1524V300Z', '#54457E', 0) + G(P('M8 -22A22 22 0 1 0 22 8A18 18 0 0 1 8 -22Z', '#FFE08A', 0), 1462, 190)
    b += dado(470, 110, '#3A2A28', '#302220', saff, 174)
    b += P(f'M{L-20} 580H{R+20}V{D+20}H{L-20}Z', '#5A2A34', 2) + P(f'M{L-20} 580H{R+20}V588H{L-20}Z', '#8A4650', None) + P(f'M{L-20} 640H{R+20}V648H{L-20}ZM{L-20} 840H{R+20}V848H{L-20}Z', saffD, None)
    xs = [-180 + 242 * i for i in range(8)]
    b += ''.join(S(f'M{x} 610Q{x+121} 700 {x+242} 610', verm, 11, 1) for x in xs[:-1])
    return b + ''.join(G(P('M-24 0Q-24 -11 0 -11Q24 -11 24 0Z', saffD, 1) + P('M-5 -8V-110H5V-8Z', saff, 0) + C(0, -114, 12, 'url(#foil)', 1), x, 718) for x in xs)


H['gallery'] = gallery()


def salon():
    """The same gallery where pictures hang from the ceiling to the floor: papered all over, a lamp above each row."""
    b = bg('#2C5A50') + stripes('#315F55', 84)
    lily = lambda x, y: f'M{x} {y-26}Q{x+18} {y-6} {x} {y+22}Q{x-18} {y-6} {x} {y-26}ZM{x-20} {y+14}Q{x-24} {y-12} {x-10} {y-16}Q{x-16} {y} {x-4} {y+18}ZM{x+20} {y+14}Q{x+24} {y-12} {x+10} {y-16}Q{x+16} {y} {x+4} {y+18}Z'
    b += P(''.join(lily(x, y + (42 if i % 2 else 0)) for i, x in enumerate(range(L + 20, R + 40, 84)) for y in range(U, D, 84)), '#3A6C60', None)
    b += ''.join(beam(x, x, 940, 330, y=30, o=0.32) for x in (-120, 142, 404, 667, 930, 1192, 1454))
    b += P(f'M{L-20} {U-20}H{R+20}V24H{L-20}Z', '#142826', 2) + P(f'M{L-20} 20H{R+20}V34H{L-20}Z', saffD, 1) + P(f'M{L-20} 20H{R+20}V24H{L-20}Z', saff, None)
    b += ''.join(P(f'M{x-24} 34H{x+24}L{x+14} 62H{x-14}Z', saff, 1) + E(x, 63, 17, 5, '#FFE9B0', None) for x in (-120, 142, 404, 667, 930, 1192, 1454))
    return b + E(667, 400, 980, 420, 'url(#lamp)', k='opacity=".14"')


H['salon'] = salon()

# ---- behind the album ---------------------------------------------------------------------------------------------------------
def library():
    """Every play that was ever given here: playbooks up to the ceiling, a ladder, a reading lamp at the left."""
    random.seed(16)
    b = bg('#2C2038') + E(200, 330, 620, 460, 'url(#lamp)', k='opacity=".35"')
    cols = ('#7E3A44', '#3A5678', '#5A6E48', '#8E6A3C', '#5E3E70', '#3A6A6E', '#94524A')
    d = {c: '' for c in cols}
    gold = ''
    for y in range(-6, 800, 132):
        x = L - 10
        while x < R:
            w, t = random.choice((20, 26, 32, 40)), random.choice((0, 6, 14, 24))
            if (x - L) % 292 < 24 or random.random() < 0.07:
                x += w
                continue
            d[random.choice(cols)] += f'M{x} {y}v-{100-t}h{w-2}v{100-t}z'
            if w > 26:
                gold += f'M{x+4} {y-78+t}h{w-10}v3h-{w-10}zM{x+4} {y-18}h{w-10}v3h-{w-10}z'
            x += w
    b += ''.join(P(v, c, 0) for c, v in d.items()) + P(gold, '#C9964A', None)
    b += P(''.join(f'M{L-20} {y}H{R+20}v18H{L-20}Z' for y in range(-6, 800, 132)), '#6A4434', 1) + P(''.join(f'M{x} {U-20}h22V{D+20}h-22Z' for x in range(L - 8, R + 20, 292)), '#7A5040', 1)
    b += P(f'M{L} {U}H{R}V{D}H{L}Z', '#1E1430', None, x='opacity=".38"')
    b += G(P('M-44 0L-16 -900H-2L-26 0ZM44 0L16 -900H2L26 0Z', '#B5793E', 1) + P(''.join(f'M{-38+i*1.9:.0f} {-60-i*84}H{38-i*1.9:.0f}v12H{-38+i*1.9:.0f}Z' for i in range(10)), '#C98F50', 0), -90, 800)
    b += P(f'M{L-20} 770H{R+20}V{D+20}H{L-20}Z', '#4A2C34', 3) + P(f'M{L-20} 770H{R+20}V778H{L-20}Z', '#8A5A4A', None)
    return b + C(70, 560, 150, 'url(#lamp)', None, 'opacity=".7"') + G(P('M-34 0H34V-10H-34ZM-5 -10V-130H5V-10Z', saffD, 1) + P('M-52 -120Q-40 -176 0 -178Q40 -176 52 -120Z', teal, 1) + P('M-40 -120H40V-114H-40Z', '#FFF0B8', None), 70, 770, 1.15)


H['library'] = library()


def opening():
    """The theatre on its very first night: the wood is new, a last ladder leans there, and the flowers have come."""
    b = bg('#B9824E') + P(''.join(f'M{x} {U-20}h70V560h-70Z' for x in range(L - 10, R + 20, 140)), '#C08A56', None) + E(667, 320, 820, 400, 'url(#lamp)', k='opacity=".55"')
    b += C(667, 330, 330, '#D9A468', 2) + C(667, 330, 250, '#E9BD80', 1) + C(667, 330, 168, '#F7D9A0', 1)
    b += garland(60, 40, 667, 40, 56, 9, (verm, white, saff, teal), flags=True, glow=False, k=1.1) + garland(667, 40, 1274, 40, 56, 9, (white, saff, teal, verm), flags=True, glow=False, k=1.1)
    b += floor(560, '#E2AE72', '#B9824E', '#FFE0AE')
    shaving = lambda x, y, k, r: G(P('M0 0Q16 -22 34 -6Q40 10 24 12Q14 10 18 2Q8 4 6 14Z', '#FFE9C4', 0), x, y, k, r=r)
    b += ''.join(shaving(*a) for a in ((330, 700, 1, 0), (420, 740, 0.8, 60), (930, 716, 1, 30), (1010, 690, 0.7, 120), (560, 720, 0.7, 200)))
    wreath = lambda c, e: lace(0, -150, 92, 16, c, None, 2) + C(0, -150, 62, white, 0) + lace(0, -150, 44, 12, e, None, 0) + crown(0, -136, 46, 0) + P('M-5 -58L-34 120H-22L0 -20L22 120H34L5 -58Z', '#8A5A3C', 1) + P('M-34 -54H34V-10L0 4L-34 -10Z', verm, 1)
    b += G(wreath(verm, saff), 150, 640, 1.05) + G(wreath(saff, teal), 1184, 640, 1.051)
    return b + curtain() + pelmet()


H['opening'] = opening()

ARCH = 'M-{0} {1}V-{2}Q-{0} -{3} 0 -{3}Q{0} -{3} {0} -{2}V{1}Z'


def door(c, d, e, inside, top):
    """280 × 380 with its middle at 0, 0; the title stands on the dark sheet at the foot."""
    hole_ = ARCH.format(106, 120, 46, 150)
    return (
        P(ARCH.format(134, 184, 60, 182), d, 2)
        + P(ARCH.format(128, 178, 58, 176), c, 0)
        + P(ARCH.format(114, 126, 50, 160), 'url(#foil)', 0)
        + f'<clipPath id="photo"><path d="{hole_}"/></clipPath><g clip-path="url(#photo)">{inside}</g>'
        + f'<path d="{hole_}" fill="none" stroke="#1B1030" stroke-opacity=".35" stroke-width="5"/>'
        + P(cut(240, 56, 9, -120, 118), e, 1)
        + f'<path d="{cut(230,46,7,-115,123)}" fill="none" stroke="{saff}" stroke-width="2"/>'
        + top
    )


def town():
    s = ''.join(C(0, 40, r, c, 1) for r, c in ((230, '#7AB8D7'), (180, '#ABD3DD'), (130, '#F3DDA0'), (84, '#FBE9B8')))
    s += cloud(-58, -70, 0.42) + cloud(66, -36, 0.36)
    s += ''.join(tower(*a) for a in ((-62, 90, 30, 64, '#A79AC4', '#7C6AA4', 0, 1), (62, 90, 30, 70, '#A79AC4', '#7C6AA4', 0, 1), (-24, 92, 30, 90, '#B7ABD0', '#7C6AA4', 1, 2, verm), (24, 92, 34, 104, '#B7ABD0', '#6B5A98', 0, 2, saff)))
    s += P('M-130 84Q-40 66 0 78Q60 66 130 86V140H-130Z', '#8DB35E', 1) + P('M-14 140Q-20 104 6 84L14 84Q6 106 26 140Z', '#E3D2A2', None)
    curtain_ = P('M-120 -170H0Q-10 -60 -74 0L-84 130H-120Z', verm, 2) + P('M-120 -170H-40Q-50 -60 -96 -6L-98 130H-120Z', '#C23A2C', 1) + P('M-120 -8L-72 -4L-74 12L-120 8Z', saff, 0)
    return '<rect x="-120" y="-170" width="240" height="300" fill="#5E9EC8"/>' + s + curtain_ + f'<g transform="scale(-1 1)">{curtain_}</g>'


def store():
    s = '<rect x="-120" y="-170" width="240" height="300" fill="#3F6A4C"/>' + C(0, -120, 120, 'url(#lamp)', None, 'opacity=".7"')
    shelf = lambda y: P(f'M-120 {y}H120V{y+11}H-120Z', '#8A5A3C', 1)
    s += on('thread', -66, -62, 1) + on('paper', -8, -62, 0.95) + on('bottle', 58, -62, 1) + shelf(-34)
    s += on('medal-silver', -68, 16, 1.15) + on('cloth', 0, 26, 1) + on('feather', 68, 14, 1.1) + shelf(50)
    return s + on('coin', -74, 94, 0.9) + G(coins(-30, 112, 2) + coins(14, 112, 4) + coins(60, 112, 3), 0, 0) + G(P('M-3 -60V0H3V-60Z', ink, None), 0, -110) + lantern(0, -128, 0.8)


def deep():
    hs = holes()
    s = '<rect x="-120" y="-170" width="240" height="300" fill="#C9BDE0"/>'
    s += P('M-120 -20H-70V-17H-120ZM74 -90H120V-87H74ZM70 40H120V43H70ZM-120 70H-86V73H-120Z', '#B3A6D0', None)
    d = hs['black']
    a, b, c = SHINE['black']
    t = 'transform="translate(-4 114) scale(1.26)"'
    s += f'<g {t}><path d="{d}" fill="#A497C6" stroke="#A497C6" stroke-width="9"/></g><clipPath id="hole"><path d="{d}" {t}/></clipPath>'
    s += '<g clip-path="url(#hole)"><rect x="-120" y="-170" width="240" height="300" fill="#120C28"/>' + ''.join(C(0, 116, r, q, None) for r, q in ((190, '#271C4A'), (140, '#3E2F70'), (96, b), (54, '#8A74C4')))
    s += ''.join(star(x, y, q, a, None, 0.35, 4) for x, y, q in ((-24, -66, 7), (20, -40, 9), (-10, -14, 5), (40, -92, 5))) + P('M-60 114H60V100H-60ZM-48 100H48V87H-48ZM-36 87H36V75H-36Z', '#4A3A80', 0) + '</g>'
    return s + f'<g {t} fill="none"><path d="{d}" stroke="#FFFFFF" stroke-width="3"/></g>' + P('M-120 112Q-60 98 0 110Q60 100 120 112V140H-120Z', '#8A7AB4', 1)


def mirror():
    s = '<rect x="-120" y="-170" width="240" height="300" fill="#2A6A74"/>' + C(0, -20, 170, 'url(#lamp)', None, 'opacity=".55"')
    s += P(rr(-72, -116, 144, 176, 30), 'url(#foil)', 1) + P(rr(-60, -104, 120, 152, 22), '#BFE0E6', 'cut') 
    s += ''.join(C(x, y, 8, '#FFE9B0', 0) for x, y in ((-84, -90), (-88, -50), (-88, -10), (-84, 30), (84, -90), (88, -50), (88, -10), (84, 30), (-44, -130), (0, -136), (44, -130)))
    s += f'<clipPath id="glass"><path d="{rr(-60,-104,120,152,22)}"/></clipPath><g clip-path="url(#glass)">' + P('M-44 60Q-40 14 -12 8H12Q40 14 44 60Z', verm, 1) + G(heads.red(), 0, -30, 1.55) + '</g>'
    return s + P('M-120 58H120V72H-120Z', '#8A5A3C', 1) + P('M-120 72H120V130H-120Z', '#6E4634', 0) + on('bouquet', -80, 36, 0.9) + G(P('M-14 0V-22H14V0Z', blush, 0) + C(0, -26, 12, white, 0), 78, 58)


DOORS = dict(
    main=door(verm, vermD, '#4A1A22', town(), crown(0, -158, 58, 1)),
    material=door('#5E8F52', '#3F6A40', '#1F3A2A', store(), star(0, -172, 17, saff, 1)),
    ruins=door('#7A66AE', '#54448A', '#241B45', deep(), G(P('M5 -17A17 17 0 1 0 16 8A14 14 0 0 1 5 -17Z', '#FFE08A', 1), -2, -170)),
    king=door('#2F8790', '#1E6068', '#123A44', mirror(), star(0, -172, 19, 'url(#foil)', 1, 0.5)),
)

# Bobs over the chosen stage.
HERE = (
    P('M0 34L-20 6Q-30 -6 -28 -14A28 27 0 0 1 28 -14Q30 -6 20 6Z', vermD, 2)
    + P('M0 28L-18 3Q-26 -7 -24 -14A24 23 0 0 1 24 -14Q26 -7 18 3Z', verm, None)
    + C(0, -13, 16, white, 0)
    + star(0, -12.5, 11, 'url(#foil)', 0, 0.5)
)

if __name__ == '__main__':
    pick = lambda n: not sys.argv[1:] or n in sys.argv[1:]
    for n, s in H.items():
        if pick(n):
            save(f'backgrounds/hall-{n}.svg', R - L, D - U, s, BOX)
    for n, s in DOORS.items():
        if pick('doors'):
            save(f'quests/doors/{n}.svg', 280, 380, s, (-140, -190, 280, 380))
    if pick('post'):
        save('backgrounds/hall-post-counter.svg', R - L, D - U, post_counter(), BOX)
    if pick('here'):
        save('units/here.svg', 72, 84, HERE, (-36, -44, 72, 84))
    print(len(H), 'halls', len(DOORS), 'doors')
