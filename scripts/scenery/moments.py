"""Scenes as somebody sees them who is there: a place with its weather and its light, and people in it."""
import numpy as np
from scipy import ndimage

import company
import houses
import seasons
import things
from ink import INK, PAPER, Sheet, blur, clouds, smooth, step
from rocks import Range
from travellers import grass

HEIGHT, WIDTH = 640, 880
ROWS, COLUMNS = np.mgrid[0:HEIGHT, 0:WIDTH].astype(float)

DAY = dict(top=(150, 186, 196), low=(244, 232, 204), far=(142, 168, 172), near=(92, 122, 112))
EVENING = dict(top=(122, 132, 158), low=(250, 196, 140), far=(168, 140, 146), near=(112, 92, 100))
NIGHT = dict(top=(70, 86, 128), low=(176, 190, 206), far=(128, 148, 176), near=(84, 104, 128))
RAIN = dict(top=(126, 138, 146), low=(204, 206, 198), far=(150, 160, 164), near=(104, 118, 120))
DAWN = dict(top=(142, 160, 186), low=(252, 214, 178), far=(164, 164, 178), near=(112, 120, 130))
WINTER = dict(top=(146, 158, 176), low=(232, 232, 232), far=(176, 186, 198), near=(138, 150, 166))

MEADOW, SAND = (142, 152, 92), (212, 188, 146)
HULL, MAT, PLANK, CLAY = (112, 78, 54), (186, 158, 104), (150, 112, 74), (206, 188, 156)
LAMP, FIRE = (255, 206, 128), (255, 158, 78)
DARK_PANES = (38, 48, 92)  # paper, with the night behind it


def mix(first, second, share):
    share = np.asarray(share)[..., None]
    return np.array(first, float) * (1 - share) + np.array(second, float) * share


# --- Far away ---

def sky(picture, light, horizon=420, seed=3):
    picture.lay(mix(light["top"], light["low"], step(0, horizon, ROWS + 90 * (clouds(HEIGHT, WIDTH, 90, 330, seed) - 0.5))), np.ones((HEIGHT, WIDTH)))
    streaks = step(0.52, 0.78, clouds(HEIGHT, WIDTH, 46, 260, seed + 9, 4))
    picture.lay(mix(light["low"], (255, 250, 240), 0.35), 0.5 * streaks * step(horizon, 60, ROWS))


def disc(picture, x, y, radius, color, halo=0.5):
    away = np.hypot(COLUMNS - x, ROWS - y)
    picture.lay(np.array(color, float), halo * np.exp(-np.clip(away - radius, 0, None) / (radius * 2.2)))
    picture.lay(np.array(color, float), step(radius + 1.5, radius - 1.5, away))


def moon(picture, x, y, radius, halo=0.3):
    """A thin one behind a wisp of cloud: nobody can say that it isn't the evening for it."""
    away, shade = np.hypot(COLUMNS - x, ROWS - y), np.hypot(COLUMNS - x + 0.46 * radius, ROWS - y + 0.22 * radius)
    light = np.array((250, 242, 214.0))
    picture.lay(light, halo * np.exp(-np.clip(away - radius, 0, None) / (radius * 2.2)))
    picture.lay(light, step(radius + 1.5, radius - 1.5, away) * step(radius - 1.5, radius + 1.5, shade))
    wisps = step(0.42, 0.7, clouds(HEIGHT, WIDTH, 18, 190, 27, 3)) * np.exp(-((COLUMNS - x) / (radius * 3.4)) ** 2 - ((ROWS - y - 0.35 * radius) / (radius * 0.7)) ** 2)
    picture.lay(light * 0.62, 0.6 * wisps)


def stars(down_to=400, count=130):
    def paint(sheet, random):
        for _ in range(count):
            x, y, size = random.uniform(0, WIDTH), random.uniform(0, down_to), random.uniform(1, 3.4)
            sheet.shape(things.ring(x, y, size, size), (255, 250, 226), random.uniform(0.4, 1))
    return paint


def ridges(picture, light, horizon=430, seed=5, count=4, high=190):
    """One behind the other, each with its foot in the mist."""
    for i in range(count):
        t = i / max(1, count - 1)
        line = horizon + 26 * t - high * (1 - 0.62 * t) * (0.35 + 1.1 * (clouds(1, WIDTH, 1, 230 - 90 * t, seed + 7 * i, 5, 0.52) - 0.28))
        below = ROWS - line
        mist = np.exp(-np.clip(below, 0, None) / (70 + 30 * t))
        color = mix(light["low"], mix(light["far"], light["near"], t), 0.25 + 0.75 * mist * (0.75 + 0.25 * t))
        picture.lay(color, step(-1, 1.2, below))


def crags(picture, light, peaks, foot, seed, strength=0.8):
    """Rock from near, in the colours of the air."""
    color, cover = Range(HEIGHT, WIDTH, peaks, foot, seed).paint(strength, 130, size=0.85, moss=0.6)
    picture.lay(mix(light["near"], light["low"], np.clip(color.mean(-1) / PAPER.mean(), 0, 1) * 0.9), cover)


def mist(picture, y, high, color, strength=0.8, seed=21):
    wisps = clouds(HEIGHT, WIDTH, 40, 300, seed, 4)
    picture.lay(np.array(color, float), strength * np.exp(-((ROWS - y) / high) ** 2) * step(0.2, 0.7, wisps))


# --- Below ---

def land(picture, line, far, near, seed=31, rough=16):
    edge = line + rough * (clouds(1, WIDTH, 1, 150, seed, 4) - 0.5)
    patches = clouds(HEIGHT, WIDTH, 22, 170, seed + 3, 4) - 0.5
    color = mix(far, near, step(line, HEIGHT, ROWS)) * (1 + 0.34 * patches[..., None])
    picture.lay(seasons.turned(color, picture.season), step(-1.5, 2, ROWS - edge))


def water(picture, line, tint, strength=0.45):
    """It shows again what stands above it, broken by the waves."""
    shift = 7 * (clouds(HEIGHT, WIDTH, 6, 120, 41, 3) - 0.5) * step(line, HEIGHT, ROWS)
    source = np.clip(2 * line - ROWS - 4 + 5 * shift, 0, line - 1)
    seen = np.stack([ndimage.map_coordinates(blur(picture.color[..., i], (2.5, 1)), [source, np.clip(COLUMNS + shift, 0, WIDTH - 1)], order=1) for i in range(3)], -1)
    color = mix(seen, tint, strength + 0.2 * step(line, HEIGHT, ROWS))
    glitter = step(0.62, 0.72, clouds(HEIGHT, WIDTH, 5, 110, 43, 3))
    picture.lay(mix(color, (255, 250, 236), 0.35 * glitter), step(-0.5, 1, ROWS - line))


def way(*points, color=SAND, seed=0):
    """Each point: x, y and half the width of the road there."""
    def paint(sheet, random):
        middle = [(*place, wide) for place, (wide, _) in zip(smooth([p[:2] for p in points], 90), smooth([(p[2], 0) for p in points], 90))]
        left = [(x - w + 3 * np.sin(y * 0.13), y) for x, y, w in middle]
        right = [(x + w + 3 * np.sin(y * 0.17), y) for x, y, w in middle]
        sheet.shape(left + right[::-1], color, 0.92)
        for _ in range(90):
            x, y, w = middle[int(random.integers(len(middle)))]
            at, long = x + random.uniform(-0.85, 0.85) * w, w * random.uniform(0.06, 0.25)
            sheet.stroke([(at - long, y), (at, y + 1), (at + long, y)], 1 + w / 60, np.array(color) * 0.78, 0.4, start=0.2, end=0.1)
    return paint


def tufts(first, last, y, deep=60, count=200, high=26, color=MEADOW):
    """Grass, darker towards whoever looks."""
    def paint(sheet, random):
        for place in sorted(((random.uniform(first, last), y + deep * random.random()) for _ in range(count)), key=lambda place: place[1]):
            shade = np.array(color) * random.uniform(0.6, 1.12)
            grass(sheet, random, [place], high * (0.6 + 0.8 * (place[1] - y) / max(1, deep)), 0.3, shade)
    return paint


def placed(draw, x, y, size=1.0):
    """A thing of the land, whose ground lies at y."""
    def paint(sheet, random):
        sheet.canvas.save()
        sheet.canvas.translate(x, y)
        sheet.canvas.scale(size, size)
        sheet.canvas.translate(-houses.MIDDLE, -houses.GROUND)
        draw(sheet, random)
        sheet.canvas.restore()
    return paint


def house(name, x, y, size=1.0):
    return placed(lambda sheet, _: houses.place(sheet, name), x, y, size)


def draw(picture, *calls, seed=3, shake=0.4):
    sheet, random = Sheet(HEIGHT, WIDTH), np.random.default_rng(seed)
    sheet.season = picture.season
    for call in calls:
        call(sheet, random)
    color, cover = sheet.dry(shake, seed=seed)
    picture.lay(seasons.turned(color, picture.season), cover)


def willow(x, y, size=1.0):
    """Its twigs hang from a broad crown, the lit ones before those in the shade."""
    def paint(sheet, random):
        at = lambda dx, dy: (x + dx * size, y + dy * size)
        bark = (92, 74, 58)
        for way in ([(0, 2), (-12, -70), (6, -150)], [(-4, -90), (-36, -130), (-50, -150)], [(2, -100), (36, -138), (54, -152)]):
            sheet.stroke(smooth([at(*point) for point in way], 30), (24 if way[0][1] == 2 else 11) * size, bark, start=1, end=0.3)
        for out, down in ((-24, 7), (-10, 10), (8, 11), (26, 6)):  # roots
            sheet.stroke(smooth([at(out * 0.1 - 1, -22), at(out * 0.4, -4), at(out, down)], 14), 13 * size, bark, start=1, end=0.15)
        for shade in ((96, 118, 66), (126, 146, 82), (158, 176, 104), (188, 200, 130)):
            for _ in range(64):
                aside = random.normal() * 52
                top = -188 + abs(aside) * 0.42 + random.uniform(-16, 26)
                out, fall = aside * 1.18 + 10, random.uniform(50, 150)
                sheet.stroke(smooth([at(aside * 0.55, top + 8), at(aside, top), at(out, top + fall * 0.5), at(out + 6, top + fall)], 24), 5 * size, shade, 0.85, start=0.7, end=0.2)
    return paint


def skiff(picture, x, y, size=1.0, who=("jacket", "brown", "boatman"), load=None):
    """A boat with a mat for a roof, or with a `load`, and somebody who knows the river at its oar, unless `who` is None."""
    at = lambda dx, dy: (x + dx * size, y + dy * size)
    if who:
        person(picture, figure("stick1", *who), *at(-66, -4), 0.3 * size)

    def paint(sheet, random):
        hull = np.concatenate([smooth([at(-112, -22), at(-60, 6), at(0, 13), at(64, 6), at(122, -28)], 50), smooth([at(122, -28), at(60, -9), at(0, -4), at(-60, -8), at(-112, -22)], 50)])
        roof = np.concatenate([smooth([at(-30, -5), at(-22, -42), at(14, -56), at(52, -42), at(60, -6)], 50)])
        if load:
            load(sheet, random, at, size)
        else:
            sheet.shape(roof, MAT)
            for dx in range(-18, 58, 9):
                sheet.stroke(smooth([at(dx - 2, -46), at(dx + 3, -26), at(dx + 4, -5)], 14), 2 * size, (112, 88, 52), 0.8, start=1, end=1)
            sheet.stroke(roof, 3 * size, (60, 44, 34), start=1, end=1)
        sheet.shape(hull, HULL)
        sheet.stroke(smooth([at(-108, -18), at(-40, 1), at(40, 1), at(118, -23)], 40), 4 * size, (160, 118, 82), 0.9, start=0.6, end=0.6)
        sheet.stroke(hull, 3 * size, (50, 36, 30), start=1, end=1)
        for i, half in enumerate((140, 96, 50)):
            sheet.stroke(smooth([at(-half, 17 + 8 * i), at(0, 20 + 8 * i), at(half, 17 + 8 * i)], 30), 2.2 * size, (250, 246, 232), 0.5, start=0.1)
    draw(picture, paint)


# --- Below a roof ---

def room(picture, wall=CLAY, line=420, window=None, panes=(244, 234, 208)):
    """A back wall with its beams, and boards below. `window`: where its middle is, and how wide and high. Behind its `panes` it may be night."""
    picture.lay(mix(np.array(wall) * 0.72, wall, step(0, line, ROWS + 80 * (clouds(HEIGHT, WIDTH, 60, 120, 15) - 0.5))), np.ones((HEIGHT, WIDTH)))

    def paint(sheet, random):
        sheet.shape([(0, line), (WIDTH, line), (WIDTH, HEIGHT), (0, HEIGHT)], PLANK)
        for i in range(-12, 13):
            sheet.stroke([(440 + i * 44, line), (440 + i * 66, 530), (440 + i * 92, HEIGHT)], 2.6, (86, 60, 42), 0.7, start=0.7, end=1)
        for x in (60, 820):
            sheet.shape([(x - 18, 0), (x + 18, 0), (x + 18, line + 14), (x - 18, line + 14)], (122, 60, 44))
            sheet.shape([(x - 18, 0), (x - 9, 0), (x - 9, line + 14), (x - 18, line + 14)], (160, 88, 64))
        sheet.shape([(0, 44), (WIDTH, 44), (WIDTH, 78), (0, 78)], (104, 54, 40))
        sheet.stroke([(0, 78), (440, 79), (WIDTH, 78)], 5, (56, 34, 28), start=1, end=1)
        if window:
            x, y, half, high = window
            sheet.shape([(x - half, y - high), (x + half, y - high), (x + half, y + high), (x - half, y + high)], panes)
            for i in range(9):
                u = x - half + i * half / 4
                sheet.stroke([(u, y - high), (u, y), (u, y + high)], 5, (92, 52, 38), start=1, end=1)
            for i in range(5):
                v = y - high + i * high / 2
                sheet.stroke([(x - half, v), (x, v), (x + half, v)], 5, (92, 52, 38), start=1, end=1)
    draw(picture, paint)


def beam_of_light(picture, top, foot, wide, color=(255, 236, 190), strength=0.5):
    """Falls in where something is missing above."""
    t = np.clip((ROWS - top[1]) / (foot[1] - top[1]), 0, 1.1)
    middle, half = top[0] + (foot[0] - top[0]) * t, wide * (0.35 + 0.65 * t)
    dust = 0.75 + 0.5 * clouds(HEIGHT, WIDTH, 120, 40, 77, 3)
    picture.lay(np.array(color, float), np.clip(strength * step(1.15, 0.6, np.abs(COLUMNS - middle) / half) * dust * step(foot[1] + 30, foot[1] - 20, ROWS), 0, 1))


def hearth(picture, x, y, reach, color=FIRE):
    """Light behind a door or a window, seen from the dark."""
    shine(picture, x, y, reach * 3, color, 0.7)
    picture.lay(np.array(color, float), 0.85 * np.exp(-(np.hypot(COLUMNS - x, ROWS - y) / reach) ** 4))


def table(sheet, left, right, y, color=(140, 92, 58), deep=76):
    """Seen a little from above, as by somebody who sits at it."""
    sheet.shape([(left + 30, y), (right - 30, y), (right, y + deep), (left, y + deep)], color)
    for i in range(1, 4):
        sheet.stroke([(left + 30 - i * 8, y + deep * i / 4), ((left + right) / 2, y + deep * i / 4 + 1), (right - 30 + i * 8, y + deep * i / 4)], 1.8, (88, 56, 38), 0.6, start=0.8, end=0.8)
    sheet.shape([(left, y + deep), (right, y + deep), (right, y + deep + 17), (left, y + deep + 17)], tuple(c * 0.66 for c in color))
    sheet.stroke([(left, y + deep), ((left + right) / 2, y + deep), (right, y + deep)], 3, (206, 152, 104), start=1, end=1)


# --- Who is there ---

def person(picture, text, x, y, size=0.5, turned=False):
    """Stands on y, and is 330 times `size` tall."""
    color, cover, (left, top) = company.painted(text, size)
    if turned:
        color, cover, left = color[:, ::-1], cover[:, ::-1], cover.shape[1] - left
    row, column = int(y - top), int(x - left)
    high, wide = cover.shape
    rows, columns = slice(max(0, row), min(HEIGHT, row + high)), slice(max(0, column), min(WIDTH, column + wide))
    part = slice(rows.start - row, rows.stop - row), slice(columns.start - column, columns.stop - column)
    whole_color, whole_cover = np.zeros((HEIGHT, WIDTH, 3)), np.zeros((HEIGHT, WIDTH))
    whole_color[rows, columns], whole_cover[rows, columns] = color[part], cover[part]
    picture.lay(whole_color, whole_cover)


def figure(pose, *who):
    """`who`: a name, and he is seen as where he speaks, or a cut, a hue and a face for somebody of the crowd."""
    if len(who) == 1:
        return company.known(pose, *who)
    cut, hue, face = who
    return company.somebody(pose, cut, company.HUES[hue], company.FACES[face])


# --- Light and weather ---

def dim(picture, color, strength=1.0):
    """The colour of the hour lies on everything that has been painted."""
    picture.color *= 1 - strength * (1 - np.array(color, float) / 255)


def shine(picture, x, y, reach, color=LAMP, strength=0.8):
    """Light falls on what is there and hangs in the air a little."""
    near = strength * np.exp(-(np.hypot(COLUMNS - x, (ROWS - y) * 1.15) / reach) ** 2)[..., None]
    picture.color = np.clip(picture.color * (1 + 1.5 * near * np.array(color) / 255) + 0.22 * near * np.array(color), 0, 255)


def rain(picture, seed=61, count=420):
    def fall(sheet, random):
        for _ in range(count):
            x, y, long = random.uniform(-20, WIDTH + 60), random.uniform(-20, HEIGHT), random.uniform(16, 48)
            sheet.stroke([(x, y), (x - long * 0.12, y + long / 2), (x - long * 0.24, y + long)], 1.6, (236, 240, 242), random.uniform(0.2, 0.6), start=0.2, end=0.6)
    draw(picture, fall, seed=seed, shake=0)


def snow(picture, seed=63, count=520):
    def fall(sheet, random):
        for _ in range(count):
            x, y, size = random.uniform(0, WIDTH), random.uniform(0, HEIGHT), random.uniform(1.2, 4.6)
            sheet.stroke([(x - size, y), (x, y + size * 0.4), (x + size, y)], size * 2, (255, 255, 252), random.uniform(0.5, 0.95), start=0.7, end=0.7)
    draw(picture, fall, seed=seed, shake=0)


def vapour(picture, x, y, high, wide=26, color=(252, 248, 240), strength=0.5):
    """Rises from something hot, sways and is gone."""
    up = np.clip((y - ROWS) / high, 0, 1)
    away = (COLUMNS - x - (10 + 26 * up) * np.sin(ROWS / (high * 0.13) + x)) / (wide * (0.35 + 1.1 * up))
    thick = 0.5 + 0.8 * clouds(HEIGHT, WIDTH, 60, 24, int(x) % 90 + 5, 3)
    picture.lay(np.array(color, float), np.clip(strength * thick * np.exp(-away ** 2) * step(0, 0.08, up) * step(1, 0.35, up), 0, 1))


def mounted(picture):
    """Darker towards its edges, on paper with a thin line around it."""
    edge = np.minimum(np.minimum(ROWS, HEIGHT - 1 - ROWS), np.minimum(COLUMNS, WIDTH - 1 - COLUMNS))
    picture.color *= 1 - 0.22 * np.exp(-edge / 70)[..., None]
    picture.lay(PAPER, step(13, 11.5, edge + 1.6 * (clouds(HEIGHT, WIDTH, 20, 20, 5, 2) - 0.5)))
    picture.lay(INK, 0.5 * (np.abs(edge - 6) < 0.8))
    return picture
