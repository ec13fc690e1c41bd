"""Days on which hardly anything happens: each with a road of its own, so that the same willows don't stand there for months."""
import numpy as np

import beasts
import belongings
import company
import seasons
import things
from gate import pine
from in_the_valley import child
from ink import smooth
from leader import leader
from letters import columns
from moments import DAWN, DAY, EVENING, HEIGHT, WIDTH, crags, dim, disc, draw, figure, house, land, mist, person, ridges, sky, tufts, vapour, way
from on_the_road import LEADER, market_street
from travellers import birds

WOOD, DARK = (150, 104, 68), (62, 50, 44)
SEATED = leader(sits=True)


def avenue(picture, light=DAY, bend=0, season="summer"):
    """Straight as a string, between two rows of trees."""
    sky(picture, light, 400, 3011), ridges(picture, light, 404, 3013, 3, 90)
    land(picture, 404, (176, 180, 128), (140, 146, 88), 3015, 8)
    draw(picture, way((470, 404, 3), (462, 440, 22), (450, 510, 74), (440, 660, 190)))
    for size, y in ((0.22, 416), (0.36, 432), (0.6, 462), (1.05, 516), (1.9, 610)):
        reach = 40 + 200 * size
        draw(picture, lambda s, r: [seasons.tree(s, 466 + side * reach, y, size, season, r, 0.03 * side) for side in (-1, 1)], seed=int(10 * size) + 3)
    draw(picture, tufts(0, 180, 520, 120, 180, 30), tufts(700, 880, 520, 120, 180, 30))


def hills(picture, light=DAY):
    """The road goes up, down, and up again."""
    sky(picture, light, 330, 3021), ridges(picture, light, 330, 3023, 3, 150)
    for y, far, near, seed in ((330, (166, 178, 132), (140, 156, 106), 1), (410, (176, 184, 122), (150, 160, 96), 4), (500, (160, 168, 104), (122, 132, 74), 9)):
        land(picture, y, far, near, 3024 + seed, 34)
    draw(picture, way((700, 346, 3), (650, 380, 7), (690, 412, 10)), way((640, 430, 12), (540, 466, 22), (560, 506, 32)), way((470, 524, 40), (360, 580, 70), (330, 660, 120)),
         tufts(0, 260, 540, 90, 200, 30), tufts(560, 880, 530, 110, 240, 30))


def along_the_wall(picture, light=EVENING):
    """A village has whitewashed what faces the road."""
    sky(picture, light, 330, 3031), ridges(picture, light, 330, 3033, 3, 140)
    land(picture, 420, (206, 184, 144), (170, 146, 108), 3035, 6)

    def wall(sheet, random):
        sheet.shape([(-10, 300), (620, 300), (620, 452), (-10, 470)], (234, 224, 202)), sheet.shape([(-10, 430), (620, 420), (620, 452), (-10, 470)], (176, 160, 138))
        sheet.shape([(-14, 282), (634, 282), (640, 306), (-14, 306)], (70, 64, 64))
        for x in range(0, 630, 18):
            sheet.stroke([(x, 284), (x + 1, 294), (x, 305)], 3, (116, 108, 104), start=1, end=1)
        sheet.stroke([(-10, 452 + 18), (300, 461), (620, 452)], 4, (120, 104, 88), start=1, end=1)
        seasons.tree(sheet, 744, 470, 1.6, "summer", random, -0.08)
    draw(picture, wall)


# --- On the high road ---

def nothing_and_nobody(picture):
    """It is a little longer than yesterday."""
    avenue(picture), draw(picture, lambda s, r: birds(s, [(520, 120, 0.9, 1), (560, 140, 0.7, 0.5)]))
    person(picture, LEADER, 452, 530, 0.34)
    dim(picture, (255, 246, 226))


def water_in_the_bottle(picture):
    """No wind. It can be heard whenever he breathes."""
    hills(picture), disc(picture, 620, 90, 40, (255, 250, 222))
    draw(picture, lambda s, r: seasons.tree(s, 250, 600, 2.9, "summer", r, 0.06))
    person(picture, SEATED, 372, 622, 0.84)

    def bottle(sheet, _):
        sheet.stroke(smooth([(470, 566), (480, 540), (500, 536)], 14), 4, DARK, start=1, end=1)
        shape = smooth([(486, 562), (478, 590), (494, 622), (530, 622), (544, 590), (534, 560), (520, 552), (500, 552), (486, 562)], 60)
        sheet.shape(shape, (168, 112, 66)), sheet.stroke(shape, 5, DARK, start=1, end=1), sheet.shape([(500, 536), (520, 536), (522, 556), (498, 556)], (92, 62, 44))
        sheet.stroke(smooth([(494, 572), (488, 592), (498, 612)], 16), 6, (226, 178, 122), 0.9, start=0.3, end=0.3)
    draw(picture, bottle), dim(picture, (255, 248, 226))


def not_that_dog(picture):
    """It is yellow, and it sits. It isn't the one."""
    along_the_wall(picture, DAY)
    person(picture, beasts.dog("#d6a552"), 300, 560, 0.74)
    person(picture, LEADER, 620, 640, 0.86)
    dim(picture, (255, 244, 222))


def two_loops(picture):
    """First the left one over the right one. No: the other left one."""
    avenue(picture)
    person(picture, child("red"), 548, 588, 0.5), person(picture, SEATED, 420, 622, 0.8)

    def shoe(sheet, _):
        sheet.stroke(smooth([(532, 584), (516, 574), (524, 564), (538, 580), (552, 564), (560, 574), (540, 584)], 40), 4, (184, 52, 40), start=1, end=1)
    draw(picture, shoe), dim(picture, (255, 246, 226))


def overtake_me(picture):
    """For five li, out of politeness."""
    hills(picture)
    person(picture, company.traveller("#8a7a5e", hat=False, sword=False, bundle="#a3785c", hair="#b3aca0"), 486, 556, 0.6)
    person(picture, LEADER, 380, 636, 0.8), dim(picture, (255, 246, 226))


def his_fathers_half(picture):
    """This end is his father's. The other one will be his son's."""
    hills(picture)

    def stones(sheet, random):
        for y in range(548, 640, 15):
            near = (y - 500) / 100
            for i in range(-4, 5):
                x = 372 - (y - 548) * 0.3 + i * 34 * (0.5 + near * 0.6) + random.uniform(-4, 4)
                stone = things.ring(x, y, 15 * (0.5 + near * 0.6), 7 * (0.5 + near * 0.5))
                sheet.shape(stone, np.array((186, 180, 164)) * random.uniform(0.88, 1.06)), sheet.stroke(stone, 2.6, (92, 84, 74), start=1, end=1)
        for x, y in ((620, 606), (656, 612), (636, 590), (690, 606), (664, 592)):
            sheet.shape(things.ring(x, y, 22, 13), DARK), sheet.shape(things.ring(x, y - 1, 18, 10), (196, 190, 174))
    draw(picture, stones)
    person(picture, figure("stick1", "jacket", "brown", "elder"), 540, 592, 0.76), person(picture, LEADER, 250, 644, 0.84)
    dim(picture, (255, 244, 224))


def pot_on_her_lap(picture):
    """A cart comes from behind and goes on. She holds on to the pot, not to the cart."""
    avenue(picture)

    def cart(sheet, _):
        sheet.shape([(366, 470), (590, 470), (600, 512), (356, 512)], WOOD), sheet.stroke([(366, 470), (590, 470), (600, 512), (356, 512), (366, 470)], 5, DARK, start=1, end=1)
        for x in (422, 478, 534):
            sheet.stroke([(x, 472), (x, 490), (x, 510)], 3, DARK, 0.7, start=1, end=1)
        for x in (346, 610):
            sheet.shape(things.ring(x, 520, 17, 60), DARK), sheet.shape(things.ring(x, 520, 10, 50), (128, 88, 58))
        sheet.stroke([(360, 520), (478, 522), (596, 520)], 9, DARK, start=1, end=1)
    person(picture, beasts.ox_from_behind(), 470, 470, 0.34)
    person(picture, figure("rest1", "dress", "brown", "grandmother"), 478, 486, 0.62)
    draw(picture, lambda s, r: things.cauldron(s, 478, 452, 0.3), cart)
    person(picture, LEADER, 210, 640, 0.86), dim(picture, (255, 244, 224))


def nothing_on_his_shoulder(picture):
    """After thirty years below a pole he has forgotten how one walks without."""
    along_the_wall(picture, DAY)
    person(picture, figure("stand1", "jacket", "brown", "porter"), 700, 612, 0.8), person(picture, leader(sword=False), 320, 620, 0.82)

    def load(sheet, _):
        sheet.stroke(smooth([(112, 412), (320, 396), (528, 412)], 40), 15, DARK, start=0.9, end=0.9), sheet.stroke(smooth([(114, 411), (320, 395), (526, 411)], 40), 8, (206, 164, 100), start=0.9, end=0.9)
        for x in (128, 512):
            for out in (-46, 46):
                sheet.stroke([(x, 414), (x + out * 0.6, 470), (x + out, 530)], 4, (112, 84, 56), start=1, end=1)
            basket = smooth([(x - 60, 526), (x + 60, 526), (x + 50, 600), (x - 50, 600), (x - 60, 526)], 60)
            sheet.shape([(x - 60, 526), (x + 60, 526), (x + 46, 604), (x - 46, 604)], (186, 140, 86)), sheet.stroke([(x - 60, 526), (x + 60, 526), (x + 46, 604), (x - 46, 604), (x - 60, 526)], 5, DARK, start=1, end=1)
            for y in (546, 566, 586):
                sheet.stroke([(x - 56 + (y - 526) * 0.18, y), (x, y + 3), (x + 56 - (y - 526) * 0.18, y)], 3, (120, 84, 52), start=1, end=1)
            for dx in (-34, 0, 34):
                sheet.shape(things.ring(x + dx, 520, 22, 15), (232, 214, 172)), sheet.stroke(things.ring(x + dx, 520, 22, 15), 3, DARK, start=1, end=1)
    draw(picture, load), dim(picture, (255, 244, 224))


# --- In the mountains ---

def another_one_behind(picture):
    """Behind the mountain there is a mountain."""
    sky(picture, DAWN, 300, 3051), disc(picture, 250, 120, 36, (255, 240, 206))
    for i, (y, high) in enumerate(((300, 120), (350, 110), (410, 110), (470, 90))):
        ridges(picture, dict(DAWN, far=(176 - 16 * i, 186 - 10 * i, 190 - 14 * i), near=(164 - 18 * i, 178 - 12 * i, 180 - 18 * i)), y, 3053 + 7 * i, 1, high), mist(picture, y + 14, 30, (250, 240, 226), 0.8, 31 + i)
    land(picture, 560, (150, 150, 108), (112, 116, 74), 3057, 30)
    draw(picture, lambda s, r: pine(s, 130, 590, 1.5), tufts(0, 880, 580, 60, 240, 26), lambda s, r: birds(s, [(600, 220, 1, 1), (650, 246, 0.8, 0.4), (560, 250, 0.7, 0.8)]))
    person(picture, LEADER, 500, 622, 0.72), dim(picture, (255, 244, 228))


def which_way_it_pointed(picture):
    """Set up again, it would point anywhere."""
    hills(picture, DAWN)

    def post(sheet, _):
        sheet.stroke([(470, 606), (600, 584), (740, 560)], 22, DARK, start=1, end=1), sheet.stroke([(472, 605), (600, 583), (738, 560)], 14, WOOD, start=1, end=1)
        arm = [(640, 500), (776, 476), (806, 504), (786, 536), (650, 562)]
        sheet.shape(arm, (206, 164, 110)), sheet.stroke([*arm, arm[0]], 6, DARK, start=1, end=1)
        sheet.shape(things.ring(452, 612, 30, 10), (74, 58, 44))
    draw(picture, post)
    draw(picture, lambda s, r: columns(s, "柳溪", 712, 500, 30, (120, 40, 32)))
    person(picture, LEADER, 320, 640, 0.86), dim(picture, (255, 242, 224))


def with_a_twig(picture):
    """It breaks at the seventh stroke. Leaves are cheaper."""
    sky(picture, DAY, 420, 3061), ridges(picture, DAY, 420, 3063, 4, 220), mist(picture, 430, 40, (246, 244, 230), 0.8)
    land(picture, 470, (164, 168, 112), (126, 132, 78), 3065, 20)
    draw(picture, lambda s, r: seasons.tree(s, 690, 520, 2.0, "summer", r, -0.1), lambda s, r: pine(s, 90, 500, 1.1), tufts(0, 880, 530, 100, 300, 28))
    person(picture, leader(sword=False), 400, 622, 0.9)

    def arm(sheet, random):
        for wide, color in ((38, (52, 44, 44)), (29, (93, 111, 124))):
            sheet.stroke(smooth([(436, 412), (476, 412), (516, 384)], 24), wide, color, start=1, end=0.9)
        sheet.stroke(smooth([(524, 376), (572, 320), (604, 262)], 20), 9, DARK, start=1, end=0.5), sheet.stroke(smooth([(524, 376), (572, 320), (604, 262)], 20), 4, WOOD, start=1, end=0.5)
        sheet.shape(things.ring(522, 378, 13, 13), (52, 44, 44)), sheet.shape(things.ring(522, 378, 10, 10), (232, 190, 156))
        for x, y, turn in ((560, 322, 0.4), (588, 300, 2.2), (592, 270, 0.2), (612, 258, 1.0)):
            seasons.blade(sheet, x, y, 15, turn, (128, 152, 82))
        for _ in range(16):
            seasons.blade(sheet, random.uniform(430, 720), random.uniform(250, 560), random.uniform(6, 10), random.uniform(0, 3), (140, 164, 90))
        for reach in (150, 178):
            sheet.stroke([(436 + reach * np.cos(a), 420 + reach * np.sin(a)) for a in np.linspace(-1.5, -0.2, 30)], 4, (255, 255, 246), 0.7, start=0.1, end=0.8)
    draw(picture, arm), dim(picture, (255, 246, 226))


def after_the_hat(picture):
    """Half a mountain further it lies still, with a pine cone in it."""
    sky(picture, DAY, 430, 3071), ridges(picture, DAY, 420, 3073, 4, 230)
    crags(picture, DAY, [(800, 560, 130, 80), (700, 420, 80, 70)], 620, 3075, 0.95)
    land(picture, 500, (158, 164, 110), (118, 126, 76), 3077, 44)
    draw(picture, way((640, 500, 6), (560, 530, 20), (430, 580, 50), (330, 660, 110)), lambda s, r: pine(s, 120, 530, 1.3), tufts(0, 880, 540, 90, 300, 30))
    person(picture, belongings.hat(), 570, 240, 1.0)
    draw(picture, lambda s, r: [s.stroke(smooth([(x, y), (x + 70, y - 26), (x + 150, y - 20), (x + 190, y - 50)], 30), 4, (255, 254, 244), 0.8, start=0.1, end=0.4) for x, y in ((310, 300), (280, 350), (350, 396), (330, 240))])
    person(picture, leader(hat=None), 330, 630, 0.86), dim(picture, (255, 246, 228))


def gone_for_wood(picture):
    """The door is open. Pour it yourself."""
    sky(picture, EVENING, 330, 3081), ridges(picture, EVENING, 340, 3083, 4, 220), mist(picture, 360, 40, (252, 236, 214), 0.8)
    land(picture, 440, (184, 168, 116), (140, 126, 82), 3085, 20)
    draw(picture, lambda s, r: pine(s, 800, 470, 1.5), house("灶房", 270, 510, 1.8), tufts(0, 880, 520, 110, 260, 26))

    def table(sheet, _):
        sheet.canvas.translate(-60, 0)
        for x in (560, 700):
            sheet.stroke([(x, 548), (x, 580), (x, 616)], 13, DARK, start=1, end=1)
        sheet.shape([(530, 528), (730, 528), (744, 552), (516, 552)], (186, 132, 84)), sheet.stroke([(530, 528), (730, 528), (744, 552), (516, 552), (530, 528)], 5, DARK, start=1, end=1)
        pot = smooth([(566, 530), (556, 504), (574, 482), (610, 480), (630, 502), (622, 530), (566, 530)], 50)
        sheet.shape(pot, (110, 74, 56)), sheet.stroke(pot, 5, DARK, start=1, end=1), sheet.stroke(smooth([(628, 508), (648, 500), (656, 484)], 14), 9, (92, 60, 46), start=1, end=0.6)
        sheet.stroke(smooth([(572, 484), (594, 452), (618, 484)], 20), 5, DARK, start=1, end=1)
        slip = [(600, 530), (646, 526), (660, 588), (612, 592)]
        sheet.shape(slip, (250, 244, 226)), sheet.stroke([*slip, slip[0]], 3, DARK, start=1, end=1)
        for x in (620, 634):
            sheet.stroke([(x, 538), (x + 4, 560), (x + 7, 580)], 5, DARK, 0.85, start=0.8, end=0.5)
        things.cup(sheet, 692, 532, 0.42)
    draw(picture, table), vapour(picture, 596, 470, 130, 14)
    person(picture, LEADER, 780, 648, 0.84, turned=True), dim(picture, (255, 232, 206))


# --- At the market ---

def whole_street_in_it(picture):
    """All mirrors face the street. Everybody puts his hair right, nobody buys."""
    market_street(picture)
    person(picture, figure("stand1", "robe", "blue", "innkeeper"), 744, 590, 0.78), person(picture, belongings.stall("#5d7286", "镜", ()), 500, 600, 1.12)

    def mirrors(sheet, _):
        for x, y, size in ((372, 424, 40), (470, 412, 50), (580, 420, 42), (420, 352, 0), (660, 430, 34)):
            if size:
                sheet.stroke([(x, y + size * 0.9), (x, y + size * 1.3), (x, y + size * 1.5)], 9, DARK, start=1, end=1)
                sheet.shape(things.ring(x, y, size, size), DARK), sheet.shape(things.ring(x, y, size * 0.9, size * 0.9), (190, 142, 74)), sheet.shape(things.ring(x, y, size * 0.74, size * 0.74), (214, 226, 224))
                sheet.stroke([(x - size * 0.4, y + size * 0.2), (x, y - size * 0.15), (x + size * 0.3, y - size * 0.45)], 6, (255, 255, 250), 0.9, start=0.4, end=0.4)
    draw(picture, mirrors)
    person(picture, figure("talk1", "dress", "rose", "woman"), 130, 600, 0.74, turned=True), person(picture, LEADER, 300, 664, 0.88)
    dim(picture, (255, 246, 228))


def below_the_quilt(picture):
    """He has lifted it. Nobody buys, nobody leaves."""
    market_street(picture), disc(picture, 600, 80, 40, (255, 248, 214), 0.7)
    person(picture, figure("stand1", "jacket", "brown", "bully"), 610, 566, 0.78)

    def ice(sheet, random):
        sheet.shape([(390, 556), (720, 556), (736, 606), (374, 606)], WOOD), sheet.stroke([(390, 556), (720, 556), (736, 606), (374, 606), (390, 556)], 5, DARK, start=1, end=1)
        for x in (430, 680):
            sheet.shape(things.ring(x, 616, 34, 34), DARK), sheet.shape(things.ring(x, 616, 24, 24), (158, 116, 78))
        for x, y in ((406, 556), (486, 556), (446, 510)):
            block = [(x, y - 46), (x + 14, y - 58), (x + 88, y - 58), (x + 74, y - 46), (x + 74, y), (x, y)]
            sheet.shape([(x, y - 46), (x + 74, y - 46), (x + 74, y), (x, y)], (206, 230, 236)), sheet.shape([(x, y - 46), (x + 14, y - 58), (x + 88, y - 58), (x + 74, y - 46)], (238, 250, 252)), sheet.shape([(x + 74, y - 46), (x + 88, y - 58), (x + 88, y - 12), (x + 74, y)], (168, 202, 214))
            sheet.stroke([*block, block[0]], 4, (84, 112, 126), start=1, end=1)
        quilt = smooth([(562, 560), (566, 500), (600, 470), (660, 474), (712, 500), (730, 566), (700, 590), (660, 566), (620, 590), (590, 566), (562, 560)], 80)
        sheet.shape(quilt, (92, 122, 146)), sheet.stroke(quilt, 5, DARK, start=1, end=1)
        for x, y in ((602, 506), (644, 500), (684, 520), (620, 546), (664, 548), (700, 554)):
            sheet.shape(things.ring(x, y, 7, 7), (240, 232, 210))
    draw(picture, ice), vapour(picture, 470, 450, 90, 50, strength=0.5)
    person(picture, figure("stand1", "dress", "pale", "maid"), 110, 580, 0.66, turned=True), person(picture, child("green"), 210, 610, 0.52, turned=True), person(picture, figure("stand1", "robe", "blue", "scholar"), 800, 600, 0.7)
    person(picture, LEADER, 320, 668, 0.86), dim(picture, (255, 246, 222))


PLACES = {"空路": nothing_and_nobody, "水囊": water_in_the_bottle, "别的狗": not_that_dog, "系鞋": two_loops, "慢慢走": overtake_me, "修路": his_fathers_half, "抱着锅": pot_on_her_lap, "空着手": nothing_on_his_shoulder, "岭那边": another_one_behind,
          "路标": which_way_it_pointed, "树枝": with_a_twig, "追帽子": after_the_hat, "自己倒": gone_for_wood, "镜子摊": whole_street_in_it, "卖冰": below_the_quilt}
