"""The grounds on which people fight, seen from above by forty degrees, and what stands on them. One light, low and warm, from
the upper left. A step is 90 pixels across and 58 into the picture.
"""
import numpy as np
from scipy import ndimage
from scipy.spatial import cKDTree

import marsh
from ink import INK, Picture, Sheet, blur, clouds, smooth, step
from marsh import places, reed, tuft
from seasons import SNOW, turned

WIDTH, HEIGHT = 1440, 2160
MIDDLE = WIDTH // 2
STONE, MOSS, SHADE = (np.array(c, float) for c in ((186, 176, 156), (118, 132, 88), (84, 82, 98)))


def light(color):
    """Warm where it comes from, cool where it doesn't reach."""
    height, width = color.shape[:2]
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    far = np.clip((columns / width * 0.55 + rows / height * 0.75), 0, 1.3)[..., None]
    tint = np.array((1.06, 1.03, 0.97)) * (1 - far) + np.array((0.96, 0.955, 0.985)) * far
    color = 255 * np.clip(color * tint / 255, 0, 1) ** 0.90
    return color + 0.12 * (color - color.mean(-1, keepdims=True))


def arena(height, width):
    """Where people fight it is paler, so that everybody stands out."""
    rows, columns = places(height, width)
    return np.exp(-(((columns - 540) / 450) ** 2 + ((rows - 900) / 560) ** 2) ** 1.4)


def cracked(picture, cell, seed, strength=0.5):
    """Joints between plates of rock: where two of the nearest points are equally far."""
    height, width = picture.cover.shape
    random = np.random.default_rng(seed)
    points = np.stack([random.uniform(0, height / 0.643, int(height * width / cell ** 2)), random.uniform(0, width, int(height * width / cell ** 2))], 1)
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    bend = 26 * (clouds(height, width, 60, 90, seed, 3) - 0.5)
    tree = cKDTree(points)
    (first, second), which = (np.moveaxis(part, -1, 0) for part in tree.query(np.stack([rows / 0.643 + bend, columns + bend], -1), k=2, workers=-1))
    tone = random.uniform(-1, 1, len(points))[which[0]]
    picture.lay(INK, 0.05 * np.clip(tone, 0, 1)), picture.lay(np.array((255, 250, 236.0)), 0.10 * np.clip(-tone, 0, 1))
    press = step(0.34, 0.62, clouds(height, width, 60, 110, seed + 2, 3))
    picture.lay(INK, strength * np.exp(-((second - first) / 3.2) ** 2) * press)
    picture.lay(np.array((255, 250, 236.0)), 0.5 * strength * np.exp(-((second - first - 7) / 3.4) ** 2) * press)


def scattered(picture, seed, grows, count, color, size=(9, 22)):
    """Tufts and stones, where `grows` says."""
    height, width = picture.cover.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width)
    for y in np.sort(random.uniform(0, height, count)):
        x = random.uniform(0, width)
        if random.random() > grows[int(y), int(x)]:
            continue
        if random.random() < 0.82:
            tuft(sheet, random, x, y, random.uniform(*size), color * random.uniform(0.8, 1.15), int(random.integers(4, 9)))
        else:
            r = random.uniform(3, 9)
            sheet.shape(smooth([(x - r, y), (x - r * 0.4, y - r * 0.8), (x + r * 0.7, y - r * 0.6), (x + r, y), (x, y + r * 0.35), (x - r, y)], 16), (128, 118, 104), 0.85)
            sheet.stroke(smooth([(x - r, y), (x - r * 0.4, y - r * 0.8), (x + r * 0.7, y - r * 0.6), (x + r, y)], 16), 1.6, INK, 0.6, start=1, end=1)
    picture.lay(*sheet.dry(0.3, seed=seed))


def walls(picture, seed, edge, rock=(136, 126, 114)):
    """Rock that rises on both sides: its top is lit, and its face falls toward us. `edge`: how far the ground reaches from the middle."""
    height, width = picture.cover.shape
    rows, columns = places(height, width)
    rough = 150 * (clouds(height, width, 130, 120, seed, 5) - 0.5)
    out = np.abs(columns - 540) - edge - rough - 34 * np.sin(rows / 130 + np.sign(columns - 540))
    inside = step(0, 5, out)
    tall = step(0, 150, out)
    face = clouds(height, width, 150, 16, seed + 3, 5)
    color = np.array(rock, float) * (0.62 + 0.42 * tall + 0.30 * (face - 0.5))[..., None]
    picture.lay(SHADE * 0.8, 0.5 * np.exp(-np.clip(-out, 0, None) / 34) * (1 - inside))
    picture.lay(color, inside)
    picture.lay(INK, inside * 0.55 * step(0.58, 0.70, face) * (0.4 + 0.6 * (1 - tall)))
    ridge = clouds(height, width, 46, 70, seed + 7, 4)
    picture.lay(INK, inside * 0.5 * np.exp(-((ridge - 0.5) / 0.012) ** 2))
    picture.lay(MOSS, inside * 0.55 * step(0.54, 0.70, clouds(height, width, 50, 90, seed + 9, 4)) * step(40, 190, out))
    picture.lay(INK, 0.85 * np.exp(-((out - 2) / 2.6) ** 2))


def shade(picture, seed, middle, strength=0.34):
    """Of clouds, and of what stands outside the picture: little where people fight."""
    dark = clouds(HEIGHT, WIDTH, 150, 270, seed, 4) + 0.26 * (1 - middle) - 0.08
    picture.lay(np.array((98, 96, 124.0)), strength * step(0.52, 0.64, dark))


def box(sheet, left, top, right, low, color, line=2.6):
    sheet.shape([(left, top), (right, top), (right, low), (left, low)], color)
    for way in (((left, top), (right, top)), ((right, top), (right, low)), ((right, low), (left, low)), ((left, low), (left, top))):
        sheet.stroke(np.linspace(*way, 9), line, INK, 0.85, start=1, end=1)


def palisade(random, foot=262):
    """The fort's own fence across the gorge, with its gate and its colours."""
    sheet = Sheet(340, WIDTH)
    sheet.shape([(0, foot), (WIDTH, foot), (WIDTH, foot + 34), (0, foot + 20)], (60, 56, 66), 0.26)
    wood = np.array((146, 108, 74.0))
    for x in range(40, WIDTH, 33):
        if abs(x - MIDDLE) < 150:
            continue
        top, color = random.uniform(18, 44), wood * random.uniform(0.82, 1.12)
        log = [(x - 15, foot + random.uniform(-3, 5)), (x - 15, top + 26), (x, top), (x + 15, top + 26), (x + 15, foot + random.uniform(-3, 5))]
        sheet.shape(log, color), sheet.shape([(x + 5, foot), (x + 5, top + 12), (x + 15, top + 26), (x + 15, foot)], color * 0.76)
        sheet.stroke(log, 3, INK, 0.9, start=1, end=1)
    for y in (96, 196):
        box(sheet, 30, y, MIDDLE - 150, y + 15, wood * 0.72), box(sheet, MIDDLE + 150, y, WIDTH - 30, y + 15, wood * 0.72)
    for side in (-1, 1):  # two leaves of the gate, a post, and the flag on it
        x = MIDDLE + side * 66
        box(sheet, x - 66, 52, x + 66, foot - 4, wood * 0.66)
        for i in range(1, 5):
            sheet.stroke(np.linspace((x - 66 + 26 * i, 56), (x - 66 + 26 * i, foot - 8), 12), 2, INK, 0.6, start=1, end=1)
        box(sheet, x - 66, 84, x + 66, 98, wood * 0.5), box(sheet, x - 66, 206, x + 66, 220, wood * 0.5)
        post = MIDDLE + side * 146
        box(sheet, post - 17, 0, post + 17, foot + 6, wood * 0.86, 3.4)
        flag = smooth([(post + side * 18, 20), (post + side * 64, 34), (post + side * 104, 22), (post + side * 92, 74), (post + side * 104, 122), (post + side * 60, 112), (post + side * 18, 126)], 60)
        sheet.shape(flag, (170, 52, 38)), sheet.stroke(flag, 3, INK, 0.85, start=1, end=1)
    box(sheet, MIDDLE - 176, 22, MIDDLE + 176, 50, wood * 0.9, 3.4)
    return sheet.dry(0.5, seed=3)


def drawbridge(picture, edge=1830, half=250):
    """Where the ground ends there is a bridge of planks, and below it air."""
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    deep = rows - edge - 34 * (clouds(HEIGHT, WIDTH, 60, 70, 41, 4) - 0.5)
    gap = step(0, 4, deep)
    mist = np.clip(deep / 260, 0, 1)[..., None]
    picture.lay(np.array((92, 86, 82.0)) * (1 - mist) + np.array((176, 186, 184.0)) * mist, gap)
    picture.lay(INK, gap * 0.4 * step(0.56, 0.68, clouds(HEIGHT, WIDTH, 130, 16, 43, 4)) * (1 - mist[..., 0]))
    picture.lay(INK, 0.85 * np.exp(-((deep - 2) / 2.8) ** 2))
    random, sheet = np.random.default_rng(6), Sheet(HEIGHT, WIDTH, 1)
    for y in range(edge - 26, HEIGHT, 32):
        shift, color = random.uniform(-7, 7), np.array((168, 130, 90.0)) * random.uniform(0.84, 1.1)
        box(sheet, MIDDLE - half + shift, y, MIDDLE + half + shift, y + 27, color, 2.4)
        sheet.stroke(np.linspace((MIDDLE - half + 20, y + random.uniform(8, 20)), (MIDDLE + half - 20, y + random.uniform(8, 20)), 12), 1.6, INK, 0.35, start=0.3, end=0.1)
    for side in (-1, 1):
        x = MIDDLE + side * (half + 8)
        box(sheet, x - 15, edge - 104, x + 15, edge + 2, (122, 88, 62), 3.4)
        for lift in (92, 40):
            sheet.stroke(smooth([(x, edge - lift), (x + side * 10, edge + 130 - lift), (x + side * 2, HEIGHT)], 40), 9, INK, 0.9, start=1, end=1)
            sheet.stroke(smooth([(x, edge - lift), (x + side * 10, edge + 130 - lift), (x + side * 2, HEIGHT)], 40), 5.4, (196, 168, 120), start=1, end=1)
    picture.lay(*sheet.dry())


def gorge():
    """Between two cliffs, on what the water has left: a bridge leads here, and a fence ends it."""
    picture = Picture(HEIGHT, WIDTH, (206, 190, 160))
    middle = arena(HEIGHT, WIDTH)
    picture.lay(np.array((176, 158, 128.0)), 0.55 * step(0.42, 0.68, clouds(HEIGHT, WIDTH, 90, 200, 5, 5)))
    cracked(picture, 150, 4, 0.42)
    picture.lay(MOSS, 0.42 * step(0.55, 0.72, clouds(HEIGHT, WIDTH, 70, 130, 15, 5)) * (1 - 0.7 * middle))
    picture.lay(np.array((238, 226, 198.0)), 0.55 * middle)
    scattered(picture, 8, 0.5 * (1 - 0.86 * middle) * step(0.45, 0.6, clouds(HEIGHT, WIDTH, 70, 130, 18, 3)), 5200, MOSS * 0.9)
    shade(picture, 73, middle)
    drawbridge(picture)
    color, cover = palisade(np.random.default_rng(2))
    picture.color[:340] += (color - picture.color[:340]) * cover[..., None]
    into = (1020 - np.arange(HEIGHT)) / 57.9  # steps from the middle, as the rules of the ground count them
    walls(picture, 21, 62 + 90 * np.interp(into, (-13, -3, 0, 3, 13), (5, 5, 4, 5, 6))[:, None])
    return picture


def hall_steps(half=250, low=408, count=9):
    """What leads up to the hall: steps between two slopes of stone, a terrace with its balustrade, and the feet of red pillars."""
    sheet = Sheet(440, WIDTH)
    stone, rise = np.array((216, 207, 186.0)), 24
    top = low - count * rise
    sheet.shape([(0, 0), (WIDTH, 0), (WIDTH, top), (0, top)], stone * 0.97)
    box(sheet, 0, 0, WIDTH, top - 118, (128, 74, 56)), box(sheet, 0, top - 118, WIDTH, top - 100, (96, 54, 42))  # the doors behind the pillars
    for x in range(12, WIDTH, 22):
        sheet.stroke(np.linspace((x, 0), (x, top - 118), 9), 2, INK, 0.45, start=1, end=1)
    for x in range(60, WIDTH, 220):
        box(sheet, x - 30, 0, x + 30, top - 96, (156, 56, 42), 3.4), sheet.shape([(x + 8, 0), (x + 28, 0), (x + 28, top - 97), (x + 8, top - 97)], (122, 42, 36))
        box(sheet, x - 42, top - 96, x + 42, top - 76, stone * 0.86)
    for side in (-1, 1):
        for i in range(5):  # the terrace's face, and the balustrade on it
            left = MIDDLE + side * (half + 34 + 100 * i) - (100 if side < 0 else 0)
            box(sheet, left, top + 2, left + 100, top + 92, stone * (0.72 + 0.03 * (i % 2)))
            box(sheet, left, top + 2, left + 100, top + 16, stone * 0.9)
            box(sheet, left + 6, top - 44, left + 94, top - 6, stone * 0.93), box(sheet, left + 26, top - 34, left + 74, top - 16, stone * 0.8, 1.8)
            post = left + (0 if side > 0 else 100)
            box(sheet, post - 11, top - 66, post + 11, top + 3, stone), sheet.shape([(post - 12, top - 66), (post, top - 84), (post + 12, top - 66)], stone * 1.05)
        sheet.shape([(MIDDLE + side * half, top + 92), (MIDDLE + side * WIDTH, top + 92), (MIDDLE + side * WIDTH, top + 116), (MIDDLE + side * half, top + 110)], (60, 56, 66), 0.3)
    for i in range(count):
        y = top + rise * i
        box(sheet, MIDDLE - half, y, MIDDLE + half, y + rise, stone * (1.02 - 0.008 * i), 2), sheet.shape([(MIDDLE - half, y + 14), (MIDDLE + half, y + 14), (MIDDLE + half, y + rise), (MIDDLE - half, y + rise)], stone * 0.74)
    for side in (-1, 1):
        x = MIDDLE + side * (half + 16)
        box(sheet, x - 17, top - 8, x + 17, low + 8, stone * 0.95, 3), box(sheet, x - 24, low - 6, x + 24, low + 22, stone * 0.84, 3)
    return sheet.dry(0.4, seed=2)


def temple():
    """The flagstones before the hall; the moss knows where nobody walks."""
    picture = Picture(HEIGHT, WIDTH, (208, 200, 180))
    rows, columns = places(HEIGHT, WIDTH)
    middle = arena(HEIGHT, WIDTH)
    high, wide = 54, 116
    bend = 3.0 * (clouds(HEIGHT, WIDTH, 40, 60, 3, 3) - 0.5)
    row = np.floor((rows + bend) / high)
    shift = (row % 2) * wide / 2
    column = np.floor((columns + shift + bend) / wide)
    tone = np.sin(row * 127.1 + column * 311.7) * 43758.5453
    tone = tone - np.floor(tone)
    picture.lay(STONE * 0.8, 0.36 * step(0.3, 1, tone)), picture.lay(np.array((252, 246, 228.0)), 0.34 * step(0.55, 0, tone))
    picture.lay(INK, 0.14 * step(0.52, 0.72, clouds(HEIGHT, WIDTH, 20, 60, 7, 5)))
    joint = np.minimum(np.minimum((rows + bend) % high, high - (rows + bend) % high), np.minimum((columns + shift + bend) % wide, wide - (columns + shift + bend) % wide))
    worn = 0.45 + 0.55 * step(0.3, 0.6, clouds(HEIGHT, WIDTH, 50, 90, 9, 3))
    picture.lay(INK, 0.60 * np.exp(-(joint / 1.5) ** 2) * worn), picture.lay(np.array((255, 252, 240.0)), 0.5 * np.exp(-((joint - 3.4) / 1.5) ** 2) * worn)
    mossy = step(0.44, 0.68, clouds(HEIGHT, WIDTH, 90, 150, 13, 4) + 0.28 * (1 - middle) - 0.16)
    picture.lay(MOSS, 0.70 * mossy * np.exp(-(joint / 4.5) ** 2)), picture.lay(MOSS, 0.20 * mossy)
    way = step(96, 92, np.abs(columns - 540))  # the middle belongs to whoever comes from the hall
    slab = np.minimum(rows % 108, 108 - rows % 108)
    picture.lay(np.array((226, 217, 194.0)), 0.72 * way), picture.lay(INK, way * 0.5 * np.exp(-(slab / 1.5) ** 2) * worn)
    picture.lay(INK, 0.10 * way * step(0.5, 0.7, clouds(HEIGHT, WIDTH, 16, 70, 17, 4))), picture.lay(INK, 0.55 * np.exp(-((np.abs(columns - 540) - 94) / 1.7) ** 2))
    picture.lay(np.array((246, 238, 216.0)), 0.40 * middle)
    scattered(picture, 12, 0.6 * mossy * np.exp(-(joint / 6) ** 2) * (1 - 0.9 * middle), 15000, MOSS * 0.88, (7, 16))
    # Beside the court the bare earth under the pines.
    earth = step(-6, 8, np.abs(columns - 540) - 610 - 40 * (clouds(HEIGHT, WIDTH, 90, 90, 31, 4) - 0.5))
    picture.lay(np.array((150, 144, 104.0)) * (0.85 + 0.3 * clouds(HEIGHT, WIDTH, 30, 50, 33, 4))[..., None], earth)
    scattered(picture, 14, 0.75 * earth, 9000, MOSS * 0.85, (10, 24))
    shade(picture, 77, middle, 0.33)
    color, cover = hall_steps()
    picture.color[:440] += (color - picture.color[:440]) * cover[..., None]
    return picture


def ridge():
    """A meadow along the crest. On both sides there is only air."""
    picture = Picture(HEIGHT, WIDTH, (190, 184, 128))
    rows, columns = places(HEIGHT, WIDTH)
    middle = arena(HEIGHT, WIDTH)
    picture.lay(np.array((158, 166, 104.0)), 0.5 * step(0.40, 0.72, clouds(HEIGHT, WIDTH, 80, 190, 5, 5)))
    way = np.exp(-((columns - 540 - 90 * np.sin(rows / 330) - 90 * (clouds(HEIGHT, WIDTH, 200, 200, 3, 3) - 0.5)) / 135) ** 2)
    picture.lay(np.array((218, 198, 156.0)), 0.90 * way * (0.7 + 0.45 * clouds(HEIGHT, WIDTH, 12, 60, 7, 4)))
    picture.lay(np.array((166, 134, 96.0)), 0.35 * way * step(0.56, 0.74, clouds(HEIGHT, WIDTH, 10, 60, 9, 3)))
    picture.lay(np.array((236, 226, 184.0)), 0.42 * middle)
    scattered(picture, 16, (0.9 - 0.6 * middle) * (1 - 0.8 * way) * step(0.4, 0.6, clouds(HEIGHT, WIDTH, 60, 110, 19, 3)), 12000, np.array((122, 138, 76.0)))
    flowers(picture, 4, (1 - 0.9 * middle) * (1 - way) * step(0.52, 0.62, clouds(HEIGHT, WIDTH, 70, 110, 29, 3)))
    shade(picture, 71, middle, 0.24)
    out = np.abs(columns - 540) - 548 - 150 * (clouds(HEIGHT, WIDTH, 170, 120, 23, 5) - 0.5)
    cliff = step(0, 4, out)
    depth = np.clip(out / 150, 0, 1)[..., None]
    face = clouds(HEIGHT, WIDTH, 130, 18, 25, 5)
    rock = np.array((132, 124, 112.0)) * (0.95 + 0.4 * (face - 0.5))[..., None]
    picture.lay(rock * (1 - depth) + np.array((226, 230, 222.0)) * depth, cliff)
    picture.lay(INK, cliff * 0.6 * step(0.56, 0.68, face) * (1 - depth[..., 0]) ** 1.5)
    picture.lay(np.array((250, 248, 238.0)), cliff * step(0.4, 0.75, clouds(HEIGHT, WIDTH, 60, 260, 27, 4)) * depth[..., 0])
    picture.lay(INK, 0.8 * np.exp(-((out - 1) / 2.6) ** 2))
    return picture


def flowers(picture, seed, grows, count=2600):
    random, sheet = np.random.default_rng(seed), Sheet(HEIGHT, WIDTH, 1)
    for x, y in zip(random.uniform(0, WIDTH, count), random.uniform(0, HEIGHT, count)):
        if random.random() > grows[int(y), int(x)]:
            continue
        color = ((250, 244, 226), (232, 186, 92), (176, 128, 168))[int(random.integers(3))]
        for _ in range(4):
            a, r = random.uniform(0, 7), random.uniform(2, 4)
            sheet.canvas.arc(x + 3 * np.cos(a), y + 2 * np.sin(a), r, 0, 7), sheet.color(color, 0.9), sheet.canvas.fill()
    picture.lay(*sheet.dry())


GROUNDS = {"Marsh": lambda: marsh.ground(HEIGHT, WIDTH), "Gorge": gorge, "Temple": temple, "Ridge": ridge}


def in_season(color, season, seed=3):
    """Snow lies where nobody has trodden it down yet."""
    color = color + (turned(color, season) - color) * {"autumn": 0.3, "winter": 0.8}.get(season, 1)
    if season == "spring":
        green = np.clip((color[..., 1] - color[..., 2]) / 70, 0, 1)[..., None]
        color = color * (1 - 0.10 * green) + np.array((150, 182, 96.0)) * 0.10 * green
    if season == "winter":
        height, width = color.shape[:2]
        deep = step(0.36, 0.60, clouds(height, width, 50, 170, seed, 5) + 0.16 * (1 - arena(height, width)) - 0.10)
        water = step(4, 16, color[..., 2] - color[..., 0])
        deep = deep * (1 - 0.75 * blur((color.mean(-1) < 118).astype(float), 1.5)) * (1 - 0.75 * blur(water, 2))
        white = SNOW - 18 * clouds(height, width, 40, 160, seed + 2, 3)[..., None]
        color = color * (1 - 0.88 * deep[..., None]) + white * 0.88 * deep[..., None]
        color = color * (1 - 0.30 * np.clip(-ndimage.sobel(deep, 0) / 2, 0, 1))[..., None]
    return np.clip(light(color), 0, 255)


# --- What stands there: the foot of each lies in the middle of its lower edge, 14 pixels above it ---

def reeds(random, wide=260, tall=230, count=34):
    picture, sheet = Picture(300, 320), Sheet(300, 320)
    for x in sorted(random.normal(150, wide / 6, count), key=lambda _: random.random()):
        reed(sheet, random, x, 284 + random.uniform(-12, 4), tall * random.uniform(0.62, 1.05), 0.0, random.random() < 0.8, 0.04)
    for x in random.uniform(60, 250, 14):
        tuft(sheet, random, x, 288, 30, np.array((112, 118, 66.0)), 6)
    picture.lay(*sheet.dry(0.5, seed=3))
    return picture


def rock(random, wide=190, tall=110):
    height, width = tall + 44, wide + 40
    picture, sheet = Picture(height, width), Sheet(height, width)
    x, y = width / 2, height - 16
    rough = lambda part: tall * part * random.uniform(0.9, 1.08)
    top = [(x - wide * 0.5, y), (x - wide * 0.47, y - rough(0.34)), (x - wide * 0.35, y - rough(0.50)), (x - wide * 0.27, y - rough(0.86)), (x - wide * 0.08, y - rough(0.80)), (x + wide * 0.06, y - rough(0.95)),
           (x + wide * 0.21, y - rough(0.72)), (x + wide * 0.31, y - rough(0.66)), (x + wide * 0.43, y - rough(0.30)), (x + wide * 0.5, y)]
    t = np.linspace(0, len(top) - 1, 50)
    line = np.stack([np.interp(t, range(len(top)), [point[i] for point in top]) for i in (0, 1)], 1)
    sheet.shape(np.concatenate([smooth([(x - wide * 0.5, y), (x, y + 14), (x + wide * 0.62, y + 3), (x + wide * 0.5, y - 6)], 30), [(x, y - 10)]]), (60, 56, 66), 0.3)
    body = np.concatenate([line, smooth([(x + wide * 0.5, y), (x + wide * 0.1, y + 9), (x - wide * 0.5, y)], 30)])
    sheet.shape(body, (168, 158, 140)), sheet.shape(np.concatenate([line[26:], [(x + wide * 0.1, y + 8), (x + wide * 0.04, y - tall * 0.5)]]), (122, 114, 106), 0.9)
    for t in (0.3, 0.5, 0.72):
        foot = line[int(t * 49)]
        sheet.stroke(smooth([foot, (foot[0] + random.uniform(-10, 16), foot[1] + tall * 0.3), (foot[0] + random.uniform(-16, 22), foot[1] + tall * 0.62)], 16), 4, INK, 0.6)
    sheet.stroke(body, 4, INK, start=1, end=1)
    for px, py in line[8:34:3]:
        sheet.shape(smooth([(px - 10, py + 2), (px, py - 3), (px + 11, py + 3), (px, py + 9), (px - 10, py + 2)], 14), (118, 132, 88), 0.8)
    for px in random.uniform(x - wide * 0.5, x + wide * 0.5, 9):
        tuft(sheet, random, px, y + 8, 22, np.array((120, 130, 78.0)), 5)
    picture.lay(*sheet.dry(0.5, seed=4))
    return picture


def pine(random, tall=330):
    """Flat tiers of needles on a trunk that has seen some wind."""
    height, width = tall + 40, 300
    picture, sheet = Picture(height, width), Sheet(height, width)
    x, y = 140, height - 16
    way = smooth([(x, y), (x + 12, y - tall * 0.3), (x - 8, y - tall * 0.62), (x + 14, y - tall * 0.92)], 60)
    sheet.shape(smooth([(x - 26, y + 2), (x, y - 8), (x + 70, y + 2), (x, y + 11), (x - 26, y + 2)], 30), (60, 56, 66), 0.3)
    sheet.stroke(way, 30, INK, start=1.1, end=0.3), sheet.stroke(way, 23, (122, 92, 72), start=1.1, end=0.25)
    for i in range(24):
        px, py = way[2 + 2 * i]
        sheet.stroke([(px - 6, py), (px + random.uniform(-2, 2), py + 4), (px + 7, py - 1)], 2, INK, 0.5, start=1, end=0.4)
    for t, half in ((0.42, 96), (0.56, 118), (0.70, 104), (0.84, 82), (0.97, 52)):
        px, py = way[int(t * 59)]
        side = random.choice((-1, 1)) * half * 0.22
        sheet.stroke(smooth([(px, py), (px + side, py - 6), (px + side * 3, py - 12)], 12), 8, (96, 72, 58), start=1, end=0.3)
        for tone, lift in (((58, 78, 62), 7), ((84, 106, 74), 0), ((118, 138, 88), -7)):
            for _ in range(64):
                a = random.uniform(-1, 1)
                nx, ny = px + side + a * half, py - 12 + lift - 17 * (1 - a * a) * random.uniform(0, 1)
                sheet.stroke([(nx - 8, ny + 4), (nx, ny - 2), (nx + random.uniform(4, 10), ny + random.uniform(-7, 3))], 4.4, tone, 0.9, start=0.7, end=0.3)
    picture.lay(*sheet.dry(0.5, seed=6))
    return picture


def lantern(random):
    """Of stone. Somebody still lights it."""
    picture, sheet = Picture(250, 130), Sheet(250, 130)
    x, y = 60, 234
    block = lambda left, top, right, low, color: (sheet.shape([(left, top), (right, top), (right, low), (left, low)], color), sheet.stroke(np.linspace((left, top), (right, top), 9), 3, INK, start=1, end=1),
                                                 sheet.stroke(np.linspace((right, top), (right, low), 9), 3.4, INK, start=1, end=1), sheet.stroke(np.linspace((left, low), (right, low), 9), 3.4, INK, start=1, end=1),
                                                 sheet.stroke(np.linspace((left, top), (left, low), 9), 3, INK, start=1, end=1))
    sheet.shape(smooth([(x - 36, y + 2), (x, y - 8), (x + 66, y + 2), (x, y + 10), (x - 36, y + 2)], 30), (60, 56, 66), 0.32)
    block(x - 34, y - 24, x + 34, y, (172, 164, 146)), block(x - 14, y - 104, x + 14, y - 24, (160, 152, 136)), block(x - 32, y - 120, x + 32, y - 104, (176, 168, 150))
    block(x - 24, y - 162, x + 24, y - 120, (182, 174, 156)), sheet.shape([(x - 11, y - 154), (x + 11, y - 154), (x + 11, y - 128), (x - 11, y - 128)], (250, 206, 122))
    roof = smooth([(x - 50, y - 158), (x - 24, y - 178), (x, y - 200), (x + 24, y - 178), (x + 50, y - 158), (x, y - 164), (x - 50, y - 158)], 50)
    sheet.shape(roof, (140, 134, 122)), sheet.stroke(roof, 3.6, INK, start=1, end=1)
    for px in (-26, -8, 14, 28):
        tuft(sheet, random, x + px, y + 6, 18, np.array((118, 132, 88.0)), 5)
    picture.lay(*sheet.dry(0.4, seed=5))
    return picture


def bamboo(random, tall=330):
    height, width = tall + 40, 240
    picture, sheet = Picture(height, width), Sheet(height, width)
    for x in random.uniform(60, 180, 9):
        y, lean, high = height - 18 + random.uniform(-10, 4), random.uniform(-16, 26), tall * random.uniform(0.7, 1)
        way = smooth([(x, y), (x + lean * 0.2, y - high * 0.5), (x + lean, y - high)], 40)
        sheet.stroke(way, 11, INK, start=1, end=0.5), sheet.stroke(way, 7.5, (134, 152, 84), start=1, end=0.45)
        for i in range(4, 38, 6):
            px, py = way[i]
            sheet.stroke([(px - 6, py), (px, py + 1), (px + 6, py)], 2.6, INK, 0.8, start=1, end=1)
            for _ in range(3 if i > 12 else 0):
                side = random.choice((-1, 1))
                long = random.uniform(26, 54)
                sheet.stroke(smooth([(px, py), (px + side * long * 0.5, py - 6), (px + side * long, py + random.uniform(4, 20))], 12), 7, np.array((108, 132, 70.0)) * random.uniform(0.8, 1.2), 0.95, start=0.3, end=0.05)
    picture.lay(*sheet.dry(0.4, seed=7))
    return picture


def boat(random):
    """Somebody has come here by water, and means to leave again."""
    picture, sheet = Picture(170, 330), Sheet(170, 330)
    hull = smooth([(14, 92), (70, 116), (165, 122), (262, 114), (318, 84), (290, 136), (230, 152), (100, 152), (42, 134), (14, 92)], 90)
    sheet.shape(smooth([(30, 150), (160, 140), (310, 148), (170, 164), (30, 150)], 40), (46, 58, 66), 0.35)
    sheet.shape(hull, (138, 98, 66)), sheet.shape(smooth([(22, 98), (80, 118), (165, 124), (258, 116), (312, 90), (250, 128), (90, 130), (22, 98)], 60), (96, 66, 48))
    sheet.stroke(hull, 4, INK, start=1, end=1)
    for lift in (132, 142):
        sheet.stroke(smooth([(50, lift - 4), (165, lift + 4), (280, lift - 6)], 40), 2, INK, 0.5, start=0.4, end=0.2)
    roof = smooth([(96, 118), (98, 70), (130, 44), (168, 38), (206, 46), (234, 72), (236, 116)], 60)
    sheet.shape(np.concatenate([roof, [(236, 118), (96, 120)]]), (196, 172, 118)), sheet.stroke(roof, 4, INK, start=1, end=1)
    for x in range(112, 232, 15):
        top = np.interp(x, roof[:, 0], roof[:, 1])
        sheet.stroke(np.linspace((x, top + 3), (x + 2, 118), 12), 2, (120, 94, 58), 0.8, start=1, end=0.6)
    sheet.stroke(np.linspace((268, 112), (292, 6), 20), 5, INK, start=1, end=0.8)
    picture.lay(*sheet.dry(0.4, seed=8))
    return picture


def jars(random):
    """Of wine, some of them still full."""
    picture, sheet = Picture(190, 230), Sheet(190, 230)
    for x, y, size in ((70, 160, 0.86), (158, 164, 0.8), (112, 176, 1)):
        sheet.shape(smooth([(x - 50 * size, y + 2), (x, y - 8), (x + 78 * size, y + 2), (x, y + 10), (x - 50 * size, y + 2)], 30), (60, 56, 66), 0.3)
        pot = smooth([(x - 26 * size, y), (x - 46 * size, y - 46 * size), (x - 24 * size, y - 84 * size), (x + 24 * size, y - 84 * size), (x + 46 * size, y - 46 * size), (x + 26 * size, y), (x - 26 * size, y)], 70)
        sheet.shape(pot, (124, 84, 62)), sheet.shape(smooth([(x + 8 * size, y - 4), (x + 30 * size, y - 46 * size), (x + 16 * size, y - 82 * size), (x + 26 * size, y - 80 * size), (x + 44 * size, y - 46 * size), (x + 25 * size, y - 2), (x + 8 * size, y - 4)], 40), (92, 60, 48))
        sheet.stroke(pot, 4, INK, start=1, end=1)
        sheet.shape(smooth([(x - 28 * size, y - 80 * size), (x - 20 * size, y - 104 * size), (x + 20 * size, y - 104 * size), (x + 28 * size, y - 80 * size), (x - 28 * size, y - 80 * size)], 40), (178, 54, 40))
        sheet.shape([(x, y - 66 * size), (x + 24 * size, y - 42 * size), (x, y - 18 * size), (x - 24 * size, y - 42 * size)], (190, 60, 44))
        word(sheet, "酒", x, y - 42 * size, 26 * size)
    picture.lay(*sheet.dry(0.4, seed=9))
    return picture


def word(sheet, letter, x, y, size, color=(244, 232, 200)):
    sheet.canvas.select_font_face("LXGW WenKai")
    sheet.canvas.set_font_size(size)
    sheet.canvas.move_to(x - size / 2, y + size * 0.36), sheet.color(color), sheet.canvas.show_text(letter)


def flag(random):
    """It can be seen from as far as one can be thirsty."""
    picture, sheet = Picture(350, 200), Sheet(350, 200)
    x, y = 60, 334
    sheet.shape(smooth([(x - 20, y + 2), (x, y - 6), (x + 60, y + 2), (x, y + 9), (x - 20, y + 2)], 30), (60, 56, 66), 0.3)
    sheet.stroke(np.linspace((x, y), (x + 4, 16), 40), 13, INK, start=1, end=0.8), sheet.stroke(np.linspace((x, y), (x + 4, 18), 40), 8, (150, 112, 76), start=1, end=0.8)
    cloth = smooth([(x + 8, 34), (x + 60, 46), (x + 112, 30), (x + 104, 96), (x + 116, 172), (x + 60, 160), (x + 8, 176), (x + 8, 34)], 80)
    sheet.shape(cloth, (178, 54, 40)), sheet.stroke(cloth, 4, INK, start=1, end=1), word(sheet, "酒", x + 60, 104, 76)
    picture.lay(*sheet.dry(0.4, seed=10))
    return picture


def stack(random):
    """Straw, as high as two men could throw it."""
    picture, sheet = Picture(250, 260), Sheet(250, 260)
    x, y = 124, 234
    sheet.shape(smooth([(x - 92, y + 2), (x, y - 8), (x + 122, y + 2), (x, y + 12), (x - 92, y + 2)], 40), (60, 56, 66), 0.3)
    heap = smooth([(x - 78, y), (x - 92, y - 62), (x - 62, y - 128), (x - 14, y - 186), (x + 10, y - 188), (x + 62, y - 126), (x + 90, y - 60), (x + 80, y), (x, y + 9), (x - 78, y)], 90)
    sheet.shape(heap, (214, 180, 106))
    sheet.shape(smooth([(x + 10, y - 186), (x + 62, y - 126), (x + 90, y - 60), (x + 80, y), (x + 26, y + 6), (x + 44, y - 60), (x + 30, y - 130), (x + 10, y - 186)], 60), (178, 142, 80), 0.9)
    sheet.stroke(heap, 4, INK, start=1, end=1)
    for _ in range(190):
        t, a = random.uniform(0.03, 0.97), random.uniform(-1, 1)
        half = 86 * min(1, (1 - t) * 1.6 + 0.12)
        px, py = x + a * half, y - t * 184
        sheet.stroke([(px, py - 10), (px + a * 5, py + 4), (px + a * 11, py + 16)], 2.4, np.array((160, 122, 62.0)) * random.uniform(0.85, 1.4), 0.8, start=0.8, end=0.2)
    for px in random.uniform(x - 96, x + 100, 16):
        sheet.stroke([(px, y + 6), (px + random.uniform(-16, 16), y + random.uniform(-6, 8))], 3, (196, 160, 88), start=0.8, end=0.2)
    picture.lay(*sheet.dry(0.4, seed=11))
    return picture


THINGS = {"reeds1": lambda r: reeds(r), "reeds2": lambda r: reeds(r, 320, 200, 42), "rock1": lambda r: rock(r), "rock2": lambda r: rock(r, 120, 74), "pine": pine, "lantern": lantern, "bamboo": bamboo, "boat": boat, "jars": jars, "flag": flag, "stack": stack}
