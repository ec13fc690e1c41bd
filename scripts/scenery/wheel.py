"""Land that turns below a traveller. Each wheel has 36 tiles, which stand upright on its rim and pass into each other:
the sides of a tile thin out over its neighbour. What is seen of a journey is made of such pictures alone."""
import cairo
import numpy as np

import houses
import moments
from gate import pine
from ink import INK, PAPER, Picture, Sheet, clouds, smooth, step
from rocks import Range
from travellers import grass

TILES, ANGLE = 36, 10.0
SIDE = 46  # how far a tile reaches over its neighbour
REACH = 130  # and ground, which runs into the next as a wash does

DAWN = dict(top=(214, 222, 218), low=(250, 226, 192), far=(150, 166, 178), near=(104, 126, 126))


def mix(first, second, share):
    share = np.asarray(share)[..., None]
    return np.array(first, float) * (1 - share) + np.array(second, float) * share


class Tile:
    """A picture whose ground lies in its middle, `ground` below its upper edge."""

    def __init__(self, picture, ground):
        self.picture, self.ground = picture, ground
        height, width = picture.cover.shape
        alpha = np.clip(picture.cover, 0, 1)[..., None]
        pixels = np.concatenate([np.clip(picture.color, 0, 255)[..., ::-1] * alpha, 255 * alpha], -1)
        self.pixels = np.ascontiguousarray(np.round(pixels).astype(np.uint8))
        self.surface = cairo.ImageSurface.create_for_data(self.pixels, cairo.FORMAT_ARGB32, width, height)


class Wheel:
    """`top`: where the ground of the tile lies that is highest."""

    def __init__(self, radius, top):
        self.radius, self.top, self.tiles = radius, top, []

    def put(self, tile, degrees, size=1.0, rise=0.0, mirrored=False):
        self.tiles.append((tile, degrees, size, rise, mirrored))

    def paint(self, canvas, turned=0.0):
        """`turned`: in degrees, against the clock. Only what is seen is painted."""
        x, y = self.top
        for tile, degrees, size, rise, mirrored in self.tiles:
            angle = (degrees - turned + 180) % 360 - 180
            if abs(angle) > 48:
                continue
            canvas.save()
            canvas.translate(x, y + self.radius)
            canvas.rotate(np.radians(angle))
            canvas.translate(0, -self.radius - rise)
            canvas.scale(-size if mirrored else size, size)
            canvas.set_source_surface(tile.surface, -tile.surface.get_width() / 2, -tile.ground)
            canvas.get_source().set_filter(cairo.FILTER_GOOD)
            canvas.paint()
            canvas.restore()


# --- Ground: a row of cells, seen a little from above ---

class Ground:
    """One cell of a row. `deep`: how far it reaches back, and how far towards us before it ends in the mist."""

    def __init__(self, radius, seed, deep=(64, 70, 130), size=1.0):
        self.radius, self.seed, self.size = radius, seed, size
        self.back, self.front, self.fall = (part * size for part in deep)
        self.half = radius * np.sin(np.radians(ANGLE / 2))
        self.width, self.ground = int(2 * (self.half + REACH + 4)), int(self.back + 60 * size)
        self.height = int(self.ground + self.front + self.fall)
        rows, columns = np.mgrid[0:self.height, 0:self.width].astype(float)
        self.x = columns - self.width / 2
        self.y = rows - self.ground - self.x ** 2 / (2 * radius)  # towards us from the middle of the way
        self.picture = Picture(self.height, self.width)

    def cloud(self, cell_y, cell_x, more=0, layers=4):
        return clouds(self.height, self.width, cell_y, cell_x, self.seed + more, layers) - 0.5

    def at(self, x, y):
        """The same place on the sheet."""
        return x + self.width / 2, y + self.ground + x * x / (2 * self.radius)

    def wash(self, far, near, rough=0.3):
        color = mix(far, near, step(-self.back, self.front, self.y)) * (1 + rough * self.cloud(14, 90, 3)[..., None])
        edge = step(-self.back - 3, -self.back + 3, self.y + 12 * self.cloud(20, 40, 5))
        self.picture.lay(color, edge)

    def band(self, first, last, color, strength=1.0, rough=16, soft=4):
        """Runs along the row from one tile into the next."""
        bent = self.y + rough * self.cloud(24, 70, 11)
        cover = step(first - soft, first + soft, bent) * step(last + soft, last - soft, bent)
        self.picture.lay(np.array(color, float) * (1 + 0.16 * self.cloud(8, 60, 13)[..., None]), strength * cover)

    def draw(self, *calls, shake=0.4):
        sheet, random = Sheet(self.height, self.width), np.random.default_rng(self.seed)
        for call in calls:
            call(sheet, random)
        self.picture.lay(*sheet.dry(shake, seed=self.seed))

    def tufts(self, first, last, count, high, color):
        def paint(sheet, random):
            for y in np.sort(random.uniform(first, last, count)):
                x = random.uniform(-self.half - REACH, self.half + REACH)
                grass(sheet, random, [self.at(x, y)], high * self.size * (0.75 + 0.5 * (y + self.back) / (self.back + self.front)), 0.25, np.array(color) * random.uniform(0.72, 1.14))
        return paint

    def pebbles(self, first, last, count, color, largest=7):
        def paint(sheet, random):
            for y in np.sort(random.uniform(first, last, count)):
                x, wide = random.uniform(-self.half - REACH, self.half + REACH), random.uniform(2, largest) * self.size
                u, v = self.at(x, y)
                turn = np.linspace(0, 2 * np.pi, 16)
                sheet.shape(np.stack([u + wide * np.cos(turn), v + 1.5 + wide * 0.5 * np.sin(turn)], 1), np.array(color) * 0.6, 0.5)
                sheet.shape(np.stack([u + wide * np.cos(turn), v + wide * 0.5 * np.sin(turn)], 1), np.array(color) * random.uniform(0.85, 1.12), 0.9)
        return paint

    def tile(self):
        """Thins out towards both sides and into the mist below."""
        wisps = 1 + 0.9 * self.cloud(13, 110, 21) + 0.7 * self.cloud(40, 60, 27)
        sides = step(0, 1, (self.half + REACH * np.minimum(1, wisps) - np.abs(self.x)) / REACH)
        rim = step(self.front + self.fall * 0.86, self.front - 8, self.y + 46 * self.cloud(44, 26, 23, 5))
        self.picture.cover = self.picture.cover * sides * rim
        return Tile(self.picture, self.ground)


GREEN, DRY, EARTH, STONE, SANDY, WATER = (150, 158, 104), (186, 178, 124), (206, 184, 144), (200, 190, 172), (222, 204, 168), (168, 194, 198)


def flowers(ground, first, last, count):
    """Nobody has planted them."""
    def paint(sheet, random):
        for _ in range(count):
            x, y, color = random.uniform(-ground.half, ground.half), random.uniform(first, last), ((246, 240, 226), (226, 178, 92), (206, 96, 74))[int(random.integers(3))]
            for _ in range(int(random.integers(2, 6))):
                u, v = ground.at(x + random.normal() * 12, y + random.normal() * 5)
                sheet.stroke([(u, v), (u + 1, v - 6), (u + 2, v - 12)], 1.4, (104, 118, 70), start=1, end=0.6)
                for dx, dy in ((-2.2, 0), (2.2, 0), (0, -2.2), (0, 2.2)):
                    sheet.stroke([(u + dx + 1, v - 13 + dy), (u + dx + 2, v - 13 + dy), (u + dx + 3, v - 13 + dy)], 3.2, color, 0.95, start=1, end=1)
    return paint


def meadow(radius, seed, **how):
    ground = Ground(radius, seed, **how)
    s = ground.size
    ground.wash(DRY, np.array(GREEN) * 0.86)
    ground.band(-20 * s, 27 * s, np.array(GREEN) * 0.62, 0.5, 12 * s, 4 * s)
    ground.band(-21 * s, 21 * s, np.array(EARTH) * 1.09, 0.95, 12 * s, 3 * s)  # trodden by whoever comes here
    ground.draw(ground.tufts(-ground.back, -18 * s, 60, 16, (150, 152, 96)), ground.pebbles(-12 * s, 14 * s, 9, STONE, 4), ground.tufts(22 * s, ground.front + 40 * s, 120, 25, (118, 130, 76)), flowers(ground, 30 * s, ground.front + 10 * s, 9))
    return ground.tile()


def paved(radius, seed, **how):
    """The official road. Whoever laid it was paid by the stone, and it shows."""
    ground = Ground(radius, seed, **how)
    s = ground.size
    ground.wash(DRY, np.array(GREEN) * 0.9)
    ground.band(-38 * s, 48 * s, np.array(EARTH) * 0.96, 0.95, 8 * s, 3 * s)

    def stones(sheet, random):
        for first, last, long in ((-32, -15, 40), (-13, 9, 54), (11, 40, 70)):
            x = -ground.half - REACH - random.uniform(0, long)
            while x < ground.half + REACH:
                wide = long * random.uniform(0.7, 1.25) * s
                gap = 2.2 * s
                corners = [(x + gap, first * s), (x + wide / 2, first * s + random.normal()), (x + wide - gap, first * s), (x + wide - gap * 0.6, (first + last) / 2 * s), (x + wide - gap, last * s), (x + wide / 2, last * s + random.normal()), (x + gap, last * s), (x + gap * 0.5, (first + last) / 2 * s)]
                shape = smooth([ground.at(u, v) for u, v in corners + corners[:1]], 34)
                tone = np.array(STONE) * random.uniform(0.9, 1.1) + random.normal() * np.array((3, 1, -2))
                sheet.shape(shape + (0, 2 * s), tone * 0.62, 0.7), sheet.shape(shape, tone)
                sheet.stroke([ground.at(x + gap * 2, (first + 2) * s), ground.at(x + wide / 2, (first + 1.6) * s), ground.at(x + wide - gap * 2, (first + 2) * s)], 2 * s, (240, 230, 208), 0.7)
                if random.random() < 0.25:
                    sheet.stroke(smooth([ground.at(x + wide * random.uniform(0.3, 0.7), first * s + 2), ground.at(x + wide * 0.5, (first + last) / 2 * s), ground.at(x + wide * random.uniform(0.3, 0.7), last * s - 2)], 14), 1.6 * s, INK, 0.35)
                x += wide
    ground.draw(ground.tufts(-ground.back, -40 * s, 46, 15, (150, 152, 96)), stones, ground.tufts(-16 * s, -12 * s, 8, 7, (132, 142, 84)), ground.tufts(8 * s, 12 * s, 9, 8, (132, 142, 84)),
                ground.tufts(46 * s, ground.front + 40 * s, 110, 24, (118, 130, 76)), flowers(ground, 54 * s, ground.front + 20 * s, 7))
    return ground.tile()


def bank(radius, seed, **how):
    """Sand beside the river, which has been here longer than the road."""
    ground = Ground(radius, seed, **how)
    s = ground.size
    ground.wash(DRY, SANDY)
    ground.band(-22 * s, 34 * s, SANDY, 0.95, 12 * s, 8 * s)
    ground.band(34 * s, 400 * s, WATER, 1.0, 16 * s, 2 * s), ground.band(34 * s, 41 * s, (250, 246, 232), 0.8, 16 * s, 2 * s)

    def waves(sheet, random):
        for _ in range(34):
            x, y, wide = random.uniform(-ground.half, ground.half), random.uniform(50, 190) * s, random.uniform(14, 60) * s
            sheet.stroke([ground.at(x - wide, y), ground.at(x, y + 2), ground.at(x + wide, y)], random.uniform(1.4, 3) * s, (246, 248, 242) if random.random() < 0.65 else (120, 156, 164), 0.7, start=0.1)

    def reeds(sheet, random):
        for _ in range(30):
            x, y = random.normal() * ground.half * 0.34 - ground.half * 0.3, random.uniform(36, 64) * s
            high, lean = random.uniform(30, 64) * s, random.uniform(4, 16) * s
            foot = ground.at(x, y)
            sheet.stroke(smooth([foot, (foot[0] + lean * 0.3, foot[1] - high * 0.6), (foot[0] + lean, foot[1] - high)], 16), 2.6 * s, np.array((112, 122, 76)) * random.uniform(0.8, 1.15), 0.95, start=1, end=0.3)
            sheet.stroke(smooth([(foot[0] + lean, foot[1] - high), (foot[0] + lean + 7 * s, foot[1] - high - 6 * s), (foot[0] + lean + 16 * s, foot[1] - high + 2 * s)], 12), 7 * s, (232, 218, 188), 0.95, start=0.6, end=0.2)
    ground.draw(ground.tufts(-ground.back, -24 * s, 46, 15, (150, 152, 96)), ground.pebbles(-14 * s, 36 * s, 34, STONE), waves, reeds)
    return ground.tile()


def marsh(radius, seed, **how):
    """Planks on water, and reeds that have grown over everything else. Whoever laid the planks knew why."""
    ground = Ground(radius, seed, **how)
    s = ground.size
    ground.wash((150, 156, 110), (128, 140, 96))
    ground.band(-52 * s, 400 * s, np.array(WATER) * 0.94, 1.0, 18 * s, 3 * s)

    def planks(sheet, random):
        x = -ground.half - REACH
        while x < ground.half + REACH:
            wide, top, low = random.uniform(13, 19) * s, (-17 + random.normal() * 2) * s, (19 + random.normal() * 2.4) * s
            board = [ground.at(x, top), ground.at(x + wide - 3 * s, top), ground.at(x + wide - 2 * s, low), ground.at(x - s, low)]
            tone = np.array((172, 138, 98)) * random.uniform(0.8, 1.12)
            sheet.shape([(u, v + 6 * s) for u, v in board], (62, 54, 48), 0.8), sheet.shape(board, tone)
            sheet.stroke([board[0], ((board[0][0] + board[1][0]) / 2, board[0][1]), board[1]], 1.8 * s, (226, 200, 160), 0.7, start=1, end=1)
            sheet.stroke([board[1], ((board[1][0] + board[2][0]) / 2, (board[1][1] + board[2][1]) / 2), board[2]], 1.6 * s, INK, 0.6, start=1, end=1)
            x += wide + random.choice((0, 0, 0, 0, 5)) * s

    def waves(sheet, random):
        for _ in range(40):
            x, y, wide = random.uniform(-ground.half, ground.half), random.uniform(26, 200) * s, random.uniform(14, 60) * s
            sheet.stroke([ground.at(x - wide, y), ground.at(x, y + 2), ground.at(x + wide, y)], random.uniform(1.4, 3) * s, (240, 244, 240) if random.random() < 0.6 else (116, 150, 160), 0.7, start=0.1)

    def reeds(first, last, count, tall):
        def paint(sheet, random):
            middle = random.uniform(-0.7, 0.7, 3) * ground.half  # they stand together
            for y in np.sort(random.uniform(first, last, count)) * s:
                x, high, lean = random.choice(middle) + random.normal() * ground.half * 0.2, tall * random.uniform(0.6, 1.15) * s, random.uniform(6, 26) * s
                foot = ground.at(x, y)
                tip = (foot[0] + lean, foot[1] - high)
                sheet.stroke(smooth([foot, (foot[0] + lean * 0.25, foot[1] - high * 0.6), tip], 18), 3.2 * s, np.array((118, 128, 82)) * random.uniform(0.75, 1.15), 0.95, start=1, end=0.3)
                sheet.stroke(smooth([(foot[0] + lean * 0.1, foot[1] - high * 0.4), (foot[0] + 18 * s, foot[1] - high * 0.62), (foot[0] + 38 * s, foot[1] - high * 0.5)], 14), 4 * s, np.array((126, 138, 88)) * random.uniform(0.8, 1.1), 0.9, start=0.7, end=0.05)
                sheet.stroke(smooth([tip, (tip[0] + 9 * s, tip[1] - 9 * s), (tip[0] + 24 * s, tip[1] + 2 * s)], 14), 10 * s, (240, 230, 206), 0.95, start=0.6, end=0.15)
        return paint
    ground.draw(waves, reeds(-46, -22, 30, 104), planks, reeds(30, 62, 12, 58))
    return ground.tile()


def trodden(far, near, way, tuft=None, stones=None, wide=22, tufts=110):
    """Land that is all of one kind, with the way that leads over it."""
    def cell(radius, seed, **how):
        ground = Ground(radius, seed, **how)
        s = ground.size
        ground.wash(far, near)
        ground.band(-(wide + 1) * s, wide * s, way, 0.9, 12 * s, 4 * s)
        calls = []
        if tuft is not None:
            calls += [ground.tufts(-ground.back, -wide * s, tufts // 2, 15, tuft), ground.tufts((wide + 2) * s, ground.front + 40 * s, tufts, 24, np.array(tuft) * 0.86)]
        if stones is not None:
            calls += [ground.pebbles(-ground.back, -wide * s, 24, stones, 6), ground.pebbles(wide * s, ground.front + 40 * s, 60, stones, 11)]
        ground.draw(*calls)
        return ground.tile()
    return cell


def ripples(color, light):
    """What the wind has written into sand or snow."""
    def paint(ground):
        def waves(sheet, random):
            for _ in range(46):
                x, y, wide = random.uniform(-ground.half, ground.half), random.uniform(-ground.back + 6, 190), random.uniform(26, 90)
                sheet.stroke(smooth([ground.at(x - wide, y + 3), ground.at(x - wide * 0.3, y - 2), ground.at(x + wide * 0.4, y + 3), ground.at(x + wide, y)], 24), random.uniform(1.6, 4), light if random.random() < 0.6 else color, 0.7, start=0.1, end=0.1)
        return waves
    return paint


def drifted(far, near, way, dark, light):
    def cell(radius, seed, **how):
        ground = Ground(radius, seed, **how)
        ground.wash(far, near, 0.12)
        ground.band(-18 * ground.size, 20 * ground.size, way, 0.5, 14 * ground.size, 9 * ground.size)
        ground.draw(ripples(dark, light)(ground))
        return ground.tile()
    return cell


def afloat(water, deep, light):
    """Open water on both sides of a bar of sand that is just wide enough."""
    def cell(radius, seed, **how):
        ground = Ground(radius, seed, **how)
        s = ground.size
        ground.wash(water, deep, 0.14)
        ground.band(-24 * s, 28 * s, SANDY, 1.0, 16 * s, 3 * s), ground.band(27 * s, 33 * s, (250, 246, 232), 0.8, 16 * s, 2 * s)

        def waves(sheet, random):
            for _ in range(48):
                x, y, wide = random.uniform(-ground.half, ground.half), random.choice((random.uniform(-62, -30), random.uniform(44, 190))) * s, random.uniform(14, 66) * s
                sheet.stroke([ground.at(x - wide, y), ground.at(x, y + 2), ground.at(x + wide, y)], random.uniform(1.4, 3) * s, light if random.random() < 0.65 else np.array(deep) * 0.8, 0.7, start=0.1)
        ground.draw(waves, ground.pebbles(-18 * s, 26 * s, 22, STONE, 5))
        return ground.tile()
    return cell


LEAVES = (112, 122, 74)
GROUNDS = {
    "NiTu": trodden(DRY, (178, 156, 116), np.array(EARTH) * 1.03, (150, 146, 92), (176, 160, 134), 30, 70), "LvTu": meadow, "ShiBan": paved, "HeLiu": bank, "ZhaoZe": marsh,
    "ShuLin": trodden((128, 142, 98), (104, 120, 78), (168, 148, 108), LEAVES, None, 18, 150), "ShaMo": drifted((234, 206, 156), (216, 180, 126), (240, 216, 172), (186, 148, 98), (248, 230, 192)),
    "GeBi": trodden((204, 184, 154), (176, 152, 122), (212, 192, 162), None, (156, 138, 118), 20), "XueDi": drifted((240, 242, 242), (222, 230, 236), (226, 224, 220), (176, 192, 208), (255, 255, 252)),
    "RongDong": trodden((112, 116, 128), (86, 90, 106), (140, 138, 140), None, (120, 122, 132), 24), "DaoYu": afloat((176, 204, 204), (134, 176, 186), (246, 248, 242)),
    "HuPo": afloat((168, 198, 204), (120, 162, 178), (240, 246, 244)), "HaiYang": afloat((140, 178, 194), (84, 130, 156), (238, 246, 248)),
    "YiJi": trodden((176, 178, 134), (138, 146, 104), (196, 186, 164), (136, 144, 92), (178, 172, 156), 32, 90),
}


# --- What stands behind: hills and mountains, whose feet are in the mist ---

def hills(radius, count=4, height=230, seed=5):
    """Woods in the haze. `count` tiles, after which they begin again without a seam."""
    half = radius * np.sin(np.radians(ANGLE / 2))
    width = int(round(2 * half)) * count
    line = 150 * (clouds(1, width, 1, width / (2 * count), seed, 5, 0.55)[0])
    pictures = []
    for i in range(count):
        left = int(i * width / count) - SIDE
        columns = np.arange(left, left + int(2 * half) + 2 * SIDE) % width
        rows = np.arange(height)[:, None]
        x = np.arange(len(columns)) - len(columns) / 2
        below = rows - 24 - line[columns][None, :] - (x ** 2 / (2 * radius))[None, :]
        picture = Picture(height, len(columns))
        trees = clouds(height, width, 9, 11, seed + 3, 3)[:, columns] - 0.5
        light = clouds(height, width, 40, 120, seed + 9, 3)[:, columns]
        below = below + 15 * trees
        picture.lay(mix(DAWN["near"], DAWN["far"], 0.25 + 0.5 * light + 0.3 * trees), step(-1, 1.5, below) * np.exp(-np.clip(below - 8, 0, None) / 74))
        picture.cover *= step(-1, SIDE * 0.6, len(columns) / 2 - np.abs(x))[None, :] * step(height, height - 40, rows)
        pictures.append(Tile(picture, 120))
    return pictures


def crag(seed, peaks, height=640, width=680, strength=1.0, light=DAWN):
    """A mountain as old masters saw it, in the colours of the hour."""
    color, cover = Range(height, width, peaks, height - 30, seed).paint(strength, 190, size=0.9, moss=0.7)
    picture = Picture(height, width)
    picture.lay(mix((58, 72, 84), (226, 222, 206), np.clip(color.mean(-1) / PAPER.mean(), 0, 1) ** 1.15), cover)
    x = np.abs(np.arange(width) - width / 2)
    picture.cover *= step(width / 2, width / 2 - 90, x)[None, :]
    return Tile(picture, height - 40)


# --- What stands on a cell ---

def drawn(height, width, ground, call, seed=3, shake=0.5):
    sheet, random = Sheet(height, width), np.random.default_rng(seed)
    call(sheet, random)
    picture = Picture(height, width)
    picture.lay(*sheet.dry(shake, seed=seed))
    return Tile(picture, ground)


def willow(size=1.0, seed=3):
    return drawn(int(330 * size), int(420 * size), int(300 * size), moments.willow(210 * size, 300 * size, size), seed)


def old_pine(size=1.0, seed=4):
    return drawn(int(300 * size), int(380 * size), int(258 * size), lambda sheet, _: pine(sheet, 250 * size, 230 * size, size, seed), seed)


def place(name, size=1.0, haze=0.2):
    """Any place of the land, with some of the air that lies before it."""
    tall, wide = int(houses.HEIGHT * size), int(houses.WIDTH * size)
    picture = drawn(tall, wide, int(houses.GROUND * size), moments.house(name, houses.MIDDLE * size, houses.GROUND * size, size)).picture
    picture.color = mix(picture.color, (252, 224, 188), np.full(picture.cover.shape, haze))
    return Tile(picture, int(houses.GROUND * size))


def boat(size=1.0, mirrored=False, who=("robe", "dark", "hidden")):
    """Somebody is out on the water, too."""
    whole = Picture(moments.HEIGHT, moments.WIDTH)
    moments.skiff(whole, 440, 500, size, who)
    part = Picture(int(180 * size), int(280 * size))
    rows, columns = slice(500 - int(130 * size), 500 + int(50 * size)), slice(440 - int(140 * size), 440 + int(140 * size))
    part.color, part.cover = whole.color[rows, columns][:, ::-1 if mirrored else 1], whole.cover[rows, columns][:, ::-1 if mirrored else 1]
    return Tile(part, int(130 * size))
