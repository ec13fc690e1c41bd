"""The yard behind the tea house, where a sword that everybody wants to draw holds up the washing; and two pails before the gate."""
import numpy as np

from days_on_foot import raised_sword, washing_line
from gate import box
from ink import smooth
from leader import leader
from moments import DAY, dim, disc, draw, figure, land, person, ridges, sky, willow
from one_thing_more import on_the_steps, people, then
from travellers import planted_sword
from wayside import pail

BLUE, CREAM, RED, SAND, GREEN = (93, 114, 134), (239, 230, 210), (168, 66, 50), (226, 190, 140), (112, 136, 108)


def yard(picture):
    sky(picture, DAY, 330, 8101), disc(picture, 610, 90, 36, (255, 250, 222)), ridges(picture, DAY, 330, 8105, 3, 170)
    land(picture, 420, (206, 196, 168), (180, 166, 136), 8107, 8)

    def wall(sheet, random):
        box(sheet, -10, 312, 900, 116, (222, 210, 188)), box(sheet, -10, 404, 900, 24, (166, 156, 140)), box(sheet, -10, 296, 900, 22, (62, 58, 58))
        for x in range(0, 880, 15):
            sheet.stroke([(x, 298), (x + 1, 307), (x, 317)], 3, (110, 104, 100), start=1, end=1)
    draw(picture, wall, willow(850, 470, 1.7))


def hilt(sheet, random):
    """All that can be seen of it: the house has kept the rest."""
    sheet.canvas.save(), sheet.canvas.translate(26, 172), sheet.canvas.rotate(np.pi / 2)
    planted_sword(sheet, 0, 0)
    sheet.canvas.restore()


def corner_of_the_house(sheet, random):
    box(sheet, -10, 40, 206, 500, (196, 184, 164))
    for row in range(13):
        y = 60 + row * 38
        sheet.stroke([(0, y), (96, y + 1), (196, y)], 3, (132, 120, 104), 0.8, start=1, end=1)
        for x in range(30 + 34 * (row % 2), 196, 68):
            sheet.stroke([(x, y), (x + 1, y + 18), (x, y + 36)], 3, (132, 120, 104), 0.8, start=1, end=1)
    box(sheet, -10, 24, 226, 24, (62, 58, 58)), sheet.stroke([(196, 48), (197, 290), (196, 540)], 4, (74, 62, 56), start=1, end=1)
    for i in range(7):  # who has drawn it before
        sheet.stroke([(168 - 4 * i, 192 + 9 * i), (182 - 2 * i, 193 + 9 * i), (195, 192 + 9 * i)], 3.5, (84, 72, 62), start=0.4, end=1)


def pegs(sheet, random):
    for i in range(6):
        x, y = 366 + 85 * i, 182 + 5 * i - abs(i - 3)
        for dx in (-16, 16):
            sheet.shape([(x + dx - 4, y - 16), (x + dx + 4, y - 16), (x + dx + 3, y + 18), (x + dx - 3, y + 18)], (206, 176, 104)), sheet.stroke([(x + dx + 5, y - 16), (x + dx + 5, y), (x + dx + 4, y + 18)], 2, (92, 72, 46), start=1, end=1)


WASHING = washing_line((296, 172), (846, 196), 22, (("socks", CREAM), ("robe", BLUE), ("robe", RED), ("sheet", SAND), ("robe", GREEN), ("trousers", (120, 96, 86))))


def it_holds_the_washing(picture):
    """The heavier the piece, the nearer to the sword hangs its peg."""
    yard(picture), draw(picture, WASHING, pegs, hilt, corner_of_the_house)
    person(picture, figure("talk1", "洗衣的大娘"), 640, 566, 0.74)
    dim(picture, (255, 248, 232))


def it_held_the_washing(picture):
    """Now everybody knows why nobody has kept it."""
    yard(picture), draw(picture, corner_of_the_house)

    def on_the_ground(sheet, random):
        for x, y, wide, color in ((300, 560, 76, CREAM), (420, 596, 70, RED), (560, 570, 82, BLUE), (690, 604, 74, SAND), (800, 566, 60, GREEN)):
            heap = smooth([(x - wide, y), (x - wide * 0.6, y - 22), (x - 8, y - 14), (x + wide * 0.5, y - 30), (x + wide, y - 4), (x + wide * 0.4, y + 12), (x - wide * 0.5, y + 14), (x - wide, y)], 60)
            sheet.shape(heap, color), sheet.stroke(heap, 4, (58, 46, 44), start=1, end=1)
            sheet.stroke(smooth([(x - wide * 0.5, y), (x, y + 2), (x + wide * 0.5, y - 14)], 16), 4, np.array(color) * 0.78, 0.9, start=0.3, end=0.3)
        sheet.stroke(smooth([(250, 540), (420, 566), (560, 548), (846, 470)], 50), 4, (72, 58, 48), start=1, end=1)
    for x, who in ((430, ("dress", "rose", "woman")), (540, ("dress", "violet", "grandmother")), (760, ("dress", "brown", "woman"))):
        person(picture, figure("stand1", *who), x, 520, 0.6)
    person(picture, figure("stand1", "洗衣的大娘"), 650, 536, 0.68)
    draw(picture, on_the_ground)
    person(picture, leader(sword=False), 270, 640, 0.8), draw(picture, lambda s, _: raised_sword(s, 270, 640))
    dim(picture, (246, 242, 238))


def pails(*, are_full):
    def paint(sheet, _):
        sheet.stroke([(300, 560), (440, 548), (590, 556)], 12, (126, 88, 56), start=1, end=1)
        for x, y in ((330, 566), (570, 566)):
            pail(sheet, x, y, are_full)
    return lambda picture: draw(picture, paint)


WATER_GIRL = people(("sleep1", "半桶", 452, 532, 0.78))

PLACES = {"晾衣绳": it_holds_the_washing, "晾衣绳·少年": then(it_holds_the_washing, people(("stand1", "拔剑的少年", 330, 560, 0.72))), "晾衣绳·落地": it_held_the_washing,
          "两只桶": on_the_steps(WATER_GIRL, pails(are_full=False)), "两只桶·满": on_the_steps(WATER_GIRL, pails(are_full=True))}
