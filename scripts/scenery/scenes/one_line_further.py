"""One line further the scene isn't the same any more: somebody has sat down or run off, or brings two more. Such a line has a picture of its own."""
import numpy as np

import belongings
import company
import things
from bodies import Pose, bar, solid
from crossed_swords import by_the_night_fire, in_the_bamboo, in_the_inn, on_the_market, on_the_roofs
from days_on_foot import last_bun
from gate import box
from in_the_valley import below_the_lanterns, cart_in_the_ditch, child
from ink import smooth
from late_in_the_year import cooks_asleep, white_road
from leader import leader
from letters import columns
from moments import DAWN, DAY, LAMP, crags, dim, draw, figure, house, land, person, ridges, room, shine, sky, snow, table, vapour
from on_the_mountain import MONKEYS, hot_spring
from on_the_road import market_street, open_road
from second_year import funeral_of_the_living
from standing_in_the_way import ON_THE_GROUND, SITS, at, drawn, in_the_crowd, one, split_bamboo, stands, you
from strange_meetings import in_the_wood, light_on_the_river, one_log
from wayfarers import blade, sheet_of_paper, stick
from wayside import FLOCK, chaff_in_the_water, dice_below_the_bridge, ears_on_the_window, fence, man_in_the_water, sheep, sheepfold, wolf_on_two_legs

BY_LANTERNS = leader("#4a5a68")


# --- At the lanterns ---

def leads_two_fathers(picture):
    """Neither of them is his own."""
    below_the_lanterns(picture)
    person(picture, figure("stand1", "jacket", "brown", "boatman"), 270, 612, 0.7, True), person(picture, BY_LANTERNS, 140, 626, 0.7)
    person(picture, figure(Pose((66, -128), (-40, -186)), "jacket", "green", "innkeeper"), 496, 612, 0.68)
    person(picture, figure(Pose((38, -186), (-68, -128)), "robe", "violet", "carter"), 646, 612, 0.68)
    person(picture, figure(Pose((62, -206), (-64, -206)), "jacket", "red", "youth"), 571, 622, 0.42), shine(picture, 560, 520, 220, LAMP, 0.25)


def fathers_wait_here(picture, words="爹在此等"):
    """He has often been lost himself. So he knows what they need: a roof, a bench, and cakes."""
    below_the_lanterns(picture)

    def booth(sheet, _):
        box(sheet, 286, 356, 474, 190, (112, 74, 58))
        sheet.shape([(262, 366), (300, 304), (746, 304), (784, 366)], (176, 60, 46))
        for x in range(284, 770, 54):
            sheet.shape([(x, 366), (x + 8, 304), (x + 33, 304), (x + 27, 366)], (238, 226, 200))
        for x in (286, 752):
            sheet.stroke([(x, 366), (x, 480), (x, 606)], 13, (82, 52, 42), start=1, end=1)
    draw(picture, booth)
    waiting = ("porter", "carter", "innkeeper", "boatman", "hireling", "scholar", "elder", "bully", "greybeard")
    for i, face in enumerate(waiting):
        x, y, size = (342 + 90 * i, 500, 0.48) if i < 5 else (386 + 92 * (i - 5), 592, 0.56)
        sits = Pose((34, -88), (-38, -88), neck=(0, -158), **ON_THE_GROUND)
        person(picture, figure(sits, "jacket", ("brown", "green", "violet", "blue", "rust")[i % 5], face), x, y, size, i % 3 == 1)

    def sign(sheet, _):
        box(sheet, 790, 424, 66, 190, (82, 52, 42)), box(sheet, 796, 430, 54, 178, (244, 232, 204)), columns(sheet, words, 823, 452, 140 / len(words))
    draw(picture, sign), shine(picture, 520, 470, 300, LAMP, 0.35), shine(picture, 823, 510, 110, LAMP, 0.4)
    person(picture, child("red"), 236, 616, 0.5, True), person(picture, BY_LANTERNS, 116, 630, 0.72)


# --- Sheep ---

def the_seventh(sheet, _):
    sheep(sheet, 770, 604, 1.1, -1), sheet.stroke(smooth([(598, 474), (650, 540), (714, 558)], 24), 5, (206, 180, 130), start=1, end=1)


def warm_until_morning(picture):
    """He counts them. It must have come back by itself."""
    flock = (*FLOCK, (640, 520, 0.9, -1), (760, 560, 1.0, -1))
    sheepfold(picture, DAWN, flock), person(picture, leader(hat="carried", sits=True), 560, 606, 0.84)
    draw(picture, fence, lambda s, r: (s.canvas.save(), s.canvas.translate(455, 0), fence(s, r), s.canvas.restore())), dim(picture, (255, 232, 218))


# --- A donkey that is expected, and a patient who isn't ---

def in_a_row(picture):
    """They have brought their quilts."""
    for i, (cloak, hair) in enumerate((("#8a5a4e", "#2b2628"), ("#a08a5a", "#d8d4cc"), ("#5d7f8c", "#2b2628"), ("#7d8971", "#2b2628"))):
        person(picture, company.traveller(cloak, hat=False, sword=False, hair=hair, sits=True), 260 + 144 * i, 640, 0.84)
    you(116, 640, 0.86, leader(hat="carried", sword=False, sits=True))(picture)


def runs(near, far):
    return Pose(near, far, neck=(-24, -266), waist=(2, -180), feet=((-84, -10), (62, -34)))


def he_is_in_front(picture):
    """Both want to go on looking at him."""
    market_street(picture)
    person(picture, figure(runs((56, -176), (-92, -206)), "jacket", "hemp", "youth"), 250, 600, 0.84)
    for name, x in (("说寒的大夫", 500), ("说热的大夫", 700)):
        stands(name, runs((48, -186), (-108, -236)), x, 606, 0.84)(picture)
    dim(picture, (255, 244, 226))


# --- In the snow ---

def on_his_back(picture):
    """Fifteen li, and all of them about her son-in-law."""
    white_road(picture)
    person(picture, leader("#5a6f84", hat=None, sword=False), 430, 630, 0.94)
    person(picture, company.traveller("#8c3a34", hat=False, sword=False, hair="#c9c4c0", sits=True), 468, 520, 0.8)

    def feet(sheet, _):
        for x in (436, 492):
            sheet.stroke([(x, 522), (x + 1, 544), (x + 2, 562)], 19, (58, 46, 44), start=1, end=1), sheet.stroke([(x, 522), (x + 1, 544), (x + 2, 558)], 12, (232, 226, 212), start=1, end=1)
            sheet.stroke([(x - 5, 566), (x + 2, 567), (x + 10, 566)], 17, (104, 52, 48), start=1, end=1)
    draw(picture, feet)
    dim(picture, (226, 232, 248)), snow(picture)


# --- One chicken ---

def roast_chicken(sheet, _):
    """It has two legs. That is the trouble."""
    gold, dark = (214, 142, 72), (84, 48, 34)
    sheet.shape(things.ring(440, 604, 104, 20), (238, 232, 216)), sheet.stroke(things.ring(440, 604, 104, 20), 5, (96, 78, 66), start=1, end=1)
    body = smooth([(372, 592), (380, 548), (430, 530), (486, 540), (512, 582), (488, 604), (398, 606), (372, 592)], 80)
    sheet.shape(body, gold), sheet.stroke(body, 5, dark, start=1, end=1), sheet.stroke(smooth([(392, 560), (426, 544), (462, 546)], 20), 8, (255, 214, 140), start=0.3, end=0.3)
    for x, tip in ((418, 386), (466, 498)):
        for width, color in ((33, dark), (25, (196, 122, 62))):
            sheet.stroke(smooth([(x, 576), ((x + tip) / 2, 548), (tip, 520)], 20), width, color, start=1, end=0.5)
        for width, color in ((15, dark), (9, (246, 238, 220))):
            sheet.stroke([(tip, 522), (tip + (tip - x) * 0.14, 508), (tip + (tip - x) * 0.3, 494)], width, color, start=1, end=1)


def sits_there(*who):
    return figure(Pose((38, -96), (-46, -92), neck=(-2, -158), **ON_THE_GROUND), *who)


# --- At the well, on the log ---

HUGS_A_MELON = Pose((-36, -190), (-78, -196), neck=(-6, -272))


def up_from_the_well(picture):
    """For once he has really been down there, and nobody believes it."""
    chaff_in_the_water(picture), person(picture, figure(HUGS_A_MELON, "jacket", "brown", "greybeard"), 500, 630, 0.8), person(picture, belongings.melon(), 452, 500, 0.62)


def rides_on_the_wood(picture):
    """He is used to it, he says. He isn't even out of breath."""
    one_log(picture, walks=False), person(picture, leader(sits=True), 430, 270, 0.6), person(picture, figure("stick1", "背柴的老人"), 424, 478, 0.66), dim(picture, (255, 236, 222))


def heavier_than_he_looks(picture):
    """So is the wood. And it's only two steps more to his house, for three li."""
    one_log(picture, walks=False), person(picture, leader(hat=None, sword=False), 430, 482, 0.7)
    person(picture, company.traveller("#8a7a5e", hat=False, sword=False, hair="#dcd8cc", sits=True), 456, 400, 0.58)

    def wood(sheet, _):
        for i in range(5):
            x = 420 + 17 * i
            sheet.stroke([(x, 362), (x + 1, 318), (x, 276)], 17, (74, 48, 36), start=1, end=1), sheet.stroke([(x, 360), (x + 1, 318), (x, 278)], 11, (150, 104, 70), start=1, end=1)
        for y in (298, 340):
            sheet.stroke([(410, y), (454, y + 3), (498, y)], 6, (214, 186, 130), start=1, end=1)
        for x in (436, 478):
            sheet.stroke([(x, 398), (x + 1, 414), (x, 428)], 13, (82, 74, 64), start=1, end=1), sheet.stroke([(x - 6, 432), (x, 433), (x + 6, 432)], 12, (58, 46, 44), start=1, end=1)
    draw(picture, wood), dim(picture, (255, 236, 222))


# --- As many as there are bowls, and one more ---

def ninth_bowl(picture):
    """Somebody might come over from next door."""
    room(picture, (206, 178, 140), 400, (440, 170, 170, 70))
    pupils = (("blue", "youth"), ("green", "swordsman"), ("grey", "hireling"), None, ("brown", "hireling"), ("blue", "swordsman"), ("green", "youth"), ("grey", "carter"))
    for i, who in enumerate(pupils):
        person(picture, figure("stand1", *(("jacket", *who) if who else ("假掌门",))), 70 + 92 * i, 560, 0.66 if who else 0.72, i < 3)
    draw(picture, lambda s, _: table(s, 24, 856, 470, deep=80), lambda s, _: [things.bowl(s, 70 + 92 * i, 516, 0.3, rice=True, chopsticks=True) for i in range(9)])
    dim(picture, (246, 222, 198)), shine(picture, 440, 440, 330, LAMP, 0.3)


GREETS = Pose((-50, -216), (-64, -222), neck=(-20, -260))


def nine_of_the_ten(picture):
    """The first hasn't been here for thirty years."""
    market_street(picture)
    for row, (y, size) in enumerate(((470, 0.54), (545, 0.64), (630, 0.76))):
        for i in range(3):
            cut, hue, face = (("robe", "grey", "greybeard"), ("jacket", "rust", "bully"), ("robe", "blue", "scholar"), ("dress", "violet", "heroine"), ("jacket", "green", "porter"), ("robe", "hemp", "monk"),
                              ("jacket", "brown", "carter"), ("dress", "rose", "aunt"), ("jacket", "blue", "boatman"))[3 * row + i]
            person(picture, figure(GREETS, cut, hue, face), (440, 370, 470)[row] + 155 * i, y, size)
    you(190)(picture), dim(picture, (255, 246, 226))


def three_ledgers(picture):
    """They make room. Outside somebody calls that the dumplings are ready."""
    picture.lay(np.array((206, 166, 96.0)), 1.0)

    def straw(sheet, random):
        for _ in range(2600):
            x, y, lean = random.uniform(-10, 890), random.uniform(-10, 650), random.uniform(-22, 22)
            sheet.stroke([(x, y), (x + lean / 2, y + 22), (x + lean, y + 46)], 4, ((236, 202, 130), (160, 120, 66), (186, 146, 82))[int(random.integers(3))], 0.9, start=0.9, end=0.2)
    draw(picture, straw), dim(picture, (176, 150, 140))
    book = sheet_of_paper(-56, -122, 40, 32, "#4c6079", 0)
    holds = Pose((-30, -104), (-54, -108), neck=(-4, -158), front=book, **ON_THE_GROUND)
    for who, x, turned in ((("jacket", "brown", "innkeeper"), 330, True), (("躲着的债主",), 530, False), (("robe", "grey", "greybeard"), 740, False)):
        person(picture, figure(holds, *who), x, 580, 0.86, turned)
    you(120, 620, 0.88, leader(hat="carried", sits=True))(picture), shine(picture, 440, 420, 330, LAMP, 0.3)


# --- Who was ill, and who was dead ---

def hot_water_for_both(picture):
    """Each has felt the other's pulse. The patient has got up."""
    room(picture, (186, 160, 130), 420, (440, 190, 170, 80))
    for name, x, turned in (("说寒的大夫", 200, True), ("说热的大夫", 690, False)):
        stands(name, Pose((-30, -104), (-52, -106), neck=(-4, -158), front=bowl_in_his_hands, **ON_THE_GROUND), x, 600, 0.96, turned)(picture)
    person(picture, figure("bowl1", "jacket", "hemp", "youth"), 450, 590, 0.92), vapour(picture, 250, 470, 110, 13), vapour(picture, 640, 470, 110, 13)
    dim(picture, (238, 212, 190)), shine(picture, 440, 220, 280, LAMP, 0.3)


def bowl_in_his_hands(d):
    solid(d, [(-78, -122), (-78, -122), (-28, -122), (-28, -122), (-36, -98), (-70, -98)], "#f1e9d8", 3.6, (-5, -3))


def weaves_a_basket(picture):
    """Behind his house there is a mountain. He watered it a lot."""
    sky(picture, DAY, 380, 1241), ridges(picture, DAY, 390, 1245, 3, 170), crags(picture, DAY, [(620, 400, 200, 60), (470, 250, 120, 60)], 440, 1249, 0.9)
    land(picture, 420, (178, 184, 116), (150, 146, 88), 1247, 16), draw(picture, house("灶房", 620, 560, 1.5))
    person(picture, figure(Pose((66, -200), (-50, -92), neck=(-6, -158), **ON_THE_GROUND), "jacket", "brown", "greybeard"), 450, 606, 0.84)

    def basket(sheet, _):
        sides = smooth([(352, 548), (436, 548), (424, 604), (364, 604), (352, 548)], 50)
        sheet.shape(sides, (196, 152, 96)), sheet.stroke(sides, 5, (104, 74, 48), start=1, end=1)
        for x in range(358, 436, 13):
            sheet.stroke([(x, 550), (x + (x - 394) * 0.2, 530), (x + (x - 394) * 0.5, 508)], 4, (176, 130, 80), start=1, end=0.6)
        for y in (564, 582):
            sheet.stroke([(357, y), (394, y + 3), (431, y)], 4, (132, 94, 60), start=1, end=1)
    draw(picture, basket), you(190)(picture), dim(picture, (255, 246, 222))


def down_the_slope(picture):
    """She is seventy-three, and wants to do it again."""
    white_road(picture)

    def sledge(sheet, _):
        for dx, dy in ((0, -16), (26, 0)):
            for width, color in ((17, (66, 40, 34)), (11, (150, 96, 62))):
                sheet.stroke(smooth([(212 + dx, 556 + dy), (236 + dx, 592 + dy), (420 + dx, 594 + dy), (660 + dx, 576 + dy)], 40), width, color, start=1, end=1)
        sheet.shape([(270, 560), (630, 548), (650, 574), (286, 588)], (176, 60, 46)), sheet.stroke([(286, 588), (460, 582), (650, 574)], 6, (92, 34, 30), start=1, end=1)
        for i in range(16):
            sheet.stroke([(670 + 9 * i, 590 - 5 * (i % 5)), (690 + 11 * i, 578 - 7 * (i % 4)), (712 + 11 * i, 574 - 9 * (i % 3))], 9, (250, 252, 255), start=0.3, end=0.9)
    draw(picture, sledge), you(540, 574, 0.82, leader("#5a6f84", sits=True))(picture)
    person(picture, figure(Pose((62, -250), (-84, -240), neck=(-4, -158), **ON_THE_GROUND), "轿子里的婆婆"), 390, 582, 0.8), dim(picture, (226, 232, 248)), snow(picture)


# --- After a lost fight, and after a won one ---

BROKEN = Pose((-30, -96), (-62, -104), neck=(-12, -156), front=lambda d: (bar(d, (-62, -92), (-74, -132), 9, "#4a3128"), bar(d, (-74, -132), (-88, -178), 13, "#d5d8d6"), bar(d, (-60, -136), (-90, -128), 8, "#c9a452")), **ON_THE_GROUND)
PANTS = Pose((30, -150), (-40, -148), neck=(-26, -254), waist=(4, -178), feet=((-30, -2), (34, 0)))


def other_half(sheet, _):
    edge = smooth([(520, 612), (600, 598), (640, 594), (604, 610), (520, 620), (520, 612)], 30)
    sheet.shape(edge, (212, 216, 214)), sheet.stroke(edge, 3, (58, 54, 58), start=1, end=1)


PLACES = {
    "池边·一只": lambda p: hot_spring(p, (), monkeys=MONKEYS[:1]), "池边·两只": lambda p: hot_spring(p, (), monkeys=(MONKEYS[0], (806, 446, 0.56, 1))),
    "灯市·两个爹": leads_two_fathers, "灯市·爹在此等": fathers_wait_here, "灯市·爷爷往里走": lambda p: fathers_wait_here(p, "爷爷往里走"),
    "羊圈·第七只": lambda p: wolf_on_two_legs(p, (*FLOCK, (70, 506, 0.8, -1)), the_seventh), "羊圈·早上": warm_until_morning,
    "东屋·坐成一排": lambda p: ears_on_the_window(p, in_a_row), "病人跑在前头": he_is_in_front, "河灯·一盏": lambda p: light_on_the_river(p, ((420, 500, 1.5),)),
    "骰子·代拿主意": lambda p: dice_below_the_bridge(p, sign="意回/主一/拿文/代一"), "cart·慢行": lambda p: cart_in_the_ditch(p, "此沟翻过/镖车慢行"), "cart·别翻": lambda p: cart_in_the_ditch(p, "别翻"),
    "雪地·背着": on_his_back, "雪地·下坡": down_the_slope, "井边·抱着瓜": up_from_the_well, "独木桥·柴上": rides_on_the_wood, "独木桥·背上": heavier_than_he_looks,
    "九副碗筷": ninth_bowl, "九位作揖": nine_of_the_ten, "草垛·三本账": three_ledgers, "病人倒水": hot_water_for_both, "种石头·爷爷": weaves_a_basket,
    "活丧·下来了": lambda p: funeral_of_the_living(p, (Pose((-30, -190), (-92, -196), neck=(-8, -272)), 400, 620, 0.78)),
    "睡着的厨子·排队": lambda p: cooks_asleep(p, ((30, 650, "#7d5a4e"), (130, 640, "#7d8971"), (226, 650, "#8a7a5e"), (440, 716, "#5d6f7c"))),
    "包子铺·一条队": lambda p: last_bun(p, queue=(("brown", "boatman"), ("green", "innkeeper"), ("violet", "hireling"), ("blue", "porter"))),
    "落水·六个": lambda p: man_in_the_water(p, (("porter", 556, 402, 0.34), ("carter", 644, 384, 0.32), ("boatman", 736, 398, 0.34), ("innkeeper", 826, 420, 0.38), ("hireling", 800, 500, 0.46), ("youth", 786, 588, 0.52))),
    "同路·十步外": at(open_road, in_the_crowd(("jacket", "dark", "porter", 500, 500, 0.5), ("jacket", "brown", "bully", 570, 494, 0.5), ("jacket", "dark", "carter", 640, 500, 0.5), ("jacket", "rust", "hireling", 710, 506, 0.5)), you(250), light=(255, 246, 226)),
    "分赃·两条腿": at(in_the_wood, one(sits_there("jacket", "violet", "elder"), 300, 556, 0.76, True), stands("高个子山贼", Pose((38, -96), (-46, -92), neck=(-2, -158), **ON_THE_GROUND), 470, 536, 0.8),
        one(sits_there("jacket", "rust", "bully"), 690, 590, 0.84), drawn(roast_chicken), you(160, 640, 0.86, leader("#5a6f84", sits=True)), light=(236, 206, 194)),
    "竹婆婆·青印": at(in_the_bamboo, drawn(split_bamboo), stands("竹婆婆", Pose((30, -182), (-74, -210), behind=stick(-78, -400, width=11)), 560, 600, 0.84), you(300, 610, 0.9, SITS)),
    "客店·站不起来": at(in_the_inn, in_the_crowd(("jacket", "green", "carter", 700, 540, 0.78)), one(figure(PANTS, "jacket", "blue", "bully"), 230, 560, 0.8, True), one(figure(PANTS, "jacket", "rust", "hireling"), 800, 590, 0.84),
        stands("疤脸", PANTS, 570, 596, 0.9), you(400, 620, 0.9, leader(hat=None, sits=True)), light=(238, 222, 210)),
    "夜火·剑断了": at(by_the_night_fire, stands("收钱的人", BROKEN, 650, 590, 0.92), drawn(other_half), you(230, 620, 0.88)),
    "屋脊·等到天亮": at(on_the_roofs, you(330, 560, 0.84, leader("#4b5a78", sits=True)), stands("等对手的剑客", Pose((34, -92), (-42, -90), neck=(0, -158), **ON_THE_GROUND), 520, 556, 0.86), lambda p: dim(p, (226, 222, 240))),
    "剑谱·坐在地上": at(on_the_market, one(figure("talk1", "jacket", "green", "carter"), 130, 600, 0.8, True),
        stands("退剑谱的大汉", Pose((58, -198), (-72, -236), feet=((-44, -2), (44, 0)), behind=blade((62, -198), (136, -70), 15), front=sheet_of_paper(-84, -250, 30, 36, "#4c6079", 0)), 620, 600, 0.96), you(330, 620, 0.9, SITS)),
}
