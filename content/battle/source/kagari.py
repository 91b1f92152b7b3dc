"""カガリ: lanterns, paper flames and the light that falls out of them.  python3 kagari.py"""
import math, os, stage
from stage import bone, keys, at, path, star, ring
from bits import bit, sheet, fold

HOME = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'kagari')
os.makedirs(HOME, exist_ok=True)
stage.OUT = HOME
S = 'filter="url(#shadow)" '
RED, DARK, GOLD, LIGHT, INK = '#D9432F', '#B3301F', '#F2B33D', '#FFE9A6', '#2A2440'


def belly(w, h, top, fill, more=''):
    """One bulging band of a lantern, from y = top."""
    return f'<path {more}fill="{fill}" d="M{-w} {top}Q{-w - 12} {top + h / 2} {-w} {top + h}H{w}Q{w + 12} {top + h / 2} {w} {top}Z"/>'


def lantern_body(fill=RED, dark=DARK):
    widths = (42, 58, 66, 66, 58, 42)
    bands = ''.join(belly(w, 22, -66 + i * 22, fill if i % 2 == 0 else dark) for i, w in enumerate(widths))
    window = f'<path fill="{GOLD}" d="M0 -46A46 46 0 1 1 0 46A46 46 0 1 1 0 -46Z"/><path fill="{LIGHT}" d="{star(5, 36, 17)}"/>'
    return (
        f'<g {S}><path fill="{INK}" d="M-30 -84H30L36 -62H-36ZM-36 62H36L30 80H-30Z"/>{bands}</g>{window}'
        f'<path {S}fill="{GOLD}" d="M-6 80H6L12 122L4 116L0 126L-4 116L-12 122Z"/>'
    )


FLAME = 'M0 46C-36 44 -40 8 -18 -14C-16 2 -6 4 -6 -10C-8 -38 0 -58 18 -78C14 -52 36 -42 36 -8C38 24 24 46 0 46Z'


def flame():
    return (
        f'<path {S}fill="{RED}" d="{FLAME}"/><path fill="{GOLD}" transform="translate(1 8) scale(.68)" d="{FLAME}"/>'
        f'<path fill="{LIGHT}" transform="translate(2 18) scale(.36)" d="{FLAME}"/>'
    )


def strip():
    """A rib of a lantern that has burst."""
    return f'<path {S}fill="{RED}" d="M-12 -40Q14 0 -12 40L6 44Q34 0 6 -44Z"/><path fill="{GOLD}" d="M-3 -30Q16 0 -3 30L3 31Q22 0 3 -31Z"/>'


def lantern():
    light = [[0, 0.12], [0.3, 0.3, 'in-out'], [0.6, 0.12, 'in-out'], [0.9, 0.3, 'in-out'], [1.2, 0.12, 'in-out']]
    stage.write(
        'lantern',
        (-90, -96, 180, 230),
        [('lantern', lantern_body(), False)],
        [bone('root'), bone('body', 'lantern', (0, -84))],
        {
            'start': dict(length=0.2, bones=dict(root=dict(scale=[[0, 0.2, 0.2], [0.2, 1, 1, 'back']]))),
            'loop': dict(length=1.2, loop=0, bones=dict(body=dict(rotate=[[0, -7], [0.6, 7, 'in-out'], [1.2, -7, 'in-out']], light=light))),
            'thrown': dict(length=0.5, loop=0, bones=dict(root=dict(rotate=[[0, 0], [0.5, -360]]), body=dict(light=[[0, 0.25]]))),
            'end': dict(length=0.2, bones=dict(root=dict(scale=[[0, 1, 1], [0.2, 0.3, 0.3, 'in']], alpha=[[0, 1], [0.2, 0]]))),
        },
    )


def burst():
    """A lantern bursts: its ribs fly, and what burnt in it stands there for a moment."""
    bones = [bone('root'), bone('back', 'rays'), bone('flame', 'flame', (0, 46))] + [bone(f'rib-{i}', 'rib') for i in range(9)]
    tracks = dict(
        back=dict(
            scale=[[0, 0.2, 0.2], [0.12, 1.1, 1.1, 'out'], [0.4, 1.3, 1.3]], rotate=[[0, -12], [0.4, 14]], alpha=[[0, 1], [0.16, 1], [0.4, 0]], light=[[0, 0.6]]
        ),
        flame=dict(
            scale=[[0, 0.3, 0.3], [0.1, 1.9, 2.1, 'out'], [0.22, 1.5, 1.6], [0.45, 0.5, 2.2, 'in']],
            alpha=[[0, 1], [0.3, 1], [0.45, 0]],
            light=[[0, 0.4], [0.2, 0.1]],
        ),
    )
    for i in range(9):
        a = i * 40 - 90 + (i % 3) * 7
        far = 150 + (i % 3) * 34
        x, y = at(far, a)
        tracks[f'rib-{i}'] = dict(
            move=[[0, 0, 0], [0.22, round(x * 0.8), round(y * 0.8), 'out'], [0.6, round(x), round(y + 50), 'in']],
            rotate=[[0, a], [0.6, a + (240 if i % 2 else -200)]],
            scale=[[0, 0.6, 0.6], [0.1, 1, 1], [0.6, 0.5, 0.5]],
            alpha=[[0, 1], [0.4, 1], [0.6, 0]],
        )
    rays = ''.join(
        f'<path fill="{LIGHT if i % 2 else GOLD}" d="{path([(0, 0), at(170 if i % 2 else 130, i * 30 - 7), at(170 if i % 2 else 130, i * 30 + 7)])}"/>'
        for i in range(12)
    )
    stage.write(
        'burst',
        (-175, -175, 350, 350),
        [('rays', rays, False), ('flame', flame(), False), ('rib', strip(), False)],
        bones,
        {'burst': dict(length=0.6, bones=tracks)},
    )


def beam():
    """Light falls out of a lantern: a cone of thin paper, and its end on the ground."""
    cone = f'<path fill="{LIGHT}" opacity=".75" d="M-18 0H18L104 520H-104Z"/><path fill="#FFF8EA" opacity=".7" d="M-8 0H8L54 520H-54Z"/>'
    spot = f'<path fill="{GOLD}" d="M-128 0A128 34 0 1 1 128 0A128 34 0 1 1 -128 0Z"/><path fill="{LIGHT}" d="M-92 0A92 23 0 1 1 92 0A92 23 0 1 1 -92 0Z"/>'
    stage.write(
        'beam',
        (-135, -40, 270, 570),
        [('cone', cone, False), ('spot', spot, False), ('lantern', lantern_body(), False)],
        [bone('root'), bone('spot', 'spot'), bone('cone', 'cone', (0, 0)), bone('lantern', 'lantern', (0, -84))],
        {
            'light': dict(
                length=1,
                bones=dict(
                    lantern=dict(
                        move=[[0, 0, -900], [0.28, 0, -560, 'out'], [0.34, 0, -575, 'in-out'], [0.8, 0, -565, 'in-out'], [1, 0, -900, 'in']],
                        rotate=[[0, 12], [0.28, -6], [0.5, 4, 'in-out'], [0.8, 0, 'in-out']],
                        light=[[0, 0], [0.3, 0], [0.34, 0.7], [0.8, 0.2]],
                    ),
                    cone=dict(
                        move=[[0, 0, -510]],
                        scale=[[0, 0.1, 0], [0.3, 0.1, 0], [0.38, 1.15, 1, 'out'], [0.45, 1, 1], [0.7, 0.9, 1], [0.85, 0, 1, 'in']],
                        light=[[0, 0.5]],
                    ),
                    spot=dict(scale=[[0, 0, 0], [0.34, 0, 0], [0.42, 1.25, 1.25, 'out'], [0.5, 1, 1], [0.72, 1, 1], [0.85, 0, 0.6, 'in']], light=[[0, 0.5]]),
                ),
            )
        },
        density=0.8,
    )


def kindle():
    """A little flame settles on somebody, and burns up."""
    bones = [bone('root'), bone('flame', 'flame', (0, 46)), bone('left', 'flame', (0, 46)), bone('right', 'flame', (0, 46))]

    def small(x, t):
        return dict(
            move=[[0, x, -60], [t, x, -60], [t + 0.3, x * 1.3, -190, 'out']],
            scale=[[0, 0, 0], [t, 0, 0], [t + 0.1, 0.6, 0.6], [t + 0.3, 0.2, 0.5]],
            alpha=[[0, 1], [t + 0.2, 1], [t + 0.3, 0]],
            light=[[0, 0.3]],
        )

    stage.write(
        'kindle',
        (-50, -90, 100, 150),
        [('flame', flame(), False)],
        bones,
        {
            'kindle': dict(
                length=0.8,
                bones=dict(
                    flame=dict(
                        move=[[0, 0, -420], [0.22, 0, -60, 'in'], [0.8, 0, -80]],
                        scale=[[0, 0.5, 0.8], [0.2, 0.5, 0.9], [0.26, 1.7, 0.8, 'out'], [0.36, 1.3, 1.7, 'out'], [0.6, 1.2, 1.5], [0.8, 0.3, 2, 'in']],
                        alpha=[[0, 1], [0.65, 1], [0.8, 0]],
                        light=[[0, 0.3]],
                    ),
                    left=small(-80, 0.3),
                    right=small(80, 0.38),
                ),
            )
        },
    )


def trail():
    """The ribbon of fire behind a King who can't wait."""
    long = 'M0 -34C-90 -60 -150 -10 -230 -34C-180 -4 -260 6 -340 4C-240 20 -210 34 -150 22C-110 46 -40 38 0 34Z'
    art = f'<path {S}fill="{RED}" d="{long}"/><path fill="{GOLD}" transform="scale(.8 .6)" d="{long}"/><path fill="{LIGHT}" transform="scale(.55 .3)" d="{long}"/>'
    stage.write(
        'trail',
        (-345, -65, 355, 120),
        [('trail', art, False)],
        [bone('root'), bone('trail', 'trail', (0, 0))],
        {
            'loop': dict(
                length=0.24, loop=0, bones=dict(trail=dict(scale=[[0, 1, 1], [0.12, 1.15, 0.8, 'in-out'], [0.24, 1, 1, 'in-out']], light=[[0, 0.25]]))
            ),
            'end': dict(length=0.15, bones=dict(trail=dict(scale=[[0, 1, 1], [0.15, 0.2, 0.3, 'in']], alpha=[[0, 1], [0.15, 0]]))),
        },
    )


def sky_lantern():
    """The brightest light of the night: it rises behind the stage, and opens."""
    bands = lambda side: ''.join(
        f'<path fill="{c}" d="M0 {y}H{side * w}Q{side * (w + 26)} {y + 30} {side * w} {y + 60}H0Z"/>'
        for y, w, c in ((-210, 130, RED), (-150, 186, DARK), (-90, 216, RED), (-30, 226, DARK), (30, 216, RED), (90, 186, DARK), (150, 130, RED))
    )
    half = lambda side: (
        f'<g {S}>{bands(side)}<path fill="{INK}" d="M0 -250H{side * 90}L{side * 110} -206H0ZM0 206H{side * 110}L{side * 90} 246H0Z"/></g>'
        f'<path fill="{GOLD}" d="M0 -130A130 130 0 0 {1 if side > 0 else 0} 0 130Z"/><path fill="{LIGHT}" d="{path([(0, -110)] + [(side * abs(x), y) for x, y in [at(52, -54), at(110, -18), at(52, 18), at(110, 54)]] + [(0, 52)])}"/>'
    )
    sun = (
        ''.join(
            f'<path fill="{GOLD if i % 2 else LIGHT}" d="{path([(0, 0), at(380 if i % 2 else 300, i * 18 - 5), at(380 if i % 2 else 300, i * 18 + 5)])}"/>'
            for i in range(20)
        )
        + f'<path {S}fill="{GOLD}" d="{star(24, 170, 140)}"/><path fill="{LIGHT}" d="{star(24, 128, 108, 0)}"/><path fill="#FFF8EA" d="{star(5, 84, 40)}"/>'
    )
    quiet = dict(sun=dict(scale=[[0, 0, 0]]))
    stage.write(
        'sky-lantern',
        (-390, -390, 780, 780),
        [('sun', sun, False), ('left', half(-1), False), ('right', half(1), False)],
        [bone('root'), bone('sun', 'sun'), bone('left', 'left', (0, -230)), bone('right', 'right', (0, -230))],
        {
            'loop': dict(
                length=1.6,
                loop=0,
                bones=dict(
                    root=dict(rotate=[[0, -3], [0.8, 3, 'in-out'], [1.6, -3, 'in-out']]),
                    left=dict(light=[[0, 0.05], [0.8, 0.2, 'in-out'], [1.6, 0.05, 'in-out']]),
                    right=dict(light=[[0, 0.05], [0.8, 0.2, 'in-out'], [1.6, 0.05, 'in-out']]),
                    **quiet,
                ),
            ),
            'open': dict(
                length=1.6,
                bones=dict(
                    sun=dict(
                        scale=[[0, 0, 0], [0.15, 0.3, 0.3], [0.35, 1.3, 1.3, 'back'], [1.2, 1.5, 1.5], [1.6, 2.4, 2.4, 'in']],
                        rotate=[[0, 0], [1.6, 40]],
                        alpha=[[0, 1], [1.3, 1], [1.6, 0]],
                        light=[[0, 0.35]],
                    ),
                    left=dict(
                        rotate=[[0, 0], [0.1, -4], [0.4, 64, 'out'], [1.2, 80]],
                        move=[[0, 0, 0], [0.1, 0, 0], [0.5, -150, 40, 'out'], [1.6, -260, 500, 'in']],
                        alpha=[[0, 1], [1.2, 1], [1.6, 0]],
                    ),
                    right=dict(
                        rotate=[[0, 0], [0.1, 4], [0.4, -64, 'out'], [1.2, -80]],
                        move=[[0, 0, 0], [0.1, 0, 0], [0.5, 150, 40, 'out'], [1.6, 260, 500, 'in']],
                        alpha=[[0, 1], [1.2, 1], [1.6, 0]],
                    ),
                ),
            ),
        },
        density=0.8,
        skins={
            'ablaze': {RED: '#7A1024', DARK: '#4A0A1E', GOLD: '#FF5A3A', LIGHT: '#FFB03A', '#FFF8EA': '#FFE08A'},
            'sacred': {RED: '#FFF8EA', DARK: '#F0DFB8', INK: '#C07A1C'},
        },
    )


if __name__ == '__main__':
    lantern()
    burst()
    beam()
    kindle()
    trail()
    sky_lantern()
    bit(
        'ember',
        18,
        sheet('M0 14C-11 13 -12 2 -5 -4C-5 1 -2 1 -2 -3C-2 -11 0 -14 6 -17C4 -11 12 -8 12 0C12 9 8 14 0 14Z', RED)
        + fold('M1 12C-5 11 -5 4 -1 0C1 3 3 0 3 -5C8 0 8 11 1 12Z', GOLD),
        HOME + '/bits',
    )
    bit(
        'small-lantern',
        (30, 42),
        f'<g transform="translate(0 -6) scale(.3)"><defs><filter id="shadow"><feDropShadow dx="0" dy="4" stdDeviation="3" flood-color="#1B2138" flood-opacity=".4"/></filter></defs>{lantern_body()}</g>',
        HOME + '/bits',
    )
    open(HOME + '/paths.txt', 'w').write('in resources\nBattle/Effects/Kagari/*     *.svg        skeleton\nBattle/Effects/Kagari/*     bits/*.svg   scale 2\n')
