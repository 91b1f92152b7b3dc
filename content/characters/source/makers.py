"""The four makers, one a season, from head to foot: they stand on a road in the draw and write letters."""
from kit import *
from kit import P, G
import poses
from poses import arm, put, way

poses.WEAR['maker'] = dict(up=('url(#coat)', 54, 46), fore=lambda E, W, K: sleeve(*E, *W, 46, 58, 'url(#coat)', K['trim'], tw=13, f='p2'), hand=0.8)


def dress(K, legs, shoe, apron, emblem, skirt=False):
    """What all four wear: a smock, an apron with the season's mark, stout shoes."""
    foot = lambda s: P(f'M{350+s*12},838H{350+s*62}V862Q{350+s*88},866 {350+s*88},888H{350+s*10}Z', shoe, 'p2')
    leg = lambda s: P(f'M{350+s*6},600H{350+s*70}L{350+s*62},846H{350+s*10}Z', legs, 'p2') + P(
        f'M{350+s*8},826H{350+s*66}V846H{350+s*8}Z', mix(legs, INK, 0.25), 'p1'
    )
    K['behind'] = K.get('behind', '') + G('legs', foot(-1), foot(1), leg(-1), leg(1))
    hem = 'L476,760Q350,790 224,760Z' if skirt else 'L452,672Q350,694 248,672Z'
    K['body'] = G(
        'body',
        P(
            'M290,400C316,384 384,384 410,400C432,410 442,440 440,470L428,560' + hem[0] + hem[1:-1] + 'L272,560L260,470C258,440 268,410 290,400Z',
            'url(#coat)',
            'p3',
        ),
        P('M300,440H400L408,540L438,720Q350,744 262,720L292,540Z', apron, 'p2', id='apron'),
        P('M296,400L306,444H318L310,396ZM404,400L394,444H382L390,396Z', apron, 'p1'),
        P('M268,546Q350,566 432,546V566Q350,586 268,566Z', K['trim'], 'p1'),
        P('M300,630H400L394,692Q350,700 306,692Z', mix(apron, K['trim'], 0.3), 'p1'),
        put(emblem, 350, 498, 0, 0.62),
        brad(304, 452, 6),
        brad(396, 452, 6),
    )
    K['neck'] = P('M326,330H374V404Q350,424 326,404Z', 'url(#neck)', None)


def scarf(c, d):
    return P('M298,392C316,378 384,378 402,392C408,414 384,430 350,430C316,430 292,414 298,392Z', c, 'p2') + P(
        'M338,416L362,416L386,470L362,462L350,484L334,460L314,468Z', d, 'p1'
    )


LOOK = dict(hx=350, hy=246, hs=0.84, kind='maker')


def haruno():
    K = dict(
        id='haruno',
        skin='#FBDCC4',
        turn=6,
        ex=48,
        ey=22,
        nose='small',
        shape='heart',
        eye=dict(w=57, h=60, lift=5, lash=8, glow='#FFC0D0', ink='#3A1A2E'),
        brow='#B0486A',
        bw=44,
        bt=9,
        bg=15,
        my=88,
        trim='#E86A8E',
        face='proud',
        faces=dict(proud=('open', 'grin', -3, 5, 10)),
        tilt=-5,
        **LOOK,
    )
    K['defs'] = (
        grad('iris', '#8A2A4E', '#F0709A')
        + grad('hair', '#F7A0B4', '#D9607E')
        + grad('hairb', '#D0607E', '#9A3E5E')
        + grad('coat', '#FFF4EA', '#F2D2D2')
        + grad('steel', '#F2F6FA', '#9FB2C4', 1, 0)
    )
    H = 'url(#hair)'
    B = 'url(#hairb)'
    K['back'] = G(
        'tail',
        P('M40,-150C110,-230 220,-200 232,-110C238,-50 206,-10 176,0C184,-30 176,-54 158,-70C160,-40 146,-20 122,-12C126,-60 90,-110 40,-150Z', B, 'p3')
        + P('M52,-150C112,-212 200,-186 212,-112C186,-150 120,-160 62,-140Z', H, None),
    ) + P('M0,-158C-92,-158 -130,-100 -124,-20C-124,40 -108,76 -80,92H80C108,76 124,40 124,-20C130,-100 92,-158 0,-158Z', B, 'p2')
    K['fringe'] = (
        P('M-106,40C-130,-80 -90,-170 0,-170C90,-170 130,-80 106,40L90,-6Q84,-70 50,-92H-50Q-84,-70 -90,-6Z', H)
        + P('M-44,-158C-112,-140 -124,-60 -106,24C-92,6 -84,-16 -80,-40L-58,-14C-44,-40 -38,-64 -36,-90Z', H)
        + P('M-52,-156C30,-190 124,-130 106,22C92,6 84,-18 80,-42L62,-16C44,-34 32,-56 28,-80L4,-22C-22,-52 -46,-100 -52,-156Z', H)
        + P('M-20,-146C30,-152 72,-124 86,-74C56,-108 20,-122 -16,-124Z', '#FFD0DA', None)
    )
    fl = lambda x, y, s, r=0: put(
        ''.join(f'<g transform="rotate({i*72})">' + P('M0,0C-22,-12 -20,-40 -6,-46L0,-38L6,-46C20,-40 22,-12 0,0Z', WHITE, 'p1') + '</g>' for i in range(5))
        + '<circle r="8" fill="#E86A8E"/>',
        x,
        y,
        r,
        s,
    )
    K['top'] = fl(46, -156, 0.95, 10) + fl(86, -128, 0.6, 30)
    dress(K, '#8E3E5E', '#6A2E48', '#F7B8C4', fl(0, 0, 1))
    K['collar'] = scarf('#E86A8E', '#C94A70')
    shears = lambda x, y: put(
        ''.join(
            f'<g transform="rotate({s*7})">'
            + P(f'M{-s*5},20C{-s*20},-40 {-s*16},-180 {s*6},-300C{s*24},-200 {s*26},-80 {s*16},20Z', 'url(#steel)', 'p2')
            + f'<g filter="url(#p2)"><ellipse cx="{-s*26}" cy="86" rx="27" ry="44" fill="none" stroke="#D9432F" stroke-width="15" transform="rotate({s*14} {-s*26} 86)"/></g></g>'
            for s in (1, -1)
        )
        + brad(0, 14, 11),
        x + 2,
        y - 44,
        16,
        1,
    )
    K['arm_l'] = arm(K, 'l', (280, 428), (190, 500), (262, 556), 'fist', -60, kind='maker')
    K['arm_r'] = arm(K, 'r', (420, 428), (512, 500), (524, 420), 'fist', 16, prop=shears, kind='maker')
    return K


def natsuki():
    K = dict(
        id='natsuki',
        skin='#D49A6A',
        turn=-7,
        ex=46,
        ey=19,
        nose='button',
        shape='square',
        eye=dict(w=53, h=46, lift=3, lash=6.5, wing=0.5, glow='#A8E4F0', ink='#1E1A26'),
        brow='#22304E',
        bw=54,
        bt=13,
        bg=17,
        my=90,
        trim='#F2B33D',
        face='delighted',
        tilt=5,
        **LOOK,
    )
    K['defs'] = (
        grad('iris', '#1F4A6A', '#3FA0C0') + grad('hair', '#3E5686', '#26365E') + grad('hairb', '#2C3E68', '#1C2846') + grad('coat', '#4FA0D0', '#2C6FA8')
    )
    H = 'url(#hair)'
    B = 'url(#hairb)'
    S = K['skin']
    K['back'] = P('M-108,-60C-124,10 -104,70 -86,100H86C104,70 124,10 108,-60Z', B) + G('ears', ear(-1, S), ear(1, S))
    K['fringe'] = P(
        'M-102,10C-130,-50 -128,-120 -96,-150C-100,-176 -84,-196 -66,-200C-62,-184 -52,-176 -40,-174C-34,-200 -6,-220 20,-216C14,-198 22,-186 36,-182C48,-196 70,-202 '
            '88,-194C78,-180 82,-168 94,-156C126,-124 128,-50 102,10L90,-24Q84,-76 60,-92H-60Q-84,-76 -90,-24Z',
        H,
    ) + P('M-64,-96L-44,-50L-22,-92L4,-46L28,-92L50,-54L70,-96Z', H, 'p1')
    K['top'] = (
        P('M-112,-86C-60,-124 60,-124 112,-86L108,-54C60,-92 -60,-92 -108,-54Z', WHITE, 'p2')
        + ''.join(f'<circle cx="{x}" cy="{y}" r="8" fill="#2C6FA8"/>' for x, y in ((-76, -86), (-40, -98), (0, -102), (40, -98), (76, -86)))
        + P('M104,-84C140,-110 156,-96 150,-76C160,-60 144,-46 106,-64Z', WHITE, 'p2')
    )
    wave = '<path d="M-40,10a20,20 0 0 1 40,0a20,20 0 0 0 40,0M-40,-16a20,20 0 0 1 40,0a20,20 0 0 0 40,0" fill="none" stroke="#2C6FA8" stroke-width="10" stroke-linecap="round"/>'
    dress(K, '#26365E', '#8A5A3E', '#E4F2F6', wave)
    K['collar'] = scarf(SAFF, '#D9912E')
    brush = lambda x, y: put(
        P('M-8,190L-7,-120H7L8,190Z', '#C98F50', 'p2')
        + P('M-18,-154H18L14,-112H-14Z', 'url(#gold)', 'p1')
        + P('M-22,-150C-36,-200 -14,-230 4,-262C14,-230 38,-200 22,-150Z', '#F6EBD6', 'p2')
        + P('M-27,-192C-24,-220 -8,-236 4,-262C12,-236 30,-218 29,-192C16,-182 6,-198 -6,-188S-22,-184 -27,-192Z', VERM, None),
        x,
        y,
        -10,
    )
    box = lambda x, y: put(
        P('M-66,-20H66V58H-66Z', '#8A5A3E', 'p3')
        + P('M-70,-36H70V-12H-70Z', '#A8703E', 'p2')
        + P('M-24,-30H24V-22H-24Z', INK, None)
        + f'<g filter="url(#p1)"><circle cy="20" r="15" fill="url(#gold)"/></g>'
        + f'<g filter="url(#p1)"><circle cx="6" cy="-48" r="17" fill="url(#gold)"/></g>',
        x,
        y - 46,
        4,
    )
    K['arm_l'] = arm(K, 'l', (280, 428), (188, 508), (150, 434), 'fist', -10, prop=brush, kind='maker')
    K['arm_r'] = arm(K, 'r', (420, 428), (510, 520), (432, 580), 'tray', 0, flip=1, prop=box, kind='maker')
    return K


def akiho():
    K = dict(
        id='akiho',
        skin='#F3CFB0',
        turn=7,
        ex=46,
        ey=20,
        nose='bridge',
        shape='oval',
        eye=dict(w=54, h=46, lift=4, lash=7.5, wing=0.8, glow='#D8E89A', ink='#2A1E1A'),
        brow='#7A4A2A',
        bw=50,
        bt=8,
        bg=18,
        my=90,
        trim='#C9702E',
        face='calm',
        tilt=-4,
        faces=dict(calm=('half', 'smirk', -1, 1, 8)),
        **LOOK,
    )
    K['defs'] = (
        grad('iris', '#3E5A2A', '#9AB04A') + grad('hair', '#C9804A', '#8E4E2E') + grad('hairb', '#9A5A36', '#6A3A26') + grad('coat', '#7FA058', '#4B6E42')
    )
    H = 'url(#hair)'
    B = 'url(#hairb)'
    K['back'] = P('M0,-156C-84,-156 -126,-106 -124,-30C-126,40 -118,90 -92,120H92C118,90 126,40 124,-30C126,-106 84,-156 0,-156Z', B)
    K['fringe'] = (
        P('M-106,50C-128,-70 -90,-166 0,-166C90,-166 128,-70 106,50L92,-4Q84,-74 44,-96H-44Q-84,-74 -92,-4Z', H)
        + P('M30,-160C-70,-176 -128,-90 -108,60C-94,40 -92,0 -84,-30C-50,-44 10,-80 30,-120Z', H)
        + P('M26,-160C90,-150 122,-80 108,60C96,40 90,6 84,-24C62,-46 34,-80 26,-120Z', H)
        + G(
            'braid',
            *(P(f'M{106+i%2*4},{52+i*32}c-24,6 -24,32 2,40c26,-8 26,-34 -2,-40Z', H, 'p1') for i in range(5)),
            P('M92,212H128V228H92Z', VERM, 'p1'),
            P('M110,226L92,264L110,256L128,264Z', H, 'p1'),
        )
    )
    K['top'] = (
        P('M-120,-96C-150,-170 -70,-236 30,-226C130,-216 156,-150 118,-96C60,-130 -60,-130 -120,-96Z', '#4B6E42', 'p3')
        + P('M-116,-98C-60,-132 60,-132 116,-98L112,-78C60,-110 -60,-110 -112,-78Z', '#2F4A38', 'p1')
        + P('M18,-224Q20,-250 34,-256L42,-246Q32,-240 32,-222Z', '#2F4A38', 'p1')
        + put(
            P('M0,-34C8,-20 24,-22 30,-10C22,0 26,14 12,18L2,10V34H-4V10L-12,18C-26,14 -22,0 -30,-10C-24,-22 -8,-20 0,-34Z', '#E8862F', 'p1'),
            -64,
            -146,
            -20,
            0.95,
        )
    )
    maple = P('M0,-44C10,-26 30,-30 40,-14C28,0 34,18 16,24L3,14V44H-3V14L-16,24C-34,18 -28,0 -40,-14C-30,-30 -10,-26 0,-44Z', '#E8862F', 'p1')
    dress(K, '#5A4632', '#4A2E26', '#F2DFB0', maple, skirt=True)
    K['collar'] = scarf('#E8862F', '#C4602E')
    pencil = lambda x, y: put(
        P('M-8,70V-70H8V70Z', SAFF, 'p1')
        + P('M-8,-68L0,-96L8,-68Z', '#F6EBD6', None)
        + P('M-3,-86L0,-96L3,-86Z', INK, None)
        + P('M-8,60H8V80H-8Z', '#E86A6E', 'p1'),
        x,
        y,
        -24,
    )
    book = lambda x, y: put(
        P('M-84,-70H84V72H-84Z', '#8A4B32', 'p3')
        + P('M-76,-64H76V64H-76Z', WHITE, 'p1')
        + '<path d="M0,-44C-26,-44 -26,-4 0,-4S26,-44 0,-44ZM-40,50Q-36,6 0,6T40,50M-22,-40L-12,-56L0,-44L12,-56L22,-40" fill="none" stroke="#5A4632" stroke-width="5" '
            'stroke-linecap="round" stroke-linejoin="round"/>',
        x - 40,
        y - 46,
        -10,
        0.95,
    )
    K['arm_l'] = arm(K, 'l', (280, 428), (186, 506), (166, 424), 'fist', -24, prop=pencil, kind='maker')
    K['arm_r'] = arm(K, 'r', (420, 428), (514, 520), (462, 590), 'fist', 70, prop=book, kind='maker')
    return K


def fuyuki():
    K = dict(
        id='fuyuki',
        skin='#EFC6A2',
        turn=-8,
        ex=45,
        ey=18,
        nose='broad',
        shape='square',
        eye=dict(w=48, h=38, lift=1, lash=5.5, wing=0.4, glow='#FFE0A8', ink='#2A2030'),
        brow='#E8E2EE',
        bw=56,
        bt=16,
        bg=22,
        my=86,
        trim='#8A5A3E',
        face='calm',
        tilt=4,
        cheek=1.2,
        faces=dict(calm=('smile', 'smile', -2, -1, 8)),
        **LOOK,
    )
    K['defs'] = (
        grad('iris', '#5A3A2A', '#B98A4E') + grad('hair', '#F4F0F6', '#C9C4D6') + grad('hairb', '#D0CADC', '#A59CB8') + grad('coat', '#F0924A', '#C4602E')
    )
    H = 'url(#hair)'
    B = 'url(#hairb)'
    S = K['skin']
    K['back'] = P('M-110,-60C-134,10 -116,70 -92,96H92C116,70 134,10 110,-60Z', B) + G('ears', ear(-1, S), ear(1, S))
    K['beard'] = P(
        'M-104,4C-112,70 -100,140 -64,180C-40,206 -14,218 0,232C14,218 40,206 64,180C100,140 112,70 104,4L92,50C80,66 50,62 30,72Q0,60 -30,72C-50,62 -80,66 -92,50Z',
        H,
    )
    K['marks'] = ''
    K['fringe'] = P('M-104,16C-118,-30 -112,-70 -96,-92L-78,-60L-88,-10ZM104,16C118,-30 112,-70 96,-92L78,-60L88,-10Z', H) + P(
        'M-4,72C-26,58 -60,66 -74,90C-50,98 -20,96 0,84C20,96 50,98 74,90C60,66 26,58 4,72Z', '#FFFFFF', 'p1'
    )
    knit = ''.join(f'<path d="M{x},-90L{x*.6:.0f},-212" stroke="#C4602E" stroke-width="7" stroke-linecap="round"/>' for x in (-84, -50, -17, 17, 50, 84))
    K['top'] = (
        P('M-116,-76C-120,-190 -60,-236 0,-236S120,-190 116,-76Z', '#E8862F', 'p3')
        + knit
        + P('M-124,-104C-60,-130 60,-130 124,-104L120,-56C60,-84 -60,-84 -120,-56Z', CREAM, 'p2')
        + f'<g filter="url(#p2)"><circle cy="-246" r="32" fill="{CREAM}"/></g>'
    )
    flake = (
        '<path d="'
        + ''.join(
            f'M0,0L{pts(40*math.cos(a),40*math.sin(a))}M{pts(24*math.cos(a),24*math.sin(a))}L{pts(36*math.cos(a+.4),36*math.sin(a+.4))}M{pts(24*math.cos(a),24*math.sin(a))}L{pts(36*math.cos(a-.4),36*math.sin(a-.4))}'
            for a in [math.pi * i / 3 + 0.5 for i in range(6)]
        )
        + '" stroke="#5B84B8" stroke-width="7" stroke-linecap="round" fill="none"/>'
    )
    dress(K, '#4A4460', '#3A2E3E', '#E8ECF4', flake)
    K['collar'] = ''
    mallet = lambda x, y: put(
        P('M-8,120L-7,-90H7L8,120Z', '#C98F50', 'p2')
        + P('M-60,-150H60V-84H-60Z', '#8A5A3E', 'p3')
        + P('M-60,-150H-44V-84H-60ZM44,-150H60V-84H44Z', 'url(#gold)', 'p1'),
        x,
        y,
        12,
    )
    pin = lambda x, y: put(P('M-4,0L0,60L4,0Z', '#C97F1E', 'p1') + brad(0, -6, 26), x, y - 54, 10)
    K['arm_l'] = arm(K, 'l', (280, 428), (190, 510), (158, 440), 'grip', 0, over=pin, kind='maker')
    K['arm_r'] = arm(K, 'r', (420, 428), (516, 508), (530, 430), 'fist', 12, prop=mallet, kind='maker')
    return K


ALL = [haruno, natsuki, akiho, fuyuki]
