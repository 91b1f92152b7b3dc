"""Writes the ticket booth and what lies on its counter: the season's ticket and its finer grades. python3 tickets.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from lettering import outline

paper.ROOT = os.path.join(here, '..')
NIGHT, NIGHT2 = '#22395C', '#274167'


def write(text, x, y, size, colour, edge=None, width=0):
    """Letters around a middle, on a strip of paper of their own when they have an edge."""
    d, (left, top, right, bottom) = outline(text, size)
    back = P(d, edge, None, x=f'stroke="{edge}" stroke-width="{width}" stroke-linejoin="round"') if edge else ''
    return G(back + P(d, colour, None), x - (left + right) / 2, y)


def stub(w, h, colour, edge, band):
    """A ticket with a row of holes where it is torn off."""
    b = P(ticket(w, h, h * 0.1), colour, 2)
    b += P(ticket(w - 14, h - 14, h * 0.09), 'none', None, x=f'transform="translate(7 7)" stroke="{edge}" stroke-width="3"')
    x = w * 0.78
    b += P(''.join(f'M{x-2:g} {y}h4v7h-4Z' for y in range(14, int(h) - 14, 14)), edge, None)
    return b + P(f'M{w*.82:g} 18H{w-22}V{h-18}H{w*.82:g}Z', band, None, x='opacity=".55"')


def roll(x, y, c, k=1):
    """Tickets on their spool, one end hanging out."""
    end = P('M40 20Q92 30 96 74L62 82Q58 52 40 48Z', c, 1) + P('M70 44l12 22M60 40l6 30', 'none', None, x=f'stroke="{ink}" stroke-width="2" stroke-dasharray="3 4" opacity=".5"')
    return G(end + C(0, 0, 58, c, 2) + ''.join(C(0, 0, r, 'none', None, f'stroke="{ink}" stroke-width="2" opacity=".18"') for r in (48, 38, 28)) + C(0, 0, 17, '#7A4E32', 1), x, y, k)


def booth():
    """A window on the evening street, an awning above, a counter below: calm in the middle, where the tickets hang."""
    b = bg(NIGHT) + P(''.join(f'M{x} {U-20}h38v{D-U+40}h-38Z' for x in range(L - 20, R + 20, 76)), NIGHT2, None)
    b += E(667, 300, 860, 380, 'url(#lamp)', k='opacity=".34"')
    b += ''.join(C(x, y, r, '#FFE9B0', None, 'opacity=".5"') for x, y, r in ((-160, 190, 4), (-90, 330, 3), (20, 130, 3), (1330, 150, 4), (1430, 280, 3), (1500, 180, 4)))
    # the counter, with what has been left lying on it
    b += P(f'M{L-20} 650H{R+20}V{D+20}H{L-20}Z', '#9C6238', 3) + P(f'M{L-20} 650H{R+20}V656H{L-20}Z', '#C99258', None)
    b += P(''.join(f'M{x} {y}h{w}v3h-{w}Z' for x, y, w in ((-150, 690, 420), (330, 716, 300), (700, 684, 360), (1120, 724, 330))), '#8C5530', None)
    b += P(f'M{L-20} 768H{R+20}V{D+20}H{L-20}Z', '#75462A', 2) + P(''.join(f'M{x} 792h150v110h-150Z' for x in range(-196, R, 190)), '#643A22', 'cut')
    # the awning, and its lamps
    n, w = 18, 98
    top = ''.join(P(f'M{L-7+i*w} {U-20}h{w}V52a{w/2:g} 34 0 0 1 -{w} 0Z', verm if i % 2 else cream, 2) for i in range(n))
    b += top + P(f'M{L-20} {U-20}H{R+20}V-12H{L-20}Z', vermD, 2) + P(f'M{L-20} -18H{R+20}V-10H{L-20}Z', saff, 0)
    bell = P('M-44 0Q-44 -50 0 -52Q44 -50 44 0Z', 'url(#foil)', 2) + P('M-54 0H54V12H-54Z', '#4A2C3E', 1) + C(0, -56, 8, verm, 1)
    loose = lambda x, y, c, r: G(P(ticket(62, 32, 5, 4), c, 1) + star(24, 16, 8, white, None) + P('M44 5h2v22h-2Z', white, None, x='opacity=".6"'), x, y, r=r)
    b += roll(496, 706, saff, 0.56) + loose(566, 712, teal, -14) + loose(612, 700, verm, 9) + loose(668, 716, plum, -4) + G(bell, 226, 728, 0.72)
    return b + roll(-120, 606, blush, 0.9) + roll(1456, 604, teal, 0.9)


def season():
    """The season's own ticket. The King whose card it holds stands to the right; the packer puts him there."""
    W, H = 440, 224
    b = P(f'M0 0H{W}V{H}H0Z', '#7A2A34', None)
    b += P(''.join(f'M330 120L{330+500*math.cos(a-.1):.0f} {120+500*math.sin(a-.1):.0f}L{330+500*math.cos(a+.1):.0f} {120+500*math.sin(a+.1):.0f}Z' for a in
        (math.pi * i / 8 for i in range(16))), '#933A34', None)
    b += C(330, 112, 104, '#DB6A34', 2) + C(330, 112, 84, '#F2A53D', 1)
    t = stub(252, 128, '#FFF3D6', saffD, '#F2B33D') + write('通し券', 100, 78, 52, vermD) + write('ぜんぶの幕を、これ一枚で', 100, 108, 13, ink) + star(226, 64, 16, vermD, None)
    b += G(t, 8, 62, r=-5)
    b += ''.join(star(x, y, r, '#FFE08A', 0, q=0.4, n=4) for x, y, r in ((30, 30, 10), (96, 22, 6), (200, 30, 8), (228, 200, 7), (60, 206, 8)))
    return b


def place(c, edge, low):
    """One ticket of the long strip on which the rewards hang: side by side they join, with a hole between two."""
    W, H, r = 140, 190, 9
    d = f'M{r} 0H{W-r}A{r} {r} 0 0 0 {W} {r}V{H-r}A{r} {r} 0 0 0 {W-r} {H}H{r}A{r} {r} 0 0 0 0 {H-r}V{r}A{r} {r} 0 0 0 {r} 0Z'
    b = G(P(d, low, None), 0, 5) + P(d, c, None)
    b += P(f'M{r+5} 6H{W-r-5}V9H{r+5}ZM{r+5} {H-9}H{W-r-5}V{H-6}H{r+5}Z', edge, None)
    return b + P(''.join(f'M0 {y}h2v7h-2ZM{W-2} {y}h2v7h-2Z' for y in range(16, H - 16, 14)), edge, None)


def grade(title, colour, edge, band, mark, more=''):
    """What is sold at the counter."""
    t = stub(300, 150, colour, edge, band) + G(mark, 52, 78, 0.95) + write(title, 160, 70, 23, white, ink, 7) + more
    return t


def pictures():
    crowned = crown(0, 20, 62)
    two = crown(-14, 12, 46) + crown(16, 28, 46)
    plus = write('＋500pt', 160, 108, 25, '#FFE08A', ink, 7)
    opens = write('金の段をひらく', 160, 104, 17, white, ink, 5)
    step = P('M-34 30H-12V8H10V-14H34V30Z', 'url(#foil)', 1) + star(22, -34, 13, '#FFE08A', 0)
    return {
        'premium': ('プレミアム', plum, '#E7B7D8', '#9A5AA0', crowned, opens),
        'premium_plus': ('プレミアム＋', vermD, '#FFD98A', '#D9632F', two, plus),
        'premium_step': ('プラスへ', tealD, '#BFE6DC', '#2C8C8C', step, plus),
    }


save('art/booth.svg', 1750, 1000, booth(), (L, U, 1750, 1000))
save('art/season.svg', 440, 224, season())
save('art/place-normal.svg', 140, 196, place('#FFF3D6', '#D8B878', '#B99F6E'))
save('art/place-premium.svg', 140, 196, place('url(#foil)', '#FFF3D6', '#9A5F14'))
save('art/locked.svg', 132, 42, P(cut(132, 42, 6), '#2C2A46', None) + P(cut(126, 36, 5, 3, 3), 'none', None, x='stroke="#5A5678" stroke-width="1.5"'))
save('art/rank-reached.svg', 52, 52, C(26, 25, 21, saffD, 1) + C(26, 25, 18, '#FFD978', None))
save('art/rank-ahead.svg', 52, 52, C(26, 25, 21, '#4E5C78', 1) + C(26, 25, 18, '#8A97B0', None))
for name, (title, *look) in pictures().items():
    ticket_ = grade(title, *look)
    save(f'products/{name}.svg', 320, 170, G(ticket_, 10, 8))
    # To be confirmed it lies on the counter, under the lamp.
    wood = P(rr(0, 0, 620, 190, 14), '#8A5634', None) + P('M0 62H620M0 126H620', 'none', None, x='stroke="#75462A" stroke-width="3"')
    wood += E(310, 95, 300, 110, 'url(#lamp)', k='opacity=".6"')
    save(f'products/{name}_confirm.svg', 620, 190, wood + roll(70, 92, saff, 0.8) + G(ticket_, 164, 22, r=-2) + G(crown(0, 0, 70), 548, 116))
