"""Days on which somebody needed a hand, and what lives between the fields."""
import numpy as np

import beasts
import belongings
import company
import things
from bodies import Pose
from ink import smooth
from keepsakes import shoe
from leader import leader
from moments import DAWN, DAY, LAMP, dim, disc, draw, figure, house, land, person, ridges, room, shine, sky, table, tufts, vapour, water, way, willow
from on_the_road import LEADER, fields

RICE = (214, 186, 92)


def noon(picture, seed):
    """A village, its path, and fields on both sides."""
    sky(picture, DAY, 360, seed), ridges(picture, DAY, 360, seed + 4, 3, 140)
    land(picture, 384, (186, 186, 120), (146, 154, 88), seed + 6, 16)
    draw(picture, house("灶房", 690, 430, 0.8), house("老果园", 210, 430, 0.7), way((520, 390, 8), (490, 430, 24), (440, 510, 64), (420, 660, 170)))


def scarecrow_with_friends(picture):
    """He has given it back its hat. It has nodded, or it was the wind."""
    fields(picture)
    draw(picture, tufts(0, 880, 500, 140, 420, 40, RICE))
    person(picture, belongings.scarecrow(), 560, 600, 1.16), person(picture, belongings.hat(), 560, 257, 1.16)
    for x, y, turned in ((418, 332, False), (716, 332, True), (664, 330, False), (566, 186, True)):
        person(picture, beasts.sparrow(), x, y, 0.5, turned)
    person(picture, LEADER, 240, 660, 0.9)
    dim(picture, (255, 236, 208))


def ox_knows_the_way(picture):
    """Its master is asleep. There will be supper for two, and then for three."""
    fields(picture)
    person(picture, beasts.ox(), 410, 590, 1.16)
    person(picture, figure("sleep1", "jacket", "green", "child"), 440, 372, 0.66), person(picture, f'<g transform="rotate(-7)">{belongings.hat()}</g>', 437, 217, 0.76)
    person(picture, LEADER, 730, 660, 0.86)
    dim(picture, (255, 226, 200))


def hard_of_hearing(picture):
    """He has explained it to the ox from several sides."""
    noon(picture, 2111)
    draw(picture, willow(90, 480, 1.3), tufts(0, 270, 500, 130, 220), tufts(620, 880, 500, 130, 220))
    person(picture, beasts.ox_that_stands(), 470, 560, 1.16)
    person(picture, LEADER, 230, 690, 0.92)
    dim(picture, (255, 242, 218))


def basket_that_walks(picture):
    """He has guarded it for an hour. Then came the one whose work it is."""
    noon(picture, 2121)
    draw(picture, tufts(0, 290, 490, 140, 260, 32, RICE), tufts(600, 880, 490, 140, 260, 32, RICE))
    person(picture, beasts.dog(basket=True), 440, 580, 1.0)
    person(picture, LEADER, 720, 680, 0.9)
    dim(picture, (255, 242, 216))


def not_used(picture):
    """He does know how to fight."""
    noon(picture, 2131)
    draw(picture, willow(800, 460, 1.2), tufts(0, 260, 500, 130, 220), tufts(640, 880, 500, 130, 200))
    for i in range(3):
        draw(picture, lambda s, r: s.stroke(smooth([(330 + 30 * i, 600 + 9 * i), (350 + 30 * i, 590 + 9 * i), (374 + 30 * i, 598 + 9 * i)], 12), 9, (232, 218, 186), 0.8, start=0.3, end=0.2))
    person(picture, f'<g transform="rotate(-9)">{LEADER}</g>', 270, 590, 0.82)
    person(picture, beasts.goose(angry=True), 560, 620, 1.06)
    person(picture, figure("stand1", "jacket", "red", "child"), 770, 540, 0.44)
    dim(picture, (255, 242, 218))


def town_of_mud(picture):
    """It has been attacked three times, and stands."""
    noon(picture, 2141)

    def walls(sheet, random):
        mud, dark = (158, 118, 82), (92, 66, 48)
        sheet.shape(things.ring(450, 590, 190, 24), (110, 84, 60), 0.5)
        for x, top, wide in ((330, 500, 30), (570, 500, 30), (450, 462, 44)):
            tower = [(x - wide, 590), (x - wide * 0.9, top), (x - wide * 0.5, top), (x - wide * 0.5, top + 12), (x - wide * 0.2, top + 12), (x - wide * 0.2, top), (x + wide * 0.2, top), (x + wide * 0.2, top + 12), (x + wide * 0.5, top + 12), (x + wide * 0.5, top), (x + wide * 0.9, top), (x + wide, 590)]
            sheet.shape(tower, mud), sheet.stroke([*tower, tower[0]], 5, dark, start=1, end=1)
        front = [(340, 596), (344, 536), (370, 530), (372, 542), (400, 540), (402, 528), (430, 530), (432, 542), (470, 542), (472, 530), (500, 528), (502, 540), (530, 542), (532, 530), (556, 536), (560, 596)]
        sheet.shape(front, np.array(mud) * 1.1), sheet.stroke([*front, front[0]], 5, dark, start=1, end=1)
        sheet.shape(smooth([(430, 597), (430, 566), (450, 554), (470, 566), (470, 597)], 30), dark)
        sheet.stroke([(450, 462), (451, 430), (450, 396)], 5, (112, 80, 56), start=1, end=1), sheet.shape([(452, 396), (494, 408), (452, 422)], (182, 52, 42))
    draw(picture, walls, tufts(0, 230, 500, 130, 200), tufts(680, 880, 500, 130, 170))
    for x, y, size, color, turned in ((640, 600, 0.74, "#c98a4a", False), (720, 566, 0.62, "#efe6d2", False), (790, 612, 0.8, "#9a5c3c", False)):
        person(picture, beasts.hen(color), x, y, size, turned)
    person(picture, figure("talk1", "jacket", "green", "child"), 250, 590, 0.6, turned=True)
    person(picture, leader(sits=True), 130, 640, 0.96)
    dim(picture, (255, 242, 218))


def none_is_missing(picture):
    """Neither melons nor midges."""
    noon(picture, 2151)

    def shed(sheet, random):
        for x in (500, 790):
            sheet.stroke([(x, 560), (x + 2, 440), (x, 330)], 13, (112, 80, 54), start=1, end=1)
        sheet.shape([(450, 352), (640, 236), (842, 352)], (206, 172, 110))
        for t in np.linspace(0, 1, 30):
            sheet.stroke([(640 + (t - 0.5) * 20, 240), (545 + t * 196, 300), (454 + t * 384, 356 + random.uniform(-4, 12))], 5, (150, 116, 66), 0.8, start=1, end=0.6)
        sheet.shape([(476, 520), (816, 520), (830, 548), (462, 548)], (176, 134, 88)), sheet.stroke([(462, 549), (640, 550), (830, 549)], 8, (92, 64, 46), start=1, end=1)
        for _ in range(80):
            x, y = random.uniform(20, 860), random.uniform(560, 636)
            sheet.stroke(smooth([(x, y), (x + 14, y - 12), (x + 30, y - 4)], 10), 11, (104, 132, 70), 0.9, start=0.4, end=0.1)
    draw(picture, shed)
    person(picture, figure("sleep1", "jacket", "brown", "elder"), 640, 530, 0.76)
    for x, y, size in ((60, 566, 0.5), (330, 560, 0.5), (430, 582, 0.58), (560, 600, 0.66), (700, 606, 0.66), (820, 590, 0.6), (130, 612, 0.74), (390, 630, 0.78), (640, 640, 0.8), (790, 640, 0.78)):
        person(picture, belongings.melon(), x, y, size)
    person(picture, LEADER, 260, 690, 0.92)
    dim(picture, (255, 242, 212))


def village_wall(sheet, random):
    sheet.shape([(-10, 250), (890, 250), (890, 470), (-10, 470)], (222, 198, 156)), sheet.shape([(-10, 236), (890, 236), (890, 262), (-10, 262)], (96, 88, 84))
    for x in range(0, 890, 17):
        sheet.stroke([(x, 236), (x + 1, 249), (x, 262)], 4, (136, 126, 118), start=1, end=1)
    for _ in range(30):
        x, y = random.uniform(0, 880), random.uniform(280, 460)
        sheet.stroke([(x, y), (x + 18, y + 2), (x + 40, y)], 4, (190, 162, 118), 0.7, start=0.3, end=0.1)
    for i, x in enumerate((96, 120, 144)):
        sheet.stroke(smooth([(x, 270), (x + 4, 300 + 5 * i), (x, 334)], 20), 20, ((214, 166, 70), (186, 60, 44), (214, 166, 70))[i], start=0.8, end=0.4)


def place_in_the_sun(picture):
    """Whose are you? One who walks. They move up once more."""
    sky(picture, DAY, 300, 2161), ridges(picture, DAY, 290, 2165, 2, 110), disc(picture, 720, 90, 42, (255, 246, 206))
    land(picture, 430, (206, 186, 146), (176, 154, 116), 2167, 6)
    draw(picture, village_wall)
    for i, (pose, cut, hue, face) in enumerate((("sleep1", "jacket", "brown", "elder"), ("drink1", "jacket", "blue", "boatman"), ("tea1", "dress", "rose", "grandmother"), ("sleep1", "jacket", "green", "aunt"), ("craft1", "jacket", "brown", "innkeeper"), ("sleep1", "jacket", "grey", "greybeard"))):
        person(picture, figure(pose, cut, hue, face), (70, 196, 322, 570, 696, 816)[i], 520 + (i % 2) * 8, 0.78)
    person(picture, LEADER, 446, 680, 0.9)
    dim(picture, (255, 240, 206))


def half_a_field(picture):
    """A sickle also protects, says the farmer. First that piece over there."""
    fields(picture)
    draw(picture, tufts(0, 880, 470, 50, 420, 60, RICE))

    def sheaves(sheet, random):
        for x, y, size in ((90, 610, 1.1), (200, 560, 0.8), (800, 600, 1.1), (690, 556, 0.8)):
            for i in range(26):
                lean = random.uniform(-1, 1)
                sheet.stroke(smooth([(x + lean * 40 * size, y), (x + lean * 9 * size, y - 62 * size), (x + lean * 58 * size, y - 130 * size)], 20), 7 * size, np.array(RICE) * random.uniform(0.78, 1.1), start=0.7, end=0.5)
            sheet.stroke([(x - 15 * size, y - 60 * size), (x, y - 57 * size), (x + 15 * size, y - 60 * size)], 10 * size, (132, 92, 50), start=1, end=1)
        sheet.stroke([(498, 426), (486, 392), (480, 362)], 10, (112, 76, 50), start=1, end=1), sheet.stroke(smooth([(482, 366), (452, 332), (406, 336), (384, 370)], 30), 19, (60, 56, 58), start=1, end=0.1), sheet.stroke(smooth([(482, 366), (452, 333), (406, 337), (386, 368)], 30), 12, (206, 212, 214), start=1, end=0.1)
    person(picture, figure("talk1", "jacket", "brown", "elder"), 560, 600, 0.84)
    draw(picture, sheaves)
    person(picture, LEADER, 320, 680, 0.9)
    dim(picture, (255, 234, 204))


def easy_to_recognise(picture):
    """All furrows of the village are straight, but one."""
    sky(picture, DAY, 300, 2171), ridges(picture, DAY, 300, 2175, 3, 130)
    land(picture, 330, (156, 126, 92), (122, 92, 66), 2177, 8)

    def furrows(sheet, random):
        for i in range(-9, 16):
            if i != 3:
                sheet.stroke([(440 + i * 26, 336), (440 + i * 60 - 60, 470), (440 + i * 110 - 160, 660)], 13, (92, 66, 48), 0.9, start=0.3, end=1), sheet.stroke([(446 + i * 26, 336), (450 + i * 60 - 60, 470), (458 + i * 110 - 160, 660)], 6, (178, 146, 108), 0.8, start=0.3, end=1)
        bent = smooth([(518, 336), (540, 366), (500, 392), (590, 430), (520, 474), (610, 520), (560, 570), (640, 670)], 90)
        sheet.stroke(bent, 34, (142, 110, 78), start=0.4, end=1), sheet.stroke(bent, 22, (74, 52, 40), start=0.4, end=1), sheet.stroke(bent + (9, 0), 6, (190, 156, 116), start=0.4, end=1)
    draw(picture, house("灶房", 760, 338, 0.6), willow(80, 350, 0.9), furrows)
    person(picture, beasts.ox_from_behind(beasts.BUFFALO), 516, 392, 0.42), person(picture, figure("talk1", "jacket", "brown", "elder"), 250, 560, 0.74, turned=True)
    person(picture, LEADER, 770, 670, 0.9)
    dim(picture, (255, 240, 216))


def waits_for_a_worm(picture):
    """It knows that it has visitors, and takes its time."""
    noon(picture, 2691)
    draw(picture, tufts(0, 300, 520, 110, 200, 32), tufts(640, 880, 520, 110, 160, 32), lambda s, r: [s.shape(things.ring(520, 602, 46, 9), (104, 78, 56)), s.shape(things.ring(520, 600, 17, 5), (52, 38, 32)), s.stroke(smooth([(520, 600), (516, 588), (526, 578)], 14), 7, (196, 116, 104), start=1, end=0.5)])
    person(picture, company.somebody("sleep1", "jacket", company.HUES["red"], company.portrait("E", hair=("C", 27), head=2, mouth=2, nose=5, eye=1, brow=1)), 610, 600, 0.62), person(picture, leader(sits=True), 400, 640, 0.86)
    dim(picture, (255, 242, 222))


def day_after_the_lesson(picture):
    """Yesterday he showed them how to stand. Today nobody can."""
    sky(picture, DAY, 300, 2181), ridges(picture, DAY, 290, 2185, 2, 110)
    land(picture, 430, (206, 186, 146), (176, 154, 116), 2187, 6), draw(picture, village_wall)
    sore = Pose((30, -150), (-104, -250), neck=(-22, -250), waist=(12, -156), feet=((-56, -2), (56, 0)), hidden=("far",))
    for i, (cut, hue, face) in enumerate((("jacket", "brown", "elder"), ("jacket", "blue", "boatman"), ("dress", "rose", "grandmother"), ("jacket", "red", "youth"), ("jacket", "green", "aunt"))):
        x = 150 + i * 164

        def holds_on(sheet, _):
            """The flat of a hand on the wall."""
            palm = smooth([(x - 94, 332), (x - 100, 306), (x - 88, 294), (x - 72, 300), (x - 68, 328), (x - 94, 332)], 40)
            for dx in (-92, -84, -76):
                sheet.stroke([(x + dx, 312), (x + dx, 300), (x + dx + 1, 284)], 11, (46, 38, 36), start=1, end=1)
            sheet.shape(palm, (236, 198, 166)), sheet.stroke(palm, 3.4, (46, 38, 36), start=1, end=1)
            for dx in (-92, -84, -76):
                sheet.stroke([(x + dx, 312), (x + dx, 300), (x + dx + 1, 286)], 6, (236, 198, 166), start=1, end=1)
        person(picture, figure(sore, cut, hue, face), x, 530, 0.8), draw(picture, holds_on)
    person(picture, LEADER, 544, 720, 0.8)
    dim(picture, (255, 244, 220))


def turn_the_bowl_over(picture):
    """Nobody says a word. It is his fifth."""
    room(picture, (196, 164, 122), 380, (180, 190, 90, 70))

    def strung_up(sheet, random):
        for x, color in ((560, (186, 60, 44)), (604, (214, 166, 70)), (648, (186, 60, 44)), (692, (232, 224, 204))):
            sheet.stroke([(x, 80), (x + 1, 150), (x, 220)], 4, (92, 66, 46), start=1, end=1)
            for i in range(7):
                sheet.shape(things.ring(x + (-1) ** i * 7, 112 + i * 16, 11, 9), color), sheet.stroke(things.ring(x + (-1) ** i * 7, 112 + i * 16, 11, 9), 2.4, (70, 44, 34), start=1, end=1)
    draw(picture, strung_up)
    gives = Pose((-82, -196), (-60, -180), neck=(-8, -214), waist=(2, -110), sits=True, feet=((-20, 0), (22, 0)))
    for pose, cut, hue, face, x, y, turned in (("sleep1", "jacket", "blue", "boatman", 150, 500, True), ("sleep1", "dress", "rose", "grandmother", 300, 474, True), (gives, "jacket", "brown", "elder", 476, 486, False), ("sleep1", "dress", "green", "woman", 620, 500, False)):
        person(picture, figure(pose, cut, hue, face), x, y, 0.94, turned)

    def supper(sheet, _):
        table(sheet, 50, 696, 440, (160, 110, 70), 150)
        for x, y, size in ((160, 486, 0.42), (300, 478, 0.42), (610, 488, 0.42), (396, 560, 0.72)):
            things.bowl(sheet, x, y, size)
        for i in range(4):
            things.bowl(sheet, 570, 566 - i * 17, 0.44, rice=False, chopsticks=False)
    draw(picture, supper), vapour(picture, 396, 480, 130, 20)
    dim(picture, (214, 182, 160)), shine(picture, 440, 330, 360, LAMP, 0.5)
    person(picture, leader(sits=True), 280, 760, 1.0)
    draw(picture, lambda s, r: (s.shape(things.ring(716, 606, 27, 9), (92, 58, 38)), s.shape(things.ring(716, 603, 24, 7), (222, 176, 110))))
    person(picture, beasts.hen(), 798, 606, 0.72)


def green_row_by_row(picture):
    """They walk backwards, and the sky in the water turns into a field."""
    sky(picture, DAWN, 330, 2191), ridges(picture, DAWN, 330, 2195, 4, 170), draw(picture, house("灶房", 700, 346, 0.42), willow(150, 350, 0.7), willow(226, 346, 0.4))
    water(picture, 346, (186, 204, 206), 0.25)

    def paddies(sheet, random):
        for y, deep in ((348, 7), (392, 10), (470, 17)):
            sheet.shape([(0, y), (880, y - 3), (880, y - 3 + deep), (0, y + deep)], (142, 150, 92)), sheet.stroke([(0, y + deep), (440, y + deep - 1), (880, y + deep - 3)], 4, (104, 96, 66), start=1, end=1)
        for first, last in (((300, 350), (180, 474)), ((620, 350), (720, 474)), ((360, 476), (250, 660))):
            wide = 5 + (last[1] - 470) / 14
            sheet.stroke([first, ((first[0] + last[0]) / 2, (first[1] + last[1]) / 2), last], 12 + wide, (142, 150, 92), start=0.5, end=1)
        for y in np.concatenate([np.linspace(360, 386, 4), np.linspace(406, 462, 6), np.linspace(496, 546, 4)]):
            near = (y - 330) / 300
            for x in np.arange(random.uniform(0, 20), 880, 16 + 46 * near):
                for lean in (-0.4, 0, 0.4):
                    sheet.stroke([(x, y), (x + lean * 12 * near, y - 12 * near), (x + lean * 30 * near, y - 30 * near - 4)], 1.6 + 4 * near, (112, 156, 72), start=1, end=0.3)
    draw(picture, paddies)
    for i, cloak in enumerate(("#7d5a4e", "#6f8494", "#a08252", "#7d8971", "#9c5a48")):
        x, y = 352 + i * 112, 604 - 4 * (i % 2)
        person(picture, company.traveller(cloak, hat=i != 3, sword=False, sits=True), x, y, 0.62)

        def bundle(sheet, random):
            for half in (46, 66):
                sheet.stroke(things.ring(x, y + 4, half, half * 0.14), 3, (250, 250, 240), 0.7, start=1, end=1)
            for lean in (-0.5, -0.2, 0.1, 0.4):
                sheet.stroke([(x + 52, y - 6), (x + 52 + lean * 14, y - 24), (x + 52 + lean * 34, y - 44)], 5, (112, 156, 72), start=1, end=0.3)
        draw(picture, bundle)
    person(picture, LEADER, 130, 670, 0.88)
    dim(picture, (255, 246, 230))


def stung_on_the_nose(picture):
    """Only once, and everybody in the village looked the other way."""
    noon(picture, 2881)
    draw(picture, tufts(0, 290, 490, 140, 260, 32), tufts(600, 880, 490, 140, 260, 32))

    def hives(sheet, random):
        for x, y, size in ((690, 520, 0.8), (560, 560, 1.0), (770, 612, 1.2)):
            at = things.around(x, y, size)
            sheet.shape(things.ring(x, y, 80 * size, 13 * size), (88, 92, 56), 0.5)
            for i, color in enumerate(((206, 166, 96), (190, 148, 82), (216, 178, 108))):
                ring_ = smooth(at((-62 + i * 10, -i * 34), (-66 + i * 10, -20 - i * 34), (-56 + i * 10, -36 - i * 34), (56 - i * 10, -36 - i * 34), (66 - i * 10, -20 - i * 34), (62 - i * 10, -i * 34), (-62 + i * 10, -i * 34)), 50)
                sheet.shape(ring_, color), sheet.stroke(ring_, 4 * size, (84, 58, 36), start=1, end=1)
            sheet.shape(things.ring(*at((0, -14))[0], 15 * size, 10 * size), (52, 38, 32))
        for _ in range(46):
            x, y = random.uniform(420, 860), random.uniform(330, 560)
            sheet.shape(things.ring(x, y, 6, 4.4), (226, 170, 52)), sheet.stroke([(x - 2, y - 4), (x - 1, y), (x - 2, y + 4)], 2.6, (52, 38, 32), start=1, end=1), sheet.shape(things.ring(x + 2, y - 6, 5, 3), (250, 250, 246), 0.8)
    draw(picture, hives)
    person(picture, LEADER, 370, 660, 0.88)
    dim(picture, (255, 244, 218))


def mill(sheet, _):
    """Two stones, a bar, and beans that wait."""
    sheet.shape(things.ring(470, 620, 190, 30), (84, 88, 56), 0.45)
    for y, half, high, color in ((590, 160, 44, (150, 144, 132)), (536, 110, 50, (190, 184, 170))):
        sheet.shape([(470 - half, y - high), (470 + half, y - high), (470 + half, y), (470 - half, y)], color), sheet.shape(things.ring(470, y, half, half * 0.22), color), sheet.shape(things.ring(470, y - high, half, half * 0.22), np.array(color) + 16), sheet.stroke(things.ring(470, y - high, half, half * 0.22), 4, (70, 62, 58), start=1, end=1)
        for side in (-1, 1):
            sheet.stroke([(470 + side * half, y - high), (470 + side * half, y - high / 2), (470 + side * half, y)], 4, (70, 62, 58), start=1, end=1)
    sheet.shape(things.ring(470, 484, 26, 8), (236, 214, 150)), sheet.stroke(smooth([(330, 588), (400, 604), (470, 608)], 20), 13, (248, 242, 226), 0.9, start=0.2, end=0.2)
    sheet.stroke([(470, 516), (560, 500), (700, 474)], 13, (112, 76, 52), start=1, end=1)


def donkey_at_the_mill(picture, who="donkey"):
    """The donkey has rested three times, he twice. `who` pushes."""
    noon(picture, 2891)
    draw(picture, tufts(0, 240, 490, 140, 220, 30), tufts(660, 880, 480, 150, 220, 30))
    if who == "donkey":
        person(picture, beasts.donkey(), 640, 548, 0.92, turned=True)
        draw(picture, mill, lambda s, r: things.bowl(s, 300, 560, 0.5, chopsticks=False))
        person(picture, LEADER, 250, 660, 0.88)
    else:
        person(picture, beasts.donkey(), 210, 600, 1.0, turned=True)
        draw(picture, mill)
        person(picture, LEADER, 720, 640, 0.88)
    dim(picture, (255, 244, 222))


def up_there_goes_the_water(picture):
    """He can tread, but not get off."""
    noon(picture, 2901)

    def brook(sheet, _):
        sheet.shape(smooth([(880, 470), (700, 500), (560, 560), (520, 660), (900, 660), (880, 470)], 60), (142, 180, 186)), sheet.stroke(smooth([(880, 470), (700, 500), (560, 560), (520, 660)], 60), 9, (120, 110, 80), start=1, end=1)
        sheet.shape([(330, 400), (380, 384), (720, 560), (680, 592)], (128, 88, 60)), sheet.stroke([(330, 400), (380, 384), (720, 560), (680, 592), (330, 400)], 5, (60, 42, 34), start=1, end=1)
        for t in np.linspace(0.06, 0.94, 15):
            x, y = 355 + 345 * t, 392 + 184 * t
            sheet.stroke([(x - 16, y + 12), (x, y), (x + 17, y - 14)], 8, (196, 152, 104), start=1, end=1)
        sheet.stroke(smooth([(330, 400), (290, 420), (262, 470), (240, 520)], 30), 26, (160, 200, 206), start=0.8, end=0.6)
        for x in (330, 470):
            sheet.stroke([(x, 560), (x + 1, 400), (x, 190)], 15, (112, 76, 52), start=1, end=1)
        sheet.stroke([(300, 262), (400, 261), (500, 263)], 13, (148, 106, 72), start=1, end=1)
        for turn in np.linspace(0, np.pi, 5)[:-1]:
            sheet.stroke([(400 - 44 * np.cos(turn), 420 - 44 * np.sin(turn)), (400, 420), (400 + 44 * np.cos(turn), 420 + 44 * np.sin(turn))], 11, (148, 106, 72), start=1, end=1)
    draw(picture, brook)
    person(picture, leader(), 402, 392, 0.66)
    draw(picture, lambda s, r: s.stroke([(300, 262), (400, 261), (500, 263)], 13, (148, 106, 72), start=1, end=1), tufts(0, 300, 520, 110, 240, 34))
    dim(picture, (255, 244, 220))


def one_larger_than_the_other(picture):
    """Somebody grows up here, pair by pair."""
    noon(picture, 2911)

    def fence(sheet, _):
        for y in (470, 530):
            sheet.stroke([(20, y), (330, y + 3), (640, y)], 11, (150, 110, 74), start=1, end=1)
        for x in range(40, 640, 74):
            sheet.stroke([(x, 430), (x + 1, 510), (x, 590)], 13, (128, 90, 62), start=1, end=1)
        for i in range(6):
            size = 0.34 + 0.1 * i
            for d in (0, 1):
                shoe(sheet, 76 + i * 96 + d * 34 * size, 458 + d * 9 * size, size, ((196, 70, 54), (92, 116, 140), (206, 160, 84), (112, 132, 92), (150, 104, 122), (92, 84, 78))[i])
    draw(picture, fence, tufts(0, 640, 580, 40, 240, 30))
    person(picture, LEADER, 740, 660, 0.9)
    dim(picture, (255, 244, 222))


PLACES = {"插秧": green_row_by_row, "扶墙": day_after_the_lesson, "添饭": turn_the_bowl_over, "蹲着": waits_for_a_worm, "稻草人": scarecrow_with_friends, "牛背": ox_knows_the_way, "老牛": hard_of_hearing, "送饭": basket_that_walks, "鹅": not_used, "泥城": town_of_mud, "瓜田": none_is_missing, "墙根": place_in_the_sun, "割稻": half_a_field, "犁田": easy_to_recognise, "蜂箱": stung_on_the_nose, "磨豆子": donkey_at_the_mill,
          "推磨": lambda picture: donkey_at_the_mill(picture, who="he"), "水车": up_there_goes_the_water, "一双比一双大": one_larger_than_the_other}
