"""What people leave where they walk and fight: a way, and a worn place in its middle. Around them the ground is painted as on the
map: thin washes, and short strokes where it rises. All numbers are pixels of the picture.
"""
import numpy as np
from scipy import ndimage

from ink import INK, Sheet, clouds, smooth, step

PALE, BROWN = np.array((247, 237, 211.0)), np.array((122, 92, 64.0))


def grid(picture):
    height, width = picture.cover.shape
    return np.mgrid[0:height, 0:width].astype(float)


def bristles(across, along, seed, thin=3.0, long=170):
    """Ink left by a broad, dry brush; `across` and `along`: where in its stroke each point lies."""
    sheet = clouds(400, 2600, thin, long, seed, 3)
    return ndimage.map_coordinates(sheet, [across + 200, along + 100], order=1, mode="wrap")


class Way:
    """Comes from below and leaves above. `line`: its middle, and half its width there."""

    def __init__(self, picture, line, seed=1):
        rows, columns = grid(picture)
        self.seed, self.rows = seed, rows
        ys, xs, halves = zip(*sorted((y, x, half) for x, y, half in line))
        course = smooth(np.stack([ys, xs], 1), 300)
        middle = np.interp(rows[:, 0], course[:, 0], course[:, 1])[:, None]
        self.half = np.interp(rows[:, 0], ys, halves)[:, None]
        rough = clouds(*picture.cover.shape, 60, 80, seed, 4) - 0.5
        self.across = (columns - middle) / self.half
        self.away = np.abs(self.across) + 0.8 * rough
        self.cover = step(1.12, 0.62, self.away)

    def paint(self, picture, color, strength=0.85):
        hairs = bristles(self.across * 60, self.rows, self.seed + 3)
        picture.lay(np.array(color, float), strength * self.cover * (0.82 + 0.3 * (hairs - 0.3)))
        picture.lay(BROWN, 0.15 * step(0.54, 0.78, hairs) * step(1.0, 0.7, self.away))
        for rut in (-0.36, 0.34):  # of carts
            picture.lay(BROWN, 0.22 * np.exp(-((self.across - rut + 0.05 * np.sin(self.rows / 90)) / 0.045) ** 2) * step(0.42, 0.6, bristles(self.across * 20, self.rows, self.seed + 9, 20, 90)))
        picture.lay(BROWN, 0.26 * np.exp(-((self.away - 0.98) / 0.018) ** 2) * step(0.46, 0.66, clouds(*picture.cover.shape, 70, 60, self.seed + 7, 3)))


def far_hills(picture, below, seed=3, tone=(118, 142, 150)):
    """Two rows of them in the haze, whose feet are at `below`."""
    rows, columns = grid(picture)
    for row, (high, share) in enumerate(((120, 0.30), (76, 0.5))):
        line = below - high * (0.12 + clouds(1, picture.cover.shape[1], 1, 260, seed + row, 5)[0]) ** 1.2
        down = rows - line[None, :]
        picture.lay(np.array(tone, float), share * step(0, 3, down) * np.exp(-np.clip(down, 0, None) / (0.5 * high)) * step(below + 4, below - 8, rows))
        picture.lay(INK, 0.25 * np.exp(-((down - 1.5) / 1.5) ** 2) * step(0.4, 0.62, clouds(1, picture.cover.shape[1], 1, 90, seed + 7, 2)))


class Worn:
    """Where many have stood against each other. Their feet have gone round in it."""

    def __init__(self, picture, x, y, wide, deep, seed=5):
        rows, columns = grid(picture)
        u, v = (columns - x) / wide, (rows - y) / deep
        self.seed, self.turn = seed, np.arctan2(v, u)
        self.round = np.hypot(u, v)
        self.far = self.round + 0.46 * (clouds(*picture.cover.shape, 120, 170, seed, 5) - 0.5)
        self.cover = step(1.08, 0.74, self.far)

    def paint(self, picture, color=PALE, strength=0.82):
        round_ = np.abs(self.turn) * 300
        hairs = bristles((0.82 * self.round + 0.18 * self.far) * 170, round_, self.seed + 1, 2.2, 110)
        picture.lay(np.array(color, float), strength * self.cover)
        picture.lay(BROWN, 0.13 * step(0.56, 0.78, hairs) * step(0.3, 0.75, self.far) * step(1.06, 0.9, self.far))
        self.scuffs(picture)

    def scuffs(self, picture, count=150):
        """Where somebody has turned on his heel."""
        random, sheet = np.random.default_rng(self.seed), Sheet(*self.cover.shape, 2)
        for row, column in zip(*(random.integers(0, size, 12 * count) for size in self.cover.shape)):
            if self.cover[row, column] > random.uniform(0.5, 1.6):
                turn, long = self.turn[row, column] + np.pi / 2 + random.normal() * 0.5, random.uniform(7, 30)
                way = np.array([np.cos(turn), 0.64 * np.sin(turn)]) * long
                bend = np.array([-way[1], way[0]]) * random.uniform(-0.3, 0.3)
                place = np.array([column, row], float)
                sheet.stroke(smooth([place - way, place + bend, place + way], 14), random.uniform(1.4, 4), BROWN, random.uniform(0.06, 0.24), start=0.2, end=0.05)
        picture.lay(*sheet.dry(0.3, seed=self.seed))


def swells(picture, free, count, color, seed=3, long=(50, 170)):
    """Where the ground rises a little: a line, and its shade below. `free`: how likely one is at each place."""
    height, width = picture.cover.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width, 1)
    for x, y in zip(random.uniform(0, width, 6 * count), random.uniform(0, height, 6 * count)):
        if random.random() * 6 > free[int(y), int(x)]:
            continue
        half, lean = random.uniform(*long), random.uniform(-6, 6)
        rise = half * random.uniform(0.08, 0.20)
        line = smooth([(x - half, y + lean), (x - half * 0.3, y - rise), (x + half * 0.3, y - rise * 0.8), (x + half, y - lean)], 30)
        for down in range(1, 9):
            sheet.stroke(line + (0, 3.6 * down), 8, color, 0.05, start=0.1)
        sheet.stroke(line, random.uniform(1.6, 3.4), INK, random.uniform(0.16, 0.40), start=0.1, end=0.05)
    picture.lay(*sheet.dry(0.5, seed=seed))


def dropped(picture, places, seed=2):
    """Arrows that stick in the ground, and the shaft of a spear. Nobody has come back for them."""
    height, width = picture.cover.shape
    random, sheet = np.random.default_rng(seed), Sheet(height, width, 2)
    for x, y, what in places:
        lean = random.uniform(-14, 14)
        if what == "spear":
            end = x + 150, y - 40 + lean
            sheet.stroke([(x + 4, y + 7), (x + 78, y - 12), (end[0] + 4, end[1] + 7)], 9, BROWN, 0.25, start=1, end=1)
            sheet.stroke([(x, y), (x + 75, y - 20 + lean / 2), end], 7, (134, 98, 66), start=1, end=1), sheet.stroke([(x, y + 2), (x + 75, y - 18 + lean / 2), (end[0], end[1] + 2)], 2, INK, 0.6, start=1, end=0.6)
            sheet.shape([(x - 30, y + 9), (x - 6, y - 6), (x + 2, y), (x - 4, y + 8)], (150, 156, 158)), sheet.stroke([(x, y), (x + 4, y + 12), (x + 14, y + 22)], 6, (176, 58, 42), 0.9, start=1, end=0.2)
            continue
        sheet.stroke([(x, y), (x + 24, y + 5), (x + 50, y + 8)], 6, BROWN, 0.26, start=1, end=0.3)
        top = x + lean, y - 62
        sheet.stroke([(x, y), ((x + top[0]) / 2, y - 31), top], 3.4, (112, 82, 58), start=1, end=1)
        for side in (-1, 1):
            sheet.stroke([(top[0], top[1] + 16), (top[0] + side * 6, top[1] + 4), (top[0] + side * 5, top[1] - 8)], 5, (236, 228, 208), start=0.7, end=0.4)
    picture.lay(*sheet.dry(0.3, seed=seed))
