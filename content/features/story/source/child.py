"""Who has won against カガリ: five years old, with a lantern for her grandmother's shoes. Made of the same pieces as the portraits."""
import os
import sys

sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), '../../../characters/source'))
from kit import G, P, SAFF, VERM, WHITE, faces, face_shape, fist, grad, limb, mix, sleeve

SKIN, HAIR, KIMONO = '#F7D3B5', 'url(#child-hair)', '#F0A23C'
DEFS = {'child-hair': grad('child-hair', '#7A4A3C', '#4A2A2A'), 'iris': grad('iris', '#4A2418', '#A8683A')}


def star(x, y):
    return P(f'M{x},{y-11}l3,7l8,1l-6,5l2,8l-7,-4l-7,4l2,-8l-6,-5l8,-1Z', '#FFE3A0', None)


def bun(m):
    return P(f'M{m*62},-166C{m*56},-214 {m*104},-232 {m*132},-206C{m*158},-180 {m*142},-138 {m*108},-134C{m*84},-132 {m*66},-144 {m*62},-166Z', HAIR, 'p2') + P(
        f'M{m*56},-150Q{m*74},-124 {m*104},-122L{m*108},-138Q{m*82},-142 {m*66},-164Z', VERM, 'p1'
    )


def head():
    look = dict(
        skin=SKIN,
        turn=-7,
        ex=46,
        ey=26,
        nose='button',
        shape='round',
        eye=dict(w=57, h=64, lift=2, lash=7, wing=0.6, glow='#F2B070', ink='#2A1820'),
        brow='#5A342C',
        bw=40,
        bt=8,
        bg=12,
        my=88,
        cheek=1.4,
        faces=dict(calm=('open', 'open', 0, -3, 7)),
    )
    under, over = faces(look, only='calm')
    back = P('M-108,-70C-128,10 -122,70 -112,112Q0,132 112,112C122,70 128,10 108,-70Z', HAIR, 'p2')
    fringe = (
        P('M-112,92C-134,-20 -124,-170 0,-172C124,-170 134,-20 112,92Q98,70 96,10L88,-60H-88L-96,10Q-98,70 -112,92Z', HAIR, 'p2')
        + P(
            'M-100,-24C-110,-110 -70,-158 0,-158C70,-158 110,-110 100,-24Q84,-34 72,-46L60,-36Q46,-46 36,-58L22,-42Q4,-50 -8,-62L-22,-42Q-36,-48 -48,-58'
            'L-62,-36Q-84,-34 -100,-24Z',
            HAIR,
            'p2',
        )
        + P('M-72,-112C-40,-142 20,-146 62,-124C24,-130 -30,-126 -64,-98Z', '#A8705A', None)
    )
    return G('child-head', back, bun(-1), bun(1), P(face_shape('round', -7), SKIN, 'p2'), under, fringe, over, t='translate(-44 -44) rotate(-3) scale(.66)')


def lantern(x, y):
    """It hangs from the rod in her hand."""
    return (
        f'<circle cx="{x}" cy="{y+58}" r="80" fill="url(#lamp)"/>'
        + P(f'M{x-34},{y}H{x+34}V{y+12}H{x-34}ZM{x-34},{y+100}H{x+34}V{y+112}H{x-34}Z', VERM, 'p1')
        + P(f'M{x-28},{y+12}H{x+28}C{x+60},{y+32} {x+60},{y+80} {x+28},{y+100}H{x-28}C{x-60},{y+80} {x-60},{y+32} {x-28},{y+12}Z', '#FFD98A', 'p1')
        + f'<path d="M{x-46},{y+38}Q{x},{y+48} {x+46},{y+38}M{x-46},{y+74}Q{x},{y+84} {x+46},{y+74}" '
        'fill="none" stroke="#E8862F" stroke-width="4" stroke-linecap="round"/>'
    )


def child():
    dark = mix(KIMONO, '#7A2F2A', 0.3)
    body = (
        P('M-96,46Q-44,18 8,46Q40,60 44,96L54,196H-142L-132,96Q-128,60 -96,46Z', KIMONO, 'p2')
        + P('M-62,22H-26V52L-44,74L-62,52Z', mix(SKIN, '#A8412F', 0.2), None)
        + P('M-66,30L-80,42L-34,112L-14,112Z', WHITE, 'p1')
        + P('M-22,30L-8,42L-62,112L-78,112Z', WHITE, 'p1')
        + P('M-133,110H45L48,146H-137Z', VERM, 'p1')
        + P('M-134,124H46V131H-135Z', SAFF, None)
        + ''.join(star(x, y) for x, y in ((-102, 84), (14, 80), (-110, 172), (-46, 176), (22, 170)))
    )
    resting = P(limb(-112, 74, -140, 128, 40, 44), KIMONO, 'p1') + P('M-164,112L-118,120L-112,196H-176Z', KIMONO, 'p2')
    resting += P('M-172,176H-113L-112,190H-174Z', dark, None)
    raised = P(limb(16, 74, 58, 106, 42, 40), KIMONO, 'p1') + sleeve(58, 106, 102, 56, 40, 62, KIMONO, dark, 9, 'p2')
    rod = P('M104,12L110,10L139,72L133,74Z', '#8A4B32', 'p1')
    return f'<g transform="translate(2 0)">{resting}{body}{lantern(136,68)}{rod}{fist(112,39,-22,SKIN,.66)}{raised}{head()}</g>'
