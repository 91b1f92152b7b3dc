"""The other cards: one King, one thing in the hand, one moment. Each function returns what frame() puts together."""
import math
import kings, newcomers
from festival import yukata, burst, mask
from kit import *
from kit import P, G, SHINE
from poses import *
from scenes import at, disc, scallop, hills, glow, cone, star4, W, H

GRAIN = '<filter id="grain" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".8" numOctaves="2" seed="4"/><feColorMatrix values="0 0 0 0 .2 0 0 0 0 .12 0 0 0 0 .2 .9 0 0 0 -.36"/></filter>'
CONE = '<linearGradient id="cone" x2="0" y2="1"><stop stop-color="#FFF6DC" stop-opacity=".8"/><stop offset="1" stop-color="#FFF6DC" stop-opacity="0"/></linearGradient>'


def frame(c, puppet, defs):
    """The whole picture, and where the face is. at: x, y, size, turn of the puppet; a negative size mirrors it."""
    K = c['K']
    x, y, s, r = c['at']
    d = defs(K)
    has = lambda i: f'id="{i}"' in d
    d += (
        ''.join(v for i, v in (('shine', SHINE), ('lamp', grad('lamp', '#FFE9A8', '#F7B645'))) if not has(i))
        + grad('sky', *c['sky'])
        + CONE
        + GRAIN
        + c.get('defs', '')
    )
    g = math.radians(r)
    fx, fy = K.get('hx', 350) - 350, K['hy'] + 20 - 700
    X = x + abs(s) * 350 + s * (fx * math.cos(g) - fy * math.sin(g))
    Y = y + abs(s) * (700 + fx * math.sin(g) + fy * math.cos(g))
    t = f'translate({n(float(x+(-2*s*350 if s<0 else 0)))},{y}) scale({s},{abs(s)})' + (f' rotate({r} 350 700)' if r else '')
    return (
        f'<defs>{d}</defs><rect id="sky-sheet" width="{W}" height="{H}" fill="url(#sky)"/>'
        + G('scene', c['back'])
        + G('king', puppet(K, c['face']), t=t)
        + G('foreground', c['front'])
        + c.get('light', '')
        + f'<rect id="paper-grain" width="{W}" height="{H}" filter="url(#grain)" opacity=".3"/>'
    ), (round(X), round(Y))


def look(K, name, eyes, lips, brows=0, tilt=0, arch=7):
    K.setdefault('faces', {})[name] = (eyes, lips, brows, tilt, arch)


def line(d, c, w, o=1, x=''):
    return (
        f'<path d="{d}" fill="none" stroke="{c}" stroke-width="{w}" stroke-linecap="round" stroke-linejoin="round"'
        + (f' opacity="{o}"' if o != 1 else '')
        + x
        + '/>'
    )


def snippets(seq):
    """Scraps of coloured paper: x, y, size, turn, colour."""
    D = (
        'M-20,14L2,-20L22,12Z',
        'M-24,-6Q0,-22 24,-6L18,8Q0,-6 -18,8Z',
        'M-14,-14H16L8,14H-18Z',
        'M-22,10C-20,-16 16,-22 22,2C10,-6 -2,-4 -6,8C-10,16 -18,16 -22,10Z',
    )
    return ''.join(at(D[i % 4], c, x, y, s, r, 'p1') for i, (x, y, s, r, c) in enumerate(seq))


def card_102():
    """カガリ has just been cut out; her hole is still in the sheet."""
    K = kings.red()
    look(K, 'surprised', 'wide', 'gasp', -15, -2, 13)
    K.update(tilt=7, turn=-5)
    K['arm_l'] = arm(K, 'l', (252, 592), (128, 640), (96, 520), 'palm', -6)
    K['arm_r'] = arm(K, 'r', (448, 592), (566, 650), (604, 532), 'palm', 8)
    grid = ''.join(f'M{x},-5V755' for x in range(47, 1334, 80)) + ''.join(f'M-5,{y}H1340' for y in range(35, 750, 80))
    t = 'translate(548,-72) scale(1.04) rotate(9 350 700)'
    back = line(grid, '#7FC9B8', 2, 0.42) + line(
        ''.join(f'M{x},-5V755' for x in range(87, 1334, 80)) + ''.join(f'M-5,{y}H1340' for y in range(75, 750, 80)), '#7FC9B8', 1, 0.25
    )
    back += P('M430,-40L1310,-70L1290,800L470,790Z', '#F7EBD2', 'p3', id='sheet')
    back += f'<g transform="{t}"><use href="#puppet" filter="url(#hole)"/></g>'
    back += f'<path d="M-60,-20H520L760,{H}H-60Z" fill="url(#cone)" opacity=".55"/>'
    back += snippets(
        (
            (1180, 120, 1.2, 20, VERM),
            (1240, 210, 0.8, 70, '#F7EBD2'),
            (70, 90, 1.2, -20, VERM),
            (180, 170, 0.8, 40, SAFF),
            (60, 300, 0.9, 100, '#F7EBD2'),
            (1090, 60, 0.8, 10, SAFF),
            (250, 60, 0.9, 60, '#F0A08A'),
        )
    )
    blade = (
        lambda s, r: f'<g transform="rotate({r})">'
        + P(f'M{-s*6},30C{-s*30},-60 {-s*26},-240 {s*10},-430C{s*34},-300 {s*40},-120 {s*26},30Z', 'url(#steel)', 'p2')
        + line(f'M{s*12},-380C{s*20},-260 {s*22},-120 {s*14},0', '#FFFFFF', 4, 0.7)
        + '</g>'
    )
    loop = (
        lambda s, r: f'<g transform="rotate({r})">'
        + f'<g filter="url(#p3)"><path d="M0,10C{s*-10},60 {s*-26},90 {s*-50},120C{s*-90},180 {s*-60},250 {s*-14},246C{s*40},240 {s*50},170 {s*24},110C{s*14},70 {s*16},40 {s*14},10ZM{s*-20},140C{s*10},120 {s*22},190 {s*-12},210C{s*-44},216 {s*-48},160 {s*-20},140Z" fill-rule="evenodd" fill="{VERM}"/></g></g>'
    )
    front = f'<g transform="translate(1188,606) rotate(-58) scale(1)">' + loop(1, -16) + blade(1, -16) + loop(-1, 16) + blade(-1, 16) + brad(0, 0, 17) + '</g>'
    front += snippets(
        (
            (70, 690, 2, 10, VERM),
            (190, 728, 1.5, 60, '#F7EBD2'),
            (300, 716, 1.2, 120, SAFF),
            (130, 620, 1, 200, '#F0A08A'),
            (420, 742, 1.5, 30, VERM),
            (820, 736, 1.5, 80, SAFF),
            (930, 716, 1.3, 0, VERM),
            (1010, 748, 1.6, 200, '#F7EBD2'),
            (30, 560, 1.2, 50, '#F7EBD2'),
        )
    )
    hole = (
        '<filter id="hole" x="-20%" y="-20%" width="140%" height="140%" color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" '
            'stdDeviation="2.2"/><feComponentTransfer result="a"><feFuncA type="linear" slope="6" intercept="-3.2"/></feComponentTransfer>'
        '<feFlood flood-color="#2E7F7A"/><feComposite in2="a" operator="in" result="b"/><feGaussianBlur in="a" stdDeviation="7"/><feOffset dy="14" result="o"/><feFlood '
            'flood-color="#123E44" flood-opacity=".75"/><feComposite in2="a" operator="in"/><feComposite in2="o" operator="out" result="s"/><feMerge><feMergeNode '
                'in="b"/><feMergeNode in="s"/></feMerge></filter>'
    )
    return dict(
        K=K,
        face='surprised',
        at=(130, -42, 1.0, -5),
        sky=('#3A9488', '#1F6468'),
        back=back,
        front=front,
        defs=hole + grad('steel', '#F2F6FA', '#9FB2C4', 1, 0),
        size=520,
        crop=(470, 330),
    )


def folds(x0, x1, w, a, b, y0=-20, y1=H + 20, f='p2'):
    """A hanging curtain."""
    z = ''
    x = x0
    i = 0
    while x < x1:
        z += P(f'M{x},{y0}H{x+w+6}C{x+w+14},{(y0+y1)//2} {x+w-8},{y1-120} {x+w+4},{y1}H{x-6}C{x+6},{y1-120} {x-10},{(y0+y1)//2} {x},{y0}Z', (a, b)[i % 2], f)
        x += w
        i += 1
    return z


def card_202():
    """ミオ sleeps in a hammock behind the curtain; a slit of stage light falls in."""
    K = kings.blue()
    look(K, 'calm', 'closed', 'soft', 3, -2, 5)
    K.update(tilt=10, turn=-4)
    K['top'] = '<g transform="translate(-6,34) rotate(9)">' + K['top'] + '</g>'
    K['arm_l'] = arm(K, 'l', (250, 600), (132, 450), (206, 386), 'pluck', 10)
    K['arm_r'] = arm(K, 'r', (466, 600), (560, 716), (470, 790), 'pluck', -10)
    back = folds(-30, 820, 92, '#8E2A3A', '#7A2234') + folds(846, 1360, 92, '#7A2234', '#66203A')
    back += (
        f'<path d="M800,-20H862L700,{H}H250Z" fill="url(#cone)" opacity=".9"/>' + P('M812,-20H852L846,770H818Z', '#FFE9A8', None) + glow(832, 250, 330, 0.55)
    )
    back += P('M-20,640H1354V780H-20Z', '#5A3440', 'p3') + line('M-20,690H1354M200,640L160,760M520,640L500,760M860,640L880,760M1180,640L1220,760', '#43263A', 4)
    sack = (
        lambda x, y, s: line(f'M{x},-20V{y-60*s:.0f}', '#C9A86A', 6)
        + at('M-12,-66H12L20,-48C56,-30 60,40 40,62H-40C-60,40 -56,-30 -20,-48Z', '#C9A47A', x, y, s, f='p3')
        + at('M-20,-50H20V-38H-20Z', VERM, x, y, s, f='p1')
    )
    wheel = (
        lambda x, y, r: f'<g filter="url(#p2)"><circle cx="{x}" cy="{y}" r="{r}" fill="#8A5A3E"/></g><g filter="url(#p1)"><circle cx="{x}" cy="{y}" r="{r*.66:.0f}" fill="#C9925A"/></g>'
        + brad(x, y, r * 0.24)
    )
    back += sack(980, 330, 1.05) + sack(1090, 250, 0.8) + line('M1200,-20V120M1250,-20V120', '#C9A86A', 6) + wheel(1225, 110, 42)
    back += line('M-20,150L110,330M-20,200L100,340M-20,100L120,322M1354,150L1180,452M1354,100L1170,446M1354,200L1190,456', '#E2C08A', 6)
    back += P('M96,316C300,300 520,470 700,520C860,556 1040,540 1196,440L1130,540C980,640 600,700 400,620C240,560 120,440 96,316Z', '#3C82B4', 'p3')
    cloth = 'M92,318C112,470 240,560 400,590C560,640 760,650 900,610C1020,576 1120,520 1190,436C1206,436 1212,450 1204,468C1130,640 960,772 720,786C300,830 30,740 92,318Z'
    band_ = lambda a, b, c: P(
        f'M92,{300+a}C130,{470+a} 260,{560+a} 420,{600+a}C600,{646+a} 780,{650+a} 920,{604+a}C1040,{566+a} 1130,{510+a} 1210,{420+a}V{420+b}C1130,{510+b} 1040,{566+b} 920,{604+b}C780,{650+b} 600,{646+b} 420,{600+b}C260,{560+b} 130,{470+b} 92,{300+b}Z',
        c,
        None,
    )
    front = (
        P(cloth, '#F6EBD6', 'p3')
        + '<clipPath id="cloth"><path d="'
        + cloth
        + '"/></clipPath><g clip-path="url(#cloth)">'
        + band_(34, 62, TEAL)
        + band_(84, 134, SKY)
        + '</g>'
        + brad(100, 330, 13)
        + brad(1196, 450, 13)
    )
    front += arm(K, 'r', (600, 600), (690, 590), (716, 676), 'pluck', 0, up=False, pins=False)
    boot = lambda x, y, s, r: put(
        P('M-28,-80H26V-6C50,2 66,12 66,30H-28Z', 'url(#coat)', 'p3') + P('M-32,-92H30V-68H-32Z', CREAM, 'p1') + P('M-30,26H68V38H-30Z', '#5A3440', 'p1'),
        x,
        y,
        r,
        s,
    )
    front += boot(1130, 690, 1, 0) + boot(1270, 708, 1, -86)
    return dict(K=K, face='calm', at=(166, -14, 0.94, -30), sky=('#66203A', '#3A1830'), back=back, front=front, size=470, crop=(360, 360))


def pampas(x, y, h, b, c='#F0DDB0'):
    """A plume of moon grass that bends to one side."""
    tx, ty = x + b, y - h
    return line(f'M{x},{y}Q{x},{y-h*.6:.0f} {tx},{ty}', '#A8915E', 6) + ''.join(
        P(lock(x + b * (k**2.2), y - h * k, x + b * (k**2.2) + b * 0.45, y - h * k - 24, x + b * (k**2.2) + b * 0.8, y - h * k + 16, 16), c, 'p1')
        for k in (0.74, 0.8, 0.86, 0.92, 0.98, 1.03)
    )


def card_402():
    """ヨイ before her gate, and the full moon has come down to the dumplings."""
    K = kings.black()
    look(K, 'delighted', 'smile', 'soft', -6, -2, 9)
    K.update(tilt=-8, turn=6, halo='', hang=190)
    ball = (
        lambda x, y, r=25: f'<g filter="url(#p1)"><circle cx="{x}" cy="{y}" r="{r}" fill="#FFF8EA"/></g><path d="M{x-r*.5:.0f},{y-r*.2:.0f}A{r*.6:.0f},{r*.6:.0f} 0 0 1 {x},{y-r*.6:.0f}" fill="none" stroke="#FFFFFF" stroke-width="4" stroke-linecap="round"/>'
    )
    stick = lambda x, y: put(
        P('M-4,70V-190H4V70Z', '#B98A4E', 'p1')
        + ball(0, -152, 28)
        + ball(0, -102, 28).replace('#FFF8EA', '#F4C6C0')
        + ball(0, -52, 28).replace('#FFF8EA', '#CFE0A0'),
        x,
        y,
        -16,
    )
    K['arm_l'] = ''
    K['over'] = arm(K, 'l', (264, 598), (168, 716), (300, 680), 'pluck', 24)
    K['arm_r'] = arm(K, 'r', (436, 598), (548, 700), (508, 596), 'fist', -16, prop=stick)
    moon = f'<g filter="url(#p3)"><circle cx="640" cy="330" r="342" fill="url(#silver)"/></g>' + ''.join(
        f'<circle cx="{x}" cy="{y}" r="{r}" fill="#B4C8E6" opacity=".6"/>'
        for x, y, r in ((420, 210, 44), (480, 120, 22), (880, 240, 30), (860, 420, 52), (400, 400, 26), (770, 90, 26))
    )
    post = lambda x, c: P(f'M{x-34},780L{x-28},150H{x+28}L{x+34},780Z', c, 'p3')
    gate = (
        post(150, '#4A2F66')
        + post(1184, '#4A2F66')
        + P('M-40,96C300,150 1034,150 1374,96L1360,30C1030,90 300,90 -26,30Z', '#6B3A6E', 'p3')
        + P('M-20,52C300,104 1034,104 1354,52L1358,30C1030,88 300,88 -24,30Z', 'url(#gold)', 'p1')
        + P('M60,226H1274V266H60Z', '#5A3270', 'p3')
    )
    lamp = (
        lambda x, y: glow(x, y, 110, 0.8)
        + line(f'M{x},266V{y-44}', '#2A2144', 4)
        + at('M-26,-44H26L34,34H-34Z', 'url(#moonlight)', x, y)
        + at('M-32,-54H32V-42H-32ZM-38,32H38V44H-38Z', '#3A2F5C', x, y, f='p1')
    )
    back = glow(640, 330, 640, 0.5) + moon + gate + lamp(260, 360) + lamp(1074, 360) + P('M-20,690H1354V780H-20Z', '#3A2F5C', 'p3')
    tray_ = (
        P('M70,640H420L400,700H90Z', '#E2B070', 'p3')
        + P('M120,700H370V780H120Z', '#C98F50', 'p2')
        + f'<circle cx="245" cy="738" r="20" fill="#8A5A3E"/>'
        + P('M54,622H436V646H54Z', '#F0C88A', 'p2')
    )
    pile = ''.join(
        ball(x, y, 33)
        for x, y in (
            (128, 592),
            (186, 592),
            (245, 592),
            (304, 592),
            (362, 592),
            (157, 544),
            (216, 544),
            (274, 544),
            (333, 544),
            (186, 496),
            (245, 496),
            (304, 496),
            (245, 446),
        )
    )
    hare = put(
        P('M-10,-76C-34,-130 -28,-176 -10,-178C8,-170 10,-120 6,-80ZM14,-78C14,-130 34,-168 50,-164C62,-150 46,-104 30,-72Z', '#FFF8EA', 'p2')
        + P('M-40,90C-70,30 -60,-20 -36,-40C-40,-80 40,-92 52,-44C60,-20 50,-6 40,2C70,20 76,60 60,90Z', '#FFF8EA', 'p2')
        + '<circle cx="-12" cy="-40" r="6" fill="#8E2F4A"/><circle cx="-22" cy="-22" r="9" fill="#F4B0A8" opacity=".7"/>'
        + P('M-44,10C-60,-4 -78,-6 -82,4C-74,14 -58,24 -40,26Z', '#FFF8EA', 'p1'),
        1000,
        660,
        0,
        1,
    ) + ball(902, 652, 30)
    front = (
        tray_
        + pile
        + hare
        + ''.join(pampas(*v) for v in ((40, 770, 420, 70), (4, 780, 330, 46), (1290, 780, 470, -96), (1330, 780, 360, -60), (1210, 790, 330, -70)))
    )
    return dict(
        K=K,
        face='delighted',
        at=(318, -20, 1.0, 2),
        sky=('#141C48', '#3E5290'),
        defs=grad('silver', '#FFFFFF', '#C4D6F0'),
        back=back,
        front=front,
        size=470,
        crop=(720, 390),
    )


def sea(x, y, s, c, k=5):
    return ''.join(f'c{s*.3:.0f},{-s*.12:.0f} {s*.7:.0f},{-s*.12:.0f} {s},0' for _ in range(k))


def card_802():
    """ナギサ at low tide: everything in the bucket is a treasure."""
    K = newcomers.coral()
    K.update(tilt=-9, turn=6)
    look(K, 'delighted', 'shut', 'laugh', -10, -1, 12)
    star = lambda c, d: P('M0,-62C8,-30 20,-22 58,-18C30,4 24,14 36,50C8,32 -8,32 -36,50C-24,14 -30,4 -58,-18C-20,-22 -8,-30 0,-62Z', c, 'p2') + ''.join(
        f'<circle cx="{a}" cy="{b}" r="4.5" fill="{d}"/>' for a, b in ((0, -36), (0, 0), (30, -9), (-30, -9), (18, 28), (-18, 28))
    )
    K['arm_l'] = (
        G('arm-l', P(limb(206, 654, 104, 640, 52, 46), K['skin'], 'p2'))
        + arm(K, 'l', None, (104, 640), (100, 512), 'grip', 4, over=lambda x, y: put(star('#F7913D', '#FFE0A0'), x - 6, y - 86, -10, 1.35), up=False)
        + K['puff'](-1, 'sleeve-l')
    )
    shell = P('M0,30C-18,28 -46,4 -48,-20C-42,-36 -28,-38 -20,-34C-16,-46 16,-46 20,-34C28,-38 42,-36 48,-20C46,4 18,28 0,30Z', 'url(#pink)', 'p2') + line(
        'M0,22V-36M-6,20L-28,-30M6,20L28,-30', '#FFF3E6', 4
    )
    gear = (
        'M'
        + 'L'.join(
            pts(r * math.cos(a), r * math.sin(a))
            for i in range(10)
            for r, a in ((34, i * 0.628 - 0.2), (46, i * 0.628 - 0.13), (46, i * 0.628 + 0.13), (34, i * 0.628 + 0.2))
        )
        + 'ZM12,0A12,12 0 1 0 -12,0A12,12 0 1 0 12,0Z'
    )
    bottle = (
        P('M-14,-74H14V-44C34,-34 38,-20 38,0V70H-38V0C-38,-20 -34,-34 -14,-44Z', '#9BD3C4', 'p2', x=' fill-opacity=".85"')
        + P('M-20,10H20V56H-20Z', CREAM, None)
        + line('M-12,22H12M-12,34H12M-12,46H4', '#C9A47A', 3)
        + P('M-16,-90H16V-68H-16Z', '#B97A46', 'p1')
    )
    key = f'<g filter="url(#p2)"><path d="M-8,-10H8V86H30V104H8V120H-8ZM0,-72A36,36 0 1 0 .1,-72ZM0,-54A18,18 0 1 1 -.1,-54Z" fill="url(#gold)" fill-rule="evenodd"/></g>'
    pail = (
        line('M-112,-96C-104,-250 104,-250 112,-96', '#8A9AAA', 10)
        + put(key, -66, -190, -24, 1)
        + put(bottle, 8, -160, 10, 1)
        + put(f'<g filter="url(#p2)"><path d="{gear}" fill="url(#gold)" fill-rule="evenodd"/></g>', 76, -150, 0, 1.1)
        + put(shell, -34, -112, -14, 1.2)
        + put(star(VERM, '#FFB0A0'), 46, -104, 20, 0.9)
        + P('M-124,-96H124L98,110Q0,134 -98,110Z', 'url(#coat)', 'p3')
        + P('M-118,-50H118L114,-16H-114Z', VERM, 'p1')
        + P('M-130,-108H130V-86H-130Z', '#7FC4BA', 'p2')
        + put(P('M0,-24L7,-8L24,-6L11,5L15,22L0,13L-15,22L-11,5L-24,-6L-7,-8Z', SAFF, 'p1'), 0, 44, 0, 1.3)
    )
    K['arm_r'] = G('arm-r', P(limb(494, 654, 606, 690, 52, 46), K['skin'], 'p2')) + K['puff'](1, 'sleeve-r')
    wave = lambda y, s, c, e: P(f'M-40,{y}' + sea(0, y, s, c, int(1480 / s) + 1) + f'V{y+170}H-40Z', e, 'p2') + P(
        f'M-40,{y+12}' + sea(0, y, s, c, int(1480 / s) + 1) + f'V{y+200}H-40Z', c, None
    )
    cloud = lambda x, y, s, c='#FFF8EA': at('M-130,36C-136,4 -96,-12 -74,0C-64,-42 -4,-46 10,-12C34,-36 76,-22 76,8C104,2 130,14 128,36Z', c, x, y, s)
    back = (
        disc(640, 330, 470, '#FFD9B8')
        + disc(640, 330, 360, '#FFE6C8')
        + disc(640, 330, 250, '#FFF3DC')
        + cloud(190, 140, 1.15)
        + cloud(1130, 120, 1.3)
        + cloud(1010, 230, 0.7)
        + cloud(330, 250, 0.6)
    )
    back += (
        wave(400, 150, '#5CBFC0', '#E4F7F0')
        + wave(452, 190, '#7FD0C8', '#F2FBF2')
        + P('M-20,540C300,500 640,530 900,516S1240,500 1354,530V780H-20Z', '#FFF3DC', 'p2')
        + P('M-20,556C300,516 640,546 900,532S1240,516 1354,546V780H-20Z', '#F2D2A0', 'p3')
    )
    back += P('M-20,660C240,630 560,650 1354,640V780H-20Z', '#E6BC84', 'p2') + ''.join(
        f'<ellipse cx="{x}" cy="{y}" rx="16" ry="6" fill="#D9A468"/>' for x, y in ((150, 604), (210, 624), (1180, 596), (1120, 616), (1250, 620))
    )
    gull = at('M-46,-10Q-20,-32 0,0Q20,-32 46,-10Q20,-14 0,14Q-20,-14 -46,-10Z', WHITE, 900, 90, 1, f='p1') + at(
        'M-46,-10Q-20,-32 0,0Q20,-32 46,-10Q20,-14 0,14Q-20,-14 -46,-10Z', WHITE, 400, 70, 0.7, f='p1'
    )
    crab = put(
        line('M-40,0L-74,-24M40,0L74,-24M-36,14L-66,30M36,14L66,30M-24,22L-40,46M24,22L40,46', VERM, 9)
        + P('M-50,4C-50,-34 50,-34 50,4C44,34 -44,34 -50,4Z', VERM, 'p2')
        + P('M-96,-60C-70,-64 -58,-44 -68,-26C-84,-16 -100,-26 -104,-40L-84,-38ZM96,-60C70,-64 58,-44 68,-26C84,-16 100,-26 104,-40L84,-38Z', VERM, 'p2')
        + ''.join(f'<circle cx="{x}" cy="-28" r="10" fill="#FFF8EA"/><circle cx="{x+2}" cy="-28" r="5" fill="#2A2440"/>' for x in (-16, 16)),
        190,
        690,
        0,
        1,
    )
    front = (
        put(pail, 1016, 636, 4, 1.06)
        + arm(K, 'r', None, (866, 668), (912, 578), 'pluck', 14, flip=1, up=False)
        + crab
        + put(shell, 330, 726, -20, 1.1)
        + put(star(SAFF, '#FFF3C0'), 66, 730, 14, 0.9)
        + put(shell, 1250, 716, 24, 1.3)
    )
    return dict(K=K, face='delighted', at=(262, -16, 1.0, -2), sky=('#8FCFE0', '#FFD9B8'), back=back + gull, front=front, size=520, crop=(520, 370))


def card_302():
    """コダマ at a signpost whose boards disagree; he is in no hurry."""
    K = kings.green()
    look(K, 'delighted', 'smile', 'laugh', -8, -3, 9)
    K.update(tilt=6, turn=-4)
    plan = lambda x, y: put(
        P('M-96,-64L-32,-74L32,-62L96,-74V56L32,68L-32,56L-96,66Z', '#F6E2B4', 'p2')
        + P('M-32,-74L32,-62V68L-32,56Z', '#E6CB92', None)
        + line('M-76,30Q-50,-20 -20,6T40,-16T78,-40', '#D9432F', 5, 1, ' stroke-dasharray="12 10"')
        + line('M70,-50l18,18M88,-50l-18,18', VERM, 6)
        + P('M-62,-40L-46,-14H-78ZM10,20L24,44H-4Z', MOSS, None),
        x - 50,
        y - 50,
        -8,
        1.2,
    )
    K['over'] = ''
    K['arm_r'] = arm(K, 'r', (500, 632), (610, 782), (486, 754), 'fist', 80, prop=plan, up=False)
    K['arm_l'] = G('arm-l', P(limb(206, 632, 116, 720, 108, 86), '#8A4B32', 'p3'))
    K['front'] = arm(K, 'l', None, (116, 720), (84, 584), 'palm', -10, up=False)
    hill = lambda d, c: P(d + 'V780H-20Z', c, 'p3')
    cloud = lambda x, y, s, c=WHITE: at('M-130,36C-136,4 -96,-12 -74,0C-64,-42 -4,-46 10,-12C34,-36 76,-22 76,8C104,2 130,14 128,36Z', c, x, y, s)
    tree = lambda x, y, s, c: at('M-7,0V60H7V0Z', '#8A5A3E', x, y, s, f=None) + at(
        'M0,-96C40,-70 52,-10 34,10C14,26 -14,26 -34,10C-52,-10 -40,-70 0,-96Z', c, x, y, s
    )
    back = (
        disc(560, 250, 400, '#BFE3E0')
        + disc(560, 250, 300, '#E2F2DC')
        + disc(560, 250, 200, '#FFF6D0')
        + cloud(180, 110, 1.2)
        + cloud(860, 90, 0.9)
        + cloud(1230, 170, 1.1)
        + cloud(420, 60, 0.6)
    )
    back += hill('M-20,470C200,360 420,380 640,440S1100,330 1354,420', '#A9CDA0') + ''.join(
        tree(*v) for v in ((90, 400, 0.7, '#7FAE72'), (150, 392, 0.55, '#8FBB7C'), (1250, 372, 0.8, '#7FAE72'), (1180, 368, 0.55, '#8FBB7C'))
    )
    back += hill('M-20,560C260,440 520,520 760,500S1160,430 1354,520', '#BFD67E')
    back += P(
        'M820,780C760,680 980,640 1000,590S860,520 900,478S980,440 960,414L976,412C1010,440 950,470 944,496S1090,540 1090,600S960,690 1060,780Z',
        '#F7E7BE',
        'p1',
    ) + P('M780,500C700,520 640,600 420,640S-20,700 -20,700V760C200,740 420,720 560,660S720,540 800,512Z', '#F7E7BE', 'p1')
    post = P('M-20,420L-17,-300Q0,-320 17,-300L20,420Z', '#A8703E', 'p3') + line('M-6,-250V360', '#C98F56', 4)
    sign = (
        lambda y, r, m, c: f'<g filter="url(#p3)"><g transform="translate(0,{y}) rotate({r}) scale({m},1)"><path d="M-70,-36H190L236,0L190,36H-70L-58,0Z" fill="{c}"/></g></g><g transform="translate(0,{y}) rotate({r}) scale({m},1)">'
        + line('M-40,-20H180M-36,20H176', '#FFF3D0', 3, 0.45)
        + f'<path d="M20,0H130M104,-16L134,0L104,16" fill="none" stroke="#FFF8EA" stroke-width="9" stroke-linecap="round" stroke-linejoin="round"/></g>'
        + brad(0, y, 10)
    )
    bird = lambda x, y, s, c, m=1: put(
        P('M-50,6C-40,-34 0,-44 26,-30C34,-52 70,-48 74,-22L96,-14L74,-6C66,30 20,40 -6,28L-62,40Z', c, 'p2')
        + P('M-30,2C-10,-10 16,-6 24,8C8,22 -16,20 -30,2Z', mix(c, INK, 0.2), 'p1')
        + '<circle cx="54" cy="-26" r="5" fill="#2A2440"/>',
        x,
        y,
        0,
        s,
        s * m,
    )
    back += (
        put(post + sign(-226, -6, 1, '#4E8F86') + sign(-128, 5, -1, VERM) + sign(-34, -3, 1, '#D9912E'), 1060, 430, 2, 1.12)
        + bird(1150, 98, 0.9, SAFF, -1)
        + bird(900, 222, 0.7, '#7FB7D9')
    )
    leaf = 'M0,-60C44,-40 44,30 0,70C-44,30 -44,-40 0,-60Z'
    fl = (
        lambda x, y, s, c: line(f'M{x},{y}Q{x+4},{y+50} {x},780', '#5E8A50', 7)
        + disc(x, y, 26 * s, c, 'p1', 6, 12 * s)
        + f'<circle cx="{x}" cy="{y}" r="{8*s:.0f}" fill="#8A4B32"/>'
    )
    front = (
        ''.join(
            at(leaf, c, x, y, s, r, 'p2')
            for x, y, r, s, c in (
                (20, 740, 40, 1.4, '#5E8A50'),
                (90, 766, 70, 1.1, '#7FA058'),
                (1320, 740, -40, 1.4, '#5E8A50'),
                (1240, 768, -70, 1.1, '#7FA058'),
            )
        )
        + fl(60, 640, 1.2, CREAM)
        + fl(150, 690, 1, '#F4B0A8')
        + fl(1290, 650, 1.2, SAFF)
        + fl(1190, 700, 1, CREAM)
    )
    return dict(K=K, face='delighted', at=(140, -20, 0.98, -2), sky=('#7FBFDF', '#D8EED8'), back=back, front=front, size=520, crop=(480, 350))


def card_502():
    """ヒナタ between the stalls, both hands full and the mouth too."""
    K = newcomers.yellow()
    look(K, 'delighted', ('shut', 'smile'), 'smirk', -7, -2, 11)
    K.update(tilt=-7, turn=6)
    K['marks'] = '<ellipse cx="62" cy="76" rx="31" ry="27" fill="#E0A878"/>' + line('M40,94Q64,110 88,86', '#B9724E', 4)
    ring = (
        lambda x, y, r, c, g: f'<g filter="url(#p2)"><path d="M{x-r},{y}A{r},{r} 0 1 0 {x+r},{y}A{r},{r} 0 1 0 {x-r},{y}ZM{x-r*.36:.0f},{y}A{r*.36:.0f},{r*.36:.0f} 0 1 1 {x+r*.36:.0f},{y}A{r*.36:.0f},{r*.36:.0f} 0 1 1 {x-r*.36:.0f},{y}Z" fill="{c}"/></g>'
        + ''.join(f'<circle cx="{x+r*.68*math.cos(a):.0f}" cy="{y+r*.68*math.sin(a):.0f}" r="4" fill="{g}"/>' for a in (0.3, 1.2, 2.2, 3.1, 4.2, 5.3))
    )
    ball = lambda x, y, r, c='#C97B3A': f'<g filter="url(#p1)"><circle cx="{x}" cy="{y}" r="{r}" fill="{c}"/></g>' + ''.join(
        f'<circle cx="{x+a*r:.0f}" cy="{y+b*r:.0f}" r="3.4" fill="#FFF3D8"/>' for a, b in ((-0.4, -0.4), (0.2, -0.6), (0.5, 0), (-0.1, 0), (-0.5, 0.3))
    )
    stick = lambda x, y: put(P('M-4,90V-214H4V90Z', '#B98A4E', 'p1') + ball(0, -176, 36) + ball(0, -110, 38, '#D98E44') + ball(0, -46, 34), x, y, -8)
    bag = lambda x, y: put(
        ring(-40, -96, 44, '#D98E44', '#FFF3D8')
        + ring(44, -110, 46, '#F08A9A', '#FFF8EA')
        + ring(4, -70, 46, '#8A4B2E', '#F7C25A')
        + P('M-84,-70L-60,-54L-38,-72L-14,-54L10,-72L34,-54L58,-72L84,-58L56,104H-56Z', CREAM, 'p2')
        + P('M-80,-30L80,-22L76,4L-74,-4ZM-68,30L66,36L62,60L-62,56Z', VERM, None),
        x - 4,
        y + 6,
        6,
        1.08,
    )
    K['arm_l'] = arm(K, 'l', (250, 594), (140, 690), (108, 560), 'fist', -8, prop=stick)
    K['arm_r'] = arm(K, 'r', (452, 592), (588, 712), (556, 628), 'fist', 90, prop=bag, s=1.0)
    aw = lambda x0, x1, y, a, b, k: ''.join(
        P(f'M{x0+(x1-x0)*i/k:.0f},{y-120}H{x0+(x1-x0)*(i+1)/k:.0f}V{y}a{(x1-x0)/k/2:.1f},{(x1-x0)/k/2:.1f} 0 0 1 {-(x1-x0)/k:.1f},0Z', (a, b)[i % 2], 'p2')
        for i in range(k)
    )

    def lan(x, y, s, c='url(#lamp)'):
        return (
            glow(x, y, 100 * s, 0.9)
            + line(f'M{x},{y-70*s:.0f}V{y-44*s:.0f}', '#5A1A28', 3)
            + at('M-24,-38H24C54,-22 54,22 24,38H-24C-54,22 -54,-22 -24,-38Z', c, x, y, s)
            + at('M-22,-46H22V-35H-22ZM-22,35H22V46H-22Z', '#A8322E', x, y, s, f='p1')
        )

    back = disc(640, 320, 460, '#8A4A7E') + disc(640, 320, 350, '#C9697A') + disc(640, 320, 240, '#F2A27A') + glow(640, 320, 420, 0.6)
    back += (
        P('M-20,180H420V780H-20Z', '#5A2A4E', 'p3')
        + P('M914,180H1354V780H914Z', '#5A2A4E', 'p3')
        + P('M10,300H390V560H10Z', '#F7C25A', 'p1')
        + P('M944,300H1324V560H944Z', '#F7C25A', 'p1')
        + glow(200, 430, 260, 0.8)
        + glow(1134, 430, 260, 0.8)
    )
    jar = lambda x, y, c: P(f'M{x-26},{y-70}H{x+26}L{x+32},{y}H{x-32}Z', c, 'p1') + P(f'M{x-30},{y-82}H{x+30}V{y-66}H{x-30}Z', CREAM, 'p1')
    back += ''.join(jar(*v) for v in ((60, 556, VERM), (132, 556, TEAL), (1060, 556, '#F08A9A'), (1290, 556, TEAL))) + ''.join(
        ball(x, y, 26) for x, y in ((1140, 534), (1190, 534), (1240, 534), (1165, 494), (1215, 494))
    )
    back += (
        P('M-20,556H420V600H-20ZM914,556H1354V600H914Z', '#C9753E', 'p2')
        + P('M-20,600H420V780H-20ZM914,600H1354V780H914Z', '#8E3A4A', 'p2')
        + aw(-40, 440, 230, VERM, CREAM, 8)
        + aw(894, 1374, 230, TEAL, CREAM, 8)
    )
    flag = lambda x, y, c: at('M-26,0H26L0,44Z', c, x, y, 1, f='p1')
    back += (
        line('M-20,20Q160,80 400,14M934,14Q1180,80 1354,20', '#5A1A28', 4)
        + ''.join(
            flag(x, y, c)
            for x, y, c in (
                (40, 34, SAFF),
                (110, 46, CREAM),
                (180, 50, TEAL),
                (250, 44, VERM),
                (320, 32, SAFF),
                (1000, 28, TEAL),
                (1070, 42, SAFF),
                (1140, 50, VERM),
                (1210, 50, CREAM),
                (1280, 40, TEAL),
            )
        )
        + line('M420,60Q667,170 914,60', '#5A1A28', 4)
        + ''.join(lan(*v) for v in ((480, 130, 0.6), (590, 156, 0.62), (744, 156, 0.62), (854, 130, 0.6)))
    )
    steam = lambda x, y: line(f'M{x},{y}q-26,-34 0,-66t0,-66', '#FFF8EA', 9, 0.5)
    back += P('M186,536H400V556C400,572 186,572 186,556Z', '#3A2A3E', 'p2') + ''.join(
        ball(x, y, 23) for x, y in ((222, 528), (270, 528), (318, 528), (366, 528))
    )
    front = steam(250, 500) + steam(330, 490) + lan(70, 650, 1.7, VERM) + lan(1270, 660, 1.7, VERM)
    return dict(K=K, face='delighted', at=(318, -18, 0.98, 2), sky=('#3A2450', '#B9566A'), back=back, front=front, size=500, crop=(742, 400))


def card_602():
    """ヒサメ has put the harp away: tea, and the snow stays outside."""
    K = newcomers.white()
    look(K, 'calm', 'closed', 'soft', -4, -2, 7)
    K.update(tilt=5, turn=6)
    cup = lambda x, y: put(
        P('M62,-34C104,-40 104,30 52,26L54,10C80,10 80,-20 60,-18Z', '#FFF8EA', 'p1')
        + P('M-66,-54H66C66,10 40,44 24,48H-24C-40,44 -66,10 -66,-54Z', '#FFF8EA', 'p2')
        + P('M-64,-30C-20,-16 20,-16 64,-30L62,-12C20,2 -20,2 -62,-12Z', '#7FB7D9', None)
        + f'<ellipse cy="-54" rx="66" ry="13" fill="#EADFD6"/><ellipse cy="-53" rx="56" ry="9" fill="#B9683A"/>',
        x - 12,
        y - 34,
        -3,
        1.06,
    )
    plate = lambda x, y: P(f'M{x-106},{y-22}H{x+106}C{x+70},{y+8} {x-70},{y+8} {x-106},{y-22}Z', '#FFF8EA', 'p2') + P(
        f'M{x-104},{y-22}H{x+104}L{x+96},{y-14}H{x-96}Z', '#7FB7D9', None
    )
    K['arm_r'] = (
        G('arm-r', P(limb(486, 634, 590, 750, 92, 78), C, 'p3'))
        + G('arm-l', P(limb(214, 640, 134, 756, 92, 78), C, 'p3'))
        + arm(K, 'l', None, (134, 756), (262, 716), 'tray', -10, up=False, over='')
        + arm(K, 'r', None, (590, 750), (464, 660), 'fist', -4, prop=cup, up=False)
    )
    K['arm_r'] = K['arm_r'].replace('<g id="forearm-r">', plate(404, 700) + '<g id="forearm-r">', 1)
    pane = (
        P('M-150,260V-60A150,170 0 0 1 150,-60V260Z', '#2E4482', 'p2')
        + ''.join(
            f'<circle cx="{x}" cy="{y}" r="{r}" fill="#FFF8EA"/>'
            for x, y, r in ((-100, -40, 7), (-40, -120, 9), (60, -60, 8), (110, 20, 6), (-70, 60, 8), (20, 20, 6), (90, -120, 6), (-110, 130, 7), (40, 110, 9))
        )
        + P('M-150,200Q-60,140 20,180T150,170V260H-150Z', '#DCE6F4', 'p1')
        + P('M-60,200L-30,110L0,200ZM60,196L84,130L108,196Z', '#8FA8D0', 'p1')
        + line('M0,-224V260M-150,40H150', '#8A5A5E', 14)
        + f'<path d="M-150,260V-60A150,170 0 0 1 150,-60V260Z" fill="none" stroke="#8A5A5E" stroke-width="20"/>'
        + P('M-186,252H186V282H-186Z', '#A8706A', 'p2')
    )
    back = ''.join(P(f'M{x},-20H{x+60}V780H{x}Z', '#A8524E', None) for x in range(30, 1334, 120)) + glow(1050, 420, 620, 0.85)
    back += put(pane, 210, 300, 0, 1.05) + ''.join(
        P(d, '#5E3A6E', 'p3') for d in ('M-20,-20H110C90,180 60,330 -20,400Z', 'M310,-20H450C450,120 440,300 470,420C390,380 340,200 310,-20Z')
    )
    shelf = (
        P('M960,250H1354V274H960Z', '#6E3448', 'p2')
        + ''.join(
            P(f'M{x},{250-h}h{w}V250h-{w}Z', c, 'p1') + P(f'M{x},{250-h+18}h{w}v9h-{w}Z', '#FFE0A0', None)
            for x, h, w, c in ((990, 120, 34, TEAL), (1026, 140, 28, '#5E3A6E'), (1056, 112, 36, '#D9912E'), (1094, 134, 30, '#3C5E9A'))
        )
        + put(
            P('M-34,0C-50,-40 -34,-70 0,-70C34,-70 50,-40 34,0Z', '#9CCBE6', 'p2')
            + line('M0,-70Q-6,-120 -34,-130M0,-70Q10,-116 36,-120M0,-70V-136', '#6E8F4E', 6)
            + disc(-36, -132, 15, WHITE, 'p1', 6, 6)
            + disc(38, -122, 15, WHITE, 'p1', 6, 6)
            + disc(0, -142, 16, WHITE, 'p1', 6, 6),
            1230,
            250,
            0,
            1,
        )
    )
    back += (
        shelf
        + P('M330,780V330C330,170 470,90 660,90S990,170 990,330V780Z', '#2F6A72', 'p3')
        + P('M372,780V340C372,210 490,136 660,136S948,210 948,340V780Z', '#3F8A8C', 'p2')
        + ''.join(
            f'<g filter="url(#p1)"><circle cx="{x}" cy="{y}" r="11" fill="#2F6A72"/></g>'
            for x, y in ((470, 250), (560, 190), (660, 172), (760, 190), (850, 250), (430, 360), (890, 360))
        )
    )
    K['behind'] = ''
    K['shoulder'] = K['shoulder']
    pot = put(
        P('M86,-40C140,-50 150,-120 186,-112L192,-96C166,-90 160,10 84,24Z', '#FFF8EA', 'p2')
        + line('M-84,-56C-170,-70 -166,40 -76,30', '#FFF8EA', 17)
        + P('M-96,0C-96,-80 -50,-104 0,-104S96,-80 96,0C96,60 60,84 40,86H-40C-60,84 -96,60 -96,0Z', '#FFF8EA', 'p3')
        + P('M-94,-14C-30,10 30,10 94,-14L92,16C30,40 -30,40 -92,16Z', '#7FB7D9', None)
        + P('M-46,-98C-30,-122 30,-122 46,-98Z', '#FFF8EA', 'p1')
        + f'<g filter="url(#p1)"><circle cy="-124" r="12" fill="url(#gold)"/></g>',
        1120,
        616,
        0,
        1,
    )
    steam = lambda x, y, o=0.6: line(f'M{x},{y}q-24,-30 0,-60t0,-60', '#FFF8EA', 9, o)
    cake = put(
        P('M-90,20H90L70,40H-70Z', CREAM, 'p1')
        + P('M-60,-30L50,-44L64,18H-60Z', '#F0B8A8', 'p2')
        + P('M-60,-12L56,-20L58,-8L-60,0Z', CREAM, None)
        + f'<g filter="url(#p1)"><circle cx="-4" cy="-50" r="15" fill="{VERM}"/></g>',
        190,
        664,
        0,
        1.15,
    )
    front = (
        P('M-20,694C300,676 1034,676 1354,694V780H-20Z', '#8A4B3A', 'p3') + line('M40,726H420M900,730H1290', '#A8674E', 4) + pot + cake + steam(1134, 480, 0.5)
    )
    return dict(K=K, face='calm', at=(300, -24, 0.97, -2), sky=('#B9625A', '#8E3A4A'), back=back, front=front, size=500, crop=(650, 400))


def card_702():
    """オキ gives every new tool a name; this hammer is a hard case."""
    K = newcomers.ember()
    look(K, 'calm', ('half', 'open'), 'smirk', -5, 2, 9)
    K.update(tilt=8, turn=6)

    def tag(x, y, w=86, r=0, c=CREAM):
        return put(
            line('M0,-64V-10', '#E9D2A0', 3)
            + P(f'M{-w/2:.0f},-4L{-w/2+12:.0f},-16H{w/2:.0f}V24H{-w/2:.0f}Z', c, 'p1')
            + line(f'M{-w/2+14:.0f},0H{w/2-14:.0f}M{-w/2+14:.0f},11H{w/4:.0f}', '#8A5A4A', 4, 0.75),
            x,
            y,
            r,
        )

    hammer = lambda x, y: put(
        P('M-11,170L-9,-190H9L11,170Z', '#C98F50', 'p2')
        + P('M-12,60H12V150H-12Z', '#7A2A26', 'p1')
        + P('M-84,-246H50L92,-222V-206L50,-182H-84Z', 'url(#steel)', 'p2')
        + P('M-92,-252H-62V-176H-92Z', '#7E8EA4', 'p1')
        + put(line('M0,-30V-6', '#E9D2A0', 3) + P('M-52,0L-38,-14H52V32H-52Z', CREAM, 'p1') + line('M-30,2H34M-30,14H10', '#8A5A4A', 5), 34, -140, 8),
        x,
        y,
        14,
    )
    K['arm_r'] = G('arm-r', P(limb(496, 622, 604, 752, 104, 84), K['skin'], 'p2')) + arm(K, 'r', None, (604, 752), (600, 634), 'fist', 8, prop=hammer, up=False)
    brush = lambda x, y: put(P('M-5,-120L-7,60H7L5,-120Z', '#8A4B32', 'p1') + P('M-9,60H9L4,84Q0,104 -4,84Z', INK, 'p1'), x, y, 30)
    K['over'] = P(limb(206, 624, 120, 756, 104, 82), K['skin'], 'p2') + K['over'][K['over'].index('<g id="feathers"') :]
    K['arm_l'] = ''
    K['front'] = arm(K, 'l', None, (120, 756), (262, 600), 'pluck', -8, up=False)
    wall = ''.join(P(f'M-20,{y}H1354V{y+86}H-20Z', ('#2F6468', '#2A5A60')[i % 2], 'p1') for i, y in enumerate(range(-20, 780, 90))) + line(
        ''.join(f'M{x},{y}v86' for i, y in enumerate(range(-20, 780, 90)) for x in range(120 + i * 173 % 400, 1334, 430)), '#24505A', 3
    )
    saw = (
        P('M-30,-60H10L26,110L-4,120L-36,90Z', 'url(#steel)', 'p2')
        + P('M-44,-130Q0,-160 34,-126L22,-52H-40Z', '#C4562E', 'p2')
        + P('M-22,-116Q0,-126 16,-110L8,-76H-22Z', '#2A5A60', None)
    )
    pliers = (
        f'<g filter="url(#p2)"><path d="M-8,-60C-30,-20 -40,60 -30,110M8,-60C30,-20 40,60 30,110" stroke="{VERM}" stroke-width="20" fill="none" stroke-linecap="round"/></g>'
        + P('M-26,-56C-34,-110 -12,-130 -4,-130V-60ZM26,-56C34,-110 12,-130 4,-130V-60Z', 'url(#steel)', 'p1')
        + brad(0, -54, 10)
    )
    wrench = f'<g filter="url(#p2)"><path d="M-12,-70V70C-40,84 -40,130 -14,142V108H14V142C40,130 40,84 12,70V-70C40,-84 40,-130 14,-142V-108H-14V-142C-40,-130 -40,-84 -12,-70Z" fill="url(#steel)"/></g>'
    chisel = P('M-16,-20H16V90L0,120L-16,90Z', 'url(#steel)', 'p2') + P('M-20,-130Q0,-146 20,-130L16,-20H-16Z', SAFF, 'p2')
    anvil_ = P('M-40,0H40', 'none', None)
    nail = lambda x, y: brad(x, y, 8)
    tools = ((saw, 96, 230, -4), (pliers, 230, 220, 3), (wrench, 344, 200, -3), (chisel, 1080, 200, 4), (saw, 1196, 234, 5), (wrench, 1300, 220, -4))
    back = (
        wall + f'<path d="M760,-20H1020L560,{H}H60Z" fill="url(#cone)" opacity=".5"/>' + glow(660, 330, 520, 0.75) + P('M-20,70H1354V96H-20Z', '#8A5A3E', 'p2')
    )
    back += ''.join(put(t, x, y, r, 1.02) + nail(x, 84) + tag(x + r * -2, y + 188, 84, r * 2) for t, x, y, r in tools)
    back += P('M-20,566H420V592H-20Z', '#8A5A3E', 'p2') + P('M930,566H1354V592H930Z', '#8A5A3E', 'p2')
    tin = lambda x, y, c, w=44: P(f'M{x-w},{y-84}H{x+w}L{x+w-6},{y}H{x-w+6}Z', c, 'p2') + P(f'M{x-w+3},{y-60}H{x+w-3}L{x+w-5},{y-30}H{x-w+5}Z', CREAM, None)
    back += (
        ''.join(line(f'M{x+i*12},566L{x+i*20},{420+abs(i)*14}', c, 9) for x in (1040,) for i, c in ((-2, '#C98F50'), (0, VERM), (2, '#C98F50')))
        + tin(1040, 566, '#C4562E')
        + tin(1160, 566, TEAL)
        + tin(1280, 566, SAFF)
        + tin(60, 566, SAFF)
        + tin(170, 566, '#C4562E')
    )
    front = (
        P('M-20,690H1354V780H-20Z', '#A8683E', 'p3')
        + line('M30,724H330M1000,728H1310', '#C98F50', 4)
        + put(
            P('M-150,-34H96C130,-34 150,-52 196,-56V-36C160,-20 130,4 96,10L70,18V58L100,84H-90L-60,58V18L-110,10Z', '#4A4460', 'p3')
            + P('M-150,-34H96C130,-34 150,-52 196,-56V-46C150,-38 130,-22 96,-22H-148Z', '#8E88A8', None),
            196,
            652,
            0,
            0.9,
        )
    )
    front += (
        put(tag(0, 0, 150), 1130, 668, -8, 1.1)
        + put(tag(0, 0, 130, 0, '#FFE0A0'), 1250, 700, 10, 1.1)
        + put(P('M-34,-50H34V0H-34Z', INK, 'p1') + P('M-24,-64H24V-48H-24Z', '#8A5A3E', 'p1'), 1004, 700, 0, 1)
        + line('M1004,640L1050,540', '#8A4B32', 9)
    )
    return dict(
        K=K,
        face='calm',
        at=(300, -26, 0.98, -3),
        sky=('#2F6468', '#1E3E48'),
        back=back,
        front=front,
        size=530,
        crop=(712, 380),
        defs=grad('steel', '#EEF3F8', '#8FA2B8', 1, 1),
    )


def card_703():
    """オキ strikes the first blow of the day, and the sun comes up."""
    K = newcomers.ember()
    look(K, 'angry', 'angry', 'belt', 2, 7, 4)
    K.update(tilt=-9, turn=7, shade=0.05, hx=356)
    hammer = lambda x, y: put(
        P('M-12,120L-9,-160H9L12,120Z', '#C98F50', 'p2')
        + P('M-90,-226H90V-146H-90Z', 'url(#steel)', 'p3')
        + P('M-100,-234H-70V-138H-100ZM70,-234H100V-138H70Z', '#8E88A8', 'p1')
        + P('M-70,-220H70V-206H-70Z', '#FFFFFF', None, x=' opacity=".6"'),
        x,
        y,
        24,
        1.0,
    )
    K['behind'] += G('arm-r', P(limb(486, 618, 622, 560, 104, 84), K['skin'], 'p2'))
    K['arm_r'] = ''
    K['halo'] = K['halo']
    K['front'] = arm(K, 'r', None, (622, 560), (662, 408), 'fist', 24, prop=hammer, up=False)
    tongs = lambda x, y: put(
        f'<g filter="url(#p1)"><path d="M-170,-10L160,8M-170,12L160,-8M160,8L206,26M160,-8L206,-22" stroke="#6E6A88" stroke-width="11" stroke-linecap="round" fill="none"/></g>'
        + brad(152, 0, 9),
        x + 14,
        y,
        14,
    )
    K['over'] = P(limb(206, 624, 120, 746, 104, 82), K['skin'], 'p2') + K['over'][K['over'].index('<g id="feathers"') :]
    K['arm_l'] = ''
    K['front'] += arm(K, 'l', None, (120, 746), (232, 664), 'fist', 100, prop=tongs, up=False)
    ray = (
        'M'
        + ''.join(
            f'{"L" if i else ""}{pts(720+(980 if i%2 else 250)*math.cos(math.radians(180+i*5.15)),520+(980 if i%2 else 250)*math.sin(math.radians(180+i*5.15)))}'
            for i in range(36)
        )
        + 'Z'
    )
    rays = ''.join(
        f'<path d="M720,540L{pts(720+1100*math.cos(a),540+1100*math.sin(a),720+1100*math.cos(a+.1),540+1100*math.sin(a+.1))}Z" fill="#FFF3C0" opacity=".5"/>'
        for a in [math.pi + i * 0.2 + 0.05 for i in range(16)]
    )
    back = rays + disc(720, 540, 460, '#FBC46A') + disc(720, 540, 360, '#FDD886') + disc(720, 540, 265, '#FFF0B8')
    cl = lambda x, y, s, c: at('M-210,40C-216,8 -150,-6 -120,6C-100,-40 -20,-46 6,-10C40,-34 110,-24 112,14C160,6 206,20 204,40Z', c, x, y, s, f='p2')
    back += cl(180, 190, 0.9, '#F7A98A') + cl(1180, 150, 1, '#F7A98A') + cl(1040, 280, 0.6, '#FFE0B0') + cl(330, 90, 0.5, '#FFE0B0')
    roof = (
        lambda x, y, w, c, s: P(f'M{x-w},{y}L{x},{y-w*.62:.0f}L{x+w},{y}L{x+w-20},{y+14}H{x-w+20}Z', s, 'p2')
        + P(f'M{x-w*.78:.0f},{y+10}H{x+w*.78:.0f}V780H{x-w*.78:.0f}Z', c, 'p2')
        + P(f'M{x-22},{y+50}h44v54h-44Z', '#FFE9A0', None)
    )
    back += (
        P('M-20,560L160,420L330,560L520,450L760,600L980,440L1150,560L1354,430V780H-20Z', '#B98AA8', 'p3')
        + roof(90, 560, 150, '#7A4A6E', '#FFF8EA')
        + roof(1240, 540, 170, '#7A4A6E', '#FFF8EA')
        + roof(1040, 620, 120, '#6A3E62', '#F2E2EA')
    )
    smoke = lambda x, y: at('M0,60C-70,60 -80,-10 -30,-20C-50,-80 30,-110 50,-60C110,-80 130,0 80,20C90,60 40,76 0,60Z', '#F2D2DA', x, y, 0.7)
    back += (
        P('M1300,420h34v90h-34Z', '#5A3454', 'p2')
        + smoke(1300, 370)
        + at('M0,60C-70,60 -80,-10 -30,-20C-50,-80 30,-110 50,-60C110,-80 130,0 80,20C90,60 40,76 0,60Z', '#F7E2E2', 1250, 290, 0.5)
    )
    spark = ''.join(
        star4(x, y, s, c)
        for x, y, s, c in (
            (810, 600, 36, '#FFFFFF'),
            (730, 560, 20, '#FFE9A8'),
            (900, 560, 26, '#FFE9A8'),
            (980, 610, 20, '#FFFFFF'),
            (690, 600, 14, '#FFFFFF'),
            (860, 520, 15, '#FFFFFF'),
            (1030, 560, 13, '#FFE9A8'),
            (760, 500, 12, '#FFE9A8'),
        )
    )
    front = glow(800, 660, 260, 1) + put(
        P('M-300,-40H180C250,-40 300,-74 390,-80V-46C320,-20 260,24 190,34L140,46V96L210,160H-180L-120,96V46L-220,30C-270,20 -300,0 -300,-40Z', '#3E3A5E', 'p3')
        + P('M-300,-40H180C250,-40 300,-74 390,-80V-62C310,-50 260,-16 180,-16H-296Z', '#8E88A8', None),
        800,
        716,
        0,
        0.86,
    )
    front += P('M690,648L900,642L916,664L900,682H690Z', 'url(#hot)', 'p2') + glow(810, 660, 170, 1) + spark + hills(746, 20, 330, '#FFF3E0', 'p2', -60)
    return dict(
        K=K,
        face='angry',
        at=(250, 10, 0.95, -3),
        sky=('#F79A7A', '#FFE0A0'),
        back=back,
        front=front,
        size=560,
        crop=(690, 310),
        defs=grad('steel', '#EEF3F8', '#8FA2B8', 0, 1) + grad('hot', '#FFF6C0', '#F7913D', 1, 0),
    )


def card_203():
    """ミオ in the crow's nest reads the stars like a score."""
    K = kings.blue()
    look(K, 'calm', ('shut', 'smile'), 'smirk', -6, -2, 9)
    K.update(tilt=-10, turn=8)
    K['top'] = '<g transform="rotate(-7)">' + K['top'] + '</g>'
    tube = lambda x, y: put(
        P('M-70,-17H70V17H-70Z', 'url(#gold)', 'p2')
        + P('M60,-26H200V26H60Z', '#3C5E9A', 'p2')
        + P('M190,-36H330V36H190Z', 'url(#gold)', 'p2')
        + P('M322,-46H352V46H322Z', '#C97F2E', 'p1')
        + P('M-86,-22H-62V22H-86Z', '#C97F2E', 'p1')
        + P('M56,-30H72V30H56ZM184,-40H200V40H184Z', WHITE, 'p1')
        + f'<ellipse cx="352" rx="9" ry="42" fill="#DDF2FF"/>'
        + P('M-60,-10H60V-4H-60ZM204,-24H318V-16H204Z', '#FFF3CF', None),
        x,
        y,
        -27,
    )
    K['arm_l'] = arm(K, 'l', (250, 600), (150, 730), (262, 800), 'fist', -60)
    K['arm_r'] = (
        G('arm-r', P(limb(466, 592, 606, 640, 80, 64), C, 'p3')) + G('glass', tube(468, 334)) + arm(K, 'r', None, (606, 640), (596, 346), 'fist', 62, up=False)
    )
    con = lambda p, l: line('M' + 'M'.join(f'{p[a][0]},{p[a][1]}L{p[b][0]},{p[b][1]}' for a, b in l), '#DCE9FF', 2.5, 0.8, ' stroke-dasharray="2 9"') + ''.join(
        star4(x, y, r, '#FFFFFF') + f'<circle cx="{x}" cy="{y}" r="{r*.32:.0f}" fill="#FFFFFF"/>' for x, y, r in p
    )
    crown = [(960, 110, 20), (1010, 200, 14), (1070, 120, 24), (1130, 190, 14), (1180, 90, 20), (1160, 270, 16), (1000, 290, 16)]
    note = [(150, 120, 18), (150, 260, 14), (110, 280, 20), (240, 90, 16), (240, 220, 14), (200, 240, 20)]
    back = (
        disc(700, 300, 520, '#34508E')
        + disc(700, 300, 410, '#5273B4')
        + disc(700, 300, 300, '#8FAEDC')
        + disc(700, 300, 196, '#D6E6F8')
        + glow(700, 300, 420, 0.35)
    )
    ring = f'<circle cx="700" cy="300" r="464" fill="none" stroke="#DCE9FF" stroke-width="3" opacity=".5"/>' + line(
        ''.join(
            f'M{pts(700+(440 if i%3 else 424)*math.cos(i*.1047),300+(440 if i%3 else 424)*math.sin(i*.1047))}L{pts(700+464*math.cos(i*.1047),300+464*math.sin(i*.1047))}'
            for i in range(60)
        ),
        '#DCE9FF',
        3,
        0.5,
    )
    back += ring + con(crown, ((0, 1), (1, 2), (2, 3), (3, 4), (4, 5), (5, 6), (6, 0))) + con(note, ((0, 1), (1, 2), (0, 3), (3, 4), (4, 5)))
    back += ''.join(
        f'<circle cx="{x}" cy="{y}" r="{r}" fill="#FFFFFF"/>'
        for x, y, r in (
            (60, 60, 4),
            (330, 60, 5),
            (410, 180, 3),
            (70, 400, 4),
            (320, 330, 3),
            (880, 50, 4),
            (1270, 200, 5),
            (1230, 360, 4),
            (900, 400, 3),
            (1290, 60, 3),
            (30, 220, 3),
            (430, 60, 3),
            (1060, 400, 4),
        )
    )
    back += (
        P('M160,780L176,330H196L212,780Z', '#8A9CC0', 'p3')
        + P('M40,440C120,400 260,400 340,440L326,468C260,430 120,430 54,468Z', '#B4C6E4', 'p2')
        + P('M186,340L320,366L186,404Z', WHITE, 'p2')
        + line('M186,350L-20,700M196,350L420,760', '#DCE9FF', 4, 0.7)
    )
    cl = lambda x, y, s, c: at('M-210,60C-220,10 -160,-16 -124,4C-110,-56 -20,-66 6,-18C40,-50 110,-34 112,14C160,2 206,24 204,60Z', c, x, y, s, f='p3')
    rail = (
        P('M130,640C420,700 960,700 1230,640V676C960,738 420,738 130,676Z', '#F4F6FA', 'p3')
        + ''.join(
            P(f'M{x-16},{y}H{x+16}L{x+12},800H{x-12}Z', '#C9D6EA', 'p2')
            for x, y in ((190, 680), (330, 704), (480, 716), (640, 722), (800, 720), (950, 712), (1090, 696), (1190, 680))
        )
        + ''.join(brad(x, y, 9) for x, y in ((190, 668), (1190, 668)))
    )
    front = cl(1250, 730, 0.9, '#DCE6F6') + cl(60, 736, 0.9, '#DCE6F6') + rail
    return dict(K=K, face='calm', at=(250, 8, 0.94, -2), sky=('#141E48', '#4A68A8'), back=back, front=front, size=520, crop=(668, 300))


def card_503():
    """ヒナタ throws the fireworks by hand: they are paper."""
    K = yukata()
    look(K, 'delighted', 'open', 'laugh', -12, -2, 13)
    K.update(tilt=-8, turn=-7, pocket=1)
    K['arm_l'] = arm(K, 'l', (248, 602), (126, 566), (94, 430), 'palm', 4, kind='yukata')
    cone_ = lambda x, y: put(
        P('M-56,-96L56,-96L14,70H-14Z', WHITE, 'p2')
        + P('M-48,-62L48,-62L40,-30L-40,-30ZM-30,10L30,10L24,36L-24,36Z', VERM, None)
        + snippets(
            ((-40, -112, 1, 10, SAFF), (0, -124, 1.1, 50, '#F08A9A'), (38, -112, 1, 80, '#7FD0C0'), (-16, -104, 0.9, 120, WHITE), (20, -100, 0.9, 30, VERM))
        ),
        x,
        y,
        14,
        1.1,
    )
    K['arm_r'] = arm(K, 'r', (450, 602), (574, 716), (600, 612), 'fist', 14, prop=cone_, kind='yukata')

    def fire(x, y, r, a, b, k=14, t=0):
        """A rocket of cut strips: two rings of petals and their tips."""
        z = ''
        for q, c, w, m in ((r, a, r * 0.17, k), (r * 0.58, b, r * 0.15, k)):
            d = ''.join(
                lock(
                    x + q * 0.3 * math.cos(f),
                    y + q * 0.3 * math.sin(f),
                    x + q * 0.7 * math.cos(f),
                    y + q * 0.7 * math.sin(f),
                    x + q * math.cos(f),
                    y + q * math.sin(f),
                    w * 0.5,
                    1.6,
                )
                for f in [t + (0.5 if q < r else 0) * math.tau / m + math.tau * i / m for i in range(m)]
            )
            z += P(d, c, 'p1')
        return (
            glow(x, y, r * 1.25, 0.55)
            + z
            + P(
                ''.join(
                    f'M{pts(x+r*1.12*math.cos(f)-r*.04,y+r*1.12*math.sin(f))}a{r*.04:.1f},{r*.04:.1f} 0 1 0 {r*.08:.1f},0a{r*.04:.1f},{r*.04:.1f} 0 1 0 {-r*.08:.1f},0Z'
                    for f in [t + math.tau * (i + 0.5) / k for i in range(k)]
                ),
                b,
                'p1',
            )
            + disc(x, y, round(r * 0.2, 1), a, 'p1')
            + star4(x, y, round(r * 0.2, 1), '#FFFFFF')
        )

    back = disc(660, 330, 500, '#262C5E') + disc(660, 330, 390, '#343A78') + disc(660, 330, 280, '#4A4A92')
    back += (
        fire(1060, 200, 190, SAFF, VERM, 16)
        + fire(640, 280, 370, '#F08A9A', '#FFD978', 20, 0.1)
        + fire(200, 150, 130, '#7FD0C0', WHITE, 14, 0.1)
        + fire(1270, 420, 90, '#F08A9A', WHITE, 12)
        + fire(420, 60, 70, SAFF, VERM, 10)
    )
    roof = lambda x, y, s, c: at('M-130,52C-84,40 -40,14 0,-44C40,14 84,40 130,52L112,66H-112ZM-94,60H94V420H-94Z', c, x, y, s) + ''.join(
        f'<rect x="{x+dx*s:.0f}" y="{y+96*s:.0f}" width="{34*s:.0f}" height="{40*s:.0f}" fill="#FFC65A"/>' for dx in (-62, 28)
    )
    back += ''.join(roof(*v) for v in ((70, 520, 1, '#1B1F4A'), (260, 570, 0.85, '#232858'), (1090, 560, 0.9, '#232858'), (1270, 510, 1.05, '#1B1F4A')))
    crowd = lambda x, y, s, c: at('M-70,160C-70,60 -44,40 -22,34C-44,16 -40,-40 0,-40S44,16 22,34C44,40 70,60 70,160Z', c, x, y, s)
    hand = lambda x, y, r, s, c: put(palm(0, 0, 0, c, 1) + P('M-13,44H13V160H-13Z', c, None), x, y, r, s).replace('id="hand" ', '')
    front = (
        ''.join(crowd(*v) for v in ((60, 640, 1, '#141838'), (190, 680, 0.9, '#1B2046'), (1130, 690, 0.9, '#1B2046'), (1270, 640, 1.05, '#141838')))
        + hand(130, 610, -10, 0.8, '#1B2046')
        + hand(1200, 600, 12, 0.85, '#1B2046')
        + hand(1060, 670, -4, 0.7, '#141838')
    )
    front += snippets(
        [
            (x, y, s, r, c)
            for x, y, s, r, c in (
                (360, 60, 1.2, 10, SAFF),
                (300, 150, 1, 40, '#F08A9A'),
                (420, 130, 0.9, 80, '#7FD0C0'),
                (250, 250, 1.1, 130, WHITE),
                (330, 220, 0.8, 0, VERM),
                (200, 330, 1, 60, SAFF),
                (460, 210, 0.8, 200, WHITE),
                (160, 440, 1, 20, '#7FD0C0'),
                (940, 330, 1.1, 50, SAFF),
                (1010, 430, 1, 10, WHITE),
                (900, 110, 0.9, 100, '#7FD0C0'),
                (1130, 480, 1, 160, '#F08A9A'),
                (960, 540, 0.9, 70, VERM),
                (60, 560, 0.9, 90, '#F08A9A'),
                (1230, 600, 1, 40, SAFF),
            )
        ]
    )
    return dict(K=K, face='delighted', at=(318, -16, 0.98, 3), sky=('#10132E', '#2E2F66'), back=back, front=front, size=500, crop=(690, 340))


def card_803():
    """ナギサ has never seen rain from below: her first forest."""
    K = newcomers.coral()
    look(K, 'surprised', 'wide', 'open', -13, -3, 12)
    K.update(tilt=-12, turn=8)
    leaf = lambda x, y: put(P('M-7,150C-10,40 -12,-260 -30,-470H-18C-2,-260 8,40 9,150Z', '#7FAE4E', 'p2'), x, y, -3)
    K['arm_r'] = (
        G('arm-r', P(limb(494, 654, 588, 704, 52, 46), K['skin'], 'p2'))
        + arm(K, 'r', None, (588, 704), (578, 606), 'fist', -3, prop=leaf, up=False)
        + K['puff'](1, 'sleeve-r')
    )
    K['arm_l'] = (
        G('arm-l', P(limb(206, 654, 104, 668, 52, 46), K['skin'], 'p2'))
        + arm(K, 'l', None, (104, 668), (66, 560), 'palm', -26, up=False)
        + K['puff'](-1, 'sleeve-l')
    )
    big = (
        P('M-40,70C-330,150 -520,60 -560,-70C-420,-60 -380,-230 -120,-250C120,-270 330,-190 420,40C330,10 200,60 -40,70Z', '#8CBF52', 'p3')
        + P('M-40,70C-330,150 -520,60 -560,-70C-440,10 -240,40 -30,20C160,0 300,-20 420,40C330,10 200,60 -40,70Z', '#6CA043', None)
        + line(
            'M-560,-70C-380,20 -200,30 -30,16S300,-6 418,38M-330,8C-330,-60 -290,-140 -220,-190M-180,22C-170,-60 -130,-150 -60,-220M20,12C20,-70 50,-140 110,-200M170,0C180,-60 210,-110 260,-140',
            '#D6EC9A',
            6,
            0.8,
        )
    )
    drop = lambda x, y, s: P(f'M{x},{y-20*s:.0f}Q{x+11*s:.0f},{y} {x},{y+9*s:.0f}Q{x-11*s:.0f},{y} {x},{y-20*s:.0f}Z', '#DDF6F0', 'p1')
    trunk = lambda x, w, c, d=0: P(
        f'M{x-w},780C{x-w*.5:.0f},520 {x-w*.7+d:.0f},200 {x-w*.5+d:.0f},-20H{x+w*.5+d:.0f}C{x+w*.7+d:.0f},200 {x+w*.5:.0f},520 {x+w},780Z', c, 'p3'
    )
    fern = lambda x, y, s, r, c: put(
        line('M0,0Q10,-110 70,-190', '#2E5A3E', 6)
        + P(
            ''.join(
                lock(a, b, a - m * 40 * k, b - 30 * k, a - m * 76 * k, b - 4 * k, 20 * k)
                for a, b, k in ((4, -30, 1), (12, -66, 0.95), (24, -102, 0.85), (40, -138, 0.68), (56, -168, 0.5))
                for m in (-1, 1)
            ),
            c,
            'p2',
        ),
        x,
        y,
        r,
        s,
    )
    back = disc(640, 320, 500, '#4F9A72') + disc(640, 320, 390, '#7FBF80') + disc(640, 320, 280, '#BFE09A') + disc(640, 320, 190, '#ECF6C8')
    back += (
        trunk(250, 44, '#4E8A66')
        + trunk(1050, 50, '#4E8A66')
        + trunk(880, 26, '#6FA878')
        + trunk(430, 24, '#6FA878')
        + trunk(90, 84, '#2F6450')
        + trunk(1240, 92, '#2F6450')
    )
    knot = (
        lambda x, y: f'<ellipse cx="{x}" cy="{y}" rx="24" ry="34" fill="#234E42"/><circle cx="{x-8}" cy="{y-4}" r="7" fill="#FFF3B0"/><circle cx="{x+9}" cy="{y-4}" r="7" fill="#FFF3B0"/><circle cx="{x-7}" cy="{y-4}" r="3" fill="#234E42"/><circle cx="{x+10}" cy="{y-4}" r="3" fill="#234E42"/>'
    )
    back += (
        knot(1236, 330)
        + cone(560, 60, 420, 170, 0.4)
        + cone(800, 50, 960, 150, 0.3)
        + ''.join(
            drop(*v)
            for v in (
                (30, 60, 1.2),
                (64, 250, 1),
                (26, 360, 1.3),
                (70, 440, 1),
                (36, 540, 1.1),
                (78, 160, 1.4),
                (1180, 170, 1.4),
                (1300, 60, 1.2),
                (1210, 270, 1.1),
                (1306, 190, 1),
                (1180, 400, 1),
                (1296, 440, 1.3),
                (1216, 520, 1),
                (1250, 110, 0.9),
                (1166, 300, 0.8),
            )
        )
    )
    snail = put(
        P('M-70,30C-60,6 60,20 80,-20L92,-18C96,10 80,34 60,34H-70Z', '#F2D2A0', 'p1')
        + f'<g filter="url(#p1)"><circle cx="4" cy="-14" r="38" fill="{VERM}"/></g><path d="M4,-14a8,8 0 0 1 14,6a18,18 0 0 1 -32,-2a26,26 0 0 1 44,-18" fill="none" stroke="#FFE0B0" stroke-width="6" stroke-linecap="round"/>'
        + line('M84,-18L78,-44M90,-18L102,-40', '#F2D2A0', 5)
        + '<circle cx="78" cy="-46" r="5" fill="#2A2440"/><circle cx="103" cy="-42" r="5" fill="#2A2440"/>',
        0,
        0,
    )
    frog = put(
        P('M-70,40C-84,0 -50,-10 -44,-22C-56,-52 -24,-64 -14,-44H14C24,-64 56,-52 44,-22C50,-10 84,0 70,40Z', '#9CCB52', 'p2')
        + ''.join(f'<circle cx="{x}" cy="-42" r="11" fill="#FFF8EA"/><circle cx="{x-2}" cy="-43" r="6" fill="#2A2440"/>' for x in (-28, 28))
        + line('M-26,-8Q0,10 26,-8', '#3E6B36', 5)
        + P('M-40,40C-40,14 40,14 40,40Z', '#E2F0A8', None),
        1120,
        664,
        0,
        1.15,
    )
    back += put(big, 700, 128, -4, 1.05) + put(snail, 1010, 50, 6, 0.9)
    moss = P('M-20,700C60,640 180,660 260,710S520,760 660,740S900,690 1010,716S1240,650 1354,690V780H-20Z', '#2F6450', 'p3')
    front = (
        ''.join(
            fern(*v)
            for v in (
                (60, 760, 1.2, -14, '#7FBF5E'),
                (170, 780, 0.9, 10, '#4F9A62'),
                (10, 770, 1, 20, '#4F9A62'),
                (1310, 770, 1.2, -34, '#7FBF5E'),
                (1240, 790, 0.8, -50, '#4F9A62'),
            )
        )
        + frog
        + moss
        + ''.join(
            at('M-50,0C-50,-60 50,-60 50,0Z', c, x, y, s) + at('M-14,0H14L18,60H-18Z', CREAM, x, y, s)
            for x, y, s, c in ((300, 690, 0.9, '#F2953A'), (360, 712, 0.6, '#F2953A'))
        )
    )
    return dict(K=K, face='surprised', at=(290, 6, 0.97, -2), sky=('#2F7458', '#8CC48A'), back=back, front=front, size=560, crop=(640, 290))


CARDS = {int(k[5:]): v for k, v in list(globals().items()) if k.startswith("card_")}
