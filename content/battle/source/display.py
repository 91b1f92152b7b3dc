"""Draws the sheets, buttons and frames of the battle's display.  python3 display.py"""
import math, os, sys

HERE = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(HERE, '..', '..', 'interface', 'source'))
from paper import *

OUT = '../battle/display/'
crimson = '#7E1F33'


def piece(name, w, h, body, extra=None):
    """Every piece has 10 units around it for its shadow."""
    save(OUT + name + '.svg', w + 20, h + 20, body, (-10, -10, w + 20, h + 20), extra)


def foot(w, h, up=16, n=14, c=10):
    """A sheet whose upper edge was cut with the wavy scissors."""
    step = w / n
    d = f'M0 {h - c}V{up}'
    for i in range(n):
        d += f'a{step / 2:.2f} {step / 2.6:.2f} 0 0 1 {step:.2f} 0'
    return d + f'V{h - c}L{w - c} {h}H{c}Z'


def sheet(name, w, h, back, front, line):
    piece(name, w, h, P(foot(w, h, 9), back, 2) + P(rr(5, 15, w - 10, h - 20, 8), front, 0) + P(f'M14 {h - 9}H{w - 14}v1.6H14Z', line, None, x='opacity=".5"'))


sheet('king-sheet', 248, 112, '#E6CFA0', '#FBF3E0', '#C9A96A')
sheet('guardian-sheet', 304, 128, '#8E4458', '#FBF3E0', '#C98A7A')

# The button of the active skill: a slot, the paper that fills it, and the rim on top.
ring = lambda R, r: f'M{R} 0A{R} {R} 0 1 1 {-R} 0A{R} {R} 0 1 1 {R} 0ZM{r} 0A{r} {r} 0 1 0 {-r} 0A{r} {r} 0 1 0 {r} 0Z'


def button(name, body, r=40, extra=None):
    save(OUT + name + '.svg', 2 * r + 20, 2 * r + 20, body, (-r - 10, -r - 10, 2 * r + 20, 2 * r + 20), extra)


button('skill-slot', C(0, 0, 38, '#5B4A6E', 1) + C(0, 0, 33, '#463A5A', None))
button('skill-fill', C(0, 0, 33, '#E58E2E', None) + P('M-33 0A33 33 0 0 1 33 0A40 40 0 0 0 -33 0Z', '#F7B94C', None, x='opacity=".9"'))
button('skill-rim', P(ring(38, 32), '#FFF8EA', 0, x='fill-rule="evenodd"'))
button(
    'skill-full',
    C(0, 0, 38, saff, 1)
    + C(0, 0, 32, '#FFE08A', None)
    + ''.join(
        P(
            f'M0 0L{32 * math.cos(a - .13):.1f} {32 * math.sin(a - .13):.1f}A32 32 0 0 1 {32 * math.cos(a + .13):.1f} {32 * math.sin(a + .13):.1f}Z',
            '#FFF3C4',
            None,
        )
        for a in (i * math.pi / 6 for i in range(12))
    ),
)


# The ultimate: a flower of paper that opens gold.
def flower(r, n, depth, a0=0):
    p = lambda i, R: (R * math.cos(a0 + 2 * math.pi * i / n), R * math.sin(a0 + 2 * math.pi * i / n))
    d = 'M%.1f %.1f' % p(0, r)
    for i in range(n):
        d += 'Q%.1f %.1f %.1f %.1f' % (*p(i + 0.5, r + depth * 2), *p(i + 1, r))
    return d + 'Z'


button('ult-slot', P(flower(33, 8, 4.5), '#5B4A6E', 1) + P(flower(27, 8, 4), '#463A5A', None))
button('ult-full', P(flower(34, 8, 4.5), 'url(#foil)', 1) + P(flower(27, 8, 4), verm, None) + P(flower(23, 8, 3, math.pi / 8), '#F0705C', None))
button('ult-frame-asr', P(flower(34, 8, 4.5) + flower(28, 8, 4), '#B98AC0', 0, x='fill-rule="evenodd"'))
button('ult-frame-ssr', P(flower(34, 8, 4.5) + flower(28, 8, 4), 'url(#foil)', 0, x='fill-rule="evenodd"'))
spikes = (
    'M'
    + 'L'.join(
        f'{(42 if i % 2 == 0 else 32) * math.cos(i * math.pi / 12):.1f} {(42 if i % 2 == 0 else 32) * math.sin(i * math.pi / 12):.1f}' for i in range(24)
    )
    + 'Z'
)
button('ult-frame-tyrant', P(spikes + flower(28, 8, 4), crimson, 0, x='fill-rule="evenodd"'))
button('tyrant-mark', P(stard(0, 0, 20, 0.76, 12), crimson, 1) + crown(0, 8, 22, None, '#241830', band='#D9432F'), 20)
button('place', C(0, 0, 17, white, 1) + C(0, 0, 14, verm, None), 18)

# The guardian's shield, whole and broken.
crest = 'M0 -40Q18 -30 36 -33V2Q32 30 0 44Q-32 30 -36 2V-33Q-18 -30 0 -40Z'
inner = 'M0 -31Q15 -23 29 -25V1Q25 23 0 35Q-25 23 -29 1V-25Q-15 -23 0 -31Z'
heart = 'M0 18C-26 0 -18 -18 -8 -17Q-2 -16 0 -9Q2 -16 8 -17C18 -18 26 0 0 18Z'
button('shield', P(crest, 'url(#foil)', 1) + P(inner, teal, None) + P(heart, white, 0), 46)
left = 'M-3 -39Q-18 -31 -36 -33V2Q-32 30 -2 43L-9 26L3 12L-10 -3L4 -19Z'
right = 'M3 -39Q18 -31 36 -33V2Q32 30 2 43L-4 27L9 12L-4 -3L10 -19Z'
button(
    'shield-broken',
    G(P(left, '#8D8399', 1) + P('M-14 -24L-29 -25V1Q-26 18 -12 28L-16 26L-6 12L-18 -3L-6 -19Z', '#5D5470', None), -5, 2, r=-9)
    + G(P(right, '#8D8399', 1) + P('M14 -24L29 -25V1Q26 18 12 28L6 26L17 12L5 -3L17 -19Z', '#5D5470', None), 5, 2, r=9),
    46,
)


# Hangs from above: which wave it is, and how long the show may last.
def strings(w, y):
    return ''.join(P(f'M{x} {y - 80}h2.4V{y + 10}h-2.4Z', '#D8C6A4', 0) for x in (26, w - 28))


save(
    OUT + 'signboard.svg',
    276,
    160,
    strings(252, 0) + P(cut(252, 62, 9), plumD, 2) + P(cut(242, 52, 7, 5, 5), '#FBF3E0', 0) + P('M126 12h1.6v38h-1.6Z', '#C9A96A', None),
    (-12, -84, 276, 160),
)
# What is sung, and by whom.
save(
    OUT + 'song-sheet.svg',
    664,
    148,
    P(cut(640, 118, 14), ink, 2, x='opacity=".86"') + P('M20 42H620v1.6H20Z', saff, None, x='opacity=".7"'),
    (-12, -12, 664, 148),
)
save(OUT + 'ult-star.svg', 40, 40, star(0, 1, 15, 'url(#foil)', 0), (-20, -20, 40, 40))


# Cut-ins. They lie over the stage, a hundred units to one of the world.
def rays(r, n, share, inner=0):
    d = ''
    for i in range(n):
        a, b = 2 * math.pi * i / n, 2 * math.pi * (i + share) / n
        d += f'M{inner * math.cos(a):.0f} {inner * math.sin(a):.0f}L{r * math.cos(a):.0f} {r * math.sin(a):.0f}L{r * math.cos(b):.0f} {r * math.sin(b):.0f}Z'
    return d


save(
    '../battle/cutin/burst.svg',
    900,
    900,
    P(stard(0, 0, 430, 0.8, 20), saff, 2) + P(stard(0, 0, 392, 0.8, 20), '#FFF3C4', 0) + P(rays(330, 20, 0.5), '#F9D98B', None) + C(0, 0, 190, '#FFF8EA', None),
    (-450, -450, 900, 900),
)
save('../battle/cutin/card.svg', 660, 820, P(cut(616, 776, 26, -308, -388), verm, 3) + P(cut(596, 756, 20, -298, -378), '#FFF8EA', 1), (-330, -410, 660, 820))
save(
    '../battle/cutin/strip.svg',
    400,
    1300,
    P(f'M-170 -640' + ''.join(f'l20 {20 if i % 2 == 0 else -20}' for i in range(17)) + 'V650H-170Z', '#FFFFFF', 2),
    (-200, -650, 400, 1300),
)
band = lambda y, h: f'M-950 {y}' + ''.join(f'q25 {-h} 50 0' for _ in range(38)) + f'V{y + 90}H-950Z'
save('../battle/cutin/hem.svg', 1800, 150, P(band(0, 44), '#FFFFFF', 2) + P('M-950 34H950v6H-950Z', ink, None, x='opacity=".18"'), (-900, -50, 1800, 150))
save('../battle/cutin/rays.svg', 1800, 1100, P('M-900 -550H900V550H-900Z', '#B8B8C0', None) + P(rays(1300, 18, 0.5), '#FFFFFF', None), (-900, -550, 1800, 1100))
petal = lambda a, r, c: G(
    P(f'M0 -40C{r * .36:.0f} {-r * .3:.0f} {r * .3:.0f} {-r * .8:.0f} 0 {-r}C{-r * .3:.0f} {-r * .8:.0f} {-r * .36:.0f} {-r * .3:.0f} 0 -40Z', c, 2), r=a
)
ring_of = lambda n, r, c, a0=0: ''.join(petal(a0 + i * 360 / n, r, c) for i in range(n))
save(
    '../battle/cutin/flower.svg',
    900,
    900,
    C(0, 0, 330, blush, None)
    + ring_of(10, 430, blush, 18)
    + ring_of(10, 380, '#FFF8EA')
    + ring_of(10, 220, '#FFE08A', 18)
    + C(0, 0, 74, saff, 1)
    + C(0, 0, 50, verm, 0),
    (-450, -450, 900, 900),
)
blade = lambda a: G(P('M0 -40L90 -150L40 -240L74 -420L0 -330L-74 -420L-40 -240L-90 -150Z', crimson, 2), r=a)
save(
    '../battle/cutin/blades.svg',
    900,
    900,
    C(0, 0, 330, '#3A1428', None) + ''.join(blade(i * 40) for i in range(9)) + C(0, 0, 100, '#241830', 1),
    (-450, -450, 900, 900),
)
jag = 'M-950 60' + ''.join(f'L{-950 + i * 48 + 24} {-42 if i % 3 else -92}L{-950 + (i + 1) * 48} {52 if i % 2 else 30}' for i in range(40)) + 'V140H-950Z'
save('../battle/cutin/thorns.svg', 1800, 240, P(jag, '#FFFFFF', 2), (-900, -105, 1800, 240))
