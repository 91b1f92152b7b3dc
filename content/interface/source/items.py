"""What a player can carry, 64 × 64, centre 0,0, and the four kinds of equipment in three papers. What icons.py holds already is used as it is."""
import random
from paper import *
from icons import I, S
from values import SUN

glint = lambda x, y, r, c='#FFFDF2': P(stard(x, y, r, 0.3, 4), c, None)
brass, brassD, silver, silverD = '#D9A24A', '#96611F', '#CFD9E2', '#7F93A8'
ITEMS = {}


def item(n, *s, k=1, x=0, y=0, r=0):
    ITEMS[n] = G(''.join(s), x, y, k, r=r) if k != 1 or x or y or r else ''.join(s)


# ---- tickets and medals: the dearer, the more there is to them -------------------------
item(
    'ticket-star',
    G(
        P('M-29 -13H29V-4A5 5 0 0 0 29 6V15H-29V6A5 5 0 0 0 -29 -4Z', 'url(#foil)', 1)
        + P('M-25 -9H25V11H-25Z', plum, None)
        + ''.join(P(f'M{s*20-1.5} {y}h3v4h-3z', '#FFE9A6', None) for s in (-1, 1) for y in (-7, -1, 5)),
        r=-14,
    ),
    star(0, 0, 26, vermD, 1, 0.5),
    star(0, -2, 23, 'url(#foil)', 0, 0.5),
    P('M0 -25L5.4 -9.6L0 -2L-5.4 -9.6Z', '#FFF6D8', None),
    glint(24, -22, 7),
    glint(-25, 20, 5),
)


def ribbon(a, b, w=9):
    return P(f'M{-w-5} -30H{-w+7}L4 -6H-6Z', a, 0) + P(f'M{w+5} -30H{w-7}L-4 -6H6Z', b, 0)


item(
    'medal-bronze',
    P('M-7 -30H7V-8L0 -2L-7 -8Z', '#8A5A3A', 0),
    P('M-2 -30H2V-4.5L0 -2L-2 -4.5Z', '#E9C79A', None),
    C(0, 10, 19, '#8E5529', 1),
    C(0, 9, 17, '#C98B4A', 0),
    C(0, 9, 12, '#A96B33', None),
    star(0, 9, 9.5, '#F0C48E', 0, 0.5),
)
item(
    'medal-silver',
    ribbon(blue, blue),
    lace(0, 10, 18, 10, silverD, None, 1),
    C(0, 9, 16.5, silver, 0),
    C(0, 9, 12.5, '#9FB1C3', None),
    *(star(x, y, 5.6, white, 0, 0.5) for x, y in ((-5.6, 12), (5.6, 12), (0, 3.4))),
)
item(
    'medal-gold',
    P('M-25 -31L-13 -31L0 -8L-8 -4Z', verm, 0),
    P('M25 -31L13 -31L0 -8L8 -4Z', verm, 0),
    P(stard(0, 9, 23, 0.76, 14), saffD, 1),
    P(stard(0, 8, 21, 0.78, 14), 'url(#foil)', 0),
    C(0, 8, 13.5, vermD, None),
    crown(0, 14, 20, 0, '#FFE9A6', band='#FFF8EA'),
    P('M-11 -27L-5.4 -21L0 -29L5.4 -21L11 -27L8 -13H-8Z', 'url(#foil)', 0),
)


# ---- brooches: one setting, and in it what each King loves -------------------------------
def brooch(n, c, d, gem):
    item(
        'brooch-' + n,
        S('M-30 14L30 -14', silverD, 3.4),
        C(29, -13.6, 3.6, silver, 0),
        lace(0, 0, 22, 12, saffD, None, 1),
        C(0, -1, 22.5, 'url(#foil)', 0),
        C(0, -1, 18, d, 'cut'),
        C(0, -1, 16.4, c, None),
        gem,
    )


brooch(
    'red',
    '#5E1420',
    '#3E0C18',
    P('M1 -20Q13 -8 11 4Q9 14 0 14Q-10 14 -11 4Q-11 -3 -6 -8Q-5 -2 -2 -1Q-5 -11 1 -20Z', verm, 0) + P('M1 -5Q7 2 4 8Q0 12 -4 8Q-6 3 1 -5Z', '#FFE08A', None),
)
brooch(
    'blue',
    '#DDF1FA',
    '#8FB8D4',
    P('M-15.5 2Q-9 -15 3 -13Q13 -10 10 -1Q7 -7 2 -5Q-3 -2 0 3Q7 9 15 3A16 16 0 0 1 -15.5 2Z', blue, 0)
    + P('M-12 8Q-4 4 1 8Q7 12 12 8Q6 15 0 15Q-8 15 -12 8Z', sky, None),
)
brooch('green', '#F6EBD6', '#C9B88E', P('M-13 14Q-19 -12 14 -17Q17 14 -5 13L5 -5L-10 16Z', moss, 0) + P('M-13 14Q-19 -12 14 -17L-4 3Z', '#9DBE72', None))
brooch('black', '#2A2152', '#15102F', P('M5 -16A15.5 15.5 0 1 0 14 7A12.6 12.6 0 0 1 5 -16Z', '#FFE08A', 0) + glint(8, -3, 6.4, white))
brooch('yellow', '#8A3B22', '#5E2415', G(SUN, 0, -1, 0.96))
brooch(
    'white',
    '#4C6C9C',
    '#2E4A74',
    G(
        ''.join(P('M-2.1 0V-16H2.1V0ZM-6.6 -13.6L0 -7.4L6.6 -13.6V-8.8L0 -2.8L-6.6 -8.8Z', '#F4FAFF', None, x=f'transform="rotate({60*i})"') for i in range(6)),
        0,
        -1,
        f=0,
    ),
)
brooch(
    'ember',
    '#F0A848',
    '#A65A1E',
    G(P('M-9 -15H9V-4H-9Z', '#3B2A3C', 0) + P('M-2.6 -4H2.6V14H-2.6Z', '#7A4A2C', 0) + P('M-9 -15H-5V-4H-9Z', '#5A4458', None), 0, 0, 1.04, r=28),
)
brooch(
    'coral',
    '#1E6468',
    '#0F4448',
    P('M0 13L-14 -1Q-15 -13 -7 -11Q-5 -17 0 -15Q5 -17 7 -11Q15 -13 14 -1Z', '#F79A8C', 0)
    + S('M0 9V-12M-2 8L-8 -8M2 8L8 -8', '#C85C56', 1.8)
    + P('M-5 10H5V15H-5Z', '#F79A8C', 0),
)
# ---- paper for the boards --------------------------------------------------------------------
sq = lambda c, d, r, x=0, y=0: G(P('M-17 -17H17V17H-17Z', c, None) + P('M-17 17L17 -17V17Z', d, None), x, y, r=r, f=1)
item(
    'paper', sq(teal, '#277D7E', -24, -8, -3), sq(saff, '#E0A230', -2, 0, -1), sq(verm, '#C53B29', 20, 8, 4), G(star(0, 0, 8.4, vermD, 'cut', 0.5), 8, 4, r=20)
)
item(
    'paper-gold',
    G(
        P('M-22 -22H12L22 -12V22H-22Z', 'url(#foil)', None)
        + P('M-22 22L12 -22L22 -12V22Z', '#E0A038', None)
        + S('M-22 0H22M0 -22V22M-22 -22L22 22', "#FFF3C8", 1.3),
        r=45,
        f=1,
    ),
    G(P('M0 0L-13 3L-4 12Z', '#FFF3C8', 0), 17, -15, r=0),
    glint(-19, -19, 9),
    glint(21, 16, 7),
    glint(-22, 17, 5),
)


# ---- offerings ---------------------------------------------------------------------------------
def candy(x, y, r, c, d):
    return lace(x, y, r * 0.84, 9, c, None, 1) + lace(x - 0.6, y - 1, r * 0.5, 7, d, None, None) + C(x - r * 0.36, y - r * 0.42, r * 0.16, white, None)


item(
    'sugar-stars',
    P('M-27 12Q0 2 27 12L18 27H-18Z', creamD, 1),
    P('M-27 12Q0 20 27 12L18 27H-18Z', white, 0),
    candy(-12, 1, 12, '#F2A9B8', '#F9CBD3'),
    candy(13, 2, 12, '#8FCBE0', '#BFE3EF'),
    candy(0, -13, 13, '#FFF3D6', '#FFFDF5'),
    candy(2, 9, 10, '#F6D26A', '#FBE6A4'),
)


def flower(x, y, r, c, m=saff, n=6):
    return G(
        ''.join(
            P(
                f'M0 0C{-r*.62:.1f} {-r*.4:.1f} {-r*.5:.1f} {-r:.1f} 0 {-r:.1f}C{r*.5:.1f} {-r:.1f} {r*.62:.1f} {-r*.4:.1f} 0 0Z',
                c,
                None,
                x=f'transform="rotate({360/n*i:g})"',
            )
            for i in range(n)
        ),
        x,
        y,
        f=0,
    ) + C(x, y, r * 0.3, m, 0)


item(
    'bouquet',
    P('M-20 -4Q-28 -16 -16 -20M0 0', moss, None),
    *(P(f'M0 10Q{x} {y+12} {x} {y}Q{x*.5} {y+2} 0 10Z', moss, 0) for x, y in ((-27, -10), (27, -10), (-12, -27), (13, -27))),
    P('M-20 -1H20L5 30H-5Z', '#F2D8DC', 1),
    P('M-20 -1L6 8L5 30H-5Z', '#E7B4BE', None),
    flower(-13, -8, 13, verm),
    flower(13, -8, 13, '#8E6ABE'),
    flower(0, -17, 13.5, '#FFF8EA'),
    P('M0 17Q-13 10 -12 19Q-11 25 0 19Q11 25 12 19Q13 10 0 17Z', teal, 0),
    C(0, 18, 3, tealD, None),
)
item(
    'full-house',
    P('M-19 -29H19V29H-19Z', vermD, 1),
    P('M-19 -29H19V27H-19Z', verm, 0),
    P('M-19 -29H19L15 -20H-15Z', '#F0806A', 0),
    P('M-13.5 -16H13.5V23H-13.5Z', white, 0),
    S('M-8 -7.6H8M0 -14V-8Q-1 -2 -8.6 2.4M.6 -7.6Q2 -1.6 8.6 2.4', ink, 3.2),
    S('M-2.6 7H.6Q1 14 8.4 19M0 9.4Q-1.6 15.4 -8.4 19', ink, 3.2),
    C(20, 20, 10.6, saffD, 1),
    C(20, 18.6, 10, 'url(#foil)', None),
    crown(20, 22.6, 12, None, white),
    r=-6,
)
# ---- for the exchange --------------------------------------------------------------------------
item(
    'crown',
    P('M-28 -13L-15 1L-9 -22L0 -4L9 -22L15 1L28 -13L23 22Q0 31 -23 22Z', saffD, 1),
    P('M-28 -16L-15 -2L-9 -25L0 -7L9 -25L15 -2L28 -16L23 19Q0 28 -23 19Z', 'url(#foil)', 0),
    P('M-25 7Q0 16 25 7L23 19Q0 28 -23 19Z', verm, 0),
    *(C(x, y, 3.6, c, 0) for x, y, c in ((-28, -17, teal), (28, -17, teal), (-9, -26, white), (9, -26, white))),
    C(0, 18, 4, white, 0),
    C(-12.5, 16, 2.6, '#FFE9A6', None),
    C(12.5, 16, 2.6, '#FFE9A6', None),
)
item(
    'frame-coin',
    P('M-16 -28H16L20 -20L28 -16V16L20 20L16 28H-16L-20 20L-28 16V-16L-20 -20Z', saffD, 1),
    P('M-16 -30H16L20 -22L28 -18V14L20 18L16 26H-16L-20 18L-28 14V-18L-20 -22Z', 'url(#foil)', 0),
    P('M-15 -17H15V13H-15Z', '#4A2A54', 'cut'),
    E(0, -5.4, 6, 6.8, '#FFE9A6'),
    P('M-12 13Q-11 3 0 3Q11 3 12 13Z', '#FFE9A6', None),
    P('M-7 -10L-8.6 -15.6L-3.4 -13L0 -16.6L3.4 -13L8.6 -15.6L7 -10Z', saff, None),
    *(C(x, y, 2.2, saffD, None) for x in (-21.6, 21.6) for y in (-12, 8)),
)
item(
    'encore',
    S('M0 -21Q-9 -32 0 -32Q9 -32 0 -21', verm, 3.2, 0),
    P('M-17 -16L-8 -25H8L17 -16V29H-17Z', '#8A5A3A', 1),
    P('M-17 -18L-8 -27H8L17 -18V27H-17Z', '#D9A76C', 0),
    S('M-12 -8Q-13 6 -12 22M12 -9Q13 6 11 22', '#B9824A', 1.4),
    C(0, -19.5, 2.6, '#5E3A24', None),
    G(
        P('M-25 -2A25 25 0 0 1 14 -21L18 -27L24 -10L7 -12L10 -16A17.5 17.5 0 0 0 -17.5 -2Z', verm, None)
        + G(P('M-25 -2A25 25 0 0 1 14 -21L18 -27L24 -10L7 -12L10 -16A17.5 17.5 0 0 0 -17.5 -2Z', verm, None), r=180),
        0,
        5,
        0.52,
        f=0,
    ),
    star(0, 5, 5.4, saff, None),
    r=7,
)
# ---- for equipment ---------------------------------------------------------------------------------
item(
    'polishing-cloth',
    P('M-24 -20Q-8 -29 4 -21Q18 -13 27 -21Q23 2 28 18Q16 13 7 21Q-3 29 -13 20Q-21 14 -28 21Q-22 0 -24 -20Z', '#C86E86', 1),
    P('M-24 -22Q-8 -31 4 -23Q18 -15 27 -23Q23 0 28 16Q16 11 7 19Q-3 27 -13 18Q-21 12 -28 19Q-22 -2 -24 -22Z', '#F0A4B4', 0),
    S('M-9 -20Q-15 -2 -13 14M8 -16Q4 0 8 14', '#D9849A', 3),
    *(C(x, y, 2.7, white, None) for x, y in ((-17, -10), (-1, -13), (17, -9), (-18, 7), (-3, 4), (17, 6), (0, 17))),
    glint(12, -1, 10, white),
)
item(
    'polishing-stone',
    P('M-27 4L-20 -14L-3 -22L18 -18L28 0L23 17L3 25L-18 21Z', '#3E4E66', 1),
    P('M-27 1L-20 -17L-3 -25L18 -21L28 -3L23 12L3 18L-18 15Z', '#7E93AE', 0),
    P('M-21 0L-15 -13L-2 -19L14 -16L21 -3L17 8L2 12L-14 9Z', '#C3D2E0', None),
    P('M-15 -13L-2 -19L4 -18L-13 9L-14 9L-21 0Z', '#EAF2F8', None),
    S('M-3 -6Q0 -9 3 -6M10 -6Q13 -9 16 -6M3 0Q7 5 11 0', '#5A6E8A', 2.2),
    glint(-20, -20, 8),
    glint(24, -18, 5),
)
pin = (
    P('M-4 -4H3L1 30L-4 38L-7 30Z', brassD, 0)
    + P('M-3 -4H4L16 27L14 36L7 30Z', brass, 0)
    + P('M-18 -4Q-16 -17 0 -17Q16 -17 18 -4Q9 -1 0 -1Q-9 -1 -18 -4Z', brass, 0)
    + P('M-13 -7Q-10 -14 -1 -14.6Q-6 -11 -7 -5.6Z', '#FFF0CC', None)
)
item(
    'brass-pin',
    G(pin, -9, -9, 0.98, r=24),
    *(
        C(x, y + 1.6, r + 0.6, brassD, 1)
        + C(x, y, r, brass, 0)
        + C(x, y - 0.6, r * 0.7, '#EBC377', None)
        + E(x - r * 0.3, y - r * 0.36, r * 0.26, r * 0.17, '#FFF6DC')
        for x, y, r in ((17, -15, 12.6), (14, 17, 14.6))
    ),
)
GEAR = (
    lambda n, r, q, h: 'M'
    + 'L'.join(
        f'{R*math.cos(a):.1f} {R*math.sin(a):.1f}'
        for i in range(n)
        for R, a in [(p, 2 * math.pi * i / n + d * 6.28 / n) for p, d in ((r, -0.3), (q, -0.2), (q, 0.2), (r, 0.3))]
    )
    + f'ZM{-h} 0A{h} {h} 0 0 0 {h} 0A{h} {h} 0 0 0 {-h} 0Z'
)
eo = 'fill-rule="evenodd"'
item(
    'gold-gear',
    G(P(GEAR(8, 19, 27, 8), saffD, None, x=eo), -2, 3, f=1),
    P(GEAR(8, 19, 27, 8), 'url(#foil)', 0, x=eo),
    '<g fill="none" stroke="#B9771E" stroke-width="2.4"><circle r="13.4"/></g>',
    *(C(13.4 * math.cos(a), 13.4 * math.sin(a), 2.2, '#FFF3C8', None) for a in (0.5, 2.07, 3.64, 5.21)),
)
item(
    'fortune',
    G(P('M-2 -32H2V-14H-2Z', white, None) + P('M-2 -32H2V-27H-2Z', verm, None), 11, -2, r=12, f=0),
    G(
        P('M-13 -18L-7 -22H7L13 -18V25L7 29H-7L-13 25Z', '#9A6B3C', None)
        + P('M-7 -15H7V29H-7Z', '#D9A76C', None)
        + P('M-13 -18L-7 -15V29L-13 25Z', '#B9824A', None)
        + P('M-13 -18L-7 -22H7L13 -18L7 -15H-7Z', '#EBC792', None)
        + E(0, -18.5, 3, 1.6, ink)
        + C(0, 7, 5.6, verm, None),
        12,
        3,
        0.9,
        r=12,
        f=1,
    ),
    G(
        P('M-9 -30H9V30L4.5 26L0 30L-4.5 26L-9 30Z', white, None)
        + P('M-7 -27.6H7V-8H-7Z', verm, None)
        + S('M-4.6 -22H4.6M0 -25V-18.4M-3.4 -18.4H3.4M-2.8 -14.8H2.8V-11H-2.8Z', white, 1.8)
        + ''.join(P(f'M{x} -4H{x+2}V{y}H{x}Z', '#9A8F80', None) for x, y in ((4, 20), (0, 14), (-4, 18), (-7.4, 8))),
        -10,
        0,
        r=-14,
        f=1,
    ),
)
item(
    'fortune-flower',
    P('M-4 4L-17 30L-10 27L-7 33L4 9Z', white, 1),
    P('M4 4L19 27L12 27L10 33L-4 9Z', creamD, 1),
    G(''.join(P('M0 2C-15 -5 -14 -23 -5 -26L0 -21L5 -26C14 -23 15 -5 0 2Z', '#F6A9BC', 0, x=f'transform="rotate({72*i})"') for i in range(5)), 0, -6, 0.92),
    C(0, -6, 7, '#E2567A', 0),
    *(C(4 * math.cos(a), -6 + 4 * math.sin(a), 1.3, '#FFE9A6', None) for a in (0, 1.26, 2.51, 3.77, 5.03)),
)
# ---- out of scraps -------------------------------------------------------------------------------------
item(
    'bottle',
    P('M-6 -21H6V-10Q19 -3 19 12V23Q19 29 13 29H-13Q-19 29 -19 23V12Q-19 -3 -6 -10Z', '#8FC7D2', 1),
    P('M-4 -19H4V-8.6Q16 -2 16 12V22Q16 26 12 26H-12Q-16 26 -16 22V12Q-16 -2 -4 -8.6Z', '#E3F5F7', None),
    *(
        P(d, c, None)
        for d, c in (
            ('M-15 12L-6 8L-4 17L-14 21Z', verm),
            ('M-4 6L5 4L6 13L-3 14Z', saff),
            ('M6 9L15 8V18L7 19Z', '#8E6ABE'),
            ('M-14 20L-3 17L0 26H-12Z', teal),
            ('M1 16L12 19L12 26H0Z', '#F2A9B8'),
        )
    ),
    P('M-7.6 -30H7.6V-19H-7.6Z', '#B8783F', 0),
    P('M-7.6 -30H7.6V-27H-7.6Z', '#DDA465', None),
    P('M-13 4Q-12 -3 -6 -6L-4 -3Q-9 0 -9 6Z', white, None, x='opacity=".85"'),
)
item(
    'paint',
    S('M-14 13Q-30 17 -22 25Q-11 32 2 25Q13 18 26 26', plumD, 11, 1),
    S('M-14 12Q-30 15 -22 23Q-11 30 2 23Q13 16 26 24', '#8A4F92', 8.6),
    S('M-21 18Q-20 14 -15 14M4 19Q11 16 17 18', '#C79BCB', 2.4),
    G(
        P('M-11 -20H11L14 22H-14Z', silverD, 1)
        + P('M-11 -22H11L14 20H-14Z', '#EEF2F5', 0)
        + P('M-12 -8H12L13.4 9H-13.4Z', '#8A4F92', None)
        + star(0, 0.5, 6.4, saff, None)
        + P('M-15 19H15V25H-15Z', '#B9C7D2', 0)
        + P('M-6 -29H6V-21H-6Z', silverD, 0),
        5,
        -7,
        0.86,
        r=222,
    ),
)
brush = lambda x, r, c, h='#B8783F', l=34: G(
    P(f'M-2.4 0L-1.6 {-l}H1.6L2.4 0Z', h, None)
    + P(f'M-3 {-l-7}H3V{-l+1}H-3Z', silver, None)
    + P(f'M-3.6 {-l-7}Q-4.6 {-l-15} 0 {-l-20}Q4.6 {-l-15} 3.6 {-l-7}Z', c, None),
    x,
    12,
    r=r,
    f=0,
)
item(
    'art-supplies',
    brush(-6, -17, verm, l=24),
    brush(5, 15, teal, l=23),
    G(
        P('M-3.6 10V-26L0 -34L3.6 -26V10Z', saff, None) + P('M-3.6 -26L0 -34L3.6 -26Z', '#F6DDB4', None) + P('M-1.3 -31L0 -34L1.3 -31Z', ink, None),
        0,
        2,
        r=-1,
        f=0,
    ),
    P('M-17 -1H17L14 30H-14Z', blueD, 1),
    P('M-17 -3H17L14 28H-14Z', blue, 0),
    P('M-16.4 4H16.4L15.6 11H-15.6Z', white, None),
)
item(
    'art-supplies-master',
    P(
        'M-3 -24C18 -29 33 -12 28 4C24 16 13 8 8 14C4 20 8 28 -4 27C-22 26 -32 10 -27 -5C-24 -15 -14 -22 -3 -24ZM-11 8A5 5 0 0 0 -1 8A5 5 0 0 0 -11 8Z',
        saffD,
        1,
        x=eo,
    ),
    P(
        'M-3 -26C18 -31 33 -14 28 2C24 14 13 6 8 12C4 18 8 26 -4 25C-22 24 -32 8 -27 -7C-24 -17 -14 -24 -3 -26ZM-11 6A5 5 0 0 0 -1 6A5 5 0 0 0 -11 6Z',
        'url(#foil)',
        0,
        x=eo,
    ),
    *(C(x, y, 5.2, c, 0) for x, y, c in ((-18, -5, verm), (-9, -16, saffD.replace(saffD, '#8E6ABE')), (4, -18, teal), (16, -12, white), (-17, 9, blue))),
    G(
        P('M-2.6 30L-1.8 -6H1.8L2.6 30Z', plum, None) + P('M-3.4 -13H3.4V-5H-3.4Z', '#FFE9A6', None) + P('M-4 -13Q-5 -22 0 -28Q5 -22 4 -13Z', verm, None),
        14,
        8,
        r=-24,
        f=1,
    ),
)
# ---- equipment: paper is folded, silver is set, gold is crowned --------------------------------------------
EQUIPMENT = {}


def scales(g):
    """one arm of paper; a silver stand with two pans; a gold one with crown, wings and hanging stars"""
    if g == 0:
        pan = (
            lambda x, y: S(f'M{x} {y-15}L{x-8} {y}M{x} {y-15}L{x+8} {y}', '#8E7A5E', 1.8)
            + P(f'M{x-11} {y}H{x+11}L{x+6} {y+8}H{x-6}Z', white, 0)
            + P(f'M{x-11} {y}H{x+11}L{x-6} {y+8}Z', creamD, None)
        )
        return (
            P('M-4 -19H4L7 25H-7Z', '#C9B28A', 0)
            + P('M-15 31L-7 21H7L15 31Z', sandD, 1)
            + G(P('M-26 -3L0 -6L26 -3V3L0 1L-26 3Z', '#EBD9B4', 0), 0, -17, r=9)
            + pan(-22, -6)
            + pan(22, 2)
            + P('M-5 -24L5 -24L0 -14Z', verm, 0)
        )
    if g == 1:
        pan = (
            lambda x: S(f'M{x} -15L{x-9} 6M{x} -15L{x+9} 6M{x} -15V6', silverD, 1.5)
            + P(f'M{x-12} 5H{x+12}Q{x+10} 15 {x} 15Q{x-10} 15 {x-12} 5Z', '#E6EDF3', 0)
            + P(f'M{x-12} 5H{x+12}L{x+11} 8.6H{x-11}Z', blue, None)
        )
        return (
            P('M-3.6 -24H3.6L5 22H-5Z', silver, 0)
            + P('M-17 30Q-14 20 0 20Q14 20 17 30Z', silverD, 1)
            + P('M-17 27Q-14 18 0 18Q14 18 17 27Z', silver, 0)
            + P('M-25 -19Q-12 -26 0 -19Q12 -26 25 -19V-14Q12 -20 0 -13Q-12 -20 -25 -14Z', '#E6EDF3', 0)
            + pan(-21)
            + pan(21)
            + C(0, -25, 6, blue, 0)
            + C(-1.6, -26.6, 1.8, white, None)
        )
    pan = (
        lambda x: S(f'M{x} -13L{x-9} 8M{x} -13L{x+9} 8', '#FFE9A6', 1.7)
        + P(f'M{x-12} 7H{x+12}Q{x+10} 18 {x} 18Q{x-10} 18 {x-12} 7Z', 'url(#foil)', 0)
        + P(f'M{x-12} 7H{x+12}L{x+11} 10.8H{x-11}Z', verm, None)
    )
    wing = lambda s: P(f'M{s*3} -10C{s*12} -28 {s*25} -27 {s*30} -22Q{s*25} -20 {s*29} -15Q{s*21} -15 {s*22} -9Q{s*12} -6 {s*3} -4Z', 'url(#foil)', 0)
    return (
        P('M-4 -14H4L6 23H-6Z', saff, 0)
        + P('M-20 31L-15 20H15L20 31Z', saffD, 1)
        + P('M-20 28L-15 18H15L20 28Z', verm, 0)
        + star(0, 23, 5, '#FFE9A6', None)
        + pan(-21)
        + pan(21)
        + wing(-1)
        + wing(1)
        + crown(0, -13, 21, 0)
        + star(-21, 4, 5.6, white, 0)
        + star(21, 4, 5.6, white, 0)
    )


def codex(g):
    """a sewn booklet; a clasped book; an open one on a stand"""
    if g == 0:
        return G(
            P('M-18 -25H20V27H-18Z', sandD, 1)
            + P('M-16 -27H20V24H-16Z', white, 0)
            + P('M-20 -28H16V25H-20Z', '#D9BE8C', 0)
            + ''.join(S(f'M-20 {y}H-13', verm, 2.4) for y in (-20, -8, 4, 16))
            + S('M-14.6 -28V25', '#B9965E', 1.6)
            + P('M-8 -19H11V-3H-8Z', white, 0)
            + ''.join(P(f'M-5 {y}H{x}V{y+2}H-5Z', '#B9A98C', None) for y, x in ((-15, 8), (-11, 6), (-7, 8)))
            + P('M16 14L6 25H16Z', '#F6E3BE', 0),
            r=-7,
        )
    if g == 1:
        corner = lambda x, y, a, b: P(f'M{x} {y}h{a}L{x} {y+b}Z', '#E6EDF3', 0)
        return (
            P('M-22 -27H18L23 -22V27L19 30H-22Z', '#1D3A5C', 1)
            + P('M-17 -24H21V25H-17Z', white, 0)
            + ''.join(P(f'M-15 {y}H21V{y+1.2}H-15Z', '#CFC4B4', None) for y in (22.4, 24.6))
            + P('M-22 -29H18V21H-22Z', blue, 0)
            + P('M-22 -29H-15V21H-22Z', blueD, None)
            + corner(18, -29, -11, 11)
            + corner(18, 21, -11, -11)
            + P(cut(20, 24, 4, -9, -16), silver, 0)
            + P('M1 -13L7 -9V-2Q6 4 1 6Q-4 4 -5 -2V-9Z', blueD, None)
            + P('M10 -8H26V1H10Z', '#E6EDF3', 0)
            + C(21, -3.5, 2.6, silverD, None)
        )
    page = lambda s: P(f'M0 -9Q{s*14} -22 {s*28} -15V15Q{s*14} 8 0 20Z', white if s < 0 else '#F6EBD6', 0) + ''.join(
        S(f'M{s*5} {y-2}Q{s*14} {y-9} {s*23} {y-6}', '#B9A98C', 1.7) for y in ((0, 6, 12) if s < 0 else ())
    )
    return (
        P('M-31 -10L0 -2L31 -10V21L4 29H-4L-31 21Z', saffD, 1)
        + P('M-31 -12L0 -4L31 -12V18L4 26H-4L-31 18Z', 'url(#foil)', 0)
        + page(-1)
        + page(1)
        + G(star(0, 0, 7.6, 'url(#foil)', 0, 0.5), 14, 0)
        + P('M-3 12H3V33L0 29L-3 33Z', verm, 0)
        + ''.join(
            P(f'M{x-1.3} -19L{x} {-32 if x==0 else -28}L{x+1.3} -19Z', '#FFE08A', None, x=f'transform="rotate({x*2.2} {x} -15)"') for x in (-12, -6, 0, 6, 12)
        )
        + crown(0, -13, 16, 0)
    )


def cup(g):
    """a paper cup on a foot; a slender silver one; a gold one with ears, full to the brim"""
    if g == 0:
        return (
            P('M-3.4 8H3.4V25H-3.4Z', '#B9965E', 0)
            + P('M-13 31Q-10 21 0 21Q10 21 13 31Z', sandD, 1)
            + P('M-17 -25H17L11 13H-11Z', '#EBD9B4', 1)
            + P('M-16.4 -21H16.4L14.6 -9H-14.6Z', white, None)
            + ''.join(P(f'M{x} -20L{x+4} -10H{x-4}Z', verm, None) for x in (-9, 0, 9))
            + P('M-19 -29H19V-23H-19Z', white, 0)
        )
    if g == 1:
        return (
            S('M0 4V22', silverD, 5, 0)
            + P('M-15 31Q-10 20 0 20Q10 20 15 31Z', silverD, 1)
            + P('M-15 28Q-10 18 0 18Q10 18 15 28Z', silver, 0)
            + P('M-14 -30H14Q20 -4 0 7Q-20 -4 -14 -30Z', '#B9C7D6', 1)
            + P('M-14 -30H14Q20 -4 0 7Q-20 -4 -14 -30Z', '#E6EDF3', 0)
            + P('M-15.6 -17Q0 -11 15.6 -17Q15.4 -11 13 -7Q0 -1 -13 -7Q-15.4 -11 -15.6 -17Z', blue, None)
            + C(0, -10.6, 3.6, white, None)
            + C(0, 13, 4.6, blue, 0)
            + P('M-10 -26H-5Q-8 -10 -2 -1Q-14 -8 -10 -26Z', white, None, x='opacity=".8"')
        )
    return (
        S('M-17 -17Q-33 -19 -30 -6Q-26 5 -11 2M17 -17Q33 -19 30 -6Q26 5 11 2', saffD, 5, 0)
        + P('M-4 8H4V20H-4Z', saff, 0)
        + P('M-19 31L-13 18H13L19 31Z', verm, 1)
        + P('M-13 18H13L14.6 22H-14.6Z', 'url(#foil)', None)
        + P('M-21 -20H21Q20 5 0 12Q-20 5 -21 -20Z', 'url(#foil)', 1)
        + P('M-21 -20H21L20.4 -14Q0 -9 -20.4 -14Z', verm, 0)
        + star(0, -1, 8.4, white, 0, 0.5)
        + ''.join(C(x, y, r, c, 0) for x, y, r, c in ((-12, -23, 5, '#F2A9B8'), (11, -24, 5.4, '#8FCBE0'), (0, -26, 6.6, '#FFF3D6')))
        + glint(-4, -32, 4)
    )


def perfume(g):
    """a folded little bottle with a field flower; a slim one with a silver lid; a round one with a puffer"""
    if g == 0:
        return (
            P('M-15 -8L-8 -16H8L15 -8V29H-15Z', sandD, 1)
            + P('M-15 -10L-8 -18H8L15 -10V27H-15Z', '#F0E2C2', 0)
            + P('M8 -18L15 -10V27H8Z', '#D9C49A', None)
            + P('M-5 -25H5V-17H-5Z', '#C9B28A', 0)
            + P('M-8 -31H8V-24H-8Z', moss, 0)
            + S('M-3 20Q-4 12 -3 6', moss, 2.4)
            + flower(-3, 3, 8, '#8FB8E0', n=5)
        )
    if g == 1:
        return (
            P('M-10 -8Q-10 -13 -5 -14H5Q10 -13 10 -8L15 22Q15 30 8 30H-8Q-15 30 -15 22Z', '#5E7FA8', 1)
            + P('M-8 -8Q-8 -11 -4 -12H4Q8 -11 8 -8L12 21Q12 27 7 27H-7Q-12 27 -12 21Z', '#BFDCF0', None)
            + P('M-10.6 9Q0 4 10.6 9L12 21Q12 27 7 27H-7Q-12 27 -12 21Z', '#6FA3D4', None)
            + P('M-5.6 -19H5.6V-13H-5.6Z', silverD, 0)
            + P('M-9 -32Q0 -36 9 -32L7 -19H-7Z', '#E6EDF3', 0)
            + P('M-4 -31H-1V-21H-3Z', white, None)
            + G(P('M0 -9L7 0L0 9L-7 0Z', silver, 0) + P('M0 -5L4 0L0 5L-4 0Z', blue, None), 0, 14)
            + S('M-7 -4L-10 14', white, 2.2)
        )
    return (
        S('M5 -13Q16 -24 21 -13', saff, 4)
        + E(23, -6, 7.6, 9.6, teal, 0)
        + S('M18.6 -10Q23 -13 27 -9', tealD, 1.6)
        + P('M21 3H25L28 13L23 10L18 13Z', 'url(#foil)', 0)
        + P('M-17 24H7L11 32H-21Z', verm, 1)
        + lace(-5, 12, 17, 9, saffD, None, 1)
        + C(-5, 12, 17.6, 'url(#foil)', 0)
        + C(-5, 12, 13.6, '#C8407A', None)
        + P('M-18.4 10Q-11 5 -5 10Q1 15 8.4 10A13.6 13.6 0 0 1 -18.4 15Z', '#F2A9B8', None)
        + C(-10, 6, 3, white, None)
        + P('M-10 -14H0V-5H-10Z', saffD, 0)
        + crown(-5, -14, 21, 0)
    )


VELVET = lace(0, 0, 30, 16, plumD, None, 1) + C(0, 0, 29.5, plum, 0) + C(0, 0, 25.5, '#83488A', None)  # gold beside gold would drown
for i, (n, f) in enumerate((('scales', scales), ('codex', codex), ('cup', cup), ('perfume', perfume))):
    for g, paper in enumerate(('paper', 'silver', 'gold')):
        EQUIPMENT[f'{n}-{paper}'] = f(g) if g < 2 else VELVET + G(f(g), 0, 0, 0.86)


# ---- pieces of cards: white paper with torn edges, and the outline of the picture on it ------------------------
def torn(corners, seed, k, step=4.6, amp=1.5):
    q = random.Random(seed)
    o = []
    for (x0, y0, c), (x1, y1, _) in zip(corners, corners[1:] + corners[:1]):  # c: this edge is the card's own
        m = max(2, round(math.hypot(x1 - x0, y1 - y0) / step)) if not c else 1
        for i in range(m):
            j = q.uniform(-amp, amp) if i else 0
            l = math.hypot(x1 - x0, y1 - y0)
            o.append((k * (x0 + (x1 - x0) * i / m + (y1 - y0) / l * j), k * (y0 + (y1 - y0) * i / m - (x1 - x0) / l * j)))
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in o) + 'Z'


SCRAPS = dict(
    first=[(-25, -27, 1), (15, -27, 0), (27, -9, 0), (19, 9, 0), (23, 24, 0), (-3, 28, 0), (-25, 17, 1)],
    second=[(-27, -13, 0), (-9, -25, 0), (7, -20, 0), (26, -24, 1), (26, 14, 0), (8, 27, 0), (-8, 20, 0), (-24, 24, 0), (-21, 4, 0)],
    third=[(-22, -20, 0), (-2, -28, 0), (22, -25, 0), (26, -4, 0), (25, 26, 1), (2, 26, 1), (-14, 27, 0), (-28, 11, 0), (-20, -4, 0)],
)
if __name__ == '__main__':
    for n, s in ITEMS.items():
        save(f'items/{n}.svg', 64, 64, s, (-34, -34, 68, 68))
    for n, s in EQUIPMENT.items():
        save(f'equipment/{n}.svg', 128, 128, s, (-36, -36, 72, 72))
    for n, s in SCRAPS.items():
        save(f'scraps/{n}.svg', 128, 128, G(P(torn(s, 3, 1.1), white, 1), id='paper') + G(P(torn(s, 5, 1), '#000', None), id='window'), (-34, -34, 68, 68))
    print(len(ITEMS), 'items,', len(EQUIPMENT), 'pieces of equipment')
