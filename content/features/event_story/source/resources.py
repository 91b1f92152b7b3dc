"""Writes what the evening market gives and takes, 64 × 64 like all items. python3 resources.py"""
import os
import sys

here = os.path.dirname(os.path.abspath(__file__))
sys.path.insert(0, os.path.join(here, '../../../interface/source'))
import paper
from stage import *
from icons import I

paper.ROOT = os.path.join(here, '..')


def ohineri():
    """A few coins, twisted into white paper."""
    ears = P('M0 -4Q-20 -14 -22 -30L-10 -24L0 -31L10 -24L22 -30Q20 -14 0 -4Z', '#FFFDF5', 1) + P('M-2 -6L-10 -23L0 -30L4 -8Z', '#DCD3E6', None)
    bag = P('M-7 -7Q-30 4 -27 19Q-22 29 0 29Q22 29 27 19Q30 4 7 -7Z', '#FFFDF5', 1) + P('M7 -7Q30 4 27 19Q22 29 4 29Q20 18 4 -6Z', '#E6DDEE', None)
    return ears + bag + C(-6, 16, 9, saffD, 0) + C(-6, 15, 8, saff, None) + star(-6, 15, 5, white, None) + P('M-11 -9H11V-3H-11Z', verm, 0) + P('M8 -5L20 4L16 7L5 -3ZM8 -6L21 -2L19 2L6 -3Z', verm, None)


def stall_ticket():
    """Torn off a roll, for whatever the stalls sell."""
    d = 'M-25 -17H25V-4A5 5 0 0 0 25 6V18L20 15L15 18L10 15L5 18L0 15L-5 18L-10 15L-15 18L-20 15L-25 18V6A5 5 0 0 0 -25 -4Z'
    lamp = P('M-7 -11H7V-8H-7ZM-7 10H7V13H-7Z', ink, None) + P('M-7 -8Q-15 1 -7 10H7Q15 1 7 -8Z', verm, 0) + P('M-3 -8Q-6 1 -3 10H3Q6 1 3 -8Z', '#FFC46A', None)
    return G(P(d, '#F2903D', 1) + P('M-21 -13H21V11H-21Z', '#FFE3B4', None) + P('M-18 -6H-12V-2H-18ZM-18 3H-12V7H-18ZM12 -6H18V-2H12ZM12 3H18V7H12Z', '#F2903D', None) + lamp, 0, -2, 1, r=-10)


if __name__ == '__main__':
    for name, s in (('ohineri', ohineri()), ('stall-ticket', stall_ticket())):
        save(f'{name}.svg', 64, 64, s, (-32, -32, 64, 64))
