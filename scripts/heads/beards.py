"""Beards of the men, and what women paint on their faces."""
from hair import *


def moustache(d, colors=BLACK, droop=0.0, width=7.5):
    """Two strokes from under the nose."""
    for points in ([(259, 330), (247, 331), (236, 338), (230, 349 + 26 * droop), (231, 352 + 48 * droop)],
                   [(268, 330), (284, 330), (298, 336), (306, 349 + 26 * droop), (305, 352 + 48 * droop)]):
        d.ink(points, width, (0.5, 1, 0.85, 0.6, 0.08), colors[0], 0.95, step=6)
        d.strokes([beside(points, width * t) for t in (-0.24, 0.1, 0.34)], 1.3, (0.2, 1, 0.1), colors[1], 0.7, step=14)


def chin_hair(d, width, length, colors, high=364, seed=3, lean=-6.0):
    """Grows from below the lip and along the chin, and runs into one point."""
    rng = random.Random(seed)
    hairs = []
    count = int(width * 1.1) + 6
    for i in range(count):
        t = 2 * (i + rng.random()) / count - 1  # from the far side to the near one
        x = 268 + t * width / 2
        y = high + 15 * abs(t) ** 1.6 + abs(rng.gauss(0, 5))
        far = length * (1 - 0.42 * abs(t) ** 1.5) * rng.uniform(0.82, 1.05)
        tip = 268 + lean + t * width * 0.10
        hairs.append([(x, y), (x + (tip - x) * 0.12, y + far * 0.3), (x + (tip - x) * 0.55, y + far * 0.68), (tip + rng.uniform(-2, 2), y + far)])
    rng.shuffle(hairs)
    d.strokes(hairs, 4.2, (0.02, 0.9, 1, 0.7, 0.03), colors[0], 0.96, step=22)
    d.strokes(hairs[::3], 1.4, (0.02, 1, 0.1), colors[1], 0.75, step=30)
    d.strokes(hairs[1::7], 1.2, (0.02, 1, 0.05), colors[2], 0.6, step=30)


def goatee(d, colors=BLACK, length=52):
    chin_hair(d, 28, length, colors, 365)


def long_beard(d, colors=BLACK, length=150):
    moustache(d, colors, 1.0)
    chin_hair(d, 74, length, colors, 362, lean=-12)


def full_beard(d, colors=BLACK, length=46):
    """From ear to ear."""
    rng = random.Random(8)
    jaw = smooth([(371, 268), (367, 312), (340, 348), (306, 372), (270, 376), (238, 362), (219, 332), (213, 306)], step=2.6)
    lines = []
    for i, (x, y) in enumerate(jaw):
        t = i / len(jaw)
        out = math.atan2(y - 268, x - 282)
        full = math.sin(math.pi * min(1, 0.04 + t * 1.0)) ** 0.8
        far = length * (0.22 + 0.78 * full) * rng.uniform(0.75, 1.1)
        for depth in (-16 * full, -6 * full, 0):
            depth += rng.uniform(-5, 2)
            px, py = x + math.cos(out) * depth, y + math.sin(out) * depth
            lines.append([(px, py), (px + math.cos(out) * far * 0.3 - 1, py + math.sin(out) * far * 0.6 + 3),
                          (px + math.cos(out) * far * 0.42 - 3 + rng.uniform(-3, 3), py + math.sin(out) * far + 5)])
    rng.shuffle(lines)
    d.strokes(lines, 4.6, (0.03, 1, 0.05), colors[0], 0.97, step=18)
    d.strokes(lines[::5], 1.5, (0.1, 1, 0.1), colors[1], 0.85, step=20)
    d.strokes(lines[1::11], 1.3, (0.1, 1, 0.1), colors[2], 0.6, step=20)
    moustache(d, colors, 0.45, 11)


def short_beard(d, colors=BLACK):
    """Kept short along the jaw: close enough to be one shade, with single hairs at its edges."""
    rng = random.Random(5)
    jaw = smooth([(367, 284), (361, 326), (333, 357), (300, 376), (271, 379), (250, 367), (237, 346)], step=2.2)
    d.soft([(x - 5, y - 5) for x, y in jaw], 19, colors[0], 0.86, 2.6, (0.1, 0.8, 1.1, 1.3, 1.15, 0.6))
    lines = []
    for x, y in jaw:
        out = math.atan2(y - 268, x - 282)
        for depth in (-17, -8, 2):
            px, py = x + math.cos(out) * depth + rng.uniform(-2, 2), y + math.sin(out) * depth + rng.uniform(-2, 2)
            lines.append([(px, py), (px - 2.5 + math.cos(out) * 2, py + 5 + rng.uniform(0, 3))])
    d.strokes(lines, 1.3, (0.4, 1, 0.1), colors[0], 0.6)
    d.strokes(lines[1::5], 1, (0.4, 1, 0.1), colors[1], 0.8)
    moustache(d, colors, 0.1, 5)


def steps(*parts):
    d = Drawing()
    for part in parts:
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
    steps(lambda d: moustache(d)),
    steps(lambda d: moustache(d, droop=0.1, width=6), lambda d: goatee(d)),
    steps(lambda d: long_beard(d)),
    steps(lambda d: full_beard(d)),
    steps(lambda d: short_beard(d)),
    steps(lambda d: goatee(d, length=74)),
    steps(lambda d: long_beard(d, WHITE, 170)),
    steps(lambda d: full_beard(d, WHITE, 70)),
    steps(lambda d: moustache(d, WHITE, 0.9, 9), lambda d: goatee(d, WHITE, 60)),
    steps(lambda d: long_beard(d, GREY, 110)),
    steps(lambda d: short_beard(d, GREY), lambda d: goatee(d, GREY, 30)),
]
WOMEN = [steps(huadian), steps(drop), steps(slanting_red)]
YOUTHS = [steps(lambda d: moustache(d, width=4.2)), steps(lambda d: moustache(d, width=4.5), lambda d: goatee(d, length=28)), steps(lambda d: goatee(d, length=24))]
