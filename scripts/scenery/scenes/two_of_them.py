"""Where two say it to each other. Who they are, the game knows: nobody stands in these pictures."""
import numpy as np

import beasts
import belongings
import seasons
import things
from at_home import lamp
from by_lamplight import turned
from gate import box, gate_at, lantern, pine
from ink import smooth
from letters import columns
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, RAIN, WINTER, dim, disc, draw, house, land, mist, moon, person, rain, ridges, room, shine, sky,
                     snow, stars, table, tufts, vapour, willow)
from new_year import fish, hung_up

YARD, YARD_NEAR = (206, 186, 152), (170, 146, 116)


def needles_on_their_shoulders(picture):
    """The squirrel has heard every word."""
    sky(picture, EVENING, 350, 5101), disc(picture, 190, 230, 46, (255, 226, 170)), ridges(picture, EVENING, 370, 5105, 4, 190), mist(picture, 380, 40, (252, 226, 200), 0.7)
    land(picture, 430, (190, 170, 124), (150, 134, 92), 5107, 12)
    draw(picture, lambda s, r: pine(s, 800, 470, 2.9, seed=7))

    def below(sheet, random):
        for _ in range(260):
            x, y, lean = random.uniform(120, 860), 470 + 160 * random.random(), random.uniform(-9, 9)
            sheet.stroke([(x - lean, y - 5), (x, y), (x + lean, y + 5)], 2, (116, 84, 52), 0.7, start=0.8, end=0.3)
        squirrel(sheet, 640, 246, 0.6)
    draw(picture, below, tufts(0, 200, 470, 60, 60, 26, (146, 140, 86)))
    dim(picture, (255, 226, 204)), shine(picture, 190, 240, 260, LAMP, 0.25)


def squirrel(sheet, x, y, size=1.0):
    at, fur, dark = things.around(x, y, size), (168, 96, 54), (72, 42, 30)
    tail = smooth(at((26, -4), (62, -20), (66, -70), (36, -92), (44, -52), (20, -24), (26, -4)), 60)
    body = smooth(at((-20, 0), (-26, -34), (-10, -54), (14, -44), (28, -6), (-20, 0)), 60)
    for shape in (tail, body, smooth(at((-44, -58), (-30, -80), (-6, -76), (-2, -56), (-20, -46), (-44, -58)), 50)):
        sheet.shape(shape, fur), sheet.stroke(shape, 4 * size, dark, start=1, end=1)
    sheet.stroke(at((-14, -76), (-12, -86), (-8, -92)), 7 * size, fur, start=1, end=0.4), sheet.shape(things.ring(x - 26 * size, y - 64 * size, 4 * size, 4 * size), dark)
    sheet.shape(things.ring(x - 34 * size, y - 26 * size, 12 * size, 9 * size), (120, 80, 50)), sheet.stroke(at((-10, -34), (-22, -30), (-32, -26)), 6 * size, dark, start=1, end=0.8)


def rope_without_a_bucket(picture):
    """Nobody has gone down for it."""
    sky(picture, DAY, 340, 5111), ridges(picture, DAY, 350, 5115, 4, 170), land(picture, 400, YARD, YARD_NEAR, 5117, 8)
    draw(picture, house("灶房", 170, 452, 1.15), lambda s, r: seasons.tree(s, 800, 440, 1.7, s.season, r, -0.08))

    def well(sheet, _):
        wood, stone = (124, 84, 58), (176, 168, 152)
        for x in (318, 562):
            sheet.stroke([(x, 560), (x, 400), (x, 236)], 20, wood, start=1, end=1)
        sheet.stroke([(296, 262), (440, 258), (584, 262)], 22, wood, start=1, end=1), sheet.stroke([(584, 262), (614, 262), (614, 214)], 11, (84, 58, 44), start=1, end=1)
        for x in range(408, 474, 8):
            sheet.stroke([(x, 246), (x + 3, 260), (x, 276)], 6, (220, 190, 132), start=1, end=1)
        sheet.stroke(smooth([(440, 272), (446, 340), (432, 392), (452, 420), (470, 404)], 50), 7, (220, 190, 132), start=1, end=0.7)
        kerb = np.concatenate([things.ring(440, 494, 168, 40, 0.5, 1.0), [(608, 494), (594, 600)], things.ring(440, 600, 154, 32, 0, 0.5), [(286, 600)]])
        sheet.shape(kerb, stone), sheet.stroke(kerb, 5, (92, 86, 80), start=1, end=1)
        for row in range(3):
            for x in range(306 + 24 * (row % 2), 570, 48):
                sheet.stroke([(x, 530 + row * 27), (x + 18, 534 + row * 27), (x + 40, 531 + row * 27)], 3, (122, 114, 102), 0.7, start=1, end=1)
        sheet.shape(things.ring(440, 494, 168, 40), (214, 206, 190)), sheet.stroke(things.ring(440, 494, 168, 40), 4, (92, 86, 80), start=1, end=1), sheet.shape(things.ring(440, 496, 130, 27), (38, 50, 60))
        sheet.stroke(smooth([(384, 500), (440, 508), (500, 499)], 30), 3, (150, 180, 190), 0.8, start=0.2, end=0.2)
    draw(picture, well)
    dim(picture, (255, 244, 224))


def turned_round(picture):
    """Written from inside, by somebody who forgot where it would be read."""
    picture.lay(np.array((128, 116, 110.0)), np.ones(picture.cover.shape))

    def wall(sheet, _):
        box(sheet, 0, 0, 880, 70, (58, 50, 50)), box(sheet, 0, 70, 880, 18, (112, 54, 44)), box(sheet, 0, 520, 880, 120, (112, 100, 92)), box(sheet, 0, 512, 880, 14, (78, 66, 62))
        for x in range(8, 880, 30):
            sheet.stroke([(x, 0), (x + 2, 36), (x, 68)], 9, (84, 74, 72), start=1, end=1)
        for x in (40, 840):
            box(sheet, x - 20, 70, 40, 460, (120, 58, 46)), box(sheet, x - 20, 70, 12, 460, (154, 84, 62))
        box(sheet, 226, 118, 428, 306, (92, 56, 42)), box(sheet, 242, 134, 396, 274, (250, 228, 176))
        for x in (340, 536):
            box(sheet, x, 134, 7, 274, (112, 70, 50))
        box(sheet, 242, 180, 396, 6, (112, 70, 50)), box(sheet, 242, 358, 396, 6, (112, 70, 50))
        sheet.canvas.save()
        sheet.canvas.translate(441, 268)
        sheet.canvas.scale(-1, 1)
        columns(sheet, "好", 0, 0, 150, (150, 44, 36))
        sheet.canvas.restore()
    draw(picture, wall)
    dim(picture, (128, 122, 156)), shine(picture, 440, 270, 330, LAMP, 0.75)


def one_end_of_the_bench(picture):
    """Everybody else has washed his bowl hours ago."""
    room(picture, (168, 128, 100), 380, (620, 200, 110, 70))
    draw(picture, lambda s, r: s.shape([(510, 130), (730, 130), (730, 270), (510, 270)], (48, 58, 100), 0.78))

    def supper(sheet, _):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        things.bowl(sheet, 250, 516, 0.44, rice=False, chopsticks=False), things.bowl(sheet, 372, 516, 0.44, rice=False, chopsticks=False)
        lamp(sheet, 560, 506, 1.1)
    draw(picture, supper)
    dim(picture, (178, 156, 160)), shine(picture, 560, 460, 280, LAMP, 0.8), shine(picture, 560, 456, 40, FIRE, 0.6)


def wedding_yard(picture, on_the_table):
    """The lanterns still hang: three are borrowed, one is painted."""
    sky(picture, EVENING, 330, 5131), ridges(picture, EVENING, 330, 5135, 4, 180), land(picture, 390, YARD, YARD_NEAR, 5137, 6)
    lamps = [(90, 96, 3.0), (300, 130, 3.0), (580, 130, 3.0), (790, 96, 3.0)]

    def yard(sheet, _):
        box(sheet, -10, 262, 900, 136, (220, 202, 174)), box(sheet, -10, 244, 900, 24, (66, 58, 58))
        sheet.stroke(smooth([(-10, 76), (90, 98), (300, 132), (580, 132), (790, 98), (890, 70)], 70), 4, (60, 46, 42), start=1, end=1)
    draw(picture, yard), hung_up(picture, *lamps)

    def feast(sheet, random):
        table(sheet, -60, 940, 448, (150, 96, 62), 122), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        sheet.shape([(300, 448), (580, 448), (604, 570), (276, 570)], (190, 52, 42)), sheet.shape([(276, 570), (604, 570), (600, 640), (280, 640)], (146, 36, 32))
        on_the_table(sheet, random)
    draw(picture, feast)
    dim(picture, (206, 176, 184))
    for x, y, size in lamps:
        shine(picture, x, y + 15 * size, 90, LAMP, 0.5)
    shine(picture, 440, 480, 260, LAMP, 0.2)


def kept_for_him(picture):
    """Upside down, so that nobody drinks it by mistake."""
    def bowl(sheet, _):
        rim = smooth([(376, 540), (384, 496), (420, 470), (460, 470), (496, 496), (504, 540)], 70)
        sheet.shape(things.ring(440, 546, 86, 17), (96, 22, 22), 0.6), sheet.shape(np.concatenate([rim, things.ring(440, 540, 64, 13, 0, 0.5)]), (238, 232, 216))
        sheet.stroke(rim, 5, (84, 78, 84), start=1, end=1), sheet.stroke(things.ring(440, 540, 64, 13, 0, 0.5), 5, (84, 78, 84), start=1, end=1)
        sheet.shape(things.ring(440, 470, 25, 7), (214, 206, 190)), sheet.stroke(things.ring(440, 470, 25, 7), 4, (84, 78, 84), start=1, end=1), sheet.stroke(smooth([(388, 516), (440, 528), (492, 516)], 30), 5, (96, 120, 156), start=0.8, end=0.8)
        for x in (90, 196, 690, 796):
            things.cup(sheet, x, 524, 0.6)
    wedding_yard(picture, bowl)


def chosen_by_the_cat(picture):
    """The matchmaker has been paid."""
    wedding_yard(picture, lambda s, r: fish(s, 300, 510, 0.62))
    person(picture, beasts.cat_asleep("#c9935e"), 566, 566, 0.92)


def twenty_one_steps(picture):
    """From the east room to the west room. One can take half an hour for it."""
    sky(picture, DAWN, 120, 5141)

    def wing(sheet, _):
        box(sheet, 0, 96, 880, 330, (222, 206, 180)), box(sheet, 0, 40, 880, 58, (64, 56, 56)), box(sheet, 0, 98, 880, 16, (120, 56, 46)), box(sheet, 0, 414, 880, 18, (150, 140, 126))
        for x in range(10, 880, 32):
            sheet.stroke([(x, 42), (x + 2, 70), (x, 96)], 10, (88, 78, 76), start=1, end=1)
        for middle, word in ((130, "东"), (750, "西")):
            box(sheet, middle - 84, 160, 168, 256, (104, 50, 42)), box(sheet, middle - 70, 174, 140, 242, (74, 40, 36)), box(sheet, middle - 3, 174, 6, 242, (120, 62, 50))
            sheet.shape([(middle, 196), (middle + 50, 246), (middle, 296), (middle - 50, 246)], (196, 54, 42)), columns(sheet, "囍", middle, 246, 50, (246, 212, 140)), columns(sheet, word, middle, 134, 26, (84, 44, 36))
        box(sheet, 300, 180, 280, 130, (100, 60, 46)), box(sheet, 312, 192, 256, 106, (246, 230, 194))
        for x in range(352, 560, 43):
            box(sheet, x, 192, 5, 106, (110, 68, 50))
    draw(picture, wing), land(picture, 430, YARD, YARD_NEAR, 5147, 5)

    def cloth(sheet, _):
        sheet.shape(smooth([(60, 470), (440, 500), (820, 470), (860, 520), (440, 560), (20, 520), (60, 470)], 120), (192, 52, 42))
        sheet.stroke(smooth([(24, 522), (440, 560), (856, 522)], 80), 6, (128, 30, 28), start=1, end=1), sheet.stroke(smooth([(62, 472), (440, 501), (818, 472)], 80), 4, (226, 104, 80), start=1, end=1)
    draw(picture, cloth), hung_up(picture, (232, 112, 2.6), (648, 112, 2.6))
    dim(picture, (255, 230, 212)), shine(picture, 232, 150, 120, LAMP, 0.4), shine(picture, 648, 150, 120, LAMP, 0.4)


def both_ends_of_the_table(picture):
    """Seven places lie between them, and nobody likes to take one."""
    room(picture, (150, 134, 120), 350, (440, 190, 200, 76))

    def supper(sheet, _):
        table(sheet, -60, 940, 440, (132, 90, 64), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (80, 52, 42))
        for x in (84, 796):
            things.bowl(sheet, x, 520, 0.42, chopsticks=False)
        cloth, dark = (110, 126, 142), (54, 58, 70)
        bundle = smooth([(366, 540), (370, 490), (420, 466), (470, 468), (514, 494), (516, 540), (440, 552), (366, 540)], 80)
        sheet.shape(things.ring(440, 548, 88, 15), (60, 36, 30), 0.5), sheet.shape(bundle, cloth), sheet.stroke(bundle, 5, dark, start=1, end=1)
        for way in ([(440, 470), (404, 440), (372, 452)], [(440, 470), (480, 436), (512, 450)], [(440, 470), (420, 500), (404, 540)], [(440, 470), (466, 504), (476, 544)]):
            sheet.stroke(smooth(way, 30), 15 if way[1][1] < 460 else 4, cloth if way[1][1] < 460 else dark, start=1, end=0.6)
        for size in (17, 11, 6):  # drawn tight, more than once
            sheet.stroke(things.ring(440, 470, size, size * 0.8), 5, dark, start=1, end=1)
    draw(picture, supper)
    dim(picture, (176, 182, 204))


# --- The leader and somebody who counts the days ---

def lamp_at_the_gate(picture):
    """Somebody has lit it, and hasn't gone in again."""
    sky(picture, NIGHT, 380, 5151), moon(picture, 700, 96, 30), ridges(picture, NIGHT, 390, 5155, 4, 200), land(picture, 440, (150, 150, 132), (120, 118, 108), 5157, 10)

    def near(sheet, _):
        gate_at(sheet, 440, 470, 2.3)
        for i in range(5):
            y, half = 474 + i * 34, 150 + i * 36
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + 16, y + 22), (440 - half - 16, y + 22)], (206, 200, 190)), sheet.shape([(440 - half - 16, y + 22), (440 + half + 16, y + 22), (440 + half + 16, y + 34), (440 - half - 16, y + 34)], (140, 134, 132))
    draw(picture, near, lambda s, r: pine(s, 860, 400, 1.5))
    dim(picture, (132, 132, 172))
    for x in (364, 516):
        shine(picture, x, 280, 130, LAMP, 0.8)
    shine(picture, 440, 470, 260, LAMP, 0.4)


def umbrella_that_is_not_broken(picture):
    """It leans at the wall, and is dry."""
    sky(picture, RAIN, 340, 5161), ridges(picture, RAIN, 350, 5165, 4, 180), mist(picture, 360, 60, (214, 216, 212), 0.8), land(picture, 420, (150, 156, 118), (122, 128, 100), 5167, 8)
    draw(picture, willow(150, 440, 1.5)), rain(picture, 5169, 460)

    def porch(sheet, _):
        sheet.shape([(0, 0), (880, 0), (880, 84), (0, 60)], (58, 52, 54)), sheet.shape([(0, 60), (880, 84), (880, 100), (0, 76)], (116, 54, 44))
        for x in range(12, 880, 34):
            sheet.stroke([(x, 0), (x + 2, 30), (x, 60 + x * 0.027)], 9, (88, 80, 82), start=1, end=1)
        for x in (60, 820):
            box(sheet, x - 17, 80, 34, 470, (126, 56, 46)), box(sheet, x - 17, 80, 10, 470, (162, 86, 64))
        sheet.shape([(0, 530), (880, 530), (880, 640), (0, 640)], (160, 118, 82)), sheet.stroke([(0, 532), (440, 530), (880, 532)], 8, (206, 160, 112), start=1, end=1)
        for y in (562, 598):
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 3, (104, 74, 54), start=1, end=1)
        sheet.stroke([(762, 590), (778, 450), (792, 330)], 9, (96, 66, 48), start=1, end=1), sheet.shape(smooth([(766, 548), (748, 470), (780, 372), (806, 470), (776, 550), (766, 548)], 60), (190, 58, 44)), sheet.stroke(smooth([(766, 548), (748, 470), (780, 372), (806, 470), (776, 550)], 60), 4, (92, 28, 28), start=1, end=1)
    draw(picture, porch)
    dim(picture, (220, 224, 226))


def on_the_ridge(picture):
    """From up here one sees who comes home."""
    sky(picture, NIGHT, 520, 5171), moon(picture, 180, 120, 34)
    draw(picture, stars(), shake=0), ridges(picture, NIGHT, 430, 5175, 3, 120)

    def roof(sheet, _):
        sheet.shape([(0, 486), (880, 486), (880, 640), (0, 640)], (74, 70, 82)), sheet.shape([(0, 462), (880, 462), (880, 492), (0, 492)], (52, 48, 58)), sheet.stroke([(0, 464), (440, 461), (880, 464)], 6, (124, 120, 138), start=1, end=1)
        for i in range(-12, 13):
            sheet.stroke([(440 + i * 44, 492), (440 + i * 54, 566), (440 + i * 64, 640)], 15, (96, 92, 106), start=1, end=1), sheet.stroke([(436 + i * 44, 492), (436 + i * 54, 566), (436 + i * 64, 640)], 4, (136, 132, 150), start=1, end=1)
        for x, lean in ((26, -1), (854, 1)):
            sheet.stroke(smooth([(x, 480), (x + 8 * lean, 436), (x + 32 * lean, 404)], 30), 20, (52, 48, 58), start=1, end=0.4)
    draw(picture, roof)
    dim(picture, (168, 168, 206)), shine(picture, 180, 120, 260, (226, 226, 255), 0.25)


def two_taros(picture):
    """They need a long time, if nobody hurries them."""
    room(picture, (160, 122, 98), 390, (230, 200, 120, 76))
    draw(picture, lambda s, r: s.shape([(110, 124), (350, 124), (350, 276), (110, 276)], (60, 72, 112), 0.75))
    person(picture, belongings.brazier(), 440, 606, 1.0)

    def hidden(sheet, _):
        for x, y, turn in ((410, 514, -1), (478, 510, 1)):
            taro = smooth([(x - 26, y), (x - 12, y - 20), (x + 14, y - 18), (x + 27, y), (x + 8, y + 12), (x - 26, y)], 40)
            sheet.shape(taro, (126, 88, 70)), sheet.stroke(taro, 4, (62, 38, 34), start=1, end=1), sheet.stroke(smooth([(x - 12, y - 14), (x - 4 * turn, y - 2), (x, y + 8)], 20), 3, (84, 54, 46), start=1, end=0.5)
    draw(picture, hidden)
    dim(picture, (158, 140, 156)), shine(picture, 440, 500, 330, FIRE, 0.8)


def backwards_home(picture):
    """One line of steps from door to door. Both doors say that they have heard nothing."""
    sky(picture, WINTER, 330, 5181), ridges(picture, WINTER, 340, 5185, 4, 190), land(picture, 400, (236, 240, 246), (210, 218, 230), 5187, 8)

    def yard(sheet, _):
        for left in (-40, 620):
            box(sheet, left, 236, 300, 196, (206, 194, 178)), sheet.shape([(left - 30, 240), (left + 330, 240), (left + 280, 150), (left + 20, 150)], (78, 72, 76)), sheet.shape([(left - 34, 232), (left + 334, 232), (left + 282, 140), (left + 18, 140)], (246, 248, 252))
            box(sheet, left + 108, 290, 84, 142, (112, 54, 46)), box(sheet, left + 147, 290, 5, 142, (70, 34, 32))
        for i in range(15):
            x, y = 150 + i * 41, 470 + 74 * np.sin(i / 14 * np.pi) + (11 if i % 2 else -11)
            sheet.shape(things.ring(x, y, 17, 9), (164, 176, 200)), sheet.shape(things.ring(x + 3, y + 2, 12, 5), (140, 154, 182))
    draw(picture, yard), snow(picture, 5189, 260)
    dim(picture, (226, 230, 246))


def bald_willow(picture):
    """Whoever leaves gets a twig. Somebody leaves very often."""
    sky(picture, DAWN, 360, 5191), disc(picture, 660, 230, 44, (255, 232, 196)), ridges(picture, DAWN, 370, 5195, 4, 190), mist(picture, 380, 36, (252, 238, 222), 0.8)
    land(picture, 430, (176, 186, 122), (140, 156, 92), 5197, 12)
    draw(picture, willow(170, 500, 1.9), lambda s, r: gate_at(s, 640, 456, 1.35))

    def twigs(sheet, random):
        sheet.shape([(610, 460), (670, 460), (760, 640), (420, 640)], (214, 194, 156))
        for _ in range(26):
            x, y, lean = random.uniform(60, 420), random.uniform(530, 630), random.uniform(-34, 34)
            sheet.stroke(smooth([(x - lean, y), (x, y + 4), (x + lean, y - 4)], 14), 4, (128, 156, 78), start=1, end=0.3)
    draw(picture, twigs, tufts(0, 430, 500, 120, 160, 26, (140, 158, 88)))
    dim(picture, (255, 240, 224))


def thicker_on_the_left(picture):
    """A coat on the table, and cotton. The needle knows where the heart is."""
    room(picture, (172, 134, 106), 380, (660, 196, 120, 76))
    draw(picture, lambda s, r: s.shape([(540, 120), (780, 120), (780, 272), (540, 272)], (52, 60, 98), 0.78))

    def sewing(sheet, random):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        coat = smooth([(250, 476), (330, 458), (400, 470), (470, 458), (556, 478), (600, 536), (540, 556), (400, 562), (260, 556), (206, 534), (250, 476)], 120)
        sheet.shape(coat, (74, 98, 122)), sheet.stroke(coat, 5, (38, 48, 64), start=1, end=1), sheet.stroke(smooth([(400, 470), (396, 510), (402, 560)], 30), 5, (38, 48, 64), start=1, end=1)
        for _ in range(26):
            x, y = random.uniform(430, 520), random.uniform(486, 526)
            sheet.shape(things.ring(x, y, random.uniform(8, 17), random.uniform(6, 11)), (250, 248, 240))
        sheet.stroke(smooth([(470, 500), (530, 470), (600, 500), (660, 486)], 40), 3, (190, 52, 42), start=1, end=1)
        lamp(sheet, 720, 512, 1.1)
    draw(picture, sewing)
    dim(picture, (180, 158, 162)), shine(picture, 720, 464, 290, LAMP, 0.8), shine(picture, 720, 462, 38, FIRE, 0.6)


def dried_blossoms(picture):
    """It has come a long way in his sleeve."""
    sky(picture, NIGHT, 380, 5201), disc(picture, 640, 150, 58, (255, 248, 220)), ridges(picture, NIGHT, 390, 5205, 4, 190), land(picture, 430, (150, 146, 122), (118, 114, 98), 5207, 10)
    draw(picture, lambda s, r: seasons.tree(s, 190, 580, 2.5, "summer", r, 0.04))

    def blossoms(sheet, random):
        for _ in range(620):
            turn, far = random.uniform(0, 2 * np.pi), random.uniform(0, 1) ** 0.5
            x, y = 220 + 230 * far * np.cos(turn), 190 + 110 * far * np.sin(turn)
            sheet.shape(things.ring(x, y, 4, 3.4), (250, 204, 96), 0.9)
        for _ in range(150):
            x, y = random.uniform(20, 420), 540 + 90 * random.random()
            sheet.shape(things.ring(x, y, 4, 2.4), (244, 194, 92), 0.8)
    draw(picture, blossoms)
    dim(picture, (176, 176, 206)), shine(picture, 640, 150, 330, (255, 246, 220), 0.3), shine(picture, 200, 240, 240, LAMP, 0.25)


def sock(sheet, x, y, size, color):
    at = things.around(x, y, size)
    shape = smooth(at((-22, -84), (22, -84), (24, -30), (70, -14), (74, 8), (-20, 10), (-26, -30), (-22, -84)), 70)
    sheet.shape(shape, color), sheet.stroke(shape, 5 * size, (70, 62, 66), start=1, end=1), sheet.stroke(at((-22, -68), (0, -66), (22, -68)), 6 * size, (186, 58, 46), start=1, end=1)


def one_pair_for_each_day(picture):
    """And something in red paper, which he isn't to look at."""
    room(picture, (168, 128, 100), 380, (220, 196, 120, 76))
    draw(picture, lambda s, r: s.shape([(100, 120), (340, 120), (340, 272), (100, 272)], (52, 62, 108), 0.78))

    def packing(sheet, _):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        cloth = smooth([(196, 566), (226, 520), (272, 470), (440, 478), (604, 468), (646, 520), (684, 566), (440, 560), (196, 566)], 120)
        sheet.shape([(x + 8, y + 10) for x, y in cloth], (60, 36, 30), 0.5), sheet.shape(cloth, (88, 110, 132)), sheet.stroke(cloth, 5, (44, 54, 68), start=1, end=1)
        for i in range(9):
            turned(sheet, 306 + (i % 5) * 50, 512 + 34 * (i // 5), 1.2 + 0.14 * (i % 3), lambda i=i: sock(sheet, 0, 0, 0.5, ((240, 234, 216), (226, 214, 190), (214, 222, 226))[i % 3]))
        sheet.shape([(532, 486), (598, 482), (612, 544), (540, 548)], (206, 54, 42)), sheet.stroke([(532, 486), (598, 482), (612, 544), (540, 548), (532, 486)], 4, (112, 28, 26), start=1, end=1), columns(sheet, "三十/再拆", 586, 502, 21, (250, 222, 160))
        lamp(sheet, 760, 512, 1.1)
    draw(picture, packing)
    dim(picture, (184, 162, 166)), shine(picture, 760, 464, 300, LAMP, 0.8), shine(picture, 760, 462, 38, FIRE, 0.6)


PLACES = {"古松": needles_on_their_shoulders, "没有桶": rope_without_a_bucket, "反着的好": turned_round, "一头的凳子": one_end_of_the_bench, "扣着的碗": kept_for_him, "猫做媒": chosen_by_the_cat,
          "二十一步": twenty_one_steps, "桌子两头": both_ends_of_the_table, "山门灯下": lamp_at_the_gate, "没坏的伞": umbrella_that_is_not_broken, "屋脊上": on_the_ridge, "两个芋头": two_taros,
          "倒着走": backwards_home, "折柳": bald_willow, "左边厚": thicker_on_the_left, "桂花": dried_blossoms, "十双袜子": one_pair_for_each_day}
