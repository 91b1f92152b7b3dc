"""More places for stories: forest, moon gate, forge, and 奈落 under the stage, which is wider than the screen."""
import sys, random
from stage import *
from backgrounds import B, gull

W = {}


def part(n):
    return B[n][0]


def snow(pts, c='#FFFFFF'):
    return ''.join(P(f'M{x-.7} {U}h1.4V{y-r}h-1.4Z', '#C9DCEC', None, x='opacity=".35"') + star(x, y, r, c, 0, 0.34, 6) for x, y, r in pts)


def stone(x, y, k, c, d):
    return G(P('M-54 0Q-58 -34 -22 -40Q10 -52 40 -34Q60 -22 54 0Z', c, 1) + P('M-54 0Q-40 -14 0 -12Q34 -10 54 0Z', d, None), x, y, k)


# ---- forest: a clearing with a path --------------------------------------------------------------
def forest():
    b = part('battle-forest-back') + part('battle-forest-middle')
    b += strip([(0, 470), (330, 486), (667, 478), (1004, 486), (1334, 470)], '#6E9A52', 2) + strip(
        [(0, 580), (300, 604), (667, 592), (1034, 604), (1334, 580)], '#5C8747', 2
    )
    b += P('M612 480Q640 540 560 600Q440 690 300 890H1040Q900 700 800 606Q700 540 724 480Z', '#C9B27A', 1) + P(
        'M630 480Q656 540 590 602Q480 700 372 890H950Q850 700 764 606Q690 540 706 480Z', '#D9C690', None
    )
    b += stone(520, 640, 0.8, '#9AA58C', '#77846C') + stone(868, 700, 1.1, '#A8B298', '#828E74')
    tuft = lambda x, y, k, c: G(P('M-30 0Q-28 -26 -36 -44Q-18 -30 -14 -12Q-10 -40 -2 -58Q6 -36 8 -12Q16 -32 32 -42Q24 -20 28 0Z', c, 1), x, y, k)
    b += ''.join(
        tuft(x, y, k, c)
        for x, y, k, c in (
            (60, 640, 1, '#4F7A3E'),
            (250, 700, 1.2, '#47703A'),
            (1120, 650, 1, '#4F7A3E'),
            (1280, 720, 1.3, '#47703A'),
            (430, 560, 0.7, '#5C8747'),
            (930, 566, 0.7, '#5C8747'),
            (-120, 700, 1.3, '#47703A'),
            (1450, 660, 1.1, '#4F7A3E'),
        )
    )
    b += ''.join(
        G(
            P('M-7 0Q-5 -16 -6 -24H6Q5 -16 7 0Z', cream, 0)
            + P('M-22 -22Q-20 -46 0 -48Q20 -46 22 -22Q0 -14 -22 -22Z', c, 1)
            + C(-7, -32, 3.6, white, None)
            + C(7, -36, 4, white, None),
            x,
            y,
            k,
        )
        for x, y, k, c in ((150, 676, 1.3, verm), (196, 690, 0.8, saff), (1206, 690, 1.2, verm), (-60, 640, 1, saff), (1400, 700, 1, saff))
    )
    trunk = lambda s: G(
        P('M-110 -40Q-70 300 -140 1080H70Q20 500 50 200Q70 60 40 -40Z', '#5B3B34', 3)
        + P('M-70 -40Q-40 300 -96 1080H-60Q-16 400 -40 -40Z', '#75503F', None)
        + C(-10, 330, 26, '#3E2824', 'cut'),
        0,
        -100,
    )
    b += G(trunk(1), -120, 0) + f'<g transform="translate(1454 0) scale(-1 1)">{trunk(1)}</g>'
    leaf = 'M0 0Q40 -34 92 -20Q70 30 0 0Z'
    b += ''.join(
        G(P(leaf, c, 1), x, y, k, r=r)
        for x, y, k, r, c in (
            (-40, -60, 2.4, 40, '#3F7F54'),
            (60, -90, 2.2, 60, '#4F8F58'),
            (170, -110, 2, 80, '#5FA05C'),
            (1374, -60, 2.4, 110, '#3F7F54'),
            (1274, -90, 2.2, 96, '#4F8F58'),
            (1164, -110, 2, 84, '#5FA05C'),
            (-140, 0, 2.6, 20, '#2F6A50'),
            (1474, 0, 2.6, 140, '#2F6A50'),
        )
    )
    return b + beam(520, 640, 700, 120, o=0.45)


W['forest'] = forest()


# ---- moon gate: a round door in a long wall --------------------------------------------------------
def gate():
    b = part('battle-moon-back') + part('battle-moon-middle')
    b += strip([(0, 462), (667, 470), (1334, 462)], '#2A2452', 1, 560)
    r, cx, cy = 236, 667, 330
    wall = '#54458C'
    xt = math.sqrt(r * r - 130 * 130)
    yb = cy + math.sqrt(r * r - 96 * 96)  # the wall in two halves round the opening
    b += P(f'M{L-20} 200H{cx-xt:.0f}A{r} {r} 0 0 0 {cx-96} {yb:.0f}V580H{L-20}Z', wall, 3) + P(
        f'M{R+20} 200H{cx+xt:.0f}A{r} {r} 0 0 1 {cx+96} {yb:.0f}V580H{R+20}Z', wall, 3
    )
    b += P(
        ''.join(
            f'M{x} {y}h{w}v5h-{w}Z'
            for x, y, w in (
                (-160, 300, 180),
                (40, 380, 140),
                (260, 300, 120),
                (1000, 380, 130),
                (1110, 300, 170),
                (1330, 400, 180),
                (-60, 470, 200),
                (220, 500, 150),
                (980, 490, 160),
                (1250, 500, 170),
            )
        ),
        '#3E3270',
        None,
        x='opacity=".7"',
    )
    b += (
        P(f'M{L-20} 176H{cx-250}L{cx-230} 214H{L-20}Z', '#332A5E', 2)
        + P(f'M{cx+250} 176H{R+20}V214H{cx+230}Z', '#332A5E', 2)
        + P(''.join(f'M{x} 214a17 17 0 0 0 34 0Z' for x in list(range(-190, 420, 38)) + list(range(900, 1540, 38))), '#7767B4', 1)
    )
    ring = f'M{cx-r-34} {cy}A{r+34} {r+34} 0 1 1 {cx+r+34} {cy}A{r+34} {r+34} 0 0 1 {cx+122} {cy+math.sqrt((r+34)**2-122**2):.0f}L{cx+100} {cy+math.sqrt(r*r-100*100):.0f}A{r} {r} 0 1 0 {cx-100} {cy+math.sqrt(r*r-100*100):.0f}L{cx-122} {cy+math.sqrt((r+34)**2-122**2):.0f}A{r+34} {r+34} 0 0 1 {cx-r-34} {cy}Z'
    b += P(ring, 'url(#foil)', 2) + ''.join(
        C(cx + (r + 17) * math.cos(a), cy + (r + 17) * math.sin(a), 8, '#5A4A8C', 0) for a in [math.pi * (0.72 + i * 1.56 / 14) for i in range(15)]
    )
    b += G(P('M40 -70A70 70 0 1 0 70 40A58 58 0 0 1 40 -70Z', '#FFE9B0', 1), cx - 6, 64, 0.8, r=-20)
    b += P(f'M{L-20} 572H{R+20}V{D+20}H{L-20}Z', '#4A3D7C', 3) + P(f'M{L-20} 572H{R+20}V582H{L-20}Z', '#8F7FC4', None)
    X = lambda i, y: 667 + i * (100 + (240 - 100) * (y - 582) / (D - 582))
    ys = (582, 612, 654, 714, 800, D + 10)
    o = ''
    for q, (y0, y1) in enumerate(zip(ys, ys[1:])):
        for i in range(-12, 12):
            if (i + q) % 2:
                o += f'M{X(i,y0):.0f} {y0}H{X(i+1,y0):.0f}L{X(i+1,y1):.0f} {y1}H{X(i,y1):.0f}Z'
    b += P(o, '#7263AE', None, x='opacity=".45"') + E(667, 640, 420, 60, 'url(#glow)', k='opacity=".35"')
    b += ''.join(
        G(
            P('M-34 0H34L26 -22H-26Z', '#332A5E', 2)
            + P('M-10 -22V-150H10V-22Z', '#54458C', 1)
            + P('M-40 -150H40L30 -168H-30Z', '#332A5E', 1)
            + C(0, -200, 110, 'url(#lamp)', None, 'opacity=".8"')
            + P('M-30 -168V-226H30V-168Z', '#FFE9B0', 0)
            + P('M-4 -226H4V-168H-4Z', '#54458C', None)
            + P('M-56 -222L0 -270L56 -222Z', '#241D48', 2),
            x,
            640,
            k,
        )
        for x, k in ((330, 1), (1004, 1.001), (-40, 1.25), (1374, 1.251))
    )
    return b


W['moon-gate'] = gate()


# ---- forge in the snow ----------------------------------------------------------------------------
def forge():
    b = bg('#2C3F66') + rings(880, 360, (860, '#344972'), (670, '#42598A'), (490, '#5C75A4'), (330, '#8CA2C4'), (190, '#C6D2E2'))
    peak = lambda x, y, w, h, c, s: G(
        P(f'M{-w} 0L{-w*.3:.0f} {-h*.72:.0f}L0 {-h}L{w*.38:.0f} {-h*.66:.0f}L{w} 0Z', c, 2)
        + P(
            f'M{-w*.3:.0f} {-h*.72:.0f}L0 {-h}L{w*.38:.0f} {-h*.66:.0f}L{w*.2:.0f} {-h*.56:.0f}L{w*.08:.0f} {-h*.68:.0f}L{-w*.06:.0f} {-h*.52:.0f}L{-w*.17:.0f} {-h*.66:.0f}Z',
            s,
            0,
        ),
        x,
        y,
    )
    b += (
        peak(980, 520, 300, 330, '#6F84AE', '#EEF3F8')
        + peak(1290, 530, 260, 260, '#7B90B8', '#F6F8FA')
        + peak(700, 520, 240, 220, '#7B90B8', '#F6F8FA')
        + peak(-60, 520, 300, 300, '#6F84AE', '#EEF3F8')
    )
    b += strip([(0, 500), (330, 480), (700, 506), (1040, 476), (1334, 500)], '#C3D0E2', 2) + ''.join(
        tree(x, y, k, c, 1, '#4A3A44')
        for x, y, k, c in (
            (830, 520, 1, '#5A7F94'),
            (910, 528, 1.3, '#4C7088'),
            (1150, 520, 1.2, '#5A7F94'),
            (1250, 530, 1.5, '#4C7088'),
            (1400, 534, 1.4, '#5A7F94'),
            (760, 524, 0.8, '#6E92A4'),
        )
    )
    b += strip([(0, 580), (400, 560), (800, 584), (1100, 562), (1334, 580)], '#E3EAF2', 2)
    # the shed, open to the front
    s = P('M-330 0V-260H330V0Z', '#3A2430', 3) + P('M-300 0V-236H300V0Z', '#57303A', 'cut') + C(-40, -90, 300, 'url(#lamp)', None)
    s += (
        P('M-190 0V-150Q-190 -210 -120 -214H40Q110 -210 110 -150V0Z', '#6E5560', 2)
        + P(''.join(f'M{x} {y}h46v5h-46Z' for x, y in ((-180, -60), (-180, -120), (60, -60), (56, -120), (-60, -196))), '#4E3A46', None)
        + P('M-130 0V-110A90 90 0 0 1 50 -110V0Z', '#1E0E16', 'cut')
    )
    s += (
        P('M-110 0Q-120 -70 -70 -110Q-70 -74 -46 -80Q-60 -130 -20 -160Q-22 -110 10 -96Q16 -110 14 -124Q46 -80 30 0Z', '#F0642A', 0)
        + P('M-84 0Q-88 -50 -52 -76Q-50 -50 -34 -54Q-36 -90 -12 -104Q-10 -70 6 -58Q16 -30 10 0Z', '#FFB04A', None)
        + P('M-58 0Q-56 -34 -34 -46Q-30 -26 -20 -30Q-6 -20 -12 0Z', '#FFF0B0', None)
    )
    s += G(
        P('M-12 -290V-470H60V-290Z', '#6E5560', 2) + P('M-22 -486H70V-462H-22Z', '#4E3A46', 1) + P('M-22 -490Q24 -506 70 -490V-480H-22Z', '#FFFFFF', 0), -80, 0
    )
    s += P('M-390 -250L-300 -360H300L390 -250Z', '#7A3A3A', 3) + P(
        'M-396 -262Q-330 -300 -306 -366H306Q330 -300 396 -262Q380 -240 350 -250Q330 -236 300 -250Q270 -230 230 -250Q190 -236 150 -252Q110 -234 60 -252Q10 -232 -40 -252Q-90 -234 '
            '-140 -252Q-190 -234 -240 -252Q-280 -232 -320 -250Q-370 -240 -396 -262Z',
        '#F4F8FC',
        2,
    )
    s += ''.join(P(f'M{x-16} 0V-252H{x+16}V0Z', '#6A4232', 2) for x in (-316, 316))
    s += G(P('M-4 -130V-30H4V-130Z', '#2A1A22', None) + P('M-26 -30H26V-8H-26Z', '#8E9AA8', 0), 210, -60) + G(
        P('M-4 -130V-20H4V-130Z', '#2A1A22', None) + P('M-18 -24L18 -24L10 16L-10 16Z', '#A8683E', 0), 262, -70
    )
    b += G(s, 330, 606)
    b += G(
        P('M-80 -70H-46Q-40 -52 -20 -52H74Q70 -34 36 -30L28 -6H46V8H-46V-6H-28L-36 -40Q-74 -44 -80 -70Z', '#59657A', 2)
        + P('M-80 -70H-46Q-40 -56 -20 -56H74V-50H-20Q-46 -48 -52 -64H-78Z', '#9AA8BA', None)
        + P('M-48 8H48L40 60H-40Z', '#7A4E32', 2),
        560,
        640,
        1.15,
    )
    b += (
        strip([(0, 686), (460, 660), (900, 672), (1334, 656)], '#F4F8FC', 3)
        + P('M360 662Q420 700 340 760T240 890H520Q560 780 520 720T470 662Z', '#D2DEEA', None, x='opacity=".8"')
        + E(380, 690, 260, 40, 'url(#lamp)', k='opacity=".55"')
    )
    b += G(
        P('M-60 0Q-64 -30 -30 -34H30Q64 -30 60 0Z', '#8A5638', 2)
        + C(-30, -17, 15, '#C98B5A', 0)
        + C(2, -17, 15.2, '#C98B5A', 0)
        + C(34, -17, 15.4, '#C98B5A', 0)
        + P('M-62 -30Q0 -52 62 -30Q30 -20 0 -26Q-36 -22 -62 -30Z', '#FFFFFF', 0),
        1120,
        700,
        1.3,
    )
    random.seed(4)
    b += snow([(random.randint(-190, 1530), random.randint(-80, 560), random.choice((7, 9, 12))) for _ in range(26)])
    return b + cloud(640, 90, 0.9, '#8CA2C4', '#C9DCEC') + cloud(1180, 60, 1.1, '#8CA2C4', '#C9DCEC')


W['forge'] = forge()
# ---- 奈落: wheels, ropes, and the beat of all songs on the wall; 3500 wide ------------------------------
A0, A1 = 667 - 1750, 667 + 1750


def wheel(x, y, r, n, c, d, turn=0):
    t = (
        'M'
        + 'L'.join(
            f'{(r+(16 if i%4 in(1,2) else 0))*math.cos(2*math.pi*i/(4*n)):.0f} {(r+(16 if i%4 in(1,2) else 0))*math.sin(2*math.pi*i/(4*n)):.0f}'
            for i in range(4 * n)
        )
        + 'Z'
    )
    holes = ''.join(
        f'M{r*.3*math.cos(a-.3):.0f} {r*.3*math.sin(a-.3):.0f}L{r*.78*math.cos(a-.36):.0f} {r*.78*math.sin(a-.36):.0f}A{r*.78:.0f} {r*.78:.0f} 0 0 1 {r*.78*math.cos(a+.36):.0f} {r*.78*math.sin(a+.36):.0f}L{r*.3*math.cos(a+.3):.0f} {r*.3*math.sin(a+.3):.0f}Z'
        for a in [2 * math.pi * k / 5 for k in range(5)]
    )
    return G(P(t + holes, c, None, x='fill-rule="evenodd"') + C(0, 0, r * 0.2, d, None) + C(0, 0, r * 0.08, 'url(#foil)', None), x, y, r=turn, f=3)


def beats(x, y, n, seed):
    """Songs as they are heard from below: a stroke for a loud beat, a dot for a soft one."""
    random.seed(seed)
    s = ''
    for i in range(n):
        s += f'M{x+i*19} {y}l{random.randint(-3,3)} {-random.choice((32,32,42))}' if i % 3 == 0 else f'M{x+i*19} {y-13}v-2'
    return f'<path d="{s}" fill="none" stroke="#9A8CC8" stroke-width="6" stroke-linecap="round" opacity=".7"/>'


def abyss():
    r = f'<rect x="{A0}" y="{U}" width="{A1-A0}" height="{D-U}" fill="#151129"/>'
    w = lambda pts, c, f=2: P(
        f'M{A0-20} {pts[0]}'
        + ''.join(f'Q{A0+(i+.5)*350:.0f} {a} {A0+(i+1)*350:.0f} {b}' for i, (a, b) in enumerate(zip(pts[1::2], pts[2::2])))
        + f'V{D+20}H{A0-20}Z',
        c,
        f,
    )
    b = r + ''.join(P(f'M{x-150} {U-20}H{x+150}V620H{x-150}Z', c, 1) for x, c in ((A0 + 150 + i * 300, ('#1D1838', '#221C42')[i % 2]) for i in range(12)))
    b += ''.join(
        beats(x, y, n, k)
        for k, (x, y, n) in enumerate(
            (
                (-1040, 210, 14),
                (-980, 300, 11),
                (-700, 420, 12),
                (-420, 180, 13),
                (-380, 270, 10),
                (-60, 360, 9),
                (930, 340, 11),
                (1230, 190, 14),
                (1270, 280, 12),
                (1600, 400, 12),
                (1900, 220, 14),
                (1950, 310, 10),
                (2160, 430, 10),
            )
        )
    )
    # the hatch in the stage above lets light fall in
    b += (
        P('M560 -140H774V-60H560Z', '#FFE9B0', None)
        + P('M572 -70H762L1000 660H334Z', 'url(#beam)', None, x='opacity=".5"')
        + E(667, 640, 340, 46, 'url(#glow)', k='opacity=".6"')
    )
    b += ''.join(
        wheel(*a)
        for a in (
            (-760, 250, 190, 14, '#4A3B6E', '#2E2450', 8),
            (-520, 420, 110, 9, '#5E4A80', '#3A2C5C', 0),
            (-40, 200, 130, 10, '#4A3B6E', '#2E2450', 14),
            (170, 380, 170, 13, '#3E3262', '#261E44', 4),
            (1210, 230, 210, 16, '#4A3B6E', '#2E2450', 6),
            (1460, 430, 120, 10, '#5E4A80', '#3A2C5C', 10),
            (1900, 330, 180, 14, '#3E3262', '#261E44', 2),
            (2200, 190, 130, 10, '#4A3B6E', '#2E2450', 9),
        )
    )
    rope = lambda x, y, k='#C99B5B': P(f'M{x-5} {U-20}H{x+5}V{y}H{x-5}Z', k, 1) + ''.join(
        P(f'M{x-5} {v}l10 -8v5l-10 8Z', '#8E6A3A', None) for v in range(U, int(y), 26)
    )
    weight = (
        lambda x, y: rope(x, y) + P(f'M{x-26} {y}H{x+26}L{x+34} {y+76}H{x-34}Z', '#6B5A80', 2) + P(f'M{x-22} {y+26}H{x+22}V{y+34}H{x-22}Z', '#4A3B62', None)
    )
    b += ''.join(weight(x, y) for x, y in ((-930, 330), (-300, 200), (360, 120), (980, 170), (1700, 240), (2080, 420))) + ''.join(
        rope(x, 620, '#A8804A') for x in (-620, -180, 470, 860, 1060, 1560, 2320)
    )
    b += P(f'M{A0-20} {U-20}H560V-70H{A0-20}ZM774 {U-20}H{A1+20}V-70H774Z', '#3A2438', 3) + P(
        ''.join(f'M{x} {U}h8V-70h-8Z' for x in range(int(A0), int(A1), 120)), '#24162A', None
    )
    lad = 'M-40 -740H-28V0H-40ZM28 -740H40V0H28Z' + ''.join(f'M-30 {-v}H30V{-v+12}H-30Z' for v in range(40, 740, 56))
    b += G(P(lad, '#8A5A3E', 2), 790, 620) + G(P(lad, '#6E4634', 2), -1000, 640)
    b += (
        P(f'M{A0-20} 606H{A1+20}V{D+20}H{A0-20}Z', '#2A2146', 3)
        + P(f'M{A0-20} 606H{A1+20}V614H{A0-20}Z', '#5E4A80', None)
        + P(''.join(f'M{667+(i-17)*130-2:.0f} 614h4L{667+(i-17)*190+5:.0f} {D}h-10Z' for i in range(35)), '#1B1532', None, x='opacity=".8"')
        + E(667, 660, 330, 44, 'url(#glow)', k='opacity=".35"')
    )
    scrap = lambda x, y, k, rr, c: G(P('M-30 -8L-6 -20L26 -12L34 6L8 16L-22 12Z', c, 1), x, y, k, r=rr)
    random.seed(9)
    b += ''.join(
        scrap(
            random.randint(int(A0), int(A1)),
            random.randint(640, 840),
            random.choice((0.7, 1, 1.4)),
            random.randint(0, 360),
            random.choice(('#E9E2F0', '#C3B7DC', '#D9432F', '#F2B33D', '#7FB7D9')),
        )
        for _ in range(46)
    )
    crate = lambda x, y, k: G(
        P('M-60 0V-96H60V0Z', '#5E4034', 2)
        + P('M-60 0L60 -96M60 0L-60 -96', None, None).replace('fill="None"', 'fill="none" stroke="#42291F" stroke-width="8"')
        + P('M-66 -104H66V-90H-66ZM-66 -8H66V6H-66Z', '#7A5644', 0),
        x,
        y,
        k,
    )
    b += crate(-860, 690, 1.2) + crate(-730, 676, 0.9) + crate(1350, 690, 1.1) + crate(2150, 690, 1.2) + crate(120, 664, 0.8)
    b += ''.join(
        lantern(x, y, k, c, True, 700)
        for x, y, k, c in (
            (-1010, 380, 1, '#8A5AB0'),
            (-480, 250, 0.9, '#8A5AB0'),
            (250, 240, 0.9, '#8A5AB0'),
            (1080, 360, 1, '#8A5AB0'),
            (1760, 160, 0.9, '#8A5AB0'),
            (2350, 330, 1, '#8A5AB0'),
        )
    )
    return b


W['abyss'] = abyss()


def audience(guest=False, tea=False):
    """What the players see from the stage: rows of empty seats that rise into the dark. One guest sits in the last one, or has left his tea there."""
    b = bg('#1F1836') + rings(667, 230, (900, '#261D42'), (640, '#2E234D'), (420, '#382A59'))
    b += P(''.join(f'M{x} {U-20}h30V420h-30Z' for x in range(L, R, 76)), '#33264F', None, x='opacity=".5"')
    # the door at the back, left ajar, and the balcony above it
    b += P('M575 330V150Q575 66 667 66Q759 66 759 150V330Z', '#5A3B4E', 2) + P('M595 330V152Q595 86 667 86Q739 86 739 152V330Z', '#FFD98A', None)
    b += P('M595 330V152Q595 100 640 89V330Z', '#8A3B44', 1) + P('M739 330V152Q739 100 694 89V330Z', '#8A3B44', 1)
    b += E(667, 250, 260, 210, 'url(#lamp)', k='opacity=".5"')
    box = lambda x, y, k: G(P('M-44 60V-30Q-44 -74 0 -74Q44 -74 44 -30V60Z', '#2A1532', 'cut') + P('M-44 60V-30Q-44 -74 0 -74Q-10 -20 -30 20Q-36 40 -34 60ZM44 60V-30Q44 -74 0 -74Q10 -20 30 20Q36 40 34 60Z', '#A8383E', 1)
        + P('M-52 58H52V70H-52Z', saff, 0), x, y, k)
    rail = lambda d: P(f'M{L-20} {U-20}H{d-40}Q{d} 0 {d-26} 120Q{d-120} 168 {L-20} 178Z', '#5E2C48', 3) + P(
        f'M{d-34} 112Q{d-124} 160 {L-20} 170V184Q{d-116} 174 {d-22} 124Z', saff, 0) + ''.join(box(d - x, y, k) for x, y, k in ((88, 30, 0.8), (196, 50, 0.92), (314, 62, 1), (438, 66, 1.06)))
    b += rail(400) + f'<g transform="translate(1334 0) scale(-1 1)">{rail(400)}</g>'
    b += ''.join(E(x, y, 170, 150, 'url(#lamp)', k='opacity=".45"') for x, y in ((205, 250), (1129, 250), (-60, 260), (1394, 260)))
    b += ''.join(lantern(x, y, 0.7, '#F2B33D', True, 60) for x, y in ((205, 250), (1129, 250), (-60, 260), (1394, 260)))
    if guest:
        ear = P('M-9 44Q-20 -30 -10 -62Q-2 -78 8 -62Q18 -30 9 44Z', '#4B2E6B', 1) + P('M-4 30Q-9 -26 -4 -48Q0 -56 4 -48Q9 -26 4 30Z', '#2C8C8C', None)
        b += E(913, 296, 100, 100, 'url(#lamp)', k='opacity=".5"') + G(ear, 897, 304, 1.15, r=-12) + G(ear, 929, 304, 1.15, r=14)
    rows = 6
    for i in range(rows):
        t = i / (rows - 1)
        k = 0.64 + 1.02 * t**1.3
        y = 352 + 470 * t**1.25
        w, h = 96 * k, 104 * k
        red = mix('#5B2440', '#B93A3C', 0.25 + 0.75 * t)
        xs = [667 + (j + (0.5 if i % 2 else 0)) * w for j in range(-int(900 / w) - 1, int(900 / w) + 2)]
        back = lambda g: ''.join(
            f'M{x-w/2+g:.0f} {y+h:.0f}V{y-h*.3+g*1.6:.0f}Q{x-w/2+g:.0f} {y-h*.62+g:.0f} {x:.0f} {y-h*.62+g:.0f}Q{x+w/2-g:.0f} {y-h*.62+g:.0f} {x+w/2-g:.0f} {y-h*.3+g*1.6:.0f}V{y+h:.0f}Z'
            for x in xs)
        b += P(back(3 * k), mix('#6E4A3A', saffD, 0.3 + 0.5 * t), 1) + P(back(8 * k), red, None) + P(back(20 * k), mix(red, '#FFFFFF', 0.07), 0)
        b += P(f'M{L-20} {y+h*.42:.0f}H{R+20}V{D+20}H{L-20}Z', mix('#2A1A38', '#4A2438', t), 1)
        if tea and i == 0:
            b += E(913, 330, 70, 60, 'url(#lamp)', k='opacity=".7"') + P('M899 338H927L924 372H902Z', '#7DB8B0', 1) + P('M899 338H927L926 345H900Z', '#EAF5EE', None)
            b += ''.join(
                f'<path d="M{x} 332q-6 -9 0 -17t0 -17" fill="none" stroke="#FFF8EA" stroke-width="2.6" stroke-linecap="round" opacity=".85"/>' for x in (906, 913, 920)
            )
    return b


W['audience'] = audience()
W['audience-guest'] = audience(guest=True)
W['audience-tea'] = audience(tea=True)
if __name__ == '__main__':
    for n, s in W.items():
        if sys.argv[1:] and n not in sys.argv[1:]:
            continue
        wide = n == 'abyss'
        x, w = (A0, A1 - A0) if wide else (L, R - L)
        save(f'backgrounds/story-{n}.svg', w, D - U, s, (x, U, w, D - U))
    print(len(W), 'more places')
