"""The bodies of people, seen whole, in four cuts of clothes. A pose says where neck, waist, hands and feet are; the
clothes follow them. Everybody looks to the left, stands on y = 0 and has the neck where his portrait's head goes on.
"""
import math

from brush import INK, Drawing, outline, polygon, smooth

# The game puts the colours of each one's own clothes in their place.
ROBE, BORDER, INNER = "#0a0b01", "#0a0b02", "#0a0b03"
SKIN, SHOE, TROUSERS, WOOD, PALE = "#ecd0b2", "#2f2a29", "#6b6257", "#8a6542", "#f4ecdc"
SHORT = "jacket", "apron"  # cuts that end above the knee; below an apron there is nothing but the man
LINE, THIN = "#3d2621", 0.6  # of outlines, by the hand that paints the heads
LEFT, TOP, WIDTH, HEIGHT = -215, -330, 430, 360  # what is seen of the canvas


class Pose:
    def __init__(self, near, far, neck=(0, -276), waist=(3, -184), feet=((-20, -4), (22, 0)), sits=False, bend=(0, 0),
                 behind=None, held=None, front=None, hidden=(), leg=False):
        self.near, self.far, self.neck, self.waist, self.feet = near, far, neck, waist, feet
        self.sits, self.bend, self.hidden, self.leg = sits, bend, hidden, leg  # `leg`: one of them is kept straight
        self.behind, self.held, self.front = behind, held, front  # things: in his back, in his hand, before him

    def painted(self, cut):
        return figure(self, cut)


def moved(points, x, y):
    return [(px + x, py + y) for px, py in points]


def solid(d, points, color, width=4.6, shade=(-13, -5), strength=0.2):
    """A flat colour with one shaded side, inside a line of ink. The shape is written only once. Where the whole drawing has a
    `light`, that is its shade, and the line is thin."""
    name, light = d.name(), getattr(d, "light", None)
    d.definitions.append(f'<path id="{name}" d="{polygon(smooth(points, True, 26))}"/>')
    again = lambda more: f'<use href="#{name}" {more}/>'
    d.raw(again(f'fill="{color}"'))
    if light:
        d.raw(again(f'fill="{light}"'))
        d.raw(again(f'fill="none" stroke="{LINE}" stroke-width="{width * THIN:.3g}" stroke-linejoin="round"'))
        return
    if shade:
        d.definitions.append(f'<clipPath id="{name}c">{again("")}</clipPath>')
        d.raw(again(f'fill="{INK}" opacity="{strength}"') + f'<g clip-path="url(#{name}c)">' + again(f'x="{shade[0]}" y="{shade[1]}" fill="{color}"') + "</g>")
    d.raw(again(f'fill="none" stroke="{LINE}" stroke-width="{width * THIN:.3g}" stroke-linejoin="round"'))


def line(d, points, width=3.2, opacity=0.7, color=INK):
    d.ink(points, width, (0.25, 1, 0.2), color, opacity, step=26)


def bar(d, start, end, width, color=WOOD):
    """Anything straight: a stick, a leg of a table."""
    d.fill(outline([start, end], width + 2, (1, 1), 60), LINE)
    d.fill(outline([start, end], width - 2, (1, 1), 60), color)


def toward(a, b, t):
    return a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t


def under(d, path, light=1, width=2.7):
    """The line around a shape, painted before it: it swells where no light falls."""
    d.raw(f'<path d="{path}" fill="{LINE}" stroke="{LINE}" stroke-width="{width}" stroke-linejoin="round" transform="translate({-0.7 * light:g} 0.8)"/>')


def limb(d, points, wide, color, press=(1, 0.9, 0.8), light=1, width=2.7):
    path = outline(points, wide, press, 12)
    under(d, path, light, width)
    d.fill(path, color)
    x = -0.17 * wide * light
    d.fill(outline([(px + x, py + 2) for px, py in points], wide * 0.6, press, 12), INK, 0.13)


def sleeve(d, s, e, wrist, halves, chest=None, falls=None, wide=0, light=1, width=2.7):
    """A soft tube from the shoulder to the wrist. A `wide` one also hangs from the arm, to where the cloth `falls`. Before the body it
    is sewn to the `chest`: no line between them."""
    shoulder = lambda color, more=0, x=0, y=0: d.raw(f'<circle cx="{s[0] + x:.1f}" cy="{s[1] + y:.1f}" r="{halves[0] + more}" fill="{color}"/>')
    way = [s, toward(s, e, 0.6), toward(e, toward(s, wrist, 0.5), 0.1), toward(wrist, e, 0.6), wrist]
    shapes = [outline(way, 2 * halves[0], [half / halves[0] for half in (halves[0], *halves)], 8)]
    if wide:
        low = (wrist[0] + falls[0] * wide, wrist[1] + falls[1] * wide)
        root = toward(s, e, 0.62)
        sag = [(x + falls[0] * out, y + falls[1] * out) for (x, y), out in ((toward(low, e, 0.4), 10), (toward(e, root, 0.3), 22))]
        top = (wrist[0] - falls[0] * halves[2] * 0.8, wrist[1] - falls[1] * halves[2] * 0.8)
        shapes.append(polygon(smooth([root, e, top, top, low, low, *sag], True, 9)))
    if chest:
        shoulder(LINE, round(width * 0.52, 1))
    for shape in shapes:
        under(d, shape, light, width)
    for shape in shapes:
        d.fill(shape, ROBE)
    if chest:
        size = math.dist(chest, s) or 1
        shoulder(ROBE), shoulder(ROBE, -1, 6 * (chest[0] - s[0]) / size, 6 * (chest[1] - s[1]) / size)
    aside = 0.34 * halves[0] * light
    d.fill(outline([(x - aside, y + 2) for x, y in way[1:]], 0.9 * halves[0], (0.1, 1, 1, 0.5), 10), INK, 0.12)
    if wide:
        d.ink([top, toward(top, low, 0.5), low], 9, (1, 1, 1), BORDER, step=12)
        line(d, [toward(e, wrist, 0.55), toward(toward(e, wrist, 0.6), sag[0], 0.6), toward(sag[0], low, 0.35)], 2.2, 0.45)


def arm(d, shoulder, hand, cut, bend=0.0, hidden=False, chest=None):
    """The elbow hangs a little; wide sleeves hang from the wrist."""
    dx, dy = hand[0] - shoulder[0], hand[1] - shoulder[1]
    size = math.hypot(dx, dy) or 1
    short = max(0.0, 118 - size) * 0.5 + 8 + bend
    side = 1 if dx <= 0 else -1
    elbow = (shoulder[0] + dx * 0.5 + abs(dy) / size * short * side * 0.8, shoulder[1] + dy * 0.5 + short * (0.35 + abs(dx) / size * 0.6))
    wrist = toward(hand, elbow, 0.16)
    if not hidden:
        solid(d, moved([(-10, -7), (3, -11), (11, -1), (4, 10), (-9, 8)], *hand), ROBE if cut == "apron" else SKIN, 3.2, None)
    if cut not in SHORT:
        return sleeve(d, shoulder, elbow, wrist, (17, 18, 14), chest, (side * 0.34, 0.94), 46 if cut == "robe" else 36, width=4.4)
    sleeve(d, shoulder, elbow, wrist, (16, 15, 11), chest, width=4.4)
    if cut == "jacket":
        limb(d, [toward(elbow, wrist, 0.4), wrist], 23, BORDER, (1.08, 0.94), width=4.4)


def shoe(d, x, y, boot=False):
    if boot:
        solid(d, [(x - 11, y - 42), (x + 13, y - 42), (x + 13, y - 42), (x + 14, y), (x + 14, y), (x - 22, y + 1), (x - 24, y - 9), (x - 10, y - 15)], SHOE, 3.6, None)
        line(d, [(x - 10, y - 34), (x + 13, y - 34)], 3, 0.8, "#9a8a76")
        return
    solid(d, [(x + 15, y - 16), (x + 17, y), (x + 17, y), (x - 20, y + 2), (x - 25, y - 7), (x - 8, y - 16)], SHOE, 3.4, None)
    line(d, [(x - 20, y + 1), (x, y + 2), (x + 15, y)], 3.4, 1, PALE)


def legs(d, pose):
    """Trousers in boots, for those who wear a jacket."""
    for foot, hip in zip(pose.feet, (-13, 15)):
        x, y = pose.waist[0] + hip, pose.waist[1] + 34
        knee = ((x + foot[0]) / 2 + (foot[0] - x) * 0.12 - 5, (y + foot[1]) / 2 - 8)
        ankle = (foot[0], foot[1] - 34)
        shoe(d, *foot, boot=True)
        solid(d, [(x - 21, y), (x + 21, y), (knee[0] + 20, knee[1]), (ankle[0] + 18, ankle[1] - 4), (ankle[0] + 12, ankle[1] + 4),
                  (ankle[0] - 11, ankle[1] + 4), (ankle[0] - 17, ankle[1] - 6), (knee[0] - 18, knee[1])], TROUSERS, 4.2)


def skirt(d, pose, cut):
    wx, wy = pose.waist
    left, right = min(f[0] for f in pose.feet), max(f[0] for f in pose.feet)
    if cut in SHORT:
        low = wy + 76
        solid(d, [(wx - 33, wy - 4), (wx + 33, wy - 4), (wx + 50, low), (wx + 50, low), (wx + 16, low + 6), (wx - 10, low + 3), (wx - 47, low - 2), (wx - 47, low - 2)], BORDER if cut == "apron" else ROBE)
        d.ink([(wx - 45, low - 7), (wx - 10, low - 3), (wx + 16, low), (wx + 48, low - 6)], 9, (1, 1), BORDER, step=30)
        line(d, [(wx - 6, wy + 8), (wx - 10, wy + 40), (wx - 8, low)], 3.6, 0.9)
        line(d, [(wx + 22, wy + 16), (wx + 30, wy + 44), (wx + 32, low - 8)])
        return
    for foot in pose.feet:
        shoe(d, *foot)
    color = ROBE if cut == "robe" else INNER
    hem = [(right + 35, -15), (right + 35, -15), (right, -8), ((left + right) / 2, -12), (left - 5, -9), (left - 33, -18), (left - 33, -18)]
    solid(d, [(wx - 31, wy - 4), (wx + 31, wy - 4), (wx + 43 + (right - 22) * 0.4, wy + 76)] + hem + [(wx - 40 + (left + 20) * 0.4, wy + 76)], color, shade=(-17, -4))
    d.ink([(right + 32, -21), (right, -14), ((left + right) / 2, -18), (left - 5, -15), (left - 30, -23)], 10, (1, 1), BORDER, step=30)
    if cut == "robe":
        d.ink([(wx - 12, wy + 8), (wx - 16, wy + 80), (left - 1, -16)], 10, (0.9, 1), BORDER, step=30)
        line(d, [(wx - 6, wy + 8), (wx - 9, wy + 80), (left + 6, -14)], 3, 0.8)
    for x in (-22, 14, 26) if cut == "robe" else (-20, -7, 7, 20):
        line(d, [(wx + x, wy + 18), (wx + x * 1.4, wy + 90), (x * 1.9 + (left + right) / 2, -26)], 3, 0.5)


def lap(d, pose, cut):
    """Sits with crossed legs: one knee to each side, and a shoe that looks out."""
    wx = pose.waist[0]
    color = {"robe": ROBE, "dress": INNER}.get(cut, TROUSERS)
    solid(d, [(wx - 33, -78), (wx + 33, -78), (wx + 46, -46), (wx + 40, -8), (wx - 40, -8), (wx - 46, -46)], color, shade=None)
    solid(d, [(wx + 20, -52), (wx + 56, -50), (wx + 96, -26), (wx + 98, -6), (wx + 70, 4), (wx - 8, 3), (wx - 12, -14)], color, shade=(-6, -9))
    if pose.leg:
        straight_leg(d, wx, color)
    else:
        shoe(d, wx - 20, 3)
        solid(d, [(wx - 22, -54), (wx - 60, -50), (wx - 98, -26), (wx - 100, -6), (wx - 70, 4), (wx - 30, 0), (wx + 16, -12), (wx + 22, -26)], color, shade=(-4, -10))
        line(d, [(wx - 78, -30), (wx - 46, -26), (wx - 4, -22)])
    line(d, [(wx + 76, -30), (wx + 50, -22), (wx + 24, -10)])
    if cut not in SHORT and not pose.leg:
        d.ink([(wx - 94, -5), (wx - 70, 0), (wx - 30, -4), (wx + 14, -15)], 8, (1, 1), BORDER, step=30)


def straight_leg(d, wx, color):
    """It hurts less like that. A cloth lies over it, so that nobody asks."""
    solid(d, [(wx - 152, -36), (wx - 138, -44), (wx - 126, -34), (wx - 124, -4), (wx - 136, 4), (wx - 150, 0), (wx - 160, -22)], SHOE, 3.6, None)
    solid(d, [(wx + 18, -58), (wx - 30, -56), (wx - 84, -42), (wx - 134, -32), (wx - 134, -32), (wx - 134, -2), (wx - 134, -2), (wx - 70, 4), (wx, 2), (wx + 24, -20)], color, shade=(-2, -10))
    solid(d, [(wx - 110, -42), (wx - 76, -50), (wx - 50, -54), (wx - 50, -54), (wx - 46, -20), (wx - 50, 6), (wx - 50, 6), (wx - 82, 3), (wx - 112, 6), (wx - 112, 6), (wx - 106, -16)], PALE, 3.4, (-5, -4))
    line(d, [(wx - 92, -44), (wx - 88, -20), (wx - 93, 2)], 2.8, 0.5), line(d, [(wx - 68, -50), (wx - 64, -22), (wx - 68, 2)], 2.8, 0.5)


def trunk(d, pose, cut):
    (nx, ny), (wx, wy) = pose.neck, pose.waist
    half = 46 if cut != "dress" else 38
    at = lambda x, y: (nx + x + (wx - nx) * y, ny + (wy - ny) * y)
    low = 0 if cut == "apron" else 0.2  # where the lapels meet
    solid(d, [at(-19, -0.02), at(-19, -0.02), at(0, low), at(0, low), at(19, -0.02), at(19, -0.02), at(half - 6, 0.14), at(half + 1, 0.36), at(35, 0.75), at(32, 1.05), at(-32, 1.05), at(-34, 0.75), at(-half, 0.36), at(-half + 8, 0.14)], ROBE)
    if cut == "apron":
        for side in (-1, 1):
            d.ink([at(side * 15, 0), at(side * 21, 0.2), at(side * 22, 0.44)], 12, (1, 1), INK, step=20), d.ink([at(side * 15, 0), at(side * 21, 0.2), at(side * 22, 0.44)], 7, (1, 1), BORDER, step=20)
        solid(d, [at(-27, 0.38), at(-27, 0.38), at(27, 0.38), at(27, 0.38), at(33, 1.05), at(-33, 1.05)], BORDER, 3.6)
        return
    d.ink([at(-12, 0), at(-6, 0.16), at(3, 0.42)], 11, (0.9, 1), INNER, step=20)
    d.ink([at(12, -0.02), at(6, 0.24), at(-10, 0.58)], 11, (0.9, 1), INNER, step=20)
    d.ink([at(-19, -0.04), at(-15, 0.2), at(0, 0.54)], 12, (0.9, 1), BORDER, step=20)
    d.ink([at(18, -0.06), at(12, 0.3), at(-24, 0.94)], 13, (0.9, 1), BORDER, step=20)
    line(d, [at(11, -0.04), at(5, 0.28), at(-30, 0.88)], 2.8, 0.9)
    line(d, [at(25, -0.02), at(19, 0.3), at(-16, 0.96)], 2.8, 0.9)


def belt(d, pose, cut):
    wx, wy = pose.waist
    if cut == "dress":
        wy -= 14
    thick = {"robe": 17, "dress": 26}.get(cut, 23)
    d.fill(outline([(wx - 35, wy), (wx, wy + 4), (wx + 35, wy)], thick + 5, (1, 1), 20), INK)
    d.fill(outline([(wx - 34, wy), (wx, wy + 4), (wx + 34, wy)], thick - 3, (1, 1), 20), BORDER)
    if pose.sits:
        return
    if cut in SHORT:
        d.fill(outline([(wx - 12, wy + 3), (wx + 3, wy + 3)], 17, (1, 1)), "#c9a452")
        return
    end = 74 if cut == "robe" else 112
    for x in (-13, -3):
        d.ink([(wx + x, wy + 8), (wx + x * 1.3 - 2, wy + end * 0.6), (wx + x * 1.6 - 5, wy + end)], 10, (0.7, 1), INK, step=20)
        d.ink([(wx + x, wy + 8), (wx + x * 1.3 - 2, wy + end * 0.6), (wx + x * 1.6 - 5, wy + end - 2)], 5.5, (0.7, 1), BORDER if cut == "robe" else ROBE, step=20)
    if cut == "robe":  # a piece of jade
        d.raw(f'<circle cx="{wx + 22:g}" cy="{wy + 40:g}" r="7" fill="#8fb09a" stroke="{INK}" stroke-width="2.6"/>')
        line(d, [(wx + 22, wy + 8), (wx + 22, wy + 20), (wx + 22, wy + 32)], 2.6)
        line(d, [(wx + 22, wy + 47), (wx + 23, wy + 58), (wx + 22, wy + 70)], 5, 1, "#a83a29")


def figure(pose, cut):
    d = Drawing()
    wide = 104 if pose.sits else 62 + (max(f[0] for f in pose.feet) - min(f[0] for f in pose.feet) - 42) * 0.5
    d.glow(4 + sum(f[0] for f in pose.feet) / 2, 1, wide * 1.15, 19, INK, 0.55, hold=0.35)
    nx, ny = pose.neck
    reach = 36 if cut != "dress" else 29
    if pose.behind:
        pose.behind(d)
    chest = (nx, ny + 62)
    arm(d, (nx - reach, ny + 27), pose.far, cut, pose.bend[0], "far" in pose.hidden, chest)
    if pose.sits:
        lap(d, pose, cut)
    else:
        if cut in SHORT:
            legs(d, pose)
        skirt(d, pose, cut)
    trunk(d, pose, cut)
    belt(d, pose, cut)
    if pose.held:
        pose.held(d)
    arm(d, (nx + reach, ny + 25), pose.near, cut, pose.bend[1], "near" in pose.hidden, chest)
    if pose.front:
        pose.front(d)
    return d
