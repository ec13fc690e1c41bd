"""Pictures that are painted finer than others, since a player remembers them: the first meal from the big pot, the last
look back from the gate, and the hat that stays on its hook. Whoever sits and walks there is his own sect:
`UIAVGPanel.xml` says where.
"""
import numpy as np
from scipy import ndimage

import company
import moments
import seasons
import things
from gate import TILE, box, gate_at, lantern, limb, roof
from ink import INK, PAPER, Picture, Sheet, blur, clouds, smooth, step
from moments import mix
from rocks import Range
from travellers import birds

FINE = 1.5  # pixels for each unit of a scene, 880 × 640 of them
HIGH, WIDE = round(moments.HEIGHT * FINE), round(moments.WIDTH * FINE)
ROWS, COLUMNS = np.mgrid[0:HIGH, 0:WIDE] / FINE

FIRE, LAMP, STEAM = np.array((255, 150, 66.0)), np.array((255, 204, 130.0)), np.array((255, 240, 218.0))
BOARD, EARTH = np.array((158, 104, 66.0)), np.array((196, 176, 152.0))


def noise(cell_y, cell_x, seed, layers=5, gain=0.5):
    return clouds(HIGH, WIDE, cell_y * FINE, cell_x * FINE, seed, layers, gain)


def draw(picture, *calls, seed=3, shake=0.35):
    """As `moments.draw`, but finer."""
    sheet, random = Sheet(HIGH, WIDE), np.random.default_rng(seed)
    sheet.season = picture.season
    sheet.canvas.scale(FINE, FINE)
    for call in calls:
        call(sheet, random)
    color, cover = sheet.dry(shake, seed=seed)
    picture.lay(seasons.turned(color, picture.season), cover)


def glow(picture, x, y, wide, high, color, strength):
    """Light falls on what is there, more on what is pale, and hangs in the air a little."""
    near = (strength * np.exp(-((COLUMNS - x) / wide) ** 2 - ((ROWS - y) / high) ** 2))[..., None]
    picture.color = np.clip(picture.color * (1 + 1.1 * near * color / 255) + 0.16 * near * color, 0, 255)


def steam(x, foot, top, wide, seed, lean=0.0):
    """How thick it is: a column that opens, torn by the wind into wisps."""
    up = np.clip((foot - ROWS) / (foot - top), 0, 1.2)
    drift = (70 * noise(90, 120, seed, 3) - 35) * up ** 0.8 + (26 * noise(34, 40, seed + 4, 3) - 13) * up ** 0.5
    away = (COLUMNS - x - lean * up ** 1.4 - drift) / (wide * (0.45 + 1.25 * up ** 0.9))
    warp = [ROWS * FINE + 40 * (noise(60, 60, seed + 8, 2) - 0.5) * FINE, COLUMNS * FINE + 70 * (noise(80, 60, seed + 9, 2) - 0.5) * FINE]
    veil = ndimage.map_coordinates(noise(120, 26, seed + 12, 4, 0.55), warp, order=1, mode="reflect")
    body = np.exp(-np.abs(away) ** 2.4)
    return body * (0.30 + 0.95 * step(0.34, 0.72, veil)) * step(0, 0.05, up) * step(1.1, 0.3, up)


# --- The meal ---

MIDDLE, EYE, FLOOR = 440, 112, 436  # all that leads away meets at (MIDDLE, EYE)


def at(aside, high, near):
    """Units of a person's body: beside the middle of the table, above the ground; `near` is how large he is there."""
    return MIDDLE + aside * near, EYE + (FLOOR - high) * near


def slab(sheet, left, right, high, far, near, color, thick=0.0):
    """A flat thing that leads away: its top, and its edge towards whoever looks."""
    a, b, c, d = at(left, high, far), at(right, high, far), at(right, high, near), at(left, high, near)
    if thick:
        e, f = at(right, high - thick, near), at(left, high - thick, near)
        sheet.shape([d, c, e, f], np.array(color) * 0.5)
        edge = left if left > 0 else right  # the side that the middle sees
        if abs(left + right) > 1:
            g, h = at(edge, high - thick, far), at(edge, high - thick, near)
            sheet.shape([at(edge, high, far), at(edge, high, near), h, g], np.array(color) * 0.72)
    sheet.shape([a, b, c, d], color)


def grain(sheet, random, left, right, high, far, near, boards, color):
    for i in range(1, boards):
        x = left + (right - left) * i / boards
        sheet.stroke([at(x, high, far), at(x, high, (far + near) / 2), at(x, high, near)], 1.7, np.array(color) * 0.42, 0.8, start=0.5, end=1)
    for _ in range(boards * 26):
        x, s = random.uniform(left, right), random.uniform(far, near)
        long = random.uniform(0.02, 0.10)
        sheet.stroke([at(x, high, s), at(x + random.normal(), high, s + long / 2), at(x, high, min(near, s + long))], random.uniform(0.6, 1.5), np.array(color) * random.choice((0.66, 1.22)), 0.5, start=0.3, end=0.2)


def bench(sheet, random, side, far=0.62, near=1.27):
    left, right = sorted((side * 252, side * 298))
    for s in (far + 0.04, 0.93, near - 0.06):
        for x in (left + 7, right - 7):
            sheet.stroke([at(x, 64, s), at(x, 30, s), at(x, 0, s)], 13 * s, BOARD * 0.42, start=1, end=0.9)
    slab(sheet, left, right, 74, far, near, BOARD * 0.94, 12)
    grain(sheet, random, left, right, 74, far, near, 2, BOARD * 0.94)


def stool(sheet, random, near=1.17, x=0):
    """Nobody sits on it."""
    for dx, ds in ((-30, -0.05), (30, -0.05), (-34, 0.05), (34, 0.05)):
        sheet.stroke([at(x + dx * 0.8, 66, near + ds), at(x + dx, 30, near + ds), at(x + dx * 1.16, 0, near + ds)], 10 * near, BOARD * (0.34 if ds < 0 else 0.5), start=1, end=0.9)
    sheet.stroke([at(x - 36, 26, near + 0.05), at(x, 26, near + 0.05), at(x + 36, 26, near + 0.05)], 7, BOARD * 0.44, start=1, end=1)
    slab(sheet, x - 46, x + 46, 76, near - 0.075, near + 0.075, BOARD * 1.06, 12)
    grain(sheet, random, x - 46, x + 46, 76, near - 0.07, near + 0.07, 3, BOARD * 1.06)
    a, b = at(x - 46, 76, near - 0.075), at(x + 46, 76, near - 0.075)
    sheet.stroke([a, ((a[0] + b[0]) / 2, a[1]), b], 2.2, (244, 190, 130), 0.7, start=0.6, end=0.6)


def oval(sheet, place, wide, color, alpha=1.0, flat=0.36):
    sheet.shape(things.ring(*place, wide, wide * flat), color, alpha)


def rim(sheet, place, wide, width, color, alpha=1.0, flat=0.36, first=0.0, last=1.0):
    sheet.stroke(things.ring(*place, wide, wide * flat, first, last), width, color, alpha, start=0.8, end=0.8)


def bowl(sheet, x, near, size=1.0, high=125, food=None, chopsticks=False, clay=(240, 232, 214)):
    """From above, as whoever sits down to it sees it."""
    (px, py), r = at(x, high, near), 25 * size * near
    oval(sheet, (px + r * 0.1, py + r * 0.2), r * 1.12, INK * 0.6, 0.35)
    up = py - r * 0.72
    body = np.concatenate([things.ring(px, up, r, r * 0.36, 0.5, 0.0), smooth([(px + r, up), (px + r * 0.84, py - r * 0.18), (px + r * 0.46, py + r * 0.13), (px - r * 0.46, py + r * 0.13), (px - r * 0.84, py - r * 0.18), (px - r, up)], 40)])
    sheet.shape(body, np.array(clay) * 0.80)
    sheet.shape(np.concatenate([things.ring(px, up, r, r * 0.36, 0.5, 0.0)[:30], smooth([(px, py + r * 0.13), (px - r * 0.46, py + r * 0.13), (px - r * 0.84, py - r * 0.18), (px - r, up)], 20)]), clay, 0.5)
    sheet.stroke(smooth([(px - r * 0.93, py - r * 0.44), (px, py - r * 0.16), (px + r * 0.93, py - r * 0.44)], 24), 1.9 * size * near, (168, 58, 41), 0.85, start=0.6, end=0.6)
    oval(sheet, (px, up), r * 0.9, np.array(clay) * 0.62)
    if food is not None:
        sheet.shape(np.concatenate([smooth([(px - r * 0.86, up), (px - r * 0.5, up - r * 0.42), (px, up - r * 0.58), (px + r * 0.5, up - r * 0.42), (px + r * 0.86, up)], 30), things.ring(px, up, r * 0.86, r * 0.30, 0, 0.5)]), food)
        for i in range(9):
            sheet.stroke([(px + r * (i / 5.2 - 0.75), up - r * 0.16 * (1 + i % 3)), (px + r * (i / 5.2 - 0.70), up - r * 0.16 * (1 + i % 3) - 1), (px + r * (i / 5.2 - 0.64), up - r * 0.16 * (1 + i % 3))], 1.4, np.array(food) * 0.72, 0.7)
    rim(sheet, (px, up), r, 1.6, (92, 60, 50))
    if chopsticks:  # beside it, as one lays them for somebody
        for dx in (50, 58):
            ends = [at(x + dx * size * 0.9, high, near + 0.035), at(x + dx * size * 0.9, high, near - 0.03), at(x + dx * size * 0.9, high, near - 0.10)]
            sheet.stroke([(px_ + 3, py_ + 3) for px_, py_ in ends], 4, INK * 0.6, 0.35, start=1, end=0.8)
            sheet.stroke(ends, 3.6 * near, (122, 40, 30), start=1, end=0.7)


def dish(sheet, random, x, near, size, food, pieces=16):
    (px, py), r = at(x, 125, near), 44 * size * near
    oval(sheet, (px + 2, py + r * 0.12), r * 1.04, INK * 0.5, 0.35), oval(sheet, (px, py), r, (214, 204, 184)), oval(sheet, (px, py - r * 0.05), r * 0.92, (238, 230, 212)), rim(sheet, (px, py - r * 0.02), r, 1.5, (110, 74, 60))
    rim(sheet, (px, py - r * 0.05), r * 0.82, 1.3, (120, 140, 150), 0.7)
    for _ in range(pieces):
        turn, far = random.uniform(0, 6.28), r * 0.66 * random.random() ** 0.6
        fx, fy = px + far * np.cos(turn), py - r * 0.10 + far * 0.36 * np.sin(turn) - (r * 0.66 - far) * 0.22
        color = np.array(food[int(random.integers(len(food)))], float)
        sheet.shape(things.ring(fx, fy, r * 0.17, r * 0.10), color * 0.62), sheet.shape(things.ring(fx - 0.4, fy - 0.9, r * 0.15, r * 0.08), color), sheet.stroke([(fx - r * 0.08, fy - r * 0.05), (fx, fy - r * 0.07), (fx + r * 0.06, fy - r * 0.05)], 1.1, (255, 240, 214), 0.7)


MEAT, GREENS, ROOTS, EGG = ((172, 78, 44), (140, 56, 36), (196, 104, 58)), ((106, 138, 66), (136, 164, 84), (84, 112, 56)), ((214, 150, 74), (232, 180, 104), (196, 126, 62)), ((246, 206, 104), (250, 226, 150), (222, 176, 84))


def table(sheet, random):
    far, near = 0.66, 1.1
    for s in (far + 0.03, near - 0.03):
        for x in (-176, 176):
            sheet.stroke([at(x, 116, s), at(x, 50, s), at(x, 0, s)], 17 * s, BOARD * 0.36, start=1, end=1)
    slab(sheet, -198, 198, 125, far, near, BOARD, 17)
    grain(sheet, random, -198, 198, 125, far, near, 6, BOARD)
    a, b = at(-198, 125, near), at(198, 125, near)
    sheet.stroke([a, (MIDDLE, a[1]), b], 2.2, (232, 172, 116), 0.8, start=0.9, end=0.9)
    dish(sheet, random, -74, 0.735, 1.05, GREENS), dish(sheet, random, 74, 0.74, 1.05, ROOTS), dish(sheet, random, 0, 0.80, 1.35, MEAT, 34)
    dish(sheet, random, -118, 0.87, 0.95, EGG), dish(sheet, random, 120, 0.88, 0.95, GREENS)
    for x, s in ((-160, 0.78), (158, 0.77), (-24, 0.70), (-148, 1.01), (150, 1.02)):
        bowl(sheet, x, s, 0.5, clay=(206, 214, 206))


def free_place(sheet, _):
    bowl(sheet, -8, 1.03, 1.35, food=(252, 248, 238), chopsticks=True)


def floor(picture):
    """Swept stones, and the light of the fire on them."""
    there = step(300, 306, ROWS)
    stone = mix(EARTH * 0.86, EARTH, step(300, 640, ROWS)) * (0.86 + 0.28 * noise(16, 90, 31, 4))[..., None]
    picture.lay(stone, there)

    def joints(sheet, random):
        s = 0.47
        while s < 1.6:
            y = at(0, 0, s)[1]
            sheet.stroke([(x, y + random.uniform(-0.7, 0.7)) for x in np.linspace(-10, 890, 40)], 0.8 + 1.3 * s, (84, 66, 66), 0.5, start=1, end=1)
            for i in range(-12, 13):
                x = (i + 0.5 * (round(s * 100) % 2)) * 96
                sheet.stroke([at(x, 0, s), at(x, 0, s * 1.045), at(x, 0, s * 1.09)], 0.8 + 1.2 * s, (84, 66, 66), 0.42, start=1, end=1)
            s *= 1.09
    draw(picture, joints)


def shadows(picture):
    """They all point away from the fire."""
    sheet = Sheet(HIGH, WIDE)
    sheet.canvas.scale(FINE, FINE)
    for quad in ([at(-190, 0, 0.74), at(190, 0, 0.74), at(250, 0, 1.16), at(-250, 0, 1.16)], [at(-46, 0, 1.14), at(46, 0, 1.14), at(70, 0, 1.62), at(-70, 0, 1.62)],
                 [at(-250, 0, 0.64), at(-310, 0, 0.64), at(-380, 0, 1.4), at(-262, 0, 1.4)], [at(250, 0, 0.64), at(310, 0, 0.64), at(380, 0, 1.4), at(262, 0, 1.4)]):
        sheet.shape(quad, INK, 0.62)
    _, cover = sheet.dry()
    picture.lay(np.array((44, 30, 46.0)), blur(cover, 7 * FINE))


def evening(picture):
    """The sun is gone. What is left of it lies behind the mountains."""
    t = step(-30, 236, ROWS + 50 * (noise(70, 300, 3) - 0.5))
    picture.lay(mix((58, 70, 100), (240, 190, 150), t), np.ones((HIGH, WIDE)))
    picture.lay(np.array((252, 208, 160.0)), 0.7 * np.exp(-((ROWS - 232) / 44) ** 2))
    picture.lay(np.array((226, 176, 166.0)), 0.34 * step(0.52, 0.8, noise(12, 240, 12, 4)) * step(230, 120, ROWS) * step(30, 110, ROWS))
    for peaks, foot, seed, strength, tint in (([(270, 110, 62, 200), (372, 150, 70, 160), (600, 170, 78, 170), (700, 120, 64, 200), (800, 190, 88, 150)], 300, 205, 0.34, (84, 92, 126)),
                                              ([(300, 70, 58, 90), (560, 84, 64, 80), (690, 108, 74, 100)], 290, 231, 0.5, (64, 68, 102))):
        peaks = [(x * FINE, tall * FINE, half * FINE, back) for x, tall, half, back in peaks]
        color, cover = Range(HIGH, WIDE, peaks, foot * FINE, seed).paint(strength, 150 * FINE, size=1.3, moss=0.25)
        air = mix((124, 124, 152), (250, 206, 162), step(90, 230, ROWS))
        picture.lay(mix(tint, air, (np.clip(color.mean(-1) / PAPER.mean(), 0, 1) ** 1.5)) , blur(cover, 0.8))
    moon(picture, 352, 56, 12)
    picture.lay(np.array((244, 200, 164.0)), 0.62 * np.exp(-((ROWS - 236) / 30) ** 2) * (0.5 + noise(20, 200, 77, 3)))


def moon(picture, x, y, radius):
    """A thin one: nobody can say that it isn't the evening for it."""
    away, shade = np.hypot(COLUMNS - x, ROWS - y), np.hypot(COLUMNS - x + 0.46 * radius, ROWS - y + 0.22 * radius)
    picture.lay(STEAM, 0.3 * np.exp(-np.clip(away - radius, 0, None) / (radius * 2)))
    picture.lay(STEAM, step(radius + 0.7, radius - 0.7, away) * step(radius - 0.7, radius + 0.7, shade))
    random = np.random.default_rng(17)
    for sx, sy in zip(random.uniform(230, 740, 26), random.uniform(16, 96, 26)):
        picture.lay(STEAM, random.uniform(0.3, 0.9) * step(1.2, 0.3, np.hypot(COLUMNS - sx, ROWS - sy)))


def kitchen(sheet, random):
    """Its roof is whole again. Below the eaves hangs one bell, and beside it a hook."""
    wall, wood = np.array((206, 184, 156.0)), np.array((112, 54, 40.0))
    box(sheet, -20, 150, 268, 160, wall)
    for i in range(10):
        box(sheet, -20, 150 + 3 * i, 268, 3.4, INK, 0.055 * (10 - i) / 3)
    for x in (-6, 96, 238):
        box(sheet, x, 146, 13, 164, wood), box(sheet, x, 146, 4, 164, wood * 1.4)
    box(sheet, -20, 152, 268, 9, wood)
    box(sheet, 110, 186, 128, 124, (58, 34, 30)), box(sheet, 118, 194, 112, 116, (255, 196, 116))  # a lamp burns inside
    for y, high in ((214, 4), (244, 4)):
        box(sheet, 118, y, 112, high, (120, 74, 48))
    for x in (134, 156, 182, 206):  # ladles and garlic
        sheet.stroke([(x, 216), (x, 226), (x + 1, 234)], 2, (92, 54, 38), start=1, end=1), sheet.shape(things.ring(x + 1, 237, 4, 5), (116, 66, 44))
    box(sheet, 12, 190, 70, 66, (246, 206, 142))
    for i in range(5):
        box(sheet, 12 + i * 16.6, 190, 3, 66, wood), box(sheet, 12, 190 + i * 16, 70, 2.6, wood)
    box(sheet, -20, 302, 276, 9, (150, 138, 130)), box(sheet, -20, 309, 276, 2.4, (80, 64, 66))
    roof(sheet, 60, 150, 214, 92, 26, 44)


def one_bell(sheet, _):
    for x in (222, 250):
        sheet.stroke([(x, 141), (x, 146), (x + 1, 151)], 1.6, (50, 36, 34), start=1, end=1)
    sheet.stroke(things.ring(251, 154, 2.6, 2.8, 0.7, 1.5), 1.5, (50, 36, 34), start=1, end=1)
    sheet.canvas.save(), sheet.canvas.translate(222, 148), sheet.canvas.scale(0.105, 0.105)
    things.bell(sheet, 0, 0)
    sheet.canvas.restore()


def wall(sheet, _):
    box(sheet, 236, 238, 660, 74, (198, 176, 154))
    for i in range(8):
        box(sheet, 236, 238 + 3 * i, 660, 3.4, INK, 0.05 * (8 - i) / 3)
    box(sheet, 250, 304, 640, 7, (150, 136, 130)), box(sheet, 250, 310, 640, 2, (80, 64, 66))
    box(sheet, 230, 226, 670, 13, TILE)
    for x in np.arange(234, 890, 9.5):
        sheet.stroke([(x, 227), (x + 0.6, 232), (x, 238)], 1.8, (128, 116, 112), start=1, end=1)


def stove(sheet, random):
    """It has been cold for twenty years."""
    x, ground, top = MIDDLE, 326, 236
    sheet.shape([(x - 92, top), (x + 92, top), (x + 108, ground), (x - 108, ground)], (150, 108, 80))
    for row in range(6):
        y = top + 15 * row + 7
        sheet.stroke([(x - 94 - row * 2.6, y), (x, y + 0.6), (x + 94 + row * 2.6, y)], 1.3, (96, 62, 50), 0.8, start=1, end=1)
        for k in range(-4, 5):
            px = x + (k + 0.5 * (row % 2)) * 24
            sheet.stroke([(px, y - 15), (px, y - 8), (px, y)], 1.2, (96, 62, 50), 0.7, start=1, end=1)
    mouth = np.concatenate([smooth([(x - 34, ground), (x - 34, ground - 34), (x - 20, ground - 52), (x + 20, ground - 52), (x + 34, ground - 34), (x + 34, ground)], 50)])
    sheet.shape(mouth, (96, 34, 22)), sheet.stroke(mouth, 5, (84, 50, 42), start=1, end=1)
    for i, (dx, tall) in enumerate(((-22, 24), (-12, 40), (0, 47), (12, 38), (23, 26))):
        sheet.stroke(smooth([(x + dx, ground), (x + dx - 4, ground - tall * 0.5), (x + dx + 3, ground - tall)], 20), 17, (255, 138, 52), start=1, end=0.05)
    for dx, tall in ((-13, 22), (1, 32), (13, 21)):
        sheet.stroke(smooth([(x + dx, ground), (x + dx - 2, ground - tall * 0.5), (x + dx + 2, ground - tall)], 20), 11, (255, 230, 150), start=1, end=0.05)
    # the pot
    rim_, r = top - 24, 104
    body = np.concatenate([things.ring(x, rim_, r, 20, 0.5, 0.0), smooth([(x + r, rim_), (x + r * 0.93, rim_ + 24), (x + r * 0.74, rim_ + 42), (x - r * 0.74, rim_ + 42), (x - r * 0.93, rim_ + 24), (x - r, rim_)], 60)])
    sheet.shape(body, (52, 44, 48))
    for side in (-1, 1):
        sheet.stroke(smooth([(x + side * r * 0.97, rim_ + 6), (x + side * (r + 20), rim_ + 8), (x + side * (r + 17), rim_ + 24), (x + side * r * 0.92, rim_ + 23)], 30), 6, (44, 38, 42), start=1, end=1)
    sheet.stroke(smooth([(x - r * 0.8, rim_ + 35), (x, rim_ + 44), (x + r * 0.8, rim_ + 35)], 30), 4, (214, 110, 56), 0.8, start=0.2, end=0.2)  # lit from below
    sheet.shape(things.ring(x, rim_, r * 0.95, 16.5), (118, 66, 42)), sheet.shape(things.ring(x, rim_ + 2, r * 0.90, 13), (212, 148, 92))
    for _ in range(90):
        turn, far = random.uniform(0, 6.28), random.random() ** 0.5 * 0.86
        px, py = x + far * r * np.cos(turn), rim_ + 2 + far * 12.4 * np.sin(turn)
        color = ((236, 184, 122), (176, 92, 54), (150, 160, 88), (250, 214, 160))[int(random.integers(4))]
        sheet.shape(things.ring(px, py, random.uniform(2.4, 6), random.uniform(1.2, 2.4)), color)
    sheet.stroke(things.ring(x, rim_, r, 20), 3.6, (38, 32, 36), start=0.9, end=0.9)
    sheet.stroke(things.ring(x, rim_, r, 20, 0.52, 0.98), 1.6, (255, 214, 160), 0.7, start=0.2, end=0.2)


ROPE = (250, 92), (360, 118), (520, 122), (680, 96), (800, 62)
HUNG = [6, 20, 50, 62, 73]


def lights(sheet, _):
    """Lanterns on a rope, from the eaves to the tree."""
    line = smooth(ROPE, 80)
    sheet.stroke(line, 1.8, (50, 38, 42), start=1, end=1)
    for i in HUNG:
        x, y = line[i]
        sheet.canvas.save(), sheet.canvas.translate(x, y - 1), sheet.canvas.scale(1.35, 1.35)
        lantern(sheet, 0, 0)
        sheet.canvas.restore()


LANTERNS = [(x, y + 20) for x, y in smooth(ROPE, 80)[HUNG]]


def leaves(random, x, y, wide, high, count):
    """A cloud of them, each lit by what it is near to: the lanterns below, the sky above."""
    places = [(x + wide * r * np.cos(turn), y + high * r * np.sin(turn)) for turn, r in zip(random.uniform(0, 6.28, count), random.random(count) ** 0.6)]
    return sorted(places, key=lambda place: -place[1])


def old_tree(sheet, random):
    """It has seen the last meal, too."""
    trunk = [(900, 330), (862, 250), (838, 190), (800, 140), (752, 104)]
    for way, thick in ((trunk, 34), ([(846, 206), (868, 150), (872, 80), (858, 20)], 19), ([(812, 152), (790, 92), (760, 40)], 13), ([(800, 142), (748, 132), (700, 128)], 9), ([(868, 130), (900, 90), (920, 60)], 12)):
        limb(sheet, way, thick, thick * 0.3, random)
    for x, y, wide, high in ((852, 24, 92, 46), (768, 34, 74, 36), (716, 92, 62, 28), (872, 108, 60, 36), (788, 104, 60, 26), (682, 130, 34, 15)):
        for i, (px, py) in enumerate(leaves(random, x, y, wide, high, int(wide * 11))):
            up = (y - py) / high + random.normal() * 0.35
            color = (46, 54, 52) if up < -0.2 else (70, 82, 66) if up < 0.5 else (104, 116, 84)
            if i % 9 == 0 and up < 0.2:
                color = (176, 126, 74)  # from below
            seasons.blade(sheet, px, py, random.uniform(2.0, 3.7), random.uniform(0, 3.1), color, 0.9)


def counts_heads(picture):
    """He has counted them twice."""
    person(picture, company.known("count1", "顾长亭"), 540, 353, 0.44, tint=(252, 226, 200))


def person(picture, text, x, y, size, turned=False, tint=(255, 255, 255)):
    """As `moments.person`, but finer."""
    color, cover, (left, top) = company.painted(text, size * FINE)
    if turned:
        color, cover, left = color[:, ::-1], cover[:, ::-1], cover.shape[1] - left
    row, column = round(y * FINE - top), round(x * FINE - left)
    high, wide = cover.shape
    rows, columns = slice(max(0, row), min(HIGH, row + high)), slice(max(0, column), min(WIDE, column + wide))
    part = slice(rows.start - row, rows.stop - row), slice(columns.start - column, columns.stop - column)
    picture.color[rows, columns] = picture.color[rows, columns] * (1 - cover[part][..., None]) + color[part] * np.array(tint) / 255 * cover[part][..., None]
    picture.cover[rows, columns] = np.maximum(picture.cover[rows, columns], cover[part])


def sparks(sheet, random):
    for _ in range(34):
        up = random.random() ** 1.5
        x, y = MIDDLE + random.normal() * (30 + 50 * up) + 40 * up, 204 - 170 * up
        sheet.shape(things.ring(x, y, 1.5 - up * 0.7, 1.9 - up * 0.8), (255, 190 - 60 * up, 96), 0.95 - 0.6 * up)


def finer(paint):
    """It paints on a canvas of its own instead of the usual one."""
    def place(usual):
        picture = Picture(HIGH, WIDE)
        picture.season = usual.season
        paint(picture)
        return mounted(picture)
    return place


def mounted(picture):
    """As `moments.mounted`."""
    edge = np.minimum(np.minimum(ROWS, moments.HEIGHT - 1 - ROWS), np.minimum(COLUMNS, moments.WIDTH - 1 - COLUMNS))
    picture.color *= 1 - 0.22 * np.exp(-edge / 70)[..., None]
    picture.lay(PAPER, step(13, 11.8, edge + 1.6 * (noise(20, 20, 5, 2) - 0.5)))
    picture.lay(INK, 0.5 * (np.abs(edge - 6) < 0.6))
    return picture


def meal(picture):
    """The big pot burns again. Around the table sits whoever belongs to the sect: the game adds them. One stool stays free."""
    evening(picture)
    draw(picture, old_tree, wall, kitchen, one_bell, lights)
    floor(picture), shadows(picture)
    draw(picture, stove)
    picture.lay(np.array((255, 222, 186.0)), 0.34 * np.exp(-((COLUMNS - 446) / 110) ** 2 - ((ROWS - 160) / 74) ** 2) * step(216, 206, ROWS))
    for x, top, wide, lean, strength, seed in ((440, -60, 124, 34, 0.8, 51), (424, -10, 50, 60, 0.85, 83)):
        picture.lay(mix((255, 234, 206), (236, 226, 228), step(210, 60, ROWS)), np.clip(strength * steam(x, 216, top, wide, seed, lean), 0, 0.94))
    draw(picture, sparks, shake=0)
    draw(picture, lambda s, r: [bench(s, r, side) for side in (-1, 1)], table, free_place, stool)
    dusk = mix((126, 124, 156), (255, 238, 218), np.exp(-((COLUMNS - 440) / 350) ** 2 - ((ROWS - 320) / 220) ** 2)) / 255
    picture.color *= 1 - (1 - dusk) * (0.45 + 0.55 * step(200, 250, ROWS))[..., None]
    glow(picture, 440, 330, 210, 110, FIRE, 0.52), glow(picture, 440, 308, 44, 30, LAMP, 0.55), glow(picture, 174, 256, 84, 70, LAMP, 0.42)
    for x, y in LANTERNS:
        glow(picture, x, y, 30, 30, np.array((255, 130, 76.0)), 0.5), glow(picture, x, y, 9, 10, LAMP, 0.5)
    glow(picture, 440, 440, 80, 44, LAMP, 0.14), glow(picture, 440, 533, 62, 20, LAMP, 0.42), glow(picture, 440, 566, 150, 54, np.array((255, 176, 110.0)), 0.26)
    counts_heads(picture)
    picture.lay(STEAM, np.clip(0.95 * steam(430, 414, 262, 22, 71, lean=-46), 0, 0.85))


# --- The last look back ---

AWAY, LEVEL, EYES = 548, 232, 690  # where all lines of the yard meet, and how high above it the eye is


GATE, FAR = 1.06, (384 - LEVEL) / EYES


def there(aside, high, near):
    return AWAY + aside * near, LEVEL + (EYES - high) * near


def valley(picture, lamps):
    """What lies before him. Where all lamps are lit, one sees the river."""
    t = step(20, 240, ROWS + 40 * (noise(60, 300, 303) - 0.5))
    picture.lay(mix((70, 90, 130), (252, 208, 160), t), np.ones((HIGH, WIDE)))
    picture.lay(np.array((252, 208, 180.0)), 0.5 * step(0.5, 0.78, noise(10, 220, 312, 4)) * step(210, 120, ROWS) * step(20, 100, ROWS))
    for peaks, foot, seed, strength, tint in (([(330, 120, 60, 200), (420, 160, 70, 170), (720, 130, 70, 170), (800, 190, 80, 150)], 300, 305, 0.4, (118, 120, 146)), ([(300, 90, 70, 90), (460, 70, 60, 90), (770, 110, 80, 80)], 300, 331, 0.55, (96, 92, 118))):
        peaks = [(x * FINE, tall * FINE, half * FINE, back) for x, tall, half, back in peaks]
        color, cover = Range(HIGH, WIDE, peaks, foot * FINE, seed).paint(strength, 150 * FINE, size=1.3, moss=0.25)
        picture.lay(mix(tint, mix((196, 172, 168), (252, 212, 166), step(110, 250, ROWS)), np.clip(color.mean(-1) / PAPER.mean(), 0, 1) ** 1.5), blur(cover, 0.8))
    picture.lay(mix((248, 200, 160), (252, 196, 146), step(250, 330, ROWS)), step(262, 300, ROWS + 10 * (noise(14, 130, 341, 3) - 0.5)))
    sun, line_ = np.hypot(COLUMNS - AWAY, ROWS - 313), 341
    picture.lay(np.array((255, 196, 130.0)), 0.9 * np.exp(-(sun / 84) ** 1.5))
    picture.lay(mix((240, 112, 66), (206, 54, 42), step(282, 340, ROWS)), 0.97 * step(36.6, 35.4, sun))
    picture.lay(mix((176, 112, 108), (116, 84, 104), step(line_, 384, ROWS)) * (0.9 + 0.2 * noise(3, 50, 343, 3))[..., None], step(line_ - 0.6, line_ + 0.8, ROWS + 3 * (clouds(1, WIDE, 1, 60 * FINE, 345, 3) - 0.5)))
    if not lamps:  # what he hasn't lived lies in mist
        picture.lay(np.array((250, 214, 180.0)), 0.9 * step(330, 346, ROWS) * (0.8 + 0.4 * (noise(8, 60, 349, 3) - 0.5)))
        return
    bend = AWAY + 15 * np.sin((ROWS - line_) / 9) * step(line_, 376, ROWS)
    half = 70 * np.exp(-((ROWS - line_ - 2) / 4) ** 2) + 5 + 13 * step(line_, 384, ROWS)
    glitter = step(0.46, 0.60, noise(1.8, 20, 347, 3))
    picture.lay(mix((222, 110, 80), (255, 214, 150), glitter), step(half + 1.5, half - 1.5, np.abs(COLUMNS - bend)) * step(line_, line_ + 1.5, ROWS))
    for x, y in ((504, 349), (521, 357), (590, 351), (577, 362), (512, 369), (586, 374)):  # a lamp at each bend
        glow(picture, x, y, 6, 5, LAMP, 0.8), picture.lay(np.array((255, 246, 206.0)), step(2.0, 1.0, np.hypot(COLUMNS - x, ROWS - y)))


def blossom(sheet, random):
    seasons.tree(sheet, 822, 440, 1.0, "spring", random, -0.16)


def yard(picture):
    stone = mix((196, 164, 146), (214, 188, 164), step(380, 600, ROWS)) * (0.88 + 0.24 * noise(12, 80, 351, 4))[..., None]
    picture.lay(stone, step(381, 383, ROWS))

    def joints(sheet, random):
        s = FAR
        while s < 0.6:
            y = there(0, 0, s)[1]
            sheet.stroke([(x, y + random.uniform(-0.5, 0.5)) for x in np.linspace(200, 890, 30)], 0.7 + 1.2 * s, (110, 82, 80), 0.5, start=1, end=1)
            for i in range(-11, 12):
                x = (i + 0.5 * (round(np.log(s) / np.log(1.08)) % 2)) * 150
                sheet.stroke([there(x, 0, s), there(x, 0, s * 1.04), there(x, 0, s * 1.08)], 0.7 + 1.1 * s, (110, 82, 80), 0.42, start=1, end=1)
            s *= 1.08
    draw(picture, joints)


def long_shadows(picture):
    """Of the gate, and of the wall on both sides. The sun stands in the middle."""
    sheet = Sheet(HIGH, WIDE)
    sheet.canvas.scale(FINE, FINE)
    for x in (-118, -52, 52, 118):
        low, high = (x * GATE - 5) / FAR, (x * GATE + 5) / FAR
        sheet.shape([there(low, 0, FAR), there(high, 0, FAR), there(high * 1.5 + 10, 0, 0.55), there(low * 1.5 - 10, 0, 0.55)], INK)
    for side in (-1, 1):
        sheet.shape([there(side * 122 * GATE / FAR, 0, FAR), there(side * 1700, 0, FAR), there(side * 1900, 0, FAR * 1.26), there(side * 136 * GATE / FAR, 0, FAR * 1.26)], INK)
    _, cover = sheet.dry()
    picture.lay(np.array((96, 66, 92.0)), 0.5 * blur(cover, 2.6 * FINE) * step(382, 385, ROWS) * step(640, 420, ROWS))


def yard_wall(sheet, _):
    for left, right in ((190, AWAY - 124 * GATE), (AWAY + 124 * GATE, 890)):
        box(sheet, left, 326, right - left, 58, (206, 178, 160)), box(sheet, left, 314, right - left, 13, TILE)
        for i in range(7):
            box(sheet, left, 326 + 3 * i, right - left, 3.4, INK, 0.05 * (7 - i) / 3)
        for x in np.arange(left, right, 9):
            sheet.stroke([(x, 315), (x + 0.6, 320), (x, 326)], 1.7, (128, 116, 112), start=1, end=1)


def swept(x, y):
    """The way to the gate is clean."""
    return abs(x - AWAY) < 150 * (y - LEVEL) / EYES


def petals(sheet, random, count, area, size, color=((226, 156, 156), (242, 196, 190), (250, 226, 218), (206, 128, 132))):
    left, right, top, foot = area
    for _ in range(count):
        y = top + (foot - top) * random.random()
        near, x = size * (0.5 + (y - top) / max(1, foot - top)), random.uniform(left, right)
        if 384 < y < 570 and swept(x, y) and random.random() < 0.96:
            continue
        seasons.blade(sheet, x, y, random.uniform(1.6, 3.0) * near, random.normal() * 0.5, color[int(random.integers(len(color)))], 0.92)


def heaps(sheet, random):
    """What has been swept together so far."""
    for x, s in ((-560, 0.42), (430, 0.47), (-470, 0.30), (400, 0.32), (-240, 0.37)):
        px, py = there(x, 0, s)
        for _ in range(int(260 * s)):
            u = random.normal()
            seasons.blade(sheet, px + 34 * s * u, py - random.random() * 26 * s * np.exp(-u * u / 2), 5 * s, random.uniform(0, 3), ((226, 156, 156), (242, 196, 190), (250, 226, 218), (196, 118, 122))[int(random.integers(4))], 0.95)


def frame_of_the_door(sheet, random):
    """The hall from inside. It is dark there already."""
    dark, wood = np.array((40, 28, 34.0)), np.array((70, 42, 40.0))
    box(sheet, -10, -10, 900, 62, dark), box(sheet, 846, -10, 60, 660, dark), box(sheet, -10, 570, 900, 90, dark * 1.12), box(sheet, -10, -10, 272, 600, dark)
    box(sheet, 254, 40, 600, 15, wood), box(sheet, 254, 53, 600, 2.4, (196, 128, 92)), box(sheet, 832, 40, 18, 540, wood), box(sheet, 832, 52, 2.4, 520, (206, 136, 96))
    box(sheet, 236, 560, 620, 26, wood * 1.15), box(sheet, 236, 560, 620, 3.4, (250, 196, 140))
    for i in range(1, 7):  # boards lead out
        x = 548 + (i - 3.5) * 118
        sheet.stroke([(548 + (x - 548) * 0.86, 586), (548 + (x - 548) * 0.94, 612), (x, 650)], 2, dark * 0.5, 0.9, start=1, end=1)


def leaf_of_the_door(sheet, random):
    """It stands open. On its back is a row of hooks."""
    planks = [(-8, 52), (52, 112), (112, 172), (172, 232)]
    for i, (left, right) in enumerate(planks):
        color = np.array((84, 54, 46.0)) * (0.72 + 0.13 * i)
        box(sheet, left, 8, right - left, 584, color)
        for _ in range(36):
            x, y, long = random.uniform(left + 4, right - 4), random.uniform(0, 450), random.uniform(30, 130)
            sheet.stroke([(x, y), (x + random.normal() * 1.5, y + long / 2), (x, y + long)], random.uniform(0.7, 1.8), color * random.choice((0.68, 1.3)), 0.6, start=0.3, end=0.2)
        sheet.stroke([(right, 8), (right, 300), (right, 592)], 3, (32, 20, 24), start=1, end=1)
    box(sheet, 232, 8, 9, 584, (150, 92, 66)), box(sheet, 239, 8, 2.6, 584, (255, 206, 150))
    for y in (64, 500):
        box(sheet, -8, y, 240, 22, (66, 42, 38)), box(sheet, -8, y, 240, 2.4, (128, 84, 66))
    box(sheet, -8, 126, 240, 19, (108, 68, 52)), box(sheet, -8, 126, 240, 2.2, (180, 120, 88)), box(sheet, -8, 144, 240, 3, (30, 18, 22))
    for x in (32, 124, 206):
        sheet.stroke(smooth([(x, 135), (x + 1, 150), (x + 7, 160), (x + 15, 154)], 20), 6, (36, 24, 26), start=1, end=0.8)
        sheet.stroke(smooth([(x + 2, 136), (x + 3, 150), (x + 8, 157)], 20), 1.6, (190, 130, 96), 0.9, start=1, end=0.4)


def straw_hat(picture, x=128, y=252, radius=97, end_of_wall=240):
    """Seen from above, as it hangs: a cone of split bamboo, with the evening on one side."""
    dx, dy = (COLUMNS - x) / 0.97, ROWS - y
    away, turn = np.hypot(dx, dy) / radius, np.arctan2(dy, dx)
    inside = step(1.004, 0.988, away + 0.006 * np.sin(turn * 44))
    picture.lay(np.array((24, 14, 20.0)), 0.62 * blur(np.roll(inside, (round(9 * FINE), -round(13 * FINE)), (0, 1)), 7 * FINE) * step(end_of_wall, end_of_wall - 4, COLUMNS))
    light = 0.5 + 0.5 * np.cos(turn + 0.42)  # it comes from the door
    weave = 0.5 + 0.5 * np.sin(turn * 60) * np.sign(np.sin(away * 74))
    rings = step(0.82, 1.0, np.cos((away * 6.5) * 2 * np.pi))
    color = mix((96, 62, 50), (250, 204, 136), np.clip(0.06 + 0.86 * light ** 1.25, 0, 1)) * (0.80 + 0.22 * weave - 0.20 * rings + 0.05 * noise(4, 4, 371, 2))[..., None]
    picture.lay(np.clip(color, 0, 255), inside)
    picture.lay(np.array((58, 34, 30.0)), inside * step(0.955, 0.985, away) * (0.85 - 0.6 * light))
    picture.lay(np.array((255, 236, 190.0)), inside * step(0.95, 0.975, away) * step(0.72, 0.97, light) * 0.9)
    picture.lay(np.array((122, 80, 54.0)), step(0.085, 0.07, away) * 0.9), picture.lay(np.array((255, 226, 170.0)), step(0.05, 0.03, np.hypot(dx - 2.4, dy + 1) / radius) * 0.8)

    def cord(sheet, _):
        sheet.stroke(smooth([(x - 2, y - radius - 5), (x - 8, y - radius + 13), (x - 11, y - radius * 0.9)], 20), 4, (150, 44, 34), start=1, end=1)
        for way in ([(x + 30, y + radius * 0.93), (x + 34, y + radius + 34), (x + 26, y + radius + 74)], [(x + 22, y + radius * 0.95), (x + 18, y + radius + 26), (x + 22, y + radius + 58)]):
            sheet.stroke(smooth(way, 30), 4.4, (176, 52, 38), start=1, end=0.7), sheet.stroke(smooth([(px + 1.2, py) for px, py in way], 30), 1.2, (255, 150, 110), 0.8, start=1, end=0.5)
    draw(picture, cord)


def fog(picture):
    """What he hasn't lived lies in it, and can be heard."""
    thick = 0.72 + 0.5 * (noise(70, 420, 377) - 0.5)
    picture.lay(np.array((226, 206, 200.0)), np.clip(thick * step(150, 320, ROWS) * (1 - 0.55 * step(430, 600, ROWS)), 0, 0.94))


def last_look(picture, lamps=True):
    """He has left his hat. Whoever stays sweeps, and nobody looks up. Only he does, once, from the gate."""
    valley(picture, lamps)
    draw(picture, lambda s, r: birds(s, [(396, 150, 0.62, 1), (424, 138, 0.5, 0.3), (447, 146, 0.44, 0.7)]), yard_wall, lambda s, r: gate_at(s, AWAY, 384, GATE))
    yard(picture)
    long_shadows(picture)
    draw(picture, blossom, lambda s, r: petals(s, r, 1500, (262, 840, 388, 566), 0.72), heaps)
    picture.color *= np.array((255, 226, 206.0)) / 255
    glow(picture, AWAY, 330, 150, 100, np.array((255, 160, 96.0)), 0.22), glow(picture, AWAY, 440, 90, 90, np.array((255, 186, 120.0)), 0.28)
    if not lamps:
        fog(picture)
    draw(picture, frame_of_the_door, leaf_of_the_door)
    floor_light = step(590, 594, ROWS) * step(1.06, 0.9, np.abs(COLUMNS - 548 + 0.2 * (ROWS - 590)) / (170 + 1.2 * (ROWS - 590)))
    picture.lay(np.array((226, 136, 92.0)), 0.42 * floor_light * step(680, 590, ROWS))
    draw(picture, lambda s, r: petals(s, r, 26, (300, 800, 590, 634), 1.5), lambda s, r: petals(s, r, 12, (250, 820, 90, 560), 1.5))
    straw_hat(picture)


def hook(sheet, x, y):
    sheet.stroke(smooth([(x, y - 15), (x + 1, y), (x + 7, y + 10), (x + 15, y + 4)], 20), 7, (36, 24, 26), start=1, end=0.8)
    sheet.stroke(smooth([(x + 2, y - 14), (x + 3, y), (x + 8, y + 7)], 20), 1.8, (190, 130, 96), 0.9, start=1, end=0.4)


def back_of_the_door(sheet, random):
    """The same leaf as in the last look, from near."""
    for i, left in enumerate(range(-40, 880, 132)):
        color = np.array((104, 68, 54.0)) * (0.86 + 0.05 * i)
        box(sheet, left, -10, 132, 660, color)
        for _ in range(46):
            x, y, long = random.uniform(left + 5, left + 127), random.uniform(-20, 560), random.uniform(50, 190)
            sheet.stroke([(x, y), (x + random.normal() * 2, y + long / 2), (x, y + long)], random.uniform(0.8, 2.2), color * random.choice((0.74, 1.22)), 0.5, start=0.3, end=0.2)
        sheet.stroke([(left + 132, -10), (left + 132, 300), (left + 132, 650)], 4, (42, 26, 28), start=1, end=1)
    box(sheet, -10, 540, 900, 34, (82, 52, 44)), box(sheet, -10, 540, 900, 3, (150, 100, 76)), box(sheet, -10, 574, 900, 4, (34, 22, 24))
    box(sheet, -10, 146, 900, 28, (126, 80, 60)), box(sheet, -10, 146, 900, 3, (200, 136, 100)), box(sheet, -10, 174, 900, 4, (34, 22, 24))


def cloak(sheet, _):
    """He came in it, and is seen in it on every road."""
    edge = smooth([(270, 178), (214, 214), (190, 350), (166, 590), (226, 606), (276, 592), (328, 608), (374, 586), (346, 350), (326, 214), (270, 178)], 90)
    sheet.shape([(x - 14, y + 10) for x, y in edge], (46, 30, 32)), sheet.shape(edge, (92, 108, 124)), sheet.stroke(edge, 4.4, (40, 38, 46), start=1, end=1)
    for fold in ([(246, 226), (226, 390), (210, 588)], [(272, 220), (276, 390), (278, 584)], [(298, 226), (318, 390), (332, 592)]):
        sheet.stroke(smooth(fold, 30), 4, (56, 66, 80), 0.8, start=0.4, end=1), sheet.stroke(smooth([(x + 7, y) for x, y in fold], 30), 2.4, (140, 152, 160), 0.6, start=0.2, end=0.6)
    scarf = smooth([(226, 214), (270, 244), (320, 212), (330, 246), (302, 270), (326, 408), (288, 416), (268, 278), (222, 248), (226, 214)], 70)
    sheet.shape(scarf, (174, 56, 42)), sheet.stroke(scarf, 4, (74, 26, 26), start=1, end=1)
    sheet.stroke(smooth([(284, 270), (298, 340), (304, 404)], 30), 2.6, (232, 120, 88), 0.7, start=0.3, end=0.8)


def headcloth(sheet, _):
    """What he wears where he has taken the hat off."""
    edge = smooth([(450, 178), (422, 206), (404, 290), (420, 352), (440, 318), (452, 372), (470, 322), (496, 346), (500, 280), (482, 206), (450, 178)], 90)
    sheet.shape([(x - 10, y + 8) for x, y in edge], (46, 30, 32)), sheet.shape(edge, (160, 57, 44)), sheet.stroke(edge, 3.6, (70, 26, 26), start=1, end=1)
    for fold in ([(444, 204), (432, 262), (424, 330)], [(456, 204), (462, 270), (456, 350)], [(466, 206), (482, 262), (488, 326)]):
        sheet.stroke(smooth(fold, 24), 2.8, (104, 34, 30), 0.8, start=0.4, end=0.9)
    for x, y in ((426, 244), (416, 288), (440, 232), (446, 280), (436, 314), (468, 240), (470, 290), (486, 262), (484, 312), (452, 330)):
        sheet.shape(things.ring(x, y, 4, 4), (228, 206, 168))


def hat_on_its_hook(picture, is_higher=False):
    """Somebody doesn't want it to be taken down, and has left a pale place where it used to hang."""
    x, y, radius, rise = 610, 298, 118, 132 if is_higher else 0
    picture.lay(EARTH, np.ones((HIGH, WIDE)))
    draw(picture, back_of_the_door)
    if is_higher:
        picture.lay(np.array((176, 130, 100.0)), 0.36 * step(1.03, 0.92, np.hypot(COLUMNS - x, ROWS - y) / radius) * (0.8 + 0.4 * noise(60, 8, 391, 3)))
    draw(picture, lambda sheet, _: [hook(sheet, at, 176) for at in (90, 270, 450, 790)] and hook(sheet, x, 176 - rise), cloak, headcloth)
    straw_hat(picture, x, y - rise, radius, 900)
    picture.color *= np.array((250, 232, 216.0)) / 255
    glow(picture, 700, 300, 420, 330, LAMP, 0.34)


PLACES = {"门后": finer(hat_on_its_hook), "门后·挪高了": finer(lambda picture: hat_on_its_hook(picture, is_higher=True)), "大锅饭": finer(meal), "回头": finer(last_look), "回头·雾": finer(lambda picture: last_look(picture, lamps=False))}
