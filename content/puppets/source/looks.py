"""Skins: what a puppet can wear instead of what it was drawn in. looks(NAME, bones) -> ({group: svg}, {skin: exchanges})."""
import re
from kit import *
from kit import P, F, C, L, T
import kit, kings, enemies, giants

HEX = re.compile(r'#[0-9A-Fa-f]{6}\b')


def recast(k, **other):
    """colours that a King has in other clothes: the same drawing is made twice and compared"""
    a = kings.figure(k)
    b = kings.figure({**k, **other})
    M = {}

    def pair(x, y):
        x, y = HEX.findall(x), HEX.findall(y)
        assert len(x) == len(y)
        for p, q in zip(x, y):
            M.setdefault(p.upper(), {}).setdefault(q.upper(), 0)
            M[p.upper()][q.upper()] += 1

    for bone, (_, _, art) in a[0].items():
        for x, y in zip(*((art.values(), b[0][bone][2].values()) if isinstance(art, dict) else ([art or ''], [b[0][bone][2] or '']))):
            pair(x, y)
    pair(a[2], b[2])
    R = {}
    for p, q in M.items():
        best = max(q, key=q.get)
        if best != p:
            R[p] = best
    return R


# ---------- Kings in tyrant mode: night-black paper, crimson edges, a crown of thorns ----------
CR, BK = '#C41E2E', '#1C1226'


def thorns(x, y, s, n_=5, w=58):
    d = 'M' + f'{-w},8'
    for i in range(n_):
        a = -w + 2 * w * i / n_
        b = -w + 2 * w * (i + 1) / n_
        m = (a + b) / 2
        h = (60, 86, 118, 86, 60)[i] if n_ == 5 else 90
        d += f'L{m+(m*.35):.0f},{-h}L{b:.0f},{-10 if i<n_-1 else 8}'
    return T(P(d + f'Q0,22 {-w},8Z', BK, 0.9, CR) + F('M0,-44L10,-24L0,-6L-10,-24Z', '#FF5A3A'), f'translate({x},{y}) scale({s})')


TYRANT = dict(
    red=(
        dict(
            coat=('#3A1E38', '#1E1228'),
            sleeve='#2C1830',
            cuff=CR,
            leg=BK,
            boot='#4A1022',
            bcuff=CR,
            tie=CR,
            acc='#8E1226',
            hair=('#B01C2E', '#3E0A1E'),
            lit='#FF6A4A',
            iris=('#3A0008', '#FF4A2A'),
        ),
        (10, -152, 1.22),
        {'#FFD978': '#FF7A4A', '#FFE7A8': '#FFB08A', '#E8862F': '#8E1226', '#F2B33D': '#C41E2E'},
    ),
    yellow=(
        dict(
            coat=('#4A1A3A', '#24102A'),
            cuff='#8E1226',
            boot='#3A1022',
            bcuff='#8E1226',
            acc='#8E1226',
            hair=('#C9622A', '#6A1A20'),
            lit='#FFA45A',
            iris=('#3A0008', '#FF7A2A'),
        ),
        (0, -150, 1.3),
        {'#2C8C8C': '#8E1226', '#60D0CF': '#EA3652', '#1F6A6C': '#4A0E26', '#48C8CA': '#EA3652', '#D67A30': '#7A1530', '#E7AA78': '#E2506A'},
    ),
    black=(
        dict(
            coat=('#5A1030', '#240A1E'),
            slit='#0E0814',
            sleeve='#4A1030',
            cuff=CR,
            boot=BK,
            bcuff=CR,
            acc='#8E1226',
            hair=('#2A1430', '#100818'),
            lit='#8E2A4A',
            fan=('#1C1226', '#7A1024', '#FF5A3A'),
            iris=('#3A0008', '#FF3A4A'),
        ),
        (0, -150, 1.25),
        {},
    ),
)
# ---------- shields of the player ----------
SHIELDS = dict(  # paper, edge, sign, its colour
    red=('#D9432F', '#A63028', 'M2 -24Q6 -12 14 -4Q20 6 12 16Q6 23 -2 22Q-16 20 -15 5Q-14 -3 -8 -8Q-7 -2 -3 -1Q-6 -14 2 -24Z', WHITE),
    blue=('#2F6FB0', '#234F82', 'M0 -24Q17 -2 16 8A16 15 0 0 1 -16 8Q-17 -2 0 -24Z', WHITE),
    yellow=(
        '#F2B33D',
        '#C97F1E',
        'M0 -23L5.3 -12.7L16.3 -16.3L12.7 -5.3L23 0L12.7 5.3L16.3 16.3L5.3 12.7L0 23L-5.3 12.7L-16.3 16.3L-12.7 5.3L-23 0L-12.7 -5.3L-16.3 -16.3L-5.3 -12.7Z',
        WHITE,
    ),
    green=('#6E8F4E', '#4B6E42', 'M-17 18Q-22 -16 18 -20Q20 18 -8 17L6 -6L-14 21Z', WHITE),
    white=('#F4F1EA', '#C3CEDB', 'M-20 16Q-16 -18 20 -22Q18 -10 12 -6L17 -4Q12 6 4 7L9 9Q0 17 -12 14L-17 22Z', '#7F99AE'),
    black=('#2A2440', '#17122A', 'M6 -22A22 22 0 1 0 21 10A18 18 0 0 1 6 -22Z', '#FFE08A'),
)


def shield(kind, a, b, sign, c):
    if kind == 'rosette':
        o = (
            P('M0,-112C60,-112 96,-70 96,-6C96,60 50,104 0,124C-50,104 -96,60 -96,-6C-96,-70 -60,-112 0,-112Z', GOLD)
            + P('M0,-98C52,-98 83,-62 83,-6C83,50 44,90 0,108C-44,90 -83,50 -83,-6C-83,-62 -52,-98 0,-98Z', a)
            + F('M0,-98C52,-98 83,-62 83,-6C83,50 44,90 0,108Z', b, ' opacity=".45"')
        )
        for i in range(8):
            o += T(F('M0,-62C10,-68 9,-82 0,-88C-9,-82 -10,-68 0,-62Z', SAFF), f'translate(0 0) rotate({i*45+22.5})')
        return o + T(P(sign, c, 0.55), 'scale(2.2)')
    o = (
        P('M-86,138V-90Q-84,-146 0,-154Q84,-146 86,-90V138Q0,156 -86,138Z', GOLD)
        + P('M-73,125V-86Q-70,-132 0,-140Q70,-132 73,-86V125Q0,141 -73,125Z', a)
        + F('M0,-140Q70,-132 73,-86V125Q36,133 0,133Z', b, ' opacity=".45"')
    )
    o += ''.join(P(f'M{q*73},64Q{q*40},74 0,74V90Q{q*40},90 {q*73},80Z', SAFF, 0.5) for q in (-1, 1)) + P(
        'M-71,-96Q-66,-134 0,-140Q66,-134 71,-96Q53,-78 36,-98Q18,-78 0,-98Q-18,-78 -36,-98Q-53,-78 -71,-96Z', b
    )
    return o + T(P(sign, c, 0.5), 'translate(0 -10) scale(2.5)')


# ---------- enemies: each wears its attribute in one place ----------
ATTRIBUTE = dict(red='#D9432F', blue='#3F86C8', yellow='#F2B33D', green='#5FA04E', white='#F2EEE4', black='#15101F')


def edge(c):
    return mix(li(c, 0.55), '#D9C8F4', 0.35) if c != '#15101F' else '#8C7FC0'


def dyes(*worn):
    """worn: the paper colours of the place"""
    return {
        s: {q.upper(): v.upper() for w in worn for q, v in ((w, mix(c, '#1B1430', 0.22) if w != worn[0] else c), (mix(li(w, 0.55), '#D9C8F4', 0.35), edge(c)))}
        for s, c in ATTRIBUTE.items()
    }


def looks(name, B):
    kind, _, who = name.partition('-')
    if kind == 'king':
        if who not in TYRANT:
            return {}, {'normal': {}}
        other, at, also = TYRANT[who]
        k = kings.K[who]
        W[0] = 1.9 / k['hs']
        hx, hy = -4, -190 - (kit.HEADS[k.get('shape', 'oval')][6] - 16) * k['hs']
        crown = T(thorns(*at), f'translate({n(hx)} {n(hy)}) scale({k["hs"]})')
        W[0] = 1.9
        return {'crown-tyrant': crown}, {'normal': {}, 'tyrant': {'crown': 'crown-tyrant', **recast(k, **other), **also}}
    if kind == 'guardian':
        k = kings.G[who]
        W[0] = 1.9
        return {'shield-' + s: T(shield(who, *v), f'translate({k["at"][0]} {k["at"][1]}) scale({k["ss"]})') for s, v in SHIELDS.items()}, {
            s: {'shield': 'shield-' + s} for s in SHIELDS
        }
    if name in ('enemy-ears', 'boss-ears'):
        return {}, dyes('#2C8C8C')
    if name == 'enemy-wings':
        return {}, dyes('#D9432F')
    if name == 'enemy-drape':
        W[0] = 2.5
        head = B['head'][2]
        patches = ''.join(
            P(d, c, 0.5)
            for d, c in (
                ('M-78,-318Q-88,-370 -58,-388L-40,-352L-44,-322Z', '#D9432F'),
                ('M-20,-410L-12,-432L6,-404L22,-428L18,-396Q0,-380 -20,-388Z', '#F2B33D'),
                ('M44,-392Q86,-374 92,-322L56,-330Q58,-360 36,-370Z', '#3F86C8'),
            )
        )
        return {'hood-motley': head + patches}, {**dyes('#6E8F4E'), 'motley': {'hood': 'hood-motley'}}
    if name == 'boss-gatekeeper':
        return {}, {'black': {}}  # he has one colour only
    if name == 'boss-silverfish':
        return {}, {s: d for s, d in dyes(giants.A).items() if s in ('red', 'blue', 'green')}
    if name == 'boss-sheet':
        return {}, {'white': {}}
    return {}, {}
