"""Market days. Whoever only wanted to pass through leaves with something."""
import numpy as np

import beasts
import belongings
import company
import fortune
import letters
import seasons
import things
from bodies import Pose
from gate import limb, pine
from ink import smooth
from leader import leader
from letters import board, columns
from moments import DAY, LAMP, dim, disc, draw, figure, house, land, person, ridges, room, shine, sky, table, tufts
from on_the_road import LEADER, market_street
from wayside import from_behind


def which_first(picture):
    """The two haven't spoken for years. Today they both look at his hands."""
    sky(picture, DAY, 300, 2301), ridges(picture, DAY, 300, 2305, 3, 130)
    land(picture, 400, (206, 190, 158), (178, 158, 124), 2307, 6)
    draw(picture, house("柳溪茶馆", 110, 440, 0.8), house("当铺街", 450, 420, 0.66), house("柳溪杂货铺", 790, 440, 0.8))
    person(picture, figure("stand1", "jacket", "brown", "innkeeper"), 156, 520, 0.68, turned=True), person(picture, figure("stand1", "jacket", "blue", "boatman"), 600, 520, 0.68)
    person(picture, belongings.stall(), 214, 560, 0.98), person(picture, belongings.stall("#4f6f8a"), 668, 560, 0.98)
    person(picture, LEADER, 440, 690, 0.86)
    dim(picture, (255, 242, 222))


def nearly_an_ox(picture):
    """Two sleeves talk about the price. A third one has joined in."""
    market_street(picture)
    person(picture, beasts.ox(), 690, 560, 0.96)
    person(picture, figure("stand1", "robe", "brown", "innkeeper"), 246, 600, 0.8, turned=True), person(picture, figure("stand1", "robe", "blue", "boatman"), 432, 600, 0.8)
    for points, color in (([(404, 430), (350, 438), (350, 484), (404, 470)], (90, 112, 132)), ([(272, 430), (338, 434), (352, 446), (350, 490), (330, 482), (272, 470)], (154, 132, 100))):
        draw(picture, lambda s, r: (s.shape(points, color), s.stroke([*points, points[0]], 4, (44, 38, 36), start=1, end=1)), shake=0)
    person(picture, LEADER, 96, 690, 0.9)
    dim(picture, (255, 242, 222))


def everybody_looks_up(picture):
    """Three have run into each other. They apologise, and look up again."""
    market_street(picture)
    dim(picture, (116, 126, 172))
    for x in (110, 236, 690, 800):
        shine(picture, x, 430, 90, LAMP, 0.6)
    from_behind(picture, [(110, 640), (230, 668), (600, 660), (716, 640), (810, 676)], 0.72, (2,))
    person(picture, LEADER, 420, 690, 0.84)
    dim(picture, (196, 200, 226)), disc(picture, 440, 120, 70, (250, 242, 214), 0.4)


def chair(x, y, size=1.0):
    def paint(sheet, _):
        at = things.around(x, y, size)
        for points in (((-34, 0), (-33, -40), (-34, -150)), ((34, 0), (33, -40), (34, -150)), ((-44, 16), (-43, -20), (-44, -62)), ((44, 16), (43, -20), (44, -62))):
            sheet.stroke(at(*points), 13 * size, (56, 36, 30), start=1, end=1), sheet.stroke(at(*points), 7 * size, (160, 96, 62), start=1, end=1)
        for y_, wide in ((-146, 46), (-108, 36)):
            sheet.stroke(at((-wide, y_), (0, y_ - 7), (wide, y_)), 15 * size, (56, 36, 30), start=1, end=1), sheet.stroke(at((-wide, y_), (0, y_ - 7), (wide, y_)), 8 * size, (176, 108, 70), start=1, end=1)
        seat = at((-38, -76), (38, -76), (50, -58), (-50, -58))
        sheet.shape(seat, (186, 118, 78)), sheet.stroke([*seat, seat[0]], 5 * size, (56, 36, 30), start=1, end=1)
    return paint


def chairs_before_the_counters(picture):
    """For whoever comes down from the mountain. Until now there were some only behind them."""
    sky(picture, DAY, 300, 2331), ridges(picture, DAY, 300, 2335, 3, 130)
    land(picture, 410, (206, 190, 158), (178, 158, 124), 2337, 6)
    draw(picture, house("当铺街", 440, 500, 1.5), chair(214, 566), chair(668, 566))
    person(picture, figure("talk1", "当铺掌柜"), 560, 560, 0.74)
    draw(picture, chair(420, 600, 1.2)), person(picture, leader(sits=True), 420, 600, 0.84)
    dim(picture, (255, 242, 222))


def lions_before_the_hall(picture):
    """Carried up by the shops of the town. Nobody speaks of what was once put on the slate."""
    sky(picture, DAY, 340, 2341), ridges(picture, DAY, 340, 2345, 4, 200)
    land(picture, 430, (206, 196, 170), (178, 166, 138), 2347, 6)
    draw(picture, house("鹤鸣殿", 440, 486, 1.5))

    def pair(sheet, _):
        for x, way in ((92, 1), (788, -1)):
            sheet.canvas.save()
            sheet.canvas.translate(x, 372), sheet.canvas.scale(1.72 * way, 1.72)
            fortune.lion(sheet)
            sheet.canvas.restore()
    draw(picture, pair)
    person(picture, figure("stand1", "杂货掌柜"), 330, 606, 0.68, turned=True), person(picture, figure("talk1", "茶馆掌柜"), 566, 606, 0.68)
    person(picture, LEADER, 446, 690, 0.82)
    dim(picture, (255, 244, 226))


def looks_like_an_office(picture):
    """A wall that he couldn't leave alone. Behind it they are very polite."""
    sky(picture, DAY, 300, 2351), ridges(picture, DAY, 300, 2355, 3, 150), land(picture, 400, (206, 196, 170), (178, 166, 138), 2357, 6)
    draw(picture, house("鹤鸣殿", 440, 420, 1.7))
    draw(picture, lambda s, r: (s.shape([(362, 210), (518, 210), (518, 264), (362, 264)], (44, 40, 42)), s.stroke([(362, 210), (518, 210), (518, 264), (362, 264), (362, 210)], 5, (201, 164, 82), start=1, end=1), board(s, "县衙", 440, 238, 40, (226, 186, 98))))
    for x, face, turned in ((104, "bully", True), (206, "boatman", True), (706, "boatman", False), (800, "innkeeper", False)):
        person(picture, figure(Pose((-46, -186), (-64, -190)), "jacket", "dark", face), x, 470, 0.62, turned)
    person(picture, figure("talk1", "robe", "red", "scholar"), 594, 466, 0.7)

    def wall(sheet, random):
        sheet.shape([(-10, 424), (890, 424), (890, 590), (-10, 590)], (232, 222, 202)), sheet.shape([(-10, 566), (890, 566), (890, 596), (-10, 596)], (158, 150, 136))
        for _ in range(26):
            x, y = random.uniform(0, 880), random.uniform(462, 556)
            sheet.stroke([(x, y), (x + 16, y + 2), (x + 34, y)], 4, (204, 192, 168), 0.7, start=0.3, end=0.1)
        sheet.shape([(-10, 402), (890, 402), (890, 440), (-10, 440)], (76, 74, 78)), sheet.stroke([(-10, 440), (440, 441), (890, 440)], 6, (40, 38, 42), start=1, end=1), sheet.stroke([(-10, 402), (440, 401), (890, 402)], 8, (50, 48, 52), start=1, end=1)
        for x in range(0, 890, 19):
            sheet.stroke([(x, 406), (x + 1, 420), (x, 437)], 4, (118, 114, 114), start=1, end=1)
        sheet.shape([(-10, 594), (890, 594), (890, 650), (-10, 650)], (188, 172, 138))
    draw(picture, wall, tufts(0, 880, 592, 40, 160, 24))
    person(picture, leader(sits=True), 316, 428, 0.78)
    dim(picture, (255, 246, 228))


def not_a_kite(picture):
    """Six have been fetched down. The seventh looks at him."""
    sky(picture, DAY, 400, 2361), ridges(picture, DAY, 400, 2365, 3, 150)
    land(picture, 440, (182, 186, 120), (142, 154, 86), 2367, 14)
    draw(picture, house("柳溪茶馆", 96, 446, 0.7), house("柳溪杂货铺", 810, 446, 0.7))

    def tree(sheet, random):
        sheet.shape(things.ring(450, 590, 210, 24), (84, 96, 58), 0.45)
        for end in ((250, 210), (640, 190), (360, 110), (540, 90)):
            limb(sheet, [(450, 380), ((450 + end[0]) / 2, 290), end], 30, 9, random)
        seasons.rooted(sheet, 452, 580, 1.7), limb(sheet, [(452, 584), (440, 480), (456, 340), (448, 220)], 58, 34, random)
        for color, lift in (((86, 112, 64), 24), ((112, 140, 78), 4), ((140, 166, 92), -20), ((172, 190, 112), -40)):
            for _ in range(330):
                turn, far = random.uniform(0, 6.28), random.random() ** 0.6
                x, y, way_ = 446 + 300 * far * np.cos(turn), 196 + lift + 128 * far * np.sin(turn), random.uniform(0, 3)
                sheet.stroke([(x, y), (x + 9 * np.cos(way_), y + 6), (x + 20 * np.cos(way_), y + 12)], 13, color, 0.9, start=0.5, end=0.2)
    draw(picture, tree)

    def kite(x, y, size, color, tail, lean, shape):
        def paint(sheet, _):
            at = lambda dx, dy: (x + size * (dx * np.cos(lean) - dy * np.sin(lean)), y + size * (dx * np.sin(lean) + dy * np.cos(lean)))
            line = smooth([at(0, 40), at(14, 78), at(-10, 112), at(10, 150)], 40)
            sheet.stroke(line, 5, tail, start=1, end=0.5)
            for i in (12, 24, 36):
                sheet.stroke([(line[i][0] - 11, line[i][1] - 5), tuple(line[i]), (line[i][0] + 11, line[i][1] + 5)], 7, tail, start=0.7, end=0.7)
            face = [at(*p) for p in {"leaf": ((0, -56), (40, -4), (0, 46), (-40, -4)), "swallow": ((0, -34), (20, -22), (84, -46), (58, 2), (18, 12), (34, 56), (0, 34), (-34, 56), (-18, 12), (-58, 2), (-84, -46), (-20, -22)),
                                     "fish": ((-66, 0), (-30, -32), (24, -24), (44, -4), (78, -34), (72, 0), (78, 34), (44, 4), (24, 24), (-30, 32))}[shape]]
            sheet.shape(face, color), sheet.stroke([*face, face[0]], 5, (52, 40, 36), start=1, end=1)
            sheet.stroke([at(0, -40), at(0, 0), at(0, 40)], 3, (92, 66, 50), start=1, end=1), sheet.stroke([at(-36, -4), at(0, -4), at(36, -4)], 3, (92, 66, 50), start=1, end=1)
            if shape != "leaf":
                for dx in (-11, 11) if shape == "swallow" else (-42,):
                    sheet.shape(things.ring(*at(dx, -14), 7 * size, 7 * size), (250, 246, 232)), sheet.shape(things.ring(*at(dx, -14), 3.5 * size, 3.5 * size), (40, 34, 34))
        return paint
    red, blue, gold = (190, 64, 46), (82, 122, 150), (226, 176, 82)
    draw(picture, kite(230, 190, 1.0, red, gold, -0.3, "leaf"), kite(340, 120, 0.9, blue, red, 0.25, "swallow"), kite(660, 170, 1.0, gold, red, 0.2, "fish"), kite(566, 250, 0.85, (150, 172, 130), red, -0.2, "leaf"),
         kite(770, 540, 0.8, (236, 226, 200), blue, 1.2, "swallow"), kite(680, 574, 0.8, red, gold, 1.9, "leaf"))

    def nest(sheet, random):
        for _ in range(60):
            turn = random.uniform(0, 6.28)
            x, y = 500 + 46 * np.cos(turn), 112 + 13 * np.sin(turn)
            sheet.stroke([(x - 22, y + random.uniform(-6, 6)), (x, y + 5), (x + 22, y + random.uniform(-6, 6))], 5, ((128, 92, 58), (162, 122, 78), (92, 66, 46))[int(random.integers(3))], start=0.4, end=0.3)
    person(picture, beasts.sparrow(), 500, 112, 0.62), draw(picture, nest)
    person(picture, LEADER, 300, 640, 0.84), person(picture, company.traveller("#b3705c", hat=False, sword=False), 150, 640, 0.5), person(picture, company.traveller("#6f8494", hat=False, sword=False), 214, 650, 0.46)
    dim(picture, (255, 246, 226))


def from_left_to_right(picture):
    """Not a word was missing. The monk has only one remark."""
    sky(picture, DAY, 330, 2371), ridges(picture, DAY, 330, 2375, 3, 210)
    draw(picture, lambda s, r: pine(s, 800, 420, 1.5)), land(picture, 420, (206, 196, 170), (178, 166, 138), 2377, 6)

    def court(sheet, random):
        sheet.shape([(-10, 250), (890, 250), (890, 450), (-10, 450)], (192, 92, 68)), sheet.shape([(-10, 228), (890, 228), (890, 262), (-10, 262)], (80, 78, 82)), sheet.stroke([(-10, 262), (440, 263), (890, 262)], 5, (44, 40, 44), start=1, end=1)
        for x in range(0, 890, 19):
            sheet.stroke([(x, 230), (x + 1, 244), (x, 260)], 4, (126, 122, 122), start=1, end=1)
        sheet.shape(things.ring(430, 578, 240, 26), (96, 84, 66), 0.45)
        # The tortoise below it has carried the text longer than anybody has read it.
        for x in (290, 556):
            sheet.shape(smooth([(x - 36, 572), (x - 30, 530), (x + 30, 530), (x + 36, 572), (x - 36, 572)], 40), (138, 132, 120)), sheet.stroke(smooth([(x - 36, 572), (x - 30, 530), (x + 30, 530), (x + 36, 572)], 40), 5, (62, 56, 52), start=1, end=1)
        mirrored = lambda points: [(860 - x, y) for x, y in points]
        head = smooth(mirrored([(252, 530), (206, 522), (176, 486), (190, 452), (232, 452), (262, 482), (290, 512)]), 60)
        sheet.shape(head, (158, 152, 138)), sheet.stroke(head, 6, (62, 56, 52), start=1, end=1), sheet.shape(things.ring(648, 474, 7, 8), (50, 44, 42)), sheet.stroke(smooth(mirrored([(184, 496), (204, 504), (226, 500)]), 16), 4, (62, 56, 52), start=0.8, end=0.5)
        shell = smooth([(238, 552), (262, 494), (340, 466), (430, 458), (530, 468), (604, 500), (620, 552), (430, 566), (238, 552)], 90)
        sheet.shape(shell, (170, 164, 148)), sheet.stroke(shell, 6, (62, 56, 52), start=1, end=1)
        for x in (284, 346, 514, 572):
            sheet.stroke(smooth([(x, 492), (x + 8, 520), (x - 2, 552)], 16), 4, (116, 110, 98), start=0.7, end=0.7)
        stone = np.concatenate([[(312, 488), (308, 130)], smooth([(308, 130), (340, 84), (430, 70), (520, 84), (552, 130)], 50), [(548, 488)]])
        sheet.shape(stone + (16, 2), (112, 108, 98)), sheet.shape(stone, (186, 182, 166)), sheet.stroke([*stone, stone[0]], 7, (62, 56, 52), start=1, end=1)
        columns(sheet, letters.EXERCISE, 522, 156, 27, (74, 64, 58), apart=1.14)
    draw(picture, court)
    person(picture, figure("talk1", "robe", "brown", "monk"), 780, 606, 0.86), person(picture, LEADER, 180, 670, 0.86)
    dim(picture, (255, 244, 226))


def books_do_not_agree(picture):
    """The keeper and his clerk have counted twice. Now they use the same thing otherwise."""
    room(picture, (186, 156, 120), 400, (440, 190, 130, 80))
    strikes = Pose((-70, -210), (-96, -300), neck=(-10, -268), waist=(6, -174), feet=((-50, -2), (54, 0)))
    person(picture, figure(strikes, "robe", "blue", "innkeeper"), 620, 560, 0.96), person(picture, figure(strikes, "robe", "brown", "scholar"), 250, 560, 0.96, turned=True)

    def weapons(sheet, random):
        for x, y, lean in ((396, 192, -0.9), (474, 206, 0.9)):
            sheet.canvas.save()
            sheet.canvas.translate(x, y), sheet.canvas.rotate(lean)
            things.abacus(sheet, 0, 0, 0.33)
            sheet.canvas.restore()
        for _ in range(26):
            turn, far = random.uniform(0, 6.28), random.uniform(30, 112)
            x, y = 435 + far * np.cos(turn), 230 + far * 0.8 * np.sin(turn)
            sheet.shape(things.ring(x, y, 8, 6), (44, 36, 36)), sheet.shape(things.ring(x - 2, y - 2, 3, 2), (150, 130, 120))
            sheet.stroke([(x - 10 * np.cos(turn), y - 10 * np.sin(turn)), (x - 18 * np.cos(turn), y - 18 * np.sin(turn)), (x - 28 * np.cos(turn), y - 28 * np.sin(turn))], 3, (250, 236, 206), 0.8, start=0.8, end=0.1)
    draw(picture, weapons, lambda s, r: table(s, 40, 840, 500, (128, 80, 54), 90))

    def ledgers(sheet, random):
        for x in (220, 640):
            sheet.shape([(x - 76, 524), (x + 76, 520), (x + 86, 572), (x - 84, 576)], (246, 236, 210)), sheet.stroke([(x, 522), (x + 1, 548), (x + 2, 574)], 3, (190, 172, 136), start=1, end=1)
            for i in range(-4, 5):
                if i:
                    sheet.stroke([(x + i * 16, 528), (x + i * 16.6, 546), (x + i * 17, 566 - 14 * random.random())], 2.6, (70, 60, 54), 0.8, start=0.9, end=0.6)
    draw(picture, ledgers), dim(picture, (236, 210, 184)), shine(picture, 440, 210, 260, LAMP, 0.4)
    person(picture, LEADER, 434, 800, 0.98)


def what_is_out_there(picture):
    """He has pushed through to the front. Everybody there looks at him."""
    market_street(picture)
    for pose, cut, hue, face, x, y, size, turned in (("stand1", "robe", "violet", "scholar", 300, 500, 0.62, True), ("stand1", "jacket", "green", "greybeard", 420, 492, 0.62, False), ("stand1", "dress", "rose", "woman", 548, 500, 0.62, False),
                                                     ("stand1", "jacket", "brown", "elder", 186, 560, 0.76, True), ("talk1", "robe", "brown", "innkeeper", 690, 560, 0.76, False), ("stand1", "jacket", "blue", "boatman", 64, 640, 0.9, True), ("stand1", "dress", "green", "grandmother", 816, 640, 0.9, False),
                                                     ("stand1", "jacket", "red", "youth", 326, 588, 0.74, True), ("stand1", "dress", "green", "maid", 566, 590, 0.74, False)):
        person(picture, figure(pose, cut, hue, face), x, y, size, turned)
    person(picture, LEADER, 446, 720, 0.92)
    dim(picture, (255, 244, 226))


def sword_of_sugar(picture):
    """It looks so real that the dogs of the whole street walk round it."""
    market_street(picture)
    for color, x, y, size, turned in (("#d9b98a", 120, 560, 0.5, False), ("#8f7358", 236, 506, 0.38, False), ("#e6dcc6", 762, 566, 0.52, True), ("#b3834e", 664, 508, 0.38, True)):
        person(picture, beasts.dog(color), x, y, size, turned)
    person(picture, leader(sword=False), 440, 626, 0.88)

    def sugar(sheet, random):
        for wide, color in ((39, (52, 44, 44)), (31, (93, 111, 124))):
            sheet.stroke(smooth([(468, 420), (506, 428), (544, 404)], 24), wide, color, start=1, end=0.9)
        sheet.stroke([(546, 420), (560, 380), (574, 340)], 9, (206, 170, 116), start=1, end=1)
        blade = [(566, 348), (584, 356), (664, 150), (668, 112), (644, 140)]
        sheet.shape(blade, (222, 146, 62), 0.94), sheet.stroke([*blade, blade[0]], 5, (146, 78, 28), start=1, end=1), sheet.stroke([(580, 340), (620, 238), (658, 140)], 6, (246, 202, 132), start=0.8, end=0.3)
        sheet.stroke(smooth([(546, 334), (574, 350), (608, 364)], 16), 17, (146, 78, 28), start=1, end=1), sheet.stroke(smooth([(546, 334), (574, 350), (608, 364)], 16), 10, (238, 160, 58), start=1, end=1)
        sheet.shape(things.ring(552, 400, 14, 14), (52, 44, 44)), sheet.shape(things.ring(552, 400, 10.5, 10.5), (232, 190, 156))
    draw(picture, sugar), dim(picture, (255, 244, 226))


def weighed_again(picture):
    """A steelyard tells the truth. It depends on who holds it."""
    market_street(picture)
    person(picture, figure(Pose((-66, -236), (-92, -214), neck=(-6, -276)), "jacket", "brown", "innkeeper"), 590, 560, 0.96)

    def stall(sheet, random):
        sheet.shape([(380, 470), (800, 470), (830, 520), (350, 520)], (166, 116, 78)), sheet.shape([(350, 520), (830, 520), (826, 640), (354, 640)], (112, 74, 52)), sheet.stroke([(350, 520), (590, 521), (830, 520)], 6, (64, 42, 34), start=1, end=1)
        for x, cloth in ((430, (92, 122, 146)), (740, (178, 60, 46)), (640, (206, 170, 96))):
            sheet.shape(smooth([(x - 50, 440), (x - 40, 500), (x, 508), (x + 40, 500), (x + 50, 440), (x - 50, 440)], 50), (196, 152, 96)), sheet.shape(smooth([(x - 56, 446), (x - 30, 414), (x, 404), (x + 32, 416), (x + 56, 446), (x, 456), (x - 56, 446)], 50), cloth)
            sheet.stroke(smooth([(x - 56, 446), (x - 30, 414), (x, 404), (x + 32, 416), (x + 56, 446)], 40), 4, (52, 42, 40), start=1, end=1)
        beam = [(424, 318), (500, 338), (590, 362)]
        sheet.stroke(beam, 9, (60, 42, 36), start=1, end=0.8), sheet.stroke([(504, 300), (503, 320), (502, 340)], 4, (60, 42, 36), start=1, end=1)
        for dx in (-38, 38):
            sheet.stroke([(428, 320), (428 + dx * 0.5, 350), (428 + dx, 382)], 3, (90, 70, 56), start=1, end=1)
        sheet.shape(smooth([(384, 380), (428, 376), (472, 380), (452, 398), (404, 398), (384, 380)], 40), (206, 170, 92)), sheet.stroke(smooth([(384, 380), (404, 398), (452, 398), (472, 380)], 30), 4, (90, 64, 36), start=1, end=1)
        sheet.stroke([(560, 354), (560, 366), (560, 378)], 3, (60, 42, 36), start=1, end=1), sheet.shape(things.ring(560, 390, 11, 13), (70, 66, 70))
    draw(picture, stall)
    person(picture, LEADER, 230, 690, 0.98)
    dim(picture, (255, 242, 222))


def middle_of_the_street(picture):
    """Everybody comes past here, and some have a question."""
    market_street(picture)
    for pose, cut, hue, face, x, y, size, left in (("talk1", "robe", "blue", "innkeeper", 560, 520, 0.6, False), ("stand1", "dress", "green", "aunt", 690, 560, 0.68, False), ("herbs1", "jacket", "brown", "greybeard", 150, 540, 0.62, True),
                                                   ("stand1", "dress", "rose", "woman", 270, 500, 0.54, True), ("talk1", "jacket", "grey", "boatman", 800, 610, 0.76, False)):
        person(picture, figure(pose, cut, hue, face), x, y, size, turned=left)
    person(picture, LEADER, 420, 670, 0.9)
    dim(picture, (255, 242, 222))


def half_a_haircut(picture):
    """The barber has been called to a wedding. One waits with one's hat on."""
    market_street(picture)

    def stand(sheet, _):
        sheet.shape([(560, 440), (690, 440), (700, 470), (550, 470)], (166, 116, 78)), sheet.shape([(560, 470), (690, 470), (684, 600), (566, 600)], (186, 60, 46)), sheet.stroke([(550, 470), (625, 471), (700, 470)], 5, (64, 42, 34), start=1, end=1)
        columns(sheet, "梳头", 625, 508, 44, (250, 236, 206))
        sheet.shape(things.ring(604, 438, 38, 11), (206, 170, 92)), sheet.shape(things.ring(604, 436, 31, 8), (196, 222, 226)), sheet.stroke(things.ring(604, 438, 38, 11), 4, (90, 64, 36), start=1, end=1)
        for end in ((672, 414), (682, 426)):
            sheet.stroke([(644, 438), ((644 + end[0]) / 2, (438 + end[1]) / 2), end], 6, (96, 100, 106), start=1, end=0.4)
        sheet.shape([(300, 566), (430, 566), (444, 590), (286, 590)], (150, 104, 70)), [sheet.stroke([(x, 590), (x, 612), (x, 636)], 13, (104, 70, 48), start=1, end=1) for x in (306, 424)]
        for x, y in ((250, 626), (470, 620), (500, 630), (280, 616), (452, 634)):
            sheet.stroke(smooth([(x - 13, y), (x, y - 5), (x + 13, y + 1)], 12), 5, (50, 42, 44), start=0.3, end=0.2)
    draw(picture, stand)
    person(picture, leader(sits=True, sword=False), 364, 580, 0.92)
    dim(picture, (255, 242, 222))


def bright_enough_to_see_oneself(picture):
    """There is dust on the face in it."""
    market_street(picture)
    person(picture, figure(Pose((-84, -128), (-104, -116), neck=(-10, -160), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0))), "jacket", "brown", "carter"), 600, 590, 0.98)

    def bench(sheet, _):
        sheet.shape([(330, 500), (560, 500), (572, 524), (318, 524)], (150, 104, 70)), [sheet.stroke([(x, 524), (x, 566), (x, 606)], 14, (104, 70, 48), start=1, end=1) for x in (346, 542)]
        sheet.shape([(430, 478), (520, 478), (526, 502), (424, 502)], (120, 118, 122)), sheet.stroke([(424, 502), (430, 478), (520, 478), (526, 502)], 4, (52, 48, 50), start=1, end=1)
        sheet.stroke([(250, 490), (400, 474), (540, 462)], 17, (52, 48, 52), start=0.3, end=1), sheet.stroke([(256, 489), (400, 474), (538, 462)], 11, (232, 238, 240), start=0.3, end=1)
        sheet.stroke([(538, 450), (542, 462), (546, 476)], 10, (201, 164, 82), start=1, end=1), sheet.stroke([(544, 462), (566, 459), (590, 456)], 11, (60, 42, 40), start=1, end=1)
        for x, y in ((430, 452), (444, 440), (418, 436), (458, 454)):
            sheet.stroke([(x - 6, y + 5), (x, y), (x + 6, y - 6)], 4, (255, 236, 160), start=0.3, end=0.3)
    draw(picture, bench)
    person(picture, leader(sword=False), 220, 680, 0.94)
    dim(picture, (255, 242, 222)), shine(picture, 400, 474, 40, (255, 255, 246), 0.2)


PLACES = {"摊前": weighed_again, "街上": middle_of_the_street, "往外看": what_is_out_there, "糖剑": sword_of_sugar, "算盘架": books_do_not_agree, "县衙": looks_like_an_office, "满树风筝": not_a_kite, "庙碑": from_left_to_right, "石狮子": lions_before_the_hall, "当铺门口": chairs_before_the_counters, "饼摊": which_first, "牛市": nearly_an_ox, "赏月": everybody_looks_up, "剃头": half_a_haircut, "磨剑": bright_enough_to_see_oneself}
