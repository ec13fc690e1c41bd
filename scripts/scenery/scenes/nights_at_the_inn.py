"""Evenings below other people's roofs. There is one bed too few, and one story more than anybody wanted."""
import numpy as np

import beasts
import belongings
import company
import things
from bodies import Pose
from at_home import lamp
from ink import smooth, step
from leader import CALICO, leader
from letters import columns
from moments import COLUMNS, DARK_PANES, DAY, FIRE, LAMP, NIGHT, ROWS, dim, disc, draw, figure, house, land, moon, person, ridges, room, shine, sky, table, vapour
from on_the_road import LEADER

SEATED, WITHOUT_HAT = leader(sits=True), leader(hat=None, sword=False)
QUILT = (93, 114, 134)
QUILTS = ("#8a5a4a", "#5d7286", "#7d8971", "#7d6888", "#a08252", "#6f7f86")


def hung_up(picture, x, y):
    """His hat and his sword have gone to bed before him."""
    person(picture, belongings.hat(), x, y, 0.66)
    draw(picture, lambda s, r: (s.stroke([(x + 56, y - 40), (x + 64, y + 24), (x + 72, y + 88)], 15, (40, 34, 32), start=1, end=1), s.stroke([(x + 56, y - 40), (x + 64, y + 24), (x + 72, y + 86)], 9, (128, 92, 66), start=1, end=1), s.stroke(smooth([(x + 48, y - 92), (x + 28, y - 70), (x + 34, y - 30)], 16), 6, (178, 48, 38), start=0.8, end=0.5), s.stroke([(x + 48, y - 92), (x + 52, y - 66), (x + 56, y - 42)], 9, (47, 42, 42), start=1, end=1), s.stroke([(x + 44, y - 38), (x + 56, y - 40), (x + 68, y - 43)], 7, (201, 164, 82), start=1, end=1)))


def long_bed(sheet, _):
    sheet.shape([(30, 330), (850, 330), (890, 560), (-10, 560)], (206, 180, 134)), sheet.shape([(-10, 560), (890, 560), (890, 600), (-10, 600)], (112, 74, 52)), sheet.stroke([(-10, 560), (440, 561), (890, 560)], 6, (62, 42, 34), start=1, end=1)
    for x in range(60, 840, 22):
        sheet.stroke([(x, 334), (440 + (x - 440) * 1.08, 450), (440 + (x - 440) * 1.15, 558)], 2, (166, 138, 96), 0.7, start=1, end=1)


def turn_over(picture):
    """Twelve in one bed. It takes somebody who can count."""
    room(picture, (132, 122, 120), 330, (440, 190, 120, 76))
    draw(picture, long_bed), hung_up(picture, 690, 200)
    for i in range(11):
        person(picture, company.asleep(quilt=QUILTS[i % 6], hair=("#2b2628", "#c9c4bc", "#4a3a30")[i % 3], beard=(None, "#d9d4cc", None, "#2b2628")[i % 4]), 60 + i * 76, 566, 0.62)
    dim(picture, (132, 136, 176)), shine(picture, 440, 190, 190, (206, 218, 240), 0.45)
    person(picture, WITHOUT_HAT, 500, 710, 0.8), dim(picture, (236, 232, 240))


def one_copper_short(picture):
    """The other bed belongs to an old man. He can't sleep until it comes out right."""
    room(picture, (132, 118, 108), 360, (440, 180, 110, 70), DARK_PANES)

    def beds(sheet, _):
        for left, right in ((20, 380), (500, 860)):
            sheet.shape([(left + 20, 420), (right - 20, 420), (right, 540), (left, 540)], (206, 180, 134)), sheet.shape([(left, 540), (right, 540), (right, 590), (left, 590)], (112, 74, 52)), sheet.stroke([(left, 540), ((left + right) / 2, 541), (right, 540)], 6, (62, 42, 34), start=1, end=1)
        sheet.shape([(400, 470), (482, 470), (490, 500), (392, 500)], (146, 98, 66)), sheet.shape([(400, 500), (482, 500), (478, 590), (404, 590)], (96, 62, 46)), lamp(sheet, 441, 468, 0.7)
    draw(picture, beds), hung_up(picture, 200, 210)
    person(picture, figure("sleep1", "jacket", "pale", "elder"), 680, 532, 0.86)
    draw(picture, lambda s, r: [(s.shape(things.ring(560 + i * 22, 528 - 5 * (i % 2), 10, 6), (196, 150, 72)), s.stroke(things.ring(560 + i * 22, 528 - 5 * (i % 2), 10, 6), 2.4, (96, 66, 34), start=1, end=1)) for i in range(4)])
    person(picture, leader(hat=None, sword=False, sits=True), 210, 610, 0.86)
    dim(picture, (150, 142, 164)), shine(picture, 441, 440, 280, LAMP, 0.7), shine(picture, 441, 436, 40, LAMP, 0.7)


def one_talks_one_answers(picture):
    """Both are asleep. They are about to agree on a price."""
    room(picture, (132, 122, 120), 330, (440, 190, 120, 76))
    draw(picture, long_bed), hung_up(picture, 690, 200)
    for i, x in enumerate((104, 236, 368, 632, 768)):
        person(picture, company.asleep(quilt=QUILTS[i], hair=("#2b2628", "#c9c4bc", "#2b2628", "#4a3a30", "#2b2628")[i], beard=(None, "#d9d4cc", "#2b2628", None, None)[i]), x, 566, 1.02)

    def talk(sheet, _):
        for x, way, word in ((330, -1, "三两"), (596, 1, "二两八")):
            sheet.shape(things.ring(x, 296, 58, 30), (250, 244, 226)), sheet.stroke(things.ring(x, 296, 58, 30), 4, (60, 50, 52), start=1, end=1)
            sheet.shape([(x + 10, 322), (x + 34, 318), (x + 32, 344)], (250, 244, 226)), sheet.stroke([(x + 10, 324), (x + 32, 345), (x + 34, 320)], 4, (60, 50, 52), start=1, end=1)
            for i, letter in enumerate(word):
                columns(sheet, letter, x + (i - (len(word) - 1) / 2) * 29, 296, 28)
    dim(picture, (128, 132, 172)), shine(picture, 440, 190, 190, (206, 218, 240), 0.45)
    draw(picture, talk), person(picture, WITHOUT_HAT, 500, 700, 0.86), dim(picture, (236, 232, 240))


def everybody_has_moved(picture):
    """It used to be carried from room to room. Now the rooms come to it."""
    room(picture, (150, 122, 98), 360, (660, 180, 110, 70), DARK_PANES)
    for pose, cut, hue, face, x, y, turned in (("sleep1", "jacket", "brown", "elder", 250, 480, True), ("tea1", "dress", "rose", "grandmother", 390, 460, True), ("sleep1", "robe", "blue", "scholar", 520, 462, False), ("drink1", "jacket", "green", "boatman", 650, 486, False),
                                               ("sleep1", "dress", "green", "maid", 150, 570, True), ("sleep1", "jacket", "red", "youth", 750, 574, False)):
        person(picture, figure(pose, cut, hue, face), x, y, 0.76, turned)
    person(picture, belongings.brazier(), 440, 566, 0.86)
    dim(picture, (126, 108, 116)), shine(picture, 440, 480, 300, FIRE, 0.95), shine(picture, 440, 490, 70, FIRE, 0.6)
    person(picture, SEATED, 300, 700, 0.9), person(picture, company.traveller("#7d5a4e", hat=False, sword=False, sits=True), 560, 700, 0.9)


def eleven_pieces(picture):
    """Counted twice. Then he fetched the cook."""
    sky(picture, NIGHT, 330, 2531), ridges(picture, NIGHT, 330, 2535, 3, 110)
    land(picture, 370, (170, 156, 132), (140, 126, 104), 2537, 6), draw(picture, house("客舍", 330, 400, 1.25))
    for pose, cut, hue, face, x, turned in (("talk1", "robe", "brown", "innkeeper", 440, False), ("stand1", "dress", "green", "aunt", 320, True), ("stand1", "jacket", "blue", "boatman", 206, True), ("stand1", "dress", "rose", "woman", 560, False), ("stand1", "jacket", "red", "youth", 670, False), ("stand1", "jacket", "grey", "elder", 782, False), ("stand1", "robe", "violet", "scholar", 92, True)):
        person(picture, figure(pose, cut, hue, face), x, 520, 0.72, turned)
    dim(picture, (124, 126, 164)), disc(picture, 700, 110, 52, (250, 242, 214), 0.3), shine(picture, 440, 420, 360, LAMP, 0.75)

    def cake(sheet, _):
        sheet.shape(things.ring(440, 520, 330, 84), (84, 50, 38)), sheet.shape(things.ring(440, 508, 330, 84), (150, 92, 60)), sheet.stroke(things.ring(440, 508, 330, 84), 5, (50, 34, 30), start=1, end=1)
        for i in range(11):
            first, last = i / 11 * 2 * np.pi, (i + 1) / 11 * 2 * np.pi
            middle = (first + last) / 2
            x, y = 440 + 17 * np.cos(middle), 496 + 6 * np.sin(middle)
            rim = [(x + 214 * np.cos(a), y + 56 * np.sin(a)) for a in np.linspace(first, last, 12)]
            if np.sin(middle) > -0.2:
                side = rim + [(px, py + 22) for px, py in rim[::-1]]
                sheet.shape(side, (170, 104, 48)), sheet.stroke([*side, side[0]], 4, (70, 44, 32), start=1, end=1)
            sheet.shape([(x, y), *rim], (226, 168, 88)), sheet.stroke([(x, y), *rim, (x, y)], 4, (92, 56, 36), start=1, end=1)
            inner = [(x + 160 * np.cos(a), y + 41 * np.sin(a)) for a in np.linspace(first + 0.1, last - 0.1, 10)]
            sheet.stroke(inner, 6, (186, 122, 58), start=1, end=1), sheet.shape(things.ring(x + 104 * np.cos(middle), y + 27 * np.sin(middle), 11, 5), (186, 122, 58))
    draw(picture, cake)
    person(picture, LEADER, 160, 720, 0.84)


def two_pairs_of_chopsticks(picture, guest=("talk1", "robe", "brown", "elder")):
    """He was alone. The inn has laid the table for two, and somebody has sat down."""
    room(picture, (176, 142, 110), 400, (230, 200, 120, 84), DARK_PANES)
    if guest:
        person(picture, figure(*guest), 480, 590, 1.04)

    def supper(sheet, _):
        table(sheet, 70, 850, 430, (146, 96, 62), 230)
        for x, y, size in ((390, 540, 0.6), (610, 480, 0.5)):
            things.bowl(sheet, x, y, size)
        lamp(sheet, 760, 520, 0.9)
    draw(picture, supper), vapour(picture, 390, 480, 130, 15), vapour(picture, 610, 430, 110, 14)
    dim(picture, (190, 160, 150)), shine(picture, 760, 470, 330, LAMP, 0.7), shine(picture, 480, 330, 220, LAMP, 0.2)
    person(picture, SEATED, 250, 740, 1.1)


def does_not_look_like_one(picture):
    """Nobody has sat down there. He leaves the chopsticks where they are."""
    two_pairs_of_chopsticks(picture, None)


def its_turn(picture):
    """The cat goes from room to room. It is nearly morning."""
    room(picture, (168, 148, 132), 360, (300, 190, 130, 86))

    def bed(sheet, _):
        sheet.shape([(180, 380), (800, 380), (850, 560), (140, 560)], (222, 198, 156)), sheet.shape([(140, 560), (850, 560), (850, 604), (140, 604)], (112, 70, 50)), sheet.stroke([(140, 560), (500, 561), (850, 560)], 6, (62, 42, 34), start=1, end=1)
        pillow = smooth([(226, 440), (240, 398), (330, 392), (366, 430), (344, 466), (250, 470), (226, 440)], 50)
        sheet.shape(pillow, (240, 232, 214)), sheet.stroke(pillow, 5, (84, 66, 58), start=1, end=1)
        quilt = smooth([(360, 420), (420, 386), (600, 380), (770, 392), (830, 470), (846, 580), (700, 590), (520, 576), (350, 586), (330, 500), (360, 420)], 100)
        sheet.shape(quilt, QUILT), sheet.stroke(quilt, 5, (44, 40, 46), start=1, end=1)
        for i in range(5):
            sheet.stroke(smooth([(440 + i * 76, 396), (430 + i * 84, 470), (420 + i * 92, 574)], 20), 4, (66, 84, 104), start=0.7, end=0.7)
    draw(picture, bed), hung_up(picture, 600, 180)
    person(picture, beasts.cat_asleep("#c98a4a"), 570, 520, 1.12)
    dim(picture, (206, 196, 206)), shine(picture, 300, 190, 260, (255, 214, 170), 0.45)
    person(picture, WITHOUT_HAT, 160, 700, 0.94)


def ditto(picture):
    """All of them were homesick. He has found a place that was still free."""
    room(picture, (226, 208, 176), 470, None)

    def poems(sheet, _):
        for text, x, y, size, color in (("一夜雨/都下在家乡", 220, 120, 30, (70, 58, 54)), ("路长/梦短/到家就醒", 420, 110, 27, (96, 60, 48)), ("娘做的面/比这碗咸", 560, 130, 28, (54, 62, 74)), ("明月/也出门了", 700, 116, 30, (84, 70, 60)),
                                        ("想家/想家/还是想家", 790, 300, 25, (120, 60, 46)), ("第三年/没有回去", 170, 340, 25, (84, 70, 60)), ("门前那棵枣/该红了", 640, 316, 24, (70, 58, 54))):
            columns(sheet, text, x, y, size, color)
        columns(sheet, "同上", 430, 330, 62, (34, 28, 30))
    draw(picture, poems)
    dim(picture, (222, 196, 176)), shine(picture, 600, 380, 380, LAMP, 0.4)
    person(picture, leader(), 300, 700, 0.96)


def half_the_price(picture):
    """He slept in the other half."""
    room(picture, (160, 138, 118), 370, (210, 190, 110, 80))

    def bed(sheet, _):
        for points, color in (([(250, 400), (540, 396), (560, 540), (220, 546)], (222, 198, 156)), ([(220, 546), (560, 540), (562, 576), (222, 582)], (120, 78, 54)), ([(548, 398), (800, 520), (820, 630), (566, 546)], (206, 180, 138)), ([(566, 546), (820, 630), (812, 656), (560, 580)], (112, 72, 50))):
            sheet.shape(points, color), sheet.stroke([*points, points[0]], 5, (56, 40, 34), start=1, end=1)
        for x, y in ((236, 582), (546, 578)):
            sheet.stroke([(x, y), (x, y + 24), (x, y + 46)], 20, (92, 60, 44), start=1, end=1)
        sheet.stroke([(640, 640), (690, 620), (748, 632)], 17, (92, 60, 44), start=1, end=1), sheet.stroke(smooth([(552, 396), (542, 440), (562, 480), (552, 544)], 20), 7, (56, 40, 34), start=1, end=1)
        for x, y in ((600, 400), (640, 430), (580, 372)):
            sheet.stroke([(x, y), (x + 12, y - 14), (x + 26, y - 22)], 5, (92, 60, 44), start=1, end=0.4)
    draw(picture, bed), hung_up(picture, 640, 190)
    person(picture, company.asleep(quilt=QUILTS[1], hair=CALICO), 396, 556, 0.92)
    person(picture, figure("talk1", "robe", "brown", "innkeeper"), 120, 600, 0.9, turned=True)
    dim(picture, (226, 206, 194)), shine(picture, 210, 190, 240, (255, 226, 180), 0.4)


def room_of_his_own(picture):
    """A bed, hot water, thin walls. Nine guests out of ten don't want to leave."""
    room(picture, (176, 152, 124), 400, (250, 200, 110, 80), DARK_PANES)

    def bed(sheet, _):
        sheet.shape([(520, 420), (846, 420), (880, 530), (500, 530)], (222, 198, 156)), sheet.shape([(500, 530), (880, 530), (880, 572), (500, 572)], (112, 70, 50)), sheet.stroke([(500, 530), (690, 531), (880, 530)], 6, (62, 42, 34), start=1, end=1)
        quilt = smooth([(530, 430), (560, 396), (720, 392), (750, 420), (756, 500), (730, 522), (520, 522), (530, 430)], 70)
        sheet.shape(quilt, QUILT), sheet.stroke(quilt, 5, (44, 40, 46), start=1, end=1), sheet.stroke(smooth([(550, 450), (640, 440), (744, 452)], 20), 4, (66, 84, 104), start=0.7, end=0.7)
    draw(picture, bed), hung_up(picture, 600, 220)
    person(picture, belongings.boot(), 470, 612, 0.62), person(picture, belongings.boot(), 520, 624, 0.62)
    person(picture, belongings.tub(), 300, 566, 0.92), vapour(picture, 250, 490, 210, 22), vapour(picture, 350, 486, 190, 20)
    dim(picture, (206, 180, 166)), shine(picture, 440, 300, 330, LAMP, 0.55)
    person(picture, leader(hat=None, sword=False, sits=True), 300, 690, 0.98)


def mind_the_tiles(picture):
    """His breath has gone round twice. So has the innkeeper."""
    light = dict(top=(72, 88, 132), low=(250, 190, 146), far=(150, 136, 160), near=(104, 104, 132))
    sky(picture, light, 380, 2541), ridges(picture, light, 380, 2545, 4, 150)
    land(picture, 470, (150, 140, 122), (118, 108, 96), 2547, 6), draw(picture, house("客舍", 440, 604, 1.8))
    person(picture, beasts.hen("#a8442e"), 208, 432, 0.5, turned=True)
    dim(picture, (176, 172, 206)), moon(picture, 700, 90, 30), shine(picture, 440, 470, 230, LAMP, 0.5)
    person(picture, SEATED, 440, 262, 0.56)

    def tiles(sheet, _):
        for x, y, lean in ((742, 470, 0.7), (548, 606, 0.1), (596, 612, -0.2), (740, 610, 0.3)):
            tile = [(x + dx * np.cos(lean) - dy * np.sin(lean), y + dx * np.sin(lean) + dy * np.cos(lean)) for dx, dy in ((-22, 6), (-16, -7), (0, -11), (16, -7), (22, 6), (12, 2), (0, 0), (-12, 2))]
            sheet.shape(tile, (74, 74, 88)), sheet.stroke([*tile, tile[0]], 4, (34, 32, 42), start=1, end=1)
        for dx in (-14, 0, 14):
            sheet.stroke([(742 + dx, 446), (739 + dx, 424), (736 + dx, 400)], 3, (236, 226, 226), 0.6, start=0.7, end=0.1)
    draw(picture, tiles), person(picture, figure(Pose((-20, -200), (-92, -296)), "robe", "brown", "innkeeper"), 664, 626, 0.66)


def lamp_oil_is_dear(picture):
    """One lamp for the whole inn. Everybody has moved up to it."""
    room(picture, (150, 122, 98), 360, (440, 170, 130, 70), DARK_PANES)
    for x, high in ((250, 150), (372, 120), (520, 116), (640, 160)):  # larger than they are
        picture.lay(np.array((66, 46, 44), float), 0.5 * np.exp(-(np.hypot((COLUMNS - x) / 74, (ROWS - 360) / (360 - high)) ** 6)) * (ROWS < 362))
    for pose, cut, hue, face, x, y, turned in (("sleep1", "robe", "brown", "innkeeper", 516, 470, False), ("tea1", "dress", "rose", "grandmother", 262, 506, True), ("drink1", "jacket", "red", "youth", 376, 470, True),
                                               ("sleep1", "jacket", "green", "boatman", 140, 590, True), ("tea1", "robe", "blue", "scholar", 724, 590, False)):
        person(picture, figure(pose, cut, hue, face), x, y, 0.82, turned)

    def supper(sheet, _):
        top = things.ring(440, 510, 290, 92)
        sheet.shape(top + (0, 20), (78, 48, 36)), sheet.shape(top, (160, 104, 66)), sheet.stroke(top, 5, (58, 38, 32), start=1, end=1)
        lamp(sheet, 446, 546, 1.1)
        for x, y in ((376, 444), (516, 444), (262, 478), (208, 530), (672, 530), (340, 580), (560, 580)):
            things.bowl(sheet, x, y + 14, 0.4)
    draw(picture, supper)
    for x, y in ((376, 430), (516, 430), (262, 462), (208, 512), (672, 512), (340, 562), (560, 562)):
        vapour(picture, x, y, 90, 11)
    dim(picture, (96, 82, 100)), shine(picture, 446, 470, 320, LAMP, 1.0), shine(picture, 446, 500, 60, LAMP, 0.6)
    person(picture, SEATED, 340, 720, 0.9), person(picture, company.traveller("#7d5a4e", hat=False, sword=False, sits=True), 550, 716, 0.86)


def seventh_place_is_free(picture):
    """Whoever has slept in this bed agrees."""
    room(picture, (150, 126, 104), 600)

    def head_of_the_bed(sheet, random):
        board = np.concatenate([[(70, 560), (70, 170)], smooth([(70, 170), (150, 110), (300, 96), (440, 74), (580, 96), (730, 110), (810, 170)], 80), [(810, 560)]])
        sheet.shape(board, (150, 98, 62)), sheet.stroke([*board, board[0]], 9, (58, 38, 32), start=1, end=1)
        sheet.stroke(np.concatenate([[(104, 548), (104, 190)], smooth([(104, 190), (170, 142), (440, 108), (710, 142), (776, 190)], 60), [(776, 548)]]), 5, (196, 142, 94), 0.8, start=1, end=1)
        for _ in range(60):
            x, y, long = random.uniform(120, 700), random.uniform(160, 540), random.uniform(30, 90)
            sheet.stroke(smooth([(x, y), (x + long / 2, y + random.uniform(-4, 4)), (x + long, y)], 10), 3, (122, 78, 50), 0.6, start=0.2, end=0.1)
        carved = lambda text, x, y, size, lean=0.0: (columns(sheet, text, x + 2.5, y + 2.5, size, (214, 164, 112), lean), columns(sheet, text, x, y, size, (62, 36, 30), lean))
        carved("此床硌腰", 690, 196, 76)
        for x, y, size, lean in ((566, 220, 62, 0.1), (470, 206, 48, -0.12), (384, 240, 70, 0.04), (520, 322, 44, -0.06), (424, 348, 56, 0.14), (306, 320, 50, -0.1)):
            carved("是", x, y, size, lean)
    draw(picture, head_of_the_bed)

    def pillow_and_quilt(sheet, _):
        pillow = smooth([(240, 560), (250, 486), (340, 466), (560, 466), (640, 490), (648, 560), (240, 560)], 80)
        sheet.shape(pillow, (236, 226, 206)), sheet.stroke(pillow, 6, (84, 66, 58), start=1, end=1)
        quilt = smooth([(20, 660), (60, 560), (250, 536), (620, 536), (820, 560), (860, 660)], 70)
        sheet.shape(quilt, QUILT), sheet.stroke(quilt, 6, (44, 40, 46), start=1, end=1)
    draw(picture, pillow_and_quilt)
    dim(picture, (214, 184, 166)), shine(picture, 230, 240, 330, LAMP, 0.55)
    person(picture, WITHOUT_HAT, 214, 760, 1.1)


def through_the_wall(picture, neighbour=lambda picture: person(picture, figure("talk1", "jacket", "pale", "innkeeper"), 660, 590, 0.8)):
    """It is as thick as a plank. One hears all of it, and can't ask."""
    room(picture, (132, 120, 114), 400, (170, 190, 76, 64))

    def both_rooms(sheet, _):
        sheet.shape([(470, 0), (880, 0), (880, 640), (470, 640)], (206, 172, 126)), sheet.shape([(470, 400), (880, 400), (880, 640), (470, 640)], (150, 106, 72))
        sheet.shape([(446, 0), (486, 0), (486, 640), (446, 640)], (112, 74, 54)), sheet.stroke([(450, 0), (451, 320), (450, 640)], 5, (160, 112, 80), start=1, end=1)
        for left, right in ((30, 436), (500, 860)):
            sheet.shape([(left + 16, 450), (right - 16, 450), (right, 556), (left, 556)], (206, 180, 134)), sheet.shape([(left, 556), (right, 556), (right, 600), (left, 600)], (100, 64, 48)), sheet.stroke([(left, 556), ((left + right) / 2, 557), (right, 556)], 6, (62, 42, 34), start=1, end=1)
        lamp(sheet, 820, 440, 0.9)
    draw(picture, both_rooms), hung_up(picture, 300, 190)
    neighbour(picture)
    person(picture, leader(hat=None, sword=False, sits=True), 330, 616, 0.9)
    unlit = step(470, 440, COLUMNS)[..., None]
    picture.color *= 1 - unlit * (1 - np.array((118, 124, 168.0)) / 255)
    picture.color *= 1 - (1 - unlit) * (1 - np.array((206, 176, 158.0)) / 255)
    shine(picture, 820, 410, 150, LAMP, 0.45)


def hums_all_night(picture):
    """In the morning the child next door wants porridge."""
    through_the_wall(picture, lambda picture: (person(picture, company.asleep(quilt="#8a5a4a"), 600, 566, 0.56), person(picture, figure("rest1", "dress", "rose", "woman"), 710, 562, 0.84)))


def stuck_in_the_middle(picture):
    """He knows it up to there. So does the wall by now."""
    through_the_wall(picture, lambda picture: person(picture, figure("read1", "jacket", "green", "child"), 670, 562, 0.72))


def his_own_fortune(picture):
    """He has turned it over all night, and it doesn't get better."""
    through_the_wall(picture, lambda picture: (person(picture, figure("sleep1", "算命的"), 670, 562, 0.84), draw(picture, lambda s, r: [(s.shape(things.ring(x, y, 13, 7), (206, 164, 86)), s.stroke(things.ring(x, y, 13, 7), 3, (96, 66, 34), start=1, end=1)) for x, y in ((560, 548), (590, 556), (572, 530))])))


def too_many_keys(picture):
    """Each has a number, and none of them is the right one."""
    room(picture, (172, 136, 104), 400)

    def desk(sheet, random):
        sheet.shape([(470, 120), (800, 120), (800, 320), (470, 320)], (128, 84, 58)), sheet.stroke([(470, 120), (800, 120), (800, 320), (470, 320), (470, 120)], 6, (74, 48, 36), start=1, end=1)
        for i in range(10):
            x, y = 504 + (i % 5) * 66, 150 + (i // 5) * 88
            sheet.stroke([(x, y - 10), (x, y), (x, y + 8)], 4, (60, 44, 38), start=1, end=1)
            if i != 7:
                sheet.stroke(things.ring(x, y + 16, 9, 9), 4, (206, 164, 86), start=1, end=1), sheet.stroke([(x, y + 24), (x, y + 38), (x, y + 52)], 5, (206, 164, 86), start=1, end=1), sheet.stroke([(x, y + 50), (x + 6, y + 50), (x + 10, y + 50)], 5, (206, 164, 86), start=1, end=1)
        sheet.shape([(0, 430), (880, 430), (880, 490), (0, 490)], (176, 122, 82)), sheet.shape([(0, 490), (880, 490), (880, 640), (0, 640)], (118, 76, 54)), sheet.stroke([(0, 490), (440, 491), (880, 490)], 6, (72, 46, 36), start=1, end=1)
        lamp(sheet, 150, 452, 1.2)
        sheet.shape([(560, 440), (690, 438), (700, 474), (552, 476)], (244, 234, 206)), sheet.stroke([(600, 450), (630, 449), (664, 450)], 4, (70, 58, 52), start=1, end=0.6)
    person(picture, figure("talk1", "dress", "green", "aunt"), 400, 560, 1.0)
    draw(picture, desk)
    person(picture, LEADER, 690, 720, 1.0)
    dim(picture, (196, 168, 156)), shine(picture, 150, 420, 300, LAMP, 0.75), shine(picture, 150, 414, 44, LAMP, 0.8)


def noodles_by_the_road(picture):
    """Steam, two benches, and somebody who looks at the other's bowl."""
    sky(picture, NIGHT, 340, 2671), ridges(picture, NIGHT, 350, 2675, 3, 140), land(picture, 400, (170, 156, 126), (136, 122, 98), 2677, 10)
    draw(picture, house("柳溪茶馆", 760, 430, 0.8))
    person(picture, figure("cook1", "jacket", "pale", "elder"), 640, 540, 0.84), person(picture, figure("stand1", "jacket", "blue", "boatman"), 440, 590, 0.74)

    def stall(sheet, _):
        for x in (130, 560):
            sheet.stroke([(x, 560), (x + 1, 380), (x, 190)], 12, (104, 70, 50), start=1, end=1)
        sheet.shape([(90, 190), (600, 190), (630, 244), (60, 244)], (92, 112, 140))
        for x in range(90, 600, 60):
            sheet.shape([(x, 192), (x + 30, 192), (x + 32, 242), (x - 4, 242)], (236, 228, 208))
        sheet.shape([(150, 480), (560, 480), (590, 526), (120, 526)], (166, 116, 78)), sheet.shape([(120, 526), (590, 526), (584, 548), (126, 548)], (104, 68, 50))
        for x in (230, 440):
            things.bowl(sheet, x, 496, 0.42, rice=False, chopsticks=True)
        for x in (190, 530):
            sheet.stroke([(x, 548), (x, 590), (x, 624)], 11, (92, 62, 46), start=1, end=1)
    draw(picture, stall)
    for x in (230, 440):
        vapour(picture, x, 460, 190, 18, strength=0.6)
    person(picture, SEATED, 250, 690, 0.92)
    dim(picture, (150, 148, 182)), shine(picture, 350, 300, 320, LAMP, 0.75)


def behind_the_inn(picture, innkeeper=True):
    """A yard, a post, and one lit window. Others have practised here."""
    sky(picture, NIGHT, 330, 2691), ridges(picture, NIGHT, 330, 2695, 3, 150), land(picture, 430, (160, 148, 122), (124, 112, 92), 2697, 8)

    def yard(sheet, random):
        sheet.shape([(-10, 130), (470, 130), (470, 480), (-10, 500)], (214, 198, 170)), sheet.shape([(-20, 96), (510, 96), (520, 134), (-20, 134)], (74, 66, 66))
        for x in range(0, 510, 20):
            sheet.stroke([(x, 98), (x + 2, 114), (x, 132)], 4, (118, 108, 104), start=1, end=1)
        sheet.shape([(120, 210), (360, 210), (360, 380), (120, 380)], (250, 226, 170))
        for x in range(120, 361, 40):
            sheet.stroke([(x, 210), (x, 300), (x, 380)], 6, (92, 56, 42), start=1, end=1)
        for y in (210, 266, 324, 380):
            sheet.stroke([(120, y), (240, y), (360, y)], 6, (92, 56, 42), start=1, end=1)
        sheet.shape([(664, 250), (716, 250), (720, 600), (660, 600)], (60, 44, 38)), sheet.shape([(670, 256), (710, 256), (714, 598), (666, 598)], (158, 112, 76))
        for x, y, wide, high in ((684, 366, 15, 26), (700, 428, 13, 20), (682, 486, 15, 22), (694, 312, 11, 15)):  # thirty years of shoulders and fists
            sheet.shape(things.ring(x, y, wide, high), (116, 78, 54)), sheet.shape(things.ring(x + 3, y + 3, wide * 0.7, high * 0.7), (186, 138, 96))
    if innkeeper:
        draw(picture, yard, lambda s, r: (s.shape(smooth([(206, 378), (212, 316), (232, 296), (226, 262), (244, 244), (264, 262), (258, 296), (280, 316), (286, 378)], 70), (96, 70, 66), 0.75), s.shape(things.ring(245, 240, 13, 9), (96, 70, 66), 0.75)))
    person(picture, leader(hat=None, sword=False), 556, 616, 0.86)
    dim(picture, (122, 130, 172)), moon(picture, 760, 90, 34)
    shine(picture, 240, 300, 190, LAMP, 0.6)


def munches_all_night(picture):
    """He wakes and doesn't know where he is. The horse does."""
    room(picture, (132, 122, 120), 360, (250, 196, 150, 110))

    def open_window(sheet, _):
        sheet.shape([(100, 86), (400, 86), (400, 306), (100, 306)], (120, 136, 178)), sheet.stroke([(100, 86), (400, 86), (400, 306), (100, 306), (100, 86)], 14, (92, 56, 42), start=1, end=1)
    draw(picture, open_window)
    person(picture, beasts.horse("#8d6244", thin=False), 350, 362, 0.66)

    def below(sheet, random):
        sheet.shape([(0, 306), (470, 306), (470, 362), (0, 362)], (132, 122, 120)), sheet.shape([(407, 0), (880, 0), (880, 360), (407, 360)], (132, 122, 120)), sheet.shape([(0, 78), (93, 78), (93, 360), (0, 360)], (132, 122, 120))
        sheet.shape([(84, 304), (416, 304), (422, 322), (78, 322)], (112, 74, 54))
        for _ in range(60):
            x = random.uniform(110, 250)
            sheet.stroke([(x, 306), (x + random.uniform(-14, 14), 292), (x + random.uniform(-26, 26), 276 + random.uniform(-8, 14))], 4, (206, 184, 112), start=1, end=0.3)
        sheet.shape([(360, 430), (830, 430), (870, 560), (330, 560)], (206, 180, 134)), sheet.shape([(330, 560), (870, 560), (870, 606), (330, 606)], (100, 64, 48)), sheet.stroke([(330, 560), (600, 561), (870, 560)], 6, (62, 42, 34), start=1, end=1)
    draw(picture, below), hung_up(picture, 680, 200)
    person(picture, leader(hat=None, sword=False, sits=True), 600, 616, 0.92)
    dim(picture, (146, 150, 190)), shine(picture, 230, 200, 180, (206, 218, 240), 0.35)


def other_shoe(picture):
    """He had the wrong door. Now he has the right one, and your shoe."""
    room(picture, (142, 126, 116), 400)

    def door(sheet, _):
        sheet.shape([(180, 110), (400, 110), (400, 500), (180, 500)], (128, 118, 136)), sheet.stroke([(180, 500), (180, 110), (400, 110), (400, 500)], 16, (104, 62, 46), start=1, end=1)
        sheet.shape([(400, 116), (500, 150), (500, 560), (400, 500)], (160, 110, 76)), sheet.stroke([(400, 116), (500, 150), (500, 560), (400, 500), (400, 116)], 6, (72, 46, 36), start=1, end=1)
        lamp(sheet, 790, 452, 0.9), sheet.shape([(730, 452), (850, 452), (850, 468), (730, 468)], (112, 74, 54)), sheet.stroke([(790, 468), (790, 520), (790, 570)], 12, (92, 62, 46), start=1, end=1)
    draw(picture, door)
    person(picture, figure("talk1", "robe", "blue", "youth"), 290, 540, 0.98, turned=True), person(picture, belongings.boot(), 372, 386, 0.62)
    person(picture, leader(hat=None, sword=False), 620, 660, 0.96)
    dim(picture, (176, 158, 164)), shine(picture, 790, 420, 260, LAMP, 0.7), shine(picture, 790, 416, 40, LAMP, 0.8)


def upside_down(picture):
    """Seen like this it means: closed."""
    sky(picture, NIGHT, 420, 2711), ridges(picture, NIGHT, 410, 2713, 3), land(picture, 470, (150, 140, 116), (120, 108, 88), 2715, 8)
    draw(picture, house("客舍", 430, 560, 2.3))

    def lantern(sheet, _):
        sheet.canvas.translate(-24, 0)
        sheet.stroke([(688, 176), (690, 206), (689, 236)], 5, (46, 36, 34), start=1, end=1)
        for x in range(664, 716, 8):  # its fringe stands up
            sheet.stroke([(x, 246), (x + (x - 689) * 0.5, 226), (x + (x - 689) * 0.9, 204)], 4, (206, 164, 82), start=1, end=0.4)
        body = things.ring(689, 312, 74, 66)
        sheet.shape(body, (206, 66, 46)), sheet.stroke(body, 6, (62, 32, 28), start=1, end=1)
        for bend in (-46, -16, 16, 46):
            sheet.stroke(smooth([(689 + bend * 0.4, 248), (689 + bend, 312), (689 + bend * 0.4, 376)], 24), 3, (140, 36, 28), start=1, end=1)
        for y in (246, 378):
            sheet.shape([(660, y - 6), (718, y - 6), (718, y + 6), (660, y + 6)], (206, 164, 82))
        sheet.canvas.save()
        sheet.canvas.translate(689, 312)
        sheet.canvas.rotate(np.pi)
        columns(sheet, "客", 0, 0, 62, (250, 232, 180))
        sheet.canvas.restore()
    draw(picture, lantern)
    person(picture, leader("#48586a"), 800, 664, 0.84, turned=True)
    dim(picture, (130, 136, 172)), shine(picture, 665, 312, 190, LAMP, 0.8)


def sock_from_heaven(picture):
    """It has come down on a guest's hat. Both look up."""
    sky(picture, DAY, 330, 2721), land(picture, 450, (196, 182, 148), (164, 148, 116), 2725, 8)

    def front(sheet, _):
        sheet.shape([(-10, -10), (890, -10), (890, 470), (-10, 470)], (226, 212, 184)), sheet.shape([(-10, 430), (890, 430), (890, 470), (-10, 470)], (166, 152, 134))
        for x in (40, 470, 840):
            sheet.shape([(x - 17, 0), (x + 17, 0), (x + 17, 470), (x - 17, 470)], (142, 60, 46)), sheet.shape([(x - 17, 0), (x - 8, 0), (x - 8, 470), (x - 17, 470)], (186, 96, 70))
        sheet.shape([(150, 20), (370, 20), (370, 180), (150, 180)], (92, 74, 70)), sheet.stroke([(150, 20), (370, 20), (370, 180), (150, 180), (150, 20)], 13, (112, 66, 50), start=1, end=1)
        sheet.shape([(136, 180), (384, 180), (388, 200), (132, 200)], (126, 78, 56))
        sheet.stroke(smooth([(156, 70), (260, 84), (364, 70)], 20), 4, (62, 46, 40), start=1, end=1)
        sock(sheet, 214, 78, 1.0)

    def sock(sheet, x, y, size):
        at = things.around(x, y, size)
        shape = smooth(at((-17, 0), (17, 0), (17, 52), (48, 66), (48, 86), (4, 90), (-17, 74), (-17, 0)), 60)
        sheet.shape(shape, (240, 232, 212)), sheet.stroke(shape, 4, (62, 50, 46), start=1, end=1), sheet.shape(at((-15, 8), (15, 8), (15, 17), (-15, 17)), (178, 56, 44))
    draw(picture, front)
    person(picture, company.traveller("#7d5a4e", sword=False, bundle="#8a7a5e"), 330, 610, 0.96), person(picture, leader(hat=None), 570, 616, 0.96)
    draw(picture, lambda s, r: sock(s, 320, 226, 0.9))
    dim(picture, (255, 246, 226))


PLACES = {"哼了一夜": hums_all_night, "隔壁·背书": stuck_in_the_middle, "隔壁·算命": his_own_fortune, "后院": behind_the_inn, "马嚼草": munches_all_night, "还鞋": other_shoe, "灯笼反了": upside_down, "袜子": sock_from_heaven, "隔壁": through_the_wall, "钥匙": too_many_keys, "面摊": noodles_by_the_road, "硌腰": seventh_place_is_free, "屋顶": mind_the_tiles, "七碗面": lamp_oil_is_dear, "通铺": one_talks_one_answers, "十二个人": turn_over, "同屋": one_copper_short, "炭盆": everybody_has_moved, "月饼": eleven_pieces, "两双筷": two_pairs_of_chopsticks, "多一双筷": does_not_look_like_one, "猫": its_turn, "题壁": ditto, "塌床": half_the_price, "上房": room_of_his_own}
