"""What a King can become. Sacred: white and gold, singing to others. Tyrant: black and crimson, alone on a throne."""
import math
import kings, newcomers
from kit import *
from kit import P, G
import poses
from poses import *
from scenes import at, disc, scallop, hills, glow, star4, W, H
from moments import look, line, snippets

GOLDEN, BLOOD, COAL = '#E3A63A', '#B3202E', '#2A1A28'


def dye(K, *pairs):
    """Other paper for the same cut."""
    for k, v in list(K.items()):
        if isinstance(v, str) and k not in ('id', 'skin', 'shape', 'nose'):
            for a, b in pairs:
                v = v.replace(a, b)
            K[k] = v
    return K


def defs_of(K, **grads):
    import re

    for i, (a, b) in grads.items():
        K['defs'] = re.sub(rf'<linearGradient id="{i}".*?</linearGradient>', '', K['defs']) + grad(i, a, b)


FLAME = 'M0,0C-60,-30 -50,-96 -4,-150C-2,-116 20,-108 30,-130C70,-90 66,-16 0,0Z'


def fire(x, y, s, r=0, f='p1'):
    return at(FLAME, BLOOD, x, y, s, r, f) + at(FLAME, '#F0642A', x, y - 4 * s, s * 0.7, r, f) + at(FLAME, '#FFC65A', x, y - 6 * s, s * 0.4, r, None)


def rays(x, y, r0, r1, k, c, w=0.5, t=0, f='p2'):
    return P(
        ''.join(
            'M'
            + pts(
                x + r0 * math.cos(a - w * math.pi / k),
                y + r0 * math.sin(a - w * math.pi / k),
                x + (r1 if i % 2 else r1 * 0.82) * math.cos(a),
                y + (r1 if i % 2 else r1 * 0.82) * math.sin(a),
                x + r0 * math.cos(a + w * math.pi / k),
                y + r0 * math.sin(a + w * math.pi / k),
            )
            + 'Z'
            for i in range(k)
            for a in [t + math.tau * i / k]
        ),
        c,
        f,
    )


def feather(x, y, l, w, r, c, f='p2'):
    return P(f'M0,0C{-w},{-l*.3:.0f} {-w},{-l*.8:.0f} 0,{-l}C{w},{-l*.8:.0f} {w},{-l*.3:.0f} 0,0Z', c, f, x=f' transform="translate({x},{y}) rotate({r})"')


def wing(x, y, s, c=('#FFFFFF', '#F7E6BE', '#E9C77A'), k=1.0):
    """Three rows of paper feathers; s is the side."""
    z = ''
    for row, (n_, l, w, a0, da) in enumerate(((7, 330, 34, 24, 15), (6, 230, 30, 28, 16), (5, 140, 26, 30, 18))):
        for i in range(n_):
            z += feather(x, y, int(l * k * (1 - 0.05 * i)), int(w * k), s * (a0 + da * i), c[2 - row])
    return z


def spikes(s, c, d):
    """A shoulder piece of sharp leaves."""
    return ''.join(
        P(f'M{350+s*a},{b}L{350+s*(a+e)},{b-h}L{350+s*(a+62)},{b+20}Z', c if i % 2 else d, 'p2')
        for i, (a, b, e, h) in enumerate(((50, 566, 96, 104), (78, 584, 120, 70), (96, 606, 138, 34)))
    )


NIGHTFALL = '<path d="M-103,-50C-108,0 -104,40 -97,62Q-50,10 0,34Q50,10 97,62C104,40 108,0 103,-50C102,-120 60,-150 0,-150C-60,-150 -102,-120 -103,-50Z" fill="#3A0618" opacity=".34"/>'


def glare(K, lips, tilt=8, eyes='angry'):
    """Lit from below: the brows keep the eyes in the dark."""
    K.update(cheek=0.12, marks=K.get('marks', '') + NIGHTFALL)
    look(K, 'proud', eyes, lips, 7, tilt, 5)


def black_crown(s=1.0, c=COAL, gem=BLOOD):
    return G(
        'crown',
        P('M-92,6L-122,-84L-72,-46L-58,-126L-24,-58L0,-164L24,-58L58,-126L72,-46L122,-84L92,6Q0,30 -92,6Z', c, 'p2')
        + P('M-88,2Q0,26 88,2L84,-16Q0,8 -84,-16Z', GOLDEN, 'p1')
        + ''.join(P(f'M{x},{y-17}L{x+10},{y}L{x},{y+17}L{x-10},{y}Z', gem, 'p1') for x, y in ((-50, -28), (0, -46), (50, -28))),
        t=f'translate(0,-140) scale({s})',
    )


def throne(x, y, c, d, e, top=''):
    """Tall back, two arms; the figure sits before it."""
    back = P(
        f'M{x-250},800L{x-220},{y+60}L{x-262},{y-60}L{x-170},{y+10}L{x-150},{y-130}L{x-72},{y-30}L{x},{y-190}L{x+72},{y-30}L{x+150},{y-130}L{x+170},{y+10}L{x+262},{y-60}L{x+220},{y+60}L{x+250},800Z',
        c,
        'p3',
    )
    back += P(f'M{x-196},800L{x-176},{y+90}Q{x},{y-60} {x+176},{y+90}L{x+196},800Z', d, 'p2') + top
    rest = ''.join(
        P(f'M{x+s*190},640H{x+s*330}Q{x+s*352},640 {x+s*352},664V690H{x+s*182}Z', e, 'p3')
        + P(f'M{x+s*200},690H{x+s*336}L{x+s*326},800H{x+s*206}Z', c, 'p2')
        + f'<g filter="url(#p1)"><circle cx="{x+s*326}" cy="666" r="20" fill="{GOLDEN}"/></g>'
        for s in (-1, 1)
    )
    return back, rest


def embers(seq, c=('#FFB05A', '#FF6A3A')):
    return ''.join(f'<path d="M{x},{y-r}l{r*.6:.1f},{r}l{-r*.6:.1f},{r}l{-r*.6:.1f},{-r}Z" fill="{c[i%2]}"/>' for i, (x, y, r) in enumerate(seq))


SPARKS = (
    (60, 520, 9),
    (140, 380, 7),
    (230, 250, 8),
    (330, 120, 6),
    (90, 180, 7),
    (420, 60, 7),
    (940, 80, 8),
    (1010, 220, 6),
    (1110, 110, 9),
    (1190, 330, 7),
    (1280, 210, 8),
    (1250, 480, 9),
    (1040, 430, 6),
    (300, 460, 6),
    (180, 610, 8),
    (1150, 600, 8),
    (880, 30, 5),
    (480, 180, 5),
)

# ---------- カガリ ----------
WINGS = '#E9B24A', '#F9E7BC', '#FFFFFF'


def red_sacred():
    K = dye(kings.red(), ('#D9432F', '#E3A63A'), ('#2A2440', '#B9722A'))
    K.update(trim=GOLDEN)
    defs_of(K, coat=('#FFFFFF', '#F3E6CC'), lamp=('#FFFBE0', '#FFD978'))
    K['halo'] = G(
        'glory',
        rays(0, -40, 196, 330, 28, 'url(#gold)', 0.5),
        f'<g filter="url(#p2)"><circle cy="-40" r="212" fill="#FFF6D8"/></g>',
        f'<circle cy="-40" r="196" fill="none" stroke="{GOLDEN}" stroke-width="5"/>',
    )
    K['behind'] = G('wings', wing(292, 640, -1, WINGS, 1.3), wing(408, 640, 1, WINGS, 1.3))
    K['collar'] = G(
        'scarf',
        P('M262,512C290,476 410,476 438,512C440,548 400,574 350,574C300,574 260,548 262,512Z', '#EDB448', 'p2')
        + P('M268,508C300,486 400,486 432,508C400,530 300,532 268,508Z', '#A8641E', None)
        + P('M276,530C310,556 390,556 424,530', 'none', None, x=' stroke="#FFE6A8" stroke-width="6" stroke-linecap="round"'),
        P('M350,552L368,580L350,614L332,580Z', VERM, 'p1'),
    )
    return K


def red_s():
    """カガリ sings, and every lantern of the country rises."""
    K = red_sacred()
    look(K, 'singing', 'closed', 'belt', -11, -4, 12)
    K.update(tilt=-7, turn=-6)
    mic = lambda x, y: put(
        P('M-7,120L-8,-60H8L7,120Z', '#8A4B32', 'p2')
        + '<circle cy="-112" r="120" fill="url(#shine)"/>'
        + P('M-30,-170H30C66,-152 66,-80 30,-62H-30C-66,-80 -66,-152 -30,-170Z', 'url(#lamp)', 'p2')
        + line('M-46,-148Q0,-136 46,-148M-56,-116Q0,-104 56,-116M-46,-84Q0,-72 46,-84', '#E3A63A', 4)
        + P('M-32,-180H32V-166H-32ZM-32,-66H32V-52H-32Z', GOLDEN, 'p1'),
        x,
        y,
        -14,
        0.9,
    )
    K['arm_r'] = arm(K, 'r', (448, 592), (572, 680), (538, 584), 'fist', -14, prop=mic)
    K['arm_l'] = arm(K, 'l', (252, 592), (132, 620), (66, 510), 'palm', -14)

    def lan(x, y, s, r=0):
        return glow(x, y, 110 * s, 0.95) + put(
            P('M-24,-40H24C50,-24 46,24 20,44H-20C-46,24 -50,-24 -24,-40Z', 'url(#lamp)', 'p2')
            + P('M-18,44H18V53H-18Z', GOLDEN, None)
            + line('M-36,-14Q0,-4 36,-14M-34,16Q0,26 34,16', '#F0B04A', 3),
            x,
            y,
            r,
            s,
        )

    sky = (
        (90, 110, 1.1, -6),
        (210, 240, 0.8, 5),
        (60, 330, 0.7, 4),
        (320, 90, 0.75, -4),
        (330, 330, 0.5, 6),
        (440, 40, 0.5, 0),
        (960, 60, 0.6, 4),
        (1050, 180, 0.85, -5),
        (1180, 80, 1.15, 6),
        (1280, 250, 0.9, -4),
        (1150, 330, 0.6, 5),
        (1000, 320, 0.45, 0),
        (1300, 60, 0.6, 3),
        (150, 430, 0.5, -3),
        (1250, 420, 0.55, 2),
        (520, 120, 0.34, 0),
        (860, 150, 0.36, 0),
        (250, 160, 0.34, 0),
        (1100, 30, 0.36, 0),
        (30, 220, 0.36, 0),
    )
    back = (
        disc(660, 330, 520, '#2E3E78')
        + disc(660, 330, 410, '#47589A')
        + disc(660, 330, 300, '#7F7FB4')
        + glow(660, 330, 460, 0.9)
        + ''.join(lan(*v) for v in sky)
        + ''.join(
            star4(x, y, s, '#FFF6D8') for x, y, s in ((150, 50, 9), (390, 190, 8), (1230, 170, 8), (930, 250, 7), (20, 60, 7), (280, 410, 7), (1080, 410, 8))
        )
    )

    def head(x, y, s, c, l):
        return at('M-80,200C-84,90 -56,60 -26,54C-56,24 -50,-46 0,-46S56,24 26,54C56,60 84,90 80,200Z', c, x, y, s) + (
            glow(x + 86 * s, y - 30 * s, 70 * s, 1)
            + at('M-3,-8H3V120H-3Z', '#8A4B32', x + 86 * s, y, s, f=None)
            + at('M-14,-24H14C28,-14 28,14 14,24H-14C-28,14 -28,-14 -14,-24Z', 'url(#lamp)', x + 86 * s, y - 30 * s, s, f='p1')
            if l
            else ''
        )

    front = ''.join(
        head(*v)
        for v in (
            (40, 640, 0.9, '#2A3266', 1),
            (1180, 650, 0.85, '#2A3266', 1),
            (210, 690, 0.8, '#222A58', 1),
            (1070, 700, 0.72, '#222A58', 0),
            (1290, 690, 0.9, '#1C2248', 0),
            (350, 726, 0.66, '#1C2248', 0),
            (120, 720, 0.75, '#1C2248', 0),
            (960, 738, 0.6, '#1C2248', 1),
        )
    )
    return dict(K=K, face='singing', at=(318, -14, 0.94, -2), sky=('#141C48', '#5A5A9A'), back=back, front=front, size=520, crop=(640, 330))


def red_tyrant():
    K = dye(kings.red(), ('#D9432F', '#B3202E'), ('#F2B33D', '#8E2A24'), ('#F6EBD6', '#3A2230'), ('#FF8A66', '#E0404A'))
    K.update(trim=BLOOD, skin='#F3D0BC')
    defs_of(K, coat=('#43283A', '#20131F'), hair=('#C42834', '#6E1424'), hairb=('#7E1626', '#3A0C1A'), iris=('#4A0A14', '#FF4A2E'))
    K['eye'].update(glow='#FF9A5A', ink='#1E0A14')
    K['brow'] = '#4A0E1A'
    K['top'] = K['top'][: K['top'].index('<g id="crown"')] + black_crown(0.8)
    K['shoulder'] = G('spikes', spikes(-1, BLOOD, COAL), spikes(1, BLOOD, COAL))
    K['behind'] = G(
        'cloak',
        P('M300,520C150,540 60,680 20,900H680C640,680 550,540 400,520Z', '#5A0F20', 'p3'),
        P('M300,520C190,560 120,700 96,900H604C580,700 510,560 400,520Z', '#2E0C18', 'p2'),
    )
    glare(K, 'smirk')
    return K


def blaze(x, y):
    """Her lantern has caught fire."""
    return put(
        P('M-8,250L-8,-110H8L8,250Z', '#2A1A28', 'p2')
        + '<circle cy="-190" r="150" fill="url(#shine)"/>'
        + fire(0, -150, 1.25, 0, 'p2')
        + P('M-30,-226H30C68,-206 68,-130 30,-110H-30C-68,-130 -68,-206 -30,-226Z', '#4A1620', 'p2')
        + P('M-26,-200L-6,-176L8,-204L30,-170L22,-136L-4,-152L-28,-130L-40,-166Z', '#FFB04A', None)
        + P('M-32,-236H32V-222H-32ZM-32,-114H32V-100H-32Z', COAL, 'p1')
        + fire(-34, -190, 0.34, -14)
        + fire(36, -196, 0.4, 12),
        x,
        y,
        0,
        0.96,
    )


def red_t():
    """カガリ alone on her throne, and the lanterns burn."""
    K = red_tyrant()
    K.update(tilt=9, turn=-6)
    K['arm_r'] = arm(K, 'r', (448, 592), (588, 690), (478, 494), 'fist', -34)
    K['arm_l'] = ''
    K['front'] = G('arm-l', P(limb(252, 592, 128, 664, 78, 62), 'url(#coat)', 'p2')) + arm(K, 'l', None, (128, 664), (96, 560), 'fist', 0, prop=blaze, up=False)
    b, rest = throne(
        667,
        210,
        '#2A1420',
        '#7E1626',
        '#3E1C2A',
        ''.join(fire(667 + x, y, s) for x, y, s in ((-262, 158, 0.42), (262, 158, 0.42), (-150, 86, 0.5), (150, 86, 0.5))),
    )

    def burn(x, y, s):
        return (
            line(f'M{x},-20V{y-50*s:.0f}', '#1A0C14', 5, 1, ' stroke-dasharray="9 5"')
            + glow(x, y, 130 * s, 0.8)
            + fire(x, y - 20 * s, 0.9 * s)
            + at('M-24,-38H24C54,-22 54,22 24,38H-24C-54,22 -54,-22 -24,-38Z', '#5A1620', x, y, s)
            + at('M-26,-20L-8,-4L6,-24L26,0L14,26L-6,12L-28,24Z', '#FFB04A', x, y, s, f=None)
            + at('M-22,-46H22V-35H-22ZM-22,35H22V46H-22Z', COAL, x, y, s, f='p1')
        )

    roof = lambda x, y, s, c: at('M-130,52C-84,40 -40,14 0,-44C40,14 84,40 130,52L112,66H-112ZM-94,60H94V420H-94Z', c, x, y, s)
    back = (
        disc(667, 300, 520, '#3E0F1E', k=20, dep=70)
        + disc(667, 300, 410, '#66142A', k=20, dep=56)
        + disc(667, 300, 300, '#A8262E', k=20, dep=44)
        + glow(667, 640, 520, 0.5)
    )
    back += (
        ''.join(roof(*v) for v in ((60, 440, 1.1, '#1E0C18'), (230, 520, 0.9, '#2A1020'), (1110, 520, 0.9, '#2A1020'), (1280, 440, 1.1, '#1E0C18')))
        + ''.join(burn(*v) for v in ((110, 190, 1.1), (270, 110, 0.75), (1060, 120, 0.8), (1230, 210, 1.15)))
        + b
    )
    front = (
        rest
        + ''.join(
            at(FLAME, c, x, 776, s, f='p3')
            for x, s, c in (
                (30, 1.9, '#5A0F20'),
                (130, 1.5, BLOOD),
                (230, 1, '#F0642A'),
                (320, 0.7, '#FFB04A'),
                (1304, 1.9, '#5A0F20'),
                (1204, 1.5, BLOOD),
                (1104, 1, '#F0642A'),
                (1010, 0.7, '#FFB04A'),
            )
        )
        + embers(SPARKS)
    )
    return dict(K=K, face='proud', at=(318, -6, 0.96, 2), sky=('#14080F', '#4A0F20'), back=back, front=front, size=520, crop=(640, 330))


# ---------- ヒナタ ----------
def yellow_s():
    """ヒナタ leads the parade into the morning."""
    K = dye(newcomers.yellow(), ('#D9432F', '#E3A63A'), ('#2C8C8C', '#FFFFFF'), ('#C9702E', '#E9C77A'), ('#1F6A6C', '#F3E0B0'))
    defs_of(K, coat=('#FFFFFF', '#F5E2B8'))
    look(K, 'singing', 'shut', 'belt', -11, -3, 12)
    K.update(tilt=6, turn=7, cuff=VERM)
    K['halo'] = G('glory', rays(0, -20, 150, 292, 24, '#FFFFFF', 0.62)) + K['halo']
    K['collar'] = G(
        'necklace',
        *(
            P(f'M{350-r},508A{r},{r*.82:.0f} 0 0 0 {350+r},508L{350+r-34},498A{r-34},{(r-34)*.8:.0f} 0 0 1 {350-r+34},498Z', c, 'p2')
            for r, c in ((156, GOLDEN), (132, '#FFFFFF'), (108, VERM), (84, GOLDEN))
        ),
    )
    baton = lambda x, y: put(
        P('M-7,130L-6,-150H6L7,130Z', 'url(#gold)', 'p2')
        + rays(0, -196, 30, 74, 12, 'url(#gold)', 0.8)
        + f'<g filter="url(#p1)"><circle cy="-196" r="36" fill="{VERM}"/></g>'
        + star4(0, -196, 26, '#FFF6D8')
        + f'<g filter="url(#p1)"><circle cy="134" r="15" fill="url(#gold)"/></g>'
        + P('M-4,-140C-70,-120 -60,-60 -110,-50C-70,-30 -30,-70 -4,-110Z', '#FFFFFF', 'p1')
        + P('M4,-140C60,-130 70,-80 116,-78C80,-50 30,-80 4,-110Z', VERM, 'p1'),
        x,
        y,
        16,
    )
    K['arm_r'] = arm(K, 'r', (452, 592), (576, 596), (612, 450), 'fist', 16, prop=baton)
    K['arm_l'] = arm(K, 'l', (250, 594), (134, 650), (58, 560), 'palm', -10)
    sun_ = disc(667, 470, 520, '#FFD07A', k=24, dep=60) + disc(667, 470, 410, '#FFE2A0') + disc(667, 470, 300, '#FFF2CC') + disc(667, 470, 200, '#FFFFFF')
    flag = lambda x, y, s, c, d, m=1: put(
        P('M-4,-150H4V120H-4Z', '#B9722A', 'p1')
        + P('M4,-146C50,-166 80,-126 130,-146V-66C80,-46 50,-86 4,-66Z', c, 'p2')
        + P('M50,-128L58,-112L76,-110L62,-98L66,-80L50,-90L34,-80L38,-98L24,-110L42,-112Z', d, None),
        x,
        y,
        0,
        s * m if m < 0 else s,
        s * m,
    )
    flag = (
        lambda x, y, s, c, d, m=1: f'<g transform="translate({x},{y}) scale({s*m:.2f},{s})">'
        + P('M-4,-150H4V120H-4Z', '#B9722A', 'p1')
        + P('M4,-146C50,-166 80,-126 130,-146V-66C80,-46 50,-86 4,-66Z', c, 'p2')
        + P('M60,-132L68,-116L86,-114L72,-102L76,-84L60,-94L44,-84L48,-102L34,-114L52,-116Z', d, None)
        + '</g>'
    )

    def elephant(x, y, m):
        return (
            f'<g transform="translate({x},{y}) scale({m},1)">'
            + P(
                'M-110,120V20C-120,-60 -40,-90 30,-80C50,-110 110,-110 124,-60C140,-30 130,20 150,50C160,66 176,60 172,46L186,50C186,84 146,92 130,64C116,40 108,20 96,10V120H52V60H-40V120Z',
                '#F3DDB4',
                'p3',
            )
            + P('M40,-74C80,-80 84,-20 50,0C20,-10 20,-60 40,-74Z', '#E3BE84', 'p2')
            + P('M-70,-84H10L20,10H-80Z', VERM, 'p2')
            + P('M-80,-4H20V10H-80Z', GOLDEN, 'p1')
            + '<circle cx="104" cy="-46" r="6" fill="#5A3A2A"/>'
            + P('M-60,-88H0L-6,-130L-22,-108L-30,-140L-38,-108L-54,-130Z', 'url(#gold)', 'p2')
            + '</g>'
        )

    def player(x, y, s, c, d, h):
        return put(
            P('M-30,110V40C-44,10 -30,-10 0,-10S44,10 30,40V110H6V60H-6V110Z', c, 'p2')
            + f'<g filter="url(#p1)"><circle cy="-38" r="27" fill="#C98A5E"/></g>'
            + P('M-30,-46C-30,-80 30,-80 30,-46Z', d, 'p1')
            + (
                f'<g filter="url(#p1)"><circle cy="34" r="32" fill="{VERM}"/></g><g filter="url(#p1)"><circle cy="34" r="24" fill="#FFF8EA"/></g>'
                if h
                else P('M10,-24L84,-50L92,-26L12,-14Z', 'url(#gold)', 'p1')
            ),
            x,
            y,
            0,
            s,
        )

    back = sun_ + snippets(
        [
            (x, y, s, r, c)
            for x, y, s, r, c in (
                (80, 70, 1.1, 0, VERM),
                (170, 180, 1, 40, GOLDEN),
                (290, 60, 1, 80, '#FFFFFF'),
                (380, 150, 0.9, 120, VERM),
                (960, 90, 1, 20, GOLDEN),
                (1060, 40, 1.1, 60, VERM),
                (1140, 190, 1, 100, '#FFFFFF'),
                (1270, 90, 1.2, 150, GOLDEN),
                (60, 260, 0.9, 60, '#FFFFFF'),
                (1250, 280, 1, 10, VERM),
                (450, 40, 0.8, 0, GOLDEN),
                (890, 180, 0.8, 0, VERM),
            )
        ]
    )
    back += (
        hills(600, 50, 420, '#F2C987', 'p3')
        + flag(250, 440, 1, VERM, '#FFE9A8', -1)
        + flag(1080, 430, 1, GOLDEN, '#FFFFFF')
        + flag(110, 400, 1.2, '#FFFFFF', GOLDEN, -1)
        + flag(1230, 390, 1.2, VERM, '#FFE9A8')
        + elephant(210, 570, 1)
        + elephant(1130, 570, -1)
    )
    front = hills(724, 26, 300, '#E9A95A', 'p3', -120) + ''.join(
        player(*v)
        for v in (
            (50, 660, 1.05, '#FFFFFF', VERM, 1),
            (166, 690, 0.9, VERM, GOLDEN, 0),
            (1290, 660, 1.05, '#FFFFFF', VERM, 1),
            (1180, 692, 0.9, GOLDEN, '#FFFFFF', 0),
        )
    )
    return dict(K=K, face='singing', at=(306, 4, 0.94, -2), sky=('#F7A97A', '#FFE2A8'), back=back, front=front, size=540, crop=(690, 330))


def yellow_tyrant():
    K = dye(
        newcomers.yellow(),
        ('#2C8C8C', '#3A1626'),
        ('#F6EBD6', '#E9C77A'),
        ('#D9432F', '#B3202E'),
        ('#C9702E', '#5A0F20'),
        ('#1F6A6C', '#3A0C1A'),
        ('#F2B33D', '#B3202E'),
    )
    defs_of(K, coat=('#43283A', '#20131F'), hair=('#F0A03A', '#A8322A'), hairb=('#5A1424', '#240A16'), iris=('#3A0A14', '#FF5A3A'))
    K['eye'].update(glow='#FFB05A', ink='#1E0A14')
    K['brow'] = '#3A0E1A'
    K['skin'] = '#C98E62'
    K['top'] = (
        K['top'][: K['top'].index('<g id="crown"')]
        + black_crown(0.86)
        + ''.join(f'<g filter="url(#p1)"><circle cx="{s*118}" cy="82" r="21" fill="none" stroke="#B3202E" stroke-width="9"/></g>' for s in (-1, 1))
    )
    K['behind'] = G('cloak', P('M300,530C150,560 70,700 30,900H670C630,700 550,560 400,530Z', '#5A0F20', 'p3'))
    K['shoulder'] = G('spikes', spikes(-1, BLOOD, COAL), spikes(1, BLOOD, COAL))
    K['cuff'] = BLOOD
    glare(K, 'grin', 9)
    return K


def bars(x, y):
    return put(
        f'<g filter="url(#p2)"><path d="M-92,-10L92,10M-26,-52L26,52" stroke="#8A4B32" stroke-width="17" stroke-linecap="round"/></g>' + brad(0, 0, 9),
        x,
        y - 4,
        0,
        1.15,
    )


def doll(x, y, s, r, c, d, top):
    """A dancer on strings; her feet don't reach the ground."""
    strings = ''.join(f'M{pts(x+a*s,y+b*s)}L{top[0]+i*26},{top[1]+i*3}' for i, (a, b) in enumerate(((-66, -22), (0, -82), (66, -22))))
    return line(strings, '#FFD9B0', 2, 0.8) + put(
        line('M-14,16L-66,-22M14,16L66,-22', '#C98E62', 11)
        + line('M-12,80L-26,136M12,80L34,126', '#C98E62', 11)
        + P('M-16,0H16L20,40L54,96Q0,112 -54,96L-20,40Z', c, 'p2')
        + P('M-46,84Q0,98 46,84L54,96Q0,112 -54,96Z', d, 'p1')
        + f'<g filter="url(#p1)"><circle cy="-32" r="30" fill="#F3DCC0"/></g>'
        + P('M-32,-30C-36,-76 36,-76 32,-30C20,-50 -20,-50 -32,-30Z', d, 'p1')
        + '<path d="M-16,-30h10M6,-30h10M-6,-14h12" stroke="#3A1626" stroke-width="4" stroke-linecap="round"/>'
        + brad(-14, 14, 5)
        + brad(14, 14, 5),
        x,
        y,
        r,
        s,
    )


def yellow_t():
    """The feast must not end: ヒナタ holds the strings."""
    K = yellow_tyrant()
    K.update(tilt=-8, turn=6)
    K['arm_l'] = K['arm_r'] = ''
    K['front'] = arm(K, 'l', (250, 596), (100, 634), (20, 470), 'fist', 78, prop=bars) + arm(K, 'r', (450, 596), (600, 634), (680, 470), 'fist', 102, prop=bars)
    b, rest = throne(667, 216, '#2A1420', '#7E1626', '#3E1C2A')
    back = (
        disc(667, 320, 530, '#3E0F1E', k=26, dep=60)
        + disc(667, 320, 430, '#7E1626', k=26, dep=54)
        + disc(667, 320, 330, '#C4382A', k=26, dep=46)
        + disc(667, 320, 230, '#1E0A14')
    )
    tent = (
        lambda x, y, s: at('M0,-170L150,60H-150Z', '#2A1020', x, y, s)
        + at('M0,-170L50,60H-50Z', '#5A0F20', x, y, s, f='p1')
        + at('M0,-214L56,-196L0,-178Z', BLOOD, x, y, s, f='p1')
    )
    back += tent(90, 600, 1.5) + tent(1250, 600, 1.5) + tent(280, 640, 1) + tent(1070, 640, 1) + b
    front = (
        rest
        + ''.join(
            doll(*v)
            for v in (
                (96, 560, 1.1, -8, BLOOD, COAL, (232, 420)),
                (252, 620, 0.92, 10, '#E9C77A', '#5A0F20', (316, 436)),
                (1238, 560, 1.1, 8, BLOOD, COAL, (1050, 420)),
                (1082, 620, 0.92, -10, '#E9C77A', '#5A0F20', (966, 436)),
            )
        )
        + embers(SPARKS, ('#FFD27A', '#F0642A'))
    )
    return dict(K=K, face='proud', at=(318, 2, 0.95, 0), sky=('#14080F', '#5A1424'), back=back, front=front, size=540, crop=(667, 330))


# ---------- ヨイ ----------
def black_tyrant():
    K = dye(
        kings.black(),
        ('#6B3A6E', '#5A0F20'),
        ('#F2C766', '#B3202E'),
        ('#F6D98A', '#B3202E'),
        ('#8E5C96', '#B3202E'),
        ('#3A2F5C', '#2A1420'),
        ('#6F5A9E', '#8E2A3E'),
    )
    defs_of(
        K, coat=('#4A1226', '#1E0A14'), hair=('#2E2236', '#120A18'), hairb=('#20162A', '#0C0610'), iris=('#3A0614', '#F04A5A'), moonlight=('#3A1A2A', '#120810')
    )
    K['eye'].update(glow='#FF9AA0', ink='#12060E')
    K['skin'] = '#F3DCD6'
    K['lip'] = '#B3202E'
    K['top'] = black_crown(0.74)
    K['shoulder'] = G('spikes', spikes(-1, BLOOD, COAL), spikes(1, BLOOD, COAL))
    glare(K, 'frown', 6)
    return K


def shut_fan(x, y):
    return put(
        P('M-13,70L-20,-190Q0,-204 20,-190L13,70Z', '#5A0F20', 'p2')
        + P('M-4,70L-6,-196H6L4,70Z', BLOOD, 'p1')
        + P('M-20,-176Q0,-190 20,-176L19,-160Q0,-172 -19,-160Z', GOLDEN, None),
        x,
        y,
        14,
    )


def black_t():
    """The moon has gone out behind ヨイ."""
    K = black_tyrant()
    K.update(tilt=-4, turn=-6, halo='', hang=230)
    K['over'] = arm(K, 'l', (264, 598), (150, 716), (276, 700), 'pluck', 14)
    K['arm_l'] = ''
    K['arm_r'] = arm(K, 'r', (436, 598), (566, 700), (584, 580), 'fist', 14, prop=shut_fan)
    b, rest = throne(667, 230, '#241220', '#4A1226', '#34182A')
    tower = (
        lambda x, y, w, c: P(f'M{x-w},{y}H{x+w}V770H{x-w}Z', c, 'p3')
        + P(f'M{x-w-12},{y+4}L{x},{y-w*2.3:.0f}L{x+w+12},{y+4}Z', c, 'p2')
        + ''.join(f'<path d="M{x+dx-9:.0f},{yy}a9,11 0 0 1 18,0v22h-18Z" fill="#0C0610"/>' for yy in range(y + 48, y + 230, 66) for dx in (-w * 0.42, w * 0.42))
    )
    moon = (
        glow(667, 290, 620, 0.28)
        + rays(667, 290, 330, 560, 40, '#7E1626', 0.7)
        + rays(667, 290, 330, 450, 40, BLOOD, 0.6, 0.08)
        + f'<g filter="url(#p3)"><circle cx="667" cy="290" r="346" fill="#F0642A"/></g><g filter="url(#p2)"><circle cx="667" cy="290" r="330" fill="#120810"/></g>'
        + ''.join(
            f'<circle cx="{x}" cy="{y}" r="{r}" fill="#241220"/>'
            for x, y, r in ((420, 220, 44), (470, 420, 30), (900, 200, 36), (930, 360, 50), (800, 60, 24), (520, 70, 28))
        )
    )
    back = (
        moon
        + ''.join(
            tower(*v)
            for v in (
                (150, 400, 52, '#2A1226'),
                (1184, 390, 56, '#2A1226'),
                (40, 470, 60, '#1E0C1C'),
                (1300, 470, 60, '#1E0C1C'),
                (280, 520, 44, '#1E0C1C'),
                (1060, 520, 44, '#1E0C1C'),
            )
        )
        + b
    )
    star = lambda x, y, s, r: put(
        line(f'M0,{-s}V{-s*2.4:.0f}', '#5A2A3A', 2.5)
        + P(f'M0,{-s}L{s*.3:.0f},{-s*.3:.0f}L{s},0L{s*.3:.0f},{s*.3:.0f}L0,{s}L{-s*.3:.0f},{s*.3:.0f}L{-s},0L{-s*.3:.0f},{-s*.3:.0f}Z', '#6E4A52', 'p2'),
        x,
        y,
        r,
    )
    cl = lambda x, y, s, c: at('M-210,60C-220,10 -160,-16 -124,4C-110,-56 -20,-66 6,-18C40,-50 110,-34 112,14C160,2 206,24 204,60Z', c, x, y, s, f='p3')
    front = (
        rest
        + cl(110, 716, 1.1, '#5A0F20')
        + cl(1230, 720, 1.15, '#5A0F20')
        + cl(300, 764, 0.8, '#8E1A2A')
        + cl(1040, 766, 0.8, '#8E1A2A')
        + star(110, 640, 40, 24)
        + star(214, 700, 26, -30)
        + star(1216, 650, 42, -18)
        + star(1110, 706, 26, 40)
    )
    return dict(K=K, face='proud', at=(318, 8, 0.95, 0), sky=('#0C0610', '#3E0F20'), back=back, front=front, size=520, crop=(667, 340))


CARDS = dict(red_s=red_s, red_t=red_t, yellow_s=yellow_s, yellow_t=yellow_t, black_t=black_t)


# ---------- what the battle shows when a King turns tyrant: portraits, 700 x 900 ----------
def red_cut():
    K = red_tyrant()
    K.update(id='red-tyrant', face='proud', tilt=7, kind='red')
    K['arm_l'] = ''
    K['front'] = arm(K, 'l', (252, 592), (146, 716), (256, 706), 'pluck', 10, kind='red')
    K['arm_r'] = arm(K, 'r', (448, 592), (540, 700), (554, 612), 'fist', 0, prop=lambda x, y: put(blaze(0, 0), x, y, 2, 0.84), kind='red')
    return K


def yellow_cut():
    K = yellow_tyrant()
    K.update(id='yellow-tyrant', face='proud', tilt=-7)
    strings = lambda x, y: line(
        ''.join(f'M{x+a},{y+b}Q{x+a+c},{y+b+150} {x+a*.7:.0f},{y+420}' for a, b, c in ((-84, -14, -14), (-22, 48, 10), (84, 6, 14))), '#FFD9B0', 2.6, 0.85
    )
    K['arm_l'] = K['arm_r'] = ''
    K['front'] = arm(K, 'l', (250, 596), (146, 650), (120, 520), 'fist', 78, prop=lambda x, y: strings(x, y) + bars(x, y), kind='yellow') + arm(
        K, 'r', (450, 596), (556, 650), (580, 520), 'fist', 102, prop=lambda x, y: strings(x, y) + bars(x, y), kind='yellow'
    )
    return K


def black_cut():
    K = black_tyrant()
    K.update(id='black-tyrant', face='proud', tilt=-5)
    K['halo'] = G(
        'moon',
        rays(0, -50, 226, 282, 34, BLOOD, 0.7),
        '<g filter="url(#p3)"><circle cy="-50" r="236" fill="#F0642A"/></g><g filter="url(#p2)"><circle cy="-50" r="226" fill="#120810"/></g>',
    )
    blades = lambda x, y: put(
        ''.join(
            f'<g filter="url(#p2)"><g transform="rotate({-66+i*22})">'
            + P('M-5,0L-24,-160L0,-184L24,-160L5,0Z', ('#2A1420', BLOOD)[i % 2], None)
            + P('M-20,-134L0,-156L20,-134L21.5,-146L0,-168L-21.5,-146Z', GOLDEN, None)
            + '</g></g>'
            for i in range(7)
        )
        + brad(0, 0, 12),
        x,
        y - 8,
        10,
    )
    K['arm_l'] = ''
    K['over'] = arm(K, 'l', (264, 598), (170, 716), (290, 700), 'pluck', 16, kind='black')
    K['arm_r'] = arm(K, 'r', (436, 598), (520, 724), (534, 650), 'fist', 14, prop=blades, kind='black')
    return K


CUTS = [red_cut, yellow_cut, black_cut]
