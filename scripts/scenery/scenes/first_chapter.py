"""One bowl too many: who comes back to the old kitchen, who comes to fetch him, and the evening on which everybody eats."""
import numpy as np

import company
import hall_things
import seasons
import things
from at_home import kitchen, lamp, shelf, stove, tile_hole
from by_lamplight import tabletop
from from_behind import fellow
from gate import box, gate_at, lantern, pine
from ink import smooth
from leader import leader
from letters import columns
from moments import (DARK_PANES, DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, beam_of_light, dim, disc, draw, figure, house, land, mist, person, ridges, room, shine, sky, table,
                     tufts, vapour, way, willow)
from on_the_road import mountain_path

FOUR_FINGERS = figure("stick1", "四指人")
STOKER = figure("stick1", "梁七")
WHITE_HAIR = company.traveller("#3c3a40", hat=False, sword=False, hair="#dcd7cb", loose=True)


def gate_posts(sheet, floor):
    """The gate as one sees it who stands in it, with the sill over which everybody has to lift his foot."""
    for x in (64, 816):
        box(sheet, x - 50, 0, 100, 640, (104, 44, 34)), box(sheet, x - 50, 0, 13, 640, (150, 76, 56)), box(sheet, x - 66, 596, 132, 44, (150, 142, 128))
    box(sheet, 0, 0, 880, 62, (86, 38, 30)), box(sheet, 0, 58, 880, 7, (170, 122, 66))
    for x in range(124, 770, 22):
        box(sheet, x, 65, 4, 22, (86, 38, 30))
    box(sheet, 114, 86, 652, 8, (104, 44, 34))
    sheet.shape([(114, floor + 44), (766, floor + 44), (880, 640), (0, 640)], (176, 166, 146))
    for x, foot in ((250, 180), (400, 382), (550, 590), (690, 780)):
        sheet.stroke([(x, floor + 44), ((x + foot) / 2, (floor + 684) / 2), (foot, 640)], 3, (126, 116, 102), start=1, end=1)
    box(sheet, 108, floor, 664, 46, (128, 58, 44)), box(sheet, 108, floor, 664, 9, (184, 104, 78)), box(sheet, 108, floor + 40, 664, 6, (70, 32, 28))


def wind(sheet, random):
    """From outside to inside, and whatever it carries."""
    for _ in range(15):
        x, y, long = random.uniform(150, 620), random.uniform(130, 500), random.uniform(60, 190)
        sheet.stroke(smooth([(x, y), (x + long * 0.5, y - 9), (x + long, y + 4)], 24), 3, (255, 246, 226), 0.5, start=0.1, end=0.1)
    for _ in range(26):
        x, y, turn = random.uniform(120, 760), random.uniform(120, 560), random.uniform(-1, 1)
        if abs(x - 540) < 80 and y < 330:  # not before his face
            continue
        sheet.stroke(smooth([(x, y), (x + 9, y - 7 * turn), (x + 20, y - 2 * turn)], 10), 10, ((206, 96, 46), (226, 150, 62), (176, 70, 40))[int(random.integers(3))], 0.95, start=0.2, end=0.1)


def on_the_sill(picture, outside=FOUR_FINGERS):
    """One stands inside and one outside. The wind goes between them."""
    sky(picture, EVENING, 420, 1101), disc(picture, 690, 300, 60, (255, 216, 146)), ridges(picture, EVENING, 430, 1105, 4, 210), mist(picture, 430, 36, (255, 226, 190), 0.8)
    land(picture, 470, (186, 164, 122), (150, 130, 98), 1107, 12)
    person(picture, outside, 540, 530, 0.98)
    draw(picture, lambda s, r: gate_posts(s, 486), wind)
    person(picture, leader("#4f6278"), 292, 664, 1.16)
    dim(picture, (250, 212, 194)), shine(picture, 690, 300, 220, (255, 190, 120), 0.2)


def came_once_before(picture):
    """Fifteen years ago he turned round here, because the yard was so clean."""
    on_the_sill(picture, figure("talk1", "来过的老先生"))


def up_the_steps(picture, climbing=True):
    """Slowly, as if he counted them. Or he sits on the last one but one, so that nobody can say that he has come in."""
    sky(picture, EVENING, 380, 241)
    if climbing != "unseen":
        disc(picture, 690, 190, 36, (255, 226, 170))
    ridges(picture, EVENING, 400, 245, 4, 200)
    land(picture, 300, (150, 146, 100), (112, 112, 76), 247, 60)

    def way_up(sheet, random):
        gate_at(sheet, 440, 300, 1.45)
        for i in range(17):
            t = i / 16
            y, half, deep = 312 + 330 * t ** 1.35, 76 + 250 * t ** 1.2, 7 + 26 * t
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + deep, y + deep * 0.62), (440 - half - deep, y + deep * 0.62)], (206, 196, 174))
            sheet.shape([(440 - half - deep, y + deep * 0.62), (440 + half + deep, y + deep * 0.62), (440 + half + deep, y + deep * 1.25), (440 - half - deep, y + deep * 1.25)], (140, 130, 114))
            for _ in range(3):
                x = 440 + random.uniform(-0.9, 0.9) * half
                sheet.stroke([(x, y + 2), (x + 3, y + deep * 0.5), (x + 1, y + deep * 1.1)], 1.6, (92, 84, 74), 0.7, start=0.8, end=0.3)
    draw(picture, way_up, lambda s, r: pine(s, 770, 400, 1.5), tufts(0, 190, 400, 230, 200, 34), tufts(700, 880, 430, 200, 140, 34))
    if climbing == "all":
        for i, cloak in enumerate(("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e", "#6d5a78", "#4f6278", "#9a8464", "#7d5a4e", "#5d6f7c", "#8b6f5c", "#6f7f6a", "#5a6f84", "#8a7350", "#6d5a78", "#7d8971")):
            row, place = divmod(i, 3)
            person(picture, company.traveller(cloak, hat=i % 4 == 1, sword=False, bundle=("#a8583c", None, "#c9a452")[i % 3], hair=("#2b2628", "#8d8880")[i % 5 == 2]), 440 + (place - 1) * (70 + 42 * row) + 9 * (i % 2), 366 + 64 * row, 0.28 + 0.09 * row)
    elif climbing == "unseen":
        person(picture, figure("bowl1", "补网的老渔夫"), 440, 612, 0.72)
        return dim(picture, (74, 84, 122))
    elif callable(climbing):
        climbing(picture)
    elif climbing:
        draw(picture, lambda s, r: s.stroke([(508, 410), (512, 470), (515, 536)], 8, (96, 66, 46), start=1, end=1))
        person(picture, WHITE_HAIR, 448, 536, 0.62)
    else:
        person(picture, figure("sit1", "四指人"), 470, 508, 0.72)
        draw(picture, lambda s, r: things.bowl(s, 610, 520, 0.28))
    dim(picture, (255, 226, 204))


def all_the_others(picture):
    """Fifteen letters, fifteen people, and each lets the one behind him go first."""
    up_the_steps(picture, climbing="all")


def without_a_light(picture):
    """He lit three hundred torches once, and has not brought one."""
    up_the_steps(picture, climbing="unseen")


def sits_on_the_steps(picture):
    up_the_steps(picture, climbing=False)


def empty_bowl(sheet, _):
    sheet.shape(things.ring(470, 522, 150, 19), (90, 70, 56), 0.4)
    things.bowl(sheet, 440, 520, 0.9, rice=False, chopsticks=False)
    for dy in (0, 15):
        sheet.stroke([(566, 506 + dy), (650, 498 + dy), (742, 492 + dy)], 9, (116, 62, 42), start=1, end=0.7)


def bowl_on_the_steps(picture, left_there=empty_bowl):
    """Somebody sets it out at every meal. Nobody has said for whom."""
    sky(picture, EVENING, 400, 1121), disc(picture, 610, 236, 50, (255, 222, 160)), ridges(picture, EVENING, 400, 1125, 4, 190), mist(picture, 400, 40, (255, 230, 200), 0.8)

    def step_of_stone(sheet, random):
        sheet.shape([(0, 412), (880, 412), (880, 560), (0, 560)], (206, 194, 172)), sheet.shape([(0, 556), (880, 556), (880, 640), (0, 640)], (140, 128, 112)), sheet.stroke([(0, 558), (440, 557), (880, 558)], 8, (232, 222, 200), start=1, end=1)
        for _ in range(40):
            x, y, long = random.uniform(0, 880), random.uniform(424, 550), random.uniform(10, 70)
            sheet.stroke([(x - long, y), (x, y + 1), (x + long, y)], 2.4, (168, 156, 134), 0.6)
        for way_ in ([(236, 412), (214, 484), (190, 556)], [(700, 412), (716, 484), (734, 556)]):
            sheet.stroke(smooth(way_, 30), 4, (110, 100, 88), 0.9)
        box(sheet, 0, 0, 90, 470, (112, 48, 37)), box(sheet, 76, 0, 14, 470, (160, 84, 62)), box(sheet, 0, 440, 116, 74, (156, 148, 132))
        left_there(sheet, random)
    draw(picture, step_of_stone, tufts(90, 330, 424, 8, 40, 26), lambda s, r: things.leaves(s, r, [(r.uniform(130, 860), r.uniform(430, 545)) for _ in range(9)]))
    dim(picture, (250, 216, 200)), shine(picture, 440, 470, 200, LAMP, 0.3)


def bend_in_the_path(picture, light, seed):
    sky(picture, light, 400, seed), ridges(picture, light, 420, seed + 4, 4, 220), mist(picture, 440, 40, light["low"], 0.8)
    land(picture, 452, (176, 160, 112), (132, 118, 80), seed + 6, 44)
    draw(picture, way((560, 456, 7), (640, 486, 20), (520, 530, 52), (430, 600, 92), (420, 670, 150), color=(218, 188, 146)), lambda s, r: pine(s, 880, 430, 1.7), tufts(0, 330, 500, 130, 260, 34, (146, 134, 84)), tufts(640, 880, 520, 110, 180, 34, (146, 134, 84)))


def down_together(picture):
    """Nobody supports anybody. After the first bend they do."""
    bend_in_the_path(picture, EVENING, 1131), disc(picture, 330, 236, 66, (255, 216, 146))
    draw(picture, lambda s, r: s.stroke([(376, 420), (372, 500), (366, 578)], 10, (96, 66, 46), start=1, end=1))
    person(picture, WHITE_HAIR, 432, 584, 0.74)
    person(picture, company.traveller("#8a7350", hat=False, sword=False, bundle="#a8583c"), 520, 588, 0.72)
    draw(picture, lambda s, r: s.stroke(smooth([(448, 430), (480, 446), (510, 434)], 20), 21, (60, 58, 64), start=1, end=0.8))
    draw(picture, lambda s, r: s.stroke([(470, 594), (300, 620), (150, 640)], 20, (84, 62, 52), 0.3, start=0.9, end=0.3))
    dim(picture, (255, 214, 194)), shine(picture, 330, 236, 300, (255, 190, 120), 0.2)


def back_together(picture):
    """Neither of them walks fast. After the last bend neither of them lets go."""
    bend_in_the_path(picture, DAWN, 1141), disc(picture, 250, 250, 48, (255, 230, 190))
    person(picture, FOUR_FINGERS, 424, 596, 0.78), person(picture, figure("leave1", "梁七"), 516, 600, 0.78)
    draw(picture, lambda s, r: s.stroke(smooth([(500, 426), (478, 452), (452, 450)], 20), 27, (44, 38, 34), start=1, end=0.7), lambda s, r: s.stroke(smooth([(500, 426), (478, 452), (454, 450)], 20), 20, (150, 128, 98), start=1, end=0.7),
         lambda s, r: s.shape(things.ring(448, 450, 11, 10), (44, 38, 34)), lambda s, r: s.shape(things.ring(448, 450, 8, 7), (232, 200, 168)))
    dim(picture, (255, 234, 218))


def at_the_big_pot(picture, is_mended=False):
    """No lamp. He wipes its rim with his sleeve."""
    kitchen(picture, None)
    if not is_mended:
        draw(picture, tile_hole)
    person(picture, figure("sleep1", "梁七"), 236, 570, 1.0, turned=True)
    draw(picture, lambda s, r: s.stroke(smooth([(262, 446), (296, 424), (306, 372)], 20), 31, (44, 38, 34), start=1, end=0.8), lambda s, r: s.stroke(smooth([(262, 446), (296, 424), (306, 374)], 20), 24, (132, 112, 86), start=1, end=0.8),
         lambda s, r: s.shape(things.ring(308, 360, 12, 11), (44, 38, 34)), lambda s, r: s.shape(things.ring(308, 360, 9, 8), (214, 184, 154)))
    dim(picture, (96, 110, 156)), beam_of_light(picture, (450, 0), (450, 600), 210, (170, 190, 236), 0 if is_mended else 0.2), shine(picture, 330, 400, 260, (170, 196, 255), 0.22)
    person(picture, leader("#33404e"), 790, 690, 0.9)


def behind_the_big_pot(picture, is_mended=False):
    """It is between him and whoever has called him. He has put his bowl down."""
    room(picture, (190, 168, 134), 470, (180, 240, 72, 62)), draw(picture, lambda s, r: shelf(s))
    person(picture, figure("stand1", "梁七"), 452, 492, 0.96)
    draw(picture, lambda s, r: stove(s), *([] if is_mended else [tile_hole]))
    dim(picture, (96, 110, 156)), beam_of_light(picture, (450, 0), (450, 600), 210, (170, 190, 236), 0 if is_mended else 0.08), shine(picture, 440, 300, 260, (170, 196, 255), 0.16)
    person(picture, leader("#33404e"), 790, 690, 0.9)


def below_the_mountain(picture):
    """He stood there for a long time, and didn't go up."""
    mountain_path(picture, who=WHITE_HAIR)


def before_the_kitchen_door(picture):
    """He has come through the gate. This is the other door, seen by somebody behind the pot, who counts fingers."""
    sky(picture, EVENING, 400, 1151), disc(picture, 560, 220, 40, (255, 222, 160)), ridges(picture, EVENING, 430, 1155, 1, 170)
    land(picture, 470, (176, 158, 120), (146, 126, 94), 1157, 10)
    person(picture, figure("talk1", "四指人"), 484, 604, 1.32)
    dim(picture, (255, 222, 204))

    def wall(sheet, random):
        dark, post = (74, 54, 46), (124, 76, 54)
        box(sheet, 0, 0, 340, 640, dark), box(sheet, 640, 0, 240, 640, dark), box(sheet, 0, 0, 880, 70, dark), box(sheet, 0, 606, 880, 34, (92, 66, 50))
        box(sheet, 316, 58, 350, 26, post), box(sheet, 316, 78, 350, 6, (70, 42, 34)), box(sheet, 316, 594, 350, 22, post), box(sheet, 316, 594, 350, 5, (176, 118, 84))
        for x in (316, 622):
            box(sheet, x, 60, 44, 540, post), box(sheet, x + (39 if x < 400 else 0), 84, 5, 510, (196, 134, 96)), box(sheet, x, 60, 4, 540, (70, 42, 34))
        fingers = [[(360, 318), (340, 320), (325, 316)], [(360, 302), (336, 302), (319, 298)], [(360, 286), (339, 284), (324, 279)], [(362, 276), (357, 258), (349, 247)]]
        for wide, color in ((20, (44, 38, 34)), (13, (226, 188, 154))):
            for finger in fingers:
                sheet.stroke(smooth(finger, 16), wide, color, start=1, end=0.95), sheet.shape(things.ring(*finger[-1], wide * 0.48, wide * 0.48), color)
            sheet.shape(things.ring(366, 297, 9 + wide / 2, 17 + wide / 2), color)
        for x in range(432, 497, 4):  # his beard lies on his collar
            sheet.stroke(smooth([(x, random.uniform(226, 246)), (x + 1, 256), (x + (462 - x) * 0.3, 290 - abs(x - 462) * 0.9)], 14), 5.4, (230, 208, 188) if x % 8 else (208, 184, 166), start=0.2, end=0.15)
        box(sheet, 700, 300, 150, 12, post), box(sheet, 700, 300, 150, 3, (176, 118, 84))
        for x in (744, 790):
            things.bowl(sheet, x, 300, 0.17, rice=False, chopsticks=False)
        things.cauldron(sheet, 120, 700, 1.1)
    draw(picture, wall)
    shine(picture, 120, 640, 260, FIRE, 0.5), vapour(picture, 130, 560, 200, 30, strength=0.2)
    picture.color = picture.color[:, ::-1].copy()  # it is his left hand


def bolted(picture, is_bolt_there=True, is_day=True):
    """From outside, and with good reason. In the morning it is still where it was."""
    def door(sheet, random):
        box(sheet, 0, 0, 880, 640, (196, 176, 146)), box(sheet, 120, 40, 640, 600, (104, 62, 46)), box(sheet, 0, 596, 880, 44, (150, 140, 124))
        for i in range(8):
            x = 150 + i * 73
            box(sheet, x, 74, 70, 530, np.array((156, 112, 76)) * random.uniform(0.88, 1.08))
            for _ in range(7):
                u, v, long = x + random.uniform(8, 62), random.uniform(90, 580), random.uniform(20, 90)
                sheet.stroke([(u, v - long), (u + 2, v), (u, v + long)], 3, (112, 74, 50), 0.6, start=0.2, end=0.1)
        box(sheet, 437, 74, 7, 530, (52, 34, 30))
        for y in (150, 520):
            box(sheet, 150, y, 581, 30, (126, 84, 58)), box(sheet, 150, y, 581, 6, (176, 128, 90))
        for x in (300, 560):
            box(sheet, x - 24, 296, 48, 96, (88, 54, 42)), box(sheet, x - 24, 296, 10, 96, (136, 90, 66))
        if is_bolt_there:
            box(sheet, 220, 322, 440, 44, (186, 142, 98)), box(sheet, 220, 322, 440, 9, (226, 186, 136)), box(sheet, 220, 362, 440, 7, (96, 62, 44))
            return
        for (x, y), (x2, y2) in (((190, 560), (470, 610)), ((420, 606), (700, 566)), ((250, 622), (590, 618))):  # firewood
            for width, color, lift in ((50, (80, 50, 38), 0), (42, (196, 152, 106), 0), (15, (240, 206, 156), 9)):
                sheet.stroke([(x, y - lift), ((x + x2) / 2, (y + y2) / 2 - lift), (x2, y2 - lift)], width, color, start=0.9, end=0.7)
    draw(picture, door)
    if is_day:
        dim(picture, (236, 222, 212)), beam_of_light(picture, (120, -60), (560, 620), 330, strength=0.42)


def row_of_bowls(sheet, count=7):
    for i in range(count):
        x = 236 + i * 22
        sheet.shape(smooth([(x - 15, 402), (x - 11, 390), (x, 385), (x + 11, 390), (x + 15, 402), (x - 15, 402)], 30), (230, 226, 210)), sheet.stroke(smooth([(x - 15, 402), (x - 11, 390), (x, 385), (x + 11, 390), (x + 15, 402)], 30), 2.4, (70, 54, 46), start=1, end=1)


def apron(sheet):
    """Folded, with its strings on top."""
    sheet.shape([(596, 366), (684, 364), (694, 402), (588, 404)], (226, 214, 186)), sheet.shape([(588, 392), (694, 390), (694, 404), (588, 406)], (186, 172, 144))
    sheet.stroke([(592, 380), (640, 378), (690, 378)], 3, (150, 134, 108), start=1, end=1), sheet.stroke(smooth([(640, 372), (664, 384), (650, 402), (670, 424)], 24), 5, (206, 192, 160), start=1, end=0.6)


def split_wood(sheet, random):
    for row in range(5):
        for i in range(7 - row):
            x, y = 42 + i * 26 + row * 13, 590 - row * 21
            sheet.shape(things.ring(x, y, 13, 11), (206, 164, 112)), sheet.stroke(things.ring(x, y, 13, 11), 3, (112, 74, 50), start=1, end=1), sheet.stroke([(x - 7, y), (x, y + 1), (x + 6, y - 2)], 2, (150, 108, 72), start=1, end=1)



def one_glued_bowl(picture, glued=True):
    """Upside down, so that one sees how much care fish glue can take."""
    tabletop(picture, 120, (138, 92, 62))

    def turned_over(sheet, random):
        edge, glaze, glue = (62, 48, 42), np.array((232, 226, 208.0)), (206, 146, 58)
        for grow in np.linspace(1.2, 0.8, 6):
            sheet.shape(things.ring(460, 548, 350 * grow, 54 * grow), (40, 26, 22), 0.13)
        side = np.concatenate([smooth([(104, 520), (126, 420), (208, 326), (306, 276)], 50), smooth([(574, 276), (672, 326), (754, 420), (776, 520)], 50), smooth([(776, 520), (640, 574), (440, 592), (240, 574), (104, 520)], 60)])
        sheet.shape(side, glaze)
        for t in np.linspace(0, 1, 26):  # round, and darker away from the window
            sheet.stroke(smooth([(580 + 8 * t, 284 + 10 * t), (640 + 34 * t, 330 + 10 * t), (706 + 46 * t, 424), (700 + 68 * t, 552 - 36 * t)], 40), 17, (140, 120, 100), 0.03 + 0.05 * t, start=0.6, end=1)
        sheet.stroke(smooth([(160, 450), (206, 372), (286, 312)], 30), 24, (255, 253, 244), 0.75, start=0.2, end=0.2)
        for dy, wide in ((0, 9), (-22, 3)):
            sheet.stroke(smooth([(112, 490 + dy), (250, 538 + dy), (440, 554 + dy), (630, 538 + dy), (768, 490 + dy)], 60), wide, (86, 110, 140), 0.85, start=0.7, end=0.7)
        sheet.stroke(side, 7, edge, start=1, end=1)
        wall = np.concatenate([things.ring(440, 262, 142, 40, 0.5, 1.0), smooth([(582, 262), (578, 286), (440, 328), (302, 286), (298, 262)], 50)])
        sheet.shape(wall, glaze * 0.9), sheet.stroke([*wall, wall[0]], 6, edge, start=1, end=1)
        sheet.shape(things.ring(440, 262, 142, 40), (206, 176, 138)), sheet.stroke(things.ring(440, 262, 142, 40), 5, edge, start=1, end=1)
        sheet.shape(things.ring(440, 265, 116, 29), glaze * 0.8), sheet.shape(things.ring(444, 269, 108, 24), glaze), sheet.stroke(things.ring(440, 265, 116, 29), 3, edge, 0.8, start=1, end=1)
        columns(sheet, "鹤", 440, 268, 34, (86, 110, 140))
        if not glued:
            return
        seam = [(506, 290), (516, 318), (494, 352), (520, 392), (572, 400), (604, 372), (640, 366), (652, 322)]
        sheet.shape([*seam, (600, 292), (584, 262), (540, 290)], (226, 204, 168), 0.5)
        for wide, color in ((15, (120, 76, 34)), (10, glue), (3, (255, 226, 150))):
            for a, b in zip(seam, seam[1:]):
                sheet.stroke([a, ((a[0] + b[0]) / 2 + 2, (a[1] + b[1]) / 2 - 2), b], wide, color, start=1, end=1)
        for x, y in ((496, 356), (574, 404), (638, 370)):
            sheet.shape(things.ring(x, y + 3, 8, 10), glue), sheet.shape(things.ring(x - 2, y, 2.6, 3), (255, 240, 190))
    draw(picture, turned_over)
    dim(picture, (246, 228, 208)), beam_of_light(picture, (120, -60), (420, 620), 260, (255, 240, 200), 0.3)


def put_in_order(picture):
    """The bowls in a row, the wood split, and the apron as he has folded it."""
    kitchen(picture, None)
    draw(picture, lambda s, r: row_of_bowls(s), lambda s, r: apron(s), split_wood)
    dim(picture, (214, 204, 206)), beam_of_light(picture, (190, 150), (520, 600), 240, strength=0.34)


def fire_below_the_pot(picture, who=None):
    """It burns, and nobody sits before it, or `who`."""
    kitchen(picture, "fire")
    draw(picture, lambda s, r: apron(s), split_wood)
    if who:
        who(picture)
    dim(picture, (196, 166, 158)), shine(picture, 450, 530, 130, FIRE, 0.55), shine(picture, 450, 330, 250, LAMP, 0.4)
    for x in (380, 440, 500):
        vapour(picture, x, 316, 270, 24, strength=0.5)


def below_the_pot(picture, who=figure("sit1", "四指人"), is_shoe_there=True):
    """He has knocked: three times, and once more. The pot doesn't answer."""
    room(picture, (176, 150, 120), 430, (180, 220, 78, 66))

    def turned_over(sheet, random):
        shelf(sheet)
        sheet.shape(things.ring(400, 566, 252, 30), (50, 36, 30), 0.5)
        pot = smooth([(170, 560), (178, 470), (236, 372), (330, 326), (470, 326), (564, 372), (622, 470), (630, 560), (400, 588), (170, 560)], 120)
        sheet.shape(pot, (70, 66, 66)), sheet.stroke(smooth([(210, 470), (256, 396), (330, 350)], 30), 15, (132, 128, 126), 0.8, start=0.2, end=0.2), sheet.stroke(pot, 7, (38, 34, 36), start=1, end=1)
        sheet.stroke(smooth([(170, 556), (400, 584), (630, 556)], 50), 15, (98, 92, 90), start=1, end=1)
        for side in (-1, 1):
            sheet.stroke(smooth([(400 + side * 226, 520), (400 + side * 272, 510), (400 + side * 268, 552), (400 + side * 232, 550)], 30), 13, (50, 46, 48), start=1, end=1)
        if is_shoe_there:
            things.childs_shoe(sheet, 404, 306, 0.7)
    draw(picture, turned_over, split_wood)
    person(picture, who, 736, 604, 0.98)
    dim(picture, (186, 168, 176)), beam_of_light(picture, (200, 130), (470, 600), 210, strength=0.26), shine(picture, 412, 300, 120, LAMP, 0.2)


def string_of_lanterns(sheet):
    for x in (96, 300, 580):
        sheet.canvas.save()
        sheet.canvas.translate(x, 120 + 16 * (x == 300))
        sheet.canvas.scale(1.7, 1.7)
        lantern(sheet, 0, 0)
        sheet.canvas.restore()
    sheet.stroke(smooth([(-10, 96), (96, 122), (300, 138), (580, 122), (760, 80)], 70), 4, (60, 46, 42), start=1, end=1)


def stove_with_pot(sheet):
    sheet.shape([(340, 392), (540, 392), (556, 470), (324, 470)], (168, 128, 96)), sheet.shape(smooth([(410, 470), (410, 434), (440, 418), (470, 434), (470, 470), (410, 470)], 40), (255, 176, 90))
    for x, tall in ((424, 22), (440, 34), (456, 24)):
        sheet.stroke(smooth([(x, 468), (x - 4, 468 - tall / 2), (x + 2, 468 - tall)], 14), 14, (255, 230, 140), start=0.9, end=0.1)
    things.cauldron(sheet, 440, 404, 0.5)


def lanterns_shine(picture, strength=0.6):
    for x, y in ((96, 160), (300, 176), (580, 160)):
        shine(picture, x, y, 120, LAMP, strength)
    for x in (410, 440, 470):
        vapour(picture, x, 320, 250, 22, strength=0.5)


def wall_of_the_yard(sheet, random, tree):
    """Where the large pot burns. `tree`: how far to the right it grows."""
    box(sheet, -10, 250, 900, 120, (214, 196, 168)), box(sheet, -10, 232, 900, 24, (66, 58, 58))
    for x in range(0, 880, 15):
        sheet.stroke([(x, 234), (x + 1, 244), (x, 255)], 3, (112, 104, 100), start=1, end=1)
    seasons.tree(sheet, tree, 372, 1.25, "summer", random, -0.1)


def everybody_at_the_pot(picture):
    """The big pot burns again. There are more people than stools, and still one bowl too many. Whose it is to sit in front
    of it, the game knows."""
    sky(picture, NIGHT, 330, 1171), ridges(picture, NIGHT, 330, 1175, 4, 190)
    land(picture, 360, (206, 186, 152), (170, 146, 116), 1177, 6)

    def yard(sheet, random):
        wall_of_the_yard(sheet, random, tree=790)
        string_of_lanterns(sheet), stove_with_pot(sheet)
    draw(picture, yard)
    person(picture, figure("stand1", "葛三娘"), 596, 470, 0.5), person(picture, figure("craft1", "梁七"), 296, 480, 0.5, turned=True)
    person(picture, figure("bowl1", "顾长亭"), 690, 474, 0.54), person(picture, figure("zither1", "陆九音"), 150, 474, 0.52)

    draw(picture, lambda s, r: table(s, -60, 940, 536, (150, 96, 62), 60), lambda s, r: s.shape([(0, 612), (880, 612), (880, 640), (0, 640)], (92, 56, 40)),
         lambda s, r: [things.bowl(s, x, 574 + 8 * (i % 2), 0.24, rice=i != 4, chopsticks=i == 4) for i, x in enumerate((60, 160, 262, 356, 446, 540, 640, 740, 830))])
    dim(picture, (150, 132, 152)), shine(picture, 440, 450, 330, FIRE, 0.7), shine(picture, 440, 450, 60, LAMP, 0.7)
    lanterns_shine(picture)


def leaves_before_dawn(picture):
    """The zither on her back and the bell in it. She walks slowly, so that it won't ring."""
    sky(picture, DAWN, 420, 1181), disc(picture, 640, 300, 54, (255, 226, 186)), ridges(picture, DAWN, 430, 1185, 4, 200), mist(picture, 440, 46, (255, 236, 220))
    land(picture, 470, (176, 164, 134), (140, 126, 102), 1187, 12)

    def near(sheet, random):
        gate_at(sheet, 440, 486, 2.5)
    draw(picture, near, lambda s, r: pine(s, 30, 460, 1.3), tufts(0, 240, 490, 150, 150, 34), tufts(650, 880, 490, 150, 150, 34))

    def zither(sheet, _):
        sheet.stroke([(338, 268), (452, 400), (560, 522)], 54, (50, 34, 30), start=0.9, end=0.8), sheet.stroke([(340, 270), (452, 400), (558, 520)], 44, (128, 66, 46), start=0.9, end=0.8)
        for d in (-12, -4, 4, 12):
            sheet.stroke([(346 + d, 274 - d), (452 + d, 398 - d), (552 + d, 512 - d)], 2, (236, 220, 190), start=1, end=1)
        sheet.stroke(smooth([(406, 330), (452, 330), (500, 350)], 20), 9, (196, 178, 150), start=1, end=1), sheet.stroke(smooth([(556, 520), (574, 548), (566, 584)], 20), 8, (176, 52, 40), start=1, end=0.3)
    person(picture, company.traveller("#d9d6cc", hat=False, sword=False), 446, 620, 1.0)
    draw(picture, zither)
    dim(picture, (242, 222, 222))
    for x in (356, 524):
        shine(picture, x, 268, 60, LAMP, 0.4)


def sword_below_the_eaves(picture):
    """It hangs where the broom used to stand. When the wind comes it turns by itself and looks."""
    sky(picture, DAY, 330, 1191), ridges(picture, DAY, 330, 1195, 3, 170)
    land(picture, 430, (206, 196, 168), (180, 166, 136), 1197, 8)

    def eaves(sheet, random):
        box(sheet, 380, 130, 520, 330, (196, 176, 148)), box(sheet, 380, 436, 520, 30, (150, 140, 124))
        for x in (470, 690):
            box(sheet, x, 200, 130, 160, (236, 222, 190))
            for i in range(5):
                box(sheet, x + i * 31, 200, 6, 160, (110, 56, 42)), box(sheet, x, 200 + i * 38, 130, 6, (110, 56, 42))
        box(sheet, 372, 120, 30, 350, (130, 58, 44)), box(sheet, 372, 120, 8, 350, (172, 92, 68))
        sheet.shape([(300, 130), (900, 130), (900, 0), (420, 0), (380, 70)], (60, 56, 58)), sheet.stroke(smooth([(296, 128), (340, 138), (600, 134), (900, 134)], 50), 15, (112, 52, 40), start=0.5, end=1)
        for x in range(410, 900, 26):
            sheet.stroke([(x + 12, 0), (x + 4, 64), (x - 8, 126)], 6, (104, 98, 98), 0.85, start=1, end=1)
        things.leaves(sheet, random, [(random.uniform(40, 840), random.uniform(500, 630)) for _ in range(26)])

    def sword(sheet, _):
        sheet.stroke([(340, 136), (338, 160), (336, 186)], 4, (150, 50, 40), start=1, end=1)
        sheet.stroke([(336, 252), (322, 350), (306, 456)], 27, (40, 34, 38), start=1, end=0.7), sheet.stroke([(332, 256), (318, 350), (303, 448)], 5, (104, 96, 104), start=1, end=0.7)
        sheet.stroke([(343, 186), (340, 216), (337, 246)], 19, (110, 52, 40), start=1, end=1), sheet.stroke([(314, 246), (337, 250), (360, 254)], 13, (206, 164, 86), start=0.8, end=0.8)
        for y in (330, 430):
            sheet.stroke([(312 - (y - 330) * 0.14, y), (325 - (y - 330) * 0.14, y + 2), (338 - (y - 330) * 0.14, y + 3)], 9, (206, 164, 86), start=1, end=1)
        sheet.stroke(smooth([(343, 186), (376, 216), (366, 268), (386, 300)], 30), 9, (184, 56, 42), start=0.8, end=0.2)
    draw(picture, eaves, lambda s, r: pine(s, 40, 420, 1.2), sword)
    person(picture, figure("sweep1", "顾长亭"), 600, 606, 0.94)
    dim(picture, (252, 234, 216)), shine(picture, 330, 340, 150, (255, 236, 200), 0.25)


def first_night(picture):
    """It rains through the roof, and everybody sleeps. On the beam lies a rat with sleeves."""
    room(picture, (140, 124, 110), 430)

    def roof(sheet, random):
        sheet.shape([(0, 0), (880, 0), (880, 150), (0, 150)], (74, 50, 44))
        for x in range(-40, 900, 88):
            sheet.stroke([(x, -10), (x + 20, 70), (x + 40, 152)], 17, (104, 62, 48), start=1, end=1)
        sheet.shape([(560, 0), (590, 60), (566, 100), (640, 136), (720, 118), (770, 136), (800, 60), (780, 0)], (96, 112, 150))
        for way_ in ([(600, 0), (640, 70), (690, 130)], [(770, 0), (730, 60), (700, 136)]):
            sheet.stroke(smooth(way_, 24), 13, (70, 46, 40), start=1, end=0.7)
        sheet.shape([(0, 206), (880, 190), (880, 236), (0, 254)], (136, 74, 54)), sheet.stroke([(0, 208), (440, 199), (880, 191)], 8, (190, 122, 90), start=1, end=1)

    def sleepers(sheet, random):
        for i, (x, y, size, color) in enumerate(((180, 500, 0.8, (110, 84, 76)), (500, 490, 0.78, (96, 114, 126)), (330, 586, 1.0, (88, 108, 134)), (700, 580, 0.96, (124, 130, 110)))):
            at = things.around(x, y, size)
            for _ in range(40):
                a, b = at((random.uniform(-170, 170), random.uniform(0, 22)), (random.uniform(-170, 170), random.uniform(2, 26)))
                sheet.stroke([a, ((a[0] + b[0]) / 2, (a[1] + b[1]) / 2 - 3), b], 4, (196, 168, 108), 0.7, start=0.5, end=0.2)
            sheet.shape(things.ring(*at((-118, -22))[0], 28 * size, 26 * size), (46, 40, 44)), sheet.shape(things.ring(*at((-112, -14))[0], 21 * size, 20 * size), (224, 190, 160))
            sheet.stroke(at((-120, -14), (-115, -11), (-109, -14)), 3 * size, (60, 46, 44), start=1, end=1)
            blanket = smooth(at((-92, 8), (-84, -34), (-20, -50), (70, -44), (150, -20), (164, 10), (-92, 10)), 60)
            sheet.shape(blanket, color), sheet.stroke(blanket, 4 * size, (50, 44, 46), start=1, end=1)
            sheet.stroke(smooth(at((-60, 0), (-30, -30), (10, -44)), 20), 3.4 * size, np.array(color) * 0.7, start=0.6, end=0.2), sheet.stroke(smooth(at((40, 4), (70, -20), (84, -40)), 20), 3.4 * size, np.array(color) * 0.7, start=0.6, end=0.2)
        sheet.shape(smooth([(600, 470), (612, 440), (690, 440), (702, 470), (600, 472)], 30), (150, 106, 70)), sheet.shape(things.ring(651, 440, 40, 9), (170, 196, 214))
        for _ in range(70):
            x, y, long = random.uniform(590, 760), random.uniform(110, 430), random.uniform(20, 60)
            sheet.stroke([(x, y), (x - 2, y + long / 2), (x - 4, y + long)], 2.6, (206, 218, 234), random.uniform(0.4, 0.8), start=0.2, end=0.6)
    draw(picture, roof)
    person(picture, f'<g transform="translate(186 0) rotate(-90)">{fellow("#6b5f78", crown="cloth", step=0)}</g>', 300, 168, 0.84)  # he lies on his side, and listens
    draw(picture, sleepers)
    dim(picture, (138, 146, 188)), beam_of_light(picture, (680, 0), (650, 600), 150, (176, 196, 240), 0.2)


def rim_of_the_stove(picture, outside):
    """From near, by the little window of the kitchen. `outside`: what is seen in it."""
    room(picture, (150, 130, 110), 250, (650, 130, 110, 92))
    draw(picture, outside, lambda s, r: [s.stroke([(x, 40), (x, 130), (x, 222)], 7, (82, 50, 40), start=1, end=1) for x in (542, 650, 758)], lambda s, r: s.stroke([(540, 130), (650, 130), (760, 130)], 6, (82, 50, 40), start=1, end=1))

    def clay(sheet, random):
        sheet.shape([(0, 300), (880, 288), (880, 640), (0, 640)], (172, 138, 106)), sheet.shape([(0, 300), (880, 288), (880, 312), (0, 326)], (208, 174, 134))
        for _ in range(60):
            x, y = random.uniform(0, 880), random.uniform(340, 630)
            sheet.stroke([(x, y), (x + 22, y + 1), (x + 46, y)], 2.6, (130, 98, 74), 0.5)
        sheet.shape(things.ring(150, 330, 220, 46), (62, 56, 56)), sheet.shape(things.ring(150, 324, 194, 35), (36, 32, 36))
    draw(picture, clay)


def moonlight(sheet, _):
    sheet.shape([(542, 40), (758, 40), (758, 220), (542, 220)], (70, 88, 132)), sheet.shape(things.crescent(690, 96, 25), (250, 242, 214))


def first_light(sheet, _):
    for i in range(18):
        box(sheet, 542, 40 + i * 10, 216, 11, np.array((196, 214, 214)) * (1 - i / 17) + np.array((255, 222, 176)) * i / 17)
    sheet.shape(smooth([(542, 220), (542, 186), (600, 170), (660, 184), (710, 160), (758, 178), (758, 220)], 40), (136, 150, 146))


def chopsticks(sheet, x, y):
    for dy in (0, 17):
        sheet.stroke([(x, y + dy), (x + 74, y - 22 + dy), (x + 148, y - 46 + dy)], 10, (126, 72, 50), start=1, end=0.7)


def plate_with_a_pickle(sheet, x, y):
    sheet.shape(things.ring(x, y + 10, 158, 27), (214, 208, 190)), sheet.shape(things.ring(x, y, 158, 25), (238, 234, 218)), sheet.stroke(things.ring(x, y, 158, 25), 6, (70, 56, 50), start=1, end=1), sheet.stroke(things.ring(x, y, 108, 14), 4, (96, 122, 150), start=1, end=1)
    pickle = smooth(things.around(x, y, 1)((-44, -6), (-32, -32), (10, -40), (50, -28), (56, -8), (10, 4), (-44, -6)), 50)
    sheet.shape(pickle, (112, 134, 66)), sheet.stroke(pickle, 5, (54, 64, 36), start=1, end=1), sheet.stroke(smooth([(x - 28, y - 18), (x + 6, y - 28), (x + 42, y - 18)], 20), 4, (176, 192, 112), start=0.5, end=0.4)


def left_for_somebody(picture):
    """A plate on it, and a piece of pickle on the plate."""
    rim_of_the_stove(picture, moonlight)

    def on_the_rim(sheet, _):
        sheet.shape(things.ring(500, 566, 230, 26), (66, 46, 38), 0.5)
        things.bowl(sheet, 490, 560, 1.25, rice=False, chopsticks=False), plate_with_a_pickle(sheet, 490, 482), chopsticks(sheet, 716, 520)
    draw(picture, on_the_rim)
    dim(picture, (128, 134, 174)), shine(picture, 520, 430, 300, (190, 206, 255), 0.35)


def washed_bowl(sheet, _):
    sheet.shape(things.ring(250, 556, 140, 18), (66, 46, 38), 0.45), things.bowl(sheet, 240, 552, 1.15, rice=False, chopsticks=False)


def pickle_that_nobody_wanted(sheet, _):
    sheet.shape(things.ring(540, 442, 168, 18), (66, 46, 38), 0.45), plate_with_a_pickle(sheet, 540, 422)


def shepherds_purse(sheet, _):
    """A small bundle, its roots towards the light, and not one yellow leaf."""
    sheet.shape(things.ring(620, 588, 190, 17), (66, 46, 38), 0.4)
    for i in range(7):
        way_ = smooth([(742, 556 + i), (786, 546 + i * 4), (822 + 7 * (i % 3), 530 + 9 * i)], 20)
        sheet.stroke(way_, 10, (70, 62, 40), start=1, end=0.3), sheet.stroke(way_, 5, (240, 230, 200), start=1, end=0.15)
    for i, lean in enumerate(np.random.default_rng(8).permutation(np.linspace(-1, 1, 11))):
        long, green = 196 + 40 * (i % 4), np.array(((62, 112, 44), (88, 140, 54), (116, 164, 70))[i % 3])
        rib = smooth([(748, 556), (748 - long * 0.5, 554 + lean * 24 - 10), (748 - long, 550 + lean * 50)], 60)
        lobes = [smooth([(x + 8, y), (x - 2, y + side * wide * 0.7), (x - 15, y + side * wide)], 14) for part, wide in ((0.4, 10), (0.52, 14), (0.64, 18), (0.76, 21), (0.87, 21)) for side in (-1, 1) for x, y in (rib[int(part * 59)],)]
        for grow, color in ((7, (40, 62, 32)), (0, green)):  # the ink round the whole leaf, then the leaf
            for lobe in lobes:
                sheet.stroke(lobe, 13 + grow, color, start=1, end=0.15 + grow * 0.05)
            sheet.stroke(rib, 13 + grow, color, start=0.4, end=0.9), sheet.shape(things.ring(*rib[-1], 16 + grow / 2, 12 + grow / 2), color)
        sheet.stroke(rib, 3, (196, 216, 140), 0.9, start=1, end=0.2)
    for x in (714, 724):
        sheet.stroke(smooth([(x, 528), (x - 7, 556), (x + 2, 586)], 16), 6, (214, 176, 104), start=1, end=1)


def three_coins(sheet, _):
    """Beside one another, and all with the same side up."""
    for x in (400, 520, 640):
        sheet.shape(things.ring(x + 6, 524, 56, 23), (66, 46, 38), 0.5)
        sheet.shape(things.ring(x, 514, 54, 23), (150, 104, 50)), sheet.shape(things.ring(x, 506, 54, 23), (222, 176, 84))
        sheet.stroke(things.ring(x, 514, 54, 23, 0, 0.5), 5, (74, 50, 32), start=1, end=1), sheet.stroke(things.ring(x, 506, 54, 23), 5, (74, 50, 32), start=1, end=1), sheet.stroke(things.ring(x, 506, 42, 17), 3, (156, 112, 54), start=1, end=1)
        sheet.shape([(x - 14, 499), (x + 12, 499), (x + 14, 512), (x - 12, 512)], (74, 50, 36))


def bell_that_waits(sheet, _):
    """For the same man as the bowl."""
    sheet.shape(things.ring(600, 552, 200, 20), (66, 46, 38), 0.45), hall_things.wrapped_bell(sheet, 600, 540, 0.74), chopsticks(sheet, 300, 596)


def in_the_morning(*left):
    """What lies there when somebody comes to light the fire."""
    def paint(picture):
        rim_of_the_stove(picture, first_light)
        draw(picture, *left)
        dim(picture, (250, 232, 214)), beam_of_light(picture, (650, 120), (470, 640), 300, (255, 226, 176), 0.24)
    return paint


def both_sit_down(picture):
    """He fills a bowl. Four fingers, and it doesn't shake."""
    room(picture, (176, 152, 122), 400, (440, 200, 170, 88), DARK_PANES)
    person(picture, figure("sleep1", "四指人"), 610, 500, 1.0), person(picture, figure("sleep1", "梁七"), 270, 500, 1.0, turned=True)
    draw(picture, lambda s, r: table(s, 20, 860, 440, deep=220), lambda s, r: things.bowl(s, 600, 540, 0.62, chopsticks=False), lambda s, r: things.bowl(s, 280, 540, 0.62, chopsticks=False), lambda s, r: lamp(s, 440, 510, 1.1),
         lambda s, r: s.shape(smooth([(392, 606), (396, 584), (420, 576), (446, 588), (486, 592), (498, 606), (392, 608)], 40), (92, 112, 140)), lambda s, r: s.stroke(smooth([(392, 606), (396, 584), (420, 576), (446, 588), (486, 592), (498, 606), (392, 608)], 40), 4, (44, 40, 46), start=1, end=1))
    dim(picture, (160, 140, 146)), shine(picture, 440, 470, 340, LAMP, 0.85), shine(picture, 440, 464, 46, LAMP, 0.8)
    for x in (280, 600):
        vapour(picture, x, 480, 200, 16, strength=0.45)


def names_in_the_fever(picture):
    """Forty-six of them, none twice, and not his own."""
    room(picture, (160, 136, 112), 410, None)

    def beside_the_stove(sheet, random):
        sheet.shape([(0, 300), (210, 300), (236, 560), (0, 560)], (176, 142, 106)), sheet.shape([(0, 284), (206, 284), (212, 306), (0, 306)], (206, 172, 132)), sheet.shape(smooth([(30, 560), (30, 470), (90, 430), (150, 470), (150, 560), (30, 560)], 50), (255, 170, 84))
        sheet.shape(things.ring(90, 280, 150, 34), (56, 50, 52))
        for _ in range(60):
            x, y = random.uniform(260, 700), random.uniform(560, 610)
            sheet.stroke([(x - 30, y), (x, y - 4), (x + 30, y + 2)], 4, (206, 176, 112), 0.8, start=0.5, end=0.2)
        sheet.shape(smooth([(270, 540), (290, 500), (380, 498), (400, 546), (270, 548)], 40), (232, 226, 206))

    def covered(sheet, _):
        sheet.shape([(264, 520), (286, 514), (292, 582), (268, 586)], (236, 242, 240))
        blanket = smooth([(390, 546), (420, 500), (520, 480), (660, 490), (740, 540), (760, 600), (380, 606), (390, 546)], 80)
        sheet.shape(blanket, (120, 96, 84)), sheet.stroke(blanket, 5, (60, 46, 44), start=1, end=1)
        for x in (470, 560, 650):
            sheet.stroke(smooth([(x, 494), (x - 8, 544), (x - 22, 600)], 20), 4, (84, 64, 58), start=0.7, end=0.6)
    person(picture, figure("bowl1", "秋白露"), 590, 560, 1.0)
    draw(picture, beside_the_stove)
    person(picture, f'<g transform="translate(150 -40) rotate(-90)">{figure("stand1", "梁七")}</g>', 470, 580, 1.0)
    draw(picture, covered)
    dim(picture, (142, 124, 146)), shine(picture, 90, 510, 330, FIRE, 0.6), shine(picture, 520, 330, 260, LAMP, 0.4)


def bowl_larger_than_his_face(picture):
    """He has brought his own. In the fort there is only this kind."""
    room(picture, (182, 148, 116), 380, (440, 190, 230, 86))
    person(picture, figure("sleep1", "乌啸川"), 440, 530, 1.2)
    draw(picture, lambda s, r: table(s, -40, 920, 440, (150, 96, 62), 170), lambda s, r: s.shape([(0, 610), (880, 610), (880, 640), (0, 640)], (96, 60, 42)), lambda s, r: things.bowl(s, 440, 580, 1.5, chopsticks=False), lambda s, r: [things.bowl(s, x, y, 0.34, chopsticks=False) for x, y in ((110, 500), (190, 560), (700, 560), (790, 500))])
    dim(picture, (226, 192, 168)), shine(picture, 440, 480, 330, LAMP, 0.4)
    for x in (360, 520):
        vapour(picture, x, 450, 240, 22, strength=0.45)


def kitchen_front(sheet, random):
    """So near that nobody sees what has become of its roof."""
    box(sheet, 120, 150, 780, 330, (206, 184, 152)), box(sheet, 120, 450, 780, 32, (150, 140, 124))
    sheet.shape([(60, 170), (900, 170), (900, 20), (190, 20)], (196, 162, 100))
    for x in range(80, 900, 13):
        sheet.stroke([(x + (x - 480) * -0.18 + 20, 22), (x + 6, 100), (x, random.uniform(170, 192))], 4, (140, 108, 62), 0.8, start=1, end=0.6)
    box(sheet, 400, 206, 210, 276, (52, 40, 40)), box(sheet, 390, 196, 230, 16, (112, 56, 42)), box(sheet, 388, 196, 16, 290, (112, 56, 42)), box(sheet, 606, 196, 16, 290, (112, 56, 42)), box(sheet, 380, 474, 252, 18, (128, 66, 48))
    sheet.shape([(404, 212), (310, 236), (310, 506), (404, 482)], (150, 92, 62)), sheet.stroke([(310, 236), (357, 224), (404, 212), (404, 340), (404, 482), (357, 494), (310, 506), (310, 370), (310, 236)], 5, (70, 44, 36), start=1, end=1)
    for y in (290, 420):
        sheet.stroke([(312, y + 12), (357, y), (402, y - 12)], 9, (112, 64, 46), start=1, end=1)
    for x in (690, 800):
        box(sheet, x - 40, 250, 86, 90, (84, 64, 56)), [box(sheet, x - 40 + i * 20, 250, 6, 90, (176, 116, 80)) for i in range(5)]


def kitchen_front_fallen(sheet, random):
    """The same, while its right half lies on the ground."""
    kitchen_front(sheet, random)
    edge = smooth([(700, 10), (676, 60), (712, 96), (690, 150), (742, 186), (900, 196)], 60)
    sheet.shape([*edge, (900, 0), (700, 0)], (92, 84, 92)), sheet.stroke(edge, 7, (120, 90, 50), start=1, end=1)
    for way_ in ([(690, 40), (800, 120), (900, 206)], [(900, 20), (800, 110), (730, 230)], [(860, 0), (840, 250), (800, 500)], [(760, 160), (700, 330), (668, 508)]):
        sheet.stroke(way_, 19, (56, 38, 32), start=1, end=1), sheet.stroke(way_, 12, (104, 70, 52), start=1, end=1)
    for _ in range(46):
        x, y = random.uniform(640, 900), random.uniform(470, 520)
        sheet.stroke([(x - 24, y + 4), (x, y), (x + 26, y + random.uniform(-12, 12))], 6, (150, 118, 70), start=1, end=0.5)


def oil_for_the_door(picture):
    """He has been looking at this door for days."""
    sky(picture, DAY, 330, 1501), ridges(picture, DAY, 330, 1505, 3, 160)
    land(picture, 430, (206, 196, 170), (178, 166, 138), 1507, 8)
    draw(picture, kitchen_front, lambda s, r: pine(s, 30, 420, 1.0), tufts(0, 300, 500, 20, 90, 18, (130, 136, 88)))
    person(picture, figure("sleep1", "四指人"), 250, 600, 0.98, turned=True)

    def oil(sheet, _):
        sheet.shape(smooth([(366, 590), (360, 566), (376, 552), (404, 552), (420, 566), (414, 590), (366, 592)], 40), (110, 84, 64)), sheet.shape(things.ring(390, 552, 15, 5), (226, 176, 76))
        sheet.stroke(smooth([(286, 500), (330, 490), (366, 478)], 20), 31, (44, 42, 44), start=1, end=0.8), sheet.stroke(smooth([(286, 500), (330, 490), (366, 478)], 20), 24, (74, 72, 78), start=1, end=0.8), sheet.shape(things.ring(376, 474, 12, 11), (44, 38, 38)), sheet.shape(things.ring(376, 474, 9, 8), (226, 192, 162)), sheet.stroke([(380, 470), (394, 462), (406, 456)], 6, (196, 160, 90), start=1, end=0.6)
    draw(picture, oil)
    dim(picture, (252, 236, 216))


def pot_at_the_bridge(picture):
    """On the eighth day nobody comes for medicine. They bring the bowls back."""
    sky(picture, DAWN, 330, 1511), ridges(picture, DAWN, 330, 1515, 3, 150)
    land(picture, 400, (196, 184, 146), (164, 150, 114), 1517, 10), draw(picture, house("秋氏药庄", 760, 440, 0.9), willow(60, 430, 1.1))

    def pot(sheet, random):
        for x, tall in ((380, 60), (420, 92), (460, 104), (500, 70)):
            sheet.stroke(smooth([(x, 588), (x - 6, 588 - tall / 2), (x + 4, 588 - tall)], 16), 34, (255, 168, 84), start=0.9, end=0.1)
        for a, b in ((310, 384), (570, 496)):
            sheet.stroke([(a, 604), ((a + b) / 2, 500), (b, 400)], 13, (104, 70, 50), start=1, end=1)
        things.cauldron(sheet, 440, 496, 0.62)
    draw(picture, pot)
    for i, (x, y, size) in enumerate(((96, 520, 0.5), (160, 544, 0.54), (230, 570, 0.6))):
        person(picture, figure("bowl1", ("jacket", "dress", "jacket")[i], ("brown", "rose", "blue")[i], ("boatman", "woman", "elder")[i]), x, y, size, turned=True)
    person(picture, figure("bowl1", "秋白露"), 660, 606, 0.84), person(picture, figure("wood1", "jacket", "green", "youth"), 780, 590, 0.72)
    dim(picture, (250, 230, 214)), shine(picture, 440, 560, 120, FIRE, 0.4)
    for x in (390, 440, 490):
        vapour(picture, x, 380, 270, 24, strength=0.5)


PLACES = {"没有点灯": without_a_light, "留饭": left_for_somebody, "空了的碗": in_the_morning(washed_bowl, pickle_that_nobody_wanted), "荠菜": in_the_morning(washed_bowl, pickle_that_nobody_wanted, shepherds_purse), "三文": in_the_morning(three_coins), "灶台上的铃": in_the_morning(washed_bowl, bell_that_waits), "对坐": both_sit_down, "参汤": names_in_the_fever, "大碗": bowl_larger_than_his_face, "门轴": oil_for_the_door, "药锅": pot_at_the_bridge, "雨夜": first_night, "门槛": on_the_sill, "来过": came_once_before, "十五人": all_the_others, "灶房门口": before_the_kitchen_door, "门闩": bolted, "劈了的闩": lambda picture: bolted(picture, is_bolt_there=False), "石阶": up_the_steps, "坐着": sits_on_the_steps, "空碗": bowl_on_the_steps, "下山": down_together, "回来": back_together, "夜灶": at_the_big_pot, "夜灶-mended": lambda picture: at_the_big_pot(picture, is_mended=True), "锅后": behind_the_big_pot, "锅后-mended": lambda picture: behind_the_big_pot(picture, is_mended=True), "岭下": below_the_mountain, "冷灶": put_in_order,
          "灶火": fire_below_the_pot, "扣锅": below_the_pot, "开饭": everybody_at_the_pot, "旧碗": one_glued_bowl, "碗底的鹤": lambda picture: one_glued_bowl(picture, glued=False), "背琴": leaves_before_dawn, "檐下剑": sword_below_the_eaves}
