"""Writes art/: what fills the screen once to greet the player, and what the mirror of the dressing room shows behind him. python3 greetings.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
sys.path.insert(0, os.path.join(here, '../../invitation/source'))
import paper
from signs import *
from post import post_box, bird, letter, houses, planks
from quests import on

paper.ROOT = os.path.join(here, '..')


def first_night():
    """The curtain is up and all eight are there; the packer puts them between the stage and its lamps."""
    b = bg('#2A2450') + rings(667, 420, (760, '#352C62'), (600, '#453876'), (450, '#5C4688'), (300, '#8A5A90'), f=3)
    b += ''.join(beam(x, t, 760, 200, o=0.42) for x, t in ((120, 420), (460, 560), (874, 774), (1214, 914)))
    b += sparkle([(150, 250, 10), (250, 330, 7), (1090, 320, 8), (1190, 240, 11), (330, 210, 7), (1010, 214, 7)], '#FFE9B0')
    return b + floor(600, '#7A4A5C', '#5E3648', '#C98B6A') + wing() + pelmet(y=-20)


def first_night_front():
    b = lamps(690)
    return b + marquee(667, 98, 860, 160, 'おかえりなさい、座長！', 60, '今夜の演目は、あなたしだい')


def letters():
    """The makers write every day."""
    b = bg('#4A6FA8') + rings(667, 660, (860, '#6285B8'), (700, '#86A3C6'), (540, '#B4C3CC'), (390, '#E9CFA8'), (250, '#FBE0AE'), f=2)
    b += cloud(180, 250, 1.2) + cloud(1160, 270, 1.1) + cloud(1420, 90, 0.9) + cloud(-120, 60, 0.9)
    b += houses().replace('#4C4684', '#7C8FB8').replace('#5A4E8E', '#8A9AC0').replace('#433E78', '#6E82AE').replace('#63548F', '#98A4C6')
    b += planks(640, '#C99A6A', '#A87A4C', '#EBC494')
    b += bird(-10, 250, 0.9, '#DDF1FA', blue, 1, -12) + bird(1340, 250, 0.9, cream, teal, -1, 10)
    return b + post_box(667, 736, 1.12)


def letters_front():
    s = ''.join(letter(x, y, k, r, c, e) for x, y, k, r, c, e in ((316, 722, 0.9, -14, verm, cream), (548, 730, 0.8, 10, teal, '#DDF1FA'), (786, 730, 0.8, -8, plum, '#FCE3D6'), (992, 720, 0.9, 16, saffD, cream), (60, 726, 0.9, 20, plum, white), (1250, 728, 0.9, -20, verm, white)))
    return s + marquee(667, 98, 860, 160, '毎日のごあいさつ', 60, 'ログインボーナスをお忘れなく', tealD, teal)


def mirror(c, s):
    """430 × 560: dim, for somebody stands before it."""
    b = P('M0 0H430V560H0Z', c, None) + P(''.join(f'M{x} 0h22v560h-22Z' for x in range(0, 430, 44)), mix(c, '#FFFFFF', 0.05), None) + E(215, 210, 260, 260, 'url(#lamp)', k='opacity=".35"')
    b += s + P('M0 470H430V560H0Z', mix(c, '#1B1030', 0.35), 2) + P('M0 470H430V475H0Z', saffD, None)
    return b + P('M60 0H130L0 250V110ZM180 0H206L0 400V350Z', '#FFFFFF', None, x='opacity=".07"')


def coat(x, c, d, h=190):
    return G(P('M-3 -16Q-3 -26 6 -26Q14 -26 12 -18', 'none', None, x=f'stroke="{saffD}" stroke-width="3"') + P(f'M0 -14L42 6L54 {h-50}L34 {h-46}V{h}H-34V{h-46}L-54 {h-50}L-42 6Z', c, 1) + P(f'M-12 -8L0 40L12 -8Z', cream, 0) + P(f'M-2 44H2V{h}H-2Z', d, None) + ''.join(C(9, y, 4, saff, None) for y in range(64, h - 20, 28)), x, 186)


def rail_():
    hat = lambda x, c, d: G(P('M-38 0Q-34 -44 0 -46Q34 -44 38 0Z', c, 1) + P('M-54 4Q0 -12 54 4Q0 18 -54 4Z', d, 1) + P('M-37 -8Q0 -20 37 -8V-1Q0 -12 -37 -1Z', saff, None), x, 92)
    s = P('M20 96H410V108H20Z', '#8A5A3C', 1) + hat(84, '#6E3A34', '#5A2E2C') + hat(214, '#2F5E7E', '#244A66') + hat(344, '#5A6E48', '#48583A')
    s += P('M14 158H416V166H14Z', saffD, 1)
    return s + coat(70, '#8A4B3A', '#5E3028') + coat(160, '#2C6470', '#1C4650') + coat(262, '#8E6A34', '#64481E') + coat(358, '#5E3E70', '#432A52')


def screen():
    s = ''
    for i, (c, d) in enumerate((('#C96A78', '#B2566A'), ('#D98A86', '#C97674'), ('#C96A78', '#B2566A'))):
        x, u, v = 30 + i * 124, (0, 16, 0)[i], (16, 0, 16)[i]
        s += P(f'M{x} {120+u}L{x+122} {120+v}V{480+v}L{x} {480+u}Z', saffD, 1) + P(f'M{x+8} {130+u}L{x+114} {130+v}V{470+v}L{x+8} {470+u}Z', c, None)
        s += G(''.join(P('M0 0Q-16 -26 0 -44Q16 -26 0 0Z', '#F6D3C4', None, x=f'transform="rotate({a})"') for a in range(0, 360, 60)) + C(0, 0, 9, saff, None), x + 61, 240) + P(f'M{x+58} 290h6v130h-6Z', d, None) + P(f'M{x+61} 350q30 -30 44 -8q-16 26 -44 8ZM{x+61} 390q-30 -30 -44 -8q16 26 44 8Z', '#6E8F6A', None)
    ribbon = lambda x, c, h: P(f'M{x-9} 0H{x+9}Q{x+24} {h*.4:g} {x+10} {h*.6:g}Q{x+2} {h*.8:g} {x+14} {h}L{x+2} {h-14}L{x-8} {h}Q{x-18} {h*.75:g} {x-8} {h*.55:g}Q{x+4} {h*.35:g} {x-9} 0Z', c, 1)
    return s + ribbon(38, saff, 190) + ribbon(72, teal, 150) + ribbon(366, verm, 180) + ribbon(398, '#F6D3C4', 140)


if __name__ == '__main__':
    for name, body in (('first-night', first_night()), ('first-night-front', first_night_front()), ('letters', letters()), ('letters-front', letters_front())):
        save(f'art/{name}.svg', R - L, D - U, body, BOX)
    save('../player/art/mirror-male.svg', 430, 560, mirror('#35586A', rail_()))
    save('../player/art/mirror-female.svg', 430, 560, mirror('#6A4468', screen()))
