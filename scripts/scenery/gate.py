"""The gate of a sect on its mountain, and the pine that greets whoever climbs up to it."""
import numpy as np

from ink import smooth
from letters import board

WOOD, LIT, SHADOW = (126, 50, 36), (184, 92, 68), (56, 27, 21)
TILE, SEAM, STONE, PAPER = (47, 42, 38), (139, 129, 119), (205, 195, 178), (233, 223, 202)
BARK, GRAIN, NEEDLE = (51, 45, 40), (158, 145, 128), (29, 27, 24)


def box(sheet, x, y, width, height, color, alpha=1.0):
    sheet.shape([(x, y), (x + width, y), (x + width, y + height), (x, y + height)], color, alpha)


def roof(sheet, x, eaves, half, height, lift, tiles):
    """Its corners sweep upwards, as does the ridge."""
    ridge, top = half * 0.64, eaves - height
    canvas = sheet.canvas
    canvas.move_to(x - ridge, top)
    canvas.line_to(x + ridge, top)
    canvas.curve_to(x + ridge * 1.04, eaves - height * 0.4, x + half * 0.84, eaves - height * 0.1, x + half + 7, eaves - lift)
    canvas.curve_to(x + half * 0.84, eaves + 2, x + half * 0.5, eaves + 3, x, eaves + 3)
    canvas.curve_to(x - half * 0.5, eaves + 3, x - half * 0.84, eaves + 2, x - half - 7, eaves - lift)
    canvas.curve_to(x - half * 0.84, eaves - height * 0.1, x - ridge * 1.04, eaves - height * 0.4, x - ridge, top)
    canvas.close_path()
    outline = canvas.copy_path()
    sheet.color(TILE)
    canvas.fill()

    canvas.save()
    canvas.append_path(outline)
    canvas.clip()
    canvas.set_line_width(1.1)
    for i in range(tiles + 1):
        u = 2 * i / tiles - 1
        canvas.move_to(x + u * ridge, top)
        canvas.curve_to(x + u * ridge * 1.04, eaves - height * 0.4, x + u * half * 0.86, eaves - height * 0.1,
                        x + u * (half + 2), eaves + 4)
        sheet.color(SEAM, 0.55)
        canvas.stroke()
    canvas.restore()

    for side in (-1, 1):
        sheet.stroke(smooth([(x, top), (x + side * ridge * 0.6, top), (x + side * ridge, top - 3),
                             (x + side * (ridge + 9), top - 11)], 24), 6, TILE, start=1, end=0.35)


def bay(sheet, left, right, ground, height):
    """Two beams with a lattice between them, and brackets above."""
    top = ground - height
    for i in range(int((right - left) / 8)):
        box(sheet, left + 8 * i + 2, top - 7, 4.5, 7, SHADOW)
    box(sheet, left, top, right - left, 8, WOOD)
    box(sheet, left, top, right - left, 2, LIT)
    box(sheet, left, top + 7, right - left, 1.6, SHADOW)
    box(sheet, left, top + 19, right - left, 5, WOOD)
    box(sheet, left, top + 23, right - left, 1.4, SHADOW)
    for x in np.arange(left + 4, right - 2, 7):
        box(sheet, x, top + 8, 1.5, 11, SHADOW, 0.75)


def pillar(sheet, x, ground, height, width):
    box(sheet, x - width / 2, ground - height, width, height, WOOD)
    box(sheet, x - width / 2, ground - height, width * 0.28, height, LIT, 0.8)
    box(sheet, x + width * 0.2, ground - height, width * 0.3, height, SHADOW, 0.7)
    box(sheet, x - width * 0.95, ground - 11, width * 1.9, 12, STONE)
    box(sheet, x - width * 0.95, ground - 1, width * 1.9, 2, TILE)
    box(sheet, x - width * 0.95, ground - 11, width * 1.9, 1.2, TILE, 0.7)


def lantern(sheet, x, top):
    box(sheet, x - 0.5, top, 1, 8, TILE)
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(x, top + 15)
    canvas.scale(6.5, 8)
    canvas.arc(0, 0, 1, 0, 7)
    canvas.restore()
    sheet.color((196, 58, 38))
    canvas.fill()
    box(sheet, x - 3.5, top + 7, 7, 1.6, TILE)
    box(sheet, x - 3.5, top + 21.5, 7, 1.6, TILE)
    box(sheet, x - 0.5, top + 23, 1, 8, (196, 58, 38))


def large_lantern(sheet, x, top):
    """The same seen from near: ribs of bamboo below red silk."""
    red, deep, gold = (186, 52, 34), (128, 32, 24), (186, 146, 84)
    half, height, middle = 186, 340, top + 310
    sheet.stroke([(x, top), (x + 2, top + 70), (x, top + 130)], 5, TILE, start=1, end=1)
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(x, middle)
    canvas.scale(half, height / 2)
    canvas.arc(0, 0, 1, 0, 7)
    canvas.restore()
    sheet.color(red)
    canvas.fill_preserve()
    canvas.save()
    canvas.clip()
    for u in np.linspace(-1, 1, 13):
        rib = [(x + half * u * np.cos(a), middle + height / 2 * np.sin(a)) for a in np.linspace(-1.57, 1.57, 40)]
        sheet.stroke(rib, 3.4, deep, 0.55, start=1, end=1)
    for side, strength in ((-1, 0.30), (1, 0.5)):  # it turns away from the light at its sides
        for i in range(9):
            edge = [(x + side * half * (1 - 0.03 * i) * np.cos(a), middle + height / 2 * np.sin(a)) for a in np.linspace(-1.57, 1.57, 40)]
            sheet.stroke(edge, 26, deep, strength * 0.16, start=1, end=1)
    canvas.restore()
    for y, wide in ((middle - height / 2 + 4, 74), (middle + height / 2 - 12, 66)):
        box(sheet, x - wide, y - 14, 2 * wide, 26, TILE)
        box(sheet, x - wide, y - 8, 2 * wide, 3, gold)
        box(sheet, x - wide, y + 3, 2 * wide, 3, gold)
    foot = middle + height / 2
    sheet.stroke([(x, foot), (x, foot + 20), (x, foot + 40)], 4, TILE, start=1, end=1)
    canvas.arc(x, foot + 44, 11, 0, 7)
    sheet.color(gold)
    canvas.fill()
    for i in range(-7, 8):
        sheet.stroke(smooth([(x + i, foot + 52), (x + 2.2 * i, foot + 110), (x + 2.8 * i + 5, foot + 168)], 16), 3.2, red, start=1, end=0.5)


def steps(sheet, x, ground, count):
    """Down towards whoever looks, each a little wider."""
    for i in range(count):
        half, y = 50 + 3.2 * i, ground + 1 + 5.4 * i
        box(sheet, x - half, y, 2 * half, 4, STONE)
        box(sheet, x - half, y + 3.8, 2 * half, 1.7, TILE, 0.85)


def gate(sheet, x, ground):
    steps(sheet, x, ground, 8)
    for side in (-1, 1):
        low, high = sorted((x + side * 50, x + side * 122))
        bay(sheet, low, high, ground, 88)
    bay(sheet, x - 52, x + 52, ground, 122)
    for side in (-1, 1):
        pillar(sheet, x + side * 118, ground, 90, 8)
        pillar(sheet, x + side * 52, ground, 124, 9.5)
        lantern(sheet, x + side * 33, ground - 98)
    for side in (-1, 1):
        roof(sheet, x + side * 90, ground - 93, 49, 28, 12, 12)
    roof(sheet, x, ground - 128, 82, 40, 16, 20)
    box(sheet, x - 25, ground - 124, 50, 25, SHADOW)
    box(sheet, x - 22, ground - 121, 44, 19, PAPER)
    board(sheet, "望鹤岭", x, ground - 111.5, 12.5)  # the mountain's name: its sect may have any


def gate_at(sheet, x, ground, size):
    """Nearer or farther away."""
    sheet.canvas.save()
    sheet.canvas.translate(x, ground)
    sheet.canvas.scale(size, size)
    gate(sheet, 0, 0)
    sheet.canvas.restore()


def limb(sheet, points, thick, thin, random):
    curve = smooth(points)
    sheet.stroke(curve, thick, BARK, start=1, end=thin / thick)
    way = np.gradient(curve, axis=0)
    side = np.stack([-way[:, 1], way[:, 0]], 1) / np.hypot(way[:, 0], way[:, 1])[:, None]
    for _ in range(int(thick * 3)):
        i, place = random.integers(2, 50), random.uniform(-0.4, 0.4) * thick * 0.8
        sheet.stroke([curve[i + k] + side[i + k] * place for k in range(5)], random.uniform(0.8, 1.6), GRAIN, random.uniform(0.2, 0.6))
    return curve


def needles(sheet, x, y, half, random):
    """A flat cloud of them, dark below and loose above."""
    canvas = sheet.canvas
    for _ in range(int(half * 1.5)):
        u = random.uniform(-1, 1)
        root = (x + u * half, y - 0.34 * half * (1 - u * u) ** 0.7 * random.random())
        for _ in range(8):
            angle, length = -np.pi / 2 + random.uniform(-1.35, 1.35), random.uniform(6, 13)
            sheet.color(NEEDLE, random.uniform(0.35, 0.9))
            canvas.set_line_width(random.uniform(0.6, 1.3))
            canvas.move_to(*root)
            canvas.line_to(root[0] + np.cos(angle) * length, root[1] + np.sin(angle) * length * 0.75)
            canvas.stroke()


def pine(sheet, x, y, size=1.0, seed=4):
    """Rooted in the rock there, and leaning out to the left over the void."""
    random = np.random.default_rng(seed)
    at = lambda dx, dy: (x + dx * size, y + dy * size)
    trunk = limb(sheet, [at(14, 26), at(0, -14), at(-30, -56), at(-44, -104), at(-80, -138), at(-132, -154)], 21 * size, 7 * size, random)
    pads = []
    for start, way, half in ((14, (-66, -4), 40), (20, (46, -34), 44), (26, (-104, -18), 54), (34, (34, -50), 52),
                             (40, (-58, 22), 44), (46, (-28, -44), 50), (52, (-62, -10), 46), (58, (-56, 10), 40)):
        root = trunk[start]
        end = (root[0] + way[0] * size, root[1] + way[1] * size)
        limb(sheet, [root, (root[0] + way[0] * 0.5 * size, root[1] + (way[1] * 0.3 + 5) * size), end], 7 * size, 2.5 * size, random)
        pads.append((end[0], end[1] + 4, half * size))
        pads.append(((root[0] + end[0]) / 2, (root[1] + end[1]) / 2 - 3, half * 0.6 * size))
    for pad in sorted(pads, key=lambda pad: pad[1]):
        needles(sheet, *pad, random)
    for _ in range(70):  # moss hides where it comes out of the rock
        canvas = sheet.canvas
        canvas.save()
        canvas.translate(x + (14 + random.normal() * 17) * size, y + (25 + random.normal() * 6) * size)
        canvas.scale(1.5, 1)
        canvas.arc(0, 0, random.uniform(1.2, 4.4) * size, 0, 7)
        canvas.restore()
        sheet.color(BARK, random.uniform(0.5, 0.95))
        canvas.fill()
