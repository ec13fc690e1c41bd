"""Places that one comes back to: somebody else stands there now, or a door is open that was shut."""
import numpy as np

import things
from gate import box
from in_the_valley import lantern_lines
from ink import smooth
from leader import leader
from moments import (DAWN, DAY, EVENING, LAMP, NIGHT, dim, disc, draw, figure, house, land, mist, person, ridges, shine, skiff, sky, tufts, vapour, water)
from travellers import birds

STAKE, PLANK, DARK = (138, 98, 64), (158, 114, 74), (48, 34, 30)


def palisade(ajar):
    """The fort from so near that one smells what is cooked behind it. `ajar`: how wide its gate stands open."""
    def paint(sheet, random):
        for x in np.arange(-20, 910, 46):
            top = 116 + random.uniform(-16, 16)
            sheet.shape([(x, top + 34), (x + 20, top), (x + 42, top + 34), (x + 42, 520), (x, 520)], np.array(STAKE) * random.uniform(0.88, 1.1))
            sheet.stroke([(x, top + 34), (x + 20, top), (x + 42, top + 34)], 3, DARK, start=1, end=1), sheet.stroke([(x + 42, top + 30), (x + 43, 320), (x + 42, 520)], 3.4, DARK, start=1, end=1)
            sheet.stroke([(x + 12, top + 40), (x + 14, 300), (x + 12, 500)], 2, (104, 72, 48), 0.7, start=0.4, end=0.4)
        box(sheet, 250, 130, 380, 392, DARK), box(sheet, 256, 170, 368, 350, (252, 190, 112))
        box(sheet, 236, 112, 408, 40, (112, 54, 40)), box(sheet, 236, 146, 408, 6, DARK)
        for left, right in ((256, 440 - ajar), (440 + ajar, 624)):
            box(sheet, left, 154, right - left, 368, PLANK)
            for x in np.arange(left + 34, right, 36):
                sheet.stroke([(x, 156), (x + 1, 340), (x, 520)], 3, (94, 64, 44), start=1, end=1)
            for y in (214, 420):
                box(sheet, left, y, right - left, 20, (92, 66, 50))
            sheet.stroke([(left, 154), (left, 340), (left, 520)], 4, DARK, start=1, end=1), sheet.stroke([(right, 154), (right, 340), (right, 520)], 4, DARK, start=1, end=1)
    return paint


def before_the_fort(picture, ajar):
    sky(picture, DAWN, 300, 271)
    draw(picture, palisade(ajar))
    land(picture, 512, (176, 158, 120), (130, 118, 88), 277, 14)
    draw(picture, tufts(0, 240, 520, 100, 110, 40, (140, 142, 96)), tufts(650, 880, 520, 100, 110, 40, (140, 142, 96)))


def ladle_through_the_gate(picture):
    """She opens as far as a ladle is wide."""
    before_the_fort(picture, 20)

    def ladle(sheet, random):
        sheet.stroke(smooth([(446, 330), (400, 348), (352, 372)], 20), 15, DARK, start=1, end=1), sheet.stroke(smooth([(446, 330), (400, 348), (354, 371)], 20), 10, (178, 136, 88), start=1, end=1)
        shape = smooth([(282, 366), (360, 366), (352, 398), (322, 412), (292, 398), (282, 366)], 50)
        sheet.shape(shape, (122, 116, 110)), sheet.stroke(shape, 4, DARK, start=1, end=1), sheet.shape(things.ring(321, 367, 37, 9), (250, 244, 226)), sheet.stroke(things.ring(321, 367, 37, 9), 3, DARK, start=1, end=1)
        sheet.shape(things.ring(314, 365, 5, 3.4), (176, 50, 38))
    draw(picture, ladle)
    shine(picture, 440, 330, 130, LAMP, 0.6), vapour(picture, 322, 360, 170, 24)
    person(picture, leader("#4a5a68"), 216, 624, 0.92)


def his_own_porridge(picture):
    """He has stayed beside the pot all morning, and looks as if nobody should mention it."""
    before_the_fort(picture, 112)
    shine(picture, 440, 380, 220, LAMP, 0.45)
    person(picture, figure("bowl1", "乌啸川"), 470, 560, 1.02)
    draw(picture, lambda sheet, _: things.cauldron(sheet, 690, 566, 0.42, lit=True))
    vapour(picture, 690, 500, 190, 30), vapour(picture, 430, 330, 110, 16)
    person(picture, leader("#4a5a68"), 214, 630, 0.92)


def she_comes_over(picture):
    """With a ladle, and on some days with a duck."""
    sky(picture, EVENING, 360, 98), disc(picture, 640, 250, 46, (255, 222, 160)), ridges(picture, EVENING, 366, 65, 4, 170)
    water(picture, 372, (186, 150, 146), 0.35)
    skiff(picture, 390, 520, 1.9)
    person(picture, figure("stand1", "葛三娘"), 552, 514, 0.56)

    def duck(sheet, random):
        body = smooth([(166, 470), (186, 488), (222, 486), (238, 462), (216, 464), (190, 452), (188, 428), (174, 422), (164, 436), (172, 452), (166, 470)], 70)
        sheet.shape(body, (244, 238, 222)), sheet.stroke(body, 3, DARK, start=1, end=1)
        sheet.shape([(166, 432), (150, 437), (166, 442)], (226, 150, 66)), sheet.shape(things.ring(174, 431, 2.6, 2.6), DARK)
        sheet.stroke(smooth([(192, 466), (210, 474), (228, 464)], 16), 3, (186, 176, 156), start=0.4, end=0.2)
    draw(picture, duck, lambda s, r: birds(s, [(200, 150, 1, 1), (250, 178, 0.8, 0.4), (296, 140, 0.6, 0.7)]), tufts(700, 900, 590, 50, 120, 120, (96, 84, 76)))


def father_at_the_lanterns(picture):
    """This time it's he who was told to stay where he is."""
    sky(picture, NIGHT, 330, 401), ridges(picture, NIGHT, 320, 405, 3, 140)
    land(picture, 392, (190, 172, 146), (150, 130, 106), 407, 8)
    draw(picture, house("灯谜摊", 440, 420, 0.62), house("柳溪茶馆", 130, 510, 1.25), house("柳溪杂货铺", 770, 510, 1.25))
    for pose, cut, hue, face, x, y, size, turned in (("talk1", "robe", "blue", "scholar", 326, 470, 0.3, True), ("stand1", "dress", "rose", "woman", 560, 474, 0.3, False)):
        person(picture, figure(pose, cut, hue, face), x, y, size, turned)
    dim(picture, (108, 104, 146))
    lantern_lines(picture, ((440, 196, 0.62), (440, 96, 1.05)))
    for x, y, reach in ((120, 420, 120), (770, 420, 120), (440, 380, 90), (93, 170, 60), (268, 186, 60), (612, 186, 60), (787, 170, 60), (440, 250, 170)):
        shine(picture, x, y, reach, LAMP, 0.6)
    person(picture, figure("stand1", "jacket", "brown", "boatman"), 528, 606, 0.72)

    def carp(sheet, random):
        sheet.stroke([(486, 470), (452, 420), (430, 396)], 6, (92, 62, 44), start=1, end=1), sheet.stroke([(430, 396), (430, 414), (430, 430)], 2.4, DARK, start=1, end=1)
        fish = smooth([(392, 462), (412, 434), (450, 430), (480, 452), (508, 436), (502, 464), (510, 490), (480, 474), (450, 494), (412, 490), (392, 462)], 90)
        sheet.shape(fish, (240, 96, 60)), sheet.stroke(fish, 3, (110, 34, 26), start=1, end=1)
        for x in (428, 444, 460):
            sheet.stroke(smooth([(x, 440), (x + 8, 462), (x, 484)], 14), 3, (255, 206, 130), start=0.5, end=0.5)
        sheet.shape(things.ring(408, 456, 4, 4), DARK)
    draw(picture, carp), shine(picture, 450, 462, 96, LAMP, 0.5)
    person(picture, leader("#4a5a68"), 330, 622, 0.7)


PLACES = {"门缝里的粥": ladle_through_the_gate, "乌啸川的粥": his_own_porridge, "江上·葛三娘": she_comes_over, "走散的爹": father_at_the_lanterns}
