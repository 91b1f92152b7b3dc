"""Writes art/: what each event shows of itself. The packer puts the figures between a picture and its front. python3 events.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *

paper.ROOT = os.path.join(here, '..')
BW, BH = 600, 240  # the large banner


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


if __name__ == '__main__':
    save('art/5/banner.svg', BW, BH, opening())
    save('art/5/banner-front.svg', BW, BH, cloth(492, 140, verm, '#C23A2C') + P('M482 -6H640V14H482Z', saff, 1))
