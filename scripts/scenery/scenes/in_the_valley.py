"""What happens to people between Willow Brook and the road to the city."""
import numpy as np

import beasts
import company
import houses
import more_things
import seasons
import things
from bodies import Pose, bar, line, solid
from brush import INK
from gate import box, gate_at, pine
from ink import smooth
from leader import leader
from letters import columns
from moments import (DAWN, DAY, EVENING, LAMP, NIGHT, RAIN, WINTER, crags, dim, disc, draw, figure, house, land, mist, moon, person, placed, rain, ridges,
                     shine, skiff, sky, snow, tufts, water, way, willow)
from on_the_road import planks
from travellers import birds

LEADER = leader()
BRIDE = ("#b4302a", "#d2a04a", "#f1e9d8")


def child(hue="red", face="youth", pose="stand1"):
    return figure(pose, "jacket", hue, face)


def bride(face="woman"):
    return company.somebody("stand1", "dress", BRIDE, company.face(face))


def lantern_lines(picture, lines):
    """Each: x, y, size. They hang across a street, and light what is below."""
    draw(picture, lambda s, r: [more_things.lanterns(s, x, y, size) for x, y, size in lines])


def below_the_lanterns(picture):
    sky(picture, NIGHT, 330, 401), ridges(picture, NIGHT, 320, 405, 3, 140)
    land(picture, 392, (190, 172, 146), (150, 130, 106), 407, 8)
    draw(picture, house("灯谜摊", 440, 420, 0.62), house("柳溪茶馆", 130, 510, 1.25), house("柳溪杂货铺", 770, 510, 1.25))
    for pose, cut, hue, face, x, y, size, turned in (("talk1", "robe", "blue", "scholar", 386, 470, 0.3, True), ("stand1", "dress", "rose", "woman", 490, 474, 0.3, False),
                                                     ("water1", "jacket", "brown", "boatman", 566, 520, 0.36, False), ("tea1", "dress", "green", "maid", 306, 540, 0.4, False)):
        person(picture, figure(pose, cut, hue, face), x, y, size, turned)
    dim(picture, (108, 104, 146))
    lantern_lines(picture, ((440, 196, 0.62), (440, 96, 1.05)))
    for x, y, reach in ((120, 420, 120), (770, 420, 120), (440, 380, 90), (93, 170, 60), (268, 186, 60), (440, 192, 60), (612, 186, 60), (787, 170, 60), (440, 250, 170)):
        shine(picture, x, y, reach, LAMP, 0.6)


def night_market(picture):
    """Whoever holds on to the wrong coat gets to see the lights, too."""
    below_the_lanterns(picture)
    person(picture, leader("#4a5a68"), 430, 616, 0.64)
    person(picture, child("red"), 512, 616, 0.36)
    shine(picture, 440, 560, 200, LAMP, 0.25)


def stage(sheet, _):
    """Boards, a red cloth above, and room for one opinion too many."""
    for x in (250, 630):
        sheet.stroke([(x, 520), (x, 300), (x, 96)], 15, (112, 56, 42), start=1, end=1)
    box(sheet, 220, 96, 440, 54, (166, 46, 38)), box(sheet, 220, 146, 440, 8, (206, 160, 82))
    for x in range(232, 660, 44):
        sheet.shape([(x, 154), (x + 36, 154), (x + 18, 178)], (206, 160, 82))
    sheet.shape([(206, 452), (674, 452), (720, 500), (160, 500)], (192, 150, 104))
    for i in range(9):
        sheet.stroke([(226 + i * 54, 452), (212 + i * 57, 476), (190 + i * 62, 500)], 2.4, (120, 84, 56), start=1, end=1)
    box(sheet, 160, 500, 560, 62, (150, 60, 46))
    for x in range(176, 720, 36):
        sheet.stroke([(x, 502), (x, 530), (x, 560)], 3, (104, 40, 32), 0.8, start=1, end=1)


def town_stage(picture):
    sky(picture, DAY, 340, 411), ridges(picture, DAY, 340, 415, 3, 150)
    land(picture, 410, (206, 190, 156), (176, 156, 120), 417, 8)
    draw(picture, house("柳溪茶馆", 60, 450, 0.95), willow(826, 450, 1.0), stage)


def onlookers(picture):
    for i, x in enumerate((30, 150, 262, 380, 500, 620)):
        person(picture, company.traveller(("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e", "#6d5a78", "#a08a6a")[i], hat=i == 1, sword=False), x, 706 + 12 * (i % 2), 0.56)


def arena(picture):
    """Three days long. Last year's winner still has the pig."""
    town_stage(picture)
    waits = Pose((-62, -232), (-34, -236), neck=(-4, -270), feet=((-42, -2), (48, 0)))
    strikes = Pose((-66, -238), (-128, -244), neck=(-12, -264), waist=(6, -172), feet=((-62, -2), (66, 0)))
    person(picture, figure(waits, "猪主"), 524, 488, 0.78)
    person(picture, figure(strikes, "jacket", "blue", "swordsman"), 336, 488, 0.66, turned=True)
    person(picture, beasts.pig(), 770, 590, 0.62)
    onlookers(picture)
    dim(picture, (255, 244, 226))


def pier(sheet, random):
    sheet.canvas.save()
    sheet.canvas.translate(196, 16)
    planks(sheet, random)
    sheet.canvas.restore()


def bride_at_the_ferry(picture):
    """The boat is there. So is everything that she could still regret."""
    sky(picture, DAWN, 330, 421), disc(picture, 250, 246, 40, (255, 226, 186)), ridges(picture, DAWN, 350, 425, 4, 160)
    water(picture, 366, (196, 176, 172), 0.35), mist(picture, 372, 30, (252, 236, 222), 0.8)
    skiff(picture, 214, 470, 1.25)
    land(picture, 566, (168, 156, 116), (126, 116, 84), 427, 40)
    draw(picture, pier, tufts(0, 330, 580, 70, 170, 80, (140, 138, 90)), tufts(720, 880, 560, 90, 160, 110, (140, 138, 90)), lambda s, r: more_things.chest(s, 640, 568, 0.24))
    person(picture, bride("等船的新娘"), 540, 584, 0.74)
    draw(picture, lambda s, r: birds(s, [(600, 130, 1, 1), (650, 156, 0.8, 0.4)]), lambda s, r: s.shape(things.ring(642, 520, 34, 18), (190, 44, 38)))
    dim(picture, (255, 232, 222))


def grove(first, last, y, count=18, high=520, thick=17):
    """Bamboo from near: nodes, light on one side, leaves in bunches."""
    def paint(sheet, random):
        for x in sorted(random.uniform(first, last, count)):
            lean, green = random.uniform(-14, 20), np.array((126, 152, 92)) * random.uniform(0.7, 1.12)
            wide = thick * random.uniform(0.6, 1.2)
            sheet.stroke([(x, y), (x + lean / 2, y - high / 2), (x + lean, y - high)], wide, green, start=1, end=0.8)
            sheet.stroke([(x - wide * 0.24, y), (x + lean / 2 - wide * 0.24, y - high / 2), (x + lean - wide * 0.2, y - high)], wide * 0.22, green * 1.3, 0.9, start=1, end=0.8)
            for up in np.arange(40 + random.uniform(0, 30), high, 66):
                at = x + lean * up / high
                sheet.stroke([(at - wide * 0.55, y - up), (at, y - up + 1), (at + wide * 0.55, y - up)], 3.4, green * 0.6, start=1, end=1)
                if up > 120 and random.random() < 0.5:
                    side = random.choice((-1, 1))
                    for turn in random.uniform(-0.7, 0.9, 6):
                        tip = (at + side * 62 * np.cos(turn), y - up + 62 * np.sin(turn))
                        sheet.stroke(smooth([(at + side * 8, y - up), ((at + tip[0]) / 2, (y - up + tip[1]) / 2 - 6), tip], 14), 9, green * random.uniform(0.9, 1.25), 0.95, start=0.4, end=0.05)
    return paint


def horn(d):
    d.ink([(-20, -250), (-60, -224), (-92, -204)], 15, (0.6, 1, 1), INK), d.ink([(-20, -250), (-60, -224), (-90, -205)], 9, (0.6, 1, 1), "#7a4e32")
    solid(d, [(-84, -218), (-84, -218), (-124, -206), (-132, -178), (-132, -178), (-108, -170), (-80, -196), (-80, -196)], "#d3a94a", 4, (-4, -4))


def drum(d):
    solid(d, [(-84, -196), (-20, -196), (-8, -170), (-20, -140), (-84, -140), (-96, -170)], "#b0382c", 4.4, (-8, -4)), d.raw(f'<ellipse cx="-52" cy="-196" rx="37" ry="11" fill="#f0e4c8" stroke="{INK}" stroke-width="4"/>')
    bar(d, (-60, -250), (-48, -204), 7, "#8a6542")


def gong(d):
    d.raw(f'<circle cx="-92" cy="-196" r="42" fill="#d3a94a" stroke="{INK}" stroke-width="5"/><circle cx="-92" cy="-196" r="26" fill="none" stroke="#8a6426" stroke-width="4"/>')
    line(d, [(-112, -234), (-92, -252), (-72, -234)], 4, 1, "#a83a29"), bar(d, (-20, -196), (-62, -194), 7, "#8a6542")


def bride_in_the_bamboo(picture):
    """Four feet below one cloak. The musicians have been paid for two days."""
    sky(picture, DAY, 480, 431)
    draw(picture, grove(0, 880, 470, 40, 480, 8)), mist(picture, 380, 120, (232, 240, 206), 0.9)
    land(picture, 452, (150, 164, 104), (110, 124, 74), 437, 24)
    draw(picture, way((470, 452, 12), (430, 500, 44), (460, 570, 96), (420, 660, 190), color=(196, 182, 136)), grove(20, 330, 510, 9), grove(600, 870, 510, 9))
    for x, y, size, face, plays, near, far in ((470, 498, 0.36, "boatman", gong, (-30, -196), (-92, -248)), (556, 520, 0.42, "innkeeper", drum, (-56, -252), (-82, -156)), (650, 552, 0.5, "porter", horn, (-58, -218), (-76, -206))):
        person(picture, figure(Pose(near, far, held=plays), "jacket", "red", face), x, y, size)
    person(picture, bride("逃婚的姑娘"), 300, 622, 0.66)
    person(picture, leader("#56697a"), 222, 632, 0.78, turned=True)
    draw(picture, grove(-20, 90, 660, 3, 700, 34), grove(800, 890, 660, 3, 700, 34), tufts(0, 880, 590, 50, 150, 26, (120, 140, 84)))
    dim(picture, (240, 250, 220)), shine(picture, 470, 330, 260, (255, 250, 196), 0.3)


def poems_in_the_wind(picture):
    """Before the school of the prefecture. One of these pages will be famous."""
    sky(picture, DAY, 340, 441), ridges(picture, DAY, 340, 445, 3, 130)
    land(picture, 424, (208, 196, 168), (182, 166, 134), 447, 8)
    draw(picture, house("藏书楼", 230, 470, 1.3), lambda s, r: seasons.tree(s, 790, 480, 1.7, s.season, r, -0.1))

    def pages(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(330, 60)
        sheet.canvas.scale(0.36, 0.36)
        more_things.papers(sheet, 560, 330, random, 9, 1.9)
        sheet.canvas.restore()
    person(picture, figure("talk1", "robe", "blue", "scholar"), 600, 580, 0.7)
    person(picture, figure("talk2", "robe", "pale", "youth"), 380, 600, 0.72, turned=True)
    draw(picture, pages)
    dim(picture, (255, 246, 232))


def on_the_way_to_the_examination(picture):
    """The books are there. The money isn't."""
    sky(picture, DAY, 400, 451), ridges(picture, DAY, 390, 455, 4, 170)
    land(picture, 420, (170, 176, 118), (140, 146, 90), 457, 18)
    draw(picture, way((820, 424, 6), (700, 470, 20), (640, 540, 60), (700, 660, 150)), house("茶寮", 330, 530, 1.75), tufts(0, 130, 540, 90, 100, 34), tufts(760, 880, 500, 120, 120, 34))
    draw(picture, lambda s, r: more_things.cloth_and_ruler(s, 690, 604, 0.24), lambda s, r: s.shape(smooth([(530, 606), (560, 590), (650, 586), (686, 604), (630, 620), (550, 620), (530, 606)], 50), (112, 128, 140)),
         lambda s, r: [more_things.book(s, x, y, 0.15) for x, y in ((570, 596), (636, 600))])
    person(picture, figure("read1", "书生"), 470, 606, 0.8)
    person(picture, LEADER, 150, 640, 0.8)
    dim(picture, (255, 240, 218))


ALL_SORTS = ((-170, -282, 130, 168, (244, 232, 204), 21, "招人管饭/不问出身/会扫地的/先来"), (-20, -276, 96, 130, (206, 70, 52), 40, "招人"), (92, -284, 98, 150, (238, 224, 190), 17, "丢驴一头/若见到它/叫它回家"))
BY_ORDER = ((-176, -288, 250, 176, (246, 238, 214), 24, "府衙告示/秋粮改期/各乡里正/自来画押/过期不候"), (96, -284, 90, 160, (236, 226, 200), 36, "肃静"))


def notice_board(sheet, x, y, size=1.0, notices=ALL_SORTS):
    at = things.around(x, y, size)
    for dx in (-190, 190):
        sheet.stroke(at((dx, 0), (dx, -160), (dx, -330)), 21 * size, (104, 60, 44), start=1, end=1)
    sheet.shape(at((-206, -300), (206, -300), (206, -96), (-206, -96)), (150, 108, 74))
    for dy in (-250, -200, -150):
        sheet.stroke(at((-204, dy), (0, dy + 1), (204, dy)), 3 * size, (104, 70, 48), start=1, end=1)
    sheet.shape(at((-246, -314), (0, -372), (246, -314), (236, -296), (-236, -296)), (62, 58, 58))
    for dx, dy, wide, high, color, letters, words in notices:
        sheet.shape(at((dx, dy), (dx + wide, dy - 3), (dx + wide + 2, dy + high), (dx + 1, dy + high + 3)), color)
        place = at((dx + wide - letters * 0.95, dy + letters * 1.05))[0]
        columns(sheet, words, *place, letters * size * 1.15)
        sheet.shape(at((dx + 8, dy + high - 28), (dx + 28, dy + high - 29), (dx + 29, dy + high - 8), (dx + 9, dy + high - 7)), (176, 46, 36))


def dog(sheet, x, y, size=1.0, color=(196, 146, 92)):
    """It reads first."""
    at, color = things.around(x, y, size), np.array(color, float)
    for dx in (-44, -26, 30, 48):
        sheet.stroke(at((dx, -40), (dx + 2, -18), (dx - 2, 0)), 13 * size, color * (0.8 if dx in (-26, 30) else 1), start=1, end=0.8)
    sheet.stroke(smooth(at((52, -56), (80, -84), (66, -104), (52, -92)), 30), 13 * size, color, start=1, end=0.7)
    more_things.blot(sheet, x, y - 52 * size, 60 * size, 24 * size, color)
    sheet.stroke(smooth(at((-40, -58), (-62, -84)), 16), 30 * size, color, start=1, end=1)
    more_things.blot(sheet, x - 68 * size, y - 92 * size, 25 * size, 20 * size, color)
    sheet.stroke(at((-76, -88), (-92, -84), (-104, -82)), 16 * size, color, start=1, end=0.8)
    more_things.blot(sheet, x - 105 * size, y - 84 * size, 5 * size, 5 * size, (50, 38, 34)), more_things.blot(sheet, x - 76 * size, y - 97 * size, 3.4 * size, 4 * size, (50, 38, 34))
    sheet.shape(at((-62, -106), (-50, -130), (-44, -98)), color * 0.7), sheet.shape(at((-80, -108), (-78, -130), (-64, -110)), color * 0.8)


def read_by_everybody(picture):
    """New paper on the old board. Half of them can read, the others nod."""
    sky(picture, DAY, 330, 461), ridges(picture, DAY, 330, 465, 3, 120)
    land(picture, 410, (206, 190, 158), (176, 156, 124), 467, 8)
    draw(picture, house("柳溪杂货铺", 800, 460, 1.0), willow(70, 450, 1.35), lambda s, r: notice_board(s, 410, 540, 1.12), lambda s, r: dog(s, 656, 596, 0.8))
    person(picture, figure("talk1", "robe", "blue", "scholar"), 740, 590, 0.74)
    for x, y, size, cloak, hat in ((220, 640, 0.66, "#7d8971", False), (330, 660, 0.64, "#8a7a5e", True), (530, 668, 0.68, "#7d5a4e", False)):
        person(picture, company.traveller(cloak, hat=hat, sword=False), x, y, size)
    dim(picture, (255, 240, 220))


def copied_for_a_village(picture):
    """Everybody looks at it. One writes, and has left out a line."""
    sky(picture, DAY, 330, 468), ridges(picture, DAY, 330, 469, 3, 120)
    land(picture, 420, (206, 196, 172), (176, 160, 134), 470, 8)
    draw(picture, house("府城牌楼", 690, 440, 1.15), lambda s, r: notice_board(s, 350, 520, 1.2, BY_ORDER))
    person(picture, figure("write1", "robe", "grey", "scholar"), 640, 616, 0.86, turned=True)
    for x, y, size, cloak, hat in ((130, 640, 0.68, "#8a7a5e", True), (250, 656, 0.66, "#7d8971", False), (410, 664, 0.7, "#7d5a4e", False)):
        person(picture, company.traveller(cloak, hat=hat, sword=False), x, y, size)
    dim(picture, (255, 244, 226))


def on_his_shoulder(far=(-56, -264)):
    """Whoever has half of something heavy: one hand keeps it where it is."""
    return Pose((42, -166), far, neck=(-10, -270), feet=((-34, -2), (30, -2)))


def carried_home(picture):
    """Four men, three and a half of them out of breath."""
    sky(picture, RAIN, 400, 471), ridges(picture, RAIN, 400, 475, 4, 160)
    land(picture, 424, (140, 142, 116), (104, 102, 84), 477, 24)
    draw(picture, way((860, 430, 8), (700, 470, 26), (440, 540, 70), (160, 600, 110), (-60, 650, 170), color=(156, 140, 114)), lambda s, r: seasons.tree(s, 790, 460, 1.1, s.season, r, -0.15), tufts(0, 880, 440, 50, 140, 20, (120, 124, 88)))
    pole = lambda left, right, y: lambda sheet, _: (sheet.stroke([(left, y), ((left + right) / 2, y + 3), (right, y)], 17, (58, 40, 32), start=1, end=1), sheet.stroke([(left, y), ((left + right) / 2, y + 3), (right, y)], 11, (164, 124, 82), start=1, end=1))

    def coffin(sheet, _):
        sheet.shape([(372, 440), (640, 440), (652, 462), (358, 462)], (150, 92, 68)), sheet.shape([(358, 462), (652, 462), (640, 548), (372, 548)], (98, 56, 44))
        sheet.stroke([(358, 462), (505, 463), (652, 462)], 6, (58, 36, 32), start=1, end=1), sheet.stroke([(358, 462), (372, 548), (640, 548), (652, 462)], 5, (58, 36, 32), start=1, end=1), sheet.stroke([(374, 530), (505, 531), (640, 530)], 4, (66, 40, 34), 0.8, start=1, end=1)
        for x in (420, 590):
            sheet.stroke([(x - 4, 432), (x, 490), (x - 2, 550)], 13, (92, 74, 52), start=1, end=1), sheet.stroke([(x - 4, 432), (x, 490), (x - 2, 550)], 8, (214, 188, 138), start=1, end=1)
    for x, hue, face in ((310, "brown", "boatman"), (686, "blue", "porter")):
        person(picture, figure(on_his_shoulder(), "jacket", hue, face), x, 580, 0.6)
    draw(picture, pole(236, 740, 424), coffin, pole(196, 770, 438))
    person(picture, company.known(on_his_shoulder(), "抬棺的人", ("bitem",)), 256, 612, 0.66)
    person(picture, figure(Pose((48, -324), (-50, -324)), "jacket", "hemp", "child"), 716, 608, 0.52)
    dim(picture, (176, 184, 200)), rain(picture)
    person(picture, leader("#56636e"), 92, 650, 0.78)
    rain(picture, 65, 120)


def out_of_the_river(picture):
    """Heavier than fish. Everybody has a theory."""
    sky(picture, DAWN, 320, 481), ridges(picture, DAWN, 330, 485, 3, 140)
    water(picture, 346, (150, 172, 178), 0.4)
    skiff(picture, 640, 392, 0.6)
    land(picture, 476, (190, 172, 132), (156, 136, 100), 487, 46)

    def soggy(sheet):
        for x, y, lean in ((320, 470, 7), (400, 462, -5), (482, 468, 6), (360, 484, -6), (446, 486, 4)):
            sheet.shape([(x - 40, y - 22 + lean), (x + 40, y - 22 - lean), (x + 46, y + 12 - lean), (x - 46, y + 12 + lean)], (178, 176, 150)), sheet.stroke([(x - 40, y - 22 + lean), (x + 40, y - 22 - lean), (x + 46, y + 12 - lean), (x - 46, y + 12 + lean), (x - 40, y - 22 + lean)], 4, (70, 72, 62), start=1, end=1)
            for i in range(4):
                sheet.stroke([(x - 26 + i * 17, y - 14), (x - 25 + i * 17, y - 4), (x - 27 + i * 17, y + 6)], 4, (96, 100, 92), 0.7, start=0.8, end=0.3)

    def found(sheet, random):
        sheet.shape(things.ring(430, 590, 210, 26), (110, 92, 72), 0.5)
        more_things.open_chest(sheet, 410, 592, soggy, 0.84)
        for x in (270, 330, 500, 556):
            sheet.stroke(smooth([(x, 460 + 8 * (x % 5)), (x + 8, 480), (x - 6, 520 + x % 40)], 24), 8, (86, 116, 76), start=1, end=0.2)
        for _ in range(16):
            x, y = random.uniform(250, 600), random.uniform(592, 616)
            sheet.shape(things.ring(x, y, random.uniform(6, 22), 4), (176, 200, 206), 0.8)
    draw(picture, tufts(0, 110, 560, 90, 120, 110, (140, 138, 92)), found)
    person(picture, figure("lead1", "jacket", "brown", "boatman"), 700, 600, 0.74)
    person(picture, figure("stick1", "jacket", "blue", "elder"), 176, 590, 0.7, turned=True)
    dim(picture, (250, 236, 226))


def third_tree(picture, found="wine"):
    """Counted from both ends. Three feet down somebody's youth is waiting."""
    sky(picture, EVENING, 370, 491), disc(picture, 160, 270, 40, (255, 226, 170)), ridges(picture, EVENING, 380, 495, 3, 140)
    land(picture, 410, (176, 166, 104), (132, 124, 76), 497, 20)
    orchards = (640, 430, 0.6), (180, 450, 0.75)
    draw(picture, *(placed(lambda s, r: houses.orchard(s, r), *place) for place in orchards), *(lambda s, r, x=x, y=y, size=size, away=away: seasons.rooted(s, x + away * size, y + 3 * size, 0.85 * size)
                                                                                               for x, y, size in orchards for away in (-144, 0, 144)), tufts(0, 880, 430, 90, 260, 18, (160, 150, 90)))

    def hole(sheet, random):
        seasons.tree(sheet, 300, 560, 2.0, sheet.season, random, 0.1)
        for x, y in [(random.uniform(-150, 150), random.normal() * 40) for _ in range(40)]:
            if sheet.season == "autumn":
                more_things.blot(sheet, 300 + x, 270 + y, 8, 8, (196, 74, 50))
        if found:
            sheet.shape(smooth([(560, 590), (600, 556), (680, 546), (730, 584), (760, 606), (550, 608), (560, 590)], 40), (112, 80, 56))
            sheet.shape(things.ring(480, 600, 104, 26), (58, 42, 34))
        if found == "wine":
            things.jar(sheet, 480, 608, 0.52)
        if found == "tools":
            sheet.shape([(420, 548), (530, 520), (544, 574), (434, 602)], (240, 230, 204)), sheet.stroke([(446, 584), (470, 560), (474, 548), (492, 546), (500, 558), (524, 566)], 5, (60, 50, 46), start=1, end=1)
            sheet.stroke([(400, 600), (420, 540), (440, 480)], 15, (196, 150, 96), start=1, end=1), sheet.stroke([(440, 484), (470, 494), (496, 503)], 15, (196, 150, 96), start=1, end=1)
        if found:
            sheet.shape(np.concatenate([things.ring(480, 600, 104, 26, 0, 0.5), [(376, 640), (584, 640)]]), (132, 112, 72))
        sheet.stroke([(620, 560), (640, 480), (664, 396)], 10, (150, 106, 70), start=1, end=1), sheet.shape([(600, 552), (640, 558), (632, 606), (604, 598)], (120, 124, 126))
    draw(picture, hole)
    person(picture, LEADER, 770, 626, 0.8)
    dim(picture, (255, 226, 198))


def which_third_tree(picture):
    """Counted from the left it is a plum, counted from the right a peach."""
    third_tree(picture, None)


def builders_tools(picture):
    """A ruler, a packet of nails, and half a drawing of a gate."""
    third_tree(picture, "tools")


def sedan_in_the_snow(picture):
    """The bearers have run away. Inside somebody coughs, and it is fifteen li to dinner."""
    sky(picture, WINTER, 380, 501), ridges(picture, WINTER, 390, 505, 4, 180)
    land(picture, 410, (234, 236, 240), (206, 212, 224), 507, 26)
    draw(picture, lambda s, r: seasons.tree(s, 120, 470, 1.5, "winter", r, 0.12), lambda s, r: seasons.tree(s, 800, 440, 0.9, "winter", r, -0.1))

    def chair(sheet, random):
        sheet.stroke([(150, 520), (420, 512), (720, 502)], 13, (120, 72, 48), start=1, end=1)
        sheet.shape([(310, 300), (560, 292), (566, 566), (304, 576)], (150, 46, 38))
        sheet.shape([(310, 300), (336, 299), (330, 576), (304, 576)], (112, 34, 30))
        sheet.shape([(372, 340), (506, 336), (508, 500), (368, 504)], (58, 36, 34))
        sheet.shape([(270, 306), (436, 214), (604, 296), (596, 312), (436, 236), (280, 322)], (112, 34, 30))
        sheet.shape([(270, 306), (436, 214), (604, 296), (436, 300)], (176, 60, 46))
        sheet.shape(smooth([(262, 308), (340, 250), (436, 200), (530, 246), (612, 298), (520, 268), (436, 232), (350, 274), (262, 308)], 80), (246, 248, 250))
        for x in range(284, 600, 20):
            sheet.stroke([(x, 314), (x + 1, 324), (x, 334)], 4, (212, 166, 84), start=1, end=0.5)
        sheet.stroke([(190, 540), (420, 534), (690, 524)], 13, (150, 96, 62), start=1, end=1)
        sheet.shape(smooth([(250, 580), (330, 560), (560, 552), (640, 572), (560, 592), (330, 600), (250, 580)], 60), (236, 240, 246))
        for i in range(9):  # the bearers went that way
            x, y = 640 + i * 26, 560 - i * 13
            sheet.shape(things.ring(x, y + (6 if i % 2 else -2), 11 - i * 0.6, 5), (166, 176, 196))
    draw(picture, chair)
    person(picture, figure(Pose((30, -182), (-206, -208)), "轿子里的婆婆"), 420, 606, 0.66)
    draw(picture, lambda s, r: s.shape([(340, 502), (540, 498), (556, 640), (320, 640)], (150, 46, 38)), lambda s, r: s.shape(smooth([(236, 590), (330, 566), (560, 560), (660, 584), (700, 650), (200, 650), (236, 590)], 60), (226, 231, 240)))
    person(picture, leader("#5a6f84"), 700, 624, 0.74)
    dim(picture, (226, 232, 248)), snow(picture)


PUSHES = Pose((-98, -206), (-112, -186), neck=(-34, -258), waist=(10, -176), feet=((-2, -4), (66, 0)))


def cart_in_the_ditch(picture, sign=None):
    """Four men push it, and one pushes the blame. Later a `sign` warns of the ditch."""
    sky(picture, DAY, 390, 511), ridges(picture, DAY, 390, 515, 4, 170)
    land(picture, 410, (168, 170, 116), (132, 132, 86), 517, 20)
    draw(picture, way((120, 414, 6), (260, 450, 22), (420, 500, 60), (760, 640, 170)), lambda s, r: [pine(s, x, y, size, 4 + i) for i, (x, y, size) in enumerate(((820, 420, 0.9), (720, 412, 0.7), (880, 450, 1.1)))],
         tufts(0, 250, 470, 160, 220, 36))

    def wreck(sheet, random):
        sheet.shape(smooth([(120, 560), (260, 520), (520, 520), (640, 560), (520, 610), (230, 612), (120, 560)], 60), (108, 92, 66), 0.9)
        things.cart(sheet, 380, 540, 0.95)
        for x, y, lean in ((560, 596, 0), (640, 580, 6)):
            box(sheet, x, y - 44, 62, 44, (134, 88, 58)), box(sheet, x + 24, y - 48, 12, 20, (206, 164, 86)), box(sheet, x, y - 26, 62, 4, (84, 54, 40))
        sheet.stroke([(250, 590), (226, 470), (206, 330)], 8, (104, 66, 46), start=1, end=1)
        sheet.shape(smooth([(208, 334), (270, 326), (330, 350), (270, 372), (216, 396), (208, 334)], 50), (182, 54, 40)), sheet.shape(things.ring(250, 360, 14, 14), (240, 226, 196))
        tufts(100, 660, 592, 24, 120, 30, (126, 128, 78))(sheet, random)
    person(picture, figure("talk1", "顺远镖头"), 130, 520, 0.6, turned=True)
    for i, face in enumerate(("porter", "innkeeper")):
        person(picture, figure(PUSHES, "jacket", "rust", face), 470 + i * 74, 520 + i * 8, 0.56)
    draw(picture, wreck)
    for i, face in enumerate(("youth", "boatman")):
        person(picture, figure(PUSHES, "jacket", "rust", face), 524 + i * 84, 600 + i * 6, 0.64)
    person(picture, LEADER, 770, 650, 0.78)
    if sign:
        size, x = (27, 99) if "/" in sign else (50, 81)
        draw(picture, lambda s, _: (box(s, 74, 560, 13, 90, (104, 66, 46)), box(s, 20, 446, 122, 146, (104, 66, 46)), box(s, 26, 452, 110, 134, (214, 186, 138)), columns(s, sign, x, 474 + 0.3 * (size - 27), size)))
    dim(picture, (255, 242, 222))


def wagon(sheet, x, y, size=1.0):
    """Bales of herbs below a rope, each with a slip of paper."""
    at = things.around(x, y, size)
    for i, (dx, dy, color) in enumerate(((-92, -96, (198, 176, 122)), (0, -96, (182, 158, 108)), (92, -96, (204, 182, 130)), (-48, -158, (190, 168, 116)), (48, -158, (206, 186, 136)), (0, -214, (196, 174, 122)))):
        shape = smooth(at((dx - 50, dy + 4), (dx - 50, dy - 50), (dx, dy - 62), (dx + 50, dy - 50), (dx + 50, dy + 4), (dx, dy + 10), (dx - 50, dy + 4)), 60)
        sheet.shape(shape, color), sheet.stroke(shape, 4 * size, (84, 62, 44), start=1, end=1)
        sheet.shape(at((dx - 13, dy - 38), (dx + 13, dy - 38), (dx + 13, dy - 10), (dx - 13, dy - 10)), (190, 60, 46) if i % 2 else (244, 234, 208))
    sheet.stroke(smooth(at((-146, -84), (-70, -210), (0, -284), (72, -208), (148, -84)), 60), 6 * size, (120, 88, 56), start=1, end=1)
    empty_wagon(sheet, x, y, size)


def empty_wagon(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    sheet.shape(at((-160, -96), (166, -96), (158, -66), (-152, -66)), (140, 94, 62))
    sheet.stroke(at((-154, -78), (-230, -64), (-300, -40)), 11 * size, (120, 78, 52), start=1, end=1)
    cx, cy = at((10, -52))[0]
    sheet.stroke(things.ring(cx, cy, 56 * size, 56 * size), 13 * size, (74, 50, 40), start=1, end=1)
    for a in np.linspace(0, np.pi, 7)[:-1]:
        sheet.stroke([(cx - 52 * size * np.cos(a), cy - 52 * size * np.sin(a)), (cx, cy), (cx + 52 * size * np.cos(a), cy + 52 * size * np.sin(a))], 5 * size, (74, 50, 40), start=1, end=1)
    sheet.shape(things.ring(cx, cy, 11 * size, 11 * size), (150, 110, 76))


def medicine_turns_in_its_sleep(picture):
    """Two days and two nights. Whoever lies awake hears it."""
    sky(picture, NIGHT, 360, 5901), ridges(picture, NIGHT, 370, 5905, 4, 200)
    land(picture, 410, (170, 164, 130), (128, 122, 92), 5907, 14)
    draw(picture, way((700, 414, 8), (640, 450, 26), (500, 530, 90), (420, 660, 220), color=(190, 172, 140)), lambda s, r: pine(s, 850, 440, 1.6), tufts(0, 300, 500, 130, 180, 30),
         lambda s, r: [wagon(s, x, y, size) for x, y, size in ((640, 476, 0.5), (520, 520, 0.68), (300, 580, 0.96))])

    def fire(sheet, _):
        for x, tall in ((596, 30), (616, 54), (636, 40)):
            sheet.stroke(smooth([(x, 606), (x - 5, 606 - tall / 2), (x + 4, 606 - tall)], 16), 22, (255, 176, 88), start=0.9, end=0.1)
        sheet.stroke([(578, 610), (616, 602), (656, 611)], 13, (92, 60, 46), start=1, end=1)
    draw(picture, fire)
    person(picture, leader("#48586a", sits=True), 740, 640, 0.86)
    dim(picture, (112, 122, 166)), moon(picture, 200, 110, 32), shine(picture, 616, 580, 230, LAMP, 0.8)


def kite_in_the_pine(picture, flies=False):
    """A crane with a crooked wing. It has landed where cranes live, or found out why it has wings."""
    sky(picture, DAY, 470, 531), ridges(picture, DAY, 470, 535, 3, 170)
    crags(picture, DAY, [(600, 600, 150, 50), (760, 640, 150, 50), (480, 330, 90, 90)], 560, 537, 0.95)
    land(picture, 530, (166, 178, 118), (134, 148, 88), 539, 30)

    def caught(sheet, _):
        pine(sheet, 500, 300, 1.05)
        if flies:
            sheet.stroke(smooth([(212, 150), (280, 220), (390, 262), (474, 268)], 50), 2.4, (96, 84, 76), start=1, end=1)
            sheet.canvas.translate(-30, 20), sheet.canvas.scale(0.72, 0.72)
        white, red = (250, 246, 234), (190, 52, 40)
        for wing in ([(330, 170), (262, 120), (186, 128), (240, 158), (214, 176), (276, 190), (330, 192)], [(338, 168), (400, 100), (468, 112), (424, 146), (440, 166), (386, 184), (340, 192)]):
            sheet.shape(wing, white), sheet.stroke(wing + wing[:1], 4, (60, 52, 50), start=1, end=1)
        sheet.shape(smooth([(334, 150), (320, 186), (334, 236), (350, 186), (334, 150)], 40), white), sheet.stroke(smooth([(334, 150), (320, 186), (334, 236), (350, 186), (334, 150)], 40), 4, (60, 52, 50), start=1, end=1)
        sheet.stroke(smooth([(334, 154), (340, 124), (322, 106)], 20), 10, white, start=1, end=1), sheet.shape(things.ring(320, 104, 8, 8), red), sheet.stroke([(314, 104), (300, 108), (290, 112)], 5, (60, 52, 50))
        for dx in (-6, 8):
            sheet.stroke(smooth([(334 + dx, 232), (324 + dx * 2, 272), (344 + dx * 2, 300), (330 + dx * 3, 336)], 40), 5, red, start=1, end=0.4)
        if not flies:
            sheet.stroke(smooth([(336, 200), (300, 330), (250, 450), (230, 560)], 50), 1.8, (110, 100, 92), start=1, end=1)
    draw(picture, caught, tufts(0, 880, 550, 80, 260, 24))
    for i, (x, y, size) in enumerate(((90, 590, 0.36), (162, 600, 0.4), (238, 606, 0.42), (316, 598, 0.36), (376, 606, 0.3))):
        person(picture, company.traveller(("#a8583c", "#5d6f7c", "#7d8971", "#b08a4c", "#8c6a80")[i], hat=False, sword=False), x, y, size)
    person(picture, LEADER, 560, 622, 0.7)
    dim(picture, (252, 248, 234))


def rock(sheet, random):
    sheet.shape(things.ring(480, 590, 200, 24), (70, 56, 46), 0.5)
    shape = smooth([(310, 590), (296, 480), (340, 372), (440, 318), (560, 340), (644, 430), (660, 540), (640, 594), (480, 604), (310, 590)], 90)
    sheet.shape(shape, (150, 142, 130))
    sheet.shape(smooth([(330, 470), (366, 388), (446, 340), (540, 356), (470, 400), (420, 470), (330, 470)], 60), (196, 188, 172))
    sheet.shape(smooth([(560, 600), (540, 500), (600, 420), (650, 470), (660, 560), (636, 596), (560, 600)], 60), (112, 104, 96))
    sheet.stroke(shape, 7, (70, 62, 56), start=1, end=1)
    for way_ in ([(440, 322), (470, 400), (440, 470), (480, 560)], [(470, 400), (540, 440), (550, 500)], [(330, 500), (380, 520), (400, 580)]):
        sheet.stroke(smooth(way_, 40), 5, (90, 82, 74), start=0.9, end=0.1)
    tufts(300, 660, 590, 22, 70, 28, (130, 128, 80))(sheet, random)
    for x, y in ((370, 372), (600, 400), (420, 330)):
        for _ in range(24):
            more_things.blot(sheet, x + random.normal() * 22, y + random.normal() * 9, 6, 4, (122, 136, 84))


def where_it_lay(sheet, random):
    """Damp earth, in which its furniture has come to light: the ants look up."""
    hollow = smooth([(286, 590), (330, 562), (440, 552), (560, 556), (650, 584), (600, 606), (470, 614), (340, 608), (286, 590)], 80)
    sheet.shape(hollow, (104, 80, 60)), sheet.shape([(x * 0.86 + 66, y * 0.84 + 96) for x, y in hollow], (142, 112, 84)), sheet.stroke(hollow, 5, (74, 56, 46), start=1, end=1)
    for i in range(22):
        x, y = 350 + 11.4 * i, 588 + random.uniform(-13, 12)
        for dx, wide in ((-5.6, 3.2), (0, 2.4), (6, 4)):
            sheet.shape(things.ring(x + dx, y, wide, wide * 0.85), (30, 22, 24))
    tufts(290, 660, 606, 10, 40, 20, (130, 128, 80))(sheet, random)


def rock_on_the_road(picture, pushed=None):
    """It doesn't take any notice. `pushed`: "aside", or "away", where one would have to look for it; "unseen" while another one lies there."""
    sky(picture, DAWN, 430, 541), ridges(picture, DAWN, 440, 545, 3, 220)
    crags(picture, DAWN, [(800, 560, 150, 60), (880, 620, 90, 50)], 620, 547, 0.95)
    land(picture, 470, (170, 156, 118), (132, 118, 86), 549, 26)
    draw(picture, way((120, 474, 10), (260, 510, 50), (440, 570, 100), (700, 660, 200), color=(206, 184, 146)), tufts(0, 230, 520, 110, 170, 34))
    if pushed != "unseen":
        draw(picture, where_it_lay if pushed else rock)
    if pushed == "aside":
        def half_of_it(sheet, random):
            sheet.canvas.save()
            sheet.canvas.rectangle(0, 0, 400, 560), sheet.canvas.clip()
            sheet.canvas.translate(150, 580), sheet.canvas.scale(0.66, 0.66), sheet.canvas.rotate(-0.2), sheet.canvas.translate(-480, -590)
            rock(sheet, random)
            sheet.canvas.restore()
            sheet.shape(smooth([(-10, 544), (110, 552), (230, 546), (330, 556), (250, 584), (90, 590), (-10, 584), (-10, 544)], 60), (118, 108, 74))
            tufts(-10, 320, 550, 40, 150, 34)(sheet, random)
        draw(picture, half_of_it)
    if pushed == "away":
        def its_way(sheet, random):
            """Over the grass, up to the ridge, and then nothing."""
            for i in range(24):
                t = i / 23
                x, y, wide = 400 - 100 * t, 560 - 84 * t ** 0.8, 74 * (1 - t) + 9
                sheet.shape(things.ring(x, y, wide, wide * 0.16), (120, 96, 68), 0.5)
            for x, y, wide in ((270, 446, 24), (304, 452, 26), (290, 424, 32), (322, 430, 22), (302, 398, 24), (284, 380, 13)):
                sheet.shape(things.ring(x, y, wide, wide * 0.74), (222, 200, 174))
        draw(picture, its_way)
    if pushed in (None, "unseen"):  # whoever has moved it isn't always the same
        person(picture, LEADER, 716, 612, 0.78)
    if pushed != "aside":
        person(picture, figure("wood1", "jacket", "brown", "boatman"), 170, 580, 0.6, turned=True)
    dim(picture, (255, 238, 222))


def sits_on_it(picture):
    """Thunder has brought the stone, and nobody knows what has brought the goat."""
    rock_on_the_road(picture)
    person(picture, beasts.goat(), 480, 346, 0.5)


def carved_on_it(picture):
    """By somebody who has pushed."""
    rock_on_the_road(picture)
    draw(picture, lambda s, r: columns(s, "绕吧", 478, 420, 92, (70, 58, 52)))


def nowhere_to_push(picture):
    """It is pointed. Somebody has taken a seat in order to see this."""
    rock_on_the_road(picture, "unseen")

    def peak(sheet, random):
        sheet.shape(things.ring(480, 594, 190, 24), (70, 56, 46), 0.5)
        shape = [(304, 596), (360, 500), (398, 430), (436, 330), (474, 226), (516, 330), (548, 400), (600, 480), (656, 594), (480, 606)]
        sheet.shape(shape, (150, 142, 130)), sheet.shape([(360, 500), (398, 430), (436, 330), (474, 226), (470, 360), (430, 450), (404, 560)], (196, 188, 172)), sheet.shape([(516, 330), (548, 400), (600, 480), (656, 594), (560, 600), (540, 470)], (112, 104, 96))
        sheet.stroke(np.concatenate([np.linspace(one, two, 12) for one, two in zip(shape, [*shape[1:], shape[0]])]), 7, (70, 62, 56), start=1, end=1)
        for way_ in ([(474, 230), (486, 340), (460, 460), (480, 590)], [(486, 340), (530, 420), (540, 500)]):
            sheet.stroke(smooth(way_, 40), 5, (90, 82, 74), start=0.9, end=0.1)
        tufts(300, 660, 594, 20, 70, 28, (130, 128, 80))(sheet, random)
    draw(picture, peak)
    person(picture, beasts.sparrow(), 474, 230, 0.62)


def bench_at_the_gate(picture):
    """It used to stand in the way. Now everybody who comes up sits on it first."""
    sky(picture, DAY, 400, 5401), ridges(picture, DAY, 420, 5405, 4, 200), mist(picture, 430, 40, DAY["low"], 0.7)
    land(picture, 450, (186, 180, 142), (150, 142, 106), 5407, 14)
    draw(picture, lambda s, r: gate_at(s, 300, 480, 2.0), lambda s, r: pine(s, 852, 452, 1.8), tufts(0, 110, 490, 100, 90, 30), tufts(470, 880, 486, 60, 200, 24))

    def laid_flat(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(200, 330), sheet.canvas.scale(0.9, 0.46)
        rock(sheet, random)
        sheet.canvas.restore()
    draw(picture, laid_flat)
    person(picture, figure("drink1", "jacket", "brown", "boatman"), 590, 524, 0.74), person(picture, figure("rest1", "jacket", "blue", "swordsman"), 700, 528, 0.74)
    dim(picture, (255, 246, 230))


def city_gate(picture, carts=((500, 500, 0.4), (396, 560, 0.62), (694, 626, 0.9))):
    """A quarter of an hour before it closes. The queue has just become longer."""
    sky(picture, EVENING, 320, 551), disc(picture, 130, 190, 38, (255, 226, 170)), ridges(picture, EVENING, 330, 555, 2, 130)
    land(picture, 420, (200, 178, 138), (164, 140, 104), 557, 8)
    draw(picture, house("府城牌楼", 440, 452, 1.7), way((440, 450, 70), (430, 500, 90), (400, 570, 140), (340, 660, 240), color=(214, 184, 142)))
    person(picture, figure("stick1", "守城的兵丁"), 330, 466, 0.34), person(picture, figure("stick1", "jacket", "iron", "boatman"), 556, 470, 0.34)
    draw(picture, lambda s, r: [wagon(s, x, y, size) for x, y, size in carts])
    if carts:
        person(picture, figure("wood1", "jacket", "brown", "boatman"), 262, 574, 0.52)
    person(picture, LEADER, 112, 622, 0.7)
    dim(picture, (255, 222, 198))


def nothing_to_declare(picture):
    """They have searched his bundle down to the bottom. The cake is the guard's now."""
    city_gate(picture, ())
    person(picture, figure(Pose((34, -178), (-62, -262), neck=(-6, -276)), "守城的兵丁"), 430, 610, 0.84)

    def searched(sheet, _):
        cake = smooth([(352, 372), (384, 362), (402, 380), (392, 392), (400, 404), (376, 416), (350, 406), (342, 388), (352, 372)], 50)
        sheet.shape(cake, (230, 196, 132)), sheet.stroke(cake, 4, (110, 76, 46), start=1, end=1)
        for x, y in ((360, 384), (374, 400), (382, 380)):
            sheet.shape(things.ring(x, y, 3, 2.4), (150, 104, 62))
        sheet.shape(things.ring(270, 606, 112, 17), (110, 88, 64), 0.5), sheet.shape(smooth([(164, 600), (206, 574), (270, 570), (344, 574), (380, 598), (330, 616), (270, 610), (206, 618), (164, 600)], 60), (74, 102, 128)), sheet.stroke(smooth([(164, 600), (206, 574), (270, 570), (344, 574), (380, 598), (330, 616), (270, 610), (206, 618), (164, 600)], 60), 4, (40, 52, 68), start=1, end=1)
        for x, y, color in ((240, 586, (206, 196, 172)), (304, 586, (150, 132, 108))):
            shirt = smooth([(x - 36, y + 8), (x - 30, y - 14), (x, y - 20), (x + 32, y - 13), (x + 36, y + 9), (x, y + 14), (x - 36, y + 8)], 40)
            sheet.shape(shirt, color), sheet.stroke(shirt, 4, (70, 58, 50), start=1, end=1), sheet.stroke([(x - 22, y - 4), (x, y - 8), (x + 22, y - 3)], 3, (90, 76, 64), 0.8, start=1, end=0.4)
    draw(picture, searched)


PLACES = {"夜市": night_market, "擂台": arena, "新娘": bride_at_the_ferry, "竹林": bride_in_the_bamboo, "书生": poems_in_the_wind, "赶考": on_the_way_to_the_examination, "告示": read_by_everybody,
          "官榜": copied_for_a_village, "抬棺": carried_home, "木箱": out_of_the_river, "果树": third_tree, "两头数": which_third_tree, "木工尺": builders_tools, "雪轿": sedan_in_the_snow, "cart": cart_in_the_ditch, "风筝": kite_in_the_pine, "风筝·放上去了": lambda picture: kite_in_the_pine(picture, flies=True),
          "山石": rock_on_the_road, "夜里的药": medicine_turns_in_its_sleep, "山石·路边": lambda picture: rock_on_the_road(picture, "aside"), "山石·没了": lambda picture: rock_on_the_road(picture, "away"), "山石·凳子": bench_at_the_gate, "山石·羊": sits_on_it, "山石·绕吧": carved_on_it, "山石·尖": nowhere_to_push, "city": city_gate, "关卡": nothing_to_declare}
