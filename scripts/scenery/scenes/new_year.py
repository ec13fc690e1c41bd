"""New Year's Eve at home, nine days too early."""
import things
from by_lamplight import full_table
from gate import box, gate_at, lantern, pine
from ink import smooth
from letters import columns
from moments import EVENING, LAMP, WINTER, beam_of_light, dim, draw, figure, land, mist, person, ridges, room, shine, sky, snow, table, vapour

RED, DARK_RED = (196, 52, 40), (128, 30, 26)


def hung_up(picture, *places):
    def lanterns(sheet, _):
        for x, y, size in places:
            sheet.canvas.save()
            sheet.canvas.translate(x, y)
            sheet.canvas.scale(size, size)
            lantern(sheet, 0, 0)
            sheet.canvas.restore()
    draw(picture, lanterns)


def fish(sheet, x, y, size=1.0):
    """On a long plate, and whole: its head looks at the chair that is empty."""
    at = things.around(x, y, size)
    sheet.shape(things.ring(x, y + 10 * size, 150 * size, 30 * size), (70, 40, 30), 0.4)
    sheet.shape(things.ring(x, y, 146 * size, 30 * size), (236, 230, 212)), sheet.stroke(things.ring(x, y, 146 * size, 30 * size), 4 * size, (96, 116, 142), start=1, end=1)
    body = smooth(at((-104, -4), (-66, -26), (0, -32), (58, -20), (92, -6), (58, 8), (0, 14), (-66, 10), (-104, -4)), 80)
    sheet.shape(at((84, -6), (128, -28), (118, -4), (130, 16)), (176, 84, 40)), sheet.shape(body, (196, 100, 46)), sheet.stroke(body, 4 * size, (96, 44, 24), start=1, end=1)
    for shift in (-34, -8, 18, 42):
        sheet.stroke(smooth(at((shift, -24), (shift + 9, -8), (shift + 2, 8)), 14), 5 * size, (122, 56, 28), start=0.6, end=0.6)
    sheet.shape(things.ring(x - 80 * size, y - 10 * size, 5 * size, 5 * size), (40, 26, 22))
    for dx, dy, lean in ((-30, -20, 22), (6, -12, -16), (34, -18, 20)):
        sheet.stroke(at((dx - 16, dy), (dx, dy + lean / 4), (dx + 16, dy + lean / 2)), 5 * size, (96, 148, 74), start=0.7, end=0.5)


def nine_days_early(picture):
    """They say that it is only to try the dishes. Who they are, the game knows."""
    room(picture, (176, 122, 96), 360, (440, 196, 230, 84))
    draw(picture, lambda s, r: s.shape([(214, 116), (666, 116), (666, 276), (214, 276)], (44, 56, 104), 0.8))
    hung_up(picture, (130, 78, 3.4), (750, 78, 3.4))

    def laid(sheet, random):
        table(sheet, -40, 920, 430, (158, 92, 60), 118), sheet.shape([(0, 564), (880, 564), (880, 640), (0, 640)], (92, 52, 38))
        full_table(sheet, random, middle=False)
        for x, y, size in ((40, 474, 0.3), (210, 548, 0.4), (670, 548, 0.4), (844, 474, 0.3)):
            things.bowl(sheet, x, y, size, chopsticks=False)
        fish(sheet, 440, 478, 0.92)
        things.bowl(sheet, 440, 556, 0.46)
    draw(picture, laid)
    dim(picture, (226, 186, 168)), shine(picture, 130, 130, 190, LAMP, 0.6), shine(picture, 750, 130, 190, LAMP, 0.6), shine(picture, 440, 470, 300, LAMP, 0.4)
    for x in (250, 420, 620):
        vapour(picture, x, 452, 150, 15, strength=0.35)


def cracker(sheet, x, y, size=1.0):
    at = things.around(x, y, size)
    sheet.shape(at((-112, 12), (112, -18), (124, 40), (-100, 70)), (60, 26, 24), 0.45)
    sheet.shape(at((-112, -26), (106, -54), (112, 14), (-106, 42)), RED), sheet.shape(at((-112, -26), (106, -54), (107, -36), (-111, -8)), (236, 112, 84))
    sheet.stroke(at((-112, -26), (106, -54), (112, 14), (-106, 42), (-112, -26)), 5 * size, (84, 22, 20), start=1, end=1)
    for dx in (-84, 0, 80):
        sheet.stroke(at((dx, -29 - dx * 0.13), (dx + 3, 0 - dx * 0.13), (dx + 5, 27 - dx * 0.13)), 12 * size, (232, 186, 88), start=1, end=1)
    sheet.shape(things.ring(x + 109 * size, y - 20 * size, 13 * size, 35 * size), (232, 206, 170)), sheet.stroke(things.ring(x + 109 * size, y - 20 * size, 13 * size, 35 * size), 4 * size, (84, 22, 20), start=1, end=1)
    sheet.stroke(smooth(at((110, -20), (150, -52), (176, -30), (206, -58))), 8 * size, (70, 56, 48), start=0.9, end=0.5)


def one_is_left(picture):
    """Below a red paper, on the chair of him who is away."""
    room(picture, (170, 130, 104), 300, (180, 150, 110, 70))

    def chair(sheet, _):
        wood, dark = (150, 82, 56), (98, 50, 38)
        for x in (226, 734):
            sheet.stroke([(x, 0), (x + 2, 200), (x, 380)], 38, (124, 64, 45), start=1, end=1)
        sheet.shape([(208, 40), (752, 40), (746, 108), (214, 108)], wood), sheet.shape([(404, 108), (556, 108), (556, 300), (404, 300)], (138, 72, 50))
        sheet.shape(things.ring(480, 196, 40, 50), (206, 164, 92)), sheet.stroke(things.ring(480, 196, 40, 50), 5, dark, start=1, end=1)
        sheet.shape([(190, 296), (770, 296), (880, 560), (80, 560)], (172, 100, 68)), sheet.shape([(80, 560), (880, 560), (870, 640), (90, 640)], dark)
        for left, right in ((330, 264), (480, 480), (630, 696)):
            sheet.stroke([(left, 300), ((left + right) / 2, 430), (right, 556)], 3, (120, 66, 46), 0.7, start=0.8, end=0.8)
        paper = [(262, 372), (690, 348), (748, 500), (236, 530)]
        sheet.shape([(x + 12, y + 14) for x, y in paper], (70, 34, 28), 0.5), sheet.shape(paper, (222, 84, 60)), sheet.stroke([*paper, paper[0]], 5, DARK_RED, start=1, end=1)
        cracker(sheet, 470, 436, 1.1)
        sheet.shape([(262, 372), (236, 530), (372, 522), (340, 368)], (238, 116, 86)), sheet.stroke([(340, 368), (352, 440), (372, 522)], 5, DARK_RED, start=1, end=1)  # half of it lies over the end
    draw(picture, chair)
    dim(picture, (220, 196, 184)), beam_of_light(picture, (180, 100), (470, 640), 260, strength=0.22)


def lit_too_early(picture):
    """The last slope before home. Somebody has hung up all of them."""
    sky(picture, EVENING, 380, 4101), ridges(picture, WINTER, 400, 4105, 4, 210), mist(picture, 400, 40, (240, 234, 236), 0.7)
    land(picture, 450, (236, 240, 246), (206, 216, 230), 4107, 16)

    def near(sheet, random):
        for left, right in ((-10, 200), (680, 890)):
            box(sheet, left, 330, right - left, 150, (214, 202, 186)), box(sheet, left - 6, 312, right - left + 12, 24, (60, 56, 54)), box(sheet, left - 6, 304, right - left + 12, 11, (246, 248, 252))
        gate_at(sheet, 440, 480, 2.35)
        for i in range(5):
            y, half = 482 + i * 32, 150 + i * 34
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + 16, y + 20), (440 - half - 16, y + 20)], (240, 242, 246)), sheet.shape([(440 - half - 16, y + 20), (440 + half + 16, y + 20), (440 + half + 16, y + 33), (440 - half - 16, y + 33)], (150, 148, 152))
    draw(picture, near, lambda s, r: pine(s, 850, 330, 1.5))
    lamps = [(60, 328, 2.0), (130, 328, 2.0), (750, 328, 2.0), (820, 328, 2.0), (240, 262, 2.0), (640, 262, 2.0), (362, 246, 2.7), (518, 246, 2.7)]
    hung_up(picture, *lamps)
    dim(picture, (206, 196, 214))
    for x, y, size in lamps:
        shine(picture, x, y + 15 * size, 30 * size, LAMP, 0.55)
    snow(picture, 4111, 240)


def thirtieth(picture, month="腊月", day="三十"):
    """Nine leaves are missing. Everybody blames the wind."""
    room(picture, (186, 152, 120), 430)

    def pillar(sheet, random):
        sheet.shape([(250, 0), (630, 0), (630, 640), (250, 640)], (140, 62, 44)), sheet.shape([(250, 0), (308, 0), (308, 640), (250, 640)], (176, 90, 64)), sheet.shape([(580, 0), (630, 0), (630, 640), (580, 640)], (102, 44, 34))
        for x in (350, 420, 500, 556):
            sheet.stroke(smooth([(x, 0), (x + 7, 300), (x - 3, 640)], 40), 3, (110, 46, 36), 0.6, start=0.6, end=0.6)
        sheet.stroke([(440, 62), (441, 84), (440, 104)], 11, (70, 62, 58), start=1, end=1)
        sheet.shape([(318, 124), (580, 124), (584, 560), (322, 560)], (60, 28, 24), 0.45)
        for i in range(4):  # the days that are left
            sheet.shape([(306 + 3 * i, 112 + 3 * i), (566 + 3 * i, 112 + 3 * i), (566 + 3 * i, 546 + 3 * i), (306 + 3 * i, 546 + 3 * i)], (214 - 8 * i, 200 - 8 * i, 168 - 8 * i))
        sheet.shape([(302, 150), (564, 150), (562, 540), (304, 540)], (246, 236, 208))
        sheet.shape([(302, 104), (566, 104), (566, 146), (302, 146)], RED)
        for row in range(9):  # what a hasty hand has left below the binding
            y, edge = 148 + row * 1.6, [(302, 146)]
            edge += [(302 + 264 * i / 22, y + random.uniform(3, 17)) for i in range(23)]
            sheet.shape([*edge, (566, 146)], (252 - 5 * row, 244 - 5 * row, 222 - 5 * row))
            sheet.stroke(edge[1:], 1.6, (150, 126, 96), 0.8, start=1, end=1)
        columns(sheet, month, 524, 220, 40, (96, 62, 46)), columns(sheet, day, 432, 290, 128, RED), columns(sheet, "宜吃饭", 338, 220, 34, (96, 62, 46))
    draw(picture, pillar)
    dim(picture, (232, 208, 190)), shine(picture, 440, 300, 330, LAMP, 0.3)


PLACES = {"挂灯": lit_too_early, "年夜": nine_days_early, "爆竹": one_is_left, "黄历": thirtieth, "黄历·初一": lambda picture: thirtieth(picture, "正月", "初一")}
