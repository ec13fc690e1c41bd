"""Market days. Whoever only wanted to pass through leaves with something."""
import beasts
import belongings
import fortune
import things
from leader import leader
from moments import DAY, LAMP, dim, disc, draw, figure, house, land, person, ridges, shine, sky
from on_the_road import LEADER, market_street
from wayside import from_behind


def which_first(picture):
    """The two haven't spoken for years. Today they both look at his hands."""
    sky(picture, DAY, 300, 2301), ridges(picture, DAY, 300, 2305, 3, 130)
    land(picture, 400, (206, 190, 158), (178, 158, 124), 2307, 6)
    draw(picture, house("柳溪茶馆", 110, 440, 0.8), house("当铺街", 450, 420, 0.66), house("柳溪杂货铺", 790, 440, 0.8))
    person(picture, figure("stand1", "jacket", "brown", "innkeeper"), 156, 520, 0.68, turned=True), person(picture, figure("stand1", "jacket", "blue", "boatman"), 600, 520, 0.68)
    person(picture, belongings.stall(), 214, 560, 0.98), person(picture, belongings.stall("#4f6f8a"), 668, 560, 0.98)
    person(picture, LEADER, 440, 690, 0.86)
    dim(picture, (255, 242, 222))


def nearly_an_ox(picture):
    """Two sleeves talk about the price. A third one has joined in."""
    market_street(picture)
    person(picture, beasts.ox(), 690, 560, 0.96)
    person(picture, figure("stand1", "robe", "brown", "innkeeper"), 246, 600, 0.8, turned=True), person(picture, figure("stand1", "robe", "blue", "boatman"), 432, 600, 0.8)
    for points, color in (([(404, 430), (350, 438), (350, 484), (404, 470)], (90, 112, 132)), ([(272, 430), (338, 434), (352, 446), (350, 490), (330, 482), (272, 470)], (154, 132, 100))):
        draw(picture, lambda s, r: (s.shape(points, color), s.stroke([*points, points[0]], 4, (44, 38, 36), start=1, end=1)), shake=0)
    person(picture, LEADER, 96, 690, 0.9)
    dim(picture, (255, 242, 222))


def everybody_looks_up(picture):
    """Three have run into each other. They apologise, and look up again."""
    market_street(picture)
    dim(picture, (116, 126, 172))
    for x in (110, 236, 690, 800):
        shine(picture, x, 430, 90, LAMP, 0.6)
    from_behind(picture, [(110, 640), (230, 668), (600, 660), (716, 640), (810, 676)], 0.72, (2,))
    person(picture, LEADER, 420, 690, 0.84)
    dim(picture, (196, 200, 226)), disc(picture, 440, 120, 70, (250, 242, 214), 0.4)


def chair(x, y, size=1.0):
    def paint(sheet, _):
        at = things.around(x, y, size)
        for points in (((-34, 0), (-33, -40), (-34, -150)), ((34, 0), (33, -40), (34, -150)), ((-44, 16), (-43, -20), (-44, -62)), ((44, 16), (43, -20), (44, -62))):
            sheet.stroke(at(*points), 13 * size, (56, 36, 30), start=1, end=1), sheet.stroke(at(*points), 7 * size, (160, 96, 62), start=1, end=1)
        for y_, wide in ((-146, 46), (-108, 36)):
            sheet.stroke(at((-wide, y_), (0, y_ - 7), (wide, y_)), 15 * size, (56, 36, 30), start=1, end=1), sheet.stroke(at((-wide, y_), (0, y_ - 7), (wide, y_)), 8 * size, (176, 108, 70), start=1, end=1)
        seat = at((-38, -76), (38, -76), (50, -58), (-50, -58))
        sheet.shape(seat, (186, 118, 78)), sheet.stroke([*seat, seat[0]], 5 * size, (56, 36, 30), start=1, end=1)
    return paint


def chairs_before_the_counters(picture):
    """For whoever comes down from the mountain. Until now there were some only behind them."""
    sky(picture, DAY, 300, 2331), ridges(picture, DAY, 300, 2335, 3, 130)
    land(picture, 410, (206, 190, 158), (178, 158, 124), 2337, 6)
    draw(picture, house("当铺街", 440, 500, 1.5), chair(214, 566), chair(668, 566))
    person(picture, figure("talk1", "robe", "dark", "pawnbroker"), 560, 560, 0.74)
    draw(picture, chair(420, 600, 1.2)), person(picture, leader(sits=True), 420, 600, 0.84)
    dim(picture, (255, 242, 222))


def lions_before_the_hall(picture):
    """Carried up by the shops of the town. Nobody speaks of what was once put on the slate."""
    sky(picture, DAY, 340, 2341), ridges(picture, DAY, 340, 2345, 4, 200)
    land(picture, 430, (206, 196, 170), (178, 166, 138), 2347, 6)
    draw(picture, house("鹤鸣殿", 440, 486, 1.5))

    def pair(sheet, _):
        for x, way in ((92, 1), (788, -1)):
            sheet.canvas.save()
            sheet.canvas.translate(x, 372), sheet.canvas.scale(1.72 * way, 1.72)
            fortune.lion(sheet)
            sheet.canvas.restore()
    draw(picture, pair)
    person(picture, figure("stand1", "robe", "blue", "grocer"), 330, 606, 0.68, turned=True), person(picture, figure("talk1", "robe", "green", "teaman"), 566, 606, 0.68)
    person(picture, LEADER, 446, 690, 0.82)
    dim(picture, (255, 244, 226))


PLACES = {"石狮子": lions_before_the_hall, "当铺门口": chairs_before_the_counters, "饼摊": which_first, "牛市": nearly_an_ox, "赏月": everybody_looks_up}
