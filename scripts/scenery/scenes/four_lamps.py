"""Four places on the river for a lamp, each with and without it. Where it is out, somebody sits below it."""
import numpy as np

import company
import houses
import things
from by_the_river import reeds
from gate import box
from good_works import duck
from ink import smooth
from leader import leader
from moments import (DARK_PANES, LAMP, NIGHT, dim, draw, figure, land, moon, person, placed, ridges, room, shine, skiff, sky, table, tufts, water)
from on_the_mountain import lamp_post
from on_the_road import planks

IN_THE_DARK, BELOW_A_LAMP = (92, 104, 150), (104, 114, 156)


def river(picture, seed):
    sky(picture, NIGHT, 330, seed), ridges(picture, NIGHT, 340, seed + 4, 3, 140), water(picture, 366, (112, 132, 160), 0.4)


def light(picture, x, y, lit, reach=250):
    dim(picture, BELOW_A_LAMP if lit else IN_THE_DARK)
    if lit:
        shine(picture, x, y, reach, LAMP, 0.9), shine(picture, x, y, 34, LAMP, 0.9)


def at_the_ferry(lit):
    """A piece of the river as large as a boat."""
    def paint(picture):
        river(picture, 8401), skiff(picture, 650, 450, 0.95, who=None), land(picture, 560, (130, 130, 104), (96, 98, 78), 8407, 40)
        draw(picture, planks, lambda s, r: lamp_post(s, 520, 600, 0.9), tufts(580, 880, 560, 80, 200, 90, (112, 120, 86)), tufts(0, 130, 540, 100, 120, 90, (112, 120, 86)))
        if lit:
            person(picture, figure("stand1", "渡口船夫"), 250, 590, 0.76)
        else:
            person(picture, figure("sleep1", "jacket", "iron", "hidden"), 590, 616, 0.8)
        light(picture, 453, 388, lit)
    return paint


def in_the_reeds(lit):
    """The ducks are used to it."""
    def paint(picture):
        river(picture, 8411), draw(picture, reeds(0, 880, 400, 110, 110))
        draw(picture, lambda s, r: s.stroke([(434, 640), (440, 420), (432, 190)], 13, (140, 146, 92), start=1, end=0.8), lambda s, r: lantern(s, 432, 214))
        if lit:
            draw(picture, lambda s, r: [duck(s, x, y, size, turn) for x, y, size, turn in ((250, 500, 0.42, 1), (560, 520, 0.5, -1), (660, 470, 0.34, 1), (330, 570, 0.56, 1))])
        else:
            for x, y, face in ((250, 560, "youth"), (610, 540, "boatman"), (730, 580, "porter")):
                person(picture, company.in_the_water(company.face(face), "#5a5f66"), x, y, 0.74)
        draw(picture, reeds(-40, 340, 640, 40, 250, (90, 98, 84)), reeds(560, 900, 640, 40, 230, (90, 98, 84)))
        light(picture, 432, 236, lit, 290)
    return paint


def lantern(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    sheet.shape(smooth(at((-25, 8), (-25, 66), (25, 66), (25, 8), (-25, 8)), 40), (255, 226, 160))
    for dx in (-25, 0, 25):
        sheet.stroke(at((dx, 6), (dx, 38), (dx, 68)), 4 * size, (104, 54, 40), start=1, end=1)
    sheet.shape(at((-36, 8), (0, -14), (36, 8)), (70, 48, 40)), sheet.shape(at((-30, 66), (30, 66), (24, 76), (-24, 76)), (70, 48, 40))


def on_the_tower(lit, oars=True):
    """From up there one sees that the river is bent."""
    def paint(picture):
        river(picture, 8421), land(picture, 540, (120, 122, 98), (92, 94, 76), 8427, 30)
        draw(picture, placed(lambda s, r: houses.watchtower(s, r, houses.MIDDLE), 620, 606, 2.0), tufts(0, 880, 560, 80, 200, 30, (108, 116, 84)))
        if oars:
            draw(picture, lambda s, r: lantern(s, 620, 200, 0.9))
        else:  # he holds it on his knees, and has pulled up the ladder
            person(picture, figure("sleep1", "jacket", "iron", "youth"), 622, 258, 0.36)
            draw(picture, lambda s, r: lantern(s, 606, 206, 0.44), placed(lambda s, r: houses.railing(s, houses.MIDDLE), 620, 606, 2.0))
        for i, (x, face) in enumerate(((250, "bully"), (340, "porter"), (430, "boatman")) if oars else ()):
            person(picture, figure("stick1", "jacket", ("brown", "iron", "blue")[i], face), x, 600 + 9 * i, 0.74)
        light(picture, 620, 236, lit, 360)
        if not lit:
            moon(picture, 300, 120, 32)
    return paint


def at_the_water_gate(lit):
    """A row of them with their backs to the wall, and a lantern for each."""
    def paint(picture):
        river(picture, 8431)

        def wall(sheet, random):
            box(sheet, -10, 120, 900, 400, (150, 144, 136)), box(sheet, -10, 96, 900, 30, (122, 116, 110))
            for x in range(0, 900, 74):
                box(sheet, x, 62, 44, 40, (140, 134, 126))
            for row in range(9):
                for x in range(-40 + 36 * (row % 2), 900, 72):
                    sheet.stroke([(x, 134 + row * 42), (x + 1, 154 + row * 42), (x, 174 + row * 42)], 2.4, (108, 102, 96), 0.7, start=1, end=1)
                sheet.stroke([(0, 132 + row * 42), (440, 133 + row * 42), (880, 132 + row * 42)], 2.4, (108, 102, 96), 0.7, start=1, end=1)
            arch = np.concatenate([things.ring(440, 330, 190, 170, 0.5, 1.0), [(630, 520), (250, 520)]])
            sheet.shape(arch, (44, 50, 66)), sheet.stroke(things.ring(440, 330, 198, 178, 0.5, 1.0), 20, (176, 168, 156), start=1, end=1)
        draw(picture, wall), land(picture, 520, (128, 122, 112), (100, 96, 90), 8437, 6)
        draw(picture, lambda s, r: lantern(s, 440, 170, 1.1))
        for i, (x, face) in enumerate(((110, "porter"), (200, "youth"), (690, "boatman"), (780, "bully"))):
            person(picture, figure("sleep1", "jacket", ("iron", "brown", "grey", "blue")[i], face), x, 600, 0.66, x < 440)
            draw(picture, lambda s, r, x=x: lantern(s, x + (50 if x < 440 else -50), 556, 0.6))
        light(picture, 440, 210, lit, 340)
    return paint


def two_bowls_of_salt(picture):
    """One has been taxed. The other one hasn't been asked."""
    room(picture, (150, 122, 98), 330, (170, 160, 90, 80), DARK_PANES)

    def counter(sheet, random):
        table(sheet, -60, 940, 400, (132, 88, 62), 250)
        for x, word in ((300, 0), (580, 1)):
            things.bowl(sheet, x, 560, 0.86, rice=False, chopsticks=False)
            heap = smooth([(x - 74, 506), (x - 40, 468), (x, 446), (x + 40, 468), (x + 74, 506), (x - 74, 506)], 50)
            sheet.shape(heap, ((255, 253, 248), (226, 214, 192))[word])
            for _ in range(70):
                sheet.shape(things.ring(x + random.normal() * 26, 494 - random.random() * 26, 2.2, 1.8), ((226, 222, 214), (164, 146, 118))[word], 0.8)
    person(picture, figure("stand1", "杂货掌柜"), 440, 560, 1.0)
    draw(picture, counter)
    person(picture, leader(), 800, 690, 0.9), dim(picture, (190, 166, 158)), shine(picture, 440, 420, 330, LAMP, 0.55)


PLACES = {"渡口·灯": at_the_ferry(True), "渡口·黑": at_the_ferry(False), "苇荡·灯": in_the_reeds(True), "苇荡·黑": in_the_reeds(False), "望楼·灯": on_the_tower(True), "望楼·黑": on_the_tower(False), "望楼·楼上": on_the_tower(False, oars=False),
          "水门·灯": at_the_water_gate(True), "水门·黑": at_the_water_gate(False), "两碗盐": two_bowls_of_salt}
