"""Animals, wares and people from next door: what nobody writes songs about."""
import numpy as np

import beasts
import company
import more_things
import seasons
import things
from at_home import lamp
from by_lamplight import tabletop, turned
from gate import box, gate_at, pine
from ink import smooth
from leader import leader
from letters import columns
from moments import (DAWN, DAY, EVENING, LAMP, NIGHT, RAIN, beam_of_light, dim, disc, draw, figure, house, land, mist, person, rain, ridges, room,
                     shine, sky, table, tufts, vapour, way, willow)


def hen(sheet, x, y, size=1.0, color=(236, 226, 206), turn=1):
    at = lambda *points: [(x + dx * size * turn, y + dy * size) for dx, dy in points]
    color = np.array(color, float)
    for dx in (-5, 8):
        sheet.stroke(at((dx, -14), (dx + 2, -6), (dx - 3, 2)), 4 * size, (206, 146, 60), start=1, end=1)
    shape = smooth(at((-30, -44), (-22, -20), (4, -10), (30, -20), (44, -52), (26, -42), (2, -40), (-10, -62), (-24, -66), (-30, -44)), 60)
    sheet.shape(shape, color), sheet.stroke(shape, 3 * size, (84, 66, 54), start=1, end=1)
    sheet.stroke(smooth(at((-4, -32), (12, -22), (26, -30)), 16), 6 * size, color * 0.8, start=0.6, end=0.2)
    for dx, dy in ((-26, -68), (-20, -71), (-14, -69)):
        sheet.shape(things.ring(*at((dx, dy))[0], 4 * size, 5 * size), (190, 48, 38))
    sheet.shape(at((-30, -60), (-42, -55), (-30, -52)), (220, 160, 60)), sheet.shape(things.ring(*at((-24, -58))[0], 2 * size, 2.4 * size), (40, 32, 30))


def donkey_that_eats(picture, x, y, size=1.0):
    """With its mouth full, and no regrets."""
    person(picture, beasts.donkey(bell=False), x, y, size, turned=True)
    mouth = x + 186 * size, y - 182 * size
    draw(picture, lambda sheet, _: [sheet.stroke(smooth([mouth, (mouth[0] + dx / 2, mouth[1] + 2), (mouth[0] + dx * size, mouth[1] + dy * size)], 16), 15 * size, color, start=0.6, end=0.9)
                                    for dx, dy, color in ((36, 12, (92, 128, 70)), (14, 34, (108, 146, 82)), (44, -8, (132, 166, 96)))])


def donkey_in_the_cabbages(picture):
    """It has chosen the best row, as always."""
    sky(picture, DAWN, 350, 801), disc(picture, 690, 220, 38, (255, 228, 186)), ridges(picture, DAWN, 360, 805, 3, 150)
    land(picture, 384, (170, 170, 112), (142, 122, 82), 807, 16)
    draw(picture, house("柳溪杂货铺", 130, 420, 0.7), willow(330, 410, 0.8))

    def rows(sheet, random):
        for i in range(5):
            y = 428 + i * 44
            sheet.shape([(0, y), (880, y - 8), (880, y + 15 + 3 * i), (0, y + 20 + 3 * i)], (118, 88, 62), 0.8)
            for k in range(12):
                if not (i == 3 and 3 < k < 7):
                    more_things.cabbages(sheet, 20 + k * 78 + 30 * (i % 2), y + 12, 1, 0.46 + 0.1 * i)
    draw(picture, rows)
    donkey_that_eats(picture, 420, 596, 0.84), draw(picture, lambda s, r: more_things.cabbages(s, 640, 590, 1, 0.8))
    person(picture, figure("stick1", "种菜的大爷"), 770, 612, 0.86)
    dim(picture, (255, 236, 214))


def load(sheet, _):
    """Two baskets on one pole, with a windmill in each."""
    for x in (212, 620):
        for dx in (-54, 54):
            sheet.stroke([(x, 386), (x + dx / 2, 440), (x + dx, 500)], 3.4, (96, 70, 50), start=1, end=1)
        basket(sheet, x, 596)
    sheet.stroke(smooth([(190, 390), (300, 384), (416, 388), (530, 384), (642, 390)], 60), 13, (178, 130, 78), start=0.7, end=0.7)


def basket(sheet, x, y):
    for i, color in enumerate(((190, 56, 44), (96, 124, 146), (212, 166, 66), (226, 214, 186), (124, 150, 96))):
        more_things.blot(sheet, x - 56 + i * 28, y - 104 - 15 * (i % 2), 21, 19, color)
    sheet.shape([(x - 84, y - 100), (x + 84, y - 100), (x + 66, y), (x - 66, y)], (178, 134, 86))
    for i in range(5):
        sheet.stroke(smooth([(x - 80 + i * 4, y - 84 + i * 19), (x, y - 78 + i * 19), (x + 80 - i * 4, y - 84 + i * 19)], 24), 4, (116, 82, 52))
    for k in (-30, 0, 30):
        sheet.stroke([(x + k, y - 98), (x + k * 0.9, y - 50), (x + k * 0.8, y - 2)], 3, (116, 82, 52), 0.7, start=1, end=1)
    sheet.stroke([(x + 40, y - 116), (x + 44, y - 176), (x + 46, y - 224)], 4, (96, 70, 50), start=1, end=1)
    for a in np.linspace(0, 2 * np.pi, 9)[:-1]:
        sheet.shape([(x + 46, y - 224), (x + 46 + 26 * np.cos(a), y - 224 + 26 * np.sin(a)), (x + 46 + 26 * np.cos(a + 0.5), y - 224 + 26 * np.sin(a + 0.5))], ((200, 60, 46), (236, 206, 120))[int(a * 2) % 2])


def peddler(picture):
    """Where he comes from there is always a next village."""
    sky(picture, EVENING, 380, 811), disc(picture, 300, 260, 40, (255, 222, 160)), ridges(picture, EVENING, 390, 815, 4, 170)
    land(picture, 410, (172, 154, 108), (122, 108, 76), 817, 20)
    draw(picture, way((330, 414, 4), (300, 450, 16), (360, 510, 46), (440, 660, 130), color=(210, 176, 130)), willow(770, 470, 1.0), tufts(0, 260, 500, 120, 190, 34, (140, 126, 78)), tufts(620, 880, 500, 130, 160, 34, (140, 126, 78)), load)
    person(picture, figure("stand1", "借宿的货郎"), 416, 606, 0.86)
    dim(picture, (255, 222, 196))


def talks_in_his_sleep(picture, words="下一站/头绳三文"):
    """In the woodshed. Nobody has asked, and he tells all his prices."""
    room(picture, (112, 104, 108), 400)

    def shed(sheet, random):
        sheet.shape([(560, 110), (720, 110), (720, 250), (560, 250)], (74, 92, 140)), [sheet.stroke([(x, 110), (x, 180), (x, 250)], 9, (92, 60, 46), start=1, end=1) for x in (560, 640, 720)]
        for row in range(7):
            for i in range(6 - row % 2):
                x, y = 60 + 44 * i + 22 * (row % 2), 500 - 38 * row
                sheet.shape(things.ring(x, y, 22, 20), (176, 130, 84)), sheet.stroke(things.ring(x, y, 22, 20), 5, (74, 52, 42), start=1, end=1), sheet.stroke(things.ring(x, y, 11, 10), 3, (130, 92, 60), start=1, end=1)
        sheet.shape(smooth([(270, 570), (330, 520), (560, 512), (760, 520), (850, 566), (800, 612), (520, 622), (300, 612), (270, 570)], 80), (206, 176, 112))
        for _ in range(90):
            x, y = random.uniform(290, 830), random.uniform(520, 606)
            sheet.stroke([(x - 17, y + random.uniform(-7, 7)), (x, y), (x + 17, y + random.uniform(-7, 7))], 4, (232, 204, 138), start=0.2, end=0.2)
        basket(sheet, 790, 470)
    draw(picture, shed)
    person(picture, f'<g transform="translate(150 -40) rotate(-90)">{company.known("stand1", "借宿的货郎", asleep=True)}</g>', 500, 582, 0.9)

    def quilt(sheet, _):
        cover = smooth([(468, 520), (560, 500), (700, 512), (760, 560), (740, 604), (600, 612), (474, 604), (456, 560), (468, 520)], 80)
        sheet.shape(cover, (93, 114, 134)), sheet.stroke(cover, 5, (44, 40, 46), start=1, end=1)
        for line in ([(520, 516), (530, 560), (514, 602)], [(620, 512), (640, 560), (622, 606)]):
            sheet.stroke(smooth(line, 20), 4, (60, 76, 94), start=0.8, end=0.3)
    draw(picture, quilt)
    dim(picture, (128, 134, 178)), shine(picture, 640, 200, 210, (196, 212, 246), 0.4)

    def dream(sheet, _):
        sheet.shape(things.ring(380, 300, 116, 74), (250, 244, 226)), sheet.stroke(things.ring(380, 300, 116, 74), 4, (60, 50, 52), start=1, end=1)
        for x, y, r in ((376, 400, 15), (372, 432, 9), (370, 456, 6)):
            sheet.shape(things.ring(x, y, r, r * 0.8), (250, 244, 226)), sheet.stroke(things.ring(x, y, r, r * 0.8), 3, (60, 50, 52), start=1, end=1)
        for row, line in enumerate(words.split("/")):
            for i, letter in enumerate(line):
                columns(sheet, letter, 380 + (i - (len(line) - 1) / 2) * 40, 282 + 40 * row, 36)
    draw(picture, dream)


def next_please(picture):
    """By now the woodshed is his, and his dreams have guests."""
    talks_in_his_sleep(picture, "里边请/三位")


def three_bowls(picture, places=(190, 440, 690)):
    """One bitter, one harsh, one water. The innkeeper looks at your face."""
    room(picture, (186, 156, 122), 360, (220, 190, 130, 84))

    def shelf(sheet, _):
        for row in range(3):
            box(sheet, 560, 150 + row * 66, 250, 8, (104, 66, 46))
            for i in range(5):
                x, color = 584 + i * 50, ((150, 70, 52), (92, 118, 128), (176, 140, 84))[(i + row) % 3]
                sheet.shape(smooth([(x - 17, 150 + row * 66), (x - 19, 122 + row * 66), (x - 9, 108 + row * 66), (x + 9, 108 + row * 66), (x + 19, 122 + row * 66), (x + 17, 150 + row * 66), (x - 17, 150 + row * 66)], 40), color)
                box(sheet, x - 7, 122 + row * 66, 14, 16, (240, 228, 200))
    draw(picture, shelf)
    person(picture, figure("talk1", "茶馆掌柜"), 450, 590, 1.0)
    draw(picture, lambda s, r: table(s, -60, 940, 430, (150, 100, 66), 230), lambda s, r: [(s.shape(things.ring(x + 10, 586, 90, 15), (84, 54, 40), 0.4), things.cup(s, x, 586, 1.55)) for x in places],
         lambda s, r: s.shape(things.ring(places[2], 490, 68, 14), (214, 226, 226)))
    dim(picture, (240, 214, 190)), shine(picture, 220, 190, 250, LAMP, 0.3)
    for x in places[:2]:
        vapour(picture, x, 482, 210, 18, strength=0.5)


def mushrooms_after_rain(picture):
    """Everybody knows them all, except for one."""
    sky(picture, DAY, 520, 821), mist(picture, 300, 200, (224, 234, 206), 0.9)

    def trunks(sheet, random):
        for x, wide, shade in sorted(((random.uniform(0, 880), random.uniform(14, 46), random.uniform(0.6, 1.25)) for _ in range(17)), key=lambda trunk: trunk[1]):
            color = np.array((128, 122, 104)) * (1.45 - wide / 60)
            sheet.stroke([(x, 480 + wide), (x + 4, 240), (x - 3, -20)], wide, color, start=1, end=0.85), sheet.stroke([(x - wide * 0.26, 480 + wide), (x + 4 - wide * 0.26, 240), (x - 3 - wide * 0.24, -20)], wide * 0.2, color * 1.2, 0.7, start=1, end=1)
            for _ in range(int(wide / 4)):
                y = random.uniform(20, 440)
                sheet.stroke([(x - wide * 0.3, y), (x, y + 3), (x + wide * 0.34, y)], 2, color * 0.6, 0.6)
    draw(picture, trunks), mist(picture, 420, 70, (232, 240, 214), 0.8)
    land(picture, 466, (140, 150, 96), (92, 100, 64), 827, 26)

    def floor(sheet, random):
        tufts(0, 880, 470, 130, 200, 22, (112, 136, 76))(sheet, random)
        things.leaves(sheet, random, [(random.uniform(0, 880), random.uniform(490, 630)) for _ in range(50)])
        more_things.mushrooms(sheet, 400, 612, 0.86)
        for x, y, size in ((90, 540, 0.2), (800, 560, 0.24), (700, 520, 0.16), (40, 610, 0.26)):
            more_things.mushrooms(sheet, x, y, size)
        tufts(150, 680, 600, 26, 90, 26, (100, 124, 66))(sheet, random)
    person(picture, figure("herbs1", "jacket", "green", "maid"), 760, 560, 0.56)
    draw(picture, floor)
    dim(picture, (232, 240, 214)), beam_of_light(picture, (640, -40), (260, 600), 170, (255, 250, 206), 0.34)


def umbrellas(picture, light=RAIN, sold=False):
    """He will be back in a moment. The rain comes first. Once all are `sold`, everybody in the street has one."""
    sky(picture, light, 330, 831), ridges(picture, light, 330, 835, 3, 120)
    land(picture, 404, (166, 164, 152), (126, 124, 118), 837, 8)
    draw(picture, house("柳溪茶馆", 130, 450, 1.0), house("当铺街", 560, 430, 0.7))

    def stall(sheet, random):
        for x, y, wide in ((200, 600, 110), (640, 610, 130), (420, 560, 70), (800, 540, 60)) if light is RAIN else ():
            sheet.shape(things.ring(x, y, wide, wide * 0.12), (196, 206, 212), 0.7)
        for x in (430, 820):
            sheet.stroke([(x, 590), (x, 440), (x, 300)], 11, (104, 68, 48), start=1, end=1)
        sheet.stroke([(416, 330), (620, 326), (836, 330)], 10, (104, 68, 48), start=1, end=1)
        colors = ((182, 56, 42), (92, 122, 146), (212, 166, 72), (124, 146, 100), (206, 146, 136), (112, 88, 128))
        for i, (x, y, size) in enumerate(() if sold else ((476, 392, 0.4), (626, 384, 0.44), (776, 394, 0.4), (530, 480, 0.5), (716, 476, 0.52))):
            more_things.umbrella(sheet, x, y, size, np.array(colors[i], float))
        sheet.shape([(440, 560), (812, 560), (830, 592), (424, 592)], (150, 104, 70)), sheet.shape([(424, 592), (830, 592), (830, 626), (424, 626)], (104, 70, 50))
        for i in range(0 if sold else 7):
            x = 462 + i * 52
            sheet.stroke([(x, 576), (x + 20, 566), (x + 44, 554)], 17, colors[i % 6], start=0.3, end=1), sheet.stroke([(x - 12, 582), (x - 4, 578), (x + 4, 574)], 6, (104, 68, 48), start=1, end=1)
    draw(picture, stall)
    if light is RAIN:
        dim(picture, (206, 212, 224)), rain(picture, 67)
    else:
        disc(picture, 330, 110, 42, (255, 246, 210)), dim(picture, (255, 246, 224))
    person(picture, company.traveller("#7d5a4e", hat=False, sword=False, umbrella="#5c7a92" if sold else None), 220, 590, 0.5)
    person(picture, company.traveller("#5d6f7c", hat=False, sword=False, umbrella="#b0442f"), 330, 624, 0.58)
    person(picture, company.traveller("#7d8971", hat=False, sword=False, umbrella="#d4a648" if sold else None), 110, 624, 0.56)
    if light is RAIN:
        rain(picture, 68, 130), shine(picture, 630, 460, 220, LAMP, 0.25)


def umbrellas_in_the_sun(picture):
    """The same stall, and this time the sun comes first."""
    umbrellas(picture, DAY)


def arrow(x, y):
    """It has flown as far as the goose."""
    def paint(sheet, _):
        sheet.stroke([(x, y), (x + 22, y - 38), (x + 44, y - 76)], 7, (62, 46, 40), start=1, end=1), sheet.stroke([(x, y), (x + 22, y - 38), (x + 44, y - 76)], 4, (176, 130, 84), start=1, end=1)
        for side in (-1, 1):
            sheet.shape([(x + 34, y - 58), (x + 34 + 11 * side, y - 66 - 5 * side), (x + 46 + 11 * side, y - 86 - 5 * side), (x + 46, y - 78)], (190, 58, 44))
    return paint


def goose_among_hens(picture):
    """They have given it the best place."""
    sky(picture, DAWN, 340, 841), ridges(picture, DAWN, 350, 845, 3, 150)
    land(picture, 390, (190, 172, 126), (158, 136, 96), 847, 14)
    draw(picture, house("灶房", 700, 450, 1.15))

    def run(sheet, random):
        for x in range(-10, 560, 34):
            sheet.stroke([(x, 470), (x + 2, 420), (x, 366 + 5 * (x % 3))], 9, (150, 112, 72), start=1, end=1)
        for y in (396, 440):
            sheet.stroke([(-10, y), (270, y + 2), (550, y)], 8, (176, 136, 90), start=1, end=1)
        sheet.shape(smooth([(180, 600), (230, 560), (380, 548), (520, 560), (580, 600), (380, 620), (180, 600)], 60), (222, 190, 118))
        for _ in range(90):
            x, y = random.uniform(200, 560), random.uniform(556, 612)
            sheet.stroke([(x - 14, y), (x, y - 3), (x + 16, y + 2)], 2.4, (170, 130, 70), 0.8)
        for x, y, size, color, turn in ((110, 560, 0.9, (236, 226, 206), -1), (190, 520, 0.8, (196, 128, 76), -1), (90, 616, 1.0, (150, 96, 66), -1), (640, 560, 0.9, (226, 206, 170), 1), (700, 610, 1.05, (196, 128, 76), 1), (590, 510, 0.7, (236, 226, 206), 1)):
            hen(sheet, x, y, size, color, turn)
    draw(picture, run, tufts(0, 160, 480, 30, 50, 20), tufts(560, 880, 470, 40, 60, 18))
    person(picture, beasts.goose(color="#a3957f"), 372, 592, 0.6)
    draw(picture, arrow(404, 530))
    person(picture, figure("bowl1", "jacket", "blue", "youth"), 806, 606, 0.74)
    dim(picture, (255, 238, 220))


def fox_in_the_snare(picture):
    """It doesn't struggle. It wants to hear the reason."""
    sky(picture, EVENING, 430, 851), ridges(picture, EVENING, 400, 855, 3, 170)
    land(picture, 440, (150, 150, 98), (108, 106, 66), 857, 26)

    def wood(sheet, random):
        for x, y, size in ((560, 452, 1.0), (230, 490, 1.9), (860, 500, 2.3)):
            pine(sheet, x, y, size)
        tufts(0, 880, 470, 130, 260, 24, (126, 134, 78))(sheet, random), more_things.fox(sheet, 400, 594, 0.56)
        sheet.stroke(smooth([(424, 590), (470, 604), (530, 590), (590, 560), (640, 500)], 50), 6, (206, 176, 120), start=1, end=1), sheet.stroke(things.ring(420, 584, 26, 10), 6, (206, 176, 120), start=1, end=1)
        tufts(180, 560, 600, 30, 90, 26, (126, 134, 78))(sheet, random)
    draw(picture, wood)
    person(picture, leader("#5a6a72"), 660, 624, 0.74)
    dim(picture, (255, 216, 188)), shine(picture, 380, 430, 220, LAMP, 0.2)


def cold_blade(picture):
    """One inch of it is enough for the whole shop."""
    room(picture, (112, 92, 84), 300)

    def counter(sheet, random):
        for x in range(40, 880, 48):
            sheet.stroke([(x, 78), (x, 180), (x, 300)], 11, (76, 44, 36), start=1, end=1)
        sheet.shape([(360, 96), (520, 96), (520, 250), (360, 250)], (168, 46, 38)), sheet.stroke([(360, 96), (440, 95), (520, 96)], 7, (206, 160, 82), start=1, end=1)
        columns(sheet, "當", 440, 172, 128, (240, 214, 150))

    def sword(sheet, _):
        table(sheet, -60, 940, 400, (98, 62, 46), 250)
        sheet.shape([(120, 566), (780, 500), (790, 520), (130, 590)], (40, 26, 24), 0.5)
        sheet.stroke([(400, 528), (590, 508), (790, 486)], 44, (40, 38, 44), start=1, end=0.94), sheet.stroke([(410, 518), (590, 499), (780, 478)], 5, (110, 106, 116), start=1, end=1)
        for x, y in ((420, 526), (560, 511), (700, 496)):
            sheet.stroke([(x - 3, y - 24), (x, y), (x + 3, y + 24)], 15, (196, 156, 84), start=1, end=1)
        sheet.shape([(298, 522), (402, 512), (404, 540), (300, 552)], (214, 230, 236)), sheet.stroke([(300, 537), (350, 532), (402, 526)], 3, (130, 150, 162), start=1, end=1)
        sheet.stroke([(290, 504), (298, 538), (304, 572)], 19, (196, 156, 84), start=0.8, end=0.8), sheet.stroke([(290, 540), (210, 549), (130, 558)], 29, (120, 40, 34), start=1, end=0.9)
        for i in range(8):
            sheet.stroke([(146 + i * 18, 542 - i * 2), (152 + i * 18, 556 - i * 2), (148 + i * 18, 570 - i * 2)], 3, (60, 24, 22), start=1, end=1)
        sheet.shape(things.ring(122, 559, 14, 19), (196, 156, 84)), sheet.stroke(smooth([(112, 566), (80, 590), (92, 624)], 20), 7, (200, 56, 42), start=1, end=0.4)
    draw(picture, counter)
    person(picture, figure("talk1", "当铺掌柜"), 640, 570, 0.96)
    draw(picture, sword, lambda s, r: lamp(s, 800, 430, 0.8))
    dim(picture, (166, 150, 156)), shine(picture, 800, 386, 260, LAMP, 0.8), shine(picture, 800, 380, 30, LAMP, 0.8), shine(picture, 350, 528, 190, (190, 226, 255), 0.65), shine(picture, 350, 528, 40, (220, 240, 255), 0.5)


def boy_with_a_bowl(picture):
    """He has licked it clean. Then he asks his question."""
    sky(picture, DAY, 350, 861), ridges(picture, DAY, 360, 865, 4, 200)
    land(picture, 400, (190, 180, 130), (164, 148, 104), 867, 16)
    draw(picture, house("柳溪茶馆", 720, 440, 0.9), way((420, 404, 5), (450, 440, 20), (400, 510, 60), (440, 660, 170)), tufts(0, 260, 480, 150, 200, 34), tufts(640, 880, 500, 130, 150, 34))

    def well(sheet, _):
        sheet.shape(np.concatenate([things.ring(200, 520, 96, 24, 0.5, 1.0), [(296, 520), (290, 590)], things.ring(200, 590, 90, 22, 0, 0.5), [(104, 520)]]), (168, 160, 146))
        sheet.shape(things.ring(200, 520, 96, 24), (200, 192, 176)), sheet.shape(things.ring(200, 520, 72, 16), (44, 52, 58))
        for x in (112, 288):
            sheet.stroke([(x, 560), (x, 440), (x, 330)], 13, (112, 76, 52), start=1, end=1)
        sheet.stroke([(96, 340), (200, 338), (304, 340)], 15, (132, 92, 62), start=1, end=1), sheet.stroke([(200, 344), (201, 430), (200, 510)], 4, (206, 176, 120), start=1, end=1)
        sheet.shape([(310, 560), (370, 560), (362, 614), (318, 614)], (156, 110, 70)), sheet.shape(things.ring(340, 560, 30, 8), (150, 190, 206)), sheet.stroke(smooth([(310, 558), (340, 516), (370, 558)], 24), 4, (96, 66, 46), start=1, end=1)
    draw(picture, well)

    def taller_than_he_is(sheet, _):
        bundle = smooth([(478, 560), (446, 500), (452, 420), (486, 372), (536, 366), (572, 406), (580, 484), (560, 552), (516, 574), (478, 560)], 80)
        sheet.shape(bundle, (96, 120, 142)), sheet.stroke(bundle, 6, (44, 44, 50), start=1, end=1)
        for fold in ([(506, 376), (490, 460), (508, 556)], [(530, 372), (552, 460), (536, 560)], [(456, 470), (514, 486), (574, 464)]):
            sheet.stroke(smooth(fold, 30), 4, (64, 82, 100), start=0.8, end=0.2)
        sheet.shape(smooth([(500, 376), (482, 346), (512, 356), (532, 334), (534, 362), (552, 360), (526, 382), (500, 376)], 40), (110, 136, 158)), sheet.stroke(smooth([(500, 376), (482, 346), (512, 356), (532, 334), (534, 362), (552, 360), (526, 382)], 40), 4, (44, 44, 50), start=1, end=1)
    draw(picture, taller_than_he_is)
    person(picture, figure("bowl1", "讨水的孩子"), 480, 606, 0.6)
    person(picture, leader(), 680, 622, 0.8)
    dim(picture, (255, 242, 222))


def two_rulers(picture):
    """Both shops say that the other one's inch is shorter."""
    sky(picture, DAY, 300, 871), ridges(picture, DAY, 310, 875, 2, 110)
    land(picture, 420, (206, 190, 158), (176, 156, 124), 877, 6)

    def shops(sheet, random):
        for left, wall, sign_ in ((0, (196, 170, 132), (92, 122, 146)), (450, (206, 182, 144), (176, 56, 42))):
            box(sheet, left, 120, 430, 330, wall), box(sheet, left, 96, 430, 34, (62, 58, 58)), box(sheet, left + 20, 170, 390, 210, (78, 50, 42))
            for i in range(7):
                color = ((176, 60, 48), (92, 122, 146), (212, 170, 84), (124, 146, 104), (206, 150, 140), (232, 222, 200), (112, 90, 128))[(i + (left > 0) * 3) % 7]
                sheet.shape([(left + 30 + i * 54, 174), (left + 76 + i * 54, 174), (left + 78 + i * 54, 320 - 22 * (i % 2)), (left + 29 + i * 54, 326 - 22 * (i % 2))], color)
                sheet.stroke([(left + 50 + i * 54, 178), (left + 52 + i * 54, 240), (left + 50 + i * 54, 300)], 3, np.array(color) * 0.8, start=1, end=1)
            box(sheet, left + 10, 380, 410, 72, (134, 88, 60)), box(sheet, left + 10, 378, 410, 9, (186, 134, 92))
            for i in range(6):
                sheet.shape(things.ring(left + 50 + i * 66, 366, 28, 15), ((212, 170, 84), (176, 60, 48), (92, 122, 146))[i % 3]), sheet.shape(things.ring(left + 50 + i * 66, 366, 9, 5), (240, 232, 214))
            box(sheet, left + 170, 34, 90, 62, sign_), columns(sheet, "布", left + 215, 64, 50, (240, 222, 180))
    draw(picture, shops)
    person(picture, figure("talk1", "robe", "violet", "innkeeper"), 560, 610, 0.84)
    person(picture, figure("talk2", "robe", "green", "boatman"), 320, 610, 0.84, turned=True)

    def rulers(sheet, _):
        for a, b in (((360, 440), (398, 300)), ((484, 440), (444, 306))):
            middle = ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2)
            sheet.stroke([a, middle, b], 14, (120, 82, 50), start=1, end=1), sheet.stroke([a, middle, b], 10, (222, 186, 126), start=1, end=1)
            for t in np.linspace(0.08, 0.92, 9):
                x, y = a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t
                sheet.stroke([(x - 4, y), (x, y), (x + 3, y)], 2.4, (90, 60, 40), start=1, end=1)
    draw(picture, rulers)
    for x, cloak in ((70, "#7d5a4e"), (180, "#5d6f7c"), (720, "#8a7a5e"), (820, "#6d5a78")):
        person(picture, company.traveller(cloak, hat=x == 720, sword=False), x, 700, 0.62)
    dim(picture, (255, 240, 220))


def tied_to_a_post(sheet):
    sheet.stroke([(620, 470), (618, 410), (620, 360)], 30, (120, 84, 58), start=1, end=1), sheet.shape(things.ring(620, 360, 15, 6), (190, 150, 108))
    for y in (414, 424, 434):
        sheet.stroke(smooth([(602, y), (620, y + 7), (638, y)], 12), 9, (222, 192, 134), start=1, end=1)
    line_ = smooth([(606, 428), (540, 446), (450, 462), (414, 480), (408, 560), (412, 660)], 80)
    sheet.stroke(line_, 9, (212, 180, 122), start=1, end=1)
    for i in range(3, 78, 3):
        sheet.stroke([tuple(line_[i] + (-4, -4)), tuple(line_[i]), tuple(line_[i] + (4, 4))], 2, (130, 96, 60), 0.8, start=1, end=1)
    things.jar(sheet, 690, 476, 0.3, np.array((150, 120, 86.0)))


def rope_over_the_edge(picture, is_he_below=True):
    """From below somebody calls that he is asleep."""
    sky(picture, DAWN, 470, 881), disc(picture, 200, 200, 44, (255, 228, 186)), ridges(picture, DAWN, 470, 885, 4, 300)
    mist(picture, 470, 70, (252, 238, 224), 0.95), mist(picture, 560, 60, (252, 240, 230), 0.9, 26)

    def edge(sheet, random):
        rim = smooth([(900, 380), (760, 400), (600, 424), (470, 452), (420, 470), (440, 560), (400, 660)], 80)
        sheet.shape(list(rim) + [(900, 660)], (164, 154, 138)), sheet.shape([(900, 380), (760, 400), (600, 424), (470, 452), (420, 470), (560, 480), (740, 462), (900, 452)], (156, 164, 108))
        for _ in range(40):
            x, y = random.uniform(450, 880), random.uniform(490, 640)
            sheet.stroke(smooth([(x, y), (x + 8, y + 26), (x - 4, y + 60)], 16), 5, (118, 108, 96), 0.6, start=0.8, end=0.1)
        if is_he_below:
            tied_to_a_post(sheet)
        tufts(470, 880, 440, 30, 120, 22, (136, 148, 88))(sheet, random), pine(sheet, 850, 430, 1.5)
    draw(picture, edge)
    person(picture, leader(), 510, 474, 0.72)
    dim(picture, (255, 234, 218))


def board_of_thanks(picture):
    """They have carried it up all the steps. The man for whom it is sweeps somewhere else today."""
    sky(picture, DAY, 360, 891), ridges(picture, DAY, 370, 895, 4, 180)
    land(picture, 410, (198, 188, 156), (172, 158, 126), 897, 10)

    def yard_gate(sheet, _):
        gate_at(sheet, 440, 452, 1.6)
    draw(picture, yard_gate, lambda s, r: pine(s, 840, 440, 1.3), lambda s, r: seasons.tree(s, 70, 450, 1.3, "summer", r, 0.08))
    person(picture, figure("stand1", "jacket", "brown", "elder"), 210, 606, 0.74, turned=True)
    person(picture, figure("stand1", "dress", "violet", "grandmother"), 680, 606, 0.7)

    def plaque(sheet, _):
        sheet.canvas.save()
        sheet.canvas.translate(446, 520)
        sheet.canvas.scale(0.62, 0.62)
        more_things.plaque(sheet, 0, 0)
        sheet.canvas.restore()
        sheet.stroke(smooth([(250, 446), (346, 420), (446, 440), (546, 420), (642, 446)], 60), 17, (190, 46, 38), start=1, end=1)
        more_things.blot(sheet, 446, 440, 30, 26, (206, 56, 44)), sheet.stroke([(436, 456), (426, 480), (430, 506)], 10, (190, 46, 38), start=1, end=0.5), sheet.stroke([(456, 456), (466, 480), (462, 506)], 10, (190, 46, 38), start=1, end=0.5)
    draw(picture, plaque)
    dim(picture, (255, 244, 226))


def riddle_lanterns(picture):
    """Three years, and nobody has guessed it. He has forgotten the answer himself."""
    sky(picture, NIGHT, 360, 901), ridges(picture, NIGHT, 350, 905, 2, 120)
    land(picture, 420, (180, 160, 132), (136, 116, 94), 907, 6)
    draw(picture, house("柳溪茶馆", 800, 470, 1.0))
    dim(picture, (104, 100, 144))
    draw(picture, lambda s, r: more_things.lanterns(s, 440, 96, 1.06, strips=("打一字", "打一字", "打二字", "打一字", "打一字")), lambda s, r: [s.stroke([(x, 620), (x, 300), (x, 60)], 15, (92, 58, 44), start=1, end=1) for x in (22, 858)])
    for x, y in ((93, 148), (268, 180), (440, 196), (612, 180), (787, 148)):
        shine(picture, x, y, 96, LAMP, 0.5)
    person(picture, figure("sleep1", "灯谜摊主"), 740, 590, 0.72)
    for x, y, size, cloak, hat in ((130, 628, 0.62, "#5d6f7c", False), (270, 640, 0.68, "#7d5a4e", True), (430, 634, 0.66, "#7d8971", False), (570, 640, 0.6, "#8a7a5e", False)):
        person(picture, company.traveller(cloak, hat=hat, sword=hat), x, y, size)
    shine(picture, 440, 460, 330, LAMP, 0.3)


def whistling_bird(picture, pupils=0):
    """Three long, one short. It has learnt that from somebody."""
    sky(picture, DAWN, 520, 911)

    def wood(sheet, random):
        for i, (x, y, size) in enumerate(((150, 480, 1.0), (420, 470, 0.9), (640, 484, 1.1), (860, 476, 1.0))):
            pine(sheet, x, y, size, 5 + i)
    draw(picture, wood), mist(picture, 400, 150, (246, 232, 214), 0.95), mist(picture, 320, 120, (246, 232, 214), 0.7, 28)
    land(picture, 500, (150, 150, 108), (104, 108, 74), 917, 30), mist(picture, 506, 40, (246, 234, 216), 0.8)
    person(picture, leader(), 520, 616, 0.76)
    draw(picture, lambda s, r: more_things.bird_on_branch(s, 190, 300, 0.56), lambda s, r: pupils and more_things.bird_on_branch(s, 96, 190, 0.46), tufts(0, 880, 560, 80, 240, 34, (116, 120, 78)))

    def sprigs(sheet, random):
        from gate import needles
        for x, y, half in ((330, 296, 34), (20, 340, 50), (800, 260, 66), (880, 290, 60), (740, 330, 40)):
            needles(sheet, x, y, half, random)
    draw(picture, sprigs)
    dim(picture, (250, 236, 218)), beam_of_light(picture, (160, -20), (460, 620), 200, (255, 244, 206), 0.3)


def leaning_stone(picture, lean=0.34):
    """It has moved three feet, and a row of leeks has moved in."""
    sky(picture, DAY, 360, 921), ridges(picture, DAY, 360, 925, 3, 150)
    land(picture, 384, (174, 178, 112), (146, 134, 88), 927, 14)
    draw(picture, house("灶房", 120, 412, 0.5), house("织房", 790, 412, 0.5), willow(300, 410, 0.6))

    def field(sheet, random):
        for i in range(6):
            y = 420 + i * 40
            sheet.shape([(0, y), (880, y + 4), (880, y + 15 + 3 * i), (0, y + 11 + 3 * i)], (128, 98, 68), 0.55)
        sheet.shape(things.ring(450 + 130 * lean, 590, 110 + 130 * lean, 14), (70, 60, 44), 0.4)
        turned(sheet, 430, 586, lean, lambda: more_things.stele(sheet, 0, 0, 0.78))
        if lean:  # earth that it has pushed up
            sheet.shape(smooth([(318, 604), (350, 574), (396, 564), (430, 586), (480, 596), (530, 600), (520, 640), (330, 640), (318, 604)], 60), (134, 106, 72))
        for i in range(13):
            x = 560 + i * 25
            for bent in (-9, 0, 8):
                sheet.stroke(smooth([(x, 590), (x + bent * 0.4, 560), (x + bent, 528 + abs(bent))], 16), 7, (104, 156, 92), start=1, end=0.3)
            sheet.stroke([(x, 596), (x, 588), (x, 578)], 9, (240, 242, 226), start=0.9, end=0.9)
        sheet.shape([(540, 594), (880, 594), (880, 612), (530, 612)], (118, 86, 60))
        tufts(310, 545, 588, 34, 130, 28)(sheet, random)
    draw(picture, field)
    person(picture, figure("lead1", "jacket", "brown", "boatman"), 240, 600, 0.72, turned=True)
    person(picture, figure("talk1", "jacket", "blue", "elder"), 760, 560, 0.62)
    dim(picture, (255, 246, 226))


def stone_set_right(picture):
    """Both villages say that it has never been so straight."""
    leaning_stone(picture, 0)


def wall_in_work(picture):
    """Straighter than before, and with a hole for the cat."""
    sky(picture, DAY, 330, 931), ridges(picture, DAY, 330, 935, 3, 150)
    land(picture, 410, (200, 180, 142), (170, 146, 108), 937, 12)
    draw(picture, house("顺远镖局", 720, 440, 0.8), willow(60, 430, 1.0), lambda s, r: [box(s, 72 + 40 * (row % 2), 554 - 44 * row, (9 - row) * 86 - 10, 44, (206, 196, 178)) for row in range(6)], lambda s, r: more_things.wall(s, 450, 596, 1.0), lambda s, r: s.shape(smooth([(430, 596), (430, 572), (452, 556), (474, 572), (474, 596), (430, 596)], 30), (40, 32, 30)))

    def around_it(sheet, random):
        sheet.stroke([(80, 352), (400, 360), (780, 352)], 2.4, (190, 50, 40), start=1, end=1)
        for x in (80, 780):
            sheet.stroke([(x, 600), (x, 460), (x, 340)], 9, (150, 110, 72), start=1, end=1)
        sheet.shape(things.ring(770, 612, 74, 15), (206, 200, 188)), sheet.shape([(700, 560), (760, 560), (752, 606), (708, 606)], (134, 96, 64)), sheet.shape(things.ring(730, 560, 30, 8), (190, 186, 176))
    draw(picture, around_it)
    person(picture, figure("lead1", "工头"), 640, 606, 0.78)
    dim(picture, (255, 242, 222))


def old_book(picture):
    """Somebody has written between the lines, and he was right."""
    tabletop(picture, 150, (128, 86, 60))

    def reading(sheet, random):
        sheet.shape([(90, 560), (110, 250), (700, 250), (740, 560), (420, 590)], (50, 32, 26), 0.4)
        more_things.book(sheet, 410, 410, 1.08)
        for i, (x, y) in enumerate(((150, 480), (212, 500), (560, 486))):
            for k in range(3):
                sheet.stroke([(x + 6 * k, y - 6 + k * 14), (x + 10 + 6 * k, y - 8 + k * 14), (x + 20 + 4 * k, y - 5 + k * 14)], 3, (178, 50, 40), 0.9)
        lamp(sheet, 796, 320, 1.4)
        for i, color in enumerate(((92, 122, 140), (170, 70, 56), (206, 176, 110))):
            sheet.shape([(20 + i * 7, 246 - i * 26), (176 + i * 5, 240 - i * 26), (180 + i * 5, 264 - i * 26), (22 + i * 7, 270 - i * 26)], color), box(sheet, 168 + i * 5, 244 - i * 26, 10, 18, (236, 226, 200))
    draw(picture, reading)
    dim(picture, (170, 144, 142)), shine(picture, 796, 268, 400, LAMP, 0.85), shine(picture, 796, 260, 50, LAMP, 0.8)


PLACES = {"驴": donkey_in_the_cabbages, "货郎": peddler, "货郎·梦话": talks_in_his_sleep, "货郎·打折": lambda picture: talks_in_his_sleep(picture, "头绳/打八折"), "货郎·三位": next_please, "新茶": three_bowls, "新茶·四碗": lambda picture: three_bowls(picture, (130, 338, 546, 754)), "菌子": mushrooms_after_rain, "伞": umbrellas, "晴伞": umbrellas_in_the_sun, "雁": goose_among_hens, "狐狸": fox_in_the_snare, "当铺": cold_blade,
          "孩子": boy_with_a_bowl, "尺子": two_rulers, "绳子": rope_over_the_edge, "匾": board_of_thanks, "灯谜": riddle_lanterns, "哨声": whistling_bird, "哨声·两只": lambda picture: whistling_bird(picture, pupils=1), "界碑": leaning_stone, "正碑": stone_set_right, "砌墙": wall_in_work,
          "旧书": old_book}
