"""Who comes along the road when the sect is known on it: they wear its hat, count its miles and bring its medicine back."""
import numpy as np

import beasts
import belongings
import company
import more_things
import things
from bodies import Pose, line, solid
from brush import INK, Drawing
from gate import box, pine
from in_the_valley import LEADER, child, notice_board
from ink import smooth
from late_in_the_year import white_road
from leader import leader
from letters import columns
from moments import (DAY, EVENING, FIRE, LAMP, NIGHT, WINTER, crags, dim, disc, draw, figure, house, land, moon, person, ridges, room, shine, sky, snow, table, tufts, vapour,
                     water, way, willow)
from on_the_road import inn, open_road, stone_bridge
from strange_meetings import in_the_wood
from wayside import planted_blade, tea_hut

HOLDS_WITH_BOTH = Pose((-64, -172), (-68, -186))
POINTS_UP = Pose((-16, -196), (-96, -282))
CHARCOAL, CARVED = (38, 34, 34), (176, 52, 40)
YELLOW = "#c4925c"


def street(picture, seed, light=DAY):
    """Two rows of shops, and dust between them."""
    sky(picture, light, 330, seed), ridges(picture, light, 330, seed + 3, 3, 130)
    land(picture, 400, (208, 192, 160), (176, 156, 122), seed + 5, 8)
    draw(picture, house("柳溪杂货铺", 120, 460, 1.1), house("柳溪茶馆", 770, 460, 1.1))


def between_fields(picture, seed, light=DAY):
    """A road that goes straight on."""
    sky(picture, light, 390, seed), ridges(picture, light, 390, seed + 3, 4, 170)
    land(picture, 408, (176, 180, 120), (142, 146, 88), seed + 5, 16)
    draw(picture, way((480, 410, 8), (470, 460, 30), (440, 540, 90), (440, 660, 210)), tufts(0, 290, 490, 140, 210, 34), tufts(620, 880, 480, 150, 210, 34))


def yellow_dog():
    """From behind: what it looks at is before it."""
    d, dark = Drawing(), "#8e6238"
    beasts.shadow(d, 80)
    d.ink([(52, -26), (98, -34), (112, -78), (84, -96), (74, -72)], 19, (1, 1, 0.6), INK), d.ink([(52, -26), (98, -34), (112, -78), (84, -96), (74, -72)], 12, (1, 1, 0.6), YELLOW)
    solid(d, beasts.both([(0, -176), (-32, -164), (-48, -118), (-68, -58), (-62, -12), (-30, 2), (0, -4)]), YELLOW, 4.6, (-10, -4), 0.22)
    line(d, [(-44, -66), (-22, -44), (-26, -6)], 3.2, 0.6), line(d, [(44, -66), (22, -44), (26, -6)], 3.2, 0.6)
    solid(d, beasts.both([(0, -256), (-34, -248), (-48, -214), (-36, -178), (0, -166)]), YELLOW, 4.4, (-8, -4), 0.2)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((22, -250), (48, -252), (68, -222), (64, -186), (50, -182), (42, -214))], dark, 3.8, None)
    return company.finished(d)


def guardian_from_behind(picture, incense=False):
    """Nobody has seen his face, so it is a good likeness."""
    street(picture, 1301)

    def line_of_prints(sheet, _):
        for x in (262, 668):
            sheet.stroke([(x, 250), (x, 400), (x, 560)], 12, (112, 80, 58), start=1, end=1)
        sheet.stroke(smooth([(262, 274), (465, 286), (668, 274)], 40), 5, (92, 70, 54), start=1, end=1)
        for x in (320, 417, 514, 611):
            sheet.shape([(x - 42, 284), (x + 42, 284), (x + 42, 424), (x - 42, 424)], (190, 48, 38)), sheet.shape([(x - 35, 291), (x + 35, 291), (x + 35, 417), (x - 35, 417)], (250, 236, 196))
        sheet.shape([(300, 500), (660, 500), (676, 524), (284, 524)], (166, 120, 80)), box(sheet, 292, 524, 376, 50, (126, 84, 58))
        for x in (330, 372, 560, 610):
            sheet.shape([(x, 492), (x + 34, 492), (x + 38, 510), (x - 4, 510)], (236, 196, 150))
    draw(picture, line_of_prints)
    for x in (320, 417, 514, 611):
        person(picture, leader(), x, 401 if incense else 413, 0.27 if incense else 0.3)
    if incense:
        draw(picture, lambda s, r: [s.stroke([(x + dx, 414), (x + dx * 1.1, 402), (x + dx * 1.2, 391)], 3.4, (130, 40, 34), start=1, end=1) for x in (320, 417, 514, 611) for dx in (17, 23, 29)])
    person(picture, figure("talk1", "卖门神的人"), 748, 596, 0.8)
    person(picture, LEADER, 170, 640, 0.86)
    dim(picture, (250, 238, 226))


def three_sticks(picture):
    """A detail that only this year's edition has."""
    guardian_from_behind(picture, incense=True)


def inside_of_the_door(picture):
    """He looks out, so that nobody else has to."""
    room(picture, (190, 164, 132))

    def door_and_bed(sheet, _):
        box(sheet, 214, 130, 190, 300, (96, 54, 42)), box(sheet, 226, 142, 166, 288, (140, 84, 58))
        for x in (270, 310, 350):
            sheet.stroke([(x, 144), (x, 290), (x, 428)], 3, (96, 56, 42), start=1, end=1)
        box(sheet, 250, 176, 118, 186, (190, 48, 38)), box(sheet, 260, 186, 98, 166, (250, 236, 196))
        box(sheet, 470, 420, 330, 120, (112, 70, 50)), box(sheet, 452, 380, 22, 190, (88, 52, 40)), box(sheet, 796, 350, 24, 220, (88, 52, 40))
        sheet.shape(smooth([(676, 424), (690, 380), (760, 372), (792, 392), (792, 430), (676, 432)], 40), (240, 232, 214))
        sheet.shape(smooth([(466, 446), (480, 400), (560, 384), (640, 372), (716, 402), (728, 448), (700, 500), (470, 500)], 60), (92, 118, 138))
        for x in (520, 590, 660):
            sheet.stroke(smooth([(x, 396), (x + 8, 440), (x - 4, 494)], 20), 4, (64, 84, 102), 0.6, start=0.4, end=0.4)
        sheet.shape(things.ring(722, 398, 30, 27), (48, 40, 40))
        for x, y in ((704, 370), (742, 368)):
            sheet.shape(things.ring(x, y, 12, 11), (48, 40, 40)), sheet.stroke([(x - 8, y + 10), (x, y + 12), (x + 8, y + 9)], 5, (176, 46, 36), start=1, end=1)
    draw(picture, door_and_bed)
    person(picture, leader(), 309, 347, 0.42)
    dim(picture, (118, 116, 146)), shine(picture, 330, 300, 190, LAMP, 0.7), shine(picture, 640, 420, 150, LAMP, 0.35)


def everybody_wears_it(picture, hat="worn"):
    """One of them is the one whom they all look like."""
    street(picture, 1311)
    cloaks = ("#5d6f7c", "#66798a", "#566a74", "#5a6f84", "#62747c")
    places = [(300, 452, 0.34), (390, 446, 0.33), (500, 450, 0.34), (590, 456, 0.35), (236, 500, 0.44), (350, 506, 0.45), (548, 504, 0.45), (660, 508, 0.46), (150, 580, 0.6), (730, 590, 0.62), (310, 590, 0.62)]
    if hat == "worn":
        places.append((590, 600, 0.64))
    for i, (x, y, size) in enumerate(places):
        person(picture, leader(cloaks[i % 5], hat=hat), x, y, size)
    if hat != "worn":
        person(picture, figure("sit1", "jacket", "brown", "elder"), 590, 610, 0.68)
        for x, y in ((676, 616), (672, 604), (680, 592), (674, 580), (690, 566)):
            person(picture, belongings.hat(), x, y, 0.7)
    person(picture, leader(hat=hat), 446, 656, 0.82)
    dim(picture, (252, 240, 224))


def everybody_sits(picture):
    """One had a stone in his boot."""
    street(picture, 1311)
    places = ((300, 470, 0.4), (400, 464, 0.39), (500, 468, 0.4), (600, 474, 0.41), (220, 540, 0.52), (360, 546, 0.53), (520, 544, 0.53), (670, 548, 0.54), (130, 626, 0.68), (740, 634, 0.7), (290, 636, 0.7), (600, 636, 0.7))
    for x, y, size in places:
        person(picture, leader(sits=True), x, y, size)
    person(picture, leader(sits=True), 446, 656, 0.86)
    dim(picture, (252, 240, 224))


def nobody_wears_it(picture):
    """What was in the fashion a moment ago. He had bought two hundred of them."""
    everybody_wears_it(picture, "carried")


def present_for_the_master(picture):
    """Twenty days on the way. The box has got lighter."""
    open_road(picture)
    person(picture, figure(HOLDS_WITH_BOTH, "去拜师的人"), 560, 596, 0.84)

    def pastry_box(sheet, _):
        sheet.shape([(450, 428), (556, 428), (552, 474), (454, 474)], (168, 48, 38)), sheet.shape([(444, 414), (562, 414), (558, 432), (448, 432)], (196, 66, 50))
        sheet.stroke([(503, 412), (503, 440), (503, 474)], 7, (222, 178, 92), start=1, end=1), sheet.stroke([(446, 450), (503, 452), (556, 450)], 5, (222, 178, 92), start=1, end=1)
        sheet.shape(things.ring(503, 408, 17, 8), (222, 178, 92))
    draw(picture, pastry_box)
    person(picture, LEADER, 270, 650, 0.86)
    dim(picture, (255, 240, 220))


TEN = "一　金刀老爷子/二　醉道人/三　铁算盘/四　穿云燕/五　无影腿/六　赛孟尝/七　望鹤岭掌门/八　胖头陀/九　哑巴剑/十　独眼龙王"
TEN_AND_NOODLES = "一　金刀老爷子/二　醉道人/三　铁算盘/四　穿云燕/五　无影腿/六　赛孟尝/七　胖头陀/八　哑巴剑/九　独眼龙王/十　卖面的老周"


def the_ten_best(picture, names=TEN):
    """He has the paste. The rest follows."""
    street(picture, 1321)
    notices = ((-180, -290, 356, 186, (248, 238, 210), 17, "江湖十大高手/" + names),)
    draw(picture, lambda s, r: notice_board(s, 420, 548, 1.24, notices))
    person(picture, figure("bowl1", "排榜的人"), 736, 614, 0.8)
    if names is TEN:
        person(picture, LEADER, 384, 690, 0.86)
    else:
        for x, y, cloak in ((250, 668, "#7d5a4e"), (560, 676, "#8a7a5e")):
            person(picture, company.traveller(cloak, hat=False, sword=False), x, y, 0.6)
        person(picture, LEADER, 400, 676, 0.64)
    dim(picture, (255, 244, 226))


def without_the_seventh(picture):
    the_ten_best(picture, TEN_AND_NOODLES)


def outside_of_the_list(picture):
    """A list isn't complete without those who aren't on it."""
    the_ten_best(picture, TEN_AND_NOODLES + "/不在榜上的/望鹤岭掌门")


def six_and_a_half(picture):
    the_ten_best(picture, TEN.replace("七　望鹤岭掌门", "六半　望鹤岭掌门").replace("八　胖头陀/九　哑巴剑/十　独眼龙王", "七　胖头陀/八　哑巴剑/九　独眼龙王/十　卖面的老周"))


def bowl_of_paste(picture):
    """Whoever holds it decides."""
    room(picture, (196, 170, 134), line=130)

    def bowl_and_brush(sheet, _):
        things.bowl(sheet, 440, 500, 1.5, rice=False, chopsticks=False), sheet.shape(things.ring(440, 401, 132, 23), (236, 226, 200))
        sheet.stroke([(470, 398), (560, 290), (650, 186)], 21, (112, 62, 40), start=1, end=1), sheet.stroke([(452, 416), (470, 396), (492, 372)], 44, (226, 214, 184), start=0.9, end=1)
    draw(picture, bowl_and_brush)
    dim(picture, (255, 234, 206))


def one_mile_more(picture):
    """The stone says thirty. The child has counted."""
    between_fields(picture, 1331)

    def milestone(sheet, random):
        sheet.shape(smooth([(520, 586), (516, 330), (532, 264), (590, 240), (648, 264), (664, 330), (662, 586)], 90), (172, 168, 156))
        sheet.stroke(smooth([(520, 586), (516, 330), (532, 264), (590, 240), (648, 264), (664, 330), (662, 586)], 90), 5, (92, 90, 88), start=1, end=1)
        for text, y, color in (("三", 312, CARVED), ("十", 380, CARVED), ("里", 516, CARVED), ("一", 444, CHARCOAL)):
            columns(sheet, text, 590, y, 62, color, lean=0.06 if text == "一" else 0)
        sheet.shape(smooth([(388, 604), (396, 560), (430, 546), (482, 552), (500, 604), (388, 604)], 50), (142, 138, 130)), sheet.stroke(smooth([(398, 566), (432, 550), (480, 556)], 20), 5, (182, 178, 168), start=0.4, end=0.4)
    draw(picture, milestone)
    person(picture, figure(POINTS_UP, "改碑的孩子"), 446, 560, 0.52, turned=True)
    draw(picture, lambda s, r: s.stroke([(494, 414), (500, 408), (508, 402)], 8, CHARCOAL, start=1, end=1))
    person(picture, LEADER, 240, 650, 0.84)
    dim(picture, (255, 244, 222))


def still_thirty(picture):
    """He has grown, and his steps with him."""
    between_fields(picture, 1331)

    def milestone(sheet, _):
        edge = smooth([(560, 586), (556, 330), (572, 264), (630, 240), (688, 264), (704, 330), (702, 586)], 90)
        sheet.shape(edge, (172, 168, 156)), sheet.stroke(edge, 5, (92, 90, 88), start=1, end=1)
        sheet.shape(things.ring(630, 436, 34, 15), (190, 186, 174))
        for text, y in (("三", 312), ("十", 380), ("里", 500)):
            columns(sheet, text, 630, y, 62, CARVED)
    draw(picture, milestone)
    person(picture, figure("stand1", "改碑的孩子"), 470, 592, 0.68)
    person(picture, LEADER, 240, 650, 0.84)
    dim(picture, (255, 244, 222))


def first_letter(picture, letter="鹤"):
    """It has more strokes than there are children. They can all write it."""
    sky(picture, DAY, 380, 1341), ridges(picture, DAY, 380, 1345, 4, 220)
    land(picture, 402, (208, 190, 150), (188, 166, 122), 1347, 12)
    draw(picture, house("灶房", 130, 440, 0.8), house("灶房", 770, 436, 0.72), willow(560, 430, 0.7))

    def written_in_the_dust(sheet, _):
        for x, y, size in ((330, 500, 58), (480, 486, 48), (620, 520, 66), (420, 590, 88), (700, 612, 92)):
            sheet.canvas.save()
            sheet.canvas.translate(x, y)
            sheet.canvas.scale(1, 0.62)
            columns(sheet, letter, 0, 0, size, (128, 98, 66))
            sheet.canvas.restore()
    draw(picture, written_in_the_dust)
    person(picture, figure("talk1", "教鹤字的先生"), 560, 520, 0.62)
    for x, y, size, hue, turned in ((300, 520, 0.36, "red", True), (400, 512, 0.34, "green", False), (690, 540, 0.38, "brown", False), (790, 600, 0.44, "rose", False)):
        person(picture, child(hue, pose="stick1"), x, y, size, turned)
    person(picture, LEADER, 210, 660, 0.8)
    dim(picture, (255, 244, 224))


def second_letter(picture):
    """This one they have seen."""
    first_letter(picture, "粥")


def medicine_goes_home(picture):
    """Two were enough. He carries the third one like an egg."""
    street(picture, 1351)
    person(picture, figure(HOLDS_WITH_BOTH, "还药的人"), 540, 590, 0.84)

    def packet(sheet, _):
        sheet.shape([(446, 436), (498, 428), (516, 442), (512, 468), (456, 474), (442, 462)], (238, 222, 182)), sheet.stroke([(446, 436), (498, 428), (516, 442), (512, 468), (456, 474), (442, 462), (446, 436)], 3.4, (96, 74, 52), start=1, end=1)
        sheet.stroke([(444, 452), (480, 450), (514, 454)], 4, (170, 50, 40), start=1, end=1), sheet.stroke([(474, 432), (480, 450), (486, 472)], 4, (170, 50, 40), start=1, end=1)
    draw(picture, packet)
    person(picture, LEADER, 260, 650, 0.86)
    dim(picture, (252, 240, 222))


def fencing_by_the_cookbook(picture):
    """One of the two books was about noodles."""
    between_fields(picture, 1361, EVENING)
    draw(picture, lambda s, r: pine(s, 800, 500, 1.5))
    person(picture, figure("sword1", "照着书练剑的人"), 560, 570, 0.84)

    def book_and_shreds(sheet, random):
        sheet.shape(smooth([(300, 606), (312, 560), (360, 548), (424, 556), (440, 606), (300, 606)], 50), (150, 146, 138)), more_things.book(sheet, 370, 566, 0.17)
        for _ in range(90):
            x, y = random.uniform(430, 760), random.uniform(560, 626)
            sheet.stroke([(x, y), (x + 8, y - 2), (x + 17, y + 1)], 3.4, (118, 146, 74), start=0.9, end=0.6)
        for _ in range(26):
            x, y = random.uniform(420, 700), random.uniform(250, 520)
            sheet.stroke([(x, y), (x + 5, y + 7), (x + 8, y + 16)], 3.4, (118, 146, 74), start=0.9, end=0.6)
    draw(picture, book_and_shreds), vapour(picture, 552, 300, 120, 22)
    person(picture, LEADER, 200, 650, 0.84)
    dim(picture, (255, 232, 208))


def shoes_round_his_neck(picture):
    """There is a bridge now. His feet haven't been told."""
    stone_bridge(picture, somebody=False)
    land(picture, 560, (172, 176, 118), (142, 148, 90), 1371, 14)
    draw(picture, way((330, 562, 60), (420, 600, 90), (520, 660, 130)), tufts(0, 200, 580, 60, 90, 34), tufts(680, 880, 580, 60, 90, 34))
    person(picture, figure("stand1", "赤脚的老人"), 520, 610, 0.86)

    def feet_and_shoes(sheet, _):
        for x in (503, 540):
            sheet.shape(smooth([(x - 13, 574), (x + 11, 574), (x + 12, 598), (x + 12, 612), (x - 18, 612), (x - 14, 594), (x - 13, 574)], 40), (214, 166, 128)), sheet.stroke(smooth([(x - 13, 574), (x - 14, 594), (x - 18, 611), (x + 12, 611), (x + 12, 574)], 30), 3.2, (60, 44, 38), start=1, end=1)
        sheet.stroke(smooth([(494, 382), (500, 420), (496, 446)], 20), 3.4, (84, 66, 50), start=1, end=1), sheet.stroke(smooth([(546, 382), (540, 420), (546, 446)], 20), 3.4, (84, 66, 50), start=1, end=1)
        for x in (492, 550):
            sole = smooth([(x - 13, 446), (x + 13, 446), (x + 16, 482), (x + 10, 502), (x - 10, 502), (x - 16, 482), (x - 13, 446)], 40)
            sheet.shape(sole, (244, 238, 222)), sheet.stroke(sole, 4, (40, 36, 40), start=1, end=1)
            for y in (460, 472, 484):
                sheet.stroke([(x - 8, y), (x, y + 1), (x + 8, y)], 2.4, (150, 140, 122), start=0.8, end=0.8)
    draw(picture, feet_and_shoes)
    person(picture, LEADER, 300, 660, 0.84)
    dim(picture, (255, 246, 226))


def needles_and_thread(picture):
    """Three bowls of hot water, and nobody has told him why."""
    sky(picture, EVENING, 350, 1381), ridges(picture, EVENING, 350, 1385, 4, 150)
    water(picture, 384, (170, 164, 172), 0.4)
    land(picture, 470, (186, 176, 126), (150, 138, 92), 1387, 20)
    draw(picture, way((760, 474, 14), (640, 520, 40), (520, 580, 100), (460, 660, 190)), willow(90, 500, 1.3), tufts(0, 240, 540, 90, 150, 50), tufts(700, 880, 540, 90, 130, 50))
    person(picture, figure("stand1", "卖针线的人"), 560, 590, 0.84)

    def baskets(sheet, _):
        for x in (444, 676):
            for dx in (-34, 34):
                sheet.stroke([(x, 420), (x + dx * 0.6, 480), (x + dx, 536)], 3.4, (110, 80, 54), start=1, end=1)
            sheet.shape([(x - 46, 536), (x + 46, 536), (x + 38, 600), (x - 38, 600)], (186, 140, 88)), sheet.stroke([(x - 46, 536), (x, 540), (x + 46, 536)], 7, (130, 92, 58), start=1, end=1)
            for y in (556, 576):
                sheet.stroke([(x - 43, y), (x, y + 3), (x + 43, y)], 3, (130, 92, 58), 0.8, start=1, end=1)
            for dx, color in ((-28, (186, 54, 44)), (-9, (84, 116, 148)), (10, (232, 200, 112)), (29, (118, 142, 96))):
                sheet.shape([(x + dx - 8, 512), (x + dx + 8, 512), (x + dx + 8, 536), (x + dx - 8, 536)], color), sheet.stroke([(x + dx - 10, 511), (x + dx, 511), (x + dx + 10, 511)], 5, (112, 78, 54), start=1, end=1)
                sheet.stroke([(x + dx - 7, 520), (x + dx, 522), (x + dx + 7, 520)], 2, (60, 44, 38), 0.5, start=1, end=1)
    draw(picture, baskets)
    person(picture, LEADER, 250, 650, 0.84)
    dim(picture, (255, 230, 210))


def another_blade(picture):
    """Both his brows are in one piece. That is his trouble."""
    between_fields(picture, 1391)
    draw(picture, *(lambda s, r, x=x, y=y, size=size: pine(s, x, y, size) for x, y, size in ((90, 480, 1.3), (800, 470, 1.3), (690, 440, 0.8))))
    person(picture, figure("stand1", "等断眉的人"), 500, 560, 0.8), draw(picture, planted_blade(410, 592, 0.8))
    person(picture, LEADER, 220, 650, 0.84)
    dim(picture, (252, 242, 224))


def wood_in_rows(picture):
    """He has practised. One brow has got in the way."""
    between_fields(picture, 1501)
    draw(picture, lambda s, r: pine(s, 90, 480, 1.3), lambda s, r: pine(s, 800, 470, 1.3))

    def pile(sheet, _):
        for row in range(4):
            for i in range(7 - row % 2):
                x, y = 440 + (row % 2) * 22 + i * 44, 590 - row * 34
                sheet.shape(things.ring(x, y, 23, 18), (214, 172, 116)), sheet.stroke(things.ring(x, y, 23, 18), 4, (86, 58, 42), start=1, end=1), sheet.stroke(things.ring(x, y, 11, 8), 2.4, (150, 108, 70), start=1, end=1)
    draw(picture, pile)
    person(picture, figure("sit1", "等断眉的人·断了一条"), 580, 480, 0.78)
    person(picture, LEADER, 230, 650, 0.84)
    dim(picture, (252, 242, 224))


def pot_in_the_road(picture):
    """It stands where the blade stood."""
    between_fields(picture, 1511)
    draw(picture, lambda s, r: pine(s, 90, 480, 1.3), lambda s, r: pine(s, 800, 470, 1.3))
    person(picture, figure("sleep1", "等断眉的人·断了一条"), 500, 540, 0.86)
    draw(picture, lambda s, r: things.cauldron(s, 470, 626, 0.62, lit=True)), vapour(picture, 470, 500, 130, 24)
    person(picture, LEADER, 220, 650, 0.84)
    dim(picture, (252, 242, 224))


def father_at_the_crossroads(picture):
    """He doesn't wait. He is used to standing."""
    sky(picture, EVENING, 390, 1401), disc(picture, 680, 270, 42, (255, 224, 170)), ridges(picture, EVENING, 390, 1405, 4, 170)
    land(picture, 408, (190, 176, 118), (150, 134, 86), 1407, 16)
    draw(picture, way((180, 412, 8), (330, 470, 30), (440, 550, 84), (450, 660, 200), color=(216, 186, 142)), way((740, 412, 8), (640, 470, 30), (520, 550, 70), (470, 640, 150), color=(216, 186, 142)), willow(800, 500, 1.3), tufts(0, 260, 520, 110, 170, 34, (160, 146, 88)))
    person(picture, figure("stick1", "卖剑人的爹"), 560, 590, 0.82)
    person(picture, LEADER, 280, 650, 0.84)
    dim(picture, (255, 228, 206))


def on_the_wall(picture, seventh=False):
    """From the tallest to the smallest."""
    sky(picture, NIGHT, 330, 1411), ridges(picture, NIGHT, 320, 1415, 3, 140)
    land(picture, 440, (176, 166, 144), (150, 138, 116), 1417, 8)

    def wall(sheet, _):
        box(sheet, -10, 280, 900, 170, (206, 196, 176)), box(sheet, -10, 426, 900, 26, (150, 142, 128)), box(sheet, -10, 260, 900, 26, (70, 66, 68))
        for x in range(0, 880, 17):
            sheet.stroke([(x, 262), (x + 1, 273), (x, 285)], 4, (108, 102, 100), start=1, end=1)
    draw(picture, wall, house("客舍", 820, 480, 0.9))
    dark = (40, 42, 62)

    def row_of_children(sheet, _):
        for i in range(6):
            x, size = 150 + i * 82, 1.12 - i * 0.1
            at = things.around(x, 262, size)
            sheet.shape(things.ring(*at((0, -98))[0], 24 * size, 26 * size), dark), sheet.shape(things.ring(*at((0, -128))[0], 9 * size, 10 * size), dark)
            sheet.shape(smooth(at((-24, -72), (24, -72), (36, 4), (-36, 4), (-24, -72)), 40), dark)
            for dx in (-16, 16):
                sheet.stroke(at((dx, 0), (dx * 1.1, 26), (dx * 1.1, 50)), 15 * size, dark, start=1, end=0.9)
        if seventh:
            at = things.around(662, 262, 1.16)
            sheet.shape(smooth(at((-26, -78), (26, -78), (42, 4), (-42, 4), (-26, -78)), 40), dark), sheet.shape(at((-58, -92), (0, -142), (58, -92), (0, -82)), dark)
            for dx in (-17, 17):
                sheet.stroke(at((dx, 0), (dx * 1.1, 30), (dx * 1.1, 60)), 19, dark, start=1, end=0.9)
    draw(picture, row_of_children)
    if not seventh:
        person(picture, leader("#5a6f84"), 420, 630, 0.86)
    dim(picture, (104, 118, 164)), moon(picture, 800, 96, 40), draw(picture, row_of_children), shine(picture, 820, 430, 110, LAMP, 0.6)


def seven_on_the_wall(picture):
    """Nobody fences any more. They look at the yard all the same."""
    on_the_wall(picture, seventh=True)


def they_look_at_the_tree(picture):
    """One looks at them, and they look at the tree."""
    sky(picture, DAY, 390, 1421), ridges(picture, DAY, 390, 1425, 4, 170)
    land(picture, 408, (180, 184, 122), (146, 150, 90), 1427, 16)
    draw(picture, way((200, 412, 8), (330, 470, 30), (430, 550, 84), (430, 660, 200)), way((800, 412, 8), (660, 470, 30), (520, 550, 70), (460, 640, 150)), willow(500, 470, 1.35), tufts(0, 240, 520, 110, 170, 34), tufts(720, 880, 520, 110, 130, 34))
    for x, y, size in ((400, 566, 0.5), (476, 572, 0.43), (542, 576, 0.36), (600, 580, 0.3), (648, 582, 0.24)):
        person(picture, yellow_dog(), x, y, size)
    person(picture, LEADER, 250, 650, 0.84)
    dim(picture, (255, 242, 220))


def hoe_and_blade(picture):
    """One of them knows the second line."""
    in_the_wood(picture)

    def hoe(sheet, _):
        """Over his shoulder."""
        sheet.stroke([(604, 452), (678, 372), (752, 292)], 11, (150, 108, 70), start=1, end=1)
        blade = [(744, 284), (762, 298), (742, 362), (722, 352)]
        sheet.shape(blade, (150, 152, 156)), sheet.stroke([*blade, blade[0]], 3, (52, 50, 52), start=1, end=1)
    person(picture, figure("lead1", "jacket", "dark", "youth"), 430, 566, 0.74), draw(picture, hoe), person(picture, figure("stand1", "劫道人"), 630, 574, 0.76)
    person(picture, LEADER, 230, 650, 0.82)
    dim(picture, (244, 220, 200))


def field_of_two_robbers(picture):
    """They have opened this hill, and planted this tree."""
    sky(picture, DAY, 380, 1521), ridges(picture, DAY, 380, 1525, 4, 210)
    land(picture, 404, (178, 182, 120), (146, 150, 90), 1527, 16)

    def furrows(sheet, _):
        sheet.shape(smooth([(330, 470), (560, 446), (880, 452), (880, 640), (250, 640), (330, 470)], 60), (150, 112, 78))
        for i in range(9):
            sheet.stroke(smooth([(340 - i * 8, 478 + i * 19), (600, 460 + i * 21), (880, 466 + i * 21)], 40), 6 + i * 0.5, (118, 84, 58), 0.8, start=0.7, end=0.9)
            for x in range(380, 880, 46):
                sheet.stroke([(x, 474 + i * 20), (x + 3, 466 + i * 20), (x + 8, 460 + i * 20)], 4, (122, 154, 84), start=1, end=0.4)
    draw(picture, lambda s, r: pine(s, 110, 480, 1.4), lambda s, r: pine(s, 230, 450, 1.0), furrows)
    person(picture, figure("stand1", "jacket", "dark", "youth"), 720, 560, 0.66), person(picture, figure("stand1", "劫道人"), 500, 590, 0.74)

    def hoes(sheet, _):
        for x, y, size in ((552, 590, 1.0), (768, 560, 0.9)):
            at = things.around(x, y, size)
            sheet.stroke(at((0, 0), (8, -120), (16, -238)), 9 * size, (150, 108, 70), start=1, end=1), sheet.shape(at((12, -244), (72, -228), (68, -212), (10, -226)), (150, 152, 156))
            sheet.stroke(at((12, -244), (72, -228), (68, -212), (10, -226), (12, -244)), 3, (52, 50, 52), start=1, end=1)
    draw(picture, hoes)
    person(picture, LEADER, 230, 650, 0.84)
    dim(picture, (255, 246, 224))


def warm_reading(picture, in_stone=False):
    """The town has a great deal to announce, and he is cold."""
    street(picture, 1531)
    if in_stone:
        def slab(sheet, _):
            edge = smooth([(300, 560), (300, 250), (330, 216), (430, 206), (530, 216), (560, 250), (560, 560)], 90)
            sheet.shape(edge, (176, 172, 160)), sheet.stroke(edge, 5, (92, 90, 88), start=1, end=1), sheet.shape([(280, 556), (580, 556), (590, 586), (270, 586)], (146, 142, 132))
            columns(sheet, "告示/此石不许/搬走烧掉", 500, 270, 46, CARVED)
        draw(picture, slab)
    else:
        draw(picture, lambda s, r: notice_board(s, 430, 530, 1.05, ()))
        draw(picture, lambda s, r: more_things.campfire(s, 486, 620, 0.5), lambda s, r: more_things.papers(s, 560, 636, r, 4, 0.3))
    person(picture, figure("sit1", "告示上的人"), 620, 610, 0.8)
    person(picture, LEADER, 210, 650, 0.84)
    dim(picture, (246, 236, 226))
    if not in_stone:
        shine(picture, 486, 590, 90, FIRE, 0.5)


def announced_in_stone(picture):
    """They have learned, too."""
    warm_reading(picture, in_stone=True)


def three_years_of_supper(picture):
    """It has been warmed up nine times, for whoever comes."""
    room(picture, (198, 160, 120), window=(440, 210, 150, 90))
    person(picture, figure("stand1", "robe", "violet", "innkeeper"), 440, 520, 0.86)

    def supper(sheet, _):
        table(sheet, 190, 690, 430, deep=96)
        for x, y, size in ((300, 486, 0.42), (400, 506, 0.5), (520, 486, 0.42), (610, 508, 0.46)):
            things.bowl(sheet, x, y, size, chopsticks=False)
        things.jar(sheet, 460, 486, 0.4)
    draw(picture, supper)
    for x in (300, 520):
        vapour(picture, x, 452, 120, 15)
    person(picture, figure("sleep1", "告示上的人"), 700, 620, 0.86), person(picture, leader(sits=True), 210, 650, 0.9)
    dim(picture, (255, 232, 206)), shine(picture, 440, 440, 220, LAMP, 0.2)


def pastry_by_the_road(picture):
    """Everybody who goes up to the master buys a box. The master stands in the way."""
    open_road(picture)
    person(picture, figure("stand1", "去拜师的人"), 590, 566, 0.54), person(picture, belongings.stall(word="尝", loaves=()), 590, 600, 0.9)

    def boxes(sheet, _):
        for x, y in ((462, 494), (516, 494), (664, 494), (718, 494), (489, 468), (691, 468)):
            box(sheet, x - 24, y - 24, 48, 24, (176, 52, 42)), sheet.stroke([(x, y - 24), (x, y - 12), (x, y)], 5, (222, 178, 92), start=1, end=1), sheet.stroke([(x - 24, y - 25), (x, y - 25), (x + 24, y - 25)], 4, (110, 34, 28), start=1, end=1)
    draw(picture, boxes)
    person(picture, LEADER, 270, 650, 0.86)
    dim(picture, (255, 240, 220))


def likeness(sheet, x, y, size):
    """Whoever drew it has seen the scarf."""
    at = things.around(x, y, size)
    sheet.shape(things.ring(x, y, 24 * size, 27 * size), (236, 206, 172)), sheet.stroke(things.ring(x, y, 24 * size, 27 * size), 3 * size, (50, 42, 40), start=1, end=1)
    for dx in (-9, 9):
        sheet.stroke(at((dx - 5, -2), (dx, -5), (dx + 5, -2)), 3 * size, (50, 42, 40), start=1, end=1)
    sheet.stroke(at((-8, 14), (0, 11), (8, 14)), 3 * size, (50, 42, 40), start=1, end=1)
    sheet.shape(at((-50, -14), (0, -52), (50, -14), (0, -20)), (206, 176, 118)), sheet.stroke(at((-50, -14), (0, -52), (50, -14), (0, -20), (-50, -14)), 3 * size, (50, 42, 40), start=1, end=1)
    sheet.shape(smooth(at((-30, 24), (0, 36), (30, 24), (36, 42), (0, 54), (-36, 42), (-30, 24)), 40), (176, 46, 36)), sheet.stroke(smooth(at((26, 38), (48, 48), (56, 70)), 16), 12 * size, (176, 46, 36), start=1, end=0.6)


def wanted_for_dinner(picture):
    """He has promised it. He hasn't read what stands below."""
    street(picture, 1431)
    notice = ((-76, -290, 150, 186, (248, 238, 210), 15, ""),)
    draw(picture, lambda s, r: notice_board(s, 400, 530, 1.05, notice), lambda s, r: likeness(s, 400, 302, 1.0), lambda s, r: columns(s, "见此人者/转告一声", 436, 362, 15))

    def stove(sheet, _):
        sheet.shape([(690, 500), (810, 500), (826, 610), (674, 610)], (150, 96, 70)), sheet.shape(things.ring(750, 500, 62, 15), (84, 58, 48)), sheet.shape(smooth([(722, 606), (726, 560), (750, 546), (774, 560), (778, 606)], 30), (52, 34, 30))
        sheet.shape(smooth([(732, 606), (738, 576), (750, 560), (762, 578), (768, 606)], 30), (255, 170, 84))
    draw(picture, stove)
    person(picture, figure("talk2", "告示上的人"), 560, 580, 0.78)
    person(picture, LEADER, 240, 650, 0.84)
    dim(picture, (252, 240, 222)), shine(picture, 750, 580, 60, FIRE, 0.7)


def out_of_breath(picture):
    """Ten miles. Neither of them knows why."""
    in_the_wood(picture)
    draw(picture, lambda s, r: pine(s, 470, 590, 2.3))
    person(picture, figure("sit1", "告示上的人"), 590, 612, 0.8)
    person(picture, leader(sits=True), 350, 622, 0.84)
    dim(picture, (240, 216, 200))


def half_a_notice(picture):
    """The better half."""
    room(picture, (176, 140, 106), line=150)

    def paper(sheet, random):
        torn = [(250 + i * 19, 236 + random.uniform(-22, 22)) for i in range(21)]
        sheet.shape([*torn, (650, 560), (238, 566)], (246, 234, 202))
        sheet.stroke(torn, 26, (112, 78, 52), 0.75, start=1, end=1), sheet.stroke([(x, y - 6) for x, y in torn], 15, (38, 30, 28), start=1, end=1)
        columns(sheet, "备了薄酒/务必赏光", 540, 330, 50)
        sheet.shape([(280, 486), (330, 484), (332, 536), (282, 538)], (176, 46, 36))
    draw(picture, paper)
    dim(picture, (255, 226, 196)), shine(picture, 460, 250, 150, FIRE, 0.3)


def next_door(picture):
    """The same name, and where one has to go for it."""
    sky(picture, DAY, 380, 1441), ridges(picture, DAY, 380, 1445, 4, 230)
    land(picture, 420, (176, 178, 124), (146, 148, 94), 1447, 18)
    draw(picture, way((440, 424, 40), (440, 500, 80), (430, 660, 190)), lambda s, r: pine(s, 90, 480, 1.4), lambda s, r: pine(s, 810, 470, 1.3))

    def new_gate(sheet, _):
        for x in (290, 590):
            sheet.stroke([(x, 530), (x, 360), (x, 176)], 24, (150, 54, 42), start=1, end=1), box(sheet, x - 20, 516, 40, 20, (150, 146, 138))
        sheet.shape([(230, 190), (650, 190), (690, 222), (190, 222)], (66, 64, 68)), sheet.stroke([(190, 222), (440, 216), (690, 222)], 7, (40, 38, 42), start=1, end=1)
        box(sheet, 336, 222, 208, 104, (58, 44, 42)), box(sheet, 344, 230, 192, 88, (240, 226, 186))
        for letter, x, y, size in (("望", 382, 260, 48), ("鹤", 440, 260, 48), ("岭", 498, 260, 48), ("隔", 427, 303, 20), ("壁", 453, 303, 20)):
            columns(sheet, letter, x, y, size)
    draw(picture, new_gate)
    for x, y, size, hue, face in ((360, 470, 0.4, "blue", "youth"), (420, 462, 0.38, "green", "swordsman"), (490, 466, 0.39, "grey", "youth"), (240, 520, 0.48, "brown", "hireling"), (650, 520, 0.48, "blue", "swordsman"), (720, 560, 0.54, "green", "youth"), (330, 540, 0.52, "grey", "hireling")):
        person(picture, figure("sweep1", "jacket", hue, face), x, y, size, turned=x < 440)
    person(picture, figure("sweep1", "假掌门"), 580, 640, 0.76)
    person(picture, LEADER, 250, 664, 0.8)
    dim(picture, (255, 246, 226))


def leek_basket(sheet, x, y):
    sheet.stroke(smooth([(x - 24, y), (x - 2, y - 48), (x + 24, y)], 20), 6, (122, 88, 58), start=1, end=1), sheet.shape([(x - 35, y), (x + 35, y), (x + 25, y + 44), (x - 25, y + 44)], (186, 140, 88))
    sheet.stroke([(x - 12, y), (x - 18, y - 26), (x - 34, y - 52)], 7, (118, 150, 84), start=1, end=0.5)


def below_the_lantern(picture, mother=False):
    """It is his turn to sit there."""
    def bench(picture):
        def seat(sheet, _):
            box(sheet, 466, 574, 190, 14, (142, 98, 66))
            for x in (480, 640):
                sheet.stroke([(x, 586), (x, 604), (x, 622)], 11, (104, 70, 50), start=1, end=1)
        draw(picture, seat)
        person(picture, figure("sleep1", "等娘的官人"), 560, 604, 0.72)

        def bundle(sheet, _):
            sheet.shape(smooth([(516, 534), (540, 510), (586, 512), (602, 538), (590, 566), (526, 566), (516, 534)], 40), (164, 108, 80)), sheet.stroke([(540, 514), (558, 498), (578, 514)], 10, (130, 82, 60), start=1, end=1)
        draw(picture, bundle)
        if mother:
            person(picture, figure("stand1", "在店门口等人的婆婆"), 770, 632, 0.74)
            draw(picture, lambda s, r: leek_basket(s, 728, 524))
        else:
            person(picture, leader("#5a6f84"), 250, 644, 0.8)
    inn(picture, bench)
    shine(picture, 560, 500, 120, LAMP, 0.36)
    if mother:
        shine(picture, 770, 470, 130, LAMP, 0.62)


def she_wants_to_see_it(picture):
    """Somebody sits below the lantern and waits for her."""
    below_the_lantern(picture, mother=True)


def half_a_street_to_go(picture):
    """She has bought one leek so far."""
    street(picture, 1451)
    for x, y, size, word in ((240, 560, 0.62, "菜"), (640, 560, 0.62, "豆")):
        person(picture, figure("stand1", "jacket", "brown", "innkeeper" if word == "菜" else "elder"), x, y - 6, 0.43), person(picture, belongings.stall(word=word, loaves=()), x, y, size)
        draw(picture, lambda s, r, x=x, y=y: more_things.cabbages(s, x, y - 66, 4, 0.34))
    person(picture, figure("talk1", "在店门口等人的婆婆"), 440, 596, 0.74, turned=True)
    draw(picture, lambda s, r: leek_basket(s, 411, 500))
    person(picture, LEADER, 760, 656, 0.8)
    dim(picture, (255, 238, 218))


def below_the_city_wall(picture):
    sky(picture, DAY, 260, 7201), land(picture, 470, (190, 180, 154), (160, 146, 118), 7203, 8)

    def wall(sheet, random):
        sheet.shape([(0, 130), (880, 130), (880, 484), (0, 484)], (150, 148, 142))
        for row in range(12):
            y = 156 + row * 28
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 2.6, (108, 106, 104), 0.8, start=1, end=1)
            for x in range(-30 + 36 * (row % 2), 880, 72):
                sheet.stroke([(x, y), (x, y + 14), (x, y + 28)], 2.4, (108, 106, 104), 0.7, start=1, end=1)
        for x in range(-10, 880, 84):
            sheet.shape([(x, 92), (x + 50, 92), (x + 50, 134), (x, 134)], (150, 148, 142)), sheet.stroke([(x, 134), (x, 92), (x + 50, 92), (x + 50, 134)], 3, (84, 82, 82), start=1, end=1)
        sheet.stroke([(0, 136), (440, 137), (880, 136)], 5, (84, 82, 82), start=1, end=1)
    draw(picture, wall, tufts(0, 880, 474, 16, 120, 18))


def not_on_the_map(picture, where=open_road):
    """Either of them must be wrong, and he has drawn one of them."""
    where(picture)
    person(picture, figure("sit1", "画图的人"), 560, 584, 0.82)

    def map_on_the_ground(sheet, random):
        sheet.shape([(370, 560), (540, 552), (560, 624), (350, 632)], (246, 232, 194)), sheet.stroke([(370, 560), (540, 552), (560, 624), (350, 632), (370, 560)], 3.4, (104, 82, 58), start=1, end=1)
        for points in (((380, 600), (430, 584), (480, 600), (550, 590)), ((420, 558), (440, 590), (430, 626)), ((500, 556), (490, 590), (520, 622))):
            sheet.stroke(smooth(points, 30), 3.4, (90, 120, 146), start=0.8, end=0.8)
        for x, y in ((396, 580), (462, 572), (530, 574), (400, 614), (540, 608)):
            sheet.stroke([(x - 9, y + 6), (x, y - 6), (x + 9, y + 6)], 3, (70, 58, 48), start=1, end=1)
        sheet.shape(things.ring(470, 612, 17, 8), (250, 244, 224))
    draw(picture, map_on_the_ground)
    person(picture, LEADER, 240, 650, 0.86)
    dim(picture, (255, 242, 222))


def steps(points, size=1.0, towards=1):
    """Left and right, from far away to near."""
    def paint(sheet, _):
        line = smooth(points, 60)
        for i in range(2, 60, 3):
            x, y = line[i]
            near = size * (0.16 + 0.84 * ((y - 404) / 236) ** 1.2)
            aside = (11 if i % 2 else -11) * near
            sheet.shape(things.ring(x + aside, y, 8.5 * near, 12 * near), (146, 156, 180)), sheet.shape(things.ring(x + aside, y + towards * 13 * near, 6.5 * near, 6 * near), (146, 156, 180))
    return paint


def one_line_of_steps(picture):
    """They go to where one has just come from."""
    white_road(picture)
    draw(picture, steps([(600, 412), (548, 450), (470, 530), (470, 640)]))
    person(picture, leader("#5a6f84"), 270, 630, 0.82)
    dim(picture, (226, 232, 246)), snow(picture, 81, 160)


def a_large_one_and_a_small_one(picture):
    """Somebody has been taken by the hand."""
    white_road(picture)
    draw(picture, steps([(604, 412), (556, 450), (490, 530), (500, 640)]), steps([(594, 412), (536, 450), (436, 530), (410, 640)], 0.6))
    person(picture, leader("#5a6f84"), 230, 630, 0.82)
    dim(picture, (226, 232, 246)), snow(picture, 82, 160)


def where_both_have_stopped(picture):
    """From there one sees the mountain."""
    white_road(picture)
    crags(picture, WINTER, [(660, 250, 90, 130), (560, 130, 70, 160), (770, 150, 80, 150)], 412, 1471, 0.5)
    draw(picture, steps([(604, 412), (556, 450), (490, 530), (500, 640)]), steps([(594, 412), (536, 450), (436, 530), (410, 640)], towards=-1))

    def side_by_side(sheet, _):
        for x, y in ((380, 540), (402, 538), (556, 534), (578, 532)):
            sheet.shape(things.ring(x, y, 8, 12), (128, 140, 168)), sheet.shape(things.ring(x + 1, y + 13, 6, 6), (128, 140, 168))
    draw(picture, side_by_side)
    person(picture, leader("#5a6f84"), 250, 640, 0.82)
    dim(picture, (226, 232, 246)), snow(picture, 83, 160)


def trodden_snow(picture):
    """Everybody goes where it is warm."""
    white_road(picture)
    draw(picture, way((600, 408, 9), (544, 450, 34), (450, 530, 100), (430, 660, 250), color=(196, 204, 220)))
    for i, side in enumerate((-66, -34, 0, 32, 64)):
        draw(picture, steps([(600 + side * 0.06, 412), (548 + side * 0.3, 450), (462 + side * 0.8, 530), (446 + side * 1.6, 640)], (0.9, 0.7, 1, 0.6, 0.85)[i]))
    person(picture, leader("#5a6f84"), 210, 630, 0.82)
    dim(picture, (226, 232, 246)), snow(picture, 84, 160)


def snowman(picture):
    """He has been given something to do."""
    white_road(picture)

    def made_of_snow(sheet, _):
        for x, y, wide, high in ((520, 530, 92, 82), (520, 408, 62, 56)):
            sheet.shape(things.ring(x, y, wide, high), (250, 252, 255)), sheet.stroke(things.ring(x, y, wide, high), 4, (130, 142, 170), start=1, end=1)
            sheet.stroke(smooth([(x - wide * 0.5, y + high * 0.62), (x, y + high * 0.78), (x + wide * 0.5, y + high * 0.6)], 20), 9, (206, 216, 232), start=0.3, end=0.3)
        for x in (500, 540):
            sheet.shape(things.ring(x, 400, 6, 7), (46, 42, 46))
        sheet.stroke(smooth([(502, 424), (520, 431), (538, 424)], 14), 4, (46, 42, 46), start=0.6, end=0.6)
        sheet.shape(smooth([(462, 446), (520, 462), (578, 446), (582, 466), (520, 484), (458, 466), (462, 446)], 50), (176, 52, 42)), sheet.stroke([(560, 464), (580, 500), (574, 536)], 17, (176, 52, 42), start=1, end=0.8)
        sheet.stroke([(600, 500), (670, 440), (734, 384)], 9, (104, 76, 56), start=1, end=0.5), sheet.stroke([(706, 408), (716, 382), (718, 366)], 5, (104, 76, 56), start=1, end=0.4)
        sheet.stroke([(440, 500), (400, 520), (366, 524)], 9, (104, 76, 56), start=1, end=0.7)
        things.bowl(sheet, 358, 530, 0.34, rice=False, chopsticks=False)
    draw(picture, made_of_snow)
    person(picture, leader("#5a6f84"), 200, 640, 0.82)
    dim(picture, (226, 232, 246)), snow(picture, 85, 160)


def drawn_lantern(picture, leek=False):
    """She can't write. It can be read all the same."""
    room(picture, (176, 140, 106), line=150)

    def paper(sheet, _):
        sheet.shape([(270, 200), (620, 190), (640, 560), (250, 566)], (248, 238, 210)), sheet.stroke([(258, 380), (440, 376), (632, 374)], 3, (214, 198, 162), start=1, end=1)
        line_ = lambda *points, wide=7: sheet.stroke(smooth(points, 40), wide, (52, 44, 42), start=0.8, end=0.7)
        line_((430, 222), (432, 240), (430, 262)), line_((404, 264), (432, 260), (462, 266)), line_((404, 266), (378, 306), (406, 348)), line_((462, 266), (488, 308), (458, 350)), line_((406, 348), (432, 354), (458, 350))
        line_((420, 268), (410, 306), (422, 346), wide=4), line_((444, 268), (456, 308), (442, 348), wide=4), line_((432, 354), (430, 372), (436, 388), wide=5)
        if leek:
            for way_, color, wide in ((((330, 520), (420, 484), (500, 470)), (240, 238, 214), 17), (((490, 472), (560, 440), (596, 400)), (128, 140, 84), 13), (((490, 472), (570, 470), (612, 452)), (146, 150, 92), 11)):
                sheet.stroke(smooth(way_, 30), wide + 5, (72, 66, 52), start=1, end=0.5), sheet.stroke(smooth(way_, 30), wide, color, start=1, end=0.4)
        else:
            line_((520, 452), (556, 422), (592, 454), (520, 454)), line_((556, 456), (554, 486), (556, 516)), line_((534, 480), (556, 474), (582, 486)), line_((556, 516), (540, 536), (536, 546)), line_((556, 516), (572, 534), (578, 546))
            line_((330, 516), (372, 512), (412, 518)), line_((340, 518), (338, 534), (336, 546)), line_((404, 518), (406, 534), (408, 546))
    draw(picture, paper)
    dim(picture, (255, 226, 196)), shine(picture, 440, 330, 200, LAMP, 0.25)


def leek_in_the_letter(picture):
    """From the same market."""
    drawn_lantern(picture, leek=True)


def bench_in_the_hut(bowls):
    def paint(sheet, _):
        for x in (420, 610):
            sheet.stroke([(x, 520), (x, 560), (x, 606)], 15, (112, 74, 50), start=1, end=1)
        table(sheet, 380, 650, 470, deep=44)
        for i in range(bowls):
            things.bowl(sheet, 560 - 110 * i, 502, 0.4, rice=False, chopsticks=False)
    return paint


def tea_is_ready(picture, bowls=1):
    """It has been poured before anybody came round the corner."""
    tea_hut(picture, 1481)
    person(picture, figure("stand1", "jacket", "green", "youth"), 316, 566, 0.8)
    draw(picture, bench_in_the_hut(bowls))
    for i in range(bowls):
        vapour(picture, 560 - 110 * i, 474, 110, 13, strength=0.6)
    person(picture, LEADER, 740, 640, 0.84)
    dim(picture, (255, 240, 220))


def second_bowl(picture):
    """For somebody who doesn't come down any more."""
    tea_is_ready(picture, bowls=2)


def table_that_stands(picture, on=(176, 46, 36)):
    """It has waited for that for years."""
    tea_hut(picture, 1491)
    person(picture, figure("talk1", "jacket", "brown", "innkeeper"), 316, 566, 0.8, turned=True)
    draw(picture, bench_in_the_hut(1), lambda s, r: (box(s, 592, 602, 36, 20, on), s.stroke([(592, 602), (628, 602), (628, 622), (592, 622), (592, 602)], 3, (56, 40, 34), start=1, end=1)))
    person(picture, figure("talk1", "书生"), 520, 640, 0.74)
    person(picture, LEADER, 740, 646, 0.84)
    dim(picture, (255, 240, 220))


def essay_of_a_laureate(picture):
    """It carries more than one would think."""
    table_that_stands(picture, (250, 244, 224))


def tea_on_the_slope(picture):
    """He is still the first who sees who comes."""
    sky(picture, EVENING, 360, 1461), ridges(picture, EVENING, 370, 1465, 4, 190)
    land(picture, 430, (182, 176, 116), (146, 138, 84), 1467, 40)
    draw(picture, way((700, 436, 6), (740, 500, 20), (820, 580, 46), (880, 640, 90), color=(216, 190, 146)), tufts(0, 640, 480, 150, 300, 30, (160, 150, 88)))

    def bush(sheet, random):
        sheet.stroke(smooth([(400, 560), (404, 520), (396, 480)], 16), 12, (104, 78, 56), start=1, end=0.7)
        for _ in range(420):
            turn, far = random.uniform(0, 2 * np.pi), random.uniform(0, 1) ** 0.5
            x, y = 400 + 78 * far * np.cos(turn), 440 + 66 * far * np.sin(turn)
            sheet.stroke([(x - 6, y), (x, y - 5), (x + 8, y - 3)], 8, np.clip(np.array((96, 128, 70)) * (0.75 + 0.6 * (506 - y) / 132) + random.uniform(-8, 8), 0, 255), start=0.7, end=0.2)
        things.bowl(sheet, 452, 590, 0.3, rice=False, chopsticks=False)
    draw(picture, bush), vapour(picture, 452, 566, 90, 13)
    dim(picture, (255, 232, 210))


PLACES = {"背影门神": guardian_from_behind, "门背后": inside_of_the_door, "满街斗笠": everybody_wears_it, "摘了斗笠": nobody_wears_it, "一盒点心": present_for_the_master, "江湖榜": the_ten_best,
          "少了第七": without_the_seventh, "三十一里": one_mile_more, "地上的字": first_letter, "还药": medicine_goes_home, "剑谱菜谱": fencing_by_the_cookbook, "赤脚的老人": shoes_round_his_neck,
          "卖针线的": needles_and_thread, "又一把刀": another_blade, "劈柴的年轻人": wood_in_rows, "路当中的锅": pot_in_the_road, "路口的爹": father_at_the_crossroads, "墙头六个": on_the_wall, "墙头七个": seven_on_the_wall, "五条黄狗": they_look_at_the_tree,
          "锄头和刀": hoe_and_blade, "揭告示": wanted_for_dinner, "空告示栏": warm_reading, "石头告示": announced_in_stone, "开了的地": field_of_two_robbers, "点心摊": pastry_by_the_road, "薄酒": three_years_of_supper, "两人靠着树": out_of_breath, "半张告示": half_a_notice, "隔壁的山门": next_door, "等娘回来": below_the_lantern,
          "街口的婆婆": she_wants_to_see_it, "菜市": half_a_street_to_go, "画图的人": not_on_the_map, "城根卖图": lambda picture: not_on_the_map(picture, below_the_city_wall), "一行脚印": one_line_of_steps, "两行脚印": a_large_one_and_a_small_one,
          "停过的地方": where_both_have_stopped, "三炷香": three_sticks, "满街坐着": everybody_sits, "榜外一行": outside_of_the_list, "第六半": six_and_a_half, "糨糊碗": bowl_of_paste,
          "还是三十里": still_thirty, "地上的粥": second_letter, "踩实的雪": trodden_snow, "雪人": snowman, "画的灯笼": drawn_lantern, "夹着的葱": leek_in_the_letter, "留着的茶": tea_is_ready, "两碗茶": second_bowl, "垫桌腿": table_that_stands, "垫着文章": essay_of_a_laureate, "坡上的茶树": tea_on_the_slope}
