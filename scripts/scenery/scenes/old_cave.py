"""What is found behind the pine wood, where forty-seven people spent a winter."""
import numpy as np

import things
from by_lamplight import NAMES, turned
from ink import smooth
from letters import columns
from moments import DAY, LAMP, crags, dim, draw, land, shine

BAMBOO, CUT, NODE, STRAW = (150, 160, 96), (232, 212, 158), (104, 116, 66), (196, 164, 100)


def scraped_name(picture):
    """The wall from so near that one sees the strokes. The last name was taken back with a light hand."""
    picture.lay(np.array((146, 128, 112.0)), np.ones_like(picture.cover))
    crags(picture, DAY, [(440, 1500, 900, 30)], 1240, 661, 0.9)

    def wall(sheet, random):
        names = NAMES.split()[-15:]
        for i, name in enumerate(names):
            column, row = divmod(i, 3)
            columns(sheet, name, 800 - column * 112 + random.uniform(-7, 7), 78 + row * 196 + random.uniform(-8, 8), 50, (62, 42, 36))
        for y in np.linspace(66, 204, 60):
            at, long = 236 + random.uniform(-12, 12), random.uniform(16, 44)
            sheet.stroke([(at - long, y + 9), (at, y), (at + long, y - 8)], random.uniform(2, 6), (226, 208, 186) if random.random() < 0.66 else (104, 84, 74), 0.6, start=0.3, end=0.1)

    def torch(sheet, random):
        """Whoever reads holds it up."""
        sheet.stroke([(118, 640), (132, 520), (146, 420)], 27, (52, 36, 30), start=1, end=1), sheet.stroke([(118, 640), (132, 520), (146, 424)], 19, (126, 86, 56), start=1, end=1)
        for y in (428, 444, 460):
            sheet.stroke([(128, y), (145, y + 5), (162, y + 2)], 9, (92, 62, 44), start=1, end=1)
        for wide, tall, color in ((46, 150, (255, 138, 56)), (32, 108, (255, 188, 84)), (17, 62, (255, 236, 170))):
            sheet.shape(smooth([(148 - wide * 0.7, 424), (148 - wide, 396), (148 - wide * 0.3, 400 - tall * 0.45), (152 + wide * 0.3, 416 - tall), (148 + wide * 0.5, 404 - tall * 0.4), (148 + wide, 392), (148 + wide * 0.7, 424), (148 - wide * 0.7, 424)], 60), color)
    draw(picture, wall)
    dim(picture, (126, 108, 108)), shine(picture, 200, 260, 380, LAMP, 0.8)
    draw(picture, torch), shine(picture, 150, 350, 110, LAMP, 0.25)


def half_a_sword(picture):
    """Somebody small was at it, under his blanket, with a knife that he wasn't allowed to have."""
    picture.lay(np.array((112, 96, 86.0)), np.ones_like(picture.cover))
    crags(picture, DAY, [(440, 700, 620, 30)], 560, 667, 0.9), land(picture, 250, (140, 120, 100), (104, 88, 76), 669, 34)

    def straw(sheet, random):
        for ring in range(900):
            x, y = 440 + random.normal() * 205, 452 + random.normal() * 74
            turn, long = random.uniform(-0.5, 0.5) + (0.9 if random.random() < 0.2 else 0), random.uniform(30, 88)
            way = (np.cos(turn) * long / 2, np.sin(turn) * long / 2)
            sheet.stroke(smooth([(x - way[0], y - way[1]), (x, y - 4), (x + way[0], y + way[1])], 10), random.uniform(2.4, 5), np.array(STRAW) * random.uniform(0.5, 1.15), 0.95, start=0.8, end=0.4)

    def pillow(sheet, random):
        shape = smooth([(560, 330), (640, 300), (740, 322), (770, 376), (720, 420), (610, 416), (556, 380), (560, 330)], 80)
        sheet.shape([(x + 8, y + 16) for x, y in shape], (60, 46, 40), 0.5), sheet.shape(shape, (122, 132, 138)), sheet.stroke(shape, 4, (66, 58, 58), start=1, end=1)
        for fold in ([(590, 340), (640, 356), (700, 344)], [(600, 392), (660, 380), (730, 388)], [(700, 322), (726, 350), (744, 390)]):
            sheet.stroke(smooth(fold, 20), 3, (88, 96, 102), start=0.2, end=0.1)

    def sword(sheet, random):
        def paint():
            dark = (72, 62, 44)
            raw = [(20, -25), (300, -25), (300, 25), (20, 25)]
            sheet.shape([(x, y + 18) for x, y in ((-330, -8), (300, -20), (300, 24), (-320, 14))], (56, 42, 34), 0.45)
            sheet.shape(raw, BAMBOO), sheet.shape([(20, -25), (300, -25), (300, -12), (20, -12)], (186, 194, 128)), sheet.stroke([*raw, raw[0]], 4, dark, start=1, end=1)
            for x in (118, 224):
                sheet.stroke([(x, -27), (x + 5, 0), (x, 27)], 9, NODE, start=1, end=1), sheet.stroke([(x + 9, -25), (x + 13, 0), (x + 9, 25)], 3, (206, 210, 150), start=1, end=1)
            sheet.shape(things.ring(300, 0, 9, 25), CUT), sheet.stroke(things.ring(300, 0, 9, 25), 3, dark, start=1, end=1)
            blade = smooth([(34, -22), (6, -14), (-60, -15), (-260, -11), (-338, 0), (-338, 0), (-260, 12), (-60, 15), (6, 15), (34, 22), (44, 0), (34, -22)], 120)
            sheet.shape(blade, CUT), sheet.stroke(blade, 4, dark, start=1, end=1), sheet.stroke([(-324, 0), (-150, 1), (6, 0)], 3, (178, 146, 92), start=0.4, end=0.6)
            for x in range(-300, 0, 27):  # each cut of the knife
                sheet.stroke([(x, -8), (x + 10, -4), (x + 22, -2)], 2.4, (196, 166, 110), start=0.8, end=0.1)
        turned(sheet, 430, 430, -0.2, paint, 1.02)

    def shavings(sheet, random):
        for _ in range(26):
            x, y, size = 250 + random.normal() * 96, 536 + random.normal() * 20, random.uniform(9, 20)
            turn = random.uniform(0, 6)
            curl = [(x + np.cos(turn + a) * size * (1 - a / 7), y + np.sin(turn + a) * size * 0.6 * (1 - a / 7)) for a in np.linspace(0, 4.6, 22)]
            sheet.stroke(curl, 6, (120, 96, 62), start=0.8, end=0.5), sheet.stroke(curl, 4, (240, 222, 172), start=0.8, end=0.5)

    def knife(sheet, random):
        def paint():
            sheet.shape([(-4, -12), (96, -10), (118, 4), (96, 10), (-4, 10)], (176, 178, 176)), sheet.stroke([(-4, -12), (96, -10), (118, 4), (96, 10), (-4, 10)], 3.4, (60, 54, 52), start=1, end=1)
            sheet.stroke([(-4, 0), (-40, 0), (-78, 0)], 27, (58, 42, 34), start=1, end=1), sheet.stroke([(-6, 0), (-40, 0), (-76, 0)], 19, (136, 92, 60), start=1, end=1)
        turned(sheet, 600, 548, 0.24, paint, 0.9)
    draw(picture, straw, pillow), draw(picture, sword, shavings, knife, seed=8)
    dim(picture, (150, 128, 120)), shine(picture, 400, 420, 380, LAMP, 0.85)


PLACES = {"刮去的名字": scraped_name, "半把竹剑": half_a_sword}
