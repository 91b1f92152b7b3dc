"""Writes art/: the evening square where invitations are posted, and the ticket that bears a code. python3 post.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from halls import *
from lettering import outline

paper.ROOT = os.path.join(here, '..')


def letter(x, y, k=1, r=0, seal=verm, c=cream):
    return G(P('M-36 -24H36V24H-36Z', c, 1) + P('M-36 -24L0 5L36 -24Z', mix(c, '#6B4A3A', 0.16), 0) + C(0, 4, 8, seal, 0), x, y, k, r=r)


def bird(x, y, k, c=white, seal=verm, flip=1, r=0):
    """A folded bird with an invitation in its beak."""
    dark = mix(c, '#6B5A8E', 0.22)
    s = (
        P('M-20 6L-86 -8L-64 18Z', dark, 0)
        + P('M-34 4L-58 -78L14 -6Z', dark, 1)
        + P('M-66 12L6 -14L46 -8L20 22Z', c, 1)
        + P('M-12 -4L-6 -92L34 -8Z', mix(c, '#FFFFFF', 0.4), 1)
        + P('M34 -12L62 -34L70 -20L44 2Z', c, 0)
        + P('M62 -34L92 -24L70 -20Z', saff, 0)
        + C(64, -26, 2.6, ink, None)
    )
    return G(letter(100, -4, 0.8, 14, seal) + s, x, y, (k * flip, k), r=r)


def post_box(x, y, k=1):
    s = (
        E(0, 4, 96, 15, '#140C26', None, 'opacity=".35"')
        + P('M-72 0V-22H72V0Z', vermD, 1)
        + P('M-58 -22V-250H58V-22Z', verm, 2)
        + P('M22 -22V-250H58V-22Z', '#B93A2C', None)
        + P('M-76 -250Q-76 -276 -62 -276H62Q76 -276 76 -250Z', vermD, 2)
        + P('M-60 -276Q-52 -336 0 -336Q52 -336 60 -276Z', verm, 1)
        + C(0, -342, 11, 'url(#foil)', 1)
        + P(rr(-40, -222, 80, 20, 8), '#4A1820', 'cut')
        + P(rr(-34, -180, 68, 84, 6), white, 1)
        + crown(0, -118, 42, 0)
        + P('M-58 -62H58V-54H-58Z', saff, 0)
    )
    return G(letter(4, -218, 0.9, -12, plum) + s, x, y, k)


def lamp_post(x, y, k=1):
    return G(
        C(0, -420, 170, 'url(#lamp)', None, 'opacity=".9"')
        + P('M-34 0Q-34 -18 -12 -24H12Q34 -18 34 0Z', '#2E2A50', 1)
        + P('M-7 -20V-356H7V-20Z', '#3A3560', 1)
        + P('M-30 -356H30L42 -450H-42Z', '#FFE3A0', 1)
        + P('M-3 -356V-450H3V-356ZM-30 -356H30V-348H-30Z', '#3A3560', 0)
        + P('M-52 -450H52L26 -482H-26Z', '#3A3560', 1)
        + C(0, -488, 9, saff, 0),
        x,
        y,
        k,
    )


def houses():
    o = ''
    random.seed(7)
    tones = ('#4C4684', '#5A4E8E', '#433E78', '#63548F')
    x = L - 30
    while x < R + 40:
        w, h = random.randint(84, 130), random.randint(90, 190)
        c = random.choice(tones)
        lit = ''.join(P(f'M{x+w*q-8:.0f} {640-h+46}h16v22h-16Z', '#FFD98A', None) for q in (0.3, 0.7) if random.random() < 0.75)
        o += P(f'M{x} 660V{640-h}L{x+w/2:g} {640-h-random.randint(30,58)}L{x+w} {640-h}V660Z', c, 1) + lit
        x += w - 4
    return o


def square():
    """Calm in the middle. What tells of the place stands at the left, the birds fly over everything."""
    b = bg('#39427F') + rings(667, 660, (760, '#4B5196'), (600, '#6A64A8'), (450, '#9A7BB0'), (310, '#D9968F'), (190, '#F4BC8A'), f=2)
    b += sparkle([(60, 60, 7), (240, -40, 6), (520, -90, 7), (860, -70, 6), (1130, -20, 7), (1400, 40, 7), (-120, 20, 6), (1290, 170, 5), (1490, 210, 6)], '#FFF0C0', None)
    b += cloud(120, 250, 1.1, '#8A86C4') + cloud(1240, 300, 1.3, '#8A86C4') + cloud(700, 40, 0.9, '#7A78BA')
    b += tower(520, 650, 70, 250, '#57508F', '#6B3A6E', 0, 3, verm) + tower(806, 650, 84, 300, '#57508F', '#A63028', 0, 4, saff) + houses()
    b += garland(L, 60, 667, 50, 46, 13, (verm, saff, teal, sky), flags=True, glow=False, k=0.9) + garland(667, 50, R, 60, 46, 13, (saff, plum, verm, teal), flags=True, glow=False, k=0.9)
    b += planks(640, '#6B5C8E', '#584A7A', '#8E7DB0')
    b += bird(250, 44, 0.8, white, verm, 1, -8) + bird(980, 28, 0.7, '#DDF1FA', blue, 1, -4) + bird(1460, 330, 0.9, '#FCE3D6', plum, -1, 6) + bird(-120, 250, 0.8, cream, teal, 1, -10)
    return b + lamp_post(1420, 760, 1.05) + lamp_post(-150, 700, 0.9) + post_box(72, 726, 1.02)


def poster():
    """The same square, seen from near: a picture to hang a title on."""
    b = bg('#39427F') + rings(667, 700, (900, '#4B5196'), (720, '#6A64A8'), (540, '#9A7BB0'), (380, '#D9968F'), (240, '#F4BC8A'), f=2)
    b += cloud(980, 210, 1.3, '#8A86C4') + houses() + planks(640, '#6B5C8E', '#584A7A', '#8E7DB0')
    return b + bird(620, 470, 1.25, white, verm, 1, -10) + bird(860, 360, 0.85, '#DDF1FA', blue, 1, -6) + bird(1040, 560, 0.9, '#FCE3D6', plum, 1, -12) + post_box(480, 770, 0.95)


def banner():
    """For the home screen; whoever invites stands to the right, the packer puts him there."""
    W, H = 440, 224
    b = P(f'M0 0H{W}V{H}H0Z', '#4B5196', None) + C(330, 190, 190, '#6A64A8', 2) + C(330, 190, 140, '#D9968F', 1) + C(330, 190, 96, '#F4BC8A', 1)
    sheet = P('M-122 -72H122V72H-122Z', cream, 2) + P('M-122 -72L0 14L122 -72Z', mix(cream, '#6B4A3A', 0.14), 1) + C(0, -4, 22, verm, 1) + crown(0, 4, 24, None, white, band=white)
    words, (left, _, right, _) = outline('招待状', 44)
    b += G(sheet + G(P(words, vermD, None), -(left + right) / 2, 63), 142, 122, r=-6)
    return b + bird(90, 34, 0.42, white, verm, 1, -10) + sparkle([(30, 60, 8), (250, 26, 8), (270, 200, 6), (24, 204, 6)], '#FFF0C0', None)


def slip():
    """520 × 96: a ticket, its stub at the right."""
    t = P(ticket(520, 96, 10), white, 2) + P(ticket(520, 96, 10), '#FFFDF5', None, x='transform="translate(6 6) scale(.977 .875)"')
    return t + P(''.join(f'M368 {y}h3v7h-3Z' for y in range(10, 86, 14)), '#B99F6E', None)


if __name__ == '__main__':
    save('art/square.svg', R - L, D - U, square(), BOX)
    save('art/poster.svg', R - L, D - U, poster(), BOX)
    save('art/banner.svg', 440, 224, banner())
    save('art/slip.svg', 520, 96, slip())
