"""Fights on the road that the leader loses in a way that others like to tell."""
import numpy as np

import things
from before_dawn import off_the_ground
from bodies import Pose
from crossed_swords import in_the_bamboo, on_the_roofs
from gate import box
from ink import smooth
from leader import leader
from moments import DARK_PANES, DAWN, LAMP, NIGHT, dim, disc, draw, figure, person, ridges, room, shine, sky, table
from last_lessons import tiled

IRON = (66, 62, 68)
STALKS = 184, 258, 330, 404, 476


def roofs_in_the_morning(picture):
    sky(picture, DAWN, 500, 8131), disc(picture, 640, 300, 44, (255, 226, 180)), ridges(picture, DAWN, 400, 8135, 3, 120)
    draw(picture, lambda s, r: tiled(s, [(40, 404), (400, 404), (470, 640), (-20, 640)], 44, 396, 404, (128, 122, 134)), lambda s, r: tiled(s, [(-20, 470), (900, 470), (980, 640), (-100, 640)], -20, 900, 470, (116, 110, 122)))


def chained_to_the_chimney(picture, until_morning=False):
    """Both are warm, and neither can leave. In the morning there is soy milk, and the lock has rusted."""
    if until_morning:
        roofs_in_the_morning(picture)
    else:
        on_the_roofs(picture)
    draw(picture, lambda s, r: (box(s, 300, 330, 96, 170, (104, 74, 72)), box(s, 288, 316, 120, 22, (132, 98, 92)), [box(s, 300 + 48 * ((row + i) % 2) - 2, 338 + 27 * row, 4, 27, (74, 52, 54)) for row in range(6) for i in range(1)],
                               [s.stroke([(300, 338 + 27 * row), (348, 339 + 27 * row), (396, 338 + 27 * row)], 3, (74, 52, 54), start=1, end=1) for row in range(1, 6)]))
    person(picture, leader(hat="carried", sword=False), 448, 590, 0.9), person(picture, figure("bowl1" if until_morning else "stand1", "捕快"), 690, 590, 0.9)

    def chain(sheet, _):
        way = np.concatenate([smooth([(296, 410), (350, 434), (404, 420), (450, 430), (502, 418)], 26), smooth([(296, 462), (360, 478), (420, 470), (502, 452)], 22)])
        for i, (x, y) in enumerate(way):
            sheet.stroke(things.ring(x, y, 10 if i % 2 else 5, 6), 4, IRON, start=1, end=1), sheet.stroke(things.ring(x - 1, y - 1, 8 if i % 2 else 4, 4.6, 0.5, 0.9), 1.6, (196, 194, 204), start=1, end=1)
    draw(picture, chain), dim(picture, (255, 236, 222) if until_morning else (214, 214, 240))


def like_washing(picture):
    """Thirteen arrows, and not a scratch."""
    in_the_bamboo(picture)

    def stalks(sheet, _):
        for x in STALKS:
            box(sheet, x - 15, -10, 30, 586, (126, 156, 78)), box(sheet, x - 10, -10, 7, 586, (178, 202, 118)), box(sheet, x + 10, -10, 5, 586, (84, 112, 58))
            for y in range(40 + x % 60, 570, 116):
                box(sheet, x - 18, y, 36, 7, (96, 124, 62)), box(sheet, x - 18, y, 36, 2.4, (206, 222, 150))
    draw(picture, stalks), person(picture, leader(hat="carried", sword=False), 330, 596, 0.98)

    def sleeves(sheet, _):
        for side in (-1, 1):
            at = lambda x, y: (330 + side * x, y)
            sleeve = smooth([at(34, 346), at(92, 318), at(164, 296), at(176, 330), at(164, 372), at(104, 372), at(44, 392), at(34, 346)], 60)
            sheet.shape(sleeve, (93, 111, 124)), sheet.stroke(sleeve, 4.4, (62, 44, 42), start=1, end=1), sheet.shape(things.ring(*at(182, 310), 14, 13), (236, 208, 178)), sheet.stroke(things.ring(*at(182, 310), 14, 13), 3.4, (62, 44, 42), start=1, end=1)
        for x, y in ((184, 350), (476, 350), (184, 440), (476, 452), (476, 238), (258, 214), (404, 190), (184, 536), (258, 520), (404, 548), (476, 540), (330, 160), (184, 250)):
            sheet.stroke([(x, y), (x + 34, y - 7), (x + 70, y - 14)], 5, (92, 62, 42), start=1, end=1)
            for dy in (-8, 8):
                sheet.stroke([(x + 52, y - 11), (x + 64, y - 12 + dy), (x + 80, y - 15 + dy)], 5, (186, 58, 44), start=0.6, end=0.9)
    draw(picture, sleeves), person(picture, figure("bow1", "竹林射手"), 730, 590, 0.92), dim(picture, (246, 252, 232))


def below_the_eaves(sheet, _):
    """At the front of a house that is still awake."""
    tiled(sheet, [(70, 40), (810, 40), (900, 150), (-20, 150)], 70, 810, 40, (80, 76, 92))
    box(sheet, -20, 150, 920, 350, (84, 92, 128)), box(sheet, 60, 150, 760, 350, (176, 148, 124)), box(sheet, -10, 492, 900, 160, (142, 126, 118))
    for x in (60, 300, 560, 800):
        box(sheet, x, 160, 22, 336, (122, 60, 46))
    for x in (100, 600):
        box(sheet, x, 250, 180, 130, (250, 206, 130))
        for i in range(7):
            box(sheet, x + i * 29, 250, 5, 130, (104, 54, 42))
    box(sheet, -20, 146, 920, 17, (62, 44, 48))
    for x in (180, 690):
        sheet.stroke([(x, 160), (x, 172), (x, 184)], 4, (50, 40, 40), start=1, end=1), sheet.shape(things.ring(x, 212, 29, 30), (206, 64, 46)), box(sheet, x - 15, 180, 30, 7, (92, 56, 38)), box(sheet, x - 15, 238, 30, 7, (92, 56, 38))


def on_the_hook(picture):
    """The town can't decide whom to cheer."""
    sky(picture, NIGHT, 500, 8131), ridges(picture, NIGHT, 470, 8135, 3, 120)
    draw(picture, below_the_eaves, lambda s, r: s.stroke([(430, 160), (430, 182), (438, 196), (448, 186)], 7, (40, 34, 36), start=1, end=0.8))
    person(picture, f'<g transform="rotate(-7 0 -290)">{off_the_ground(leader(hat="carried", sword=False))}</g>', 442, 438, 0.86)
    draw(picture, lambda s, r: s.stroke(smooth([(404, 200), (440, 190), (476, 204)], 14), 9, (176, 52, 40), start=0.7, end=0.7))
    dim(picture, (168, 158, 190)), shine(picture, 180, 212, 190, LAMP, 0.6), shine(picture, 690, 212, 190, LAMP, 0.6)
    for i, (face, cut, hue, x) in enumerate((("porter", "jacket", "brown", 90), ("aunt", "dress", "rose", 208), ("elder", "robe", "grey", 320), ("youth", "jacket", "blue", 590), ("woman", "dress", "green", 700), ("innkeeper", "robe", "violet", 806))):
        person(picture, figure(Pose((-52, -268), (-70, -266)), cut, hue, face), x, 640 + 10 * (i % 2), 0.62, turned=x < 440)


def finger_by_finger(picture):
    """A hand that plays knows what a hand is worth."""
    room(picture, (196, 168, 132), 400, (440, 200, 110, 78), DARK_PANES)

    def after_them(sheet, random):
        table(sheet, 580, 850, 430, deep=36)
        for x, y, turn in ((110, 560, 1), (196, 606, -1), (250, 556, 1)):
            sheet.shape(things.ring(x, y + 7, 34, 9), (70, 46, 38), 0.5), sheet.shape(things.ring(x, y, 27, 14), (238, 230, 212)), sheet.shape(things.ring(x + 5 * turn, y - 2, 19, 9), (186, 174, 152)), sheet.stroke(things.ring(x, y, 27, 14), 3.4, (72, 52, 46), start=1, end=1)
        sheet.stroke([(700, 432), (716, 340), (730, 236)], 11, (92, 52, 38), start=1, end=0.8), sheet.shape(things.ring(700, 440, 33, 30), (146, 84, 54)), sheet.stroke(things.ring(700, 440, 33, 30), 4.4, (62, 40, 34), start=1, end=1)
        sheet.stroke([(700, 452), (712, 340), (726, 244)], 1.8, (240, 230, 206), start=1, end=1), sheet.stroke([(640, 456), (740, 420), (820, 396)], 5, (112, 70, 48), start=1, end=1)
    draw(picture, after_them)
    person(picture, leader(hat="carried", sword=False, sits=True), 330, 660, 1.0)
    holds = Pose((-70, -112), (-96, -106), neck=(-12, -160), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), front=lambda d: (d.ink([(-100, -108), (-128, -104), (-160, -110)], 19, (1, 1, 1), "#3d2621", step=8), d.ink([(-100, -108), (-128, -104), (-160, -110)], 14, (1, 1, 1), "#5d6f7c", step=8),
                                                                                                                                                     d.wash([(-106, -116), (-84, -116), (-80, -96), (-102, -92)], "#f2ead8")))
    person(picture, figure(holds, "robe", "grey", "greybeard"), 520, 622, 1.0)
    dim(picture, (206, 178, 170)), shine(picture, 440, 330, 300, LAMP, 0.4)


PLACES = {"屋顶·烟囱": chained_to_the_chimney, "屋顶·豆浆": lambda picture: chained_to_the_chimney(picture, until_morning=True), "竹林·晾着": like_washing, "屋顶·挂住了": on_the_hook, "客店·擦干净了": finger_by_finger}
