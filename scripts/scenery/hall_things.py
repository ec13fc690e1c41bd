"""What the old hall keeps: its beams, a lamp, two bells, the ladle of whoever cooked there, and one night full of torches."""
import numpy as np

from ink import PAPER, smooth
from things import DARK, WOOD, around, ring

FLAME = np.array((244, 190, 104.0))


def wrapped_bell(sheet, x, y, size=1.0):
    """In an old headscarf, of which somebody has opened two corners. A goose is sewn on one of them."""
    at = around(x, y, size)
    blue = np.array((112, 128, 140.0))
    spread = np.concatenate([smooth(at(*side), 24) for side in (((-290, 0), (-170, -44), (-40, -74)), ((-40, -74), (140, -62), (318, -34)), ((318, -34), (190, 18), (70, 76)), ((70, 76), (-110, 48), (-290, 0)))])
    sheet.shape(spread, blue), sheet.stroke(np.concatenate([spread, spread[:1]]), 6 * size, DARK, start=0.9, end=0.9)
    outline = smooth(at((-78, -18), (-56, -60), (-46, -130), (-30, -170), (0, -184), (30, -170), (46, -130), (56, -60), (78, -18)), 80)
    sheet.shape(np.concatenate([outline, ring(x, y - 18 * size, 78 * size, 14 * size, 0, 0.5)]), WOOD * 0.85)
    sheet.shape(smooth(at((10, -182), (20, -100), (24, -8), (76, -18), (52, -70), (44, -134), (28, -170)), 60), WOOD * 0.6, 0.7)
    sheet.stroke(outline, 7 * size, DARK, start=0.8, end=0.8)
    sheet.stroke(ring(x, y - 18 * size, 78 * size, 14 * size, 0, 0.5), 6 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(ring(x, y - 198 * size, 13 * size, 15 * size), 6 * size, DARK, start=1, end=1)
    for turn in range(4):  # the string that keeps it quiet
        sheet.stroke(smooth(at((-62 + turn * 3, -52 - turn * 15), (0, -40 - turn * 15), (62 - turn * 3, -54 - turn * 15)), 30), 3.4 * size, PAPER, start=1, end=1)
    sheet.stroke(smooth(at((60, -54), (100, -84), (132, -56), (160, -72)), 40), 3.4 * size, PAPER, start=1, end=0.6)
    fold = smooth(at((-136, 6), (-104, -34), (-58, -48), (-20, -26), (24, -22), (66, -46), (106, -36), (130, -2), (76, 34), (-50, 32), (-136, 6)), 90)  # it still holds its foot
    sheet.shape(fold, blue * 1.14), sheet.stroke(fold, 5 * size, DARK, start=0.9, end=0.9)
    for crease in (((-84, -30), (-66, -8), (-52, 18)), ((82, -30), (64, -6), (50, 20)), ((0, -22), (4, 0), (0, 24))):
        sheet.stroke(smooth(at(*crease), 16), 4 * size, blue * 0.72, start=0.8, end=0.2)
    goose = around(x + 214 * size, y - 18 * size, size)
    sheet.stroke(smooth(goose((-46, 8), (-16, -8), (16, 2), (46, -14)), 24), 9 * size, PAPER, start=0.3, end=0.2)
    sheet.stroke(smooth(goose((-8, -4), (-16, -22), (-36, -30)), 14), 8 * size, PAPER, start=0.9, end=0.1)
