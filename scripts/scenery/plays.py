"""The bills of the theatre: one thing, printed in ink on a scrap of paper."""
import numpy as np

import beasts
import more_things
import on_stage
import things
from ink import CINNABAR, PAPER, Picture, Sheet, clouds, step
from moments import person
from rocks import Range
from travellers import birds, boat, grass, planted_sword

HEIGHT, WIDTH, FLOOR = 640, 880, 500


def far_hills(picture, strength=0.32, foot=470):
    hills = [(110, 190, 120, 140), (300, 120, 110, 190), (760, 230, 130, 130), (620, 110, 110, 190)]
    picture.lay(*Range(HEIGHT, WIDTH, hills, foot, 31).paint(strength, 90, size=0.7, moss=0.5))


def ground(picture, line=FLOOR, strength=0.4, seed=53):
    below = np.arange(HEIGHT)[:, None] - (line + 14 * (clouds(1, WIDTH, 1, 90, seed, 3) - 0.5))
    streaks = clouds(HEIGHT, WIDTH, 7, 130, seed + 3, 3)
    picture.wash(strength * np.exp(-np.clip(below, 0, None) / 80) * (0.5 + streaks) * step(-1, 1.5, below))


def sky(picture, x, y, radius, color):
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    away = np.hypot(columns - x, rows - y)
    picture.lay(color, 0.85 * step(radius + 1.5, radius - 1.5, away) * (0.85 + 0.3 * (clouds(HEIGHT, WIDTH, 60, 60, 8) - 0.5)))
    picture.lay(color, 0.14 * np.exp(-np.clip(away - radius, 0, None) / 90) * step(radius - 2, radius, away))


def sun(picture, x=690, y=140):
    sky(picture, x, y, 52, CINNABAR + (14, 14, 12))


def draw(*calls, seed=3, shake=0.6):
    """Layers of their own: each call gets the sheet and chance."""
    def paint(picture):
        sheet, random = Sheet(HEIGHT, WIDTH), np.random.default_rng(seed)
        for call in calls:
            call(sheet, random)
        picture.lay(*sheet.dry(shake, seed=seed))
    return paint


def thing(make, *where, **how):
    return lambda sheet, random: make(sheet, *where, **how)


def meadow(first, last, y, count=120, height=44):
    return lambda sheet, random: grass(sheet, random, [(x, y + random.uniform(-8, 22)) for x in random.uniform(first, last, count)], height)


def large_tiger(sheet, _):
    sheet.canvas.save()
    sheet.canvas.translate(-130, -50)
    sheet.canvas.scale(1.35, 1.35)
    on_stage.tiger(sheet)
    sheet.canvas.restore()


PLAYS = {
    "boat": [lambda picture: far_hills(picture, 0.34, 420), draw(thing(boat, 440, 480, 2.2), thing(birds, [(200, 140, 1, 1), (250, 170, 0.8, 0.4)]))],
    "boots": [draw(thing(things.sandals, 440, 330, 1.5))],
    "crane": [far_hills, sun, ground, draw(thing(things.crane, 420, 540, 1.25), meadow(40, 840, 550, 150))],
    "donkey": [far_hills, ground, lambda picture: person(picture, beasts.donkey(), 440, 556, 1.25), draw(meadow(40, 840, 550, 120))],
    "umbrella": [far_hills, sun, draw(thing(more_things.umbrella, 420, 400, 1.15))],
    "abacus": [draw(thing(things.abacus, 440, 330, 1.1))],
    "jar": [ground, draw(thing(things.jar, 250, 520, 1.7), thing(things.jar, 450, 540, 1.7), thing(things.jar, 650, 520, 1.7))],
    "lanterns": [draw(thing(more_things.lanterns, 440, 260, 1.8))],
    "goose": [sun, ground, draw(thing(more_things.goose, 430, 540, 1.6), meadow(60, 820, 545, 60))],
    "fox": [far_hills, ground, draw(thing(more_things.fox, 460, 520, 1.4), meadow(60, 820, 545, 60))],
    "sword": [far_hills, sun, ground, draw(thing(planted_sword, 440, 530, 1.6), meadow(60, 820, 545, 120))],
    "soup": [ground, draw(thing(things.cauldron, 440, 420, 1.5))],
    "chess": [draw(thing(more_things.board, 440, 330, 1.35))],
    "book": [draw(thing(more_things.book, 440, 360, 1.3))],
    "tiger": [ground, draw(large_tiger)],
    "generals": [ground, on_stage.general("red", "bully", 290, True), on_stage.general("pale", "swordsman", 590)],
}


def torn():
    """A scrap of paper: its edges are not quite straight."""
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    edge = np.minimum(np.minimum(rows, HEIGHT - rows), np.minimum(columns, WIDTH - columns))
    return step(6, 9, edge + 7 * (clouds(HEIGHT, WIDTH, 16, 16, 5, 3) - 0.5))


def paint(layers, seed):
    picture = Picture(HEIGHT, WIDTH, PAPER)
    picture.wash(0.05 + 0.12 * clouds(HEIGHT, WIDTH, 150, 420, seed) * step(HEIGHT, 60, np.arange(HEIGHT)[:, None]))
    for layer in layers:
        layer(picture)
    picture.cover = torn()
    return picture
