"""Draws what lies over the whole screen in a battle.  python3 screen.py"""
import os, random, sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '..', '..', 'interface', 'source'))
from stage import *

OUT = '../battle/screen/'
os.makedirs(os.path.join(HERE, '..', 'screen'), exist_ok=True)


def torn(length, depth, rough, step, seed):
    """A strip whose lower edge was torn off by hand: long slopes, now and then a rag."""
    r = random.Random(seed)
    x = 0
    d = f'M-20 -40'
    while x < length + step:
        deep = depth + r.uniform(-rough, rough) + (rough * 1.6 if r.random() < 0.16 else 0)
        d += f'L{x:.0f} {deep:.0f}'
        x += step * r.uniform(0.5, 1.3)
    return d + f'V-40Z'


def edge(length, seed):
    return (
        P(torn(length, 66, 11, 30, seed), '#5E1626', 2)
        + P(torn(length, 45, 9, 26, seed + 1), vermD, 2)
        + P(torn(length, 34, 3, 9, seed + 2), '#F6D9C8', 0)
        + P(torn(length, 27, 6, 24, seed + 3), verm, 1)
    )


save(OUT + 'crisis-edge.svg', 1750, 104, edge(1750, 3))
save(OUT + 'crisis-side.svg', 104, 1000, f'<g transform="matrix(0 1 1 0 0 0)">{edge(1000, 11)}</g>')
save(
    OUT + 'ray.svg',
    120,
    720,
    P('M44 0H76L118 720H2Z', 'url(#ray)', None),
    extra={'ray': lin('ray', (0, '#FFF3C8', 0.75), (0.55, '#FFE3A0', 0.3), (1, '#FFE3A0', 0))},
)
