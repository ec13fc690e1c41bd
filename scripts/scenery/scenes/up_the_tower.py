"""What the tower was to be, and what is seen from each of its storeys."""
import numpy as np

import building
import company
import river_tower
from gate import box, lantern, pine
from in_the_valley import child
from ink import smooth
from leader import leader
from letters import columns
from moments import DAY, EVENING, LAMP, NIGHT, crags, dim, disc, draw, figure, house, land, mist, moon, person, placed, ridges, room, shine, skiff, sky, tufts, vapour, water, way
from travellers import birds

RAIL, POST = (150, 56, 44), (116, 44, 38)
BALUSTRADE = 470  # how deep it lies: whoever stands behind it is seen above that line


def rail(picture):
    """Whoever looks stands behind it, below the eaves."""
    def paint(sheet, _):
        for x in (40, 840):
            sheet.shape([(x - 17, 0), (x + 17, 0), (x + 17, 640), (x - 17, 640)], POST), sheet.shape([(x - 17, 0), (x - 8, 0), (x - 8, 640), (x - 17, 640)], RAIL)
        sheet.shape([(0, 0), (880, 0), (880, 34), (0, 34)], (58, 48, 46)), sheet.shape([(0, 34), (880, 34), (880, 50), (0, 50)], POST)
        for y, high in ((498, 17), (556, 9), (618, 22)):
            sheet.shape([(0, y), (880, y), (880, y + high), (0, y + high)], RAIL), sheet.stroke([(0, y + high), (440, y + high), (880, y + high)], 3, (70, 30, 28), start=1, end=1)
        for x in range(80, 840, 72):
            sheet.shape([(x - 5, 510), (x + 5, 510), (x + 5, 622), (x - 5, 622)], RAIL)
    draw(picture, paint)


def hanging_lantern(sheet, x, top):
    sheet.canvas.save()
    sheet.canvas.translate(x, top)
    sheet.canvas.scale(1.9, 1.9)
    lantern(sheet, 0, 0)
    sheet.canvas.restore()


def old_drawing(picture):
    """Five storeys on oiled paper, and a bill, of which the larger part has been eaten."""
    room(picture, (150, 128, 104), 300)
    random = np.random.default_rng(5)
    edge = [(150, 36), (742, 28), (752, 602), (138, 610)]

    def paper(sheet, _):
        sheet.shape([(x + 10, y + 12) for x, y in edge], (50, 36, 30), 0.5), sheet.shape(edge, (228, 206, 158)), sheet.stroke([*edge, edge[0]], 3, (120, 88, 52), start=1, end=1)
        for x in (344, 548):
            sheet.stroke([(x, 34), (x + 3, 320), (x - 2, 604)], 5, (196, 170, 122), 0.8, start=1, end=1)
        for _ in range(18):  # whatever lives in beams
            x, y, size = random.uniform(596, 730), random.uniform(330, 580), random.uniform(4, 13)
            sheet.shape([(x + size * np.cos(a) * random.uniform(0.7, 1.2), y + size * np.sin(a)) for a in np.linspace(0, 6, 9)], (104, 82, 62))
        columns(sheet, "见江楼", 208, 90, 48, (84, 44, 36)), columns(sheet, "一层六十两", 672, 76, 26, (92, 74, 60)), columns(sheet, "二层", 626, 76, 26, (92, 74, 60))
    draw(picture, paper, placed(lambda s, r: river_tower.tower(s, river_tower.MOST), 426, 560, 1.15))
    dim(picture, (240, 222, 198)), shine(picture, 420, 250, 420, LAMP, 0.12)


def wall_of_pines(picture, foot, rows, size):
    """They stand below the edge of the cliff, and have had twenty years to reach above it."""
    for row in range(rows):
        def trees(sheet, random):
            for x in range(-60 + 60 * (row % 2), 1000, 150):
                sheet.canvas.save()
                sheet.canvas.translate(x + random.uniform(-30, 30), foot + 34 * row + random.uniform(-34, 34))
                sheet.canvas.scale(random.choice((-1, 1)), 1)
                pine(sheet, 0, 0, size * random.uniform(0.85, 1.15), seed=int(random.integers(40)))
                sheet.canvas.restore()
        draw(picture, trees, seed=11 + row, shake=0.2)
        picture.lay(np.array((178, 196, 190.0)), np.full(picture.cover.shape, 0.34 if row < rows - 1 else 0.16))


def edge_of_the_cliff(sheet, random):
    """Bare rock, and then nothing."""
    rim = smooth([(-10, 452), (130, 440), (300, 458), (470, 444), (640, 460), (780, 442), (890, 450)], 90)
    sheet.shape([*rim, (890, 480), (-10, 480)], (150, 146, 132)), sheet.stroke(rim, 6, (78, 74, 70), start=1, end=1)
    for _ in range(60):
        x, y = random.uniform(0, 880), random.uniform(456, 474)
        sheet.stroke([(x - 14, y), (x, y + 2), (x + 18, y)], 3, (104, 100, 92), 0.7, start=0.6, end=0.2)


def platform_in_the_weeds(picture):
    """At the edge of the cliff, behind pines. The silver was just enough for the three letters."""
    sky(picture, DAY, 400, 991), ridges(picture, DAY, 330, 995, 3, 170), mist(picture, 330, 60, (248, 242, 226), 0.9)
    wall_of_pines(picture, 470, 3, 1.3)
    draw(picture, edge_of_the_cliff), land(picture, 470, (170, 168, 112), (134, 136, 84), 997, 12)

    def name(sheet, random):
        stone = [(676, 590), (672, 410), (690, 382), (726, 370), (762, 384), (778, 412), (782, 590)]
        sheet.shape([(x + 14, y + 4) for x, y in stone], (60, 56, 44), 0.3), sheet.shape(stone, (190, 186, 174)), sheet.shape([(676, 590), (672, 410), (690, 382), (700, 392), (694, 590)], (222, 218, 204)), sheet.stroke([*stone, stone[0]], 6, (62, 56, 52), start=1, end=1)
        columns(sheet, "见江楼", 734, 430, 50, (166, 44, 34))
    draw(picture, placed(lambda s, r: river_tower.holes(s, r), 336, 566, 1.9), tufts(60, 620, 484, 26, 90, 44, (132, 142, 84)), tufts(30, 640, 552, 20, 200, 54, (128, 138, 80)), name,
         tufts(0, 880, 586, 50, 300, 46, (122, 132, 76)))
    dim(picture, (255, 246, 226))


def nothing_but_pines(picture):
    """One stands up there and looks for the river."""
    sky(picture, DAY, 300, 1001), ridges(picture, DAY, 250, 1005, 3, 120), mist(picture, 280, 70, (248, 242, 226), 0.9)
    wall_of_pines(picture, 440, 5, 1.7)

    def stones(sheet, random):
        sheet.shape([(60, 540), (820, 540), (930, 640), (-50, 640)], (196, 190, 174)), sheet.stroke([(60, 540), (440, 539), (820, 540)], 7, (232, 226, 210), start=1, end=1)
        for y, left, right in ((566, 32, 848), (600, -5, 885)):
            sheet.stroke([(left, y), (440, y), (right, y)], 3, (130, 122, 110), start=1, end=1)
        for i in range(-5, 6):
            sheet.stroke([(440 + i * 72, 540), (440 + i * 80, 590), (440 + i * 90, 640)], 3, (130, 122, 110), start=1, end=1)
        for x in (200, 680):
            sheet.shape([(x - 34, 560), (x + 34, 560), (x + 40, 592), (x - 40, 592)], (54, 46, 42)), sheet.stroke([(x - 40, 592), (x, 593), (x + 40, 592)], 5, (226, 220, 204), start=1, end=1)
    draw(picture, stones, tufts(160, 250, 574, 18, 40, 40, (128, 138, 80)), tufts(640, 730, 574, 18, 40, 40, (128, 138, 80)))
    person(picture, leader(), 440, 614, 0.9)
    dim(picture, (255, 246, 226))


def first_storey(picture, before_it=None):
    """Three steps up. Whoever waits in line for them, the game knows."""
    sky(picture, DAY, 400, 931), ridges(picture, DAY, 410, 935, 4, 200), mist(picture, 420, 36, (248, 240, 222), 0.7)
    land(picture, 440, (164, 168, 116), (140, 144, 92), 937, 16)
    draw(picture, lambda s, r: pine(s, 70, 470, 1.1), lambda s, r: pine(s, 800, 460, 1.2, seed=9), placed(lambda s, r: river_tower.tower(s, 1), 440, 500, 1.7), tufts(0, 880, 510, 110, 240, 26, (136, 140, 88)))
    if before_it:
        return before_it(picture)
    person(picture, figure("wood1", "盖楼的木匠"), 770, 590, 0.62, turned=True)


def above_the_roofs(picture):
    """From the second storey one sees what the town has for breakfast."""
    sky(picture, DAY, 300, 941), ridges(picture, DAY, 300, 945, 4, 150)
    land(picture, 316, (166, 170, 122), (142, 146, 96), 947, 14)
    draw(picture, way((880, 470, 16), (560, 430, 12), (330, 380, 8), (60, 350, 5)))
    town = [("柳溪茶馆", 180, 372, 0.34), ("灶房", 300, 384, 0.3), ("药庐", 420, 372, 0.3), ("织房", 660, 388, 0.34), ("客舍", 540, 392, 0.36), ("账房", 250, 430, 0.4), ("柳溪杂货铺", 400, 446, 0.46), ("茶寮", 620, 452, 0.44), ("马厩", 760, 436, 0.42)]
    draw(picture, *(house(*place) for place in town))
    for x, y in ((196, 320), (318, 330), (432, 326), (556, 330), (420, 378), (640, 392)):
        vapour(picture, x, y, 120, 9, strength=0.55)
    draw(picture, lambda s, r: birds(s, [(300, 110, 0.8, 1), (350, 132, 0.6, 0.4)]))
    rail(picture)


def up_there(picture, hour=(255, 246, 226), lamp=0.0):
    """A storey as the town sees it, which is looked at by it in turn. Whoever is up there, the game knows."""
    sky(picture, DAY, 420, 991), ridges(picture, DAY, 460, 995, 3, 120)

    def storey(sheet, _):
        box(sheet, 60, 130, 760, 340, (92, 62, 50)), box(sheet, 60, 130, 760, 46, (70, 44, 38))
        for x in (120, 290, 460, 630):
            box(sheet, x, 196, 130, 274, (232, 208, 160))
            for dx in (0, 32, 65, 98, 126):
                box(sheet, x + dx, 196, 4, 274, (104, 62, 46))
            for y in (240, 290, 340, 390):
                box(sheet, x, y, 130, 4, (104, 62, 46))
        sheet.shape([(-20, 92), (900, 92), (840, 150), (40, 150)], (62, 54, 54)), sheet.shape([(30, 146), (850, 146), (850, 164), (30, 164)], POST)
        for x in range(6, 880, 23):
            sheet.stroke([(x, 92), (440 + (x - 440) * 0.95, 120), (440 + (x - 440) * 0.91, 150)], 3.4, (96, 88, 86), start=1, end=1)
        for x in (62, 812):
            box(sheet, x - 14, 164, 30, 320, POST), box(sheet, x - 14, 164, 9, 320, RAIL)
        box(sheet, 20, BALUSTRADE, 840, 20, RAIL), box(sheet, 20, BALUSTRADE + 18, 840, 4, (70, 30, 28)), box(sheet, 30, BALUSTRADE + 22, 820, 112, POST)
        for x in range(44, 840, 100):
            box(sheet, x, BALUSTRADE + 34, 88, 84, (170, 82, 58)), sheet.stroke([(x + 10, BALUSTRADE + 76), (x + 44, BALUSTRADE + 44), (x + 78, BALUSTRADE + 76), (x + 44, BALUSTRADE + 108), (x + 10, BALUSTRADE + 76)], 4, (104, 44, 36), start=1, end=1)
        box(sheet, 10, BALUSTRADE + 134, 860, 40, (62, 54, 54))
    draw(picture, storey, lambda s, r: [hanging_lantern(s, x, 164) for x in (176, 704)])
    dim(picture, hour)
    for x in (185, 355, 525, 695):
        shine(picture, x, 330, 150, LAMP, lamp * 0.7)
    for x in (176, 704):
        shine(picture, x, 200, 120, LAMP, lamp)


def one_book(picture):
    """An empty house, and a row of children who take turns."""
    sky(picture, DAY, 380, 981), ridges(picture, DAY, 390, 985, 4, 170)
    land(picture, 430, (170, 170, 122), (146, 146, 100), 987, 14)
    draw(picture, way((880, 640, 60), (560, 580, 40), (300, 480, 14)), placed(lambda s, r: building.house(s, opening="wide"), 440, 540, 1.9), tufts(0, 300, 540, 90, 120, 26), tufts(600, 880, 520, 60, 90, 22))
    for x, hue, pose, turned in ((170, "brown", "stand1", True), (270, "red", "talk1", True), (620, "green", "talk1", False), (720, "blue", "stand1", False)):
        person(picture, child(hue, pose=pose), x, 600, 0.48, turned=turned)
    person(picture, child("blue", pose="read1"), 440, 606, 0.56)


def three_and_twenty(picture, outside=None):
    """Two of them answer to the same name. Today they learn how a crane is written. `outside` listens from there, and has left his place."""
    room(picture, (196, 172, 138), 330, (690, 170, 110, 84))
    if outside:
        outside(picture)

    def lesson(sheet, _):
        sheet.shape([(196, 60), (424, 60), (424, 276), (196, 276)], (250, 242, 220)), sheet.stroke([(196, 60), (196, 170), (196, 276), (424, 276), (424, 170), (424, 60), (196, 60)], 5, (112, 74, 50), start=1, end=1), columns(sheet, "鹤", 310, 168, 170)
    draw(picture, lesson)
    person(picture, figure("talk1", "robe", "blue", "scholar"), 520, 410, 0.86)
    cloaks, hair = ("#9c5a48", "#5d6f7c", "#7d8971", "#b08a4e", "#6d5a78", "#4f6278"), ("#2b2628", "#4a3424", "#33292a")
    for row, (y, size, count) in enumerate(((470, 0.36, 9), (556, 0.44, 8), (660, 0.54, 6))):
        for i in range(count):
            if outside and (row, i) == (1, 5):
                continue
            person(picture, company.traveller(cloaks[(i * 2 + row) % 6], hat=False, sword=False, hair=hair[(i + row) % 3]), 440 + (i - (count - 1) / 2) * 216 * size + 9 * (i % 2), y, size)
        draw(picture, lambda s, r: [s.shape([(20 - 20 * row, y - 44 * size), (860 + 20 * row, y - 44 * size), (870 + 20 * row, y + 18 * size), (10 - 20 * row, y + 18 * size)], (150, 102, 66)), s.stroke([(20 - 20 * row, y - 44 * size), (440, y - 45 * size), (860 + 20 * row, y - 44 * size)], 5, (206, 152, 104), start=1, end=1)])
    dim(picture, (246, 228, 208)), shine(picture, 690, 180, 260, LAMP, 0.25)


def above_the_pines(picture):
    """The third is higher than the trees. So that is where the river has been."""
    sky(picture, EVENING, 280, 951), disc(picture, 590, 190, 46, (255, 214, 160)), ridges(picture, EVENING, 290, 955, 4, 150)
    water(picture, 300, (214, 168, 140), 0.35), mist(picture, 304, 20, (255, 220, 184), 0.7)
    skiff(picture, 330, 366, 0.62), skiff(picture, 640, 326, 0.3)
    land(picture, 424, (112, 108, 86), (84, 86, 70), 957, 20)
    draw(picture, *(lambda s, r, x=x, y=y, size=size: pine(s, x, y, size, seed=int(x)) for x, y, size in ((90, 540, 0.95), (250, 580, 0.8), (470, 590, 0.85), (690, 570, 0.95), (820, 550, 0.85))))
    rail(picture)
    person(picture, company.traveller("#7d5a4e", hat=False, sword=False), 430, 700, 0.98), person(picture, leader(sword=False), 540, 696, 0.94)
    dim(picture, (255, 226, 204)), shine(picture, 590, 200, 260, (255, 196, 130), 0.4)


def lights_of_the_city(picture):
    """From the fourth one sees that others can't sleep, either."""
    sky(picture, NIGHT, 320, 961), ridges(picture, NIGHT, 330, 965, 4, 170)
    land(picture, 350, (120, 128, 120), (92, 98, 92), 967, 16)
    draw(picture, house("府城牌楼", 480, 376, 0.36), *(house(name, x, y, 0.22) for name, x, y in (("客舍", 330, 372), ("账房", 390, 380), ("柳溪茶馆", 570, 378), ("药庐", 630, 370), ("藏书楼", 430, 370))))
    dim(picture, (86, 98, 146)), moon(picture, 170, 110, 32, 0.25)
    random = np.random.default_rng(8)
    for _ in range(60):
        x = 480 + random.normal() * 130
        shine(picture, x, 372 - random.uniform(0, 34), random.uniform(4, 11), LAMP, 0.95)
    shine(picture, 480, 360, 200, LAMP, 0.3)
    rail(picture), draw(picture, lambda s, r: lantern(s, 130, 50))
    person(picture, leader(sword=False), 620, 700, 0.98)
    dim(picture, (150, 142, 166)), shine(picture, 130, 90, 260, LAMP, 0.8)


def lamp_above_the_river(picture):
    """Now the boats look up."""
    sky(picture, NIGHT, 330, 971), ridges(picture, NIGHT, 350, 975, 4, 170)
    crags(picture, NIGHT, [(640, 330, 200, 60), (800, 300, 160, 70), (500, 150, 130, 100)], 470, 977, 0.95)

    def cliff(sheet, random):
        edge = smooth([(430, 430), (476, 372), (500, 300), (540, 258), (650, 250), (764, 260), (806, 320), (850, 372), (890, 430)], 80)
        sheet.shape(edge, (138, 142, 140))
        for _ in range(70):
            x = random.uniform(500, 820)
            top = np.interp(x, edge[:, 0], edge[:, 1]) + random.uniform(6, 60)
            sheet.stroke([(x, top), (x + random.uniform(-6, 6), top + 30), (x + random.uniform(-14, 14), top + random.uniform(50, 110))], random.uniform(2, 7), (96, 100, 104), 0.6, start=0.8, end=0.1)
    draw(picture, cliff, lambda s, r: pine(s, 540, 268, 0.5), lambda s, r: pine(s, 772, 276, 0.45, seed=9), placed(lambda s, r: river_tower.tower(s, river_tower.MOST), 650, 262, 0.58))
    water(picture, 420, (104, 122, 156), 0.4), mist(picture, 424, 24, (206, 214, 228), 0.5)
    skiff(picture, 250, 540, 1.5), skiff(picture, 560, 468, 0.6)
    dim(picture, (82, 94, 144))
    for y, reach, strength in ((40, 210, 0.5), (40, 24, 0.9), (84, 20, 0.6), (112, 20, 0.6), (142, 22, 0.6), (174, 24, 0.6), (210, 26, 0.6)):
        shine(picture, 650, y, reach, LAMP, strength)
    for y in range(430, 620, 22):
        shine(picture, 650 + 8 * np.sin(y), y, 26, LAMP, 0.55)
    shine(picture, 300, 500, 110, LAMP, 0.6)


PLACES = {"楼图": old_drawing, "石台": platform_in_the_weeds, "松树": nothing_but_pines, "起楼": first_storey, "望镇": above_the_roofs, "登楼": up_there, "登楼·傍晚": lambda picture: up_there(picture, (250, 208, 184), 0.4), "登楼·夜": lambda picture: up_there(picture, (112, 112, 156), 0.9), "空屋": one_book, "义学": three_and_twenty, "望江": above_the_pines, "望城": lights_of_the_city, "楼灯": lamp_above_the_river}
