"""ヒナタ: drums, clapping hands, confetti, and everything else that a festival needs.  python3 hinata.py"""
import math, os, stage
from stage import bone, at, path, star, ring, n, keys, scallop
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'hinata')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
RED, ORANGE, GOLD, SUN, TEAL, PALE, INK, WOOD = '#D9432F', '#F08A2A', '#F2B33D', '#FFE08A', '#2C8C8C', '#FFF8EA', '#2A2440', '#8A4A2C'

def dot(r, x=0, y=0):
    return f'M{n(x - r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x + r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x - r)} {n(y)}Z'

def tambourine():
    """Her drum: it rolls like a wheel, jumps, and lands flat."""
    jingles = ''.join(f'<path {S}fill="{SUN}" d="{dot(15, *at(84, a))}"/><path fill="{ORANGE}" d="{dot(5, *at(84, a))}"/>' for a in range(0, 360, 45))
    art = f'<path {S}fill="{RED}" d="{dot(88)}"/>{jingles}<path {S}fill="{PALE}" d="{dot(70)}"/><path fill="{GOLD}" d="{star(8, 56, 34)}"/><path fill="{RED}" d="{star(8, 30, 18, -67)}"/>'
    stick = lambda c: f'<path {S}fill="{c}" d="M-8 -90Q0 -100 8 -90L5 60H-5Z"/><path {S}fill="{RED}" d="{dot(17, 0, -92)}"/>'
    hidden = dict(alpha=[[0, 0]])
    stage.write('tambourine', (-105, -112, 210, 215), [('drum', art, False), ('stick', stick(WOOD), False)],
        [bone('root'), bone('drum', 'drum'), bone('left', 'stick', (0, 60)), bone('right', 'stick', (0, 60))],
        {'roll': dict(length=.42, loop=0, bones=dict(root=dict(rotate=[[0, 0], [.42, 360]]), left=hidden, right=hidden)),
         'end': dict(length=.06, bones=dict(root=dict(alpha=[[0, 1], [.06, 0]]), left=hidden, right=hidden)),
         'beat': dict(length=.7, bones=dict(root=dict(scale=[[0, 1.1, 1.1], [.05, 1.6, .9, 'out'], [.16, 1.15, 1.3, 'in-out'], [.26, 1.25, 1.2, 'in-out'], [.5, 1.2, 1.2], [.7, .3, .3,
             'in']], alpha=[[0, 1], [.6, 1], [.7, 0]], rotate=[[0, -20], [.16, 8, 'out'], [.26, 0, 'in-out']]), left=hidden, right=hidden)),
         'taiko': dict(length=1.6, bones=dict(root=dict(scale=[[0, .2, .2], [.16, 1.15, 1.15, 'back'], [.22, 1, 1], [.4, 1, 1], [.44, 1.14, .9], [.54, 1, 1, 'out'], [.7, 1, 1],
             [.74, 1.14, .9], [.84, 1, 1,
             'out'], [1, 1, 1], [1.04, 1.25, .84], [1.16, 1, 1, 'out'], [1.4, 1, 1], [1.6, .2, .2, 'in']], alpha=[[0, 0], [.05, 1], [1.5, 1], [1.6, 0]]), drum=dict(rotate=[[0, -90], [.2, 0, 'out']]),
             left=dict(move=[[0, -92, 34]], rotate=[[0, -40], [.34, -50], [.42, 46, 'in'], [.6, -30, 'out'], [.94, -50], [1.02, 46, 'in'], [1.2, -40, 'out']]),
                 right=dict(move=[[0, 92, 34]], rotate=[[0, 40], [.64, 50], [.72, -46,
                 'in'], [.9, 30, 'out'], [.94, 50], [1.02, -46, 'in'], [1.2, 40, 'out']])))})

def hands():
    """Two hands of paper meet over somebody. Clap!"""
    palm = (f'<path {S}fill="#C98750" d="M-10 96L-16 40C-34 24 -50 2 -58 -22C-60 -34 -44 -38 -38 -28L-22 -4L-26 -66C-26 -80 -8 -80 -6 -68L-4 -26L4 -78C6 -92 24 -90 24 -76L20 -26L34 -70C38 -82 54 -76 52 -64L42 -14L56 -38C62 -48 76 -40 72 -28C64 4 56 26 42 42L40 96Z"/>'
            f'<path {S}fill="{TEAL}" d="M-20 84H50V128H-20Z"/><path fill="{GOLD}" d="M-20 92H50V102H-20ZM-20 112H50V120H-20Z"/>')
    side = lambda s: dict(move=[[0, s * 150, 30], [.1, s * 34, 0, 'in'], [.16, s * 40, 0], [.26, s * 110, -10, 'out'], [.4, s * 190, 60, 'in']], rotate=[[0, s * 34], [.1, s * -4,
        'in'], [.26, s * 24, 'out'], [.4, s * 50]], scale=[[0, -s * .9, .9], [.1, -s * .8, 1.1, 'in'], [.16, -s, 1, 'out']])
    flash = f'<path fill="{SUN}" d="{star(12, 132, 62)}"/><path fill="{PALE}" d="{star(12, 84, 44, -75)}"/>'
    stage.write('hands', (-140, -140, 280, 275), [('flash', flash, False), ('hand', palm, False)], [bone('root'), bone('flash', 'flash'), bone('left', 'hand'), bone('right', 'hand')],
        {'clap': dict(length=.4, bones=dict(root=dict(alpha=[[0, 1], [.3, 1], [.4, 0]]), left=side(-1), right=side(1), flash=dict(scale=[[0, 0, 0], [.09, 0, 0], [.15, 1.25, 1.25,
            'out'], [.3, .6, .6, 'in']], rotate=[[0, 0], [.4, 40]], alpha=[[0, 1], [.2, 1], [.3, 0]], light=[[0, .3]])))})

def ball():
    """A festival's paper ball: it comes down from the flies, splits, and pours. A sun for the morning's parade; for the feast without an end, a grinning one."""
    def half(s):
        rim = f'M0 -150A150 150 0 0 {1 if s > 0 else 0} 0 150Z'
        stripes = ''.join(f'<path fill="{c}" d="M0 -150Q{s * a} 0 0 150Q{s * b} 0 0 -150Z"/>' for a, b, c in ((300, 214, RED), (214, 128, PALE), (128, 42, RED)))
        return f'<path {S}fill="{GOLD}" d="{rim}"/>{stripes}<path {S}fill="{SUN}" d="{star(8, 34, 18)}" transform="translate({s * 62} 0)"/>'
    banner = f'<path {S}fill="{PALE}" stroke="{RED}" stroke-width="8" d="M-34 0H34V300L0 276L-34 300Z"/>' + ''.join(f'<path fill="{c}" d="{star(5, 24, 11)}" transform="translate(0 {y})"/>' for y, c in ((50, RED), (110, GOLD), (170, TEAL), (230, RED)))
    cord = f'<path {S}fill="{TEAL}" d="M-5 -900H5V-140H-5Z"/><path {S}fill="{GOLD}" d="{dot(24, 0, -150)}"/>'
    streamer = lambda c: f'<path {S}fill="{c}" d="M0 0C40 30 -40 70 0 110C40 150 -40 190 4 236L18 230C-18 190 58 150 16 104C-20 66 56 34 14 -4Z"/>'
    parts = [('cord', cord), ('banner', banner), ('s-teal', streamer(TEAL)), ('s-gold', streamer(GOLD)), ('s-red', streamer(RED)), ('left', half(-1)), ('right', half(1))]
    places = [('a', 's-teal', -90, 20), ('b', 's-gold', -50, -8), ('c', 's-red', 44, 8), ('d', 's-teal', 84, -20), ('e', 's-gold', 110, -30), ('f', 's-red', -116, 30)]
    bones = [bone('root'), bone('hang', None, (0, -900)), bone('cord', 'cord', parent='hang'), bone('banner', 'banner', (0, -20), 'hang')] + [bone(b, g, (0, 0), 'hang') for b, g,
        _, _ in places] + [bone(
        'left', 'left', (0, -150), 'hang'), bone('right', 'right', (0, -150), 'hang')]
    closed = {'banner': dict(scale=[[0, 1, 0]], alpha=[[0, 0]]), **{b: dict(scale=[[0, 1, 0]], alpha=[[0, 0]]) for b, *_ in places}}
    opened = {b: dict(move=[[0, x * .4, -140], [.7, x, -130, 'out'], [1.7, x * 1.2, -80, 'in-out']], rotate=[[0, 0], [.6, r, 'out'], [1.1, -r * .4, 'in-out'], [1.6, r * .5,
        'in-out']], scale=[[0, 1, 0], [.08, 1, .01], [.4, 1, 1.35, 'back'], [1.7, 1, 1.2]], alpha=[[0, 0], [.08, 1, 'hold']]) for b, _, x, r in places}
    stage.write('ball', (-320, -905, 640, 1215), [(g, a, False) for g, a in parts], bones,
        {'hang': dict(length=1, loop=0, bones=dict(hang=dict(rotate=[[0, -4], [.5, 4, 'in-out'], [1, -4, 'in-out']]), **closed)),
         'end': dict(length=.03, bones=closed),
         'split': dict(length=2, bones=dict(root=dict(move=[[0, 0, 0], [1.6, 0, 0], [2, 0, -900, 'in']]), hang=dict(rotate=[[0, 0], [.2, 3, 'out'], [.8, -3, 'in-out'], [1.6, 2,
             'in-out']]), left=dict(rotate=[[0, 0], [.06, -6], [.3, 82, 'out'], [.5, 64, 'in-out'], [.8, 74, 'in-out']]), right=dict(rotate=[[0, 0], [.06, 6], [.3, -82, 'out'], [.5, -64,
                 'in-out'], [.8, -74, 'in-out']]),
             banner=dict(move=[[0, 0, -130]], scale=[[0, 1, 0], [.1, 1, .01], [.42, 1, 1.1, 'back'], [.55, 1, 1, 'in-out']], alpha=[[0, 0], [.1, 1, 'hold']]), **opened))},
        density=.7, scale=.8, skins={'tyrant': {RED: '#7A1024', GOLD: '#3A1A3A', SUN: '#FF5A3A', TEAL: '#4A1A4A', PALE: '#E8B0A0'}, 'sacred': {RED: '#F2B33D', TEAL: '#F7C96A', GOLD: '#FFF3C4'}})

def parade():
    """Drummers on sticks: they march over the stage. Each hops when it is his turn."""
    def walker(coat, hat, face, extra):
        return (f'<path {S}fill="{WOOD}" d="M-5 0H5V90H-5Z"/><path {S}fill="{coat}" d="M-44 6L-30 -74H30L44 6Q0 22 -44 6Z"/><path {S}fill="{face}" d="{dot(36, 0, -100)}"/>{hat}'
                f'<path fill="{INK}" d="{dot(4.5, 8, -102)}{dot(4.5, 25, -102)}M8 -88Q17 -76 26 -88Z"/>{extra}')
    drum = f'<path {S}fill="{RED}" d="M14 -66H74V-18H14Z"/><path fill="{PALE}" d="M14 -66H74V-58H14ZM14 -26H74V-18H14Z"/><path fill="{GOLD}" d="M16 -56L30 -28L44 -56L58 -28L72 -56L58 -42L44 -28L30 -42Z"/>'
    flag = f'<path {S}fill="{WOOD}" d="M40 -190H47V-10H40Z"/><path {S}fill="{TEAL}" d="M47 -190L120 -166L47 -140Z"/><path fill="{SUN}" d="{star(5, 13, 6)}" transform="translate(66 -165)"/>'
    horn = f'<path {S}fill="{GOLD}" d="M30 -92L92 -128V-62L30 -84Z"/>'
    a = walker(ORANGE, f'<path {S}fill="{RED}" d="M-38 -118L0 -168L38 -118Z"/>', '#E8B98A', drum)
    b = walker(TEAL, f'<path {S}fill="{GOLD}" d="M-40 -122H40L30 -148H-30Z"/>', '#C98750', flag)
    c = walker(RED, f'<path {S}fill="{PALE}" d="{star(7, 40, 24)}" transform="translate(-4 -140)"/>', '#FFE0C0', horn)
    bones, run = [bone('root')], {}
    for i in range(6):
        bones.append(bone(f'w{i}', 'abc'[i % 3])); x = 330 - i * 132; t = .12 * (i % 3)
        hop = [[0, x, 0 if t else 0]] + ([[t, x, 0]] if t else []) + [[round(t + .09, 2), x, -44, 'out'], [round(t + .18, 2), x, 0, 'in'], [.42, x, 0]]
        run[f'w{i}'] = dict(move=keys(*hop), rotate=[[0, -7 if i % 2 else 7], [.21, 7 if i % 2 else -7, 'in-out'], [.42, -7 if i % 2 else 7, 'in-out']])
    stage.write('parade', (-75, -200, 200, 295), [('a', a, False), ('b', b, False), ('c', c, False)], bones, {'march': dict(length=.42, loop=0, bones=run)}, scale=.62, density=.9)

def dancers():
    """They hang on strings from the flies, and can't stop."""
    body = (f'<path fill="#FF8A7A" d="M-46 -900h3L-44 -30h-3ZM44 -900h3L46 -30h-3ZM-1 -900h3V-150h-3Z"/>'
            f'<path {S}fill="#7A1024" d="M-26 -70L-50 70L-24 56L0 76L24 56L50 70L26 -70Z"/><path {S}fill="#2A1226" d="M-20 -62L-50 -34L-44 -24L-14 -42ZM20 -62L50 -34L44 -24L14 -42Z"/>'
            f'<path {S}fill="#E8C8B0" d="{dot(34, 0, -100)}"/><path {S}fill="#D9432F" d="M-36 -112L-44 -160L-14 -136L0 -168L14 -136L44 -160L36 -112Z"/><path fill="#2A1226" d="M-20 -106L-6 -100L-20 -94ZM20 -106L6 -100L20 -94ZM-20 -86Q0 -64 20 -86Q0 -78 -20 -86Z"/>')
    leg = f'<path {S}fill="#2A1226" d="M-8 0H8L10 56L26 66H-8Z"/>'
    bones, dance = [bone('root')], {}
    for i in range(5):
        x = -420 + i * 210; s = 1 if i % 2 else -1
        bones += [bone(f'd{i}', 'body'), bone(f'l{i}', 'leg', (-16, 56), f'd{i}'), bone(f'r{i}', 'leg', (16, 56), f'd{i}')]
        enter = round(.08 * i, 2)
        moves = [[0, x, -760], [enter, x, -760], [round(enter + .35, 2), x, 0, 'back']]
        turns, legs, other = [[0, 0]], [[0, 0]], [[0, 0]]
        for k in range(10):
            t = round(.75 + k * .22, 2); w = s if k % 2 else -s
            moves.append([t, x + w * 34, -46 if k % 2 else 6, 'in-out']); turns.append([t, w * 17, 'in-out']); legs.append([t, 62 if w > 0 else -10, 'in-out']); other.append([t, 10 if w > 0 else -62,
                'in-out'])
        moves.append([3.2, x, -800, 'in'])
        dance[f'd{i}'] = dict(move=keys(*moves), rotate=turns); dance[f'l{i}'] = dict(rotate=legs); dance[f'r{i}'] = dict(rotate=other)
    stage.write('dancers', (-60, -905, 120, 1045), [('body', body, False), ('leg', f'<g>{leg}</g>', False)], bones, {'dance': dict(length=3.2, bones=dance)}, scale=.75, density=.8)

def market():
    """Stalls spring up in a row, and a string of pennants drops over them."""
    def stall(c, goods):
        roof = ''.join(f'<path {S if i == 0 else ""}fill="{c if i % 2 == 0 else PALE}" d="M{-90 + i * 30} -150L{-100 + i * 33.4:.0f} -96Q{-83 + i * 33.4:.0f} -76 {-66 + i * 33.4:.0f} -96L{-60 + i * 30} -150Z"/>' for i in range(6))
        return f'<path {S}fill="{WOOD}" d="M-84 -110H-74V0H-84ZM74 -110H84V0H74Z"/><path {S}fill="{c}" d="M-92 -44H92V0H-92Z"/><path fill="{SUN}" d="M-92 -44H92V-34H-92Z"/>{goods}{roof}'
    fruit = ''.join(f'<path {S}fill="{k}" d="{dot(15, x, -56)}"/>' for x, k in ((-56, RED), (-24, ORANGE), (8, RED), (40, GOLD)))
    masks = ''.join(f'<path {S}fill="{k}" d="{star(8, 21, 16)}" transform="translate({x} -62)"/>' for x, k in ((-50, PALE), (0, GOLD), (50, TEAL)))
    flags = f'<path {S}fill="{INK}" d="M-640 -6Q0 90 640 -6V0Q0 98 -640 0Z"/>' + ''.join(f'<path {S}fill="{(RED, GOLD, TEAL, PALE)[i % 4]}" d="M{x - 30} {n(46 - (x / 640) ** 2 * 50)}H{x + 30}L{x} {n(112 - (x / 640) ** 2 * 50)}Z"/>' for i, x in enumerate(range(-580, 600, 84)))
    places = [('a', -390), ('b', -130), ('a', 130), ('b', 390)]
    bones = [bone('root')] + [bone(f's{i}', g) for i, (g, _) in enumerate(places)] + [bone('flags', 'flags')]
    tracks = dict(flags=dict(move=[[0, 0, -900], [.2, 0, -900], [.55, 0, -390, 'back'], [2, 0, -390], [2.4, 0, -900, 'in']], rotate=[[0, 0], [.5, 2], [.9, -2, 'in-out'], [1.3, 2,
        'in-out'], [1.7, -2, 'in-out']]))
    for i, (_, x) in enumerate(places):
        t = round(.08 * i, 2)
        tracks[f's{i}'] = dict(move=[[0, x, 0]], scale=keys((0, 1, 0), (t, 1, 0), (t + .16, .9, 1.3, 'out'), (t + .3, 1, 1, 'in-out'), (.9, 1.07, .9, 'in-out'), (1.1, .95, 1.1,
            'in-out'), (1.3, 1.07, .9, 'in-out'), (1.5, .95, 1.1, 'in-out'), (1.7, 1.07, .9, 'in-out'), (2, 1, 1, 'in-out'), (2.3, 1, 0, 'in')))
    stage.write('market', (-650, -170, 1300, 300), [('a', stall(RED, fruit), False), ('b', stall(TEAL, masks), False), ('flags', flags, False)], bones, {'open': dict(length=2.4,
        bones=tracks)}, density=.7, scale=.8)

def great_sun():
    """The sun rises behind the stage, and beams. The tyrant's grins."""
    rays = ''.join(f'<path {S}fill="{GOLD if i % 2 else ORANGE}" d="{path([at(150, i * 20 - 9), at(300 if i % 2 else 250, i * 20 + 3), at(150, i * 20 + 9)])}"/>' for i in range(18))
    cheeks = f'<path fill="{ORANGE}" d="{dot(26, -88, 30)}{dot(26, 88, 30)}"/>'
    eyes = f'<path fill="none" stroke="{INK}" stroke-width="11" stroke-linecap="round" d="M-82 -16Q-58 -50 -34 -16M34 -16Q58 -50 82 -16"/>'
    mouth = f'<path fill="{RED}" d="M-54 36Q0 56 54 36Q40 104 0 104Q-40 104 -54 36Z"/><path fill="{PALE}" d="M-46 39Q0 56 46 39L42 52Q0 68 -42 52Z"/>'
    grin = f'<path fill="#FF5A3A" d="M-96 -40L-24 -10L-86 4ZM96 -40L24 -10L86 4ZM-92 34L-60 50L-40 40L-16 56L0 46L16 56L40 40L60 50L92 34Q60 110 0 112Q-60 110 -92 34Z"/>'
    disc = f'<path {S}fill="{SUN}" d="{dot(166)}"/><path fill="{GOLD}" fill-rule="evenodd" d="{dot(166)}{dot(150)}"/>'
    swing = [[0, -6], [.5, 6, 'in-out'], [1, -6, 'in-out'], [1.5, 6, 'in-out'], [2, -6, 'in-out'], [3, 6, 'in-out']]
    stage.write('great-sun', (-305, -305, 610, 610), [('rays', rays, False), ('face', disc + cheeks + eyes + mouth, False), ('grin', disc + grin, True)],
        [bone('root'), bone('rays', 'rays'), bone('second', 'rays'), bone('face', 'face')],
        {'rise': dict(length=3, bones=dict(root=dict(move=[[0, 0, 240], [.7, 0, -20, 'back'], [2.6, 0, 0], [3, 0, -60, 'in']], scale=[[0, .5, .5], [.6, 1, 1, 'back'], [2.6, 1, 1], [3, 1.5, 1.5,
            'in']], alpha=[[0, 0], [.25, 1], [2.6, 1], [3, 0]]), rays=dict(rotate=[[0, 0], [3, 90]], scale=[[0, 1.15, 1.15], [.8, 1.3, 1.3, 'in-out'], [1.6, 1.15, 1.15, 'in-out'], [2.4, 1.3, 1.3,
                'in-out']], light=[[0, .2]]), second=dict(rotate=[[0, 10], [3, -70]]), face=dict(rotate=swing))),
         'flare': dict(length=1.6, bones=dict(root=dict(scale=[[0, .2, .2], [.3, 1, 1, 'back'], [1.3, 1.05, 1.05], [1.6, 1.5, 1.5, 'in']], alpha=[[0, 0], [.06, 1], [1.3, 1],
             [1.6, 0]]), rays=dict(rotate=[[0, 0], [1.6, 120]]), second=dict(rotate=[[0, 0], [1.6, -90]]), face=dict(rotate=swing[:4])))},
        density=.7, skins={'tyrant': {'face': 'grin', GOLD: '#7A1024', ORANGE: '#2A1226', SUN: '#3A1226'}})

if __name__ == '__main__':
    tambourine(); hands(); ball(); parade(); dancers(); market(); great_sun()
    confetti = [('round', dot(10), RED), ('square', 'M-9 -8L8 -10L10 7L-7 10Z', GOLD), ('curl', 'M-12 -10C0 -14 2 0 -4 4C-8 8 2 14 12 8L13 3C6 7 0 6 3 2C8 -6 2 -18 -10 -16Z', TEAL)]
    for name, d, c in confetti: bit(name, 16, sheet(d, c), HOME + '/bits')
    bit('bell', 20, sheet('M0 -17C6 -17 5 -12 8 -9C14 -3 13 8 16 11H-16C-13 8 -14 -3 -8 -9C-5 -12 -6 -17 0 -17Z', SUN) + fold(dot(4, 0, 14) + 'M-15 8H15V11H-15Z', ORANGE), HOME + '/bits')
    bit('drum-ring', 80, sheet(scallop(16, 66, 4) + dot(52), PALE, 'fill-rule="evenodd" ') + ''.join(fold(dot(6, *at(60, a)), RED if a % 60 else GOLD) for a in range(0, 360, 30)), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Hinata/*     *.svg        skeleton\nBattle/Effects/Hinata/*     bits/*.svg   scale 2\n')
