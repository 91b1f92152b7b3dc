"""オキ: sparks, strings and the fire of a forge.  python3 oki.py"""
import math, os, stage
from stage import bone, at, path, star, ring, scallop, n
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'oki')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
EMBER, HOT, GLOW, WHITE, IRON, STEEL, WOOD, INK = '#C8602E', '#F0862E', '#FFD27A', '#FFF3D2', '#3E3A4E', '#6E6A80', '#8A5A3C', '#2A2440'

def bolt(seed, k=1):
    """A spark that jumps: sharp corners only."""
    points = [(x * k, (18 if (i + seed) % 2 else -18) * k * (1 if 0 < i < 7 else 0)) for i, x in enumerate(range(-130, 131, 37))]
    return path(points + [(x + 8, y + 12 * k) for x, y in reversed(points)])

def string():
    """A string of fire, plucked here and felt there. It points to the right."""
    stage.write('string', (-150, -50, 300, 110), [('a', f'<path {S}fill="{EMBER}" d="{bolt(0, 1.06)}"/><path fill="{GLOW}" d="{bolt(0)}"/>', False), ('b', f'<path {S}fill="{HOT}" d="{bolt(1, 1.05)}"/><path fill="{WHITE}" d="{bolt(1)}"/>', False)],
        [bone('root'), bone('a', 'a'), bone('b', 'b')], {'fly': dict(length=.12, loop=0, bones=dict(a=dict(alpha=[[0, 1], [.06, 0, 'hold'], [.12, 1, 'hold']], light=[[0, .3]]), b=dict(alpha=[[0, 0], [.06, 1, 'hold'], [.12, 0, 'hold']], light=[[0, .3]])))})

def forge():
    """An anvil under somebody, and a hammer as large as the matter is serious."""
    anvil = f'<path {S}fill="{IRON}" d="M-110 -70H90C120 -70 130 -56 150 -56C130 -40 80 -40 60 -30C40 -20 40 0 60 10H-60C-40 0 -40 -20 -60 -30C-90 -34 -110 -50 -110 -70Z"/><path fill="{STEEL}" d="M-110 -70H92C106 -70 116 -66 126 -62H-106Z"/>'
    hammer = f'<path {S}fill="{WOOD}" d="M-12 -10H12L16 230H-16Z"/><path {S}fill="{IRON}" d="M-120 -70H110L124 -46V46L110 70H-120Z"/><path fill="{STEEL}" d="M-120 -70H110L118 -56H-120ZM-120 56H-100V70H-120Z"/><path fill="{HOT}" d="{star(5, 34, 15)}"/>'
    spark = f'<path fill="{GLOW}" d="{star(14, 190, 60)}"/><path fill="{WHITE}" d="{star(14, 110, 44, 0)}"/>'
    stage.write('forge', (-200, -200, 400, 440), [('anvil', anvil, False), ('spark', spark, False), ('hammer', hammer, False)], [bone('root'), bone('anvil', 'anvil'), bone('spark', 'spark', (0, -70)), bone('hammer', 'hammer', (0, 220))],
        {'strike': dict(length=1, bones=dict(anvil=dict(scale=[[0, .3, 0], [.1, 1.1, 1.1, 'out'], [.16, 1, 1], [.24, 1.1, .8], [.32, 1, 1], [.85, 1, 1], [1, .4, 0, 'in']]),
            hammer=dict(move=[[0, 220, -160]], rotate=[[0, 40], [.1, 60, 'out'], [.22, -76, 'in'], [.3, -52, 'out'], [.38, -72, 'in'], [.8, -60], [1, 50, 'in']], alpha=[[0, 0], [.04, 1], [.88, 1], [1, 0]]),
            spark=dict(scale=[[0, 0, 0], [.21, 0, 0], [.25, 1.2, 1.2, 'out'], [.34, .4, .4], [.36, 0, 0], [.38, .7, .7, 'out'], [.5, 0, 0]], rotate=[[0, 0], [.5, 40]], light=[[0, .5]])))})

def push():
    """A hand of fire on somebody's back: you can do it."""
    palm = 'M-60 70C-100 50 -110 0 -86 -30C-92 -70 -70 -84 -62 -60L-50 -96C-46 -120 -24 -118 -26 -92L-12 -126C-6 -150 18 -144 12 -116L22 -110C30 -130 52 -122 44 -98L30 -20C60 -44 84 -34 72 -14C50 20 30 66 -10 76C-26 80 -44 78 -60 70Z'
    art = f'<path {S}fill="{EMBER}" d="{palm}"/><path fill="{HOT}" transform="translate(-6 6) scale(.78)" d="{palm}"/><path fill="{GLOW}" transform="translate(-10 16) scale(.5)" d="{palm}"/>'
    stage.write('push', (-125, -155, 220, 245), [('palm', art, False)], [bone('root'), bone('palm', 'palm', (-20, 70))],
        {'push': dict(length=.8, bones=dict(palm=dict(scale=[[0, .2, .2], [.14, 1, 1.1, 'out'], [.3, .95, 1], [.4, 1.2, 1.2, 'out'], [.55, 1.15, 1.15], [.8, .6, 1.8, 'in']], move=[[0, 60, 0], [.28, 50, 0], [.38, -20, 0, 'in'], [.8, -30, -30]], alpha=[[0, 1], [.6, 1], [.8, 0]], light=[[0, .2]])))})

def hearth():
    """A forge opens in the floor; five strings are drawn over it, and struck."""
    bricks = ''.join(f'<path {S if i % 4 == 0 else ""}fill="{("#7A3A2A", "#9A4A32", "#6A2E26")[i % 3]}" d="{path([at(330, a), at(330, a + 14.4), at(250, a + 14.4), at(250, a)])}"/>' for i, a in enumerate([180 + k * 15 for k in range(12)]))
    mouth = f'<path fill="{EMBER}" d="M-250 0A250 250 0 0 1 250 0Z"/><path fill="{HOT}" d="M-190 0A190 190 0 0 1 190 0Z"/><path fill="{GLOW}" d="M-120 0A120 120 0 0 1 120 0Z"/>'
    line = f'<path {S}fill="{GLOW}" d="M-640 -5H640V5H-640Z"/><path fill="{WHITE}" d="M-640 -2H640V2H-640Z"/>'
    flame = 'M0 40C-60 36 -66 -20 -30 -60C-26 -30 -10 -26 -10 -50C-14 -110 0 -150 34 -190C28 -130 70 -100 70 -30C72 20 40 42 0 40Z'
    fire = f'<path {S}fill="{EMBER}" d="{flame}"/><path fill="{HOT}" transform="translate(2 8) scale(.7)" d="{flame}"/><path fill="{GLOW}" transform="translate(4 16) scale(.4)" d="{flame}"/>'
    bones = [bone('root'), bone('mouth', 'mouth'), bone('bricks', 'bricks')] + [bone(f'f{i}', 'fire', (0, 40)) for i in range(5)] + [bone(f's{i}', 'line') for i in range(5)]
    tracks = dict(mouth=dict(scale=[[0, 0, 0], [.3, 1, 1, 'back'], [2.4, 1, 1], [2.8, .6, 0, 'in']], light=[[0, .2], [.8, .5, 'in-out'], [1.4, .2, 'in-out'], [2.2, .6, 'in-out']]), bricks=dict(scale=[[0, .4, 0], [.3, 1, 1, 'back'], [2.4, 1, 1], [2.8, .6, 0, 'in']]))
    for i in range(5):
        t = round(.5 + i * .14, 2); hit = round(1.5 + i * .06, 2); y = -70 - i * 62
        tracks[f's{i}'] = dict(move=[[0, 0, y]], rotate=[[0, -4 + i * 2]], scale=[[0, 0, 1], [t, 0, 1], [t + .18, 1, 1, 'out'], [hit, 1, 1], [hit + .03, 1, 5], [hit + .07, 1, -4], [hit + .11, 1, 3], [hit + .16, 1, -2], [hit + .22, 1, 1], [2.4, 1, 1], [2.6, 1, 0]], light=[[0, .2], [hit, .2], [hit + .03, .8], [2.4, .2]])
        x = -360 + i * 180
        tracks[f'f{i}'] = dict(move=[[0, x, 0]], scale=[[0, 0, 0], [hit, 0, 0], [hit + .12, 1.6, 2.2, 'out'], [hit + .3, 1.3, 1.5, 'in-out'], [hit + .5, 1.4, 1.9, 'in-out'], [2.5, .4, 0, 'in']], light=[[0, .2]])
    stage.write('hearth', (-645, -340, 1290, 400), [('bricks', bricks, False), ('mouth', mouth, False), ('line', line, False), ('fire', fire, False)], bones, {'play': dict(length=2.8, bones=tracks)}, density=.6, scale=.8)

if __name__ == '__main__':
    string(); forge(); push(); hearth()
    bit('splinter', 18, sheet('M-15 3L2 -4L15 -2L3 5Z', HOT) + fold('M-10 2L2 -2L12 -1L2 2Z', WHITE), HOME + '/bits')
    bit('coal', 16, sheet('M-11 -3L-4 -11L8 -9L12 2L4 11L-8 9Z', EMBER) + fold('M-6 -2L-1 -7L6 -5L7 2L1 6L-5 4Z', GLOW), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Oki/*     *.svg        skeleton\nBattle/Effects/Oki/*     bits/*.svg   scale 2\n')
