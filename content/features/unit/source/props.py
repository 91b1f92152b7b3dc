"""Writes props/: what the popups of the unit editor are set with. python3 props.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from paper import *

paper.ROOT = os.path.join(here, '..')
wood, woodL, woodD = '#A8743E', '#C9965A', '#7A5029'
line = lambda d, c, w=3: f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"/>'


def cupboard(w, h):
    """A cupboard for shields, open in front. Whatever stands on its board stands 34 above the lower edge."""
    back = P(cut(w, h, 12), woodD, 1) + P(cut(w - 24, h - 30, 8, 12, 12), plumD, 'cut')
    boards = ''.join(P(f'M{x} 14h3v{h-40}h-3Z', '#3C2042', None) for x in range(110, w - 40, 118))
    shelf = P(f'M4 {h-38}H{w-4}L{w} {h-24}H0Z', woodL, 1) + P(f'M0 {h-24}H{w}V{h-4}L{w-6} {h}H6L0 {h-4}Z', wood, 1)
    x, y = w - 150, h - 36
    swords = ''.join(
        G(P('M-5 -118L0 -130L5 -118V-34H-5Z', c, 0) + P('M-17 -36H17V-28H-17Z', saffD, 0) + P('M-4 -28H4V0H-4Z', vermD, None), x + dx, y - 18, r=r)
        for dx, r, c in ((-14, -13, '#D9D2E4'), (16, 12, '#EFE9F5'), (0, -1, '#FFF8EA'))
    )
    barrel = P(f'M{x-38} {y-62}H{x+38}L{x+33} {y}H{x-33}Z', wood, 1) + P(f'M{x-38} {y-52}H{x+38}L{x+37} {y-42}H{x-37}ZM{x-35} {y-20}H{x+35}L{x+34} {y-10}H{x-34}Z', saffD, 0)
    return back + boards + shelf + swords + barrel


def notebook(w, h):
    """The director's notebook, bound at the left. Six lines of 58, the first from 8 on."""
    page = P(cut(w - 26, h - 8, 8, 22, 8), sand, 1) + P(cut(w - 26, h - 10, 8, 18, 2), '#FDF3DD', 1)
    rules = ''.join(P(f'M40 {8+58*i}H{w-22}v1.6H40Z', '#CFDCE0', None) for i in range(1, 7) if 8 + 58 * i < h - 12)
    margin = P(f'M386 6h2v{h-20}h-2Z', '#EDB0A2', None)
    rings = ''.join(C(32, 24 + 40 * i, 6, '#8C7F6A', 'cut') + line(f'M32 {24+40*i}C20 {12+40*i} 4 {14+40*i} 4 {24+40*i}S18 {34+40*i} 30 {27+40*i}', '#7E7690', 4.5) for i in range(int((h - 30) / 40) + 1))
    return page + rules + margin + rings


def gift_table(w, h):
    """A table laid for presents. Its top lies 40 below the upper edge."""
    scallops = ''.join('a28 20 0 0 1 -56 0' for _ in range(int((w - 40) / 56)))
    rest = w - 40 - 56 * int((w - 40) / 56)
    cloth = f'M20 36H{w-20}V{h-26}h-{rest/2:g}{scallops}H20Z'
    hem = cloth.replace(f'V{h-26}', f'V{h-34}')
    return P(cloth, saffD, 1) + P(hem, verm, 0) + P(f'M24 0H{w-24}L{w} 40H0Z', '#E9604B', 1)


def casting(w, h):
    """Portraits on a line, still without faces."""
    rope = line(f'M0 22Q{w/2} 66 {w} 22', '#B98E55', 5)

    def slip(x, y, r, c):
        face = C(0, 62, 25, c, None) + P('M-42 128Q-40 88 0 88Q40 88 42 128Z', c, None)
        crownlet = P('M-20 38L-22 16L-9 27L0 10L9 27L22 16L20 38Z', saff, 0)
        return G(P(cut(104, 138, 7, -52, 0), white, 1) + P(cut(88, 122, 5, -44, 8), sand, 'cut') + face + crownlet + P('M-5 -14H5V12H-5Z', woodL, 0), x, y, r=r)

    return rope + slip(w * 0.19, 38, -5, '#C3A9C6') + slip(w * 0.5, 50, 2, '#A9C4CE') + slip(w * 0.81, 38, 6, '#E0B3A0')


def spot(w, h):
    """Light on whatever is picked."""
    return f'<path d="M{w*.36:g} 0H{w*.64:g}L{w} {h-14}H0Z" fill="url(#beam)"/>' + E(w / 2, h - 14, w / 2, 12, '#FFE9A8')


def picked(w, h):
    """A ring around a picture of 120."""
    d = cut(124, 124, 12, (w - 124) / 2, (h - 124) / 2)
    ring = lambda c, width, more='': f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{width}" stroke-linejoin="round"{more}/>'
    return ring('#FFD670', 16, ' filter="url(#halo)"') + ring(white, 13) + ring(saff, 8)


if __name__ == '__main__':
    for name, draw, w, h in (
        ('cupboard', cupboard, 1120, 200), ('notebook', notebook, 1140, 376),
        ('gift-table', gift_table, 980, 150), ('casting', casting, 400, 210), ('spot', spot, 132, 168), ('picked', picked, 148, 148),
    ):
        save(f'props/{name}.svg', w + 16, h + 16, draw(w, h), (-8, -8, w + 16, h + 16))
