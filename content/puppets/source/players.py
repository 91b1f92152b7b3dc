"""The two players as small figures, for their way through the prop room:  python3 players.py"""
import os, re
import kings
from kings import G as GUARDIANS
from kit import *
from build import svg

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'characters', 'small')


def bun(k):
    H, B = 'url(#hair)', 'url(#hair-dark)'
    knot = P('M30,-160C30,-206 66,-232 100,-222C136,-212 146,-172 124,-144C100,-116 50,-126 30,-160Z', B) + F('M44,-164C52,-196 84,-212 106,-200C92,-196 76,-184 70,-166Z', k['lit'])
    ribbon = T(P('M0,0L-38,-26L-44,10L-30,24ZM0,0L38,-26L44,10L30,24Z', TEAL, 0.8) + P('M-10,-10H10V10H-10Z', SAFF, 0.8), 'translate(44,-160) rotate(18)')
    return {
        'hair-back': (knot + P('M-60,-150C-130,-130 -130,-40 -118,40L-92,104H92L118,40C130,-40 130,-130 60,-150Z', B), (0, 0)),
        'hair-front': (
            P('M-104,60C-128,-20 -122,-166 0,-168C122,-166 128,-20 104,60L92,-10Q86,-70 50,-92H-50Q-86,-70 -92,-10Z', H)
            + P('M-30,-156C-100,-146 -126,-70 -108,76C-96,56 -90,20 -86,-10C-58,-30 -36,-70 -30,-100Z', H)
            + P('M-34,-158C40,-186 132,-110 106,80C94,60 90,20 86,-14C60,-22 10,-50 -10,-100C-14,-80 -18,-66 -26,-56C-38,-86 -40,-120 -34,-158Z', H)
            + F('M-16,-142C30,-152 74,-126 88,-80C58,-112 24,-124 -12,-122Z', k['lit'])
            + ribbon,
            0,
        ),
    }


def crop(k):
    H, B = 'url(#hair)', 'url(#hair-dark)'
    return {
        'hair-back': (P('M-108,-60C-124,10 -104,70 -86,100H86C104,70 124,10 108,-60Z', B) + kings.ears(k['skin']), (0, 0)),
        'hair-front': (
            P('M-104,20C-130,-60 -110,-150 -40,-166C-30,-186 -4,-196 20,-190C14,-182 12,-176 14,-170C40,-182 66,-176 80,-162C72,-160 68,-156 66,-150C116,-124 124,-50 104,20L92,-14Q88,-66 70,-86H-70Q-88,-66 -92,-14Z', H)
            + P('M40,-150C110,-130 118,-50 106,16C92,2 86,-24 84,-44L72,-26C56,-44 42,-80 40,-150Z', H)
            + P('M52,-152C-50,-190 -128,-110 -108,18C-94,2 -88,-20 -84,-42L-68,-24C-58,-38 -50,-52 -44,-68L-20,-32C2,-58 12,-70 20,-88L40,-50C54,-80 58,-120 52,-152Z', H)
            + F('M24,-134C-30,-146 -78,-116 -90,-66C-64,-100 -24,-116 18,-112Z', k['lit']),
            0,
        ),
    }


def crew(k):
    """Cream shirt, waistcoat with a star, neckerchief."""
    c, a = 'url(#coat)', k['acc']
    return {
        'torso': kings.neck(k, 12)
        + P('M-32,-194Q0,-206 32,-194L30,-108H-30Z', CREAM)
        + P('M-30,-192L-18,-198L-2,-158L14,-198L30,-192L32,-108H4L-2,-116L-8,-108H-32Z', c)
        + ''.join(C(-2, y, 2.6, '#E9B24A') for y in (-148, -134, -121))
        + F('M18,-168l3,6l6.600,1l-5,4.600l1.400,6.600l-6,-3.200l-6,3.200l1.400,-6.600l-5,-4.600l6.600,-1Z', SAFF)
        + P('M-24,-203Q-2,-190 22,-203L26,-188Q-2,-174 -28,-188Z', a, 0.9)
        + P('M-8,-184H6L20,-156L6,-160L-2,-152L-8,-164L-20,-158Z', mix(a, INK, 0.16), 0.8),
        'skirt': P('M-31,-114H31L36,-80H5L-1,-92L-7,-80H-36Z', k['leg']) + P('M-32,-118Q0,-108 32,-118L33,-107Q0,-97 -33,-107Z', '#5A3426') + P('M-9,-115H6V-99H-9Z', GOLD, 0.8),
    }


def light(k):
    """A stage lantern on a stick."""
    return (
        P('M-4,54L-5,-84H5L4,54Z', '#8A5A3C')
        + C(0, -118, 66, 'url(#glow)')
        + P('M-20,-146H20L26,-92H-26Z', '#FFE3A0')
        + F('M-3,-146H3V-92H-3Z', '#4A3A5A')
        + P('M-28,-150H28L16,-166H-16ZM-29,-94H29V-84H-29Z', '#4A3A5A', 0.8)
    )


kings.TIP['light'] = (0, -118)
SHARED = dict(GUARDIANS['rosette'], wear=crew, prop=light, glow=1, hold=-106, shield=None, w=13, leg='#4A3E5C', cuff='#E3CFA8', sleeve=CREAM, bcuff='#C98F50', boot='#6E4030', mouths=('smile', 'grit', 'ouch'))
PLAYERS = dict(
    woman=dict(SHARED, s=1, hs=0.61, head=bun, skin='#F8D8BE', hair=('#8A5438', '#5E3628'), lit='#B87A52', acc=TEAL, coat=('#4A6C9A', '#2E4668'), iris=('#5A2E1E', '#B87A42'), brow='#5A3426'),
    man=dict(
        SHARED, s=1.04, hs=0.57, head=crop, sex='m', shape='square', skin='#EFC6A2', hair=('#4A3C4A', '#2C2430'), lit='#76647A', acc=SAFF,
        coat=('#9A5640', '#6A3430'), iris=('#1F4A44', '#4F9A86'), eye=dict(kings.eyeM, ink='#1E1A26', glow='#A8D8C0'), brow='#2E2430', my=88,
    ),
)


def still(k):
    """All puppets look to the left; on their way the players go to the right."""
    B, order, defs, s = kings.figure(k)
    for b in ('face', 'brows'):
        B[b] = (*B[b][:2], B[b][2]['normal'])
    return re.sub(r'(</defs>\n)(.*)(</svg>)', r'\1<g transform="scale(-1 1)">\n\2</g>\n\3', svg(B, order, defs, s, (-250, -500, 500, 540)), flags=re.S)


if __name__ == '__main__':
    for who, k in PLAYERS.items():
        open(f'{OUT}/player-{who}.svg', 'w').write(still(k))
