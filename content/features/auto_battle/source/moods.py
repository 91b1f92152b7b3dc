"""The four moods of the music production: ground, turning disc, and what is seen through the window in it. python3 moods.py"""
import os, sys, math, random

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper, stage

stage.L, stage.R, stage.U, stage.D = -262, 1598, -54, 804
from paper import *
from stage import *

paper.ROOT = os.path.join(here, '..')
CX, CY = 667, 350  # the disc's middle on a screen of 1334 × 750
BOX = (-253, -45, 1840, 840)
both = lambda s: s + f'<g transform="translate(1334 0) scale(-1 1)">{s}</g>'
S = lambda d, c, w=4, f=None: f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"' + (f' filter="url(#p{f})"' if f is not None else '') + '/>'


def spokes(n, f):
    return ''.join(f'<g transform="rotate({360*i/n:g})">{f(i)}</g>' for i in range(n))


def foot(c, e):
    """The song's words lie here."""
    return P(f'M{L-80} 664H{R+80}V{D+20}H{L-80}Z', c, 3) + P(f'M{L-80} 664H{R+80}V669H{L-80}Z', e, None)


# ---- 00: a day by the sea -----------------------------------------------------------------------------------------------
def sea():
    b = bg('#A9DCE0') + rings(CX, CY, (860, '#B7E2E2'), (690, '#C6E8E2'), (540, '#D8EFE2'), (420, '#EAF5E4'))
    b += ''.join(cloud(x, y, k, white, '#6FA9B4') for x, y, k in ((-130, 150, 1.1), (90, 232, 0.8), (250, 120, 0.7), (1090, 130, 0.8), (1260, 240, 0.9), (1460, 150, 1.1)))
    b += strip([(-160, 470), (100, 410), (330, 480), (667, 500), (1010, 480), (1240, 400), (1490, 470)], '#8CC4B4', 2)
    b += strip([(-180, 500), (160, 470), (400, 520), (667, 530), (940, 520), (1180, 466), (1500, 500)], '#6FAFA4', 2)
    b += both(tower(20, 478, 40, 66, white, '#E0665E', 0, 1, verm) + tower(-30, 488, 32, 44, '#F3E4C4', '#3E78A8', 0, 1) + tree(84, 486, 0.6, '#4F8F78', 1) + tree(-90, 496, 0.7, '#5FA08A', 1))
    b += wave(540, 15, 96, '#5E9EB8', 2, 0, 804) + wave(572, 15, 110, '#4B8CAA', 2, 40, 804) + strip([(0, 606), (330, 590), (667, 604), (1004, 590), (1334, 606)], '#E9D6A6', 2)
    return b + both(P('M40 640Q50 618 70 640Q92 622 98 644Z', '#F0A08A', 1) + star(180, 640, 13, '#F2B33D', 1)) + foot('#1E4F60', '#7FC9C4')


def compass():
    d = lace(0, 0, 306, 48, '#3E8FA4', None, 2) + C(0, 0, 290, '#DDF1EC', 0)
    d += spokes(32, lambda i: P('M-3 -282H3V-262H-3Z' if i % 4 else 'M-13 -252L0 -288L13 -252Z', ('#7FC4C8', verm if i == 0 else '#2C8C8C')[i % 4 == 0], None))
    return d + C(0, 0, 248, '#3E8FA4', 1) + C(0, 0, 236, '#174A5C', 'cut')


def voyage():
    s = '<rect x="-280" y="-280" width="560" height="560" fill="#8CCBE0"/>' + ''.join(C(0, 10, r, c, 1) for r, c in ((230, '#A9DAE4'), (170, '#F3EBC0'), (112, '#FFE08A')))
    s += cloud(-130, -110, 0.7) + cloud(130, -80, 0.6)
    w = lambda y, c: P(f'M-300 300V{y}' + ''.join('q18 -18 44 -14q-8 14 16 14' for _ in range(10)) + 'V300Z', c, 2)
    return s + w(84, '#3E8FB4') + ship(0, 110, 1.06, verm, white, saff) + w(124, '#2F78A0') + w(168, '#246088')


def waved(r, a, n):
    p = [((r + a * math.cos(n * t)) * math.cos(t), (r + a * math.cos(n * t)) * math.sin(t)) for t in [2 * math.pi * i / 120 for i in range(120)]]
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in p) + 'Z'


# ---- 01: the fair ---------------------------------------------------------------------------------------------------------------------
def balloon(x, y, c, k=1):
    return G(S('M0 46Q10 90 -4 150', '#A8566A', 2.4) + P('M0 -46Q36 -46 36 -8Q34 26 6 42L10 50H-10L-6 42Q-34 26 -36 -8Q-36 -46 0 -46Z', c, 1) + P('M-20 -10Q-18 -30 -4 -34Q-12 -22 -12 -6Z', white, None, x='opacity=".7"'), x, y, k)


def fair():
    b = bg('#F59AA0') + rings(CX, CY, (860, '#F7AAA6'), (690, '#FABDAA'), (540, '#FCD2AE'), (420, '#FFE6BE'))
    b += both(
        balloon(250, 180, verm, 0.9)
        + balloon(170, 240, saff, 1.1)
        + balloon(60, 160, '#E87AA4', 1)
        + balloon(-60, 230, teal, 1.1)
        + balloon(-190, 170, white, 1.2)
    )
    b += strip([(-160, 500), (160, 470), (420, 510), (667, 520), (914, 510), (1174, 470), (1490, 500)], '#E8798A', 2)

    def tent(x, y, k, c):
        return G(
            P('M-120 0V-90H120V0Z', white, 1)
            + P(''.join(f'M{-120+i*48} 0V-90h24V0Z' for i in range(5)), c, None)
            + P('M-140 -86Q-60 -130 0 -200Q60 -130 140 -86Z', c, 2)
            + P('M-84 -86Q-36 -130 0 -200Q-20 -130 -28 -86ZM84 -86Q36 -130 0 -200Q20 -130 28 -86Z', white, None)
            + P(''.join(f'M{-140+i*40} -88a20 17 0 0 0 40 0Z' for i in range(7)), saff, 1)
            + P('M-30 0V-40A30 30 0 0 1 30 -40V0Z', '#8A2F4A', 'cut')
            + P('M-2 -196V-236L34 -224L2 -212V-196Z', saff, 0),
            x,
            y,
            k,
        )

    b += both(tent(-10, 560, 1, '#E0566A') + tent(-210, 572, 0.9, '#F0A23D'))
    b += garland(-260, 70, 330, 96, 46, 11, (saff, white, '#E0566A', teal), False, 0.9, True) + garland(1004, 96, 1594, 70, 46, 11, (saff, white, '#E0566A', teal), False, 0.9, True)
    b += strip([(0, 566), (330, 552), (667, 564), (1004, 552), (1334, 566)], '#FBE3C4', 2)
    bloom = lambda x, y, c, k: G(''.join(C(13 * math.cos(a), 13 * math.sin(a), 9, c, 0) for a in [2 * math.pi * i / 6 for i in range(6)]) + C(0, 0, 8, saff, 0), x, y, k)
    return b + both(bloom(20, 636, '#E87AA4', 1.2) + bloom(90, 650, white, 1) + bloom(-90, 640, verm, 1.2) + bloom(230, 646, '#E87AA4', 0.9)) + foot('#7A2746', '#F7B96A')


def flower():
    petal = 'M0 -120Q62 -150 60 -226Q50 -300 0 -306Q-50 -300 -60 -226Q-62 -150 0 -120Z'
    d = spokes(12, lambda i: P(petal, ('#E0566A', '#F7C05A')[i % 2], 2)) + spokes(12, lambda i: P('M0 -150Q26 -180 24 -232Q18 -276 0 -280Q-18 -276 -24 -232Q-26 -180 0 -150Z', ('#F49AA4', '#FFE3A0')[i % 2], None))
    return d + lace(0, 0, 236, 40, white, None, 2) + C(0, 0, 226, '#8A2F4E', 'cut')


def wheel():
    s = '<rect x="-280" y="-280" width="560" height="560" fill="#FBD0A6"/>'
    s += spokes(16, lambda i: P('M0 0L-78 -392H78Z', ('#F7AAB0', '#FFE6BE')[i % 2], None))
    cab = lambda c: P('M-22 0H22V16Q0 34 -22 16Z', c, 1) + P('M-26 -22Q0 -40 26 -22L22 -14H-22Z', white, 1) + P('M-20 -16H-17V2H-20ZM17 -16H20V2H17Z', '#8A2F4A', None)
    s += P('M-10 0L-84 230H-64L0 30L64 230H84L10 0Z', '#B0405A', 1)
    s += C(0, 0, 150, 'none', None, 'stroke="#E0566A" stroke-width="13" filter="url(#p1)"') + spokes(8, lambda i: P('M-3 0V-150H3V0Z', '#E0566A', None))
    for i, c in enumerate((verm, saff, teal, plum, '#E87AA4', blue, saff, moss)):
        a = math.pi * i / 4 + math.pi / 8
        s += G(cab(c), 150 * math.cos(a), 150 * math.sin(a) + 10)
    return s + C(0, 0, 30, 'url(#foil)', 1) + star(0, 0, 16, white, 0) + P('M-300 196Q0 168 300 196V300H-300Z', '#8DB35E', 2)


# ---- 02: deep night ----------------------------------------------------------------------------------------------------------------------
def night_():
    b = bg('#12103A') + rings(CX, CY, (860, '#17164A'), (690, '#1F1E5C'), (540, '#2A2A70'), (420, '#373886'))
    random.seed(8)
    b += sparkle([(random.choice((random.randint(-240, 300), random.randint(1034, 1580))), random.randint(90, 380), random.choice((8, 11, 15))) for _ in range(22)], '#E6ECFF', 0, 0.36, 4, '#8C92D8')
    peak = lambda x, y, w, h, c: G(P(f'M{-w} 0L{-w*.3:.0f} {-h*.72:.0f}L0 {-h}L{w*.38:.0f} {-h*.66:.0f}L{w} 0Z', c, 2) + P(f'M{-w*.3:.0f} {-h*.72:.0f}L0 {-h}L{w*.38:.0f} {-h*.66:.0f}L{w*.2:.0f} {-h*.56:.0f}L{w*.08:.0f} {-h*.68:.0f}L{-w*.06:.0f} {-h*.52:.0f}L{-w*.17:.0f} {-h*.66:.0f}Z', '#DDE4FA', 0), x, y)
    b += both(peak(-130, 560, 260, 330, '#4C4E96') + peak(120, 560, 200, 230, '#5A5CA8'))
    b += strip([(-160, 540), (160, 520), (420, 548), (667, 556), (914, 548), (1174, 520), (1490, 540)], '#6C70B8', 2) + both(tree(30, 548, 0.9, '#3E4488', 1) + tree(-60, 556, 1.2, '#343A7A', 1) + tree(-190, 560, 1.4, '#3E4488', 1))
    b += strip([(0, 580), (330, 566), (667, 576), (1004, 566), (1334, 580)], '#A9B0E0', 2) + E(CX, 620, 620, 34, 'url(#cool)', k='opacity=".5"')
    return b + both(G(P('M-16 0H16V-14H-16ZM-5 -12V-70H5V-12Z', '#2A2A5E', 1) + C(0, -92, 74, 'url(#glow)', None, 'opacity=".6"') + P('M-16 -70V-106H16V-70Z', '#F3F0D8', 0) + P('M-26 -104L0 -128L26 -104Z', '#2A2A5E', 1), 40, 640)) + foot('#0D0B2A', '#8C92D8')


def phases():
    d = C(0, 0, 306, '#B9C2EE', 2) + C(0, 0, 298, '#24236A', 'cut')

    def moon(i):
        if i == 0:
            return C(0, 0, 38, '#F6F2DC', 1)
        if i == 4:
            return C(0, 0, 38, '#2F2E78', 1) + f'<circle r="36" fill="none" stroke="#8C92D8" stroke-width="3"/>'
        k = (38, 20, 0, -20, -38)[min(i, 8 - i)]  # how far the shadow has come
        s = 1 if i > 4 else -1
        arc = f'M0 -38A38 38 0 0 {1 if s>0 else 0} 0 38' + (f'A{max(abs(k),1)} 38 0 0 {1 if (k>0)==(s>0) else 0} 0 -38Z')
        return C(0, 0, 38, '#2F2E78', 1) + P(arc, '#F6F2DC', None)

    d += ''.join(G(moon(i), 265 * math.sin(math.pi * i / 4), -265 * math.cos(math.pi * i / 4), 0.7, r=45 * i) for i in range(8))
    d += ''.join(star(265 * math.sin(math.pi * (i + 0.5) / 4), -265 * math.cos(math.pi * (i + 0.5) / 4), 15, '#C9D2FF', 0, 0.36, 4) for i in range(8))
    return d + C(0, 0, 234, '#B9C2EE', 1) + C(0, 0, 226, '#0D0B2A', 'cut')


def peakmoon():
    s = '<rect x="-280" y="-280" width="560" height="560" fill="#2A2878"/>' + ''.join(C(0, -20, r, c, 1) for r, c in ((250, '#3A3A92'), (180, '#5658B4'), (120, '#F6F2DC')))
    s += ''.join(star(x, y, r, white, None, 0.34, 4) for x, y, r in ((-150, -60, 10), (150, -40, 12), (-60, -170, 10), (70, -190, 8), (0, -240, 8), (-220, 10, 8), (220, 20, 8)))
    s += P('M-280 120L-130 0L-80 50L0 -36L90 60L140 14L280 130V280H-280Z', '#6C70B8', 2) + P('M-168 30L-130 0L-80 50L-110 44L-128 60ZM-34 0L0 -36L48 14L20 6L0 30L-16 8ZM112 40L140 14L180 46L150 42L136 60Z', '#E6ECFF', 0)
    harp = P('M-50 90Q-66 0 -30 -64Q-24 -80 -8 -74Q40 -30 66 -44Q78 -46 74 -30Q56 20 -22 100Q-40 116 -50 90ZM-34 78Q20 30 48 -22Q8 -12 -20 -46Q-44 16 -34 78Z', 'url(#foil)', 2).replace('/>', ' fill-rule="evenodd"/>')
    return s + P('M-300 150Q0 110 300 150V300H-300Z', '#C9D0F2', 2) + G(harp + ''.join(S(f'M{-26+i*15} {60-i*18}L{-22+i*16} {-40+i*5}', '#FFF6DC', 2) for i in range(4)), 4, 40, 0.8)


# ---- 03: the great stage -----------------------------------------------------------------------------------------------------------------------
def great():
    b = bg('#4A0F1C') + rings(CX, CY, (860, '#5E1420'), (690, '#7A1C26'), (540, '#A0302C'), (420, '#C9542F'))
    b += ''.join(P(f'M{CX} {CY}L{CX+1200*math.cos(a-.05):.0f} {CY+1200*math.sin(a-.05):.0f}L{CX+1200*math.cos(a+.05):.0f} {CY+1200*math.sin(a+.05):.0f}Z', '#F2803D', None, x='opacity=".16"') for a in [2 * math.pi * i / 24 for i in range(24)])

    def cog(x, y, r, n, c, d):
        t = 'M' + 'L'.join(f'{q*math.cos(a):.0f} {q*math.sin(a):.0f}' for i in range(n) for q, a in [(p, 2 * math.pi * (i + e) / n) for p, e in ((r, -0.3), (r * 1.14, -0.2), (r * 1.14, 0.2), (r, 0.3))]) + 'Z'
        return G(P(t, c, 2) + C(0, 0, r * 0.7, d, 'cut') + ''.join(P(f'M-6 0V-{r*.74:.0f}H6V0Z', c, None, x=f'transform="rotate({a})"') for a in range(0, 360, 60)) + C(0, 0, r * 0.22, 'url(#foil)', 1), x, y)

    b += both(cog(130, 250, 92, 14, '#B07828', '#5E1420') + cog(20, 400, 66, 11, '#D9962E', '#5E1420') + lantern(270, 150, 1.5, verm, True, 160) + lantern(200, 420, 1.1, saff, True, 430))
    red_ = lambda x, c, f: P(f'M{L-80} {U-20}H{x}Q{x+24} 340 {x-14} 620H{L-80}Z', c, f)
    b += both(red_(40, '#8A1A22', 3) + red_(0, '#B8281F', 1) + red_(-50, '#D9432F', 1) + red_(-100, '#B8281F', 1) + red_(-150, '#D9432F', 1) + red_(-204, '#B8281F', 1))
    b += ''.join(P(f'M{x} {U-20}H{x+166}V30Q{x+83} 96 {x} 30Z', saff, 2) + P(f'M{x+4} {U-20}H{x+162}V22Q{x+83} 84 {x+4} 22Z', c, None) for x, c in ((L - 4 + i * 166, ('#B8281F', '#D9432F')[i % 2]) for i in range(12)))
    b += P(f'M{L-80} 560H{R+80}V{D+20}H{L-80}Z', '#B5703C', 2) + P(''.join(f'M{CX+(i-12)*96-1.5:.0f} 560h3L{CX+(i-12)*134+3:.0f} 680h-6Z' for i in range(25)), '#8E4E2A', None) + P(f'M{L-80} 560H{R+80}V566H{L-80}Z', '#F0B07A', None)
    b += E(CX, 612, 640, 40, 'url(#lamp)', k='opacity=".7"')
    return b + foot('#3A0E16', '#F2B33D') + ''.join(G(P('M-22 10A22 20 0 0 1 22 10Z', saffD, 1) + P('M-15 10A15 14 0 0 1 15 10Z', '#FFF0B8', None), x, 662) for x in range(-233, 1600, 90))


def sun():
    t = 'M' + 'L'.join(f'{q*math.cos(a):.1f} {q*math.sin(a):.1f}' for i in range(24) for q, a in [(p, 2 * math.pi * (i + e) / 24) for p, e in ((276, -0.32), (306, -0.2), (306, 0.2), (276, 0.32))]) + 'Z'
    d = P(t, '#C27F1E', 2) + C(0, 0, 270, 'url(#foil)', 1) + spokes(24, lambda i: C(0, -252, 7, '#8A1A22', 0))
    return d + C(0, 0, 234, '#3A0E16', 'cut')


def lanterns():
    s = '<rect x="-280" y="-280" width="560" height="560" fill="#6E1420"/>' + ''.join(C(0, 30, r, c, 1) for r, c in ((270, '#9A2A28'), (200, '#D9562F'), (136, '#F7A23D'), (80, '#FFE08A')))
    s += ''.join(tower(*a) for a in ((-140, 176, 44, 90, '#8A2F3A', '#5E1420', 0, 2), (140, 176, 44, 90, '#8A2F3A', '#5E1420', 0, 2), (-74, 180, 50, 130, '#A83A3E', '#6E1420', 1, 3), (74, 180, 50, 130, '#A83A3E', '#6E1420', 1, 3), (0, 182, 60, 158, '#B8453E', '#7A1C26', 0, 3, saff)))
    s += P('M-300 176Q0 152 300 176V300H-300Z', '#3A0E16', 2)
    return s + ''.join(lantern(x, y, k, c, True, 300) for x, y, k, c in ((-120, -70, 1.7, verm), (120, -90, 1.701, verm), (-40, -160, 1.2, saff), (50, -170, 1.201, saff), (-190, 20, 1.1, saff), (190, 10, 1.101, saff)))


petals = 'M' + 'L'.join(f'{r*math.cos(t):.1f} {r*math.sin(t):.1f}' for r, t in [(168 + 48 * abs(math.cos(4 * t)) ** 0.7, t) for t in [2 * math.pi * i / 240 for i in range(240)]]) + 'Z'
MOODS = ((sea, compass, voyage, waved(204, 12, 12)), (fair, flower, wheel, petals), (night_, phases, peakmoon, stard(0, 0, 220, 0.62, 4)), (great, sun, lanterns, stard(0, 0, 220, 0.72, 8)))

if __name__ == '__main__':
    for i, (ground, disc, scene, window) in enumerate(MOODS):
        if sys.argv[1:] and str(i) not in sys.argv[1:]:
            continue
        save(f'visualizar_{i:02}_bg.svg', 1840, 840, ground(), BOX)
        save(f'visualizar_{i:02}_back.svg', 640, 640, disc(), (-320, -320, 640, 640))
        save(f'visualizar_{i:02}_front.svg', 560, 560, scene(), (-280, -280, 560, 560))
        save(f'visualizar_{i:02}_front_mask.svg', 560, 560, P(window, '#fff', None), (-280, -280, 560, 560))
