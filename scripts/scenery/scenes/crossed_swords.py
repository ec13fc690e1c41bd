"""Where swords are drawn on the road. The leader and whoever stands in his way the game puts there, each with his face and his weapon: so these places are empty, and have ground for them."""
import numpy as np

import belongings
import seasons
import things
from before_dawn import by_night, clearing
from gate import box, pine
from in_the_valley import grove
from ink import smooth
from last_lessons import tiled
from moments import (DAWN, DAY, DARK_PANES, EVENING, LAMP, NIGHT, RAIN, WINTER, beam_of_light, crags, dim, disc, draw, house, land, mist, moon, person, rain, ridges, room, shine, sky, snow, stars, table,
                     tufts, water, willow)
from on_the_road import open_road
from travellers import birds
from wayside import yard_wall


def flags(sheet, top, color, joints=7):
    """Stone or clay below everybody's feet, larger towards whoever looks."""
    box(sheet, -10, top, 900, 660 - top, color)
    for row in range(joints):
        y = top + 8 + row * 12 + row ** 2 * 3
        sheet.stroke([(0, y), (440, y + 1), (880, y)], 2 + row * 0.3, tuple(c * 0.72 for c in color), 0.7, start=1, end=1)
        for i in range(-7, 8):
            x = 440 + (i + 0.5 * (row % 2)) * (96 + 15 * row)
            sheet.stroke([(x, y), (x + i, y + 8), (x + 2 * i, y + 12 + 6 * row)], 2.2, tuple(c * 0.72 for c in color), 0.6, start=1, end=1)


def on_the_stone_bridge(picture):
    """Too narrow for two who both want to go first."""
    sky(picture, DAY, 320, 8101), ridges(picture, DAY, 330, 8105, 4, 170), mist(picture, 344, 30, (238, 242, 232), 0.7)
    water(picture, 360, (140, 172, 170)), draw(picture, willow(60, 412, 1.3), willow(836, 420, 1.15))

    def deck(sheet, _):
        flags(sheet, 452, (196, 188, 170))
        box(sheet, -10, 400, 900, 52, (176, 170, 154)), box(sheet, -10, 390, 900, 15, (214, 206, 190))
        for x in range(40, 880, 134):
            box(sheet, x - 14, 372, 28, 84, (206, 198, 182)), sheet.shape(things.ring(x, 368, 15, 13), (220, 212, 196)), sheet.stroke([(x + 14, 376), (x + 15, 412), (x + 14, 452)], 3, (126, 120, 106), start=1, end=1)
    draw(picture, deck), dim(picture, (250, 242, 228))


def in_the_bamboo(picture):
    """The wind makes enough noise for ten."""
    sky(picture, DAY, 480, 8111), draw(picture, grove(0, 880, 440, 40, 460, 8)), mist(picture, 370, 120, (232, 240, 206), 0.9)
    land(picture, 436, (160, 170, 112), (122, 136, 82), 8117, 20)
    draw(picture, grove(0, 190, 476, 6), grove(690, 880, 476, 6), tufts(0, 880, 446, 40, 130, 18, (130, 146, 88)), lambda s, r: things.leaves(s, r, [(r.uniform(0, 880), r.uniform(470, 630)) for _ in range(60)]))
    dim(picture, (240, 250, 222)), shine(picture, 440, 300, 280, (255, 250, 196), 0.3)


def at_the_landing(picture, right=890):
    """The boat has gone over, and won't be back before it is decided. `right`: how far the boards reach."""
    sky(picture, DAWN, 330, 8121), disc(picture, 230, 226, 40, (255, 226, 186)), ridges(picture, DAWN, 346, 8125, 4, 160)
    water(picture, 362, (186, 180, 178), 0.35), mist(picture, 368, 28, (252, 236, 222), 0.8)

    def landing(sheet, random):
        box(sheet, -10, 456, right + 10, 190, (172, 134, 96))
        for row in range(7):
            y = 462 + row * 10 + row ** 2 * 3.2
            sheet.stroke([(-4, y), (right / 2, y + random.uniform(-1, 1)), (right - 6, y)], 2.4, (112, 82, 58), 0.8, start=1, end=1)
        box(sheet, -10, 448, right + 10, 11, (138, 104, 74))
        for x in (x for x in (70, 262, 640, 820) if x < right):
            box(sheet, x - 10, 392, 20, 70, (106, 74, 52)), sheet.stroke([(x - 13, 420), (x, 425), (x + 13, 420)], 7, (210, 180, 124), start=1, end=1)
    draw(picture, landing, lambda s, r: birds(s, [(600, 120, 1, 1), (656, 146, 0.8, 0.4)])), dim(picture, (255, 234, 222))


def on_the_roofs(picture):
    """Below them somebody says: cats."""
    sky(picture, NIGHT, 500, 8131), moon(picture, 640, 116, 36)
    draw(picture, stars(340), shake=0), ridges(picture, NIGHT, 400, 8135, 3, 120)
    draw(picture, lambda s, r: tiled(s, [(40, 404), (400, 404), (470, 640), (-20, 640)], 44, 396, 404, (92, 88, 106)), lambda s, r: tiled(s, [(-20, 470), (900, 470), (980, 640), (-100, 640)], -20, 900, 470, (80, 76, 92)))
    dim(picture, (176, 176, 212)), shine(picture, 640, 116, 280, (226, 226, 255), 0.25)


def behind_the_inn(picture):
    """The wall is higher than it looked from the window."""
    yard_wall(picture), draw(picture, lambda s, r: [things.jar(s, x, 474, 0.55) for x in (190, 262, 620)])
    dim(picture, (120, 132, 176)), moon(picture, 640, 96, 40)


def in_the_inn(picture):
    """The innkeeper has already counted his bowls."""
    room(picture, (196, 168, 132), 400, (440, 210, 110, 78), DARK_PANES)

    def tables(sheet, _):
        table(sheet, 90, 290, 420, deep=34), table(sheet, 600, 800, 420, deep=34)
        for x, y in ((150, 424), (216, 428), (660, 424), (742, 430)):
            things.bowl(sheet, x, y, 0.2, rice=False, chopsticks=False)
        for x in (120, 262, 628, 770):
            box(sheet, x - 7, 470, 14, 34, (96, 62, 44))
    draw(picture, tables), dim(picture, (214, 186, 176)), shine(picture, 188, 380, 210, LAMP, 0.6), shine(picture, 700, 380, 210, LAMP, 0.6)


def on_the_snowy_road(picture):
    """Whoever falls here falls softly."""
    sky(picture, WINTER, 380, 8151), ridges(picture, WINTER, 388, 8155, 4, 180), land(picture, 408, (236, 238, 242), (210, 216, 228), 8157, 22)
    draw(picture, lambda s, r: seasons.tree(s, 110, 452, 1.4, "winter", r, 0.12), lambda s, r: seasons.tree(s, 790, 446, 1.2, "winter", r, -0.1))

    def steps(sheet, _):
        for i in range(12):
            x, y = 440 + 24 * np.sin(i * 0.7), 420 + i * 6
            sheet.shape(things.ring(x + (6 if i % 2 else -6), y, 5 + i * 0.5, 2.4), (170, 180, 200))
    draw(picture, steps), dim(picture, (228, 234, 248)), snow(picture)


def in_the_rainy_lane(picture):
    """All doors are shut, and behind each somebody listens."""
    sky(picture, RAIN, 330, 8161), ridges(picture, RAIN, 330, 8165, 3, 130), land(picture, 404, (166, 164, 160), (136, 136, 136), 8167, 4)
    draw(picture, house("柳溪杂货铺", 110, 462, 1.25), house("柳溪茶馆", 776, 462, 1.25)), draw(picture, lambda s, r: flags(s, 458, (152, 152, 152)))

    def puddles(sheet, random):
        for x, y, wide in ((210, 540, 90), (640, 510, 70), (450, 610, 120)):
            sheet.shape(things.ring(x, y, wide, wide * 0.12), (196, 206, 212), 0.7)
    draw(picture, puddles), dim(picture, (214, 220, 230)), rain(picture)


def on_the_cliff_path(picture):
    """On one side there is the rock. On the other there is a long way to think about it."""
    sky(picture, DAY, 420, 8171), ridges(picture, DAY, 400, 8175, 4, 190), mist(picture, 400, 60, (240, 244, 238), 0.95)
    crags(picture, DAY, [(30, 430, 120, 90), (150, 250, 90, 120)], 470, 8177, 0.9), mist(picture, 446, 30, (240, 244, 238), 0.8)
    land(picture, 458, (190, 178, 150), (156, 142, 114), 8179, 14)
    draw(picture, lambda s, r: pine(s, 770, 470, 1.2, 8), tufts(0, 880, 460, 30, 70, 16, (138, 146, 96)), lambda s, r: birds(s, [(520, 150, 1.1, 1), (580, 190, 0.9, 0.4)]))
    dim(picture, (252, 246, 232))


def in_the_ruined_temple(picture, is_night=False):
    """The god has seen worse, and keeps out of it. At night there is a fire, and cake at his feet."""
    room(picture, (152, 142, 128), 408, None)

    def altar(sheet, _):
        hole = smooth([(350, -20), (366, 60), (420, 92), (480, 78), (536, 100), (566, 40), (590, -20)], 60)
        sheet.shape(hole, (84, 100, 140) if is_night else (214, 230, 236)), sheet.stroke(hole, 13, (58, 44, 40), start=1, end=1)
        sheet.shape([(270, 350), (620, 350), (650, 396), (240, 396)], (146, 74, 56)), box(sheet, 240, 394, 410, 56, (104, 50, 42))
    draw(picture, altar), person(picture, belongings.clay_god(), 440, 372, 0.72)
    if not is_night:
        return dim(picture, (236, 226, 216)), beam_of_light(picture, (466, 0), (440, 600), 240, strength=0.4)
    draw(picture, lambda s, r: [(s.shape(things.ring(x, 382, 17, 8), (236, 214, 166)), s.stroke(things.ring(x, 382, 17, 8), 3, (130, 96, 60), start=1, end=1)) for x in range(320, 580, 44)])
    dim(picture, (150, 146, 172)), shine(picture, 440, 470, 330, LAMP, 0.75)


def on_the_market(picture):
    """Everybody has stepped back, and nobody has gone home."""
    sky(picture, DAY, 340, 8191), ridges(picture, DAY, 330, 8195, 3, 150), land(picture, 404, (206, 190, 156), (180, 162, 128), 8197, 8)
    draw(picture, house("柳溪杂货铺", 120, 446, 1.05), house("灯谜摊", 440, 430, 0.7), house("柳溪茶馆", 770, 446, 1.05))

    def wares(sheet, random):
        for x, color in ((286, (198, 84, 62)), (326, (216, 176, 92)), (566, (150, 168, 96)), (606, (222, 206, 170))):
            sheet.shape(things.ring(x, 452, 24, 9), (140, 100, 66))
            for _ in range(9):
                sheet.shape(things.ring(x + random.uniform(-16, 16), 444 + random.uniform(-6, 3), 6, 5), color)
    draw(picture, wares), dim(picture, (255, 246, 228))


def on_the_threshing_floor(picture):
    """It has been swept for the wheat."""
    sky(picture, EVENING, 350, 8201), disc(picture, 640, 236, 46, (255, 220, 164)), ridges(picture, EVENING, 360, 8205, 3, 150), land(picture, 400, (206, 176, 112), (178, 146, 92), 8207, 8)

    def stacks(sheet, random):
        for x, size in ((110, 1.2), (246, 0.8), (770, 1.3)):
            heap = smooth([(x - 90 * size, 456), (x - 78 * size, 370), (x, 456 - 190 * size), (x + 78 * size, 370), (x + 90 * size, 456)], 60)
            sheet.shape(heap, (216, 174, 94))
            for _ in range(60):
                at, up = x + random.uniform(-70, 70) * size, random.uniform(6, 120) * size
                sheet.stroke([(at, 456 - up), (at + 4, 448 - up), (at + 5, 436 - up)], 2.4, (166, 124, 58), 0.7, start=1, end=0.4)
    draw(picture, stacks, tufts(0, 880, 452, 14, 90, 12, (186, 152, 82))), dim(picture, (255, 226, 200)), shine(picture, 640, 236, 260, LAMP, 0.2)


def by_the_night_fire(picture):
    """Just far enough from the road that nobody hears anything."""
    clearing(picture), by_night(picture, 440, 490, 0.72)


def on_the_gravel(picture):
    """Where the river leaves what it doesn't want to carry any further."""
    sky(picture, EVENING, 350, 8221), ridges(picture, EVENING, 350, 8225, 4, 170), water(picture, 366, (186, 164, 160), 0.35), mist(picture, 372, 26, (250, 222, 200), 0.7)
    land(picture, 436, (206, 194, 174), (176, 164, 146), 8227, 26)

    def stones(sheet, random):
        for y in sorted(random.uniform(446, 640, 130)):
            x, size = random.uniform(0, 880), 3 + (y - 440) * 0.05
            sheet.shape(things.ring(x, y, size * 1.6, size * 0.8), np.array((188, 178, 164)) * random.uniform(0.74, 1.16))
    draw(picture, stones, tufts(0, 200, 436, 30, 80, 90, (150, 144, 98)), tufts(720, 880, 430, 30, 80, 90, (150, 144, 98))), dim(picture, (255, 232, 214))


def on_the_high_road(picture):
    open_road(picture), dim(picture, (255, 248, 232))


PLACES = {"路战·石桥": on_the_stone_bridge, "路战·竹林": in_the_bamboo, "路战·渡口": at_the_landing, "路战·屋顶": on_the_roofs, "路战·后院": behind_the_inn, "路战·客店": in_the_inn, "路战·雪路": on_the_snowy_road,
          "路战·雨巷": in_the_rainy_lane, "路战·山道": on_the_cliff_path, "路战·破庙": in_the_ruined_temple, "路战·破庙·雨夜": lambda picture: in_the_ruined_temple(picture, is_night=True), "路战·集市": on_the_market, "路战·麦场": on_the_threshing_floor,
          "路战·夜火": by_the_night_fire, "路战·江滩": on_the_gravel, "路战·官道": on_the_high_road}
