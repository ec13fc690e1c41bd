"""What the carpenter at the ferry has been paid for: small things, and whoever uses them."""
import numpy as np

import beasts
import belongings
import company
import things
from by_lamplight import big_bowl, full_table, warm_meal
from four_lamps import lantern
from gate import box
from ink import smooth
from moments import (DAY, FIRE, LAMP, dim, disc, draw, figure, house, land, person, rain, ridges, room, shine, skiff, sky, tufts, water, way, willow)
from new_year import lit_too_early
from on_the_road import landing, market_street, open_road, path_in_the_snow
from up_the_tower import above_the_roofs
from wayside import pail

WOOD, DARK, STRAW, GRAIN, BAMBOO = (150, 108, 72), (60, 42, 34), (190, 158, 100), (226, 184, 96), (142, 164, 84)


def timber_yard(picture):
    """Half of the houses in the valley have begun here, and all of the small things."""
    sky(picture, DAY, 350, 7101), ridges(picture, DAY, 360, 7105, 4, 170), water(picture, 392, (142, 176, 180), 0.4)
    land(picture, 456, (196, 180, 138), (164, 142, 102), 7107, 16)
    draw(picture, willow(60, 470, 1.2), house("渡口木行", 430, 560, 1.45), tufts(0, 880, 590, 50, 200, 24))
    person(picture, figure("talk1", "盖楼的木匠"), 346, 618, 0.76)
    dim(picture, (255, 244, 226))


# --- Below a roof, or nearly ---

def beam(sheet, *way_, wide=13, color=WOOD):
    sheet.stroke(way_, wide + 7, DARK, start=1, end=1), sheet.stroke(way_, wide, color, start=1, end=1)


def posts(sheet, places, top, foot, wide=13):
    for x in places:
        beam(sheet, (x, foot), (x + 1, (foot + top) / 2), (x, top), wide=wide)


def thatch(sheet, random, left, right, eaves, high=104):
    sheet.shape([(left - 44, eaves), (left + 46, eaves - high), (right - 46, eaves - high), (right + 44, eaves)], STRAW)
    for t in np.linspace(0, 1, int((right - left) / 11)):
        sheet.stroke([(left + 46 + (right - left - 92) * t, eaves - high), (left + (right - left) * t, eaves - high / 2), (left - 44 + (right - left + 88) * t, eaves + random.uniform(-3, 13))], 5, np.array(STRAW) * random.uniform(0.62, 0.86), 0.9, start=1, end=0.6)
    sheet.stroke([(left + 40, eaves - high), ((left + right) / 2, eaves - high - 1), (right - 40, eaves - high)], 13, (122, 92, 56), start=1, end=1)


def shelter(picture, left, right, eaves, ground, inside, wall=True):
    """Whoever is `inside` stands between its back and its front."""
    if wall:
        draw(picture, lambda s, r: (box(s, left, eaves - 10, right - left, ground - eaves - 26, (120, 92, 66)),
                                    [s.stroke([(x, eaves), (x + 2, (eaves + ground) / 2), (x, ground - 38)], 4, (84, 62, 46), 0.8, start=1, end=1) for x in range(int(left) + 12, int(right), 24)]))
    if right - left > 300:
        draw(picture, lambda s, r: posts(s, ((left + right) / 2,), eaves - 10, ground - 40, 10))
    inside(picture)
    draw(picture, lambda s, r: posts(s, (left, right), eaves - 10, ground), lambda s, r: thatch(s, r, left, right, eaves))


def no_roof_yet(picture):
    """The wind blows through it. Two have already sat down, and are in no hurry."""
    sky(picture, DAY, 330, 9901), ridges(picture, DAY, 340, 9905, 4, 150), water(picture, 362, (146, 178, 184), 0.4), skiff(picture, 150, 420, 0.72)
    land(picture, 470, (170, 170, 118), (132, 140, 86), 9907, 22)
    draw(picture, tufts(0, 240, 480, 120, 170, 70, (140, 146, 92)), tufts(700, 880, 480, 120, 170, 70, (140, 146, 92)), lambda s, r: posts(s, (350, 640), 214, 500))
    for who, x, turned in ((("jacket", "brown", "greybeard"), 424, True), (("dress", "rose", "grandmother"), 560, False)):
        person(picture, figure("sleep1", *who), x, 566, 0.76, turned)

    def frame(sheet, random):
        posts(sheet, (300, 690), 246, 590, 16)
        for line in (((350, 218), (495, 217), (640, 218)), ((300, 250), (495, 249), (690, 250)), ((300, 250), (325, 234), (350, 218)), ((690, 250), (665, 234), (640, 218))):
            beam(sheet, *line)
        for x, y in ((760, 590), (806, 596), (782, 566)):  # the roof lies beside it
            sheet.shape(smooth([(x - 40, y), (x - 34, y - 22), (x + 34, y - 24), (x + 42, y), (x, y + 9), (x - 40, y)], 40), STRAW), sheet.stroke([(x - 6, y - 24), (x - 4, y - 8), (x - 6, y + 8)], 6, (122, 84, 50), start=1, end=1)
        for x, y in ((90, 250), (420, 150), (620, 330)):
            sheet.stroke(smooth([(x, y), (x + 70, y - 9), (x + 150, y + 6)], 20), 3, (255, 252, 240), 0.7, start=0.2, end=0.1)
    draw(picture, frame)
    dim(picture, (255, 246, 228))


def stable(picture, horse_inside):
    """Built for the horse. It looks at it, and so does he, from where it is warm."""
    sky(picture, DAY, 400, 9911), ridges(picture, DAY, 390, 9915, 4, 180), land(picture, 420, (186, 166, 112), (150, 130, 84), 9917, 14)
    draw(picture, way((880, 440, 16), (700, 500, 40), (560, 590, 80), (520, 660, 130)), tufts(0, 880, 440, 60, 160, 22, (160, 136, 80)))

    def inside(view):
        person(view, figure("sleep1", "送信的人"), 190, 560, 0.8, True)
        if horse_inside:
            person(view, beasts.horse(thin=False), 400, 556, 0.72)
    shelter(picture, 90, 520 if horse_inside else 400, 306, 574, inside)
    draw(picture, lambda s, r: [s.stroke([(x, 570), (x + r.uniform(-14, 14), 556), (x + r.uniform(-26, 26), 544)], 4, GRAIN, start=1, end=0.3) for x in np.linspace(240, 330, 40)])
    if not horse_inside:
        person(picture, beasts.horse(thin=False), 650, 610, 0.92)
    dim(picture, (255, 238, 214))


def threshing_floor(picture, rains):
    """For a month it hasn't rained, and they feel a little guilty below it."""
    sky(picture, DAY, 380, 9921), ridges(picture, DAY, 380, 9925, 4, 180), land(picture, 404, (206, 180, 120), (186, 158, 104), 9927, 8)
    if not rains:
        disc(picture, 720, 110, 40, (255, 248, 214))
    sitting = ((("jacket", "brown", "boatman"), 190), (("dress", "green", "grandmother"), 330), (("jacket", "blue", "elder"), 470))
    shelter(picture, 90, 570, 262, 500, lambda view: None if rains else [person(view, figure("sleep1", *who), x, 480, 0.66, x < 300) for who, x in sitting], wall=False)

    def harvest(sheet, random):
        for x, y, wide in ((330, 460, 210),) if rains else ((650, 560, 180), (300, 590, 210)):
            heap = smooth([(x - wide, y), (x - wide * 0.5, y - 26), (x, y - 40), (x + wide * 0.5, y - 28), (x + wide, y), (x, y + 13), (x - wide, y)], 70)
            sheet.shape(heap, GRAIN)
            for _ in range(300):
                at = random.uniform(-0.86, 0.86)
                px, py = x + at * wide, y + random.uniform(-34, 8) * (1 - at ** 2)
                sheet.stroke([(px - 3, py), (px, py - 1), (px + 3, py)], 3.4, np.array(GRAIN) * random.uniform(0.74, 1.1), start=0.8, end=0.6)
    draw(picture, harvest)
    if not rains:
        draw(picture, lambda s, r: (beam(s, (800, 590), (770, 500), (744, 420), wide=7), [s.stroke([(744, 424), (738 + dx, 400), (736 + dx * 1.6, 380)], 6, WOOD, start=1, end=0.6) for dx in (-16, -5, 6, 17)]))
        dim(picture, (255, 246, 222))
        return
    dim(picture, (196, 204, 216)), rain(picture, 9929)
    for (who, _), x, y in zip(sitting, (240, 430, 640), (586, 600, 590)):  # all of them want to see whether it leaks
        person(picture, figure("talk1", *who), x, y, 0.76, x < 400)
    rain(picture, 9931, 150)


# --- At the river ---

def wheel_that_creaks(picture):
    """Nobody sleeps without it."""
    sky(picture, DAY, 360, 9941), ridges(picture, DAY, 370, 9945, 4, 170), land(picture, 396, (172, 186, 122), (136, 156, 88), 9947, 16)
    draw(picture, house("灶房", 720, 440, 0.7), house("灶房", 850, 470, 0.8), willow(620, 450, 0.7))

    def stream(sheet, random):
        sheet.shape(smooth([(-10, 530), (200, 520), (470, 548), (640, 600), (700, 660), (-10, 660), (-10, 530)], 60), (140, 180, 190)), sheet.stroke(smooth([(-10, 530), (200, 520), (470, 548), (640, 600), (700, 660)], 60), 8, (116, 122, 82), start=1, end=1)
        for _ in range(26):
            x, y = random.uniform(10, 520), random.uniform(560, 630)
            sheet.stroke([(x - 34, y), (x, y - 2), (x + 34, y)], 3, (232, 244, 244), 0.8, start=0.2, end=0.2)

    def wheel(sheet, _):
        x, y, far = 300, 370, 196
        for turn in np.linspace(0, 2 * np.pi, 17)[:-1] + 0.1:
            out = lambda d, turn=turn: (x + d * np.cos(turn), y + d * np.sin(turn))
            beam(sheet, out(0), out(far / 2), out(far), wide=6)
            across = np.array((-np.sin(turn), np.cos(turn)))
            sheet.stroke([tuple(out(far + 6) - 22 * across), out(far + 6), tuple(out(far + 6) + 22 * across)], 25, DARK, start=1, end=1), sheet.stroke([tuple(out(far + 6) - 19 * across), out(far + 6), tuple(out(far + 6) + 19 * across)], 17, (178, 132, 88), start=1, end=1)
        for ring in (far - 8, far * 0.6):
            sheet.stroke(things.ring(x, y, ring, ring), 15, DARK, start=1, end=1), sheet.stroke(things.ring(x, y, ring, ring), 9, WOOD, start=1, end=1)
        posts(sheet, (228, 372), 360, 590, 17), beam(sheet, (220, 366), (300, 365), (380, 366), wide=19)
        beam(sheet, (400, 214), (520, 232), (660, 262), wide=17), posts(sheet, (560,), 244, 520, 10)
        sheet.stroke(smooth([(390, 180), (408, 188), (420, 208)], 14), 13, (198, 228, 234), start=0.3, end=1), sheet.stroke([(410, 207), (520, 224), (656, 253)], 8, (190, 222, 230), start=1, end=1)
        sheet.stroke(smooth([(662, 262), (694, 290), (704, 420)], 20), 15, (190, 222, 230), 0.9, start=1, end=0.5)
        for y, half in ((566, 150), (580, 190), (596, 120)):  # it stands in the water
            sheet.shape(things.ring(300, y, half, 9), (140, 180, 190), 0.9), sheet.stroke(things.ring(300, y, half, 8, 0.02, 0.48), 4, (236, 246, 246), 0.9, start=0.2, end=0.2)
    draw(picture, stream, wheel, tufts(0, 130, 500, 40, 70, 40, (130, 146, 84)))
    person(picture, figure("talk1", "盖楼的木匠"), 740, 620, 0.86)
    dim(picture, (255, 248, 226))


def three_without_a_name(picture):
    """One leans, one is slow, and one leaks. That is the fast one."""
    landing(picture, (690, 412, 0.62))
    skiff(picture, 140, 440, 0.72, ("jacket", "blue", "porter")), skiff(picture, 610, 500, 1.15, ("jacket", "green", "elder"))
    person(picture, figure("stand1", "渡口船夫"), 350, 580, 0.66)


def nobody_wants_to_leave(picture):
    """It has a window and a fire. The boat has been there for a while."""
    landing(picture, (180, 424, 0.8))

    def inside(view):
        for who, x, turned in ((("dress", "rose", "woman"), 560, True), (("jacket", "brown", "elder"), 800, False)):
            person(view, figure("sleep1", *who), x, 560, 0.66, turned)
        person(view, belongings.brazier(), 682, 566, 0.56)
    draw(picture, lambda s, r: box(s, 500, 290, 360, 240, (206, 186, 150)), lambda s, r: (box(s, 616, 330, 132, 84, (166, 196, 204)), [beam(s, (x, 330), (x, 372), (x, 414), wide=5) for x in (616, 682, 748)], [beam(s, (616, y), (682, y), (748, y), wide=5) for y in (330, 414)]))
    shelter(picture, 496, 848, 292, 580, inside, wall=False)
    shine(picture, 682, 500, 130, FIRE, 0.5)
    person(picture, figure("talk1", "渡口船夫"), 352, 580, 0.66, True)


def straw_coat(sheet, random, x, y, size=1.0):
    at = things.around(x, y, size)
    for row, (top, low, half) in enumerate(((0, 62, 38), (34, 118, 52))[::-1]):
        for t in np.linspace(-1, 1, 21):
            sheet.stroke(at((t * half * 0.45, top), (t * half * 0.85, (top + low) / 2), (t * half, low + random.uniform(-7, 7))), 8 * size, np.array((182, 148, 90)) * random.uniform(0.66, 1.12), start=0.9, end=0.3)
    sheet.stroke(at((-17, 2), (0, 8), (17, 2)), 9 * size, (116, 84, 50), start=1, end=1)


def coats_for_everybody(picture):
    """Whoever crosses takes one, and hangs it up on the other side. That is the idea."""
    landing(picture, (150, 424, 0.74))
    draw(picture, lambda s, r: (posts(s, (500, 850), 330, 600, 12), beam(s, (480, 342), (675, 341), (870, 342), wide=10), [straw_coat(s, r, 540 + 68 * i, 348, 0.86) for i in range(5)]))
    person(picture, figure("stand1", "渡口船夫"), 350, 590, 0.72)
    draw(picture, lambda s, r: straw_coat(s, r, 350, 420, 1.0))
    dim(picture, (226, 232, 244)), rain(picture, 9961, 260)


# --- Under way ---

def at_the_crossing(picture, in_clogs=False):
    """All six look back at once."""
    open_road(picture)
    for i, (robe, x, y) in enumerate((("red", 250, 560), ("green", 360, 580), ("blue", 470, 566), ("brown", 580, 586), ("violet", 690, 562), ("rose", 180, 610))):
        size = 0.56 + 0.05 * (i * 2 % 3)
        person(picture, figure("stand1", "jacket", robe, "child"), x, y, size, i % 2 == 1)
        if in_clogs:
            draw(picture, lambda s, r, x=x, y=y, size=size: [(s.stroke([(x + dx - 17 * size, y + 1), (x + dx, y + 1), (x + dx + 17 * size, y + 1)], 11 * size, DARK, start=1, end=1), s.stroke([(x + dx - 15 * size, y), (x + dx, y), (x + dx + 15 * size, y)], 6 * size, (222, 176, 112), start=1, end=1),
                                                              [s.stroke([(x + dx + k * size, y + 3), (x + dx + k * size, y + 7), (x + dx + k * size, y + 13 * size)], 7 * size, DARK, start=1, end=1) for k in (-9, 9)]) for dx in (-17 * size, 17 * size)])
        else:
            draw(picture, lambda s, r, x=x, y=y, size=size, i=i: bundle(s, x + (30 if i % 2 else -30) * size, y - 100 * size, size, i))
    if in_clogs:
        dim(picture, (206, 216, 226)), rain(picture, 9971, 260)
    else:
        dim(picture, (255, 242, 222))


def bundle(sheet, x, y, size, i):
    cloth = ((168, 66, 50), (93, 114, 134), (196, 156, 84))[i % 3]
    shape = smooth([(x - 26 * size, y + 6 * size), (x - 20 * size, y - 16 * size), (x, y - 22 * size), (x + 22 * size, y - 14 * size), (x + 26 * size, y + 8 * size), (x, y + 22 * size), (x - 26 * size, y + 6 * size)], 40)
    sheet.shape(shape, cloth), sheet.stroke(shape, 4 * size, DARK, start=1, end=1), sheet.stroke([(x - 12 * size, y - 26 * size), (x, y - 18 * size), (x + 12 * size, y - 27 * size)], 9 * size, cloth, start=0.4, end=0.4)


def fast_steady_and_wise(picture):
    """The third has no rider. It goes by itself."""
    open_road(picture)
    for color, x, y, size in (("#4a3a34", 640, 478, 0.44), ("#a5673c", 560, 556, 0.74), ("#d8cbb4", 250, 600, 0.84)):
        person(picture, beasts.horse(color, thin=False), x, y, size)
    person(picture, figure("stand1", "送信的人"), 780, 620, 0.82)
    dim(picture, (255, 244, 224))


def it_has_letters_too(picture):
    """He doesn't ride it. It has eaten half of the good news, or the other half."""
    open_road(picture)
    person(picture, beasts.donkey(), 340, 600, 0.96, True)
    person(picture, figure("stand1", "送信的人"), 600, 606, 0.86)

    def eaten(sheet, _):
        sheet.stroke(smooth([(436, 424), (490, 486), (572, 452)], 30), 7, DARK, start=1, end=1), sheet.stroke(smooth([(436, 424), (490, 486), (572, 452)], 30), 4, (206, 164, 104), start=1, end=1)
        half = [(508, 418), (566, 400), (584, 452), (560, 462), (548, 454), (540, 470), (526, 462), (516, 474)]
        sheet.shape(half, (250, 242, 218)), sheet.stroke([*half, half[0]], 4, DARK, start=1, end=1)
        for i in range(3):
            sheet.stroke([(554 - 14 * i, 412 + 4 * i), (558 - 14 * i, 428 + 4 * i), (562 - 14 * i, 444 + 4 * i)], 4, (70, 56, 50), start=1, end=1)
    draw(picture, eaten)
    dim(picture, (255, 242, 222))


def wood_on_their_backs(picture):
    """The cart couldn't get up. They are the only ones who aren't cold."""
    path_in_the_snow(picture)
    for who, x, y, size in ((("jacket", "brown", "boatman"), 468, 544, 0.27), (("jacket", "blue", "porter"), 240, 600, 0.62), (("jacket", "green", "youth"), 560, 620, 0.72)):
        person(picture, figure("wood1", *who), x, y, size)


def one_lantern_short(picture):
    """A child stands in for it."""
    lit_too_early(picture)
    person(picture, figure("stand1", "jacket", "red", "child"), 440, 590, 0.66)
    draw(picture, lambda s, r: (beam(s, (412, 494), (380, 470), (356, 452), wide=4), lantern(s, 356, 458, 0.62)))
    shine(picture, 356, 484, 60, LAMP, 0.3)


# --- For everybody at once ---

def three_lengths(picture):
    """By the colour of the wood one sees who has been here since which year. Who sits there, the game knows."""
    room(picture, (182, 148, 116), 360, (440, 190, 250, 84))

    def older_and_newer(sheet, _):
        for (left, right, low_left, low_right), color in (((-10, 290, -40, 280), (88, 50, 36)), ((590, 890, 600, 920), (232, 190, 136))):
            sheet.shape([(left, 430), (right, 430), (low_right, 560), (low_left, 560)], color), sheet.shape([(low_left, 560), (low_right, 560), (low_right, 577), (low_left, 577)], tuple(c * 0.66 for c in color))
            for i in range(1, 4):
                t = i / 4
                sheet.stroke([(left + (low_left - left) * t, 430 + 130 * t), ((left + right) / 2, 431 + 130 * t), (right + (low_right - right) * t, 430 + 130 * t)], 1.8, tuple(c * 0.62 for c in color), 0.7, start=1, end=1)
        for x, low in ((290, 280), (590, 600)):
            sheet.stroke([(x, 430), ((x + low) / 2, 500), (low, 576)], 5, DARK, start=1, end=1)
    draw(picture, big_bowl, older_and_newer, full_table)
    warm_meal(picture)


def from_the_ferry_to_the_town(picture):
    """Those at the ends can't see each other. They have drunk to each other all the same."""
    open_road(picture)
    guests = (("jacket", "brown", "greybeard"), ("dress", "rose", "woman"), ("jacket", "blue", "porter"), ("dress", "green", "grandmother"), ("jacket", "red", "youth"), ("robe", "grey", "elder"), ("jacket", "green", "boatman"), ("dress", "violet", "aunt"))
    for i, (y, x) in enumerate(((436, 536), (456, 520), (484, 500), (522, 474), (574, 448))):
        size = 0.14 + (y - 430) * 0.0036
        for side in (-1, 1):
            person(picture, figure("tea1", *guests[(2 * i + (side > 0)) % len(guests)]), x + side * 250 * size, y + 20 * size, size, side < 0)
        after = ((456, 520), (484, 500), (522, 474), (574, 448), (650, 420))[i]
        near = 0.14 + (after[0] - 430) * 0.0036

        def part_of_it(sheet, _, x=x, y=y, size=size, after=after, near=near):
            top = [(x - 120 * size, y - 74 * size), (x + 120 * size, y - 74 * size), (after[1] + 120 * near, after[0] - 74 * near), (after[1] - 120 * near, after[0] - 74 * near)]
            sheet.shape(top, (176, 126, 82)), sheet.stroke([top[0], ((top[0][0] + top[3][0]) / 2, (top[0][1] + top[3][1]) / 2), top[3]], 4, DARK, start=1, end=1), sheet.stroke([top[1], ((top[1][0] + top[2][0]) / 2, (top[1][1] + top[2][1]) / 2), top[2]], 4, DARK, start=1, end=1)
            for side in (-1, 1):
                things.bowl(sheet, (x + after[1]) / 2 + side * 66 * size, (y + after[0]) / 2 - 74 * (size + near) / 2, 0.5 * size, chopsticks=False)
        draw(picture, part_of_it)
    dim(picture, (255, 238, 212))


def carried_up_once(picture, empty=None):
    """Twelve old people, and as many chairs. Their houses are smaller than they had thought. Next year one of the chairs is `empty`."""
    picture.season = "autumn"
    above_the_roofs(picture)
    places = [(90 + 140 * i, 600, 0.5) for i in range(6)] + [(70 + 148 * i, 676, 0.6) for i in range(6)]
    for i, (x, y, size) in enumerate(places):
        if i != empty:
            person(picture, company.traveller(("#7d8971", "#8b6f5c", "#5d6f7c", "#9a8464", "#7d6888")[i % 5], hat=False, sword=False, sits=True, hair=("#c9c4bc", "#8d8880", "#dedad2")[i % 3]), x, y, size)

        def chair(sheet, _, x=x, y=y, size=size):
            for side in (-1, 1):
                beam(sheet, (x + side * 62 * size, y), (x + side * 62 * size, y - 90 * size), (x + side * 58 * size, y - 178 * size), wide=9 * size)
            for up in (166, 128):
                beam(sheet, (x - 60 * size, y - up * size), (x, y - (up + 5) * size), (x + 60 * size, y - up * size), wide=11 * size)
        draw(picture, chair)
    dim(picture, (255, 242, 220))


# --- In the villages ---

def seeds_on_credit(picture):
    """To be given back in autumn. Whoever keeps the accounts has a question."""
    open_road(picture)
    person(picture, belongings.sacks(), 470, 600, 0.8)
    for pose, who, x, turned in (("read1", ("robe", "grey", "innkeeper"), 680, False), ("stand1", ("jacket", "brown", "boatman"), 270, True), ("stand1", ("dress", "green", "grandmother"), 150, True)):
        person(picture, figure(pose, *who), x, 610, 0.82, turned)
    dim(picture, (255, 244, 224))


def saplings(picture):
    """One was crooked, and nobody wanted it. It stands in the middle of the road, and everybody touches it."""
    sky(picture, DAY, 400, 9981), ridges(picture, DAY, 400, 9985, 4, 200), land(picture, 420, (172, 180, 120), (136, 150, 84), 9987, 26)
    draw(picture, way((470, 430, 8), (470, 480, 30), (430, 560, 90), (440, 660, 170)), tufts(0, 270, 450, 160, 260, 26), tufts(640, 880, 450, 160, 260, 26))

    def young(sheet, random, x, y, size, lean=0):
        trunk = smooth([(x, y), (x + lean * 0.9 * size, y - 52 * size), (x - lean * 0.3 * size, y - 118 * size)], 24)
        sheet.shape(things.ring(x, y + 2, 30 * size, 8 * size), (116, 88, 62)), sheet.stroke(trunk, 10 * size, (98, 74, 54), start=1, end=0.5)
        if not lean:
            sheet.stroke([(x + 15 * size, y), (x + 14 * size, y - 40 * size), (x + 12 * size, y - 84 * size)], 6 * size, (190, 152, 104), start=1, end=1)
        for _ in range(70):
            far, turn = random.random() ** 0.5 * 34 * size, random.uniform(0, 2 * np.pi)
            px, py = trunk[-1][0] + far * np.cos(turn), trunk[-1][1] - 6 * size + far * 0.8 * np.sin(turn)
            sheet.stroke([(px - 6 * size, py), (px, py - 3 * size), (px + 6 * size, py)], 9 * size, np.array((116, 146, 72)) * random.uniform(0.8, 1.3), start=0.5, end=0.2)
    draw(picture, lambda s, r: [young(s, r, x, y, size) for side in (-1, 1) for x, y, size in ((450 + side * 74, 450, 0.4), (444 + side * 130, 486, 0.66), (440 + side * 220, 540, 1.0))], lambda s, r: young(s, r, 440, 560, 1.3, 46))
    person(picture, figure("talk1", "jacket", "brown", "greybeard"), 780, 624, 0.8), person(picture, figure("stand1", "jacket", "red", "child"), 320, 618, 0.6, True)
    draw(picture, lambda s, r: pail(s, 250, 572))
    dim(picture, (255, 246, 226))


def higher_by_one_row(picture):
    """The children can't lean in any more. So somebody has put a stone beside it."""
    sky(picture, DAY, 370, 9991), ridges(picture, DAY, 370, 9995, 4, 170), land(picture, 400, (196, 190, 140), (166, 160, 108), 9997, 12)
    draw(picture, house("灶房", 170, 440, 0.9), willow(760, 450, 1.0), tufts(0, 880, 420, 60, 150, 20))
    person(picture, figure("stand1", "jacket", "red", "child"), 600, 530, 0.62)

    def well(sheet, _):
        box(sheet, 560, 528, 96, 42, (150, 146, 136)), sheet.stroke([(560, 528), (608, 526), (656, 528)], 6, (196, 192, 180), start=1, end=1)
        sheet.shape([(300, 430), (540, 430), (556, 590), (284, 590)], (178, 172, 158)), sheet.shape(things.ring(420, 590, 136, 16), (150, 146, 132))
        for row in range(4):
            y = 440 + row * 38
            sheet.stroke(smooth([(298 - row * 4, y), (420, y + 11), (542 + row * 4, y)], 24), 4, (116, 110, 100), start=1, end=1)
            for i in range(5):
                x = 322 + i * 50 + 24 * (row % 2)
                sheet.stroke([(x, y + 8), (x, y + 26), (x, y + 44)], 4, (116, 110, 100), start=1, end=1)
        for x, far in ((420, 122),):
            sheet.shape(things.ring(x, 430, far, 26), (206, 200, 184)), sheet.stroke(things.ring(x, 430, far, 26), 5, DARK, start=1, end=1), sheet.shape(things.ring(x, 432, far * 0.76, 17), (36, 48, 60))
        posts(sheet, (292, 548), 200, 440, 13), beam(sheet, (270, 212), (420, 211), (570, 212), wide=17)
        sheet.stroke([(420, 216), (421, 320), (420, 420)], 6, (206, 176, 120), start=1, end=1)
    draw(picture, well)
    person(picture, figure("talk1", "jacket", "blue", "greybeard"), 220, 610, 0.86, True)
    draw(picture, lambda s, r: (pail(s, 720, 572), pail(s, 800, 580, False)))
    dim(picture, (255, 246, 224))


def steelyard(sheet, x, y, size=1.0):
    """It hangs from its loop at `x`, `y`."""
    at = things.around(x, y, size)
    sheet.stroke(at((0, -26), (0, -12), (0, 0)), 5 * size, (206, 176, 120), start=1, end=1)
    sheet.stroke(at((-64, 6), (60, 0), (190, -8)), 13 * size, DARK, start=1, end=0.7), sheet.stroke(at((-62, 6), (60, 0), (188, -8)), 8 * size, (178, 126, 78), start=1, end=0.7)
    for i in range(13):
        px, py = at((16 + i * 13, 1 - i * 0.7))[0]
        sheet.shape(things.ring(px, py, 2 * size, 2 * size), (252, 236, 170))
    for dx in (-96, -26):
        sheet.stroke(at((-60, 8), ((dx - 60) / 2, 56), (dx, 104)), 3 * size, (206, 176, 120), start=1, end=1)
    sheet.shape(things.ring(*at((-61, 106))[0], 44 * size, 11 * size), (186, 148, 82)), sheet.stroke(things.ring(*at((-61, 106))[0], 44 * size, 11 * size), 4 * size, DARK, start=1, end=1)
    sheet.stroke(at((112, -2), (112, 14), (112, 28)), 3 * size, (206, 176, 120), start=1, end=1), sheet.shape(smooth(at((100, 28), (124, 28), (130, 54), (94, 54), (100, 28)), 24), (72, 66, 66))


def honest_scales(picture):
    """Everybody has brought his own, only to compare."""
    market_street(picture)
    draw(picture, lambda s, r: (posts(s, (300, 590), 196, 560, 17), beam(s, (274, 208), (445, 207), (616, 208), wide=21), steelyard(s, 424, 244, 1.0)))
    for who, x, y, turned in ((("jacket", "brown", "boatman"), 170, 606, True), (("dress", "violet", "grandmother"), 700, 600, False), (("jacket", "green", "elder"), 810, 620, False)):
        person(picture, figure("talk1", *who), x, y, 0.8, turned)
    draw(picture, lambda s, r: [steelyard(s, x, y, 0.42) for x, y in ((232, 436), (640, 430), (750, 444))])
    dim(picture, (255, 244, 222))


def nine_hundred_joints(picture):
    """It has come down from half-way up the mountain. Everybody wants somebody else to have the first bowl."""
    sky(picture, DAY, 400, 9951), ridges(picture, DAY, 400, 9955, 4, 250), land(picture, 420, (172, 182, 122), (140, 154, 90), 9957, 22)
    draw(picture, house("灶房", 150, 460, 0.95), tufts(0, 880, 440, 120, 260, 24))

    def pipe(sheet, _):
        line = [(880, 236), (760, 292), (640, 344), (520, 398), (400, 452)]
        for x, y in line[1:]:
            beam(sheet, (x - 12, 590 if x < 600 else 540), (x, y + 40), (x + 9, y - 14), wide=6), beam(sheet, (x + 16, 590 if x < 600 else 540), (x + 4, y + 40), (x - 8, y - 14), wide=6)
        sheet.stroke(np.repeat(np.array(line, float), 2, 0), 25, DARK, start=1, end=1), sheet.stroke(np.repeat(np.array(line, float), 2, 0), 17, BAMBOO, start=1, end=1)
        for t in np.linspace(0.03, 0.97, 15):
            x, y = 880 - 480 * t, np.interp(t, np.linspace(0, 1, 5), [p[1] for p in line])
            sheet.stroke([(x - 4, y - 11), (x, y), (x + 5, y + 11)], 4, (92, 112, 52), start=1, end=1)
        sheet.stroke(smooth([(394, 456), (366, 474), (356, 540)], 24), 14, (186, 222, 232), start=1, end=0.8)
        jar = smooth([(304, 604), (278, 566), (300, 532), (412, 532), (434, 566), (408, 604), (304, 604)], 50)
        sheet.shape(jar, (130, 92, 74)), sheet.stroke(jar, 5, DARK, start=1, end=1), sheet.shape(things.ring(356, 532, 54, 10), (180, 216, 226)), sheet.stroke(things.ring(356, 532, 54, 10), 4, DARK, start=1, end=1)
    draw(picture, pipe)
    for pose, who, x, turned in (("bowl1", ("jacket", "brown", "greybeard"), 210, True), ("talk1", ("dress", "rose", "woman"), 520, False), ("talk1", ("jacket", "blue", "elder"), 660, False)):
        person(picture, figure(pose, *who), x, 620, 0.8, turned)
    dim(picture, (255, 246, 226))


PLACES = {"木行": timber_yard, "没顶的亭子": no_roof_yet, "马棚": lambda picture: stable(picture, False), "马棚·都进来了": lambda picture: stable(picture, True), "雨棚": lambda picture: threshing_floor(picture, False), "雨棚·下雨了": lambda picture: threshing_floor(picture, True),
          "大水车": wheel_that_creaks, "三条船": three_without_a_name, "等船屋": nobody_wants_to_leave, "二十件蓑衣": coats_for_everybody, "六个孩子": at_the_crossing, "木屐": lambda picture: at_the_crossing(picture, True), "三匹马": fast_steady_and_wise,
          "牵着驴送信": it_has_letters_too, "背柴": wood_on_their_backs, "差一盏灯": one_lantern_short, "三截长桌": three_lengths, "一路长凳": from_the_ferry_to_the_town, "十二把椅子": carried_up_once, "十二把椅子·空的": lambda picture: carried_up_once(picture, empty=8), "一排小树": saplings, "开春的种子": seeds_on_credit, "井台": higher_by_one_row, "公秤": honest_scales, "竹管": nine_hundred_joints}
