"""The stages of the events, each on its own piece of land like the places of the map: 208 × 184."""
from signs import *
from quests import land, on
from festival import firework
from stars import dome, fir

GLOW = '#FFE08A'


def lamp(x, y, c=verm, k=1):
    return G(P('M-5 0Q-10 9 -5 18H5Q10 9 5 0Z', c, 0) + C(0, 9, 3.8, GLOW, None), x, y, k)


def booth(x, y, k, c, s):
    b = P('M-46 0V-56H-41V0ZM41 0V-56H46V0Z', '#7A3E2E', 0) + P('M-41 -52H41V-26H-41Z', '#5A2A3A', None) + s + P('M-48 0V-26H48V0Z', '#C98B4A', 0)
    return G(b + ''.join(P(f'M{-54+i*18} -76H{-36+i*18}V-54A9 8 0 0 1 {-54+i*18} -54Z', c if i % 2 == 0 else white, 0) for i in range(6)), x, y, k)


EARTH, SNOW, FLOOR = ('#D9A87A', '#A0704A'), ('#F2F7FF', '#A9BEDC'), ('#8A7A92', '#5A4E68')


def festival_():
    robe = lambda x, y, c, d, t: G(P('M-18 -40H18L52 -30L48 8L26 2V52H-26V2L-48 8L-52 -30Z', c, 1) + P('M-26 8H26V24H-26Z', d, 0) + P('M-13 -40L0 -12L13 -40L7 -40L0 -24L-7 -40Z', white, 0) + ''.join(P(stard(u, v, 7, 0.36, 8), t, None) for u, v in ((-36, -12), (36, -16), (-13, 40), (14, 34))), x, y, 0.8)
    clothes = P('M-80 -44H80V-38H-80ZM-76 -50H-70V48H-76ZM70 -50H76V48H70Z', '#8A5A3C', 0) + robe(-34, -6, '#2E4A8E', saff, '#BFD8F2') + robe(36, -6, verm, white, '#FFD98A')
    bench = P('M-66 16H66V26H-66ZM-58 26H-50V52H-58ZM50 26H58V52H50Z', '#9C6238', 1) + ''.join(G(P('M-8 -6H8V6H-8Z', c, 0), x, y, r=x * 7) for x, y, c in ((-52, 10, teal), (-38, 8, verm), (-44, -4, saff), (-26, 10, white), (-32, -4, sky), (-38, -16, verm), (-14, 9, saff), (-22, -2, teal), (6, 12, verm), (64, 44, saff), (30, 48, teal), (-20, 50, sky)))
    bench += on('scissors', 30, -14, 1.35, -20)
    fish = lambda x, y, c, r: G(P('M-12 0Q-4 -8 6 0L13 -6V6L6 0Q-4 8 -12 0Z', c, 0), x, y, r=r)
    pool = P('M-74 14Q-74 -8 0 -8Q74 -8 74 14V34Q60 52 0 52Q-60 52 -74 34Z', '#3E78A8', 1) + E(0, 14, 72, 22, '#7FC4DC') + fish(-34, 12, verm, 10) + fish(10, 22, saff, -14) + fish(36, 8, verm, 30) + fish(-6, 4, white, -30)
    scoop = G(f'<circle cx="0" cy="0" r="17" fill="#FFFFFF" fill-opacity=".7" stroke="{verm}" stroke-width="5"/>' + P('M-3 17H3V46H-3Z', verm, 0), 48, -44, r=24)
    face = lambda x, c, s: G(P('M-16 -18L-10 -10Q0 -14 10 -10L16 -18Q20 8 0 18Q-20 8 -16 -18Z', c, 0) + P('M-9 -1Q-6 -5 -3 0M9 -1Q6 -5 3 0', 'none', None, x=f'stroke="{ink}" stroke-width="2.4" stroke-linecap="round"') + s, x, -40, 0.94)
    masks = booth(0, 46, 1.25, plum, face(-27, white, C(0, 6, 2.4, verm, None)) + face(1, '#F2B33D', C(0, 6, 2.4, ink, None)) + face(28, '#8FD0C4', C(0, 6, 2.4, verm, None)))
    tower_ = P('M-40 44L-28 -30H28L40 44H30L20 -22H-20L-30 44Z', '#8A5A3C', 1) + P('M-36 4H36V10H-36Z', '#8A5A3C', 0) + P('M-44 -32H44V-24H-44Z', '#B5793E', 0) + P('M-40 -40H40V-30H-40ZM-40 -40h4v-24h-4ZM36 -40h4v-24h-4Z', verm, 0)
    tower_ += G(P('M-16 -12H16V12H-16Z', verm, 0) + E(-16, 0, 5, 12, cream, 0) + E(16, 0, 5, 12, cream, 0), 0, -50) + P('M-52 -62L0 -88L52 -62Z', '#3E3466', 1) + lamp(-60, -30) + lamp(50, -30)
    tube = G(P('M-13 0L-10 -54H10L13 0Z', '#4A6A4A', 1) + P('M-13 -18H13V-12H-13ZM-12 -40H12V-34H-12Z', saff, 0), -4, 46, 1.1) + firework(-4, -42, 42, verm, saff, 14, False) + firework(58, -30, 22, '#7FD0C4', white, 12, False) + firework(-62, -26, 20, '#D98AC4', white, 12, False)
    listener = P('M-12 -80Q-34 -104 -26 -128Q-8 -112 -3 -84ZM12 -80Q34 -104 26 -128Q8 -112 3 -84Z', '#4A3A78', 1) + P('M-12 -88Q-23 -104 -20 -116Q-10 -106 -7 -88ZM12 -88Q23 -104 20 -116Q10 -106 7 -88Z', teal, None)
    return {
        '1': land(*EARTH) + clothes,
        '2': land(*EARTH) + bench,
        '3': land(*EARTH) + pool + scoop,
        '4': land('#5E5080', '#3E3460') + masks + lamp(-84, -26) + lamp(76, -26),
        '5': land(*EARTH) + G(listener + tower_, 0, 8, 0.86),
        '6': land('#5E5080', '#3E3460') + tube,
    }


def ears():
    """オオミミ with both arms full of confetti: only his ears and his sack can be seen."""
    s = land(*EARTH) + P('M-20 6Q-46 -40 -30 -82Q-4 -60 -2 2ZM20 6Q46 -40 30 -82Q4 -60 2 2Z', '#4A3A78', 1) + P('M-20 -6Q-34 -40 -27 -66Q-12 -44 -9 -6ZM20 -6Q34 -40 27 -66Q12 -44 9 -6Z', teal, None)
    s += P('M-56 48Q-62 -4 0 -4Q62 -4 56 48Z', '#5E4A8E', 1) + ''.join(E(x, 16, 8, 9, GLOW) + C(x + (2 if x < 0 else -2), 17, 3, ink, None) for x in (-18, 18))
    rnd = [(-40, 44, verm, 10), (-24, 52, saff, 50), (-6, 46, teal, 20), (12, 52, white, 70), (30, 45, blush, 35), (44, 52, saff, 0), (-52, 56, sky, 25), (2, 58, verm, 60)]
    return s + ''.join(G(P('M-8 -6H8V6H-8Z', c, 0), x, y, r=r) for x, y, c, r in rnd)


def stars_():
    scope = lambda x, y, k, r=-34: G(P('M-2 0L-22 52H-16L2 8L20 52H26L6 0Z', '#8A5A3C', 0) + G(P('M-34 -9H26V9H-34Z', 'url(#foil)', 1) + P('M26 -12H38V12H26ZM-44 -6H-34V6H-44Z', saffD, 0), r=r), x, y, k)
    man = C(0, 22, 26, white, 1) + C(0, -16, 19, white, 1) + C(-6, -19, 2.6, ink, None) + C(6, -19, 2.6, ink, None) + P('M0 -14L14 -10L0 -8Z', saff, 0) + P('M-20 -2Q0 8 20 -2L18 6Q0 14 -18 6Z', verm, 0) + star(0, -48, 16, GLOW, 1)
    lake = E(0, 34, 74, 22, '#8FC4E8', 0) + P('M-50 30L-10 36L10 26M0 44L40 38', 'none', None, x='stroke="#FFFFFF" stroke-width="3" stroke-linecap="round"') + ''.join(star(x, y, r, white, None, 0.36, 4) for x, y, r in ((-30, 40, 6), (34, 30, 7), (4, 36, 5)))
    steps = ''.join(P(f'M{-60+i*18} {46-i*18}H{60-i*6}V{64-i*18}H{-60+i*18}Z', mix('#BFE0F2', '#6FA4D0', i / 6), 0) for i in range(5))
    peak_ = P('M-80 46L0 -62L80 46Z', '#6A88B8', 1) + P('M-30 -22L0 -62L30 -22L14 -30L2 -16L-12 -30Z', white, 0)
    return {
        '1': land(*SNOW) + fir(-54, 40, 0.72, '#4A6A8E') + fir(60, 42, 0.6, '#4A6A8E') + scope(0, -4, 1),
        '2': land(*SNOW) + man,
        '3': land(*SNOW) + lake + fir(-60, 20, 0.5, '#4A6A8E') + fir(56, 16, 0.6, '#4A6A8E'),
        '4': land(*SNOW) + G(dome(0, 0, 0.52), 0, 46),
        '5': land(*SNOW) + steps + star(30, -44, 15, GLOW, 1),
        '6': land(*SNOW) + peak_ + ''.join(star(x, y, r, GLOW, 0, 0.4, 4) for x, y, r in ((-66, 44, 9), (-38, 54, 8), (-4, 50, 12), (30, 56, 8), (62, 42, 9))),
    }


def shadows(c):
    """A hole in the shape of a King, and what looks out of it."""
    s = land('#6A5E9A', '#463C72') + P('M-50 50V-30Q-50 -84 0 -84Q50 -84 50 -30V50Z', '#D9CDEB', 1) + P('M-32 50V-4Q-32 -14 -22 -18Q-34 -50 -22 -60L-10 -50L0 -66L10 -50L22 -60Q34 -50 22 -18Q32 -14 32 -4V50Z', '#1B1438', 'cut')
    return s + ''.join(E(x, -32, 5.5, 7, c) for x in (-9, 9))


def eaten(c):
    """A pile of scripts with a bite taken out."""
    s = land(*FLOOR)
    for i, (w, x) in enumerate(((62, -2), (56, 6), (60, -6), (52, 3), (56, -3))):
        y = 46 - i * 18
        s += P(f'M{x-w} {y}V{y-16}H{x+w}V{y-11}A7 6 0 0 0 {x+w} {y-2}V{y}Z', '#E8ECF2', 0) + P(f'M{x-16} {y}V{y-16}H{x-2}V{y}Z', c, None) + P(f'M{x-w} {y-5}H{x-20}V{y-3}H{x-w}Z', '#B3BECC', None)
    return s + P('M22 -46Q18 -84 50 -88M32 -46Q36 -76 66 -72', 'none', 0, x='stroke="#8E9DB2" stroke-width="6" stroke-linecap="round"') + P('M4 -42Q6 -66 28 -66Q50 -66 52 -42Z', c, 1) + ''.join(C(x, -50, 8, white, 0) + C(x, -49, 3.4, ink, None) for x in (20, 38))


# ---- what is told between the stages --------------------------------------------------------------------------------------------
def last(c, ground_, s=''):
    """The short curtain call that ends an event."""
    b = land(*ground_) + P('M-62 48V-52H62V48Z', mix(c, '#10122A', 0.55), 1) + E(0, 44, 40, 7, GLOW, None, 'opacity=".6"') + s
    side = P('M-66 -56H-14Q-22 -8 -48 18L-46 48H-66Z', c, 1) + P('M-52 16L-66 12V20L-52 24Z', saff, None)
    return b + side + f'<g transform="scale(-1 1)">{side}</g>' + P('M-72 -68H72V-52H-72Z', mix(c, '#10122A', 0.35), 1) + crown(0, -62, 32, 0)


def tales():
    flame = 'M0 18C-18 12 -16 -6 -6 -16Q-4 -6 0 -4Q-4 -20 6 -30Q8 -16 14 -8Q22 8 0 18Z'
    banned = P('M-4 48V10H4V48Z', '#8A5A3C', 0) + C(0, -24, 38, white, 1) + G(P(flame, '#F0803D', 0), 0, -18, 1.1) + f'<circle cx="0" cy="-24" r="34" fill="none" stroke="{verm}" stroke-width="8"/>' + P('M-27 -51L-22 -56L28 4L23 9Z', verm, None)
    bit = lambda x, y, r, c: G(P('M-8 -6H8V6H-8Z', c, 0), x, y, r=r)
    some = lambda p: ''.join(bit(x, y, i * 37, (verm, saff, teal, white, blush, sky)[i % 6]) for i, (x, y) in enumerate(p))
    sack = P('M-38 46Q-52 4 -16 -16H16Q52 4 38 46Z', '#E3CFA8', 1) + P('M-16 -18Q-24 -36 -14 -38Q0 -32 14 -38Q24 -36 16 -18Z', '#E3CFA8', 0) + P('M-18 -20H18V-13H-18Z', verm, 0) + P('M14 18L34 10L30 34Z', '#5A3A44', None)
    stolen = G(sack, -22, 0) + some(((20, 34), (36, 42), (52, 36), (66, 44), (80, 34)))
    puff = P('M-20 -40Q-40 -58 -18 -68Q-10 -92 12 -78Q38 -84 36 -60Q50 -44 26 -38Z', '#C9C2D6', 1)
    launcher = puff + P('M-44 40L-10 -34L18 -22L-6 48Z', '#6A7A8E', 1) + P('M-38 26L-4 40M-16 -20L12 -8', 'none', None, x=f'stroke="{saff}" stroke-width="6"') + C(-30, 42, 13, '#8A5A3C', 0) + C(14, 44, 13, '#8A5A3C', 0) + some(((46, 20), (60, 40), (40, 46)))
    arm = lambda x, c, s: G(P('M-8 50V-4H8V50Z', c, 0) + C(0, -12, 10, s, 0), x, 0, r=(x) * 0.16)
    throw = ''.join(arm(*a) for a in ((-58, verm, '#F9D3B4'), (-20, teal, '#A8693F'), (20, saff, '#F9DECF'), (58, plum, '#C98B5A'))) + firework(0, -56, 30, verm, saff, 12, False) + some(((-50, -44), (-34, -66), (40, -50), (54, -70), (-68, -70), (70, -40)))
    pupils = P('M-30 48V-20H30V48Z', '#8A5A3C', 1) + P('M-24 -14H24V34H-24Z', white, 0) + ''.join(star(-10 + i * 10, -4 + j * 15, 4.6, saff if (i + j) % 3 else '#C9D2DC', None) for i in range(3) for j in range(3)) + star(56, -40, 17, GLOW, 0, 0.4, 4) + star(-58, -24, 12, GLOW, 0, 0.4, 4)
    script = P('M-52 46V-50H52V-24A13 12 0 0 0 40 -4A13 12 0 0 0 52 18V46H22A14 13 0 0 0 -8 46Z', white, 1) + P(''.join(f'M-40 {y}H{w}v5h-{w+40}Z' for y, w in ((-36, 34), (-20, 18), (-4, 20), (12, 16), (28, -14))), '#C9BBA0', None)
    reader = G(P('M-30 30Q-36 -34 0 -36Q36 -34 30 30Z', '#A9B7C6', 1) + P('M-28 0Q0 12 28 0V10Q0 22 -28 10Z', verm, None) + C(-11, -12, 11, white, 0) + C(11, -12, 11, white, 0) + C(-10, -9, 4.5, ink, None) + C(10, -9, 4.5, ink, None), 0, 6) + P('M-44 18L0 28L44 18V46L0 56L-44 46Z', white, 1) + P('M-1.5 28h3V56h-3Z', creamD, None) + lamp(62, -30, saff, 1.2)
    door = P('M-44 48V-22Q-44 -70 0 -70Q44 -70 44 -22V48Z', '#8A5A3C', 1) + P('M-34 48V-20Q-34 -58 0 -58Q34 -58 34 -20V48Z', '#0F3A44', 'cut') + P('M-22 48V-10Q-22 -36 0 -36Q22 -36 22 -10V48Z', '#1E6468', 0) + P('M-11 48V8Q-11 -10 0 -10Q11 -10 11 8V48Z', teal, 0) + star(0, 20, 8, GLOW, None, 0.4, 4) + lamp(-62, -20, saff, 1.2) + lamp(62, -20, saff, 1.2)
    return {
        '1/stage-1101': land(*EARTH) + banned,
        '1/stage-1102': land(*EARTH) + stolen,
        '1/stage-1103': land(*EARTH) + launcher,
        '1/stage-1104': land('#5E5080', '#3E3460') + throw,
        '1/stage-1105': last('#E8762F', EARTH, firework(0, 0, 30, '#FFD98A', verm, 12, False)),
        '2/stage-2101': land(*SNOW) + pupils,
        '2/stage-2402': last('#4A82C0', SNOW, star(0, 4, 24, GLOW, 0, 0.4, 4)),
        '3/stage-3101': land(*FLOOR) + script,
        '3/stage-3102': last('#73859C', FLOOR, G(reader, 0, 12, 0.62)),
        '4/stage-4101': land('#8A6A5A', '#5E443A') + door,
        '4/stage-4102': last(teal, ('#8A6A5A', '#5E443A'), P('M0 26Q-34 14 -30 -14Q-16 -30 0 -28Q16 -30 30 -14Q34 14 0 26Z', '#FFC4B0', 0) + P('M0 24L-18 -20M0 24L0 -24M0 24L18 -20', 'none', None, x='stroke="#F0806A" stroke-width="3"')),
    }


def all_():
    """By the stages' ids."""
    v = tales()
    for e, places in ((1, festival_()), (2, stars_())):
        v |= {f'{e}/stage-{e}{i}': s for i, s in zip(('201', '202', '203', '301', '302', '401'), places.values())}
    v |= {'1/stage-1501': ears(), '3/stage-3201': eaten('#D9604A'), '3/stage-3301': eaten('#5E9EC8'), '3/stage-3401': eaten('#7FB06A')}
    return v | {'2/shadow': shadows('#8A74E0'), '2/shadows': shadows('#F0806A')}
