"""What happens around the old kitchen, at tables and below the pines."""
import numpy as np

import belongings
import company
import houses
import more_things
import on_the_road
import things
from gate import box, pine
from ink import smooth
from leader import leader
from letters import GREETING, HASTY, board, columns
from moments import (DARK_PANES, DAWN, DAY, FIRE, LAMP, NIGHT, beam_of_light, dim, draw, figure, hearth, house, land, mist, moon, person, placed, ridges,
                     room, shine, sky, table, tufts, vapour, way, willow)
from travellers import grass

COMPANIONS = [company.traveller(cloak, hat=False) for cloak in ("#7d5a4e", "#5d6f7c", "#7d8971")]


def tile_hole(sheet, _):
    """Where the roof has gone one sees the sky."""
    sheet.shape([(286, 0), (330, 40), (300, 84), (372, 128), (436, 104), (520, 132), (560, 70), (620, 40), (606, 0)], (196, 220, 226))
    for way in ([(250, 30), (400, 84), (530, 150)], [(640, 10), (560, 90), (500, 170)], [(330, 0), (390, 70), (400, 150)]):
        sheet.stroke(smooth(way, 30), 19, (86, 54, 42), start=1, end=0.8)
        sheet.stroke(smooth([(x - 3, y - 5) for x, y in way], 30), 4, (150, 104, 76), start=1, end=0.8)


def old_hall(picture):
    """The first evening: everybody looks at the roof that isn't there."""
    room(picture, (186, 168, 138), 430)
    draw(picture, altar, tile_hole, tufts(0, 880, 440, 60, 60, 20, (120, 130, 82)))
    dim(picture, (168, 160, 168))
    beam_of_light(picture, (450, 60), (430, 560), 190, strength=0.5)
    draw(picture, lambda s, r: things.leaves(s, r, [(r.uniform(320, 560), r.uniform(500, 600)) for _ in range(16)]))
    for text, x, y, size in zip(COMPANIONS, (250, 620, 720), (560, 566, 604), (0.6, 0.58, 0.66)):
        person(picture, text, x, y, size)
    person(picture, leader(), 430, 612, 0.74)


def altar(sheet, _):
    """A board with worn gold, and a table where incense has burnt for somebody."""
    sheet.shape([(300, 168), (580, 168), (572, 236), (308, 236)], (58, 40, 34))
    sheet.stroke([(300, 168), (440, 167), (580, 168)], 6, (178, 140, 76), start=1, end=1)
    board(sheet, "鹤鸣殿", 440, 202, 46, (190, 152, 86))
    sheet.shape([(330, 350), (550, 350), (560, 366), (320, 366)], (122, 60, 44))
    sheet.shape([(336, 366), (544, 366), (544, 440), (336, 440)], (96, 46, 36))
    houses.round_thing(sheet, 440, 334, 26, 16, (112, 122, 110))
    for x in (432, 440, 449):
        sheet.stroke([(x, 320), (x, 300), (x + 1, 282)], 3, (150, 60, 44), start=1, end=1)


def stove(sheet, fire=False, is_pot_used=True):
    """Built of clay, with the pot that feeds fifty. Until it is used again a small one has to do."""
    things.cauldron(sheet, 450, 452 if is_pot_used else 412, 0.82 if is_pot_used else 0.4)
    sheet.shape([(210, 404), (690, 404), (716, 560), (184, 560)], (176, 142, 106))
    sheet.shape([(200, 388), (700, 388), (706, 410), (194, 410)], (150, 116, 86))
    for i in range(26):
        x, y = 214 + (i * 97) % 470, 424 + (i * 37) % 124
        sheet.stroke([(x, y), (x + 13, y + 1), (x + 26, y)], 2, (124, 94, 70), 0.6)
    sheet.shape(smooth([(404, 560), (404, 500), (450, 472), (496, 500), (496, 560), (404, 560)], 50), (255, 170, 84) if fire else (52, 38, 34))
    if fire:
        for x, tall in ((424, 34), (444, 56), (464, 44), (480, 26)):
            sheet.stroke(smooth([(x, 556), (x - 5, 556 - tall * 0.5), (x + 3, 556 - tall)], 16), 19, (255, 226, 130), start=0.9, end=0.1)


def kitchen(picture, light, is_pot_used=True):
    room(picture, (190, 168, 134), 470, (180, 240, 72, 62))
    draw(picture, lambda s, r: shelf(s), lambda s, r: stove(s, light == "fire", is_pot_used))


def shelf(sheet):
    sheet.shape([(600, 246), (790, 246), (790, 258), (600, 258)], (112, 76, 50))
    for i in range(5):
        things.bowl(sheet, 622 + i * 37, 247, 0.19, rice=False, chopsticks=False)
    for x, long in ((610, 60), (640, 46), (672, 70)):
        sheet.stroke([(x, 258), (x + 1, 258 + long / 2), (x, 258 + long)], 3, (86, 60, 44), start=1, end=1)
        houses.round_thing(sheet, x, 264 + long, 9, 12, (186, 120, 70))


def cold_pot(picture):
    """Half the roof is gone, and something grows where the porridge was."""
    kitchen(picture, None)
    draw(picture, tile_hole, lambda s, r: grass(s, r, [(450 + r.uniform(-30, 30), 336) for _ in range(20)], 84, 0.3, (132, 176, 84)), tufts(0, 880, 560, 70, 150, 26, (118, 128, 80)))
    dim(picture, (164, 166, 180))
    beam_of_light(picture, (430, 80), (450, 332), 130, strength=0.3)


def porridge(picture):
    """Wood, water, and somebody who knows when to stir."""
    kitchen(picture, "fire")
    person(picture, figure("rest1", "梁七"), 756, 600, 0.92)
    dim(picture, (206, 176, 164))
    shine(picture, 450, 530, 110, FIRE, 0.5), shine(picture, 450, 330, 250, LAMP, 0.4)
    for x in (380, 440, 500):
        vapour(picture, x, 316, 270, 24, strength=0.5)


def bowl_comes_back(picture):
    """Once it is on the shelf he steps back twice, and then forward to move it a little."""
    kitchen(picture, None)
    draw(picture, lambda s, r: things.bowl(s, 768, 247, 0.24, rice=False, chopsticks=False))
    person(picture, figure("stand1", "方十七"), 640, 610, 0.92, turned=True)
    dim(picture, (226, 206, 190)), shine(picture, 768, 236, 90, LAMP, 0.5)


def lamp(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    sheet.shape(smooth(at((-34, -14), (-22, 2), (22, 2), (34, -14), (0, -8), (-34, -14)), 50), (92, 70, 56))
    sheet.stroke(smooth(at((0, -12), (-8, -28), (2, -52)), 20), 15 * size, (255, 196, 96), start=1, end=0.05)
    sheet.stroke(smooth(at((0, -13), (-3, -24), (1, -36)), 20), 7 * size, (255, 246, 206), start=1, end=0.05)


def two_bowls(picture, who="梁七"):
    """Whoever is hungry sits down, and the other bowl waits."""
    room(picture, (176, 152, 122), 400, (440, 220, 150, 82), DARK_PANES)
    person(picture, figure("sleep1", who), 440, 486, 1.0)
    draw(picture, lambda s, r: table(s, 20, 860, 430, deep=230), lambda s, r: things.bowl(s, 440, 500, 0.5, chopsticks=False), lambda s, r: things.bowl(s, 400, 596, 0.95, chopsticks=False),
         lambda s, r: lamp(s, 640, 512, 1.1), lambda s, r: houses.round_thing(s, 240, 500, 62, 19, (226, 222, 206)), lambda s, r: tufts(206, 270, 490, 10, 26, 17, (96, 130, 66))(s, r))
    dim(picture, (150, 132, 142))
    shine(picture, 640, 470, 320, LAMP, 0.85), shine(picture, 640, 466, 46, LAMP, 0.8)


def three_bowls_full(picture):
    """He has asked for the master's place, and got supper."""
    two_bowls(picture, "来晚的人")


def first_who_came_home(picture):
    """She had carried it empty for twenty years."""
    two_bowls(picture, "阿枣")


def bowl_of_the_teacher(picture):
    """The last one who got a bowl of his own."""
    two_bowls(picture, "来过的老先生")


def eat_first(picture):
    """A bowl of noodles holds the letter down. Under it lies the answer."""
    room(picture, (176, 152, 122), 300, (680, 150, 110, 80))

    def on_the_stove(sheet, _):
        table(sheet, -80, 960, 300, (186, 160, 126), 360)
        sheet.shape([(250, 420), (640, 390), (690, 600), (290, 628)], (120, 94, 74), 0.4), sheet.shape([(240, 408), (630, 380), (680, 588), (280, 614)], (240, 228, 196))
        sheet.stroke([(240, 408), (470, 500), (630, 380)], 4, (196, 176, 138), start=1, end=1)
        things.bowl(sheet, 470, 560, 1.15, rice=False)
        sheet.shape(things.ring(470, 484, 98, 15), (196, 150, 92))
        for i in range(7):
            sheet.stroke(smooth([(396 + i * 6, 480 + i), (440, 476 + 3 * i), (500, 486 - i), (548 - i * 7, 482 + i)], 24), 4, (250, 234, 186), start=0.9, end=0.9)
    draw(picture, on_the_stove)
    dim(picture, (226, 206, 190)), beam_of_light(picture, (680, 80), (430, 620), 260, strength=0.28)
    for x in (430, 510):
        draw(picture, lambda s, r: s.stroke(smooth([(x, 420), (x - 14, 360), (x + 16, 300), (x - 4, 230)], 50), 20, (250, 246, 236), 0.4, start=0.5, end=0.1))


def one_noodle(picture):
    """Whoever has his birthday gets a single one, as long as it can be. Its end hangs over the rim."""
    room(picture, (176, 152, 122), 300, (180, 150, 120, 84))

    def birthday(sheet, _):
        table(sheet, -80, 960, 300, (174, 134, 94), 360)
        sheet.shape(things.ring(450, 594, 132, 15), (84, 58, 44), 0.45)
        things.bowl(sheet, 440, 590, 1.9, rice=False, chopsticks=False)
        sheet.shape(things.ring(440, 464, 162, 26), (204, 156, 92))
        turns = [(440 + (18 + 5.4 * t) * np.cos(t), 462 + (2.6 + 0.86 * t) * np.sin(t)) for t in np.linspace(0, 24, 240)]
        sheet.stroke(turns, 8, (150, 104, 62), start=1, end=1), sheet.stroke(turns, 6, (252, 238, 196), start=1, end=1)
        end = smooth([turns[-1], (590, 474), (622, 500), (616, 552), (630, 590), (668, 600)], 40)
        sheet.stroke(end, 9, (150, 104, 62), start=1, end=1), sheet.stroke(end, 6, (252, 238, 196), start=1, end=1)
        for x, y in ((372, 452), (430, 444)):
            sheet.shape(things.ring(x, y, 37, 19), (150, 104, 62)), sheet.shape(things.ring(x, y, 34, 16), (252, 248, 236)), sheet.shape(things.ring(x + 2, y, 15, 8), (236, 160, 62))
        for x, y in ((500, 450), (516, 458), (488, 462)):
            sheet.stroke([(x, y), (x + 12, y - 3)], 6, (92, 140, 62), start=1, end=1)
    draw(picture, birthday)
    dim(picture, (228, 206, 188)), beam_of_light(picture, (180, 70), (470, 620), 270, strength=0.3)
    for x in (380, 500):
        draw(picture, lambda s, r: s.stroke(smooth([(x, 400), (x - 16, 330), (x + 18, 260), (x - 4, 180)], 50), 22, (250, 246, 236), 0.4, start=0.5, end=0.1))


def pickles_from_the_other_kitchen(picture):
    """The lid is tied with string, and under the string there is a note."""
    room(picture, (176, 152, 122), 330, (210, 180, 120, 88))

    def sent(sheet, _):
        table(sheet, -80, 960, 350, (168, 126, 88), 300)
        sheet.shape(things.ring(470, 588, 170, 24), (70, 48, 38), 0.45), things.jar(sheet, 460, 586, 1.7, (112, 92, 74), "菜")
        sheet.shape([(506, 262), (632, 284), (616, 372), (496, 350)], (246, 236, 208)), sheet.stroke([(506, 262), (632, 284), (616, 372), (496, 350), (506, 262)], 3, (120, 96, 74), start=1, end=1)
        for i in range(4):
            sheet.stroke([(600 - i * 24, 294 - i * 4), (598 - i * 24, 320 - i * 4), (594 - i * 24, 350 - i * 4)], 5, (60, 48, 44), start=0.9, end=0.5)
        for x in (140, 220, 740):
            things.bowl(sheet, x, 560 if x < 200 else 500, 0.5, chopsticks=False)
    draw(picture, sent)
    dim(picture, (226, 200, 182)), shine(picture, 460, 400, 300, LAMP, 0.35)


def one_too_many(picture):
    """Washed and turned over in the morning light. One doesn't belong to the others."""
    room(picture, (196, 176, 144), 330, (250, 170, 120, 90))
    draw(picture, lambda s, r: table(s, -20, 900, 360, (172, 136, 98), 230))

    def turned(sheet, x, y, size, color):
        at = things.around(x, y, size)
        shape = smooth(at((-70, 0), (-62, -40), (-34, -62), (34, -62), (62, -40), (70, 0), (0, 12), (-70, 0)), 70)
        sheet.shape(things.ring(x + 20 * size, y + 8 * size, 84 * size, 15 * size), (84, 60, 46), 0.35)
        sheet.shape(shape, color)
        sheet.stroke(smooth(at((-58, -16), (0, -4), (58, -16)), 30), 5 * size, (86, 110, 140) if size < 0.8 else (150, 84, 60), 0.8, start=0.5, end=0.5)
        sheet.stroke(smooth(at((-50, -34), (-30, -54), (-8, -58)), 20), 7 * size, (255, 252, 240), 0.8, start=0.2, end=0.2)
        sheet.stroke(shape, 4 * size, (70, 54, 46), start=1, end=1)
        sheet.shape(things.ring(x, y - 62 * size, 30 * size, 7 * size), np.array(color) * 0.86)
        sheet.stroke(things.ring(x, y - 62 * size, 30 * size, 7 * size), 3 * size, (70, 54, 46), start=1, end=1)
    for row, (y, size) in enumerate(((396, 0.44), (448, 0.5), (506, 0.57))):
        draw(picture, lambda s, r: [turned(s, 106 - 12 * row + i * (84 + 7 * row), y, size, (232, 228, 214)) for i in range(7)], seed=row)
    draw(picture, lambda s, r: turned(s, 790, 566, 0.86, (196, 146, 104)))
    dim(picture, (226, 206, 196))
    beam_of_light(picture, (250, 90), (620, 610), 330, strength=0.24)


def paper(words=None, greasy=True, x=0, size=1.0):
    """A folded sheet on a table. What no scene tells stands there in a hand that few can read."""
    def paint(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(x, 430 * (1 - size)), sheet.canvas.scale(size, size)
        sheet.shape([(254, 296), (574, 262), (630, 560), (292, 602)], (70, 46, 36), 0.4)
        sheet.shape([(240, 284), (562, 250), (616, 546), (278, 590)], (246, 236, 210))
        for fold in (0.34, 0.67):
            sheet.stroke([(240 + 322 * fold, 284 - 34 * fold), (259 + 330 * fold, 437 - 39 * fold), (278 + 338 * fold, 590 - 44 * fold)], 3, (206, 190, 156), start=1, end=1)
        if words:
            for dx, dy, wide in ((330, 540, 34), (372, 566, 19), (548, 300, 15)) if greasy else ():  # whoever wrote it has come from the stove
                sheet.shape(things.ring(dx, dy, wide, wide * 0.8), (206, 172, 110), 0.55)
            columns(sheet, words, 524, 306, 40, lean=0.12, apart=1.62)
        else:
            columns(sheet, GREETING, 532, 296, 31, lean=0.12, apart=1.52, hand=HASTY)
        sheet.canvas.restore()
    return paint


def letter(picture, words=None, greasy=True):
    """By an oil lamp, read for the third time."""
    room(picture, (120, 98, 84), 250)
    draw(picture, lambda s, r: table(s, -60, 940, 230, (128, 84, 56), 420))
    draw(picture, paper(words, greasy), lambda s, r: lamp(s, 724, 384, 1.7), lambda s, r: things.cup(s, 120, 430, 0.9))
    dim(picture, (168, 140, 140))
    shine(picture, 724, 320, 380, LAMP, 0.85), shine(picture, 724, 312, 60, LAMP, 0.8)


def counted_twice(picture):
    """All that the sect owns, down to the tiles through which it rains."""
    letter(picture, "存货/屋子/漏雨的瓦/一千两", greasy=False)


def by_day(picture, *drawings):
    room(picture, (150, 124, 100), 250, (700, 130, 90, 66))
    draw(picture, lambda s, r: table(s, -60, 940, 230, (128, 84, 56), 420))
    draw(picture, *drawings), dim(picture, (240, 222, 200)), shine(picture, 640, 200, 300, LAMP, 0.25)


def back_of_the_prescription(picture):
    """Twenty winters of cough medicine, and one line from whoever needed it."""
    by_day(picture, paper("药罐还能用/来个人/把火点上"), lambda s, r: things.jar(s, 752, 500, 0.8, holds="药"), lambda s, r: things.cup(s, 120, 430, 0.9))


def same_hand_same_grease(picture):
    """The letter that called him up the mountain, beside a prescription."""
    by_day(picture, paper("岭上有座空观/灶还能用/来个人/把灯点上", x=-150, size=0.92), paper("药罐还能用/来个人/把火点上", x=264, size=0.92))


def below_the_ladle(picture):
    """She said three days, and it was three days."""
    by_day(picture, paper("勺还能用/来个人/把锅看上"), lambda s, r: (s.stroke([(200, 506), (500, 556), (820, 604)], 30, (54, 38, 32), start=1, end=1), s.stroke([(200, 506), (500, 556), (820, 604)], 21, (158, 112, 74), start=1, end=1),
           s.shape(things.ring(132, 492, 104, 60), (52, 46, 46)), s.shape(things.ring(132, 486, 96, 52), (112, 106, 104)), s.shape(things.ring(136, 490, 76, 37), (74, 70, 70)), s.stroke(things.ring(130, 482, 85, 42, 0.5, 0.8), 7, (186, 180, 174), start=0.4, end=0.2)))


def sealed(picture, words="柳三爷启"):
    """Not for whoever carries it."""
    room(picture, (150, 124, 100), 250, (700, 130, 90, 66))
    draw(picture, lambda s, r: table(s, -60, 940, 230, (128, 84, 56), 420))

    def envelope(sheet, _):
        sheet.shape([(290, 270), (596, 296), (566, 596), (252, 566)], (60, 40, 32), 0.45)
        cover = [(282, 256), (588, 282), (558, 582), (244, 552)]
        sheet.shape(cover, (238, 222, 184)), sheet.stroke([*cover, cover[0]], 5, (110, 84, 60), start=1, end=1)
        sheet.shape([(376, 292), (478, 301), (452, 556), (350, 547)], (196, 62, 48)), sheet.shape([(386, 304), (468, 311), (444, 545), (362, 538)], (244, 232, 202))
        columns(sheet, words, 427 - 4 * (4 - len(words)), 340 + 44 * (4 - len(words)) / 2, 48, lean=-0.1)
        for x, y in ((540, 312), (512, 556)):
            sheet.shape(things.ring(x, y, 26, 24), (176, 44, 36)), sheet.stroke(things.ring(x, y, 17, 15), 4, (226, 120, 100), start=1, end=1)
        things.cup(sheet, 120, 430, 0.9)
    draw(picture, envelope)
    dim(picture, (240, 222, 200)), shine(picture, 640, 200, 300, LAMP, 0.25)


def urgent(picture):
    """Carried for a year, with his own name on the other side."""
    sealed(picture, "加急")


def invitation(picture):
    """Whoever wrote it had greasy fingers, and one too few to keep the letters straight."""
    letter(picture, "岭上有座空观/灶还能用/来个人/把灯点上")


def one_letter_too_many(picture):
    """The same hand, the same oil. But this one calls somebody by her name."""
    letter(picture, "阿枣/灶热了/回来吃饭/碗自己带")


def wine(picture, guest="石敢"):
    """The second jar makes the better stories."""
    room(picture, (184, 150, 116), 440, (440, 220, 190, 90), DARK_PANES)
    draw(picture, lambda s, r: [things.jar(s, x, 440, size) for x, size in ((130, 0.8), (196, 0.66), (756, 0.86), (694, 0.62))])
    person(picture, figure("drink1", guest), 610, 556, 0.98)
    draw(picture, lambda s, r: table(s, 300, 580, 500, deep=56), lambda s, r: things.jar(s, 440, 540, 0.72), lambda s, r: things.cup(s, 360, 544, 0.5), lambda s, r: things.cup(s, 520, 544, 0.5))
    person(picture, leader(), 230, 770, 1.05)
    dim(picture, (206, 170, 150))
    shine(picture, 440, 330, 330, LAMP, 0.5)


def buried_and_forgotten(picture):
    """He has buried something. That much is certain."""
    wine(picture, "老匠人")


def third_time_without_a_blade(picture):
    """He has brought two jars, and no sword."""
    wine(picture, "断眉·空手")


def old_kitchen(x, y, size, is_mended):
    return placed(lambda s, r: houses.place(s, "灶房") if is_mended else houses.ruined(s, "灶房"), x, y, size)


def night_kitchen(picture, is_mended=False):
    """Somebody is eating in there."""
    sky(picture, NIGHT, 420, 150), ridges(picture, NIGHT, 420, 105, 3)
    land(picture, 440, (140, 140, 110), (108, 108, 84))
    draw(picture, old_kitchen(380, 520, 1.7, is_mended), tufts(0, 880, 530, 100, 330, 30, (120, 130, 90)))
    dim(picture, (84, 98, 146)), moon(picture, 730, 110, 36)
    hearth(picture, 378, 474, 42)
    person(picture, leader("#3c4a5a"), 640, 616, 0.66)


def storyteller(picture):
    """The fan is open: now comes the part that never happened."""
    room(picture, (190, 160, 124), 400, (440, 210, 210, 92))
    person(picture, figure("talk1", "说书人"), 450, 500, 0.92)
    draw(picture, lambda s, r: table(s, 300, 600, 420, (150, 60, 44), 40), lambda s, r: s.shape([(306, 476), (594, 476), (584, 552), (316, 552)], (120, 44, 36)),
         lambda s, r: things.fan(s, 366, 310, 0.26), lambda s, r: things.cup(s, 352, 448, 0.4))
    for i, (x, y) in enumerate(((90, 700), (230, 720), (372, 712), (520, 722), (664, 710), (800, 700))):
        person(picture, company.traveller(("#7d5a4e", "#5d6f7c", "#7d8971", "#8a7a5e", "#6d5a78", "#5d6f7c")[i], hat=i == 4, sword=False), x, y, 0.66)
    dim(picture, (222, 190, 166)), shine(picture, 450, 330, 260, LAMP, 0.45)


def chess(picture, stones=True):
    """At the head of the bridge. It has been somebody's turn for twenty years."""
    on_the_road.stone_bridge(picture, somebody=False)
    draw(picture, lambda s, r: s.shape(smooth([(-10, 566), (170, 520), (440, 508), (700, 520), (890, 556), (890, 650), (-10, 650)], 90), (176, 166, 130)), tufts(0, 880, 524, 26, 120, 16, (130, 144, 88)))
    person(picture, figure("sleep1", "robe", "grey", "elder"), 640, 606, 0.82)
    person(picture, figure("sleep1", "robe", "brown", "sickfather"), 236, 606, 0.82, turned=True)
    draw(picture, lambda s, r: s.shape([(350, 576), (530, 576), (516, 626), (364, 626)], (150, 146, 134)), lambda s, r: more_things.board(s, 440, 558, 0.3, stones))


def herbs(picture):
    """What hangs here smells of rain and of somebody's cough."""
    sky(picture, DAWN, 400, 176), ridges(picture, DAWN, 390, 125, 4, 230), mist(picture, 396, 40, (250, 240, 222), 0.9)
    land(picture, 424, (166, 168, 118), (126, 134, 82), 127, 24)
    draw(picture, lambda s, r: pine(s, 840, 470, 1.5), house("药庐", 430, 486, 1.45), way((470, 488, 16), (520, 560, 40), (600, 660, 90)))

    def beds(sheet, random):
        """Each row is good for something else."""
        for row, (color, flower) in enumerate((((120, 146, 84), (186, 150, 190)), ((98, 132, 78), (240, 226, 170)), ((136, 158, 90), (204, 96, 74)))):
            y, left, right = 530 + 42 * row, -20, 330 + 36 * row
            sheet.shape(smooth([(left, y - 12), (right, y - 14), (right + 24, y + 12), (left, y + 14)], 40), (118, 92, 64), 0.9)
            for x in np.arange(left, right, 15):
                tall = random.uniform(16, 32) * (1 + 0.2 * row)
                for lean in (-9, 0, 9):
                    sheet.stroke(smooth([(x, y + 4), (x + lean * 0.5, y - tall * 0.5), (x + lean * 1.3, y - tall)], 12), 4.4, np.array(color) * random.uniform(0.8, 1.2), start=0.8, end=0.2)
                if random.random() < 0.4:
                    sheet.shape(things.ring(x + 3, y - tall - 3, 5, 4), flower)

    def trays(sheet, random):
        """Sorted by what they are against."""
        for x, y, half, color in ((560, 600, 66, (176, 128, 74)), (688, 618, 60, (124, 146, 84))):
            sheet.shape(things.ring(x, y + 8, half + 4, half * 0.3), (84, 86, 56), 0.5), sheet.shape(things.ring(x, y, half, half * 0.3), (206, 172, 116)), sheet.stroke(things.ring(x, y, half, half * 0.3), 6, (140, 104, 64), start=1, end=1)
            for _ in range(60):
                turn, far = random.uniform(0, 2 * np.pi), half * 0.8 * random.random() ** 0.5
                a, b = x + far * np.cos(turn), y + far * 0.28 * np.sin(turn)
                sheet.stroke([(a - 6, b), (a, b - 3), (a + 6, b + 1)], 4.6, np.array(color) * random.uniform(0.7, 1.3), start=0.5, end=0.3)
    draw(picture, beds, tufts(600, 880, 520, 100, 160, 26))
    person(picture, figure("herbs1", "jacket", "brown", "youth"), 350, 604, 0.66, turned=True)
    person(picture, figure("craft1", "dress", "green", "woman"), 760, 590, 0.72)
    draw(picture, trays)
    dim(picture, (255, 242, 226))


def back_wall(picture, turns_round=False, who=None, leader_at=(250, 626, 0.7)):
    """One foot presses deeper than the other, and the wall is too high for both."""
    sky(picture, NIGHT, 360, 251), ridges(picture, NIGHT, 330, 255, 3)
    land(picture, 440, (148, 138, 118), (116, 104, 86), 257, 10)

    def bricks(sheet, random):
        sheet.shape([(0, 250), (880, 250), (880, 452), (0, 452)], (196, 186, 164))
        for row in range(12):
            for i in range(19):
                x, y = i * 50 + (row % 2) * 25 - 20, 262 + row * 16
                sheet.stroke([(x, y), (x + 22, y), (x + 44, y)], 2, (140, 128, 110), 0.6, start=1, end=1)
        sheet.shape([(0, 228), (880, 228), (880, 258), (0, 258)], (70, 66, 66))
        for x in range(6, 880, 22):
            sheet.stroke([(x, 230), (x, 243), (x, 258)], 5, (104, 98, 94), start=1, end=1)
        for i in range(9):
            x, y, size = 120 + i * 56 + (i % 2) * 14, 620 - i * 17, 1.15 - i * 0.07
            sheet.shape(things.ring(x, y, 21 * size, (10 if i % 2 else 7) * size), (66, 56, 48), 0.9 if i % 2 else 0.55)
    draw(picture, bricks, tufts(0, 880, 450, 24, 160, 22, (120, 130, 90)), lambda s, r: pine(s, 70, 330, 1.1))
    if who:
        who(picture)
    elif turns_round:
        person(picture, figure("stand1", "梁七"), 640, 516, 0.62)
    else:
        person(picture, f'<g transform="rotate(13)">{company.traveller("#9a8464", hat=False, sword=False, hair="#4a3424")}</g>', 640, 512, 0.62)
    dim(picture, (92, 106, 150)), moon(picture, 250, 96, 34)
    person(picture, leader("#42505f", sits=bool(who)), *leader_at)


def by_his_sleeve(picture):
    """It is the older part of the coat."""
    back_wall(picture, leader_at=(520, 566, 0.7))
    draw(picture, lambda s, _: [s.stroke(smooth([(556, 412), (600, 420), (652, 398)], 16), wide, color, start=0.9, end=1) for wide, color in ((30, (26, 24, 32)), (24, (64, 62, 66)))], lambda s, _: s.shape(things.ring(554, 412, 12, 11), (122, 108, 104)))


def sweeping(picture, is_mended=False):
    """Before the old kitchen. The yard is clean, but he never sweeps as far as that door."""
    sky(picture, DAWN, 340, 261), ridges(picture, DAWN, 330, 265, 3, 170)
    land(picture, 420, (206, 196, 170), (178, 166, 138), 267, 8)
    draw(picture, old_kitchen(300, 470, 1.6, is_mended), lambda s, r: pine(s, 850, 440, 1.3), tufts(60, 470, 476, 16, 90, 20, (130, 136, 88)),
         lambda s, r: things.leaves(s, r, [(r.uniform(40, 460), r.uniform(490, 560)) for _ in range(34)]), lambda s, r: things.leaves(s, r, [(r.uniform(500, 590), r.uniform(586, 612)) for _ in range(26)]))
    person(picture, figure("sweep1", "顾长亭"), 650, 604, 0.86)


def hammer(hand, head):
    def paint(sheet, _):
        (x, y), (u, v) = hand, head
        along = np.array((u - x, v - y)) / np.hypot(u - x, v - y)
        across = np.array((-along[1], along[0]))
        sheet.stroke([tuple(hand - 22 * along), ((x + u) / 2, (y + v) / 2), head], 13, (60, 42, 34), start=1, end=1), sheet.stroke([tuple(hand - 20 * along), ((x + u) / 2, (y + v) / 2), head], 8, (166, 118, 76), start=1, end=1)
        sheet.stroke([tuple(head - 30 * across), head, tuple(head + 30 * across)], 32, (34, 34, 40), start=1, end=1), sheet.stroke([tuple(head - 27 * across), head, tuple(head + 27 * across)], 22, (98, 102, 110), start=1, end=1)
        sheet.shape(things.ring(x, y, 15, 14), (40, 36, 38)), sheet.shape(things.ring(x, y, 12, 11), (232, 198, 168))
    return paint


def smithy(picture, smith=figure("talk1", "铁匠")):
    """Iron has no patience either."""
    room(picture, (150, 120, 98), 440)

    def forge(sheet, random):
        sheet.shape([(90, 250), (380, 250), (404, 480), (66, 480)], (146, 104, 78))
        sheet.shape([(150, 60), (320, 60), (380, 250), (90, 250)], (116, 82, 64))
        sheet.shape(smooth([(150, 420), (150, 330), (235, 288), (320, 330), (320, 420), (150, 420)], 50), (255, 168, 78))
        for x, tall in ((176, 40), (206, 74), (240, 92), (272, 64), (298, 38)):
            sheet.stroke(smooth([(x, 416), (x - 7, 416 - tall * 0.5), (x + 4, 416 - tall)], 16), 28, (255, 232, 140), start=0.9, end=0.1)
        sheet.shape([(462, 520), (560, 520), (572, 590), (450, 590)], (122, 86, 60))
        sheet.shape([(420, 470), (452, 462), (610, 462), (590, 490), (560, 498), (556, 522), (466, 522), (462, 498)], (86, 90, 96))
        sheet.stroke([(426, 466), (520, 464), (606, 464)], 5, (170, 176, 182), start=0.6, end=0.6)
        sheet.stroke([(470, 458), (510, 456), (552, 457)], 11, (255, 150, 70), start=0.9, end=0.7)
        for _ in range(46):
            a, far = random.uniform(-2.9, -0.25), random.uniform(20, 130)
            x, y = 520 + np.cos(a) * far, 452 + np.sin(a) * far
            sheet.stroke([(x, y), (x + np.cos(a) * 5, y + np.sin(a) * 5), (x + np.cos(a) * 11, y + np.sin(a) * 11)], 3.4, (255, 214, 120), start=1, end=0.2)
    draw(picture, forge)
    if smith:
        person(picture, smith, 690, 590, 0.92), draw(picture, hammer((610, 384), (548, 318)))
    dim(picture, (190, 158, 150))
    shine(picture, 235, 380, 190, FIRE, 0.7), shine(picture, 520, 440, 120, FIRE, 0.3)


def lock_for_the_smith(picture):
    """The old one has sat down at the door, with his back to the fire, and hears everything."""
    smithy(picture, None)

    def door(sheet, _):
        sheet.shape([(640, 110), (812, 110), (812, 470), (640, 470)], (216, 206, 180)), sheet.shape([(640, 330), (812, 320), (812, 470), (640, 470)], (206, 196, 140))
        sheet.shape(smooth([(640, 330), (690, 280), (740, 318), (790, 270), (812, 320), (812, 340), (640, 345), (640, 330)], 60), (150, 176, 170))
        for x in (640, 812):
            sheet.stroke([(x, 110), (x, 290), (x, 470)], 17, (92, 52, 38), start=1, end=1)
        sheet.stroke([(632, 112), (726, 112), (820, 112)], 17, (92, 52, 38), start=1, end=1), sheet.shape([(630, 462), (822, 462), (830, 486), (622, 486)], (112, 66, 48))
    draw(picture, door)
    person(picture, figure("sleep1", "jacket", "brown", "elder"), 730, 520, 0.86, turned=True)
    person(picture, leader("#5a6f84", sword=False), 400, 730, 0.98)
    shine(picture, 726, 290, 110, (255, 240, 200), 0.06)


def master_and_pupil(picture):
    """One scolds and one laughs, and both hit the same iron."""
    smithy(picture)
    person(picture, figure("talk1", "jacket", "blue", "youth"), 352, 606, 0.86, turned=True), draw(picture, hammer((427, 414), (478, 352)))


def three_blows(picture):
    """Two dozen hammers have tried it before. What it is about hangs beside the door."""
    smithy(picture)
    draw(picture, lambda s, r: (s.shape([(500, 130), (632, 126), (638, 300), (504, 304)], (246, 236, 208)), s.stroke([(500, 130), (632, 126), (638, 300), (504, 304), (500, 130)], 4, (92, 70, 56), start=1, end=1), columns(s, "三锤/打断此铁/送刀一把", 608, 156, 30)))

    def hammers(sheet, random):
        for i, (x, y) in enumerate(((70, 566), (150, 600), (250, 556), (330, 606), (420, 622), (560, 626), (800, 600), (810, 548), (230, 626), (40, 622))):
            turn = (-0.5, 0.3, 0.9, -0.2, 0.5, -0.7, 0.1)[i % 7]
            along, across = (np.cos(turn), np.sin(turn) * 0.5), (-np.sin(turn), np.cos(turn) * 0.5)
            tip = (x + 74 * along[0], y + 74 * along[1])
            sheet.stroke([(x, y), (x + 37 * along[0], y + 37 * along[1]), tip], 9, (150, 106, 70), start=1, end=1)
            sheet.stroke([(tip[0] - 22 * across[0], tip[1] - 22 * across[1]), tip, (tip[0] + 22 * across[0], tip[1] + 22 * across[1])], 24, (52, 54, 60), start=1, end=1)
            sheet.stroke([(tip[0] - 18 * across[0], tip[1] - 18 * across[1] - 5), (tip[0], tip[1] - 5), (tip[0] + 18 * across[0], tip[1] + 18 * across[1] - 5)], 5, (136, 140, 148), start=1, end=1)
    draw(picture, hammers)


def counter(picture, keeper=("talk1", "杂货掌柜"), size=1.05):
    """Three beads up, two beads back."""
    room(picture, (186, 156, 120), 420, (640, 220, 130, 84))

    def drawers(sheet, _):
        for row in range(4):
            for i in range(5):
                x, y = 110 + i * 76, 128 + row * 62
                sheet.shape([(x, y), (x + 70, y), (x + 70, y + 56), (x, y + 56)], (142, 94, 62))
                sheet.stroke([(x, y + 56), (x + 35, y + 57), (x + 70, y + 56)], 4, (84, 52, 38), start=1, end=1)
                houses.round_thing(sheet, x + 35, y + 30, 6, 6, (206, 170, 96))

    def ledger(sheet, random):
        sheet.shape([(150, 470), (300, 462), (316, 520), (142, 530)], (246, 236, 210))
        for i in range(8):
            x = 168 + i * 17
            sheet.stroke([(x, 474), (x - 1, 494), (x - 2, 516 - 14 * random.random())], 2.6, (70, 60, 54), 0.8, start=0.9, end=0.6)
        sheet.stroke([(228, 466), (229, 494), (230, 525)], 3, (190, 172, 136), start=1, end=1)
    draw(picture, drawers)
    person(picture, figure(*keeper), 430, 590, size)
    draw(picture, lambda s, r: table(s, -40, 920, 440, (128, 80, 54), 120), lambda s, r: s.shape([(0, 576), (880, 576), (880, 640), (0, 640)], (104, 62, 44)), ledger,
         lambda s, r: things.abacus(s, 450, 500, 0.36), lambda s, r: things.cup(s, 640, 512, 0.6))
    person(picture, leader(), 740, 760, 1.05)
    dim(picture, (232, 206, 182)), shine(picture, 640, 230, 260, LAMP, 0.4)


def one_line_apart(picture):
    """In the tea house, where nobody looks for her. All her accounts agree, and one of them she keeps in a fold."""
    sky(picture, DAY, 330, 5801), ridges(picture, DAY, 330, 5805, 3, 130), land(picture, 380, (160, 172, 112), (140, 154, 94), 5807, 8)
    draw(picture, willow(170, 410, 1.3), willow(640, 400, 1.0))

    def upstairs(sheet, _):
        for x in (-10, 270, 560, 846):
            box(sheet, x, 0, 44, 470, (122, 60, 44)), box(sheet, x, 0, 11, 470, (166, 92, 68))
        box(sheet, 0, 0, 880, 56, (104, 54, 40)), box(sheet, 0, 54, 880, 6, (56, 34, 28)), box(sheet, 0, 372, 880, 24, (134, 74, 52)), box(sheet, 0, 372, 880, 6, (190, 116, 82)), box(sheet, 0, 396, 880, 250, (112, 70, 50))
        for x in range(8, 880, 34):
            box(sheet, x, 60, 5, 30, (104, 54, 40))
        box(sheet, 0, 90, 880, 7, (104, 54, 40))
    draw(picture, upstairs)
    person(picture, figure("talk1", "秋白露"), 450, 590, 1.0)

    def on_the_table(sheet, random):
        table(sheet, -40, 920, 440, (160, 106, 68), 210)
        things.abacus(sheet, 470, 540, 0.36), things.cup(sheet, 700, 560, 0.8), things.cup(sheet, 770, 520, 0.6)
        sheet.shape([(120, 486), (300, 472), (326, 566), (106, 582)], (246, 236, 210)), sheet.stroke([(210, 479), (212, 528), (216, 574)], 4, (190, 172, 136), start=1, end=1)
        columns(sheet, "甘草三銭/半夏二銭/当帰一両/陳皮五銭", 286, 500, 19, lean=-0.05, apart=1.5, hand=HASTY)
        sheet.shape([(120, 486), (162, 483), (152, 578), (106, 582)], (226, 206, 164)), sheet.stroke([(162, 483), (157, 530), (152, 578)], 4, (150, 122, 86), start=1, end=1)
    draw(picture, on_the_table), vapour(picture, 700, 506, 170, 14, strength=0.5)
    dim(picture, (250, 234, 216))


def footprints(picture):
    """The rain has stopped. Somebody has come as far as the door, and no farther."""
    sky(picture, DAWN, 320, 281), ridges(picture, DAWN, 320, 285, 3, 160)
    land(picture, 424, (158, 142, 120), (124, 106, 86), 287, 8)

    def bolted(sheet, _):
        middle, ground = houses.MIDDLE, houses.GROUND
        for left in (middle - 47, middle + 1):
            box(sheet, left, ground - 92, 46, 75, (112, 52, 42))
            for y in range(ground - 82, ground - 20, 13):
                for x in range(left + 8, left + 46, 10):
                    sheet.shape(things.ring(x, y, 1.6, 1.6), (176, 138, 78))
        sheet.stroke([(middle, ground - 92), (middle, ground - 50), (middle, ground - 17)], 2.4, (44, 24, 24), start=1, end=1)
    draw(picture, placed(lambda s, r: houses.leaking_hall(s), 440, 486, 2.15), placed(bolted, 440, 486, 2.15))

    def tracks(sheet, random):
        for _ in range(13):
            x, y = random.uniform(60, 820), random.uniform(516, 620)
            wide = random.uniform(30, 90)
            if abs(x - 480) > 130:
                sheet.shape(things.ring(x, y, wide, wide * 0.13), (196, 204, 210), 0.75)
                sheet.stroke([(x - wide * 0.6, y - 1), (x, y - 3), (x + wide * 0.5, y - 1)], 2.4, (240, 240, 236), 0.8, start=0.2, end=0.1)
        for i in range(9):
            t = i / 8
            x, y, size = 640 - 130 * t + (19 if i % 2 else -19) * (1.2 - t), 620 - 112 * t ** 0.75, 1.0 - 0.6 * t
            for dy, wide, high in ((0, 10, 13), (17, 7, 6)):
                sheet.shape(things.ring(x + 2, y + dy * size, wide * size, high * size), (70, 56, 48), 0.9 if i % 2 else 0.5)
    draw(picture, tracks, tufts(0, 130, 470, 140, 90, 24), tufts(760, 880, 470, 140, 90, 24))
    mist(picture, 424, 24, (244, 236, 226), 0.6)
    dim(picture, (222, 222, 232))


def on_the_beam(picture):
    """The dust of twenty years, and a place in it that is just long enough for somebody to lie down."""
    sky(picture, DAWN, 300, 295)

    def rafters(sheet, random):
        for i in range(24):
            x = -60 + i * 44
            gap = 4 < i < 8 or 14 < i < 17
            if not gap:
                sheet.shape([(x, 0), (x + 45, 0), (x + 45, 330), (x, 330)], np.array((96, 66, 52)) * random.uniform(0.85, 1.1))
            for y in range(16 + 9 * (i % 2), 330, 34):
                if not gap:
                    sheet.stroke([(x, y), (x + 22, y + 4), (x + 44, y)], 3, (66, 44, 36), 0.7, start=1, end=1)
        for x in range(-40, 900, 132):
            sheet.stroke([(x, -10), (x + 30, 160), (x + 60, 340)], 23, (120, 66, 48), start=1, end=1), sheet.stroke([(x - 7, -10), (x + 23, 160), (x + 53, 340)], 5, (166, 104, 76), start=1, end=1)
        sheet.shape([(0, 330), (880, 330), (880, 640), (0, 640)], (70, 48, 42))

    def beam(sheet, random):
        sheet.shape([(0, 352), (880, 336), (880, 426), (0, 450)], (186, 168, 142))  # its upper side, grey with dust
        sheet.shape([(0, 450), (880, 426), (880, 590), (0, 620)], (134, 70, 50)), sheet.stroke([(0, 452), (440, 440), (880, 428)], 7, (190, 120, 88), start=1, end=1)
        for _ in range(34):
            x, y, long = random.uniform(0, 880), random.uniform(470, 590), random.uniform(40, 170)
            sheet.stroke([(x - long, y), (x, y - 2), (x + long, y - 5)], 3, (94, 46, 36), 0.6, start=0.2, end=0.1)
        sheet.shape(smooth([(150, 408), (190, 384), (420, 374), (640, 366), (700, 380), (690, 404), (440, 420), (200, 430), (150, 408)], 80), (142, 92, 66))
        for _ in range(130):
            x, y = random.uniform(0, 880), random.uniform(356, 436)
            if not 150 < x < 700:
                sheet.shape(things.ring(x, y, random.uniform(3, 12), random.uniform(1, 3)), (214, 200, 176), 0.6)
        sheet.stroke([(470, 404), (590, 392), (716, 374)], 34, (60, 42, 34), start=0.7, end=1), sheet.stroke([(476, 398), (590, 386), (712, 368)], 19, (240, 230, 206), start=0.6, end=1)
        for k in (-6, 0, 6):
            sheet.stroke([(480, 400 + k * 0.4), (590, 388 + k * 0.8), (714, 370 + k)], 2, (150, 116, 84), start=1, end=1)
        sheet.shape(things.ring(476, 404, 7, 7), (206, 164, 86))
        for way in ([(760, 0), (812, 90), (880, 130)], [(700, 0), (780, 130), (880, 200)], [(880, 40), (800, 66), (740, 40)], [(880, 110), (794, 110), (716, 60)]):
            sheet.stroke(smooth(way, 30), 2, (226, 220, 206), 0.55, start=1, end=1)
    draw(picture, rafters, beam)
    dim(picture, (168, 156, 166))
    beam_of_light(picture, (214, -30), (420, 620), 150, strength=0.42), beam_of_light(picture, (640, -30), (690, 620), 80, strength=0.3)


def empty_hooks(picture):
    """Behind the door of a house far from home."""
    room(picture, (150, 132, 112), 520)

    def door(sheet, _):
        for x in range(52, 300, 62):
            sheet.shape([(x, 40), (x + 60, 40), (x + 60, 596), (x, 596)], (116, 78, 54) if x % 4 else (108, 72, 50)), sheet.stroke([(x, 40), (x, 300), (x, 596)], 4, (62, 42, 34), start=1, end=1)
        for y in (120, 480):
            sheet.shape([(44, y), (308, y), (308, y + 26), (44, y + 26)], (92, 58, 42))
        sheet.shape([(380, 150), (830, 150), (830, 176), (380, 176)], (104, 68, 48)), sheet.stroke([(380, 177), (600, 178), (830, 177)], 4, (58, 40, 34), start=1, end=1)
        for x in range(430, 800, 88):
            sheet.shape([(x - 9, 162), (x + 9, 162), (x + 7, 196), (x - 7, 196)], (72, 48, 38))
    draw(picture, door), dim(picture, (214, 198, 194))


PLACES = {"旧殿": old_hall, "空钩子": empty_hooks, "pot": cold_pot, "potlit": porridge, "bowl": two_bowls, "三碗": three_bowls_full, "盛满": first_who_came_home, "先生的碗": bowl_of_the_teacher, "一碗面": eat_first, "寿面": one_noodle, "咸菜": pickles_from_the_other_kitchen, "emptybowl": one_too_many, "letter": letter, "来信": invitation, "家底": counted_twice, "药方": back_of_the_prescription, "两张纸": same_hand_same_grease, "勺底": below_the_ladle, "慢信": lambda picture: letter(picture, "不是没有/这个人/是走得慢/送信的先吃", greasy=False),
          "省香": lambda picture: by_day(picture, paper("我还能用/香省着点"), lambda s, r: things.burner(s, 740, 500, 0.9)), "灶热了": lambda picture: letter(picture, "豆子灶热了/回来吃饭/欠的三页大字/不用写了", greasy=False),
          "该他走": lambda picture: by_day(picture, paper("白先生执黑/该他走/他送信去了/别动", greasy=False)), "碗不用带": lambda picture: letter(picture, "我那边的/灶也热了/你们来/碗不用带", greasy=False), "阿枣的信": one_letter_too_many, "还碗": bowl_comes_back, "wine": wine, "醉话": buried_and_forgotten, "断眉酒": third_time_without_a_blade, "door": night_kitchen, "door-mended": lambda picture: night_kitchen(picture, is_mended=True), "说书": storyteller,
          "棋": chess, "棋·空": lambda picture: chess(picture, stones=False), "herbs": herbs, "后墙": back_wall, "后墙·袖子": by_his_sleeve, "后墙·转身": lambda picture: back_wall(picture, turns_round=True), "扫地": sweeping, "扫地-mended": lambda picture: sweeping(picture, is_mended=True), "打铁": smithy, "打锁": lock_for_the_smith, "师徒": master_and_pupil, "加急": urgent, "三锤": three_blows, "账台": counter, "柜上的孩子": lambda picture: counter(picture, ("talk1", "押在柜上的孩子"), 0.82), "对账": one_line_apart, "泥地": footprints, "房梁": on_the_beam}
