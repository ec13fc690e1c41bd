"""What those who live here have kept, and what they tell once they trust somebody."""
import numpy as np

import beasts
import things
from bodies import Pose, bar, line
from brush import INK
from by_lamplight import tabletop, turned
from gate import box, gate_at, lantern, pine
from in_the_valley import LEADER
from ink import smooth
from leader import leader
from letters import columns
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, beam_of_light, dim, disc, draw, figure, house, land, mist, moon, person, ridges, room, shine,
                     sky, table, tufts, vapour, water, willow)


def outlined(sheet, points, color, line=5, edge=(56, 44, 42), count=60):
    shape = smooth(points, count)
    sheet.shape(shape, color), sheet.stroke(shape, line, edge, start=1, end=1)


def shoe(sheet, x, y, size, color):
    at = things.around(x, y, size)
    outlined(sheet, at((-60, 0), (-62, -34), (-34, -44), (0, -26), (44, -22), (66, -6), (60, 4), (-60, 4), (-60, 0)), color, 4 * size)
    sheet.shape(things.ring(*at((-36, -38))[0], 25 * size, 8 * size), (48, 40, 42)), sheet.stroke(at((-58, 3), (0, 6), (62, 3)), 6 * size, (226, 216, 190), start=1, end=1)


def shoes_on_the_bank(picture):
    """Whoever comes back finds his own. The smallest pair has been in the sun for three years."""
    sky(picture, EVENING, 330, 1601), disc(picture, 600, 250, 56, (255, 222, 160)), ridges(picture, EVENING, 336, 1605, 3, 120)
    water(picture, 352, (186, 160, 156), 0.35), land(picture, 470, (214, 186, 146), (176, 146, 110), 1607, 20)
    pairs = [(90, 530, 0.9, (92, 84, 78)), (236, 536, 0.84, (110, 84, 64)), (378, 540, 0.86, (84, 96, 110)), (516, 544, 0.8, (120, 98, 76)), (640, 548, 0.82, (70, 66, 70))]
    draw(picture, lambda s, r: [shoe(s, x + d * 34 * size, y + d * 15 * size, size, color) for x, y, size, color in pairs for d in (0, 1)], lambda s, r: [shoe(s, 764 + d * 20, 556 + d * 10, 0.46, (196, 70, 54)) for d in (0, 1)],
         tufts(0, 130, 590, 50, 70, 60, (150, 134, 90)), tufts(800, 880, 580, 60, 60, 70, (150, 134, 90)))
    dim(picture, (255, 222, 202)), shine(picture, 774, 540, 90, LAMP, 0.4)


def two_deer(picture):
    """A large trail and a small one. The small one has stopped below the window."""
    sky(picture, DAWN, 380, 1611), disc(picture, 200, 240, 44, (255, 230, 190)), ridges(picture, DAWN, 390, 1615, 4, 200), mist(picture, 400, 50, (252, 238, 224))
    land(picture, 430, (176, 170, 120), (140, 136, 90), 1617, 16)

    def near(sheet, _):
        gate_at(sheet, 640, 470, 1.5)
        for i in range(12):
            for track, (x, y, size) in enumerate(((690 - i * 34, 500 + i * 9, 0.6 + i * 0.03), (740 - i * 32, 520 + i * 9, 0.4 + i * 0.02))):
                for side in (-1, 1):
                    sheet.shape(things.ring(x + side * 6 * size, y + (i % 2) * 9, 5 * size, 9 * size), (96, 80, 60))
    draw(picture, near, lambda s, r: pine(s, 860, 450, 1.2), tufts(0, 420, 470, 40, 160, 20, (150, 146, 96)))
    person(picture, beasts.deer(), 250, 596, 0.94), person(picture, beasts.deer("#c48d5a"), 420, 606, 0.56)
    dim(picture, (255, 236, 222))


def block_of_wood(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    sheet.shape(at((-70, -150), (70, -150), (74, 0), (-74, 0)), (150, 104, 70)), sheet.shape(things.ring(x, y, 74 * size, 19 * size), (150, 104, 70)), sheet.shape(things.ring(x, y - 150 * size, 70 * size, 21 * size), (222, 182, 130)), sheet.stroke(things.ring(x, y - 150 * size, 70 * size, 21 * size), 5 * size, (84, 54, 40), start=1, end=1)
    for r in (46, 24, 8):
        sheet.stroke(things.ring(x, y - 150 * size, r * size, r * 0.3 * size), 3 * size, (166, 120, 80), start=1, end=1)
    for dx in (-50, -20, 14, 44):
        sheet.stroke(smooth(at((dx, -126), (dx + 6, -70), (dx, -10)), 20), 5 * size, (104, 70, 50), 0.8, start=0.6, end=0.3)
    sheet.stroke(at((-72, -150), (-74, -70), (-74, 0)), 5 * size, (84, 54, 40), start=1, end=1), sheet.stroke(at((72, -150), (74, -70), (74, 0)), 5 * size, (84, 54, 40), start=1, end=1)


def last_piece_of_wood(picture):
    """When the wood has burnt down, he comes back. So one piece is left."""
    sky(picture, EVENING, 340, 1621), ridges(picture, EVENING, 340, 1625, 3, 150)
    land(picture, 410, (190, 166, 122), (152, 128, 92), 1627, 12)
    draw(picture, house("灶房", 170, 450, 1.2), lambda s, r: pine(s, 880, 420, 1.4))

    def split(sheet, random):
        for _ in range(46):
            x, y, a = random.uniform(60, 470), random.uniform(500, 626), random.uniform(-0.5, 0.5)
            dx, dy = 44 * np.cos(a), 30 * np.sin(a)
            sheet.stroke([(x - dx, y - dy), (x, y), (x + dx, y + dy)], 25, (96, 62, 46), start=1, end=1), sheet.stroke([(x - dx, y - dy - 3), (x, y - 3), (x + dx, y + dy - 3)], 17, np.array((214, 166, 112)) * random.uniform(0.85, 1.1), start=1, end=1)
        sheet.shape(things.ring(660, 604, 120, 17), (84, 64, 50), 0.5)
        block_of_wood(sheet, 650, 590, 1.05)
        sheet.stroke([(436, 470), (500, 392), (560, 320)], 15, (166, 120, 78), start=1, end=1), outlined(sheet, [(404, 470), (430, 446), (470, 470), (458, 512), (418, 516), (404, 470)], (150, 156, 160), 5)
    draw(picture, split)
    dim(picture, (255, 222, 198)), shine(picture, 650, 480, 170, LAMP, 0.35)


def last_duck(picture):
    """Sixty-two have been sold. Nobody has dared to ask what this one costs."""
    sky(picture, DAY, 380, 1631), ridges(picture, DAY, 390, 1635, 3, 170)
    land(picture, 440, (200, 188, 152), (166, 152, 118), 1637, 10)

    def sill(sheet, random):
        for x in (90, 790):
            box(sheet, x - 44, 0, 88, 560, (112, 48, 37)), box(sheet, x - 44, 0, 12, 560, (160, 84, 62)), box(sheet, x - 62, 520, 124, 60, (156, 148, 132))
        box(sheet, 0, 0, 880, 50, (90, 40, 32)), box(sheet, 130, 500, 620, 50, (134, 62, 46)), box(sheet, 130, 500, 620, 9, (186, 106, 80)), sheet.shape([(130, 550), (750, 550), (880, 640), (0, 640)], (184, 174, 154))
        outlined(sheet, [(300, 500), (290, 440), (330, 400), (420, 396), (500, 404), (560, 380), (586, 396), (560, 440), (530, 486), (470, 504), (300, 502)], (246, 242, 230), 6, count=90)
        outlined(sheet, [(306, 440), (290, 380), (286, 330), (312, 296), (352, 296), (374, 326), (366, 368), (372, 410), (306, 440)], (246, 242, 230), 6, count=80)
        sheet.shape([(312, 410), (372, 410), (372, 396), (306, 398)], (246, 242, 230))
        outlined(sheet, [(292, 330), (250, 334), (226, 346), (248, 356), (292, 354), (292, 330)], (232, 160, 70), 5)
        sheet.shape(things.ring(318, 326, 6, 7), (40, 32, 30)), sheet.stroke(smooth([(400, 426), (460, 450), (530, 428)], 24), 5, (190, 184, 170), start=0.4, end=0.3), sheet.stroke(smooth([(410, 450), (460, 470), (510, 456)], 24), 5, (190, 184, 170), start=0.4, end=0.3)
    draw(picture, lambda s, r: willow(560, 450, 0.8)(s, r), sill)
    dim(picture, (252, 240, 224))


def jar_of_lost_things(picture):
    """Whatever was in other people's pockets, and couldn't be given back."""
    tabletop(picture, 150, (160, 112, 78))

    def spilled(sheet, random):
        sheet.shape(things.ring(240, 470, 190, 32), (66, 42, 34), 0.5)
        outlined(sheet, [(60, 400), (84, 320), (200, 286), (310, 316), (330, 350), (330, 430), (300, 462), (190, 490), (84, 466), (60, 400)], (112, 134, 142), 6, count=100)
        sheet.shape(things.ring(326, 390, 27, 48), (44, 40, 44)), sheet.stroke(things.ring(326, 390, 27, 48), 8, (160, 180, 186), start=1, end=1)
        outlined(sheet, [(420, 380), (414, 350), (432, 336), (450, 344), (468, 336), (484, 352), (476, 382), (466, 410), (456, 388), (444, 388), (434, 410), (420, 380)], (250, 246, 232), 4)
        sheet.shape([(520, 260), (650, 240), (640, 290), (664, 312), (640, 336), (654, 366), (536, 380)], (206, 84, 62)), columns(sheet, "当", 586, 312, 62, (252, 226, 170))
        outlined(sheet, [(520, 470), (532, 450), (560, 450), (572, 470), (556, 488), (530, 488), (520, 470)], (196, 44, 36), 4), sheet.stroke([(534, 460), (544, 456), (552, 457)], 5, (250, 190, 170))
        turned(sheet, 730, 480, 0.16, lambda: (sheet.shape([(-80, -110), (80, -110), (80, 96), (-80, 96)], (248, 238, 210)), columns(sheet, "等我攒够/了钱就", 40, -80, 36)))
        sheet.shape(things.ring(430, 500, 19, 9), (206, 164, 86)), sheet.stroke(things.ring(430, 500, 19, 9), 3, (110, 78, 44), start=1, end=1)
    draw(picture, spilled)
    dim(picture, (232, 208, 190)), shine(picture, 520, 380, 330, LAMP, 0.35)


def notches_in_the_wall(picture):
    """One for every pot of porridge that winter. The small ones below are crossed out. The hat has a nick."""
    picture.lay(np.array((196, 172, 138.0)), np.ones_like(picture.cover))

    def wall(sheet, random):
        for _ in range(170):
            x, y, long = random.uniform(0, 880), random.uniform(0, 640), random.uniform(10, 60)
            sheet.stroke(smooth([(x - long, y), (x, y + 2), (x + long, y + 3)], 12), 4, (176, 150, 116), 0.5, start=0.2, end=0.1)
        sheet.shape([(0, 560), (880, 548), (880, 640), (0, 640)], (150, 110, 80)), sheet.stroke([(0, 561), (440, 555), (880, 549)], 8, (196, 152, 112), start=1, end=1)
        for i in range(40):
            x, y = 370 + (i % 20) * 24 + (i % 20) // 5 * 10, 150 + i // 20 * 100
            sheet.stroke([(x, y), (x + random.uniform(-3, 3), y + 32), (x + random.uniform(-4, 4), y + 66)], 8, (84, 60, 48), start=0.5, end=0.4)
        for i in range(40):
            x, y = 372 + (i % 20) * 24 + (i % 20) // 5 * 10, 376 + i // 20 * 54
            sheet.stroke([(x - 7, y - 9), (x, y), (x + 7, y + 9)], 4.4, (96, 70, 56), start=0.8, end=0.6), sheet.stroke([(x + 7, y - 9), (x, y), (x - 7, y + 9)], 4.4, (96, 70, 56), start=0.8, end=0.6)
        sheet.shape(things.ring(176, 262, 160, 150), (130, 100, 74), 0.45)
        sheet.shape(things.ring(168, 250, 156, 146), (206, 172, 112)), sheet.stroke(things.ring(168, 250, 156, 146), 7, (96, 70, 46), start=1, end=1)
        for a in np.linspace(0, 2 * np.pi, 33)[:-1]:
            sheet.stroke([(168 + 18 * np.cos(a), 250 + 16 * np.sin(a)), (168 + 84 * np.cos(a), 250 + 78 * np.sin(a)), (168 + 150 * np.cos(a), 250 + 140 * np.sin(a))], 3, (146, 112, 64), 0.8, start=1, end=1)
        for r in (50, 100):
            sheet.stroke(things.ring(168, 250, r, r * 0.93), 4, (146, 112, 64), 0.8, start=1, end=1)
        sheet.shape([(262, 128), (300, 168), (262, 190)], (196, 172, 138)), sheet.stroke([(262, 130), (258, 162), (264, 188), (296, 170)], 6, (96, 70, 46), start=1, end=1), sheet.shape(things.ring(168, 250, 9, 9), (60, 46, 42))
    draw(picture, wall)
    dim(picture, (226, 202, 184)), beam_of_light(picture, (760, -60), (420, 640), 330, strength=0.3)


def plank_with_half_a_name(picture):
    """Whoever lives on the river has his name below the boat."""
    sky(picture, DAWN, 300, 1651), ridges(picture, DAWN, 310, 1655, 3, 120), water(picture, 326, (150, 174, 184), 0.4)
    land(picture, 470, (190, 172, 138), (150, 130, 102), 1657, 26)

    def driftwood(sheet, random):
        for _ in range(60):
            x, y, wide = random.uniform(0, 880), random.uniform(470, 632), random.uniform(10, 34)
            sheet.shape(things.ring(x, y, wide, wide * 0.5), np.array((150, 142, 130)) * random.uniform(0.8, 1.15)), sheet.stroke(things.ring(x, y, wide, wide * 0.5, 0.5, 1), 3, (206, 200, 188), start=0.4, end=0.3)

        def plank():
            sheet.shape([(-250, -74), (196, -80), (232, -40), (206, -10), (238, 26), (200, 76), (-246, 78), (-262, 20)], (134, 98, 72)), sheet.stroke([(-250, -74), (-30, -78), (196, -80)], 8, (190, 148, 112), start=1, end=1)
            for y in (-46, -16, 14, 44):
                sheet.stroke(smooth([(-240, y), (-60, y + 7), (90, y - 4), (200, y + 3)], 40), 3.4, (96, 66, 50), 0.7, start=0.6, end=0.3)
            sheet.canvas.save()
            sheet.canvas.rectangle(-300, -90, 500, 84)
            sheet.canvas.clip()
            columns(sheet, "归", 0, -4, 150, (46, 34, 32))
            sheet.canvas.restore()
        turned(sheet, 440, 500, -0.14, plank)
    draw(picture, driftwood)
    dim(picture, (250, 236, 226))


def letter_in_the_lining(picture):
    """Back in three days, he said. The three days of last spring."""
    tabletop(picture, 140, (168, 122, 86))

    def jacket(sheet, random):
        cut = [(330, 204), (410, 196), (440, 216), (480, 196), (566, 204), (806, 330), (770, 430), (636, 372), (650, 604), (226, 604), (244, 372), (106, 430), (70, 330), (330, 204)]
        sheet.shape(cut, (92, 122, 150)), sheet.stroke(np.concatenate([np.linspace(one, two, 12) for one, two in zip(cut, cut[1:])]), 7, (44, 54, 66), start=1, end=1)
        for fold in ([(250, 376), (286, 330), (300, 270)], [(630, 376), (604, 330), (592, 270)], [(300, 604), (310, 520), (300, 440)]):
            sheet.stroke(smooth(fold, 20), 5, (62, 86, 110), start=0.8, end=0.2)
        sheet.shape([(438, 216), (510, 188), (636, 600), (438, 604)], (232, 214, 182)), sheet.stroke([(438, 216), (440, 410), (438, 604)], 6, (56, 76, 98), start=1, end=1), sheet.stroke([(510, 190), (570, 396), (634, 598)], 6, (56, 76, 98), start=1, end=1)
        for i in range(11):
            y = 250 + i * 32
            sheet.stroke([(452, y), (462, y + 7), (472, y + 4)], 5, (176, 60, 46), start=1, end=1)
        turned(sheet, 508, 440, 0.2, lambda: (sheet.shape([(-46, -120), (46, -120), (46, 96), (-46, 96)], (252, 244, 220)), sheet.stroke([(-46, -120), (-46, 0), (-46, 96), (46, 96), (46, -120)], 4, (150, 124, 90), start=1, end=1), columns(sheet, "三天", 0, -70, 50)))
        sheet.stroke([(690, 520), (740, 500), (792, 476)], 6, (206, 210, 212), start=0.3, end=1), sheet.stroke(smooth([(790, 478), (820, 520), (760, 560), (700, 590)], 30), 4, (176, 60, 46), start=1, end=1)
    draw(picture, jacket)
    dim(picture, (236, 214, 196)), shine(picture, 508, 420, 230, LAMP, 0.35)


def chair_for_a_guest(picture):
    """To be continued tomorrow, he said. That was three years ago."""
    room(picture, (184, 152, 120), 420, (250, 210, 150, 96))

    def furniture(sheet, random):
        table(sheet, 60, 470, 430, (142, 92, 60), 70), sheet.shape([(90, 516), (440, 516), (430, 620), (100, 620)], (92, 56, 40)), things.cup(sheet, 250, 470, 0.7), things.fan(sheet, 380, 470, 0.2)
        sheet.shape(things.ring(650, 610, 130, 17), (70, 46, 36), 0.5)
        for x, top in ((566, 210), (734, 210)):
            sheet.stroke([(x, top), (x + 2, 400), (x, 606)], 21, (120, 62, 44), start=1, end=1)
        for x in (596, 708):
            sheet.stroke([(x, 446), (x, 520), (x, 590)], 15, (96, 48, 36), start=1, end=1)
        sheet.shape([(552, 222), (748, 222), (742, 262), (558, 262)], (146, 78, 54)), sheet.shape([(620, 262), (680, 262), (680, 420), (620, 420)], (134, 70, 50)), sheet.shape(things.ring(650, 330, 19, 24), (206, 164, 92))
        sheet.shape([(546, 420), (754, 420), (778, 462), (522, 462)], (160, 90, 62)), sheet.shape([(522, 462), (778, 462), (774, 480), (526, 480)], (104, 54, 40))
    draw(picture, furniture)
    dim(picture, (222, 192, 170)), beam_of_light(picture, (330, 150), (650, 600), 170, strength=0.45), shine(picture, 250, 210, 220, LAMP, 0.3)


def sword_or_hoe(picture):
    """His first one. It is neither, and he has taken it along."""
    room(picture, (146, 122, 104), 440)

    def hung(sheet, random):
        for x, y in ((250, 190), (640, 190)):
            sheet.stroke([(x, y - 30), (x + 1, y), (x, y + 26)], 11, (60, 50, 48), start=1, end=1)
        sheet.shape([(120, 214), (250, 206), (560, 212), (566, 262), (250, 270), (128, 262), (96, 240)], (150, 158, 164)), sheet.stroke([(96, 240), (250, 238), (560, 238)], 5, (206, 212, 216), start=0.4, end=1), sheet.stroke([(96, 240), (122, 214), (250, 206), (560, 212)], 6, (60, 58, 62), start=1, end=1), sheet.stroke([(96, 240), (128, 264), (250, 270), (566, 262)], 6, (60, 58, 62), start=1, end=1)
        outlined(sheet, [(120, 262), (196, 266), (214, 350), (170, 384), (104, 360), (120, 262)], (130, 138, 144), 6)
        sheet.shape([(560, 190), (584, 190), (584, 288), (560, 288)], (196, 150, 74)), sheet.stroke([(584, 238), (680, 238), (780, 240)], 31, (110, 66, 46), start=1, end=1)
        for x in range(604, 776, 24):
            sheet.stroke([(x, 224), (x + 9, 238), (x + 4, 253)], 5, (60, 40, 34), start=1, end=1)
        for x, y, wide in ((300, 236, 7), (390, 250, 9), (470, 226, 6), (220, 226, 8)):
            sheet.shape(things.ring(x, y, wide, wide * 0.6), (110, 112, 116))
    draw(picture, hung)
    person(picture, figure("talk1", "jacket", "brown", "youth"), 560, 606, 0.7), person(picture, leader("#5a6f84"), 330, 650, 0.8)
    dim(picture, (212, 184, 168)), shine(picture, 330, 240, 330, LAMP, 0.4), shine(picture, 860, 470, 200, FIRE, 0.4)


def gong_and_mallet(d):
    """The mallet is up, and stays there."""
    line(d, [(-96, -212), (-104, -190), (-116, -176)], 5, 1, "#a83a29"), line(d, [(-90, -212), (-84, -190), (-76, -176)], 5, 1, "#a83a29")
    d.raw(f'<circle cx="-96" cy="-138" r="46" fill="#d3a94a" stroke="{INK}" stroke-width="5"/><circle cx="-96" cy="-138" r="27" fill="none" stroke="#8a6426" stroke-width="4"/>')
    bar(d, (70, -252), (34, -318), 9, "#8a6542"), bar(d, (42, -304), (28, -330), 24, "#b0382c")


def night_watchman(picture):
    """Seventeen years, and one watch that he has missed. Nobody has said a word."""
    sky(picture, NIGHT, 400, 1671), ridges(picture, NIGHT, 390, 1675, 3, 120)
    land(picture, 420, (176, 164, 140), (140, 128, 108), 1677, 8)
    draw(picture, house("柳溪茶馆", 130, 480, 1.35), house("柳溪杂货铺", 780, 480, 1.3))
    person(picture, figure(Pose((66, -262), (-92, -214), front=gong_and_mallet), "打更的老人"), 440, 600, 0.94)

    def his_light(sheet, _):
        sheet.shape(things.ring(560, 598, 46, 9), (84, 74, 62), 0.5), sheet.stroke(smooth([(532, 530), (560, 500), (588, 530)], 20), 5, (104, 54, 40), start=1, end=1), sheet.shape(smooth([(530, 532), (524, 564), (534, 594), (586, 594), (596, 564), (590, 532), (530, 532)], 40), (255, 222, 150))
        for x, bend in ((532, -7), (560, 0), (588, 7)):
            sheet.stroke(smooth([(x, 530), (x + bend, 564), (x, 596)], 14), 4, (104, 54, 40), start=1, end=1)
        for y in (531, 595):
            sheet.stroke([(526, y), (560, y + 1), (594, y)], 8, (104, 54, 40), start=1, end=1)
    draw(picture, his_light)
    dim(picture, (92, 104, 148)), moon(picture, 560, 110, 38), shine(picture, 560, 560, 250, LAMP, 0.95), shine(picture, 560, 562, 36, LAMP, 0.8)


def knives_around_nobody(picture):
    """Each an inch beside. There is a sheet of paper where somebody used to stand: wanted."""
    sky(picture, DAY, 340, 1681), ridges(picture, DAY, 340, 1685, 3, 150)
    land(picture, 420, (206, 190, 156), (176, 156, 120), 1687, 8)
    draw(picture, house("柳溪茶馆", 60, 450, 0.95), willow(830, 450, 1.0))

    def board(sheet, random):
        for x in (320, 600):
            sheet.stroke([(x, 120), (x + 2, 360), (x, 600)], 21, (104, 70, 50), start=1, end=1)
        sheet.shape([(310, 130), (610, 130), (610, 560), (310, 560)], (176, 128, 84)), sheet.stroke([(310, 130), (610, 130), (610, 560), (310, 560), (310, 130)], 7, (84, 56, 42), start=1, end=1)
        for x in (370, 430, 490, 550):
            sheet.stroke([(x, 134), (x + 1, 340), (x, 556)], 3, (134, 94, 62), start=1, end=1)
        body = smooth([(460, 170), (490, 184), (494, 220), (482, 246), (530, 270), (540, 380), (522, 470), (516, 556), (404, 556), (398, 470), (380, 380), (390, 270), (438, 246), (426, 220), (430, 184), (460, 170)], 110)
        sheet.shape(body, (196, 150, 106)), sheet.stroke(body, 4, (134, 94, 62), start=1, end=1)
        for x, y, a in ((372, 250, 0.3), (354, 370, 0.2), (370, 480, 0.2), (548, 250, -0.3), (566, 370, -0.2), (546, 486, -0.2), (460, 146, 1.5)):
            dx, dy = -np.cos(a) * (1 if x < 460 else -1), np.sin(a) * -0.6
            if x == 460:
                dx, dy = 0.1, -0.8
            sheet.stroke([(x, y), (x + dx * 20, y + dy * 20), (x + dx * 40, y + dy * 40)], 13, (206, 212, 216), start=0.4, end=1), sheet.stroke([(x + dx * 40, y + dy * 40), (x + dx * 54, y + dy * 54), (x + dx * 70, y + dy * 70)], 13, (150, 46, 38), start=1, end=1)
        sheet.shape([(414, 300), (506, 296), (510, 430), (418, 434)], (250, 242, 216)), columns(sheet, "等人", 462, 336, 56)
    draw(picture, board)
    person(picture, figure("talk1", "jacket", "red", "heroine"), 720, 606, 0.86)
    person(picture, LEADER, 170, 634, 0.84)
    dim(picture, (255, 242, 224))


def knife_beside_the_ear(picture):
    """Whoever stood there hasn't blinked. One hair is still on its way down."""
    def board(sheet, random):
        sheet.shape([(0, 0), (880, 0), (880, 640), (0, 640)], (176, 128, 84))
        for x in range(0, 881, 146):
            sheet.stroke([(x, 0), (x + 2, 320), (x, 640)], 6, (118, 80, 56), start=1, end=1)
        for _ in range(60):
            x, y, long = random.uniform(0, 880), random.uniform(0, 640), random.uniform(40, 160)
            sheet.stroke([(x, y - long), (x + 2, y), (x, y + long)], 2.4, (140, 98, 64), 0.6, start=0.2, end=0.1)
    draw(picture, board)

    def knife(sheet, _):
        shadow = smooth([(70, 660), (110, 560), (210, 506), (316, 474), (330, 430), (286, 380), (262, 290), (262, 250), (530, 250), (530, 290), (504, 380), (462, 430), (476, 474), (586, 508), (680, 562), (716, 660)], 160)
        hat = smooth([(130, 268), (130, 268), (270, 160), (396, 40), (396, 40), (522, 160), (662, 268), (662, 268), (396, 296)], 90)
        sheet.shape(shadow, (70, 44, 38), 0.5), sheet.shape(things.ring(530, 322, 16, 32), (70, 44, 38), 0.5), sheet.shape(hat, (70, 44, 38), 0.62)
        x, y = 566, 372
        for split in ([(x, y), (x + 4, y - 54), (x - 2, y - 110)], [(x, y), (x - 3, y + 50), (x + 3, y + 96)]):
            sheet.stroke(smooth(split, 16), 8, (74, 46, 34), start=1, end=0.1)
        sheet.shape([(x, y + 6), (x + 176, y + 64), (x + 168, y + 92), (x + 20, y + 26)], (70, 44, 36), 0.45)
        blade = [(x - 4, y), (x + 60, y - 44), (x + 150, y - 74), (x + 160, y - 46), (x + 70, y - 12)]
        sheet.shape(blade, (222, 228, 232)), sheet.shape([blade[0], (x + 66, y - 28), (x + 155, y - 60), *blade[3:]], (168, 176, 184)), sheet.stroke([*blade, blade[0]], 4.4, (54, 52, 60), start=1, end=1)
        sheet.stroke([(x + 144, y - 84), (x + 155, y - 60), (x + 166, y - 36)], 11, (196, 152, 74), start=1, end=1)
        for wide, color in ((25, (50, 34, 32)), (18, (150, 46, 38))):
            sheet.stroke([(x + 162, y - 62), (x + 204, y - 76), (x + 239, y - 88)], wide, color, start=1, end=1)
        for way in ([(x + 244, y - 88), (x + 262, y - 50), (x + 250, y - 4)], [(x + 244, y - 88), (x + 282, y - 60), (x + 284, y - 20)]):
            sheet.stroke(smooth(way, 20), 10, (196, 56, 42), start=0.8, end=0.3)
        sheet.stroke(smooth([(x + 30, y + 100), (x + 62, y + 124), (x + 44, y + 162), (x + 88, y + 186), (x + 76, y + 226)], 70), 5, (34, 30, 34), start=0.5, end=0.2)
    draw(picture, knife)
    dim(picture, (246, 228, 210)), shine(picture, 600, 260, 260, LAMP, 0.25)


def hand_below_the_hat(picture):
    """One couldn't see his face. The ladle was full, and the hand didn't shake."""
    sky(picture, DAWN, 380, 1691), ridges(picture, DAWN, 390, 1695, 4, 200), mist(picture, 400, 50, (246, 238, 232))
    land(picture, 440, (196, 188, 172), (164, 154, 138), 1697, 10)

    def near(sheet, _):
        gate_at(sheet, 440, 470, 2.2)
        for x, tall in ((392, 40), (420, 62), (446, 70), (474, 52), (496, 30)):
            sheet.stroke(smooth([(x, 606), (x - 5, 606 - tall / 2), (x + 4, 606 - tall)], 16), 24, (250, 140, 70), start=0.9, end=0.1)
        sheet.stroke([(372, 610), (440, 600), (512, 612)], 15, (92, 60, 46), start=1, end=1), things.cauldron(sheet, 440, 530, 0.52)
    draw(picture, near)
    person(picture, figure("lead1", "robe", "grey", "monk"), 580, 606, 0.98)

    def hat(sheet, _):
        """Pulled down to the mouth."""
        brim = smooth([(450, 330), (506, 270), (566, 214), (578, 206), (590, 214), (650, 268), (706, 326), (640, 340), (578, 345), (510, 342), (450, 330)], 90)
        sheet.shape(smooth([(500, 336), (578, 344), (650, 334), (612, 356), (540, 358), (500, 336)], 40), (60, 44, 40), 0.55)
        sheet.shape(brim, (206, 174, 116)), sheet.shape(smooth([(590, 214), (650, 268), (706, 326), (640, 340), (600, 343), (606, 280), (590, 214)], 50), (170, 136, 84), 0.7)
        for x in range(462, 702, 20):
            sheet.stroke(smooth([(578, 209), (578 + (x - 578) * 0.55, 272), (x, 338 - abs(x - 578) * 0.07)], 20), 1.8, (126, 96, 58), 0.75, start=0.9, end=0.9)
        sheet.stroke(brim, 4, (56, 44, 38), start=1, end=1)
    draw(picture, hat)
    draw(picture, lambda s, r: s.stroke([(560, 440), (510, 430), (470, 470)], 27, (62, 62, 64), start=1, end=0.9), lambda s, r: s.stroke([(560, 440), (510, 430), (472, 468)], 20, (163, 172, 170), start=1, end=0.9), lambda s, r: s.shape(things.ring(466, 474, 12, 11), (226, 192, 162)),
         lambda s, r: s.stroke([(470, 466), (400, 452), (340, 470)], 9, (134, 96, 64), start=1, end=1), lambda s, r: s.shape(things.ring(330, 478, 31, 17), (84, 80, 80)), lambda s, r: s.shape(things.ring(330, 472, 29, 9), (244, 238, 220)))
    for i, (x, y, size) in enumerate(((120, 560, 0.52), (200, 590, 0.56), (292, 612, 0.5))):
        person(picture, figure("bowl1", "jacket", ("brown", "blue", "grey")[i], ("boatman", "elder", "youth")[i]), x, y, size, turned=True)
    dim(picture, (236, 230, 232)), shine(picture, 440, 590, 130, FIRE, 0.25)
    for x in (400, 440, 480):
        vapour(picture, x, 440, 270, 22, strength=0.5)


def wedding_table(picture):
    """Three lanterns are borrowed, one is painted, and the two cups hang on one thread. Who marries, and who has come, the game knows."""
    sky(picture, NIGHT, 330, 1701), moon(picture, 742, 92, 30), ridges(picture, NIGHT, 330, 1705, 4, 190), land(picture, 380, (206, 186, 152), (170, 146, 116), 1707, 6)
    hanging = ((120, 110), (330, 138), (560, 138), (770, 150))

    def yard(sheet, _):
        box(sheet, -10, 262, 900, 130, (214, 196, 168)), box(sheet, -10, 244, 900, 24, (66, 58, 58))
        sheet.stroke(smooth([(-10, 84), (120, 112), (330, 140), (560, 140), (890, 96)], 70), 4, (60, 46, 42), start=1, end=1)
        for x, y in hanging[:3]:
            turned(sheet, x, y, 0, lambda: lantern(sheet, 0, 0), 2.7)
        sheet.stroke([(770, 112), (770, 130), (770, 152)], 4, (60, 46, 42), start=1, end=1)
        box(sheet, 732, 148, 78, 90, (250, 236, 200))  # of window paper, with a crane on it
        for x, y, wide, high in ((728, 144, 86, 7), (728, 234, 86, 7), (730, 148, 5, 88), (807, 148, 5, 88)):
            box(sheet, x, y, wide, high, (92, 62, 46))
        sheet.shape(things.ring(772, 204, 19, 9), (90, 84, 84)), sheet.stroke(smooth([(756, 200), (746, 184), (756, 172), (764, 170)], 24), 6, (90, 84, 84), start=1, end=0.5), sheet.shape(things.ring(757, 168, 5, 4), (196, 52, 40))
        for x in (768, 778):
            sheet.stroke([(x, 210), (x + 1, 220), (x, 230)], 3, (90, 84, 84), start=1, end=1)
    draw(picture, yard)
    def feast(sheet, random):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        sheet.shape([(300, 440), (580, 440), (606, 570), (274, 570)], (186, 50, 40)), sheet.shape([(274, 570), (606, 570), (600, 640), (280, 640)], (146, 36, 32))
        for x in (330, 550):
            box(sheet, x - 9, 372, 18, 92, (204, 56, 44)), box(sheet, x - 9, 372, 5, 92, (236, 112, 90)), sheet.shape(things.ring(x, 466, 24, 8), (196, 160, 92))
            sheet.stroke(smooth([(x, 374), (x - 5, 358), (x + 2, 336)], 20), 15, (255, 204, 104), start=1, end=0.05)
        things.cup(sheet, 386, 528, 0.72), things.cup(sheet, 496, 528, 0.72)
        sheet.stroke(smooth([(350, 506), (386, 520), (424, 508), (441, 534), (458, 508), (496, 520), (532, 506)], 70), 6, (222, 40, 36), start=1, end=1)
        for x in (80, 190, 700, 810):
            things.bowl(sheet, x, 512 + 6 * (x % 4), 0.34, chopsticks=False)
    draw(picture, feast)
    dim(picture, (158, 138, 156))
    for x, y in hanging:
        shine(picture, x, y + 40, 120, LAMP, 0.4)
    shine(picture, 440, 420, 300, LAMP, 0.3)
    for x in (330, 550):
        shine(picture, x, 352, 34, LAMP, 0.8)


PLACES = {"小鞋": shoes_on_the_bank, "鹿": two_deer, "一段柴": last_piece_of_wood, "鸭": last_duck, "罐子": jar_of_lost_things, "刻痕": notches_in_the_wall, "船板": plank_with_half_a_name, "夹袄": letter_in_the_lining,
          "空椅": chair_for_a_guest, "锄剑": sword_or_hoe, "打更": night_watchman, "飞刀": knives_around_nobody, "一根头发": knife_beside_the_ear, "施粥": hand_below_the_hat, "拜堂": wedding_table}
