"""Writes props/: the prop room's own things, on which the popups of the dungeon write. python3 props.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *

paper.ROOT = os.path.join(here, '..')
wood, woodL, woodD, dark = '#A8743E', '#C9965A', '#7A5029', '#4E3220'
kraft, kraftL, kraftD = '#DDB57E', '#F0D7AC', '#B98E55'
line = lambda d, c, w=3: f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"/>'
heart = lambda x, y, r, c, f=0: P(f'M{x} {y+r}L{x-r} {y}Q{x-r*1.15:g} {y-r*.9:g} {x-r*.45:g} {y-r*.9:g}Q{x} {y-r*.9:g} {x} {y-r*.3:g}Q{x} {y-r*.9:g} {x+r*.45:g} {y-r*.9:g}Q{x+r*1.15:g} {y-r*.9:g} {x+r} {y}Z', c, f)


def peg(x, y):
    return C(x, y, 9, woodD, 1) + C(x, y - 1, 6, saff, 0)


def tag(w, h):
    """A luggage tag on its peg. Its paper begins 40 below the peg; the upper 44 of it are for the string."""
    m = w / 2
    d = f'M{m-38} 40H{m+38}L{w} 84V{h-8}L{w-8} {h}H8L0 {h-8}V84Z'
    inner = f'M{m-34} 48H{m+34}L{w-8} 88V{h-12}L{w-12} {h-8}H12L8 {h-12}V88Z'
    eye = C(m, 66, 13, verm, 0) + C(m, 66, 6, '#5A3A22', 'cut')
    string = line(f'M{m} 66C{m-22} 44 {m-16} 12 {m} 4C{m+16} 12 {m+22} 44 {m} 66', '#FFF8EA', 4)
    return P(d, kraftD, 1) + P(inner, kraft, None) + eye + string + peg(m, 8)


def hook(w, h):
    """The same place without anybody."""
    m = w / 2
    d = f'M{m-38} 40H{m+38}L{w} 84V{h-8}L{w-8} {h}H8L0 {h-8}V84Z'
    return P(d, '#F3E6CB', 'cut') + peg(m, 8)


def plank(w, h):
    return P(cut(w, h, 6), woodD, 1) + P(cut(w - 6, h - 9, 5, 3, 2), woodL, None) + P(''.join(f'M{x} 8h46v2h-46ZM{x+64} 17h28v2h-28Z' for x in range(24, w - 100, 132)), wood, None)


def crate(w, h):
    """Something useful is in it. The round window is 118 wide, its middle 80 below the edge; the label leaves 16 at three sides."""
    boards = P(cut(w, h, 10), woodD, 1) + ''.join(P(f'M6 {y}H{w-6}V{y+41}H6Z', wood if i % 2 else '#B37E46', None) for i, y in enumerate(range(6, h - 40, 44)))
    rim = P(f'M0 10L10 0H30V{h}H10L0 {h-10}ZM{w} 10L{w-10} 0H{w-30}V{h}H{w-10}L{w} {h-10}Z', woodL, 1)
    nails = P(''.join(f'M{x-4} {y}a4 4 0 0 1 8 0a4 4 0 0 1 -8 0Z' for x in (15, w - 15) for y in (18, h - 18)), dark, None)
    window = C(w / 2, 80, 67, woodL, 1) + C(w / 2, 80, 59, '#28575C', 'cut')
    label = P(cut(w - 32, h - 170, 8, 16, 154), sand, 1) + P(cut(w - 40, h - 180, 6, 20, 158), white, None)
    return boards + rim + nails + window + label


def window(w, h):
    """The crate's, small."""
    return C(w / 2, h / 2, w / 2, woodL, 1) + C(w / 2, h / 2, w / 2 - 4, '#28575C', 'cut')


def picked(w, h):
    """Light around the crate that is picked; the crate is 16 smaller at each side."""
    d = cut(w - 16, h - 16, 16, 8, 8)
    ring = lambda c, width, more='': f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{width}" stroke-linejoin="round"{more}/>'
    return ring('#FFD670', 16, ' filter="url(#halo)"') + ring(white, 13) + ring(saff, 8)


def ledger(w, h):
    """The prop master's book, open."""
    cover = P(cut(w, h, 12), tealD, 1) + P(cut(w - 12, h - 12, 10, 6, 6), teal, None)
    pages = P(cut(w - 32, h - 26, 6, 16, 10), sandD, 1) + P(cut(w - 38, h - 30, 6, 19, 10), '#FDF3DD', None)
    ribbon = P(f'M{w-106} 0H{w-82}V66L{w-94} 54L{w-106} 66Z', verm, 1)
    return cover + pages + P(f'M116 14h2v{h-36}h-2Z', '#EDB0A2', None) + ribbon


def rest(w, h):
    """A corner to catch one's breath, lit by a lantern. Whoever rests stands 52 above the lower edge."""
    m = w / 2
    back = P(f'M0 {h}V{m}A{m} {m} 0 0 1 {w} {m}V{h}Z', woodL, 1) + P(f'M12 {h-10}V{m+6}A{m-12} {m-12} 0 0 1 {w-12} {m+6}V{h-10}Z', '#1E5258', 'cut')
    glow = C(m, h - 120, 130, 'url(#lamp)', None, 'opacity=".75"')
    shelf = P(f'M{w-104} {h-190}H{w-22}V{h-180}H{w-104}Z', wood, 1) + ''.join(P(f'M{x} {h-190}V{h-190-t}H{x+14}V{h-190}Z', c, 0) for x, t, c in ((w - 98, 40, verm), (w - 82, 32, saff), (w - 66, 44, moss), (w - 44, 26, plum)))
    trunk = G(P('M-62 0V-58H62V0Z', vermD, 1) + P('M-66 -58Q-66 -88 -34 -88H34Q66 -88 66 -58Z', verm, 1) + P('M-44 0V-86H-32V0ZM32 0V-86H44V0Z', saffD, 0) + P('M-10 -66H10V-46H-10Z', saff, 0), 84, h - 40, 0.9)
    rug = P(f'M18 {h-46}H{w-18}L{w-2} {h-12}H2Z', plum, 1) + P(f'M30 {h-40}H{w-30}L{w-18} {h-18}H18Z', '#8A4E8E', None)
    hearts = heart(w - 58, 96, 13, '#F08A5A') + heart(w - 84, 66, 8, '#F5B08A')
    return back + glow + lantern(round(m), 62, 1.0, saff, True, 50) + shelf + trunk + rug + hearts


def gate(w, h):
    """The way on: through an arch one sees the next arch, and the next. Doors are apart."""
    m = w / 2
    arch = lambda a, top, foot: f'M{m-a:g} {foot}V{top+a:g}A{a:g} {a:g} 0 0 1 {m+a:g} {top+a:g}V{foot}Z'
    s = P(arch(m, 0, h), woodD, 2) + P(arch(m - 12, 10, h), woodL, None) + P(arch(m - 40, 40, h - 20), '#16424A', 'cut')
    for a, top, foot, c in ((150, 96, h - 44, '#1F5C64'), (112, 146, h - 66, '#2C7A80'), (78, 192, h - 84, '#58A39C')):
        s += P(arch(a, top, foot), c, 1)
    s += C(m, h - 170, 96, 'url(#lamp)', None)
    s += P(f'M{m-168} {h-20}L{m-70} {h-92}H{m+70}L{m+168} {h-20}Z', '#7A3E2E', 0) + P(f'M{m-60} {h-20}L{m-26} {h-92}H{m+26}L{m+60} {h-20}Z', verm, None)
    s += ''.join(C(x, y, 5, '#FFE9A8', 0) for x, y in ((24, h - 90), (24, h - 220), (w - 24, h - 90), (w - 24, h - 220)))
    return s + P(f'M{m-30} -8H{m+30}L{m+20} 44H{m-20}Z', verm, 1) + star(m, 16, 14, saff)


def door(w, h):
    """The left half. It turns about its left edge."""
    d = f'M0 {h}V{w}A{w} {w} 0 0 1 {w} 0V{h}Z'
    grain = P(''.join(f'M{x} {max(0, w-(w*w-(w-x)**2)**.5)+14:.0f}V{h-8}h3V{max(0, w-(w*w-(w-x)**2)**.5)+14:.0f}Z' for x in (40, 82, 124)), woodD, None)
    return P(d, wood, 1) + grain + P(f'M0 {h-90}H{w}V{h-66}H0ZM0 {w+6}H{w}V{w+30}H0Z', dark, 0) + C(w - 20, h - 150, 10, saff, 0)


def temper(w, h):
    """What hangs over somebody who sulks."""
    puff = lambda x, y, r, c: C(x, y, r, c, 1)
    s = ''.join(puff(x, y, r, '#3A4058') for x, y, r in ((70, 100, 56), (w - 70, 100, 56), (150, 70, 64), (w - 150, 66, 68), (w / 2, 62, 60)))
    s += P(f'M40 96H{w-40}V140Q{w-46} 156 {w-66} 156H66Q46 156 40 140Z', '#4A5170', None) + ''.join(C(x, y, r, '#4A5170', None) for x, y, r in ((80, 108, 46), (w - 80, 108, 46), (156, 84, 54), (w - 156, 80, 58), (w / 2, 78, 50)))
    knot = line(f'M{w/2-70} 104C{w/2-50} 58 {w/2+10} 60 {w/2+4} 96S{w/2-52} 122 {w/2-30} 84S{w/2+46} 66 {w/2+52} 104S{w/2+6} 130 {w/2+22} 92', '#C9D2E8', 6)
    return s + knot + P(f'M{w-150} 138H{w-110}L{w-126} 168H{w-104}L{w-150} 222L{w-138} 182H{w-160}Z', saff, 1)


def drop(w, h):
    return P(f'M{w/2} 0Q{w} {h*.6:g} {w/2} {h}Q0 {h*.6:g} {w/2} 0Z', '#A9C4E8', None)


if __name__ == '__main__':
    for name, w, h, art in (
        ('tag', 176, 300, tag(176, 300)), ('hook', 176, 300, hook(176, 300)), ('plank', 980, 26, plank(980, 26)),
        ('crate', 296, 340, crate(296, 340)), ('picked', 312, 356, picked(312, 356)), ('window', 60, 60, window(60, 60)),
        ('ledger', 1000, 420, ledger(1000, 420)), ('rest', 270, 340, rest(270, 340)),
        ('gate', 440, 520, gate(440, 520)), ('door', 180, 460, door(180, 460)), ('temper', 420, 226, temper(420, 226)), ('drop', 12, 40, drop(12, 40)),
    ):
        save(f'props/{name}.svg', w + 16, h + 16, art, (-8, -8, w + 16, h + 16))
