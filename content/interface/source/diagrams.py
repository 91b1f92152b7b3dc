"""What things are explained with: cards, arrows, rays and gauges of paper, for help and tips."""
from signs import *
from quests import on, coins, arrow, to, gauge, body, rise, art
import heads

HEADS = dict(red=('#F7B4A4', heads.red()), blue=('#5E9EC8', heads.blueking()), green=('#8DB35E', heads.green()), black=('#8A74C4', heads.black()), yellow=('#8FD0C4', heads.yellow()))


def card(x, y, who='red', k=1, r=0, frame=saffD, back=None):
    """A King's card, 92 × 128."""
    c, head = HEADS[who]
    return G(P('M-46 -64H46V64H-46Z', frame, 1) + P('M-39 -57H39V57H-39Z', back or c, 0 if frame == saffD else None) + G(head, 0, 12, 0.94), x, y, k, r=r)


def rays(x, y, r0=84, r1=122, a0=-80, a1=80, step=20, c=saff):
    """Short strokes around something that shines."""
    return ''.join(P(f'M-6 -{r0}L0 -{r1}L6 -{r0}Z', c, None, x=f'transform="translate({x} {y}) rotate({a})"') for a in range(a0, a1 + 1, step))


def top_card(x, y, who='red', k=1, halo=True):
    """A card in a gold frame, with its crown."""
    c, head = HEADS[who]
    s = P('M-52 -70H52V70H-52Z', 'url(#foil)', 1) + P('M-42 -60H42V60H-42Z', '#FBE3B4', 'cut') + G(head, 0, 14, 1.02) + G(crown(0, 0, 44, 1), 0, -62)
    return (rays(x, y, 92 * k, 128 * k, -60, 60) if halo else '') + G(s, x, y, k)
