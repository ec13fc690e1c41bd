"""What the old hall keeps: its beams, a lamp, two bells, the ladle of whoever cooked there, and one night full of torches."""
import numpy as np

from ink import PAPER, smooth
from things import DARK, WOOD, around, ring

FLAME = np.array((244, 190, 104.0))


def wrapped_bell(sheet, x, y, size=1.0):
    """In an old headscarf, of which somebody has opened two corners. A goose is sewn on one of them."""
    at = around(x, y, size)
    cloth = smooth(at((-300, 4), (-210, -34), (-90, -26), (40, -40), (190, -30), (310, 0), (180, 22), (0, 16), (-170, 24), (-300, 4)), 110)
    sheet.shape(cloth, np.array((112, 128, 140.0)))
    sheet.stroke(cloth, 6 * size, DARK, start=0.9, end=0.9)
    outline = smooth(at((-78, -18), (-56, -60), (-46, -130), (-30, -170), (0, -184), (30, -170), (46, -130), (56, -60), (78, -18)), 80)
    sheet.shape(np.concatenate([outline, ring(x, y - 18 * size, 78 * size, 14 * size, 0, 0.5)]), WOOD * 0.85)
    sheet.shape(smooth(at((10, -182), (20, -100), (24, -8), (76, -18), (52, -70), (44, -134), (28, -170)), 60), WOOD * 0.6, 0.7)
    sheet.stroke(outline, 7 * size, DARK, start=0.8, end=0.8)
    sheet.stroke(ring(x, y - 18 * size, 78 * size, 14 * size, 0, 0.5), 6 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(ring(x, y - 198 * size, 13 * size, 15 * size), 6 * size, DARK, start=1, end=1)
    for turn in range(4):  # the string that keeps it quiet
        sheet.stroke(smooth(at((-62 + turn * 3, -52 - turn * 15), (0, -40 - turn * 15), (62 - turn * 3, -54 - turn * 15)), 30), 3.4 * size, PAPER, start=1, end=1)
    sheet.stroke(smooth(at((60, -54), (110, -70), (150, -34), (196, -46)), 40), 3.4 * size, PAPER, start=1, end=0.6)
    goose = around(x + 222 * size, y - 8 * size, size)
    sheet.stroke(smooth(goose((-34, 2), (-8, -12), (14, -2), (34, -12)), 24), 7 * size, PAPER, start=0.3, end=0.2)
    sheet.stroke(smooth(goose((-6, -6), (-14, -20), (-28, -24)), 14), 6 * size, PAPER, start=0.9, end=0.1)
