"""Writes kitchen.svg: under the stage scraps of cards are melted into small bottles of colour. python3 kitchen.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from signs import *
from quests import on

paper.ROOT = os.path.join(here, '..')
copper, copperD, copperL = '#C9703E', '#8E4526', '#E99A66'


def bottle(x, y, c, k=1, h=46, cork=True):
    """A corked bottle with colour in it."""
    s = P(f'M-7 -{h+14}H7V-{h+2}Q18 -{h-6} 18 -{h-18}V-3Q18 0 14 0H-14Q-18 0 -18 -3V-{h-18}Q-18 -{h-6} -7 -{h+2}Z', '#CFE6EA', 1)
    s += P(f'M-14 -{h*.55:g}H14V-5Q14 -4 12 -4H-12Q-14 -4 -14 -5Z', c, None) + P(f'M-11 -{h-12}H-7V-8H-11Z', '#FFFFFF', None, x='opacity=".7"')
    return G(s + (P(f'M-8 -{h+24}H8V-{h+10}H-8Z', '#A9744C', 0) if cork else ''), x, y, k)


def scrap(x, y, k, r, c, d):
    """A torn corner of a card."""
    return G(P('M-26 -20L10 -26L24 -14L18 -2L26 12L4 24L-10 16L-24 20Z', cream, 1) + P('M-18 -13L8 -18L15 -9L10 1L15 9L3 15L-9 9L-17 11Z', c, None) + P('M-8 -6L6 -8L2 6Z', d, None), x, y, k, r=r)


def steam(x, y, h, c, s=1):
    """A coloured wisp, cut in one piece."""
    w = 26 * s
    return P(f'M{x-12} {y}Q{x-12-w} {y-h*.25:g} {x-4} {y-h*.48:g}Q{x+w} {y-h*.72:g} {x-2} {y-h}Q{x+w+26*s} {y-h*.76:g} {x+16} {y-h*.46:g}Q{x+6-w*.3:g} {y-h*.22:g} {x+14} {y}Z', c, 1)


def pot():
    """Its middle at 0, the rim 270 above its foot."""
    s = P('M-158 -218Q-176 -40 -104 0H104Q176 -40 158 -218Z', copper, 3) + P('M-158 -218Q-176 -40 -104 0H-60Q-132 -50 -116 -218Z', copperL, None, x='opacity=".55"') + P('M158 -218Q176 -40 104 0H40Q128 -50 116 -218Z', copperD, None, x='opacity=".6"')
    s += ''.join(C(x, -190, 6, copperL, 0) for x in range(-132, 140, 44))
    s += E(0, -226, 176, 34, copperD, 1) + E(0, -230, 168, 29, copperL, 0) + E(0, -229, 148, 22, '#4A2148', None)
    s += E(-30, -224, 92, 12, '#D9577A', None) + E(52, -230, 60, 9, saff, None) + E(-86, -231, 34, 6, teal, None)
    handle = P('M-164 -176Q-214 -176 -210 -130Q-206 -92 -166 -98V-114Q-190 -112 -192 -134Q-192 -158 -164 -158Z', '#4A3A50', 1)
    tap = P('M150 -92H210V-104H226V-92H236Q242 -92 242 -84V-58H222V-72H150Z', 'url(#foil)', 1) + P('M206 -128H230V-118H206ZM215 -120H221V-102H215Z', verm, 0)
    return handle + s + tap + P('M229 -56Q238 -42 232 -34Q226 -42 229 -56Z', '#D9577A', None)


def stove():
    s = P('M-190 0H190V150H-190Z', '#3A2F4E', 3) + P('M-206 -14H206V8H-206Z', '#544668', 1)
    s += P('M-104 130V66Q-104 34 0 34Q104 34 104 66V130Z', '#1B1228', 'cut') + C(0, 112, 90, 'url(#lamp)', None, 'opacity=".8"')
    f = lambda x, k, c: G(P('M0 0C-34 -8 -30 -40 -12 -56Q-10 -40 -2 -36Q-10 -66 8 -86Q12 -58 24 -44Q38 -18 0 0Z', c, 0), x, 130, k)
    s += ''.join(f(*a) for a in ((-58, 0.9, '#E8662F'), (56, 0.86, '#E8662F'), (0, 1.1, '#F2B33D'), (-30, 0.62, '#FFD978'), (32, 0.6, '#FFD978')))
    return s + P('M-112 126H112V140H-112Z', '#6A5A80', 0) + P(''.join(f'M{x} 60h6v68h-6Z' for x in (-62, -22, 18, 56)), '#2A2038', 0)


def kitchen():
    random.seed(5)
    b = bg('#2A1C30') + P(''.join(f'M{x} {U-20}h3V{D}h-3Z' for x in range(L, R, 96)), '#1E1424', None) + P(''.join(f'M{x} {U}h93V{D}h-93Z' for x in range(L + 3, R, 192)), '#2F2036', None)
    b += E(177, 420, 560, 460, 'url(#lamp)', k='opacity=".55"')
    b += P(f'M{L-20} {U-20}H{R+20}V-52H{L-20}Z', '#4A3036', 3) + P(f'M{L-20} -60H{R+20}V-52H{L-20}Z', '#6E4A48', None) + ''.join(P(f'M{x} {U-20}h44V-36h-44Z', '#5E3E40', 1) for x in (-150, 330, 810, 1290))
    # the shelf with what is done
    b += P('M-70 288H424V304H-70Z', '#8A5A3C', 2) + P('M-40 304H-26V346L-40 326ZM380 304H394V326L380 346Z', '#6A422C', 1)
    cols = (verm, teal, saff, '#8A74C4', '#D9577A', moss, sky, '#E8662F')
    b += ''.join(bottle(-34 + i * 60, 288, c, (1.1, 0.86, 1, 1.2, 0.9, 1.05, 0.84, 1.1)[i]) for i, c in enumerate(cols))
    b += P(f'M{L-20} 792H{R+20}V{D+20}H{L-20}Z', '#3E2836', 2) + P(f'M{L-20} 792H{R+20}V798H{L-20}Z', '#6A4650', None)
    b += steam(90, 446, 150, '#D9577A', 1) + steam(180, 440, 196, '#F2B33D', -1) + steam(262, 446, 140, '#4FA8A8', 1)
    b += G(stove(), 177, 660) + G(pot(), 177, 652)
    b += G(P('M-30 0H30V-10H-30Z', '#6A422C', 1), 409, 660) + bottle(409, 650, '#D9577A', 0.9, 40, False)
    for x, y, k, r, c, d in ((60, 396, 0.9, 20, '#E9604A', '#F2B33D'), (140, 372, 1, -30, '#7FB7D9', blueD), (230, 392, 0.85, 60, '#9DBB66', mossD), (300, 360, 0.9, -10, '#F2B33D', verm), (20, 352, 0.7, 80, '#8A74C4', white)):
        b += scrap(x, y, k, r, c, d)
    heap = ''.join(scrap(-150 + random.randint(0, 130), 770 + random.randint(0, 50), random.choice((0.8, 1, 1.1)), random.randint(0, 360), random.choice(cols), white) for _ in range(13))
    b += heap
    # what hangs at the top, over the calm wall
    hook = lambda x, s: C(x, -30, 5, saff, 0) + G(s, x, -30)
    ladle = P('M-4 0H4V96H-4Z', '#8E7AA0', 1) + P('M-30 92H30Q30 130 0 130Q-30 130 -30 92Z', '#A08CB4', 1)
    rag = lambda c, d: P('M0 0L26 14L34 88L14 78L0 96L-16 80L-34 90L-24 14Z', c, 1) + C(-6, 46, 9, d, None) + C(12, 62, 6, d, None) + C(8, 32, 5, white, None)
    return b + hook(700, ladle) + hook(800, rag('#5A4A6E', '#D9577A')) + hook(900, G(ladle, 0, 0, 0.8)) + hook(1290, rag('#4E5A74', saff)) + hook(1380, ladle) + hook(1470, rag('#5A4A6E', teal))


if __name__ == '__main__':
    save('kitchen.svg', R - L, D - U, kitchen(), BOX)
