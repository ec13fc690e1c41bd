"""The seven parts of the country, each as it lies behind whatever stands there: calm below, so that the house is seen first."""
import functools

import numpy as np
from PIL import Image

from building import house
from gate import STONE, TILE, lantern, pine, roof
from great_river import reeds, sail
from ink import PAPER, Picture, clouds, smooth, step
from moments import (COLUMNS, DAY, HEIGHT, ROWS, WIDTH, crags, disc, draw, land, mist, mix, placed, ridges, shine, sky, stars, tufts, water, willow)
import seasons
from travellers import birds

AIR = dict(top=(146, 182, 194), low=(246, 234, 208), far=(148, 172, 176), near=(104, 130, 122))
DUSK = dict(top=(40, 50, 92), low=(150, 122, 132), far=(78, 84, 122), near=(44, 50, 82))
ROCK = dict(near=(74, 92, 88), low=(206, 204, 184))
PAVING = (208, 198, 178)
RIVER = (166, 188, 192)


def snow(view, line, deep=0.8):
    """Where it stays lying: below the line, thinner towards whoever looks."""
    if view.season == "winter":
        view.lay(seasons.SNOW - 12 * clouds(HEIGHT, WIDTH, 24, 160, 77, 3)[..., None], deep * step(line - 2, line + 8, ROWS) * step(0.2, 0.5, clouds(HEIGHT, WIDTH, 30, 170, 81, 4)))


def rock(season):
    """In winter each ledge is white."""
    return dict(near=(112, 126, 134), low=(234, 238, 240)) if season == "winter" else ROCK


def trees(view, *places):
    """Each: x, y and size. They tell the season from afar."""
    draw(view, lambda sheet, random: [seasons.tree(sheet, x, y, size, view.season, random) for x, y, size in places], seed=len(places))


def paved(line, color=PAVING, rows=(0, 9, 22, 40, 64, 96, 136)):
    """Slabs that run towards the middle of the horizon."""
    def paint(sheet, random):
        sheet.shape([(0, line), (WIDTH, line), (WIDTH, HEIGHT), (0, HEIGHT)], color)
        for first, last in zip(rows, rows[1:]):
            top, low = line + first, line + last
            sheet.stroke([(0, top), (WIDTH / 2, top + 0.5), (WIDTH, top)], 1.2 + first / 60, np.array(color) * 0.72, 0.7, start=1, end=1)
            for i in range(-13, 14):
                x = (i + 0.5 * (rows.index(first) % 2)) * 52
                at = lambda y: WIDTH / 2 + x * (0.62 + 1.1 * (y - line) / 130)
                sheet.stroke([(at(top), top), (at((top + low) / 2), (top + low) / 2), (at(low), low)], 1.1 + first / 70, np.array(color) * 0.74, 0.6, start=1, end=1)
                if random.random() < 0.3:
                    sheet.shape([(at(top) + 1, top + 1), (at(top) + 46 + first / 4, top + 1), (at(low) + 50 + last / 4, low - 1), (at(low) + 1, low - 1)], np.array(color) * random.uniform(0.9, 1.06), 0.5)
    return paint


def balustrade(line, first=0, last=WIDTH):
    """Worn where people lean on it and look down."""
    def paint(sheet, random):
        for x in range(int(first), int(last) + 40, 62):
            sheet.shape([(x - 7, line - 44), (x + 7, line - 44), (x + 7, line + 4), (x - 7, line + 4)], STONE)
            sheet.shape([(x + 2, line - 44), (x + 7, line - 44), (x + 7, line + 4), (x + 2, line + 4)], (172, 162, 146))
            sheet.shape(smooth([(x - 9, line - 44), (x - 5, line - 54), (x, line - 58), (x + 5, line - 54), (x + 9, line - 44)], 20), (222, 214, 198))
            sheet.shape([(x + 7, line - 36), (x + 55, line - 36), (x + 55, line - 29), (x + 7, line - 29)], (220, 212, 196))
            sheet.shape([(x + 7, line - 23), (x + 55, line - 23), (x + 55, line - 2), (x + 7, line - 2)], (198, 188, 170))
            sheet.stroke([(x + 15, line - 12), (x + 31, line - 17), (x + 47, line - 12)], 2, (160, 150, 134), start=0.4, end=0.4)
    return paint


def terrace(season):
    """Before the sect's houses: below the edge lie clouds, and the tops of lower mountains."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, AIR, 430, 11)
    ridges(view, AIR, 470, 61, 3, 170)
    crags(view, rock(season) if season == "winter" else AIR, [(60, 250, 80, 150), (190, 150, 70, 120), (720, 190, 80, 130), (850, 290, 90, 170)], 500, 15, 0.75)
    for y, high, strength in ((410, 34, 0.75), (446, 30, 0.95), (474, 26, 1.0)):
        mist(view, y, high, (250, 246, 236), strength, 21 + y)
    draw(view, lambda sheet, _: birds(sheet, [(330, 170, 0.8, 1), (362, 154, 0.7, 0.4)], np.array((110, 122, 124))), balustrade(500), paved(502))
    trees(view, (806, 516, 0.86))
    draw(view, lambda sheet, _: pine(sheet, 64, 520, 0.86))
    snow(view, 506, 0.7)
    return view


def below_the_cliff(season):
    """Behind the ridge it goes up once more. Water comes down there, and pines hold on."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, AIR, 380, 13)
    ridges(view, AIR, 420, 71, 2, 200)
    crags(view, rock(season), [(40, 470, 110, 230), (190, 400, 90, 180), (330, 300, 80, 150), (600, 330, 90, 170), (740, 440, 100, 200), (860, 500, 110, 230)], 500, 23, 1.3)
    fall = np.exp(-((COLUMNS - 250 - 4 * np.sin(ROWS / 30)) / (5 + 9 * step(190, 490, ROWS))) ** 4) * step(176, 186, ROWS) * step(486, 460, ROWS)
    view.lay(np.array((240, 246, 244.0)), np.clip(fall * (0.55 + 0.8 * clouds(HEIGHT, WIDTH, 60, 5, 91, 3)), 0, 1))
    mist(view, 470, 34, (246, 244, 232), 0.95), mist(view, 330, 26, (246, 244, 232), 0.5, 33)
    land(view, 486, (166, 162, 118), (146, 142, 98), 37, 16)
    stones = lambda sheet, random: [sheet.shape(smooth([(x - w, y), (x - w * 0.6, y - w * 0.6), (x + w * 0.2, y - w * 0.72), (x + w, y - w * 0.1), (x + w * 0.9, y + 3), (x - w, y + 3)], 30), np.array((158, 154, 142)) * random.uniform(0.86, 1.1))
                                    for x, y, w in ((70, 520, 34), (126, 530, 18), (786, 516, 30), (836, 532, 44), (560, 500, 14), (330, 502, 12))]
    draw(view, lambda sheet, _: (pine(sheet, 148, 512, 0.62), pine(sheet, 770, 506, 0.56, 7)), stones, tufts(0, WIDTH, 500, 130, 330, 18, (136, 142, 88)))
    snow(view, 490)
    return view


def by_the_brook(season):
    """The valley of the village, with willows along the water."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, DAY, 400, 36), ridges(view, DAY, 430, 33, 4, 250), mist(view, 452, 44, (244, 240, 222), 0.85)
    land(view, 470, (196, 188, 132), (168, 158, 104), 35, 12)
    roofs = [placed(lambda sheet, _, seed=i: house(sheet, half=100 + 14 * (seed % 3), cover="thatch" if seed % 2 else "tile"), x, y, size) for i, (x, y, size) in
             enumerate(((250, 474, 0.17), (304, 478, 0.2), (360, 473, 0.15), (596, 474, 0.17), (652, 478, 0.2)))]
    draw(view, *roofs)
    view.lay(np.array((250, 244, 226.0)), 0.38 * step(380, 440, ROWS) * step(486, 470, ROWS))
    bed = 494 + 7 * np.sin(COLUMNS / 90) + 0.012 * (COLUMNS - 440)
    view.lay(mix((176, 200, 202), (236, 240, 230), step(0.5, 0.7, clouds(HEIGHT, WIDTH, 5, 90, 43, 3))), 0.95 * step(9, 6.5, np.abs(ROWS - bed)))
    draw(view, willow(96, 500, 0.62), willow(806, 494, 0.5), willow(170, 486, 0.3), tufts(0, WIDTH, 506, 124, 400, 20, (146, 150, 92)))
    snow(view, 508, 0.5)
    return view


def night_market(season):
    """The same village, when its lanterns are lit."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, DUSK, 430, 36)
    draw(view, stars(300, 90))
    disc(view, 690, 96, 24, (250, 240, 208), 0.4)
    ridges(view, DUSK, 440, 33, 3, 200), mist(view, 452, 40, (146, 124, 140), 0.6)
    land(view, 478, (96, 82, 92), (120, 94, 86), 35, 6)
    street = [placed(lambda sheet, _, seed=i: house(sheet, half=110, height=84, storeys=1 + seed % 2, opening="wide", wall=(226, 178, 112)), x, 506, size) for i, (x, size) in
              enumerate(((30, 0.5), (146, 0.42), (244, 0.36), (640, 0.36), (742, 0.42), (856, 0.5)))]
    draw(view, *street)
    view.color *= 1 - 0.42 * step(330, 420, ROWS)[..., None] * step(512, 500, ROWS)[..., None]
    places = []

    def strings(sheet, random):
        for left, right, top, sag in ((-20, 420, 236, 60), (430, 900, 216, 66), (150, 740, 300, 44)):
            rope = [(x, top + sag * (1 - (2 * (x - left) / (right - left) - 1) ** 2)) for x in np.linspace(left, right, 40)]
            sheet.stroke(rope, 2, (40, 34, 46), start=1, end=1)
            for x, y in rope[3::5]:
                lantern(sheet, x, y + 2), places.append((x, y + 20))
    draw(view, strings)
    for x, y in places:
        shine(view, x, y, 34, (255, 170, 96), 0.16)
    snow(view, 500, 0.35)
    for x in (90, 240, 440, 650, 800):
        shine(view, x, 540, 130, (255, 186, 112), 0.2)
    return view


def river_view(season, wide=True):
    light = dict(top=(138, 172, 188), low=(250, 228, 196), far=(166, 184, 190), near=(104, 132, 134))
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, light, 330, 12), disc(view, 640, 150, 24, (255, 240, 212), 0.5)
    ridges(view, light, 344, 51, 3, 104), mist(view, 346, 28, (252, 236, 210), 0.95, 8)
    water(view, 350, RIVER, 0.5)
    away = (ROWS - 350) / (HEIGHT - 350)
    view.lay(np.array(RIVER, float), 0.9 * step(0.25, 0.62, away))
    light_on_water = np.exp(-((COLUMNS - 640) / (24 + 150 * np.clip(away, 0, 1))) ** 2) * step(0.46, 0.64, clouds(HEIGHT, WIDTH, 5, 70, 17, 3)) * step(350, 358, ROWS)
    view.lay(np.array((255, 242, 214.0)), 0.65 * light_on_water * step(0.75, 0.4, away))
    view.lay(np.array((240, 244, 240.0)), 0.5 * step(0.66, 0.74, clouds(HEIGHT, WIDTH, 5, 120, 47, 3)) * step(360, 420, ROWS))
    draw(view, sail(232, 366, 0.6), sail(412, 358, 0.36), lambda sheet, _: birds(sheet, [(300, 150, 0.9, 1), (336, 132, 0.8, 0.4), (372, 160, 0.7, 0.8)], np.array((92, 104, 110))))
    return view


def on_the_river(season):
    """Seen from a boat: nothing but water, and the reeds on either side."""
    view = river_view(season)
    draw(view, reeds(-20, 110, 610, 44, 200), reeds(780, 890, 616, 40, 190), reeds(-20, 60, 650, 26, 160, (92, 92, 54)), reeds(820, 890, 650, 26, 160, (92, 92, 54)))
    return view


def river_bank(season):
    """Where the boats land and timber is stacked."""
    view = river_view(season)
    land(view, 500, (198, 182, 142), (178, 160, 116), 39, 14)
    draw(view, reeds(-10, 130, 516, 46, 120), reeds(770, 890, 512, 40, 110), tufts(0, WIDTH, 516, 120, 190, 16, (150, 146, 92)))
    snow(view, 506, 0.8)
    return view


def gorge(season):
    """The river has cut the mountain in two, and is in a hurry."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    light = dict(top=(140, 166, 178), low=(238, 226, 202), far=(138, 158, 162), near=(84, 100, 100))
    sky(view, light, 380, 17)
    crags(view, dict(near=(128, 148, 152), low=(222, 216, 198)), [(300, 250, 70, 130), (420, 180, 60, 110), (560, 230, 70, 130)], 440, 27, 0.6)
    mist(view, 420, 46, (240, 234, 218), 0.95, 31)
    crags(view, rock(season), [(20, 560, 120, 250), (130, 500, 90, 170), (232, 330, 70, 120), (650, 340, 70, 120), (752, 520, 90, 170), (862, 580, 120, 250)], 520, 29, 1.3)
    mist(view, 452, 24, (240, 234, 218), 0.6, 37)
    water(view, 470, RIVER, 0.55)
    away = (ROWS - 470) / (HEIGHT - 470)
    view.lay(np.array((160, 184, 188.0)), 0.92 * step(0.0, 0.4, away))
    view.lay(np.array((244, 248, 246.0)), 0.7 * step(0.6, 0.7, clouds(HEIGHT, WIDTH, 5, 100, 49, 3)) * step(474, 500, ROWS))
    shores = [smooth([(edge, 464), (edge + way * 80, 463), (edge + way * 160, 467), (edge + way * 196, 476), (edge + way * 130, 486), (edge + way * 50, 492), (edge, 494)], 60) for edge, way in ((-10, 1), (890, -1))]
    draw(view, lambda sheet, _: [(sheet.shape(shore, (150, 146, 108)), sheet.stroke(shore[len(shore) // 2:], 3, (108, 106, 84), 0.7, start=0.3, end=1)) for shore in shores])
    trees(view, (40, 478, 0.62), (112, 474, 0.42), (838, 478, 0.66), (768, 474, 0.4))
    return view


def city(season):
    """A broad street of the prefecture. Behind it roof stands by roof, as far as one sees."""
    view = Picture(HEIGHT, WIDTH)
    view.season = season
    sky(view, AIR, 400, 19), ridges(view, AIR, 400, 83, 2, 120), mist(view, 392, 30, (246, 238, 220), 0.8)
    random = np.random.default_rng(4)
    for y, size, haze in ((408, 0.2, 0.62), (438, 0.28, 0.42), (476, 0.4, 0.18)):
        xs = np.arange(-20, WIDTH + 60, 190 * size)
        draw(view, *[placed(lambda sheet, _, two=random.random() < 0.3: house(sheet, half=96 + 20 * two, height=80, storeys=2 if two else 1), x + random.uniform(-9, 9), y + random.uniform(-4, 4), size) for x in xs], seed=int(y))
        view.lay(np.array((240, 232, 212.0)), haze * step(300, 380, ROWS) * step(y + 4, y, ROWS))
    draw(view, placed(lambda sheet, _: (house(sheet, half=120, height=90, storeys=3), None), 690, 430, 0.42), seed=9)
    view.lay(np.array((240, 232, 212.0)), 0.3 * step(250, 380, ROWS) * step(480, 476, ROWS))
    if season == "winter":
        view.color, view.cover = seasons.snow_on_roofs(view.color, view.cover)
    draw(view, paved(480, (204, 192, 170), (0, 8, 20, 38, 62, 96, 140, 170)))
    trees(view, (38, 516, 0.8), (846, 512, 0.74))
    snow(view, 486, 0.55)
    return view


# By the name of a group of places, or of a place that lies elsewhere than the rest of its group.
COUNTRIES = {"门派": terrace, "后山": below_the_cliff, "柳溪镇": by_the_brook, "柳溪镇夜市": night_market, "澜江渡口": river_bank, "老渡船": on_the_river,
             "芦花荡": on_the_river, "断雁峡": gorge, "沧陵府": city}
# What else stands there.
PLACES = {"后山": ("松林", "温泉眼", "见江楼"), "柳溪镇": ("柳溪茶馆", "柳溪杂货铺", "顺远镖局", "秋氏药庄"), "柳溪镇夜市": ("灯谜摊", "皮影棚"),
          "澜江渡口": ("渡口木行",), "断雁峡": ("断雁寨",), "沧陵府": ("府城牌楼", "当铺街")}


def around(place):
    """The name of the country where it stands: on the mountain, where nothing else is said."""
    return place if place in COUNTRIES else next((name for name, places in PLACES.items() if place in places), "门派")


@functools.cache
def painted(name, season="summer"):
    """As wide as places are seen."""
    view = COUNTRIES[name](season)
    view.lay(PAPER, np.full(view.cover.shape, 0.08))
    wide = Image.fromarray(np.clip(np.round(view.color), 0, 255).astype(np.uint8)).resize((1080, 640), Image.LANCZOS)
    picture = Picture(640, 1080, PAPER)
    picture.color = np.asarray(wide).astype(float)
    return picture
