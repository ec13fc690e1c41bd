"""Where the leader has nothing left to teach. Who the two are, the game knows: nobody stands in these pictures."""
import things
from at_home import lamp
from bodies import Pose, bar
from gate import box, pine
from ink import smooth
from letters import columns
from moments import (DARK_PANES, DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, beam_of_light, dim, disc, draw, figure, land, mist, person, ridges, room, shine, sky, table, tufts, vapour, water)

YARD, YARD_NEAR, INKY, PAGE = (206, 186, 152), (170, 146, 116), (58, 46, 42), (242, 230, 200)


def no_tenth_move(picture):
    """The post has taken part in all nine, and leans a little. So would anybody."""
    sky(picture, EVENING, 300, 5301), disc(picture, 650, 180, 40, (255, 228, 178)), ridges(picture, EVENING, 320, 5305, 4, 180), land(picture, 424, YARD, YARD_NEAR, 5307, 6)

    def yard(sheet, random):
        box(sheet, -10, 300, 900, 134, (214, 196, 168)), box(sheet, -10, 276, 900, 30, (64, 56, 58))
        for x in range(2, 890, 26):
            sheet.stroke([(x, 278), (x + 1, 290), (x, 304)], 7, (92, 82, 84), start=1, end=1)
        for row in range(5):  # paving, wider towards the feet
            y = 440 + row * 18 + row ** 2 * 6
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 2.4, (140, 120, 98), 0.7, start=1, end=1)
            for x in range(-60 + 70 * (row % 2), 940, 140):
                sheet.stroke([(x, y), (x + (x - 440) * 0.02, y + 12), (x + (x - 440) * 0.04, y + 18 + 11 * row)], 2.2, (140, 120, 98), 0.6, start=1, end=1)
        rack(sheet)
    draw(picture, yard, lambda s, r: post(s, 742, 560))
    dim(picture, (255, 226, 200)), shine(picture, 650, 180, 260, LAMP, 0.25)


def rack(sheet):
    """What has been used today hangs a little crooked."""
    for x in (64, 236):
        box(sheet, x, 300, 12, 150, (112, 56, 44))
    box(sheet, 50, 330, 212, 10, (140, 74, 54)), box(sheet, 50, 410, 212, 10, (140, 74, 54))
    for x, top, lean in ((98, 232, 2), (134, 246, -2), (170, 226, 10), (206, 252, 0)):
        sheet.stroke([(x, 446), (x + lean / 2, 340), (x + lean, top)], 8, (84, 58, 44), start=1, end=1), sheet.stroke([(x + lean, top + 4), (x + lean, top - 14), (x + lean, top - 36)], 13, (196, 200, 202), start=1, end=0.1)
        sheet.stroke([(x + lean - 9, top + 6), (x + lean, top + 14), (x + lean + 9, top + 6)], 6, (190, 56, 44), start=1, end=1)


def post(sheet, x, y):
    sheet.canvas.save()
    sheet.canvas.translate(x, y), sheet.canvas.rotate(0.12)
    sheet.shape(things.ring(0, 4, 64, 13), (110, 92, 76), 0.6), sheet.stroke([(0, 0), (1, -130), (0, -256)], 58, INKY, start=1, end=1), sheet.stroke([(0, -3), (1, -130), (0, -252)], 48, (164, 116, 78), start=1, end=1)
    for height, side in ((-210, -1), (-164, 1), (-104, -1)):
        sheet.stroke([(0, height), (side * 40, height - 4), (side * 78, height - 8)], 20, INKY, start=1, end=1), sheet.stroke([(0, height), (side * 40, height - 4), (side * 76, height - 8)], 13, (190, 144, 100), start=1, end=1)
    for height in range(-62, -30, 9):  # bandaged, where it has cracked
        sheet.stroke(smooth([(-26, height), (0, height + 5), (26, height)], 20), 8, (236, 226, 204), start=1, end=1)
    sheet.canvas.restore()


def mist_has_gone(picture):
    """One can count the boats now. Two cushions, and a bowl between them in which nothing moves."""
    sky(picture, DAWN, 330, 5311), disc(picture, 250, 226, 44, (255, 236, 198)), ridges(picture, DAWN, 330, 5315, 4, 170), water(picture, 340, (196, 206, 206))
    mist(picture, 336, 16, (255, 244, 228), 0.6)

    def river(sheet, _):
        for x, y, size in ((356, 374, 1.0), (440, 366, 0.8), (524, 392, 1.4)):
            sheet.shape(smooth([(x - 26 * size, y), (x, y + 9 * size), (x + 26 * size, y - 2 * size), (x, y + 2 * size), (x - 26 * size, y)], 30), (70, 60, 60)), sheet.stroke([(x - 4 * size, y + 2), (x - 4 * size, y - 12 * size), (x - 3 * size, y - 24 * size)], 2.4, (70, 60, 60), start=1, end=1)
            sheet.shape([(x - 2 * size, y - 24 * size), (x + 17 * size, y - 4 * size), (x - 2 * size, y - 3 * size)], (246, 226, 196))

    def terrace(sheet, _):
        sheet.shape([(0, 466), (880, 466), (880, 640), (0, 640)], (176, 128, 90)), sheet.stroke([(0, 468), (440, 466), (880, 468)], 9, (216, 170, 122), start=1, end=1)
        for i in range(-10, 11):
            sheet.stroke([(440 + i * 62, 472), (440 + i * 80, 550), (440 + i * 100, 640)], 3, (112, 78, 56), 0.8, start=1, end=1)
        for x in (230, 650):
            sheet.shape(things.ring(x, 588, 132, 26), (88, 58, 46), 0.55), sheet.shape(things.ring(x, 574, 124, 27), (210, 166, 92)), sheet.stroke(things.ring(x, 574, 124, 27), 5, (98, 66, 44), start=1, end=1)
            for size in (0.76, 0.5, 0.24):
                sheet.stroke(things.ring(x, 570, 124 * size, 27 * size), 3.4, (156, 112, 62), start=1, end=1)
        things.bowl(sheet, 440, 580, 0.42, rice=False, chopsticks=False), sheet.shape(things.ring(440, 550, 37, 6), (172, 206, 212))
    draw(picture, river), draw(picture, terrace)
    dim(picture, (255, 240, 226)), shine(picture, 250, 226, 300, LAMP, 0.2)


def ridge_ahead(picture):
    """Between the two roofs there is nothing but the smell of supper. As long as nobody is seen over there, it is `空`."""
    sky(picture, EVENING, 360, 5321), disc(picture, 180, 170, 40, (255, 226, 176)), ridges(picture, EVENING, 380, 5325, 4, 190)

    def roofs(sheet, _):
        tiled(sheet, [(590, 404), (900, 404), (900, 640), (520, 640)], 600, 900, 404, (96, 88, 98))
        tiled(sheet, [(-20, 500), (470, 500), (560, 640), (-20, 640)], -20, 474, 500, (84, 76, 86))
        for x, y, way in ((594, 400, -1), (470, 496, 1)):  # where a ridge ends it looks up
            sheet.stroke(smooth([(x, y), (x + 12 * way, y - 18), (x + 10 * way, y - 42)], 20), 19, (50, 44, 52), start=1, end=0.3)
    draw(picture, kitchen_below), vapour(picture, 531, 452, 210, 24, strength=0.55), draw(picture, roofs)
    dim(picture, (255, 224, 202)), shine(picture, 180, 170, 260, LAMP, 0.22)


def kitchen_below(sheet, _):
    """Its chimney, between the two."""
    sheet.shape([(420, 600), (500, 486), (570, 486), (680, 600)], (70, 62, 70)), box(sheet, 516, 446, 30, 50, (156, 112, 88)), box(sheet, 511, 440, 40, 10, (112, 78, 64))


def tiled(sheet, slope, left, right, top, color):
    sheet.shape(slope, color)
    low_left, low_right = slope[3][0], slope[2][0]
    count = int((right - left) / 34)
    for i in range(count + 1):
        share = i / count
        x, low = left + (right - left) * share, low_left + (low_right - low_left) * share
        for wide, tone in ((13, 0.72), (5, 1.36)):
            sheet.stroke([(x, top + 6), ((x + low) / 2, (top + 640) / 2), (low, 640)], wide, tuple(min(255, c * tone) for c in color), start=1, end=1)
    box(sheet, left - 6, top - 20, right - left + 12, 30, (50, 44, 52)), sheet.stroke([(left - 4, top - 18), ((left + right) / 2, top - 20), (right + 4, top - 18)], 6, (128, 116, 128), start=1, end=1)


def last_page(picture):
    """The shelf has been read from one end to the other. The book is closed, and nobody has blown out the lamp."""
    room(picture, (164, 128, 102), 390, (690, 196, 96, 74), DARK_PANES)

    def shelf(sheet, random):
        box(sheet, 118, 112, 344, 276, (92, 56, 42))
        for row in range(3):
            y = 126 + row * 88
            box(sheet, 130, y, 320, 76, (64, 40, 34))
            x = 138
            while x < 390:
                wide, tall = random.uniform(40, 58), random.uniform(10, 15)
                count = int(random.integers(2, 5))
                for i in range(count):  # they lie, with their cut edge to the front
                    box(sheet, x + random.uniform(-2, 2), y + 74 - (i + 1) * tall, wide, tall - 2, ((232, 218, 186), (214, 200, 168), (94, 116, 134), (166, 84, 62))[int(random.integers(4))])
                x += wide + 9

    def read_to_the_end(sheet, _):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        closed_book(sheet, 430, 512)
        lamp(sheet, 640, 512, 1.1)
    draw(picture, shelf), draw(picture, read_to_the_end)
    dim(picture, (180, 158, 162)), shine(picture, 640, 464, 300, LAMP, 0.8), shine(picture, 640, 462, 38, FIRE, 0.6)


def closed_book(sheet, x, y, title="", cover=(74, 98, 122)):
    """Sewn on its right, its title on a strip of paper."""
    at = things.around(x, y, 1)
    sheet.shape(at((-104, 40), (112, 36), (130, 54), (-96, 60)), (60, 36, 30), 0.5)
    sheet.shape(at((-112, 28), (114, 24), (114, 42), (-112, 46)), PAGE), sheet.stroke(at((-112, 37), (0, 36), (114, 33)), 2.4, (170, 150, 120), start=1, end=1)
    top = at((-90, -40), (96, -43), (114, 24), (-112, 28))
    sheet.shape(top, cover), sheet.stroke([*top, top[0]], 4, (36, 46, 60), start=1, end=1)
    for share in (0.08, 0.36, 0.64, 0.92):
        right, down = 96 + 18 * share, -43 + 67 * share
        sheet.stroke(at((right - 15, down), (right - 7, down), (right, down)), 3.4, (240, 232, 214), start=1, end=1)
    sheet.stroke(at((81, -42), (90, -9), (98, 24)), 3, (240, 232, 214), start=1, end=1)
    sheet.shape(at((-80, -34), (-48, -35), (-56, 14), (-92, 15)), PAGE)
    if title:
        columns(sheet, title, x - 67, y - 21, 20, lean=-0.1)


def bunch_of_keys(picture):
    """The ledger agrees. On it lies what has hung at the leader's belt until today."""
    room(picture, (196, 166, 130), 380, (200, 190, 110, 78))

    def accounts(sheet, _):
        table(sheet, -60, 940, 440, (150, 96, 62), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (92, 56, 40))
        closed_book(sheet, 440, 512, "账", (150, 62, 46)), keys(sheet, 452, 496)
        things.abacus(sheet, 690, 516, 0.3), things.cup(sheet, 200, 530, 0.6)
    draw(picture, accounts)
    dim(picture, (244, 222, 200)), beam_of_light(picture, (200, 110), (470, 600), 240, strength=0.3)


def keys(sheet, x, y):
    """One for each door, and one that fits nowhere."""
    at, brass, dark = things.around(x, y, 1), (222, 176, 84), (74, 48, 34)
    for (first, last) in (((-8, 6), (-66, 34)), ((-2, 12), (-34, 52)), ((8, 13), (12, 58)), ((18, 9), (58, 44)), ((22, 2), (84, 20))):
        along = (last[0] - first[0], last[1] - first[1])
        long = (along[0] ** 2 + along[1] ** 2) ** 0.5
        aside = (-along[1] / long, along[0] / long)
        teeth = [((last[0] - along[0] / long * back, last[1] - along[1] / long * back), (last[0] - along[0] / long * back + 12 * aside[0], last[1] - along[1] / long * back + 12 * aside[1])) for back in (3, 13)]
        for wide, color in ((12, dark), (6, brass)):
            sheet.stroke(at(first, ((first[0] + last[0]) / 2, (first[1] + last[1]) / 2), last), wide, color, start=1, end=1)
            for root, tip in teeth:
                sheet.stroke(at(root, ((root[0] + tip[0]) / 2, (root[1] + tip[1]) / 2), tip), wide * 0.8, color, start=1, end=1)
    for wide, color in ((11, dark), (5, (236, 200, 120))):
        sheet.stroke(things.ring(x + 6, y - 6, 27, 18), wide, color, start=1, end=1)
    sheet.stroke(smooth(at((-18, -12), (-44, -28), (-64, -16), (-90, -24)), 30), 6, (196, 58, 44), start=1, end=0.7)


def five_pokers(picture):
    """No two are as long as each other. All of them stopped at once."""
    sky(picture, DAY, 300, 5341), ridges(picture, DAY, 300, 5345, 4, 170), land(picture, 430, YARD, YARD_NEAR, 5347, 6)

    def wall(sheet, random):
        box(sheet, -10, 236, 900, 206, (214, 198, 168)), box(sheet, -10, 212, 900, 30, (70, 62, 62)), box(sheet, -10, 424, 900, 20, (156, 138, 112))
        for x in range(2, 890, 26):
            sheet.stroke([(x, 214), (x + 1, 226), (x, 240)], 7, (98, 88, 88), start=1, end=1)
    draw(picture, wall, lambda s, r: pine(s, 800, 470, 1.5), tufts(0, 880, 440, 16, 50, 18), tufts(0, 880, 604, 24, 60, 22))
    for x, hue, size, stick in ((120, "brown", 0.74, 20), (276, "red", 0.66, 130), (434, "green", 0.78, 70), (590, "blue", 0.54, 170), (736, "straw", 0.7, -10)):
        person(picture, with_poker(hue, stick), x, 590, size)
    dim(picture, (252, 240, 222))


def with_poker(hue, longer):
    """He ends as he was taught: upright, the stick beside him."""
    def poker(d):
        bar(d, (-66, -206 - longer), (-62, 0), 12, "#5a4636"), bar(d, (-62, -40), (-62, 2), 13, "#2c2624")
    return figure(Pose((-64, -196), (52, -176), held=poker), "jacket", hue, "child")


PLACES = {"没有第十招": no_tenth_move, "雾散了": mist_has_gone, "前头那截屋脊": ridge_ahead, "前头那截屋脊·空": ridge_ahead, "末一页": last_page, "一串钥匙": bunch_of_keys, "五根烧火棍": five_pokers}
