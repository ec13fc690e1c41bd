"""The grounds on which people fight, seen from above by forty degrees, and what stands on them. One light, low and warm, from
the upper left. A step is 90 pixels across and 58 into the picture.
"""
import numpy as np
from scipy import ndimage
from scipy.spatial import cKDTree

import marsh
from ink import INK, Picture, Sheet, blur, clouds, smooth, step
from marsh import places, reed, tuft
from rocks import Range
from seasons import SNOW, turned
from trodden import Way, Worn, bristles, dropped, swells

WIDTH, HEIGHT = 1440, 2160
MIDDLE = WIDTH // 2
STONE, MOSS, SHADE = (np.array(c, float) for c in ((186, 176, 156), (118, 132, 88), (84, 82, 98)))
LINE = (66, 48, 40)  # around what stands there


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


def walls(picture, seed, edge, rock=(164, 156, 138)):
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
    axe_cuts(picture, inside, out, seed + 7)
    picture.lay(MOSS, inside * 0.55 * step(0.54, 0.70, clouds(height, width, 50, 90, seed + 9, 4)) * step(40, 190, out))
    picture.lay(np.array((112, 140, 142.0)), inside * 0.34 * step(60, 260, out))  # as on the heads of mountains
    picture.lay(INK, 0.7 * np.exp(-((out - 2) / 2.4) ** 2))


def axe_cuts(picture, inside, out, seed, count=1900):
    """Dry strokes that run down the rock, as on the mountains of the map."""
    height, width = out.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width, 1)
    for x, y in zip(random.uniform(0, width, count), random.uniform(0, height, count)):
        if inside[int(y), int(x)] > 0.9:
            long, lean = random.uniform(24, 110), random.normal() * 7
            sheet.stroke(smooth([(x, y), (x + lean * 0.2, y + long * 0.5), (x + lean, y + long)], 12), random.uniform(1.5, 8), INK if random.random() < 0.8 else (214, 204, 182), random.uniform(0.08, 0.34), start=0.7, end=0.05)
    color, cover = sheet.dry(0.4, seed=seed)
    picture.lay(color, cover * inside)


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
    """Between two cliffs, on what the water has left: a bridge leads here, and a fence ends it. Many have wanted to get past it."""
    picture = Picture(HEIGHT, WIDTH, (214, 198, 166))
    picture.lay(np.array((190, 170, 136.0)), 0.5 * step(0.36, 0.7, clouds(HEIGHT, WIDTH, 110, 240, 5, 5)))
    way = Way(picture, [(MIDDLE, 0, 150), (MIDDLE, 300, 150), (800, 560, 130), (700, 1020, 160), (650, 1420, 150), (MIDDLE, 1700, 210), (MIDDLE, 1830, 230), (MIDDLE, HEIGHT, 230)], 7)
    worn = Worn(picture, 700, 980, 330, 400, 8)
    open_ = np.clip(way.cover + worn.cover, 0, 1)
    cracked(picture, 210, 4, 0.34)
    side = np.clip(np.abs(np.arange(WIDTH) - MIDDLE)[None, :] / 460, 0, 1) ** 2
    picture.lay(MOSS, 0.5 * step(0.40, 0.70, clouds(HEIGHT, WIDTH, 80, 140, 15, 5) + 0.24 * side) * (1 - open_))
    swells(picture, (1 - open_) * 0.8, 90, np.array((138, 122, 98.0)), 6, (40, 120))
    way.paint(picture, (236, 221, 188), 0.75), worn.paint(picture, strength=0.75)
    scattered(picture, 8, (1 - open_) * step(0.45, 0.6, clouds(HEIGHT, WIDTH, 70, 130, 18, 3)) * (0.3 + 0.7 * side), 4600, MOSS * 0.9, (12, 28))
    dropped(picture, [(420, 420, "arrow"), (470, 452, "arrow"), (398, 486, "arrow"), (990, 440, "arrow"), (1040, 500, "arrow"), (930, 560, "spear"), (440, 620, "arrow"), (390, 1560, "spear"), (1010, 1500, "arrow"), (1056, 1462, "arrow")])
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


def compass(picture, x, y, size=250):
    """Eight slabs in a ring. Whoever teaches here stands on one of them, and has worn it hollow."""
    rows, columns = places(*picture.cover.shape)
    u, v = (columns - x) / size, (rows - y) / (size * 0.643)
    far, turn = np.hypot(u, v), np.arctan2(v, u)
    far = far + 0.012 * (clouds(*picture.cover.shape, 30, 30, 61, 3) - 0.5)
    press = 0.4 + 0.6 * step(0.34, 0.6, clouds(*picture.cover.shape, 60, 90, 63, 3))
    inside = step(1.02, 1.0, far)
    tone = np.sin(np.floor((turn + np.pi) / (np.pi / 4) + 0.5) % 8 * 12.9) * 0.5
    picture.lay(np.array((231, 222, 198.0)) + 9 * tone[..., None], 0.96 * inside)
    picture.lay(np.array((204, 194, 170.0)), 0.6 * inside * step(0.30, 0.31, far) * step(0.40, 0.39, far))
    for ring, thick in ((1.0, 0.010), (0.93, 0.005), (0.40, 0.006), (0.30, 0.007)):
        picture.lay(INK, 0.5 * press * np.exp(-((far - ring) / thick) ** 2))
    spoke = np.abs((turn / (np.pi / 4) + 0.5) % 1 - 0.5) * far * np.pi / 4
    picture.lay(INK, 0.42 * press * inside * step(0.40, 0.41, far) * step(0.93, 0.92, far) * np.exp(-(spoke / 0.006) ** 2))
    hairs = bristles(far * 150, np.abs(turn) * 300, 67, 2.2, 90)
    picture.lay(INK, 0.10 * inside * step(0.55, 0.75, hairs))
    picture.lay(np.array((255, 250, 234.0)), 0.5 * inside * np.exp(-((far - 0.66) / 0.18) ** 2) * step(0.35, 0.6, clouds(*picture.cover.shape, 90, 120, 69, 3)))


def needles(picture, seed, falls, count=9000):
    """Of the pines beside the court. Somebody sweeps them to its edge every morning."""
    random, sheet = np.random.default_rng(seed), Sheet(HEIGHT, WIDTH, 1)
    for x, y in zip(random.uniform(0, WIDTH, count), random.uniform(0, HEIGHT, count)):
        if random.random() < 0.6 * falls[int(y), int(x)]:
            turn, long = random.uniform(0, 3.1), random.uniform(5, 13)
            way = np.array([np.cos(turn), 0.6 * np.sin(turn)]) * long
            sheet.stroke([(x, y), (x, y) + way / 2 + (0, 1), (x, y) + way], 2, np.array((150, 112, 66)) * random.uniform(0.75, 1.2), 0.7, start=1, end=0.4)
    picture.lay(*sheet.dry())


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
    picture.lay(np.array((246, 238, 216.0)), 0.46 * middle)
    compass(picture, 540, 900)
    scattered(picture, 12, 0.6 * mossy * np.exp(-(joint / 6) ** 2) * (1 - 0.9 * middle), 15000, MOSS * 0.88, (7, 16))
    # Beside the court the bare earth under the pines.
    earth = step(-6, 8, np.abs(columns - 540) - 610 - 40 * (clouds(HEIGHT, WIDTH, 90, 90, 31, 4) - 0.5))
    picture.lay(np.array((150, 144, 104.0)) * (0.85 + 0.3 * clouds(HEIGHT, WIDTH, 30, 50, 33, 4))[..., None], earth)
    scattered(picture, 14, 0.75 * earth, 9000, MOSS * 0.85, (10, 24))
    needles(picture, 9, (1 - middle) * step(300, 620, np.abs(columns - 540) + 120 * (clouds(HEIGHT, WIDTH, 130, 130, 35, 3) - 0.5)))
    color, cover = hall_steps()
    picture.color[:440] += (color - picture.color[:440]) * cover[..., None]
    return picture


def ridge():
    """A meadow along the crest. On both sides there is only air, and in the air stand other mountains."""
    picture = Picture(HEIGHT, WIDTH, (206, 198, 146))
    rows, columns = places(HEIGHT, WIDTH)
    way = Way(picture, [(830, 0, 60), (800, 240, 84), (600, 560, 110), (700, 1000, 150), (850, 1380, 120), (760, 1760, 120), (560, HEIGHT, 130)], 3)
    worn = Worn(picture, 730, 1000, 350, 250, 14)
    open_ = np.clip(way.cover + worn.cover, 0, 1)
    side = np.clip(np.abs(columns - 540) / 560, 0, 1) ** 1.6
    green = step(0.32, 0.68, clouds(HEIGHT, WIDTH, 120, 230, 5, 5) + 0.3 * side) * (1 - open_)
    picture.lay(np.array((164, 170, 116.0)), 0.62 * green), picture.lay(np.array((128, 146, 98.0)), 0.42 * step(0.55, 0.95, green * (0.5 + clouds(HEIGHT, WIDTH, 50, 140, 7, 4))) * (0.3 + side))
    swells(picture, 1 - open_, 210, np.array((116, 126, 74.0)), 6)
    way.paint(picture, (234, 216, 176), 0.8), worn.paint(picture, (243, 231, 198))
    edges = np.exp(-((worn.far - 1.18) / 0.13) ** 2) + np.exp(-((way.away - 1.3) / 0.25) ** 2)
    grows = (0.5 + 0.6 * edges) * (1 - 0.97 * open_) * step(0.46, 0.60, clouds(HEIGHT, WIDTH, 60, 110, 19, 3))
    scattered(picture, 16, grows, 9000, np.array((118, 136, 74.0)), (12, 30))
    flowers(picture, 4, 0.9 * (1 - open_) * step(0.54, 0.62, clouds(HEIGHT, WIDTH, 70, 110, 29, 3)))
    return beside_the_air(picture, rows, columns)


NEIGHBOURS = {  # of the crest: where their feet are, and each as a `Range` wants it
    3: (250, [(60, 150, 70, 130), (240, 170, 80, 90), (420, 110, 60, 150), (1130, 130, 70, 140), (1330, 180, 80, 90)]), 5: (860, [(40, 250, 60, 130), (130, 150, 50, 90), (1390, 230, 60, 120)]),
    8: (1480, [(60, 180, 60, 120), (1330, 150, 46, 90), (1410, 280, 60, 130)]), 11: (2080, [(30, 260, 60, 130), (120, 140, 40, 90), (1400, 210, 60, 120)])}


def far_peaks(tops, seed, high=460):
    color, cover = Range(high, WIDTH, tops, high - 20, seed).paint(0.8, 120, size=0.7, moss=0.7)
    light = np.clip(color.mean(-1, keepdims=True) / 244, 0, 1) ** 1.2
    return np.array((74, 98, 106.0)) * (1 - light) + np.array((232, 232, 220.0)) * light, 0.8 * cover


def beside_the_air(picture, rows, columns):
    """The crest ends in cliffs, and above in the mist, from which the way comes."""
    out = np.abs(columns - 540) - 548 - 150 * (clouds(HEIGHT, WIDTH, 170, 120, 23, 5) - 0.5)
    row = np.mgrid[0:HEIGHT, 0:WIDTH][0]
    narrow = 100 + 610 * (row / 300) ** 1.7  # far away it is just wide enough for the way
    out = np.maximum(out, np.abs(columns - 640) - narrow - 230 * (clouds(HEIGHT, WIDTH, 46, 110, 33, 5) - 0.5) * step(330, 200, row))
    air, mist = step(0, 4, out), np.array((240, 240, 230.0))
    beyond = Picture(HEIGHT, WIDTH, mist)
    beyond.lay(np.array((196, 212, 212.0)), 0.5 * step(0.4, 0.75, clouds(HEIGHT, WIDTH, 90, 260, 27, 4)))
    for seed, (foot, tops) in NEIGHBOURS.items():
        color, cover = far_peaks(tops, seed)
        part = slice(max(0, foot - len(cover)), foot)
        color, cover = color[part.start - part.stop:], cover[part.start - part.stop:]
        beyond.color[part] += (color - beyond.color[part]) * cover[..., None]
    face = clouds(HEIGHT, WIDTH, 130, 18, 25, 5)
    rock = np.array((150, 142, 124.0)) * (0.95 + 0.4 * (face - 0.5))[..., None]
    falls = np.clip(out / 110, 0, 1) ** 0.8
    picture.lay(beyond.color, air), picture.lay(rock, air * (1 - falls))
    picture.lay(INK, air * 0.5 * step(0.56, 0.68, face) * (1 - falls) ** 1.5)
    picture.lay(mist, 0.85 * step(170, 0, row + 60 * (clouds(HEIGHT, WIDTH, 60, 200, 39, 3) - 0.5)) * (1 - air))
    picture.lay(INK, 0.62 * step(20, 160, row) * np.exp(-((out - 1) / 2.4) ** 2) * (0.3 + 0.7 * step(0.3, 0.6, clouds(HEIGHT, WIDTH, 40, 40, 37, 2))))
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
    """Snow lies at the edges, where nobody has trodden it down yet."""
    color = color + (turned(color, season) - color) * {"autumn": 0.3, "winter": 0.8}.get(season, 1)
    if season == "spring":
        green = np.clip((color[..., 1] - color[..., 2]) / 70, 0, 1)[..., None]
        color = color * (1 - 0.10 * green) + np.array((150, 182, 96.0)) * 0.10 * green
    if season == "winter":
        grey = color.mean(-1, keepdims=True)
        color = color + 0.45 * step(150, 190, grey) * (grey - color)  # what is pale loses its warmth
        height, width = color.shape[:2]
        deep = step(0.36, 0.78, 0.56 * clouds(height, width, 70, 230, seed, 5) + 0.42 * (1 - arena(height, width)))
        water = step(4, 16, color[..., 2] - color[..., 0])
        wood = ndimage.grey_opening(step(64, 82, color[..., 0] - color[..., 2]) * step(190, 160, color.mean(-1)), 13)  # not what is as small as a flower
        deep = deep * (1 - 0.75 * blur((color.mean(-1) < 118).astype(float), 1.5)) * (1 - 0.75 * blur(water, 2)) * (1 - 0.8 * blur(wood, 2))
        white = SNOW - 18 * clouds(height, width, 40, 160, seed + 2, 3)[..., None]
        color = color * (1 - 0.88 * deep[..., None]) + white * 0.88 * deep[..., None]
        color = color * (1 - 0.30 * np.clip(-ndimage.sobel(deep, 0) / 2, 0, 1))[..., None]
    return np.clip(light(color), 0, 255)


# --- What stands there: the foot of each lies in the middle of its lower edge, 14 pixels above it ---

def reeds(random, wide=260, tall=230, count=34):
    picture, sheet = Picture(300, 320), Sheet(300, 320)
    sheet.canvas.scale(0.84, 1)  # they lean, and end within the picture
    for far in np.linspace(1, 0.2, 8):
        turn = np.linspace(0, 2 * np.pi, 30)
        sheet.shape(np.stack([185 + (wide * 0.55 + 20) * far * np.cos(turn), 286 + 13 * far * np.sin(turn)], 1), (86, 92, 62), 0.035)
    for x in sorted(185 + wide * np.clip(random.normal(0, 0.19, count), -0.36, 0.3), key=lambda _: random.random()):
        near = 1 - 0.5 * np.abs(x - 185) / wide
        reed(sheet, random, x, 284 + random.uniform(-12, 4), tall * near * random.uniform(0.62, 1.0), 0.0, random.random() < 0.8, 0.04)
    for x in random.uniform(110, 270, 16):
        tuft(sheet, random, x, 288, 30, np.array((112, 118, 66.0)), 6)
    picture.lay(*sheet.dry(0.5, seed=3))
    return picture


def rock(random, wide=190, tall=110):
    """By the hand that paints the mountains, three times as large."""
    height, width, fine = tall + 44, wide + 40, 3
    x, y = width / 2, height - 16
    picture, below, before = Picture(height, width), Sheet(height, width), Sheet(height, width)
    for far in np.linspace(1, 0.5, 5):
        turn = np.linspace(0, 2 * np.pi, 40)
        below.shape(np.stack([x + 8 + (wide * 0.54) * far * np.cos(turn), y + 1 + 12 * far * np.sin(turn)], 1), (60, 56, 56), 0.09)
    picture.lay(*below.dry())
    part = lambda share: fine * wide * share
    peaks = [(fine * x - part(0.22), fine * tall * 0.58, part(0.21), 60), (fine * x + part(0.05), fine * tall * 0.72, part(0.19), 110), (fine * x + part(0.27), fine * tall * 0.38, part(0.16), 50)]
    color, cover = Range(fine * height, fine * width, peaks, fine * y + 22, int(random.integers(30))).paint(1, 7, size=1.9, moss=0)
    small = lambda values: values.reshape(height, fine, width, fine, -1).mean((1, 3))
    light = np.clip(small(color).mean(-1) / 244, 0, 1)[..., None] ** 1.5
    cover = small(cover)[..., 0]
    picture.lay(np.array((62, 56, 52.0)) * (1 - light) + np.array((214, 202, 176.0)) * light, cover)
    edge = np.clip(cover - np.roll(cover, 3, 0), 0, 1)  # moss lies where it rains
    picture.lay(MOSS, 0.8 * blur(edge, 1.6) * step(0.4, 0.6, clouds(height, width, 14, 20, 7, 2)))
    for px in random.uniform(x - wide * 0.5, x + wide * 0.5, 16):
        tuft(before, random, px, y + random.uniform(2, 10), 22, np.array((120, 130, 78.0)), 5)
    picture.lay(*before.dry(0.4, seed=4))
    return picture


def pine(random, tall=330):
    """Flat tiers of needles on a trunk that has seen some wind."""
    height, width = tall + 40, 300
    picture, sheet = Picture(height, width), Sheet(height, width)
    x, y = 140, height - 16
    way = smooth([(x, y), (x + 12, y - tall * 0.3), (x - 8, y - tall * 0.62), (x + 14, y - tall * 0.92)], 60)
    sheet.shape(smooth([(x - 26, y + 2), (x, y - 8), (x + 70, y + 2), (x, y + 11), (x - 26, y + 2)], 30), (60, 56, 66), 0.3)
    sheet.stroke(way, 27, LINE, start=1.1, end=0.3), sheet.stroke(way, 23, (122, 92, 72), start=1.1, end=0.25)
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
    block = lambda left, top, right, low, color: (sheet.shape([(left, top), (right, top), (right, low), (left, low)], color), sheet.stroke(np.linspace((left, top), (right, top), 9), 2.2, LINE, start=0.9, end=0.5),
                                                 sheet.stroke(np.linspace((right, top), (right, low), 9), 2.4, LINE, start=0.9, end=0.5), sheet.stroke(np.linspace((left, low), (right, low), 9), 2.4, LINE, start=0.9, end=0.5),
                                                 sheet.stroke(np.linspace((left, top), (left, low), 9), 2.2, LINE, start=0.9, end=0.5))
    sheet.shape(smooth([(x - 36, y + 2), (x, y - 8), (x + 66, y + 2), (x, y + 10), (x - 36, y + 2)], 30), (60, 56, 66), 0.32)
    block(x - 34, y - 24, x + 34, y, (172, 164, 146)), block(x - 14, y - 104, x + 14, y - 24, (160, 152, 136)), block(x - 32, y - 120, x + 32, y - 104, (176, 168, 150))
    block(x - 24, y - 162, x + 24, y - 120, (182, 174, 156)), sheet.shape([(x - 11, y - 154), (x + 11, y - 154), (x + 11, y - 128), (x - 11, y - 128)], (250, 206, 122))
    roof = smooth([(x - 50, y - 158), (x - 24, y - 178), (x, y - 200), (x + 24, y - 178), (x + 50, y - 158), (x, y - 164), (x - 50, y - 158)], 50)
    sheet.shape(roof, (140, 134, 122)), sheet.stroke(roof, 2.6, LINE, start=0.9, end=0.5)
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
        sheet.stroke(way, 10, LINE, start=1, end=0.5), sheet.stroke(way, 7.5, (134, 152, 84), start=1, end=0.45)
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
    sheet.stroke(hull, 2.9, LINE, start=0.9, end=0.5)
    for lift in (132, 142):
        sheet.stroke(smooth([(50, lift - 4), (165, lift + 4), (280, lift - 6)], 40), 2, INK, 0.5, start=0.4, end=0.2)
    roof = smooth([(96, 118), (98, 70), (130, 44), (168, 38), (206, 46), (234, 72), (236, 116)], 60)
    sheet.shape(np.concatenate([roof, [(236, 118), (96, 120)]]), (196, 172, 118)), sheet.stroke(roof, 2.9, LINE, start=0.9, end=0.5)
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
        sheet.stroke(pot, 2.9, LINE, start=0.9, end=0.5)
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
    sheet.shape(cloth, (178, 54, 40)), sheet.stroke(cloth, 2.9, LINE, start=0.9, end=0.5), word(sheet, "酒", x + 60, 104, 76)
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
    sheet.stroke(heap, 2.9, LINE, start=0.9, end=0.5)
    for _ in range(190):
        t, a = random.uniform(0.03, 0.97), random.uniform(-1, 1)
        half = 86 * min(1, (1 - t) * 1.6 + 0.12)
        px, py = x + a * half, y - t * 184
        sheet.stroke([(px, py - 10), (px + a * 5, py + 4), (px + a * 11, py + 16)], 2.4, np.array((160, 122, 62.0)) * random.uniform(0.85, 1.4), 0.8, start=0.8, end=0.2)
    for px in random.uniform(x - 96, x + 100, 16):
        sheet.stroke([(px, y + 6), (px + random.uniform(-16, 16), y + random.uniform(-6, 8))], 3, (196, 160, 88), start=0.8, end=0.2)
    picture.lay(*sheet.dry(0.4, seed=11))
    return picture


def washing(random):
    """A flowered sheet. Whoever stands behind it moves it first."""
    picture, sheet = Picture(290, 270), Sheet(290, 270)
    left, right, y = 24, 238, 274
    for x in (left, right):
        sheet.shape(smooth([(x - 14, y + 2), (x, y - 6), (x + 46, y + 2), (x, y + 8), (x - 14, y + 2)], 30), (60, 56, 66), 0.3)
        sheet.stroke(np.linspace((x, y), (x + 1, 24), 40), 11, INK, start=1, end=0.9), sheet.stroke(np.linspace((x, y), (x + 1, 26), 40), 7, (150, 112, 76), start=1, end=0.9)
    sheet.shape(smooth([(40, y - 4), (130, y - 12), (250, y - 2), (140, y + 8), (40, y - 4)], 40), (60, 56, 66), 0.22)
    sheet.stroke(smooth([(left, 40), (131, 50), (right, 40)], 40), 4, INK, start=1, end=1)
    cloth = smooth([(40, 44), (40, 44), (131, 52), (222, 44), (222, 44), (228, 130), (220, 226), (220, 226), (176, 216), (131, 230), (86, 218), (42, 228), (42, 228), (34, 130), (40, 44), (40, 44)], 110)
    sheet.shape(cloth, (240, 226, 196)), sheet.shape(smooth([(186, 52), (222, 46), (228, 130), (220, 224), (192, 218), (198, 130), (186, 52)], 50), (208, 190, 160), 0.8)
    for x, top in ((84, 56), (131, 60), (176, 56)):
        sheet.stroke(smooth([(x, top), (x + 5, 120), (x - 2, 196)], 30), 3, (196, 174, 142), 0.8, start=0.8, end=0.2)
    for x, py in ((68, 90), (131, 104), (194, 90), (98, 146), (164, 146), (68, 196), (131, 192), (194, 196)):
        for turn in np.linspace(0, 2 * np.pi, 6)[:5]:
            petal = np.linspace(0, 2 * np.pi, 12)
            sheet.shape(np.stack([x + 9 * np.cos(turn) + 6.5 * np.cos(petal), py + 9 * np.sin(turn) + 6.5 * np.sin(petal)], 1), (192, 74, 56))
    sheet.stroke(cloth, 2.9, LINE, start=0.9, end=0.9)
    picture.lay(*sheet.dry(0.4, seed=12))
    return picture


THINGS = {"reeds1": lambda r: reeds(r), "reeds2": lambda r: reeds(r, 320, 200, 42), "rock1": lambda r: rock(r), "rock2": lambda r: rock(r, 120, 74), "pine": pine, "lantern": lantern, "bamboo": bamboo, "boat": boat, "jars": jars, "flag": flag, "stack": stack, "washing": washing}
