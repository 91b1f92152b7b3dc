"""ナギサ: bubbles, coral and whatever she has picked up.  python3 nagisa.py"""
import math, os, stage
from stage import bone, at, path, star, ring, scallop, n
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'nagisa')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
CORAL, DEEP, PINK, SEA, TEAL, WHITE, GOLD, INK = '#F08A80', '#D9605A', '#FFC9BE', '#9FE0DC', '#2C8C8C', '#FFF8EA', '#F2B33D', '#2A2440'

def ball(r, more=''):
    """A bubble of thin paper: a hoop with light on it."""
    return (f'<path fill="{SEA}" opacity=".35" d="M{-r} 0A{r} {r} 0 1 1 {r} 0A{r} {r} 0 1 1 {-r} 0Z"/><path {S}fill="{WHITE}" fill-rule="evenodd" d="{ring(r, r * .88)}"/>'
            f'<path fill="{WHITE}" d="M{n(-r * .62)} {n(-r * .2)}A{n(r * .66)} {n(r * .66)} 0 0 1 {n(-r * .1)} {n(-r * .66)}A{n(r * .8)} {n(r * .8)} 0 0 0 {n(-r * .62)} {n(-r * .2)}Z"/>' + more)

def bubble():
    shreds = ''.join(f'<path fill="{WHITE}" d="{path([at(60, a), at(84, a + 6), at(84, a + 14), at(60, a + 20)])}"/>' for a in range(0, 360, 40))
    stage.write('bubble', (-92, -92, 184, 184), [('ball', ball(72), False), ('shreds', shreds, False)], [bone('root'), bone('ball', 'ball'), bone('shreds', 'shreds')],
        {'float': dict(length=.8, loop=0, bones=dict(ball=dict(scale=[[0, 1, 1], [.2, 1.07, .94, 'in-out'], [.6, .94, 1.07, 'in-out'], [.8, 1, 1, 'in-out']], rotate=[[0, -6], [.4, 6, 'in-out'], [.8, -6, 'in-out']]), shreds=dict(alpha=[[0, 0]]))),
         'pop': dict(length=.4, bones=dict(ball=dict(scale=[[0, 1, 1], [.08, 1.3, 1.3, 'out']], alpha=[[0, 1], [.08, 1], [.09, 0]]), shreds=dict(alpha=[[0, 0], [.08, 0], [.09, 1], [.25, 1], [.4, 0]], scale=[[0, .9, .9], [.09, 1, 1], [.4, 1.9, 1.9, 'out']], rotate=[[0, 0], [.4, 30]])))})

def blast():
    """Puoo! A cone of rings out of the conch."""
    rings = ''.join(f'<path {S}fill="{c}" fill-rule="evenodd" d="M{x} {-h}A{n(h * .34)} {h} 0 1 1 {x} {h}A{n(h * .34)} {h} 0 1 1 {x} {-h}ZM{x} {-h + 12}A{n(h * .26)} {h - 12} 0 1 0 {x} {h - 12}A{n(h * .26)} {h - 12} 0 1 0 {x} {-h + 12}Z"/>' for x, h, c in ((0, 40, PINK), (56, 62, CORAL), (118, 86, WHITE)))
    stage.write('blast', (-30, -100, 190, 200), [('rings', rings, False)], [bone('root'), bone('rings', 'rings')],
        {'fly': dict(length=.24, loop=0, bones=dict(rings=dict(scale=[[0, 1, 1], [.12, 1.16, .9, 'in-out'], [.24, 1, 1, 'in-out']])))})

def finds():
    """What she has picked up: nobody knows what comes next."""
    starfish = f'<path {S}fill="{CORAL}" d="{star(5, 60, 26)}"/><path fill="{PINK}" d="{star(5, 36, 15)}"/>'
    boot = f'<path {S}fill="#8A5A3C" d="M-34 -54H10V14C30 16 50 22 52 44H-34Z"/><path fill="#6A4230" d="M-38 44H56V56H-38ZM-34 -54H10V-42H-34Z"/><path fill="{GOLD}" d="M14 -2L22 6L14 12L6 6Z"/>'
    bottle = f'<path {S}fill="{SEA}" d="M-12 -60H12V-30C30 -20 30 0 30 20V56H-30V20C-30 0 -30 -20 -12 -30Z"/><path fill="#8A5A3C" d="M-10 -74H10V-56H-10Z"/><path {S}fill="{WHITE}" d="M-18 4H18V40H-18Z"/><path fill="{DEEP}" d="M-12 14H12V18H-12ZM-12 24H6V28H-12Z"/>'
    crown = f'<path {S}fill="{GOLD}" d="M-46 34L-54 -28L-26 -4L0 -46L26 -4L54 -28L46 34Z"/><path fill="{DEEP}" d="M-8 8L0 -4L8 8L0 20Z"/>'
    spin = dict(root=dict(rotate=[[0, 0], [.5, 360]]))
    groups = [('starfish', starfish), ('boot', boot), ('bottle', bottle), ('crown', crown)]
    stage.write('find', (-62, -78, 124, 140), [(g, a, False) for g, a in groups], [bone('root')] + [bone(g, g) for g, _ in groups],
        {g: dict(length=.5, loop=0, bones=dict(spin, **{o: dict(alpha=[[0, 0]]) for o, _ in groups if o != g})) for g, _ in groups})

def reef():
    """Coral grows into a stage, and a fish looks out."""
    def branch(fill, k):
        return f'<path {S}fill="{fill}" d="M{-16 * k} 0C{-20 * k} {-60 * k} {-70 * k} {-70 * k} {-64 * k} {-130 * k}C{-60 * k} {-146 * k} {-40 * k} {-142 * k} {-42 * k} {-126 * k}C{-46 * k} {-96 * k} {-20 * k} {-90 * k} {-12 * k} {-110 * k}V{-190 * k}C{-12 * k} {-208 * k} {14 * k} {-208 * k} {14 * k} {-190 * k}V{-90 * k}C{24 * k} {-76 * k} {46 * k} {-96 * k} {42 * k} {-140 * k}C{42 * k} {-158 * k} {66 * k} {-158 * k} {64 * k} {-138 * k}C{66 * k} {-70 * k} {20 * k} {-50 * k} {18 * k} 0Z"/>'
    fish = f'<path {S}fill="{GOLD}" d="M-50 0C-30 -36 24 -36 46 -4L74 -26V30L46 6C24 36 -30 34 -50 0Z"/><path fill="{WHITE}" d="M-14 -26L4 -28V28L-14 25Z"/><path fill="{INK}" d="M-34 -8A6 6 0 1 1 -22 -8A6 6 0 1 1 -34 -8Z"/>'
    places = [('a', -430, 1.7, 0), ('b', -290, 1.2, .08), ('c', -150, 1.5, .03), ('b', 10, 1.1, .12), ('a', 160, 1.5, .05), ('c', 300, 1.2, .1), ('a', 430, 1.8, .02)]
    bones = [bone('root'), bone('fish', 'fish'), bone('fish2', 'fish')] + [bone(f'c{i}', g) for i, (g, *_) in enumerate(places)]
    tracks = dict(fish=dict(move=[[0, 700, -300], [.8, 700, -300], [2.4, -700, -240, 'in-out']], rotate=[[.8, 5], [1.2, -5, 'in-out'], [1.6, 5, 'in-out'], [2.4, -4, 'in-out']]), fish2=dict(move=[[0, 800, -180], [.6, 800, -180], [2.3, -640, -330, 'in-out']], scale=[[0, .7, .7]]))
    for i, (_, x, k, t) in enumerate(places):
        tracks[f'c{i}'] = dict(move=[[0, x, 0]], scale=[[0, k, 0], [t + .02, k, 0], [t + .26, k * .9, k * 1.2, 'out'], [t + .4, k, k, 'in-out'], [2, k, k], [2.4, k, 0, 'in']], rotate=[[0, -3], [.6, 3, 'in-out'], [1.2, -3, 'in-out'], [1.8, 3, 'in-out'], [2.4, 0, 'in-out']])
    stage.write('reef', (-90, -210, 180, 215), [('a', branch(CORAL, 1), False), ('b', branch(DEEP, .98), False), ('c', branch(PINK, 1.02), False), ('fish', fish, False)], bones, {'grow': dict(length=2.4, bones=tracks)}, scale=.8, density=1.2)

if __name__ == '__main__':
    bubble(); blast(); finds(); reef()
    bit('foam', 16, f'<path fill="{SEA}" opacity=".5" d="M-12 0A12 12 0 1 1 12 0A12 12 0 1 1 -12 0Z"/><path fill="{WHITE}" fill-rule="evenodd" d="{ring(13, 10.5)}"/><path fill="{WHITE}" d="M-7 -2A7 7 0 0 1 -1 -8A9 9 0 0 0 -7 -2Z"/>', HOME + '/bits')
    bit('twig', 16, sheet('M-3 13C-3 4 -12 3 -11 -7L-7 -7C-7 -1 -2 0 -2 -4V-13H2V-3C6 -2 7 -6 7 -10H11C12 1 4 4 3 13Z', CORAL), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Nagisa/*     *.svg        skeleton\nBattle/Effects/Nagisa/*     bits/*.svg   scale 2\n')
