"""オキ: strings, sparks, hammer and hearth.  python3 oki.py"""
import math, os, stage
from stage import bone, at, path, star, scallop, n
from bits import bit, sheet, fold

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'oki')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '
COAL, IRON, STEEL, SHINE = '#2E2226', '#4A4350', '#7D7486', '#C9C0CC'
RED, FIRE, AMBER, PALE = '#C8341E', '#F07A24', '#FFC24A', '#FFF3C4'
WOOD, WOODD, BRICK, BRICKD = '#B5713F', '#7A4428', '#9A4A34', '#6E3028'


def tongue(x, y, w, h, lean=0):
    """A tongue of flame that stands at x, y."""
    p = lambda u, v: f'{n(x + u)} {n(y - v)}'
    return (
        f'M{p(-w, h * .12)}C{p(-w * 1.3, h * .46)} {p(lean * .3 - w * .1, h * .55)} {p(lean, h)}C{p(w * .5 + lean * .4, h * .74)} {p(w * 1.3, h * .42)} {p(w, h * .12)}'
        f'C{p(w * .8, -h * .05)} {p(-w * .8, -h * .05)} {p(-w, h * .12)}Z'
    )


def fire(x, y, w, h, lean=0):
    """Three papers, one in the other."""
    return (
        f'<path {S}fill="{RED}" d="{tongue(x, y, w, h, lean)}"/><path {S}fill="{FIRE}" d="{tongue(x + lean * .05, y, w * .72, h * .74, lean * .7)}"/>'
        f'<path fill="{AMBER}" d="{tongue(x, y, w * .46, h * .48, lean * .4)}"/>'
    )


def bolt(length, bends, width):
    """A spark as it leaves a string: it forks, and ends in a point."""
    top, low = [], []
    for i in range(bends + 1):
        x, y, w = length * i / bends, (0, 9, -7, 8, -5)[i % 5] * length / 130, width * (1 - i / bends)
        top.append((x, y - w))
        low.append((x + 4, y + w))
    fork = [(length * 0.42, 0), (length * 0.62, -length * 0.22), (length * 0.5, 2)]
    return path(top + low[::-1]) + path(fork)


def wave(x0, x1, height, width, waves):
    """A string that swings, as a strip of paper."""
    point = lambda i, w: (x0 + (x1 - x0) * i / (waves * 14), height * math.sin(i / 14 * math.pi * 2) * math.sin(i / (waves * 14) * math.pi) + w)
    steps = range(waves * 14 + 1)
    return path([point(i, -width) for i in steps] + [point(i, width) for i in reversed(steps)])


def string():
    """A spark runs along a string. It flies to the right."""
    head = f'<path {S}fill="{FIRE}" d="{star(7, 42, 15, -90)}"/><path fill="{PALE}" d="{star(7, 24, 9, -70)}"/>'
    line = f'<path {S}fill="{AMBER}" d="{wave(-330, 0, 24, 3.4, 4)}"/>'
    swing = [[round(0.03 * i, 2), 1, 1 if i % 2 == 0 else -1] for i in range(5)]
    stage.write(
        'string',
        (-340, -50, 390, 100),
        [('line', line, False), ('head', head, False)],
        [bone('root'), bone('line', 'line'), bone('head', 'head')],
        {'run': dict(length=0.12, loop=0, bones=dict(line=dict(scale=swing), head=dict(rotate=[[0, 0], [0.12, 103]], light=[[0, 0.3]])))},
        density=1.5,
    )


def crackle():
    """Crack! Needles of light shoot out one after another, as from a paper firework."""
    needle = f'<path {S}fill="{AMBER}" d="{bolt(150, 4, 7)}"/><path fill="{PALE}" d="{bolt(92, 3, 4)}"/>'
    tip = f'<path {S}fill="{FIRE}" d="{star(6, 20, 7)}"/>'
    core = f'<path {S}fill="{PALE}" d="{star(9, 46, 24)}"/>'
    bones, tracks = [bone('root')], {}
    for i in range(9):
        turn, t, k = i * 40 + (i * 23 % 17), round(0.02 * (i * 4 % 9), 2), round(0.8 + (i * 5 % 4) * 0.14, 2)
        bones += [bone(f'n{i}', 'needle'), bone(f't{i}', 'tip', (150, 0), f'n{i}')]
        tracks[f'n{i}'] = dict(
            rotate=[[0, turn]],
            scale=([[0, 0.1, 0.1]] if t else []) + [[t, 0.1, 0.1], [round(t + 0.07, 2), k, k, 'out'], [0.5, round(k * 1.1, 2), round(k * 0.5, 2)]],
            alpha=([[0, 0]] if t else []) + [[t, 1, 'hold'], [0.3, 1], [0.5, 0]],
        )
    stage.write(
        'crackle',
        (-50, -50, 230, 100),
        [('needle', needle, False), ('tip', tip, False), ('core', core, False)],
        bones + [bone('core', 'core')],
        {
            'crack': dict(
                length=0.5, bones=dict(tracks, core=dict(scale=[[0, 0.4, 0.4], [0.06, 1.5, 1.5, 'out'], [0.28, 0, 0, 'in']], rotate=[[0, 0], [0.28, 60]]))
            )
        },
    )


def forge():
    """An anvil under somebody, and a great hammer from above. Its blow falls at 0.38."""
    anvil = (
        f'<path {S}fill="{COAL}" d="M-58 0L-42 -26H42L58 0Z"/><path {S}fill="{IRON}" d="M-34 -22C-20 -40 -22 -52 -44 -60H-96C-124 -62 -146 -74 -158 -92H112V-64H52C24 -56 20 -40 36 -22Z"/>'
        f'<path fill="{STEEL}" d="M-158 -92H112V-82H-146Z"/><path fill="{COAL}" d="M76 -82H92V-72H76Z"/>'
    )
    hammer = (
        f'<path {S}fill="{WOOD}" d="M-12 -20H12L16 230C16 246 -16 246 -16 230Z"/><path fill="{WOODD}" d="M-14 150H14L15 162H-14ZM-15 176H15L15 188H-15Z"/>'
        f'<path {S}fill="{IRON}" d="M-112 -62L-96 -70H66L96 -52V4L66 22H-96L-112 14Z"/><path fill="{STEEL}" d="M-96 -70H66L96 -52H-112V-62Z"/><path fill="{FIRE}" d="M-112 -62L-96 -70H-80V22H-96L-112 14Z"/>'
        f'<path fill="{AMBER}" d="{star(5, 20, 9)}" transform="translate(6 -22)"/>'
    )
    plate = f'<path {S}fill="{FIRE}" d="{path([at(190 if i % 2 == 0 else (84, 112)[i // 2 % 2], -180 + i * 12) for i in range(16)])}"/><path fill="{PALE}" d="{path([at(120 if i % 2 == 0 else 62, -180 + i * 12) for i in range(16)])}"/>'
    stage.write(
        'forge',
        (-200, -200, 400, 450),
        [('anvil', anvil, False), ('plate', plate, False), ('hammer', hammer, False)],
        [bone('root'), bone('plate', 'plate'), bone('anvil', 'anvil'), bone('hammer', 'hammer', (0, 232))],
        {
            'strike': dict(
                length=1,
                bones=dict(
                    anvil=dict(
                        scale=[
                            [0, 0.4, 0],
                            [0.14, 1.05, 1.15, 'out'],
                            [0.2, 1, 1, 'in-out'],
                            [0.37, 1, 1],
                            [0.41, 1.12, 0.72, 'out'],
                            [0.54, 1, 1, 'back'],
                            [0.84, 1, 1],
                            [1, 0.7, 0, 'in'],
                        ]
                    ),
                    # Its handle turns about a hand that isn't there, right of the anvil.
                    hammer=dict(
                        move=[
                            [0, 236, -430],
                            [0.26, 256, -450, 'out'],
                            [0.38, 242, -346, 'in'],
                            [0.5, 246, -382, 'out'],
                            [0.62, 242, -352, 'in'],
                            [0.8, 246, -370],
                            [1, 306, -620, 'in'],
                        ],
                        rotate=[[0, 30], [0.26, 52, 'out'], [0.38, -88, 'in'], [0.5, -62, 'out'], [0.62, -86, 'in'], [0.8, -70], [1, 10, 'in']],
                        scale=[[0, 0.3, 0.3], [0.12, 1, 1, 'back']],
                        alpha=[[0, 0], [0.06, 1], [0.88, 1], [1, 0]],
                    ),
                    plate=dict(
                        move=[[0, 0, -150]],
                        scale=[[0, 0, 0], [0.37, 0, 0], [0.44, 1.25, 1.25, 'out'], [0.6, 1.35, 0.9], [0.66, 0, 0]],
                        light=[[0, 0.4]],
                    ),
                ),
            )
        },
    )


def palm():
    """A hand of fire at somebody's back: you can do it."""
    hand = 'M-46 66C-62 30 -58 6 -52 -4L-50 -62C-50 -78 -30 -78 -29 -62L-27 -18L-24 -88C-23 -104 -3 -104 -3 -88L-1 -20L6 -84C8 -99 27 -97 26 -82L21 -14L34 -58C39 -72 57 -66 53 -52L42 14C64 -6 78 -4 80 8C66 22 54 50 34 70C14 84 -28 84 -46 66Z'
    wisps = fire(-44, 110, 26, 120, -44) + fire(40, 108, 24, 104, 40) + fire(0, 124, 30, 92, -10)
    art = f'<path {S}fill="{FIRE}" stroke="{RED}" stroke-width="6" stroke-linejoin="round" d="{hand}"/><path fill="{AMBER}" d="M-34 58C-40 26 -34 10 -20 8C4 4 26 8 30 20C32 40 22 56 10 64C-8 72 -26 70 -34 58Z"/><path fill="{PALE}" d="{tongue(-4, 60, 14, 44, 4)}"/>'
    stage.write(
        'palm',
        (-100, -110, 200, 250),
        [('wisps', wisps, False), ('hand', art, False)],
        [bone('root'), bone('wisps', 'wisps', (0, 90)), bone('hand', 'hand', (0, 70))],
        {
            'fly': dict(
                length=0.3,
                loop=0,
                bones=dict(
                    hand=dict(rotate=[[0, -8], [0.15, 8, 'in-out'], [0.3, -8, 'in-out']]),
                    wisps=dict(scale=[[0, 1, 1], [0.08, 0.9, 1.2], [0.15, -1, 1], [0.22, -0.9, 1.25], [0.3, 1, 1]]),
                ),
            ),
            # The push falls at 0.2.
            'push': dict(
                length=1.1,
                bones=dict(
                    root=dict(
                        move=[[0, -50, 0], [0.12, -74, 0, 'out'], [0.2, 6, 0, 'in'], [0.34, -10, 0, 'out'], [0.75, -6, -10], [1.1, -6, -150, 'in']],
                        scale=[[0, 0.9, 0.9], [0.12, 0.85, 1], [0.2, 1.2, 1.1, 'in'], [0.4, 1, 1, 'in-out'], [0.75, 1, 1], [1.1, 0.4, 1.3, 'in']],
                        alpha=[[0, 1], [0.9, 1], [1.1, 0]],
                    ),
                    hand=dict(rotate=[[0, 0], [0.12, -14], [0.2, 12, 'in'], [0.4, 0, 'in-out']], light=[[0, 0], [0.2, 0.3, 'hold'], [0.5, 0]]),
                    wisps=dict(scale=[[0, 1, 0.8], [0.2, 1, 0.8], [0.3, 1.5, 2, 'out'], [0.42, 1.1, 1.5], [0.54, 1.3, 1.8], [0.7, 1, 1.3], [1.1, 0.6, 1.6]]),
                ),
            ),
        },
    )


def tally():
    """A wooden tag on which he counts whom he fells: five strokes, burnt in one by one."""
    tag = f'<path {S}fill="#E2B47A" d="M-62 -96L-40 -118H40L62 -96V104H-62Z"/><path fill="{WOODD}" d="M-62 92H62V104H-62Z"/><path {S}fill="{RED}" d="M-6 -164H6V-100H-6Z"/><path fill="{PALE}" d="{scallop(8, 9, 2)}" transform="translate(0 -98)"/>'
    strokes = [(-40, -62, 80, 11), (-6, -56, 11, 122), (0, -4, 36, 11), (-32, -10, 11, 74), (-46, 60, 92, 12)]
    bones, tracks = [bone('root', None, (0, -160)), bone('tag', 'tag')], {}
    groups = [('tag', tag, False)]
    for i, (x, y, w, h) in enumerate(strokes):
        t = round(0.22 + i * 0.08, 2)
        groups.append((f's{i}', f'<path fill="{COAL}" d="M{x} {y}H{x + w}L{x + w - 2} {y + h}H{x + 2}Z"/>', False))
        bones.append(bone(f's{i}', f's{i}', (x, y)))
        along = (0.05, 1) if w > h else (1, 0.05)
        tracks[f's{i}'] = dict(
            scale=[[0, *along], [t, *along], [round(t + 0.07, 2), 1, 1, 'out']], alpha=[[0, 0], [t, 1, 'hold']], color=[[0, '#FFFFFF']], light=[[0, 0]]
        )
    stage.write(
        'tally',
        (-80, -170, 160, 290),
        groups,
        bones,
        {
            'count': dict(
                length=1.1,
                bones=dict(
                    tracks,
                    root=dict(
                        move=[[0, 0, -160], [0.18, 0, 10, 'out'], [0.26, 0, 0, 'in-out'], [0.95, 0, 0], [1.1, 0, -120, 'in']],
                        rotate=[[0, 12], [0.25, -8, 'in-out'], [0.5, 5, 'in-out'], [0.75, -3, 'in-out'], [1.1, 0]],
                        alpha=[[0, 0], [0.06, 1], [1, 1], [1.1, 0]],
                    ),
                ),
            )
        },
    )


def pillar():
    """A fire that stands up under somebody."""
    outer = fire(-46, 0, 44, 180, -30) + fire(48, 0, 42, 160, 34)
    inner = fire(0, 4, 62, 290, 16)
    flicker = (
        lambda k: [[0, 0.5, 0], [0.09, 1.1, 1.25 * k, 'out']]
        + [[round(0.17 + i * 0.08, 2), (-1, 1)[i % 2], round((0.95, 1.15, 0.9, 1.1, 0.85, 1.05, 0.8, 0.9)[i] * k, 2), 'hold'] for i in range(8)]
        + [[1, 0.5, 0, 'in']]
    )
    stage.write(
        'pillar',
        (-130, -300, 260, 320),
        [('inner', inner, False), ('outer', outer, False)],
        [bone('root'), bone('inner', 'inner'), bone('outer', 'outer')],
        {'rise': dict(length=1, bones=dict(inner=dict(scale=flicker(1)), outer=dict(scale=flicker(0.9))))},
    )


def hearth():
    """The hearth of his forge: bricks, a mouth full of fire, and a kettle hook above. It comes up out of the floor."""
    bricks = f'<path {S}fill="{BRICKD}" d="M-420 0V-250C-420 -420 -250 -500 0 -500C250 -500 420 -420 420 -250V0H270V-190C270 -300 150 -346 0 -346C-150 -346 -270 -300 -270 -190V0Z"/>'
    for ring_ in range(2):
        for i in range(13):
            a, b = -180 + (i + 0.06 + ring_ * 0.5) * 180 / 13.5, -180 + (i + 0.94 + ring_ * 0.5) * 180 / 13.5
            r0, r1 = (288, 346) if ring_ == 0 else (354, 410)
            squeeze = lambda q: (q[0], -196 + q[1] * 0.72)
            bricks += f'<path {S if i % 2 else ""}fill="{(BRICK, "#B25C40", "#8A3E2E")[(i * 2 + ring_) % 3]}" d="{path([squeeze(at(r0, a)), squeeze(at(r1, a)), squeeze(at(r1, b)), squeeze(at(r0, b))])}"/>'
    for side in (-1, 1):
        for k in range(4):
            x, y = side * (348 + (k % 2) * 8), -12 - k * 46
            bricks += f'<path fill="{(BRICK, "#B25C40")[k % 2]}" d="M{x - 62} {y}V{y - 38}H{x + 62}V{y}Z"/>'
    dark = f'<path fill="{COAL}" d="M-280 0V-190C-280 -300 -150 -350 0 -350C150 -350 280 -300 280 -190V0Z"/><path fill="#5A2220" d="M-230 0V-160C-230 -260 -130 -300 0 -300C130 -300 230 -260 230 -160V0Z"/>'
    flames = ''.join(fire(x, 0, w, h, l) for x, w, h, l in ((-180, 54, 190, -20), (180, 54, 200, 24), (-90, 64, 270, 20), (96, 62, 250, -24), (0, 70, 320, 10)))
    logs = f'<path {S}fill="{WOODD}" d="M-240 0L-220 -34L230 -14L236 8Z"/><path {S}fill="{WOOD}" d="M236 2L214 -40L-226 -8L-236 10Z"/><path fill="{FIRE}" d="M-180 -6L120 -24L130 -16L-170 2Z"/>'
    beats = [0.9, 1.2, 1.5, 1.8, 2.1]
    pulse = [[0, 0.7, 0], [0.3, 0.7, 0], [0.55, 1, 0.8, 'out']]
    for i, t in enumerate(beats):
        pulse += [[t, 1, 0.75], [round(t + 0.07, 2), 1.06, round(1.06 + i * 0.09, 2), 'out']]
    pulse += [[2.5, 1.3, 1.75, 'out'], [2.9, 1, 0.8, 'in-out'], [3.3, 0.7, 0, 'in']]
    stage.write(
        'hearth',
        (-430, -510, 860, 530),
        [('dark', dark, False), ('flames', flames, False), ('logs', logs, False), ('bricks', bricks, False)],
        [bone('root'), bone('dark', 'dark'), bone('bricks', 'bricks'), bone('flames', 'flames'), bone('logs', 'logs')],
        {
            'roar': dict(
                length=3.4,
                bones=dict(
                    root=dict(scale=[[0, 0.9, 0], [0.3, 1, 1.08, 'out'], [0.42, 1, 1, 'in-out'], [3, 1, 1], [3.4, 0.9, 0, 'in']]),
                    flames=dict(scale=pulse),
                ),
            )
        },
        density=0.6,
        scale=0.8,
    )


def strings():
    """The stage becomes his lute: four strings across it, plucked one after another. They come from the right."""
    bones, tracks, groups = [bone('root')], {}, []
    for i in range(4):
        t, fill, thick = round(0.55 + i * 0.3, 2), (AMBER, PALE, AMBER, FIRE)[i], 7 - i * 0.8
        groups.append((f'rest{i}', f'<path {S}fill="{fill}" d="M-1000 {n(-thick)}H1000V{n(thick)}H-1000Z"/>', False))
        groups.append((f'wave{i}', f'<path {S}fill="{fill}" d="{wave(-1000, 1000, 34 + i * 3, thick, 6 + i)}"/>', False))
        bones += [bone(f's{i}'), bone(f'rest{i}', f'rest{i}', (1000, 0), f's{i}'), bone(f'wave{i}', f'wave{i}', (0, 0), f's{i}')]
        begin = round(0.05 * i, 2)
        tracks[f's{i}'] = dict(move=[[0, 0, -(70 + i * 92)]], alpha=[[0, 1], [2.1, 1], [2.3, 0]])
        tracks[f'rest{i}'] = dict(
            scale=([[0, 0, 1]] if begin else []) + [[begin, 0, 1], [round(begin + 0.22, 2), 1, 1, 'out']],
            alpha=[[0, 1], [t, 0, 'hold'], [round(t + 0.65, 2), 1, 'hold']],
        )
        swing = [[round(t + k * 0.05, 2), 1, round((1.5 if k % 2 == 0 else -1.5) * 0.88**k, 2), 'hold'] for k in range(13)]
        tracks[f'wave{i}'] = dict(scale=swing, alpha=[[0, 0], [t, 1, 'hold'], [round(t + 0.65, 2), 0, 'hold']], light=[[0, 0.4]])
    stage.write('strings', (-1010, -60, 2020, 120), groups, bones, {'play': dict(length=2.3, bones=tracks)}, density=0.7, scale=0.8)


if __name__ == '__main__':
    string()
    crackle()
    forge()
    palm()
    tally()
    pillar()
    hearth()
    strings()
    bit('needle', 24, sheet(star(4, 21, 2.6) + star(4, 12, 2.4, -45), AMBER) + fold(star(4, 9, 2), PALE), HOME + '/bits')
    bit('tongue', 20, sheet(tongue(0, 14, 10, 30, 5), FIRE) + fold(tongue(0, 13, 5.6, 17, 2), AMBER), HOME + '/bits')
    bit('flake', 14, sheet('M-10 -2L-3 -9L9 -6L10 4L-2 9Z', IRON) + fold('M-10 -2L-3 -9L9 -6L2 -1Z', FIRE), HOME + '/bits')
    bit(
        'fire-note', 26, sheet('M-6 10V-20C2 -18 14 -16 14 -2C10 -8 4 -9 0 -9V12A8 7 0 1 1 -6 6Z', AMBER) + fold(tongue(-7, 18, 5, 14, 2), FIRE), HOME + '/bits'
    )
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Oki/*     *.svg        skeleton\nBattle/Effects/Oki/*     bits/*.svg   scale 2\n')
