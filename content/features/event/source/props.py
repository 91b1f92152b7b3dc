"""Event 4, ナギサの道具部屋探検: the prop room has no far wall. One arch stands behind the other, and each floor is lit in another colour."""
from signs import *
from quests import on, art

TEAL, DEEP = '#2C8C8C', '#0F3A44'
# 0 is for everybody; the others are a floor's attribute.
FLOORS = {0: '#2C8C8C', 1: '#C9503A', 2: '#3A74B8', 3: '#D9A030', 4: '#5E8F4A', 5: '#A9BCCB', 6: '#5A4A8E'}


def barrel(x, y, k, c):
    return G(P('M-36 0Q-46 -44 -36 -88H36Q46 -44 36 0Z', c, 1) + P('M-40 -22H40V-14H-40ZM-40 -74H40V-66H-40Z', saffD, 0), x, y, k)


def crate(x, y, k, c, d):
    return G(P('M-46 0V-80H46V0Z', c, 1) + P('M-46 -80H46V-68H-46ZM-46 -12H46V0H-46ZM-40 -62L-28 -68L40 -18L28 -12Z', d, 0), x, y, k)


def flat(x, y, k, c, s=''):
    """A piece of old scenery, leaning."""
    return G(P('M-60 0L-48 -190H52L60 0Z', c, 1) + s, x, y, k)


def room(n):
    c = FLOORS[n]
    dark = mix(c, '#0A1024', 0.72)
    b = bg(dark)
    # the arches get smaller and lighter
    for i, k in enumerate((1, 0.74, 0.54, 0.39, 0.28, 0.2)):
        t = 0.62 - i * 0.11
        w, h = 760 * k, 560 * k
        y = 470 + 130 * k
        d = f'M{667-w:.0f} {y:.0f}V{y-h*.62:.0f}Q{667-w:.0f} {y-h:.0f} 667 {y-h:.0f}Q{667+w:.0f} {y-h:.0f} {667+w:.0f} {y-h*.62:.0f}V{y:.0f}Z'
        b += P(d, mix(c, '#0A1024', t), 'cut' if i == 0 else 2)
    b += C(667, 446, 150, 'url(#lamp)', None, 'opacity=".8"') + star(667, 446, 15, '#FFF6D8', None, 0.36, 4)
    ground_ = mix(c, '#1A1222', 0.66)
    b += P(f'M{L-20} {D+20}V600L560 500H774L{R+20} 600V{D+20}Z', ground_, 2) + P(f'M560 500L{L-20} 760V{D+20}H{R+20}V760L774 500Z', mix(ground_, c, 0.16), None)
    b += P(''.join(f'M{667+s*q:.0f} 502L{667+s*q*9:.0f} {D+20}h4L{667+s*q:.0f} 502Z' for q in (20, 60, 100) for s in (-1, 1)), mix(ground_, '#0A1024', 0.4), None)
    tone = lambda q, t=0.45: mix(q, dark, t)
    left = flat(90, 600, 1.5, tone('#C9A47A'), P('M-36 -60Q-10 -130 30 -70L38 -20H-38Z', tone('#8DB35E'), None)) + barrel(240, 640, 1.1, tone('#9C6238')) + crate(30, 700, 1.4, tone('#B5793E'), tone('#8A5A3C')) + crate(-110, 690, 1.7, tone('#A9744C'), tone('#7A4E32'))
    right = flat(1240, 600, 1.5, tone('#A9BCCB'), G(star(0, -110, 36, tone(saff), None) + P('M-44 0H40V-30H-44Z', tone('#3E78A8'), None))) + crate(1110, 640, 1.05, tone('#B5793E'), tone('#8A5A3C')) + barrel(1310, 716, 1.5, tone('#8A4E3C')) + barrel(1440, 690, 1.7, tone('#9C6238'))
    hang = ''.join(P(f'M{x-1} {U}h2V{y-30}h-2Z', tone('#C9A86A', 0.3), None) + lantern(x, y, k, c, True) for x, y, k in ((366, 70, 1.4), (914, 40, 1.101), (1154, 90, 1.501), (-100, 130, 1.8), (1434, 130, 1.801)))
    sign = G(art('icons/attribute-' + ('', 'red', 'blue', 'yellow', 'green', 'white', 'black')[n]), 667, 60, 1.5) if n else ''
    return b + left + right + hang + sign


def road(kind):
    """A carpet between two panels, 80 × 200, its foot at the panel one comes from. The game stretches it."""
    c, edge, mark = {
        'open': (verm, saff, '#F08A5A'),
        'unlock': ('#F6EBD6', saff, teal),
        'lock': ('#4A5468', '#6A748A', '#58627A'),
        'pass': ('#363E50', '#444C60', '#3E4658'),
    }[kind]
    s = P(rr(10, -10, 60, 220, 4), '#0A1024', None, x='opacity=".4"') + P('M14 -10H66V210H14Z', edge, None) + P('M22 -10H58V210H22Z', c, None)
    if kind == 'unlock':
        return s + P(''.join(f'M40 {y}L53 {y+18}V{y+29}L40 {y+12}L27 {y+29}V{y+18}Z' for y in (14, 80, 146)), mark, None)
    return s + P(''.join(f'M40 {y}L49 {y+16}L40 {y+32}L31 {y+16}Z' for y in (4, 54, 104, 154)), mark, None)
