"""What lives among the mountains: boats, birds, trees without leaves, people under straw hats, and what they leave."""
import numpy as np

from gate import limb
from ink import CINNABAR, INK, smooth

DARK = INK * 0.75


def boat(sheet, x, y, size=1.0):
    """Seen from the side, with somebody who pushes it along."""
    at = lambda dx, dy: (x + dx * size, y + dy * size)
    hull = np.concatenate([smooth([at(-74, -12), at(-40, 3), at(0, 7), at(44, 3), at(80, -16)], 40),
                           smooth([at(80, -16), at(40, -6), at(0, -3), at(-40, -6), at(-74, -12)], 40)])
    sheet.shape(hull, DARK)
    sheet.shape(np.concatenate([smooth([at(-22, -5), at(-16, -24), at(6, -31), at(28, -24), at(34, -5)], 40)]), INK * 1.6, 0.95)
    for dx in range(-14, 30, 7):
        sheet.stroke(smooth([at(dx, -27), at(dx + 3, -15), at(dx + 4, -4)], 12), 1.4 * size, DARK, 0.8)
    walker(sheet, *at(-52, -9), size * 0.62, staff=False)
    sheet.stroke(smooth([at(-36, -46), at(-66, -8), at(-84, 16)], 20), 2 * size, DARK, start=0.8, end=0.6)
    for i, half in enumerate((92, 64, 34)):  # how it moves the water
        sheet.stroke(smooth([at(-half, 11 + 7 * i), at(0, 13 + 7 * i), at(half, 11 + 7 * i)], 30), 1.6 * size, INK, 0.45, start=0.1)


def walker(sheet, x, y, size=1.0, staff=True):
    """Seen from behind: a straw hat, a cloak in the wind, a sword across the back."""
    at = lambda dx, dy: (x + dx * size, y + dy * size)
    sheet.stroke(smooth([at(-4, -20), at(-6, -8), at(-6, 0)], 10), 6 * size, DARK, start=1, end=0.7)
    sheet.stroke(smooth([at(5, -20), at(8, -8), at(8, 0)], 10), 6 * size, DARK, start=1, end=0.7)
    sheet.shape(np.concatenate([smooth([at(-6, -62), at(-15, -40), at(-14, -14)], 20), smooth([at(-14, -14), at(0, -16), at(12, -13)], 16),
                                smooth([at(12, -13), at(34, -19), at(46, -27), at(27, -38), at(13, -48), at(7, -62)], 30)]), DARK)
    sheet.stroke(smooth([at(6, -57), at(24, -55), at(44, -61), at(58, -56)], 24), 4.6 * size, CINNABAR, start=1, end=0.2)
    sheet.shape(smooth([at(-23, -59), at(-9, -70), at(0, -79), at(9, -70), at(23, -59), at(0, -55), at(-23, -59)], 50), DARK)
    if staff:
        sheet.stroke([at(-22, -64), at(-1, -44), at(20, -24)], 3.2 * size, DARK, start=0.9, end=0.6)
        sheet.stroke([at(-18, -55), at(-15, -58), at(-12, -61)], 2.6 * size, DARK, start=1, end=1)


def birds(sheet, places, color=DARK):
    """Each: x, y, size, and how high its wings are."""
    for x, y, size, lift in places:
        for side in (-1, 1):
            sheet.stroke(smooth([(x, y), (x + side * 8 * size, y - (2 + 6 * lift) * size), (x + side * 20 * size, y - 2 * lift * size)], 16),
                         3.6 * size, color, start=1, end=0.1)
        sheet.stroke([(x - size, y - size), (x, y + 2 * size), (x + size, y + 5 * size)], 3 * size, color)


def bare_tree(sheet, x, y, size, random, lean=0.0, depth=5):
    """Every branch parts into thinner ones."""
    def grow(x, y, angle, length, thick, left):
        bend = random.normal() * 0.35
        middle = (x + np.cos(angle + bend) * length * 0.5, y + np.sin(angle + bend) * length * 0.5)
        end = (x + np.cos(angle) * length, y + np.sin(angle) * length)
        limb(sheet, [(x, y), middle, end], thick, max(0.8, thick * 0.62), random)
        if left:
            for turn in (-0.5, 0.45) if left > 1 else (-0.4, 0.1, 0.5):
                grow(*end, angle + turn * random.uniform(0.6, 1.5), length * random.uniform(0.62, 0.84), thick * 0.62, left - 1)
    grow(x, y, -np.pi / 2 + lean, 70 * size, 15 * size, depth)


def planted_sword(sheet, x, ground, size=1.0):
    """Point down in the earth, and a cloth that somebody has tied to its hilt."""
    at = lambda dx, dy: (x + dx * size, ground + dy * size)
    sheet.shape([at(-7, -206), at(7, -206), at(6, 4), at(-5, 4)], (214, 206, 192))
    sheet.shape([at(0, -206), at(7, -206), at(6, 4), at(0, 4)], (120, 111, 101))
    sheet.stroke([at(-7, -206), at(-6, -100), at(-5, 4)], 2 * size, DARK, start=1, end=1)
    sheet.stroke([at(7, -206), at(6.5, -100), at(6, 4)], 2 * size, DARK, start=1, end=1)
    sheet.stroke(smooth([at(-27, -204), at(-14, -213), at(0, -209), at(14, -213), at(27, -204)], 30), 9 * size, DARK, start=0.7, end=0.7)
    sheet.stroke([at(0, -212), at(0, -240), at(0, -268)], 9 * size, DARK, start=1, end=1)
    for dy in range(-262, -216, 8):
        sheet.stroke([at(-5, dy), at(0, dy + 3), at(5, dy + 1)], 1.6 * size, (158, 145, 128), start=1, end=1)
    sheet.shape(smooth([at(-7, -268), at(0, -281), at(7, -268), at(-7, -268)], 30), DARK)
    for way in ([(2, -216), (34, -196), (62, -214), (104, -188), (128, -196)], [(2, -214), (26, -182), (52, -178), (84, -150), (98, -152)]):
        sheet.stroke(smooth([at(*point) for point in way], 50), 12 * size, CINNABAR, start=0.5, end=0.25)


def grass(sheet, random, places, height=34, wind=0.5, color=DARK):
    for x, y in places:
        tall = height * random.uniform(0.4, 1.2)
        sheet.stroke(smooth([(x, y), (x + wind * tall * 0.3, y - tall * 0.6), (x + wind * tall * random.uniform(0.8, 1.6), y - tall)], 12),
                     random.uniform(1.2, 2.8), color, random.uniform(0.4, 0.95), start=1, end=0.05)
