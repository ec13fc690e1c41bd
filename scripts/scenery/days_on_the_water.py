"""Days at landings and in boats. The river has time for a joke."""
import numpy as np

import beasts
import belongings
import company
import things
from ink import smooth
from leader import leader
from moments import DAWN, DAY, EVENING, LAMP, NIGHT, dim, disc, draw, figure, land, mist, moon, person, ridges, shine, skiff, sky, tufts, water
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


def waiting_for_the_boat(picture):
    """It lies on the other side, and so does the boatman."""
    landing(picture)
    for i, x in enumerate((150, 262, 374, 486)):
        person(picture, company.traveller(("#7d5a4e", "#7d8971", "#8a7a5e", "#6d5a78")[i], hat=i == 1, sword=False, sits=True, hair="#c9c4bc" if i == 2 else "#2b2628"), x, 610, 0.8)
    person(picture, LEADER, 796, 690, 0.9)
    dim(picture, (252, 240, 226))


def eleven_sacks(picture):
    """Two coins each. With two to carry them, it is done before the moon is down."""
    sky(picture, NIGHT, 330, 5601), ridges(picture, NIGHT, 340, 5605, 3, 150), water(picture, 366, (110, 130, 160)), skiff(picture, 770, 440, 1.1)
    land(picture, 500, (172, 160, 130), (128, 118, 92), 5607, 14)
    person(picture, belongings.sacks((4, 3)), 220, 560, 0.86)
    for who, x, y, size, way in ((figure("stand1", "jacket", "brown", "boatman"), 570, 584, 0.84, 1), (leader("#48586a", hat=None), 390, 640, 0.88, -1)):
        person(picture, belongings.sacks((1,)), x + 34 * way, y - 232 * size, size * 1.25), person(picture, who, x, y, size)
    dim(picture, (122, 132, 172)), moon(picture, 300, 110, 32), shine(picture, 470, 440, 330, LAMP, 0.25)


def song_without_a_page(picture):
    """Upstream everybody gets out and pulls. The song that goes with it can't be written down."""
    river(picture, EVENING, (184, 152, 146), 2491), disc(picture, 640, 226, 46, (255, 226, 170))
    ferry(picture, 170, 440, 0.78, ((-70, figure("stick1", "jacket", "brown", "boatman"), 0.66, False),))
    draw(picture, lambda s, r: (s.stroke([(196, 420), (198, 320), (197, 214)], 11, (74, 50, 40), start=1, end=1), s.stroke([(196, 420), (198, 320), (197, 216)], 6, (146, 106, 70), start=1, end=1)))

    def shore(sheet, _):
        bank = smooth([(-20, 660), (120, 590), (300, 548), (520, 520), (720, 470), (900, 400), (900, 660)], 120)
        sheet.shape(bank, (176, 150, 100)), sheet.stroke(bank[:96], 8, (232, 208, 164), 0.8, start=0.2, end=0.6)
    draw(picture, shore, tufts(0, 880, 590, 60, 260, 32, REEDS))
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
        ferry(view, 430, 566, 1.16, ((-84, figure("talk1", "dress", "brown", "cook"), 0.42, True), (70, LEADER, 0.52, False)))

        def ladle(sheet, _):
            sheet.stroke([(352, 476), (373, 412), (394, 348)], 9, (54, 40, 36), start=1, end=1), sheet.stroke([(352, 476), (373, 412), (394, 350)], 5, (190, 144, 98), start=1, end=1)
            sheet.shape(smooth([(374, 340), (378, 366), (398, 374), (418, 362), (420, 340), (374, 340)], 40), (104, 100, 100)), sheet.shape(things.ring(397, 340, 23, 7), (150, 144, 140)), sheet.stroke(things.ring(397, 340, 23, 7), 3, (40, 36, 38), start=1, end=1)
        draw(view, ladle)
    river_at_night(picture, boat), shine(picture, 420, 440, 170, (206, 214, 250), 0.4)


PLACES = {"夜渡": for_three_days, "拉纤": song_without_a_page, "扛米": eleven_sacks, "转圈": three_times_round, "瓜船": river_is_low, "抛橘": no_time_to_return_it, "猪上船": pig_went_first, "钓靴": there_it_is_again, "鸬鹚": half_a_fish, "同船": all_in_one_boat, "等船": waiting_for_the_boat}
