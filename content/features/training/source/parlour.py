"""Writes rooms/ and props/: the room where Kings take tea, and the table in it. python3 parlour.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from halls import *

paper.ROOT = os.path.join(here, '..')
ARCHED = 'M-{0} {1}V-{2}Q-{0} -{3} 0 -{3}Q{0} -{3} {0} -{2}V{1}Z'


def window():
    """An arched window on an evening in town. 0, 0 is its middle."""
    hole_ = ARCHED.format(210, 230, 60, 270)
    town = ''.join(
        P(f'M{x} 232V{y}L{x+w/2:g} {y-34}L{x+w} {y}V232Z', c, 0) + P(f'M{x+w/2-9:g} {y+24}h18v24h-18Z', '#FFD98A', None)
        for x, y, w, c in ((-216, 120, 88, '#3B3A72'), (-120, 150, 70, '#4A4786'), (-44, 106, 84, '#3B3A72'), (48, 146, 74, '#4A4786'), (128, 112, 92, '#3B3A72'))
    )
    sky = P('M-220 240V-280H220V240Z', '#5B62A8', None) + E(0, 240, 330, 230, '#E98F6A', None, 'opacity=".55"') + E(0, 250, 250, 130, '#FFC27A', None, 'opacity=".6"')
    moon = G(P('M9 -34A36 36 0 1 0 36 14A30 30 0 0 1 9 -34Z', '#FFF0C0', 1), 96, -150)
    stars = ''.join(star(x, y, r, '#FFF0C0', None) for x, y, r in ((-130, -120, 7), (-70, -196, 5), (-160, -30, 5), (20, -90, 4), (150, -50, 6), (-20, -220, 6)))
    bars = P('M-5 -270H5V230H-5ZM-210 -56H210V-46H-210Z', '#F3E4C4', 1)
    return (
        P(ARCHED.format(236, 256, 70, 300), '#F3E4C4', 2)
        + P(hole_, '#5B62A8', 'cut')
        + f'<clipPath id="pane"><path d="{hole_}"/></clipPath><g clip-path="url(#pane)">{sky}{moon}{stars}{town}</g>'
        + bars
        + P('M-262 246H262V272H-262Z', '#D8B98A', 2)
    )


def curtain(q):
    """Drawn aside and tied."""
    d = f'M{q*270} -330H{q*128}Q{q*150} -60 {q*236} 40L{q*258} 300H{q*330}V-330Z'
    return P(d, '#C5503C', 2) + P(f'M{q*290} -330H{q*262}Q{q*258} -60 {q*266} 30L{q*284} 300H{q*304}L{q*280} 30Q{q*284} -80 {q*290} -330Z', '#A83E30', None) + P(f'M{q*206} 20L{q*330} 34V58L{q*210} 46Z', saff, 1)


def parlour():
    b = bg('#2E5E66') + stripes('#33666E', 74) + P(''.join(f'M{x} {y}l9 -13l9 13l-9 13Z' for x in range(L + 9, R, 74) for y in range(-90, 520, 86)), '#3E757C', None)
    b += E(300, 330, 620, 420, 'url(#lamp)', k='opacity=".4"') + G(window(), 300, 300) + G(curtain(-1) + curtain(1), 300, 300) + P('M-60 -40H660V-18H-60Z', saffD, 2)
    b += dado(560, 70, '#7A4A3A', '#6A3E30', '#A8694A') + planks(630, '#A86F4C', '#8A5638', '#C98F68')
    sofa = P('M-150 0V-120Q-150 -170 -100 -170H100Q150 -170 150 -120V0Z', '#B24A5A', 2) + P('M-170 0V-70Q-170 -96 -146 -96Q-122 -96 -122 -70V0ZM170 0V-70Q170 -96 146 -96Q122 -96 122 -70V0Z', '#C95E6C', 1) + P('M-122 0V-54H122V0Z', '#D9788A', 1)
    return b + G(sofa, -110, 690, 0.9) + on('bouquet', 1460, 600, 2.2)


def cup(x, y, c, k=1):
    steam = f'<path d="M-8 -52q-9 -12 0 -24t0 -24M12 -52q-9 -12 0 -24t0 -24" fill="none" stroke="#FFFFFF" stroke-opacity=".5" stroke-width="5" stroke-linecap="round"/>'
    return G(steam + E(0, 2, 44, 10, white, 1) + P('M-28 -38H28Q28 0 0 0Q-28 0 -28 -38Z', c, 1) + P('M27 -32Q48 -32 44 -16Q40 -4 20 -8L22 -14Q36 -12 37 -20Q38 -26 26 -25Z', c, 0) + E(0, -38, 28, 7, '#8A4A2C', 0), x, y, k)


def table():
    """760 × 260, seen from the front; whoever sits behind it is covered to the waist."""
    top = P('M10 66Q10 44 40 44H720Q750 44 750 66L758 212H2Z', white, 3) + P('M10 66Q10 44 40 44H720Q750 44 750 66L751 82H9Z', '#FFFDF5', None)
    lace_ = P('M2 150' + ''.join(f'q21 34 42 0' for _ in range(18)) + 'V212H2Z', '#E6D3DC', None) + ''.join(C(23 + 42 * i, 152, 5, verm if i % 2 else saff, None) for i in range(18))
    pot = P('M-52 0Q-70 -64 -26 -76H26Q70 -64 52 0Z', sky, 1) + P('M-62 -46Q-98 -70 -98 -92L-84 -94Q-76 -70 -50 -60Z', sky, 0) + P('M56 -62Q96 -66 84 -28Q76 -6 48 -14L50 -26Q70 -20 73 -34Q76 -50 55 -48Z', sky, 0) + P('M-30 -76Q0 -96 30 -76Z', blueD, 0) + C(0, -92, 8, saff, 0) + star(0, -36, 16, white, None)
    cake = E(0, 2, 74, 13, white, 1) + P('M-54 0V-44H54V0Z', '#F3C9A4', 1) + P('M-54 -44H54V-28' + ''.join('q-9 14 -18 0' for _ in range(6)) + 'Z', white, 0) + ''.join(C(x, -52, 10, verm, 0) for x in (-34, 0, 34))
    return top + lace_ + G(pot, 150, 62) + cup(282, 60, blush) + G(cake, 420, 62) + cup(556, 60, '#8FBF9A') + on('bouquet', 664, 26, 1.25)


def podium():
    """540 × 230: a block to practise on. It hides where a King's picture ends, also on high screens."""
    steps = P('M40 26H500L520 60H20Z', '#A84A54', 1) + P('M20 60H520V230H20Z', '#8A3A44', 2) + P('M20 60H520V70H20Z', saff, None) + P('M44 92H496V206H44Z', '#7A3040', 'cut')
    return steps + ''.join(star(x, 150, 15, saffD, 0) for x in (100, 440)) + P('M60 96H480V100H60Z', '#5E2230', None)


if __name__ == '__main__':
    for folder in ('../props', '../rooms'):
        os.makedirs(os.path.join(here, folder), exist_ok=True)
    save('rooms/parlour.svg', R - L, D - U, parlour(), BOX)
    save('props/tea-table.svg', 760, 262, table(), (0, -48, 760, 262))
    save('props/podium.svg', 540, 232, podium())
    save('props/heart.svg', 44, 40, P('M22 37Q2 24 2 12Q2 2 12 2Q19 2 22 9Q25 2 32 2Q42 2 42 12Q42 24 22 37Z', verm, 0))
