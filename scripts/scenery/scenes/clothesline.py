"""The yard behind the tea house, where a sword that everybody wants to draw holds up the washing; and two pails before the gate."""
import numpy as np

import things
from bodies import Pose
from days_on_foot import raised_sword
from gate import box
from ink import smooth
from leader import leader
from moments import DAY, dim, disc, draw, figure, land, person, ridges, sky, willow
from on_the_mountain import below_the_tree
from one_thing_more import by_the_fire, on_the_steps, people, then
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


# What hangs there, from the sword outwards: where, and how it is cut. The first peg holds nothing.
QUILT = ((-50, 0), (50, 0), (54, 84), (50, 164), (0, 158), (-50, 166), (-54, 84))
WEDDING_DRESS = ((-15, 0), (0, 13), (15, 0), (54, 12), (60, 54), (28, 50), (38, 146), (0, 151), (-38, 146), (-28, 50), (-60, 54), (-54, 12))
WINTER_TROUSERS = ((-27, 0), (27, 0), (34, 124), (7, 127), (0, 44), (-7, 127), (-34, 124))
WATER_SLEEVE = ((-15, 0), (15, 0), (18, 90), (32, 168), (20, 208), (-10, 196), (-2, 150), (-15, 80))
APRON = ((-14, 0), (14, 0), (17, 26), (33, 34), (31, 100), (-31, 100), (-33, 34), (-17, 26))
SOCK = ((-9, 0), (9, 0), (9, 34), (28, 45), (26, 57), (-9, 57))
WASHING = ((342, (), None), (416, QUILT, SAND), (534, WEDDING_DRESS, RED), (624, WINTER_TROUSERS, BLUE), (676, WATER_SLEEVE, CREAM), (732, APRON, (232, 232, 226)), (772, SOCK, GREEN), (806, SOCK, (150, 104, 72)))


def cut(sheet, corners, color):
    """Cloth with its seams, as it lies or hangs."""
    line = np.repeat(np.array([*corners, corners[0]], float), 2, 0)
    sheet.shape(corners, color), sheet.stroke(line, 4.4, (58, 46, 44), start=1, end=1)
    fold = np.array(color) * 0.8
    if corners == QUILT:
        for x, y in ((-26, 34), (24, 34), (-1, 78), (-28, 122), (26, 122)):
            for turn in np.linspace(0, 5.03, 5):
                sheet.shape([(x + 8 * np.cos(turn) + 5 * np.cos(a), y + 8 * np.sin(turn) + 5 * np.sin(a)) for a in np.linspace(0, 6.2, 12)], (190, 92, 70))
    elif corners == WEDDING_DRESS:
        sheet.stroke([(-15, 1), (2, 26), (13, 60)], 7, (232, 186, 88), start=1, end=1), sheet.stroke([(15, 1), (8, 14), (2, 26)], 7, (232, 186, 88), start=1, end=1), sheet.stroke([(-37, 139), (0, 144), (37, 139)], 6, (232, 186, 88), start=1, end=1)
        sheet.stroke([(-29, 64), (0, 67), (29, 64)], 8, (232, 186, 88), start=1, end=1)
    elif corners == APRON:
        sheet.stroke([(-16, 62), (0, 64), (16, 62)], 4, fold, start=1, end=1)
    elif corners != SOCK:
        sheet.stroke([(corners[1][0] * 0.3, 16), (corners[1][0] * 0.5, 50), (corners[1][0] * 0.4, 96)], 4, fold, 0.9, start=0.4, end=0.3)


def hung_out(sheet, random):
    """The heavier the piece, the nearer to the sword hangs its peg."""
    on_the_line = lambda x: 172 + 24 * (x - 296) / 550 + 36 * ((x - 296) / 550) * (1 - (x - 296) / 550)
    sheet.stroke([(x, on_the_line(x)) for x in np.linspace(296, 850, 40)], 4, (72, 58, 48), start=1, end=1)
    for x, corners, color in WASHING:
        y = on_the_line(x)
        if corners:
            sheet.canvas.save(), sheet.canvas.translate(x, y), cut(sheet, corners, color), sheet.canvas.restore()
        for dx in {QUILT: (-36, 36), WEDDING_DRESS: (-34, 34), WINTER_TROUSERS: (-18, 18)}.get(corners, (0,)):
            peg = [(x + dx - 4, y - 15), (x + dx + 4, y - 15), (x + dx + 4, y + 15), (x + dx - 4, y + 15)]
            sheet.shape(peg, (214, 182, 108)), sheet.stroke([*peg, peg[0]], 2, (92, 72, 46), start=1, end=1)


def fallen(sheet, random):
    """Flat on the ground, each as it came down."""
    for (_, corners, color), x, y, turn in zip(WASHING[1:], (480, 650, 420, 800, 760, 560, 600), (562, 584, 604, 566, 604, 612, 606), (0.5, -0.7, 1.2, 0.5, -0.4, 0.9, -0.5)):
        sheet.canvas.save(), sheet.canvas.translate(x, y), sheet.canvas.scale(0.94, 0.4), sheet.canvas.rotate(turn), sheet.canvas.translate(0, -70 if corners != SOCK else -28)
        cut(sheet, corners, color), sheet.canvas.restore()


def it_holds_the_washing(picture):
    """Who beats whom moves one peg inwards. The clothes know whether it holds."""
    yard(picture), draw(picture, hung_out, hilt, corner_of_the_house)
    person(picture, figure("talk1", "洗衣的大娘"), 776, 596, 0.8)
    dim(picture, (255, 248, 232))


def two_to_fold_it(picture):
    """She has one end, and nobody goes before the sheet is folded."""
    yard(picture), draw(picture, hung_out, hilt, corner_of_the_house)
    person(picture, figure(Pose((-84, -196), (-96, -206)), "洗衣的大娘"), 740, 600, 0.86)
    person(picture, leader(sword=False), 300, 640, 0.88)

    def bed_sheet(sheet, _):
        sleeve = smooth([(322, 424), (360, 432), (394, 430)], 24)
        sheet.stroke(sleeve, 38, (50, 40, 40), start=0.9, end=0.9), sheet.stroke(sleeve, 30, (93, 111, 124), start=0.9, end=0.88), sheet.shape([(404 + 13 * np.cos(a), 430 + 12 * np.sin(a)) for a in np.linspace(0, 6.2, 20)], (224, 190, 160))
        for drop, color in ((92, (226, 214, 190)), (64, (244, 236, 216))):
            cloth = np.concatenate([smooth([(408, 424), (530, 448), (662, 426)], 40), smooth([(662, 426 + drop), (530, 452 + drop), (408, 426 + drop)], 40)])
            sheet.shape(cloth, color), sheet.stroke(np.concatenate([cloth, cloth[:1]]), 4.4, (58, 46, 44), start=1, end=1)
        for x in (470, 540, 606):
            sheet.stroke(smooth([(x, 452), (x + 5, 476), (x + 1, 500)], 14), 4, (206, 194, 168), start=0.6, end=0.2)
        sheet.shape([(408 + 9 * np.cos(a), 428 + 9 * np.sin(a)) for a in np.linspace(0, 6.2, 20)], (224, 190, 160))
    draw(picture, bed_sheet)
    dim(picture, (255, 248, 232))


def it_held_the_washing(picture):
    """Now everybody knows why nobody has kept it."""
    yard(picture), draw(picture, corner_of_the_house)

    def line_on_the_ground(sheet, _):
        sheet.stroke(smooth([(250, 540), (420, 566), (560, 548), (846, 470)], 50), 4, (72, 58, 48), start=1, end=1)
    for x, who in ((430, ("dress", "rose", "woman")), (540, ("dress", "violet", "grandmother")), (760, ("dress", "brown", "woman"))):
        person(picture, figure("stand1", *who), x, 520, 0.6)
    person(picture, figure("stand1", "洗衣的大娘"), 650, 536, 0.68)
    draw(picture, line_on_the_ground, fallen)
    person(picture, leader(sword=False), 270, 640, 0.8), draw(picture, lambda s, _: raised_sword(s, 270, 640))
    dim(picture, (246, 242, 238))


def pails(*, are_full):
    def paint(sheet, _):
        sheet.stroke([(300, 560), (440, 548), (590, 556)], 12, (126, 88, 56), start=1, end=1)
        for x, y in ((330, 566), (570, 566)):
            pail(sheet, x, y, are_full)
    return lambda picture: draw(picture, paint)


def ice(sheet, x, y):
    """It stands higher than the rim of the pail."""
    lump = smooth([(x - 35, y), (x - 26, y - 15), (x - 4, y - 21), (x + 19, y - 16), (x + 35, y), (x, y + 9), (x - 35, y)], 40)
    sheet.shape(lump, (226, 240, 248)), sheet.stroke(lump, 3, (120, 150, 172), start=1, end=1), sheet.stroke([(x - 13, y - 12), (x - 2, y - 6), (x + 5, y + 2)], 3, (168, 196, 214), start=1, end=0.4)
    sheet.stroke(smooth([(x - 36, y), (x, y - 44), (x + 36, y)], 24), 4, (96, 66, 46), start=1, end=1)


def pails_of_ice(sheet, _):
    """Frozen, they don't spill. They don't pour, either."""
    for x, y in ((596, 552), (500, 572)):
        side = [(x - 36, y), (x - 28, y + 50), (x + 28, y + 50), (x + 36, y)]
        pail(sheet, x, y), sheet.shape(side, (122, 80, 52)), sheet.stroke(np.repeat(np.array(side, float), 2, 0), 4, (62, 42, 34), start=1, end=1), sheet.stroke([(x - 32, y + 26), (x, y + 30), (x + 32, y + 26)], 5, (190, 150, 104), start=1, end=1)
        ice(sheet, x, y)


def broom_for_you(sheet, _):
    """Tied this morning. There is a book below it."""
    sheet.shape([(560, 566), (668, 558), (684, 592), (572, 602)], (62, 84, 110)), sheet.stroke([(560, 566), (668, 558), (684, 592), (572, 602), (560, 566)], 4, (46, 38, 38), start=1, end=1), sheet.stroke([(573, 605), (628, 600), (685, 595)], 6, (238, 228, 202), start=1, end=1)
    sheet.shape([(580, 571), (604, 569), (612, 591), (588, 593)], (240, 230, 204))
    things.broom(sheet, 636, 580, 0.72)


WATER_GIRL = people(("sleep1", "半桶", 452, 532, 0.78))

PLACES = {"晾衣绳": it_holds_the_washing, "晾衣绳·少年": then(it_holds_the_washing, people(("stand1", "拔剑的少年", 330, 580, 0.76))), "晾衣绳·落地": it_held_the_washing, "晾衣绳·床单": two_to_fold_it,
          "桶里的冰": by_the_fire(people(("sleep1", "半桶", 730, 620, 0.84)), lambda picture: draw(picture, pails_of_ice)), "新扎的扫帚": then(below_the_tree, people(("sweep1", "顾长亭", 250, 600, 0.84, True)), lambda picture: draw(picture, broom_for_you)),
          "两只桶": on_the_steps(WATER_GIRL, pails(are_full=False)), "两只桶·满": on_the_steps(WATER_GIRL, pails(are_full=True))}
