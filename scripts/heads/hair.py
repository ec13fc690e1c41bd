"""Hair and what is worn in it. A hairstyle has up to three layers: behind the neck, over the shoulders, and on the
head; each grows from the same hairline, so that it fits every face."""
from brush import *
from clothes import CINNABAR, PAPER, beside, cloth

# flat colour, the dark hairs in it, the light ones
BLACK = ("#322c2e", "#141013", "#8e8a94")
BROWN = ("#553c2c", "#291a12", "#b08a66")
GREY = ("#a39c92", "#6a645b", "#dcd6ca")
WHITE = ("#e9e3d7", "#9d958a", "#fffaf0")

GOLD, JADE, SILVER, WOOD = "#b98f45", "#7fa08a", "#b9bcb8", "#7a5a3c"

# From the far temple over the forehead to the tip before the ear, then behind the ear.
LINES = {
    "round": [(217, 236), (219, 212), (234, 193), (268, 183), (312, 182), (346, 194), (363, 212), (369, 244), (371, 284)],
    "peak": [(217, 236), (219, 210), (236, 189), (260, 181), (273, 191), (290, 180), (326, 181), (352, 195), (365, 216),
             (370, 246), (371, 286)],
    "high": [(217, 226), (220, 196), (238, 168), (272, 154), (316, 154), (350, 172), (365, 204), (370, 242), (370, 276)],
    "parted": [(214, 250), (222, 214), (238, 184), (262, 148), (279, 122), (300, 146), (334, 178), (360, 214), (369, 260)],
    "soft": [(216, 244), (220, 218), (236, 199), (266, 187), (300, 181), (340, 193), (360, 214), (368, 250), (366, 296)],
}
BEHIND_EAR = [(376, 262), (385, 244), (400, 242), (409, 262)]
CROWN = [(414, 222), (412, 168), (378, 118), (324, 95), (264, 105), (223, 139), (208, 186), (211, 222)]
TOP = (330, 96)


def pulled_up(d, colors=BLACK, line="round", to=TOP, crown=CROWN, count=54, seed=1):
    """All hair drawn tight from the hairline to one point."""
    fill, dark, light = colors
    root = LINES[line] + BEHIND_EAR
    path = polygon(smooth(LINES[line], step=6) + smooth(BEHIND_EAR, step=6) + smooth(crown, step=9))
    d.fill(path, fill)
    inside = d.clip(path)
    # The sky lies on it as a band around the head; where it is bound and at the nape it is dark.
    d.form([([(206, 190), (226, 158), (262, 134), (312, 126), (356, 134), (392, 160), (412, 196), (404, 210), (380, 176), (346, 154), (304, 146), (262, 156), (232, 182), (216, 210)], light, 0.62),
            ([(386, 200), (420, 180), (424, 270), (380, 290), (366, 220)], dark, 0.7), ([(to[0] - 44, 92), (to[0], 126), (to[0] + 50, 96), (to[0], 80)], dark, 0.6)], 7, inside)
    rng = random.Random(seed)
    edge = smooth(LINES[line], step=4) + smooth(BEHIND_EAR, step=5)
    lines, widths = [], []
    for i in range(count):
        t = (i + rng.random() * 0.8) / count
        x, y = edge[min(int(t * len(edge)), len(edge) - 1)]
        middle = ((x + to[0]) / 2, (y + to[1]) / 2)
        away = 1.10 + 0.34 * abs(t - 0.42) * 2
        bend = (312 + (middle[0] - 312) * away, 214 + (middle[1] - 214) * away)
        lines.append([(x, y + rng.uniform(-1.5, 3)), bend, (to[0] + (t - 0.5) * 44, to[1] + 14 * abs(t - 0.5) + rng.uniform(0, 10))])
        widths.append(rng.uniform(1.3, 2.9))
    d.strokes(lines, widths, (0.15, 1, 0.9, 0.35), dark, 0.8, inside, step=26)
    d.strokes([line_[:2] + [line_[2]] for line_ in lines[3::6]], 1.3, (0.05, 1, 0.2), light, 0.55, inside, step=26)
    # What lies farthest from the point goes the longest way around the skull.
    over = [(324, 98), (376, 122)] if to[0] > 380 else []
    under = [(330, 128), (372, 146)] if to[0] > 380 else []
    far = strands([(216, 230), (210, 186), (226, 141), (266, 109)] + over + [(to[0] - 22, to[1] + 6)],
                  [(226, 198), (240, 170), (268, 136)] + under + [(to[0] - 14, to[1] + 8)], 13 + 2 * len(over), seed, cut=0.2)
    if to[0] > 380:
        far += strands([(240, 190), (276, 142), (330, 130), (376, 146), (to[0] - 10, to[1] + 4)], [(346, 186), (372, 186), to], 17, seed + 1)
        far += strands([(330, 106), (384, 124), (413, 182), to], [(350, 126), (384, 150), to], 11, seed + 2)
    d.strokes(far, [rng.uniform(1.4, 2.8) for _ in far], (0.15, 1, 0.9, 0.35), dark, 0.8, inside, step=26)
    d.ink(crown[::-1], 3.0, (0.3, 1, 1, 0.8, 0.3), dark, step=10)
    # Down at the edge the hair is thin: single hairs on the skin, combed the way the others go.
    down = []
    for i in range(0, len(edge) - 8):
        x, y = edge[i]
        dx, dy = (to[0] - x, to[1] - y) if to[0] < 380 else (46 - (x - 216) * 0.3, -60)
        size = math.hypot(dx, dy)
        dx, dy = dx / size, dy / size
        out = ((x - 312) * 0.012, (y - 214) * 0.012)
        reach = rng.uniform(1, 8)
        start = (x - dx * reach + out[0], y - dy * reach + out[1])
        down.append([start, (x + dx * 9 + out[0] * 4, y + dy * 9 + out[1] * 2)])
    d.strokes(down, [rng.uniform(0.9, 1.8) for _ in down], (0.05, 0.8, 1), fill, 0.9, step=30)
    return inside


def nape(colors=BLACK):
    """What is seen of the hair behind the ear when it is bound up."""
    d = Drawing()
    shape = [(400, 170), (416, 214), (414, 258), (405, 292), (390, 318), (383, 322), (380, 300), (376, 240)]
    d.wash(shape, colors[0])
    d.strokes([[(386, 318), (399, 286), (404, 240), (400, 190)], [(393, 308), (406, 272), (410, 236)]],
              1.8, color=colors[1], opacity=0.8, step=20)
    d.ink([(415, 214), (413, 258), (404, 292), (390, 317)], 2.6, (0.8, 1, 0.3), colors[1])
    return d


def mass(d, first, second, colors=BLACK, count=20, seed=3, outer=True, light=True, tips=0):
    """Hair that hangs or is wound between two guiding lines; below them its tips run out over that length."""
    a, b = smooth(first, step=10), smooth(second, step=10)
    path = polygon(a + (ragged(a, b, tips, seed) if tips else []) + b[::-1])
    d.fill(path, colors[0])
    inside = d.clip(path)
    middle = between(first, second, 0.5)
    n = len(middle) - 1
    d.form([(between(first, second, 0.12)[n // 6:n // 2] + between(first, second, 0.62)[n // 6:n // 2][::-1], colors[2], 0.42),
            (middle[n * 2 // 3:] + between(first, second, 1.0)[n * 2 // 3:][::-1], colors[1], 0.6)], 7, inside)
    if tips:
        first, second = lengthened(first, tips), lengthened(second, tips)
    hairs = strands(first, second, count, seed)
    rng = random.Random(seed)
    d.strokes([h[::2] + [h[-1]] for h in hairs], [rng.uniform(1.4, 3.0) for _ in hairs], (0.3, 1, 0.8, 0.5), colors[1], 0.8, inside,
              step=30)
    if light:
        d.strokes([h[1::3] for h in strands(first, second, max(3, count // 4), seed + 1) if len(h) > 5], 1.4, (0.05, 1, 0.05), colors[2], 0.55,
                  inside, step=30)
    if outer:
        d.raw(f'<path d="{path}" fill="none" stroke="{colors[1]}" stroke-width="2.2" stroke-linejoin="round"/>')
    return inside


def lengthened(line, by):
    (x0, y0), (x1, y1) = line[-2], line[-1]
    size = math.hypot(x1 - x0, y1 - y0) or 1
    return line + [(x1 + (x1 - x0) / size * by, y1 + (y1 - y0) / size * by)]


def ragged(a, b, length, seed):
    """The lower edge of loose hair: some tips, longest in the middle."""
    rng = random.Random(seed + 5)
    (ax, ay), (bx, by) = a[-1], b[-1]
    dx, dy = (a[-1][0] - a[-3][0] + b[-1][0] - b[-3][0]) / 2, (a[-1][1] - a[-3][1] + b[-1][1] - b[-3][1]) / 2
    size = math.hypot(dx, dy) or 1
    dx, dy = dx / size, dy / size
    teeth = max(2, round(math.hypot(bx - ax, by - ay) / 16))
    points = []
    for i in range(teeth):
        for t, far in ((i + 0.5 + rng.uniform(-0.2, 0.2), (0.5 + 0.5 * math.sin(math.pi * (i + 0.5) / teeth)) * rng.uniform(0.75, 1.05)),
                       (i + 1, rng.uniform(0.05, 0.35))):
            if t < teeth:
                t /= teeth
                points.append((ax + (bx - ax) * t + dx * length * far, ay + (by - ay) * t + dy * length * far))
    return points


def lock(d, spine, width, colors=BLACK, pressure=(0.08, 0.9, 0.9, 0.05), hairs=3):
    """A single lock that ends in a point."""
    path = outline(spine, width, pressure, 9)
    d.fill(path, colors[0])
    inside = d.clip(path)
    lines = [beside(spine, width * (k / (hairs + 1) - 0.5)) for k in range(1, hairs + 1)]
    d.strokes(lines, 1.7, (0.2, 1, 0.5), colors[1], 0.85, inside, step=30)
    d.ink(spine, width * 0.12, (0.1, 1, 0.1), colors[2], 0.4, step=24)
    d.raw(f'<path d="{path}" fill="none" stroke="{colors[1]}" stroke-width="1.5"/>')


def bun(d, x, y, w, h, colors=BLACK, turn=0.0, seed=7):
    """A knot of hair, wound around itself."""
    ring = [(x + w / 2 * math.cos(a), y + h / 2 * math.sin(a)) for a in [i * math.tau / 10 for i in range(10)]]
    path = polygon(smooth(ring, True))
    d.fill(path, colors[0])
    inside = d.clip(path)
    d.form([([(x - w * 0.42, y), (x - w * 0.2, y - h * 0.3), (x + w * 0.16, y - h * 0.32), (x, y - h * 0.08), (x - w * 0.2, y + h * 0.06)], colors[2], 0.6),
            ([(x + w * 0.1, y + h * 0.5), (x + w * 0.5, y), (x + w * 0.56, y + h * 0.5)], colors[1], 0.8)], 5, inside)
    lines = []
    for i in range(9):
        t = i / 8 - 0.5
        lines.append([(x + t * w * 0.5, y + h * 0.55), (x + t * w * 1.25 + turn * w, y + h * 0.02), (x + t * w * 0.35 + turn * w * 0.3, y - h * 0.48)])
    d.strokes(lines, 2.4, (0.6, 1, 0.5), colors[1], 0.85, inside, step=18)
    d.strokes(lines[1::3], 1.5, (0.1, 1, 0.1), colors[2], 0.6, inside, step=18)
    d.ink(ring + ring[:2], 3.0, (0.7, 1, 0.9), colors[1], step=9)


def coil(d, points, width, colors=BLACK, seed=2):
    """A thick twist of hair laid along a line: loops, buns of several turns."""
    line = smooth(points, step=8)
    d.fill(outline(points, width, (0.7, 1, 1, 0.7), 9), colors[0])
    inside = d.clip(outline(points, width, (0.7, 1, 1, 0.7), 9))
    n = len(line)
    d.form([(beside(points, width * 0.25, step=8)[n // 6:n * 3 // 5] + beside(points, -width * 0.2, step=8)[n // 6:n * 3 // 5][::-1], colors[2], 0.5)], 3.5, inside)
    hairs = [beside(points, width * t, step=8) for t in (-0.36, -0.2, -0.05, 0.12, 0.27, 0.4)]
    d.strokes(hairs, 2.2, (0.3, 1, 0.9, 0.3), colors[1], 0.85, inside, step=22)
    d.strokes([beside(points, -width * 0.12, step=8)], 2.2, (0.05, 1, 0.05), colors[2], 0.6, inside, step=22)
    for side in (0.5, -0.5):
        d.ink(beside(points, width * side, step=8), 2.6, (0.5, 1, 1, 0.5), colors[1], step=11)


def braid(d, points, width, colors=BLACK):
    line = smooth(points, step=width * 0.62)
    for i, ((x, y), (x2, y2)) in enumerate(zip(line, line[1:])):
        size = width * (1 - 0.35 * i / len(line))
        dx, dy = x2 - x, y2 - y
        length = math.hypot(dx, dy) or 1
        dx, dy = dx / length, dy / length
        side = 1 if i % 2 else -1
        nx, ny = -dy * side, dx * side
        shape = [(x + nx * size * 0.55 - dx * size * 0.5, y + ny * size * 0.55 - dy * size * 0.5), (x + nx * size * 0.5 + dx * size * 0.4, y + ny * size * 0.5 + dy * size * 0.4),
                 (x - nx * size * 0.35 + dx * size * 0.9, y - ny * size * 0.35 + dy * size * 0.9), (x - nx * size * 0.3, y - ny * size * 0.3)]
        d.wash(shape, colors[0])
        d.ink(shape + shape[:1], 2.0, (0.6, 1, 0.6), colors[1], step=8)
        d.ink([((shape[0][0] + shape[1][0]) / 2, (shape[0][1] + shape[1][1]) / 2), shape[2]], 1.3, (0.2, 1, 0.2), colors[2], 0.5, step=8)


def falling(colors=BLACK, width=1.0, length=600, seed=4, top=150):
    """Long hair down the back, seen on both sides of the neck."""
    d = Drawing()
    left = [(250, 190), (276, 330), (280, 400), (250 - 22 * width, 480), (240 - 34 * width, 560), (248 - 30 * width, length)]
    right = [(400 + (top - 150) * 0.12, top), (419, 240), (426, 330), (444 + 12 * width, 420), (456 + 22 * width, 500), (446 + 22 * width, length)]
    mass(d, left, right, colors, 34, seed, tips=34)
    return d


# --- Ornaments ---

def pin(d, start, end, color=GOLD, width=5.0, head=None):
    d.ink([start, end], width, (0.7, 1, 1), color)
    d.ink([(start[0], start[1] + width * 0.45), (end[0], end[1] + width * 0.5)], 1.4, (1, 1), INK, 0.8)
    if head == "pearl":
        d.raw(f'<circle cx="{end[0]}" cy="{end[1]}" r="7" fill="#f6efe1" stroke="{INK}" stroke-width="1.8"/>')
    if head == "drop":
        x, y = end
        d.raw(f'<circle cx="{x}" cy="{y}" r="6" fill="{color}" stroke="{INK}" stroke-width="1.6"/>')
        d.strokes([[(x, y + 5), (x - 1, y + 22), (x, y + 42)], [(x + 6, y + 3), (x + 7, y + 20), (x + 6, y + 34)]], 1.6, (1, 1), color)
        for dx, dy in ((0, 26), (0, 44), (6, 37)):
            d.raw(f'<circle cx="{x + dx}" cy="{y + dy}" r="3.4" fill="{CINNABAR}"/>')


def flower(d, x, y, size, color, heart="#e6c882", petals=5):
    for k in range(petals):
        a = k * math.tau / petals - 1.2
        cx, cy = x + math.cos(a) * size * 0.62, y + math.sin(a) * size * 0.62
        turn = math.degrees(a)
        d.raw(f'<ellipse cx="{number(cx)}" cy="{number(cy)}" rx="{number(size * 0.56)}" ry="{number(size * 0.44)}" fill="{color}" '
              f'stroke="{INK}" stroke-width="1.5" transform="rotate({turn:.0f} {number(cx)} {number(cy)})"/>')
    d.raw(f'<circle cx="{x}" cy="{y}" r="{number(size * 0.26)}" fill="{heart}" stroke="{INK}" stroke-width="1.2"/>')


def ribbon(d, points, color, width=13, pressure=(0.6, 1, 0.9, 0.9)):
    d.raw(f'<path d="{outline(points, width, pressure, 12)}" fill="{color}" stroke="{INK}" stroke-width="1.8"/>')


def ring(d, x, y, w, h, color):
    """A band around the foot of a knot."""
    shape = [(x - w / 2, y), (x - w * 0.42, y - h * 0.8), (x, y - h * 1.05), (x + w * 0.42, y - h * 0.8), (x + w / 2, y), (x + w * 0.3, y + h * 0.28), (x, y + h * 0.4), (x - w * 0.3, y + h * 0.28)]
    d.wash(shape, color)
    d.ink(shape + shape[:1], 2.6, (0.8, 1, 0.8), step=8)


def headband(d, color, jewel=None, y=0):
    line = [(214, 214 + y), (236, 200 + y), (276, 192 + y), (322, 193 + y), (358, 206 + y), (390, 226 + y), (412, 236 + y)]
    d.fill(outline(line, 17, (0.8, 1, 1, 0.8), 10), color)
    d.ink(beside(line, 8), 2.0, (0.5, 1, 0.6), step=10)
    d.ink(beside(line, -8), 2.0, (0.5, 1, 0.6), step=10)
    if jewel:
        d.raw(f'<ellipse cx="270" cy="{193 + y}" rx="8" ry="10" fill="{jewel}" stroke="{INK}" stroke-width="2"/>'
              f'<ellipse cx="268" cy="{190 + y}" rx="2.4" ry="3.4" fill="#fffaf0" opacity="0.8"/>')


def small_crown(d, x, y, color=SILVER, stone=CINNABAR):
    """The small metal crown that holds a young master's topknot."""
    shape = [(x - 31, y + 8), (x - 34, y - 12), (x - 22, y - 24), (x - 12, y - 14), (x, y - 34), (x + 13, y - 14), (x + 24, y - 24), (x + 34, y - 11), (x + 31, y + 8), (x, y + 15)]
    doubled = []
    for i, p in enumerate(shape):
        doubled += [p, p] if i in (0, 2, 4, 6, 8) else [p]
    d.fill(polygon(smooth(shape, True, 5)), color)
    d.ink(shape + shape[:1], 2.4, (0.8, 1, 0.8), step=6)
    d.ink([(x - 28, y + 1), (x, y + 7), (x + 28, y + 1)], 1.8, (0.6, 1, 0.6))
    d.raw(f'<circle cx="{x}" cy="{y - 9}" r="5.4" fill="{stone}" stroke="{INK}" stroke-width="1.5"/>')
    pin(d, (x - 54, y + 1), (x + 56, y - 9), color, 4.5)


class Style:
    def __init__(self, front, back=None, middle=None, line="round", color=BLACK):
        self.front, self.back, self.middle, self.line, self.color = front, back, middle, line, color

    def shadow(self):
        """What the hair leaves on the forehead."""
        if not self.line:
            return None
        d = Drawing()
        d.soft([(x + (268 - x) * 0.03, y + 6) for x, y in LINES[self.line][1:-1]], 20, "#8a4a34", 0.42)
        return d


def temple_locks(d, colors=BLACK, length=1.0, width=11):
    lock(d, [(369, 236), (374, 290), (366, 330), (374, 330 + 64 * length)], width, colors)
    lock(d, [(219, 214), (207, 262), (213, 312), (203, 318 + 50 * length)], width * 0.8, colors)


def draw(*steps):
    d = Drawing()
    for step in steps:
        step(d)
    return d
