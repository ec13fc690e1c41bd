"""The land of the adventure map, without its places: 12.8 units wide and 22.76 high, home in its middle.

All numbers are pixels of this painting; at fame level 3 the screen shows 1080 x 1920 of them, 84 a unit.
"""
import numpy as np
from scipy import ndimage

import landscape
import map_places
from ink import Sheet, step
from landscape import Mountains, River, chain

HEIGHT, WIDTH = 3057, 1719
HOME = WIDTH / 2, HEIGHT / 2

COURSE = [  # 澜江, with half its width: two lakes in the north, a gorge, the bend around home, and more water than one can see across
    (1190, -30, 7), (1140, 120, 7), (1196, 270, 8), (1120, 390, 12), (1010, 480, 34), (930, 570, 30), (990, 670, 11), (1076, 750, 8), (1030, 850, 7), (1000, 940, 8),
    (1032, 1004, 11), (1116, 1068, 15), (1156, 1152, 19), (1120, 1252, 23), (1074, 1340, 27), (1102, 1438, 31), (1170, 1520, 34), (1162, 1628, 38), (1062, 1720, 42),
    (910, 1786, 47), (750, 1846, 53), (626, 1924, 60), (588, 2034, 68), (672, 2152, 78), (840, 2240, 92), (1000, 2348, 108), (1110, 2500, 122), (1070, 2650, 132),
    (950, 2790, 150), (900, 2930, 180), (960, 3100, 220)]
PEAKS = [
    *chain([(-20, 270), (300, 210), (620, 268), (960, 214)], 130, 230, 84, 92, 21), *chain([(1290, 236), (1500, 190), (1740, 250)], 130, 230, 84, 92, 22),
    *chain([(-20, 640), (200, 590), (460, 640)], 110, 200, 78, 84, 23), *chain([(1290, 596), (1500, 566), (1740, 620)], 110, 210, 78, 84, 24),
    *chain([(-20, 1004), (160, 966), (300, 988), (500, 964), (680, 992), (930, 956)], 90, 168, 70, 80, 1), *chain([(1096, 964), (1220, 960), (1420, 992), (1580, 950), (1740, 1000)], 100, 176, 70, 78, 2),
    (1042, 1142, 176, 54), (1010, 1156, 90, 44), (1228, 1166, 150, 44), *chain([(1260, 1172), (1330, 1174), (1420, 1184), (1560, 1230), (1740, 1210)], 170, 240, 66, 68, 4),  # 断雁峡
    (850, 1414, 306, 86), (764, 1420, 232, 70), (942, 1432, 212, 66), (686, 1444, 158, 64), (1016, 1452, 112, 46), (804, 1446, 130, 52), (898, 1452, 104, 48), (628, 1462, 74, 50),  # 望鹤岭
    *chain([(-20, 1440), (180, 1480), (384, 1500)], 140, 205, 78, 70, 6), *chain([(1336, 1428), (1416, 1498), (1600, 1450), (1740, 1480)], 150, 226, 74, 70, 7),
    *chain([(1376, 1774), (1560, 1840), (1740, 1800)], 110, 175, 72, 64, 8), *chain([(-20, 1880), (170, 1920), (342, 1878)], 90, 150, 68, 62, 9),
    *chain([(1250, 2368), (1430, 2348), (1600, 2400), (1740, 2360)], 110, 200, 84, 78, 10), *chain([(-20, 2330), (150, 2290), (290, 2308), (430, 2398)], 140, 210, 84, 78, 12),
    *chain([(-20, 2740), (200, 2700), (400, 2770)], 120, 210, 84, 84, 25), *chain([(1400, 2740), (1560, 2700), (1740, 2760)], 120, 210, 84, 84, 26),
    *chain([(-20, 3060), (200, 3100), (420, 3070)], 130, 220, 90, 90, 27), *chain([(1340, 3080), (1740, 3040)], 130, 220, 90, 90, 28)]
TO_TOWN = [(1106, 1558), (1010, 1622), (865, 1660), (710, 1666), (636, 1694)]
ROADS = [  # who walks there follows the map's own file: a road that is moved here is moved there, too, in the map editor
    [(1206, 1272), (1238, 1348), (1242, 1448), (1225, 1552)], TO_TOWN + [(552, 1728)], [(850, 1578), (858, 1618), (854, 1660)],  # from the gorge over the bridge to the town, and home
    [(550, 1716), (500, 1588), (552, 1448), (534, 1302)], [(550, 1728), (494, 1838), (486, 1958), (486, 2048)],
    [(776, 2038), (880, 2050), (956, 2044), (998, 2078), (1066, 2092), (1148, 2070)],
    [(520, 1300), (440, 1150), (360, 1010), (330, 840)], [(1246, 1262), (1420, 1110), (1440, 940), (1490, 800)], [(500, 1732), (330, 1730), (160, 1700)], [(1226, 1560), (1242, 1640), (1214, 1716)],
    [(1186, 2080), (1330, 2240), (1350, 2420), (1330, 2560)], [(476, 2080), (520, 2260), (560, 2440), (690, 2560)], [(346, 832), (540, 800), (700, 690), (840, 606)]]
FIELDS = [  # where, columns and rows, size of a plot, how much they lean
    (380, 1608, 3, 4, 26, 0.2), (582, 1764, 3, 3, 22, 0.1), (1210, 1804, 3, 5, 26, -0.2), (880, 1900, 4, 4, 26, 0.2), (610, 1208, 3, 4, 24, 0.2), (60, 1770, 4, 4, 26, 0.1), (1460, 1700, 4, 4, 26, -0.1),
    (560, 740, 4, 4, 26, 0.2), (1180, 2560, 3, 4, 24, 0.2), (260, 2480, 4, 4, 26, 0.2), (1440, 2180, 4, 4, 26, -0.1), (640, 420, 3, 4, 24, 0.1)]
WOODS = [  # where, how far they reach, how many trees
    (606, 1578, 40, 12, 26), (1032, 1508, 22, 12, 22), (720, 1718, 44, 9, 22), (970, 1702, 26, 7, 12), (1280, 1698, 40, 16, 34), (1310, 1368, 20, 12, 12), (1080, 1860, 44, 12, 24), (830, 2120, 34, 8, 14),
    (1040, 2200, 50, 14, 26), (1300, 2200, 40, 14, 24), (390, 1368, 36, 14, 26), (650, 1328, 30, 10, 16), (750, 1088, 70, 16, 44), (430, 1128, 50, 14, 34), (920, 1228, 24, 16, 16), (390, 1788, 30, 10, 16),
    (1300, 1990, 36, 10, 20), (960, 1348, 16, 12, 10), (1320, 1578, 24, 10, 10), (800, 730, 60, 16, 36), (420, 780, 40, 14, 22), (1340, 760, 60, 18, 36),
    (1600, 820, 50, 14, 30), (180, 1200, 60, 16, 34),
    (1560, 1060, 50, 12, 24), (110, 1580, 50, 14, 24), (1620, 1620, 40, 14, 24), (180, 2120, 60, 18, 36), (1500, 2040, 60, 16, 36), (1560, 2560, 60, 18, 36), (360, 2580, 50, 16, 30), (760, 2480, 40, 12, 20),
    (420, 2920, 50, 12, 24), (1300, 2880, 60, 20, 40), (780, 420, 50, 16, 30), (340, 400, 60, 18, 36), (1400, 400, 60, 18, 36)]
BLOSSOMS = [(638, 1698, 30, 7, 9), (984, 1586, 22, 8, 7), (720, 1608, 26, 8, 9), (460, 1664, 24, 7, 6), (806, 2010, 16, 6, 4), (170, 1660, 40, 10, 12), (1300, 2520, 24, 8, 7)]
REEDS = [(470, 520, 2134), (700, 770, 2112), (880, 970, 2190), (700, 820, 2680), (1210, 1280, 2660), (860, 920, 520)]
MISTS = [  # where, how far it reaches, how thick
    (570, 1020, 330, 26, 0.8), (1220, 1036, 260, 24, 0.8), (1040, 1208, 130, 18, 0.7), (670, 1474, 210, 20, 0.75), (1010, 1480, 150, 18, 0.7), (340, 1548, 200, 24, 0.8),
    (1400, 1568, 220, 22, 0.8),
    (1440, 1858, 220, 22, 0.7), (240, 668, 300, 26, 0.8), (1520, 640, 300, 26, 0.8), (460, 300, 420, 30, 0.8), (1500, 290, 300, 28, 0.8), (170, 1960, 200, 22, 0.7), (180, 2790, 260, 24, 0.7), (1560, 2790, 260, 24, 0.7)]


def around(random, x, y, wide, high, count):
    return list(zip(random.normal(x, wide, count), random.normal(y, high, count)))


def painted(season="spring"):
    """About a minute."""
    Sheet.season = season
    random = np.random.default_rng(4)
    river, mountains = River(HEIGHT, WIDTH, COURSE), Mountains(HEIGHT, WIDTH, PEAKS, 5)
    picture = landscape.earth(HEIGHT, WIDTH, np.exp(-river.outside / 60), season)
    free = (mountains.rise < 1) & (river.outside > 12)

    def drawn(draw, shake=0.3):
        sheet = Sheet(HEIGHT, WIDTH)
        draw(sheet)
        picture.lay(*sheet.dry(shake, seed=3))

    def ground(sheet):
        landscape.swells(sheet, random, free, 1160)
        for x, y, columns, rows, size, turn in FIELDS:
            landscape.fields(sheet, random, x, y, columns, rows, size, turn)
    drawn(ground, 0.5)
    river.paint(picture, season)
    for i, line in enumerate(ROADS):
        landscape.road(picture, line, 10, (146, 106, 72), 0.85, seed=i, dry=0.42)
    picture.lay(np.array((92, 112, 116.0)), 0.26 * mountains.shadow())
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    home = np.exp(-((columns - HOME[0]) / 360) ** 2 - ((rows - HOME[1] + 140) / 320) ** 2)
    picture.lay(*mountains.painted(np.clip(0.6 + 0.36 * home + 0.2 * step(1860, 2400, rows), 0, 1), season))

    def grown(sheet):
        landscape.falls(sheet, random, 872, 1258, 1414)
        is_foot = (mountains.ground[:HEIGHT] < 1) & (ndimage.maximum_filter(mountains.ground[:HEIGHT], 74) > 12) & (ndimage.maximum_filter(mountains.rise, 50) < 60)
        feet_y, feet_x = np.where(free & is_foot)
        some = random.integers(0, len(feet_y), 260)
        trees = [tree for place in WOODS for tree in around(random, *place)] + list(zip(feet_x[some], feet_y[some]))
        landscape.wood([(x, y) for x, y in trees if 0 <= x < WIDTH and 0 <= y < HEIGHT and free[int(y), int(x)]], random, (13, 24), pines=0.25)(sheet)
        for place in BLOSSOMS:
            landscape.wood(around(random, *place), random, (18, 27), "blossom")(sheet)
        for first, last, y in REEDS:
            map_places.reeds(sheet, random, first, last, y, 28)
    drawn(grown)
    landscape.distance(picture, 1500, 560, 0.5)
    for i, place in enumerate(MISTS):
        landscape.bank_of_mist(picture, *place, seed=41 + 2 * i, season=season)
    return picture
