"""Errands on the road to which the player takes some of his people, or nobody. Who has come the game puts there, so these places are empty, or have only whoever asks for help."""
import numpy as np

import beasts
import belongings
import houses
import more_things
import things
from days_in_the_rain import below_their_eave, dripping, shut_door, words_across_the_water
from days_on_foot import last_bun, three_mouthfuls
from days_on_the_road import after_his_hat, fork, ledge
from days_on_the_water import river, song_without_a_page, wake
from days_that_pass import hills
from gate import pine
from ink import smooth
from letters import columns
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, WINTER, crags, dim, disc, draw, figure, land, moon, person, placed, ridges, shine, sky, snow, stars, tufts, vapour, water, way, willow)
from on_the_road import inn, mountain_path, open_road
from one_thing_more import ducks_and_people
from strange_meetings import in_the_wood
from wayside import mending_the_net

WOOD = (150, 108, 74)


def signpost_in_the_grass(picture):
    """Both of its arms say: near."""
    fork(picture)

    def post(sheet, _):
        sheet.shape(things.ring(450, 548, 150, 12), (84, 84, 56), 0.5)
        sheet.stroke([(318, 556), (450, 540), (590, 528)], 17, (70, 46, 36), start=1, end=1), sheet.stroke([(320, 555), (450, 539), (588, 527)], 11, WOOD, start=1, end=1)
        for x, y, lean in ((400, 520, -0.16), (506, 508, -0.02)):
            sheet.canvas.save(), sheet.canvas.translate(x, y), sheet.canvas.rotate(lean)
            sheet.shape([(-46, -24), (34, -24), (54, 0), (34, 24), (-46, 24)], (206, 170, 118)), sheet.stroke([(-46, -24), (34, -24), (54, 0), (34, 24), (-46, 24), (-46, -24)], 4, (84, 56, 42), start=1, end=1)
            columns(sheet, "近", -4, 0, 34)
            sheet.canvas.restore()
    draw(picture, post, tufts(320, 600, 548, 16, 40, 22))
    dim(picture, (255, 240, 222))


def whoever_is_cold(picture):
    """Somebody has left wood behind the temple, and a slip of paper on it."""
    sky(picture, NIGHT, 420, 137), ridges(picture, NIGHT, 420, 95, 4)
    land(picture, 440, (120, 122, 98), (92, 92, 74))
    draw(picture, placed(lambda s, r: houses.place(s, "鹤鸣殿"), 690, 470, 1.1), lambda s, r: pine(s, 90, 470, 1.2), tufts(0, 880, 450, 60, 300, 22), lambda s, r: more_things.campfire(s, 440, 590, 0.9))
    dim(picture, (92, 104, 148)), moon(picture, 300, 110, 36)
    shine(picture, 440, 530, 270, FIRE, 1.0), shine(picture, 440, 550, 70, FIRE, 0.8)


def foot_like_a_bun(picture):
    """Eight miles to the village, and it gets dark."""
    sky(picture, EVENING, 420, 6301), disc(picture, 330, 300, 40, (255, 216, 150)), ridges(picture, EVENING, 430, 6305, 4, 220)
    crags(picture, EVENING, [(840, 480, 150, 60), (720, 300, 90, 110)], 520, 6307, 0.9)
    land(picture, 450, (160, 146, 108), (116, 106, 78), 6309, 24)
    draw(picture, way((420, 454, 8), (390, 490, 30), (420, 550, 90), (400, 660, 190), color=(206, 178, 138)), lambda s, r: pine(s, 60, 450, 1.2), tufts(0, 230, 500, 130, 160, 30, (140, 126, 80)), tufts(690, 880, 520, 110, 130, 30, (140, 126, 80)))

    def stone(sheet, _):
        edge = smooth([(580, 596), (588, 550), (640, 526), (716, 530), (764, 560), (770, 596), (680, 606), (580, 596)], 60)
        sheet.shape(edge, (150, 140, 128)), sheet.stroke(edge, 5, (76, 68, 62), start=1, end=1), sheet.stroke(smooth([(600, 552), (648, 534), (716, 538)], 20), 7, (200, 190, 174), 0.8, start=0.3, end=0.3)
    draw(picture, stone)
    person(picture, figure("rest1", "jacket", "brown", "porter"), 676, 562, 0.72)
    draw(picture, lambda s, r: (s.shape([(770, 524), (840, 524), (830, 600), (780, 600)], (190, 150, 92)), s.stroke([(770, 524), (840, 524), (830, 600), (780, 600), (770, 524)], 4, (84, 58, 40), start=1, end=1), [s.stroke([(776, y), (805, y + 3), (834, y)], 3, (120, 84, 50), start=1, end=1) for y in (544, 564, 584)],
                                [s.stroke(smooth([(x, 526), (x + 3, 506), (x + 8, 486 + abs(x - 805) * 0.4)], 12), 9, (118, 146, 84), start=0.9, end=0.2) for x in (782, 796, 810, 824)]))
    dim(picture, (226, 190, 186))


def too_many_fish(picture):
    """Somebody has put up a board: take as many as you like."""
    river(picture, DAY, (142, 176, 182), 2499)
    draw(picture, willow(60, 420, 1.2))

    def board(sheet, _):
        sheet.stroke([(760, 470), (761, 410), (760, 300)], 14, (104, 66, 46), start=1, end=1)
        sheet.shape([(690, 262), (834, 256), (836, 372), (694, 378)], (206, 172, 122)), sheet.stroke([(690, 262), (834, 256), (836, 372), (694, 378), (690, 262)], 5, (84, 56, 42), start=1, end=1)
        columns(sheet, "鱼多/请便", 794, 296, 40)

    def fish(sheet, random):
        for i in range(15):
            x, y, size = random.uniform(60, 820), random.uniform(450, 610), random.uniform(0.34, 0.6)
            turn = -1 if i % 2 else 1
            at = lambda *points: [(x + size * turn * dx, y + size * dy * 0.7) for dx, dy in points]
            body = smooth(at((-62, 0), (-30, -27), (20, -24), (52, -4), (84, -30), (78, 0), (84, 30), (52, 6), (18, 24), (-30, 24), (-62, 0)), 60)
            sheet.shape(body, (92, 122, 134), 0.72), sheet.stroke(smooth(at((-56, 2), (0, 8), (48, 2)), 20), 7 * size, (206, 220, 216), 0.7, start=0.2, end=0.2), sheet.shape(things.ring(*at((-42, -5))[0], 3, 3), (30, 36, 40))
    draw(picture, board, fish)
    dim(picture, (255, 248, 234))


def below_the_eave(picture):
    """There is room for two. Whether they get wet depends on how they stand."""
    below_their_eave(picture), draw(picture, shut_door)
    dim(picture, (196, 202, 212)), dripping(picture)


def tracks_on_the_ice(picture):
    """They go as far as the middle, and then a long way round."""
    sky(picture, WINTER, 320, 1011), ridges(picture, WINTER, 330, 1015, 4, 160)
    land(picture, 350, (226, 234, 242), (204, 216, 230), 1217, 4)

    def ice(sheet, random):
        for _ in range(34):
            x, y = random.uniform(0, 880), 366 + 260 * random.random() ** 1.2
            wide = 18 + (y - 340) * 0.5
            sheet.stroke([(x - wide, y + random.uniform(-9, 9)), (x + random.uniform(-9, 9), y), (x + wide, y + random.uniform(-12, 12))], 3, (168, 186, 206), 0.7, start=0.3, end=0.1)
        hole = smooth([(470, 432), (540, 414), (640, 412), (706, 430), (640, 450), (530, 452), (470, 432)], 50)
        sheet.shape(hole, (96, 124, 150)), sheet.stroke(hole, 5, (240, 246, 250), start=1, end=1)
        steps = smooth([(300, 620), (350, 560), (420, 500), (440, 460), (410, 424), (430, 396), (560, 380), (700, 372)], 46)
        for i, ((x, y), (u, v)) in enumerate(zip(steps, steps[1:])):
            near = (y - 330) / 290
            aside = 9 * near * (1 if i % 2 else -1)
            sheet.shape(things.ring(x + aside, y, 3 + 10 * near, 2 + 5 * near), (140, 160, 186), 0.9)
    draw(picture, ice)
    dim(picture, (226, 232, 248)), snow(picture, 77, 90)


def road_has_slipped(picture):
    """The young ones have all left. Whoever is still here carries one stone and says one bad word."""
    open_road(picture)

    def gap(sheet, random):
        hole = smooth([(280, 500), (380, 486), (520, 490), (610, 512), (590, 548), (450, 562), (300, 546), (280, 500)], 70)
        sheet.shape(hole, (104, 82, 62)), sheet.stroke(hole, 5, (74, 56, 44), start=1, end=1)
        for _ in range(60):
            x, y = random.normal() * 70 + 440, random.normal() * 12 + 528
            sheet.shape(things.ring(x, y, random.uniform(6, 15), random.uniform(4, 9)), np.array((140, 122, 100)) * random.uniform(0.7, 1.1))
        for x, y in ((668, 566), (708, 572), (746, 566), (688, 546), (726, 546), (706, 528)):
            sheet.shape(things.ring(x, y, 23, 15), (84, 76, 70)), sheet.shape(things.ring(x, y - 1, 19, 12), (190, 182, 166))
    draw(picture, gap)
    for x, y, size, hue in ((640, 500, 0.5, "violet"), (796, 590, 0.66, "brown")):
        person(picture, figure("stand1", "dress", hue, "grandmother"), x, y, size)
        draw(picture, lambda s, r: (s.shape(things.ring(x - 12 * size, y - 190 * size, 44 * size, 30 * size), (84, 76, 70)), s.shape(things.ring(x - 12 * size, y - 192 * size, 39 * size, 26 * size), (196, 188, 172))))
    dim(picture, (255, 246, 232))


def donkey_with_the_post(picture):
    """It knows all the houses. What it can't do is knock."""
    open_road(picture)
    person(picture, beasts.donkey(), 560, 500, 0.56)
    draw(picture, lambda s, r: (s.shape([(552, 404), (628, 404), (634, 462), (548, 462)], (196, 160, 100)), s.stroke([(552, 404), (628, 404), (634, 462), (548, 462), (552, 404)], 4, (84, 58, 40), start=1, end=1), columns(s, "信", 590, 434, 36)))
    dim(picture, (255, 244, 226))


def fir_cones_all_night(picture):
    """It was only cones. But for two hours nobody knew."""
    in_the_wood(picture)

    def heap(sheet, random):
        edge = smooth([(560, 560), (590, 490), (660, 454), (740, 486), (776, 560), (668, 574), (560, 560)], 60)
        sheet.shape(edge, (66, 60, 62)), sheet.stroke(edge, 5, (34, 30, 32), start=1, end=1)
        for _ in range(50):
            x, y = random.uniform(590, 750), random.uniform(492, 560)
            sheet.stroke([(x - 16, y + 4), (x, y), (x + 15, y + random.uniform(-7, 7))], 8, (40, 36, 38) if x % 2 > 1 else (96, 88, 88), 0.9, start=1, end=0.8)
        for _ in range(24):
            x, y = random.uniform(120, 800), random.uniform(560, 626)
            sheet.shape(things.ring(x, y, 8, 6), (112, 78, 50)), sheet.stroke(things.ring(x, y, 8, 6), 2, (58, 40, 30), start=1, end=1)
    draw(picture, heap)
    dim(picture, (104, 112, 152)), moon(picture, 560, 110, 34), shine(picture, 300, 540, 170, LAMP, 0.4)


def gruel_for_everybody(picture):
    """The pot is there, the rice is there. Who knows how it is cooked lies in bed."""
    sky(picture, DAWN, 340, 6401), ridges(picture, DAWN, 340, 6405, 3, 150)
    land(picture, 420, (200, 186, 154), (170, 152, 120), 6407, 8)
    draw(picture, placed(lambda s, r: houses.place(s, "鹤鸣殿"), 560, 452, 1.5), lambda s, r: pine(s, 60, 440, 1.2))
    draw(picture, lambda s, r: things.cauldron(s, 590, 560, 0.66, lit=True))
    for i, (x, y, size, who) in enumerate(((210, 520, 0.46, ("dress", "rose", "aunt")), (150, 546, 0.5, ("jacket", "brown", "greybeard")), (84, 574, 0.54, ("dress", "violet", "grandmother")), (250, 600, 0.46, ("jacket", "red", "child")))):
        person(picture, figure("bowl1", *who), x, y, size, turned=True)
    dim(picture, (255, 236, 218)), shine(picture, 590, 580, 130, FIRE, 0.4)
    for x in (550, 600, 640):
        vapour(picture, x, 450, 240, 22, strength=0.5)


def bamboo_for_a_raft(picture):
    """One holds, one ties, and one says that it is tied wrongly."""
    river(picture, DAY, (142, 176, 176), 6501)
    land(picture, 470, (176, 172, 120), (134, 130, 86), 6503, 24)

    def raft(sheet, random):
        for i in range(9):
            x = 470 + i * 27
            for wide, color in ((25, (96, 78, 44)), (20, (204, 182, 108) if i % 2 else (212, 192, 120))):
                sheet.stroke([(x + 70, 486), (x + 30, 540), (x - 20 + (i == 8) * 26, 604)], wide, color, start=0.8, end=1)
            for t in (0.3, 0.62):
                sheet.stroke([(x + 70 - 90 * t - 10, 486 + 118 * t), (x + 70 - 90 * t + 10, 486 + 118 * t + 2)], 3, (130, 106, 62), start=1, end=1)
        for y, left, right in ((506, 520, 770), (580, 456, 690)):
            sheet.stroke(smooth([(left, y), ((left + right) / 2, y + 5), (right, y - 2)], 30), 9, (206, 172, 112), start=1, end=1)
        sheet.stroke(smooth([(690, 578), (726, 596), (744, 622), (716, 628)], 24), 7, (206, 172, 112), start=1, end=0.6)
        for i in range(7):
            for wide, color in ((19, (96, 78, 44)), (14, (208, 188, 112))):
                sheet.stroke([(20 + 3 * i, 520 + 15 * i), (140, 508 + 15 * i), (270 - 8 * i, 498 + 15 * i)], wide, color, start=1, end=1)
    draw(picture, raft, tufts(0, 880, 480, 20, 90, 18), willow(830, 480, 1.1))
    dim(picture, (255, 246, 230))


def shop_without_its_keeper(picture):
    """Twelve in each basket, one penny each. The keeper has gone to deliver a child."""
    last_bun(picture, is_kept=False)
    for x, y, size, who in ((300, 640, 0.7, ("dress", "rose", "aunt")), (400, 632, 0.7, ("jacket", "green", "greybeard"))):
        person(picture, figure("stand1", *who), x, y, size, turned=True)


def he_walks_slowly(picture):
    """Ten steps and a rest, a rest and a story."""
    hills(picture)
    person(picture, figure("stick1", "jacket", "brown", "elder"), 560, 600, 0.82)
    dim(picture, (255, 246, 226))


def still_ten_miles(picture):
    """They have asked three times. It has always been ten."""
    mountain_path(picture, who=figure("leave1", "jacket", "brown", "porter"))
    for pose, x, y, size, who in (("leave1", 300, 616, 0.56, ("dress", "violet", "aunt")), ("stand1", 236, 618, 0.38, ("jacket", "red", "child")), ("sit1", 468, 614, 0.58, ("jacket", "blue", "elder")), ("stand1", 540, 600, 0.36, ("jacket", "green", "child"))):
        person(picture, figure(pose, *who), x, y, size)


def two_tracks_of_a_goat(picture):
    """It has gone both ways, or there are two of them."""
    ledge(picture)

    def tracks(sheet, _):
        for way_ in ([(420, 640), (440, 560), (470, 480), (500, 410), (530, 350)], [(400, 640), (370, 590), (320, 560), (260, 548)]):
            steps = smooth(way_, 12)
            for i, (x, y) in enumerate(steps):
                near = (y - 290) / 350
                for side in (-1, 1):
                    sheet.shape(things.ring(x + 13 * near * (1 if i % 2 else -1) + 5 * near * side, y, 4 * near + 1, 7 * near + 1), (116, 98, 78))
    draw(picture, tracks), dim(picture, (252, 244, 228))


def seven_names(picture):
    """The last one isn't finished. It is three miles to the bridge."""
    open_road(picture)

    def stele(sheet, _):
        sheet.shape(things.ring(440, 606, 170, 14), (84, 84, 56), 0.5)
        for x in (330, 550):
            sheet.stroke([(x - 40, 604), (x, 600), (x + 40, 602)], 17, (92, 62, 42), start=1, end=1), sheet.stroke([(x - 38, 603), (x, 599), (x + 38, 601)], 11, (168, 124, 80), start=1, end=1)
        slab = [(296, 592), (296, 452), (320, 424), (560, 424), (584, 452), (584, 592)]
        sheet.shape([(x + 12, y - 9) for x, y in slab], (120, 114, 106)), sheet.shape(slab, (196, 190, 176)), sheet.stroke([*slab, slab[0]], 5, (56, 50, 48), start=1, end=1)
        columns(sheet, "石有田/周老三/陈大木/吴阿顺/何五/孙铁匠/", 566, 450, 29, (92, 80, 72))
        sheet.stroke([(319, 452), (332, 450), (345, 453)], 4, (92, 80, 72), start=1, end=0.6), sheet.stroke([(332, 441), (331, 456), (322, 472)], 4, (92, 80, 72), start=1, end=0.3)
    draw(picture, stele), dim(picture, (255, 244, 226))


def under_one_star(picture):
    """The boatman lies in the bow and points. Then the clouds come."""
    sky(picture, NIGHT, 330, 6601), ridges(picture, NIGHT, 340, 6605, 3, 130), draw(picture, stars(230, 60), lambda s, _: s.shape(things.ring(300, 96, 6, 6), (255, 250, 226)))
    water(picture, 366, (110, 130, 156), 0.35)
    person(picture, belongings.inside_of_a_boat(), 440, 590, 1.7)
    person(picture, f'<g transform="rotate(-62) scale(0.62)">{figure("talk1", "灭了灯的船家")}</g>', 352, 574, 1.0)
    person(picture, belongings.boat(), 440, 590, 1.7), draw(picture, wake(440, 622, 420))
    dim(picture, (92, 106, 150)), shine(picture, 300, 96, 40, LAMP, 0.7)


PLACES = {"同去·断桥": lambda picture: words_across_the_water(picture, is_he_here=False), "同去·拉纤": lambda picture: song_without_a_page(picture, before_it_begins=True), "同去·大风": lambda picture: after_his_hat(picture, are_they_there=False),
          "同去·客栈": lambda picture: inn(picture, below_the_window=lambda _: None), "同去·找羊": two_tracks_of_a_goat, "同去·石碑": seven_names, "同去·夜渡": under_one_star,
          "同去·补网": lambda picture: mending_the_net(picture, is_he_watched=False), "同去·山泉·通了": lambda picture: three_mouthfuls(picture, is_he_there=False),
          "同去·看店": shop_without_its_keeper, "同去·慢慢走": he_walks_slowly, "同去·快到了": still_ten_miles, "同去·鸭群": lambda picture: ducks_and_people(picture, None), "同去·山泉": lambda picture: three_mouthfuls(picture, is_he_there=False, runs=False),
          "同去·岔路": signpost_in_the_grass, "同去·夜火": whoever_is_cold, "同去·背人": foot_like_a_bun, "同去·捉鱼": too_many_fish, "同去·避雨": below_the_eave, "同去·过冰": tracks_on_the_ice, "同去·修路": road_has_slipped,
          "同去·驴": donkey_with_the_post, "同去·守夜": fir_cones_all_night, "同去·煮粥": gruel_for_everybody, "同去·竹筏": bamboo_for_a_raft}
