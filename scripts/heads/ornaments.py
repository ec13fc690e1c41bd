"""What is worn in front of the face and hair, and what is carried on the back."""
from hair import *


def straw_hat(d):
    brim = [(150, 178), (194, 122), (258, 56), (332, 27), (404, 60), (464, 130), (508, 196), (430, 208), (330, 186), (232, 178)]
    path = polygon(smooth([brim[0], brim[0]] + brim[1:3] + [brim[3]] + brim[4:6] + [brim[6], brim[6]] + brim[7:], True))
    d.fill(path, "#cbb07a")
    inside = d.clip(path)
    d.glow(250, 110, 80, 60, "#fff0cc", 0.5, inside)
    d.glow(440, 190, 90, 50, "#5f4a28", 0.45, inside)
    ribs = [[(332, 29), (332 + (x - 332) * 0.6, 76 + abs(x - 332) * 0.05), (x, y)] for x, y in
            ((152, 180), (196, 182), (238, 182), (280, 186), (322, 190), (364, 196), (406, 204), (448, 208), (490, 204))]
    d.strokes(ribs, 1.8, (0.6, 1, 0.8), "#6d5630", 0.8, inside, step=30)
    rounds = []
    for t in (0.3, 0.5, 0.68, 0.84):
        rounds.append([(332 + (x - 332) * t ** 0.8, 29 + (y - 29) * t + 12 * t * (1 - abs(x - 332) / 190)) for x, y in ((160, 178), (240, 180), (326, 188), (414, 202), (500, 196))])
    d.strokes(rounds, 1.8, (0.5, 1, 0.5), "#6d5630", 0.7, inside, step=30)
    d.ink([brim[0], brim[1], brim[2], brim[3]], 2.2, (0.6, 1, 0.8))
    d.ink([brim[3], brim[4], brim[5], brim[6]], 2.2, (0.8, 1, 0.6))
    d.ink([brim[6], brim[7], brim[8], brim[9], brim[0]], 2.2, (0.6, 1, 1, 0.6))


def eye_patch(d):
    d.ink([(212, 222), (270, 232), (340, 250), (408, 254)], 4.6, (0.8, 1, 0.8))
    patch = [(294, 252), (318, 242), (346, 250), (344, 276), (322, 290), (300, 278)]
    cloth(d, patch, "#3a3230", 0.4, 0.2)
    d.ink(patch + patch[:1], 1.8, (0.8, 1, 0.8))


def half_mask(d, color="#2f3036"):
    """A cloth over nose and mouth."""
    shape = [(208, 292), (240, 288), (262, 282), (300, 292), (346, 294), (378, 282), (372, 326), (338, 368), (298, 398), (268, 404), (240, 388), (216, 350)]
    cloth(d, shape, color, 0.35, 0.3)
    d.ink(shape + shape[:1], 1.9, (0.8, 1, 0.8))
    for fold in ([(262, 288), (246, 316), (246, 350)], [(360, 300), (318, 330), (284, 344)], [(370, 320), (330, 352), (290, 372)]):
        d.ink(fold, 1.4, (0.1, 1, 0.1), opacity=0.7)
    d.ink([(374, 284), (396, 276), (408, 270)], 4.0, (1, 1, 0.8), color)


def iron_mask(d):
    """Covers the upper half of the face."""
    shape = [(209, 222), (240, 214), (274, 224), (320, 216), (366, 226), (370, 262), (352, 300), (316, 302), (286, 288), (262, 296), (246, 312), (230, 300), (208, 290)]
    near = polygon(smooth([(298, 270), (314, 256), (336, 257), (346, 264), (330, 280), (310, 281)], True, 5))
    far = polygon(smooth([(222, 266), (234, 256), (250, 258), (258, 270), (244, 281), (228, 279)], True, 5))
    whole = polygon(smooth(shape, True)) + near + far
    d.fill(whole, "#a39a86", rule="evenodd")
    d.ink(shape + shape[:1], 1.9, (0.8, 1, 0.8))
    for hole in ([(298, 270), (314, 256), (336, 257), (346, 264), (330, 280), (310, 281), (298, 270)], [(222, 266), (234, 256), (250, 258), (258, 270), (244, 281), (228, 279), (222, 266)]):
        d.ink(hole, 1.7, (0.8, 1, 0.8), step=5)
    for curl in ([(276, 228), (270, 244), (280, 252)], [(350, 236), (358, 252), (350, 272)], [(290, 232), (312, 236), (340, 234)]):
        d.ink(curl, 2.0, (0.2, 1, 0.2), "#5f5646", 0.9)


def veil(d):
    """Gauze that shows more than it hides."""
    shape = [(207, 290), (262, 284), (312, 294), (378, 280), (384, 350), (360, 420), (306, 452), (262, 440), (222, 396)]
    d.wash(shape, "#e8d3d0", 0.72)
    d.ink(shape + shape[:1], 1.8, (0.6, 1, 0.6), "#9b6f6c", 0.9)
    d.ink([(207, 290), (262, 285), (312, 295), (378, 281)], 3.0, (0.8, 1, 0.8), GOLD)
    for fold in ([(262, 290), (250, 350), (262, 430)], [(330, 298), (318, 370), (306, 446)], [(366, 292), (356, 360), (334, 430)]):
        d.ink(fold, 1.8, (0.1, 1, 0.1), "#9b6f6c", 0.6)
    for x, y in ((222, 290), (240, 288), (290, 291), (336, 293), (358, 288)):
        d.raw(f'<circle cx="{x}" cy="{y + 6}" r="3" fill="{CINNABAR}"/>')


def plum_twig(d):
    d.ink([(410, 236), (424, 196), (450, 160), (486, 136)], 5, (0.6, 1, 0.4), "#5f4635")
    d.ink([(430, 186), (460, 192), (480, 184)], 3, (0.8, 1, 0.4), "#5f4635")
    for x, y, r in ((412, 214, 13), (436, 176, 14), (462, 150, 11), (484, 134, 8), (474, 186, 10), (448, 196, 8)):
        flower(d, x, y, r, "#d9796a" if r > 9 else "#b9503f")


def hilt(d, foot, head, color, wrap, guard=GOLD):
    """The upper end of a sword carried on the back."""
    (x0, y0), (x1, y1) = foot, head
    dx, dy = x1 - x0, y1 - y0
    length = math.hypot(dx, dy)
    dx, dy = dx / length, dy / length
    at = lambda along, side: (x0 + dx * along - dy * side, y0 + dy * along + dx * side)
    def bar(a, b, w, fill):
        points = [at(a, -w), at(b, -w), at(b, w), at(a, w)]
        d.raw(f'<path d="M{"L".join(place(*p) for p in points)}Z" fill="{fill}" stroke="{INK}" stroke-width="1.9" stroke-linejoin="round"/>')
    bar(0, length * 0.48, 13, color)
    bar(length * 0.55, length * 0.93, 7.5, wrap)
    turns = [[at(length * t, -7), at(length * (t + 0.035), 7)] for t in (0.58, 0.64, 0.70, 0.76, 0.82, 0.88)]
    d.strokes(turns, 2.2, (1, 1), INK, 0.8)
    bar(length * 0.48, length * 0.55, 19, guard)
    cx, cy = at(length * 0.96, 0)
    d.raw(f'<circle cx="{number(cx)}" cy="{number(cy)}" r="10.5" fill="{guard}" stroke="{INK}" stroke-width="1.8"/>')
    tassel = [(cx, cy), (cx + 16, cy + 26), (cx + 12, cy + 62)]
    d.ink(tassel, 3.4, (0.8, 0.8, 0.8), CINNABAR)
    x, y = tassel[-1]
    d.strokes([[(x, y), (x + k, y + 18), (x + k * 1.5, y + 40)] for k in (-6, -2, 2, 6)], 4.5, (0.7, 1, 0.4), CINNABAR)


def sword(d):
    hilt(d, (388, 500), (498, 238), "#4a3a30", "#5d6f78")


def two_swords(d):
    hilt(d, (388, 500), (498, 238), "#6d2b25", "#2f2a2a")
    hilt(d, (240, 500), (128, 252), "#6d2b25", "#2f2a2a")


def umbrella(d):
    center = (312, 244)
    ribs = 18
    spots = [(center[0] + math.cos(a) * 208, center[1] + math.sin(a) * 204) for a in [i * math.tau / ribs + 0.1 for i in range(ribs)]]
    rim = []
    for a, b in zip(spots, spots[1:] + spots[:1]):
        rim += [a, a, ((a[0] + b[0]) / 2 * 0.985 + center[0] * 0.015, (a[1] + b[1]) / 2 * 0.985 + center[1] * 0.015)]
    path = polygon(smooth(rim, True))
    d.fill(path, "#b9503f")
    inside = d.clip(path)
    d.glow(280, 110, 150, 120, "#f0c9a4", 0.5, inside)
    d.strokes([[center, p] for p in spots], 2.4, (0.6, 1), "#5f241c", 0.85, inside)
    around = [(center[0] + (x - center[0]) * 0.8, center[1] + (y - center[1]) * 0.8) for x, y in spots]
    d.ink(around + around[:2], 3.6, (1, 1), "#f1e6d6", 0.6, inside)
    d.raw(f'<path d="{path}" fill="none" stroke="{INK}" stroke-width="1.9" stroke-linejoin="round"/>')


def zither(d):
    """The end of a long one, carried upright on the back. Of its seven strings one is torn."""
    body = [(404, 500), (436, 392), (470, 276), (494, 196)]
    d.fill(outline(body, 84, (1, 1, 0.96, 0.9)), "#6b4029")
    line = smooth(body, step=5)
    for side in (42, -42):
        d.ink([(x + side * s, y + side * 0.3) for (x, y), s in zip(body, (1, 1, 0.96, 0.9))], 2.2, (1, 1, 1))
    d.ink([(454, 184), (494, 196), (534, 209)], 9, (1, 1, 1), "#2f2a2a")
    d.ink([(446, 214), (486, 226), (526, 238)], 8, (1, 1, 1), "#c9a452")
    for i in range(7):
        k = -30 + i * 10
        if i == 4:
            d.ink([(490 + k, 226 + k * 0.3), (482 + k, 252), (498 + k, 274), (520 + k, 268), (526 + k, 290)], 2.2, (1, 1, 0.6), "#f1e6d6")
            continue
        d.ink([(x + k, y + k * 0.3) for x, y in line[:int(len(line) * 0.93)]], 1.9, (1, 1), "#f1e6d6", 0.95)
    d.strokes([[(530, 214), (540, 236), (535, 268)], [(534, 214), (546, 240), (543, 272)], [(527, 214), (533, 238), (528, 264)]], 4, (0.8, 1, 0.5), CINNABAR)


def spear(d):
    """Longer than whoever carries it, and a red tassel below the blade."""
    d.ink([(384, 500), (446, 330), (494, 196)], 14, (1, 1, 1), "#7a4e32", step=8)
    d.strokes([[(389, 500), (451, 330), (499, 198)], [(378, 500), (440, 330), (489, 194)]], 2, (1, 1, 1))
    d.strokes([[(490, 200), (476 + k, 236), (470 + k * 1.8, 274)] for k in (-10, -3, 4, 11, 18)], 8, (0.8, 1, 0.3), CINNABAR)
    blade = [(481, 186), (492, 150), (523, 104), (524, 158), (507, 196)]
    d.raw(f'<path d="M{"L".join(place(*p) for p in blade)}Z" fill="#cdd3d2" stroke="{INK}" stroke-width="1.9" stroke-linejoin="round"/>')
    d.ink([(496, 190), (510, 150), (522, 110)], 2, (1, 1, 0.4), INK, 0.7)
    d.ink([(478, 184), (494, 191), (510, 198)], 9, (1, 1, 1), "#c9a452")


def gourd(d):
    d.ink([(430, 470), (462, 400), (470, 334)], 6, (1, 1, 1), "#8c3325")
    for x, y, r in ((474, 316, 38), (481, 264, 24)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="{r}" fill="#b98a4a" stroke="{INK}" stroke-width="2.1"/>')
        d.glow(x - r * 0.35, y - r * 0.35, r * 0.6, r * 0.6, "#f6dfae", 0.8)
    d.ink([(462, 285), (477, 291), (495, 284)], 8, (1, 1, 1), "#8c3325")
    d.ink([(484, 241), (489, 224)], 10, (1, 1), "#6d4a30")


def one(paint):
    d = Drawing()
    paint(d)
    return d


FRONT_MEN = [one(straw_hat), one(eye_patch), one(half_mask), one(iron_mask)]
FRONT_WOMEN = [one(straw_hat), one(veil), one(plum_twig), one(iron_mask)]
BACK_MEN = [one(sword), one(two_swords), one(gourd), one(spear)]
BACK_WOMEN = [one(sword), one(umbrella), one(zither)]
