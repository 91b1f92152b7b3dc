"""Writes art/: a key visual and a banner for each kind of draw. The packer puts the figures between a picture and its front. python3 doors.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from backgrounds import KING

paper.ROOT = os.path.join(here, '..')
# Across the stage, so that no two neighbours share a colour, and how far apart their hair lets them stand.
DOORS = ((7, 92), (6, 240), (3, 392), (1, 572), (4, 766), (5, 926), (2, 1092), (8, 1246))
LIGHT = {1: '#FFC46A', 2: '#BFE6F5', 3: '#DCEDBD', 4: '#8A74C4', 5: '#FFE9A6', 6: '#A9C4E0', 7: '#E8662F', 8: '#BFEAE2'}
DEEP = {1: '#B4482E', 2: '#4A8EC0', 3: '#6E9350', 4: '#3E2F70', 5: '#D98A2C', 6: '#5E7FAE', 7: '#6A2436', 8: '#3E9A96'}


def arch(w, top, foot, swell):
    return f'M{-w/2:g} {foot}V{top+swell}Q{-w/2:g} {top} 0 {top}Q{w/2:g} {top} {w/2:g} {top+swell}V{foot}Z'


def doorway(n, x, w=134, top=26, foot=640):
    """An open door in a King's colours: the country's light falls out of it."""
    c, d = KING[n - 1]
    leaf = P(f'M0 {top+64}L-24 {top+44}V{foot}H0Z', c, 1) + P(f'M-6 {top+88}L-19 {top+78}V{foot-150}H-6Z', d, None)
    s = P(arch(w + 20, top - 14, foot, 78), 'url(#foil)', 2) + P(arch(w, top, foot, 72), DEEP[n], 'cut')
    s += f'<clipPath id="way{n}"><path d="{arch(w, top, foot, 72)}"/></clipPath><g clip-path="url(#way{n})">'
    s += ''.join(C(0, 330, r, mix(DEEP[n], LIGHT[n], q), None) for r, q in ((250, 0.3), (190, 0.6), (128, 1))) + '</g>'
    s += G(leaf, -w / 2 + 2, 0) + G(leaf, w / 2 - 2, 0, (-1, 1))
    return G(s + G(crown(0, 0, 46, 1, band=d if n != 6 else plum), 0, top + 10), x, 0)


def rail(y, c, e, gold='url(#foil)'):
    """The front of a box: it hides where the figures end."""
    b = P(f'M{L-20} {y+10}H{R+20}V{D+20}H{L-20}Z', c, 3)
    w = 166.75
    for i in range(-1, 9):
        x = i * w
        b += P(f'M{x:g} {y+8}Q{x+w/2:g} {y+84} {x+w:g} {y+8}Z', mix(e, '#000000', 0.15), 1) + P(f'M{x:g} {y+8}Q{x+w/2:g} {y+64} {x+w:g} {y+8}Z', e, None)
    b += ''.join(P(f'M{i*w-6:g} {y+10}H{i*w+6:g}L{i*w+10:g} {y+58}H{i*w-10:g}Z', saff, 1) for i in range(9))
    return b + P(f'M{L-20} {y-8}H{R+20}V{y+12}H{L-20}Z', gold, 2)


def eight():
    b = bg('#3B2150') + P(''.join(f'M{x} -20h30v800h-30Z' for x in range(-20, 1360, 60)), '#42265A', None)
    return b + E(667, 300, 900, 460, 'url(#lamp)', k='opacity=".5"') + ''.join(doorway(*d) for d in DOORS)


def lantern_and_moon():
    """Two evenings, torn along one edge."""
    b = bg('#A8362C') + rings(320, 400, (680, '#BC4630'), (530, '#D45F36'), (390, '#EE8A44'), (250, '#FFC46A'), f=2)
    roof = lambda x, y, k, c: G(P('M-90 0Q-60 -10 -40 -54H40Q60 -10 90 0Z', c, 1) + P('M-56 0H56V190H-56Z', mix(c, '#000000', 0.2), 1) + P('M-40 16H-10V52H-40ZM10 16H40V52H10Z', '#FFD98A', None), x, y, k)
    b += ''.join(roof(*a) for a in ((40, 560, 1.5, '#7A2230'), (600, 560, 1.4, '#7A2230')))
    for x, y, k in ((50, 70, 2.6), (150, 230, 1.7), (600, 90, 2.2), (520, 40, 1.4), (30, 330, 1.5)):
        b += lantern(x, y, k, verm, True, 300)
    edge = 'M752 -40L712 44L744 130L688 220L722 316L664 406L700 496L640 586L676 680L640 790H1400V-40Z'
    b += f'<clipPath id="night"><path d="{edge}"/></clipPath>' + P(edge, white, 3) + G(P(edge, '#241B45', None), 16, 0)
    n = rings(1020, 350, (620, '#2C2254'), (490, '#372B66'), (400, '#46387A'), f=2) + C(1020, 330, 306, '#FFE9A6', 2) + C(1020, 330, 286, '#F7D98A', None)
    n += ''.join(C(x, y, r, '#EBC66E', None) for x, y, r in ((820, 220, 34), (1230, 250, 42), (1210, 470, 28), (860, 450, 24)))
    n += ''.join(tower(x, 760, w, h, '#3A2F66', '#2A2150', 0, 4) for x, w, h in ((730, 70, 170), (1300, 84, 330), (1220, 60, 190)))
    n += sparkle([(790, 70, 12), (900, 36, 8), (1180, 30, 11), (1290, 80, 12), (1300, 200, 8)], '#FFF0C0', 0)
    return b + f'<g clip-path="url(#night)" transform="translate(16 0)">{n}</g>'


def pass_(x, y, k, r, c='url(#foil)', m=verm):
    """A ticket that flies."""
    return G(G(P(ticket(150, 78, 9, 7), c, 1), -75, -39) + P('M-58 -26H30V26H-58Z', '#FFF8EA', None, x='opacity=".45"') + star(-14, 0, 21, m, None) + P(''.join(f'M44 {q}h3v6h-3Z' for q in range(-32, 30, 11)), '#A8671A', None), x, y, k, r=r)


def sunburst(x, y, c, n=22, w=0.07):
    return P(''.join(f'M{x} {y}L{x+1500*math.cos(a-w):.0f} {y+1500*math.sin(a-w):.0f}L{x+1500*math.cos(a+w):.0f} {y+1500*math.sin(a+w):.0f}Z' for a in (2 * math.pi * i / n for i in range(n))), c, None)


def tickets():
    """A door cut into a huge ticket: whoever has one walks in."""
    b = bg('#1E6468') + sunburst(667, 360, '#24747A') + C(667, 360, 620, 'url(#lamp)', None, 'opacity=".7"')
    t = P(ticket(1060, 600, 56, 28), 'url(#foil)', 3) + P(ticket(1004, 544, 50, 22), '#FFF3D0', 1, x='transform="translate(28 28)"') + P(ticket(984, 524, 46, 20), 'none', None, x=f'transform="translate(38 38)" stroke="{saffD}" stroke-width="5"')
    t += P(''.join(f'M{x} {y}h7v20h-7Z' for x in (190, 862) for y in range(50, 560, 38)), saffD, None)
    t += ''.join(star(x, y, 32, verm, 0) for x in (112, 948) for y in (150, 300, 450))
    b += G(t, 137, 44) + G(P(arch(350, 92, 640, 150), vermD, 2) + P(arch(310, 114, 640, 138), '#FFE9A6', 'cut') + C(0, 400, 190, 'url(#glow)', None) + star(0, 396, 104, 'url(#foil)', 2, 0.5), 667, 0)
    leaf = P('M0 170L-104 126V680H0Z', verm, 2) + P('M-18 216L-84 188V380H-18ZM-18 414H-84V640H-18Z', vermD, 'cut') + C(-88, 400, 9, 'url(#foil)', 0)
    b += G(leaf, 514, 0) + G(leaf, 820, 0, (-1, 1)) + P('M-20 636H1360V780H-20Z', '#174A50', 3) + P('M490 640H844L960 780H374Z', '#E8C67A', None)
    fly = ((78, 120, 1.2, -24), (66, 420, 0.9, 18), (1262, 110, 1.1, 26), (1270, 400, 1.2, -14))
    return b + ''.join(pass_(*a, *(('#FFF3D0', teal) if i % 2 else ())) for i, a in enumerate(fly))


def first():
    """The stage door, as it opens for the very first time."""
    b = bg('#1B1738') + P(''.join(f'M{x+(34 if (y//38)%2 else 0)} {y}h62v32h-62Z' for x in range(-40, 1360, 68) for y in range(-20, 780, 38)), '#241F47', None)
    b += C(600, 380, 680, 'url(#lamp)', None, 'opacity=".85"')
    way = arch(640, 60, 700, 250)
    b += G(P(arch(724, 16, 700, 280), '#5A3A2A', 3) + P(arch(688, 36, 700, 266), 'url(#foil)', 0) + P(way, '#FFE3A0', 'cut'), 590, 0)
    b += f'<clipPath id="way"><path d="{way}"/></clipPath><g transform="translate(590 0)" clip-path="url(#way)">' + C(0, 420, 420, '#FFD27A', None) + C(0, 420, 320, '#FFE3A0', None) + C(0, 420, 220, '#FFF3D0', None)
    b += garland(-320, 110, 320, 110, 60, 9, (verm, saff, teal, plum), flags=True, k=1.2) + '</g>'
    leaf = P('M0 236L190 150V742H0Z', verm, 3) + P('M26 282L160 222V430H26ZM26 466H160V694H26Z', vermD, 'cut') + star(92, 350, 34, saff, 0) + C(24, 448, 13, 'url(#foil)', 1)
    b += G(leaf, 910, 0) + P('M-20 690H1360V780H-20Z', '#2E2450', 3) + P('M280 694H900L990 780H190Z', '#E8A84A', None)
    lamp = P('M-6 -90H6V-50H-6Z', '#2E2A50', 0) + C(0, 0, 120, 'url(#lamp)', None) + P('M-30 -40H30L22 40H-22Z', '#FFE3A0', 1) + P('M-38 -52H38V-38H-38ZM-26 38H26V50H-26Z', '#3A3560', 1)
    return b + G(lamp, 120, 250, 1.2) + G(lamp, 1200, 190, 1.2)


# ---- posters --------------------------------------------------------------------------------------------------------------------
W, H = 450, 158


def poster(back, glow_, title, size, small='', x=150, edge=ink):
    """Large letters at the left; whoever calls stands at the right, the packer puts him there."""
    b = P(f'M0 0H{W}V{H}H0Z', back, None) + G(sunburst(330, 90, mix(back, '#FFFFFF', 0.1), 18, 0.09)) + C(345, 96, 106, mix(back, glow_, 0.5), 1) + C(345, 96, 82, glow_, 0)
    return b + words(title, x, 62 if small else 79, size, white, edge, size * 0.2, 1) + (words(small, x, 120, 21, '#FFE9B0', edge, 6) if small else '')


# ---- draw buttons: tickets, torn off at the left --------------------------------------------------------------------------------
def stub(c, below, line, band, edge=None, h=92):
    """296 × 100, its middle flat for the words, its left end free for what it costs."""
    w = 296
    s = G(P(ticket(w, h, 11, 8), below, 1), 0, 8) + P(ticket(w, h, 11, 8), edge or c, None)
    if edge:
        s += P(ticket(w - 8, h - 8, 10, 6), c, None, x='transform="translate(4 4)"')
    s += P('M12 12H66V80H12Z', band, None) + P(''.join(f'M76 {y}h3v8h-3Z' for y in range(8, 84, 14)), line, None)
    return s + P('M92 9H282V11.500H92ZM92 80H282V82.500H92Z', line, None, x='opacity=".7"')


BUTTONS = dict(
    single=(sand, sandD, '#A88A56', '#F6EBD6'),
    multiple=('#F5BC49', '#B06F16', '#A8671A', '#FFE3A0'),
    limited=('#F3BFCC', '#7E3152', '#B0567E', '#FBE6EC', 'url(#foil)'),
    default=(cream, '#BFAF90', '#C9B48C', '#FFFBF0'),
)
GREY = ('#A6A2B0', '#6E6A7C', '#827E90', '#BDB9C6')

if __name__ == '__main__':
    screen = lambda name, body: save(f'art/{name}.svg', 1334, 750, body)
    screen('eight', eight())
    screen('eight-front', rail(604, '#4C1A38', verm))
    screen('lantern-and-moon', lantern_and_moon())
    screen('tickets', tickets())
    screen('first', first())
    screen('first-front', P('M-20 716H1360V780H-20Z', '#261D46', 2) + P('M-20 712H1360V722H-20Z', saffD, None))
    save('art/poster-eight.svg', W, H, poster('#6B2A5E', '#F2B33D', '八つの扉', 58, '八人の王が待つ', 142))
    save('art/poster-lantern-and-moon.svg', W, H, poster('#352B66', '#E8662F', '燈と月', 60, 'カガリとヨイ', 102))
    save('art/poster-tickets.svg', W, H, poster('#1E6468', '#F2B33D', 'チケットの扉', 42, 'とっておきの一枚', 142))
    save('art/poster-first.svg', W, H, poster('#8A2E34', '#FFD27A', 'はじめての扉', 42, '十人、ご招待', 142))
    for n, look in BUTTONS.items():
        save(f'buttons/{n}-normal.svg', 296, 104, stub(*look))
        save(f'buttons/{n}-disabled.svg', 296, 104, stub(*GREY))
