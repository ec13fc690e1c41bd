"""Heads with their necks. All share one skull, one ear and one place for the features, so that whatever is put on
them fits; what differs is the jaw, the skin, and what life has written into it."""
from brush import *

LINE = "#6a3d2c"
ROUGE = "#c4583f"

# Upper part of the contour, from the hairline down to the far cheekbone, and the skull that the hair covers.
TEMPLE = [(226, 176), (215, 210), (213, 238), (218, 264)]
SKULL = [(396, 246), (394, 186), (362, 136), (302, 112), (250, 130)]
EAR_ROOT = (381, 292)

JAWS = {
    "oval": [(211, 288), (215, 320), (228, 353), (248, 379), (266, 387), (284, 385), (324, 363), (359, 326)],
    "square": [(209, 288), (212, 322), (222, 356), (244, 385), (267, 393), (291, 391), (340, 366), (367, 328)],
    "long": [(212, 288), (217, 324), (230, 361), (250, 389), (267, 397), (285, 394), (323, 369), (358, 328)],
    "round": [(209, 289), (212, 321), (225, 354), (248, 381), (268, 388), (289, 386), (334, 363), (364, 328)],
    "rugged": [(207, 284), (212, 314), (220, 352), (243, 384), (267, 393), (293, 391), (342, 365), (368, 326)],
    "heavy": [(203, 288), (200, 330), (210, 368), (241, 394), (271, 401), (306, 398), (358, 374), (381, 334)],
    "lean": [(208, 284), (216, 316), (229, 355), (250, 386), (267, 394), (283, 391), (322, 362), (357, 322)],
    "maiden": [(213, 287), (219, 315), (233, 344), (251, 368), (265, 376), (279, 373), (313, 350), (352, 316)],
    "melon": [(213, 288), (220, 317), (235, 348), (253, 373), (266, 380), (279, 377), (311, 352), (351, 319)],
    "peach": [(211, 288), (217, 317), (232, 346), (251, 370), (266, 378), (283, 375), (318, 352), (355, 319)],
    "lad": [(211, 288), (215, 319), (227, 351), (248, 378), (266, 385), (285, 383), (327, 360), (360, 325)],
    "child": [(209, 289), (211, 315), (223, 341), (245, 361), (265, 367), (286, 364), (330, 346), (362, 317)],
    "matron": [(209, 290), (214, 322), (228, 353), (249, 377), (269, 384), (290, 381), (329, 358), (362, 324)],
}
SKINS = {  # in the light, in the shade, deep in the shade, blush, and how far it shines: on dark skin white looks like varnish
    "fair": ("#f9e3cc", "#dfa888", "#b4745a", 0.14, 0.6),
    "warm": ("#f2d3b0", "#cf9670", "#a0654a", 0.12, 0.45),
    "tan": ("#e2b58a", "#b87e56", "#8a5438", 0.10, 0.26),
    "brown": ("#cf9b70", "#a06a46", "#74432c", 0.09, 0.2),
    "pale": ("#fceee0", "#e6b9a2", "#bd8371", 0.15, 0.6),
    "old": ("#eccfb0", "#c49673", "#966650", 0.08, 0.4),
}


def neck_and_chest(d, skin, width, low):
    """What an open collar shows. The head throws its shadow there."""
    color, shade, deep, *_ = SKINS[skin]
    near, far = 342 + 42 * width, 330 - 32 * width
    shape = [(far + 6, 350), (far - 2, 400), (far - 14, 440), (250, 482), (330, 560), (410, 482), (near + 32, 434), (near + 12, 406),
             (near + 2, 384), (near, 340), (near - 4, 290), (330, 290)]
    d.wash(shape, color)
    inside = d.clip_shape(shape)
    d.fill(polygon(smooth(shape, True, 16)), d.fade(near - 56, 420, near + 6, 410, (0, shade, 0), (0.5, shade, 0.4), (1, shade, 0.9)))
    (x, y), (x2, y2) = low[5], EAR_ROOT  # along the jaw; away from it the shadow runs out, which a fade does faster than a blur
    size = math.dist((x, y), (x2, y2))
    aside = ((y - y2) / size * 52, (x2 - x) / size * 52)
    shadow = d.fade(x, y, x + aside[0], y + aside[1], (0, deep, 0.56), (0.3, deep, 0.46), (0.65, deep, 0.14), (1, deep, 0))
    d.fill("M" + "L".join(place(*point) for point in [*low[2:], (near + 20, 262), (near + 20, 450), (far - 20, 450)]) + "Z", shadow, clip=inside)
    d.glow(318, 474, 32, 8, deep, 0.5, inside)
    d.glow(386, 466, 28, 8, deep, 0.5, inside, -28)
    d.ink([(far + 1, 384), (far - 2, 408), (far - 14, 442), (far - 34, 462)], 2.2, (0.5, 0.9, 0.5), LINE)
    d.ink([(near, 340), (near + 2, 384), (near + 12, 406), (near + 32, 434)], 2.6, (0.2, 1, 0.5), LINE)
    d.ink([(near - 18, 372), (near - 42, 424), (338, 462)], 1.8, (0.1, 0.9, 0.2), LINE, 0.35)


def ear(d, skin):
    """It lies half behind the cheek."""
    color, shade, deep, *_ = SKINS[skin]
    shape = [(374, 264), (384, 249), (397, 248), (404, 263), (399, 284), (390, 302), (380, 308), (373, 296)]
    path = polygon(smooth(shape, True))
    d.fill(path, mixed(color, shade, 0.45))
    inside = d.clip(path)
    d.form([([(378, 262), (390, 256), (396, 266), (390, 282), (382, 290), (376, 300), (370, 280)], deep, 0.75)], 3, inside)
    d.ink(shape[:-1], 1.9, (0.2, 0.9, 1, 0.7, 0.3), LINE, step=5)
    d.ink([(380, 262), (390, 255), (397, 264), (392, 279), (385, 288)], 1.4, (0.1, 1, 0.6, 0.2), LINE, 0.8, step=4)
    d.ink([(380, 273), (386, 271), (385, 282)], 1.3, (0.2, 1, 0.2), LINE, 0.7, step=3)


def head(jaw="oval", skin="warm", neck=1.0, blush=1.0, age=0, extras=()):
    """As on silk: one light from where the face looks, a few washes along the bones, and a line like a thread."""
    d = Drawing()
    color, shade, deep, rouge, shine = SKINS[skin]
    low = JAWS[jaw]
    chin = low[4][1]
    neck_and_chest(d, skin, neck, low)
    ear(d, skin)

    path = polygon(smooth(TEMPLE + low + [EAR_ROOT] + SKULL, True))
    d.fill(path, d.fade(214, 200, 372, 320, (0, mixed(color, "#fff6e6", shine), 1), (0.5, color, 1), (1, mixed(color, shade, 0.7), 1)))
    inside = d.clip(path)
    jaw_line, cool = low[5:] + [EAR_ROOT], mixed(shade, "#7a5a6a", 0.3)
    d.form([([(352, 196), (350, 262), (340, 296), (324, 326), (302, chin - 22), (284, chin - 2), *jaw_line, (400, 200)], cool, 0.62),  # the side of the head
            ([(216, 268), (211, 292), (218, 326), (230, chin - 32), (236, chin - 38), (226, 326), (222, 296)], shade, 0.5),  # where it turns away
            ([(250, chin + 4), (258, chin - 8), (278, chin - 9), *jaw_line[:3], (300, chin + 8)], cool, 0.8)], 9, inside)
    bones = 0.55 if neck >= 0.92 else 0.22  # hollows below them; women's are softer
    d.form([([(352, 300), (330, 312), (306, 340), (298, chin - 24), (318, chin - 30), (344, 338), (366, 308)], cool, bones),
            ([(222, 312), (232, 334), (240, chin - 30), (230, chin - 34), (220, 334)], cool, bones * 0.8),
            ([(286, 246), (304, 239), (336, 240), (354, 254), (350, 266), (320, 252), (298, 262), (290, 282), (284, 292), (280, 270)], deep, 0.46),  # below the brows
            ([(264, 250), (252, 242), (230, 242), (217, 254), (220, 264), (242, 252), (258, 262)], deep, 0.38)], 5, inside)
    d.glow(236, 306, 30, 20, ROUGE, rouge * blush, inside, 14)
    d.glow(326, 306, 42, 23, ROUGE, rouge * blush, inside, -14)
    for x, y, wide, high, turn in ((262, 206, 40, 26, 0), (312, 292, 24, 9, -10), (264, chin - 13, 15, 7, 0), (230, 292, 12, 8, 10)):
        d.glow(x, y, wide, high, "#fffaf0", shine * 0.9, inside, turn)
    for extra in extras:
        extra(d, inside, chin)
    if age:
        lines_of_age(d, age, chin)
    d.ink([(390, 252)] + SKULL + TEMPLE[:1], 1.9, (0.3, 0.9, 1, 0.8, 0.4), LINE, step=8, wobble=0.05)
    d.ink(TEMPLE + low + [(370, 302)], 2.3, (0.3, 0.8, 1, 0.7, 0.9, 1, 0.75, 0.6, 0.1), LINE, step=8, wobble=0.05)
    return d


def lines_of_age(d, age, chin):
    soft = 0.28 + 0.14 * age
    d.ink([(298, 306), (308, 322), (309, 340)], 2.0, (0.2, 1, 0.2), LINE, soft)
    d.ink([(238, 312), (230, 326), (231, 338)], 1.8, (0.2, 1, 0.2), LINE, soft)
    d.ink([(300, 288), (316, 292), (334, 286)], 1.6, (0.1, 1, 0.1), LINE, soft)
    d.ink([(228, 286), (238, 290), (248, 287)], 1.5, (0.1, 1, 0.1), LINE, soft)
    if age > 1:
        for i, y in enumerate((202, 216)):
            d.ink([(238 + i * 3, y + 3), (268, y - 2), (306, y), (338 - i * 6, y + 5)], 1.7, (0.1, 1, 0.7, 0.1), LINE, soft * 0.8)
        d.strokes([[(350, 262), (362, 258)], [(350, 268), (364, 270)], [(348, 274), (360, 281)]], 1.6, color=LINE,
                  opacity=soft)
        d.ink([(262, 240), (264, 250)], 1.7, (0.2, 1, 0.2), LINE, soft)
        d.ink([(272, 240), (272, 251)], 1.7, (0.2, 1, 0.2), LINE, soft)


# --- What may be added below the contour ---

def stubble(d, inside, chin):
    """A shaved jaw."""
    d.glow(280, chin - 12, 104, 46, "#6c7a7d", 0.36, inside)
    d.glow(268, 331, 40, 9, "#6c7a7d", 0.30, inside)


def sunburn(d, inside, chin):
    d.glow(262, 292, 74, 20, ROUGE, 0.22, inside)


def freckles(d, inside, chin):
    dots = [(226, 300), (234, 306), (223, 309), (240, 299), (316, 300), (327, 305), (337, 299), (322, 311), (345, 307),
            (309, 308)]
    for i, (x, y) in enumerate(dots):
        d.raw(f'<circle cx="{x}" cy="{y}" r="{1.4 + i % 3 * 0.3:.1f}" fill="#a8683f" opacity="0.55"/>')


def cheek_scar(d, inside, chin):
    d.ink([(338, 288), (330, 312), (316, 338)], 4.6, (0.2, 1, 0.8, 0.2), "#c77d63", 0.8)
    d.ink([(338, 288), (330, 312), (316, 338)], 1.5, (0.2, 1, 0.8, 0.2), LINE, 0.75)
    d.strokes([[(327, 299), (339, 304)], [(320, 313), (333, 319)], [(314, 325), (325, 332)]], 1.5, color=LINE, opacity=0.6)


def hollow(d, inside, chin):
    d.ink([(346, 308), (330, 330), (322, 352)], 2.0, (0.1, 1, 0.1), LINE, 0.4)
    d.glow(330, 336, 22, 30, "#a96f4d", 0.30, inside, 20)
    d.glow(226, 334, 12, 26, "#a96f4d", 0.26, inside, -14)


def double_chin(d, inside, chin):
    d.ink([(230, chin - 22), (262, chin - 5), (300, chin - 7), (338, chin - 30)], 2.4, (0.1, 1, 0.8, 0.1), LINE, 0.6)
    d.glow(282, chin - 34, 70, 20, "#fff4e0", 0.2, inside)


def soot(d, inside, chin):
    for x, y, wide, high, turn in ((332, 300, 30, 13, -24), (236, 222, 24, 9, 10), (248, chin - 26, 15, 9, 0)):
        d.glow(x, y, wide, high, "#2b2622", 0.5, inside, turn)


def mole(d, inside, chin):
    d.raw('<circle cx="313" cy="349" r="2.3" fill="#4a2c20"/>')


MEN = [
    head("oval", "fair"),
    head("square", "warm", 1.12, extras=[stubble]),
    head("lean", "warm", extras=[hollow]),
    head("round", "warm", 1.12),
    head("rugged", "brown", 1.16, extras=[stubble, sunburn]),
    head("long", "fair", age=1),
    head("square", "tan", 1.16, extras=[stubble, cheek_scar]),
    head("rugged", "tan", 1.05, age=1),
    head("lean", "old", 0.94, 0.8, 2, [hollow]),
    head("round", "old", 1.05, 1.1, 2),
    head("heavy", "fair", 1.24, 1.2, extras=[double_chin]),
    head("rugged", "brown", 1.2, 1.2, extras=[stubble, soot]),
    head("lean", "brown", 0.94, 1.0, 2, [hollow, sunburn]),
    head("heavy", "tan", 1.3, 1.0, extras=[stubble, double_chin]),
]
WOMEN = [
    head("maiden", "pale", 0.80),
    head("melon", "fair", 0.78),
    head("peach", "pale", 0.82, 1.2),
    head("maiden", "tan", 0.84, 1.1, extras=[freckles]),
    head("melon", "warm", 0.80),
    head("matron", "fair", 0.84, 0.9, 1),
    head("peach", "brown", 0.86, 1.2, extras=[sunburn]),
    head("matron", "old", 0.84, 0.9, 2),
    head("melon", "warm", 0.80, extras=[mole]),  # belongs to one person alone
    head("matron", "brown", 0.86, 1.2, 2, [sunburn]),
    head("matron", "warm", 0.82, 1.0, 1),
]
YOUTHS = [
    head("lad", "fair", 0.96, 0.6),
    head("lad", "fair", 1.04, 0.4),
    head("lad", "warm", 1.0, 0.9),
    head("oval", "fair", 1.0, 0.6),
    head("lad", "tan", 1.0, 0.8, extras=[freckles]),
    # Children: all cheeks, hardly a chin, on a thin neck.
    head("child", "warm", 0.7, 1.5),
    head("child", "tan", 0.7, 1.4, extras=[freckles]),
]
