"""Whom one meets on the road when the year gets old: people who sell snow, count geese, or let a bird speak for them."""
import numpy as np

import beasts
import company
import things
from at_home import kitchen
from bodies import Pose
from gate import pine
from in_the_valley import LEADER, on_his_shoulder, onlookers, town_stage
from ink import smooth
from leader import leader
from moments import EVENING, FIRE, LAMP, NIGHT, WINTER, dim, disc, draw, figure, house, land, moon, person, ridges, shine, sky, snow, tufts, vapour, way
from on_the_road import fields, open_road
from travellers import bare_tree, birds


def white_road(picture):
    """No tracks yet but one's own."""
    sky(picture, WINTER, 380, 1101), ridges(picture, WINTER, 390, 1105, 4, 200)
    land(picture, 406, (238, 242, 246), (206, 214, 226), 1107, 18)
    draw(picture, way((600, 408, 6), (540, 450, 24), (440, 530, 70), (420, 660, 190), color=(222, 228, 236)), lambda s, r: bare_tree(s, 110, 500, 1.5, r), lambda s, r: bare_tree(s, 800, 440, 0.9, r))


def snow_for_sale(picture):
    """He has piled it up neatly. All around there is more of it."""
    white_road(picture)

    def counter(sheet, _):
        sheet.shape([(470, 500), (760, 500), (784, 532), (446, 532)], (150, 106, 72)), sheet.shape([(446, 532), (784, 532), (784, 548), (446, 548)], (104, 70, 48))
        for x in (466, 764):
            sheet.stroke([(x, 548), (x, 590), (x, 628)], 14, (104, 70, 48), start=1, end=1)
        for y, count in ((512, 6), (480, 5), (449, 4), (418, 3)):
            for i in range(count):
                x = 615 + (i - (count - 1) / 2) * 41
                sheet.shape(things.ring(x, y, 22, 21), (250, 252, 255)), sheet.stroke(things.ring(x, y, 22, 21), 3, (128, 146, 176), start=1, end=1), sheet.stroke(smooth([(x - 12, y + 9), (x + 1, y + 14), (x + 13, y + 7)], 12), 5, (196, 208, 226), start=0.4, end=0.4)
    person(picture, figure("stand1", "卖雪的人"), 720, 530, 0.72)
    draw(picture, counter)
    person(picture, leader("#5a6f84"), 300, 640, 0.8)
    dim(picture, (226, 232, 246)), snow(picture, 75, 300)


def painter_of_snow(picture):
    """He has put down his brush. The sheet is white."""
    white_road(picture)
    draw(picture, lambda s, r: pine(s, 730, 470, 1.5))
    person(picture, figure("read1", "画雪的人"), 590, 590, 0.84)

    def sheet_of_paper(sheet, _):
        sheet.shape([(452, 560), (566, 560), (548, 622), (426, 622)], (253, 252, 248)), sheet.stroke([(452, 560), (566, 560), (548, 622), (426, 622), (452, 560)], 3.4, (116, 122, 138), start=1, end=1)
        sheet.stroke([(572, 628), (606, 622), (640, 618)], 6, (132, 92, 58), start=1, end=1), sheet.stroke([(560, 630), (566, 629), (574, 628)], 8, (52, 48, 52), start=0.2, end=1)
    draw(picture, sheet_of_paper)
    person(picture, leader("#5a6f84"), 270, 640, 0.8)
    dim(picture, (228, 232, 244)), snow(picture, 77, 300)


HOLDS_OUT = Pose((-98, -190), (-30, -168))  # his near hand


def cage(x, y, size=1.0):
    """Hangs from a hand at (x, y). Whoever sits in it does the talking."""
    def paint(sheet, _):
        at = things.around(x, y, size)
        wood = (122, 82, 50)
        sheet.stroke(at((0, 0), (0, 8), (0, 18)), 5 * size, wood, start=1, end=1), sheet.shape(smooth(at((-40, 62), (-34, 34), (0, 16), (34, 34), (40, 62), (40, 116), (-40, 116), (-40, 62)), 50), (236, 220, 186), 0.45)
        sheet.shape(smooth(at((-22, 92), (-16, 66), (2, 62), (16, 76), (30, 104), (8, 102), (-12, 104), (-22, 92)), 40), (38, 36, 44)), sheet.shape(things.ring(x - 12 * size, y + 62 * size, 13 * size, 12 * size), (38, 36, 44))
        sheet.shape(things.ring(x - 15 * size, y + 60 * size, 3.4 * size, 3.4 * size), (250, 246, 226)), sheet.stroke(at((-2, 50), (4, 42), (10, 46)), 4 * size, (38, 36, 44))
        for dx in (-40, -20, 0, 20, 40):
            sheet.stroke(smooth(at((0, 16), (dx * 0.86, 34), (dx, 62), (dx, 116)), 30), 2.6 * size, wood, start=1, end=1)
        sheet.shape(at((-21, 55), (-48, 58), (-21, 63)), (236, 160, 52)), sheet.shape(at((-21, 64), (-42, 71), (-20, 69)), (214, 136, 40))  # open, and between the bars
        for dy in (80, 116):
            sheet.stroke(at((-42, dy), (0, dy + 3), (42, dy)), 5 * size, wood, start=1, end=1)
    return paint


def bird_asks_the_way(picture):
    """The man looks at his shoes."""
    open_road(picture)
    person(picture, figure(HOLDS_OUT, "怕生的人"), 590, 610, 0.84)
    draw(picture, cage(506, 440, 1.45))
    person(picture, LEADER, 270, 640, 0.84)
    dim(picture, (255, 242, 222))


def two_cages(picture):
    """Two people without a word, two birds without an end."""
    open_road(picture)
    person(picture, figure(HOLDS_OUT, "怕生的人"), 500, 590, 0.76)
    person(picture, figure(HOLDS_OUT, "dress", "rose", "maid"), 650, 590, 0.74, turned=True)
    draw(picture, cage(424, 440, 1.4), cage(724, 442, 1.4))
    person(picture, LEADER, 210, 660, 0.84)
    dim(picture, (255, 236, 220))


def creditor_in_the_straw(picture):
    """Who owes him money is looking for him."""
    sky(picture, EVENING, 390, 1111), disc(picture, 640, 280, 40, (255, 220, 170)), ridges(picture, EVENING, 396, 1115, 3, 140)
    land(picture, 410, (196, 178, 142), (150, 132, 104), 1117, 16)
    draw(picture, house("灶房", 730, 450, 0.7), way((690, 430, 6), (560, 470, 24), (400, 550, 70), (330, 660, 180), color=(212, 184, 148)), lambda s, r: bare_tree(s, 70, 480, 1.3, r), tufts(0, 880, 520, 120, 160, 20, (172, 152, 112)))

    def rick(x, y, size):
        def paint(sheet, random):
            at = things.around(x, y, size)
            sheet.shape(smooth(at((-150, 0), (-156, -90), (-104, -176), (-20, -244), (14, -250), (96, -186), (152, -92), (150, 0), (0, 14), (-150, 0)), 70), (206, 166, 96))
            for _ in range(210):
                dx, up = random.uniform(-140, 140), random.uniform(0, 225)
                if abs(dx) < 150 - max(0, up - 80) * 0.92:
                    sheet.stroke(at((dx, -up), (dx * 1.03, -up + 14), (dx * 1.07, -up + 32)), 3.4 * size, ((236, 202, 130), (160, 120, 66), (186, 146, 82))[int(random.integers(3))], 0.9, start=0.9, end=0.2)
        return paint
    draw(picture, rick(790, 530, 0.6))
    person(picture, figure("stand1", "躲着的债主"), 590, 572, 0.7)
    draw(picture, rick(590, 606, 0.78))
    person(picture, LEADER, 290, 640, 0.8)
    dim(picture, (250, 218, 196))


def cries_for_others(picture):
    """In white from head to foot, and he can't stop laughing."""
    open_road(picture)
    person(picture, figure("sit1", "哭丧的人"), 590, 600, 0.86)
    person(picture, LEADER, 290, 640, 0.84)
    dim(picture, (250, 238, 222))


def counts_the_geese(picture):
    """For twenty years somebody has said good evening to him at forty-six."""
    fields(picture)
    draw(picture, lambda s, r: birds(s, [(330 + side * i * 34, 96 + i * 17, 1.0, 0.3 + 0.6 * ((i + side) % 2)) for i in range(8) for side in (-1, 1) if i or side > 0]))
    person(picture, figure("stick1", "数雁的人"), 500, 560, 0.66)
    person(picture, LEADER, 260, 630, 0.7)
    dim(picture, (255, 226, 200))


def goose_on_the_stage(picture):
    """It has beaten three. The fourth thinks about it."""
    town_stage(picture)
    person(picture, beasts.goose(True), 470, 492, 0.74)
    person(picture, figure("stand1", "猪主"), 770, 610, 0.72)
    onlookers(picture)
    dim(picture, (255, 244, 226))


def fire_in_a_basket(picture):
    """She blows on it every few steps. A window waits."""
    sky(picture, NIGHT, 400, 1131), ridges(picture, NIGHT, 400, 1135, 3, 170)
    land(picture, 420, (176, 184, 200), (132, 140, 160), 1137, 16)
    draw(picture, house("灶房", 650, 470, 0.8), way((640, 470, 10), (560, 520, 34), (420, 590, 80), (360, 660, 160), color=(190, 196, 208)), lambda s, r: bare_tree(s, 110, 500, 1.5, r))
    person(picture, figure("bowl1", "借火的女孩"), 470, 590, 0.56)
    dim(picture, (96, 108, 156)), moon(picture, 760, 100, 30, 0.25), snow(picture, 79, 200)
    shine(picture, 440, 506, 46, FIRE, 0.9), shine(picture, 450, 520, 150, FIRE, 0.5), shine(picture, 650, 440, 50, LAMP, 0.3)
    person(picture, leader("#42505f"), 290, 640, 0.8)


def cooks_asleep(picture, waiting=((60, 690, "#7d5a4e"), (190, 700, "#7d8971"))):
    """Nobody wakes him: awake he doesn't cook half as well."""
    kitchen(picture, "fire")
    person(picture, figure("cook1", "闭着眼的厨子"), 610, 560, 0.94, turned=True)
    for x, y, color in waiting:
        person(picture, company.traveller(color, hat=False, sword=False), x, y, 0.74)
    person(picture, LEADER, 330, 710, 0.74)
    dim(picture, (178, 152, 156)), shine(picture, 450, 530, 130, FIRE, 0.5), shine(picture, 450, 330, 240, LAMP, 0.4)
    for x in (400, 470):
        vapour(picture, x, 316, 270, 24, strength=0.5)


def book_comes_back(picture):
    """After thirty years, to somebody who has moved."""
    open_road(picture)
    person(picture, figure("read1", "还书的人"), 580, 610, 0.86)
    person(picture, LEADER, 280, 640, 0.84)
    dim(picture, (255, 240, 220))


def half_a_bowl(picture):
    """It was a snowball when he set out."""
    open_road(picture)
    draw(picture, lambda s, r: s.shape(smooth([(600, 622), (612, 566), (690, 552), (762, 574), (778, 620), (690, 634), (600, 622)], 50), (178, 74, 62)),
         lambda s, r: [s.stroke(smooth([(612 + i * 6, 590 + i * 13), (690, 574 + i * 14), (766, 592 + i * 12)], 30), 4, (116, 44, 40), 0.8, start=0.6, end=0.6) for i in range(3)])
    person(picture, figure("bowl1", "卖雪的人"), 560, 610, 0.84)
    person(picture, LEADER, 270, 640, 0.84)
    dim(picture, (255, 244, 212))


def heir_of_his_voice(picture):
    """The child cries, and the father beams."""
    open_road(picture)
    person(picture, figure(Pose((-64, -160), (-66, -176)), "哭丧的人"), 570, 610, 0.86)

    def swaddled(sheet, _):
        child = smooth([(478, 462), (500, 430), (548, 430), (584, 452), (576, 486), (520, 496), (484, 488), (478, 462)], 50)
        sheet.shape(child, (190, 66, 52)), sheet.stroke(child, 5, (60, 38, 36), start=1, end=1)
        sheet.shape(things.ring(496, 456, 21, 20), (246, 212, 182)), sheet.stroke(things.ring(496, 456, 21, 20), 4, (60, 38, 36), start=1, end=1), sheet.shape(things.ring(492, 464, 7, 7), (120, 40, 40))
        for x in (485, 503):
            sheet.stroke([(x - 4, 450), (x, 453), (x + 4, 450)], 3, (60, 38, 36), start=1, end=1)
        sheet.stroke([(524, 434), (532, 462), (524, 492)], 5, (226, 180, 92), start=1, end=1)
    draw(picture, swaddled)
    person(picture, LEADER, 270, 640, 0.84)
    dim(picture, (255, 240, 220))


def wheels_on_the_roof(picture):
    """Whoever carries his waggon can't overturn it."""
    open_road(picture)
    for x, hue, face in ((400, "green", "boatman"), (722, "brown", "porter")):
        person(picture, figure(on_his_shoulder(), "jacket", hue, face), x, 556, 0.6)

    def carried(sheet, _):
        for y in (398, 416):
            sheet.stroke([(286, y), (560, y + 2), (834, y)], 17, (62, 42, 34), start=1, end=1), sheet.stroke([(288, y), (560, y + 2), (832, y)], 11, (164, 118, 78), start=1, end=1)
        sheet.shape([(440, 330), (680, 330), (690, 440), (430, 440)], (150, 104, 68)), sheet.stroke([(440, 330), (680, 330), (690, 440), (430, 440), (440, 330)], 5, (62, 42, 34), start=1, end=1)
        for x in (490, 560, 630):
            sheet.stroke([(x, 334), (x, 386), (x + (x - 560) * 0.04, 437)], 3, (92, 62, 44), start=1, end=1)
        sheet.shape([(530, 356), (590, 356), (590, 412), (530, 412)], (186, 56, 44)), sheet.stroke([(546, 384), (560, 384), (575, 384)], 7, (240, 206, 130), start=1, end=1)
        for x in (500, 620):
            sheet.stroke(things.ring(x, 276, 54, 54), 13, (84, 56, 42), start=1, end=1), sheet.shape(things.ring(x, 276, 11, 11), (84, 56, 42))
            for a in np.linspace(0, np.pi, 5)[:-1]:
                sheet.stroke([(x - 50 * np.cos(a), 276 - 50 * np.sin(a)), (x, 276), (x + 50 * np.cos(a), 276 + 50 * np.sin(a))], 6, (120, 82, 56), start=1, end=1)
        sheet.stroke(smooth([(446, 334), (500, 262), (560, 300), (620, 262), (676, 334)], 40), 5, (222, 196, 140), start=1, end=1)
    draw(picture, carried)
    person(picture, company.known(on_his_shoulder(), "顺远镖头", ("bitem",)), 346, 590, 0.66), person(picture, figure(on_his_shoulder(), "jacket", "blue", "youth"), 786, 590, 0.66)
    person(picture, LEADER, 160, 660, 0.84)
    dim(picture, (255, 244, 224))


PLACES = {"卖雪": snow_for_sale, "画雪": painter_of_snow, "八哥": bird_asks_the_way, "两只鸟笼": two_cages, "草垛": creditor_in_the_straw, "哭丧": cries_for_others, "数雁": counts_the_geese,
          "台上的鹅": goose_on_the_stage, "借火": fire_in_a_basket, "睡着的厨子": cooks_asleep, "还书": book_comes_back,
          "半碗水": half_a_bowl, "满月": heir_of_his_voice, "抬着的镖车": wheels_on_the_roof}
