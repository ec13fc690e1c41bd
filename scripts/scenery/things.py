"""What stands on tables and lies in yards, in a few strokes: bowls, bells, letters, the big pot."""
import numpy as np

from ink import CINNABAR, INK, PAPER, smooth
from letters import columns

DARK = INK * 0.75
BONE, WOOD, GREEN = np.array((232, 224, 204.0)), np.array((142, 108, 72.0)), np.array((92, 108, 82.0))


def ring(x, y, wide, high, first=0.0, last=1.0, count=60):
    """Part of an ellipse, which begins at its right end and goes round below."""
    turn = np.linspace(first, last, count) * 2 * np.pi
    return np.stack([x + wide * np.cos(turn), y + high * np.sin(turn)], 1)


def crescent(x, y, radius):
    """A thin moon."""
    turn = np.linspace(-np.pi / 2, np.pi / 2, 24)
    outside, inside = (np.stack([x + wide * radius * np.cos(turn) + 0.2 * radius * np.sin(turn), y + radius * np.sin(turn)], 1) for wide in (1, 0.45))
    return np.concatenate([outside, inside[::-1]])


def around(x, y, size):
    return lambda *points: [(x + dx * size, y + dy * size) for dx, dy in points]


def bowl(sheet, x, y, size=1.0, rice=True, chopsticks=True):
    at = around(x, y, size)
    body = np.concatenate([ring(x, y - 66 * size, 96 * size, 20 * size, 0.5, 0.0), smooth(at((96, -66), (80, -22), (36, 0), (-36, 0), (-80, -22), (-96, -66)), 50)])
    sheet.shape(body, BONE)
    if rice:
        sheet.shape(np.concatenate([smooth(at((-84, -68), (-52, -100), (0, -114), (50, -102), (84, -68)), 40), ring(x, y - 68 * size, 84 * size, 14 * size, 0, 0.5)]), PAPER + 6)
        for dx, dy in ((-40, -84), (-14, -98), (18, -92), (42, -82), (0, -76), (-24, -74)):
            sheet.stroke(smooth(at((dx, dy), (dx + 5, dy - 3), (dx + 11, dy)), 8), 2.4 * size, INK, 0.4)
        sheet.stroke(smooth(at((-84, -68), (-52, -100), (0, -114), (50, -102), (84, -68)), 40), 3.4 * size, DARK, 0.8)
    else:
        sheet.shape(ring(x, y - 66 * size, 90 * size, 16 * size), INK * 1.7, 0.7)
    sheet.stroke(ring(x, y - 66 * size, 96 * size, 20 * size), 4.5 * size, DARK, start=0.8, end=0.8)
    sheet.stroke(smooth(at((-96, -66), (-80, -22), (-36, 0), (36, 0), (80, -22), (96, -66)), 70), 9 * size, DARK, start=0.5, end=0.3)
    sheet.stroke(smooth(at((-78, -44), (0, -30), (78, -44)), 40), 5 * size, CINNABAR, 0.75, start=0.2, end=0.2)
    if chopsticks:
        sheet.stroke(at((-150, -96), (0, -112), (150, -128)), 6 * size, DARK, start=0.8, end=0.5)
        sheet.stroke(at((-146, -84), (0, -101), (152, -117)), 6 * size, DARK, start=0.8, end=0.5)


def cauldron(sheet, x, y, size=1.0, lit=False):
    at = around(x, y, size)
    if lit:
        for dx, tall in ((-90, 50), (-52, 84), (-10, 66), (30, 92), (74, 58)):
            sheet.stroke(smooth(at((dx, 44), (dx - 14, 14), (dx + 10, -tall * 0.5), (dx + 2, -tall + 16)), 26), 24 * size, CINNABAR + (30, 20, 0), 0.7, start=0.8, end=0.05)
    sheet.shape(np.concatenate([ring(x, y - 150 * size, 190 * size, 34 * size, 0.5, 0), smooth(at((190, -150), (176, -70), (90, -8), (0, 2), (-90, -8), (-176, -70), (-190, -150)), 70)]), INK * 1.05)
    sheet.shape(ring(x, y - 150 * size, 176 * size, 27 * size), INK * 1.9)
    sheet.stroke(ring(x, y - 150 * size, 190 * size, 34 * size), 11 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-150, -104), (-110, -48), (-50, -20)), 30), 8 * size, INK * 2.6, 0.5, start=0.2, end=0.1)
    for side in (-1, 1):
        sheet.stroke(smooth(at((side * 186, -132), (side * 226, -122), (side * 220, -92), (side * 178, -94)), 30), 10 * size, DARK, start=0.8, end=0.8)
    for dx in (-110, 0, 110):
        sheet.stroke(smooth(at((dx, -14), (dx * 1.1, 20), (dx * 1.12, 48)), 12), 16 * size, DARK, start=0.9, end=0.7)


def bell(sheet, x, y, size=1.0):
    """Hangs from (x, y)."""
    at = around(x, y, size)
    sheet.stroke(smooth(at((0, 0), (3, 30), (0, 60)), 20), 5 * size, DARK, start=1, end=1)
    left, right = at((-30, 66), (-44, 110), (-54, 170), (-78, 206)), at((78, 206), (54, 170), (44, 110), (30, 66))
    sheet.shape(np.concatenate([smooth(left, 40), ring(x, y + 206 * size, 78 * size, 15 * size, 0.5, 0), smooth(right, 40), smooth(at((30, 66), (0, 52), (-30, 66)), 20)]), WOOD * 0.85)
    sheet.shape(np.concatenate([smooth(at((6, 56), (18, 110), (20, 214)), 30), smooth(right, 40)]), WOOD * 0.6, 0.7)
    for part in (left, right, at((-30, 66), (0, 52), (30, 66))):
        sheet.stroke(smooth(part, 40), 7 * size, DARK, start=0.8, end=0.7)
    sheet.stroke(ring(x, y + 206 * size, 78 * size, 15 * size), 5 * size, DARK, start=0.9, end=0.9)
    sheet.stroke(smooth(at((-50, 150), (0, 162), (50, 150)), 30), 4 * size, DARK, 0.7)
    sheet.stroke(smooth(at((2, 214), (0, 240), (8, 262), (0, 290)), 20), 5 * size, CINNABAR, start=0.9, end=0.2)


def cup(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.shape(np.concatenate([ring(x, y - 62 * size, 52 * size, 12 * size, 0.5, 0), smooth(at((52, -62), (46, -20), (24, 0), (-24, 0), (-46, -20), (-52, -62)), 40)]), BONE)
    sheet.shape(ring(x, y - 61 * size, 44 * size, 9 * size), GREEN, 0.75)
    sheet.stroke(ring(x, y - 62 * size, 52 * size, 12 * size), 4 * size, DARK, start=0.8, end=0.8)
    sheet.stroke(smooth(at((-52, -62), (-46, -20), (-24, 0), (24, 0), (46, -20), (52, -62)), 50), 7 * size, DARK, start=0.5, end=0.3)


def jar(sheet, x, y, size=1.0, color=WOOD * 0.7, holds="酒"):
    at = around(x, y, size)
    outline = smooth(at((-30, -150), (-34, -132), (-78, -100), (-80, -40), (-48, 0), (48, 0), (80, -40), (78, -100), (34, -132), (30, -150)), 90)
    sheet.shape(outline, color)
    sheet.stroke(outline, 7 * size, DARK, start=0.7, end=0.6)
    sheet.shape(smooth(at((-38, -146), (-34, -172), (0, -182), (34, -172), (38, -146), (0, -140), (-38, -146)), 50), CINNABAR, 0.9)
    sheet.shape(at((-30, -92), (30, -92), (30, -32), (-30, -32)), PAPER, 0.9)
    columns(sheet, holds, x, y - 62 * size, 50 * size, DARK)


def fan(sheet, x, y, size=1.0, painted=False):
    """Open, its rivet at (x, y)."""
    ribs = np.linspace(np.pi * 1.14, np.pi * 1.86, 15)
    far = np.array([(x + 300 * size * np.cos(a), y + 300 * size * np.sin(a)) for a in np.linspace(ribs[0], ribs[-1], 60)])
    near = np.array([(x + 120 * size * np.cos(a), y + 120 * size * np.sin(a)) for a in np.linspace(ribs[0], ribs[-1], 60)])
    sheet.shape(np.concatenate([far, near[::-1]]), PAPER + 8)
    for i, a in enumerate(ribs):
        sheet.stroke([(x + r * size * np.cos(a), y + r * size * np.sin(a)) for r in (0, 120, 299)], (3 if 0 < i < 14 else 11) * size, WOOD * 0.6 if 0 < i < 14 else DARK,
                     0.35 if 0 < i < 14 else 1, start=1, end=1)
        sheet.stroke([(x + r * size * np.cos(a), y + r * size * np.sin(a)) for r in (0, 60, 119)], 6 * size, WOOD * 0.7, start=1, end=1)
    for edge in (far, near):
        sheet.stroke(edge, 5 * size, DARK, start=0.8, end=0.8)
    if painted:
        around_the_pot(sheet, x, y, size)


def around_the_pot(sheet, x, y, size):
    """Forty-seven people and one pot. Whoever squats at its fire is the smallest, and the palest."""
    at = lambda radius, turn: (x + radius * size * np.cos(np.pi * turn), y + radius * size * np.sin(np.pi * turn))
    places = [at(276, turn) for turn in np.linspace(1.2, 1.8, 20)] + [at(radius, turn) for turn in (1.19, 1.81) for radius in (246, 218, 190)] + [at(154, turn) for turn in np.linspace(1.2, 1.8, 12)] + [
        at(radius, turn) for turn in (1.3, 1.7) for radius in (236, 196)] + [at(222, 1.37), at(222, 1.63), at(188, 1.37), at(188, 1.63)]
    for i, (px, py) in enumerate(places):
        color = (CINNABAR, DARK, GREEN * 0.7, WOOD * 0.8, DARK)[i * 3 % 5]
        sheet.shape(ring(px, py - 8 * size, 5.6 * size, 6 * size), DARK), sheet.stroke(smooth([(px, py - 3 * size), (px - size, py + 5 * size), (px, py + 13 * size)], 10), 14 * size, color, 0.95, start=0.6, end=0.9)
    px, py = at(214, 1.5)
    cauldron(sheet, px, py + 16 * size, 0.2 * size)
    for dx, tall in ((-9, 12), (0, 20), (9, 14)):
        sheet.stroke(smooth([(px + dx * size, py + 36 * size), (px + (dx - 2) * size, py + (36 - tall / 2) * size), (px + dx * size, py + (36 - tall) * size)], 10), 9 * size, CINNABAR, 0.9, start=0.9, end=0.1)
    px += 34 * size
    sheet.shape(ring(px, py + 24 * size, 4.4 * size, 4.6 * size), DARK, 0.45), sheet.stroke(smooth([(px, py + 28 * size), (px - size, py + 33 * size), (px, py + 38 * size)], 10), 10 * size, DARK, 0.4, start=0.7, end=0.9)


def burner(sheet, x, y, size=1.0):
    at = around(x, y, size)
    for dx, tall in ((-22, 120), (0, 150), (24, 104)):
        sheet.stroke(at((dx * 0.7, -96), (dx, -96 - tall / 2), (dx * 1.1, -96 - tall)), 4.5 * size, WOOD * 0.7, start=1, end=1)
        sheet.shape(ring(x + dx * 1.1 * size, y - (98 + tall) * size, 4 * size, 5 * size), CINNABAR + (40, 20, 0))
    outline = smooth(at((-96, -100), (-90, -44), (-50, -14), (50, -14), (90, -44), (96, -100)), 60)
    sheet.shape(outline, INK * 1.3)
    sheet.shape(ring(x, y - 100 * size, 96 * size, 17 * size), INK * 2.4)
    sheet.stroke(ring(x, y - 100 * size, 96 * size, 17 * size), 6 * size, DARK, start=0.9, end=0.9)
    for dx in (-56, 0, 56):
        sheet.stroke(smooth(at((dx, -20), (dx * 1.15, 0), (dx * 1.05, 14)), 12), 14 * size, DARK, start=0.9, end=0.8)


def broom(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.stroke(at((70, -330), (26, -200), (-14, -84)), 12 * size, WOOD * 0.7, start=1, end=1)
    for i in range(17):
        spread = (i - 8) / 8
        sheet.stroke(smooth(at((-10 + spread * 8, -96), (-34 + spread * 40, -44), (-50 + spread * 86, 6 + 8 * (i % 3))), 16), 7 * size, DARK, 0.85, start=1, end=0.1)
    sheet.stroke(smooth(at((-34, -76), (-14, -66), (8, -70)), 14), 8 * size, CINNABAR, start=1, end=0.8)


def leaves(sheet, random, places):
    """Red ones lie there in autumn only."""
    hues = (WOOD * 0.8, CINNABAR) if sheet.season == "autumn" else (np.array((112, 128, 72.0)), np.array((166, 158, 92.0)))
    for x, y in places:
        turn, size = random.uniform(0, 6.28), random.uniform(7, 15)
        tip = (x + np.cos(turn) * size * 1.6, y + np.sin(turn) * size * 0.7)
        sheet.stroke(smooth([(x, y), ((x + tip[0]) / 2 + 3, (y + tip[1]) / 2 - 3), tip], 12), size, hues[random.random() < 0.3], 0.8, start=0.2, end=0.05)


def cart(sheet, x, y, size=1.0):
    """On its side, one wheel in the air."""
    at = around(x, y, size)
    sheet.shape(at((-210, -20), (110, -118), (150, -20), (-160, 60)), WOOD * 0.75)
    for i in range(5):
        sheet.stroke(at((-210 + i * 16, -20 + i * 18), (-40 + i * 12, -66 + i * 18), (112 + i * 10, -116 + i * 24)), 5 * size, DARK, 0.8, start=1, end=1)
    sheet.stroke(at((110, -118), (230, -170), (330, -200)), 12 * size, WOOD * 0.6, start=1, end=0.8)
    cx, cy = at((-40, -150))[0]
    sheet.stroke(ring(cx, cy, 104 * size, 92 * size), 15 * size, DARK, start=0.9, end=0.9)
    for a in np.linspace(0, np.pi, 6)[:-1]:
        sheet.stroke([(cx - 100 * size * np.cos(a), cy - 88 * size * np.sin(a)), (cx, cy), (cx + 100 * size * np.cos(a), cy + 88 * size * np.sin(a))], 7 * size, DARK, start=1, end=1)
    sheet.shape(ring(cx, cy, 16 * size, 15 * size), DARK)


def abacus(sheet, x, y, size=1.0):
    at = around(x, y, size)
    sheet.shape(at((-260, -130), (260, -130), (260, 110), (-260, 110)), BONE, 0.6)
    for i in range(11):
        dx = -220 + i * 44
        sheet.stroke(at((dx, -124), (dx, 0), (dx, 106)), 3.5 * size, DARK, 0.8, start=1, end=1)
        beads = [-108 if i % 3 else -82] + [96 - 24 * k - (30 if k >= 3 - i % 4 else 0) for k in range(4)]
        for dy in beads:
            sheet.shape(ring(x + dx * size, y + dy * size, 18 * size, 11 * size), CINNABAR if i == 7 and dy == beads[0] else INK * 1.1)
    for points in (((-266, -130), (0, -133), (266, -130)), ((-266, -58), (0, -58), (266, -58)), ((-266, 112), (0, 115), (266, 112)), ((-262, -134), (-262, 0), (-262, 116)), ((262, -134), (262, 0), (262, 116))):
        sheet.stroke(at(*points), 13 * size, WOOD * 0.5, start=1, end=1)


def sandals(sheet, x, y, size=1.0):
    for side, turn in ((-1, -0.12), (1, 0.2)):
        at = around(x + side * 92 * size, y + side * 10 * size, size)
        sole = smooth(at((-40, 90), (-52, 10), (-44, -90), (0, -128), (44, -90), (46, 10), (36, 90), (0, 104), (-40, 90)), 80)
        sheet.shape(sole, WOOD * 1.4)
        for i in range(15):
            dy = -104 + i * 14
            sheet.stroke(smooth(at((-44, dy), (0, dy + 5), (42, dy)), 16), 4 * size, WOOD * 0.7, 0.8)
        sheet.stroke(sole, 6 * size, DARK, start=0.8, end=0.8)
        sheet.stroke(smooth(at((-46, 10), (-10, -50), (0, -92)), 20), 9 * size, CINNABAR, start=1, end=0.8)
        sheet.stroke(smooth(at((44, 10), (10, -50), (0, -92)), 20), 9 * size, CINNABAR, start=1, end=0.8)


def crane(sheet, x, y, size=1.0):
    """It stands on one leg."""
    at = around(x, y, size)
    sheet.stroke(at((6, -120), (4, -60), (8, 0)), 7 * size, DARK, start=1, end=0.7)
    sheet.stroke(smooth(at((-14, -124), (-34, -84), (2, -72)), 16), 6 * size, DARK, start=1, end=0.5)
    sheet.shape(np.concatenate([smooth(at((-96, -136), (-40, -196), (30, -204), (66, -176)), 40), smooth(at((66, -176), (30, -126), (-30, -112), (-96, -136)), 40)]), PAPER + 10)
    sheet.stroke(smooth(at((-96, -136), (-40, -196), (30, -204), (66, -176), (30, -126), (-30, -112), (-96, -136)), 80), 4.5 * size, DARK, start=0.9, end=0.8)
    for i in range(5):
        sheet.stroke(smooth(at((-30 - i * 6, -140 + i * 5), (-90, -132 + i * 6), (-146 + i * 9, -104 + i * 12)), 24), 18 * size, DARK, start=0.5, end=0.05)
    sheet.stroke(smooth(at((56, -184), (98, -226), (70, -276), (84, -322)), 40), 17 * size, PAPER + 10, start=1, end=0.8)
    sheet.stroke(smooth(at((66, -178), (108, -226), (80, -276), (92, -318)), 40), 5 * size, DARK, start=1, end=0.8)
    sheet.stroke(smooth(at((48, -192), (88, -228), (60, -276), (74, -326)), 40), 4 * size, DARK, start=1, end=0.8)
    sheet.shape(ring(x + 84 * size, y - 326 * size, 16 * size, 13 * size), DARK)
    sheet.shape(ring(x + 82 * size, y - 337 * size, 11 * size, 6 * size), CINNABAR)
    sheet.stroke(at((96, -326), (130, -320), (164, -312)), 7 * size, DARK, start=1, end=0.1)


def childs_shoe(sheet, x, y, size=1.0):
    """Of cloth, with a strap and a patch. Whoever sewed its sole wanted it to last."""
    at = around(x, y, size)
    cloth, dark, pale = (92, 58, 62), (44, 32, 34), (204, 190, 160)
    sole = smooth(at((-80, 2), (-84, 16), (-56, 26), (10, 28), (66, 24), (84, 12), (80, 0), (-80, 2)), 70)
    sheet.shape(sole, pale), sheet.stroke(sole, 4 * size, dark, start=1, end=1), sheet.stroke(smooth(at((-74, 15), (0, 19), (76, 13)), 20), 2.6 * size, (140, 124, 98), start=1, end=1)
    upper = smooth(at((-78, 8), (-82, -26), (-66, -46), (-38, -38), (6, -28), (48, -30), (78, -16), (82, 4), (40, 12), (-50, 12), (-78, 8)), 90)
    sheet.shape(upper, cloth), sheet.stroke(upper, 4 * size, dark, start=1, end=1)
    inside = ring(*at((-26, -30))[0], 46 * size, 14 * size)
    sheet.shape(inside, (34, 26, 28)), sheet.stroke(inside, 5 * size, pale, start=1, end=1)
    sheet.stroke(smooth(at((-30, -46), (-18, -34), (-14, -10)), 14), 11 * size, dark, start=1, end=1), sheet.stroke(smooth(at((-30, -46), (-18, -34), (-14, -10)), 14), 6 * size, cloth, start=1, end=1)
    sheet.shape(ring(*at((-14, -8))[0], 5 * size, 5 * size), pale)
    patch = at((36, -20), (62, -16), (62, 4), (38, 4))
    sheet.shape(patch, (112, 118, 116)), sheet.stroke([*patch, patch[0]], 2.6 * size, pale, start=1, end=1)


def hand(sheet, x, y, size=1.0):
    """Flat on a table, with four fingers, and a scar where the fifth has been."""
    at = around(x, y, size)
    skin = np.array((214, 186, 150.0))
    fingers = (((-50, -30), (-104, -76), (-132, -112)), ((-26, -60), (-44, -130), (-52, -176)), ((10, -66), (14, -140), (16, -188)), ((44, -58), (66, -124), (78, -166)))

    def draw_fingers(width, color):
        for way in fingers:
            finger = smooth(at(*way), 30)
            sheet.stroke(finger, width * size, color, start=1, end=0.8)
            sheet.shape(ring(*finger[-1], width * 0.4 * size, width * 0.4 * size), color)

    draw_fingers(46, DARK)
    sheet.shape(smooth(at((-64, -40), (-30, -82), (30, -84), (84, -50), (82, 30), (60, 130), (-46, 130), (-70, 40), (-64, -40)), 80), DARK)
    draw_fingers(36, skin)
    sheet.shape(smooth(at((-58, -36), (-28, -74), (30, -76), (78, -46), (76, 30), (55, 126), (-41, 126), (-64, 40), (-58, -36)), 80), skin)
    sheet.shape(smooth(at((-66, 96), (0, 84), (76, 96), (100, 220), (-92, 220), (-66, 96)), 40), INK * 1.2)
    for x, y, lean in ((-46, -120, 3), (15, -128, 0), (64, -112, -4)):  # the joints
        sheet.stroke(smooth(at((x - 9, y + lean), (x, y + 4), (x + 9, y - lean)), 12), 3.5 * size, skin * 0.6, start=0.4, end=0.3)
    sheet.stroke(smooth(at((68, -36), (78, -22), (74, -4)), 12), 6 * size, (186, 110, 90), start=0.7, end=0.6)
