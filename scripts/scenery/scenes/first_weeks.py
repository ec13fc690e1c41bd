"""What a new player sees in his first weeks, each picture with all that its words name."""
import numpy as np

import beasts
import company
import things
from at_home import COMPANIONS, back_wall, kitchen, shelf, stove
from bodies import Pose
from by_lamplight import tabletop, turned
from by_the_river import reeds
from clothesline import pail
from crossed_swords import flags, on_the_cliff_path
from days_on_the_road import fork
from fights import camp_in_the_reeds
from first_chapter import below_the_pot, kitchen_front, kitchen_front_fallen, split_wood, up_the_steps
from gate import box, gate_at, pine
from in_the_valley import wagon
from ink import smooth
from leader import leader
from letters import columns
from moments import (DAWN, DAY, FIRE, LAMP, NIGHT, dim, disc, draw, figure, house, land, mist, moon, person, ridges, room, shine, skiff, sky,
                     tufts, vapour, water, willow)
from on_the_mountain import by_the_gate, going_away, hot_spring, sword_at_the_gate
from on_the_road import bridge_is_down, open_road, stone_bridge
from travellers import birds

LEADER = leader()
STOKER = figure("stand1", "梁七")


# --- The first day ---

def loose_brick(picture):
    """He has stepped on it already. Half a book of this sect's history begins below it."""
    by_the_gate(picture)

    def brick(sheet, random):
        x, y = 432, 588
        sheet.shape([(x - 60, y - 13), (x + 58, y - 17), (x + 66, y + 13), (x - 54, y + 19)], (58, 44, 42))
        top = [(x - 58, y - 24), (x + 50, y - 8), (x + 57, y + 15), (x - 52, y + 2)]
        sheet.shape(top, (190, 128, 96)), sheet.shape([top[3], top[2], (x + 57, y + 21), (x - 52, y + 15)], (136, 82, 62)), sheet.stroke([*top, top[0]], 3.4, (70, 44, 38), start=1, end=1)
        for way_ in ([(x - 66, y - 22), (x - 88, y - 34), (x - 96, y - 30)], [(x + 66, y + 10), (x + 92, y + 20), (x + 108, y + 14)], [(x - 60, y + 18), (x - 84, y + 30), (x - 90, y + 40)]):
            sheet.stroke(smooth(way_, 16), 4, (110, 98, 88), 0.9, start=1, end=0.2)
        for _ in range(26):
            u, v = x + random.normal() * 66, y + 16 + random.uniform(-8, 14)
            sheet.shape(things.ring(u, v, random.uniform(2, 6), random.uniform(1.5, 4)), (150, 104, 82))
    draw(picture, brick)
    person(picture, figure("sweep1", "顾长亭"), 640, 596, 0.8)
    for cloak, x, y, size in zip(COMPANIONS, (206, 108, 290), (584, 608, 616), (0.58, 0.62, 0.62)):
        person(picture, cloak, x, y, size)
    person(picture, leader(), 420, 592, 0.72)
    draw(picture, lambda s, r: things.leaves(s, r, [(r.uniform(540, 640), r.uniform(590, 618)) for _ in range(22)]))


# --- One bowl too many ---

def over_the_sill(picture, is_mended=False):
    """He ran faster than his leg. Whoever knows a threshold so well falls over it politely."""
    sky(picture, NIGHT, 400, 1151), ridges(picture, NIGHT, 420, 1155, 2, 170), land(picture, 450, (150, 142, 118), (118, 110, 90), 1157, 10)
    draw(picture, kitchen_front if is_mended else kitchen_front_fallen)
    draw(picture, lambda s, r: s.shape(things.ring(470, 568, 150, 15), (60, 50, 50), 0.5))
    feels_it = Pose((66, -84), (-44, -70), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)))
    person(picture, figure(feels_it, "梁七"), 492, 566, 0.98)
    dim(picture, (96, 108, 154)), shine(picture, 506, 360, 150, FIRE, 0.7)
    person(picture, leader("#3c4a5a"), 210, 650, 0.86)


def small_kitchen(picture, *them):
    """The large pot lies upside down, the small one boils."""
    kitchen(picture, "fire", is_pot_used=False)
    for one in them:
        one(picture)
    dim(picture, (206, 176, 164)), shine(picture, 450, 530, 110, FIRE, 0.5), shine(picture, 450, 330, 220, LAMP, 0.35)
    for x in (420, 470):
        vapour(picture, x, 330, 220, 17, strength=0.5)


def water_jar(x, y, size=1.0):
    def paint(sheet, _):
        at = things.around(x, y, size)
        body = smooth(at((-60, -150), (-92, -110), (-96, -56), (-62, 0), (62, 0), (96, -56), (92, -110), (60, -150), (-60, -150)), 80)
        sheet.shape(things.ring(x, y + 2, 96 * size, 13 * size), (70, 50, 40), 0.5), sheet.shape(body, (122, 96, 80)), sheet.stroke(body, 5 * size, (58, 42, 38), start=1, end=1)
        sheet.stroke(smooth(at((-74, -104), (-80, -66), (-58, -26)), 20), 9 * size, (170, 140, 116), 0.8, start=0.3, end=0.2)
        sheet.shape(things.ring(x, y - 150 * size, 66 * size, 15 * size), (96, 72, 60)), sheet.shape(things.ring(x, y - 148 * size, 54 * size, 11 * size), (150, 180, 186)), sheet.stroke(things.ring(x, y - 150 * size, 66 * size, 15 * size), 5 * size, (58, 42, 38), start=1, end=1)
    return paint


def seven_steps(picture):
    """From the fire to the water. With a thicker sole it used to be eight."""
    small_kitchen(picture, lambda p: draw(p, water_jar(776, 560, 0.84)), lambda p: person(p, figure("stick1", "梁七"), 600, 608, 0.92))


def looks_up_behind_the_pot(picture):
    """There is always one more thing to stir."""
    room(picture, (190, 168, 134), 470, (180, 240, 72, 62))
    person(picture, STOKER, 452, 560, 0.96)

    draw(picture, lambda s, r: shelf(s), lambda s, r: stove(s, True, False))
    dim(picture, (206, 176, 164)), shine(picture, 450, 530, 110, FIRE, 0.5), shine(picture, 450, 330, 220, LAMP, 0.35)


def shoe_of_a_child(picture):
    """He came out from below the pot with soot on his face, and measures it against his own foot."""
    below_the_pot(picture, figure(Pose((-30, -96), (-44, -100), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0))), "梁七"), is_shoe_there=False)
    draw(picture, lambda s, _: things.childs_shoe(s, 700, 504, 0.48))


def was_there_before_him(picture):
    """Over the roof it is shorter. The wall is as high as ever."""

    back_wall(picture, who=lambda picture: person(picture, STOKER, 300, 560, 0.66, turned=True), leader_at=(640, 560, 0.72))


def mules_know_the_way(picture):
    """Three carts, three mules. The first of them has looked at the driver, and sighs for the others."""
    sky(picture, DAWN, 340, 521), ridges(picture, DAWN, 340, 525, 3, 150)
    land(picture, 420, (204, 188, 156), (172, 152, 120), 527, 8)
    draw(picture, house("秋氏药庄", 640, 440, 1.2), willow(50, 440, 1.15))
    for x, y, size in ((380, 478, 0.42), (520, 530, 0.62), (690, 608, 0.94)):
        draw(picture, lambda s, r: wagon(s, x, y, size))
        person(picture, beasts.donkey("#84654e", bell=size > 0.9), x - 290 * size, y + 2 * size, 0.78 * size)
    person(picture, figure("stand1", "秋白露"), 160, 606, 0.74, turned=True)
    draw(picture, lambda s, r: s.stroke(smooth([(186, 500), (220, 522), (268, 470)], 20), 4, (110, 58, 44), start=1, end=1))
    dim(picture, (255, 236, 220))


# --- At the gate and in the yard ---

def root_with_a_red_string(sheet):
    """Somebody must miss it."""
    for way_, thick, color in (([(546, 440), (592, 428), (650, 446)], 22, (84, 60, 42)), ([(548, 439), (592, 427), (648, 445)], 15, (236, 200, 138))):
        sheet.stroke(smooth(way_, 30), thick, color, start=0.9, end=0.2)
    for x, y in ((604, 464), (634, 462), (580, 460)):
        sheet.stroke(smooth([(586, 432), ((586 + x) / 2 + 4, 444), (x, y)], 16), 5.4, (216, 176, 114), start=1, end=0.2)
    for x, y in ((520, 410), (512, 428), (530, 402)):
        sheet.stroke(smooth([(548, 438), ((548 + x) / 2, y + 12), (x, y)], 16), 7, (96, 132, 74), start=0.8, end=0.4)
    for x in (600, 606, 612):
        sheet.stroke(smooth([(x - 2, 419), (x + 3, 430), (x - 1, 442)], 12), 4, (206, 44, 34), start=1, end=1)
    sheet.stroke(smooth([(612, 420), (630, 408), (640, 416)], 16), 4, (206, 44, 34), start=1, end=0.5), sheet.stroke(smooth([(612, 420), (622, 402), (612, 394)], 16), 4, (206, 44, 34), start=1, end=0.5)


def returned_with_a_word(picture):
    """Clean, and before dark, as he had promised."""
    sword_at_the_gate(picture)

    def slip(sheet, _):
        sheet.stroke(smooth([(290, 276), (262, 282), (238, 308)], 20), 5, (190, 58, 44), start=1, end=1)
        paper = [(178, 300), (274, 297), (280, 418), (184, 424)]
        sheet.shape([(x + 6, y + 7) for x, y in paper], (70, 52, 50), 0.4), sheet.shape(paper, (250, 242, 220)), sheet.stroke([*paper, paper[0]], 3.4, (96, 74, 60), start=1, end=1)
        columns(sheet, "他不认/得我了", 246, 326, 33, apart=1.3)
    draw(picture, slip)


def brings_an_old_letter(picture):
    """His hat is new."""
    going_away(picture, figure("talk1", "送信的人"))


def which_way_now(picture):
    """For nine years the letter has known it for him."""
    fork(picture)
    person(picture, figure("stand1", "送信的人"), 440, 580, 0.82)
    dim(picture, (255, 240, 222))


def fifteen_letters(picture):
    """In the order of their years. The first has three pages, and two of them scold."""
    tabletop(picture, 110)

    def laid_out(sheet, random):
        for i in range(15):
            row, place = divmod(i, 5)
            x, y, size = 150 + place * 146 + (row - 1) * 6 * (place - 2), 196 + row * 148, 0.86 + 0.1 * row
            lean = random.uniform(-0.07, 0.07)

            def page(dx=0, dy=0, shade=1.0):
                edge = [(-52 + dx, -62 + dy), (52 + dx, -62 + dy), (52 + dx, 62 + dy), (-52 + dx, 62 + dy)]
                sheet.shape([(a + 5, b + 6) for a, b in edge], (60, 40, 32), 0.4), sheet.shape(edge, np.array((250, 240, 214)) * shade), sheet.stroke([*edge, edge[0]], 2.6, (120, 94, 68), start=1, end=1)

            def one():
                for more in (2, 1) if i == 0 else ():
                    page(9 * more, -8 * more, 0.94)
                page(shade=0.84 + 0.011 * i)
                for column in range(2 + i % 3):
                    u = 36 - column * 21
                    sheet.stroke([(u, -48), (u + 1, 0), (u - 1, 44 - 30 * (column == 1 + i % 3))], 5, (74, 64, 60), 0.85, start=0.9, end=0.5)
                if i % 4 != 3:
                    sheet.shape(things.ring(-34, 44, 9, 8), (176, 138, 78), 0.5)  # a drop of fat
            turned(sheet, x, y, lean, one, size)
        for x, y in ((40, 470), (846, 340)):
            things.bowl(sheet, x, y, 0.44, rice=False, chopsticks=False)
    draw(picture, laid_out)
    dim(picture, (238, 210, 184)), shine(picture, 440, 300, 420, LAMP, 0.4)


def takes_his_shoes_off(picture, habit=True):
    """There has always been a brook here, and one doesn't walk through it in shoes."""
    stone_bridge(picture, somebody=False)
    person(picture, figure("stand1", "robe", "brown", "elder"), 452, 396, 0.5)
    if habit:
        draw(picture, lambda s, r: things.sandals(s, 404, 396, 0.1))


def pails_set_aside(picture):
    """Three steps away. She has thought it over, and made it four."""
    on_the_cliff_path(picture)
    draw(picture, lambda s, r: [turned(s, x, y, 0, lambda: pail(s, 0, 0, False), 0.62) for x, y in ((414, 500), (478, 508))])


# --- On the river ---

def small_mound(picture):
    """The water comes up to here, and no farther. He has had twenty years to find out."""
    sky(picture, DAY, 330, 6101), ridges(picture, DAY, 340, 6105, 4, 150)
    draw(picture, reeds(0, 880, 390, 110, 100))
    water(picture, 396, (150, 176, 178), 0.35), mist(picture, 398, 24, (244, 242, 230), 0.7)

    def mound(sheet, random):
        edge = smooth([(490, 508), (536, 478), (610, 468), (690, 474), (742, 500), (720, 522), (610, 530), (516, 524), (490, 508)], 60)
        sheet.shape([(x, y + 8) for x, y in edge], (110, 126, 118), 0.7), sheet.shape(edge, (172, 158, 116))
        for _ in range(30):
            x, y = random.uniform(520, 710), random.uniform(484, 516)
            sheet.stroke([(x - 12, y), (x, y + 1), (x + 14, y)], 3, (132, 118, 84), 0.6, start=0.2, end=0.1)
    draw(picture, mound, tufts(600, 730, 478, 20, 46, 34), tufts(520, 720, 512, 10, 26, 20))
    land(picture, 566, (170, 160, 116), (128, 120, 84), 6107, 40)
    person(picture, figure("stand1", "荡里的采药人"), 380, 606, 0.76, turned=True)
    draw(picture, lambda s, r: [s.stroke([(418, 470), (500, 480), (590, 494)], width, color, start=1, end=0.7) for width, color in ((11, (70, 64, 40)), (6, (178, 172, 98)))])
    person(picture, LEADER, 190, 626, 0.8)
    draw(picture, reeds(640, 900, 650, 46, 230, (126, 120, 78)), reeds(-40, 90, 650, 26, 250, (126, 120, 78)))
    dim(picture, (255, 246, 232))


def hut_in_the_reeds(picture):
    """It stands. Whoever sits on the other bank has noticed it, too."""
    camp_in_the_reeds(picture, is_taken=False)


def first_hut(picture):
    """There is no hearth yet. On the other bank two lamps more are awake."""
    sky(picture, NIGHT, 330, 6111), ridges(picture, NIGHT, 340, 6115, 4, 150)
    draw(picture, house("断雁寨", 740, 366, 0.62), reeds(0, 560, 384, 70, 80))
    water(picture, 384, (118, 138, 166), 0.35), land(picture, 486, (150, 146, 112), (112, 108, 80), 6117, 24)

    def hut(sheet, _):
        for x in (150, 420):
            sheet.stroke([(x, 560), (x + 2, 470), (x + 3, 386)], 12, (104, 74, 50), start=1, end=1)
        sheet.stroke([(200, 556), (290, 552), (372, 556)], 20, (206, 176, 116), 0.9, start=0.8, end=0.6)  # straw to sleep on
        sheet.shape([(104, 410), (178, 312), (396, 312), (470, 410)], (196, 162, 100))
        for x in range(114, 466, 15):
            sheet.stroke([(x, 408), (x + (286 - x) * 0.1, 360), (x + (286 - x) * 0.2, 314)], 3.6, (140, 108, 62), 0.8, start=1, end=1)
        sheet.stroke([(100, 412), (286, 414), (474, 412)], 8, (92, 66, 44), start=1, end=1)
        for i in range(7):  # stones for the hearth
            sheet.shape(things.ring(664 + 22 * (i % 4) + 11 * (i // 4), 580 - 15 * (i // 4), 14, 10), (150, 142, 130)), sheet.stroke(things.ring(664 + 22 * (i % 4) + 11 * (i // 4), 580 - 15 * (i // 4), 14, 10), 3, (70, 64, 60), start=1, end=1)
    draw(picture, hut, tufts(0, 880, 500, 110, 160, 26, (130, 130, 90)))
    person(picture, LEADER, 530, 616, 0.74)
    dim(picture, (92, 106, 152)), moon(picture, 330, 96, 32), shine(picture, 286, 470, 150, LAMP, 0.5)
    for x, y in ((668, 306), (716, 350), (740, 352), (764, 350), (812, 306)):
        shine(picture, x, y, 20, LAMP, 1.0), shine(picture, x, 768 - y, 14, LAMP, 0.4)


def like_dumplings(picture):
    """The stones have held. Nobody gets out, and nobody has had breakfast."""
    sky(picture, DAWN, 320, 7101), disc(picture, 700, 170, 38, (255, 226, 186)), ridges(picture, DAWN, 320, 7105, 4, 160)
    draw(picture, house("断雁寨", 440, 372, 1.15), reeds(0, 200, 372, 40, 80), reeds(680, 880, 372, 40, 80))
    water(picture, 378, (168, 168, 172), 0.35), mist(picture, 384, 26, (252, 236, 222), 0.6)
    for x, y, size, who in ((330, 410, 0.62, "boatman"), (470, 414, 0.62, "porter"), (590, 418, 0.64, "innkeeper"), (280, 452, 0.78, "carter"), (440, 456, 0.8, "hireling"), (604, 460, 0.8, "greybeard"), (350, 510, 0.96, "bully"), (560, 514, 0.98, "boatman")):
        skiff(picture, x, y, size, ("jacket", ("brown", "iron", "green", "grey")[x % 4], who))
    draw(picture, reeds(-40, 150, 660, 40, 200, (120, 112, 76)), reeds(730, 900, 660, 40, 200, (120, 112, 76)), lambda s, r: birds(s, [(480, 90, 1, 1), (530, 116, 0.8, 0.4)]))
    dim(picture, (255, 232, 222))


def everybody_is_back(picture):
    """Each on a stone of his own. One shoe has waited here since last time."""
    sky(picture, DAWN, 330, 6121), ridges(picture, DAWN, 340, 6125, 4, 150)
    draw(picture, house("断雁寨", 640, 366, 0.62), reeds(0, 420, 378, 60, 70))
    water(picture, 384, (160, 170, 176), 0.35), mist(picture, 388, 24, (250, 236, 222), 0.7)
    land(picture, 500, (184, 170, 134), (146, 130, 100), 6127, 26)

    def on_the_bank(sheet, random):
        for x, y, wide in ((170, 566, 74), (326, 596, 80), (500, 568, 76), (250, 540, 50)):
            rock = smooth([(x - wide, y + 14), (x - wide * 0.8, y - 22), (x, y - 34), (x + wide * 0.8, y - 20), (x + wide, y + 14), (x, y + 22), (x - wide, y + 14)], 50)
            sheet.shape(rock, (156, 148, 136)), sheet.stroke(rock, 4, (78, 72, 66), start=1, end=1), sheet.stroke(smooth([(x - wide * 0.7, y - 18), (x, y - 29), (x + wide * 0.6, y - 18)], 20), 6, (206, 198, 184), 0.8, start=0.3, end=0.3)
        shoe = smooth(things.around(416, 612, 0.44)((-86, 28), (-80, -14), (-34, -28), (8, -6), (64, 0), (86, 28), (-86, 30)), 40)
        sheet.shape(shoe, (70, 62, 66)), sheet.stroke(shoe, 3, (34, 30, 34), start=1, end=1)
        things.cauldron(sheet, 664, 604, 0.34, lit=True)
    draw(picture, on_the_bank, tufts(0, 120, 520, 110, 90, 40, (146, 138, 90)), tufts(800, 880, 520, 110, 70, 40, (146, 138, 90)))
    for cloak, x, y, size in (("#7d5a4e", 168, 566, 0.66), ("#7d8971", 500, 566, 0.68)):
        person(picture, company.traveller(cloak, hat=False, sits=True), x, y, size)
    person(picture, leader(sits=True), 326, 596, 0.74)
    person(picture, figure("sleep1", "荡里的采药人"), 776, 600, 0.66)
    dim(picture, (255, 236, 220)), shine(picture, 664, 596, 120, FIRE, 0.5), vapour(picture, 664, 560, 180, 20, strength=0.5)


def folded_hands(picture):
    """Ten steps on he has turned round. Whoever fetches medicine has no hand free for a blade."""
    open_road(picture)
    person(picture, figure(Pose((-30, -206), (-52, -202), neck=(-6, -274)), "乌啸川"), 500, 500, 0.46)
    person(picture, LEADER, 400, 620, 0.74)


def tea_on_the_bridge(picture):
    """It has been let down for a while. Five cups, and somebody who has time."""
    bridge_is_down(picture, None, is_taken=False)

    def laid(sheet, _):
        sheet.shape([(470, 520), (566, 520), (578, 540), (462, 540)], (134, 88, 58)), sheet.shape([(462, 540), (578, 540), (578, 548), (462, 548)], (88, 56, 40))
        for x in (468, 572):
            sheet.stroke([(x, 546), (x, 558), (x, 570)], 6, (88, 56, 40), start=1, end=1)
        for x in (480, 498, 542, 560):
            things.cup(sheet, x, 531, 0.15)
        things.cup(sheet, 508, 537, 0.16)
        pot = things.ring(522, 514, 13, 12)
        sheet.shape(pot, (150, 84, 62)), sheet.stroke(pot, 2.6, (60, 38, 32), start=1, end=1), sheet.stroke(smooth([(534, 514), (544, 508), (548, 500)], 10), 5, (150, 84, 62), start=1, end=0.5)
    person(picture, figure("sleep1", "乌啸川"), 496, 492, 0.48)
    draw(picture, laid)


# --- Where the game puts people ---

def before_our_gate(picture):
    """Whoever wants to cross blades with the sect stands here first. The wood is for the kitchen."""
    sky(picture, DAY, 360, 6201), ridges(picture, DAY, 360, 6205, 4, 200), mist(picture, 372, 40, (240, 244, 236), 0.8)

    def gate_and_walls(sheet, random):
        for left, right in ((-10, 262), (618, 890)):
            box(sheet, left, 316, right - left, 130, (220, 208, 184)), box(sheet, left, 424, right - left, 24, (162, 152, 136)), box(sheet, left, 298, right - left, 22, (62, 58, 58))
            for x in range(left, right, 15):
                sheet.stroke([(x, 300), (x + 1, 309), (x, 319)], 3, (110, 104, 100), start=1, end=1)
        gate_at(sheet, 440, 448, 1.9)
        flags(sheet, 448, (200, 188, 162))
        turned(sheet, 74, 148, 0, lambda: split_wood(sheet, random), 0.55)
    draw(picture, gate_and_walls, lambda s, r: pine(s, 850, 330, 1.2), tufts(0, 880, 450, 12, 60, 14))
    dim(picture, (252, 246, 232))


def nobody_queues(picture):
    """All toes point down the mountain. Who sits there, the game knows."""
    up_the_steps(picture, lambda _: None)


# --- In the valley ---

def everybody_sneezes(picture):
    """The pot is there. What belongs in it costs money."""
    sky(picture, DAWN, 330, 1511), ridges(picture, DAWN, 330, 1515, 3, 150)
    land(picture, 400, (196, 184, 146), (164, 150, 114), 1517, 10), draw(picture, house("秋氏药庄", 760, 440, 0.9), willow(60, 430, 1.1))

    def cold_pot(sheet, _):
        for a, b in ((120, 170), (330, 280)):
            sheet.stroke([(a, 604), ((a + b) / 2, 520), (b, 440)], 11, (104, 70, 50), start=1, end=1)
        things.cauldron(sheet, 224, 524, 0.5)
    draw(picture, cold_pot)
    sneezes = Pose((-34, -172), (-30, -182), neck=(-8, -162), waist=(2, -74), sits=True)
    for x, y, size, who in ((430, 560, 0.62, ("jacket", "brown", "boatman")), (560, 572, 0.64, ("dress", "rose", "aunt")), (690, 586, 0.66, ("jacket", "green", "greybeard"))):
        person(picture, figure(sneezes, *who), x, y, size)
        cloth = things.around(x - 22 * size, y - 176 * size, size)
        draw(picture, lambda s, r: (s.shape(smooth(cloth((-26, -22), (10, -26), (24, 0), (14, 34), (-16, 40), (-30, 10), (-26, -22)), 40), (250, 246, 234)), s.stroke(smooth(cloth((-26, -22), (10, -26), (24, 0), (14, 34), (-16, 40), (-30, 10), (-26, -22)), 40), 2.6, (96, 84, 78), start=1, end=1),
                                    [s.stroke(cloth((-40, dy), (-52, dy * 1.3), (-66, dy * 1.7)), 4, (110, 96, 88), 0.8, start=0.8, end=0.2) for dy in (-22, 2, 26)]))
    person(picture, figure("stand1", "robe", "grey", "innkeeper"), 806, 606, 0.7)
    draw(picture, lambda s, r: [(s.shape(things.ring(772 + 9 * i, 466 - 4 * (i % 2), 9, 6), (206, 164, 86)), s.stroke(things.ring(772 + 9 * i, 466 - 4 * (i % 2), 9, 6), 2, (96, 70, 40), start=1, end=1)) for i in range(4)])
    dim(picture, (250, 230, 214))


PLACES = {"松了的砖": loose_brick, "绊倒": over_the_sill, "绊倒-mended": lambda picture: over_the_sill(picture, is_mended=True), "小锅·下地": seven_steps, "小锅·抬头": looks_up_behind_the_pot,
          "抱着鞋": shoe_of_a_child, "后墙·先到": was_there_before_him, "药车": mules_know_the_way, "池边·还礼": lambda picture: hot_spring(picture, (), thanks=root_with_a_red_string), "还剑": returned_with_a_word,
          "来送信": brings_an_old_letter, "岔路·送信的": which_way_now, "十五封信": fifteen_letters, "石桥·脱鞋": takes_his_shoes_off, "路战·两只桶": pails_set_aside, "巴掌高地": small_mound, "苇棚": hut_in_the_reeds,
          "头一夜的棚子": first_hut, "水门里的船": like_dumplings, "江边喘气": everybody_is_back, "抱拳": folded_hands, "吊桥·茶": tea_on_the_bridge,
          "吊桥·没人": lambda picture: bridge_is_down(picture, None, is_taken=False), "路战·山门": before_our_gate, "坐在石阶上": nobody_queues, "打喷嚏": everybody_sneezes,
          "石桥·老人": lambda picture: takes_his_shoes_off(picture, habit=False)}
