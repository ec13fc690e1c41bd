"""Around the gate and the yard, from the first lamp to the last leaf."""
import numpy as np

import company
import more_things
import seasons
import things
from bodies import Pose, bar
from brush import INK
from from_behind import robed
from gate import box, gate_at, lantern, pine
from ink import smooth
from leader import bather, leader
from moments import (DAWN, DAY, EVENING, LAMP, NIGHT, WINTER, crags, dim, disc, draw, figure, house, land, mist, moon, person, ridges, shine, sky, snow,
                     table, tufts, vapour, water, way)
from travellers import birds, planted_sword

OLD_SWEEPER = robed("#a3acaa", hair="#b5ada1")
LEAVING = company.traveller("#6d6a5e", bundle="#a8583c", sword=False)
STONES = (176, 168, 150)


def terrace(sheet, y, low=60):
    """The edge of the mountain, with a wall of stone to lean on."""
    sheet.shape([(0, y), (880, y), (880, 640), (0, 640)], (150, 142, 126))
    for row in range(6):
        line = y + 8 + row * row * 4.6 + row * 6
        sheet.stroke([(0, line), (440, line + 1), (880, line)], 2.2, (100, 92, 82), 0.6, start=1, end=1)
        for i in range(-6, 12):
            x = 440 + (i - 2.5 + 0.5 * (row % 2)) * (110 + row * 26)
            sheet.stroke([(x, line), (x + (x - 440) * 0.03, line + 10 + row * 3), (x + (x - 440) * 0.06, line + 14 + row * 8)], 2, (100, 92, 82), 0.5, start=1, end=1)
    sheet.shape([(0, y - low), (880, y - low), (880, y), (0, y)], STONES)
    sheet.shape([(0, y - low - 13), (880, y - low - 13), (880, y - low + 2), (0, y - low + 2)], (206, 198, 180))
    for x in range(30, 880, 104):
        sheet.shape([(x - 13, y - low - 34), (x + 13, y - low - 34), (x + 13, y), (x - 13, y)], (192, 184, 166))
        sheet.stroke([(x + 13, y - low - 34), (x + 14, y - low / 2), (x + 13, y)], 3, (110, 102, 92), start=1, end=1)
        sheet.shape(things.ring(x, y - low - 40, 11, 11), (206, 198, 180))


def lamp_post(sheet, x, y, size=1.0):
    """Of wood, with a lantern of paper that somebody has to light."""
    at = things.around(x, y, size)
    sheet.stroke(at((0, 0), (2, -150), (0, -306)), 13 * size, (84, 58, 44), start=1, end=1)
    sheet.stroke(at((0, -290), (-40, -300), (-74, -294)), 9 * size, (84, 58, 44), start=1, end=0.8)
    sheet.shape(smooth(at((-100, -268), (-100, -206), (-48, -206), (-48, -268), (-100, -268)), 40), (255, 226, 160))
    for dx in (-100, -74, -48):
        sheet.stroke(at((dx, -270), (dx, -236), (dx, -204)), 4 * size, (104, 54, 40), start=1, end=1)
    sheet.shape(at((-112, -268), (-74, -292), (-36, -268)), (70, 48, 40))
    sheet.shape(at((-104, -206), (-44, -206), (-50, -196), (-98, -196)), (70, 48, 40))


def far_lights(picture, places, reach=16):
    for x, y in places:
        shine(picture, x, y, reach, LAMP, 1.0)


def across_the_valley(picture):
    """Night over the river. In the fort on the other bank one window is awake."""
    sky(picture, NIGHT, 330, 311), ridges(picture, NIGHT, 330, 315, 4, 170)
    draw(picture, house("断雁寨", 236, 366, 0.42), tufts(0, 880, 352, 20, 160, 16, (120, 130, 100)))
    water(picture, 372, (126, 146, 172), 0.35)
    land(picture, 432, (110, 120, 100), (84, 92, 78), 317, 40)
    mist(picture, 424, 26, (206, 214, 226), 0.5)
    draw(picture, lambda s, r: terrace(s, 520), lambda s, r: lamp_post(s, 690, 590, 1.05), lambda s, r: pine(s, 990, 480, 1.5))


def in_the_dark(picture):
    dim(picture, (84, 98, 146)), moon(picture, 600, 86, 30, 0.25)
    shine(picture, 612, 342, 300, LAMP, 0.95), shine(picture, 612, 342, 50, LAMP, 0.9)
    far_lights(picture, [(236, 350)], 22), shine(picture, 236, 392, 15, LAMP, 0.7)


def first_lamp(picture):
    """The old man has stopped sweeping. He doesn't look at the light."""
    across_the_valley(picture)
    draw(picture, lambda s, r: things.leaves(s, r, [(r.uniform(60, 560), r.uniform(560, 620)) for _ in range(14)]), lambda s, r: things.broom(s, 476, 604, 0.66))
    person(picture, OLD_SWEEPER, 410, 606, 0.74)
    in_the_dark(picture)


def lamp_for_somebody(picture):
    """Who looks from here to there is seen from there, too."""
    across_the_valley(picture)
    person(picture, leader(), 440, 606, 0.74)
    in_the_dark(picture)


def going_away(picture, who=LEAVING):
    """From below the gate one sees for a long time who goes."""
    sky(picture, EVENING, 400, 321), disc(picture, 560, 250, 44, (255, 226, 170)), ridges(picture, EVENING, 410, 325, 4, 170)
    land(picture, 420, (176, 158, 110), (120, 108, 78), 327, 34)
    draw(picture, way((612, 424, 4), (560, 446, 10), (640, 478, 18), (500, 524, 40), (420, 660, 120), color=(214, 178, 134)), tufts(0, 880, 440, 70, 260, 16, (170, 148, 92)),
         tufts(0, 330, 520, 110, 220, 34, (140, 124, 78)), tufts(600, 880, 510, 120, 220, 34, (140, 124, 78)))
    person(picture, who, 560, 512, 0.4)

    def gate_from_inside(sheet, _):
        for x, wide in ((70, 46), (810, 46)):
            box(sheet, x - wide, 0, 2 * wide, 640, (104, 44, 34)), box(sheet, x - wide, 0, 12, 640, (150, 76, 56)), box(sheet, x - wide - 14, 596, 2 * wide + 28, 44, (150, 142, 128))
        box(sheet, 0, 0, 880, 66, (86, 38, 30)), box(sheet, 0, 62, 880, 7, (170, 122, 66))
        for x in range(130, 760, 22):
            box(sheet, x, 69, 4, 26, (86, 38, 30))
        box(sheet, 110, 94, 660, 9, (104, 44, 34))
        sheet.canvas.save()
        sheet.canvas.translate(250, 100)
        sheet.canvas.scale(2.6, 2.6)
        lantern(sheet, 0, 0)
        sheet.canvas.restore()
    draw(picture, gate_from_inside)
    dim(picture, (255, 224, 204)), shine(picture, 250, 140, 90, LAMP, 0.7)


def by_the_gate(picture):
    """Wide open or shut for a while: it stands where it stood."""
    sky(picture, DAWN, 380, 331), ridges(picture, DAWN, 400, 335, 4, 220), mist(picture, 392, 40, (250, 236, 220))
    land(picture, 452, (176, 166, 132), (140, 128, 100), 337, 14)

    def near(sheet, random):
        for left, right in ((-10, 200), (680, 890)):
            box(sheet, left, 330, right - left, 150, (214, 202, 180)), box(sheet, left, 452, right - left, 28, (160, 150, 136)), box(sheet, left - 6, 312, right - left + 12, 24, (60, 56, 54))
            for x in range(left, right, 15):
                sheet.stroke([(x, 314), (x + 1, 324), (x, 335)], 3, (110, 104, 98), start=1, end=1)
        gate_at(sheet, 440, 480, 2.35)
        for i in range(5):
            y, half = 482 + i * 32, 150 + i * 34
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + 16, y + 20), (440 - half - 16, y + 20)], (212, 202, 180))
            sheet.shape([(440 - half - 16, y + 20), (440 + half + 16, y + 20), (440 + half + 16, y + 33), (440 - half - 16, y + 33)], (146, 136, 120))
    draw(picture, near, lambda s, r: pine(s, 850, 330, 1.5), tufts(0, 240, 486, 150, 170, 36), tufts(650, 880, 486, 150, 170, 36))
    dim(picture, (246, 226, 214))
    for x in (362, 518):
        shine(picture, x, 276, 60, LAMP, 0.5)


def letter_for_a_window(picture):
    """Twelve years late, since a letter keeps out the wind. She has learned to read from it."""
    by_the_gate(picture)
    person(picture, figure("stand1", "背窗户的父亲"), 400, 606, 0.86)

    def window(sheet, _):
        sheet.shape([(176, 398), (330, 392), (334, 604), (180, 610)], (244, 232, 204))
        for row in range(7):
            for column in range(4):
                x, y = 200 + column * 34, 420 + row * 26
                sheet.stroke([(x, y), (x + 7, y + 2), (x + 14, y)], 3.4, (60, 50, 46)), sheet.stroke([(x + 7, y - 7), (x + 6, y + 3), (x + 9, y + 10)], 3.4, (60, 50, 46))
        for way_ in ([(176, 398), (330, 392), (334, 604), (180, 610), (176, 398)], [(253, 394), (255, 500), (257, 608)], [(178, 500), (255, 498), (332, 496)]):
            sheet.stroke(way_, 10, (112, 74, 52), start=1, end=1)
    draw(picture, window)
    person(picture, figure("stand1", "dress", "red", "maid"), 546, 610, 0.56, turned=True)
    dim(picture, (252, 244, 238))


def below_the_eaves(picture, bells):
    """Whoever hangs here has seen everybody come and go."""
    sky(picture, EVENING if bells == 2 else DAWN, 470, 341), disc(picture, 170, 300, 46, (255, 228, 176)), ridges(picture, EVENING if bells == 2 else DAWN, 480, 345, 4, 250)
    mist(picture, 470, 50, (252, 232, 210), 0.8)
    land(picture, 560, (120, 112, 84), (88, 84, 66), 347, 60)

    def eaves(sheet, _):
        sheet.shape([(880, 0), (880, 268), (640, 250), (430, 206), (262, 150), (190, 96), (176, 92), (250, 96), (360, 70), (470, 0)], (58, 54, 56))
        for i in range(15):
            t = i / 14
            sheet.stroke(smooth([(490 + 400 * t, 0), (400 + 440 * t, 80 + 40 * t), (270 + 600 * t ** 0.9, 148 + 110 * t ** 0.7)], 30), 7, (104, 98, 98), 0.85, start=1, end=1)
        for i in range(15):
            t = i / 14
            x, y = 262 + 610 * t ** 0.9, 150 + 112 * t ** 0.7
            sheet.shape(things.ring(x, y, 12, 12), (120, 112, 108)), sheet.shape(things.ring(x, y, 6, 6), (70, 64, 64))
        sheet.stroke(smooth([(170, 84), (232, 138), (420, 212), (650, 262), (880, 282)], 70), 16, (112, 52, 40), start=0.5, end=1)
        sheet.stroke(smooth([(182, 86), (236, 130), (422, 202), (650, 250), (880, 270)], 70), 4, (188, 110, 80), start=0.5, end=1)
        for x, y in ((560, 246), (700, 272), (840, 282)):
            box(sheet, x, y, 26, 20, (150, 76, 56))
        box(sheet, 780, 280, 60, 360, (122, 56, 42)), box(sheet, 780, 280, 14, 360, (166, 92, 68))
    draw(picture, eaves, lambda s, r: [things.bell(s, x, y, size) for x, y, size in ((322, 176, 1.05), (600, 254, 1.05))[:bells]], lambda s, r: birds(s, [(110, 150, 1, 1), (150, 176, 0.8, 0.4)]))
    dim(picture, (250, 226, 212)), shine(picture, 170, 300, 260, (255, 190, 130), 0.16)


def one_bell(picture):
    below_the_eaves(picture, 1)


def two_bells(picture):
    below_the_eaves(picture, 2)


def bell_that_must_not_ring(picture):
    """Somebody has wound a string of a zither round its clapper. It nods."""
    two_bells(picture)

    def string(sheet, _):
        sheet.shape(smooth([(588, 470), (583, 506), (600, 522), (617, 506), (612, 470), (588, 470)], 40), (70, 48, 40))
        for i in range(6):
            y = 480 + 6 * i
            sheet.stroke(smooth([(581, y + 3), (600, y + 7), (619, y)], 16), 4.4, (246, 232, 196), start=1, end=1)
        for ends in (((617, 500), (650, 508), (656, 544), (640, 566)), ((617, 504), (638, 520), (672, 520), (690, 536))):
            sheet.stroke(smooth(ends, 30), 3.4, (246, 232, 196), start=1, end=0.4)
    draw(picture, string)


def sword_at_the_gate(picture, who=None):
    """It has been returned, or left to stay."""
    sky(picture, EVENING, 430, 351), disc(picture, 470, 330, 62, (255, 214, 150)), ridges(picture, EVENING, 440, 355, 4, 190)
    land(picture, 452, (170, 146, 102), (110, 94, 68), 357, 30)

    def far_gate(sheet, _):
        gate_at(sheet, 690, 462, 0.86)
    draw(picture, far_gate, lambda s, r: pine(s, 850, 470, 0.8), way((690, 470, 22), (640, 510, 40), (500, 570, 80), (420, 660, 150), color=(206, 168, 124)), tufts(0, 880, 470, 60, 200, 16, (160, 136, 84)),
         *(() if who else (lambda s, r: s.stroke([(300, 596), (190, 618), (60, 640)], 20, (70, 56, 50), 0.45, start=0.9, end=0.3), lambda s, r: planted_sword(s, 300, 596, 1.5))),
         tufts(0, 520, 590, 40, 170, 40, (128, 110, 66)))
    if who:
        person(picture, who, 330, 606, 0.86)
    dim(picture, (255, 218, 196))


def worn_out_soles(picture):
    """He has lifted his hand three times, and has not knocked."""
    sword_at_the_gate(picture, figure("stand1", "jacket", "grey", "youth"))


def sweeper_with_his_broom(d):
    """Held like a blade, with the twigs in front."""
    bar(d, (64, -132), (-128, -222), 9)
    d.strokes([[(-124, -220), (-152, -236 + k * 0.4), (-188, -248 + k * 1.2)] for k in range(-26, 28, 6)], 10, (1, 1, 0.5), INK, step=20)
    d.strokes([[(-124, -220), (-152, -236 + k * 0.4), (-186, -248 + k * 1.2)] for k in range(-26, 28, 6)], 6, (1, 1, 0.4), "#cfae6c", step=20)
    d.ink([(-128, -236), (-136, -226), (-132, -212)], 8, (1, 1, 1), "#a83a29")


def practice_yard(picture):
    """Whoever stands up to the broom, the game knows."""
    sky(picture, DAY, 330, 361), ridges(picture, DAY, 330, 365, 3, 170)
    land(picture, 420, (206, 196, 168), (180, 166, 136), 367, 8)

    def yard(sheet, random):
        box(sheet, -10, 288, 900, 140, (222, 210, 188)), box(sheet, -10, 400, 900, 28, (166, 156, 140)), box(sheet, -10, 270, 900, 24, (62, 58, 58))
        for x in range(0, 880, 15):
            sheet.stroke([(x, 272), (x + 1, 282), (x, 293)], 3, (110, 104, 100), start=1, end=1)
        for x in (120, 196, 272):
            sheet.stroke([(x, 430), (x, 380), (x, 340)], 7, (104, 66, 44), start=1, end=1)
        for y in (352, 396):
            sheet.stroke([(104, y), (196, y), (290, y)], 8, (126, 82, 54), start=1, end=1)
        for i, x in enumerate((140, 164, 188, 212, 236, 258)):
            sheet.stroke([(x, 424), (x + 3, 360), (x + 6, 300 + 9 * (i % 3))], 6, (150, 106, 70), start=1, end=1)
            sheet.shape([(x, 304 + 9 * (i % 3)), (x + 12, 304 + 9 * (i % 3)), (x + 7, 268 + 9 * (i % 3))], (196, 202, 204))
        for i in range(5):
            y = 446 + i * i * 8 + i * 10
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 2, (140, 128, 108), 0.5, start=1, end=1)
        seasons.tree(sheet, 760, 430, 1.5, sheet.season, random, -0.1)
        things.leaves(sheet, random, [(random.uniform(0, 880), random.uniform(450, 630)) for _ in range(46)])
    draw(picture, yard)


def practice(picture):
    """He takes the broom. The other one may take what he likes."""
    practice_yard(picture)
    person(picture, figure(Pose((-84, -202), (-46, -184), neck=(-4, -272), feet=((-44, -4), (40, 0)), held=sweeper_with_his_broom), "顾长亭"), 610, 600, 0.9)
    person(picture, company.traveller("#5d7286", hat=False), 250, 640, 0.86)
    dim(picture, (255, 240, 224))


def monkey(sheet, x, y, size=1.0, turn=1, cloth=False, back=False):
    """Sits, and has thoughts about other people's wine. With its `back` to it, it only listens."""
    at = lambda *points: [(x + dx * size * turn, y + dy * size) for dx, dy in points]
    fur, pale, dark = (142, 104, 72), (232, 182, 152), (70, 48, 38)
    sheet.stroke(smooth(at((30, -8), (66, -2), (78, -34), (64, -56)), 30), 9 * size, fur, start=1, end=0.5)
    sheet.shape(smooth(at((-34, 0), (-38, -44), (-20, -82), (16, -84), (38, -44), (40, 0), (-34, 0)), 60), fur)
    if back:
        sheet.stroke(smooth(at((0, -76), (3, -44), (0, -10)), 24), 5 * size, dark, 0.3, start=0.4, end=0.2)
    else:
        sheet.shape(smooth(at((-24, -8), (-24, -44), (-8, -66), (10, -40), (8, -8), (-24, -8)), 50), (186, 150, 112))
    for way_ in (((-28, -66), (-44, -42), (-38, -14)), ((28, -66), (44, -42), (38, -14))) if back else (((-18, -66), (-42, -42), (-34, -18)), ((16, -62), (6, -34), (-14, -20))):
        sheet.stroke(smooth(at(*way_), 24), 13 * size, dark, 0.35, start=1, end=1), sheet.stroke(smooth(at(*way_), 24), 11 * size, fur, start=1, end=0.9)
    for dx in (-40, 30) if back else (-36, 26):
        sheet.shape(things.ring(*at((dx, -106 if back else -104))[0], (12 if back else 9) * size, (14 if back else 11) * size), pale)
    sheet.shape(things.ring(*at((-5, -108))[0], 32 * size, 31 * size), fur)
    if not back:
        sheet.shape(smooth(at((-30, -108), (-22, -126), (-8, -118), (6, -126), (14, -108), (4, -84), (-20, -84), (-30, -108)), 50), pale)
        for dx in (-18, 2):
            sheet.shape(things.ring(*at((dx, -108))[0], 3.4 * size, 4.4 * size), dark)
        sheet.stroke(smooth(at((-18, -92), (-8, -89), (2, -92)), 12), 3 * size, dark, start=0.6, end=0.6)
    if cloth:
        sheet.shape(smooth(at((-34, -128), (-8, -146), (24, -128), (20, -120), (-30, -120), (-34, -128)), 40), (240, 236, 224))
        sheet.stroke(smooth(at((-32, -124), (-6, -130), (22, -124)), 20), 3 * size, (120, 150, 166), start=1, end=1)


def two_mushrooms(sheet):
    for x, tall, wide in ((578, 34, 24), (622, 26, 19)):
        sheet.stroke([(x, 446), (x + 1, 446 - tall / 2), (x, 446 - tall)], 13, (240, 230, 206), start=1, end=0.8)
        cap = smooth([(x - wide, 450 - tall), (x - wide * 0.6, 432 - tall), (x, 426 - tall), (x + wide * 0.6, 432 - tall), (x + wide, 450 - tall), (x - wide, 450 - tall)], 40)
        sheet.shape(cap, (168, 108, 66)), sheet.stroke(cap, 3, (74, 48, 38), start=1, end=1)


MONKEYS = (700, 436, 0.86, 1), (150, 452, 0.8, -1), (226, 434, 0.62, -1)


def hot_spring(picture, bathers=((330, 640, 0.66), (520, 624, 0.6)), offended=False, thanks=None, monkeys=MONKEYS):
    """The water is just right, and not everybody who says so is human."""
    sky(picture, EVENING, 360, 371), ridges(picture, EVENING, 360, 375, 3, 170)
    crags(picture, EVENING, [(90, 420, 130, 90), (830, 470, 140, 80)], 470, 377, 0.85)
    land(picture, 400, (132, 124, 104), (104, 98, 86), 379, 30)
    draw(picture, lambda s, r: pine(s, 806, 330, 1.15), lambda s, r: s.shape(things.ring(440, 520, 420, 112), (110, 104, 100)), lambda s, r: s.shape(things.ring(440, 522, 388, 96), (126, 172, 178)))

    def rim(sheet, random, first, last):
        for turn in np.linspace(first, last, 15) * 2 * np.pi:
            x, y = 440 + 404 * np.cos(turn), 522 + 104 * np.sin(turn)
            wide = random.uniform(30, 52)
            sheet.shape(smooth([(x - wide, y + 16), (x - wide * 0.7, y - 12), (x, y - 24), (x + wide * 0.8, y - 9), (x + wide, y + 16), (x - wide, y + 16)], 40), np.array((146, 138, 128)) * random.uniform(0.8, 1.1))
            sheet.stroke(smooth([(x - wide * 0.7, y - 9), (x, y - 21), (x + wide * 0.7, y - 8)], 20), 4, (206, 198, 184), 0.8, start=0.3, end=0.2)

    def on_the_rocks(sheet, _):
        for x, y, size, turn in monkeys:
            monkey(sheet, x, y, size, turn, cloth=x == 700, back=offended)
        if thanks:
            thanks(sheet)
        else:
            things.jar(sheet, 610, 446, 0.4), things.cup(sheet, 566, 444, 0.34)

    def between_them(sheet, _):
        """A flat stone. One can hear through it, if one wants to."""
        stone = [(374, 560), (380, 518), (404, 504), (440, 508), (462, 498), (496, 506), (508, 530), (506, 560)]
        sheet.shape(stone, (92, 104, 104)), sheet.shape([(380, 518), (404, 504), (440, 508), (462, 498), (496, 506), (476, 516), (440, 520)], (138, 150, 146)), sheet.stroke(stone, 5, (54, 58, 60), start=1, end=1)
        for x in range(384, 500, 9):
            seasons.blade(sheet, x, 506 + 5 * np.sin(x), 7, x * 0.3, (98, 124, 72))

    def surface(sheet, random):
        sheet.shape(np.concatenate([[(x, 534 + 5 * np.sin(x / 40)) for x in range(60, 821, 10)], things.ring(440, 522, 388, 96, 0, 0.5)]), (126, 172, 178))
        for _ in range(36):
            x, y, wide = random.uniform(130, 750), random.uniform(540, 600), random.uniform(12, 50)
            sheet.stroke([(x - wide, y), (x, y + 2), (x + wide, y)], 2.4, (230, 242, 240), 0.6, start=0.1, end=0.1)
    draw(picture, lambda s, r: rim(s, r, 0.5, 1.0), on_the_rocks)
    for x, y, size in bathers:
        person(picture, bather(), x, y, size)
    draw(picture, between_them, surface, lambda s, r: s.shape(things.ring(440, 650, 420, 30), (104, 98, 86)), lambda s, r: rim(s, r, 0.0, 0.5))
    for x, y in ((170, 540), (270, 500), (420, 520), (610, 530), (720, 500)):
        vapour(picture, x, y, 330, 34, strength=0.42)
    mist(picture, 470, 70, (250, 240, 232), 0.4)
    dim(picture, (232, 206, 206)), shine(picture, 440, 420, 300, LAMP, 0.2)


def monkeys_at_the_spring(picture):
    """Nobody is in the water yet. The wine has been found."""
    hot_spring(picture, ())


def backs_to_the_wine(picture):
    """They haven't noticed it. One can see how much they haven't."""
    hot_spring(picture, (), offended=True)


def three_more_leaves(picture):
    """Swept three times. The tree doesn't know that."""
    sky(picture, DAY, 380, 381), ridges(picture, DAY, 380, 385, 3, 170)
    land(picture, 430, (196, 178, 140), (166, 144, 108), 387, 16)

    def tree(sheet, random):
        seasons.tree(sheet, 250, 500, 2.5, sheet.season, random, 0.12), tufts(180, 330, 494, 24, 70, 22, (126, 134, 84))(sheet, random)
        heap = [(566 + np.cos(a) * 64 * far, 572 - np.sin(a) * 26 * far) for a, far in zip(random.uniform(0, np.pi, 90), random.random(90) ** 0.6)]
        alone = [(330, 560), (150, 590), (420, 470), (400, 380), (480, 300), (800, 600)]
        for x, y in heap + alone:
            seasons.blade(sheet, x, y, random.uniform(7, 12), random.uniform(0, 3.1), random.choice([(150, 158, 84), (176, 160, 92), (122, 136, 78)]), 0.9)
    draw(picture, tufts(0, 880, 440, 60, 120, 16), tree)
    person(picture, figure("sweep2", "顾长亭"), 690, 592, 0.8)
    dim(picture, (255, 236, 214))


def two_pairs_of_shoes(sheet):
    for i, hue in enumerate(((64, 76, 92), (64, 76, 92), (128, 70, 52), (128, 70, 52))):
        x = 584 + 22 * i + 10 * (i > 1)
        sheet.shape(things.ring(x, 446, 9, 14), (40, 34, 34)), sheet.shape(things.ring(x, 446, 7, 12), hue), sheet.shape(things.ring(x, 441, 5, 6), (34, 28, 28))


def below_the_tree(picture, leaves=120):
    sky(picture, DAY, 380, 381), ridges(picture, DAY, 380, 385, 3, 170)
    land(picture, 430, (206, 190, 156), (178, 158, 122), 387, 12)

    def yard(sheet, random):
        seasons.tree(sheet, 730, 490, 2.2, sheet.season, random, -0.1)
        things.leaves(sheet, random, [(random.uniform(30, 850), random.uniform(476, 620)) for _ in range(leaves)])
    draw(picture, tufts(0, 880, 440, 16, 60, 14), yard)


def lesson(picture, leaves=120, is_alone=False):
    """Whoever wants to learn the sword gets the broom. The old man only watches."""
    below_the_tree(picture, leaves)
    if not is_alone:
        person(picture, figure("stand1", "顾长亭"), 590, 560, 0.8)
    sweeps(picture), dim(picture, (255, 240, 220))


def his_broom_flies(picture):
    """He held it too tightly. The old man's has only picked up a leaf."""
    below_the_tree(picture)

    def in_the_air(sheet, random):
        sheet.canvas.save(), sheet.canvas.translate(400, 210), sheet.canvas.rotate(1.1)
        things.broom(sheet, 0, 150, 0.74)
        sheet.canvas.restore()
        for way_ in ([(280, 420), (286, 350), (318, 292)], [(310, 430), (322, 372), (350, 322)], [(252, 404), (252, 330), (280, 262)]):
            sheet.stroke(smooth(way_, 20), 4, (250, 246, 230), 0.8, start=0.1, end=0.7)
    draw(picture, in_the_air)
    person(picture, figure("sweep1", "顾长亭"), 600, 580, 0.82), person(picture, leader(sword=False), 230, 620, 0.86)
    dim(picture, (255, 240, 220))


def sweeps(picture, x=270, y=620, size=0.86, hat="worn", broom=None):
    """The leader, with a sleeve that reaches for the broom: it stands beside him, or where `broom` says."""
    at = lambda dx, dy: (x + dx * size, y + dy * size)
    draw(picture, lambda s, r: things.broom(s, *(broom or (*at(81, -4), 0.86 * size))))
    person(picture, leader(hat=hat, sword=False), x, y, size)
    draw(picture, lambda s, r: s.stroke(smooth([at(40, -244), at(86, -221), at(112, -188)], 20), 30 * size, (62, 74, 84), start=1, end=0.8), lambda s, r: s.shape(things.ring(*at(117, -184), 14 * size, 13 * size), (214, 184, 154)))


def nothing_to_sweep(picture):
    """One wind all night, and not a single leaf."""
    below_the_tree(picture, 0)


def guests_for_the_quiet(picture, porters=8, sweeps=False):
    """He has come for the silence, with eight men to carry it. Without them he `sweeps`."""
    sky(picture, DAY, 340, 391), ridges(picture, DAY, 350, 395, 4, 170)
    land(picture, 410, (202, 190, 158), (176, 160, 126), 397, 8)
    draw(picture, house("客舍", 250, 480, 1.3), lambda s, r: pine(s, 850, 420, 1.2))
    behind = (porters + 1) // 2
    for i in range(porters):
        far = i < behind
        x, y = (842 - 58 * i, 478 + 5 * i) if far else (820 - 66 * (i - behind), 536 + 6 * (i - behind))
        person(picture, figure("wood1", "jacket", ("brown", "blue", "green")[i % 3], ("boatman", "hireling", "youth")[i % 3]), x, y, 0.36 if far else 0.44)

    def luggage(sheet, _):
        for x, y, wide, high, color in ((660, 548, 100, 58, (150, 96, 64)), (676, 506, 72, 42, (172, 60, 46)), (770, 562, 78, 46, (134, 92, 62))):
            box(sheet, x, y, wide, high, color), box(sheet, x, y + high * 0.45, wide, 5, (84, 54, 40)), box(sheet, x + wide / 2 - 6, y + high * 0.36, 12, 15, (206, 164, 86))
    draw(picture, luggage)
    person(picture, figure("sweep1" if sweeps else "talk1", "布商"), 520, 606, 0.86)
    dim(picture, (255, 244, 226))


def same_guests_again(picture):
    """The next year, and one more to carry an empty box."""
    guests_for_the_quiet(picture, 9)


def well_in_the_yard(picture):
    """Whatever this house needs begins with a rope."""
    sky(picture, DAWN, 340, 392), ridges(picture, DAWN, 350, 396, 4, 170)
    land(picture, 410, (198, 186, 156), (170, 154, 124), 398, 8)
    draw(picture, house("灶房", 660, 470, 1.25), lambda s, r: seasons.tree(s, 90, 450, 1.5, s.season, r, 0.08))

    def well(sheet, _):
        for x in (230, 470):
            sheet.stroke([(x, 560), (x, 420), (x, 270)], 17, (112, 76, 52), start=1, end=1)
        sheet.shape([(190, 286), (350, 206), (510, 286), (496, 298), (350, 230), (204, 298)], (66, 62, 62))
        sheet.stroke([(216, 336), (350, 334), (486, 336)], 19, (140, 98, 66), start=1, end=1)
        for x in range(326, 378, 7):
            sheet.stroke([(x, 322), (x + 3, 336), (x, 350)], 6, (214, 182, 124), start=1, end=1)
        sheet.stroke([(350, 346), (351, 410), (350, 470)], 6, (214, 182, 124), start=1, end=1)
        sheet.shape(np.concatenate([things.ring(350, 510, 136, 32, 0.5, 1.0), [(486, 510), (478, 596)], things.ring(350, 596, 128, 28, 0, 0.5), [(222, 596)]]), (168, 160, 146))
        for row in range(3):
            for i in range(7):
                x = 236 + i * 36 + (row % 2) * 18
                sheet.stroke([(x, 536 + row * 26), (x + 14, 540 + row * 26), (x + 30, 538 + row * 26)], 2.4, (112, 104, 92), 0.7, start=1, end=1)
        sheet.shape(things.ring(350, 510, 136, 32), (204, 196, 180)), sheet.shape(things.ring(350, 510, 106, 22), (40, 50, 58))
        sheet.shape([(326, 462), (374, 462), (368, 506), (332, 506)], (160, 112, 72)), sheet.stroke(smooth([(326, 462), (350, 430), (374, 462)], 24), 4, (96, 66, 46), start=1, end=1)
    draw(picture, well)
    person(picture, figure("water1", "jacket", "blue", "youth"), 700, 604, 0.74)
    dim(picture, (255, 234, 218))


def open_house(picture):
    """More people than stools, more stools than bowls."""
    sky(picture, EVENING, 350, 393), disc(picture, 120, 190, 36, (255, 226, 170)), ridges(picture, EVENING, 360, 397, 3, 170)
    land(picture, 410, (204, 182, 144), (166, 142, 108), 399, 8)

    def feast(sheet, _):
        gate_at(sheet, 440, 446, 1.75)
    draw(picture, feast, lambda s, r: pine(s, 850, 430, 1.2))
    for i, (pose, cut, hue, face, x, y) in enumerate((("drink1", "jacket", "red", "boatman", 130, 540), ("bowl1", "dress", "rose", "woman", 250, 520), ("talk1", "robe", "blue", "scholar", 640, 520), ("drink1", "robe", "grey", "elder", 760, 540))):
        person(picture, figure(pose, cut, hue, face), x, y, 0.54, turned=i < 2)
    draw(picture, lambda s, r: table(s, 60, 390, 500, (156, 100, 66), 50), lambda s, r: table(s, 490, 830, 500, (156, 100, 66), 50),
         lambda s, r: [things.bowl(s, x, 536, 0.24, chopsticks=False) for x in (120, 190, 330, 550, 700, 770)], lambda s, r: [things.jar(s, x, 540, 0.34) for x in (260, 630)], lambda s, r: more_things.lanterns(s, 440, 60, 1.0))
    for i, x in enumerate((90, 230, 370, 530, 670, 800)):
        person(picture, company.traveller(("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e", "#6d5a78", "#a08a6a")[i], hat=i == 4, sword=False), x, 660, 0.5)
    dim(picture, (236, 202, 184))
    for x, y in ((110, 108), (275, 140), (440, 152), (605, 140), (770, 108)):
        shine(picture, x, y, 90, LAMP, 0.45)
    shine(picture, 440, 520, 330, LAMP, 0.2)


def unswept_morning(picture):
    """Nobody has swept today. One hears who comes."""
    sky(picture, DAWN, 360, 394), disc(picture, 640, 250, 48, (255, 226, 186)), ridges(picture, DAWN, 370, 398, 4, 180), mist(picture, 380, 36, (252, 236, 222), 0.8)
    in_winter = picture.season == "winter"
    land(picture, 420, *(((232, 236, 242), (206, 214, 226)) if in_winter else ((204, 186, 152), (172, 148, 112))), 400, 8)

    def yard(sheet, random):
        gate_at(sheet, 650, 452, 1.3)
        seasons.tree(sheet, 130, 500, 2.2, sheet.season, random, 0.1)
        if in_winter:
            for i in range(34):  # it crunches instead
                x, y, size = 400 + i * 5 + (11 if i % 2 else -11), 628 - i * 4.6, 1.1 - i * 0.02
                sheet.shape(things.ring(x - 60 * (i % 3 - 1), y, 11 * size, 6 * size), (162, 174, 198))
        else:
            things.leaves(sheet, random, [(random.uniform(0, 880), 640 - 190 * random.random() ** 1.4) for _ in range(420)])
        things.broom(sheet, 226, 520, 0.62)
    draw(picture, yard)
    for x, y, size, cloak in ((470, 540, 0.46, "#7d5a4e"), (560, 520, 0.4, "#5d6f7c"), (390, 590, 0.58, "#7d8971")):
        person(picture, company.traveller(cloak, hat=False), x, y, size)
    dim(picture, (255, 228, 212))


def left_behind(picture):
    """Snow falls on what a sect was. Somebody has gone without his sword."""
    sky(picture, WINTER, 400, 401), ridges(picture, WINTER, 410, 402, 4, 200)
    land(picture, 430, (228, 230, 238), (196, 202, 216), 403, 26)

    def remains(sheet, random):
        gate_at(sheet, 650, 476, 1.25)
        seasons.tree(sheet, 90, 490, 1.5, "winter", random, 0.12)
        for i in range(12):  # whose steps lead away
            x, y, size = 330 + i * 22 + (9 if i % 2 else -9), 606 - 112 * (i / 11) ** 0.8, 1.1 - i * 0.07
            sheet.shape(things.ring(x, y, 11 * size, 6 * size), (150, 158, 180))
        planted_sword(sheet, 270, 600, 1.3)
        sheet.shape(smooth([(216, 604), (246, 586), (296, 586), (330, 604), (270, 612), (216, 604)], 40), (240, 242, 248))
    draw(picture, remains, lambda s, r: birds(s, [(420, 130, 1.1, 1), (476, 160, 0.9, 0.4), (380, 176, 0.8, 0.8), (540, 120, 0.7, 0.6)]))
    dim(picture, (168, 176, 206)), snow(picture, 71)


def somebody_at_the_gate(picture, who=("leave1", "来晚的人")):
    """He has a bundle, a letter, and a question."""
    sky(picture, NIGHT, 380, 411), ridges(picture, NIGHT, 390, 412, 4, 200)
    land(picture, 440, (170, 160, 134), (130, 120, 98), 413, 12)

    def near(sheet, _):
        gate_at(sheet, 440, 500, 2.9)
    draw(picture, near, lambda s, r: pine(s, 60, 470, 1.2), tufts(0, 200, 500, 140, 150, 34), tufts(690, 880, 500, 140, 150, 34))
    person(picture, figure(*who), 440, 606, 0.86)
    dim(picture, (92, 102, 144)), moon(picture, 780, 80, 30, 0.25)
    for x in (344, 536):
        shine(picture, x, 250, 150, LAMP, 0.45)
    shine(picture, 440, 480, 210, LAMP, 0.3)


def crane_on_the_tower(picture):
    """It has tried the top, and found it too high."""
    sky(picture, DAWN, 420, 421), disc(picture, 210, 250, 50, (255, 226, 186)), ridges(picture, DAWN, 430, 422, 4, 200), mist(picture, 440, 40, (252, 238, 224), 0.8)
    land(picture, 470, (160, 160, 110), (122, 122, 80), 423, 20)
    draw(picture, house("藏书楼", 540, 570, 1.75), tufts(0, 880, 520, 110, 260, 30, (136, 138, 88)), lambda s, r: things.crane(s, 540, 176, 0.4), lambda s, r: birds(s, [(330, 120, 0.9, 1), (290, 146, 0.7, 0.4)]))
    for x, y, size, cloak in ((180, 606, 0.6, "#7d5a4e"), (270, 616, 0.62, "#5d6f7c"), (770, 616, 0.62, "#7d8971")):
        person(picture, company.traveller(cloak, hat=x == 180, sword=False), x, y, size)
    dim(picture, (255, 234, 220))


def captain_at_the_gate(picture):
    """Red earth on his soles. He comes no farther than the loose brick."""
    somebody_at_the_gate(picture, ("stand1", "乌啸川"))


PLACES = {"点灯": first_lamp, "灯": lamp_for_somebody, "trail": going_away, "gate": by_the_gate, "bell": one_bell, "双铃": two_bells, "缠住的铃": bell_that_must_not_ring, "sword": sword_at_the_gate, "借剑": worn_out_soles, "swords": practice,
          "spring": lambda picture: hot_spring(picture, ()), "泡脚": lambda picture: hot_spring(picture, (), thanks=two_pairs_of_shoes), "池边": monkeys_at_the_spring, "池边·背影": backs_to_the_wine, "旧窗": letter_for_a_window, "master": three_more_leaves, "布商": guests_for_the_quiet, "布商又来": same_guests_again, "house": well_in_the_yard, "banner": open_house, "dawn": unswept_morning,
          "zhongshang": left_behind, "来人": somebody_at_the_gate, "寨主": captain_at_the_gate, "学扫": lesson, "扫帚飞了": his_broom_flies, "空院": nothing_to_sweep, "塔": crane_on_the_tower}
