"""Scenes whose words count heads, swords and bowls: here are as many as they tell of."""
import numpy as np

import beasts
import belongings
import company
import houses
import things
from before_dawn import lying
from bodies import Pose, bar
from by_lamplight import big_bowl, full_table, names_in_the_cave, tabletop
from gate import box, pine, roof
from good_works import bath_house
from in_the_valley import child, empty_wagon, wagon
from ink import Picture, smooth
from late_in_the_year import HOLDS_OUT, cage
from leader import leader
from letters import columns
from moments import (COLUMNS, DAWN, DAY, FIRE, HEIGHT, LAMP, RAIN, ROWS, WIDTH, beam_of_light, dim, disc, draw, figure, house, land, mist, moon, person, ridges, room, shine, skiff, sky, table, tufts, vapour, water,
                     way, willow)
from on_stage import PULLS
from on_the_road import by_the_fire, landing, market_street, open_road
from up_the_tower import first_storey, three_and_twenty
from wayside import from_behind, resin_of_the_old_pine, yard_wall

LEADER = leader()


# --- In the tea house ---

def one_beat_is_missing(picture):
    """It is loud at every table but the nearest."""
    room(picture, (204, 176, 140), 372, (440, 196, 214, 92))
    draw(picture, lambda s, r: s.shape([(286, 392), (594, 392), (620, 430), (260, 430)], (166, 116, 78)), lambda s, r: s.shape([(260, 430), (620, 430), (620, 452), (260, 452)], (112, 72, 50)))
    person(picture, figure("zither1", "陆九音"), 440, 424, 0.84)
    guests = (("drink1", "jacket", "brown", "porter", 70, 470, False), ("talk1", "robe", "green", "elder", 168, 470, True), ("talk1", "robe", "violet", "innkeeper", 704, 470, False), ("bowl1", "jacket", "red", "boatman", 806, 470, True))
    for pose, cut, hue, face, x, y, turned in guests:
        person(picture, figure(pose, cut, hue, face), x, y, 0.66, turned)
    for left, right in ((-30, 236), (638, 910)):
        draw(picture, lambda s, r: table(s, left, right, 424, (156, 104, 68), 40), lambda s, r: s.shape([(left + 8, 480), (right - 8, 480), (right - 20, 520), (left + 20, 520)], (104, 66, 46)),
             lambda s, r: [things.cup(s, (left + right) / 2 + dx, 452, 0.36) for dx in (-56, 0, 58)])
    person(picture, figure("talk1", "jacket", "blue", "youth"), 276, 566, 0.72)
    draw(picture, lambda s, r: houses.kettle(s, 214, 436, 0.66))
    from_behind(picture, ((64, 712), (184, 724), (420, 730), (560, 722), (690, 730), (820, 712)), 0.7, (3,))
    dim(picture, (246, 222, 198)), shine(picture, 440, 220, 300, LAMP, 0.3)


# --- On the boat ---

def leans_on_it(hue, face, cut="jacket"):
    """Whoever can fence pays more. So it is a stick."""
    def sword(d):
        bar(d, (-6, -128), (-8, 2), 13, "#4a3a34"), bar(d, (-6, -156), (-6, -126), 9, "#2f2a2a"), bar(d, (-20, -126), (8, -126), 8, "#c9a452")
    return figure(Pose((4, -138), (-16, -134), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), held=sword), cut, hue, face)


def seven_with_a_stick(picture):
    """They all nod."""
    sky(picture, DAY, 320, 2801), ridges(picture, DAY, 330, 2805, 4, 140), water(picture, 372, (140, 174, 182), 0.4)

    def below_the_mats(sheet, random):
        rim = [(440 + 330 * np.cos(a), 452 + 330 * np.sin(a)) for a in np.linspace(np.pi, 2 * np.pi, 60)]
        sheet.shape([(-10, -10), (-10, 640), (110, 640), *rim, (770, 640), (890, 640), (890, -10)], (190, 160, 106))
        for r in range(346, 720, 22):
            sheet.stroke([(440 + r * np.cos(a), 452 + r * np.sin(a)) for a in np.linspace(np.pi, 2 * np.pi, 60)], 4, (138, 108, 66), 0.8, start=1, end=1)
        for a in np.linspace(np.pi, 2 * np.pi, 25):
            sheet.stroke([(440 + r * np.cos(a), 452 + r * np.sin(a)) for r in (334, 520, 760)], 5, (150, 118, 72), 0.8, start=1, end=1)
        sheet.stroke(rim, 17, (112, 78, 52), start=1, end=1)
        sheet.shape([(110, 440), (770, 440), (890, 640), (-10, 640)], (150, 112, 74))
        for i in range(-6, 7):
            sheet.stroke([(440 + i * 52, 440), (440 + i * 62, 540), (440 + i * 76, 640)], 3, (96, 66, 46), 0.8, start=1, end=1)
        sheet.stroke([(106, 440), (440, 441), (774, 440)], 13, (112, 78, 54), start=1, end=1)
    draw(picture, below_the_mats)
    seats = ((440, 448, 0.6, "grey", "elder"), (290, 486, 0.68, "brown", "porter"), (590, 486, 0.68, "green", "innkeeper"), (184, 530, 0.8, "violet", "swordsman"), (700, 530, 0.8, "blue", "boatman"), (100, 602, 0.94, "red", "bully"), (784, 602, 0.94, "straw", "greybeard"))
    for x, y, size, hue, face in seats:
        person(picture, leans_on_it(hue, face), x, y, size, turned=x < 400)
    draw(picture, lambda s, r: [s.stroke([(534, 540), (538, 590), (542, 640)], width, color, start=1, end=1) for width, color in ((20, (40, 34, 34)), (13, (90, 69, 52)))], lambda s, r: s.stroke([(512, 542), (534, 540), (556, 542)], 10, (201, 164, 82), start=1, end=1))
    person(picture, leader(sword=False), 440, 800, 0.94)
    dim(picture, (244, 230, 210)), shine(picture, 440, 330, 260, LAMP, 0.2)


# --- Bowls ---

def each_has_half_a_goose(picture):
    """Side by side they make a whole one. It flies a little crooked."""
    tabletop(picture, 70, (192, 180, 160))

    def from_above(sheet, _):
        for x, y in ((296, 366), (584, 352)):
            sheet.shape(things.ring(x + 14, y + 24, 148, 138), (96, 82, 70), 0.4)
            for radius, color in ((144, (66, 56, 52)), (139, (238, 230, 210)), (122, (206, 196, 176)), (116, (228, 219, 198)), (84, (196, 186, 166)), (80, (236, 228, 208))):
                sheet.shape(things.ring(x, y, radius, radius * 0.95), color)
        ink = (72, 88, 112)
        left = [(228, 390), (262, 376), (300, 362), (340, 350), (400, 342), (408, 376), (336, 386), (292, 396), (228, 390)]
        right = [(474, 354), (540, 346), (574, 338), (606, 322), (630, 304), (642, 292), (654, 298), (644, 316), (622, 340), (590, 364), (552, 378), (476, 386), (474, 354)]
        for half, wing in ((left, [(346, 356), (318, 318), (276, 290), (230, 282), (262, 308), (284, 340), (306, 368)]), (right, [(556, 368), (560, 398), (584, 424), (620, 432), (600, 404), (594, 376), (590, 358)])):
            sheet.shape(smooth(half, 70), ink), sheet.shape(smooth([*wing, wing[0]], 70), ink)
        for tip, root in (((248, 292), (318, 350)), ((272, 292), (330, 346)), ((606, 420), (572, 372)), ((592, 412), (580, 368))):
            sheet.stroke([tip, ((tip[0] + root[0]) / 2 + 5, (tip[1] + root[1]) / 2 - 4), root], 3, (214, 206, 190), 0.8, start=0.6, end=0.2)
        sheet.stroke([(650, 296), (661, 292), (672, 290)], 8, (190, 104, 60), start=1, end=0.2), sheet.shape(things.ring(643, 300, 2.6, 2.6), (240, 234, 220))
    draw(picture, from_above, lambda s, r: things.leaves(s, r, [(r.uniform(40, 840), r.uniform(500, 610)) for _ in range(12)]))
    dim(picture, (250, 232, 212)), beam_of_light(picture, (660, 20), (400, 640), 330, strength=0.26)


def resin_for_two(picture):
    resin_of_the_old_pine(picture, bowls=2)


# --- On the road ---

def hat_over_his_face(picture):
    """He has walked here for nine years. There is a river."""
    sky(picture, DAY, 330, 2821), disc(picture, 180, 120, 38, (255, 250, 222)), ridges(picture, DAY, 340, 2825, 4, 150), water(picture, 372, (140, 174, 182), 0.4)
    land(picture, 452, (176, 180, 122), (138, 146, 86), 2827, 26)
    draw(picture, willow(80, 500, 1.3), way((880, 470, 12), (700, 500, 30), (420, 560, 60), (150, 680, 130)), tufts(0, 880, 460, 40, 200, 34), tufts(560, 880, 560, 80, 200, 34))

    def milestone(sheet, random):
        front = smooth([(436, 606), (434, 500), (452, 470), (600, 470), (616, 500), (620, 606)], 60)
        sheet.shape(things.ring(536, 606, 130, 17), (88, 92, 60), 0.45), sheet.shape(front, (182, 176, 162)), sheet.stroke([*front, front[0]], 6, (62, 54, 50), start=1, end=1)
        columns(sheet, "望鹤岭", 528, 500, 27, (160, 48, 36))
    draw(picture, milestone, tufts(420, 640, 604, 12, 60, 26))
    person(picture, figure("sleep1", "jacket", "blue", "youth"), 528, 478, 0.84)
    person(picture, f'<g transform="rotate(-7 0 -30)">{belongings.hat()}</g>', 522, 326, 1.4)
    draw(picture, lambda s, r: (s.shape([(604, 410), (672, 404), (680, 464), (610, 470)], (160, 112, 72)), s.stroke([(604, 410), (672, 404), (680, 464), (610, 470), (604, 410)], 4, (56, 42, 36), start=1, end=1), s.stroke(smooth([(604, 412), (566, 380), (540, 350)], 20), 7, (112, 76, 50), start=1, end=1),
                                s.shape([(622, 396), (654, 393), (656, 410), (624, 413)], (248, 240, 216)), s.stroke([(622, 413), (622, 396), (654, 393), (656, 410)], 3, (56, 42, 36), start=1, end=1)))
    person(picture, LEADER, 250, 640, 0.84)
    dim(picture, (255, 244, 224))


# --- In the valley ---

def after_you(picture):
    """The water is hot, and everybody is so polite."""
    bath_house(picture, bathers=())
    for pose, face, x, y, size, turned in (("talk1", "scholar", 150, 404, 0.62, True), ("stand1", "porter", 300, 388, 0.6, True), ("talk1", "elder", 440, 384, 0.6, False), ("talk1", "boatman", 584, 388, 0.6, False), ("stand1", "sickfather", 730, 404, 0.62, False)):
        person(picture, figure(pose, "robe", "hemp", face), x, y, size, turned)
    person(picture, leader(sword=False), 90, 690, 0.84)


def ox_at_the_window(picture, are_they_there=True):
    """He looks after it, and it listens."""
    def outside(picture):
        view = Picture(HEIGHT, WIDTH)
        view.season = picture.season
        sky(view, DAY, 240, 2831), ridges(view, DAY, 230, 2835, 3, 90), land(view, 236, (176, 180, 122), (138, 146, 86), 2837, 8)
        if are_they_there:
            person(view, beasts.ox_that_stands(), 716, 352, 0.78), person(view, child("green"), 628, 360, 0.62)
        seen = ((np.abs(COLUMNS - 690) < 118) & (np.abs(ROWS - 172) < 92)).astype(float)
        picture.lay(view.color, seen)
        draw(picture, lambda s, r: s.stroke([(572, 80), (572, 264), (808, 264), (808, 80), (572, 80)], 11, (92, 52, 38), start=1, end=1))
    three_and_twenty(picture, outside)


def street_of_doors(picture, are_lent=False):
    sky(picture, DAY, 330, 2841), ridges(picture, DAY, 250, 2845, 3, 130)
    land(picture, 440, (206, 192, 160), (172, 156, 124), 2847, 8)

    def front(sheet, random):
        for i, x in enumerate((150, 440, 730)):
            box(sheet, x - 142, 234, 284, 246, ((224, 210, 182), (214, 196, 166), (226, 214, 190))[i]), box(sheet, x - 142, 446, 284, 36, (164, 156, 142))
            for side in (-1, 1):
                box(sheet, x + side * 136 - 9, 234, 18, 248, (126, 62, 46))
            box(sheet, x - 82, 268, 164, 214, (96, 54, 42)), box(sheet, x - 70, 280, 140, 202, (58, 44, 44))
            roof(sheet, x, 242, 152, 84, 20, 22)
        for x in (294, 586):
            sheet.stroke([(x, 258), (x + 1, 270), (x, 282)], 3, (60, 44, 38), start=1, end=1), sheet.shape(things.ring(x, 300, 17, 20), (190, 52, 40)), sheet.stroke([(x - 9, 320), (x, 321), (x + 9, 320)], 5, (206, 160, 84), start=1, end=1)
    draw(picture, front)


def plank(sheet, x, wide, y=280, low=482):
    """Of a door that is being shut by somebody behind it."""
    shape = [(x, y), (x + wide, y + 5), (x + wide, low + 3), (x, low)]
    sheet.shape(shape, (172, 124, 84)), sheet.stroke([*shape, shape[0]], 4, (70, 46, 36), start=1, end=1)
    for u in range(16, wide - 6, 19):
        sheet.stroke([(x + u, y + 4), (x + u + 1, (y + low) / 2), (x + u, low)], 3, (124, 84, 58), 0.8, start=1, end=1)


def doors_that_shut(picture):
    """Fourteen planks are missing, and he looks at everybody's door."""
    street_of_doors(picture)
    for face, x, y in (("woman", 196, 500), ("elder", 484, 500), ("boatman", 774, 500)):
        person(picture, figure("stand1", "robe", "brown", face), x, y, 0.62)
    draw(picture, lambda s, r: [plank(s, x, wide) for x, wide in ((80, 94), (370, 88), (660, 94))], lambda s, r: [(box(s, x + 70, 280, 12, 202, (96, 54, 42)), box(s, x + 82, 280, 44, 202, color)) for x, color in ((150, (224, 210, 182)), (440, (214, 196, 166)), (730, (226, 214, 190)))])
    person(picture, figure("talk1", "石匠头儿"), 560, 620, 0.86, turned=True)
    person(picture, LEADER, 330, 660, 0.86)
    dim(picture, (255, 244, 226))


def fourteen_open_houses(picture):
    """Nothing has been stolen. There are two cats more than before."""
    street_of_doors(picture)
    for i, (x, hair, beard) in enumerate(((150, "#2b2628", None), (440, "#c9c4bc", "#d9d4cc"), (730, "#2b2628", "#2b2628"))):
        person(picture, f'<g transform="scale(1.06 0.62)">{company.asleep(quilt=("#5d7286", "#9c3a2b", "#7d8971")[i], hair=hair, beard=beard)}</g>', x, 480, 0.86)
    dim(picture, (112, 120, 164)), moon(picture, 300, 90, 32)
    for x in (150, 440, 730):
        shine(picture, x, 380, 90, LAMP, 0.55)
    for x in (294, 586):
        shine(picture, x, 300, 40, LAMP, 0.7)
    person(picture, beasts.cat_asleep("#c98a4a"), 250, 560, 0.62), person(picture, beasts.cat_asleep("#77726e"), 640, 574, 0.66, turned=True)


def supper_below_the_beam(picture):
    """The carpenter has the best seat, and means to have it four times more. Who sits beside him, the game knows."""
    def feast(picture):
        person(picture, figure("bowl1", "盖楼的木匠"), 440, 541, 0.76)
        draw(picture, big_bowl, full_table)
        vapour(picture, 400, 470, 150, 14, strength=0.45), dim(picture, (255, 240, 222))
    first_storey(picture, feast)


# --- Below the fort ---

def three_men_and_a_net(picture):
    """They have held it up since this morning."""
    sky(picture, RAIN, 340, 2861), ridges(picture, RAIN, 330, 2865, 3, 130)
    draw(picture, house("断雁寨", 690, 300, 1.0)), water(picture, 372, (130, 150, 150), 0.4)
    land(picture, 566, (150, 144, 112), (112, 106, 80), 2867, 24)

    def bridge(sheet, _):
        for x in (90, 330, 570, 800):
            sheet.stroke([(x, 250), (x + 2, 420), (x - 2, 600)], 25, (92, 68, 52), start=1, end=1), sheet.stroke([(x - 7, 250), (x - 5, 420), (x - 9, 600)], 5, (140, 106, 78), start=1, end=1)
        box(sheet, -10, 220, 900, 44, (134, 98, 68)), box(sheet, -10, 220, 900, 9, (186, 142, 100)), box(sheet, -10, 260, 900, 14, (78, 56, 44))
        for x in range(-4, 890, 34):
            sheet.stroke([(x, 224), (x + 1, 242), (x, 260)], 3, (84, 60, 46), start=1, end=1)
    draw(picture, bridge)
    holds = Pose((34, -272), (-46, -276), neck=(0, -186), waist=(2, -92), feet=((-34, -4), (36, 0)))
    for x, hue, face in ((230, "green", "boatman"), (450, "brown", "porter"), (690, "straw", "bully")):
        person(picture, figure(holds, "jacket", hue, face), x, 600, 0.88)

    def held_up(sheet, _):
        rim = [(146, 352), (300, 372), (450, 358), (610, 374), (776, 350), (760, 306), (450, 318), (160, 308), (146, 352)]
        for i in range(33):
            t = i / 32
            sheet.stroke([(150 + 620 * t, 308 + 8 * np.sin(np.pi * t)), (150 + 620 * min(1, t + 0.06), 330), (146 + 630 * min(1, t + 0.12), 352 + 18 * np.sin(np.pi * t))], 3, (226, 212, 176), 0.9, start=1, end=1)
            sheet.stroke([(150 + 620 * t, 308 + 8 * np.sin(np.pi * t)), (150 + 620 * max(0, t - 0.06), 330), (146 + 630 * max(0, t - 0.12), 352 + 18 * np.sin(np.pi * t))], 3, (226, 212, 176), 0.9, start=1, end=1)
        sheet.stroke(rim, 6, (196, 176, 132), start=1, end=1)
    draw(picture, held_up, tufts(0, 130, 580, 60, 130, 110, (140, 142, 96)), tufts(770, 880, 580, 60, 130, 110, (140, 142, 96)))
    person(picture, leader(), 340, 224, 0.5)
    dim(picture, (226, 230, 232))


def stones_for_three(picture):
    """No fish in any of them."""
    sky(picture, DAWN, 340, 711), disc(picture, 640, 216, 40, (255, 226, 186)), ridges(picture, DAWN, 350, 715, 4, 170)
    draw(picture, house("断雁寨", 250, 390, 0.95)), water(picture, 394, (168, 168, 172), 0.35), mist(picture, 400, 34, (252, 236, 222), 0.8)
    for x, y, size, face in ((650, 456, 1.0, "boatman"), (250, 510, 1.3, "porter"), (600, 596, 1.7, "innkeeper")):
        skiff(picture, x, y, size, ("jacket", "brown", face), load=stones)
    dim(picture, (255, 232, 222))


def stones(sheet, random, at, size):
    for row, count in ((0, 5), (1, 4), (2, 2)):
        for i in range(count):
            x, y = at(16 + (i - (count - 1) / 2) * 27, -14 - row * 17)
            rock = smooth([(x - 17 * size, y + 5 * size), (x - 12 * size, y - 11 * size), (x + 2 * size, y - 15 * size), (x + 15 * size, y - 8 * size), (x + 17 * size, y + 6 * size), (x, y + 10 * size), (x - 17 * size, y + 5 * size)], 40)
            sheet.shape(rock, np.array((158, 152, 142)) * random.uniform(0.86, 1.1)), sheet.stroke(rock, 3 * size, (64, 58, 56), start=1, end=1)


# --- Below the waggon ---

def robbed_waggon(picture, driver="below", is_waggon_there=True, donkey=False, load=wagon, are_robbers_there=True):
    """Who is in the wood, he knows. They know him, too."""
    open_road(picture)
    draw(picture, lambda s, r: [pine(s, x, y, size, 4 + i) for i, (x, y, size) in enumerate(((700, 450, 1.0), (850, 470, 1.2)))])
    for x, y, face in ((660, 500, "劫道人"), (760, 506, "高个子山贼")) if is_waggon_there and are_robbers_there else ():
        person(picture, figure("lead1", face), x, y, 0.42)
    draw(picture, tufts(590, 880, 492, 26, 160, 74, (120, 132, 80)))
    if driver == "below":
        driver_below = lying(company.known(Pose((80, -384), (-30, -190), neck=(-6, -270)), "车夫", ("bitem", "fitem")))
        person(picture, f'<g transform="scale(0.6)">{driver_below}</g>', 430, 594, 1.08, turned=True)
    if is_waggon_there:
        draw(picture, lambda s, r: load(s, 380, 590, 1.0))
    if driver != "below":
        person(picture, figure("sleep1", "车夫"), 500 if is_waggon_there else 400, 622, 0.8, turned=True)
    if donkey:
        person(picture, beasts.donkey(), 610, 616, 0.8)
    person(picture, LEADER, 130, 650, 0.84)
    dim(picture, (255, 242, 222))


def salt_in_a_coffin(picture):
    """Nobody has wept over it."""
    open_road(picture)
    draw(picture, lambda s, r: [pine(s, x, y, size, 4 + i) for i, (x, y, size) in enumerate(((700, 450, 1.0), (850, 470, 1.2)))])

    def load(sheet, random):
        wood, lit, dark = (92, 52, 40), (132, 78, 56), (60, 36, 30)
        lid = [(262, 300), (640, 262), (654, 286), (276, 326)]
        salt = smooth([(262, 424), (320, 384), (420, 366), (520, 380), (596, 420)], 40)
        sheet.shape(np.concatenate([salt, [(596, 440), (262, 440)]]), (250, 248, 240)), sheet.stroke(salt, 4, (170, 164, 152), start=1, end=1)
        for _ in range(90):
            x = random.uniform(290, 570)
            sheet.stroke([(x, y := random.uniform(394, 428)), (x + 3, y + 1)], 3, (206, 202, 192), start=1, end=1)
        side = [(236, 422), (620, 422), (604, 502), (256, 502), (236, 422)]
        sheet.shape(side, wood), sheet.shape([(236, 422), (620, 422), (618, 436), (239, 436)], lit), sheet.stroke(side, 5, dark, start=1, end=1)
        sheet.shape(lid, lit), sheet.stroke([*lid, lid[0]], 5, dark, start=1, end=1), sheet.stroke([(640, 286), (620, 360), (612, 420)], 7, dark, start=1, end=1)
        empty_wagon(sheet, 426, 596, 1.16)
    draw(picture, load)
    person(picture, LEADER, 130, 650, 0.84)
    dim(picture, (255, 242, 222))


def waggon_with_stones(sheet, x, y, size):
    """The goods are on the waggon behind. This one is meant to be robbed."""
    for dx, dy, wide, tall, tint in ((-100, -100, 50, 62, 0.9), (-8, -98, 56, 78, 1.05), (92, -100, 54, 60, 0.96), (-56, -158, 50, 50, 1.1), (42, -164, 52, 54, 0.92)):
        rock = smooth([(x + dx - wide, y + dy + 4), (x + dx - wide * 0.8, y + dy - tall * 0.7), (x + dx, y + dy - tall), (x + dx + wide * 0.8, y + dy - tall * 0.6), (x + dx + wide, y + dy + 4), (x + dx - wide, y + dy + 4)], 50)
        sheet.shape(rock, np.array((168, 162, 152)) * tint), sheet.stroke(rock, 5, (74, 68, 66), start=1, end=1), sheet.stroke([(x + dx - wide * 0.5, y + dy - tall * 0.5), (x + dx, y + dy - tall * 0.7), (x + dx + wide * 0.4, y + dy - tall * 0.5)], 5, (214, 208, 196), 0.8, start=0.4, end=0.2)
    empty_wagon(sheet, x, y, size)


# --- By the fire ---

def roast_rabbit(sheet, x, y, size, turn=1):
    """Golden, with its ears laid back and its feet tied."""
    at = lambda *points: [(x + dx * size * turn, y + dy * size) for dx, dy in points]
    gold, brown, dark = (214, 142, 72), (168, 98, 50), (66, 38, 28)
    for way_ in (((-72, -10), (-54, -40), (-28, -66)), ((-86, -12), (-82, -46), (-66, -78))):
        for thick, color in ((27, dark), (19, brown), (7, (232, 172, 112))):
            sheet.stroke(smooth(at(*way_), 30), thick * size, color, start=0.6, end=0.5)
    for way_, thick in ((((-36, 8), (-54, 32), (-84, 34)), 17), (((44, 8), (82, 30), (118, 16)), 18)):
        sheet.stroke(smooth(at(*way_), 30), (thick + 8) * size, dark, start=1, end=0.8), sheet.stroke(smooth(at(*way_), 30), thick * size, brown, start=1, end=0.75)
    sheet.shape(things.ring(*at((76, -18))[0], 12 * size, 11 * size), brown), sheet.stroke(things.ring(*at((76, -18))[0], 12 * size, 11 * size), 5 * size, dark, start=1, end=1)
    body = smooth(at((-66, -2), (-44, -26), (0, -30), (46, -29), (74, -10), (70, 16), (34, 28), (-20, 24), (-56, 16), (-66, -2)), 90)
    sheet.shape(body, gold), sheet.stroke(smooth(at((-52, 14), (0, 22), (56, 17)), 30), 15 * size, brown, 0.7, start=0.3, end=0.5)
    haunch = things.ring(*at((46, 2))[0], 27 * size, 23 * size)
    sheet.shape(haunch, gold), sheet.stroke(haunch, 5 * size, dark, start=0.3, end=1), sheet.stroke(body, 6 * size, dark, start=1, end=1)
    head = things.ring(*at((-82, -2))[0], 23 * size, 18 * size)
    sheet.shape(head, gold), sheet.stroke(head, 6 * size, dark, start=1, end=1), sheet.stroke(at((-90, -5), (-86, -2), (-81, -4)), 5 * size, dark, start=0.8, end=0.8)
    for line in (((-38, -16), (0, -20), (28, -18)), ((38, -10), (48, -14), (58, -8))):
        sheet.stroke(smooth(at(*line), 20), 8 * size, (255, 214, 140), start=0.2, end=0.2)
    sheet.stroke(at((100, 6), (106, 16), (104, 28)), 8 * size, (236, 222, 190), start=1, end=1)


def two_rabbits(picture):
    """One of them is a debt."""
    def on_the_spit(sheet, _):
        for x in (232, 648):
            for way_ in ([(x, 606), (x + 1, 540), (x, 470)], [(x, 486), (x - 9, 468), (x - 13, 450)], [(x, 486), (x + 9, 468), (x + 13, 450)]):
                sheet.stroke(way_, 14, (52, 36, 30), start=1, end=0.8), sheet.stroke(way_, 8, (134, 94, 62), start=1, end=0.8)
        sheet.stroke([(200, 462), (440, 465), (680, 462)], 13, (52, 36, 30), start=0.7, end=1), sheet.stroke([(202, 462), (440, 465), (678, 462)], 7, (160, 116, 76), start=0.7, end=1)
        roast_rabbit(sheet, 336, 464, 0.86), roast_rabbit(sheet, 544, 464, 0.86, -1)
        for x, y in ((330, 500), (372, 514), (520, 506)):
            sheet.stroke([(x, y), (x, y + 6), (x, y + 13)], 6, (255, 226, 150), start=0.3, end=1)
    waves = Pose((-30, -92), (-92, -176), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)))
    by_the_fire(picture, (waves, "告示上的人"), on_the_spit, apart=110)
    for x in (330, 550):
        vapour(picture, x, 430, 230, 18, (240, 230, 220), 0.35)


def cold_for_twenty_years(picture):
    """It coughs first, and then remembers how it is done."""
    names_in_the_cave(picture, hearth_of_stones)
    shine(picture, 180, 580, 170, FIRE, 0.8), shine(picture, 180, 590, 40, FIRE, 0.6)


def root_on_the_hearth(picture):
    """Somebody has raked out the ashes, and paid."""
    names_in_the_cave(picture, lambda picture: hearth_of_stones(picture, is_lit=False))


def hearth_of_stones(picture, is_lit=True):
    def hearth(sheet, random):
        for row, (y, count) in enumerate(((600, 5), (566, 5), (534, 4))):
            for i in range(count):
                x = 180 + (i - (count - 1) / 2) * 52
                if abs(x - 180) < 40 and row < 2:
                    continue
                rock = smooth([(x - 28, y + 14), (x - 24, y - 14), (x, y - 19), (x + 25, y - 13), (x + 28, y + 14), (x, y + 18), (x - 28, y + 14)], 40)
                sheet.shape(rock, np.array((150, 142, 132)) * random.uniform(0.86, 1.08)), sheet.stroke(rock, 4, (66, 58, 54), start=1, end=1)
        sheet.shape(smooth([(142, 616), (144, 572), (180, 548), (216, 572), (218, 616), (142, 616)], 40), (44, 36, 34))
        burning(sheet) if is_lit else ginseng(sheet)
    draw(picture, hearth)
    if is_lit:
        vapour(picture, 180, 490, 330, 30, (206, 200, 196), 0.6)


def burning(sheet):
    for x, tall in ((162, 36), (180, 58), (198, 40)):
        sheet.stroke(smooth([(x, 614), (x - 4, 614 - tall / 2), (x + 3, 614 - tall)], 16), 19, (255, 206, 110), start=0.9, end=0.1)
    things.cauldron(sheet, 180, 514, 0.5)


def ginseng(sheet):
    for way_, thick, color in (([(130, 508), (180, 498), (242, 512)], 25, (84, 60, 42)), ([(132, 507), (180, 497), (240, 511)], 17, (226, 188, 124))):
        sheet.stroke(smooth(way_, 30), thick, color, start=0.9, end=0.2)
    for x, y in ((190, 532), (220, 528), (166, 526)):
        sheet.stroke(smooth([(172, 502), ((172 + x) / 2 + 4, 512), (x, y)], 16), 6, (206, 164, 104), start=1, end=0.2)
    for x, y in ((102, 478), (94, 496), (108, 466)):
        sheet.stroke(smooth([(132, 506), ((132 + x) / 2, y + 12), (x, y)], 16), 8, (96, 132, 74), start=0.8, end=0.4)


# --- At the ferry ---

def one_rope_two_grandfathers(picture):
    """One has twisted it. The other has watched."""
    landing(picture)
    skiff(picture, 250, 440, 0.9, ("jacket", "brown", "innkeeper"))

    def rope(*ways):
        def paint(sheet, _):
            for strand in (smooth(points, 70) for points in ways):
                for wide, color in ((12, (84, 60, 42)), (8, (216, 180, 118))):
                    sheet.stroke(strand, wide, color, start=1, end=1)
                for (x, y), (u, v) in zip(strand[2::3], strand[3::3]):  # it is twisted
                    sheet.stroke([(x + (v - y) - 2, y - (u - x) - 3), (x, y), (u - (v - y) + 2, v + (u - x) + 3)], 2, (130, 96, 58), 0.9, start=1, end=1)
        return paint
    draw(picture, rope([(152, 424), (140, 486), (158, 534), (196, 520), (240, 470)], [(480, 470), (510, 524), (548, 534), (552, 484), (520, 432)]))
    for x, who, turned in ((250, ("渡口船夫",), True), (470, ("jacket", "green", "porter"), False)):
        person(picture, figure(PULLS, *who), x, 606, 0.74, turned)
    draw(picture, rope([(268, 452), (300, 431), (344, 428), (376, 428), (420, 431), (452, 452)]))
    person(picture, LEADER, 730, 650, 0.84)
    dim(picture, (255, 242, 226))


# --- In the town ---

def shut_since_yesterday(picture):
    """The tracks go up to the door, and the door hasn't been open."""
    sky(picture, DAWN, 300, 2871), ridges(picture, DAWN, 300, 2875, 3, 130)
    land(picture, 452, (176, 158, 128), (146, 126, 100), 2877, 8)

    def back_of_it(sheet, random):
        box(sheet, 190, 180, 560, 290, (222, 208, 180)), box(sheet, 190, 434, 560, 38, (160, 152, 138))
        for x in (190, 380, 560, 740):
            box(sheet, x - 9, 180, 18, 292, (126, 62, 46))
        roof(sheet, 470, 190, 320, 110, 30, 40)
        box(sheet, 400, 262, 142, 210, (96, 54, 42))
        plank(sheet, 410, 61, 274, 470), plank(sheet, 471, 61, 274, 470)
        box(sheet, 424, 360, 94, 17, (196, 152, 104)), box(sheet, 424, 374, 94, 4, (84, 56, 44))
        for x in (230, 610):
            box(sheet, x, 262, 104, 76, (84, 56, 46)), [box(sheet, x + 4 + i * 25, 266 + j * 24, 21, 20, (236, 222, 188)) for i in range(4) for j in range(3)]
        for x, y in ((700, 470), (660, 474), (682, 442)):
            things.jar(sheet, x, y, 0.34, holds="茶")
        for x, y, wide in ((180, 560, 90), (700, 600, 110), (330, 620, 70)):
            sheet.shape(things.ring(x, y, wide, wide * 0.15), (206, 214, 216), 0.85)
        for i in range(11):
            t = i / 10
            x, y, size = 690 - 214 * t ** 0.8 + (9 if i % 2 else -9), 630 - 142 * t ** 0.8, 1 - 0.5 * t
            sheet.shape(things.ring(x, y, 17 * size, 8 * size), (104, 84, 68), 0.95 if i % 2 else 0.6)
    draw(picture, back_of_it)
    person(picture, figure("talk1", "茶馆掌柜"), 330, 560, 0.72, turned=True)
    person(picture, LEADER, 180, 660, 0.84)
    dim(picture, (250, 236, 224))


def one_bun_more(picture):
    """It is good to know that somebody lives up there."""
    open_road(picture)
    person(picture, figure(HOLDS_OUT, "卖炊饼的老汉"), 600, 600, 0.84)
    draw(picture, lambda s, r: [(s.shape(things.ring(x, 600, 60, 15), (122, 82, 52)), s.shape([(x - 60, 560), (x + 60, 560), (x + 52, 602), (x - 52, 602)], (186, 142, 92)), s.stroke([(x - 60, 560), (x, 561), (x + 60, 560)], 6, (96, 64, 44), start=1, end=1),
                                 [s.shape(things.ring(x - 36 + i * 24, 552 - 9 * (i % 2), 19, 10), (236, 206, 146)) for i in range(4)], [s.stroke(things.ring(x - 36 + i * 24, 552 - 9 * (i % 2), 19, 10), 3, (120, 82, 48), start=1, end=1) for i in range(4)]) for x in (720, 850)],
         lambda s, r: (s.shape(things.ring(514, 452, 21, 12), (236, 206, 146)), s.stroke(things.ring(514, 452, 21, 12), 4, (120, 82, 48), start=1, end=1)))
    person(picture, LEADER, 400, 640, 0.84)
    dim(picture, (255, 232, 210))


def not_one_flower_less(picture):
    """He writes that she is well."""
    market_street(picture)
    person(picture, figure("stand1", "卖花姑娘"), 590, 590, 0.86)
    draw(picture, lambda s, r: table(s, 230, 520, 520, (156, 104, 68), 52), lambda s, r: (s.shape([(330, 530), (420, 528), (430, 560), (324, 562)], (250, 242, 218)), [s.stroke([(410 - i * 15, 533), (411 - i * 15, 545), (412 - i * 15, 557)], 4, (60, 48, 44), start=0.9, end=0.5) for i in range(4)], s.shape(things.ring(470, 546, 19, 9), (44, 40, 44))))
    basket_of_flowers(picture, 700, 610)
    person(picture, LEADER, 280, 720, 0.9)
    dim(picture, (255, 242, 224))


def basket_of_flowers(picture, x, y, size=1.0):
    def paint(sheet, random):
        at = things.around(x, y, size)
        sheet.shape(things.ring(x, y, 74 * size, 13 * size), (110, 86, 66), 0.5)
        for i in range(34):
            dx, dy = random.uniform(-62, 62), random.uniform(-116, -64)
            px, py = at((dx, dy))[0]
            sheet.stroke([at((dx * 0.5, -50))[0], at((dx * 0.8, dy * 0.7))[0], (px, py)], 4 * size, (96, 128, 70), start=1, end=1)
            for turn in np.linspace(0, 5.03, 5):
                sheet.shape(things.ring(px + 7 * size * np.cos(turn), py + 7 * size * np.sin(turn), 6 * size, 6 * size), ((224, 108, 112), (246, 226, 220), (236, 176, 84))[i % 3])
            sheet.shape(things.ring(px, py, 4 * size, 4 * size), (250, 220, 120))
        weave = smooth(at((-64, -58), (64, -58), (50, 0), (-50, 0), (-64, -58)), 50)
        sheet.shape(weave, (186, 142, 92)), sheet.stroke(weave, 5 * size, (96, 64, 44), start=1, end=1)
        for dy in (-44, -28, -13):
            sheet.stroke(at((-58, dy), (0, dy + 3), (58, dy)), 3 * size, (132, 94, 60), start=1, end=1)
    draw(picture, paint)


def it_can_talk(picture):
    """So he says. It looks at you, and says nothing."""
    market_street(picture)

    def perch(sheet, _):
        for x in (440, 800):
            sheet.stroke([(x, 610), (x + 1, 420), (x, 220)], 13, (112, 76, 52), start=1, end=1)
        sheet.stroke([(410, 232), (620, 230), (830, 232)], 13, (112, 76, 52), start=1, end=1)
    draw(picture, perch)
    person(picture, figure("talk1", "robe", "green", "magistrate"), 720, 600, 0.8)
    draw(picture, cage(500, 236, 1.5), cage(610, 236, 1.0), cage(770, 236, 0.9))
    person(picture, LEADER, 280, 650, 0.88)
    dim(picture, (255, 242, 224))


# --- Below the wall of the inn ---

def pupil_from_above(picture):
    """With a sword that he has carved himself."""
    yard_wall(picture)
    person(picture, company.known("sleep1", "卖艺的孩子", ["bitem"]), 580, 600, 0.62)
    draw(picture, lambda s, r: [s.stroke([(510, 570), (576, 536), (646, 496)], width, color, start=0.6, end=1) for width, color in ((15, (52, 38, 34)), (9, (206, 164, 106)))])
    person(picture, leader("#5a6f84"), 300, 640, 0.9)
    by_night(picture)


def pupil_on_a_blade(picture):
    """By his collar. He goes on practising."""
    yard_wall(picture)
    person(picture, figure("talk1", "卖艺的孩子"), 540, 424, 0.62)
    person(picture, leader("#5a6f84", sword=False), 300, 640, 0.9)

    def held_out(sheet, _):
        sleeve = smooth([(324, 420), (366, 400), (396, 366)], 24)
        sheet.stroke(sleeve, 36, (34, 40, 56), start=0.8, end=0.9), sheet.stroke(sleeve, 29, (90, 111, 132), start=0.8, end=0.86)
        sheet.shape(things.ring(402, 360, 13, 12), (224, 190, 160)), sheet.stroke([(400, 366), (472, 312), (552, 256)], 10, (222, 228, 232), start=1, end=0.4), sheet.stroke([(396, 348), (408, 360), (418, 374)], 9, (196, 150, 74), start=1, end=1)
    draw(picture, held_out)
    by_night(picture)


def by_night(picture):
    dim(picture, (120, 132, 176)), moon(picture, 690, 100, 40), shine(picture, 800, 420, 110, LAMP, 0.6)


PLACES = {"满座听琴": one_beat_is_missing, "七个拄剑的": seven_with_a_stick, "两只碗": each_has_half_a_goose, "松脂·两只碗": resin_for_two, "歇脚": hat_over_his_face, "没下水": after_you, "窗外的牛": ox_at_the_window, "牛走了": lambda picture: ox_at_the_window(picture, are_they_there=False), "借门板": doors_that_shut, "敞着的门": fourteen_open_houses, "上梁饭": supper_below_the_beam, "桥下的网": three_men_and_a_net, "三船石头": stones_for_three,
          "棺材里的盐": salt_in_a_coffin, "车夫·石头": lambda picture: robbed_waggon(picture, driver="beside", load=waggon_with_stones, are_robbers_there=False), "车底下": robbed_waggon, "车夫": lambda picture: robbed_waggon(picture, driver="beside it"), "车丢了": lambda picture: robbed_waggon(picture, driver="alone", is_waggon_there=False),
          "驴回来了": lambda picture: robbed_waggon(picture, driver="alone", is_waggon_there=False, donkey=True), "两只兔子": two_rabbits, "洞里的灶": cold_for_twenty_years, "洞里的参": root_on_the_hearth, "争缆": one_rope_two_grandfathers, "茶馆后门": shut_since_yesterday, "多给一个饼": one_bun_more,
          "一枝没少": not_one_flower_less, "卖鸟": it_can_talk, "墙头·摔下来": pupil_from_above, "墙头·挑中": pupil_on_a_blade}
