"""The leader, whose face, hair and sex the player has chosen: from behind, in a cloak, a scarf and a straw hat, so that no picture contradicts him.
Where he has taken the hat off, a cloth is tied round his head."""
import math

import bodies
from brush import INK, Drawing
from company import LEATHER, RED, STRAW, finished

LINEN, WOVEN, CALICO, CLOTH = "#d9c7a0", "#7a6038", "#4a6c8c", "#a0392c"


def leader(cloak="#5d6f7c", hat="worn", sword=True, sits=False):
    """`hat`: "worn", "carried" on his back, or None where it lies elsewhere."""
    d = Drawing()
    d.glow(4, -110 if sits else 0, 78, 17, INK, 0.5, hold=0.3)
    if not sits:
        boots(d)
    mantle(d, cloak, sits)
    if sword:
        scabbard(d)
    if hat == "worn":
        scarf(d), straw_hat(d)
    else:
        if hat:
            hat_on_the_back(d)
        headcloth(d), scarf(d, wind=False), knot(d)
    return finished(d.moved(0, 106) if sits else d)


def boots(d):
    for x, y in ((-15, -4), (20, 0)):
        bodies.solid(d, [(x - 12, y - 74), (x + 12, y - 74), (x + 11, y - 10), (x + 14, y), (x + 14, y), (x - 14, y), (x - 14, y), (x - 11, y - 10)], "#3a3230", 3.6, None)


def mantle(d, cloak, sits):
    """The wind takes one corner of it. A short cape lies over its shoulders."""
    if sits:
        hem = [(62, -176), (108, -124), (108, -124), (62, -106), (4, -102), (-56, -106), (-100, -122), (-100, -122), (-60, -176)]
        folds = [(-20, -214), (-34, -160), (-60, -112)], [(4, -210), (5, -160), (2, -108)], [(26, -214), (42, -160), (78, -114)]
    else:
        hem = [(54, -160), (72, -92), (112, -56), (112, -56), (72, -44), (34, -34), (0, -30), (-30, -34), (-58, -42), (-58, -42), (-52, -130)]
        folds = [(-22, -214), (-30, -130), (-34, -40)], [(2, -210), (4, -120), (2, -36)], [(22, -214), (34, -130), (50, -44)], [(36, -206), (52, -124), (88, -58)]
    bodies.solid(d, [(-16, -270), (16, -270), (42, -258), (50, -216), *hem, (-48, -216), (-40, -258)], cloak, 4.2, (-16, -3), 0.28)
    for fold in folds:
        bodies.line(d, fold, 3, 0.5)
    bodies.solid(d, [(-20, -276), (20, -276), (46, -258), (64, -206), (64, -206), (34, -190), (0, -184), (-34, -190), (-62, -204), (-62, -204), (-46, -258)], cloak, 4, (-12, -4), 0.34)
    d.ink([(-57, -209), (-32, -196), (0, -190), (33, -196), (58, -211)], 4, (1, 1), LINEN, opacity=0.75, step=20)
    for x in (-26, 2, 28):
        bodies.line(d, [(x * 0.6, -254), (x, -226), (x * 1.2, -198)], 2.6, 0.4)


def scabbard(d):
    bodies.bar(d, (-44, -300), (60, -140), 13, LEATHER)
    bodies.bar(d, (-62, -328), (-44, -300), 9, "#2f2a2a")
    bodies.bar(d, (-54, -294), (-34, -307), 8, "#c9a452")
    bodies.bar(d, (49, -157), (60, -140), 13, "#c9a452")
    d.ink([(-62, -328), (-80, -312), (-76, -280)], 6, (0.5, 1, 0.9), RED, step=8)


def scarf(d, wind=True):
    """Wound up to the brim of the hat. Its end is in the wind, or hangs down."""
    if wind:
        bodies.solid(d, [(14, -276), (44, -270), (72, -280), (104, -268), (104, -268), (96, -254), (100, -244), (70, -254), (42, -248), (16, -258)], RED, 3.6, (-4, -5), 0.25)
    bodies.solid(d, [(-34, -294), (0, -302), (34, -294), (40, -272), (28, -254), (0, -248), (-28, -254), (-40, -272)], RED, 3.8, (-6, -4), 0.28)
    for y in (-284, -268):
        bodies.line(d, [(-35, y), (0, y + 11), (35, y - 3)], 2.8, 0.55)


def straw_hat(d):
    brim = [(-78, -304), (-78, -304), (-40, -340), (0, -386), (0, -386), (40, -340), (78, -304), (78, -304), (44, -290), (0, -285), (-44, -290)]
    bodies.solid(d, brim, STRAW, 4.2, (-13, -4), 0.26)
    d.strokes([[(0, -382), (x * 0.46, -340), (x, -291 - abs(x) * 0.14)] for x in (-62, -46, -30, -15, 0, 15, 30, 46, 62)], 1.8, color=WOVEN, opacity=0.7)
    for wide, y in ((22, -354), (42, -331), (61, -311)):
        bodies.line(d, [(-wide, y), (0, y + wide * 0.2), (wide, y)], 2, 0.45)


def hat_on_the_back(d):
    x, y, reach = 2, -200, 56
    rim = lambda turn, share=1: (x + reach * share * math.cos(turn), y + reach * share * math.sin(turn))
    turns = [i * math.pi / 8 for i in range(17)]
    bodies.solid(d, [rim(turn) for turn in turns[:-1]], STRAW, 4, (-8, -7), 0.26)
    d.strokes([[rim(turn, 0.08), rim(turn, 0.5), rim(turn, 0.95)] for turn in turns[:-1]], 1.8, color=WOVEN, opacity=0.6)
    for share in (0.35, 0.68):
        d.ink([rim(turn, share) for turn in turns], 1.8, (1, 1), WOVEN, opacity=0.5, step=8)


def headcloth(d, cloth=CLOTH):
    """Tied in the neck with two short ends. His own is as red as his scarf; whoever bathes has a blue one."""
    bodies.solid(d, [(-37, -306), (-37, -334), (-22, -358), (0, -364), (22, -358), (37, -334), (37, -306), (24, -284), (-24, -284)], cloth, 3.8, (-8, -3), 0.25)
    for side in (-1, 1):
        for start in ((35, -328), (27, -348), (11, -360)):
            bodies.line(d, [(side * start[0], start[1]), (side * start[0] * 0.62, start[1] + 22), (side * 5, -308)], 2.6, 0.6)
    for x, y in ((-24, -340), (-4, -352), (16, -344), (-14, -328), (4, -332), (25, -326), (-27, -314), (-11, -308), (13, -314), (27, -302)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="{2.8 if cloth == CALICO else 3.8}" fill="{LINEN}"/>')


def knot(d, cloth=CLOTH):
    for side in (-1, 1):
        bodies.solid(d, [(0, -306), (side * 12, -304), (side * 26, -276), (side * 24, -262), (side * 24, -262), (side * 12, -268), (0, -292)], cloth, 3.2, (-3, -2))
    bodies.solid(d, [(-10, -306), (0, -313), (10, -306), (8, -294), (0, -290), (-8, -294)], cloth, 3.2, None)


def bather():
    """In the hot spring, seen down to the water. Everybody has tied a cloth round his head there."""
    d = Drawing()
    bodies.solid(d, [(-14, -290), (14, -290), (16, -268), (46, -252), (54, -214), (46, -120), (-46, -120), (-54, -214), (-46, -252), (-16, -268)], "#e0b99a", 4, (-12, -4), 0.2)
    bodies.line(d, [(0, -240), (2, -190), (0, -140)], 2.6, 0.4)
    headcloth(d, CALICO), knot(d, CALICO)
    return finished(d)
