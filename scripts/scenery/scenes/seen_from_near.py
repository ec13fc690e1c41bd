"""What the road tells of from near: who sits by the fire with half a hare, what the cave is full of, who stands between two doctors."""
import numpy as np

import beasts
import company
import things
from at_home import lamp
from before_dawn import by_night, off_the_ground
from beside_the_road import farmhouse_door
from bodies import Pose, bar, line, solid
from gate import box, pine
from in_the_valley import LEADER, bride
from ink import smooth
from leader import leader
from letters import columns
from moments import DARK_PANES, DAWN, DAY, LAMP, NIGHT, crags, dim, draw, figure, house, land, moon, person, ridges, room, shine, sky, table, tufts, vapour
from on_the_road import market_street
from standing_in_the_way import ON_THE_GROUND, in_the_crowd, stands, you
from strange_meetings import one_log, two_villages
from wayside import from_behind, merchants_without_goods, pears_of_the_hill_god, town_stage_at_night

SITS, EDGE = leader(sits=True), (62, 46, 40)


def outlined(sheet, points, color, wide=4, count=40):
    shape = smooth([*points, points[0]], count)
    sheet.shape(shape, color), sheet.stroke(shape, wide, EDGE, start=1, end=1)


# --- By other people's fires ---

def half_a_hare(picture, notice=True):
    """It isn't a good likeness, but for the scar. `notice`: it hangs on the door, or lies in the fire."""
    room(picture, (134, 120, 106), 410, None)

    def door_and_roof(sheet, random):
        hole = smooth([(250, -20), (266, 40), (310, 66), (372, 56), (420, 70), (446, 26), (470, -20)], 60)
        sheet.shape(hole, (84, 98, 122)), sheet.stroke(hole, 13, (58, 44, 40), start=1, end=1)
        sheet.shape([(560, 130), (770, 130), (770, 420), (560, 420)], (86, 100, 124)), sheet.shape([(560, 130), (668, 130), (668, 420), (560, 420)], (128, 80, 58))
        for x in (560, 614, 668):
            sheet.stroke([(x, 130), (x + 1, 270), (x, 420)], 7, (72, 44, 36), start=1, end=1)
        for y in (190, 350):
            sheet.stroke([(560, y), (614, y + 1), (668, y)], 9, (92, 56, 42), start=1, end=1)
        for _ in range(40):
            x, y = random.uniform(676, 764), random.uniform(136, 410)
            sheet.stroke([(x, y), (x - 3, y + 12), (x - 6, y + 24)], 2, (206, 216, 226), 0.7, start=0.3, end=0.6)
        if notice:
            sheet.shape([(574, 176), (656, 172), (660, 336), (578, 340)], (244, 232, 200)), sheet.stroke([(574, 176), (656, 172), (660, 336), (578, 340), (574, 176)], 3, (104, 78, 58), start=1, end=1)
            outlined(sheet, [(592, 226), (598, 198), (616, 190), (634, 198), (641, 226), (632, 250), (616, 256), (600, 250)], (236, 206, 170), 3), sheet.shape(smooth([(590, 224), (594, 196), (616, 184), (638, 196), (643, 222), (630, 206), (604, 206), (590, 224)], 30), (58, 50, 52))
            for x in (605, 627):
                sheet.stroke([(x - 5, 219), (x, 217), (x + 5, 220)], 3, (48, 40, 42), start=1, end=1), sheet.shape(things.ring(x, 225, 2.6, 2.4), (48, 40, 42))
            sheet.stroke([(608, 242), (617, 240), (627, 243)], 3, (120, 54, 46), start=1, end=1), sheet.stroke([(629, 212), (634, 226), (632, 240)], 5, (190, 50, 40), start=1, end=0.6)
            columns(sheet, "十五两", 618, 276, 20)
    draw(picture, door_and_roof)
    person(picture, company.known(Pose((-20, -100), (-74, -118), neck=(-4, -160), front=lambda d: (bar(d, (-60, -112), (-150, -150), 6, "#8a6542"), solid(d, [(-104, -134), (-92, -158), (-112, -172), (-138, -164), (-146, -146), (-126, -136)], "#b8743c", 4, (-4, -4)), line(d, [(-136, -166), (-146, -184), (-142, -196)], 7, 1, "#b8743c")), **ON_THE_GROUND), "告示上的人"), 610, 604, 0.98)
    person(picture, leader("#4b5a66", hat="carried", sits=True), 200, 650, 0.98)
    if not notice:
        draw(picture, lambda s, r: (s.shape([(384, 486), (440, 470), (452, 520), (398, 530)], (244, 226, 184)), s.stroke([(384, 486), (398, 530), (452, 520)], 7, (70, 44, 36), start=1, end=1)))
    by_night(picture, 410, 580, 0.84)


def smoke_through_the_paper(picture):
    """It barks at your window. Below it somebody blows smoke into the room."""
    sky(picture, NIGHT, 300, 9301), land(picture, 500, (140, 132, 114), (108, 100, 86), 9303, 8)

    def wall(sheet, random):
        box(sheet, -10, 120, 900, 400, (214, 202, 180)), box(sheet, -10, 480, 900, 40, (150, 140, 126))
        for x in (60, 400, 800):
            box(sheet, x, 110, 24, 410, (112, 66, 48))
        sheet.shape([(130, 190), (370, 190), (370, 370), (130, 370)], (250, 222, 160))
        for i in range(9):
            sheet.stroke([(130 + i * 30, 190), (131 + i * 30, 280), (130 + i * 30, 370)], 5, (92, 56, 44), start=1, end=1)
        for y in (190, 250, 310, 370):
            sheet.stroke([(124, y), (250, y + 1), (376, y)], 6, (92, 56, 44), start=1, end=1)
        sheet.shape([(-10, 40), (900, 40), (900, 128), (-10, 134)], (66, 60, 66))
        for x in range(0, 900, 24):
            sheet.stroke([(x, 44), (x + 2, 84), (x, 128)], 4, (104, 96, 100), start=1, end=1)
    draw(picture, wall)
    person(picture, figure(Pose((-40, -160), (-84, -180), neck=(-16, -158), held=lambda d: bar(d, (-26, -152), (-176, -268), 9, "#a8a45c"), **ON_THE_GROUND), "jacket", "dark", "porter"), 440, 576, 0.9)
    person(picture, beasts.dog("#d89a4e"), 690, 600, 0.84)
    dim(picture, (112, 122, 166)), shine(picture, 250, 280, 190, LAMP, 0.75)
    vapour(picture, 282, 334, 130, 16, (236, 240, 246), 0.8)
    draw(picture, lambda s, r: [s.stroke([(548 - i * 5, 456 + dy * 0.5), (534 - i * 8, 454 + dy), (518 - i * 12, 452 + dy * 1.6)], 5, (240, 236, 226), 0.9, start=0.9, end=0.6) for i, dy in enumerate((-16, 0, 16))])


# --- What was a garden ---

def garden_in_a_cave(picture):
    """All of it once stood round a pond that nobody was allowed to see."""
    sky(picture, DAWN, 300, 1741), crags(picture, DAWN, [(200, 640, 260, 40), (480, 700, 280, 30), (760, 660, 240, 40)], 620, 1743, 1.0)
    land(picture, 540, (142, 140, 98), (108, 108, 72), 1745, 16)

    def heap(sheet, random):
        dark = smooth([(150, 574), (140, 380), (230, 240), (420, 190), (600, 240), (690, 380), (684, 574)], 90)
        sheet.shape(dark, (52, 46, 52)), sheet.stroke(dark, 9, (92, 82, 76), start=1, end=1)
        stone, light = (168, 164, 154), (206, 202, 190)
        outlined(sheet, [(196, 562), (204, 500), (190, 440), (222, 380), (214, 330), (250, 300), (284, 330), (276, 376), (306, 420), (296, 490), (316, 562)], stone, 6, 90)  # no two of its holes are alike
        for x, y, wide, high in ((246, 352, 12, 17), (226, 430, 10, 19), (270, 454, 15, 12), (242, 516, 20, 11)):
            sheet.shape(things.ring(x, y, wide, high), (58, 52, 58)), sheet.stroke(things.ring(x, y, wide, high), 4, light, start=0.8, end=0.3)
        for y, half in ((558, 46), (500, 16), (430, 34)):
            outlined(sheet, [(390 - half, y), (390 - half * 0.8, y - 24), (390 + half * 0.8, y - 24), (390 + half, y)], stone, 4)
        sheet.stroke([(390, 540), (390, 500), (390, 440)], 26, stone, start=1, end=1), sheet.shape([(362, 364), (418, 364), (412, 410), (368, 410)], (226, 196, 130)), sheet.stroke([(362, 364), (368, 410), (412, 410), (418, 364)], 5, EDGE, start=1, end=1), outlined(sheet, [(330, 366), (390, 322), (450, 366), (390, 356)], stone, 5, 30)
        for x, y, color in ((480, 566, (96, 128, 150)), (556, 574, (170, 76, 58))):
            outlined(sheet, [(x - 32, y - 60), (x + 32, y - 60), (x + 24, y), (x - 24, y)], color, 5)
            for lean in np.linspace(-1, 1, 7):
                sheet.stroke(smooth([(x, y - 58), (x + lean * 20, y - 96), (x + lean * 46, y - 120 + abs(lean) * 26)], 16), 9, (104, 138, 78), start=1, end=0.2)
        for i in range(5):
            sheet.stroke([(450 + i * 36, 420), (452 + i * 36, 370), (450 + i * 36, 320)], 11, (176, 58, 44), start=1, end=1)
        for y in (330, 404):
            sheet.stroke([(440, y), (522, y + 2), (606, y)], 12, (176, 58, 44), start=1, end=1)
    draw(picture, heap, lambda s, r: pine(s, 870, 480, 1.2), tufts(0, 880, 566, 60, 200, 26, (126, 134, 82)))
    person(picture, company.known(Pose((34, -180), (-96, -214), neck=(-8, -272)), "告示上的人"), 640, 614, 0.86, turned=True)
    person(picture, LEADER, 770, 646, 0.84)
    dim(picture, (240, 228, 220)), shine(picture, 400, 430, 230, LAMP, 0.4)


# --- At the station, in the cell, in bed ---

def swollen_leg(picture):
    """Thirty li are left, and one leg."""
    sky(picture, DAY, 300, 9311), ridges(picture, DAY, 330, 9315, 3, 130), land(picture, 450, (204, 190, 156), (172, 156, 122), 9317, 8)
    draw(picture, house("客舍", 560, 480, 1.7), lambda s, r: (s.shape([(300, 200), (372, 200), (372, 296), (300, 296)], (76, 96, 121)), s.stroke([(296, 186), (297, 320), (296, 480)], 9, (92, 62, 46), start=1, end=1), columns(s, "驿", 336, 246, 62, (246, 236, 210))))
    person(picture, beasts.horse("#8a5c40", thin=False), 760, 590, 0.78)
    letter_ = lambda d: (solid(d, [(-138, -130), (-138, -130), (-92, -138), (-92, -138), (-86, -104), (-86, -104), (-132, -96), (-132, -96)], "#f1e6c8", 4, None), line(d, [(-114, -134), (-112, -116), (-108, -100)], 9, 1, "#b0382c"))
    person(picture, company.somebody(Pose((20, -92), (-90, -114), neck=(0, -160), leg=True, front=letter_, **ON_THE_GROUND), *company.clothes("驿卒"), company.speaker("驿卒", ("bitem",))), 520, 600, 0.96)
    person(picture, LEADER, 240, 650, 0.9)
    dim(picture, (255, 244, 224))


def all_masons(picture):
    """They have all worked on that bridge. It was the only thing that they had in common."""
    room(picture, (104, 96, 96), 420, (640, 150, 70, 44), DARK_PANES)
    in_the_crowd(("jacket", "hemp", "carter", 120, 520, 0.66, True), ("jacket", "hemp", "youth", 210, 516, 0.64, True), ("jacket", "hemp", "innkeeper", 300, 520, 0.66, True), ("jacket", "hemp", "elder", 560, 516, 0.64), ("jacket", "hemp", "porter", 660, 520, 0.66), ("jacket", "hemp", "boatman", 756, 516, 0.64))(picture)
    stands("告示上的人", Pose((20, -92), (-36, -90), neck=(0, -160), **ON_THE_GROUND), 530, 596, 0.9)(picture), you(330, 610, 0.88, leader("#4b5a66", hat="carried", sword=False, sits=True))(picture)
    dim(picture, (150, 150, 178)), shine(picture, 640, 150, 240, (206, 218, 250), 0.4)
    draw(picture, lambda s, r: [s.stroke([(x, -10), (x + 1, 320), (x, 650)], 21, (74, 52, 42), start=1, end=1) for x in range(40, 880, 100)], lambda s, r: [s.stroke([(0, y), (440, y + 2), (880, y)], 18, (92, 64, 50), start=1, end=1) for y in (96, 560)])


def donkey_at_the_table(picture):
    """A lamp, and two bowls. It has looked at the bowls, and sat down."""
    room(picture, (150, 132, 118), 410, (640, 200, 90, 74), DARK_PANES)
    person(picture, beasts.donkey(), 600, 560, 1.2)
    draw(picture, lambda s, r: table(s, 120, 760, 500, deep=70), lambda s, r: [things.bowl(s, x, 560, 0.44, rice=False, chopsticks=False) for x in (330, 540)], lambda s, r: lamp(s, 436, 548, 1.1),
         lambda s, r: [s.stroke(smooth([(x, 596 - 10 * (x % 3)), (x + 36, 586), (x + 66, 594)], 20), 19, (226, 176, 74), start=0.5, end=0.9) for x in (600, 640)])
    person(picture, leader(hat="carried", sits=True), 220, 740, 1.0)
    dim(picture, (150, 140, 166)), shine(picture, 436, 500, 330, LAMP, 0.9)


def six_in_one_bed(picture):
    """The youngest keeps watch towards the door. He isn't afraid, he says."""
    room(picture, (150, 132, 118), 330, (690, 170, 90, 70), DARK_PANES)

    def bed(sheet, _):
        sheet.shape([(60, 380), (820, 380), (870, 640), (10, 640)], (112, 72, 52)), outlined(sheet, [(90, 350), (440, 340), (790, 350), (800, 410), (440, 420), (80, 410)], (232, 226, 208), 5)
    draw(picture, bed)
    faces = (("boatman", 150), ("aunt", 262), ("youth", 374), ("grandmother", 590), ("child", 702))
    for face, x in faces:
        head = f'<clipPath id="chin"><path d="M-230-470H230V-268H-230Z"/></clipPath><g clip-path="url(#chin)">{figure("stand1", "jacket", "hemp", face)}</g>'
        person(picture, head, x, 630, 0.72, x < 440)
    person(picture, f'<clipPath id="neck"><path d="M-230-470H230V-262H-230Z"/></clipPath><g clip-path="url(#neck)">{leader(hat=None, sword=False)}</g>', 482, 630, 0.72)

    def quilt(sheet, _):
        outlined(sheet, [(70, 448), (240, 430), (440, 438), (640, 430), (810, 448), (860, 650), (20, 650)], (96, 116, 146), 6, 80)
        for i in range(7):
            sheet.stroke(smooth([(150 + i * 98, 444), (146 + i * 100, 540), (130 + i * 106, 640)], 20), 4, (66, 82, 108), start=0.6, end=0.6)
    draw(picture, quilt)
    dim(picture, (112, 120, 164)), moon(picture, 700, 150, 20, 0.2), shine(picture, 690, 170, 300, (206, 218, 250), 0.45)


# --- In the market town ---

def everybody_s_own_scale(picture):
    """No two of them agree."""
    market_street(picture)
    beam = lambda d: (bar(d, (-128, -258), (30, -236), 6, "#6a4630"), line(d, [(-62, -250), (-62, -268), (-60, -280)], 4, 1), line(d, [(-122, -256), (-122, -220), (-122, -186)], 3, 1), solid(d, [(-150, -188), (-94, -188), (-102, -166), (-142, -166)], "#c2985c", 4, (-4, -3)), solid(d, [(8, -236), (24, -234), (24, -204), (8, -204)], "#5e646a", 3.6, None))
    for x, y, size, hue, face, turned in ((170, 540, 0.6, "blue", "innkeeper", True), (300, 520, 0.54, "green", "aunt", True), (690, 540, 0.6, "brown", "porter", False), (800, 560, 0.66, "rust", "carter", False)):
        person(picture, figure(Pose((34, -180), (-60, -276), front=beam), "jacket", hue, face), x, y, size, turned)
    stands("丢了公秤的人", Pose((-40, -196), (-84, -204), neck=(-8, -270)), 570, 600, 0.84)(picture)

    def radishes(sheet, _):
        outlined(sheet, [(400, 540), (500, 540), (488, 604), (412, 604)], (186, 140, 84), 5)
        for i, x in enumerate((418, 442, 466, 486)):
            outlined(sheet, [(x - 15, 536), (x, 512 - 5 * (i % 2)), (x + 15, 536), (x, 548)], (238, 232, 220), 4), sheet.stroke([(x, 516), (x + 4, 498), (x + 12, 488)], 8, (110, 146, 76), start=1, end=0.3)
    draw(picture, radishes)
    person(picture, LEADER, 330, 650, 0.84)
    dim(picture, (255, 244, 226))


def poles_before_the_town(white=True):
    """One with a blank sheet, or a row of them, each lower than the last."""
    def paint(picture):
        market_street(picture)

        def poles(sheet, _):
            for i, (left, right, y) in enumerate(((150, 760, 250),) if white else ((60, 300, 350), (270, 500, 410), (470, 690, 466), (660, 860, 524))):
                for x in (left + 20, right - 20):
                    sheet.stroke([(x, 600), (x + 1, (600 + y) / 2), (x, y - 26)], 15, (122, 84, 56), start=1, end=1)
                sheet.stroke([(left, y), ((left + right) / 2, y - 4), (right, y)], 15, (150, 166, 84), start=1, end=0.9)
                if not white:
                    x = (left + right) / 2
                    sheet.shape([(x - 20, y + 8), (x + 20, y + 8), (x + 20, y + 70), (x - 20, y + 70)], (196, 46, 38))
            if white:
                sheet.shape([(400, 260), (488, 260), (488, 450), (400, 450)], (252, 248, 238)), sheet.stroke([(400, 260), (488, 260), (488, 450), (400, 450), (400, 260)], 4, (120, 104, 92), start=1, end=1)
        draw(picture, poles)
        if white:
            stands("老先生", Pose((-34, -214), (-62, -238), neck=(-8, -272)), 620, 604, 0.88)(picture)
        else:
            for x, y, size, hue in ((330, 590, 0.46, "blue"), (540, 606, 0.42, "green"), (770, 620, 0.34, "red")):
                person(picture, figure("talk1", "robe", hue, "child"), x, y, size)
        person(picture, LEADER, 250 if white else 130, 650, 0.86), dim(picture, (255, 244, 226))
    return paint


def cold_and_hot(picture):
    """They have taken the wall away, to quarrel better."""
    sky(picture, DAY, 300, 9321), ridges(picture, DAY, 330, 9325, 2, 120), land(picture, 470, (204, 190, 156), (172, 156, 122), 9327, 8)

    def shop(sheet, _):
        box(sheet, 60, 170, 760, 330, (150, 112, 84)), sheet.shape([(84, 200), (796, 200), (796, 500), (84, 500)], (112, 80, 62))
        for x in (60, 800):
            box(sheet, x, 160, 24, 350, (112, 56, 44))
        sheet.shape([(20, 176), (90, 70), (790, 70), (860, 176)], (66, 60, 64))
        for x in range(60, 840, 24):
            sheet.stroke([(x + (440 - x) * 0.12, 74), (x + (440 - x) * 0.06, 124), (x, 174)], 4, (104, 96, 98), start=1, end=1)
        for row in range(4):
            for i in range(16):
                box(sheet, 100 + i * 43, 214 + row * 34, 38, 29, (170, 120, 80)), sheet.shape(things.ring(119 + i * 43, 229 + row * 34, 3.4, 3.4), (226, 190, 112))
        for word, x, color in (("寒", 126, (84, 120, 150)), ("热", 754, (182, 62, 46))):
            sheet.shape([(x - 40, 214), (x + 40, 214), (x + 40, 310), (x - 40, 310)], color), sheet.stroke([(x - 40, 214), (x + 40, 214), (x + 40, 310), (x - 40, 310), (x - 40, 214)], 5, EDGE, start=1, end=1), columns(sheet, word, x, 262, 66, (250, 242, 222))
    draw(picture, shop)
    stands("说寒的大夫", "talk1", 240, 500, 0.74, turned=True)(picture), stands("说热的大夫", "talk1", 640, 500, 0.74)(picture)
    from_behind(picture, ((440, 540), (446, 590), (436, 650)), 0.6, (1,))
    person(picture, LEADER, 450, 740, 0.84), dim(picture, (255, 244, 226))


def deep_enough(picture):
    """He comes up again, with a little ash on his nose."""
    market_street(picture)
    stands("乌啸川", Pose((52, -176), (-58, -176), neck=(0, -272), front=lambda d: (solid(d, [(-84, -224), (-84, -224), (80, -224), (80, -224), (56, -156), (20, -142), (-26, -142), (-62, -156)], "#efe7d5", 5, (-9, -5)), d.raw('<ellipse cx="-2" cy="-224" rx="82" ry="15" fill="#8d7f72" stroke="#2b2622" stroke-width="4"/>'), d.ink([(-74, -198), (-2, -186), (70, -198)], 6, (1, 1, 1), "#a83a29", step=12))), 560, 604, 1.04)(picture)
    draw(picture, lambda s, r: s.shape(things.ring(536, 296, 7, 5), (92, 88, 90)), lambda s, r: [things.bowl(s, x, 628, 0.34, rice=False, chopsticks=False) for x in (700, 780)])
    person(picture, LEADER, 260, 650, 0.9), dim(picture, (255, 242, 222))


def soup_three_times(picture):
    """It isn't on the window. At home there is some every day."""
    room(picture, (176, 150, 120), 250, (700, 130, 90, 66))
    draw(picture, lambda s, r: table(s, -60, 940, 230, (150, 100, 66), 420))

    def practice(sheet, _):
        sheet.shape([(150, 300), (520, 280), (560, 580), (170, 606)], (70, 46, 36), 0.4), sheet.shape([(140, 288), (510, 268), (548, 568), (160, 594)], (246, 236, 210))
        for i, (x, y, size) in enumerate(((446, 350, 120), (240, 372, 84), (256, 500, 92), (440, 506, 100))):
            columns(sheet, "汤", x, y, size, (40, 36, 40) if i == 0 else (96, 84, 80))
        sheet.stroke([(566, 420), (620, 396), (676, 372)], 9, (150, 106, 70), start=1, end=1), sheet.stroke([(540, 432), (552, 426), (568, 419)], 13, (48, 42, 46), start=0.2, end=1)
        for x, y in ((640, 500), (760, 470), (780, 580)):
            things.bowl(sheet, x, y, 0.56, rice=False, chopsticks=False), sheet.shape(things.ring(x, y - 37, 42, 10), (226, 186, 110))
    draw(picture, practice)
    dim(picture, (244, 222, 200)), shine(picture, 640, 200, 300, LAMP, 0.25)
    for x, y in ((640, 450), (760, 420), (780, 530)):
        vapour(picture, x, y, 130, 13, strength=0.5)


# --- One thing other than the first time ---

def sits_on_his_log(picture):
    """On both sides people wait, and then they sit down, too."""
    one_log(picture, walks=False)
    carries = Pose((20, -92), (-44, -104), neck=(0, -160), **ON_THE_GROUND)
    person(picture, off_the_ground(company.known(carries, "背柴的老人", ("bitem",))), 520, 482, 0.66), person(picture, off_the_ground(SITS), 350, 486, 0.68)
    draw(picture, lambda s, r: [(s.stroke([(590 + 13 * i, 474), (592 + 13 * i, 430), (594 + 13 * i, 392 + 5 * (i % 3))], 12, (EDGE, (146, 106, 72))[k], start=1, end=1 - 0.1 * k) if k == 0 else s.stroke([(590 + 13 * i, 472), (592 + 13 * i, 430), (594 + 13 * i, 396 + 5 * (i % 3))], 8, (158, 116, 80), start=1, end=1)) for i in range(6) for k in (0, 1)], lambda s, r: s.stroke([(584, 436), (624, 440), (664, 436)], 6, (216, 186, 130), start=1, end=1))
    dim(picture, (255, 236, 222))


def emperor_without_a_minister(picture):
    """He sits well. Before him there is a cushion."""
    def players(picture):
        person(picture, figure(Pose((40, -96), (-44, -98), neck=(0, -160), **ON_THE_GROUND), "robe", "red", "magistrate"), 490, 440, 0.74)
        draw(picture, lambda s, r: (outlined(s, [(250, 470), (300, 456), (350, 470), (300, 486)], (206, 160, 84), 5), s.stroke(things.ring(300, 470, 27, 8), 3, (150, 106, 58), start=1, end=1)))
        stands("班主", "talk1", 640, 492, 0.7, keeps=True)(picture)
    town_stage_at_night(picture, players)


def eggs_for_sale(picture):
    """One counts the carts, the other the eggs."""
    merchants_without_goods(picture)

    def basket(sheet, _):
        sheet.shape(things.ring(440, 622, 92, 11), (96, 76, 56), 0.5), outlined(sheet, [(352, 566), (528, 566), (508, 622), (372, 622)], (194, 150, 88), 5)
        for row, count in ((566, 6), (546, 5), (530, 3)):
            for i in range(count):
                x = 440 + (i - (count - 1) / 2) * 27
                sheet.shape(things.ring(x, row - 6, 14, 17), (246, 228, 200)), sheet.stroke(things.ring(x, row - 6, 14, 17), 3, (120, 92, 70), start=1, end=1)
        for y in (584, 602):
            sheet.stroke([(358, y), (440, y + 5), (522, y)], 4, (128, 92, 52), 0.8, start=1, end=1)
    draw(picture, basket)


HOES = tuple((x + (66 if x < 440 else -66) * size, y - 388 * size, size) for size, y, places in ((0.34, 452, (120, 216, 310, 570, 664, 760)), (0.44, 516, (70, 180, 280, 610, 710, 820)), (0.56, 596, (90, 220, 680, 800))) for x in places)


def who_steps_over(picture):
    """The eastern village gives a bride, the western one takes her, and between them there is a ditch."""
    two_villages(picture)

    def ribbons(sheet, _):
        for x, y, size in HOES:
            sheet.stroke(smooth([(x - 13 * size, y + 26 * size), (x, y + 34 * size), (x + 13 * size, y + 26 * size)], 12), 17 * size, (200, 48, 40), start=1, end=1)
            for aside in (-15, 12):
                sheet.stroke(smooth([(x, y + 34 * size), (x + aside * size, y + 66 * size), (x + aside * 1.7 * size, y + 100 * size)], 14), 13 * size, (200, 48, 40), start=1, end=0.4)
    draw(picture, ribbons)
    person(picture, bride(), 330, 622, 0.66, turned=True), person(picture, figure("talk1", "robe", "red", "scholar"), 560, 622, 0.66)
    dim(picture, (255, 250, 236))


def cradle_by_the_ditch(picture):
    """Odd days are the eastern village's, even ones the western one's."""
    two_villages(picture)

    def cradle(sheet, _):
        sheet.shape(things.ring(326, 612, 96, 13), (110, 96, 60), 0.5), sheet.stroke(smooth([(236, 596), (326, 622), (416, 596)], 30), 13, (104, 70, 48), start=1, end=1)
        outlined(sheet, [(244, 528), (408, 528), (388, 602), (264, 602)], (176, 126, 84), 5), outlined(sheet, [(262, 522), (300, 506), (350, 506), (400, 522), (392, 546), (266, 546)], (196, 62, 50), 4)
        sheet.shape(things.ring(284, 512, 21, 20), (246, 214, 184)), sheet.stroke(things.ring(284, 512, 21, 20), 4, EDGE, start=1, end=1)
        for x in (277, 291):
            sheet.stroke([(x - 4, 511), (x, 514), (x + 4, 511)], 3, EDGE, start=1, end=1)
    draw(picture, cradle)
    dim(picture, (255, 250, 236))


def room_of_the_donkey(picture):
    """It earns more than they do."""
    def family(picture):
        draw(picture, lambda s, r: (s.shape([(498, 196), (700, 196), (700, 246), (498, 246)], (70, 44, 40)), s.stroke([(498, 196), (700, 196), (700, 246), (498, 246), (498, 196)], 5, (206, 160, 84), start=1, end=1), [columns(s, word, x, 221, 40, (240, 206, 130)) for word, x in zip("驴仙房", (540, 599, 658))]))
        for x, face, hue, size in ((330, "boatman", "brown", 0.62), (440, "grandmother", "grey", 0.6), (720, "youth", "blue", 0.6), (816, "child", "red", 0.44)):
            person(picture, figure("sleep1", "jacket", hue, face), x, 560, size, x < 600)
        person(picture, leader("#5a6f84"), 160, 650, 0.84)
    farmhouse_door(picture, family)


PLACES = {"争水·嫁娶": who_steps_over, "争水·摇篮": cradle_by_the_ditch, "夜村·驴仙房": room_of_the_donkey, "半只兔子": half_a_hare, "告示烧了": lambda picture: half_a_hare(picture, notice=False), "狗叫": smoke_through_the_paper, "洞里的花园": garden_in_a_cave, "驿站门口": swollen_leg, "牢里": all_masons,
          "驴仙": donkey_at_the_table, "一张床六个人": six_in_one_bed, "公秤不见了": everybody_s_own_scale, "对联·白纸": poles_before_the_town(), "对联·一排": poles_before_the_town(white=False), "左寒右热": cold_and_hot,
          "碗摊·就它": deep_enough, "汤字": soup_three_times, "独木桥·坐下": sits_on_his_log, "戏台·忠臣不见了": emperor_without_a_minister, "眼线·鸡蛋": eggs_for_sale, "三个梨·没有牙印": lambda picture: pears_of_the_hill_god(picture, bitten=False)}
