"""Draws the small white papers that all effects are strewn with. The game colours them.  python3 bits.py"""
import math, os
from stage import n, at, path, star, ring, scallop

OUT = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'effects')
SHADOW = '<filter id="s" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="2" stdDeviation="1.2" flood-color="#1B2138" flood-opacity=".4"/></filter>'


def bit(name, half, art, folder=OUT):
    """half: half of the picture's width and height. art: shapes around the middle."""
    w, h = half if isinstance(half, tuple) else (half, half)
    os.makedirs(folder, exist_ok=True)
    open(f'{folder}/{name}.svg', 'w').write(
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{2 * w}" height="{2 * h}" viewBox="{-w} {-h} {2 * w} {2 * h}"><defs>{SHADOW}</defs>{art}</svg>\n'
    )


def sheet(d, fill='#FFF', more=''):
    return f'<path filter="url(#s)" fill="{fill}" {more}d="{d}"/>'


def fold(d, fill='#D9D2DE'):
    """A crease or a darker side: drawn on, without a shadow of its own."""
    return f'<path fill="{fill}" d="{d}"/>'


def crescent(r, inner, shift):
    return f'M0 {n(-r)}A{n(r)} {n(r)} 0 1 1 0 {n(r)}A{n(inner)} {n(inner)} 0 1 0 0 {n(-r)}Z' if shift else ''


if __name__ == '__main__':
    bit('scrap-1', 16, sheet('M-11 -8L9 -11L12 6L-3 11Z') + fold('M-3 11L-1 -2L12 6Z'))
    bit('scrap-2', 16, sheet('M-12 4L-2 -11L12 -3L6 10Z') + fold('M-12 4L1 1L6 10Z'))
    bit('scrap-3', 16, sheet('M-10 -10C-2 -4 -6 4 3 11L11 7C4 1 6 -6 -2 -13Z') + fold('M-10 -10C-2 -4 -6 4 3 11L7 9C0 3 0 -6 -6 -12Z'))
    bit('spark', 18, sheet(star(4, 15, 4)))
    bit(
        'star',
        20,
        sheet(star(5, 17, 8))
        + fold('M0 -17L0 0L4.7 -6.5ZM16.2 -5.3L0 0L7.6 2.5ZM10 13.8L0 0L0 8ZM-10 13.8L0 0L-7.6 2.5ZM-16.2 -5.3L0 0L-4.7 -6.5Z', '#E4DDE6'),
    )
    bit('ring', 70, sheet(scallop(18, 56, 4) + ring(42, 0).split('Z')[0] + 'Z', more='fill-rule="evenodd" '))
    bit(
        'puff',
        44,
        sheet('M-30 18C-46 10 -36 -12 -22 -10C-22 -32 6 -36 12 -20C30 -28 42 -6 28 4C40 16 22 30 10 22C0 34 -22 32 -30 18Z')
        + fold('M-24 16C-10 24 12 18 28 4C40 16 22 30 10 22C0 34 -22 32 -30 18Z', '#E0D8E4'),
    )
    bit('slash', (90, 22), sheet('M-86 4C-40 -18 40 -20 86 -4C44 -8 -30 -2 -86 4Z'))
    bit('sun', 130, sheet(star(20, 120, 86)) + fold(star(20, 84, 72), '#EDE6EE'))
    bit('rays', 130, fold(''.join(path([(0, 0), at(124, a), at(124, a + 12)]) for a in range(0, 360, 30)), '#FFF'))
    bit('ripple', (80, 30), sheet('M-74 0A74 24 0 1 1 74 0A74 24 0 1 1 -74 0ZM-60 0A60 17 0 1 0 60 0A60 17 0 1 0 -60 0Z', more='fill-rule="evenodd" '))
