"""Eyes, brows, noses, mouths and beards. The near half of the face is drawn; its far half follows, narrower."""
from brush import *
from faces import LINE, ROUGE

NEAR, FAR = (320, 268), (241, 268)  # the middles of the eyes
NARROW = 0.76
LARGE = 1.13  # large enough to be met in a small picture, too
BLACK, GREY, WHITE = "#2b2622", "#8d877e", "#e4ded2"


def on_near(points):
    return [(NEAR[0] + x * LARGE, NEAR[1] + y * LARGE) for x, y in points]


def on_far(points):
    return [(FAR[0] - x * NARROW * LARGE, FAR[1] + y * 0.97 * LARGE) for x, y in points]


# --- Eyes: the upper lid from the inner corner to the outer one, then the lower lid back; x leads outwards ---

class Eye:
    def __init__(self, upper, lower, lid=5.0, iris=12.5, look=(-1, 0), crease=6.5, lashes=0, flick=(5, -4), white="#fdf7ea",
                 color="#3a2a22", shadow=None, bag=False, soft=1.0):
        self.__dict__.update(locals())

    def draw(self, place, is_near):
        d = Drawing()
        upper, lower = place(self.upper), place(self.lower)
        shape = smooth(upper, step=5) + smooth(lower, step=5)[1:-1]
        path = polygon(shape)
        if self.shadow:
            x, y = place([(2, -8)])[0]
            d.glow(x, y, 30 if is_near else 23, 13, self.shadow, 0.6)
        if self.iris:
            d.fill(path, self.white)
            inside = d.clip(path)
            wide = 1 if is_near else 0.86
            x, y = place([(0, 0)])[0]
            x += self.look[0] * (1 if is_near else 0.8)
            self.iris_in(d, inside, x, y + self.look[1] - 0.5, self.iris * LARGE * 1.06, wide)
            d.form([(upper + place([(18, 0), (0, -2), (-16, 4)]), "#5a3a34", 0.5)], 1.8, inside)
        end = self.upper[-1]
        flick = place([(end[0] + self.flick[0], end[1] + self.flick[1])])
        size = 1 if is_near else 0.9
        d.ink(upper + flick, self.lid * size, (0.15, 0.7, 1, 1, 0.75, 0.1), BLACK, step=5)
        d.ink(lower, 1.8, (0.9, 0.7, 0.45, 0.2), LINE, 0.8 * self.soft, step=5)
        if self.crease:
            fold = [(x * 0.98 + 1, y - self.crease) for x, y in self.upper[1:]]
            d.ink(place(fold), 1.6, (0.1, 1, 0.9, 0.1), LINE, 0.7 * self.soft, step=5)
        if self.lashes:
            hairs = []
            for x, y in ((end[0] - 7, end[1] - 3.5), (end[0] - 1, end[1] - 0.5)):
                hairs.append(place([(x, y), (x + 4, y - 3), (x + 7, y - 3 - self.lashes)]))
            d.strokes(hairs, 2.4, (1, 0.6, 0.1), BLACK, step=4)
        if self.bag:
            d.ink(place([(-17, 15), (-2, 19), (16, 14)]), 1.5, (0.1, 1, 0.1), LINE, 0.55, step=5)
        return d


    def iris_in(self, d, inside, x, y, r, wide):
        """Dark at its rim and below the lid; the light falls through it and out again at the bottom."""
        def disc(dx, dy, rx, ry, color, alpha=1.0):
            return (f'<ellipse cx="{number(x + dx * r)}" cy="{number(y + dy * r)}" rx="{number(rx * r * wide)}" ry="{number(ry * r)}" fill="{color}"' +
                    (f' opacity="{alpha:g}"/>' if alpha < 1 else "/>"))
        d.raw(f'<g clip-path="url(#{inside})">' + disc(0, 0, 1, 1, "#1d1210") + disc(0, 0.06, 0.86, 0.86, self.color) + disc(0, 0.42, 0.66, 0.46, "#a8744a", 0.75) +
              disc(0, 0.62, 0.42, 0.2, "#e0b27c", 0.7) + disc(0, 0, 0.46, 0.46, "#0d0908") + disc(-0.36, -0.38, 0.24, 0.27, "#fffaf0") +
              disc(0.36, 0.40, 0.12, 0.12, "#fffaf0", 0.8) + "</g>")


EYES = {
    # Long and clear, lifted at the end.
    "phoenix": Eye([(-23, 6), (-12, -7), (4, -11), (17, -8), (25, -3)], [(25, -3), (15, 6), (0, 10), (-14, 9), (-23, 6)],
                   iris=12, flick=(6, -5)),
    "calm": Eye([(-22, 5), (-12, -6), (2, -10), (15, -7), (23, 1)], [(23, 1), (13, 8), (0, 10), (-13, 9), (-22, 5)],
                iris=11.5, flick=(4, 1)),
    "bright": Eye([(-21, 5), (-12, -9), (1, -14), (14, -11), (22, -2)], [(22, -2), (14, 9), (0, 12), (-13, 10), (-21, 5)],
                  iris=13.5, flick=(4, -3)),
    "sharp": Eye([(-24, 8), (-10, -3), (4, -8), (17, -9), (26, -8)], [(26, -8), (16, 2), (2, 7), (-13, 9), (-24, 8)],
                 lid=5.6, iris=11, flick=(6, -6), crease=5),
    "stern": Eye([(-22, 7), (-11, -4), (3, -7), (16, -6), (24, 0)], [(24, 0), (14, 7), (0, 9), (-13, 9), (-22, 7)],
                 lid=6.0, iris=10.5, flick=(3, 1), crease=4.5),
    "small": Eye([(-17, 5), (-8, -4), (2, -6), (11, -4), (18, 1)], [(18, 1), (10, 6), (0, 7), (-10, 7), (-17, 5)],
                 lid=4.6, iris=8.8, flick=(3, 0), crease=0),
    "droopy": Eye([(-21, 2), (-11, -8), (2, -11), (14, -7), (23, 5)], [(23, 5), (13, 10), (0, 11), (-13, 8), (-21, 2)],
                  iris=11.5, flick=(4, 4), crease=6),
    "smiling": Eye([(-22, 7), (-12, -3), (1, -8), (14, -4), (23, 5)], [(23, 5), (12, 2), (0, 0), (-12, 3), (-22, 7)],
                   lid=5.2, iris=0, flick=(4, 3), crease=7),
    "fierce": Eye([(-21, 6), (-10, -9), (4, -13), (17, -11), (25, -5)], [(25, -5), (15, 7), (1, 11), (-13, 10), (-21, 6)],
                  lid=6.2, iris=9, flick=(6, -5), crease=5, bag=True),
    "weary": Eye([(-21, 5), (-11, -3), (2, -5), (14, -3), (23, 3)], [(23, 3), (12, 9), (0, 10), (-13, 9), (-21, 5)],
                 lid=4.8, iris=11, flick=(3, 3), crease=5, bag=True),
    "aged": Eye([(-19, 5), (-10, -3), (1, -6), (12, -2), (21, 6)], [(21, 6), (11, 7), (0, 8), (-11, 8), (-19, 5)],
                lid=4.0, iris=9.5, flick=(3, 4), crease=5, bag=True, color="#54463c"),
    # With lashes, and a little powder.
    "apricot": Eye([(-22, 5), (-13, -9), (1, -15), (15, -11), (23, -2)], [(23, -2), (14, 9), (0, 12), (-13, 10), (-22, 5)],
                   iris=14, lashes=4, flick=(6, -5), shadow="#d98b74"),
    "peach": Eye([(-23, 7), (-13, -7), (2, -12), (16, -10), (26, -5)], [(26, -5), (15, 6), (0, 11), (-14, 10), (-23, 7)],
                 iris=12.5, lashes=4, flick=(8, -7), shadow="#d4705c"),
    "willow": Eye([(-23, 5), (-12, -6), (2, -10), (16, -7), (25, 0)], [(25, 0), (14, 7), (0, 10), (-14, 9), (-23, 5)],
                  iris=12, lashes=3, flick=(6, -2), shadow="#d9a08c"),
    "fox": Eye([(-25, 9), (-11, -4), (4, -10), (18, -11), (28, -10)], [(28, -10), (17, 2), (2, 8), (-14, 11), (-25, 9)],
               lid=5.6, iris=11.5, lashes=3, flick=(8, -8), shadow="#c4583f"),
    "dewy": Eye([(-20, 3), (-12, -9), (0, -14), (13, -11), (22, 1)], [(22, 1), (13, 10), (0, 12), (-12, 10), (-20, 3)],
                iris=13.2, lashes=3, flick=(5, 1), shadow="#e0a593"),
    "merry": Eye([(-23, 7), (-12, -5), (1, -10), (14, -6), (24, 3)], [(24, 3), (12, 0), (0, -2), (-12, 1), (-23, 7)],
                 lid=5.4, iris=0, lashes=3, flick=(6, 0), crease=7, shadow="#d98b74"),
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
    "leaf": ([(-26, -23), (-6, -32), (15, -34), (38, -24)], 5.6, (0.3, 1, 0.7, 0.08)),
    "crescent": ([(-25, -22), (-7, -34), (14, -36), (36, -21)], 4.8, (0.35, 1, 0.8, 0.08)),
    "moth": ([(-22, -28), (-6, -36), (10, -36), (22, -29)], 8.5, (0.4, 1, 0.9, 0.25)),
    "proud": ([(-27, -18), (-4, -31), (18, -37), (39, -33)], 6.0, (0.4, 1, 0.8, 0.08)),
    "plain": ([(-26, -24), (-6, -29), (14, -30), (35, -23)], 6.6, (0.45, 1, 0.75, 0.1)),
}


def brow(kind, is_near, color=BLACK, bend=list):
    spine, width, pressure = BROWS[kind]
    spine = bend(spine)
    place = on_near if is_near else on_far
    d = Drawing()
    is_light = color != BLACK
    d.ink(place(spine), width, pressure, color, 0.85 if is_light else 0.80, step=6, wobble=0.05)
    # Single hairs make it grow instead of lying there like paint.
    line = smooth(spine, step=5)
    hairs = []
    for i, (x, y) in enumerate(line[:-2]):
        t = i / len(line)
        full = width * sampled(pressure, t)
        for side in (-0.36, 0.34):
            lean = 3.5 + 5 * t
            hairs.append(place([(x - 2, y + full * side + 1.4), (x + lean, y + full * side - full * 0.30 * (1 - t))]))
    d.strokes(hairs, 1.1, (0.4, 1, 0.1), "#6f685f" if is_light else "#14100e", 0.55, step=20)
    if kind == "broken" and is_near:
        d.ink(on_near([(14, -44), (20, -24)]), 3.4, (0.6, 1, 0.6), "#e9c6a4")
    return d


# --- Noses: the ridge falls from between the eyes to the tip, which lies on the far side ---

def nose(ridge, tip, wing, width=2.6, nostril=True, bridge=0.0, glow=0.0):
    """More shade than line: only its tip and its near wing are drawn."""
    d = Drawing()
    if glow:
        d.glow(258, 308, 24, 18, ROUGE, glow)
    (x0, y0), (x, y) = ridge[0], tip[-1]
    d.form([([(x0 + 12, y0 - 6), (x0 + 14, y0 + 18), wing[0], wing[1], (wing[-1][0], wing[-1][1] - 2), (x + 4, y - 8), (x0 + 6, y0 + 26)], "#a8603f", 0.34),
            ([(tip[1][0] + 6, tip[1][1] + 2), (x, y + 1), wing[-1], (x + 12, y + 10), (x - 6, y + 9)], "#9a5238", 0.34)], 2.8)
    d.form([([(x0 + 1, y0 + 4), (x0 + 5, y0 + 4), (tip[0][0] + 11, tip[0][1] - 4), (tip[0][0] + 8, tip[0][1] + 3), (tip[0][0] + 4, tip[0][1] - 2)], "#fffaf0", 0.75)], 1.7)
    d.ink(ridge + tip[:1], width * 0.8, (0.05, 0.4, 0.8), LINE, 0.55, step=5)
    d.ink(tip, width, (0.5, 1, 0.9, 0.3), LINE, step=5)
    d.ink(wing, width * 0.85, (0.1, 0.9, 0.7, 0.3), LINE, 0.85, step=4)
    if nostril:
        d.ink([(x + 1, y + 0.5), (x + 7, y - 2.4), (x + 12, y - 0.5)], 3, (0.3, 1, 0.3), "#6d3424", 0.85, step=3)
    if bridge:
        d.ink([(278, 262), (274, 276), (275, 288)], 1.6, (0.1, 1, 0.1), LINE, bridge)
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
    "bulb": lambda: nose([(258, 276), (251, 289)], [(240, 300), (239, 312), (250, 321), (263, 318)],
                         [(280, 299), (290, 308), (285, 319), (275, 319)], 2.9, glow=0.34),
    "fine": lambda: nose([(260, 266), (254, 286)], [(249, 302), (250, 309), (257, 314), (264, 312)],
                         [(275, 300), (281, 307), (278, 313), (273, 314)], 2.1),
    "proud": lambda: nose([(258, 262), (251, 284)], [(244, 301), (246, 309), (255, 314), (263, 312)],
                          [(276, 299), (282, 306), (278, 313), (273, 314)], 2.2),
}


# --- Mouths: (left corner, dips and bow of the upper lip, right corner), and the lower lip ---

class Mouth:
    """Paints itself when it is called, and bent by whatever moves it; see moods.py."""

    def __init__(self, line, upper, lower, *how, **more):
        self.line, self.lips, self.how, self.more = line, (upper, lower), how, more
        self.color = how[0] if how else SKIN_RED

    def __call__(self, bend=list):
        return lips(bend(self.line), *map(bend, self.lips), *self.how, **self.more)


SKIN_RED = "#b9755f"


def lips(line, upper, lower, color=SKIN_RED, depth=0.62, width=2.8, chin=True, open_=None, pressure=(0.5, 0.7, 1, 0.7, 0.9, 0.2)):
    """The upper lip lies in the shade, the lower one shines a little and throws a shadow."""
    d = Drawing()
    low = max(y for _, y in lower)
    if chin:
        d.form([([(248, low + 3), (266, low + 5), (284, low + 2), (276, low + 10), (258, low + 11)], "#a8603f", 0.42)], 3)
    d.wash([line[0]] + upper + [line[-1]] + lower, color, min(1, depth + 0.08), step=5)
    if open_:
        path = polygon(smooth(open_, True, step=5))
        d.fill(path, "#5a221c")
        inside = d.clip(path)
        d.wash([(open_[0][0] - 4, open_[0][1] - 8), (open_[0][0] + 30, open_[0][1] - 10), (open_[0][0] + 60, open_[0][1] - 8),
                (open_[0][0] + 58, open_[0][1] + 4.5), (open_[0][0] + 26, open_[0][1] + 5.5), (open_[0][0], open_[0][1] + 4)],
               "#fbf3e4", 1, clip=inside)
        d.ink(open_ + [open_[0]], 2.2, (0.8, 1, 0.8), "#6b2f24", step=5)
    else:
        d.wash([line[0]] + upper + [line[-1]] + line[-2:0:-1], "#6b1f1c", 0.30, step=5)
    x, y = lower[1]
    d.form([([(x - 12, y - 5), (x, y - 6), (x + 10, y - 6), (x + 1, y - 2.5)], "#fff0e4", 0.7)], 1.1)
    d.ink(line, width * 0.9, pressure, "#64261f", step=5)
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
                  [(284, 357), (265, 362), (249, 357)], depth=0.6),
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
