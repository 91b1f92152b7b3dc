"""The long table of the prop room, on which the dungeon is played as a board game, and what stands on it."""
from signs import *
from quests import on

felt, seam = '#17474E', '#C9964A'
quiet = lambda c, t=0.3: mix(c, '#2A4A54', t)


def table():
    """600 × 520, seen from slightly above. Only its ends have corners: the middle is stretched."""
    top = 'M26 12H574L596 462H4Z'
    s = P('M0 470H600V520H0Z', '#0A1024', None, x='opacity=".28"') + P('M4 458H596V494Q596 502 588 502H12Q4 502 4 494Z', '#6A3F28', None) + P('M4 482H596V494Q596 502 588 502H12Q4 502 4 494Z', '#4E2D1E', None)
    s += P(top, '#9C6238', None) + P('M26 12H574L574.300 18H25.700Z', '#C08450', None) + P('M4.400 454H595.600L596 462H4Z', '#C08450', None)
    s += P('M52 36H548L564 436H36Z', '#0E3138', None) + P('M52 41H548L564 436H36Z', felt, None)
    s += P('M66 54H534L547 420H53Z', 'none', None, x=f'stroke="{seam}" stroke-width="3"')
    corner = lambda x, y, sx, sy, k: G(P('M0 0H46L42 10H14V36L0 42Z', 'url(#foil)', 0) + C(11, 11, 3.500, saffD, None), x, y, (sx * k, sy * k))
    return s + corner(27, 13, 1, 1, 0.9) + corner(573, 13, -1, 1, 0.9) + corner(5, 461, 1, -1, 1.05) + corner(595, 461, -1, -1, 1.05) + G(P('M-30 0H30V16L0 30L-30 16Z', 'url(#foil)', 0), 40, 470, 0.6) + G(P('M-30 0H30V16L0 30L-30 16Z', 'url(#foil)', 0), 560, 470, 0.6)


def spool(x, y, k, c):
    return G(P('M-22 0V-6H22V0Q0 8 -22 0Z', quiet('#B5793E'), 0) + P('M-17 -6V-42H17V-6Z', c, 0) + P(''.join(f'M-17 {q}L17 {q-5}V{q-2}L-17 {q+3}Z' for q in (-12, -21, -30)), mix(c, '#000000', 0.22), None) + E(0, -44, 22, 8, quiet('#C98B4A'), 0) + E(0, -45, 6, 2.500, quiet('#6A422C'), None), x, y, k)


def things():
    ground = lambda w: E(0, 46, w, 10, '#0A1024', None, 'opacity=".35"')
    cut_ = G(on('scissors', 0, 0, 1.4), -4, 8, 1, r=-58)
    pot = P('M-24 -4H24L20 44Q0 52 -20 44Z', quiet('#E3D2AE'), 1) + E(0, -4, 24, 8, quiet('#7A4A90'), 0) + P('M-22 8H22L21 18H-21Z', quiet(teal), None) + G(P('M-3 -60H3L4 0H-4Z', quiet('#B5793E'), 0) + P('M-6 -76Q0 -92 6 -76L4 -60H-4Z', quiet(plum, 0.1), 0), 8, 0, 1, r=16)
    mask = P('M-3 -6H3V44H-3ZM-24 40H24V48H-24Z', quiet('#8A5A3C'), 1) + P('M-34 -46Q0 -58 34 -46Q38 6 0 16Q-38 6 -34 -46Z', quiet('#F6EBD6', 0.2), 1) + ''.join(P(f'M{x-9} -22Q{x} -32 {x+9} -22Q{x} -18 {x-9} -22Z', quiet('#2A2440'), None) for x in (-14, 14)) + P('M-12 -4Q0 6 12 -4Q0 0 -12 -4Z', quiet(vermD), None) + ''.join(C(x, -11, 5, quiet(blush, 0.2), None) for x in (-22, 22))
    books = ''.join(P(f'M{-38+o} {y}H{34+o}V{y-13}H{-38+o}Z', quiet(c), 0) + P(f'M{30+o} {y-3}H{34+o}V{y-10}H{30+o}Z', quiet(cream), None) for y, o, c in ((46, 0, '#8E3A44'), (33, 6, '#3E6A90'), (20, -2, '#6E8F4E'))) + P('M-8 7H8V-16Q0 -20 -8 -16Z', quiet(white, 0.15), 0) + P('M0 -38Q9 -28 0 -18Q-9 -28 0 -38Z', '#E8B45A', None) + E(0, 8, 15, 4, quiet(saffD), 0)
    drum = P('M-32 -12V30Q0 48 32 30V-12Z', quiet(verm), 1) + P('M-32 -12L-16 37L0 -4L16 37L32 -12', 'none', None, x=f'stroke="{quiet(saff, 0.2)}" stroke-width="3.5"') + E(0, -12, 32, 11, quiet(cream, 0.2), 0) + G(P('M-2.500 0H2.500V-46H-2.500Z', quiet('#B5793E'), 0) + C(0, -48, 5, quiet(cream), 0), 4, -10, 1, r=50) + G(P('M-2.500 0H2.500V-46H-2.500Z', quiet('#B5793E'), 0) + C(0, -48, 5, quiet(cream), 0), -2, -8, 1, r=28)
    crown_ = P('M-38 34L-44 -16L-20 8L0 -26L20 8L44 -16L38 34Q0 48 -38 34Z', quiet(saff, 0.22), 1) + P('M-38.500 22Q0 36 38.500 22L38 34Q0 48 -38 34Z', quiet(plum), None) + ''.join(C(x, y, 5, quiet(verm, 0.2), 0) for x, y in ((-44, -17), (0, -28), (44, -17)))
    fan = G(''.join(P(f'M0 0L{74*math.cos(a):.1f} {74*math.sin(a):.1f}L{74*math.cos(a+.2):.1f} {74*math.sin(a+.2):.1f}Z', quiet((teal, cream)[i % 2], 0.25), 0) for i, a in enumerate(-2.300 + 0.2 * j for j in range(8))) + C(0, 0, 5, quiet(saff), 0), -4, 38, 0.94, r=-4)
    w = (44, 38, 30, 34, 44, 42, 46, 48)
    s = (spool(-20, 44, 1, quiet(verm)) + spool(24, 48, 0.9, quiet(teal)) + spool(2, 26, 0.8, quiet(saff)), cut_, pot, mask, books, drum, crown_, fan)
    return [ground(a) + b for a, b in zip(w, s)]


def cloud_():
    """240 × 130: what hides a panel."""
    layer = lambda c, d: P(d, c, 1)
    s = layer('#8E86B0', 'M-108 24Q-118 -6 -84 -12Q-82 -44 -46 -40Q-22 -62 10 -44Q44 -58 62 -30Q96 -32 100 -4Q114 24 86 30H-86Q-104 32 -108 24Z')
    s += layer('#A9A2C6', 'M-94 32Q-102 6 -70 4Q-64 -24 -32 -18Q-8 -38 22 -20Q52 -28 62 0Q92 2 86 32Q80 42 60 40H-78Q-90 40 -94 32Z')
    return s + layer('#C9C3DE', 'M-66 42Q-72 22 -46 20Q-36 -2 -10 6Q14 -8 32 10Q58 10 56 34Q52 48 36 46H-52Q-62 48 -66 42Z')


def marker():
    """150 × 100: lies around the tile on which the player stands."""
    ring = lambda a, b, u, v: f'M0 {-b}L{a} 0L0 {b}L{-a} 0ZM0 {-v}L{-u} 0L0 {v}L{u} 0Z'
    s = f'<path d="{ring(66, 40, 48, 28)}" fill="#FFE3A0" fill-rule="evenodd" opacity=".55" filter="url(#soft)"/>'
    s += f'<path d="{ring(62, 36, 52, 30)}" fill="url(#foil)" fill-rule="evenodd" filter="url(#p0)"/>'
    return G(s + ''.join(star(x, y, 8, '#FFF3C8', 0, 0.42, 4) for x, y in ((-62, 0), (62, 0), (0, -36), (0, 36))), 0, -1)
