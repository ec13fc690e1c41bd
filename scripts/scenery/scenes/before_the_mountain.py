"""What the leader was before he had a gate of his own, and what of it climbs up after him."""
import numpy as np

import more_things
import seasons
import things
from by_lamplight import chest_unopened
from days_on_the_road import not_sweet_no_money
from first_chapter import up_the_steps
from from_behind import bundle, fellow, flag
from gate import box, pine
from houses import round_thing
from ink import smooth
from leader import leader
from letters import columns
from moments import DAY, LAMP, dim, draw, figure, house, land, person, ridges, room, shine, sky, table, tufts, vapour, way, willow
from neighbours import rope_over_the_edge
from on_the_mountain import below_the_tree
from one_thing_more import cart
from seated import Seat
from wayside import own_double

WOOD, DARK = (150, 104, 70), (60, 42, 36)
UPRIGHT = Seat((-44, -142), (-78, -138), knees=True)  # with both hands on his knees, as in front of his troops


# --- The apothecary's ---

def cabinet(sheet, pulled=None):
    """A hundred and eight drawers. `pulled`: the one that never opened."""
    box(sheet, 250, 84, 580, 430, (112, 72, 52)), box(sheet, 250, 84, 580, 12, (176, 120, 84)), box(sheet, 250, 506, 580, 16, (84, 54, 42))
    for row in range(9):
        for column in range(12):
            x, y = 262 + 47 * column, 104 + 44 * row
            box(sheet, x, y, 41, 38, (166, 116, 78) if (row + column) % 3 else (154, 106, 72)), box(sheet, x, y + 33, 41, 5, (118, 78, 54))
            sheet.shape([(x + 11, y + 7), (x + 30, y + 7), (x + 30, y + 18), (x + 11, y + 18)], (236, 222, 188)), sheet.stroke([(x + 15, y + 13), (x + 20, y + 12), (x + 26, y + 13)], 2.4, (92, 70, 58), start=1, end=1)
            round_thing(sheet, x + 20, y + 26, 4, 4, (206, 164, 86))


def hundred_drawers(*them):
    """Two carts full. One of the drawers waits until he is grown up."""
    def paint(picture):
        room(picture, (190, 164, 130), 470)
        draw(picture, lambda s, r: cabinet(s))
        for pose, who, x, y, size, turned in them:
            person(picture, figure(pose, *who), x, y, size, turned)
        person(picture, leader(), 150, 640, 0.98)
        dim(picture, (228, 206, 186)), shine(picture, 540, 300, 330, LAMP, 0.3)
    return paint


def sweet_drawer(picture):
    """For when the bitter ones are finished."""
    room(picture, (170, 140, 110), 250)

    def seen_from_above(sheet, random):
        table(sheet, -60, 940, 200, (146, 98, 66), 460)
        sheet.shape([(214, 260), (690, 260), (724, 560), (180, 560)], (96, 60, 44)), sheet.shape([(240, 284), (664, 284), (690, 520), (214, 520)], (64, 44, 38))
        lump = smooth([(300, 470), (286, 400), (330, 340), (420, 322), (520, 336), (596, 380), (606, 450), (540, 496), (400, 500), (300, 470)], 90)
        sheet.shape(lump, (190, 116, 52)), sheet.stroke(lump, 5, (96, 54, 30), start=1, end=1)
        for _ in range(26):
            x, y = random.uniform(320, 580), random.uniform(356, 476)
            sheet.stroke(smooth([(x - 14, y), (x, y - 7), (x + 14, y)], 12), 5, (236, 178, 96), 0.7, start=0.2, end=0.2)
        sheet.shape([(392, 300), (560, 316), (544, 470), (374, 452)], (246, 234, 204)), sheet.stroke([(392, 300), (560, 316), (544, 470), (374, 452), (392, 300)], 3, (150, 120, 86), start=1, end=1)
        columns(sheet, "苦的吃完/吃这个", 516, 332, 29, lean=-0.1, apart=1.7)
        sheet.shape([(168, 552), (736, 552), (742, 626), (162, 626)], (166, 116, 78)), sheet.stroke([(168, 552), (452, 552), (736, 552)], 6, (206, 156, 110), start=1, end=1)
        round_thing(sheet, 452, 592, 20, 18, (206, 164, 86))
    draw(picture, seen_from_above)
    dim(picture, (226, 202, 186)), shine(picture, 460, 400, 260, LAMP, 0.4)


def herb_garden(picture, seed):
    sky(picture, DAY, 380, seed), ridges(picture, DAY, 390, seed + 4, 3, 190)
    land(picture, 410, (170, 178, 126), (136, 146, 88), seed + 6, 16)
    draw(picture, willow(820, 440, 0.9), house("药庐", 560, 500, 1.5), way((556, 506, 40), (480, 560, 70), (400, 660, 130)), tufts(0, 320, 500, 130, 200, 28), tufts(680, 880, 510, 120, 140, 28))


QUEUE = (("bun", "#9a8464", 0), ("cloth", "#5d7286", 0), ("straw", "#7d8971", 0), ("tail", "#7d6888", 0), ("bun", "#8f3d36", 0))


def first_in_the_queue(picture):
    """Nothing is wrong with him, except where the wind blows through."""
    herb_garden(picture, 8601)
    person(picture, figure("talk1", "jacket", "straw", "porter"), 380, 560, 0.72, True)
    for i, (cut, hue, face) in enumerate((("dress", "violet", "aunt"), ("jacket", "brown", "carter"), ("robe", "grey", "greybeard"), ("dress", "rose", "woman"))):
        person(picture, figure("stand1", cut, hue, face), 296 - 78 * i, 574 + 12 * i, 0.72 + 0.03 * i, True)
    person(picture, leader(), 530, 640, 0.8)
    dim(picture, (252, 242, 226))


def still_holds_the_bowl(picture):
    """It tastes as it did. Or nearly."""
    herb_garden(picture, 8601)
    person(picture, figure("bowl1", "jacket", "straw", "greybeard"), 480, 586, 0.84), vapour(picture, 456, 420, 110, 11, strength=0.5)
    person(picture, leader(), 250, 650, 0.9)
    dim(picture, (252, 242, 226))


# --- The general's ---

def army_of_pebbles(picture):
    """Some of them are always hungry. They have been moved towards the kitchen."""
    below_the_tree(picture, 12)

    def troops(sheet, random):
        for row in range(4):
            for column in range(6):
                x, y = 330 + 44 * column - 16 * row + random.uniform(-3, 3), 500 + 30 * row
                size = 0.8 + 0.1 * row
                sheet.shape(things.ring(x + 3, y + 5 * size, 13 * size, 6 * size), (110, 94, 74), 0.5), round_thing(sheet, x, y, 11 * size, 8 * size, ((236, 230, 216), (120, 114, 112))[row < 2])
        for i, (x, y) in enumerate(((600, 520), (628, 508), (652, 522), (626, 534), (676, 510))):
            round_thing(sheet, x, y, 10, 7, (236, 230, 216))
    draw(picture, troops)
    person(picture, figure("sleep1", "jacket", "red", "child"), 730, 586, 0.74)
    person(picture, leader(), 190, 650, 0.9)
    dim(picture, (255, 242, 224))


def general_on_his_stool(picture):
    """Ten steps, and a rest, with a straight back."""
    def rests(picture):
        def stool(sheet, _):
            for x in (398, 486):
                sheet.stroke([(x, 486), (x, 510), (x + (x - 442) * 0.1, 536)], 11, (112, 74, 52), start=1, end=1)
            sheet.shape([(386, 470), (498, 470), (506, 488), (378, 488)], (176, 124, 84)), sheet.stroke([(378, 488), (442, 489), (506, 488)], 4, (70, 46, 36), start=1, end=1)
        draw(picture, stool)
        person(picture, figure(UPRIGHT, "jacket", "iron", "greybeard"), 440, 536, 0.84)
    up_the_steps(picture, rests)


# --- The escort's ---

def pears_under_his_flag(picture):
    """Nobody robs a flag like that."""
    not_sweet_no_money(picture, flag_of_the_house)


def flag_of_the_house(sheet, _):
    sheet.stroke([(548, 604), (544, 440), (538, 262)], 9, (110, 76, 54), start=1, end=0.9)
    cloth = smooth([(538, 268), (490, 282), (440, 268), (398, 292), (406, 326), (396, 356), (444, 344), (492, 362), (541, 352)], 60)
    sheet.shape([*cloth, (538, 268)], (178, 60, 44)), sheet.stroke([*cloth, (538, 268)], 4, (84, 34, 30), start=1, end=1)
    columns(sheet, "镖", 468, 314, 50, (250, 232, 196))
    for x, y in ((408, 300), (520, 342)):  # it has been in a pawnshop
        sheet.shape([(x - 9, y - 8), (x + 9, y - 7), (x + 8, y + 8), (x - 9, y + 7)], (206, 164, 96))


def cry_of_the_pass(picture):
    """The old ones are gone. Somebody has to remember how it went."""
    rope_over_the_edge(picture, is_he_below=False)
    for who, x, y, size in ((("#5d7286", "#2e3d4b", "cloth", flag, 1), 660, 520, 0.7), (("#9c3a2b", "#2f2a2a", "bun", bundle, -1), 780, 560, 0.76)):
        person(picture, fellow(*who), x, y, size)


def sealed_for_twenty_years(sheet, _):
    """The name on it is his father's."""
    for ends in (((330, 352), (352, 470), (366, 584)), ((552, 352), (530, 470), (516, 584))):
        sheet.stroke(ends, 40, (236, 220, 178), start=1, end=1), sheet.stroke([(x - 20, y) for x, y in ends], 2.4, (150, 120, 80), start=1, end=1), sheet.stroke([(x + 20, y) for x, y in ends], 2.4, (150, 120, 80), start=1, end=1)
    columns(sheet, "封", 356, 474, 34, (150, 44, 36)), columns(sheet, "封", 528, 474, 34, (150, 44, 36))


def last_delivery(picture):
    chest_unopened(picture), draw(picture, sealed_for_twenty_years)


def oil_for_this_lamp(picture):
    """It still burns."""
    room(picture, (170, 140, 108), 330, (170, 180, 100, 90))

    def jars(sheet):
        for x in (300, 394, 488, 582):
            things.jar(sheet, x, 470, 0.52, holds="油")
    draw(picture, lambda s, r: table(s, -60, 940, 400, (158, 108, 72), 260), lambda s, r: more_things.open_chest(s, 440, 600, jars, 1.06))
    dim(picture, (214, 188, 172)), shine(picture, 440, 400, 300, LAMP, 0.4)


# --- The troupe's ---

def costumes_without_a_beard(picture):
    """The drum is gone. A bowl and a chopstick have to do."""
    room(picture, (186, 158, 126), 420, (200, 190, 110, 84))

    def costumes(sheet, random):
        sheet.canvas.save(), sheet.canvas.translate(250, 600), sheet.canvas.scale(0.86, 0.86)

        def robes(sheet):
            for x, color in ((-130, (178, 56, 44)), (-50, (214, 168, 84)), (36, (86, 120, 140)), (120, (124, 146, 104))):
                fold = smooth([(x - 60, -150), (x - 46, -214), (x, -232), (x + 50, -212), (x + 62, -150), (x - 60, -150)], 50)
                sheet.shape(fold, color), sheet.stroke(fold, 5, DARK, start=1, end=1), sheet.stroke(smooth([(x - 24, -214), (x - 10, -180), (x - 18, -150)], 16), 5, np.array(color) * 0.7, start=0.8, end=0.4)
            for x, color in ((-96, (44, 40, 44)), (84, (236, 230, 218))):  # two beards. There were three
                hair = smooth([(x - 26, -236), (x - 22, -170), (x, -128), (x + 22, -170), (x + 26, -236), (x, -222), (x - 26, -236)], 50)
                sheet.shape(hair, color), sheet.stroke(hair, 4, DARK, start=1, end=1)
        more_things.open_chest(sheet, 0, 0, robes, 1.0)
        sheet.canvas.restore()
        for x in (640, 716):
            sheet.stroke([(x, 540), (x, 574), (x + (x - 678) * 0.1, 606)], 12, (96, 62, 44), start=1, end=1)
        box(sheet, 618, 524, 120, 18, (160, 110, 74)), box(sheet, 618, 524, 120, 5, (206, 156, 110))
    draw(picture, costumes)
    person(picture, figure("tell1", "robe", "violet", "greybeard"), 690, 606, 1.0)
    dim(picture, (232, 210, 190)), shine(picture, 200, 190, 330, LAMP, 0.3)


def applause_behind_the_wall(picture, coins=0):
    """It comes at the right moment, every time."""
    sky(picture, DAY, 330, 8621), ridges(picture, DAY, 330, 8625, 3, 170), land(picture, 430, (206, 190, 156), (178, 158, 122), 8627, 12)

    def wall(sheet, random):
        box(sheet, -10, 280, 900, 190, (222, 210, 188)), box(sheet, -10, 446, 900, 26, (166, 156, 140)), box(sheet, -10, 262, 900, 24, (62, 58, 58))
        for x in range(0, 890, 16):
            sheet.stroke([(x, 264), (x + 1, 274), (x, 285)], 3, (110, 104, 100), start=1, end=1)
        seasons.tree(sheet, 760, 520, 1.7, sheet.season, random, -0.1)
        things.leaves(sheet, random, [(random.uniform(30, 850), random.uniform(496, 620)) for _ in range(16)])
        for x, y in ((560, 560), (606, 578), (640, 552))[:coins]:
            round_thing(sheet, x, y, 11, 6, (206, 160, 76))
    draw(picture, wall)
    x, y, size = 380, 620, 0.92
    at = lambda dx, dy: (x + dx * size, y + dy * size)

    def drawn_sword(sheet, _):
        blade = [at(122, -236), at(262, -316), at(270, -314), at(128, -226)]
        sheet.shape(blade, (222, 228, 230)), sheet.stroke([*blade, blade[0]], 3, (64, 62, 68), start=1, end=1)
        sheet.stroke([at(116, -248), at(124, -232), at(134, -218)], 8, (196, 150, 74), start=1, end=1), sheet.stroke([at(92, -216), at(108, -226), at(122, -234)], 10, (74, 46, 40), start=1, end=1)
        sheet.stroke(smooth([at(92, -214), at(80, -190), at(94, -166), at(84, -146)], 20), 8, (184, 50, 38), start=1, end=0.3)
    draw(picture, drawn_sword)
    person(picture, leader(hat=None, sword=False), x, y, size)
    draw(picture, lambda s, r: s.stroke(smooth([at(38, -244), at(76, -236), at(104, -226)], 20), 30 * size, (62, 74, 84), start=1, end=0.8), lambda s, r: s.shape(things.ring(*at(110, -226), 13 * size, 13 * size), (214, 184, 154)))
    dim(picture, (255, 240, 222))


def plays_the_leader(picture):
    """He has forgotten what comes next, and sees below him somebody who should know."""
    own_double(picture, "望鹤岭", "talk1", ("robe", "blue", "swordsman"))


# --- The scholar's ---

def three_thousand_volumes(picture):
    """One is missing. It has grease on its cover."""
    sky(picture, DAY, 380, 8641), ridges(picture, DAY, 390, 8645, 3, 190), land(picture, 420, (196, 190, 160), (164, 156, 126), 8647, 12)
    draw(picture, house("藏书楼", 640, 480, 1.25), lambda s, r: pine(s, 60, 470, 1.2))

    def load(sheet, _):
        """Stacked by somebody who has read them."""
        for pile, (x, high) in enumerate(((322, 5), (402, 7), (482, 6))):
            for i in range(high):
                y, lean = 486 - 20 * i, (i * 7 + pile * 5) % 9 - 4
                box(sheet, x + lean, y, 74, 19, ((92, 122, 140), (170, 70, 56), (206, 176, 110), (104, 128, 92))[(i + pile) % 4]), box(sheet, x + lean + 66, y + 3, 8, 13, (240, 232, 208)), sheet.stroke([(x + lean, y + 19), (x + lean + 37, y + 19), (x + lean + 74, y + 19)], 2.4, DARK, start=1, end=1)
        sheet.canvas.save(), sheet.canvas.translate(0, 28), cart(sheet), sheet.canvas.restore()
    draw(picture, load)
    person(picture, figure("talk1", "jacket", "brown", "porter"), 690, 606, 0.8), person(picture, leader(), 190, 650, 0.9)
    dim(picture, (252, 242, 226))


PLACES = {"演自己": plays_the_leader, "书车": three_thousand_volumes, "药柜": hundred_drawers(), "药柜·孩子": hundred_drawers(("stand1", ("jacket", "red", "child"), 300, 600, 0.62, False)), "药柜·糖": sweet_drawer, "药庐·排队": first_in_the_queue, "药庐·端着碗": still_holds_the_bowl,
          "石子阵": army_of_pebbles, "石阶·凳子": general_on_his_stool, "卖梨·镖旗": pears_under_his_flag, "山口·喊": cry_of_the_pass, "镖箱·封条": last_delivery, "镖箱·灯油": oil_for_this_lamp, "戏箱": costumes_without_a_beard, "墙外叫好": applause_behind_the_wall, "墙外叫好·三文": lambda picture: applause_behind_the_wall(picture, 3)}
