"""The places of the land, each known by its own shape and by what is done there."""
import numpy as np

from building import (BAMBOO, DARK, FIRE, FRUIT, GROUND, HEIGHT, LEAF, MIDDLE, PALE, STRAW, WIDTH, bamboo, barrel, chimney, grass, horse_head,
                      house, line, log_pile, outlined, round_thing, ruin, scaffold, shade, sign, storey, thatch, umbrella)
from gate import SHADOW, STONE, TILE, WOOD, box, lantern, pine, roof
from ink import CINNABAR, smooth
import river_tower
import seasons
import soft
from soft import blades, glow, graded, meadow, post, steam, stone
from travellers import boat

PLANK, BOARD, COPPER, GOURD = (150, 104, 66), (96, 66, 44), (178, 112, 66), (206, 150, 74)


# --- What stands in front ---

def incense(sheet, random):
    round_thing(sheet, 320, 398, 24, 15, (96, 110, 98))
    box(sheet, 296, 384, 48, 7, (78, 92, 82))
    for x in (311, 320, 329):
        line(sheet, [(x, 384), (x, 362)], 2.2, CINNABAR)


def training(sheet, random):
    for x in (118, 160, 516, 556):
        line(sheet, [(x, GROUND + 10), (x, 308)], 15, (164, 120, 78))
        for y, way in ((326, 24), (346, -24)):
            line(sheet, [(x, y), (x + way, y - 6)], 7, (126, 86, 54))
    line(sheet, [(196, 404), (196, 352)], 4), line(sheet, [(246, 404), (246, 352)], 4), line(sheet, [(190, 360), (252, 360)], 4)
    for x in (204, 220, 236):
        line(sheet, [(x, 406), (x + 3, 316)], 3.4, (126, 86, 54))
        sheet.shape([(x, 316), (x + 3, 296), (x + 7, 316)], (190, 196, 196))


def strung(sheet, left, right, y, colors, size=5):
    """Peppers, garlic, maize: they dry below the eaves."""
    for i, x in enumerate(np.arange(left, right, size * 3.2)):
        color = colors[i % len(colors)]
        line(sheet, [(x, y), (x, y + 8)], 1.6)
        for k in range(4):
            round_thing(sheet, x + (k % 2) * 2 - 1, y + 10 + k * size * 1.1, size * 0.7, size * 0.8, color)


def gourd(sheet, x, top, size=1.0):
    line(sheet, [(x, top - 10 * size), (x + 2, top)], 2.4 * size)
    points = smooth([(x - 4 * size, top), (x - 11 * size, top + 14 * size), (x - 5 * size, top + 26 * size), (x - 18 * size, top + 46 * size), (x, top + 62 * size),
                     (x + 18 * size, top + 46 * size), (x + 5 * size, top + 26 * size), (x + 11 * size, top + 14 * size), (x + 4 * size, top), (x - 4 * size, top)], 60)
    sheet.shape(points, GOURD)
    sheet.stroke(points, 2.4, DARK, start=0.9, end=0.9)
    line(sheet, [(x - 6 * size, top + 26 * size), (x + 6 * size, top + 26 * size)], 4 * size, CINNABAR)


def coin(sheet, x, y, size):
    """The sign of whoever counts."""
    round_thing(sheet, x, y, size, size, (206, 164, 86))
    round_thing(sheet, x, y, size * 0.8, size * 0.8, (222, 186, 110))
    outlined(sheet, [(x - size * 0.3, y - size * 0.3), (x + size * 0.3, y - size * 0.3), (x + size * 0.3, y + size * 0.3), (x - size * 0.3, y + size * 0.3)], SHADOW, 2)


def cloth(sheet, left, top, wide, tall, color):
    outlined(sheet, [(left, top), (left + wide, top), (left + wide + 3, top + tall * 0.6), (left + wide - 1, top + tall), (left + wide / 2, top + tall + 5), (left + 2, top + tall)], color, 1.8)
    for part in (0.33, 0.66):
        line(sheet, [(left + wide * part, top + 6), (left + wide * part + 2, top + tall * 0.6), (left + wide * part, top + tall - 6)], 1.4, DARK, 0.4)


# --- The houses. Fire and horses are gone where it `is_cold` ---

def board_over_the_door(sheet, *_):
    outlined(sheet, [(MIDDLE - 42, GROUND - 124), (MIDDLE + 42, GROUND - 124), (MIDDLE + 40, GROUND - 94), (MIDDLE - 40, GROUND - 94)], SHADOW, 3)
    outlined(sheet, [(MIDDLE - 36, GROUND - 119), (MIDDLE + 36, GROUND - 119), (MIDDLE + 35, GROUND - 99), (MIDDLE - 35, GROUND - 99)], SHADOW, 2)


def great_hall(sheet, random, is_cold):
    """The same that one sees from the yard, with three broad steps. The board is bare: what stands there in the yard, the player has chosen."""
    shade(sheet, MIDDLE, GROUND + 4, 210)
    for i in range(3):
        box(sheet, MIDDLE - 170 + 8 * i, GROUND + 2 - 7 * i, 340 - 16 * i, 7, STONE), box(sheet, MIDDLE - 170 + 8 * i, GROUND + 8 - 7 * i, 340 - 16 * i, 1.4, TILE)
    storey(sheet, MIDDLE, GROUND - 18, 146, 88)
    roof(sheet, MIDDLE, GROUND - 112, 184, 84, 24, 36)
    for side in (-1, 1):
        line(sheet, [(MIDDLE + side * 118, GROUND - 194), (MIDDLE + side * 128, GROUND - 210), (MIDDLE + side * 116, GROUND - 218)], 8, TILE)
        lantern(sheet, MIDDLE + side * 62, GROUND - 100)
    board_over_the_door(sheet)
    incense(sheet, random)


def leaking_hall(sheet):
    """As it's found: laths and the dark below them, where tiles have slid down."""
    random = np.random.default_rng(9)
    great_hall(sheet, random, is_cold=False)
    for x, y, size in ((218, 232, 24), (376, 246, 30), (424, 268, 14), (290, 262, 13)):
        outlined(sheet, [(x + size * random.uniform(0.8, 1.3) * np.cos(a), y + size * random.uniform(0.4, 0.7) * np.sin(a)) for a in np.linspace(0, 5.9, 11)], (196, 188, 170), 2)
        for i in (-0.5, 0.1, 0.6):
            line(sheet, [(x + size * i - 3, y - size * 0.4), (x + size * i + 2, y + size * 0.42)], 3, BOARD)
    for x, y in zip(random.uniform(160, 480, 16), GROUND + random.uniform(4, 13, 16)):  # they lie where they fell
        sheet.shape([(x, y), (x + 8, y - 3), (x + 11, y + 1), (x + 3, y + 4)], TILE)
    line(sheet, [(166, GROUND + 4), (152, GROUND - 108)], 6, PLANK)  # props up the eaves


def drill_hall(sheet, random, is_cold):
    """Open to the yard, with the drum that gets everybody out of bed."""
    house(sheet, half=128, height=84, opening="wide")
    for side in (-1, 1):
        line(sheet, [(MIDDLE + side * 30, GROUND - 4), (MIDDLE + side * 18, GROUND - 44)], 6, BOARD)
    round_thing(sheet, MIDDLE, GROUND - 40, 33, 33, CINNABAR)
    round_thing(sheet, MIDDLE, GROUND - 40, 25, 25, PALE)
    round_thing(sheet, MIDDLE, GROUND - 40, 7, 7, CINNABAR)
    training(sheet, random)


def kitchen(sheet, random, is_cold):
    """The pot is larger than the door."""
    if not is_cold:  # it fell in with the roof
        chimney(sheet, 396, 210), chimney(sheet, 396, 236)
    house(sheet, half=104, cover="thatch")
    strung(sheet, 224, 284, GROUND - 74, (CINNABAR, CINNABAR, PALE)), strung(sheet, 364, 420, GROUND - 74, (GOURD, PALE, CINNABAR))
    outlined(sheet, [(76, 366), (190, 366), (196, 410), (70, 410)], (176, 138, 104))
    box(sheet, 112, 380, 42, 30, SHADOW)
    if not is_cold:
        sheet.shape(smooth([(116, 408), (120, 394), (133, 382), (146, 394), (150, 408)], 30), FIRE)
    outlined(sheet, smooth([(76, 352), (86, 370), (133, 378), (180, 370), (190, 352)], 40), (74, 70, 68))
    line(sheet, [(72, 352), (133, 349), (194, 352)], 6, (52, 48, 46))
    for x in () if is_cold else (106, 134, 162):
        sheet.stroke(smooth([(x, 342), (x + 12, 314), (x - 6, 286), (x + 8, 254)], 40), 15, (255, 252, 244), 0.8, start=0.4, end=0.2)
    log_pile(sheet, 524)


def smithy(sheet, random, is_cold):
    """A roof on posts around a fire. What is ready hangs below the eaves."""
    shade(sheet, MIDDLE, GROUND + 3, 180)
    outlined(sheet, [(208, 250), (262, 250), (270, 396), (200, 396)], (150, 120, 100))
    for y in range(262, 392, 15):
        line(sheet, [(204, y), (266, y)], 1.4, TILE, 0.7)
    box(sheet, 214, 206, 40, 52, (150, 120, 100)), box(sheet, 209, 202, 50, 8, TILE)
    box(sheet, 186, 300, 268, 92, SHADOW)
    for half, color in () if is_cold else ((56, FIRE), (38, (242, 160, 66)), (20, (250, 218, 130))):
        sheet.shape(smooth([(252 - half, 392), (252 - half * 0.7, 362), (246, 392 - half * 1.5), (252 + half * 0.6, 360), (252 + half, 392)], 40), color, 0.92)
    for x in (186, 454):
        line(sheet, [(x, GROUND), (x, 284)], 9, PLANK)
    outlined(sheet, [(166, 268), (480, 236), (490, 292), (158, 306)], STRAW)
    for x in np.arange(172, 486, 9):
        line(sheet, [(x, 268 - (x - 166) * 0.1), (x - 2, 304 - (x - 158) * 0.04)], 1.4, (122, 94, 54), 0.8)
    for i, x in enumerate((330, 352, 374, 396, 418, 436)):
        line(sheet, [(x, 296), (x, 302)], 2), line(sheet, [(x, 302), (x, 334 + 8 * (i % 3))], 5, (190, 196, 196)), line(sheet, [(x, 302), (x, 311)], 5, BOARD)
    box(sheet, 350, 374, 34, 30, PLANK)
    outlined(sheet, [(318, 354), (420, 354), (404, 368), (392, 372), (386, 380), (346, 380), (342, 372)], (92, 98, 102))
    line(sheet, [(392, 350), (372, 322)], 5, BOARD), line(sheet, [(380, 316), (362, 328)], 13, (92, 98, 102))
    barrel(sheet, 508, 1.2)


def herb_hut(sheet, random, is_cold):
    """Gourds have taken the roof."""
    house(sheet, half=104, cover="thatch")
    for start, end in ((216, 320), (300, 430)):
        vine = smooth([(start, 312), (start + 24, 280), ((start + end) / 2, 262), (end - 10, 284), (end, 318)], 40)
        sheet.stroke(vine, 4, LEAF, start=1, end=0.4)
        for x, y in vine[2::3]:
            turn = random.uniform(0, 6)
            sheet.shape(np.stack([x + random.normal() * 6 + 10 * np.cos(np.linspace(turn, turn + 6.3, 9)), y + random.normal() * 5 + 7 * np.sin(np.linspace(turn, turn + 6.3, 9))], 1), LEAF, 0.9)
    for x, top in ((232, 304), (288, 274), (352, 272), (408, 304)):
        gourd(sheet, x, top, 0.55)
    drying(sheet, random)


def drying(sheet, random):
    """What has to lie in the sun for a day, three floors of it."""
    for row, y in enumerate((402, 372, 342)):
        for x in (112, 536):
            box(sheet, x - 42, y - 6, 84, 5, (164, 120, 78))
            for _ in range(22):
                round_thing(sheet, x + random.uniform(-36, 36), y - 9 + random.uniform(-2, 2), 3.4, 2.6, (LEAF, FRUIT, STRAW)[row])
    for x in (72, 152, 496, 576):
        line(sheet, [(x, 410), (x, 326)], 4, BAMBOO)


def weaving_house(sheet, random, is_cold):
    """Long strips on high poles, fresh from the dye."""
    house(sheet, half=106, opening="wide")
    for x in (268, 372):
        line(sheet, [(x, GROUND - 6), (x, GROUND - 60)], 6, PLANK)
    for y in (-58, -24):
        line(sheet, [(262, GROUND + y), (378, GROUND + y)], 6, PLANK)
    box(sheet, 274, GROUND - 54, 92, 30, (226, 212, 182)), box(sheet, 274, GROUND - 40, 92, 6, CINNABAR), box(sheet, 274, GROUND - 30, 92, 4, (92, 122, 140))
    for left, colors in ((44, ((178, 72, 56), (222, 180, 96), (92, 122, 140))), (468, ((108, 140, 112), (226, 206, 196), (178, 72, 56)))):
        for x in (left, left + 128):
            line(sheet, [(x, 410), (x, 196)], 5, BAMBOO)
        line(sheet, [(left - 8, 202), (left + 136, 202)], 5, BAMBOO)
        for i, color in enumerate(colors):
            cloth(sheet, left + 8 + 40 * i, 202, 34, 150 + 16 * (i % 2), color)


def stable(sheet, random, is_cold):
    house(sheet, half=128, cover="thatch", opening="none", height=84)
    for i, color in enumerate(() if is_cold else ((140, 100, 70), (216, 208, 194), (84, 74, 68))):
        x = 256 + 62 * i
        box(sheet, x - 24, 318, 48, 74, SHADOW)
        horse_head(sheet, x, 334, color)
        box(sheet, x - 25, 366, 50, 26, (150, 104, 66))
        line(sheet, [(x - 25, 367), (x + 25, 367)], 3)
    for x in (112, 138, 126):
        round_thing(sheet, x, 402 if x != 126 else 384, 17, 12, STRAW)


def library(sheet, random, is_cold):
    """A tower, so that the damp stays below and the books above."""
    pine(sheet, 138, 380, 0.62, 9)
    house(sheet, half=92, height=56, storeys=3)
    for i, color in enumerate(((92, 122, 140), (170, 70, 56), (206, 176, 110), (108, 140, 112))):
        box(sheet, 470 + 3 * (i % 2), 398 - 12 * i, 62, 11, color), box(sheet, 524 + 3 * (i % 2), 400 - 12 * i, 8, 7, PALE)
        line(sheet, [(470, 398 - 12 * i), (532, 398 - 12 * i)], 1.6)


def inn(sheet, random, is_cold):
    """A balcony with a row of lanterns: whoever comes late sees them from far."""
    house(sheet, half=126, storeys=2, height=68)
    box(sheet, 190, GROUND - 104, 260, 6, PLANK)
    for x in np.arange(194, 450, 14):
        line(sheet, [(x, GROUND - 104), (x, GROUND - 86)], 3, PLANK)
    box(sheet, 186, GROUND - 88, 268, 5, PLANK)
    for x in np.arange(206, 450, 38):
        lantern(sheet, x, GROUND - 84)
    sign(sheet, 92, 230, "客舍", (92, 122, 140))
    for x, tall in ((508, 190), (530, 160), (552, 130)):
        bamboo(sheet, random, x, tall)


def kettle(sheet, x, y, size, color=COPPER):
    line(sheet, [(x - 26 * size, y + 4 * size), (x - 44 * size, y - 10 * size), (x - 50 * size, y - 22 * size)], 8 * size, color)
    round_thing(sheet, x, y, 30 * size, 25 * size, color)
    line(sheet, [(x - 22 * size, y - 18 * size), (x, y - 46 * size), (x + 22 * size, y - 18 * size)], 4 * size)
    round_thing(sheet, x, y - 25 * size, 6 * size, 5 * size, BOARD)


def tea_hut(sheet, random, is_cold):
    """A pointed hat of straw on four posts, and the largest kettle of the hill."""
    shade(sheet, MIDDLE, GROUND + 4, 170)
    for x in (226, 274, 366, 414):
        line(sheet, [(x, GROUND + 2), (x, 300)], 8, PLANK)
    line(sheet, [(222, 352), (276, 352)], 5, PLANK), line(sheet, [(364, 352), (418, 352)], 5, PLANK)
    hat = smooth([(180, 308), (236, 272), (320, 196), (404, 272), (460, 308), (320, 318), (180, 308)], 80)
    sheet.shape(hat, STRAW)
    sheet.stroke(hat, 3, DARK, start=0.9, end=0.9)
    for x in np.arange(196, 450, 11):
        line(sheet, [(320 + (x - 320) * 0.12, 214), (320 + (x - 320) * 0.6, 262), (x, 310)], 1.6, (122, 94, 54), 0.8)
    box(sheet, 284, 378, 72, 24, (176, 138, 104))
    if not is_cold:
        sheet.shape(smooth([(300, 400), (308, 384), (320, 376), (332, 384), (340, 400)], 30), FIRE)
        sheet.stroke(smooth([(272, 330), (262, 306), (276, 282)], 30), 12, (255, 252, 244), 0.8, start=0.4, end=0.2)
    kettle(sheet, 322, 356, 0.86)
    umbrella(sheet, 120, 290, 66, (170, 70, 56))
    tables(sheet, (120, 520))


def tables(sheet, places):
    for x in places:
        box(sheet, x - 36, 368, 72, 7, (126, 86, 54))
        line(sheet, [(x - 26, 374), (x - 28, 408)], 5), line(sheet, [(x + 26, 374), (x + 28, 408)], 5)
        round_thing(sheet, x + 12, 359, 10, 9, (96, 130, 112)), round_thing(sheet, x - 14, 363, 5, 4, PALE)


def counting_house(sheet, random, is_cold):
    """Brick, with small windows. Its abacus can be read from the road."""
    house(sheet, half=100, height=92, wall=(168, 160, 150))
    for row in range(9):
        for x in np.arange(222 + 9 * (row % 2), 416, 18):
            line(sheet, [(x, GROUND - 92 + 10 * row), (x, GROUND - 82 + 10 * row)], 1, DARK, 0.35)
    outlined(sheet, [(246, 276), (394, 276), (394, 336), (246, 336)], BOARD, 3)
    box(sheet, 253, 283, 134, 46, (226, 206, 170)), box(sheet, 253, 298, 134, 4, BOARD)
    for i, x in enumerate(np.linspace(264, 376, 8)):
        line(sheet, [(x, 283), (x, 329)], 1.6)
        for y in (291, 308 + 3 * (i % 2), 316 + 3 * (i % 3)):
            round_thing(sheet, x, y, 6, 3.8, CINNABAR if y < 300 else TILE)
    line(sheet, [(484, GROUND), (484, 262)], 5, BOARD), line(sheet, [(482, 268), (530, 268)], 5, BOARD)
    coin(sheet, 522, 300, 26)
    outlined(sheet, [(102, 362), (172, 362), (172, 406), (102, 406)], (112, 62, 44)), box(sheet, 130, 376, 14, 12, (206, 164, 86))


def willow(sheet, x, size=1.0):
    line(sheet, [(x, GROUND + 4), (x - 10 * size, GROUND - 80 * size), (x + 8 * size, GROUND - 170 * size)], 17 * size, (92, 76, 58))
    leaves = seasons.turned(np.array(((126, 146, 84), (150, 166, 98)), float), sheet.season)
    for i in range(30):
        way = (i - 14.5) * 5.4 * size
        top = GROUND - (196 - abs(way) * 0.35) * size
        sheet.stroke(smooth([(x + 4, GROUND - 168 * size), (x + way * 0.6, top), (x + way, top + 44 * size), (x + way * 1.08, top + (96 + 23 * (i % 4)) * size)], 34), 4.6 * size,
                     leaves[i % 2], 0.9, start=0.6, end=0.3)


def tea_house(sheet, random, is_cold):
    """By the brook, under a willow. Upstairs one hears more, downstairs one pays less."""
    house(sheet, half=120, storeys=2, height=70, opening="wide")
    box(sheet, 200, GROUND - 104, 240, 5, PLANK)
    for x in np.arange(204, 440, 16):
        line(sheet, [(x, GROUND - 104), (x, GROUND - 88)], 3, PLANK)
    for x in (262, 376):
        box(sheet, x - 26, GROUND - 34, 52, 6, PLANK), line(sheet, [(x, GROUND - 30), (x, GROUND - 8)], 5, PLANK), round_thing(sheet, x, GROUND - 41, 9, 8, (96, 130, 112))
    willow(sheet, 104, 1.1)
    sign(sheet, 470, 240, "茶", (96, 130, 112))
    tables(sheet, (546,))


def grocery(sheet, random, is_cold):
    """One cannot see the shop for what it sells."""
    house(sheet, half=116, opening="wide")
    for i, x in enumerate(np.arange(196, 444, 31)):
        outlined(sheet, [(x, 318), (x + 31, 318), (x + 35, 348), (x - 4, 348)], (CINNABAR, PALE)[i % 2], 1.6)
    for i, x in enumerate((222, 250, 278, 360, 390, 418)):
        line(sheet, [(x, 348), (x, 356)], 1.6), round_thing(sheet, x, 364, 10, 8, (STRAW, COPPER, (96, 130, 112))[i % 3])
    for x, color in ((96, (206, 176, 110)), (132, (170, 70, 56)), (168, (104, 118, 78)), (476, PALE), (512, (206, 176, 110)), (548, (170, 70, 56))):
        barrel(sheet, x, 1.15)
        for dx, dy in ((-8, 0), (8, 0), (0, -7)):
            round_thing(sheet, x + dx, 370 + dy, 8, 6, color)
    for x in (148, 160):
        line(sheet, [(x, 404), (x - 14, 296)], 4, BAMBOO), outlined(sheet, [(x - 14, 300), (x - 24, 268), (x - 8, 264)], STRAW, 1.8)


def escort(sheet, random, is_cold):
    """A gate in a wall, with two lions and two flags that bandits can read."""
    shade(sheet, MIDDLE, GROUND + 4, 260)
    house(sheet, 320, GROUND - 26, 128, 66)
    for left, right in ((84, 262), (378, 556)):
        box(sheet, left, 326, right - left, 72, (222, 210, 188)), box(sheet, left, 380, right - left, 18, (150, 142, 132))
        box(sheet, left - 4, 316, right - left + 8, 14, TILE)
        for x in np.arange(left, right, 11):
            line(sheet, [(x, 318), (x, 329)], 1.6, PALE, 0.6)
    storey(sheet, MIDDLE, GROUND, 60, 92, "wide")
    for side in (-1, 1):
        outlined(sheet, [(MIDDLE + side * 2, 320), (MIDDLE + side * 44, 320), (MIDDLE + side * 44, 394), (MIDDLE + side * 2, 394)], (150, 44, 32), 2)
        for y in (334, 350, 366, 382):
            for x in (12, 24, 36):
                round_thing(sheet, MIDDLE + side * x, y, 2.6, 2.6, (206, 164, 86))
        for high, size in ((388, 17), (366, 13)):
            round_thing(sheet, MIDDLE + side * 90, high, size, size, STONE)
        box(sheet, MIDDLE + side * 90 - 20, 398, 40, 10, STONE)
        line(sheet, [(MIDDLE + side * 214, 410), (MIDDLE + side * 214, 186)], 6, BOARD)
        flag = smooth([(MIDDLE + side * 214, 192), (MIDDLE + side * 214 + 40, 200), (MIDDLE + side * 214 + 76, 226), (MIDDLE + side * 214 + 34, 246), (MIDDLE + side * 214, 268)], 40)
        sheet.shape(flag, CINNABAR), sheet.stroke(flag, 2.6, DARK, start=0.9, end=0.9)
        round_thing(sheet, MIDDLE + side * 214 + 26, 228, 12, 12, PALE)
    roof(sheet, MIDDLE, 296, 84, 44, 14, 18)


def pharmacy(sheet, random, is_cold):
    """A wall of drawers, and only one man who knows them all."""
    house(sheet, half=132, storeys=2, height=76, opening="wide")
    for row in range(4):
        for x in np.arange(226, 412, 19):
            outlined(sheet, [(x, 336 + 14 * row), (x + 17, 336 + 14 * row), (x + 17, 348 + 14 * row), (x, 348 + 14 * row)], PLANK, 1.2)
            round_thing(sheet, x + 8.5, 342 + 14 * row, 1.8, 1.8, (206, 164, 86))
    line(sheet, [(126, GROUND + 8), (126, 220)], 6, BOARD), line(sheet, [(124, 226), (76, 226)], 6, BOARD)
    gourd(sheet, 86, 238, 1.25)
    outlined(sheet, [(498, 366), (562, 366), (550, 408), (510, 408)], (150, 142, 132), 2.6), line(sheet, [(534, 372), (560, 320)], 9, (120, 112, 104))


def riddles(sheet, random, is_cold):
    """Every lantern asks something."""
    house(sheet, half=86, cover="thatch", opening="wide")
    colors = ((196, 58, 38), (222, 170, 84), (108, 140, 112), (226, 206, 196))
    for left, right in ((52, 220), (420, 588)):
        for x in (left, right):
            line(sheet, [(x, 412), (x, 208)], 5, BAMBOO)
        for row, y in enumerate((216, 288)):
            line(sheet, [(left - 6, y), (right + 6, y)], 4, BAMBOO)
            for i, x in enumerate(np.linspace(left + 28, right - 28, 3)):
                color = colors[(i + row) % 4] if not is_cold else (150, 142, 132)
                line(sheet, [(x, y), (x, y + 12)], 1.8)
                round_thing(sheet, x, y + 32, 19, 20, color)
                box(sheet, x - 9, y + 10, 18, 4, BOARD), box(sheet, x - 9, y + 50, 18, 4, BOARD)
                box(sheet, x - 5, y + 56, 10, 14, PALE)


def puppets(sheet, random, is_cold):
    house(sheet, half=118, cover="thatch", opening="none", height=96)
    outlined(sheet, [(232, 308), (408, 308), (408, 392), (232, 392)], (250, 226, 168))
    for x, way in ((286, 1), (356, -1)):
        line(sheet, [(x, 384), (x, 348)], 12), round_thing(sheet, x, 336, 8, 9, DARK)
        line(sheet, [(x, 356), (x + way * 26, 342)], 4), line(sheet, [(x + way * 26, 342), (x + way * 38, 322)], 3, CINNABAR)


def timber_yard(sheet, random, is_cold):
    """Whole trees come down the river, and boards go up the hill."""
    house(sheet, 216, GROUND - 12, 84, 66, opening="wide")
    log_pile(sheet, 84, 4)
    for x in (352, 470):
        line(sheet, [(x - 24, GROUND + 8), (x + 6, 344)], 8, PLANK), line(sheet, [(x + 24, GROUND + 8), (x - 6, 344)], 8, PLANK)
    outlined(sheet, [(318, 316), (510, 316), (510, 350), (318, 350)], (170, 126, 82), 2.6)
    for y in (324, 334, 342):
        line(sheet, [(326, y), (500, y + 1)], 1.6, BOARD, 0.7)
    round_thing(sheet, 512, 333, 10, 17, (216, 180, 130)), round_thing(sheet, 512, 333, 5, 9, (188, 146, 98))
    line(sheet, [(408, 256), (416, 372)], 8, (190, 196, 196)), line(sheet, [(394, 254), (424, 252)], 7, BOARD), line(sheet, [(402, 376), (430, 374)], 7, BOARD)
    for i in range(6):
        box(sheet, 548 - 2 * (i % 2), 400 - 9 * i, 72, 7, (206, 166, 112)), box(sheet, 548 - 2 * (i % 2), 406 - 9 * i, 72, 1.6, BOARD)


# --- Places without a house ---

def plot(sheet, random):
    """Measured, and waiting for whoever builds here."""
    meadow(sheet, random, MIDDLE, GROUND - 4, 226, 38, (164, 152, 106))
    corners = [(186, GROUND - 22), (454, GROUND - 22), (500, GROUND + 12), (140, GROUND + 12)]
    for start, end in zip(corners, corners[1:] + corners[:1]):
        line(sheet, [(start[0], start[1] - 17), ((start[0] + end[0]) / 2, (start[1] + end[1]) / 2 - 11), (end[0], end[1] - 17)], 1.8, (214, 196, 152))
    for i, (x, y) in enumerate(corners):
        tall = 26 + 10 * (i > 1)
        glow(sheet, x + 4, y + 1, 14, 4, SHADOW, 0.5), post(sheet, (x, y), (x, y - tall), 5 + (i > 1))
        sheet.shape(smooth([(x, y - tall + 1), (x + 11, y - tall - 1), (x + 22, y - tall + 4), (x + 20, y - tall + 12), (x + 9, y - tall + 9), (x, y - tall + 11)], 24), CINNABAR)


def bamboo_slope(sheet, random):
    """The farther in, the paler: nobody knows how many there are."""
    meadow(sheet, random, MIDDLE, GROUND - 6, 232, 34, (136, 140, 92), 22)
    for deep, count, (low, high) in ((0.62, 30, (150, 300)), (0.3, 20, (160, 290)), (0, 15, (130, 270))):
        for x in sorted(random.uniform(132 + 30 * deep, 508 - 30 * deep, count)):
            leaning_bamboo(sheet, random, x, GROUND + 8 - 30 * deep - random.uniform(0, 8), random.uniform(low, high) * (1 - abs(x - MIDDLE) / 520), deep)
    stone(sheet, random, 166, GROUND + 10, 22, 17), stone(sheet, random, 468, GROUND + 8, 30, 20), stone(sheet, random, 500, GROUND + 14, 15, 10)


def leaning_bamboo(sheet, random, x, foot, tall, deep):
    """Its tip bows. `deep`: how much of the air lies before it."""
    through = lambda color: np.array(color) * (1 - deep) + np.array((196, 212, 198)) * deep
    lean, green, wide = random.uniform(-0.22, 0.3), np.array((112, 138, 78)) * random.uniform(0.8, 1.15), random.uniform(4.4, 6.6) * (1 - 0.3 * deep)
    at = lambda up: (x + tall * lean * up ** 2.2, foot - tall * (up - 0.08 * up ** 4))
    stalk = [at(up) for up in np.linspace(0, 1, 24)]
    sheet.stroke(stalk, wide, through(green), start=1, end=0.25), sheet.stroke([(a - wide * 0.22, b) for a, b in stalk], wide * 0.3, through(green * 1.34), 0.9, start=1, end=0.2)
    for up in np.linspace(0.1, 0.98, 9):
        a, b = at(up)
        sheet.stroke([(a - wide * 0.5, b), (a, b + 0.7), (a + wide * 0.5, b)], 1.5, through(green * 0.55), start=1, end=1)
        for _ in range(int(11 * up) if up > 0.34 else 0):
            way, down = random.normal() * 17, random.uniform(3, 19)
            a2, b2 = a + random.normal() * 9, b + random.uniform(-7, 7)
            sheet.stroke(smooth([(a2, b2), (a2 + way * 0.55, b2 + down * 0.25), (a2 + way, b2 + down)], 9), 4.2, through(green * random.uniform(0.62, 1.3)), 0.9, start=0.5, end=0.05)


def gravel(sheet, random):
    """What the brook has left, from sand to what two men can't lift."""
    for turn in random.uniform(0, 6.3, 26):
        glow(sheet, MIDDLE + 120 * np.cos(turn), GROUND - 4 + 17 * np.sin(turn), 110, 21, np.array((190, 180, 154)) * random.uniform(0.92, 1.04), 0.4)
    stones = [(MIDDLE + 208 * away * np.cos(turn), GROUND - 4 + 29 * away * np.sin(turn), size) for turn, away, size in
              zip(random.uniform(0, 6.3, 150), random.uniform(0, 1, 150) ** 0.6, random.uniform(0.1, 1, 150) ** 3)]
    stones += [(222, GROUND - 14, 2.3), (250, GROUND - 4, 1.3), (412, GROUND - 16, 1.9), (452, GROUND - 2, 2.6), (326, GROUND + 10, 1.5)]
    for x, y, size in sorted(stones, key=lambda one: one[1]):
        stone(sheet, random, x, y, 4 + 15 * size, 3 + 12 * size, ((170, 164, 150), (152, 154, 150), (184, 170, 146))[int(x) % 3])
        if int(x * 7) % 9 == 0:
            blades(sheet, random, [(x + 5 + 14 * size, y + 1)], 20, (134, 134, 84))


def orchard(sheet, random):
    for x, y, size, lean in ((196, -14, 0.72, -0.06), (462, -10, 0.78, 0.08), (330, 0, 0.98, -0.04)):
        seasons.tree(sheet, x, GROUND + y, size, sheet.season, random, lean)
        for _ in range(17):
            turn, away = random.uniform(0, 7), random.random() ** 0.5
            if sheet.season != "autumn":
                continue
            at = x + lean * 160 * size + 72 * size * away * np.cos(turn), GROUND + y - 172 * size + 46 * size * away * np.sin(turn)
            sheet.shape(np.stack([at[0] + 5.4 * np.cos(np.linspace(0, 6.3, 14)), at[1] + 5.4 * np.sin(np.linspace(0, 6.3, 14))], 1), FRUIT)
            sheet.shape(np.stack([at[0] - 1.6 + 1.8 * np.cos(np.linspace(0, 6.3, 8)), at[1] - 2 + 1.6 * np.sin(np.linspace(0, 6.3, 8))], 1), (246, 176, 130))
        grass(sheet, random, [(x + dx, GROUND + y + 7 + random.uniform(-3, 4)) for dx in random.uniform(-36 * size, 40 * size, 22)], 15, color=(96, 116, 66))


def pines(sheet, random):
    for i, (x, size) in enumerate(((180, 0.8), (470, 0.9), (340, 1.25))):
        pine(sheet, x, GROUND - 22 * size, size, 12 + i)


def spring(sheet, random):
    """Warm in any season: moss on the stones, and steam before the cliff."""
    x, y = MIDDLE, GROUND - 10
    for turn in np.linspace(0, 6.3, 24):
        glow(sheet, x + 104 * np.cos(turn), y + 17 * np.sin(turn), 92, 19, np.array((118, 122, 80)) * random.uniform(0.9, 1.1), 0.34)
    around = [(x + 141 * np.cos(turn) * random.uniform(0.96, 1.05), y + 27 * np.sin(turn) * random.uniform(0.94, 1.06)) for turn in np.linspace(0, 2 * np.pi, 30)[:-1]]
    behind = sorted((place for place in around if place[1] < y + 2), key=lambda place: place[1])
    for i, (a, b) in enumerate(behind):
        size = (1.9, 0.8, 1.2)[i % 3]
        stone(sheet, random, a, b + 5, random.uniform(14, 20) * size, random.uniform(15, 21) * size)
    turn = np.linspace(0, 2 * np.pi, 90)
    shore = 1 + 0.035 * np.sin(3 * turn + 1) + 0.025 * np.sin(7 * turn)
    edge = lambda grow: np.stack([x + 136 * grow * shore * np.cos(turn), y + 25 * grow * shore * np.sin(turn)], 1)
    sheet.shape(edge(1.04), (92, 92, 76)), graded(sheet, edge(1), (104, 132, 126), (150, 186, 182))
    glow(sheet, x - 10, y - 3, 104, 15, (216, 232, 224), 0.75), glow(sheet, x + 66, y + 9, 52, 9, (92, 138, 134), 0.5)
    for _ in range(22):
        a, b, half = x + random.uniform(-92, 92), y + random.uniform(-16, 18), random.uniform(8, 26)
        sheet.stroke([(a - half, b), (a, b + 0.8), (a + half, b)], 1.5, (238, 244, 238), random.uniform(0.25, 0.7), start=0.1, end=0.1)
    for a, b in sorted((place for place in around if place[1] >= y + 2), key=lambda place: place[1]):
        if random.random() < 0.62 and abs(a - x) > 34:  # the water runs out between them
            size = random.choice((0.8, 1.1, 1.6))
            stone(sheet, random, a, b + 9, 17 * size, 13 * size)
    blades(sheet, random, [(a + random.uniform(-12, 12), b + random.uniform(8, 13)) for a, b in around if b > y - 8 and abs(a - x) > 50], 17, (116, 126, 70))
    for a, high in ((x - 74, 120), (x - 16, 176), (x + 44, 138), (x + 92, 92)):
        steam(sheet, random, a, y - 8, high * 1.25, 24 + high * 0.1)


def river(sheet):
    """As broad as the picture, with its banks in the grass."""
    for grow in np.linspace(1, 0.8, 7):
        turn = np.linspace(0, 2 * np.pi, 60)
        sheet.shape(np.stack([MIDDLE + 312 * grow * np.cos(turn), GROUND + 4 + 36 * grow * np.sin(turn)], 1), (176, 196, 198), 0.36)
    for y, half in ((384, 190), (398, 270), (412, 280), (425, 200)):
        line(sheet, [(MIDDLE - half, y), (MIDDLE, y + 4), (MIDDLE + half, y)], 1.8, (236, 242, 240), 0.8)


def reeds(sheet, random):
    """They stand in bunches with water between them, and whoever knows the way is gone behind the third."""
    for x, y, half, tall, count in ((264, -24, 60, 104, 44), (424, -25, 52, 96, 36), (338, -12, 46, 132, 38), (176, 2, 58, 168, 58), (484, 6, 62, 176, 62)):
        far = (y + 22) / 26
        shade_of = np.array((150, 156, 122)) * (1 - far) + np.array((112, 112, 66)) * far
        glow(sheet, x, GROUND + y + 9, half * 1.2, 11, (82, 104, 100), 0.3)
        for _ in range(18):
            a, b, long = x + random.uniform(-half, half), GROUND + y + random.uniform(6, 18), random.uniform(10, 30)
            sheet.stroke([(a - long, b), (a, b + 0.6), (a + long, b)], 1.5, (232, 238, 232), random.uniform(0.3, 0.7), start=0.1, end=0.1)
        soft.reeds(x - half, x + half, GROUND + y - 6, count, tall, shade_of)(sheet, random)


def ferry(sheet, random):
    river(sheet)
    box(sheet, 120, GROUND - 12, 130, 9, (150, 104, 66))
    for x in (134, 186, 238):
        line(sheet, [(x, GROUND + 22), (x, GROUND - 20)], 7, (126, 86, 54))
    boat(sheet, 390, GROUND - 4, 1.5)


def fort(sheet, random):
    """Towers and flag stand behind the stakes, and the gate between them."""
    for x in (152, 488):
        watchtower(sheet, random, x)
    sign(sheet, 222, 196, "断雁", (62, 56, 52), foot=300)
    for x in (*np.arange(112, 270, 10.6), *np.arange(374, 532, 10.6)):
        post(sheet, (x, GROUND + 4), (x, 300 - random.uniform(0, 13)), 11.4, np.array((122, 94, 70)) * random.uniform(0.84, 1.12), 11)
    for left, right in ((107, 270), (370, 528)):
        for y in (322, 366):
            line(sheet, [(left, y), ((left + right) / 2, y + 2), (right, y)], 5, (82, 58, 42)), line(sheet, [(left, y - 1), ((left + right) / 2, y + 1), (right, y - 1)], 1.5, (172, 134, 88), 0.8)
    graded(sheet, [(274, 292), (366, 292), (366, GROUND + 2), (274, GROUND + 2)], (30, 20, 18), (78, 54, 42))
    for x in (272, 368):
        post(sheet, (x, GROUND + 5), (x, 274), 17, (116, 78, 52))
    graded(sheet, [(252, 278), (388, 278), (386, 294), (254, 294)], np.array(WOOD) * 1.2, np.array(WOOD) * 0.7)
    thatch(sheet, MIDDLE, 276, 74, 30, 5)


def watchtower(sheet, random, x):
    """Four legs with a ladder between them, a railing breast-high, and straw against the rain."""
    leg = lambda side, y: x + side * (19 + 9 * (y - 200) / 190)
    for side in (-0.62, 0.62):
        post(sheet, (leg(side, 390), 390), (leg(side, 170), 170), 6, (84, 62, 46))
    for low, high in ((330, 276), (276, 226)):
        for side in (-1, 1):
            line(sheet, [(leg(side, low), low), (leg(-side, high), high)], 4, (104, 76, 54))
    for side in (-1, 1):
        post(sheet, (leg(side, 396), 396), (leg(side, 168), 168), 8, (136, 98, 66))
    graded(sheet, [(x - 27, 176), (x + 27, 176), (x + 27, 206), (x - 27, 206)], (44, 34, 30), (92, 72, 54))  # below the roof it is dark
    railing(sheet, x)
    thatch(sheet, x, 176, 44, 36, x)


def railing(sheet, x):
    """Of a watchtower: in scenes somebody may stand behind it."""
    for y in (192, 203):
        graded(sheet, [(x - 35, y), (x + 35, y), (x + 35, y + 5), (x - 35, y + 5)], (182, 138, 92), (110, 78, 52))
    for dx in range(-32, 33, 8):
        post(sheet, (x + dx, 218), (x + dx, 194), 3.4, (150, 110, 72))
    graded(sheet, [(x - 40, 216), (x + 40, 216), (x + 36, 226), (x - 36, 226)], (170, 126, 82), (90, 62, 42))


def open_gate(sheet):
    """Of the fort, since it has been taken."""
    sign(sheet, 392, 196, "望鹤", CINNABAR, foot=300)
    outlined(sheet, [(280, 296), (306, 304), (306, 392), (280, 398)], WOOD, 2), outlined(sheet, [(360, 296), (334, 304), (334, 392), (360, 398)], WOOD, 2)
    for x in (258, 382):
        lantern(sheet, x, 302)


def fort_on_the_river(sheet, is_taken=False):
    """As it lies on the land, with the water that scenes paint themselves. Its bridge is up until somebody has taken it; then the ridge's flag hangs beside its own."""
    for slim in np.linspace(0, 10, 6):  # it comes from the hills, passes the gate, and goes on
        outer = smooth([(74, 336), (14 + slim, 352), (22 + slim, 392), (150, 432 - slim), (320, 440 - slim), (490, 432 - slim), (618 - slim, 392), (626 - slim, 352), (566, 336)], 80)
        inner = smooth([(566, 338), (592 - slim, 356), (552 - slim, 372), (320, 368), (88 + slim, 372), (48 + slim, 356), (74, 338)], 60)
        sheet.shape(np.concatenate([outer, inner]), (160, 184, 188), 0.42)
    sheet.canvas.save()
    sheet.canvas.translate(0, -20)
    fort(sheet, np.random.default_rng(9))
    if is_taken:
        open_gate(sheet)
    sheet.canvas.restore()
    for x in np.arange(112, 530, 15):  # the stakes stand in the water
        line(sheet, [(x - 6, GROUND - 15), (x + 7, GROUND - 15)], 3, (214, 226, 224), 0.9)
    for y, left, right in ((396, 60, 250), (410, 90, 262), (424, 150, 270), (394, 400, 590), (409, 384, 556), (425, 380, 500)):
        line(sheet, [(left, y), ((left + right) / 2, y + 3), (right, y)], 1.8, (236, 242, 240), 0.8)
    if is_taken:
        outlined(sheet, [(284, 376), (356, 376), (375, 436), (265, 436)], PLANK, 2.4)
        for part in (0.2, 0.42, 0.68):
            line(sheet, [(284 - 19 * part, 376 + 60 * part), (356 + 19 * part, 376 + 60 * part)], 2, BOARD)
        boat(sheet, 492, GROUND + 14, 0.7)
    else:
        outlined(sheet, [(284, 300), (356, 300), (356, 376), (284, 376)], PLANK, 2.4)
        for y in (316, 332, 348, 364):
            line(sheet, [(284, y), (356, y)], 2, BOARD)


def city_gate(sheet, random):
    """The wall of the prefecture. Carts wait before it, and so do people."""
    for top, height, color in ((292, 106, (158, 152, 144)),):
        box(sheet, 70, top, 500, height, color)
    for row, y in enumerate(range(300, 396, 12)):
        line(sheet, [(70, y), (570, y)], 1.2, DARK, 0.35)
        for x in np.arange(78 + 14 * (row % 2), 570, 28):
            line(sheet, [(x, y), (x, y + 12)], 1.2, DARK, 0.3)
    for x in np.arange(70, 570, 31.4):
        box(sheet, x, 278, 18, 16, (158, 152, 144)), box(sheet, x - 1, 275, 20, 4, TILE)
    arch = np.concatenate([[(272, 398)], smooth([(272, 346), (284, 318), (320, 304), (356, 318), (368, 346)], 40), [(368, 398)]])
    sheet.shape(arch, SHADOW), sheet.stroke(arch, 7, STONE, start=1, end=1)
    storey(sheet, MIDDLE, 282, 96, 44, "shut"), roof(sheet, MIDDLE, 236, 122, 30, 16, 24)
    storey(sheet, MIDDLE, 212, 70, 26, "none"), roof(sheet, MIDDLE, 184, 96, 46, 14, 18)
    for x in (120, 520):
        sign(sheet, x, 200, "沧陵")


def street(sheet, random):
    """Three shops under one sign: whoever comes here has already sold the rest."""
    for x, half, tall in ((180, 66, 70), (460, 66, 74), (320, 74, 96)):
        house(sheet, x, GROUND, half, tall, opening="wide")
    for x, y, size in ((118, 290, 20), (320, 330, 30), (522, 290, 20)):
        line(sheet, [(x, y - size - 16), (x, y - size)], 3)
        coin(sheet, x, y, size)


# What stands there. A new house is one line.
HOUSES = {
    "鹤鸣殿": great_hall, "讲武堂": drill_hall, "灶房": kitchen, "铁匠棚": smithy, "药庐": herb_hut, "织房": weaving_house, "马厩": stable,
    "藏书楼": library, "客舍": inn, "茶寮": tea_hut, "账房": counting_house, "柳溪茶馆": tea_house, "柳溪杂货铺": grocery, "顺远镖局": escort,
    "秋氏药庄": pharmacy, "灯谜摊": riddles, "皮影棚": puppets, "渡口木行": timber_yard,
}
TOWN = {"柳溪茶馆", "柳溪杂货铺", "顺远镖局", "秋氏药庄", "灯谜摊", "皮影棚", "渡口木行"}  # somebody else keeps them in repair
LAND = {"通用空地": plot, "乱竹坡": bamboo_slope, "碎石滩": gravel, "老果园": orchard, "松林": pines, "温泉眼": spring, "芦花荡": reeds,
        "老渡船": ferry, "断雁寨": fort, "府城牌楼": city_gate, "当铺街": street, "见江楼": river_tower.waiting}


def place(sheet, name):
    random = np.random.default_rng(sum(map(ord, name)))
    if name in LAND:
        shade(sheet, MIDDLE, GROUND + 4, 210)
        return LAND[name](sheet, random)
    HOUSES[name](sheet, random, is_cold=False)


def on_the_land(sheet, name):
    """With whatever the meadow of the valley hasn't got."""
    fort_on_the_river(sheet) if name == "断雁寨" else place(sheet, name)


def ruined(sheet, name):
    """What it was known by is still there, without fire and horses."""
    random = np.random.default_rng(sum(map(ord, name)))
    HOUSES[name](sheet, random, is_cold=True)
    ruin(sheet, random)


# --- What a house gains with each step of its scale, behind it or before it ---

def fence(sheet):
    random = np.random.default_rng(2)
    for left, right in ((40, 232), (408, 600)):
        for y in (384, 400):
            line(sheet, [(left, y), (right, y)], 4, BAMBOO)
        for x in np.arange(left + 6, right, 17):
            line(sheet, [(x, 414), (x, 372 - random.uniform(0, 5))], 5, BAMBOO)
    for x in (232, 408):
        line(sheet, [(x, 416), (x, 344)], 7, (96, 66, 44))
        lantern(sheet, x + (12 if x < 320 else -12), 346)


def left_wing(sheet):
    house(sheet, 112, GROUND - 14, 74, 58)


def right_wing(sheet):
    house(sheet, 528, GROUND - 14, 74, 58)


def tower(sheet):
    house(sheet, 206, GROUND - 40, 52, 62, storeys=3, opening="shut")


STEPS = (fence, left_wing, right_wing, tower)
