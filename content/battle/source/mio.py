"""ミオ: waves, shells and what floats on them.  python3 mio.py"""
import math, os, re, stage
from stage import bone, at, path, star, ring, scallop
from bits import bit, sheet, fold

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'mio')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '
DEEP, BLUE, SKY, FOAM, GOLD, NIGHT = '#1F4E86', '#2F6FB0', '#7FB7D9', '#FFF8EA', '#F2B33D', '#2A2440'

# A breaker that runs to the right, its crest curling forward. Foot at y = 0, 200 wide.
CURL = 'M-110 0C-70 -10 -50 -60 -20 -96C10 -130 70 -136 96 -100C106 -84 100 -64 84 -62C88 -80 70 -90 54 -80C30 -64 40 -22 100 0Z'


def curl(fill, k=1, x=0, more=S):
    """Its own points for each size: two paths that are alike but for a transform would share one shadow."""
    pairs = iter(re.findall(r'-?[\d.]+', CURL))
    moved = [(float(a) * k + x, float(b) * k) for a, b in zip(pairs, pairs)]
    places = iter(f'{stage.n(a)} {stage.n(b)}' for a, b in moved)
    return f'<path {more}fill="{fill}" d="' + re.sub(r'-?[\d.]+ -?[\d.]+', lambda _: next(places), CURL) + '"/>'


def foam(points, r=13):
    return ''.join(
        f'<path {S if i % 2 == 0 else ""}fill="{FOAM}" d="M{x - r} {y}A{r} {r} 0 1 1 {x + r} {y}A{r} {r} 0 1 1 {x - r} {y}Z"/>'
        for i, (x, y) in enumerate(points)
    )


def shell_art(k=1):
    ribs = ''.join(
        f'<path fill="#EFA48B" d="M0 34L{round(math.sin(a) * 46, 1)} {round(-math.cos(a) * 46 + 2, 1)}L{round(math.sin(a + .1) * 46, 1)} {round(-math.cos(a + .1) * 46 + 2, 1)}Z"/>'
        for a in (-0.9, -0.5, -0.1, 0.3, 0.7)
    )
    return f'<g transform="scale({k})"><path {S}fill="#FFE6D2" d="M0 40L-16 34C-58 20 -62 -18 -44 -30C-40 -48 -18 -56 0 -46C18 -56 40 -48 44 -30C62 -18 58 20 16 34Z"/>{ribs}<path fill="{GOLD}" d="M-16 34L0 28L16 34L0 42Z"/></g>'


def wave():
    """What he sends over the floor: it runs, and breaks."""
    art = curl(DEEP, 1.06, -22) + curl(BLUE) + curl(SKY, 0.72, -14, '') + foam([(78, -104), (92, -88), (60, -116), (-84, -8), (104, -6)])
    stage.write(
        'wave',
        (-150, -150, 290, 170),
        [('wave', art, False), ('drop', f'<path {S}fill="{SKY}" d="M0 -22C14 -2 14 14 0 16C-14 14 -14 -2 0 -22Z"/>', False)],
        [bone('root'), bone('wave', 'wave')] + [bone(f'd{i}', 'drop') for i in range(6)],
        {
            'run': dict(
                length=0.4,
                loop=0,
                bones=dict(
                    wave=dict(
                        scale=[[0, 1, 1], [0.1, 1.06, 0.9, 'in-out'], [0.3, 0.96, 1.08, 'in-out'], [0.4, 1, 1, 'in-out']],
                        rotate=[[0, -3], [0.2, 4, 'in-out'], [0.4, -3, 'in-out']],
                    ),
                    **{f'd{i}': dict(alpha=[[0, 0]]) for i in range(6)},
                ),
            ),
            'break': dict(
                length=0.5,
                bones=dict(
                    wave=dict(scale=[[0, 1, 1], [0.08, 1.3, 1.25, 'out'], [0.3, 1.7, 0.5, 'in'], [0.4, 1.8, 0.2]], alpha=[[0, 1], [0.25, 1], [0.4, 0]]),
                    **{
                        f'd{i}': dict(
                            move=[[0, 0, -80], [0.22, x, y, 'out'], [0.5, x * 1.5, 0, 'in']],
                            scale=[[0, 1.2, 1.2], [0.5, 0.7, 0.7]],
                            rotate=[[0, x / 3], [0.5, 180]],
                            alpha=[[0, 1], [0.42, 1], [0.5, 0]],
                        )
                        for i, (x, y) in enumerate([(-130, -160), (-80, -220), (-20, -250), (50, -240), (100, -190), (150, -130)])
                    },
                ),
            ),
        },
    )


def shell():
    """A shell opens, and something shines in it."""
    pearl = f'<path fill="{FOAM}" d="{star(8, 44, 26)}"/><path {S}fill="#FFF" d="M-15 0A15 15 0 1 1 15 0A15 15 0 1 1 -15 0Z"/>'
    half = f'<path {S}fill="#F3C7B0" d="M0 20L-16 14C-58 6 -56 -22 -40 -26C-18 -34 18 -34 40 -26C56 -22 58 6 16 14Z"/>'
    stage.write(
        'shell',
        (-66, -62, 132, 112),
        [('back', shell_art(), False), ('pearl', pearl, False), ('front', half, False)],
        [bone('root'), bone('back', 'back', (0, 34)), bone('pearl', 'pearl'), bone('front', 'front', (0, 20))],
        {
            'fly': dict(length=0.5, loop=0, bones=dict(root=dict(rotate=[[0, 0], [0.5, 360]]), pearl=dict(alpha=[[0, 0]]), front=dict(alpha=[[0, 0]]))),
            'open': dict(
                length=0.9,
                bones=dict(
                    root=dict(
                        scale=[[0, 0.3, 0.3], [0.14, 1.3, 1.3, 'out'], [0.22, 1.15, 1.15], [0.7, 1.2, 1.2], [0.9, 0.4, 0.4, 'in']],
                        alpha=[[0, 1], [0.78, 1], [0.9, 0]],
                    ),
                    back=dict(scale=[[0, 1, 0.5], [0.3, 1, 1.15, 'back']]),
                    front=dict(move=[[0, 0, 20], [0.3, 0, 34, 'out']]),
                    pearl=dict(
                        move=[[0, 0, 0], [0.24, 0, 0], [0.6, 0, -70, 'out']],
                        scale=[[0, 0, 0], [0.24, 0, 0], [0.4, 1.5, 1.5, 'back'], [0.8, 1.2, 1.2]],
                        rotate=[[0, 0], [0.9, 90]],
                        light=[[0, 0.5]],
                    ),
                ),
            ),
        },
    )


def wheel():
    """Hard to starboard! The wheel of a ship turns before whoever is to dodge."""
    spokes = ''.join(
        f'<path {S}fill="#A9683E" transform="rotate({i * 45})" d="M-8 0L-8 -104C-14 -112 -12 -130 0 -132C12 -130 14 -112 8 -104L8 0Z"/>' for i in range(8)
    )
    art = (
        spokes
        + f'<path {S}fill="#C98750" fill-rule="evenodd" d="{ring(90, 66)}"/><path fill="{GOLD}" fill-rule="evenodd" d="{ring(80, 76)}"/><path {S}fill="{GOLD}" d="{scallop(10, 24, 3)}"/><path fill="{NIGHT}" d="{star(4, 16, 6)}"/>'
    )
    stage.write(
        'wheel',
        (-140, -140, 280, 280),
        [('wheel', art, False)],
        [bone('root'), bone('wheel', 'wheel')],
        {
            'fly': dict(length=0.5, loop=0, bones=dict(root=dict(scale=[[0, 0.6, 0.6]]), wheel=dict(rotate=[[0, 0], [0.5, 180]]))),
            'turn': dict(
                length=1.2,
                bones=dict(
                    root=dict(scale=[[0, 0.6, 0.6], [0.16, 1.25, 1.25, 'back'], [1, 1.2, 1.2], [1.2, 1.6, 1.6, 'out']], alpha=[[0, 1], [1, 1], [1.2, 0]]),
                    wheel=dict(rotate=[[0, 0], [0.2, -20, 'out'], [0.5, 190, 'back'], [0.6, 180], [0.95, 372, 'back'], [1.2, 360]]),
                ),
            ),
        },
    )


def tide():
    """The tide comes in over the whole stage: three rows of waves, each slower than the one before it."""

    def row(fill, edge, y, h, w):
        d = f'M-900 {y + 200}V{y}' + ''.join(f'q{w / 2} {-h} {w} 0' for _ in range(int(1800 / w))) + f'V{y + 200}Z'
        return f'<path {S}fill="{fill}" stroke="{edge}" stroke-width="7" d="{d}"/>'

    rows = [('far', row(DEEP, SKY, 0, 70, 150)), ('mid', row(BLUE, FOAM, 0, 60, 180)), ('near', row(SKY, FOAM, 0, 50, 120))]

    def tracks(up, t):
        return dict(
            far=dict(move=[[0, 260, 260], [t, 60, up - 60, 'out'], [t + 0.9, -60, up - 70, 'in-out'], [t * 2 + 1.4, -300, 260, 'in']]),
            mid=dict(move=[[0, -260, 280], [t + 0.1, -40, up - 16, 'out'], [t + 0.9, 60, up - 24, 'in-out'], [t * 2 + 1.4, 300, 280, 'in']]),
            near=dict(move=[[0, 200, 300], [t + 0.2, 40, up + 30, 'out'], [t + 0.9, -50, up + 24, 'in-out'], [t * 2 + 1.4, -260, 300, 'in']]),
        )

    stage.write(
        'tide',
        (-905, -80, 1810, 285),
        [(n, a, False) for n, a in rows],
        [bone('root')] + [bone(n, n) for n, _ in rows],
        {'tide': dict(length=2.4, bones=tracks(20, 0.5)), 'flood': dict(length=2, bones=tracks(-110, 0.3))},
        density=0.5,
        scale=1,
    )


def ship():
    """The encore: a great wave with a paper steamer on its back. It faces right."""
    big = curl(DEEP, 4.4, -110) + curl(BLUE, 4, -20) + curl(SKY, 3, -80) + curl('#B9DDEE', 1.9, -130)
    crest = foam([(250, -500), (330, -450), (380, -390), (180, -520), (370, -330), (-360, -20), (-200, -60), (420, -20), (100, -480)], 40)
    boat = (
        f'<path {S}fill="{FOAM}" d="M-150 0L-120 60H110L160 -10Z"/><path fill="#D9432F" d="M-132 36L-120 60H110L128 30Z"/><path {S}fill="{FOAM}" d="M-80 0V-50H60V0Z"/><path fill="{BLUE}" d="M-64 -36H-40V-16H-64ZM-26 -36H-2V-16H-26ZM12 -36H36V-16H12Z"/>'
        f'<path {S}fill="#D9432F" d="M-40 -50V-120H0V-50Z"/><path fill="{NIGHT}" d="M-44 -120H4V-104H-44Z"/><path {S}fill="{GOLD}" d="M90 -8V-130L146 -104L98 -80V-8Z"/>'
    )
    smoke = f'<path {S}fill="{FOAM}" d="M-40 20C-62 10 -48 -20 -28 -16C-26 -44 10 -48 18 -28C40 -38 56 -8 38 6C48 24 22 40 8 28C-8 44 -34 40 -40 20Z"/>'
    run = dict(
        big=dict(rotate=[[0, -3], [0.4, 3, 'in-out'], [0.8, -3, 'in-out']], scale=[[0, 1, 1], [0.4, 1.03, 0.96, 'in-out'], [0.8, 1, 1, 'in-out']]),
        boat=dict(
            move=[[0, -190, -400], [0.4, -170, -425, 'in-out'], [0.8, -190, -400, 'in-out']], rotate=[[0, -40], [0.4, -28, 'in-out'], [0.8, -40, 'in-out']]
        ),
        s0=dict(move=[[0, -20, -130], [0.8, -190, -240, 'out']], scale=[[0, 0.4, 0.4], [0.8, 1.3, 1.3]], alpha=[[0, 1], [0.5, 1], [0.8, 0]]),
        s1=dict(
            move=[[0, -105, -185], [0.4, -190, -240, 'out'], [0.41, -20, -130, 'hold'], [0.8, -105, -185]],
            scale=[[0, 0.85, 0.85], [0.4, 1.3, 1.3], [0.41, 0.4, 0.4, 'hold'], [0.8, 0.85, 0.85]],
            alpha=[[0, 1], [0.4, 0], [0.41, 1, 'hold'], [0.8, 1]],
        ),
    )
    stage.write(
        'ship',
        (-640, -600, 1140, 620),
        [('big', big + crest, False), ('boat', boat, False), ('smoke', smoke, False)],
        [bone('root'), bone('big', 'big'), bone('boat', 'boat', parent='big'), bone('s0', 'smoke', parent='boat'), bone('s1', 'smoke', parent='boat')],
        {'run': dict(length=0.8, loop=0, bones=run)},
        density=0.6,
    )


if __name__ == '__main__':
    wave()
    shell()
    wheel()
    tide()
    ship()
    bit('drop', 16, sheet('M0 -14C10 0 10 11 0 12C-10 11 -10 0 0 -14Z', SKY) + fold('M-3 -2C-7 5 -4 9 0 9C-3 6 -3 2 -3 -2Z', FOAM), HOME + '/bits')
    bit(
        'cockle',
        22,
        '<g transform="scale(.36)"><defs><filter id="shadow"><feDropShadow dx="0" dy="4" stdDeviation="3" flood-color="#1B2138" flood-opacity=".4"/></filter></defs>'
        + shell_art()
        + '</g>',
        HOME + '/bits',
    )
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Mio/*     *.svg        skeleton\nBattle/Effects/Mio/*     bits/*.svg   scale 2\n')
