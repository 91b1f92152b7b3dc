"""ヒサメ: notes of ice, snow, and the strings of a harp.  python3 hisame.py"""
import math, os, stage
from stage import bone, at, path, star, ring, n, keys
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'hisame')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
WHITE, ICE, SKY, BLUE, DEEP, PLUM, GOLD = '#FFFFFF', '#DFF2FF', '#A9D3EE', '#6FA8D6', '#3E6FA8', '#5A4A86', '#F2B33D'

def dot(r, x=0, y=0):
    return f'M{n(x - r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x + r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x - r)} {n(y)}Z'

def crystal_note(x=0, y=0, k=1, flag=True):
    """A note as if cut out of ice: its head a gem, its stem an icicle."""
    p = lambda *v: ' '.join(f'{n(x + a * k)} {n(y + b * k)}' for a, b in zip(v[::2], v[1::2]))
    head = f'<path {S}fill="{SKY}" d="M{p(-44, 30, -22, 8, 16, 6, 34, 26, 14, 52, -26, 54)}Z"/><path fill="{ICE}" d="M{p(-44, 30, -22, 8, -8, 30)}ZM{p(16, 6, 34, 26, -8, 30)}Z"/><path fill="{BLUE}" d="M{p(14, 52, -26, 54, -8, 30)}Z"/>'
    stem = f'<path {S}fill="{ICE}" d="M{p(22, 22, 24, -96, 33, -104, 36, 26)}Z"/><path fill="{BLUE}" d="M{p(30, 22, 31, -98, 33, -104, 36, 26)}Z"/>'
    wave = f'<path {S}fill="{SKY}" d="M{p(33, -104, 76, -60, 62, -18)}L{p(60, -46, 34, -66)}Z"/><path fill="{WHITE}" d="M{p(33, -104, 76, -60, 52, -70)}Z"/>' if flag else ''
    return stem + wave + head

def flake_art(r, fill=WHITE, edge=SKY):
    """A snowflake, folded and cut as children do it: six arms with two pairs of twigs."""
    d = ''
    for i in range(6):
        t = math.radians(i * 60); c, s = math.cos(t), math.sin(t)
        def P(u, v): return f'{n((u * c - v * s) * r)} {n((u * s + v * c) * r)}'
        d += f'M{P(0, -.05)}L{P(.36, -.045)}L{P(.52, -.26)}L{P(.6, -.2)}L{P(.49, -.04)}L{P(.66, -.035)}L{P(.8, -.2)}L{P(.87, -.14)}L{P(.78, -.02)}L{P(1, 0)}L{P(.78, .02)}L{P(.87, .14)}L{P(.8, .2)}L{P(.66, .035)}L{P(.49, .04)}L{P(.6, .2)}L{P(.52, .26)}L{P(.36, .045)}L{P(0, .05)}Z'
    return f'<path {S}fill="{fill}" stroke="{edge}" stroke-width="{n(max(1.5, r * .02))}" stroke-linejoin="round" d="{d}"/><path {S}fill="{edge}" d="{star(6, r * .24, r * .13)}"/><path fill="{fill}" d="{star(6, r * .15, r * .09)}"/>'

def note():
    """One clear note: it flies, and rings itself to pieces."""
    shards = [(-130, -70), (-90, -140), (-10, -170), (80, -130), (130, -50), (100, 60), (-110, 50), (10, 90)]
    hidden = {f's{i}': dict(alpha=[[0, 0]]) for i in range(8)}
    stage.write('note', (-60, -112, 150, 178), [('note', crystal_note(), False), ('shard',
        f'<path {S}fill="{ICE}" d="M-8 -26L14 -12L8 24L-14 10Z"/><path fill="{BLUE}" d="M8 24L-14 10L2 2Z"/>', False)],
        [bone('root'), bone('note', 'note')] + [bone(f's{i}', 'shard') for i in range(8)],
        {'fly': dict(length=.5, loop=0, bones=dict(note=dict(rotate=[[0, -10], [.25, 10, 'in-out'], [.5, -10, 'in-out']], light=[[0, .1]]), **hidden)),
         'end': dict(length=.04, bones=dict(root=dict(alpha=[[0, 1], [.04, 0]]), **hidden)),
         'ring': dict(length=.6, bones=dict(note=dict(scale=[[0, 1, 1], [.07, 1.5, 1.5, 'out'], [.14, 1.2, 1.2]], alpha=[[0, 1], [.13, 1], [.14, 0]], light=[[0, .2], [.1, .8]]),
             **{f's{i}': dict(move=[[0, 0, 0], [.1, 0, 0], [.35, x, y, 'out'], [.6, x * 1.15, y + 90, 'in']], rotate=[[0, i * 45], [.6, i * 45 + 240]], scale=[[0, 1.2, 1.2], [.6,
                 .7, .7]], alpha=[[0, 0], [.1, 0], [.12, 1], [.5, 1], [.6, 0]]) for i, (x, y) in enumerate(shards)}))})

def stave():
    """Five lines are drawn from his harp to whoever sings wrong, and a flat lands on them."""
    line = f'<path {S}fill="{DEEP}" d="M0 -4.5H700V4.5H0Z"/><path fill="{ICE}" d="M0 -4.5H700V-1H0Z"/>'
    flat = (f'<path {S}fill="{WHITE}" stroke="{DEEP}" stroke-width="7" stroke-linejoin="round" fill-rule="evenodd" d="M-46 -150L-22 -150L-22 -16C4 -52 62 -34 54 16C48 54 -6 84 -46 104ZM-22 20V60C6 44 26 26 24 6C20 -12 -12 -2 -22 20Z"/>'
            f'<path fill="{SKY}" d="M-46 -150L-34 -150L-34 98L-46 104Z"/>')
    bones = [bone('root')] + [bone(f'l{i}', 'line') for i in range(5)] + [bone('flat', 'flat', (0, 60))]
    tracks = {f'l{i}': dict(move=[[0, 0, -56 + i * 28]], scale=keys((0, 0, 1), (.03 * i, 0, 1), (.16 + .03 * i, 1, 1, 'out'), (.62, 1, 1), (.74 + .02 * i, 1, .1)), rotate=[[0,
        0], [.44, 0], [.48, 1.6 - i * .8,
        'out'], [.56, -1.2 + i * .6, 'in-out'], [.64, 0, 'in-out']], alpha=[[0, 1], [.7, 1], [.82, 0]]) for i in range(5)}
    stage.write('stave', (-5, -160, 710, 270), [('line', line, False), ('flat', flat, False)], bones,
        {'write': dict(length=1.3, bones=dict(flat=dict(move=[[0, 690, -520], [.26, 690, -520], [.44, 690, 0, 'in'], [.5, 690, 8, 'out'], [1.1, 690, 0], [1.3, 690, 60, 'in']],
            rotate=[[0, 24], [.26, 24], [.44, 0,
            'in'], [.5, -8, 'out'], [.62, 4, 'in-out'], [.74, 0, 'in-out']], scale=[[0, 1, 1], [.44, 1, 1], [.48, 1.3, .75, 'out'], [.58, 1, 1.06, 'in-out'], [.66, 1, 1,
                'in-out']], alpha=[[0, 0], [.26, 0], [.3, 1], [1.15, 1], [1.3, 0]]), **tracks))}, scale=.5)

def chord():
    """Three notes are laid on one another, each heavier than it looks; snow gathers round them."""
    heap = f'<path {S}fill="{WHITE}" d="M-150 22C-156 -14 -112 -22 -96 -18C-88 -56 -30 -60 -14 -40C6 -74 66 -66 74 -30C104 -48 156 -20 148 22Q0 44 -150 22Z"/><path fill="{SKY}" d="M-150 22Q-60 -4 -10 14Q60 -6 148 22Q0 44 -150 22Z"/>'
    def fall(y, t, lean): return dict(move=[[0, lean * 3, -620], [t, lean * 3, -620], [t + .2, 0, y, 'in'], [t + .25, 0, y + 10, 'out'], [t + .32, 0, y, 'in-out'], [1.8, 0, y], [2.1, 0, y + 120,
        'in']], rotate=[[0, lean], [t + .2, lean * .2, 'in'], [t + .3, -lean * .3, 'in-out'], [t + .4, 0, 'in-out']], alpha=[[0, 0], [t, 0], [t + .04, 1], [1.85, 1], [2.1, 0]])
    stage.write('chord', (-160, -112, 320, 178), [('note', crystal_note(flag=False), False), ('heap', heap, False)],
        [bone('root'), bone('n0', 'note'), bone('n1', 'note'), bone('n2', 'note'), bone('low', 'heap', (0, 20))],
        {'pile': dict(length=2.1, bones=dict(n0=fall(20, .05, -14), n1=fall(-38, .35, 12), n2=fall(-96, .65, -10),
                                             low=dict(move=[[0, 0, 66]], scale=[[0, .2, 0], [.25, .5, .4, 'out'], [.55, .8, .6, 'out'], [.85, 1.1, .85, 'out'], [1.15, 1.3, .9,
                                                 'out'], [1.3, 1.3, .85], [1.6, 1.4, 0, 'in']])))}, density=.9)

def flake():
    """A snowflake opens, as paper that was folded."""
    stage.write('flake', (-130, -130, 260, 260), [('flake', flake_art(120), False)], [bone('root'), bone('back', 'flake'), bone('flake', 'flake')],
        {'open': dict(length=1.1, bones=dict(root=dict(alpha=[[0, 0], [.05, 1], [.95, 1], [1.1, 0]]), flake=dict(scale=[[0, .1, 1], [.12, .1, 1], [.3, 1.1, 1, 'back'], [.9, 1, 1], [1.1, 1.5, 1.5,
            'in']], rotate=[[0, 0], [1.1, 60]], light=[[0, .1]]), back=dict(scale=[[0, 0, 0], [.25, 0, 0], [.45, .72, .72, 'back'], [1.1, 1.9, 1.9, 'in']], rotate=[[0, 30], [1.1,
                -60]], alpha=[[0, .7]], light=[[0, .3]])))})

def strings():
    """The strings of a harp as high as the theatre. One after another is struck; then they all sound together."""
    count = 13
    string = f'<path {S}fill="{ICE}" d="M-7 -760H7V20H-7Z"/><path fill="{BLUE}" d="M2 -760H7V20H2Z"/>'
    peg = f'<path {S}fill="{GOLD}" d="M-13 -6L0 -20L13 -6L0 14Z"/>'
    frame = (f'<path {S}fill="{PLUM}" d="M-640 20C-640 -60 -600 -70 -560 -40L540 -40C610 -50 650 -20 640 40Q0 64 -640 20Z"/><path fill="{GOLD}" d="M-600 2Q0 26 608 12L606 20Q0 36 -600 10Z"/>')
    bones, tune = [bone('root'), bone('big', 'flake')], {}
    for i in range(count):
        x = -540 + i * 90; t = round(.5 + i * .07, 2)
        bones += [bone(f's{i}', 'string', (0, 0)), bone(f'p{i}', 'peg')]
        shiver = [[0, x, -800], [round(.03 * i, 2) + .01, x, -800], [round(.03 * i, 2) + .3, x, 0, 'out'], [t + .14, x, 0]] if i else [[0, x, -800], [.3, x, 0, 'out'], [.64, x, 0]]
        for k, a in enumerate((16, -14, 12, -9, 6, -3, 0)): shiver.append([round(t + .18 + k * .04, 2), x + a, 0, 'in-out'])
        for k, a in enumerate((20, -18, 15, -12, 9, -6, 0)): shiver.append([round(1.95 + k * .05, 2), x + a, 0, 'in-out'])
        shiver.append([2.7, x, 0]); shiver.append([3, x, -820, 'in'])
        tune[f's{i}'] = dict(move=keys(*shiver), light=keys((0, .1), (t + .14, .1), (t + .18, .8), (t + .5, .1), (1.9, .1), (1.95, .9), (2.5, .2)))
        tune[f'p{i}'] = dict(move=keys((0, x, 60), (t, x, 20), (t + .16, x, -4, 'back'), (2.7, x, -4), (3, x, 80, 'in')), rotate=[[0, 0], [t, 0], [t + .2, 180, 'out']],
            alpha=[[0, 0], [.3, 1], [2.8, 1], [3, 0]])
    bones.append(bone('frame', 'frame'))
    tune['frame'] = dict(move=[[0, 0, 160], [.3, 0, 0, 'back'], [2.7, 0, 0], [3, 0, 180, 'in']], alpha=[[0, 0], [.05, 1], [2.85, 1], [3, 0]])
    tune['big'] = dict(move=[[0, 0, -380]], scale=[[0, 0, 0], [1.9, 0, 0], [2.15, 1, 1, 'back'], [2.6, 1.05, 1.05], [3, 2, 2, 'in']], rotate=[[0, 0], [3, 90]], alpha=[[0, 1],
        [2.7, 1], [3, 0]], light=[[0, .25]])
    stage.write('strings', (-650, -770, 1300, 840), [('flake', f'<g>{flake_art(330)}</g>', False), ('string', string, False), ('peg', peg, False), ('frame', frame, False)], bones, {
        'tune': dict(length=3, bones=tune)}, density=.6, scale=.8)

if __name__ == '__main__':
    note(); stave(); chord(); flake(); strings()
    small = '<defs><filter id="shadow"><feDropShadow dx="0" dy="4" stdDeviation="3" flood-color="#1B2138" flood-opacity=".4"/></filter></defs>'
    bit('snow', 20, f'<g transform="scale(.17)">{small}{flake_art(104)}</g>', HOME + '/bits')
    bit('ice-note', (20, 28), f'<g transform="translate(-4 7) scale(.26)">{small}{crystal_note()}</g>', HOME + '/bits')
    bit('shard', 16, sheet('M-5 -14L8 -6L5 13L-8 5Z', ICE) + fold('M5 13L-8 5L1 1Z', BLUE), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Hisame/*     *.svg        skeleton\nBattle/Effects/Hisame/*     bits/*.svg   scale 2\n')
