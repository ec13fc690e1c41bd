"""Hair and what is worn in it. A hairstyle has up to three layers: behind the neck, over the shoulders, and on the
head; each grows from the same hairline, so that it fits every face."""
from brush import *
from clothes import CINNABAR, PAPER, beside, cloth

# flat colour, the dark hairs in it, the light ones
BLACK = ("#2c2629", "#120e11", "#8d8590")
BROWN = ("#553c2c", "#291a12", "#b08a66")
GREY = ("#9d968d", "#57514b", "#e6e1d7")
WHITE = ("#ece6db", "#aea599", "#fffdf8")

GOLD, JADE, SILVER, WOOD = "#b98f45", "#7fa08a", "#b9bcb8", "#7a5a3c"

# From the far temple over the forehead to the tip before the ear, then behind the ear.
LINES = {
    "round": [(216, 240), (218, 214), (229, 191), (254, 176), (288, 170), (322, 174), (345, 190), (352, 212), (350, 234), (355, 262), (365, 292), (373, 272)],
    "peak": [(216, 240), (219, 210), (232, 184), (252, 172), (268, 177), (288, 167), (322, 168), (345, 184), (353, 208), (350, 234), (355, 264), (365, 296), (373, 272)],
    "high": [(217, 230), (220, 198), (236, 168), (268, 152), (312, 151), (343, 168), (355, 198), (352, 230), (358, 262), (367, 284), (373, 268)],
    "parted": [(214, 250), (221, 216), (234, 194), (256, 168), (278, 142), (304, 166), (336, 188), (352, 214), (355, 258), (364, 290), (373, 270)],
    "soft": [(216, 246), (219, 216), (231, 193), (256, 177), (286, 168), (322, 174), (344, 192), (351, 216), (349, 240), (355, 272), (364, 308), (373, 276)],
}
BEHIND_EAR = [(376, 262), (385, 244), (399, 243), (407, 264)]
CROWN = [(409, 226), (403, 174), (372, 126), (324, 103), (272, 113), (235, 147), (217, 188), (214, 226)]
TOP = (330, 96)


def pulled_up(d, colors=BLACK, line="round", to=TOP, crown=CROWN, count=150, seed=1, knot=True):
    """All hair drawn tight from the hairline to one point: lock by lock, then hair by hair, and one band of light across.
    Where it is tied in a knot it rises a little from the skull."""
    fill, dark, light = colors
    if knot and to[0] < 380:
        x = min(max(to[0], 316), 346)
        crown = [*crown[:3], (x + 25, 108), (x + 13, 101), (x + 9, 90), (x - 9, 89), (x - 14, 99), (x - 28, 105), *crown[4:]]
    rng = random.Random(seed)
    edge = smooth(LINES[line], step=4) + smooth(BEHIND_EAR, step=5)
    root = [(x + (312 - x) * 0.03, y - 7) for x, y in LINES[line][2:-4]]
    path = polygon(smooth(LINES[line][:2] + root + LINES[line][-4:], step=6) + smooth(BEHIND_EAR, step=6) + smooth(crown, step=9))
    d.soft([(x, y - 5) for x, y in root], 15, fill, 0.62, 3.4, (0.2, 0.8, 1, 1, 0.5))  # it begins as a shade on the skin
    d.fill(path, fill)
    inside = d.clip(path)

    def hair(t):
        x, y = edge[min(int(t * len(edge)), len(edge) - 1)]
        middle = ((x + to[0]) / 2, (y + to[1]) / 2)
        away = 1.10 + 0.34 * abs(t - 0.42) * 2
        bend = (312 + (middle[0] - 312) * away, 214 + (middle[1] - 214) * away)
        return smooth([(x, y + rng.uniform(-1.5, 3)), bend, (to[0] + (t - 0.5) * 44, to[1] + 14 * abs(t - 0.5) + rng.uniform(0, 10))], step=12)

    if to[0] < 380:
        around = [hair(rng.random() ** 1.5 * 0.72 + 0.08) for _ in range(count)]
        around += strands([(216, 230), (214, 186), (234, 146), (272, 113), (to[0] - 22, to[1] + 6)], [(232, 190), (258, 152), (290, 124), (to[0] - 8, to[1] + 10)], 40, seed, cut=0.05)
        around += strands([(372, 262), (362, 200), (344, 142), (to[0] + 4, to[1] + 8)], [(407, 256), (402, 182), (372, 128), (to[0] + 22, to[1] + 6)], 44, seed + 3, cut=0.05)
    else:  # tied at the back: all of it lies along the skull and over the ear
        x, y = to
        over = [(217, 222), (220, 176), (246, 138), (294, 112), (350, 116), (x - 6, max(y - 26, 150)), (x + 8, y)]
        below = [(226, 208), (238, 184), (266, 170), (308, 168), (344, 184), (372, 206), (x - 4, y + 26)]
        around = strands(over, below, count, seed, cut=0.05) + strands(below, [(352, 240), (362, 262), (376, 250), (392, 238), (x, y + 44)], 36, seed + 2, cut=0.05)
    d.strokes(around[::7], 8, (0.5, 1, 0.7, 0.2), dark, 0.45, inside, step=24)
    d.form([([(386, 214), (420, 190), (424, 270), (380, 290), (370, 240)], dark, 0.8), ([(to[0] - 44, 92), (to[0], 124), (to[0] + 50, 96), (to[0], 80)], dark, 0.7),
            ([(206, 200), (222, 166), (236, 180), (226, 216), (214, 226)], dark, 0.5)], 8, inside)
    d.strokes(around, [rng.uniform(0.8, 2.2) for _ in around], color=dark, opacity=0.6, clip=inside)
    d.strokes(around[1::3], 0.9, color=d.halo(304, 246, 104, 34, light), opacity=0.9, clip=inside)
    d.ink(crown[::-1], 2.0, (0.1, 0.9, 1, 0.8, 0.2), dark, step=10)
    # Down at the edge the hair is thin: single hairs on the skin, combed the way the others go.
    down = []
    for _ in range(300):
        x, y = edge[rng.randint(7, len(edge) - 12)]
        dx, dy = (to[0] - x, to[1] - y) if to[0] < 380 else (46 - (x - 216) * 0.3, -60)
        dx *= min(1, max(0.1, (x - 222) / 60))  # on the far side they lie along the skull
        size = math.hypot(dx, dy)
        dx, dy = dx / size, dy / size
        reach, aside = rng.gauss(-2, 3.5), rng.uniform(-2, 2)
        down.append([(x - dx * reach + aside, y - dy * reach), (x + dx * 15 + aside * 0.3, y + dy * 15)])
    d.strokes(down, [rng.uniform(0.5, 1.1) for _ in down], color=fill, opacity=0.6)
    return inside


def nape(colors=BLACK):
    """What is seen of the hair behind the ear when it is bound up."""
    d = Drawing()
    shape = [(396, 176), (408, 214), (408, 258), (401, 290), (389, 318), (383, 322), (380, 300), (376, 240)]
    d.wash(shape, colors[0])
    d.strokes([[(386, 318), (399, 286), (404, 240), (400, 190)], [(393, 308), (406, 272), (410, 236)]],
              1.8, color=colors[1], opacity=0.8, step=20)
    d.ink([(408, 216), (408, 258), (401, 290), (389, 317)], 1.8, (0.8, 1, 0.3), colors[1])
    return d


def mass(d, first, second, colors=BLACK, count=20, seed=3, outer=True, light=True, tips=0):
    """Hair that hangs or is wound between two guiding lines; below them its tips run out over that length."""
    a, b = smooth(first, step=10), smooth(second, step=10)
    path = polygon(a + (ragged(a, b, tips, seed) if tips else []) + b[::-1])
    d.fill(path, colors[0])
    inside = d.clip(path)
    n = len(between(first, second, 0.5)) - 1
    d.form([(between(first, second, -0.1)[n // 3:] + between(first, second, 0.25)[n // 3:][::-1], colors[1], 0.7),
            (between(first, second, 0.7)[n // 5:] + between(first, second, 1.1)[n // 5:][::-1], colors[1], 0.8)], 7, inside)
    if tips:
        first, second = lengthened(first, tips), lengthened(second, tips)
    hairs = strands(first, second, count * 3, seed)
    rng = random.Random(seed)
    d.strokes(hairs, [rng.uniform(0.8, 2.4) for _ in hairs], color=colors[1], opacity=0.65, clip=inside)
    if light:
        (x, y), (x2, y2) = between(first, second, 0.5)[n // 5], between(first, second, 0.5)[n * 3 // 5]
        shine = d.fade(x, y, x2, y2, (0, colors[2], 0), (0.4, colors[2], 1), (0.6, colors[2], 0.7), (1, colors[2], 0))
        d.strokes(strands(first, second, count * 2, seed + 1), 1.2, color=shine, opacity=0.8, clip=inside)
    if outer:
        d.raw(f'<path d="{path}" fill="none" stroke="{colors[1]}" stroke-width="1.4" stroke-linejoin="round"/>')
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
    """A single lock that ends in a point, with a few hairs that go their own way."""
    path = outline(spine, width * 0.86, pressure, 9)
    d.fill(path, colors[0])
    inside = d.clip(path)
    d.strokes([beside(spine, width * (k / (2 * hairs + 1) - 0.5)) for k in range(1, 2 * hairs + 1)], 1.2, color=colors[1], opacity=0.8, clip=inside)
    d.strokes([beside(spine, width * k)[1:-1] for k in (-0.12, 0.05)], 1.0, color=colors[2], opacity=0.35, clip=inside)
    (x, y), (x2, y2) = spine[-2], spine[-1]
    for side in (-1, 1):
        d.ink(beside(spine[:-1], width * 0.3 * side)[1:] + [(x2 + side * width * 0.55, y2 - (y2 - y) * (0.12 + 0.08 * side))], 1.9, (0.05, 1, 0.8, 0.05), colors[0], step=9)


def bun(d, x, y, w, h, colors=BLACK, turn=0.0, seed=7):
    """A knot of hair, wound around itself."""
    ring = [(x + w / 2 * math.cos(a), y + h / 2 * math.sin(a)) for a in [i * math.tau / 10 for i in range(10)]]
    path = polygon(smooth(ring, True))
    d.fill(path, colors[0])
    inside = d.clip(path)
    d.form([([(x + w * 0.1, y + h * 0.5), (x + w * 0.5, y), (x + w * 0.56, y + h * 0.5)], colors[1], 0.8), ([(x - w * 0.5, y + h * 0.5), (x, y + h * 0.3), (x + w * 0.5, y + h * 0.5)], colors[1], 0.8)], 5, inside)
    rng = random.Random(seed)
    lines = [[(x + t * w * 0.5, y + h * 0.55), (x + t * w * 1.25 + turn * w, y + h * 0.02), (x + t * w * 0.35 + turn * w * 0.3, y - h * 0.48)]
             for t in (rng.uniform(-0.55, 0.55) for _ in range(34))]
    d.strokes(lines, [rng.uniform(0.8, 2.2) for _ in lines], color=colors[1], opacity=0.7, clip=inside)
    d.strokes(lines[::2], 1.2, color=d.halo(x + w * 0.1, y + h * 0.75, h * 0.86, h * 0.3, colors[2]), opacity=0.8, clip=inside)
    d.ink(ring + ring[:2], 1.9, (0.7, 1, 0.9), colors[1], step=9)


def coil(d, points, width, colors=BLACK, seed=2):
    """A thick twist of hair laid along a line: loops, buns of several turns."""
    path = outline(points, width, (0.7, 1, 1, 0.7), 9)
    d.fill(path, colors[0])
    inside = d.clip(path)
    d.strokes([beside(points, width * t, step=8) for t in (-0.42, -0.33, -0.25, -0.17, -0.08, 0.02, 0.1, 0.2, 0.28, 0.37, 0.44)], 1.6, color=colors[1], opacity=0.75, clip=inside)
    top, low = min(y for _, y in points), max(y for _, y in points)
    shine = d.fade(0, top - width / 2, 0, low, (0, colors[2], 0.1), (0.16, colors[2], 1), (0.42, colors[2], 0.1), (1, colors[2], 0))
    d.strokes([beside(points, width * t, step=8) for t in (-0.3, -0.2, -0.12, 0.05, 0.15)], 1.2, color=shine, opacity=0.7, clip=inside)
    for side in (0.5, -0.5):
        d.ink(beside(points, width * side, step=8), 1.9, (0.5, 1, 1, 0.5), colors[1], step=11)


def braid(d, points, width, colors=BLACK):
    """Strand over strand, each a little bow of hairs that ends under the next one."""
    line = smooth(points, step=width * 0.56)
    for i, ((x, y), (x2, y2)) in enumerate(zip(line, line[1:])):
        size = width * (1 - 0.35 * i / len(line))
        dx, dy = x2 - x, y2 - y
        length = math.hypot(dx, dy) or 1
        dx, dy = dx / length, dy / length
        side = 1 if i % 2 else -1
        nx, ny = -dy * side, dx * side
        at = lambda out, down: (x + nx * size * out + dx * size * down, y + ny * size * out + dy * size * down)
        shape = [at(0.44, -0.62), at(0.6, -0.2), at(0.46, 0.3), at(0.02, 0.76), at(-0.36, 0.86), at(-0.3, 0.3), at(-0.02, -0.2)]
        path = polygon(smooth(shape, True, 5))
        d.fill(path, colors[0])
        inside = d.clip(path)
        hairs = [[at(0.38 - t * 0.36, -0.62 + t * 0.4), at(0.56 - t * 0.56, 0.02 + t * 0.16), at(-0.34, 0.84 - t * 0.42)] for t in (0.1, 0.25, 0.4, 0.55, 0.7, 0.85)]
        d.strokes(hairs, 1.3, color=colors[1], opacity=0.75, clip=inside)
        d.ink([at(0.42, -0.3), at(0.36, 0.12), at(0.12, 0.44)], size * 0.09, (0.05, 1, 0.05), colors[2], 0.6, inside, step=6)
        d.raw(f'<path d="{path}" fill="none" stroke="{colors[1]}" stroke-width="1.3" stroke-linejoin="round"/>')


def falling(colors=BLACK, width=1.0, length=600, seed=4, top=150):
    """Long hair down the back, seen on both sides of the neck."""
    d = Drawing()
    left = [(250, 190), (276, 330), (280, 400), (250 - 22 * width, 480), (240 - 34 * width, 560), (248 - 30 * width, length)]
    right = [(386 + (top - 150) * 0.3, top), (411, 240), (426, 330), (444 + 12 * width, 420), (456 + 22 * width, 500), (446 + 22 * width, length)]
    mass(d, left, right, colors, 34, seed, tips=34)
    return d


# --- Ornaments ---

def pin(d, start, end, color=GOLD, width=5.0, head=None):
    d.ink([start, end], width, (0.7, 1, 1), color)
    d.ink([(start[0], start[1] + width * 0.45), (end[0], end[1] + width * 0.5)], 1.4, (1, 1), INK, 0.8)
    if head == "pearl":
        d.raw(f'<circle cx="{end[0]}" cy="{end[1]}" r="7" fill="#f6efe1" stroke="{INK}" stroke-width="1.3"/>')
    if head == "drop":
        x, y = end
        d.raw(f'<circle cx="{x}" cy="{y}" r="6" fill="{color}" stroke="{INK}" stroke-width="1.2"/>')
        d.strokes([[(x, y + 5), (x - 1, y + 22), (x, y + 42)], [(x + 6, y + 3), (x + 7, y + 20), (x + 6, y + 34)]], 1.6, (1, 1), color)
        for dx, dy in ((0, 26), (0, 44), (6, 37)):
            d.raw(f'<circle cx="{x + dx}" cy="{y + dy}" r="3.4" fill="{CINNABAR}"/>')


def flower(d, x, y, size, color, heart="#e6c882", petals=5):
    for k in range(petals):
        a = k * math.tau / petals - 1.2
        cx, cy = x + math.cos(a) * size * 0.62, y + math.sin(a) * size * 0.62
        turn = math.degrees(a)
        d.raw(f'<ellipse cx="{number(cx)}" cy="{number(cy)}" rx="{number(size * 0.56)}" ry="{number(size * 0.44)}" fill="{color}" '
              f'stroke="{INK}" stroke-width="1.1" transform="rotate({turn:.0f} {number(cx)} {number(cy)})"/>')
    d.raw(f'<circle cx="{x}" cy="{y}" r="{number(size * 0.26)}" fill="{heart}" stroke="{INK}" stroke-width="1.1"/>')


def ribbon(d, points, color, width=13, pressure=(0.6, 1, 0.9, 0.9)):
    d.raw(f'<path d="{outline(points, width, pressure, 12)}" fill="{color}" stroke="{INK}" stroke-width="1.3"/>')
    d.ink(beside(points, -width * 0.2), width * 0.3, (0.1, 1, 0.2, 0.8, 0.1), mixed(color, "#fff2dc", 0.45), 0.5)


def ring(d, x, y, w, h, color):
    """A band around the foot of a knot."""
    shape = [(x - w / 2, y), (x - w * 0.42, y - h * 0.8), (x, y - h * 1.05), (x + w * 0.42, y - h * 0.8), (x + w / 2, y), (x + w * 0.3, y + h * 0.28), (x, y + h * 0.4), (x - w * 0.3, y + h * 0.28)]
    inside = cloth(d, shape, color, 0.3, 0.3)
    d.strokes([[(x + t * w * 0.42, y - h * 0.95), (x + t * w * 0.5, y + h * 0.3)] for t in (-0.62, -0.2, 0.26, 0.7)], 1.1, color=INK, opacity=0.4, clip=inside)
    d.ink(shape + shape[:1], 1.8, (0.8, 1, 0.8), step=8)


def headband(d, color, jewel=None, y=0):
    line = [(214, 208 + y), (236, 191 + y), (276, 181 + y), (322, 182 + y), (358, 197 + y), (390, 220 + y), (412, 232 + y)]
    d.fill(outline(line, 17, (0.8, 1, 1, 0.8), 10), color)
    d.ink(beside(line, 8), 1.4, (0.5, 1, 0.6), step=10)
    d.ink(beside(line, -8), 1.4, (0.5, 1, 0.6), step=10)
    if jewel:
        d.raw(f'<ellipse cx="270" cy="{182 + y}" rx="8" ry="10" fill="{jewel}" stroke="{INK}" stroke-width="1.4"/>'
              f'<ellipse cx="268" cy="{179 + y}" rx="2.4" ry="3.4" fill="#fffaf0" opacity="0.8"/>')


def small_crown(d, x, y, color=SILVER, stone=CINNABAR):
    """The small metal crown that holds a young master's topknot."""
    shape = [(x - 31, y + 8), (x - 34, y - 12), (x - 22, y - 24), (x - 12, y - 14), (x, y - 34), (x + 13, y - 14), (x + 24, y - 24), (x + 34, y - 11), (x + 31, y + 8), (x, y + 15)]
    doubled = []
    for i, p in enumerate(shape):
        doubled += [p, p] if i in (0, 2, 4, 6, 8) else [p]
    d.fill(polygon(smooth(shape, True, 5)), color)
    d.ink(shape + shape[:1], 1.7, (0.8, 1, 0.8), step=6)
    d.ink([(x - 28, y + 1), (x, y + 7), (x + 28, y + 1)], 1.3, (0.6, 1, 0.6))
    d.raw(f'<circle cx="{x}" cy="{y - 9}" r="5.4" fill="{stone}" stroke="{INK}" stroke-width="1.1"/>')
    pin(d, (x - 54, y + 1), (x + 56, y - 9), color, 4.5)


class Style:
    def __init__(self, front, back=None, middle=None, line="round", color=BLACK):
        self.front, self.back, self.middle, self.line, self.color = front, back, middle, line, color

    def shadow(self):
        """What the hair leaves on the forehead."""
        if not self.line:
            return None
        d = Drawing()
        d.soft([(x + (268 - x) * 0.03, y + 6) for x, y in LINES[self.line][1:-1]], 16, "#7a5038", 0.26)
        return d


def temple_locks(d, colors=BLACK, length=1.0, width=11):
    lock(d, [(369, 236), (374, 290), (366, 330), (374, 330 + 64 * length)], width, colors)
    lock(d, [(219, 214), (207, 262), (213, 312), (203, 318 + 50 * length)], width * 0.8, colors)


def draw(*steps):
    d = Drawing()
    for step in steps:
        step(d)
    return d
