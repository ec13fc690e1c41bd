"""What the old hall keeps: its beams, a lamp, two bells, the ladle of whoever cooked there, and one night full of torches."""
import numpy as np

from ink import CINNABAR, INK, PAPER, smooth
from things import BONE, DARK, WOOD, around, ring

FLAME = np.array((244, 190, 104.0))


def lamp(sheet, x, y, size=1.0):
    """A dish of oil on a foot, and its small flame."""
    at = around(x, y, size)
    sheet.stroke(at((0, -96), (0, -50), (0, -8)), 18 * size, WOOD * 0.6, start=0.9, end=1)
    sheet.shape(ring(x, y - 4 * size, 58 * size, 12 * size), DARK)
    sheet.shape(np.concatenate([smooth(at((-78, -122), (-50, -94), (50, -94), (78, -122)), 40), ring(x, y - 122 * size, 78 * size, 13 * size, 0, 0.5)]), WOOD * 0.7)
    sheet.shape(ring(x, y - 122 * size, 70 * size, 10 * size), INK * 1.4)
    sheet.stroke(ring(x, y - 122 * size, 78 * size, 13 * size), 5 * size, DARK, start=0.9, end=0.9)
    flame = smooth(at((30, -128), (10, -164), (38, -226), (62, -162), (46, -128), (30, -128)), 60)
    sheet.shape(flame, CINNABAR + (34, 24, 0))
    sheet.shape(smooth(at((36, -130), (26, -156), (39, -192), (50, -156), (43, -130), (36, -130)), 40), FLAME)


def torches(sheet, way, count=22):
    """Down a mountain, one behind the other."""
    for i, (x, y) in enumerate(smooth(way, count)):
        size = 0.5 + 1.1 * i / count
        sheet.shape(ring(x, y, 26 * size, 26 * size), FLAME, 0.16)
        sheet.stroke([(x, y + 26 * size), (x + size, y + 12 * size), (x, y)], 5 * size, DARK, start=1, end=1)
        sheet.stroke(smooth([(x - size, y + 4 * size), (x + 5 * size, y - 8 * size), (x + 2 * size, y - 24 * size)], 12), 15 * size, CINNABAR + (34, 24, 0), start=0.8, end=0.05)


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


def ladle(sheet, x, y, size=1.0):
    """Of iron, large enough for forty-seven."""
    at = around(x, y, size)
    sheet.stroke(smooth(at((-60, -60), (60, -150), (200, -236), (290, -296)), 60), 19 * size, WOOD * 0.6, start=1, end=0.9)
    sheet.stroke(smooth(at((286, -294), (318, -316), (330, -290), (306, -276)), 24), 9 * size, DARK, start=1, end=0.8)
    sheet.shape(np.concatenate([ring(x - 130 * size, y - 62 * size, 112 * size, 26 * size, 0.5, 0), smooth(at((-18, -62), (-44, -4), (-130, 20), (-216, -4), (-242, -62)), 60)]), INK * 1.05)
    sheet.shape(ring(x - 130 * size, y - 62 * size, 102 * size, 20 * size), INK * 2)
    sheet.stroke(ring(x - 130 * size, y - 62 * size, 112 * size, 26 * size), 8 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-220, -40), (-190, -6), (-150, 6)), 20), 6 * size, BONE, 0.5, start=0.2, end=0.1)
