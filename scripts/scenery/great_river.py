"""The ferry, where the river is so broad that the other bank is a guess."""
import numpy as np

from ink import Picture, clouds, smooth, step
from moments import COLUMNS, HEIGHT, PLANK, ROWS, WIDTH, crags, disc, draw, figure, mist, mix, person, ridges, skiff, sky, water
from soft import reeds
from travellers import birds

MORNING = dict(top=(138, 172, 188), low=(250, 226, 190), far=(166, 184, 190), near=(104, 132, 134))
SHORE = 300


def landing(sheet, random):
    """A few boards on poles, and the rope that waits for the boat."""
    for x, y, high in ((30, 590, 96), (150, 566, 82), (262, 545, 92)):
        sheet.stroke([(x, y + 30), (x, y - high / 2), (x, y - high)], 13, (74, 56, 44), start=1, end=1)
        sheet.stroke([(x - 3, y + 20), (x - 3, y - high / 2), (x - 3, y - high + 4)], 3, (138, 106, 78), start=1, end=1)
    boards = [(-10, 560), (276, 512), (300, 524), (-10, 604)]
    sheet.shape(boards, PLANK)
    for t in np.linspace(0.02, 0.98, 17):
        x, y = -10 + 290 * t, 560 - 48 * t
        sheet.stroke([(x, y), (x + 5, y + 18 - 6 * t), (x + 12, y + 42 - 30 * t)], 2, (92, 66, 46), start=1, end=1)
    sheet.shape([(-10, 604), (300, 524), (300, 534), (-10, 618)], (84, 60, 44))
    sheet.stroke(smooth([(262, 470), (330, 512), (400, 500), (452, 466)], 40), 2.4, (196, 170, 120), start=1, end=1)


def sail(x, y, size):
    def paint(sheet, random):
        at = lambda dx, dy: (x + dx * size, y + dy * size)
        sheet.shape([at(-3, -6), at(-2, -62), at(26, -50), at(24, -8)], (206, 176, 138))
        for t in (0.2, 0.4, 0.6, 0.8):
            sheet.stroke([at(-3, -6 - 56 * t), at(10, -7 - 50 * t), at(25, -8 - 42 * t)], 1.4 * size, (128, 100, 78), 0.8, start=1, end=1)
        sheet.shape(np.concatenate([smooth([at(-26, -7), at(-4, 2), at(34, -8)], 20), [at(20, -4), at(-10, -4)]]), (74, 74, 74))
    return paint


def picture():
    view = Picture(HEIGHT, WIDTH)
    sky(view, MORNING, SHORE, 12)
    disc(view, 610, 178, 27, (255, 240, 212), 0.55)
    ridges(view, MORNING, SHORE - 4, 51, 3, 104)
    mist(view, SHORE - 6, 30, (252, 236, 210), 0.95, 8)
    water(view, SHORE, (164, 186, 188), 0.34)
    away = (ROWS - SHORE) / (HEIGHT - SHORE)
    light = np.exp(-((COLUMNS - 610) / (26 + 190 * np.clip(away, 0, 1))) ** 2) * step(0.42, 0.62, clouds(HEIGHT, WIDTH, 5, 70, 17, 3)) * step(SHORE, SHORE + 8, ROWS)
    view.lay(np.array((255, 240, 208.0)), 0.75 * light)
    view.lay(np.array((58, 92, 100.0)), 0.42 * step(0.25, 1.1, away) * step(SHORE, SHORE + 4, ROWS))
    draw(view, sail(212, SHORE + 16, 0.6), sail(388, SHORE + 6, 0.34), lambda sheet, _: birds(sheet, [(300, 140, 0.9, 1), (336, 122, 0.8, 0.4), (372, 150, 0.7, 0.8)], np.array((92, 104, 110))))
    for pose, who, x, y in (("stand1", ("dress", "blue", "woman"), 616, 462), ("stand1", ("jacket", "green", "greybeard"), 512, 466)):
        person(view, figure(pose, *who), x, y, 0.32, who[2] == "greybeard")
    skiff(view, 560, 474, 1.15)
    draw(view, reeds(-10, 330, 560, 70, 150), landing, reeds(-10, 210, 640, 60, 130, (92, 92, 54)), reeds(760, 890, 640, 34, 150, (92, 92, 54)))
    return view
