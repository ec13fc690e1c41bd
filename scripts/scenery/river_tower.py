"""The tower above the river: a platform that waited twenty years, and five storeys, each seen when it is built."""
import numpy as np

from building import DARK, GROUND, MIDDLE, line, shade, storey
from gate import STONE, TILE, WOOD, box, lantern, roof
from ink import CINNABAR, INK, smooth
from letters import columns
from soft import blades, glow, graded, meadow, stone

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
    """Twenty winters have moved the blocks, and grass has grown over them and over the stone with the name."""
    meadow(sheet, random, MIDDLE, GROUND + 2, 226, 26, (150, 146, 98), 20)
    for course in range(3):
        half, low = 168 - 14 * course, GROUND + 12 - 13 * course
        for left in np.arange(-half - 8 * (course % 2), half - 12, 37):
            if course == 2 and random.random() < 0.3:
                continue  # somebody needed a doorstep
            x, wide, drop, tone = MIDDLE + left + random.uniform(-1, 1), 35 + random.uniform(-3, 1), random.uniform(-2, 2.5), np.array((178, 170, 152)) * random.uniform(0.84, 1.1)
            graded(sheet, [(x, low), (x + random.uniform(0, 2), low - 13 + drop), (x + wide, low - 13 - drop * 0.5), (x + wide, low)], tone * 1.04, tone * 0.62)
            graded(sheet, [(x + 1, low - 13 + drop), (x + 5, low - 17 + drop), (x + wide + 2, low - 17 - drop * 0.5), (x + wide, low - 13 - drop * 0.5)], tone * 1.26, tone * 1.1)
    for x in (-96, -34, 34, 96):  # for four pillars; so far crickets live there
        glow(sheet, MIDDLE + x, GROUND - 30, 15, 5, INK, 0.85)
    for x, size in ((142, 1.0), (186, 0.6), (470, 0.7)):
        stone(sheet, random, x, GROUND + 14, 21 * size, 15 * size)
    left = MIDDLE + 126
    graded(sheet, smooth([(left + 2, GROUND + 12), (left - 3, GROUND - 40), (left - 2, GROUND - 80), (left + 18, GROUND - 97), (left + 40, GROUND - 84), (left + 44, GROUND - 40), (left + 46, GROUND + 12)], 60), (214, 206, 188), (138, 134, 118), 0.7)
    columns(sheet, "见江楼", MIDDLE + 147, GROUND - 66, 23, CINNABAR)
    blades(sheet, random, [(x, GROUND - 16 + random.uniform(0, 5)) for x in random.uniform(190, 430, 16)], 22, (118, 126, 76))
    blades(sheet, random, [(x, GROUND + random.uniform(11, 18)) for x in random.uniform(146, 494, 46)], 23, (118, 126, 76))


def tower(sheet, storeys, random=None):
    platform(sheet, random)
    for level in range(storeys):
        floor(sheet, MIDDLE, GROUND - 24, level)
    if storeys == MOST:
        top = foot_of(MOST, GROUND - 24) - 30
        line(sheet, [(MIDDLE, top), (MIDDLE, top - 26)], 4, DARK), lantern(sheet, MIDDLE, top - 22)
