"""Writes art/: the prop store and the bench in it. python3 store.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
import halls
from items import EQUIPMENT
from icons import S

paper.ROOT = os.path.join(here, '..')
on = lambda n, x, y, k=1, r=0: G(EQUIPMENT[n], x, y, k, r=r) if n in EQUIPMENT else halls.on(n, x, y, k, r)
wood, woodL, woodD = '#8A5A3C', '#B07A4E', '#5A3628'


def boards(c, d, w=146):
    """A wall of upright boards."""
    return bg(c) + P(''.join(f'M{x} {U-20}h{w/2:g}V{D+20}h-{w/2:g}Z' for x in range(L - 40, R + 20, w)), d, None)


def rack(x, w, rows):
    """Shelves full of things, each named with its size."""
    s = P(f'M{x-14} {U-20}H{x}V{D+20}H{x-14}ZM{x+w} {U-20}H{x+w+14}V{D+20}H{x+w}Z', woodD, 2)
    for y, things in rows:
        s += ''.join(on(n, x + dx, y - 31 * k, k) for n, dx, k in things)
        s += P(f'M{x-20} {y}H{x+w+20}V{y+16}H{x-20}Z', wood, 2) + P(f'M{x-20} {y}H{x+w+20}V{y+4}H{x-20}Z', woodL, None)
    return s


def store():
    """A tall cupboard without doors: its boards come with what stands on them. Beside it the smith's corner."""
    b = boards('#5A3646', '#60394A') + E(1190, 260, 460, 380, 'url(#lamp)', k='opacity=".5"')
    # outside 16:9, and behind the smith
    b += rack(-196, 150, ((60, (('cup-silver', 40, 1.4), ('codex-silver', 112, 1.3))), (230, (('perfume-paper', 40, 1.4), ('scales-silver', 112, 1.4))), (400, (('codex-paper', 40, 1.3), ('cup-paper', 112, 1.3))), (570, (('scales-paper', 40, 1.3), ('perfume-silver', 112, 1.3)))))
    b += rack(1108, 470, ((120, (('cup-gold', 52, 1.7), ('codex-silver', 140, 1.5), ('scales-gold', 346, 1.6), ('perfume-silver', 426, 1.5))), (300, (('perfume-paper', 46, 1.6), ('codex-gold', 420, 1.6))), (480, (('scales-silver', 44, 1.6), ('cup-silver', 426, 1.6)))))
    # the cupboard
    b += P(f'M232 {U-20}H1096V{D+20}H232Z', woodD, 3) + P(f'M250 {U-20}H1078V{D+20}H250Z', '#3A2233', 'cut')
    b += P(''.join(f'M{x} {U-20}h51V{D+20}h-51Z' for x in range(250, 1060, 104)), '#402638', None)
    b += E(664, 220, 460, 420, 'url(#lamp)', k='opacity=".28"')
    b += P(f'M228 {U-20}h22V{D+20}h-22ZM1078 {U-20}h22V{D+20}h-22Z', wood, 2) + P(f'M228 {U-20}h5V{D+20}h-5ZM1078 {U-20}h5V{D+20}h-5Z', woodL, None)
    return b + ''.join(P(f'M{x-11} {y}l11 -12l11 12l-11 12Z', saff, 0) for x in (239, 1089) for y in range(-90, 860, 118))


def counter():
    """The smith's work-bench: it hides where he ends."""
    s = P(f'M1072 620H{R+20}V{D+20}H1072Z', wood, 3) + P(f'M1064 612H{R+20}V632H1064Z', woodL, 1)
    s += P(''.join(f'M{x} 664h186v150h-186Z' for x in range(1110, R, 214)), '#7A4E34', 'cut') + ''.join(C(x + 93, 736, 10, saff, 1) for x in range(1110, R, 214))
    return s + on('gold-gear', 1126, 590, 1.2) + on('medal-gold', 1304, 588, 1.1, 12)


def bench():
    """Seen from the front: the lamp hangs over the left half, where the piece stands. What else is kept here stands at the sides."""
    b = boards('#3B2536', '#402A3B') + E(330, 250, 560, 420, 'url(#lamp)', k='opacity=".55"')
    b += rack(-196, 170, ((110, (('cup-silver', 46, 1.5), ('codex-silver', 130, 1.4))), (280, (('perfume-paper', 44, 1.5), ('scales-silver', 130, 1.5)))))
    b += rack(1360, 170, ((110, (('perfume-silver', 46, 1.45), ('cup-paper', 130, 1.4))), (280, (('scales-paper', 50, 1.5), ('codex-paper', 134, 1.4)))))
    b += P(f'M{L-20} 440H{R+20}V{D+20}H{L-20}Z', wood, 3) + P(f'M{L-20} 440H{R+20}V462H{L-20}Z', woodL, None)
    b += P(''.join(f'M{x} {y}h260v120h-260Z' for x in range(L - 60, R, 300) for y in (500, 660)), '#7A4E34', 'cut')
    b += ''.join(C(x + 130, y, 10, saff, 1) for x in range(L - 60, R, 300) for y in (560, 720))
    things = (('gold-gear', -130), ('medal-gold', -50), ('crown', 1400), ('bouquet', 1490))
    return b + ''.join(on(n, x, 400, 1.5) for n, x in things)


def plank():
    """The board under one piece."""
    return P('M4 0H192L196 12H0Z', woodL, 1) + P('M0 12H196V24L192 28H4L0 24Z', wood, 1) + ''.join(C(x, 20, 3, saff, 0) for x in (12, 184))


def cushion():
    """Whatever lies on it is dear to somebody."""
    s = P('M-156 34Q-176 6 -150 -8Q-80 -34 0 -34Q80 -34 150 -8Q176 6 156 34Q80 50 0 50Q-80 50 -156 34Z', vermD, 2)
    s += P('M-146 8Q-140 -10 0 -26Q140 -10 146 8Q80 26 0 26Q-80 26 -146 8Z', verm, 0)
    return s + ''.join(C(x, 32, 9, saff, 1) + P(f'M{x-5} 38H{x+5}L{x+8} 54H{x-8}Z', saffD, 0) for x in (-154, 154))


def padlock(isLocked):
    bow = 'M-14 2V-10A14 14 0 0 1 14 -10V2' if isLocked else 'M-14 2V-14A14 14 0 0 1 13 -18'
    body = P('M-21 0H21V20L15 26H-15L-21 20Z', 'url(#foil)' if isLocked else '#B9AD98', 1)
    return S(bow, '#7E7690' if isLocked else '#A79C8C', 7, 0) + body + C(0, 10, 5, ink, 0) + P('M-2.5 11H2.5V20H-2.5Z', ink, None)


def heap():
    """A chest that doesn't close any more."""
    s = P('M-92 -70Q-96 -128 -40 -128H60Q104 -128 96 -70Z', woodD, 1)
    s += on('crown', -46, -92, 1.25, -14) + on('scales-gold', 34, -104, 1.35, 10) + on('perfume-silver', -4, -98, 1.1, -6) + on('bouquet', 76, -86, 0.95, 26)
    s += P('M-96 -72H96L88 0H-88Z', wood, 2) + P('M-96 -72H96V-62H-96ZM-91 -14H91L89 -4H-89Z', woodL, 0) + P('M-14 -76H14V-44L0 -34L-14 -44Z', 'url(#foil)', 1)
    return s


if __name__ == '__main__':
    save('art/store.svg', R - L, D - U, store(), BOX)
    save('art/counter.svg', R - L, D - U, counter(), BOX)
    save('art/bench.svg', R - L, D - U, bench(), BOX)
    save('art/plank.svg', 208, 44, plank(), (-6, -6, 208, 44))
    save('art/cushion.svg', 360, 104, cushion(), (-180, -42, 360, 104))
    for n in ('locked', 'unlocked'):
        save(f'art/{n}.svg', 64, 64, padlock(n == 'locked'), (-32, -34, 64, 64))
    save('art/heap.svg', 220, 190, heap(), (-110, -180, 220, 190))
