"""Event 3, 大シミ退治: the archive where a silverfish has been at the scripts."""
import math
import random

from signs import *

SILVER, DEEP = '#A9B7C6', '#2E3A4E'


def bitten(x, y, k, r, c='#FFFBF0', lines='#C9BBA0', seed=1):
    """A page of a script, with round bites out of its edge."""
    rnd = random.Random(seed)
    d = 'M-46 -62H46'
    for i in range(4):
        y0 = -62 + i * 31
        d += f'V{y0+6}' + (f'A{rnd.randint(9,14)} 10 0 0 0 46 {y0+25}' if rnd.random() < 0.75 else '') + f'V{y0+31}'
    d += 'H14A15 13 0 0 0 -16 62H-46V18A13 12 0 0 0 -46 -8Z'
    return G(P(d, c, 1) + P(''.join(f'M-34 {q}H{w}v4H-34Z' for q, w in ((-46, 24), (-32, 18), (-18, 28), (-4, 20), (26, 8), (40, -22))), lines, None), x, y, k, r=r)


def finished(x, y, k, r, teeth=9):
    """The last page of a play, eaten from its middle. Nobody eats the end."""
    rim = [(26 * math.cos(a), -12 + 26 * math.sin(a)) for a in (math.tau * i / teeth for i in range(teeth))]
    hole = f'M{rim[0][0]:.1f} {rim[0][1]:.1f}' + ''.join(f'A10.5 10.5 0 0 1 {a:.1f} {b:.1f}' for a, b in rim[1:] + rim[:1]) + 'Z'
    lines = ''
    for q in range(-52, 30, 11):
        left = math.sqrt(max(0, 37**2 - (q + 14) ** 2))  # what the bites have spared
        lines += f'M-38 {q}H{-left:.0f}v4H-38ZM{left:.0f} {q}H38v4H{left:.0f}Z' if left < 36 else ''
    return G(P('M-46 -62H46V62H-46Z' + hole, '#FFFBF0', 1, x='fill-rule="evenodd"') + P(lines, '#C9BBA0', None) + words('おわり', 0, 45, 19, ink), x, y, k, r=r)


VX, VY = 667, 322  # where all lines meet


def at(k, v):
    """A point of the left row: k is how near (1 stands at the screen's edge), v how high over the floor (0) up to the last shelf (1)."""
    return VX - 760 * k, VY + (310 - 900 * v) * k


def quad(k0, k1, v0, v1):
    p = (at(k0, v0), at(k1, v0), at(k1, v1), at(k0, v1))
    return 'M' + 'L'.join(f'{x:.0f} {y:.0f}' for x, y in p) + 'Z'


def row(books, ribbon):
    """One side of the library: tall shelves that run back to the window."""
    rnd = random.Random(17)
    ks = [1.3, 1, 0.77, 0.595, 0.46, 0.355, 0.275]
    s = P(quad(1.34, 0.27, 0, 1.06), '#2A3347', 3)
    paths = {c: '' for c in books}
    bands = posts = boards = ''
    for k0, k1 in zip(ks, ks[1:]):
        for r in range(7):
            v, k = 0.03 + r * 0.145, k0 - (k0 - k1) * 0.05
            while k > k1 * 1.06:
                w = (k0 - k1) * rnd.uniform(0.07, 0.12)
                if rnd.random() < 0.87:
                    h = rnd.uniform(0.075, 0.118)
                    paths[rnd.choice(books)] += quad(k, k - w * 0.88, v, v + h)
                    if k0 > 0.5:
                        bands += quad(k, k - w * 0.88, v + h * 0.42, v + h * 0.58)
                k -= w
        posts += quad(k0 * 1.012, k0 * 0.985, 0, 1.04)
    for r in range(8):
        boards += quad(1.34, 0.27, 0.012 + r * 0.145, 0.028 + r * 0.145)
    s += ''.join(P(d, c, None) for c, d in paths.items()) + P(bands, ribbon, None) + P(boards, '#59657E', 0) + P(posts, '#6A7690', 0)
    return s + P(quad(1.34, 0.27, 1.03, 1.09), '#7C88A2', 1)


HALLS = {  # what stands there, its ribbons, the lamps' light, wall, sky
    'normal': (('#B9604E', '#C99A58', '#7A8AA0', '#C3CBD6', '#5E7C8A'), '#D9503F', '#FFC978', '#3B4258', '#394A74'),
    'hard': (('#4E6C98', '#8FA6C4', '#6A7C98', '#C3CBD6', '#3E5480'), '#7FB4EC', '#B8D8FF', '#2F3E60', '#2E4A86'),
    'extra': (('#4A5E5A', '#5E7068', '#6E7A82', '#8E9AA0', '#3E504E'), '#5FB083', '#A6F0C0', '#2B3A42', '#2A4A50'),
}


def hall(kind):
    """The great library at night. Calm in the middle, where the silverfish stands."""
    books, ribbon, light, wall, sky_ = HALLS[kind]
    b = bg(mix(wall, '#0E1424', 0.35)) + P('M420 -125H914V420H420Z', wall, None)
    # the window at the end, and the moon in it
    arch = lambda w, t, f: f'M{VX-w} {f}V{t+w}A{w} {w} 0 0 1 {VX+w} {t+w}V{f}Z'
    b += P(arch(128, -12, 400), '#8E9AB2', 2) + P(arch(112, 4, 388), sky_, 'cut') + C(VX + 26, 120, 58, mix(light, '#FFFFFF', 0.55), None) + C(VX + 26, 120, 92, light, None, 'opacity=".18"')
    b += P(f'M{VX-4} 4H{VX+4}V388H{VX-4}ZM{VX-112} 130H{VX+112}V138H{VX-112}ZM{VX-112} 260H{VX+112}V268H{VX-112}Z', '#8E9AB2', None)
    # the floor, and the light on it
    floor_ = mix('#333B4E', wall, 0.4)
    b += P(f'M{L-20} {D+20}V740L458 404H876L{R+20} 740V{D+20}Z', floor_, 2)
    b += P(''.join(f'M{VX+q*24} 404L{VX+q*180} {D+20}h6L{VX+q*24+1} 404Z' for q in range(-8, 9)), mix(floor_, '#0E1424', 0.35), None)
    b += P(f'M{VX-100} 406H{VX+100}L{VX+330} {D}H{VX-330}Z', light, 'soft', x='opacity=".16"')
    side = row(books, ribbon)
    b += f'<g id="row">{side}</g><use href="#row" transform="translate({VX*2} 0) scale(-1 1)"/>'
    if kind == 'extra':
        link = lambda x, y, flat, r: f'<ellipse cx="0" cy="0" rx="17" ry="{3 if flat else 10}" fill="none" stroke="#A9B4C0" stroke-width="6" transform="translate({x:.0f} {y:.0f}) rotate({r:.0f})"/>'
        for s in (-1, 1):
            ends = [(VX + s * (1010 - 27 * i), 170 + 60 * math.sin(i / 25 * math.pi) + i * 4) for i in range(26)]
            b += G(''.join(link(x, y, i % 2, s * -16 * math.cos(i / 25 * math.pi)) for i, (x, y) in enumerate(ends)), f=1)
            b += G(P('M-14 -12V-24Q-14 -40 0 -40Q14 -40 14 -24V-12', 'none', None, x='stroke="#A9B4C0" stroke-width="7"') + P(cut(52, 46, 8, -26, -14), saffD, 1) + C(0, 6, 6, ink, None) + P('M-3 8H3V20H-3Z', ink, None), VX + s * 620, 330, 1.1)
    # a ladder on wheels
    b += G(P('M-20 0L-58 -470H-48L-10 0ZM34 0L-4 -470H6L44 0Z', '#8A6A4C', 1) + P(''.join(f'M{-20-i*5.6:.0f} {-40-i*62}H{36-i*5.6:.0f}v9H{-20-i*5.6:.0f}Z' for i in range(7)), '#A88460', 0) + C(-14, 4, 9, '#4A3A40', 0) + C(40, 4, 9, '#4A3A40', 0), 176, 640)
    lamp = lambda x, y, k: G(P('M-1.500 -600H1.500V-44H-1.500Z', '#8E9AB2', None) + C(0, 0, 130, f'url(#hang)', None) + P('M-40 0Q-34 -40 0 -44Q34 -40 40 0Z', '#59657E', 1) + P('M-30 0H30Q22 14 0 14Q-22 14 -30 0Z', mix(light, '#FFFFFF', 0.35), None), x, y, k)
    b += f'<radialGradient id="hang"><stop stop-color="{light}" stop-opacity=".6"/><stop offset="1" stop-color="{light}" stop-opacity="0"/></radialGradient>'
    return b + ''.join(lamp(*a) for a in ((150, 60, 1.2), (1184, 60, 1.201), (372, 96, 0.8), (962, 96, 0.801)))


def front():
    """What lies before the boss's feet, 1750 × 260: low in the middle."""
    rnd = random.Random(8)
    def heap(x, y, n, w):
        s = ''
        for i in range(n):
            for j in range(n - i):
                s += G(P('M-46 -11H46V11H-46Z', rnd.choice(('#8E3A44', '#3E5A82', '#5E7A5A', '#8A6A3C', '#6A4E7A')), 0) + P('M-42 -7H46V7H-42Z', '#E8E4DA', None) + P('M-46 -11H-38V11H-46Z', '#1E2436', None, x='opacity=".3"'), x + (j - (n - i - 1) / 2) * w + rnd.randint(-8, 8), y - i * 21, 1, r=rnd.randint(-7, 7))
        return s
    s = heap(150, 236, 5, 86) + heap(1610, 236, 6, 84) + heap(420, 244, 2, 84) + heap(1330, 244, 2, 84)
    stool = G(P('M-44 -8H44V6H-44Z', '#A9744C', 1) + P('M-34 6H-24L-32 74H-42ZM24 6H34L42 74H32ZM-34 40H34V48H-34Z', '#8A5A3C', 0), 1190, 214, 0.9, r=-78)
    light = G(C(0, -76, 120, 'url(#lamp)', None) + P('M-26 0H26V-10H-26ZM-4 -10V-66H4V-10Z', saffD, 1) + P('M-40 -60Q-32 -104 0 -106Q32 -104 40 -60Z', '#8E3A44', 1) + P('M-30 -60H30V-54H-30Z', '#FFF0B8', None), 300, 250, 1.25)
    pages = ''.join(bitten(x, y, k, r, seed=i) for i, (x, y, k, r) in enumerate(((560, 224, 0.56, -76), (700, 230, 0.5, 82), (880, 230, 0.5, -70), (1060, 226, 0.56, 60))))
    return s + light + stool + pages


def archive(tint):
    """Shelves of scripts, tied with the colour in which the silverfish comes today. Calm in the middle."""
    wall, ribbon = TINTS[tint]
    rnd = random.Random(11)
    b = bg(mix(wall, '#10182A', 0.45)) + rings(667, 330, (700, mix(wall, '#10182A', 0.3)), (540, mix(wall, '#10182A', 0.14)), (380, wall), (230, mix(wall, '#FFF3D0', 0.2)), f=2)
    shelf = ''
    for side in (0, 1):
        s = P('M-240 -160H196V900H-240Z', '#3A3346', 3) + P('M-240 -160H180V900H-240Z', '#2A2434', 'cut')
        for j in range(6):
            y = 24 + j * 138
            x = -236
            while x < 150:
                w = rnd.randint(30, 46)
                h = rnd.randint(70, 104)
                if rnd.random() < 0.84:
                    c = rnd.choice(('#D9DEE6', '#C3CBD6', '#E8E4DA', '#B3BECC'))
                    s += P(f'M{x} {y}V{y-h}H{x+w-4}V{y}Z', c, 0) + P(f'M{x} {y-h*.45:.0f}h{w-4}v9h-{w-4}Z', ribbon, None)
                x += w
            s += P(f'M-240 {y}H184V{y+16}H-240Z', '#5E5468', 1)
        shelf += f'<g transform="translate({1334 if side else 0} 0) scale({-1 if side else 1} 1)">{s}</g>'
    b += shelf + P(f'M{L-20} 690H{R+20}V{D+20}H{L-20}Z', '#463A4C', 3) + P(f'M{L-20} 690H{R+20}V697H{L-20}Z', '#7A6A7E', None)
    b += E(667, 720, 460, 40, '#FFF3D0', None, 'opacity=".1"')
    return b + ''.join(bitten(*a, seed=i) for i, a in enumerate(((250, 770, 0.9, -70), (380, 800, 0.8, 24), (940, 800, 0.85, -30), (1080, 770, 0.9, 74), (700, 812, 0.7, 8), (300, 300, 0.7, 16), (1040, 250, 0.7, -20), (1000, 420, 0.6, 30), (350, 470, 0.6, -24))))


def gnawed(w, h, seed=4):
    """A sheet as wide as the screen, at whose upper edge somebody has eaten. White: its screen colours it."""
    rnd = random.Random(seed)
    d, x = f'M0 {h}V26', 0
    while x < w:
        flat, bite = rnd.randint(30, 150), rnd.randint(18, 34)
        d += f'H{min(w, x + flat)}' + (f'a{bite/2} {bite/2.6:.1f} 0 0 0 {bite} 0' if x + flat + bite < w else '')
        x += flat + bite
    return P(d + f'V{h}Z', '#FFFFFF', None)
