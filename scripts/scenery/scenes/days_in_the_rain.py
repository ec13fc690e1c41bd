"""Days on which everybody gets wet, and most of them laugh about it."""
import cairo
import numpy as np

import beasts
import belongings
import company
import things
from bodies import Pose
from ink import clouds, smooth
from leader import leader
from letters import columns
from moments import COLUMNS, HEIGHT, LAMP, RAIN, ROWS, WIDTH, beam_of_light, dim, draw, figure, house, land, mist, person, rain, ridges, room, shine, sky, step, tufts, vapour, water, way, willow
from neighbours import donkey_that_eats

WET, WET_MEADOW = leader("#4b5a66"), (108, 122, 76)


def wet_land(picture, seed, line=404):
    sky(picture, RAIN, 420, seed), ridges(picture, RAIN, line - 4, seed + 4, 3)
    land(picture, line, (140, 150, 116), (104, 114, 78), seed + 6)


def his_too(picture):
    """First one of them laughed, and then the other."""
    wet_land(picture, 2201)
    draw(picture, way((600, 404, 8), (570, 440, 26), (450, 520, 84), (430, 660, 220), color=(164, 148, 122)), tufts(0, 250, 480, 150, 260, 30, WET_MEADOW), tufts(640, 880, 470, 160, 260, 30, WET_MEADOW))

    def bent(sheet, random):
        """A willow that would rather go along with the wind."""
        sheet.canvas.save()
        sheet.canvas.transform(cairo.Matrix(1, 0, -0.7, 1, 0.7 * 480, 0))
        willow(90, 480, 1.3)(sheet, random)
        sheet.canvas.restore()
    draw(picture, bent), dim(picture, (182, 192, 208)), rain(picture, 69)
    for x, y, size, who, cloth in ((560, 590, 0.84, company.traveller("#7d5a4e", hat=False, sword=False), "#c49a48"), (320, 650, 0.94, leader("#4b5a66", hat="carried"), "#b0382c")):
        person(picture, belongings.turned_umbrella(cloth), x, y, size), person(picture, who, x, y, size)
    rain(picture, 70, 160)


def all_of_them_mud(picture):
    """In the morning nobody can tell who is who. The water has gone down."""
    wet_land(picture, 2211, 330)
    draw(picture, house("灶房", 760, 366, 0.6), house("灶房", 130, 366, 0.5)), water(picture, 380, (134, 118, 96), 0.75)
    land(picture, 470, (132, 112, 84), (104, 84, 62), 2217, 16)
    for x, y, size in ((210, 500, 1.0), (640, 500, 1.0), (430, 520, 1.06)):
        person(picture, belongings.sacks(), x, y, size)
    mud = ("#86705a", "#6c5844", "#94806a")
    for i, (x, pose, face) in enumerate(((110, "talk1", "boatman"), (260, "stand1", "aunt"), (560, "talk1", "innkeeper"), (700, "stand1", "youth"), (820, "stand1", "elder"))):
        person(picture, company.somebody(pose, "jacket", mud, company.FACES[face]), x, 600 + (i % 2) * 16, 0.76, turned=x < 300)
    person(picture, leader("#6c5a48", sword=False), 410, 690, 0.92)

    def splashes(sheet, random):
        for x, y in ((110, 470), (260, 480), (560, 470), (700, 480), (820, 470), (410, 540)):
            for _ in range(24):
                sheet.shape(things.ring(x + random.normal() * 24, y + random.normal() * 52, random.uniform(2, 7), random.uniform(2, 6)), (88, 68, 50), 0.85)
    draw(picture, splashes), dim(picture, (206, 206, 210)), rain(picture, 72, 260)


def words_across_the_water(picture, is_he_here=True):
    """He wants to come over here, and one wants to go over there."""
    wet_land(picture, 2221, 320)
    draw(picture, willow(800, 352, 0.8), tufts(0, 880, 336, 20, 200, 18, WET_MEADOW)), water(picture, 372, (126, 138, 134), 0.7)

    def torn_bridge(sheet, random):
        for _ in range(90):
            x, y = random.uniform(0, 880), 380 + 170 * random.random()
            long = 20 + (y - 370) * 0.4
            sheet.stroke(smooth([(x - long, y), (x, y - 5), (x + long, y + 2)], 12), 4, (226, 234, 232), 0.7, start=0.1, end=0.1)
        deck = [(404, 350), (520, 350), (526, 398), (500, 404), (486, 394), (460, 408), (436, 396), (398, 402)]
        sheet.shape(deck, (150, 112, 76)), sheet.stroke([*deck, deck[0]], 5, (62, 46, 38), start=1, end=1)
        for y, half in ((364, 58), (380, 60)):
            sheet.stroke([(452 - half, y), (456, y + 1), (460 + half, y)], 4, (92, 66, 48), start=1, end=1)
        for x, y, tall in ((400, 400, 60), (526, 400, 60), (326, 560, 100), (566, 560, 100)):
            sheet.stroke([(x, y), (x + 1, y - tall / 2), (x, y - tall)], 13, (92, 66, 48), start=1, end=1)
        for x, y, lean in ((250, 450, 0.3), (640, 470, -0.2), (720, 420, 0.1)):
            sheet.stroke([(x, y), (x + 40, y + 40 * lean), (x + 90, y + 90 * lean)], 13, (128, 92, 62), start=1, end=1)
    draw(picture, torn_bridge)
    land(picture, 600, (124, 130, 96), (96, 104, 72), 2227, 20), draw(picture, torn_end, tufts(0, 260, 590, 50, 160, 30, WET_MEADOW), tufts(640, 880, 590, 50, 160, 30, WET_MEADOW))
    person(picture, figure("talk1", "jacket", "brown", "boatman"), 462, 378, 0.5)
    dim(picture, (190, 200, 212)), rain(picture, 73, 300)
    if is_he_here:
        person(picture, WET, 430, 700, 0.78), rain(picture, 74, 100)


def torn_end(sheet, _):
    deck = [(330, 540), (364, 528), (390, 544), (436, 526), (470, 546), (520, 528), (560, 542), (604, 670), (286, 670)]
    sheet.shape(deck, (166, 126, 86)), sheet.stroke([*deck, deck[0]], 5, (62, 46, 38), start=1, end=1)
    for y, half in ((568, 122), (596, 134), (624, 146)):
        sheet.stroke([(446 - half, y), (446, y + 1), (446 + half, y)], 4, (92, 66, 48), start=1, end=1)


def half_a_step(picture):
    """The hut is for one. The donkey has moved out a little."""
    wet_land(picture, 2231)
    draw(picture, way((760, 410, 8), (740, 450, 26), (690, 540, 80), (700, 660, 180), color=(164, 148, 122)), willow(830, 450, 0.8))

    def hut(sheet, random):
        sheet.shape([(60, 570), (70, 260), (520, 260), (530, 570)], (112, 88, 62))
        for x in range(70, 524, 15):
            sheet.stroke([(x, 570), (x + random.uniform(-3, 3), 420), (x, 270)], 9, np.array((166, 136, 88)) * random.uniform(0.7, 1.0), start=1, end=1)
        for x in (64, 530):
            sheet.stroke([(x, 590), (x + 2, 420), (x, 240)], 19, (96, 68, 50), start=1, end=1)
        sheet.shape([(0, 290), (150, 150), (450, 146), (600, 290)], (178, 148, 94))
        for t in np.linspace(0, 1, 46):
            sheet.stroke([(150 + 300 * t, 150), (78 + 446 * t, 220), (4 + 592 * t, 292 + random.uniform(-6, 14))], 6, (128, 100, 60), 0.85, start=1, end=0.6)
    draw(picture, hut, tufts(0, 880, 580, 60, 260, 26, WET_MEADOW))
    dim(picture, (180, 190, 206))
    dry = picture.color.copy()
    rain(picture, 75), picture.lay(dry, step(60, 70, COLUMNS) * step(540, 528, COLUMNS) * step(280, 290, ROWS) * step(600, 570, ROWS))
    donkey_that_eats(picture, 480, 600, 0.96)
    person(picture, WET, 220, 620, 0.94)
    wet = picture.color.copy()
    rain(picture, 76, 200), picture.lay(wet, step(556, 530, COLUMNS))
    shine(picture, 200, 330, 120, LAMP, 0.2)


def hat_for_a_god(picture):
    """The rain falls on one spot only, and there he sits. Now he has a hat."""
    room(picture, (122, 116, 112), 400, None)

    def roof_and_altar(sheet, _):
        hole = smooth([(330, -20), (350, 60), (410, 96), (480, 80), (540, 104), (570, 40), (590, -20)], 60)
        sheet.shape(hole, (150, 166, 186)), sheet.stroke(hole, 13, (58, 44, 40), start=1, end=1)
        for points in (((380, -10), (430, 60), (470, 130)), ((560, -10), (520, 50), (500, 90))):
            sheet.stroke(points, 17, (84, 58, 48), start=1, end=0.6)
        sheet.shape([(230, 420), (660, 420), (700, 490), (190, 490)], (146, 74, 56)), sheet.shape([(190, 490), (700, 490), (690, 590), (200, 590)], (104, 50, 42)), sheet.stroke([(190, 490), (440, 491), (700, 490)], 6, (196, 150, 82), start=1, end=1)
        things.burner(sheet, 640, 460, 0.3)
    draw(picture, roof_and_altar), person(picture, belongings.clay_god(), 440, 462, 0.84), person(picture, belongings.hat(), 440, 210, 1.0)
    dim(picture, (136, 146, 176)), beam_of_light(picture, (460, 0), (440, 500), 190, (206, 220, 240), 0.12)

    def drops(sheet, random):
        for _ in range(60):
            x, y = random.uniform(370, 520), random.uniform(0, 190)
            sheet.stroke([(x, y), (x - 1, y + 12), (x - 3, y + 26)], 3, (240, 246, 250), 0.8, start=0.2, end=0.8)
        for _ in range(30):
            a = random.uniform(-2.8, -0.3)
            sheet.stroke([(440 + 66 * np.cos(a), 196 + 30 * np.sin(a)), (440 + 80 * np.cos(a), 190 + 44 * np.sin(a)), (440 + 92 * np.cos(a), 188 + 52 * np.sin(a))], 4, (240, 246, 250), 0.9, start=0.8, end=0.3)
    draw(picture, drops), shine(picture, 440, 330, 190, LAMP, 0.35)
    person(picture, leader("#4b5a66", hat=None), 200, 690, 0.92)


def below_the_bridge(picture):
    """Two wait for the same rain. One of them has a roof, the other one has the better view of the sky."""
    sky(picture, RAIN, 400, 5301), ridges(picture, RAIN, 420, 5305, 4, 190)
    land(picture, 470, (140, 152, 116), (112, 126, 92), 5307, 10), water(picture, 492, (136, 156, 164), 0.5)
    draw(picture, willow(560, 478, 0.5), tufts(470, 760, 476, 14, 120, 18, (116, 134, 84)))
    rain(picture, 5311, 260)

    vault = lambda grow: [(440 + (330 + grow) * np.cos(turn), 640 + (336 + grow) * np.sin(turn)) for turn in np.linspace(np.pi, 2 * np.pi, 90)]

    def stones(sheet, random):
        sheet.shape([(-10, 262), (890, 262), (890, 650), (770, 650), *vault(0)[::-1], (110, 650), (-10, 650)], (158, 154, 144))
        for row in range(12):
            y = 292 + row * 31
            for x in np.arange(-20 + 38 * (row % 2), 890, 76):
                if np.hypot((x + 38 - 440) / 400, (y + 15 - 640) / 406) > 1.06:
                    shape = [(x + 3, y + 3), (x + 73, y + 3), (x + 73, y + 28), (x + 3, y + 28)]
                    sheet.shape(shape, np.array((168, 164, 152)) * random.uniform(0.88, 1.08)), sheet.stroke([(x + 3, y + 29), (x + 38, y + 30), (x + 73, y + 29)], 3, (104, 102, 98), 0.8, start=1, end=1)
        wedges = np.linspace(np.pi, 2 * np.pi, 24)
        for one, two in zip(wedges, wedges[1:]):  # the ring that carries it all
            ends = [(440 + reach * np.cos(turn), 640 + (reach + 6) * np.sin(turn)) for reach, turn in ((330, one), (388, one), (388, two), (330, two))]
            sheet.shape(ends, np.array((190, 186, 172)) * random.uniform(0.92, 1.05)), sheet.stroke([ends[0], tuple((np.array(ends[0]) + ends[1]) / 2), ends[1]], 3.4, (96, 94, 92), start=1, end=1)
        for grow, wide in ((0, 8), (58, 5)):
            sheet.stroke(vault(grow), wide, (74, 74, 76), start=1, end=1)
        inside = [(440 + 296 * np.cos(turn), 652 + 306 * np.sin(turn)) for turn in np.linspace(np.pi, 2 * np.pi, 90)]
        sheet.shape([*vault(-3), *inside[::-1]], (84, 86, 90))  # how thick it is
        for turn in np.linspace(np.pi * 1.06, np.pi * 1.94, 20):
            sheet.stroke([(440 + reach * np.cos(turn), 646 + (reach + 8) * np.sin(turn)) for reach in (298, 312, 326)], 2.6, (60, 62, 68), start=1, end=1)
        sheet.shape([(-10, 238), (890, 238), (890, 268), (-10, 268)], (184, 180, 168)), sheet.stroke([(-10, 268), (440, 269), (890, 268)], 5, (84, 84, 84), start=1, end=1)
        bank = smooth([(120, 650), (136, 584), (230, 566), (350, 574), (450, 606), (500, 650), (120, 650)], 70)
        sheet.shape(bank, (118, 112, 100)), sheet.stroke(bank, 5, (66, 64, 62), start=1, end=1)
        for x, y, wide in ((190, 606, 40), (420, 622, 34), (300, 596, 30)):
            sheet.shape(things.ring(x, y, wide, wide * 0.36), (146, 140, 126)), sheet.stroke(things.ring(x, y, wide, wide * 0.36, 0.5, 1), 3, (176, 170, 154), start=0.4, end=0.3)

    person(picture, figure("stand1", "jacket", "brown", "elder"), 590, 262, 0.56)

    def basket(sheet, _):
        """On his head, since it is empty anyway."""
        shape = smooth([(536, 82), (544, 50), (570, 32), (598, 32), (622, 50), (630, 82), (584, 91), (536, 82)], 60)
        sheet.shape(shape, (178, 134, 82)), sheet.stroke(shape, 4, (62, 44, 34), start=1, end=1)
        for y, half in ((49, 36), (62, 42), (75, 45)):
            sheet.stroke(smooth([(584 - half, y), (584, y + 6), (584 + half, y)], 20), 2.6, (112, 76, 46), start=1, end=1)
    draw(picture, basket, stones)

    def railing(sheet, _):
        sheet.stroke([(-10, 196), (440, 195), (890, 196)], 13, (176, 172, 160), start=1, end=1), sheet.stroke([(-10, 203), (440, 202), (890, 203)], 3, (84, 84, 84), start=1, end=1)
        for x in range(30, 880, 118):
            sheet.shape([(x - 12, 172), (x + 12, 172), (x + 12, 240), (x - 12, 240)], (196, 192, 178)), sheet.stroke([(x - 12, 172), (x - 12, 200), (x - 12, 240)], 3, (84, 84, 84), start=1, end=1), sheet.stroke([(x + 12, 172), (x + 12, 200), (x + 12, 240)], 3, (84, 84, 84), start=1, end=1), sheet.shape(things.ring(x, 170, 15, 9), (206, 202, 188)), sheet.stroke(things.ring(x, 170, 15, 9), 3, (84, 84, 84), start=1, end=1)
    draw(picture, railing)
    dim(picture, (196, 206, 216))
    dry = picture.color.copy()
    rain(picture, 5317, 460), picture.lay(dry, step(1.0, 0.985, np.hypot((COLUMNS - 440) / 330, (ROWS - 640) / 336)))
    person(picture, leader(sits=True), 300, 622, 0.94)


def cannot_read(picture):
    """Four letters on a stone, below a tree that has been struck. They are not for everybody."""
    wet_land(picture, 2261)
    draw(picture, way((700, 406, 6), (640, 440, 24), (420, 540, 80), (250, 660, 190), color=(164, 148, 122)), tufts(520, 880, 500, 140, 260, 30, WET_MEADOW))

    def struck(sheet, random):
        sheet.shape(things.ring(596, 560, 170, 20), (52, 56, 46), 0.5)
        for points, wide in (([(560, 560), (556, 450), (520, 330), (470, 230)], 62), ([(612, 560), (622, 440), (676, 330), (700, 200)], 60), ([(536, 380), (470, 350), (420, 290)], 24), ([(664, 350), (740, 310), (780, 250)], 24), ([(500, 290), (520, 230), (516, 180)], 18), ([(690, 270), (650, 220), (648, 170)], 16)):
            sheet.stroke(smooth(points, 40), wide, (50, 44, 46), start=1, end=0.22)
        for points in ([(580, 556), (582, 460), (548, 350), (500, 262)], [(594, 556), (602, 450), (650, 340), (684, 240)]):
            sheet.stroke(smooth(points, 40), 12, (206, 152, 96), start=0.9, end=0.2)
        for x, y in ((562, 380), (640, 370), (590, 450), (520, 300)):
            sheet.shape(things.ring(x, y, 5, 6), (255, 148, 66))
        bolt = [(170, -10), (214, 84), (184, 96), (240, 190), (206, 200), (262, 320), (232, 214), (262, 204), (212, 104), (244, 92), (206, -10)]
        sheet.shape(bolt, (252, 248, 226))
    draw(picture, struck), vapour(picture, 520, 230, 170, 24, (190, 190, 196)), vapour(picture, 690, 220, 170, 22, (190, 190, 196))

    def stone(sheet, random):
        shape = smooth([(408, 600), (400, 520), (430, 460), (500, 446), (556, 470), (574, 540), (566, 604), (480, 612), (408, 600)], 80)
        sheet.shape(shape, (172, 168, 156)), sheet.stroke(shape, 6, (58, 54, 54), start=1, end=1)
        columns(sheet, "别站/这儿", 516, 500, 52, (44, 38, 38), apart=1.2)
    dim(picture, (170, 180, 200)), shine(picture, 224, 130, 210, (214, 226, 255), 0.6)
    person(picture, beasts.goat(), 660, 604, 0.74), draw(picture, stone), rain(picture, 71)
    person(picture, WET, 220, 660, 0.9), rain(picture, 73, 140)


def he_was_fond_of_them(picture):
    """Nobody had weeded this grave. Now nobody has to cut the chives, either."""
    wet_land(picture, 2271, 390)
    mist(picture, 392, 50, (222, 228, 226), 0.9, 29)
    draw(picture, way((640, 396, 6), (680, 430, 20), (600, 520, 60), (700, 660, 150), color=(172, 158, 132)), willow(90, 470, 1.5), willow(780, 430, 0.6), tufts(0, 250, 520, 120, 200, 28, WET_MEADOW), tufts(740, 880, 480, 150, 130, 28, WET_MEADOW))

    def grave(sheet, random):
        mound = smooth([(170, 566), (210, 486), (310, 440), (420, 440), (520, 486), (566, 566)], 70)
        sheet.shape(things.ring(370, 568, 214, 22), (84, 92, 66), 0.6), sheet.shape(mound, (140, 122, 92)), sheet.stroke(mound, 5, (74, 62, 52), start=0.8, end=0.8)
        stone = np.concatenate([[(322, 574), (320, 470)], smooth([(320, 470), (340, 446), (370, 440), (400, 446), (418, 470)], 30), [(420, 574)]])
        for _ in range(230):  # those on the right are still growing
            x = random.uniform(392, 548)
            y = 566 - (1 - ((x - 368) / 198) ** 2) * 118 * random.random()
            lean, high = random.uniform(-12, 12), random.uniform(30, 50)
            sheet.stroke(smooth([(x, y), (x + lean * 0.3, y - high * 0.6), (x + lean, y - high)], 12), 5, ((78, 122, 62), (104, 150, 74), (130, 170, 92))[int(random.integers(3))], start=1, end=0.3)
        sheet.shape(stone, (176, 172, 160)), sheet.stroke(stone, 6, (62, 56, 54), start=1, end=1)
        for _ in range(46):  # and here they lie
            x, y, lean = random.uniform(230, 330), random.uniform(586, 606), random.uniform(-6, 6)
            sheet.stroke(smooth([(x - 26, y + lean), (x, y - 4), (x + 28, y - lean)], 12), 5, ((78, 122, 62), (104, 150, 74), (130, 170, 92))[int(random.integers(3))], start=0.9, end=0.3)
            sheet.stroke([(x - 30, y + lean), (x - 27, y + lean), (x - 23, y + lean * 0.8)], 6, (240, 240, 226), start=1, end=0.8)
    draw(picture, grave), dim(picture, (240, 244, 240)), rain(picture, 75, 200)
    person(picture, leader("#56687a", sits=True), 128, 640, 0.82)
    person(picture, figure(Pose((-40, -196), (-92, -290), neck=(-14, -268), feet=((-48, -2), (50, 0))), "jacket", "brown", "elder"), 680, 600, 0.8), rain(picture, 77, 70)


def below_their_eave(picture):
    """Somebody's wall and somebody's door, and as much roof as one needs."""
    picture.lay(np.array((176, 158, 132.0)) * (0.9 + 0.2 * clouds(HEIGHT, WIDTH, 90, 160, 2271, 3)[..., None]), np.ones((HEIGHT, WIDTH)))

    def wall(sheet, random):
        for x in range(-10, 900, 30):
            sheet.stroke([(x, -10), (x + 4, 50), (x + 8, 104)], 25, np.array((84, 80, 80)) * random.uniform(0.86, 1.12), start=1, end=1), sheet.shape(things.ring(x + 9, 104, 14, 10), (58, 54, 56))
        sheet.shape([(0, 112), (WIDTH, 112), (WIDTH, 140), (0, 140)], (106, 62, 46)), sheet.shape([(0, 140), (WIDTH, 140), (WIDTH, 166), (0, 166)], (70, 56, 52), 0.5)
        sheet.shape([(0, 570), (WIDTH, 570), (WIDTH, 640), (0, 640)], (136, 132, 126)), sheet.stroke([(0, 571), (440, 572), (WIDTH, 571)], 6, (92, 86, 82), start=1, end=1)
        sheet.shape([(436, 176), (764, 176), (764, 576), (436, 576)], (92, 52, 40)), sheet.shape([(458, 196), (742, 196), (742, 576), (458, 576)], (48, 34, 32))
    draw(picture, wall)


def dripping(picture):
    def from_the_tiles(sheet, random):
        for x in range(-10, 900, 30):
            for _ in range(3):
                y = random.uniform(120, 560)
                sheet.stroke([(x + 9, y), (x + 9, y + 12), (x + 9, y + 30)], 4, (236, 242, 246), 0.7, start=0.2, end=0.9)
    draw(picture, from_the_tiles, shake=0), rain(picture, 73, 120)


def only_a_hand(picture):
    """The door opens as far as a bowl of ginger soup is wide."""
    below_their_eave(picture)

    def ajar(sheet, random):
        sheet.shape([(600, 200), (660, 200), (660, 574), (600, 574)], (255, 190, 110), 0.85)
        for left, right in ((458, 606), (656, 742)):
            sheet.shape([(left, 196), (right, 196), (right, 576), (left, 576)], (140, 88, 62))
            for x in np.arange(left + 30, right - 8, 36):
                sheet.stroke([(x, 200), (x, 380), (x, 574)], 4, (98, 58, 42), start=1, end=1)
            sheet.stroke([(left, 196), (right, 196), (right, 576), (left, 576), (left, 196)], 6, (62, 38, 32), start=1, end=1)
        sheet.stroke(smooth([(644, 404), (604, 412), (560, 408)], 24), 52, (44, 38, 36), start=1, end=0.9), sheet.stroke(smooth([(646, 404), (604, 412), (562, 408)], 24), 43, (112, 134, 120), start=1, end=0.9)
        sheet.stroke([(566, 390), (563, 408), (562, 428)], 11, (226, 214, 186), start=1, end=1)
        sheet.stroke([(560, 410), (536, 410), (516, 404)], 25, (44, 38, 36), start=1, end=0.9), sheet.stroke([(560, 410), (536, 410), (518, 404)], 17, (232, 202, 170), start=1, end=0.9)
        things.bowl(sheet, 494, 398, 0.42, rice=False, chopsticks=False), sheet.shape(things.ring(494, 372, 36, 8), (206, 142, 66))
    draw(picture, ajar), vapour(picture, 494, 366, 130, 18, strength=0.7)
    person(picture, WET, 320, 640, 1.06)
    dim(picture, (186, 192, 204)), shine(picture, 610, 390, 170, LAMP, 0.55), dripping(picture)


def shut_door(sheet, _):
    sheet.shape([(458, 196), (742, 196), (742, 576), (458, 576)], (140, 88, 62))
    for x in range(490, 740, 36):
        sheet.stroke([(x, 200), (x, 380), (x, 574)], 4, (98, 58, 42), start=1, end=1)
    sheet.stroke([(600, 196), (600, 380), (600, 576)], 10, (62, 38, 32), start=1, end=1)


def room_for_two(picture):
    """One gets his left shoulder wet, the other one his right."""
    below_their_eave(picture), draw(picture, shut_door)
    person(picture, company.traveller("#7d8971", hat=False), 640, 650, 0.94), person(picture, WET, 400, 650, 0.94)
    dim(picture, (196, 202, 212)), dripping(picture)


def ladle_on_the_roof(picture):
    """One step to the side, and it still finds his collar."""
    below_their_eave(picture), draw(picture, shut_door)
    person(picture, WET, 360, 690, 1.0)
    person(picture, figure(Pose((-60, -128), (-76, -110), neck=(-12, -160), waist=(2, -74), sits=True), "jacket", "red", "child"), 470, 124, 0.38)

    def poured(sheet, random):
        sheet.stroke([(444, 80), (424, 80), (400, 82)], 6, (96, 64, 46), start=1, end=1), sheet.shape(smooth([(372, 74), (404, 74), (400, 94), (378, 94), (372, 74)], 30), (150, 106, 70)), sheet.stroke([(372, 74), (388, 73), (404, 74)], 4, (62, 42, 34), start=1, end=1)
        sheet.stroke(smooth([(374, 82), (362, 150), (362, 330)], 50), 9, (214, 230, 238), 0.9, start=1, end=0.7)
        for _ in range(40):
            sheet.shape(things.ring(362 + random.normal() * 30, 338 + random.normal() * 12, random.uniform(2, 6), random.uniform(2, 6)), (226, 238, 244), 0.9)
    draw(picture, poured)
    dim(picture, (196, 202, 212)), dripping(picture)


def six_below_one_roof(picture):
    """One has a pot, one has rice, one can make a fire. The other three can eat."""
    room(picture, (142, 130, 118), 380, None)

    def roof(sheet, _):
        hole = smooth([(560, -20), (574, 60), (630, 90), (700, 70), (760, 96), (790, 30), (800, -20)], 60)
        sheet.shape(hole, (130, 144, 164)), sheet.stroke(hole, 13, (58, 44, 40), start=1, end=1)
    draw(picture, roof), person(picture, belongings.clay_god(), 440, 404, 0.5)
    for i, (pose, cut, hue, face, x, y, turned) in enumerate((("bowl1", "jacket", "brown", "boatman", 230, 500, True), ("sleep1", "dress", "rose", "woman", 340, 470, True), ("sleep1", "robe", "blue", "scholar", 560, 470, False), ("drink1", "jacket", "green", "porter", 680, 510, False), ("sleep1", "jacket", "grey", "elder", 780, 580, False))):
        person(picture, figure(pose, cut, hue, face), x, y, 0.74, turned=turned)
    draw(picture, lambda s, r: [s.stroke([(x, 610), (x + 5, 598), (x + 60, 590)], 15, (92, 62, 44), start=1, end=0.7) for x in (390, 420, 450)], lambda s, r: things.cauldron(s, 450, 586, 0.42, lit=True))
    person(picture, leader("#4b5a66", sits=True), 200, 690, 0.94)
    dim(picture, (146, 138, 152)), shine(picture, 450, 570, 280, LAMP, 0.8), vapour(picture, 450, 510, 190, 22, strength=0.6)

    def drops(sheet, random):
        for _ in range(60):
            x, y = random.uniform(590, 780), random.uniform(0, 420)
            sheet.stroke([(x, y), (x - 2, y + 14), (x - 4, y + 30)], 4, (206, 218, 232), 0.6, start=0.2, end=0.8)
    draw(picture, drops, shake=0)


PLACES = {"六个人": six_below_one_roof, "姜汤": only_a_hand, "檐下两个人": room_for_two, "檐上": ladle_on_the_roof, "清明": he_was_fond_of_them, "别站这儿": cannot_read, "桥洞": below_the_bridge, "翻伞": his_too, "沙袋": all_of_them_mud, "断桥": words_across_the_water, "草棚": half_a_step, "泥像": hat_for_a_god}
