"""What all Kings share: the crest of whoever shows what he can, in the colour of his attribute.  python3 common.py"""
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


if __name__ == '__main__':
    crest()
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Common/*     *.svg        skeleton\n')
