"""The courtyard as a wide window shows it: one painting from the mountains to the gate, with the hall in its middle.

Everything stands as courtyard.py has it, only farther apart: the desk and the books at both sides, and the gate beside
the hall, where the mountain ends and the mist begins. The sun stands above it: the way out is the way to the light.
All places are those of the upright yard; the picture shows its part from (LEFT, TOP) on.
"""
from functools import cache

import numpy as np

import courtyard
from building import DARK, PALE, house
from courtyard import HALL, SKY, across, joints
from gate import STONE, TILE, box, limb, pine
from houses import incense
from ink import INK, PAPER, Picture, Sheet, blur, clouds, smooth, step
from rocks import Range
from seasons import GRASS, LEAVES, SNOW, blade, snow_on_ground, snow_on_roofs, tree
from travellers import birds, grass

WIDTH, HEIGHT, LEFT, TOP = 3100, 1744, -1010, 190
SUN = 1500, 505
DESK, ARTS = (-590, 10), (720, 60)  # so much farther out, and nearer, than in the upright yard
GATE, GATE_SIZE = 1335, 0.9
CORNER = 1150  # so far from the middle the yard reaches at its far end

ROWS, COLUMNS = (values.astype(float) for values in np.mgrid[TOP:TOP + HEIGHT, LEFT:LEFT + WIDTH])
LIGHT = {"spring": dict(top=(166, 200, 212), low=(254, 238, 218), far=(150, 172, 186), near=(128, 150, 124), glow=(255, 228, 196)),
         "summer": dict(top=(126, 178, 196), low=(244, 238, 208), far=(146, 176, 182), near=(98, 134, 116), glow=(255, 240, 196)),
         "autumn": dict(top=(158, 178, 184), low=(252, 220, 168), far=(172, 168, 166), near=(142, 128, 110), glow=(255, 206, 140)),
         "winter": dict(top=(150, 172, 192), low=(236, 232, 226), far=(168, 182, 196), near=(138, 152, 164), glow=(255, 236, 214))}


def mix(first, second, share):
    share = np.asarray(share)[..., None]
    return np.array(first, float) * (1 - share) + np.array(second, float) * share


def cloud(cell_y, cell_x, seed, layers=4):
    return clouds(HEIGHT, WIDTH, cell_y, cell_x, seed, layers)


def draw(picture, *calls, shake=0.6, seed=3, fineness=2, lit=0.0, air=0.0, snow=False):
    """Each call draws on a sheet whose places are those of the yard. `lit`: how much sun its right edges take; `air`: how much
    mist lies before it."""
    sheet, random = Sheet(HEIGHT, WIDTH, fineness), np.random.default_rng(seed)
    sheet.canvas.translate(-LEFT, -TOP)
    for call in calls:
        call(sheet, random)
    color, cover = sheet.dry(shake, seed=seed)
    if snow:
        color, cover = snow_on_roofs(color, cover)
    if lit:
        toward = np.exp(-np.hypot(COLUMNS - SUN[0], ROWS - SUN[1]) / 2200)
        edge = np.clip(cover - blur(np.roll(cover, -5, 1), 2), 0, 1) * toward * lit
        color = color + edge[..., None] * (255, 206, 140)
    picture.lay(np.clip(color, 0, 255), cover * (1 - air))


def veil(picture, color, strength, y, high, seed):
    """Mist that lies on a height."""
    wisps = 0.35 + 0.65 * step(0.28, 0.7, cloud(60, 420, seed))
    picture.lay(np.array(color, float), strength * wisps * np.exp(-((ROWS - y) / high) ** 2))


# --- What lies behind the yard ---

def sky(picture, light):
    drift = ROWS + 190 * (cloud(170, 700, 3) - 0.5)
    picture.lay(mix(light["top"], light["low"], step(210, 820, drift)), np.ones_like(ROWS))
    away = np.hypot(COLUMNS - SUN[0], ROWS - SUN[1])
    picture.lay(np.array(light["glow"], float), 0.72 * np.exp(-(away / 520) ** 2))
    disc = step(74, 70, away + 3 * (cloud(80, 80, 9, 2) - 0.5))
    picture.lay(np.array((255, 250, 236.0)), 0.92 * disc + 0.35 * np.exp(-np.clip(away - 70, 0, None) / 60) * (1 - disc))
    streaks = step(0.54, 0.82, cloud(30, 460, 15)) * step(230, 330, ROWS) * step(760, 560, ROWS)
    picture.lay(np.array((255, 250, 238.0)), 0.6 * streaks)


def mountains(picture, light, peaks, foot, seed, strength, mist, dark, size=0.9):
    """Old masters' peaks in the colours of the hour."""
    color, cover = Range(HEIGHT, WIDTH, [(x - LEFT, *rest) for x, *rest in peaks], foot - TOP, seed).paint(strength, mist, size=size, moss=0.7)
    ink = np.clip(color.mean(-1) / PAPER.mean(), 0, 1) ** 1.15
    pale = mix(light["low"], light["far"], np.full(ROWS.shape, 0.22))
    toward = np.exp(-np.hypot(COLUMNS - SUN[0], ROWS - SUN[1]) / 620)  # whatever stands before the sun is lighter
    picture.lay(np.array(dark) * (1 - ink[..., None]) + pale * ink[..., None], cover * (1 - 0.45 * toward))


def way_down(picture, light):
    """What begins at the gate: the next hill, and a road that takes its time."""
    top = 918 - 62 * np.exp(-((COLUMNS - 1470) / 190) ** 2) - 34 * np.exp(-((COLUMNS - 1800) / 120) ** 2) + 26 * (cloud(4000, 130, 31) - 0.5)
    below = ROWS - top + 9 * (cloud(9, 11, 33, 3) - 0.5)
    there = step(-1.5, 2, below) * step(1040, 1120, COLUMNS)
    tone = mix(light["near"], light["low"], np.clip(0.16 + below / 190 + 0.5 * (cloud(26, 90, 35, 3) - 0.5), 0, 1))
    picture.lay(tone, there * np.exp(-np.clip(below - 40, 0, None) / 60))

    def trees(sheet, random):
        for x, y, size in ((1232, 948, 0.13), (1256, 938, 0.16), (1530, 884, 0.11), (1552, 889, 0.14), (1640, 926, 0.14), (1664, 931, 0.17), (1776, 898, 0.12), (1800, 900, 0.16), (1826, 905, 0.13)):
            pine(sheet, x, y, size, int(x))

    def road(sheet, random):
        sheet.stroke(smooth([(1320, 1030), (1372, 985), (1440, 962), (1400, 938), (1352, 922), (1398, 904), (1452, 892), (1470, 872)], 90)[::-1], 21, (244, 230, 202), 0.95, start=0.1, end=1)
        with courtyard.standing(sheet, 1478, 874, 0.17):
            house(sheet, half=70, height=62, opening="wide")
    draw(picture, road, shake=0.3, air=0.1), draw(picture, trees, shake=0.3, air=0.45)


@cache
def behind(season):
    """The same, however the hall fares."""
    picture, light = Picture(HEIGHT, WIDTH, PAPER), LIGHT[season]
    sky(picture, light)
    far = [(x, high, 120, 190) for x, high in ((-900, 300), (-640, 420), (-330, 330), (-60, 420), (180, 330), (420, 400), (700, 460), (930, 380), (1160, 300), (1420, 210), (1900, 250), (2060, 330))]
    mountains(picture, light, far, 990, 407, 0.5, 240, (124, 150, 170))
    veil(picture, light["low"], 0.9, 900, 90, 21)
    near = [(-930, 690, 140, 150), (-770, 560, 100, 110), (-470, 500, 100, 160), (-330, 350, 90, 110), (880, 440, 90, 170), (1010, 500, 90, 140), (2070, 700, 120, 150), (1930, 470, 80, 110)]
    mountains(picture, light, near, 1050, 417, 0.92, 250, (62, 82, 96), 1.1)
    veil(picture, light["low"], 0.95, 985, 90, 23)
    way_down(picture, light)
    veil(picture, light["low"], 0.9, 1090, 60, 25)
    if season != "winter":
        draw(picture, lambda sheet, _: birds(sheet, [(1440, 470, 1.1, 0.9), (1490, 446, 1.2, 0.3), (1536, 478, 1.0, 0.7), (1398, 500, 0.9, 0.4), (1580, 456, 0.9, 0.9)], INK * 1.6), shake=0.4, fineness=1)
    return picture.color


# --- The yard ---

def in_the_yard():
    """The floor narrows towards the hall. 1 where it is."""
    half = CORNER * (ROWS - SKY[1]) / (HALL - SKY[1])
    return step(HALL, HALL + 10, ROWS) * step(2, -2, np.abs(COLUMNS - SKY[0]) - half)


def floor(picture, stage, season):
    there = in_the_yard()
    picture.lay(np.array((231, 218, 196.0)) * (1 + 0.10 * (cloud(60, 200, 402, 3)[..., None] - 0.5)), there)
    picture.wash(there * (0.01 + 0.10 * cloud(22, 110, 401)))

    def stones(sheet, random):
        for row, (y, height) in enumerate(joints()):
            if y > TOP + HEIGHT + 80:
                break
            near, half = min(1, (y - HALL) / 900), min(1600, CORNER * (y - SKY[1]) / (HALL - SKY[1]))
            sheet.stroke([(x, y + random.uniform(-1.5, 1.5)) for x in np.linspace(540 - half, 540 + half, 90)], 1.6 + 2.2 * near, DARK, 0.25, start=1, end=1)
            for i in np.arange(-30, 31) + (0.5 if row % 2 else 0):
                x = SKY[0] + i * 150 * (y - SKY[1]) / 1000
                if abs(x - 540) < half - 4:
                    sheet.stroke([(x, y), (across(x, y, y + height / 2), y + height / 2), (across(x, y, y + height), y + height)], 1.4 + 2 * near, DARK, 0.2, start=1, end=1)

    def overgrown(sheet, random):
        """Grass takes back what nobody sweeps."""
        rows = [row for row in enumerate(joints()) if row[1][0] < TOP + HEIGHT]
        for _ in range((1900, 260, 110, 0)[stage] // (3 if season == "winter" else 1)):
            row, (y, height) = rows[int(random.integers(len(rows)))]
            x = SKY[0] + (random.integers(-28, 28) + (0.5 if row % 2 else 0)) * 150 * (y - SKY[1]) / 1000
            out = abs(x - 540)
            if out > min(1560, CORNER * (y - SKY[1]) / (HALL - SKY[1]) - 10) or random.random() > step(120, 900, out) + 0.12:
                continue
            near, down = (y - HALL) / 1000, random.random() ** 2 * height
            clump = [(across(x, y, y + down) + random.normal(0, 10 + 34 * near), y + down + random.uniform(-2, 3)) for _ in range(int(random.integers(5, 22)))]
            grass(sheet, random, clump, random.uniform(8, 14) + 24 * near, color=np.array(GRASS[season], float))
    draw(picture, stones, shake=1.2, seed=403)
    draw(picture, overgrown, shake=0.4, seed=405)


def edge(side, out, up=0.0):
    """A point of the yard's border, `out` from 0 at its far end on towards us, and so far above the floor."""
    y = HALL + out * 280
    size = (y - SKY[1]) / (HALL - SKY[1])
    return SKY[0] + side * CORNER * size, y - up * size


def walls(sheet, random):
    """White, with a roof of tiles, behind the yard and on its left."""
    for left, right in ((SKY[0] - CORNER, 210), (870, GATE - 232)):
        box(sheet, left, HALL - 104, right - left, 112, (232, 221, 200))
        for i in range(8):
            box(sheet, left, HALL + 8 - i * 6, right - left, 6, INK, 0.012 * (8 - i))
        box(sheet, left, HALL - 118, right - left, 18, TILE)
        for x in np.arange(left, right, 17):
            sheet.stroke([(x, HALL - 117), (x + 1, HALL - 109), (x, HALL - 100)], 2, PALE, 0.5, start=1, end=1)
    sheet.shape([edge(-1, 0, 106), edge(-1, 1.2, 106), edge(-1, 1.2, -4), edge(-1, 0, -4)], (206, 196, 180))
    sheet.shape([edge(-1, 0, 120), edge(-1, 1.2, 120), edge(-1, 1.2, 98), edge(-1, 0, 98)], TILE)
    for out in np.linspace(0, 1.2, 60) ** 1.1:
        top, low = edge(-1, out, 119), edge(-1, out, 99)
        sheet.stroke([top, ((top[0] + low[0]) / 2, (top[1] + low[1]) / 2), low], 2.4, PALE, 0.5, start=1, end=1)


def balustrade(sheet, random):
    """Nothing but air beyond it."""
    def rail(first, last):
        for up, thick in ((50, 10), (16, 6)):
            ends = first(up), last(up)
            sheet.shape([first(up), last(up), last(up - thick), first(up - thick)], STONE)
            sheet.stroke([first(up), ((ends[0][0] + ends[1][0]) / 2, (ends[0][1] + ends[1][1]) / 2), ends[1]], 2, (244, 238, 224), 0.9, start=1, end=1)
            sheet.stroke([first(up - thick), tuple((np.array(first(up - thick)) + last(up - thick)) / 2), last(up - thick)], 2.2, DARK, 0.7, start=1, end=1)
    rail(lambda up: (GATE + 226, HALL - up), lambda up: (SKY[0] + CORNER, HALL - up))
    rail(lambda up: edge(1, 0, up), lambda up: edge(1, 1.2, up))
    for x in np.linspace(GATE + 236, SKY[0] + CORNER, 3):
        box(sheet, x - 6, HALL - 62, 12, 64, STONE), box(sheet, x + 2, HALL - 62, 4, 64, DARK, 0.28), box(sheet, x - 8, HALL - 68, 16, 7, STONE), box(sheet, x - 8, HALL - 61, 16, 2, DARK, 0.6)
    for out in np.linspace(0, 1.1, 7)[1:]:
        (x, y), size = edge(1, out), 1 + out * 0.52
        box(sheet, x - 7 * size, y - 62 * size, 14 * size, 64 * size, STONE), box(sheet, x + 2 * size, y - 62 * size, 5 * size, 64 * size, DARK, 0.28), box(sheet, x - 9 * size, y - 69 * size, 18 * size, 8 * size, STONE), box(sheet, x - 9 * size, y - 61 * size, 18 * size, 2.4, DARK, 0.6)


def moved(call, dx, dy=0.0, size=1.0):
    def paint(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(dx, dy)
        sheet.canvas.scale(size, size)
        call(sheet, random)
        sheet.canvas.restore()
    return paint


def shadows(picture, season):
    """Of the roofs, leaning away from the sun, and of the leaves on the left."""
    total = np.zeros_like(ROWS)
    for left, right, top, deep, strength in ((96, 980, HALL, 74, 0.44), (-570, -250, 1296, 50, 0.4), (1480, 1770, 1346, 56, 0.4), *((GATE + x - 13, GATE + x + 13, HALL, 150, 0.34) for x in (-216, -99, 99, 216))):
        lean = 1.5 * (ROWS - top)
        total = np.maximum(total, strength * step(left - 12, left + 12, COLUMNS + lean) * step(right + 12, right - 12, COLUMNS + lean) * step(top - 5, top + 5, ROWS) * step(top + deep + 16, top + deep - 16, ROWS))
    leaves = step(0.47, 0.57, cloud(52, 74, 475, 3))
    crown = step(1.1, 0.5, np.hypot((COLUMNS + 820) / 760, (ROWS - 1800) / 330) + 0.5 * (cloud(120, 120, 477, 2) - 0.5))
    total = np.maximum(total, (0.12 if season == "winter" else 0.5) * crown * (0.25 + 0.75 * leaves))
    picture.lay(np.array((70, 64, 92.0)), total * in_the_yard())
    # It comes through the gate, and runs over the stones towards us.
    middle = GATE - 1.05 * (ROWS - HALL)
    ray = np.exp(-((COLUMNS - middle) / (190 + 0.7 * (ROWS - HALL))) ** 2) * step(2100, 1100, ROWS)
    picture.lay(np.array((255, 238, 204.0)), 0.62 * ray * in_the_yard() * (1 - total))


def incense_burner(sheet, random):
    with courtyard.standing(sheet, 540, 1130, 1.1):
        incense(sheet, random)


def unfinished_game(sheet, random):
    """A table of stone, two seats, and stones on a board: it is black's turn, and has been for a week."""
    stone, lit = (176, 168, 154), (214, 206, 190)
    ring = lambda u, v, wide, high: np.stack([u + wide * np.cos(np.linspace(0, 2 * np.pi, 60)), v + high * np.sin(np.linspace(0, 2 * np.pi, 60))], 1)

    def drum(u, v, wide, high, tall):
        for i in range(7):
            sheet.shape(ring(u - 34 * i * tall / 120, v + 5 * i, wide * (1.05 - 0.03 * i), high * 1.1), (70, 64, 92), 0.075)
        for side in np.linspace(1, 0.1, 12):  # round, and darker away from the sun
            low = ring(u + wide * (1 - side) * 0.82, v, wide * 0.86 * side, high * (0.4 + 0.6 * side))[:31]
            sheet.shape(np.concatenate([low, [(u + wide * (1 - side) * 0.82 - wide * side, v - tall), (u + wide * (1 - side) * 0.82 + wide * side, v - tall)]]), np.array(stone) * (0.62 + 0.42 * (1 - side)))
        sheet.shape(ring(u, v - tall, wide, high), lit)
        sheet.stroke(ring(u, v - tall, wide, high), 3, DARK, 0.8, start=1, end=1)
    drum(-190, -6, 46, 17, 58), drum(186, -20, 46, 17, 58), drum(0, 0, 122, 44, 104)
    top = -104
    corners = np.array([(-62, -18), (52, -24), (70, 16), (-58, 22)], float) + (0, top - 5)
    sheet.shape(corners + (0, 8), (96, 66, 44)), sheet.shape(corners, (214, 172, 112))
    at = lambda u, v: tuple((corners[0] * (1 - u) + corners[1] * u) * (1 - v) + (corners[3] * (1 - u) + corners[2] * u) * v)
    for i in np.linspace(0.08, 0.92, 9):
        sheet.stroke([at(i, 0.05), at(i, 0.5), at(i, 0.95)], 1.2, DARK, 0.6, start=1, end=1), sheet.stroke([at(0.05, i), at(0.5, i), at(0.95, i)], 1.2, DARK, 0.6, start=1, end=1)
    for i, (u, v) in enumerate(random.integers(0, 9, (17, 2))):
        sheet.shape(ring(*at(0.08 + 0.105 * u, 0.08 + 0.105 * v), 5, 3), (250, 246, 236) if i % 2 else (40, 36, 34))
    for side, color in ((-92, (40, 36, 34)), (94, (236, 230, 216))):
        sheet.shape(ring(side, top + 4, 17, 10), (120, 84, 56)), sheet.shape(ring(side, top, 15, 8), color)


def fallen(picture, season):
    colors = LEAVES[season]
    if season == "summer" or not colors:
        return

    def paint(sheet, random):
        for _ in range(2300):
            y = HALL + 16 + (TOP + HEIGHT - HALL) * random.random() ** 1.4
            x = 540 + 1540 * random.choice((-1, -1, 1)) * (1 - random.random() ** 1.6 * 0.95)
            if abs(x - 540) < CORNER * (y - SKY[1]) / (HALL - SKY[1]):
                blade(sheet, x, y, random.uniform(2.6, 4.6) * (0.5 + (y - HALL) / 900), random.normal() * 0.5, colors[int(random.integers(len(colors)))], 0.9)
    draw(picture, paint, shake=0.2, seed=431)


def yard(picture, stage, season):
    def trees(sheet, random):
        for x, size, lean in ((-640, 1.9, 0.06), (-330, 1.5, -0.05), (84, 1.4, 0.1), (1010, 1.0, -0.1)):
            tree(sheet, x, HALL - 50, size, season, random, lean=lean)
    draw(picture, trees, seed=408)
    floor(picture, stage, season)
    if season == "winter":
        bare = picture.color
        snow_on_ground(picture, HALL - TOP, SKY[0] - LEFT)
        picture.color = bare + (picture.color - bare) * in_the_yard()[..., None]
    fallen(picture, season), shadows(picture, season)
    draw(picture, walls, balustrade, moved(unfinished_game, 1715, 1770, 0.72), seed=409)
    draw(picture, lambda sheet, _: courtyard.hall(sheet, np.random.default_rng(412), stage), moved(lambda sheet, _: courtyard.desk(sheet), *DESK), moved(lambda sheet, _: courtyard.arts(sheet), *ARTS),
         moved(lambda sheet, _: courtyard.way_out(sheet, stage), GATE - 540 * GATE_SIZE, HALL + 8 - 1990 * GATE_SIZE, GATE_SIZE),
         *([incense_burner] if stage >= 2 else []), seed=409, lit=0.35, snow=season == "winter")


def old_tree(season):
    """It was here before the sect, and leans into the picture from where we stand."""
    def paint(sheet, random):
        ends = []

        def twigs(x, y, angle, length, thick, left):
            end = (x + np.cos(angle) * length, y + np.sin(angle) * length)
            bend = random.normal() * 0.25
            limb(sheet, [(x, y), (x + np.cos(angle + bend) * length * 0.5, y + np.sin(angle + bend) * length * 0.5), end], thick, max(1.6, thick * 0.6), random)
            ends.append(end)
            if season == "winter" and abs(np.cos(angle)) > 0.3:
                sheet.stroke([(x, y - thick * 0.4), ((x + end[0]) / 2, (y + end[1]) / 2 - thick * 0.45), (end[0], end[1] - thick * 0.35)], max(2.4, thick * 0.4), SNOW, 0.95, start=0.4, end=0.3)
            for turn in (-0.55, 0.4) if left else ():
                twigs(*end, angle + turn * random.uniform(0.6, 1.5), length * random.uniform(0.6, 0.85), thick * 0.6, left - 1)

        trunk = limb(sheet, [(-1010, 2040), (-940, 1760), (-965, 1480), (-905, 1200), (-920, 930), (-860, 700)], 150, 62, random)
        for way, thick in (([trunk[30], (-820, 1000), (-700, 900), (-560, 880), (-430, 800)], 46), ([trunk[50], (-800, 560), (-640, 450), (-470, 430), (-330, 350)], 50),
                           ([trunk[57], (-900, 560), (-840, 400), (-720, 280), (-560, 230)], 44), ([trunk[40], (-980, 800), (-1060, 700)], 50)):
            branch = limb(sheet, way, thick, 9, random)
            way = np.abs(np.gradient(branch, axis=0))
            lying = branch[way[:, 0] > 0.9 * way[:, 1]] if season == "winter" else ()
            if len(lying) > 8:
                sheet.stroke(lying - (0, thick * 0.26), thick * 0.26, SNOW, 0.95, start=0.1, end=0.1)
            for i in range(16, 60, 6):
                along = np.arctan2(*(branch[min(59, i + 1)] - branch[i - 1])[::-1])
                twigs(*branch[i], along + random.choice((-1, 1)) * random.uniform(0.35, 1.0), random.uniform(46, 84), thick * 0.34 * (1.2 - i / 70), 2)
            ends.append(tuple(branch[-1]))
        places = [(x + random.normal() * 30, y + random.normal() * 20, y) for x, y in ends for _ in range(30)]
        for tone, color in enumerate(LEAVES[season]):
            for x, y, middle in places:
                if tone <= (middle - y) / 26 + random.normal() * 0.5 + 1.8:
                    blade(sheet, x + random.normal() * 4, y + random.normal() * 4 - 2 * tone, random.uniform(6, 11), random.uniform(0, 3.1), color, 0.9)
    return paint


def paint(stage, season):
    light, picture = LIGHT[season], Picture(HEIGHT, WIDTH, PAPER)
    picture.color = behind(season)
    yard(picture, stage, season)
    draw(picture, lambda sheet, _: pine(sheet, 2192, 846, 2.5, 8), seed=16, lit=0.6), draw(picture, old_tree(season), seed=16, lit=2.2)
    picture.lay(np.array(light["glow"], float), 0.16 * np.exp(-(np.hypot(COLUMNS - SUN[0], ROWS - SUN[1]) / 760) ** 2))
    below = step(0.7, 1.3, np.hypot((COLUMNS - 640) / 1750, (ROWS - 1080) / 1050)) * step(1000, 1500, ROWS)
    picture.lay(np.array((48, 40, 54.0)), 0.30 * below)
    return picture
