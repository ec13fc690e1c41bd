"""Where people fight. Both sides, with their faces and weapons, the game puts there: only those stand in these pictures whom nobody asks for their names."""
import math

from by_the_river import reeds
from gate import box, pine
from in_the_valley import wagon
from ink import smooth
from moments import (DAWN, EVENING, LAMP, RAIN, dim, disc, draw, figure, house, land, mist, person, ridges, shine, sky, tufts, vapour, water)
from on_the_mountain import practice_yard
from on_the_road import open_road
from travellers import birds, planted_sword
import things

HANDS = ("jacket", "brown", "boatman"), ("jacket", "grey", "porter"), ("jacket", "brown", "hidden")


def followers(picture, *places):
    """Behind whoever leads them, each with what he brought from home."""
    for i, (x, y, size) in enumerate(places):
        person(picture, figure(("cudgel1", "knife1", "stick1")[i % 3], *HANDS[i % 3]), x, y, size)


def before_the_hall(picture):
    """Room enough for a sword, and for a broom."""
    practice_yard(picture), dim(picture, (255, 240, 224))


def planks(top, color, posts=()):
    """Across the whole picture, so that nobody need get wet before he has lost."""
    def paint(sheet, random):
        box(sheet, -10, top, 900, 660 - top, color)
        for row in range(7):
            y = top + 6 + row * 9 + row ** 2 * 3.2
            sheet.stroke([(-4, y), (440, y + random.uniform(-1, 1)), (884, y)], 2.2 + row * 0.3, tuple(c * 0.62 for c in color), 0.8, start=1, end=1)
            for x in range(int(random.uniform(30, 150)), 880, 210):
                sheet.stroke([(x, y), (x + 1, y + 5 + 2 * row), (x + 1, y + 9 + 5 * row)], 2.4, tuple(c * 0.6 for c in color), 0.7, start=1, end=1)
        box(sheet, -10, top - 7, 900, 10, tuple(c * 0.8 for c in color))
        for x in posts:
            box(sheet, x - 9, top - 54, 18, 62, (104, 72, 50)), sheet.stroke([(x - 12, top - 30), (x, top - 26), (x + 12, top - 30)], 6, (206, 176, 120), start=1, end=1)
    return paint


def water_gate(picture):
    """The landing of those who count everybody else's boats."""
    sky(picture, DAWN, 320, 7101), disc(picture, 640, 170, 38, (255, 226, 186)), ridges(picture, DAWN, 320, 7105, 4, 160)
    draw(picture, house("断雁寨", 440, 372, 1.15), reeds(0, 220, 372, 40, 80), reeds(660, 880, 372, 40, 80))
    water(picture, 378, (168, 168, 172), 0.35), mist(picture, 384, 26, (252, 236, 222), 0.8)
    draw(picture, planks(452, (168, 130, 92), (34, 300, 580, 846)), lambda s, r: birds(s, [(470, 110, 1, 1), (526, 136, 0.8, 0.4)]))
    followers(picture, (800, 500, 0.42), (860, 520, 0.46), (742, 492, 0.4))
    dim(picture, (255, 232, 222))


def camp_in_the_reeds(picture, is_taken=True):
    """Their supper, in our pot."""
    sky(picture, EVENING, 340, 7111), disc(picture, 220, 220, 44, (255, 222, 170)), ridges(picture, EVENING, 340, 7115, 4, 150)
    draw(picture, reeds(0, 880, 410, 150, 170)), land(picture, 424, (196, 176, 134), (158, 136, 100), 7117, 10)

    def hut(sheet, _):
        for x in (330, 560):
            sheet.stroke([(x, 450), (x + 2, 380), (x + 3, 316)], 9, (104, 74, 50), start=1, end=1)
        sheet.shape([(296, 330), (352, 262), (544, 262), (604, 330)], (196, 162, 100))
        for x in range(306, 600, 13):
            sheet.stroke([(x, 328), (x + (445 - x) * 0.1, 296), (x + (445 - x) * 0.2, 264)], 3, (140, 108, 62), 0.8, start=1, end=1)
        sheet.stroke([(292, 332), (450, 334), (608, 332)], 6, (92, 66, 44), start=1, end=1)
        things.cauldron(sheet, 446, 450, 0.3, lit=True)
    draw(picture, hut, tufts(0, 880, 430, 18, 120, 18, (150, 146, 96)))
    if is_taken:
        followers(picture, (790, 494, 0.42), (852, 512, 0.46))
    dim(picture, (255, 226, 204)), shine(picture, 446, 452, 120, LAMP, 0.5), vapour(picture, 446, 400, 150, 26)


def ashes_of_the_camp(picture):
    """Nothing stands any more. Whoever did it is still hungry."""
    sky(picture, EVENING, 340, 7111), disc(picture, 220, 220, 44, (255, 222, 170)), ridges(picture, EVENING, 340, 7115, 4, 150)
    draw(picture, reeds(0, 880, 410, 150, 170)), land(picture, 424, (176, 158, 124), (140, 122, 96), 7117, 10)

    def burnt(sheet, random):
        heap = smooth([(150, 560), (220, 512), (330, 498), (440, 514), (520, 560), (150, 560)], 50)
        sheet.shape(heap, (84, 78, 80))
        for _ in range(60):
            x = random.uniform(180, 490)
            sheet.stroke([(x - 14, 556 - random.uniform(0, 40)), (x, 552 - random.uniform(0, 40)), (x + 16, 554 - random.uniform(0, 40))], 5, (46, 40, 42) if x % 3 > 1 else (132, 126, 126), 0.7, start=0.3, end=0.2)
        for x, y, lean in ((196, 380, 14), (300, 420, -20), (466, 396, 26)):
            sheet.stroke([(x, 540), (x + lean * 0.4, (y + 540) / 2), (x + lean, y)], 12, (42, 34, 36), start=1, end=0.5)
        sheet.stroke([(462, 566), (660, 562), (856, 564)], 32, (70, 50, 42), start=1, end=1), sheet.stroke([(464, 564), (660, 560), (854, 562)], 25, (128, 94, 68), start=1, end=1)
    draw(picture, burnt)
    for x, face, flipped in ((520, "bully", True), (664, "hireling", False), (800, "porter", False)):
        person(picture, figure("eat1", "jacket", "iron", face), x, 588, 0.66, turned=flipped)
    draw(picture, lambda s, _: things.cauldron(s, 592, 626, 0.34, lit=True))
    dim(picture, (240, 204, 190)), shine(picture, 592, 606, 130, LAMP, 0.5)
    for x in (240, 340, 420):
        vapour(picture, x, 512, 330, 26, (120, 114, 122), 0.6)


def bridge_to_the_fort(picture):
    """It has been let down, so that nobody need cut the ropes."""
    sky(picture, RAIN, 360, 7121), ridges(picture, RAIN, 350, 7125, 3, 130)
    draw(picture, tufts(0, 880, 366, 40, 260, 60, (150, 152, 110)), house("断雁寨", 460, 410, 1.75))
    water(picture, 414, (130, 150, 150), 0.4), mist(picture, 414, 22, (226, 228, 222), 0.7)
    draw(picture, planks(444, (150, 128, 104), (60, 330, 590, 820)), lambda s, r: birds(s, [(440, 80, 1.1, 1), (496, 106, 0.9, 0.4)]))
    followers(picture, (780, 488, 0.42), (846, 504, 0.46), (716, 482, 0.38), (660, 478, 0.34))


def beside_the_waggon(picture):
    """What is in it, nobody has asked yet."""
    open_road(picture)
    draw(picture, lambda s, r: [pine(s, x, y, size, 4 + i) for i, (x, y, size) in enumerate(((730, 430, 0.9), (860, 450, 1.1)))], lambda s, r: wagon(s, 440, 470, 0.52))
    followers(picture, (800, 494, 0.42), (856, 510, 0.45))
    dim(picture, (255, 242, 222))


def nobody_stands(picture):
    """The last that he saw: the moon, and his own sword. It has begun to snow."""
    sky(picture, RAIN, 430, 7151), disc(picture, 610, 170, 54, (236, 232, 216)), ridges(picture, RAIN, 440, 7155, 4, 190)
    land(picture, 452, (176, 180, 186), (132, 138, 150), 7157, 16)

    def fallen(sheet, random):
        sheet.shape([(196, 606), (470, 590), (640, 604), (430, 622)], (52, 54, 66), 0.4)
        for x, y, r in ((330, 598, 30), (372, 610, 18), (292, 612, 12), (410, 598, 8)):
            sheet.shape([(x + r * 1.6 * math.cos(a), y + r * 0.42 * math.sin(a)) for a in [i * 0.21 for i in range(30)]], (150, 36, 30), 0.9)
        planted_sword(sheet, 446, 590, 1.25)
        for _ in range(130):
            x, y, size = random.uniform(0, 880), random.uniform(20, 640), random.uniform(1.5, 4)
            sheet.shape([(x + size * math.cos(a), y + size * math.sin(a)) for a in range(7)], (250, 250, 250), 0.85)
    draw(picture, tufts(0, 880, 480, 50, 170, 22, (120, 118, 104)), fallen)
    dim(picture, (150, 158, 190)), shine(picture, 610, 170, 210, (220, 230, 255), 0.6)


PLACES = {"failed": nobody_stands, "过招": before_the_hall, "交手·水门": water_gate, "交手·苇营": camp_in_the_reeds, "苇营·灰堆": ashes_of_the_camp, "交手·寨门": bridge_to_the_fort, "交手·官道": beside_the_waggon}
