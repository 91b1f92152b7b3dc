"""ヨイ: fan wind, and the moon in all its shapes.  python3 yoi.py"""
import math, os, stage
from stage import bone, at, path, star, ring, n
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'yoi')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
NIGHT, PLUM, VIOLET, LILAC, MOON, GOLD, PALE = '#2A2440', '#4A2E6E', '#7A56A8', '#C9B6EE', '#F8E7A8', '#F2B33D', '#FFF8EA'

def sickle(r, thick=.5, x=0, y=0):
    """A crescent that opens to the right; thick: how much of the radius it is wide."""
    a = thick - 1; middle = (1.007 - a * a) / (1 - 2 * a); inner = middle - a
    return f'M{n(x + r * .5)} {n(y - r * .87)}A{n(r)} {n(r)} 0 1 0 {n(x + r * .5)} {n(y + r * .87)}A{n(r * inner)} {n(r * inner)} 0 {1 if middle < .5 else 0} 1 {n(x + r * .5)} {n(y - r * .87)}Z'

def dot(r, x=0, y=0):
    return f'M{n(x - r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x + r)} {n(y)}A{n(r)} {n(r)} 0 1 1 {n(x - r)} {n(y)}Z'

def blade(length, width, fill, edge, turn=0):
    """A leaf of her fan, upwards from its pin."""
    t = math.radians(turn)
    def p(x, y): return f'{n(x * math.cos(t) - y * math.sin(t))} {n(x * math.sin(t) + y * math.cos(t))}'
    w = width / 2
    leaf = f'M{p(-w * .3, -length * .34)}L{p(-w, -length * .93)}Q{p(0, -length * 1.07)} {p(w, -length * .93)}L{p(w * .3, -length * .34)}Z'
    hem = f'M{p(-w * .93, -length * .84)}L{p(-w, -length * .93)}Q{p(0, -length * 1.07)} {p(w, -length * .93)}L{p(w * .93, -length * .84)}Q{p(0, -length * .97)} {p(-w * .93, -length * .84)}Z'
    rib = f'M{p(-length * .013, 0)}L{p(-length * .013, -length * .9)}L{p(length * .013, -length * .9)}L{p(length * .013, 0)}Z'
    return f'<path {S}fill="{fill}" d="{leaf}"/><path fill="{edge}" d="{hem}"/><path fill="{GOLD}" d="{rib}"/>'

def gust():
    """The wind of her fan: paper ribbons that curl at their heads."""
    def curl(k, fill, light, width):
        d = f'M{n(-230 * k)} {n(34 * k)}C{n(-130 * k)} {n(-8 * k)} {n(-50 * k)} {n(34 * k)} {n(40 * k)} {n(6 * k)}C{n(128 * k)} {n(-22 * k)} {n(124 * k)} {n(-104 * k)} {n(62 * k)} {n(-100 * k)}C{n(18 * k)} {n(-96 * k)} {n(26 * k)} {n(-40 * k)} {n(64 * k)} {n(-52 * k)}'
        line = f'fill="none" stroke-linecap="round" stroke-linejoin="round" d="{d}"'
        return f'<path {S}stroke="{fill}" stroke-width="{width}" {line}/><path stroke="{light}" stroke-width="{width * .36:.0f}" {line}/>'
    blow = lambda a: [[0, -a], [.15, a, 'in-out'], [.3, -a, 'in-out']]
    stage.write('gust', (-260, -125, 400, 190), [('big', curl(1, VIOLET, LILAC, 22), False), ('small', curl(.7, LILAC, PALE, 16), False)],
        [bone('root'), bone('low', 'small', (-160, 0)), bone('big', 'big', (-230, 30)), bone('high', 'small', (-160, 0))],
        {'blow': dict(length=.3, loop=0, bones=dict(big=dict(rotate=blow(5), light=[[0, .1]]), high=dict(move=[[0, -30, -66], [.15, 16, -74, 'in-out'], [.3, -30, -66, 'in-out']],
            rotate=blow(-6)), low=dict(move=[[0, 24, 70], [.15, -24, 62,
            'in-out'], [.3, 24, 70, 'in-out']], scale=[[0, 1, -1]], rotate=blow(6)))),
         'fade': dict(length=.1, bones=dict(root=dict(alpha=[[0, 1], [.1, 0]], scale=[[0, 1, 1], [.1, 1.2, .6]]), high=dict(move=[[0, -30, -66]]), low=dict(move=[[0, 24, 70]], scale=[[0, 1, -1]]))),
         'pass': dict(length=.45, bones=dict(root=dict(move=[[0, -60, 0], [.45, 330, -30, 'out']], alpha=[[0, 1], [.25, 1], [.45, 0]], scale=[[0, 1, 1], [.45, 1.25, .8]]),
             big=dict(rotate=[[0, 0], [.45, -16]]), high=dict(move=[[0, 0, -66], [.45, 60, -100]]), low=dict(move=[[0, 0, 70], [.45, 90, 60]], scale=[[0, 1, -1]])))})

def glance():
    """A crescent flies over. Above somebody it opens an eye, and looks at him."""
    moon = f'<path {S}fill="{MOON}" d="{sickle(96, .55)}"/><path fill="{GOLD}" d="{sickle(96, .16)}"/>'
    white = f'<path {S}fill="{NIGHT}" d="M-92 6C-52 -58 50 -62 96 -16C70 50 -40 62 -92 6Z"/><path fill="{PALE}" d="M-74 6C-40 -42 44 -46 78 -12C54 36 -34 46 -74 6Z"/>'
    iris = f'<path fill="{VIOLET}" d="{dot(32)}"/><path fill="{NIGHT}" d="{dot(17)}"/><path fill="#FFF" d="{dot(7, -10, -11)}"/>'
    lashes = ''.join(f'<path {S}fill="{NIGHT}" d="M{x} {y}L{x + dx} {y + dy}L{x + 15} {y - 2}Z"/>' for x, y, dx, dy in ((-58, -30, -22, -34), (-20, -45, -8, -42), (24, -46, 14,
        -40), (60, -34, 40, -30)))
    hidden = dict(alpha=[[0, 0]])
    stage.write('glance', (-130, -120, 260, 240), [('moon', moon, False), ('white', white, False), ('iris', iris, False), ('lashes', lashes, False)],
        [bone('root'), bone('moon', 'moon'), bone('eye', None), bone('white', 'white', parent='eye'), bone('iris', 'iris', parent='eye'), bone('lashes', 'lashes', parent='eye')],
        {'fly': dict(length=.4, loop=0, bones=dict(root=dict(scale=[[0, .7, .7]], rotate=[[0, 0], [.4, -360]]), moon=dict(light=[[0, .2]]), white=hidden, iris=hidden, lashes=hidden)),
         'end': dict(length=.08, bones=dict(root=dict(scale=[[0, .7, .7], [.08, .3, .3]], alpha=[[0, 1], [.08, 0]]), white=hidden, iris=hidden, lashes=hidden)),
         'look': dict(length=1, bones=dict(root=dict(scale=[[0, .7, .7], [.14, 1.15, 1.15, 'back'], [.85, 1.1, 1.1], [1, .5, .1, 'in']], alpha=[[0, 1], [.9, 1], [1, 0]]),
             moon=dict(move=[[0, 0, 0], [.2, -46, 0, 'out']], scale=[[0, 1, 1], [.2, 1.35, 1.35, 'out']], light=[[0, .2]]),
             eye=dict(scale=[[0, 1, .02], [.12, 1, .02], [.24, 1.1, 1.15, 'back'], [.8, 1, 1], [.92, 1, .05, 'in']], move=[[0, 18, 0]]),
             iris=dict(move=[[0, -34, 2], [.24, -34, 2], [.34, 36, 8, 'out'], [.8, 36, 8]], scale=[[0, 1, 1], [.34, 1, 1], [.4, 1.25, 1.25, 'out'], [.5, 1, 1]])))})

def phases():
    """The moon on a plate of night, in five cuts that take turns: what wanes here waxes there."""
    r = 78
    def cut(k):
        """Lit from the right; k: from 0, a thin sickle, to 1, nearly full."""
        bulge = abs(2 * k - 1) * r
        return f'M0 {-r}A{r} {r} 0 0 1 0 {r}A{n(max(bulge, .5))} {r} 0 0 {1 if k > .5 else 0} 0 {-r}Z'
    plate = f'<path {S}fill="{GOLD}" d="{star(16, 116, 102)}"/><path fill="{NIGHT}" d="{dot(96)}"/><path fill="{PLUM}" d="{dot(r)}"/><path fill="{PALE}" d="{star(4, 9, 3)}"/>'
    shapes = [('full', dot(r)), ('gibbous', cut(.78)), ('half', cut(.501)), ('thin', cut(.2))]
    def turns(order, step=.16, at0=.22):
        tracks = {}
        for i, name in enumerate(order):
            if name is None: continue
            begin, end = (0 if i == 0 else at0 + step * (i - 1)), at0 + step * i
            keys = [[0, 1 if i == 0 else 0]]
            if i: keys.append([round(begin, 2), 1, 'hold'])
            if i < len(order) - 1: keys.append([round(end, 2), 0, 'hold'])
            tracks[name] = dict(alpha=keys, light=[[0, .15]])
        return tracks
    def whole(big): return dict(scale=[[0, .2, .2], [.16, 1.1, 1.1, 'back'], [.22, 1, 1], [.3, .82, 1], [.38, 1, 1], [.46, .82, 1], [.54, 1, 1], [.62, .82, 1], [.7, 1, 1], [.8, big, big,
        'back'], [1.1, big, big], [1.3, .3, .3, 'in']], alpha=[[0, 0], [.06, 1], [1.2, 1], [1.3, 0]], rotate=[[0, 30], [.2, 0, 'out']])
    stage.write('phases', (-125, -125, 250, 250), [('plate', plate, False)] + [(name, f'<path {S}fill="{MOON}" d="{d}"/>', False) for name, d in shapes],
        [bone('root'), bone('plate', 'plate')] + [bone(name, name) for name, _ in shapes],
        {'wane': dict(length=1.3, bones={'root': whole(.8), **turns(['full', 'gibbous', 'half', 'thin', None])}),
         'wax': dict(length=1.3, bones={'root': whole(1.25), **turns([None, 'thin', 'half', 'gibbous', 'full'])})})

def great_fan():
    """She opens her fan over the whole stage. When it shuts, nobody breathes."""
    count = 11
    fills = [('dark', blade(420, 128, PLUM, GOLD) + f'<path fill="{MOON}" d="{sickle(24, .6, 0, -300)}"/>', False), ('light', blade(420, 128, VIOLET,
        LILAC) + f'<path fill="{PALE}" d="{star(4, 20, 7)}" transform="translate(0 -300)"/>', False)]
    pin = f'<path {S}fill="{GOLD}" d="{dot(22)}"/><path {S}fill="{VIOLET}" d="M-6 10H6L18 120L6 108L0 126L-6 108L-18 120Z"/>'
    bones, tracks = [bone('root')], {}
    for i in range(count):
        bones.append(bone(f'b{i}', 'dark' if i % 2 == 0 else 'light'))
        a = -82 + 164 * i / (count - 1)
        tracks[f'b{i}'] = dict(rotate=[[0, -82], [.1, -82], [.5, a, 'out'], [.62, a * .97, 'in-out'], [.78, a * 1.02, 'in-out'], [.86, 0, 'in'], [.9, a * .05, 'out'], [1, 0]])
    bones.append(bone('pin', 'pin'))
    tracks['root'] = dict(scale=[[0, .5, .5], [.16, 1, 1, 'back'], [.86, 1, 1], [.9, 1.08, .94], [1, 1, 1, 'out'], [1.35, 1, 1], [1.6, .9, .2, 'in']], alpha=[[0, 0], [.06, 1], [1.45, 1], [1.6, 0]])
    stage.write('great-fan', (-75, -460, 150, 595), fills + [('pin', pin, False)], bones, {'shut': dict(length=1.6, bones=tracks)}, scale=.9, density=1)

def great_moon():
    """The moon of her interlude: a sickle on strings that swings over the stage. The tyrant's is black, and eats the light."""
    strings = ''.join(f'<path fill="{LILAC}" d="M{x} -900h4L{x2 + 3} {y}h-3Z"/>' for x, x2, y in ((-30, -60, -150), (30, 96, -170)))
    sick = (f'<path {S}fill="{GOLD}" d="{sickle(204, .64)}"/><path {S}fill="{MOON}" d="{sickle(190, .52)}"/>' + ''.join(f'<path fill="{GOLD}" opacity=".6" d="{dot(r, x, y)}"/>' for r, x, y in ((15, -150, 20), (10, -120, 84), (8, -148, -50), (12, -70, 140)))
            + f'<path {S}fill="{PALE}" d="{star(4, 46, 13)}" transform="translate(96 0)"/><path fill="{LILAC}" d="M94 -170h4V-40h-4Z"/>')
    full = f'<path {S}fill="{MOON}" d="{dot(190)}"/>' + ''.join(f'<path fill="#E7CF85" d="{dot(r, x, y)}"/>' for r, x, y in ((34, -70, -60), (22, 60, -90), (44, 50, 50), (18,
        -90, 60), (14, -10, 120)))
    black = f'<path {S}fill="#120C20" d="{dot(196)}"/><path fill="#241838" d="{sickle(176, .2)}"/>'
    corona = ''.join(f'<path fill="{"#D9432F" if i % 2 else "#8E1226"}" d="{path([at(180, i * 15 - 6), at(330 if i % 2 else 262, i * 15 + 5), at(180, i * 15 + 7)])}"/>' for i in range(24)) + f'<path {S}fill="#FF8A5A" d="{star(32, 216, 204)}"/>'
    off = dict(alpha=[[0, 0]])
    stage.write('great-moon', (-340, -905, 680, 1245), [('strings', strings, False), ('sickle', sick, False), ('corona', corona, False), ('full', full, False), ('black', black, False)],
        [bone('root'), bone('pendulum', None, (0, -900)), bone('strings', 'strings', parent='pendulum'), bone('sickle', 'sickle', parent='pendulum'), bone('corona', 'corona'), bone(
            'full', 'full'), bone('black', 'black')],
        {'hang': dict(length=2, loop=0, bones=dict(pendulum=dict(rotate=[[0, -3], [1, 3, 'in-out'], [2, -3, 'in-out']]), sickle=dict(light=[[0, .1]]), corona=off, full=off, black=off)),
         'swing': dict(length=2.2, bones=dict(root=dict(alpha=[[0, 1], [2, 1], [2.2, 0]]), pendulum=dict(rotate=[[0, 3], [.5, 34, 'in-out'], [.86, 0, 'in'], [1.2, -34, 'out'], [1.8, 12,
             'in-out'], [2.2, 0, 'in-out']]), sickle=dict(light=[[0, .1]]), corona=off, full=off, black=off)),
         'eclipse': dict(length=3.2, bones=dict(strings=off, sickle=off, full=dict(scale=[[0, .4, .4], [.5, 1, 1, 'back'], [1.7, 1, 1]], alpha=[[0, 0], [.1, 1], [1.7, 1], [1.71, 0]], light=[[0, .1]]),
             black=dict(move=[[0, 430, -200], [.5, 430, -200], [1.7, 0, 0, 'in-out'], [2.2, 0, -40, 'out'], [2.5, 0, 290, 'in']], alpha=[[0, 0], [.5, 0], [.7, 1], [2.9, 1], [3.2,
                 0]], scale=[[0, 1, 1], [2.5, 1, 1], [2.55, 1.35, .7], [2.8, 1, .9,
                 'back'], [3.2, 1.4, 0, 'in']]),
             corona=dict(scale=[[0, 0, 0], [1.66, .7, .7], [1.85, 1.15, 1.15, 'back'], [2.2, 1, 1], [2.5, 1.1, 1.1], [2.7, 2.2, 2.2, 'out']], move=[[0, 0, 0], [2.2, 0, -40, 'out'], [2.5, 0, 290,
                 'in']], rotate=[[0, 0], [3.2, 70]], alpha=[[0, 0], [1.66, 0], [1.7, 1], [2.5, 1], [2.8, 0]], light=[[0, .4]]))),
         'halo': dict(length=1.6, bones=dict(strings=off, sickle=off, full=dict(scale=[[0, .3, .3], [.2, 1, 1, 'back']], alpha=[[0, 1], [.5, 1], [.51, 0]]), black=dict(move=[[0, 300, -120], [.5, 0, 0,
             'in-out']], alpha=[[0, 0], [.15, 1], [1.4, 1], [1.6, 0]]),
             corona=dict(scale=[[0, 0, 0], [.5, .7, .7], [.7, 1.2, 1.2, 'back'], [1.4, 1, 1], [1.6, 2, 2, 'in']], rotate=[[0, 0], [1.6, 60]], alpha=[[0, 0], [.5, 0], [.52, 1],
                 [1.4, 1], [1.6, 0]], light=[[0, .3]])))},
        density=.7, scale=.9)

if __name__ == '__main__':
    gust(); glance(); phases(); great_fan(); great_moon()
    bit('sickle', 20, sheet(sickle(16, .55), MOON) + fold(sickle(16, .18), GOLD), HOME + '/bits')
    bit('blade', (16, 34), f'<g transform="translate(0 32)"><defs><filter id="shadow"><feDropShadow dx="0" dy="1" stdDeviation="1" flood-color="#1B2138" flood-opacity=".4"/></filter></defs>{blade(60, 26, VIOLET, GOLD)}</g>', HOME +
        '/bits')
    bit('slice', (100, 34), sheet('M-94 14C-50 -22 40 -30 94 12C46 -8 -40 -8 -94 14Z', MOON) + fold('M-80 8C-40 -14 40 -20 80 4C40 -8 -40 -8 -80 8Z', PALE), HOME + '/bits')
    bit('veil', (26, 60), sheet('M-18 -54H18V44L9 36L0 50L-9 36L-18 44Z', PLUM) + fold(star(4, 10, 3.4) + 'M-18 -54H18V-46H-18Z', GOLD), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Yoi/*     *.svg        skeleton\nBattle/Effects/Yoi/*     bits/*.svg   scale 2\n')
