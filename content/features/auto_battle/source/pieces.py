"""The small papers of the music show: bars, notes, flats that are pushed over the stage, and its curtain.   python3 source/pieces.py"""
from math import pi, sin
from pathlib import Path

OUT = Path(__file__).parent.parent / "pieces"


def paper(blur, drop):
    return (f'<filter id="s" x="-20%" y="-20%" width="140%" height="150%"><feGaussianBlur in="SourceAlpha" stdDeviation="{blur}"/><feOffset dy="{drop}"/>'
            '<feComponentTransfer><feFuncA type="linear" slope=".4"/></feComponentTransfer><feMerge><feMergeNode/><feMergeNode in="SourceGraphic"/></feMerge></filter>')


def write(name, width, height, body, defs=""):
    (OUT / f"{name}.svg").write_text(
        f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {width} {height}" width="{width}" height="{height}"><defs>{defs}</defs>\n{body}\n</svg>\n')


write("plain", 16, 16, '<path d="M0 0H16V16H0Z" fill="#fff"/>')
write("bar", 16, 120, '<path d="M2 6Q2 1 8 1T14 6V119H2Z" fill="#fff"/><path d="M11 3Q14 4 14 8V119H11Z" fill="#D9CFE0"/>')

note = ('<g filter="url(#s)" fill="#fff"><path d="M30 8L38 5V44L30 46Z"/><path d="M38 5Q56 12 52 32Q50 20 38 20Z"/>'
        '<ellipse cx="26" cy="48" rx="13" ry="9" transform="rotate(-18 26 48)"/></g>')
write("note-1", 64, 66, note, paper(1.4, 2))
pair = ('<g filter="url(#s)" fill="#fff"><path d="M24 14L68 5V16L24 25Z"/><path d="M24 14L31 12V54L24 56Z"/><path d="M61 7L68 5V46L61 48Z"/>'
        '<ellipse cx="19" cy="56" rx="12" ry="8.5" transform="rotate(-18 19 56)"/><ellipse cx="56" cy="48" rx="12" ry="8.5" transform="rotate(-18 56 48)"/></g>')
write("note-2", 80, 74, pair, paper(1.4, 2))

# A flat of the scenery, to be coloured: its sides are cut in waves.
edge = " ".join(f"{40 + 16 * sin(y / 70 * pi):.0f},{y}" for y in range(0, 901, 20))
back = " ".join(f"{420 + 16 * sin(y / 70 * pi):.0f},{y}" for y in range(900, -1, -20))
write("flat", 480, 900, f'<g filter="url(#s)"><polygon points="{edge} {back}" fill="#fff"/></g>'
      f'<polyline points="{back}" fill="none" stroke="#1B2138" stroke-opacity=".16" stroke-width="8"/>', paper(7, 0))

# The left half of the curtain; the right one is the same, mirrored.
folds = "".join(f'<path d="M{x} 0C{x - 14} 300 {x + 16} 600 {x} 900H{x + 46}C{x + 60} 600 {x + 34} 300 {x + 46} 0Z" fill="#120C22" fill-opacity=".2"/>'
                f'<path d="M{x + 62} 0C{x + 50} 300 {x + 76} 600 {x + 62} 900H{x + 72}C{x + 84} 600 {x + 60} 300 {x + 72} 0Z" fill="#fff" fill-opacity=".14"/>'
                for x in range(20, 900, 110))
hem = "".join(f'<circle cx="{x}" cy="852" r="9" fill="#FFE08A"/>' for x in range(40, 930, 60))
write("curtain", 980, 900, '<g filter="url(#s)"><path d="M0 0H940C926 300 954 600 936 900H0Z" fill="#B8332A"/></g>' + folds
      + '<path d="M0 820H939L938 884H0Z" fill="#F2B33D"/><path d="M0 820H939V828H0Z" fill="#fff" fill-opacity=".4"/>' + hem
      + '<path d="M900 0C886 300 914 600 896 900H936C954 600 926 300 940 0Z" fill="#F2B33D"/>', paper(9, 0))
