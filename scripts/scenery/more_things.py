"""What people of the valley have and meet: animals, wares, walls and water."""
import numpy as np

from ink import CINNABAR, INK, PAPER, smooth
from letters import columns
from things import BONE, DARK, GREEN, WOOD, around

STONE = np.array((168, 162, 150.0))


def blot(sheet, x, y, wide, high, color=DARK, lean=0.0):
    turn = np.linspace(0, 2 * np.pi, 60)
    dx, dy = wide * np.cos(turn), high * np.sin(turn)
    sheet.shape(np.stack([x + dx * np.cos(lean) - dy * np.sin(lean), y + dx * np.sin(lean) + dy * np.cos(lean)], 1), color)


def cabbages(sheet, x, y, count=3, size=1.0):
    for i in range(count):
        at = around(x + i * 92 * size, y, size)
        for side in (-1, 1, 0):
            sheet.stroke(smooth(at((0, 0), (side * 30, -34), (side * 22, -62)), 20), 42 * size, GREEN * (1.25 - 0.2 * abs(side)), start=0.5, end=0.35)
        sheet.stroke(smooth(at((0, -2), (2, -30), (0, -52)), 14), 9 * size, PAPER, start=1, end=0.1)


def board(sheet, x, y, size=1.0, stones=True):
    at = around(x, y, size)
    left, right = np.array(at((-250, -150), (-310, 100))), np.array(at((250, -150), (310, 100)))
    sheet.shape([left[0], right[0], right[1], left[1]], WOOD * 1.35)
    for i in range(10):
        t = i / 9
        sheet.stroke([tuple(left[0] + (left[1] - left[0]) * t), tuple((left[0] + right[0]) / 2 + ((left[1] + right[1]) - (left[0] + right[0])) / 2 * t), tuple(right[0] + (right[1] - right[0]) * t)], 3 * size, DARK, 0.7, start=1, end=1)
        top, foot = left[0] + (right[0] - left[0]) * t, left[1] + (right[1] - left[1]) * t
        sheet.stroke([tuple(top), tuple((top + foot) / 2), tuple(foot)], 3 * size, DARK, 0.7, start=1, end=1)
    sheet.stroke(at((-312, 104), (0, 108), (312, 104)), 18 * size, WOOD * 0.6, start=1, end=1)
    for row, column, color in ((2, 3, DARK), (3, 3, PAPER), (3, 4, DARK), (4, 4, PAPER), (4, 5, DARK), (5, 4, DARK), (5, 5, PAPER), (6, 6, PAPER), (3, 6, DARK), (2, 5, PAPER)) if stones else ():
        t, u = row / 9, column / 9
        a, b = left[0] + (left[1] - left[0]) * t, right[0] + (right[1] - right[0]) * t
        px, py = a + (b - a) * u
        blot(sheet, px, py - 3 * size, 22 * size, 13 * size, DARK)
        blot(sheet, px, py - 5 * size, 20 * size, 11 * size, color)


def war_board(sheet, x, y, size=1.0):
    """Eight files and a river, red below and black above."""
    at = around(x, y, size)
    place = lambda file, rank: at(((file - 4) * (58 + 4.4 * rank), -150 + 27 * rank))[0]
    sheet.shape(at((-270, -172), (270, -172), (434, 116), (-434, 116)), WOOD * 1.35), sheet.stroke(at((-434, 120), (0, 124), (434, 120)), 18 * size, WOOD * 0.6, start=1, end=1)
    lines = [((0, rank), (8, rank)) for rank in range(10)] + [((file, first), (file, last)) for file in range(9) for first, last in ((0, 4), (5, 9))]
    for a, b in lines + [((3, 0), (5, 2)), ((5, 0), (3, 2)), ((3, 7), (5, 9)), ((5, 7), (3, 9))]:
        (ax, ay), (bx, by) = place(*a), place(*b)
        sheet.stroke([(ax, ay), ((ax + bx) / 2, (ay + by) / 2), (bx, by)], 3 * size, DARK, 0.7, start=1, end=1)
    for file, rank, word in ((4, 0, "将"), (3, 1, "士"), (7, 3, "马"), (1, 5, "卒"), (4, 9, "帅"), (2, 7, "炮"), (6, 6, "兵"), (8, 8, "车")):
        (px, py), color = place(file, rank), CINNABAR if rank > 5 else DARK
        blot(sheet, px, py + 3 * size, 35 * size, 25 * size, DARK), blot(sheet, px, py - 4 * size, 33 * size, 23 * size, (240, 222, 180))
        columns(sheet, word, px, py - 4 * size, 36 * size, color)


def umbrella(sheet, x, y, size=1.0, color=CINNABAR):
    at = around(x, y, size)
    edge = [(-220, 0), (-150, 26), (-76, 10), (0, 32), (76, 10), (150, 26), (220, 0)]
    dome = smooth(at((-220, 0), (-160, -96), (0, -150), (160, -96), (220, 0)), 80)
    sheet.shape(np.concatenate([dome, smooth(at(*edge[::-1]), 60)]), color)
    for dx in (-150, -76, 0, 76, 150):
        sheet.stroke(smooth(at((0, -150), (dx * 0.7, -96), (dx, 18)), 24), 4 * size, DARK, 0.6, start=1, end=1)
    sheet.stroke(dome, 7 * size, DARK, start=0.7, end=0.7)
    sheet.stroke(smooth(at(*edge), 60), 6 * size, DARK, start=0.7, end=0.7)
    sheet.stroke(at((0, 28), (2, 130), (0, 230)), 10 * size, WOOD * 0.7, start=1, end=1)
    sheet.stroke(at((0, -150), (0, -162), (0, -178)), 10 * size, DARK, start=1, end=1)


def cloth_and_ruler(sheet, x, y, size=1.0):
    at = around(x, y, size)
    for i, color in enumerate(((96, 118, 138), CINNABAR, (168, 140, 92))):
        dy = -i * 66
        sheet.shape(at((-210 + i * 16, dy - 56), (200 - i * 10, dy - 56), (200 - i * 10, dy), (-210 + i * 16, dy)), np.array(color, float))
        sheet.stroke(at((-210 + i * 16, dy), (0, dy + 2), (200 - i * 10, dy)), 6 * size, DARK, start=1, end=1)
        blot(sheet, x + (200 - i * 10) * size, y + (dy - 28) * size, 17 * size, 29 * size, np.array(color, float) * 0.7)
    sheet.stroke(at((-300, 40), (0, 22), (300, 4)), 34 * size, WOOD * 1.3, start=1, end=1)
    for i in range(13):
        sheet.stroke(at((-276 + i * 46, 26 - i * 2.7), (-276 + i * 46, 34 - i * 2.7), (-275 + i * 46, (46 if i % 3 else 54) - i * 2.7)), 4 * size, DARK, start=1, end=1)


def lanterns(sheet, x, y, size=1.0, count=5, strips=(), out=()):  # out: whose have gone out
    at = around(x, y, size)
    sheet.stroke(smooth(at((-400, -30), (0, 30), (400, -30)), 80), 5 * size, DARK, start=1, end=1)
    for i in range(count):
        dx = -330 + 660 * i / (count - 1) if count > 1 else 0
        dy = 30 - 60 * (dx / 400) ** 2
        px, py = x + dx * size, y + (dy + 62) * size
        sheet.stroke([(px, y + (dy + 2) * size), (px, py - 56 * size), (px, py - 44 * size)], 4 * size, DARK, start=1, end=1)
        blot(sheet, px, py, 46 * size, 44 * size, (96, 84, 88) if strips and strips[i] in out else CINNABAR + (30, 20, 10))
        for w in (-24, 0, 24):
            sheet.stroke(smooth([(px + w * 0.3 * size, py - 43 * size), (px + w * size, py), (px + w * 0.3 * size, py + 43 * size)], 20), 3 * size, DARK, 0.6)
        for d in (-46, 46):
            sheet.stroke([(px - 20 * size, py + d * size), (px, py + d * size), (px + 20 * size, py + d * size)], 9 * size, DARK, start=1, end=1)
        if strips:  # one for each, with the words on it
            sheet.shape([(px - 13 * size, py + 62 * size), (px + 13 * size, py + 62 * size), (px + 14 * size, py + 168 * size), (px - 12 * size, py + 170 * size)], PAPER + 6)
            columns(sheet, strips[i], px, py + (84 if len(strips[i]) > 2 else 98) * size, 26 * size, DARK)
        else:
            sheet.stroke(smooth([(px, py + 50 * size), (px + 3 * size, py + 74 * size), (px, py + 96 * size)], 12), 7 * size, CINNABAR, start=1, end=0.2)


def bird_on_branch(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.stroke(smooth(at((-420, 60), (-160, 26), (120, 40), (420, -10)), 80), 20 * size, DARK, start=1, end=0.2)
    sheet.stroke(smooth(at((140, 36), (220, -30), (300, -50)), 30), 10 * size, DARK, start=1, end=0.1)
    blot(sheet, x, y - 60 * size, 74 * size, 42 * size, INK * 0.9, -0.5)
    blot(sheet, x + 62 * size, y - 112 * size, 29 * size, 27 * size, INK * 0.9)
    sheet.stroke(smooth(at((-50, -36), (-110, 10), (-160, 60)), 30), 30 * size, DARK, start=1, end=0.3)
    sheet.stroke(at((84, -114), (106, -108), (126, -98)), 14 * size, (206, 150, 50), start=1, end=0.1)
    blot(sheet, x + 70 * size, y - 118 * size, 6 * size, 6 * size, (230, 180, 60))
    for dx in (-6, 16):
        sheet.stroke(at((dx, -24), (dx + 2, 4), (dx, 30)), 5 * size, (190, 140, 50), start=1, end=1)


def goose(sheet, x, y, size=1.0):
    at = around(x, y, size)
    blot(sheet, x - 10 * size, y - 96 * size, 128 * size, 60 * size, (150, 138, 120), -0.1)
    for i in range(5):
        sheet.stroke(smooth(at((20 - i * 8, -128 + i * 12), (-70, -112 + i * 12), (-160 + i * 10, -110 + i * 16)), 24), 20 * size, INK * 1.7, 0.85, start=0.6, end=0.05)
    sheet.stroke(smooth(at((96, -110), (150, -170), (124, -230), (142, -268)), 40), 34 * size, (122, 110, 94), start=0.9, end=0.7)
    blot(sheet, x + 152 * size, y - 276 * size, 28 * size, 20 * size, (112, 100, 86))
    sheet.stroke(at((176, -274), (196, -268), (214, -264)), 15 * size, DARK, start=1, end=0.3)
    for dx in (-12, 30):
        sheet.stroke(at((dx, -44), (dx + 2, -20), (dx + 4, 2)), 9 * size, (196, 130, 60), start=1, end=1)
    sheet.stroke(at((-30, -250), (6, -180), (40, -112)), 7 * size, WOOD * 0.7, start=1, end=1)
    for d in (-14, 14):
        sheet.stroke(at((-30, -250), (-40 + d, -268), (-46 + d, -284)), 9 * size, CINNABAR, start=0.8, end=0.1)


def fox(sheet, x, y, size=1.0):
    at = around(x, y, size)
    red = np.array((186, 96, 48.0))
    sheet.stroke(smooth(at((-60, -40), (-170, -20), (-220, -80), (-180, -150)), 60), 74 * size, red, start=0.5, end=0.35)
    sheet.stroke(smooth(at((-204, -110), (-192, -138), (-176, -156)), 16), 34 * size, PAPER + 4, start=0.9, end=0.1)
    blot(sheet, x, y - 76 * size, 66 * size, 92 * size, red, 0.1)
    blot(sheet, x + 20 * size, y - 60 * size, 28 * size, 58 * size, PAPER + 2, 0.1)
    sheet.shape(smooth(at((-50, -186), (20, -214), (90, -186), (66, -132), (22, -100), (-24, -132), (-50, -186)), 60), red)
    sheet.shape(smooth(at((-30, -150), (20, -160), (72, -150), (22, -100), (-30, -150)), 40), PAPER + 2)
    for way in (((-44, -186), (-50, -250), (0, -206)), ((86, -186), (94, -250), (42, -206))):
        sheet.shape(at(*way), red * 0.8)
    for dx in (-8, 48):  # it looks at whoever stands to its right
        blot(sheet, x + dx * size, y - 166 * size, 13 * size, 12 * size, PAPER + 4), blot(sheet, x + (dx + 4) * size, y - 167 * size, 8 * size, 10 * size, DARK), blot(sheet, x + (dx + 7) * size, y - 171 * size, 2.6 * size, 2.6 * size, PAPER + 8)
    blot(sheet, x + 22 * size, y - 108 * size, 8 * size, 7 * size, DARK)
    for dx in (-20, 34):
        sheet.stroke(at((dx, -40), (dx + 4, -16), (dx + 6, 4)), 24 * size, DARK, start=0.8, end=0.9)


def mushrooms(sheet, x, y, size=1.0):
    for dx, tall, wide, color in ((-190, 130, 90, WOOD * 1.1), (-60, 190, 120, (196, 160, 110)), (90, 150, 96, CINNABAR), (210, 100, 74, (214, 196, 160))):
        px = x + dx * size
        sheet.stroke(smooth([(px, y), (px + 5 * size, y - tall * 0.5 * size), (px, y - tall * size)], 24), 50 * size, DARK, start=1, end=0.8)
        sheet.stroke(smooth([(px, y - 2 * size), (px + 5 * size, y - tall * 0.5 * size), (px, y - tall * size)], 24), 40 * size, BONE, start=1, end=0.8)
        cap = smooth([(px - wide * size, y - (tall - 14) * size), (px - wide * 0.7 * size, y - (tall + 60) * size), (px, y - (tall + 88) * size), (px + wide * 0.7 * size, y - (tall + 60) * size), (px + wide * size, y - (tall - 14) * size), (px, y - (tall - 4) * size), (px - wide * size, y - (tall - 14) * size)], 90)
        sheet.shape(cap, np.array(color, float))
        sheet.stroke(cap, 6 * size, DARK, start=0.8, end=0.8)
        if color is CINNABAR:
            for dot in ((-40, 30), (8, 54), (44, 26)):
                blot(sheet, px + dot[0] * size, y - (tall + dot[1]) * size, 10 * size, 8 * size, PAPER + 4)


def stele(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.shape(np.concatenate([at((-78, 10), (-92, -210)), smooth(at((-92, -210), (-60, -262), (0, -276), (60, -258), (74, -204)), 50), at((74, -204), (90, 10))]), STONE)
    sheet.stroke(smooth(at((-78, 10), (-92, -210), (-60, -262), (0, -276), (60, -258), (74, -204), (90, 10)), 110), 9 * size, DARK, start=0.8, end=0.8)
    columns(sheet, "界", x - 2 * size, y - 140 * size, 96 * size, CINNABAR * 0.9)


def plaque(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.shape(at((-320, -120), (320, -120), (320, 110), (-320, 110)), INK * 1.1)
    for points in (((-300, -102), (0, -103), (300, -102)), ((-300, 92), (0, 93), (300, 92)), ((-302, -104), (-302, 0), (-302, 94)), ((302, -104), (302, 0), (302, 94))):
        sheet.stroke(at(*points), 8 * size, (206, 160, 70), start=1, end=1)
    for dx, letter in zip((-204, -68, 68, 204), "积善人家"):
        columns(sheet, letter, x + dx * size, y - 4 * size, 124 * size, (222, 180, 90))


def chest_front(sheet, x, y, size):
    """Boards, bands and the lock."""
    at = around(x, y, size)
    sheet.shape(at((-214, -146), (214, -146), (200, 0), (-200, 0)), WOOD * 0.86)
    for way in (((-210, -98), (0, -97), (210, -98)), ((-205, -48), (0, -47), (205, -48))):
        sheet.stroke(at(*way), 4 * size, DARK, 0.7, start=1, end=1)
    for dx in (-186, 186):
        sheet.stroke(at((dx, -144), (dx * 0.98, -70), (dx * 0.95, -2)), 22 * size, (150, 112, 62), start=1, end=1)
    sheet.stroke(at((-214, -146), (214, -146), (200, 0), (-200, 0), (-214, -146)), 8 * size, DARK, start=1, end=1)
    lock = at((-26, -164), (26, -164), (22, -92), (-22, -92), (-26, -164))
    sheet.shape(lock, (196, 150, 70)), sheet.stroke(lock, 4 * size, DARK, start=1, end=1), blot(sheet, x, y - 124 * size, 7 * size, 9 * size)


def chest(sheet, x, y, size=1.0):
    lid = around(x, y, size)((-214, -150), (-196, -222), (196, -222), (214, -150), (-214, -150))
    sheet.shape(lid, WOOD * 0.7), sheet.stroke(lid, 8 * size, DARK, start=1, end=1)
    for dx in (-184, 184):
        sheet.stroke(around(x, y, size)((dx, -152), (dx * 0.96, -184), (dx * 0.92, -218)), 22 * size, (150, 112, 62), start=1, end=1)
    chest_front(sheet, x, y, size)


def open_chest(sheet, x, y, inside, size=1.0):
    """Its lid leans back. `inside` fills it, before the front hides what lies deep."""
    at = around(x, y, size)
    blot(sheet, x, y + 4 * size, 250 * size, 24 * size, (50, 34, 28))
    for points, color in ((((-196, -196), (-178, -318), (178, -318), (196, -196)), WOOD * 0.62), (((-172, -208), (-158, -302), (158, -302), (172, -208)), WOOD * 0.42), (((-196, -196), (196, -196), (214, -146), (-214, -146)), DARK)):
        sheet.shape(at(*points), color), sheet.stroke(at(*points, points[0]), 6 * size, DARK, start=1, end=1)
    inside(sheet)
    chest_front(sheet, x, y, size)


def papers(sheet, x, y, random, count=7, size=1.0):
    for i in range(count):
        px, py, turn = x + random.uniform(-330, 330) * size, y + random.uniform(-220, 120) * size, random.uniform(-0.7, 0.7)
        c, s = np.cos(turn), np.sin(turn)
        corner = lambda dx, dy: (px + (dx * c - dy * s) * size, py + (dx * s + dy * c) * size)
        sheet.shape([corner(-46, -64), corner(46, -60), corner(50, 62), corner(-42, 66)], PAPER + 6)
        sheet.stroke([corner(-46, -64), corner(-44, 0), corner(-42, 66)], 3 * size, DARK, 0.8, start=1, end=1)
        sheet.stroke([corner(-42, 66), corner(4, 64), corner(50, 62)], 5 * size, DARK, 0.8, start=1, end=1)
        for column in (-24, 0, 24):
            sheet.stroke([corner(column, -44), corner(column + 2, 0), corner(column, random.uniform(10, 46))], 6 * size, DARK, 0.75, start=0.8, end=0.2)


def wall(sheet, x, y, size=1.0):
    for row in range(6):
        for column in range(9 - row):
            dx = -380 + column * 86 + (row % 2) * 40
            tone = 1 + 0.12 * np.sin(row * 3 + column * 5)
            sheet.shape(around(x, y, size)((dx, -row * 44 - 38), (dx + 78, -row * 44 - 38), (dx + 78, -row * 44), (dx, -row * 44)), np.clip(np.array((156, 124, 100.0)) * tone, 0, 255))
            sheet.stroke(around(x, y, size)((dx, -row * 44), (dx + 39, -row * 44 + 1), (dx + 78, -row * 44)), 4 * size, DARK, 0.8, start=1, end=1)
    sheet.shape(around(x, y, size)((250, -30), (330, -52), (346, -20), (264, 0)), STONE)
    sheet.stroke(around(x, y, size)((330, -38), (364, -50), (396, -64)), 15 * size, WOOD * 0.6, start=1, end=1)


def book(sheet, x, y, size=1.0, written=True):
    at = around(x, y, size)
    for side in (-1, 1):
        page = smooth(at((0, -120), (side * 130, -150), (side * 290, -126)), 40)
        foot = smooth(at((side * 300, 96), (side * 130, 74), (0, 104)), 40)
        sheet.shape(np.concatenate([page, foot]), PAPER + 6)
        sheet.stroke(page, 5 * size, DARK, start=0.8, end=0.8)
        sheet.stroke(foot, 10 * size, DARK, start=0.8, end=0.8)
        sheet.stroke(at((side * 290, -126), (side * 296, -14), (side * 300, 96)), 6 * size, DARK, start=1, end=1)
        for column in range(6 if written else 0):
            dx = side * (40 + column * 42)
            sheet.stroke(smooth(at((dx, -116), (dx + 2, -20), (dx, 40 + (column * 37) % 30)), 24), 7 * size, DARK if (side, column) != (1, 5) else CINNABAR, 0.7, start=0.8, end=0.3)
    sheet.stroke(at((0, -120), (2, -8), (0, 104)), 7 * size, DARK, start=1, end=1)


def campfire(sheet, x, y, size=1.0):
    at = around(x, y, size)
    for dx, tall in ((-54, 90), (-20, 160), (20, 126), (52, 80)):
        sheet.stroke(smooth(at((dx * 0.6, 0), (dx - 12, -tall * 0.4), (dx + 14, -tall * 0.7), (dx, -tall)), 30), 38 * size, CINNABAR + (40, 30, 0), 0.8, start=0.8, end=0.02)
    sheet.stroke(smooth(at((0, -6), (-8, -40), (6, -76)), 20), 26 * size, (246, 200, 110), start=0.9, end=0.02)
    for way in (((-110, 16), (0, -2), (104, 22)), ((-96, 30), (10, 8), (116, 4))):
        sheet.stroke(at(*way), 22 * size, WOOD * 0.55, start=0.9, end=0.9)
