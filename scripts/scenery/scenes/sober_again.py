"""An inn at night, and a guest whose hand is steady as long as he is drunk."""
import numpy as np

import belongings
import things
from before_dawn import lying
from bodies import Pose, bar, line, solid
from company import clothes, somebody, speaker
from gate import box
from ink import smooth
from leader import leader
from moments import DARK_PANES, LAMP, dim, draw, figure, person, room, shine, table

GUEST = "醉剑客"
STEEL, GOLD, WOOD = "#dfe3e2", "#c9a452", (128, 84, 56)
BEHIND_THE_COUNTER = (("innkeeper", "green", 88), ("aunt", "rose", 158), ("porter", "brown", 226), ("youth", "blue", 292))
WHOLE = ((604, 426), (668, 428), (738, 424), (800, 430))


def guest(pose, asleep=False):
    return somebody(pose, *clothes(GUEST), speaker(GUEST, ("bitem",), asleep))


def sword(hand, tip):
    (x, y), (dx, dy) = hand, (tip[0] - hand[0], tip[1] - hand[1])
    at = lambda far, side: (x + dx * far - dy * side, y + dy * far + dx * side)
    return lambda d: (solid(d, [at(0.08, -0.04), at(0.08, -0.04), at(0.92, -0.034), at(1, 0), at(1, 0), at(0.92, 0.034), at(0.08, 0.04), at(0.08, 0.04)], STEEL, 3.2, None), line(d, [at(0.1, 0), at(0.5, 0), at(0.95, 0)], 2.4, 0.5),
                      bar(d, at(-0.2, 0), at(0.08, 0), 10, "#4a3128"), bar(d, at(0.07, -0.1), at(0.07, 0.1), 7, GOLD))


def inn(picture, hiding=True, bowls=WHOLE):
    """Whoever hides behind the counter is seen down to his nose."""
    room(picture, (196, 168, 132), 400, (520, 206, 100, 76), DARK_PANES)
    for face, hue, x in BEHIND_THE_COUNTER if hiding else ():
        above = f'<clipPath id="counter"><path d="M-230-470H230V-180H-230Z"/></clipPath><g clip-path="url(#counter)">{figure("stand1", "jacket", hue, face)}</g>'
        person(picture, above, x, 506, 0.54, turned=True)

    def inside(sheet, _):
        box(sheet, 40, 372, 310, 88, WOOD), box(sheet, 30, 360, 330, 16, (170, 118, 78)), box(sheet, 40, 376, 310, 5, (76, 46, 34))
        for x in (118, 196, 274):
            sheet.stroke([(x, 382), (x, 420), (x + 1, 458)], 3, (84, 52, 38), 0.8, start=1, end=1)
        table(sheet, 556, 850, 412, deep=34)
        for x in (590, 816):
            box(sheet, x - 7, 462, 14, 34, (96, 62, 44))
        for x, y in bowls:
            things.bowl(sheet, x, y, 0.25, rice=False, chopsticks=False)
    draw(picture, inside)


def lamplight(picture, x=440):
    dim(picture, (206, 178, 174)), shine(picture, x, 360, 300, LAMP, 0.55)


def sweep_of_light(x, y, wide, high, first, last, width):
    """Where the blade has just been."""
    def paint(sheet, _):
        way = [(x + wide * np.cos(turn), y + high * np.sin(turn)) for turn in np.linspace(first, last, 50)]
        for share, alpha in ((1, 0.16), (0.55, 0.3), (0.16, 0.95)):
            sheet.stroke(way, width * share, (255, 250, 226), alpha, start=0.05, end=0.05)
    return paint


def full_of_light(picture):
    """Not a bowl is broken, and nobody dares to count them."""
    inn(picture)
    drunk = guest(Pose((64, -250), (-110, -268), neck=(-16, -262), waist=(6, -172), feet=((-56, -2), (54, 0)), behind=sword((-110, -268), (-236, -352))))
    draw(picture, sweep_of_light(470, 380, 330, 180, 0.3, 3.3, 46), sweep_of_light(480, 330, 250, 230, 2.6, 5.4, 40), shake=0)
    person(picture, f'<g transform="rotate(9)">{drunk}</g>', 480, 610, 0.98), lamplight(picture)
    draw(picture, sweep_of_light(470, 470, 250, 74, 0.2, 2.9, 30), shake=0), shine(picture, 300, 280, 190, (255, 250, 226), 0.3)


def four_bowls(picture):
    """They had jumped off the table. All four have come back."""
    inn(picture, bowls=())

    def along_the_blade(d):
        sword((-34, -214), (-226, -222))(d)
        for x in (-80, -120, -160, -200):
            y = -221 + (x + 34) * 0.04
            solid(d, [(x - 19, y - 25), (x - 19, y - 25), (x + 19, y - 25), (x + 19, y - 25), (x + 11, y - 4), (x - 11, y - 4)], "#efe7d5", 3.4, (-5, -3)), d.ink([(x - 16, y - 17), (x, y - 14), (x + 16, y - 17)], 3, (1, 1, 1), "#a83a29", step=8)
    person(picture, guest(Pose((62, -252), (-34, -214), neck=(12, -268), waist=(16, -172), feet=((-40, -2), (64, 0)), front=along_the_blade)), 420, 600, 1.08, turned=True)
    person(picture, f'<g transform="rotate(16)">{leader(hat="carried", sits=True)}</g>', 790, 660, 0.86)
    lamplight(picture)


def none_is_missing(picture):
    """The host counts them twice. It is his first good evening since summer."""
    inn(picture, hiding=False, bowls=((596, 426), (642, 426), (596, 410), (642, 410)))
    person(picture, figure("bowl1", "robe", "green", "innkeeper"), 770, 580, 0.9)
    person(picture, lying(guest("stand1", asleep=True)), 330, 600, 0.96)
    lamplight(picture, 600)


def shards(sheet, random):
    for _ in range(46):
        x, y, size = random.uniform(90, 800), random.uniform(520, 626), random.uniform(7, 19)
        turns = np.sort(random.uniform(0, 6.28, 4))
        piece = [(x + size * np.cos(turn), y + size * 0.5 * np.sin(turn)) for turn in turns]
        sheet.shape([(px + 3, py + 4) for px, py in piece], (60, 40, 34), 0.5), sheet.shape(piece, (240, 232, 214)), sheet.stroke(piece[:2], 2.4, (168, 58, 41), 0.8, start=1, end=1)


def eleven_bowls(picture):
    """He holds on to the sword with both hands."""
    inn(picture, bowls=())
    draw(picture, shards)
    person(picture, guest(Pose((-34, -176), (-44, -178), neck=(-10, -266), held=sword((-40, -176), (-78, -14)))), 470, 596, 0.98)
    person(picture, leader(), 220, 660, 0.94)
    lamplight(picture)


def washes_up(picture):
    """For three days. Nothing slips."""
    inn(picture, hiding=False, bowls=[(600 + 46 * i, 426 - 17 * row) for row in range(4) for i in range(5 - row)])
    bowl = lambda d: (solid(d, [(-104, -176), (-104, -176), (-50, -176), (-50, -176), (-62, -150), (-92, -150)], "#efe7d5", 3.6, (-5, -3)), d.ink([(-100, -167), (-77, -163), (-54, -167)], 3, (1, 1, 1), "#a83a29", step=8))
    person(picture, guest(Pose((-58, -160), (-94, -164), neck=(-16, -264), front=bowl)), 420, 596, 0.96)
    person(picture, belongings.tub(), 330, 610, 0.76)
    dim(picture, (232, 208, 190)), shine(picture, 520, 206, 260, LAMP, 0.4)


def until_midnight(picture, is_upside_down=False):
    """Somebody used to count his cups for him."""
    room(picture, (196, 168, 132), 400, (440, 196, 110, 78), DARK_PANES)
    person(picture, guest(Pose((-24, -108), (-58, -112), neck=(-6, -158), waist=(2, -74), sits=True)), 590, 552, 1.0)

    def things_to_drink(sheet, _):
        table(sheet, 60, 840, 436, deep=90), things.jar(sheet, 410, 494, 0.62)
        if is_upside_down:
            body = smooth([(492, 504), (506, 462), (530, 446), (566, 446), (590, 462), (604, 504)], 40)
            sheet.shape(body, (238, 230, 210)), sheet.stroke(body, 5, (66, 50, 44), start=1, end=1), sheet.stroke([(524, 446), (548, 442), (572, 446)], 8, (206, 196, 176), start=1, end=1), sheet.stroke([(490, 505), (548, 512), (606, 505)], 5, (66, 50, 44), start=1, end=1)
        else:
            things.bowl(sheet, 548, 508, 0.56, rice=False, chopsticks=False)
        things.bowl(sheet, 276, 508, 0.5, rice=False, chopsticks=False)
    draw(picture, things_to_drink)
    person(picture, leader(hat="carried", sits=True), 200, 690, 1.06)
    dim(picture, (196, 168, 170)), shine(picture, 440, 420, 270, LAMP, 0.7)


PLACES = {"客店·满屋是光": full_of_light, "客店·四只碗": four_bowls, "客店·睡着了": none_is_missing, "客店·十一只碗": eleven_bowls, "客店·洗碗": washes_up,
          "客店·半夜": until_midnight, "客店·扣过来": lambda picture: until_midnight(picture, is_upside_down=True)}
