"""Places that many scenes share, with the one whom or which a single scene names and nobody would see there."""
import numpy as np

import beasts
import building
import company
import more_things
import seasons
import things
from at_home import kitchen, letter
from bodies import Pose
from by_the_river import reeds
from first_chapter import bowl_on_the_steps, fire_below_the_pot, up_the_steps
from from_behind import bundle, fellow, flag, herbs, pot, price_tag, spear
from gate import box, gate_at, pine
from good_works import duck
from in_the_valley import LEADER, wagon
from ink import INK, smooth
from last_chapters import fire_pot
from leader import leader
from letters import board
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, WINTER, beam_of_light, dim, disc, draw, figure, house, land, mist, moon, person, placed, ridges, shine, skiff, sky, snow, stars, tufts, vapour, water, way, willow)
from on_the_mountain import across_the_valley, below_the_tree, by_the_gate, hot_spring, in_the_dark, lamp_post, lesson, two_mushrooms
from on_the_road import farm_at_night, inn, landing, open_road
from wayside import game_with_the_sweeper, town_stage_at_night

WOOD, ROPE = (124, 84, 56), (186, 152, 98)
HOLDS_IT_OUT = Pose((-70, -212), (-106, -216))


def people(*them):
    """Each: a pose, who it is, where he stands, how large he is, and whether he looks to the right."""
    def paint(picture):
        for pose, who, x, y, size, *turned in them:
            person(picture, figure(pose, *((who,) if isinstance(who, str) else who)), x, y, size, *turned)
    return paint


def then(place, *more):
    def paint(picture):
        place(picture)
        for one in more:
            one(picture)
    return paint


def at_the_gate(*them):
    return then(by_the_gate, people(*them))


def on_the_steps(*more):
    def paint(picture):
        up_the_steps(picture, then(*more) if more else lambda _: None)
    return paint


def by_the_fire(*more):
    return lambda picture: fire_below_the_pot(picture, then(*more))


# --- Left on the sill ---

def jar_of_oil(is_tied):
    def paint(sheet, _):
        sheet.shape(things.ring(450, 524, 130, 17), (90, 70, 56), 0.4), things.jar(sheet, 440, 522, 1.4, holds="油")
        if is_tied:  # dense knots, and one gap that is left open
            for i in range(-4, 5):
                sheet.stroke(smooth([(440 + 11 * i, 334), (440 + 29 * i, 440), (440 + 17 * i, 520)], 30), 5, ROPE, start=1, end=1)
            for y, half in ((368, 82), (406, 108), (444, 116), (480, 106), (506, 84)):
                sheet.stroke(smooth([(440 - half, y), (440, y + 11), (440 + half, y)], 40), 5, ROPE, start=1, end=1)
    return paint


def bag_of_salt(sheet, random):
    sheet.shape(things.ring(450, 526, 150, 17), (90, 70, 56), 0.4)
    bag = smooth([(330, 520), (322, 440), (380, 392), (412, 372), (468, 372), (502, 394), (556, 444), (546, 520), (440, 532), (330, 520)], 90)
    sheet.shape(bag, (186, 166, 130)), sheet.stroke(bag, 5, (96, 78, 60), start=1, end=1)
    sheet.shape(smooth([(400, 372), (384, 336), (440, 350), (496, 332), (480, 372), (400, 372)], 40), (200, 182, 148)), sheet.stroke([(396, 374), (440, 380), (484, 374)], 11, (168, 60, 46), start=1, end=1)
    for _ in range(60):
        sheet.shape(things.ring(random.uniform(540, 640), random.uniform(516, 534), 3, 2.4), (252, 250, 244))


def forgotten_broom(sheet, _):
    """It leans on the post. A stone keeps it from sliding down."""
    sheet.shape(things.ring(330, 530, 120, 13), (90, 70, 56), 0.4)
    sheet.canvas.save(), sheet.canvas.translate(292, 500), sheet.canvas.rotate(-0.68)
    things.broom(sheet, 0, 0, 1.3)
    sheet.canvas.restore()
    stone = smooth([(306, 548), (300, 520), (326, 502), (366, 504), (390, 526), (384, 550), (306, 548)], 50)
    sheet.shape(stone, (150, 146, 138)), sheet.stroke(stone, 4, (78, 74, 72), start=1, end=1), sheet.stroke(smooth([(316, 522), (334, 512), (358, 512)], 14), 6, (196, 192, 184), 0.8, start=0.3, end=0.2)


def warm_cake(sheet, random):
    """Somebody got up even earlier, and has gone back to bed."""
    sheet.shape(things.ring(440, 522, 150, 18), (90, 70, 56), 0.4)
    for wide, high, y, color, edge in ((136, 24, 510, (236, 228, 210), (96, 82, 72)), (102, 30, 490, (206, 152, 80), (112, 74, 40)), (94, 24, 482, (232, 190, 116), (190, 136, 70))):
        sheet.shape(things.ring(440, y, wide, high), color), sheet.stroke(things.ring(440, y, wide, high), 4, edge, start=1, end=1)
    for _ in range(34):
        turn, far = random.uniform(0, 2 * np.pi), random.random() ** 0.5
        sheet.shape(things.ring(440 + 80 * far * np.cos(turn), 480 + 18 * far * np.sin(turn), 3.4, 2), ((250, 240, 208), (112, 136, 70))[int(random.integers(2))])


def cake_on_the_sill(picture):
    bowl_on_the_steps(picture, warm_cake), vapour(picture, 440, 460, 170, 22, strength=0.5)
    dim(picture, (190, 190, 220))


# --- In the yard ---

def corner_of_leaves(picture, is_swept=False):
    """All have swept up to it, and nobody farther. Or somebody has been there, and has hung out his quilt."""
    sky(picture, DAY, 330, 381), ridges(picture, DAY, 330, 385, 3, 170), land(picture, 430, (206, 190, 156), (178, 158, 122), 387, 12)

    def corner(sheet, random):
        box(sheet, -10, 312, 900, 150, (222, 210, 188)), box(sheet, -10, 440, 900, 26, (166, 156, 140)), box(sheet, -10, 294, 900, 24, (62, 58, 58))
        seasons.tree(sheet, 730, 510, 2.0, sheet.season, random, -0.1)
        if is_swept:
            return quilt_on_the_wall(sheet)
        for color, count in (((84, 66, 48), 260), ((146, 110, 62), 260), ((176, 146, 74), 160)):
            for _ in range(count):
                x = random.uniform(10, 430)
                y = 470 + random.random() ** 1.3 * (124 - x * 0.14 + 14 * np.sin(x / 31))
                sheet.stroke([(x - 9, y), (x, y - 5), (x + 10, y + 1)], 9, np.array(color) * random.uniform(0.85, 1.15), start=0.2, end=0.1)
    draw(picture, corner)


def quilt_on_the_wall(sheet):
    sheet.shape([(96, 290), (356, 288), (362, 428), (90, 432)], (92, 122, 150)), sheet.shape([(92, 404), (361, 400), (362, 428), (90, 432)], (236, 226, 202)), sheet.shape([(94, 286), (358, 284), (358, 304), (94, 308)], (110, 140, 166))
    sheet.stroke([(96, 290), (356, 288), (362, 428), (90, 432), (96, 290)], 5, (52, 56, 72), start=1, end=1)
    for x in (160, 228, 296):
        sheet.stroke(smooth([(x, 306), (x + 6, 350), (x - 2, 402)], 20), 4, (66, 88, 112), 0.7, start=0.8, end=0.3)


def swept_around_him(picture):
    """They didn't want to wake him."""
    below_the_tree(picture, 0)

    def ring_of_leaves(sheet, random):
        for _ in range(230):
            turn, far = random.uniform(0, 2 * np.pi), random.uniform(1.0, 1.42)
            x, y = 390 + 170 * far * np.cos(turn), 560 + 54 * far * np.sin(turn)
            sheet.stroke([(x - 7, y), (x, y - 4), (x + 8, y + 1)], 8, np.array(((112, 132, 74), (176, 146, 74), (146, 110, 62))[int(random.integers(3))]) * random.uniform(0.85, 1.1), start=0.2, end=0.1)
    draw(picture, ring_of_leaves)

    def quilt(sheet, _):
        """His hat lies over his face."""
        for share, color in ((1.0, (206, 170, 104)), (0.72, None), (0.44, None), (0.16, None)):
            rim = things.ring(262, 556, 62 * share, 40 * share)
            if color:
                sheet.shape(rim, color)
            sheet.stroke(rim, 4 if color else 2.6, (96, 72, 46), start=1, end=1)
        cover = smooth([(300, 528), (360, 512), (470, 516), (548, 530), (556, 566), (540, 592), (440, 600), (330, 596), (296, 570), (300, 528)], 80)
        sheet.shape(cover, (92, 122, 150)), sheet.stroke(cover, 5, (52, 56, 72), start=1, end=1), sheet.stroke(smooth([(306, 530), (300, 560), (312, 590)], 16), 22, (236, 226, 202), start=1, end=1)
        for x in (380, 450, 510):
            sheet.stroke(smooth([(x, 520), (x + 9, 556), (x, 592)], 16), 4, (66, 88, 112), 0.7, start=0.6, end=0.3)
    draw(picture, quilt)
    dim(picture, (255, 242, 224))


def steps_that_stayed(picture):
    """Swept again, and all around them."""
    below_the_tree(picture, 0)

    def steps(sheet, _):
        for i in range(9):
            t = i / 8
            x, y, size = 180 + 330 * t, 626 - 146 * t, 1 - 0.55 * t
            for dx in (0, 13):
                sheet.shape(things.ring(x + (17 if i % 2 else -17) * size + dx * 0.7 * size, y - dx * size, (13 - dx * 0.35) * size, (8 - dx * 0.2) * size), (134, 112, 82), 0.85)
    draw(picture, steps)


def behind_the_water_jar(picture):
    """Somebody has put a cushion there."""
    below_the_tree(picture, 20)

    def jar(sheet, _):
        sheet.shape(things.ring(330, 566, 130, 20), (70, 60, 50), 0.5), sheet.shape(things.ring(520, 596, 96, 22), (188, 152, 92)), sheet.stroke(things.ring(520, 596, 96, 22), 5, (104, 78, 46), start=1, end=1)
        for share in (0.72, 0.44, 0.18):
            sheet.stroke(things.ring(520, 595, 96 * share, 22 * share), 3, (146, 112, 64), start=1, end=1)
        belly = smooth([(262, 560), (214, 480), (222, 400), (250, 374), (410, 374), (438, 400), (446, 480), (398, 560), (262, 560)], 80)
        sheet.shape(belly, (112, 84, 70)), sheet.stroke(belly, 5, (48, 38, 36), start=1, end=1), sheet.stroke(smooth([(240, 410), (236, 470), (262, 530)], 20), 13, (166, 134, 112), 0.7, start=0.3, end=0.2)
        sheet.shape(things.ring(330, 374, 84, 17), (64, 50, 46)), sheet.shape(things.ring(330, 378, 70, 12), (96, 118, 142))
    draw(picture, jar)
    dim(picture, (88, 100, 144))


def counts_the_smoke(picture):
    """Every evening she sits on the wall, and looks north."""
    sky(picture, EVENING, 380, 3361), disc(picture, 250, 190, 36, (255, 226, 170)), ridges(picture, EVENING, 380, 3365, 4, 210), mist(picture, 400, 50, (255, 232, 206), 0.9)
    person(picture, figure("sleep1", "借火的女孩"), 470, 478, 0.84)

    def wall(sheet, _):
        box(sheet, -10, 470, 900, 180, (206, 190, 164)), box(sheet, -10, 456, 900, 28, (62, 58, 58))
        for x in range(0, 880, 18):
            sheet.stroke([(x, 458), (x + 1, 470), (x, 483)], 3, (110, 104, 100), start=1, end=1)
    draw(picture, wall)
    dim(picture, (255, 232, 214))


def boat_that_nobody_fetched(picture):
    """On the rocks, with a bowl, two chopsticks and two small shoes."""
    sky(picture, WINTER, 350, 3371), ridges(picture, WINTER, 356, 3375, 4, 160), water(picture, 372, (176, 192, 206), 0.45)

    def wreck(sheet, random):
        for x, y, wide in ((250, 520, 120), (430, 560, 150), (640, 530, 110)):
            rock = smooth([(x - wide, y + 30), (x - wide * 0.6, y - wide * 0.36), (x + wide * 0.2, y - wide * 0.46), (x + wide, y + 10), (x + wide * 0.8, y + 40), (x - wide, y + 30)], 50)
            sheet.shape(rock, np.array((134, 136, 138)) * random.uniform(0.85, 1.1)), sheet.stroke(rock, 4, (70, 72, 78), start=1, end=1)
        hull = np.concatenate([smooth([(196, 372), (330, 470), (480, 500), (620, 480), (716, 404)], 60), smooth([(716, 404), (610, 438), (480, 446), (340, 424), (196, 372)], 60)])
        sheet.shape(hull, (112, 78, 54)), sheet.stroke(hull, 5, (50, 36, 30), start=1, end=1), sheet.stroke(smooth([(216, 392), (350, 460), (480, 476), (610, 460), (698, 416)], 60), 6, (160, 118, 82), 0.9, start=0.6, end=0.6)
        things.bowl(sheet, 440, 446, 0.3, rice=False)
        for x in (556, 584):
            sheet.shape(smooth([(x - 13, 440), (x - 10, 426), (x + 4, 424), (x + 14, 434), (x + 13, 442), (x - 13, 440)], 24), (166, 56, 44)), sheet.stroke([(x - 8, 429), (x - 2, 431), (x + 3, 427)], 2.4, (70, 30, 28), start=1, end=1)
    draw(picture, wreck)
    dim(picture, (240, 242, 250))


def seven_huts(picture):
    """No smoke over any of them."""
    sky(picture, DAY, 380, 3301), ridges(picture, DAY, 380, 3305, 4, 210), mist(picture, 386, 40, (240, 240, 226), 0.7)
    land(picture, 410, (164, 160, 116), (134, 130, 88), 3307, 24)
    draw(picture, way((440, 416, 5), (470, 470, 18), (420, 540, 40), (480, 660, 80)), *(placed(lambda s, r: building.house(s, half=92, cover="thatch"), x, y, size) for x, y, size in ((300, 438, 0.5), (560, 442, 0.52), (180, 474, 0.66), (690, 476, 0.68), (800, 520, 0.84), (110, 548, 0.98), (650, 584, 1.12))),
         tufts(0, 300, 560, 70, 120, 26), tufts(560, 880, 600, 40, 90, 26))


def one_of_the_seven(picture, seed, door="wide"):
    """From near. The others are behind it, and as quiet."""
    sky(picture, DAY, 380, seed), ridges(picture, DAY, 380, seed + 4, 4, 210), mist(picture, 386, 40, (240, 240, 226), 0.7)
    land(picture, 410, (164, 160, 116), (134, 130, 88), seed + 6, 24)
    draw(picture, *(placed(lambda s, r: building.house(s, half=92, cover="thatch"), x, y, size) for x, y, size in ((120, 438, 0.5), (236, 452, 0.6))),
         placed(lambda s, r: building.house(s, half=92, cover="thatch", opening=door), 560, 556, 2.1), tufts(0, 300, 560, 70, 120, 26), tufts(760, 880, 560, 70, 70, 26))


def old_man_for_a_door(picture):
    """His grandsons have carried it away. As long as he sits there, it is shut."""
    one_of_the_seven(picture, 3401)
    person(picture, figure("sleep1", "门洞里的老汉"), 560, 574, 0.8), person(picture, LEADER, 230, 640, 0.88), dim(picture, (255, 246, 226))


def lower_stone(picture):
    """She wipes it until one can see oneself in it."""
    one_of_the_seven(picture, 3411, "door")

    def stone(sheet, _):
        sheet.shape(things.ring(486, 612, 150, 18), (104, 96, 70), 0.5)
        for y, color in ((592, (132, 126, 114)), (568, (206, 200, 188))):
            sheet.shape(things.ring(486, y, 122, 32), (62, 54, 50)), sheet.shape(things.ring(486, y, 117, 28), color)
        for turn in np.linspace(0, 2 * np.pi, 15)[:-1]:
            sheet.stroke([(486 + 34 * np.cos(turn), 568 + 8 * np.sin(turn)), (486 + 110 * np.cos(turn), 568 + 26 * np.sin(turn))], 3, (160, 154, 142), start=1, end=0.8)
        sheet.shape(things.ring(486, 568, 13, 5), (62, 54, 50)), sheet.shape(smooth([(548, 560), (580, 548), (604, 560), (596, 578), (558, 578), (548, 560)], 30), (228, 218, 196)), sheet.stroke(smooth([(548, 560), (580, 548), (604, 560), (596, 578), (558, 578), (548, 560)], 30), 3, (96, 80, 70), start=1, end=1)
    person(picture, figure("sleep1", "擦磨的女人"), 660, 606, 0.86), draw(picture, stone)
    person(picture, LEADER, 200, 650, 0.88), dim(picture, (255, 246, 226))


def rides_on_his_doorframe(picture):
    """He has come along, and won't leave it behind. Where would the door go?"""
    open_road(picture)
    away(((GREEN, "#46513f", "tail", None, -1), 350, 540, 0.66), ((BROWN, "#6f5c42", "bun", None, 1), 560, 540, 0.66))(picture)

    def frame(sheet, _):
        for path in ([(260, 452), (330, 330)], [(650, 452), (574, 330)], [(322, 334), (450, 332), (582, 334)]):
            sheet.stroke(path, 26, (74, 48, 38), start=1, end=1), sheet.stroke(path, 18, (150, 96, 62), start=1, end=1)
    draw(picture, frame), person(picture, figure("sleep1", "门洞里的老汉"), 452, 346, 0.62)
    draw(picture, lambda s, r: [s.stroke([(244, 452), (455, 456), (666, 452)], wide, color, start=1, end=1) for wide, color in ((30, (74, 48, 38)), (21, (166, 108, 70)))])
    away(((IRON, "#33363a", "cloth", None, 1), 290, 620, 0.84), (("#8f3d36", "#5f2722", "straw", None, -1), 624, 620, 0.84))(picture)
    dim(picture, (250, 226, 206))


def lamp_for_seven_doors(picture):
    """On an old post for horses. It lights all of them, and nobody has come yet."""
    seven_huts(picture)
    draw(picture, lambda s, r: lamp_post(s, 440, 560, 0.8))
    dim(picture, (88, 100, 146)), moon(picture, 700, 100, 30)
    shine(picture, 381, 370, 330, LAMP, 0.9), shine(picture, 381, 370, 40, LAMP, 0.9)


def lamp_of_the_gate_from_afar(picture):
    """One sees it as soon as one is over the ridge. Behind one there is nothing."""
    sky(picture, NIGHT, 330, 3421), draw(picture, stars(230, 60)), ridges(picture, NIGHT, 350, 3425, 4, 220)
    draw(picture, lambda s, r: gate_at(s, 672, 296, 0.5))
    land(picture, 430, (112, 118, 96), (84, 92, 74), 3427, 40)
    draw(picture, way((600, 434, 5), (560, 470, 18), (440, 540, 44), (400, 660, 120), color=(160, 146, 118)), lambda s, r: pine(s, 90, 500, 1.6), tufts(0, 330, 510, 120, 220, 30, (96, 108, 74)), tufts(560, 880, 500, 130, 240, 30, (96, 108, 74)))
    person(picture, leader("#42505f"), 400, 616, 0.72), dim(picture, (106, 116, 160))
    shine(picture, 672, 284, 130, LAMP, 0.9), shine(picture, 672, 284, 24, LAMP, 1.0)


def girl_at_the_inn(picture):
    """It is so cold that no dog barks. She has been told to borrow where it burns best."""
    def knocks(picture):
        person(picture, figure("bowl1", "借火的女孩"), 330, 590, 0.62), draw(picture, lambda s, r: fire_pot(s, 300, 500, 0.56))
    inn(picture, knocks), snow(picture, 3431, 240)


def queue_at_the_grocery(picture):
    """Two of them have hands that know an oar. They look at the ground."""
    sky(picture, DAY, 380, 3441), ridges(picture, DAY, 390, 3445, 4, 190), land(picture, 410, (176, 176, 126), (142, 146, 90), 3447, 16)
    draw(picture, willow(70, 460, 1.1), house("柳溪杂货铺", 560, 500, 1.5), way((556, 500, 70), (440, 560, 90), (300, 660, 150)), tufts(620, 880, 520, 110, 200, 26))
    away((("#7d5a4e", "#4a3630", "tail", None, 1), 556, 540, 0.6), (("#7d8971", "#46513f", "bun", None, -1), 500, 562, 0.66), ((IRON, "#33363a", "cloth", None, 1), 436, 584, 0.72), ((BROWN, "#6f5c42", "straw", None, -1), 364, 606, 0.78), (("#7d6888", "#3d3148", "bun", None, 1), 280, 628, 0.84))(picture)
    dim(picture, (255, 244, 226))


def his_half_mill(picture):
    """It turns, and sounds of half a mill."""
    below_the_tree(picture, 14)
    person(picture, figure("stand1", "背磨的人"), 600, 566, 0.84)

    def stone(sheet, _):
        sheet.shape(things.ring(420, 604, 170, 22), (110, 94, 74), 0.5), box(sheet, 316, 570, 208, 34, (134, 124, 110))
        for y, color in ((572, (132, 126, 114)), (532, (190, 184, 170))):
            sheet.shape(things.ring(420, y, 126, 34), (62, 54, 50)), sheet.shape(things.ring(420, y, 121, 30), color)
        for turn in np.linspace(0, 2 * np.pi, 15)[:-1]:
            sheet.stroke([(420 + 40 * np.cos(turn), 532 + 10 * np.sin(turn)), (420 + 80 * np.cos(turn), 532 + 20 * np.sin(turn)), (420 + 116 * np.cos(turn), 532 + 28 * np.sin(turn))], 3, (140, 132, 118), start=1, end=0.8)
        sheet.stroke([(520, 528), (560, 512), (596, 494)], 12, WOOD, start=1, end=1)
    draw(picture, stone)


# --- On the water ---

def boats_without_a_light(picture):
    """Four, or one that is counted four times."""
    sky(picture, NIGHT, 330, 3311), ridges(picture, NIGHT, 340, 3315, 3, 150), water(picture, 366, (110, 130, 156), 0.35)
    for x, y, size in ((650, 420, 0.6), (330, 446, 0.76), (600, 506, 1.0), (250, 566, 1.3)):
        skiff(picture, x, y, size)
    draw(picture, reeds(640, 900, 640, 40, 260, (90, 98, 84)))
    dim(picture, (70, 82, 122))


def somebody_in_the_reeds(picture):
    """He stands in the water up to his chest, and is polite."""
    sky(picture, NIGHT, 340, 701), ridges(picture, NIGHT, 350, 705, 4, 150)
    draw(picture, reeds(0, 880, 380, 90, 90))
    water(picture, 386, (118, 138, 166), 0.35), mist(picture, 392, 30, (206, 214, 228), 0.6)
    draw(picture, lambda s, r: s.stroke([(300, 620), (304, 420), (298, 220)], 13, (140, 146, 92), start=1, end=0.8))
    river = picture.color[548:].copy()
    person(picture, figure(HOLDS_IT_OUT, "jacket", "brown", "youth"), 500, 700, 1.0)
    picture.color[548:] = river
    parcel = smooth([(366, 478), (372, 442), (404, 430), (438, 444), (440, 480), (402, 492), (366, 478)], 40)
    draw(picture, lambda s, r: [s.shape(parcel, (190, 140, 92)), s.stroke(parcel, 4, (64, 46, 40), start=1, end=1), s.stroke(smooth([(384, 432), (398, 416), (404, 432), (414, 414), (424, 434)], 20), 9, (150, 104, 68), start=1, end=1)], lambda s, r: [s.stroke(smooth([(500 - half, 536 + 11 * i), (500, 542 + 11 * i), (500 + half, 536 + 11 * i)], 30), 4, (226, 236, 244), 0.7, start=0.1, end=0.1) for i, half in enumerate((110, 160, 90))],
         reeds(-40, 240, 640, 50, 330, (82, 88, 82)), reeds(690, 900, 640, 50, 300, (82, 88, 82)))
    dim(picture, (104, 118, 164)), shine(picture, 500, 440, 210, LAMP, 0.35)


def ducks_and_people(picture, who=LEADER):
    """Each side looks at the other."""
    sky(picture, DAY, 340, 3321), ridges(picture, DAY, 350, 3325, 4, 150), draw(picture, reeds(0, 880, 380, 110, 90))
    water(picture, 386, (150, 180, 182), 0.4)

    def flock(sheet, random):
        for i in range(34):
            y = 410 + i * 4.4
            duck(sheet, random.uniform(90, 800), y, 0.2 + 0.3 * (y - 400) / 170, 1 if random.random() < 0.5 else -1)
    draw(picture, flock), land(picture, 596, (160, 156, 110), (126, 122, 84), 3327, 20)
    draw(picture, reeds(-40, 180, 640, 40, 250), reeds(720, 900, 640, 40, 250))
    if who:
        person(picture, who, 440, 650, 0.7)


def game_across_the_river(picture):
    """One move a month, and the ferryman carries it."""
    sky(picture, EVENING, 340, 98), disc(picture, 640, 210, 42, (255, 222, 160)), ridges(picture, EVENING, 346, 65, 4, 170)
    water(picture, 352, (186, 150, 146), 0.35)
    draw(picture, lambda s, r: s.shape(smooth([(600, 420), (700, 396), (890, 386), (890, 446), (720, 446), (600, 420)], 60), (146, 132, 96)), tufts(640, 880, 400, 20, 70, 14))
    person(picture, figure("sleep1", "robe", "grey", "elder"), 770, 428, 0.42), draw(picture, lambda s, r: more_things.board(s, 690, 424, 0.15))
    skiff(picture, 430, 500, 1.25, ("渡口船夫",))
    land(picture, 566, (160, 146, 106), (124, 112, 82), 3337, 24), draw(picture, tufts(420, 880, 570, 60, 160, 60, (124, 116, 82)))
    person(picture, figure("sleep1", "robe", "brown", "greybeard"), 150, 624, 0.9, turned=True), draw(picture, lambda s, r: more_things.board(s, 330, 612, 0.32))
    dim(picture, (255, 240, 226))


# --- Whoever is under way ---

def escort(load=None, groom=False):
    def paint(picture):
        open_road(picture)
        if load:
            draw(picture, load)
        if groom:
            person(picture, figure("stand1", "新郎"), 440, 574, 0.8)
        away((("#9c3a2b", "#2f2a2a", "bun", spear, -1), 650, 596, 0.84), (("#5d7286", "#2e3d4b", "cloth", flag, 1), 220, 606, 0.88))(picture)
    return paint


def cart(sheet):
    sheet.shape([(306, 478), (584, 478), (574, 508), (316, 508)], (140, 94, 62)), sheet.stroke([(584, 492), (640, 500), (690, 512)], 11, (120, 78, 52), start=1, end=1)
    for x in (384, 512):
        sheet.stroke(things.ring(x, 530, 44, 44), 12, (74, 50, 40), start=1, end=1)
        for a in np.linspace(0, np.pi, 5)[:-1]:
            sheet.stroke([(x - 40 * np.cos(a), 530 - 40 * np.sin(a)), (x, 530), (x + 40 * np.cos(a), 530 + 40 * np.sin(a))], 4, (74, 50, 40), start=1, end=1)


def living_tree(sheet, random):
    cart(sheet), sheet.stroke(smooth([(446, 478), (440, 390), (450, 300)], 40), 24, (92, 70, 52), start=1, end=0.6)
    for shade in (0.66, 0.9, 1.15, 1.35):
        for _ in range(170):
            far, turn = random.random() ** 0.5, random.uniform(0, 2 * np.pi)
            x, y = 450 + 104 * far * np.cos(turn) - 14 * shade, 262 + 76 * far * np.sin(turn) - 18 * shade
            sheet.stroke([(x - 9, y), (x, y - 5), (x + 9, y)], 15, np.array((112, 136, 74)) * shade, start=0.5, end=0.3)
    sheet.shape([(396, 440), (496, 440), (486, 480), (406, 480)], (156, 98, 66))


def veiled_plaque(sheet, _):
    cart(sheet), sheet.shape([(330, 356), (560, 344), (566, 476), (336, 480)], (170, 44, 38)), sheet.stroke([(330, 356), (560, 344), (566, 476), (336, 480), (330, 356)], 5, (92, 28, 28), start=1, end=1)
    for x in (370, 430, 500):
        sheet.stroke(smooth([(x, 354), (x + 9, 410), (x + 2, 476)], 20), 5, (126, 32, 30), 0.8, start=0.8, end=0.2)
    sheet.stroke([(326, 420), (446, 412), (570, 410)], 8, ROPE, start=1, end=1)


def light_chest(sheet, _):
    cart(sheet), more_things.chest(sheet, 446, 480, 0.5)


def from_the_fort(*more):
    """They walk as if they had been sent, and not as if they wanted to."""
    def paint(picture):
        open_road(picture)
        for one in more:
            one(picture)
    return paint


def empty_carts(sheet, _):
    """Seen by whoever pushes them."""
    for x, y, size in ((600, 462, 0.42), (480, 494, 0.62), (310, 552, 0.94)):
        at = things.around(x, y, size)
        for side in (-1, 1):
            sheet.stroke(at((side * 118, -52), (side * 121, 0), (side * 118, 50)), 21 * size, (74, 50, 40), start=0.8, end=0.8), sheet.stroke(at((side * 60, 6), (side * 106, 4)), 10 * size, (96, 64, 46), start=1, end=1)
        sheet.shape(at((-84, -58), (84, -58), (104, 6), (-104, 6)), (158, 110, 74)), sheet.shape(at((-104, 6), (104, 6), (104, 22), (-104, 22)), (96, 62, 44))
        for dx in (-56, -20, 20, 56):
            sheet.stroke(at((dx * 0.8, -56), (dx, 4)), 3 * size, (110, 74, 50), start=1, end=1)
        for side in (-1, 1):
            sheet.stroke(at((side * 70, 12), (side * 66, 30), (side * 58, 52)), 12 * size, (120, 78, 52), start=1, end=1)


def log_with_a_price(sheet, _):
    sheet.stroke([(196, 410), (440, 404), (700, 398)], 56, (92, 62, 42), start=1, end=1), sheet.stroke([(200, 410), (440, 404), (696, 398)], 48, (158, 114, 74), start=1, end=1)
    sheet.shape(things.ring(200, 410, 13, 25), (222, 184, 130)), sheet.stroke(things.ring(200, 410, 13, 25), 3, (92, 62, 42), start=1, end=1)
    board(sheet, "过路三文", 446, 404, 34)


def hands_on_the_log(sheet, _):
    """It lies before their chests: their fingers come over it."""
    for x in (236, 344, 546, 654):
        hand = smooth([(x - 14, 392), (x - 15, 376), (x, 369), (x + 15, 375), (x + 14, 391), (x, 397), (x - 14, 392)], 30)
        sheet.shape(hand, (236, 208, 178)), sheet.stroke(hand, 3.4, (58, 44, 40), start=1, end=1)
        for dx in (-5, 4):
            sheet.stroke([(x + dx, 374), (x + dx, 381), (x + dx, 387)], 2.6, (58, 44, 40), 0.8, start=1, end=0.6)


def log_on_the_ground(words, coins=0):
    """Nobody holds it any longer. On its back there is another line."""
    def paint(sheet, _):
        sheet.shape(things.ring(450, 590, 270, 15), (84, 76, 56), 0.5)
        sheet.stroke([(200, 560), (440, 556), (704, 552)], 62, (92, 62, 42), start=1, end=1), sheet.stroke([(204, 560), (440, 556), (700, 552)], 54, (158, 114, 74), start=1, end=1)
        sheet.shape(things.ring(204, 560, 14, 28), (222, 184, 130)), sheet.stroke(things.ring(204, 560, 14, 28), 3, (92, 62, 42), start=1, end=1)
        board(sheet, words, 450, 556, 36)
        for i in range(coins):
            x = 380 + i * 28
            sheet.shape(things.ring(x, 526, 11, 5), (214, 172, 90)), sheet.stroke(things.ring(x, 526, 11, 5), 2.4, (110, 78, 44), start=1, end=1)
    return paint


def away(*them):
    """Each: what he wears and carries, where he stands, and how large he is."""
    return lambda picture: [person(picture, fellow(*who), x, y, size) for who, x, y, size in them]


BROWN, IRON, GREEN = "#9a8464", "#6b767c", "#7d8971"
PUSHES_THEM = away(((IRON, "#33363a", "cloth", None, 1), 626, 482, 0.4), ((GREEN, "#46513f", "tail", None, -1), 500, 528, 0.6), ((BROWN, "#6f5c42", "bun", None, 1), 300, 604, 0.86))
CARRY_IT = lambda picture: [person(picture, fellow(*who, lifts=True), x, y, 0.84) for who, x, y in (((IRON, "#33363a", "cloth", None, 1), 290, 606), ((BROWN, "#6f5c42", "bun", None, -1), 600, 600))]
BEHIND_IT = away(((IRON, "#33363a", "cloth", None, 1), 320, 546, 0.72), ((BROWN, "#6f5c42", "bun", None, -1), 580, 540, 0.72))
IN_NEW_CLOTHES = away((("#9c3a2b", "#2f2a2a", "bun", price_tag, 1), 330, 608, 0.9), (("#7d6888", "#3d3148", "tail", price_tag, -1), 540, 600, 0.88))
MOVING = then(away(((GREEN, "#46513f", "tail", bundle, -1), 620, 520, 0.56), ((BROWN, "#6f5c42", "bun", pot, 1), 290, 606, 0.88)), lambda p: person(p, beasts.hen(), 448, 452, 0.62), away(((IRON, "#33363a", "cloth", None, -1), 500, 612, 0.88)))  # she looks out from his arms


def red_thread(sheet, _):
    """So that the root doesn't run away, or whoever looks for it."""
    for path in ([(330, 474), (300, 520), (336, 566), (300, 612), (350, 660)], [(596, 488), (640, 520), (612, 560), (660, 604), (630, 660)], [(430, 470), (470, 500), (508, 486)]):
        sheet.stroke(smooth(path, 60), 5, (196, 40, 34), start=1, end=1)
    for x, y in ((330, 472), (596, 486)):
        sheet.shape(things.ring(x, y, 14, 12), (196, 40, 34)), sheet.stroke(things.ring(x, y, 14, 12), 3, (100, 26, 26), start=1, end=1)


def gather_herbs(*them, with_thread=False):
    """Up the slope, where it gets more bitter."""
    def paint(picture):
        sky(picture, DAY, 380, 3351), ridges(picture, DAY, 380, 3355, 4, 200), mist(picture, 390, 36, (240, 242, 228), 0.7)
        land(picture, 414, (150, 164, 110), (112, 132, 78), 3357, 34)
        draw(picture, way((700, 424, 6), (560, 470, 20), (520, 540, 46), (430, 660, 100)), lambda s, r: pine(s, 840, 470, 1.4), lambda s, r: pine(s, 90, 450, 0.9), tufts(0, 400, 480, 150, 260, 30), tufts(620, 880, 500, 130, 200, 30))
        away(*them)(picture)
        if with_thread:
            draw(picture, red_thread)
    return paint


def lucky_pictures(picture):
    """An armful of red paper, and three patches on his sleeve."""
    open_road(picture), people(("bowl1", "送财神的人", 560, 580, 0.84))(picture)

    def armful(sheet, _):
        for i in range(7):
            x, y = 478 + 5 * i, 404 + (i * 5) % 9
            sheet.shape([(x, y), (x + 62, y - 6), (x + 70, y + 84), (x + 8, y + 90)], ((196, 54, 42), (214, 74, 54))[i % 2]), sheet.stroke([(x, y), (x + 62, y - 6), (x + 70, y + 84), (x + 8, y + 90), (x, y)], 2.6, (104, 34, 30), start=1, end=1)
        board(sheet, "财", 544, 446, 40, (250, 214, 130)), sheet.shape(things.ring(590, 462, 13, 12), (214, 168, 130)), sheet.stroke(things.ring(590, 462, 13, 12), 3, (60, 44, 36), start=1, end=1)
    draw(picture, armful)
    person(picture, LEADER, 300, 640, 0.86)


def cold_tea_by_the_river(picture):
    """He has rolled up his sleeves."""
    landing(picture, (690, 450, 0.95, None)), person(picture, figure("stand1", "喝冷茶的人"), 352, 530, 0.62), person(picture, leader(), 520, 640, 0.82)


def torch_on_the_steps(who):
    """Slowly, as if not to frighten anybody."""
    def paint(picture):
        on_the_steps(people(("stand1", who, 440, 500, 0.66)), lambda p: draw(p, flame(484, 350, 380)))(picture)
        dim(picture, (92, 100, 144)), shine(picture, 484, 330, 210, FIRE, 0.95), shine(picture, 484, 330, 30, FIRE, 0.9)
    return paint


def flame(x, y, low):
    """A stick out of the stove, still red."""
    def paint(sheet, _):
        sheet.stroke([(x - 14, low + 30), (x - 6, low), (x, y)], 10, (92, 60, 46), start=1, end=1)
        for dx, tall in ((-7, 26), (0, 44), (7, 30)):
            sheet.stroke(smooth([(x + dx, y + 4), (x + dx - 4, y - tall / 2), (x + dx + 3, y - tall)], 16), 15, (255, 190, 96), start=0.9, end=0.1)
    return paint


def stranger_below_the_lamp(picture):
    """He has a cold pot, and dares not come up."""
    on_the_steps(people(("bowl1", ("jacket", "brown", "carter"), 440, 580, 0.8)), lambda p: draw(p, lambda s, r: fire_pot(s, 410, 462, 0.7)))(picture)
    dim(picture, (150, 142, 168)), shine(picture, 440, 240, 190, LAMP, 0.8)


def mother_of_the_girl(picture):
    """The hearth is cold. Her hands lie on her knees as if it were not."""
    kitchen(picture, None, is_pot_used=False)
    person(picture, figure("sleep1", "灰灰的娘"), 600, 616, 0.98)
    dim(picture, (214, 204, 206)), beam_of_light(picture, (190, 150), (520, 600), 240, strength=0.34)


def at_the_lamp(*who):
    return then(across_the_valley, people(who), in_the_dark)


def long_list(sheet, _):
    """What he ate, and never paid."""
    roll = smooth([(350, 398), (390, 396), (388, 470), (396, 540), (384, 590), (346, 592), (354, 540), (346, 470), (350, 398)], 60)
    sheet.shape(roll, (244, 234, 208)), sheet.stroke(roll, 3, (110, 90, 70), start=1, end=1)
    for y in range(414, 580, 13):
        sheet.stroke([(357, y), (369, y + 1), (381, y)], 3, (70, 60, 56), start=0.9, end=0.4)


def ledger(sheet, _):
    sheet.shape([(362, 444), (518, 444), (528, 474), (352, 474)], (70, 84, 108)), sheet.shape([(352, 474), (528, 474), (528, 490), (352, 490)], (232, 222, 196)), sheet.shape([(384, 450), (412, 450), (408, 470), (378, 470)], (240, 230, 204))
    sheet.stroke([(352, 482), (440, 483), (528, 482)], 2, (150, 136, 110), start=1, end=1), sheet.stroke([(352, 474), (440, 475), (528, 474)], 3, (40, 44, 60), start=1, end=1)


TWO_OF_THEM = (("#a3acaa", "#3b3f43", "cloth", herbs, 1), 380, 604, 0.86), (("#a3acaa", "#7d8971", "tail", herbs, -1), 560, 560, 0.7)
VILLAGE = ("boatman", "aunt", "elder", "youth", "woman", "porter", "child")
GUESTS = (("greybeard", 190, 586, 0.7), ("aunt", 290, 606, 0.74), ("youth", 580, 606, 0.74), ("child", 660, 616, 0.5), ("porter", 740, 590, 0.7))

PLACES = {
    "山门·空碗": at_the_gate(("bowl1", ("jacket", "brown", "carter"), 446, 604, 0.8)),
    "山门·阿枣": at_the_gate(("bowl1", "阿枣", 446, 604, 0.8)),
    "山门·豆子": at_the_gate(("bowl1", "豆子", 446, 612, 1.06)),
    "山门·试风": then(by_the_gate, lambda p: person(p, company.known("bowl1", "方十七", ("fitem",)), 446, 604, 0.8)),
    "山门·灰灰的娘": at_the_gate(("stand1", "灰灰的娘", 446, 604, 0.8)),
    "山门·单子": then(at_the_gate(("talk1", ("jacket", "brown", "innkeeper"), 446, 604, 0.84)), lambda p: draw(p, long_list)),
    "山门·拜年": at_the_gate(*(("talk1" if i % 2 else "stand1", ("jacket", ("blue", "red", "brown", "green", "grey")[i], face), x, y, size, x < 440) for i, (face, x, y, size) in enumerate(GUESTS))),
    "山门·扫": at_the_gate(("sweep1", "顾长亭", 446, 604, 0.84)),
    "山门·自己扫": then(by_the_gate, lambda p: draw(p, lambda s, r: things.broom(s, 500, 616, 0.72)), lambda p: person(p, leader(sword=False), 440, 620, 0.84)),
    "两把扫帚": then(below_the_tree, people(("sweep1", "顾长亭", 250, 600, 0.84, True), ("sweep2", "来过的老先生", 640, 600, 0.84))),
    "老先生扫": then(below_the_tree, people(("sweep2", "来过的老先生", 440, 600, 0.86))),
    "自己扫": lambda picture: lesson(picture, is_alone=True),
    "墙角的叶子": corner_of_leaves, "墙角·被子": lambda picture: corner_of_leaves(picture, is_swept=True), "一圈叶子": swept_around_him,
    "绕着脚印": steps_that_stayed, "水缸后头": behind_the_water_jar, "墙上数烟": counts_the_smoke, "空船": boat_that_nobody_fetched,
    "门外·灯油": lambda picture: bowl_on_the_steps(picture, jar_of_oil(False)),
    "门外·绳结": lambda picture: bowl_on_the_steps(picture, jar_of_oil(True)),
    "门外·盐": lambda picture: bowl_on_the_steps(picture, bag_of_salt),
    "门外·扫帚": lambda picture: bowl_on_the_steps(picture, forgotten_broom),
    "夜村·老太太": lambda picture: farm_at_night(picture, then(people(("stand1", ("dress", "hemp", "grandmother"), 320, 512, 0.42), ("talk1", "捎口信的人", 450, 570, 0.6)), lambda p: person(p, leader(), 730, 640, 0.76))),
    "石阶·空": on_the_steps(), "石阶·站住": on_the_steps(lambda p: person(p, leader(hat=None), 440, 580, 0.8)),
    "石阶·先生": on_the_steps(people(("stick1", ("robe", "grey", "elder"), 440, 536, 0.7))),
    "石阶·书吏": on_the_steps(people(("sleep1", "沧陵府的书吏", 450, 540, 0.84))),
    "石阶·撑船的": on_the_steps(people(("sleep1", "渡口船夫", 450, 540, 0.84))),
    "石阶·船老大": on_the_steps(people(("talk1", ("jacket", "brown", "boatman"), 520, 560, 0.76), ("talk1", ("jacket", "blue", "carter"), 360, 560, 0.76, True))),
    "石阶·账本": on_the_steps(people(("stand1", "守寨门的人", 440, 530, 0.7), ("stand1", ("jacket", "brown", "bully"), 320, 560, 0.74, True), ("stand1", ("jacket", "iron", "boatman"), 560, 560, 0.74)), lambda p: draw(p, ledger)),
    "石阶·年轻人": on_the_steps(people(("lead1", ("jacket", "blue", "swordsman"), 440, 560, 0.76))),
    "石阶·扫帚": on_the_steps(people(*(("sweep1" if i % 2 else "sweep2", ("jacket", ("blue", "red", "brown", "green", "grey", "iron", "rust")[i], face), (400, 500, 330, 570, 250, 450, 660)[i], 400 + 34 * i, 0.34 + 0.07 * i) for i, face in enumerate(VILLAGE)))),
    "石阶·生人": stranger_below_the_lamp, "石阶·火头": torch_on_the_steps("葛三娘"), "石阶·儿子": torch_on_the_steps("乌啸川"),
    "灶火·灰灰": by_the_fire(people(("sleep1", "借火的女孩", 640, 616, 0.8)), lambda p: draw(p, lambda s, r: fire_pot(s, 560, 612, 0.66, lit=True))),
    "灶火·乌啸川": by_the_fire(people(("stand1", "乌啸川", 740, 606, 0.92)), lambda p: draw(p, flame(676, 380, 440))),
    "灶火·认字的女孩": by_the_fire(people(("stand1", ("dress", "red", "maid"), 740, 606, 0.6))),
    "灶火·送信的": by_the_fire(people(("stand1", "送信的人", 750, 606, 0.9))),
    "灶火·白先生": by_the_fire(people(("ladle1", "葛三娘", 790, 610, 0.8), ("bowl1", "白先生", 610, 616, 0.86, True))),
    "冷灶·火石": mother_of_the_girl,
    "灯·添油": at_the_lamp("stand1", "补网的老渔夫", 540, 606, 0.8), "灯·认字的女孩": at_the_lamp("stand1", ("dress", "red", "maid"), 580, 606, 0.56),
    "七户坳": seven_huts, "七户坳·老汉": old_man_for_a_door, "七户坳·磨": lower_stone, "坳口的灯": lamp_for_seven_doors, "骑着门框": rides_on_his_doorframe, "门外·饼": cake_on_the_sill, "夜山道·山门": lamp_of_the_gate_from_afar, "客栈·火笼": girl_at_the_inn, "杂货铺·排队": queue_at_the_grocery, "半扇磨·磨": his_half_mill,
    "四条黑船": boats_without_a_light, "苇荡·水里": somebody_in_the_reeds, "鸭群": ducks_and_people, "江上·棋": game_across_the_river, "渡头·冷茶": cold_tea_by_the_river,
    "镖车·树": escort(living_tree), "镖车·匾": escort(veiled_plaque), "镖车·箱子": escort(light_chest), "镖车·新郎": escort(groom=True),
    "断雁·空车": from_the_fort(lambda p: draw(p, empty_carts), PUSHES_THEM),
    "断雁·木头": from_the_fort(lambda p: draw(p, log_with_a_price), CARRY_IT, lambda p: draw(p, hands_on_the_log)), "断雁·木头留下了": from_the_fort(lambda p: draw(p, log_on_the_ground("熟人两文")), lambda p: person(p, leader(), 130, 640, 0.84)), "断雁·木头横着": from_the_fort(BEHIND_IT, lambda p: draw(p, log_on_the_ground("过路三文", coins=6))), "断雁·新衣裳": from_the_fort(IN_NEW_CLOTHES), "断雁·搬家": from_the_fort(MOVING),
    "采药人": gather_herbs(*TWO_OF_THEM), "采药人·红线": gather_herbs(*TWO_OF_THEM, with_thread=True), "采药人·一个": gather_herbs((("#a3acaa", "#3b3f43", "cloth", herbs, 1), 470, 600, 0.86)), "送财神": lucky_pictures,
    "戏台·空": town_stage_at_night, "池边·松菌": lambda picture: hot_spring(picture, (), thanks=two_mushrooms), "对弈·看棋": lambda picture: game_with_the_sweeper(picture, "白先生"),
    "传票": lambda picture: letter(picture, "传掌灯人/到堂问话/沧陵府", greasy=False),
}
