"""One letter too many: who has called everybody home, and the two hundred steps between him and a friend."""
import houses
import things
from at_home import lamp
from by_lamplight import tabletop
from gate import gate_at, pine
from ink import smooth
from letters import columns
from moments import (EVENING, LAMP, WINTER, dim, disc, draw, figure, land, mist, person, placed, ridges, shine, sky, snow, tufts, vapour, way)


def below_the_brick(picture):
    """She has stood on it for years. One row is his, the other one hers."""
    tabletop(picture, 60, (112, 96, 86))

    def brick(sheet, random):
        face = [(176, 150), (706, 118), (752, 500), (206, 548)]
        sheet.shape([(190, 176), (730, 140), (786, 540), (222, 596)], (40, 28, 26), 0.5)
        sheet.shape([(206, 548), (752, 500), (758, 538), (212, 590)], (104, 70, 58)), sheet.shape(face, (168, 122, 100))
        for _ in range(260):
            x, y = random.uniform(206, 716), random.uniform(160, 500)
            sheet.shape(things.ring(x, y, random.uniform(1, 5), random.uniform(1, 3)), (120, 82, 68) if random.random() < 0.6 else (196, 154, 130), 0.6)
        for corner in ([(176, 150), (236, 146), (186, 196)], [(752, 500), (700, 506), (746, 452)]):
            sheet.shape(corner, (112, 96, 86))
        sheet.stroke([*face, face[0]], 6, (66, 44, 38), start=1, end=1)
        for color, shift in (((212, 172, 148), 3), ((62, 40, 36), 0)):  # cut into the clay, with light on the lower edge
            for i, letter in enumerate("灶灯碗人来"):
                columns(sheet, letter, 244 + 80 * i + shift, 236 - 5 * i + shift, 62, color)
                columns(sheet, letter, 262 + 80 * i + shift + (-8, 6, -3, 10, -6)[i], 398 - 5 * i + shift + (10, -14, 16, -4, 12)[i], (70, 54, 76, 58, 68)[i], color, lean=(-0.2, 0.24, 0.12, -0.3, 0.2)[i])
            x, y = 620 + shift, 184 + shift  # the next one was promised for that evening
            sheet.stroke([(x, y), (x + 54, y - 4), (x + 58, y + 52), (x + 5, y + 56), (x, y)], 6, color, start=1, end=1)
    draw(picture, brick)
    dim(picture, (236, 214, 200)), shine(picture, 300, 140, 360, LAMP, 0.3)


def hut_below_the_pine(picture):
    """His smoke was taken for mist. From his door one sees the gate."""
    sky(picture, EVENING, 400, 3101), disc(picture, 250, 250, 40, (255, 222, 160)), ridges(picture, EVENING, 410, 3105, 4, 190), mist(picture, 420, 40, (255, 226, 196), 0.8)
    land(picture, 440, (150, 146, 104), (112, 110, 76), 3107, 26)
    draw(picture, lambda s, r: gate_at(s, 172, 452, 0.5), way((176, 470, 5), (250, 500, 9), (400, 520, 14), (560, 566, 26), color=(206, 182, 142)), tufts(0, 880, 470, 60, 200, 16))
    draw(picture, placed(lambda s, r: houses.house(s, half=92, cover="thatch", opening="wide"), 640, 560, 1.25))
    draw(picture, lambda s, r: pine(s, 850, 540, 2.1), tufts(430, 880, 580, 60, 150, 30))
    vapour(picture, 600, 350, 210, 18, strength=0.55)
    dim(picture, (250, 214, 196)), shine(picture, 640, 520, 90, LAMP, 0.5), shine(picture, 172, 440, 40, LAMP, 0.6)


def letter_that_stays(picture):
    """Given away three times, and three times taken back."""
    tabletop(picture, 150, (132, 94, 66))

    def envelope(sheet, random):
        sheet.shape([(270, 262), (612, 236), (642, 532), (296, 566)], (50, 34, 28), 0.4)
        cover = [(258, 248), (602, 222), (630, 516), (284, 550)]
        sheet.shape(cover, (232, 216, 180)), sheet.stroke([*cover, cover[0]], 5, (110, 84, 60), start=1, end=1)
        sheet.stroke([(258, 248), (440, 412), (602, 222)], 5, (150, 122, 90), start=1, end=1)
        for x, y, wide in ((440, 404, 62), (424, 414, 46), (452, 396, 32)):
            sheet.shape(things.ring(x, y, wide, wide * 0.8), (196, 122, 40), 0.75), sheet.stroke(things.ring(x, y, wide, wide * 0.8), 3, (126, 70, 24), 0.7, start=1, end=1)
        sheet.stroke(smooth([(414, 386), (432, 374), (454, 376)], 20), 8, (255, 232, 178), 0.9, start=0.3, end=0.2)
        for _ in range(17):
            x, y = random.uniform(676, 800), random.uniform(430, 540)
            sheet.shape(things.ring(x, y, 13, 8), (118, 76, 48)), sheet.stroke(things.ring(x, y, 13, 8), 3, (62, 40, 30), start=1, end=1), sheet.stroke([(x - 6, y - 3), (x, y - 5), (x + 5, y - 3)], 2.4, (196, 150, 106), start=0.4, end=0.3)
        lamp(sheet, 736, 300, 1.3)
    draw(picture, envelope)
    dim(picture, (196, 166, 154)), shine(picture, 736, 250, 330, LAMP, 0.7)


def from_both_ends(picture):
    """One sweeps from the gate, one from the pines. There is one step left."""
    sky(picture, WINTER, 380, 3201), ridges(picture, WINTER, 390, 3205, 4, 200), mist(picture, 400, 44, (240, 242, 246), 0.8)
    land(picture, 420, (236, 240, 244), (214, 222, 232), 3207, 20)
    draw(picture, lambda s, r: gate_at(s, 130, 438, 0.85), lambda s, r: pine(s, 850, 452, 1.7))
    draw(picture, way((120, 452, 10), (150, 500, 22), (210, 560, 46), (396, 640, 60), color=(176, 158, 132)), way((800, 462, 10), (770, 500, 22), (700, 560, 46), (500, 640, 60), color=(176, 158, 132)))

    def heaps(sheet, random):
        for x, y, wide in ((96, 516, 44), (190, 584, 60), (760, 558, 56), (822, 510, 40), (330, 506, 36), (590, 512, 34)):
            sheet.shape(smooth([(x - wide, y), (x - wide * 0.5, y - wide * 0.4), (x, y - wide * 0.52), (x + wide * 0.6, y - wide * 0.34), (x + wide, y), (x, y + 6), (x - wide, y)], 50), (250, 252, 254))
            sheet.stroke(smooth([(x - wide, y), (x, y + 5), (x + wide, y)], 30), 5, (170, 182, 204), 0.7, start=0.4, end=0.2)
    draw(picture, heaps)
    person(picture, figure("sweep1", "顾长亭"), 250, 594, 0.84, turned=True)
    person(picture, figure("sweep2", "来过的老先生"), 650, 594, 0.84)
    snow(picture, 3211, 260), dim(picture, (246, 244, 248))


PLACES = {"砖底": below_the_brick, "松下屋": hut_below_the_pine, "封着的信": letter_that_stays, "两头扫": from_both_ends}
