"""In the hot spring: up to the chest, in white linen, or on its rim with only the feet in the water. It closes at y = 0."""
from bodies import INNER, PALE, ROBE, SKIN, TROUSERS, Pose, arm, bar, belt, line, solid, trunk
from brush import Drawing

WATER, FOAM = "#99bcc0", "#f4faf6"


class Bather:
    def __init__(self, rise=0):
        self.neck = (0, -74 - rise)

    def painted(self, _):
        d, y = Drawing(), self.neck[1]
        solid(d, [(-17, y), (-17, y), (17, y), (17, y), (42, y + 12), (60, y + 40), (66, 4), (66, 4), (-66, 4), (-66, 4), (-60, y + 40), (-42, y + 12)], PALE, 4.4, (-10, -3), 0.16)
        solid(d, [(-15, y - 4), (15, y - 4), (12, y + 10), (2, y + 30), (-10, y + 12)], SKIN, 3, None)
        line(d, [(-18, y), (-8, y + 22), (20, y + 60)], 5, 0.8), line(d, [(18, y), (12, y + 18), (2, y + 34)], 5, 0.8)
        for side in (-1, 1):
            line(d, [(side * 44, y + 34), (side * 42, y + 52), (side * 44, 0)], 3, 0.5)
        surface(d, 0, 104)
        return d


class Paddler:
    """`kicks`: how far one of the feet is from where it was."""
    def __init__(self, kicks=0):
        self.neck, self.kicks = (6, -178), kicks

    def painted(self, cut):
        d, (x, y) = Drawing(), self.neck
        pose = Pose((30, -92), (-46, -92), neck=self.neck, waist=(8, -90), sits=True)
        arm(d, (x - 34, y + 27), pose.far, cut, chest=(x, y + 62))
        for knee, kick in ((-30, 0), (-62, self.kicks)):
            solid(d, [(knee - 13, -70), (knee + 13, -70), (knee + 11, -34), (knee + 8 - kick, 6), (knee - 8 - kick, 6), (knee - 13, -34)], SKIN, 3.6, (-4, 0))
        solid(d, [(42, -98), (50, -70), (30, -56), (-14, -50), (-78, -48), (-78, -48), (-80, -80), (-60, -96), (-20, -100)], {"robe": ROBE, "dress": INNER}.get(cut, TROUSERS), 4.4, (-4, -9))
        line(d, [(-70, -72), (-30, -76), (12, -74)], 3, 0.6), bar(d, (-78, -50), (-14, -51), 9, PALE)
        trunk(d, pose, cut), belt(d, pose, cut)
        arm(d, (x + 34, y + 25), pose.near, cut, chest=(x, y + 62))
        surface(d, -46 - self.kicks / 2, 72)
        return d


def surface(d, x, half):
    """Closes over whatever stands in it."""
    d.glow(x, 13, half, 17, WATER, 1, hold=0.8)
    for y, wide in ((0, 0.8), (8, 0.58), (16, 0.36)):
        d.ink([(x - half * wide, y), (x, y + 5), (x + half * wide, y)], 3.4, (0.2, 1, 0.2), FOAM, 0.85, step=12)
