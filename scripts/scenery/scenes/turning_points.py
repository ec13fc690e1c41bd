"""What is remembered of a fight that was lost, of a farewell, and of an evening after which everything is different."""
import numpy as np

import things
from at_home import kitchen
from before_dawn import BLOOD, by_night, clearing, lying
from bodies import Pose
from company import clothes, known, somebody, speaker
from crossed_swords import on_the_market, on_the_snowy_road
from gate import box
from ink import smooth
from leader import leader
from moments import DARK_PANES, LAMP, dim, draw, figure, person, room, shine, table
from sober_again import sword

FALLEN = lying(leader(hat="carried", sword=False))
FATHER, PAID = "找人的父亲", "收钱的人"


# --- Lost ---

def until_dawn(picture):
    """Neither of them moves."""
    clearing(picture)
    person(picture, somebody(Pose((24, -190), (-74, -170), neck=(-10, -268), feet=((-46, -2), (38, 0)), behind=sword((-74, -170), (-156, -24))), *clothes(PAID), speaker(PAID, ("bitem",))), 580, 572, 0.96)
    person(picture, FALLEN, 560, 628, 0.9)
    by_night(picture, 176, 540, 0.9)


def doesn_t_fall(picture):
    """He has come for this since last winter."""
    on_the_snowy_road(picture)
    person(picture, figure("knife1", FATHER), 560, 570, 0.98)
    person(picture, FALLEN, 430, 626, 0.9)
    dim(picture, (232, 236, 250))


def binds_it_up(picture):
    """As one does it for a child."""
    on_the_snowy_road(picture)

    def linen(d):
        for width, color in ((17, "#7b6f62"), (12, "#efe6d2")):
            d.ink([(-62, -112), (-98, -96), (-136, -104), (-168, -120)], width, (1, 1, 1, 1), color, step=10)
        d.wash([(-140, -110), (-128, -112), (-126, -100), (-138, -98)], BLOOD, opacity=0.8)
    person(picture, leader(hat="carried", sword=False, sits=True), 320, 650, 0.96)
    person(picture, somebody(Pose((-62, -108), (-92, -100), neck=(-14, -160), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), front=linen), *clothes(FATHER), speaker(FATHER, ("bitem",))), 520, 616, 1.0)
    dim(picture, (232, 236, 250))


def among_the_cabbages(picture):
    """They break a fall, and are sold by weight."""
    on_the_market(picture)
    person(picture, figure("fist1", "收账的打手"), 700, 590, 0.96)

    def tumbled(sheet, random):
        sheet.shape(smooth([(150, 640), (136, 540), (200, 506), (440, 506), (500, 540), (486, 640)], 50), (176, 130, 80)), sheet.stroke(smooth([(136, 540), (200, 512), (440, 512), (500, 540)], 40), 13, (112, 78, 50), start=1, end=1)
        for y in (566, 592, 618):
            sheet.stroke([(142, y), (318, y + 9), (494, y)], 4, (122, 84, 52), 0.8, start=1, end=1)
    person(picture, leader(hat=None, sword=False, sits=True), 320, 640, 1.0)

    def greens(sheet, random):
        places = [(random.uniform(120, 540), random.uniform(510, 626)) for _ in range(15)]
        for x, y in sorted(places, key=lambda place: place[1]):
            sheet.shape(things.ring(x, y, 31, 25), (92, 128, 66)), sheet.shape(things.ring(x - 3, y - 4, 25, 19), (166, 190, 112)), sheet.shape(things.ring(x - 4, y - 5, 13, 10), (226, 232, 186))
        leaf = smooth([(268, 392), (292, 360), (330, 352), (368, 366), (384, 396), (350, 388), (318, 394), (290, 386), (268, 392)], 50)
        sheet.shape(leaf, (142, 172, 90)), sheet.stroke(leaf, 4, (70, 96, 50), start=1, end=1), sheet.stroke([(280, 388), (326, 370), (374, 386)], 5, (232, 238, 200), start=0.9, end=0.4)
    draw(picture, tumbled, greens)


def whole_street(picture):
    """First the smallest of them. Then his mother, and then nobody wants to be the one who sits."""
    on_the_market(picture)
    crowd = (("jacket", "brown", "porter", 150), ("robe", "green", "innkeeper", 226), ("dress", "rose", "aunt", 300), ("robe", "grey", "elder", 90), ("jacket", "blue", "boatman", 372), ("dress", "violet", "grandmother", 34))
    for i, (cut, hue, face, x) in enumerate(sorted(crowd, key=lambda one: one[3])):
        person(picture, figure("stand1", cut, hue, face), x, 500 + 8 * (i % 2), 0.62, turned=True)
    person(picture, FALLEN, 236, 628, 0.74)
    person(picture, figure("talk1", "apron", "green", "woman"), 364, 576, 0.8, turned=True)
    person(picture, figure(Pose((62, -236), (-88, -238)), "jacket", "red", "child"), 470, 600, 0.52, turned=True)
    person(picture, figure("fist1", "收账的打手"), 710, 606, 1.0)


# --- Whoever goes ---

def packed(picture, with_silver=True):
    """The knot is one that opens by itself, if somebody pulls."""
    room(picture, (182, 160, 132), 360, (440, 196, 120, 84), (250, 222, 170) if with_silver else DARK_PANES)

    def bundle(sheet, random):
        table(sheet, 90, 790, 420, deep=150), sheet.shape(things.ring(420, 520, 196, 26), (70, 46, 36), 0.5)
        cloth = smooth([(236, 512), (250, 440), (330, 396), (420, 386), (512, 396), (588, 442), (602, 512), (420, 536), (236, 512)], 90)
        sheet.shape(cloth, (96, 120, 142)), sheet.stroke(cloth, 5, (52, 46, 50), start=1, end=1)
        for way in ([(420, 396), (350, 440), (290, 500)], [(424, 396), (420, 460), (414, 528)], [(430, 396), (500, 440), (556, 500)]):
            sheet.stroke(smooth(way, 30), 4, (58, 76, 96), 0.8, start=0.9, end=0.2)
        for ear in ([(420, 392), (352, 332), (312, 360), (356, 398), (420, 392)], [(424, 392), (492, 326), (536, 352), (488, 398), (424, 392)]):
            sheet.shape(smooth(ear, 40), (112, 138, 160)), sheet.stroke(smooth(ear, 40), 4.4, (52, 46, 50), start=1, end=1)
        sheet.shape(things.ring(422, 392, 23, 17), (96, 120, 142)), sheet.stroke(things.ring(422, 392, 23, 17), 4.4, (52, 46, 50), start=1, end=1)
        if with_silver:
            for x, y in ((330, 470), (386, 486), (444, 492), (502, 482), (358, 446), (418, 458), (478, 452), (660, 520)):  # one has been given back
                ingot = smooth([(x - 29, y - 11), (x - 17, y + 9), (x + 17, y + 9), (x + 29, y - 11), (x, y - 2), (x - 29, y - 11)], 40)
                sheet.shape(ingot, (226, 228, 226)), sheet.shape(things.ring(x, y - 5, 15, 7), (250, 250, 246)), sheet.stroke(ingot, 3, (86, 86, 92), start=1, end=1)
        else:
            box(sheet, 672, 478, 16, 34, (122, 74, 48)), sheet.shape(things.ring(680, 514, 44, 11), (122, 74, 48)), sheet.shape(things.ring(680, 476, 34, 9), (164, 108, 70)), sheet.stroke([(680, 472), (677, 448), (684, 424)], 17, (255, 196, 96), start=1, end=0.1), sheet.stroke([(680, 470), (679, 456), (682, 442)], 8, (255, 246, 210), start=1, end=0.1)
    draw(picture, bundle)
    if with_silver:
        dim(picture, (250, 226, 200)), shine(picture, 440, 250, 300, LAMP, 0.3)
    else:
        dim(picture, (150, 140, 166)), shine(picture, 680, 446, 290, LAMP, 0.85)


# --- Afterwards ---

def one_bowl(picture, guest=None):
    """The table is as long as it was."""
    room(picture, (170, 146, 122), 350, (440, 190, 200, 80), (246, 206, 152))
    if guest:
        person(picture, known("stand1", guest), 620, 520, 0.76)

    def laid(sheet, _):
        table(sheet, 10, 870, 420, deep=96)
        for x in (150, 730):
            box(sheet, x - 10, 530, 20, 70, (84, 52, 38))
        for x in (300, 610) if guest else (300,):
            things.bowl(sheet, x, 490, 0.42, rice=True, chopsticks=False)
            for dx in (56, 66):
                sheet.stroke([(x + dx, 496), (x + dx + 4, 474), (x + dx + 8, 452)], 4.4, (112, 42, 32), start=1, end=0.8)
    draw(picture, laid)
    person(picture, leader(hat="carried", sword=False, sits=True), 300, 764, 0.96)
    dim(picture, (226, 196, 180)), shine(picture, 440, 190, 260, LAMP, 0.35)


def nobody_was_counted(picture):
    """He sleeps, and all are there."""
    kitchen(picture, None, is_pot_used=False)
    rests = Pose((-10, -82), (-30, -84), neck=(14, -156), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), hidden=("near", "far"))
    person(picture, somebody(rests, *clothes("顾长亭"), speaker("顾长亭", ("bitem",), asleep=True)), 640, 616, 0.94)
    draw(picture, lambda s, r: [things.bowl(s, 90 + 62 * i + 30 * (row % 2), 612 - 24 * row, 0.3, rice=False, chopsticks=False) for row in range(3) for i in range(4 - row)])
    dim(picture, (150, 130, 150)), shine(picture, 430, 500, 300, LAMP, 0.75)


PLACES = {"夜火·抵着": until_dawn, "雪路·没有落下来": doesn_t_fall, "雪路·包伤口": binds_it_up, "集市·菜筐": among_the_cabbages, "集市·站了过来": whole_street, "打好的包袱": packed, "打好的包袱·灯": lambda picture: packed(picture, False),
          "一副碗筷": one_bowl, "两副碗筷": lambda picture: one_bowl(picture, "顾长亭"), "靠着灶台": nobody_was_counted}
