"""What good years and bad ones leave in the courtyard. Each stands on a picture of its own, and comes and goes with them."""
import numpy as np

from building import BAMBOO, DARK, PALE, STRAW, line, outlined, round_thing, shade
from houses import BOARD, FRUIT, PLANK, coin, strung
from ink import CINNABAR, INK, smooth

SKIN, HAM = (238, 208, 178), (158, 74, 56)


def face(sheet, x, y, size, looks=0.0):
    round_thing(sheet, x, y, 15 * size, 15 * size, SKIN)
    for side in (-1, 1):
        line(sheet, [(x + (side * 5 + looks) * size, y + 1 * size), (x + (side * 5 + looks) * size, y + 4 * size)], 3.2 * size)
    line(sheet, [(x + (looks - 3) * size, y + 9 * size), (x + looks * size, y + 10.5 * size), (x + (looks + 3) * size, y + 9 * size)], 1.8 * size)


def pupil(sheet, x, hem, color, buns, looks):
    """Half as tall as anybody else, and never where he should be."""
    for side in (-6, 6):
        line(sheet, [(x + side, hem - 4), (x + side * 1.2, hem + 13), (x + side * 1.4, hem + 25)], 9, INK * 1.5)
        line(sheet, [(x + side * 1.4 - 3, hem + 27), (x + side * 1.4 + 4, hem + 27)], 7, DARK)
    body = smooth([(x - 9, hem - 40), (x - 17, hem - 16), (x - 18, hem + 5), (x, hem + 8), (x + 18, hem + 5), (x + 17, hem - 16), (x + 9, hem - 40), (x - 9, hem - 40)], 50)
    sheet.shape(body, color)
    sheet.stroke(body, 2.4, DARK, start=0.9, end=0.9)
    line(sheet, [(x - 7, hem - 39), (x + 1, hem - 29), (x + 7, hem - 39)], 3, PALE)
    line(sheet, [(x - 16, hem - 14), (x, hem - 11), (x + 16, hem - 14)], 4, DARK)
    face(sheet, x, hem - 53, 1, looks)
    hair = smooth([(x - 16, hem - 52), (x - 13, hem - 67), (x, hem - 71), (x + 13, hem - 67), (x + 16, hem - 52), (x + 8, hem - 61), (x - 8, hem - 61), (x - 16, hem - 52)], 50)
    sheet.shape(hair, DARK)
    for place in buns:
        round_thing(sheet, x + place, hem - 71, 6, 6, DARK)
        line(sheet, [(x + place * 0.8 - 4, hem - 66), (x + place * 0.8 + 4, hem - 66)], 2.6, CINNABAR)


def pupils(sheet):
    """The free school is down in the valley. After lessons they come up to see who falls over."""
    for x, color, buns, looks in ((30, (122, 146, 158), (-11, 11), 3), (82, (196, 148, 92), (0,), 4), (140, (148, 112, 124), (-11, 11), -4)):
        pupil(sheet, x, 90, color, buns, looks)
    outlined(sheet, [(70, 71), (94, 71), (97, 83), (67, 83)], PALE, 2)  # a copybook
    line(sheet, [(82, 71), (82, 83)], 1.6)
    for x in (74, 88):
        line(sheet, [(x - 2, 76), (x + 3, 76)], 2), line(sheet, [(x - 2, 79), (x + 3, 79)], 2)


def larder(sheet):
    """Along the wall, where the sun reaches it and the cats don't."""
    line(sheet, [(2, 9), (48, 14), (96, 15), (140, 13), (186, 8)], 3, BOARD)
    strung(sheet, 12, 34, 13, (CINNABAR, FRUIT), 6)
    for x, size in ((54, 1.0), (84, 0.86)):
        ham = smooth([(x, 18), (x - 5 * size, 32), (x - 14 * size, 50), (x - 10 * size, 72 * size), (x + 4 * size, 76 * size), (x + 14 * size, 62 * size), (x + 8 * size, 38), (x, 18)], 60)
        sheet.shape(ham, HAM)
        sheet.stroke(ham, 2.4, DARK, start=0.9, end=0.9)
        line(sheet, [(x - 7 * size, 50), (x - 4 * size, 66 * size)], 3.6, (222, 176, 150))
    for x in (108, 122):  # fish, one of them already tasted
        fish = smooth([(x, 18), (x - 7, 34), (x - 5, 52), (x, 60), (x + 5, 52), (x + 7, 34), (x, 18)], 50)
        sheet.shape(fish, (168, 174, 166))
        sheet.stroke(fish, 2, DARK, start=0.9, end=0.9)
        outlined(sheet, [(x, 58), (x - 7, 70), (x + 7, 70)], (148, 154, 148), 1.8)
    strung(sheet, 142, 164, 13, ((228, 182, 84),), 7)
    strung(sheet, 166, 184, 11, (PALE,), 6)


def tally(sheet):
    """A stroke for each liang that is owed, five to a sign. The last sign isn't finished yet."""
    signs = [(column, row) for row in range(3) for column in range(6)]
    random = np.random.default_rng(5)
    for number, (column, row) in enumerate(signs):
        x, y = 12 + 27 * column + random.uniform(-2, 2), 10 + 27 * row + random.uniform(-2, 2)
        strokes = [((0, 0), (18, -1)), ((9, 0), (9, 18)), ((9, 9), (17, 8)), ((3, 9), (3, 18)), ((-1, 19), (20, 18))]
        for start, end in strokes[:2 if number == len(signs) - 1 else 5]:
            line(sheet, [(x + start[0], y + start[1]), (x + end[0], y + end[1])], 2.8, INK * 1.3, 0.82)


def jars(sheet):
    """Empty, and in a row. When it rains they play."""
    for i, x in enumerate((20, 54, 88, 124, 158)):
        size = (1, 0.84, 1.06, 0.9, 1)[i]
        shade(sheet, x, 53, 19)
        jar = smooth([(x - 8 * size, 53 - 40 * size), (x - 17 * size, 53 - 27 * size), (x - 13 * size, 51), (x, 54), (x + 13 * size, 51), (x + 17 * size, 53 - 27 * size), (x + 8 * size, 53 - 40 * size), (x - 8 * size, 53 - 40 * size)], 60)
        sheet.shape(jar, (128, 84, 58))
        sheet.stroke(jar, 2.4, DARK, start=0.9, end=0.9)
        round_thing(sheet, x, 53 - 41 * size, 8 * size, 3 * size, DARK)
        outlined(sheet, [(x, 53 - 31 * size), (x + 9 * size, 53 - 22 * size), (x, 53 - 13 * size), (x - 9 * size, 53 - 22 * size)], CINNABAR, 1.6)


def medicine(sheet):
    """A chest at the gate, for whoever needs it. Somebody has left spring onions."""
    shade(sheet, 60, 112, 56)
    outlined(sheet, [(12, 44), (108, 44), (108, 108), (12, 108)], PLANK, 3)
    outlined(sheet, [(6, 36), (114, 36), (114, 46), (6, 46)], BOARD, 2.6)
    for x in range(3):
        for y in range(3):
            left, top = 17 + 30 * x, 51 + 18 * y
            outlined(sheet, [(left, top), (left + 26, top), (left + 26, top + 14), (left, top + 14)], (178, 132, 86), 1.8)
            round_thing(sheet, left + 13, top + 7, 2.4, 2.4, (206, 164, 86))
    for i in range(4):
        stalk = smooth([(24 + 4 * i, 33 - 4 * i), (56, 27 - 2.5 * i), (92 + 3 * i, 28 - 8 * i)], 30)
        sheet.stroke(stalk, 7.5, DARK, start=0.9, end=0.3)
        sheet.stroke(stalk, 4.6, (124, 150, 84), start=0.9, end=0.2)
        sheet.stroke(stalk[:9], 5, PALE, start=0.9, end=0.9)
    line(sheet, [(52, 35), (54, 16)], 4.5, STRAW)


def creditor(sheet):
    """The clerk of the rice shop has brought his own bench, and has time."""
    shade(sheet, 62, 156, 54)
    for x in (22, 98):
        line(sheet, [(x, 122), (x + (4 if x > 60 else -4), 154)], 7, BOARD)
    outlined(sheet, [(8, 114), (112, 114), (112, 123), (8, 123)], PLANK, 2.4)
    for x in (44, 72):
        line(sheet, [(x, 112), (x - 4, 132), (x - 4, 150)], 15, INK * 1.6)
        line(sheet, [(x - 14, 153), (x + 2, 153)], 8, DARK)
    robe = smooth([(46, 58), (34, 84), (30, 118), (58, 126), (88, 118), (84, 84), (72, 58), (46, 58)], 60)
    sheet.shape(robe, (140, 126, 92))
    sheet.stroke(robe, 2.8, DARK, start=0.9, end=0.9)
    line(sheet, [(50, 59), (60, 74), (69, 59)], 4, PALE)
    outlined(sheet, [(42, 86), (76, 86), (82, 120), (36, 120)], PALE, 2)
    coin(sheet, 59, 109, 7)
    for way in ([(40, 70), (33, 82), (40, 92), (68, 92)], [(78, 70), (85, 82), (78, 90), (48, 86)]):  # his arms are crossed
        sleeve = smooth(way, 40)
        sheet.stroke(sleeve, 16, DARK, start=0.9, end=0.9)
        sheet.stroke(sleeve, 11.5, (160, 144, 106), start=0.9, end=0.9)
    face(sheet, 59, 40, 1.25, -4)
    cap = smooth([(39, 33), (42, 17), (59, 11), (76, 17), (79, 33), (59, 28), (39, 33)], 50)
    sheet.shape(cap, BAMBOO)
    sheet.stroke(cap, 2.4, DARK, start=0.9, end=0.9)
    line(sheet, [(48, 36), (55, 38)], 2.6), line(sheet, [(62, 37), (69, 34)], 2.6)


def doorkeeper(sheet):
    """Whoever goes in or out has to step over him. One eye is open."""
    coat, pale = (206, 158, 96), (236, 212, 170)
    shade(sheet, 66, 62, 56)
    tail = smooth([(112, 50), (124, 40), (120, 28), (110, 30)], 40)
    sheet.stroke(tail, 12, DARK, start=0.9, end=0.6)
    sheet.stroke(tail, 7.5, coat, start=0.9, end=0.6)
    body = smooth([(40, 60), (38, 40), (58, 27), (84, 26), (108, 38), (116, 58), (100, 64), (60, 64), (40, 60)], 70)
    sheet.shape(body, coat)
    sheet.stroke(body, 2.6, DARK, start=0.9, end=0.9)
    line(sheet, [(84, 62), (88, 48), (100, 44)], 2.4)
    for x in (14, 26):  # the paws on which he rests his chin
        paw = smooth([(50, 58), (x + 10, 56), (x, 60), (x + 4, 66), (50, 66)], 40)
        sheet.shape(paw, pale)
        sheet.stroke(paw, 2.2, DARK, start=0.9, end=0.9)
    head = smooth([(8, 52), (14, 42), (24, 34), (36, 30), (50, 36), (52, 50), (42, 58), (22, 59), (8, 52)], 70)
    sheet.shape(head, coat)
    sheet.stroke(head, 2.6, DARK, start=0.9, end=0.9)
    round_thing(sheet, 9, 49, 4, 3.4, DARK)
    line(sheet, [(24, 43), (29, 42)], 3)
    ear = smooth([(38, 30), (50, 32), (56, 46), (46, 50), (40, 40), (38, 30)], 40)
    sheet.shape(ear, (150, 104, 60))
    sheet.stroke(ear, 2.2, DARK, start=0.9, end=0.9)


def lantern(sheet):
    """For New Year and the harvest moon. Whoever climbed up to hang it came down for a larger hammer."""
    x, y = 42, 66
    line(sheet, [(x, 2), (x, 26)], 3, BOARD)
    round_thing(sheet, x, y, 36, 32, CINNABAR + (20, 10, 4))
    for bend in (-24, -9, 9, 24):
        line(sheet, smooth([(x + bend * 0.35, y - 31), (x + bend, y), (x + bend * 0.35, y + 31)], 24), 2, (132, 34, 24))
    for edge in (y - 33, y + 33):
        outlined(sheet, [(x - 13, edge - 4), (x + 13, edge - 4), (x + 13, edge + 4), (x - 13, edge + 4)], (206, 164, 88), 1.8)
    line(sheet, [(x, y + 37), (x, y + 48)], 2.4, (206, 164, 88))
    for side in (-5, 0, 5):
        line(sheet, [(x, y + 48), (x + side, y + 66)], 2.6, CINNABAR)


def lion(sheet):
    """From the merchants of the town, who owe nobody but don't say no. It smiles at whoever comes up the steps."""
    stone, dark = (176, 170, 156), (132, 126, 114)
    shade(sheet, 50, 128, 42)
    outlined(sheet, [(14, 100), (86, 100), (90, 128), (10, 128)], (160, 154, 140), 2.6)
    line(sheet, [(16, 110), (84, 110)], 2, dark)
    tail = smooth([(78, 94), (94, 82), (90, 62), (80, 66)], 40)
    sheet.stroke(tail, 12, DARK, start=0.9, end=0.8)
    sheet.stroke(tail, 8, stone, start=0.9, end=0.8)
    body = smooth([(30, 100), (26, 74), (34, 52), (60, 46), (78, 62), (84, 100), (30, 100)], 70)
    sheet.shape(body, stone)
    sheet.stroke(body, 2.6, DARK, start=0.9, end=0.9)
    for x in (32, 48):
        leg = smooth([(x, 66), (x - 2, 84), (x - 3, 98)], 30)
        sheet.stroke(leg, 17, DARK, start=0.9, end=0.9)
        sheet.stroke(leg, 12.5, stone, start=0.9, end=0.9)
        line(sheet, [(x - 9, 99), (x + 3, 99)], 2, dark)
    round_thing(sheet, 26, 92, 9, 9, (196, 160, 96))  # his ball
    for x, y in ((22, 16), (38, 8), (56, 10), (68, 22), (72, 38), (66, 52), (18, 32)):  # his mane was done by a hairdresser
        round_thing(sheet, x, y, 10, 10, dark)
    round_thing(sheet, 42, 34, 25, 23, stone)
    round_thing(sheet, 33, 44, 14, 9, (192, 186, 172))
    round_thing(sheet, 29, 38, 5, 3.6, DARK)
    for x in (27, 46):
        round_thing(sheet, x, 29, 4.6, 4.6, PALE)
        round_thing(sheet, x - 1, 30, 2.2, 2.2, DARK)
        line(sheet, [(x - 7, 21), (x + 5, 20)], 3)
    line(sheet, smooth([(20, 46), (32, 52), (48, 44)], 20), 2.4)
    line(sheet, smooth([(20, 68), (40, 74), (62, 64)], 20), 4, CINNABAR)
    round_thing(sheet, 40, 77, 5, 5, (206, 164, 86))


THINGS = {"pupils": (172, 122), "larder": (190, 84), "tally": (174, 90), "jars": (178, 60), "medicine": (120, 120), "creditor": (120, 164),
          "doorkeeper": (132, 74), "lantern": (84, 136), "lion": (104, 136)}
