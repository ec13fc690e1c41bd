"""Where journeys lead: to the mouth of the river, to whoever listens to the snow, and to water between dunes; and how some of them end."""
import numpy as np

import beasts
import building
import company
import party
import things
from gate import pine
from ink import smooth
from leader import leader
from moments import EVENING, LAMP, NIGHT, WINTER, crags, dim, disc, draw, figure, land, moon, person, placed, ridges, shine, sky, snow, stars, tufts, water, way, willow
from on_the_road import LEADER
from travellers import birds

SAND, SHADE = (236, 208, 158), (206, 168, 118)
BAREHEADED = leader(hat="carried", sword=False)


def carried_home(picture):
    """The mule knows the way. He doesn't have to know anything now."""
    sky(picture, EVENING, 400, 7011), disc(picture, 640, 330, 46, (240, 150, 96)), ridges(picture, EVENING, 404, 7013, 4, 180)
    land(picture, 420, (182, 156, 112), (132, 108, 80), 7015, 18)
    draw(picture, way((660, 424, 5), (610, 452, 20), (500, 530, 80), (380, 660, 210), color=(206, 172, 130)), lambda s, r: pine(s, 130, 470, 1.3), lambda s, r: pine(s, 800, 450, 0.8),
         tufts(0, 240, 510, 130, 220, 34, (140, 122, 80)), tufts(620, 880, 500, 130, 220, 34, (140, 122, 80)))

    def steps(sheet, random):
        for i in range(9):  # two of his, then only hooves
            sheet.shape(things.ring(330 - 12 * i, 616 + 6 * i, 9, 4), (120, 92, 68), 0.7)
    draw(picture, steps)
    person(picture, party.mule(0.9), 560, 590, 0.74), person(picture, BAREHEADED, 340, 612, 0.74)
    dim(picture, (238, 200, 184))


def lamp_at_the_sea(picture):
    """It burns for whoever comes back."""
    sky(picture, NIGHT, 400, 7021), draw(picture, stars(360, 150)), moon(picture, 190, 96, 30, 0.3)
    land(picture, 404, (96, 116, 140), (70, 92, 120), 7023, 2), water(picture, 404, (120, 150, 176), 0.7)

    def sea(sheet, random):
        for y in np.sort(random.uniform(412, 600, 90)):
            x, wide = random.uniform(0, 880), random.uniform(14, 70) * (y - 390) / 120
            sheet.stroke([(x - wide, y), (x, y + 3), (x + wide, y)], random.uniform(1.6, 3.6), (206, 220, 232) if random.random() < 0.5 else (52, 74, 104), 0.6, start=0.1)
        rock = smooth([(470, 640), (520, 520), (600, 470), (690, 452), (790, 470), (880, 500), (880, 660), (470, 660)], 60)
        sheet.shape(rock, (92, 88, 92)), sheet.stroke(rock, 4, (40, 38, 46), 0.8, start=0.8, end=0.8)
        for x in (676, 724):
            sheet.stroke([(x, 458), (700 + (x - 700) * 0.5, 380), (700 + (x - 700) * 0.3, 306)], 9, (94, 66, 48), start=1, end=1)
        sheet.shape([(660, 306), (740, 306), (724, 292), (676, 292)], (70, 52, 42)), sheet.shape([(682, 292), (718, 292), (714, 252), (686, 252)], (255, 232, 170))
        sheet.shape([(670, 254), (730, 254), (700, 226)], (60, 46, 40))
    draw(picture, sea)
    person(picture, LEADER, 590, 560, 0.62)
    dim(picture, (150, 164, 204)), shine(picture, 700, 272, 260, LAMP, 0.3), shine(picture, 700, 272, 70, LAMP, 0.45)


def listens_to_the_snow(picture):
    """One room, one door, and forty winters of practice."""
    sky(picture, WINTER, 400, 7031), crags(picture, WINTER, [(200, 140, 110, 240), (420, 90, 120, 260), (690, 150, 110, 240)], 430, 7033)
    land(picture, 430, (236, 240, 244), (208, 216, 228), 7035, 22)
    draw(picture, lambda s, r: pine(s, 110, 480, 1.3), lambda s, r: pine(s, 800, 470, 1.0), placed(lambda s, r: building.house(s, half=92, cover="thatch"), 540, 520, 0.95), way((520, 524, 20), (470, 570, 46), (400, 660, 110), color=(224, 228, 234)))

    def drifts(sheet, random):
        for x, y, wide, high in ((540, 404, 190, 20), (540, 524, 300, 12), (120, 486, 120, 16), (800, 476, 110, 14)):
            sheet.shape(smooth([(x - wide / 2, y + high), (x - wide / 4, y), (x + wide / 5, y - 3), (x + wide / 2, y + high)], 40), (250, 252, 254), 0.95)
    draw(picture, drifts)
    person(picture, company.traveller("#a59a88", hat=False, sword=False, hair="#d8d4cc", sits=True), 560, 556, 0.5)
    person(picture, leader(sits=True), 330, 590, 0.72)
    dim(picture, (226, 232, 246)), snow(picture, 7037, 300)


def spoonful_between_dunes(picture):
    """Whoever has come so far shares it."""
    sky(picture, EVENING, 420, 7041), disc(picture, 250, 200, 52, (250, 214, 150))

    def dunes(sheet, random):
        for x, y, wide, tall in ((180, 480, 420, 190), (700, 480, 460, 230), (440, 470, 330, 110)):
            line = smooth([(x - wide, y), (x - wide * 0.4, y - tall * 0.6), (x, y - tall), (x + wide * 0.4, y - tall * 0.5), (x + wide, y)], 60)
            sheet.shape(line, SAND)
            sheet.shape([*line[30:], (x + wide * 0.3, y), (x + wide * 0.12, y - tall * 0.4)], SHADE, 0.9)
            sheet.stroke(line, 3, (150, 110, 74), 0.6, start=0.3, end=0.3)
    draw(picture, dunes)
    land(picture, 470, SAND, (222, 188, 136), 7043, 6)

    def crescent(sheet, random):
        moon_ = smooth([(210, 556), (330, 520), (470, 512), (610, 524), (700, 558), (590, 546), (460, 548), (330, 560), (210, 556)], 80)
        sheet.shape(moon_, (120, 164, 172)), sheet.stroke(moon_, 4, (250, 238, 206), 0.8, start=1, end=1)
        for x in range(300, 620, 34):
            sheet.stroke([(x, 534 + abs(x - 460) * 0.05), (x + 14, 536 + abs(x - 460) * 0.05), (x + 30, 534 + abs(x - 460) * 0.05)], 2, (220, 236, 232), 0.7)
        for i in range(6):  # swords that nobody needs here
            x = 620 + 26 * i
            sheet.stroke([(x, 520 + 3 * i), (x + 2, 556 + 3 * i), (x + 3, 592 + 3 * i)], 5, (150, 148, 150), start=1, end=0.8)
            sheet.stroke([(x - 10, 528 + 3 * i), (x, 527 + 3 * i), (x + 11, 528 + 3 * i)], 5, (70, 56, 48), start=1, end=1)
    draw(picture, crescent, willow(150, 520, 0.9))
    for x, y, size, hue, face in ((560, 520, 0.4, "straw", "greybeard"), (640, 512, 0.38, "rust", "carter"), (400, 508, 0.36, "hemp", "elder"), (810, 560, 0.46, "blue", "bully")):
        person(picture, figure("sleep1", "jacket", hue, face), x, y, size, x < 440)
    for x, y, size in ((330, 600, 0.42), (410, 612, 0.46), (492, 602, 0.42)):
        person(picture, beasts.goat(), x, y, size)
    person(picture, LEADER, 190, 660, 0.86)
    draw(picture, lambda s, r: birds(s, [(520, 150, 1, 0.8), (570, 130, 0.9, 0.4)]))
    dim(picture, (255, 232, 208))


PLACES = {"escape": carried_home, "海口": lamp_at_the_sea, "听雪庵": listens_to_the_snow, "月牙水": spoonful_between_dunes}
