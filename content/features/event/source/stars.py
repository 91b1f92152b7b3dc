"""Event 2, ヒサメの星見げいこ: a dome in the snow, from which the stars are counted."""
import random

from signs import *

ICE, DEEP = '#7FB0DC', '#1E2E5E'


def constellation(pts, links, c='#DDEBFF', k=1):
    return P(''.join(f'M{pts[a][0]} {pts[a][1]}L{pts[b][0]} {pts[b][1]}' for a, b in links), 'none', None, x=f'stroke="{c}" stroke-width="2" stroke-dasharray="6 7" opacity=".7"') + ''.join(star(x, y, r * k, '#FFF6D8', 0, 0.36, 4) for x, y, r in pts)


def dome(x, y, k, c='#E6EEF8', d='#A9BEDC', open_='#22366A', light='#FFE3A0'):
    """The observatory: a slit in its roof, and the telescope that looks out."""
    s = P('M-120 0V-110H120V0Z', c, 2) + P('M-120 -110H120V-98H-120Z', d, None) + P('M-132 -104Q-132 -236 0 -236Q132 -236 132 -104Z', d, 2) + P('M-24 -106V-226Q20 -240 62 -214V-106Z', open_, 'cut')
    tube = P('M-16 -60H16V70H-16Z', 'url(#foil)', 1) + P('M-21 -74H21V-56H-21Z', saffD, 0) + P('M-11 70H11V92H-11Z', saffD, 0)
    s += G(tube, 34, -190, 1.05, r=34)
    s += P('M-30 0V-56Q-30 -76 -8 -76Q14 -76 14 -56V0Z', light, 'cut') + ''.join(C(q, -62, 11, light, 'cut') for q in (-82, 68))
    return G(s + P('M-128 -104Q-120 -124 -96 -118Q-84 -138 -62 -122Q-40 -130 -34 -110L-34 -104Z', white, 0), x, y, k)


def fir(x, y, k, c):
    s = ''.join(P(f'M{-w} {t}Q0 {t+12} {w} {t}L0 {t-66}Z', c, 1) + P(f'M{-w*.62:g} {t-26}Q0 {t-12} {w*.62:g} {t-26}L0 {t-66}Z', '#F2F7FF', None) for w, t in ((52, 0), (42, -40), (30, -78)))
    return G(P('M-6 0H6V16H-6Z', '#6A4A4A', 0) + s, x, y, k)


SKIES = dict(
    dusk=('#7E8FCB', (('#92A0D6', 640), ('#ABB2E0', 500), ('#C9C4E6', 350), ('#EBD6DE', 200)), '#8FA4D0', '#B9C9E8', '#E9F0FC'),
    night=('#1F3468', (('#274078', 660), ('#315089', 510), ('#41659E', 350), ('#5E84B8', 190)), '#27427A', '#4A6AA4', '#B4CAE8'),
    late=('#141C46', (('#1A2656', 680), ('#213268', 520), ('#2B427C', 350), ('#3A5890', 180)), '#1C2C60', '#35508A', '#93AED6'),
)
SWAN = ([(250, 60, 12), (330, 110, 9), (420, 150, 13), (500, 200, 8), (370, 220, 9), (470, 84, 9)], [(0, 1), (1, 2), (2, 3), (4, 2), (2, 5)])
HARP = ([(860, 60, 13), (930, 110, 9), (910, 190, 10), (990, 210, 8), (1000, 130, 9)], [(0, 1), (1, 2), (2, 3), (3, 4), (4, 1)])
CROWN_ = ([(600, 0, 9), (640, 50, 8), (690, 70, 12), (745, 52, 8), (790, 4, 9)], [(0, 1), (1, 2), (2, 3), (3, 4)])


def heaven(when):
    sky_, rs = SKIES[when][:2]
    b = bg(sky_) + rings(667, 470, *((r, c) for c, r in rs), f=2)
    if when == 'late':
        b += P(f'M{L} 40Q80 -70 300 10Q520 100 760 0Q1000 -90 1240 20Q1420 90 {R} 10V110Q1400 190 1240 120Q1010 30 770 110Q520 200 290 120Q90 40 {L} 150Z', '#4FB8A8', 'mist', x='opacity=".45"')
    return b


def field(when):
    """Mountains, snow, the dome: everything below the sky."""
    far, hill, snow_ = SKIES[when][2:]
    peak = lambda x, w, h, y: P(f'M{x-w} {y}L{x} {y-h}L{x+w} {y}Z', far, 1) + P(f'M{x-w*.34:g} {y-h*.66:g}L{x} {y-h}L{x+w*.34:g} {y-h*.66:g}L{x+w*.16:g} {y-h*.56:g}L{x} {y-h*.66:g}L{x-w*.16:g} {y-h*.56:g}Z', mix(snow_, '#FFFFFF', 0.4), None)
    b = peak(330, 250, 200, 520) + peak(1010, 280, 230, 520) + peak(660, 300, 150, 520)
    b += strip([(0, 480), (260, 510), (667, 486), (1060, 516), (1334, 476)], hill) + strip([(0, 560), (400, 580), (800, 556), (1334, 580)], mix(hill, snow_, 0.55))
    b += fir(190, 596, 0.9, '#4A6A8E') + fir(1130, 600, 0.8, '#4A6A8E') + fir(1220, 616, 1.1, '#3E5C80')
    b += strip([(0, 650), (300, 676), (700, 660), (1100, 680), (1334, 652)], snow_)
    return b + dome(60, 700, 1.5) + fir(1310, 740, 2, '#35527A') + fir(1190, 780, 1.3, '#3E5C80') + fir(1480, 790, 1.7, '#3E5C80') + fir(250, 770, 1.1, '#3E5C80')


def summit(when):
    """Snow fields under the stars: calm in the middle."""
    b = heaven(when) + ''.join(constellation(*a) for a in ((SWAN, HARP) if when == 'dusk' else (SWAN, HARP, CROWN_)))
    b += sparkle([(-120, 40, 8), (60, -50, 7), (150, 170, 6), (1150, 40, 8), (1300, -30, 7), (1440, 60, 9), (1240, 170, 6)], '#FFF6D8', None)
    return b + field(when)


def dais():
    """The round stage on which a shadow waits, 760 wide."""
    disc = lambda r, y, k=0.17: f'M{-r} {y}A{r} {r*k:g} 0 0 1 {r} {y}A{r} {r*k:g} 0 0 1 {-r} {y}Z'
    s = P(f'M-370 0V44A370 63 0 0 0 370 44V0Z', '#35589A', 3) + P('M-370 4V16A370 63 0 0 0 370 16V4Z', '#7FB0DC', None) + P(disc(370, 0), '#9CC4EC', 1) + P(disc(330, -2), '#C8DFF6', 0) + P(disc(220, -4), '#E9F4FF', None)
    return s + ''.join(star(370 * math.sin(a), 63 * math.cos(a) + 34, 17 * (0.55 + 0.45 * math.cos(a)), '#FFE08A', 0, 0.42, 4) for a in (i * 0.31 for i in range(-4, 5)))


def land(when):
    """The snow fields before the turning stars, whose sky shines through the light of the hour."""
    light = dict(dusk=('#8C9AD8', 0.62, '#F6DCE0', 0.9), night=('#3F63B0', 0.38, '#8FB8E8', 0.6), late=('#141C46', 0, '#4A78B8', 0.3))[when]
    b = f'<linearGradient id="light" x2="0" y2="1"><stop stop-color="{light[0]}" stop-opacity="{light[1]}"/><stop offset="1" stop-color="{light[2]}" stop-opacity="{light[3]}"/></linearGradient>'
    return b + P(f'M{L} {U}H{R}V520H{L}Z', 'url(#light)', None) + field(when)


def wheel():
    """The stars of a whole year on one disc, 1700 wide: it turns behind the mountains."""
    rnd = random.Random(12)
    s = ''.join(f'<circle cx="0" cy="0" r="{r}" fill="none" stroke="#9CC4F0" stroke-width="2" stroke-dasharray="{d}" opacity=".5"/>' for r, d in ((300, '4 10'), (520, '4 12'), (720, '2 14'), (830, '16 10')))
    dots = ''
    for _ in range(130):
        a, r = rnd.random() * 2 * math.pi, 830 * math.sqrt(rnd.random())
        dots += stard(r * math.cos(a), r * math.sin(a), rnd.choice((3, 4, 5, 6)), 0.36, 4)
    s += P(dots, '#DDEBFF', None)
    for i, (pts, links) in enumerate((SWAN, HARP, CROWN_, SWAN, HARP, CROWN_)):
        x, y = sum(p[0] for p in pts) / len(pts), sum(p[1] for p in pts) / len(pts)
        s += G(G(constellation(pts, links), -x, -y), 560 * math.cos(i * math.pi / 3), 560 * math.sin(i * math.pi / 3), 1.3, r=i * 47)
    return s
