"""What the leader sees on the road: each place at its own hour."""
import numpy as np

import company
import houses
import more_things
import things
from bodies import Pose
from gate import pine
from ink import smooth
from leader import leader
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, MEADOW, NIGHT, RAIN, WINTER, crags, dim, disc, draw, figure, house, land, mist, moon, person, placed, rain, ridges,
                     shine, skiff, sky, snow, tufts, water, way, willow)
from travellers import birds, grass

LEADER = leader()


def open_road(picture):
    sky(picture, DAY, 420, 20), ridges(picture, DAY, 400)
    land(picture, 404, (168, 176, 122), (128, 138, 78))
    draw(picture, way((560, 404, 8), (520, 440, 26), (420, 500, 74), (440, 560, 130), (520, 650, 210)), willow(150, 500, 1.35),
         willow(742, 470, 0.95), willow(640, 430, 0.45), tufts(0, 300, 480, 150, 260), tufts(620, 880, 450, 190, 260))


def high_road(picture):
    """Wide, with willows and other people's dust."""
    open_road(picture)
    person(picture, figure("wood1", "jacket", "brown", "boatman"), 520, 474, 0.25)
    person(picture, LEADER, 430, 588, 0.62)


def girl_in_red(picture):
    """Her wedding dress has been taken in, so that she can run in it."""
    open_road(picture)
    person(picture, figure("leave1", "嫁衣改短了的姑娘"), 610, 600, 0.82)
    person(picture, LEADER, 380, 630, 0.84)
    dim(picture, (255, 244, 226))


def side_by_side(picture):
    """A whole day, and not one word. Behind them there are four more."""
    open_road(picture)
    person(picture, LEADER, 370, 636, 0.86), person(picture, company.traveller("#7d5a4e", sword=False, bundle="#8a7a5e"), 520, 632, 0.84)
    dim(picture, (255, 236, 214))


def mountain_path(picture, light=DAWN, ground=((150, 150, 104), (104, 108, 74)), trail=(206, 186, 150), grass=MEADOW, who=LEADER):
    sky(picture, light, 460, 33), ridges(picture, light, 470, 15, 3, 260)
    crags(picture, light, [(120, 420, 90, 160), (300, 250, 80, 190)], 540, 44, 0.6)
    mist(picture, 440, 50, (250, 238, 222), 0.9)
    crags(picture, light, [(760, 500, 150, 60), (870, 600, 110, 50)], 660, 47, 0.95)
    land(picture, 520, *ground, 33, 50)
    draw(picture, way((600, 520, 7), (520, 540, 22), (400, 575, 52), (330, 650, 110), color=trail), lambda s, r: pine(s, 690, 530, 1.35), tufts(0, 300, 545, 90, 220, color=grass), tufts(480, 880, 560, 80, 240, color=grass),
         lambda s, r: birds(s, [(330, 120, 1, 1), (380, 150, 0.8, 0.4), (290, 160, 0.6, 0.7)]))
    person(picture, who, 372, 606, 0.58)


def path_in_the_snow(picture):
    """Whoever went before has left a line of feet."""
    mountain_path(picture, WINTER, ((236, 240, 244), (206, 214, 226)), (222, 228, 236), (196, 200, 206))

    def feet(sheet, _):
        for i in range(13):
            t = i / 12
            x, y = 404 + 190 * t ** 0.9 + (9 - 6 * t) * (-1) ** i, 600 - 76 * t ** 0.8
            sheet.shape(things.ring(x, y, 9 - 6 * t, 4.4 - 3 * t), (140, 152, 176), 0.9)
    draw(picture, feet), snow(picture, 71, 380)


def path_by_night(picture):
    """Somebody has a lamp, and walks faster than one thought."""
    mountain_path(picture)
    person(picture, figure("stick1", "jacket", "brown", "boatman"), 548, 546, 0.24)
    dim(picture, (84, 100, 150)), moon(picture, 620, 120, 30, 0.25), shine(picture, 530, 520, 110, LAMP, 0.9), shine(picture, 530, 520, 20, LAMP, 0.9)


def half_a_cake(picture):
    """One day in the year the moon is so large that half a cake can't cover it."""
    mountain_path(picture)
    dim(picture, (112, 124, 170)), disc(picture, 590, 130, 56, (250, 242, 214), 0.45), shine(picture, 400, 560, 330, (206, 218, 250), 0.2)


def fields(picture):
    """In the evening sun, one behind the other."""
    sky(picture, EVENING, 380, 46), disc(picture, 600, 300, 40, (255, 226, 170)), ridges(picture, EVENING, 392, 25, 3, 120)
    for i, (y, color) in enumerate(((388, (176, 164, 104)), (420, (196, 180, 104)), (462, (150, 156, 92)), (520, (172, 168, 92)))):
        land(picture, y, color, tuple(c * 0.8 for c in color), 34 + i, 26)
        draw(picture, tufts(0, 880, y + 6, 34, 260, 14 + 5 * i, tuple(c * 0.92 for c in color)), seed=i)
    draw(picture, house("老果园", 690, 470, 0.75), way((420, 392, 4), (450, 450, 12), (380, 520, 34), (300, 650, 80), color=(206, 172, 128)), tufts(0, 250, 560, 70, 200, 40), tufts(430, 880, 570, 70, 260, 40))


def field_path(picture):
    """The sun goes home, and so does the farmer."""
    fields(picture)
    person(picture, figure("water1", "jacket", "brown", "boatman"), 452, 470, 0.24)
    person(picture, LEADER, 336, 606, 0.56)
    dim(picture, (255, 232, 206))


def market_street(picture):
    sky(picture, DAY, 330, 59), ridges(picture, DAY, 330, 35, 3, 150)
    land(picture, 400, (206, 190, 158), (178, 158, 124))
    draw(picture, house("当铺街", 440, 424, 0.7), house("柳溪茶馆", 170, 500, 1.15), house("柳溪杂货铺", 735, 500, 1.15))


def market_town(picture):
    market_street(picture)
    person(picture, figure("talk1", "robe", "blue", "scholar"), 392, 466, 0.3)
    person(picture, figure("stand1", "dress", "rose", "woman"), 330, 470, 0.29, turned=True)
    person(picture, figure("herbs1", "jacket", "green", "boatman"), 560, 478, 0.32)
    person(picture, figure("water1", "dress", "green", "maid"), 690, 586, 0.44)
    person(picture, LEADER, 440, 612, 0.62)


def road_in_the_rain(picture):
    """The red umbrella in front knows the way, or doesn't."""
    sky(picture, RAIN, 420, 22), ridges(picture, RAIN, 400)
    land(picture, 404, (140, 150, 116), (104, 114, 78))
    draw(picture, way((560, 404, 8), (520, 440, 26), (420, 500, 74), (440, 560, 130), (520, 650, 210), color=(164, 148, 122)), house("灶房", 250, 440, 0.62), willow(742, 470, 0.95), willow(650, 430, 0.45),
         tufts(0, 300, 480, 150, 260, 26, (108, 122, 76)), tufts(620, 880, 450, 190, 260, 26, (108, 122, 76)))

    def puddles(sheet, random):
        for x, y, wide in ((470, 520, 44), (560, 590, 84), (300, 612, 70), (502, 462, 20)):
            sheet.shape(things.ring(x, y, wide, wide * 0.14), (186, 198, 206), 0.85)
            for _ in range(4):
                drop, size = x + random.uniform(-0.6, 0.6) * wide, random.uniform(5, 12)
                sheet.stroke(things.ring(drop, y, size, size * 0.3), 1.8, (240, 244, 246), 0.8, start=1, end=1)
    draw(picture, puddles)
    person(picture, company.traveller("#8a7a5e", hat=False, sword=False, umbrella="#b4302a"), 500, 500, 0.3)
    dim(picture, (170, 182, 202)), shine(picture, 246, 420, 60, LAMP, 0.5), rain(picture, 69)
    person(picture, leader("#4b5a66"), 410, 622, 0.66)
    rain(picture, 70, 140)


def fallen_walls(sheet, random):
    """Nobody has lived here since the rain moved in. What is left of the walls one can step over."""
    for top, left_over in (([(132, 338), (280, 338)], [(280, 410), (262, 444), (240, 436), (222, 452), (196, 428), (176, 446), (152, 424), (132, 432)]), ([(438, 338), (562, 338)], [(562, 452), (540, 434), (520, 448), (496, 420), (474, 442), (456, 430), (438, 400)])):
        sheet.shape([*top, *left_over], (40, 36, 44))
        sheet.stroke(np.repeat(np.array(left_over, float), 3, 0), 7, (150, 126, 104), start=1, end=1)
    for x, y in ((150, 494), (196, 500), (236, 492), (474, 494), (520, 500), (556, 492), (176, 510), (500, 512)):
        sheet.shape([(x - 17, y - 6), (x + 13, y - 10), (x + 18, y + 5), (x - 13, y + 8)], (166, 152, 134)), sheet.stroke([(x - 13, y + 8), (x, y + 7), (x + 18, y + 5)], 3, (70, 62, 60), start=1, end=1)
    grass(sheet, random, [(random.uniform(190, 420), random.uniform(186, 210)) for _ in range(26)], 30, 0.3, (104, 116, 80))


def ruined_temple(picture, is_taken=True):
    """Whoever comes late in the rain sees that there is a fire already, or makes one."""
    sky(picture, RAIN, 420, 72), ridges(picture, RAIN, 420, 45, 3)
    land(picture, 446, (112, 122, 100), (78, 86, 72))
    draw(picture, placed(lambda s, r: houses.ruined(s, "鹤鸣殿"), 360, 500, 1.6), placed(houses.board_over_the_door, 360, 500, 1.6), fallen_walls, way((372, 500, 40), (420, 560, 70), (560, 650, 140), color=(142, 132, 112)), tufts(0, 330, 500, 130, 300, 34, (96, 108, 74)),
         tufts(640, 880, 490, 150, 260, 38, (96, 108, 74)))
    if is_taken:
        person(picture, figure("drink1", "告示上的人"), 392, 506, 0.32, turned=True)
    dim(picture, (92, 104, 134))
    shine(picture, 350, 470, 130, FIRE, 1.0), shine(picture, 352, 480, 40, FIRE, 0.9)
    rain(picture)
    person(picture, leader("#4b5a66", sits=not is_taken), *((610, 612, 0.62) if is_taken else (440, 560, 0.62)))


def landing(picture, boat=(620, 450, 0.95)):
    sky(picture, DAWN, 330, 85), ridges(picture, DAWN, 350, 55, 3, 150), mist(picture, 350, 26, (250, 236, 220), 0.8)
    water(picture, 366, (150, 176, 182))
    skiff(picture, *boat)
    land(picture, 560, (172, 160, 122), (128, 118, 88), 53, 40)
    draw(picture, planks, tufts(560, 880, 560, 80, 200, 90, (136, 140, 92)), tufts(0, 130, 540, 100, 120, 90, (136, 140, 92)))


def river_landing(picture):
    landing(picture)
    person(picture, LEADER, 352, 570, 0.6)


def planks(sheet, _):
    """A landing stage that has seen many feet."""
    for x, y in ((262, 470), (432, 470), (236, 560), (470, 560)):
        sheet.stroke([(x, y - 34), (x + 1, y + 10), (x, y + 60)], 13, (88, 66, 48), start=1, end=1)
    for i in range(13):
        y, half = 466 + i * 13.4, 86 + i * 4.4
        sheet.shape([(348 - half, y), (348 + half, y), (348 + half + 2, y + 11), (348 - half - 2, y + 11)], tuple(c * (0.92 + 0.05 * (i % 3)) for c in (160, 124, 84)))
        sheet.stroke([(348 - half, y + 11), (348, y + 12), (348 + half, y + 11)], 2.2, (70, 50, 38), start=1, end=1)


def on_the_river(picture):
    sky(picture, EVENING, 360, 98), disc(picture, 640, 250, 46, (255, 222, 160)), ridges(picture, EVENING, 366, 65, 4, 170)
    water(picture, 372, (186, 150, 146), 0.35)
    skiff(picture, 390, 520, 1.9)
    draw(picture, lambda s, r: birds(s, [(200, 150, 1, 1), (250, 178, 0.8, 0.4), (296, 140, 0.6, 0.7)]), tufts(700, 900, 590, 50, 120, 120, (96, 84, 76)))


def stone_bridge(picture, somebody=True):
    sky(picture, DAY, 330, 111), ridges(picture, DAY, 350, 75, 3, 140)
    land(picture, 352, (166, 176, 122), (140, 152, 96), 71, 20)
    draw(picture, house("柳溪茶馆", 740, 400, 0.62))
    water(picture, 410, (140, 172, 166))
    draw(picture, banks, arch, willow(90, 470, 1.7), tufts(0, 250, 560, 80, 200, 60), tufts(640, 880, 580, 60, 200, 60))
    if somebody:
        person(picture, LEADER, 450, 392, 0.42)


def bridge_is_open(picture):
    """Both banks are full of people, and nobody wants to be the first."""
    stone_bridge(picture, somebody=False)
    waiting = (("talk1", "robe", "brown", "elder"), ("stand1", "dress", "rose", "grandmother"), ("stand1", "jacket", "green", "greybeard"), ("talk1", "robe", "grey", "sickfather"),
               ("stand1", "robe", "violet", "scholar"), ("talk1", "jacket", "brown", "boatman"), ("stand1", "robe", "green", "innkeeper"))
    for who, x, y in zip(waiting, (30, 84, 150, 56, 730, 790, 846), (566, 528, 556, 618, 556, 590, 552)):
        person(picture, figure(*who), x, y, 0.46)


def banks(sheet, _):
    sheet.shape(smooth([(-10, 462), (120, 470), (210, 512), (150, 560), (60, 610), (-10, 640), (-10, 462)], 70), (136, 148, 92))
    sheet.shape(smooth([(890, 452), (770, 470), (676, 512), (730, 556), (830, 590), (890, 600), (890, 452)], 70), (136, 148, 92))


def arch(sheet, _):
    """Old stone, and the round gate that it makes with its picture in the water."""
    deck = smooth([(110, 492), (260, 424), (440, 392), (620, 424), (780, 492)], 80)
    hole = [(440 + 112 * np.cos(a), 512 + 84 * np.sin(a)) for a in np.linspace(np.pi, 2 * np.pi, 50)]
    sheet.shape(list(deck) + [(790, 530), (552, 530)] + hole[::-1] + [(328, 530), (100, 530)], (176, 170, 154))
    for i in range(70):
        x = 130 + i * 9.4
        top = np.interp(x, deck[:, 0], deck[:, 1])
        for y in np.arange(top + 14 + (i % 2) * 9, 526, 18):
            if np.hypot((x - 440) / 126, (y - 512) / 98) > 1:
                sheet.stroke([(x - 4, y), (x, y + 0.6), (x + 4, y)], 1.8, (112, 108, 98), 0.7, start=0.8, end=0.6)
    sheet.stroke(hole, 9, (120, 114, 102), start=1, end=1)
    sheet.stroke(deck, 9, (96, 92, 84), start=1, end=1)
    for x, y in deck[4:-4:9]:
        sheet.shape([(x - 6, y - 36), (x + 6, y - 36), (x + 6, y + 2), (x - 6, y + 2)], (196, 190, 174))
        sheet.stroke([(x - 6, y - 36), (x, y - 40), (x + 6, y - 36)], 4, (96, 92, 84), start=1, end=1)
    sheet.stroke([(x, y - 24) for x, y in deck], 7, (190, 184, 168), start=1, end=1)


def below_the_lantern(picture):
    """She isn't a guest. Her son has said: here."""
    person(picture, figure("sleep1", "在店门口等人的婆婆"), 250, 556, 0.56)
    draw(picture, lambda s, r: [s.shape(things.ring(238, 540, 30, 22), (122, 76, 62)), s.stroke(things.ring(238, 540, 30, 22), 4, (48, 36, 34), start=1, end=1), s.stroke(smooth([(224, 524), (238, 512), (252, 524)], 14), 9, (150, 98, 78), start=1, end=1)])
    person(picture, leader("#48586a"), 600, 612, 0.62)


def inn(picture, below_the_window=None):
    sky(picture, NIGHT, 420, 124), ridges(picture, NIGHT, 410, 85, 3)
    land(picture, 430, (150, 140, 116), (120, 108, 88))
    draw(picture, house("客舍", 380, 510, 1.6), way((372, 510, 46), (470, 570, 80), (600, 650, 150), color=(176, 160, 130)), tufts(0, 160, 520, 110, 140), tufts(700, 880, 500, 140, 180))
    if below_the_window:
        below_the_window(picture)
    else:
        person(picture, figure("stand1", "jacket", "blue", "youth"), 300, 530, 0.36, turned=True)
    dim(picture, (104, 116, 158)), moon(picture, 720, 110, 34)
    for x, y in ((264, 420), (456, 420), (360, 440), (360, 290)):
        shine(picture, x, y, 76, LAMP, 0.62)
    if not below_the_window:
        person(picture, leader("#48586a"), 600, 612, 0.62)


def by_the_fire(picture, who=("drink1", "告示上的人"), roast=None, apart=0):
    """Two people, one fire, and nobody is in a hurry."""
    sky(picture, NIGHT, 420, 137), ridges(picture, NIGHT, 420, 95, 4)
    land(picture, 440, (120, 122, 98), (92, 92, 74))
    draw(picture, lambda s, r: pine(s, 800, 470, 1.2), tufts(0, 880, 450, 60, 300, 22), lambda s, r: more_things.campfire(s, 440, 560, 1.0), tufts(0, 200, 570, 60, 130, 46), tufts(700, 880, 570, 60, 130, 46))
    person(picture, figure(*who), 630 + apart, 580, 0.84)
    person(picture, LEADER, 220 - apart, 680, 0.84)
    dim(picture, (92, 104, 148)), moon(picture, 660, 120, 38)
    shine(picture, 440, 500, 250, FIRE, 1.0), shine(picture, 440, 520, 80, FIRE, 0.8)
    if roast:
        draw(picture, roast)


def porridge_by_the_fire(picture):
    """He pulls people out of the river and runs, because something is on the stove."""
    by_the_fire(picture, ("bowl1", "缺牙的人"))


def fort_in_the_reeds(picture, alone=True):
    """The bridge is up. Behind it somebody is cooking."""
    sky(picture, RAIN, 380, 271), ridges(picture, RAIN, 370, 275, 3, 130)
    draw(picture, tufts(0, 880, 372, 40, 260, 60, (150, 152, 110)), house("断雁寨", 460, 420, 1.55))
    water(picture, 424, (130, 150, 150), 0.4)
    mist(picture, 424, 26, (226, 228, 222), 0.7)
    land(picture, 580, (150, 144, 112), (112, 106, 80), 277, 40)
    draw(picture, tufts(0, 230, 560, 90, 260, 130, (140, 142, 96)), tufts(640, 880, 560, 90, 280, 130, (140, 142, 96)), lambda s, r: birds(s, [(470, 92, 1.1, 1), (526, 118, 0.9, 0.4), (576, 86, 0.8, 0.8)]))
    if alone:
        person(picture, LEADER, 400, 616, 0.62)


def bridge_is_down(picture, keeper="乌啸川", is_taken=True):
    """It stays down. Somebody mends the plank that was broken when it was stormed."""
    sky(picture, DAWN, 380, 271), ridges(picture, DAWN, 370, 275, 3, 130)
    draw(picture, house("断雁寨", 460, 420, 1.55), *([placed(lambda sheet, _: houses.open_gate(sheet), 460, 420, 1.55)] if is_taken else []))
    water(picture, 424, (150, 170, 174), 0.4), mist(picture, 424, 22, (246, 236, 226), 0.6)
    land(picture, 590, (160, 150, 112), (118, 110, 80), 277, 30)

    def bridge(sheet, _):
        sheet.shape([(404, 420), (516, 420), (580, 612), (340, 612)], (156, 112, 74)), sheet.stroke([(404, 420), (372, 516), (340, 612)], 6, (84, 58, 42), start=1, end=1), sheet.stroke([(516, 420), (548, 516), (580, 612)], 6, (84, 58, 42), start=1, end=1)
        for part in np.linspace(0.06, 0.94, 9) ** 1.3:
            sheet.stroke([(404 - 64 * part, 420 + 192 * part), (460, 421 + 192 * part), (516 + 64 * part, 420 + 192 * part)], 3, (96, 66, 46), 0.9, start=1, end=1)
    draw(picture, bridge, tufts(0, 260, 570, 80, 200, 110, (150, 148, 98)), tufts(650, 880, 570, 80, 220, 110, (150, 148, 98)), lambda s, r: birds(s, [(416, 92, 1.1, 1), (470, 118, 0.9, 0.4), (516, 86, 0.8, 0.8)]))
    if keeper:
        person(picture, figure("stand1", keeper), 506, 506, 0.56)
    person(picture, LEADER, 400, 616, 0.62)
    dim(picture, (255, 240, 226))


def paid_for_twice(picture):
    """Nobody has drawn. From the tower they count heads, and begin again."""
    fort_in_the_reeds(picture, alone=False)
    to_the_waist = '<clipPath id="floor"><path d="M-230-470H230V-120H-230Z"/></clipPath><g clip-path="url(#floor)">{}</g>'
    person(picture, to_the_waist.format(figure(Pose((-24, -190), (-98, -214)), "乌啸川")), 200, 184, 0.26, turned=True)
    draw(picture, placed(lambda sheet, _: houses.railing(sheet, 152), 460, 420, 1.55))
    for i, cloak in enumerate(("#7d5a4e", "#6f8494", "#7d8971", "", "#9a6a4a", "#6d5a78", "#a08a6a")):
        person(picture, company.traveller(cloak, hat=i == 5) if cloak else LEADER, 98 + i * 114, 640 + 6 * (i % 2), 0.66 + 0.05 * (i * 5 % 3 - 1))


def river_at_night(picture, boat=lambda picture: skiff(picture, 400, 530, 1.5, ("灭了灯的船家",))):
    """Torches along the bank. Nobody on the water says a word."""
    sky(picture, NIGHT, 330, 291), ridges(picture, NIGHT, 340, 295, 3, 150)
    draw(picture, house("断雁寨", 690, 362, 0.62), tufts(0, 880, 340, 26, 200, 40, (120, 130, 100)))
    fires = [(x, 346 + 6 * np.sin(x)) for x in (90, 170, 236, 330, 420, 520, 586, 800, 850)]
    draw(picture, lambda s, r: [s.stroke([(x, y), (x + 1, y - 9), (x - 1, y - 20)], 9, FIRE, start=1, end=0.2) for x, y in fires])
    water(picture, 366, (110, 130, 156), 0.35)
    boat(picture)
    draw(picture, tufts(0, 190, 570, 80, 260, 170, (110, 120, 86)), tufts(660, 880, 560, 90, 320, 170, (110, 120, 86)))
    dim(picture, (78, 92, 134))
    for x, y in fires:
        shine(picture, x, y - 8, 46, FIRE, 0.9), shine(picture, x, 740 - y, 34, FIRE, 0.45)


def boots_of_a_scholar(picture):
    """He has passed, and isn't used to standing in them yet."""
    open_road(picture)
    person(picture, figure("talk1", "中了榜的书生"), 560, 590, 0.8)
    draw(picture, lambda s, r: [s.stroke([(x - 4, 588), (x + 6, 592), (x + 26, 594)], 19, (34, 30, 34), start=1, end=0.7) for x in (536, 572)])
    person(picture, LEADER, 330, 630, 0.84)
    dim(picture, (255, 244, 222))


def ferry_on_the_ice(picture):
    """The river is frozen from bank to bank. He sits in his boat, in case somebody wants to cross."""
    sky(picture, WINTER, 320, 1011), ridges(picture, WINTER, 330, 1015, 4, 160)
    land(picture, 350, (226, 234, 242), (204, 216, 230), 1217, 4)

    def ice(sheet, random):
        for _ in range(34):
            x, y = random.uniform(0, 880), 366 + 260 * random.random() ** 1.2
            wide = 18 + (y - 340) * 0.5
            sheet.stroke([(x - wide, y + random.uniform(-9, 9)), (x + random.uniform(-9, 9), y), (x + wide, y + random.uniform(-12, 12))], 3, (168, 186, 206), 0.7, start=0.3, end=0.1)
        for _ in range(20):
            x, y, long = random.uniform(0, 880), random.uniform(380, 630), random.uniform(30, 120)
            sheet.stroke([(x - long, y), (x, y + 1), (x + long, y - 1)], 7, (250, 252, 254), 0.8, start=0.2, end=0.1)
    draw(picture, ice), skiff(picture, 560, 500, 1.7)
    draw(picture, lambda s, r: [s.shape([(x - 40, 522), (x - 16, 506), (x + 24, 508), (x + 44, 524), (x, 530)], (244, 248, 252)) for x in range(390, 780, 52)])
    person(picture, LEADER, 220, 620, 0.82)
    dim(picture, (226, 232, 248)), snow(picture, 77, 90)


def farm_at_night(picture, at_the_door=None):
    """A lamp in each house, and not a word."""
    sky(picture, NIGHT, 400, 1231), ridges(picture, NIGHT, 410, 1235, 3, 130)
    land(picture, 430, (150, 160, 100), (112, 124, 78), 1237, 14)
    draw(picture, house("灶房", 610, 446, 0.55), house("灶房", 110, 460, 0.7), house("灶房", 320, 500, 1.25), willow(760, 480, 0.9), tufts(0, 880, 510, 120, 420, 30, (120, 136, 80)))
    if at_the_door:
        at_the_door(picture)
    dim(picture, (88, 102, 146)), moon(picture, 640, 110, 34)
    for x, y, reach in ((320, 452, 92), (610, 426, 44), (110, 434, 54)):
        shine(picture, x, y, reach, LAMP, 0.75), shine(picture, x, y, reach * 0.3, LAMP, 0.8)


PLACES = {"放榜": boots_of_a_scholar, "冰上": ferry_on_the_ice, "夜村": farm_at_night, "官道": high_road, "红衣": girl_in_red, "同路": side_by_side, "山道": mountain_path, "雪山道": path_in_the_snow, "夜山道": path_by_night, "月下": half_a_cake, "田埂": field_path, "雨路": road_in_the_rain, "集镇": market_town, "破庙": ruined_temple, "空庙": lambda picture: ruined_temple(picture, is_taken=False), "渡口": river_landing, "江上": on_the_river, "石桥": stone_bridge, "桥通了": bridge_is_open,
          "客栈": inn, "灯笼底下": lambda picture: inn(picture, below_the_lantern), "夜话": by_the_fire, "野火": porridge_by_the_fire, "吊桥": bridge_is_down, "吊桥·守桥的": lambda picture: bridge_is_down(picture, "守寨门的人"), "一排": paid_for_twice, "夜江": river_at_night}
