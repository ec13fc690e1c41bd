"""People of whom only the game knows who they are: it names them and shows their faces beside the picture. So they walk away, each below another hat."""
import bodies
from bodies import bar, line, solid
from brush import INK, Drawing
from company import STRAW, finished

HAIR, WICKER, ROPE = "#2b2628", "#c2985c", "#a5803f"


def fellow(jacket, border="#3a3230", crown="bun", burden=None, step=1, hair=HAIR, lifts=False):
    """In a jacket and boots. `crown`: "bun", "cloth", "straw" or "tail". `burden` is painted last: he carries it on his back. Whoever `lifts` something has his hands at his shoulders."""
    d = Drawing()
    d.glow(4, 0, 70, 17, INK, 0.5, hold=0.3)
    for x, y, lifted in ((-17, -2, step > 0), (19, 0, step < 0)):
        high = 9 if lifted else 0
        solid(d, [(x - 19, -128), (x + 19, -128), (x + 15, -40 - high), (x - 15, -40 - high)], bodies.TROUSERS, 4, (-4, 0))
        solid(d, [(x - 14, -48 - high), (x + 14, -48 - high), (x + 13, -12 - high), (x + 15, -high), (x + 15, -high), (x - 15, -high), (x - 15, -high), (x - 13, -12 - high)], "#3a3230", 3.6, None)
    for side in (-1, 1) if lifts else ():
        solid(d, [(side * 34, -254), (side * 56, -246), (side * 76, -212), (side * 72, -186), (side * 54, -190), (side * 38, -214)], jacket, 4, (-4, -3))
        solid(d, [(side * 56, -200), (side * 76, -198), (side * 70, -262), (side * 54, -264)], jacket, 4, (-4, -3))
    for side in () if lifts else (-1, 1):
        swing = 10 * step * side
        solid(d, [(side * 34, -258), (side * 56, -240), (side * 68, -196), (side * 62, -152 - swing), (side * 40, -154 - swing), (side * 42, -196)], jacket, 4, (-4, -3))
        solid(d, [(side * 42, -156 - swing), (side * 61, -154 - swing), (side * 58, -136 - swing), (side * 45, -137 - swing)], bodies.SKIN, 3.4, None)
        bar(d, (side * 40, -158 - swing), (side * 63, -156 - swing), 12, border)
    solid(d, [(-15, -274), (15, -274), (42, -262), (50, -230), (38, -182), (54, -108), (54, -108), (0, -102), (-54, -108), (-54, -108), (-38, -182), (-50, -230), (-42, -262)], jacket, 4.4, (-12, -3), 0.24)
    d.ink([(-51, -114), (0, -108), (51, -114)], 9, (1, 1, 1), border, step=20)
    d.ink([(-39, -184), (0, -178), (39, -184)], 23, (1, 1, 1), INK, step=20), d.ink([(-38, -184), (0, -178), (38, -184)], 16, (1, 1, 1), border, step=20)
    for way in ([(0, -262), (2, -226), (0, -194)], [(-20, -170), (-26, -140), (-28, -112)], [(14, -170), (20, -140), (22, -112)]):
        line(d, way, 3, 0.5)
    solid(d, [(-14, -292), (14, -292), (13, -264), (-13, -264)], bodies.SKIN, 3.2, None), d.ink([(-19, -272), (0, -265), (19, -272)], 12, (1, 1, 1), border, step=10)
    head(d, crown, hair)
    if burden:
        burden(d)
    return finished(d)


def robed(robe, border="#3b3f43", crown="bun", hair=HAIR):
    """In a robe down to the shoes, and in no hurry."""
    d = Drawing()
    d.glow(4, 0, 70, 17, INK, 0.5, hold=0.3)
    for x in (-22, 22):
        solid(d, [(x - 16, -14), (x + 16, -14), (x + 18, 0), (x - 18, 0)], "#2f2a29", 3.4, None)
    solid(d, [(-38, -188), (38, -188), (52, -90), (64, -14), (64, -14), (0, -6), (-62, -14), (-62, -14), (-52, -90)], robe, 4.4, (-12, -3), 0.24)
    d.ink([(-60, -18), (0, -10), (62, -18)], 9, (1, 1, 1), border, step=20)
    for side in (-1, 1):
        solid(d, [(side * 32, -260), (side * 58, -238), (side * 76, -176), (side * 70, -150), (side * 38, -148), (side * 40, -196)], robe, 4, (-4, -3))
        bar(d, (side * 40, -150), (side * 70, -152), 11, border)
    solid(d, [(-15, -274), (15, -274), (42, -262), (50, -230), (40, -176), (0, -170), (-40, -176), (-50, -230), (-42, -262)], robe, 4.4, (-12, -3), 0.24)
    d.ink([(-40, -184), (0, -177), (40, -184)], 19, (1, 1, 1), INK, step=20), d.ink([(-39, -184), (0, -177), (39, -184)], 13, (1, 1, 1), border, step=20)
    for way in ([(0, -262), (2, -226), (0, -194)], [(-20, -166), (-28, -90), (-32, -24)], [(16, -166), (24, -90), (26, -24)]):
        line(d, way, 3, 0.5)
    solid(d, [(-14, -292), (14, -292), (13, -264), (-13, -264)], bodies.SKIN, 3.2, None), d.ink([(-19, -272), (0, -265), (19, -272)], 12, (1, 1, 1), border, step=10)
    head(d, crown, hair)
    return finished(d)


def head(d, crown, hair):
    for side in (-1, 1):
        solid(d, [(side * 33, -330), (side * 43, -334), (side * 42, -314), (side * 34, -308)], bodies.SKIN, 3.2, None)
    solid(d, [(-36, -316), (-34, -348), (-18, -366), (0, -371), (18, -366), (34, -348), (36, -316), (22, -290), (0, -284), (-22, -290)], hair, 3.8, None)
    d.strokes([[(x * 0.5, -364), (x * 1.1, -330), (x * 0.7, -294)] for x in (-26, -17, -8, 2, 11, 20, 28)], 2.2, color="#77707a", opacity=0.35)
    if crown == "bun":
        solid(d, [(-15, -372), (-12, -394), (0, -401), (12, -394), (15, -372), (0, -366)], hair, 3.4, None), d.ink([(-13, -372), (0, -368), (13, -372)], 8, (1, 1, 1), "#a83a29", step=8)
    elif crown == "tail":
        d.ink([(0, -356), (10, -300), (-4, -236), (4, -204)], 24, (0.6, 1, 0.8, 0.1), INK, step=10), d.ink([(0, -356), (10, -300), (-4, -236), (4, -206)], 18, (0.6, 1, 0.8, 0.1), hair, step=10), d.ink([(-10, -344), (0, -340), (11, -344)], 9, (1, 1, 1), "#b59a6a", step=8)
    elif crown == "cloth":
        solid(d, [(-38, -322), (-37, -350), (-18, -372), (0, -376), (18, -372), (37, -350), (38, -322), (0, -312)], "#56708a", 3.8, (-8, -3))
        solid(d, [(0, -322), (-20, -312), (-27, -284), (-12, -292), (0, -314), (12, -290), (25, -280), (19, -310)], "#56708a", 3.2, None)
    elif crown == "straw":
        solid(d, [(-76, -316), (-76, -316), (-36, -352), (0, -392), (0, -392), (36, -352), (76, -316), (76, -316), (0, -300)], STRAW, 4.2, (-12, -4), 0.26)
        d.strokes([[(0, -388), (x * 0.46, -350), (x, -306 - abs(x) * 0.12)] for x in (-60, -42, -22, 0, 22, 42, 60)], 1.8, color="#7a6038", opacity=0.7)


def straps(d):
    for side in (-1, 1):
        d.ink([(side * 26, -268), (side * 30, -244), (side * 30, -230)], 10, (1, 1, 1), INK, step=10), d.ink([(side * 26, -268), (side * 30, -244), (side * 30, -230)], 6, (1, 1, 1), ROPE, step=10)


def herbs(d):
    """A basket. What looks out of it is bitter."""
    straps(d)
    for x, top, shade in ((-30, -318, "#6f8f5a"), (-12, -334, "#88a468"), (8, -322, "#5f7f50"), (26, -336, "#7c9a5e"), (36, -312, "#6f8f5a")):
        d.ink([(x * 0.6, -232), (x, -276), (x + 5, top)], 15, (0.4, 1, 0.2), shade, step=20)
    solid(d, [(-46, -246), (-46, -246), (46, -246), (46, -246), (36, -140), (36, -140), (-36, -140), (-36, -140)], WICKER, 4.6, (-9, -4))
    for y in (-226, -206, -186, -166):
        line(d, [(-42, y), (0, y + 6), (42, y)], 3.2, 0.7)


def pot(d):
    """For three. One sees who of them cooks."""
    straps(d)
    d.raw(f'<ellipse cx="0" cy="-206" rx="62" ry="64" fill="#3f3c3e" stroke="{INK}" stroke-width="4.4"/><ellipse cx="-9" cy="-214" rx="44" ry="45" fill="#57545a"/>')
    d.ink([(-48, -176), (0, -150), (48, -176)], 5, (0.3, 1, 0.3), "#8a868c", step=20)


def spear(d):
    bar(d, (52, -70), (-46, -330), 9), solid(d, [(-42, -322), (-54, -326), (-62, -372), (-62, -372), (-36, -334)], "#cfd3d2", 3.2, None), d.ink([(-46, -322), (-38, -304), (-44, -290)], 12, (1, 0.8, 0.2), "#a83a29", step=8)


def bundle(d):
    d.ink([(-36, -262), (0, -230), (40, -196)], 14, (1, 1, 1), "#8f6a4a", step=10)
    solid(d, [(-46, -208), (-14, -232), (28, -228), (50, -202), (44, -162), (12, -148), (-26, -152), (-50, -174)], "#a5806a", 4, (-10, -4), 0.28), line(d, [(-10, -226), (2, -190), (-6, -154)], 3, 0.5)


def flag(d):
    """Of those who bring everything where it is awaited."""
    bar(d, (30, -150), (44, -420), 8), solid(d, [(44, -418), (44, -418), (122, -392), (122, -392), (42, -352), (42, -352)], "#d9a03c", 3.6, (-5, -3)), line(d, [(56, -396), (70, -390), (84, -390)], 5, 0.9, "#a83a29")


def price_tag(d):
    line(d, [(24, -262), (36, -246), (34, -230)], 3, 1), solid(d, [(22, -230), (22, -230), (52, -232), (52, -232), (54, -190), (54, -190), (24, -188), (24, -188)], "#faf4e2", 3.2, None), d.ink([(30, -216), (36, -206), (47, -218)], 4, (0.6, 1, 0.6), "#a83a29", step=6)
