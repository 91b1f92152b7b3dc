"""What the prop room gives along: a sign for each buff, 64 × 64."""
from signs import *


def bun(x, y, k=1):
    return G(P('M0 -22Q12 -20 24 6Q30 22 14 24H-14Q-30 22 -24 6Q-12 -20 0 -22Z', white, 1) + P('M-11 4H11V24H-11Z', '#2E4A3A', 0), x, y, k)


def spark(x, y, r, c='#FFE08A'):
    return star(x, y, r, c, 0, 0.38, 4)


def note(x, y, k, c=plum):
    return G(E(-6, 12, 7, 5.5, c, 0) + P('M-1 12V-16L16 -20V-12L3 -8V12Z', c, 0), x, y, k)


BUFFS = {
    # a rice ball as large as a head
    'rice-ball': G(bun(0, 0), 0, 2, 1.12) + P('M-28 -12Q-34 -18 -28 -24M28 -12Q34 -18 28 -24', 'none', None, x='stroke="#FFFFFF" stroke-width="3" stroke-linecap="round"'),
    # three coats, one over the other
    'layers': ''.join(G(P('M-9 -22L0 -14L9 -22L27 -13L22 2L15 -1V24H-15V-1L-22 2L-27 -13Z', c, 1), x, y, 0.94) for x, y, c in ((-4, -5, teal), (0, 0, saff), (4, 5, verm))) + P('M3 -8V28H6V-8Z', '#FFE3A0', None),
    'sword': G(P('M-5 -30L0 -36L5 -30V10H-5Z', '#DCE6EE', 1) + P('M0 -36L5 -30V10H0Z', '#A9BCCB', None) + P('M-14 9H14V15H-14Z', saff, 0) + P('M-4 15H4V29H-4Z', '#8A5A3C', 0) + C(0, 31, 5, verm, 0), 0, 2, 0.94, r=40) + spark(-18, -16, 8),
    'wand': G(P('M-3.500 -8H3.500V32H-3.500Z', '#5E3E86', 1) + P('M-4 26H4V32H-4Z', saff, None) + star(0, -16, 18, 'url(#foil)', 1, 0.48), 0, 0, 1, r=32) + spark(-16, -12, 7, white) + spark(20, 18, 6, white),
    'armour': P('M-20 -24L-9 -24Q0 -14 9 -24L20 -24L26 -8L20 -4V20Q0 32 -20 20V-4L-26 -8Z', '#C9A06A', 1) + P('M-14 -2H14V3H-14ZM-14 10H14V15H-14Z', '#A87C48', None) + P('M-5 -8L0 -14L5 -8L0 -2Z', verm, 0),
    'raincoat': P('M0 -28Q17 -28 17 -8L26 22Q0 32 -26 22L-17 -8Q-17 -28 0 -28Z', '#F2C04A', 1) + C(0, -10, 10.500, '#4A3A5A', 'cut') + P('M-1.500 4H1.500V25H-1.500Z', saffD, None) + ''.join(P(f'M{x} {y}Q{x+6} {y+9} {x} {y+11}Q{x-6} {y+9} {x} {y}Z', '#7FC4E8', 0) for x, y in ((-24, -26), (25, -22), (27, -2))),
    'slide': P('M-30 22H30V28H-30Z', '#8FC4E8', 0) + G(P('M-12 -22H6V2Q20 4 24 14Q24 20 18 20H-12Z', verm, 1) + P('M-14 -24H8V-16H-14Z', cream, 0) + P('M-12 16H24V21H-12Z', '#5A2A3A', None), 2, 0, 1, r=-12) + P('M-32 -10H-18V-6H-32ZM-34 2H-20V6H-34ZM-30 14H-18V18H-30Z', white, 0),
    'duel': ''.join(G(P('M-4 -28L0 -34L4 -28V12H-4Z', '#DCE6EE', 0) + P('M-10 11H10V16H-10ZM-3 16H3V27H-3Z', c, 0), s * 2, 0, 0.96 + s * 0.001, r=s * 42) for s, c in ((-1, blue), (1, verm))) + star(0, -8, 12, '#FFE08A', 0, 0.45, 8),
    'chorus': note(-14, 4, 1.1, verm) + note(8, -4, 1.3, plum) + note(20, 14, 0.8, teal),
    'finder': P('M0 24Q-30 14 -27 -10Q-14 -26 0 -24Q14 -26 27 -10Q30 14 0 24Z', '#FFC4B0', 1) + P('M0 22L-17 -15M0 22L-6 -22M0 22L6 -22M0 22L17 -15', 'none', None, x='stroke="#F0806A" stroke-width="3" stroke-linecap="round"') + P('M-9 20H9V27H-9Z', '#F0806A', 0) + spark(23, -22, 9, '#FFE08A'),
    'break': P('M-20 -8H16V12Q16 26 2 26H-6Q-20 26 -20 12Z', white, 1) + P('M16 -3H20Q29 -3 29 5Q29 14 18 14L17 9Q24 9 24 5Q24 2 20 2H16Z', white, 0) + P('M-20 -2H16V4H-20Z', teal, None) + P('M-10 -14Q-15 -20 -9 -25Q-5 -30 -9 -34L-5 -34Q1 -28 -4 -23Q-8 -18 -6 -14ZM4 -14Q-1 -20 5 -25Q9 -30 5 -34L9 -34Q15 -28 10 -23Q6 -18 8 -14Z', '#DCE6EE', None),
    'curtain': P('M-30 -28H30V-20H-30Z', plum, 1) + P('M-27 -20H0Q-2 2 -18 12V26H-27Z', verm, 1) + P('M27 -20H0Q2 2 18 12V26H27Z', vermD, 1) + P('M0 26C-13 22 -12 8 -4 0Q-3 8 1 10Q-2 -3 6 -10Q8 0 12 6Q16 20 0 26Z', '#F28A3A', 0) + P('M1 25Q-6 20 -1 12Q4 16 5 12Q9 20 1 25Z', '#FFE08A', None),
}
