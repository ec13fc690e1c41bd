"""The Marsh, seen as one sees a battle: from above, by forty degrees. Water, a spit of sand that carries people, and reeds
in early autumn. One light, low and warm, from the upper left; one wind, to the right.

`ground` is what lies, `stand` is what stands: a layer of its own, in rows, so that people can walk between them.
"""
import numpy as np
from scipy import ndimage

from ink import INK, Picture, Sheet, blur, clouds, smooth, step
from trodden import Way, Worn, far_hills, swells

UNIT, LEAN = 90, 0.643  # pixels to a step across, and how much shorter a step into the picture is
SAND, DUNE, TURF, EARTH = (np.array(c, float) for c in ((218, 203, 168), (246, 236, 210), (146, 158, 100), (176, 144, 104)))
DEEP, SHALLOW, GLOW = (np.array(c, float) for c in ((140, 168, 162), (172, 194, 184), (255, 240, 206)))
MIST, DUSK = np.array((250, 242, 222.0)), np.array((50, 54, 44.0))
STEM, GOLD, PLUME = (np.array(c, float) for c in ((112, 118, 66), (176, 146, 78), (252, 242, 222)))


SCREEN = 1080, 1920  # what is seen of it at once; a field is larger


def places(height, width):
    """Rows and columns as the screen in its middle counts them."""
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    return rows - (height - SCREEN[1]) / 2, columns - (width - SCREEN[0]) / 2


def shore(height, width, seed=5):
    """How far above the water each place lies; below 0 it is wet. Pools lie where the river has been lately."""
    rows, columns = places(height, width)
    rise = (rows - 150) / 150 + 0.55 * (clouds(height, width, 90, 230, seed, 4) - 0.5) * 2
    for x, y, wide, deep in ((-130, 700, 140, 90), (-90, 1500, 250, 76), (1210, 1016, 150, 104)):
        rise = np.minimum(rise, 1.15 * (np.hypot((columns - x) / wide, (rows - y) / deep) - 1) + 0.5 * (clouds(height, width, 50, 120, seed + 3, 3) - 0.5))
    return rise


def ground(height=1920, width=1080):
    picture = Picture(height, width, SAND)
    rows, columns = places(height, width)
    rise = shore(height, width)
    dry = step(0.0, 0.5, rise)

    # Sand in the middle, turf towards the edges, and a way from the land to where boats come.
    picture.lay(DUNE, 0.7 * step(0.3, 0.7, clouds(height, width, 90, 320, 11, 4)))
    way = Way(picture, [(800, 0, 60), (796, 330, 80), (720, 600, 120), (690, 1000, 150), (800, 1340, 130), (880, 1700, 120), (800, height, 130)], 5)
    worn = Worn(picture, 710, 1000, 370, 290, 3)
    open_ = np.clip(way.cover + worn.cover, 0, 1)
    turf = step(0.30, 0.66, clouds(height, width, 130, 260, 21, 5) + 0.5 * np.clip(np.abs(columns - 540) / 640, 0, 1) ** 1.5) * (1 - open_)
    picture.lay(TURF, 0.58 * turf * dry * (0.6 + 0.6 * clouds(height, width, 8, 36, 23, 3)))
    picture.lay(TURF * 0.82, 0.34 * step(0.62, 0.9, turf * clouds(height, width, 60, 150, 25, 4) * 1.7) * dry)
    swells(picture, (1 - open_) * step(0.3, 0.6, rise), 230, TURF * 0.74, 6)
    way.paint(picture, DUNE, 0.7), worn.paint(picture, DUNE + 2)
    grass(picture, rise, open_, np.exp(-((worn.far - 1.16) / 0.12) ** 2) + np.exp(-((way.away - 1.3) / 0.25) ** 2))

    # Water: it holds the sky, which is brightest where the sun stands.
    sun = np.exp(-((columns - 250) / 420) ** 2) * step(340, -170, rows)
    water = DEEP + (SHALLOW - DEEP) * step(420, -60, rows + 60 * (clouds(height, width, 20, 200, 39, 3) - 0.5))[..., None]
    water = water + (GLOW - water) * (0.80 * sun)[..., None]
    wet = step(0.02, -0.02, rise)
    ripple = clouds(height, width, 6, 150, 41, 3)
    water = water + (np.array((250, 246, 228.0)) - water) * (0.26 * step(0.52, 0.72, ripple) * step(-0.05, -0.5, rise))[..., None]
    water = water * (1 - 0.09 * step(0.48, 0.32, ripple))[..., None]
    water = water * (1 - 0.22 * np.exp(-((rise + 0.02) / 0.16) ** 2))[..., None]  # the bank is mirrored
    picture.lay(EARTH * 0.74, 0.62 * step(0.22, 0.0, rise) * (1 - wet))  # wet sand
    picture.lay(water, wet * (0.80 + 0.20 * step(0, -0.3, rise)))
    edge = np.exp(-(rise / 0.018) ** 2) * (0.25 + 0.75 * step(0.35, 0.65, clouds(height, width, 40, 60, 45, 2)))
    picture.lay(INK, 0.40 * edge)
    picture.lay(np.array((255, 252, 240.0)), 0.55 * np.exp(-((rise + 0.045) / 0.018) ** 2) * step(0.4, 0.7, clouds(height, width, 30, 70, 47, 2)))

    # The lines by which masters tell flat sand from water: they run along it, and end when they like.
    away = ndimage.distance_transform_edt(rise > 0, sampling=(1 / LEAN, 1))
    away = blur(away, 6) + 12 * (clouds(height, width, 40, 200, 51, 2) - 0.5)
    for i, far in enumerate((34, 56, 90)):
        line = np.exp(-((away - far) / 1.3) ** 2) * step(0.44, 0.62, clouds(height, width, 50, 190, 53 + i, 2))
        picture.lay(INK, (0.42 - 0.1 * i) * line)
    picture.lay(MIST, 0.9 * step(104, 20, np.mgrid[0:height, 0:width][0]))  # the other bank
    far_hills(picture, 84)
    landing(picture)
    return picture


def landing(picture, x=800, far=104, near=330):
    """Where the ferry came in. It still does for those who know whom to ask."""
    random, sheet = np.random.default_rng(3), Sheet(*picture.cover.shape)
    for y in (far + 14, (far + near) / 2 - 10):
        for side in (-1, 1):
            sheet.stroke([(x + side * 52, y + 60), (x + side * 52, y + 20), (x + side * 53, y - 22)], 15, INK * 1.3, start=1, end=1)
            sheet.stroke([(x + side * 52, y + 60), (x + side * 52, y + 20), (x + side * 53, y - 20)], 10, (120, 92, 68), start=1, end=1)
    for y in np.arange(far, near, 17):
        left, right, tone = x - 54 + random.normal() * 4, x + 54 + random.normal() * 4, np.array((178, 146, 106)) * random.uniform(0.84, 1.08)
        board = [(left, y), (right, y + random.normal()), (right, y + 14), (left, y + 14 + random.normal())]
        sheet.shape([(u, v + 6) for u, v in board], (76, 66, 56), 0.7), sheet.shape(board, tone)
        sheet.stroke([board[3], (x, y + 14), board[2]], 2, INK, 0.55, start=0.8, end=0.3), sheet.stroke([board[0], (x, y + 1), board[1]], 1.6, (236, 214, 176), 0.7, start=0.8, end=0.4)
    picture.lay(*sheet.dry(0.4, seed=5))


def grass(picture, rise, open_, edges, seed=7):
    """It grows in company: along the edges of what is `open_`, and toward the water."""
    height, width = rise.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width)
    grows = (0.9 * edges + 0.5) * step(0.48, 0.62, clouds(height, width, 60, 120, seed + 60, 3)) * (1 - 0.97 * open_) * step(0.06, 0.14, rise)
    for y in np.sort(random.uniform(0, height, 8000)):
        x = random.uniform(0, width)
        if random.random() > grows[int(y), int(x)]:
            continue
        if random.random() < 0.94:
            tuft(sheet, random, x, y, random.uniform(12, 30), TURF * 0.8 + (GOLD - TURF) * random.uniform(0, 0.55), random.integers(4, 9))
        else:
            size = random.uniform(4, 11)
            stone = smooth([(x - size, y), (x - size * 0.4, y - size * 0.8), (x + size * 0.7, y - size * 0.6), (x + size, y), (x, y + size * 0.35), (x - size, y)], 16)
            sheet.shape(stone, (166, 156, 138), 0.95), sheet.stroke(stone, 1.6, INK, 0.6)
    picture.lay(*sheet.dry(0.3, seed=seed))


def tuft(sheet, random, x, y, size, color, count=9):
    """Short grass that has been stepped on."""
    for _ in range(count):
        tall, side = size * random.uniform(0.5, 1.2), random.normal() * size * 0.5
        bend = tall * random.uniform(0.2, 0.75)
        sheet.stroke(smooth([(x + side, y + random.uniform(-2, 2)), (x + side + bend * 0.3, y - tall * 0.6), (x + side + bend, y - tall)], 10),
                     random.uniform(1.4, 2.8), color * random.uniform(0.8, 1.15), random.uniform(0.55, 0.95), start=1, end=0.05)


def reed(sheet, random, x, y, tall, far=0.0, plume=True, dark=0.0):
    """A stem, its long leaves, and a plume that the light goes through. `far`: how much mist lies before it."""
    veil = lambda color, share=1.0: (np.array(color, float) * (1 - dark * share) + DUSK * dark * share) * (1 - far) + MIST * far
    lean, shade = tall * random.uniform(0.10, 0.30), random.uniform(0.78, 1.12)
    stem = veil((STEM + (GOLD - STEM) * random.uniform(0.1, 0.95)) * shade)
    top = (x + lean, y - tall)
    way = smooth([(x, y), (x + lean * 0.22, y - tall * 0.55), top], 16)
    sheet.stroke(way, max(1.3, tall * 0.017), stem, 0.96, start=1, end=0.45)
    for _ in range(random.integers(2, 5)):
        at, side = random.uniform(0.15, 0.72), 1 if random.random() < 0.72 else -1
        foot, long = way[int(at * 15)], tall * random.uniform(0.28, 0.52)
        leaf = [foot, (foot[0] + side * long * 0.42, foot[1] - long * 0.44), (foot[0] + side * long * 0.98, foot[1] - long * random.uniform(-0.05, 0.42))]
        sheet.stroke(smooth(leaf, 14), max(1.6, tall * 0.030), veil((STEM + (GOLD - STEM) * random.uniform(0, 1)) * random.uniform(0.75, 1.18)), 0.94, start=0.5, end=0.03)
    if not plume:
        return
    long = tall * random.uniform(0.25, 0.36)
    warm = random.uniform(0.92, 1.0)
    for i in range(26):  # each hair of the plume leaves its middle and hangs to the lee; those below lie in the shade of the others
        t = i / 25
        foot = (top[0] - lean * 0.16 * (1 - t) + long * 0.30 * t * t, top[1] + long * (0.52 - 0.95 * t))
        hang = long * (0.60 - 0.44 * abs(t - 0.32)) * random.uniform(0.7, 1.15)
        end = (foot[0] + hang * random.uniform(0.72, 1.0), foot[1] + hang * random.uniform(-0.15, 0.42))
        lit = 0.80 + 0.20 * t
        color = veil(PLUME * warm * lit * random.uniform(0.95, 1.03) + (6 * t, 0, -20 * (1 - t)), 0.55)
        sheet.stroke(smooth([foot, ((foot[0] + end[0]) / 2, (foot[1] + end[1]) / 2 - hang * 0.16), end], 8), max(1.6, tall * 0.026), color, random.uniform(0.6, 0.95), start=0.6, end=0.1)
