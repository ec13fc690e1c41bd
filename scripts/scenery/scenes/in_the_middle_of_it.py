"""What else is to be seen while somebody stands in the leader's way: soup in the air, a cake on a blade, a tile that is loose."""
import beasts
import belongings
import company
import things
from before_dawn import off_the_ground
from bodies import Pose, bar, solid
from crossed_swords import in_the_bamboo, in_the_inn, in_the_rainy_lane, on_the_cliff_path, on_the_market, on_the_roofs, on_the_threshing_floor
from ink import smooth
from leader import leader
from moments import LAMP, NIGHT, dim, figure, ridges, shine, sky
from not_his_day import below_the_eaves
from standing_in_the_way import ON_THE_GROUND, SITS, WOOD, at, drawn, in_the_crowd, long_bundle, one, stands, you
from wayfarers import blade

SLEEVE, HAND, LINE = (93, 111, 124), (236, 208, 178), (62, 44, 42)
BAREHEADED = leader(hat="carried", sword=False)


def reaches(*way, thick=28):
    """The leader's arm, from his shoulder to his hand."""
    def paint(sheet, _):
        for width, color in ((thick + 8, LINE), (thick, SLEEVE)):
            sheet.stroke(smooth(way, 30), width, color, start=1, end=0.8)
        sheet.shape(things.ring(*way[-1], 0.43 * thick, 0.4 * thick), HAND), sheet.stroke(things.ring(*way[-1], 0.43 * thick, 0.4 * thick), 3.4, LINE, start=1, end=1)
    return paint


def cheerful(name, pose, *put_down, **features):
    """As he speaks, but with another number for his `mouth` and his `eye` than he has as a rule."""
    letter, parts = company.parts_of(name)
    parts |= {part: (letter, number) for part, number in features.items()}
    return company.somebody(pose, *company.clothes(name), company.portrait(letter, **{part: value for part, value in parts.items() if value[1] and part not in ("body", *put_down)}))


# --- Four bowls of noodles ---

def table_on_its_side(sheet, _):
    for x in (130, 330):
        sheet.stroke([(x, 470), (x + 50, 450), (x + 104, 436)], 17, (86, 54, 40), start=1, end=1)
    sheet.shape([(40, 468), (400, 440), (420, 566), (52, 606)], (150, 96, 62)), sheet.stroke([(40, 468), (400, 440), (420, 566), (52, 606), (40, 468)], 5, (72, 44, 36), start=1, end=1)
    for share in (0.25, 0.5, 0.75):
        sheet.stroke([(44, 468 + 138 * share), (220, 454 + 132 * share), (406, 440 + 126 * share)], 2.6, (104, 64, 44), 0.8, start=1, end=1)


def soup_in_the_air(sheet, random):
    """None of it has decided yet where to fall."""
    for x, y, turn in ((150, 236, -0.9), (322, 160, -1.15), (520, 156, 1.1), (640, 250, 0.85)):
        way = 1 if turn > 0 else -1
        at = lambda *points: smooth([(x + way * dx, y + dy) for dx, dy in points], 40)
        for width, color in ((46, (150, 92, 46)), (38, (226, 168, 92)), (15, (246, 208, 140))):
            sheet.stroke(at((14, -22), (58, -54), (104, -34), (126, 26)), width, color, start=0.9, end=0.2)
        for i in range(5):
            sheet.stroke(at((12, -30 + 6 * i), (60, -66 + 9 * i), (98 + 5 * i, -36 + 9 * i), (106 + 8 * i, 22 + 11 * (i % 3))), 5, (252, 244, 220), start=1, end=0.9)
        for _ in range(10):
            sheet.shape(things.ring(x + way * random.uniform(30, 170), y + random.uniform(-90, 60), 5, 7), (226, 168, 92))
        sheet.canvas.save(), sheet.canvas.translate(x, y), sheet.canvas.rotate(turn)
        things.bowl(sheet, 0, 0, 0.6, rice=False, chopsticks=False)
        sheet.canvas.restore()


STARTLED = Pose((62, -256), (-76, -262), neck=(10, -270), waist=(6, -180), feet=((-30, -2), (46, 0)))


# --- On the roofs ---

def both_hang(picture):
    """She had been faster than the roof was long."""
    sky(picture, NIGHT, 500, 8131), ridges(picture, NIGHT, 470, 8135, 3, 120), drawn(below_the_eaves)(picture)
    one(off_the_ground(BAREHEADED), 366, 424, 0.66)(picture)
    one(off_the_ground(company.known(Pose((40, -398), (-112, -284), neck=(0, -272), feet=((-26, -16), (30, 4))), "捕快")), 492, 424, 0.66)(picture)
    drawn(reaches((340, 262), (328, 210), (338, 160)), reaches((392, 262), (408, 248), (424, 238)))(picture)
    dim(picture, (168, 158, 190)), shine(picture, 180, 212, 190, LAMP, 0.6), shine(picture, 690, 212, 190, LAMP, 0.6)


def bundle_below_the_arm(d):
    solid(d, [(-92, -206), (-60, -226), (-18, -222), (0, -196), (-10, -166), (-50, -154), (-88, -168)], "#a5806a", 4.2, (-8, -5)), solid(d, [(-56, -222), (-74, -246), (-48, -238), (-28, -250), (-38, -220)], "#a5806a", 3.4, None)


def loose_tiles(sheet, _):
    """Four. He will say that there is a fifth."""
    for i in range(4):
        x, y = 150 - 4 * i, 606 - 17 * i
        tile = smooth([(x - 56, y), (x - 48, y - 20), (x, y - 27), (x + 48, y - 20), (x + 56, y), (x, y - 8), (x - 56, y)], 50)
        sheet.shape(tile, (126, 120, 142)), sheet.stroke(tile, 4, (44, 40, 54), start=1, end=1)
    hole = smooth([(460, 520), (520, 512), (574, 524), (570, 562), (500, 572), (452, 552), (460, 520)], 50)
    sheet.shape(hole, (40, 34, 44)), sheet.stroke(hole, 4, (44, 40, 54), start=1, end=1)
    for y in (540, 556):
        sheet.stroke([(458, y - 6), (512, y - 9), (570, y - 6)], 5, (122, 84, 58), start=1, end=1)


def lantern_from_his_hand(d):
    bar(d, (-88, -214), (-96, -180), 5, WOOD), solid(d, [(-122, -172), (-96, -180), (-70, -172), (-66, -132), (-96, -118), (-126, -132)], "#f2c46a", 4, (-6, -4)), bar(d, (-112, -178), (-80, -178), 9, "#8c3325"), bar(d, (-112, -120), (-80, -120), 9, "#8c3325")


# --- In the rain ---

def cake_on_his_blade(d):
    """Half of it. It smells of shepherd's purse."""
    blade((-100, -216), (-120, -372), 13)(d)
    solid(d, [(-180, -312), (-170, -278), (-142, -258), (-110, -254), (-84, -264), (-68, -290), (-68, -290), (-92, -300), (-120, -308), (-180, -312), (-180, -312)], "#e2b467", 4.2, (-6, -6))
    solid(d, [(-180, -318), (-180, -318), (-120, -314), (-68, -298), (-68, -298), (-70, -286), (-120, -298), (-178, -304)], "#6f8f4e", 3, None)
    for x, y in ((-154, -286), (-138, -272), (-126, -286), (-104, -270), (-92, -282), (-142, -292)):
        d.raw(f'<ellipse cx="{x}" cy="{y}" rx="3.6" ry="2.4" fill="#f8ecd0"/>')
    solid(d, [(-128, -334), (-119, -368), (-119, -368), (-110, -332), (-112, -314), (-126, -316)], "#d5d8d6", 3.2, None)


def torn_bundle(sheet, _):
    cloth = smooth([(330, 612), (350, 574), (420, 560), (486, 578), (506, 614), (420, 626), (330, 612)], 60)
    sheet.shape(cloth, (74, 102, 128)), sheet.stroke(cloth, 4.4, (40, 52, 68), start=1, end=1), sheet.stroke([(396, 574), (414, 590), (424, 608)], 8, (34, 38, 50), start=0.3, end=0.3), sheet.stroke(smooth([(410, 564), (386, 540), (372, 552)], 14), 13, (74, 102, 128), start=1, end=0.5), sheet.stroke(smooth([(424, 562), (450, 538), (462, 552)], 14), 13, (74, 102, 128), start=1, end=0.5)


# --- On the market ---

def basket_of_greens(x, y):
    def paint(sheet, random):
        for i in range(5):
            sheet.shape(things.ring(x - 52 + 26 * i, y - 64 - 6 * (i % 2), 24, 20), (110, 146, 76)), sheet.shape(things.ring(x - 54 + 26 * i, y - 69 - 6 * (i % 2), 14, 10), (186, 206, 130)), sheet.stroke(things.ring(x - 52 + 26 * i, y - 64 - 6 * (i % 2), 24, 20), 3, (70, 96, 50), start=1, end=1)
        sides = smooth([(x - 84, y - 60), (x + 84, y - 60), (x + 62, y), (x - 62, y), (x - 84, y - 60)], 50)
        sheet.shape(sides, (176, 130, 80)), sheet.stroke(sides, 5, (104, 74, 48), start=1, end=1)
        for i in range(2):
            sheet.stroke([(x - 76 + 6 * i, y - 42 + 20 * i), (x, y - 38 + 20 * i), (x + 76 - 6 * i, y - 42 + 20 * i)], 4, (122, 84, 56), start=1, end=1)
    return paint


SITS_UPRIGHT = Pose((46, -92), (-46, -92), neck=(2, -172), **ON_THE_GROUND)


# --- On the cliff path ---

LOOKS_AT_HIS_TEETH = Pose((-40, -112), (-130, -154), neck=(-18, -160), **ON_THE_GROUND)
OPENS_HIS_MOUTH = company.portrait("E", hair=("C", 30), head=2, mouth=6, nose=5, eye=1, brow=1)
FEELS_HIS_LEG = Pose((-40, -62), (-84, -56), neck=(-14, -154), waist=(2, -74), sits=True, leg=True, behind=long_bundle("#6a7f94", (60, 8), (222, -14)))

# --- How it goes on, once nobody wants to win any more ---

PUTS_IT_STRAIGHT = Pose((-70, -232), (-104, -250), neck=(-10, -270))


def pine_twig(sheet, random):
    """One can sweep with it, if one has seen how."""
    sheet.stroke(smooth([(452, 458), (470, 530), (488, 590)], 20), 11, (92, 66, 50), start=1, end=0.7)
    for _ in range(64):
        x, y = 486 + random.uniform(-16, 16), random.uniform(536, 596)
        sheet.stroke([(x, y), (x + random.uniform(-20, 20), y + 14), (x + random.uniform(-42, 42), y + 32)], 3.4, ((74, 104, 66), (104, 134, 84))[int(random.integers(2))], start=1, end=0.4)


def ribs(d):
    """Of his umbrella. He counts them twice."""
    for i in range(5):
        bar(d, (-66, -92), (-118 + 20 * i, -178 - 6 * (2 - abs(i - 2))), 6, WOOD)


def bow_on_the_ground(sheet, _):
    sheet.stroke(smooth([(600, 622), (664, 596), (740, 594), (810, 616)], 30), 11, (104, 66, 46), start=0.6, end=0.6), sheet.stroke([(600, 622), (706, 622), (810, 616)], 2.4, (236, 228, 208), start=1, end=1)


PLACES = {
    "客店·汤在半空": at(in_the_inn, drawn(table_on_its_side),
        in_the_crowd(("jacket", "blue", "bully", 600, 540, 0.7), ("jacket", "green", "carter", 770, 540, 0.7), ("jacket", "rust", "hireling", 846, 560, 0.74)), stands("疤脸", STARTLED, 690, 604, 0.88),
        you(440, 660, 0.84), drawn(soup_in_the_air), light=(238, 222, 210)),
    "屋檐·两个人": at(both_hang, one(figure(Pose((-30, -196), (-58, -176), neck=(-4, -272), front=bundle_below_the_arm), "jacket", "dark", "hidden"), 700, 630, 0.74)),
    "雨巷·半块饼": at(in_the_rainy_lane, stands("伞客", Pose((34, -178), (-98, -224), neck=(-6, -272), behind=cake_on_his_blade), 590, 600, 0.92), drawn(torn_bundle), you(250), light=(222, 228, 236)),
    "雨巷·遮着雨": at(in_the_rainy_lane, you(680, 606, 0.92, leader(hat=None)), stands("瞎子", Pose((30, -182), (-72, -214), neck=(-8, -270)), 500, 610, 0.86),
        one(belongings.hat(), 500, 262, 1.2), drawn(reaches((650, 384), (606, 330), (566, 268), thick=35)), light=(222, 228, 236)),
    "集市·坐得很直": at(on_the_market, one(figure("stand1", "apron", "green", "woman"), 700, 540, 0.7), you(290, 600, 0.9, SITS), one(figure(SITS_UPRIGHT, "jacket", "red", "child"), 450, 606, 0.62),
        drawn(basket_of_greens(610, 612), basket_of_greens(110, 600)), light=(232, 190, 176)),
    "屋顶·修瓦": at(on_the_roofs, drawn(loose_tiles), you(350, 600, 0.9, SITS), stands("等对手的剑客", Pose((30, -182), (-88, -218), neck=(-12, -268), front=lantern_from_his_hand), 670, 596, 0.9), lambda p: shine(p, 570, 460, 170, LAMP, 0.3)),
    "山道·看牙": at(on_the_cliff_path, one(beasts.horse("#7a5240", thin=False), 760, 556, 0.8),
        one(company.somebody(Pose((34, -180), (-44, -176), neck=(0, -274)), "robe", company.HUES["iron"], OPENS_HIS_MOUTH), 424, 612, 0.62, True), stands("带队的校尉", LOOKS_AT_HIS_TEETH, 560, 604, 0.92), you(200)),
    "山道·摸着腿": at(on_the_cliff_path, one(cheerful("二十年前的客人", FEELS_HIS_LEG, "bitem", mouth=8), 590, 600, 0.94), you(250)),
    "竹林·戴正": at(in_the_bamboo, drawn(bow_on_the_ground), you(380), stands("竹林射手", PUTS_IT_STRAIGHT, 536, 606, 0.9)),
    "竹林·笑起来": at(in_the_bamboo, one(cheerful("记名字的姑娘", Pose((40, -84), (-50, -88), neck=(2, -158), **ON_THE_GROUND), "bitem", mouth=6, eye=7), 580, 600, 0.92), you(300, 612, 0.88, SITS)),
    "山道·数伞骨": at(on_the_cliff_path, one(belongings.turned_umbrella("#b5523c"), 740, 756, 0.8), stands("伞客", Pose((-40, -92), (-72, -96), neck=(-10, -158), front=ribs, **ON_THE_GROUND), 590, 604, 0.94), you(320, 614, 0.9, SITS)),
    "山道·松枝": at(on_the_cliff_path, one(cheerful("二十年前的客人", Pose((34, -180), (-60, -196), neck=(-8, -270)), "bitem", mouth=2), 620, 596, 0.9), you(330), drawn(pine_twig, reaches((372, 432), (420, 450), (454, 470), thick=33))),
    "麦场·一碗水": at(on_the_threshing_floor, one(figure("bowl1", "jacket", "brown", "elder"), 560, 600, 0.88), you(320, 620, 0.92, SITS), light=(255, 240, 226)),
}
