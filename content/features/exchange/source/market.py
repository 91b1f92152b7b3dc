"""Writes stalls/: the prop market behind the stage, and its four stalls in two layers, between which the keeper stands. python3 market.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from halls import on, roll, pencil

paper.ROOT = os.path.join(here, '..')
wood, woodL, woodD = '#8A5A3C', '#B07A4E', '#5A3628'
X = 452  # where a stall ends
STALL = (L, U, X + 40 - L, D - U)


def alley():
    """Calm behind the goods; other stalls close for the night far away."""
    b = bg('#2F2444') + E(900, 300, 900, 480, 'url(#lamp)', k='opacity=".22"')
    b += ''.join(P(f'M{x} {U-20}Q{x+60} 240 {x+10} 470H{x+150}Q{x+190} 240 {x+130} {U-20}Z', '#35294D', None) for x in range(L - 40, R, 290))
    for x, a, c in ((560, '#5B3A62', '#6E4A72'), (840, '#3C5364', '#4A6576'), (1130, '#6A4048', '#7E5058'), (1420, '#4C5A48', '#5C6C56')):
        b += P(f'M{x-96} 590V420H{x+96}V590Z', '#271D3A', 1) + P(f'M{x-110} 430L{x-92} 372H{x+92}L{x+110} 430Z', a, 1)
        b += P(''.join(f'M{x+q} 430a18.4 14 0 0 0 36.8 0Z' for q in (-110, -36.4, 37.2)), a, None)
        b += P(''.join(f'M{x+q} 430a18.4 14 0 0 0 36.8 0Z' for q in (-73.2, 0.4, 74)), c, None) + P(f'M{x-104} 520H{x+104}V590H{x-104}Z', '#44314E', 1)
    b += floor(586, '#4A3244', '#3C2838', '#6A4A5C')
    b += garland(380, -96, 960, -90, 26, 6, (verm, saff, teal), k=0.9) + garland(960, -90, 1600, -100, 28, 6, (plum, saff, verm), k=0.9)
    return b + E(900, 640, 700, 50, 'url(#glow)', k='opacity=".1"')


def frame(x, y, w, h, c, face, r=0):
    """A portrait that waits for its buyer."""
    head = C(0, -h * 0.06, w * 0.17, face, 0) + P(f'M{-w*.3} {h*.36}Q{-w*.28} {h*.12} 0 {h*.12}Q{w*.28} {h*.12} {w*.3} {h*.36}Z', face, 0)
    return G(P(cut(w, h, 9, -w / 2, -h / 2), 'url(#foil)', 2) + P(cut(w - 20, h - 20, 6, -w / 2 + 10, -h / 2 + 10), c, 'cut') + head + crown(0, -h * 0.2, w * 0.26, 0), x, y, r=r)


def jar(x, y, c, k=1):
    body = P('M-22 0V-40Q-22 -52 -10 -56V-66H10V-56Q22 -52 22 -40V0Q0 6 -22 0Z', '#DDF1FA', 1) + P('M-19 -3V-34H19V-3Q0 2 -19 -3Z', c, None)
    return G(body + P('M-12 -76H12V-64H-12Z', '#A9744C', 0) + P('M-16 -44H-11V-10H-16Z', white, None, x='opacity=".7"'), x, y, k)


def shelf(y, things):
    return things + P(f'M{L-20} {y}H{X}V{y+15}H{L-20}Z', wood, 2) + P(f'M{L-20} {y}H{X}V{y+4}H{L-20}Z', woodL, None)


def row(y, names, k=1.35):
    """Things on both sides of the keeper's head, and further out for wide screens."""
    return ''.join(on(n, x, y - 31 * k, k) for n, x in zip(names, (30, 108, 338, 406, -60, -150)))


def frames():
    wall = frame(52, 214, 96, 120, '#7FB7D9', '#3E78A8', -3) + frame(378, 210, 104, 128, '#EFA48B', '#A63028', 3) + frame(34, 368, 78, 96, '#A9C48A', '#4C6A3A', 2)
    wall += frame(388, 366, 78, 98, '#C9B4DC', '#48284F', -3) + frame(-80, 220, 110, 136, '#F6D58A', '#C27F1E', 2) + frame(-90, 390, 96, 120, '#DDF1FA', '#3E78A8')
    top = on('frame-coin', 30, 548, 1.3, -8) + on('frame-coin', 76, 556, 1.1, 10) + frame(392, 524, 74, 92, '#EFA48B', '#6B3A6E', 7) + on('scissors', -70, 548, 1.5, 30)
    return wall, top, (plum, '#8A5390', plumD), 'frame-coin', '#3B2742'


def gold():
    wall = shelf(264, row(264, ('medal-gold', 'sugar-stars', 'paper', 'thread', 'full-house', 'bouquet')))
    wall += shelf(404, row(404, ('paper', 'cake', 'medal-silver', 'ticket-star', 'lantern', 'letter')))
    top = on('cake', 40, 545, 1.5) + on('thread', 388, 548, 1.45) + on('sugar-stars', -80, 548, 1.4)
    return wall, top, (verm, cream, vermD), 'coin', '#4A2A34'


def bottles():
    c = (teal, verm, saff, plum, sky, moss, blush, blue)
    line = lambda y, s: shelf(y, ''.join(jar(x, y, c[(i * s + s) % 8], 1.05 - 0.2 * (i % 2)) for i, x in enumerate((-150, -96, -40, 14, 66, 116, 332, 378, 422))))
    top = jar(34, 590, teal, 1.25) + jar(84, 590, saff, 0.9) + on('brooch-coral', 396, 556, 1.3) + jar(-80, 590, verm, 1.2)
    return line(254, 3) + line(394, 5), top, (teal, cream, tealD), 'bottle', '#1E3A48'


def paints():
    drop = lambda x, y, c, k: G(P('M0 -26Q22 4 14 18Q0 30 -14 18Q-22 4 0 -26Z', c, 1), x, y, k)
    wall = shelf(264, row(264, ('art-supplies', 'paint', 'paint', 'art-supplies-master', 'paint', 'art-supplies')))
    sheet = lambda x, r, *cs: G(P('M-44 -56H44V56H-44Z', white, 1) + ''.join(drop(q, w, c, 0.8) for q, w, c in zip((-16, 16, 0), (-18, -6, 26), cs)), x, 356, r=r)
    wall += sheet(40, -5, verm, saff, teal) + sheet(386, 4, blue, plum, saff) + sheet(-80, 3, moss, blush, sky)
    top = on('paint', 36, 546, 1.5, -6) + pencil(-120, 584, -4, verm, 110) + on('art-supplies', 392, 546, 1.45)
    return wall, top, (blue, white, blueD), 'paint', '#23304E'


def awning(a, b, d):
    """Cloth in stripes, with a scalloped edge."""
    w, s = 66, ''
    for i in range(-4, 7):
        x = 38 + i * w - 33
        s += P(f'M{x} {U-20}H{x+w}V128a33 26 0 0 1 -66 0Z', a if i % 2 else b, None)
    return G(s, f=2) + P(f'M{L-20} {U-20}H{X+16}V66H{L-20}Z', d, None, x='opacity=".35"')


def back(stall):
    wall, _, _, _, c = stall
    s = P(f'M{L-20} {U-20}H{X}V{D+20}H{L-20}Z', c, 3) + P(''.join(f'M{x} {U-20}h30V{D+20}h-30Z' for x in range(L - 8, X - 30, 60)), mix(c, '#FFFFFF', 0.05), None)
    return s + E(226, 330, 330, 300, 'url(#lamp)', k='opacity=".45"') + wall


def front(stall):
    _, top, (a, b, d), sign, _ = stall
    s = P(f'M{X-12} {U-20}H{X+10}V{D+20}H{X-12}Z', woodL, 2) + P(f'M{X+2} {U-20}H{X+10}V{D+20}H{X+2}Z', wood, None)
    s += top + P(f'M{L-20} 590H{X+28}V{D+20}H{L-20}Z', wood, 3) + P(f'M{L-20} 590H{X+28}V612H{L-20}Z', woodL, None)
    s += P(''.join(f'M{x} 630h118v{D-640}h-118Z' for x in range(-190, 440, 132)), woodD, 'cut')
    return s + awning(a, b, d) + C(226, 104, 46, woodD, 2) + C(226, 104, 39, cream, 0) + on(sign, 226, 104, 0.95)


if __name__ == '__main__':
    save('stalls/alley.svg', R - L, D - U, alley(), BOX)
    for name, stall in (('card', frames()), ('gold', gold()), ('bottle', bottles()), ('paint', paints())):
        save(f'stalls/{name}-back.svg', STALL[2], STALL[3], back(stall), STALL)
        save(f'stalls/{name}-front.svg', STALL[2], STALL[3], front(stall), STALL)
