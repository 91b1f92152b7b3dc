"""Writes art/: the album's shelf and playbooks, the prop chest, the frame of the dressing room's mirror. python3 menus.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from halls import on, stripes

paper.ROOT = os.path.join(here, '..')


def mirror_frame():
    """Goes around 430 × 560 of glass."""
    w, h = 490, 620
    s = P(cut(w, h, 30) + hole(w - 74, h - 74, 20, 37, 37), '#8A4B3A', 3) + P(cut(w - 12, h - 12, 26, 6, 6) + hole(w - 62, h - 62, 22, 31, 31), '#A4664A', 0)
    s += P(cut(w - 58, h - 58, 22, 29, 29) + hole(w - 74, h - 74, 20, 37, 37), 'url(#foil)', 0)
    return s + G(lamps_around(w - 37, h - 37, 62, 9), w / 2, h / 2) + crown(w / 2, 30, 76, 1)


def book(c, d, sign, edge=saff):
    """A closed playbook that stands with its face to the front; the words lie on the slip below its picture."""
    w, h = 260, 350
    s = P(f'M16 14H{w}V{h}H16Z', '#D8C6A4', 2) + P(''.join(f'M{w-9+i*3} 18v{h-24}h1v-{h-24}z' for i in range(3)), '#B99F6E', None)
    s += P(f'M8 0H{w-12}Q{w-6} 0 {w-6} 6V{h-14}Q{w-6} {h-8} {w-12} {h-8}H8Q0 {h-8} 0 {h-16}V8Q0 0 8 0Z', c, 1)
    s += P(f'M0 8Q0 0 8 0H30V{h-8}H8Q0 {h-8} 0 {h-16}Z', d, None) + P(f'M30 0h3v{h-8}h-3Z', mix(d, '#120C22', 0.35), None)
    s += P(''.join(f'M0 {y}H30v6H0Z' for y in (34, 46, h - 60, h - 48)), edge, None)
    s += P(hole(198, h - 36, 16, 42, 14) + cut(206, h - 28, 18, 38, 10), edge, None, x='fill-rule="evenodd"')
    s += G(lace(0, 0, 84, 20, mix(c, '#FFFFFF', 0.2), None, 0) + C(0, 0, 68, cream, 0) + sign, 141, 122)
    s += P(cut(184, 74, 10, 49, 236), white, 0) + P(cut(176, 66, 8, 53, 240), 'none', None, x=f'stroke="{edge}" stroke-width="2"')
    return s + P(f'M196 -8H216V64L206 54L196 64Z', verm if c != verm else teal, 0)


BOOKS = {
    'story': (verm, vermD, 'footer-story'),
    'card': (teal, tealD, 'footer-card'),
    'main': (plum, plumD, 'item-lantern'),
    'chara': ('#3E78A8', '#2A5880', 'footer-character'),
    'event': ('#C8702E', '#94501E', 'ticket'),
}


def shelf():
    """A cabinet with room for a few books on one long board."""
    random.seed(7)
    b = bg('#3A2230') + P(''.join(f'M{x} {U-20}h96V{D+20}h-96Z' for x in range(L, R, 194)), '#402737', None)
    b += E(667, 330, 900, 420, 'url(#lamp)', k='opacity=".42"')
    cols = ('#7E3A44', '#3A5678', '#5A6E48', '#8E6A3C', '#5E3E70', '#3A6A6E', '#94524A')

    def row(x, to, y, k=1):
        s = ''
        while x < to:
            w, h, c = random.choice((30, 38, 46, 58)), random.choice((190, 206, 224, 240)) * k, random.choice(cols)
            s += P(f'M{x} {y}v-{h:g}h{w-3}v{h:g}Z', c, 0) + P(f'M{x} {y-h+24:g}h{w-3}v5h-{w-3}ZM{x} {y-h+36:g}h{w-3}v3h-{w-3}ZM{x} {y-26}h{w-3}v4h-{w-3}Z', '#C9964A', None)
            x += w
        return s

    board = lambda y: P(f'M{L-20} {y}H{R+20}V{y+34}H{L-20}Z', '#8A5640', 3) + P(f'M{L-20} {y}H{R+20}V{y+8}H{L-20}Z', '#B5784E', None)
    b += row(L, R, 44, 0.8) + board(44)
    b += row(L, -30, 640) + row(1360, R, 640) + on('lantern', 50, 592, 1.9) + on('footer-story', 1284, 596, 1.6) + board(640)
    b += P(''.join(f'M{x} 704H{x+34}V{D+20}H{x}Z' for x in (-40, 650, 1340)), '#6A3E30', 1) + row(L, -44, 900) + row(0, 640, 912, 0.9) + row(690, 1334, 905, 0.9) + row(1380, R, 900)
    return b


def chest():
    """The troupe's trunk stands open: the lid behind, the velvet inside, its brass rim in front."""
    b = bg('#26364A') + stripes('#2A3C52', 70) + E(667, 200, 900, 320, 'url(#lamp)', k='opacity=".3"')
    b += P(f'M{L-20} 690H{R+20}V{D+20}H{L-20}Z', '#5E4034', 2)
    # lid
    b += P('M70 210L96 -70H1238L1264 210Z', '#7A4636', 3) + P('M96 200L118 -50H1216L1238 200Z', '#A8564A', 'cut')
    b += P(''.join(f'M{118+i*122} -50h61l{(i-4)*2} 250h-61Z' for i in range(9)), '#B8665A', None)
    # box
    b += P('M44 196H1290V800H44Z', '#7A4636', 3) + P('M66 214H1268V716H66Z', '#452a4e', 'cut')
    b += P(''.join(f'M{x} {y}l7 -7l7 7l-7 7Z' for y in range(256, 716, 58) for x in range(96 + (y // 58 % 2) * 29, 1250, 58)), '#523459', None)
    b += P('M44 196H1290V214H44Z', '#9A5E44', 1) + P('M44 702H1290V800H44Z', '#8A5038', 2) + P('M44 702H1290V710H44Z', '#B5784E', None)
    corner = lambda x, s: G(P('M0 0H86L64 34H34V110L0 130Z', 'url(#foil)', 1) + ''.join(C(a, c, 5, saffD, 0) for a, c in ((16, 16), (62, 14), (16, 96))), x, 694, (s, 1))
    b += corner(44, 1) + corner(1290, -1)
    strap = lambda x: P(f'M{x-26} 196H{x+26}V216H{x-26}ZM{x-26} 702H{x+26}V880H{x-26}Z', '#4A2C2A', 1) + P(f'M{x-34} 716h68v44h-68ZM{x-20} 728v20h40v-20Z', 'url(#foil)', 1, x='fill-rule="evenodd"')
    return b + strap(300) + strap(1034)


def open_book():
    """An open playbook, 1240 × 372: a list lies on both its pages."""
    w, h, m = 1240, 372, 620
    s = P(cut(w, h, 16), plumD, 3) + P(cut(w - 12, h - 12, 12, 6, 6), plum, None)
    s += P(f'M18 20Q320 4 {m} 22Q920 4 {w-18} 20V{h-14}Q920 {h-26} {m} {h-10}Q320 {h-26} 18 {h-14}Z', '#D8C6A4', 0)
    s += P(f'M24 16Q320 0 {m} 18Q920 0 {w-24} 16V{h-20}Q920 {h-32} {m} {h-16}Q320 {h-32} 24 {h-20}Z', white, 0)
    fold = lambda a, o: P(f'M{m} 18Q{m+a*.4:g} 12 {m+a} 11V{h-24}Q{m+a*.4:g} {h-21} {m} {h-16}Z', '#7A5A3A', None, x=f'opacity="{o}"')
    return s + ''.join(fold(a, 0.06) for a in (-60, -36, -16, -6, 60, 36, 16, 6))


if __name__ == '__main__':
    save('art/mirror-frame.svg', 530, 660, G(mirror_frame(), 20, 26))
    for name, (c, d, sign) in BOOKS.items():
        save(f'art/book-{name}.svg', 280, 370, G(book(c, d, on(sign, 0, 0, 2.1)), 8, 12))
    save('art/shelf.svg', R - L, D - U, shelf(), BOX)
    save('art/chest.svg', R - L, D - U, chest(), BOX)
    save('art/open-book.svg', 1260, 396, G(open_book(), 10, 8))
