"""Single lines of the first years, where the place that others share would show something else."""
import numpy as np

import belongings
import houses
import more_things
import things
from at_home import by_day, kitchen, lamp
from bodies import Pose
from by_lamplight import cup_of_tea
from clothesline import ice
from crossed_swords import at_the_landing, on_the_cliff_path
from days_on_the_water import river, wake
from gate import box, pine
from in_the_valley import stage
from ink import smooth
from leader import leader
from letters import HASTY, columns
from moments import DAWN, DAY, LAMP, dim, disc, draw, figure, land, mist, moon, person, placed, ridges, room, shine, sky, table, vapour
from one_thing_more import on_the_steps, people
from on_the_mountain import across_the_valley, below_the_tree, by_the_gate
from on_the_road import bridge_is_down, fort_in_the_reeds, landing
from seen_again import his_own_porridge
from turning_points import packed
from wayside import from_behind, game_with_the_sweeper, pail

PAPER, INKY, BAMBOO, CLOTH = (250, 242, 218), (60, 48, 44), (196, 156, 98), (182, 54, 44)


def outlined(sheet, corners, color, width=4.0):
    sheet.shape(corners, color), sheet.stroke(np.repeat(np.array([*corners, corners[0]], float), 2, 0), width, INKY, start=1, end=1)


# --- Where two stand against each other, whom the game puts there ---

def one_foot_on_the_boat(picture):
    """Its rope holds somebody's washing, so nothing holds the boat."""
    at_the_landing(picture, right=578)

    def boat(sheet, _):
        box(sheet, 568, 448, 14, 200, (112, 82, 58)), box(sheet, 538, 392, 20, 70, (106, 74, 52))  # and nothing is tied to it
        roof = smooth([(742, 584), (752, 500), (812, 462), (900, 456), (910, 584), (742, 584)], 50)
        sheet.shape(roof, (186, 158, 104)), sheet.stroke(roof, 5, (60, 44, 34), start=1, end=1)
        for x in range(764, 880, 18):
            sheet.stroke(smooth([(x, 576), (x + 5, 520), (x + 20, 470)], 16), 3, (122, 96, 58), 0.9, start=1, end=1)
        planks = [(584, 598), (634, 584), (890, 570), (890, 622), (640, 628), (592, 616)]
        sheet.shape(planks, (160, 116, 78)), sheet.stroke([*planks, planks[0]], 5, (50, 36, 30), start=1, end=1)
        for x in (662, 708, 754, 800, 846):
            sheet.stroke([(x, 584 - (x - 662) * 0.05), (x + 3, 604), (x + 5, 626)], 3, (104, 74, 52), start=1, end=1)
        sheet.shape([(592, 616), (640, 628), (890, 622), (890, 660), (626, 660)], (112, 78, 54)), sheet.stroke([(592, 616), (640, 629), (890, 622)], 6, (50, 36, 30), start=1, end=1)
    draw(picture, boat), dim(picture, (255, 240, 230))


def full_to_the_brim(picture):
    """This time she doesn't look at them."""
    on_the_cliff_path(picture)
    draw(picture, lambda s, r: [(s.shape(things.ring(x, 512, 44, 7), (110, 98, 80), 0.5), pail(s, x, 464)) for x in (396, 486)])


# --- On a table ---

def shared_bowl(inside):
    """Two pairs of chopsticks, and each eats his own side."""
    def paint(picture):
        room(picture, (176, 152, 122), 300, (680, 150, 110, 80))

        def between_them(sheet, random):
            table(sheet, -80, 960, 300, (174, 134, 94), 360)
            sheet.shape(things.ring(450, 594, 132, 15), (84, 58, 44), 0.45), things.bowl(sheet, 440, 590, 1.9, rice=False, chopsticks=False), sheet.shape(things.ring(440, 464, 162, 26), (204, 156, 92))
            inside(sheet, random)
            for x, lean in ((176, 26), (700, -26)):
                for i in range(2):
                    sheet.stroke([(x + 17 * i, 590), (x + 17 * i + lean / 2, 510), (x + 17 * i + lean, 430)], 11, INKY, start=1, end=0.8), sheet.stroke([(x + 17 * i, 589), (x + 17 * i + lean / 2, 510), (x + 17 * i + lean, 431)], 7, (164, 84, 58), start=1, end=0.7)
        draw(picture, between_them)
        dim(picture, (246, 222, 196)), shine(picture, 440, 420, 300, LAMP, 0.3)
        for x in (390, 490):
            vapour(picture, x, 444, 240, 22, strength=0.5)
    return paint


def noodles(sheet, _):
    for side in (-1, 1):  # one is left in the middle
        turns = [(440 + side * (86 + (6 + 2.6 * t) * np.cos(t)), 462 + (2 + 0.8 * t) * np.sin(t)) for t in np.linspace(0, 18, 200)]
        sheet.stroke(turns, 8, (150, 104, 62), start=1, end=1), sheet.stroke(turns, 6, (252, 238, 196), start=1, end=1)
    sheet.stroke(smooth([(398, 456), (440, 470), (484, 458)], 30), 8, (150, 104, 62), start=1, end=1), sheet.stroke(smooth([(398, 456), (440, 470), (484, 458)], 30), 6, (252, 238, 196), start=1, end=1)
    for x, y in ((340, 452), (372, 470), (520, 456), (560, 466), (400, 448)):
        sheet.stroke([(x, y), (x + 13, y - 3)], 6, (92, 140, 62), start=1, end=1)


def dumplings(sheet, _):
    for i, (x, y) in enumerate(((336, 448), (398, 440), (462, 440), (526, 446), (306, 462), (368, 460), (434, 458), (498, 460), (560, 462), (400, 476), (470, 477))):
        shape = smooth([(x - 34, y + 4), (x - 22, y - 13), (x, y - 19), (x + 23, y - 13), (x + 34, y + 4), (x, y + 13), (x - 34, y + 4)], 40)
        sheet.shape(shape, (250, 242, 222)), sheet.stroke(shape, 4, (132, 100, 70), start=1, end=1)
        for dx in (-14, 0, 14):
            sheet.stroke([(x + dx, y - 14 + abs(dx) * 0.2), (x + dx * 0.8, y - 6)], 3, (190, 164, 126), start=1, end=0.4)


def three_pages(picture):
    """He has pressed so hard that the third has a hole."""
    def pages(sheet, _):
        for x, word, lean in ((30, "灶", 12), (312, "灯", -8), (594, "碗", 14)):
            corners = [(x + lean, 300), (x + 244 + lean, 294), (x + 256 - lean, 590), (x + 8 - lean, 596)]
            sheet.shape([(px + 10, py + 12) for px, py in corners], (70, 46, 36), 0.4), outlined(sheet, corners, PAPER, 3)
            columns(sheet, word, x + 126, 442, 196, lean=lean / 160)
        hole = [(690, 476), (706, 462), (722, 472), (742, 464), (738, 486), (754, 500), (728, 502), (716, 518), (706, 500), (686, 498)]
        outlined(sheet, hole, (122, 80, 54), 3)
    by_day(picture, pages)


def shells_of_pine_nuts(picture):
    """He has been paid for forty letters, and has eaten it."""
    cup_of_tea(picture)

    def heap(sheet, random):
        sheet.shape(things.ring(566, 606, 120, 13), (92, 60, 42), 0.45)
        for _ in range(130):
            aside = random.normal() * 44
            x, y = 560 + aside, 606 - random.random() * max(6, 58 - abs(aside) * 0.7)
            shell = things.ring(x, y, random.uniform(6, 9), random.uniform(4, 6))
            sheet.shape(shell, np.array((166, 112, 72)) * random.uniform(0.7, 1.3)), sheet.stroke(shell, 2, (84, 54, 38), start=1, end=1)
    draw(picture, heap)
    person(picture, belongings.hat(), 130, 600, 1.3)


def pocket_for_the_calendar(picture):
    """So that the leader doesn't lose count again."""
    packed(picture, with_silver=False)

    def pocket(sheet, _):
        outlined(sheet, [(372, 418), (470, 414), (474, 470), (376, 474)], PAPER, 3), sheet.shape([(372, 418), (470, 414), (471, 428), (373, 432)], CLOTH)
        outlined(sheet, [(352, 452), (494, 446), (490, 516), (360, 518)], (196, 156, 84))
        for t in np.linspace(0.04, 0.92, 10):
            for a, b in (((360, 460), (367, 510)), ((367, 510), (483, 508)), ((483, 508), (486, 454))):
                x, y = a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t
                sheet.shape(things.ring(x, y, 2.2, 2.2), (92, 60, 40))
    draw(picture, pocket)


# --- At home ---

def no_bowl_of_his_own(picture):
    """Each on the shelf belongs to somebody. He has put his hands into his sleeves."""
    kitchen(picture, None)
    person(picture, figure("stand1", "白先生"), 600, 610, 0.92, turned=True)
    dim(picture, (226, 206, 190)), shine(picture, 690, 236, 130, LAMP, 0.4)


def behind_the_kitchen_door(lines):
    """Every New Year somebody writes down with charcoal what the feast was for."""
    def paint(picture):
        def door(sheet, random):
            box(sheet, 0, 0, 880, 640, (96, 70, 54)), box(sheet, 120, 20, 640, 620, (74, 50, 40))
            for i in range(5):
                x = 136 + i * 122
                box(sheet, x, 34, 119, 606, np.array((196, 156, 112)) * (0.94 + 0.04 * (i * 3 % 4)))
                for _ in range(9):
                    u, v, long = x + random.uniform(10, 108), random.uniform(50, 620), random.uniform(30, 110)
                    sheet.stroke(smooth([(u, v - long), (u + 3, v), (u - 2, v + long)], 16), 2.6, (158, 118, 80), 0.7, start=0.2, end=0.2)
            for y in (76, 566):
                outlined(sheet, [(136, y), (744, y), (744, y + 34), (136, y + 34)], (168, 124, 86), 4)
            sheet.stroke([(724, 300), (726, 330), (724, 360)], 15, (70, 60, 58), start=1, end=1)
            columns(sheet, "试菜", 676, 178, 62, lean=0.03), columns(sheet, "风大", 584, 172, 62, lean=-0.05)
            for i in range(2, lines):  # each in another hand
                columns(sheet, ("有魚", "平安", "年年", "吃飯", "道喜", "歸來")[i % 6], 676 - 92 * i if lines < 4 else 584 - 66 * (i - 1), 186 + 17 * (i % 3), 74 if lines < 4 else 56, (70, 60, 56), (-0.1, 0.08, 0.16)[i % 3], hand=HASTY)
        picture.lay(np.array((96, 70, 54.0)), np.ones(picture.cover.shape)), draw(picture, door)
        dim(picture, (232, 210, 192)), shine(picture, 470, 300, 330, LAMP, 0.35)
    return paint


def second_line_still_rolled_up(picture):
    """The ladder stands. He holds it, and waits for whoever shall climb it."""
    by_the_gate(picture)

    def couplet(sheet, _):
        outlined(sheet, [(538, 252), (578, 252), (578, 456), (538, 456)], CLOTH, 4), columns(sheet, "灶热灯明人到齐", 558, 270, 26, (250, 218, 130))
        for width, color in ((15, INKY), (9, BAMBOO)):
            for foot, top in (((214, 606), (300, 236)), ((286, 610), (346, 238))):
                sheet.stroke([foot, ((foot[0] + top[0]) / 2, (foot[1] + top[1]) / 2), top], width, color, start=1, end=1)
            for t in np.linspace(0.08, 0.94, 9):
                sheet.stroke([(214 + 86 * t, 606 - 370 * t), (250 + 73 * t, 608 - 371 * t), (286 + 60 * t, 610 - 372 * t)], width * 0.8, color, start=1, end=1)
    draw(picture, couplet)
    person(picture, figure(Pose((-88, -214), (-104, -196)), "白先生"), 370, 616, 0.86)
    draw(picture, lambda s, r: (s.stroke([(424, 560), (476, 553), (530, 546)], 29, INKY, start=1, end=1), s.stroke([(425, 560), (476, 553), (529, 546)], 22, CLOTH, start=1, end=1), s.stroke([(470, 542), (473, 553), (476, 565)], 6, (232, 186, 88), start=1, end=1)))
    person(picture, leader(sword=False), 650, 650, 0.88)


def trail_of_water(sheet, random):
    """From below up to the gate. Somebody has gone home with two empty pails."""
    for i in range(60):
        t = random.random() ** 0.8
        x, y, wide = 440 + (40 + 60 * t) * np.sin(9 * t), 320 + 300 * t, (5 + 22 * t) * random.uniform(0.5, 1.1)
        sheet.shape(things.ring(x + random.uniform(-20, 20) * t, y, wide, wide * 0.3), (122, 134, 142), 0.6)


def frozen_on_the_way_up(picture):
    """More than half, and not a drop is spilt."""
    picture.season = "winter"

    def pails(sheet, _):
        sheet.stroke([(300, 560), (440, 548), (590, 556)], 12, (126, 88, 56), start=1, end=1)
        for x, y in ((330, 566), (570, 566)):
            pail(sheet, x, y), ice(sheet, x, y)
    on_the_steps(people(("sleep1", "半桶", 452, 532, 0.78)), lambda p: draw(p, pails))(picture)


# --- Behind the hall ---

def lamp_beside_the_board(picture):
    """It lights the stones and the wall. Behind the wall are pines, and somebody among them."""
    game_with_the_sweeper(picture)
    draw(picture, lambda s, r: (s.stroke([(590, 470), (590, 440), (590, 410)], 9, INKY, start=1, end=1), s.shape([(566, 356), (614, 356), (608, 412), (572, 412)], (255, 232, 170)), s.stroke([(566, 356), (590, 340), (614, 356)], 9, INKY, start=1, end=1), s.stroke([(572, 412), (590, 413), (608, 412)], 8, INKY, start=1, end=1)))
    dim(picture, (92, 106, 154)), moon(picture, 190, 90, 30), shine(picture, 590, 384, 300, LAMP, 0.7), shine(picture, 590, 384, 34, LAMP, 0.5)


def one_is_still_up_there(picture):
    """The bell for running away has only been tried out. Below, he says, nobody has called for supper."""
    below_the_tree(picture, 30)
    person(picture, figure("sleep1", "jacket", "red", "youth"), 694, 352, 0.5)
    person(picture, leader(hat="carried", sword=False), 470, 640, 0.86)
    people(("talk1", ("jacket", "blue", "porter"), 300, 590, 0.74, True), ("talk1", ("dress", "green", "grandmother"), 190, 610, 0.76, True))(picture)


def their_own_stage(picture):
    """No company has come yet. The swallows rehearse every day."""
    sky(picture, DAY, 360, 9981), ridges(picture, DAY, 360, 9985, 4, 210), land(picture, 410, (206, 190, 156), (176, 156, 120), 9987, 8)
    draw(picture, stage, lambda s, r: pine(s, 868, 440, 1.0))

    def swallows(sheet, _):
        nest = smooth([(258, 156), (262, 186), (296, 196), (322, 182), (326, 156), (258, 156)], 40)
        sheet.shape(nest, (126, 94, 68)), sheet.stroke(nest, 4, INKY, start=1, end=1)
        for x in (276, 293, 309):
            sheet.shape(things.ring(x, 152, 8, 8), (44, 46, 62)), sheet.shape([(x - 4, 149), (x + 4, 149), (x, 139)], (240, 196, 84))
        for x, y, size in ((420, 250, 1.3), (520, 300, 1.0), (150, 210, 1.1)):
            for wing in ([(0, 0), (-26, -16), (-62, -6)], [(0, 0), (20, -24), (56, -34)], [(0, 0), (22, 10), (50, 14)], [(0, 0), (20, 13), (44, 26)]):
                sheet.stroke(smooth([(x + dx * size, y + dy * size) for dx, dy in wing], 20), 12 * size, (44, 46, 62), start=0.9, end=0.05)
            sheet.shape(things.ring(x - 3 * size, y + 3 * size, 13 * size, 7 * size), (44, 46, 62)), sheet.shape(things.ring(x - 4 * size, y + 6 * size, 9 * size, 4 * size), (240, 232, 216)), sheet.shape(things.ring(x - 15 * size, y, 7 * size, 6 * size), (168, 66, 50))
    draw(picture, swallows)
    from_behind(picture, ((300, 690), (440, 700), (580, 690)), 0.6)
    dim(picture, (255, 246, 228))


def nobody_rings_over_there(picture):
    """Everybody stands at the edge with an empty bowl, and listens."""
    across_the_valley(picture)
    from_behind(picture, ((90, 606), (330, 612), (430, 600), (560, 610)), 0.62, (1,))
    people(("bowl1", ("dress", "green", "grandmother"), 210, 612, 0.7, True), ("bowl1", ("jacket", "brown", "porter"), 780, 620, 0.78))(picture)
    dim(picture, (250, 222, 214)), shine(picture, 612, 342, 130, LAMP, 0.5)


def nine_leaves(picture):
    """Somebody has torn them off in one night, and written on the back of each."""
    def leaves(sheet, _):
        for i, day in enumerate("一二三四五六七八九"):
            x, y, lean = 130 + 122 * (i % 5) + 60 * (i > 4), 330 + 140 * (i > 4), (0.07, -0.05, 0.03, -0.08, 0.05)[i % 5]
            corners = [(x + px - lean * py, y + py + lean * px) for px, py in ((-48, -60), (48, -60), (48, 62), (-48, 62))]
            sheet.shape([(px + 6, py + 8) for px, py in corners], (70, 46, 36), 0.4), outlined(sheet, corners, PAPER, 3)
            columns(sheet, "廿" + day, x, y - 18, 42, CLOTH, lean)
        sheet.shape(things.ring(600, 500, 24, 17), (206, 172, 110), 0.6)  # it has been too near to the soup
    room(picture, (120, 98, 84), 230)
    draw(picture, lambda s, r: table(s, -60, 940, 210, (128, 84, 56), 440)), draw(picture, leaves, lambda s, r: lamp(s, 800, 330, 1.5))
    dim(picture, (168, 140, 140)), shine(picture, 800, 270, 420, LAMP, 0.85), shine(picture, 800, 264, 50, LAMP, 0.8)


# --- By the river ---

def somebody_in_the_fog(picture):
    """He shouts as if there were a mountain between them."""
    landing(picture)
    for y, high, seed in ((360, 90, 5), (430, 70, 9), (500, 60, 14)):
        mist(picture, y, high, (236, 234, 230), 0.96, seed)
    person(picture, leader(), 352, 570, 0.6), mist(picture, 590, 36, (236, 234, 230), 0.5, 21)


def chest_at_the_bridge(picture):
    """Large boats three taels, small ones nothing. They have counted what is in it several times."""
    bridge_is_down(picture, "守寨门的人")

    def chest(sheet, _):
        more_things.chest(sheet, 690, 610, 0.52), outlined(sheet, [(628, 430), (752, 426), (756, 502), (632, 506)], PAPER, 3), columns(sheet, "大船三两/小船不收", 718, 440, 15, apart=2.6)
    draw(picture, chest)

def keeper_on_his_tower(picture):
    """The bridge is up. He looks at the guest, and then at the guest's bowl."""
    fort_in_the_reeds(picture, alone=False)
    person(picture, '<clipPath id="floor"><path d="M-230-470H230V-120H-230Z"/></clipPath><g clip-path="url(#floor)">' + figure("talk1", "守寨门的人") + "</g>", 200, 186, 0.3, turned=True)
    draw(picture, placed(lambda sheet, _: houses.railing(sheet, 152), 460, 420, 1.55))

    def raised(sheet, _):
        outlined(sheet, [(398, 256), (524, 256), (524, 428), (398, 428)], (156, 112, 74), 6)
        for x in (423, 448, 474, 499):
            sheet.stroke([(x, 258), (x + 1, 340), (x, 426)], 4, (96, 66, 46), start=1, end=1)
        for y in (284, 396):
            sheet.stroke([(398, y), (461, y + 1), (524, y)], 11, (112, 78, 54), start=1, end=1)
        for x in (410, 512):
            sheet.stroke([(x, 286), (x + (461 - x) * 0.1, 262), (x + (461 - x) * 0.24, 238)], 5, BAMBOO, start=1, end=1)
    draw(picture, raised)
    person(picture, leader(), 380, 628, 0.74)


def back_where_they_began(picture):
    """They have turned all night in the middle of the river. The porridge is ready."""
    his_own_porridge(picture)
    person(picture, figure("talk1", "葛三娘"), 340, 590, 0.8, turned=True)


def table_in_a_boat(picture):
    """They have no word for it over there, either."""
    river(picture, DAWN, (170, 180, 182), 9971), disc(picture, 180, 200, 40, (255, 232, 190))
    person(picture, belongings.inside_of_a_boat(), 450, 540, 1.62)
    people((("stick1", ("jacket", "brown", "boatman"), 180, 504, 0.78)), ("sleep1", "乌啸川", 600, 512, 0.74), ("sleep1", ("jacket", "iron", "bully"), 290, 512, 0.7, True), ("sleep1", ("dress", "violet", "aunt"), 396, 508, 0.68, True), ("sleep1", "守寨门的人", 498, 508, 0.7), ("sleep1", ("jacket", "green", "elder"), 700, 506, 0.7))(picture)

    def laid(sheet, _):
        outlined(sheet, [(276, 440), (680, 440), (706, 478), (250, 478)], (168, 116, 76)), box(sheet, 250, 478, 456, 44, (112, 74, 50))
        for i, x in enumerate((316, 400, 560, 640)):
            things.bowl(sheet, x, 466 - 5 * (i % 2), 0.3, chopsticks=False)
        sheet.shape(things.ring(480, 458, 46, 11), (236, 230, 212)), sheet.shape(smooth([(446, 456), (470, 447), (500, 450), (520, 457), (498, 463), (466, 464), (446, 456)], 30), (206, 116, 62))
    draw(picture, laid)
    person(picture, belongings.boat(), 450, 540, 1.62), draw(picture, wake(450, 570, 400))
    dim(picture, (255, 240, 226))


PLACES = {"一碗面·两双筷子": shared_bowl(noodles), "十一个饺子": shared_bowl(dumplings), "三页大字": three_pages, "松子壳": shells_of_pine_nuts, "装黄历的口袋": pocket_for_the_calendar, "碗架前": no_bowl_of_his_own,
          "炭字": behind_the_kitchen_door(3), "炭字·往后": behind_the_kitchen_door(7), "下联": second_line_still_rolled_up, "棋盘边的灯": lamp_beside_the_board, "路战·渡口·船": one_foot_on_the_boat, "路战·山道·满桶": full_to_the_brim, "树上那个": one_is_still_up_there, "院外的戏台": their_own_stage, "九张黄历": nine_leaves, "端着空碗听铃": nobody_rings_over_there, "石阶·水印": on_the_steps(lambda picture: draw(picture, trail_of_water)), "两只桶·冰": frozen_on_the_way_up, "渡口·雾": somebody_in_the_fog, "吊桥·箱子": chest_at_the_bridge, "半盘棋": lambda picture: game_with_the_sweeper(picture, somebody=False),
          "寨门": keeper_on_his_tower, "又回到断雁寨": back_where_they_began, "一船人一张桌": table_in_a_boat}
