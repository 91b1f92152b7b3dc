"""Writes the stall in the foyer: its wall and awning, the counter, signs, shelf cards and what stands on them. python3 stall.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from lettering import outline

paper.ROOT = os.path.join(here, '..')
WOOD, WOODL, WOODD = '#9A5F38', '#C98F58', '#6E4028'


def stall():
    """The foyer behind, the shelves' back wall at the right, the awning above: calm where the goods stand."""
    b = bg('#553060') + P(''.join(f'M{x} {U-20}h29V{D+20}h-29Z' for x in range(L - 20, R + 20, 58)), '#5D376A', None)
    b += E(190, 300, 420, 360, 'url(#lamp)', k='opacity=".42"')
    # a poster and a lamp behind the keeper
    b += P(cut(150, 196, 8, -170, 160), cream, 1) + P(cut(134, 180, 6, -162, 168), '#8A2F3A', None) + star(-95, 250, 44, saff, 1) + P('M-150 318h110v8h-110ZM-136 334h82v6h-82Z', cream, None)
    # the back wall of the shelves, between two posts
    b += P(f'M392 {U}H1322V{D+20}H392Z', '#3B2230', 3) + P(f'M404 {U}H1310V{D+20}H404Z', '#4C2D39', 'cut')
    b += P(''.join(f'M{x} {U}h3V{D+20}h-3Z' for x in range(480, 1300, 76)), '#43262F', None)
    b += E(857, 250, 520, 250, 'url(#lamp)', k='opacity=".3"')
    b += plank(404, 1310, 398) + plank(404, 1310, 667) + spare()
    for x in (372, 1304):
        b += P(f'M{x} {U-20}H{x+38}V{D+20}H{x}Z', WOOD, 2) + P(f'M{x+6} {U-20}H{x+10}V{D+20}H{x+6}Z', WOODL, None)
    b += P(f'M1342 700H{R+20}V{D+20}H1342Z', '#8C4A4A', 2) + G(crate(), 1440, 700)
    # the awning
    n, w = 20, 92
    top = ''.join(P(f'M{L-40+i*w} {U-20}h{w}V58a{w/2:g} 30 0 0 1 -{w} 0Z', tealD if i % 2 else cream, 2) for i in range(n))
    return b + top + P(f'M{L-20} {U-20}H{R+20}V-10H{L-20}Z', '#17494D', 2)


def spare():
    """What the keeper has put where no goods stand: dim, so that nobody wants to buy it."""
    dim = lambda c: mix(c, '#4C2D39', 0.46)
    box = lambda x, y, w, h, c, d: P(f'M{x} {y}h{w}v-{h}h-{w}Z', dim(c), 1) + P(f'M{x-5} {y-h+18}h{w+10}v-22h-{w+10}Z', dim(d), 1) + P(f'M{x+w/2-7:g} {y}h14v-{h-18}h-14Z', dim(d), None)
    boxes = box(452, 667, 150, 78, teal, tealD) + box(470, 567 + 18, 112, 60, verm, vermD) + box(622, 667, 54, 46, saff, saffD)
    books = ''.join(P(f'M{x} 667V{667-h}h{w}V667Z', dim(c), 1) + P(f'M{x} {667-h+14}h{w}v5h-{w}Z', dim(cream), None) for x, w, h, c in ((742, 26, 120, plum), (770, 20, 104, verm), (792, 30, 128, skyD), (824, 22, 112, moss)))
    vase = P('M898 667Q872 620 900 594V576H944V594Q972 620 946 667Z', dim(cream), 1) + P('M883 630H961V640H883Z', dim(teal), None)
    stalks = ''.join(P(bar(922, 580, x, y, 4), dim(moss), None) + star(x, y, 22, dim(c), 1, 0.6, 7) + C(x, y, 6, dim(cream), None) for x, y, c in ((890, 516, verm), (926, 488, saff), (958, 522, blush)))
    toy = P('M1056 667V520H1236V667Z', dim(vermD), 1) + P('M1074 655V548H1218V655Z', '#33202B', 'cut') + P('M1044 524L1146 470L1248 524Z', dim(saff), 1) + star(1146, 504, 12, dim(vermD), None)
    toy += P('M1074 548H1112Q1108 610 1086 655H1074ZM1218 548H1180Q1184 610 1206 655H1218Z', dim(verm), 0) + P('M1134 655V612a12 12 0 0 1 24 0V655Z', dim(sky), 0)
    return boxes + stalks + vase + books + toy


def plank(x, x2, y):
    return P(f'M{x} {y}H{x2}V{y+16}H{x}Z', WOOD, None) + P(f'M{x} {y}H{x2}V{y+3}H{x}Z', WOODL, None) + P(f'M{x} {y+16}H{x2}V{y+21}H{x}Z', '#2C1820', None)


def crate():
    """Rolled posters in a box, for the wide screens."""
    rolls = ''.join(G(P('M-13 0H13V-150H-13Z', c, 1) + E(0, -150, 13, 5, mix(c, '#6B4A3A', 0.3), 0), x, -30, r=r) for x, r, c in ((-36, -9, cream), (-8, 3, '#F9D9C4'), (22, 10, '#DDF1FA'), (42, 18, saff)))
    return rolls + P('M-74 -96H74L64 20H-64Z', WOOD, 2) + P('M-70 -60H70V-52H-70ZM-67 -24H67V-16H-67Z', WOODD, None)


def counter():
    """Stands before the keeper, with a bell, a till and a board for what she has to say."""
    W, H = 640, 330
    b = P(f'M0 34H{W-18}V{H+20}H0Z', WOODD, 2) + P(''.join(f'M{x} 64h92v{H}h-92Z' for x in range(-36, W - 120, 108)), '#5E3622', 'cut')
    b += P(f'M0 10H{W-8}V40H0Z', WOOD, 2) + P(f'M0 10H{W-8}V15H0Z', WOODL, None)
    bell = P('M-30 0Q-30 -34 0 -36Q30 -34 30 0Z', 'url(#foil)', 1) + P('M-37 0H37V8H-37Z', '#4A2C3E', 1) + C(0, -39, 6, verm, 0)
    b += G(bell, 556, 6, 0.8)
    gems = ''.join(gem(x, y, k, c) for x, y, k, c in ((276, 2, 0.62, sky), (306, 4, 0.46, '#9AD0EA')))
    return b + gems


def gem(x, y, k=1, c=sky, f=1):
    """Stands on its point's sheet: a crystal, lit from the left."""
    d, l = mix(c, '#1D4A7C', 0.45), mix(c, '#FFFFFF', 0.5)
    return G(P('M-24 -58L0 -84L24 -58L18 -6L0 6L-18 -6Z', c, f) + P('M0 -84L24 -58L18 -6L0 6Z', d, None) + P('M-24 -58L0 -84L0 -50Z', l, None) + P('M-24 -58L0 -50L0 6L-18 -6Z', mix(c, '#FFFFFF', 0.22), None), x, y, k)


def sign(lit):
    """Hangs from the awning. The chosen one is turned to the light."""
    W, H = 212, 58
    ropes = P('M30 -16h4V12h-4ZM178 -16h4V12h-4Z', '#2E1B26', None)
    board = P(cut(W, H - 8, 8), '#FFF3D6' if lit else '#C9A070', 2)
    rim = P(cut(W - 12, H - 20, 6, 6, 6), 'none', None, x=f'stroke="{saff if lit else "#A87C4C"}" stroke-width="2"')
    return ropes + board + rim + C(32, 11, 3.4, saffD if lit else '#7A4E32', None) + C(180, 11, 3.4, saffD if lit else '#7A4E32', None)


def shelf():
    """A card that leans on the back wall, and the plank on which it stands: side by side the planks join."""
    W, H = 290, 269
    b = plank(0, W, 246)
    return P('M17 5H273L282 14V247H8V14Z', '#FFF6E2', 1) + b


def velvet():
    """A curtain behind the ticket of the season, drawn to both sides."""
    W, H = 886, 532
    b = P(f'M0 0H{W}V{H}H0Z', '#3A1A34', None) + P(f'M0 0H{W}V{H}H0Z', '#4E2146', 'cut') + E(W / 2, 180, 420, 230, 'url(#lamp)', k='opacity=".34"')
    side = ''.join(P(f'M0 0H{x}Q{x-6} {H/2:g} {x-24} {H}H0Z', c, 1) for x, c in ((124, '#6E2740'), (94, '#8A2F45'), (62, '#7A2A40'), (32, '#94354A')))
    b += side + f'<g transform="translate({W} 0) scale(-1 1)">{side}</g>'
    return b + ''.join(P(f'M{x} 0H{x+W/8:g}V14a{W/16:g} 20 0 0 1 -{W/8:g} 0Z', saff if i % 2 else saffD, 1) for i, x in enumerate(W / 8 * k for k in range(8)))


def tag():
    """What it costs."""
    W, H = 132, 36
    return P(f'M14 0H{W}V{H}H14L0 {H/2:g}Z', saff, 0) + P(f'M18 4H{W-4}V{H-4}H18L6 {H/2:g}Z', 'none', None, x=f'stroke="{saffD}" stroke-width="1.5"') + C(14, H / 2, 3.6, '#5E3622', None)


save('art/stall.svg', 1750, 1000, stall(), (L, U, 1750, 1000))
save('art/counter.svg', 640, 350, counter(), (0, -40, 640, 350))
save('art/sign-normal.svg', 220, 76, sign(False), (-4, -14, 220, 76))
save('art/sign-selected.svg', 220, 76, sign(True), (-4, -14, 220, 76))
save('art/shelf.svg', 290, 269, shelf())
save('art/seal.svg', 72, 72, P(stard(36, 35, 34, 0.84, 14), verm, 1) + C(36, 35, 25, 'none', None, f'stroke="{blush}" stroke-width="1.6"'))
save('art/velvet.svg', 886, 532, velvet())
save('art/tag.svg', 136, 40, tag(), (-2, -1, 136, 40))
