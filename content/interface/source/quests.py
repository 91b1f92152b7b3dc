"""Where stages lead: little places for the map, what the makers' errands pay, the holes of the ruins, and advice for whoever has lost."""
import re
from paper import *
from signs import words
from icons import I, S
from values import chest
from items import ITEMS, glint, brass
import heads

HEX = re.compile(r'#[0-9A-Fa-f]{6}\b')


def mix(a, b, t):
    return '#%02X%02X%02X' % tuple(round(int(a[i : i + 2], 16) * (1 - t) + int(b[i : i + 2], 16) * t) for i in (1, 3, 5))


def art(file):
    """The inside of a picture that stands already."""
    s = open(f'{ROOT}/{file}.svg').read()
    return re.sub(r'^<svg[^>]*>\s*(<defs>.*?</defs>)?|</svg>\s*$', '', s, flags=re.S).strip()


# ---- places of the map: a piece of land each, 200 × 170; by night the same with its lights on ----------------------------
LIGHT = '#FFE08A'  # stays as bright by night


def land(top, side):
    return P('M-92 38Q-84 16 0 14Q84 16 92 38Q90 62 40 70Q0 78 -40 70Q-90 62 -92 38Z', side, 1) + P(
        'M-92 34Q-84 12 0 10Q84 12 92 34Q88 54 40 60Q0 66 -40 60Q-88 54 -92 34Z', top, 0
    )


def market():
    def stall(x, y, k, c, goods):
        s = (
            P('M-30 0V-52H30V0Z', '#7A3E2E', 0)
            + P('M-25 -18V-46H25V-18Z', '#4A2330', None)
            + C(0, -34, 15, LIGHT, None, 'opacity=".9"')
            + P('M-34 0V-20H34V0Z', '#C98B4A', 0)
            + ''.join(C(q, -23, 5, c2, 0) for q, c2 in zip((-22, -8, 7, 21), goods))
        )
        s += ''.join(
            P(f'M{-40+16*i} -46L{-33+13.2*i:g} -70H{-19.8+13.2*i:g}L{-24+16*i} -46A8 8 0 0 1 {-40+16*i} -46Z', c if i % 2 == 0 else white, 0) for i in range(5)
        )
        return G(s, x, y, k)

    lamp = lambda x, y: P(f'M{x-5} {y}Q{x-9} {y+8} {x-5} {y+16}H{x+5}Q{x+9} {y+8} {x+5} {y}Z', verm, 0) + C(x, y + 8, 3.6, LIGHT, None)
    return (
        land('#E0B98A', '#A9784E')
        + stall(-36, 36, 0.92, teal, (saff, verm, saff, moss))
        + stall(30, 46, 1.1, verm, (blush, white, blush, saff))
        + S('M-78 -44Q0 -66 84 -46', ink, 2)
        + P('M-81 44V-50H-76V44Z', '#7A3E2E', 0)
        + P('M82 44V-52H87V44Z', '#7A3E2E', 0)
        + ''.join(lamp(x, y) for x, y in ((-52, -50), (-4, -56), (46, -53)))
    )


def theatre():
    s = (
        land('#D9BE8C', '#A07C4C')
        + P('M-62 48V-22Q-56 -66 0 -72Q56 -66 62 -22V48Z', plum, 1)
        + P('M-46 48V-16Q-42 -50 0 -54Q42 -50 46 -16V48Z', '#3A1C3C', None)
        + C(0, 16, 38, LIGHT, None, 'opacity=".75"')
    )
    s += (
        ''.join(
            P(f'M{q*46} 48V-16Q{q*42} -50 {q*2} -54Q{q*6} -8 {q*26} 10L{q*30} 48Z', verm, 0) + P(f'M{q*27} 8H{q*46}V15H{q*29}Z', saff, None) for q in (-1, 1)
        )
        + P('M-66 48H66L74 60H-74Z', '#C98B4A', 0)
        + ''.join(C(x, 50, 4.4, LIGHT, 0) for x in (-48, -24, 0, 24, 48))
    )
    return s + crown(0, -66, 40, 1) + ''.join(P(f'M{q*62} -18V-58H{q*65}V-18Z', ink, None) + P(f'M{q*65} -58L{q*88} -51L{q*65} -43Z', saff, 0) for q in (-1, 1))


def harbour():
    ship = (
        P('M-34 0H36L24 20H-24Z', '#8A4B32', 0)
        + P('M-34 0H36L33 5H-31Z', saff, None)
        + P('M-2 0V-62H2V0Z', ink, None)
        + P('M4 -58Q38 -36 34 -8H4Z', white, 0)
        + P('M-4 -50Q-28 -32 -26 -8H-4Z', '#F0806A', 0)
        + P('M2 -62L18 -67L2 -72Z', verm, 0)
    )
    wave = lambda y, c, o: P(
        f'M-92 {y}' + ''.join(f'Q{-81.5+23*i+o:g} {y-9} {-69+23*i:g} {y}' for i in range(8)) + f'Q88 {y+22} 40 {y+28}Q0 {y+34} -40 {y+28}Q-88 {y+22} -92 {y}Z',
        c,
        0,
    )
    s = (
        land('#4C8DB8', '#2E6288')
        + P('M-84 34V-6L-80 -14H-62L-58 -6V34Z', white, 0)
        + P('M-84 8H-58V18H-84Z', verm, None)
        + P('M-80 -14V-30H-62V-14Z', '#3A3A5C', 0)
        + C(-71, -22, 6.4, LIGHT, None)
        + P('M-84 -30L-71 -44L-58 -30Z', verm, 0)
        + P('M-62 -24L-16 -36V-16L-62 -20Z', LIGHT, None, x='opacity=".4"')
    )
    return (
        s
        + wave(22, '#5E9EC8', 0)
        + G(ship, 26, 16)
        + wave(36, sky, 0)
        + P('M-90 30H-36V38H-90Z', '#B8783F', 0)
        + ''.join(P(f'M{x} 36H{x+6}V56H{x}Z', '#7A4A2C', 0) for x in (-82, -62, -44))
    )


def tree_(x, y, k, a, b):
    return G(
        P('M-6 0V-26H6V0Z', '#7A4A2C', 0)
        + P('M0 -92L22 -60H12L30 -36H18L36 -12H-36L-18 -36H-30L-12 -60H-22Z', a, 1)
        + P('M0 -92L22 -60H12L30 -36H18L36 -12H8Q16 -50 0 -92Z', b, None),
        x,
        y,
        k,
    )


def forest():
    s = (
        land('#8DB35E', '#5E7F44')
        + P('M-12 62Q-30 44 0 34Q18 26 4 14L14 14Q40 26 24 38Q2 48 22 63Z', '#E3D2A2', None)
        + tree_(-10, 26, 0.86, '#4F8F58', '#3F7A50')
        + tree_(-54, 40, 1, moss, mossD)
        + tree_(54, 42, 1.08, '#3F7F54', '#2F6A50')
    )
    return (
        s
        + P('M17 54V28H22V54Z', '#7A4A2C', 0)
        + P('M4 26H30L37 33L30 40H4Z', '#DDA465', 0)
        + G(
            P('M-3 0V-8H3V0Z', cream, None) + P('M-10 -6Q-8 -18 0 -18Q8 -18 10 -6Z', verm, 0) + C(-3, -12, 1.8, white, None) + C(4, -10, 1.6, white, None),
            -22,
            58,
            1.1,
        )
        + C(-46, 0, 3.4, LIGHT, None)
        + C(44, -12, 3, LIGHT, None)
        + C(2, -8, 2.6, LIGHT, None)
    )


def forge():
    s = (
        land('#EEF3F8', '#A9BAD0')
        + tree_(-70, 34, 0.7, '#5A7F94', '#4C7088')
        + P('M18 -30V-78H40V-30Z', '#6E5560', 0)
        + P('M14 -78H44V-70H14Z', '#4E3A46', 0)
        + ''.join(C(x, y, r, '#C9CFDC', 0) for x, y, r in ((32, -92, 9), (46, -104, 7)))
    )
    s += (
        P('M-50 48V-20H56V48Z', '#57303A', 1)
        + P('M-26 48V10A24 24 0 0 1 22 10V48Z', '#2A1018', 'cut')
        + C(-2, 28, 19, '#F0642A', None)
        + P('M-2 8Q14 22 8 38Q-2 46 -12 38Q-14 28 -6 22Q-8 14 -2 8Z', LIGHT, None)
        + P('M-62 -16L-44 -44H50L68 -16Z', '#7A3A3A', 1)
        + P('M-66 -20Q-54 -34 -46 -50H52Q62 -34 72 -20Q60 -8 50 -18Q38 -6 24 -18Q10 -6 -4 -18Q-18 -6 -32 -18Q-46 -6 -66 -20Z', white, 0)
    )
    return (
        s
        + P('M36 8H46V18H36Z', LIGHT, 0)
        + G(P('M-20 0H20L12 8H6V18H14V22H-14V18H-6V8H-12Z', '#4A5468', 0), 72, 34, 0.8)
        + P('M-92 44Q-70 30 -48 46Q-30 40 -20 56Q-60 66 -92 44Z', white, 0)
    )


def moon_gate():
    s = (
        land('#7466B0', '#463A7C')
        + P('M-88 46V-14H88V46Z', '#54458C', 1)
        + P('M-92 -14H92V-24H-92Z', '#332A5E', 0)
        + C(0, -6, 56, '#241C4A', 1)
        + '<circle cx="0" cy="-6" r="53" fill="none" stroke="#E5A93A" stroke-width="9" filter="url(#p0)"/>'
        + C(0, -6, 48, '#37307A', None)
    )
    return (
        s
        + P('M12 -44A36 36 0 1 0 33 10A30 30 0 0 1 12 -44Z', LIGHT, 0)
        + star(20, -14, 7, white, 0, 0.4, 4)
        + star(-30, -28, 3.6, white, None, 0.4, 4)
        + P('M-46 46Q0 34 46 46L52 60H-52Z', '#8F7FC4', 0)
        + ''.join(P(f'M{x-7} 46V22H{x+7}V46Z', LIGHT, 0) + P(f'M{x-11} 22L{x} 12L{x+11} 22Z', '#332A5E', 0) for x in (-74, 74))
    )


def throne_room():
    s = (
        land('#B9476A', '#7A2A48')
        + ''.join(
            P(f'M{x-8} 46V-50H{x+8}V46Z', '#E7D3B0', 0) + P(f'M{x-13} -50H{x+13}V-58H{x-13}Z', saff, 0) + P(f'M{x-12} 46H{x+12}V54H{x-12}Z', saff, 0)
            for x in (-70, 70)
        )
        + ''.join(P(f'M{x-12} -44H{x+12}V10L{x} 0L{x-12} 10Z', plum, 0) + star(x, -20, 7.4, LIGHT, None, 0.5) for x in (-43, 43))
    )
    return (
        s
        + P('M-26 44V-58Q-22 -78 0 -82Q22 -78 26 -58V44Z', 'url(#foil)', 1)
        + P('M-18 24V-54Q-15 -68 0 -70Q15 -68 18 -54V24Z', verm, None)
        + P('M-32 24H32V44H-32Z', vermD, 0)
        + P('M-36 2H-24V44H-36ZM24 2H36V44H24Z', 'url(#foil)', 0)
        + P('M-46 44H46L54 54H-54Z', cream, 0)
        + P('M-56 54H56L64 64H-64Z', creamD, 0)
        + crown(0, -78, 30, 0)
    )


def gear(n, r, q, h):
    return (
        'M'
        + 'L'.join(
            f'{R*math.cos(a):.1f} {R*math.sin(a):.1f}'
            for i in range(n)
            for R, a in [(p, 2 * math.pi * (i + d) / n) for p, d in ((r, -0.3), (q, -0.2), (q, 0.2), (r, 0.3))]
        )
        + f'ZM{-h} 0A{h} {h} 0 0 0 {h} 0A{h} {h} 0 0 0 {-h} 0Z'
    )


def abyss():
    wheel = lambda x, y, r, c, d: G(
        P(gear(12, r * 0.84, r, r * 0.62), c, None, x='fill-rule="evenodd"')
        + ''.join(P(f'M-3 {-r*.66:.0f}H3V{r*.66:.0f}H-3Z', d, None, x=f'transform="rotate({a})"') for a in (0, 60, 120))
        + C(0, 0, r * 0.2, d, 0),
        x,
        y,
        f=1,
    )
    s = (
        land('#6B4A63', '#3A2440')
        + wheel(46, -18, 52, '#B07838', '#8A5A2C')
        + wheel(-48, -2, 38, '#8A5A6E', '#6A4058')
        + P('M-72 42Q-68 24 0 22Q68 24 72 42Q66 56 0 58Q-66 56 -72 42Z', '#8A6A84', 0)
        + P('M-56 42Q-52 30 0 29Q52 30 56 42Q50 51 0 52Q-50 51 -56 42Z', '#120B20', 'cut')
    )
    return (
        s
        + ''.join(P(f'M{x} -70H{x+4}V47H{x}Z', '#D9A76C', 0) for x in (-14, 12))
        + ''.join(P(f'M-12 {y}H14V{y+4}H-12Z', '#D9A76C', 0) for y in (-58, -42, -26, -10, 6, 22, 37))
        + S('M-76 -66V-34', ink, 2)
        + P('M-84 -34H-68V-12H-84Z', teal, 0)
        + C(-76, -23, 6, LIGHT, None)
    )


PLACES = dict(market=market, theatre=theatre, harbour=harbour, forest=forest, forge=forge, **{'moon-gate': moon_gate, 'throne-room': throne_room}, abyss=abyss)


def night(s, sky=True, dark=0.52):
    """Blue paper, but whatever shines goes on shining."""
    s = HEX.sub(lambda m: m[0] if m[0].upper() in (LIGHT, '#F0642A') else mix(m[0], '#1A1A52', dark), s).replace('url(#foil)', '#8C7A5C')
    moon = P('M5 -17A17 17 0 1 0 16 8A14 14 0 0 1 5 -17Z', '#FFF1C0', 1)
    return (
        s if not sky else G(moon, -74, -70, 0.9) + ''.join(star(x, y, r, '#FFF1C0', 0, 0.35, 4) for x, y, r in ((72, -82, 6), (-40, -84, 4), (90, -58, 4))) + s
    )


# ---- what an errand pays: more with every grade ---------------------------------------------------------------------------------
def scene(c, d, s):
    return (
        P('M-160 -100H160V100H-160Z', mix(c, '#1B1030', 0.22), None)
        + ''.join(C(0, 10, r, mix(c, '#FFF6DC', q), None) for r, q in ((150, 0), (112, 0.18), (74, 0.38)))
        + P('M-160 62Q0 44 160 62V100H-160Z', d, 1)
        + s
    )


def on(n, x, y, k=1, r=0):
    return G((ITEMS.get(n) or I.get('item-' + n) or I[n]), x, y, k, r=r)


def coins(x, y, n):
    return ''.join(E(x, y - 7 * i + 2.5, 21, 7.5, saffD, 0) + E(x, y - 7 * i, 21, 7.5, '#F6C65A', None) for i in range(n))


EXP = [
    on('medal-bronze', 0, 4, 1.9),
    on('medal-bronze', -48, 14, 1.5, -8) + on('medal-silver', 30, 2, 2),
    on('medal-bronze', -92, 20, 1.35, -10) + on('medal-silver', 88, 18, 1.45, 10) + on('medal-gold', 0, -6, 2.5),
]
GOLD = [
    G(coins(-24, 62, 2) + coins(24, 66, 4) + on('coin', -18, 20, 1), 0, -24, 1.4),
    coins(-66, 60, 3) + coins(-22, 66, 7) + coins(26, 62, 5) + coins(70, 66, 2) + on('coin', 52, 12, 1.2),
    coins(-104, 62, 4)
    + coins(104, 62, 5)
    + G(chest(verm, saff, 0), 0, 18, 2.9)
    + coins(-72, 74, 3)
    + coins(68, 76, 2)
    + on('coin', -96, 0, 1.1)
    + on('coin', 98, -10, 1.3),
]
BOARD = [
    on('paper', 0, 12, 2),
    on('paper', -44, 18, 1.7) + on('thread', 46, 12, 1.8),
    on('paper', -92, 24, 1.5) + on('thread', 92, 22, 1.5) + on('cloth', 0, 40, 1.6) + on('paper-gold', 0, -24, 1.8),
]
MATERIAL = {
    f'{n}-{i+1}': scene(c, d, s)
    for n, c, d, L in (('exp', '#E08A6A', '#B8553F', EXP), ('gold', '#5E9EC8', '#2F6FA0', GOLD), ('board', '#8DB35E', '#5E7F44', BOARD))
    for i, s in enumerate(L)
}


# ---- the ruins: a sheet with a hole, and light of its colour behind ------------------------------------------------------------------
def holes():
    s = open(ROOT + '/../characters/shijima.svg').read()
    o = {}
    for n, d in zip(('red', 'black', 'blue', 'green', 'yellow', 'white'), re.findall(r'<path d="([^"]+)" fill="url\(#deep\)"', s)):
        o[n] = d
    return o


SHINE = dict(
    red=('#FFB07A', verm, '#5A1420'),
    blue=('#BFE3F6', blue, '#10284A'),
    yellow=('#FFF1B8', saff, '#6A3A10'),
    green=('#DCEDBD', '#5FA04E', '#1C3A24'),
    white=('#FFFFFF', '#A9C4DC', '#3A4E6E'),
    black=('#C9B3F0', '#5A4696', '#120C28'),
)


def ruin(n, d):
    a, b, c = SHINE[n]
    place = 'transform="translate(0 90) scale(.98)"'
    deep = P('M-160 -100H160V100H-160Z', c, None) + ''.join(
        C(0, 96, r, f, None) for r, f in ((190, mix(c, b, 0.28)), (146, mix(c, b, 0.6)), (104, b), (64, mix(b, a, 0.6)))
    )
    deep += ''.join(star(x, y, q, a, None, 0.35, 4) for x, y, q in ((-16, -44, 5), (18, -22, 7), (-6, 6, 4), (46, -30, 4), (-48, -30, 4)))
    for i, w in enumerate((104, 84, 66)):
        deep += P(f'M{-w} {100-i*13}H{w}V{87-i*13}H{-w}Z', mix(c, b, 0.1 + 0.14 * i), 0)
    s = P('M-170 -110H170V110H-170Z', '#D3C8E6', None)
    s += ''.join(
        P(q, '#B3A6D0', None)
        for q in (
            'M-160 -44H-96V-41H-160Z',
            'M104 -20H160V-17H104Z',
            'M-160 40H-112V43H-160Z',
            'M92 52H160V55H92Z',
            'M-118 -100V-72H-115V-100Z',
            'M126 -100V-58H129V-100Z',
        )
    )
    s += f'<g {place}><path d="{d}" fill="none" stroke="#A497C6" stroke-width="9"/></g><clipPath id="photo"><path d="{d}" {place}/></clipPath><g clip-path="url(#photo)">{deep}</g>'
    s += f'<g {place} fill="none"><path d="{d}" stroke="#1B1030" stroke-opacity=".35" stroke-width="4" transform="translate(0 3)"/><path d="{d}" stroke="#FFFFFF" stroke-width="3"/></g>'
    sign = next(x for x in I if x == 'attribute-' + n)
    return s + G(I[sign], -126, -64, 0.9)


# ---- advice, without words but for a name: 640 × 300 -------------------------------------------------------------------------------------
def sheet_(s):
    return P(cut(624, 284, 18, -312, -144), '#E3D2AE', 2) + P(cut(604, 264, 14, -302, -134), white, None) + s


arrow = lambda x, y, k=1, r=0, c=saff: G(P('M-30 -9H6V-24L34 0L6 24V9H-30Z', c, 0), x, y, k, r=r)


def to(x0, y0, x1, y1, c=verm, gap=44):
    l = math.hypot(x1 - x0, y1 - y0)
    u, v = (x1 - x0) / l, (y1 - y0) / l
    a = math.degrees(math.atan2(v, u))
    m = l - 2 * gap
    return G(P(f'M0 -5H{m-18:.0f}V-15L{m:.0f} 0L{m-18:.0f} 15V5H0Z', c, 0), x0 + u * gap, y0 + v * gap, r=a)


def weakness():
    p = dict(blue=(-206, -62), red=(-62, -62), green=(-62, 66), yellow=(-206, 66), white=(104, 0), black=(248, 0))
    s = (
        ''.join(to(*p[a], *p[b]) for a, b in (('blue', 'red'), ('red', 'green'), ('green', 'yellow'), ('yellow', 'blue')))
        + to(104, -16, 248, -16, gap=46)
        + to(248, 18, 104, 18, gap=46)
    )
    return s + P('M20 -104H24V104H20Z', creamD, None) + ''.join(G(I['attribute-' + n], x, y, 1.24) for n, (x, y) in p.items())


body = lambda c: P('M-27 44Q-26 18 0 18Q26 18 27 44Z', c, 0)


def gauge(x, y, w, v, c):
    return P(rr(x, y, w, 17, 8.5), '#3A335A', None) + P(rr(x + 2.5, y + 2.5, max(12, (w - 5) * v), 12, 6), c, None)


def level():
    king = lambda k: G(body(cream) + P('M-16 16Q0 24 16 16L19 25Q0 33 -19 25Z', verm, 0) + heads.red(), 0, 0, k)
    return (
        G(king(1.15), -226, 10)
        + gauge(-270, 84, 88, 0.25, sky)
        + arrow(-136, 4, 0.9)
        + on('medal-bronze', -78, 20, 1.1)
        + on('medal-silver', -22, 6, 1.3)
        + on('medal-gold', 40, -4, 1.6)
        + arrow(112, 4, 0.8)
        + ''.join(P(f'M-6 -64L0 -100L6 -64Z', saff, None, x=f'transform="translate(214 6) rotate({a})"') for a in range(-80, 81, 20))
        + G(king(1.4), 214, 18)
        + gauge(156, 96, 116, 1, saff)
    )


HEART = 'M0 26Q-34 2 -24 -16Q-12 -28 0 -12Q12 -28 24 -16Q34 2 0 26Z'


def healer():
    shield_ = G(art('values/shield-red'), -206, -18, 2)
    king = G(body('#8A4B32') + heads.green(), 206, -4, 1.9)
    return (
        shield_
        + king
        + ''.join(
            G(P(HEART, c, 0) + P('M-4 -12H4V-4H12V4H4V12H-4V4H-12V-4H-4Z', white, None), x, y, k, r=r)
            for x, y, k, r, c in ((106, -40, 0.9, 12, '#6FBE7A'), (34, -14, 1.25, -8, '#4FA05E'), (-46, -40, 1, 10, '#6FBE7A'), (-110, 2, 0.8, -12, '#4FA05E'))
        )
        + gauge(-276, 76, 140, 0.22, verm)
        + arrow(-92, 84, 0.7)
        + gauge(-50, 76, 160, 1, '#4FA05E')
    )


def shield_tip():
    hit = lambda c: star(0, 0, 34, c, 0, 0.5, 8) + star(0, 0, 18, '#FFF3C8', None, 0.5, 8)
    blow = lambda c, x: G(I['attribute-' + c], x, 10, 1.2)
    ok = G(C(0, 0, 25, '#4FA05E', 1) + G(I['check'], 0, 0, 0.62), -66, -82)
    no = G(C(0, 0, 25, verm, 1) + G(I['close'], 0, 0, 0.62), 234, -82)
    return (
        P('M-2 -112H2V112H-2Z', creamD, None)
        + blow('green', -238)
        + to(-238, 10, -120, 10, gap=40)
        + G(art('values/shield-red'), -112, 16, 2.1)
        + ok
        + blow('blue', 62)
        + to(62, 10, 180, 10, gap=40)
        + G(art('values/shield-red'), 188, 16, 2.1)
        + G(hit(saff), 160, 8, 0.9)
        + no
    )


def gambit():
    foe = lambda x, c, d, v, k=1: G(art('values/dungeon-battle-' + c), x, -12, k * 1.5) + gauge(x - 42, 48, 84, v, d)
    ring = lambda x, y: f'<circle cx="{x}" cy="{y}" r="60" fill="none" stroke="{verm}" stroke-width="9" filter="url(#p0)"/>' + ''.join(
        P(f'M-5 -76H5V-48H-5Z', verm, 0, x=f'transform="translate({x} {y}) rotate({a})"') for a in (0, 90, 180, 270)
    )
    king = G(body(blueD) + heads.blueking(), -226, 16, 1.7)
    targets = foe(30, '1', '#4FA05E', 0.95) + foe(136, '2', verm, 0.2) + foe(242, '1', '#4FA05E', 0.7) + ring(136, -12)
    return king + words('思考変更', -88, -34, 32, ink) + to(-166, 4, -10, 4, saff, 30) + targets


def tension():
    masks = ''.join(G(art(f'values/tension-{i}'), x, y, k) for i, x, y, k in ((1, -232, 44, 1.1), (2, -124, 22, 1.25), (3, 0, -6, 1.5), (4, 150, -26, 2.1)))
    steps = ''.join(
        P(f'M{x-w} {y}H{x+w}V112H{x-w}Z', c, 0)
        for x, y, w, c in ((-232, 82, 50, '#C9D6E4'), (-124, 66, 50, '#F3D9A0'), (0, 46, 62, '#F2B36A'), (150, 34, 80, '#F0806A'))
    )
    return (
        steps
        + masks
        + ''.join(C(x, y, 42, '#E9C98E', 0) + on(n, x, y, 1.1) for n, x, y in (('sugar-stars', -182, -58), ('bouquet', -70, -80)))
        + on('full-house', 262, 52, 1.3, 6)
    )


def rise(x, y, n):
    return ''.join(G(P('M-14 8L0 -8L14 8V16L0 1L-14 16Z', verm, 0), x, y - 17 * i) for i in range(n))


def equipment():
    """Four pieces make a King stronger."""
    king = G(body(blueD) + heads.blueking(), 196, 0, 2)
    spots = (('scales-gold', -226, -54), ('codex-silver', -116, -54), ('cup-gold', -226, 56), ('perfume-silver', -116, 56))
    slots = ''.join(P(cut(96, 96, 10, x - 48, y - 48), '#E9D6AE', 'cut') + G(art('equipment/' + n), x, y, 1.25) for n, x, y in spots)
    return slots + arrow(10, 4, 1.3) + king + rise(272, 12, 3) + gauge(128, 98, 140, 1, saff)


def helpers():
    """Cards that nobody else needs stand behind the one who fights."""
    sheet = lambda x, y, r, k, c, s: G(P('M-46 -64H46V64H-46Z', saffD, 1) + P('M-39 -57H39V57H-39Z', c, 0) + G(s, 0, 12, 0.94), x, y, k, r=r)
    small = ((-232, 12, -12, '#8DB35E', heads.green()), (-180, 0, -4, '#5E9EC8', heads.blueking()), (-126, 0, 4, '#F7B4A4', heads.red('calm')), (-72, 12, 12, '#5E9EC8', heads.blueking()))
    return (
        ''.join(sheet(x, y, r, 1.02 + i * 0.001, c, s) for i, (x, y, r, c, s) in enumerate(small))
        + arrow(22, 4, 1.1)
        + ''.join(P('M-8 -106L0 -134L8 -106Z', saff, None, x=f'transform="translate(166 2) rotate({a})"') for a in range(-50, 51, 20))
        + sheet(166, 10, 0, 1.42, '#FBE3B4', heads.red())
        + rise(262, 34, 4)
    )


TIPS = dict(equipment=equipment, helpers=helpers, weakness=weakness, level=level, healer=healer, shield=shield_tip, gambit=gambit, tension=tension)
if __name__ == '__main__':
    for n, f in PLACES.items():
        s = f()
        save(f'quests/{n}.svg', 208, 184, s, (-104, -106, 208, 184))
        if n in ('harbour', 'forest', 'moon-gate', 'throne-room', 'abyss'):
            save(f'quests/{n}-night.svg', 208, 184, night(s, n != 'abyss'), (-104, -106, 208, 184))
    for n, s in MATERIAL.items():
        save(f'quests/material/{n}.svg', 400, 250, s, (-160, -100, 320, 200))
    for n, d in holes().items():
        save(f'quests/ruins/{n}.svg', 400, 250, ruin(n, d), (-160, -100, 320, 200))
    for n, f in TIPS.items():
        save(f'quests/tips/lost-{n}.svg', 640, 300, sheet_(f()), (-320, -150, 640, 300))
