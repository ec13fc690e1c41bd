"""What a year does to a courtyard: its trees, what lies on the ground, and snow on every roof."""
import numpy as np
from scipy import ndimage

from gate import BARK, limb
from ink import Sheet, clouds, step

SEASONS = "spring", "summer", "autumn", "winter"

# Leaves or petals, from those in the shade to those in the light; and the air.
LEAVES = {"spring": ((196, 118, 122), (226, 156, 156), (242, 196, 190), (250, 226, 218)), "summer": ((62, 84, 56), (92, 116, 70), (124, 146, 86), (160, 176, 112)),
          "autumn": ((138, 46, 30), (184, 68, 36), (212, 104, 46), (230, 156, 76)), "winter": ()}
AIR = {"spring": (238, 226, 212), "summer": (222, 230, 214), "autumn": (242, 222, 188), "winter": (214, 220, 226)}
GRASS = {"spring": (108, 128, 70), "summer": (84, 112, 58), "autumn": (158, 132, 70), "winter": (128, 120, 96)}
SNOW = np.array((244, 246, 248.0))


def blade(sheet, x, y, size, turn, color, alpha=1.0):
    """One leaf or petal."""
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(x, y)
    canvas.rotate(turn)
    canvas.scale(size, size * 0.55)
    canvas.arc(0, 0, 1, 0, 7)
    canvas.restore()
    sheet.color(color, alpha)
    canvas.fill()


def turned(colors, season):
    """What is green in summer is gold in autumn, and white in winter."""
    if season in ("spring", "summer"):
        return colors
    red, green, blue = np.moveaxis(colors, -1, 0)
    leaf = step(-0.06, -0.02, (green - red) / 255) * step(0.09, 0.17, (green - blue) / 255)
    light = (colors @ (0.3, 0.59, 0.11))[..., None]
    tint = {"autumn": light * (1.2, 0.94, 0.5) + 6, "winter": light * (0.5, 0.48, 0.44) + (122, 130, 142)}[season]
    return colors + (np.clip(tint, 0, 255) - colors) * leaf[..., None]


def rooted(sheet, x, y, size, lean=0.0):
    """Earth in its shade, and roots that hold on to it."""
    random = np.random.default_rng(6)
    for wide in np.linspace(64, 24, 6):
        turn = np.linspace(0, 2 * np.pi, 40)
        sheet.shape(np.stack([x + wide * size * np.cos(turn), y + 4 * size + wide * 0.13 * size * np.sin(turn)], 1), (52, 44, 34), 0.1)
    for out, down in ((-30, 5), (-15, 9), (6, 10), (24, 7), (34, 3)):
        limb(sheet, [(x + lean * 16 * size, y - 16 * size), (x + out * 0.42 * size, y - 2 * size), (x + out * size, y + down * size)], 12 * size, 2 * size, random)


def tree(sheet, x, y, size, season, random, lean=0.0):
    """Leaves gather where its twigs end, lighter towards the sky."""
    ends = []

    def grow(x, y, angle, length, thick, left):
        bend = random.normal() * 0.3
        end = (x + np.cos(angle) * length, y + np.sin(angle) * length)
        middle = (x + np.cos(angle + bend) * length * 0.5, y + np.sin(angle + bend) * length * 0.5)
        limb(sheet, [(x, y), middle, end], thick, max(1.0, thick * 0.62), random)
        sheet.shape([(end[0] + thick * 0.31 * np.cos(turn), end[1] + thick * 0.31 * np.sin(turn)) for turn in np.linspace(0, 6.28, 16)], BARK)  # where it forks
        if season == "winter" and abs(np.cos(angle)) > 0.3:
            sheet.stroke([(x, y - thick * 0.4), (middle[0], middle[1] - thick * 0.45), (end[0], end[1] - thick * 0.35)], max(2.4, thick * 0.5), SNOW, 0.95, start=0.6, end=0.5)
        if left < 3:
            ends.append(end)
        if left:
            for turn in (-0.52, 0.46) if left > 1 else (-0.4, 0.1, 0.5):
                grow(*end, angle + turn * random.uniform(0.6, 1.4), length * random.uniform(0.64, 0.84), thick * 0.62, left - 1)

    rooted(sheet, x, y, size, lean)
    grow(x, y, -np.pi / 2 + lean, 74 * size, 17 * size, 4)
    colors = LEAVES[season]
    if not colors:
        return
    places = []
    for end in ends:
        for _ in range(26 if season == "spring" else 34):
            places.append((end[0] + random.normal() * 17 * size, end[1] + random.normal() * 12 * size, end[1]))
    for tone, color in enumerate(colors):
        for px, py, middle in places:
            light = (middle - py) / (14 * size) + random.normal() * 0.5 + 1.4
            if tone <= light + 0.4:
                blade(sheet, px + random.normal() * 2, py + random.normal() * 2 - tone, random.uniform(3.2, 5.6) * size, random.uniform(0, 3.1), color, 0.82)


def fallen(picture, random, season, floor):
    """Petals and leaves gather below the trees, in the corners, and where the wind leaves them."""
    colors = LEAVES[season]
    if season == "summer" or not colors:
        return
    height, width = picture.cover.shape
    sheet = Sheet(height, width)
    for _ in range(900):
        y = floor + 16 + (height - floor) * random.random() ** 1.7
        x = 540 + 540 * random.choice((-1, 1)) * (1 - random.random() ** 1.6 * 0.95)
        near = 0.5 + (y - floor) / 900
        blade(sheet, x, y, random.uniform(2.6, 4.6) * near, random.normal() * 0.5, colors[int(random.integers(len(colors)))], 0.9)
    picture.lay(*sheet.dry(0.2, seed=431))


def snow_on_ground(picture, floor, middle=540):
    """Somebody has swept the way from the gate to the hall."""
    height, width = picture.cover.shape
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    way = np.abs(columns - middle) / np.maximum(60, 120 + 0.20 * (rows - floor)) + 0.5 * (clouds(height, width, 60, 130, 441, 3) - 0.5)
    depth = step(0.85, 1.2, way) * step(0.18, 0.42, clouds(height, width, 40, 170, 445, 4)) * step(floor, floor + 20, rows)
    picture.lay(SNOW - 14 * clouds(height, width, 30, 160, 449, 3)[..., None], 0.93 * depth)
    picture.lay(np.array((150, 164, 180.0)), 0.5 * np.clip(-ndimage.sobel(depth, 0) / 3, 0, 1))  # its edge throws a shadow


def snow_on_roofs(color, cover):
    """Roofs are known by the grey of their tiles. Their eaves stay bare. Where snow lies thin they shine through, but nowhere
    so dark that one would take it for a hole."""
    height, width = cover.shape
    tiles = (cover > 0.9) & (color[..., 0] < 150) & (np.abs(color[..., 0] - color[..., 2]) < 22)
    tiles = ndimage.binary_opening(ndimage.binary_closing(tiles, iterations=3), iterations=5)
    there = tiles & np.roll(tiles, -9, 0)
    deep = ndimage.gaussian_filter(there.astype(float), 1.6) * (0.84 + 0.16 * step(0.16, 0.4, clouds(height, width, 26, 60, 461, 3)))
    deep = deep[..., None]
    white = SNOW - 22 * clouds(height, width, 9, 34, 465, 3)[..., None]
    return color * (1 - deep) + white * deep, cover


def air(picture, season, floor, strength):
    """The light of the season, strongest high above the ground."""
    rows = np.arange(picture.cover.shape[0])[:, None]
    picture.lay(np.array(AIR[season], float), strength * step(floor, floor - 700, rows))
