"""What waits on bridges, at landings and in tea huts for whoever goes past."""
import numpy as np

import beasts
import company
import houses
import more_things
import seasons
import things
from bodies import Pose
from gate import box, needles, pine
from in_the_valley import LEADER, stage, wagon
from ink import smooth, step
from leader import leader
from letters import columns
from moments import (COLUMNS, DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, RAIN, ROWS, beam_of_light, crags, dim, disc, draw, figure, house, land, mist, moon, person, rain, ridges, room, shine, skiff,
                     sky, tufts, vapour, water, way, willow)
from on_the_road import planks

CROWD = ("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e", "#6d5a78", "#a08a6a")
STONE, WOOD = (176, 170, 154), (128, 86, 58)


def from_behind(picture, places, size=0.6, hats=(1, 4)):
    """Whoever has stopped to look."""
    for i, (x, y) in enumerate(places):
        person(picture, company.traveller(CROWD[i % len(CROWD)], hat=i in hats, sword=False), x, y, size)


def planted_blade(x, y, size=1.0, long=210):
    """A broad one. Somebody was strong enough to drive it in aslant, between two stones, and left it there."""
    def paint(sheet, _):
        upright = things.around(x, y, size)
        at = lambda *points: upright(*((dx - 0.2 * dy, dy) for dx, dy in points))
        sheet.stroke(upright((-6, 2), (-60, 8), (-118, 18)), 15 * size, (60, 50, 46), 0.35, start=1, end=0.2)
        blade = at((-14, -long), (22, -long), (27, -long * 0.5), (22, 2), (8, 5), (-9, 1), (-12, -long * 0.4))
        sheet.shape(blade, (204, 208, 208)), sheet.stroke([*blade, blade[0]], 3 * size, (50, 48, 52), start=1, end=1), sheet.stroke(at((8, -long + 6), (12, -long * 0.5), (8, -8)), 4 * size, (140, 146, 150), start=0.8, end=0.4)
        for crack in ([(-12, 2), (6, 6), (26, 2)], [(24, 2), (46, 8), (78, 6)], [(-8, 3), (-30, 12), (-44, 10)], [(8, 5), (14, 18), (8, 30)]):  # where it went in
            sheet.stroke(upright(*crack), 6 * size, (58, 50, 46), 0.85, start=1, end=0.1)
        sheet.stroke(at((-34, -long), (3, -long - 3), (40, -long)), 13 * size, (196, 150, 74), start=0.9, end=0.9)
        sheet.stroke(at((3, -long - 6), (1, -long - 38), (-3, -long - 70)), 17 * size, (96, 44, 38), start=1, end=1), sheet.shape(things.ring(*at((-4, -long - 78))[0], 14 * size, 13 * size), (196, 150, 74))
        sheet.stroke(smooth(at((-4, -long - 84), (-44, -long - 76), (-60, -long - 34), (-92, -long - 26)), 24), 13 * size, (178, 48, 38), start=0.9, end=0.2)
    return paint


def blade_on_the_bridge(picture):
    """Somebody stands behind it. His left brow is in two pieces."""
    sky(picture, DAY, 330, 1201), ridges(picture, DAY, 340, 1205, 4, 170), mist(picture, 350, 30, (238, 242, 232), 0.7)
    water(picture, 372, (140, 172, 170))
    banks = [smooth([(edge, 392), (edge + way * 90, 396), (edge + way * 176, 410), (edge + way * 214, 430), (edge + way * 150, 450), (edge + way * 60, 462), (edge, 468)], 60) for edge, way in ((-10, 1), (890, -1))]
    draw(picture, lambda sheet, _: [(sheet.shape(bank, (158, 160, 112)), sheet.stroke(bank[len(bank) // 2:], 5, (112, 112, 82), 0.8, start=0.3, end=1)) for bank in banks],
         willow(70, 426, 1.3), willow(826, 430, 1.1), tufts(0, 150, 426, 24, 60, 14), tufts(740, 880, 430, 24, 60, 14))

    def deck(sheet, random):
        sheet.shape([(330, 372), (550, 372), (780, 640), (100, 640)], (190, 182, 164))
        for i in range(9):
            y = 382 + i * i * 2.6 + i * 8
            half = 110 + (y - 372) * 0.86
            sheet.stroke([(440 - half, y), (440, y + 1), (440 + half, y)], 2.6, (134, 126, 110), 0.8, start=1, end=1)
        for side in (-1, 1):
            sheet.shape([(440 + side * 110, 336), (440 + side * 110, 376), (440 + side * 350, 660), (440 + side * 350, 540)], np.array(STONE) * (0.92 if side < 0 else 1.04))
            sheet.stroke([(440 + side * 108, 336), (440 + side * 226, 436), (440 + side * 352, 542)], 17, (214, 206, 190), start=0.5, end=1)
            for t in (0.0, 0.2, 0.46, 0.8):
                x, y, size = 440 + side * (110 + 240 * t), 348 + 226 * t, 0.5 + t
                sheet.shape([(x - 13 * size, y - 46 * size), (x + 13 * size, y - 46 * size), (x + 13 * size, y + 26 * size), (x - 13 * size, y + 26 * size)], (206, 198, 182)), sheet.stroke([(x + 13 * size, y - 46 * size), (x + 14 * size, y), (x + 13 * size, y + 26 * size)], 3, (120, 114, 102), start=1, end=1)
                sheet.shape(things.ring(x, y - 52 * size, 12 * size, 11 * size), (214, 206, 190))
    draw(picture, deck)
    person(picture, figure("lead1", "断眉"), 462, 476, 0.72), draw(picture, planted_blade(372, 548, 0.6))
    person(picture, LEADER, 250, 690, 0.92)
    dim(picture, (248, 238, 224))


def longer_blade(picture):
    """The same man on another road. He has thought about what was missing."""
    sky(picture, EVENING, 380, 1211), disc(picture, 660, 230, 46, (255, 226, 170)), ridges(picture, EVENING, 390, 1215, 4, 170)
    land(picture, 410, (188, 170, 118), (146, 126, 86), 1217, 20)
    draw(picture, way((450, 414, 6), (430, 460, 30), (440, 540, 90), (430, 660, 200), color=(216, 182, 138)), willow(90, 470, 1.4), tufts(0, 300, 500, 130, 220, 36, (160, 144, 88)), tufts(600, 880, 500, 130, 220, 36, (160, 144, 88)))
    person(picture, figure("lead1", "断眉"), 584, 560, 0.8), draw(picture, planted_blade(400, 590, 0.86, 330))
    person(picture, LEADER, 220, 640, 0.84)
    dim(picture, (255, 224, 200))


def blade_in_the_locust(picture):
    """It went in easily. He has pulled three times, and the tree doesn't mind a fourth."""
    sky(picture, EVENING, 380, 1211), disc(picture, 700, 190, 46, (255, 226, 170)), ridges(picture, EVENING, 390, 1215, 4, 170)
    land(picture, 410, (188, 170, 118), (146, 126, 86), 1217, 20)
    draw(picture, way((560, 414, 6), (580, 460, 30), (640, 540, 90), (660, 660, 200), color=(216, 182, 138)), tufts(0, 400, 500, 130, 240, 36, (160, 144, 88)))
    draw(picture, lambda s, r: seasons.rooted(s, 270, 590, 2.0), lambda s, r: seasons.tree(s, 270, 586, 3.0, s.season, r, 0.04))
    person(picture, figure(Pose((-92, -228), (-128, -232), neck=(10, -262), waist=(14, -170), feet=((-74, -2), (58, 0))), "断眉"), 600, 606, 0.84)

    def blade(sheet, _):
        edge = [(306, 393), (480, 388), (480, 424), (310, 428)]
        sheet.shape(edge, (206, 210, 210)), sheet.stroke([*edge, edge[0]], 4, (50, 48, 52), start=1, end=1), sheet.stroke([(312, 401), (390, 399), (478, 397)], 3.4, (140, 146, 150), start=0.8, end=0.4)
        sheet.stroke(smooth([(312, 378), (302, 410), (314, 444)], 16), 12, (48, 36, 32), start=0.2, end=0.2), sheet.stroke([(484, 378), (486, 406), (484, 436)], 13, (196, 150, 74), start=1, end=1)
        sheet.stroke([(490, 406), (520, 405), (552, 404)], 16, (96, 44, 38), start=1, end=1), sheet.stroke(smooth([(552, 406), (566, 440), (552, 470), (570, 500)], 24), 10, (190, 52, 40), start=1, end=0.3)
        for x, y in ((500, 411), (530, 409)):
            sheet.shape(things.ring(x, y, 11, 12), (206, 156, 116)), sheet.stroke(things.ring(x, y, 11, 12), 3.4, (50, 38, 34), start=1, end=1)
    draw(picture, blade)
    person(picture, LEADER, 760, 652, 0.84)
    dim(picture, (255, 224, 200))


def splashing(x, y, size=1.0):
    """A good deal of river, before and around whoever is in it."""
    def paint(sheet, random):
        sheet.shape(things.ring(x, y + 9 * size, 52 * size, 9 * size), (226, 234, 236), 0.96)
        for _ in range(60):
            a, far = random.uniform(-2.9, -0.24), random.uniform(36, 96) * size
            px, py = x + np.cos(a) * far * 1.2, y + np.sin(a) * far * 0.7
            if abs(px - x) < 44 * size and py < y - 14 * size:  # not before a face
                continue
            sheet.stroke([(px, py), (px + 3, py - 5 * size), (px + 5, py - 10 * size)], 5 * size, (246, 252, 252), 0.9, start=0.8, end=0.3)
        for i in range(4):
            half = (46 + i * 32) * size
            sheet.stroke(smooth([(x - half, y + (4 + 6 * i) * size), (x, y + (10 + 8 * i) * size), (x + half, y + (4 + 6 * i) * size)], 30), 4 * size, (250, 252, 250), 0.85, start=0.1, end=0.1)
    return paint


def man_in_the_water(picture, others=()):
    """Everybody who can swim says that he can't. For money there are `others`."""
    sky(picture, DAWN, 320, 1221), ridges(picture, DAWN, 330, 1225, 4, 150)
    water(picture, 346, (146, 176, 186), 0.4)
    skiff(picture, 300, 396, 0.6), person(picture, company.in_the_water(company.portrait("C", hair=2, head=3, mouth=7, nose=2, eye=4, brow=7)), 650, 478, 0.86), draw(picture, splashing(650, 476, 1.5))
    for face, x, y, size in others:
        person(picture, company.in_the_water(company.face(face)), x, y, size), draw(picture, splashing(x, y, 1.7 * size))
    land(picture, 580, (172, 160, 122), (128, 118, 88), 1227, 30)
    draw(picture, planks, tufts(620, 880, 570, 80, 180, 90, (136, 140, 92)))
    from_behind(picture, ((270, 560), (338, 542), (410, 556), (190, 626), (292, 640), (390, 636)), 0.54)
    person(picture, LEADER, 500, 650, 0.74)
    dim(picture, (250, 238, 226))


def toll_on_the_plank(picture, are_dry=True):
    """Five of them, one behind the other, because the plank is narrow. They haven't thought about that."""
    sky(picture, DAY, 320, 1231), ridges(picture, DAY, 330, 1235, 4, 140)
    water(picture, 346, (140, 174, 182), 0.4), skiff(picture, 790, 452, 1.35)
    land(picture, 560, (180, 168, 128), (138, 126, 92), 1237, 30)

    def plank(sheet, _):
        sheet.shape([(140, 566), (650, 462), (672, 476), (190, 606)], (166, 126, 84)), sheet.shape([(190, 606), (672, 476), (672, 488), (190, 620)], (104, 74, 52))
        for t in np.linspace(0.06, 0.95, 13):
            sheet.stroke([(140 + 510 * t, 566 - 104 * t), (166 + 498 * t, 586 - 117 * t), (190 + 482 * t, 606 - 130 * t)], 3, (104, 74, 52), start=1, end=1)
    draw(picture, plank)
    if not are_dry:
        for i, (x, y) in enumerate(((640, 560), (520, 586), (400, 552), (300, 500), (560, 440))):
            draw(picture, splashing(x, y, 0.9), seed=7 + i)
        person(picture, LEADER, 470, 540, 0.6)
        return dim(picture, (252, 242, 226))
    person(picture, figure("stand1", "守跳板的人"), 588, 494, 0.52)
    for i, (pose, hue, face) in enumerate((("lead1", "red", "swordsman"), ("stand1", "green", "porter"), ("stick1", "violet", "innkeeper"), ("lead1", "blue", "boatman")), 1):
        person(picture, figure(pose, "jacket", hue, face), 588 - i * 88, 494 + i * 23, 0.52 + 0.05 * i)
    person(picture, LEADER, 112, 634, 0.82)
    dim(picture, (252, 242, 226))


def net(sheet, left, right, top, foot, knots=11):
    """It hangs between two poles. Where it is tight and where it is loose says something."""
    for x in (left, right):
        sheet.stroke([(x, foot + 40), (x + 2, (top + foot) / 2), (x, top - 24)], 12, (112, 80, 56), start=1, end=1)
    hang = lambda t: 34 * np.sin(np.pi * t)
    for i in range(knots + 1):
        t = i / knots
        for lean in (-1, 1):
            way_ = [(left + (right - left) * np.clip(t + lean * 0.42 * u, 0, 1), top + hang(t) * (1 - u) + (foot - top) * u + hang(np.clip(t + lean * 0.42 * u, 0, 1)) * u * 0.6) for u in np.linspace(0, 1, 20)]
            sheet.stroke(way_, 2.6, (96, 84, 70), 0.9, start=1, end=1)
    sheet.stroke([(left + (right - left) * t, top + hang(t)) for t in np.linspace(0, 1, 30)], 6, (150, 116, 78), start=1, end=1)
    for t in np.linspace(0.08, 0.92, 8):
        sheet.shape(things.ring(left + (right - left) * t, top + hang(t), 9, 7), (196, 96, 62))


def mending_the_net(picture, is_he_watched=True):
    """He says that the fish don't go this way. The boats do."""
    sky(picture, EVENING, 330, 1241), disc(picture, 700, 220, 40, (255, 226, 170)), ridges(picture, EVENING, 340, 1245, 4, 150)
    draw(picture, house("断雁寨", 720, 364, 0.5)), water(picture, 372, (176, 156, 156), 0.35)
    land(picture, 520, (186, 164, 126), (146, 124, 94), 1247, 26)
    draw(picture, lambda s, r: net(s, 90, 560, 250, 500), tufts(0, 130, 540, 90, 110, 70, (140, 130, 84)), tufts(700, 880, 530, 90, 140, 90, (140, 130, 84)))
    person(picture, figure("sleep1", "补网的老渔夫"), 330, 590, 0.84)

    def lap(sheet, _):
        """A corner of it lies over his knees."""
        for i in range(9):
            for wide, color in ((6, (70, 54, 44)), (3, (232, 214, 176))):
                sheet.stroke(smooth([(262 + i * 17, 552), (276 + i * 17, 572), (296 + i * 17, 594)], 20), wide, color, 0.9, start=1, end=1), sheet.stroke(smooth([(286 + i * 17, 552), (274 + i * 17, 572), (256 + i * 17, 594)], 20), wide, color, 0.9, start=1, end=1)
    draw(picture, lap)
    if is_he_watched:
        person(picture, LEADER, 640, 634, 0.8)
    dim(picture, (255, 224, 204))
    for x, y in ((690, 340), (716, 330), (748, 342)):
        shine(picture, x, y, 15, LAMP, 0.9)


def masons_in_the_river(picture, lean=46):
    """One pier leans. Everybody who pulls stands in the water up to his belt."""
    sky(picture, DAWN, 320, 1251), ridges(picture, DAWN, 330, 1255, 4, 150)
    land(picture, 350, (166, 170, 124), (140, 146, 100), 1257, 12), water(picture, 392, (150, 178, 182), 0.45)

    def bridge(sheet, random):
        def pier(x, lean, top=300):
            foot = 520
            sheet.shape([(x - 44 + lean, top), (x + 44 + lean, top), (x + 58, foot), (x - 58, foot)], STONE), sheet.stroke([(x + 44 + lean, top), (x + 51 + lean / 2, (top + foot) / 2), (x + 58, foot)], 8, (120, 114, 102), start=1, end=1)
            for i in range(1, 8):
                t = i / 8
                y, shift = top + (foot - top) * t, lean * (1 - t)
                sheet.stroke([(x - 44 - 14 * t + shift, y), (x + shift, y + 2), (x + 44 + 14 * t + shift, y)], 3, (126, 120, 106), start=1, end=1)
        pier(120, 0), pier(340, 0), pier(590, lean, 318)
        sheet.shape([(-10, 262), (396, 262), (384, 304), (-10, 304)], (190, 184, 168)), sheet.stroke([(-10, 262), (190, 261), (398, 262)], 9, (222, 216, 200), start=1, end=1)
        for x in range(20, 380, 52):
            sheet.stroke([(x, 266), (x + 1, 284), (x, 302)], 3, (130, 124, 110), start=1, end=1)
        for a, b in (((632, 350), (860, 470)), ((626, 372), (820, 560))):
            sheet.stroke([a, ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 + 12), b], 6, (206, 172, 112), start=1, end=1)
    draw(picture, bridge)
    places = ((836, 560, 0.62, "石匠头儿"), (752, 600, 0.66, "jacket", "blue", "porter"), (470, 590, 0.62, "jacket", "green", "swordsman"), (250, 620, 0.7, "jacket", "brown", "innkeeper"))
    river = picture.color.copy()
    for x, y, size, *who in places:
        person(picture, figure("talk1", *who), x, y, size, turned=x < 500)
        picture.lay(river, 0.9 * step(y - 158 * size, y - 140 * size, ROWS) * step(110 * size, 90 * size, np.abs(COLUMNS - x)))

    def up_to_the_belt(sheet, random):
        for x, y, size, *_ in places:
            top = y - 150 * size
            for i in range(3):
                half = (66 + 34 * i) * size
                sheet.stroke(smooth([(x - half, top + 10 + 10 * i), (x, top + 18 + 11 * i), (x + half, top + 10 + 10 * i)], 30), 4, (244, 250, 250), 0.8, start=0.1, end=0.1)
        for _ in range(50):
            x, y, long = random.uniform(0, 880), random.uniform(530, 632), random.uniform(20, 80)
            sheet.stroke([(x - long, y), (x, y + 2), (x + long, y)], 3, (222, 236, 236), 0.5, start=0.1, end=0.1)
    draw(picture, up_to_the_belt)
    dim(picture, (248, 236, 226))


def pier_stands(picture):
    """Both banks have called out, and now nobody wants to get out of the water."""
    masons_in_the_river(picture, 0)


def board_in_the_wood(picture):
    """Pine cones against pebbles. By the leaves on it, it has been somebody's turn for two years."""
    sky(picture, DAY, 420, 1261), ridges(picture, DAY, 400, 1265, 3, 150), mist(picture, 400, 60, (236, 242, 226))
    land(picture, 430, (136, 148, 98), (104, 116, 74), 1267, 14)
    draw(picture, lambda s, r: [pine(s, x, y, size, 3 + i) for i, (x, y, size) in enumerate(((170, 470, 1.3), (860, 480, 1.5), (620, 440, 0.9)))], tufts(0, 880, 470, 150, 320, 26, (122, 136, 84)))

    def stone_table(sheet, random):
        sheet.shape(things.ring(450, 592, 236, 26), (70, 74, 54), 0.5)
        sheet.shape(smooth([(236, 500), (300, 470), (600, 470), (664, 500), (640, 590), (560, 606), (340, 606), (260, 590), (236, 500)], 90), (142, 138, 128))
        sheet.shape([(290, 458), (610, 458), (668, 530), (232, 530)], (180, 174, 160)), sheet.stroke([(232, 531), (450, 534), (668, 531)], 10, (112, 108, 100), start=1, end=1)
        for i in range(9):
            t = i / 8
            sheet.stroke([(306 + 288 * t, 462), (280 + 340 * t, 494), (252 + 396 * t, 526)], 2.2, (104, 100, 92), start=1, end=1), sheet.stroke([(306 - 54 * t, 462 + 64 * t), (450, 462 + 64 * t), (594 + 54 * t, 462 + 64 * t)], 2.2, (104, 100, 92), start=1, end=1)
        for i, (column, row) in enumerate(((2, 2), (3, 2), (3, 3), (4, 3), (4, 4), (5, 4), (5, 5), (2, 4), (6, 3), (3, 5), (6, 6), (1, 5), (4, 6))):
            t, u = row / 8, column / 8
            x, y = 306 - 54 * t + (288 + 108 * t) * u, 462 + 64 * t
            if i % 2:
                sheet.shape(things.ring(x, y - 4, 14, 9), (236, 234, 224)), sheet.stroke(things.ring(x, y - 4, 14, 9), 2.4, (96, 92, 86), start=1, end=1)
            else:
                sheet.shape(things.ring(x, y - 6, 12, 12), (104, 70, 46))
                for k in range(3):
                    sheet.stroke([(x - 9, y - 11 + 5 * k), (x, y - 8 + 5 * k), (x + 9, y - 11 + 5 * k)], 2.2, (176, 128, 84), start=1, end=1)
        things.leaves(sheet, random, [(random.uniform(250, 650), random.uniform(466, 526)) for _ in range(19)] + [(random.uniform(60, 840), random.uniform(560, 630)) for _ in range(40)])
        for x in (150, 744):
            sheet.shape(smooth([(x - 60, 590), (x - 52, 556), (x, 546), (x + 52, 556), (x + 60, 590), (x, 604), (x - 60, 590)], 50), (150, 146, 134)), sheet.shape(things.ring(x, 560, 48, 13), (126, 146, 92))
    draw(picture, stone_table)
    dim(picture, (232, 238, 218)), beam_of_light(picture, (330, 0), (450, 610), 260, strength=0.1)


def stools(sheet, _):
    """Of stone. No dust lies on either."""
    for x in (170, 716):
        sheet.shape(things.ring(x, 588, 66, 11), (120, 106, 84), 0.5), sheet.shape([(x - 50, 540), (x + 50, 540), (x + 44, 586), (x - 44, 586)], (132, 126, 114))
        sheet.shape(things.ring(x, 540, 54, 14), (190, 184, 170)), sheet.stroke(things.ring(x, 540, 54, 14), 4, (84, 80, 74), start=1, end=1)


def stone_table_behind_the_hall(picture):
    """His broom leans where he can see it."""
    sky(picture, DAY, 330, 1271), ridges(picture, DAY, 330, 1275, 3, 150)
    land(picture, 410, (206, 196, 168), (180, 166, 136), 1277, 8)

    def yard(sheet, random):
        box(sheet, -10, 288, 900, 130, (222, 210, 188)), box(sheet, -10, 394, 900, 26, (166, 156, 140)), box(sheet, -10, 270, 900, 24, (62, 58, 58))
        for x in range(0, 880, 15):
            sheet.stroke([(x, 272), (x + 1, 282), (x, 293)], 3, (110, 104, 100), start=1, end=1)
        things.broom(sheet, 690, 476, 0.6)
    draw(picture, yard, lambda s, r: pine(s, 870, 410, 1.3))


def stone(sheet, _):
    sheet.shape([(270, 470), (610, 470), (640, 566), (240, 566)], (150, 144, 132)), sheet.shape([(250, 566), (630, 566), (610, 612), (270, 612)], (112, 106, 98))


def game_with_the_sweeper(picture, watched_by=None, somebody=True):
    """It has lasted for twenty years."""
    stone_table_behind_the_hall(picture)
    if watched_by:
        person(picture, figure("stand1", watched_by), 556, 490, 0.86)
    if somebody:
        person(picture, figure("sleep1", "顾长亭"), 440, 500, 0.98)
    else:
        draw(picture, stools)
    draw(picture, stone, lambda s, r: more_things.board(s, 440, 520, 0.52), lambda s, r: things.cup(s, 640, 500, 0.36))
    if somebody:
        person(picture, leader("#5a6f84", sword=False), 250, 740, 0.98)
    dim(picture, (255, 242, 224))


def sword_put_down(picture):
    """The seventh time nothing was heard."""
    stone_table_behind_the_hall(picture), person(picture, figure("sleep1", "顾长亭"), 440, 500, 0.98)

    def sword(sheet, _):
        sheet.stroke([(300, 534), (440, 524), (596, 512)], 13, (84, 78, 72), 0.5, start=1, end=0.6)
        blade = [(356, 518), (570, 500), (594, 503), (572, 511), (357, 529)]
        sheet.shape(blade, (222, 226, 224)), sheet.stroke([*blade, blade[0]], 3, (58, 54, 58), start=1, end=1), sheet.stroke([(362, 523), (460, 515), (570, 506)], 2.4, (130, 136, 140), start=1, end=1)
        sheet.stroke([(351, 508), (354, 524), (357, 540)], 9, (196, 156, 84), start=1, end=1), sheet.stroke([(350, 525), (322, 528), (296, 530)], 12, (82, 50, 42), start=1, end=1), sheet.stroke([(294, 530), (276, 540), (272, 562)], 6, (168, 58, 41), start=0.6, end=0.9)
    draw(picture, stone, sword), dim(picture, (255, 242, 224))


def resin_of_the_old_pine(picture, is_he_there=True, bowls=1):
    """The brightest of all. Half a bowl is enough, whoever carries it."""
    sky(picture, EVENING, 400, 1281), ridges(picture, EVENING, 400, 1285, 4, 170), mist(picture, 410, 40, (255, 228, 200))
    land(picture, 440, (166, 150, 104), (124, 110, 74), 1287, 30)

    def trunk(sheet, random):
        bark = smooth([(470, 640), (500, 520), (492, 360), (520, 200), (500, -10), (680, -10), (676, 200), (700, 380), (712, 540), (760, 640), (470, 640)], 120)
        sheet.shape(bark, (112, 76, 58)), sheet.stroke(bark, 7, (58, 40, 34), start=1, end=1)
        for _ in range(130):
            x, y, long = random.uniform(506, 690), random.uniform(0, 620), random.uniform(16, 44)
            sheet.stroke(smooth([(x - 6, y - long / 2), (x, y), (x - 4, y + long / 2)], 12), 6, (76, 50, 40), 0.7, start=0.3, end=0.2)
        for way_ in ([(520, 120), (360, 90), (180, 120)], [(680, 60), (800, 40), (900, 70)]):
            sheet.stroke(smooth(way_, 40), 30, (96, 64, 50), start=1, end=0.3)
        for x in (0, 84)[:bowls]:
            for i in range(4):
                sheet.stroke([(536 + x, 330 + i * 22), (566 + x, 348 + i * 22), (600 + x, 330 + i * 22)], 9, (186, 128, 82), start=0.8, end=0.8)
            sheet.stroke(smooth([(568 + x, 350), (566 + x, 412), (570 + x, 446)], 24), 11, (232, 160, 70), start=0.6, end=1)
            things.bowl(sheet, 568 + x, 478, 0.36, rice=False, chopsticks=False), sheet.shape(things.ring(568 + x, 455, 31, 8), (250, 176, 70))
    draw(picture, trunk, lambda s, r: [needles(s, x, y, half, r) for x, y, half in ((420, 92, 46), (352, 84, 70), (270, 96, 62), (190, 114, 66), (300, 66, 54), (232, 84, 48), (770, 38, 54), (834, 46, 66), (880, 62, 56))], tufts(0, 470, 520, 110, 260, 32, (140, 128, 82)), tufts(740, 880, 540, 90, 90, 32, (140, 128, 82)))
    if is_he_there:
        person(picture, figure("herbs1", "捡松脂的老人"), 400, 610, 0.84, turned=True)
    person(picture, LEADER, 180, 634, 0.82)
    dim(picture, (250, 216, 194)), shine(picture, 568, 440, 70, (255, 200, 110), 0.2)


def only_a_bowl(picture):
    """And below it a piece of bark, on which he has drawn the way."""
    resin_of_the_old_pine(picture, is_he_there=False)

    def map_on_bark(sheet, _):
        bark = smooth([(516, 490), (560, 480), (620, 488), (630, 530), (618, 580), (566, 590), (520, 576), (512, 530), (516, 490)], 60)
        sheet.shape(bark, (206, 166, 116)), sheet.stroke(bark, 5, (84, 56, 42), start=1, end=1)
        for way_ in ([(532, 570), (548, 540), (580, 548), (588, 518), (612, 506)], [(580, 548), (606, 560), (616, 548)]):
            sheet.stroke(smooth(way_, 40), 5, (74, 44, 36), start=0.9, end=0.7)
        for x, y in ((548, 540), (588, 518), (612, 506)):
            sheet.shape(things.ring(x, y, 5, 4), (176, 56, 42))
    draw(picture, map_on_bark)


def tea_hut(picture, seed, light=DAY):
    """Straw above, the road beside it, and a kettle that never stops."""
    sky(picture, light, 330, seed), ridges(picture, light, 340, seed + 4, 3, 150)
    land(picture, 384, (180, 182, 126), (150, 150, 96), seed + 6, 12)
    draw(picture, way((700, 388, 6), (760, 420, 26), (840, 500, 80), (900, 640, 160)), willow(800, 410, 0.8))

    def hut(sheet, random):
        sheet.shape([(0, 430), (880, 430), (880, 640), (0, 640)], (184, 158, 120))
        for x in (70, 640):
            sheet.stroke([(x, 560), (x + 2, 320), (x, 90)], 23, (122, 84, 56), start=1, end=1), sheet.stroke([(x - 6, 560), (x - 4, 320), (x - 6, 90)], 5, (170, 124, 84), start=1, end=1)
        sheet.shape([(-10, 0), (760, 0), (700, 128), (-10, 138)], (206, 172, 110))
        for x in range(-10, 740, 13):
            sheet.stroke([(x * 0.96 + 20, 0), (x * 0.95 + 10, 70), (x * 0.93, random.uniform(126, 150))], 4, (146, 112, 64), 0.8, start=1, end=0.6)
        sheet.stroke([(60, 150), (350, 146), (650, 140)], 13, (122, 84, 56), start=1, end=1)
        sheet.shape([(120, 390), (250, 390), (258, 470), (112, 470)], (166, 122, 90)), sheet.shape(smooth([(160, 470), (160, 440), (185, 424), (210, 440), (210, 470), (160, 470)], 40), (255, 176, 90))
        houses.kettle(sheet, 186, 362, 1.25)
    draw(picture, hut), vapour(picture, 126, 336, 190, 16, strength=0.5)


def game_in_the_tea_hut(picture):
    """Forty years, one move. The tea has gone cold three times today."""
    tea_hut(picture, 1291)
    person(picture, figure("stand1", "jacket", "green", "youth"), 300, 500, 0.6)
    person(picture, figure("sleep1", "下棋的老人"), 470, 560, 0.94, turned=True)
    draw(picture, lambda s, r: s.shape([(330, 520), (650, 520), (684, 588), (296, 588)], WOOD), lambda s, r: s.shape([(300, 588), (680, 588), (676, 610), (304, 610)], (84, 56, 40)), lambda s, r: more_things.war_board(s, 476, 560, 0.4), lambda s, r: things.cup(s, 640, 560, 0.36))
    person(picture, LEADER, 776, 700, 0.92)
    dim(picture, (252, 238, 216))


def below_the_same_straw(picture):
    """It will stop soon, says everybody, and moves up a little."""
    tea_hut(picture, 1295, RAIN)
    dim(picture, (186, 194, 208))
    dry = picture.color.copy()
    rain(picture, 71), picture.lay(dry, step(78, 84, COLUMNS) * step(632, 626, COLUMNS) * step(600, 540, ROWS))
    draw(picture, drips)
    person(picture, figure("stand1", "jacket", "brown", "elder"), 250, 560, 0.76)
    person(picture, figure("bowl1", "dress", "rose", "woman"), 380, 556, 0.74)
    person(picture, figure("talk1", "robe", "green", "scholar"), 570, 566, 0.78, turned=True)
    person(picture, LEADER, 470, 690, 0.9)
    shine(picture, 160, 460, 150, FIRE, 0.3)


def drips(sheet, random):
    """From the straw, and each in its own time."""
    for x in range(10, 700, 30):
        y = 150 + random.uniform(0, 80)
        sheet.stroke([(x, y), (x, y + 10), (x - 1, y + 20)], 3, (232, 240, 246), 0.75, start=0.2, end=0.9)


def merchants_without_goods(picture):
    """They count every cart that goes past, and get it right."""
    tea_hut(picture, 1301)
    draw(picture, lambda s, r: wagon(s, 760, 470, 0.4))
    person(picture, figure("tea1", "robe", "violet", "innkeeper"), 540, 590, 0.84, turned=True), person(picture, figure("drink1", "robe", "brown", "porter"), 340, 594, 0.84)
    person(picture, LEADER, 140, 800, 0.96)
    dim(picture, (252, 238, 216))


def bells_below_the_eaves(picture):
    """It steps over whoever sits there, on tiptoe. One has seen nothing."""
    sky(picture, NIGHT, 330, 1281), ridges(picture, NIGHT, 350, 1285, 3, 150), land(picture, 392, (156, 160, 150), (126, 128, 122), 1287, 10)

    def yard(sheet, random):
        box(sheet, -10, 330, 900, 74, (176, 160, 140)), box(sheet, -10, 316, 900, 18, (70, 62, 64))
        for x in range(0, 880, 17):
            sheet.stroke([(x, 318), (x + 1, 325), (x, 333)], 3, (110, 102, 102), start=1, end=1)
    draw(picture, house("客舍", 700, 384, 0.5), yard, tufts(0, 880, 400, 14, 90, 20, (120, 132, 104)))

    def porch(sheet, random):
        box(sheet, 0, 520, 880, 120, (136, 98, 70)), box(sheet, 0, 520, 880, 9, (186, 142, 104))
        for y in (556, 596):
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 4, (88, 60, 46), start=1, end=1)
    draw(picture, porch)
    dim(picture, (136, 146, 180)), moon(picture, 300, 150, 38), shine(picture, 380, 430, 330, (190, 206, 255), 0.2)
    person(picture, beasts.donkey(), 372, 560, 1.05)
    person(picture, leader(sits=True), 620, 626, 0.98)

    def eaves(sheet, random):
        for x in (44, 836):
            box(sheet, x - 22, 0, 44, 640, (104, 48, 38)), box(sheet, x - 22, 0, 10, 640, (146, 78, 58))
        box(sheet, 0, 0, 880, 44, (58, 48, 50)), box(sheet, 0, 44, 880, 13, (112, 54, 42))
        for x in range(18, 880, 44):
            sheet.shape(things.ring(x, 50, 13, 11), (84, 72, 72))
        for x in (660, 704, 748):
            sheet.stroke([(x, 57), (x + 1, 80), (x, 104)], 3, (150, 120, 80), start=1, end=1), sheet.stroke(smooth([(x, 100), (x + 3, 130), (x, 164)], 20), 27, (226, 176, 74), start=0.8, end=0.4)
    draw(picture, eaves)
    dim(picture, (196, 200, 222))


def ears_on_the_window(picture, listeners=None):
    """The haunted room is cheaper. Something chews. `listeners` have come for it, and don't lie down."""
    room(picture, (150, 132, 118), 410, None)

    def window(sheet, _):
        sheet.shape([(250, 96), (760, 96), (760, 392), (250, 392)], (236, 232, 214))
        dark = (96, 92, 112)
        sheet.shape(smooth([(440, 392), (446, 320), (500, 276), (560, 250), (596, 206), (650, 204), (690, 246), (700, 292), (670, 306), (634, 288), (612, 320), (640, 392), (440, 392)], 110), dark)
        for way_ in ([(594, 214), (560, 150), (552, 106)], [(630, 206), (640, 146), (664, 104)]):
            sheet.stroke(smooth(way_, 30), 34, dark, start=0.9, end=0.3)
        sheet.stroke(smooth([(690, 284), (722, 300), (738, 290)], 16), 9, dark, start=1, end=0.6)
        for i in range(8):
            x = 250 + i * 510 / 7
            sheet.stroke([(x, 94), (x, 240), (x, 394)], 8, (82, 50, 40), start=1, end=1)
        for y in (96, 194, 293, 392):
            sheet.stroke([(246, y), (500, y), (764, y)], 8, (82, 50, 40), start=1, end=1)
        for x in (120, 160, 200):
            sheet.stroke([(x, 78), (x + 1, 100), (x, 124)], 3, (150, 120, 80), start=1, end=1), sheet.stroke(smooth([(x, 120), (x + 3, 150), (x, 182)], 20), 25, (226, 176, 74), start=0.8, end=0.4)

    def bed(sheet, _):
        sheet.shape([(40, 500), (700, 500), (760, 640), (0, 640)], (112, 72, 52)), sheet.shape(smooth([(70, 520), (130, 478), (230, 474), (262, 520), (70, 540), (70, 520)], 50), (232, 226, 208))
        sheet.shape(smooth([(180, 640), (200, 540), (320, 500), (520, 496), (640, 520), (720, 640), (180, 640)], 80), (96, 116, 146))
        for i in range(5):
            sheet.stroke(smooth([(240 + i * 96, 520), (230 + i * 100, 580), (216 + i * 108, 640)], 20), 4, (66, 82, 108), start=0.6, end=0.6)
        sheet.shape(things.ring(176, 496, 44, 42), (74, 108, 140)), sheet.shape(smooth([(146, 516), (150, 488), (184, 476), (214, 494), (212, 522), (180, 534), (146, 516)], 50), (232, 202, 172))
        for x in (166, 194):
            sheet.shape(things.ring(x, 504, 6, 7), (250, 248, 240)), sheet.shape(things.ring(x + 2, 503, 3, 4), (34, 30, 34))
        sheet.shape([(140, 522), (226, 520), (300, 560), (190, 610)], (96, 116, 146))
    draw(picture, window) if listeners else draw(picture, window, bed)
    if listeners:
        listeners(picture)
    dim(picture, (92, 104, 152)), shine(picture, 500, 230, 330, (190, 206, 255), 0.55)


def yard_wall(picture, light=NIGHT):
    sky(picture, light, 330, 1321), ridges(picture, light, 320, 1325, 3, 140)
    land(picture, 430, (176, 166, 144), (150, 138, 116), 1327, 8)

    def wall(sheet, random):
        box(sheet, -10, 270, 900, 170, (206, 196, 176)), box(sheet, -10, 416, 900, 26, (150, 142, 128)), box(sheet, -10, 250, 900, 26, (70, 66, 68))
        for x in range(0, 880, 17):
            sheet.stroke([(x, 252), (x + 1, 263), (x, 275)], 4, (108, 102, 100), start=1, end=1)
    draw(picture, wall, lambda s, r: pine(s, 40, 420, 1.3), house("客舍", 800, 470, 0.9))


def up_but_not_down(picture, day=False, below=None):
    """It is his first time. He had thought of everything but this."""
    yard_wall(picture, DAWN if day else NIGHT)
    if below:
        draw(picture, below)
    person(picture, figure("rest1", "下不来的贼"), 470, 286, 0.7)
    draw(picture, lambda s, r: [s.stroke(smooth([(x, 262), (x - 4, 300), (x - 2, 344)], 20), wide, color, start=1, end=0.9) for x in (440,) for wide, color in ((33, (44, 38, 40)), (25, (84, 78, 82)))], lambda s, r: s.shape(smooth([(422, 346), (450, 342), (456, 362), (412, 366), (422, 346)], 30), (58, 50, 48)))
    person(picture, leader("#5a6f84"), 300, 640, 0.88)
    if day:
        return dim(picture, (250, 230, 220))
    below_the_moon(picture), shine(picture, 470, 180, 150, (190, 206, 255), 0.3)


def below_the_moon(picture):
    dim(picture, (104, 118, 164)), moon(picture, 640, 96, 40), shine(picture, 800, 420, 110, LAMP, 0.6)


def he_has_told_all_of_it(picture):
    """The pot at home leaks. By then it is morning."""
    up_but_not_down(picture, day=True)


def have_you_eaten(picture):
    """She looks up, she looks down, and asks what one asks."""
    up_but_not_down(picture, day=True, below=open_gate), person(picture, figure("stand1", "dress", "violet", "grandmother"), 620, 500, 0.66)


def open_gate(sheet, _):
    box(sheet, 560, 288, 124, 156, (92, 56, 44)), box(sheet, 574, 300, 96, 144, (216, 184, 134)), box(sheet, 552, 280, 140, 15, (70, 66, 68))
    sheet.shape([(684, 300), (738, 316), (738, 462), (684, 444)], (150, 96, 66)), sheet.stroke([(684, 300), (738, 316), (738, 462), (684, 444), (684, 300)], 4, (62, 42, 36), start=1, end=1)


def somebody_holds_the_ladder(picture):
    """What for, asks the neighbour. To help a thief. Then one has to hold it."""
    def ladder(sheet, _):
        for x, lean in ((440, -30), (500, -30)):
            sheet.stroke([(x, 252), (x + lean / 2, 410), (x + lean, 566)], 17, (52, 40, 36), start=1, end=1), sheet.stroke([(x, 254), (x + lean / 2, 410), (x + lean, 564)], 10, (176, 130, 84), start=1, end=1)
        for i in range(8):
            x, y = 439 - i * 3.6, 280 + i * 36
            sheet.stroke([(x, y), (x + 30, y + 1), (x + 61, y)], 12, (52, 40, 36), start=1, end=1), sheet.stroke([(x, y), (x + 30, y + 1), (x + 61, y)], 7, (206, 160, 106), start=1, end=1)
    yard_wall(picture), draw(picture, ladder)
    person(picture, figure(Pose((-36, -236), (-58, -258), neck=(-6, -272)), "下不来的贼"), 452, 420, 0.66), person(picture, figure(Pose((-76, -220), (-96, -236), neck=(-8, -270)), "jacket", "pale", "innkeeper"), 590, 600, 0.8)
    person(picture, leader("#5a6f84"), 300, 640, 0.88), below_the_moon(picture)


def like_this(picture):
    """He has shown how it is done. The hens had no say in it."""
    yard_wall(picture)
    person(picture, figure("rest1", "下不来的贼"), 560, 286, 0.7)
    hat_and_hens = ((150, 560, 0.62, False), (470, 600, 0.7, True), (420, 500, 0.5, True))
    person(picture, leader("#5a6f84", hat=None, sits=True), 300, 590, 0.88)

    def coop(sheet, random):
        sheet.shape([(170, 530), (440, 530), (452, 620), (158, 620)], (168, 124, 80)), sheet.stroke([(170, 530), (440, 530), (452, 620), (158, 620), (170, 530)], 6, (62, 44, 36), start=1, end=1)
        for x in range(184, 440, 26):
            sheet.stroke([(x, 532), (x, 576), (x + (x - 305) * 0.05, 618)], 6, (104, 72, 48), start=1, end=1)
        for _ in range(70):
            x, y = random.uniform(130, 480), random.uniform(420, 560)
            sheet.stroke([(x - 10, y + random.uniform(-9, 9)), (x, y), (x + 10, y + random.uniform(-9, 9))], 4, (226, 194, 120), start=0.2, end=0.2)
        for _ in range(16):
            x, y = random.uniform(120, 500), random.uniform(330, 500)
            sheet.stroke(smooth([(x - 9, y + 7), (x, y - 3), (x + 11, y - 7)], 12), 9, (246, 240, 226), start=0.2, end=0.6)
    draw(picture, coop)
    for x, y, size, turned in hat_and_hens:
        person(picture, beasts.hen(), x, y, size, turned)
    below_the_moon(picture)


def without_a_sound(picture):
    """He has landed like a cat, and stands there thinking."""
    yard_wall(picture), person(picture, figure("stand1", "下不来的贼"), 560, 590, 0.82), person(picture, leader("#5a6f84"), 300, 640, 0.88), below_the_moon(picture)


def shadow_on_the_wall(picture):
    """You are slow, it is slow. You stop, and it has half a movement left."""
    yard_wall(picture)
    dark = (40, 42, 62)

    def child(sheet, _):
        sheet.shape(things.ring(470, 168, 25, 27), dark), sheet.shape(things.ring(476, 136, 9, 11), dark)
        sheet.shape(smooth([(446, 200), (492, 198), (510, 252), (430, 252), (446, 200)], 40), dark)
        for way_ in ([(454, 206), (420, 196), (392, 176)], [(488, 206), (516, 184), (520, 150)]):
            sheet.stroke(smooth(way_, 20), 15, dark, start=1, end=0.8)
        sheet.stroke([(396, 182), (340, 140), (286, 104)], 9, dark, start=1, end=0.6)
    draw(picture, child)
    person(picture, leader("#5a6f84", sword=False), 360, 616, 0.92)
    draw(picture, lambda s, r: s.stroke(smooth([(384, 388), (424, 392), (456, 372), (474, 348)], 24), 36, (34, 40, 56), start=0.8, end=0.9), lambda s, r: s.stroke(smooth([(384, 388), (424, 392), (456, 372), (473, 350)], 24), 29, (90, 111, 132), start=0.8, end=0.9),
         lambda s, r: s.shape(things.ring(476, 344, 13, 12), (224, 190, 160)), lambda s, r: s.stroke([(470, 352), (540, 276), (612, 196)], 11, (222, 228, 232), start=1, end=0.4),
         lambda s, r: s.stroke([(466, 330), (484, 342), (496, 358)], 9, (196, 150, 74), start=1, end=1))
    dim(picture, (104, 118, 164)), moon(picture, 500, 110, 62), draw(picture, child), shine(picture, 800, 420, 110, LAMP, 0.6)


def dice_below_the_bridge(picture, banker=True, sign=None):
    """The banker's sleeves are longer than his arms. Where a `sign` says what he does now, he has cut them off."""
    sky(picture, DAY, 330, 1331), ridges(picture, DAY, 330, 1335, 3, 130), water(picture, 380, (150, 180, 180))
    land(picture, 440, (176, 164, 132), (146, 132, 104), 1337, 10)

    def vault(sheet, random):
        rim = [(440 + 350 * np.cos(a), 470 + 380 * np.sin(a)) for a in np.linspace(np.pi, 2 * np.pi, 60)]
        sheet.shape([(-10, -10), (-10, 640), (90, 640), *rim, (790, 640), (890, 640), (890, -10)], (146, 140, 126))
        for i in range(33):
            a = np.pi + np.pi * i / 32
            sheet.stroke([(440 + r * np.cos(a), 470 + r * 1.086 * np.sin(a)) for r in (350, 376, 402)], 4, (96, 92, 84), start=1, end=1)
        for r in (350, 402):
            sheet.stroke([(440 + r * np.cos(a), 470 + r * 1.086 * np.sin(a)) for a in np.linspace(np.pi, 2 * np.pi, 60)], 7, (96, 92, 84), start=1, end=1)
    draw(picture, vault)
    if banker:
        person(picture, figure("talk1", "庄家"), 470, 546, 0.92)

    def stall(sheet, _):
        sheet.shape([(250, 450), (660, 450), (700, 520), (210, 520)], (150, 60, 46)), sheet.shape([(210, 520), (700, 520), (690, 600), (220, 600)], (112, 44, 36)), sheet.stroke([(210, 521), (455, 522), (700, 521)], 6, (206, 160, 84), start=1, end=1)
        sheet.shape(things.ring(430, 486, 92, 22), (232, 226, 208)), sheet.stroke(things.ring(430, 486, 92, 22), 5, (84, 62, 52), start=1, end=1)
        for x, y in ((452, 476), (488, 484)):
            sheet.shape([(x - 12, y - 16), (x + 12, y - 16), (x + 12, y + 8), (x - 12, y + 8)], (252, 248, 238)), sheet.stroke([(x - 12, y - 16), (x + 12, y - 16), (x + 12, y + 8), (x - 12, y + 8), (x - 12, y - 16)], 3, (90, 74, 66), start=1, end=1), sheet.shape(things.ring(x, y - 4, 4.4, 4.4), (190, 50, 40))
        for x, y in ((290, 492), (310, 500), (300, 482), (580, 490), (604, 498)):
            sheet.shape(things.ring(x, y, 13, 6), (206, 164, 86)), sheet.stroke(things.ring(x, y, 13, 6), 2.6, (110, 78, 44), start=1, end=1)
        if not banker:  # he has left a note
            sheet.shape([(540, 452), (640, 456), (650, 506), (532, 502)], (250, 242, 220)), sheet.stroke([(540, 452), (640, 456), (650, 506), (532, 502), (540, 452)], 3, (110, 84, 64), start=1, end=1)
            for x, letter in zip((556, 580, 604, 628), "一文一掷"):
                columns(sheet, letter, x, 480, 23)
            return
        if sign:
            sheet.shape([(344, 530), (584, 530), (580, 594), (348, 594)], (250, 242, 220)), sheet.stroke([(344, 530), (584, 530), (580, 594), (348, 594), (344, 530)], 3, (110, 84, 64), start=1, end=1)
            columns(sheet, sign, 542, 548, 25, apart=2.1)
            return
        sleeve = smooth([(436, 366), (410, 352), (384, 372), (356, 420), (338, 462), (352, 478), (392, 482), (410, 470), (424, 420), (438, 392), (436, 366)], 90)
        sheet.shape(sleeve, (233, 225, 208)), sheet.stroke(sleeve, 4, (50, 42, 56), start=1, end=1)  # wherever the hand is, it isn't at the end
        sheet.stroke(smooth([(406, 380), (384, 420), (372, 458)], 20), 4, (160, 150, 136), start=0.8, end=0.4)
        sheet.stroke(smooth([(339, 464), (372, 482), (408, 472)], 20), 13, (127, 150, 160), start=1, end=1)
        sheet.shape([(356, 480), (378, 478), (380, 500), (358, 502)], (252, 248, 238)), sheet.stroke([(356, 480), (378, 478), (380, 500), (358, 502), (356, 480)], 3, (90, 74, 66), start=1, end=1), sheet.shape(things.ring(368, 490, 4.4, 4.4), (190, 50, 40))
    draw(picture, stall)
    from_behind(picture, ((150, 690), (270, 704), (640 if banker else 706, 706), (760 if banker else 806, 690)), 0.72, (0,))
    dim(picture, (222, 214, 204)), shine(picture, 440, 470, 230, LAMP, 0.2)


def own_double(picture, words="掌门亲授剑法", pose="sword1", who=("假掌门",)):
    """He looks more like the master than the master."""
    sky(picture, DAY, 340, 1341), ridges(picture, DAY, 340, 1345, 3, 150)
    land(picture, 410, (206, 190, 156), (176, 156, 120), 1347, 8)
    draw(picture, house("柳溪杂货铺", 70, 450, 0.95), house("柳溪茶馆", 830, 450, 0.95), stage)

    def banner(sheet, random):
        sheet.shape([(226, 170), (282, 170), (282, 440), (226, 440)], (246, 236, 208)), sheet.stroke([(254, 150), (254, 160), (254, 172)], 4, (90, 60, 44), start=1, end=1)
        columns(sheet, words, 254, 200, 38)
    draw(picture, banner)
    person(picture, figure(pose, *who), 480, 490, 0.86)
    from_behind(picture, ((60, 712), (180, 700), (300, 712), (690, 706), (810, 712)), 0.6)
    person(picture, LEADER, 480, 690, 0.8)
    dim(picture, (255, 244, 226))


def seven_moves(picture):
    """They are yours, all seven, and the left shoulder is too high."""
    sky(picture, DAY, 330, 1351), ridges(picture, DAY, 330, 1355, 3, 150)
    land(picture, 400, (206, 190, 158), (178, 158, 124), 1357, 8)
    draw(picture, house("当铺街", 440, 424, 0.8), house("柳溪茶馆", 110, 470, 1.1), house("柳溪杂货铺", 800, 470, 1.1))
    from_behind(picture, ((100, 600), (770, 600)), 0.56, ())
    person(picture, figure("sword1", "卖艺的孩子"), 430, 580, 0.74)
    draw(picture, lambda s, r: things.bowl(s, 530, 600, 0.3, rice=False, chopsticks=False), lambda s, r: [s.shape(things.ring(x, y, 9, 4), (206, 164, 86)) for x, y in ((490, 610), (564, 616), (510, 622))])
    from_behind(picture, ((80, 700), (200, 724), (760, 716), (850, 690)), 0.66, (1,))
    person(picture, LEADER, 640, 730, 0.84)
    dim(picture, (255, 244, 226))


def thanked_by_mistake(picture):
    """He kneels in the middle of the street. You have never been to that place."""
    sky(picture, DAY, 330, 1361), ridges(picture, DAY, 330, 1365, 3, 150)
    land(picture, 400, (206, 190, 158), (178, 158, 124), 1367, 8)
    draw(picture, house("柳溪茶馆", 150, 480, 1.2), house("顺远镖局", 740, 470, 1.1))
    for x, y, pose, cut, hue, face in ((90, 540, "stand1", "dress", "rose", "woman"), (210, 530, "stand1", "jacket", "brown", "boatman"), (690, 536, "talk1", "robe", "green", "scholar"), (800, 546, "stand1", "dress", "green", "maid")):
        person(picture, figure(pose, cut, hue, face), x, y, 0.48, turned=x < 440)
    person(picture, LEADER, 380, 630, 0.92)
    person(picture, figure(Pose((-134, -92), (-120, -126), neck=(-14, -160), waist=(2, -74), sits=True), "富商"), 520, 620, 0.86)
    dim(picture, (255, 242, 224))


def half_a_couplet(picture):
    """A bamboo pole, and behind you thirty carts that want to go home."""
    sky(picture, DAY, 340, 1371), ridges(picture, DAY, 340, 1375, 3, 150)
    land(picture, 400, (204, 190, 156), (176, 158, 122), 1377, 8)
    draw(picture, way((440, 404, 60), (440, 470, 120), (440, 560, 220), (440, 660, 330)), house("柳溪茶馆", 130, 460, 1.25), house("柳溪杂货铺", 770, 460, 1.15))
    leaning = f'<clipPath id="railing"><path d="M-230-470H230V-170H-230Z"/></clipPath><g clip-path="url(#railing)">{figure(Pose((36, -186), (-78, -196), neck=(-16, -264)), "老先生")}</g>'
    person(picture, leaning, 116, 408, 0.46, turned=True)

    def pole(sheet, random):
        for x in (170, 730):
            sheet.stroke([(x, 560), (x + 2, 440), (x, 330)], 19, (122, 84, 56), start=1, end=1)
        sheet.stroke([(130, 380), (450, 372), (770, 380)], 17, (150, 166, 84), start=1, end=0.8)
        for x in range(170, 760, 76):
            sheet.stroke([(x, 368), (x + 2, 377), (x, 388)], 5, (96, 112, 56), start=1, end=1)
        sheet.shape([(396, 388), (470, 388), (470, 590), (396, 590)], (196, 46, 38))
        columns(sheet, "来者不善", 433, 416, 46, (250, 220, 140))
    draw(picture, pole)
    person(picture, LEADER, 300, 640, 0.86), draw(picture, lambda s, r: wagon(s, 690, 650, 0.86))
    dim(picture, (255, 244, 226))


def sword_for_sale(picture, price="八两"):
    """Eight liang. Whenever somebody asks, he holds it tighter."""
    sky(picture, EVENING, 340, 1381), ridges(picture, EVENING, 340, 1385, 3, 150)
    land(picture, 400, (206, 184, 150), (176, 150, 116), 1387, 8)
    draw(picture, house("柳溪杂货铺", 150, 470, 1.2), willow(800, 450, 1.3))
    sword_in_his_arms(picture)

    def tag(sheet, _):
        sheet.shape([(620, 520), (724, 514), (732, 600), (626, 606)], (244, 232, 200)), sheet.stroke([(676, 604), (678, 620), (677, 634)], 9, (122, 84, 56), start=1, end=1)
        columns(sheet, f"祖传/{price}", 702, 542, 40)
    draw(picture, tag)
    person(picture, LEADER, 260, 640, 0.92)
    dim(picture, (255, 228, 208))


def sword_in_his_arms(picture):
    person(picture, figure("stand1", "卖剑人"), 520, 590, 0.96)

    def held(sheet, random):
        sheet.stroke([(588, 300), (536, 420), (476, 556)], 27, (44, 36, 38), start=1, end=0.7), sheet.stroke([(582, 302), (530, 420), (471, 552)], 5, (112, 100, 104), start=1, end=0.7)
        sheet.stroke([(618, 230), (602, 266), (588, 298)], 19, (120, 56, 42), start=1, end=1), sheet.stroke([(566, 290), (588, 299), (612, 310)], 12, (206, 164, 86), start=0.9, end=0.9)
        sheet.stroke(smooth([(618, 232), (654, 250), (650, 300)], 20), 8, (184, 56, 42), start=0.9, end=0.2)
        for a, b, c in (((590, 420), (560, 440), (528, 428)), ((470, 424), (500, 460), (526, 452))):
            sheet.stroke(smooth([a, b, c], 20), 32, (40, 44, 52), start=1, end=0.9), sheet.stroke(smooth([a, b, c], 20), 25, (93, 114, 134), start=1, end=0.9), sheet.shape(things.ring(*c, 13, 12), (40, 36, 38)), sheet.shape(things.ring(*c, 10, 9), (232, 198, 168))
    draw(picture, held)


def sword_comes_by_itself(picture):
    """His father has come along to see that he stands straight."""
    sky(picture, EVENING, 340, 1391), ridges(picture, EVENING, 340, 1395, 3, 170)
    land(picture, 400, (178, 172, 118), (142, 136, 90), 1397, 14)
    draw(picture, way((640, 402, 8), (560, 450, 30), (430, 540, 90), (380, 660, 190)), willow(90, 450, 1.2), tufts(600, 880, 430, 190, 160, 26))
    sword_in_his_arms(picture), person(picture, figure("stick1", "jacket", "grey", "sickfather"), 716, 596, 0.88)
    person(picture, LEADER, 240, 650, 0.92)
    dim(picture, (255, 228, 208))


def pail(sheet, x, y, is_full=True):
    """Of wood. Of half a pail one sees more wood than water."""
    sheet.shape(np.concatenate([things.ring(x, y, 36, 10, 0.5, 1.0), [(x + 36, y), (x + 28, y + 50), (x - 28, y + 50)]]), (156, 108, 70))
    sheet.shape(things.ring(x, y, 36, 10), (160, 200, 214) if is_full else (104, 70, 48))
    if not is_full:
        sheet.shape(things.ring(x, y + 4, 27, 5), (150, 190, 204))
    sheet.stroke(smooth([(x - 36, y), (x, y - 44), (x + 36, y)], 24), 4, (96, 66, 46), start=1, end=1)


AT_THE_WELL = Pose((78, -112), (-44, -92), neck=(4, -160), waist=(2, -74), sits=True)


def chaff_in_the_water(picture, who=(AT_THE_WELL, "井边的婆婆"), where=(206, 532, 0.8)):
    """One has to blow, drink, and blow again. That is what it's for."""
    sky(picture, DAY, 340, 1391), disc(picture, 690, 110, 40, (255, 248, 214)), ridges(picture, DAY, 340, 1395, 3, 140)
    land(picture, 392, (200, 186, 128), (172, 156, 104), 1397, 14)
    draw(picture, house("灶房", 150, 440, 0.9), willow(800, 440, 1.3), way((470, 396, 6), (520, 440, 24), (600, 520, 76), (640, 660, 190), color=(222, 196, 150)))

    def well(sheet, random):
        sheet.shape(np.concatenate([things.ring(300, 510, 150, 36, 0.5, 1.0), [(450, 510), (440, 598)], things.ring(300, 598, 140, 30, 0, 0.5), [(160, 598)]]), (168, 160, 146))
        for row in range(3):
            for i in range(8):
                sheet.stroke([(170 + i * 34 + (row % 2) * 16, 540 + row * 24), (184 + i * 34 + (row % 2) * 16, 544 + row * 24), (198 + i * 34 + (row % 2) * 16, 542 + row * 24)], 2.6, (112, 104, 92), 0.7, start=1, end=1)
        sheet.shape(things.ring(300, 510, 150, 36), (206, 198, 182)), sheet.shape(things.ring(300, 512, 112, 24), (44, 56, 66))
        for x, y in ((486, 560), (560, 580)):
            pail(sheet, x, y)
    draw(picture, well)
    person(picture, figure(*who), *where)

    def gourd(sheet, random):
        sheet.stroke([(266, 448), (310, 442), (344, 436)], 15, (96, 66, 40), start=1, end=1), sheet.stroke([(268, 448), (310, 442), (344, 436)], 9, (186, 140, 80), start=1, end=1)
        ladle = smooth([(338, 426), (346, 462), (384, 474), (418, 458), (424, 424), (338, 426)], 40)
        sheet.shape(ladle, (196, 150, 86)), sheet.stroke(ladle, 4, (96, 66, 40), start=1, end=1), sheet.shape(things.ring(381, 426, 42, 11), (176, 214, 224)), sheet.stroke(things.ring(381, 426, 42, 11), 3, (96, 66, 40), start=1, end=1)
        for _ in range(22):
            sheet.shape(things.ring(381 + random.uniform(-34, 34), 426 + random.uniform(-7, 7), 4, 2.2), (240, 208, 130))
    draw(picture, gourd)
    person(picture, LEADER, 690, 632, 0.86)
    dim(picture, (255, 246, 216))


def sandal_before_the_den(picture):
    """The hunter says wolf. The wolf wears straw."""
    sky(picture, EVENING, 380, 1401), ridges(picture, EVENING, 380, 1405, 3, 160)
    crags(picture, EVENING, [(560, 640, 260, 40), (820, 600, 170, 50), (300, 420, 130, 60)], 560, 1407, 1.0)
    land(picture, 470, (150, 134, 100), (116, 100, 76), 1409, 20)

    def den(sheet, random):
        sheet.shape(smooth([(440, 510), (436, 440), (480, 384), (560, 366), (640, 392), (680, 450), (676, 510), (440, 510)], 90), (38, 32, 40))
        for x in (530, 566):
            sheet.shape(things.ring(x, 446, 8, 6), (250, 216, 120)), sheet.shape(things.ring(x, 446, 2.6, 5), (40, 34, 30))
        for points in ([(300, 560), (322, 516), (366, 496), (398, 512), (388, 550), (346, 578), (312, 580), (300, 560)], [(268, 612), (278, 586), (304, 584), (318, 598), (300, 624), (276, 628), (268, 612)]):
            sheet.shape(smooth(points, 60), (74, 56, 46))
        for i in range(5):
            sheet.stroke([(318 + i * 14, 560 - i * 9), (330 + i * 14, 566 - i * 10), (344 + i * 12, 568 - i * 12)], 4, (134, 112, 84), 0.9, start=0.7, end=0.7)
        for x, y in ((250, 606), (440, 560), (480, 590)):
            sheet.shape(smooth([(x - 24, y), (x - 13, y - 17), (x + 9, y - 16), (x + 22, y), (x - 24, y)], 24), (240, 236, 224))
    draw(picture, den, tufts(0, 300, 500, 120, 200, 34, (140, 126, 80)), tufts(700, 880, 500, 120, 150, 34, (140, 126, 80)))
    person(picture, LEADER, 190, 630, 0.86)
    dim(picture, (236, 204, 194))


def sheep(sheet, x, y, size, turn):
    for dx in (-26, -12, 14, 28):
        sheet.stroke([(x + dx * size, y - 10 * size), (x + dx * size, y), (x + dx * size, y + 12 * size)], 7 * size, (52, 44, 42), start=1, end=1)
    wool = smooth([(x + 46 * size * np.cos(a) * (1 + 0.08 * np.sin(9 * a)), y - 34 * size + 28 * size * np.sin(a) * (1 + 0.08 * np.cos(9 * a))) for a in np.linspace(0, 2 * np.pi, 28)], 90)
    sheet.shape(wool, (238, 234, 222)), sheet.stroke(wool, 4 * size, (70, 60, 56), start=1, end=1)
    sheet.shape(things.ring(x + 50 * size * turn, y - 46 * size, 16 * size, 19 * size), (74, 62, 58)), sheet.shape(things.ring(x + 54 * size * turn, y - 50 * size, 3, 3), (250, 246, 236))


FLOCK = (150, 500, 0.8, 1), (270, 520, 0.9, -1), (390, 500, 0.8, 1), (200, 586, 1.1, 1), (350, 596, 1.1, -1)


def sheepfold(picture, light, flock):
    sky(picture, light, 400, 1601), ridges(picture, light, 410, 1605, 3, 130)
    land(picture, 430, (150, 152, 108), (112, 116, 82), 1607, 14)
    draw(picture, tufts(0, 880, 440, 50, 160, 18, (126, 136, 88)), lambda s, _: [sheep(s, *place) for place in flock])


def fence(sheet, _):
    for y in (560, 600):
        sheet.stroke([(20, y), (250, y + 3), (486, y)], 9, (134, 96, 66), start=1, end=1)
    for x in range(30, 490, 65):
        sheet.stroke([(x, 520), (x + 1, 570), (x, 628)], 13, (112, 78, 54), start=1, end=1)


def wolf_on_two_legs(picture, flock=FLOCK, brings=None):
    """He walks upright, and his sandals are new."""
    sheepfold(picture, NIGHT, flock), draw(picture, fence)

    def pelt(sheet, _):
        fur, line = (122, 118, 118), (44, 40, 44)
        hood = smooth([(560, 402), (556, 340), (566, 306), (600, 290), (636, 302), (654, 340), (672, 420), (682, 520), (640, 540), (646, 430), (632, 352), (600, 336), (574, 350), (560, 402)], 120)
        sheet.shape(hood, fur), sheet.stroke(hood, 5, line, start=1, end=1)
        for x in (572, 630):
            ear = [(x - 15, 316), (x - 2, 262), (x + 17, 308)]
            sheet.shape(ear, fur), sheet.stroke([ear[0], ear[1], ear[2]], 5, line, start=1, end=1)
        for x in (588, 612):
            sheet.shape(things.ring(x, 318, 4, 3), (250, 220, 130))
    person(picture, figure("stand1", "卖艺的孩子"), 604, 618, 0.86)
    draw(picture, pelt, *([brings] if brings else []))
    dim(picture, (104, 114, 156)), moon(picture, 740, 100, 34)


def broken_axle(picture):
    """Thirty li away somebody waits for this packet."""
    sky(picture, DAY, 360, 1411), ridges(picture, DAY, 360, 1415, 3, 150)
    land(picture, 400, (178, 180, 122), (146, 148, 90), 1417, 16)
    draw(picture, way((250, 404, 6), (310, 450, 26), (420, 520, 70), (500, 660, 190)), way((690, 404, 6), (630, 450, 22), (500, 520, 60), (500, 560, 80)), tufts(0, 240, 490, 140, 200, 34), tufts(720, 880, 480, 150, 130, 34))

    def tilted(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(590, 560)
        sheet.canvas.rotate(0.2)
        wagon(sheet, 0, 0, 0.92)
        sheet.canvas.restore()
        sheet.stroke([(410, 606), (452, 596), (498, 602)], 13, (120, 78, 52), start=1, end=0.5), sheet.stroke([(516, 610), (540, 600), (566, 604)], 13, (120, 78, 52), start=0.5, end=1)
        for x, y in ((470, 622), (700, 618), (740, 606)):
            sheet.shape([(x - 19, y - 13), (x + 17, y - 15), (x + 20, y + 9), (x - 17, y + 11)], (244, 234, 208)), sheet.stroke([(x - 18, y - 2), (x, y - 3), (x + 18, y - 4)], 3, (190, 60, 46), start=1, end=1)
    draw(picture, tilted)
    person(picture, figure("sleep1", "药庄伙计"), 330, 600, 0.76)
    person(picture, LEADER, 170, 632, 0.84)
    dim(picture, (255, 242, 222))


def two_opinions(picture):
    """Cold, says the one. Hot, says the other. The patient does both."""
    room(picture, (186, 160, 130), 420, (440, 190, 170, 80))
    person(picture, figure("talk1", "说热的大夫"), 640, 540, 0.98), person(picture, figure("talk1", "说寒的大夫"), 226, 540, 0.98, turned=True)

    def bed(sheet, _):
        sheet.shape([(150, 440), (730, 440), (790, 590), (90, 590)], (214, 190, 146)), sheet.shape([(90, 590), (790, 590), (790, 626), (90, 626)], (112, 66, 48)), sheet.stroke([(90, 590), (440, 591), (790, 590)], 6, (66, 40, 32), start=1, end=1)
        sheet.shape(smooth([(170, 530), (190, 470), (290, 464), (316, 520), (290, 556), (180, 560), (170, 530)], 50), (238, 232, 214))

    def covered(sheet, _):
        blanket = smooth([(300, 520), (330, 474), (440, 452), (590, 456), (716, 480), (752, 560), (738, 592), (296, 592), (300, 520)], 90)
        sheet.shape(blanket, (150, 70, 60)), sheet.stroke(blanket, 5, (70, 38, 36), start=1, end=1)
        for i in range(6):
            sheet.stroke(smooth([(390 + i * 60, 468), (384 + i * 62, 520), (372 + i * 66, 588)], 20), 4, (108, 46, 42), start=0.7, end=0.7)
        things.cup(sheet, 70, 560, 0.42), things.cup(sheet, 820, 560, 0.42)
    draw(picture, bed)
    person(picture, f'<g transform="translate(150 -40) rotate(-90)">{figure("stand1", "jacket", "brown", "youth")}</g>', 380, 560, 1.0)
    draw(picture, covered), vapour(picture, 70, 520, 130, 15)
    dim(picture, (238, 212, 190)), shine(picture, 440, 220, 280, LAMP, 0.3)


def town_stage_at_night(picture, play=None):
    """Whether anybody plays there or not, somebody stops to look."""
    sky(picture, NIGHT, 340, 1421), ridges(picture, NIGHT, 330, 1425, 3, 130)
    land(picture, 410, (206, 186, 152), (176, 152, 118), 1427, 8)
    draw(picture, house("柳溪茶馆", 60, 450, 0.95), house("柳溪杂货铺", 830, 450, 0.95), stage)

    def throne(sheet, _):
        sheet.shape([(420, 250), (560, 250), (572, 470), (408, 470)], (196, 146, 62)), sheet.shape([(436, 268), (544, 268), (552, 440), (428, 440)], (156, 42, 36)), sheet.stroke(smooth([(410, 250), (440, 214), (490, 228), (540, 214), (570, 250)], 40), 13, (226, 180, 88), start=0.7, end=0.7)
    if play:
        draw(picture, throne), play(picture)
    from_behind(picture, ((60, 712), (180, 700), (300, 712), (590, 706), (700, 712), (810, 704)), 0.6)
    dim(picture, (128, 124, 166)), shine(picture, 440, 330, 300, LAMP, 0.95)
    for x in (250, 630):
        shine(picture, x, 170, 90, LAMP, 0.7)


def emperor_needed(picture):
    """The play begins in the time of one stick of incense, and the beard is looking for a face."""
    def players(picture):
        person(picture, figure("talk1", "班主"), 640, 490, 0.74)
        person(picture, figure("sleep1", "robe", "blue", "elder"), 300, 490, 0.74, turned=True)
        draw(picture, lambda s, r: [s.stroke(smooth([(560 + dx, 330), (556 + dx * 0.8, 368), (560 + dx * 0.5, 404 - abs(dx))], 20), 7, (40, 36, 40), start=0.9, end=0.3) for dx in range(-16, 17, 5)])
    town_stage_at_night(picture, players)


def pears_of_the_hill_god(picture, bitten=True):
    """Take one, leave one coin. In the box lies one coin, and in one pear there are two teeth."""
    room(picture, (146, 126, 106), 300, None)

    def altar(sheet, random):
        sheet.shape(smooth([(330, 300), (340, 180), (380, 120), (440, 90), (500, 120), (540, 180), (550, 300), (330, 300)], 80), (84, 66, 60)), sheet.shape(smooth([(376, 300), (384, 230), (408, 206), (472, 206), (496, 230), (504, 300), (376, 300)], 60), (156, 70, 52)), sheet.shape(things.ring(440, 170, 38, 42), (214, 176, 136)), sheet.shape(smooth([(400, 160), (404, 126), (440, 112), (476, 126), (480, 160), (440, 146), (400, 160)], 40), (60, 46, 46))
        for x in (426, 454):
            sheet.stroke([(x - 7, 172), (x, 175), (x + 7, 172)], 4, (60, 44, 42), start=1, end=1)
        sheet.stroke(smooth([(428, 192), (440, 197), (452, 192)], 12), 4, (140, 60, 50), start=1, end=1)
        sheet.shape([(60, 330), (820, 330), (870, 420), (10, 420)], (150, 62, 46)), sheet.shape([(10, 420), (870, 420), (870, 640), (10, 640)], (112, 44, 36)), sheet.stroke([(10, 421), (440, 422), (870, 421)], 7, (206, 160, 84), start=1, end=1)
        sheet.shape(things.ring(400, 404, 180, 25), (226, 222, 206)), sheet.stroke(things.ring(400, 404, 180, 25), 5, (84, 76, 72), start=1, end=1)
        for i, x in enumerate((300, 400, 500)):
            pear = smooth([(x, 300), (x + 25, 318), (x + 32, 350), (x + 56, 376), (x + 44, 408), (x, 418), (x - 44, 408), (x - 56, 376), (x - 32, 350), (x - 25, 318), (x, 300)], 80)
            sheet.shape(pear, (216, 196, 96)), sheet.stroke(pear, 5, (90, 74, 40), start=1, end=1), sheet.stroke(smooth([(x, 304), (x + 4, 284), (x + 16, 272)], 14), 7, (96, 66, 46), start=1, end=0.8), sheet.stroke(smooth([(x - 36, 384), (x - 26, 358), (x - 12, 338)], 16), 8, (246, 236, 170), start=0.3, end=0.2)
            if i == 1 and bitten:
                for dx, dy in ((20, 372), (36, 378)):
                    sheet.shape(things.ring(x + dx, dy, 11, 13), (250, 244, 216)), sheet.stroke(things.ring(x + dx, dy, 11, 13), 3, (150, 124, 70), start=1, end=1)
        sheet.shape([(640, 350), (780, 350), (790, 440), (632, 440)], (142, 94, 62)), sheet.shape([(640, 350), (780, 350), (764, 330), (656, 330)], (176, 124, 84)), sheet.stroke([(690, 340), (712, 340), (734, 340)], 8, (50, 36, 32), start=1, end=1)
        sheet.shape(things.ring(700, 462, 21, 9), (206, 164, 86)), sheet.stroke(things.ring(700, 462, 21, 9), 3, (110, 78, 44), start=1, end=1), sheet.shape(things.ring(700, 462, 6, 3), (90, 60, 40))
        sheet.shape([(70, 250), (200, 246), (206, 410), (76, 414)], (240, 226, 190)), sheet.stroke([(70, 250), (200, 246), (206, 410), (76, 414), (70, 250)], 5, (104, 70, 50), start=1, end=1), columns(sheet, "拿一个/放一文", 166, 280, 44)
    draw(picture, altar)
    dim(picture, (206, 184, 176)), beam_of_light(picture, (560, 0), (400, 500), 230, strength=0.12), shine(picture, 400, 350, 200, LAMP, 0.3)


PLACES = {"三个梨": pears_of_the_hill_god, "断眉": blade_on_the_bridge, "长刀": longer_blade, "槐树": blade_in_the_locust, "下不来": up_but_not_down, "下不来·天亮": he_has_told_all_of_it, "下不来·老太太": have_you_eaten, "下不来·梯子": somebody_holds_the_ladder, "下不来·鸡窝": like_this, "下不来·落地": without_a_sound, "落水": man_in_the_water, "跳板": toll_on_the_plank, "补网": mending_the_net, "修桥": masons_in_the_river, "桥墩": pier_stands, "躲雨": below_the_same_straw, "空棋盘": board_in_the_wood,
          "对弈": game_with_the_sweeper, "石桌·放剑": sword_put_down, "松脂": resin_of_the_old_pine, "松脂碗": only_a_bowl, "残局": game_in_the_tea_hut, "眼线": merchants_without_goods, "东屋": ears_on_the_window, "屋檐下": bells_below_the_eaves, "墙头": shadow_on_the_wall, "骰子": dice_below_the_bridge, "骰子·没有庄家": lambda picture: dice_below_the_bridge(picture, banker=False),
          "假掌门": own_double, "卖艺": seven_moves, "恩人": thanked_by_mistake, "对联": half_a_couplet, "卖剑": sword_for_sale, "七两": lambda picture: sword_for_sale(picture, "七两"), "送剑": sword_comes_by_itself, "井边": chaff_in_the_water, "狼窝": sandal_before_the_den, "羊圈": wolf_on_two_legs, "断轴": broken_axle, "病榻": two_opinions,
          "戏台": emperor_needed}
