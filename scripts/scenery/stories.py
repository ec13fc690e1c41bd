"""The pictures that scenes show above their words: a thing or two, and little else on the paper."""
import numpy as np

import hall_things
import houses
import more_things
import things
from gate import gate, lantern, pine
from ink import CINNABAR, INK, PAPER, Picture, Sheet, clouds, smooth, step
from rocks import Range
from travellers import bare_tree, birds, boat, grass, planted_sword, walker

HEIGHT, WIDTH, FLOOR = 640, 880, 500


def house(sheet, _):
    """A place of the land, seen from nearer."""
    sheet.canvas.save()
    sheet.canvas.translate(440, 530)
    sheet.canvas.scale(2, 2)
    sheet.canvas.translate(-houses.MIDDLE, -houses.GROUND)
    houses.house(sheet)
    sheet.canvas.restore()


def far_hills(picture, strength=0.32, foot=470):
    hills = [(110, 190, 120, 140), (300, 120, 110, 190), (760, 230, 130, 130), (620, 110, 110, 190)]
    picture.lay(*Range(HEIGHT, WIDTH, hills, foot, 31).paint(strength, 90, size=0.7, moss=0.5))


def ground(picture, line=FLOOR, strength=0.4, seed=53):
    below = np.arange(HEIGHT)[:, None] - (line + 14 * (clouds(1, WIDTH, 1, 90, seed, 3) - 0.5))
    streaks = clouds(HEIGHT, WIDTH, 7, 130, seed + 3, 3)
    picture.wash(strength * np.exp(-np.clip(below, 0, None) / 80) * (0.5 + streaks) * step(-1, 1.5, below))


def sky(picture, x, y, radius, color):
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    away = np.hypot(columns - x, rows - y)
    picture.lay(color, 0.85 * step(radius + 1.5, radius - 1.5, away) * (0.85 + 0.3 * (clouds(HEIGHT, WIDTH, 60, 60, 8) - 0.5)))
    picture.lay(color, 0.14 * np.exp(-np.clip(away - radius, 0, None) / 90) * step(radius - 2, radius, away))


def night(picture):
    rows = np.arange(HEIGHT)[:, None]
    picture.wash((0.34 + 0.2 * clouds(HEIGHT, WIDTH, 120, 300, 71)) * step(HEIGHT + 120, 60, rows))


def moon(picture, x=690, y=120):
    sky(picture, x, y, 46, PAPER + 6)


def sun(picture, x=690, y=140):
    sky(picture, x, y, 52, CINNABAR + (14, 14, 12))


def glow(picture, x, y, reach=210):
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    picture.lay(np.array((226, 160, 84.0)), 0.55 * np.exp(-(np.hypot(columns - x, rows - y) / reach) ** 2))


def draw(*calls, seed=3, shake=0.6):
    """Layers of their own: each call gets the sheet and chance."""
    def paint(picture):
        sheet, random = Sheet(HEIGHT, WIDTH), np.random.default_rng(seed)
        for call in calls:
            call(sheet, random)
        picture.lay(*sheet.dry(shake, seed=seed))
    return paint


def thing(make, *where, **how):
    return lambda sheet, random: make(sheet, *where, **how)


def meadow(first, last, y, count=120, height=44):
    return lambda sheet, random: grass(sheet, random, [(x, y + random.uniform(-8, 22)) for x in random.uniform(first, last, count)], height)


def tree(x, y, size=1.0, lean=0.0):
    return lambda sheet, random: bare_tree(sheet, x, y, size, random, lean)


def fallen(count=26):
    return lambda sheet, random: things.leaves(sheet, random, zip(random.uniform(90, 800, count), random.uniform(500, 600, count)))


on_table = thing(things.table, FLOOR)

# Each from back to front.
STORIES = {
    "footprints": [ground, lambda picture: ground(picture, 250, 0.3, 61), draw(lambda sheet, random: things.footprints(sheet, random), things.rain)],
    "marsh": [lambda picture: far_hills(picture, 0.26, 380), moon, ground, draw(thing(boat, 470, 470, 1.5), meadow(0, 880, 560, 320, 110), meadow(0, 300, 500, 100, 90))],
    "boat": [lambda picture: far_hills(picture, 0.34, 420), draw(thing(boat, 440, 480, 2.2), thing(birds, [(200, 140, 1, 1), (250, 170, 0.8, 0.4)]))],
    "cliff": [lambda picture: picture.lay(*Range(HEIGHT, WIDTH, [(120, 330, 90, 160), (300, 260, 80, 190), (760, 420, 120, 120)], 560, 24).paint(0.4, 130, size=0.7, moss=0.5)),
              lambda picture: picture.lay(*Range(HEIGHT, WIDTH, [(640, 420, 170, 60), (820, 520, 120, 50), (470, 260, 100, 110)], 640, 27, terrace=(600, 110, 350)).paint(0.95, 120, size=0.9)),
              draw(thing(walker, 600, 300, 1.3), thing(birds, [(240, 120, 1, 1), (290, 150, 0.8, 0.5)]))],
    "city": [far_hills, ground, draw(lambda sheet, random: gate(sheet, 300, 500), lambda sheet, random: gate(sheet, 600, 500), thing(walker, 450, 570, 1.3))],
    "house": [far_hills, ground, draw(house, tree(130, 520, 1.2), meadow(40, 840, 540, 90))],
    "mountain": [lambda picture: picture.lay(*Range(HEIGHT, WIDTH, [(150, 330, 110, 160), (330, 420, 90, 190), (560, 360, 110, 150), (760, 300, 120, 130)], 560, 41).paint(0.75, 150, size=0.9, moss=0.6)),
                 draw(thing(birds, [(200, 110, 1, 1), (250, 140, 0.8, 0.4)]))],
    "road": [far_hills, ground, draw(lambda sheet, random: sheet.shape(smooth([(400, 500), (450, 540), (330, 580), (300, 640), (640, 640), (560, 580), (520, 540), (440, 500), (400, 500)], 80), things.WOOD * 1.35, 0.7),
             thing(walker, 470, 560, 1.5), tree(700, 520, 1.2, -0.1), meadow(20, 300, 530, 90), meadow(620, 860, 540, 90))],
    "banner": [far_hills, sun, ground, draw(lambda sheet, random: gate(sheet, 440, 520), thing(more_things.lanterns, 440, 150, 0.9), thing(walker, 250, 560, 1.1), thing(walker, 620, 566, 1.1))],
    "guards": [far_hills, ground, draw(thing(walker, 330, 530, 2.3), thing(walker, 540, 530, 2.3))],
    # 山门内外的小事
    "驴": [far_hills, ground, draw(thing(more_things.donkey, 330, 530, 1.15), thing(more_things.cabbages, 650, 534, 3, 0.8))],
    "伞": [ground, draw(things.rain, thing(more_things.umbrella, 300, 330, 0.85), thing(more_things.umbrella, 600, 380, 0.7, np.array((96, 118, 138.0))))],
    "新茶": [draw(on_table, thing(things.cup, 220, 494, 1.5), thing(things.cup, 440, 494, 1.5), thing(things.cup, 660, 494, 1.5), thing(things.steam, 440, 384, 0.7, wisps=3))],
    "孩子": [draw(on_table, thing(things.bowl, 440, 494, 1.2, rice=False, chopsticks=False), thing(things.jar, 690, 494, 0.9))],
    "尺子": [draw(thing(more_things.cloth_and_ruler, 430, 430, 1.2))],
    "哨声": [far_hills, draw(thing(more_things.bird_on_branch, 420, 380, 1.1))],
    "雁": [far_hills, ground, draw(thing(more_things.goose, 420, 540, 1.15), meadow(40, 840, 550, 120))],
    "狐狸": [far_hills, ground, draw(thing(more_things.fox, 460, 540, 1.3), meadow(40, 840, 552, 130), tree(150, 520, 1.1))],
    "绳子": [lambda picture: far_hills(picture, 0.35, 420), ground, draw(thing(more_things.rope, 440, 400, 1.3))],
    "菌子": [ground, draw(thing(more_things.mushrooms, 430, 520, 1.0), meadow(60, 830, 530, 120, 34), fallen(12))],
    "界碑": [far_hills, ground, draw(thing(more_things.stele, 430, 530, 1.25), meadow(40, 840, 540, 170))],
    "货郎": [far_hills, ground, draw(thing(more_things.baskets, 440, 530, 1.15))],
    "匾": [draw(thing(more_things.plaque, 440, 330, 1.1))],
    "潮水": [lambda picture: far_hills(picture, 0.3, 330), sun, draw(thing(more_things.waves, 440, 390, 1.0))],
    "当铺": [draw(on_table, lambda sheet, random: sheet.stroke([(170, 440), (440, 430), (720, 420)], 22, (206, 198, 184), start=0.1, end=1), lambda sheet, random: sheet.stroke([(430, 431), (590, 425), (730, 420)], 40, things.DARK, start=1, end=0.9),
              lambda sheet, random: sheet.stroke([(726, 394), (732, 420), (738, 446)], 16, things.WOOD, start=1, end=1), lambda sheet, random: sheet.stroke([(738, 420), (776, 418), (812, 416)], 22, things.CINNABAR, start=1, end=1))],
    "灯谜": [night, lambda picture: glow(picture, 440, 260, 330), draw(thing(more_things.lanterns, 440, 150, 1.15, strips=True))],
    "砌墙": [ground, draw(thing(more_things.wall, 430, 530, 1.05))],
    "旧书": [draw(thing(more_things.book, 440, 350, 1.2))],
    # 多出来的一副碗筷
    "dawn": [far_hills, sun, ground, draw(thing(walker, 560, 470, 1.1), meadow(40, 840, 540, 150), tree(180, 530, 1.2, 0.1))],
    # 天亮就来拿
    "火把": [night, lambda picture: picture.lay(*Range(HEIGHT, WIDTH, [(300, 200, 190, 150), (620, 330, 170, 170), (120, 400, 110, 120)], 600, 33).paint(0.85, 130, size=0.9, moss=0.3)),
           draw(lambda sheet, _: hall_things.torches(sheet, [(330, 236), (420, 270), (360, 330), (480, 380), (430, 440), (590, 480), (760, 560)]))],
}
PLAYS = {
    "boat": STORIES["boat"],
    "boots": [draw(thing(things.sandals, 440, 330, 1.5))],
    "crane": [far_hills, sun, ground, draw(thing(things.crane, 420, 540, 1.25), meadow(40, 840, 550, 150))],
}


def torn():
    """A scrap of paper: its edges are not quite straight."""
    rows, columns = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)
    edge = np.minimum(np.minimum(rows, HEIGHT - rows), np.minimum(columns, WIDTH - columns))
    return step(6, 9, edge + 7 * (clouds(HEIGHT, WIDTH, 16, 16, 5, 3) - 0.5))


def paint(layers, seed):
    picture = Picture(HEIGHT, WIDTH, PAPER)
    picture.wash(0.05 + 0.12 * clouds(HEIGHT, WIDTH, 150, 420, seed) * step(HEIGHT, 60, np.arange(HEIGHT)[:, None]))
    for layer in layers:
        layer(picture)
    picture.cover = torn()
    return picture
