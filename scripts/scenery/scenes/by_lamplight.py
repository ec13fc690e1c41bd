"""What lies on tables, stands on altars and hangs above stoves, and whoever sits beside it."""
import numpy as np

import beasts
import company
import hall_things
import houses
import more_things
import things
from at_home import lamp, stove
from bodies import Pose
from gate import box, pine
from ink import smooth
from leader import leader
from letters import EXERCISE, GREETING, HASTY, columns
from moments import (DAY, EVENING, FIRE, LAMP, RAIN, beam_of_light, crags, dim, draw, figure, land, person, rain, ridges, room, shine, sky, table,
                     tufts, vapour, willow)
from on_the_mountain import far_lights

DARK_WOOD = (112, 74, 52)


def turned(sheet, x, y, angle, paint, size=1.0):
    """Whatever is painted around (0, 0) lies here, turned."""
    sheet.canvas.save()
    sheet.canvas.translate(x, y)
    sheet.canvas.rotate(angle)
    sheet.canvas.scale(size, size)
    paint()
    sheet.canvas.restore()


def silver(sheet, x, y, size=1.0):
    """An ingot like a boat."""
    at = things.around(x, y, size)
    sheet.shape(things.ring(x, y + 4 * size, 66 * size, 12 * size), (50, 34, 28), 0.4)
    shape = smooth(at((-64, -44), (-48, -6), (0, 4), (48, -6), (64, -44), (30, -24), (0, -20), (-30, -24), (-64, -44)), 80)
    sheet.shape(shape, (206, 210, 208)), sheet.shape(things.ring(x, y - 26 * size, 32 * size, 13 * size), (232, 236, 232))
    sheet.stroke(shape, 4 * size, (84, 84, 86), start=1, end=1), sheet.stroke(things.ring(x, y - 26 * size, 32 * size, 13 * size), 3 * size, (120, 122, 122), start=1, end=1)


def tabletop(picture, line=170, wood=(146, 98, 66)):
    """Seen by somebody who leans over it."""
    room(picture, (124, 100, 84), line)
    draw(picture, lambda s, r: table(s, -120, 1000, line, wood, 700))

    def grain(sheet, random):
        for _ in range(46):
            x, y, long = random.uniform(0, 880), random.uniform(line + 14, 630), random.uniform(60, 240)
            sheet.stroke(smooth([(x - long, y), (x, y + random.uniform(-3, 3)), (x + long, y)], 24), 2.4, np.array(wood) * 0.72, 0.45, start=0.2, end=0.1)
    draw(picture, grain)


def four_fingers(picture):
    """His left hand. The right one pushes twenty liang across."""
    tabletop(picture, 120)

    def hands(sheet, _):
        turned(sheet, 300, 300, 2.96, lambda: things.hand(sheet, 0, 0))
        for points, color in (([(150, 0), (430, 0), (404, 214), (178, 206)], (62, 58, 62)), ([(176, 186), (406, 196), (404, 224), (180, 214)], (160, 52, 40)),
                              ([(560, 0), (800, 0), (710, 190), (560, 168)], (62, 58, 62)), ([(562, 152), (716, 176), (706, 204), (556, 180)], (160, 52, 40))):
            sheet.shape(points, color)
        skin = np.array((214, 186, 150.0))
        for color, grow in ((things.DARK, 8), (skin, 0)):
            sheet.stroke(smooth([(630, 180), (620, 236), (606, 280)], 24), 96 + grow, color, start=0.9, end=0.9), sheet.shape(things.ring(606, 272, 50 + grow / 2, 30 + grow / 2), color)
            for way_ in ([(566, 262), (548, 304), (552, 338)], [(592, 276), (580, 326), (586, 352)], [(622, 276), (620, 326), (622, 350)], [(646, 262), (654, 306), (652, 334)]):
                sheet.stroke(smooth(way_, 24), 32 + grow, color, start=1, end=0.7), sheet.shape(things.ring(*way_[-1], 11 + grow / 2, 12 + grow / 2), color)
        for color, grow in ((things.DARK, 8), (skin, 0)):  # this one has a thumb
            sheet.stroke(smooth([(590, 226), (542, 252), (520, 296)], 24), 32 + grow, color, start=1, end=0.8), sheet.shape(things.ring(520, 294, 12 + grow / 2, 13 + grow / 2), color)
        sheet.shape(things.ring(596, 240, 34, 30), skin)
        silver(sheet, 600, 424, 1.15), things.cup(sheet, 150, 470, 1.0), things.cup(sheet, 770, 548, 1.25)
    draw(picture, hands)
    dim(picture, (206, 178, 168)), shine(picture, 560, 420, 330, LAMP, 0.55)
    vapour(picture, 770, 476, 190, 18, strength=0.4)
    picture.color = picture.color[:, ::-1].copy()  # painted as he sees them himself; one sits opposite


def on_the_stove(picture, painted):
    """It has been empty for weeks. Somebody has been here with a brush, or only with smoke."""
    room(picture, (164, 136, 108), 300, (700, 160, 92, 76))

    def bricks(sheet, random):
        sheet.shape([(0, 300), (880, 286), (880, 640), (0, 640)], (168, 134, 102))
        sheet.shape([(0, 300), (880, 286), (880, 306), (0, 322)], (206, 172, 132))
        for _ in range(60):
            x, y = random.uniform(0, 880), random.uniform(330, 620)
            sheet.stroke([(x, y), (x + 20, y + 1), (x + 44, y)], 2.4, (124, 94, 70), 0.5)
        sheet.shape(things.ring(190, 318, 190, 36), (62, 56, 54)), sheet.shape(things.ring(190, 314, 166, 27), (96, 90, 86))
        sheet.shape(smooth([(160, 640), (160, 560), (250, 500), (340, 560), (340, 640), (160, 640)], 50), (214, 96, 44))
        for x, tall in ((200, 60), (236, 96), (272, 78), (304, 44)):
            sheet.stroke(smooth([(x, 636), (x - 8, 636 - tall * 0.5), (x + 5, 636 - tall)], 18), 32, (248, 176, 84), start=0.9, end=0.1)
        turned(sheet, 580, 576, 0, lambda: sheet.shape([(0, 0)] + [(312 * np.cos(a), 312 * np.sin(a)) for a in np.linspace(np.pi * 1.14, np.pi * 1.86, 40)], (70, 46, 34), 0.4))
        things.fan(sheet, 566, 560, 1.02, painted=painted)
        if not painted:
            things.bowl(sheet, 790, 610, 0.42, rice=False, chopsticks=False), sheet.shape(things.ring(790, 580, 34, 7), (40, 34, 34))
            sheet.stroke([(690, 616), (770, 566), (852, 520)], 9, (150, 106, 70), start=0.6, end=1), sheet.stroke([(664, 630), (682, 620), (694, 614)], 13, (40, 34, 34), start=0.1, end=1)
    draw(picture, bricks)
    dim(picture, (214, 186, 170)), shine(picture, 250, 580, 230, FIRE, 0.3), shine(picture, 566, 400, 260, LAMP, 0.22)
    for x in (120, 210, 280):
        vapour(picture, x, 314, 280, 26, strength=0.5)


def empty_fan(picture):
    on_the_stove(picture, False)


def painted_fan(picture):
    on_the_stove(picture, True)


def to_the_last_drop(sheet, x, y):
    """A bowl that somebody empties. Only his eyes are still there."""
    dome = smooth([(x - 31, y + 14), (x - 30, y - 6), (x - 17, y - 21), (x, y - 25), (x + 17, y - 21), (x + 30, y - 6), (x + 31, y + 14), (x, y + 20), (x - 31, y + 14)], 70)
    sheet.shape(dome, (240, 234, 216)), sheet.shape(things.ring(x, y - 20, 12, 4.6), (206, 198, 178)), sheet.stroke(things.ring(x, y - 20, 12, 4.6), 2.8, (60, 46, 42), start=1, end=1)
    sheet.stroke(smooth([(x - 28, y + 4), (x, y + 10), (x + 28, y + 4)], 30), 3.4, (182, 62, 46), start=0.5, end=0.5), sheet.stroke(dome, 4, (50, 38, 36), start=1, end=1)
    for side in (-1, 1):
        sheet.shape(things.ring(x + side * 29, y + 13, 9, 8), (228, 190, 156)), sheet.stroke(things.ring(x + side * 29, y + 13, 9, 8), 3.2, (50, 38, 36), start=1, end=1)


def served(sheet, random, x, y, food, half=66):
    """A plate full of something hot."""
    sheet.shape(things.ring(x + 5, y + 10, half, half * 0.3), (70, 40, 30), 0.45), sheet.shape(things.ring(x, y, half, half * 0.32), (240, 234, 218)), sheet.stroke(things.ring(x, y, half, half * 0.32), 4, (96, 116, 142), start=1, end=1)
    for share in (1.0, 0.72, 0.42):  # heaped up
        for _ in range(int(30 * share)):
            turn = random.uniform(0, 2 * np.pi)
            a, b = x + half * 0.7 * share * np.cos(turn), y - (1 - share) * half * 0.42 + half * 0.2 * share * np.sin(turn)
            color = np.array(food[int(random.integers(len(food)))], float) * random.uniform(0.85, 1.12)
            sheet.shape(things.ring(a, b, half * 0.15, half * 0.09), color * 0.6), sheet.shape(things.ring(a - 1, b - 2, half * 0.13, half * 0.07), color)


GREENS, ROOTS, MEAT, EGGS = ((112, 150, 74), (84, 124, 62), (160, 184, 96)), ((226, 140, 66), (240, 226, 190), (206, 108, 50)), ((158, 78, 46), (126, 58, 38), (196, 112, 62)), ((244, 206, 96), (250, 232, 170), (204, 74, 50))


def full_table(sheet, random, middle=True):
    """What one kitchen can do in one evening."""
    for x, y, food, half in ((236, 466, GREENS, 66), (640, 466, ROOTS, 66), (120, 524, MEAT, 78), (760, 524, EGGS, 78), (300, 540, EGGS, 70), (584, 540, GREENS, 70)) if middle else ((122, 520, ROOTS, 74), (760, 520, GREENS, 74), (262, 470, MEAT, 60), (624, 470, EGGS, 60)):
        served(sheet, random, x, y, food, half)


def big_bowl(sheet, _):
    table(sheet, -40, 920, 430, (150, 96, 62), 130), sheet.shape([(0, 576), (880, 576), (880, 640), (0, 640)], (96, 60, 42))
    sheet.shape(np.concatenate([things.ring(440, 470, 96, 18, 0.5, 1.0), smooth([(536, 470), (510, 530), (440, 546), (370, 530), (344, 470)], 50)]), (70, 64, 62))
    sheet.shape(things.ring(440, 470, 90, 15), (240, 232, 210))


def warm_meal(picture):
    dim(picture, (222, 188, 164)), shine(picture, 440, 400, 340, LAMP, 0.5)
    for x in (400, 480):
        vapour(picture, x, 462, 230, 20, strength=0.35)


def laid_table(picture):
    """The sect's own. Who sits there, the game knows."""
    room(picture, (182, 148, 116), 360, (440, 190, 250, 84))
    draw(picture, big_bowl, full_table)
    warm_meal(picture)


def everybody_eats(picture):
    """Counted, and counted again. The number is right for once."""
    room(picture, (182, 148, 116), 360, (440, 190, 250, 84))
    lifts = Pose((34, -258), (-44, -258))
    places = ((("robe", "blue", "youth"), 130), (("dress", "rose", "woman"), 286), (("顾长亭",), 440), (("jacket", "red", "swordsman"), 596), (("dress", "green", "maid"), 750))
    for who, x in places:
        person(picture, figure(lifts, *who), x, 548, 0.74)
    draw(picture, lambda s, r: [to_the_last_drop(s, x - 5, 342) for _, x in places], big_bowl)
    for i, x in enumerate((90, 250, 630, 790)):
        person(picture, company.traveller(("#7d8971", "#8b6f5c", "#5d6f7c", "#9a8464")[i], hat=False, sword=False, hair=("#2b2628", "#4a3424", "#2b2628", "#8d8880")[i]), x, 720, 0.74)
    warm_meal(picture)


def big_ladle(picture, is_night=True):
    """She stands on a brick. The ladle is taller, and nobody has seen her put it down."""
    room(picture, (196, 172, 138), 470, (150, 200, 84, 80))
    draw(picture, lambda s, r: s.shape([(70, 124), (230, 124), (230, 276), (70, 276)], (40, 54, 92) if is_night else (246, 236, 208)), lambda s, r: [s.stroke([(x, 124), (x, 200), (x, 276)], 7, (92, 52, 38), start=1, end=1) for x in (70, 150, 230)],
         lambda s, r: s.stroke([(66, 200), (150, 200), (234, 200)], 6, (92, 52, 38), start=1, end=1), lambda s, r: stove(s, True))

    def hanging(sheet, random):
        sheet.stroke([(330, 130), (560, 132), (790, 130)], 9, (92, 60, 42), start=1, end=1)
        for x, color in ((370, (190, 60, 44)), (420, (226, 214, 186)), (700, (206, 150, 74)), (752, (190, 60, 44))):
            for k in range(5):
                sheet.shape(things.ring(x + (k % 2) * 9 - 4, 152 + k * 15, 9, 10), color), sheet.stroke(things.ring(x + (k % 2) * 9 - 4, 152 + k * 15, 9, 10), 2, (70, 46, 36), start=1, end=1)
        box(sheet, 716, 562, 92, 34, (156, 92, 68)), box(sheet, 716, 562, 92, 8, (190, 120, 90))
        for _ in range(20):
            x, y = random.uniform(560, 700), random.uniform(596, 626)
            sheet.shape(things.ring(x, y, 7, 5), (140, 98, 62))
    draw(picture, hanging)
    person(picture, figure("lead1", "葛三娘"), 762, 566, 0.74)

    def ladle(sheet, _):
        sheet.stroke([(744, 500), (650, 330), (560, 190)], 13, (134, 96, 64), start=1, end=1), sheet.stroke([(741, 498), (647, 328), (557, 190)], 3, (196, 150, 106), start=1, end=1)
        sheet.shape(smooth([(500, 190), (510, 236), (552, 250), (590, 226), (592, 180), (500, 190)], 50), (84, 80, 80)), sheet.shape(things.ring(546, 184, 47, 13), (126, 120, 116))
        sheet.stroke(things.ring(546, 184, 47, 13), 4, (50, 44, 44), start=1, end=1)
    draw(picture, ladle)
    if is_night:
        dim(picture, (196, 162, 150)), shine(picture, 450, 530, 130, FIRE, 0.35), shine(picture, 470, 330, 300, LAMP, 0.5), far_lights(picture, [(188, 170)], 16)
    else:
        dim(picture, (236, 222, 208)), shine(picture, 450, 530, 130, FIRE, 0.3), shine(picture, 150, 200, 260, LAMP, 0.3)
    for x in (390, 450, 510):
        vapour(picture, x, 330, 260, 34, strength=0.5)


def wrapped_bell(picture):
    """Half a goose on an old headscarf, and everything smells of oil."""
    tabletop(picture, 190, (120, 80, 56))

    def on_it(sheet, random):
        sheet.shape([(54, 420), (250, 384), (296, 566), (90, 606)], (60, 38, 30), 0.4), sheet.shape([(44, 410), (240, 374), (286, 556), (80, 596)], (244, 232, 204))
        columns(sheet, GREETING, 214, 404, 21, lean=0.25, apart=1.4, hand=HASTY)
        sheet.shape(things.ring(120, 548, 30, 17), (206, 170, 110), 0.5)
        hall_things.wrapped_bell(sheet, 500, 500, 1.15), lamp(sheet, 770, 330, 1.5)
    draw(picture, on_it)
    dim(picture, (158, 132, 136)), shine(picture, 770, 276, 360, LAMP, 0.85), shine(picture, 770, 268, 54, LAMP, 0.8)


def three_things(picture):
    """A headscarf, a letter and a borrowed recipe. One pair of hands has held them all."""
    tabletop(picture, 190, (120, 80, 56))

    def sheet_of_paper(sheet, left, top, color, words, lean, size=21, **hand):
        corners = [(left, top), (left + 190, top - lean), (left + 214, top + 196 - lean), (left + 24, top + 196)]
        sheet.shape([(x + 9, y + 10) for x, y in corners], (60, 38, 30), 0.4), sheet.shape(corners, color), sheet.stroke([*corners, corners[0]], 3, (150, 122, 90), start=1, end=1)
        columns(sheet, words, left + 166, top + 20 - lean * 0.7, size, lean=0.11, apart=1.36, **hand)
        sheet.shape(things.ring(left + 60, top + 150, 27, 16), (206, 170, 110), 0.5)

    def on_it(sheet, _):
        cloth = [*smooth([(30, 404), (100, 414), (170, 408), (240, 414), (304, 398)], 40), *smooth([(304, 398), (262, 450), (214, 520), (176, 580)], 30), *smooth([(176, 580), (128, 512), (76, 452), (30, 404)], 30)]
        for tail in ([(40, 408), (20, 430), (34, 462), (16, 490)], [(294, 402), (316, 430), (300, 458), (318, 484)]):
            sheet.stroke(smooth(tail, 30), 24, (44, 40, 44), start=1, end=0.7), sheet.stroke(smooth(tail, 30), 15, (112, 128, 140), start=1, end=0.7)
        sheet.shape([(x + 8, y + 12) for x, y in cloth], (60, 38, 30), 0.4), sheet.shape(cloth, (112, 128, 140)), sheet.stroke(cloth, 6, (44, 40, 44), start=1, end=1)
        for way_ in ([(60, 424), (130, 470), (166, 548)], [(280, 420), (226, 462), (186, 540)], [(110, 424), (160, 450), (172, 500)]):
            sheet.stroke(smooth(way_, 30), 5, (78, 92, 104), start=0.8, end=0.2)
        sheet.stroke(smooth([(150, 508), (176, 492), (196, 504), (216, 490)], 24), 7, (244, 236, 220), start=0.3, end=0.2), sheet.stroke(smooth([(180, 498), (172, 482), (158, 478)], 14), 6, (244, 236, 220), start=0.9, end=0.1)
        sheet_of_paper(sheet, 330, 390, (244, 232, 204), "岭上有座空观/灶还能用/来个人/把灯点上", 14, 27), sheet_of_paper(sheet, 590, 400, (226, 214, 176), "半夏三銭/陳皮二銭/生姜五片", -10, hand=HASTY)
        for x, y in ((640, 590), (676, 604), (712, 592)):  # what was left of the last portion
            sheet.stroke(smooth([(x - 18, y), (x, y - 9), (x + 18, y - 2)], 16), 7, (132, 146, 84), start=0.4, end=0.3)
        lamp(sheet, 790, 320, 1.3)
    draw(picture, on_it)
    dim(picture, (170, 144, 144)), shine(picture, 790, 272, 400, LAMP, 0.85), shine(picture, 790, 266, 50, LAMP, 0.8)


def shrine(picture, shoe=True):
    """At the foot of the mountain, for whoever has nobody else to tell."""
    sky(picture, EVENING, 380, 601), ridges(picture, EVENING, 380, 605, 4, 180)
    land(picture, 400, (150, 146, 104), (108, 108, 74), 607, 24)

    def small_house(sheet, random):
        sheet.shape([(250, 300), (630, 300), (640, 560), (240, 560)], (166, 156, 142)), sheet.shape([(320, 330), (560, 330), (560, 520), (320, 520)], (52, 40, 38))
        sheet.shape([(196, 308), (300, 206), (440, 168), (580, 206), (684, 308), (590, 296), (440, 290), (290, 296)], (66, 62, 62))
        for x in range(240, 650, 26):
            sheet.stroke([(440 + (x - 440) * 0.3, 180), (440 + (x - 440) * 0.8, 230), (x, 300)], 4, (112, 106, 102), start=1, end=1)
        sheet.shape(smooth([(400, 520), (396, 440), (420, 400), (440, 372), (460, 400), (484, 440), (480, 520), (400, 520)], 60), (150, 112, 84)), sheet.shape(things.ring(440, 384, 22, 25), (190, 150, 118))
        for dx in (-8, 8):
            sheet.stroke([(440 + dx - 5, 384), (440 + dx, 386), (440 + dx + 5, 384)], 3, (60, 40, 34), start=1, end=1)
        sheet.shape([(210, 520), (670, 520), (700, 560), (180, 560)], (192, 182, 164)), sheet.shape([(180, 560), (700, 560), (700, 600), (180, 600)], (142, 132, 118))
        for x in (296, 584):
            sheet.shape([(x - 20, 330), (x + 20, 330), (x + 20, 500), (x - 20, 500)], (170, 50, 40))
            columns(sheet, "土中生白玉" if x > 440 else "地内出黄金", x, 352, 29, (44, 34, 32))
        things.burner(sheet, 440, 552, 0.5)
        # The right one, worn through by somebody who is grown by now.
        if shoe:
            things.childs_shoe(sheet, 560, 544, 0.5)
    draw(picture, lambda s, r: pine(s, 860, 440, 2.1), small_house, tufts(0, 230, 520, 110, 200, 40, (130, 126, 80)), tufts(660, 880, 540, 90, 170, 40, (130, 126, 80)))
    dim(picture, (186, 170, 186)), shine(picture, 440, 470, 200, LAMP, 0.75)
    for x in (430, 452):
        vapour(picture, x, 430, 330, 15, strength=0.6)


def promised_a_hen(picture):
    """He kneels down, and she stands up."""
    shrine(picture, shoe=False)
    person(picture, figure("sleep1", "抱着鸡的人"), 590, 620, 0.8), person(picture, beasts.hen(), 440, 624, 0.86)
    person(picture, leader(), 170, 650, 0.84)


def altar_with_cakes(picture, left=5):
    """One less every morning. Everybody wipes his mouth. Once none is `left`, something else lies on the plate."""
    room(picture, (150, 122, 98), 330, (170, 170, 96, 84))

    def set_out(sheet, random):
        sheet.shape([(330, 60), (660, 60), (660, 270), (330, 270)], (190, 170, 132)), sheet.stroke([(330, 60), (330, 160), (330, 272)], 11, (90, 54, 40), start=1, end=1), sheet.stroke([(660, 60), (660, 160), (660, 272)], 11, (90, 54, 40), start=1, end=1)
        for x, y, tall in ((420, 250, 110), (500, 262, 150), (580, 254, 90)):
            sheet.shape([(x - 60, y), (x - 20, y - tall * 0.7), (x, y - tall), (x + 26, y - tall * 0.6), (x + 66, y)], (120, 116, 104), 0.7)
        sheet.shape([(60, 372), (820, 372), (860, 440), (20, 440)], (140, 58, 44)), sheet.shape([(20, 440), (860, 440), (860, 640), (20, 640)], (112, 42, 34))
        sheet.stroke([(20, 442), (440, 443), (860, 442)], 7, (206, 160, 84), start=1, end=1)
        for x in range(70, 860, 120):
            sheet.stroke(smooth([(x - 40, 520), (x, 492), (x + 40, 520), (x, 548), (x - 40, 520)], 40), 5, (190, 136, 74), 0.8, start=1, end=1)
        things.burner(sheet, 300, 424, 0.9)
        sheet.shape(things.ring(600, 420, 130, 21), (226, 224, 212)), sheet.stroke(things.ring(600, 420, 130, 21), 5, (84, 90, 96), start=1, end=1)
        for x, y in ((530, 414), (596, 420), (660, 414), (562, 386), (630, 388))[:left]:
            sheet.shape([(x - 32, y - 26), (x + 26, y - 30), (x + 34, y - 2), (x - 26, y + 2)], (248, 234, 196)), sheet.stroke([(x - 32, y - 26), (x - 26, y + 2), (x + 34, y - 2)], 3.4, (150, 112, 70), start=1, end=1)
            for _ in range(5):
                sheet.shape(things.ring(x + random.uniform(-22, 22), y + random.uniform(-22, -6), 2.4, 2), (222, 160, 60))
        if not left:
            root = smooth([(520, 404), (560, 396), (604, 406), (650, 398), (690, 412)], 50)
            sheet.stroke(root, 29, (110, 78, 50), start=0.8, end=0.3), sheet.stroke(root, 22, (206, 166, 110), start=0.8, end=0.3)
            for way_ in ([(590, 408), (606, 424), (640, 428)], [(630, 402), (660, 420), (704, 422)], [(560, 402), (556, 420), (572, 430)]):
                sheet.stroke(smooth(way_, 20), 8, (206, 166, 110), start=0.9, end=0.2)
            for tip in ((482, 374), (496, 360), (514, 366)):
                sheet.stroke([(522, 402), ((522 + tip[0]) / 2, 386), tip], 7, (96, 128, 70), start=0.8, end=0.4)
        for i in range(15):  # crumbs, all the way to the window
            x, y = 500 - i * 24, 434 - 4 * (i % 3)
            sheet.shape(things.ring(x, y, 4, 2.6), (250, 236, 200))
        for x in (120, 760):
            sheet.stroke([(x, 428), (x, 380), (x, 330)], 23, (176, 48, 38), start=1, end=1), sheet.stroke(smooth([(x, 326), (x - 5, 306), (x + 2, 286)], 16), 15, (255, 226, 140), start=0.9, end=0.1)
            sheet.shape(things.ring(x, 430, 28, 7), (190, 150, 84))
    draw(picture, set_out)
    dim(picture, (166, 142, 148))
    for x in (120, 760):
        shine(picture, x, 308, 190, LAMP, 0.75), shine(picture, x, 306, 32, LAMP, 0.8)
    for x in (282, 302, 322):
        vapour(picture, x, 200, 190, 13, strength=0.6)
    shine(picture, 600, 400, 170, LAMP, 0.35)


def cold_tea(picture, is_shared=False):
    """He hasn't touched his cup since noon. Or two are hot, and one of them is in front of nobody."""
    sky(picture, DAY, 300, 621), ridges(picture, DAY, 310, 625, 3, 130), draw(picture, willow(250, 360, 1.1), tufts(0, 880, 340, 60, 120, 14))

    def inside(sheet, _):
        box(sheet, 0, 0, 880, 70, (96, 50, 38)), box(sheet, 0, 380, 880, 260, (150, 112, 76)), box(sheet, 0, 330, 880, 56, (122, 66, 48)), box(sheet, 0, 326, 880, 9, (176, 106, 78))
        for x in (20, 300, 590, 860):
            box(sheet, x - 17, 0, 34, 380, (112, 56, 42)), box(sheet, x - 17, 0, 9, 380, (156, 88, 64))
        for x in range(40, 880, 22):
            box(sheet, x, 70, 4, 30, (96, 50, 38))
        box(sheet, 0, 98, 880, 8, (112, 56, 42))
        for i in range(-12, 13):
            sheet.stroke([(440 + i * 44, 386), (440 + i * 66, 500), (440 + i * 92, 640)], 2.6, (86, 60, 42), 0.6, start=0.7, end=1)
    draw(picture, inside)
    person(picture, figure("stand1", "喝冷茶的人"), 520, 640, 0.98)

    def in_front(sheet, _):
        table(sheet, 240, 820, 500, (142, 92, 60), 70), sheet.shape([(230, 586), (830, 586), (830, 640), (230, 640)], (92, 56, 40))
        things.cup(sheet, 470, 546, 0.7)
        if is_shared:
            things.cup(sheet, 330, 546, 0.7)
        sheet.stroke([(590, 540), (690, 528), (790, 518)], 17, (44, 40, 42), start=1, end=1), sheet.stroke([(586, 540), (560, 543), (540, 545)], 12, (150, 52, 40), start=1, end=1)
    draw(picture, in_front)
    person(picture, figure("tea1", "robe", "brown", "elder"), 130, 560, 0.6)
    dim(picture, (232, 208, 186))
    for x in (330, 470) if is_shared else ():
        vapour(picture, x, 506, 130, 13, strength=0.6)


def cup_of_tea(picture):
    """Too hot to drink, and just right to hold. Outside it rains."""
    sky(picture, RAIN, 300, 631), ridges(picture, RAIN, 320, 635, 3, 150), draw(picture, tufts(0, 880, 320, 80, 160, 20, (120, 134, 100))), rain(picture, 66, 300)

    def window(sheet, random):
        box(sheet, 0, 0, 880, 60, (96, 60, 46)), box(sheet, 0, 0, 96, 640, (164, 136, 106)), box(sheet, 784, 0, 96, 640, (164, 136, 106))
        for x in (96, 440, 784):
            box(sheet, x - 12, 0, 24, 380, (104, 62, 46)), box(sheet, x - 12, 0, 6, 380, (150, 98, 72))
        box(sheet, 84, 52, 712, 18, (104, 62, 46)), box(sheet, 60, 366, 760, 34, (128, 78, 56)), box(sheet, 60, 364, 760, 7, (186, 126, 92))
        sheet.shape([(0, 430), (880, 430), (880, 640), (0, 640)], (150, 102, 70)), sheet.shape([(0, 400), (880, 400), (880, 430), (0, 430)], (140, 116, 92)), sheet.stroke([(0, 432), (440, 431), (880, 432)], 6, (206, 152, 104), start=1, end=1)
        for _ in range(30):
            x, y, long = random.uniform(0, 880), random.uniform(446, 630), random.uniform(60, 200)
            sheet.stroke(smooth([(x - long, y), (x, y + 2), (x + long, y)], 20), 2.4, (108, 72, 50), 0.5)
        sheet.shape(things.ring(360, 590, 150, 22), (70, 46, 36), 0.4), things.cup(sheet, 350, 590, 2.3)
        houses.kettle(sheet, 640, 520, 2.3, (134, 88, 66))
    draw(picture, window)
    dim(picture, (214, 206, 206)), shine(picture, 350, 480, 200, LAMP, 0.3)
    for x in (320, 356, 392):
        vapour(picture, x, 450, 290, 24, strength=0.55)


def torn_string(picture, is_somebody_outside=False):
    """Where the seventh string was, the whole tea house listens."""
    room(picture, (170, 140, 112), 430, (440, 210, 176, 112))
    draw(picture, lambda s, r: s.shape([(264, 98), (616, 98), (616, 322), (264, 322)], (58, 74, 116)), lambda s, r: s.shape(things.crescent(518, 160, 27), (248, 240, 214)), lambda s, r: pine(s, 330, 330, 0.8),
         lambda s, r: is_somebody_outside and listener(s), lambda s, r: [s.stroke([(x, 96), (x, 210), (x, 326)], 8, (92, 52, 38), start=1, end=1) for x in (264, 440, 616)], lambda s, r: [s.stroke([(260, y), (440, y), (620, y)], 8, (92, 52, 38), start=1, end=1) for y in (98, 322)])
    person(picture, figure("zither1", "陆九音"), 440, 560, 1.12)
    draw(picture, lambda s, r: lamp(s, 740, 470, 1.2), lambda s, r: s.shape([(690, 470), (790, 470), (800, 560), (680, 560)], (112, 66, 48)), lambda s, r: things.burner(s, 180, 548, 0.42))
    for i, (x, cloak) in enumerate(((70, "#7d5a4e"), (230, "#5d6f7c"), (650, "#8a7a5e"), (810, "#6d5a78")) if not is_somebody_outside else ()):
        person(picture, company.traveller(cloak, hat=i == 2, sword=False), x, 760, 0.72)
    dim(picture, (156, 142, 166)), shine(picture, 740, 420, 330, LAMP, 0.8), shine(picture, 740, 418, 42, LAMP, 0.8), shine(picture, 440, 420, 220, LAMP, 0.4)
    vapour(picture, 180, 430, 260, 13, strength=0.5)


def listener(sheet):
    """Small, with a ladle across the back. Nobody has seen a face."""
    dark = (30, 34, 56)
    sheet.shape(things.ring(572, 226, 25, 28), dark), sheet.shape(things.ring(580, 196, 14, 12), dark), sheet.shape(smooth([(520, 326), (528, 276), (552, 252), (594, 252), (612, 280), (616, 326)], 40), dark)
    sheet.stroke([(526, 318), (566, 250), (606, 176)], 7, dark, start=1, end=1), sheet.shape(things.ring(608, 168, 17, 13), dark)


def outside_the_window(picture):
    """Somebody stands there until the fifth watch. At the empty beat there is a cough."""
    torn_string(picture, is_somebody_outside=True)


def paper_and_brush(picture, words=None, size=38):
    """The ink is still wet. `words` where the scene reads them."""
    sky(picture, DAY, 300, 651)
    tabletop(picture, 150, (172, 124, 86))

    def desk(sheet, random):
        sheet.shape([(236, 210), (604, 196), (650, 566), (262, 588)], (70, 46, 36), 0.4), sheet.shape([(224, 198), (592, 184), (636, 552), (248, 576)], (250, 242, 218))
        columns(sheet, words, 556, 232, size, lean=0.1, apart=1.5) if words else columns(sheet, EXERCISE, 566, 224, 38, lean=0.1, apart=1.3, hand=HASTY)
        sheet.shape([(268, 508), (306, 506), (310, 546), (271, 548)], (186, 50, 38))
        sheet.shape([(690, 420), (830, 412), (846, 540), (700, 550)], (62, 60, 64)), sheet.shape(things.ring(768, 486, 50, 34), (30, 28, 32)), sheet.stroke(things.ring(768, 486, 50, 34), 4, (110, 108, 112), start=1, end=1)
        sheet.stroke([(640, 300), (720, 340), (800, 384)], 15, (190, 146, 96), start=1, end=1), sheet.stroke([(598, 280), (620, 290), (640, 300)], 21, (44, 38, 40), start=0.05, end=1)
        things.cup(sheet, 120, 480, 1.1), box(sheet, 70, 226, 96, 30, (110, 68, 48))
        for i, (x, y) in enumerate(((96, 300), (130, 330), (84, 350), (150, 296))):
            sheet.stroke(smooth([(x, y), (x + 20, y - 9), (x + 44, y + 4)], 16), 11, ((112, 136, 84), (170, 120, 70))[i % 2], start=0.6, end=0.2)
    draw(picture, desk)
    dim(picture, (250, 232, 212)), beam_of_light(picture, (700, 60), (360, 640), 300, strength=0.3)


def chest_unopened(picture):
    """Heavy. It could be bricks."""
    room(picture, (170, 140, 108), 330, (170, 180, 100, 90))
    draw(picture, lambda s, r: table(s, -60, 940, 400, (158, 108, 72), 260), lambda s, r: s.shape(things.ring(440, 588, 250, 24), (50, 34, 28), 0.6), lambda s, r: more_things.chest(s, 440, 586, 1.1))
    dim(picture, (208, 180, 166)), shine(picture, 440, 340, 300, LAMP, 0.4)


def chest_of_silver(picture):
    """More ways out than in."""
    room(picture, (170, 140, 108), 330, (170, 180, 100, 90))

    def heap(sheet):
        for y, places in ((402, (300, 372, 444, 516, 588)), (420, (262, 336, 410, 484, 558, 626)), (374, (336, 410, 484, 556)), (436, (298, 374, 450, 526, 600))):
            for x in places:
                silver(sheet, x, y + 14, 0.7)

    def on_the_table(sheet, random):
        table(sheet, -60, 940, 400, (158, 108, 72), 260)
        more_things.open_chest(sheet, 446, 590, heap, 1.06)
        things.abacus(sheet, 790, 560, 0.3)
        for x, y in ((110, 590), (150, 606), (86, 612)):
            sheet.shape(things.ring(x, y, 19, 9), (206, 164, 86)), sheet.stroke(things.ring(x, y, 19, 9), 3, (110, 78, 44), start=1, end=1), sheet.shape(things.ring(x, y, 5, 3), (90, 60, 40))
    draw(picture, on_the_table)
    dim(picture, (208, 180, 166)), shine(picture, 446, 380, 260, LAMP, 0.5)


def chest_of_nothing(picture):
    """Turned over and clapped. A bead of the abacus fell out."""
    room(picture, (170, 140, 108), 330, (170, 180, 100, 90))

    def on_the_table(sheet, random):
        table(sheet, -60, 940, 400, (158, 108, 72), 260)
        more_things.open_chest(sheet, 446, 590, lambda inside: None, 1.06)
        things.abacus(sheet, 790, 560, 0.3)
        sheet.shape(things.ring(150, 600, 24, 16), (92, 52, 40)), sheet.stroke(things.ring(150, 600, 24, 16), 4, (44, 28, 24), start=1, end=1), sheet.shape(things.ring(150, 596, 7, 4), (220, 180, 130))
    draw(picture, on_the_table)
    dim(picture, (190, 172, 166)), shine(picture, 220, 520, 240, LAMP, 0.35)


def books(picture):
    """She has gone through the page twice. Both times it was right."""
    room(picture, (188, 160, 128), 420, (200, 210, 130, 96))

    def shelves(sheet, random):
        box(sheet, 420, 106, 380, 300, (112, 70, 50))
        for row in range(3):
            box(sheet, 432, 118 + row * 96, 356, 84, (70, 44, 36))
            x = 438
            while x < 770:
                wide, high = random.uniform(11, 24), random.uniform(52, 76)
                box(sheet, x, 202 + row * 96 - high, wide, high, ((92, 122, 140), (170, 70, 56), (206, 176, 110), (108, 140, 112), (226, 214, 186))[int(random.integers(5))]), box(sheet, x + wide, 202 + row * 96 - high, 1.6, high, (40, 28, 26))
                x += wide + 2
    draw(picture, shelves)
    person(picture, figure("talk1", "秋白露"), 500, 610, 1.02)
    draw(picture, lambda s, r: table(s, -40, 920, 450, (140, 90, 60), 118), lambda s, r: s.shape([(0, 584), (880, 584), (880, 640), (0, 640)], (100, 62, 44)), lambda s, r: things.abacus(s, 330, 530, 0.42),
         lambda s, r: more_things.book(s, 650, 512, 0.4), lambda s, r: things.cup(s, 130, 530, 0.7))
    dim(picture, (236, 206, 180)), shine(picture, 200, 210, 260, LAMP, 0.35), shine(picture, 640, 500, 170, LAMP, 0.2)


NAMES = """沈老四 陆青 何满仓 孙阿福 许观 赵石头 秦小楼 杜五 方砚 马三通 吴守田 郑七娘 冯晚 宋大勺 叶舟 韩铁 彭二 曹归 罗春生 董长河 袁桥 谢灯 邓九 唐麦
江平 汪有余 田生 姜北 范小山 钟鸣 苏木 潘阿水 戴雨 夏至 余安 卢一斗 贾贵 丁香 薛望 雷满 侯六 邹迟 熊大 孟归 龙四海 段青山"""


def names_in_the_cave(picture, hearth=None):
    """Half a bowl of resin burns, with a new wick. Forty-seven names, and one that can't be read."""
    picture.lay(np.array((126, 112, 102.0)), np.ones_like(picture.cover))
    crags(picture, DAY, [(440, 900, 520, 30)], 760, 661, 1.0)
    land(picture, 470, (136, 120, 104), (104, 90, 78), 667, 60)

    def wall(sheet, random):
        for i, name in enumerate(NAMES.split()):
            column, row = divmod(i, 4)
            columns(sheet, name, 754 - column * 54 + random.uniform(-5, 5), 100 + row * 79 + random.uniform(-3, 3), 24, (58, 40, 34))
        for y in np.linspace(250, 312, 20):  # the last one has been rubbed out, by many hands or by one
            at, long = 160 + random.uniform(-5, 5), random.uniform(10, 24)
            sheet.stroke([(at - long, y + 5), (at, y), (at + long, y - 5)], 5, (94, 76, 68), 0.6, start=0.4, end=0.2)
        for x, tall, wide in ((60, 210, 44), (116, 84, 26), (800, 170, 40), (330, 60, 20), (600, 70, 22)):  # stone that drips
            sheet.shape([(x - wide, 0), (x + wide, 0), (x + 5, tall), (x - 4, tall)], (84, 74, 68))
        sheet.shape(smooth([(560, 560), (580, 500), (650, 478), (730, 500), (752, 560), (560, 560)], 50), (120, 106, 94)), sheet.stroke(smooth([(580, 504), (650, 482), (728, 504)], 20), 6, (170, 154, 136))
        things.bowl(sheet, 654, 494, 0.5, rice=False, chopsticks=False), sheet.stroke(smooth([(654, 458), (646, 430), (660, 396)], 16), 21, (255, 206, 120), start=0.9, end=0.05)
    draw(picture, wall)
    if hearth:
        hearth(picture)
    person(picture, leader("#5a6f84"), 400, 620, 0.9)
    dim(picture, (110, 96, 104)), shine(picture, 654, 420, 420, LAMP, 0.95), shine(picture, 654, 426, 40, LAMP, 0.8)


def court_of_the_bridge(picture):
    """He wanted a garden. Now he would like to go home, and there is only the one bridge."""
    room(picture, (112, 96, 92), 420)

    def bench(sheet, _):
        sheet.shape([(270, 60), (610, 60), (600, 128), (280, 128)], (40, 34, 40)), sheet.stroke([(270, 60), (610, 60), (600, 128), (280, 128), (270, 60)], 5, (196, 154, 84), start=1, end=1)
        for i, letter in enumerate("明镜高悬"):
            columns(sheet, letter, 320 + i * 80, 92, 48, (226, 190, 112))
    draw(picture, bench)
    for x, turned in ((150, False), (730, True)):
        person(picture, figure("stick1", "jacket", "blue", "innkeeper"), x, 520, 0.7, turned=turned)
    person(picture, figure("talk1", "robe", "red", "magistrate"), 440, 510, 0.92)
    draw(picture, lambda s, r: table(s, 230, 650, 386, (132, 46, 38), 60), lambda s, r: s.shape([(230, 462), (650, 462), (642, 540), (238, 540)], (104, 36, 32)), lambda s, r: s.shape([(400, 404), (470, 402), (474, 424), (398, 426)], (60, 44, 40)))
    person(picture, leader(hat="carried", sword=False), 360, 700, 0.92), person(picture, company.traveller("#8a7a5e", hat=False, sword=False), 520, 700, 0.92)
    dim(picture, (206, 186, 180)), shine(picture, 440, 300, 300, LAMP, 0.35)


PLACES = {"公堂": court_of_the_bridge, "hand": four_fingers, "fan": empty_fan, "paintedfan": painted_fan, "table": everybody_eats, "饭桌": laid_table, "大勺": big_ladle, "大勺·白天": lambda picture: big_ladle(picture, is_night=False), "铃": wrapped_bell, "三样": three_things, "土地庙": shrine, "还愿的鸡": promised_a_hen, "incense": altar_with_cakes,
          "stranger": cold_tea, "冷茶·两碗": lambda picture: cold_tea(picture, is_shared=True), "tea": cup_of_tea, "music": torn_string, "夜客": outside_the_window, "scroll": paper_and_brush, "chest": chest_of_silver, "空匣": chest_of_nothing, "镖箱": chest_unopened, "abacus": books, "旧洞": names_in_the_cave}
