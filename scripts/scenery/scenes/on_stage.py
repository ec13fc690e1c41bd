"""The plays of the theatre, as they are seen from the benches: a few boards, a cloth behind, and whoever plays."""
import numpy as np

import beasts
import more_things
import things
from bodies import Pose
from in_the_valley import bride, stage
from ink import Picture, smooth
from moments import HEIGHT, LAMP, NIGHT, WIDTH, dim, draw, figure, person, rain, room, shine, sky
from seated import Seat
from travellers import planted_sword
from wayside import from_behind

BOARDS = 552  # whoever plays stands here
BENCHES = ((70, 760), (206, 750), (340, 764), (552, 760), (684, 750), (816, 762))
WALKS = Pose((-62, -232), (-34, -236), neck=(-4, -270), feet=((-42, -2), (48, 0)))
SITS_AND_DRINKS = Seat((-42, -222), (-78, -224), knees=True)
PULLS = Pose((-66, -238), (-128, -244), neck=(-12, -264), waist=(6, -172), feet=((-62, -2), (66, 0)))


def theatre(cloth):
    """The stage fills the evening. `cloth`: the colour of what hangs at its back."""
    def paint(picture):
        sky(picture, NIGHT, 620, 2101)

        def hung(sheet, random):
            sheet.shape([(150, 130), (730, 130), (738, 500), (142, 500)], cloth)
            for x in range(176, 730, 46):
                sheet.stroke(smooth([(x, 134), (x + 5, 300), (x - 3, 498)], 20), 7, np.array(cloth) * 0.88, 0.7, start=0.6, end=1)
            sheet.canvas.save()
            sheet.canvas.translate(-176, -96)
            sheet.canvas.scale(1.4, 1.3)
            stage(sheet, random)
            sheet.canvas.restore()
        draw(picture, hung)
    return paint


def lamps(picture):
    """The benches sit in the dark, and the lamps see only the stage."""
    from_behind(picture, BENCHES, 0.62)
    dim(picture, (150, 140, 166)), shine(picture, 440, 390, 330, LAMP, 0.9)


def play(cloth, *cast):
    def paint(picture):
        theatre(cloth)(picture)
        for part in cast:
            part(picture)
        lamps(picture)
    return paint


def actor(pose, cut, hue, face, x, size=0.8, turned=False, y=BOARDS):
    return lambda picture: person(picture, figure(pose, cut, hue, face), x, y, size, turned)


def prop(make, *where, **how):
    return lambda picture: draw(picture, lambda sheet, _: make(sheet, *where, **how))


def bench(sheet, left, right, y):
    for x in (left + 30, right - 30):
        sheet.stroke([(x, y), (x - 3, y + 24), (x - 6, y + 46)], 12, (96, 62, 44), start=1, end=1)
    sheet.shape([(left, y - 12), (right, y - 12), (right + 6, y + 6), (left - 6, y + 6)], (150, 102, 66))


def river_of_cloth(sheet):
    wave = [(170 + i * 27, 520 + 11 * np.sin(i * 1.3)) for i in range(21)]
    sheet.shape([*smooth(wave, 90), (714, 574), (166, 574)], (62, 108, 150))
    for y in (538, 556):
        sheet.stroke(smooth([(x, low + y - 520) for x, low in wave], 90), 5, (170, 204, 220), 0.8, start=1, end=1)


def paper_rain(sheet):
    random = np.random.default_rng(2111)
    for x, y in zip(random.uniform(170, 710, 70), random.uniform(170, 530, 70)):
        sheet.stroke([(x, y), (x - 3, y + 9), (x - 6, y + 18)], 4, (244, 240, 228), 0.9, start=1, end=1)


def coin(sheet, x, y, size):
    sheet.shape(things.ring(x, y, size, size), (214, 168, 78)), sheet.stroke(things.ring(x, y, size, size), size * 0.12, (122, 84, 40), start=1, end=1)
    hole = size * 0.24
    sheet.shape([(x - hole, y - hole), (x + hole, y - hole), (x + hole, y + hole), (x - hole, y + hole)], (92, 60, 36))


def tail(sheet, x, y):
    """It was left out by mistake, and stayed for the applause."""
    fur = smooth([(x, y), (x + 34, y + 8), (x + 62, y - 22), (x + 66, y - 62), (x + 46, y - 40), (x + 24, y - 26), (x, y - 20), (x, y)], 60)
    sheet.shape(fur, (200, 96, 44)), sheet.stroke(fur, 4, (84, 42, 30), start=1, end=1)
    sheet.shape(things.ring(x + 63, y - 52, 9, 17), (246, 236, 220))


def city_wall(sheet):
    sheet.shape([(150, 300), (730, 300), (734, 500), (146, 500)], (142, 134, 126))
    for x in range(150, 730, 58):
        sheet.shape([(x, 272), (x + 34, 272), (x + 34, 302), (x, 302)], (142, 134, 126))
    for row, y in enumerate(range(326, 500, 34)):
        sheet.stroke([(150, y), (440, y), (730, y)], 3, (104, 96, 92), start=1, end=1)
        for x in range(170 + 30 * (row % 2), 730, 62):
            sheet.stroke([(x, y), (x, y + 16), (x, y + 34)], 3, (104, 96, 92), start=1, end=1)


def for_one_listener(picture):
    """It rains on the benches. One sings, and one claps."""
    theatre((150, 168, 176))(picture)
    person(picture, figure("talk1", "robe", "brown", "greybeard"), 440, BOARDS, 0.82)
    from_behind(picture, ((340, 760),), 0.7, (0,))
    dim(picture, (136, 142, 164)), shine(picture, 440, 400, 260, LAMP, 0.7), rain(picture, 2121)


def shadow_play(*cast):
    """One lamp, one sheet, and leather figures that are busier behind it than in front."""
    def paint(picture):
        room(picture, (104, 76, 62), 520)
        draw(picture, lambda s, r: [s.shape([(96, 76), (784, 76), (784, 486), (96, 486)], (110, 62, 44)), s.shape([(118, 96), (762, 96), (762, 464), (118, 464)], (250, 226, 172))])
        screen = Picture(HEIGHT, WIDTH)
        for part in cast:
            part(screen)
        picture.lay(np.array((74, 40, 30.0)) * 0.5 + screen.color * 0.5, screen.cover * 0.92)
        from_behind(picture, BENCHES, 0.62)
        dim(picture, (150, 128, 132)), shine(picture, 440, 290, 260, LAMP, 1.0), shine(picture, 440, 290, 120, LAMP, 0.35)
    return paint


def general(hue, face, x, turned=False, size=1.3, y=560):
    """One hand's worth of a million soldiers."""
    return actor(PULLS, "jacket", hue, face, x, size, turned, y)


def tiger(sheet):
    """Its tail is too short. A dog got the rest."""
    hide, edge, stripe = (206, 132, 58), (84, 48, 32), (250, 226, 172)
    back = smooth([(296, 330), (320, 280), (400, 262), (500, 270), (560, 296), (570, 350), (520, 388), (400, 392), (316, 380), (296, 330)], 90)
    head = smooth([(226, 300), (240, 244), (290, 226), (338, 246), (348, 304), (312, 350), (256, 350), (226, 300)], 80)
    legs = [[(x, 360), (x + lean, 404), (x + lean * 0.4, 446)] for x, lean in ((330, -10), (372, 12), (496, -12), (540, 10))]
    tail = smooth([(560, 310), (604, 290), (616, 244)], 30)
    for wide, color in ((9, edge), (0, hide)):
        for leg in legs:
            sheet.stroke(leg, 34 + wide, color, start=1, end=0.8)
        sheet.stroke(tail, 20 + wide, color, start=1, end=0.9)
    sheet.stroke(back, 9, edge, start=1, end=1), sheet.shape(back, hide)
    for x in (246, 326):
        sheet.stroke(things.ring(x, 236, 19, 19), 9, edge, start=1, end=1), sheet.shape(things.ring(x, 236, 19, 19), hide)
    sheet.stroke(head, 9, edge, start=1, end=1), sheet.shape(head, hide)
    for x in (390, 426, 462, 498):
        sheet.stroke(smooth([(x, 272), (x + 9, 304), (x - 2, 338)], 16), 8, stripe, start=1, end=0.2)
    for x in (266, 310):
        sheet.shape(things.ring(x, 290, 6, 7), stripe)
    for dx in (-11, 0, 11):
        sheet.stroke([(288 + dx, 242), (288 + dx * 0.8, 252), (288 + dx * 0.6, 262)], 5, stripe, start=1, end=0.6)
    sheet.stroke(smooth([(268, 322), (288, 332), (308, 322)], 14), 5, stripe, start=1, end=1)
    sheet.stroke([(288, 336), (288, 352), (288, 366)], 4, edge, start=1, end=1), sheet.shape(things.ring(288, 388, 24, 22), (190, 52, 40))


def cushion(sheet, x, y):
    """Of straw, and pressed flat in forty years."""
    for dy, color in ((9, (138, 102, 56)), (0, (206, 170, 104))):
        sheet.shape(things.ring(x, y + dy, 66, 17), color)
    sheet.stroke(things.ring(x, y + 9, 66, 17, 0, 0.5), 4, (74, 50, 36), start=1, end=1), sheet.stroke(things.ring(x, y, 66, 17), 4, (74, 50, 36), start=1, end=1)
    for share in (0.3, 0.55, 0.8):
        sheet.stroke(things.ring(x, y, 66 * share, 17 * share), 2.6, (150, 112, 62), start=1, end=1)


def round_cushion_held(sheet, x, y):
    """With both arms, and almost as large as whoever holds it."""
    sheet.shape(things.ring(x, y, 47, 45), (206, 170, 104)), sheet.stroke(things.ring(x, y, 47, 45), 4.4, (60, 44, 36), start=1, end=1)
    for share in (0.25, 0.5, 0.75):
        sheet.stroke(things.ring(x, y, 47 * share, 45 * share), 3, (150, 112, 62), start=1, end=1)
    for side in (-1, 1):
        sheet.shape(things.ring(x + side * 38, y + 12, 10, 8), (232, 196, 164)), sheet.stroke(things.ring(x + side * 38, y + 12, 10, 8), 3, (60, 44, 36), start=1, end=1)


def oil_lamp(sheet, x, y, flame):
    sheet.stroke([(x, y), (x, y - 30), (x, y - 58)], 9, (96, 62, 44), start=1, end=1), sheet.shape(things.ring(x, y, 24, 7), (96, 62, 44))
    sheet.shape([*things.ring(x, y - 64, 26, 6, 0.5, 0), (x + 14, y - 50), (x - 14, y - 50)], (120, 80, 54)), sheet.stroke(things.ring(x, y - 64, 26, 6), 3, (56, 38, 32), start=1, end=1)
    sheet.stroke(smooth([(x + 8, y - 66), (x + 4, y - 66 - flame / 2), (x + 9, y - 66 - flame)], 14), flame * 0.5, (255, 206, 110), start=0.9, end=0.05)


def only_one_came(picture):
    """He has wiped every stone. The oil is nearly gone, and he isn't."""
    theatre((168, 172, 150))(picture)
    draw(picture, lambda s, r: cushion(s, 596, 532)), actor("tea1", "robe", "grey", "elder", 290, 0.9, True)(picture)
    draw(picture, lambda s, r: more_things.board(s, 440, 512, 0.34), lambda s, r: oil_lamp(s, 660, 520, 15))
    from_behind(picture, BENCHES, 0.62)
    dim(picture, (104, 102, 138)), shine(picture, 640, 440, 190, LAMP, 0.7), shine(picture, 340, 430, 150, LAMP, 0.28)


def grandchild(pose):
    return figure(pose, "jacket", "red", "child")


def in_the_dark(cloth, *cast, eyes=()):
    """Somebody has blown out the lamps. Who plays is still there, and his eyes are."""
    def paint(picture):
        theatre(cloth)(picture)
        for part in cast:
            part(picture)
        from_behind(picture, BENCHES, 0.62)
        dim(picture, (44, 46, 74))
        draw(picture, lambda s, r: [s.shape(things.ring(x + dx, y, 4.4, 5.4), (255, 226, 120)) for x, y in eyes for dx in (-8, 8)])
    return paint


def last_lantern(picture):
    """It has her name on it. She waits for a long time, and then blows it out herself."""
    theatre((58, 62, 96))(picture)
    draw(picture, lambda s, r: more_things.lanterns(s, 440, 200, 0.74, count=1, strips=("小燕",))), actor("stand1", "dress", "rose", "maid", 530, 0.7)(picture)
    from_behind(picture, BENCHES, 0.62)
    dim(picture, (92, 92, 132)), shine(picture, 440, 268, 170, LAMP, 0.95), shine(picture, 490, 420, 190, LAMP, 0.35)


def lying(hue, face, x):
    """He has held out until somebody pushed."""
    return lambda picture: person(picture, f'<g transform="translate(150 -40) rotate(-90)">{figure("stand1", "jacket", hue, face)}</g>', x, BOARDS - 26, 0.7)


def beard(x, y, long):
    """Of hemp. One year it hangs at the back."""
    def paint(sheet, _):
        outline = smooth([(x - 21, y - 12), (x - 25, y + 20), (x - 17, y + long * 0.6), (x - 2, y + long), (x + 14, y + long * 0.6), (x + 23, y + 20), (x + 20, y - 12), (x, y), (x - 21, y - 12)], 70)
        sheet.shape(outline, (246, 242, 232)), sheet.stroke(outline, 3.4, (70, 58, 56), start=1, end=1)
        for dx in (-11, -3, 6, 13):
            sheet.stroke(smooth([(x + dx, y + 6), (x + dx * 1.1, y + long * 0.4), (x + dx * 0.3, y + long * 0.8)], 20), 2.4, (170, 162, 152), start=0.8, end=0.3)
    return paint


def patched_umbrella(sheet):
    """Seven times, once for each winter that it was meant to be given back."""
    more_things.umbrella(sheet, 452, 262, 0.56)
    for x, y, color in ((372, 236, (92, 118, 142)), (420, 216, (212, 176, 96)), (476, 230, (124, 146, 104)), (520, 248, (206, 190, 170)), (398, 256, (206, 190, 170)), (450, 252, (92, 118, 142)), (548, 262, (212, 176, 96))):
        patch = [(x - 11, y - 8), (x + 10, y - 9), (x + 12, y + 8), (x - 10, y + 9)]
        sheet.shape(patch, color), sheet.stroke([*patch, patch[0]], 2.6, (60, 46, 42), start=1, end=1)


def beads(sheet):
    """All over the stage. The first row has found one more than there were."""
    random = np.random.default_rng(2131)
    for x, y in zip(random.uniform(190, 700, 34), random.uniform(470, 552, 34)):
        sheet.shape(things.ring(x, y, 10, 7), (120, 66, 44)), sheet.stroke(things.ring(x, y, 10, 7), 3, (50, 34, 30), start=1, end=1), sheet.shape(things.ring(x, y, 2.6, 2), (230, 200, 160))


def arrow(sheet):
    """Of paper. The goose has turned round to see who it was."""
    sheet.stroke([(448, 420), (486, 366), (524, 310)], 7, (140, 96, 62), start=1, end=1)
    for dx in (-9, 9):
        sheet.shape([(524, 310), (524 + dx - 8, 296), (534 + dx, 274), (540, 292)], (190, 52, 40))


def noodles(sheet):
    """Cut with the best sword of the empire."""
    sheet.shape([(330, 470), (600, 470), (620, 506), (312, 506)], (176, 128, 84)), sheet.shape([(312, 506), (620, 506), (612, 552), (320, 552)], (120, 78, 52))
    for i in range(12):
        sheet.stroke(smooth([(350 + 17 * i, 476), (354 + 17 * i, 488), (346 + 17 * i, 502)], 12), 6, (248, 238, 208), start=1, end=1)
    for x in (360, 470, 570):
        things.bowl(sheet, x, 470, 0.2)


def bell_on_the_boards(sheet):
    """Its string has broken. Nobody dares to pick it up."""
    sheet.canvas.save()
    sheet.canvas.translate(600, 512), sheet.canvas.rotate(1.35), sheet.canvas.translate(0, -70)
    things.bell(sheet, 0, 0, 0.4)
    sheet.canvas.restore()


STREET = (  # whose lanterns hang there, and who stands below them
    ("算命的", "robe", "green", "youth"), ("卖花的", "dress", "violet", "aunt"), ("剃头的", "jacket", "brown", "carter"), ("打铁的", "jacket", "dark", "bully"), ("卖面的", "jacket", "hemp", "innkeeper"), ("补锅的", "jacket", "iron", "porter"),
    ("卖糖的", "jacket", "straw", "boatman"), ("磨刀的", "jacket", "grey", "greybeard"), ("小燕", "dress", "rose", "maid"), ("账房", "robe", "blue", "scholar"), ("卖伞的", "dress", "pale", "woman"), ("更夫", "robe", "grey", "elder"))


def street(picture, cloth=(58, 62, 96), left=tuple(name for name, *_ in STREET), pose="stand1"):
    """Twelve lanterns and twelve people. Whose light goes out isn't there any more."""
    theatre(cloth)(picture)
    names, out = [name for name, *_ in STREET], {name for name, *_ in STREET if name not in left}
    draw(picture, *(lambda s, r, row=row, x=x, y=y: more_things.lanterns(s, x, y, 0.62, count=6, strips=names[6 * row:6 * row + 6], out=out) for row, x, y in ((1, 462, 244), (0, 420, 130))))
    for i, (name, cut, hue, face) in enumerate(STREET):
        if name in left:
            row, place = divmod(i, 6)
            actor(pose, cut, hue, face, 206 + 86 * place + 22 * row, 0.44 + 0.04 * row, y=512 + 40 * row)(picture)
    lamps(picture)


def fallen_into_the_river(picture):
    """It has a hole now. The boat has lost a leg, and he hasn't lost his blade."""
    theatre((196, 204, 196))(picture)
    actor("stand1", "jacket", "dark", "youth", 196, 0.72)(picture), actor("stand1", "jacket", "dark", "porter", 690, 0.72, True)(picture)

    def torn(sheet, _):
        river_of_cloth(sheet)
        for points in ([(566, 500), (560, 474), (556, 452)], [(596, 498), (604, 474), (610, 450)], [(524, 506), (512, 486), (504, 462)]):
            sheet.stroke(points, 11, (96, 62, 44), start=1, end=1)
        sheet.shape([(500, 508), (634, 490), (638, 508), (504, 528)], (150, 102, 66)), sheet.stroke([(504, 528), (570, 518), (638, 508)], 4, (70, 46, 36), start=1, end=1)
        sheet.shape(things.ring(390, 546, 92, 15), (34, 36, 52))
    draw(picture, torn)
    cloth = picture.color[548:].copy()
    draw(picture, lambda s, r: broad_blade(s, 346, 400, 252, 296)), actor("talk1", "jacket", "red", "swordsman", 390, 0.82, y=648)(picture)
    picture.color[548:] = cloth
    from_behind(picture, ((296, 690), (492, 694)), 0.74, (0,))
    lamps(picture)


def broad_blade(sheet, x, y, to_x, to_y):
    """Held at (x, y)."""
    dx, dy = to_x - x, to_y - y
    at = lambda along, aside: (x + dx * along - dy * aside, y + dy * along + dx * aside)
    blade = smooth([at(0.04, -0.05), at(0.5, -0.09), at(0.9, -0.14), at(1.04, 0.02), at(0.5, 0.06), at(0.04, 0.05), at(0.04, -0.05)], 50)
    sheet.shape(blade, (150, 160, 170)), sheet.stroke(blade, 3.4, (50, 46, 50), start=1, end=1), sheet.stroke([at(0.08, 0.02), at(0.5, 0.01), at(0.96, -0.02)], 5, (226, 232, 234), start=1, end=0.4)
    sheet.stroke([at(0, -0.12), at(0, 0), at(0, 0.12)], 8, (196, 150, 74), start=1, end=1), sheet.stroke([at(0, 0), at(-0.1, 0), at(-0.2, 0)], 10, (96, 44, 38), start=1, end=1)
    sheet.stroke(smooth([at(-0.2, 0), at(-0.26, 0.1), at(-0.36, 0.04), at(-0.42, 0.14)], 20), 8, (184, 50, 38), start=1, end=0.2)


def other_bank(picture):
    """Three hundred robbers drink tea there."""
    draw(picture, lambda s, r: bench(s, 600, 676, 464)), person(picture, figure(SITS_AND_DRINKS, "jacket", "iron", "boatman"), 632, 512, 0.62), draw(picture, lambda s, r: things.bowl(s, 584, 372, 0.16, rice=False, chopsticks=False))


def bell_on_its_neck(sheet):
    """He has said that he would be back in three days."""
    sheet.stroke(smooth([(446, 306), (464, 318), (484, 304)], 16), 7, (184, 50, 38), start=1, end=1), things.bell(sheet, 466, 310, 0.24)


def last_account(sheet):
    """There is a copper too many."""
    sheet.shape([(306, 470), (660, 470), (682, 500), (284, 500)], (158, 108, 72)), sheet.shape([(284, 500), (682, 500), (676, 552), (290, 552)], (104, 66, 48)), sheet.stroke([(284, 500), (482, 501), (682, 500)], 4, (206, 156, 110), start=1, end=1)
    things.abacus(sheet, 520, 436, 0.38), coin(sheet, 372, 478, 15)

PLACES = {
    "影·影子赶考": shadow_play(actor("stand1", "robe", "blue", "examinee", 590, 0.62, True, 452), actor("stand1", "robe", "dark", "examinee", 320, 0.86, True, 452)),
    "影·老虎借灯": shadow_play(prop(tiger), actor("stand1", "dress", "grey", "grandmother", 686, 0.66, y=452)),
    "影·十指将军": shadow_play(general("red", "bully", 340, True, 0.86, 452), general("pale", "swordsman", 560, False, 0.86, 452)),
    "戏·一个人": for_one_listener,
    "戏·单刀渡江": play((196, 204, 196), other_bank, prop(bench, 260, 500, 500), prop(broad_blade, 352, 326, 480, 216), actor(WALKS, "jacket", "red", "swordsman", 380, 0.76, y=492), prop(river_of_cloth), actor("stand1", "jacket", "dark", "youth", 196, 0.72), actor("stand1", "jacket", "dark", "porter", 712, 0.72, True)),
    "戏·单刀渡江·翻船": fallen_into_the_river,
    "戏·三换草鞋": play((206, 176, 112), actor(PULLS, "jacket", "brown", "innkeeper", 330, 0.78, True), actor(PULLS, "jacket", "green", "carter", 520, 0.78), prop(things.sandals, 424, 372, 0.3), actor(WALKS, "jacket", "hemp", "youth", 668, 0.62, True)),
    "戏·白鹤记": play((150, 168, 184), prop(things.crane, 400, 556, 0.9), prop(bell_on_its_neck)),
    "戏·驴做媒": play((206, 150, 130), lambda picture: person(picture, beasts.donkey(), 470, BOARDS, 0.92), lambda picture: person(picture, bride(), 280, BOARDS, 0.78), actor(WALKS, "robe", "blue", "innkeeper", 668, 0.74)),
    "戏·借伞": play((130, 150, 166), actor("stand1", "robe", "blue", "scholar", 392, 0.76, True), prop(more_things.umbrella, 478, 282, 0.5), actor("talk1", "dress", "rose", "woman", 542, 0.76), prop(paper_rain)),
    "戏·多出一文": play((196, 170, 128), actor("talk1", "robe", "grey", "elder", 400, 0.82, y=542), prop(last_account)),
    "戏·三坛酒": play((176, 120, 92), actor(PULLS, "jacket", "red", "swordsman", 300, 0.76, True), actor(WALKS, "jacket", "dark", "carter", 450, 0.76), actor(PULLS, "jacket", "blue", "bully", 600, 0.76), prop(things.jar, 220, 560, 0.55), prop(things.jar, 450, 568, 0.55), prop(things.jar, 680, 560, 0.55)),
    "戏·满街灯": street,
    "戏·鹅将军": play((186, 196, 196), prop(city_wall), lambda picture: person(picture, beasts.goose(angry=True), 420, BOARDS, 1.0)),
    "戏·三文钱": play((150, 158, 120), actor("stand1", "robe", "blue", "scholar", 230, 0.76), *(part for x in (400, 530, 660) for part in (prop(tail, x + 30, 532), actor("stand1", "robe", "straw", "youth", x, 0.74)))),
    "戏·十年剑·两人": play((206, 142, 104), prop(planted_sword, 440, 552, 0.86), actor("stand1", "robe", "dark", "swordsman", 270, 0.78), actor("stand1", "robe", "pale", "hireling", 590, 0.78, True)),
    "戏·十年剑": play((206, 142, 104), prop(planted_sword, 440, 552, 0.86), actor("stand1", "robe", "dark", "swordsman", 270, 0.78), actor("stand1", "robe", "pale", "hireling", 590, 0.78, True), actor("bowl1", "dress", "hemp", "grandmother", 690, 0.68, True)),
    "戏·七个厨子": play((196, 160, 120), *(actor("stand1", "jacket", hue, face, x, 0.68, y=530) for x, hue, face in ((200, "hemp", "youth"), (280, "brown", "carter"), (360, "green", "innkeeper"), (440, "pale", "elder"), (520, "blue", "scholar"), (600, "grey", "bully"), (680, "straw", "boatman"))), prop(things.cauldron, 440, 490, 0.5)),
    "戏·末一子": play((168, 172, 150), actor("tea1", "robe", "grey", "elder", 290, 0.9, True), actor("tea1", "robe", "blue", "greybeard", 596, 0.9), prop(more_things.board, 440, 512, 0.34)),
    "戏·末一子·胡子": play((168, 172, 150), actor("tea1", "robe", "grey", "elder", 290, 0.9, True), actor("tea1", "robe", "blue", "greybeard", 596, 0.9), prop(more_things.board, 440, 512, 0.34), lambda picture: draw(picture, beard(300, 392, 130), beard(626, 372, 130))),
    "戏·末一子·一个": only_one_came,
    "戏·末一子·小孩": play((168, 172, 150), actor("tea1", "robe", "grey", "elder", 290, 0.9, True), prop(more_things.board, 440, 512, 0.34), lambda picture: person(picture, grandchild("stand1"), 610, BOARDS, 0.6), lambda picture: draw(picture, lambda s, r: round_cushion_held(s, 602, 440))),
    "戏·末一子·新局": play((168, 172, 150), actor("tea1", "robe", "grey", "elder", 290, 0.9, True), lambda picture: draw(picture, lambda s, r: cushion(s, 600, 532)), lambda picture: person(picture, grandchild("sit1"), 606, 530, 0.66), prop(more_things.board, 440, 512, 0.34)),
    "戏·满街灯·灭了": lambda picture: street(picture, left=[name for name, *_ in STREET if name != "卖糖的"]),
    "戏·满街灯·两盏": lambda picture: street(picture, (46, 50, 78), ("小燕", "更夫")),
    "戏·满街灯·一盏": last_lantern,
    "戏·满街灯·黑": in_the_dark((58, 62, 96)),
    "戏·满街灯·面": lambda picture: street(picture, (196, 120, 84), pose="bowl1"),
    "戏·三文钱·黑": in_the_dark((150, 158, 120), *(actor("stand1", "robe", "straw", "youth", x, 0.74) for x in (400, 530, 660)), eyes=((650, 306),)),
    "戏·三坛酒·倒": play((176, 120, 92), *(lying(hue, face, x) for hue, face, x in (("red", "swordsman", 300), ("dark", "carter", 450), ("blue", "bully", 600))), actor("stand1", "jacket", "hemp", "youth", 690, 0.66, y=530), prop(things.jar, 220, 470, 0.5), prop(things.jar, 300, 480, 0.5)),
    "戏·借伞·晴": play((216, 206, 160), actor("stand1", "dress", "rose", "woman", 520, 0.76), prop(patched_umbrella), actor("talk1", "robe", "blue", "scholar", 388, 0.76, True)),
    "戏·多出一文·珠子": play((196, 170, 128), actor("stand1", "robe", "grey", "elder", 440, 0.78), prop(beads)),
    "戏·鹅将军·中箭": play((186, 196, 196), prop(city_wall), lambda picture: person(picture, beasts.goose(), 440, BOARDS, 1.1), prop(arrow)),
    "戏·十年剑·面": play((206, 142, 104), actor("cook1", "dress", "hemp", "grandmother", 470, 0.8), prop(noodles), actor("bowl1", "robe", "dark", "swordsman", 250, 0.74), actor("bowl1", "robe", "pale", "hireling", 680, 0.74, True)),
    "戏·白鹤记·铃落": play((120, 134, 156), prop(things.crane, 400, 556, 0.9), prop(bell_on_the_boards)),
    "戏·三换草鞋·躺下": play((206, 176, 112), lying("brown", "innkeeper", 330), lying("green", "carter", 520), actor("stand1", "jacket", "hemp", "youth", 690, 0.66, y=536), prop(things.sandals, 676, 424, 0.24)),
    "戏·单刀渡江·让座": play((196, 204, 196), prop(bench, 300, 520, 424), actor(WALKS, "jacket", "red", "swordsman", 400, 0.8), prop(river_of_cloth), prop(bench, 560, 640, 500), actor("stand1", "jacket", "dark", "youth", 196, 0.72), actor("bowl1", "jacket", "dark", "boatman", 660, 0.76)),
}
