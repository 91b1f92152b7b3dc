"""The silent ones of the stories: シジマ, the sheet that the Kings were cut from, and チギリ, a scrap of it."""
from kit import *
from kit import P, G
from poses import put

# The eight holes, each 100 wide, standing on (0, 0): the outlines of the Kings.
MAN = 'M-48,0C-50,-34 -36,-46 -16,-50L-12,-58C-30,-66 -34,-84 -32,-100'


def hole(crown, end='C34,-84 30,-66 12,-58L16,-50C36,-46 50,-34 48,0Z'):
    return MAN + crown + end


HOLES = dict(
    red=hole(
        'C-52,-100 -70,-80 -62,-50C-84,-70 -78,-132 -40,-126L-26,-128L-18,-148L-8,-136L0,-152L8,-136L18,-148L26,-128L40,-126C78,-132 84,-70 62,-50C70,-80 52,-100 32,-100'
    ),
    blue=hole('L-64,-96C-54,-140 -20,-150 10,-148C20,-176 48,-182 66,-172C56,-164 44,-152 34,-142C52,-132 62,-116 66,-100L32,-100'),
    green=hole(
        'L-34,-118C-66,-122 -78,-146 -74,-176C-66,-160 -58,-158 -50,-172C-46,-156 -38,-146 -24,-134L24,-134C38,-146 46,-156 50,-172C58,-158 66,-160 74,-176C78,-146 66,-122 34,-118L32,-100'
    ),
    black=hole(
        'C-34,-126 -20,-138 0,-138C8,-138 14,-136 20,-132C36,-124 44,-108 42,-86C40,-66 30,-56 16,-50L22,-48C62,-54 82,-90 70,-124C62,-150 36,-166 6,-162C44,-152 58,-124 54,-100L52,-92',
        'L40,-60L30,-44C40,-36 48,-26 48,0Z',
    ),
    yellow=hole(
        'L-46,-66L-62,-84L-52,-94L-68,-112L-50,-116L-56,-140L-34,-132L-30,-156L-10,-140L0,-162L10,-140L30,-156L34,-132L56,-140L50,-116L68,-112L52,-94L62,-84L46,-66L32,-100'.replace(
            'L32,-100', ''
        )
    ),
    white=hole('C-36,-116 -34,-124 -30,-130L-36,-160L-18,-142L-14,-170L0,-144L0,-182L14,-146L14,-170L20,-142L36,-160L30,-130C34,-124 36,-116 32,-100'),
    ember=hole(
        'C-44,-124 -34,-146 -24,-154C-26,-142 -20,-138 -14,-138C-18,-164 0,-180 16,-186C10,-172 14,-160 20,-156C24,-164 30,-168 38,-168C32,-156 42,-142 42,-126C42,-114 36,-108 32,-100'
    ),
    coral=hole(
        'C-60,-94 -62,-124 -40,-126L-30,-130L-40,-152L-30,-156L-20,-140L-16,-134L-5,-138L-5,-172H5L5,-138L16,-134L20,-140L30,-156L40,-152L30,-130L40,-126C62,-124 60,-94 32,-100'
    ),
)
VEIL = 'M350,58C430,54 494,98 512,190C526,262 520,330 542,420C572,560 632,740 664,912H36C68,740 128,560 158,420C180,330 174,262 188,190C206,98 270,54 350,58Z'
#        who, x, y, size
PLACES = (
    ('red', 226, 604, 0.8),
    ('black', 350, 618, 0.82),
    ('blue', 472, 604, 0.8),
    ('green', 124, 842, 0.8),
    ('yellow', 240, 858, 0.8),
    ('white', 350, 864, 0.82),
    ('ember', 456, 858, 0.8),
    ('coral', 574, 842, 0.8),
)


def eyes(sad):
    """Two round eyes that shine; nothing below them."""
    z = ''
    for s in (-1, 1):
        x = 350 + s * 52
        if sad:
            z += (
                f'<circle cx="{x}" cy="284" r="66" fill="url(#shine)" opacity=".7"/><g filter="url(#p1)"><path d="M{x-s*34},270C{x-s*26},244 {x+s*22},250 {x+s*34},284C{x+s*28},318 {x-s*24},320 {x-s*34},270Z" fill="#FFF0B0"/></g>'
                f'<ellipse cx="{x-s*1}" cy="288" rx="15" ry="21" fill="#3A2A5C"/><circle cx="{x-6}" cy="279" r="6" fill="#FFFFFF"/><circle cx="{x+5}" cy="297" r="3.4" fill="#FFFFFF"/>'
                f'<path d="M{x-s*36},268C{x-s*26},240 {x+s*24},246 {x+s*38},288L{x+s*44},290" fill="none" stroke="#3A2A5C" stroke-width="5" stroke-linecap="round"/>'
            )
        else:
            z += f'<circle cx="{x}" cy="290" r="74" fill="url(#shine)"/><path d="M{x-30},298C{x-20},268 {x+20},268 {x+30},298" fill="none" stroke="#3A2A5C" stroke-width="9" stroke-linecap="round"/>'
    return f'<g transform="translate(350,286) scale(1.12) translate(-350,-290)">{z}</g>'


def holes(lit):
    """Dark, or with a lantern behind them."""
    z = ''
    for k, x, y, q in PLACES:
        d = HOLES[k]
        z += f'<g transform="translate({x},{y}) scale({q})"><path d="{d}" fill="{"url(#lit)" if lit else "url(#deep)"}"/>'
        z += (
            f'<path d="M0,-112L7,-84L34,-78L7,-71L0,-44L-7,-71L-34,-78L-7,-84Z" fill="#FFFFFF"/></g>'
            if lit
            else f'<path d="{d}" fill="none" stroke="#FFFFFF" stroke-width="2" opacity=".55" transform="translate(0,3)"/></g>'
        )
    return z


def shijima():
    K = dict(id='shijima', skin='#E9E2F0', only=('calm', 'delighted'), hy=266)
    d = (
        '<defs>'
        + PAPER
        + GLOW
        + grad('sheet', '#EDE7F6', '#C3B7DC')
        + grad('veil', '#FFFFFF', '#E6DDF2')
        + grad('curl', '#FFFFFF', '#DCD3EC')
        + grad('deep', '#1B1838', '#3A2F66')
        + grad('lit', '#FFE9A0', '#EE962C')
        + '</defs>\n'
    )
    curl = lambda s: P(
        f'M{350+s*96},96C{350+s*176},110 {350+s*210},190 {350+s*204},280C{350+s*200},340 {350+s*232},380 {350+s*222},430C{350+s*214},470 {350+s*170},474 {350+s*160},440C{350+s*154},416 {350+s*174},400 {350+s*190},412C{350+s*194},380 {350+s*164},340 {350+s*160},280C{350+s*156},200 {350+s*146},140 {350+s*96},96Z',
        'url(#curl)',
        'p2',
    ) + P(
        f'M{350+s*84},108C{350+s*120},150 {350+s*134},220 {350+s*132},290C{350+s*130},330 {350+s*146},352 {350+s*138},380C{350+s*130},400 {350+s*108},396 {350+s*108},376C{350+s*116},340 {350+s*104},300 {350+s*104},250C{350+s*104},190 {350+s*100},150 {350+s*84},108Z',
        '#A99CCB',
        'p2',
    )
    wing = lambda s: P(
        f'M{350+s*190},430C{350+s*290},440 {350+s*330},520 {350+s*310},600C{350+s*300},650 {350+s*326},690 {350+s*344},676L{350+s*340},720C{350+s*296},730 {350+s*268},680 {350+s*276},620C{350+s*284},550 {350+s*262},510 {350+s*196},500Z',
        '#C4B9DE',
        'p2',
    )
    back = (
        G('ribbons', wing(-1), wing(1))
        + f'<g transform="translate(350,912) scale(1.045,1.02) translate(-350,-912)">'
        + P(VEIL, '#A99CCB', 'p3')
        + '</g>'
        + P(VEIL, 'url(#sheet)', 'p3', id='sheet-body')
    )
    fold = 'M190,470Q350,520 510,470M112,668Q350,700 588,668M350,500C346,620 354,780 350,900'
    back += P('M350,74C414,72 456,112 466,190C476,262 446,366 350,398C254,366 224,262 234,190C244,112 286,72 350,74Z', 'url(#veil)', 'p2', id='mask')
    back += f'<path d="{fold}" fill="none" stroke="#A89CC8" stroke-width="3" opacity=".5"/><path d="{fold}" fill="none" stroke="#FFFFFF" stroke-width="3" opacity=".8" transform="translate(0,4)"/>'
    f = lambda name, c, on: f'<g id="face-{name}"{"" if on else chr(32)+"display="+chr(34)+"none"+chr(34)}>{c}</g>\n'
    cheeks = ''.join(f'<ellipse cx="{x}" cy="338" rx="20" ry="11" fill="#F0A8B0" opacity=".6"/>' for x in (262, 438))
    glow_ = ''.join(f'<circle cx="{x}" cy="{y-80}" r="104" fill="url(#shine)" opacity=".9"/>' for _, x, y, _ in PLACES)
    body = back + f('calm', holes(0) + eyes(1), 1) + f('delighted', glow_ + holes(1) + eyes(0) + cheeks, 0)
    body += G('curls', curl(-1), curl(1))
    brow_ = lambda t: ''.join(
        f'<path d="M{350+s*28},{232-t}Q{350+s*56},{214+t*.4:.0f} {350+s*86},{232+t}" fill="none" stroke="#A89CC8" stroke-width="6" stroke-linecap="round"/>'
        for s in (-1, 1)
    )
    b = lambda name, c, on: f'<g id="brows-{name}"{"" if on else chr(32)+"display="+chr(34)+"none"+chr(34)}>{c}</g>\n'
    body += b('calm', brow_(9), 1) + b('delighted', brow_(-6), 0)
    tab = lambda x, y, r: put(P('M-16,-10H16L12,12H-12Z', '#FFFFFF', 'p1'), x, y, r)
    body += G(
        'scraps',
        tab(96, 250, -20),
        tab(620, 230, 30),
        tab(60, 500, 50),
        put(P('M0,-14L14,10L-16,8Z', '#B9AFD6', 'p1'), 650, 400, 10),
        put(P('M0,-14L14,10L-16,8Z', '#FFFFFF', 'p1'), 60, 400, 40),
    )
    return K, d + G('puppet', body)


GLOW = '<radialGradient id="shine"><stop stop-color="#FFE9A8" stop-opacity=".9"/><stop offset="1" stop-color="#FFD070" stop-opacity="0"/></radialGradient>'


def chigiri():
    """Torn from the hem: one ear is short. The seal is off when he smiles, and there is no mouth below it."""
    K = dict(id='chigiri', skin='#5E3F84', only=('calm', 'delighted'), hy=330)
    d = '<defs>' + PAPER + GLOW + grad('body', '#7A56A6', '#4A3272') + grad('dark', '#4A3A7E', '#2E2552') + '</defs>\n'
    ear = (
        lambda x, y, r, t, i: f'<g filter="url(#p2)"><g transform="translate({x},{y}) rotate({r})"><path d="{t}" fill="url(#dark)"/></g></g><g transform="translate({x},{y}) rotate({r})"><path d="{i}" fill="#2C8C8C"/></g>'
    )
    long = 'M-30,8C-64,-70 -58,-180 -16,-206C34,-190 52,-90 30,8Z', 'M-14,-16C-36,-80 -30,-150 -12,-172C16,-150 24,-70 14,-16Z'
    short = (
        'M-30,8C-58,-50 -54,-100 -40,-122L-24,-104L-10,-128L6,-100L24,-116C44,-70 42,-30 30,8Z',
        'M-14,-14C-28,-46 -26,-70 -20,-86L-8,-74L4,-84L14,-72C20,-50 18,-30 14,-14Z',
    )
    hem = 'M206,430C200,300 270,232 352,232S506,300 496,434'
    torn = 'L476,470L452,446L430,486L398,456L372,492L342,458L312,490L286,456L258,480L236,448Z'
    back = ear(292, 262, -24, *long) + ear(420, 266, 30, *short)
    back += P(hem + 'L482,486L454,462L432,502L400,470L372,508L342,474L310,506L284,472L254,496L230,462Z', '#E6DCEF', 'p3') + P(
        hem + torn, 'url(#body)', 'p2', id='body'
    )
    back += P('M214,400C260,430 440,430 490,396L496,434' + torn.replace('L476,470', 'L476,470') + 'L206,430Z', '#3E2F6A', None, x=' opacity=".75"')
    spots = ''.join(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#8E6ABE" opacity=".8"/>' for x, y, r in ((258, 300, 9), (282, 278, 6), (446, 300, 8)))
    e = (
        lambda x, r: f'<circle cx="{x}" cy="350" r="{r*2}" fill="url(#shine)" opacity=".8"/><g filter="url(#p1)"><circle cx="{x}" cy="350" r="{r}" fill="#FFF3B8"/></g><circle cx="{x+4}" cy="352" r="{r*.56:.0f}" fill="#3A1C3C"/><circle cx="{x-4}" cy="342" r="{r*.2:.0f}" fill="#FFFFFF"/><circle cx="{x+10}" cy="360" r="{r*.1:.0f}" fill="#FFFFFF"/>'
    )
    seal = put(
        P(
            'M30,0L35,10L26,15L23,23L16,27L10,36L0,29L-9,33L-16,28L-25,25L-24,14L-33,9L-32,0L-33,-9L-24,-14L-25,-25L-16,-28L-9,-33L0,-29L10,-36L16,-27L23,-23L26,-15L35,-10Z',
            '#C5372A',
            'p1',
        )
        + '<circle r="22" fill="#A42A24"/><path d="M-10,-10L10,10M10,-10L-10,10" stroke="#F7A78A" stroke-width="5.5" stroke-linecap="round"/>',
        356,
        410,
        8,
        0.86,
    )
    smile = ''.join(
        f'<circle cx="{x}" cy="350" r="70" fill="url(#shine)" opacity=".8"/><path d="M{x-26},360C{x-16},330 {x+18},330 {x+28},360" fill="none" stroke="#FFF3B8" stroke-width="11" stroke-linecap="round"/><ellipse cx="{x+s*18}" cy="392" rx="19" ry="11" fill="#F08A9A" opacity=".65"/>'
        for x, s in ((300, -1), (412, 1))
    )
    off = lambda on: '' if on else ' display="none"'
    body = back + f'<g id="face-calm">{e(300,36)+e(412,34)+seal}</g>\n<g id="face-delighted"{off(0)}>{smile}</g>\n' + G('spots', spots)
    body += f'<g id="brows-calm"><path d="M272,296Q292,284 312,294M398,292Q416,282 436,294" fill="none" stroke="#2E2552" stroke-width="7" stroke-linecap="round"/></g>\n<g id="brows-delighted"{off(0)}><path d="M270,300Q292,280 316,294M394,292Q416,278 440,298" fill="none" stroke="#2E2552" stroke-width="7" stroke-linecap="round"/></g>\n'
    foot = lambda x: P(f'M{x-20},470H{x+18}C{x+34},474 {x+36},494 {x+30},500H{x-22}Z', '#2E2552', 'p1')
    hand_ = lambda x, r: put(P('M-14,-30C-22,0 -20,26 0,32C20,26 22,0 14,-30Z', 'url(#dark)', 'p2'), x, 420, r)
    body += G('paws', hand_(196, 34), hand_(506, -34)) + G(
        'dust',
        *(
            put(P('M-9,-8L11,-4L4,10Z', c, 'p1'), x, y, r)
            for x, y, r, c in ((250, 560, 10, '#E6DCEF'), (330, 600, 50, '#7A56A6'), (420, 564, 80, '#E6DCEF'), (380, 640, 20, '#E6DCEF'))
        ),
    )
    return K, d + G('puppet', body)


ALL = [shijima, chigiri]
