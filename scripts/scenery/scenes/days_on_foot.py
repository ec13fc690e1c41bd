"""The road, the mountain path and the market on the days that the diary tells of most: each with what made it that day."""
import numpy as np

import beasts
import belongings
import company
import more_things
import seasons
import things
from gate import pine
from in_the_valley import wagon
from ink import smooth, step
from leader import leader
from letters import columns
from moments import (COLUMNS, DAWN, DAY, EVENING, HEIGHT, LAMP, ROWS, WIDTH, crags, dim, disc, draw, figure, house, land, mist, person, ridges, shine,
                     sky, tufts, vapour, way, willow)
from on_the_road import LEADER, market_street, open_road
from strange_meetings import waterfall
from travellers import birds

STRAW, STONE = (150, 134, 84), (176, 170, 154)


def shadow_of(picture, x, y, ends, strength=0.42):
    """Thrown towards us by a low sun: `ends` are where its shoulders lie."""
    (left, low), (right, _) = ends
    t = np.clip((ROWS - y) / (low - y), 0, 1)
    middle, half = x + ((left + right) / 2 - x) * t, 15 + ((right - left) / 2 - 15) * t
    inside = step(1.06, 0.94, np.abs(COLUMNS - middle) / half) * step(y - 3, y + 4, ROWS) * step(low + 12, low - 4, ROWS)
    picture.lay(np.array((70, 54, 58), float), strength * inside * (1 - 0.35 * t))


# --- On the high road ---

def it_grew_up_first(picture):
    """All day he and his shadow haven't spoken. A pebble comes along, too."""
    sky(picture, EVENING, 410, 2501), disc(picture, 486, 262, 58, (255, 226, 166), 0.75), ridges(picture, EVENING, 410, 2505, 4, 130)
    land(picture, 416, (204, 172, 112), (150, 122, 80), 2507, 14)
    draw(picture, way((486, 416, 5), (482, 440, 22), (462, 510, 74), (430, 580, 150), (400, 660, 260), color=(226, 188, 138)), willow(120, 462, 1.15), willow(790, 446, 0.85), willow(676, 428, 0.36),
         tufts(0, 230, 490, 140, 240, 34, STRAW), tufts(690, 880, 490, 140, 220, 34, STRAW), lambda s, r: birds(s, [(250, 150, 1, 1), (300, 176, 0.8, 0.4), (210, 190, 0.7, 0.8)]))
    shadow_of(picture, 470, 522, ((270, 660), (450, 660)))
    draw(picture, lambda s, r: (s.shape(things.ring(520, 498, 9, 6), (92, 78, 66)), s.shape(things.ring(518, 496, 5, 3), (188, 170, 146)),
                                [s.stroke([(506 - i * 9, 506 + i * 4), (500 - i * 9, 508 + i * 4), (494 - i * 9, 511 + i * 4)], 3, (250, 232, 200), 0.8, start=0.6, end=0.2) for i in range(3)]))
    person(picture, LEADER, 470, 524, 0.5)
    dim(picture, (255, 226, 200))


def still_thirty(picture, words="三十里"):
    """Ten li ago it said the same. The mason was in the swing of it."""
    sky(picture, DAY, 400, 2511), disc(picture, 690, 110, 40, (255, 250, 222)), ridges(picture, DAY, 400, 2515)
    land(picture, 404, (190, 184, 126), (152, 150, 90), 2517)
    draw(picture, way((250, 404, 6), (310, 440, 24), (430, 500, 64), (420, 570, 120), (330, 660, 220)), willow(130, 452, 0.8), tufts(0, 200, 480, 150, 200, 30), tufts(600, 880, 470, 170, 260, 30))

    def milestone(x, y, size):
        def paint(sheet, random):
            at = things.around(x, y, size)
            sheet.shape(things.ring(x + 12 * size, y, 120 * size, 18 * size), (88, 92, 60), 0.4)
            front = np.concatenate([at((-74, 6), (-80, -250)), smooth(at((-80, -250), (-40, -292), (30, -296), (72, -252)), 40), at((72, -252), (78, 8))])
            sheet.shape(at((72, -252), (98, -240), (104, 2), (78, 8)), (124, 118, 106)), sheet.shape(front, STONE), sheet.stroke([*front, front[0]], 6 * size, (62, 54, 50), start=1, end=1)
            for _ in range(18):
                px, py = at((random.uniform(-66, 60), random.uniform(-240, -10)))[0]
                sheet.stroke([(px, py), (px + 8 * size, py + 2), (px + 15 * size, py + 1)], 3 * size, (148, 142, 128), 0.8)
            columns(sheet, words, *at((-2, -204 if len(words) > 1 else -150))[0], (74 if len(words) > 1 else 110) * size, (160, 48, 36))
            tufts(x - 100 * size, x + 110 * size, y - 4, 14 * size, 60, 30 * size)(sheet, random)
        return paint
    draw(picture, milestone(296, 436, 0.13), milestone(640, 596, 1.12))
    person(picture, LEADER, 420, 620, 0.84)
    dim(picture, (255, 244, 222))


def praised_and_gone(picture):
    """Scolding doesn't help. Praise does, in the other direction."""
    open_road(picture)
    draw(picture, lambda s, r: wagon(s, 640, 560, 0.9), lambda s, r: s.stroke(smooth([(520, 520), (440, 500), (330, 492)], 30), 11, (104, 72, 50), start=1, end=1))
    person(picture, beasts.donkey(), 330, 590, 0.84)
    person(picture, figure("stick1", "jacket", "brown", "elder"), 792, 604, 0.74)
    person(picture, LEADER, 120, 640, 0.8)
    dim(picture, (255, 244, 224))


def his_millstone(picture):
    """Whoever comes past sits down on it. Its owner waits until everybody has rested."""
    open_road(picture)
    draw(picture, willow(640, 530, 1.8))

    def stone(sheet, random):
        sheet.shape(things.ring(452, 620, 170, 24), (84, 88, 56), 0.45)
        for y, color in ((600, (132, 126, 114)), (566, (188, 182, 168))):
            sheet.shape(things.ring(450, y, 146, 36), (62, 54, 50)), sheet.shape(things.ring(450, y, 141, 32), color)
            if y == 600:
                sheet.shape([(304, 566), (596, 566), (596, 600), (304, 600)], (62, 54, 50)), sheet.shape([(309, 566), (591, 566), (591, 600), (309, 600)], color)
        for turn in np.linspace(0, 2 * np.pi, 17)[:-1]:
            out = lambda share: (450 + 134 * share * np.cos(turn), 566 + 30 * share * np.sin(turn))
            sheet.stroke([out(0.3), out(0.6), out(1)], 3, (140, 132, 118), start=1, end=0.8)
        sheet.stroke(smooth([(360, 556), (430, 545), (520, 550)], 20), 9, (250, 246, 232), 0.7, start=0.2, end=0.2)  # polished by whoever sat there
    draw(picture, stone)
    person(picture, leader(sits=True), 448, 574, 0.84)
    person(picture, figure("stick1", "jacket", "brown", "sickfather"), 226, 622, 0.82, turned=True)
    dim(picture, (255, 244, 222))


# --- In the mountains ---

def each_step_rustles(picture):
    """No path for a thief."""
    sky(picture, EVENING, 420, 2521), ridges(picture, dict(EVENING, far=(190, 140, 120), near=(150, 96, 76)), 430, 2525, 4, 240), mist(picture, 420, 46, (252, 230, 204), 0.9)
    land(picture, 446, (196, 142, 86), (140, 92, 58), 2527, 30)
    draw(picture, way((520, 448, 7), (470, 480, 24), (420, 540, 60), (470, 660, 170), color=(214, 178, 134)))
    draw(picture, *(lambda s, r, at=at: seasons.tree(s, *at[:3], "autumn", r, at[3]) for at in ((640, 452, 0.8, 0.1), (330, 456, 0.7, -0.1), (800, 500, 1.5, -0.08), (96, 520, 1.9, 0.1))), seed=8)

    def carpet(sheet, random):
        colors = seasons.LEAVES["autumn"]
        for _ in range(1100):
            y = 466 + 180 * random.random() ** 0.8
            near = (y - 440) / 200
            seasons.blade(sheet, random.uniform(0, WIDTH), y, random.uniform(5, 9) * near + 1.5, random.normal() * 0.5, colors[int(random.integers(4))], 0.9)
        for _ in range(16):
            seasons.blade(sheet, random.uniform(180, 720), random.uniform(120, 420), random.uniform(5, 8), random.uniform(0, 3), colors[int(random.integers(1, 4))])
    draw(picture, carpet)
    person(picture, LEADER, 440, 612, 0.76)
    dim(picture, (255, 236, 214))


def three_mouthfuls(picture, is_he_there=True, runs=True):
    """Below it stands how many. One reads that afterwards. Where it no longer `runs`, a stone sits in its mouth."""
    sky(picture, DAY, 420, 2531), ridges(picture, DAY, 420, 2535, 3, 240), mist(picture, 420, 60, (240, 242, 228), 0.9)
    crags(picture, DAY, [(120, 560, 120, 60), (290, 470, 110, 70), (30, 640, 120, 50)], 600, 2537, 1.0)
    land(picture, 500, (150, 162, 108), (104, 122, 76), 2539, 26)
    draw(picture, lambda s, r: pine(s, 770, 470, 1.2))

    def spring(sheet, random):
        sheet.canvas.translate(20, -64)
        rock = smooth([(96, 580), (110, 400), (190, 316), (330, 300), (420, 350), (446, 470), (470, 590)], 90)
        sheet.shape(rock, (142, 140, 126)), sheet.stroke(rock, 6, (60, 56, 50), start=1, end=1)
        for points in ([(150, 400), (200, 352), (300, 336)], [(410, 380), (420, 450), (436, 530)], [(130, 540), (140, 470), (170, 420)]):
            sheet.stroke(smooth(points, 20), 12, (176, 174, 158), 0.9, start=0.2, end=0.1)
        for _ in range(46):
            seasons.blade(sheet, random.uniform(120, 430), 330 + random.normal() * 16 + 20 * random.random(), random.uniform(6, 12), random.normal(), (110, 136, 78), 0.9)
        columns(sheet, "可饮", 216, 414, 60, (150, 44, 34)), columns(sheet, "三口", 216, 526, 25, (92, 80, 70))
        sheet.shape(things.ring(430, 612, 180, 40), (88, 92, 84)), sheet.shape(things.ring(430, 610, 170, 34), (148, 186, 190))
        if not runs:
            sheet.shape(things.ring(430, 611, 170, 34), (134, 114, 86)), sheet.shape(things.ring(430, 618, 66, 11), (148, 186, 190))
            sheet.shape(things.ring(356, 462, 36, 30), (40, 36, 34)), sheet.shape(things.ring(358, 465, 29, 24), (62, 56, 50)), sheet.shape(things.ring(358, 464, 26, 21), (190, 178, 152)), sheet.stroke([(342, 456), (354, 448), (368, 450)], 5, (226, 216, 192), start=0.5, end=0.3)
            sheet.stroke([(372, 492), (374, 506), (373, 514)], 6, (206, 226, 226), start=0.2, end=1)
        for dx in (-12, -4, 4, 12) if runs else ():
            sheet.stroke(smooth([(352 + dx * 0.4, 452), (372 + dx * 0.6, 476), (382 + dx, 604)], 24), 6, (236, 246, 246), 0.9, start=0.9, end=0.7)
        for half in (26, 54, 90) if runs else ():
            sheet.stroke(things.ring(386, 608, half, half * 0.2), 3, (244, 250, 250), 0.8, start=1, end=1)
        for x, y, size in ((254, 610, 22), (286, 634, 27), (360, 648, 24), (500, 650, 26), (574, 634, 30), (612, 610, 22)):
            sheet.shape(things.ring(x, y, size, size * 0.6), (62, 58, 54)), sheet.shape(things.ring(x, y - 2, size - 4, size * 0.6 - 4), (182, 178, 162))
    draw(picture, spring, tufts(560, 880, 540, 90, 220, 30), tufts(0, 130, 560, 70, 100, 30))
    if is_he_there:
        person(picture, leader(sits=True), 670, 612, 0.86)
    dim(picture, (250, 246, 228))


def raised_sword(sheet, x, y):
    """In the right hand of the leader, who stands there, 0.8 large."""
    at = lambda *points: [(x + dx, y + dy) for dx, dy in points]
    for wide, color in ((36, (52, 44, 44)), (28, (93, 111, 124))):
        sheet.stroke(smooth(at((26, -188), (60, -180), (96, -202)), 24), wide, color, start=1, end=0.9)
    sheet.stroke(at((108, -214), (160, -278), (220, -352)), 15, (52, 46, 48), start=1, end=0.5), sheet.stroke(at((110, -216), (160, -277), (218, -349)), 8, (226, 234, 236), start=1, end=0.4)
    for radius, color in ((12, (52, 44, 44)), (9, (232, 190, 156))):
        sheet.shape(things.ring(x + 103, y - 208, radius, radius), color)
    sheet.stroke(at((100, -226), (112, -218), (124, -209)), 9, (201, 164, 82), start=1, end=1)


def water_gives_no_ground(picture):
    """Half a day of strokes, and it hasn't stepped aside once."""
    waterfall(picture)

    def blade(sheet, random):
        raised_sword(sheet, 440, 560)
        for _ in range(70):  # where it went through the water
            t = random.random()
            x, y = 330 + 310 * t, 320 - 130 * np.sin(np.pi * (0.1 + 0.7 * t)) + random.normal() * 7
            sheet.stroke([(x, y), (x + 6, y + 3), (x + 12, y + 9)], 5, (248, 252, 252), 0.9, start=0.8, end=0.2)
        for i in range(5):
            sheet.stroke(smooth([(310 - i * 62, 566 + i * 13), (440, 590 + i * 14), (570 + i * 62, 566 + i * 13)], 40), 4, (240, 250, 250), 0.7, start=0.1, end=0.1)
    mist(picture, 520, 40, (240, 248, 248), 0.6)
    person(picture, leader(sword=False), 440, 560, 0.8)
    draw(picture, blade, lambda s, r: pine(s, 850, 300, 1.2), lambda s, r: pine(s, 60, 330, 0.9))
    dim(picture, (232, 240, 236))


def pavilion(sheet, _):
    """From inside: a rail at which one leans, and the roof above."""
    sheet.shape([(0, 556), (WIDTH, 556), (WIDTH, HEIGHT), (0, HEIGHT)], (186, 172, 148))
    for i in range(-5, 6):
        sheet.stroke([(440 + i * 92, 556), (440 + i * 108, 590), (440 + i * 132, HEIGHT)], 3, (132, 116, 96), 0.8, start=1, end=1)
    sheet.stroke([(0, 586), (440, 587), (WIDTH, 586)], 3, (132, 116, 96), 0.8, start=1, end=1)
    for y, deep in ((470, 13), (540, 18)):  # the rail at which one leans
        sheet.shape([(0, y), (WIDTH, y), (WIDTH, y + deep), (0, y + deep)], (150, 62, 46)), sheet.stroke([(0, y), (440, y), (WIDTH, y)], 4, (222, 140, 100), start=1, end=1)
    for x in range(30, WIDTH, 82):
        sheet.shape([(x, 480), (x + 9, 480), (x + 9, 544), (x, 544)], (136, 54, 42))
    for x in (92, 788):
        sheet.shape([(x - 24, 0), (x + 24, 0), (x + 24, 580), (x - 24, 580)], (146, 58, 44)), sheet.shape([(x - 24, 0), (x - 8, 0), (x - 8, 580), (x - 24, 580)], (206, 112, 78))
    sheet.shape([(0, 0), (WIDTH, 0), (WIDTH, 56), (0, 56)], (96, 48, 40)), sheet.stroke([(0, 58), (440, 60), (WIDTH, 58)], 6, (54, 34, 30), start=1, end=1)
    for x in range(16, WIDTH, 48):
        sheet.shape(things.ring(x, 72, 17, 14), (60, 58, 60)), sheet.shape(things.ring(x, 70, 10, 8), (112, 110, 110))


def sun_behind_them(picture):
    """They have waited for it since the fourth watch, and looked the wrong way."""
    sky(picture, dict(DAWN, top=(126, 152, 186), low=(236, 222, 206)), 440, 2541), ridges(picture, dict(DAWN, low=(236, 226, 214)), 400, 2545, 4, 230)
    for y, high, seed in ((430, 50, 5), (476, 44, 9), (520, 40, 14)):
        mist(picture, y, high, (250, 244, 236), 0.95, seed)
    draw(picture, pavilion, lambda s, r: birds(s, [(420, 170, 1, 1), (470, 196, 0.8, 0.4), (380, 206, 0.7, 0.8)]))
    for x in (360, 540):  # the light comes from where we stand
        picture.lay(np.array((84, 60, 62), float), 0.34 * step(30, 22, np.abs(COLUMNS - x)) * step(468, 474, ROWS) * step(600, 560, ROWS))
    person(picture, LEADER, 360, 640, 0.92), person(picture, company.traveller("#8a7a5e", hat=False, sword=False, bundle="#a3785c", hair="#a7a29a"), 540, 638, 0.88)
    dim(picture, (255, 240, 220)), shine(picture, 450, 660, 330, (255, 206, 140), 0.4)


def supper_is_ready(picture):
    """In the fog he has come to the same door three times."""
    fog = dict(top=(188, 194, 192), low=(224, 224, 214), far=(190, 198, 194), near=(168, 178, 170))
    sky(picture, fog, 420, 2551), ridges(picture, fog, 430, 2555, 3, 230)
    land(picture, 446, (172, 176, 148), (128, 134, 98), 2557, 24)
    draw(picture, lambda s, r: pine(s, 770, 440, 1.3), lambda s, r: pine(s, 90, 430, 1.0))
    mist(picture, 420, 120, (226, 226, 216), 0.95, 31)
    draw(picture, way((470, 512, 40), (430, 560, 76), (350, 660, 160), color=(196, 186, 160)), house("灶房", 500, 506, 1.5), tufts(0, 230, 540, 90, 200, 28, (124, 134, 92)), tufts(640, 880, 530, 110, 200, 28, (124, 134, 92)))
    dim(picture, (232, 232, 232)), shine(picture, 500, 450, 150, LAMP, 0.6)
    person(picture, figure("bowl1", "dress", "brown", "grandmother"), 580, 578, 0.68)
    mist(picture, 590, 50, (228, 228, 220), 0.6, 37), mist(picture, 300, 100, (228, 228, 220), 0.7, 43)
    person(picture, LEADER, 290, 640, 0.86)
    dim(picture, (250, 246, 236))


# --- At the market ---

def washing_line(first, last, sag, clothes):
    """`clothes`: of each its kind and colour, or two Nones for a gap."""
    def paint(sheet, random):
        at = lambda t: (first[0] + (last[0] - first[0]) * t, first[1] + (last[1] - first[1]) * t + sag * 4 * t * (1 - t))
        sheet.stroke([at(t) for t in np.linspace(0, 1, 40)], 4, (72, 58, 48), start=1, end=1)
        for i, (kind, color) in enumerate(clothes):
            if not kind:
                continue
            x, y = at((i + 0.7) / (len(clothes) + 0.4))
            blown = lambda *points: smooth([(x + 1.25 * px + 0.24 * py, y + 1.2 * py - 0.001 * py * py) for px, py in points], 60)
            shape = {"robe": blown((-14, 0), (0, 14), (14, 0), (66, 2), (74, 62), (40, 66), (30, 40), (44, 150), (-44, 150), (-30, 40), (-40, 66), (-74, 62), (-66, 2), (-14, 0)),
                     "trousers": blown((-28, 0), (28, 0), (36, 110), (8, 112), (0, 40), (-8, 112), (-36, 110), (-28, 0)),
                     "socks": blown((-34, 0), (-8, 0), (-8, 52), (22, 74), (-34, 78), (-34, 0)),
                     "sheet": blown((-44, 0), (44, 0), (48, 60), (44, 118), (0, 110), (-44, 118), (-40, 60), (-44, 0))}[kind]
            sheet.shape(shape, color), sheet.stroke(shape, 4, (58, 46, 44), start=1, end=1)
            if kind == "robe":  # one side lies over the other
                sheet.stroke(blown((-14, 0), (2, 30), (26, 60)), 9, (240, 234, 216), start=1, end=1), sheet.stroke(blown((14, 0), (4, 22)), 9, (240, 234, 216), start=1, end=1)
            sheet.stroke(smooth([(x + 6, y + 16), (x + 16, y + 66), (x + 22, y + 112)], 16), 4, np.array(color) * 0.78, 0.9, start=0.3, end=0.3)
    return paint


def one_pair_too_many(picture):
    """The wind has hung out the whole street's washing, and nobody knows these trousers."""
    market_street(picture)

    draw(picture, washing_line((-20, 150), (900, 130), 40, (("robe", (93, 114, 134)), ("sheet", (239, 230, 210)), ("robe", (168, 66, 50)), ("sheet", (226, 190, 140)), (None, None),
                                                              ("trousers", (52, 128, 150)), (None, None))))
    person(picture, figure("stand1", "dress", "rose", "woman"), 250, 560, 0.66), person(picture, figure("talk1", "jacket", "brown", "innkeeper"), 640, 562, 0.68)
    person(picture, LEADER, 440, 668, 0.9)
    draw(picture, lambda s, r: [s.stroke(smooth([(x, y), (x + 60, y - 8), (x + 130, y + 4)], 20), 3, (255, 252, 240), 0.7, start=0.2, end=0.1) for x, y in ((90, 130), (420, 110), (640, 330), (180, 380), (520, 420))])
    dim(picture, (255, 246, 228))


def he_reads_the_ground(picture):
    """Good cabbages today, says the sweeper, and bad radishes."""
    sky(picture, EVENING, 340, 2561), disc(picture, 440, 250, 46, (255, 222, 160)), ridges(picture, EVENING, 340, 2565, 3, 140)
    land(picture, 400, (206, 176, 136), (166, 136, 102), 2567)
    draw(picture, house("当铺街", 440, 424, 0.7), house("柳溪茶馆", 150, 500, 1.15), house("柳溪杂货铺", 745, 500, 1.15))

    def left_over(sheet, random):
        for _ in range(70):
            y = 500 + 140 * random.random()
            near = (y - 420) / 200
            seasons.blade(sheet, random.uniform(20, 860), y, random.uniform(11, 20) * near, random.normal() * 0.6, ((126, 156, 92), (162, 184, 118), (206, 214, 160))[int(random.integers(3))], 0.95)
        for x, y in ((160, 610), (560, 560), (690, 630), (330, 540)):
            sheet.shape(smooth([(x - 30, y), (x, y - 12), (x + 22, y - 8), (x + 46, y + 2), (x + 20, y + 9), (x - 20, y + 8), (x - 30, y)], 40), (238, 232, 214)), sheet.stroke(smooth([(x - 28, y), (x - 46, y - 14), (x - 60, y - 8)], 14), 8, (110, 140, 80), start=1, end=0.2)
        more_things.cabbages(sheet, 610, 600, 1, 0.6)
    draw(picture, left_over)
    person(picture, figure("sweep1", "robe", "brown", "elder"), 510, 610, 0.84)
    person(picture, LEADER, 240, 672, 0.9)
    dim(picture, (255, 222, 196))


def last_bun(picture, is_kept=True, queue=()):
    """Half a street has waited for it. So has the child behind him. `queue`: who else waits, with hue and face."""
    market_street(picture)
    for i, who in enumerate(queue):
        person(picture, figure("stand1", "jacket", *who), 40 + 74 * i, 540 + 9 * i, 0.56 + 0.02 * i, turned=True)
    if is_kept:
        person(picture, figure("stand1", "问人高不高兴的"), 560, 530, 0.68)
    person(picture, belongings.stall("#4f6f8a", "包", ()), 620, 590, 1.16)

    def steamers(sheet, random):
        x, y = 700, 458
        for i in range(3):
            top = y - 34 * i
            sheet.shape([(x - 74, top - 30), (x + 74, top - 30), (x + 74, top), (x - 74, top)], (196, 154, 96)), sheet.stroke([(x - 74, top), (x, top + 3), (x + 74, top)], 5, (92, 64, 44), start=1, end=1)
            sheet.shape(things.ring(x, top - 30, 74, 12), (92, 64, 44)), sheet.shape(things.ring(x, top - 31, 69, 9), (222, 186, 126))
        bun = smooth([(x - 34, y - 102), (x - 30, y - 126), (x, y - 142), (x + 30, y - 126), (x + 34, y - 102), (x, y - 96), (x - 34, y - 102)], 50)
        sheet.shape(bun, (252, 246, 232)), sheet.stroke(bun, 4, (92, 72, 58), start=1, end=1)
        for dx in (-10, 0, 10):
            sheet.stroke([(x, y - 138), (x + dx * 0.7, y - 130), (x + dx, y - 122)], 3, (170, 146, 120), start=1, end=0.5)
    draw(picture, steamers), vapour(picture, 690, 330, 190, 36), vapour(picture, 740, 340, 150, 26)
    if is_kept:
        person(picture, LEADER, 360, 668, 0.92)
    person(picture, figure("stand1", "jacket", "red", "child"), 190, 650, 0.62, turned=True)
    dim(picture, (255, 244, 224))


def she_again(picture):
    """It is hot, you need a fan. At the next stall: it is windy, you need a hat."""
    market_street(picture)
    for x, cloth in ((214, "#b0382c"), (668, "#7d8971")):
        person(picture, belongings.stall(cloth, "扇" if x < 400 else "帽", ()), x, 560, 1.04)
    for i in range(3):
        person(picture, belongings.hat(), 572 + i * 100, 432 + 4 * (i % 2), 0.66)
    draw(picture, *(lambda s, r, i=i: things.fan(s, 130 + i * 84, 436, 0.24, i % 2 == 1) for i in range(3)))
    person(picture, figure("talk1", "dress", "violet", "grandmother"), 540, 612, 0.78)
    person(picture, LEADER, 396, 672, 0.9)
    dim(picture, (255, 244, 224))


PLACES = {"长影": it_grew_up_first, "三十里": still_thirty, "两县界碑": lambda picture: still_thirty(picture, "界"), "驴车": praised_and_gone, "磨盘": his_millstone, "红叶": each_step_rustles, "山泉": three_mouthfuls, "水不让招": water_gives_no_ground, "等日出": sun_behind_them,
          "雾里人家": supper_is_ready, "晾衣裳": one_pair_too_many, "散集": he_reads_the_ground, "包子铺": last_bun, "扇子摊": she_again}
