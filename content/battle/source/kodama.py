"""コダマ: his bird, leaves, branches and a whole forest.  python3 kodama.py"""
import math, os, stage
from stage import bone, at, path, star, ring, n
from bits import bit, sheet, fold

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'kodama')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '
MOSS, DARK, LEAF, YOUNG, BARK, BARKD, GOLD, INK = '#5F8040', '#3F5A2C', '#7DA050', '#B9CE6A', '#8A5A3C', '#6A4230', '#F2B33D', '#2A2440'


def leaf_path(x, y, turn, size):
    """A pointed leaf with its stem at x, y."""
    t = math.radians(turn)
    c, s = math.cos(t) * size, math.sin(t) * size
    p = lambda u, v: f'{n(x + u * c - v * s)} {n(y + u * s + v * c)}'
    return f'M{p(0, 0)}C{p(.25, -.42)} {p(.75, -.34)} {p(1, 0)}C{p(.75, .34)} {p(.25, .42)} {p(0, 0)}Z'


def bird():
    """It faces right, and thinks highly of itself."""
    body = (
        f'<path {S}fill="{GOLD}" d="M-62 -8L-36 8C-30 40 20 44 38 14C46 0 44 -26 22 -32C-4 -38 -20 -20 -30 -10L-66 -26Z"/><path fill="#FFE9A6" d="M-24 14C-10 34 18 32 30 14C16 20 -6 20 -24 14Z"/>'
        f'<path {S}fill="#D9432F" d="M38 -16L64 -8L38 2Z"/><path fill="{INK}" d="M18 -16A6 6 0 1 1 30 -16A6 6 0 1 1 18 -16Z"/><path fill="#FFF" d="M24 -18A2 2 0 1 1 28 -18A2 2 0 1 1 24 -18Z"/>'
    )
    wing = f'<path {S}fill="#E0962A" d="M16 0C6 -26 -28 -46 -64 -40C-52 -30 -54 -24 -46 -20C-50 -14 -40 -8 -34 -8C-30 0 -12 8 16 0Z"/>'
    flap = lambda up, down: dict(scale=[[0, 1, up], [0.09, 1, down, 'in-out'], [0.18, 1, up, 'in-out']])
    stage.write(
        'bird',
        (-80, -60, 160, 120),
        [('wing', wing, False), ('body', body, False)],
        [bone('root'), bone('far', 'wing', (8, -8)), bone('body', 'body'), bone('near', 'wing', (8, -4))],
        {
            'fly': dict(
                length=0.18,
                loop=0,
                bones=dict(far=flap(1.1, -0.8), near=flap(1, -1), body=dict(move=[[0, 0, 0], [0.09, 0, -6, 'in-out'], [0.18, 0, 0, 'in-out']])),
            )
        },
    )


def root():
    """Roots break through the floor, and hold on."""

    def one(turn, k, fill):
        return f'<path {S}fill="{fill}" transform="rotate({turn}) scale({k})" d="M-20 10C-24 -50 -40 -90 -8 -150C-2 -166 16 -164 14 -150C-6 -100 16 -60 22 10Z"/><path {S}fill="{YOUNG}" transform="rotate({turn}) scale({k})" d="{leaf_path(8, -148, -40, 40)}{leaf_path(4, -120, 200, 32)}"/>'

    crack = f'<path fill="{INK}" opacity=".55" d="M-120 6L-60 -6L-30 6L10 -8L50 4L120 -4L60 16L20 8L-20 18L-60 8Z"/>'
    stage.write(
        'root',
        (-150, -180, 300, 210),
        [('crack', crack, False), ('mid', one(0, 1, BARK), False), ('left', one(-34, 0.9, BARKD), False), ('right', one(36, 0.85, BARKD), False)],
        [bone('root'), bone('crack', 'crack'), bone('left', 'left'), bone('right', 'right'), bone('mid', 'mid')],
        {
            'grow': dict(
                length=1,
                bones=dict(
                    crack=dict(scale=[[0, 0.2, 0.4], [0.1, 1, 1, 'out']], alpha=[[0, 1], [0.8, 1], [1, 0]]),
                    left=dict(
                        scale=[[0, 1, 0], [0.06, 1, 0], [0.16, 1, 1.3, 'out'], [0.26, 1, 1, 'in-out'], [0.75, 1, 1], [1, 0.8, 0, 'in']],
                        rotate=[[0.16, 10], [0.4, -6, 'in-out'], [0.75, 0, 'in-out']],
                    ),
                    right=dict(
                        scale=[[0, 1, 0], [0.1, 1, 0], [0.2, 1, 1.3, 'out'], [0.3, 1, 1, 'in-out'], [0.78, 1, 1], [1, 0.8, 0, 'in']],
                        rotate=[[0.2, -10], [0.4, 6, 'in-out'], [0.75, 0, 'in-out']],
                    ),
                    mid=dict(scale=[[0, 1, 0], [0.12, 1, 1.35, 'out'], [0.24, 1, 1, 'in-out'], [0.72, 1, 1], [0.95, 0.8, 0, 'in']]),
                ),
            )
        },
    )


def branch_art(count=9, seed=0):
    """A bough with its leaves, from the left to the right, 520 long."""
    wood = f'<path {S}fill="{BARK}" d="M-270 14C-160 -30 -60 -50 60 -44C150 -40 220 -22 270 10C210 -6 140 -18 60 -20C-60 -24 -150 0 -262 40Z"/>'
    leaves = ''
    for i in range(count):
        x = -230 + i * 460 / (count - 1)
        y = -34 + (x / 270) ** 2 * 40
        for turn, size, fill in ((-115 + (i * 37 + seed) % 50, 92, (MOSS, DARK, LEAF)[i % 3]), (60 + (i * 53 + seed) % 60, 74, (LEAF, YOUNG, MOSS)[i % 3])):
            leaves += f'<path {S}fill="{fill}" d="{leaf_path(round(x), round(y), turn, size)}"/>'
    return wood + leaves


def canopy():
    """A great bough is held over the whole party."""
    stage.write(
        'canopy',
        (-300, -150, 600, 260),
        [('front', branch_art(), False), ('back', branch_art(8, 20), False)],
        [bone('root'), bone('back', 'back', (270, 10)), bone('front', 'front', (-270, 20))],
        {
            'open': dict(
                length=1.5,
                bones=dict(
                    back=dict(
                        rotate=[[0, 70], [0.3, -6, 'out'], [0.5, 2, 'in-out'], [1.2, -2, 'in-out'], [1.5, 60, 'in']],
                        move=[[0, 260, -60], [0.3, 10, -30, 'out'], [1.2, 10, -30], [1.5, 260, -200, 'in']],
                    ),
                    front=dict(
                        rotate=[[0, -80], [0.08, -80], [0.42, 8, 'out'], [0.6, -3, 'in-out'], [1.2, 2, 'in-out'], [1.5, -70, 'in']],
                        move=[[0, -260, -60], [0.08, -260, -60], [0.42, 0, 0, 'out'], [1.2, 0, 0], [1.5, -260, -200, 'in']],
                    ),
                ),
            )
        },
        density=0.8,
        scale=0.9,
    )


def cradle():
    """Two boughs close around somebody and rock him."""

    def half(side, fills, k):
        d = ''
        for i in range(7):
            a = -60 + i * 22
            x, y = side * math.cos(math.radians(a)) * 120 * k, math.sin(math.radians(a)) * 150 * k
            d += f'<path {S}fill="{fills[i % len(fills)]}" d="{leaf_path(round(x), round(y), (-100 + i * 8) if side > 0 else (-80 - i * 8), 92)}"/>'
        return (
            f'<path {S}fill="{BARK}" d="M0 {160 * k}C{side * 110 * k} {150 * k} {side * 150 * k} 40 {side * 100 * k} {-120 * k}C{side * 126 * k} 20 {side * 84 * k} {120 * k} 0 {136 * k}Z"/>'
            + d
        )

    sway = [[0, -5], [0.4, 5, 'in-out'], [0.8, -5, 'in-out'], [1.2, 4, 'in-out'], [1.6, 0, 'in-out']]
    stage.write(
        'cradle',
        (-190, -220, 380, 410),
        [('left', half(-1, (MOSS, LEAF, DARK), 1), False), ('right', half(1, (LEAF, MOSS, YOUNG), 1), False)],
        [bone('root', None, (0, 160)), bone('left', 'left', (0, 160)), bone('right', 'right', (0, 160))],
        {
            'rock': dict(
                length=1.8,
                bones=dict(
                    root=dict(
                        rotate=sway,
                        scale=[[0, 0.5, 0.2], [0.25, 1.1, 1.15, 'out'], [0.35, 1, 1, 'in-out'], [1.5, 1, 1], [1.8, 1.1, 0.1, 'in']],
                        alpha=[[0, 1], [1.65, 1], [1.8, 0]],
                    ),
                    left=dict(rotate=[[0, -70], [0.4, 4, 'back'], [1.5, 0], [1.8, -50, 'in']]),
                    right=dict(rotate=[[0, 70], [0.4, -4, 'back'], [1.5, 0], [1.8, 50, 'in']]),
                ),
            )
        },
    )


def forest():
    """A row of singing trees grows out of the floor behind the enemies, and the sun falls through them."""

    def tree(h, w, fills, face):
        crown = ''.join(
            f'<path {S}fill="{f}" d="M{-w * k} {y}Q{-w * k * .5} {y - 40} 0 {y - hh}Q{w * k * .5} {y - 40} {w * k} {y}Q{w * k * .5} {y + 26} 0 {y + 16}Q{-w * k * .5} {y + 26} {-w * k} {y}Z"/>'
            for f, y, hh, k in ((fills[0], -h * 0.25, h * 0.5, 1), (fills[1], -h * 0.45, h * 0.42, 0.8), (fills[2], -h * 0.66, h * 0.36, 0.58))
        )
        eyes = f'<path fill="{INK}" d="M{-w * .3} {-h * .28}q10 -12 20 0q-10 -4 -20 0ZM{w * .3 - 20} {-h * .28}q10 -12 20 0q-10 -4 -20 0Z"/>'
        mouth = f'<path fill="{INK}" d="M-14 {-h * .22}A14 18 0 1 0 14 {-h * .22}A14 18 0 1 0 -14 {-h * .22}Z"/><path fill="#D9432F" d="M-8 {-h * .2}A8 8 0 1 0 8 {-h * .2}Z"/>'
        return f'<path {S}fill="{BARK}" d="M-22 0L-14 {-h * .3}H14L22 0Z"/>' + crown + (eyes + mouth if face else '')

    trees = [('a', tree(430, 120, (DARK, MOSS, LEAF), True)), ('b', tree(360, 110, (MOSS, LEAF, YOUNG), True)), ('c', tree(500, 130, (DARK, MOSS, MOSS), True))]
    shafts = ''.join(f'<path fill="#FFF3B0" opacity=".3" d="M{x} -620L{x + 50} -620L{x - 120} 20L{x - 230} 20Z"/>' for x in (-330, -150, 40, 230, 400))
    places = [('a', -380), ('c', -230), ('b', -70), ('a', 90), ('c', 240), ('b', 390)]
    bones = [bone('root')] + [bone(f't{i}', g, (0, 0)) for i, (g, _) in enumerate(places)] + [bone('sun', 'sun')]
    tracks = dict(sun=dict(alpha=[[0, 0], [0.9, 0], [1.2, 1], [3.2, 1], [3.8, 0]], light=[[0, 0.6]], move=[[0, -60, 0], [3.8, 60, 0]]))
    for i, (_, x) in enumerate(places):
        t = round(0.03 + 0.07 * (i * 3 % 6), 2)
        tracks[f't{i}'] = dict(
            move=[[0, x, 0]],
            scale=[
                [0, 0.6, 0],
                [t, 0.6, 0],
                [t + 0.25, 0.95, 1.15, 'out'],
                [t + 0.4, 1, 1, 'in-out'],
                [t + 0.8, 1.06, 0.92, 'in-out'],
                [t + 1.05, 0.96, 1.07, 'in-out'],
                [t + 1.3, 1.05, 0.94, 'in-out'],
                [t + 1.6, 0.97, 1.05, 'in-out'],
                [t + 1.9, 1.05, 0.94, 'in-out'],
                [t + 2.2, 0.97, 1.05, 'in-out'],
                [t + 2.5, 1.05, 0.94, 'in-out'],
                [3.4, 1, 1, 'in-out'],
                [3.8, 0.7, 0, 'in'],
            ],
            rotate=[[0, 0], [t + 0.4, -4, 'in-out'], [t + 0.9, 4, 'in-out'], [t + 1.4, -3, 'in-out'], [t + 1.9, 4, 'in-out'], [t + 2.5, -3, 'in-out'], [3.4, 0, 'in-out']],
        )
    stage.write(
        'forest',
        (-640, -640, 1280, 670),
        [(n_, a, False) for n_, a in trees] + [('sun', shafts, False)],
        bones,
        {'sing': dict(length=3.8, bones=tracks)},
        density=0.6,
        scale=0.8,
    )


if __name__ == '__main__':
    bird()
    root()
    canopy()
    cradle()
    forest()
    bit('leaf', 20, sheet(leaf_path(-16, 0, 0, 32), LEAF) + fold('M-14 0H14L-14 1.6Z', YOUNG), HOME + '/bits')
    bit('feather', 18, sheet('M-14 8C-8 -8 4 -14 15 -12C14 -2 6 8 -8 9L-15 13Z', GOLD) + fold('M-12 9L11 -9L-10 8Z', '#FFE9A6'), HOME + '/bits')
    bit('note', 20, sheet('M-4 8V-15L12 -18V5A6 5 0 1 1 8 1V-11L0 -9V9A6 5 0 1 1 -4 5Z', '#FFF8EA'), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Kodama/*     *.svg        skeleton\nBattle/Effects/Kodama/*     bits/*.svg   scale 2\n')
