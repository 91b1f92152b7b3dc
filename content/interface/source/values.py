"""Pictures for the values of the game: rarities, grades, countries, kinds of quests, panels of boards. Centre 0,0."""
from paper import *
from icons import I, S, ATT

n_ = [0]


def put(name, w, h, s, m=0):
    save(f'values/{name}.svg', w + 2 * m, h + 2 * m, s, (-w / 2 - m, -h / 2 - m, w + 2 * m, h + 2 * m))
    n_[0] += 1


SILVER = '#CFD9E2'
# ---- how many of a state: a small round tag in the icon's corner --------------
for i, d in enumerate(
    (
        'M-3.5 -4L1 -7V7',
        'M-4 -3.6Q-4 -7 0 -7Q4 -7 4 -3.5Q4 -1 -4 7H4.6',
        'M-4 -6Q-1 -8 2 -6.6Q5 -4 1 -.6H-1M1 -.6Q5.6 1 4 4.6Q2 8 -4 6',
        'M2 7V-7L-5 3H5.2',
        'M4 -7H-3L-3.6 -1Q4.6 -3 4.6 2.6Q4 7.6 -4 6',
        'M3 -7Q-4 -4 -4 2.6Q-4 7 0 7Q4 7 4 3Q4 -1 0 -1Q-3 -1 -4 2',
        'M-4 -7H4.6L-1 7',
        'M0 -.5Q-4 -1.5 -3.5 -4.5Q-3 -7 0 -7Q3 -7 3.5 -4.5Q4 -1.5 0 -.5Q-5 .5 -4.5 3.8Q-4 7 0 7Q4 7 4.5 3.8Q5 .5 0 -.5Z',
        'M-3 7Q4 4 4 -2.6Q4 -7 0 -7Q-4 -7 -4 -3Q-4 1 0 1Q3 1 4 -2',
    )
):
    put(f'stack-{i+1}', 28, 28, C(0, 0, 12, '#2A2440', 1) + S(d, white, 3))
# ---- rarity: cut letters on a ticket -------------------------------------------
LET = {
    'N': (19, 'M0 0H6.2L12.8 10V0H19V20H13L6.2 10V20H0Z'),
    'R': (18.5, 'M0 0H10Q18 0 18 7Q18 11.8 13.6 13.4L18.8 20H11.8L7.4 14H6.2V20H0ZM6.2 5V9.4H9.6Q11.8 9.4 11.8 7.2Q11.8 5 9.6 5Z'),
    'S': (
        17.6,
        'M17 6.2H11Q10.6 4.6 8.8 4.6Q6.4 4.6 6.4 6Q6.4 7.3 9.6 7.9Q17.6 9.3 17.6 14Q17.6 20.4 8.8 20.4Q.4 20.4 0 13.8H6.2Q6.6 15.8 9 15.8Q11.4 15.8 11.4 14.2Q11.4 12.8 8 12.2Q.4 '
            '10.8 .4 6.2Q.4 -.4 8.8 -.4Q16.6 -.4 17 6.2Z',
    ),
    'A': (20, 'M7 0H13L20.4 20H14L12.9 16.4H7.1L6 20H-.4ZM10 6.6L8.5 11.9H11.5Z'),
}


def word(t, c, k=1, f=0, gap=1.6):
    w = sum(LET[a][0] + gap for a in t) - gap
    x = -w / 2
    o = ''
    for a in t:
        o += G(P(LET[a][1], c, None, x='fill-rule="evenodd"'), x, -10)
        x += LET[a][0] + gap
    return G(o, k=k, f=f)


RAR = [
    ('n', '#A98763', '#7A5C3E', white),
    ('r', '#6FA3C4', '#2E6288', white),
    ('sr', plum, plumD, '#FFD98A'),
    ('asr', verm, vermD, '#FFE9A6'),
    ('ssr', 'url(#foil)', saffD, vermD),
]
for n, c, d, t in RAR:
    w = 84
    p = ticket(w, 34, 5, 5)
    put('rarity-' + n, w + 8, 42, G(P(p, d, 1), -w / 2, -16) + G(P(p, c, 0), -w / 2, -18) + G(word(n.upper(), t, 0.95), 0, -1))
# Traits of equipment: buttons of a costume
for n, c, d, t in (RAR[1], RAR[2], RAR[4]):
    put(
        'trait-' + n,
        40,
        40,
        lace(0, 0, 16, 10, d, None, 1) + C(0, -1, 13.5, c, 0) + ''.join(C(a, b - 1, 2.1, d, None) for a, b in ((-4, -4), (4, -4), (-4, 4), (4, 4))),
    )
# ---- the four kinds of equipment: scales, book of laws, cup, perfume -----------------
put(
    'slot-1',
    64,
    64,
    P('M-3 -24H3V22H-3Z', saffD, 0)
    + P('M-14 28Q0 14 14 28Z', saffD, 1)
    + P('M-26 -19Q0 -27 26 -19V-14Q0 -21 -26 -14Z', saff, 0)
    + C(0, -24, 5, 'url(#foil)', 0)
    + ''.join(
        P(f'M{x-.8} -16L{x-9} 4H{x+9}L{x+.8} -16L{x+6.4} 3H{x-6.4}Z', saffD, None) + P(f'M{x-11} 3H{x+11}Q{x+9} 13 {x} 13Q{x-9} 13 {x-11} 3Z', 'url(#foil)', 0)
        for x in (-20, 20)
    ),
)
put(
    'slot-2',
    64,
    64,
    P('M-22 -27H18L23 -22V25L19 28H-22Z', vermD, 1)
    + P('M-17 -24H20V23H-17Z', white, 0)
    + P('M-22 -27H17V21H-22Z', verm, 0)
    + P('M-22 -27H-15V21H-22Z', vermD, None)
    + P(cut(22, 26, 5, -10, -17), saff, 0)
    + crown(1, 1, 15, None, '#FFF3C8')
    + P('M8 21H14V34L11 30L8 34Z', teal, 0),
)
put(
    'slot-3',
    64,
    64,
    P('M-19 -25H19Q18 2 3.5 6V17H-3.5V6Q-18 2 -19 -25Z', 'url(#foil)', 1)
    + P('M-19 -25H19L18.3 -17H-18.3Z', verm, 0)
    + P('M-14 28Q-10 15 0 15Q10 15 14 28Z', saffD, 0)
    + S('M-18 -20Q-29 -18 -26 -8Q-23 0 -13 -1M18 -20Q29 -18 26 -8Q23 0 13 -1', saffD, 4)
    + star(0, -7, 8, white, 0, 0.5),
)
put(
    'slot-4',
    64,
    64,
    C(0, 10, 19, plum, 1)
    + C(0, 10, 15, '#A877AC', None)
    + P('M-15 10Q-7 5 0 10Q7 15 15 10A15 15 0 0 1 -15 10Z', '#E7A7C9', None)
    + P('M-6 -15H6V-6H-6Z', saffD, 0)
    + P('M-9 -27L0 -31L9 -27L6 -14H-6Z', 'url(#foil)', 0)
    + S('M7 -21Q18 -27 21 -17', teal, 4)
    + E(22, -12, 6, 7.5, teal, 0)
    + C(-6, 4, 3, white, None, 'opacity=".8"'),
)
# ---- countries: a pennant with the country's sign ---------------------------------------
SUN = star(0, 0, 16, '#FFF3C8', 0, 0.62, 10) + C(0, 0, 7.5, saffD, None)
SIGN = [
    ('lamp', verm, vermD, G(I['item-lantern'].replace(verm, '#FFD98A').replace('#FFB85A', '#FFF3C8'), k=0.62)),
    (
        'tide',
        '#2C4C8C',
        '#1E356A',
        P('M-19 2Q-10 -16 4 -13Q14 -9 11 0Q9 -6 3 -5Q-3 -3 0 4Q8 9 19 3V13H-19Z', '#DDF1FA', 0) + P('M-19 8Q-10 4 0 9Q10 13 19 8V14H-19Z', sky, None),
    ),
    ('forest', moss, mossD, P('M0 -19L13 -3H7L15 9H-15L-7 -3H-13Z', '#DCEDBD', 0) + P('M-2.6 9H2.6V17H-2.6Z', '#DCEDBD', None)),
    ('moon', '#4A3A78', '#332C50', P('M5 -17A17 17 0 1 0 16 8A14 14 0 0 1 5 -17Z', '#FFE08A', 0) + star(9, -6, 5.5, white, None, 0.4, 4)),
    ('sun', saff, saffD, SUN),
    (
        'snow',
        '#C9D9EC',
        '#8FA6C4',
        G(''.join(P('M-1.8 0V-18H1.8V0ZM-6.5 -15L0 -9L6.5 -15V-10.4L0 -4.6L-6.5 -10.4Z', white, None, x=f'transform="rotate({60*i})"') for i in range(6)), f=0),
    ),
    (
        'forge',
        '#8A3B22',
        '#5E2415',
        P('M1 -19Q14 -8 12 4Q10 15 0 15Q-11 15 -12 4Q-12 -3 -6 -8Q-5 -2 -2 -1Q-5 -10 1 -19Z', '#F2803D', 0)
        + P('M1 -4Q7 3 4 9Q0 13 -4 9Q-6 4 1 -4Z', '#FFE08A', None),
    ),
    (
        'coral',
        '#2C8C8C',
        '#1E6468',
        S('M0 15V-6M0 6Q-11 4 -11 -8M-11 -2Q-17 -3 -17 -9M0 0Q11 -1 10 -13M10 -6Q16 -7 16 -12M0 -6Q0 -10 -3 -15', '#FFB0A0', 4.4, 0),
    ),
]
for i, (n, c, d, s) in enumerate(SIGN):
    put(
        f'country-{i+1}',
        64,
        64,
        P('M-25 -26H25V16L0 30L-25 16Z', d, 1) + P('M-22 -24H22V14L0 26L-22 14Z', c, 0) + P('M-29 -29H29V-22H-29Z', saff, 0) + G(s, 0, -2, 0.86),
    )
# ---- kinds of quests ----------------------------------------------------------------------
crossed = lambda c=white: ''.join(
    G(P('M-3.4 12V-22L0 -29L3.4 -22V12Z', c, 0) + P('M-9.5 10H9.5V15H-9.5Z', saff, 0) + P('M-2.6 15H2.6V23H-2.6Z', saffD, None), r=a) for a in (-40, 40)
)
chip = lambda n, s: put(n, 64, 64, G(s, 0, 0, 0.94))
TAPE = lambda c, d: P(cut(56, 56, 10, -28, -26), d, 1) + P(cut(56, 56, 10, -28, -29), c, 0)
island = P('M-24 10Q-20 -2 0 -3Q20 -2 24 10Q14 19 0 19Q-14 19 -24 10Z', moss, 0) + P(
    'M-24 10Q-14 19 0 19Q14 19 24 10V14Q14 24 0 24Q-14 24 -24 14Z', '#B8783F', None
)
chip('quest-area', TAPE(sky, blue) + G(island + P('M-1.6 4V-24H1.6V4Z', ink, None) + P('M1.6 -24L20 -18L1.6 -11Z', verm, 0), 0, -1, 0.92))
chip('quest-king', TAPE('#FFE3A0', saffD) + crown(0, 13, 44, 1))
chip(
    'quest-ruins',
    TAPE('#A9A0BC', '#6D6482')
    + ''.join(P(f'M{x-4.6} {t}L{x-1} {t+3*(q!=0)}L{x+4.6} {t+q}V16H{x-4.6}Z', white, 0) for x, t, q in ((-14, -15, 0), (1, -2, 4), (15, -15, 0)))
    + P('M-22 -22L0 -27L6 -25L2 -20L5 -15H-22Z', cream, 0)
    + P('M9 -20L22 -18V-14H9Z', cream, 0)
    + P('M-23 15H23V21H-23Z', cream, 0),
)
chip(
    'quest-material',
    TAPE('#DCEDBD', moss)
    + P('M-8 -13Q-24 2 -18 15Q-14 21 0 21Q14 21 18 15Q24 2 8 -13Z', '#C98B4A', 0)
    + P('M-12 -22L-6 -19L0 -23L6 -19L12 -22L8 -12H-8Z', '#DDA465', 0)
    + P('M-9 -13.4H9V-9.6H-9Z', verm, None)
    + C(0, 6, 8.6, 'url(#foil)', 0)
    + star(0, 6, 5, white, None, 0.5),
)
chip(
    'quest-exp',
    TAPE('#F3B49C', '#B8553F')
    + P('M-14 -26H-4L2 -8H-6ZM14 -26H4L-2 -8H6Z', blue, 0)
    + P(stard(0, 6, 16, 0.84, 14), saffD, 1)
    + P(stard(0, 5, 16, 0.84, 14), saff, None)
    + star(0, 5, 9.4, white, 0),
)
chip(
    'quest-gold',
    TAPE('#A9D0EA', '#2F6FA0')
    + ''.join(E(x, y + 2, 12, 5, saffD, 0) + E(x, y, 12, 5, '#F6C65A', None) for x, y in ((-10, 16), (-10, 11), (-10, 6), (11, 17), (11, 12)))
    + C(4, -8, 13, saffD, 1)
    + C(4, -9, 12, saff, None)
    + crown(4, -5, 14, None, white, band=white),
)
chip(
    'quest-board',
    TAPE('#C9E0A6', mossD)
    + ''.join(P('M-11 -11H11V11H-11Z', c, 0, x=f'transform="translate({x} {y}) rotate({r})"') for x, y, r, c in ((-9, -7, -16, teal), (3, -3, 2, saff), (8, 5, 18, verm)))
    + G(star(0, 0, 6.4, white, 0), 8, 5, r=18),
)
chip(
    'quest-event',
    TAPE(plum, plumD)
    + G(
        ''.join(P('M-6.4 0L-10 -34L0 -39L10 -34L6.4 0Z', (verm, '#FFE9A6')[i % 2], 0, x=f'transform="rotate({(i-2)*29})"') for i in range(5))
        + C(0, 0, 7, 'url(#foil)', 0),
        0,
        14,
        0.78,
    ),
)
chip(
    'quest-dungeon',
    TAPE('#4F4578', night)
    + P('M-18 19V-6A18 18 0 0 1 18 -6V19Z', '#8D82B0', 0)
    + P('M-13 19V-6A13 13 0 0 1 13 -6V19Z', night, 'cut')
    + P('M-13 19V13H-5V7H3V1H13V19Z', '#C9B3D6', 0)
    + P('M-5 19V13H3V7H13V19Z', '#A28FBA', None),
)
chip(
    'quest-tutorial',
    TAPE(teal, tealD) + P('M-21 -14L0 -20L21 -14V10L0 17L-21 10Z', white, 0) + P('M0 -20L21 -14V10L0 17Z', creamD, None) + star(0, -2, 11, saff, 0, 0.5),
)
put(
    'quest-open',
    64,
    64,
    P('M-30 -15L-10 -23L10 -15L30 -23V15L10 23L-10 15L-30 23Z', sandD, 1)
    + P('M-30 -18L-10 -26L10 -18L30 -26V12L10 20L-10 12L-30 20Z', white, 0)
    + P('M-10 -26L10 -18V20L-10 12Z', creamD, None)
    + S('M-24 10Q-18 -6 -8 0Q2 8 8 -4', saffD, 3)
    + P('M6 -6V-34H9V-6Z', ink, None)
    + P('M9 -34L25 -28L9 -21Z', verm, 0)
    + G(
        f'<path d="M-10 -2V-13A10 10 0 0 1 9 -16" fill="none" stroke="{ink}" stroke-width="6" filter="url(#p0)"/>'
        + P(cut(34, 26, 4, -17, -4), 'url(#foil)', 1)
        + star(0, 9, 7, white, 0, 0.5),
        15,
        10,
        0.86,
    ),
)
chip(
    'stage-normal',
    TAPE('#8FBCD8', blue) + G(P('M-4 12V-21L0 -28L4 -21V12Z', white, 0) + P('M-11 10H11V16H-11Z', saff, 0) + P('M-3 16H3V24H-3Z', saffD, None), r=32),
)
chip('stage-hard', TAPE(verm, vermD) + G(crossed(), k=0.92))
chip('stage-extra', TAPE('#4A3A78', '#241C3E') + star(0, -2, 25, 'url(#foil)', 0, 0.68, 9) + G(crossed(), 0, -1, 0.62))
horn = lambda s: G(P('M8 -12Q14 -28 27 -27Q22 -20 22 -8L14 -2Z', creamD, 0), k=(s, 1) if s < 0 else 1)
MASK = (
    lambda c, d, e: horn(1)
    + horn(-1)
    + P('M-17 -14Q0 -21 17 -14Q19 6 10 16L0 22L-10 16Q-19 6 -17 -14Z', c, 1)
    + P('M0 -18Q12 -18 17 -14Q19 6 10 16L0 22Z', d, None)
    + P('M-13 -6L-3 -1Q-6 5 -11 2ZM13 -6L3 -1Q6 5 11 2Z', e, None)
    + P('M-8 10L-4 13L0 10L4 13L8 10L5 16H-5Z', e, None)
)
chip('stage-boss', TAPE('#F0DAAE', sandD) + G(MASK(verm, vermD, '#FFE08A'), 0, 0, 0.9))


# ---- a King's grade: a rosette that grows -----------------------------------------------------
def tails(a, b, l=26):
    return P(f'M-13 6H-2L-6 {l}L-10 {l-5}L-15 {l+1}Z', a, 0) + P(f'M13 6H2L6 {l}L10 {l-5}L15 {l+1}Z', b, 0)


GR = [
    ('#C9A57E', '#A98763', cream, None),
    ('#8FBCD8', '#4C8DB8', '#DDF1FA', (blue, blueD)),
    ('#A877AC', plum, '#F3DFF3', (plum, plumD)),
    ('#F0806A', verm, '#FFE9D8', (verm, vermD)),
    ('url(#foil)', saffD, '#FFF6DC', (verm, vermD)),
]
for i, (c, d, m, t) in enumerate(GR):
    s = tails(*t) if t else ''
    if i == 4:
        s += ''.join(P('M-4 0L-6 -27L0 -31L6 -27L4 0Z', (verm, '#FFE9A6')[j % 2], 0, x=f'transform="translate(0 -4) rotate({(j-3)*24})"') for j in range(7))
    s += lace(0, -4, 19 + min(i, 3) * 0.8, 12 + i, d, None, 1) + lace(0, -5, 16.5, 12 + i, c, None, 0) + C(0, -5, 12.5, m, 0)
    if i >= 3:
        s += crown(0, -17, 17 if i == 3 else 22, 0)
    put(f'grade-{i+1}', 64, 64, G(s, 0, -1, 0.98 if i != 4 else 0.9))
# ---- shields -------------------------------------------------------------------------------------
for n, c, d, p in ATT:
    g = {'white': '#7F99AE', 'black': '#FFE08A'}.get(n, white)
    put(
        'shield-' + n,
        64,
        64,
        P('M-25 -20Q-12 -20 0 -29Q12 -20 25 -20V2Q22 19 0 30Q-22 19 -25 2Z', saffD if n != 'yellow' else vermD, 1)
        + P('M-21 -16.5Q-11 -17 0 -24Q11 -17 21 -16.5V2Q18 16 0 25.5Q-18 16 -21 2Z', c, 0)
        + P('M0 -24Q11 -17 21 -16.5V2Q18 16 0 25.5Z', d, None, x='opacity=".55"')
        + G(star(0, 0, 23, white, None, 0.6, 8) + C(0, 0, 9, saffD, None) if n == 'yellow' else P(p, g, None), 0, -1, 0.62, f=0),
    )
# ---- a King's tension: masks from gloom to triumph --------------------------------------------------
MOOD = [
    ('#5B7FB0', '#3C5A88', 'M-9 12Q0 4 9 12', 0),
    ('#8FBCD8', '#5F92B4', 'M-7 11Q0 7 7 11', 1),
    (cream, creamD, 'M-7 9H7', 2),
    (saff, saffD, 'M-9 7Q0 15 9 7', 3),
    (verm, vermD, '', 4),
]
for i, (c, d, m, k) in enumerate(MOOD):
    dark = ink if i in (1, 2, 3) else white
    ey = {
        0: 'M-14 -5L-4 -1M14 -5L4 -1',
        1: 'M-13 -3H-5M13 -3H5',
        2: 'M-9 -6V0M9 -6V0',
        3: 'M-14 -1Q-9 -9 -4 -1M14 -1Q9 -9 4 -1',
        4: 'M-15 -2Q-9.5 -11 -4 -2M15 -2Q9.5 -11 4 -2',
    }[k]
    s = (
        (star(0, 0, 31, 'url(#foil)', 1, 0.74, 11) if i == 4 else '')
        + P('M-20 -15Q0 -24 20 -15Q23 5 13 17Q0 26 -13 17Q-23 5 -20 -15Z', d, 1)
        + P('M-18 -15Q0 -23 18 -15Q21 4 12 15Q0 23 -12 15Q-21 4 -18 -15Z', c, 0)
        + S(ey, dark, 4.2)
        + (S(m, dark, 4.2) if m else P('M-10 5Q0 9 10 5Q9 17 0 17Q-9 17 -10 5Z', dark, None))
    )
    if i == 0:
        s += P('M-10 3Q-5 9 -10 12Q-15 9 -10 3Z', '#DDF1FA', None)
    put(f'tension-{i}', 64, 64, G(s, 0, 0, 0.94 if i == 4 else 1.08))
for n, c, d, r in (('up', verm, vermD, 0), ('down', blue, blueD, 180)):
    for k in (1, 2):
        ch = 'M0 -13L19 5V15L0 -2L-19 15V5Z'
        put(
            f'tension-{n}-{k}',
            64,
            64,
            G(''.join(G(P(ch, white, 1) + P('M0 -9.4L16 5.8V9.6L0 -5.6L-16 9.6V5.8Z', c, None), 0, y) for y in ((0,) if k == 1 else (10, -8))), r=r, k=1.15),
        )


# ---- what a figure on the board calls out ----------------------------------------------------------------
def call(n, s, c=white, e=ink):
    put(
        'call-' + n,
        64,
        64,
        P('M-24 -27H24L28 -22V8L23 13H6L0 25L-6 13H-23L-28 8V-22Z', e, 1)
        + P('M-22 -24H22L25 -20.5V7L21.5 10.4H4.6L0 19L-4.6 10.4H-21.5L-25 7V-20.5Z', c, None)
        + G(s, 0, -7, f=0),
    )


EX = 'M-4.4 -14H4.4L3 4H-3ZM-4 7H4V14H-4Z'
call('surprise', P(EX, verm, None))
call('danger', G(P(EX, white, None), -8) + G(P(EX, white, None), 8), verm, vermD)
call('question', S('M-7.5 -6Q-7 -13 0 -13Q8 -13 8 -6Q8 -1 2.5 .6Q0 1.6 0 4', plum, 5) + C(0, 11, 3.2, plum, None))
call('glad', P('M-6 -12L9 -15V5H5V-9L-2 -7.6V9H-6Z', teal, None) + E(-7, 9.5, 5.5, 4.4, teal) + E(4, 5.5, 5.3, 4.3, teal))
call('gain', star(0, 0, 14, saff, None, 0.5), '#FFF6DC', saffD)
call('choose', P('M0 -14L12 -1H5V13H-5V-1H-12Z', white, None), teal, tealD)
for n, i in (('high', 3), ('low', 0)):
    c, d, m, k = MOOD[i]
    call(
        'tension-' + n,
        P('M-13 -11Q0 -17 13 -11Q15 3 8 11Q0 16 -8 11Q-15 3 -13 -11Z', c, None)
        + S('M-9 -2Q-6 -7 -3 -2M9 -2Q6 -7 3 -2M-5 5Q0 10 5 5' if n == 'high' else 'M-9 -5L-3 -2M9 -5L3 -2M-5 8Q0 3 5 8', ink if n == 'high' else white, 2.8),
        white,
        d,
    )
# ---- ability board: paper tiles in four states, and what they give -------------------------------------------
T = cut(80, 80, 14, -40, -40)
K = cut(70, 70, 11, -35, -35)
put('plate-open', 96, 96, P(T, saffD, 1) + G(P(T, 'url(#foil)', 0), 0, -3) + G(P(K, '#FFF6DC', None), 0, -3))
put('plate-selectable', 96, 96, P(T, plumD, 1) + G(P(T, '#A877AC', 0), 0, -3) + G(P(K, '#EFE3F1', None), 0, -3))
put(
    'plate-selected',
    96,
    96,
    f'<path d="{T}" transform="translate(0 -1.5)" fill="{saff}" stroke="{saff}" stroke-width="9" stroke-linejoin="round" filter="url(#p0)"/>'
    + P(T, tealD, None)
    + G(P(T, teal, 0), 0, -3)
    + G(P(K, '#DDF3EE', None), 0, -3),
)
put('plate-lock', 96, 96, P(T, '#2B2545', 0) + G(P(T, '#57507A', None), 0, -2) + G(P(K, '#7B7399', None), 0, -2))
put('cover-selected', 96, 96, C(28, -30, 13, tealD, 1) + C(28, -31, 11, saff, None) + G(P('M-24 2L-16 -6L-6 4L16 -18L24 -10L-6 20Z', ink, None), 28, -31, 0.3))
put('cover-lock', 96, 96, G(P(K, '#57507A', None, x='opacity=".62"'), 0, -2) + G(I['lock'], 27, 26, 0.42))
flame = 'M1 -19Q14 -8 12 4Q10 15 0 15Q-11 15 -12 4Q-12 -3 -6 -8Q-5 -2 -2 -1Q-5 -10 1 -19Z'
sword = lambda c, d: G(
    P('M-5 10V-20L0 -29L5 -20V10Z', c, 0) + P('M0 -29L5 -20V10H0Z', d, None) + P('M-13 8H13V15H-13Z', saff, 0) + P('M-3.5 15H3.5V26H-3.5Z', saffD, 0), r=38
)
SHD = 'M-20 -20L0 -26L20 -20V1Q18 16 0 26Q-18 16 -20 1Z'
shield = lambda c, d, s='': P(SHD, d, 0) + G(P(SHD, c, None), 0, -1, 0.86) + s
wand = G(P('M-3 -6H3V28H-3Z', '#8A5A4A', 0) + star(0, -14, 17, 'url(#foil)', 0, 0.5), r=32)
boot = G(
    P('M-12 -26H6V0Q22 4 24 18H-12Z', teal, 0)
    + P('M-12 18H24V24H-12Z', ink, 0)
    + P('M-12 -26H6V-19H-12Z', saff, None)
    + P('M-28 -14H-15V-10H-28ZM-32 -2H-15V2H-32ZM-28 10H-15V14H-28Z', sky, None),
    2,
    1,
)
heart = P('M0 26Q-32 2 -24 -15Q-12 -27 0 -11Q12 -27 24 -15Q32 2 0 26Z', verm, 0) + P('M-18 -12Q-13 -18 -6 -13Q-14 -12 -16 -3Q-21 -7 -18 -12Z', '#F9B7A2', None)
auto = (
    lambda n: C(0, 0, 25, plum, 0)
    + C(0, -1, 20, '#EFE3F1', None)
    + G(I['auto'].replace('#fff', plum), 0, -1, 0.62)
    + ''.join(C(x, 26, 4, saff, 0) for x in ((0,) if n == 1 else (-6, 6)))
)
ABI = {
    'start': star(0, -1, 27, 'url(#foil)', 0, 0.52) + C(0, 0, 7, verm, None),
    'lock': G(I['lock'], k=1),
    'physic-attack': sword(white, SILVER),
    'physic-defense': shield('#8FBCD8', blueD, P('M0 -22L17 -17V1Q15 14 0 22Z', blue, None, x='opacity=".4"')),
    'speed': boot,
    'magic-attack': wand,
    'magic-defense': shield('#A877AC', plumD, star(0, -1, 14, '#FFE9A6', None, 0.5)),
    'max-hp': heart,
    'active-skill': crown(0, 21, 50, 0),
    'auto-skill-1': auto(1),
    'auto-skill-2': auto(2),
    'velorin': star(0, 0, 31, teal, 0, 0.78, 12) + crown(0, 14, 38, 0),
    'sacred': ''.join(G(P('M8 6Q16 -22 32 -22Q30 -4 22 2Q27 4 26 8Q18 16 8 14Z', white, 0), k=(s, 1) if s < 0 else 1) for s in (1.001, -1))
    + crown(0, 14, 34, 0, '#DDF1FA', band=blue),
    'tyrant': star(0, 0, 31, vermD, 0, 0.6, 9) + crown(0, 14, 38, 0, '#3A2A50', band=verm),
    'rare': star(0, 0, 30, 'url(#foil)', 0, 0.62, 8)
    + P('M0 -19L13 -6L0 19L-13 -6Z', '#F0806A', 0)
    + P('M0 -19L6 -6H-6Z', '#FFE3D8', None)
    + P('M-13 -6H-6L0 19Z', '#F9B7A2', None),
}
for n, c, d, p in ATT:
    g = {'white': '#7F99AE', 'black': '#FFE08A'}.get(n, white)
    ABI['resist-' + n] = shield(c, d, G(star(0, 0, 23, white, None, 0.6, 8) + C(0, 0, 9, saffD, None) if n == 'yellow' else P(p, g, None), 0, -1, 0.66))
for n, s in ABI.items():
    put('ability-' + n, 96, 96, G(s, 0, -3))
# the branches of a board: a round stage that the card's picture stands on
for n, c, d, r in (
    ('start', 'url(#foil)', saffD, '#FFF6DC'),
    ('velorin', saff, saffD, '#FFEBC4'),
    ('sacred', '#DDF1FA', blue, white),
    ('tyrant', vermD, '#3A1326', '#5A2038'),
):
    put(
        'root-' + n,
        96,
        96,
        lace(0, 0, 40, 18, d, None, 1) + C(0, -2, 37, c, 0) + C(0, -2, 31, r, 'cut') + (star(0, -3, 20, saff, 0, 0.5) if n == 'start' else ''),
    )
put('cover-root-lock', 96, 96, C(0, -2, 37, '#57507A', None, 'opacity=".66"'))
put(
    'cover-root-selected',
    96,
    96,
    f'<circle cy="-2" r="39" fill="none" stroke="{saff}" stroke-width="6" filter="url(#p1)"/>'
    + C(28, -30, 13, tealD, 1)
    + C(28, -31, 11, saff, None)
    + G('<path d="M-24 2L-16 -6L-6 4L16 -18L24 -10L-6 20Z" fill="' + ink + '"/>', 28, -31, 0.3),
)
# ---- dungeon: a tile, and what stands on it; once done, what is left of it --------------------------------------
D = 'M-46 0L0 -26L46 0L0 26Z'


def tile(n, c, d, e):
    put('dungeon-tile-' + n, 104, 72, G(P('M-46 0L0 26L46 0V10L0 36L-46 10Z', d, 1) + P(D, c, 0) + G(P(D, e, None), k=0.8), 0, -5))


for t in (
    ('plain', '#EBD9B4', sandD, '#F6EBD6'),
    ('battle', '#EFA48B', vermD, '#F6C3B0'),
    ('reward', '#FFDF94', saffD, '#FFEFC4'),
    ('care', '#C3DB9A', mossD, '#DCEDBD'),
    ('magic', '#B493C0', plumD, '#D3BBDB'),
    ('fog', '#8A84A6', '#4A4468', '#A39DBD'),
    ('goal', '#7FC0BA', tealD, '#B5DEDA'),
):
    tile(*t)
chest = (
    lambda c, d, o: (P('M-25 -14Q-25 -27 0 -27Q25 -27 25 -14V-6H-25Z', d, 0) + P('M-21 -8Q-20 -19 0 -19Q20 -19 21 -8Z', ink, None) if o else '')
    + P('M-25 -6H25V20H-25Z', c, 1)
    + ('' if o else P('M-25 -5Q-25 -22 0 -22Q25 -22 25 -5Z', c, 0))
    + P('M-25 -6H25V-1H-25Z', d, None)
    + P('M-19 -1H-13V20H-19ZM13 -1H19V20H13Z', d, None)
    + ('' if o else P(cut(14, 15, 3, -7, -9), 'url(#foil)', 0) + C(0, -2, 2.4, ink, None))
)
tent = (
    P('M-4 -31L18 -26L-4 -20Z', verm, 0)
    + P('M-4 -31H-1.5V-12H-4Z', ink, None)
    + P('M0 -20L28 20H-28Z', white, 1)
    + P('M0 -20L11 20H-11Z', verm, 0)
    + P('M0 -8L5 20H-5Z', ink, None)
    + P('M0 -20L28 20H20ZM0 -20L-28 20H-20Z', verm, None)
)
gate = (
    P('M-25 21V-8A25 25 0 0 1 25 -8V21H15V-6A15 15 0 0 0 -15 -6V21Z', 'url(#foil)', 1)
    + P('M-15 21V-6A15 15 0 0 1 15 -6V21Z', night, None)
    + star(0, 3, 11, '#FFE08A', 0, 0.5)
    + crown(0, -28, 22, 0)
)
foe = lambda c, d, e, k: G(MASK(c, d, e), k=k)
stew = (
    P('M-22 -4H22Q22 18 0 18Q-22 18 -22 -4Z', ink, 1)
    + E(0, -4, 22, 6, '#DDA465', 0)
    + E(-6, -5, 5, 2, moss)
    + E(6, -3, 4.4, 1.8, verm)
    + S('M-8 -14Q-12 -19 -8 -24M2 -14Q-2 -20 2 -26M11 -14Q7 -19 11 -24', white, 3.4)
)
bowl = P('M-22 -4H22Q22 18 0 18Q-22 18 -22 -4Z', ink, 1) + E(0, -4, 22, 6, '#57507A', 0) + S('M4 -6L19 -19', sandD, 4, 0)
harp = (
    P('M-18 20Q-22 -22 6 -26Q18 -26 20 -14Q10 -20 4 -12L-6 20Z', 'url(#foil)', 1)
    + ''.join(S(f'M{-12+5*i} {14-i}L{-7+6*i} {-19+2*i}', white, 1.8) for i in range(4))
    + P('M-22 18H2V25H-22Z', plum, 0)
)
box = P('M-20 0H20V22H-20Z', plum, 1) + P('M-20 0H0V22H-20Z', '#8D5A90', None)
jack = (
    S('M0 2L-6 -3L6 -7L-5 -11', saffD, 3.4)
    + C(0, -19, 10, '#FBD8BE', 0)
    + P('M-11 -21Q0 -36 11 -21L17 -29L13 -17Q0 -24 -13 -17L-17 -29Z', verm, 0)
    + E(-4, -17, 1.6, 2.2, ink)
    + E(4, -17, 1.6, 2.2, ink)
    + S('M-4 -13Q0 -10 4 -13', '#8E2A2A', 1.8)
    + box
)
fog = (
    ''.join(C(x, y, r, c, f) for x, y, r, c, f in ((-13, 5, 13, '#C6C0DA', 1), (13, 6, 12.6, '#C6C0DA', 1), (0, -5, 17, '#D9D4E8', 0)))
    + S('M-6 -10Q-5.6 -16 0 -16Q6.6 -16 6.6 -10Q6.6 -5.6 2 -4Q0 -3 0 0', plumD, 4.6)
    + C(0, 7, 3, plumD, None)
)
fallen = lambda c: G(
    P('M-17 -14Q0 -21 17 -14Q19 6 10 16L0 22L-10 16Q-19 6 -17 -14Z', c, 1)
    + P('M-13 -6L-5 2M-5 -6L-13 2M13 -6L5 2M5 -6L13 2', None, None).replace(
        'fill="None"', f'fill="none" stroke="{ink}" stroke-width="3.4" stroke-linecap="round"'
    )
    + P('M2 -18L-3 -9L4 -4L-1 5L2 8L7 -4L1 -9L6 -17Z', ink, None),
    0,
    9,
    (0.86, 0.62),
)
ICON = {
    'start': tent,
    'end': gate,
    'battle-1': foe('#8FBCD8', '#5F92B4', ink, 0.72),
    'battle-2': foe('#A877AC', plum, '#FFE9A6', 0.84),
    'battle-3': foe(verm, vermD, '#FFE08A', 0.95),
    'battle-4': foe('#3A3058', '#241C3E', '#FF9A70', 1.02) + crown(0, -15, 26, 0),
    'battle-done': fallen('#B9B0C8'),
    'reward-1': chest('#C98B4A', '#8A5A4A', 0),
    'reward-2': chest(verm, saff, 0),
    'reward-1-done': chest('#C98B4A', '#8A5A4A', 1),
    'reward-2-done': chest(verm, saff, 1),
    'recover': stew,
    'recover-done': bowl,
    'buff': harp,
    'buff-done': P('M-22 18H2V25H-22Z', plum, 0) + star(4, 4, 8, '#D3BBDB', 0, 0.4, 4) + star(-10, -6, 5, '#D3BBDB', None, 0.4, 4),
    'happening': jack,
    'happening-done': box + P('M-20 0H20L26 -8H-14Z', '#8D5A90', 0),
    'unknown': fog,
}
for n, s in ICON.items():
    put('dungeon-' + n, 72, 72, G(s, 0, 4))
# ---- what flies off from a tap -------------------------------------------------------------------------
put('paper-star', 16, 16, P(stard(0, 0, 7.6, 0.5), '#fff', None))
put('paper-bit', 16, 16, P('M-6.5 -3L5.5 -5L6.5 3L-5.5 5Z', '#fff', None))
# ---- something opens: the shackle jumps up behind its lock ------------------------------------
put('opening-crest', 200, 200, lace(0, 0, 84, 18, plum, None, 1) + C(0, 0, 74, 'url(#foil)', 0) + C(0, 0, 66, night, 'cut'))
put('opening-shackle', 160, 160, G(f'<path d="M-11 14V-11A11 11 0 0 1 11 -11V0" fill="none" stroke="#8A7FA8" stroke-width="7"/>', 0, -4, 2.6, f=1))
put('opening-lock', 160, 160, G(P(cut(44, 32, 5, -22, -4), 'url(#foil)', None) + P('M-4.5 14.5L-3 10A6 6 0 1 1 3 10L4.5 19H-4.5Z', ink, None), 0, -4, 2.6, f=2))
print(n_[0], 'values')
