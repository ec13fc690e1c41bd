"""Whoever goes ten days on foot meets people whom nobody at home believes."""
import numpy as np

import beasts
import more_things
import things
from by_lamplight import silver
from gate import pine
from in_the_valley import LEADER
from ink import clouds, smooth, step
from leader import leader
from letters import columns
from moments import (COLUMNS, DAWN, DAY, EVENING, HEIGHT, LAMP, NIGHT, ROWS, WIDTH, WINTER, crags, dim, disc, draw, figure, house, land, mist, moon, person,
                     ridges, shine, skiff, sky, snow, tufts, vapour, water, way, willow)


def one_log(picture, walks=True):
    """It's wide enough for one pair of feet, and there are two."""
    sky(picture, DAWN, 470, 951), ridges(picture, DAWN, 470, 955, 3, 260)
    crags(picture, DAWN, [(40, 420, 170, 50), (850, 430, 170, 50)], 760, 957, 1.0), mist(picture, 560, 90, (250, 240, 228), 0.95)

    def bridge(sheet, random):
        for side, x in ((-1, 0), (1, 880)):
            sheet.shape(smooth([(x, 452), (x - side * 150, 458), (x - side * 216, 478), (x - side * 230, 530), (x - side * 190, 640), (x, 650), (x, 452)], 60), (150, 142, 128))
            sheet.shape(smooth([(x, 446), (x - side * 150, 452), (x - side * 214, 474), (x - side * 150, 488), (x, 484), (x, 446)], 50), (150, 158, 104))
        sheet.stroke([(150, 482), (440, 492), (740, 478)], 42, (104, 72, 52), start=1, end=0.9), sheet.stroke([(150, 470), (440, 480), (740, 467)], 9, (166, 124, 88), start=1, end=0.9)
        for x in np.linspace(180, 700, 13):
            sheet.stroke([(x, 484), (x + 14, 490), (x + 34, 487)], 2.6, (70, 46, 36), 0.7)
        sheet.shape(things.ring(742, 478, 11, 19), (206, 170, 124)), sheet.shape(things.ring(742, 478, 5, 9), (166, 124, 88))
    draw(picture, bridge, lambda s, r: pine(s, 850, 450, 1.2))
    if not walks:
        return
    person(picture, figure("stick1", "背柴的老人"), 530, 478, 0.62)
    person(picture, leader(), 360, 482, 0.64)
    dim(picture, (255, 236, 222))


def waterfall(picture):
    """It comes down between two rocks, upon a flat stone."""
    sky(picture, DAY, 300, 961), crags(picture, DAY, [(160, 640, 220, 50), (720, 640, 220, 50), (440, 560, 160, 60)], 620, 967, 1.0)
    streams = clouds(HEIGHT, WIDTH, 260, 9, 969, 3)
    wide = 96 + 22 * np.sin(ROWS / 90) + 40 * step(300, 520, ROWS)
    picture.lay(np.array((226, 240, 244)) * (0.82 + 0.24 * streams[..., None]), np.clip(step(wide, wide - 26, np.abs(COLUMNS - 440)) * step(560, 500, ROWS) * (0.72 + 0.5 * streams), 0, 1))
    land(picture, 500, (126, 150, 128), (96, 124, 118), 971, 12), water(picture, 506, (142, 182, 190), 0.6)

    def stone(sheet, _):
        sheet.shape(smooth([(300, 560), (330, 520), (440, 506), (550, 520), (584, 560), (440, 584), (300, 560)], 60), (128, 124, 118)), sheet.stroke(smooth([(334, 522), (440, 508), (546, 522)], 30), 7, (196, 194, 186))
    draw(picture, stone)


def asleep_below_the_fall(picture):
    """The water beats on his head. He nods to it."""
    waterfall(picture)
    person(picture, figure("sleep1", "瀑布底下的老人"), 440, 556, 0.84)

    def splash(sheet, random):
        for _ in range(90):
            a, far = random.uniform(-2.9, -0.24), random.uniform(30, 130)
            x, y = 440 + np.cos(a) * far, 384 + np.sin(a) * far * 0.6
            sheet.stroke([(x, y), (x + np.cos(a) * 8, y + 3), (x + np.cos(a) * 15, y + 12)], 4.4, (246, 252, 252), 0.85, start=0.8, end=0.2)
        for i in range(5):
            half = 130 + i * 62
            sheet.stroke(smooth([(440 - half, 566 + i * 13), (440, 590 + i * 14), (440 + half, 566 + i * 13)], 40), 4, (240, 250, 250), 0.7, start=0.1, end=0.1)
    draw(picture, splash, lambda s, r: pine(s, 850, 300, 1.2)), mist(picture, 520, 40, (240, 248, 248), 0.6)
    person(picture, leader("#4f6a66"), 720, 624, 0.7)
    dim(picture, (226, 238, 236))


def yellow_dog(picture):
    """You stop, it stops. You look at it, it looks at a tree."""
    sky(picture, EVENING, 400, 981), disc(picture, 250, 240, 44, (255, 224, 164)), ridges(picture, EVENING, 400, 985, 4, 170)
    land(picture, 420, (180, 162, 108), (130, 114, 76), 987, 24)
    draw(picture, way((250, 424, 5), (300, 460, 18), (430, 510, 50), (640, 660, 180), color=(214, 178, 132)), willow(760, 480, 1.3), tufts(0, 340, 500, 130, 220, 36, (150, 134, 80)), tufts(720, 880, 500, 130, 100, 36, (150, 134, 80)))
    person(picture, LEADER, 390, 532, 0.6)
    person(picture, beasts.dog("#d89a4e"), 570, 600, 0.5, turned=True)
    dim(picture, (255, 222, 194))


def where_the_road_parts(picture):
    """One way leads up the mountain, the other one to the inn. It looks at both."""
    sky(picture, EVENING, 400, 981), disc(picture, 560, 210, 44, (255, 224, 164)), ridges(picture, EVENING, 400, 985, 3, 150), crags(picture, EVENING, [(110, 360, 130, 90), (250, 270, 90, 120)], 450, 989, 0.9)
    land(picture, 420, (180, 162, 108), (130, 114, 76), 987, 24)
    draw(picture, way((190, 430, 6), (270, 470, 24), (400, 540, 56), (440, 660, 130), color=(214, 178, 132)), way((700, 440, 10), (620, 480, 30), (490, 540, 56), (440, 660, 130), color=(214, 178, 132)), house("客舍", 740, 450, 0.66),
         tufts(0, 250, 500, 130, 180, 36, (150, 134, 80)), tufts(660, 880, 500, 130, 160, 36, (150, 134, 80)))
    person(picture, beasts.dog("#d89a4e"), 480, 590, 0.52), person(picture, LEADER, 250, 650, 0.84)
    dim(picture, (255, 222, 194))


def bronze_buddha(sheet):
    """Smiles, and weighs as much as eight monks can carry."""
    bronze, light, dark = (186, 142, 74), (236, 202, 128), (104, 72, 40)
    body = smooth([(330, 500), (322, 468), (366, 430), (378, 360), (404, 330), (476, 330), (502, 360), (514, 430), (558, 468), (550, 500), (330, 500)], 90)
    sheet.shape(body, bronze), sheet.stroke(body, 5, dark, start=1, end=1)
    for way_ in ([(404, 336), (440, 392), (500, 430)], [(372, 452), (440, 478), (508, 452)], [(420, 440), (440, 450), (460, 440)]):
        sheet.stroke(smooth(way_, 30), 5, dark, 0.8, start=0.8, end=0.5)
    sheet.shape(things.ring(440, 286, 46, 50), bronze), sheet.stroke(things.ring(440, 286, 46, 50), 5, dark, start=1, end=1), sheet.shape(things.ring(440, 238, 17, 15), bronze), sheet.stroke(things.ring(440, 238, 17, 15, 0.5, 1), 5, dark, start=1, end=1)
    for side in (-1, 1):
        sheet.stroke(smooth([(440 + side * 10, 286), (440 + side * 20, 290), (440 + side * 30, 285)], 14), 4, dark, start=0.8, end=0.8), sheet.shape(things.ring(440 + side * 48, 300, 8, 20), bronze), sheet.stroke(things.ring(440 + side * 48, 300, 8, 20), 3, dark, start=1, end=1)
    sheet.stroke(smooth([(424, 312), (440, 318), (456, 312)], 14), 4, dark, start=0.6, end=0.6), sheet.stroke(smooth([(408, 268), (420, 252), (438, 246)], 16), 8, light, 0.8), sheet.stroke(smooth([(392, 356), (384, 400), (372, 434)], 20), 9, light, 0.7)


def buddha_on_the_steps(picture):
    """Eight monks, and one of bronze who doesn't want to go on."""
    sky(picture, DAY, 380, 991), ridges(picture, DAY, 380, 995, 4, 230)
    land(picture, 400, (156, 166, 116), (122, 132, 84), 997, 50)

    def steps_and_statue(sheet, _):
        for i in range(15):
            t = i / 14
            y, half, deep = 376 + 266 * t ** 1.25, 90 + 230 * t, 8 + 22 * t
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + deep, y + deep * 0.7), (440 - half - deep, y + deep * 0.7)], (210, 202, 182)), sheet.shape([(440 - half - deep, y + deep * 0.7), (440 + half + deep, y + deep * 0.7), (440 + half + deep, y + deep * 1.3), (440 - half - deep, y + deep * 1.3)], (146, 138, 122))
        bronze_buddha(sheet)
        sheet.shape([(300, 500), (580, 500), (592, 524), (288, 524)], (150, 60, 46))
        for y in (512, 530):
            sheet.stroke([(180, y), (440, y - 2), (700, y)], 12, (150, 110, 74), start=1, end=1)
    draw(picture, lambda s, r: pine(s, 850, 400, 1.4), steps_and_statue)
    for i in range(4):
        for x in (272 - 62 * i, 608 + 62 * i):
            person(picture, figure("stand1", "robe", "brown", "monk"), x, 520 + 28 * i, 0.5 + 0.03 * i, turned=x > 440)
    person(picture, figure("talk1", "老和尚"), 580, 650, 0.66), person(picture, LEADER, 420, 720, 0.7)
    dim(picture, (255, 242, 222))


def horse_for_sale(picture):
    """Eight hundred li a day, says the man. The horse sneezes."""
    sky(picture, DAY, 380, 1001), ridges(picture, DAY, 380, 1005, 4, 170)
    land(picture, 400, (176, 180, 120), (144, 148, 88), 1007, 18)
    draw(picture, way((640, 404, 6), (600, 440, 24), (500, 510, 70), (560, 660, 190)), willow(90, 460, 1.4), tufts(0, 330, 500, 130, 220, 34), tufts(780, 880, 480, 150, 80, 34),
         lambda s, r: s.stroke([(560, 600), (562, 500), (560, 420)], 15, (112, 76, 54), start=1, end=1),)
    person(picture, beasts.horse(), 330, 600, 1.08, turned=True)
    draw(picture, lambda s, r: s.stroke(smooth([(512, 346), (532, 420), (560, 446)], 24), 5, (206, 176, 120), start=1, end=1))
    person(picture, figure("talk1", "卖马的人"), 664, 600, 0.74)
    person(picture, LEADER, 800, 630, 0.76)
    dim(picture, (255, 244, 224))


def ferry_in_the_ice(picture):
    """Seven people and one pot of porridge, and that freezes, too."""
    sky(picture, WINTER, 320, 1011), ridges(picture, WINTER, 330, 1015, 4, 160)
    water(picture, 346, (206, 220, 232), 0.7)

    def ice(sheet, random):
        for _ in range(26):
            x, y = random.uniform(0, 880), 360 + 270 * random.random() ** 1.3
            wide = 20 + (y - 340) * 0.4
            sheet.stroke([(x - wide, y + random.uniform(-8, 8)), (x + random.uniform(-9, 9), y), (x + wide, y + random.uniform(-12, 12))], 3, (246, 250, 252), 0.9, start=0.3, end=0.1)
        sheet.shape(smooth([(0, 566), (160, 556), (300, 584), (420, 640), (0, 650), (0, 566)], 60), (238, 240, 246))
    draw(picture, ice)
    skiff(picture, 520, 500, 2.0)
    for x, y, pose, cut, hue, face in ((446, 496, "stand1", "jacket", "green", "youth"), (486, 506, "stand1", "dress", "rose", "maid"), (650, 490, "stand1", "robe", "grey", "scholar"),
                                       (718, 478, "stand1", "dress", "violet", "grandmother"), (574, 508, "stand1", "jacket", "red", "hireling"), (684, 498, "drink1", "jacket", "blue", "elder")):
        person(picture, figure(pose, cut, hue, face), x, y, 0.48)

    def frozen(sheet, random):
        for i in range(12):
            x, y = 300 + i * 42, 522 + 8 * np.sin(i * 2)
            sheet.shape([(x - 34, y + 10), (x - 12, y - 12), (x + 22, y - 8), (x + 38, y + 8), (x + 6, y + 20)], (236, 244, 250)), sheet.stroke([(x - 30, y + 9), (x + 4, y + 19), (x + 36, y + 8)], 3, (160, 180, 200), start=0.8, end=0.8)
    draw(picture, frozen), vapour(picture, 640, 440, 170, 13, strength=0.5)
    person(picture, leader("#5a6f84"), 170, 622, 0.78)
    dim(picture, (222, 230, 248)), snow(picture, 73, 360)


LIGHTS = (420, 500, 1.5), (600, 430, 0.7), (690, 404, 0.5), (300, 412, 0.55), (760, 386, 0.35), (510, 388, 0.36)


def light_on_the_river(picture, lights=LIGHTS):
    """A paper lantern comes down the river. In it somebody asks whether you have arrived."""
    sky(picture, NIGHT, 330, 1021), ridges(picture, NIGHT, 340, 1025, 4, 160)
    water(picture, 356, (112, 132, 164), 0.35)
    land(picture, 586, (110, 116, 96), (84, 90, 74), 1027, 40)

    def lotus(sheet, _):
        for x, y, size in lights:
            at = things.around(x, y, size)
            for dx in (-44, 44, -24, 24, 0):
                sheet.shape(smooth(at((dx * 0.3, 8), (dx - 16, -12), (dx * 1.1, -46), (dx + 16, -12), (dx * 0.3, 8)), 30), (236, 150 - abs(dx), 130)), sheet.stroke(smooth(at((dx * 0.3, 8), (dx - 16, -12), (dx * 1.1, -46), (dx + 16, -12)), 30), 2 * size, (170, 70, 66), start=1, end=1)
    draw(picture, lotus, tufts(0, 180, 570, 90, 160, 120, (110, 120, 86)), tufts(740, 880, 570, 90, 130, 120, (110, 120, 86)))
    dim(picture, (88, 100, 148)), moon(picture, 150, 100, 34, 0.25)
    for x, y, size in lights:
        shine(picture, x, y - 20 * size, 90 * size, LAMP, 0.7), shine(picture, x, y - 24 * size, 20 * size, LAMP, 0.7), shine(picture, x, y + 46 * size, 34 * size, LAMP, 0.2)
    person(picture, leader("#42505f"), 690, 636, 0.74)


def two_villages(picture):
    """Forty hoes and one ditch. Everybody waits for the others to begin."""
    sky(picture, DAY, 350, 1031), disc(picture, 690, 130, 38, (255, 246, 210)), ridges(picture, DAY, 350, 1035, 3, 140)
    land(picture, 376, (190, 182, 112), (166, 150, 92), 1037, 16)
    draw(picture, house("灶房", 130, 408, 0.5), house("柳溪杂货铺", 760, 408, 0.5))

    def ditch(sheet, random):
        for i in range(7):
            y = 420 + i * 34
            sheet.shape([(0, y), (880, y), (880, y + 9 + 2 * i), (0, y + 9 + 2 * i)], (146, 158, 84), 0.5)
        sheet.shape([(428, 388), (452, 388), (560, 640), (320, 640)], (120, 92, 64)), sheet.shape([(434, 388), (446, 388), (500, 640), (380, 640)], (134, 174, 184))
        for i in range(9):
            y = 410 + i * 26
            sheet.stroke([(438 - i * 4, y), (440, y + 2), (442 + i * 4, y)], 3, (226, 240, 240), 0.8, start=0.3, end=0.3)
    draw(picture, ditch)
    rows_ = ((0.34, 452, (120, 216, 310), (570, 664, 760)), (0.44, 516, (70, 180, 280), (610, 710, 820)), (0.56, 596, (90, 220), (680, 800)))
    for row, (size, y, left, right) in enumerate(rows_):
        for i, x in enumerate((*left, *right)):
            person(picture, figure("stick1", "jacket", ("brown", "blue", "green", "grey")[(i + row) % 4], ("boatman", "elder", "youth")[(i + 2 * row) % 3]), x, y, size, turned=x < 440)
        draw(picture, lambda s, r: [(s.stroke([(x - size * 70, y - size * 10), (x - size * 68, y - size * 200), (x - size * 66, y - size * 390)] if x > 440 else [(x + size * 70, y - size * 10), (x + size * 68, y - size * 200), (x + size * 66, y - size * 390)], 10 * size, (134, 94, 62), start=1, end=1),
                                     s.shape([((x - size * 66 if x > 440 else x + size * 66) + dx * size, y - dy * size) for dx, dy in ((-34, 392), (8, 398), (8, 384), (-30, 366))], (110, 114, 118))) for x in (*left, *right)])
    dim(picture, (255, 246, 214))


def in_the_wood(picture):
    """Where the road can't be seen from anywhere."""
    sky(picture, EVENING, 400, 561), ridges(picture, EVENING, 400, 565, 3, 160)
    land(picture, 430, (150, 140, 100), (110, 104, 72), 567, 20)
    draw(picture, way((450, 434, 8), (430, 480, 34), (440, 550, 90), (430, 660, 190), color=(200, 170, 128)), lambda s, r: [pine(s, x, y, size, 3 + i) for i, (x, y, size) in enumerate(((240, 470, 1.4), (900, 470, 1.6), (730, 450, 1.0), (90, 450, 1.1)))],
         tufts(0, 300, 500, 130, 200, 36, (130, 124, 78)), tufts(600, 880, 500, 130, 200, 36, (130, 124, 78)))


def first_robbery(picture):
    """He holds the knife by the wrong end, and has forgotten to tie his mask."""
    in_the_wood(picture)
    person(picture, figure("sword2", "劫道人"), 500, 560, 0.7)
    person(picture, leader("#5a6f84"), 330, 636, 0.76)
    dim(picture, (226, 196, 188))


def robbers(picture):
    """This time he has brought friends."""
    in_the_wood(picture)
    person(picture, figure("sword2", "劫道人·蒙面"), 640, 560, 0.62)
    person(picture, figure("stand1", "jacket", "blue", "boatman"), 470, 540, 0.6)
    person(picture, figure("sword2", "jacket", "violet", "swordsman"), 290, 560, 0.6, turned=True)
    person(picture, leader("#5a6f84"), 440, 680, 0.72)
    dim(picture, (226, 196, 188))


def flag_of_others(picture):
    """Somebody's bed sheet, with a name on it that isn't theirs."""
    in_the_wood(picture)

    def flag(sheet, _):
        sheet.stroke([(196, 566), (198, 400), (202, 190)], 8, (104, 74, 50), start=1, end=1)
        cloth = smooth([(204, 204), (260, 198), (318, 208), (312, 290), (320, 372), (262, 380), (206, 370), (204, 204)], 60)
        sheet.shape(cloth, (214, 196, 188)), sheet.stroke(cloth, 3, (70, 56, 50), start=1, end=1)
        for x, y in ((224, 226), (300, 232), (222, 350), (302, 346), (300, 290), (222, 288)):
            sheet.shape(things.ring(x, y, 8, 8), (196, 116, 108)), sheet.shape(things.ring(x, y, 3, 3), (232, 206, 150))
        columns(sheet, "断雁", 262, 250, 66, (52, 44, 42))
    draw(picture, flag)
    person(picture, figure("stand1", "jacket", "brown", "youth"), 140, 572, 0.62)
    person(picture, figure("talk1", "jacket", "grey", "porter"), 440, 540, 0.6)
    person(picture, figure("sword2", "jacket", "blue", "boatman"), 650, 560, 0.62)
    person(picture, leader("#5a6f84"), 470, 690, 0.72)
    dim(picture, (226, 196, 188))


def spoils(picture):
    """Three robbers, one chest, and always one liang too many."""
    in_the_wood(picture)
    person(picture, figure("lead1", "高个子山贼"), 440, 530, 0.7)
    draw(picture, lambda s, r: s.shape(things.ring(440, 600, 150, 16), (70, 56, 44), 0.5), lambda s, r: more_things.chest(s, 440, 600, 0.5), lambda s, r: [silver(s, x, y, 0.42) for x, y in ((330, 616), (380, 626), (520, 628), (572, 614), (450, 630))])
    person(picture, figure("talk1", "jacket", "rust", "bully"), 630, 594, 0.7)
    person(picture, figure("talk2", "jacket", "violet", "elder"), 250, 594, 0.7, turned=True)
    dim(picture, (236, 206, 194)), shine(picture, 440, 590, 160, LAMP, 0.3)


PLACES = {"独木桥": one_log, "瀑布": asleep_below_the_fall, "黄狗": yellow_dog, "黄狗·岔路口": where_the_road_parts, "铜佛": buddha_on_the_steps, "瘦马": horse_for_sale, "冻江": ferry_in_the_ice, "河灯": light_on_the_river, "争水": two_villages,
          "劫道": first_robbery, "guards": robbers, "假断雁": flag_of_others, "分赃": spoils}
