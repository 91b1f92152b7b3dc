"""Writes the ticket booth, the frame of its window and the wall on which drawn cards are hung. python3 booth.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from backgrounds import KING
from signs import words

paper.ROOT = os.path.join(here, '..')
WALL, WALL2, GOLD = '#2C2552', '#312A5B', 'url(#foil)'


def diamonds(c, w=92, h=116):
    """A woven wall."""
    return P(''.join(f'M{x+(h2%2)*w/2:g} {y}l{w/2-7:g} {h/2-9:g}l-{w/2-7:g} {h/2-9:g}l-{w/2-7:g} -{h/2-9:g}Z'
        for h2, y in enumerate(range(U - 20, D, h // 2)) for x in range(L, R + w, w)), c, None)


def door(x, i):
    """One of the eight: whoever is drawn comes through it."""
    a, d = KING[i]
    a, d = mix(a, WALL, 0.25), mix(d, WALL, 0.35)
    b = C(0, -392, 96, 'url(#lamp)', None, 'opacity=".7"')
    b += P('M-72 0V-250Q-72 -336 0 -336Q72 -336 72 -250V0Z', '#171233', 2) + P('M-62 0V-248Q-62 -326 0 -326Q62 -326 62 -248V0Z', a, 'cut')
    b += P('M-46 -14V-206H46V-14Z', d, 'cut') + star(0, -262, 22, saff, 1) + C(46, -108, 6, saff, 0)
    return G(b + P('M-16 -386Q-14 -412 0 -412Q14 -412 16 -386Z', saff, 1) + C(0, -384, 8, '#FFE9B0', None), x, 590)


def counter(y=586):
    """Plum velvet with a rail of brass; the tickets lie on it."""
    b = P(f'M{L-20} {y}H{R+20}V{D+20}H{L-20}Z', '#5B2440', 3) + P(f'M{L-20} {y}H{R+20}V{y+9}H{L-20}Z', saff, 0) + P(f'M{L-20} {y+9}H{R+20}V{y+13}H{L-20}Z', saffD, None)
    b += P(f'M{L-20} {y+13}H{R+20}V{y+40}H{L-20}Z', 'url(#shadeup)', None, x='opacity=".5"')
    b += P(f'M{L-20} 762H{R+20}V{D+20}H{L-20}Z', '#43182F', 2) + P(f'M{L-20} 762H{R+20}V767H{L-20}Z', saff, None)
    return b + P(''.join(f'M{x} 786h176v130h-176Z' for x in range(-198, R, 214)), '#371226', 'cut')


def booth():
    b = bg(WALL) + diamonds(WALL2) + E(820, 320, 900, 440, 'url(#lamp)', k='opacity=".2"')
    b += door(-110, 1) + door(1448, 6)
    # The board for the banners: felt in a wooden frame.
    b += P(cut(312, 460, 14, 8, 122), '#7A4E32', 3) + P(cut(288, 436, 8, 20, 134), '#24473F', 'cut')
    b += P(''.join(f'M{x} {y}h2v2h-2Z' for x in range(30, 304, 14) for y in range(144, 566, 14)), '#2E564C', None)
    b += ''.join(C(x, y, 5, saff, 1) for x in (16, 312) for y in (130, 574))
    # The marquee, on which the purse is shown.
    b += P(f'M{L-20} {U-20}H{R+20}V112H{L-20}Z', '#1A1537', 3) + P(f'M{L-20} 107H{R+20}V112H{L-20}Z', saff, None)
    b += P(f'M{L-20} -26H{R+20}V-20H{L-20}Z', saff, None)
    b += ''.join(lace(x, -74, 34, 12, '#2C2552', None, 1) + star(x, -74, 17, saff, 0, 0.5) for x in range(-133, R, 160))
    # On high screens there is room for a sign between the header and the purse.
    b += ''.join(C(x, 24, 7, '#FFD98A', None, 'opacity=".25"') + C(x, 24, 3.6, '#FFF0B8', 0) for x in range(L + 21, R, 32) if abs(x - 667) > 190)
    b += words('ガチャ', 667, 24, 46, '#FFE9B0', verm, 9, 1) + ''.join(star(667 + s * 150, 24, 17, saff, 1) for s in (-1, 1))
    return b + counter()


W, H, E0 = 962, 434, 18


def window():
    """Lamps around what the booth shows; they hang over its edge."""
    hole_ = rr(0, 0, W, H, 10)
    ring = lambda e, r, c, f: P(rr(-e, -e, W + 2 * e, H + 2 * e, r) + hole_, c, f, x='fill-rule="evenodd"')
    b = ring(E0, 22, '#8A2632', 2) + P(rr(-E0, -E0, W + 2 * E0, H + 2 * E0, 22) + rr(3 - E0, 3 - E0, W + 2 * E0 - 6, H + 2 * E0 - 6, 19), saff, None, x='fill-rule="evenodd"')
    b += P(rr(-5, -5, W + 10, H + 10, 13) + hole_, GOLD, 0, x='fill-rule="evenodd"')
    n, m = 26, 12
    at = [(W * i / n, y) for i in range(n + 1) for y in (-11.5, H + 11.5)] + [(x, H * i / m) for i in range(1, m) for x in (-11.5, W + 11.5)]
    return b + P(''.join(f'M{x-4.5:.1f} {y}a4.5 4.5 0 1 0 9 0a4.5 4.5 0 1 0 -9 0Z' for x, y in at), '#FFE9B0', 0)


def gallery():
    """Red damask under a beam of light: here the new portraits are hung side by side."""
    red, red2 = '#6E2036', '#76253C'
    b = bg(red) + diamonds(red2, 120, 150) + E(667, 330, 980, 470, 'url(#lamp)', k='opacity=".34"')
    b += ''.join(beam(x, 667 + (x - 667) * 0.72, 690, 150, o=0.32) for x in (150, 667, 1184))
    b += pelmet((plum, '#5E2F62', plumD), '#2E1838', 9, 22, 112)
    b += P(f'M{L-20} 648H{R+20}V{D+20}H{L-20}Z', '#3A1830', 3) + P(f'M{L-20} 648H{R+20}V656H{L-20}Z', saff, 0)
    b += P(''.join(f'M{x} 676h196v240h-196Z' for x in range(-205, R, 232)), '#30122A', 'cut')
    return b + wing((verm, '#C23A2C', vermD), -14, 'side')


def halo():
    """Behind the portraits that everybody hopes for."""
    rays = lambda n, r, w, a0: P(''.join(f'M0 0L{r*math.cos(a-w):.0f} {r*1.15*math.sin(a-w):.0f}L{r*math.cos(a+w):.0f} {r*1.15*math.sin(a+w):.0f}Z'
        for a in (a0 + 2 * math.pi * i / n for i in range(n))), 'url(#glow)', None, x='opacity=".8"')
    return E(0, 0, 166, 196, 'url(#lamp)', k='opacity=".9"') + rays(14, 160, 0.07, 0.1) + rays(14, 132, 0.05, 0.32)


if __name__ == '__main__':
    save('rooms/booth.svg', R - L, D - U, booth(), BOX)
    save('rooms/gallery.svg', R - L, D - U, gallery(), BOX)
    m = 30
    save('art/window.svg', W + 2 * m, H + 2 * m, window(), (-m, -m, W + 2 * m, H + 2 * m))
    save('art/halo.svg', 340, 400, halo(), (-170, -200, 340, 400))
    save('art/pane.svg', 180, 225, P(cut(164, 206, 6, 8, 9), white, None))
