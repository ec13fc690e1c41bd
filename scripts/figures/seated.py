"""Whoever sits on a bench at a table, seen from near: larger below his head than others, and lit by a fire where he looks."""
import math

from bodies import BORDER, INNER, LINE, PALE, ROBE, SHOE, SHORT, SKIN, TROUSERS, toward
from brush import Drawing, outline, polygon, smooth

WARM, DARK = "#ffd9a0", "#24162c"


class Seat:
    """`near` and `far` are his hands. What he holds lies between them, or in `front` of both."""
    neck = (-8, -276)

    def __init__(self, near, far, held=None, front=None, stands=False, knees=False):
        self.near, self.far, self.held, self.front = near, far, held, front
        self.stands = stands  # behind the table, whose edge hides the rest of him
        self.knees = knees  # are seen where the table ends; of the others it hides what is below it

    def painted(self, cut):
        d = Drawing()
        d.light = d.fade(-150, -230, 70, -170, (0, WARM, 0.5), (0.36, WARM, 0.16), (0.58, DARK, 0.04), (1, DARK, 0.6))
        if self.stands:
            below_the_belt(d, cut)
        else:
            legs(d, cut)
            if not self.knees:
                edge = d.clip("M-260-400H260V60H46L-97-164H-260Z")
                d.shapes = [f'<g clip-path="url(#{edge})">{"".join(d.shapes)}</g>']
        far_sleeve(d, (-46, -238), self.far, cut)
        trunk(d, cut)
        if self.held:
            self.held(d)
        d.glow(-4, -176, 50, 44, DARK, 0.22)  # below the sleeve
        near_sleeve(d, (44, -236), self.near, cut)
        if self.front:
            self.front(d)
        return d


def cloth(d, path, color, width=2.4):
    """Lit by the one light of the figure, inside a thin line."""
    name = d.name()
    d.definitions.append(f'<path id="{name}" d="{path}"/>')
    for fill in (color, d.light):
        d.raw(f'<use href="#{name}" fill="{fill}"/>')
    d.raw(f'<use href="#{name}" fill="none" stroke="{LINE}" stroke-width="{width}" stroke-linejoin="round"/>')


def shape(d, points, color, width=2.4):
    cloth(d, polygon(smooth(points, True, 20)), color, width)


def folds(d, lines, width=2.2, opacity=0.5, color=LINE):
    for line in lines:
        d.ink(line, width, (0.1, 1, 0.2), color, opacity, step=18)


def hem(d, points, color, width=8):
    d.ink(points, width + 2.4, (1, 1), LINE, step=16), d.ink(points, width, (1, 1), color, step=16)


def hand(d, x, y):
    """The fingers lie together round what they hold."""
    shape(d, [(x + 13, y - 5), (x + 2, y - 11), (x - 9, y - 9), (x - 14, y - 1), (x - 11, y + 8), (x, y + 11), (x + 12, y + 7)], SKIN, 2)
    folds(d, [[(x - 13, y - 3), (x - 6, y - 3), (x - 1, y - 2)], [(x - 12, y + 3), (x - 5, y + 3), (x, y + 3)]], 1.5, 0.6)


def bent(shoulder, wrist, long, side):
    """Where the elbow is. It hangs down and a little away from the body."""
    dx, dy = wrist[0] - shoulder[0], wrist[1] - shoulder[1]
    size = math.hypot(dx, dy) or 1
    out = math.sqrt(max(100.0, long * long - size * size / 4))
    nx, ny = -dy / size, dx / size
    if ny < 0:
        nx, ny = -nx, -ny
    return shoulder[0] + dx / 2 + nx * out + side * 6, shoulder[1] + dy / 2 + ny * out * 0.92


def sleeve(d, shoulder, wrist, cut, long, side):
    elbow = bent(shoulder, wrist, long, side)
    fx, fy = wrist[0] - elbow[0], wrist[1] - elbow[1]
    size = math.hypot(fx, fy) or 1
    fx, fy = fx / size, fy / size
    cuff = (wrist[0] - fx * 13, wrist[1] - fy * 13)
    hang = {"robe": 50, "dress": 36}.get(cut, 0)
    gx, gy = elbow[0] - shoulder[0], elbow[1] - shoulder[1]
    size = math.hypot(gx, gy) or 1
    gx, gy = gx / size, gy / size
    tx, ty = elbow[0] - (shoulder[0] + wrist[0]) / 2, elbow[1] - (shoulder[1] + wrist[1]) / 2
    outside = lambda x, y: (-y, x) if x * ty > y * tx else (y, -x)  # where the elbow points to
    (ax, ay), (bx, by) = outside(gx, gy), outside(fx, fy)
    (sx, sy), (ex, ey), (mx, my) = shoulder, elbow, toward(elbow, cuff, 0.5)
    up, tip = (cuff[0] - bx * 14, cuff[1] - by * 14), (cuff[0] + bx * 13 - fx * 6 * (hang > 0), cuff[1] + by * 13 + hang)
    shape(d, [(sx - ax * 15 + gx * 4, sy - ay * 15 + gy * 4), (sx - gx * 13 - ax * 2, sy - gy * 13 - ay * 2), (sx + ax * 17, sy + ay * 17), (ex + ax * 21 - gx * 20, ey + ay * 21 - gy * 20), (ex + (ax + bx) * 12 + (gx - fx) * 8, ey + (ay + by) * 12 + (gy - fy) * 8),
              (mx + bx * 20, my + by * 20 + hang * 0.42), tip, tip, up, up, (mx - bx * 17, my - by * 17), (ex - (ax + bx) * 9, ey - (ay + by) * 9)], ROBE)
    if cut == "jacket":  # tied for work
        start = toward(elbow, cuff, 0.42)
        cloth(d, outline([start, cuff], 33, (1, 0.88), 9), BORDER)
        for share in (0.25, 0.5, 0.75):
            x, y = toward(start, cuff, share)
            folds(d, [[(x - bx * 14, y - by * 14), (x, y), (x + bx * 14, y + by * 14)]], 2, 0.7)
        return
    if hang:
        hem(d, [up, (toward(up, tip, 0.5)[0] - 4, toward(up, tip, 0.5)[1]), tip], BORDER, 9)
    folds(d, [[(sx + gx * 16, sy + gy * 16), (ex - gx * 22, ey - gy * 22), (ex - gx * 6 - bx * 4, ey - gy * 6 - by * 4)], [(ex + bx * 8, ey + by * 8), (mx + bx * 12, my + by * 12 + hang * 0.2), (tip[0] - fx * 8, tip[1] - 12)],
              [(ex - bx * 2, ey - by * 2), (mx, my), (cuff[0] - fx * 10, cuff[1] + 8)]])


def far_sleeve(d, shoulder, wrist, cut):
    hand(d, *wrist)
    sleeve(d, shoulder, wrist, cut, 56, -1)


def near_sleeve(d, shoulder, wrist, cut):
    hand(d, *wrist)
    sleeve(d, shoulder, wrist, cut, 64, 1)


def shoe(d, x, y):
    shape(d, [(x + 20, y - 20), (x + 22, y), (x + 22, y), (x - 26, y + 2), (x - 34, y - 7), (x - 12, y - 20)], SHOE, 2)
    d.ink([(x - 28, y + 1), (x, y + 2), (x + 20, y)], 3.4, (1, 1), PALE, step=20)


def legs(d, cut):
    """One knee towards the table, the feet below it."""
    shoe(d, -30, -6), shoe(d, -58, 0)
    if cut in SHORT:
        for knee, foot in (((-52, -112), (-34, -24)), ((-72, -106), (-60, -18))):
            cloth(d, outline([(34, -116), knee, knee, toward(knee, foot, 0.5), foot], 50, (1, 0.94, 0.8, 0.7, 0.62), 9), TROUSERS)
        folds(d, [[(-66, -92), (-50, -98), (-36, -92)], [(-70, -60), (-62, -56), (-54, -60)]])
        shape(d, [(-38, -140), (54, -140), (72, -108), (66, -78), (66, -78), (20, -84), (-30, -92), (-62, -108), (-62, -108), (-54, -128)], BORDER if cut == "apron" else ROBE)
        hem(d, [(-60, -106), (-28, -90), (20, -82), (64, -78)], BORDER, 7)
        folds(d, [[(10, -132), (6, -112), (2, -90)], [(36, -130), (42, -108), (44, -84)]])
        return
    color = ROBE if cut == "robe" else INNER
    shape(d, [(-36, -142), (54, -142), (74, -112), (76, -60), (68, -26), (68, -26), (24, -16), (-30, -10), (-86, -18), (-86, -18), (-84, -70), (-94, -106), (-74, -128)], color)
    hem(d, [(-84, -22), (-30, -15), (24, -21), (66, -31)], BORDER)
    folds(d, [[(-60, -120), (-74, -96), (-72, -28)], [(-30, -118), (-48, -86), (-44, -24)], [(10, -120), (-14, -78), (-12, -24)], [(40, -122), (30, -76), (24, -30)], [(60, -112), (58, -70), (52, -36)]], 2.4, 0.42)
    if cut == "robe":
        hem(d, [(-20, -136), (-50, -104), (-58, -24)], BORDER, 7)


def below_the_belt(d, cut):
    shape(d, [(-38, -142), (-38, -142), (54, -142), (54, -142), (64, -77), (64, -77), (-50, -77), (-50, -77)], {"dress": INNER, "apron": BORDER}.get(cut, ROBE))
    folds(d, [[(-16, -132), (-22, -106), (-24, -80)], [(14, -132), (16, -106), (16, -80)], [(40, -132), (46, -106), (48, -80)]], 2.2, 0.4)


def trunk(d, cut):
    """Turned to the table. One lapel lies over the other."""
    slim = 0.86 if cut == "dress" else 1.0
    at = lambda x, y: (-2 + (x + 2) * slim, y)
    shape(d, [at(-27, -281), at(-27, -281), at(-8, -262), at(12, -281), at(12, -281), at(40, -258), at(60, -232), at(62, -190), at(54, -134), at(54, -134), at(-38, -134), at(-38, -134), at(-50, -176), at(-58, -214), at(-52, -246), at(-38, -264)], ROBE)
    if cut == "apron":
        for side in (-30, 20):
            hem(d, [at(side, -272), at(side * 1.1, -230), at(side * 1.1, -200)], BORDER, 6)
        shape(d, [at(-36, -206), at(-36, -206), at(34, -206), at(34, -206), at(46, -134), at(46, -134), at(-36, -134), at(-36, -134)], BORDER)
        return
    d.wash([at(-27, -284), at(12, -284), at(8, -262), at(-7, -236), at(-20, -256)], "#d9b48f")
    hem(d, [at(-22, -280), at(-14, -254), at(-2, -232)], INNER, 8)
    hem(d, [at(9, -280), at(0, -250), at(-16, -218)], INNER, 8)
    hem(d, [at(-27, -282), at(-20, -250), at(-6, -214)], BORDER, 9)
    hem(d, [at(13, -282), at(2, -246), at(-22, -196), at(-40, -158)], BORDER, 11)
    folds(d, [[at(26, -262), at(14, -218), at(-8, -168)], [at(46, -230), at(40, -190), at(36, -150)], [at(-44, -220), at(-42, -200), at(-36, -176)]], 2.2, 0.4)
    thick = 17 if cut == "robe" else 24
    hem(d, [at(-39, -142), at(6, -136), at(55, -142)], BORDER, thick)
    folds(d, [[at(-36, -144), at(6, -138), at(52, -144)]], 1.8, 0.4)
