"""ナギサ: bubbles, coral, her conch, and what she has found on the beach.  python3 nagisa.py"""
import math, os, stage
from stage import bone, at, path, star, ring, n
from bits import bit, sheet, fold

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'nagisa')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '
CORAL, ROSE, PINK, CREAM = '#F27A5E', '#D2503F', '#FFB9A0', '#FFF3E2'
AQUA, TEAL, FOAM, GOLD, INK = '#6CCBC4', '#1F7F86', '#D8F5F0', '#F2B33D', '#2A2440'


def disc(x, y, r):
    return f'M{n(x - r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x + r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x - r)} {n(y)}Z'


def arc(r, half, width):
    """A bow that opens to the left, as a sound does when it leaves a horn."""
    outer = [at(r, a) for a in range(-half, half + 1, half // 4)]
    inner = [at(r - width * math.cos(math.radians(a) * 90 / half), a) for a in range(half, -half - 1, -half // 4)]
    return path(outer + inner)


def film(r, k=1):
    """A bubble is a thin ring of paper, a little tissue, and two cuts of light."""
    shine = f'M{n(-r * .66)} {n(-r * .1)}C{n(-r * .62)} {n(-r * .5)} {n(-r * .36)} {n(-r * .7)} {n(-r * .06)} {n(-r * .72)}C{n(-r * .3)} {n(-r * .56)} {n(-r * .5)} {n(-r * .36)} {n(-r * .66)} {n(-r * .1)}Z'
    return (
        f'<path fill="{AQUA}" opacity=".28" d="{disc(0, 0, r)}"/><path {S}fill="{FOAM}" fill-rule="evenodd" d="{ring(r, r - 7 * k)}"/>'
        f'<path fill="#FFF" d="{shine}{disc(r * .5, r * .5, r * .09)}"/>'
    )


def conch_art():
    body = (
        f'<path {S}fill="{CREAM}" d="M-96 -10C-70 -64 -6 -84 44 -62C66 -76 84 -70 92 -56C104 -60 116 -50 112 -38C124 -34 124 -18 110 -16C98 8 60 34 22 46C-26 60 -80 42 -96 -10Z"/>'
        f'<path fill="{PINK}" d="M44 -62C54 -40 52 4 22 46C40 40 58 32 72 22C84 -8 76 -44 60 -66ZM92 -56C98 -44 96 -8 84 12C94 6 106 -6 110 -16C112 -30 104 -48 92 -56Z"/>'
        f'<path {S}fill="{CORAL}" d="M-96 -10C-78 -40 -48 -56 -16 -54C-34 -30 -34 12 -8 46C-48 50 -84 30 -96 -10Z"/><path fill="{ROSE}" d="M-84 -8C-70 -30 -50 -40 -30 -42C-40 -18 -38 10 -22 36C-52 36 -76 18 -84 -8Z"/>'
    )
    return body + f'<path fill="{GOLD}" d="{disc(118, -27, 9)}"/>'


def toot():
    """Puoo! It flies to the right, wider and wider."""
    bows = [('a', arc(70, 48, 22), CORAL), ('b', arc(70, 48, 16), CREAM), ('c', arc(70, 48, 20), AQUA)]
    bones, tracks = [bone('root')], {}
    for i in range(4):
        g, t = bows[i % 3][0], i / 4
        bones.append(bone(f'w{i}', g))
        near, far = (-90, 0.35), (50, 1.5)
        mix = lambda u: (round(near[0] + (far[0] - near[0]) * u), round(near[1] + (far[1] - near[1]) * u, 2))
        length = 0.4
        # Each begins at another place of the same way, and jumps back to its beginning.
        turn = round(length * (1 - t), 2)
        (x0, k0), (x1, k1) = mix(t), mix(1)
        move, scale = [[0, x0, 0], [turn, x1, 0]], [[0, k0, k0], [turn, k1, k1]]
        if 0 < turn < length:
            move += [[round(turn + 0.01, 2), near[0], 0, 'hold'], [length, x0, 0]]
            scale += [[round(turn + 0.01, 2), near[1], near[1], 'hold'], [length, k0, k0]]
        tracks[f'w{i}'] = dict(move=move, scale=scale)
    stage.write(
        'toot',
        (-10, -70, 100, 140),
        [(g, f'<path {S}fill="{c}" d="{d}"/>', False) for g, d, c in bows],
        bones,
        {'blow': dict(length=0.4, loop=0, bones=tracks)},
        density=1.5,
    )


def bubble():
    """It flies, swallows somebody, or bursts around him."""
    note = f'<path {S}fill="{CORAL}" d="M-12 30V-40L44 -52V18A17 15 0 1 1 32 4V-26L0 -19V40A17 15 0 1 1 -12 26Z"/>'
    shard = f'<path {S}fill="{FOAM}" d="M-26 -6C-10 -18 12 -18 28 -4C12 -8 -8 -8 -22 8Z"/>'
    bones = [bone('root'), bone('note', 'note'), bone('film', 'film')] + [bone(f's{i}', 'shard') for i in range(8)]
    hidden = {f's{i}': dict(alpha=[[0, 0]]) for i in range(8)}

    def burst(t):
        """The shards fly off when the film is gone."""
        tracks = {}
        for i in range(8):
            a = i * 45 + 20
            (x0, y0), (x1, y1) = at(96, a), at(190, a)
            tracks[f's{i}'] = dict(
                move=[[0, round(x0), round(y0)], [t, round(x0), round(y0)], [round(t + 0.3, 2), round(x1), round(y1), 'out']],
                rotate=[[0, a + 90], [t, a + 90], [round(t + 0.3, 2), a + 130]],
                alpha=[[0, 0], [t, 1, 'hold'], [round(t + 0.2, 2), 1], [round(t + 0.3, 2), 0]],
            )
        return tracks

    wobble = lambda t0, t1: [[round(t0 + (t1 - t0) * i / 4, 2), *((1.06, 0.95) if i % 2 else (0.96, 1.05)), 'in-out'] for i in range(5)]
    stage.write(
        'bubble',
        (-112, -112, 224, 224),
        [('note', note, False), ('film', film(104), False), ('shard', shard, False)],
        bones,
        {
            'float': dict(
                length=0.6, loop=0, bones=dict(hidden, film=dict(scale=wobble(0, 0.6)), note=dict(rotate=[[0, -10], [0.3, 10, 'in-out'], [0.6, -10, 'in-out']]))
            ),
            'empty': dict(length=0.6, loop=0, bones=dict(hidden, film=dict(scale=wobble(0, 0.6)), note=dict(alpha=[[0, 0]]))),
            # It closes around somebody, and bursts at 0.8.
            'around': dict(
                length=1.1,
                bones=dict(
                    burst(0.8),
                    film=dict(scale=[[0, 0.5, 0.5], [0.2, 1.15, 1.15, 'back'], *wobble(0.3, 0.72), [0.8, 1.3, 1.3, 'in'], [0.82, 0, 0]]),
                    note=dict(
                        move=[[0, 0, 0], [0.7, 0, -20, 'in-out'], [1.1, 0, -150, 'in']],
                        rotate=[[0, -14], [0.25, 14, 'in-out'], [0.5, -14, 'in-out'], [0.8, 8, 'in-out']],
                        alpha=[[0, 1], [0.95, 1], [1.1, 0]],
                    ),
                ),
            ),
            # The same without a song in it: it carries somebody off his feet.
            'swallow': dict(
                length=1.7,
                bones=dict(
                    burst(1.4),
                    film=dict(scale=[[0, 0.1, 0.1], [0.25, 1.15, 1.15, 'back'], *wobble(0.35, 1.3), [1.4, 1.35, 1.35, 'in'], [1.42, 0, 0]]),
                    note=dict(alpha=[[0, 0]]),
                ),
            ),
            'pop': dict(length=0.32, bones=dict(burst(0.02), film=dict(scale=[[0, 1, 1], [0.02, 0, 0]]), note=dict(alpha=[[0, 0]]))),
        },
    )


def finds():
    """Treasure, or only a pebble."""
    star_ = (
        f'<path {S}fill="{GOLD}" stroke="{GOLD}" stroke-width="16" stroke-linejoin="round" d="{star(5, 52, 24)}"/><path fill="#FFE9A6" d="{star(5, 40, 9)}"/>'
        f'<path fill="{INK}" d="{disc(-10, -4, 4.5)}{disc(12, -4, 4.5)}"/><path fill="{ROSE}" d="M-7 8Q1 20 9 8Z"/>'
    )
    pebble = (
        f'<path {S}fill="#8B8794" d="M-54 10C-60 -20 -30 -44 4 -40C40 -38 60 -14 54 14C46 38 -44 42 -54 10Z"/><path fill="#B4B0BC" d="M-42 -4C-36 -26 -10 -34 10 -30C-6 -22 -28 -14 -42 -4Z"/>'
        f'<path fill="{INK}" d="M-20 2H-4V7H-20ZM10 2H26V7H10ZM-4 18H12V22H-4Z"/>'
    )
    spin = dict(length=0.4, loop=0, bones=dict(root=dict(rotate=[[0, 0], [0.4, 360]])))
    for name, art in (('starfish', star_), ('pebble', pebble)):
        stage.write(name, (-66, -66, 132, 132), [(name, art, False)], [bone('root', name)], {'fly': spin})


def branch(x, y, turn, length, width, depth):
    """Coral forks, and ends in knobs."""
    x1, y1 = x + at(length, turn)[0], y + at(length, turn)[1]
    bend = at(length * 0.5, turn + 14)
    d = f'M{n(x)} {n(y)}Q{n(x + bend[0])} {n(y + bend[1])} {n(x1)} {n(y1)}'
    out = [(width, d)]
    if depth:
        for k, more in ((-34, 0.76), (30, 0.68)):
            out += branch(x1, y1, turn + k, length * more, width * 0.72, depth - 1)
    return out


def coral_art(x, y, turn, length, width, depth, dark, light):
    strips = branch(x, y, turn, length, width, depth)
    draw = lambda colour, part, more: ''.join(
        f'<path {more}fill="none" stroke="{colour}" stroke-width="{n(w * part)}" stroke-linecap="round" d="{d}"/>' for w, d in strips
    )
    return f'<g {S}>{draw(dark, 1, "")}</g>' + draw(light, 0.42, '')


def coral():
    """It shoots up under somebody, and he sits in its branches."""
    pieces = [
        ('mid', coral_art(0, 10, -92, 74, 34, 3, ROSE, CORAL)),
        ('left', coral_art(-34, 10, -122, 60, 26, 2, CORAL, PINK)),
        ('right', coral_art(36, 10, -58, 62, 26, 2, CORAL, PINK)),
    ]
    grow = lambda t: ([[0, 0.5, 0]] if t else []) + [
        [t, 0.5, 0],
        [round(t + 0.1, 2), 0.92, 1.3, 'out'],
        [round(t + 0.2, 2), 1.05, 0.92, 'in-out'],
        [round(t + 0.3, 2), 1, 1, 'in-out'],
        [0.85, 1, 1],
        [1.05, 0.8, 0, 'in'],
    ]
    stage.write(
        'coral',
        (-190, -270, 380, 300),
        [(g, a, False) for g, a in pieces],
        [bone('root'), bone('mid', 'mid'), bone('left', 'left', (-34, 10)), bone('right', 'right', (36, 10))],
        {
            'grow': dict(
                length=1.1,
                bones=dict(
                    mid=dict(scale=grow(0)),
                    left=dict(scale=grow(0.05), rotate=[[0, 20], [0.3, -5, 'out'], [0.7, 4, 'in-out']]),
                    right=dict(scale=grow(0.09), rotate=[[0, -20], [0.34, 5, 'out'], [0.7, -4, 'in-out']]),
                ),
            )
        },
    )


def conch():
    """It whispers, and rocks from side to side."""
    waves = f'<path {S}fill="{AQUA}" d="{arc(64, 40, 14)}"/>'
    bones, tracks = [bone('root'), bone('conch', 'conch')], {}
    for i in range(3):
        t = round(0.25 + i * 0.22, 2)
        bones.append(bone(f'w{i}', 'wave'))
        tracks[f'w{i}'] = dict(
            move=[[0, -70, 0], [t, -70, 0], [round(t + 0.4, 2), -130, 0, 'out']],
            scale=[[0, -0.4, 0.4], [t, -0.4, 0.4], [round(t + 0.4, 2), -1.3, 1.3, 'out']],
            alpha=[[0, 0], [t, 1, 'hold'], [round(t + 0.25, 2), 1], [round(t + 0.4, 2), 0]],
        )
    stage.write(
        'conch',
        (-130, -90, 264, 150),
        [('conch', conch_art(), False), ('wave', waves, False)],
        bones,
        {
            'whisper': dict(
                length=1.2,
                bones=dict(
                    tracks,
                    conch=dict(
                        scale=[[0, 0, 0], [0.18, 1.15, 1.15, 'back'], [0.28, 1, 1, 'in-out'], [1.02, 1, 1], [1.2, 0.2, 0.2, 'in']],
                        rotate=[[0, 20], [0.25, -14, 'in-out'], [0.5, 8, 'in-out'], [0.75, -12, 'in-out'], [1, 6, 'in-out']],
                    ),
                ),
            )
        },
    )


def reef():
    """Her own stage, out of the sea: a scallop for a floor, coral for its wings, pearls for its lights."""
    fan = ''.join(
        f'<path {S if i % 2 else ""}fill="{(PINK, CREAM)[i % 2]}" d="M0 96L{n(at(330, a)[0])} {n(at(330, a)[1] * .6 + 40)}Q{n(at(366, a + 7.5)[0])} {n(at(366, a + 7.5)[1] * .6 + 40)} {n(at(330, a + 15)[0])} {n(at(330, a + 15)[1] * .6 + 40)}Z"/>'
        for i, a in enumerate(range(-180, 0, 15))
    )
    floor = (
        f'<path {S}fill="{CORAL}" d="M-330 30C-300 120 -120 140 0 140C120 140 300 120 330 30C220 66 -220 66 -330 30Z"/><path fill="{ROSE}" d="M-300 74C-240 124 -100 140 0 140C100 140 240 124 300 74C200 108 -200 108 -300 74Z"/>'
        f'<path {S}fill="{CREAM}" d="M-330 30C-220 -4 220 -4 330 30C220 66 -220 66 -330 30Z"/>'
    )
    pearls = ''.join(
        f'<path {S}fill="#FFF" d="{disc(x, 62 - (x / 330) ** 2 * 26, 15)}"/><path fill="{GOLD}" d="{disc(x + 2, 65 - (x / 330) ** 2 * 26, 6)}"/>'
        for x in range(-270, 271, 90)
    )
    left = coral_art(0, 20, -102, 120, 46, 3, ROSE, CORAL)
    right = coral_art(0, 20, -76, 112, 44, 3, ROSE, CORAL)

    def sea(fill, edge, top, shift):
        crests = ''.join(f'q{n(w / 2)} -34 {n(w)} 0' for w in [96] * 9)
        return f'<path {S}fill="{fill}" stroke="{edge}" stroke-width="6" stroke-linejoin="round" d="M{-432 + shift} {top}{crests}Q360 236 0 240Q-360 236 {-432 + shift} {top}Z"/>'

    sway = lambda a: [[0, a], [0.7, -a / 2, 'in-out'], [1.4, a / 2, 'in-out'], [2.1, -a / 2, 'in-out'], [2.8, a / 2, 'in-out'], [3.4, 0, 'in-out']]
    stage.write(
        'reef',
        (-450, -420, 900, 670),
        [
            ('fan', fan, False),
            ('left', left, False),
            ('right', right, False),
            ('floor', floor, False),
            ('pearls', pearls, False),
            ('far', sea(TEAL, AQUA, 110, 0), False),
            ('near', sea(AQUA, FOAM, 148, 0), False),
        ],
        [
            bone('root', None, (0, 236)),
            bone('fan', 'fan', (0, 96)),
            bone('left', 'left', (0, 20)),
            bone('right', 'right', (0, 20)),
            bone('floor', 'floor'),
            bone('pearls', 'pearls'),
            bone('far', 'far'),
            bone('near', 'near'),
        ],
        {
            'rise': dict(
                length=4.2,
                bones=dict(
                    root=dict(scale=[[0, 0.7, 0], [0.33, 1, 1, 'out'], [3.87, 1, 1], [4.2, 0.8, 0, 'in']]),
                    fan=dict(scale=[[0, 0.3, 0], [0.45, 0.3, 0], [0.8, 1.05, 1.15, 'back'], [3.7, 1, 1], [4, 0.6, 0.2, 'in']]),
                    left=dict(move=[[0, -270, 0]], scale=[[0, 0.4, 0], [0.35, 0.4, 0], [0.65, 1, 1.1, 'back'], [0.8, 1, 1]], rotate=sway(-6)),
                    right=dict(move=[[0, 270, 0]], scale=[[0, 0.4, 0], [0.5, 0.4, 0], [0.8, 1, 1.1, 'back'], [0.95, 1, 1]], rotate=sway(6)),
                    far=dict(move=[[round(i * 0.6, 1), (-14, 14)[i % 2], (4, -4)[i % 2], 'in-out'] for i in range(8)]),
                    near=dict(move=[[round(i * 0.6, 1), (16, -16)[i % 2], (-5, 5)[i % 2], 'in-out'] for i in range(8)]),
                    pearls=dict(light=[[0, 0], [0.9, 0], [1, 0.7], [1.4, 0.2], [1.8, 0.7], [2.2, 0.2], [2.6, 0.7], [3, 0.2]]),
                ),
            )
        },
        density=0.8,
    )


if __name__ == '__main__':
    toot()
    bubble()
    finds()
    coral()
    conch()
    reef()
    bit(
        'foam',
        22,
        f'<path fill="{AQUA}" opacity=".3" d="{disc(0, 0, 17)}"/>'
        + sheet(ring(18, 15), FOAM, 'fill-rule="evenodd" ')
        + fold('M-11 -3C-10 -8 -6 -11 -1 -12C-5 -9 -8 -7 -11 -3Z', '#FFF'),
        HOME + '/bits',
    )
    bit('sprig', 22, sheet('M-3 18V4L-14 -6L-10 -10L-2 -4V-17H4V-8L12 -14L15 -10L4 1V18Z', CORAL) + fold('M-1 18V0H2V18Z', PINK), HOME + '/bits')
    bit(
        'fish',
        (30, 20),
        sheet('M-26 -12L-12 -3C0 -16 18 -12 26 0C18 12 0 16 -12 3L-26 12L-21 0Z', GOLD)
        + fold('M2 -11C8 -4 8 4 2 11C12 10 20 6 26 0C20 -6 12 -10 2 -11Z', CORAL)
        + fold(disc(16, -2, 2.6), INK),
        HOME + '/bits',
    )
    bit('pearl', 16, sheet(disc(0, 0, 11), '#FFF8EA') + fold(disc(-3, -3, 4), '#FFF'), HOME + '/bits')
    bit('grit', 14, sheet('M-9 3L-4 -8L8 -6L10 5L-1 9Z', '#8B8794') + fold('M-9 3L-4 -8L8 -6L-1 0Z', '#B4B0BC'), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Nagisa/*     *.svg        skeleton\nBattle/Effects/Nagisa/*     bits/*.svg   scale 2\n')
