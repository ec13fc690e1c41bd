"""The places of the adventure map, as small as one sees them from a mountain. Each is painted where its ground is at 0, 0."""
import numpy as np

import houses
import river_tower
from building import house, line, outlined
from gate import TILE, box, gate
from ink import smooth
from landscape import small_pine, small_tree
from travellers import boat

PLANK = (150, 104, 66)


def at(sheet, x, y, size, draw, *how):
    """A thing whose ground lies at `houses.GROUND`, made small."""
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(x, y)
    canvas.scale(size, size)
    canvas.translate(-houses.MIDDLE, -houses.GROUND)
    draw(sheet, *how)
    canvas.restore()


def plain(sheet, half=118, height=78, **how):
    house(sheet, half=half, height=height, **how)


def wall(sheet, left, right, y, high=13):
    """White, with a ridge of tiles."""
    box(sheet, left, y - high, right - left, high, (232, 222, 202)), box(sheet, left, y - high * 0.3, right - left, high * 0.3, (176, 166, 148))
    box(sheet, left - 1.5, y - high - 4, right - left + 3, 4.6, TILE)
    for x in np.arange(left + 2, right, 5):
        line(sheet, [(x, y - high - 3.4), (x, y - high)], 0.8, (139, 129, 119), 0.7)


def ground(sheet, x, y, wide, high):
    """Trodden earth, darker below the walls."""
    turn = np.linspace(0, 2 * np.pi, 40)
    for grow, color, alpha in ((1.0, (206, 178, 134), 0.16), (0.95, (206, 178, 134), 0.2), (0.9, (206, 178, 134), 0.24), (0.84, (92, 84, 70), 0.10), (0.8, (92, 84, 70), 0.12), (0.76, (92, 84, 70), 0.14)):
        sheet.shape(np.stack([x + wide * grow * np.cos(turn), y + high * grow * np.sin(turn)], 1), color, alpha)


def sect(sheet, random):
    """Home: a hall on its terrace, a tower of books, and a gate that looks down upon the river."""
    for x, y, tall in ((-128, -46, 34), (-112, -52, 40), (120, -48, 38), (136, -40, 32), (104, -56, 30)):
        small_pine(sheet, random, x, y, tall)
    at(sheet, -78, -44, 0.22, lambda s: house(s, half=92, height=62, storeys=3))
    at(sheet, 84, -40, 0.23, plain)
    at(sheet, 2, -30, 0.40, lambda s: houses.great_hall(s, random, False))
    for x, y, tall in ((-104, -22, 34), (-120, -12, 29), (-92, -6, 24), (108, -16, 36), (92, -6, 27), (122, -4, 26)):
        small_tree(sheet, random, x, y, tall, "blossom")
    wall(sheet, -96, -34, 16), wall(sheet, 34, 96, 16)
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(0, 19)
    canvas.scale(0.33, 0.33)
    gate(sheet, 0, 0)
    canvas.restore()


def town(sheet, random):
    """柳溪镇: a tea house below its willow, shops, and roofs behind them."""
    at(sheet, -40, -26, 0.16, plain), at(sheet, 12, -32, 0.17, plain), at(sheet, 58, -24, 0.16, plain)
    small_tree(sheet, random, 84, -18, 30, "blossom"), small_tree(sheet, random, -72, -18, 28, "blossom")
    at(sheet, 44, 0, 0.21, houses.grocery, random, False)
    at(sheet, -28, 4, 0.25, houses.tea_house, random, False)


def city(sheet, random):
    """沧陵府: a wall, a gate with two roofs, and more roofs than one can count."""
    ground(sheet, 0, 2, 132, 13)
    for x, y, size in ((-62, -58, 0.13), (-18, -66, 0.15), (34, -64, 0.14), (74, -56, 0.13), (-86, -46, 0.13), (-40, -48, 0.15), (52, -48, 0.15), (92, -44, 0.12)):
        at(sheet, x, y, size, plain)
    at(sheet, 6, -50, 0.17, lambda s: house(s, half=84, height=62, storeys=3))
    at(sheet, 0, 0, 0.42, houses.city_gate, random)


def fort(sheet, random):
    """断雁寨 in its gorge."""
    ground(sheet, 0, 1, 82, 9)
    at(sheet, 0, 0, 0.30, houses.fort, random)


def ferry(sheet, random):
    """澜江渡口: a hut, a landing that reaches out into the river, and a rope that two boats want."""
    at(sheet, 30, -8, 0.24, lambda s: house(s, half=104, height=74, cover="thatch", opening="wide"))
    line(sheet, [(74, 2), (74, -66)], 2.4, (96, 66, 44)), outlined(sheet, [(75, -65), (94, -60), (92, -45), (75, -48)], (92, 122, 140), 1)
    for x, y in ((-78, -34), (-62, -44), (-44, -20), (-28, -30), (-12, -6)):
        line(sheet, [(x, y + 11), (x, y - 9)], 3.2, (92, 64, 44))
    outlined(sheet, [(-80, -34), (-62, -44), (6, -8), (-10, 3)], PLANK, 1.2)
    for t in np.linspace(0.06, 0.94, 12):
        line(sheet, [(-80 + 70 * t, -34 + 37 * t), (-62 + 68 * t, -44 + 36 * t)], 0.9, (92, 64, 44), 0.8)


def reed_camp(sheet, random):
    """苇营: two huts that nobody finds who doesn't know the reeds."""
    at(sheet, -20, -10, 0.17, lambda s: house(s, half=104, height=70, cover="thatch")), at(sheet, 26, -2, 0.19, lambda s: house(s, half=104, height=70, cover="thatch", opening="wide"))
    line(sheet, [(2, 0), (2, -58)], 2, (96, 66, 44)), outlined(sheet, [(3, -57), (20, -52), (3, -44)], (96, 130, 112), 1)
    reeds(sheet, random, -70, 74, 10, 70)


def reeds(sheet, random, first, last, y, count, tall=30):
    for x in random.uniform(first, last, count):
        high, foot = tall * random.uniform(0.5, 1.1), y + random.uniform(-7, 6)
        color = np.array((128, 128, 78) if sheet.season in ("spring", "summer") else (184, 160, 116)) * random.uniform(0.75, 1.15)
        tip = x + high * 0.24, foot - high
        sheet.stroke(smooth([(x, foot), (x + 1, foot - high * 0.6), tip], 10), 1.5, color, 0.9, start=1, end=0.4)
        if random.random() < 0.45:
            sheet.stroke(smooth([tip, (tip[0] + 4, tip[1] - 3), (tip[0] + 9, tip[1])], 8), 3.2, (222, 204, 170), 0.9, start=0.6, end=0.2)


def shrine(sheet, random):
    """土地庙: as large as a cupboard, below the oldest tree of the road."""
    small_tree(sheet, random, -26, -4, 74)
    at(sheet, 14, 0, 0.27, lambda s: house(s, half=66, height=70, wall=(178, 74, 56)))
    small_tree(sheet, random, 50, -4, 30)


def bridge(sheet, random, half=62, rise=22):
    """Stone, with one arch, so high that boats keep their masts."""
    arch = [(half * 0.46 * np.cos(a), 5 - rise * 0.98 * np.sin(a)) for a in np.linspace(0, np.pi, 24)]
    deck = smooth([(-half, 0), (-half * 0.5, -rise * 0.86), (0, -rise * 1.18), (half * 0.5, -rise * 0.86), (half, 0)], 40)
    sheet.shape([*deck, (half, 8), *arch, (-half, 8)], (206, 196, 178))
    sheet.stroke([*arch], 1.8, (96, 86, 76), start=1, end=1)
    for a in np.linspace(0.2, np.pi - 0.2, 9):
        line(sheet, [(half * 0.46 * np.cos(a), 5 - rise * 0.98 * np.sin(a)), (half * 0.58 * np.cos(a), 3 - rise * 1.16 * np.sin(a))], 0.9, (120, 110, 98), 0.8)
    sheet.stroke(deck, 3.4, (120, 108, 94), start=1, end=1)
    for x, y in deck[3:-3:4]:
        line(sheet, [(x, y), (x, y - 7)], 1.8, (120, 108, 94))
    sheet.stroke(deck - (0, 7), 2, (148, 136, 120), start=1, end=1)


def sail(sheet, x, y, size):
    """A junk, as far away as one needs it."""
    p = lambda dx, dy: (x + dx * size, y + dy * size)
    sheet.shape([p(-4, -6), p(-3, -62), p(24, -52), p(27, -9)], (214, 186, 146))
    for t in (0.02, 0.22, 0.42, 0.62, 0.82, 0.99):
        sheet.stroke([p(-4, -6 - 55 * t), p(10, -8 - 49 * t), p(27 - 3 * t, -9 - 43 * t)], 1.5 * size, (112, 84, 62), 0.85, start=1, end=1)
    sheet.stroke([p(-4, -2), p(-4, -36), p(-3, -68)], 2.4 * size, (70, 52, 42), start=1, end=0.8)
    sheet.shape(np.concatenate([smooth([p(-34, -10), p(-20, 1), p(0, 4), p(26, 1), p(42, -13)], 24), [p(24, -4), p(-16, -4)]]), (70, 54, 46))
    for i, half in enumerate((46, 30)):
        sheet.stroke(smooth([p(-half, 8 + 5 * i), p(0, 10 + 5 * i), p(half, 8 + 5 * i)], 16), 1.5 * size, (250, 248, 238), 0.8, start=0.1)


def tower(sheet, random):
    """见江楼, whence one sees who comes."""
    ground(sheet, 0, 1, 60, 8)
    at(sheet, 0, 0, 0.34, lambda s: river_tower.tower(s, 4, random))


def spring(sheet, random):
    at(sheet, 0, 0, 0.3, houses.spring, random)
    small_pine(sheet, random, -52, -8, 44), small_pine(sheet, random, 50, -10, 36)


def pine_wood(sheet, random):
    for x, y in sorted(zip(random.normal(0, 34, 26), random.normal(-8, 12, 26)), key=lambda place: place[1]):
        small_pine(sheet, random, x, y, random.uniform(34, 56))


def bamboo(sheet, random):
    at(sheet, 0, 0, 0.3, houses.bamboo_slope, random)


def gravel(sheet, random):
    at(sheet, 0, 0, 0.3, houses.gravel, random)


def orchard(sheet, random):
    for row, y in enumerate((-34, -18, 0)):
        for x in np.linspace(-62, 62, 6):
            small_tree(sheet, random, x + 8 * (row % 2), y + random.normal() * 1.5, 30, "blossom")
    at(sheet, 78, 2, 0.16, lambda s: house(s, half=104, height=74, cover="thatch"))


def marsh(sheet, random):
    reeds(sheet, random, -90, 90, 0, 110, 40)
    boat(sheet, 10, 2, 0.42)
