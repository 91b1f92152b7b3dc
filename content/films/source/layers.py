"""Cuts pictures of the game into the layers that the films are made of, and draws what only a film needs.
Writes them where the scenes find them, into built/resources/Films. python3 layers.py [NAME …]"""
import copy
import math
import os
import re
import subprocess
import sys
from concurrent.futures import ThreadPoolExecutor
from xml.etree import ElementTree as ET

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.join(HERE, '../..')
OUT = os.path.join(CONTENT, '../built/resources/Films')
SVG = '{http://www.w3.org/2000/svg}'
ET.register_namespace('', SVG[1:-1])

layers = {}


def layer(name, source, keep, view, scale=1, inside=None, face=None):
    """The children of a picture, or of a group in it, that are kept, by their ids or places; view is the part of the picture: x, y, width, height."""
    layers[name] = (source, keep, view, scale, inside, face)


def drawing(name, body, view, scale=1):
    """A picture of its own."""
    layers[name] = (None, body, view, scale, None, None)


def write(name):
    source, keep, view, scale, inside, face = layers[name]
    if source is None:
        text = f'<svg xmlns="http://www.w3.org/2000/svg">{keep}</svg>'
        root = ET.fromstring(text)
    else:
        root = ET.parse(os.path.join(CONTENT, source)).getroot()
        group = root.find(f".//*[@id='{inside}']") if inside else root
        for around in list(root.iter()):
            if around is not group and group in around.iter():
                for other in list(around):
                    if other.tag != SVG + 'defs' and group not in other.iter():
                        around.remove(other)
        for place, child in enumerate(list(group)):
            if child.tag != SVG + 'defs' and child.get('id') not in keep and place not in keep:
                group.remove(child)
        for part in root.iter():
            if face and re.match('(face|brows)-', part.get('id') or ''):
                part.set('display', 'inline' if part.get('id').endswith('-' + face) else 'none')
    x, y, width, height = view
    root.set('viewBox', f'{x} {y} {width} {height}')
    root.set('width', f'{width * scale:g}')
    root.set('height', f'{height * scale:g}')
    subprocess.run(['rsvg-convert', '-o', os.path.join(OUT, name + '.png')], input=ET.tostring(root), check=True)


# ---- the stage by night, for the ending ----------------------------------------------------------------
NIGHT = 'interface/backgrounds/home-night.svg'
WHOLE = (-208, -125, 1750, 1000)
layer('sky', NIGHT, [1, 2, 3, 4, 5, 6], (-95, -125, 1750, 1000))
layer('town-far', NIGHT, ['town-far', 'hill-far'], WHOLE)
layer('town-near', NIGHT, ['town-near', 'trees', 'hill-near'], WHOLE)
layer('floor', NIGHT, ['stage-floor', 44, 45], WHOLE)
layer('wings', NIGHT, ['wing-left', 'wing-right'], WHOLE)

# The eight holes of the sheet, as light: each with the bone it hangs on.
SHEET = ET.parse(os.path.join(CONTENT, 'puppets/boss-sheet.svg')).getroot()
holes = []
for part in ('lit-body', 'lit-hem'):
    group = next(g for g in SHEET if g.get('id') == part)[0]
    for glow, shape in zip(list(group)[::2], list(group)[1::2]):
        holes.append((part, float(glow.get('cx')), float(glow.get('cy')) - 60, shape))
for number, (part, x, y, shape) in enumerate(holes, 1):
    body = copy.deepcopy(shape)
    drawing(f'hole-{number}', '<g transform="translate(0 -60)">' + ET.tostring(body, encoding='unicode') + '</g>', (x - 100, y - 100, 200, 200))

RADIAL = '<radialGradient id="g"><stop stop-color="{0}" stop-opacity="1"/><stop offset=".25" stop-color="{0}" stop-opacity=".55"/><stop offset=".6" stop-color="{0}" stop-opacity=".14"/><stop offset="1" stop-color="{0}" stop-opacity="0"/></radialGradient>'
drawing('glow', RADIAL.format('#FFFFFF') + '<circle r="256" fill="url(#g)"/>', (-256, -256, 512, 512))
STAR = ' '.join(f'{"ML"[i > 0]}{(100 if i % 2 == 0 else 48) * math.sin(i * math.pi / 5):.1f} {-(100 if i % 2 == 0 else 48) * math.cos(i * math.pi / 5):.1f}' for i in range(10)) + 'Z'
drawing('star', '<linearGradient id="f" x2=".6" y2="1"><stop stop-color="#FFFBE6"/><stop offset=".55" stop-color="#FFE08A"/><stop offset="1" stop-color="#F2B33D"/></linearGradient>'
        f'<path d="{STAR}" transform="translate(2 5)" fill="#1B1430" opacity=".35" stroke="#1B1430" stroke-width="14" stroke-linejoin="round"/>'
        f'<path d="{STAR}" fill="url(#f)" stroke="url(#f)" stroke-width="14" stroke-linejoin="round"/>', (-128, -128, 256, 256), 0.5)
drawing('thread', '<rect x="-1" y="-500" width="2" height="1000" fill="#C8C0E8" opacity=".6"/>', (-4, -500, 8, 1000))

# ---- カガリ's card --------------------------------------------------------------------------------------
CARD, CARD_VIEW = 'characters/red-card.svg', (0, 0, 1334, 750)
layer('card-sky', CARD, ['sky-sheet'], CARD_VIEW)
for ring in range(4):
    layer(f'card-ring-{ring + 1}', CARD, [ring], (130, -200, 1120, 1120), 1 if ring < 2 else 1, inside='country')
layer('card-town', CARD, ['town'], (0, 0, 1334, 750), inside='country')
layer('card-lanterns-near', CARD, [*range(0, 4), *range(16, 24)], (0, -20, 1334, 400), inside='lanterns')
layer('card-lanterns-far', CARD, range(4, 16), (0, -20, 1334, 400), inside='lanterns')
layer('card-front', CARD, ['foreground'], (-100, 300, 1534, 500))
WITHOUT_GRAIN = ['sky-sheet', 'scene', 'king', 'foreground']  # grain would double the film's size
layer('card-sacred', 'characters/cards/red_s.svg', WITHOUT_GRAIN, CARD_VIEW)
layer('card-tyrant', 'characters/cards/red_t.svg', WITHOUT_GRAIN, CARD_VIEW)
FIGURE, FIGURE_VIEW = 'characters/red.svg', (0, 0, 700, 900)
layer('kagari-tail', FIGURE, ['scarf-tail'], FIGURE_VIEW, 1.4, inside='puppet')
layer('kagari-hair', FIGURE, ['head-back', 'nape'], FIGURE_VIEW, 1.4, inside='puppet')
layer('kagari-body', FIGURE, ['arm-left', 'body', 5, 'scarf'], FIGURE_VIEW, 1.4, inside='puppet')
layer('kagari-arm', FIGURE, ['arm-right'], FIGURE_VIEW, 1.4, inside='puppet')
for mood in ('proud', 'singing', 'delighted'):
    layer(f'kagari-{mood}', FIGURE, ['head'], FIGURE_VIEW, 1.4, inside='puppet', face=mood)

# ---- みんなの燈 -----------------------------------------------------------------------------------------
SACRED = 'characters/cards/red_s.svg'
layer('lantern-sky', SACRED, ['sky-sheet'], CARD_VIEW)
layer('lantern-rings', SACRED, [0, 1, 2], (120, -210, 1080, 1100), inside='scene')
layer('lantern', SACRED, [4, 5], (-40, -20, 260, 260), inside='scene')
layer('lantern-king', SACRED, ['king'], (227, -120, 880, 880), 1.2)
layer('lantern-crowd', SACRED, ['foreground'], (-40, 500, 1414, 270))

if __name__ == '__main__':
    os.makedirs(OUT, exist_ok=True)
    with ThreadPoolExecutor() as several:
        list(several.map(write, sys.argv[1:] or layers))
