"""Writes art/: the square before the theatre, and the flower boxes that stand before it. python3 news.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from halls import on

paper.ROOT = os.path.join(here, '..')


def house(x, w, h, c, roof, top, awning=None):
    s = P(f'M0 0V-{h}H{w}V0Z', c, 2)
    s += P(f'M-12 -{h}L{w/2:g} -{h+w*.55:g}L{w+12} -{h}Z', roof, 1) if top else P(f'M-8 -{h}H{w+8}V-{h+20}H-8Z', roof, 1)
    lit = ''.join(f'M{a:g} {-h+b}V{-h+b-34}a13 13 0 0 1 26 0V{-h+b}Z' for b in range(76, h - 60, 84) for a in ((w * 0.2, w * 0.5 - 13, w * 0.8 - 26) if w > 150 else (w * 0.26 - 8, w * 0.74 - 18)))
    s += P(lit, mix(c, '#3A2A5A', 0.55), 'cut')
    if awning:
        n = int(w / 24)
        s += ''.join(P(f'M{i*w/n:.1f} -96H{(i+1)*w/n:.1f}V-60a{w/n/2:.1f} 10 0 0 1 -{w/n:.1f} 0Z', awning if i % 2 else white, 1) for i in range(n))
    return G(s, x, 560)


def square():
    """Noon: the market town around, flags over it, light stones below."""
    b = bg('#6FB2D6') + rings(880, 340, (760, '#8CC3DC'), (590, '#ABD3DD'), (430, '#CFE0CC'), (290, '#F3DDA0'))
    b += cloud(-60, 40, 1, rope=ink) + cloud(470, -10, 0.9, rope=ink) + cloud(1400, 60, 1.1, rope=ink)
    b += ''.join(tower(*a) for a in ((300, 566, 60, 346, '#A79AC4', '#7C6AA4', 0, 3, verm), (380, 566, 70, 270, '#B7ABD0', '#7C6AA4', 1, 2), (950, 566, 64, 386, '#A79AC4', '#6B5A98', 0, 3, teal), (1040, 566, 80, 296, '#B7ABD0', '#7C6AA4', 2, 2)))
    b += house(-240, 250, 420, '#E9BE8E', verm, 1, teal) + house(6, 190, 330, '#D98E73', '#8A4650', 1) + house(1000, 210, 320, '#F0D2A0', teal, 1) + house(1206, 170, 400, '#E3A184', plum, 1, saff) + house(1372, 240, 330, '#E9BE8E', verm, 1, verm)
    b += garland(-208, -50, 420, -40, 70, 12, (verm, saff, teal, white, plum), flags=True, glow=False, k=1.1) + garland(900, -40, 1542, -50, 70, 12, (white, verm, teal, saff, plum), flags=True, glow=False, k=1.1)
    b += P(f'M{L-20} 560H{R+20}V{D+20}H{L-20}Z', '#D9BE94', 2) + P(f'M{L-20} 560H{R+20}V567H{L-20}Z', '#F3DDB4', None)
    random.seed(5)
    stones = ''
    for i, (y, h) in enumerate(((580, 20), (608, 26), (644, 34), (690, 44), (748, 54), (816, 64))):
        x = L - random.randint(10, 60)
        while x < R:
            w = random.randint(2, 4) * h
            stones += f'M{x+h*.2:.0f} {y}H{x+w-h*.2:.0f}L{x+w:.0f} {y+h*.4:.0f}L{x+w-h*.2:.0f} {y+h*.8:.0f}H{x+h*.2:.0f}L{x} {y+h*.4:.0f}Z'
            x += w + 8
    return b + P(stones, '#CBAE82', None)


def flowers():
    """Boxes along the front edge of the picture."""
    random.seed(9)
    s = ''
    for i, x in enumerate(range(L - 30, R + 30, 178)):
        leaf = ''.join(P(f'M0 0Q-16 -22 0 -46Q16 -22 0 0Z', random.choice(('#5F8040', '#6E8F4E', '#4C6A3A')), 0, x=f'transform="translate({x+a} 716) rotate({(a-84)*.5:.0f})"') for a in range(14, 160, 18))
        s += leaf
        for a in range(20, 160, 32):
            y, c = 672 - random.randint(0, 22), random.choice((verm, saff, white, blush, plum))
            s += P(stard(x + a, y, 19, 0.62, 6), c, 1) + C(x + a, y, 6, saffD if c != saff else vermD, None)
        c = (teal, verm)[i % 2]
        s += P(f'M{x+4} 708H{x+174}L{x+164} {D+20}H{x+14}Z', c, 2) + P(f'M{x} 704H{x+178}V722H{x}Z', mix(c, '#FFFFFF', 0.22), 1) + star(x + 89, 758, 15, saff, 0)
    return s


if __name__ == '__main__':
    save('art/square.svg', R - L, D - U, square(), BOX)
    save('art/flowers.svg', R - L, D - U, flowers(), BOX)
