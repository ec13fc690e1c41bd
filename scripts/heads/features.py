"""Eyes, brows, noses, mouths and beards. The near half of the face is drawn; its far half follows, narrower."""
import copy

from brush import *
from faces import LINE, ROUGE

NEAR, FAR = (317, 267), (243, 267)  # the middles of the eyes
NARROW = 0.70
BLACK, GREY, WHITE = "#2b2622", "#8d877e", "#e4ded2"
LASH = "#1c1412"


def on_near(points):
    return [(NEAR[0] + x, NEAR[1] + y * 0.92) for x, y in points]


def on_far(points):
    return [(FAR[0] - x * NARROW, FAR[1] + y * 0.90) for x, y in points]


# --- Eyes: the upper lid from the inner corner to the outer one, then the lower lid back; x leads outwards ---

class Eye:
    def __init__(self, upper, lower, lid=4.6, iris=9.6, look=(-1, 0), crease=5.5, lashes=0, flick=(5, -4), white="#f7ecdf",
                 color="#3a2a22", shadow=None, bag=False, soft=1.0):
        self.__dict__.update(locals())

    def draw(self, place, is_near):
        """The upper lid is the one strong stroke. It covers a third of the iris; the lower one is hardly there."""
        d = Drawing()
        upper, lower = place(self.upper), place(self.lower)
        size = 1 if is_near else 0.85
        if self.shadow:
            x, y = place([(8, -8)])[0]
            d.glow(x, y, 27 * size, 11, self.shadow, 0.5)
        if self.iris:
            path = polygon(smooth(upper, step=4) + smooth(lower, step=4)[1:-1])
            d.fill(path, self.white)
            inside = d.clip(path)
            self.iris_in(d, inside, *self.middle(place), self.iris, 1 if is_near else 0.84)
            d.form([(upper + place([(18, 3), (0, 0), (-18, 5)]), "#4a2c28", 0.55)], 1.5, inside)
        end = self.upper[-1]
        flick = place([(end[0] + self.flick[0], end[1] + self.flick[1])])
        inner = place([(self.upper[0][0] - 3, self.upper[0][1] + 2.5)])
        d.ink(inner + upper + flick, self.lid * size, (0.1, 0.5, 0.85, 1, 0.95, 0.5, 0.05), LASH, step=3, wobble=0.03)
        d.ink(lower, 1.4, (0.8, 0.75, 0.5, 0.25, 0.5), LINE, 0.7 * self.soft, step=4)
        if self.crease:
            fold = [(x * 1.02 + 1, y - self.crease) for x, y in self.upper[1:]]
            d.ink(place(fold + [(end[0] + 5, end[1] - self.crease * 0.5)]), 1.3, (0.05, 0.8, 1, 0.6, 0.1), LINE, 0.75 * self.soft, step=4)
        if self.lashes:
            for part, rise in ((0.84, 2.4), (0.95, 2.8)):  # upwards: sideways they would be crow's feet
                x, y = along(self.upper, part)
                d.ink(place([(x, y), (x + 2.4, y - rise * 0.6), (x + 4.6, y - rise - self.lashes * 0.6)]), 1.5, (1, 0.7, 0.05), LASH, step=2)
        if self.bag:
            d.ink(place([(-15, 15), (0, 19), (17, 13)]), 1.2, (0.1, 1, 0.1), LINE, 0.5, step=5)
        return d

    def middle(self, place):
        """Of the iris: under the highest place of the lid."""
        top, low = min(y for _, y in self.upper), max(y for _, y in self.lower)
        return place([(self.look[0] + 1, (top + low) / 2 - 1.0 + self.look[1])])[0]

    def iris_in(self, d, inside, x, y, r, wide):
        """Nearly black; the light falls in on one side and glows on the other."""
        def disc(dx, dy, rx, ry, color, alpha=1.0):
            return (f'<ellipse cx="{number(x + dx * r)}" cy="{number(y + dy * r)}" rx="{number(rx * r * wide)}" ry="{number(ry * r)}" fill="{color}"' +
                    (f' opacity="{alpha:g}"/>' if alpha < 1 else "/>"))
        d.raw(f'<g clip-path="url(#{inside})">' + disc(0, 0, 1, 1, "#1a100e") + disc(0.04, 0.12, 0.84, 0.82, self.color) + disc(0.12, 0.5, 0.56, 0.36, "#8a5c3c", 0.7) +
              disc(0, 0, 0.44, 0.44, "#0d0908") + disc(-0.34, -0.30, 0.19, 0.21, "#fffdf6") + "</g>")


def along(line, part):
    line = smooth(line, step=1)
    return line[int(part * (len(line) - 1))]


EYES = {
    # Long and clear, lifted at the end.
    "phoenix": Eye([(-24, 6), (-13, -5), (3, -9), (17, -8), (26, -3)], [(26, -3), (15, 4), (0, 7.5), (-14, 8), (-24, 6)], iris=9.6, flick=(4, -2.5)),
    "calm": Eye([(-23, 5), (-12, -5), (2, -8.5), (15, -6), (24, 0)], [(24, 0), (13, 6), (0, 8), (-13, 8), (-23, 5)], iris=9.4, flick=(5, 0)),
    "bright": Eye([(-22, 5), (-12, -7), (1, -11.5), (14, -9), (23, -2)], [(23, -2), (14, 7), (0, 10), (-13, 9), (-22, 5)], iris=10.8, flick=(3, -1)),
    "sharp": Eye([(-25, 7), (-11, -2), (4, -6.5), (17, -8), (27, -7)], [(27, -7), (16, 1), (2, 6), (-13, 8), (-25, 7)], lid=5, iris=8.8, flick=(4, -2.5), crease=4.5),
    "stern": Eye([(-23, 6), (-11, -3), (3, -6), (16, -5), (25, 0)], [(25, 0), (14, 5), (0, 7), (-13, 8), (-23, 6)], lid=5.2, iris=8.8, flick=(4, 1), crease=4),
    "small": Eye([(-18, 5), (-8, -3), (2, -5), (11, -3), (19, 1)], [(19, 1), (10, 5), (0, 6), (-10, 7), (-18, 5)], lid=4.2, iris=7.4, flick=(4, 0), crease=0),
    "droopy": Eye([(-22, 2), (-11, -7), (2, -9), (14, -5), (24, 5)], [(24, 5), (13, 9), (0, 9), (-13, 7), (-22, 2)], iris=9.6, flick=(5, 4), crease=5),
    "smiling": Eye([(-23, 6), (-12, -2), (1, -6), (14, -3), (24, 5)], [(24, 5), (12, 2), (0, 0), (-12, 3), (-23, 6)], lid=4.4, iris=0, flick=(5, 3), crease=6),
    "fierce": Eye([(-22, 6), (-10, -7), (4, -10), (17, -9), (26, -4)], [(26, -4), (15, 6), (1, 9), (-13, 9), (-22, 6)], lid=5.4, iris=8, flick=(7, -4), crease=4.5, bag=True),
    "weary": Eye([(-22, 4), (-11, -2), (2, -4), (14, -2), (24, 3)], [(24, 3), (12, 7), (0, 8), (-13, 8), (-22, 4)], lid=4.4, iris=9, flick=(4, 3), crease=5, bag=True),
    "aged": Eye([(-20, 5), (-10, -2), (1, -5), (12, -1), (22, 6)], [(22, 6), (11, 6), (0, 7), (-11, 8), (-20, 5)], lid=3.8, iris=8.2, flick=(4, 4), crease=5, bag=True, color="#4a3a30"),
    # With lashes, and a little powder.
    "apricot": Eye([(-23, 5), (-13, -7), (1, -12), (15, -10), (25, -2)], [(25, -2), (14, 7), (0, 10), (-14, 9), (-23, 5)], iris=11, lashes=2, flick=(7, -5), shadow="#d98b74"),
    "peach": Eye([(-24, 7), (-13, -5), (2, -10), (16, -9), (27, -5)], [(27, -5), (15, 4), (0, 8.5), (-14, 9), (-24, 7)], iris=10, lashes=2, flick=(8, -6), shadow="#d4705c"),
    "willow": Eye([(-24, 5), (-12, -5), (2, -8.5), (16, -6), (26, 0)], [(26, 0), (14, 6), (0, 8.5), (-14, 8), (-24, 5)], iris=9.8, lashes=1, flick=(7, -2), shadow="#d9a08c"),
    "fox": Eye([(-26, 8), (-11, -3), (4, -8), (18, -10), (29, -9)], [(29, -9), (17, 1), (2, 7), (-14, 10), (-26, 8)], lid=5, iris=9.2, lashes=1.5, flick=(9, -7), shadow="#c4583f"),
    "dewy": Eye([(-21, 3), (-12, -8), (0, -12), (13, -9), (23, 1)], [(23, 1), (13, 8), (0, 10), (-12, 9), (-21, 3)], iris=10.8, lashes=1.5, flick=(6, 1), shadow="#e0a593"),
    "merry": Eye([(-24, 6), (-12, -4), (1, -8), (14, -5), (25, 3)], [(25, 3), (12, 0), (0, -2), (-12, 1), (-24, 6)], lid=4.6, iris=0, lashes=1.5, flick=(7, 0), crease=6, shadow="#d98b74"),
}
EYES["shut"] = Eye([(-23, 4), (-12, 9), (1, 11), (14, 8), (24, 3)], [(24, 3), (14, 8), (1, 11), (-12, 9), (-23, 4)], lid=4.6,
                   iris=0, flick=(4, -1), crease=0)


def eye(kind, is_near):
    return EYES[kind].draw(on_near if is_near else on_far, is_near)


# --- Brows: a spine from the inner end outwards, with its fullness; relative to the middle of the eye ---

BROWS = {
    "sword": ([(-27, -20), (-4, -30), (18, -35), (38, -33)], 10, (0.55, 1, 0.85, 0.1)),
    "level": ([(-27, -23), (-6, -28), (14, -30), (36, -24)], 9, (0.7, 1, 0.85, 0.1)),
    "soft": ([(-26, -22), (-6, -31), (14, -33), (35, -23)], 7.5, (0.4, 1, 0.8, 0.1)),
    "thick": ([(-29, -19), (-6, -29), (16, -33), (38, -25)], 15, (0.6, 1, 0.95, 0.15)),
    "angry": ([(-30, -12), (-8, -26), (16, -36), (37, -31)], 13, (0.7, 1, 0.9, 0.1)),
    "worried": ([(-26, -31), (-6, -31), (14, -28), (34, -18)], 8.5, (0.5, 1, 0.8, 0.1)),
    "broken": ([(-28, -18), (-4, -30), (18, -35), (38, -31)], 11, (0.6, 1, 0.9, 0.1)),
    "sparse": ([(-24, -23), (-4, -28), (14, -28), (31, -21)], 7, (0.3, 0.8, 0.5, 0.1)),
    "young": ([(-27, -22), (-6, -30), (15, -32), (37, -25)], 9.5, (0.5, 1, 0.85, 0.1)),
    "leaf": ([(-26, -23), (-6, -32), (15, -34), (38, -24)], 5.6, (0.3, 1, 0.7, 0.08)),
    "crescent": ([(-25, -22), (-7, -34), (14, -36), (36, -21)], 4.8, (0.35, 1, 0.8, 0.08)),
    "moth": ([(-22, -28), (-6, -36), (10, -36), (22, -29)], 8.5, (0.4, 1, 0.9, 0.25)),
    "proud": ([(-27, -18), (-4, -31), (18, -37), (39, -33)], 6.0, (0.4, 1, 0.8, 0.08)),
    "plain": ([(-26, -24), (-6, -29), (14, -30), (35, -23)], 6.6, (0.45, 1, 0.75, 0.1)),
}


def brow(kind, is_near, color=BLACK, bend=list):
    """Hair by hair over a thin wash: up at its inner end, then along it."""
    spine, width, pressure = BROWS[kind]
    place = on_near if is_near else on_far
    spine = [(x if is_near or x < 8 else 8 + (x - 8) * 0.78, y + 4) for x, y in bend(spine)]  # the far one ends with the face
    d = Drawing()
    d.ink(place(spine), width * 0.72, pressure, color, 0.5, step=5, wobble=0.05)
    line = smooth(spine, step=1.7)
    rng = random.Random(kind)
    hairs = []
    for i, (x, y) in enumerate(line):
        t = i / len(line)
        full = width * sampled(pressure, t) * 0.5
        side = rng.uniform(-1, 1)
        along, rise = 5 + 5 * t, full * (0.6 - 1.0 * t) * (1 - abs(side))
        hairs.append(place([(x - along * 0.4 * min(1, t * 8), y + full * side + rise), (x + along * 0.7, y + full * side * 0.6 - rise)]))
    d.strokes(hairs, 1.3, color=color, opacity=0.8)
    if kind == "broken" and is_near:
        d.ink(on_near([(14, -42), (20, -20)]), 3.4, (0.6, 1, 0.6), "#e9c6a4")
    return d


def bolder(name, drawing):
    """For the yard and for scenes, where a head is as small as a thumbnail: what is looked at first is larger there."""
    small = copy.copy(drawing)
    return small.moved(0, 0, 1.22, NEAR if "reye" in name or "rbrow" in name else FAR)


# --- Noses: the ridge falls from between the eyes to the tip, which lies on the far side ---

def nose(ridge, tip, wing, width=2.6, nostril=True, bridge=0.0, glow=0.0):
    """More shade than line: only its tip and its near wing are drawn."""
    d = Drawing()
    ridge, tip, wing = ([(262 + (x - 262) * 0.88, y) for x, y in part] for part in (ridge, tip, wing))
    if glow:
        d.glow(258, 308, 22, 16, ROUGE, glow)
    (x0, y0), (x, y) = ridge[0], tip[-1]
    d.form([([(x0 + 16, y0 - 10), (x0 + 20, y0 + 10), (wing[0][0] + 1, wing[0][1]), (wing[1][0] + 2, wing[1][1]), wing[-1], (x + 5, y - 6), (x0 + 11, y0 + 26)], "#9c6a4c", 0.34),
            ([(tip[1][0] + 5, tip[1][1] + 2), (x, y - 1), wing[-1], (x + 11, y + 8), (x - 5, y + 7)], "#845038", 0.4)], 2.6)
    d.form([([(x0 + 2, y0), (x0 + 6, y0), (tip[0][0] + 10, tip[0][1] - 2), (tip[0][0] + 7, tip[0][1] + 3), (tip[0][0] + 4, tip[0][1] - 3)], "#fffaf0", 0.6)], 1.6)
    d.ink(ridge + tip[:2], width * 0.62, (0.02, 0.5, 1), LINE, 0.8, step=4, wobble=0.03)
    d.ink(tip, width * 0.7, (0.7, 1, 0.7, 0.2), LINE, step=4, wobble=0.03)
    d.ink(wing, width * 0.7, (0.05, 0.9, 0.8, 0.2), LINE, 0.9, step=3, wobble=0.03)
    if nostril:
        d.ink([(x + 1, y - 0.5), (x + 5.5, y - 2.6), (x + 10, y - 1)], 2.8, (0.2, 1, 0.3), "#5a2a1e", 0.9, step=2)
    if bridge:
        d.ink([(278, 262), (274, 276), (275, 288)], 1.3, (0.1, 1, 0.1), LINE, bridge)
    return d


NOSES = {
    "straight": lambda: nose([(261, 264), (254, 286)], [(247, 305), (248, 313), (256, 318), (264, 316)],
                             [(277, 300), (284, 308), (280, 316), (274, 317)]),
    "high": lambda: nose([(258, 258), (249, 282)], [(241, 304), (243, 313), (253, 319), (263, 317)],
                         [(278, 298), (285, 308), (280, 317), (273, 318)], 2.9, bridge=0.35),
    "hooked": lambda: nose([(260, 258), (248, 276), (244, 290)], [(241, 309), (245, 318), (255, 321), (264, 317)],
                           [(278, 299), (286, 308), (281, 317), (273, 318)], 2.9, bridge=0.4),
    "broad": lambda: nose([(259, 274), (252, 290)], [(242, 304), (242, 314), (253, 321), (266, 318)],
                          [(282, 298), (291, 308), (286, 319), (276, 319)], 2.9),
    "small": lambda: nose([(257, 288)], [(251, 303), (252, 310), (259, 314), (265, 312)],
                          [(275, 302), (280, 308), (277, 313), (273, 313)], 2.2),
    "button": lambda: nose([(256, 290)], [(248, 300), (250, 309), (258, 312), (265, 310)],
                           [(276, 300), (282, 306), (279, 312), (274, 312)], 2.2, glow=0.16),
    "bulb": lambda: nose([(260, 272), (253, 289)], [(245, 301), (244, 310), (252, 317), (263, 316)],
                         [(278, 300), (285, 308), (281, 316), (274, 317)], 2.7, glow=0.16),
    "fine": lambda: nose([(260, 266), (254, 286)], [(249, 302), (250, 309), (257, 314), (264, 312)],
                         [(275, 300), (281, 307), (278, 313), (273, 314)], 2.1),
    "proud": lambda: nose([(258, 262), (251, 284)], [(244, 301), (246, 309), (255, 314), (263, 312)],
                          [(276, 299), (282, 306), (278, 313), (273, 314)], 2.2),
}


# --- Mouths: (left corner, dips and bow of the upper lip, right corner), and the lower lip ---

class Mouth:
    """Paints itself when it is called, and bent by whatever moves it; see moods.py."""

    def __init__(self, line, upper, lower, *how, **more):
        line, upper, lower = ([(264 + (x - 264) * 0.88, y) for x, y in part] for part in (line, upper, lower))
        self.line, self.lips, self.how, self.more = line, (upper, lower), how, more
        self.color = how[0] if how else SKIN_RED

    def __call__(self, bend=list):
        return lips(bend(self.line), *map(bend, self.lips), *self.how, **self.more)


SKIN_RED = "#b27660"


def lips(line, upper, lower, color=SKIN_RED, depth=0.5, width=2.8, chin=True, open_=None, pressure=(0.3, 0.8, 1, 0.7, 0.9, 0.3)):
    """Two washes without an outline: the upper lip lies in the shade, the lower one in the light. Between them a dark thread."""
    d = Drawing()
    low = max(y for _, y in lower)
    if chin:
        d.form([([(252, low + 3), (266, low + 4.5), (280, low + 2), (274, low + 8), (258, low + 9)], "#a8603f", 0.5)], 2.6)
    d.wash([line[0]] + upper + [line[-1]] + lower, color, depth, step=4)
    if open_:
        path = polygon(smooth(open_, True, step=5))
        d.fill(path, "#5a221c")
        inside = d.clip(path)
        d.wash([(open_[0][0] - 4, open_[0][1] - 8), (open_[0][0] + 30, open_[0][1] - 10), (open_[0][0] + 60, open_[0][1] - 8),
                (open_[0][0] + 58, open_[0][1] + 4.5), (open_[0][0] + 26, open_[0][1] + 5.5), (open_[0][0], open_[0][1] + 4)],
               "#f3e9da", 1, clip=inside)
        d.ink(open_ + [open_[0]], 1.8, (0.8, 1, 0.8), "#6b2f24", step=5)
    else:
        d.wash([line[0]] + upper + [line[-1]] + line[-2:0:-1], "#6b1f1c", 0.34, step=4)
    x, y = lower[1]
    d.form([([(x - 11, y - 5), (x - 2, y - 6), (x + 7, y - 6), (x - 1, y - 3)], "#fff0e4", 0.5)], 1.2)
    d.ink(line, width * 0.72, pressure, "#54201b", step=3, wobble=0.04)
    return d


def gap(d):
    """Where a front tooth was."""
    d.raw('<path d="M254 341l9.5 1.6l-0.6 8.4l-8.2 -1z" fill="#3c1612"/>')
    return d


RED = "#b8493d"
MOUTHS = {
    "calm": Mouth([(240, 344), (250, 345), (262, 346), (277, 345), (297, 344)], [(252, 340), (262, 343), (273, 339)],
                  [(281, 352), (265, 355), (250, 352)]),
    "smile": Mouth([(239, 341), (250, 346), (263, 348), (279, 346), (299, 339)], [(252, 341), (262, 344), (274, 340)],
                   [(282, 353), (265, 357), (250, 353)]),
    "stern": Mouth([(238, 348), (249, 345), (262, 345), (278, 344), (299, 350)], [(251, 341), (262, 342), (274, 340)],
                   [(281, 351), (265, 353), (250, 351)], depth=0.5, width=3.2),
    "full": Mouth([(238, 345), (249, 346), (262, 348), (278, 346), (300, 345)], [(251, 337), (262, 341), (275, 336)],
                  [(284, 355), (265, 359), (249, 355)], depth=0.42),
    "smirk": Mouth([(242, 346), (252, 347), (264, 348), (280, 345), (300, 336)], [(253, 342), (263, 344), (276, 339)],
                   [(283, 352), (266, 355), (252, 353)]),
    "thin": Mouth([(240, 346), (252, 345), (264, 346), (279, 345), (299, 347)], [(252, 343), (263, 344), (276, 342)],
                  [(280, 349), (265, 350), (252, 349)], depth=0.5, width=2.5),
    "laugh": Mouth([(236, 338), (238, 340)], [(250, 336), (262, 339), (276, 335), (300, 336)],
                   [(294, 352), (268, 366), (244, 354)],
                   open_=[(238, 340), (262, 344), (299, 337), (289, 353), (266, 361), (247, 353)], depth=0.6),
    "gap": lambda: gap(MOUTHS["laugh"]()),
    "grim": Mouth([(241, 350), (250, 346), (262, 344), (277, 345), (296, 352)], [(251, 342), (262, 341), (274, 341)],
                  [(280, 353), (265, 354), (251, 353)], depth=0.65, width=3.0),
    "old": Mouth([(241, 345), (252, 347), (264, 347), (279, 347), (298, 344)], [(252, 344), (263, 345), (276, 344)],
                         [(280, 351), (265, 352), (252, 351)], "#a8705c", 0.55, 2.4),
    # A boy's: as wide as a man's, and nothing on them.
    "boyish": Mouth([(241, 342), (251, 343), (263, 344), (277, 343), (295, 341)], [(253, 339), (263, 341), (274, 338)],
                    [(280, 349), (264, 352), (251, 349)], "#bd8069", 0.5, 2.4),
    "earnest": Mouth([(242, 344), (252, 343), (263, 343), (277, 343), (294, 344)], [(253, 340), (263, 341), (274, 339)],
                     [(279, 350), (264, 351), (251, 350)], "#b27a64", 0.5, 2.5),
    # Small and red.
    "cherry": Mouth([(246, 340), (254, 341), (263, 342), (274, 341), (287, 339)], [(254, 334), (263, 337), (273, 333)],
                    [(277, 349), (264, 352), (253, 349)], RED, 0.76, 2.2),
    "rose": Mouth([(243, 338), (253, 341), (263, 343), (276, 341), (291, 336)], [(254, 335), (263, 338), (274, 334)],
                  [(279, 349), (264, 353), (252, 349)], RED, 0.74, 2.2),
    "cool": Mouth([(244, 342), (253, 341), (263, 341), (275, 341), (289, 342)], [(254, 336), (263, 338), (273, 335)],
                  [(278, 348), (264, 350), (253, 348)], "#b05546", 0.75, 2.3),
    "petal": Mouth([(244, 340), (253, 341), (263, 342), (275, 341), (289, 339)], [(254, 332), (263, 336), (274, 331)],
                   [(280, 352), (264, 356), (251, 351)], "#ac4238", 0.78, 2.2),
    "giggle": Mouth([(244, 335), (246, 336)], [(254, 332), (263, 335), (274, 331), (291, 333)],
                    [(284, 345), (266, 354), (251, 346)], RED, 0.85,
                    open_=[(246, 336), (264, 339), (288, 334), (280, 344), (265, 349), (253, 344)]),
    "natural": Mouth([(243, 341), (253, 342), (263, 343), (276, 342), (291, 340)], [(254, 337), (263, 340), (274, 336)],
                     [(279, 349), (264, 351), (252, 349)], "#c27c69", 0.7, 2.2),
    "aged": Mouth([(243, 343), (253, 343), (263, 343), (276, 343), (291, 343)], [(254, 340), (263, 341), (274, 340)],
                  [(279, 348), (264, 349), (252, 348)], "#b07866", 0.6, 2.1),
}
