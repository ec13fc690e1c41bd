"""What the places of the land are built of: walls, roofs, signs, and what stands about.

All are painted on sheets of one size with their ground on one line, so that what grows beside a house, the scaffold
around it and the people in front of it fit every other one, too.
"""
import cairo
import numpy as np

from gate import LIT, PAPER, SHADOW, STONE, TILE, WOOD, box, pillar, roof
from ink import CINNABAR, INK, smooth
from letters import columns
from travellers import grass

WIDTH, HEIGHT, GROUND, MIDDLE = 640, 440, 396, 320
DARK, STRAW, CLAY, PALE, BAMBOO = INK * 0.8, (196, 166, 108), (214, 198, 170), (236, 226, 206), (160, 150, 92)
LEAF, FRUIT, WATER, FIRE = (104, 118, 78), (190, 70, 44), (150, 172, 176), (226, 120, 48)


def line(sheet, points, width=2.4, color=DARK, alpha=1.0):
    sheet.stroke(smooth(points, 24) if len(points) > 2 else np.linspace(*np.array(points, float), 8), width, color, alpha, start=0.9, end=0.7)


def outlined(sheet, points, color, width=2.2):
    sheet.shape(points, color)
    for start, end in zip(points, list(points[1:]) + [points[0]]):
        line(sheet, [start, end], width)


def round_thing(sheet, x, y, wide, high, color):
    turn = np.linspace(0, 2 * np.pi, 40)
    points = np.stack([x + wide * np.cos(turn), y + high * np.sin(turn)], 1)
    sheet.shape(points, color)
    sheet.stroke(points, 2, DARK, start=0.9, end=0.9)


def shade(sheet, x, y, half):
    """Earth that a thing stands on."""
    for grow in np.linspace(1, 0.4, 7):
        turn = np.linspace(0, 2 * np.pi, 40)
        sheet.shape(np.stack([x + half * grow * np.cos(turn), y + half * 0.10 * grow * np.sin(turn)], 1), INK, 0.05)


def thatch(sheet, x, eaves, half, height, seed=1):
    random = np.random.default_rng(seed)
    top = eaves - height
    outline = np.concatenate([smooth([(x - half * 0.72, top + 4), (x, top - 5), (x + half * 0.72, top + 4)], 20),
                              smooth([(x + half * 0.72, top + 4), (x + half * 0.92, eaves - height * 0.4), (x + half + 6, eaves + 5)], 16),
                              smooth([(x + half + 6, eaves + 5), (x, eaves + 9), (x - half - 6, eaves + 5)], 30),
                              smooth([(x - half - 6, eaves + 5), (x - half * 0.92, eaves - height * 0.4), (x - half * 0.72, top + 4)], 16)])
    sheet.shape(outline, STRAW)
    sheet.stroke(outline, 2.6, DARK, start=0.9, end=0.9)
    for _ in range(int(half * 1.6)):
        u, v = random.uniform(-0.95, 0.95), random.uniform(0.05, 0.85)
        place = (x + u * half * (0.74 + 0.26 * v), top + v * height)
        sheet.stroke([place, (place[0] + u * 5, place[1] + 8), (place[0] + u * 9, place[1] + 17)], 1.5, (122, 94, 54), random.uniform(0.3, 0.8), start=1, end=0.2)
    line(sheet, [(x - half * 0.72, top + 5), (x, top - 3), (x + half * 0.72, top + 5)], 6, (122, 94, 54))


def lattice(sheet, left, top, width, height, color=SHADOW):
    box(sheet, left, top, width, height, PAPER)
    for x in np.arange(left, left + width + 1, width / 4):
        box(sheet, x - 0.8, top, 1.6, height, color)
    for y in np.arange(top, top + height + 1, height / 4):
        box(sheet, left, y - 0.8, width, 1.6, color)


def storey(sheet, x, ground, half, height, opening="door", wall=CLAY):
    """Walls between pillars. `opening`: door, wide (nothing but dark inside), shut, or none."""
    box(sheet, x - half, ground - height, 2 * half, height, wall)
    for i in range(9):
        box(sheet, x - half, ground - height + i * 2, 2 * half, 3, SHADOW, 0.10)  # below the eaves
    inner = half * (0.74 if opening == "wide" else 0.3)
    if opening in ("door", "wide"):
        box(sheet, x - inner, ground - height * 0.82, 2 * inner, height * 0.82, SHADOW)
        box(sheet, x - inner - 4, ground - height * 0.82 - 5, 2 * inner + 8, 5, WOOD)
    if opening == "door":
        for side in (-1, 1):
            lattice(sheet, x + side * half * 0.66 - half * 0.17, ground - height * 0.7, half * 0.34, height * 0.36)
    if opening == "shut":
        for i in range(6):
            lattice(sheet, x - half * 0.86 + i * half * 0.29, ground - height * 0.82, half * 0.25, height * 0.78)
    for place in (-1, -0.36, 0.36, 1) if opening != "wide" else (-1, 1):
        pillar(sheet, x + place * half, ground, height, 7)
    box(sheet, x - half - 3, ground - height - 4, 2 * half + 6, 8, WOOD)
    box(sheet, x - half - 3, ground - height - 4, 2 * half + 6, 2, LIT)


def house(sheet, x=MIDDLE, ground=GROUND, half=118, height=78, storeys=1, cover="tile", opening="door", wall=CLAY):
    shade(sheet, x, ground + 2, half * 1.35)
    box(sheet, x - half * 1.08, ground - 5, half * 2.16, 9, STONE)
    box(sheet, x - half * 1.08, ground + 3, half * 2.16, 1.6, TILE)
    for level in range(storeys):
        foot, share = ground - level * height * 1.12, 1 - 0.2 * level
        storey(sheet, x, foot - 4, half * share, height * (1 - 0.12 * level), opening if level == 0 else "shut", wall)
        eaves, tall = foot - height * (1 - 0.12 * level) - 6, half * (0.52 if level == storeys - 1 else 0.24)
        if cover == "tile":
            roof(sheet, x, eaves, half * share * 1.2, tall, half * 0.14, int(half * share / 5))
        else:
            thatch(sheet, x, eaves, half * share * 1.16, tall, int(half))


def sign(sheet, x, top, words, color=CINNABAR, foot=GROUND):
    """A banner on a pole, with room for two letters or a large one."""
    line(sheet, [(x, foot), (x, top - 8)], 4, (96, 66, 44))
    outlined(sheet, [(x + 3, top), (x + 35, top + 3), (x + 34, top + 76), (x + 19, top + 68), (x + 4, top + 76)], color, 1.8)
    size = 25 if len(words) > 1 else 29
    columns(sheet, words, x + 19, top + (19 if len(words) > 1 else 34), size, PALE)


def barrel(sheet, x, size=1.0, color=(150, 104, 66)):
    box(sheet, x - 13 * size, GROUND + 10 - 32 * size, 26 * size, 32 * size, color)
    for dy in (8, 24):
        box(sheet, x - 14 * size, GROUND + 10 - dy * size, 28 * size, 3 * size, TILE)
    line(sheet, [(x - 13 * size, GROUND + 10 - 32 * size), (x + 13 * size, GROUND + 10 - 32 * size)], 2.4)


def chimney(sheet, x, y):
    box(sheet, x - 11, y, 22, 46, (150, 120, 100))
    for i in range(5):
        box(sheet, x - 11, y + 9 * i, 22, 1.4, TILE, 0.7)
    box(sheet, x - 14, y - 4, 28, 7, TILE)


def log_pile(sheet, x, rows=3):
    for row in range(rows):
        for i in range(5 - row):
            round_thing(sheet, x + (i - (4 - row) / 2) * 19, GROUND + 3 - row * 16, 9.5, 8.5, (188, 146, 98))
            round_thing(sheet, x + (i - (4 - row) / 2) * 19, GROUND + 3 - row * 16, 3.5, 3, (150, 104, 66))


def horse_head(sheet, x, y, color):
    points = smooth([(x - 16, y + 34), (x - 12, y + 6), (x - 4, y - 14), (x + 2, y - 22), (x + 8, y - 12), (x + 26, y + 6), (x + 24, y + 15), (x + 8, y + 12), (x + 8, y + 34)], 50)
    sheet.shape(points, color)
    sheet.stroke(points, 2.2, DARK, start=0.9, end=0.9)
    line(sheet, [(x - 4, y - 14), (x - 15, y + 6), (x - 18, y + 28)], 6)
    round_thing(sheet, x + 7, y - 2, 1.6, 1.8, DARK)


def umbrella(sheet, x, top, half, color):
    line(sheet, [(x, GROUND + 4), (x, top)], 4, (96, 66, 44))
    points = np.concatenate([smooth([(x - half, top + 34), (x - half * 0.4, top + 6), (x, top - 3), (x + half * 0.4, top + 6), (x + half, top + 34)], 40),
                             smooth([(x + half, top + 34), (x, top + 26), (x - half, top + 34)], 24)])
    sheet.shape(points, color)
    sheet.stroke(points, 2.2, DARK, start=0.9, end=0.9)


def bamboo(sheet, random, x, tall):
    lean = random.uniform(-14, 14)
    line(sheet, [(x, GROUND + 4), (x + lean * 0.4, GROUND - tall / 2), (x + lean, GROUND - tall)], 5, BAMBOO)
    for part in np.linspace(0.12, 0.95, 8):
        place = (x + lean * part ** 1.4, GROUND - tall * part)
        line(sheet, [(place[0] - 3, place[1]), (place[0] + 3, place[1])], 1.8)
        for _ in range(4 if part > 0.4 else 0):
            way = random.uniform(-26, 26)
            sheet.stroke([place, (place[0] + way * 0.6, place[1] + 3), (place[0] + way, place[1] + random.uniform(4, 16))], 5, LEAF, 0.9, start=0.7, end=0.05)


def ruin(sheet, random):
    """What time leaves of whatever was painted before: holes, fallen beams, grass as high as the sills."""
    canvas = sheet.canvas
    canvas.save()
    canvas.set_operator(cairo.OPERATOR_CLEAR)
    for x, y, size in ((410, 250, 44), (448, 218, 54), (372, 222, 26), (246, 236, 18), (470, 300, 34)):
        corners = [(x + size * random.uniform(0.6, 1.15) * np.cos(turn), y + size * random.uniform(0.6, 1.1) * np.sin(turn)) for turn in np.linspace(0, 5.6, 9)]
        canvas.move_to(*corners[0])
        for corner in corners[1:]:
            canvas.line_to(*corner)
        canvas.close_path()
        canvas.fill()
    canvas.arc(440, 190, 15, 0, 2 * np.pi)  # nothing is left hanging in the sky
    canvas.fill()
    canvas.restore()
    for start, end in (((366, 262), (452, 214)), ((392, 316), (470, 252)), ((430, 392), (478, 268)), ((356, 246), (440, 300)), ((470, 396), (398, 330))):
        line(sheet, [start, end], 7, (96, 66, 50))
        line(sheet, [start, end], 1.6, SHADOW)
    for _ in range(26):
        x = random.uniform(380, 500)
        sheet.shape([(x, GROUND + 4), (x + 12, GROUND - 2), (x + 17, GROUND + 8), (x + 3, GROUND + 10)], TILE, 0.85)
    grass(sheet, random, [(x, GROUND + random.uniform(2, 13)) for x in random.uniform(170, 500, 150)], 44, color=(92, 96, 66))


def scaffold(sheet):
    """Bamboo poles, tied crosswise, with boards to stand on."""
    for x in np.linspace(168, 472, 6):
        line(sheet, [(x, GROUND + 8), (x + 3, 214)], 6, BAMBOO)
        line(sheet, [(x + 2, GROUND + 8), (x + 5, 214)], 1.4, DARK, 0.7)
    for y in (354, 300, 246):
        box(sheet, 150, y, 340, 8, (176, 132, 86))
        box(sheet, 150, y + 7, 340, 2, DARK)
    for left, right in ((168, 290), (350, 472)):
        line(sheet, [(left, 354), (right, 246)], 4, BAMBOO)
    line(sheet, [(500, GROUND + 8), (478, 240)], 4, (150, 104, 66))
    line(sheet, [(516, GROUND + 8), (494, 240)], 4, (150, 104, 66))
    for y in range(250, 396, 16):
        line(sheet, [(478 + (y - 240) * 0.14, y), (494 + (y - 240) * 0.14, y)], 3, (150, 104, 66))
    log_pile(sheet, 110)
