"""Somebody on the road, seen from the side and made of parts, so that he can walk, strike and wear any colour."""
import numpy as np

from ink import INK, smooth

DARK = INK * 0.8
SKIN, CLOTH, STEEL = (236, 211, 184), (244, 238, 226), (198, 200, 198)
WIDTH, HEIGHT, FEET = 300, 270, 222  # of every part; the feet stand in the middle
SHIFT = (40, 30)  # of all places below, so that a raised sword has room


def outlined(sheet, points, color, line=2.6):
    sheet.shape(points, color)
    sheet.stroke(np.concatenate([points, points[:1]]), line, DARK, start=0.8, end=0.6)


def shadow(sheet):
    for grow in np.linspace(1, 0.3, 9):
        turn = np.linspace(0, 2 * np.pi, 40)
        sheet.shape(np.stack([110 + 44 * grow * np.cos(turn), FEET - 2 + 13 * grow * np.sin(turn)], 1), DARK, 0.055)


def legs(sheet, turn):
    """`turn` is how far the stride has come, from 0 to 1; None stands."""
    for side in (0.5, 0):
        phase = 2 * np.pi * ((turn or 0) + side)
        ahead, lift = (np.sin(phase) * 27, max(0, np.cos(phase)) * 13) if turn is not None else (13 * (side * 4 - 1), 0)
        hip, foot = (110, 166), (110 + ahead, FEET - 7 - lift)
        knee = ((hip[0] + foot[0]) / 2 + 7 + 0.4 * lift, (hip[1] + foot[1]) / 2 - 0.4 * lift)
        sheet.stroke(smooth([hip, knee, foot], 24), 17, DARK if side else INK * 1.25, start=1, end=0.65)
        sheet.stroke([(foot[0] - 6, foot[1] + 3), (foot[0] + 3, foot[1] + 3), (foot[0] + 13, foot[1] + 4)], 10, DARK, start=1, end=0.7)


def robe(sheet, sway):
    """White, so that a tint can give it any colour."""
    hem = lambda x, y: (x - sway, y)
    front = smooth([(122, 92), (130, 124), hem(136, 160), hem(143, 192)], 24)
    below = smooth([hem(143, 192), hem(112, 198), hem(76, 190)], 20)
    back = smooth([hem(76, 190), hem(88, 156), (93, 122), (96, 94), (109, 87), (122, 92)], 34)
    outlined(sheet, np.concatenate([front, below, back]), CLOTH)
    sheet.stroke(smooth([(118, 92), (107, 118), (112, 136)], 16), 2.2, DARK, start=1, end=0.3)
    for x in (100, 122):
        sheet.stroke(smooth([(x, 146), hem(x + (x - 110) * 0.5, 168), hem(x + (x - 110), 188)], 16), 2, DARK, 0.6, start=0.7, end=0.1)
    sheet.stroke(smooth([(90, 133), (110, 138), (133, 132)], 18), 9, INK, start=0.9, end=0.9)
    sheet.stroke(smooth([(96, 136), (88 - sway, 152), (84 - 2 * sway, 172)], 20), 5, INK, start=1, end=0.3)


def head(sheet):
    sheet.stroke([(110, 92), (111, 86), (112, 80)], 13, SKIN, start=1, end=1)
    face = smooth([(98, 60), (100, 44), (116, 40), (130, 50), (134, 64), (129, 78), (116, 84), (103, 76), (98, 60)], 50)
    outlined(sheet, face, SKIN, 2.2)
    sheet.shape(smooth([(134, 53), (118, 57), (112, 66), (106, 80), (94, 76), (88, 56), (98, 36), (118, 30), (133, 40), (134, 53)], 50), DARK)
    sheet.shape(smooth([(100, 34), (92, 22), (102, 13), (114, 20), (110, 33), (100, 34)], 34), DARK)
    sheet.stroke([(122, 63), (125, 63.5), (128, 63)], 3, DARK, start=1, end=0.8)
    sheet.stroke([(120, 57), (125, 55), (130, 57)], 2, DARK, start=0.6, end=0.3)


def hat(sheet):
    """In place of the hair: woven of straw."""
    head(sheet)
    brim = smooth([(64, 58), (90, 40), (111, 16), (132, 38), (158, 54), (112, 60), (64, 58)], 60)
    outlined(sheet, brim, (214, 190, 142))
    for x in (82, 97, 112, 127, 142):
        sheet.stroke([(111, 19), ((111 + x) / 2, 38), (x, 56)], 1.4, DARK, 0.6, start=0.5, end=0.5)


def sword(sheet, hand, point):
    way = np.array(point, float) - hand
    way /= np.hypot(*way)
    tip, hilt = hand + way * 82, hand - way * 13
    side = np.array([-way[1], way[0]])
    outlined(sheet, np.array([hand + side * 3, tip - way * 8 + side * 2.6, tip, tip - way * 8 - side * 2.6, hand - side * 3]), STEEL, 1.8)
    sheet.stroke([hilt, hand - way * 5, hand], 6, INK, start=1, end=1)
    sheet.stroke([hand + side * 9, hand + way * 2, hand - side * 9], 4, INK, start=0.8, end=0.8)
    sheet.stroke([np.array(hand) - way * 5, np.array(hand), np.array(hand) + way * 3], 10, SKIN, start=1, end=1)


def sleeve(sheet, hand, _):
    shoulder = np.array((109, 102))
    wrist = hand + (shoulder - hand) * 0.1
    elbow = (shoulder + wrist) / 2 + (-5, 9)
    way = smooth([shoulder, elbow, wrist], 24)
    sheet.stroke(way, 23, DARK, start=0.9, end=0.8)
    sheet.stroke(way, 18, CLOTH, start=0.9, end=0.8)


CARRIED = [((122, 146), (60, 176)), ((128, 143), (66, 180)), ((132, 139), (72, 184)), ((126, 144), (62, 178))]
STRUCK = [((96, 74), (40, 30)), ((122, 60), (130, -40)), ((150, 92), (230, 64)), ((148, 128), (226, 170)), ((134, 140), (190, 190))]
