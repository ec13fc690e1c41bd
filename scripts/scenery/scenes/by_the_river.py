"""The water between the two mountains, its reeds, its tides and the fort behind them."""
import numpy as np

import beasts
import company
import more_things
import things
from from_behind import fellow, herbs
from gate import gate_at, pine
from ink import smooth
from leader import leader
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, crags, dim, disc, draw, figure, house, land, mist, moon, person, ridges, shine, skiff, sky,
                     tufts, vapour, water)
from travellers import birds


def reeds(first, last, y, count, high, color=(150, 142, 92)):
    """With their plumes, and bent by the same wind."""
    def paint(sheet, random):
        for x in sorted(random.uniform(first, last, count)):
            tall, foot, shade = high * random.uniform(0.6, 1.15), y + random.uniform(-10, 26), np.array(color) * random.uniform(0.7, 1.15)
            tip = (x + tall * 0.24, foot - tall)
            sheet.stroke(smooth([(x, foot), (x + 3, foot - tall * 0.55), tip], 24), 4, shade, start=1, end=0.5)
            sheet.stroke(smooth([(x, foot), (x - tall * 0.1, foot - tall * 0.3), (x - tall * 0.24, foot - tall * 0.42)], 16), 5, shade * 0.9, start=0.6, end=0.1)
            sheet.stroke(smooth([tip, (tip[0] + 16, tip[1] - 12), (tip[0] + 36, tip[1] - 2)], 16), 13, np.array((222, 206, 176)) * random.uniform(0.85, 1.05), 0.9, start=0.7, end=0.15)
    return paint


def light_in_the_reeds(picture):
    """A boat, a lamp, a bowl of rice that still steams. Nobody."""
    sky(picture, NIGHT, 340, 701), ridges(picture, NIGHT, 350, 705, 4, 150)
    draw(picture, reeds(0, 880, 380, 90, 90))
    water(picture, 386, (118, 138, 166), 0.35), mist(picture, 392, 30, (206, 214, 228), 0.6)

    def boat(sheet, _):
        hull = np.concatenate([smooth([(230, 446), (330, 500), (450, 516), (570, 500), (690, 436)], 60), smooth([(690, 436), (570, 470), (450, 478), (330, 472), (230, 446)], 60)])
        roof = smooth([(420, 478), (432, 400), (500, 372), (570, 396), (588, 470)], 50)
        sheet.shape(roof, (186, 158, 104))
        for dx in range(440, 588, 15):
            sheet.stroke(smooth([(dx - 2, 392), (dx + 3, 430), (dx + 4, 474)], 14), 3, (112, 88, 52), 0.8, start=1, end=1)
        sheet.stroke(roof, 5, (60, 44, 34), start=1, end=1)
        sheet.shape(hull, (112, 78, 54)), sheet.stroke(hull, 5, (50, 36, 30), start=1, end=1)
        sheet.stroke(smooth([(250, 462), (350, 490), (450, 498), (560, 488), (672, 446)], 60), 6, (160, 118, 82), 0.9, start=0.6, end=0.6)
        sheet.stroke([(286, 466), (287, 400), (286, 340)], 8, (84, 58, 44), start=1, end=1), sheet.stroke([(284, 344), (310, 338), (332, 344)], 6, (84, 58, 44), start=1, end=1)
        sheet.shape(smooth([(314, 352), (314, 386), (350, 386), (350, 352), (314, 352)], 30), (255, 214, 140))
        for x in (314, 332, 350):
            sheet.stroke([(x, 350), (x, 370), (x, 388)], 3, (104, 54, 40), start=1, end=1)
        things.bowl(sheet, 374, 474, 0.22)
    draw(picture, boat)
    dim(picture, (84, 98, 146)), moon(picture, 600, 110, 34, 0.25), shine(picture, 332, 368, 230, LAMP, 0.95), shine(picture, 332, 368, 34, LAMP, 0.9), shine(picture, 332, 540, 60, LAMP, 0.5)
    vapour(picture, 374, 446, 110, 9, strength=0.5)
    draw(picture, reeds(-40, 240, 640, 60, 330, (62, 66, 70)), reeds(640, 900, 640, 60, 300, (62, 66, 70)))


def before_the_water_gate(picture):
    """Whoever counts the boats at dawn knows what there was for supper."""
    sky(picture, DAWN, 340, 711), disc(picture, 640, 216, 40, (255, 226, 186)), ridges(picture, DAWN, 350, 715, 4, 170)
    draw(picture, house("断雁寨", 250, 390, 0.95), reeds(420, 880, 384, 60, 70))
    water(picture, 394, (168, 168, 172), 0.35), mist(picture, 400, 34, (252, 236, 222), 0.8)
    skiff(picture, 700, 450, 0.8), skiff(picture, 330, 560, 1.9)
    draw(picture, reeds(600, 900, 650, 40, 200, (120, 112, 76)), lambda s, r: birds(s, [(480, 120, 1, 1), (530, 146, 0.8, 0.4), (440, 156, 0.7, 0.8)]))
    dim(picture, (255, 232, 222))


def torches_go_after_the_bell(picture):
    """Down one mountain and up the other, one behind the other."""
    sky(picture, NIGHT, 400, 721), ridges(picture, NIGHT, 420, 725, 3, 260)
    crags(picture, NIGHT, [(760, 460, 260, 70), (900, 560, 160, 60), (560, 240, 160, 110)], 700, 727, 0.95)
    land(picture, 500, (110, 116, 104), (78, 82, 76), 729, 60)
    draw(picture, house("鹤鸣殿", 210, 560, 0.8), tufts(0, 500, 560, 80, 160, 26, (110, 118, 84)), lambda s, r: pine(s, 60, 470, 1.1))
    dim(picture, (84, 96, 142))
    corners = [(850, 236), (720, 262), (826, 306), (670, 344), (800, 396), (610, 440), (760, 508), (520, 560), (700, 650)]
    torches = [(*(np.array(a) + (np.array(b) - a) * t), 0.35 + 0.95 * (i + t) / 8) for i, (a, b) in enumerate(zip(corners, corners[1:])) for t in np.linspace(0, 0.84, 5)]

    def carried(sheet, _):
        for x, y, size in torches:
            sheet.stroke([(x, y + 16 * size), (x + size, y + 6 * size), (x, y)], 4 * size, (60, 42, 34), start=1, end=1)
            sheet.stroke(smooth([(x - size, y + 2 * size), (x + 3 * size, y - 7 * size), (x + size, y - 18 * size)], 10), 11 * size, (255, 176, 88), start=0.9, end=0.05)
    draw(picture, carried)
    for x, y, size in torches:
        shine(picture, x, y - 6 * size, 21 * size, FIRE, 0.5)


def behind_the_fort(picture):
    """This stone holds. This one doesn't. That one didn't last time either."""
    sky(picture, NIGHT, 400, 731), ridges(picture, NIGHT, 400, 735, 3, 170)
    water(picture, 430, (116, 136, 166), 0.35)
    crags(picture, NIGHT, [(700, 540, 190, 60), (840, 620, 130, 40), (540, 260, 120, 70)], 700, 737, 0.95)
    draw(picture, house("灶房", 200, 566, 1.15), tufts(0, 430, 560, 90, 200, 26, (120, 128, 96)), lambda s, r: pine(s, 640, 250, 0.9))

    def ledge(sheet, random):
        edge = smooth([(900, 330), (780, 352), (660, 396), (560, 452), (470, 530), (430, 640)], 60)
        sheet.shape(list(edge) + [(560, 640), (600, 560), (690, 486), (800, 430), (900, 404)], (150, 144, 134)), sheet.stroke(edge, 9, (200, 194, 182), start=1, end=1)
        for _ in range(26):
            x = random.uniform(480, 880)
            y = np.interp(x, edge[::-1, 0], edge[::-1, 1]) + random.uniform(16, 60)
            sheet.shape(things.ring(x, y, random.uniform(8, 26), random.uniform(5, 12)), (128, 122, 114))
    draw(picture, ledge)
    person(picture, fellow("#9a8464", crown="cloth", burden=herbs), 812, 416, 0.44)
    person(picture, leader("#4a5a68"), 700, 470, 0.52)
    person(picture, company.traveller("#6a5648", hat=False), 576, 520, 0.54)
    draw(picture, lambda s, _: [s.shape(things.ring(596, 450, wide, wide), color) for wide, color in ((24, (60, 40, 30)), (20, (206, 160, 80)), (10, (170, 122, 58)))])  # a gong
    dim(picture, (86, 100, 148)), moon(picture, 250, 100, 32, 0.25), shine(picture, 200, 500, 150, FIRE, 0.9), shine(picture, 200, 520, 42, LAMP, 0.9)
    for x in (130, 150):
        vapour(picture, x, 470, 200, 20, (206, 212, 226), 0.4)


def stones_and_tide(picture):
    """Five stones. Everybody has put his money on one, except on the third."""
    sky(picture, EVENING, 310, 741), disc(picture, 470, 226, 44, (255, 222, 160)), ridges(picture, EVENING, 320, 745, 4, 140)
    water(picture, 336, (170, 156, 158), 0.35)
    land(picture, 560, (186, 164, 126), (150, 126, 94), 747, 50)

    def five(sheet, random):
        for i, (x, y) in enumerate(((760, 380), (650, 420), (530, 464), (400, 510), (260, 558))):
            wide = 34 + 11 * i
            shape = smooth([(x - wide, y + 8), (x - wide * 0.8, y - wide * 0.5), (x, y - wide * 0.8), (x + wide * 0.8, y - wide * 0.4), (x + wide, y + 8), (x, y + 15), (x - wide, y + 8)], 50)
            sheet.shape(shape, (142, 134, 126)), sheet.stroke(shape, 4, (70, 64, 62), start=1, end=1), sheet.stroke(smooth([(x - wide * 0.7, y - wide * 0.4), (x, y - wide * 0.68), (x + wide * 0.6, y - wide * 0.36)], 20), 7, (206, 196, 180), start=0.3, end=0.2)
            if i < 4:
                for k in range(3):
                    sheet.stroke(smooth([(x - wide * (1.5 + 0.4 * k), y + 12 + 7 * k), (x, y + 18 + 8 * k), (x + wide * (1.5 + 0.4 * k), y + 12 + 7 * k)], 30), 3.4, (250, 240, 226), 0.8, start=0.1, end=0.1)
        for y, shift in ((536, 0), (548, 30), (566, 70)):
            sheet.stroke(smooth([(-10 + shift, y + 26), (180 + shift, y + 4), (430, y + 14), (700, y - 6), (900, y + 12)], 90), 6, (252, 246, 236), 0.75, start=0.4, end=0.4)
    draw(picture, five)
    person(picture, figure("drink1", "jacket", "brown", "boatman"), 620, 620, 0.66)
    person(picture, figure("sleep1", "jacket", "blue", "elder"), 756, 610, 0.62)
    person(picture, figure("stick1", "jacket", "green", "swordsman"), 480, 612, 0.62, turned=True)
    dim(picture, (255, 220, 202))


def small_tracks(picture):
    """Whoever has left them is thinner than you."""
    sky(picture, DAY, 420, 751), ridges(picture, DAY, 400, 755, 2, 150)
    crags(picture, DAY, [(180, 560, 210, 50), (700, 600, 220, 50), (440, 260, 120, 60)], 560, 757, 1.0)
    land(picture, 480, (150, 138, 112), (120, 102, 80), 759, 20)

    def cleft(sheet, random):
        sheet.shape(smooth([(366, 510), (360, 450), (384, 400), (378, 356), (420, 322), (462, 330), (494, 372), (488, 420), (516, 462), (510, 510), (366, 510)], 90), (44, 40, 44))
        for _ in range(24):
            x, wide = random.choice((random.uniform(150, 380), random.uniform(510, 760))), random.uniform(18, 58)
            y = 506 + random.uniform(-14, 26) - wide * 0.2
            shape = smooth([(x - wide, y + 14), (x - wide * 0.8, y - wide * 0.5), (x, y - wide * 0.7), (x + wide * 0.9, y - wide * 0.3), (x + wide, y + 14), (x - wide, y + 14)], 40)
            sheet.shape(shape, np.array((156, 152, 142)) * random.uniform(0.85, 1.1)), sheet.stroke(shape, 3, (96, 92, 86), start=1, end=1)
        for i in range(11):
            t = i / 10
            x, y, size = 590 - 140 * t + (16 if i % 2 else -16) * (1.3 - t), 622 - 106 * t ** 0.8, 1.15 - 0.7 * t
            more_things.blot(sheet, x, y, 12 * size, 9 * size, (66, 52, 44))
            for k in (-1, 0, 1):
                more_things.blot(sheet, x + k * 10 * size - 3 * size, y - 14 * size + abs(k) * 4 * size, 4.6 * size, 6 * size, (66, 52, 44))
        for x, y, wide in ((210, 590, 90), (730, 560, 70), (360, 620, 50)):
            sheet.shape(things.ring(x, y, wide, wide * 0.13), (192, 206, 210), 0.85), sheet.stroke([(x - wide * 0.6, y - 1), (x, y - 3), (x + wide * 0.5, y - 1)], 3, (244, 248, 246), 0.9, start=0.2, end=0.1)
    draw(picture, cleft, tufts(0, 340, 500, 60, 200, 34, (112, 138, 84)), tufts(540, 880, 500, 60, 200, 34, (112, 138, 84)), lambda s, r: pine(s, 850, 300, 1.2))
    mist(picture, 470, 40, (240, 244, 236), 0.5)
    person(picture, leader("#5a6c62"), 230, 622, 0.62)
    dim(picture, (222, 230, 226))


def bats_in_the_rock(picture):
    """One after the other, and the fattest gets stuck."""
    sky(picture, EVENING, 380, 761), disc(picture, 110, 330, 50, (255, 222, 160)), ridges(picture, EVENING, 420, 765, 3, 170)
    crags(picture, EVENING, [(640, 640, 250, 50), (840, 660, 160, 50), (430, 400, 110, 70)], 620, 767, 1.0)
    land(picture, 548, (136, 122, 88), (98, 88, 64), 769, 26)

    def crack(sheet, random):
        """It goes a long way in, and down to where somebody could squeeze through."""
        left, right = [(664, 104), (640, 180), (652, 250), (618, 330), (600, 410), (612, 480), (584, 566)], [(664, 104), (676, 190), (694, 256), (690, 340), (706, 420), (694, 490), (716, 566)]
        for grow, color in ((26, (120, 84, 74)), (13, (84, 58, 58)), (0, (42, 32, 42))):
            sheet.shape([*smooth([(x - grow * min(1, (y - 104) / 160), y - grow * 0.7 * (y == 104)) for x, y in left], 70), *smooth([(x + grow * 0.5 * min(1, (y - 104) / 160), y - grow * 0.7 * (y == 104)) for x, y in right], 70)[::-1]], color)
        sheet.stroke(smooth([(x + 9, y) for x, y in right], 70), 7, (238, 176, 138), 0.9, start=0.2, end=0.6)
        sheet.stroke(smooth(left, 70), 6, (46, 34, 42), start=0.3, end=1), sheet.stroke(smooth(right, 70), 6, (46, 34, 42), start=0.3, end=1)
        for way_ in ([(640, 180), (606, 214), (596, 262)], [(694, 256), (740, 290), (748, 344)], [(612, 480), (570, 494), (548, 530)]):
            sheet.stroke(smooth(way_, 30), 3.6, (120, 82, 72), 0.8, start=1, end=0.1)
        sheet.shape(smooth([(540, 580), (580, 560), (650, 553), (720, 558), (770, 580), (650, 596), (540, 580)], 50), (120, 106, 76))
    draw(picture, crack, tufts(0, 880, 562, 70, 260, 30, (128, 118, 76)), tufts(556, 752, 560, 12, 60, 30, (128, 118, 76)))
    for i, (x, y) in enumerate(((650, 172), (612, 136), (564, 168), (520, 112), (470, 158), (426, 96), (372, 146), (318, 84), (268, 150), (196, 96), (120, 172))):
        person(picture, beasts.bat(), x, y + 30, 0.2 + 0.035 * i)
    for x, y in ((650, 472), (672, 496), (634, 510)):  # the next ones wait
        draw(picture, lambda s, r: [s.shape(things.ring(x + dx, y, 4, 4.6), (250, 232, 176)) for dx in (-6, 6)])
    person(picture, beasts.bat(stuck=True), 652, 420, 0.86)
    person(picture, leader(sits=True), 300, 626, 0.86)
    dim(picture, (236, 204, 198))


def bowl_on_the_palisade(picture, at_night=False):
    """It is full, and looks towards the other mountain. At night somebody very short sees that it stays warm."""
    light = NIGHT if at_night else EVENING
    sky(picture, light, 300, 5501), ridges(picture, light, 300, 5505, 4, 200), mist(picture, 300, 36, light["low"], 0.7)
    if not at_night:
        disc(picture, 700, 150, 40, (255, 222, 160))
    draw(picture, lambda s, r: s.shape(smooth([(0, 330), (70, 262), (130, 236), (176, 176), (226, 166), (286, 172), (330, 228), (400, 262), (470, 330), (0, 330)], 80), np.array(light["near"]) * 0.86), lambda s, r: gate_at(s, 230, 170, 0.34))

    def logs(sheet, random):
        for x in range(-10, 890, 58):
            high, shade = 322 + random.uniform(-5, 5), random.uniform(0.9, 1.08)
            sheet.shape([(x, high), (x + 56, high), (x + 56, 650), (x, 650)], np.array((142, 100, 66)) * shade), sheet.shape([(x, high), (x + 13, high), (x + 13, 650), (x, 650)], np.array((176, 130, 88)) * shade)
            sheet.stroke([(x + 57, 322), (x + 57, 480), (x + 57, 650)], 5, (66, 44, 34), start=1, end=1)
            sheet.stroke(smooth([(x + 30, 380), (x + 34, 450), (x + 28, 540)], 20), 3, (104, 70, 46), 0.8, start=0.2, end=0.2)
        sheet.shape([(-10, 296), (890, 296), (890, 330), (-10, 330)], (168, 122, 80)), sheet.stroke([(-10, 297), (440, 296), (890, 297)], 6, (206, 160, 112), start=1, end=1), sheet.stroke([(-10, 331), (440, 332), (890, 331)], 6, (66, 44, 34), start=1, end=1)
        for x in (100, 790):
            sheet.stroke(smooth([(x - 40, 300), (x, 330), (x + 44, 304)], 20), 12, (206, 176, 116), start=1, end=1)
        things.bowl(sheet, 460, 304, 0.84, chopsticks=False)
    draw(picture, logs)
    if at_night:
        draw(picture, lambda s, r: s.shape([(420, 590), (530, 590), (530, 650), (420, 650)], (150, 84, 62)), lambda s, r: s.stroke([(418, 590), (475, 589), (532, 590)], 6, (66, 40, 34), start=1, end=1))
        person(picture, company.traveller("#4a4652", hat=False, sword=False, hair="#c9c4bc"), 474, 592, 0.68)
        for side in (-1, 1):  # on tiptoe, with both hands up
            arm = smooth([(474 + side * 26, 430), (474 + side * 44, 372), (462 + side * 58, 300)], 30)
            draw(picture, lambda s, r: [s.stroke(arm, 27, (40, 34, 40), start=1, end=0.8), s.stroke(arm, 20, (80, 76, 90), start=1, end=0.8), s.shape(things.ring(*arm[-1], 10, 11), (214, 180, 152))])
        dim(picture, (96, 106, 148)), shine(picture, 460, 250, 130, LAMP, 0.45), vapour(picture, 460, 230, 170, 20, strength=0.45)
    else:
        dim(picture, (255, 224, 204))


PLACES = {"墙头的碗": bowl_on_the_palisade, "墙头的影子": lambda picture: bowl_on_the_palisade(picture, at_night=True), "marsh": light_in_the_reeds, "boat": before_the_water_gate, "火把": torches_go_after_the_bell, "cliff": behind_the_fort, "潮水": stones_and_tide, "footprints": small_tracks, "蝙蝠": bats_in_the_rock}
