"""Writing on pictures: centred letters, boards of lamps, ribbons. For the pictures of features that bear a title."""
import paper
from stage import *
from lettering import outline


def words(text, x, y, size, colour, edge=None, width=0, f=None, r=0):
    """Letters around a point, on a strip of paper of their own when they have an edge."""
    d, (left, top, right, bottom) = outline(text, size)
    back = P(d, edge, f, x=f'stroke="{edge}" stroke-width="{width}" stroke-linejoin="round"') if edge else ''
    return G(G(back + P(d, colour, None if edge else f), -(left + right) / 2, -(top + bottom) / 2), x, y, r=r)


def lamps_around(w, h, step=34, r=6.5):
    """Bulbs along the edge of a board whose middle is at 0, 0."""
    nx, ny = round(w / step), round(h / step)
    p = [(-w / 2 + w * i / nx, s * h / 2) for i in range(nx + 1) for s in (-1, 1)] + [(s * w / 2, -h / 2 + h * i / ny) for i in range(1, ny) for s in (-1, 1)]
    d = lambda q: ''.join(f'M{x-q:.1f} {y:.1f}a{q} {q} 0 1 0 {2*q} 0a{q} {q} 0 1 0 -{2*q} 0Z' for x, y in p)
    return P(d(r * 2.4), '#FFD98A', None, x='opacity=".22"') + P(d(r), '#FFF0B8', 0)


def marquee(x, y, w, h, title, size, small='', board=vermD, inner=verm, edge='url(#foil)', ink_=white):
    """The lit board over a theatre's entrance."""
    s = P(cut(w, h, 22, -w / 2, -h / 2), edge, 3) + P(cut(w - 14, h - 14, 18, 7 - w / 2, 7 - h / 2), board, None) + P(cut(w - 66, h - 62, 12, 33 - w / 2, 31 - h / 2), inner, 'cut')
    s += lamps_around(w - 40, h - 38)
    s += words(title, 0, -15 if small else 0, size, ink_, ink, size * 0.13, 0)
    return G(s + (words(small, 0, h / 2 - 47, size * 0.35, '#FFE9B0') if small else ''), x, y)
