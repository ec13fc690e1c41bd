"""What each season lays over the places on the road."""
import numpy as np

import things
from ink import INK, Picture, Sheet, smooth
from plays import HEIGHT, WIDTH, torn


def fallen(color, count, size):
    """Petals, leaves or flakes, most of them at the edges."""
    def paint(sheet, random):
        for _ in range(count):
            x = WIDTH * random.beta(0.6, 0.6)
            y, turn, wide = random.uniform(20, HEIGHT - 30), random.uniform(0, 6.28), size * random.uniform(0.6, 1.5)
            tip = (x + np.cos(turn) * wide * 1.5, y + np.sin(turn) * wide)
            sheet.stroke(smooth([(x, y), ((x + tip[0]) / 2 + 2, (y + tip[1]) / 2 - 2), tip], 10), wide, color, random.uniform(0.5, 0.95), start=0.5, end=0.2)
    return paint


def twigs(color):
    """A branch that hangs into the picture."""
    def paint(sheet, random):
        for x, y in ((0, 60), (90, 96), (170, 90)):
            for _ in range(26):
                at = (x + random.normal() * 34, y + random.normal() * 22)
                sheet.stroke([at, (at[0] + 3, at[1] + 2), (at[0] + 6, at[1] + 1)], random.uniform(7, 13), color, random.uniform(0.55, 0.95), start=0.8, end=0.6)
    return paint


def branch(sheet, _):
    sheet.stroke(smooth([(-10, 40), (70, 84), (150, 82), (236, 104)], 40), 12, things.DARK, start=1, end=0.1)
    sheet.stroke(smooth([(70, 84), (110, 120), (160, 132)], 24), 6, things.DARK, start=1, end=0.1)


PEACH, LEAF, RUST, SNOW = (np.array(color, float) for color in ((222, 150, 146), (112, 138, 92), (190, 104, 52), (250, 250, 248)))
SEASONS = {
    "spring": [branch, twigs(PEACH), fallen(PEACH, 46, 7)],
    "summer": [branch, twigs(LEAF)],
    "autumn": [branch, twigs(RUST), fallen(RUST, 34, 10)],
    "winter": [branch, fallen(SNOW, 240, 6), fallen(INK * 1.9, 26, 3)],
}


def season(name):
    """It lies over the torn paper of a place, and clear where there is nothing."""
    sheet, random = Sheet(HEIGHT, WIDTH), np.random.default_rng(len(name))
    for layer in SEASONS[name]:
        layer(sheet, random)
    picture = Picture(HEIGHT, WIDTH)
    picture.lay(*sheet.dry(0.6, seed=3))
    picture.cover *= torn()
    return picture
