"""How it ended with whoever stood in the leader's way: seldom as either of them had thought."""
import belongings
import company
import things
from before_dawn import clearing, embers, fire
from bodies import Pose, bar, solid
from crossed_swords import at_the_landing, in_the_bamboo, on_the_market, on_the_snowy_road, on_the_threshing_floor
from in_the_valley import PUSHES
from ink import smooth
from leader import leader
from moments import DAWN, FIRE, dim, figure, person, shine, vapour
from on_the_road import fields
from standing_in_the_way import HOLDS_ON, ON_THE_GROUND, SITS, WOOD, at, coins_in_a_bowl, drawn, one, ring_of_people, shaft, split_bamboo, stands, you
from wayfarers import sheet_of_paper
from wayside import planted_blade

BAREHEADED = leader(hat="carried", sits=True)
BENDS_DOWN = Pose((-74, -150), (-104, -140), neck=(-46, -246), waist=(6, -178), feet=((-30, -2), (34, 0)))


def chicken_bones(sheet, random):
    """And a bill that doesn't add up."""
    for _ in range(15):
        x, y, lean = 590 + random.uniform(-80, 80), 580 + random.uniform(-16, 16), random.uniform(-9, 9)
        sheet.stroke([(x - 17, y - lean), (x, y), (x + 17, y + lean)], 9, (92, 80, 70), start=1, end=1), sheet.stroke([(x - 17, y - lean), (x, y), (x + 17, y + lean)], 5, (246, 238, 220), start=1, end=1)
        for end, up in ((-18, -lean), (18, lean)):
            sheet.shape(things.ring(x + end, y + up, 5, 5), (246, 238, 220))
    sheet.shape([(690, 556), (770, 548), (782, 604), (700, 612)], (246, 236, 208)), sheet.stroke([(690, 556), (770, 548), (782, 604), (700, 612), (690, 556)], 3, (110, 84, 64), start=1, end=1)
    for i in range(4):
        sheet.stroke([(702, 566 + i * 11), (736, 562 + i * 11), (768, 560 + i * 11)], 3, (70, 60, 56), start=1, end=0.5)


def hat_on_an_arrow(sheet, _):
    sheet.stroke([(470, 600), (510, 520), (556, 428)], 9, (84, 54, 42), start=1, end=1)
    for dx in (0, 9, 18):
        sheet.stroke([(538 + dx, 462 - dx * 2), (524 + dx, 448 - dx * 2), (522 + dx, 436 - dx * 2)], 5, (190, 60, 46), start=1, end=0.4), sheet.stroke([(540 + dx, 462 - dx * 2), (556 + dx, 456 - dx * 2), (562 + dx, 446 - dx * 2)], 5, (190, 60, 46), start=1, end=0.4)


def in_the_melons(picture):
    """They have run five li, and lost the umbrella on the way."""
    fields(picture)
    for x, y, size in ((120, 600, 0.7), (440, 612, 0.6), (760, 596, 0.76), (640, 620, 0.56)):
        person(picture, belongings.melon(), x, y, size)
    stands("伞客", Pose((-8, -100), (-44, -96), neck=(-10, -152), **ON_THE_GROUND), 560, 594, 0.88)(picture), you(300, 606, 0.88, BAREHEADED)(picture)
    dim(picture, (255, 232, 208))


def basket(sheet, _):
    sides = smooth([(236, 548), (404, 548), (384, 622), (256, 622), (236, 548)], 50)
    sheet.shape(sides, (176, 130, 80)), sheet.stroke(sides, 5, (104, 74, 48), start=1, end=1)
    for i in range(3):
        sheet.stroke([(244 + i * 5, 566 + i * 18), (320, 572 + i * 18), (396 - i * 5, 566 + i * 18)], 4, (122, 84, 56), start=1, end=1)


def basket_of_radishes(sheet, _):
    for i, x in enumerate(range(756, 856, 24)):
        top = 548 - 7 * (i % 2)
        sheet.shape(things.ring(x, top, 15, 21), (240, 234, 222)), sheet.stroke([(x, top - 18), (x + 4, top - 36), (x + 14, top - 46)], 8, (104, 142, 72), start=1, end=0.3)
    sides = smooth([(736, 552), (868, 552), (850, 620), (756, 620), (736, 552)], 50)
    sheet.shape(sides, (176, 130, 80)), sheet.stroke(sides, 5, (104, 74, 48), start=1, end=1)


def ledger(sheet, _):
    sheet.shape([(400, 580), (500, 574), (510, 604), (394, 608)], (84, 104, 128)), sheet.shape([(406, 576), (494, 570), (500, 586), (402, 592)], (246, 236, 208))


def knife_in_the_bamboo(d):
    """It can't be hurried."""
    bar(d, (-150, -92), (40, -116), 9, "#b9c07a"), solid(d, [(-78, -132), (-56, -134), (-54, -96), (-76, -94)], "#cfd3d0", 3.6, None), bar(d, (-66, -132), (-64, -160), 9, WOOD)


def radishes(*places):
    """They lie as they have rolled."""
    def paint(sheet, random):
        for x, y in places:
            lean = random.uniform(-0.5, 0.5)
            body = smooth([(x - 34, y - 13), (x + 6, y - 17), (x + 42, y + 20 * lean), (x + 6, y + 17), (x - 34, y + 13), (x - 34, y - 13)], 40)
            for leaf in (-1, 0, 1):
                sheet.stroke([(x - 30, y), (x - 54, y - 6 + 9 * leaf), (x - 74, y - 14 + 15 * leaf)], 9, (104, 142, 72), start=1, end=0.3)
            sheet.shape(body, (240, 234, 222)), sheet.stroke(body, 4, (120, 104, 92), start=1, end=1)
    return drawn(paint)


HOPS = Pose((-36, -120), (-62, -118), neck=(-20, -254), waist=(6, -176), feet=((-58, -96), (26, 0)))
HOLDS_THE_LEDGER = Pose((-30, -206), (-64, -214), neck=(-8, -272), front=sheet_of_paper(-56, -228, 44, 34, "#4c6079", 0))

PLACES = {
    "林子·鸡骨头": at(lambda p: clearing(p, DAWN), drawn(embers(440, 560), chicken_bones), you(200), light=(255, 236, 220)),
    "瓜地里": in_the_melons,
    "记名字·翻纸": at(in_the_bamboo, stands("记名字的姑娘", HOLDS_THE_LEDGER, 590, 600, 0.88, keeps=True), you(260)),
    "记名字·烧册子": at(in_the_bamboo, stands("记名字的姑娘", Pose((-30, -90), (-52, -98), neck=(-10, -158), **ON_THE_GROUND), 620, 600, 0.9), drawn(ledger, fire(450, 586, 0.6)),
        you(230), lambda p: shine(p, 450, 540, 170, FIRE, 0.4), lambda p: vapour(p, 452, 490, 200, 20)),
    "竹婆婆·劈篾": at(in_the_bamboo, drawn(split_bamboo),
        stands("竹婆婆", Pose((-34, -110), (-72, -100), neck=(-8, -158), front=knife_in_the_bamboo, **ON_THE_GROUND), 560, 600, 0.9), you(270, 610, 0.88, BAREHEADED)),
    "帽子·又一支箭": at(in_the_bamboo, drawn(hat_on_an_arrow), one(f'<g transform="rotate(24)">{belongings.hat()}</g>', 540, 470, 1.0),
        one(company.known("bow1", "竹林射手"), 740, 496, 0.42), you(280, 640, 0.86, leader(hat=None))),
    "红缨·慌忙来扶": at(at_the_landing, drawn(shaft((560, 612), (700, 604), (850, 594))), stands("红缨", BENDS_DOWN, 500, 590, 0.88), you(310, 620, 0.9, BAREHEADED)),
    "铁布衫·坐在地上": at(on_the_market, ring_of_people, stands("铁布衫", Pose((-6, -104), (-40, -108), neck=(0, -158), **ON_THE_GROUND), 560, 600, 1.0), drawn(coins_in_a_bowl),
        you(290, 650, 0.84)),
    "集市·坐在筐上": at(on_the_market, stands("收账的打手", HOPS, 600, 606, 0.94, keeps=True), you(320, 560, 0.86, SITS), drawn(basket)),
    "集市·萝卜堆": at(on_the_market, radishes((520, 548), (620, 540), (720, 546), (470, 580), (770, 580)),
        stands("收账的打手", Pose((-8, -104), (-46, -150), neck=(-4, -158), **ON_THE_GROUND), 620, 596, 1.0), radishes((500, 612), (590, 626), (690, 618), (780, 622)),
        one(figure("stand1", "jacket", "red", "child"), 390, 600, 0.5, True), you(240, 650)),
    "集市·一枚一枚": at(on_the_market, one(figure("stand1", "apron", "green", "woman"), 660, 590, 0.86), drawn(basket_of_radishes),
        one(figure(HOLDS_ON, "jacket", "red", "child"), 390, 630, 0.56), you(270, 650)),
    "麦场·拔不出来": at(on_the_threshing_floor, drawn(shaft((330, 446), (480, 424), (700, 396))), stands("护院教头", PUSHES, 500, 600, 0.86, turned=True), you(230),
        light=(255, 240, 226)),
    "雪路·刀插在雪里": at(on_the_snowy_road, drawn(planted_blade(470, 600, 0.62)),
        stands("找人的父亲", Pose((-20, -92), (-44, -92), neck=(-8, -156), **ON_THE_GROUND), 620, 600, 0.92), you(240), light=(236, 240, 250)),
}
