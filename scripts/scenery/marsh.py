"""The Marsh, seen as one sees a battle: from above, by forty degrees. Water, a spit of sand that carries people, and reeds
in early autumn. One light, low and warm, from the upper left; one wind, to the right.

`ground` is what lies, `stand` is what stands: a layer of its own, in rows, so that people can walk between them.
"""
import numpy as np
from scipy import ndimage

from ink import INK, Picture, Sheet, blur, clouds, smooth, step

UNIT, LEAN = 90, 0.643  # pixels to a step across, and how much shorter a step into the picture is
SAND, DUNE, TURF, EARTH = (np.array(c, float) for c in ((218, 203, 168), (246, 236, 210), (146, 158, 100), (176, 144, 104)))
DEEP, SHALLOW, GLOW = (np.array(c, float) for c in ((106, 138, 138), (172, 194, 184), (255, 240, 206)))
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

    # Sand, and what grows on it: paler where people fight, so that everybody stands out.
    arena = np.exp(-(((columns - 540) / 430) ** 2 + ((rows - 860) / 560) ** 2) ** 1.4)
    picture.lay(DUNE, 0.85 * step(0.36, 0.66, clouds(height, width, 60, 260, 11, 4)))
    turf = step(0.44, 0.70, clouds(height, width, 90, 210, 21, 5) + 0.16 * (1 - arena) - 0.12 * arena)
    picture.lay(TURF, 0.62 * turf * dry * (0.55 + 0.6 * clouds(height, width, 8, 30, 23, 3)))
    picture.lay(EARTH, 0.34 * step(0.5, 0.74, clouds(height, width, 46, 170, 31, 4)) * dry)
    picture.lay(EARTH * 0.86, 0.30 * step(0.62, 0.8, clouds(height, width, 3.5, 46, 33, 3)) * dry)  # ripples that the flood left
    picture.lay(DUNE + 2, 0.66 * arena)

    grass(picture, rise, arena)
    shade = clouds(height, width, 120, 240, 71, 4) + 0.42 * (1 - arena) * step(700, 1500, rows) - 0.10
    picture.lay(np.array((104, 100, 128.0)), 0.40 * step(0.52, 0.60, shade))  # of clouds, as in the yard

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
    picture.lay(INK, 0.55 * edge)
    picture.lay(np.array((255, 252, 240.0)), 0.55 * np.exp(-((rise + 0.045) / 0.018) ** 2) * step(0.4, 0.7, clouds(height, width, 30, 70, 47, 2)))

    # The lines by which masters tell flat sand from water: they run along it, and end when they like.
    away = ndimage.distance_transform_edt(rise > 0, sampling=(1 / LEAN, 1))
    away = blur(away, 6) + 12 * (clouds(height, width, 40, 200, 51, 2) - 0.5)
    for i, far in enumerate((34, 56, 90)):
        line = np.exp(-((away - far) / 1.3) ** 2) * step(0.44, 0.62, clouds(height, width, 50, 190, 53 + i, 2))
        picture.lay(INK, (0.42 - 0.1 * i) * line)
    return picture


def grass(picture, rise, arena, seed=7):
    """Tufts, stones and broken stems: few where people fight, more toward the water."""
    height, width = rise.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width)
    grows = clouds(height, width, 70, 150, seed + 60, 3)
    for y in np.sort(random.uniform(0, height, 5200)):
        x = random.uniform(0, width)
        row, column = int(min(y, height - 1)), int(min(x, width - 1))
        if rise[row, column] < 0.10 or grows[row, column] < 0.50 + 0.16 * arena[row, column] + 0.05 * random.random():
            continue
        kind = random.random()
        if kind < 0.80:
            tuft(sheet, random, x, y, random.uniform(9, 24), (TURF * 0.86 + (GOLD - TURF) * random.uniform(0, 0.7)), random.integers(4, 9))
        elif kind < 0.9:
            turn, long = random.uniform(-0.5, 0.5), random.uniform(18, 54)
            sheet.stroke(smooth([(x, y), (x + long / 2, y + long * turn * 0.3 - 2), (x + long, y + long * turn * 0.5)], 8), random.uniform(2, 3.6), GOLD * random.uniform(0.8, 1.15), 0.8, start=0.8, end=0.2)
        else:
            size = random.uniform(2.5, 6)
            sheet.shape(smooth([(x - size, y), (x - size * 0.4, y - size * 0.8), (x + size * 0.7, y - size * 0.6), (x + size, y), (x, y + size * 0.35), (x - size, y)], 16), (128, 116, 98), 0.75)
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
