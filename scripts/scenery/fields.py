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


def gorge():
    """Between two cliffs, on what the water has left."""
    picture = Picture(HEIGHT, WIDTH, (206, 190, 160))
    middle = arena(HEIGHT, WIDTH)
    picture.lay(np.array((176, 158, 128.0)), 0.55 * step(0.42, 0.68, clouds(HEIGHT, WIDTH, 90, 200, 5, 5)))
    cracked(picture, 150, 4, 0.42)
    picture.lay(MOSS, 0.42 * step(0.55, 0.72, clouds(HEIGHT, WIDTH, 70, 130, 15, 5)) * (1 - 0.7 * middle))
    picture.lay(np.array((238, 226, 198.0)), 0.55 * middle)
    scattered(picture, 8, 0.5 * (1 - 0.86 * middle) * step(0.45, 0.6, clouds(HEIGHT, WIDTH, 70, 130, 18, 3)), 5200, MOSS * 0.9)
    walls(picture, 21, 600)
    return picture


def temple():
    """The flagstones before the hall; the moss knows where nobody walks."""
    picture = Picture(HEIGHT, WIDTH, (208, 200, 180))
    rows, columns = places(HEIGHT, WIDTH)
    middle = arena(HEIGHT, WIDTH)
    bend = 3.4 * (clouds(HEIGHT, WIDTH, 40, 60, 3, 3) - 0.5)
    row = np.floor((rows + bend) / 74)
    shift = (row % 2) * 78
    column = np.floor((columns + shift + bend) / 156)
    tone = np.sin(row * 127.1 + column * 311.7) * 43758.5453
    tone = tone - np.floor(tone)
    picture.lay(STONE * 0.8, 0.36 * step(0.3, 1, tone)), picture.lay(np.array((252, 246, 228.0)), 0.34 * step(0.55, 0, tone))
    picture.lay(INK, 0.14 * step(0.52, 0.72, clouds(HEIGHT, WIDTH, 20, 60, 7, 5)))
    joint = np.minimum(np.minimum((rows + bend) % 74, 74 - (rows + bend) % 74), np.minimum((columns + shift + bend) % 156, 156 - (columns + shift + bend) % 156))
    worn = 0.45 + 0.55 * step(0.3, 0.6, clouds(HEIGHT, WIDTH, 50, 90, 9, 3))
    picture.lay(INK, 0.60 * np.exp(-(joint / 1.8) ** 2) * worn), picture.lay(np.array((255, 252, 240.0)), 0.5 * np.exp(-((joint - 4) / 1.8) ** 2) * worn)
    mossy = step(0.42, 0.66, clouds(HEIGHT, WIDTH, 90, 150, 13, 4) + 0.28 * (1 - middle) - 0.16)
    picture.lay(MOSS, 0.75 * mossy * np.exp(-(joint / 9) ** 2)), picture.lay(MOSS, 0.30 * mossy)
    picture.lay(np.array((242, 234, 212.0)), 0.46 * middle)
    scattered(picture, 12, 0.6 * mossy * np.exp(-(joint / 8) ** 2) * (1 - 0.9 * middle), 15000, MOSS * 0.88, (7, 16))
    # The steps of the hall, and beside the court the bare earth under the pines.
    for i in range(5):
        y = 60 - 26 * i
        wide = step(430 - 12 * i, 424 - 12 * i, np.abs(columns - 540))
        picture.lay(np.array((222, 214, 194.0)) - 5 * i, wide * step(y - 18, y - 16, rows) * step(y, y - 1, rows))
        picture.lay(np.array((140, 132, 118.0)), wide * step(y - 1, y, rows) * step(y + 9, y + 8, rows))
        picture.lay(INK, 0.7 * wide * np.exp(-((rows - y - 9) / 1.6) ** 2))
    earth = step(-6, 8, np.abs(columns - 540) - 610 - 40 * (clouds(HEIGHT, WIDTH, 90, 90, 31, 4) - 0.5))
    picture.lay(np.array((150, 144, 104.0)) * (0.85 + 0.3 * clouds(HEIGHT, WIDTH, 30, 50, 33, 4))[..., None], earth)
    scattered(picture, 14, 0.75 * earth, 9000, MOSS * 0.85, (10, 24))
    return picture


def ridge():
    """A meadow along the crest. On both sides there is only air."""
    picture = Picture(HEIGHT, WIDTH, (190, 184, 128))
    rows, columns = places(HEIGHT, WIDTH)
    middle = arena(HEIGHT, WIDTH)
    picture.lay(np.array((150, 160, 100.0)), 0.6 * step(0.42, 0.68, clouds(HEIGHT, WIDTH, 80, 190, 5, 5)))
    way = np.exp(-((columns - 540 - 90 * np.sin(rows / 330) - 90 * (clouds(HEIGHT, WIDTH, 200, 200, 3, 3) - 0.5)) / 120) ** 2)
    picture.lay(np.array((214, 194, 152.0)), 0.85 * way * (0.6 + 0.5 * clouds(HEIGHT, WIDTH, 12, 60, 7, 4)))
    picture.lay(np.array((236, 226, 184.0)), 0.50 * middle)
    shade = clouds(HEIGHT, WIDTH, 140, 260, 71, 4) + 0.2 * (1 - middle) - 0.05
    picture.lay(np.array((96, 104, 118.0)), 0.34 * step(0.52, 0.60, shade))
    scattered(picture, 16, (0.75 - 0.6 * middle) * (1 - 0.8 * way) * step(0.4, 0.6, clouds(HEIGHT, WIDTH, 60, 110, 19, 3)), 9000, np.array((122, 138, 76.0)))
    out = np.abs(columns - 540) - 585 - 150 * (clouds(HEIGHT, WIDTH, 170, 120, 23, 5) - 0.5)
    cliff = step(0, 4, out)
    depth = np.clip(out / 150, 0, 1)[..., None]
    face = clouds(HEIGHT, WIDTH, 130, 18, 25, 5)
    rock = np.array((132, 124, 112.0)) * (0.95 + 0.4 * (face - 0.5))[..., None]
    picture.lay(rock * (1 - depth) + np.array((226, 230, 222.0)) * depth, cliff)
    picture.lay(INK, cliff * 0.6 * step(0.56, 0.68, face) * (1 - depth[..., 0]) ** 1.5)
    picture.lay(np.array((250, 248, 238.0)), cliff * step(0.4, 0.75, clouds(HEIGHT, WIDTH, 60, 260, 27, 4)) * depth[..., 0])
    picture.lay(INK, 0.8 * np.exp(-((out - 1) / 2.6) ** 2))
    return picture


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
    top = [(x - wide * 0.5, y), (x - wide * 0.46, y - tall * 0.42), (x - wide * 0.2, y - tall * random.uniform(0.8, 1)), (x + wide * 0.12, y - tall * random.uniform(0.86, 1)),
           (x + wide * 0.40, y - tall * 0.5), (x + wide * 0.5, y)]
    line = smooth(top, 50)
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


THINGS = {"reeds1": lambda r: reeds(r), "reeds2": lambda r: reeds(r, 320, 200, 42), "rock1": lambda r: rock(r), "rock2": lambda r: rock(r, 120, 74), "pine": pine, "lantern": lantern, "bamboo": bamboo}
