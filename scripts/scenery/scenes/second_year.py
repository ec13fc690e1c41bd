"""Whom one meets on the road only after a year of it. By then one believes them."""
import numpy as np

import things
from bodies import Pose
from gate import pine
from in_the_valley import LEADER, child
from ink import smooth
from leader import leader
from moments import DAY, EVENING, LAMP, NIGHT, dim, disc, draw, figure, house, land, moon, person, ridges, shine, sky, tufts, way
from on_the_road import open_road
from strange_meetings import in_the_wood

CARRIES_A_BASIN = Pose((-64, -158), (-66, -174))


SITS_ON_IT = "sleep1", 540, 466, 0.66


def funeral_of_the_living(picture, him=SITS_ON_IT):
    """They all cry. He eats melon seeds."""
    sky(picture, DAY, 370, 1201), ridges(picture, DAY, 380, 1205, 3, 150)
    land(picture, 404, (192, 178, 142), (156, 140, 106), 1207, 14)

    def shed(sheet, _):
        for x in (300, 740):
            sheet.stroke([(x, 560), (x, 380), (x, 206)], 13, (120, 88, 62), start=1, end=1)
        sheet.shape([(270, 190), (770, 190), (790, 250), (250, 250)], (240, 236, 224)), sheet.stroke([(250, 250), (520, 252), (790, 250)], 4, (150, 146, 136), start=1, end=1)
        for x in range(300, 780, 60):
            sheet.shape([(x - 14, 250), (x + 14, 250), (x + 8, 300), (x, 292), (x - 8, 300)], (248, 246, 236))
        sheet.shape([(380, 470), (680, 456), (700, 540), (384, 560)], (92, 56, 44)), sheet.shape([(372, 456), (690, 442), (700, 460), (376, 476)], (124, 76, 58)), sheet.stroke([(376, 476), (540, 468), (700, 460)], 4, (52, 34, 30), start=1, end=1)
    draw(picture, house("灶房", 110, 440, 0.8), shed)
    person(picture, figure(him[0], "给自己办丧事的人"), *him[1:])
    for i, (x, face) in enumerate(((330, "woman"), (740, "elder"), (810, "youth"))):
        person(picture, figure("sit1", "dress" if face == "woman" else "robe", "hemp", face), x, 620, 0.6, turned=x < 500)
    person(picture, LEADER, 190, 660, 0.82)
    dim(picture, (248, 238, 222))


def half_a_moon(picture):
    """He has carried it from the river without a wrinkle."""
    sky(picture, NIGHT, 400, 1211), ridges(picture, NIGHT, 400, 1215, 3, 170)
    land(picture, 420, (140, 146, 120), (104, 112, 92), 1217, 16)
    draw(picture, house("灶房", 690, 470, 0.85), way((680, 470, 10), (600, 520, 34), (480, 590, 80), (420, 660, 160), color=(176, 168, 142)), lambda s, r: pine(s, 90, 470, 1.2))
    dim(picture, (96, 108, 156)), moon(picture, 250, 96, 34, 0.3)
    person(picture, figure(CARRIES_A_BASIN, "端月亮的人"), 540, 610, 0.84)

    def basin(sheet, _):
        sheet.shape(smooth([(424, 470), (440, 512), (486, 520), (532, 512), (548, 470), (486, 488), (424, 470)], 50), (120, 84, 60)), sheet.shape(things.ring(486, 470, 62, 15), (150, 106, 74)), sheet.shape(things.ring(486, 470, 54, 11), (74, 96, 136))
        sheet.shape(smooth([(470, 462), (486, 462), (496, 470), (486, 478), (470, 478), (480, 470), (470, 462)], 40), (255, 246, 206))
    draw(picture, basin), shine(picture, 486, 468, 60, (250, 240, 206), 0.55), shine(picture, 672, 440, 46, LAMP, 0.5)
    person(picture, leader("#42505f"), 270, 640, 0.84)


def door_in_the_grass(picture):
    """The house has been sold. The door hasn't."""
    sky(picture, EVENING, 400, 1221), disc(picture, 150, 300, 40, (255, 222, 170)), ridges(picture, EVENING, 400, 1225, 3, 150)
    land(picture, 414, (186, 170, 106), (146, 130, 82), 1227, 18)

    def door(sheet, _):
        sheet.shape([(470, 300), (610, 300), (610, 560), (470, 560)], (140, 62, 46)), sheet.shape([(484, 316), (536, 316), (536, 556), (484, 556)], (172, 78, 56)), sheet.shape([(544, 316), (596, 316), (596, 556), (544, 556)], (172, 78, 56))
        for x in (526, 554):
            sheet.stroke(things.ring(x, 436, 8, 8), 4, (222, 180, 90), start=1, end=1)
        sheet.shape([(452, 286), (628, 286), (622, 304), (458, 304)], (96, 48, 38)), sheet.stroke([(460, 562), (540, 564), (620, 562)], 12, (110, 84, 62), start=1, end=1)
        for x, way_ in ((510, (498, 516)), (570, (564, 580))):
            sheet.shape([(x - 14, 350), (x + 14, 350), (x + 14, 392), (x - 14, 392)], (226, 182, 86))
    for x, cut, hue, face in ((670, "dress", "rose", "woman"), (790, "jacket", "blue", "elder")):
        person(picture, figure("bowl1", cut, hue, face), x, 548, 0.56, turned=x < 700)
    person(picture, figure("bowl1", "扛着门的当家人"), 730, 530, 0.6)
    for x, hue in ((690, "red"), (760, "green")):
        person(picture, child(hue), x, 606, 0.34)
    draw(picture, door, tufts(0, 880, 560, 90, 260, 34, (160, 146, 84)))
    person(picture, LEADER, 330, 640, 0.8)
    dim(picture, (246, 214, 196))


def shadow_on_the_border(picture):
    """The tree stands still. Its shadow pays in two counties."""
    sky(picture, DAY, 380, 1231), disc(picture, 150, 110, 40, (255, 246, 206)), ridges(picture, DAY, 380, 1235, 3, 150)
    land(picture, 400, (188, 188, 122), (158, 156, 92), 1237, 14)

    def tree(sheet, random):
        sheet.shape(things.ring(640, 574, 190, 42), (96, 104, 62), 0.55)
        sheet.stroke(smooth([(440, 560), (446, 470), (436, 380), (450, 300)], 50), 40, (112, 82, 60), start=1, end=0.7)
        for x, y, r in ((360, 250, 84), (450, 190, 100), (540, 240, 90), (430, 280, 90), (500, 290, 76)):
            sheet.shape(things.ring(x, y, r, r * 0.74), (112 + (x % 3) * 9, 142, 82))
        for _ in range(700):
            turn, far = random.uniform(0, 2 * np.pi), random.uniform(0, 1) ** 0.5
            x, y = 452 + 172 * far * np.cos(turn), 234 + 106 * far * np.sin(turn)
            light = 0.8 + 0.45 * (1 - (y - 128) / 212) + random.uniform(-0.1, 0.1)
            sheet.stroke([(x - 8, y), (x, y + 5), (x + 10, y + 2)], 9, np.clip(np.array((122, 150, 84)) * light, 0, 255), 0.95, start=0.8, end=0.2)
        sheet.shape([(236, 470), (272, 470), (276, 560), (232, 560)], (170, 166, 156)), sheet.stroke([(254, 486), (254, 512), (254, 540)], 5, (150, 56, 44), start=0.8, end=0.8)
    draw(picture, tree)

    def stand(sheet, _):
        sheet.shape([(590, 540), (724, 540), (736, 560), (578, 560)], (160, 114, 76))
        for x in (596, 718):
            sheet.stroke([(x, 560), (x, 590), (x, 612)], 10, (110, 76, 52), start=1, end=1)
        for x in (616, 652, 690):
            things.bowl(sheet, x, 540, 0.22, rice=False, chopsticks=False)
    person(picture, figure("stand1", "跟着树影走的人"), 690, 570, 0.7)
    draw(picture, stand), person(picture, LEADER, 480, 660, 0.8)
    dim(picture, (255, 246, 216))


def shoes_without_a_friend(picture):
    """Each waits for the other one."""
    open_road(picture)

    def cloth(sheet, _):
        sheet.shape([(420, 566), (800, 560), (850, 636), (390, 642)], (206, 190, 156)), sheet.stroke([(420, 566), (800, 560), (850, 636), (390, 642), (420, 566)], 3.4, (116, 98, 74), start=1, end=1)
        colors = ((70, 62, 60), (150, 62, 48), (92, 112, 132), (176, 146, 92), (112, 126, 92))
        for i in range(15):
            x, y = 436 + (i % 8) * 48 + (i // 8) * 14, 592 + (i // 8) * 30
            sheet.shape(smooth([(x - 17, y + 6), (x - 15, y - 4), (x + 2, y - 6), (x + 18, y + 1), (x + 19, y + 8), (x - 17, y + 6)], 24), colors[(i * 3) % 5]), sheet.stroke([(x - 17, y + 8), (x, y + 10), (x + 19, y + 9)], 3, (244, 236, 216), start=1, end=1)
    person(picture, figure("sit1", "配鞋的人"), 640, 572, 0.78)
    draw(picture, cloth)
    person(picture, LEADER, 250, 640, 0.84)
    dim(picture, (255, 240, 220))


def stone_in_the_field(picture):
    """It gets its water every day. One sees already that it will be a mountain."""
    sky(picture, DAY, 380, 1241), ridges(picture, DAY, 390, 1245, 4, 260)
    land(picture, 410, (178, 184, 116), (150, 146, 88), 1247, 16)

    def bed(sheet, _):
        for i in range(5):
            sheet.stroke(smooth([(420, 560 + i * 17), (620, 552 + i * 19), (860, 560 + i * 18)], 40), 15, (132, 98, 68), start=0.6, end=0.6)
        sheet.shape(smooth([(516, 606), (522, 584), (544, 576), (566, 588), (570, 608), (516, 606)], 30), (150, 150, 150)), sheet.stroke(smooth([(526, 588), (544, 580), (560, 590)], 16), 5, (206, 206, 204), start=0.4, end=0.4)
        for x in (528, 544, 558):
            sheet.stroke([(x + 22, 540), (x + 10, 556), (x, 572)], 4, (150, 190, 210), start=0.8, end=0.5)
    draw(picture, house("灶房", 836, 450, 0.7), bed)
    person(picture, figure("water1", "种石头的孩子"), 640, 610, 0.56)
    person(picture, LEADER, 270, 650, 0.84)
    dim(picture, (255, 246, 222))


def last_robbery(picture):
    """He needs the blade to stand on."""
    in_the_wood(picture)
    person(picture, figure("stick1", "收山的老山贼"), 540, 580, 0.76)
    person(picture, leader("#5a6f84"), 310, 650, 0.8)
    dim(picture, (232, 204, 192))


PLACES = {"活丧": funeral_of_the_living, "端月亮": half_a_moon, "野地里的门": door_in_the_grass, "树影": shadow_on_the_border, "单只鞋": shoes_without_a_friend, "种石头": stone_in_the_field, "老山贼": last_robbery}
