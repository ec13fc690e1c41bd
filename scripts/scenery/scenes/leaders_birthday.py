"""Home on the day on which the leader is a year older. Who waits there, the game knows."""
import numpy as np

import beasts
import things
from ink import smooth
from letters import columns
from moments import DARK_PANES, LAMP, dim, draw, person, room, shine, table, vapour
from new_year import hung_up
from two_of_them import sock

SHOES = ((96, 104, 124), (150, 66, 52), (118, 92, 66), (84, 112, 96), (70, 62, 66))


def toe(sheet, x, y, color):
    edge = smooth(things.around(x, y, 1.0)((-26, 10), (-26, -14), (0, -24), (26, -14), (26, 10), (-26, 10)), 50)
    sheet.shape(edge, color), sheet.stroke(edge, 4, (40, 32, 34), start=1, end=1)
    sheet.stroke(smooth([(x - 24, y + 5), (x, y + 9), (x + 24, y + 5)], 20), 5, (226, 216, 196), start=1, end=1)


def nobody_behind_the_door(picture, is_barefoot=False):
    """It ends a hand above the floor, and they have forgotten that. A year later they think of it."""
    room(picture, (150, 126, 108), 540)

    def door(sheet, _):
        sheet.shape([(176, 78), (704, 78), (704, 560), (176, 560)], (52, 36, 36)), sheet.shape([(196, 480), (684, 480), (684, 556), (196, 556)], (244, 190, 112))
        for i, x in enumerate(() if is_barefoot else range(228, 680, 54)):
            toe(sheet, x, 545 + 5 * (i % 2), SHOES[i // 2 % len(SHOES)])
        for i, x in enumerate(range(196, 684, 61)):
            sheet.shape([(x, 92), (x + 61, 92), (x + 61, 506), (x, 506)], (132, 80, 56) if i % 2 else (124, 74, 52)), sheet.stroke([(x, 92), (x, 300), (x, 506)], 4, (66, 40, 34), start=1, end=1)
        for y in (150, 430):
            sheet.shape([(190, y), (690, y), (690, y + 26), (190, y + 26)], (98, 58, 44))
        sheet.stroke([(196, 507), (440, 508), (684, 507)], 6, (60, 36, 32), start=1, end=1), sheet.stroke(things.ring(640, 320, 17, 24), 8, (206, 164, 92), start=1, end=1)
    draw(picture, door)
    dim(picture, (170, 156, 170)), shine(picture, 440, 540, 270, LAMP, 0.5)


def noodles(sheet, x, y, size):
    """A single one, wound round and round, with an egg for each eye that looks at it."""
    things.bowl(sheet, x, y, size, rice=False, chopsticks=False)
    top = y - 66 * size
    sheet.shape(things.ring(x, top, 85 * size, 14 * size), (204, 156, 92))
    sheet.stroke([(x + (9 + 2.9 * t) * size * np.cos(t), top + (1.4 + 0.46 * t) * size * np.sin(t)) for t in np.linspace(0, 24, 200)], 4 * size, (252, 238, 196), start=1, end=1)
    for dx in (-24, 20):
        sheet.shape(things.ring(x + dx * size, top - 4 * size, 20 * size, 9 * size), (252, 248, 236)), sheet.shape(things.ring(x + dx * size, top - 4 * size, 8 * size, 5 * size), (236, 160, 62))


def all_of_them_came_out(picture):
    """The lamp is lit, and so are the faces."""
    room(picture, (184, 134, 100), 360, (440, 190, 150, 80), panes=DARK_PANES)
    hung_up(picture, (150, 78, 3.0), (730, 78, 3.0))

    def laid(sheet, _):
        table(sheet, -40, 920, 430, (164, 100, 64), 118), sheet.shape([(0, 564), (880, 564), (880, 640), (0, 640)], (92, 52, 38))
        for x in (110, 226, 654, 770):
            things.bowl(sheet, x, 506, 0.4, chopsticks=False)
        noodles(sheet, 440, 540, 1.15)
    draw(picture, laid)
    dim(picture, (230, 196, 174)), shine(picture, 150, 120, 190, LAMP, 0.6), shine(picture, 730, 120, 190, LAMP, 0.6), shine(picture, 440, 460, 280, LAMP, 0.4)
    for x in (410, 470):
        vapour(picture, x, 440, 130, 14, strength=0.35)


def kept(picture, *what):
    """On the table, until he is back."""
    room(picture, (176, 140, 112), 330, (640, 190, 120, 80), panes=DARK_PANES)
    draw(picture, lambda s, r: table(s, -80, 960, 340, (162, 110, 74), 310), *what)
    dim(picture, (228, 200, 180)), shine(picture, 420, 440, 330, LAMP, 0.4)


def withered(sheet, _):
    for top, lean, color in ((230, -190, (190, 110, 120)), (196, -90, (206, 160, 84)), (206, 70, (176, 120, 150)), (236, 180, (206, 160, 84))):
        x, y = 420 + lean, top + 170
        sheet.stroke(smooth([(420 + lean * 0.12, 470), (420 + lean * 0.4, top + 40), (420 + lean * 0.85, top + 30), (x, y)], 50), 9, (122, 128, 76), start=1, end=0.7)
        for turn in range(5):
            sheet.shape(things.ring(x - 26 + 13 * turn, y + 14 + 7 * (2 - abs(turn - 2)), 11, 21), color)
        sheet.shape(things.ring(x, y + 4, 19, 12), (122, 84, 52))
    for x, y in ((220, 548), (612, 566), (560, 590)):
        sheet.shape(things.ring(x, y, 17, 8), (190, 110, 120))
    things.bowl(sheet, 420, 560, 1.0, rice=False, chopsticks=False)


def with_their_roots(sheet, _):
    """This year they have somewhere to stand while they wait."""
    for lean, top, color in ((-130, 250, (214, 96, 92)), (-46, 196, (236, 178, 84)), (44, 214, (206, 124, 168)), (128, 262, (236, 178, 84))):
        x = 420 + lean
        sheet.stroke(smooth([(420 + lean * 0.25, 480), (420 + lean * 0.7, top + 110), (x, top)], 40), 10, (96, 140, 74), start=1, end=0.8)
        for turn in np.linspace(0, 2 * np.pi, 7)[:-1]:
            sheet.shape(things.ring(x + 25 * np.cos(turn), top + 25 * np.sin(turn), 17, 17), color)
        sheet.shape(things.ring(x, top, 15, 15), (132, 84, 48))
    things.bowl(sheet, 420, 560, 1.0, rice=False, chopsticks=False), sheet.shape(things.ring(420, 494, 82, 15), (104, 72, 50))


def peach(sheet, x, y, size, is_bitten):
    """Steamed, with two leaves and a red tip. Inside it is sweet, as a mouse can tell."""
    at = things.around(x, y, size)
    for side in (-1, 1):
        leaf = smooth([at((side * dx, dy))[0] for dx, dy in ((40, 8), (92, -26), (150, -30), (118, 4), (40, 8))], 40)
        sheet.shape(leaf, (120, 152, 84)), sheet.stroke(leaf, 4 * size, (70, 84, 50), start=1, end=1)
    left = [(-20, 10), (-84, 4), (-106, -46), (-84, -100), (-34, -134), (2, -168)]
    right = [(2, -168), (38, -134), (86, -100), (106, -46), (84, 4), (-20, 10)]
    teeth = [(2, -168), (16, -150), (-4, -138), (-14, -120), (2, -104), (-12, -90), (-16, -72), (0, -56), (-12, -42), (-10, -22), (8, -8), (2, 10), (-20, 10)]
    edge = [*smooth(at(*left), 60), *smooth(at(*(teeth if is_bitten else right)), 90)]
    sheet.shape(edge, (250, 240, 222)), sheet.shape(smooth(at((-58, -108), (-34, -130), (0, -164), (0, -134), (-22, -104), (-58, -108)), 40), (232, 104, 96), 0.8)
    if is_bitten:
        inside = smooth(at((-2, -118), (-10, -104), (-22, -78), (-24, -50), (-14, -26), (0, -40), (-8, -56), (4, -58), (-10, -72), (-8, -90), (6, -104), (-2, -118)), 60)
        sheet.shape(inside, (116, 50, 42))
    else:
        sheet.shape(smooth(at((58, -108), (36, -130), (4, -164), (4, -134), (24, -104), (58, -108)), 40), (232, 104, 96), 0.8), sheet.stroke(smooth(at((2, -164), (14, -100), (4, -30)), 30), 4 * size, (206, 150, 130), 0.8, start=1, end=0.2)
    sheet.stroke([*edge, edge[0]], 5 * size, (96, 62, 50), start=1, end=1)


def plate(sheet, x, y):
    sheet.shape(things.ring(x, y + 12, 160, 34), (84, 58, 44), 0.45), sheet.shape(things.ring(x, y, 156, 34), (238, 232, 216)), sheet.stroke(things.ring(x, y, 156, 34), 5, (92, 104, 128), start=1, end=1)


def mouse_was_here(sheet, _):
    plate(sheet, 420, 530), peach(sheet, 430, 526, 1.15, True)
    for x, y in ((560, 572), (596, 556), (626, 584)):
        sheet.shape(things.ring(x, y, 9, 6), (250, 240, 222))


def one_each(sheet, _):
    for x in (240, 620):
        plate(sheet, x, 500)
    peach(sheet, 240, 496, 0.95, False)
    for x, word in ((240, "掌门"), (620, "耗子")):
        sheet.shape([(x - 52, 552), (x + 52, 548), (x + 54, 606), (x - 50, 610)], (246, 236, 208))
        columns(sheet, word[0], x - 22, 580, 36), columns(sheet, word[1], x + 24, 580, 36)


def two_bowls_of_noodles(sheet, _):
    for x in (230, 610):
        noodles(sheet, x, 550, 1.2)
        for dx in (0, 14):
            sheet.stroke([(x + 136 + dx, 470), (x + 142 + dx, 530), (x + 148 + dx, 596)], 7, (96, 58, 40), start=1, end=0.7)


def on_the_books(sheet, _):
    sheet.shape([(96, 400), (440, 386), (452, 604), (90, 612)], (70, 48, 40), 0.4), sheet.shape([(84, 388), (430, 374), (440, 592), (78, 600)], (246, 236, 208))
    columns(sheet, "掌门生辰/面一碗/蛋一个", 370, 420, 40)
    noodles(sheet, 640, 560, 1.15)


def presents_for_him_who_sat_in(sheet, _):
    for x, color in ((270, (214, 202, 180)), (340, (206, 194, 172))):
        sock(sheet, x, 440, 0.9, color)
    for x in (470, 510, 550):
        sheet.shape(things.ring(x, 432, 19, 25), (248, 240, 224)), sheet.stroke(things.ring(x, 432, 19, 25), 4, (120, 88, 68), start=1, end=1)
    sheet.shape([(600, 380), (628, 380), (628, 452), (600, 452)], (206, 66, 52)), sheet.stroke([(614, 380), (616, 370), (612, 360)], 5, (60, 44, 40), start=1, end=1)


def his_chair(picture, *what):
    """Somebody has to be the one whose birthday it is."""
    room(picture, (170, 130, 104), 300, (130, 170, 70, 70))

    def chair(sheet, _):
        wood, dark = (150, 82, 56), (98, 50, 38)
        for x in (226, 654):
            sheet.stroke([(x, 20), (x + 2, 200), (x, 400)], 34, (124, 64, 45), start=1, end=1)
        sheet.shape([(208, 44), (672, 44), (666, 106), (214, 106)], wood), sheet.shape([(368, 106), (512, 106), (512, 330), (368, 330)], (138, 72, 50)), sheet.shape(things.ring(440, 210, 38, 46), (206, 164, 92))
        sheet.shape([(196, 350), (684, 350), (752, 500), (128, 500)], (172, 100, 68)), sheet.shape([(128, 500), (752, 500), (746, 552), (134, 552)], dark)
        for x in (156, 700):
            sheet.shape([(x, 552), (x + 26, 552), (x + 24, 640), (x + 2, 640)], dark)
    draw(picture, chair, *what)
    dim(picture, (226, 204, 188)), shine(picture, 440, 420, 300, LAMP, 0.35)


def taller_by_a_hat(picture):
    """He wasn't there, so they measured what he wears."""
    room(picture, (186, 152, 120), 470)

    def post(sheet, _):
        sheet.shape([(300, 0), (580, 0), (580, 640), (300, 640)], (140, 74, 52)), sheet.shape([(300, 0), (352, 0), (352, 640), (300, 640)], (174, 100, 70)), sheet.shape([(548, 0), (580, 0), (580, 640), (548, 640)], (104, 52, 40))
        for y, word in ((190, "掌门"), (470, "猫")):
            sheet.stroke([(352, y), (450, y - 3), (548, y + 2)], 8, (44, 32, 32), start=1, end=1), columns(sheet, word, 450, y + 62, 52, (44, 32, 32))
    draw(picture, post)
    dim(picture, (232, 208, 190)), shine(picture, 440, 260, 330, LAMP, 0.3)


def cat_leads_the_sect(picture):
    his_chair(picture)
    person(picture, beasts.cat_asleep("#c9935e"), 440, 486, 1.2)


PLACES = {"门后没有人": nobody_behind_the_door, "门后没有鞋": lambda picture: nobody_behind_the_door(picture, is_barefoot=True), "寿星回来了": all_of_them_came_out,
          "等蔫的花": lambda picture: kept(picture, withered), "连根的花": lambda picture: kept(picture, with_their_roots), "半个寿桃": lambda picture: kept(picture, mouse_was_here), "耗子也有": lambda picture: kept(picture, one_each),
          "两碗寿面": lambda picture: kept(picture, two_bowls_of_noodles), "生辰记账": lambda picture: kept(picture, on_the_books),
          "替过的生辰": lambda picture: his_chair(picture, presents_for_him_who_sat_in), "猫掌门": cat_leads_the_sect, "高了两寸": taller_by_a_hat}
