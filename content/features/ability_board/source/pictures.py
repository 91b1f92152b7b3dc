"""Writes boards/, on which panels lie, roads/ between them, and pieces/, what shines on them and around a card that awakens. python3 pictures.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *

paper.ROOT = os.path.join(here, '..')
CX, CY = 667, 375


def petals(n, r, w, c, f=0, a0=0):
    """A flower's petals, each a drop that points outwards."""
    return ''.join(G(P(f'M0 0Q{-w} {-r*.5:g} 0 {-r}Q{w} {-r*.5:g} 0 0Z', c, f), r=a0 + 360 * i / n) for i in range(n))


def blossom(c=blush):
    one = lambda a: G(P('M0 0Q-20 -20 -9 -36L0 -29L9 -36Q20 -20 0 0Z', c, None), r=a)
    return G(''.join(one(72 * i) for i in range(5)), f=1) + C(0, 0, 6, verm, None)


def sunflower():
    return G(petals(12, 42, 11, saff, None), f=1) + C(0, 0, 17, '#7A3A2C', 0) + C(0, 0, 10, '#9A5238', None)


def maple(c):
    pts = ((0, -44), (7, -22), (24, -32), (20, -13), (42, -10), (22, 4), (27, 20), (4, 14), (3, 40), (-3, 40), (-4, 14), (-27, 20), (-22, 4), (-42, -10), (-20, -13), (-24, -32), (-7, -22))
    return P('M' + 'L'.join(f'{x} {y}' for x, y in pts) + 'Z', c, 1)


def snowflake(c='#E4EEF8'):
    arm = bar(0, 0, 0, -42, 6) + bar(0, -20, 13, -33, 5) + bar(0, -20, -13, -33, 5)
    return G(''.join(G(P(arm, c, None), r=60 * i) for i in range(6)), f=1)


def scissors():
    blade = P('M-7 8L-3 -92L7 -66L7 8Z', '#B9C2D6', 1) + P('M-20 26A18 22 0 1 1 16 26A18 22 0 1 1 -20 26ZM-11 26A9 13 0 1 0 7 26A9 13 0 1 0 -11 26Z', verm, 1)
    return G(blade, r=13) + G(blade, 0, 0, (-1, 1), r=-13) + C(0, -6, 5, ink, None)


def stitches(r, o=.7, w=3.2):
    """Gold thread around the middle."""
    return f'<circle cx="{CX}" cy="{CY}" r="{r}" fill="none" stroke="{saff}" stroke-width="{w}" stroke-dasharray="16 11" stroke-linecap="round" opacity="{o}"/>'


def rosette(c, edge):
    """Embroidered, tone in tone."""
    leaf = lambda n, r, w, t, a0: G(petals(n, r, w, mix(c, edge, t), 0, a0), CX, CY)
    return leaf(16, 452, 74, .32, 0) + leaf(16, 350, 58, .5, 11.25) + leaf(16, 232, 44, .34, 0) + C(CX, CY, 92, mix(c, edge, .6), 0) + stitches(104, .6) + stitches(366, .35) + ''.join(
        G(star(0, -404, 13, saff, 0, .42, 4), CX, CY, r=22.5 * i) for i in range(16))


def cloth(c, edge, light):
    """A round cover in the middle, so pale that whatever lies on it is seen."""
    return (
        bg(c)
        + lace(CX, CY, 640, 48, edge, None, 1)
        + lace(CX, CY, 560, 42, mix(c, edge, .35), mix(c, '#000000', .16), 1)
        + C(CX, CY, 482, mix(c, edge, .15), 1)
        + rosette(c, edge)
        + stitches(470)
        + E(CX, CY, 700, 420, 'url(#glow)', k=f'opacity="{light}"')
    )


def scatter(things, seed):
    """Left over from cutting: they lie along the edges, most of them in the corners."""
    random.seed(seed)
    o = ''
    for side in (-1, 1):
        for i in range(13):
            y = U + 50 + i * 74 + random.uniform(-18, 18)
            far = abs(y - CY) / 500
            x = CX + side * (random.uniform(700, 860) - 190 * far**2)
            o += G(random.choice(things), x, y, random.uniform(.8, 1.5), r=random.uniform(0, 360))
    return o


def board(c, edge, things, seed, light=.2):
    return cloth(c, edge, light) + scatter(things, seed) + G(scissors(), 1215, 770, 1.5, r=-48)


def clouds():
    b = bg('#9DBFDD')
    b += ''.join(
        P(f'M{CX} {CY}L{CX+1300*math.cos(a-.06):.0f} {CY+1300*math.sin(a-.06):.0f}L{CX+1300*math.cos(a+.06):.0f} {CY+1300*math.sin(a+.06):.0f}Z', '#B3CFE7', None)
        for a in (2 * math.pi * i / 24 for i in range(24))
    )
    b += lace(CX, CY, 560, 42, '#B9D3EA', '#9DBFDD', 1) + C(CX, CY, 470, '#C6DCEF', 1) + C(CX, CY, 380, '#D3E5F4', 1)
    b += ''.join(cloud(x, y, k, c) for x, y, k, c in (
        (-90, 60, 2.2, '#E6F0F9'), (1430, 100, 2.4, '#E6F0F9'), (-60, 640, 2.6, white), (1400, 660, 2.6, white), (250, 850, 2.4, '#E6F0F9'), (1090, 860, 2.4, '#E6F0F9'), (660, 880, 2, white)))
    return b + sparkle(((40, 250, 26), (1310, 320, 30), (170, -60, 24), (1180, -70, 28), (-120, 420, 20), (1450, 470, 22)), 'url(#foil)')


def thorns(y, flip):
    """Torn paper that closes in from above and below."""
    random.seed(4)
    d, x = f'M{L-20} {U-20}', L - 20
    while x < R + 20:
        w = random.uniform(50, 110)
        near = 1 - min(1, abs(x + w / 2 - CX) / 900)
        d += f'L{x+w*.4:.0f} {y+40-near*70:.0f}L{x+w*.55:.0f} {y+random.uniform(90,190)*(1-near*.75):.0f}L{x+w:.0f} {y+30-near*70:.0f}'
        x += w
    s = P(d + f'V{U-20}Z', '#2C0C1C', 2)
    return G(s, 0, 750, (1, -1)) if flip else s


def ruin():
    b = bg('#4A1428')
    b += ''.join(
        P(f'M{CX} {CY}L{CX+1300*math.cos(a-.05):.0f} {CY+1300*math.sin(a-.05):.0f}L{CX+1300*math.cos(a+.05):.0f} {CY+1300*math.sin(a+.05):.0f}Z', '#54182E', None)
        for a in (2 * math.pi * (i + .5) / 18 for i in range(18))
    )
    b += P(stard(CX, CY, 620, .84, 22), '#5C1A30', 1) + P(stard(CX, CY, 500, .86, 18), '#681E34', 1)
    b += E(CX, CY, 620, 360, 'url(#lamp)', k='opacity=".2"')
    b += thorns(-60, False) + thorns(-60, True)
    seal = lambda x, y, k: G(P('M-40 -6Q-44 -40 -12 -42Q24 -50 40 -18Q52 14 22 38Q-4 50 -28 34Q-46 18 -40 -6Z', verm, 1) + C(0, -2, 24, vermD, 'cut') + star(0, -2, 15, verm, None), x, y, k)
    return b + seal(-30, 210, 1.2) + seal(1372, 560, 1.4) + seal(1300, 60, .8)


BOARDS = {
    'spring': board('#4F6B4A', '#6C8A5E', [blossom(), blossom('#F6C9BC'), petals(2, 34, 12, '#9DB56E', 0)], 1),
    'summer': board('#8C3F36', '#B25A44', [sunflower(), sunflower(), P('M-17 0H17L0 36Z', '#F2B33D', 1), P('M-17 0H17L0 36Z', '#7FB7D9', 1)], 2),
    'autumn': board('#6B4630', '#8C6240', [maple('#D9632F'), maple('#E0A03A'), maple('#A8382E')], 3),
    'winter': board('#34507A', '#4C6C9A', [snowflake(), snowflake('#BFD3EA'), C(0, 0, 9, white, 0)], 4),
    'sacred': clouds(),
    'tyrant': ruin(),
}
for name, picture in BOARDS.items():
    save(f'boards/{name}.svg', 1750, 1000, picture, BOX)


# ---- roads: drawn out to any length, and half as wide on the board -------------------------------------------------------
def road(edge, middle, light=None):
    band = lambda w, c: f'<rect x="{24-w/2:g}" y="0" width="{w}" height="96" fill="{c}"/>'
    return band(44, edge) + band(28, middle) + (band(8, light) if light else '')


save('roads/lock.svg', 48, 96, road('#48406A', '#5A5280'))
save('roads/unlock.svg', 48, 96, road('#6B4A7E', '#C9A6D6'))
save('roads/open.svg', 48, 96, road('#A86A14', '#F2B33D', '#FFE9A6'))


# ---- the awakening -------------------------------------------------------------------------------------------------
def feather(n, a, r, w, c):
    return G(P(f'M0 0Q{-w} {-r*.45:g} {-w*.3:g} {-r*.9:g}L0 {-r}Q{w*.9:g} {-r*.5:g} 0 0Z', c, 1), n * 3, n * 9, r=a)


def wing():
    """The right one; its root is the lower left corner."""
    rows = ((9, 360, 50, '#9DBFDD'), (8, 290, 46, '#C6DCEF'), (7, 210, 42, white))
    o = ''.join(feather(i, 6 + i * 12.5, r - i * r * .055, w, c) for n, r, w, c in rows for i in range(n))
    return G(o, 40, 370) + G(C(0, 0, 26, 'url(#foil)', 1) + star(0, 0, 14, white, None), 46, 366)


def horn():
    """The right one of a tyrant's: torn black paper with a red edge."""
    tear = lambda k: f'M0 0L{60*k} -20L{110*k} -90L{130*k} -60L{210*k} -170L{214*k} -110L{330*k} -240L{290*k} -90L{350*k} -110L{240*k} 0L{290*k} 14L{120*k} 60Z'
    return G(P(tear(1), verm, 1) + G(P(tear(.9), '#2C0C1C', 1), 4, 4), 20, 270)


def halo():
    ring = lace(150, 150, 140, 26, 'url(#foil)', None, 1)
    return ring + C(150, 150, 116, '#FFF3C8', 0) + P(stard(150, 150, 128, .8, 12), 'url(#foil)', 0)


save('pieces/wing.svg', 420, 420, wing())
save('pieces/horn.svg', 400, 360, horn())
save('pieces/halo.svg', 300, 300, halo())
save('pieces/feather.svg', 32, 64, P('M16 62Q2 34 9 10L16 2Q30 30 16 62Z', white, None) + P('M15 60L16 12L17 60Z', '#9DBFDD', None))
save('pieces/shred.svg', 48, 48, P('M6 14L20 4L26 12L42 8L36 26L44 38L24 34L14 44L16 28Z', white, None))

light = {'light': rad('light', (0, '#FFFFFF', .95), (.45, '#FFFFFF', .7), (1, '#FFFFFF', 0))}
save('pieces/glow.svg', 128, 128, C(64, 64, 64, 'url(#light)', None), extra=light)
open_lock = P('M-11 -4V-18A11 11 0 0 1 9 -24', 'none', 0, x=f'stroke="{ink}" stroke-width="7"') + P('M-17 -4H17L22 1V23L17 28H-17L-22 23V1Z', saff, 1) + P('M-9 12L-2 19L10 5', 'none', None, x=f'stroke="{ink}" stroke-width="6"')
save('pieces/unlocked.svg', 96, 96, G(open_lock, 0, -3), (-48, -48, 96, 96))
save('pieces/mount.svg', 360, 448, P(cut(352, 440, 22, 4, 2), vermD, 1) + P(cut(336, 424, 18, 12, 10), '#2C0C1C', 0) + ''.join(star(x, y, 9, verm, None, .5, 4) for x in (26, 334) for y in (26, 418)))
save('pieces/shade.svg', 64, 64, C(32, 32, 32, '#2A2440', None, 'opacity=".62"'))
