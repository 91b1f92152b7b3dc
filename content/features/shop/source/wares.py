"""Writes products/: what lies on the shelves of the stall. Those that the game shows without a name bear it themselves. python3 wares.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from quests import on, coins

paper.ROOT = os.path.join(here, '..')
W, H = 252, 120


def shelf(c, s, name='', x=0, wide=True):
    """Things on a ground of one calm colour, the origin in the middle."""
    b = P('M-126 -60H126V60H-126Z', c, None) + C(40, 14, 86, mix(c, '#FFF6DC', 0.16), None) + C(40, 14, 58, mix(c, '#FFF6DC', 0.3), None)
    b += P('M-126 40H126V60H-126Z', mix(c, '#1B1030', 0.28), None) + s
    return b + (words(name, x, -43, 21, white, mix(c, '#1B1030', 0.62), 6) if name else '')


def daily():
    bag = P('M-30 -22H30L34 38H-34Z', '#F6EBD6', 1) + P('M-30 -22H30L31 -8H-31Z', '#E3CFA8', None) + P('M-33 10H33V20H-33Z', verm, None)
    bow = P('M0 -26Q-12 -44 -30 -38Q-32 -24 -22 -18Q-8 -16 0 -26Q12 -44 30 -38Q32 -24 22 -18Q8 -16 0 -26Z', verm, 1) + C(0, -25, 6, vermD, 0)
    return G(bag + bow, 30, 9) + G(coins(0, 0, 3) + coins(30, 5, 2), 72, 42) + on('coin', 92, 14, 0.72)


def small_box():
    lid = P('M-44 -9H44L40 9H-40Z', '#7E241F', 1)
    inside = on('crystal-paid', -22, -22, 0.92, -10) + on('crystal-paid', 10, -28, 1, 6) + on('ticket', 34, -18, 0.9, 16)
    box = P('M-44 -4H44L40 36H-40Z', verm, 1) + P('M-7 -4H7V36H-7Z', saff, None) + star(0, 14, 12, white, 0)
    return G(lid, 92, 34, 0.8) + G(inside + box, 22, 14, 0.74)


def bundle():
    leaf = P('M-34 -38H34V38H-34Z', white, 1) + P('M-34 -38H34V-22H-34Z', verm, None) + P(''.join(f'M{x} {y}h9v7h-9Z' for x in range(-27, 24, 14) for y in (-14, -2, 10, 22)), '#E3CFA8', None)
    t = ''.join(G(on('ticket', 0, 0, 1.5), 0, 26 - 6 * i, r=(-3, 2, -1, 3, 0)[i % 5]) for i in range(6))
    return G(leaf, 88, 4, 1, r=10) + G(t + P('M-7 -26H7V42H-7Z', teal, 0) + P('M0 -22Q-14 -36 -26 -26Q-20 -14 0 -18Q20 -14 26 -26Q14 -36 0 -22Z', teal, 1), 26, 4, 0.84)


def drawers():
    s = P('M-100 -26H100V40H-100Z', '#8A5634', 1) + P('M-104 -31H104V-24H-104Z', '#B5793E', 0)
    for i in range(7):
        x = -86 + i * 28.7
        s += P(f'M{x-11:g} -16H{x+11:g}V32H{x-11:g}Z', '#4A2C1E', 'cut') + on('crystal-free', x, 6, 0.46)
        if i > 2:
            s += P(f'M{x-11:g} -16H{x+11:g}V32H{x-11:g}Z', (verm, teal, saff, plum)[i - 3], 0) + C(x, 20, 2.5, '#FFE9A6', None) + words('一二三四五六七'[i], x, 2, 15, white)
    return G(s, 0, 4)


def lunch():
    cloth = P('M-52 36Q-62 -4 -30 -14H30Q62 -4 52 36Z', '#5E8F52', 1) + P('M-20 -14Q-44 -46 -58 -30Q-50 -14 -20 -10ZM20 -14Q44 -46 58 -30Q50 -14 20 -10Z', '#7FB06A', 1) + P('M-16 -22H16L20 -4H-20Z', '#4C7548', 0)
    cloth += ''.join(C(x, y, 3.4, '#DCEDBD', None) for x, y in ((-40, 8), (-36, 26), (40, 8), (38, 26), (-24, 2), (24, 2)))
    sticks = P('M64 -34L70 -32L56 38L50 36ZM78 -30L83 -27L64 38L59 36Z', '#C98B4A', 0)
    return G(cloth + C(0, 16, 19, white, 0) + on('stamina', 0, 16, 0.56) + sticks, 36, 4)


def stones(k):
    g = lambda *p: ''.join(on('crystal-paid', x, y, s, r) for x, y, s, r in p)
    if k == 1:
        return g((8, 8, 1, -14), (72, 8, 1, 14), (40, 0, 1.4, 0))
    if k == 2:
        pouch = P('M-44 38Q-60 4 -24 -14H24Q60 4 44 38Z', plum, 1) + P('M-30 -16Q-36 -28 -28 -32Q0 -24 28 -32Q36 -28 30 -16Z', '#8A5090', 0) + P('M-28 -18H28V-11H-28Z', saff, 0) + star(0, 14, 15, saff, 0)
        return g((20, -22, 0.86, -14), (60, -22, 0.861, 14), (40, -27, 0.94, 0)) + G(pouch, 40, 10, 0.9) + g((-24, 26, 0.8, -20), (100, 26, 0.82, 18))
    back = P('M-62 -6V-30Q-62 -52 0 -52Q62 -52 62 -30V-6Z', '#7A4E2E', 1) + P('M-52 -8V-26Q-50 -42 0 -42Q50 -42 52 -26V-8Z', '#3E2418', 'cut')
    box = P('M-64 -4H64V38H-64Z', '#A86A3C', 1) + P('M-64 -4H64V4H-64ZM-50 -4H-40V38H-50ZM40 -4H50V38H40Z', saff, 0) + P('M-11 -2H11V18L0 25L-11 18Z', 'url(#foil)', 0)
    rays = ''.join(P('M-5 -44L0 -120L5 -44Z', '#FFF0C0', None, x=f'transform="rotate({a})" opacity=".5"') for a in range(-75, 76, 25))
    return G(rays + back, 40, 6) + g((2, -18, 1, -16), (30, -28, 1.16, -4), (62, -24, 1.1, 10), (84, -12, 0.86, 22)) + G(box, 40, 8) + g((-46, 26, 0.8, -18), (111, 26, 0.64, 12))


def tray():
    """Empty velvet under a lamp: the icon of what is sold stands on it."""
    b = P('M-126 -60H126V60H-126Z', '#4A2548', None) + P('M-14 -60H14L78 60H-78Z', '#FFE3A0', None, x='opacity=".16"') + C(0, 6, 66, 'url(#lamp)', None, 'opacity=".5"')
    b += P('M-16 -60H16L22 -50H-22Z', saffD, 0) + P('M-126 46H126V60H-126Z', '#35183A', None)
    return b + E(0, 47, 62, 9, saffD, 0) + E(0, 44, 60, 8, '#8E2A4A', None) + E(0, 43, 48, 5, '#A83A5C', None)


WARES = dict(
    pack_daily=shelf('#C9553E', daily(), 'きょうのおすそわけ', -14),
    pack_start=shelf('#3E7FA6', small_box(), 'はじまりの小箱', -34),
    pack_monthly=shelf('#7A5AA0', bundle(), '月のチケット束', -34),
    pack_term=shelf('#2F7F86', drawers(), '七日のひきだし', -34),
    pack_ap=shelf('#C98A2E', lunch(), '元気のおべんとう', -24),
    crystal_1=shelf('#3E6FA6', stones(1)),
    crystal_2=shelf('#2F5E96', stones(2)),
    crystal_3=shelf('#244C80', stones(3)),
    shop_iteml_0001=tray(),
)

if __name__ == '__main__':
    for name, s in WARES.items():
        save(f'products/{name}.svg', W, H, s, (-126, -60, W, H))
