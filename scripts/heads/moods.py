"""What a feeling does to a face. Lids, lips and brows stay everybody's own: each is drawn on its way from there to where
the feeling would have it. It has to be read on a phone, at a glance and behind a beard, so no feeling relies on the mouth
alone. Folds would make a girl of seventeen old; blood, light and the corners of the mouth tell as much."""
import copy

import beards
import templates
from brush import *
from faces import ROUGE
from features import EYES, MOUTHS, brow, eye, gap, on_far, on_near

LIP_LINE, THROAT, TEETH = "#64261f", "#4a1a15", "#fbf3e4"
CLOSED = {"laugh": "calm", "gap": "calm", "giggle": "rose"}  # how an open mouth looks then


def towards(points, aim, share):
    """Moves a line so far to the heights that are given from its inner end to its outer one."""
    first, last = points[0][0], points[-1][0]
    return [(x, y + (sampled(aim, (x - first) / (last - first)) - y) * share) for x, y in points]


# --- Mouths ---

def bent(line, wide, corners, middle, full=1.0):
    """Makes lips so many times as wide and as full, and moves their corners and their middle so far down from where calm ones
    have them."""
    (left, y0), (right, y1) = line[0], line[-1]
    center, half, rest = (left + right) / 2, (right - left) / 2, line[len(line) // 2][1]
    hang = (y0 + y1) / 2 - rest
    corners, middle = corners * half / 32, middle * half / 32  # a small mouth moves less

    def moved(x, y):
        end = min(1.1, ((x - center) / half) ** 2)
        return center + (x - center) * wide, rest + (y - rest) * full + middle + (corners - hang - middle) * end
    return lambda points: [moved(x, y) for x, y in points]


def tucked(d, left, right):
    """A smile runs out upwards, into a soft dimple. A line across its end would be an old woman's fold."""
    for (x, y), side in ((left, -0.8), (right, 1)):
        d.glow(x + 4 * side, y + 0.5, 5, 5, "#a4523f", 0.3)
        d.ink([(x - 2 * side, y + 0.6), (x + 1.5 * side, y - 1.2), (x + 3.6 * side, y - 4)], 1.9, (0.8, 0.9, 0.1), LIP_LINE, step=2)
    return d


def smiling(own, wide, corners, middle):
    bend = bent(own.line, wide, corners, middle)
    line = bend(own.line)
    return tucked(own(bend).ink(line, 2.4, (0.5, 0.9, 1, 0.9, 0.5), LIP_LINE, step=4), line[0], line[-1])


def pressed(own):
    """Thin, straight, and held at both ends."""
    bend = bent(own.line, 0.96, 2.5, 0, 0.55)
    line = bend(own.line)
    (left, y0), (right, y1) = line[0], line[-1]
    return own(bend).ink([(left - 2, y0 + 3), *line, (right + 2, y1 + 3.5)], 2.8, (0.3, 1, 1, 1, 0.3), LIP_LINE, step=5)


def drooping(own):
    bend = bent(own.line, 0.9, 4, -2, 0.9)
    return own(bend).ink(bend(own.line), 2.3, (0.4, 1, 1, 0.4), LIP_LINE, step=5)


def laughing(own):
    """Wide open: teeth above, and a tongue."""
    half = (own.line[-1][0] - own.line[0][0]) * 0.56
    left, right, top, deep = 267 - half, 267 + half, 335, 10 + half * 0.5
    middle, wide = (left + right) / 2 - 1, right - left
    upper = [(left, top), (left + wide * 0.22, top + 4), (middle, top + 6), (right - wide * 0.22, top + 3), (right, top - 2)]
    lower = [(right, top - 2), (right - wide * 0.07, top + deep * 0.5), (right - wide * 0.26, top + deep * 0.9), (middle, top + deep),
             (left + wide * 0.24, top + deep * 0.9), (left + wide * 0.06, top + deep * 0.5), (left, top)]
    above = [(left - 3, top - 1), (middle - 11, top - 2), (middle, top + 1), (middle + 11, top - 3), (right + 3, top - 3)]
    below = [(right - wide * 0.03, top + deep * 0.56), (right - wide * 0.24, top + deep + 2.5), (middle, top + deep + 5),
             (left + wide * 0.22, top + deep + 2.5), (left + wide * 0.02, top + deep * 0.56)]
    d = Drawing()
    d.wash(above + below, own.color, 0.9, step=5)
    path = polygon(smooth(upper, step=5) + smooth(lower, step=5)[1:-1])
    d.fill(path, THROAT)
    inside = d.clip(path)
    d.glow(middle, top + deep + 1, wide * 0.3, deep * 0.36, "#d0685a", 1, inside, hold=0.6)
    d.wash([(left, top - 6), (right, top - 8), (right, top + 7), (middle, top + 14.5), (left, top + 9)], TEETH, clip=inside, step=5)
    d.ink(upper, 3.4, (0.7, 1, 0.8, 1, 0.7), LIP_LINE, step=5)
    d.ink(lower, 2, (0.8, 1, 0.8), LIP_LINE, step=5)
    return tucked(d, (left - 1, top - 1), (right + 1, top - 3))


def astonished(own):
    """A word that doesn't come: the lower lip has fallen, the upper one hasn't noticed."""
    (left, _), (right, _) = own.line[0], own.line[-1]
    middle, half = (left + right) / 2 - 1, (right - left) * 0.36
    upper = [(middle - half, 346), (middle - half * 0.4, 342), (middle, 343.5), (middle + half * 0.45, 341.5), (middle + half, 345.5)]
    lower = [(middle + half * 0.75, 350.5), (middle, 354), (middle - half * 0.7, 350.5)]
    d = Drawing()
    d.wash([(x, y - 4 * (0 < i < 4)) for i, (x, y) in enumerate(upper)] + [(x, y + 4.5) for x, y in lower], own.color, 0.75, step=4)
    d.wash(upper + lower, THROAT, step=4)
    return d.ink(upper, 2.0, (0.5, 1, 0.8, 1, 0.5), LIP_LINE, step=4)


def mouths(kinds):
    """A mouth that always laughs closes for what is no joke."""
    for number_, kind in enumerate(kinds, 1):
        own = MOUTHS[CLOSED.get(kind, kind)]
        if kind not in CLOSED:
            yield f"{number_}-mouth-smile", smiling(own, 1.2, -10, 3.5)
        yield f"{number_}-mouth-kind", smiling(own, 1.14, -7, 2)
        yield f"{number_}-mouth-held", smiling(own, 0.9, -5, 1.5)
        yield f"{number_}-mouth-sorrow", drooping(own)
        yield f"{number_}-mouth-anger", pressed(own)
        yield f"{number_}-mouth-open", astonished(own)
        laughter = laughing(own)
        yield f"{number_}-mouth-laugh", gap(laughter) if kind == "gap" else laughter


# --- Eyes: the heights to which both lids move, from the inner corner to the outer one, and how far they go there ---

LIDS = {
    "smile": dict(upper=(7, -6, -12, -8, 2), lower=(7, 5, 2.5, 3, 2), share=0.9, look=(-1, -1)),  # the eyes shine; closed they would be slits
    "kind": dict(upper=(6, -5, -10, -7, 1), lower=(6, 6.5, 4.5, 4, 1), share=0.75, look=(-1, -1)),
    "sorrow": dict(upper=(0, -8, -7, -2, 7), lower=(0, 9, 11, 11, 7), share=0.75, look=(-2, 3)),
    "anger": dict(upper=(9, 1.5, -2.5, -6, -6), lower=(9, 8, 5.5, 1.5, -6), share=0.85, look=(-1, 0)),
    "wide": dict(upper=(4, -12, -17, -13, -1), lower=(4, 11, 14, 10, -1), share=0.55, look=(-1, -1), iris=0.94),  # white all around it
    "down": dict(upper=(1, 5.5, 7.5, 5.5, 2), lower=(1, 10, 12.5, 10, 2), share=0.9, look=(-3, 8), crease=5),  # the lid itself is seen
}


def moved_eye(kind, is_near, upper, lower, share, look, iris=1, crease=0):
    other = copy.copy(EYES[kind])
    size = (other.upper[-1][0] - other.upper[0][0]) / 47
    other.upper = towards(other.upper, [y * size for y in upper], share)
    other.lower = towards(other.lower[::-1], [y * size for y in lower], share)[::-1]
    other.look, other.iris, other.crease = look, other.iris * iris, other.crease + crease
    other.bag = other.bag and kind == "aged"
    return other.draw(on_near if is_near else on_far, is_near)


def eyes(kinds, opened):
    """Eyes that are always closed for joy open for all else."""
    for number_, kind in enumerate(kinds, 1):
        is_shut = not EYES[kind].iris
        for mood, lids in LIDS.items():
            if is_shut and mood == "kind":
                continue
            drawn = opened if is_shut and mood != "smile" else kind
            for side in "lr":
                yield f"{number_}-{side}eye-{mood}", moved_eye(drawn, side == "r", **lids)


# --- Brows ---

FROWNS = {  # where the inner end goes, the heights from there to the outer end, and how far
    "arch": (0, (-32, -37, -36, -24), 0.75),
    "high": (0, (-42, -48, -47, -35), 0.85),
    "shy": (0, (-39, -38, -33, -21), 0.8),
    "sorrow": (-1, (-41, -35, -28, -17), 0.8),
    "anger": (-6, (-8, -18, -30, -35), 0.8),
}


def moved_brow(kind, mood, is_near):
    inwards, heights, share = FROWNS[mood]

    def bend(spine):
        return [(x + inwards * (1 - i / 3), y) for i, (x, y) in enumerate(towards(spine, heights, share))]
    return brow(kind[0], is_near, kind[1], bend)


def brows(kinds):
    for number_, kind in enumerate(kinds, 1):
        for mood in FROWNS:
            for side in "lr":
                yield f"{number_}-{side}brow-{mood}", moved_brow(kind, mood, side == "r")


# --- Cheeks ---

def raised(strength):
    """Well below the eyes: right under them, blood looks like a bad night. Light on them would make them swell."""
    d = Drawing()
    d.glow(232, 305, 17, 13, ROUGE, strength, turn=8)
    return d.glow(328, 305, 29, 17, ROUGE, strength, turn=-12)


def blush():
    """Across the nose."""
    d = Drawing()
    d.glow(272, 298, 66, 13, ROUGE, 0.2)
    d.glow(232, 302, 24, 17, ROUGE, 0.36, turn=8)
    return d.glow(326, 302, 42, 22, ROUGE, 0.36, turn=-8)


# --- Beards ---

def hair_around(letter):
    """It goes where the lips go that it grows around."""
    for number_, grown in enumerate({"C": beards.MEN, "E": beards.YOUTHS}.get(letter, ()), 1):
        for mood, lips in beards.MOVED.items():
            yield f"{number_}-beard-{mood}", grown(lips)


def pieces(letter):
    """By the names under which the game looks for them: a number's own, or those of the whole template."""
    is_woman = letter == "D"
    drawn = [*mouths(templates.MOUTHS[letter]), *eyes(templates.EYES[letter], "willow" if is_woman else "calm"),
             *brows(templates.BROWS[letter]), *hair_around(letter)]
    drawn += [("kind-cheeks", raised(0.12)), ("smile-cheeks", raised(0.15)), ("laugh-cheeks", raised(0.18)), ("blush-cheeks", blush())]
    drawn += [(f"laugh-{side}eye", eye("merry" if is_woman else "smiling", side == "r")) for side in "lr"]
    return {letter + name: drawing for name, drawing in drawn}
