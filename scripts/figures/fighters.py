"""People who fight. A pose is told once, in space, and seen from five sides; clothes follow the limbs, and what is loose
follows the wind and the blow.

In space a place is (f, s, u): forward from him, to his left, and up. He is looked down upon, as the field is. Everybody is
painted looking to the left; who looks to the right is mirrored, and `light` says from where he is lit then.
"""
import copy
import math

from bodies import BORDER, INNER, LINE, ROBE, SHOE, SHORT, TROUSERS, limb, line, sleeve, solid, toward
from brush import INK, Drawing, outline, polygon, smooth

VIEWS = {"Down": 0, "RightDown": 45, "Right": 90, "RightUp": 135, "Up": 180}
LOOKS_DOWN = 0.34
HAND = "#efcaa8"
ARM, LEG = 66, 96  # half of each


class Fight:
    def __init__(self, right, left, feet=((-30, -20, 0), (34, 20, 0)), neck=(0, 0, 270), waist=(0, 0, 180), tip=None, blow=(0, 0, 0), tilt=0):
        """`feet`: the right one first; `tip`: where the weapon ends; `blow`: what is loose goes there; `tilt`: of the head, in degrees."""
        self.right, self.left, self.feet, self.neck, self.waist, self.tip, self.blow, self.tilt = right, left, feet, neck, waist, tip, blow, tilt
        self.roll = 0

    def rolled(self, degrees):
        """Whoever falls does it backward, as he is seen."""
        other = copy.copy(self)
        other.roll = degrees
        return other

    def toward(self, turn):
        """So that both legs are seen: whoever comes toward us sets the other foot first, and straight from before or behind they stand apart."""
        (rf, rs, ru), (lf, ls, lu) = self.feet
        if turn < 90:
            rf, ru, lf, lu = lf, lu, rf, ru
        if turn in (0, 180):
            rf, rs, lf, ls = rf * 0.6, rs * 1.7, lf * 0.6, ls * 1.7
        other = copy.copy(self)
        other.feet = (rf, rs, ru), (lf, ls, lu)
        return other


def seen(place, turn):
    """On the drawing, and how near it is."""
    a = math.radians(turn)
    f, s, u = place
    near = f * math.cos(a) + s * math.sin(a)
    return (-f * math.sin(a) + s * math.cos(a), -u + LOOKS_DOWN * near), near


def plus(*places):
    return tuple(map(sum, zip(*places)))


def unit(way):
    size = math.hypot(*way) or 1
    return way[0] / size, way[1] / size


def joint(start, end, half, toward):
    """Elbow or knee: between both, bent to one side as far as the limb is too long."""
    middle = [(a + b) / 2 for a, b in zip(start, end)]
    way = [b - a for a, b in zip(start, end)]
    long = math.sqrt(sum(w * w for w in way)) or 1
    along = sum(t * w for t, w in zip(toward, way)) / long
    side = [t - along * w / long for t, w in zip(toward, way)]
    size = math.sqrt(sum(s * s for s in side)) or 1
    out = math.sqrt(max(0.0, half * half - long * long / 4))
    return tuple(m + s / size * out for m, s in zip(middle, side))


class Body:
    def __init__(self, pose, cut, turn, light=1):
        pose = pose.toward(turn)
        self.d, self.pose, self.cut, self.turn, self.light = Drawing(), pose, cut, turn, light
        self.see = lambda place: seen(place, turn)[0]
        self.near = lambda place: seen(place, turn)[1]
        self.back = turn > 90

    def shade(self, wide=13, low=4):
        return self.light * wide, -low

    def limb(self, points, wide, color, press=(1, 0.9, 0.8)):
        limb(self.d, points, wide, color, press, self.light)

    def knee(self, which):
        side = (-1, 1)[which]
        return joint(plus(self.pose.waist, (0, side * 15, -22)), plus(self.pose.feet[which], (-4, 0, 26)), LEG * (0.86 if self.cut in SHORT else 0.8), (1, side * 0.25, 0.1))

    def leg(self, which):
        pose, side = self.pose, (-1, 1)[which]
        hip, foot = plus(pose.waist, (0, side * 15, -22)), pose.feet[which]
        ankle = plus(foot, (-4, 0, 26))
        knee = self.knee(which)
        a, b, c = map(self.see, (hip, knee, ankle))
        heel, toe = self.see(plus(foot, (-14, 0, 5))), self.see(plus(foot, (24, side * 4, 4)))
        self.d.fill(outline([heel, toe], 22, (0.9, 1, 0.75), 6), LINE), self.d.fill(outline([heel, toe], 18, (0.9, 1, 0.7), 6), SHOE)
        self.limb([a, b, c], 35, TROUSERS, (1.1, 1.05, 0.62))
        cuff = self.see(joint(plus(knee, (0, 0, -8)), ankle, 0, (0, 0, 1)))
        self.limb([cuff, c, ((c[0] + heel[0]) / 2, c[1] + 14)], 21, SHOE, (1.05, 0.9, 0.95))

    def skirt(self):
        """A ring of cloth around the legs; `blow` takes the side that it reaches."""
        pose, d, short = self.pose, self.d, self.cut in SHORT
        (rf, rs, ru), (lf, ls, lu) = pose.feet
        middle, low = ((rf + lf) / 2 * 0.8, (rs + ls) / 2 * 0.8), 98 if short else 30
        size, spread = (40, 0.42) if short else (44 if self.cut == "robe" else 40, 0.80)
        force = math.hypot(*pose.blow[:2]) or 1
        hem = []
        for i in range(40):
            a = i * math.tau / 40
            f, s = math.cos(a), math.sin(a)
            reach = size + spread * max((x - middle[0]) * f + (y - middle[1]) * s for x, y in ((rf, rs), (lf, ls))) + 4 * math.sin(5 * a + 1)
            taken = max(0.0, (f * pose.blow[0] + s * pose.blow[1]) / force) ** 1.6 * (0.45 if short else 1)
            hem.append(self.see((middle[0] + f * reach + taken * pose.blow[0], middle[1] + s * reach + taken * pose.blow[1], low + taken * (pose.blow[2] + force * 0.18) + 3 * math.sin(5 * a))))
        left, right = min(range(40), key=lambda i: hem[i][0]), max(range(40), key=lambda i: hem[i][0])
        ways = [[hem[(left + step * i) % 40] for i in range((step * (right - left)) % 40 + 1)] for step in (1, -1)]
        front = max(ways, key=lambda way: sum(y for _, y in way) / len(way))
        wx, wy = self.see(pose.waist)
        half = 33 if self.cut != "dress" else 30
        color = INNER if self.cut == "dress" else ROBE
        first, last = front[0], front[-1]
        knees = [self.see(self.knee(which)) for which in (0, 1)]

        def bow(end, side):
            """Where the cloth lies on a knee."""
            x, y = wx + side * half * 1.15 + (end[0] - wx - side * half) * 0.34, wy + (end[1] - wy) * 0.42
            far = max(knees, key=lambda knee: side * knee[0])
            return (far[0] + side * 22, far[1] - 6) if not short and side * (far[0] + side * 22 - x) > 0 else (x, y)
        solid(d, [(wx - half, wy - 4), (wx - half, wy - 4), (wx + half, wy - 4), (wx + half, wy - 4), bow(last, 1), last, last, *front[-3:1:-2], first, first, bow(first, -1)],
              color, 4, self.shade(15), 0.24)
        d.ink([(x, y - 6) for x, y in front], 9, (0.9, 1, 0.9), BORDER, step=14)
        for t in (0.16, 0.34, 0.62, 0.82):
            x, y = front[int(t * (len(front) - 1))]
            top = wx + (t - 0.5) * half * 1.5
            line(d, [(top, wy + 16), (top + (x - top) * 0.42, wy + (y - wy) * 0.5), (x, y - 10)], 3, 0.5)
        if not self.back and self.cut == "robe":  # where it is closed
            x, y = front[int(0.40 * (len(front) - 1))]
            d.ink([(wx - 12, wy + 8), (wx - 12 + (x - wx + 12) * 0.4, wy + (y - wy) * 0.5), (x, y - 4)], 10, (0.9, 1), BORDER, step=20)

    def trunk(self):
        pose, d = self.pose, self.d
        (nx, ny), (wx, wy) = self.see(pose.neck), self.see(pose.waist)
        half = (46 if self.cut != "dress" else 39) * (0.86 if self.turn == 90 else 1)
        at = lambda x, y: (nx + x + (wx - nx) * y, ny + (wy - ny) * y)
        low = 0.03 if self.back else 0.2
        solid(d, [at(-19, -.02), at(-19, -.02), at(0, low), at(0, low), at(19, -.02), at(19, -.02), at(half - 6, .14), at(half + 1, .36), at(36, .75), at(33, 1.06), at(-33, 1.06),
                  at(-36, .75), at(-half - 1, .36), at(-half + 6, .14)], ROBE, 4, self.shade(), 0.24)
        if self.back:
            o = -12 if self.turn == 135 else 0
            d.ink([at(-20, -.04), at(o * .6, .05), at(20, -.04)], 13, (1, 1), BORDER, step=12)
            for x, a, b in ((o, .12, .96), (o - 24, .42, 1), (o + 26, .4, 1)):
                line(d, [at(x, a), at(x * 1.1, (a + b) / 2), at(x * 0.9, b)], 3, .5)
        else:
            m = {0: 8, 45: 0, 90: -14}[self.turn]
            d.ink([at(-12 + m * .3, 0), at(-6 + m, .16), at(3 + m, .42)], 11, (.9, 1), INNER, step=20)
            d.ink([at(12, -.02), at(6 + m, .24), at(-10 + m, .58)], 11, (.9, 1), INNER, step=20)
            d.ink([at(-19, -.04), at(-15 + m * .5, .2), at(m, .54)], 12, (.9, 1), BORDER, step=20)
            d.ink([at(18, -.06), at(12 + m * .6, .3), at(max(-24 + m, -34), .94)], 13, (.9, 1), BORDER, step=20)
            line(d, [at(11, -.04), at(5 + m * .6, .28), at(max(-30 + m, -34), .88)], 2.8, .9)
        thick, y = (24, wy - 10) if self.cut == "dress" else (18, wy)
        d.fill(outline([(wx - 35, y), (wx, y + 4), (wx + 35, y)], thick + 2.4, (1, 1), 20), LINE), d.fill(outline([(wx - 34, y), (wx, y + 4), (wx + 34, y)], thick - 2, (1, 1), 20), BORDER)

    def sash(self):
        """Its two ends fly."""
        x, y = self.see(self.pose.waist)
        bx, by = self.see(self.pose.blow)
        side = 22 if bx >= 0 else -22
        for drop, long in ((10, 1.0), (34, 0.8)):
            way = [(x + side, y + 2), (x + side + bx * 0.35 * long, y + drop * 0.5 + by * 0.2), (x + side + bx * 0.8 * long, y + drop + 22 + by * 0.5), (x + side + bx * 1.25 * long, y + drop * 1.6 + 14 + by * 0.8)]
            self.d.ink(way, 12.5, (0.8, 0.9, 1, 0.8), LINE, step=9), self.d.ink(way, 9, (0.8, 0.9, 1, 0.8), BORDER, step=9)

    def arm(self, hand, side, is_near):
        pose, d = self.pose, self.d
        reach = 34 if self.cut != "dress" else 28
        shoulder = plus(pose.neck, (0, side * reach, -27))
        elbow = joint(shoulder, hand, ARM, (-0.5, side * 0.9, -0.8))
        s, e, h = map(self.see, (shoulder, elbow, hand))
        solid(d, [(h[0] + 11 * math.cos(i * math.tau / 6), h[1] + 10 * math.sin(i * math.tau / 6)) for i in range(6)], HAND, 2.8, None)
        wrist = toward(h, e, 0.16)
        if self.cut in SHORT:
            self.sleeve(s, e, wrist, (15, 14, 10), is_near)
            a = toward(e, wrist, 0.45)
            self.limb([a, wrist], 21, BORDER, (1.08, 0.94))
            return
        bx, by = self.see(pose.blow)
        falls = unit((bx * 0.5, max(34.0, 56 + by * 0.4)))
        self.sleeve(s, e, wrist, (16, 16, 13), is_near, falls, 58 if self.cut == "robe" else 44)

    def sleeve(self, s, e, wrist, halves, is_near, falls=None, wide=0):
        x, y = self.see(self.pose.neck)
        sleeve(self.d, s, e, wrist, halves, (x, y + 44) if is_near else None, falls, wide, self.light)

    def arms(self):
        """From the far one to the near one, and whether it is the right one."""
        hands = [(self.near(plus(hand, (0, side * 26, 0))), hand, side) for hand, side in ((self.pose.right, -1), (self.pose.left, 1))]
        return sorted(hands)

    def holds_in_front(self):
        """Whether his weapon lies before him, as we look."""
        return next(self.is_near(near) for near, _, side in self.arms() if side == -1)

    def is_near(self, near):
        return near >= self.near(self.pose.neck) + 6

    def paint(self):
        far = [arm for arm in self.arms() if not self.is_near(arm[0])]
        for _, hand, side in far:
            self.arm(hand, side, False)
        for which in sorted((0, 1), key=lambda i: self.near(self.pose.feet[i])):
            self.leg(which)
        self.skirt(), self.trunk(), self.sash()
        for near, hand, side in self.arms():
            if self.is_near(near):
                self.arm(hand, side, True)
        return self.d

    # Where things are on the drawing, which is mirrored at last: everybody looks to the right.

    def place(self, point):
        x, y = self.see(point)
        a = math.radians(self.pose.roll)
        x, y = -x, y + 14
        return x * math.cos(a) + y * math.sin(a), -x * math.sin(a) + y * math.cos(a) - 14
