"""What a single line beside the road tells, and the picture of its place can't show: who sits down, who opens the door, what is in the cave."""
import numpy as np

import company
import houses
from bodies import Pose, bar, line, solid
from days_on_the_water import ferry
from gate import box
from in_the_valley import LEADER
from ink import smooth
from leader import leader
from moments import EVENING, LAMP, NIGHT, dim, draw, figure, house, land, moon, person, ridges, shine, sky, stars, tufts, vapour, water
from on_the_road import fields, open_road
from strange_meetings import in_the_wood

CROSSED = dict(waist=(2, -74), sits=True)  # whoever sits on the ground


# --- Robbers who have changed their trade ---

def waves_his_hoe(picture):
    """The field is new, and so is the back that hurts him."""
    fields(picture)

    def hoe(d):
        bar(d, (30, -196), (-104, -398), 10, "#9c7750"), solid(d, [(-112, -404), (-96, -412), (-128, -446), (-128, -446), (-152, -430), (-152, -430)], "#cfd3d0", 3.8, None)
    draw(picture, lambda s, r: s.shape(smooth([(440, 566), (560, 540), (760, 540), (880, 556), (880, 634), (640, 636), (480, 616), (440, 566)], 60), (142, 104, 72)), lambda s, r: [s.stroke([(470 + 14 * i, 560 + 13 * i), (620, 552 + 14 * i), (780 + 9 * i, 556 + 13 * i)], 8, (104, 74, 52), 0.8, start=0.4, end=0.4) for i in range(5)])
    person(picture, company.known(Pose((-24, -280), (-66, -340), feet=((-38, -2), (34, -2)), held=hoe), "劫道人"), 600, 590, 0.7)
    person(picture, LEADER, 300, 636, 0.74)
    dim(picture, (255, 230, 204))


def three_in_a_row(picture):
    """One after the other they have sat down. Nobody has drawn anything."""
    in_the_wood(picture)
    for who, x in ((company.known(Pose((34, -92), (-40, -90), neck=(0, -160), **CROSSED), "劫道人·蒙面"), 640), (figure(Pose((44, -100), (8, -96), neck=(6, -156), **CROSSED), "jacket", "blue", "boatman"), 450), (figure(Pose((30, -92), (-34, -88), neck=(0, -160), **CROSSED), "jacket", "violet", "swordsman"), 262)):
        person(picture, who, x, 560, 0.72, turned=x < 300)

    def knives(sheet, _):
        for x, y in ((330, 596), (548, 592), (716, 596)):
            sheet.shape([(x - 44, y + 2), (x - 6, y - 7), (x - 5, y + 4)], (206, 210, 210)), sheet.stroke([(x - 44, y + 2), (x - 24, y - 3), (x - 6, y - 7)], 3, (60, 56, 58), start=1, end=1), sheet.stroke([(x - 4, y - 2), (x + 8, y - 4), (x + 20, y - 7)], 8, (96, 60, 44), start=1, end=1)
    draw(picture, knives)
    person(picture, leader("#5a6f84"), 96, 660, 0.84)
    dim(picture, (226, 196, 188))


def two_jars_and_no_blade(picture):
    """He has asked about. They feed people up there."""
    open_road(picture)
    jars = lambda d: [(solid(d, [(x - 30, -146), (x - 38, -110), (x - 24, -84), (x + 24, -84), (x + 38, -110), (x + 30, -146)], "#7a4e3a", 4.4, (-7, -4)), solid(d, [(x - 19, -170), (x + 19, -170), (x + 25, -150), (x, -143), (x - 25, -150)], "#b0382c", 4, (-4, -3)), line(d, [(x - 8, -174), (x, -186), (x + 8, -174)], 5, 1, "#d9cdb4")) for x in (-78, 82)]
    person(picture, company.known(Pose((80, -182), (-78, -182), front=jars), "断眉·空手"), 570, 604, 0.86)
    person(picture, LEADER, 300, 640, 0.86)
    dim(picture, (255, 242, 222))


# --- At somebody's door ---

def farmhouse_door(picture, before=None):
    """The lamp looks at your face first, and then at your purse."""
    sky(picture, NIGHT, 300, 1231), ridges(picture, NIGHT, 330, 1235, 3, 130), land(picture, 470, (150, 150, 112), (116, 118, 84), 1237, 10)

    def front(sheet, random):
        box(sheet, 250, 190, 660, 330, (206, 192, 166)), box(sheet, 250, 470, 660, 50, (150, 140, 126))
        for x in (250, 470, 700):
            box(sheet, x, 180, 22, 340, (112, 66, 48))
        sheet.shape([(492, 214), (700, 214), (700, 510), (492, 510)], (216, 150, 84)), sheet.shape([(492, 214), (540, 232), (540, 506), (492, 518)], (128, 82, 58)), sheet.stroke([(540, 232), (541, 370), (540, 506)], 5, (66, 42, 36), start=1, end=1)
        sheet.shape([(740, 290), (850, 290), (850, 390), (740, 390)], (226, 190, 124))
        for i in range(5):
            sheet.stroke([(740 + i * 27.5, 290), (741 + i * 27.5, 340), (740 + i * 27.5, 390)], 5, (92, 56, 44), start=1, end=1)
        for y in (290, 340, 390):
            sheet.stroke([(736, y), (795, y + 1), (854, y)], 5, (92, 56, 44), start=1, end=1)
        houses.strung(sheet, 292, 452, 214, ((176, 52, 40), (222, 176, 84)), 9)
        sheet.shape([(180, 196), (250, 110), (340, 40), (910, 40), (910, 214), (190, 210)], (150, 122, 78))
        for x in range(196, 900, 9):
            top = 44 + max(0, 340 - x) * 0.98
            sheet.stroke([(x + 1, top), (x + 2, (top + 200) / 2), (x, 196 + random.uniform(4, 26))], 5, np.array((176, 146, 94)) * random.uniform(0.8, 1.15), 0.9, start=0.6, end=0.3)
    draw(picture, front, tufts(0, 240, 490, 120, 130, 26, (120, 132, 88)))
    light = (560, 330)

    def lantern(d):
        line(d, [(-84, -262), (-86, -250), (-86, -240)], 4, 1), solid(d, [(-102, -238), (-70, -238), (-62, -212), (-70, -184), (-102, -184), (-110, -212)], "#ffe0a0", 4, None), bar(d, (-104, -238), (-68, -238), 8, "#a83a29"), bar(d, (-104, -184), (-68, -184), 8, "#a83a29")
    person(picture, company.known(Pose((34, -176), (-84, -268), neck=(-8, -272), front=lantern), "借宿的人家", ("bitem",)), 620, 520, 0.74)
    dim(picture, (98, 106, 150)), moon(picture, 110, 100, 32)
    shine(picture, 600, 380, 230, LAMP, 0.85), shine(picture, *light, 70, LAMP, 0.7), shine(picture, 795, 340, 80, LAMP, 0.5)
    before(picture) if before else person(picture, leader("#5a6f84"), 400, 640, 0.82)
    shine(picture, 520, 470, 170, LAMP, 0.25)


def four_with_their_quilts(picture):
    """They have come for the donkey, and don't know it."""
    def queue(picture):
        quilt = lambda color: lambda d: (solid(d, [(-74, -238), (-20, -246), (40, -236), (56, -202), (48, -164), (-10, -154), (-70, -162), (-86, -200)], color, 4.6, (-8, -7)), line(d, [(-60, -200), (-10, -196), (40, -204)], 4, 0.5), line(d, [(-12, -242), (-14, -200), (-8, -158)], 7, 0.9, "#efe6d2"))
        for x, y, hue, face, color in ((500, 560, "blue", "youth", "#b0382c"), (400, 576, "green", "innkeeper", "#6f8aa0"), (296, 592, "rose", "aunt", "#c99a56"), (188, 606, "brown", "elder", "#7d8971")):
            person(picture, figure(Pose((44, -192), (-74, -196), front=quilt(color)), "jacket", hue, face), x, y, 0.66, turned=True)
        person(picture, leader("#5a6f84"), 80, 650, 0.8)
    farmhouse_door(picture, queue)


def on_the_threshold(picture):
    """Thirty li. Inside somebody cries, and then somebody laughs."""
    sky(picture, EVENING, 300, 9101), ridges(picture, EVENING, 330, 9105, 3, 130), land(picture, 470, (186, 164, 124), (150, 130, 96), 9107, 10)

    def front(sheet, random):
        box(sheet, 150, 170, 740, 350, (216, 200, 172)), box(sheet, 150, 480, 740, 40, (150, 140, 126))
        for x in (150, 330, 590):
            box(sheet, x, 160, 24, 360, (112, 66, 48))
        sheet.shape([(354, 200), (590, 200), (590, 500), (354, 500)], (226, 160, 92)), sheet.shape([(354, 200), (410, 222), (410, 494), (354, 512)], (128, 82, 58)), sheet.shape([(590, 200), (536, 222), (536, 494), (590, 512)], (138, 90, 62))
        box(sheet, 340, 498, 264, 26, (104, 64, 48))
        sheet.shape([(650, 270), (800, 270), (800, 390), (650, 390)], (236, 206, 146))
        for i in range(6):
            sheet.stroke([(650 + i * 30, 270), (651 + i * 30, 330), (650 + i * 30, 390)], 5, (92, 56, 44), start=1, end=1)
        for y in (270, 330, 390):
            sheet.stroke([(646, y), (725, y + 1), (804, y)], 5, (92, 56, 44), start=1, end=1)
        sheet.shape([(80, 190), (170, 60), (900, 60), (900, 200)], (70, 64, 68))
        for x in range(96, 900, 22):
            sheet.stroke([(x + 3, 66 + max(0, 172 - x) * 1.45), (x + 4, 140 + max(0, 172 - x) * 0.5), (x, 194)], 4, (104, 96, 98), start=1, end=1)
    draw(picture, front, tufts(0, 140, 490, 120, 90, 26, (150, 136, 88)))
    person(picture, leader(sits=True), 470, 566, 0.98)

    def packets(sheet, _):
        for x, y in ((640, 560), (680, 572)):
            sheet.shape([(x - 26, y - 24), (x + 20, y - 28), (x + 27, y + 8), (x - 22, y + 11)], (244, 234, 208)), sheet.stroke([(x - 26, y - 24), (x + 20, y - 28), (x + 27, y + 8), (x - 22, y + 11), (x - 26, y - 24)], 3.4, (104, 76, 56), start=1, end=1), sheet.stroke([(x - 24, y - 7), (x, y - 9), (x + 24, y - 11)], 4, (190, 60, 46), start=1, end=1)
    draw(picture, packets)
    dim(picture, (246, 214, 196)), shine(picture, 472, 360, 220, LAMP, 0.6), shine(picture, 725, 330, 90, LAMP, 0.4)


# --- On the dark river ---

def lamp_has_gone_out(picture, ahead=None):
    """He could cross it with his eyes closed, he says. `ahead`: "moon" or "lamp", whichever comes first."""
    sky(picture, NIGHT, 330, 9111), ridges(picture, NIGHT, 340, 9115, 3, 150)
    if ahead:
        land(picture, 346, (120, 124, 104), (104, 110, 92), 9117, 8)
    water(picture, 366, (96, 114, 146), 0.4)
    if ahead == "lamp":
        draw(picture, house("灶房", 150, 372, 0.55))
    if ahead:
        draw(picture, lambda s, r: s.shape(smooth([(-20, 372), (120, 366), (240, 384), (300, 420), (240, 450), (80, 470), (-20, 474), (-20, 372)], 70), (118, 114, 92)), tufts(0, 230, 380, 70, 90, 60, (110, 118, 84)))
    ferry(picture, 500, 560, 1.4, [(-150, company.known("stick1", "灭了灯的船家"), 0.52, False), (126, leader("#4a5a68", sits=True), 0.52, False)])

    def cold_wick(sheet, _):
        sheet.stroke([(500, 352), (502, 440), (500, 540)], 9, (60, 44, 38), start=1, end=1), sheet.stroke([(500, 356), (476, 354), (458, 362)], 6, (60, 44, 38), start=1, end=1)
        body = smooth([(440, 366), (474, 366), (482, 392), (474, 418), (440, 418), (432, 392), (440, 366)], 40)
        sheet.shape(body, (156, 146, 132)), sheet.stroke(body, 4, (60, 44, 38), start=1, end=1)
    draw(picture, cold_wick, stars(260, 60) if ahead != "moon" else lambda s, r: None)
    dim(picture, (74, 86, 126) if ahead != "moon" else (112, 124, 168))
    if ahead == "moon":
        moon(picture, 640, 110, 42), shine(picture, 640, 420, 300, (206, 218, 250), 0.25)
    else:
        vapour(picture, 457, 362, 120, 12, (190, 196, 214), 0.4)
    if ahead == "lamp":
        shine(picture, 150, 352, 90, LAMP, 0.9), shine(picture, 150, 352, 24, LAMP, 0.9), shine(picture, 190, 420, 60, LAMP, 0.25)


PLACES = {"田埂·挥锄头": waves_his_hoe, "林子·坐成一排": three_in_a_row, "两坛酒": two_jars_and_no_blade,
          "夜村·敲门": farmhouse_door, "夜村·抱着被子": four_with_their_quilts, "药到了": on_the_threshold,
          "江心·灭了灯": lamp_has_gone_out, "江心·月亮": lambda picture: lamp_has_gone_out(picture, "moon"), "江心·丈人家": lambda picture: lamp_has_gone_out(picture, "lamp")}
