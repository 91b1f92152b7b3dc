"""Writes stages/, on which results are shown, and art/, what they need beside. python3 pictures.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from lettering import outline

paper.ROOT = os.path.join(here, '..')
CX = 667


def drapes(cols=RED, out=70, tie=saff):
    """The curtains of the title, drawn farther apart: four Kings stand between them."""
    left, right = curtain(cols).replace(saff, tie).split('<g id="curtain-right"')
    return G(left, -out) + G('<g id="curtain-right"' + right, out)


def curtain_call():
    """After the last bow: all lamps are on."""
    b = bg('#5A2038')
    rays = ''.join(
        P(f'M{CX} 330L{CX+1300*math.cos(a-.07):.0f} {330+1300*math.sin(a-.07):.0f}L{CX+1300*math.cos(a+.07):.0f} {330+1300*math.sin(a+.07):.0f}Z', '#6E2A42', None)
        for a in (2 * math.pi * i / 22 for i in range(22))
    )
    b += G(rays, id='rays')
    b += lace(CX, 330, 520, 40, '#8C3A44', '#6E2A42') + C(CX, 330, 430, '#B5533F', 3) + C(CX, 330, 330, '#DB8440', 3) + C(CX, 330, 232, '#F2B95C', 3)
    b += C(CX, 330, 470, 'url(#glow)', None, 'opacity=".7"')
    b += garland(120, 96, CX, 96, 44, 6, [verm, saff, '#E8804A']) + garland(CX, 96, 1214, 96, 44, 6, [saff, '#E8804A', verm])
    b += floor(520, '#B4693C', '#8A4A2E', '#E8A860')
    b += E(CX, 600, 560, 74, '#FFD98A', None, 'opacity=".28"')
    b += beam(150, 520, 640, 190, o=0.5) + beam(1184, 814, 640, 190.5, o=0.5)
    return b + lamps() + drapes() + pelmet()


def moon(x, y, k, r):
    """A prop that has come down with its string."""
    return G(
        C(0, 0, 62, '#E9D9A8', 2)
        + P('M20 -58A62 62 0 0 1 20 58A74 74 0 0 0 20 -58Z', '#CDB988', None)
        + P('M-34 -6Q-24 4 -14 -6M-2 -6Q8 4 18 -6', 'none', None, x='stroke="#6A5A6E" stroke-width="4" stroke-linecap="round"')
        + P('M-18 24Q-8 16 4 24', 'none', None, x='stroke="#6A5A6E" stroke-width="4" stroke-linecap="round"'),
        x, y, k, r=r,
    )


def after_hours():
    """After a flop: one lamp, and somebody will sweep up."""
    b = bg('#1E1A3A')
    b += lace(CX, 330, 520, 40, '#2A2450', '#241F46') + C(CX, 330, 430, '#332B5C', 3) + C(CX, 330, 330, '#3D3368', 3)
    b += floor(520, '#4A3A5E', '#342846', '#6A5680')
    lamp = P(f'M-2 -420H2V-34H-2Z', ink, None) + P('M-40 0Q-34 -36 0 -38Q34 -36 40 0Z', '#8A7AA6', 2) + E(0, 2, 18, 12, '#FFF0B8')
    b += P('M250 172L-40 660Q250 716 540 660Z', 'url(#cool)', 'soft', x='opacity=".75"') + E(250, 640, 300, 52, '#FFE3A0', None, 'opacity=".16"')
    b += G(lamp, 250, 168)
    b += P('M1010 -130Q1000 240 1046 566', 'none', None, x='stroke="#8A7AA6" stroke-width="2.5" opacity=".7"') + moon(1052, 604, 0.95, 24)
    b += ''.join(G(P('M-9 -5L8 -7L9 6L-8 7Z', c, 0), x, y, 1, r=a) for x, y, a, c in (
        (610, 668, 20, verm), (700, 640, -35, saff), (820, 676, 60, sky), (905, 640, 10, white), (985, 678, -20, teal), (520, 690, 45, blush), (760, 696, 5, saff)))
    dim = ('#6A2C48', '#5C2540', '#4A1E38')
    return b + lamps(front='#2A2038', edge='#4E3E60').replace('url(#lamp)', 'none').replace('#FFF0B8', '#7A6C94') + drapes(dim, tie='#9A7C4A') + pelmet(dim, '#33244A', gold='#9A7C4A')


for name, body in (('curtain-call', curtain_call()), ('after-hours', after_hours())):
    paper.save(f'stages/{name}.svg', 1750, 1000, body, (L, U, R - L, D - U))


def gilded(words, w=330):
    """A golden ribbon with letters that fade with it."""
    d, box = outline(words, 30)
    ribbon = (
        P(f'M0 16H54V66H0L16 41Z', saffD, 1)
        + P(f'M{w} 16H{w-54}V66H{w}L{w-16} 41Z', saffD, 1)
        + P(f'M34 0H{w-34}V56H34Z', 'url(#foil)', 2)
        + P(f'M34 4H{w-34}V7H34ZM34 49H{w-34}V52H34Z', '#FFF3C8', None, x='opacity=".6"')
    )
    return ribbon + G(P(d, ink, None), w / 2 - (box[0] + box[2]) / 2, 28 - (box[1] + box[3]) / 2)


paper.save('art/level-up.svg', 346, 82, gilded('レベルアップ！'), (-8, -4, 346, 82))

d, box = outline('達成', 44)
seal = G(lace(0, 0, 62, 18, verm, None, 2) + C(0, 0, 52, white, None) + C(0, 0, 48, verm, None)
    + G(P(d, white, None), -(box[0] + box[2]) / 2, -(box[1] + box[3]) / 2), r=-10)
paper.save('art/done.svg', 144, 144, seal, (-72, -72, 144, 144))
