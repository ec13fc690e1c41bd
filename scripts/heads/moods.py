"""What a feeling does to a face. The lips and lids are everybody's own, bent by it; brows are moved by the game, as
content/tables/face_table.xml says. Where a feeling leaves nothing of a mouth or an eye, all have the same."""
import copy

from brush import *
from faces import ROUGE
from features import EYES, MOUTHS, RED, eye, on_far, on_near

def bent(line, wide, corners, middle):
    """Makes it so many times as wide, and moves its corners and its middle so far down from where a calm one has them."""
    (left, y0), (right, y1) = line[0], line[-1]
    center, half = (left + right) / 2, (right - left) / 2
    hang = (y0 + y1) / 2 - line[len(line) // 2][1]
    def bend(points):
        ends = [min(1.1, ((x - center) / half) ** 2) for x, _ in points]
        return [(center + (x - center) * wide, y + middle + (corners - hang - middle) * end) for (x, y), end in zip(points, ends)]
    return bend


def mouths(kinds):
    """A mouth that always laughs closes first."""
    for number_, kind in enumerate(kinds, 1):
        is_open = kind in ("laugh", "giggle", "gap")
        own = MOUTHS["calm" if is_open else kind]
        if not is_open:
            yield f"{number_}-mouth-smile", own(bent(own.line, 1.12, -6.5, 2.5))
        yield f"{number_}-mouth-sorrow", own(bent(own.line, 0.94, 4.5, -2))


def astonished(lips):
    """A word that doesn't come."""
    d = Drawing()
    d.wash([(253, 346), (259, 340), (265, 341.5), (272, 340), (279, 346), (273, 354), (265, 356.5), (258, 354)], lips, 0.85, step=4)
    d.wash([(256.5, 346.5), (261, 343.5), (266, 343.5), (271, 343.5), (275.5, 346.5), (271, 350.5), (265.5, 351.5), (260, 350.5)], "#4a1a15", step=4)
    return d.ink([(256, 346), (261, 343), (266, 343.5), (271, 343), (276, 346)], 2.2, (0.5, 1, 0.8, 1, 0.5), "#64261f", step=4)


def lids(kind, upper, lower, **more):
    """Moves the lids down: where they begin inside, in their middle, and outside."""
    def moved(points, by):
        at = [(x + 23) / 46 for x, _ in points]
        return [(x, y + sampled(by, min(1, max(0, t)))) for (x, y), t in zip(points, at)]
    other = copy.copy(EYES[kind])
    other.upper, other.lower = moved(other.upper, upper), moved(other.lower, lower)
    other.__dict__.update(more)
    return {"leye": other.draw(on_far, False), "reye": other.draw(on_near, True)}


def eyes(kinds):
    """Joy lifts the lower lid, and sorrow weighs on the outer end of the upper one."""
    for number_, kind in enumerate(kinds, 1):
        is_shut = not EYES[kind].iris
        if not is_shut:
            yield f"{number_}", "smile", lids(kind, (1, 1.5, 2.5), (0, -4.2, -1))
        yield f"{number_}", "sorrow", lids("willow" if is_shut else kind, (-1, 2, 4.5), (0, -0.5, 1.5), look=(-1, 1.5))


def blush():
    d = Drawing()
    d.glow(233, 303, 19, 13, ROUGE, 0.5, turn=8)
    d.glow(326, 304, 34, 17, ROUGE, 0.5, turn=-8)
    d.strokes([[(x, 308), (x + 5, 299)] for x in (312, 321, 330, 339)] + [[(x, 307), (x + 4, 299)] for x in (226, 234)], 1.3, color=ROUGE, opacity=0.25)
    return d


def warmth():
    """Laughter; folds would make a girl of seventeen old."""
    d = Drawing()
    d.glow(234, 302, 17, 11, ROUGE, 0.28)
    return d.glow(326, 302, 32, 15, ROUGE, 0.28)


def pieces(letter, mouth_kinds, eye_kinds):
    """By the names under which the game looks for them: a number's own, or those of the whole template."""
    drawn = {letter + name: drawing for name, drawing in mouths(mouth_kinds)}
    for number_, mood, pair in eyes(eye_kinds):
        drawn.update({f"{letter}{number_}-{piece}-{mood}": drawing for piece, drawing in pair.items()})
    is_woman = letter == "D"
    downcast = lids("willow" if is_woman else "calm", (4, 9, 6), (0, 0, 0), look=(-2, 6))
    shared = {"laugh-mouth": MOUTHS["giggle" if is_woman else "laugh"](), "open-mouth": astonished(RED if is_woman else "#b9755f"),
              "laugh-cheeks": warmth(), "blush-cheeks": blush()}
    shared.update({f"laugh-{side}eye": eye("merry" if is_woman else "smiling", side == "r") for side in "lr"})
    shared.update({f"down-{piece}": drawing for piece, drawing in downcast.items()})
    return drawn | {letter + name: drawing for name, drawing in shared.items()}
