"""Places of the land, put together from parts: walls, roofs, and what shows what a house is for.

All are painted on sheets of one size with their ground on one line, so that what grows beside a house, the scaffold
around it and the people in front of it fit every other one, too.
"""
import cairo
import numpy as np

from gate import LIT, NEEDLE, PAPER, SHADOW, STONE, TILE, WOOD, box, lantern, needles, pillar, pine, roof
from ink import CINNABAR, INK, smooth
from travellers import bare_tree, boat, grass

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


def sign(sheet, x, top, color=CINNABAR):
    """A banner on a pole; what is written on it is too far off to be read."""
    line(sheet, [(x, GROUND), (x, top - 8)], 4, (96, 66, 44))
    outlined(sheet, [(x + 3, top), (x + 35, top + 3), (x + 34, top + 76), (x + 19, top + 68), (x + 4, top + 76)], color, 1.8)
    for y in (16, 36):
        line(sheet, [(x + 12, top + y), (x + 27, top + y + 1)], 3, PALE)
        line(sheet, [(x + 19, top + y - 6), (x + 18, top + y + 9)], 3, PALE)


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


def tree(sheet, random, x, size, fruit=None):
    bare_tree(sheet, x, GROUND + 4, size, random, depth=3)
    for _ in range(46):
        turn, away = random.uniform(0, 7), random.uniform(0, 1) ** 0.6
        place = (x + np.cos(turn) * 62 * size * away, GROUND - 142 * size + np.sin(turn) * 44 * size * away)
        sheet.shape(np.stack([place[0] + 13 * size * np.cos(np.linspace(0, 6.3, 12)), place[1] + 9 * size * np.sin(np.linspace(0, 6.3, 12))], 1), LEAF, random.uniform(0.35, 0.8))
        if fruit and random.random() < 0.4:
            round_thing(sheet, *place, 4, 4, fruit)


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


# --- What each kind is known by. They stand beside or before the house ---

def incense(sheet, random):
    round_thing(sheet, 320, 398, 24, 15, (96, 110, 98))
    box(sheet, 296, 384, 48, 7, (78, 92, 82))
    for x in (311, 320, 329):
        line(sheet, [(x, 384), (x, 362)], 2.2, CINNABAR)


def training(sheet, random):
    for x in (118, 160, 516, 556):
        line(sheet, [(x, GROUND + 10), (x, 308)], 15, (164, 120, 78))
        for y, way in ((326, 24), (346, -24)):
            line(sheet, [(x, y), (x + way, y - 6)], 7, (126, 86, 54))
    line(sheet, [(196, 404), (196, 352)], 4), line(sheet, [(246, 404), (246, 352)], 4), line(sheet, [(190, 360), (252, 360)], 4)
    for x in (204, 220, 236):
        line(sheet, [(x, 406), (x + 3, 316)], 3.4, (126, 86, 54))
        sheet.shape([(x, 316), (x + 3, 296), (x + 7, 316)], (190, 196, 196))


def kitchen(sheet, random):
    chimney(sheet, 392, 226)
    log_pile(sheet, 128)
    for x in (494, 526):
        barrel(sheet, x, 1.1)


def forge(sheet, random, is_cold=False):
    chimney(sheet, 238, 226)
    for half, color in () if is_cold else ((40, FIRE), (26, (246, 190, 92))):
        sheet.shape(smooth([(272 - half, 390), (272 - half * 0.6, 360), (272, 390 - half * 1.4), (272 + half * 0.6, 360), (272 + half, 390), (272 - half, 390)], 40), color, 0.9)
    box(sheet, 366, 372, 30, 30, (126, 86, 54))
    outlined(sheet, [(346, 358), (410, 358), (400, 370), (390, 374), (370, 374), (360, 368)], (92, 98, 102))
    for x in (474, 492, 510):
        line(sheet, [(x, 404), (x + 6, 320)], 5, (150, 158, 162))


def herbs(sheet, random):
    for row, y in enumerate((402, 372, 342)):
        for x in (112, 536):
            box(sheet, x - 42, y - 6, 84, 5, (164, 120, 78))
            for _ in range(22):
                round_thing(sheet, x + random.uniform(-36, 36), y - 9 + random.uniform(-2, 2), 3.4, 2.6, (LEAF, FRUIT, STRAW)[row])
    for x in (72, 152, 496, 576):
        line(sheet, [(x, 410), (x, 326)], 4, BAMBOO)


def weaving(sheet, random):
    for left, colors in ((64, ((170, 70, 56), (226, 212, 182))), (488, ((92, 122, 140), (206, 176, 110)))):
        line(sheet, [(left, 408), (left, 300)], 4, BAMBOO), line(sheet, [(left + 94, 408), (left + 94, 300)], 4, BAMBOO)
        line(sheet, [(left - 6, 306), (left + 100, 306)], 4, BAMBOO)
        for i, color in enumerate(colors):
            x = left + 8 + 42 * i
            outlined(sheet, [(x, 306), (x + 36, 306), (x + 39, 386), (x + 20, 391), (x + 3, 386)], color, 1.8)


def stable(sheet, random, is_cold=False):
    for i, color in enumerate(() if is_cold else ((140, 100, 70), (216, 208, 194), (84, 74, 68))):
        x = 256 + 62 * i
        box(sheet, x - 24, 318, 48, 74, SHADOW)
        horse_head(sheet, x, 334, color)
        box(sheet, x - 25, 366, 50, 26, (150, 104, 66))
        line(sheet, [(x - 25, 367), (x + 25, 367)], 3)
    for x in (112, 138, 126):
        round_thing(sheet, x, 402 if x != 126 else 384, 17, 12, STRAW)


def library(sheet, random):
    pine(sheet, 138, 380, 0.62, 9)
    for i, color in enumerate(((92, 122, 140), (170, 70, 56), (206, 176, 110))):
        box(sheet, 496, 396 - 9 * i, 44, 8, color)
        line(sheet, [(496, 396 - 9 * i), (540, 396 - 9 * i)], 1.4)


def inn(sheet, random):
    for x in (214, 426):
        lantern(sheet, x, 306)
    sign(sheet, 112, 254, (92, 122, 140))
    bamboo(sheet, random, 520, 170), bamboo(sheet, random, 546, 140)


def tea(sheet, random):
    umbrella(sheet, 126, 290, 66, STRAW), umbrella(sheet, 520, 300, 58, (170, 70, 56))
    for x in (126, 520):
        box(sheet, x - 32, 370, 64, 6, (126, 86, 54))
        line(sheet, [(x - 24, 374), (x - 26, 406)], 4), line(sheet, [(x + 24, 374), (x + 26, 406)], 4)
        round_thing(sheet, x + 12, 363, 8, 7, (96, 130, 112))
        round_thing(sheet, x - 12, 366, 4, 3, PALE)


def counting(sheet, random):
    outlined(sheet, [(96, 340), (176, 340), (176, 404), (96, 404)], (126, 86, 54))
    for row in range(3):
        for x in np.linspace(106, 166, 6):
            round_thing(sheet, x, 354 + 18 * row, 4.6, 5.6, TILE)
    barrel(sheet, 520, 1.2, (112, 62, 44))


def goods(sheet, random):
    for x, color in ((112, (206, 176, 110)), (144, (170, 70, 56)), (520, (104, 118, 78))):
        barrel(sheet, x, 1.05)
        round_thing(sheet, x, 376, 14, 7, color)
    sign(sheet, 478, 262)


def guards(sheet, random):
    for x, color in ((112, CINNABAR), (500, CINNABAR)):
        sign(sheet, x, 226, color)
    for x in (226, 414):
        round_thing(sheet, x, 392, 15, 16, STONE), round_thing(sheet, x, 370, 11, 11, STONE)


def timber(sheet, random):
    log_pile(sheet, 122, 4), log_pile(sheet, 526, 4)


def riddles(sheet, random):
    line(sheet, [(96, 410), (96, 250)], 5, BAMBOO), line(sheet, [(544, 410), (544, 250)], 5, BAMBOO)
    line(sheet, [(90, 256), (320, 274), (550, 256)], 3)
    for i, x in enumerate(range(122, 530, 38)):
        lantern(sheet, x, 262 + (i % 3) * 5)


def puppets(sheet, random):
    outlined(sheet, [(232, 308), (408, 308), (408, 392), (232, 392)], (250, 226, 168))
    for x, way in ((286, 1), (356, -1)):
        line(sheet, [(x, 384), (x, 348)], 12), round_thing(sheet, x, 336, 8, 9, DARK)
        line(sheet, [(x, 356), (x + way * 26, 342)], 4), line(sheet, [(x + way * 26, 342), (x + way * 38, 322)], 3, CINNABAR)


# --- Places without a house ---

def plot(sheet, random):
    grass(sheet, random, [(x, GROUND + random.uniform(-8, 14)) for x in random.uniform(130, 510, 170)], 26, color=(110, 112, 78))
    for x in (168, 470):
        line(sheet, [(x, GROUND + 8), (x, GROUND - 38)], 6, (150, 104, 66))
        line(sheet, [(x - 1, GROUND - 36), (x + 20, GROUND - 30)], 9, CINNABAR)
    line(sheet, [(168, GROUND - 16), (320, GROUND - 6), (470, GROUND - 16)], 2, (150, 104, 66))


def bamboo_slope(sheet, random):
    for x in sorted(random.uniform(130, 510, 26)):
        bamboo(sheet, random, x, random.uniform(150, 280))


def gravel(sheet, random):
    for x, y in sorted(zip(random.uniform(130, 510, 60), random.uniform(-26, 14, 60)), key=lambda place: place[1]):
        round_thing(sheet, x, GROUND + y, random.uniform(8, 26), random.uniform(6, 15), STONE)
    grass(sheet, random, [(x, GROUND + 8) for x in random.uniform(130, 510, 40)], 30)


def orchard(sheet, random):
    for x, size in ((176, 0.95), (464, 1.0), (320, 1.2)):
        tree(sheet, random, x, size, FRUIT)


def pines(sheet, random):
    for i, (x, size) in enumerate(((180, 0.8), (470, 0.9), (340, 1.25))):
        pine(sheet, x, GROUND - 22 * size, size, 12 + i)


def spring(sheet, random):
    for half, color in ((150, STONE), (132, WATER), (92, (190, 206, 206))):
        round_thing(sheet, 320, GROUND - 12, half, half * 0.2, color)
    for x, y in zip((176, 204, 244, 400, 446, 470), (388, 370, 362, 364, 374, 390)):
        round_thing(sheet, x, y, 24, 17, (176, 166, 150))
    for x in (270, 322, 374):
        sheet.stroke(smooth([(x, 370), (x + 16, 330), (x - 8, 290), (x + 12, 244)], 40), 17, (255, 252, 244), 0.75, start=0.4, end=0.2)


def river(sheet):
    """As broad as the picture, with its banks in the grass."""
    for grow in np.linspace(1, 0.8, 7):
        turn = np.linspace(0, 2 * np.pi, 60)
        sheet.shape(np.stack([MIDDLE + 312 * grow * np.cos(turn), GROUND + 4 + 36 * grow * np.sin(turn)], 1), (176, 196, 198), 0.36)
    for y, half in ((384, 190), (398, 270), (412, 280), (425, 200)):
        line(sheet, [(MIDDLE - half, y), (MIDDLE, y + 4), (MIDDLE + half, y)], 1.8, (236, 242, 240), 0.8)


def reeds(sheet, random):
    river(sheet)
    for x in random.uniform(110, 530, 90):
        tall = random.uniform(70, 190)
        tip = (x + tall * 0.22, GROUND - tall)
        sheet.stroke(smooth([(x, GROUND + 6), (x + 3, GROUND - tall * 0.6), tip], 20), 2.6, (136, 130, 84), 0.95, start=1, end=0.5)
        sheet.stroke(smooth([tip, (tip[0] + 10, tip[1] - 8), (tip[0] + 22, tip[1] - 2)], 14), 8, (226, 212, 182), 0.9, start=0.6, end=0.2)


def ferry(sheet, random):
    river(sheet)
    box(sheet, 120, GROUND - 12, 130, 9, (150, 104, 66))
    for x in (134, 186, 238):
        line(sheet, [(x, GROUND + 22), (x, GROUND - 20)], 7, (126, 86, 54))
    boat(sheet, 390, GROUND - 4, 1.5)


def fort(sheet, random):
    for x in np.arange(116, 526, 15):
        line(sheet, [(x, GROUND + 4), (x, 296 - random.uniform(0, 12))], 13, (126, 86, 54))
        line(sheet, [(x + 5, GROUND + 4), (x + 5, 300)], 2, SHADOW)
    box(sheet, 274, 292, 92, 104, SHADOW), box(sheet, 262, 282, 116, 13, WOOD)
    for x in (152, 488):
        for side in (-22, 22):
            line(sheet, [(x + side, GROUND + 4), (x + side * 0.8, 214)], 7, (96, 66, 44))
        box(sheet, x - 32, 212, 64, 24, (150, 104, 66))
        thatch(sheet, x, 186, 40, 30, x)
        line(sheet, [(x - 24, 212), (x - 24, 186)], 4), line(sheet, [(x + 24, 212), (x + 24, 186)], 4)
    sign(sheet, 318, 196, (62, 56, 52))


def archway(sheet, random):
    for x, tall in ((180, 120), (262, 160), (378, 160), (460, 120)):
        pillar(sheet, x, GROUND, tall, 12)
    for left, right, y in ((180, 262, 276), (262, 378, 236), (378, 460, 276)):
        box(sheet, left, y, right - left, 20, WOOD), box(sheet, left, y, right - left, 3, LIT)
        roof(sheet, (left + right) / 2, y - 2, (right - left) * 0.62, 30, 12, 14)
    box(sheet, 290, 240, 60, 14, PAPER)


def street(sheet, random):
    for x, half, tall in ((180, 66, 70), (460, 66, 74), (320, 74, 96)):
        house(sheet, x, GROUND, half, tall, opening="wide")
    sign(sheet, 236, 262, (206, 176, 110)), sign(sheet, 388, 270)


# What stands there, and what it is known by. A new house is one line.
HOUSES = {
    "鹤鸣殿": (dict(half=146, height=92), incense), "讲武堂": (dict(half=128, opening="wide"), training),
    "灶房": (dict(half=104, cover="thatch"), kitchen), "铁匠棚": (dict(half=110, cover="thatch", opening="wide"), forge),
    "药庐": (dict(half=100, cover="thatch"), herbs), "织房": (dict(half=106), weaving),
    "马厩": (dict(half=128, cover="thatch", opening="none", height=84), stable), "藏书楼": (dict(half=96, storeys=2), library),
    "客舍": (dict(half=110, storeys=2, height=64), inn), "茶寮": (dict(half=96, cover="thatch", opening="wide"), tea),
    "账房": (dict(half=92), counting), "柳溪茶馆": (dict(half=118, storeys=2, height=68, opening="wide"), tea),
    "柳溪杂货铺": (dict(half=112, opening="wide"), goods), "顺远镖局": (dict(half=140, height=88), guards),
    "秋氏药庄": (dict(half=128, storeys=2, height=68), herbs), "灯谜摊": (dict(half=86, cover="thatch", opening="wide"), riddles),
    "皮影棚": (dict(half=118, cover="thatch", opening="none", height=96), puppets), "渡口木行": (dict(half=104, opening="wide"), timber),
}
LAND = {"通用空地": plot, "乱竹坡": bamboo_slope, "碎石滩": gravel, "老果园": orchard, "松林": pines, "温泉眼": spring, "芦花荡": reeds,
        "老渡船": ferry, "断雁寨": fort, "府城牌楼": archway, "当铺街": street}


def place(sheet, name):
    random = np.random.default_rng(sum(map(ord, name)))
    if name in LAND:
        shade(sheet, MIDDLE, GROUND + 4, 210)
        return LAND[name](sheet, random)
    shape, mark = HOUSES[name]
    house(sheet, **shape)
    mark(sheet, random)


def ruined(sheet, name):
    """What it was known by is still there, without fire and horses."""
    random = np.random.default_rng(sum(map(ord, name)))
    shape, mark = HOUSES[name]
    house(sheet, **shape)
    mark(sheet, random, **({"is_cold": True} if mark in (forge, stable) else {}))
    ruin(sheet, random)


# --- What a house gains with each step of its scale, behind it or before it ---

def fence(sheet):
    random = np.random.default_rng(2)
    for left, right in ((40, 232), (408, 600)):
        for y in (384, 400):
            line(sheet, [(left, y), (right, y)], 4, BAMBOO)
        for x in np.arange(left + 6, right, 17):
            line(sheet, [(x, 414), (x, 372 - random.uniform(0, 5))], 5, BAMBOO)
    for x in (232, 408):
        line(sheet, [(x, 416), (x, 344)], 7, (96, 66, 44))
        lantern(sheet, x + (12 if x < 320 else -12), 346)


def left_wing(sheet):
    house(sheet, 112, GROUND - 14, 74, 58)


def right_wing(sheet):
    house(sheet, 528, GROUND - 14, 74, 58)


def tower(sheet):
    house(sheet, 206, GROUND - 40, 52, 62, storeys=3, opening="shut")


STEPS = (fence, left_wing, right_wing, tower)
