"""Writes rooms/, where rewards are unwrapped, deeds are written down and days are counted, and art/ beside them. python3 pictures.py"""
import os
import random
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from halls import on, pencil, roll
from lettering import outline

paper.ROOT = os.path.join(here, '..')
CX = 667


def letters(words, size, fill, x, y, f=None):
    """Centred at a point."""
    d, box = outline(words, size)
    return G(P(d, fill, f), x - (box[0] + box[2]) / 2, y - (box[1] + box[3]) / 2)


def bow(x, y, k, c=saff, d=saffD):
    half = P('M0 0Q-28 -54 -84 -44Q-98 -8 -80 20Q-34 26 0 0Z', c, 1) + P('M-14 -2Q-40 -24 -70 -20Q-74 -2 -62 6Q-34 10 -14 -2Z', d, None)
    tails = P('M-6 6L-52 74L-34 78L-22 92L8 8Z', d, 1) + P('M6 6L52 74L34 78L22 92L-8 8Z', d, 1)
    return G(tails + half + f'<g transform="scale(-1 1)">{half}</g>' + P(cut(36, 34, 8, -18, -17), c, 1), x, y, k)


def unwrapping():
    """A box so large that the whole stage fits into its light."""
    b = bg('#1D1836') + lace(CX, 330, 620, 44, '#261F45', '#1D1836') + C(CX, 330, 520, '#31285A', 3) + C(CX, 330, 410, '#42326A', 3) + C(CX, 330, 300, '#573E78', 3)
    b += C(CX, 360, 560, 'url(#lamp)', None, 'opacity=".5"')
    b += floor(668, '#3A2A50', '#2E2142', '#6B4A78')
    box = P('M-330 0H330L302 -42H-302Z', '#7E241F', 1) + E(0, -20, 286, 26, '#FFF3C8', None, 'opacity=".85"') + E(0, -60, 330, 110, 'url(#glow)', None, 'opacity=".8"')
    box += P('M-340 -4H340L318 190H-318Z', verm, 3) + P('M-340 -4H340L337 22H-337Z', vermD, None)
    box += P('M-258 -4H-198L-190 190H-246ZM258 -4H198L190 190H246Z', saff, 1)
    box += P(''.join(stard(x, y, 12, 0.5) for x, y in ((-292, 70), (-140, 108), (-60, 60), (60, 60), (140, 108), (292, 70))), '#F08A80', None)
    lid = P(cut(300, 64, 8, -150, -32), verm, 2) + P('M-34 -32H34V32H-34Z', saff, 0) + bow(0, -34, 0.9)
    return b + G(lid, 172, 668, 1, r=-24) + G(lid, 1180, 676, 0.9, r=20).replace(verm, teal).replace(saffD, '#D8C6A4') + G(box, CX, 690)


def spines(x0, x1, y, h, rnd):
    """A shelf of books: one path for each colour."""
    cols = ['#7E3A3A', '#38506E', '#5A6A42', '#8A6A3C', '#5C3A66', '#3E6464']
    paths = {c: '' for c in cols}
    x = x0
    while x < x1 - 14:
        w, t = rnd.choice((16, 20, 24, 30)), rnd.choice((0, 0, 8, 16, 26))
        if rnd.random() > 0.12:
            paths[rnd.choice(cols)] += f'M{x} {y}v-{h-t}h{w-2}v{h-t}z'
        x += w
    return ''.join(P(d, c, None) for c, d in paths.items() if d) + P(f'M{x0-8} {y}H{x1+8}v14H{x0-8}Z', '#5E3C2C', 1)


def ledger():
    """The old storyteller's study. Her book lies open, as large as the screen allows."""
    rnd = random.Random(9)
    b = bg('#3B2530') + ''.join(spines(x, x + 330, y, 108, rnd) for y in (58, 198, 338, 478, 618) for x in (-190, 170, 530, 890, 1250))
    b += P(f'M{L} {U}H{R}V{D}H{L}Z', '#241526', None, x='opacity=".45"') + C(230, 250, 420, 'url(#lamp)', None, 'opacity=".75"')
    b += P(f'M{L-20} 640H{R+20}V{D+20}H{L-20}Z', '#7A4E32', 3) + P(f'M{L-20} 640H{R+20}v7H{L-20}Z', '#A87048', None)
    b += P(cut(930, 650, 16, 398, 112), '#6B2A2E', 3) + P(cut(912, 632, 10, 407, 121), '#8A3A38', None)
    b += P('M420 134H1300V754H420Z', '#D8C6A4', 1) + P('M416 128H1296V748H416Z', '#E9DABA', 1) + P('M412 122H1292V742H412Z', cream, 1)
    b += P('M412 122h34V742h-34Z', 'url(#shade)', None, x='opacity=".25"')
    b += G(P('M-16 0H16V-8H-16ZM-12 -8H12V-52Q0 -60 -12 -52Z', white, 1) + P('M0 -96Q16 -74 0 -56Q-16 -74 0 -96Z', '#FFC46A', None) + C(0, -76, 70, 'url(#lamp)', None), 60, 668, 1.2)
    return b


def lesson():
    """The desk at which a 座長 learns her trade: a large sheet, a brush, ink."""
    b = bg('#6A4632') + P(''.join(f'M{L-20} {y}H{R+20}v3H{L-20}Z' for y in range(-90, 880, 96)), '#573826', None)
    b += E(520, 380, 900, 520, 'url(#lamp)', k='opacity=".3"')
    b += P(cut(968, 652, 12, 22, 86), '#2E4A46', 3) + P(cut(952, 636, 10, 30, 94), '#38594F', None)
    b += P('M52 112H968V720H52Z', white, 2) + P(''.join(f'M{x} 124v584h1.6v-584z' for x in (360, 664)) + 'M66 412h888v1.6H66Z', '#E6D6BC', None)
    b += P('M400 92H624V116H400Z', '#4A4658', 2) + P('M400 92H624V97H400Z', '#6E6A80', None)
    stone = P(cut(150, 96, 18, -75, -48), '#33304A', 2) + E(0, 6, 54, 28, '#15131F') + E(-14, -2, 22, 8, '#4E4A6A')
    brush = P('M-7 -150H7L5 60H-5Z', '#B5793E', 1) + P('M-7 -150H7V-138H-7Z', verm, None) + P('M-6 60H6Q14 92 0 126Q-14 92 -6 60Z', '#15131F', 0)
    b += G(stone, 1250, 676, 0.94) + G(brush, 1128, 700, 0.86, r=68)
    # What else lies on the desk is seen on wider and higher screens.
    book = lambda x, y, c, r: G(P('M-72 -92H72V92H-72Z', c, 3) + P('M-72 -92H-52V92H-72Z', mix(c, '#000000', 0.25), None) + P('M-30 -58H52V-10H-30Z', cream, 0) + star(11, 42, 20, saff, 0), x, y, r=r)
    tea = C(0, 0, 62, cream, 2) + C(0, 0, 42, '#E4D3B4', 'cut') + C(0, 0, 37, '#8FA85A', None) + E(-10, -12, 14, 8, '#A9BF74')
    b += book(-112, 250, verm, -7) + book(-96, 300, '#2F6E7A', 9) + on('letter', -104, 520, 2, -12) + on('crown', -112, 690, 1.7, 8)
    b += G(tea, 1446, 210) + on('sugar-stars', 1440, 390, 1.7, 6) + roll(1372, 566, 210, -7) + on('feather', 1452, 690, 2.3, 20)
    b += roll(160, 14, 250, 3, '#DDF1FA', blue) + pencil(560, 22, -4, teal) + on('letter', 880, 12, 1.7, 8) + on('thread', 1090, 18, 1.5, 30)
    return b + pencil(150, 806, 4, verm) + on('paper', 480, 812, 1.7, -8) + roll(640, 812, 240, -2) + on('medal-gold', 1010, 816, 1.5, -8) + on('scissors', 1200, 812, 1.7, 64)


def morning():
    """The curtain goes up for a new day."""
    b = bg('#F3C98B') + C(CX, 470, 620, '#F7D69C', 3) + C(CX, 470, 470, '#FBE3AE', 3) + C(CX, 470, 330, '#FFEFC4', 3)
    rays = ''.join(
        P(f'M{CX} 470L{CX+1400*math.cos(a-.05):.0f} {470+1400*math.sin(a-.05):.0f}L{CX+1400*math.cos(a+.05):.0f} {470+1400*math.sin(a+.05):.0f}Z', '#FFF3D0', None)
        for a in (math.pi + math.pi * i / 12 for i in range(13)))
    b += G(rays, a='opacity=".5"') + cloud(250, 190, 1.1) + cloud(1060, 150, 0.9) + cloud(860, 262, 0.6)
    b += strip([(0, 470), (300, 430), (700, 480), (1040, 424), (1334, 470)], '#8FB26A') + strip([(0, 530), (420, 500), (900, 540), (1334, 506)], '#6E8F4E')
    b += garland(150, 64, CX, 64, 40, 9, [verm, saff, teal], False, flags=True) + garland(CX, 64, 1184, 64, 40, 9, [saff, teal, verm], False, flags=True)
    return b + floor(560, '#B4693C', '#96532F', '#E8A860') + curtain() + pelmet()


def first_night():
    """Lanterns all over the stage: somebody new has come."""
    b = bg('#2A2450') + C(CX, 400, 620, '#352C62', 3) + C(CX, 400, 460, '#453876', 3) + C(CX, 400, 310, '#5C4688', 3)
    b += sparkle(((150, 150, 9), (330, 250, 7), (520, 120, 8), (840, 150, 7), (1010, 230, 9), (1180, 130, 8)), '#FFE9B0')
    for y, sag in ((70, 60), (150, 80)):
        b += garland(60, y, CX, y + 10, sag, 6, [verm, saff, '#E8804A']) + garland(CX, y + 10, 1274, y, sag, 6, [saff, '#E8804A', verm])
    b += floor(560, '#7A4A5C', '#5E3648', '#C98B6A') + beam(200, 470, 700, 190, o=0.5) + beam(1134, 860, 700, 190, o=0.4)
    plumes = ('#8A4A8E', '#7A4080', '#5E3068')
    return b + curtain(plumes) + pelmet(plumes, '#2E1838')


for name, body in (('unwrapping', unwrapping()), ('ledger', ledger()), ('lesson', lesson()), ('morning', morning()), ('first-night', first_night())):
    home = {'lesson': '../panel_mission/', 'unwrapping': '../reward/', 'morning': '../login_bonus/', 'first-night': '../login_bonus/'}.get(name, '')
    paper.save(f'{home}rooms/{name}.svg', 1750, 1000, body, (L, U, R - L, D - U))

# What is written on the sheets of 座長の手習い: the title with its seal, and the ticket that waits at the end.
seal = G(P(cut(54, 54, 6, -27, -27), verm, None) + letters('座', 36, white, 0, 0), r=-4)
title = letters('座長の', 44, ink, 150, 40) + letters('手習い', 62, ink, 150, 104) + G(seal, 282, 104)
paper.save('../panel_mission/art/title-1.svg', 330, 150, title)


def star_ticket(k=1):
    return G(G(P(ticket(190, 108, 12, 9), 'url(#foil)', 2), -95, -54) + P('M-70 -38H70V38H-70Z', '#FFF3C8', None, x='opacity=".5"') + star(0, 0, 36, verm, 1) + star(0, 0, 18, white, None), r=-9, k=k)


halo = ''.join(P(f'M0 0L{130*math.cos(a-.12):.0f} {130*math.sin(a-.12):.0f}L{130*math.cos(a+.12):.0f} {130*math.sin(a+.12):.0f}Z', saff, None, x='opacity=".3"') for a in (math.pi * i / 8 for i in range(16)))
paper.save('../panel_mission/art/reward-1.svg', 270, 220, halo + star_ticket(), (-135, -110, 270, 220))
banner = P('M0 0H284V156H0Z', '#38594F', None) + P('M14 12H270V144H14Z', white, 1)
banner += letters('手習い', 46, ink, 92, 80) + G(star_ticket(0.5), 218, 54) + G(P('M-7 -60H7L5 30H-5Z', '#B5793E', 1) + P('M-6 30H6Q12 50 0 70Q-12 50 -6 30Z', ink, 0), 204, 100, 0.5, r=66)
paper.save('../panel_mission/art/banner-1.svg', 284, 156, banner)
d = lace(0, 0, 120, 26, verm, None, 3) + C(0, 0, 102, white, None) + C(0, 0, 96, verm, None) + letters('修了', 84, white, 0, 0)
paper.save('../panel_mission/art/complete.svg', 270, 270, G(d, r=-8), (-135, -135, 270, 270))
d = C(0, 0, 62, verm, 1) + C(0, 0, 53, white, None) + C(0, 0, 49, verm, None) + letters('受取', 40, white, 0, 0)
paper.save('../login_bonus/art/got.svg', 134, 134, d, (-67, -65, 134, 134))
