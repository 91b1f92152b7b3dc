"""Small pictures of all enemies, for lists: each puppet in the skin that its row in the tables names, close by, before paper of its attribute."""
import os, re
import xml.etree.ElementTree as ET
from strip import load, wear, groups, draw, DIR, NS
from kit import C, F, mix
from looks import ATTRIBUTE

#            where the face is, how much is seen (in units of the drawing), motion, second
VIEW = {
    'enemy-ears': (18, -148, 310, '00_idle', 0),
    'enemy-wings': (-10, -186, 380, '00_idle', 0),
    'enemy-drape': (16, -300, 330, '00_idle', 0),
    'boss-gatekeeper': (40, -740, 760, '00_idle', 0),
    'boss-ears': (56, -300, 580, '10_attack', 0.2),
    'boss-sheet': (6, -690, 700, '00_idle', 0),
    'boss-silverfish': (225, -390, 540, '00_idle', 0),
    'king-black': (10, -268, 400, '06_tyrant_idle', 0),
    'king-red': (-30, -290, 420, '30_special_skill_01', 0.5),
    'king-yellow': (-30, -270, 440, '81_idle_good', 0.15),
}
GROUND = dict(red='#7A2A34', blue='#26487A', yellow='#9A6A1E', green='#3E6240', white='#8793B8', black='#37305A')


def rows():
    """(picture, puppet, attribute) of every enemy"""
    for block in open(DIR + '/../master/battle/enemies/EnemyMaster.txt').read().split('\n\n'):
        lines = [[c.strip() for c in l.split('|')] for l in block.splitlines() if '|' in l]
        for r in lines[1:]:
            d = dict(zip(lines[0], r))
            yield d['ResourceId'], d['SkeletonDataPath'], d['Attribute'].lower()


def lean(svg):
    """without the parts that nothing shows"""
    root = ET.fromstring(svg)
    defs = root[0]
    for d in defs.findall(f'{{{NS}}}defs'):
        defs.remove(d)
        defs.extend(list(d))
    while True:
        used = set(re.findall(r'(?:href="#|url\(#)([^")]+)', ET.tostring(root, encoding='unicode')))
        left = [e for e in defs if e.get('id') not in used]
        if not left:
            return ET.tostring(root, encoding='unicode')
        for e in left:
            defs.remove(e)


def picture(name, puppet, attribute):
    J = load(puppet)
    ghost = name.startswith('ghost')
    skin = 'motley' if name.endswith('motley') else 'tyrant' if name == 'ghost-black' else attribute
    wear(J, [skin] if skin in J.get('skins', {}) else [])
    x, y, size, anim, t = VIEW[puppet]
    c = GROUND[attribute]
    k = 164 / size
    body = f'<g transform="translate({82+x*k if ghost else 82-x*k:.1f} {82-y*k:.1f}) scale({-k if ghost else k:.4f} {k:.4f})">{draw("a",J,anim,t)}</g>'
    if ghost:
        body = f'<g filter="url(#ghost)">{body}</g>'
    rings = F('M0,0H164V164H0Z', mix(c, '#1B1430', 0.25)) + ''.join(C(82, 88, r, mix(c, '#FFF3D0', q)) for r, q in ((92, 0), (70, 0.13), (47, 0.28)))
    extra = (
        '<filter id="ghost" x="-.1" y="-.1" width="1.2" height="1.2" color-interpolation-filters="sRGB"><feColorMatrix values=".22 .3 .1 .02 0 .16 .26 .1 .01 0 .26 .34 .2 .1 0 0 0 0 1 0"/></filter>'
        if ghost
        else ''
    )
    return lean(f'<svg xmlns="{NS}" width="164" height="164" viewBox="0 0 164 164"><defs>{groups("a",J,puppet)}{extra}</defs>{rings}{body}</svg>')


if __name__ == '__main__':
    os.makedirs(DIR + '/thumbnails', exist_ok=True)
    for r in rows():
        open(f'{DIR}/thumbnails/{r[0]}.svg', 'w').write(picture(*r) + '\n')
