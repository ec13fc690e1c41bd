"""The courtyard of the player's own sect, from the hall down to the gate, in every season. It grows with its hall, in
four stages: at first grass stands between the stones and the sky looks through the roof; then the roof is whole and
somebody sweeps; at last it is a house to be proud of.
"""
from contextlib import contextmanager

import numpy as np

from gate import LIT, SHADOW, STONE, TILE, WOOD, box, lantern, pillar, pine, roof
from houses import incense
from building import BAMBOO, DARK, GROUND, MIDDLE, PALE, STRAW, house, line, outlined, shade
from ink import INK, PAPER, Picture, Sheet, clouds, smooth, step
from rocks import Range
from seasons import GRASS, air, fallen, snow_on_ground, snow_on_roofs, tree
from travellers import birds, grass

HEIGHT, WIDTH, HALL, STAGES = 2400, 1080, 1010, 4
SKY = (540, 470)  # where all lines of the floor would meet


@contextmanager
def standing(sheet, x, ground, size):
    """Whatever is drawn for a place of the land stands here instead, larger or smaller."""
    sheet.canvas.save()
    sheet.canvas.translate(x - MIDDLE * size, ground - GROUND * size)
    sheet.canvas.scale(size, size)
    yield
    sheet.canvas.restore()


def joints():
    """The rows of the paving, each a little higher than the one behind it."""
    y, height = HALL + 12, 26.0
    while y < HEIGHT + 200:
        yield y, height
        y, height = y + height, height * 1.135


def across(x, y, to):
    """Where a line through that point, away from the eye, is at another height."""
    return SKY[0] + (x - SKY[0]) * (to - SKY[1]) / (y - SKY[1])


def floor(picture, random, stage, season):
    rows = np.arange(HEIGHT)[:, None]
    there = step(HALL, HALL + 14, rows)
    picture.lay(np.array((219, 209, 188.0)), there * (0.72 + 0.28 * clouds(HEIGHT, WIDTH, 60, 200, 402, 3)))
    picture.wash(there * (0.02 + 0.11 * clouds(HEIGHT, WIDTH, 22, 110, 401, 4)))
    picture.wash(there * 0.10 * step(HALL + 110, HALL, rows))
    sheet = Sheet(HEIGHT, WIDTH)
    for row, (y, height) in enumerate(joints()):
        near = min(1, (y - HALL) / 900)
        sheet.stroke([(x, y + random.uniform(-1.5, 1.5)) for x in np.linspace(-20, WIDTH + 20, 40)], 1.6 + 2.2 * near, DARK, 0.26, start=1, end=1)
        for x in places_across(row, y):
            ends = [(x, y), (across(x, y, y + height / 2), y + height / 2), (across(x, y, y + height), y + height)]
            sheet.stroke(ends, 1.4 + 2 * near, DARK, 0.22, start=1, end=1)
    picture.lay(*sheet.dry(1.2, seed=403))
    overgrown(picture, random, (1100, 50, 30, 0)[stage] // (3 if season == "winter" else 1), GRASS[season])


def places_across(row, y):
    return SKY[0] + (np.arange(-9, 10) + (0.5 if row % 2 else 0)) * 150 * (y - SKY[1]) / 1000


def overgrown(picture, random, count, color):
    """Grass takes back what nobody sweeps. It stands where stones meet, and spares the way to the gate."""
    rows = [row for row in enumerate(joints()) if row[1][0] < HEIGHT]
    sheet = Sheet(HEIGHT, WIDTH)
    for _ in range(count):
        row, (y, height) = rows[int(random.integers(len(rows)))]
        x = random.choice(places_across(row, y))
        if not -20 < x < WIDTH + 20 or abs(x - 540) < 130:
            continue
        near, down = (y - HALL) / 1000, random.random() ** 2 * height
        wide = 10 + 34 * near
        clump = [(across(x, y, y + down) + random.normal(0, wide), y + down + random.uniform(-2, 3)) for _ in range(int(random.integers(5, 22)))]
        grass(sheet, random, clump, random.uniform(8, 14) + 24 * near, color=np.array(color, float))
    picture.lay(*sheet.dry(0.4, seed=405))


def walls(sheet):
    for left, right in ((-10, 210), (870, 1090)):
        box(sheet, left, HALL - 104, right - left, 112, (226, 214, 192))
        for i in range(6):
            box(sheet, left, HALL + 8 - i * 5, right - left, 5, INK, 0.05 * (6 - i) / 3)
        box(sheet, left, HALL - 118, right - left, 18, TILE)
        for x in np.arange(left, right, 17):
            sheet.stroke([(x, HALL - 117), (x + 1, HALL - 109), (x, HALL - 100)], 2, PALE, 0.5, start=1, end=1)


def holes(sheet, random):
    """Laths and the dark below them, where tiles have slid down."""
    for x, y, size in ((238, 258, 20), (374, 270, 26), (424, 290, 13), (286, 286, 11)):
        edge = [(x + size * (1 + 0.35 * random.uniform(-1, 1)) * np.cos(a), y + size * 0.55 * (1 + 0.4 * random.uniform(-1, 1)) * np.sin(a))
                for a in np.linspace(0, 6.0, 12)]
        sheet.shape(edge, (186, 178, 160))
        for i in (-0.5, 0.1, 0.6):
            line(sheet, [(x + size * i - 3, y - size * 0.4), (x + size * i + 2, y + size * 0.42)], 2, (96, 66, 44))
    for _ in range(16):  # they lie where they fell
        x, y = random.uniform(170, 470), GROUND + random.uniform(2, 12)
        sheet.shape([(x, y), (x + 7, y - 3), (x + 10, y + 1), (x + 3, y + 4)], TILE)


def hall(sheet, random, stage):
    with standing(sheet, 540, HALL, 2.3):
        if stage >= 2:
            for x in (150, 490):
                house(sheet, x, GROUND - 10, 62, 58)
        house(sheet, half=146 if stage else 138, height=78, storeys=2 if stage == 3 else 1, wall=(222, 208, 182) if stage else (196, 182, 156))
        if stage == 0:
            holes(sheet, random)
            line(sheet, [(196, GROUND), (182, 318)], 5, (120, 90, 58))  # props up the eaves
        for side in (-1, 1) if stage else ():
            lantern(sheet, MIDDLE + side * 60, 318)
        if stage == 3:
            for side in (-1, 1):
                lantern(sheet, MIDDLE + side * 110, 318)
    for i in range(3):
        box(sheet, 540 - 130 - 12 * i, HALL + 2 + 11 * i, 260 + 24 * i, 10, STONE)
        box(sheet, 540 - 130 - 12 * i, HALL + 10 + 11 * i, 260 + 24 * i, 3, TILE, 0.8)


def desk(sheet):
    """Open to the yard, so that whoever keeps the books sees who comes."""
    with standing(sheet, 170, 1286, 1.5):
        house(sheet, half=74, height=70, opening="wide")
        box(sheet, 282, 368, 76, 7, LIT)
        for x in (286, 350):
            box(sheet, x, 375, 5, 20, WOOD)
        sheet.shape([(300, 367), (334, 367), (338, 361), (303, 361)], PAPER)
        for x, top in ((345, 346), (350, 343), (354, 348)):
            line(sheet, [(x, 366), (x + 1, top)], 2, BAMBOO)
        box(sheet, 342, 358, 14, 10, (96, 66, 44))


def arts(sheet):
    """The books of the sect upstairs, and what they teach in front."""
    with standing(sheet, 912, 1286, 1.36):
        house(sheet, half=76, height=60, storeys=2, opening="shut")
    with standing(sheet, 800, 1316, 1.3):
        for x in (282, 358):
            line(sheet, [(x, GROUND), (x, GROUND - 40)], 5, (96, 66, 44))
        for y in (-34, -12):
            line(sheet, [(278, GROUND + y), (362, GROUND + y)], 4, (96, 66, 44))
        for i, x in enumerate((294, 312, 330, 348)):
            top = GROUND - 74 + 7 * (i % 2)
            line(sheet, [(x, GROUND - 3), (x + 2, top)], 3, (126, 92, 60))
            sheet.shape([(x - 1.5, top + 2), (x + 5.5, top + 2), (x + 2, top - 19)], (120, 118, 112))


def banners(sheet):
    """One for each school, in the colours of the four winds. They stand on a picture of their own."""
    for i, color in enumerate(((74, 112, 108), (176, 54, 38), (240, 234, 220), (58, 54, 52))):
        x, ground, tall = 34 + 62 * i, 252 + 10 * (i % 2), 232
        shade(sheet, x, ground, 22)
        line(sheet, [(x, ground), (x, ground - tall)], 6, (96, 66, 44))
        cloth = smooth([(x + 3, ground - tall + 8), (x + 28, ground - tall + 14), (x + 50, ground - tall + 8), (x + 47, ground - tall + 60),
                        (x + 51, ground - tall + 122), (x + 26, ground - tall + 108), (x + 4, ground - tall + 120), (x + 3, ground - tall + 8)], 70)
        sheet.shape(cloth, color)
        sheet.stroke(cloth, 2.4, DARK, start=0.9, end=0.9)
        turn = np.linspace(0, 2 * np.pi, 30)
        sheet.stroke(np.stack([x + 26 + 13 * np.cos(turn), ground - tall + 56 + 13 * np.sin(turn)], 1), 3, PALE if i != 2 else DARK, start=1, end=1)


def wagon(sheet):
    """Covered with mats, and ready for a long way. It stands on a picture of its own, too."""
    x, ground = 180, 252
    shade(sheet, x, ground, 130)
    outlined(sheet, [(x - 104, ground - 92), (x + 96, ground - 92), (x + 88, ground - 52), (x - 96, ground - 52)], (150, 104, 66), 3)
    cover = smooth([(x - 92, ground - 92), (x - 84, ground - 168), (x - 4, ground - 196), (x + 78, ground - 168), (x + 86, ground - 92)], 50)
    sheet.shape(cover, STRAW)
    sheet.stroke(cover, 3.4, DARK, start=0.9, end=0.9)
    for i in (-56, -18, 20, 58):
        line(sheet, [(x + i, ground - 94), (x + i * 0.92, ground - 184 + abs(i) * 0.22)], 2, (122, 94, 54))
    line(sheet, [(x - 96, ground - 66), (x - 168, ground - 20)], 7, (96, 66, 44))
    for wheel in (-50, 54):
        turn = np.linspace(0, 2 * np.pi, 40)
        sheet.stroke(np.stack([x + wheel + 42 * np.cos(turn), ground - 42 + 42 * np.sin(turn)], 1), 8, (70, 50, 36), start=1, end=1)
        for a in np.linspace(0, np.pi, 5)[:-1]:
            line(sheet, [(x + wheel - 40 * np.cos(a), ground - 42 - 40 * np.sin(a)), (x + wheel + 40 * np.cos(a), ground - 42 + 40 * np.sin(a))], 4, (70, 50, 36))


def way_out(sheet, stage):
    """Four pillars and three roofs; between them the road begins."""
    ground = 1990
    for x, tall in ((300, 226), (430, 286), (650, 286), (780, 226)):
        shade(sheet, x, ground, 28)
        pillar(sheet, x, ground, tall, 24)
    for left, right, y in ((300, 430, 224), (430, 650, 284), (650, 780, 224)):
        box(sheet, left, ground - y, right - left, 30, WOOD), box(sheet, left, ground - y, right - left, 5, LIT)
        box(sheet, left, ground - y + 29, right - left, 3, SHADOW)
        roof(sheet, (left + right) / 2, ground - y - 2, (right - left) * 0.62, 48, 18, 16)
    if stage:
        for x in (456, 624):
            lantern(sheet, x, ground - 250)


def paint(stage, season):
    random = np.random.default_rng(400)
    picture = Picture(HEIGHT, WIDTH, PAPER)
    picture.wash(0.07 * step(900, 100, np.arange(HEIGHT)[:, None]) * (0.5 + clouds(HEIGHT, WIDTH, 260, 700, 406)))
    air(picture, season, HALL, 0.6)
    far = [(90, 470, 90, 150), (230, 330, 80, 190), (900, 520, 100, 140), (1030, 380, 80, 180), (760, 340, 80, 200), (420, 300, 90, 200)]
    picture.lay(*Range(HEIGHT, WIDTH, far, 1000, 407).paint(0.34, 190, size=0.85, moss=0.6))
    air(picture, season, HALL, 0.3)
    sheet = Sheet(HEIGHT, WIDTH)
    if season != "winter":
        birds(sheet, [(250, 520, 1.0, 1), (300, 490, 0.8, 0.4), (346, 528, 0.7, 0.8)])
    if stage:
        pine(sheet, 1010, HALL - 60, 1.25)
    else:
        tree(sheet, 1010, HALL - 50, 1.0, season, random, lean=-0.1)
    tree(sheet, 84, HALL - 50, 1.4, season, random, lean=0.1)
    picture.lay(*sheet.dry(0.6, seed=408))
    floor(picture, np.random.default_rng(410), stage, season)
    if season == "winter":
        snow_on_ground(picture, HALL)
    fallen(picture, np.random.default_rng(411), season, HALL)
    sheet = Sheet(HEIGHT, WIDTH)
    walls(sheet)
    hall(sheet, np.random.default_rng(412), stage)
    desk(sheet), arts(sheet)
    if stage >= 2:
        with standing(sheet, 540, 1130, 1.1):
            incense(sheet, random)
    way_out(sheet, stage)
    houses = sheet.dry(0.7, seed=409)
    picture.lay(*(snow_on_roofs(*houses) if season == "winter" else houses))
    return picture


def sunlight():
    """A blue sky over the ink of the mountains, the shade of roofs and leaves on the ground, and a warm morning between them.
    It lies over every yard, half as large as that."""
    height, width = 1200, 540
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    picture = Picture(height, width)
    beside = step(190, 225, np.abs(columns - 270))  # the hall, which grows, keeps its own colours
    sky = step(320, 170, rows) * (1 - beside) + step(450, 150, rows) * beside
    picture.lay(np.array((122, 170, 190.0)), 0.62 * sky * (0.82 + 0.36 * (clouds(height, width, 60, 260, 471, 3) - 0.5)))
    on_ground = step(492, 506, rows)
    shade = np.zeros((height, width))
    for left, right, top, deep, strength in ((96, 444, 500, 34, 0.5), (6, 156, 640, 24, 0.42), (384, 530, 640, 24, 0.42)):
        lean = 0.9 * (rows - top)  # the sun stands on the right
        inside = step(left - 6, left + 6, columns + lean) * step(right + 6, right - 6, columns + lean)
        shade = np.maximum(shade, strength * inside * step(top - 3, top + 3, rows) * step(top + deep + 9, top + deep - 9, rows))
    leaves = step(0.47, 0.56, clouds(height, width, 30, 36, 475, 3, 0.6))
    for x, y, wide, high in ((-10, 880, 190, 150), (560, 960, 170, 130)):
        crown = step(1.1, 0.55, np.hypot((columns - x) / wide, (rows - y) / high) + 0.5 * (clouds(height, width, 60, 60, 477, 2) - 0.5))
        shade = np.maximum(shade, 0.40 * crown * (0.25 + 0.75 * leaves))
    picture.lay(np.array((72, 62, 88.0)), shade * on_ground)
    middle = np.exp(-((columns - 290) / 170) ** 2 - ((rows - 690) / 150) ** 2)
    picture.lay(np.array((255, 226, 164.0)), 0.26 * middle * on_ground * (1 - shade))
    picture.lay(np.array((34, 24, 34.0)), 0.20 * step(0.62, 1.1, np.hypot((columns - 270) / 330, (rows - 640) / 560)) * on_ground)
    return picture
