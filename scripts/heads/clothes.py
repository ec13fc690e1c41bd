"""What people wear. Robes close to the right: the lapel from the near shoulder lies on top."""
from brush import *

PAPER = "#f1e9d8"
CINNABAR = "#a83a29"

# Where the two lapels run, from the neck downwards.
UNDER_ = [(297, 412), (289, 428), (298, 468), (334, 522), (380, 566)]
OVER_ = [(383, 396), (397, 420), (388, 464), (334, 534), (214, 690)]


class Cut:
    """The outline of a person, from the neck over the shoulders down to the lower edge."""

    def __init__(self, broad):
        narrow = 1 - broad
        self.far = [(288, 432), (238 + 10 * narrow, 459), (160 + 46 * narrow, 486), (114 + 54 * narrow, 536), (92 + 58 * narrow, 690)] + [(92 + 58 * narrow, 690)]
        self.near = [(396, 421), (434, 448), (500 - 44 * narrow, 474), (546 - 56 * narrow, 526), (572 - 60 * narrow, 690)] + [(572 - 60 * narrow, 690)]


MAN, WOMAN = Cut(1.0), Cut(0.15)


def shift(points, x, y=0.0):
    return [(px + x, py + y) for px, py in points]


def inside_of(points, x, y):
    """A collar that begins under the one around it."""
    (x0, y0), rest = points[0], shift(points[1:], x, y)
    return [(x0 + x * 0.1, y0 + 7)] + rest


def cloth(d, points, color, light=0.16, dark=0.22):
    """A colour in the light, which comes from the far side and from above."""
    path = polygon(smooth(points, True, 16))
    left, right = min(x for x, _ in points), max(x for x, _ in points)
    top, bottom = min(y for _, y in points), max(y for _, y in points)
    d.fill(path, d.fade(left, top, right, bottom, (0, mixed(color, "#fff2dc", light), 1), (0.45, color, 1), (1, mixed(color, "#1a1420", dark * 1.5), 1)))
    return d.clip(path)


def hanging(d, lines, clip=None):
    """Cloth falls in long folds: each line has a wash on one side, which runs out."""
    shapes = []
    for line, width in lines:
        along = smooth(line, step=20)
        aside = [(x - width * 0.9 * math.sin(2.2 * i / (len(along) - 1)), y) for i, (x, y) in enumerate(along)]
        shapes.append((along + aside[::-1], "#1c1210", 0.2))
    d.form(shapes, 5, clip)


def folds(d, color=INK, strength=0.75, cut=MAN):
    """They run from where the cloth is held: the collar, and the pits of the arms, where the sleeves begin."""
    near, far = cut.near[3][0] - 546, cut.far[3][0] - 116
    body = d.clip_shape(cut.far + cut.near[::-1])
    d.form([([(270, 424), (300, 470), (350, 486), (410, 440), (440, 430), (420, 486), (350, 524), (280, 494)], "#120c18", 0.24),
            ([cut.near[2], cut.near[3], cut.near[4], (cut.near[4][0] - 46, 690), (cut.near[3][0] - 34, 560)], "#120c18", 0.24),
            ([(480 + near, 600), (470 + near, 690), (430 + near, 690), (452 + near, 620)], "#120c18", 0.2),
            ([(168 + far, 600), (164 + far, 690), (196 + far, 690), (186 + far, 620)], "#120c18", 0.2)], 11, body)
    lines = [([(498 + near, 536), (480 + near, 600), (484 + near, 690)], 20, 2.2), ([(150 + far, 546), (166 + far, 610), (162 + far, 690)], 16, 2.0),  # the sleeves
             ([(474 + near, 480), (456 + near, 560), (398 + near / 2, 646)], 16, 1.7), ([(438 + near / 2, 456), (432 + near / 2, 528), (380, 604)], 14, 1.5),
             ([(206 + far, 488), (226 + far, 556), (222 + far, 650)], 14, 1.6),
             ([(172 + far, 514), (196 + far, 590), (200 + far, 690)], 12, 1.4), ([(528 + near, 556), (534 + near, 620), (524 + near, 690)], 12, 1.3)]
    hanging(d, [line[:2] for line in lines], body)
    for line, _, width in lines:
        d.ink(line, width, (0.7, 1, 0.6, 0.03), color, strength, wobble=0.05)


def edge(d, cut, width=2.4):
    d.ink(cut.far, width, (0.2, 0.8, 1, 0.6, 0.9), step=9, wobble=0.05)
    d.ink(cut.near, width, (0.2, 0.8, 1, 0.6, 0.9), step=9, wobble=0.05)


def band(d, line, width, color, trim=None, pattern=None):
    """A border sewn along a line. It turns away where it goes around the neck."""
    turning = 54
    left, right = beside(line, -width / 2, turning), beside(line, width / 2, turning)
    path = polygon(left + right[::-1])
    d.fill(path, color)
    if pattern:
        pattern(d, line[1:], width)
    if trim:
        d.fill(outline(line[1:], width * 0.16, (0.5, 1, 1)), trim)
    d.ink(left, 1.7, (0.5, 1, 0.8, 0.9), wobble=0.05)
    d.ink(right, 1.7, (0.5, 1, 0.8, 0.9), wobble=0.05)
    d.ink([left[0], right[0]], 1.6, (0.8, 0.8))


def beside(line, distance, turning=0, step=18):
    """The line moved sideways, over `turning` units from less to the full distance."""
    points = smooth(line, step=step)
    out = []
    gone = 0.0
    for i, (x, y) in enumerate(points):
        a, b = points[max(i - 1, 0)], points[min(i + 1, len(points) - 1)]
        dx, dy = b[0] - a[0], b[1] - a[1]
        size = math.hypot(dx, dy) or 1
        if i:
            gone += math.hypot(x - points[i - 1][0], y - points[i - 1][1])
        here = distance * (0.34 + 0.66 * min(1, gone / turning) if turning else 1)
        out.append((x - dy / size * here, y + dx / size * here))
    return out


def robe(color, border, inner=PAPER, cut=MAN, width=34, trim=None, pattern=None, decorate=None, second=None, low=False):
    """Two lapels that cross, over an inner collar. They begin lower where something is wound around the neck."""
    d = Drawing()
    UNDER, OVER = (UNDER_[1:], OVER_[1:]) if low else (UNDER_, OVER_)
    band(d, inside_of(UNDER, 14, -2), 22, inner)
    left = cut.far + [(380, 690), (384, 570)] + UNDER_[:1:-1]
    cloth(d, left, color)
    band(d, shift(UNDER, -4, 4), width * 0.9, border, trim, pattern)
    if second:
        band(d, inside_of(OVER, -width * 0.62, -4), width * 0.5, second)
    band(d, inside_of(OVER, -width * 0.40, -3), 20, inner)
    right = OVER_[1:2] + cut.near[1:] + OVER_[:1:-1]
    inside = cloth(d, right, color)
    if decorate:
        decorate(d, inside)
    band(d, shift(OVER, width * 0.12, 2), width, border, trim, pattern)
    folds(d, cut=cut)
    edge(d, cut)
    return d


# --- Patterns ---

def clouds(color):
    def paint(d, line, width):
        along = smooth(line, step=width * 0.95)
        for i, (x, y) in enumerate(along[1:-1]):
            r = width * 0.20
            d.ink([(x - r, y + r * 0.5), (x - r * 0.2, y - r), (x + r, y - r * 0.2), (x + r * 0.2, y + r * 0.7)], 1.9,
                  (0.3, 1, 0.5), color, 0.85, step=4)
    return paint


def keys(color):
    def paint(d, line, width):
        along = smooth(line, step=width * 0.62)
        path = ""
        for x, y in along[1:-1]:
            s = width * 0.17
            path += (f"M{place(x - s, y - s)}h{number(2 * s)}v{number(2 * s)}h{number(-1.3 * s)}v{number(-1.1 * s)}"
                     f"h{number(0.6 * s)}")
        d.raw(f'<path d="{path}" fill="none" stroke="{color}" stroke-width="1.6" opacity="0.9"/>')
    return paint


def blossoms(color, places, size=9.0, heart="#e6c882"):
    def paint(d, inside):
        shapes = ""
        hearts = ""
        for i, (x, y) in enumerate(places):
            r = size * (0.8 + 0.25 * (i % 3))
            for k in range(5):
                angle = k * math.tau / 5 + i
                shapes += (f'<circle cx="{number(x + math.cos(angle) * r * 0.62)}" cy="{number(y + math.sin(angle) * r * 0.62)}" '
                           f'r="{number(r * 0.45)}"/>')
            hearts += f'<circle cx="{number(x)}" cy="{number(y)}" r="{number(r * 0.22)}"/>'
        d.raw(f'<g fill="{color}" opacity="0.8" clip-path="url(#{inside})">{shapes}</g><g fill="{heart}">{hearts}</g>')
    return paint


def crane(d, inside):
    """A medallion on the breast."""
    d.raw('<circle cx="424" cy="560" r="40" fill="#c9a452" opacity="0.28"/>')
    d.ink([(392, 548), (408, 534), (430, 530), (452, 542)], 3, (0.2, 1, 0.2), "#e2c27a")
    d.ink([(396, 570), (418, 556), (442, 558), (456, 570)], 3, (0.2, 1, 0.2), "#e2c27a")
    d.ink([(424, 528), (418, 552), (430, 576), (424, 594)], 3.4, (0.2, 1, 0.3), "#e2c27a")


# --- Other cuts ---

def round_collar(color, border, cut=MAN, decorate=None, button="#c9a452", inner=PAPER):
    """The official's gown, closed to the neck."""
    d = Drawing()
    low = [(286, 426), (296, 452), (330, 470), (370, 458), (398, 418)]
    inner_line = [(290, 420), (300, 444), (331, 460), (366, 449), (394, 412)]
    inside = cloth(d, cut.far + cut.near[::-1][:-1] + low[::-1], color)
    if decorate:
        decorate(d, inside)
    band(d, inner_line, 15, inner)
    band(d, low, 17, border)
    d.ink([(386, 446), (420, 490), (432, 560), (428, 690)], 2.8, (0.3, 1, 0.9))
    d.raw(f'<circle cx="391" cy="444" r="6.5" fill="{button}" stroke="{INK}" stroke-width="1.8"/>')
    folds(d, cut=cut)
    edge(d, cut)
    return d


def straight(color, border, under, cut=WOMAN, trim=None, pattern=None, decorate=None, chest=None):
    """A long open coat over a bodice: two straight borders that do not cross."""
    d = Drawing()
    top = chest or [(276, 505), (320, 498), (366, 500), (412, 508)]
    inside = cloth(d, top + [(420, 690), (250, 690)], under, 0.1, 0.1)
    if decorate:
        decorate(d, inside)
    d.ink(top, 2.6, (0.5, 1, 0.5))
    d.ink(shift(top, 0, 11), 2.0, (0.5, 1, 0.5), opacity=0.7)
    left = [(298, 414), (286, 432), (274, 482), (284, 560), (286, 690)]
    right = [(378, 398), (393, 420), (404, 478), (394, 556), (396, 690)]
    cloth(d, cut.far + [(286, 690), (284, 560), (272, 482)], color)
    cloth(d, cut.near + [(396, 690), (394, 556), (404, 478)], color)
    folds_ = [(cut.far, -1), (cut.near, 1)]
    band(d, left, 21, border, trim, pattern)
    band(d, right, 23, border, trim, pattern)
    far, near = cut.far[3][0] - 104, cut.near[3][0] - 548
    lines = [([(176 + far, 512), (190 + far, 566), (182 + far, 690)], 24), ([(468 + near, 500), (456 + near, 552), (466 + near, 690)], 24),
             ([(250 + far / 3, 470), (256, 540), (244, 640)], 14), ([(426, 462), (430, 540), (420, 640)], 16)]
    hanging(d, lines, d.clip_shape(cut.far + cut.near[::-1]))
    for line, _ in lines:
        d.ink(line, 2.4, (0.1, 1, 0.5), opacity=0.65)
    edge(d, cut)
    return d


def armour(color="#59646a", plate="#8e8a80", scarf=CINNABAR, cut=MAN):
    """Lamellar shoulders under a scarf."""
    d = robe("#3d4448", "#2b2e31", PAPER, cut, low=True)
    wide = (cut.near[2][0] - 502) / 40 + 1
    for points in ([(248, 452), (186, 470), (128, 506), (106, 566), (150, 590), (206, 574), (232, 520)],
                   [(428, 442), (484, 462), (532, 502), (556, 566), (516, 592), (462, 574), (438, 510)]):
        moved = [(x + (1 - wide) * (52 if x < 300 else -46), y) for x, y in points]
        path = polygon(smooth(moved, True))
        d.fill(path, plate)
        inside = d.clip(path)
        middle = sum(x for x, _ in moved) / len(moved)
        rows = []
        for y in range(470, 600, 20):
            rows.append([(middle - 80, y + 10), (middle, y), (middle + 80, y + 10)])
        d.strokes(rows, 2.6, (1, 1), INK, 0.8, inside)
        d.strokes([[(x, y + (x / 9 % 2) * 2), (x, y + 12)] for y in range(474, 600, 20)
                   for x in range(int(middle) - 78, int(middle) + 80, 13)], 1.5, (1, 1), INK, 0.65, inside)
        d.glow(middle - 20, 490, 60, 40, "#fff6e0", 0.35, inside)
        d.ink(moved + moved[:1], 3.6, (0.8, 1, 0.8))
    scarf_on(d, scarf)
    return d


def scarf_on(d, color, tail=True):
    """A cloth wound around the neck."""
    shape = [(272, 420), (290, 406), (312, 424), (344, 432), (376, 414), (402, 398), (424, 424), (412, 456), (360, 480),
             (304, 476), (270, 452)]
    if tail:
        end = [(392, 452), (420, 470), (436, 530), (428, 596), (398, 600), (392, 540), (372, 480)]
        cloth(d, end, color)
        d.ink(end + end[:1], 2.8, (0.7, 1, 0.7))
        d.ink([(400, 474), (412, 530), (410, 590)], 2.0, (0.2, 1, 0.3), opacity=0.7)
    cloth(d, shape, color, 0.2, 0.3)
    d.ink(shape + shape[:1], 3.0, (0.7, 1, 0.8))
    d.ink([(286, 426), (320, 448), (362, 446), (408, 420)], 2.2, (0.2, 1, 0.2), opacity=0.8)
    d.ink([(284, 444), (318, 462), (364, 462), (404, 440)], 2.0, (0.1, 1, 0.2), opacity=0.7)
    d.ink([(300, 420), (322, 434), (350, 438)], 1.7, (0.1, 1, 0.1), opacity=0.6)


def kasaya(cut=MAN):
    """A monk's robe with the patched cloth over one shoulder, and beads."""
    d = robe("#a98a5c", "#8a6b43", "#e2d4b4", cut, 28)
    cloth_ = [(410, 430), (470, 458), (520, 486), (550, 540), (566, 690), (190, 690), (250, 590), (320, 530), (372, 470)]
    inside = cloth(d, cloth_, "#96402c")
    d.strokes([[(430, 440), (340, 560), (290, 690)], [(480, 462), (410, 560), (370, 690)], [(528, 500), (480, 580), (456, 690)],
               [(330, 530), (420, 560), (548, 580)], [(390, 470), (460, 500), (530, 520)]], 3.0, (1, 1), "#d8ab62", 0.85, inside)
    d.ink(cloth_[:5], 3.6, (0.6, 1, 1))
    d.ink(cloth_[5:] + cloth_[:1], 3.4, (0.8, 1, 0.8))
    beads(d)
    return d


def beads(d, color="#5a3626"):
    for x, y in smooth([(286, 444), (284, 500), (312, 556), (346, 566), (384, 540), (404, 484), (402, 440)], step=16):
        d.raw(f'<circle cx="{number(x)}" cy="{number(y)}" r="8" fill="{color}" stroke="{INK}" stroke-width="1.8"/>'
              f'<circle cx="{number(x - 2.4)}" cy="{number(y - 2.6)}" r="2" fill="#b98d6a"/>')


def strap(d, color="#6b4a30"):
    line = [(196, 470), (262, 530), (340, 600), (366, 630)]
    d.fill(outline(line, 24, (1, 1)), color)
    for side in (-12, 12):
        d.ink(beside(line, side), 2.4, (0.8, 1, 0.8))
    d.strokes([beside(line, -8), beside(line, 8)], 1.2, (1, 1), "#d9b98a", 0.8)


def patches(d, inside):
    for points, color in (([(440, 500), (478, 494), (484, 534), (446, 540)], "#8f8468"), ([(420, 570), (452, 566), (456, 600), (424, 604)], "#7c6a58")):
        d.wash(points + points[:1], color, 1, clip=inside)
        stitches = []
        for a, b in zip(points, points[1:] + points[:1]):
            for t in (0.15, 0.38, 0.62, 0.85):
                x, y = a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t
                dx, dy = (b[1] - a[1]) * 0.11, -(b[0] - a[0]) * 0.11
                stitches.append([(x - dx, y - dy), (x + dx, y + dy)])
        d.strokes(stitches, 1.8, (1, 1), INK, 0.75)


def fur(color="#e9e0cd", shade="#a99f8c", seed=5):
    """A fur collar that lies in front of everything."""
    d = Drawing()
    rng = random.Random(seed)
    shape = [(244, 430), (282, 402), (308, 430), (342, 452), (378, 430), (404, 398), (446, 426), (450, 470), (404, 520), (352, 556),
             (300, 528), (252, 482)]
    d.wash(shape, color)
    inside = d.clip_shape(shape)
    d.glow(350, 545, 90, 50, shade, 0.8, inside)
    tufts = []
    ring = smooth(shape, True, 6)
    for i, (x, y) in enumerate(ring):
        out = math.atan2(y - 466, x - 346) + rng.uniform(-0.5, 0.5)
        size = rng.uniform(9, 17)
        tufts.append([(x - math.cos(out) * 7, y - math.sin(out) * 7), (x + math.cos(out) * size * 0.5, y + math.sin(out) * size * 0.5),
                      (x + math.cos(out + 0.3) * size, y + math.sin(out + 0.3) * size)])
    d.strokes(tufts, 7, (1, 0.7, 0.05), color, step=7)
    d.strokes(tufts[::2], 1.6, (0.2, 1, 0.2), INK, 0.7, step=9)
    inner = []
    for _ in range(70):
        x, y = rng.uniform(254, 440), rng.uniform(420, 530)
        lean = (x - 346) / 120
        inner.append([(x, y), (x + lean * 7, y + 8), (x + lean * 12, y + 16)])
    d.strokes(inner, 1.7, (0.2, 1, 0.1), shade, 0.9, inside, step=9)
    return d


def cape(color, cut=MAN):
    d = Drawing()
    far, near = shift(cut.far, -10, 4), shift(cut.near, 12, 4)
    cloth(d, far + near[::-1][:-1] + [(398, 436), (340, 470), (290, 446)], color)
    d.ink([(320, 500), (300, 560), (296, 690)], 3, (0.3, 1, 1))
    d.ink([(352, 505), (372, 560), (380, 690)], 3, (0.3, 1, 1))
    folds(d, cut=cut)
    for side in (cut.far, cut.near):  # they come from below the collar
        d.ink(side[1:], 3.4, (0.5, 0.9, 1, 0.8, 1), step=9, wobble=0.05)
    return d


def straw_cape(cut=MAN, color="#b3935c", shade="#7d6138", seed=8):
    """Against the rain: three rows of palm fibre, as broad as two people."""
    d = Drawing()
    rng = random.Random(seed)
    for high, wide, low in ((16, 1.08, 620), (6, 0.9, 548), (0, 0.62, 492)):
        stalks = []
        for i in range(46):
            t = (i + rng.random()) / 23 - 1
            x = 340 + t * 128 * wide
            out = 340 + t * (282 if t < 0 else 176) * wide  # the near shoulder ends where its frame does
            stalks.append([(x, 414 + high + 20 * t * t), ((x + out) / 2 + t * 14, 424 + high + 58 * t * t), (out, low - 20 + 64 * abs(t) ** 2.2 + rng.uniform(-12, 16))])
        d.strokes(stalks, 28, (0.7, 1, 0.3), INK, step=40)
        d.strokes(stalks, 22, (0.7, 1, 0.22), color, step=40)
        d.strokes(stalks[::2], 3.0, (0.4, 1, 0.2), shade, 0.85, step=30)
        d.strokes(stalks[1::5], 2.4, (0.2, 1, 0.1), "#e2c78e", 0.8, step=30)
    for line in ([(274, 420), (306, 444), (344, 452), (384, 436), (410, 404)],):
        d.ink(line, 19, (0.8, 1, 0.8), INK), d.ink(line, 13, (0.8, 1, 0.8), "#8c5a34")
    return d


def bare_shoulders(skin="#cf9b70", shade="#a06a46", apron="#6b4a34", cut=MAN):
    """Whoever stands at a fire, or before somebody who weighs as much as he does."""
    d = Drawing()
    broad = [(x - (14 if x < 340 else -14), y - 5) for x, y in cut.far]
    near = [(x + 14, y - 5) for x, y in cut.near]
    inside = cloth(d, broad + near[::-1][:-1] + [(398, 424), (350, 470), (292, 440)], skin, 0.2, 0.25)
    d.form([([(150, 480), (200, 470), (232, 500), (214, 560), (150, 570)], "#fff0da", 0.4), ([(470, 470), (530, 500), (556, 600), (490, 600)], shade, 0.8), ([(300, 470), (350, 486), (400, 466), (380, 520), (320, 520)], shade, 0.5)], 10, inside)
    for line in ([(214, 486), (238, 520), (232, 580)], [(462, 480), (446, 520), (454, 590)], [(300, 456), (344, 480), (392, 452)], [(262, 470), (300, 482), (330, 480)], [(370, 480), (404, 474), (440, 462)]):
        d.ink(line, 2.4, (0.1, 1, 0.2), "#6a3d2c", 0.8)
    bib = [(250, 520), (300, 502), (390, 500), (432, 514), (440, 690), (240, 690)]
    cloth(d, bib, apron)
    d.ink(bib + bib[:1], 3.2, (0.8, 1, 0.8))
    for strap_ in ([(262, 516), (270, 470), (290, 432)], [(424, 512), (420, 460), (400, 418)]):
        d.ink(strap_, 19, (1, 1, 1), INK), d.ink(strap_, 13, (1, 1, 1), apron)
    d.ink(broad, 3.4, (0.3, 0.9, 1, 0.8, 1), step=9), d.ink(near, 3.4, (0.3, 0.9, 1, 0.8, 1), step=9)
    return d


def mantle(color, lining, cut=MAN):
    """A broad collar that is folded down: its lining shows along the neck, and the jaw above it."""
    d = Drawing()
    for outside, inside in (([(284, 432), (262, 434), (224, 456), (186, 490), (204, 528), (262, 544), (322, 534), (310, 486), (296, 454)], [(284, 432), (296, 454), (310, 486), (322, 534), (300, 530), (288, 490), (274, 450)]),
                            ([(400, 414), (426, 414), (466, 438), (508, 478), (500, 520), (440, 538), (350, 532), (364, 490), (388, 454)], [(400, 414), (388, 454), (364, 490), (350, 532), (376, 528), (392, 492), (412, 446)])):
        cloth(d, outside, color, 0.3, 0.35)
        d.wash(inside, lining)
        d.ink(inside + inside[:1], 1.7, (0.5, 0.9, 0.5)), d.ink(outside + outside[:1], 2.4, (0.5, 0.9, 0.6))
    d.ink([(308, 508), (336, 516), (364, 508)], 8, (1, 1, 1), INK), d.ink([(308, 508), (336, 516), (364, 508)], 4.6, (1, 1, 1), "#a9a79f")
    return d


def after(drawing, *more):
    for add in more:
        add(drawing)
    return drawing


# Each: the clothes, and what of them lies in front of the hair.
MEN = [
    (robe("#6d808a", "#33424c", trim="#8fa3ab"), None),                                             # a scholar
    (after(robe("#4a4744", "#8c3325", "#d8cfbc", width=28), strap), None),                          # a swordsman
    (robe("#9a8464", "#6f5c42", "#cbbd9d", width=24, decorate=patches), None),                      # a villager
    (round_collar("#8f3a2b", "#5d241c", decorate=crane), None),                                     # an official
    (armour(), None),                                                                               # a soldier
    (robe("#a3acaa", "#2f3235", width=42, trim="#6d7375"), None),                                   # a hermit
    (kasaya(), None),                                                                               # a monk
    (cape("#46545a"), fur()),                                                                       # from the north
    (after(robe("#2f3036", "#1f2025", "#54545c", width=26, low=True), lambda d: scarf_on(d, "#6d2b25")), None),  # at night
    (robe("#e9e1d0", "#7f96a0", "#faf5ea", width=36, pattern=clouds("#e9e1d0")), None),              # a young master
    (robe("#75806a", "#46513f", width=32, pattern=keys("#b7b48c")), None),                          # a merchant
    (round_collar("#54687a", "#2e3d4b"), None),                                                     # a clerk
    (robe("#98a09b", "#69706c", "#d6d0c0", width=26, decorate=patches), None),                       # a servant of twenty years
    (robe("#6f7f78", "#46513f", "#d6d0c0", width=26), straw_cape()),                                # by the river
    (bare_shoulders(), None),                                                                       # a smith
    (cape("#35343a"), mantle("#35343a", "#8c3325")),                                                # from far away
    (robe("#e6dfcd", "#cfc5ae", "#f6f0e2", width=26, decorate=patches), None),                      # in mourning
]
WOMEN = [
    (robe("#a9bda6", "#5e7c66", cut=WOMAN, width=28, pattern=clouds("#d9e4cf")), None),
    (after(robe("#9c3a2b", "#2f2a2a", cut=WOMAN, width=24, trim="#c9a452"), lambda d: None), None),
    (straight("#d9b7a6", "#8c4436", "#f1e6d6", decorate=blossoms("#b9604c", [(310, 545), (350, 570), (300, 590), (376, 540), (334, 612)]), pattern=clouds("#e9cdb9")), None),
    (robe("#efe8db", "#b9c6c6", "#ffffff", cut=WOMAN, width=30, trim="#7f9799"), None),
    (robe("#536a86", "#344760", "#e9e1d0", cut=WOMAN, width=22, decorate=blossoms("#dfe3e4", [(410, 500), (450, 540), (400, 560), (440, 600), (360, 590)], 8, "#536a86")), None),
    (cape("#8f3d36", WOMAN), fur()),
    (straight("#6d5a78", "#3d3148", "#cdbfce", pattern=keys("#a894b4")), None),
    (armour("#59646a", "#9a8f7c", "#8f3a2b", WOMAN), None),
    (straight("#7f9c98", "#f1e9d8", "#b5503f", trim="#7f9c98", decorate=blossoms("#e9b9a0", [(310, 550), (350, 580), (374, 544), (322, 606)], 8)), None),
    (robe("#8f7f6a", "#5b4a3a", "#d9cdb4", cut=WOMAN, width=24), None),
    (robe("#b4302a", "#d2a04a", cut=WOMAN, width=30, pattern=clouds("#8c2a22")), None),             # a bride
]

# Men's shoulders lie a little lower than women's, whose chins are shorter. Grown people are broader than their heads are high.
for drawings, height in ((MEN, -22), (WOMEN, -35)):
    for drawing in {id(d): d for pair in drawings for d in pair if d}.values():
        drawing.moved(0, height, 1.12, (338, 416))
