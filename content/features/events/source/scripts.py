"""Event 3, 大シミ退治: the archive where a silverfish has been at the scripts."""
import random

from signs import *

SILVER, DEEP = '#A9B7C6', '#2E3A4E'
TINTS = dict(red=('#6E3A48', '#D9604A'), blue=('#34577E', '#5E9EC8'), green=('#3E6A52', '#7FB06A'))


def bitten(x, y, k, r, c='#FFFBF0', lines='#C9BBA0', seed=1):
    """A page of a script, with round bites out of its edge."""
    rnd = random.Random(seed)
    d = 'M-46 -62H46'
    for i in range(4):
        y0 = -62 + i * 31
        d += f'V{y0+6}' + (f'A{rnd.randint(9,14)} 10 0 0 0 46 {y0+25}' if rnd.random() < 0.75 else '') + f'V{y0+31}'
    d += 'H14A15 13 0 0 0 -16 62H-46V18A13 12 0 0 0 -46 -8Z'
    return G(P(d, c, 1) + P(''.join(f'M-34 {q}H{w}v4H-34Z' for q, w in ((-46, 24), (-32, 18), (-18, 28), (-4, 20), (26, 8), (40, -22))), lines, None), x, y, k, r=r)


def archive(tint):
    """Shelves of scripts, tied with the colour in which the silverfish comes today. Calm in the middle."""
    wall, ribbon = TINTS[tint]
    rnd = random.Random(11)
    b = bg(mix(wall, '#10182A', 0.45)) + rings(667, 330, (700, mix(wall, '#10182A', 0.3)), (540, mix(wall, '#10182A', 0.14)), (380, wall), (230, mix(wall, '#FFF3D0', 0.2)), f=2)
    shelf = ''
    for side in (0, 1):
        s = P('M-240 -160H196V900H-240Z', '#3A3346', 3) + P('M-240 -160H180V900H-240Z', '#2A2434', 'cut')
        for j in range(6):
            y = 24 + j * 138
            x = -236
            while x < 150:
                w = rnd.randint(30, 46)
                h = rnd.randint(70, 104)
                if rnd.random() < 0.84:
                    c = rnd.choice(('#D9DEE6', '#C3CBD6', '#E8E4DA', '#B3BECC'))
                    s += P(f'M{x} {y}V{y-h}H{x+w-4}V{y}Z', c, 0) + P(f'M{x} {y-h*.45:.0f}h{w-4}v9h-{w-4}Z', ribbon, None)
                x += w
            s += P(f'M-240 {y}H184V{y+16}H-240Z', '#5E5468', 1)
        shelf += f'<g transform="translate({1334 if side else 0} 0) scale({-1 if side else 1} 1)">{s}</g>'
    b += shelf + P(f'M{L-20} 690H{R+20}V{D+20}H{L-20}Z', '#463A4C', 3) + P(f'M{L-20} 690H{R+20}V697H{L-20}Z', '#7A6A7E', None)
    b += E(667, 720, 460, 40, '#FFF3D0', None, 'opacity=".1"')
    return b + ''.join(bitten(*a, seed=i) for i, a in enumerate(((250, 770, 0.9, -70), (380, 800, 0.8, 24), (940, 800, 0.85, -30), (1080, 770, 0.9, 74), (700, 812, 0.7, 8), (300, 300, 0.7, 16), (1040, 250, 0.7, -20), (1000, 420, 0.6, 30), (350, 470, 0.6, -24))))
