"""Draws what burns and floats around the figures: the aura of ghost Kings, the flames of tyrants, the shine of full skill buttons.  python3 figures.py"""
import math
from stage import write, bone, keys, star, ring


def loops(parts, length, seconds):
    """Each part rises and fades in its turn, and the turns join."""
    tracks = {}
    for i, (name, x, y, dx, dy, turn, size) in enumerate(parts):
        t = round(length * i / len(parts) % (length - seconds), 2)
        tracks[name] = dict(
            move=keys((0, x, y), (t, x, y), (round(t + seconds, 2), x + dx, y + dy, 'out')),
            rotate=keys((0, -turn), (t, -turn), (round(t + seconds, 2), turn, 'in-out')),
            scale=keys(
                (0, size * 0.5, size * 0.5),
                (t, size * 0.5, size * 0.5),
                (round(t + seconds * 0.4, 2), size, size, 'out'),
                (round(t + seconds, 2), size * 0.6, size * 0.6),
            ),
            alpha=keys((0, 0), (t, 0), (round(t + seconds * 0.25, 2), 1), (round(t + seconds * 0.6, 2), 0.9), (round(t + seconds, 2), 0)),
        )
    return tracks


def rising(name, shapes, parts, length, seconds, light=0, more=None):
    box = (-70, -90, 140, 140)
    bones = [bone('root')] + [bone(p[0], shapes[i % len(shapes)][0]) for i, p in enumerate(parts)]
    loop = loops(parts, length, seconds)
    for track in loop.values():
        if light:
            track['light'] = [[0, light]]
    hidden = {p[0]: dict(alpha=[[0, 0]]) for p in parts}
    write(
        name,
        box,
        [(g, s, False) for g, s in shapes],
        bones,
        {'start': dict(length=0.2, bones=hidden), 'loop': dict(length=length, loop=0, bones=loop), 'end': dict(length=0.1, bones=hidden)},
        **(more or {}),
    )


PAPER = 'filter="url(#shadow)"'


def ribbon(fill, edge):
    return f'<path {PAPER} fill="{fill}" stroke="{edge}" stroke-width="2.5" stroke-linejoin="round" d="M-14 44C-34 18 10 2 -8 -24C-16 -40 2 -58 14 -78C10 -54 24 -44 20 -22C16 2 -10 14 8 44Z"/>'


def flame(fill, heart, edge):
    return (
        f'<path {PAPER} fill="{fill}" stroke="{edge}" stroke-width="2.5" stroke-linejoin="round" d="M0 44C-34 40 -36 8 -16 -12C-14 2 -6 4 -4 -8C-6 -36 -2 -56 18 -78C14 -52 34 -40 34 -8C36 22 24 42 0 44Z"/>'
        f'<path fill="{heart}" d="M2 36C-14 34 -14 16 -4 4C2 12 8 2 8 -12C22 4 24 32 2 36Z"/>'
    )


def aura():
    """Strips of the night, torn off and drifting up: a shadow has no colours of its own."""
    cold = [('ribbon', ribbon('#2A2440', '#8C7FC0')), ('strip', ribbon('#4A3E6E', '#BEB2E8'))]
    rising(
        'ghost-back',
        cold,
        [
            (f'r{i}', x, y, dx, -150, t, s)
            for i, (x, y, dx, t, s) in enumerate(
                (
                    (-96, -30, -14, 14, 1.5),
                    (70, -60, 18, -12, 1.7),
                    (-40, -90, -6, 10, 1.9),
                    (104, -20, 10, 14, 1.4),
                    (20, -120, 4, -10, 1.8),
                    (-74, -150, -20, 12, 1.3),
                )
            )
        ],
        3,
        1.4,
    )
    rising(
        'ghost-front',
        cold,
        [(f'r{i}', x, y, dx, -90, t, s) for i, (x, y, dx, t, s) in enumerate(((-84, 10, -18, 16, 1), (64, 16, 14, -14, 1.1), (-10, 22, 8, 12, 0.9)))],
        3,
        1.3,
    )


def tyrant():
    """Flames of crimson paper behind a King who has lost his temper."""
    hot = [('flame', flame('#8E1226', '#FF5A3A', '#FF8A5A')), ('dark', flame('#2A1226', '#C41E2E', '#C41E2E'))]
    rising(
        'tyrant-flames',
        hot,
        [
            (f'f{i}', x, y, dx, -120, t, s)
            for i, (x, y, dx, t, s) in enumerate(
                (
                    (-110, -60, -16, 10, 1.5),
                    (96, -80, 16, -10, 1.7),
                    (-60, -130, -8, 8, 1.8),
                    (50, -140, 10, -8, 1.6),
                    (-130, -170, -20, 12, 1.2),
                    (124, -180, 18, -12, 1.3),
                    (0, -190, 0, 8, 1.7),
                )
            )
        ],
        2.1,
        0.9,
        0.25,
    )


def button():
    """Round a skill button: a ring of light that turns while its gauge is full, and a golden one for the field of a saint."""
    r = 78
    rays = lambda c, k: f'<path {PAPER} fill="{c}" fill-rule="evenodd" d="{star(k, r + 16, r + 4)}M{r} 0A{r} {r} 0 1 0 {-r} 0A{r} {r} 0 1 0 {r} 0Z"/>'
    bit = f'<path {PAPER} fill="#FFF8EA" d="{star(4, 15, 5)}"/>'
    spots = [bone(f'bit-{i}', 'bit') for i in range(4)]

    def turning(group, other, t):
        tracks = {group: dict(rotate=[[0, 0], [t, 90]], light=[[0, 0.2], [t / 2, 0.6, 'in-out'], [t, 0.2, 'in-out']]), other: dict(alpha=[[0, 0]])}
        for i in range(4):
            a = math.radians(45 + i * 90)
            x, y = round(math.cos(a) * (r + 6), 1), round(math.sin(a) * (r + 6), 1)
            b = round(t * i / 4, 2)
            tracks[f'bit-{i}'] = dict(
                move=[[0, x, y]],
                scale=keys((0, 0, 0), (b, 0, 0), (round(b + t * 0.12, 2), 1.2, 1.2, 'out'), (round(b + t * 0.25, 2), 0, 0, 'in')),
                rotate=[[0, 0], [t, 180]],
                light=[[0, 0.5]],
            )
        return tracks

    def opening(group, other):
        return {
            group: dict(scale=[[0, 0.6, 0.6], [0.3, 1, 1, 'back']], alpha=[[0, 0], [0.1, 1]], light=[[0, 1], [0.35, 0.2]]),
            other: dict(alpha=[[0, 0]]),
            **{f'bit-{i}': dict(alpha=[[0, 0]]) for i in range(4)},
        }

    def closing(group, other):
        return {
            group: dict(scale=[[0, 1, 1], [0.2, 1.2, 1.2, 'out']], alpha=[[0, 1], [0.2, 0]]),
            other: dict(alpha=[[0, 0]]),
            **{f'bit-{i}': dict(alpha=[[0, 0]]) for i in range(4)},
        }

    write(
        'button-shine',
        (-100, -100, 200, 200),
        [('full', rays('#F2B33D', 16), False), ('sacred', rays('#FFF3C4', 24), False), ('bit', bit, False)],
        [bone('root'), bone('full', 'full'), bone('sacred', 'sacred')] + spots,
        {
            'full_start': dict(length=0.35, bones=opening('full', 'sacred')),
            'full_loop': dict(length=4, loop=0, bones=turning('full', 'sacred', 4)),
            'full_end': dict(length=0.2, bones=closing('full', 'sacred')),
            'sacred_start': dict(length=0.35, bones=opening('sacred', 'full')),
            'sacred_loop': dict(length=3, loop=0, bones=turning('sacred', 'full', 3)),
            'sacred_end': dict(length=0.2, bones=closing('sacred', 'full')),
        },
    )


if __name__ == '__main__':
    aura()
    tyrant()
    button()
