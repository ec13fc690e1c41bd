"""Days on the road whose line names somebody or something: here are they, and not anybody."""
import numpy as np

import beasts
import belongings
import company
import more_things
import things
from at_home import counter, lamp, stove
from bodies import Pose
from days_on_the_water import ferry
from days_on_foot import pavilion
from days_that_pass import along_the_wall
from gate import pine
from ink import smooth
from late_in_the_year import HOLDS_OUT
from leader import leader
from letters import columns
from moments import (DAWN, DAY, EVENING, FIRE, LAMP, NIGHT, dim, disc, draw, figure, land, mist, moon, person, ridges, room, shine, sky, table, tufts, vapour, water,
                     way, willow)
from on_the_road import fields, landing, market_street, mountain_path, open_road, stone_bridge
from wayside import chaff_in_the_water, from_behind, planted_blade, splashing, tea_hut

LEADER, SEATED = leader(), leader(sits=True)
CHEERS = Pose((56, -352), (-62, -352), neck=(0, -276))
BOWS = Pose((-66, -196), (-84, -190), neck=(-46, -250), waist=(6, -176))
SHOULDERS = Pose((44, -268), (-40, -262))
INK_LINE = (50, 38, 34)


# --- Beside him ---

def beside(picture, who, x=520):
    open_road(picture)
    person(picture, LEADER, 350, 636, 0.86), person(picture, who, x, 634, 0.82)


def he_goes_east(picture):
    """An old man with a stick. Part of the way is the same."""
    beside(picture, company.traveller("#8a7a5e", hat=False, sword=False, hair="#d6d1c9"))
    draw(picture, lambda s, r: [s.stroke(smooth([(606, 640), (600, 540), (590, 436)], 24), width, color, start=1, end=1) for width, color in ((15, INK_LINE), (9, (150, 108, 72)))])
    dim(picture, (255, 240, 218))


def letter_to_himself(picture):
    """He has written it, and he will be the one who opens it."""
    beside(picture, company.traveller("#4f6a62", sword=False, bundle="#c2a878"))

    def envelope(sheet, _):
        face = [(536, 452), (590, 440), (602, 500), (548, 512)]
        sheet.shape(face, (246, 238, 214)), sheet.stroke([*face, face[0]], 4, INK_LINE, start=1, end=1), sheet.shape([(556, 456), (574, 452), (584, 496), (566, 500)], (196, 58, 44)), sheet.shape([(560, 461), (571, 458), (579, 491), (569, 494)], (246, 238, 214))
    draw(picture, envelope), dim(picture, (255, 244, 226))


def too_good_to_walk_in(picture):
    """Twenty pairs on a pole, and straw on his own feet."""
    beside(picture, company.traveller("#7d5a4e", sword=False), 560)

    def wares(sheet, _):
        sheet.stroke([(450, 428), (560, 420), (700, 428)], 15, INK_LINE, start=1, end=1), sheet.stroke([(452, 428), (560, 420), (698, 428)], 9, (178, 130, 78), start=1, end=1)
        for x, color in ((466, (66, 88, 116)), (500, (170, 62, 48)), (640, (74, 70, 76)), (678, (66, 88, 116))):
            sheet.stroke([(x, 428), (x, 446), (x, 462)], 4, INK_LINE, start=1, end=1)
            for dx, drop in ((-9, 0), (9, 13)):
                sole = smooth([(x + dx - 8, 462 + drop), (x + dx + 8, 462 + drop), (x + dx + 9, 500 + drop), (x + dx, 512 + drop), (x + dx - 9, 500 + drop), (x + dx - 8, 462 + drop)], 30)
                sheet.shape(sole, (240, 232, 212)), sheet.shape(smooth([(x + dx - 6, 480 + drop), (x + dx + 6, 480 + drop), (x + dx + 7, 500 + drop), (x + dx, 508 + drop), (x + dx - 7, 500 + drop), (x + dx - 6, 480 + drop)], 30), color), sheet.stroke(sole, 3.4, INK_LINE, start=1, end=1)
    draw(picture, wares), dim(picture, (255, 244, 226))


def two_gods_of_the_mountain(picture):
    """Each takes the other for one, and steps aside."""
    mountain_path(picture)
    person(picture, figure(BOWS, "jacket", "green", "boatman"), 528, 600, 0.56)
    draw(picture, lambda s, r: (s.shape([(546, 470), (596, 474), (590, 536), (552, 534)], (186, 142, 92)), s.stroke([(546, 470), (596, 474), (590, 536), (552, 534), (546, 470)], 5, INK_LINE, start=1, end=1),
                                [s.stroke([(x, 472), (x + lean, 456), (x + 2 * lean, 440)], 7, (104, 136, 76), start=1, end=0.2) for x, lean in ((554, -5), (564, 0), (576, 3), (588, 7))]))
    mist(picture, 610, 40, (246, 240, 230), 0.7, 33)


def nearly_there(picture):
    """He who says so is on his way up, too."""
    mountain_path(picture)
    person(picture, figure("talk1", "jacket", "brown", "boatman"), 500, 596, 0.46, turned=True), person(picture, figure("sleep1", "jacket", "blue", "elder"), 590, 590, 0.5)


def blades_in_the_dusk(picture):
    """Until they can't see them any more. Tomorrow, he says."""
    sky(picture, EVENING, 400, 9001), ridges(picture, EVENING, 400, 9005, 4, 150)
    land(picture, 420, (170, 150, 110), (120, 106, 78), 9007, 16)
    draw(picture, willow(110, 470, 1.1), willow(800, 460, 0.9), tufts(0, 880, 480, 150, 260, 28, (132, 124, 80)))
    person(picture, figure("sword1", "jacket", "violet", "swordsman"), 600, 606, 0.9)
    person(picture, leader(sword=False), 270, 640, 0.9)

    def crossed(sheet, _):
        sleeve = smooth([(294, 420), (340, 396), (372, 380)], 24)
        sheet.stroke(sleeve, 37, (34, 40, 56), start=0.8, end=0.9), sheet.stroke(sleeve, 29, (93, 111, 124), start=0.8, end=0.86), sheet.shape(things.ring(378, 377, 13, 12), (224, 190, 160))
        sheet.stroke([(376, 380), (430, 346), (486, 306)], 13, INK_LINE, start=1, end=0.5), sheet.stroke([(376, 380), (430, 346), (484, 307)], 8, (226, 232, 236), start=1, end=0.4), sheet.stroke([(384, 360), (396, 371), (404, 386)], 9, (201, 164, 82), start=1, end=1)
        for turn in np.linspace(0, 2 * np.pi, 9)[:-1]:
            sheet.stroke([(440 + 12 * np.cos(turn), 342 + 12 * np.sin(turn)), (440 + 20 * np.cos(turn), 342 + 20 * np.sin(turn)), (440 + 30 * np.cos(turn), 342 + 30 * np.sin(turn))], 4, (255, 240, 190), start=0.9, end=0.1)
    draw(picture, crossed), dim(picture, (146, 134, 170)), shine(picture, 440, 342, 70, (255, 240, 200), 0.5)


# --- At the ferry ---

def three_are_left(picture):
    """One will walk, one will stay. The third sleeps already."""
    landing(picture, boat=(720, 398, 0.3))
    person(picture, figure("talk1", "jacket", "blue", "innkeeper"), 560, 612, 0.74)
    person(picture, company.traveller("#8a7a5e", sword=False, sits=True), 176, 612, 0.78)
    person(picture, LEADER, 372, 640, 0.84)
    dim(picture, (206, 182, 198)), shine(picture, 640, 330, 330, (255, 206, 170), 0.25)


def asks_every_day(picture):
    """Over there, he says, like you. Then he stays where he is."""
    landing(picture, boat=(560, 470, 1.15))
    person(picture, figure("stick1", "jacket", "brown", "elder"), 250, 600, 0.78, turned=True), person(picture, LEADER, 420, 640, 0.84)
    dim(picture, (255, 240, 226))


def her_hand_is_still_up(picture):
    """The boat is as small as a leaf by now."""
    landing(picture, boat=(640, 392, 0.26))
    person(picture, company.traveller("#8c5a52", hat=False, sword=False, hair="#5a5250"), 352, 590, 0.74)

    def waves(sheet, _):
        sleeve = smooth([(378, 400), (404, 366), (412, 322)], 24)
        sheet.stroke(sleeve, 32, (44, 36, 36), start=1, end=0.8), sheet.stroke(sleeve, 25, (140, 90, 82), start=1, end=0.78)
        for dx, lean in ((-8, -5), (-2, -1), (4, 3), (10, 8)):
            sheet.stroke([(412 + dx * 0.5, 306), (412 + dx, 292), (412 + dx + lean, 278)], 9, (44, 36, 36), start=1, end=0.8), sheet.stroke([(412 + dx * 0.5, 306), (412 + dx, 292), (412 + dx + lean * 0.9, 279)], 5, (232, 198, 168), start=1, end=0.8)
        sheet.shape(things.ring(412, 306, 13, 13), (44, 36, 36)), sheet.shape(things.ring(412, 306, 10, 10), (232, 198, 168))
    draw(picture, waves)
    person(picture, SEATED, 740, 660, 0.78)
    dim(picture, (244, 214, 208)), shine(picture, 640, 330, 300, (255, 222, 190), 0.3)


def neither_bank(picture, passengers=()):
    """Water before him, water behind him, and somebody who knows the way."""
    misty = dict(DAWN, top=(176, 188, 196), low=(232, 228, 218), far=(196, 202, 204), near=(176, 188, 190))
    sky(picture, misty, 330, 9101), ridges(picture, misty, 320, 9105, 2, 40), mist(picture, 330, 70, (240, 238, 230), 1.0)
    water(picture, 350, (168, 184, 188), 0.5), mist(picture, 400, 40, (244, 242, 234), 0.9, 27)
    ferry(picture, 440, 540, 1.6, [(-150, figure("stick1", "jacket", "brown", "boatman"), 0.48, False), *passengers, (126, SEATED, 0.48, False)])


def returns_a_goose(picture):
    """On the other side somebody waits with a duck."""
    neither_bank(picture, [(-20, figure("sleep1", "jacket", "green", "innkeeper"), 0.48, True)])
    person(picture, beasts.goose(), 494, 486, 0.34)


# --- In the town ---

def gong_of_the_hammer(picture):
    """They were one short. It pays two copper, and three for whoever cheers."""
    market_street(picture)
    person(picture, company.asleep(robe="#5d6f7c"), 440, 610, 1.0)
    up = Pose((34, -356), (4, -362), neck=(6, -272))
    person(picture, figure(up, "jacket", "red", "bully"), 610, 590, 0.84)

    def slab(sheet, random):
        sheet.shape([(340, 476), (556, 476), (576, 506), (322, 506)], (196, 190, 176)), sheet.shape([(322, 506), (576, 506), (574, 540), (324, 540)], (146, 140, 128))
        sheet.stroke([(340, 476), (556, 476), (576, 506), (574, 540), (324, 540), (322, 506), (340, 476)], 5, (56, 50, 48), start=1, end=1)
        for _ in range(16):
            x, y = random.uniform(340, 550), random.uniform(482, 534)
            sheet.stroke([(x, y), (x + 7, y + 1), (x + 14, y)], 3, (122, 116, 106), 0.8)
        sheet.stroke([(604, 292), (640, 250), (676, 206)], 13, INK_LINE, start=1, end=1), sheet.stroke([(606, 290), (640, 250), (674, 208)], 8, (150, 108, 72), start=1, end=1)
        head = [(646, 186), (684, 218), (716, 184), (678, 152)]
        sheet.shape(head, (92, 92, 98)), sheet.stroke([*head, head[0]], 5, INK_LINE, start=1, end=1)
    draw(picture, slab)
    from_behind(picture, ((60, 690), (180, 710), (720, 712), (830, 690)), 0.74)
    dim(picture, (255, 242, 222))


def both_are_the_first_line(picture):
    """He has looked at them only outside the town."""
    open_road(picture)
    person(picture, LEADER, 440, 640, 0.9)

    def strips(sheet, _):
        for x, words, lean in ((250, "天增岁月人增寿", -1), (630, "又是一年芳草绿", 1)):
            arm = smooth([(440 + lean * 34, 440), (440 + lean * 90, 420), (440 + lean * 146, 372)], 24)
            sheet.stroke(arm, 36, (34, 40, 56), start=0.8, end=0.8), sheet.stroke(arm, 28, (93, 111, 124), start=0.8, end=0.76), sheet.shape(things.ring(440 + lean * 152, 364, 13, 12), (224, 190, 160))
            left = x - 38
            sheet.shape([(left + 7, 152), (left + 83, 152), (left + 83, 560), (left + 7, 560)], (60, 44, 40), 0.3), sheet.shape([(left, 146), (left + 76, 146), (left + 76, 554), (left, 554)], (202, 52, 42)), sheet.stroke([(left, 146), (left + 76, 146), (left + 76, 554), (left, 554), (left, 146)], 4, (112, 30, 28), start=1, end=1)
            columns(sheet, words, x, 182, 50, (48, 32, 30))
    draw(picture, strips), dim(picture, (255, 244, 226))


def one_word_is_missing(picture):
    """Everybody has one. None of them is any good, and one is taken."""
    market_street(picture)
    person(picture, figure(Pose((-50, -180), (-76, -196)), "robe", "blue", "scholar"), 510, 560, 0.86)

    def desk(sheet, _):
        table(sheet, 300, 740, 470, (160, 108, 72), 60), [sheet.stroke([(x, 540), (x, 580), (x, 620)], 14, (96, 62, 46), start=1, end=1) for x in (326, 714)]
        sheet.shape([(340, 482), (690, 482), (706, 520), (326, 520)], (206, 56, 44))
        for i, letter in enumerate("春风又　江南岸"):
            if letter != "　":
                columns(sheet, letter, 368 + i * 49, 501, 31, (48, 32, 30))
        sheet.stroke(things.ring(515, 501, 17, 14), 3, (250, 220, 150), start=1, end=1), sheet.stroke([(460, 470), (448, 440), (440, 410)], 7, (110, 76, 52), start=1, end=1), sheet.stroke([(464, 480), (460, 474), (459, 468)], 10, INK_LINE, start=0.2, end=1)
    draw(picture, desk)
    from_behind(picture, ((70, 640), (800, 690), (850, 630)), 0.78), person(picture, LEADER, 210, 700, 0.9)
    dim(picture, (255, 242, 222))


def all_of_it_is_sold(picture):
    """Two empty baskets. He asks where you go tomorrow."""
    market_street(picture)
    person(picture, figure(HOLDS_OUT, "借宿的货郎"), 560, 606, 0.86)

    def baskets(sheet, _):
        for x in (690, 810):
            sheet.shape(things.ring(x, 524, 60, 14), (96, 66, 46)), sheet.shape([(x - 60, 526), (x + 60, 526), (x + 48, 610), (x - 48, 610)], (178, 134, 86)), sheet.shape(things.ring(x, 524, 60, 14, 0.5, 1), (96, 66, 46))
            sheet.stroke(things.ring(x, 524, 60, 14), 5, (116, 82, 52), start=1, end=1)
            for y in (550, 572, 592):
                sheet.stroke(smooth([(x - 57 + (y - 526) * 0.14, y), (x, y + 7), (x + 57 - (y - 526) * 0.14, y)], 20), 4, (116, 82, 52), start=1, end=1)
        sheet.stroke([(640, 616), (750, 608), (868, 616)], 13, (178, 130, 78), start=0.8, end=0.8)
        for x, y in ((468, 440), (482, 434), (476, 446)):
            sheet.shape(things.ring(x, y, 9, 6), (206, 164, 86)), sheet.stroke(things.ring(x, y, 9, 6), 2.6, INK_LINE, start=1, end=1)
    draw(picture, baskets)
    person(picture, LEADER, 300, 650, 0.9), dim(picture, (255, 236, 214))


# --- On the way ---

def need_not_bend(picture):
    """Walking is good, he says. One needn't bend."""
    fields(picture)
    person(picture, figure("stick1", "jacket", "brown", "elder"), 590, 600, 0.8), draw(picture, lambda s, r: (s.shape([(500, 586), (540, 580), (546, 606), (508, 612)], (120, 124, 126)), s.stroke([(500, 586), (540, 580), (546, 606), (508, 612), (500, 586)], 4, INK_LINE, start=1, end=1)))
    person(picture, LEADER, 300, 640, 0.84), dim(picture, (255, 236, 210))


def each_knows_the_way(picture):
    """It isn't the same one."""
    fields(picture)
    points = Pose((-30, -206), (-104, -240))
    person(picture, figure(points, "jacket", "red", "child"), 360, 606, 0.6), person(picture, figure(points, "jacket", "green", "child"), 560, 606, 0.6, turned=True)
    person(picture, LEADER, 460, 690, 0.84), dim(picture, (255, 236, 210))


def carries_a_stone(picture):
    """The seventh on the bridge. He will know it again."""
    stone_bridge(picture, somebody=False)

    def scaffold(sheet, random):
        for x in (250, 340, 540, 630):
            sheet.stroke([(x, 540), (x + 2, 420), (x, 330)], 9, (150, 112, 74), start=1, end=1)
        for y in (346, 420, 496):
            sheet.stroke([(226, y), (440, y + 3), (654, y)], 8, (176, 134, 88), start=1, end=1)
        sheet.shape([(400, 368), (480, 368), (470, 412), (410, 412)], (196, 206, 204))
    draw(picture, scaffold)
    person(picture, figure(SHOULDERS, "jacket", "brown", "porter"), 640, 630, 0.9), person(picture, LEADER, 270, 640, 0.9)

    def stone(sheet, _):
        sheet.stroke([(230, 398), (450, 392), (690, 398)], 17, INK_LINE, start=1, end=1), sheet.stroke([(232, 398), (450, 392), (688, 398)], 11, (178, 130, 78), start=1, end=1)
        for x in (400, 510):
            sheet.stroke([(455, 396), ((455 + x) / 2, 440), (x, 492)], 7, (206, 172, 112), start=1, end=1)
        sheet.shape([(372, 490), (540, 490), (556, 514), (356, 514)], (204, 198, 184)), sheet.shape([(356, 514), (556, 514), (552, 584), (360, 584)], (156, 150, 138)), sheet.stroke([(372, 490), (540, 490), (556, 514), (552, 584), (360, 584), (356, 514), (372, 490)], 5, (56, 50, 48), start=1, end=1)
        columns(sheet, "七", 456, 550, 44, (176, 52, 40))
    draw(picture, stone), dim(picture, (255, 242, 222))


def up_with_the_water(picture):
    """They had said that it was enough."""
    along_the_wall(picture, DAY)

    def spout(sheet, random):
        sheet.shape(smooth([(150, 600), (220, 540), (330, 560), (560, 560), (660, 536), (740, 600), (640, 630), (260, 632), (150, 600)], 80), (150, 116, 82)), sheet.shape(things.ring(440, 590, 104, 24), (64, 50, 44))
        column = smooth([(396, 592), (408, 470), (400, 380), (440, 350), (480, 380), (472, 470), (486, 592), (396, 592)], 90)
        sheet.shape(column, (176, 212, 224), 0.92)
        for x in (412, 430, 450, 466):
            sheet.stroke(smooth([(x, 586), (x + 5, 480), (x - 3, 380)], 30), 6, (246, 252, 252), 0.8, start=0.3, end=0.8)
        for lean in (-1, 1):
            for far in (60, 96, 130):
                sheet.stroke(smooth([(440 + lean * 22, 376), (440 + lean * far * 0.7, 350), (440 + lean * far, 420 + far * 0.4)], 30), 13, (196, 224, 232), 0.85, start=0.9, end=0.1)
        for _ in range(46):
            sheet.shape(things.ring(440 + random.normal() * 100, 420 + random.normal() * 70, 5, 6), (236, 248, 250), 0.9)
        sheet.stroke([(700, 610), (716, 520), (730, 440)], 11, (150, 108, 72), start=1, end=1), sheet.shape([(684, 604), (718, 608), (714, 640), (690, 636)], (120, 124, 126))
    draw(picture, spout)
    person(picture, leader(hat=None, sword=False), 440, 384, 0.78), person(picture, belongings.hat(), 590, 190, 0.5)
    for x, hue, face, turned in ((120, "brown", "elder", True), (230, "blue", "boatman", True), (770, "green", "aunt", False)):
        person(picture, figure(CHEERS, "jacket", hue, face), x, 640, 0.72, turned)
    dim(picture, (255, 246, 226))


def a_ladle_of_it(picture):
    """It is sweet, and tastes a little of cabbage."""
    chaff_in_the_water(picture, ("talk1", "dress", "green", "woman"), (96, 610, 0.86))


def behind_a_coffin(picture):
    """Nobody he knows. He takes off his hat."""
    open_road(picture)

    def coffin(sheet, _):
        sheet.shape([(250, 404), (600, 390), (626, 420), (620, 470), (258, 486), (236, 440)], (92, 52, 40)), sheet.shape([(250, 404), (600, 390), (626, 420), (236, 438)], (132, 78, 56)), sheet.stroke([(236, 440), (430, 430), (626, 420)], 5, (60, 36, 30), start=1, end=1)
        sheet.stroke([(176, 428), (420, 418), (690, 404)], 13, (150, 112, 74), start=1, end=1)
        for x in (300, 560):
            sheet.stroke([(x, 406), (x + 6, 440), (x + 2, 484)], 8, (236, 230, 214), start=1, end=1)
        for x, high in ((140, 250), (720, 230)):
            sheet.stroke([(x, 560), (x, 400), (x, high)], 7, (150, 112, 74), start=1, end=1), sheet.shape(smooth([(x, high), (x + 40, high + 12), (x + 30, high + 70), (x + 44, high + 130), (x, high + 120), (x, high)], 40), (248, 246, 238))
    for x, face in ((300, "youth"), (600, "innkeeper")):
        person(picture, figure("stand1", "jacket", "hemp", face), x, 560, 0.62)
    draw(picture, coffin)
    for x, face in ((206, "boatman"), (664, "elder")):
        person(picture, figure("stand1", "jacket", "hemp", face), x, 590, 0.66)
    person(picture, leader(hat="carried"), 800, 650, 0.84), dim(picture, (236, 234, 228))


def old_pair_at_the_gate(picture):
    """They have come a long way. He looks round once more."""
    open_road(picture)
    for x, y, turned in ((610, 604, False), (690, 612, True)):
        person(picture, belongings.boot(), x, y, 0.86, turned)
    person(picture, LEADER, 420, 540, 0.5), dim(picture, (255, 230, 204))


def glow_on_the_scabbard(picture):
    """He hasn't turned over once, for its sake."""
    sky(picture, NIGHT, 440, 9301), ridges(picture, NIGHT, 400, 9305, 4, 230), mist(picture, 440, 50, (190, 202, 224), 0.7), draw(picture, pavilion)
    person(picture, company.asleep(robe="#5d6f7c"), 440, 640, 0.9)

    def scabbard(sheet, _):
        for way_, thick, color in (([(560, 616), (580, 520), (596, 440)], 23, INK_LINE), ([(560, 614), (580, 520), (596, 442)], 15, (90, 69, 52)), ([(588, 476), (594, 450), (602, 412)], 17, INK_LINE), ([(597, 434), (600, 420), (603, 408)], 12, (178, 48, 38))):
            sheet.stroke(way_, thick, color, start=1, end=1)
        sheet.stroke([(578, 440), (596, 443), (614, 446)], 10, (201, 164, 82), start=1, end=1)
    draw(picture, scabbard)
    dim(picture, (86, 98, 148)), moon(picture, 640, 150, 30, 0.25)
    random = np.random.default_rng(9301)
    for x, y, size in [(574, 548, 1.5), *((random.uniform(130, 750), random.uniform(200, 460), random.uniform(0.4, 0.9)) for _ in range(22))]:
        disc(picture, x, y, 3.2 * size, (220, 255, 140), 0.6)


def lights_of_the_valley(picture):
    """From up here the town fits into two hands."""
    sky(picture, NIGHT, 330, 9401), ridges(picture, NIGHT, 330, 9405, 4, 190), mist(picture, 380, 40, (176, 190, 214), 0.6)
    land(picture, 400, (110, 124, 104), (84, 96, 80), 9407, 20)
    draw(picture, way((560, 470, 3), (520, 500, 8), (600, 540, 16), (470, 590, 40), (360, 660, 100), color=(150, 146, 130)), lambda s, r: s.stroke(smooth([(900, 446), (700, 440), (600, 458), (420, 446), (200, 460), (-20, 450)], 80), 13, (150, 170, 190), start=0.8, end=0.8))
    random = np.random.default_rng(9403)
    homes = [(560 + 86 * random.normal(), 438 + 13 * random.normal()) for _ in range(54)]
    draw(picture, lambda s, r: [s.shape([(x - 9, y), (x, y - 9), (x + 9, y), (x + 7, y + 9), (x - 7, y + 9)], (62, 62, 72)) for x, y in homes], lambda s, r: pine(s, 800, 590, 1.6), tufts(0, 880, 560, 90, 260, 30, (112, 124, 84)))
    person(picture, SEATED, 300, 640, 0.9)
    dim(picture, (98, 108, 152)), moon(picture, 190, 96, 30, 0.25), shine(picture, 560, 438, 170, LAMP, 0.5)
    for x, y in homes:
        shine(picture, x, y + 2, 8, LAMP, 0.9), disc(picture, x, y + 3, 1.8, LAMP, 0.6)


# --- Below a roof ---

def dishes_find_their_way(picture):
    """His first day. By the soup everybody knows everybody."""
    room(picture, (190, 154, 118), 390, (440, 190, 210, 80))
    for who, x, turned in ((("jacket", "brown", "boatman"), 130, True), (("dress", "rose", "woman"), 270, False), (("robe", "green", "scholar"), 640, True), (("jacket", "grey", "elder"), 780, False)):
        person(picture, figure(HOLDS_OUT, *who), x, 560, 0.84, turned)
    person(picture, figure(Pose((-52, -210), (-70, -222)), "jacket", "pale", "youth"), 452, 520, 0.74)

    def meal(sheet, _):
        table(sheet, 30, 380, 480, (156, 104, 68), 56), table(sheet, 520, 870, 480, (156, 104, 68), 56)
        for x in (70, 330, 560, 830):
            sheet.stroke([(x, 552), (x, 590), (x, 620)], 14, (92, 60, 46), start=1, end=1)
        for x, y, color in ((212, 404, (196, 74, 52)), (190, 430, (110, 142, 80)), (722, 404, (232, 190, 96)), (700, 430, (196, 74, 52)), (398, 350, (110, 142, 80)), (110, 500, (232, 190, 96)), (320, 506, (240, 236, 220)), (600, 500, (240, 236, 220)), (800, 506, (110, 142, 80))):
            sheet.shape(things.ring(x, y + 5, 36, 12), (70, 50, 44)), sheet.shape(things.ring(x, y, 36, 12), (246, 240, 222)), sheet.shape(things.ring(x, y - 4, 23, 9), color), sheet.stroke(things.ring(x, y, 36, 12), 3.4, INK_LINE, start=1, end=1)
    draw(picture, meal), person(picture, LEADER, 450, 770, 1.0)
    dim(picture, (236, 210, 186)), shine(picture, 440, 260, 330, LAMP, 0.35)


def only_the_cakes_burned(picture):
    """Everybody is up anyway."""
    room(picture, (138, 122, 114), 400), draw(picture, lambda s, r: stove(s, True))
    eats = Pose((30, -190), (-26, -262))
    cakes = []
    for cut, hue, face, x, y, turned in (("jacket", "pale", "innkeeper", 90, 560, True), ("dress", "pale", "woman", 210, 580, True), ("jacket", "pale", "elder", 690, 580, False), ("jacket", "pale", "youth", 810, 560, False)):
        person(picture, figure(eats, cut, hue, face), x, y, 0.8, turned), cakes.append((x + (20 if turned else -20), y - 212))
    draw(picture, lambda s, r: [(s.shape(things.ring(x, y, 21, 19), (96, 66, 44)), s.shape(things.ring(x - 4, y - 4, 13, 11), (150, 104, 62)), s.stroke(things.ring(x, y, 21, 19), 4, INK_LINE, start=1, end=1)) for x, y in cakes])
    for x in (350, 440, 520):
        vapour(picture, x, 420, 400, 60, (92, 84, 86), 0.75)
    person(picture, leader(hat=None, sword=False), 450, 740, 1.0)
    dim(picture, (166, 150, 172)), shine(picture, 440, 520, 260, FIRE, 0.6)


def behind_the_counter(picture):
    """Somebody else's inn, somebody else's sums."""
    counter(picture, ("talk1", "robe", "brown", "innkeeper"))


def before_and_after(picture):
    """One goes to the examination, one comes from it. Neither asks."""
    tea_hut(picture, 9501)
    person(picture, figure("read1", "robe", "blue", "examinee"), 300, 566, 0.86), person(picture, figure("sleep1", "robe", "grey", "scholar"), 570, 566, 0.86, turned=True)
    draw(picture, lambda s, r: table(s, 350, 530, 520, (156, 104, 66), 44), lambda s, r: [things.cup(s, x, 548, 0.42) for x in (396, 484)])
    person(picture, LEADER, 130, 700, 0.92), dim(picture, (255, 242, 222))


def three_moves_in_silence(picture):
    """Then he couldn't help it. Now neither wants to play on."""
    tea_hut(picture, 9503)
    person(picture, figure("sleep1", "jacket", "blue", "boatman"), 250, 566, 0.9, turned=True), person(picture, figure("sleep1", "robe", "brown", "greybeard"), 590, 566, 0.9)
    draw(picture, lambda s, r: more_things.board(s, 420, 556, 0.36)), person(picture, LEADER, 470, 760, 0.96)

    def points(sheet, _):
        sleeve = smooth([(500, 560), (520, 536), (500, 516)], 24)
        sheet.stroke(sleeve, 40, (34, 40, 56), start=0.8, end=0.8), sheet.stroke(sleeve, 32, (93, 111, 124), start=0.8, end=0.76)
        sheet.shape(things.ring(490, 508, 15, 13), (224, 190, 160)), sheet.stroke([(484, 508), (468, 514), (454, 521)], 11, INK_LINE, start=1, end=0.8), sheet.stroke([(484, 508), (468, 514), (456, 520)], 7, (224, 190, 160), start=1, end=0.8)
    draw(picture, points), dim(picture, (255, 242, 222))


PLACES = {"直起腰": need_not_bend, "抢着指路": each_knows_the_way, "同路·老人": he_goes_east, "同路·信": letter_to_himself, "同路·贩鞋": too_good_to_walk_in, "两个山神": two_gods_of_the_mountain, "快到了": nearly_there, "看不见刀": blades_in_the_dusk,
          "末班船": three_are_left, "天天问": asks_every_day, "送儿子": her_hand_is_still_up, "江心": neither_bank, "还鹅": returns_a_goose,
          "躺石板": gong_of_the_hammer, "两条上联": both_are_the_first_line, "差一个字": one_word_is_missing, "空担子": all_of_it_is_sold,
          "抬石头": carries_a_stone, "打井": up_with_the_water, "一瓢水": a_ladle_of_it, "出殡": behind_a_coffin, "旧鞋": old_pair_at_the_gate, "剑鞘上的亮": glow_on_the_scabbard, "柳溪的灯": lights_of_the_valley,
          "上错的菜": dishes_find_their_way, "烤糊的饼": only_the_cakes_burned, "柜前": behind_the_counter, "两个考生": before_and_after, "看棋": three_moves_in_silence}
