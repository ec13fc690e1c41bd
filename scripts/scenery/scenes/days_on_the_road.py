"""What the leader's diary tells of days on the road. One has to see the joke before one has read the line."""
import cairo
import numpy as np

import beasts
import belongings
import company
import seasons
import things
from bodies import Pose
from gate import BARK, limb, pine
from ink import smooth
from in_the_valley import grove, wagon
from leader import leader
from letters import board, columns
from moments import DAWN, DAY, EVENING, crags, dim, disc, draw, figure, land, mist, person, ridges, sky, tufts, way, willow
from neighbours import rope_over_the_edge
from on_the_road import LEADER, market_street, open_road
from travellers import birds

WITHOUT_HAT = leader(hat=None)


def hand_of_the_bride(picture):
    """She has rouge on her lips, and a sweet that somebody has to eat."""
    open_road(picture)
    for x, y, size, hue in ((96, 560, 0.7, "red"), (186, 566, 0.7, "brown")):
        person(picture, figure("stand1", "jacket", hue, "boatman"), x, y, size)
    person(picture, figure("stand1", "jacket", "brown", "swordsman"), 800, 566, 0.7)
    draw(picture, lambda s, r: s.stroke([(560, 396), (700, 395), (830, 396)], 17, (84, 62, 44), start=1, end=1))
    person(picture, belongings.sedan(), 404, 582, 1.25)
    person(picture, LEADER, 704, 712, 0.8)
    dim(picture, (255, 242, 224))


def herd_before_him(picture):
    """One afternoon long. He keeps in line better than the others."""
    open_road(picture)
    person(picture, figure("stick1", "jacket", "green", "youth"), 556, 458, 0.42)
    for i, (x, y, size) in enumerate(((500, 462, 0.3), (608, 470, 0.34), (420, 500, 0.42), (690, 520, 0.5), (540, 536, 0.54), (404, 602, 0.7), (660, 636, 0.84))):
        person(picture, beasts.ox_from_behind((beasts.OCHRE, "#9a6a44", beasts.BUFFALO, "#c9a06a")[i % 4], (-1) ** i), x, y, size)
    person(picture, LEADER, 200, 680, 0.8)
    dim(picture, (255, 240, 220))


def eighth_fish(picture):
    """Seven below one tree. There is a place left, as if it had been kept."""
    sky(picture, DAY, 330, 2011), ridges(picture, DAY, 330, 2015, 3, 130), disc(picture, 120, 90, 44, (255, 250, 220))
    land(picture, 350, (186, 188, 118), (148, 156, 88), 2017, 14)

    def shade(sheet, random):
        sheet.shape(things.ring(430, 540, 420, 96), (84, 100, 62), 0.5)
        sheet.stroke(smooth([(440, 480), (424, 330), (440, 230), (430, 120)], 40), 66, (98, 76, 58), start=1, end=0.8)
        for end in ((250, 130), (610, 120), (340, 60), (530, 50)):
            sheet.stroke(smooth([(432, 260), ((432 + end[0]) / 2, 190), end], 30), 30, (98, 76, 58), start=1, end=0.4)
        for color, lift in (((86, 112, 64), 20), ((112, 140, 78), 0), ((140, 166, 92), -22), ((172, 190, 112), -40)):
            for _ in range(420):
                x, y = 430 + random.normal() * 200, 120 + random.normal() * 46 + lift
                if abs(x - 430) < 430 and y < 230 - 0.0004 * (x - 430) ** 2:
                    turn = random.uniform(0, 3)
                    sheet.stroke([(x, y), (x + 9 * np.cos(turn), y + 6), (x + 20 * np.cos(turn), y + 12)], 13, color, 0.9, start=0.5, end=0.2)
    draw(picture, tufts(0, 880, 380, 230, 300, 24, (140, 152, 84)), shade)
    for i, robe in enumerate(("#7d8971", "#9a8464", "#5d7286", "#a3785c", "#7d6888", "#8a8a70", "#9c5a48")):
        person(picture, f'<g transform="matrix(1 0 -0.62 0.8 -56 0)">{company.asleep(robe)}</g>', 100 + i * 94, 596 + (i % 2) * 5, 0.92)
    person(picture, LEADER, 790, 632, 0.86)
    dim(picture, (255, 246, 216))


def nobody_hurries_the_other(picture):
    """The letter is urgent. The horse has said what there was to say."""
    sky(picture, EVENING, 400, 2021), disc(picture, 470, 300, 50, (255, 226, 170)), ridges(picture, EVENING, 400, 2025, 4, 170)
    land(picture, 412, (190, 170, 114), (146, 126, 84), 2027, 18)
    draw(picture, way((470, 414, 6), (470, 450, 26), (450, 530, 96), (430, 660, 230), color=(216, 182, 138)), willow(110, 470, 1.3), willow(800, 450, 1.0), tufts(0, 250, 500, 130, 220, 34, (160, 144, 88)), tufts(660, 880, 500, 130, 200, 34, (160, 144, 88)))
    person(picture, beasts.horse_from_behind(), 520, 560, 0.86), person(picture, company.traveller("#9c3a2b", hat=False, sword=False, bundle="#efe3c4"), 412, 556, 0.74)
    draw(picture, lambda s, r: s.stroke(smooth([(440, 420), (466, 410), (500, 330)], 20), 4, (70, 46, 36), start=1, end=1))
    person(picture, LEADER, 190, 680, 0.9)
    dim(picture, (255, 226, 204))


def fork(picture):
    sky(picture, DAWN, 420, 2031), ridges(picture, DAWN, 420, 2035, 4, 240), mist(picture, 410, 44, (250, 238, 222), 0.9)
    land(picture, 440, (166, 166, 112), (120, 126, 80), 2037, 30)
    draw(picture, way((170, 452, 7), (210, 490, 26), (330, 560, 70), (420, 660, 150), color=(208, 188, 152)), way((700, 446, 7), (650, 480, 24), (520, 550, 62), (430, 640, 110), color=(208, 188, 152)),
         lambda s, r: pine(s, 130, 440, 0.8), lambda s, r: pine(s, 620, 446, 0.45), lambda s, r: pine(s, 770, 470, 1.1),
         tufts(0, 250, 520, 110, 220, 28), tufts(600, 880, 520, 110, 240, 28))


def which_way_is_nicer(picture):
    """Left is shorter, says the woodcutter. He has seen many go to the right."""
    fork(picture)
    person(picture, figure("wood1", "jacket", "brown", "boatman"), 440, 556, 0.7)
    person(picture, LEADER, 236, 680, 0.9)
    dim(picture, (255, 240, 222))


def ledge(picture):
    """Rock on the right, nothing on the left, and a path between them."""
    sky(picture, DAY, 520, 2041), ridges(picture, DAY, 560, 2045, 4, 330), mist(picture, 560, 90, (240, 242, 232), 0.9)
    crags(picture, DAY, [(640, 420, 90, 80), (740, 600, 110, 60), (860, 760, 150, 50)], 700, 2047, 1.0)

    def path(sheet, random):
        sheet.shape(smooth([(560, 300), (510, 318), (430, 380), (330, 470), (150, 590), (60, 670), (900, 670), (880, 600), (700, 440), (620, 350), (560, 300)], 90), (204, 190, 160))
        for _ in range(60):
            t = random.random()
            x, y, long = 470 - 300 * t + random.uniform(0, 160 + 420 * t), 360 + 270 * t, 6 + 26 * t
            sheet.stroke([(x - long, y), (x, y + 1), (x + long, y)], 2 + 3 * t, (160, 146, 120), 0.7, start=0.2, end=0.1)
        for _ in range(60):
            t = random.random()
            sheet.stroke(smooth([(640 + 250 * t, 372 + 236 * t), (646 + 250 * t, 360 + 236 * t), (650 + 250 * t + random.uniform(-20, 14), 340 + 230 * t)], 10), 5, (112, 132, 80), 0.9, start=1, end=0.1)
        for i in range(22):  # whoever built it has put stones along its edge
            t = i / 21
            x, y = np.array(((1 - t) ** 2 * 516 + 2 * t * (1 - t) * 330 + t * t * 40, (1 - t) ** 2 * 314 + 2 * t * (1 - t) * 440 + t * t * 690))
            sheet.shape(things.ring(x, y, 8 + 24 * t, 5 + 14 * t), (70, 64, 58)), sheet.shape(things.ring(x, y - 2, 6 + 22 * t, 4 + 11 * t), (176, 172, 158))
    draw(picture, path, lambda s, r: birds(s, [(150, 150, 1, 1), (204, 180, 0.8, 0.4)]))


def goat_on_the_ledge(picture):
    """One of the two can walk backwards."""
    ledge(picture)
    person(picture, beasts.goat(), 486, 488, 0.86)
    person(picture, LEADER, 330, 690, 0.96)
    dim(picture, (252, 244, 228))


def as_far_as_the_pass(picture):
    """What lies beyond it belongs to other dogs."""
    sky(picture, EVENING, 400, 2051), disc(picture, 250, 250, 52, (255, 226, 170)), ridges(picture, EVENING, 430, 2055, 4, 230), mist(picture, 420, 40, (252, 222, 190), 0.8)
    land(picture, 430, (176, 152, 104), (130, 112, 78), 2057, 24)
    draw(picture, way((250, 440, 6), (300, 462, 18), (330, 510, 44), (500, 600, 120), (540, 680, 200), color=(214, 180, 138)), lambda s, r: pine(s, 770, 500, 1.4), tufts(0, 260, 500, 130, 220, 30, (150, 134, 84)), tufts(660, 880, 520, 110, 160, 34, (150, 134, 84)))
    person(picture, LEADER, 322, 504, 0.36)
    person(picture, beasts.dog_from_behind(), 560, 624, 0.94)
    dim(picture, (255, 222, 198))


def fruit_for_a_loaf(picture):
    """It has tried first whether it is good."""
    sky(picture, DAY, 420, 2061), ridges(picture, DAY, 420, 2065, 4, 200), mist(picture, 420, 50, (240, 242, 226), 0.8)
    land(picture, 450, (160, 168, 110), (118, 132, 78), 2067, 24)

    def tree(sheet, random):
        sheet.stroke(smooth([(830, 660), (800, 480), (820, 300), (790, 120), (800, -20)], 60), 84, (104, 80, 60), start=1, end=0.9)
        sheet.stroke(smooth([(806, 330), (700, 290), (580, 296), (430, 268)], 50), 40, (104, 80, 60), start=1, end=0.25), sheet.stroke(smooth([(800, 150), (660, 90), (500, 70), (380, 90)], 50), 32, (104, 80, 60), start=1, end=0.2)
        for color in ((86, 112, 64), (116, 144, 80), (150, 172, 98)):
            for _ in range(240):
                x = random.uniform(360, 900)
                y = 60 + random.normal() * 40 if random.random() < 0.75 else 262 + random.normal() * 16 - (x - 430) * 0.02
                sheet.stroke([(x, y), (x + random.uniform(-10, 10), y + 7), (x + random.uniform(-18, 18), y + 16)], 12, color, 0.9, start=0.5, end=0.2)
    draw(picture, way((300, 454, 6), (330, 490, 24), (300, 560, 70), (240, 670, 160)), tufts(0, 140, 520, 110, 140, 28), tufts(460, 880, 520, 110, 300, 28), tree)
    person(picture, beasts.monkey("fruit", wild=True), 590, 292, 0.84)

    def thrown(sheet, _):
        for t in (0.1, 0.4, 0.7):
            sheet.stroke(smooth([(486 - 120 * t, 150 + 60 * t), (470 - 120 * t, 154 + 70 * t), (456 - 120 * t, 162 + 78 * t)], 10), 4, (250, 246, 230), 0.8, start=0.4, end=0.4)
        sheet.shape(things.ring(340, 256, 17, 17), (44, 36, 34)), sheet.shape(things.ring(340, 256, 14, 14), (207, 90, 60)), sheet.shape(things.ring(331, 250, 7, 7), (246, 230, 196))
    draw(picture, thrown)
    person(picture, LEADER, 270, 670, 0.92)
    dim(picture, (250, 248, 226))


def hat_in_the_bamboo(picture):
    """In the evening one could reach it. The bamboo hasn't slept."""
    sky(picture, DAWN, 440, 2071), mist(picture, 330, 200, (232, 244, 214), 0.7)
    land(picture, 500, (136, 152, 92), (100, 120, 70), 2077, 16)
    draw(picture, grove(0, 880, 500, 30, 560, 11), seed=4), mist(picture, 420, 130, (226, 240, 208), 0.75)
    draw(picture, grove(0, 250, 560, 6, 640, 24), grove(640, 880, 560, 6, 640, 24), tufts(0, 880, 540, 90, 260, 24, (116, 140, 76)), seed=5)

    def tall(sheet, random):
        sheet.stroke(smooth([(470, 600), (474, 360), (470, 190), (452, 92)], 60), 21, (44, 56, 40), start=1, end=0.6), sheet.stroke(smooth([(470, 600), (474, 360), (470, 190), (452, 92)], 60), 16, (150, 178, 98), start=1, end=0.6)
        for y in range(150, 600, 62):
            sheet.stroke([(460, y), (471, y + 2), (482, y)], 4, (84, 110, 60), start=1, end=1)
        for turn in np.linspace(-0.6, 3.6, 9):
            sheet.stroke(smooth([(470, 220), (470 + 40 * np.cos(turn), 220 + 26 * np.sin(turn)), (470 + 86 * np.cos(turn), 232 + 50 * np.sin(turn))], 16), 12, (132, 164, 88), start=0.4, end=0.05)
    draw(picture, tall), person(picture, belongings.hat(), 452, 122, 1.2)
    person(picture, WITHOUT_HAT, 420, 660, 0.9)
    dim(picture, (240, 250, 226))


def whole_company(picture):
    """The man is ill. The monkey beats the gong, turns the somersault, and gives change."""
    market_street(picture)
    person(picture, beasts.monkey("plate"), 490, 570, 1.0)
    for i, (x, y) in enumerate(((60, 620), (660, 700), (760, 650), (850, 610))):
        person(picture, company.traveller(("#7d5a4e", "#7d8971", "#8a7a5e", "#6d5a78")[i], hat=i == 2, sword=False), x, y, 0.84)
    person(picture, LEADER, 230, 700, 0.92)
    dim(picture, (255, 244, 222))


def both_step_aside(picture):
    """To the same side, and then to the other one, seven times."""
    open_road(picture)
    person(picture, figure("talk1", "robe", "blue", "examinee"), 500, 572, 0.86)
    person(picture, LEADER, 372, 690, 0.94)
    dim(picture, (255, 244, 224))


def two_words_forgotten(picture):
    """Three hundred li, and they were gone at the door. He looks for them where he last had them."""
    open_road(picture)
    beats = Pose((-36, -84), (-26, -226), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)))
    person(picture, figure(beats, "捎口信的人"), 590, 590, 0.9)
    person(picture, LEADER, 300, 640, 0.9)
    dim(picture, (255, 244, 224))


def no_one_hurries_him(picture):
    """The wild peaches are out. Whoever walks below them gets no further today."""
    light = dict(top=(158, 192, 202), low=(252, 234, 222), far=(188, 190, 194), near=(146, 160, 142))
    sky(picture, light, 380, 2061), ridges(picture, light, 390, 2065, 4, 250), mist(picture, 392, 56, (252, 240, 232), 0.95)
    land(picture, 424, (176, 184, 128), (124, 146, 82), 2067, 40)
    blossoming = lambda x, y, size, lean: lambda s, r: seasons.tree(s, x, y, size, "spring", r, lean)
    draw(picture, *(blossoming(*at) for at in ((566, 432, 0.34, 0.1), (650, 440, 0.42, -0.1), (300, 436, 0.36, 0), (232, 446, 0.5, 0.1), (740, 452, 0.56, 0))), seed=12)
    mist(picture, 420, 34, (252, 240, 232), 0.7, 33)
    draw(picture, way((470, 436, 5), (520, 462, 18), (400, 510, 46), (470, 580, 96), (430, 670, 190), color=(220, 196, 158)), tufts(0, 250, 500, 130, 260, 28, (126, 150, 84)), tufts(640, 880, 500, 130, 220, 28, (126, 150, 84)))
    draw(picture, blossoming(84, 560, 1.5, 0.16), blossoming(800, 604, 2.1, -0.26), seed=21)

    colors = seasons.LEAVES["spring"]

    def lying(sheet, random):
        for _ in range(520):
            y = 500 + 140 * random.random() ** 0.8
            near = (y - 440) / 200
            seasons.blade(sheet, random.uniform(0, 880), y, random.uniform(3, 6) * near + 1.5, random.normal() * 0.5, colors[int(random.integers(1, 4))], 0.9)

    def falling(sheet, random):
        for _ in range(46):
            seasons.blade(sheet, random.uniform(120, 760), random.uniform(150, 500), random.uniform(3, 6.5), random.uniform(0, 3), colors[int(random.integers(1, 4))])
    draw(picture, lying), person(picture, LEADER, 420, 600, 0.72), draw(picture, falling)
    dim(picture, (255, 248, 240))


def both_are_shorter(picture):
    """Two boards, and whoever wrote them has never gone there on foot."""
    sky(picture, DAY, 330, 2071), ridges(picture, DAY, 330, 2075, 3, 180)

    def hills(sheet, _):
        for shape, color in (([(-40, 470), (60, 330), (190, 226), (300, 262), (400, 380), (480, 480)], (160, 172, 112)), ([(420, 480), (520, 392), (660, 356), (800, 372), (920, 470)], (172, 180, 122))):
            hill = smooth(shape, 60)
            sheet.shape(hill, color), sheet.stroke(hill, 4, (104, 116, 76), 0.7, start=0.6, end=0.6)
    draw(picture, hills), land(picture, 452, (166, 174, 112), (126, 142, 80), 2077, 8)

    def winding(*points):
        """A road that takes its time, narrower with each turn."""
        def paint(sheet, _):
            line = smooth(points, 420)
            for wider, color in ((5, (128, 110, 82)), (0, (226, 204, 160))):
                for i in range(0, len(line) - 3, 2):
                    sheet.stroke(line[i:i + 5], 4 + 0.11 * max(0, line[i][1] - 240) ** 1.08 * (1 + max(0, line[i][1] - 470) / 90) + wider, color, start=1, end=1)
        return paint
    draw(picture, winding((410, 670), (370, 580), (250, 520), (90, 496), (40, 458), (150, 434), (340, 432), (384, 402), (260, 382), (90, 388), (78, 352), (200, 336), (318, 340), (322, 310), (230, 300), (138, 304), (146, 276), (210, 266), (252, 256), (206, 234)),
         winding((470, 670), (520, 580), (650, 524), (830, 506), (862, 464), (740, 446), (570, 462), (500, 440), (590, 418), (740, 428), (846, 412), (800, 390), (680, 398), (590, 392), (640, 372), (690, 362)))

    def boards(sheet, random):
        for x, way_ in ((250, -1), (636, 1)):
            sheet.shape(things.ring(x, 592, 46, 9), (84, 92, 58), 0.45)
            sheet.stroke([(x, 590), (x + 2, 470), (x - 1, 330)], 24, (58, 42, 36), start=1, end=1), sheet.stroke([(x, 588), (x + 2, 470), (x - 1, 333)], 16, (134, 98, 66), start=1, end=1)
            plank = [(x - way_ * 92, 356), (x + way_ * 84, 350), (x + way_ * 128, 392), (x + way_ * 86, 434), (x - way_ * 90, 430)]
            sheet.shape(plank, (206, 170, 116)), sheet.stroke([*plank, plank[0]], 6, (58, 42, 36), start=1, end=1)
            for y in (374, 412):
                sheet.stroke([(x - way_ * 82, y), (x, y + 3), (x + way_ * 92, y - 1)], 3, (164, 126, 80), 0.8, start=0.4, end=0.4)
            board(sheet, "近路", x + way_ * 6, 393, 62, (150, 44, 34))
        tufts(190, 310, 584, 14, 40, 24)(sheet, random), tufts(580, 700, 584, 14, 40, 24)(sheet, random)
    draw(picture, boards, tufts(0, 170, 540, 100, 180, 30), tufts(730, 880, 540, 100, 160, 30))
    person(picture, LEADER, 440, 650, 0.78)
    dim(picture, (255, 246, 226))


def leans_back(picture):
    """He was tired and leaned against a tree. So was the tree."""
    sky(picture, DAWN, 420, 2081), ridges(picture, DAWN, 420, 2085, 4, 240), mist(picture, 410, 44, (250, 238, 222), 0.9)
    land(picture, 450, (166, 166, 112), (120, 126, 80), 2087, 30)
    draw(picture, way((150, 456, 7), (190, 490, 26), (230, 560, 70), (200, 660, 150), color=(208, 188, 152)), lambda s, r: pine(s, 90, 452, 0.7))

    def dead_tree(sheet, random):
        sheet.shape(things.ring(560, 586, 150, 18), (84, 88, 58), 0.5)
        for end in ((760, 60), (856, 180), (640, 66), (800, 300), (700, 30)):
            fork = {60: (676, 230), 180: (690, 204), 66: (660, 260), 300: (640, 300), 30: (700, 180)}[end[1]]
            limb(sheet, [fork, ((fork[0] + end[0]) / 2 + 10, (fork[1] + end[1]) / 2 + 14), end], 26, 4, random)
            for share, aside, up in ((0.45, -44, 40), (0.6, 42, 34), (0.8, -30, 44)):
                at = fork[0] + (end[0] - fork[0]) * share + 6, fork[1] + (end[1] - fork[1]) * share + 8
                sheet.stroke(smooth([at, (at[0] + aside * 0.6, at[1] - up * 0.3), (at[0] + aside, at[1] - up)], 16), 9, BARK, start=1, end=0.1)
        limb(sheet, [(524, 600), (590, 420), (650, 290), (706, 170)], 62, 20, random)
        for x, y in ((470, 560), (448, 592), (486, 608)):  # its roots have come up
            limb(sheet, [(536, 580), ((536 + x) / 2, y - 26), (x - 10, y)], 20, 4, random)
    draw(picture, dead_tree, tufts(0, 130, 540, 100, 120, 28), tufts(600, 880, 540, 100, 220, 28))
    person(picture, f'<g transform="matrix(1 0 -0.34 0.97 0 0)">{LEADER}</g>', 470, 616, 0.9), draw(picture, tufts(500, 620, 592, 16, 70, 26))
    dim(picture, (255, 240, 222))


def after_his_hat(picture, are_they_there=True):
    """He holds on to a stranger's hat. His own has gone the other way."""
    sky(picture, dict(DAY, top=(156, 172, 170), low=(238, 222, 186)), 400, 2091), ridges(picture, DAY, 400, 2095, 3, 130)
    land(picture, 412, (186, 178, 126), (148, 142, 88), 2097, 14)
    draw(picture, way((800, 416, 6), (760, 440, 22), (560, 520, 80), (480, 660, 230), color=(220, 194, 146)))

    def in_the_wind(sheet, random):
        """Whatever has roots or a pole leans to the left."""
        for x, y, size in ((120, 470, 1.1), (860, 440, 0.9)):
            sheet.canvas.save()
            sheet.canvas.transform(cairo.Matrix(1, 0, 0.85, 0.9, -0.85 * y, 0.1 * y))
            willow(x, y, size)(sheet, random)
            sheet.canvas.restore()
        pole = smooth([(640, 470), (636, 330), (590, 210), (490, 130)], 40)
        sheet.stroke(pole, 15, (58, 42, 36), start=1, end=0.7), sheet.stroke(pole, 9, (140, 102, 70), start=1, end=0.7)
        cloth = np.concatenate([smooth([(500, 138), (430, 108), (360, 132), (270, 104)], 40), smooth([(290, 158), (370, 186), (440, 162), (548, 182)], 40)])
        sheet.shape(cloth, (186, 62, 46)), sheet.stroke([*cloth, cloth[0]], 5, (70, 36, 34), start=1, end=1)
        for _ in range(46):
            x, y, long = random.uniform(0, 860), random.uniform(120, 620), random.uniform(60, 190)
            sheet.stroke(smooth([(x, y), (x + long * 0.4, y - 7), (x + long, y + 3)], 20), 3.4, (252, 244, 222), 0.55, start=0.1, end=0.1)
        for _ in range(40):
            seasons.blade(sheet, random.uniform(20, 860), random.uniform(180, 600), random.uniform(4, 8), random.uniform(0, 3), ((142, 156, 84), (182, 170, 98))[int(random.integers(2))])
    draw(picture, in_the_wind, tufts(0, 330, 540, 100, 240, 30, (150, 146, 86)), tufts(700, 880, 500, 140, 160, 30, (150, 146, 86)))
    if are_they_there:
        person(picture, f'<g transform="matrix(1 0 -0.3 0.98 0 0)">{company.traveller("#8a7a5e", hat=False, sword=False, bundle="#a3785c")}</g>', 716, 500, 0.42)
        person(picture, f'<g transform="matrix(1 0 -0.36 0.97 0 0)">{WITHOUT_HAT}</g>', 430, 636, 0.9)
        for x, y, size, turn in ((130, 300, 0.8, -24), (250, 610, 0.74, 62)):
            person(picture, f'<g transform="rotate({turn} 0 -60)">{belongings.hat()}</g>', x, y, size)
    dim(picture, (255, 244, 222))


def urgent_mud(picture):
    """The letter is in a hurry, and so is the mud."""
    sky(picture, DAY, 400, 2041), ridges(picture, DAY, 400, 2045, 3, 150)
    land(picture, 412, (180, 178, 122), (146, 146, 90), 2047, 16)
    draw(picture, willow(120, 452, 1.0), way((-20, 560, 76), (300, 566, 82), (620, 566, 84), (900, 560, 80), color=(186, 156, 120)), tufts(0, 880, 440, 30, 200, 22), tufts(0, 880, 626, 20, 160, 40))
    rider = figure(Pose((-104, -130), (-96, -136), neck=(-40, -160), waist=(2, -74), sits=True), "驿卒")
    person(picture, rider, 470, 458, 0.74), person(picture, beasts.horse_at_full_speed(), 470, 590, 0.94)

    def splashed(sheet, random):
        sheet.stroke(smooth([(470, 410), (440, 440), (456, 486)], 24), 29, (44, 38, 36), start=1, end=0.8), sheet.stroke(smooth([(470, 410), (440, 440), (456, 486)], 24), 21, (107, 98, 87), start=1, end=0.8)
        sheet.shape([(440, 478), (470, 478), (472, 506), (424, 506), (428, 494)], (47, 42, 41))
        for x, y in ((300, 580), (560, 586), (700, 580), (640, 596)):
            for _ in range(26):
                turn, far = random.uniform(-2.7, -0.4), random.uniform(10, 80)
                sheet.shape(things.ring(x + np.cos(turn) * far, y + np.sin(turn) * far * 0.8, random.uniform(2, 8), random.uniform(2, 7)), (112, 84, 60), 0.9)
    draw(picture, splashed)
    person(picture, LEADER, 760, 690, 0.92)
    draw(picture, lambda s, r: [s.shape(things.ring(742 + r.normal() * 34, 530 + r.normal() * 58, r.uniform(3, 9), r.uniform(3, 8)), (112, 84, 60), 0.95) for _ in range(44)])
    dim(picture, (255, 244, 222))


def half_a_day_with_the_escort(picture):
    """They have company now, and he has lunch."""
    open_road(picture)
    for x, y, size, hue in ((556, 470, 0.26, "#9c3a2b"), (516, 484, 0.3, "#5d6f7c")):
        person(picture, company.traveller(hue, hat=False), x, y, size)
    draw(picture, lambda s, r: wagon(s, 470, 520, 0.5))

    def flag(sheet, _):
        sheet.stroke([(372, 600), (370, 460), (368, 330)], 8, (112, 72, 50), start=1, end=1)
        cloth = smooth([(370, 334), (430, 340), (488, 362), (430, 388), (370, 400), (370, 334)], 50)
        sheet.shape(cloth, (178, 44, 36)), sheet.stroke(cloth, 4, (70, 30, 28), start=1, end=1), sheet.shape(things.ring(408, 366, 13, 13), (244, 230, 196))
    person(picture, company.traveller("#9c3a2b"), 350, 612, 0.66), draw(picture, flag)
    person(picture, LEADER, 500, 640, 0.72), person(picture, company.traveller("#7d8971", hat=False), 640, 622, 0.68)
    dim(picture, (255, 244, 222))


def one_shoe(picture):
    """In the middle of the road, as if somebody had stepped out of it and gone on."""
    open_road(picture)

    def shoe(sheet, _):
        sheet.canvas.save()
        sheet.canvas.translate(500, 580), sheet.canvas.scale(1.05, 1.05)
        sheet.shape(things.ring(4, 12, 64, 11), (120, 96, 70), 0.6)
        sole = smooth([(-62, 6), (-44, -12), (20, -14), (58, -6), (64, 6), (20, 13), (-44, 13), (-62, 6)], 60)
        sheet.shape(sole, (236, 226, 204)), sheet.stroke(sole, 4, (62, 52, 48), start=1, end=1)
        upper = smooth([(-60, 0), (-48, -22), (-12, -30), (6, -26), (18, -34), (56, -34), (64, -10), (56, 0), (-60, 0)], 70)
        sheet.shape(upper, (74, 90, 112)), sheet.stroke(upper, 4, (40, 38, 42), start=1, end=1), sheet.shape(things.ring(36, -31, 21, 7), (46, 40, 42))
        sheet.canvas.restore()
    draw(picture, shoe)
    person(picture, LEADER, 320, 660, 0.84)
    dim(picture, (255, 244, 222))


def black_on_the_forehead(picture):
    """He reads it in people's faces. It was the stove."""
    open_road(picture)
    person(picture, company.somebody("talk1", "robe", company.HUES["dark"], company.portrait("C", hair=15, head=6, mouth=1, nose=4, eye=2, brow=2, beard=6)), 560, 590, 0.8)

    def banner(sheet, _):
        sheet.stroke([(634, 600), (632, 440), (630, 290)], 8, (112, 72, 50), start=1, end=1), sheet.stroke([(606, 306), (640, 304), (676, 306)], 6, (112, 72, 50), start=1, end=1)
        sheet.shape([(612, 308), (672, 308), (672, 440), (642, 456), (612, 440)], (240, 230, 204)), sheet.stroke([(612, 308), (612, 440), (642, 456), (672, 440), (672, 308), (612, 308)], 4, (60, 50, 46), start=1, end=1)
        columns(sheet, "看相", 642, 344, 40)
    draw(picture, banner)
    person(picture, LEADER, 340, 650, 0.86)
    dim(picture, (255, 244, 222))


def not_sweet_no_money(picture, below=None):
    """He has made a promise about his pears, and now he looks at you."""
    sky(picture, DAY, 420, 2061), ridges(picture, DAY, 400, 2065)
    land(picture, 404, (178, 180, 124), (138, 144, 84), 2067)
    draw(picture, way((150, 404, 8), (200, 440, 26), (300, 520, 84), (280, 660, 210)), willow(640, 500, 1.8), tufts(420, 880, 480, 150, 260, 30))
    person(picture, figure("sit1", "jacket", "brown", "elder"), 640, 600, 0.86)

    def baskets(sheet, random):
        for x, y in ((500, 606), (776, 600)):
            basket = smooth([(x - 66, y - 50), (x - 52, y), (x, y + 8), (x + 52, y), (x + 66, y - 50), (x, y - 40), (x - 66, y - 50)], 60)
            for i in range(9):
                px, py = x - 48 + (i % 5) * 24 + (i // 5) * 12, y - 56 - (i // 5) * 20
                sheet.shape(smooth([(px, py - 22), (px + 9, py - 8), (px + 16, py + 6), (px, py + 15), (px - 16, py + 6), (px - 9, py - 8), (px, py - 22)], 30), (214, 194, 96)), sheet.stroke([(px, py - 20), (px + 1, py - 26), (px + 4, py - 31)], 4, (96, 70, 48), start=1, end=1)
            sheet.shape(basket, (186, 142, 86)), sheet.stroke(basket, 5, (84, 58, 40), start=1, end=1)
            for dx in (-40, -20, 0, 20, 40):
                sheet.stroke([(x + dx * 1.2, y - 44), (x + dx, y - 20), (x + dx * 0.9, y + 3)], 3, (120, 84, 50), start=1, end=1)
    draw(picture, baskets, *([below] if below else ()))
    person(picture, LEADER, 330, 660, 0.9)
    dim(picture, (255, 244, 222))


def mind_your_step(picture):
    """Four words in the stone. Whoever bends down to read them is nearly over the edge."""
    rope_over_the_edge(picture, is_he_below=False)

    def carved(sheet, _):
        stone = smooth([(596, 470), (590, 400), (616, 352), (680, 336), (744, 350), (772, 400), (768, 466), (596, 470)], 70)
        sheet.shape(stone, (150, 144, 134)), sheet.shape(smooth([(602, 410), (622, 362), (680, 346), (732, 358), (690, 372), (640, 384), (602, 410)], 40), (186, 180, 168)), sheet.stroke(stone, 6, (74, 68, 66), start=1, end=1)
        columns(sheet, "小心/脚下", 706, 392, 44, (176, 46, 36))
    draw(picture, carved)


PLACES = {"小心脚下": mind_your_step, "山口": lambda picture: rope_over_the_edge(picture, is_he_below=False), "驿马": urgent_mud, "镖队": half_a_day_with_the_escort, "一只鞋": one_shoe, "看相": black_on_the_forehead, "卖梨": not_sweet_no_money, "大风": after_his_hat, "枯树": leans_back, "山桃": no_one_hurries_him, "近路": both_are_shorter, "口信": two_words_forgotten, "花轿": hand_of_the_bride, "牛群": herd_before_him, "树荫": eighth_fish, "并马": nobody_hurries_the_other, "岔路": which_way_is_nicer, "山羊": goat_on_the_ledge, "岭头": as_far_as_the_pass, "野果": fruit_for_a_loaf,
          "竹梢": hat_in_the_bamboo, "耍猴": whole_company, "问路": both_step_aside}
