"""Where people fight. Both sides, with their faces and weapons, the game puts there: only those stand in these pictures whom nobody asks for their names."""
from by_the_river import reeds
from gate import box, pine
from in_the_valley import wagon
from moments import (DAWN, EVENING, LAMP, RAIN, dim, disc, draw, figure, house, land, mist, person, ridges, shine, sky, tufts, vapour, water)
from on_the_mountain import practice_yard
from on_the_road import open_road
from travellers import birds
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
    draw(picture, planks(452, (168, 130, 92), (34, 300, 580, 846)), lambda s, r: birds(s, [(180, 110, 1, 1), (236, 136, 0.8, 0.4)]))
    followers(picture, (800, 500, 0.42), (860, 520, 0.46), (742, 492, 0.4))
    dim(picture, (255, 232, 222))


def camp_in_the_reeds(picture):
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
    followers(picture, (790, 494, 0.42), (852, 512, 0.46))
    dim(picture, (255, 226, 204)), shine(picture, 446, 452, 120, LAMP, 0.5), vapour(picture, 446, 400, 150, 26)


def bridge_to_the_fort(picture):
    """It has been let down, so that nobody need cut the ropes."""
    sky(picture, RAIN, 360, 7121), ridges(picture, RAIN, 350, 7125, 3, 130)
    draw(picture, tufts(0, 880, 366, 40, 260, 60, (150, 152, 110)), house("断雁寨", 460, 410, 1.75))
    water(picture, 414, (130, 150, 150), 0.4), mist(picture, 414, 22, (226, 228, 222), 0.7)
    draw(picture, planks(444, (150, 128, 104), (60, 330, 590, 820)), lambda s, r: birds(s, [(120, 100, 1.1, 1), (176, 126, 0.9, 0.4)]))
    followers(picture, (780, 488, 0.42), (846, 504, 0.46), (716, 482, 0.38), (660, 478, 0.34))


def beside_the_waggon(picture):
    """What is in it, nobody has asked yet."""
    open_road(picture)
    draw(picture, lambda s, r: [pine(s, x, y, size, 4 + i) for i, (x, y, size) in enumerate(((730, 430, 0.9), (860, 450, 1.1)))], lambda s, r: wagon(s, 440, 470, 0.52))
    followers(picture, (800, 494, 0.42), (856, 510, 0.45))
    dim(picture, (255, 242, 222))


PLACES = {"过招": before_the_hall, "交手·水门": water_gate, "交手·苇营": camp_in_the_reeds, "交手·寨门": bridge_to_the_fort, "交手·官道": beside_the_waggon}
