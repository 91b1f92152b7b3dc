"""Writes art/: the album's shelf and playbooks, the prop chest, the frame of the dressing room's mirror. python3 menus.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from halls import dado, on, stripes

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


def chest(x0=344, x1=1300):
    """The troupe's trunk stands open: the lid behind, the velvet inside, its brass rim in front."""
    w = x1 - x0
    b = bg('#33506A') + stripes('#385874', 70) + E(700, 220, 900, 380, 'url(#lamp)', k='opacity=".38"')
    b += dado(470, 120, '#223A52', '#1C3148', saffD, 160)
    b += P(f'M{L-20} 590H{R+20}V{D+20}H{L-20}Z', '#7A5240', 2) + P(''.join(f'M{L-20} {y}H{R+20}v3H{L-20}Z' for y in (650, 720, 800)), '#64412F', None)
    b += G(P('M-62 0V-150H62V0Z', '#8A5A3C', 2) + P('M-70 -158H70V-142H-70ZM-70 -8H70V8H-70Z', '#A9744C', 0) + star(0, -76, 30, saff, 0), 1440, 640, 1.2) + on('crown', 1440, 420, 1.9)
    # lid
    b += P(f'M{x0+26} 210L{x0+52} -70H{x1-52}L{x1-26} 210Z', '#7A4636', 3) + P(f'M{x0+52} 200L{x0+74} -50H{x1-74}L{x1-52} 200Z', '#A8564A', 'cut')
    n = 8
    b += P(''.join(f'M{x0+74+i*(w-148)/n:.0f} -50h{(w-148)/n/2:.0f}l{(i-3.5)*2:g} 250h-{(w-148)/n/2:.0f}Z' for i in range(n)), '#B8665A', None)
    # box
    b += P(f'M{x0} 196H{x1}V800H{x0}Z', '#7A4636', 3) + P(f'M{x0+22} 214H{x1-22}V716H{x0+22}Z', '#452a4e', 'cut')
    b += P(''.join(f'M{x} {y}l7 -7l7 7l-7 7Z' for y in range(256, 716, 58) for x in range(x0 + 50 + (y // 58 % 2) * 29, x1 - 40, 58)), '#523459', None)
    b += P(f'M{x0} 196H{x1}V214H{x0}Z', '#9A5E44', 1) + P(f'M{x0} 702H{x1}V800H{x0}Z', '#8A5038', 2) + P(f'M{x0} 702H{x1}V710H{x0}Z', '#B5784E', None)
    corner = lambda x, s: G(P('M0 0H86L64 34H34V110L0 130Z', 'url(#foil)', 1) + ''.join(C(a, c, 5, saffD, 0) for a, c in ((16, 16), (62, 14), (16, 96))), x, 694, (s, 1))
    b += corner(x0, 1) + corner(x1, -1)
    strap = lambda x: P(f'M{x-26} 196H{x+26}V216H{x-26}ZM{x-26} 702H{x+26}V880H{x-26}Z', '#4A2C2A', 1) + P(f'M{x-34} 716h68v44h-68ZM{x-20} 728v20h40v-20Z', 'url(#foil)', 1, x='fill-rule="evenodd"')
    return b + strap(x0 + 220) + strap(x1 - 220)


def finds():
    """What ナギサ has unpacked already: it hides where she ends."""
    s = P('M-150 640H338V880H-150Z', '#8A5A3C', 3) + P('M-160 630H344V654H-160ZM-160 770H344V790H-160Z', '#A9744C', 1) + P('M-130 672H318V752H-130Z', '#7A4E34', 'cut')
    return s + on('bouquet', 296, 592, 1.3) + on('thread', 230, 602, 1.2) + on('crown', 24, 600, 1.25, -8) + on('bottle', -60, 596, 1.3) + star(94, 712, 24, saff, 0)


def open_book():
    """An open playbook, 1240 × 372: a list lies on both its pages."""
    w, h, m = 1240, 372, 620
    s = P(cut(w, h, 16), plumD, 3) + P(cut(w - 12, h - 12, 12, 6, 6), plum, None)
    s += P(f'M18 20Q320 4 {m} 22Q920 4 {w-18} 20V{h-14}Q920 {h-26} {m} {h-10}Q320 {h-26} 18 {h-14}Z', '#D8C6A4', 0)
    s += P(f'M24 16Q320 0 {m} 18Q920 0 {w-24} 16V{h-20}Q920 {h-32} {m} {h-16}Q320 {h-32} 24 {h-20}Z', white, 0)
    fold = lambda a, o: P(f'M{m} 18Q{m+a*.4:g} 12 {m+a} 11V{h-24}Q{m+a*.4:g} {h-21} {m} {h-16}Z', '#7A5A3A', None, x=f'opacity="{o}"')
    # a faded print on the right page: nobody misses the lines that aren't written yet
    print_, pale = '#F6EBD8', '#FBF3E4'
    t = P('M-250 130V-110H250V130Z', pale, None) + P('M-250 -110H250V-84Q219 -52 188 -84Q156 -52 125 -84Q94 -52 62 -84Q31 -52 0 -84Q-31 -52 -62 -84Q-94 -52 -125 -84Q-156 -52 -188 -84Q-219 -52 -250 -84Z', print_, None)
    half = P('M-250 -84H-150Q-160 20 -214 60L-206 130H-250Z', print_, None)
    t += half + f'<g transform="scale(-1 1)">{half}</g>' + C(0, 10, 74, print_, None) + C(0, 10, 60, pale, None) + P('M-44 34L-52 -20L-24 4L0 -34L24 4L52 -20L44 34Z', print_, None)
    t += P('M-250 118H250V130H-250Z', print_, None) + ''.join(star(x, y, r, print_, None) for x, y, r in ((-110, -30, 14), (110, -30, 14), (-104, 62, 10), (104, 62, 10)))
    s += G(t, 930, 186)
    return s + ''.join(fold(a, 0.06) for a in (-60, -36, -16, -6, 60, 36, 16, 6))


def office():
    """The manager's room in the evening: a round window on the town, and light from a lamp over the posters."""
    b = bg('#46305C') + stripes('#4D3666', 66) + E(980, 330, 720, 420, 'url(#lamp)', k='opacity=".3"')
    b += dado(520, 120, '#3A2442', '#301C38', saffD, 148)
    # the town, seen through the window
    glass = C(0, 0, 214, '#27407A', None) + C(0, 120, 250, '#35548F', None) + C(0, 190, 250, '#5C6FA8', None) + C(0, 260, 260, '#9C86AE', None)
    glass += ''.join(star(x, y, r, '#FFE9B0', None, 0.35, 4) for x, y, r in ((-120, -110, 7), (-60, -168, 9), (40, -150, 6), (-164, -30, 6), (150, -60, 7), (176, 20, 5)))
    glass += C(96, -112, 34, '#FFE9B0', 1) + C(112, -122, 30, '#27407A', None)
    glass += ''.join(tower(*a) for a in ((-178, 190, 44, 120, '#3A3768', '#2A2750', 0, 2), (176, 190, 46, 150, '#3A3768', '#2A2750', 0, 3, verm), (-128, 200, 50, 84, '#4A4580', '#343060', 1, 1), (124, 200, 44, 90, '#4A4580', '#343060', 2, 1)))
    glass += P('M-240 176Q-100 140 0 160Q120 140 240 176V240H-240Z', '#2C2A54', 1)
    bars = P('M-7 -214H7V214H-7ZM-214 -7H214V7H-214Z', '#7A4636', 1)
    ring = C(0, 0, 240, '#8A5038', 3) + C(0, 0, 226, '#A8684A', 0) + C(0, 0, 212, '#1B1030', 'cut')
    b += G(ring + f'<clipPath id="pane"><circle r="208"/></clipPath><g clip-path="url(#pane)">{glass}</g>' + bars, 166, 300)
    drape_ = P(f'M{L-20} {U-20}H-20Q0 180 -96 360L-116 396H{L-20}Z', verm, 2) + P(f'M{L-20} {U-20}H-76Q-60 190 -130 372L-150 396H{L-20}Z', '#C23A2C', 1) + P('M-208 374L-92 364L-100 398L-208 406Z', saff, 1)
    b += drape_ + P(f'M{L-20} 400H-106Q-80 560 -96 660H{L-20}Z', vermD, 1)
    # a lamp with a green shade lights the posters
    b += P('M1110 -140H1118V92H1110Z', '#1B1030', 0) + C(1114, 130, 190, 'url(#lamp)', None, 'opacity=".7"') + P('M1052 126Q1060 84 1114 82Q1168 84 1176 126Z', tealD, 2) + P('M1060 126H1168V133H1060Z', '#FFF0B8', None)
    # outside 16:9: a plan of the season, a coat
    b += G(P('M-70 -100H70V100H-70Z', cream, 2) + P(''.join(f'M{-54+i%4*28} {-56+i//4*34}h20v24h-20Z' for i in range(16)), sandD, None) + P('M-70 -100H70V-74H-70Z', verm, 0) + star(-16, 24, 11, verm, None), 1440, 260, r=3)
    return b


def office_desk():
    """Goes before whoever stands in the manager's room."""
    s = P(f'M{L-20} 604H{R+20}V{D+20}H{L-20}Z', '#7A4636', 3) + P(f'M{L-20} 604H{R+20}V620H{L-20}Z', '#B5784E', 0)
    s += P(''.join(f'M{x} 662h270v150h-270Z' for x in range(L - 60, R, 300)), '#6A3A2E', 'cut')
    s += G(C(0, -8, 30, '#2E2250', 2) + C(0, -16, 20, '#1B1030', 'cut') + on('feather', 16, -58, 1.9, 8), 1222, 604)
    s += G(P('M-40 0Q-40 -40 0 -42Q40 -40 40 0Z', 'url(#foil)', 2) + P('M-48 0H48V9H-48Z', saffD, 0) + C(0, -46, 7, saff, 1), 1010, 604)
    s += G(P('M-76 0H76V-14H-76ZM-66 -14H70V-28H-66Z', teal, 1) + P('M-70 -28H62V-40H-70Z', verm, 1) + P('M-76 -9H76V-5H-76ZM-66 -23H70V-19H-66Z', cream, None), 1110, 604)
    return s + G(P('M-34 0V-12H34V0ZM-8 -12V-40H8V-12Z', '#8A5A3C', 1) + C(0, -48, 15, verm, 1), 1290, 604)


def key_cabinet(w=636, h=440):
    """Eight hooks in two rows, lined with felt. What hangs there lies above."""
    s = P(cut(w, h, 16), '#6A3A2E', 3) + P(cut(w - 10, h - 10, 13, 5, 5), '#A8684A', 0)
    s += P(cut(w - 36, h - 36, 8, 18, 18), '#1F4A4A', 'cut') + P(''.join(f'M{x} {y}l5 -5l5 5l-5 5Z' for y in range(44, h - 30, 34) for x in range(40 + (y // 34 % 2) * 20, w - 40, 40)), '#285656', None)
    for y in (76, 252):
        s += P(f'M18 {y-14}H{w-18}V{y+6}H18Z', '#7A4636', 1) + P(f'M18 {y-14}H{w-18}V{y-9}H18Z', '#B5784E', None)
        s += ''.join(C(w / 2 + (i - 1.5) * 148, y - 4, 10, 'url(#foil)', 1) + P(f'M{w/2+(i-1.5)*148-3:g} {y-4}h6v22h-6Z', saffD, 0) for i in range(4))
    return s


if __name__ == '__main__':
    save('art/office.svg', R - L, D - U, office(), BOX)
    save('art/office-desk.svg', R - L, D - U, office_desk(), BOX)
    save('art/key-cabinet.svg', 676, 500, G(key_cabinet(), 20, 40))
    save('../player/art/mirror-frame.svg', 530, 660, G(mirror_frame(), 20, 26))
    for name, (c, d, sign) in BOOKS.items():
        save(f'../album/art/book-{name}.svg', 280, 370, G(book(c, d, on(sign, 0, 0, 2.1)), 8, 12))
    save('../album/art/shelf.svg', R - L, D - U, shelf(), BOX)
    save('../item/art/chest.svg', R - L, D - U, chest(), BOX)
    save('../item/art/finds.svg', R - L, D - U, finds(), BOX)
    save('../album/art/open-book.svg', 1260, 396, G(open_book(), 10, 8))
