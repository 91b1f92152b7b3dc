"""The small figure beside a card, in the King's Sacred and Tyrant form:  python3 forms.py"""
import os, math, re
import kings, looks, kit
from kit import *
from build import svg

OUT = os.path.join(os.path.dirname(os.path.abspath(__file__)), '..', '..', 'characters', 'small')
WHITE_, GOLD_ = ('#FFFFFF', '#F1E2C2'), '#E3A63A'
SACRED = dict(
    red=dict(coat=WHITE_, sleeve='#FBF3E2', cuff=GOLD_, acc=GOLD_, boot='#D9B06A', bcuff='#FFFFFF', leg='#F3E3C4'),
    yellow=dict(coat=WHITE_, cuff=GOLD_, acc='#FFFFFF', boot='#E9C77A', bcuff='#FFFFFF'),
)
# single papers that no role names
ALSO = dict(
    yellow_s={'#2C8C8C': '#E3A63A', '#60D0CF': '#FFE9A8', '#1F6A6C': '#E9C77A', '#48C8CA': '#FFF6DC', '#D67A30': '#F3E0B0', '#E7AA78': '#FFFFFF'},
    black_t={'#FFF1C4': '#4A1226', '#F2C766': '#120810', '#6B3A6E': '#C41E2E', '#FFF9E4': '#C41E2E'},
)


def glory(x, y, r):
    """A ring of gold rays behind the head."""
    ray = (
        lambda a, l: f'M{n(x+r*math.cos(a-.07))},{n(y+r*math.sin(a-.07))}L{n(x+l*math.cos(a))},{n(y+l*math.sin(a))}L{n(x+r*math.cos(a+.07))},{n(y+r*math.sin(a+.07))}Z'
    )
    return P(''.join(ray(math.tau * i / 20, r * (1.5 if i % 2 else 1.28)) for i in range(20)), GOLD_) + C(x, y, r, '#FFF3CF')


def still(who, form):
    other = SACRED[who] if form == 's' else looks.TYRANT[who][0]
    B, order, defs, s = kings.figure({**kings.K[who], **other})
    if form == 's':
        B['glory'] = ('head', (0, 0), glory(-4, -282, 108))
        order = ['glory', *order]
    else:
        more, _ = looks.looks('king-' + who, B)
        p, at, _ = B['crown']
        B['crown'] = (p, at, more['crown-tyrant'])
    for b in ('face', 'brows'):
        B[b] = (*B[b][:2], B[b][2]['singing' if form == 's' else 'effort'])
    also = ALSO.get(f'{who}_{form}') or (looks.TYRANT[who][2] if form == 't' else {})
    return re.sub('|'.join(also) or '$^', lambda m: also[m[0]], svg(B, order, defs, s, (-250, -500, 500, 540)))


if __name__ == '__main__':
    os.makedirs(OUT, exist_ok=True)
    for who, form in (('red', 's'), ('red', 't'), ('yellow', 's'), ('yellow', 't'), ('black', 't')):
        open(f'{OUT}/{who}_{form}.svg', 'w').write(still(who, form))
