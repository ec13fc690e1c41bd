"""Days at landings and in boats. The river has time for a joke."""
import numpy as np

import beasts
import belongings
import company
import more_things
import things
from before_dawn import off_the_ground
from bodies import Pose, line, solid
from ink import smooth
from leader import leader
from letters import columns
from moments import DAWN, DAY, EVENING, LAMP, NIGHT, dim, disc, draw, figure, land, mist, moon, person, ridges, room, shine, skiff, sky, tufts, water
from on_the_road import LEADER, landing, planks, river_at_night
from wayside import splashing

SEATED = leader(sits=True)
REEDS = (136, 140, 92)


def river(picture, light, tint, seed, line=330):
    sky(picture, light, line, seed), ridges(picture, light, line + 10, seed + 4, 4, 160), mist(picture, line + 14, 24, light["low"], 0.7)
    water(picture, line + 24, tint, 0.4)


def wake(x, y, half, count=3):
    """How the water moves away from a boat."""
    def paint(sheet, _):
        for i in range(count):
            wide = half * (1.16 - 0.24 * i)
            sheet.stroke(smooth([(x - wide, y + 9 * i), (x, y + 6 + 10 * i), (x + wide, y + 9 * i)], 40), 4, (250, 248, 236), 0.6, start=0.1, end=0.1)
    return paint


def ferry(picture, x, y, size, people):
    """A boat from near. Each who is in it: how far from its middle, his picture, his size, and whether he is turned."""
    person(picture, belongings.inside_of_a_boat(), x, y, size)
    for aside, text, large, turned in people:
        person(picture, text, x + aside * size, y - 22 * size, large * size, turned)
    person(picture, belongings.boat(), x, y, size), draw(picture, wake(x, y + 18 * size, 250 * size))


def three_times_round(picture):
    """Everybody on board has seen the view once more than he had paid for."""
    river(picture, DAY, (142, 176, 182), 2401)

    def rounds(sheet, _):
        turn = np.linspace(0, 6 * np.pi, 220)
        far = np.linspace(90, 400, 220)
        way = np.stack([450 + far * np.cos(turn), 508 + far * 0.27 * np.sin(turn)], 1)
        sheet.stroke(way, 13, (250, 250, 240), 0.75, start=0.4, end=0.6), sheet.stroke(way + (0, 9), 6, (96, 134, 144), 0.6, start=0.4, end=0.6)
    draw(picture, rounds)
    ferry(picture, 450, 520, 1.1, ((-124, figure("sleep1", "jacket", "brown", "boatman"), 0.62, False), (-36, figure("tea1", "dress", "rose", "woman"), 0.6, False), (50, figure("sleep1", "robe", "green", "scholar"), 0.62, True), (144, LEADER, 0.66, False)))
    draw(picture, lambda s, r: s.stroke([(664, 250), (676, 420), (690, 590)], 9, (132, 96, 62), start=1, end=1))
    dim(picture, (252, 246, 228))


def river_is_low(picture):
    """They ate all the way. The boat draws less water than it did."""
    river(picture, EVENING, (184, 152, 146), 2411), disc(picture, 190, 220, 42, (255, 226, 170))
    ferry(picture, 440, 520, 1.36, ((-150, figure("stick1", "jacket", "brown", "boatman"), 0.6, False), (128, SEATED, 0.66, False)))
    for i, (dx, dy, size) in enumerate(((-80, -46, 0.5), (-16, -42, 0.54), (52, -46, 0.5), (-48, -88, 0.5), (20, -88, 0.5))):
        person(picture, belongings.melon(cut=i == 4), 440 + dx * 1.36, 520 + dy * 1.36 + 30, size * 1.2)
    person(picture, belongings.boat(), 440, 520, 1.36)

    def rinds(sheet, _):
        for x, y, size in ((690, 560, 1.0), (780, 530, 0.8), (120, 580, 1.1), (600, 606, 1.2), (240, 616, 1.2), (820, 600, 1.2), (56, 530, 0.8)):
            rind = smooth([(x - 34 * size, y - 14 * size), (x - 20 * size, y + 8 * size), (x + 20 * size, y + 8 * size), (x + 34 * size, y - 14 * size)], 24)
            sheet.shape([*rind, rind[0]], (222, 96, 74)), sheet.stroke(rind, 12 * size, (44, 52, 38), start=0.7, end=0.7), sheet.stroke(rind, 8 * size, (104, 146, 80), start=0.7, end=0.7)
            sheet.stroke([(x - 50 * size, y + 14 * size), (x, y + 17 * size), (x + 50 * size, y + 14 * size)], 4, (250, 236, 220), 0.6, start=0.1, end=0.1)
    draw(picture, rinds), dim(picture, (255, 226, 204))


def no_time_to_return_it(picture):
    """Two boats, one orange."""
    river(picture, DAWN, (152, 176, 186), 2421)
    ferry(picture, 250, 424, 0.8, ((-130, figure("stick1", "jacket", "brown", "boatman"), 0.66, False), (60, figure("talk1", "dress", "rose", "maid"), 0.7, True)))
    ferry(picture, 600, 570, 1.2, ((-110, LEADER, 0.72, False), (130, figure("stick1", "jacket", "blue", "elder"), 0.68, False)))

    def orange(sheet, _):
        arc = smooth([(330, 290), (400, 210), (470, 196), (520, 226)], 40)
        for i in range(0, 34, 7):
            sheet.stroke(arc[i:i + 4], 5, (255, 250, 232), 0.9, start=0.8, end=0.8)
        sheet.shape(things.ring(522, 232, 21, 20), (60, 40, 30)), sheet.shape(things.ring(522, 232, 17, 16), (232, 138, 50)), sheet.shape(things.ring(516, 226, 5, 4), (250, 196, 120)), sheet.stroke([(522, 214), (528, 206), (540, 204)], 8, (92, 124, 66), start=1, end=0.3)
    draw(picture, orange), dim(picture, (252, 238, 226))


def pig_went_first(picture):
    """It needed no help. The two who helped it need some."""
    river(picture, DAY, (142, 176, 182), 2431)
    ferry(picture, 560, 440, 1.16, ((0, beasts.pig(), 0.8, False),))
    for x, y, face in ((150, 510, "boatman"), (590, 536, "youth")):
        person(picture, company.in_the_water(company.FACES[face]), x, y - 8, 0.5), draw(picture, splashing(x, y, 1.0))
    land(picture, 580, (172, 160, 122), (128, 118, 88), 2437, 30), draw(picture, planks, tufts(620, 880, 570, 70, 180, 80, REEDS), tufts(0, 130, 560, 80, 110, 80, REEDS))
    person(picture, LEADER, 350, 690, 0.8)
    dim(picture, (252, 244, 226))


def there_it_is_again(picture):
    """The old man looks at his foot, and then at the hook."""
    river(picture, DAWN, (150, 176, 182), 2441)
    land(picture, 540, (172, 164, 122), (128, 120, 86), 2447, 24), draw(picture, tufts(0, 150, 530, 90, 140, 90, REEDS), tufts(760, 880, 530, 90, 120, 90, REEDS))
    person(picture, figure("sleep1", "jacket", "blue", "elder"), 250, 600, 0.92)

    def rod_and_foot(sheet, _):
        sheet.stroke(smooth([(610, 500), (560, 330), (470, 190), (420, 150)], 50), 8, (124, 92, 58), start=1, end=0.3), sheet.stroke(smooth([(422, 152), (424, 240), (420, 318)], 20), 3, (240, 240, 232), start=1, end=1)
        foot = smooth([(214, 596), (176, 586), (146, 592), (142, 606), (178, 612), (220, 610), (214, 596)], 40)
        sheet.shape(foot, (232, 202, 172)), sheet.stroke(foot, 4, (44, 38, 36), start=1, end=1)
        for i in range(4):
            sheet.stroke([(146 + i * 3, 594 + i * 4), (152 + i * 3, 595 + i * 4), (158 + i * 3, 596 + i * 4)], 3, (120, 84, 66), start=1, end=1)
    draw(picture, rod_and_foot), person(picture, belongings.boot(wet=True), 416, 404, 1.1), draw(picture, wake(416, 452, 70, 2))
    person(picture, SEATED, 640, 640, 0.94)
    dim(picture, (252, 240, 226))


def half_a_fish(picture):
    """Neither of them has blinked yet."""
    river(picture, DAY, (142, 176, 182), 2451)
    ferry(picture, 480, 500, 1.3, ((-90, figure("sleep1", "jacket", "brown", "elder"), 0.66, True), (92, beasts.cormorant(), 0.72, False)))
    land(picture, 590, (172, 164, 122), (128, 120, 86), 2457, 24), draw(picture, tufts(0, 110, 570, 60, 120, 100, REEDS), tufts(560, 880, 580, 50, 240, 80, REEDS))
    person(picture, LEADER, 200, 700, 0.84)
    dim(picture, (252, 244, 226))


def all_in_one_boat(picture):
    """Nobody knows the other, and all look at the same water."""
    river(picture, EVENING, (184, 152, 146), 2461), disc(picture, 640, 230, 46, (255, 222, 160))
    people = (("sleep1", "jacket", "brown", "elder"), ("read1", "robe", "blue", "scholar"), ("sleep1", "dress", "rose", "woman"), ("sleep1", "jacket", "green", "youth"), ("tea1", "dress", "green", "grandmother"))
    ferry(picture, 440, 530, 1.62, [(-164, figure("stick1", "jacket", "brown", "boatman"), 0.46, False)] + [(-110 + 56 * i, figure(*who), 0.43, i % 2 == 1) for i, who in enumerate(people)] + [(162, SEATED, 0.44, False)])
    dim(picture, (255, 226, 206))


def between_the_banks(picture):
    """In the morning it smells of water, and nobody has anything to say yet."""
    river(picture, DAWN, (170, 180, 182), 2481), disc(picture, 180, 200, 40, (255, 232, 190))
    people = (("drink1", "jacket", "blue", "boatman"), ("sleep1", "dress", "violet", "aunt"), ("sleep1", "jacket", "red", "youth"), ("read1", "robe", "grey", "greybeard"))
    ferry(picture, 450, 520, 1.62, [(164, figure("stick1", "jacket", "green", "elder"), 0.46, True)] + [(-74 + 58 * i, figure(*who), 0.43, i % 2 == 0) for i, who in enumerate(people)] + [(-140, SEATED, 0.44, False)])
    draw(picture, tufts(0, 150, 590, 60, 130, 90, REEDS), tufts(700, 880, 596, 60, 130, 90, REEDS))
    dim(picture, (255, 240, 226))


def waiting_for_the_boat(picture):
    """It lies on the other side, and so does the boatman."""
    landing(picture)
    for i, x in enumerate((150, 262, 374, 486)):
        person(picture, company.traveller(("#7d5a4e", "#7d8971", "#8a7a5e", "#6d5a78")[i], hat=i == 1, sword=False, sits=True, hair="#c9c4bc" if i == 2 else "#2b2628"), x, 610, 0.8)
    person(picture, LEADER, 796, 690, 0.9)
    dim(picture, (252, 240, 226))


def sack_on_his_back(d):
    solid(d, [(-12, -262), (10, -316), (62, -330), (108, -300), (116, -238), (86, -206), (34, -214)], "#b8a37c", 4.6, (-6, -9), 0.26)
    line(d, [(96, -300), (114, -282), (120, -262)], 5, 0.8, "#efe6d2"), line(d, [(40, -304), (54, -268), (50, -232)], 3.4, 0.5)


def eleven_sacks(picture):
    """Two coins each. With two to carry them, it is done before the moon is down."""
    sky(picture, NIGHT, 330, 5601), ridges(picture, NIGHT, 340, 5605, 3, 150), water(picture, 366, (110, 130, 160)), skiff(picture, 770, 440, 1.1)
    land(picture, 500, (172, 160, 130), (128, 118, 92), 5607, 14)
    person(picture, belongings.sacks((4, 3)), 220, 560, 0.86)
    person(picture, figure(Pose((62, -292), (-46, -170), neck=(-14, -262), feet=((-38, -2), (32, -2)), behind=sack_on_his_back), "jacket", "brown", "boatman"), 570, 590, 0.84)
    person(picture, leader("#48586a", hat=None), 390, 640, 0.88), person(picture, f'<g transform="rotate(-5)">{off_the_ground(belongings.sacks((1,)))}</g>', 392, 436, 1.5)
    dim(picture, (122, 132, 172)), moon(picture, 300, 110, 32), shine(picture, 470, 440, 330, LAMP, 0.25)


def three_ropes(sheet, _):
    """From the mast to the shore, and more of it than people."""
    sheet.stroke(smooth([(198, 230), (240, 400), (300, 560), (352, 598)], 40), 7, (92, 68, 48), start=1, end=1)
    for x, y in ((352, 600), (238, 618), (128, 630)):
        for grow, dy in ((1, 0), (0.96, -8), (0.9, -16)):
            coil = things.ring(x, y + dy, 44 * grow, 13 * grow)
            sheet.stroke([*coil, coil[0]], 11, (92, 68, 48), start=1, end=1), sheet.stroke([*coil, coil[0]], 7, (214, 184, 130), start=1, end=1)


def song_without_a_page(picture, before_it_begins=False):
    """Upstream everybody gets out and pulls. The song that goes with it can't be written down."""
    river(picture, EVENING, (184, 152, 146), 2491), disc(picture, 640, 226, 46, (255, 226, 170))
    ferry(picture, 170, 440, 0.78, ((-70, figure("stick1", "jacket", "brown", "boatman"), 0.66, False),))
    draw(picture, lambda s, r: (s.stroke([(196, 420), (198, 320), (197, 214)], 11, (74, 50, 40), start=1, end=1), s.stroke([(196, 420), (198, 320), (197, 216)], 6, (146, 106, 70), start=1, end=1)))

    def shore(sheet, _):
        bank = smooth([(-20, 660), (120, 590), (300, 548), (520, 520), (720, 470), (900, 400), (900, 660)], 120)
        sheet.shape(bank, (176, 150, 100)), sheet.stroke(bank[:96], 8, (232, 208, 164), 0.8, start=0.2, end=0.6)
    draw(picture, shore, tufts(0, 880, 590, 60, 260, 32, REEDS))
    if before_it_begins:
        draw(picture, three_ropes), dim(picture, (255, 222, 196))
        return
    places = [(760, 504, 0.56), (664, 534, 0.62), (560, 562, 0.68), (446, 592, 0.76), (320, 624, 0.84)]
    line = [(x + 74 * size, y - 214 * size) for x, y, size in places]
    draw(picture, lambda s, r: s.stroke(smooth([(198, 230), (250, 330), line[4]], 40), 6, (92, 68, 48), start=1, end=1), lambda s, r: s.stroke(smooth(line, 60), 7, (92, 68, 48), start=1, end=1))
    for i, (x, y, size) in enumerate(places):
        who = leader(sword=False) if i == 3 else company.traveller(("#9a6a4a", "#6f8494", "#a08252", "", "#7d5a4e")[i], hat=i == 1, sword=False)
        person(picture, f'<g transform="matrix(1 0 -0.46 0.94 0 0)">{who}</g>', x, y, size)
    draw(picture, lambda s, r: [s.stroke([(x + 40 * size, y - 236 * size), (x + 92 * size, y - 214 * size), (x + 130 * size, y - 178 * size)], 11 * size, (226, 206, 160), start=1, end=1) for x, y, size in places])
    dim(picture, (255, 222, 196))


def for_three_days(picture):
    """She has brought her ladle. The torches on the bank have brought somebody who misses her already."""
    def boat(view):
        ferry(view, 430, 566, 1.16, ((-84, figure("talk1", "葛三娘"), 0.42, True), (70, LEADER, 0.52, False)))

        def ladle(sheet, _):
            sheet.stroke([(352, 476), (373, 412), (394, 348)], 9, (54, 40, 36), start=1, end=1), sheet.stroke([(352, 476), (373, 412), (394, 350)], 5, (190, 144, 98), start=1, end=1)
            sheet.shape(smooth([(374, 340), (378, 366), (398, 374), (418, 362), (420, 340), (374, 340)], 40), (104, 100, 100)), sheet.shape(things.ring(397, 340, 23, 7), (150, 144, 140)), sheet.stroke(things.ring(397, 340, 23, 7), 3, (40, 36, 38), start=1, end=1)
        draw(view, ladle)
    river_at_night(picture, boat), shine(picture, 420, 440, 170, (206, 214, 250), 0.4)


def dragon(x, y, size, hull, mane):
    """A boat with a head that roars and a tail that steers."""
    def paint(sheet, _):
        at, ink, gold = things.around(x, y, size), (48, 38, 38), (232, 186, 88)
        sheet.stroke(smooth(at((300, -34), (356, -70), (372, -116), (340, -150)), 30), 32 * size, ink, start=1, end=0.3), sheet.stroke(smooth(at((300, -34), (356, -70), (372, -116), (342, -148)), 30), 23 * size, hull, start=1, end=0.2)
        for end in ((318, -176), (368, -178), (396, -140)):
            sheet.stroke(smooth(at((350, -128), ((350 + end[0]) / 2 + 6, -150), end), 16), 17 * size, ink, start=1, end=0.1), sheet.stroke(smooth(at((350, -128), ((350 + end[0]) / 2 + 6, -150), end), 16), 10 * size, mane, start=1, end=0.1)
        body = np.concatenate([smooth(at((-330, -62), (-200, -36), (0, -30), (200, -36), (326, -64)), 60), smooth(at((326, -64), (240, 6), (0, 22), (-240, 6), (-330, -62)), 60)])
        sheet.shape(body, hull), sheet.stroke([*body, body[0]], 6 * size, ink, start=1, end=1)
        for row, count in ((-14, 21), (2, 17)):
            for i in range(count):
                dx = (i - (count - 1) / 2) * 25
                sheet.stroke(things.ring(*at((dx, row))[0], 12 * size, 10 * size, 0, 0.5, 14), 3.4 * size, gold, 0.9, start=1, end=1)
        neck = at((-290, -40), (-346, -72), (-366, -122), (-350, -166))
        sheet.stroke(smooth(neck, 30), 50 * size, ink, start=1, end=0.9), sheet.stroke(smooth(neck, 30), 39 * size, hull, start=1, end=0.9)
        for dx, dy in ((-318, -104), (-328, -134), (-318, -166), (-306, -194)):
            sheet.stroke(smooth(at((dx - 12, dy), (dx + 12, dy - 6), (dx + 34, dy - 22)), 14), 19 * size, ink, start=1, end=0.1), sheet.stroke(smooth(at((dx - 12, dy), (dx + 12, dy - 6), (dx + 30, dy - 20)), 14), 12 * size, mane, start=1, end=0.1)
        for horn in (((-338, -196), (-322, -226), (-296, -240)), ((-352, -198), (-346, -232), (-322, -254))):
            sheet.stroke(smooth(at(*horn), 16), 14 * size, ink, start=1, end=0.4), sheet.stroke(smooth(at(*horn), 16), 8 * size, gold, start=1, end=0.4)
        jaw = smooth(at((-338, -150), (-392, -136), (-438, -142), (-430, -124), (-380, -112), (-336, -124), (-338, -150)), 50)
        sheet.shape(jaw, hull), sheet.stroke(jaw, 5 * size, ink, start=1, end=1)
        sheet.stroke(smooth(at((-352, -148), (-400, -144), (-434, -154)), 16), 11 * size, (206, 74, 58), start=0.9, end=0.3)
        head = smooth(at((-318, -170), (-330, -204), (-372, -210), (-400, -190), (-440, -192), (-454, -172), (-440, -158), (-390, -160), (-348, -148), (-318, -170)), 70)
        sheet.shape(head, hull), sheet.stroke(head, 5.4 * size, ink, start=1, end=1)
        for dx in (-428, -408, -388):
            sheet.shape(at((dx, -160), (dx + 12, -160), (dx + 5, -147)), (250, 246, 232))
        sheet.shape(things.ring(*at((-370, -188))[0], 13 * size, 13 * size), (250, 246, 232)), sheet.stroke(things.ring(*at((-370, -188))[0], 13 * size, 13 * size), 3.6 * size, ink, start=1, end=1), sheet.shape(things.ring(*at((-374, -187))[0], 5 * size, 6 * size), ink)
        sheet.stroke(smooth(at((-444, -176), (-474, -166), (-486, -136)), 16), 5 * size, gold, start=1, end=0.2)
    return paint


def second_of_two(picture):
    """They were one man short. With him they came in second."""
    river(picture, DAY, (142, 176, 182), 2495, 300)
    draw(picture, lambda s, r: s.shape(smooth([(-10, 312), (200, 308), (440, 312), (700, 306), (890, 312), (890, 344), (440, 350), (-10, 344)], 80), (168, 172, 116)), tufts(0, 880, 336, 12, 160, 14, REEDS))
    for i, x in enumerate(range(40, 880, 58)):
        person(picture, company.traveller(("#a3564a", "#6f8494", "#7d8971", "#c49a48", "#7d6888")[i % 5], hat=i % 4 == 1, sword=False), x, 330 + 3 * (i % 3), 0.17)
    draw(picture, *(lambda s, r, x=x, color=color: (s.stroke([(x, 330), (x + 1, 270), (x, 206)], 5, (92, 64, 48), start=1, end=1), s.shape([(x + 2, 208), (x + 44, 216), (x + 2, 238)], color)) for x, color in ((84, (190, 64, 46)), (268, (226, 176, 82)), (452, (82, 122, 150)), (636, (122, 146, 92)), (806, (190, 64, 46)))))

    def crew(x, y, size, robes, guest=None):
        for i, (hue, face) in enumerate(robes):
            place = x + (-230 + i * 92) * size
            if i == guest:
                person(picture, SEATED, place, y - 20 * size, 0.62 * size)
            else:
                person(picture, figure("sleep1", "jacket", hue, face), place, y - 20 * size, 0.68 * size)

    def paddles(x, y, size):
        def paint(sheet, _):
            for i in range(6):
                at = things.around(x + (-230 + i * 92) * size, y, size)
                for wider, color in ((5, (54, 40, 36)), (0, (206, 164, 106))):
                    sheet.stroke(at((-2, -74), (-22, -20), (-40, 28)), (8 + wider) * size, color, start=1, end=1), sheet.stroke(at((-34, 12), (-42, 32), (-50, 56)), (19 + wider) * size, color, start=0.9, end=0.9)
                for dx in (-74, -54, -30):
                    sheet.stroke(smooth(at((-48, 52), ((dx - 48) / 2, 30), (dx - 6, 40)), 12), 5 * size, (250, 252, 246), 0.9, start=0.8, end=0.2)
        return paint
    for x, y, size, hull, mane, robes, guest in ((352, 432, 0.72, (74, 116, 146), (226, 176, 82), (("blue", "boatman"), ("blue", "youth"), ("blue", "innkeeper"), ("blue", "bully"), ("blue", "boatman"), ("blue", "youth")), None),
                                                 (508, 572, 0.94, (186, 58, 44), (236, 196, 104), (("red", "youth"), ("red", "boatman"), ("red", "elder"), ("red", "innkeeper"), ("red", "boatman"), ("red", "bully")), 3)):
        crew(x, y, size, robes, guest), draw(picture, dragon(x, y, size, hull, mane), paddles(x, y, size), wake(x, y + 18 * size, 360 * size))
    dim(picture, (255, 248, 230))


def ask_about_the_ox(picture):
    """A man one copper, a horse three. For an ox one has to talk."""
    landing(picture)

    def prices(sheet, random):
        sheet.shape(things.ring(640, 606, 150, 16), (84, 80, 58), 0.45)
        for x in (546, 734):
            sheet.stroke([(x, 606), (x + 1, 480), (x, 330)], 25, (58, 42, 36), start=1, end=1), sheet.stroke([(x, 604), (x + 1, 480), (x, 333)], 17, (134, 98, 66), start=1, end=1)
        face = [(508, 352), (772, 346), (776, 540), (504, 544)]
        sheet.shape(face, (212, 178, 126)), sheet.stroke([*face, face[0]], 7, (58, 42, 36), start=1, end=1)
        for y in (410, 476):
            sheet.stroke([(512, y), (640, y + 3), (770, y - 1)], 3, (166, 130, 84), 0.8, start=0.5, end=0.5)
        columns(sheet, "人一文/马三文/牛面议", 728, 384, 54, (60, 42, 36), apart=1.6)
        tufts(500, 780, 596, 16, 70, 30, REEDS)(sheet, random)
    draw(picture, prices)
    person(picture, SEATED, 352, 600, 0.82)
    dim(picture, (255, 244, 226))


def everybody_bails(picture):
    """With bowls, with hats, with shoes. On the other side nobody's shoes fit."""
    river(picture, DAY, (142, 176, 182), 2497)
    throws = Pose((-70, -150), (-96, -196), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)))
    ferry(picture, 440, 560, 1.6, tuple((aside, figure(throws, "jacket", hue, face), 0.6, aside > 0) for aside, hue, face in ((-150, "brown", "boatman"), (-84, "rose", "grandmother"), (62, "green", "scholar"), (140, "blue", "elder"))) + ((-12, leader(hat=None, sits=True), 0.62, False),))

    def water_in_the_air(sheet, random):
        for first, top, last in (((104, 330), (70, 196), (14, 400)), ((212, 330), (150, 150), (44, 390)), ((668, 330), (728, 150), (836, 390)), ((760, 330), (806, 196), (866, 400))):
            arc = smooth([first, top, last], 60)
            sheet.stroke(arc, 17, (196, 222, 226), 0.85, start=0.3, end=0.9), sheet.stroke(arc, 7, (246, 252, 252), 0.9, start=0.2, end=0.7)
            for _ in range(14):
                x, y = arc[int(random.integers(20, 60))] + random.normal(size=2) * 15
                sheet.shape(things.ring(x, y, 5, 6), (236, 248, 250))
    draw(picture, water_in_the_air)
    for text, x, y, size, turn in ((belongings.hat(), 214, 352, 0.5, 196), (belongings.boot(), 106, 350, 0.44, -40), (belongings.boot(), 666, 350, 0.44, 40)):
        person(picture, f'<g transform="rotate({turn} 0 -50)">{text}</g>', x, y, size)
    draw(picture, lambda s, r: things.bowl(s, 762, 350, 0.4, rice=False, chopsticks=False))
    dim(picture, (252, 246, 228))


def not_a_drop(picture):
    """Five came down for water. They sit a while and talk about thirst."""
    room(picture, (140, 128, 122), 380, (640, 200, 120, 84))
    for hue, face, x, y, turned in (("brown", "innkeeper", 250, 470, True), ("green", "boatman", 620, 470, False), ("rose", "grandmother", 130, 570, True), ("blue", "scholar", 750, 570, False)):
        person(picture, figure("sleep1", "jacket", hue, face), x, y, 0.86, turned)

    def vat(sheet, _):
        sheet.shape(things.ring(440, 574, 170, 24), (50, 38, 36), 0.5)
        body = np.concatenate([smooth([(294, 370), (282, 440), (320, 540), (370, 578)], 40), smooth([(510, 578), (560, 540), (598, 440), (586, 370)], 40)])
        sheet.shape(body, (120, 84, 62)), sheet.stroke([*body, body[0]], 7, (48, 36, 34), start=1, end=1)
        sheet.stroke(smooth([(318, 420), (326, 480), (356, 536)], 20), 14, (170, 124, 92), 0.8, start=0.3, end=0.1)
        sheet.shape(things.ring(440, 370, 148, 36), (150, 108, 80)), sheet.stroke(things.ring(440, 370, 148, 36), 6, (48, 36, 34), start=1, end=1), sheet.shape(things.ring(440, 373, 128, 27), (40, 30, 32))
        columns(sheet, "水", 392, 470, 84, (214, 178, 128))
        sheet.stroke([(470, 376), (452, 310), (428, 236)], 12, (52, 38, 34), start=1, end=1), sheet.stroke([(470, 376), (452, 310), (428, 236)], 7, (186, 142, 96), start=1, end=1)
    draw(picture, vat), dim(picture, (126, 134, 176)), shine(picture, 640, 200, 260, (206, 218, 240), 0.5), shine(picture, 440, 420, 240, (206, 218, 240), 0.25)
    person(picture, leader(hat=None, sword=False, sits=True), 566, 740, 0.9)


def fourth_one_does_not_count(picture):
    """Three with bare hands, he had said. The children count aloud."""
    river(picture, DAY, (142, 176, 182), 2499)
    person(picture, leader(hat="carried", sword=False), 400, 620, 0.94)
    above = picture.color.copy()
    water(picture, 550, (142, 176, 182), 0.8)  # it reaches to his knees
    picture.color[:566] = above[:566]

    def catch(sheet, random):
        for half in (90, 140, 196):
            sheet.stroke(things.ring(400, 570, half, half * 0.17), 5, (246, 252, 250), 0.8, start=1, end=1)
        for x, y, turn, size in ((196, 300, -0.9, 0.9), (300, 186, -0.4, 1.0), (486, 170, 0.35, 1.05), (604, 280, 0.9, 0.95)):
            at = lambda *points: [(x + size * (dx * np.cos(turn) - dy * np.sin(turn)), y + size * (dx * np.sin(turn) + dy * np.cos(turn))) for dx, dy in points]
            body = smooth(at((-62, 0), (-30, -27), (20, -24), (52, -4), (84, -30), (78, 0), (84, 30), (52, 6), (18, 24), (-30, 24), (-62, 0)), 90)
            sheet.shape(body, (132, 160, 172)), sheet.shape(smooth(at((-60, 2), (-26, 4), (20, 6), (50, 2), (18, 22), (-30, 22), (-60, 2)), 50), (234, 238, 230)), sheet.stroke(body, 5, (44, 46, 52), start=1, end=1)
            sheet.stroke(smooth(at((-24, -20), (-14, 0), (-24, 18)), 12), 4, (44, 46, 52), start=0.8, end=0.8), sheet.shape(things.ring(*at((-42, -5))[0], 5, 5), (30, 30, 34))
            for _ in range(12):
                px, py = x + random.normal() * 44, y + 50 + random.normal() * 30
                sheet.shape(things.ring(px, py, 4, 6), (240, 250, 250))
    draw(picture, catch, tufts(0, 170, 570, 80, 220, 110, REEDS))
    cheers = Pose((60, -296), (-62, -296))
    draw(picture, lambda s, r: s.shape(smooth([(620, 650), (650, 590), (740, 566), (900, 560), (900, 660), (620, 660)], 60), (196, 176, 132)), tufts(800, 880, 590, 50, 60, 40, REEDS))
    for x, y, hue, hair, size in ((664, 616, "red", ("C", 27), 0.5), (742, 606, "green", ("C", 27), 0.56), (816, 620, "blue", ("C", 27), 0.48)):
        person(picture, company.somebody(cheers, "jacket", company.HUES[hue], company.portrait("E", hair=hair, head=2, mouth=2, nose=5, eye=1, brow=1)), x, y, size)
    dim(picture, (252, 248, 230))


def by_the_water(picture):
    """Flat stones, and a face in the river that does everything half a moment later."""
    river(picture, DAY, (146, 178, 184), 2491), skiff(picture, 690, 430, 0.66), skiff(picture, 200, 396, 0.4)
    land(picture, 530, (178, 168, 132), (136, 126, 94), 2497, 22)

    def bank(sheet, random):
        for x, y, wide in ((430, 560, 130), (250, 586, 70), (640, 590, 84), (760, 560, 50)):
            sheet.shape(things.ring(x + 6, y + 12, wide, wide * 0.24), (96, 92, 74), 0.5), sheet.shape(things.ring(x, y, wide, wide * 0.26), (158, 152, 140)), sheet.stroke(things.ring(x, y, wide, wide * 0.26), 4, (92, 88, 82), start=1, end=1), sheet.shape(things.ring(x - wide * 0.2, y - wide * 0.08, wide * 0.5, wide * 0.1), (190, 184, 172))
    draw(picture, bank, tufts(0, 190, 560, 80, 150, 90, REEDS), tufts(740, 880, 580, 60, 120, 80, REEDS))
    person(picture, SEATED, 430, 612, 0.86)
    dim(picture, (252, 244, 226))


def only_one_is_broken(picture):
    """Half a boat of them."""
    landing(picture)

    def stacks(sheet, random):
        for x, y, count in ((470, 560, 7), (560, 576, 9), (650, 564, 6), (240, 600, 8)):
            for i in range(count):
                things.bowl(sheet, x + random.uniform(-2, 2), y - i * 13, 0.42, rice=False, chopsticks=False)
        for points in ([(350, 616), (372, 600), (392, 612)], [(402, 622), (420, 604), (436, 620)], [(376, 630), (396, 624), (412, 634)]):
            sheet.shape(points, (232, 224, 204)), sheet.stroke([*points, points[0]], 4, (60, 50, 46), start=1, end=1)
    draw(picture, stacks)
    person(picture, figure("talk1", "jacket", "brown", "innkeeper"), 770, 610, 0.78)
    person(picture, LEADER, 130, 660, 0.86)
    dim(picture, (255, 242, 226))


def it_was_empty_before(picture):
    """So one crab has been earned."""
    landing(picture)

    def chest(sheet, random):
        more_things.open_chest(sheet, 500, 616, lambda inside: crab(inside, 500, 430), 0.62)
        for _ in range(20):
            x = random.uniform(390, 610)
            sheet.stroke([(x, 600), (x + 1, 612), (x, 624)], 4, (206, 226, 230), 0.8, start=0.3, end=1)
    draw(picture, chest)
    person(picture, figure("talk1", "jacket", "green", "boatman"), 720, 620, 0.8)
    person(picture, LEADER, 230, 660, 0.86)
    dim(picture, (255, 242, 226))


def crab(sheet, x, y):
    red, dark = (206, 86, 52), (70, 34, 28)
    for side in (-1, 1):
        for i in range(3):
            way_ = smooth([(x + side * 30, y + 8 + i * 9), (x + side * (58 + 4 * i), y - 4 + i * 12), (x + side * (70 + 3 * i), y + 18 + i * 12)], 20)
            sheet.stroke(way_, 13, dark, start=1, end=0.4), sheet.stroke(way_, 7, red, start=1, end=0.4)
        arm = smooth([(x + side * 30, y - 6), (x + side * 58, y - 26), (x + side * 50, y - 52)], 20)
        sheet.stroke(arm, 17, dark, start=1, end=1), sheet.stroke(arm, 10, red, start=1, end=1)
        claw = smooth([(x + side * 38, y - 50), (x + side * 32, y - 80), (x + side * 48, y - 68), (x + side * 60, y - 84), (x + side * 66, y - 56), (x + side * 50, y - 44), (x + side * 38, y - 50)], 40)
        sheet.shape(claw, red), sheet.stroke(claw, 4, dark, start=1, end=1)
        sheet.stroke([(x + side * 12, y - 16), (x + side * 13, y - 28), (x + side * 14, y - 36)], 5, dark, start=1, end=1), sheet.shape(things.ring(x + side * 14, y - 40, 6, 6), dark)
    shell = smooth([(x - 44, y), (x - 30, y - 22), (x, y - 28), (x + 30, y - 22), (x + 44, y), (x + 26, y + 26), (x, y + 32), (x - 26, y + 26), (x - 44, y)], 60)
    sheet.shape(shell, red), sheet.stroke(shell, 5, dark, start=1, end=1), sheet.stroke(smooth([(x - 18, y + 4), (x, y + 10), (x + 18, y + 4)], 16), 4, dark, start=0.6, end=0.6)


PLACES = {"捉鱼": fourth_one_does_not_count,"舀水": everybody_bails, "空缸": not_a_drop, "面议": ask_about_the_ox, "龙舟": second_of_two, "夜渡": for_three_days, "拉纤": song_without_a_page, "扛米": eleven_sacks, "转圈": three_times_round, "瓜船": river_is_low, "抛橘": no_time_to_return_it, "猪上船": pig_went_first, "钓靴": there_it_is_again, "鸬鹚": half_a_fish, "同船": all_in_one_boat, "早船": between_the_banks, "江边": by_the_water, "等船": waiting_for_the_boat, "半船瓷碗": only_one_is_broken, "螃蟹": it_was_empty_before}
