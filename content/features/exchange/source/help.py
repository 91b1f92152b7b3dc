"""Writes help/: where the things come from that the stalls take, and what becomes of them. Read from left to right. python3 help.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
sys.path.insert(0, os.path.join(here, '../../piece_trade/source'))
import paper
from diagrams import *
from kitchen import pot, scrap, bottle

paper.ROOT = os.path.join(here, '..')


def long_gauge(x, y, w, v):
    """Each card drawn is a step."""
    n = 8
    s = P(rr(-w / 2, -17, w, 34, 17), '#3A335A', 1)
    s += P(rr(5 - w / 2, -12, max(24, (w - 10) * v), 24, 12), saff, None) + P(''.join(f'M{-w/2+w*i/n-1:g} -12h2v24h-2Z' for i in range(1, n)), '#3A335A', None)
    return G(s, x, y)


def fill():
    cards = ''.join(card(-262 + i * 46, 4 - i * 6, w, 0.74, -10 + i * 10) for i, w in enumerate(('green', 'blue', 'red')))
    return cards + arrow(-96, 0, 0.9) + long_gauge(18, 0, 150, 0.62) + arrow(118, 0, 0.8) + top_card(214, 12, 'red', 0.8)


def crowns():
    s = on('footer-lottery', -236, -6, 2.1) + on('crystal-paid', -280, 52, 0.9, -10) + on('crystal-free', -238, 58, 0.9) + on('crystal-paid', -196, 52, 0.901, 10)
    heap = ''.join(on('crown', x, y, k, r) for x, y, k, r in ((-46, 34, 1, -14), (36, 36, 1.01, 12), (-4, 40, 1.02, 0), (-24, 0, 0.98, -6), (20, -2, 0.99, 8), (-2, -32, 1.1, 0)))
    return s + arrow(-120, 0, 0.9) + heap + arrow(108, 0, 0.9) + top_card(214, 12, 'blue', 0.8)


def frame_coins():
    sword = P('M-5 -58L0 -70L5 -58V16H-5Z', '#E6EDF2', 0) + P('M-16 16H16V24H-16ZM-4 24H4V44H-4Z', saff, 0)
    flag = P('M-58 -76H58V56L0 36L-58 56Z', verm, 1) + P('M-64 -84H64V-72H-64Z', saffD, 1) + G(G(sword, 0, 0, 0.9, r=38) + G(sword, 0, 0, 0.901, r=-38), 0, -8)
    coin = ''.join(on('frame-coin', x, y, k, r) for x, y, k, r in ((-34, 24, 1.1, -10), (32, 26, 1.11, 8), (0, -24, 1.25, 0)))
    return G(flag, -236, 10) + arrow(-120, 0, 0.9) + coin + arrow(120, 0, 0.9) + card(232, 6, 'green', 1.15, 0, 'url(#foil)')


def tips():
    stage = P('M-70 40H70V58H-70Z', '#8A5A3C', 1) + P('M-74 -66Q-50 -10 -74 40H-44Q-34 -20 -44 -66ZM74 -66Q50 -10 74 40H44Q34 -20 44 -66Z', verm, 1) + P('M-80 -74H80V-58H-80Z', plum, 1)
    fly = ''.join(on('coin', x, y, k) for x, y, k in ((-276, 24, 0.5), (-238, -14, 0.6), (-206, 20, 0.5), (-240, 34, 0.55)))
    purse = P('M-44 48Q-60 4 -22 -18H22Q60 4 44 48Z', plum, 1) + P('M-28 -20Q-34 -36 -26 -42Q0 -34 26 -42Q34 -36 28 -20Z', '#8A5090', 0) + P('M-26 -22H26V-14H-26Z', saff, 0) + on('coin', 0, 16, 0.66)
    stall = P('M-86 20H86V58H-86Z', '#B5793E', 1) + P('M-80 -40H-72V20H-80ZM72 -40H80V20H72Z', '#8A5A3C', 0) + on('thread', -50, -6, 0.86) + on('cake', 0, -6, 0.86) + on('paper', 50, -6, 0.86)
    roof = ''.join(P(f'M{-96+i*32} -74H{-64+i*32}V-44A16 14 0 0 1 {-96+i*32} -44Z', verm if i % 2 else cream, 1) for i in range(6))
    return G(stage, -238, 6) + fly + arrow(-120, 0, 0.9) + G(purse, 0, 4, 1.15) + arrow(98, 0, 0.8) + G(stall + roof, 224, 10)


def melt():
    s = scrap(-272, -20, 1.1, 10, '#7FB7D9', blueD) + scrap(-226, -44, 1, 60, '#E9604A', saff) + scrap(-232, 20, 1.15, -30, '#9DBB66', mossD)
    return s + arrow(-170, 0, 0.6) + G(pot(), -58, 60, 0.42) + arrow(70, 0, 0.8) + on('bottle', 132, 0, 1.5) + arrow(196, 0, 0.7) + on('brooch-red', 264, -36, 1.1) + on('paint', 264, 40, 1.1)


def colours():
    hexa = 'M0 -46L40 -23V23L0 46L-40 23V-23Z'
    panel = G(P(hexa, '#A8631A', 1) + G(P(hexa, saff, None) + star(0, 0, 24, white, 0), 0, -2, 0.88), 244, 0)
    s = ''.join(bottle(x, y, c, k) for x, y, c, k in ((-282, 50, verm, 1.1), (-244, 54, teal, 1.2), (-206, 50, saff, 1.1)))
    return s + arrow(-146, 0, 0.8) + on('paint', -66, 0, 1.6) + arrow(14, 0, 0.8) + on('art-supplies', 84, 0, 1.5) + arrow(154, 0, 0.8) + panel + rays(244, 0, 54, 74, -60, 60, 30)


if __name__ == '__main__':
    for name, s in dict(gauge=fill(), crown=crowns(), gold=tips(), bottle=melt(), paint=colours(), **{'frame-coin': frame_coins()}).items():
        save(f'help/{name}.svg', 640, 190, s, (-320, -95, 640, 190))
