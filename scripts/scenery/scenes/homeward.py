"""What is seen on far journeys: a zither that waits to be redeemed, a lamp at the mouth of the river, a fire for everybody in the sand; and the mule, who was there each time."""
import numpy as np

import company
import party
import things
from at_home import lamp
from before_dawn import by_night
from bodies import Pose, bar, solid
from in_the_valley import LEADER, city_gate
from ink import smooth
from journeys import BAREHEADED, lamp_at_the_sea
from late_in_the_year import white_road
from leader import leader
from moments import DAWN, EVENING, LAMP, NIGHT, dim, disc, draw, figure, land, mist, person, room, shine, skiff, sky, snow, stars, table, water
from on_the_road import market_street, mountain_path
from seen_from_near import EDGE, outlined
from standing_in_the_way import ON_THE_GROUND, stands
from third_year import snowman

SITS = leader(sits=True)


def zither(x, y, size=1.0, turn=0.0):
    """Seven strings, and an end that has been in a fire."""
    def paint(sheet, _):
        sheet.canvas.save(), sheet.canvas.translate(x, y), sheet.canvas.rotate(turn), sheet.canvas.scale(size, size)
        outlined(sheet, [(-190, -26), (-150, -34), (60, -28), (90, -22), (112, -30), (186, -24), (194, 0), (186, 24), (112, 30), (90, 22), (60, 28), (-150, 34), (-190, 26)], (120, 66, 48), 5, 90)
        burnt = smooth([(120, -29), (186, -24), (194, 0), (186, 24), (120, 29), (108, 10), (124, 0), (106, -12), (120, -29)], 50)
        sheet.shape(burnt, (38, 32, 34))
        for i in range(7):
            sheet.stroke([(-164, -18 + i * 6), (0, -15 + i * 5), (166, -12 + i * 4)], 1.8, (240, 228, 200), 0.9, start=1, end=1)
        for i in range(11):
            sheet.shape(things.ring(-120 + i * 24, -23, 2.6, 2.6), (246, 236, 210))
        sheet.stroke([(-166, -26), (-165, 0), (-166, 26)], 8, (70, 42, 36), start=1, end=1)
        sheet.canvas.restore()
    return paint


def pawnshop(picture, is_redeemed=False):
    """By night it sounds once. The interest goes on."""
    room(picture, (132, 110, 96), 300)
    draw(picture, lambda s, r: [s.stroke([(x, 78), (x, 180), (x, 300)], 11, (84, 52, 42), start=1, end=1) for x in range(40, 880, 96)],
         lambda s, r: None if is_redeemed else (s.stroke([(300, 126), (360, 104), (420, 126)], 4, (60, 44, 38), start=1, end=1), zither(360, 160, 0.94, -0.04)(s, r)))
    person(picture, company.known(Pose((-36, -214), (-92, -222), neck=(-8, -272)) if is_redeemed else "talk1", "当铺掌柜"), 640, 570, 0.98)
    draw(picture, lambda s, r: table(s, -60, 940, 400, (112, 72, 54), 250), lambda s, r: lamp(s, 800, 450, 0.9))
    if is_redeemed:
        draw(picture, zither(430, 380, 1.0, 0.1))
    person(picture, LEADER, 230, 690, 0.98)
    dim(picture, (190, 172, 172)), shine(picture, 800, 400, 330, LAMP, 0.8), shine(picture, 360, 170, 190, LAMP, 0.3)


def sounds_on_his_back(picture):
    """As if somebody had breathed out."""
    market_street(picture)
    person(picture, leader(sword=False), 440, 640, 1.1), draw(picture, zither(440, 430, 0.66, -0.95))
    draw(picture, lambda s, r: [s.stroke(smooth([(566 + i * 26, 330 - i * 6), (582 + i * 28, 360), (568 + i * 26, 392 + i * 6)], 16), 5, (250, 240, 214), 0.8, start=0.3, end=0.2) for i in range(3)])
    dim(picture, (255, 232, 206))


def known_to_the_guards(picture, sand=False):
    """The mule may go in. `sand`: something has come along from behind the pass."""
    city_gate(picture, ())
    stands("守城的兵丁", Pose((34, -180), (-74, -262 if not sand else -190), neck=(-6, -272)), 600, 606, 0.84)(picture)
    person(picture, party.mule(0.9), 400, 606, 0.72, turned=True)
    if sand:
        draw(picture, lambda s, r: (s.shape(things.ring(520, 616, 80, 12), (110, 88, 64), 0.4), outlined(s, [(450, 612), (500, 580), (524, 568), (556, 586), (596, 612), (520, 620)], (236, 208, 150), 4), s.stroke([(480, 604), (520, 598), (566, 606)], 4, (206, 168, 118), start=0.4, end=0.4)))
    dim(picture, (255, 240, 226))


def below_the_ridge(picture):
    """It sighs for both of them, and goes first."""
    mountain_path(picture, who=BAREHEADED)
    person(picture, party.mule(1.0), 520, 600, 0.5, turned=True)
    dim(picture, (255, 244, 232))


# --- Where the river ends ---

def girl_at_the_lamp(picture):
    """Wet from head to foot, with a fish bone in her hair."""
    lamp_at_the_sea(picture)
    person(picture, company.somebody(Pose((30, -180), (-66, -226), neck=(-6, -272), front=lambda d: bar(d, (-30, -352), (46, -330), 8, "#f4efe2")), "dress", company.HUES["blue"], company.face("maid")), 800, 560, 0.66)
    draw(picture, lambda s, r: [s.stroke([(x, y), (x - 1, y + 8), (x, y + 14)], 5, (222, 236, 246), 0.8, start=0.2, end=0.9) for x, y in [(r.uniform(764, 836), r.uniform(400, 560)) for _ in range(22)]])


def boat_out_of_the_fog(picture):
    """He has seen it, this time."""
    sky(picture, DAWN, 400, 7051), disc(picture, 220, 250, 40, (255, 230, 194)), water(picture, 404, (176, 186, 196), 0.55), mist(picture, 400, 80, (250, 240, 230), 1.0), mist(picture, 450, 40, (250, 240, 230), 0.8, 33)
    skiff(picture, 290, 490, 1.5, ("robe", "grey", "greybeard")), mist(picture, 520, 30, (250, 242, 232), 0.7, 37)

    def rock(sheet, _):
        outlined(sheet, [(500, 660), (540, 560), (610, 500), (700, 480), (800, 490), (900, 520), (900, 660)], (140, 132, 130), 5, 60)
        for x in (780, 828):
            sheet.stroke([(x, 496), (804 + (x - 804) * 0.5, 400), (804 + (x - 804) * 0.3, 316)], 9, (94, 66, 48), start=1, end=1)
        sheet.shape([(764, 316), (844, 316), (828, 300), (780, 300)], (70, 52, 42)), sheet.shape([(786, 300), (822, 300), (818, 260), (790, 260)], (244, 226, 180)), sheet.shape([(774, 262), (834, 262), (804, 234)], (60, 46, 40))
    draw(picture, rock)
    person(picture, company.somebody(Pose((30, -180), (-84, -226), neck=(-6, -272), front=lambda d: bar(d, (-104, -232), (-60, -226), 7, "#f4efe2")), "dress", company.HUES["blue"], company.face("maid")), 700, 572, 0.7)
    person(picture, LEADER, 580, 640, 0.76)
    dim(picture, (255, 238, 226))


def pearl_that_bites(picture):
    """The others are empty."""
    sky(picture, EVENING, 10, 7061), land(picture, -20, (120, 176, 182), (66, 116, 130), 7063, 4)

    def bed(sheet, random):
        for _ in range(60):
            x, y = random.uniform(0, 880), random.uniform(0, 470)
            sheet.stroke(smooth([(x - 50, y), (x, y + random.uniform(-7, 7)), (x + 50, y)], 16), 4, (206, 236, 232), 0.4, start=0.1, end=0.1)
        outlined(sheet, [(-20, 520), (200, 480), (460, 500), (700, 470), (900, 510), (900, 660), (-20, 660)], (214, 196, 150), 4, 60)
        for x, y, size in ((150, 560, 0.8), (290, 590, 0.7), (720, 570, 0.8), (820, 600, 0.66)):
            half = smooth([(x - 60 * size, y), (x - 44 * size, y - 44 * size), (x, y - 62 * size), (x + 44 * size, y - 44 * size), (x + 60 * size, y), (x, y + 12 * size), (x - 60 * size, y)], 50)
            sheet.shape(half, (190, 170, 160)), sheet.stroke(half, 4, EDGE, start=1, end=1)
            for lean in np.linspace(-0.9, 0.9, 7):
                sheet.stroke([(x, y + 4 * size), (x + 26 * lean * size, y - 26 * size), (x + 52 * lean * size, y - (56 - 24 * abs(lean)) * size)], 3, (138, 114, 108), 0.9, start=1, end=0.5)
        lower = smooth([(330, 470), (360, 540), (450, 566), (540, 540), (572, 470), (450, 492), (330, 470)], 60)
        upper = smooth([(330, 460), (350, 380), (450, 330), (552, 380), (572, 460), (450, 424), (330, 460)], 60)
        sheet.shape(smooth([(334, 464), (450, 428), (568, 464), (450, 500), (334, 464)], 50), (222, 178, 172))
        for shell in (lower, upper):
            sheet.shape(shell, (186, 160, 152)), sheet.stroke(shell, 6, EDGE, start=1, end=1)
        for lean in np.linspace(-0.9, 0.9, 9):
            sheet.stroke([(450 + 110 * lean, 446 - 10 * (1 - abs(lean))), (450 + 84 * lean, 390), (450 + 50 * lean, 346)], 4, (132, 106, 102), start=1, end=0.4), sheet.stroke([(450 + 110 * lean, 486), (450 + 80 * lean, 524), (450 + 40 * lean, 556)], 4, (132, 106, 102), start=1, end=0.4)
        sheet.shape(things.ring(450, 466, 29, 28), (250, 246, 240)), sheet.stroke(things.ring(450, 466, 29, 28), 5, (120, 104, 116), start=1, end=1), sheet.shape(things.ring(441, 456, 8, 7), (255, 255, 255))
    draw(picture, bed)
    dim(picture, (226, 244, 246)), shine(picture, 450, 460, 120, (255, 250, 230), 0.16)


# --- In the snow, in the sand ---

def harder_than_the_axe(picture):
    """With the seventh, somebody begins with the eighth."""
    white_road(picture)
    axe = lambda d: (bar(d, (-20, -200), (-96, -330), 10, "#8a6542"), solid(d, [(-82, -336), (-104, -316), (-134, -330), (-140, -356), (-112, -360)], "#cfd3d0", 4, (-4, -3)))
    person(picture, company.somebody(Pose((-20, -228), (-66, -288), feet=((-44, -2), (40, 0)), held=axe), "jacket", company.HUES["grey"], company.face("swordsman")), 620, 590, 0.8)

    def wood(sheet, _):
        for x in (330, 500):
            outlined(sheet, [(x - 44, 560), (x + 44, 560), (x + 40, 616), (x - 40, 616)], (132, 94, 66), 5), sheet.shape(things.ring(x, 560, 44, 13), (222, 188, 138)), sheet.stroke(things.ring(x, 560, 44, 13), 4, EDGE, start=1, end=1), sheet.stroke(things.ring(x, 560, 24, 7), 3, (166, 124, 84), start=1, end=1)
        outlined(sheet, [(482, 556), (518, 556), (516, 500), (484, 500)], (176, 130, 90), 5, 30)
        for row, count in ((600, 5), (574, 4), (548, 3), (522, 2)):
            for i in range(count):
                x = 780 + (i - (count - 1) / 2) * 40
                sheet.shape(things.ring(x, row, 19, 14), (222, 188, 138)), sheet.stroke(things.ring(x, row, 19, 14), 5, (104, 70, 50), start=1, end=1)
        sheet.shape(smooth([(740, 508), (780, 496), (822, 508), (780, 514), (740, 508)], 30), (250, 252, 254))
    draw(picture, wood)
    person(picture, leader("#5a6f84"), 210, 640, 0.86), draw(picture, lambda s, r: (s.stroke([(288, 556), (300, 500), (316, 430)], 11, EDGE, start=1, end=1), s.stroke([(289, 554), (300, 500), (315, 434)], 7, (150, 108, 72), start=1, end=1), outlined(s, [(306, 440), (350, 430), (356, 468), (312, 466)], (206, 212, 212), 4, 30)))
    dim(picture, (226, 232, 246)), snow(picture, 86, 180)


def as_tall_as_he(picture):
    """They have gone on until he came back."""
    snowman(picture)
    draw(picture, lambda s, r: (outlined(s, [(424, 370), (470, 332), (520, 296), (570, 332), (616, 370), (520, 382)], (206, 172, 112), 5, 60), [s.stroke([(520, 300), (520 + dx * 0.5, 336), (520 + dx, 374 - abs(dx) * 0.06)], 3, (140, 106, 62), start=1, end=0.8) for dx in (-72, -46, -22, 0, 22, 46, 72)]))
    dim(picture, (255, 250, 250))


def one_fire_for_all(picture):
    """Whoever comes puts something on it, and as much as the others."""
    sky(picture, NIGHT, 420, 7071), draw(picture, stars(330, 160))

    def dunes(sheet, _):
        for x, y, wide, tall in ((160, 480, 420, 170), (720, 480, 460, 210)):
            ridge = smooth([(x - wide, y), (x - wide * 0.4, y - tall * 0.6), (x, y - tall), (x + wide * 0.4, y - tall * 0.5), (x + wide, y)], 60)
            sheet.shape(ridge, (206, 178, 134)), sheet.shape([*ridge[30:], (x + wide * 0.3, y), (x + wide * 0.12, y - tall * 0.4)], (166, 136, 102), 0.9)
    draw(picture, dunes), land(picture, 466, (206, 178, 134), (176, 148, 110), 7073, 6)

    def swords(sheet, _):
        for i in range(6):
            x = 640 + 36 * i
            sheet.stroke([(x, 400), (x + 2, 440), (x + 3, 486)], 7, (186, 190, 196), start=1, end=0.8), sheet.stroke([(x - 14, 408), (x, 407), (x + 15, 408)], 6, (104, 78, 56), start=1, end=1), sheet.stroke([(x, 404), (x, 392), (x, 380)], 8, (84, 56, 44), start=1, end=1)
    draw(picture, swords)
    for x, y, size, hue, face, turned in ((90, 540, 0.66, "straw", "greybeard", True), (230, 516, 0.6, "rust", "carter", True), (350, 500, 0.56, "hemp", "aunt", True), (540, 502, 0.56, "blue", "bully", False), (660, 524, 0.62, "brown", "elder", False), (800, 556, 0.7, "green", "youth", False)):
        person(picture, figure(Pose((20, -92), (-52, -106), neck=(0, -160), **ON_THE_GROUND), "jacket", hue, face), x, y, size, turned)
    person(picture, SITS, 300, 670, 0.9)
    by_night(picture, 450, 560, 0.86)


PLACES = {"当铺·焦尾琴": pawnshop, "当铺·递过琴来": lambda picture: pawnshop(picture, is_redeemed=True), "背着琴": sounds_on_his_back, "城门·骡子": known_to_the_guards, "城门·半袋沙": lambda picture: known_to_the_guards(picture, sand=True), "岭下·骡子": below_the_ridge,
          "海口·守灯的姑娘": girl_at_the_lamp, "海口·雾里的船": boat_out_of_the_fog, "咬人的贝": pearl_that_bites, "听雪庵·劈柴": harder_than_the_axe, "雪人·旧斗笠": as_tall_as_he, "沙里的火": one_fire_for_all}
