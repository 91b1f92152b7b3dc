"""ヒサメ: notes of ice, strings and snow.  python3 hisame.py"""
import math, os, stage
from stage import bone, at, path, star, ring, scallop, n
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'hisame')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
ICE, DEEP, PALE, WHITE, INK, GOLD = '#A9D8EE', '#5E9CC4', '#DFF2FB', '#FFFFFF', '#2A3A5E', '#E9C46A'

def crystal(h, w):
    """A cut piece of ice: four faces, each with its own light."""
    return (f'<path {S}fill="{ICE}" d="M0 {-h}L{w} {n(-h * .35)}L{n(w * .7)} {n(h * .6)}L0 {h}L{n(-w * .7)} {n(h * .6)}L{-w} {n(-h * .35)}Z"/>'
            f'<path fill="{WHITE}" d="M0 {-h}L{n(-w * .2)} {n(-h * .2)}L{-w} {n(-h * .35)}Z"/><path fill="{DEEP}" d="M{n(w * .7)} {n(h * .6)}L0 {h}L{n(w * .1)} {n(h * .1)}Z"/><path fill="{PALE}" d="M{n(-w * .2)} {n(-h * .2)}L{n(w * .1)} {n(h * .1)}L0 {h}L{n(-w * .7)} {n(h * .6)}L{-w} {n(-h * .35)}Z"/>')

def flake(r):
    arm = ''.join(f'<path fill="{WHITE}" transform="rotate({a})" d="M-4 0V{-r}L0 {-r - 6}L4 {-r}V0ZM4 {n(-r * .62)}L{n(r * .3)} {n(-r * .86)}L{n(r * .34)} {n(-r * .76)}L4 {n(-r * .46)}ZM-4 {n(-r * .62)}L{n(-r * .3)} {n(-r * .86)}L{n(-r * .34)} {n(-r * .76)}L-4 {n(-r * .46)}Z"/>' for a in range(0, 360, 60))
    return f'<g {S}>{arm}<path fill="{PALE}" d="{star(6, r * .3, r * .17)}"/></g>'

def note():
    """One clear note, frozen. It points to the right."""
    body = f'<path {S}fill="{ICE}" d="M-74 6C-74 -16 -34 -26 -18 -10C-6 2 -22 22 -42 26C-60 30 -74 22 -74 6Z"/><path fill="{WHITE}" d="M-64 4C-62 -8 -42 -14 -32 -8C-44 -8 -56 -4 -64 4Z"/><path {S}fill="{DEEP}" d="M-26 -6L40 -54L46 -46L-20 4Z"/><path {S}fill="{PALE}" d="M40 -54L86 -22L58 -20L46 -44Z"/>'
    stage.write('note', (-84, -66, 180, 104), [('note', body, False)], [bone('root'), bone('note', 'note')], {'fly': dict(length=.3, loop=0, bones=dict(note=dict(rotate=[[0, -5], [.15, 5, 'in-out'], [.3, -5, 'in-out']], light=[[0, .1], [.15, .35, 'in-out'], [.3, .1, 'in-out']])))})

def shatter():
    """It hits, stands as a flower of ice, and breaks."""
    bones, tracks = [bone('root'), bone('flake', 'flake')], dict(flake=dict(scale=[[0, 0, 0], [.1, 1.3, 1.3, 'out'], [.3, 1.2, 1.2], [.5, 1.6, 1.6, 'out']], rotate=[[0, -40], [.5, 30]], alpha=[[0, 1], [.3, 1], [.5, 0]], light=[[0, .5]]))
    for i in range(8):
        a = i * 45 - 80; x, y = at(70, a); far = at(220, a)
        bones.append(bone(f'c{i}', 'crystal'))
        tracks[f'c{i}'] = dict(move=[[0, 0, 0], [.1, round(x), round(y), 'out'], [.3, round(x), round(y)], [.7, round(far[0]), round(far[1] + 90), 'out']], rotate=[[0, a + 90], [.3, a + 90], [.7, a + 300]], scale=[[0, .2, .2], [.1, .9, 1.2, 'out'], [.3, .8, 1], [.7, .4, .5]], alpha=[[0, 1], [.5, 1], [.7, 0]])
    stage.write('shatter', (-84, -84, 168, 168), [('flake', flake(66), False), ('crystal', crystal(54, 20), False)], bones, {'break': dict(length=.7, bones=tracks)}, density=1.2)

def correction():
    """Here, half a tone too low: a stave, a wrong note, and her baton on it."""
    stave = ''.join(f'<path {S if i == 0 else ""}fill="{INK if i else INK}" d="M-130 {y}H130V{y + 4}H-130Z"/>' for i, y in enumerate((-48, -24, 0, 24, 48)))
    board = f'<path {S}fill="{WHITE}" d="M-144 -72H144V78H-144Z"/><path fill="{PALE}" d="M-144 66H144V78H-144Z"/>' + stave
    wrong = f'<path fill="{INK}" d="M-22 22A20 15 0 1 1 18 14V-62H24V16A24 18 0 0 1 -22 22Z"/>'
    circle = f'<path fill="#D9432F" fill-rule="evenodd" d="{ring(52, 45)}"/><path fill="#D9432F" d="M60 30L68 22L92 46L84 54Z"/>'
    stage.write('correction', (-155, -85, 310, 175), [('board', board, False), ('wrong', wrong, False), ('circle', circle, False)], [bone('root'), bone('board', 'board'), bone('wrong', 'wrong'), bone('circle', 'circle')],
        {'point': dict(length=1.2, bones=dict(root=dict(move=[[0, 0, -500], [.2, 0, 10, 'in'], [.28, 0, 0, 'out'], [1, 0, 0], [1.2, 0, -500, 'in']]), wrong=dict(move=[[0, 0, 12], [.55, 0, 12], [.7, 0, 0, 'back']]), circle=dict(scale=[[0, 0, 0], [.3, 0, 0], [.42, 1.3, 1.3, 'out'], [.5, 1, 1]], rotate=[[0, -60], [.5, 0, 'out']])))}, density=.9)

def drift():
    """Snow falls on somebody until he can hardly be seen."""
    heap = f'<path {S}fill="{WHITE}" d="M-120 0C-110 -40 -80 -44 -60 -40C-50 -80 -10 -90 10 -70C40 -92 76 -70 74 -44C104 -44 122 -20 126 0Z"/><path fill="{PALE}" d="M-120 0C-60 -16 60 -10 126 0Z"/>'
    cap = f'<path {S}fill="{WHITE}" d="M-56 12C-60 -20 -30 -36 0 -34C34 -36 62 -20 56 12C44 4 38 16 26 8C16 0 8 16 -4 8C-16 0 -24 16 -34 8C-42 4 -48 14 -56 12Z"/>'
    bones, tracks = [bone('root'), bone('heap', 'heap'), bone('cap', 'cap')], dict(heap=dict(scale=[[0, .8, 0], [.2, .8, 0], [.8, 1.1, 1.1, 'out'], [1.1, 1, 1], [1.5, 1.2, 0, 'in']]), cap=dict(move=[[0, 0, -420], [.62, 0, -190, 'in'], [.7, 0, -184], [1.1, 0, -184], [1.5, 0, 0, 'in']], scale=[[0, .8, .8], [.62, 1, 1], [.68, 1.2, .7, 'out'], [.76, 1, 1]], alpha=[[0, 0], [.3, 1], [1.3, 1], [1.5, 0]]))
    for i in range(6):
        x = -100 + i * 40; t = round(.07 * (i * 5 % 6), 2)
        bones.append(bone(f'f{i}', 'flake'))
        tracks[f'f{i}'] = dict(move=[[0, x, -440], [t + .02, x, -440], [t + .6, x + (24 if i % 2 else -24), -20, 'in']], rotate=[[0, 0], [t + .6, 200]], scale=[[0, .6, .6]], alpha=[[0, 1], [t + .5, 1], [t + .6, 0]])
    stage.write('drift', (-135, -105, 270, 125), [('flake', flake(44), False), ('heap', heap, False), ('cap', cap, False)], bones, {'snow': dict(length=1.5, bones=tracks)}, density=1.1)

def harp():
    """All strings over the stage are tuned, one after another. Then they sound together, and everything is white."""
    line = f'<path {S}fill="{PALE}" d="M-5 -420H5V420H-5Z"/><path fill="{WHITE}" d="M-2 -420H2V420H-2Z"/>'
    frame = f'<path {S}fill="{GOLD}" d="M-560 -440C-300 -540 300 -540 560 -360L540 -336C290 -500 -290 -500 -550 -410Z"/><path fill="#FFF3D2" d="M-540 -432C-300 -516 280 -516 530 -356C270 -490 -290 -492 -540 -424Z"/>'
    bones = [bone('root'), bone('frame', 'frame')] + [bone(f's{i}', 'line', (0, -420)) for i in range(9)] + [bone(f'k{i}', 'flake') for i in range(9)]
    tracks = dict(frame=dict(move=[[0, 0, -500], [.3, 0, 0, 'back'], [2.5, 0, 0], [2.8, 0, -500, 'in']]))
    for i in range(9):
        x = -440 + i * 110; t = round(.3 + i * .12, 2); hit = 1.7
        tracks[f's{i}'] = dict(move=[[0, x, 0]], scale=[[0, 1, 0], [t, 1, 0], [t + .14, 1, 1, 'out'], [t + .18, 4, 1], [t + .24, -3, 1], [t + .3, 1, 1], [hit, 1, 1], [hit + .04, 7, 1], [hit + .09, -6, 1], [hit + .14, 4, 1], [hit + .2, -3, 1], [hit + .28, 1, 1], [2.4, 1, 1], [2.7, 1, 0, 'in']], light=[[0, .3], [hit, .3], [hit + .04, .8], [2.4, .3]])
        tracks[f'k{i}'] = dict(move=[[0, x, -60 + (i % 3) * 60]], scale=[[0, 0, 0], [hit, 0, 0], [hit + .14, 1.6, 1.6, 'out'], [2.3, 1.2, 1.2], [2.6, 0, 0, 'in']], rotate=[[0, 0], [2.6, 120 if i % 2 else -120]], light=[[0, .3]])
    stage.write('harp', (-570, -530, 1140, 960), [('frame', frame, False), ('line', line, False), ('flake', flake(70), False)], bones, {'tune': dict(length=2.8, bones=tracks)}, density=.6, scale=.62)

if __name__ == '__main__':
    note(); shatter(); correction(); drift(); harp()
    bit('snowflake', 18, '<g transform="scale(.26)"><defs><filter id="shadow"><feDropShadow dx="0" dy="5" stdDeviation="4" flood-color="#1B2138" flood-opacity=".4"/></filter></defs>' + flake(56) + '</g>', HOME + '/bits')
    bit('shard', 16, sheet('M0 -14L6 -4L4 12L-5 9L-7 -4Z', ICE) + fold('M0 -14L-1 0L-7 -4Z', WHITE), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Hisame/*     *.svg        skeleton\nBattle/Effects/Hisame/*     bits/*.svg   scale 2\n')
