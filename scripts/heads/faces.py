"""Heads with their necks. All share one skull, one ear and one place for the features, so that whatever is put on
them fits; what differs is the jaw, the skin, and what life has written into it."""
from brush import *

LINE = "#6a3d2c"
ROUGE = "#c4583f"

# Upper part of the contour, from the hairline down to the far cheekbone, and the skull that the hair covers.
TEMPLE = [(224, 176), (214, 212), (214, 240), (217, 262)]
SKULL = [(396, 246), (394, 186), (362, 136), (302, 112), (250, 130)]
EAR_ROOT = (381, 292)

JAWS = {
    "oval": [(210, 290), (214, 324), (230, 358), (254, 383), (273, 390), (296, 386), (334, 362), (365, 328)],
    "square": [(207, 290), (209, 328), (219, 364), (245, 391), (274, 399), (306, 396), (352, 372), (376, 334)],
    "long": [(211, 290), (216, 326), (231, 366), (256, 396), (274, 403), (294, 399), (330, 372), (362, 332)],
    "round": [(203, 292), (203, 330), (218, 364), (249, 387), (274, 393), (306, 391), (352, 372), (378, 336)],
    "rugged": [(204, 284), (211, 312), (218, 352), (244, 388), (272, 396), (302, 393), (346, 368), (370, 328)],
    "heavy": [(200, 288), (196, 332), (208, 372), (242, 399), (276, 406), (316, 402), (366, 380), (388, 336)],
    "lean": [(207, 284), (214, 314), (226, 354), (254, 390), (273, 397), (292, 393), (332, 360), (364, 322)],
    "maiden": [(211, 290), (214, 320), (229, 349), (252, 372), (270, 379), (290, 376), (326, 356), (361, 322)],
    "melon": [(211, 290), (215, 321), (233, 353), (256, 377), (271, 383), (288, 380), (323, 356), (359, 321)],
    "peach": [(207, 291), (209, 324), (226, 354), (252, 374), (271, 379), (294, 377), (335, 356), (367, 326)],
    "matron": [(205, 292), (206, 328), (222, 360), (250, 381), (273, 387), (300, 385), (344, 365), (372, 330)],
}
SKINS = {  # in the light, in the shade, deep in the shade, blush, and how far it shines: on dark skin white looks like varnish
    "fair": ("#f9e3cc", "#dfa888", "#b4745a", 0.20, 0.6),
    "warm": ("#f2d3b0", "#cf9670", "#a0654a", 0.18, 0.45),
    "tan": ("#e2b58a", "#b87e56", "#8a5438", 0.16, 0.26),
    "brown": ("#cf9b70", "#a06a46", "#74432c", 0.15, 0.2),
    "pale": ("#fceee0", "#e6b9a2", "#bd8371", 0.24, 0.6),
    "old": ("#eccfb0", "#c49673", "#966650", 0.13, 0.4),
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
    for reach, strength in ((1.0, 0.30), (0.72, 0.16), (0.5, 0.12)):
        d.wash(low[2:] + [(near + 8, 320)] + [(x + 16 * reach, y + 34 * reach) for x, y in low[2:]][::-1] + [(far - 10, 380)], deep, strength, clip=inside)
    d.glow(318, 474, 32, 8, deep, 0.5, inside)
    d.glow(386, 466, 28, 8, deep, 0.5, inside, -28)
    d.ink([(far + 1, 384), (far - 2, 408), (far - 14, 442), (far - 34, 462)], 2.2, (0.5, 0.9, 0.5), LINE)
    d.ink([(near, 340), (near + 2, 384), (near + 12, 406), (near + 32, 434)], 2.6, (0.2, 1, 0.5), LINE)
    d.ink([(near - 18, 372), (near - 42, 424), (338, 462)], 1.8, (0.1, 0.9, 0.2), LINE, 0.35)


def ear(d, skin):
    """It lies half behind the cheek."""
    color, shade, deep, *_ = SKINS[skin]
    shape = [(376, 262), (386, 247), (400, 246), (407, 262), (402, 286), (392, 306), (380, 306), (374, 290)]
    d.wash(shape, color)
    d.wash([(381, 264), (392, 256), (397, 268), (388, 290), (381, 296)], deep, 0.3)
    d.ink([(378, 260), (388, 247), (401, 247), (407, 263), (401, 288), (391, 307), (379, 304)], 2.3, (0.3, 1, 0.8, 0.4), LINE)
    d.ink([(385, 262), (394, 256), (399, 266), (392, 284), (386, 292)], 1.6, (0.2, 1, 0.3), LINE, 0.6)


def head(jaw="oval", skin="warm", neck=1.0, blush=1.0, age=0, extras=()):
    """The light comes from where the face looks."""
    d = Drawing()
    color, shade, deep, rouge, shine = SKINS[skin]
    light = mixed(color, "#fff4de", shine)
    low = JAWS[jaw]
    chin = low[4][1]
    neck_and_chest(d, skin, neck, low)
    ear(d, skin)

    contour = TEMPLE + low + [EAR_ROOT]
    path = polygon(smooth(contour + SKULL, True))
    d.fill(path, color)
    inside = d.clip(path)
    d.fill(path, d.fade(306, 262, 388, 296, (0, shade, 0), (0.4, shade, 0.34), (0.75, shade, 0.8), (1, shade, 0.95)))
    for x, y, wide, high, tint, strength, turn in (
            (304, chin + 2, 90, 24, shade, 0.9, -16), (222, chin - 26, 26, 42, shade, 0.5, -36), (214, 256, 13, 24, shade, 0.7, 0),  # below the jaw, at the far edge
            (290, 256, 20, 22, deep, 0.36, 0), (328, 246, 42, 12, deep, 0.30, 0), (257, 256, 11, 20, deep, 0.30, 0), (232, 248, 24, 11, deep, 0.28, 0),  # around the eyes
            (270, 212, 54, 26, light, 0.85, 0), (322, 299, 32, 18, light, 0.95, -8), (268, chin - 15, 20, 9, light, 0.8, 0), (227, 298, 15, 14, light, 0.8, 0)):
        d.glow(x, y, wide, high, tint, strength, inside, turn)
    d.glow(230, 310, 34, 25, ROUGE, rouge * blush, inside, 8)
    d.glow(332, 308, 46, 28, ROUGE, rouge * blush, inside, -8)
    for extra in extras:
        extra(d, inside, chin)
    if age:
        lines_of_age(d, age, chin)
    # One line from the temple around the chin up to the ear, and a little of the forehead.
    d.ink([(390, 250), (396, 236), (393, 186), (362, 137), (302, 113), (251, 131), (225, 176)] + TEMPLE[1:] + low + [(379, 300)],
          2.8, (0.3, 0.8, 0.8, 0.8, 0.9, 1, 0.85, 1, 0.3), LINE)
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
]
YOUTHS = [
    head("maiden", "fair", 0.86),
    head("melon", "pale", 0.84),
    head("peach", "warm", 0.90, 1.3),
    head("oval", "pale", 0.90),
    head("maiden", "tan", 0.90, extras=[freckles]),
]
