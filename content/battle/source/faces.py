"""Draws a small picture of each enemy from his puppet, in the colours of his skin.  python3 faces.py"""
import json, os, re, sys
HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.join(HERE, '..', '..')
OUT = os.path.join(HERE, '..', 'enemies')

# What the picture shows of a puppet: left, top, side.
FRAMES = {'enemy-ears': (-165, -385, 370), 'enemy-wings': (-215, -385, 430), 'enemy-drape': (-135, -505, 320), 'boss-ears': (-380, -890, 850),
          'boss-gatekeeper': (-240, -1050, 600), 'king': (-165, -440, 330)}
GROUND = {'Red': '#F0B7A4', 'Blue': '#B3CCE6', 'Yellow': '#F6DFA2', 'Green': '#C3D6B0', 'White': '#F4EEDF', 'Black': '#B5AAC8'}

def rows():
    names = None
    for line in open(os.path.join(CONTENT, 'master/enemies/EnemyMaster.txt'), encoding='utf-8'):
        cells = [c.strip() for c in line.split('|')]
        if line.startswith('EnemyId'): names = cells
        elif names and len(cells) > 5: yield dict(zip(names, cells))

def group(body, name):
    start = body.index(f'<g id="{name}"')
    depth = 0
    for tag in re.finditer('<g[ >]|</g>', body[start:]):
        depth += 1 if tag[0] != '</g>' else -1
        if depth == 0: return body[start:start + tag.end()]

os.makedirs(OUT, exist_ok=True)
for row in rows():
    name, puppet, is_ghost = row['ResourceId'], row['SkeletonDataPath'], row['ResourceId'].startswith('ghost')
    path = os.path.join(CONTENT, 'puppets', puppet)
    if not os.path.exists(path + '.svg'):
        print(name, 'has no puppet yet'); continue
    body = re.sub(r'^.*?<svg[^>]*>|</svg>\s*$', '', open(path + '.svg', encoding='utf-8').read(), flags=re.S)
    skin = json.load(open(path + '.json', encoding='utf-8')).get('skins', {}).get(name[len(puppet) + 1:] or row['Attribute'].lower(), {}) if not is_ghost else {}
    for old, new in skin.items():
        if old.startswith('#'): body = re.sub(old, '@' + new[1:], body, flags=re.I)
        else: body = body.replace(group(body, old), re.sub(' display="none"', '', group(body, new)))
    body = body.replace('@', '#')
    x, y, side = FRAMES['king' if puppet.startswith('king') else puppet]
    grey = '<filter id="grey" x="0" y="0" width="1" height="1"><feColorMatrix type="saturate" values=".12"/></filter>' if is_ghost else ''
    corner = side * .12
    svg = (f'<svg xmlns="http://www.w3.org/2000/svg" width="144" height="144" viewBox="{x} {y} {side} {side}"><defs><clipPath id="window"><rect x="{x}" y="{y}" width="{side}" height="{side}" rx="{corner:g}"/></clipPath>{grey}</defs>'
           f'<g clip-path="url(#window)"><rect x="{x}" y="{y}" width="{side}" height="{side}" fill="{"#9A93A8" if is_ghost else GROUND[row["Attribute"]]}"/>'
           f'<circle cx="{x + side * .5:g}" cy="{y + side * .55:g}" r="{side * .4:g}" fill="#FFF8EA" opacity=".55"/><g{" filter=" + chr(34) + "url(#grey)" + chr(34) if is_ghost else ""}>{body}</g></g></svg>\n')
    open(os.path.join(OUT, name + '.svg'), 'w', encoding='utf-8').write(svg)
