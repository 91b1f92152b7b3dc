"""What the stories put on a figure or change on it: a blush, the seal on the mouth, another pose, カガリ as a tyrant."""
import re
from kit import *
from kit import P, G
import kings, forms, people
from poses import arm, put
from moments import look, snippets


def on_head(K, s):
    """Into the place of the head in the portrait."""
    return f'<g transform="rotate({K.get("lean",0)} 350 900)"><g transform="translate({K.get("hx",350)},{K["hy"]}) rotate({K["tilt"]}) scale({K["hs"]})">{s}</g></g>'


def flush(x, y):
    return (
        f'<ellipse cx="{n(float(x))}" cy="{n(float(y))}" rx="27" ry="16" fill="#F0506A" opacity=".5"/>'
        + f'<path d="M{x-14:.0f},{y+5:.0f}l5,-11m8,12l5,-13m7,12l5,-11" stroke="#C8324E" stroke-width="3" stroke-linecap="round" opacity=".75"/>'
    )


def seal(x, y, s=1):
    """Red wax with a stamp, as on the しじま."""
    return put(
        P(
            'M36,0L41,12L31,18L27,28L19,32L11,42L0,34L-11,39L-19,33L-30,30L-28,17L-39,11L-38,0L-39,-11L-28,-17L-30,-30L-19,-33L-11,-39L0,-34L11,-42L19,-32L27,-28L31,-18L41,-12Z',
            '#C5372A',
            'p1',
        )
        + '<circle r="26" fill="#A42A24"/><path d="M-12,-12L12,12M12,-12L-12,12" stroke="#F7A78A" stroke-width="6.5" stroke-linecap="round"/>',
        x,
        y,
        -8,
        s,
    )


def marks(K):
    """Blush and wax of one figure."""
    if K['id'] == 'shijima':
        return flush(262, 340) + flush(438, 340), seal(350, 372, 0.8)
    if K['id'].startswith('chigiri'):
        return flush(284, 396) + flush(428, 396), seal(356, 410, 0.86)
    t = K.get('turn', 0)
    ey = K.get('ey', 20)
    k = 0.011 * t
    ck = dict(heart=55, long=54, oval=60).get(K.get('shape', 'oval'), 66)
    return on_head(K, ''.join(flush(s * ck * (1 - s * k) + t * 0.8, ey + 42) for s in (-1, 1))), on_head(K, seal(t * 1.25, K.get('my', 88) + 2, 0.92))


def raised():
    """カガリ holds her lantern high."""
    K = kings.red()
    s = K['arm_r']
    lamp = s[s.index('<g id="prop"') : s.index('<g id="hand"')]
    lamp = lamp[lamp.index('>') + 1 : lamp.rindex('</g>')]
    K['arm_r'] = arm(K, 'r', (448, 592), (574, 628), (600, 470), 'fist', 2, prop=lambda x, y: put(lamp, x, y, 2, 0.94))
    return K


def alone():
    """コダマ without his bird."""
    K = kings.green()
    K['arm_r'] = re.sub(r'<g id="bird".*?</g>', '', K['arm_r'])
    return K


def throne():
    K = forms.red_cut()
    K['id'] = 'red-throne'
    return K


POSES = {'red-raised': raised, 'green-alone': alone}


def buckler(x, y, r=0, s=1.0):
    """ミオ's shield, as whoever leads the troupe got it from her."""
    return put(
        P('M0,-102Q41,-81 86,-81Q90,35 0,106Q-90,35 -86,-81Q-41,-81 0,-102Z', '#1D4A7C', 'p2')
        + P('M0,-87Q37,-68 73,-68Q75,27 0,88Q-75,27 -73,-68Q-37,-68 0,-87Z', '#2F6FB0', 'p1')
        + P('M-68,-17Q-52,-32 -35,-17Q-17,-32 0,-17Q17,-32 35,-17Q52,-32 68,-17L65,7Q50,-6 34,7Q17,-6 0,7Q-17,-6 -34,7Q-50,-6 -65,7Z', WHITE, 'p1')
        + P('M-63,15Q-49,3 -32,16Q-16,3 0,16Q16,3 32,16Q49,3 63,15L53,36Q42,27 28,37Q14,27 0,37Q-14,27 -28,37Q-42,27 -53,36Z', SKY, 'p1')
        + P('M0,-74L6.3,-59.7L22,-58.2L10.2,-47.7L13.6,-32.2L0,-40.4L-13.6,-32.2L-10.2,-47.7L-22,-58.2L-6.3,-59.7Z', SAFF, 'p1'),
        x,
        y,
        r,
        s,
    )


def box():
    """The front of the box from which the troupe is led; it hides where the puppet ends."""
    swag = lambda x, c: P(f'M{x},790H{x+126}V812Q{x+63},872 {x},812Z', 'url(#gold)', 'p1') + P(f'M{x+4},790H{x+122}V806Q{x+63},862 {x+4},806Z', c, None)
    return (
        P('M6,772H694V832Q690,898 640,902H60Q10,898 6,832Z', '#8A2632', 'p3')
        + P('M16,864Q24,890 62,892H638Q676,890 684,864V872Q676,900 638,902H62Q24,900 16,872Z', 'url(#gold)', None)
        + ''.join(swag(35 + i * 126, (VERM, '#C23A2C')[i % 2]) for i in range(5))
        + P('M0,752Q0,746 6,746H694Q700,746 700,752V784Q700,792 692,792H8Q0,792 0,784Z', 'url(#gold)', 'p2')
        + P('M8,754H692V766H8Z', '#FFE9A6', None, x=' opacity=".6"')
    )


CONFETTI = ((70, 70, 1.1, 20, VERM), (170, 34, 0.9, 70, SAFF), (250, 96, 0.8, -20, TEAL), (470, 60, 0.9, 40, SAFF), (560, 130, 0.8, 100, VERM), (640, 50, 1, 10, SKY), (40, 190, 0.8, 60, SKY))


def bow(who, x0, x1):
    """The one who leads the troupe, after a good evening: both arms up, and confetti."""
    K = who()
    K['face'] = 'delighted'
    K.update(tilt=-5 if x0 > 240 else 4, turn=5)
    K['arm_l'] = arm(K, 'l', (x0, 600), (104, 566), (92, 412), 'palm', -6)
    K['arm_r'] = arm(K, 'r', (x1, 600), (586, 560), (604, 404), 'fist', 4, over=buckler(598, 500, 8, 1.02), pins=False)
    K['behind'] = snippets(CONFETTI)
    K['front'] = box()
    return K


def flop(who, x0, x1):
    """The same one after a flop: a hand at the back of the head, and half a smile."""
    K = who()
    K['face'] = 'sheepish'
    look(K, 'sheepish', 'open', 'smile', -9, -8, 8)
    K.update(tilt=7, turn=6)
    K['arm_l'] = arm(K, 'l', (x0, 600), (96, 540), (206, 384), 'palm', 10)
    K['arm_r'] = arm(K, 'r', (x1, 600), (560, 716), (596, 604), 'palm', 22)
    K['front'] = box()
    return K


CALLS = {
    f'{i}-{n}': lambda f=f, w=w, x=x: f(w, *x)
    for i, w, x in (('player-man', people.player_man, (238, 466)), ('player-woman', people.player_woman, (252, 450)))
    for n, f in (('win', bow), ('lose', flop))
}
