"""The way into battle: rays behind a shield with crossed swords."""
from stage import *


def ray(i, n, c):
    a, b = (math.pi * 2 * (i + d) / n for d in (-0.25, 0.25))
    return f'M667 375L{667+1200*math.cos(a):.0f} {375+1200*math.sin(a):.0f}L{667+1200*math.cos(b):.0f} {375+1200*math.sin(b):.0f}Z'


s = (
    bg(plumD)
    + P(''.join(ray(i, 18, 0) for i in range(18)), plum, 2)
    + lace(667, 375, 330, 36, vermD, plumD)
    + C(667, 375, 268, verm, 2)
    + C(667, 375, 250, '#E4573F', None)
    + C(667, 375, 420, 'url(#glow)', None, 'opacity=".35"')
)
save('backgrounds/battle-call.svg', R - L, D - U, s, BOX)
sword = (
    P('M-13 70V-190L0 -222L13 -190V70Z', '#EEF2F5', None)
    + P('M0 -222L13 -190V70H0Z', '#B9C7D2', None)
    + P('M-44 66H44V86H-44Z', saff, 0)
    + P('M-9 86H9V138H-9Z', verm, 0)
    + C(0, 146, 15, saff, 0)
)
shield = 'M-104 -92Q-50 -84 0 -124Q50 -84 104 -92V14Q94 96 0 142Q-94 96 -104 14Z'
crest = (
    G(sword, 0, 10, r=42, f=2)
    + G(sword, 0, 10, r=-42, f=2)
    + P(shield, 'url(#foil)', 3)
    + G(P(shield, teal, 0) + P('M0 -124Q50 -84 104 -92V14Q94 96 0 142Z', tealD, None), 0, 1, 0.87)
    + star(0, 4, 62, 'url(#foil)', 1, 0.5)
    + crown(0, -112, 104, 2)
)
save('backgrounds/battle-crest.svg', 480, 440, crest, (-240, -220, 480, 440))
