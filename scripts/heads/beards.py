"""Beards of the men, and what women paint on their faces."""
from hair import *


class Lips:
    """What a feeling does to the hair around them: how far the corners are lifted, how much wider they are, and how far the
    jaw has fallen."""

    def __init__(self, lifted=0.0, wide=1.0, fallen=0.0):
        self.lifted, self.wide, self.fallen = lifted, wide, fallen

    def __call__(self, points):
        return [(266 + (x - 266) * self.wide, y - self.lifted * min(1.2, ((x - 266) / 33) ** 2) - self.fallen * 0.25) for x, y in points]


CALM = Lips()
MOVED = {"smile": Lips(7, 1.14), "laugh": Lips(8, 1.12, 9), "open": Lips(-1, 0.96, 6)}


def moustache(d, colors=BLACK, droop=0.0, width=7.5, lips=CALM):
    """Hair by hair, from under the nose outwards and down past the corners of the mouth."""
    rng = random.Random(4)
    for points in ([(258, 329), (248, 330), (239, 335), (233, 345 + 26 * droop), (233, 348 + 48 * droop)],
                   [(265, 329), (280, 329), (292, 334), (300, 345 + 26 * droop), (301, 348 + 48 * droop)]):
        points = lips(points)
        d.ink(points, width * 0.8, (0.3, 1, 0.9, 0.5, 0.03), colors[0], 0.62, step=5, wobble=0.05)
        line = smooth(points, step=2)
        hairs = []
        for _ in range(int(7 * width + 30 * droop)):
            start = int(len(line) * rng.random() ** 1.3 * 0.72)
            end = min(len(line) - 1, start + int(len(line) * rng.uniform(0.2, 0.42)))
            aside = width * rng.uniform(-0.62, 0.62) * (1 - start / len(line))
            (x0, y0), (x1, y1), (x2, y2) = line[start], line[(start + end) // 2], line[end]
            hairs.append([(x0, y0 + aside), (x1 + aside * 0.2, y1 + aside * 0.8), (x2, y2 + aside * 0.5 + 1)])
        strewn(d, hairs, colors)


def strewn(d, hairs, colors):
    """Each ends in a point. Most of them are dark, some have light on them."""
    d.each([outline(hair, 1.9, (0.5, 1, 0.7, 0.05), 30) for hair in hairs[::2]], f'fill="{colors[0]}"', 0.9)
    d.strokes(hairs[1::2], 0.9, color=colors[0], opacity=0.7)
    d.strokes(hairs[::5], 0.8, color=colors[1], opacity=0.7)
    d.strokes(hairs[3::7], 0.8, color=colors[2], opacity=0.5)


def chin_hair(d, width, length, colors, high=364, seed=3, lean=-6.0):
    """Grows from below the lip and along the chin, and falls in thin locks, between which one sees what lies behind."""
    rng = random.Random(seed)
    hairs = []
    for k, t in enumerate((-0.7, 0.75, -0.25, 0.3, 0.02) if width > 40 else (-0.5, 0.5, 0)):
        far = length * (1 - 0.42 * abs(t)) * rng.uniform(0.94, 1.04)
        tip = (268 + lean + t * width * 0.42, high + far)
        sway = length * 0.07 * rng.choice((-1, 1, -0.4))
        for _ in range(int(width * 0.55) + 5):
            aside = rng.gauss(0, 0.5)
            x = 270 + (t + aside * 0.5) * width * (0.3 if t < 0 else 0.46)
            y = high + 14 - 11 * min(1.2, abs(t + aside * 0.5)) - abs(rng.gauss(0, 4))
            end = rng.uniform(0.72, 1.02)
            hairs.append([(x, y), (x + t * 3 + aside, y + far * 0.25), (x + (tip[0] - x) * 0.5 + sway + aside * width * 0.05, y + (tip[1] - y) * 0.6 * end),
                          (tip[0] + aside * 3, y + (tip[1] - y) * end)])
    d.soft([(270 - width * 0.26, high + 3), (268, high + 12), (272 + width * 0.38, high + 1)], 15, colors[0], 0.45, 3, (0.3, 1, 0.3))
    d.strokes(hairs[::2], 3.2, (0.3, 1, 0.7, 0.03), colors[0], 0.55, step=20)
    strewn(d, hairs, colors)


def goatee(d, colors=BLACK, length=52, lips=CALM):
    chin_hair(d, 26, length, colors, 363 + lips.fallen)


def long_beard(d, colors=BLACK, length=150, lips=CALM):
    moustache(d, colors, 1.0, lips=lips)
    chin_hair(d, 70, length, colors, 361 + lips.fallen, lean=-12)


JAW = [(365, 284), (361, 323), (335, 357), (300, 380), (268, 384), (246, 375), (230, 346)]


def along_jaw(d, length, colors, high, seed):
    """From ear to ear. It is thin where it begins, on the cheek, and thick around the chin, towards which all of it grows."""
    rng = random.Random(seed)
    jaw = smooth(JAW, step=1.5)
    hairs = []
    for _ in range(300):
        t = rng.random() ** 0.8
        i = int(t * (len(jaw) - 8))
        (x, y), (x2, y2) = jaw[i], jaw[i + 7]
        size = math.dist((x, y), (x2, y2))
        dx, dy = (x2 - x) / size, (y2 - y) / size
        full = 0.25 + 0.75 * math.sin(math.pi * min(1, t * 0.86)) ** 1.5
        inwards = high * full * rng.random() ** 1.5 + rng.gauss(0, 1.5)
        x, y = x - dy * inwards, y + dx * inwards
        far = length * (0.5 + 0.5 * full) * rng.uniform(0.6, 1.1)
        along, down = dx * far * 0.75, far * (0.55 + 0.3 * abs(dy))
        hairs.append([(x, y), (x + along * 0.55, y + down * 0.4), (x + along * 0.9, y + down)])
    d.soft([(x + (286 - x) * 0.13, y - high * 0.5) for x, y in jaw[::8]], high * 0.8, colors[0], 0.4, high * 0.2, (0.05, 0.3, 0.8, 1.1, 0.9, 0.1))
    return hairs


def full_beard(d, colors=BLACK, length=46, lips=CALM):
    hairs = along_jaw(d, length * 1.7, colors, 28, 8)
    d.strokes(hairs[::2], 3.8, (0.5, 1, 0.05), colors[0], 0.8, step=30)
    strewn(d, hairs, colors)
    moustache(d, colors, 0.45, 11, lips)


def short_beard(d, colors=BLACK, lips=CALM):
    strewn(d, along_jaw(d, 15, colors, 20, 5), colors)
    moustache(d, colors, 0.1, 6, lips)


def beard(*parts):
    """Is painted for the lips around which it grows."""
    def paint(lips=CALM):
        d = Drawing()
        for part, *how in parts:
            part(d, *how, lips=lips)
        return d
    return paint


def painted(part):
    d = Drawing()
    part(d)
    return d


def huadian(d):
    """A red flower on the forehead."""
    for k in range(5):
        a = k * math.tau / 5 - math.pi / 2
        x, y = 269 + math.cos(a) * 6.4, 222 + math.sin(a) * 7.2
        d.raw(f'<ellipse cx="{number(x)}" cy="{number(y)}" rx="4.8" ry="3.2" fill="{CINNABAR}" transform="rotate({math.degrees(a):.0f} {number(x)} {number(y)})"/>')
    d.raw(f'<circle cx="269" cy="222" r="2" fill="{GOLD}"/>')


def drop(d):
    d.fill(polygon(smooth([(269, 210), (274, 222), (269, 230), (264, 222)], True, 3)), CINNABAR)
    d.raw(f'<circle cx="269" cy="236" r="2" fill="{CINNABAR}"/>')


def slanting_red(d):
    """Two curved strokes at the temples, and a dot beside the mouth."""
    d.ink([(352, 252), (360, 266), (354, 282)], 4.6, (0.1, 1, 0.1), CINNABAR, 0.8)
    d.ink([(221, 254), (218, 266), (222, 280)], 3.6, (0.1, 1, 0.1), CINNABAR, 0.8)
    d.raw(f'<circle cx="301" cy="342" r="2.6" fill="{CINNABAR}"/>')


MEN = [
    beard((moustache,)),
    beard((moustache, BLACK, 0.1, 6), (goatee,)),
    beard((long_beard,)),
    beard((full_beard,)),
    beard((short_beard,)),
    beard((goatee, BLACK, 74)),
    beard((long_beard, WHITE, 170)),
    beard((full_beard, WHITE, 70)),
    beard((moustache, WHITE, 0.9, 9), (goatee, WHITE, 60)),
    beard((long_beard, GREY, 110)),
    beard((short_beard, GREY), (goatee, GREY, 30)),
]
YOUTHS = [beard((moustache, BLACK, 0.0, 4.2)), beard((moustache, BLACK, 0.0, 4.5), (goatee, BLACK, 28)), beard((goatee, BLACK, 24))]
WOMEN = [painted(huadian), painted(drop), painted(slanting_red)]
