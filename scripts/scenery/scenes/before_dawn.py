"""One night at the leader's fire: somebody has run here, and somebody else doesn't run. Before dawn it is decided whose fire it is."""
import re

import numpy as np

import company
import things
from bodies import Pose, bar, solid
from company import clothes, finished, somebody, speaker
from gate import pine
from ink import smooth
from leader import leader
from moments import (COLUMNS, DAWN, FIRE, LAMP, NIGHT, ROWS, dim, disc, draw, land, mist, person, ridges, shine, sky, stars, tufts, vapour)

GIRL, HUNTER = "铜扣子姑娘", "追来的刀客"
BLOOD, LINEN, STEEL = "#5e1214", "#efe6d2", "#d5d8d6"
FLAMES = ((214, 78, 34), 1.0), ((246, 138, 46), 0.78), ((255, 196, 92), 0.54), ((255, 240, 190), 0.3)


# --- The clearing ---

def clearing(picture, light=NIGHT, above=None):
    """Far enough from the road that nobody hears anything. `above`: what stands in the sky."""
    sky(picture, light, 400, 8211)
    if above:
        above(picture)
    ridges(picture, light, 396, 8215, 3, 150), land(picture, 424, (146, 138, 110), (112, 106, 82), 8217, 18)
    draw(picture, lambda s, r: [pine(s, x, y, size, 3 + i) for i, (x, y, size) in enumerate(((96, 470, 1.6), (826, 474, 1.7), (286, 444, 0.9), (650, 444, 1.0)))], tufts(0, 880, 436, 34, 150, 22, (124, 120, 80)))


def fire(x, y, size=1.0):
    """Split pine, and what it turns into."""
    def paint(sheet, random):
        for turn in (-1, 1, 0.1):
            ends = [(x - 62 * size, y + 9 * turn * size), (x, y - 3 * size), (x + 62 * size, y - 11 * turn * size)]
            sheet.stroke(ends, 21 * size, (44, 26, 24), start=0.9, end=0.8), sheet.stroke(ends, 13 * size, (122, 66, 42), start=0.9, end=0.8)
        tongues = [(random.uniform(-30, 30), random.uniform(66, 104)) for _ in range(7)] + [(0, 138), (-15, 112), (17, 104)]
        for color, share in FLAMES:
            for aside, high in tongues:
                foot, tip = x + aside * size * share ** 0.4, y - high * (1 - abs(aside) / 80) * size * share
                wide = 17 * size * share ** 0.6
                lick = 9 * size * np.sin(aside + high)
                sheet.shape(smooth([(foot - wide, y - 6 * size), (foot - wide * 0.9, y - 30 * size * share), (foot + lick * 0.6, (y + tip) / 2), (foot + lick, tip), (foot + wide * 0.8, (2 * y + tip) / 3), (foot + wide, y - 6 * size), (foot, y + 2)], 40), color, 0.85)
        for _ in range(16):
            up = random.uniform(70, 240) * size
            sheet.shape(things.ring(x + random.normal() * 0.2 * up, y - up, 1.8 * size, 2.2 * size), (255, 190, 110), 0.9)
    return paint


def embers(x, y):
    def paint(sheet, random):
        sheet.shape(things.ring(x, y, 62, 14), (88, 82, 84)), sheet.shape(things.ring(x, y - 3, 46, 9), (132, 124, 122))
        for turn in (-1, 1):
            sheet.stroke([(x - 50, y + 8 * turn), (x, y - 4), (x + 30, y - 9 * turn)], 13, (40, 30, 30), start=0.9, end=0.6)
        for _ in range(14):
            sheet.shape(things.ring(x + random.normal() * 22, y - 4 + random.normal() * 4, 3, 1.8), (236, 106, 58))
    return paint


def by_night(picture, x, y, size=1.0, strength=0.95):
    """The hour, and then the fire, which is brighter than the hour."""
    dim(picture, (104, 102, 152)), shine(picture, x, y - 20, 330 * size, FIRE, strength), shine(picture, x, y - 30, 120 * size, LAMP, 0.3)
    draw(picture, fire(x, y, size)), vapour(picture, x + 4, y - 130 * size, 190, 26, (150, 140, 160), 0.35)


# --- Who is there ---

def stain(*points):
    """It has gone through the cloth."""
    return lambda d: d.wash([*points], BLOOD, opacity=0.92)


def girl(pose, asleep=False):
    return somebody(pose, *clothes(GIRL), speaker(GIRL, asleep=asleep))


def hunter(pose):
    return somebody(pose, *clothes(HUNTER), speaker(HUNTER, ("bitem",)))


def off_the_ground(text):
    """Without the shadow that he threw as he stood."""
    return re.sub("</defs><ellipse[^>]*/>", "</defs>", text, 1)


def lying(text):
    return f'<g transform="translate(150 -40) rotate(-90)">{off_the_ground(text)}</g>'


SHOULDER = stain((14, -258), (36, -254), (48, -236), (44, -206), (30, -186), (22, -204), (12, -222))
FALLEN = Pose((2, -236), (-62, -300), feet=((6, -30), (46, -14)), waist=(10, -184), front=SHOULDER)
HURT = Pose((-8, -84), (26, -122), neck=(6, -158), waist=(2, -74), sits=True, feet=((-40, 0), (22, 0)), front=stain((26, -142), (46, -136), (52, -112), (40, -92), (28, -104)))


def bandage(x, y):
    """A strip of her own sleeve."""
    def paint(d):
        for high in (-12, 0, 12):
            for width, color in ((14, "#7b6f62"), (10, LINEN)):
                d.ink([(x - 20, y + high - 4), (x, y + high), (x + 20, y + high + 5)], width, (1, 1), color, step=8)
        d.wash([(x - 6, y - 6), (x + 6, y - 4), (x + 5, y + 7), (x - 5, y + 5)], BLOOD, opacity=0.75)
    return paint


BOUND = Pose((-8, -84), (-44, -82), neck=(6, -158), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), front=bandage(40, -112))


def knife(hand, tip):
    """Broader towards its end."""
    (x, y), (dx, dy) = hand, (tip[0] - hand[0], tip[1] - hand[1])
    at = lambda far, side: (x + dx * far - dy * side, y + dy * far + dx * side)
    return lambda d: (solid(d, [at(0.1, -0.07), at(0.1, -0.07), at(0.7, -0.13), at(1, -0.2), at(1, -0.2), at(0.94, 0.06), at(0.6, 0.09), at(0.1, 0.07)], STEEL, 3.4, None), bar(d, at(-0.24, 0), at(0.14, 0), 11, "#4a3128"))


def burning(hand, tip):
    """One end is still in somebody's hand."""
    def paint(d):
        (x, y), (hx, hy) = tip, hand
        bar(d, (hx + (hx - x) * 0.25, hy + (hy - y) * 0.25), tip, 13, "#6a4330")
        for color, size in (("#d64e22", 1.0), ("#f68a2e", 0.78), ("#ffc45c", 0.54), ("#fff0be", 0.3)):
            d.wash([(x - 17 * size, y + 10), (x - 20 * size, y - 16 * size), (x - 6 * size, y - 44 * size), (x + 4 * size, y - 76 * size), (x + 10 * size, y - 40 * size), (x + 21 * size, y - 14 * size), (x + 16 * size, y + 10)], color)
    return paint


# --- What is told ---

def blood(x, y, wide):
    def paint(sheet, random):
        for _ in range(9):
            size = wide * random.uniform(0.1, 0.4)
            sheet.shape(things.ring(x + random.normal() * wide * 0.5, y + random.normal() * wide * 0.1, size, size * 0.34), (104, 30, 26), 0.85)
    return paint


def falls_by_the_fire(picture, behind_her=None):
    """Whoever sits there had hoped for a quiet night."""
    clearing(picture)
    if behind_her:
        behind_her(picture)
    draw(picture, blood(560, 596, 60))
    person(picture, lying(girl(FALLEN, asleep=True)), 640, 590, 0.86)
    person(picture, leader(sits=True), 190, 660, 0.96)
    by_night(picture, 392, 520)


def comes_without_haste(picture):
    """He knows how far one gets like that."""
    falls_by_the_fire(picture, lambda p: person(p, hunter(Pose((12, -180), (-50, -172), behind=knife((-50, -172), (-84, -92)))), 660, 486, 0.7))


def she_binds_it(picture):
    """Both who fight the game puts there. She sits behind whoever stands before her."""
    clearing(picture)
    person(picture, girl(BOUND), 104, 536, 0.72, turned=True)
    by_night(picture, 440, 486, 0.8)


def fire_is_out(picture):
    """Three who breathe. One of them knows where everybody is."""
    clearing(picture, above=lambda p: draw(p, stars(320, 120)))
    person(picture, hunter("knife1"), 640, 560, 0.84), person(picture, girl(HURT), 150, 590, 0.8, turned=True), person(picture, leader(), 330, 620, 0.9)
    draw(picture, embers(470, 590))
    dim(picture, (58, 64, 108)), shine(picture, 470, 586, 60, FIRE, 0.7), vapour(picture, 474, 560, 330, 44, (120, 124, 150), 0.5)


def over_the_fallen(picture):
    """One foot is on this side of him, one on the other."""
    clearing(picture)
    strides = hunter(Pose((20, -204), (-92, -206), neck=(-16, -272), waist=(0, -180), feet=((-84, 0), (60, -16)), behind=knife((-92, -206), (-166, -160))))
    person(picture, girl(HURT), 120, 560, 0.8, turned=True)
    person(picture, strides, 590, 590, 0.96)
    person(picture, lying(leader(hat="carried", sword=False)), 600, 616, 0.86)
    person(picture, f'<clipPath id="near"><path d="M-230-96H-34V30H-230Z"/></clipPath><g clip-path="url(#near)">{strides}</g>', 590, 590, 0.96)
    by_night(picture, 270, 520)


def takes_a_log(picture):
    """It burns at one end, and she holds the other."""
    clearing(picture)
    person(picture, lying(leader(hat="carried", sword=False)), 560, 628, 0.86)
    person(picture, hunter(Pose((30, -186), (-60, -176), neck=(10, -276), behind=knife((-60, -176), (-96, -98)))), 696, 560, 0.92)
    person(picture, girl(Pose((-4, -196), (-104, -236), neck=(-8, -270), feet=((-46, -2), (40, 0)), behind=burning((-104, -236), (-186, -272)), front=SHOULDER)), 250, 590, 0.94, turned=True)
    by_night(picture, 120, 540, 0.8, 0.7), shine(picture, 428, 300, 200, FIRE, 0.7)


def into_the_wood(picture):
    """He needs both hands for himself."""
    clearing(picture)
    draw(picture, blood(690, 520, 30), blood(640, 548, 40), blood(570, 572, 50))
    person(picture, company.traveller("#4a484e", sword=False), 730, 500, 0.62)
    person(picture, girl(BOUND), 560, 620, 0.86), person(picture, leader(), 210, 650, 0.94)
    by_night(picture, 392, 560)


def whoever_sits_down(picture):
    """It is a fire for everybody."""
    clearing(picture)
    person(picture, girl(BOUND), 590, 590, 0.96), person(picture, leader(hat="carried", sits=True), 210, 640, 0.96)
    by_night(picture, 400, 540)


def dawn(picture, at):
    clearing(picture, DAWN, above=lambda p: disc(p, 470, 300, 38, (255, 226, 186))), mist(picture, 410, 34, (252, 232, 214), 0.8)
    draw(picture, embers(*at)), vapour(picture, at[0], at[1] - 20, 280, 26, (214, 212, 216), 0.6)


def long_enough(picture):
    """For a wound one needs as long as for a cup of tea."""
    dawn(picture, (400, 560))
    person(picture, girl(BOUND), 590, 600, 0.96), person(picture, leader(hat="carried", sits=True), 210, 640, 0.96)
    dim(picture, (255, 232, 216))


def button_on_the_stone(picture):
    """So that he finds her again, or she him."""
    dawn(picture, (150, 500))
    person(picture, girl(Pose((-10, -190), (-96, -190), neck=(-8, -272), front=bandage(26, -226))), 690, 560, 0.9)

    def stone(sheet, random):
        rock = smooth([(250, 640), (262, 560), (330, 520), (470, 508), (590, 528), (640, 580), (652, 640)], 60)
        sheet.shape(rock, (150, 146, 140)), sheet.shape(smooth([(272, 560), (340, 524), (470, 512), (584, 530), (620, 566), (470, 584), (330, 580), (272, 560)], 60), (192, 186, 174)), sheet.stroke(rock, 5, (64, 56, 54), start=1, end=1)
        sheet.shape(things.ring(452, 552, 40, 15), (96, 84, 76), 0.6)
        for radius, color in ((37, (92, 58, 30)), (33, (206, 150, 66)), (24, (236, 190, 104)), (20, (206, 150, 66))):
            sheet.shape(things.ring(446, 543, radius, radius * 0.42), color)
        for dx in (-7, 7):
            sheet.shape(things.ring(446 + dx, 543, 4, 2), (70, 42, 26))
        sheet.stroke(things.ring(446, 541, 30, 12, 0.5, 0.8), 3, (255, 240, 196), start=0.6, end=0.3)
    draw(picture, stone), dim(picture, (255, 232, 216)), shine(picture, 446, 540, 90, LAMP, 0.25)


PLACES = {"夜火·倒在火边": falls_by_the_fire, "夜火·走得不急": comes_without_haste, "夜火·在背后": she_binds_it, "夜火·灭了": fire_is_out, "夜火·跨过去": over_the_fallen, "夜火·一根柴": takes_a_log,
          "夜火·进了林子": into_the_wood, "夜火·谁坐都行": whoever_sits_down, "夜火·天亮了": long_enough, "夜火·铜扣子": button_on_the_stone}
