"""Who stands in the leader's way, before anything is drawn, and what he has with him; and how some of it ends."""
import numpy as np

import beasts
import belongings
import company
import houses
import things
from bodies import Pose, bar, line, solid
from brush import INK
from crossed_swords import (at_the_landing, in_the_bamboo, in_the_inn, in_the_rainy_lane, in_the_ruined_temple, on_the_cliff_path, on_the_gravel, on_the_high_road, on_the_market, on_the_snowy_road, on_the_stone_bridge,
                            on_the_threshing_floor)
from gate import box
from in_the_valley import LEADER, gong, horn
from ink import smooth
from leader import leader
from moments import LAMP, RAIN, dim, draw, figure, land, moon, person, placed, rain, ridges, shine, sky, tufts, way
from on_the_mountain import by_the_gate
from wayfarers import blade, halberd, sheet_of_paper, stick
from wayside import yard_wall

WOOD, GREEN, STEEL, RED, GOLD = "#9c7750", "#9aa860", "#d5d8d6", "#b0382c", "#c9a452"
ON_THE_GROUND = dict(waist=(2, -74), sits=True)
SITS = leader(sits=True)


def stands(name, pose, x, y, size=0.86, turned=False, keeps=False):
    """Without what he has on his back, unless he `keeps` it."""
    return lambda picture: person(picture, company.known(pose, name, () if keeps else ("bitem",)), x, y, size, turned)


def in_the_crowd(*them):
    """Each: cut, hue, face, where he stands, how large he is, and whether he looks to the right."""
    return lambda picture: [person(picture, figure("stand1", cut, hue, face), x, y, size, *turned) for cut, hue, face, x, y, size, *turned in them]


def at(place, *more, light=None):
    def paint(picture):
        place(picture)
        for one in more:
            one(picture)
        if light:
            dim(picture, light)
    return paint


def drawn(*paint):
    return lambda picture: draw(picture, *paint)


def one(text, x, y, size, turned=False):
    return lambda picture: person(picture, text, x, y, size, turned)


def you(x, y=640, size=0.86, text=LEADER):
    return one(text, x, y, size)


def shaft(*points):
    """Of a spear, wherever it lies or leans."""
    def paint(sheet, _):
        for width, color in ((16, (52, 36, 32)), (10, (150, 104, 70))):
            sheet.stroke(points, width, color, start=1, end=1)
    return paint


# --- A spear, and a box that is gone ---

def planted_spear(sheet, _):
    """Its tassel still trembles."""
    sheet.stroke([(404, 584), (430, 588), (462, 584)], 9, (96, 74, 52), 0.6, start=0.2, end=0.2)
    shaft((434, 540), (446, 380), (458, 214))(sheet, _)
    sheet.shape([(424, 536), (442, 538), (438, 586), (428, 586)], (206, 212, 212)), sheet.stroke([(424, 536), (426, 562), (428, 586)], 3.4, (58, 54, 58), start=1, end=1), sheet.stroke([(442, 538), (440, 562), (438, 586)], 3.4, (58, 54, 58), start=1, end=1)
    for dx in (-20, -10, 0, 11, 22):
        sheet.stroke(smooth([(435, 528), (434 + dx * 0.8, 546), (431 + dx * 1.2, 568 - abs(dx) * 0.4)], 14), 9, (186, 48, 38), start=1, end=0.3)


def ditch(sheet, random):
    bank = smooth([(-20, 560), (160, 548), (360, 540), (560, 546), (700, 566), (900, 590), (900, 660), (-20, 660), (-20, 560)], 90)
    sheet.shape(bank, (112, 96, 66)), sheet.shape([(x, y + 26) for x, y in bank], (122, 156, 160))
    for _ in range(34):
        x, y = random.uniform(0, 860), random.uniform(600, 636)
        sheet.stroke([(x - 30, y), (x, y + 2), (x + 30, y)], 3, (206, 224, 224), 0.7, start=0.1, end=0.1)


def two_shirts_and_half_a_cake(sheet, _):
    cloth = smooth([(300, 600), (350, 566), (440, 560), (530, 574), (560, 604), (470, 622), (380, 618), (300, 600)], 60)
    sheet.shape(cloth, (74, 102, 128)), sheet.stroke(cloth, 4, (40, 52, 68), start=1, end=1)
    for x, y, color in ((372, 586, (206, 196, 172)), (446, 580, (150, 132, 108))):
        shirt = smooth([(x - 36, y + 10), (x - 30, y - 14), (x, y - 20), (x + 32, y - 13), (x + 36, y + 11), (x, y + 16), (x - 36, y + 10)], 40)
        sheet.shape(shirt, color), sheet.stroke(shirt, 4, (70, 58, 50), start=1, end=1), sheet.stroke([(x - 22, y - 3), (x, y - 7), (x + 22, y - 2)], 3, (90, 76, 64), 0.8, start=1, end=0.4)
    half = smooth([(500, 598), (504, 580), (520, 570), (536, 580), (538, 600), (520, 596), (500, 598)], 30)
    sheet.shape(half, (230, 196, 132)), sheet.stroke(half, 4, (110, 76, 46), start=1, end=1)


REACHES_DOWN = Pose((-40, -206), (-74, -176), neck=(-30, -262), feet=((-40, -2), (34, 0)), held=lambda d: (bar(d, (62, -252), (-222, -92), 10, WOOD)))


# --- Somebody with one hand ---

def empty_sleeve(x, y, cloth="#5d5d68"):
    """There is a knot in it, so that the wind leaves it alone."""
    def paint(d):
        solid(d, [(x - 17, y), (x + 15, y - 2), (x + 17, y + 34), (x + 7, y + 52), (x - 13, y + 52), (x - 22, y + 34)], cloth, 4.2, (-5, -3))
        solid(d, [(x - 10, y + 58), (x + 7, y + 58), (x + 20, y + 88), (x + 20, y + 88), (x - 2, y + 82), (x - 24, y + 90), (x - 24, y + 90)], cloth, 4.2, (-5, -3)), solid(d, [(x - 17, y + 46), (x, y + 42), (x + 13, y + 48), (x + 13, y + 62), (x - 2, y + 67), (x - 17, y + 61)], cloth, 4.2, (-4, -3))
    return paint


def blade_on_the_stones(sheet, x, y):
    edge = smooth([(x - 40, y - 6), (x + 30, y - 17), (x + 86, y - 19), (x + 74, y - 4), (x + 20, y), (x - 40, y + 4), (x - 40, y - 6)], 40)
    sheet.shape(things.ring(x + 10, y + 3, 100, 7), (70, 60, 56), 0.4), sheet.shape(edge, (212, 216, 214)), sheet.stroke(edge, 3, (58, 54, 58), start=1, end=1)
    sheet.stroke([(x - 46, y - 13), (x - 44, y - 1), (x - 42, y + 10)], 8, (196, 156, 84), start=1, end=1), sheet.stroke([(x - 48, y - 1), (x - 66, y + 2), (x - 86, y + 5)], 11, (84, 50, 42), start=1, end=1)


def one_sleeve(near, **more):
    return Pose(near, (-44, -232), hidden=("far",), front=empty_sleeve(-48, -246), **more)


def kneels_with_one_sleeve(near, **more):
    return Pose(near, (-40, -120), neck=(0, -160), hidden=("far",), front=empty_sleeve(-44, -134), **ON_THE_GROUND, **more)


def ashes(sheet, random):
    sheet.shape(things.ring(470, 604, 74, 13), (96, 90, 88)), sheet.shape(things.ring(470, 600, 52, 9), (60, 54, 56))
    for _ in range(22):
        x, y = 470 + random.normal() * 44, 592 - abs(random.normal()) * 60
        sheet.stroke([(x - 5, y + 2), (x, y - 2), (x + 5, y)], 5, (84, 78, 78), 0.7, start=0.4, end=0.2)


# --- In the inn ---

def fiddle(x, y):
    """Two strings, and a bow between them."""
    def paint(d):
        bar(d, (x, y), (x + 12, y - 178), 8, "#8a5a3a"), solid(d, [(x - 20, y - 14), (x + 20, y - 14), (x + 24, y + 12), (x + 14, y + 30), (x - 14, y + 30), (x - 24, y + 12)], "#a83a29", 4.2, (-5, -4))
        for side in (0, 10):
            bar(d, (x + 12, y - 160 + side), (x + 26, y - 164 + side), 6, "#8a5a3a")
        line(d, [(x - 4, y - 10), (x + 2, y - 90), (x + 9, y - 168)], 2.6, 0.9, "#f1e9d8"), bar(d, (x - 84, y + 4), (x + 58, y - 22), 5, "#d8b980")
    return paint


def full_table(sheet, _):
    sheet.shape([(96, 432), (560, 432), (600, 506), (56, 506)], (150, 96, 62)), sheet.shape([(56, 506), (600, 506), (600, 526), (56, 526)], (98, 62, 44)), sheet.stroke([(56, 506), (330, 507), (600, 506)], 4, (206, 152, 104), start=1, end=1)
    for x in (90, 564):
        box(sheet, x - 8, 526, 17, 60, (98, 62, 44))
    for x in (150, 272, 394, 510):
        things.bowl(sheet, x, 486, 0.36, rice=False, chopsticks=True)


FIDDLER = Pose((46, -96), (-66, -112), neck=(-4, -158), front=fiddle(-40, -70), **ON_THE_GROUND)


def one_shoe(sheet, _):
    shape = smooth([(590, 604), (586, 584), (612, 580), (632, 590), (664, 592), (672, 604), (630, 610), (590, 604)], 40)
    sheet.shape(shape, (58, 50, 50)), sheet.stroke(shape, 4, (30, 26, 28), start=1, end=1), sheet.stroke([(592, 606), (632, 611), (670, 605)], 5, (214, 204, 180), start=1, end=1)


# --- On the bridge, on the gravel ---

def into_the_river(sheet, random):
    sheet.canvas.save(), sheet.canvas.translate(396, 290), sheet.canvas.rotate(0.35)
    sheet.shape([(-7, 0), (7, 0), (6, 74), (0, 88), (-6, 74)], (214, 220, 220)), sheet.stroke([(-7, 0), (-6, 74), (0, 88), (6, 74), (7, 0)], 3, (58, 54, 58), start=1, end=1)
    sheet.stroke([(-17, -2), (0, -4), (17, -2)], 8, (196, 156, 84), start=1, end=1), sheet.stroke([(0, -6), (0, -22), (0, -38)], 9, (82, 50, 42), start=1, end=1)
    sheet.canvas.restore()
    for _ in range(26):
        turn, far = random.uniform(-2.8, -0.3), random.uniform(14, 60)
        x, y = 368 + np.cos(turn) * far, 382 + np.sin(turn) * far * 0.8
        sheet.stroke([(x, y), (x + 2, y - 5), (x + 3, y - 10)], 5, (248, 252, 252), 0.9, start=0.8, end=0.3)


def ink_and_ledger(sheet, _):
    stone = smooth([(300, 606), (306, 560), (370, 540), (470, 540), (540, 560), (548, 606), (430, 616), (300, 606)], 70)
    sheet.shape(stone, (168, 160, 150)), sheet.stroke(stone, 5, (92, 86, 82), start=1, end=1)
    sheet.shape([(336, 552), (410, 548), (416, 582), (330, 586)], (84, 104, 128)), sheet.shape([(341, 556), (406, 552), (411, 577), (336, 581)], (246, 238, 214)), sheet.stroke([(372, 554), (373, 566), (374, 580)], 3, (120, 104, 86), start=1, end=1)
    for x in (346, 356, 384, 394):
        sheet.stroke([(x, 560), (x + 1, 567), (x, 575)], 3, (60, 52, 52), start=1, end=0.6)
    sheet.shape(things.ring(480, 568, 36, 13), (62, 58, 62)), sheet.shape(things.ring(478, 565, 24, 7), (30, 28, 34)), sheet.stroke([(486, 562), (494, 540), (500, 520)], 12, (40, 36, 42), start=1, end=1)


OLD_MAN_FROM_BEHIND = company.traveller("#dcd8cc", hat=False, sword=False, hair="#d8d4cc", sits=True)


def in_its_scabbard(d):
    bar(d, (-10, -150), (-60, -338), 15, "#3f3a46"), bar(d, (-10, -150), (-17, -176), 15, GOLD), bar(d, (-72, -336), (-50, -343), 9, GOLD), bar(d, (-62, -342), (-74, -388), 9, "#4a3128"), d.ink([(-74, -388), (-92, -376), (-94, -350)], 6, (0.5, 1, 0.9), RED, step=8)


def long_bundle(color="#8a9a8c", first=(-58, -124), last=(34, -330)):
    """A sword in its cloth."""
    def paint(d):
        for width, tint in ((29, INK), (21, color)):
            d.ink([first, ((first[0] + last[0]) / 2, (first[1] + last[1]) / 2), last], width, (0.9, 1, 0.8), tint)
        for share in (0.2, 0.45, 0.7):
            x, y = first[0] + (last[0] - first[0]) * share, first[1] + (last[1] - first[1]) * share
            line(d, [(x - 13, y - 8), (x, y), (x + 13, y + 4)], 6, 1, "#d8c9a0")
    return paint


# --- In the bamboo ---

def split_bamboo(sheet, random):
    sheet.shape(things.ring(690, 606, 120, 15), (96, 110, 70), 0.5)
    for i in range(17):
        x, y = 600 + i * 11, 604 - (i * 7) % 26
        sheet.stroke(smooth([(x - 40, y), (x + 10, y - 5), (x + 60, y + 2)], 14), 7, ((206, 208, 140), (174, 184, 110), (222, 214, 160))[i % 3], start=1, end=0.7)


def hat_on_a_stalk(sheet, random):
    for width, color in ((50, (70, 92, 50)), (42, (132, 158, 92))):
        sheet.stroke([(210, 660), (216, 320), (222, -10)], width, color, start=1, end=1)
    sheet.stroke([(200, 660), (206, 320), (212, -10)], 8, (176, 196, 128), 0.8, start=1, end=1)
    for y in (120, 420, 560):
        sheet.stroke([(192, y), (216, y + 3), (240, y)], 6, (82, 106, 58), start=1, end=1)


def arrow_through_it(sheet, _):
    sheet.stroke([(206, 268), (300, 262), (404, 256)], 8, (84, 54, 42), start=1, end=1)
    for dx in (0, 11, 22):
        sheet.stroke([(372 + dx, 258 - dx * 0.06), (384 + dx, 244), (394 + dx, 238)], 5, (190, 60, 46), start=1, end=0.4), sheet.stroke([(372 + dx, 258), (384 + dx, 272), (394 + dx, 276)], 5, (190, 60, 46), start=1, end=0.4)


# --- In the rain, on the cliff ---

def closed_umbrella(d):
    """Its handle is a little too long."""
    bar(d, (-60, -246), (-70, -190), 9, WOOD), solid(d, [(-80, -194), (-60, -194), (-50, -90), (-74, -24), (-74, -24), (-92, -92)], "#b5523c", 4.2, (-5, -3)), line(d, [(-72, -188), (-74, -110), (-74, -36)], 3, 0.6)


def washed_out(sheet, _):
    """It was somebody's likeness."""
    for i, dx in enumerate((-18, -4, 10)):
        sheet.stroke(smooth([(452 + dx, 388), (449 + dx, 402 + 9 * i), (455 + dx, 418 + 6 * i)], 12), 5, (96, 92, 100), 0.7, start=0.8, end=0.1)


def open_umbrella(d):
    bar(d, (-70, -190), (-62, -400), 8, WOOD)
    solid(d, [(-196, -356), (-196, -356), (-146, -404), (-62, -432), (-62, -432), (26, -404), (76, -352), (76, -352), (8, -366), (-62, -370), (-134, -366)], "#b5523c", 4.6, (-12, -5), 0.25)
    for x in (-154, -108, -62, -16, 30):
        line(d, [(-62, -428), (-62 + (x + 62) * 0.6, -402), (x, -366)], 3, 0.6)


# --- A wedding, a harvest ---

def bride_s_chair(picture):
    person(picture, belongings.sedan(sweet=False), 690, 506, 0.66)
    for x, hue, face, plays, near, far in ((500, "red", "porter", horn, (-58, -218), (-76, -206)), (850, "red", "innkeeper", gong, (-30, -196), (-92, -248))):
        person(picture, figure(Pose(near, far, held=plays), "jacket", hue, face), x, 500, 0.48)


ACROSS = Pose((60, -190), (-74, -192), feet=((-40, -2), (40, 0)), front=lambda d: bar(d, (-176, -196), (168, -188), 13, WOOD))


def spear_at_you(d):
    bar(d, (120, -236), (-204, -196), 9, WOOD), solid(d, [(-200, -206), (-200, -188), (-248, -190), (-248, -190)], STEEL, 3.4, None), d.ink([(-196, -196), (-190, -176), (-196, -160)], 15, (1, 0.8, 0.2), RED)


def flail(d):
    bar(d, (-60, -30), (-70, -300), 9, WOOD), line(d, [(-70, -300), (-82, -306), (-94, -296)], 6, 1), bar(d, (-94, -296), (-112, -190), 14, "#8a6542")


HEADS_IN_THE_STRAW = (("porter", 66, 408), ("youth", 124, 352), ("boatman", 178, 402), ("carter", 250, 404), ("hireling", 726, 398), ("bully", 782, 344), ("innkeeper", 838, 404))


def heads(picture):
    """They get ten coins a day, and a meal that nobody has seen yet."""
    for face, x, y in HEADS_IN_THE_STRAW:
        above = f'<clipPath id="straw"><path d="M-230-470H230V-268H-230Z"/></clipPath><g clip-path="url(#straw)">{figure("stand1", "jacket", "brown", face)}</g>'
        person(picture, above, x, y + 126, 0.5, x < 440)

    def stalks(sheet, random):
        for _, x, y in HEADS_IN_THE_STRAW:
            for _ in range(17):
                dx = random.uniform(-26, 26)
                sheet.stroke([(x + dx, y + 12), (x + dx * 1.2, y - 2), (x + dx * 1.5, y - random.uniform(4, 20))], 4, ((226, 186, 104), (186, 142, 70))[int(random.integers(2))], start=1, end=0.3)
    draw(picture, stalks)


# --- At the temple ---

def temple_door(picture):
    """Inside somebody talks in his fever."""
    sky(picture, RAIN, 420, 72), ridges(picture, RAIN, 420, 45, 3), land(picture, 446, (130, 138, 110), (92, 100, 78), 9201, 10)
    draw(picture, placed(lambda s, r: houses.ruined(s, "鹤鸣殿"), 470, 520, 2.1), way((470, 520, 60), (450, 570, 100), (430, 660, 190), color=(156, 146, 122)), tufts(0, 330, 520, 110, 180, 34, (104, 116, 78)), tufts(640, 880, 520, 120, 160, 34, (104, 116, 78)))


def wooden_fish(d):
    """The head of its stick is of iron."""
    solid(d, [(-112, -14), (-118, -44), (-92, -66), (-58, -62), (-40, -38), (-48, -10), (-80, -2)], "#a86a3c", 4.6, (-7, -5)), line(d, [(-106, -28), (-80, -22), (-54, -30)], 6, 0.9), d.raw(f'<circle cx="-70" cy="-48" r="4.4" fill="{INK}"/>')
    bar(d, (-30, -112), (-74, -92), 8, WOOD), bar(d, (-86, -94), (-70, -88), 25, "#5e646a")


# --- On the market ---

def jars(*places):
    return drawn(lambda sheet, _: [things.jar(sheet, *place) for place in places])


def ring_of_people(picture):
    for i, (x, y, size) in enumerate(((60, 560, 0.5), (160, 540, 0.46), (740, 540, 0.46), (836, 560, 0.5), (50, 690, 0.7), (170, 716, 0.7), (730, 716, 0.7), (840, 690, 0.7))):
        person(picture, company.traveller(("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e")[i % 4], hat=i == 5, sword=False), x, y, size)


def coins_in_a_bowl(sheet, random):
    things.bowl(sheet, 420, 612, 0.42, rice=False, chopsticks=False)
    for _ in range(24):
        x, y = 420 + random.uniform(-32, 32), 582 + random.uniform(-7, 5)
        sheet.shape(things.ring(x, y, 10, 4.4), (212, 170, 88)), sheet.stroke(things.ring(x, y, 10, 4.4), 2, (120, 84, 46), start=1, end=1)


def red_paper(sheet, random):
    for _ in range(170):
        x, y = random.uniform(20, 860), 480 + 150 * random.random() ** 0.8
        sheet.stroke([(x - 7, y + random.uniform(-3, 3)), (x, y), (x + 7, y + random.uniform(-3, 3))], 8, (200, 52, 42) if random.random() < 0.8 else (226, 96, 70), start=0.7, end=0.5)
    sheet.stroke(smooth([(70, 500), (92, 330), (160, 200)], 30), 12, (70, 82, 46), start=1, end=0.7), sheet.stroke(smooth([(70, 500), (92, 330), (160, 200)], 30), 8, (160, 170, 96), start=1, end=0.7)
    for i in range(15):
        for side in (-8, 8):
            sheet.stroke([(160, 206 + i * 15), (160 + side * 0.6, 212 + i * 15), (160 + side, 219 + i * 15)], 9, (200, 52, 42), start=1, end=1)


def kicked_over(sheet, random):
    basket = smooth([(520, 604), (506, 566), (540, 540), (600, 548), (616, 584), (590, 612), (520, 604)], 50)
    sheet.shape(basket, (176, 130, 80)), sheet.stroke(basket, 5, (104, 74, 48), start=1, end=1), sheet.shape(things.ring(520, 576, 15, 30), (110, 78, 52))
    for x, y in ((490, 606), (462, 592), (436, 612), (474, 620), (410, 598)):
        sheet.shape(things.ring(x, y, 17, 13), (110, 146, 76)), sheet.shape(things.ring(x - 2, y - 3, 11, 7), (186, 206, 130)), sheet.stroke(things.ring(x, y, 17, 13), 3, (70, 96, 50), start=1, end=1)


HOLDS_ON = Pose((-70, -210), (-92, -226), neck=(-8, -274))
PLACES = {
    "红缨·枪在路上": at(on_the_high_road, stands("红缨", Pose((40, -176), (-62, -226), feet=((-36, -2), (30, 0))), 640, 590, 0.84), drawn(planted_spear), you(220)),
    "红缨·沟里": at(on_the_high_road, stands("红缨", REACHES_DOWN, 600, 560, 0.86), drawn(ditch), you(320, 636, 0.84, leader(hat="carried", sits=True))),
    "红缨·包袱": at(on_the_high_road, drawn(shaft((690, 616), (560, 540), (420, 470))),
        stands("红缨", Pose((-44, -84), (-76, -92), neck=(-12, -158), **ON_THE_GROUND), 560, 606, 0.9), drawn(two_shirts_and_half_a_cake), you(180)),
    "贺左·桥上": at(on_the_stone_bridge, stands("贺左", one_sleeve((62, -196), behind=blade((66, -196), (142, -40), 15)), 610, 600, 0.92), you(250)),
    "贺左·坐着": at(on_the_stone_bridge, stands("贺左", kneels_with_one_sleeve((40, -92)), 560, 596, 0.92), drawn(lambda s, r: blade_on_the_stones(s, 700, 604))),
    "贺左·纸灰": at(on_the_gravel, drawn(ashes), stands("贺左", kneels_with_one_sleeve((-50, -84)), 610, 604, 0.9), you(250)),
    "贺左·江滩": at(on_the_gravel, stands("贺左", one_sleeve((64, -232), behind=blade((66, -232), (120, -372), 15)), 610, 600, 0.92), you(250)),
    "贺左·刀在地上": at(on_the_gravel, stands("贺左", one_sleeve((52, -172)), 560, 600, 0.92), drawn(lambda s, r: blade_on_the_stones(s, 700, 606)), you(250)),
    "四碗面·不给钱": at(in_the_inn,
        in_the_crowd(("jacket", "blue", "bully", 150, 560, 0.74, True), ("jacket", "green", "carter", 272, 560, 0.74, True), ("jacket", "rust", "hireling", 510, 560, 0.74)),
        stands("疤脸", "talk1", 396, 556, 0.8, True), drawn(full_table), one(figure(FIDDLER, "robe", "grey", "elder"), 730, 600, 0.84), you(70, 760, 0.84),
        light=(238, 222, 210)),
    "客店·拉琴": at(in_the_inn, one(figure(FIDDLER, "robe", "grey", "elder"), 540, 590, 0.98), drawn(one_shoe), you(240, 650, 0.96, leader(hat="carried", sits=True)),
        light=(238, 222, 210)),
    "客店·灭了灯": at(in_the_inn, one(figure("fist2", "jacket", "blue", "bully"), 300, 560, 0.8, True), one(figure("fist1", "jacket", "green", "carter"), 590, 570, 0.82),
        one(figure("fist1", "jacket", "rust", "hireling"), 770, 560, 0.8), stands("疤脸", "fist2", 450, 600, 0.88, True), you(110, 680, 0.9, SITS), light=(66, 72, 112)),
    "疤脸·坐在麦子上": at(on_the_threshing_floor, stands("疤脸", Pose((34, -90), (-44, -86), neck=(2, -158), **ON_THE_GROUND), 560, 600, 0.94), you(250), light=(255, 240, 226)),
    "疤脸·草垛": at(on_the_threshing_floor, heads,
        stands("疤脸", Pose((56, -196), (-72, -200), feet=((-42, -2), (40, 0)), behind=blade((60, -196), (126, -60), 15)), 570, 594, 0.9), you(340), light=(255, 240, 226)),
    "黄历·剑在河里": at(on_the_stone_bridge, drawn(into_the_river), stands("看黄历的剑客", Pose((-50, -206), (-88, -214), neck=(-40, -258), waist=(4, -182)), 520, 556, 0.86),
        you(730)),
    "记名字·磨墨": at(on_the_gravel, stands("记名字的姑娘", Pose((-40, -92), (-60, -112), neck=(-8, -160), **ON_THE_GROUND), 610, 600, 0.9, keeps=True), drawn(ink_and_ledger),
        you(190)),
    "老剑客·抱着剑": at(on_the_gravel, stands("老剑客", Pose((-36, -214), (6, -188), neck=(-8, -272), held=in_its_scabbard), 600, 600, 0.9), you(260)),
    "老剑客·看江": at(on_the_gravel, you(330, 610, 0.9, SITS), you(540, 606, 0.86, OLD_MAN_FROM_BEHIND)),
    "送剑的孩子·布包": at(at_the_landing, stands("送剑的孩子", Pose((-22, -206), (-40, -178), neck=(-6, -274), held=long_bundle()), 590, 600, 0.74), you(270)),
    "竹婆婆·路当中": at(in_the_bamboo, drawn(split_bamboo), stands("竹婆婆", Pose((30, -182), (-74, -210), behind=stick(-78, -400, width=11)), 560, 600, 0.84), you(250)),
    "帽子·钉住了": at(in_the_bamboo, one(company.known("bow1", "竹林射手"), 690, 500, 0.44), drawn(hat_on_a_stalk),
        one(f'<g transform="rotate(-16)">{belongings.hat()}</g>', 222, 300, 1.1), drawn(arrow_through_it), you(390, 640, 0.86, leader(hat=None))),
    "雨巷·收着伞": at(in_the_rainy_lane, stands("伞客", Pose((34, -178), (-62, -238), front=closed_umbrella), 590, 600, 0.9), you(260), light=(222, 228, 236)),
    "雨巷·画像": at(in_the_rainy_lane,
        stands("伞客", Pose((-34, -206), (-74, -214), behind=open_umbrella, front=sheet_of_paper(-96, -222, 34, 42, strokes=0)), 540, 606, 0.96), drawn(washed_out),
        you(320, 646, 0.9), light=(222, 228, 236)),
    "听雨的人·竹杖": at(in_the_rainy_lane, stands("瞎子", Pose((30, -182), (-72, -214), neck=(-12, -270), behind=stick(-92, -330, width=9)), 590, 600, 0.9), you(260),
        light=(222, 228, 236)),
    "山道·三个人": at(on_the_cliff_path, in_the_crowd(("jacket", "dark", "hidden", 560, 530, 0.62), ("jacket", "dark", "porter", 700, 536, 0.62)),
        stands("黑衣头领", Pose((50, -190), (-66, -206), feet=((-40, -2), (38, 0)), behind=blade((54, -190), (120, -56), 15)), 620, 600, 0.84),
        stands("伞客", Pose((34, -178), (-70, -232), behind=open_umbrella), 130, 616, 0.8, True), you(330)),
    "山道·牵着驴": at(on_the_cliff_path, one(beasts.donkey(), 690, 590, 0.84),
        stands("铜扣子姑娘", Pose((84, -196), (-58, -190), behind=blade((30, -236), (-30, -384), 11)), 520, 600, 0.84), you(230)),
    "山道·布裹着剑": at(on_the_cliff_path,
        stands("二十年前的客人", Pose((30, -184), (-60, -206), neck=(-10, -270), behind=long_bundle("#6a7f94", (-72, 0), (-58, -262))), 590, 600, 0.88), you(260)),
    "山道·号衣": at(on_the_cliff_path, one(beasts.horse("#7a5240", thin=False), 740, 560, 0.8),
        stands("带队的校尉", Pose((46, -196), (-66, -212), feet=((-42, -2), (40, 0)), held=spear_at_you), 590, 600, 0.86),
        one(company.somebody(Pose((-66, -196), (-84, -206), neck=(-8, -270)), "robe", company.HUES["iron"], company.face("child")), 200, 630, 0.6), you(300, 640, 0.84)),
    "迎亲·扁担": at(on_the_high_road, bride_s_chair, stands("大舅哥", ACROSS, 560, 590, 0.86), one(figure(HOLDS_ON, "robe", "red", "scholar"), 350, 622, 0.76), you(230)),
    "迎亲·过了": at(on_the_high_road, bride_s_chair, stands("大舅哥", Pose((30, -180), (-52, -244), neck=(-10, -270)), 470, 580, 0.84),
        one(figure("stand1", "robe", "red", "scholar"), 600, 596, 0.76, True), you(230)),
    "麦场·两家人": at(on_the_threshing_floor,
        in_the_crowd(("jacket", "blue", "hireling", 740, 520, 0.56), ("jacket", "dark", "bully", 820, 530, 0.58), ("dress", "rose", "aunt", 70, 530, 0.56, True), ("jacket", "brown", "youth", 150, 520, 0.54, True), ("jacket", "red", "child", 214, 532, 0.36, True)),
        stands("护院教头", Pose((34, -180), (-74, -206), behind=halberd(-78, -410)), 640, 600, 0.84),
        one(figure(Pose((34, -180), (-66, -206), behind=flail), "jacket", "brown", "elder"), 250, 600, 0.78, True), you(420, 690, 0.8), light=(255, 240, 226)),
    "庙门·木头剑": at(temple_door,
        stands("守庙的少年", Pose((52, -206), (-74, -262), feet=((-42, -2), (40, 0)), behind=lambda d: (bar(d, (-66, -246), (-150, -372), 15, "#b98d50"), bar(d, (-92, -262), (-64, -282), 9, "#8a6542"))), 520, 590, 0.74),
        you(250), light=(176, 184, 198)),
    "庙门·退到雨里": at(temple_door, lambda p: dim(p, (128, 138, 168)), lambda p: shine(p, 462, 470, 110, LAMP, 0.7), rain, you(250, 650, 0.88, leader("#4b5a66"))),
    "庙门·一人一边": at(temple_door,
        stands("守庙的少年", Pose((-22, -96), (-30, -84), neck=(0, -158), held=lambda d: (bar(d, (-60, -30), (-6, -226), 15, "#b98d50"), bar(d, (-52, -92), (-22, -84), 9, "#8a6542")), **ON_THE_GROUND), 620, 560, 0.74),
        you(300, 570, 0.78, SITS), lambda p: dim(p, (112, 122, 160)), lambda p: shine(p, 462, 470, 150, LAMP, 0.8), rain),
    "破庙·敲木鱼": at(in_the_ruined_temple, stands("假和尚", Pose((-28, -112), (-52, -84), neck=(-6, -160), front=wooden_fish, **ON_THE_GROUND), 600, 600, 0.96), you(230),
        light=(240, 232, 224)),
    "集市·拍肚皮": at(on_the_market, ring_of_people, stands("铁布衫", Pose((-10, -206), (-62, -236), feet=((-44, -2), (44, 0))), 540, 600, 0.96), drawn(coins_in_a_bowl),
        you(300, 650, 0.82)),
    "集市·红纸屑": at(on_the_market, drawn(red_paper), stands("看黄历的剑客", Pose((52, -258), (-84, -272)), 570, 600, 0.9), you(290)),
    "集市·坐在红纸屑里": at(on_the_market, drawn(red_paper),
        stands("看黄历的剑客", Pose((-30, -100), (-54, -104), neck=(-6, -158), front=sheet_of_paper(-60, -112, 30, 24), **ON_THE_GROUND), 560, 600, 0.94), you(290)),
    "集市·剑谱": at(on_the_market,
        stands("退剑谱的大汉", Pose((58, -198), (-72, -236), feet=((-44, -2), (44, 0)), behind=blade((62, -198), (136, -70), 15), front=sheet_of_paper(-84, -250, 30, 36, "#4c6079", 0)), 620, 600, 0.96),
        one(figure(HOLDS_ON, "jacket", "green", "carter"), 176, 636, 0.72), you(300, 650)),
    "集市·三文钱": at(on_the_market, one(figure("stand1", "apron", "green", "woman"), 800, 560, 0.7), drawn(kicked_over),
        stands("收账的打手", Pose((50, -190), (-58, -196), feet=((-62, -26), (34, 0))), 650, 606, 0.9, keeps=True),
        one(figure(HOLDS_ON, "jacket", "red", "child"), 350, 630, 0.5), you(240, 650)),
    "飞贼·酒缸当中": at(yard_wall, jars((430, 520, 0.9), (690, 526, 0.96), (540, 500, 0.8)), stands("飞贼", Pose((60, -262), (-66, -268), neck=(0, -268)), 570, 610, 0.84),
        jars((480, 620, 1.0), (660, 626, 1.06)), you(260, 640, 0.88, leader("#5a6f84")), lambda p: dim(p, (120, 132, 176)), lambda p: moon(p, 640, 96, 40)),
    "白衣剑客·酒家门口": at(on_the_market, ring_of_people, stands("等对手的剑客", "sword1", 560, 600, 0.92), lambda p: dim(p, (124, 128, 170)),
        lambda p: [shine(p, x, y, reach, LAMP, 0.7) for x, y, reach in ((150, 380, 120), (760, 390, 130), (440, 470, 260))], you(310, 650, 0.84)),
    "山门·听扫地": at(by_the_gate, stands("二十年前的客人", Pose((30, -184), (-60, -206), neck=(-10, -270), behind=long_bundle("#6a7f94", (-72, 0), (-58, -262))), 520, 604, 0.84),
        you(300, 640, 0.86)),
    "雪路·刀出了鞘": at(on_the_snowy_road, stands("找人的父亲", Pose((36, -180), (-66, -196), behind=blade((-66, -196), (-128, -52), 15)), 590, 600, 0.9), you(260),
        light=(236, 240, 250)),
}
