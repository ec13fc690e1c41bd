"""Places of the last chapters at another hour: smoke behind the ridge, a river without a lamp, and a yard full of petals."""
import numpy as np

import company
import seasons
import things
from at_home import kitchen
from first_chapter import bolted, up_the_steps
from gate import box
from by_the_river import reeds
from ink import smooth, step
from leader import leader
from moments import (COLUMNS, EVENING, FIRE, LAMP, NIGHT, ROWS, WINTER, dim, draw, figure, land, mist, person, ridges, room, shine, skiff, sky, stars, table, vapour, water)
from on_the_mountain import below_the_tree, sweeps
from one_thing_more import on_the_steps

PLANK, NIGHT_AIR = (150, 104, 70), (84, 98, 146)


# --- Behind the ridge ---

HEARTHS = (420, 492, 548, 610, 678, 732, 800, 356)


def smoke(picture, x, y, high):
    """Thin and straight until the wind finds it."""
    up = np.clip((y - ROWS) / high, 0, 1)
    away = (COLUMNS - x - 30 * up ** 2 - 5 * up * np.sin(ROWS / 17 + x)) / (3.4 + 11 * up)
    picture.lay(np.array((255, 250, 244.0)), 0.85 * np.exp(-away ** 2) * step(0, 0.05, up) * step(1, 0.2, up))


def behind_the_ridge(picture, smokes=0, hour=EVENING):
    """One counts from the wall which hearths are warm over there."""
    sky(picture, hour, 360, 4101)
    for i, (y, high) in enumerate(((320, 120), (372, 100), (430, 70))):
        ridges(picture, hour, y, 4103 + 7 * i, 1, high), mist(picture, y + 16, 26, hour["low"], 0.7, 31 + i)
        if i == 1:
            for x in HEARTHS[:smokes]:
                smoke(picture, x, 414 - 9 * np.sin(x), 170 + 40 * np.sin(x / 7))


def from_the_wall(picture):
    person(picture, leader(sits=True), 250, 556, 0.86)

    def wall(sheet, _):
        box(sheet, -10, 510, 900, 150, (206, 190, 164)), box(sheet, -10, 494, 900, 30, (62, 58, 58))
        for x in range(0, 880, 18):
            sheet.stroke([(x, 496), (x + 1, 509), (x, 523)], 3, (110, 104, 100), start=1, end=1)
    draw(picture, wall)


def smokes_at_dusk(count):
    def paint(picture):
        behind_the_ridge(picture, count), from_the_wall(picture), dim(picture, (250, 226, 212))
    return paint


def no_fog_at_all(picture):
    """He has said that one can't see for the fog. Every star is out."""
    behind_the_ridge(picture, hour=NIGHT), from_the_wall(picture)
    person(picture, figure("sleep1", "借火的女孩"), 420, 508, 0.74)
    dim(picture, (104, 116, 160)), draw(picture, stars(330, 240))


def lamp_behind_the_ridge(picture):
    """Whoever trims the one here is seen from there."""
    behind_the_ridge(picture, hour=NIGHT), from_the_wall(picture)
    dim(picture, (76, 90, 138)), draw(picture, stars(250, 90))
    shine(picture, 640, 392, 90, LAMP, 0.8), shine(picture, 640, 392, 13, LAMP, 1.0), shine(picture, 120, 560, 240, LAMP, 0.5)


# --- Up the steps ---

def door_as_a_bed(picture):
    """Two brothers bring what they will sleep on."""
    def climb(picture):
        person(picture, company.traveller("#7d8971", hat=False, sword=False), 430, 440, 0.58)

        def door(sheet, _):
            edges = [(376, 296), (490, 296), (580, 440), (360, 440)]
            sheet.shape(edges, PLANK)
            for share in (0.25, 0.5, 0.75):
                top, low = 376 + 114 * share, 360 + 220 * share
                sheet.stroke([(top, 296), ((top + low) / 2, 368), (low, 440)], 2.6, (88, 58, 42), 0.8, start=1, end=1)
            for a, b in (((374, 318), (504, 318)), ((364, 404), (558, 404))):
                sheet.stroke([a, ((a[0] + b[0]) / 2, a[1]), b], 10, (112, 74, 50), start=1, end=1)
            sheet.stroke(things.ring(508, 360, 10, 8), 4, (60, 44, 40), start=1, end=1), sheet.stroke([*edges, edges[0]], 4, (62, 42, 34), start=1, end=1)
        draw(picture, door)
        person(picture, company.traveller("#9a8464", hat=False, sword=False), 470, 616, 0.84)
    up_the_steps(picture, climb)


def two_who_talk_of_the_weather(picture):
    """Of this year's, and when that is done of last year's."""
    on_the_steps(lambda p: [person(p, figure("sleep1", *who), x, 560, 0.76, turned) for who, x, turned in ((("背磨的人",), 350, True), (("jacket", "brown", "porter"), 530, False))])(picture)
    dim(picture, NIGHT_AIR), shine(picture, 440, 240, 150, LAMP, 0.9)


def knock_after_midnight(picture):
    """Three times, and then a pause. The lamp is outside."""
    bolted(picture, is_day=False)
    dim(picture, (96, 100, 140))
    gap = np.exp(-((COLUMNS - 440) / 5) ** 2) * step(70, 110, ROWS) * step(604, 580, ROWS)
    picture.lay(np.array(LAMP, float), 0.95 * gap)
    shine(picture, 440, 330, 150, LAMP, 0.55), shine(picture, 440, 600, 120, LAMP, 0.6)


# --- In the kitchen ---

def whose_salt_it_is(picture):
    """The lid is off. Everybody looks into it, and nobody asks."""
    kitchen(picture, "fire")
    dim(picture, (176, 146, 140)), shine(picture, 450, 530, 120, FIRE, 0.5)

    def jar_of_salt(sheet, random):
        table(sheet, 120, 760, 470, (150, 100, 66), 170)
        belly = smooth([(336, 600), (300, 520), (322, 452), (346, 430), (534, 430), (558, 452), (580, 520), (544, 600), (336, 600)], 90)
        sheet.shape(things.ring(446, 604, 150, 20), (66, 40, 32), 0.5), sheet.shape(belly, (96, 112, 126)), sheet.stroke(belly, 5, (42, 44, 54), start=1, end=1)
        sheet.stroke(smooth([(326, 470), (318, 520), (340, 578)], 20), 13, (158, 174, 184), 0.8, start=0.3, end=0.2)
        sheet.shape(things.ring(440, 430, 96, 24), (62, 72, 86)), sheet.shape(things.ring(440, 434, 84, 18), (250, 248, 240))
        sheet.shape(smooth([(372, 432), (406, 408), (444, 396), (484, 410), (508, 432), (372, 432)], 50), (255, 253, 246)), sheet.stroke(things.ring(440, 430, 96, 24, 0, 0.5), 5, (42, 44, 54), start=1, end=1)
        sheet.shape(things.ring(660, 560, 92, 25), (74, 86, 100)), sheet.shape(things.ring(660, 552, 92, 25), (112, 128, 142)), sheet.stroke(things.ring(660, 552, 92, 25), 4, (42, 44, 54), start=1, end=1)
        sheet.shape(things.ring(660, 542, 19, 10), (136, 152, 164)), sheet.stroke(things.ring(660, 542, 19, 10), 4, (42, 44, 54), start=1, end=1)
        for _ in range(70):
            sheet.shape(things.ring(random.normal() * 70 + 590, random.uniform(590, 622), 2.6, 2), (252, 250, 244))
    draw(picture, jar_of_salt)
    shine(picture, 440, 420, 190, LAMP, 0.35)


def cup_upside_down(picture):
    """On the river that means: I shall come again."""
    room(picture, (112, 100, 104), 300, (640, 150, 120, 90), (38, 48, 92))

    def on_the_table(sheet, _):
        table(sheet, -60, 940, 330, (126, 84, 60), 330)
        rim = smooth([(344, 536), (354, 478), (398, 440), (482, 440), (526, 478), (536, 536)], 80)
        sheet.shape(things.ring(450, 544, 132, 24), (50, 30, 28), 0.6), sheet.shape(np.concatenate([rim, things.ring(440, 536, 96, 19, 0, 0.5)]), (226, 220, 202))
        sheet.stroke(rim, 5, (76, 68, 74), start=1, end=1), sheet.stroke(things.ring(440, 536, 96, 19, 0, 0.5), 5, (76, 68, 74), start=1, end=1)
        sheet.shape(things.ring(440, 440, 42, 10), (204, 196, 178)), sheet.stroke(things.ring(440, 440, 42, 10), 4, (76, 68, 74), start=1, end=1)
        sheet.stroke(smooth([(354, 506), (440, 522), (526, 506)], 30), 6, (96, 120, 156), start=0.8, end=0.8)
        for x, wide in ((560, 30), (596, 13)):
            sheet.shape(things.ring(x, 556, wide, wide * 0.3), (84, 56, 46), 0.7)
    draw(picture, on_the_table)
    dim(picture, (150, 140, 170)), shine(picture, 150, 400, 330, LAMP, 0.7)


# --- On the river ---

def nobody_answers(picture):
    """No lamp on either bank, and somebody calls in the fog."""
    sky(picture, NIGHT, 330, 4141), ridges(picture, NIGHT, 340, 4145, 3, 130), water(picture, 372, (104, 120, 146), 0.4)
    skiff(picture, 520, 470, 0.7)
    for y, high, strength, seed in ((380, 50, 1.0, 4147), (450, 44, 0.95, 4149), (520, 60, 0.85, 4151), (600, 50, 0.7, 4153)):
        mist(picture, y, high, (222, 228, 236), strength, seed)
    dim(picture, (104, 114, 150))


def stars_below_the_water(picture):
    """Four of them, in a row, and they move."""
    sky(picture, WINTER, 320, 4161), ridges(picture, WINTER, 336, 4165, 3, 130), water(picture, 356, (118, 136, 166), 0.45)
    boats = ((520, 396, 0.4), (420, 416, 0.5), (290, 444, 0.64), (130, 484, 0.84))
    for place in boats:
        skiff(picture, *place)
    land(picture, 586, (214, 220, 230), (190, 198, 214), 4167, 30)
    person(picture, figure("talk1", "jacket", "red", "child"), 600, 626, 0.5), person(picture, figure("stand1", "dress", "blue", "woman"), 700, 632, 0.74), person(picture, leader("#42505f"), 800, 644, 0.8)
    dim(picture, (96, 108, 152)), draw(picture, stars(240, 70))
    for x, y, size in boats:
        shine(picture, x, y + 44 * size, 70 * size, LAMP, 0.9), shine(picture, x, y + 44 * size, 15 * size, LAMP, 1.0)


def family_in_the_reeds(picture):
    """Their clothes are wet, and the fire was trodden out because of the lamp on the mountain."""
    sky(picture, WINTER, 340, 4171), ridges(picture, WINTER, 350, 4175, 3, 130)
    draw(picture, reeds(0, 880, 430, 120, 250)), land(picture, 440, (206, 210, 214), (178, 182, 190), 4177, 14)
    for who, x, y, size, turned in ((("jacket", "iron", "boatman"), 250, 580, 0.8, True), (("dress", "blue", "woman"), 590, 580, 0.78, False), (("jacket", "brown", "child"), 470, 556, 0.6, False)):
        person(picture, figure("sleep1", *who), x, y, size, turned)

    def ashes(sheet, random):
        sheet.shape(things.ring(412, 606, 84, 17), (92, 88, 92))
        for _ in range(13):
            x = random.uniform(350, 474)
            sheet.stroke([(x - 26, 600 + random.uniform(-8, 9)), (x, 602), (x + 24, 600 + random.uniform(-8, 9))], 8, (48, 42, 46), start=0.9, end=0.5)
    draw(picture, ashes, reeds(-20, 150, 650, 30, 330), reeds(740, 900, 650, 30, 330))
    vapour(picture, 412, 600, 260, 20, (196, 196, 204), 0.7)
    dim(picture, (190, 196, 218))


# --- In the yard ---

def petals_again(picture):
    """Swept away, and there again. He doesn't hurry, and his hat hangs on its hook."""
    picture.season = "spring"
    below_the_tree(picture, 0)

    def fallen(sheet, random):
        colors = seasons.LEAVES["spring"]
        for _ in range(1500):
            y = 452 + 180 * random.random() ** 1.2
            x = 700 + random.normal() * 240 if random.random() < 0.6 else random.uniform(0, 880)
            seasons.blade(sheet, x, y, random.uniform(2.2, 4.4) * (0.6 + (y - 452) / 190), random.normal() * 0.5, colors[int(random.integers(len(colors)))], 0.95)
        for _ in range(40):
            seasons.blade(sheet, random.uniform(380, 860), random.uniform(120, 450), random.uniform(3, 5), random.uniform(0, 3), colors[int(random.integers(1, 4))], 0.95)
    draw(picture, fallen)
    sweeps(picture, hat=None), dim(picture, (255, 240, 220))


def everybodys_own_hand(picture):
    """Circles like porridge, one deep and one shallow, and a hen. No two are alike, and none is swept well."""
    below_the_tree(picture, 0)
    light, dark = (232, 218, 186), (146, 122, 90)

    def line(sheet, points, wide=4.0):
        sheet.stroke([(x, y + 2.4) for x, y in points], wide * 1.6, dark, 0.9, start=0.5, end=0.3), sheet.stroke(points, wide * 1.1, light, 1, start=0.5, end=0.3)

    def traces(sheet, random):
        for share in (0.25, 0.5, 0.75, 1.0):  # by the kitchen
            line(sheet, [tuple(p) for p in things.ring(150, 546, 120 * share, 44 * share)])
        for i in range(9):  # one foot heavier than the other
            line(sheet, smooth([(300 + 20 * i, 476), (306 + 21 * i, 500), (304 + 23 * i, 526)], 12), 6.5 if i % 2 else 2.4)
        for i in range(5):  # a line of music
            for k in range(4):
                x = 560 + 74 * k + 9 * (i % 2)
                line(sheet, smooth([(x, 500 + 9 * i), (x + 24, 496 + 9 * i), (x + 50, 500 + 9 * i)], 10), 3)
        hen = smooth([(356, 604), (340, 580), (356, 556), (396, 560), (424, 540), (446, 546), (440, 566), (452, 590), (420, 616), (380, 618), (356, 604)], 60)
        line(sheet, hen, 5)
        for way in ([(444, 550), (458, 556), (444, 562)], [(392, 618), (390, 632), (380, 636)], [(412, 617), (412, 632), (402, 636)], [(342, 578), (322, 566), (330, 590)], [(374, 584), (396, 594), (416, 582)], [(428, 540), (432, 528), (440, 540)]):
            line(sheet, smooth(way, 12), 4)
        sheet.shape(things.ring(432, 554, 3, 3), dark)
        for i in range(9):  # the leaves that were too good for the heap
            seasons.blade(sheet, 560 + 32 * i, 590 + 4 * (i % 2), 9, 0.6, ((184, 68, 36), (212, 104, 46), (124, 146, 86))[i % 3], 1)
    draw(picture, traces)


PLACES = {"岭那边·七缕": smokes_at_dusk(7), "岭那边·八缕": smokes_at_dusk(8), "岭那边·星星": no_fog_at_all, "岭那边·灯": lamp_behind_the_ridge, "抬门板": door_as_a_bed, "石阶·夜话": two_who_talk_of_the_weather,
          "门闩·夜": knock_after_midnight, "盐罐": whose_salt_it_is, "扣着的茶碗": cup_upside_down, "雾江": nobody_answers, "水底的星星": stars_below_the_water, "苇子里": family_in_the_reeds,
          "落花": petals_again, "扫痕": everybodys_own_hand}
