"""しじま: wax, cloth, dust and holes. All that they do makes it quieter.  python3 hush.py"""
import math, os, stage
from stage import bone, at, path, star, ring, scallop, n
from bits import bit, sheet, fold
HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'hush')
os.makedirs(HOME, exist_ok=True); stage.OUT = HOME
S = 'filter="url(#shadow)" '
WAX, WAXD, NIGHT, PLUM, CLOTH, GOLD, WHITE, BRASS = '#B3261E', '#7E1720', '#2A2440', '#4A3E6E', '#5B4A8E', '#D9A441', '#FFF8EA', '#C99A3A'

def blob(r, wobble):
    """A drop of wax that has run."""
    points = [at(r * (1 + wobble * math.sin(i * 2.4)), i * 30) for i in range(12)]
    d = f'M{n((points[-1][0] + points[0][0]) / 2)} {n((points[-1][1] + points[0][1]) / 2)}'
    for i, (x, y) in enumerate(points):
        z = points[(i + 1) % 12]
        d += f'Q{n(x)} {n(y)} {n((x + z[0]) / 2)} {n((y + z[1]) / 2)}'
    return d + 'Z'

def seal():
    art = f'<path {S}fill="{WAX}" d="{blob(72, .12)}"/><path fill="{WAXD}" fill-rule="evenodd" d="{ring(50, 44)}"/><path fill="{WAXD}" d="M-30 -6C-14 -22 14 -22 30 -6C14 14 -14 14 -30 -6ZM-24 -26L-16 -32L26 24L18 30ZM24 -26L16 -32L-26 24L-18 30Z"/>'
    half = lambda s: f'<path {S}fill="{WAX}" d="M0 -66L{s * 10} -30L{-s * 6} -4L{s * 8} 30L0 70C{s * 60} 64 {s * 74} 20 {s * 68} -14C{s * 60} -56 {s * 24} -70 0 -66Z"/>'
    quiet = {k: dict(alpha=[[0, 0]]) for k in ('left', 'right')}
    stage.write('seal', (-90, -90, 180, 180), [('seal', art, False), ('left', half(-1), False), ('right', half(1), False)], [bone('root'), bone('seal', 'seal'), bone('left', 'left'), bone(
        'right', 'right')],
        {'fly': dict(length=.6, loop=0, bones=dict(seal=dict(rotate=[[0, 0], [.6, 360]]), root=dict(scale=[[0, .7, .7]]), **quiet)),
         'stamp': dict(length=1, bones=dict(seal=dict(scale=[[0, 2.6, 2.6], [.14, .9, .9, 'in'], [.2, 1.12, 1.05, 'out'], [.28, 1, 1]], rotate=[[0, 30], [.14, -4]], alpha=[[0,
             0], [.05, 1], [.7, 1], [.71, 0]]),
             left=dict(alpha=[[0, 0], [.7, 0], [.71, 1], [.88, 1], [1, 0]], move=[[0, 0, 0], [.7, 0, 0], [1, -60, 90, 'in']], rotate=[[.7, 0], [1, -60]]), right=dict(alpha=[[0,
                 0], [.7, 0], [.71, 1], [.88, 1], [1, 0]], move=[[0, 0, 0], [.7, 0, 0], [1, 60, 90,
                 'in']], rotate=[[.7, 0], [1, 60]])))})

def hush():
    """A paper hand before a mouth: a finger that nobody contradicts."""
    hand = f'<path {S}fill="{PLUM}" d="M-34 110C-56 80 -58 30 -40 10L-14 4V-96C-14 -116 16 -116 16 -96V2L44 12C62 34 60 84 36 110Z"/><path fill="{CLOTH}" d="M-8 4V-94C-8 -106 2 -106 4 -98V2Z"/><path fill="{NIGHT}" d="M-30 40H14V46H-30ZM-30 62H12V68H-30ZM-28 84H10V90H-28Z"/>'
    wind = ''.join(f'<path fill="{WHITE}" d="M{x} {y}C{x + 40} {y - 16} {x + 80} {y + 14} {x + 130} {y - 4}C{x + 84} {y + 26} {x + 42} {y} {x} {y}Z"/>' for x, y in ((40, -80), (54, -40), (44, 0)))
    stage.write('hush', (-70, -125, 260, 250), [('wind', wind, False), ('hand', hand, False)], [bone('root', None, (0, 110)), bone('wind', 'wind', (30, -40)), bone('hand', 'hand', (0, 110))],
        {'hush': dict(length=.9, bones=dict(hand=dict(scale=[[0, .2, 0], [.16, 1.1, 1.2, 'out'], [.24, 1, 1], [.75, 1, 1], [.9, 1, 0, 'in']], rotate=[[0, 20], [.16, -6], [.3, 3,
            'in-out'], [.45, -3, 'in-out'], [.6, 0]]),
                                            wind=dict(scale=[[0, 0, 1], [.2, 0, 1], [.4, 1.3, 1, 'out'], [.7, 1.6, 1]], move=[[0, 0, 0], [.2, 0, 0], [.8, 130, 0, 'out']],
                                                alpha=[[0, 1], [.5, 1], [.8, 0]])))})

def drape(name, dark, light, hem):
    """Cloth falls over somebody, and slides off again."""
    folds = ''.join(f'<path fill="{light}" d="M{x} -170C{x + 16} -60 {x - 12} 60 {x + 8} 168L{x + 30} 172C{x + 14} 60 {x + 38} -60 {x + 20} -170Z"/>' for x in (-120, -60, 4, 66))
    edge = ''.join(f'<path {S if i == 0 else ""}fill="{hem}" d="M{-150 + i * 50} 160l25 34l25 -34z"/>' for i in range(6))
    art = f'<path {S}fill="{dark}" d="M-140 -180H140C128 -60 158 60 150 170H-150C-158 60 -128 -60 -140 -180Z"/>' + folds + edge + f'<path {S}fill="{hem}" d="M-150 -190H150V-166H-150Z"/>'
    stage.write(name, (-165, -195, 330, 395), [('cloth', art, False)], [bone('root'), bone('cloth', 'cloth', (0, -180))],
        {'fall': dict(length=1.3, bones=dict(cloth=dict(move=[[0, 0, -760], [.3, 0, 20, 'in'], [.38, 0, -14, 'out'], [.46, 0, 0, 'in'], [.95, 0, 0], [1.3, 0, -760, 'in']],
            scale=[[0, .9, 1.2], [.3, .96, 1.1], [.36, 1.1, .84,
            'out'], [.5, 1, 1, 'in-out'], [1.3, .9, 1.2]], rotate=[[0, 3], [.3, -2], [.6, 2, 'in-out'], [.95, 0]])))}, density=.7)

def snuffer():
    """It comes down on whatever still shines."""
    art = f'<path {S}fill="{BRASS}" d="M-6 -150H6V-70H-6Z"/><path {S}fill="{BRASS}" d="M-22 -150A22 22 0 1 1 22 -150A22 22 0 1 1 -22 -150ZM-12 -150A12 12 0 1 0 12 -150A12 12 0 1 0 -12 -150Z" fill-rule="evenodd"/><path {S}fill="#8A6420" d="M0 -84L62 50H-62Z"/><path fill="{BRASS}" d="M0 -84L24 50H-26Z"/><path fill="{NIGHT}" d="M-66 48H66V62H-66Z"/>'
    smoke = f'<path {S}fill="#8C8299" d="M-8 30C-30 10 14 -6 -6 -30C-14 -46 2 -60 12 -66C6 -48 26 -40 14 -20C4 -4 -4 8 -8 30Z"/>'
    stage.write('snuffer', (-75, -180, 150, 250), [('smoke', smoke, False), ('cone', art, False)], [bone('root'), bone('s0', 'smoke'), bone('s1', 'smoke'), bone('cone', 'cone')],
        {'bonk': dict(length=.9, bones=dict(cone=dict(move=[[0, 60, -420], [.16, 0, 0, 'in'], [.24, 0, -26, 'out'], [.32, 0, 0, 'in'], [.7, 0, 0], [.9, 40, -420, 'in']],
            rotate=[[0, 40], [.16, 0], [.24, 6], [.32, 0]], scale=[[0, 1, 1], [.16, 1, 1.1], [.19, 1.2, .8], [.26, 1, 1]]),
             s0=dict(alpha=[[0, 0], [.2, 0], [.22, 1], [.7, 0]], move=[[0, -60, 30], [.2, -60, 30], [.7, -90, -80, 'out']]), s1=dict(alpha=[[0, 0], [.26, 0], [.28, 1], [.8, 0]],
                 move=[[0, 60, 30], [.26, 60, 30], [.8, 96, -90,
                 'out']])))})

def hole():
    """A hole is eaten into the picture, and somebody falls out of time for a moment."""
    def bites(r, fill, more=''):
        return f'<path {more}fill="{fill}" d="{scallop(11, r, -r * .09)}"/>'
    art = bites(92, WHITE, S) + bites(78, NIGHT) + f'<path fill="#120C22" d="{scallop(9, 54, -5)}"/>'
    stage.write('hole', (-105, -105, 210, 210), [('hole', art, False)], [bone('root'), bone('hole', 'hole')],
        {'open': dict(length=.8, bones=dict(hole=dict(scale=[[0, 0, 0], [.08, .5, .5, 'out'], [.14, .46, .46], [.2, .9, .9, 'out'], [.26, .85, .85], [.32, 1.2, 1.2, 'out'], [.6, 1.1, 1.1], [.8, 0, 0,
            'in']], rotate=[[0, -30], [.32, 20], [.8, 140]]))),
         'fly': dict(length=.6, loop=0, bones=dict(hole=dict(scale=[[0, .5, .5]], rotate=[[0, 0], [.6, 360]])))})

def hand():
    """A hand of white paper. It only pushes a little."""
    art = f'<path {S}fill="{WHITE}" d="M-190 -34C-110 -46 -70 -50 -30 -48C0 -60 60 -62 92 -54C104 -50 102 -36 90 -36C104 -36 108 -20 94 -18C106 -14 104 2 90 2C100 8 94 22 80 20C50 26 0 34 -30 30C-80 40 -130 30 -190 34Z"/><path fill="#DCD4E6" d="M90 -36H34V-32H90ZM94 -18H36V-14H94ZM90 2H34V6H90Z"/><path {S}fill="{WHITE}" d="M-20 -46C0 -90 30 -98 44 -86C50 -76 26 -60 22 -44Z"/>'
    stage.write('hand', (-195, -105, 310, 150), [('hand', art, False)], [bone('root'), bone('hand', 'hand')], {'push': dict(length=.5, loop=0, bones=dict(hand=dict(move=[[0, 0, 0], [.25, 0, -8,
        'in-out'], [.5, 0, 0, 'in-out']], rotate=[[0, -3], [.25, 3, 'in-out'], [.5, -3, 'in-out']])))})

def ears():
    """Two enormous ears clap together over somebody."""
    def ear(s): return f'<path {S}fill="{PLUM}" d="M0 150C{s * 70} 130 {s * 130} 20 {s * 100} -170C{s * 40} -130 {s * -10} 0 0 150Z"/><path fill="#6E8F4E" d="M{s * 14} 110C{s * 60} 80 {s * 98} 10 {s * 86} -120C{s * 46} -80 {s * 10} 20 {s * 14} 110Z"/>'
    stage.write('ears', (-140, -180, 280, 340), [('left', ear(-1), False), ('right', ear(1), False)], [bone('root', None, (0, 150)), bone('left', 'left', (0, 150)), bone('right', 'right', (0, 150))],
        {'clap': dict(length=1.1, bones=dict(root=dict(scale=[[0, .3, .3], [.15, 1.3, 1.3, 'out'], [.9, 1.3, 1.3], [1.1, .2, .2, 'in']]), left=dict(rotate=[[0, -40], [.2, -62,
            'out'], [.34, 34, 'in'], [.42, 20, 'out'], [.5, 32, 'in'], [.9, 30], [1.1, -50]]), right=dict(rotate=[[0, 40], [.2, 62, 'out'], [.34, -34, 'in'], [.42, -20, 'out'], [.5, -32,
                'in'], [.9, -30], [1.1, 50]])))})

if __name__ == '__main__':
    seal(); hush(); drape('drape', CLOTH, '#7A67B4', GOLD); drape('sheet', WHITE, '#E4DDEE', '#CFC4DE'); snuffer(); hole(); hand(); ears()
    bit('scale', 18, sheet('M0 -15C12 -8 14 6 0 15C-14 6 -12 -8 0 -15Z') + fold('M0 -15C4 -4 4 6 0 15C-14 6 -12 -8 0 -15Z', '#D5CEE2'), HOME + '/bits')
    bit('crumb', 16, sheet('M-10 -4L-2 -11L9 -7L11 4L2 11L-9 7Z') + fold('M-10 -4L0 0L2 11L-9 7Z', '#DDD5E4'), HOME + '/bits')
    bit('drop', 18, sheet(blob(12, .18), WAX), HOME + '/bits')
    bit('song', 20, sheet('M-4 8V-15L12 -18V5A6 5 0 1 1 8 1V-11L0 -9V9A6 5 0 1 1 -4 5Z', '#F2B33D'), HOME + '/bits')
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Hush/*     *.svg        skeleton\nBattle/Effects/Hush/*     bits/*.svg   scale 2\n')
