"""The tower above the river: a platform that waited twenty years, and five storeys, each seen when it is built."""
import numpy as np

from building import DARK, GROUND, MIDDLE, line, outlined, shade, storey
from gate import STONE, TILE, WOOD, box, lantern, roof
from ink import CINNABAR, INK
from letters import columns
from travellers import grass

MOST = 5
HIGH, WIDE = 56, 92  # of the lowest storey; each further one is a little less


def height_of(level):
    return HIGH * 0.94 ** level


def half_of(level):
    return WIDE * (1 - 0.115 * level)


def foot_of(level, ground):
    return ground - sum(height_of(below) + 13 for below in range(level))


def floor(sheet, x, ground, level):
    """With a rail to lean on, and a roof that the next one stands in."""
    foot, half, high = foot_of(level, ground), half_of(level), height_of(level)
    storey(sheet, x, foot, half * 0.84, high - 8, "door" if level == 0 else "shut")
    if level:
        box(sheet, x - half, foot - 15, 2 * half, 3.4, CINNABAR), box(sheet, x - half, foot - 2, 2 * half, 4, WOOD)
        for post in np.linspace(-half, half, 11):
            box(sheet, x + post - 1.4, foot - 15, 2.8, 15, CINNABAR)
    roof(sheet, x, foot - high + 2, half * 1.3, 26 if level < MOST - 1 else 46, 15, int(half / 4))
    for side in (-1, 1):
        lantern(sheet, x + side * half * 1.02, foot - high + 10)


def platform(sheet, random):
    """Well built, and then the silver was gone. Its name had been cut before."""
    shade(sheet, MIDDLE, GROUND + 4, 190)
    for i in range(3):
        half = 168 - 14 * i
        box(sheet, MIDDLE - half, GROUND + 2 - 12 * i, 2 * half, 12, STONE), box(sheet, MIDDLE - half, GROUND + 12 - 12 * i, 2 * half, 1.8, TILE)
        for seam in np.arange(-half + 20 + 9 * i, half, 38):
            box(sheet, MIDDLE + seam, GROUND + 2 - 12 * i, 1.6, 12, TILE)


def holes(sheet, random):
    """For four pillars. So far crickets live in them."""
    platform(sheet, random)
    for x in (-96, -34, 34, 96):
        box(sheet, MIDDLE + x - 12, GROUND - 30, 24, 8, TILE), box(sheet, MIDDLE + x - 9, GROUND - 29, 18, 5, INK * 0.7)


def waiting(sheet, random):
    """Grass has grown over it, and over the stone with the name."""
    holes(sheet, random)
    outlined(sheet, [(MIDDLE + 128, GROUND + 6), (MIDDLE + 126, GROUND - 82), (MIDDLE + 146, GROUND - 94), (MIDDLE + 168, GROUND - 82), (MIDDLE + 168, GROUND + 6)], STONE, 2.6)
    columns(sheet, "见江楼", MIDDLE + 147, GROUND - 69, 23, CINNABAR)
    grass(sheet, random, [(x, GROUND - 22 + random.uniform(0, 5)) for x in random.uniform(206, 430, 60)], 26, color=(104, 118, 78))
    grass(sheet, random, [(x, GROUND + random.uniform(6, 14)) for x in random.uniform(150, 490, 90)], 24, color=(104, 118, 78))


def tower(sheet, storeys, random=None):
    platform(sheet, random)
    for level in range(storeys):
        floor(sheet, MIDDLE, GROUND - 24, level)
    if storeys == MOST:
        top = foot_of(MOST, GROUND - 24) - 30
        line(sheet, [(MIDDLE, top), (MIDDLE, top - 26)], 4, DARK), lantern(sheet, MIDDLE, top - 22)
