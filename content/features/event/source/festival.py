"""Event 1, ゆかたと紙の花火: stalls along the river, and fireworks that were cut with scissors."""
import random

from signs import *
from quests import on

ORANGE, DEEP = '#E8762F', '#5A2440'


def firework(x, y, r, a, b, n=14, dots=True):
    """One shot: two rings of paper petals and a star."""
    s = P(stard(0, 0, r, 0.36, n), a, 1) + P(stard(0, 0, r * 0.74, 0.42, n, math.pi / n), b, 0) + P(stard(0, 0, r * 0.36, 0.36, 4), white, 0)
    if dots:
        q = r * 0.045
        p = [(1.16 * r * math.cos(t), 1.16 * r * math.sin(t)) for t in (math.pi * 2 * (i + 0.5) / n for i in range(n))]
        s += P(''.join(f'M{u-q:.1f} {v:.1f}a{q:.1f} {q:.1f} 0 1 0 {2*q:.1f} 0a{q:.1f} {q:.1f} 0 1 0 -{2*q:.1f} 0Z' for u, v in p), a, None)
    return G(s, x, y)


def stall(x, y, k, c, goods, sign=''):
    """A lit stand with a striped roof; its counter stands on the ground."""
    s = P('M-104 -150H-94V0H-104ZM94 -150H104V0H94Z', '#8A5A3C', 0) + P('M-94 -140H94V-70H-94Z', '#FFD98A', None) + E(0, -100, 130, 90, 'url(#lamp)', k='opacity=".7"')
    s += ''.join(on(n, -60 + i * 60, -96, 1.05) for i, n in enumerate(goods))
    s += P('M-112 -70H112V0H-112Z', '#9C6238', 1) + P('M-112 -70H112V-60H-112Z', '#D9A468', None) + P('M-104 -50H104V-8H-104Z', mix(c, '#1B1030', 0.2), None)
    s += ''.join(P(f'M{-126+i*36} -196H{-90+i*36}V-150A18 16 0 0 1 {-126+i*36} -150Z', c if i % 2 else cream, 1) for i in range(7))
    return G(s + (words(sign, 0, -29, 26, white) if sign else ''), x, y, k)


def crowd(y, c, seed=4):
    """The backs of those who look up, in one sheet; some have a fan."""
    rnd = random.Random(seed)
    x, d = L - 30, f'M{L-30} {D+20}V{y+70}'
    while x < R + 20:
        r, h, w = rnd.randint(20, 25), rnd.randint(0, 24), rnd.randint(74, 86)
        m = x + w / 2
        d += f'Q{x+2} {y+44-h} {m-9:g} {y+36-h}A{r} {r} 0 1 1 {m+9:g} {y+36-h}Q{x+w-2} {y+44-h} {x+w} {y+70}'
        if rnd.random() < 0.25:
            d += f'L{x+w+5} {y+14-h}A16 16 0 1 1 {x+w+12} {y+14-h}L{x+w+16} {y+70}'
            x += 16
        x += w
    return P(d + f'V{D+20}Z', c, 2)


SKIES = dict(
    dusk=('#E8905A', (('#EE9E64', 620), ('#F4B474', 480), ('#F9CB8C', 330), ('#FFE3B0', 190)), '#B4604A', '#8E4440', '#C98B5A'),
    night=('#2E2A5E', (('#383470', 640), ('#4A4084', 500), ('#6A4E90', 350), ('#9A6290', 200)), '#2A2350', '#221C44', '#6A4A5E'),
    late=('#1B1740', (('#231E4E', 660), ('#2E2660', 500), ('#3E3074', 340), ('#54408A', 190)), '#191538', '#140F30', '#4A3454'),
)


def evening(when, shots=True):
    """Sky, hills and river."""
    sky_, rs, hill, far, _ = SKIES[when]
    b = bg(sky_) + rings(667, 470, *((r, c) for c, r in rs), f=2)
    if when == 'dusk':
        b += cloud(300, 120, 1.2, '#FFE9CC') + cloud(1090, 60, 1, '#FFE9CC') + cloud(820, 190, 0.7, '#FFE9CC')
    else:
        b += sparkle([(330, 30, 6), (520, 90, 5), (760, 10, 7), (960, 110, 5), (1120, 20, 6), (640, 190, 5)], '#FFE9B0', None)
        up = ((-60, 110, 130, '#F0806A', '#FFD98A'), (1390, 90, 150, '#F2B33D', verm), (1200, -40, 70, '#7FD0C4', white)) + (((250, -10, 96, '#D98AC4', '#FFE3B4'), (90, -80, 60, '#7FB7D9', white)) if when == 'late' else ())
        b += ''.join(firework(*a) for a in up) if shots else ''
    b += strip([(0, 440), (300, 410), (667, 450), (1034, 412), (1334, 440)], hill) + strip([(0, 480), (500, 466), (900, 486), (1334, 466)], far)
    water = dict(dusk='#D98A6A', night='#3E4A86', late='#2A2F66')[when]
    return b + P(f'M{L-20} 500H{R+20}V620H{L-20}Z', water, 1) + P(''.join(f'M{x} {y}h{w}v4h-{w}Z' for x, y, w in ((180, 530, 120), (420, 566, 90), (640, 524, 160), (900, 572, 110), (1060, 540, 90), (330, 596, 140), (760, 600, 120))), mix(water, '#FFE9B0', 0.45), None)


def bank(when, stands=None):
    """The near side of the river, with its stalls."""
    ground_ = SKIES[when][4]
    b = P(f'M{L-20} 610H{R+20}V{D+20}H{L-20}Z', ground_, 2) + P(f'M{L-20} 610H{R+20}V617H{L-20}Z', mix(ground_, '#FFE9B0', 0.4), None)
    return b + (stands or stall(44, 760, 1.35, verm, ('sugar-stars', 'fortune', 'cake'), 'あめ') + stall(1290, 760, 1.351, teal, ('paper', 'bouquet', 'lantern'), 'かざぐるま'))


def river(when):
    """Where lists lie: the stalls stand above the buttons, and fill the space that a short list leaves."""
    lights = garland(L, 250, 330, 150, 60, 7, (verm, saff, ORANGE), when != 'dusk') + garland(1004, 150, R, 250, 60, 7, (saff, verm, ORANGE), when != 'dusk')
    far = stall(566, 612, 0.8, moss, ('fortune', 'bouquet', 'fortune'), 'おみくじ') if when == 'late' else ''
    far += stall(868, 612, 0.9, plum, ('cake', 'sugar-stars', 'cake'), 'だんご') if when != 'dusk' else ''
    return evening(when) + lights + bank(when, far + stall(1196, 612, 1.1, teal, ('paper', 'bouquet', 'lantern'), 'かざぐるま'))


def street(when):
    """Where its stories play, on the near side. All of it stands high: words lie over the lower third."""
    ground_ = SKIES[when][4]
    b = evening(when, False) + P(f'M{L-20} 480H{R+20}V{D+20}H{L-20}Z', ground_, 2) + P(f'M{L-20} 480H{R+20}V487H{L-20}Z', mix(ground_, '#FFE9B0', 0.4), None)
    b += P(''.join(f'M{667+x} 487L{667+x*3.2:.0f} {D+20}h7L{670+x} 487Z' for x in range(-640, 660, 128)), mix(ground_, DEEP, 0.22), None)
    lights = garland(L, 90, 420, 130, 50, 9, (verm, saff, ORANGE), when != 'dusk') + garland(914, 130, R, 90, 50, 9, (saff, verm, ORANGE), when != 'dusk')
    far = stall(390, 506, 0.8, plum, ('cake', 'sugar-stars', 'cake'), 'だんご') + stall(944, 506, 0.801, moss, ('fortune', 'bouquet', 'fortune'), 'おみくじ')
    return b + far + lights + stall(128, 528, 1.42, verm, ('sugar-stars', 'fortune', 'cake'), 'あめ') + stall(1206, 528, 1.421, teal, ('paper', 'bouquet', 'lantern'), 'かざぐるま')
