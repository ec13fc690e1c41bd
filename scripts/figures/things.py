"""What people have in their hands, on their shoulders or before them."""
import math

from bodies import PALE, WOOD, bar, line, solid
from brush import INK

STEEL, STRAW, RED, GOLD, CLAY = "#cfd3d0", "#cfae6c", "#a83a29", "#c9a452", "#a5744e"


def broom(top, foot):
    def paint(d):
        bar(d, top, foot, 9)
        x, y = foot
        solid(d, [(x - 6, y - 4), (x + 8, y - 2), (x + 17, y + 46), (x + 17, y + 46), (x - 34, y + 44), (x - 34, y + 44)], STRAW, 4, None)
        for end in (-24, -10, 4):
            line(d, [(x, y + 4), (x + end * 0.5, y + 24), (x + end, y + 43)], 3)
        line(d, [(x - 10, y + 9), (x, y + 10), (x + 11, y + 9)], 6, 1, RED)
    return paint


def sword(hand, tip):
    def paint(d):
        dx, dy = tip[0] - hand[0], tip[1] - hand[1]
        size = (dx * dx + dy * dy) ** 0.5
        dx, dy = dx / size, dy / size
        at = lambda along, side: (hand[0] + dx * along - dy * side, hand[1] + dy * along + dx * side)
        solid(d, [at(14, -5), at(14, -5), at(size - 14, -4), at(size, 0), at(size, 0), at(size - 14, 4), at(14, 5), at(14, 5)], STEEL, 3, None)
        line(d, [at(18, 0), at(size / 2, 0), at(size - 12, 0)], 2, 0.5)
        bar(d, at(-24, 0), at(12, 0), 8, "#4a3128")
        bar(d, at(13, -12), at(13, 12), 7, GOLD)
        d.ink([at(-25, 0), (at(-30, 0)[0] + 4, at(-30, 0)[1] + 18), (at(-30, 0)[0], at(-30, 0)[1] + 38)], 6, (0.4, 1, 0.6), RED)
    return paint


def book(x, y):
    def paint(d):
        solid(d, [(x - 34, y - 12), (x - 34, y - 12), (x, y - 3), (x + 32, y - 14), (x + 32, y - 14), (x + 30, y + 16), (x + 30, y + 16), (x, y + 25), (x - 32, y + 17), (x - 32, y + 17)], "#4d6a80", 4, None)
        solid(d, [(x - 30, y - 18), (x - 30, y - 18), (x, y - 8), (x + 28, y - 20), (x + 28, y - 20), (x + 27, y + 8), (x, y + 18), (x - 29, y + 9)], PALE, 3, None)
        line(d, [(x, y - 8), (x, y + 4), (x, y + 17)], 3)
        for i in (-22, -14, 9, 17):
            line(d, [(x + i, y - 10), (x + i, y - 2), (x + i, y + 7)], 2.4, 0.6)
    return paint


def cup(x, y):
    def paint(d):
        solid(d, [(x - 12, y - 9), (x - 12, y - 9), (x + 12, y - 9), (x + 12, y - 9), (x + 7, y + 9), (x - 7, y + 9)], "#e4e9e2", 3.4, None)
        for side in (-4, 5):
            line(d, [(x + side, y - 16), (x + side + 5, y - 26), (x + side - 2, y - 38)], 3.2, 0.35)
    return paint


def tea_table(x):
    def paint(d):
        for leg in (-36, 36):
            bar(d, (x + leg, -30), (x + leg * 1.08, 8), 9)
        solid(d, [(x - 52, -42), (x - 52, -42), (x + 52, -42), (x + 52, -42), (x + 49, -28), (x + 49, -28), (x - 49, -28), (x - 49, -28)], "#9c6a42", 4, None)
        solid(d, [(x - 28, -66), (x - 4, -66), (x + 3, -52), (x - 4, -42), (x - 28, -42), (x - 35, -52)], CLAY, 3.6)
        line(d, [(x - 34, -56), (x - 44, -60), (x - 48, -67)], 6, 1)
        line(d, [(x - 20, -67), (x - 16, -73), (x - 11, -67)], 5, 1)
        solid(d, [(x + 15, -54), (x + 15, -54), (x + 33, -54), (x + 33, -54), (x + 29, -42), (x + 19, -42)], "#e4e9e2", 3, None)
    return paint


def pot(x, ladle=None):
    """Over an open fire."""
    def paint(d):
        for flame, color in ((20, "#d9652e"), (11, "#f0b24c")):
            d.wash([(x - flame * 1.5, 3), (x - flame, -14), (x - flame * 0.4, -8), (x, -flame * 1.6), (x + flame * 0.5, -8), (x + flame, -13), (x + flame * 1.5, 3)], color)
        for log in (-1, 1):
            bar(d, (x - 38 * log, 7), (x + 30 * log, -2), 10)
        for leg in (-37, 37):
            bar(d, (x + leg * 0.8, -38), (x + leg, 5), 6, INK)
        solid(d, [(x - 50, -72), (x - 50, -72), (x + 50, -72), (x + 50, -72), (x + 42, -38), (x + 16, -24), (x - 16, -24), (x - 42, -38)], "#55524f", 4.4)
        d.wash([(x - 45, -73), (x, -83), (x + 45, -73), (x, -65)], "#d8b980")
        d.ink([(x - 51, -73), (x, -84), (x + 51, -73), (x, -63), (x - 51, -73)], 4.4, (1, 1))
        if ladle:
            bar(d, (x - 4, -76), ladle, 6)
        for side in (-20, 4, 24):
            line(d, [(x + side, -90), (x + side + 9, -112), (x + side - 3, -136)], 5, 0.2)
    return paint


def hammer(hand, head):
    def paint(d):
        size, at = along(hand, head)
        bar(d, at(-16, 0), at(size, 0), 9)
        solid(d, [at(size - 11, -27), at(size - 11, -27), at(size + 13, -27), at(size + 13, -27), at(size + 13, 27), at(size + 13, 27), at(size - 11, 27), at(size - 11, 27)], "#6a6e72", 4, (-4, -4))
    return paint


def anvil(x, tongs, struck=False):
    """On its block, with a piece of iron that the fire has just let go."""
    def paint(d):
        solid(d, [(x - 34, -46), (x - 34, -46), (x + 34, -46), (x + 34, -46), (x + 40, 2), (x + 40, 2), (x - 40, 2), (x - 40, 2)], "#8a6542", 4.2, (-8, -3))
        solid(d, [(x - 66, -88), (x - 30, -94), (x + 44, -94), (x + 44, -94), (x + 42, -76), (x + 18, -66), (x + 28, -46), (x + 28, -46), (x - 28, -46), (x - 28, -46), (x - 18, -66), (x - 34, -76)], "#62666a", 4.4, (-6, -6))
        d.glow(x, -100, 52, 26, "#ffb24c", 0.7), bar(d, (x + 14, -100), tongs, 6, "#4a4a4e")
        d.ink([(x - 30, -99), (x, -101), (x + 24, -100)], 13, (0.9, 1, 0.9), "#ff8a3c", step=8), d.ink([(x - 24, -101), (x, -103), (x + 16, -102)], 5, (0.5, 1, 0.5), "#ffe08a", step=8)
        for dx, dy in ((-46, -22), (-30, -44), (-58, -42), (30, -30), (44, -14), (-70, -16)) if struck else ():
            line(d, [(x + dx * 0.6, -104 + dy * 0.6), (x + dx * 0.8, -104 + dy * 0.85), (x + dx, -104 + dy)], 4.4, 1, "#ffb24c")
    return paint


def apron(d):
    solid(d, [(-29, -178), (-29, -178), (24, -178), (24, -178), (33, -88), (33, -88), (-38, -92), (-38, -92)], "#ece3d0", 3.6, (-9, -3), 0.14)


def buckets(y, sway=0):
    """On a pole over the shoulder."""
    def paint(d):
        d.ink([(-168, y + 13), (-80, y + 1), (20, y - 3), (110, y + 2), (172, y + 13)], 13, (0.8, 1, 0.8), INK, step=30)
        d.ink([(-166, y + 13), (-80, y + 1), (20, y - 3), (110, y + 2), (170, y + 13)], 7, (0.8, 1, 0.8), STRAW, step=30)
        for x, low in ((-160, sway), (164, -sway)):
            for side in (-24, 24):
                line(d, [(x, y + 14), (x + side * 0.5, (y - 92 + low) / 2), (x + side, -92 + low)], 3.4, 1)
            solid(d, [(x - 31, -94 + low), (x - 31, -94 + low), (x + 31, -94 + low), (x + 31, -94 + low), (x + 25, -42 + low), (x + 25, -42 + low), (x - 25, -42 + low), (x - 25, -42 + low)], "#a2764b", 4)
            d.wash([(x - 28, -94 + low), (x, -101 + low), (x + 28, -94 + low), (x, -87 + low)], "#9fc0c6")
            line(d, [(x - 28, -66 + low), (x, -63 + low), (x + 28, -66 + low)], 5, 0.8)
    return paint


def gourd(x, y):
    def paint(d):
        solid(d, [(x - 6, y - 28), (x + 6, y - 28), (x + 12, y - 14), (x + 8, y - 4), (x + 19, y + 12), (x + 10, y + 30), (x - 10, y + 30), (x - 19, y + 12), (x - 8, y - 4), (x - 12, y - 14)], "#c98e4a", 4)
        line(d, [(x - 9, y - 4), (x, y - 2), (x + 9, y - 4)], 6, 1, RED)
        bar(d, (x, y - 36), (x, y - 30), 8, "#5a3b28")
    return paint


def firewood(d):
    """Bound upon the back."""
    for i, (x, top) in enumerate(((40, -292), (54, -304), (68, -290), (82, -300), (94, -282))):
        bar(d, (x, -150), (x + 10, top), 13, (WOOD, "#9c7750")[i % 2])
    for y in (-252, -180):
        line(d, [(32, y), (66, y + 5), (106, y)], 7, 1, STRAW)


def basket(d):
    """With herbs, on the back."""
    for x, top in ((46, -286), (60, -300), (74, -288), (88, -298)):
        d.ink([(68, -230), (x, -262), (x + 6, top)], 13, (0.4, 1, 0.2), "#6f8f5a", step=20)
    solid(d, [(34, -250), (34, -250), (100, -250), (100, -250), (90, -158), (90, -158), (44, -158), (44, -158)], "#c2985c", 4.4)
    for y in (-230, -208, -186):
        line(d, [(38, y), (66, y + 4), (96, y)], 3, 0.7)


def crane(x):
    """It has come for the fish, and stays for the company."""
    def paint(d):
        d.glow(x + 4, 2, 46, 12, INK, 0.5, hold=0.3)
        for leg in (-3, 10):
            line(d, [(x + leg, -66), (x + leg - 3, -32), (x + leg, 2)], 5, 1)
        solid(d, [(x - 28, -92), (x + 4, -104), (x + 40, -84), (x + 56, -62), (x + 22, -58), (x - 14, -64)], "#f7f3ea", 4, (-6, -9), 0.12)
        d.wash([(x + 24, -84), (x + 46, -76), (x + 64, -50), (x + 40, -58)], "#34302f")
        d.ink([(x - 20, -84), (x - 38, -112), (x - 24, -138), (x - 34, -160)], 16, (1, 0.7, 0.6, 0.8), INK, step=12)
        d.ink([(x - 18, -84), (x - 37, -112), (x - 23, -138), (x - 33, -159)], 10, (1, 0.7, 0.6, 0.8), "#f7f3ea", step=12)
        d.ink([(x - 36, -112), (x - 24, -136), (x - 30, -150)], 8, (0.3, 1, 0.4), "#34302f", step=12)
        d.raw(f'<circle cx="{x - 34}" cy="{-163}" r="8" fill="#f7f3ea" stroke="{INK}" stroke-width="3"/>')
        d.wash([(x - 41, -166), (x - 34, -173), (x - 27, -166)], RED)
        d.ink([(x - 41, -162), (x - 56, -157), (x - 68, -152)], 6, (1, 0.6, 0.2), "#8d8264", step=10)
    return paint


def stick(top, foot):
    return lambda d: bar(d, top, foot, 9)


def scabbard(d):
    """At the belt, with its sword."""
    bar(d, (-30, -178), (74, -112), 10, "#4a3128")
    bar(d, (-50, -190), (-32, -179), 8, "#2f2a29")
    bar(d, (-36, -171), (-27, -187), 7, GOLD)


def desk(x):
    """With paper and ink."""
    def paint(d):
        for leg in (-44, 44):
            bar(d, (x + leg, -36), (x + leg * 1.06, 8), 10)
        solid(d, [(x - 62, -50), (x - 62, -50), (x + 62, -50), (x + 62, -50), (x + 58, -34), (x + 58, -34), (x - 58, -34), (x - 58, -34)], "#8d5a3a", 4, None)
        solid(d, [(x - 30, -60), (x - 30, -60), (x + 38, -60), (x + 38, -60), (x + 46, -51), (x + 46, -51), (x - 38, -51), (x - 38, -51)], PALE, 3, None)
        solid(d, [(x - 56, -59), (x - 56, -59), (x - 42, -59), (x - 42, -59), (x - 42, -50), (x - 56, -50)], "#45413e", 3, None)
    return paint


def brush(x, y):
    def paint(d):
        bar(d, (x, y), (x - 12, y + 44), 6, STRAW)
        line(d, [(x - 10, y + 38), (x - 13, y + 46), (x - 15, y + 54)], 7, 1)
    return paint


def wicker(d):
    """Half a basket, and what it is made of."""
    for x, top in ((-62, -118), (-48, -128), (-32, -130), (-16, -124)):
        line(d, [(x + 6, -76), (x + 2, -100), (x, top)], 5, 1, "#b58d50")
    solid(d, [(-76, -92), (-76, -92), (-4, -92), (-4, -92), (-12, -42), (-12, -42), (-68, -42), (-68, -42)], STRAW, 4)
    for y in (-78, -64, -52):
        line(d, [(-72, y), (-40, y + 4), (-8, y)], 3)


def zither(d):
    """Across the knees."""
    solid(d, [(-128, -84), (-120, -96), (104, -76), (112, -64), (108, -56), (-126, -74)], "#5a3428", 4.4, (-3, -7))
    for i in range(4):
        line(d, [(-118, -90 + 3.4 * i), (-10, -80 + 3.4 * i), (104, -71 + 3.4 * i)], 2, 0.9, "#e8dcc0")
    line(d, [(92, -62), (98, -48), (94, -32)], 5, 1, RED)


def bundle(d):
    """All that he owns, knotted into a cloth."""
    solid(d, [(30, -244), (58, -262), (92, -252), (108, -218), (96, -182), (62, -170), (34, -186)], "#a8583e", 4.4, (-8, -8))
    line(d, [(50, -250), (66, -222), (60, -184)]), line(d, [(92, -238), (78, -216), (84, -186)])
    solid(d, [(48, -262), (36, -284), (54, -276), (62, -266), (78, -284), (84, -268), (66, -254)], "#a8583e", 3.4, None)


def scarf(d):
    """The leader's. The wind from the valley has it."""
    solid(d, [(14, -268), (44, -282), (78, -270), (112, -284), (150, -268), (150, -268), (138, -252), (144, -238), (108, -252), (76, -242), (44, -252), (16, -248)], RED, 4, (-4, -6))
    line(d, [(24, -262), (62, -264), (128, -262)], 3, 0.5)
    solid(d, [(-34, -284), (-4, -272), (28, -286), (34, -264), (16, -248), (-8, -244), (-30, -252)], RED, 4, (-5, -4))
    line(d, [(-30, -268), (-4, -258), (28, -268)], 3, 0.5)


def bowl(x, y):
    """It has been mended."""
    def paint(d):
        solid(d, [(x - 22, y - 14), (x - 22, y - 14), (x + 22, y - 14), (x + 22, y - 14), (x + 14, y + 9), (x + 6, y + 14), (x - 6, y + 14), (x - 14, y + 9)], "#dcd8c4", 3.8, (-6, -3))
        d.wash([(x - 20, y - 14), (x, y - 20), (x + 20, y - 14), (x, y - 9)], "#8d8672")
        line(d, [(x - 4, y - 10), (x + 3, y - 2), (x - 1, y + 10)], 3, 1, GOLD)
    return paint


# --- What is fought with ---

def along(start, end):
    """Places beside a line: how far from its start, and how far to its left."""
    dx, dy = end[0] - start[0], end[1] - start[1]
    size = (dx * dx + dy * dy) ** 0.5
    return size, lambda far, side: (start[0] + (dx * far - dy * side) / size, start[1] + (dy * far + dx * side) / size)


def cleaver(hand, tip):
    """Broader toward its end. It has split wood, and will again tomorrow."""
    def paint(d):
        size, at = along(hand, tip)
        solid(d, [at(12, -7), at(12, -7), at(size * 0.7, -13), at(size, -20), at(size, -20), at(size - 6, 6), at(size * 0.6, 9), at(12, 7), at(12, 7)], STEEL, 3.4, None)
        line(d, [at(18, 4), at(size * 0.6, 4), at(size - 12, 1)], 2.4, 0.5)
        bar(d, at(-22, 0), at(12, 0), 11, "#4a3128")
    return paint


def dagger(hand, tip):
    def paint(d):
        size, at = along(hand, tip)
        solid(d, [at(9, -6), at(9, -6), at(size, 0), at(size, 0), at(9, 6), at(9, 6)], STEEL, 3, None)
        bar(d, at(-16, 0), at(9, 0), 9, "#4a3128"), bar(d, at(9, -10), at(9, 10), 6, GOLD)
    return paint


def spear(end, tip):
    def paint(d):
        size, at = along(end, tip)
        bar(d, at(0, 0), at(size - 30, 0), 8)
        solid(d, [at(size - 34, -7), at(size - 34, -7), at(size, 0), at(size, 0), at(size - 34, 7), at(size - 34, 7)], STEEL, 3, None)
        for side in (-9, 0, 9):
            d.ink([at(size - 36, side * 0.3), at(size - 48, side * 0.8), at(size - 60, side * 1.4)], 8, (0.6, 1, 0.3), RED, step=10)
    return paint


def besom(end, tip):
    """A broom, held as if it were something else."""
    def paint(d):
        size, at = along(end, tip)
        bar(d, at(0, 0), at(size - 48, 0), 9)
        solid(d, [at(size - 52, -7), at(size - 52, -7), at(size - 2, -25), at(size - 2, -25), at(size + 2, 23), at(size + 2, 23), at(size - 52, 7), at(size - 52, 7)], STRAW, 4, None)
        for side in (-15, 0, 14):
            line(d, [at(size - 46, side * 0.3), at(size - 24, side * 0.7), at(size - 3, side)], 3)
        line(d, [at(size - 42, -12), at(size - 42, 0), at(size - 42, 12)], 6, 1, RED)
    return paint


def whip(hand, *lash):
    def paint(d):
        d.ink([hand, *lash], 8, (1, 0.7, 0.5, 0.25), INK, step=14), d.ink([hand, *lash], 4, (1, 0.7, 0.5, 0.25), "#a8714a", step=14)
        bar(d, (hand[0] + 16, hand[1] + 12), hand, 10, "#4a3128")
    return paint


def shield(x, y):
    """Whoever looks over it sees the other one get tired."""
    def paint(d):
        ring = lambda size: [(x + dx * size * 0.8, y + dy * size) for dx, dy in ((0, -1), (0.72, -0.7), (1, 0), (0.72, 0.7), (0, 1), (-0.72, 0.7), (-1, 0), (-0.72, -0.7))]
        solid(d, ring(56), STRAW, 4.4, (-6, -6))
        for size in (40, 24):
            line(d, ring(size) + ring(size)[:1], 3, 0.7)
        solid(d, ring(11), RED, 3, None)
    return paint


def bow(hand, drawn, arrow=True):
    """`drawn`: where the string is held."""
    def paint(d):
        x, y = hand
        for width, color in ((11, INK), (6, "#8d5a3a")):
            d.ink([(x + 26, y - 78), (x + 4, y - 50), (x - 6, y), (x + 4, y + 50), (x + 26, y + 78)], width, (0.5, 1, 0.5), color, step=20)
        line(d, [(x + 26, y - 78), drawn, drawn, (x + 26, y + 78)], 2, 1, PALE)
        if arrow:
            bar(d, drawn, (x - 42, y), 5), solid(d, [(x - 40, y - 6), (x - 40, y - 6), (x - 60, y), (x - 60, y), (x - 40, y + 6), (x - 40, y + 6)], STEEL, 2.6, None)
    return paint


def thrown(*places):
    def paint(d):
        for x, y in places:
            solid(d, [(x - 10, y), (x - 3, y - 7), (x + 8, y - 4), (x + 7, y + 5), (x - 4, y + 7)], "#8f949a", 3, None)
            for side in (-5, 4):
                line(d, [(x + 16, y + side), (x + 28, y + side), (x + 42, y + side)], 2.4, 0.4)
    return paint


def flute(end, mouth):
    def paint(d):
        size, at = along(end, mouth)
        bar(d, end, mouth, 9, "#a9b46a")
        for far in (0.2, 0.32, 0.44, 0.56):
            d.raw('<circle cx="%g" cy="%g" r="2.4" fill="%s"/>' % (*at(size * far, 0), INK))
    return paint


def rice(x, y, tilt=0.0):
    """A bowl from near: white clay with a ring of cinnabar, heaped. Tilted, as whoever empties it holds it."""
    turned = lambda *points: [(x + px * math.cos(tilt) - py * math.sin(tilt), y + px * math.sin(tilt) + py * math.cos(tilt)) for px, py in points]

    def paint(d):
        if abs(tilt) < 0.4:
            solid(d, turned((-19, -9), (-12, -20), (0, -24), (13, -20), (19, -9)), "#fbf6ea", 3, None)
        solid(d, turned((-25, -11), (-25, -11), (0, -7), (25, -11), (25, -11), (19, 6), (9, 13), (-9, 13), (-19, 6)), "#efe7d5", 3.6, (-5, -3))
        d.ink(turned((-20, -1), (0, 4), (20, -1)), 3, (1, 1, 1), RED, step=8)
    return paint


def chopsticks(hand, tip):
    def paint(d):
        for aside in (-3, 3):
            d.ink([(hand[0] + aside, hand[1]), tip], 4.4, (1, 0.7), "#4a3128", step=20)
    return paint


def ladle(hand, scoop):
    def paint(d):
        bar(d, hand, scoop, 7)
        x, y = scoop
        solid(d, [(x - 17, y - 3), (x - 17, y - 3), (x + 15, y - 3), (x + 15, y - 3), (x + 9, y + 14), (x - 10, y + 14)], "#6d6862", 3.4, None)
    return paint
