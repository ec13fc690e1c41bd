"""The whole land from above: one field of heights, seen at a slant, with a river, roads, fields and trees between its mountains.

Every place is given as it lies on the picture when it lies on flat ground; what is higher is seen further up. Light comes
from the left, as on houses and people.
"""
import numpy as np
from scipy import ndimage
from scipy.spatial import cKDTree

from ink import INK, PAPER, Picture, Sheet, blur, clouds, smooth, step
from rocks import Range
from seasons import turned

BELOW = 280  # how far below the picture a mountain may stand whose head is still seen

# What each season paints with: the heads, flanks and feet of mountains, their lit side, earth from damp to dry, water in its middle and at its
# banks, mist, leaves and blossoms from shade to light, and plots.
COLORS = {
    "spring": dict(head=(96, 136, 146), flank=(128, 156, 122), foot=(206, 168, 122), lit=(242, 233, 210), meadow=(146, 164, 110), young=(192, 196, 134), sand=(226, 200, 152),
                   water=(222, 230, 219), bank=(154, 184, 178), mist=(250, 246, 234), leaves=((70, 96, 74), (106, 134, 86), (146, 166, 104), (186, 198, 136)),
                   blossom=((176, 104, 104), (226, 150, 150), (244, 196, 190), (252, 226, 216)), plots=((178, 196, 134), (160, 184, 122), (194, 206, 148), (236, 212, 122), (206, 218, 204))),
    "summer": dict(head=(88, 132, 136), flank=(108, 146, 104), foot=(188, 168, 116), lit=(238, 234, 206), meadow=(120, 150, 88), young=(166, 186, 108), sand=(222, 204, 150),
                   water=(218, 230, 220), bank=(140, 178, 170), mist=(250, 248, 236), leaves=((52, 82, 60), (82, 118, 68), (122, 152, 82), (166, 186, 112)),
                   blossom=((60, 92, 62), (92, 128, 72), (134, 164, 88), (178, 198, 120)), plots=((138, 176, 96), (122, 164, 88), (158, 190, 110), (146, 180, 104), (190, 212, 176))),
    "autumn": dict(head=(108, 132, 146), flank=(168, 146, 104), foot=(206, 144, 92), lit=(246, 232, 202), meadow=(184, 158, 92), young=(216, 190, 124), sand=(230, 200, 150),
                   water=(222, 228, 220), bank=(150, 176, 178), mist=(252, 244, 228), leaves=((128, 78, 42), (176, 116, 52), (212, 158, 76), (236, 200, 122)),
                   blossom=((136, 44, 30), (186, 68, 38), (216, 106, 52), (236, 158, 88)), plots=((226, 186, 98), (214, 170, 84), (236, 202, 122), (198, 160, 100), (222, 206, 168))),
    "winter": dict(head=(112, 128, 146), flank=(148, 160, 172), foot=(196, 196, 194), lit=(250, 250, 246), meadow=(206, 214, 220), young=(232, 235, 235), sand=(238, 234, 224),
                   water=(206, 218, 222), bank=(142, 164, 176), mist=(243, 245, 246), leaves=((86, 92, 94), (140, 150, 156), (206, 214, 220), (248, 250, 250)),
                   blossom=((132, 40, 44), (186, 66, 68), (218, 124, 120), (250, 240, 238)), plots=((228, 232, 234), (218, 224, 228), (236, 236, 232), (210, 216, 220), (196, 210, 218)))}


def mix(first, second, share):
    share = np.asarray(share)[..., None]
    return np.array(first, float) * (1 - share) + np.array(second, float) * share


def lay_part(picture, left, top, color, cover):
    """A small picture upon a large one, as far as it lies there."""
    height, width = picture.cover.shape
    rows, columns = slice(max(0, top), min(height, top + cover.shape[0])), slice(max(0, left), min(width, left + cover.shape[1]))
    if rows.start >= rows.stop or columns.start >= columns.stop:
        return
    part = slice(rows.start - top, rows.stop - top), slice(columns.start - left, columns.stop - left)
    below = Picture(0, 0)
    below.color, below.cover = picture.color[rows, columns], picture.cover[rows, columns]
    below.lay(color[part], cover[part])
    picture.color[rows, columns], picture.cover[rows, columns] = below.color, below.cover


def stand(picture, x, y, draw, size=1.0, seed=3, half=170, above=165, below=50, shake=0.25, snows=False):
    """Something small with its ground at x, y. It is painted on a sheet of its own, so its lines are fine. `snows`: upon it in winter."""
    half, above, below = (int(part * size) + 1 for part in (half, above, below))
    sheet = Sheet(above + below, 2 * half, 4)
    sheet.canvas.translate(half + x % 1, above + y % 1)
    sheet.canvas.scale(size, size)
    draw(sheet, np.random.default_rng(seed))
    color, cover = sheet.dry(shake, seed=seed)
    color = turned(color, sheet.season)
    lay_part(picture, int(x) - half, int(y) - above, snowed(color, cover) if snows and sheet.season == "winter" else color, cover)


def snowed(color, cover):
    """Roofs are known by the grey of their tiles, or by their straw."""
    tiles = (cover > 0.8) & (color.mean(-1) < 104) & (np.abs(color[..., 0] - color[..., 2]) < 24) | (np.abs(color - (186, 156, 100)).max(-1) < 30)
    tiles = ndimage.binary_opening(ndimage.binary_closing(tiles, iterations=1), iterations=2)
    deep = blur((tiles & np.roll(tiles, -2, 0)).astype(float), 0.7)
    return mix(color, (242, 245, 247), 0.86 * deep)


# --- Mountains ---

def chain(line, low, high, half, apart, seed):
    """Peaks along a line, each a little aside, and lower ones before them."""
    random = np.random.default_rng(seed)
    places = smooth(line, 400)
    run = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(places, axis=0).T))])
    for way in np.arange(apart * 0.3, run[-1], apart):
        x, y = (np.interp(way + random.uniform(-0.3, 0.3) * apart, run, places[:, i]) for i in (0, 1))
        tall = random.uniform(low, high) * (1 if random.random() < 0.6 else 0.66)
        yield x, y + random.uniform(-10, 10), tall, half * (0.7 + 0.45 * tall / high)
        yield x + random.uniform(-0.8, 0.8) * half, y + random.uniform(12, 34), tall * random.uniform(0.25, 0.5), half * random.uniform(0.6, 0.9)


def heights(height, width, peaks, seed):
    """Each peak: where it stands, how high, and half its width. Ridges run down from its head on all sides."""
    y, x = np.mgrid[0:height, 0:width].astype(float)
    bent_x = x + 52 * (clouds(height, width, 90, 90, seed) - 0.5)
    bent_y = y + 34 * (clouds(height, width, 90, 90, seed + 20) - 0.5)
    turns = 2.6 * (clouds(height, width, 130, 130, seed + 40, 3) - 0.5)
    ground = np.zeros((height, width))
    for i, (place, foot, high, half) in enumerate(peaks):
        top, bottom = (int(np.clip(v, 0, height)) for v in (foot - half * 1.8, foot + half * 1.8))
        left, right = (int(np.clip(v, 0, width)) for v in (place - half * 2.7, place + half * 2.7))
        if top >= bottom or left >= right:
            continue
        part = slice(top, bottom), slice(left, right)
        dx, dy = (bent_x[part] - place) / half, (bent_y[part] - foot) / (half * 0.6)
        away = np.hypot(dx, dy)
        ribs = np.abs(np.sin(2.5 * np.arctan2(dy, dx) + 1.7 * i + turns[part] * (1 + away)))
        body = high * (0.62 * np.exp(-1.25 * away ** 2) + 0.38 * np.clip(1 - away / 1.1, 0, 1))
        ground[part] = np.maximum(ground[part], body * (1 - 0.42 * (1 - ribs) * np.clip(away * 1.5, 0, 1)))
    backs = 1 - np.abs(2 * clouds(height, width, 44, 34, seed + 60, 5, 0.55) - 1)
    crags = 46 * (clouds(height, width, 20, 16, seed + 80, 4) - 0.5) * np.clip(ground / 150, 0, 1)
    return np.clip(ground * (1 + 0.5 * (backs - 0.72)) + crags, 0, None)


class Mountains(Range):
    """All of them at once, so that each stands before or behind the others. `flat`: where none may stand, from 0 to 1."""

    def __init__(self, height, width, peaks, seed, flat=0):
        self.height, self.width, self.seed = height, width, seed
        self.foot = height + BELOW + 14
        self.ground = heights(height + BELOW, width, peaks, seed) * (1 - flat)
        ground = self.ground[::-1]  # from the front to the back
        self._look(ground + 14, tilt=1)
        slope_z, slope_x = np.gradient(blur(ground, 1.8))
        place = [np.clip(self.depth, 0, None), np.broadcast_to(np.arange(width)[None, :].astype(float), self.depth.shape)]
        self.rise = ndimage.map_coordinates(ground, place, order=1)
        self.is_rock = self.rise > 2
        self.slope_x, self.slope_z = (ndimage.map_coordinates(slope, place, order=1) for slope in (-slope_x, slope_z))

    def painted(self, strength, season="spring", size=0.6):
        """Colour and cover. `strength`: of the ink at each point."""
        colors = COLORS[season]
        shape = self.height, self.width
        wisps = clouds(*shape, 50, 200, self.seed + 5) - 0.5
        clear = step(0.06, 0.95, 1 - np.exp(-self.rise / 46))
        clear = np.clip(clear + 3.4 * wisps * clear * (1 - clear), 0, 1)
        shade = blur(1 / (1 + np.exp(-1.5 * self.slope_x)), 2)
        strokes, dots = self._strokes(shade, clear, size), self._moss(clear, size)
        press = clouds(*shape, 70, 70, self.seed + 71)
        line = np.maximum(self.edge, 0.5 * self.side) * self.is_rock
        outline = np.maximum(blur(np.clip(line * 1.6, 0, 1), 0.8), blur(line, 1.4) * step(0.5, 0.75, press))
        outline = np.clip(outline * (0.25 + 1.05 * step(0.3, 0.7, press)), 0, 1)

        high = np.clip(self.rise / 190 + 0.5 * (clouds(*shape, 80, 120, self.seed + 31) - 0.5), 0, 1)
        tint = mix(mix(colors["foot"], colors["flank"], step(0.04, 0.34, high)), colors["head"], step(0.36, 0.95, high))
        deep = np.clip(0.2 + 0.75 * blur(shade, 5) ** 1.4 + 0.25 * np.exp(-self.below_edge / 30), 0, 1)
        color = mix(colors["lit"], tint, deep * (0.4 + 0.6 * strength))
        ink = 1 - (1 - 0.22 * blur(shade, 3) ** 2) * (1 - strokes) * (1 - 0.85 * outline)
        ink = np.clip(1 - (1 - strength * ink) * (1 - dots * strength), 0, 1)
        return mix(color, INK, ink), np.maximum(blur(self.is_rock.astype(float), 0.8), dots) * clear

    def shadow(self):
        """What they throw to the right, on whatever is flat."""
        thrown = np.clip(self.rise / 150, 0, 1)
        for aside in (16, 34, 56):
            thrown = np.maximum(thrown, np.roll(np.clip(self.rise / 150, 0, 1), (aside // 5, aside), (0, 1)) * (1 - aside / 90))
        return blur(thrown, 9)


# --- Water ---

class River:
    """Its middle: places with half its width there. It knows how far along and across each point lies."""

    def __init__(self, height, width, course):
        places = smooth([p[:2] for p in course], 900)
        halves = smooth([(p[2], 0) for p in course], 900)[:, 0]
        run = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(places, axis=0).T))])
        way = np.gradient(places, axis=0)
        side = np.stack([-way[:, 1], way[:, 0]], 1) / np.hypot(way[:, 0], way[:, 1])[:, None]
        bays = [halves * (1 + 0.22 * np.sin(run / 61 + turn) + 0.14 * np.sin(run / 23 + 2 * turn)) for turn in (0, 2.2)]
        sheet = Sheet(height, width, 2)
        sheet.shape(np.concatenate([places + side * bays[0][:, None], (places - side * bays[1][:, None])[::-1]]), (0, 0, 0))
        self.cover = sheet.dry(2.2, cell=16, seed=3)[1]
        self.inside, self.outside = (ndimage.distance_transform_edt(part) for part in (self.cover > 0.5, self.cover <= 0.5))
        rows, columns = np.where(self.outside < 3)
        _, nearest = cKDTree(places).query(np.stack([columns, rows], 1))
        away = np.stack([columns, rows], 1) - places[nearest]
        self.along, self.across, self.half = np.zeros((height, width)), np.zeros((height, width)), np.full((height, width), 20.0)
        forward = way / np.hypot(way[:, 0], way[:, 1])[:, None]
        self.along[rows, columns] = run[nearest] + (away * forward[nearest]).sum(1)
        self.across[rows, columns] = (away * side[nearest]).sum(1)
        self.half[rows, columns] = halves[nearest]

    def paint(self, picture, season="spring"):
        """Pale in its middle, where the sky lies on it; a few lines say which way it runs."""
        height, width = self.cover.shape
        def run(cell, long, seed):
            return ndimage.map_coordinates(clouds(600, 4000, cell, long, seed, 3), [self.across + 300, self.along], order=1, mode="wrap")
        lines, pools = run(3.2, 130, 17), run(38, 260, 23)
        middle = step(0, 0.52, self.inside / np.maximum(self.half, 1))
        colors = COLORS[season]
        color = mix(colors["bank"], colors["water"], np.clip(0.2 + 0.66 * middle + 0.7 * (pools - 0.5), 0, 1))
        color = mix(color, (250, 248, 238), 0.6 * step(0.62, 0.74, lines) * step(2, 10, self.inside))
        color = mix(color, (104, 138, 140), 0.3 * step(0.37, 0.27, lines) * step(2, 10, self.inside))
        color = mix(color, (74, 92, 90), 0.5 * np.exp(-self.inside / 1.8) * step(0.3, 0.62, clouds(height, width, 50, 50, 29, 3)))
        picture.lay(np.array(colors["sand"]) - 10.0, 0.6 * np.exp(-self.outside / 8) * step(0.35, 0.65, clouds(height, width, 60, 60, 27, 3)))
        picture.lay(color, self.cover)


# --- Earth ---

def earth(height, width, near_water=0, season="spring"):
    """Green where it is damp, sand where people walk, and paper between."""
    meadow, young, sand = (np.array(COLORS[season][name], float) for name in ("meadow", "young", "sand"))
    picture = Picture(height, width, PAPER if season != "winter" else (246, 245, 240))
    patches, grain = clouds(height, width, 210, 330, 11, 6, 0.58), clouds(height, width, 9, 26, 15, 4)
    damp = patches + 0.15 * near_water
    picture.lay(young, 0.52 * step(0.40, 0.72, damp) * (0.6 + 0.6 * grain))
    picture.lay(meadow, 0.34 * step(0.54, 0.80, damp) * (0.5 + 0.8 * grain))
    picture.lay(sand, 0.36 * step(0.50, 0.30, patches) * (0.5 + 0.7 * grain))
    return picture


def swells(sheet, random, free, count):
    """Where the ground rises a little: short strokes, each with its shade below. `free`: where they may lie."""
    rows, columns = np.where(free)
    shade = np.array(COLORS[sheet.season]["meadow"]) - 20.0
    for i in random.integers(0, len(rows), count):
        x, y, long = columns[i], rows[i], random.uniform(16, 70)
        rise, lean = long * random.uniform(0.08, 0.2), random.uniform(-4, 4)
        line = smooth([(x - long, y + lean), (x - long * 0.3, y - rise), (x + long * 0.3, y - rise * 0.8), (x + long, y - lean)], 24)
        for down in range(1, 6):
            sheet.stroke(line + (0, 2.4 * down), 5, shade, 0.06, start=0.1)
        sheet.stroke(line, random.uniform(0.9, 2.0), INK, random.uniform(0.12, 0.34), start=0.1, end=0.05)


def road(picture, line, width=9.0, color=(112, 78, 52), strength=0.8, seed=1, dry=0.5):
    """One stroke of a dry brush: its bristles part where it has little ink left."""
    place = smooth(line, 500)
    left, top = (place.min(0) - 2 * width).astype(int)
    right, bottom = (place.max(0) + 2 * width).astype(int)
    run = np.concatenate([[0], np.cumsum(np.hypot(*np.diff(place, axis=0).T))])
    even = np.stack([np.interp(np.arange(0, run[-1], 3.0), run, place[:, i]) for i in (0, 1)], 1) - (left, top)
    way = np.gradient(even, axis=0)
    side = np.stack([-way[:, 1], way[:, 0]], 1) / np.hypot(way[:, 0], way[:, 1])[:, None]
    hairs, sheet, random = max(5, int(width * 1.1)), Sheet(bottom - top, right - left, 2), np.random.default_rng(seed)
    ink = clouds(hairs, max(60, len(even)), 1.4, 26, seed, 3)
    press = 0.86 + 0.3 * (clouds(1, max(60, len(even)), 1, 60, seed + 5, 2)[0] - 0.5)
    for hair in range(hairs):
        at = (hair + 0.5) / hairs - 0.5 + random.normal() * 0.02
        wet = ink[hair, :len(even)] + 0.22 * (1 - 2 * abs(at)) > dry
        for first, last in np.flatnonzero(np.diff(np.concatenate([[0], wet, [0]]))).reshape(-1, 2):
            if last - first > 3:
                part = slice(first, last)
                sheet.stroke(even[part] + side[part] * (at * width * press[part])[:, None], 1.35 * width / hairs, color, 1, start=0.5, end=0.3)
    _, cover = sheet.dry(0.8, cell=10, seed=seed)
    lay_part(picture, left, top, np.broadcast_to(np.array(color, float), (*cover.shape, 3)), cover * strength)


# --- What grows ---

def foot(sheet, x, y, half):
    """Shade falls to the right."""
    for grow in (1, 0.65, 0.35):
        turn = np.linspace(0, 2 * np.pi, 20)
        sheet.shape(np.stack([x + half * 0.5 + half * grow * np.cos(turn), y + half * 0.28 * grow * np.sin(turn)], 1), (70, 82, 66), 0.13)


def small_tree(sheet, random, x, y, tall, kind="leaves"):
    """As it is seen from a mountain: a stem, and dabs that are lighter to the left and above."""
    foot(sheet, x, y, tall * 0.42)
    sheet.stroke([(x, y), (x + random.normal() * 0.6, y - tall * 0.3), (x + random.normal(), y - tall * 0.62)], max(1.3, tall * 0.085), (70, 56, 46), 0.95, start=1, end=0.5)
    canvas, wide = sheet.canvas, random.uniform(0.32, 0.46)
    dabs = []
    for _ in range(int(22 + tall)):
        turn, away = random.uniform(0, 2 * np.pi), random.random() ** 0.5
        dabs.append((wide * away * np.cos(turn), 0.34 * away * np.sin(turn)))
    for tone, color in enumerate(COLORS[sheet.season][kind]):
        for dx, dy in dabs:
            light = -(dx * 0.6 + dy) / 0.17 + 1.4 + random.normal() * 0.6
            if tone <= light:
                canvas.save()
                canvas.translate(x + dx * tall - 0.2 * tone, y + (dy - 0.62) * tall - 0.4 * tone)
                canvas.scale(1.4, 1)
                canvas.arc(0, 0, max(0.9, tall * random.uniform(0.04, 0.075)), 0, 7)
                canvas.restore()
                sheet.color(color, 0.8)
                canvas.fill()


def small_pine(sheet, random, x, y, tall):
    """Flat pads on a leaning stem."""
    foot(sheet, x, y, tall * 0.34)
    lean = random.uniform(-0.22, 0.22)
    sheet.stroke([(x, y), (x + lean * tall * 0.4, y - tall * 0.5), (x + lean * tall, y - tall)], max(1.3, tall * 0.08), (60, 48, 40), 1, start=1, end=0.4)
    for part in np.linspace(0.42, 1.0, 5):
        half = tall * (0.42 - 0.3 * part) * random.uniform(0.8, 1.3)
        middle = x + lean * tall * part + random.normal() * tall * 0.05, y - tall * part
        for color, up in (((42, 56, 50), 0), ((76, 100, 80) if sheet.season != "winter" else (240, 244, 246), 1.2)):
            sheet.stroke(smooth([(middle[0] - half, middle[1] + 1.5 - up), (middle[0], middle[1] - tall * 0.05 - up), (middle[0] + half * (1 - 0.3 * (up > 0)), middle[1] + 1.5 - up)], 12),
                         tall * (0.12 if not up else 0.06), color, 0.92, start=0.35, end=0.3)


def wood(places, random, tall=(16, 28), kind="leaves", pines=0.0):
    """Trees, the farthest first."""
    def paint(sheet):
        for x, y in sorted(places, key=lambda place: place[1]):
            size = random.uniform(*tall)
            small_pine(sheet, random, x, y, size * 1.15) if random.random() < pines else small_tree(sheet, random, x, y, size, kind)
    return paint


def fields(sheet, random, x, y, columns, rows, size=26, turn=0.25):
    """Plots with their small dams: young rice, rape in bloom, and water that waits for plants."""
    colors = COLORS[sheet.season]["plots"]
    def at(u, v):
        u, v = u + 0.16 * np.sin(1.9 * v), v + 0.3 * np.sin(1.1 * u + 1)
        return x + size * (u * 1.7 + turn * 1.2 * v), y + size * (0.5 * v - turn * 0.6 * u)
    for i in range(columns):
        for j in range(rows):
            if random.random() < 0.05:
                continue
            edge = np.linspace(0, 1, 5)
            plot = [at(i + 0.02 + 0.96 * u, j + 0.05) for u in edge] + [at(i + 0.02 + 0.96 * u, j + 0.95) for u in edge[::-1]]
            color = np.array(colors[int(random.choice(5, p=(0.26, 0.24, 0.2, 0.18, 0.12)))], float)
            sheet.shape(plot, color, 0.7)
            for v in (0.28, 0.5, 0.72):
                sheet.stroke([at(i + u, j + v) for u in (0.08, 0.36, 0.64, 0.92)], 1.1, color * 0.78, 0.55, start=0.6, end=0.4)
            sheet.stroke(plot + plot[:1], 1.0, (112, 104, 74), 0.42, start=0.8, end=0.8)


def falls(sheet, random, x, top, foot, wide=9):
    """White water in the shade of a rock, thin above and broad where it arrives."""
    for _ in range(9):
        aside, start = random.uniform(-0.5, 0.5), top + random.uniform(0, 0.25) * (foot - top)
        way = [(x + aside * wide * (0.35 + 0.65 * t) + 1.6 * np.sin(7 * t + 2), start + (foot - start) * t) for t in np.linspace(0, 1, 30)]
        sheet.stroke(way, random.uniform(1.2, 2.8), (252, 252, 246), random.uniform(0.45, 0.9), start=0.3, end=0.8)


# --- Air ---

def bank_of_mist(picture, x, y, wide, high, strength=0.85, seed=21, season="spring"):
    """It lies in a valley, thicker here and there."""
    height, width = picture.cover.shape
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    wisps = clouds(height, width, 34, 190, seed, 4)
    shape = np.exp(-((columns - x) / wide) ** 2 - ((rows - y) / high) ** 2)
    picture.lay(np.array(COLORS[season]["mist"], float), np.clip(strength * step(0.18, 0.62, wisps * 0.6 + shape * 0.62 - 0.16) * step(0, 0.35, shape), 0, 1))


def distance(picture, near, far, strength, color=(238, 238, 226)):
    """Whatever lies farther away is paler and cooler."""
    rows = np.arange(picture.cover.shape[0])[:, None]
    picture.lay(np.array(color, float), strength * step(near, far, rows) + 0 * picture.cover)


def smoke(picture, x, y, high=70, wide=5.0, strength=0.6):
    """Somebody cooks. It sways, grows broad, and is gone."""
    rows, columns = np.mgrid[0:int(high), 0:int(high)].astype(float)
    up = 1 - rows / high
    away = (columns - high / 2 - 7 * up - (2 + 7 * up) * np.sin(up * 7 + x)) / (wide * (0.4 + 1.5 * up))
    cover = strength * np.exp(-away ** 2) * step(0, 0.1, up) * step(1, 0.3, up)
    lay_part(picture, int(x - high / 2), int(y - high), np.full((*cover.shape, 3), (252, 250, 243.0)), cover)
