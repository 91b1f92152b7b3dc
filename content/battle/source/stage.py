"""Draws what lies and stands around the figures: shadow, magic circles, barrier.  python3 stage.py"""
import json, math, os

OUT = os.path.join(os.path.dirname(os.path.dirname(os.path.abspath(__file__))), 'stage')
n = lambda v: ('%.1f' % v).rstrip('0').rstrip('.').replace('-0', '0') if abs(v) < 0.05 else ('%.1f' % v).rstrip('0').rstrip('.')


def at(radius, degrees):
    a = math.radians(degrees)
    return radius * math.cos(a), radius * math.sin(a)


def path(points, closed=True):
    return 'M' + 'L'.join(f'{n(x)} {n(y)}' for x, y in points) + ('Z' if closed else '')


def star(points, outer, inner, turn=-90):
    return path([at(outer if i % 2 == 0 else inner, turn + i * 180 / points) for i in range(points * 2)])


def ring(outer, inner):
    circle = lambda r, way: f'M{n(r)} 0A{n(r)} {n(r)} 0 1 {way} {n(-r)} 0A{n(r)} {n(r)} 0 1 {way} {n(r)} 0Z'
    return circle(outer, 1) + circle(inner, 0)


def scallop(count, radius, depth):
    """A ring with an edge of little arches, as a doily has."""
    d = 'M' + ' '.join(n(v) for v in at(radius, 0))
    for i in range(count):
        a, b = at(radius + depth * 2, (i + 0.5) * 360 / count), at(radius, (i + 1) * 360 / count)
        d += f'Q{n(a[0])} {n(a[1])} {n(b[0])} {n(b[1])}'
    return d + 'Z'


def write(name, box, groups, bones, animations, **more):
    x, y, w, h = box
    art = ''.join(f'<g id="{g}"{" display=" + chr(34) + "none" + chr(34) if hidden else ""}>{s}</g>\n' for g, s, hidden in groups)
    defs = '<defs><filter id="shadow" x="-20%" y="-20%" width="140%" height="140%"><feDropShadow dx="0" dy="2" stdDeviation="1.5" flood-color="#1B2138" flood-opacity=".45"/></filter></defs>\n'
    open(f'{OUT}/{name}.svg', 'w').write(f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="{x} {y} {w} {h}">\n{defs}{art}</svg>\n')
    data = dict(more, bones=bones, animations=animations)
    text = json.dumps(data, ensure_ascii=False, separators=(',', ':'))
    for mark in ('{"name"', '"bones":[', '"animations"', '"skins"'):
        text = text.replace(mark, '\n ' + mark)
    open(f'{OUT}/{name}.json', 'w').write(text + '\n')


def bone(name, group=None, pivot=(0, 0), parent='root'):
    made = dict(name=name, pivot=[round(p, 1) for p in pivot])
    if parent and name != 'root':
        made['parent'] = parent
    if group:
        made['group'] = group
    return made


def shadow():
    write(
        'shadow',
        (-70, -70, 140, 140),
        [('shadow', f'<path fill="#1E1830" d="{scallop(14, 56, 3)}"/>', False)],
        [bone('root', 'shadow')],
        {'idle': dict(length=1, bones={'root': dict(alpha=[[0, 0.42]])})},
        scale=1,
    )


def circle(name, paper, dark, light, points, spikes, skins=None):
    """The half that lies on the ground."""
    r = 150
    hole = f'M{r-26} 0A{r-26} {r-26} 0 1 0 {26-r} 0A{r-26} {r-26} 0 1 0 {r-26} 0Z'
    outer = f'<path filter="url(#shadow)" fill="{paper}" fill-rule="evenodd" d="{scallop(24, r - 12, 6)}{hole}"/>'
    outer += ''.join(
        '<path fill="%s" transform="translate(%s %s) rotate(%s)" d="%s"/>' % (dark, n(x), n(y), n(a + 90), spikes)
        for a in range(0, 360, 45)
        for x, y in [at(r - 19, a)]
    )
    inner = f'<path filter="url(#shadow)" fill="{light}" fill-rule="evenodd" d="{star(points, r - 30, (r - 30) * .62)}{star(points, r - 48, (r - 48) * .6)}"/>'
    inner += f'<path fill="{paper}" fill-rule="evenodd" d="{ring(62, 54)}"/><path fill="{light}" d="{star(points, 34, 15)}"/>'
    turn = lambda way, t: [[0, 0], [t, way]]
    write(
        name,
        (-165, -165, 330, 330),
        [('outer', outer, False), ('inner', inner, False)],
        [bone('root'), bone('outer', 'outer'), bone('inner', 'inner')],
        {
            'start': dict(
                length=0.5,
                bones=dict(
                    root=dict(scale=[[0, 0.2, 0.2], [0.5, 1, 1, 'back']], alpha=[[0, 0], [0.2, 1]]),
                    outer=dict(rotate=turn(-90, 0.5)),
                    inner=dict(rotate=turn(60, 0.5), light=[[0, 0.6], [0.5, 0.2]]),
                ),
            ),
            'loop': dict(
                length=12,
                loop=0,
                bones=dict(
                    outer=dict(rotate=turn(360, 12)),
                    inner=dict(rotate=turn(-360, 12), light=[[0, 0.2], [3, 0.5, 'in-out'], [6, 0.2, 'in-out'], [9, 0.5, 'in-out'], [12, 0.2, 'in-out']]),
                ),
            ),
            'end': dict(length=0.3, bones=dict(root=dict(scale=[[0, 1, 1], [0.3, 1.25, 1.25, 'out']], alpha=[[0, 1], [0.3, 0]]))),
        },
        scale=0.7,
        **({'skins': skins} if skins else {}),
    )


def keys(*moments):
    """Without moments that fall together."""
    return [list(m) for i, m in enumerate(moments) if i == 0 or m[0] > moments[i - 1][0]]


def sparks(name, shapes, skins=None, rise=70):
    """The half that stands before the figure: cuttings on threads rise along the front of the circle, one after another."""
    life, bones, loop = 1.6, [bone('root')], {}
    places = [(-105, -4), (40, 15), (-62, 12), (86, 6), (-14, 18)]
    for i, (x, y) in enumerate(places):
        begin, lean = round(0.45 * i, 2), 14 if i % 2 else -14
        bones.append(bone(f'spark-{i}', shapes[i % len(shapes)][0]))
        loop[f'spark-{i}'] = dict(
            move=keys((0, x, y), (begin, x, y), (round(begin + life, 2), x, y - rise, 'out')),
            alpha=keys((0, 0), (begin, 0), (round(begin + 0.3, 2), 1), (round(begin + life - 0.4, 2), 1), (round(begin + life, 2), 0)),
            rotate=keys((0, lean), (begin, lean), (round(begin + life, 2), -lean, 'in-out')),
            light=[[0, 0.35]],
        )
    hidden = {b: dict(alpha=[[0, 0]]) for b in loop}
    write(
        name,
        (-30, -30, 60, 60),
        [(g, f'<path filter="url(#shadow)" fill="{c}" d="{d}"/>', False) for g, c, d in shapes],
        bones,
        {'start': dict(length=0.3, bones=hidden), 'loop': dict(length=round(0.45 * 4 + life, 2), loop=0, bones=loop), 'end': dict(length=0.1, bones=hidden)},
        scale=0.7,
        **({'skins': skins} if skins else {}),
    )


def flash():
    """Somebody has gained something: rings of paper rise around him."""
    r = 130
    hoop = (
        lambda c: f'<path filter="url(#shadow)" fill="{c}" fill-rule="evenodd" d="{scallop(20, r, 5)}M{r-12} 0A{r-12} {r-12} 0 1 0 {12-r} 0A{r-12} {r-12} 0 1 0 {r-12} 0Z"/>'
    )
    write(
        'circle-buff-back',
        (-150, -150, 300, 300),
        [('hoop', hoop('#FFE08A'), False)],
        [bone('root'), bone('hoop', 'hoop'), bone('second', 'hoop')],
        {
            'flash': dict(
                length=0.8,
                bones=dict(
                    hoop=dict(scale=[[0, 0.3, 0.3], [0.5, 1.1, 1.1, 'out']], alpha=[[0, 1], [0.3, 1], [0.6, 0]], light=[[0, 0.7]]),
                    second=dict(
                        scale=[[0, 0.3, 0.3], [0.2, 0.3, 0.3], [0.75, 1.3, 1.3, 'out']],
                        alpha=[[0, 0], [0.2, 0], [0.25, 1], [0.5, 0.8], [0.8, 0]],
                        light=[[0, 0.7]],
                    ),
                ),
            )
        },
        scale=0.7,
    )
    arrow = 'M0 -24L20 0H8V22H-8V0H-20Z'
    bones, anim = [bone('root')], {}
    for i, x in enumerate((-70, -28, 18, 62)):
        b = f'arrow-{i}'
        t = 0.08 * i
        bones.append(bone(b, 'arrow'))
        y = (8, -6, 4, -10)[i]
        at = lambda seconds: round(t + seconds, 2)
        anim[b] = dict(
            move=keys((0, x, y), (at(0), x, y), (at(0.6), x, y - 120, 'out')),
            alpha=keys((0, 0), (at(0), 0), (at(0.1), 1), (at(0.35), 1), (at(0.6), 0)),
            scale=[[0, 0.6, 0.6], [at(0.2), 1, 1, 'back']],
            light=[[0, 0.3]],
        )
    write(
        'circle-buff-front',
        (-30, -34, 60, 66),
        [('arrow', f'<path filter="url(#shadow)" fill="#F2B33D" stroke="#FFF8EA" stroke-width="3" stroke-linejoin="round" d="{arrow}"/>', False)],
        bones,
        {'flash': dict(length=0.9, bones=anim)},
        scale=0.7,
    )


def barrier():
    """Scales of paper, sewn into a dome that is wider than the party. The upper ones lie over the lower ones."""
    w, step = 66, 38

    def wall(fill, line):
        rows = ''
        for k in range(9):
            y = -4 - step * (k + 1)
            half = 315 * math.sqrt(max(0, 1 - (y / 370) ** 2))
            count = max(1, round(2 * half / w - k % 2) // 2 * 2 + k % 2)
            d = ''.join(f'M{n((i - count / 2) * w)} {n(y - 14)}v16q{w // 2} 70 {w} 0v-16z' for i in range(count))
            rows += f'<path filter="url(#shadow)" fill="{fill}" stroke="{line}" stroke-width="2.5" d="{d}"/>'
        return rows

    shard = [(-210, -250, 20), (-90, -280, -30), (60, -260, 15), (190, -230, -20), (-150, -120, 40), (10, -140, -10), (150, -110, 30)]
    for name, fill, line in (('barrier-front', '#7FB7D9', '#FFF8EA'), ('barrier-back', '#3E78A8', '#7FB7D9')):
        bones = [bone('root'), bone('wall', 'wall', (0, -160))] + [bone(f'shard-{i}', 'shard') for i in range(len(shard))]
        hidden = {f'shard-{i}': dict(alpha=[[0, 0]]) for i in range(len(shard))}
        seen = 0.55 if 'front' in name else 0.8
        fly = {
            f'shard-{i}': dict(
                move=[[0, x, y], [0.7, x * 1.5, y + 160, 'in']], rotate=[[0, a], [0.7, a * 9]], alpha=[[0, 1], [0.45, 1], [0.7, 0]], scale=[[0, 1.4, 1.4]]
            )
            for i, (x, y, a) in enumerate(shard)
        }
        write(
            name,
            (-330, -350, 660, 360),
            [
                ('wall', wall(fill, line), False),
                ('shard', f'<path filter="url(#shadow)" fill="{fill}" stroke="{line}" stroke-width="3" d="M-31 -14q31 56 62 0z"/>', False),
            ],
            bones,
            {
                'start': dict(
                    length=0.9,
                    bones={
                        **hidden,
                        'wall': dict(
                            scale=[[0, 0.1, 1.2], [0.35, 1, 1, 'back']], alpha=[[0, 0], [0.1, seen], [0.6, seen], [0.9, 0]], light=[[0, 0.5], [0.35, 0.1]]
                        ),
                    },
                ),
                'hit': dict(
                    length=0.6,
                    loop=0,
                    bones={
                        **hidden,
                        'wall': dict(
                            scale=[[0, 1, 1], [0.06, 1.05, 0.96], [0.2, 1, 1, 'out']],
                            alpha=[[0, 0.95 / 2], [0.3, seen / 2], [0.6, 0, 'in']],  # the party stays in sight behind each blocked hit
                            light=[[0, 0.8], [0.2, 0.15]],
                        ),
                    },
                ),
                'break': dict(length=0.7, bones={**fly, 'wall': dict(alpha=[[0, seen / 2], [0.15, 0]], light=[[0, 0.15]])}),
            },
            scale=1,
            density=0.75,
        )


FLAME = 'M0 -24C14 -8 16 4 12 12C8 20 -8 20 -12 12C-16 4 -8 0 -6 -8C-2 -4 2 -12 0 -24Z'
THORN = 'M0 -26L9 8L0 20L-9 8Z'
os.makedirs(OUT, exist_ok=True)
shadow()
circle('circle-back', '#F6EBD6', '#D9432F', '#F2B33D', 5, 'M-6 4L0 -8L6 4Z')
sparks('circle-front', [('star', '#F2B33D', star(5, 20, 9)), ('bit', '#FFF8EA', 'M-9 -7L8 -10L10 7L-7 10Z')])
gold = {'#2A2440': '#FFF8EA', '#D9432F': '#F2B33D', '#6B1F34': '#FFE08A'}
circle('circle-tyrant-back', '#2A2440', '#6B1F34', '#D9432F', 7, 'M-8 8L0 -18L8 8Z', skins={'tyrant': {}, 'sacred': gold})
sparks('circle-tyrant-front', [('flame', '#D9432F', FLAME), ('thorn', '#2A2440', THORN)], rise=110, skins={'tyrant': {}, 'sacred': gold})
flash()
barrier()
