"""How things stand on the last pages of a scene: who has gone, who is on his way, and what was left at the door."""
import numpy as np

import beasts
import belongings
import company
import houses
import more_things
import things
from at_home import kitchen, lamp, letter, sealed
from bodies import Pose
from by_lamplight import altar_with_cakes, paper_and_brush, tabletop
from first_chapter import kitchen_front, kitchen_front_fallen
from gate import gate_at, pine
from in_the_valley import LEADER, bride, notice_board, onlookers, pier, town_stage
from ink import smooth, step
from leader import leader
from letters import columns
from moments import (COLUMNS, DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, ROWS, WIDTH, beam_of_light, crags, dim, disc, draw, figure, house, land, mist, moon, person, ridges, room, shine, skiff, sky, table,
                     tufts, vapour, water, way, willow)
from neighbours import hen, umbrellas
from on_the_mountain import guests_for_the_quiet
from on_the_road import market_street, open_road
from strange_meetings import two_villages, waterfall
from travellers import birds
from wayside import from_behind, own_double, planted_blade, toll_on_the_plank, yard_wall

HERBALIST = company.portrait("C", hair=10, head=5, mouth=2, nose=3, eye=10, brow=3, beard=5)


# --- At the river and below the fall ---

def words_that_dry(picture):
    """The old man has gone. What he wrote upon the stone with water goes after him."""
    waterfall(picture)

    def written(sheet, _):
        dry = smooth([(290, 566), (326, 514), (440, 496), (556, 514), (594, 566), (440, 596), (290, 566)], 80)
        sheet.shape(dry, (186, 182, 172)), sheet.stroke(dry, 5, (104, 100, 96), start=1, end=1)
        sheet.canvas.save()
        sheet.canvas.translate(442, 546), sheet.canvas.scale(1, 0.72)
        for word, x, wet in (("慢", -84, 0.5), ("慢", 0, 0.75), ("来", 84, 1)):  # the first has almost gone
            columns(sheet, word, x, 0, 82, tuple(part - (part - 66) * wet for part in (186, 182, 172)))
        sheet.canvas.restore()
    draw(picture, written, lambda s, r: pine(s, 850, 300, 1.2)), mist(picture, 520, 40, (240, 248, 248), 0.4)
    person(picture, leader("#4f6a66", sits=True), 690, 640, 0.84)
    dim(picture, (226, 238, 236))


def river_of_the_bride(picture, light, seed=421):
    sky(picture, light, 330, seed), disc(picture, 250, 246, 40, (255, 226, 186)) if light is DAWN else moon(picture, 250, 120, 34)
    ridges(picture, light, 350, seed + 4, 4, 160)
    water(picture, 366, (196, 176, 172) if light is DAWN else (96, 112, 150), 0.35), mist(picture, 372, 30, (252, 236, 222), 0.8 if light is DAWN else 0.3)


def stands_up_in_the_boat(picture):
    """In the middle of the river she gets up, so that both banks can see her."""
    river_of_the_bride(picture, DAWN)
    person(picture, bride("等船的新娘"), 560, 494, 0.62)
    skiff(picture, 470, 500, 1.7)
    draw(picture, lambda s, r: birds(s, [(640, 130, 1, 1), (690, 156, 0.8, 0.4)]), tufts(0, 260, 590, 60, 160, 70, (140, 138, 90)))
    dim(picture, (255, 232, 222))


def without_his_shoes(picture):
    """He has run the whole way. At the pier he has no breath left for what he wanted to say."""
    river_of_the_bride(picture, NIGHT)
    land(picture, 566, (168, 156, 116), (126, 116, 84), 427, 40)
    draw(picture, pier, tufts(0, 330, 580, 70, 170, 80, (140, 138, 90)), lambda s, r: more_things.chest(s, 660, 560, 0.2))
    person(picture, bride("等船的新娘"), 480, 580, 0.72, turned=True)
    runner = figure(Pose((-60, -206), (-84, -180), neck=(-30, -262), waist=(0, -180), feet=((-34, -4), (40, -4))), "jacket", "blue", "youth").replace("#2f2a29", "#ecd0b2")  # his feet are bare
    person(picture, runner, 690, 616, 0.78)
    dim(picture, (150, 152, 188)), shine(picture, 520, 460, 230, LAMP, 0.35)


# --- Books and letters ---

def printed(picture, text, x, y, size):
    """Somebody as an old book shows him: in brown ink, and without any shadow on the ground."""
    color, cover, (left, top) = company.painted(text, size)
    light = color.mean(-1, keepdims=True) / 255
    high, wide = cover.shape
    row, column = int(y - top), int(x - left)
    whole_color, whole_cover = np.zeros((*ROWS.shape, 3)), np.zeros(ROWS.shape)
    whole_color[row:row + high, column:column + wide] = np.array((70, 52, 44)) * (1 - light) + np.array((244, 232, 206)) * light
    whole_cover[row:row + high, column:column + wide] = cover * (cover > 0.8)
    picture.lay(whole_color, whole_cover)


def first_stance(picture):
    """Twenty years below a post. The page that was pressed flattest shows how it begins."""
    tabletop(picture, 150, (150, 122, 92))

    def opened(sheet, random):
        sheet.shape([(90, 560), (110, 250), (700, 250), (740, 560), (420, 590)], (50, 32, 26), 0.4)
        more_things.book(sheet, 410, 410, 1.08, written=False)
        columns(sheet, "推云掌", 664, 316, 40), columns(sheet, "起手式", 590, 352, 34)
        columns(sheet, "两足同宽/气往下走/手往前送/云自己开", 540, 330, 27, (96, 78, 64))
        for i in range(3):  # the cloud that it pushes
            sheet.stroke(smooth([(122 - i * 4, 336 + i * 32), (106, 348 + i * 32), (122, 362 + i * 32)], 16), 4, (150, 126, 100), 0.8)
        for _ in range(120):
            sheet.shape(things.ring(random.uniform(60, 800), random.uniform(220, 610), random.uniform(1, 4), random.uniform(1, 3)), (196, 178, 150), 0.5)
    draw(picture, opened)
    printed(picture, figure("fist1", "jacket", "grey", "swordsman"), 262, 484, 0.54)
    dim(picture, (236, 220, 202)), beam_of_light(picture, (700, -20), (380, 560), 260, strength=0.24)


def left_at_the_door(picture):
    """A river fish, with the marks of two teeth. That settles it."""
    room(picture, (168, 146, 118), 0)

    def door(sheet, random):
        sheet.shape([(0, 0), (WIDTH, 0), (WIDTH, 400), (0, 400)], (126, 78, 56))
        for x in range(0, 890, 88):
            sheet.stroke([(x, 0), (x + 1, 200), (x, 400)], 5, (78, 46, 36), start=1, end=1)
        sheet.stroke([(440, 0), (441, 200), (440, 400)], 13, (58, 34, 28), start=1, end=1)
        for x in (390, 490):
            sheet.shape(things.ring(x, 250, 25, 25), (176, 140, 76)), sheet.stroke(things.ring(x, 272, 18, 21), 6, (110, 82, 40), start=1, end=1)
        sheet.shape([(0, 380), (WIDTH, 380), (WIDTH, 440), (0, 440)], (150, 92, 64)), sheet.stroke([(0, 381), (440, 382), (WIDTH, 381)], 7, (190, 128, 92), start=1, end=1)
        sheet.shape([(0, 440), (WIDTH, 440), (WIDTH, 640), (0, 640)], (176, 170, 154))
        for _ in range(60):
            x, y, long = random.uniform(0, 880), random.uniform(460, 630), random.uniform(12, 60)
            sheet.stroke([(x - long, y), (x, y + 1), (x + long, y)], 3, (138, 132, 118), 0.6, start=0.2, end=0.1)
        sheet.shape(things.ring(450, 566, 200, 17), (96, 90, 82), 0.5)
        at = things.around(440, 540, 1.5)
        body = smooth(at((-118, -2), (-70, -34), (0, -42), (60, -24), (96, -6), (60, 12), (0, 20), (-70, 16), (-118, -2)), 90)
        sheet.shape(at((88, -6), (142, -36), (126, -4), (142, 24)), (112, 130, 138)), sheet.shape(body, (150, 168, 172))
        sheet.shape(smooth(at((-100, 2), (-50, 12), (0, 16), (60, 8), (90, -4), (0, 0), (-100, 2)), 60), (226, 226, 212)), sheet.stroke(body, 6, (66, 76, 84), start=1, end=1)
        sheet.shape(smooth(at((-20, -40), (10, -62), (40, -34)), 30), (112, 130, 138)), sheet.stroke(smooth(at((-72, -30), (-60, -6), (-70, 12)), 20), 5, (84, 96, 104), start=0.6, end=0.6)
        sheet.shape(things.ring(*at((-92, -10))[0], 9, 9), (250, 246, 230)), sheet.shape(things.ring(*at((-93, -10))[0], 5, 5), (40, 36, 40))
        for dx in (16, 34):
            sheet.shape(things.ring(*at((dx, -18))[0], 6, 9), (150, 54, 48))
        for i, (x, y) in enumerate(((690, 520), (730, 560), (770, 540), (810, 590))):  # the way it came and went
            for dx, dy, wide in ((0, 0, 9), (-9, -11, 4), (0, -14, 4), (9, -11, 4)):
                sheet.shape(things.ring(x + dx, y + dy, wide, wide * 0.8), (112, 104, 92), 0.7)
    draw(picture, door)
    dim(picture, (252, 232, 212)), beam_of_light(picture, (760, -40), (440, 600), 260, strength=0.3)


def looks_back(picture):
    """Not in a hurry. It seems that you haven't finished."""
    sky(picture, EVENING, 430, 851), ridges(picture, EVENING, 400, 855, 3, 170)
    land(picture, 440, (150, 150, 98), (108, 106, 66), 857, 26)

    def wood(sheet, random):
        for x, y, size in ((560, 452, 1.0), (230, 490, 1.9), (860, 500, 2.3)):
            pine(sheet, x, y, size)
        tufts(0, 880, 470, 130, 260, 24, (126, 134, 78))(sheet, random), more_things.fox(sheet, 330, 512, 0.34)
        sheet.stroke(smooth([(560, 606), (520, 618), (470, 600), (500, 586), (548, 600), (600, 590), (640, 560)], 60), 6, (206, 176, 120), start=1, end=1)  # the snare lies open
        tufts(220, 460, 512, 20, 60, 22, (126, 134, 78))(sheet, random)
    draw(picture, wood)
    person(picture, leader("#5a6a72"), 680, 632, 0.78)
    dim(picture, (255, 216, 188)), shine(picture, 340, 430, 200, LAMP, 0.2)


# --- Around the old kitchen ---

def small_pot(picture, is_he_there=True):
    """The large one stays cold. Nobody has said why, and nobody has asked."""
    kitchen(picture, "fire", is_pot_used=False)
    draw(picture, lambda s, r: (s.shape(things.ring(120, 596, 104, 15), (90, 64, 48), 0.5), s.shape(smooth([(24, 590), (36, 520), (84, 478), (150, 478), (200, 520), (214, 590), (24, 590)], 60), (58, 54, 58)), s.stroke(smooth([(24, 590), (36, 520), (84, 478), (150, 478), (200, 520), (214, 590)], 60), 6, (36, 32, 36), start=1, end=1),
                                s.stroke(smooth([(50, 540), (70, 508), (104, 494)], 20), 7, (120, 114, 116), 0.7, start=0.3, end=0.2), s.stroke([(16, 590), (120, 592), (222, 590)], 12, (74, 68, 72), start=1, end=1)))  # it lies upside down
    if is_he_there:
        person(picture, figure("rest1", "梁七"), 756, 600, 0.92)
    dim(picture, (206, 176, 164)), shine(picture, 450, 530, 110, FIRE, 0.5), shine(picture, 450, 330, 220, LAMP, 0.35)
    for x in (420, 470):
        vapour(picture, x, 330, 220, 17, strength=0.5)


def wipes_his_hands(picture, is_mended=False):
    """Nobody has had to call him. He stands at the kitchen door."""
    sky(picture, EVENING, 400, 1151), ridges(picture, EVENING, 420, 1155, 2, 170), land(picture, 450, (176, 158, 120), (146, 126, 94), 1157, 10)
    draw(picture, kitchen_front if is_mended else kitchen_front_fallen)
    wipes = Pose((-30, -206), (-52, -202), neck=(-6, -274))
    person(picture, figure(wipes, "梁七"), 506, 590, 0.98)
    draw(picture, lambda s, r: (s.shape([(438, 390), (484, 386), (488, 434), (467, 451), (442, 438)], (232, 222, 198)), s.stroke([(438, 390), (484, 386), (488, 434), (467, 451), (442, 438), (438, 390)], 4, (70, 58, 50), start=1, end=1)))
    dim(picture, (250, 216, 196)), shine(picture, 506, 400, 190, FIRE, 0.3)


# --- In the yard and on the street ---

def all_lean_to_the_left(picture):
    """The post has lost its book. Whoever practises at it learns that, too."""
    sky(picture, DAY, 330, 361), ridges(picture, DAY, 330, 365, 3, 170)
    land(picture, 420, (206, 196, 168), (180, 166, 136), 367, 8)

    def post(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(300, 600), sheet.canvas.rotate(-0.24)
        sheet.shape(things.ring(0, 2, 70, 13), (110, 98, 78), 0.5), sheet.stroke([(0, 0), (1, -130), (0, -260)], 62, (62, 44, 36), start=1, end=1), sheet.stroke([(0, -2), (1, -130), (0, -256)], 52, (160, 112, 74), start=1, end=1)
        for y, side in ((-206, -1), (-160, 1), (-96, -1)):
            sheet.stroke([(0, y), (side * 44, y - 5), (side * 86, y - 10)], 20, (62, 44, 36), start=1, end=1), sheet.stroke([(0, y), (side * 44, y - 5), (side * 84, y - 10)], 13, (186, 140, 96), start=1, end=1)
        sheet.canvas.restore()
    draw(picture, tufts(0, 880, 430, 20, 70, 14), post)
    for x, y, size, cloak in ((470, 560, 0.7, "#7d5a4e"), (600, 590, 0.76, "#5d6f7c"), (740, 620, 0.82, "#7d8971")):
        person(picture, f'<g transform="rotate(-13)">{company.traveller(cloak, hat=False, sword=False)}</g>', x, y, size)
    dim(picture, (255, 240, 224))


def flies_again(picture):
    """Three rounds above the gate. The hens look up, and go on eating."""
    sky(picture, DAWN, 420, 1701), disc(picture, 180, 190, 42, (255, 228, 186)), ridges(picture, DAWN, 430, 1705, 4, 190)
    land(picture, 450, (178, 170, 124), (146, 138, 92), 1707, 14)

    def above_the_gate(sheet, random):
        gate_at(sheet, 470, 520, 1.5), pine(sheet, 850, 500, 1.2)
        ring_ = things.ring(470, 176, 250, 52, 0.08, 0.9)
        sheet.stroke(ring_, 4, (255, 248, 232), 0.7, start=0.1, end=1)
        grey, dark, pale = (150, 136, 118), (92, 80, 72), (232, 222, 204)
        x, y = 540, 176
        far = smooth([(x - 10, y), (x + 14, y - 60), (x + 62, y - 104), (x + 70, y - 58), (x + 46, y - 6)], 50)
        sheet.shape(far, dark)
        sheet.shape(smooth([(x + 96, y - 2), (x + 40, y + 22), (x - 20, y + 20), (x - 60, y + 2), (x - 20, y - 14), (x + 40, y - 14), (x + 96, y - 2)], 70), grey)
        sheet.stroke(smooth([(x - 40, y + 4), (x - 90, y - 8), (x - 128, y - 14)], 30), 15, grey, start=1, end=0.8)
        sheet.shape(things.ring(x - 134, y - 16, 14, 11), grey), sheet.shape([(x - 144, y - 22), (x - 168, y - 12), (x - 144, y - 9)], (214, 130, 60)), sheet.shape(things.ring(x - 137, y - 19, 2.6, 3), (40, 32, 30))
        near = smooth([(x - 24, y + 2), (x - 10, y - 70), (x + 30, y - 134), (x + 44, y - 80), (x + 34, y - 4)], 60)
        sheet.shape(near, grey), sheet.stroke(near, 4, dark, start=1, end=1)
        for i in range(4):
            sheet.stroke(smooth([(x - 6 + i * 9, y - 6), (x + 4 + i * 9, y - 50), (x + 22 + i * 6, y - 104 + i * 8)], 20), 3, dark, 0.7)
        sheet.stroke([(x - 16, y + 12), (x + 6, y + 8), (x + 34, y + 12)], 11, pale, start=0.6, end=0.4)  # where the bandage was
        for hx, hy, size, color, turn in ((150, 600, 0.9, (236, 226, 206), -1), (232, 576, 0.8, (196, 128, 76), -1), (700, 606, 1.0, (150, 96, 66), 1)):
            hen(sheet, hx, hy, size, color, turn)
    draw(picture, tufts(0, 880, 460, 50, 160, 16), above_the_gate)
    person(picture, LEADER, 440, 630, 0.66)
    dim(picture, (255, 238, 222))


def sold_out(picture, light=None):
    umbrellas(picture, *([light] if light else []), sold=True)


def twelve_dishes(picture):
    """He tells it in great detail. By the ninth dish you begin to remember."""
    room(picture, (196, 160, 122), 330, (440, 160, 180, 80))
    person(picture, figure(Pose((-60, -216), (-92, -232), neck=(-8, -276)), "富商"), 440, 520, 1.0)

    def feast(sheet, random):
        table(sheet, -40, 920, 400, (146, 84, 56), 190)
        colors = ((186, 74, 50), (216, 170, 84), (110, 140, 78), (226, 206, 160), (150, 92, 60), (206, 120, 62))
        for i in range(12):
            x, y = 100 + (i % 6) * 136 + (i // 6) * -18, 440 + (i // 6) * 76
            sheet.shape(things.ring(x + 4, y + 12, 62, 17), (84, 46, 34), 0.5), sheet.shape(things.ring(x, y, 60, 20), (240, 234, 218)), sheet.stroke(things.ring(x, y, 60, 20), 4, (76, 62, 58), start=1, end=1)
            sheet.shape(smooth([(x - 42, y), (x - 26, y - 22), (x, y - 30), (x + 28, y - 20), (x + 42, y), (x, y + 9), (x - 42, y)], 50), colors[(i * 5) % 6])
            for _ in range(7):
                a, b = x + random.uniform(-28, 28), y + random.uniform(-18, 0)
                sheet.stroke([(a - 6, b), (a, b - 3), (a + 7, b + 1)], 5, np.array(colors[(i * 5 + 2) % 6]) * random.uniform(0.8, 1.2), 0.9)
    draw(picture, feast)
    for x, y in ((170, 420), (440, 410), (720, 430)):
        vapour(picture, x, y, 170, 20, strength=0.45)
    person(picture, LEADER, 250, 690, 1.0)
    dim(picture, (250, 222, 196)), shine(picture, 440, 380, 340, LAMP, 0.4)


def ledge_below_the_edge(picture):
    """Dry grass, no wind, and a view. He asks you not to tell anybody."""
    sky(picture, DAWN, 470, 881), disc(picture, 200, 200, 44, (255, 228, 186)), ridges(picture, DAWN, 470, 885, 4, 260)
    mist(picture, 470, 70, (252, 238, 224), 0.9)
    crags(picture, DAWN, [(800, 640, 260, 40), (620, 420, 120, 60)], 640, 1711, 0.95)

    def ledge(sheet, random):
        rim = smooth([(900, 520), (700, 516), (430, 524), (250, 548), (300, 600), (330, 660)], 80)
        sheet.shape(list(rim) + [(900, 660)], (170, 158, 140)), sheet.stroke(rim, 6, (112, 100, 90), start=1, end=1)
        sheet.shape(smooth([(400, 578), (470, 548), (640, 540), (800, 552), (840, 584), (640, 606), (400, 578)], 60), (216, 186, 118))
        for _ in range(130):
            x, y = random.uniform(410, 830), random.uniform(548, 600)
            sheet.stroke([(x - 16, y), (x, y - 3), (x + 18, y + 2)], 2.6, (166, 130, 72), 0.8)
        line = smooth([(560, -10), (556, 160), (566, 330), (552, 530)], 90)
        sheet.stroke(line, 9, (212, 180, 122), start=1, end=1)
        for i in range(3, 88, 3):
            sheet.stroke([tuple(line[i] + (-4, -4)), tuple(line[i]), tuple(line[i] + (4, 4))], 2, (130, 96, 60), 0.8, start=1, end=1)
    draw(picture, ledge)
    person(picture, company.somebody(Pose((-40, -120), (-70, -134), neck=(0, -162), waist=(2, -74), sits=True), "jacket", company.HUES["green"], HERBALIST), 700, 596, 0.9)
    draw(picture, lambda s, r: [s.stroke(smooth([(624 + dx, 474), (616 + dx * 1.6, 496), (606 + dx * 2.4, 520 - abs(dx))], 16), 4, (206, 170, 112), start=1, end=0.2) for dx in (-5, 0, 5)], lambda s, r: s.stroke([(626, 470), (622, 482), (618, 494)], 13, (214, 180, 124), start=1, end=0.5))
    person(picture, leader(sits=True), 430, 640, 0.9)
    dim(picture, (255, 236, 222))


def came_back_full(picture):
    """The flask is on the window sill again, and somebody has filled it with what is good for a cough."""
    room(picture, (176, 150, 118), 470)

    def sill(sheet, random):
        sheet.shape([(150, 60), (730, 60), (730, 430), (150, 430)], (250, 218, 172)), sheet.shape([(150, 300), (300, 260), (470, 300), (620, 250), (730, 290), (730, 430), (150, 430)], (190, 156, 146))
        for x in (150, 730):
            sheet.stroke([(x, 50), (x, 240), (x, 440)], 21, (110, 66, 48), start=1, end=1)
        sheet.stroke([(140, 60), (440, 60), (740, 60)], 21, (110, 66, 48), start=1, end=1)
        sheet.shape([(110, 426), (770, 426), (790, 476), (90, 476)], (166, 116, 78)), sheet.shape([(90, 476), (790, 476), (790, 506), (90, 506)], (112, 72, 50))
        houses.gourd(sheet, 440, 296, 2.6)
        for lean in np.linspace(-1, 1, 9):
            stalk = smooth([(440 + lean * 8, 306), (440 + lean * 50, 240 + abs(lean) * 20), (440 + lean * 96, 198 + abs(lean) * 60)], 26)
            sheet.stroke(stalk, 6, (92, 124, 66), start=1, end=0.5)
            sheet.shape(smooth([stalk[9], stalk[17] + (-13, 4), stalk[-1], stalk[17] + (13, 4), stalk[9]], 30), (118, 152, 82))
    draw(picture, sill)
    dim(picture, (255, 226, 200)), shine(picture, 440, 240, 300, LAMP, 0.25)


def cake_eater(picture):
    """It sits on the cushion as one should, and bows three times when it has finished."""
    altar_with_cakes(picture, left=3)
    draw(picture, lambda s, r: (s.shape(things.ring(300, 606, 170, 30), (60, 34, 30), 0.6), s.shape(things.ring(300, 590, 160, 34), (206, 160, 84)), s.stroke(things.ring(300, 590, 160, 34), 6, (96, 62, 40), start=1, end=1), s.stroke(things.ring(300, 586, 104, 20), 4, (150, 106, 58), start=1, end=1)))
    person(picture, beasts.monkey(wild=True), 300, 596, 0.94)
    draw(picture, lambda s, r: (s.shape([(270, 486), (316, 482), (322, 508), (276, 512)], (248, 234, 196)), s.stroke([(270, 486), (276, 512), (322, 508), (316, 482), (270, 486)], 4, (150, 112, 70), start=1, end=1)))
    dim(picture, (206, 204, 226))


def morning_in_the_temple(picture):
    """The rain has stopped, the man has gone, and the clay god hasn't touched his breakfast."""
    room(picture, (156, 146, 132), 400, None)

    def roof_and_altar(sheet, random):
        hole = smooth([(330, -20), (350, 60), (410, 96), (480, 80), (540, 104), (570, 40), (590, -20)], 60)
        sheet.shape(hole, (214, 230, 236)), sheet.stroke(hole, 13, (58, 44, 40), start=1, end=1)
        sheet.shape([(230, 420), (660, 420), (700, 490), (190, 490)], (146, 74, 56)), sheet.shape([(190, 490), (700, 490), (690, 590), (200, 590)], (104, 50, 42)), sheet.stroke([(190, 490), (440, 491), (700, 490)], 6, (196, 150, 82), start=1, end=1)
        for x, y in ((690, 600), (720, 610), (744, 598)):  # the fire is out
            sheet.stroke([(x - 30, y), (x, y - 6), (x + 32, y - 2)], 13, (62, 50, 46), start=0.8, end=0.5)
        sheet.shape(things.ring(716, 612, 70, 11), (150, 142, 134), 0.8)
    draw(picture, roof_and_altar), person(picture, belongings.clay_god(), 440, 462, 0.84)

    def pieces(sheet, random):
        for i in range(7):
            x, y = 330 + i * 38, 474 + 5 * (i % 2)
            sheet.shape(smooth([(x - 19, y), (x - 12, y - 15), (x + 9, y - 17), (x + 20, y - 4), (x + 6, y + 5), (x - 19, y)], 30), (226, 188, 120)), sheet.stroke(smooth([(x - 19, y), (x - 12, y - 15), (x + 9, y - 17), (x + 20, y - 4), (x + 6, y + 5), (x - 19, y)], 30), 3.4, (120, 82, 48), start=1, end=1)
    draw(picture, pieces)
    dim(picture, (244, 232, 220)), beam_of_light(picture, (460, 0), (440, 540), 230, strength=0.42)
    person(picture, leader(sits=True), 170, 690, 0.94)


def alone_with_a_broom(picture):
    """Eight have been sent away. Now it is quiet, and he hears the broom."""
    guests_for_the_quiet(picture, 0, sweeps=True)


def one_rope_two_boats(picture):
    """Neither half was long enough. Since then they are neighbours."""
    sky(picture, DAWN, 330, 421), ridges(picture, DAWN, 350, 425, 4, 160), water(picture, 366, (176, 182, 184), 0.35), mist(picture, 372, 30, (252, 236, 222), 0.7)
    skiff(picture, 250, 470, 1.5), skiff(picture, 640, 500, 1.6, ("jacket", "brown", "innkeeper"))

    def rope(sheet, random):
        for way_ in ([(430, 430), (440, 470), (456, 478)], [(462, 470), (470, 476), (464, 486), (452, 482), (458, 470)], [(462, 478), (470, 474), (464, 456)]):
            sheet.stroke(smooth(way_, 30), 9, (120, 88, 54), start=1, end=1), sheet.stroke(smooth(way_, 30), 5, (222, 186, 122), start=1, end=1)
    draw(picture, rope, tufts(0, 330, 590, 60, 170, 80, (140, 138, 90)), tufts(640, 880, 590, 60, 160, 80, (140, 138, 90)))
    person(picture, LEADER, 110, 700, 0.8)
    dim(picture, (255, 236, 222))


def out_of_the_water(picture):
    """First comes the water, and then the truth."""
    sky(picture, DAWN, 320, 1221), ridges(picture, DAWN, 330, 1225, 4, 150), water(picture, 346, (146, 176, 186), 0.4), skiff(picture, 660, 400, 0.6)
    land(picture, 500, (172, 160, 122), (128, 118, 88), 1227, 30)
    draw(picture, tufts(680, 880, 520, 100, 180, 90, (136, 140, 92)), lambda s, r: s.shape(things.ring(450, 596, 150, 24), (142, 160, 160), 0.8))
    from_behind(picture, ((110, 560), (196, 540), (720, 566), (800, 610)), 0.56)
    person(picture, company.somebody("sleep1", "jacket", ("#45566a", "#2e3d4b", "#d8d4ca"), company.portrait("C", hair=2, head=3, mouth=7, nose=2, eye=4, brow=7)), 450, 590, 0.9)

    def drops(sheet, random):
        for _ in range(46):
            x, y = 450 + random.normal() * 60, random.uniform(360, 590)
            sheet.stroke([(x, y), (x, y + 7), (x + 1, y + 15)], 5, (206, 226, 232), 0.85, start=0.2, end=0.9)
        sheet.stroke(smooth([(412, 452), (384, 470), (366, 520)], 24), 8, (190, 216, 224), start=0.6, end=0.4)
    draw(picture, drops)
    person(picture, LEADER, 290, 650, 0.84)
    dim(picture, (250, 238, 226))


def below_the_wall(picture):
    """Nobody on top of it any more. On the other side lie a wooden sword and half a cake."""
    yard_wall(picture)

    def left_there(sheet, _):
        sheet.shape(things.ring(450, 592, 190, 17), (90, 84, 78), 0.5)
        sheet.stroke([(300, 576), (450, 566), (600, 556)], 24, (44, 36, 34), start=0.9, end=0.3), sheet.stroke([(300, 576), (450, 566), (598, 556)], 16, (196, 150, 98), start=0.9, end=0.3)
        sheet.stroke([(356, 550), (360, 572), (364, 594)], 14, (44, 36, 34), start=1, end=1), sheet.stroke([(357, 553), (360, 572), (363, 591)], 8, (150, 104, 66), start=1, end=1)
        cake = smooth([(640, 588), (648, 560), (680, 550), (712, 566), (700, 576), (712, 588), (692, 592), (640, 588)], 50)
        sheet.shape(cake, (230, 196, 132)), sheet.stroke(cake, 4, (110, 76, 46), start=1, end=1)
        for dx in (662, 680, 694):
            sheet.shape(things.ring(dx, 568, 3, 2.4), (122, 86, 50))
    draw(picture, left_there)
    person(picture, leader("#5a6f84"), 190, 650, 0.92)
    dim(picture, (116, 128, 172)), moon(picture, 500, 110, 62), shine(picture, 800, 420, 110, LAMP, 0.6)


def above_the_kitchen(picture, is_mended=False):
    """The board of thanks has found its door. It suits it."""
    sky(picture, NIGHT, 380, 1721), ridges(picture, NIGHT, 390, 1725, 3, 150), land(picture, 440, (150, 146, 118), (112, 108, 88), 1727, 12)
    draw(picture, kitchen_front if is_mended else kitchen_front_fallen, lambda s, r: more_things.plaque(s, 506, 206, 0.46))
    person(picture, company.traveller("#8a8a86", hat=False, sword=False), 230, 636, 0.86)
    dim(picture, (128, 136, 182)), shine(picture, 506, 380, 200, LAMP, 0.95), shine(picture, 506, 150, 150, LAMP, 0.5)


def found_below_the_tree(picture):
    """A comb without all its teeth, some silver, and half of an IOU."""
    sky(picture, DAWN, 520, 911), land(picture, 300, (150, 150, 108), (104, 108, 74), 917, 30)

    def hole(sheet, random):
        sheet.stroke(smooth([(90, -20), (120, 200), (80, 420)], 40), 150, (96, 74, 58), start=1, end=1)
        for way_ in ([(100, 330), (220, 380), (330, 370)], [(90, 390), (180, 470), (210, 560)]):
            sheet.stroke(smooth(way_, 30), 40, (96, 74, 58), start=1, end=0.2)
        sheet.shape(things.ring(500, 470, 290, 110), (92, 70, 52)), sheet.shape(things.ring(500, 480, 240, 84), (66, 50, 40))
        sheet.shape([(340, 400), (660, 392), (672, 520), (334, 530)], (122, 126, 130)), sheet.shape([(358, 416), (644, 408), (654, 506), (352, 514)], (70, 72, 78)), sheet.stroke([(340, 400), (660, 392), (672, 520), (334, 530), (340, 400)], 6, (44, 44, 48), start=1, end=1)
        sheet.shape([(376, 432), (492, 426), (494, 446), (378, 452)], (176, 120, 74))
        for x in (382, 394, 406, 430, 454, 466, 490):
            sheet.stroke([(x, 448), (x, 464), (x + 1, 482)], 6, (176, 120, 74), start=1, end=0.7)
        for x, y in ((404, 496), (434, 500), (462, 492)):
            sheet.shape(smooth([(x - 13, y), (x - 5, y - 10), (x + 9, y - 8), (x + 13, y + 2), (x, y + 7), (x - 13, y)], 24), (226, 228, 226))
        sheet.shape([(520, 424), (622, 418), (610, 440), (628, 462), (612, 480), (626, 500), (526, 506)], (240, 226, 190))
        columns(sheet, "今借到/三两", 596, 442, 22)
    draw(picture, hole, tufts(0, 880, 590, 50, 200, 40, (116, 120, 78)))
    person(picture, leader(sits=True), 780, 690, 0.9)
    dim(picture, (255, 240, 222))


def sword_in_the_ditch(picture):
    """As much water to its left as to its right. Nobody has anything to say against a sword."""
    two_villages(picture)
    draw(picture, lambda s, r: s.shape([(440, 470), (470, 640), (410, 640)], (176, 206, 212), 0.8), planted_blade(440, 600, 1.0, 230))


def first_from_the_end(picture):
    """The bold begin at the top. He begins at the bottom, and goes home half-way."""
    sky(picture, DAY, 360, 1751), ridges(picture, DAY, 370, 1755, 3, 150), land(picture, 410, (206, 194, 162), (178, 160, 126), 1757, 8)
    names = "沈青山/柳一舟/孟长归", "郑七里/薛望秋/陆小楼", "冯有田/许怀远/宋三省", "杜临川/韩守一/周半亭"
    lists = [(-195 + i * 97, -296, 89, 186, (246, 226, 184) if i else (240, 204, 150), 18, words) for i, words in enumerate(names)]
    draw(picture, house("府城牌楼", 770, 440, 0.7), lambda s, r: notice_board(s, 420, 590, 1.5, lists))
    from_behind(picture, ((560, 600), (640, 628), (720, 606)), 0.6)
    person(picture, company.traveller("#5d7286", hat=False, sword=False, bundle="#d9c7a0"), 190, 630, 0.76)
    dim(picture, (255, 242, 224))


# --- On the road ---

def half_in_the_river(picture):
    """The other half of the jump. The old man has one dry shoe to spare."""
    sky(picture, DAWN, 360, 951), ridges(picture, DAWN, 370, 955, 3, 200), crags(picture, DAWN, [(40, 420, 170, 50), (850, 430, 170, 50)], 560, 957, 0.9)
    water(picture, 420, (150, 176, 180), 0.45), land(picture, 540, (164, 156, 116), (124, 116, 82), 1781, 20)
    draw(picture, lambda s, r: s.shape(things.ring(340, 610, 130, 18), (142, 160, 160), 0.8), tufts(0, 880, 560, 70, 180, 40, (136, 140, 92)))
    person(picture, leader(hat="carried", sits=True), 340, 636, 0.92)

    def drops(sheet, random):
        for _ in range(40):
            x, y = 340 + random.normal() * 56, random.uniform(420, 620)
            sheet.stroke([(x, y), (x, y + 7), (x + 1, y + 15)], 5, (206, 226, 232), 0.9, start=0.2, end=0.9)
    draw(picture, drops)
    person(picture, figure("talk1", "背柴的老人"), 590, 620, 0.84)
    draw(picture, lambda s, r: (s.shape(smooth([(482, 438), (522, 426), (548, 432), (544, 448), (486, 452), (482, 438)], 30), (74, 90, 112)), s.stroke(smooth([(482, 438), (522, 426), (548, 432), (544, 448), (486, 452), (482, 438)], 30), 4, (40, 38, 42), start=1, end=1), s.stroke([(484, 452), (514, 452), (544, 449)], 5, (236, 226, 204), start=1, end=1)))
    dim(picture, (255, 238, 222))


def moves_over(picture):
    """He came off the stage sooner than he had thought. It makes room for him."""
    town_stage(picture)
    person(picture, figure(Pose((-62, -232), (-34, -236), neck=(-4, -270), feet=((-42, -2), (48, 0))), "猪主"), 440, 488, 0.78)
    onlookers(picture)
    person(picture, beasts.pig(), 700, 626, 0.86), person(picture, leader(sits=True), 470, 690, 0.92)
    dim(picture, (255, 244, 226))


def pig_on_a_rope(picture):
    """With a pig beside him nobody looks like a hero."""
    open_road(picture)
    person(picture, beasts.pig(), 330, 610, 0.8)
    draw(picture, lambda s, r: s.stroke(smooth([(290, 540), (400, 580), (500, 520), (540, 470)], 40), 6, (206, 170, 112), start=1, end=1))
    person(picture, LEADER, 570, 640, 0.84)
    dim(picture, (255, 244, 222))


def writing_for_sale(picture):
    """He praises it himself, and then he buys it."""
    market_street(picture)
    person(picture, figure("talk1", "书生"), 560, 560, 0.83)

    def stall(sheet, _):
        for x in (262, 800):
            sheet.stroke([(x, 184), (x + 1, 380), (x, 590)], 15, (62, 44, 36), start=1, end=1), sheet.stroke([(x, 186), (x + 1, 380), (x, 588)], 9, (150, 108, 72), start=1, end=1)
        sheet.stroke(smooth([(262, 200), (530, 212), (800, 200)], 40), 5, (90, 66, 50), start=1, end=1)
        for x, words in ((322, "一帆风顺"), (412, "天道酬勤"), (738, "宁静致远")):
            sheet.shape([(x - 36, 214), (x + 36, 212), (x + 38, 414), (x - 34, 416)], (250, 242, 220)), sheet.stroke([(x - 40, 214), (x, 213), (x + 40, 212)], 8, (112, 72, 50), start=1, end=1)
            columns(sheet, words, x, 248, 42)
        sheet.shape([(430, 490), (690, 490), (712, 540), (408, 540)], (166, 116, 78)), sheet.shape([(408, 540), (712, 540), (708, 626), (412, 626)], (112, 74, 52)), sheet.shape([(470, 500), (600, 498), (610, 530), (466, 532)], (250, 242, 220))
        sheet.shape([(630, 500), (672, 500), (676, 526), (628, 526)], (54, 50, 54))
    draw(picture, stall)
    person(picture, LEADER, 190, 680, 0.92)
    dim(picture, (255, 242, 222))


# --- What somebody tells of himself ---

def herb_on_every_page(picture):
    """Bitter ones, numbing ones, one that makes people laugh. And one page without any."""
    tabletop(picture, 150, (150, 116, 84))

    def notebook(sheet, random):
        sheet.shape([(90, 560), (110, 250), (700, 250), (740, 560), (420, 590)], (50, 32, 26), 0.4)
        more_things.book(sheet, 410, 410, 1.08, written=False)
        stalk = smooth([(204, 516), (200, 440), (212, 350), (204, 316)], 50)
        sheet.stroke(stalk, 7, (84, 104, 62), start=1, end=0.4)
        for k in range(8, 48, 6):
            for side in (-1, 1):
                x, y = stalk[k]
                sheet.shape(smooth([(x, y), (x + side * 22, y - 20), (x + side * 50, y - 22), (x + side * 30, y - 3), (x, y)], 24), (122, 148, 84)), sheet.stroke([(x, y), (x + side * 24, y - 11), (x + side * 46, y - 20)], 2, (76, 96, 56), start=1, end=0.4)
        columns(sheet, "车前草/治咳/味苦", 376, 316, 27)
        for x, y in ((120, 300), (126, 520)):  # pressed flowers have left their colour
            sheet.shape(things.ring(x, y, 13, 10), (196, 150, 150), 0.5)
        lamp(sheet, 796, 320, 1.4)
    draw(picture, notebook)
    dim(picture, (176, 152, 146)), shine(picture, 796, 268, 400, LAMP, 0.85), shine(picture, 796, 260, 50, LAMP, 0.8)


def found_at_the_gate(picture, thing):
    """Nobody there, and no word. One knows all the same."""
    sky(picture, DAWN, 420, 1761), disc(picture, 700, 210, 40, (255, 230, 190)), ridges(picture, DAWN, 430, 1765, 4, 180), land(picture, 450, (186, 178, 140), (150, 142, 104), 1767, 12)
    draw(picture, tufts(0, 880, 460, 60, 180, 18), lambda s, r: gate_at(s, 440, 540, 2.1), thing)
    dim(picture, (255, 238, 220)), shine(picture, 440, 580, 150, LAMP, 0.25)


def new_mat(sheet, _):
    """Rolled up tightly, beginning from the left."""
    sheet.shape(things.ring(440, 606, 190, 15), (96, 88, 68), 0.5)
    sheet.shape([(270, 540), (610, 540), (616, 600), (264, 600)], (222, 196, 132)), sheet.stroke([(270, 540), (610, 540), (616, 600), (264, 600), (270, 540)], 5, (112, 86, 50), start=1, end=1)
    for x in range(284, 612, 13):
        sheet.stroke([(x, 543), (x + 1, 570), (x, 598)], 2, (168, 138, 82), start=1, end=1)
    for wide in (30, 21, 11):
        sheet.shape(things.ring(614, 570, wide * 0.62, wide), (236, 214, 158)), sheet.stroke(things.ring(614, 570, wide * 0.62, wide), 4, (112, 86, 50), start=1, end=1)
    for x in (340, 530):
        sheet.stroke([(x, 538), (x + 3, 570), (x, 602)], 8, (178, 60, 46), start=1, end=1)


def warm_tofu(sheet, _):
    """Every morning, since somebody in the village has begun to sleep well."""
    sheet.shape(things.ring(440, 606, 130, 15), (96, 88, 68), 0.5)
    sheet.shape([(330, 580), (550, 580), (562, 600), (318, 600)], (150, 104, 70)), sheet.stroke([(330, 580), (550, 580), (562, 600), (318, 600), (330, 580)], 4, (80, 54, 40), start=1, end=1)
    sheet.shape([(366, 528), (514, 528), (524, 582), (356, 582)], (246, 240, 222)), sheet.shape([(366, 528), (384, 510), (528, 510), (514, 528)], (255, 252, 240)), sheet.shape([(514, 528), (528, 510), (538, 562), (524, 582)], (222, 212, 188))
    sheet.stroke([(366, 528), (384, 510), (528, 510), (538, 562), (524, 582), (356, 582), (366, 528), (514, 528), (524, 582)], 4, (110, 98, 80), start=1, end=1)


def tofu_in_the_morning(picture):
    found_at_the_gate(picture, warm_tofu)
    for x in (410, 450, 490):
        vapour(picture, x, 512, 130, 13, strength=0.6)


def foal_of_the_post_horse(picture):
    """The letter was marked as urgent. This was what couldn't wait."""
    sky(picture, DAY, 400, 1771), ridges(picture, DAY, 400, 1775, 3, 150), land(picture, 412, (182, 184, 126), (144, 150, 90), 1777, 14)
    draw(picture, willow(130, 470, 1.3), way((620, 414, 8), (600, 460, 30), (540, 540, 90), (600, 660, 200)), tufts(0, 420, 470, 150, 260, 28))

    def paddock(sheet, _):
        for x in range(-10, 470, 78):
            sheet.stroke([(x, 470), (x + 2, 420), (x, 372)], 11, (126, 90, 62), start=1, end=1)
        for y in (394, 434):
            sheet.stroke([(-10, y), (220, y + 3), (466, y)], 8, (156, 116, 80), start=1, end=1)
    draw(picture, paddock)
    person(picture, beasts.horse("#a5744c", thin=False), 300, 590, 0.62)
    person(picture, company.traveller("#9c3a2b", sword=False, bundle="#efe3c4"), 560, 620, 0.84)
    dim(picture, (255, 246, 222))


# --- What nobody has been to yet ---

def across_the_river(picture):
    """The fort has two towers, three hundred mouths, and one window that is lit late."""
    sky(picture, EVENING, 330, 1731), ridges(picture, EVENING, 340, 1735, 4, 190)
    crags(picture, EVENING, [(640, 330, 150, 40), (780, 400, 160, 40), (520, 180, 90, 60)], 420, 1737, 0.9)
    water(picture, 400, (150, 136, 146), 0.4), mist(picture, 404, 34, (246, 222, 204), 0.8)
    draw(picture, house("断雁寨", 420, 420, 1.05)), mist(picture, 420, 30, (246, 222, 204), 0.55, 23)
    skiff(picture, 196, 486, 0.6)
    land(picture, 590, (120, 112, 80), (84, 78, 58), 1739, 20)
    draw(picture, tufts(0, 880, 560, 90, 330, 120, (116, 116, 74)))
    person(picture, leader("#4f5a60", sits=True), 560, 690, 0.86)
    draw(picture, tufts(300, 880, 630, 30, 200, 130, (92, 94, 62)))
    dim(picture, (226, 200, 196)), shine(picture, 470, 400, 60, LAMP, 0.7)


def vines_before_the_cave(picture):
    """They grow too neatly. Behind them there is a draught."""
    sky(picture, DAWN, 300, 1741), crags(picture, DAWN, [(200, 640, 260, 40), (480, 700, 280, 30), (760, 660, 240, 40)], 620, 1743, 1.0)
    land(picture, 540, (142, 140, 98), (108, 108, 72), 1745, 16)

    def mouth(sheet, random):
        dark = smooth([(300, 566), (296, 420), (340, 320), (440, 280), (540, 316), (590, 420), (586, 566)], 80)
        sheet.shape(dark, (34, 30, 36)), sheet.stroke(dark, 8, (92, 82, 76), start=1, end=1)
        for i in range(21):  # like a curtain
            x, top = 306 + i * 14, 300 + 0.012 * (i * 14 - 140) ** 2 - 20
            end = top + 150 + 26 * (i % 3)
            vine = smooth([(x, top), (x + 5, (top + end) / 2), (x - 2, end)], 30)
            sheet.stroke(vine, 5, (74, 98, 58), start=1, end=0.6)
            for k in range(3, 30, 4):
                side = 1 if k % 8 < 4 else -1
                sheet.stroke([tuple(vine[k]), tuple(vine[k] + (side * 7, 3)), tuple(vine[k] + (side * 14, 9))], 9, np.array((104, 134, 74)) * random.uniform(0.8, 1.2), start=0.4, end=0.2)
    draw(picture, mouth, lambda s, r: pine(s, 850, 480, 1.4), tufts(0, 880, 550, 80, 240, 30, (126, 134, 82)))
    person(picture, LEADER, 640, 630, 0.8)
    dim(picture, (240, 228, 220)), shine(picture, 448, 540, 70, LAMP, 0.25)


PLACES = {"小锅": small_pot, "小锅·粥": lambda picture: small_pot(picture, is_he_there=False), "擦着手": wipes_his_hands, "擦着手-mended": lambda picture: wipes_his_hands(picture, is_mended=True), "独木桥·河里": half_in_the_river, "猪旁边": moves_over, "牵猪": pig_on_a_rope, "卖字": writing_for_sale, "掌门亲打": lambda picture: own_double(picture, "掌门亲打剑法", "sleep1"),
          "水花五朵": lambda picture: toll_on_the_plank(picture, are_dry=False), "空的一页": herb_on_every_page, "新席子": lambda picture: found_at_the_gate(picture, new_mat), "豆腐": tofu_in_the_morning, "小马": foal_of_the_post_horse, "争水·剑": sword_in_the_ditch, "榜": first_from_the_end, "对岸": across_the_river, "洞口": vines_before_the_cave, "落水·上岸": out_of_the_water, "墙头·空": below_the_wall, "匾·灶房": above_the_kitchen, "匾·灶房-mended": lambda picture: above_the_kitchen(picture, is_mended=True), "铁盒": found_below_the_tree, "瀑布·空": words_that_dry, "新娘·江心": stands_up_in_the_boat, "新娘·来人": without_his_shoes, "起手式": first_stance, "狐狸·还鱼": left_at_the_door, "狐狸·回头": looks_back, "雁·飞": flies_again,
          "伞·空": sold_out, "晴伞·空": lambda picture: sold_out(picture, DAY), "恩人·席": twelve_dishes, "绳子·崖腰": ledge_below_the_edge, "水壶": came_back_full,
          "拆开的信": lambda picture: letter(picture, "送信的/若拆了信/给他一碗面/就行", greasy=False), "无名信": lambda picture: sealed(picture, ""),
          "没拆的信": lambda picture: letter(picture, "送信人一路/没拆/招待一顿/脚钱四两", greasy=False), "歪木桩": all_lean_to_the_left, "猴子的蒲团": cake_eater, "盘底的参": lambda picture: altar_with_cakes(picture, left=0), "破庙·天亮": morning_in_the_temple, "布商·一人": alone_with_a_broom, "两条船": one_rope_two_boats,
          "药单": lambda picture: paper_and_brush(picture, "柴胡一车/黄芪一车/当归一车/甘草在内/送沧陵府/一包一包点清", 30),
          "账上的人": lambda picture: paper_and_brush(picture, "欠俸三旬/补瓦两回/替人守夜一回"), "试菜": lambda picture: paper_and_brush(picture, "葱三根/盐两撮/左边煳一角", 44),
          "留下的信": lambda picture: letter(picture, "饭很好吃/是我自己/待不住了", greasy=False)}
