"""What the last chapters are remembered by: borrowed fire, a lamp that is too bright, many brooms, and seven ways to go."""
import numpy as np

import company
import houses
import more_things
import the_whole_sect as whole
import things
from at_home import kitchen
from days_that_name_somebody import landing
from first_chapter import gate_posts, moonlight, rim_of_the_stove, up_the_steps
from gate import box, gate_at, pine
from houses import round_thing
from ink import INK, smooth, step
from leader import leader
from letters import columns
from moments import (DAY, EVENING, FIRE, LAMP, NIGHT, beam_of_light, dim, disc, draw, figure, house, land, mist, mix, person, placed, ridges, room, shine, skiff, sky, stars, table, tufts, vapour, water, way)
from on_the_mountain import by_the_gate, sweeps
from the_whole_sect import finer

CLAY, SOOT = np.array((166, 104, 72.0)), np.array((58, 44, 42.0))


def fire_pot(sheet, x, y, size=1.0, clay=CLAY, lit=False):
    """What carries embers from one hearth to another: a round belly with holes, and a bow to hold it by."""
    at = things.around(x, y, size)
    sheet.shape(things.ring(x, y, 44 * size, 8 * size), INK * 0.6, 0.4)
    sheet.stroke(smooth(at((-34, -58), (-26, -104), (0, -116), (26, -104), (34, -58)), 30), 5 * size, SOOT, start=1, end=1)
    belly = smooth(at((-30, -2), (-46, -30), (-36, -60), (36, -60), (46, -30), (30, -2), (-30, -2)), 60)
    sheet.shape(belly, clay), sheet.shape(smooth(at((10, -4), (30, -28), (24, -58), (36, -60), (46, -30), (30, -2), (10, -4)), 40), clay * 0.68, 0.8)
    sheet.stroke(belly, 3.4 * size, clay * 0.36, start=1, end=1)
    sheet.shape(things.ring(x, y - 61 * size, 37 * size, 8 * size), clay * 0.42), sheet.shape(things.ring(x, y - 60 * size, 30 * size, 5.6 * size), (255, 170, 84) if lit else SOOT)
    for dx in (-24, 0, 24):
        sheet.shape(things.ring(x + dx * size, y - 30 * size, 5.4 * size, 6.4 * size), (255, 190, 96) if lit else SOOT)


def cold_pot_at_the_gate(picture):
    """It is cold, and she still holds it away from her clothes."""
    by_the_gate(picture)
    person(picture, figure("bowl1", "借火的女孩"), 446, 604, 0.62)

    def in_her_arms(sheet, _):
        fire_pot(sheet, 414, 512, 0.72)
        for x in (386, 442):
            sheet.shape(things.ring(x, 494, 9, 8), (70, 50, 44)), sheet.shape(things.ring(x, 494, 7, 6), (240, 208, 176))
    draw(picture, in_her_arms)


SEVEN = ((86, 0.92, 1.0), (196, 1.12, 0.78), (312, 0.78, 1.16), (420, 0.6, 0.9), (534, 1.18, 1.06), (660, 0.86, 0.7), (782, 1.04, 1.2))


def seven_pots(picture):
    """One hearth, and seven that went out for its sake. Nobody has taken the first."""
    kitchen(picture, "fire")
    dim(picture, (150, 124, 132)), shine(picture, 450, 530, 170, FIRE, 0.8), shine(picture, 450, 360, 250, LAMP, 0.3)

    def row(sheet, _):
        for x, size, shade in SEVEN:
            fire_pot(sheet, x, 622, size, np.clip(CLAY * shade, 0, 255), lit=True)
    draw(picture, row)
    for x, size, _ in SEVEN:
        shine(picture, x, 622 - 50 * size, 46, FIRE, 0.7)


def half_a_mill(picture):
    """Only the upper stone. The lower one was too heavy, and somebody looks after it."""
    def climbs(picture):
        person(picture, company.traveller("#5d6f7c", hat=False, sword=False), 440, 560, 0.9)

        def stone(sheet, _):
            for dy, color in ((12, (112, 106, 98)), (0, (186, 180, 166))):
                sheet.shape(things.ring(440, 412 + dy, 96, 88), (62, 54, 50)), sheet.shape(things.ring(440, 412 + dy, 91, 83), color)
            for turn in np.linspace(0, 2 * np.pi, 17)[:-1]:
                out = lambda share: (440 + 84 * share * np.cos(turn + 0.4 * share), 412 + 76 * share * np.sin(turn + 0.4 * share))
                sheet.stroke([out(0.28), out(0.6), out(1)], 3, (128, 120, 108), start=1, end=0.8)
            sheet.shape(things.ring(440, 412, 15, 14), (62, 54, 50))
            for x in (396, 484):
                sheet.stroke(smooth([(x, 318), (x + 2, 410), (x, 508)], 30), 8, (196, 156, 96), start=1, end=1), sheet.stroke(smooth([(x + 2, 318), (x + 4, 410), (x + 2, 508)], 30), 2, (122, 88, 50), start=1, end=1)
        draw(picture, stone)
    up_the_steps(picture, climbs)


def burning_sleeve(picture):
    """Somebody heard a boat scrape along the rocks. He had no lamp."""
    sky(picture, NIGHT, 330, 1811), ridges(picture, NIGHT, 330, 1815, 3, 150)
    water(picture, 350, (104, 122, 152), 0.5)
    for x, y, size in ((120, 372, 0.34), (226, 384, 0.38), (330, 368, 0.32), (420, 380, 0.36)):  # they didn't want to be seen
        skiff(picture, x, y, size)
    mist(picture, 366, 40, (176, 190, 212), 0.95, 1817), mist(picture, 430, 60, (168, 182, 206), 0.9, 1819)

    def rocks(sheet, random):
        for x, y, wide, high in ((250, 520, 60, 44), (330, 540, 44, 30), (640, 640, 330, 150), (840, 620, 190, 210)):
            rock = smooth([(x - wide, y), (x - wide * 0.8, y - high * 0.5), (x - wide * 0.2, y - high), (x + wide * 0.5, y - high * 0.84), (x + wide, y), (x - wide, y)], 50)
            sheet.shape(rock, (84, 88, 98)), sheet.stroke(rock, 4, (40, 42, 52), start=1, end=1)
            sheet.stroke(smooth([(x - wide * 0.6, y - high * 0.5), (x - wide * 0.1, y - high * 0.84), (x + wide * 0.3, y - high * 0.7)], 20), 6, (136, 138, 146), 0.7, start=0.2, end=0.1)
    skiff(picture, 196, 548, 0.74, ("jacket", "blue", "child"))
    draw(picture, rocks)
    person(picture, figure("lead1", "乌啸川"), 690, 548, 0.8)

    def pole(sheet, _):
        sheet.stroke([(694, 520), (608, 330), (520, 142)], 8, (92, 70, 50), start=1, end=0.8)
        for dx, color, wide in ((-9, (226, 92, 40), 30), (6, (255, 150, 62), 24), (-1, (255, 226, 150), 13)):
            sheet.stroke(smooth([(520, 166), (508 + dx, 130), (534 + dx, 96), (520 + dx * 2, 54)], 24), wide, color, start=1, end=0.05)
        sheet.stroke(smooth([(524, 152), (546, 176), (540, 204), (556, 226)], 24), 15, (72, 52, 54), start=1, end=0.3)  # what is left of the sleeve
    dim(picture, (92, 104, 146))
    draw(picture, pole)
    shine(picture, 520, 110, 60, FIRE, 1.0), shine(picture, 520, 150, 330, FIRE, 0.85), shine(picture, 230, 520, 130, FIRE, 0.4)


def lamp_in_court(picture):
    """The accused. It shines on everybody, and nobody has asked it to."""
    room(picture, (112, 96, 92), 420)

    def board(sheet, _):
        sheet.shape([(270, 30), (610, 30), (600, 98), (280, 98)], (40, 34, 40)), sheet.stroke([(270, 30), (610, 30), (600, 98), (280, 98), (270, 30)], 5, (196, 154, 84), start=1, end=1)
        columns(sheet, "明", 320, 62, 48, (226, 190, 112)), columns(sheet, "镜", 400, 62, 48, (226, 190, 112)), columns(sheet, "高", 480, 62, 48, (226, 190, 112)), columns(sheet, "悬", 560, 62, 48, (226, 190, 112))
    draw(picture, board)
    person(picture, figure("talk1", "robe", "red", "magistrate"), 440, 470, 0.8)
    draw(picture, lambda s, r: table(s, 210, 670, 358, (132, 46, 38), 56), lambda s, r: s.shape([(210, 430), (670, 430), (662, 510), (218, 510)], (104, 36, 32)))
    person(picture, figure("write1", "沧陵府的书吏"), 150, 560, 0.82, turned=True), person(picture, figure("stand1", "腌菜的婆婆"), 752, 572, 0.82)

    def evidence(sheet, _):
        sheet.shape([(348, 520), (532, 520), (546, 544), (334, 544)], (150, 104, 70)), sheet.shape([(334, 544), (546, 544), (546, 558), (334, 558)], (96, 62, 44))
        for x in (348, 532):
            sheet.stroke([(x, 558), (x, 590), (x, 626)], 12, (96, 62, 44), start=1, end=1)
        sheet.shape([(376, 420), (456, 420), (448, 524), (384, 524)], (255, 236, 176)), sheet.shape([(364, 424), (416, 388), (468, 424)], (66, 44, 38)), sheet.shape([(378, 520), (454, 520), (460, 534), (372, 534)], (66, 44, 38))
        for x in (378, 416, 454):
            sheet.stroke([(x, 422), (x, 470), (x, 522)], 4.4, (120, 62, 44), start=1, end=1)
        sheet.stroke(things.ring(416, 382, 9, 9), 4, (66, 44, 38), start=1, end=1)
        things.jar(sheet, 514, 536, 0.36, holds="咸")
    draw(picture, evidence)
    dim(picture, (168, 146, 156)), shine(picture, 416, 470, 420, LAMP, 0.75), shine(picture, 416, 470, 110, LAMP, 0.4)


# --- Many brooms ---

def before_dawn(picture):
    """Everybody sweeps his own piece, as softly as he can. Who they are, the game knows."""
    t = step(0, 330, whole.ROWS + 40 * (whole.noise(60, 300, 1823) - 0.5))
    picture.lay(mix((38, 52, 92), (204, 172, 176), t), np.ones((whole.HIGH, whole.WIDE)))
    picture.lay(np.array((250, 206, 176.0)), 0.75 * np.exp(-((whole.ROWS - 330) / 46) ** 2))
    for tall, color, seed in ((120, (116, 122, 160), 1825), (70, (84, 90, 128), 1827)):
        line = 352 - tall * (0.3 + 1.1 * (whole.clouds(1, whole.WIDE, 1, 190 * whole.FINE, seed, 5) - 0.28))
        picture.lay(np.array(color, float), step(-0.6, 0.8, whole.ROWS - line))

    def wall_and_gate(sheet, _):
        for left, right in ((-10, whole.AWAY - 124 * whole.GATE), (whole.AWAY + 124 * whole.GATE, 890)):
            box(sheet, left, 326, right - left, 58, (206, 178, 160)), box(sheet, left, 314, right - left, 13, whole.TILE)
            for x in np.arange(left, right, 9):
                sheet.stroke([(x, 315), (x + 0.6, 320), (x, 326)], 1.7, (128, 116, 112), start=1, end=1)
        gate_at(sheet, whole.AWAY, 384, whole.GATE)
    whole.draw(picture, wall_and_gate)
    whole.yard(picture)

    def lines_of_brooms(sheet, random):
        """No two pieces are alike, and none is swept well."""
        for column in range(-4, 4):
            for s, turn in ((0.27, 0.2), (0.36, -0.3), (0.47, 0.35), (0.58, -0.15)):
                for k in range(9):
                    x, near = column * 330 + 30 + k * 31, s + 0.006 * ((k * 7) % 3)
                    ends = [whole.there(x + turn * 110 * u, 0, near + 0.075 * u) for u in (0, 0.5, 1)]
                    sheet.stroke(ends, 1.6 + 2.6 * s, (250, 232, 216), 0.55, start=0.2, end=0.8)
    whole.draw(picture, lines_of_brooms, whole.old_tree, lambda s, r: whole.petals(s, r, 900, (0, 880, 396, 630), 0.9, ((176, 132, 74), (150, 104, 64), (196, 156, 92), (122, 92, 66))), whole.heaps)
    picture.color *= np.array((140, 148, 190)) / 255
    whole.glow(picture, whole.AWAY, 346, 250, 60, np.array((255, 190, 140.0)), 0.9)
    for x in (whole.AWAY - 36, whole.AWAY + 36):
        whole.glow(picture, x, 290, 34, 34, whole.LAMP, 0.8)


# --- Seven ways to go. His hat stays on its hook ---

def ways_in_the_mist(picture):
    """From the sill of the gate. The first steps are there; what he hasn't lived is a roof, a mast, a noise."""
    sky(picture, EVENING, 360, 1871), ridges(picture, EVENING, 380, 1875, 3, 190)
    draw(picture, house("柳溪茶馆", 250, 410, 0.62), house("断雁寨", 640, 400, 0.42), house("藏书楼", 452, 372, 0.4))
    land(picture, 396, (206, 190, 166), (214, 200, 178), 1877, 10)
    for y, high, strength, seed in ((300, 60, 0.8, 1879), (372, 60, 1.0, 1891), (410, 56, 1.0, 1893), (452, 40, 0.9, 1895)):
        mist(picture, y, high, (250, 232, 216), strength, seed)

    def steps(sheet, _):
        for i in range(5):
            y, half = 486 - 17 * i, 210 - 30 * i
            sheet.shape([(440 - half, y), (440 + half, y), (440 + half + 16, y + 17), (440 - half - 16, y + 17)], (214, 200, 178) if i % 2 else (150, 134, 118), (1, 1, 0.9, 0.7, 0.4)[i])
    draw(picture, steps)
    mist(picture, 420, 22, (250, 232, 216), 0.8, 1897)
    for x, y in ((250, 384), (452, 352), (640, 372)):
        shine(picture, x, y, 22, LAMP, 0.35)
    draw(picture, lambda s, r: gate_posts(s, 496), lambda s, r: whole.petals(s, r, 44, (120, 760, 540, 636), 4.0))
    person(picture, leader(hat=None), 440, 640, 0.86)
    dim(picture, (250, 222, 208))


def lamp_behind_the_mountains(picture):
    """A house that stood empty, and somebody at its door. The other lamp is at home."""
    sky(picture, NIGHT, 330, 1901), draw(picture, stars(230, 70)), ridges(picture, NIGHT, 350, 1905, 4, 200)
    draw(picture, lambda s, r: gate_at(s, 176, 256, 0.3))
    land(picture, 420, (112, 116, 96), (86, 92, 76), 1907, 24)
    draw(picture, way((600, 540, 40), (470, 566, 34), (300, 596, 46), (120, 650, 70), color=(150, 136, 112)), tufts(0, 880, 450, 90, 230, 22, (96, 108, 74)))
    draw(picture, placed(lambda s, r: houses.house(s, half=92, cover="thatch", opening="wide"), 620, 540, 1.35), lambda s, r: pine(s, 856, 520, 1.7))
    vapour(picture, 560, 300, 170, 16, strength=0.4)
    person(picture, leader("#42505f", hat=None, sword=False), 470, 612, 0.66)
    dim(picture, (112, 122, 164))
    shine(picture, 620, 500, 210, LAMP, 0.8), shine(picture, 620, 500, 70, LAMP, 0.7), shine(picture, 176, 250, 60, LAMP, 0.9), shine(picture, 176, 250, 16, LAMP, 0.9)


def one_bowl_too_many(picture):
    """The kitchen from behind, where somebody else once stood. They have counted twice."""
    sky(picture, NIGHT, 300, 1831)
    land(picture, 560, (110, 104, 96), (84, 80, 78), 1833, 8)

    def wall(sheet, random):
        box(sheet, 0, 60, 880, 520, (150, 126, 108)), box(sheet, 0, 540, 880, 40, (112, 100, 94))
        for _ in range(60):
            x, y = random.uniform(0, 880), random.uniform(90, 530)
            sheet.stroke([(x, y), (x + 16, y + 1), (x + 34, y)], 2, (118, 96, 84), 0.5, start=0.2, end=0.2)
        box(sheet, 0, 0, 880, 64, (54, 48, 52))
        for x in range(0, 890, 26):
            sheet.stroke([(x, 0), (x + 1, 34), (x, 66)], 7, (84, 76, 78), start=1, end=1), sheet.shape(things.ring(x + 13, 66, 10, 7), (70, 62, 64))
        box(sheet, 206, 150, 560, 300, (96, 54, 40)), box(sheet, 222, 166, 528, 268, (246, 196, 124))
        box(sheet, 222, 166, 528, 70, (222, 160, 96))
        for x, long in ((300, 40), (336, 54), (640, 46), (676, 36)):
            sheet.stroke([(x, 166), (x + 1, 166 + long / 2), (x, 166 + long)], 3, (110, 66, 44), start=1, end=1), round_thing(sheet, x, 172 + long, 10, 13, (176, 104, 58))
        sheet.shape([(222, 366), (750, 366), (750, 434), (222, 434)], (176, 112, 68)), sheet.stroke([(222, 366), (486, 367), (750, 366)], 4, (236, 176, 116), start=1, end=1)
        for i in range(6):
            things.bowl(sheet, 280 + i * 66, 392, 0.23, chopsticks=False)
        things.bowl(sheet, 694, 420, 0.34, chopsticks=True)  # nearest to the door
        box(sheet, 194, 448, 584, 17, (124, 76, 54)), box(sheet, 194, 448, 584, 4, (206, 146, 100))
    draw(picture, wall)
    for x in (300, 420, 694):
        vapour(picture, x, 380, 190, 20, strength=0.45)
    person(picture, leader("#42505f", hat=None), 150, 640, 0.98)
    dim(picture, (124, 124, 160)), shine(picture, 486, 310, 330, LAMP, 0.95), shine(picture, 694, 400, 60, LAMP, 0.6)


def chip_in_the_rim(picture):
    """Filled twice over. The chip is his own, from the first year, and looks out of the window."""
    rim_of_the_stove(picture, moonlight)

    def filled(sheet, _):
        sheet.shape(things.ring(470, 590, 210, 26), (66, 46, 38), 0.5)
        things.bowl(sheet, 470, 590, 1.5, chopsticks=False)
        chip = [(570, 509), (582, 534), (594, 531), (603, 499)]
        sheet.shape(chip, (250, 244, 226)), sheet.stroke(chip, 6, (52, 38, 36), start=1, end=1)
    draw(picture, filled)
    for x in (430, 510):
        vapour(picture, x, 430, 230, 22, strength=0.5)
    dim(picture, (206, 180, 176)), shine(picture, 380, 470, 330, LAMP, 0.5)


def pot_turned_over(picture):
    """Scrubbed, and put upside down. Somebody has raked the ash."""
    kitchen(picture, None, is_pot_used=False)

    def over_the_hole(sheet, _):
        dome = things.ring(450, 392, 190, 126, 0.5, 1.0)
        sheet.shape(dome, (64, 60, 64)), sheet.stroke(dome, 6, (36, 32, 36), start=1, end=1), sheet.stroke(smooth([(306, 352), (336, 312), (390, 290)], 20), 9, (130, 124, 126), 0.8, start=0.3, end=0.2)
        sheet.stroke([(246, 390), (450, 393), (654, 390)], 13, (84, 78, 82), start=1, end=1)
        sheet.shape([(408, 536), (492, 536), (496, 560), (404, 560)], (150, 142, 136))
        for x in range(414, 492, 11):
            sheet.stroke([(x, 537), (x + (x - 450) * 0.03, 548), (x + (x - 450) * 0.06, 559)], 3, (104, 98, 96), start=1, end=1)
    draw(picture, over_the_hole)
    dim(picture, (206, 200, 206)), beam_of_light(picture, (190, 150), (520, 600), 240, strength=0.3)


def last_boat(picture):
    """The ferryman has one place left, and knows where he comes from."""
    landing(picture, boat=(600, 500, 1.2))
    person(picture, leader("#42505f", hat=None), 380, 640, 0.84)
    dim(picture, (206, 182, 198)), shine(picture, 640, 330, 330, (255, 206, 170), 0.25)


def four_lamps(picture, lit=4):
    """Each of them he has lit. A boat that nobody knows finds its way by them. Before they burn, there is nothing but mist."""
    sky(picture, NIGHT, 300, 1841), ridges(picture, NIGHT, 300, 1845, 3, 130)
    draw(picture, house("断雁寨", 690, 306, 0.3))
    water(picture, 316, (112, 130, 160), 0.45)
    lamps = ((96, 452, 1.0), (236, 392, 0.62), (700, 282, 0.42), (520, 330, 0.4))

    def posts(sheet, random):
        for x, y, size in lamps[:lit]:
            sheet.stroke([(x, y), (x + 2, y + 50 * size), (x, y + 118 * size)], 9 * size, (66, 50, 46), start=0.8, end=1)
            sheet.shape(things.ring(x, y, 13 * size, 16 * size), (255, 216, 150))
    if lit == 4:
        skiff(picture, 620, 412, 0.46)
    for y, high, strength, seed in ((326, 30, 1.0, 1847), (398, 44, 1.0, 1849), (486, 50, 0.8, 1851)):
        mist(picture, y, high, (186, 198, 216), strength, seed)
    draw(picture, posts)
    dim(picture, (104, 118, 160))
    if lit < 4:
        mist(picture, 330, 110, (116, 130, 168), 0.95, 1857), mist(picture, 470, 90, (116, 130, 168), 0.8, 1859)
    for x, y, size in lamps[:lit]:
        shine(picture, x, y, 130 * size + 16, LAMP, 0.5), shine(picture, x, y, 26 * size + 6, LAMP, 0.5), shine(picture, x, y + 130 * size + 20, 34 * size + 8, LAMP, 0.4)
    skiff(picture, 420, 580, 1.25, load=lambda sheet, random, at, size: None)
    person(picture, leader("#42505f", hat=None, sits=True), 448, 578, 0.5)
    picture.color[470:] *= np.linspace(1, 0.8, 170)[:, None, None]


def nobody_wants_to_lead(picture):
    """There are a sweeper, a cook and a torch. What they lack is somebody who eats last."""
    sky(picture, EVENING, 340, 1861), disc(picture, 250, 190, 42, (255, 222, 160)), ridges(picture, EVENING, 350, 1865, 3, 140)
    land(picture, 390, (214, 186, 134), (196, 164, 110), 1867, 8)

    def straw(sheet, random):
        for x, size in ((90, 1.2), (800, 1.0), (708, 0.66)):
            heap = smooth([(x - 90 * size, 440), (x - 70 * size, 380), (x, 440 - 170 * size), (x + 70 * size, 380), (x + 90 * size, 440), (x - 90 * size, 440)], 50)
            sheet.shape(heap, (206, 164, 92)), sheet.stroke(heap, 3, (122, 86, 46), start=1, end=1)
            for _ in range(50):
                u = random.uniform(-1, 1)
                sheet.stroke([(x + u * 14 * size, 440 - 150 * size), (x + u * 44 * size, 440 - 80 * size), (x + u * 80 * size, 436)], 1.8, (150, 110, 58), 0.5, start=0.2, end=0.4)
    seat = smooth([(304, 590), (298, 562), (318, 546), (358, 548), (374, 566), (370, 590), (304, 590)], 50)
    draw(picture, house("柳溪茶馆", 440, 420, 0.7), straw, lambda s, r: [s.shape(seat, (150, 144, 134)), s.stroke(seat, 4, (84, 78, 74), start=1, end=1)])
    for pose, hue, x, y, size, turned in (("sweep1", "blue", 250, 520, 0.5, True), ("ladle1", "rust", 392, 500, 0.46, False), ("lead1", "green", 520, 506, 0.46, True), ("talk1", "violet", 636, 530, 0.52, False), ("tell1", "straw", 330, 592, 0.56, True)):
        person(picture, figure(pose, "jacket", hue, "child"), x, y, size, turned=turned)

    def toys(sheet, _):
        sheet.stroke([(546, 440), (552, 410), (556, 382)], 6, (112, 76, 50), start=1, end=1)
        sheet.shape(smooth([(545, 386), (540, 366), (556, 342), (568, 368), (564, 386), (545, 386)], 20), (214, 74, 50))  # a torch of red cloth
        for y, color in ((604, (132, 126, 114)), (576, (188, 182, 168))):
            sheet.shape(things.ring(746, y, 92, 23), (62, 54, 50)), sheet.shape(things.ring(746, y, 88, 20), color)
            if y == 604:
                sheet.shape([(654, 576), (838, 576), (838, 604), (654, 604)], (62, 54, 50)), sheet.shape([(658, 576), (834, 576), (834, 604), (658, 604)], color)
        sheet.shape(smooth([(714, 572), (722, 584), (770, 584), (778, 572), (714, 572)], 20), (84, 82, 88)), sheet.shape(smooth([(718, 572), (746, 546), (774, 572), (718, 572)], 20), (226, 196, 140))  # a tile is a bowl
    draw(picture, toys)
    person(picture, leader(hat=None), 150, 640, 0.88)
    dim(picture, (255, 228, 200))


def light_on_one_letter(picture):
    """He has stepped aside. What he stood in the way of falls on the page now."""
    room(picture, (150, 122, 100), 420)

    def window(sheet, _):
        box(sheet, 486, 96, 330, 234, (96, 54, 40)), box(sheet, 502, 112, 298, 202, (252, 232, 190))
        sheet.shape([(502, 264), (590, 226), (700, 250), (800, 216), (800, 314), (502, 314)], (176, 186, 140))
    draw(picture, window)
    outside = leader(hat=None)
    person(picture, outside, 792, 560, 1.0)

    def frame(sheet, _):
        box(sheet, 816, 80, 64, 342, (150, 122, 100)), box(sheet, 800, 96, 17, 234, (96, 54, 40)), box(sheet, 486, 314, 394, 17, (124, 76, 54)), box(sheet, 486, 330, 394, 92, (150, 122, 100))
        sheet.shape([(0, 420), (880, 420), (880, 640), (0, 640)], (126, 84, 56))
        table(sheet, 40, 800, 430, (158, 106, 70), 170)
        sheet.shape([(214, 448), (446, 448), (474, 580), (186, 580)], (252, 246, 226)), sheet.stroke([(214, 448), (446, 448), (474, 580), (186, 580), (214, 448)], 3, (140, 108, 80), start=1, end=1)
        columns(sheet, "灯", 330, 514, 112, (44, 36, 40))
        sheet.shape([(590, 520), (684, 520), (696, 560), (584, 560)], (62, 56, 62)), sheet.shape(things.ring(640, 540, 30, 9), (28, 24, 30))
        sheet.stroke([(574, 530), (664, 516), (756, 502)], 13, (196, 150, 90), start=1, end=0.9), sheet.stroke([(540, 538), (556, 534), (576, 529)], 15, (40, 34, 38), start=0.1, end=1)
    draw(picture, frame)
    dim(picture, (158, 140, 148))

    def falls_in(sheet, _):
        for wide in (0, 12, 24, 36):
            sheet.shape([(520 - wide, 130), (770, 130), (770, 310), (474 + wide, 590), (180 - wide, 590)], (255, 232, 180), 0.085)
    draw(picture, falls_in)
    shine(picture, 330, 514, 130, LAMP, 0.3), shine(picture, 640, 210, 130, LAMP, 0.3)


def box_of_silence(picture):
    """All that he wanted is in it."""
    room(picture, (120, 112, 118), 330)

    def alone(sheet, _):
        more_things.open_chest(sheet, 440, 560, lambda inside: None, 1.0)
    draw(picture, alone)
    dim(picture, (158, 158, 184)), beam_of_light(picture, (610, 0), (440, 440), 190, (206, 216, 240), 0.36)


def somebody_on_the_steps(picture, is_brick_there=False):
    """One sees no more of him than whoever sweeps with his head down. Between the two a brick is loose, or gone."""
    sky(picture, DAY, 300, 1881)
    land(picture, 0, (206, 192, 170), (188, 170, 146), 1883, 4)

    def ground(sheet, random):
        for i, y in enumerate((0, 66, 140)):  # the last steps
            sheet.shape([(0, y), (880, y), (880, y + 46 + 6 * i), (0, y + 46 + 6 * i)], (214, 202, 180)), sheet.shape([(0, y + 46 + 6 * i), (880, y + 46 + 6 * i), (880, y + 66 + 8 * i), (0, y + 66 + 8 * i)], (150, 136, 122))
        for row in range(6):
            y, high = 222 + row * 62 + row * row * 5, 62 + row * 10
            sheet.stroke([(0, y), (440, y + 1), (880, y)], 3, (128, 112, 100), 0.8, start=1, end=1)
            for k in range(-1, 7):
                x = k * 166 + 83 * (row % 2)
                sheet.stroke([(x, y), (x + (x - 440) * 0.05, y + high / 2), (x + (x - 440) * 0.1, y + high)], 3, (128, 112, 100), 0.8, start=1, end=1)
        hole = [(432, 361), (590, 361), (606, 441), (430, 441)]
        sheet.shape(hole, (92, 72, 62)), sheet.shape([(432, 361), (590, 361), (594, 380), (432, 380)], (58, 44, 42)), sheet.stroke([*hole, hole[0]], 4, (74, 58, 52), start=1, end=1)
        if is_brick_there:
            tilted = [(440, 350), (600, 372), (612, 434), (438, 420)]
            sheet.shape([(438, 420), (612, 434), (612, 450), (438, 436)], (136, 118, 104)), sheet.shape(tilted, (212, 196, 172)), sheet.stroke([*tilted, tilted[0]], 4, (74, 58, 52), start=1, end=1)
    draw(picture, ground)
    stranger = figure("stand1", "jacket", "brown", "youth")
    person(picture, stranger, 560, 196, 1.7)
    draw(picture, lambda s, r: whole.petals(s, r, 160, (0, 880, 230, 636), 5.0))
    sweeps(picture, 150, 830, 1.7, hat=None, broom=(338, 642, 1.2))
    dim(picture, (255, 238, 222)), shine(picture, 560, 150, 260, LAMP, 0.25)


PLACES = {"扣着的锅": pot_turned_over, "冷火罐": cold_pot_at_the_gate, "七只火罐": seven_pots, "半扇磨": half_a_mill, "烧着的袖子": burning_sleeve, "告灯": lamp_in_court, "一人一块": finer(before_dawn),
          "窗外·多一碗": one_bowl_too_many, "四盏灯": four_lamps, "四盏灯·一盏": lambda picture: four_lamps(picture, lit=1), "四盏灯·雾": lambda picture: four_lamps(picture, lit=0), "没有人当掌门": nobody_wants_to_lead, "挡着光": light_on_one_letter, "一箱清静": box_of_silence, "石阶上的脚": somebody_on_the_steps, "石阶上的脚·砖": lambda picture: somebody_on_the_steps(picture, is_brick_there=True), "赶末班船": last_boat, "盛满·缺口": chip_in_the_rim,
          "雾里的路": ways_in_the_mist, "山外的灯": lamp_behind_the_mountains}
