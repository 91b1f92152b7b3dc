"""What several Kings share: the crest of whoever shows what he can, and the life ring of their steamer.  python3 common.py"""
import os, stage
from stage import bone, scallop, star, ring, path, at

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'common')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '


def crest():
    disc = f'<path {S}fill="#D9432F" d="{scallop(16, 74, 5)}"/><path fill="#FFF8EA" fill-rule="evenodd" d="{ring(64, 58)}"/>'
    crown = f'<path {S}fill="#F2B33D" d="M-44 30L-52 -24L-24 -4L0 -42L24 -4L52 -24L44 30Z"/><path fill="#FFE9A6" d="M-42 18H42L40 28H-40Z"/><path fill="#FFF8EA" transform="translate(0 2) scale(.3)" d="{star(5, 40, 18)}"/>'
    tail = f'<path {S}fill="#D9432F" d="M-14 0H14V84L0 70L-14 84Z"/>'
    rise = dict(
        root=dict(
            move=[[0, 0, 60], [0.25, 0, -20, 'back'], [0.8, 0, -30], [1, 0, -90, 'in']],
            alpha=[[0, 0], [0.08, 1], [0.85, 1], [1, 0]],
            scale=[[0, 0.4, 0.4], [0.25, 1, 1, 'back'], [1, 1, 1]],
        ),
        crown=dict(scale=[[0, 0, 0], [0.18, 0, 0], [0.34, 1.2, 1.2, 'out'], [0.42, 1, 1, 'in-out']], light=[[0, 0.6], [0.5, 0.1]]),
        left=dict(rotate=[[0, 0], [0.25, 24, 'back'], [0.6, 16, 'in-out'], [1, 24, 'in-out']]),
        right=dict(rotate=[[0, 0], [0.25, -24, 'back'], [0.6, -16, 'in-out'], [1, -24, 'in-out']]),
    )
    colours = dict(red='#D9432F', blue='#2F6FB0', green='#5F8040', black='#332C50', yellow='#E09A1E', white='#8FB4CE')
    stage.write(
        'crest',
        (-90, -90, 180, 190),
        [('tail', tail, False), ('disc', disc, False), ('crown', crown, False)],
        [bone('root'), bone('left', 'tail', (0, 40)), bone('right', 'tail', (0, 40)), bone('disc', 'disc'), bone('crown', 'crown')],
        {'rise': dict(length=1, bones=rise)},
        skins={name: {'#D9432F': colour} for name, colour in colours.items() if name != 'red'} | {'red': {}},
    )


def buoy():
    """A life ring: it is thrown, and hangs around whoever needs it. The far half lies behind him."""

    def half(lower):
        d = ''
        for i in range(6):
            a = (0 if lower else 180) + i * 30
            points = [at(r, a + k * 10) for r, way in ((112, 1), (66, -1)) for k in (range(4) if way > 0 else range(3, -1, -1))]
            d += f'<path {S}fill="{("#FFF8EA", "#D9432F")[i // 2 % 2]}" d="{path([(x, y * 0.5) for x, y in points])}"/>'
        return d

    whole = ''.join(
        f'<path {S}fill="{("#FFF8EA", "#D9432F")[i % 2]}" d="{path([at(112, i * 45 + k * 15) for k in range(4)] + [at(66, i * 45 + k * 15) for k in range(3, -1, -1)])}"/>'
        for i in range(8)
    )
    rock = dict(
        move=[[0, 0, -190], [0.2, 0, 16, 'in'], [0.3, 0, -8, 'out'], [0.4, 0, 0, 'in-out'], [1, 0, 0], [1.2, 0, 40, 'in']],
        rotate=[[0, -10], [0.3, 7, 'in-out'], [0.55, -5, 'in-out'], [0.8, 3, 'in-out'], [1, 0, 'in-out']],
        alpha=[[0, 1], [1, 1], [1.2, 0]],
    )
    hidden = dict(alpha=[[0, 0]])
    stage.write(
        'buoy',
        (-120, -120, 240, 240),
        [('whole', whole, False), ('far', half(False), False), ('near', half(True), False)],
        [bone('root'), bone('whole', 'whole'), bone('far', 'far'), bone('near', 'near')],
        {
            'fly': dict(length=0.6, loop=0, bones=dict(whole=dict(rotate=[[0, 0], [0.6, -360]]), far=hidden, near=hidden)),
            'front': dict(length=1.2, bones=dict(root=rock, whole=hidden, far=hidden)),
            'back': dict(length=1.2, bones=dict(root=rock, whole=hidden, near=hidden)),
        },
    )


if __name__ == '__main__':
    crest()
    buoy()
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Common/*     *.svg        skeleton\n')
