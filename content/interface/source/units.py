"""What stands, lies and hangs in the unit editor and in the lists of Kings and cards, and the play for a new shield."""
import sys
from paper import *
from stage import mix
from icons import I, S, ATT
import heads

U = {}


def put(n, w, h, s, corner=False):
    """corner: 0, 0 is the upper left corner instead of the middle."""
    U[n] = (w, h, s, (0, 0, w, h) if corner else (-w / 2, -h / 2, w, h))


# ---- setting out: room for 出撃 above, for the cost below -------------------------------------------------------------------
def start(c, d, e, s=''):
    t = ticket(296, 88, 13, 9)
    return G(
        G(P(t, d, 2), 0, 8) + P(t, c, 0) + G(P(ticket(280, 72, 11, 7), e, None), 8, 8) + P('M70 56H226V58H70Z', mix(e, d, 0.4), None) + s,
        12,
        6,
    )


loop_ = ''.join(
    G(P('M-15 4A16 16 0 0 1 11 -13L15 -19L20 -1L2 -3L6 -8A9 9 0 0 0 -7 4Z', white, 0), r=a) for a in (0, 180)
)
put('start-auto-off', 320, 112, start(saff, saffD, '#F9CB68', star(36, 30, 11, '#FFF3C8', 0) + star(260, 30, 11.1, '#FFF3C8', 0)), True)
put('start-auto-on', 320, 112, start('#5CC0B4', tealD, '#8ADACB', G(C(0, 0, 23, teal, 0) + loop_, 38, 44)), True)
put('start-frame', 320, 112, f'<path d="{ticket(312, 104, 13, 11)}" transform="translate(4 3)" fill="none" stroke="#fff" stroke-width="6" stroke-linejoin="round"/>', True)


# ---- where nobody stands yet ----------------------------------------------------------------------------------------------------------
def dashes(d, c, w=4, x='12 12'):
    return f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-dasharray="{x}" stroke-linecap="round"/>'


plus = lambda x, y, k: G(C(0, 3, 30, saffD, 1) + C(0, 0, 30, saff, 0) + P('M-5 -17H5V-5H17V5H5V17H-5V5H-17V-5H-5Z', ink, None), x, y, k)
someone = 'M-78 160Q-76 66 -22 52V34A56 56 0 0 1 -50 -36L-60 -92L-28 -66L0 -102L28 -66L60 -92L50 -36A56 56 0 0 1 22 34V52Q76 66 78 160Z'
put(
    'frame-empty',
    240,
    420,
    P(cut(220, 396, 16, -110, -204), '#3A2F52', 2)
    + P(cut(200, 376, 12, -100, -194), '#4A3D66', 'cut')
    + dashes(cut(184, 360, 10, -92, -186), '#8A7CB0')
    + P(someone, '#6A5A92', None)
    + dashes(someone, '#8A7CB0', 3, '9 10')
    + plus(0, 0, 1),
)
well = P(cut(100, 100, 12, -50, -50), '#3A2F52', 1) + P(cut(88, 88, 9, -44, -44), '#4A3D66', 'cut')
put('slot-empty', 104, 104, well + dashes(cut(74, 74, 7, -37, -37), '#8A7CB0', 3, '8 9') + plus(0, 0, 0.62))
put(
    'slot-locked',
    104,
    104,
    P(cut(100, 100, 12, -50, -50), '#2A2238', 1)
    + P(cut(88, 88, 9, -44, -44), '#352B48', None)
    + S('M-44 -20L20 -44M-44 14L44 -20M-20 44L44 20', '#3F3456', 7)
    + S('M-13 -6V-16A13 13 0 0 1 13 -16V-6', '#B9ADD4', 7, 0)
    + P(rr(-22, -8, 44, 34, 7), '#9A8CBC', 1)
    + C(0, 6, 5.5, '#2A2238', None)
    + P('M-2.6 8H2.6L4 18H-4Z', '#2A2238', None),
)


# ---- cards ------------------------------------------------------------------------------------------------------------------------------------
put(
    'card/not-owned',
    96,
    96,
    P(stard(0, 0, 44, 0.88, 14), '#4A3D66', 1)
    + C(0, 0, 32, '#1B1526', 'cut')
    + C(0, -6, 9, '#B9ADD4', 0)
    + P('M-5 -2H5L10 18H-10Z', '#B9ADD4', None),
)
tile = lambda c, s: P('M-44 -62H44V62H-44Z', white, 1) + P('M-37 -55H37V55H-37Z', c, None) + s
put(
    'card/random',
    280,
    360,
    P(cut(264, 344, 18, -132, -174), plumD, 2)
    + P(cut(248, 328, 14, -124, -166), plum, 0)
    + P(''.join(f'M{x} {y}l15 -15l15 15l-15 15Z' for x in range(-120, 100, 45) for y in range(-140, 160, 45)), '#77447A', None)
    + lace(0, -6, 108, 24, '#F2B33D', None, 2)
    + C(0, -6, 92, '#2A1838', 'cut')
    + C(0, -6, 90, 'url(#lamp)', None, 'opacity=".5"')
    + G(tile('#5E9EC8', G(heads.blueking(), 0, 14, 1.25)), -46, 6, 0.98, r=-20)
    + G(tile(moss, G(heads.green(), 0, 16, 1.2)), 46, 6, 0.981, r=20)
    + G(tile('#F6C65A', G(heads.red(), 0, 14, 1.32)), 0, -10, 1.06)
    + ''.join(G(P('M-104 -34A110 110 0 0 1 -10 -110L-12 -126L24 -100L-6 -78L-8 -92A92 92 0 0 0 -86 -30Z', white, 0), 0, -6, 1.12, r=a) for a in (0, 180)),
)
cardling = lambda c, d, s: P(rr(-19, -27, 38, 54, 5), d, 1) + P(rr(-14, -22, 28, 44, 2), c, None) + s
put('card/form-normal', 64, 64, cardling('#F9CB68', saffD, crown(0, 8, 24, 0)))
put(
    'card/form-sacred',
    64,
    64,
    ''.join(G(P('M8 6Q16 -22 32 -24Q30 -4 22 2Q27 4 26 9Q18 18 8 14Z', '#BFE0F6', 0), k=(s, 1) if s < 0 else 1) for s in (1.001, -1))
    + G(cardling(white, '#4E8FC4', star(0, 0, 12, saff, 0, 0.42, 8)), k=0.86),
)
put(
    'card/form-tyrant',
    64,
    64,
    P(stard(0, 0, 31, 0.66, 11), '#3A1326', 1) + G(cardling(vermD, '#2A1020', P('M-12 12L-15 -12L-6 -1L0 -17L6 -1L15 -12L12 12Z', '#2A1020', 0) + P('M-9 7H9V11H-9Z', saff, None)), k=0.9),
)


# Behind a King who trains: dark on the left for the word, a lamp behind him.
put(
    'training',
    720,
    240,
    f'<rect x="0" y="0" width="720" height="240" fill="#3A1F38"/>'
    + ''.join(C(520, 130, r, c, 1) for r, c in ((330, '#4E2844'), (240, '#73364A'), (165, '#B0564A'), (104, '#E8925A')))
    + P('M-10 206H730V250H-10Z', '#6E3A34', 1)
    + P('M-10 206H730V211H-10Z', '#A8644A', None)
    + ''.join(G(P('M-5 -24L20 -30V8H14V-14L1 -11V14H-5Z', '#FFE9A6', 0) + E(-8, 15, 8, 6, '#FFE9A6') + E(11, 9, 8, 6, '#FFE9A6'), x, y, k, r=r) for x, y, k, r in ((318, 74, 1.1, -10), (676, 60, 1.2, 8), (372, 150, 0.8, 6))),
    True,
)


# ---- lists in which nothing stands: somebody has looked, too ------------------------------------------------------------------------
ears = (
    G(P('M-12 4L-17 -62Q-10 -84 4 -72Q14 -50 12 4Z', '#4A3F82', 1) + P('M-5 -6L-8 -52Q-4 -64 2 -54Q6 -36 5 -6Z', teal, 0), -22, -24, r=-14)
    + G(P('M-12 4Q-14 -50 -4 -72Q10 -84 17 -62L12 4Z', '#4A3F82', 1) + P('M-5 -6Q-6 -36 -2 -54Q4 -64 8 -52L5 -6Z', teal, 0), 22, -24, r=14)
    + P('M-42 34Q-46 -32 0 -34Q46 -32 42 34Z', '#7A57A8', 1)
    + P('M-28 -12H-4Q-2 8 -16 8Q-28 6 -28 -12ZM28 -12H4Q2 8 16 8Q28 6 28 -12Z', '#FFF3B8', 0)
    + E(-12, -1, 4, 6, ink)
    + E(18, -1, 4, 6, ink)
    + P(stard(2, 18, 11, 0.8, 9), '#C5372A', 0)
    + S('M-2 14L6 22M6 14L-2 22', '#F7A78A', 2.6)
)
hands = ''.join(P(rr(x - 10, 24, 20, 18, 8), '#4A3F82', 0) for x in (-30, 30))
plank = P('M-104 36H104V52H-104Z', '#B07A4E', 1) + P('M-104 36H104V40H-104Z', '#D9A271', None) + P('M-84 52H-68L-76 70ZM68 52H84L76 70Z', '#8A5A3C', 0)
put('empty/shelf', 240, 200, G(G(ears, 0, 4) + plank + hands, 0, 20) + star(-78, 44, 9, saff, 0))
put(
    'empty/frame',
    240,
    200,
    S('M-40 -54L0 -88L52 -66', '#C9A35A', 3)
    + C(0, -88, 6, saff, 0)
    + G(
        P('M-78 -56H78V72H-78Z', saffD, 2) + P('M-74 -56H74V68H-74Z', 'url(#foil)', 0) + P('M-58 -40H58V52H-58Z', '#2A2440', 'cut') + f'<clipPath id="pane"><path d="M-58 -90H58V52H-58Z"/></clipPath><g clip-path="url(#pane)">{G(ears, 8, 26, 0.8)}</g>',
        0,
        14,
        r=6,
    ),
)


# ---- the buffet, where strength comes back ------------------------------------------------------------------------------------
plate_ = E(0, 40, 50, 10, skyD, 0) + E(0, 36, 50, 10, '#A9D0EA', 0) + E(0, 35, 36, 6, sky, None)
put(
    'buffet/tea',
    120,
    120,
    plate_
    + S('M30 -2Q52 -4 46 14Q42 26 24 22', '#2C8C8C', 8, 0)
    + P('M-34 -14H34Q34 24 14 34H-14Q-34 24 -34 -14Z', '#2C8C8C', 1)
    + P('M-32 2Q0 12 32 2L31 9Q0 19 -31 9Z', white, None)
    + E(0, -14, 34, 8, '#DDF1EC', 0)
    + E(0, -13, 28, 5.6, '#B8783F', None)
    + S('M-12 -28Q-20 -36 -12 -43T-12 -54M8 -28Q0 -36 8 -43T8 -54'.replace('T-12 -54', 'Q-4 -48 -12 -54').replace('T8 -54', 'Q16 -48 8 -54'), '#CBBFA6', 4),
)
put(
    'buffet/dumplings',
    120,
    120,
    plate_
    + ''.join(
        G(P('M-2.4 -50H2.4V40H-2.4Z', '#C98B4A', 0) + ''.join(C(0, y, 14, c, 0) + C(-4, y - 5, 3.4, white, None, 'opacity=".6"') for y, c in ((-34, '#F49AA4'), (-8, '#FFFDF5'), (18, '#9CC46A'))), x, y, 0.9, r=r)
        for x, y, r in ((-19, 0, -5), (17, 1, 9))
    ),
)


# ---- a new shield --------------------------------------------------------------------------------------------------------------------------------
def outline(k=1, dy=0):
    q = lambda *v: ' '.join(f'{a*k:g} {b*k+dy:g}' for a, b in zip(v[::2], v[1::2]))
    return f'M{q(0,-190)}Q{q(76,-152,166,-152)}Q{q(180,70,0,206)}Q{q(-180,70,-166,-152)}Q{q(-76,-152,0,-190)}Z'


put(
    'shield/back',
    420,
    480,
    P(outline(), '#A9825A', 3)
    + P(outline(0.94), '#C9A274', 0)
    + P(''.join(f'M-{w} {y}H{w}v3H-{w}Z' for y, w in ((-126, 140), (-98, 142), (-70, 142), (-42, 140), (-14, 136), (14, 128), (42, 116))), '#BD9566', None)
    + f'<path d="{outline(0.8)}" fill="none" stroke="#7A6A5E" stroke-width="3" stroke-dasharray="14 9"/>'
    + S('M0 -176V176M-136 -30H136M-60 -100L-46 -86M-46 -100L-60 -86M64 70L80 70', '#7A6A5E', 2.6)
    + P('M-104 -34Q0 -96 104 -34L96 -4Q0 -62 -96 -4Z', '#7A3E2E', 2)
    + P('M-104 66Q0 26 104 66L98 92Q0 56 -98 92Z', '#7A3E2E', 2)
    + ''.join(C(x, y, 9, saff, 1) for x, y in ((-92, -22), (92, -22), (-92, 76), (92, 76))),
)
fold = lambda x0, x1, c, f=1: P(f'M{x0} -262Q{(x0+x1)/2} -250 {x1} -262L{x1+(x1/12):.0f} 262Q{(x0+x1)/2*1.08:.0f} 292 {x0+(x0/12):.0f} 262Z', c, f)
put(
    'shield/cover',
    560,
    620,
    P('M-232 -264Q0 -210 232 -264L262 266Q196 300 130 276Q66 306 0 280Q-66 306 -130 276Q-196 300 -262 266Z', '#3A1F4E', 3)
    + ''.join(fold(a, b, c) for a, b, c in ((-226, -168, '#54306C'), (-130, -84, '#4A2860'), (-34, 22, '#54306C'), (76, 118, '#4A2860'), (162, 222, '#54306C')))
    + P('M-258 236Q-194 270 -130 246Q-66 276 0 250Q66 276 130 246Q194 270 258 236L260 254Q196 288 130 264Q66 294 0 268Q-66 294 -130 264Q-196 288 -260 254Z', saff, 1)
    + P('M-240 -274H240V-250H-240Z', saffD, 1)
    + P('M-240 -274H240V-267H-240Z', saff, None)
    + ''.join(C(x, -262, 19, 'url(#foil)', 1) for x in (-232, 232))
    + G(star(0, 0, 54, '#F2B33D', 1) + star(0, 0, 36, '#FFE9A6', None), 0, -20),
)
ray = lambda a, r, w: f'M0 0L{r*math.cos(a-w):.1f} {r*math.sin(a-w):.1f}L{r*math.cos(a+w):.1f} {r*math.sin(a+w):.1f}Z'
put(
    'rays',
    1300,
    1300,
    P(''.join(ray(2 * math.pi * i / 20, 620 if i % 2 else 540, 0.085) for i in range(20)), 'url(#far)', None),
)
put(
    'shield/plinth',
    760,
    170,
    P('M-350 -16V28Q-340 70 0 72Q340 70 350 28V-16Z', '#5A241C', 3)
    + P('M-350 -16V10Q-340 52 0 54Q340 52 350 10V-16Z', vermD, None)
    + E(0, -16, 350, 50, '#A9744C', 1)
    + E(0, -19, 330, 43, '#C98B5A', None)
    + E(0, -22, 240, 28, 'url(#lamp)', k='opacity=".8"')
    + ''.join(
        G(P('M-19 10A19 17 0 0 1 19 10Z', saffD, 1) + P('M-13 10A13 12 0 0 1 13 10Z', '#FFF0B8', None), x, 34 - (x / 300) ** 2 * 22)
        for x in (-300, -200, -100, 0, 100, 200, 300)
    ),
)
FAR = {
    'far': '<radialGradient id="far" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="540"><stop stop-color="#FFE9A6" stop-opacity=".85"/><stop offset=".55" stop-color="#F7C860" stop-opacity=".5"/>'
    '<stop offset="1" stop-color="#F2B33D" stop-opacity="0"/></radialGradient>'
}

if __name__ == '__main__':
    for n, (w, h, s, box) in U.items():
        if not sys.argv[1:] or any(n.startswith(a) for a in sys.argv[1:]):
            save(f'units/{n}.svg', w, h, s, box, FAR)
    print(len(U), 'pieces for units and cards')
