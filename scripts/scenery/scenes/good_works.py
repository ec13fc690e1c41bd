"""What the sect's silver has been good for: small things in the valley, and what of them turns up in the yard."""
import numpy as np

import beasts
import bodies
import company
import things
from building import DARK, outlined, shade
from brush import Drawing
from gate import box, pine, roof
from ink import CINNABAR, Picture, smooth
from leader import leader
from letters import board
from moments import DAY, RAIN, dim, draw, figure, house, land, person, rain, ridges, room, shine, sky, tufts, vapour
from on_the_mountain import by_the_gate
from on_the_road import mountain_path

LEADER = leader()
STONE, MUD, SLAB = (168, 164, 156), (122, 92, 66), (186, 182, 172)
PAPERS = (CINNABAR, (92, 124, 138), (196, 156, 84), (112, 132, 92), (150, 104, 122))


# --- On the way up ---

def brought_by_his_ox(picture):
    """He wants to learn what they teach up here. The ox has only come along."""
    by_the_gate(picture)
    person(picture, beasts.ox_that_stands(), 640, 600, 0.9), person(picture, figure("stand1", "阿满"), 380, 570, 0.66)


def bench(sheet, x, y, size=1.0):
    """Seats five, and turns its back to whoever looks at it."""
    at = things.around(x, y, size)
    for dx in (-128, -8, 112):
        sheet.stroke(at((dx, -44), (dx + 2, -20), (dx, 4)), 14 * size, (92, 62, 44), start=1, end=1)
    for dy, color in ((-96, (172, 124, 82)), (-72, (160, 112, 74)), (-44, (186, 138, 92))):
        sheet.stroke(at((-150, dy), (0, dy + 2), (150, dy)), 18 * size, (70, 46, 34), start=1, end=1), sheet.stroke(at((-148, dy), (0, dy + 2), (148, dy)), 13 * size, color, start=1, end=1)
    for dx in (-120, 120):
        sheet.stroke(at((dx, -104), (dx, -70), (dx, -40)), 10 * size, (104, 70, 48), start=1, end=1)


def seat_of_stone(sheet, _):
    """So many have rested on it that it shines."""
    stone = smooth([(446, 616), (438, 566), (470, 538), (560, 530), (650, 538), (682, 570), (672, 618), (560, 630), (446, 616)], 80)
    sheet.shape(things.ring(560, 620, 142, 17), (90, 92, 66), 0.5), sheet.shape(stone, (150, 146, 138)), sheet.stroke(stone, 5, DARK, start=1, end=1)
    sheet.shape(things.ring(560, 551, 92, 15), (196, 194, 186)), sheet.stroke(smooth([(492, 550), (550, 543), (618, 547)], 24), 7, (246, 246, 240), start=0.2, end=0.2)
    for x, y in ((476, 590), (600, 596), (648, 586)):
        sheet.stroke([(x, y), (x + 17, y + 4), (x + 36, y + 1)], 4, (112, 108, 100), start=0.6, end=0.3)


def half_way(picture):
    """On this stone everybody has sat. The carpenter wants to know which way one shall look from a bench."""
    mountain_path(picture, who=figure("talk1", "盖楼的木匠"))
    draw(picture, seat_of_stone)
    person(picture, LEADER, 210, 650, 0.8)


def out_of_breath(picture):
    mountain_path(picture, who=LEADER)
    person(picture, company.traveller("#8a7a5e", hat=False, sword=False, sits=True), 560, 596, 0.62)
    draw(picture, lambda s, r: bench(s, 560, 616, 0.9))


# --- In the town ---

def umbrella_jar(sheet, x, y, size=1.0, count=7):
    at = things.around(x, y, size)
    for i in range(count):
        lean = (i - (count - 1) / 2) * 15
        paper = np.array(PAPERS[i % len(PAPERS)], float)
        closed = at((lean * 0.9 - 15, -66), (lean * 1.9 - 4, -186), (lean * 1.9 + 4, -186), (lean * 0.9 + 15, -66))
        sheet.shape(closed, paper), sheet.stroke(np.repeat(np.array(closed, float), 2, 0), 3 * size, DARK, start=1, end=1)
        for dx in (-8, 0, 8):  # its paper lies in folds
            sheet.stroke(at((lean * 0.9 + dx, -66), (lean * 1.4 + dx * 0.6, -126), (lean * 1.9 + dx * 0.2, -184)), 2.4 * size, paper * 0.62, start=1, end=0.6)
        sheet.stroke(at((lean * 1.9, -184), (lean * 2, -198), (lean * 2.1, -212)), 6 * size, (84, 56, 40), start=1, end=1)
    jar = smooth(at((-58, -84), (-78, -44), (-56, 0), (0, 5), (56, 0), (78, -44), (58, -84), (-58, -84)), 70)
    sheet.shape(jar, (122, 84, 62)), sheet.stroke(jar, 5 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-62, -82), (0, -72), (62, -82)), 30), 10 * size, (164, 120, 88), start=1, end=1)


def twenty_umbrellas(picture):
    """It begins to rain, and nobody runs."""
    sky(picture, RAIN, 330, 2611), ridges(picture, RAIN, 340, 2615, 3, 130)
    land(picture, 400, (150, 146, 126), (118, 114, 100), 2617, 8)
    draw(picture, house("柳溪茶馆", 470, 500, 1.75))
    person(picture, figure("talk1", "茶馆掌柜"), 640, 596, 0.78)
    draw(picture, lambda s, r: umbrella_jar(s, 450, 606, 1.15, 9))
    dim(picture, (214, 222, 236)), shine(picture, 470, 430, 190, strength=0.5), rain(picture, 2619)
    person(picture, LEADER, 230, 650, 0.84)


def in_the_bath(face):
    """Down to the water."""
    d = Drawing()
    bodies.solid(d, [(-14, -66), (14, -66), (18, -50), (50, -38), (62, 4), (62, 4), (-62, 4), (-62, 4), (-50, -38), (-18, -50)], bodies.SKIN, 4.2, (-10, -3), 0.2)
    return company.finished(d) + company.head_at(company.face(face), 0, -48)


BATHERS = ("杂货掌柜", 220, 452, 0.56), ("石匠头儿", 400, 440, 0.54), ("elder", 580, 450, 0.56), ("卖炊饼的老汉", 690, 520, 0.68), ("boatman", 180, 548, 0.7)


def bath_house(picture, bathers=BATHERS):
    """Without their clothes they are all from the same town."""
    room(picture, (182, 160, 136), 330)

    def pool(sheet, _):
        sheet.shape([(96, 372), (784, 372), (872, 640), (8, 640)], (150, 144, 136)), sheet.shape([(124, 392), (756, 392), (826, 640), (54, 640)], (122, 172, 178))
        sheet.stroke([(96, 372), (440, 371), (784, 372)], 7, (208, 202, 190), start=1, end=1)
    draw(picture, pool)
    for face, x, y, size in bathers:
        person(picture, in_the_bath(face), x, y, size)

    def waves(sheet, _):
        for _, x, y, size in bathers:
            for i in range(3):
                half = (66 + 26 * i) * size
                sheet.stroke(smooth([(x - half, y + 3 + 7 * i), (x, y + 9 + 8 * i), (x + half, y + 3 + 7 * i)], 30), 6 * size, (226, 242, 242), 0.8, start=0.2, end=0.2)
    draw(picture, waves)
    for x, y in ((150, 470), (320, 450), (500, 470), (640, 440), (760, 500)):
        vapour(picture, x, y, 330, 60, strength=0.5)
    dim(picture, (255, 238, 218))


def three_steps_of_mud(picture, paved=False):
    """He could lay them. He has been asked not to."""
    sky(picture, DAY, 330, 2631), ridges(picture, DAY, 330, 2635, 3, 130)
    land(picture, 400, (206, 192, 160), (172, 158, 126), 2637, 8)
    draw(picture, house("柳溪杂货铺", 110, 460, 1.1), house("柳溪茶馆", 780, 460, 1.1))

    def slabs(sheet, random):
        rows = np.array([404, 420, 440, 466, 498, 538, 586, 650])
        edge = lambda y, share: 440 + (share - 0.5) * (90 + (y - 404) * 2.3)
        for row, (top, low) in enumerate(zip(rows, rows[1:])):
            if row in (4, 5) and not paved:
                sheet.shape([(edge(top, 0), top), (edge(top, 1), top), (edge(low, 1), low), (edge(low, 0), low)], MUD)
                for _ in range(16):
                    x, y = edge(top, random.uniform(0.08, 0.92)), random.uniform(top + 6, low - 5)
                    sheet.shape(things.ring(x, y, 12, 5), (88, 64, 46)), sheet.shape(things.ring(x + 2, y - 1, 8, 3), (168, 150, 132), 0.5)
                continue
            for i in range(4):
                left, right = i / 4 + 0.006, (i + 1) / 4 - 0.006
                corners = [(edge(top, left), top + 2), (edge(top, right), top + 2), (edge(low, right), low - 2), (edge(low, left), low - 2)]
                sheet.shape(corners, np.array(SLAB) * random.uniform(0.9, 1.06)), sheet.stroke([*corners, corners[0]], 2.4, (104, 98, 90), 0.8, start=1, end=1)
    draw(picture, slabs)
    for hue, x, y, size in (("red", 350, 520, 0.42), ("green", 440, 536, 0.44), ("blue", 536, 522, 0.42)):
        person(picture, figure("stand1", "jacket", hue, "child"), x, y, size)
    person(picture, figure("talk1", "石匠头儿"), 690, 620, 0.8, turned=True)
    person(picture, LEADER, 190, 650, 0.84)
    dim(picture, (255, 244, 226))


def nothing_to_step_into(picture):
    three_steps_of_mud(picture, paved=True)


def plaque_for_a_passer_by(picture, word="路过"):
    """He was the first everywhere, and always by chance."""
    sky(picture, DAY, 330, 2661), ridges(picture, DAY, 330, 2665, 3, 130)
    land(picture, 430, (206, 192, 160), (172, 158, 126), 2667, 8)

    def rice_shop(sheet, _):
        box(sheet, 250, 226, 430, 260, (222, 206, 176)), box(sheet, 250, 380, 430, 106, (140, 92, 62))
        for x in (250, 438, 656):
            box(sheet, x, 226, 24, 262, (126, 62, 46))
        box(sheet, 274, 300, 164, 186, (64, 46, 40))
        for i, x in enumerate((492, 566, 632)):
            sack(sheet, x, 500 + 6 * (i % 2), 1.25)
        roof(sheet, 465, 232, 262, 96, 26, 15)
        sheet.shape([(330, 236), (600, 236), (600, 330), (330, 330)], (42, 36, 36)), sheet.stroke([(338, 244), (592, 244), (592, 322), (338, 322), (338, 244)], 5, (206, 160, 70), start=1, end=1)
        board(sheet, word, 465, 283, 66, (226, 184, 94))
    draw(picture, rice_shop)
    person(picture, figure("talk1", "jacket", "brown", "innkeeper"), 716, 610, 0.8)
    person(picture, LEADER, 200, 640, 0.84)
    dim(picture, (255, 244, 226))


def plaque_of_his_own(picture):
    plaque_for_a_passer_by(picture, "米")


def plaque_without_words(picture):
    plaque_for_a_passer_by(picture, "")


def sack(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    body = smooth(at((-9, -50), (-26, -34), (-28, -6), (-18, 0), (18, 0), (28, -6), (26, -34), (9, -50), (-9, -50)), 70)
    sheet.shape(body, (206, 178, 132)), sheet.stroke(body, 3 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-14, -62), (-7, -50), (-12, -46)), 12), 6 * size, (186, 156, 110), start=1, end=1), sheet.stroke(smooth(at((14, -62), (7, -50), (12, -46)), 12), 6 * size, (186, 156, 110), start=1, end=1)
    sheet.stroke(at((-11, -50), (0, -48), (11, -50)), 5 * size, CINNABAR, start=1, end=1)
    board(sheet, "米", x, y - 22 * size, 24 * size, (150, 52, 40))


# --- On the mountain ---

def statue(size):
    """Of stone, with a hat of stone. Colour and cover, and where its feet are."""
    color, cover, foot = company.painted(leader(), size)
    grey = color.mean(-1, keepdims=True)
    return np.clip(58 + grey * 0.72, 0, 255) * (1.0, 0.985, 0.95), cover, foot


def from_behind_too(picture):
    """One can walk round it. It stays like that."""
    sky(picture, DAY, 330, 2641), ridges(picture, DAY, 330, 2645, 3, 170)
    land(picture, 420, (206, 196, 168), (180, 166, 136), 2647, 8)

    def wall_and_foot(sheet, _):
        box(sheet, -10, 296, 900, 130, (222, 210, 188)), box(sheet, -10, 402, 900, 26, (166, 156, 140)), box(sheet, -10, 276, 900, 24, (62, 58, 58))
        for x in range(0, 880, 15):
            sheet.stroke([(x, 278), (x + 1, 288), (x, 299)], 3, (110, 104, 100), start=1, end=1)
        pine(sheet, 800, 430, 1.1)
        sheet.shape([(352, 506), (528, 506), (548, 574), (332, 574)], STONE), sheet.stroke([(352, 506), (528, 506), (548, 574), (332, 574), (352, 506)], 5, (92, 88, 82), start=1, end=1)
        sheet.shape([(344, 490), (536, 490), (536, 510), (344, 510)], (190, 186, 176))
    draw(picture, wall_and_foot)
    color, cover, (left, top) = statue(0.98)
    row, column = int(498 - top), int(440 - left)
    first = max(0, -row)
    whole, seen = np.zeros_like(picture.color), np.zeros_like(picture.cover)
    high, wide = cover.shape
    whole[row + first:row + high, column:column + wide], seen[row + first:row + high, column:column + wide] = color[first:], cover[first:]
    picture.lay(whole, seen)
    person(picture, figure("talk1", "石匠头儿"), 690, 610, 0.8, turned=True)
    person(picture, LEADER, 200, 640, 0.84)
    dim(picture, (255, 242, 226))


def duck(sheet, x, y, size=1.0, turn=1):
    """It has looked at the pond, and found it good."""
    at = lambda *points: [(x + dx * size * turn, y + dy * size) for dx, dy in points]
    body = smooth(at((-62, -30), (-80, -52), (-40, -44), (14, -52), (50, -30), (34, -2), (-30, 0), (-62, -30)), 70)
    sheet.shape(body, (236, 228, 208)), sheet.stroke(body, 4 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-42, -28), (-6, -16), (22, -32)), 24), 4 * size, (150, 138, 118), start=0.8, end=0.3)
    sheet.stroke(smooth(at((34, -34), (44, -60), (42, -78)), 20), 27 * size, DARK, start=1, end=1), sheet.stroke(smooth(at((30, -30), (44, -60), (42, -78)), 20), 20 * size, (74, 112, 88), start=1, end=1)
    sheet.shape(things.ring(*at((46, -84))[0], 19 * size, 17 * size), (74, 112, 88)), sheet.stroke(things.ring(*at((46, -84))[0], 19 * size, 17 * size), 3 * size, DARK, start=1, end=1)
    sheet.stroke(at((62, -82), (78, -79), (92, -76)), 12 * size, (222, 160, 62), start=1, end=0.6)
    sheet.shape(things.ring(*at((52, -89))[0], 3.4 * size, 3.4 * size), (24, 20, 20))


def pond(picture, ducks):
    sky(picture, DAY, 350, 2651), ridges(picture, DAY, 360, 2655, 4, 180)
    land(picture, 404, (168, 172, 120), (128, 138, 84), 2657, 14)
    draw(picture, lambda s, r: pine(s, 800, 430, 1.1), lambda s, r: s.shape(things.ring(460, 500, 350, 82), (116, 106, 86)), lambda s, r: s.shape(things.ring(460, 502, 330, 72), (134, 176, 184)),
         tufts(90, 250, 440, 50, 110, 90, (136, 140, 92)), tufts(650, 830, 450, 60, 110, 90, (136, 140, 92)))

    def swimming(sheet, _):
        for x, y, size, turn in ducks:
            duck(sheet, x, y, size, turn)
            for i in range(3):
                half = (60 + 26 * i) * size
                sheet.stroke(smooth([(x - half, y + 2 + 6 * i), (x, y + 6 + 7 * i), (x + half, y + 2 + 6 * i)], 30), 5 * size, (238, 248, 248), 0.8, start=0.2, end=0.2)
    draw(picture, swimming)
    person(picture, LEADER, 230, 660, 0.84)
    dim(picture, (255, 244, 228))


def made_for_a_crane(picture):
    pond(picture, ((500, 510, 0.9, 1),))


def word_has_got_round(picture):
    pond(picture, ((330, 486, 0.56, 1), (430, 472, 0.52, -1), (560, 478, 0.54, 1), (650, 500, 0.6, -1), (400, 530, 0.74, 1), (530, 540, 0.78, -1), (460, 502, 0.62, 1), (610, 536, 0.7, 1)))


# --- In the yard ---

def umbrellas(sheet):
    """Whoever has brought one back has put it in like all others."""
    shade(sheet, 60, 124, 40), umbrella_jar(sheet, 60, 124, 0.56, 6)


def duck_on_the_wall(sheet):
    duck(sheet, 56, 72, 0.62, -1)


def crane_on_the_wall(sheet):
    """It has come at last. The duck has tried to stand like that, too."""
    things.crane(sheet, 66, 148, 0.42)


def rice(sheet):
    """Nobody has brought it."""
    shade(sheet, 32, 64, 26), sack(sheet, 32, 65, 0.98)


THINGS = {"umbrellas": (134, 120), "duck_on_the_wall": (76, 112), "crane_on_the_wall": (150, 142), "rice": (70, 64)}


def made_of_stone():
    """The leader, who is on the road, for all who want to tell him something."""
    picture = Picture(190, 120)
    color, cover, (left, top) = statue(0.42)
    row, column = int(164 - top), int(60 - left)

    def foot(sheet):
        outlined(sheet, [(22, 160), (98, 160), (106, 186), (14, 186)], STONE, 2.4), outlined(sheet, [(18, 152), (102, 152), (102, 162), (18, 162)], (192, 188, 178), 2.2)
    rows, columns = slice(max(0, -row), min(cover.shape[0], 190 - row)), slice(max(0, -column), min(cover.shape[1], 120 - column))
    whole, seen = np.zeros((190, 120, 3)), np.zeros((190, 120))
    target = slice(rows.start + row, rows.stop + row), slice(columns.start + column, columns.stop + column)
    whole[target], seen[target] = color[rows, columns], cover[rows, columns]
    return picture, foot, whole, seen


def over_the_wall():
    """The head of the ox, which has come to hear the lesson."""
    color, cover, (left, top) = company.painted(beasts.ox_that_stands(), 0.5)
    low, half = int(top - 128 * 0.5), int(124 * 0.5)
    first = int(top - 345 * 0.5)
    return color[first:low, int(left) - half:int(left) + half], cover[first:low, int(left) - half:int(left) + half]


PLACES = {"牵牛上山": brought_by_his_ox, "半路长凳": half_way, "长凳·坐着": out_of_breath, "伞缸": twenty_umbrellas, "澡堂": bath_house, "三步泥": three_steps_of_mud, "石板路": nothing_to_step_into,
          "匾·路过": plaque_for_a_passer_by, "匾·米": plaque_of_his_own, "匾·空": plaque_without_words, "石像": from_behind_too, "鹤池": made_for_a_crane, "鹤池·八只": word_has_got_round}
