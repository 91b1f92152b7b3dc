"""The map on which stages lie, by day and by night. Its middle is the stages' 0, 0; the game moves it until a stage lies left of the screen's middle."""
import random, sys
from stage import *
from quests import night

W, H = 3520, 1240  # a stage may lie 640 from the middle, and the widest window still shows only map
X, Y = W // 2, H // 2


def isle(x, y, w, h, c, top, s='', k=1):
    def shore(q, dy):
        return (
            f'M{-w*q:g} {dy}C{-w*q:g} {dy-h*q:g} {-w*.35:g} {dy-h*1.05*q:g} 0 {dy-h*.86*q:g}C{w*.45:g} {dy-h*1.2*q:g} {w*q:g} {dy-h*.8*q:g} {w*q:g} {dy}'
            f'C{w*q:g} {dy+h*.75*q:g} {w*.3:g} {dy+h*.95*q:g} {-w*.1:g} {dy+h*.85*q:g}C{-w*.6:g} {dy+h*q:g} {-w*q:g} {dy+h*.6*q:g} {-w*q:g} {dy}Z'
        )

    return G(P(shore(1.16, 8), '#8CCBD6', None) + P(shore(1, 4), '#E9CF9C', 2) + P(shore(0.88, -2), c, 1) + P(shore(0.62, -8), top, 0) + ('@@' if '#FFE08A' in s else '') + s, x, y, k)


t = lambda x, y, w, h, c, r, k=0, n=1, f=None: tower(x, y, w, h, c, r, k, n, f)
LANTERNS = (
    170,
    92,
    '#C97A4E',
    '#E09A62',
    t(-44, 0, 34, 56, cream, verm)
    + t(0, -6, 42, 78, '#F0C7A0', vermD, 0, 2, saff)
    + t(44, 4, 32, 44, cream, verm)
    + lantern(84, -22, 0.6, glow=False)
    + lantern(-88, -16, 0.6, glow=False),
)
TIDES = (
    140,
    76,
    '#5FA6B8',
    '#86C4CC',
    t(-10, 0, 30, 88, white, blue, 2, 2, sky) + t(32, 6, 40, 42, '#DDF1FA', blueD) + P('M-70 14q12 -18 28 0q14 -18 28 0Z', blue, 0),
)
WOOD = (
    170,
    92,
    mossD,
    moss,
    ''.join(
        tree(x, y, k, c, 1)
        for x, y, k, c in (
            (-70, 4, 0.6, '#2F6A50'),
            (-36, -6, 0.74, '#3F7F54'),
            (10, -10, 0.86, '#2F6A50'),
            (52, -2, 0.7, '#3F7F54'),
            (84, 10, 0.5, '#2F6A50'),
        )
    ),
)
MOON = (
    160,
    90,
    '#3A2F5E',
    '#54457E',
    t(-30, 0, 34, 70, '#6F5FA0', '#332C50', 2, 2)
    + t(14, -6, 40, 92, '#7F6FB0', '#241B45', 2, 2, saff)
    + G(P('M8 -22A22 22 0 1 0 22 8A18 18 0 0 1 8 -22Z', '#FFE08A', 1), 66, -50),
)
SUN = (
    150,
    80,
    '#E0A22E',
    '#F7CE6A',
    t(-34, 2, 40, 48, cream, saffD, 1) + t(12, -4, 44, 66, '#FFF3D0', '#E08A2E', 2, 1, verm) + star(64, -26, 20, '#FFF3C8', 1, 0.6, 8),
)
SNOW = (
    150,
    82,
    '#C9D6DE',
    '#F4F8FA',
    t(-20, 0, 40, 76, '#FFFDF5', '#9FB4C4', 0, 2, sky) + t(28, 4, 34, 48, '#FFFDF5', '#8FA2B4') + tree(-74, 8, 0.5, '#BFD4DE', 1),
)
FORGE = (
    130,
    74,
    '#7E3F28',
    '#A8563A',
    P('M-60 8L-14 -72H14L62 8Z', '#5A2E2A', 1) + P('M-14 -72H14L24 -54L10 -60L2 -44L-8 -60L-22 -54Z', '#F0642A', 0) + C(0, -92, 10, '#C9CFDC', 0),
)
CORAL = (
    124,
    70,
    '#E88A80',
    '#F7B4A4',
    t(-22, 0, 32, 56, white, '#E0665E', 2)
    + t(16, -4, 40, 70, '#FFE3DA', '#C25E5C', 0, 2, verm)
    + P('M50 6Q40 -30 56 -34Q60 -18 66 -36Q84 -30 72 6Z', '#E0665E', 0),
)
BEACON = (
    110,
    62,
    '#9AA58C',
    '#B7C4A2',
    P('M-20 6L-13 -74H13L20 6Z', white, 1) + P('M-18 -14L-15.4 -40H15.4L18 -14Z', verm, None) + P('M-12 -74V-92H12V-74Z', '#FFE08A', 0) + P('M-17 -92L0 -110L17 -92Z', verm, 0) + tree(-56, 8, 0.5, moss),
)
TENT = (
    130,
    72,
    '#8DB35E',
    '#A9C97A',
    P('M-62 12Q-30 -30 0 -72Q30 -30 62 12Z', white, 1)
    + P('M-36 12Q-18 -30 0 -72Q-46 -24 -62 12ZM36 12Q18 -30 0 -72Q46 -24 62 12ZM-10 12Q-6 -30 0 -72Q6 -30 10 12Z', verm, None)
    + P('M-9 12V-6A9 9 0 0 1 9 -6V12Z', '#FFE08A', 0)
    + P('M-1.5 -70V-92L20 -85L1.5 -78Z', saff, 0),
)
ORCHARD = (160, 80, '#6E9A52', '#8DB35E', ''.join(tree(x, y, k, c) for x, y, k, c in ((-74, 2, 0.6, moss), (-30, -10, 0.7, '#5FA05C'), (18, -8, 0.64, moss), (66, 2, 0.7, '#5FA05C'), (-6, 16, 0.5, saff))))
ROCK = (60, 34, '#8FA08C', '#A9BAA0', tree(-8, 0, 0.5, '#3F7F54', 1))
PALM = (64, 36, '#D9B878', '#8DB35E', tree(6, -2, 0.56, '#5FA05C'))


def current(y, h, c, f, amp=34):
    """A stream from one side to the other, in which the stages lie."""
    n = 8
    s = 2 * X / n
    up = f'M{-X-20} {y-h}' + ''.join(f'Q{-X+(i+.5)*s:g} {y-h+(amp if i%2 else -amp)} {-X+(i+1)*s:g} {y-h}' for i in range(n)) + f'H{X+20}V{y+h}H{X}'
    return P(up + ''.join(f'Q{X-(i+.5)*s:g} {y+h+(amp if i%2 else -amp)} {X-(i+1)*s:g} {y+h}' for i in range(n)) + f'H{-X-20}Z', c, f)


def ripples(pts, c, k=1):
    return P(''.join(f'M{x} {y}q12 -16 28 0q12 -16 28 0q-14 -6 -28 6q-14 -12 -28 -6Z' for x, y in pts), c, None)


def compass(x, y, k):
    return G(
        lace(0, 0, 74, 20, '#E9CF9C', None, 2)
        + C(0, 0, 62, white, 0)
        + C(0, 0, 50, '#2F7FA0', 'cut')
        + P(stard(0, 0, 40, 0.3, 4, math.pi / 4), '#8CCBD6', 0)
        + P(stard(0, 0, 56, 0.22, 4), saff, 1)
        + P('M0 -56L9 -9L0 0L-9 -9Z', verm, None)
        + C(0, 0, 7, white, 0),
        x,
        y,
        k,
    )


def whale(x, y, k):
    return G(
        P('M-6 -62Q-26 -84 -34 -62Q-22 -66 -10 -48ZM2 -62Q22 -84 30 -62Q18 -66 6 -48Z', '#DDF1FA', 0)
        + P('M-84 0Q-80 -48 -16 -50Q40 -50 58 -14Q64 -40 48 -56Q74 -56 80 -38Q92 -54 112 -46Q104 -18 78 0Z', '#3E5E9A', 2)
        + P('M-84 0Q-82 -16 -70 -24Q-30 -2 40 0Z', '#DDF1FA', None)
        + C(-48, -26, 4.4, white, None)
        + P('M-104 0q14 -14 30 0q16 -16 34 0q16 -16 34 0q16 -16 34 0q16 -16 34 0q14 -14 28 0v10h-194Z', '#3F96B4', 0),
        x,
        y,
        k,
    )


def fish(x, y, k):
    """Tone on tone: the water stays calm."""
    return G(P('M-34 0Q-10 -22 18 -6L36 -18L32 2L38 20L18 8Q-10 20 -34 0Z', '#5FB2CA', None) + C(-20, -2, 3, '#4FA5BF', None), x, y, k)


def eddy(x, y, k):
    return ''.join(f'<ellipse cx="{x}" cy="{y}" rx="{r*k:g}" ry="{r*k*.4:g}" fill="none" stroke="#5FB2CA" stroke-width="4" stroke-dasharray="{r*k*1.7:g} {r*k*.5:g}"/>' for r in (26, 46, 66))


def board():
    b = f'<rect x="{-X}" y="{-Y}" width="{W}" height="{H}" fill="#2F7FA0"/>'
    b += current(14, 262, '#3F96B4', 3, 60) + current(8, 190, '#4FA5BF', 3, 40)
    random.seed(5)
    b += ripples([(x + random.randint(-70, 70), y + random.randint(-34, 34)) for x in range(-1700, 1700, 290) for y in (-120, 0, 130)], '#6DB7CC')
    b += ''.join(fish(*f) for f in ((-1180, 40, 1), (-1130, 70, 0.7), (-820, -60, -1), (150, 130, 1), (205, 150, 0.7), (900, 20, -1.1), (850, 52, -0.7), (1260, -70, 1), (1500, 90, -1)))
    b += eddy(-980, 110, 1) + eddy(-60, -130, 0.9) + eddy(1060, 110, 1.1) + eddy(1420, -90, 0.9) + eddy(-1440, -60, 1)
    near = (
        (-1560, -262, FORGE, 0.95),
        (-1180, -276, SUN, 0.92),
        (-760, -280, LANTERNS, 0.9),
        (-330, -284, MOON, 0.88),
        (90, -280, WOOD, 0.9),
        (520, -284, SNOW, 0.94),
        (930, -276, TIDES, 0.98),
        (1320, -272, CORAL, 1.02),
    )
    far = ((-1370, -470, ORCHARD, 0.9), (-960, -490, TENT, 0.9), (-540, -480, PALM, 1.2), (-120, -490, BEACON, 0.9), (310, -480, ORCHARD, 0.9), (730, -490, PALM, 1.2), (1130, -480, TENT, 0.9), (1560, -470, BEACON, 0.9))
    low = ((-1290, 440, ORCHARD, 1), (-830, 450, PALM, 1.7), (-330, 450, TENT, 1), (180, 460, BEACON, 1.1), (700, 450, ORCHARD, 1.1), (1260, 460, TENT, 1.1))
    small = ((-1370, -226, ROCK, 0.7), (-545, -232, PALM, 0.8), (305, -232, ROCK, 0.8), (1125, -228, PALM, 0.8), (-570, 400, PALM, 1), (960, 390, ROCK, 1), (-60, 410, ROCK, 0.9))
    b += ''.join(isle(x, y, *i, k=k) for x, y, i, k in far + near + low + small)
    b += isle(1600, 430, *PALM, k=1.4) + whale(-970, -226, 0.62) + whale(430, 400, 0.9)
    b += ship(-130, -226, 0.4, verm, white, saff) + ship(-1060, 390, 0.5, plum, white, teal, -1) + ship(725, -226, 0.4, teal, white, verm, -1)
    # Beyond the first and the last stage the sea goes on, but not empty.
    b += compass(1180, -6, 1.5) + ship(905, 66, 1.05, verm, white, saff) + whale(1455, 96, 1.05) + ship(1650, -60, 0.7, teal, white, verm, -1)
    b += ship(-1010, 40, 0.9, teal, white, saff) + whale(-1330, 60, 0.95)
    clouds = (
        (-1660, -370, 0.8),
        (-970, -390, 0.66),
        (-545, -396, 0.7),
        (305, -392, 0.7),
        (1130, -384, 0.66),
        (1640, 560, 1.2),
        (-1580, 560, 1.2),
        (-540, 570, 1.2),
        (470, 575, 1.2),
        (1000, 580, 1),
        (-1060, 580, 1),
    )
    return b + ''.join(cloud(*c) for c in clouds)


def lights(s):
    s = s.replace('@@', C(10, -34, 120, 'url(#lamp)', None, 'opacity=".75"'))
    random.seed(17)
    p = [(random.randint(-X, X), random.randint(-180, 190), random.choice((4, 5, 7))) for _ in range(34)]
    return s + ''.join(star(x, y, r, '#FFF1C0', None, 0.34, 4) for x, y, r in p)


if __name__ == '__main__':
    day = board()
    for n, s in (('noon', day.replace('@@', '')), ('night', lights(night(day, False, 0.64)))):
        if not sys.argv[1:] or n in sys.argv[1:]:
            save(f'backgrounds/quest-{n}.svg', W, H, s, (-X, -Y, W, H))
    print('2 maps')
