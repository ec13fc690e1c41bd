"""What people fight with, each by itself: the hand that holds it is at (0, 0), and it points to the right."""
import math

import things
from bodies import solid
from brush import Drawing
from fighters import HAND


def held(*paint, fist=True):
    d = Drawing()
    for one in paint:
        one(d)
    if fist:
        solid(d, [(11 * math.cos(i * math.tau / 6), 10 * math.sin(i * math.tau / 6)) for i in range(6)], HAND, 2.8, None)
    return d


def bow(drawn, arrow):
    """It bends to the right; the string is held at `drawn`."""
    def paint(d):
        mirrored = Drawing()
        things.bow((0, 0), drawn, arrow)(mirrored)
        d.definitions += mirrored.definitions
        d.raw('<g transform="scale(-1 1)">' + "".join(mirrored.shapes) + "</g>")
    return paint


ARMS = {
    "剑": held(things.sword((0, 0), (132, 0))),
    "刀": held(things.cleaver((0, 0), (112, 0))),
    "匕": held(things.dagger((0, 0), (66, 0))),
    "枪": held(things.spear((-96, 0), (214, 0))),
    "棍": held(things.stick((-92, 0), (166, 0))),
    "帚": held(things.besom((-104, 0), (156, 0))),
    "鞭": held(things.whip((0, 0), (46, -34), (104, -10), (150, 26), (196, 4))),
    "鞭-2": held(things.whip((0, 0), (30, -60), (-30, -92), (-96, -60), (-120, -10))),
    "鞭-3": held(things.whip((0, 0), (70, -8), (140, 6), (210, -4), (262, 2))),
    "盾": held(things.shield(0, 0), fist=False),
    "弓": held(bow((26, 0), False)),
    "弓-2": held(bow((108, 0), True)),
    "弓-3": held(bow((66, 0), True)),
    "掷": held(things.thrown((-16, -8)), fist=True),
    "音": held(things.flute((-30, 0), (96, 0))),
}
FILES = {"剑": "sword", "刀": "cleaver", "匕": "dagger", "枪": "spear", "棍": "cudgel", "帚": "broom", "鞭": "whip", "盾": "shield", "弓": "bow", "掷": "stone", "音": "flute"}
ARMS = {FILES[name.split("-")[0]] + name[1:]: drawing for name, drawing in ARMS.items()}
