"""What a fight leaves for a moment: strokes of ink where weapons went, and marks on the ground. Marks are white: the game gives
them their colour, azurite for ours and cinnabar for theirs, the two dear pigments.
"""
import numpy as np
from scipy import ndimage

from ink import INK, Sheet, blur, clouds, smooth, step

AZURITE = np.array((30, 98, 134.0))
LEAN = 0.643
SIZE = 512  # of a mark that lies on the ground, which the game makes as large as it reaches


def bristles(t, across, seed, fine=0.02, long=0.5):
    """Where a running brush has left paper: streaks along `t`, each at its own place `across` (both from 0 to 1)."""
    table = clouds(int(1 / fine), 64, 1.6, 64 * long, seed, 3)
    return ndimage.map_coordinates(table, [np.clip(across, 0, 1) * (table.shape[0] - 1), np.clip(t, 0, 1) * 63], order=1)


def swing(wide, high, x, y, reach, start, end, seed, flat=0.7, turn=0.0, thick=0.62, dry=0.9):
    """One cut, as broad as a brush and as long as the weapon: it begins dry and ends full. Angles in degrees, 0 to the right, upwards."""
    rows, columns = np.mgrid[0:high, 0:wide].astype(float)
    a = np.radians(turn)
    dx, dy = columns - x, y - rows
    dx, dy = dx * np.cos(a) + dy * np.sin(a), (dy * np.cos(a) - dx * np.sin(a)) / flat
    away = np.hypot(dx, dy) / reach
    way = 1 if end > start else -1
    t = ((np.degrees(np.arctan2(dy, dx)) - start) * way % 360) / abs(end - start)
    t = np.where(t > 1.15, t - 360 / abs(end - start), t)
    body = thick * np.sin(np.pi * np.clip(0.06 + 0.80 * np.clip(t, 0, 1) ** 0.8, 0, 1)) ** 0.9
    across = (1 - away) / np.maximum(body, 1e-3)
    hairs = bristles(t, across, seed)
    ends = step(0, 0.05 + 0.22 * bristles(t * 0, across, seed + 5), t) * step(1.02, 0.96, t)
    edge = step(-0.03, 0.05, across + 0.05 * (hairs - 0.5)) * step(1.0, 0.72, across + 0.55 * (hairs - 0.5))
    gaps = step(0.50, 0.64, hairs) * dry * np.clip(0.85 * across + 0.75 * (1 - t) - 0.15, 0, 1)
    return np.clip(edge * ends * (1 - gaps), 0, 1)


def feather(sheet, line, wide, first, color, alpha):
    """A part of a quill, from `first` to its end: it keeps its breadth for long, and ends in a point."""
    t = np.linspace(0, 1, len(line))
    way = np.gradient(line, axis=0)
    side = np.stack([-way[:, 1], way[:, 0]], 1) / np.maximum(np.hypot(way[:, 0], way[:, 1])[:, None], 1e-6)
    half = (wide / 2 * step(-0.15, 0.35, t) * np.sqrt(np.clip(1 - np.clip((t - 0.62) / 0.38, 0, 1) ** 2.2, 0, 1)))[:, None]
    left, right = line + side * half, line - side * half * 0.72
    cut = int(first * len(line))
    notch = [line[max(0, cut - 7)]] if cut else []
    sheet.shape(np.concatenate([left[cut:], right[cut:][::-1], notch]) if cut else np.concatenate([left, right[::-1]]), color, alpha)


def wing(sheet, x, y, reach, start, end, count=17):
    """鹤唳长空: the sword's light opens like a crane's wing, white, with black tips. It is faint where it began."""
    for row, far, wide in ((0, 1.0, 0.118), (1, 0.66, 0.100), (2, 0.42, 0.080)):  # long quills, and what covers their roots
        for i in range(count):
            t = i / (count - 1)
            turn, long = np.radians(start + (end - start) * t), reach * far * (0.86 + 0.14 * np.sin(np.pi * (0.15 + 0.7 * t)))
            back = np.radians((17 + 8 * t) * (1 if row == 0 else 0.7)) * (1 if end < start else -1)
            at = lambda out, bent: (x + long * out * np.cos(turn + back * bent), y - long * out * np.sin(turn + back * bent) * LEAN)
            line = smooth([at(0.16, -0.35), at(0.42, -0.28), at(0.68, 0.0), at(0.88, 0.45), at(1.0, 0.95)], 60)
            strong, size = 0.10 + 0.90 * t ** 0.9, reach * wide * (0.7 + 0.3 * t)
            feather(sheet, line, size + 4.5, 0, INK * 1.2, 0.50 * strong)
            feather(sheet, line, size, 0, (253, 251, 244) if row else (244, 244, 240), strong)
            if row == 0:
                feather(sheet, line, size, 0.60, INK * 0.72, 0.94 * strong)
            sheet.stroke(line[4:52], 1.8, (150, 160, 166) if row else AZURITE, 0.55 * strong, start=1, end=0.2)


def around():
    """How far from the middle, from 0 to 1, and which way; 0 leads up."""
    rows, columns = (np.mgrid[0:SIZE, 0:SIZE] - SIZE / 2 + 0.5) / (SIZE / 2 - 8)
    return np.hypot(rows, columns), np.degrees(np.arctan2(columns, -rows))


def reach():
    """How far he reaches: one round of a nearly dry brush."""
    away, turn = around()
    t = turn / 360 + 0.5
    line = step(0.020, 0.008, np.abs(away - 0.965 + 0.02 * (clouds(SIZE, SIZE, 120, 160, 5, 2) - 0.5)) / (0.6 + 0.6 * np.sin(np.pi * t)))
    return 0.9 * line * (1 - 0.75 * step(0.46, 0.62, bristles(t, (away - 0.965) / 0.06 + 0.5, 5, 0.05, 0.2))) + 0.06 * step(0.97, 0.95, away)


def inside_of(inside, hairs, away):
    """A wash of colour, denser at its rim, with the arcs that the cut will follow."""
    wash = step(0, 0.012, inside)
    rim = np.exp(-np.clip(inside, 0, None) / 0.020) * wash
    return np.clip(wash * (0.22 + 0.22 * away ** 2 + 0.20 * step(0.48, 0.64, hairs) * away) + 0.6 * rim, 0, 1)


def sector(angle):
    """It opens upward."""
    away, turn = around()
    rough = 0.02 * (clouds(SIZE, SIZE, 20, 26, 3, 3) - 0.5)
    inside = np.minimum(0.97 - away, (angle / 2 - np.abs(turn)) * np.pi / 180 * away) + rough
    return inside_of(inside, bristles(turn / angle + 0.5, away, 10, 0.012, 0.7), away)


def disk():
    away, turn = around()
    return inside_of(0.97 - away + 0.02 * (clouds(SIZE, SIZE, 20, 26, 3, 3) - 0.5), bristles(turn / 360 + 0.5, away, 10, 0.012, 0.7), away)


def strip():
    """From its lower edge upward."""
    rows, columns = np.mgrid[0:SIZE, 0:SIZE // 2].astype(float)
    t, across = 1 - rows / SIZE, columns / (SIZE / 2)
    hairs = bristles(t, across, 9, 0.05, 0.9)
    inside = np.minimum(0.5 - np.abs(across - 0.5) - 0.03 + 0.05 * (clouds(SIZE, SIZE // 2, 30, 30, 3, 3) - 0.5), np.minimum(t * 2, (0.985 - t) * 2 - 0.3 * step(0.4, 0.75, hairs)))
    return inside_of(inside, hairs, t)


def foot_ring(torn, thick=0.10):
    """Closed for a friend; torn for an enemy. So nobody needs the colour to tell them apart. It is seen as it lies there."""
    high, wide = 76, 116
    rows, columns = np.mgrid[0:high, 0:wide] + 0.5
    away, turn = np.hypot((columns - wide / 2) / 50, (rows - high / 2) / 50 / LEAN), np.arctan2(rows - high / 2, columns - wide / 2) / (2 * np.pi) + 0.5
    line = step(thick + 0.03, thick - 0.03, np.abs(away - 0.88))
    return line * (step(0.0, 0.02, np.abs((turn * 3 + 0.1) % 1 - 0.5) - 0.17) if torn else 1)


def shadow():
    high, wide = 60, 130
    rows, columns = np.mgrid[0:high, 0:wide] + 0.5
    return 0.5 * np.exp(-(((columns - 62) / 44) ** 2 + ((rows - 30) / 17) ** 2) ** 1.6)


def stroke(seed, toward, half=86):
    """One cut before somebody who looks there; degrees, 0 to the right, upwards."""
    return 0.95 * swing(360, 300, 180, 150, 150, toward + half, toward - half, seed, 0.72)


def gust():
    """A straight blow has gone along here, to the right: ink that the brush was too fast for."""
    rows, columns = np.mgrid[0:150, 0:520].astype(float)
    t, across = columns / 520, rows / 150
    mixed = 0.55 * bristles(t, across, 9, 0.06, 1.2) + 0.45 * bristles(t, across, 12, 0.016, 0.7)
    body = 0.5 * np.sqrt(np.clip(t / 0.16, 0, 1) * (1 - 0.45 * t))
    edge = step(-0.03, 0.05, body - np.abs(across - 0.5) + 0.34 * (mixed - 0.5))
    ends = step(0, 0.03, t) * step(1.0, 0.80, t + 0.9 * (mixed - 0.42) * step(0.2, 0.9, t))
    return np.clip(edge * ends * (1 - 0.94 * step(0.47, 0.55, mixed) * step(-0.05, 0.42, t)), 0, 1)


def rings(count, seed, long):
    """What spreads from a palm, or from a string."""
    rows, columns = np.mgrid[0:300, 0:420].astype(float)
    away, turn = np.hypot((columns - 210) / 200, (rows - 150) / 200 / 0.7), np.arctan2(rows - 150, columns - 210) / (2 * np.pi) + 0.5
    total = 0
    for i in range(count):
        far = (i + 1) / count * 0.93
        hairs = bristles(turn, (away - far) * 9 + 0.5, seed + i, 0.06, long)
        total = np.maximum(total, step(0.045, 0.018, np.abs(away - far + 0.03 * (clouds(300, 420, 60, 60, seed + i, 2) - 0.5))) * step(0.62, 0.44, hairs) * (1 - 0.55 * (i / count)))
    return 0.95 * total


def sparks(color, seed, count=16, points=0):
    """About somebody who is poisoned: bubbles. Who is dazed sees stars, with so many points. Rimmed with ink, so that they show on any ground."""
    random, sheet = np.random.default_rng(seed), Sheet(120, 160)
    for i in range(count):
        a = 2 * np.pi * i / count
        x, y, r = 80 + 60 * np.cos(a) + random.normal() * 3, 60 + 30 * np.sin(a) + random.normal() * 3, random.uniform(5, 9) + 4 * (points > 0)
        if points:
            turns = np.pi * np.arange(2 * points) / points - np.pi / 2
            star = lambda out: [(x + out * (1, 0.45)[k % 2] * np.cos(t), y + out * (1, 0.45)[k % 2] * np.sin(t)) for k, t in enumerate(turns)]
            sheet.shape(star(r + 4), INK, 0.9), sheet.shape(star(r), color)
            continue
        sheet.canvas.arc(x, y, r + 1.6, 0, 7), sheet.color(INK, 0.85), sheet.canvas.fill()
        sheet.canvas.arc(x, y, r, 0, 7), sheet.color(color, 0.95), sheet.canvas.fill()
        sheet.canvas.arc(x - r * 0.3, y - r * 0.3, r * 0.35, 0, 7), sheet.color((255, 252, 240), 0.9), sheet.canvas.fill()
    return sheet.dry()


def wing_of_light():
    """Opens to the right, from (40, 300)."""
    sheet = Sheet(600, 560)
    wing(sheet, 40, 300, 500, 62, -62)
    return sheet.dry(0.6, seed=4)


def seal(is_round, size=170):
    """A technique is the print of a seal."""
    rows, columns = np.mgrid[0:size, 0:size] + 0.5
    if is_round:
        edge = size / 2 - 3 - np.hypot(columns - size / 2, rows - size / 2)
    else:
        edge = np.minimum(np.minimum(rows, size - rows), np.minimum(columns, size - columns)) - 4
        edge = np.minimum(edge, 26 - np.hypot(np.maximum(30 - columns, 0) + np.maximum(columns - size + 30, 0), np.maximum(30 - rows, 0) + np.maximum(rows - size + 30, 0)))
    worn = step(0, 1.8, edge + 3.4 * (clouds(size, size, 12, 12, 7, 3) - 0.5))
    return worn * (1 - 0.22 * step(0.72, 0.84, clouds(size, size, 5, 5, 8, 2))) * 0.96


def arrow():
    sheet = Sheet(24, 90)
    sheet.stroke(np.linspace((6, 12), (80, 12), 20), 4.5, INK, start=1, end=1), sheet.stroke(np.linspace((8, 12), (78, 12), 20), 2.4, (150, 112, 74), start=1, end=1)
    sheet.shape([(72, 6), (88, 12), (72, 18)], INK), sheet.shape([(75, 9), (85, 12), (75, 15)], (208, 212, 208))
    for side in (-1, 1):
        sheet.shape([(4, 12), (2, 12 + side * 7), (16, 12 + side * 7), (22, 12)], (196, 74, 52))
    return sheet.dry()


WHITE = {"seal-square": lambda: seal(False), "seal-round": lambda: seal(True), "reach": reach, "disk": disk, "strip": strip, "ring": lambda: foot_ring(False), "ring-torn": lambda: foot_ring(True), **{f"sector{angle}": (lambda angle=angle: sector(angle)) for angle in (60, 90, 120, 180)}}
DARK = {"shadow": shadow, "stroke-r": lambda: stroke(4, 0), "stroke-ru": lambda: stroke(4, 45), "stroke-u": lambda: stroke(9, 90), "stroke-rd": lambda: stroke(9, -45), "stroke-d": lambda: stroke(4, -90),
        "stroke-round": lambda: stroke(6, 0, 170), "gust": gust, "palm": lambda: rings(3, 5, 0.5), "sound": lambda: rings(6, 25, 2.2)}
OWN = {"arrow": arrow, "wing": wing_of_light, "poison": lambda: sparks((110, 158, 70), 3), "stars": lambda: sparks((236, 184, 64), 5, 7, 5)}
