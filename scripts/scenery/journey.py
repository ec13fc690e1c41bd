"""Where the leader's days on the road take him, and what each season lays over all of it."""
import numpy as np

import houses
import more_things
import things
from gate import gate, lantern, pine
from ink import CINNABAR, INK, PAPER, Picture, Sheet, smooth
from rocks import Range
from stories import HEIGHT, WIDTH, draw, far_hills, glow, ground, meadow, moon, night, sun, thing, torn, tree
from travellers import birds, boat, walker


def path(near, far, bend=0):
    """A way that comes from the hills towards whoever looks: its middle below and above, and how it turns."""
    def paint(sheet, _):
        left = smooth([(near - 130, 640), (near - 80 + bend, 580), (far - 30 - bend, 530), (far - 10, 488)], 60)
        right = smooth([(far + 8, 488), (far + 26 - bend, 530), (near + 70 + bend, 580), (near + 130, 640)], 60)
        sheet.shape(np.concatenate([left, right]), things.WOOD * 1.35, 0.6)
    return paint


def house(name, x, size=1.0, foot=520):
    """One of the land's houses, in the distance."""
    def paint(sheet, _):
        sheet.canvas.save()
        sheet.canvas.translate(x, foot)
        sheet.canvas.scale(size, size)
        sheet.canvas.translate(-houses.MIDDLE, -houses.GROUND)
        houses.place(sheet, name)
        sheet.canvas.restore()
    return paint


def cliffs(picture):
    picture.lay(*Range(HEIGHT, WIDTH, [(90, 330, 90, 160), (260, 240, 80, 190), (700, 300, 110, 150)], 520, 44).paint(0.42, 130, size=0.7, moss=0.6))
    picture.lay(*Range(HEIGHT, WIDTH, [(760, 470, 150, 60), (860, 560, 110, 50)], 640, 47).paint(0.9, 130, size=0.9, moss=0.6))


def water(sheet, random):
    for i in range(16):
        x, y, half = random.uniform(60, 820), random.uniform(500, 620), random.uniform(40, 110)
        sheet.stroke(smooth([(x - half, y), (x, y + 4), (x + half, y)], 24), 2.4, INK, 0.35, start=0.1, end=0.1)


def posts(sheet, _):
    for x in (120, 200):
        sheet.stroke([(x, 470), (x + 3, 530), (x + 2, 610)], 20, things.DARK, start=0.9, end=0.8)
    sheet.stroke(smooth([(202, 500), (320, 560), (470, 506)], 40), 6, things.WOOD * 0.7, start=1, end=1)


PLACES = {
    "官道": [far_hills, ground, draw(path(430, 560, 30), tree(150, 530, 1.2, 0.08), tree(770, 525, 0.9, -0.1), thing(walker, 470, 585, 1.5), meadow(0, 280, 540, 80), meadow(660, 880, 540, 70))],
    "山道": [cliffs, ground, draw(path(380, 470, -30), lambda sheet, random: pine(sheet, 640, 470, 0.8), thing(walker, 400, 560, 1.25), thing(birds, [(330, 110, 1, 1), (380, 140, 0.8, 0.4)]))],
    "渡口": [lambda picture: far_hills(picture, 0.3, 400), draw(water, thing(boat, 560, 500, 1.7)), lambda picture: ground(picture, 560, 0.5),
           draw(posts, thing(walker, 300, 606, 1.6), meadow(560, 880, 600, 90))],
    "江上": [lambda picture: far_hills(picture, 0.34, 420), sun, draw(water, thing(boat, 400, 510, 1.9), thing(birds, [(180, 140, 1, 1), (230, 170, 0.8, 0.4), (270, 130, 0.6, 0.7)]))],
    "客栈": [night, moon, lambda picture: glow(picture, 400, 420, 240), ground, draw(house("客舍", 400, 1.35, 540), thing(walker, 730, 590, 1.3), meadow(20, 180, 560, 40))],
    "集镇": [far_hills, ground, draw(house("柳溪茶馆", 230, 1.0, 520), house("柳溪杂货铺", 650, 1.0, 520), thing(walker, 440, 590, 1.35), thing(more_things.baskets, 600, 600, 0.35))],
    "破庙": [night, lambda picture: glow(picture, 520, 500, 170), ground, draw(lambda sheet, random: gate(sheet, 330, 520), thing(more_things.campfire, 640, 560, 0.7), thing(walker, 730, 590, 1.2), meadow(20, 600, 560, 110))],
    "雨路": [lambda picture: far_hills(picture, 0.22), ground, draw(path(450, 520, 20), thing(more_things.umbrella, 470, 470, 0.34), thing(walker, 470, 590, 1.5, staff=False), things.rain, things.rain)],
    "田埂": [far_hills, sun, ground, draw(house("老果园", 640, 0.9, 510), path(330, 420, -20), thing(walker, 350, 590, 1.35), meadow(0, 240, 560, 110, 40), meadow(480, 880, 570, 150, 40))],
}


def fallen(color, count, size):
    """Petals, leaves or flakes, most of them at the edges."""
    def paint(sheet, random):
        for _ in range(count):
            x = WIDTH * random.beta(0.6, 0.6)
            y, turn, wide = random.uniform(20, HEIGHT - 30), random.uniform(0, 6.28), size * random.uniform(0.6, 1.5)
            tip = (x + np.cos(turn) * wide * 1.5, y + np.sin(turn) * wide)
            sheet.stroke(smooth([(x, y), ((x + tip[0]) / 2 + 2, (y + tip[1]) / 2 - 2), tip], 10), wide, color, random.uniform(0.5, 0.95), start=0.5, end=0.2)
    return paint


def twigs(color):
    """A branch that hangs into the picture."""
    def paint(sheet, random):
        for x, y in ((0, 60), (90, 96), (170, 90)):
            for _ in range(26):
                at = (x + random.normal() * 34, y + random.normal() * 22)
                sheet.stroke([at, (at[0] + 3, at[1] + 2), (at[0] + 6, at[1] + 1)], random.uniform(7, 13), color, random.uniform(0.55, 0.95), start=0.8, end=0.6)
    return paint


def branch(sheet, _):
    sheet.stroke(smooth([(-10, 40), (70, 84), (150, 82), (236, 104)], 40), 12, things.DARK, start=1, end=0.1)
    sheet.stroke(smooth([(70, 84), (110, 120), (160, 132)], 24), 6, things.DARK, start=1, end=0.1)


PEACH, LEAF, RUST, SNOW = (np.array(color, float) for color in ((222, 150, 146), (112, 138, 92), (190, 104, 52), (250, 250, 248)))
SEASONS = {
    "spring": [branch, twigs(PEACH), fallen(PEACH, 46, 7)],
    "summer": [branch, twigs(LEAF)],
    "autumn": [branch, twigs(RUST), fallen(RUST, 34, 10)],
    "winter": [branch, fallen(SNOW, 240, 6), fallen(INK * 1.9, 26, 3)],
}


def season(name):
    """It lies over the torn paper of a place, and clear where there is nothing."""
    sheet, random = Sheet(HEIGHT, WIDTH), np.random.default_rng(len(name))
    for layer in SEASONS[name]:
        layer(sheet, random)
    picture = Picture(HEIGHT, WIDTH)
    picture.lay(*sheet.dry(0.6, seed=3))
    picture.cover *= torn()
    return picture
