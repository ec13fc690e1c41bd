"""What lies on the cards of a journey: whoever waits there for one of two answers."""
import numpy as np

import belongings
import things
import wild
from crossed_swords import on_the_stone_bridge
from gate import box, pine
from in_the_valley import LEADER
from ink import smooth
from letters import board
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, dim, disc, draw, figure, house, land, mist, person, ridges, room, shine, sky, tufts, vapour, water, way, willow)
from on_the_road import landing, open_road
from two_of_them import rope_without_a_bucket

WOOD, DARK = (150, 108, 72), (62, 44, 38)
DUNE, NEAR_DUNE = (226, 196, 142), (204, 166, 110)


# --- On the high road ---

def sweeps_for_money(picture):
    """Where he has swept one pays. It is as dirty as the rest."""
    open_road(picture)
    person(picture, figure("sweep1", "jacket", "straw", "porter"), 470, 576, 0.8), person(picture, LEADER, 230, 640, 0.86)
    draw(picture, lambda s, r: things.leaves(s, r, [(r.uniform(330, 640), r.uniform(560, 632)) for _ in range(36)]))
    dim(picture, (255, 246, 226))


def three_ways_from_here(picture):
    """Three boards, three roads, and one text."""
    sky(picture, DAY, 380, 8301), ridges(picture, DAY, 390, 8305, 4, 190), land(picture, 412, (168, 176, 122), (128, 138, 78), 8307, 20)
    draw(picture, way((120, 420, 6), (230, 460, 18), (380, 540, 50), (440, 660, 120)), way((470, 414, 6), (456, 470, 20), (448, 550, 56), (440, 660, 120)), way((790, 420, 6), (660, 462, 18), (510, 540, 50), (440, 660, 120)),
         willow(60, 450, 0.9), willow(850, 456, 0.9))

    def boards(sheet, _):
        sheet.shape(things.ring(560, 604, 50, 9), (84, 92, 58), 0.45)
        sheet.stroke([(560, 604), (562, 400), (559, 190)], 26, DARK, start=1, end=1), sheet.stroke([(560, 602), (562, 400), (559, 193)], 18, (134, 98, 66), start=1, end=1)
        for y, side, lean in ((222, -1, 5), (304, 1, -4), (386, -1, -3)):
            plank = [(560 - side * 110, y - lean), (560 + side * 104, y + lean), (560 + side * 144, y + 34 + lean), (560 + side * 104, y + 68 + lean), (560 - side * 108, y + 66 - lean)]
            sheet.shape(plank, (206, 170, 116)), sheet.stroke([*plank, plank[0]], 6, DARK, start=1, end=1)
            board(sheet, "由此去", 560 + side * 4, y + 34, 52, (150, 44, 34))
    draw(picture, boards, tufts(500, 620, 596, 14, 40, 22))
    person(picture, LEADER, 280, 646, 0.84), dim(picture, (255, 246, 226))


def met_his_own_steps(picture):
    """All of them lead forward."""
    open_road(picture)

    def steps(sheet, _):
        for i in range(13):
            t = i / 12
            x, y, size = 372 + 116 * t, 632 - 176 * t, 1 - 0.68 * t
            sheet.shape(things.ring(x + (20 if i % 2 else -20) * size, y, 11 * size, 15 * size), (150, 120, 84), 0.95), sheet.shape(things.ring(x + (20 if i % 2 else -20) * size, y + 20 * size, 8 * size, 7 * size), (150, 120, 84), 0.95)
    draw(picture, steps)
    person(picture, LEADER, 560, 600, 0.74), dim(picture, (255, 246, 226))


def off_duty(picture):
    """His blade lies on his knees. Today he only practises."""
    on_the_stone_bridge(picture)
    person(picture, figure("sleep1", "jacket", "brown", "bully"), 560, 560, 0.9)
    draw(picture, lambda s, r: (s.stroke([(470, 520), (560, 516), (664, 504)], 15, DARK, start=1, end=0.6), s.stroke([(474, 520), (560, 516), (660, 505)], 9, (196, 200, 202), start=1, end=0.5), s.stroke([(446, 522), (474, 520)], 13, (122, 46, 36), start=1, end=1)))
    person(picture, LEADER, 250, 646, 0.9)


def sweet_and_salty(picture):
    """Both ends of the village have kept a seat for him."""
    sky(picture, DAY, 350, 8321), ridges(picture, DAY, 360, 8325, 4, 170), land(picture, 392, (198, 184, 142), (168, 150, 108), 8327, 10)
    draw(picture, house("灶房", 110, 430, 0.7), house("灶房", 770, 430, 0.7), willow(440, 420, 0.7))
    for x, cloth, word, faces in ((206, "#a83a29", "甜", (("jacket", "red", "aunt"), ("jacket", "brown", "elder"))), (674, "#4f6f8a", "咸", (("jacket", "blue", "boatman"), ("jacket", "iron", "porter")))):
        for dx, who in zip((-62, 66), faces):
            person(picture, figure("talk1", *who), x + dx, 540, 0.66, x < 440)
        person(picture, belongings.stall(cloth, word, ()), x, 572, 0.92)
        draw(picture, lambda s, r, x=x: [things.bowl(s, x + dx, 466, 0.2) for dx in (-80, 0, 80)])
        vapour(picture, x, 452, 120, 14, strength=0.5)
    person(picture, LEADER, 440, 650, 0.86), dim(picture, (255, 244, 222))


def asks_for_the_way_home(picture):
    """He is in no hurry. He lives here."""
    sky(picture, DAWN, 400, 8331), ridges(picture, DAWN, 410, 8335, 4, 220), mist(picture, 410, 40, (250, 238, 222), 0.9)
    land(picture, 440, (156, 160, 112), (116, 122, 78), 8337, 24)
    draw(picture, way((250, 448, 6), (290, 490, 20), (330, 560, 56), (300, 660, 130), color=(208, 188, 152)), lambda s, r: pine(s, 620, 560, 2.5), lambda s, r: pine(s, 60, 470, 1.0), tufts(430, 880, 560, 70, 200, 28))
    person(picture, figure("sleep1", "robe", "green", "greybeard"), 590, 610, 0.86), person(picture, LEADER, 330, 640, 0.84)
    dim(picture, (255, 242, 224))


# --- By the water ---

def basin(sheet, x, y, size=1.0, afloat=False):
    at = things.around(x, y, size)
    if not afloat:
        sheet.shape(things.ring(x, y, 150 * size, 20 * size), (70, 62, 48), 0.5)
    side = np.concatenate([smooth(at((-140, -64), (-124, -14), (-80, 4), (80, 4), (124, -14), (140, -64)), 60)])
    sheet.shape(side, WOOD), sheet.stroke(side, 5 * size, DARK, start=1, end=1)
    for dx in (-92, -46, 0, 46, 92):
        sheet.stroke(at((dx * 1.1, -50), (dx, -20), (dx * 0.9, 2)), 3 * size, (104, 70, 48), 0.8, start=1, end=1)
    sheet.stroke(smooth(at((-130, -32), (0, -14), (130, -32)), 40), 7 * size, (92, 62, 44), start=1, end=1)
    sheet.shape(things.ring(x, y - 64 * size, 140 * size, 34 * size), (196, 152, 104)), sheet.stroke(things.ring(x, y - 64 * size, 140 * size, 34 * size), 5 * size, DARK, start=1, end=1)
    sheet.shape(things.ring(x, y - 60 * size, 120 * size, 25 * size), (116, 80, 54))
    letter = at((-58, -72), (40, -84), (72, -58), (-30, -44))
    sheet.shape(letter, (246, 238, 214)), sheet.stroke([*letter, letter[0]], 3 * size, (120, 92, 66), start=1, end=1), sheet.stroke(at((-58, -72), (8, -60), (40, -84)), 2.6 * size, (150, 120, 90), start=1, end=1)
    sheet.shape(things.ring(x + 8 * size, y - 62 * size, 7 * size, 5 * size), (168, 52, 40))


def pass_it_on(picture):
    """A letter comes down the river. It isn't for him, either."""
    landing(picture, (700, 420, 0.6))

    def drifts(sheet, _):
        basin(sheet, 590, 506, 0.72, afloat=True)
        for i, half in enumerate((150, 110, 60)):
            sheet.stroke(smooth([(590 - half, 510 + 9 * i), (590, 516 + 9 * i), (590 + half, 510 + 9 * i)], 30), 3.4, (244, 248, 244), 0.75, start=0.1, end=0.1)
    draw(picture, drifts), person(picture, LEADER, 270, 600, 0.8), dim(picture, (255, 244, 230))


def it_has_arrived(picture):
    """The basin may be kept."""
    open_road(picture), draw(picture, lambda s, r: basin(s, 470, 616, 1.0)), person(picture, LEADER, 230, 640, 0.88), dim(picture, (255, 246, 226))


def stone_without_a_word(picture):
    """Somebody comes every day, lifts his brush and goes home again."""
    landing(picture, (730, 430, 0.6))

    def stone(sheet, random):
        face = smooth([(486, 604), (478, 420), (500, 366), (560, 348), (620, 366), (642, 420), (634, 604), (486, 604)], 90)
        sheet.shape(things.ring(562, 606, 120, 17), (84, 80, 60), 0.5), sheet.shape(face, (186, 182, 170)), sheet.stroke(face, 6, (84, 80, 76), start=1, end=1)
        for _ in range(26):
            x, y = random.uniform(500, 620), random.uniform(390, 590)
            sheet.stroke([(x - 9, y), (x, y + 2), (x + 10, y)], 2.4, (150, 146, 136), 0.7, start=0.2, end=0.2)
        box(sheet, 462, 590, 200, 26, (160, 156, 144))
    draw(picture, stone, tufts(440, 700, 606, 20, 70, 24))
    person(picture, figure("write1", "robe", "blue", "scholar"), 764, 610, 0.8), person(picture, LEADER, 270, 606, 0.8)
    dim(picture, (255, 244, 230))


# --- Where it snows, and where it never rains ---

def boils_snow(picture):
    """Melted it is soup, says the hunter."""
    room(picture, (134, 102, 76), 430, (170, 200, 74, 62), (206, 220, 234))

    def logs(sheet, _):
        for y in range(96, 430, 46):
            sheet.stroke([(84, y), (440, y + 1), (800, y)], 3.4, (92, 64, 46), 0.7, start=1, end=1)
        things.cauldron(sheet, 440, 590, 0.66, lit=True)
        sheet.shape(smooth([(352, 500), (388, 474), (440, 466), (494, 476), (528, 500), (440, 512), (352, 500)], 50), (250, 252, 255))
    draw(picture, logs)
    person(picture, figure("sleep1", "村里的猎户"), 660, 606, 0.9), person(picture, LEADER, 210, 650, 0.9)
    dim(picture, (206, 180, 170)), shine(picture, 440, 590, 230, FIRE, 0.8)
    for x in (410, 470):
        vapour(picture, x, 470, 260, 18, strength=0.55)


def back_to_back(picture):
    """One looks where people come from, one where they go."""
    sky(picture, EVENING, 400, 8361), disc(picture, 250, 230, 40, (255, 222, 160)), ridges(picture, EVENING, 410, 8365, 4, 190), mist(picture, 420, 40, (255, 226, 196), 0.8)
    land(picture, 470, (150, 146, 104), (112, 110, 76), 8367, 40)
    draw(picture, way((60, 500, 8), (250, 520, 20), (440, 560, 50), (620, 520, 20), (840, 496, 8), color=(206, 182, 142)), tufts(0, 880, 560, 80, 240, 26))
    person(picture, figure("sleep1", "robe", "grey", "elder"), 392, 580, 0.86), person(picture, figure("sleep1", "robe", "brown", "greybeard"), 494, 580, 0.86, True)
    dim(picture, (255, 230, 210))


def desert(picture, seed):
    sky(picture, DAY, 380, seed), disc(picture, 690, 110, 40, (255, 246, 214))
    for i, (y, high) in enumerate(((372, 60), (410, 50))):
        ridges(picture, dict(DAY, far=(222, 196, 150), near=(214, 182, 130), low=(246, 232, 200)), y, seed + 5 * i, 1, high)
    land(picture, 440, DUNE, NEAR_DUNE, seed + 7, 50)

    def ripples(sheet, random):
        for _ in range(60):
            x, y = random.uniform(0, 880), random.uniform(470, 632)
            sheet.stroke(smooth([(x - 60, y), (x, y - 6), (x + 70, y + 2)], 30), 2.6, (180, 142, 92), 0.5, start=0.1, end=0.1)
    draw(picture, ripples)


def water_to_look_at(picture):
    """Some is for drinking, and some is for looking at. That is cheaper."""
    desert(picture, 8371)

    def jars(sheet, _):
        for x, word in ((420, "喝"), (560, "看")):
            things.jar(sheet, x, 616, 0.86, (104, 122, 132), word)
    person(picture, figure("talk1", "jacket", "straw", "carter"), 690, 612, 0.86), draw(picture, jars)
    person(picture, LEADER, 220, 646, 0.88), dim(picture, (255, 246, 224))


def whose_well_it_is(picture):
    """It is dry, and each of them says that it is his."""
    rope_without_a_bucket(picture)
    person(picture, figure("sleep1", "jacket", "brown", "porter"), 690, 616, 0.92), person(picture, figure("sleep1", "jacket", "blue", "elder"), 190, 616, 0.74, True)


def rides_backwards(picture):
    """So he gets no sand into his eyes, and doesn't see where he should have stopped."""
    desert(picture, 8381)
    person(picture, wild.camel(0, loads=False), 520, 600, 1.0)
    person(picture, figure("sleep1", "驿卒"), 536, 372, 0.66, True)
    person(picture, LEADER, 200, 646, 0.86), dim(picture, (255, 246, 224))


PLACES = {"扫官道": sweeps_for_money, "由此去": three_ways_from_here, "自己的脚印": met_his_own_steps, "不当班": off_duty, "两头豆花": sweet_and_salty, "问路的老人": asks_for_the_way_home,
          "往下传": pass_it_on, "路边的木盆": it_has_arrived, "无字碑": stone_without_a_word, "煮雪": boils_snow, "背靠背": back_to_back, "两种水": water_to_look_at, "谁的井": whose_well_it_is, "倒骑骆驼": rides_backwards}
