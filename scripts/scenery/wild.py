"""Animals beside the road, each in three moments of one movement. `t`: how far it has come, from 0 to 1.
All look to the left and stand on y = 0."""
import math

import company
from beasts import CHALK, EYE, STRAP, about, deer, eye, grown, hoof, leg, shadow
from bodies import line, solid
from brush import INK, Drawing, mixed

IVORY, TONGUE = "#f6efdc", "#c9574a"


def boar(t):
    """It has found something below the road, and the road is in its way."""
    fur = "#70543f"
    d, dark, pale, head = Drawing(), mixed(fur, INK, 0.4), mixed(fur, "#f0dcc0", 0.35), about(-60, -120, 4 - 17 * t)
    shadow(d, 142)
    for x in (-44, 88):
        grown(d, dark, leg(x, -56, 10)), hoof(d, x, 9)
    d.ink([(126, -122), (150, -112 + 14 * t), (146, -80 + 8 * t)], 8, (1, 0.8, 0.9), INK)
    for x in range(-92, 100, 12):
        high = -186 + abs(x + 40) * 0.27
        d.ink([(x, high + 26), (x + 5, high + 6), (x + 16, high - 9)], 11, (1, 0.8, 0.1), dark)
    grown(d, fur, leg(-72, -66, 13), leg(60, -66, 13), [(-104, -128), (-70, -170), (-10, -172), (70, -152), (128, -126), (138, -88), (108, -46), (30, -36), (-50, -38), (-98, -66)],
          head((-50, -166), (-98, -160), (-138, -128), (-186, -96), (-192, -74), (-150, -56), (-100, -44), (-56, -58)))
    hoof(d, -72, 12), hoof(d, 60, 12), line(d, [(44, -140), (30, -104), (42, -60)], 3.2, 0.4)
    solid(d, head((-184, -102), (-203, -94), (-204, -72), (-186, -64), (-176, -82)), pale, 3.8, None)
    for x, y in head((-195, -88), (-194, -77)):
        d.raw(f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="2.8" ry="3.6" fill="{EYE}"/>')
    solid(d, head((-152, -66), (-172, -78), (-178, -104), (-178, -104), (-160, -92), (-142, -76)), IVORY, 3.2, None)
    solid(d, head((-80, -156), (-76, -200), (-76, -200), (-106, -184), (-112, -150)), dark, 3.8, None)
    eye(d, *head((-134, -112))[0], 5.4), line(d, head((-146, -122), (-134, -126), (-122, -120)), 4, 0.9)
    return company.finished(d)


def hare(t):
    """One ear is for you."""
    fur = "#b8946c"
    d, dark, pale = Drawing(), mixed(fur, INK, 0.3), mixed(fur, "#fff6e6", 0.75)
    head, near, far = about(-36, -104, 5 * t), about(-58, -164, 34 * t), about(-44, -164, -10 * t)
    shadow(d, 84)
    solid(d, [(66, -46), (86, -64), (102, -44), (86, -24), (66, -28)], pale, 3.6, None)
    solid(d, far((-50, -160), (-40, -206), (-22, -250), (-22, -250), (-14, -204), (-28, -158)), dark, 4, None)
    grown(d, fur, [(-50, -112), (-6, -122), (46, -108), (80, -66), (76, -18), (40, -4), (-30, -4), (-56, -40)],
          head((-24, -112), (-30, -150), (-56, -174), (-88, -164), (-112, -136), (-104, -114), (-72, -98), (-44, -86)))
    solid(d, [(8, -64), (44, -74), (72, -46), (68, -10), (30, -2), (-14, -2), (-16, -14), (8, -20)], fur, 4, (-5, -6))
    solid(d, [(-58, -70), (-40, -64), (-42, -26), (-44, -2), (-66, -2), (-68, -10), (-60, -34)], fur, 4, None)
    solid(d, [(-58, -92), (-36, -84), (-40, -52), (-54, -54)], pale, 0, None)
    solid(d, near((-70, -160), (-76, -208), (-66, -258), (-66, -258), (-46, -212), (-46, -160)), fur, 4.2, (-4, -2)), solid(d, near((-64, -172), (-66, -210), (-62, -236), (-53, -208), (-53, -170)), "#dcae9a", 0, None)
    eye(d, *head((-80, -144))[0], 6.6), solid(d, head((-112, -136), (-104, -140), (-101, -130), (-108, -127)), "#a8604e", 2.6, None)
    for rise in (-4, 6):
        line(d, head((-98, -126), (-114, -122 + rise), (-128, -124 + 2 * rise)), 2, 0.5)
    return company.finished(d)


def browsing(t):
    """She has all the leaves of the mountain, and wants this one."""
    return deer(nod=6 - 26 * t)


def paw(d, x, color, wide=26):
    solid(d, [(x - wide - 6, -3), (x - wide, -16), (x + wide * 0.5, -22), (x + wide * 0.8, -8), (x + wide * 0.7, 3), (x - wide, 3)], color, 3.8, None)


def bear(t):
    """It has smelled honey, or you. It will make up its mind when it gets there."""
    fur = "#57443a"
    d, dark, pale, head = Drawing(), mixed(fur, INK, 0.4), "#b3946c", about(-84, -124, 8 - 17 * t)
    shadow(d, 150, 14)
    for x, lean in ((-40, 8), (88, -10)):
        grown(d, dark, leg(x, -80, 18, lean)), paw(d, x + lean, dark, 22)
    solid(d, [(146, -138), (162, -134), (160, -116), (146, -118)], dark, 3.4, None)
    grown(d, fur, leg(-76, -92, 22, -6), leg(116, -96, 24, 6), [(-100, -142), (-62, -190), (-14, -190), (44, -170), (104, -172), (146, -142), (156, -92), (134, -58), (60, -48), (-30, -46), (-86, -66), (-108, -104)],
          head((-58, -182), (-96, -182), (-128, -166), (-146, -142), (-182, -126), (-190, -112), (-176, -100), (-140, -98), (-108, -84), (-74, -86), (-56, -120)))
    paw(d, -82, fur, 25), paw(d, 122, fur, 27)
    solid(d, [(-104, -84), (-84, -72), (-62, -82), (-80, -92)], IVORY, 0, None)  # half of the moon that it has eaten
    solid(d, head((-146, -136), (-182, -125), (-189, -112), (-176, -102), (-142, -102)), pale, 3, None), line(d, head((-184, -110), (-166, -108), (-146, -112)), 3, 0.9)
    for (x, y), wide, color in ((head((-102, -184))[0], 15, fur), (head((-102, -183))[0], 7, dark)):
        d.raw(f'<circle cx="{x:.0f}" cy="{y:.0f}" r="{wide}" fill="{color}" stroke="{INK}" stroke-width="2"/>')
    x, y = head((-187, -121))[0]
    d.raw(f'<ellipse cx="{x:.0f}" cy="{y:.0f}" rx="8" ry="6" fill="{EYE}"/>'), eye(d, *head((-136, -143))[0], 5)
    return company.finished(d)


def wolf(t):
    """It has walked beside you since noon, at the same pace."""
    fur = "#84868a"
    d, dark, pale, head = Drawing(), mixed(fur, INK, 0.42), "#e0dccf", about(-64, -124, 6 - 20 * t)
    tail = [(104, -126), (150, -104 - 6 * t), (182, -58 - 22 * t)]
    shadow(d, 136)
    for x, lean in ((-40, 12), (90, -12)):
        grown(d, dark, leg(x, -74, 9, lean)), hoof(d, x, 8, lean)
    d.ink(tail, 45, (0.4, 1, 0.15), INK), d.ink(tail, 36, (0.4, 1, 0.1), fur)
    for x, y in ((-70, -164), (-50, -160), (-28, -154), (-6, -150)):
        d.ink([(x, y + 18), (x + 10, y), (x + 28, y - 6)], 15, (1, 0.8, 0.1), dark)
    grown(d, fur, leg(-62, -90, 10, -10), leg(68, -90, 12, 12), [(-92, -126), (-50, -156), (40, -142), (104, -148), (124, -114), (102, -72), (44, -80), (-30, -62), (-84, -78)],
          head((-44, -156), (-88, -180), (-120, -186), (-146, -168), (-196, -146), (-200, -132), (-176, -124), (-134, -122), (-112, -100), (-84, -82), (-40, -96)))
    hoof(d, -62, 9, -10), hoof(d, 68, 10, 12), line(d, [(62, -128), (48, -100), (58, -74)], 3.2, 0.5)
    solid(d, head((-150, -156), (-194, -144), (-198, -133), (-176, -125), (-136, -124), (-118, -138)), pale, 3, None), line(d, head((-190, -134), (-166, -134), (-146, -142)), 3, 0.9)
    for points, color in ((((-92, -178), (-86, -204), (-70, -220), (-70, -220), (-64, -192), (-66, -168)), dark), (((-118, -180), (-116, -208), (-102, -226), (-102, -226), (-88, -198), (-90, -174)), fur)):
        solid(d, head(*points), color, 3.8, None)
    (x, y), (nx, ny) = head((-140, -160), (-199, -143))
    d.raw(f'<circle cx="{x:.0f}" cy="{y:.0f}" r="6" fill="#e4bf4e" stroke="{INK}" stroke-width="2.6"/><circle cx="{x - 1:.0f}" cy="{y:.0f}" r="2.6" fill="{EYE}"/><ellipse cx="{nx:.0f}" cy="{ny:.0f}" rx="7" ry="6" fill="{EYE}"/>')
    line(d, head((-154, -168), (-142, -171), (-128, -164)), 4.4, 1)
    return company.finished(d)


def tiger(t):
    """The mountain belongs to it. The road, it lets pass."""
    fur = "#cf934c"
    d, dark, pale, head = Drawing(), mixed(fur, INK, 0.25), "#f8efdc", about(-90, -150, 4 - 12 * t)
    tail = [(136, -150), (188, -128), (212, -176 - 12 * t), (184 + 30 * t, -222)]
    stripe = lambda *way: d.ink(way, 13, (0.2, 1, 0.15), INK)
    shadow(d, 156, 14)
    for x, lean in ((-48, 10), (112, -10)):
        grown(d, dark, leg(x, -80, 14, lean)), hoof(d, x, 14, lean)
    d.ink(tail, 25, (1, 1, 1, 0.8), INK), d.ink(tail, 17, (1, 1, 1, 0.7), fur), d.ink(tail[-2:], 17, (0.3, 0.9), INK)
    grown(d, fur, leg(-82, -100, 16, -8), leg(86, -104, 18, 10), [(-118, -150), (-60, -184), (30, -168), (106, -182), (150, -146), (140, -94), (60, -82), (-40, -72), (-112, -94)])
    solid(d, [(-60, -82), (0, -80), (60, -90), (30, -76), (-30, -68)], pale, 0, None)
    for x, top in ((-38, -172), (-8, -166), (22, -164), (54, -168), (86, -174), (118, -168)):
        stripe((x, top), (x - 9, top + 26), (x + 2, top + 54))
    for x in (-82, 88):
        stripe((x - 14, -62), (x, -57), (x + 13, -62)), stripe((x - 14, -40), (x, -35), (x + 11, -40))
    for x in (-84, 90):
        paw(d, x, pale, 24)
    x, y = head((-104, -212))[0]
    d.raw(f'<circle cx="{x:.0f}" cy="{y:.0f}" r="16" fill="{fur}" stroke="{INK}" stroke-width="2.4"/><circle cx="{x + 2:.0f}" cy="{y + 2:.0f}" r="8" fill="{INK}"/>')
    grown(d, fur, head((-70, -188), (-96, -208), (-132, -206), (-158, -186), (-190, -172), (-202, -156), (-194, -134), (-164, -122), (-130, -108), (-92, -104), (-66, -134)))
    solid(d, head((-160, -166), (-192, -166), (-200, -152), (-192, -136), (-164, -124), (-132, -110), (-120, -126), (-146, -140)), pale, 0, None)
    solid(d, head((-156, -188), (-142, -196), (-132, -188), (-144, -182)), pale, 0, None)
    solid(d, head((-192, -172), (-204, -162), (-198, -153), (-188, -160)), "#b5705c", 2.6, None), line(d, head((-198, -150), (-182, -142), (-160, -146)), 3.2, 0.9)
    for rise in (0, 7):
        line(d, head((-182, -152 + rise), (-170, -151 + rise), (-164, -150 + rise)), 2, 0.5)
    for way in (((-118, -204), (-116, -192), (-122, -182)), ((-134, -204), (-130, -196), (-132, -190)), ((-96, -190), (-104, -172), (-98, -154)), ((-112, -174), (-120, -158), (-114, -140)), ((-82, -168), (-90, -148), (-84, -128))):
        d.ink(head(*way), 9, (0.2, 1, 0.15), INK)
    eye(d, *head((-150, -176))[0], 5), line(d, head((-162, -176), (-150, -182), (-138, -176)), 3.4, 1)
    return company.finished(d)


def crocodile(t):
    """It yawns. One can see that it has time."""
    skin = "#75835a"
    d, dark, pale, jaw = Drawing(), mixed(skin, INK, 0.32), "#dcd9ae", about(-104, -44, 3 + 22 * t)
    shadow(d, 200, 10)
    for x in (-30, 96):
        solid(d, [(x - 18, -46), (x + 18, -46), (x + 12, -8), (x + 8, 2), (x - 24, 2), (x - 20, -10)], dark, 4, None)
    solid(d, [(-96, -44), (-150, -34), (-214, -32), (-222, -20), (-150, -8), (-90, -8)], pale, 4.2, None)
    if t > 0.3:
        solid(d, [(-104, -42), (-150, -38), (-188, -34), (-150, -28), (-104, -24)], TONGUE, 2.6, None)
    for x in range(-206, -120, 17):
        solid(d, [(x - 6, -30), (x, -30 - 13), (x, -43), (x + 6, -31)], IVORY, 2.2, None)
    for x in range(-84, 200, 24):
        y = -88 + max(0, x - 30) * 0.34
        solid(d, [(x - 11, y + 16), (x + 3, y - 8), (x + 3, y - 8), (x + 12, y + 16)], dark, 3.4, None)
    grown(d, skin, [(-112, -58), (-70, -84), (40, -82), (120, -56), (180, -32), (226, -12 - 12 * t), (226, -12 - 12 * t), (160, -6), (90, -8), (-20, -6), (-104, -10)],
          jaw((-84, -74), (-122, -92), (-146, -70), (-200, -58), (-226, -56), (-228, -40), (-170, -38), (-96, -36)))
    solid(d, [(-96, -16), (-20, -14), (90, -16), (60, -7), (-20, -5), (-90, -8)], pale, 0, None)
    for x in range(-212, -130, 17):
        solid(d, jaw((x - 6, -40), (x, -27), (x, -27), (x + 6, -40)), IVORY, 2.2, None)
    for x in (-56, 70):
        solid(d, [(x - 18, -40), (x + 20, -42), (x + 16, -10), (x + 12, 4), (x - 30, 4), (x - 28, -5), (x - 12, -10)], skin, 4.2, (-4, -4))
    x, y = jaw((-124, -80))[0]
    d.raw(f'<circle cx="{x:.0f}" cy="{y:.0f}" r="11" fill="#e6cf5c" stroke="{INK}" stroke-width="3.4"/><rect x="{x - 2:.0f}" y="{y - 8:.0f}" width="4" height="16" rx="2" fill="{EYE}"/>')
    return company.finished(d)


def snake(t):
    """It was a rope until somebody bent down."""
    skin = "#7d8c48"
    d, dark, pale = Drawing(), mixed(skin, INK, 0.35), "#e6dfae"
    sway = 14 - 28 * t
    neck = [(44, -58), (4, -100), (26 + sway * 0.3, -150), (-8 + sway, -196)]
    shadow(d, 104)
    for y, wide, thick in ((-18, 82, 42), (-44, 64, 38), (-66, 44, 33)):
        d.raw(f'<ellipse cx="0" cy="{y}" rx="{wide}" ry="{thick * 0.62:.0f}" fill="{skin}" stroke="{INK}" stroke-width="3.4"/>')
        for x in range(-wide + 18, wide - 8, 24):
            solid(d, [(x - 8, y + 5), (x, y - 3), (x + 8, y + 5), (x, y + 13)], dark, 0, None)
    d.ink([(70, -16), (112, -8), (132, -22 - 10 * t)], 17, (1, 0.7, 0.1), INK), d.ink([(70, -16), (112, -8), (129, -20 - 10 * t)], 11, (1, 0.7, 0.1), skin)
    d.ink(neck, 39, (1, 0.9, 0.8, 0.8), INK), d.ink(neck, 31, (1, 0.9, 0.8, 0.8), skin), d.ink([(x - 8, y + 2) for x, y in neck], 9, (0.3, 1, 1, 0.7), pale)
    x, y = neck[-1]
    if t > 0.3:
        d.ink([(x - 48, y - 6), (x - 68, y - 2), (x - 86, y - 8)], 5, (1, 1, 0.4), TONGUE), d.ink([(x - 68, y - 2), (x - 84, y + 6)], 4, (1, 0.4), TONGUE)
    solid(d, [(x + 20, y - 14), (x - 8, y - 29), (x - 40, y - 20), (x - 56, y - 6), (x - 38, y + 9), (x - 4, y + 15), (x + 18, y + 8)], skin, 4.4, (-4, -5))
    line(d, [(x - 54, y - 3), (x - 34, y + 2), (x - 12, y)], 3, 0.9)
    d.raw(f'<circle cx="{x - 20}" cy="{y - 13}" r="6.4" fill="#e9c94e" stroke="{INK}" stroke-width="2.6"/><ellipse cx="{x - 20}" cy="{y - 13}" rx="1.8" ry="5" fill="{EYE}"/>')
    return company.finished(d)


def sheep(t):
    """Three of them, one behind the other. What they chew is the same."""
    d = Drawing()
    shadow(d, 190)
    for x, size, nod in ((96, 0.86, 1 - t), (-6, 0.93, t), (-104, 1, 1 - t)):
        at = lambda *points: [(x + px * size, py * size) for px, py in points]
        head = about(-44, -104, 8 - 24 * nod)
        for foot in (-26, -8, 24, 42):
            d.ink(at((foot, -48), (foot, -20), (foot, -2)), 13, (1, 1, 1), INK), d.ink(at((foot, -48), (foot, -20), (foot, -6)), 7, (1, 1, 1), "#6a5a4e")
        wool = [(64 * math.cos(a) * (1 + 0.07 * (i % 2)) + 6, -82 + 42 * math.sin(a) * (1 + 0.09 * (i % 2))) for i, a in enumerate(k * math.tau / 18 for k in range(18))]
        solid(d, at(*wool), CHALK, 4.4, (-6, -9), 0.2)
        for cx, cy in ((-18, -92), (8, -76), (32, -94), (14, -108), (44, -74)):
            line(d, at((cx - 9, cy), (cx, cy - 9), (cx + 9, cy)), 2.8, 0.35)
        solid(d, at(*head((-42, -132), (-66, -130), (-92, -104), (-100, -86), (-86, -76), (-60, -86), (-42, -102))), "#70604f", 4, None)
        solid(d, at(*head((-44, -128), (-20, -134), (-6, -122), (-26, -112))), "#5c4e41", 3.4, None)
        solid(d, at(*head((-34, -140), (-50, -152), (-68, -144), (-70, -128), (-50, -122), (-34, -126))), CHALK, 3.4, None)
        eye(d, *at(*head((-72, -110)))[0], 4.6)
    return company.finished(d)


def camel(t, loads=True):
    """It has two humps, two eyelids and one opinion."""
    fur = "#c29a62"
    d, dark, pale, head = Drawing(), mixed(fur, INK, 0.3), mixed(fur, "#fff0d4", 0.5), about(-150, -250, 4 - 12 * t)

    def long_leg(color, x, bend):
        solid(d, [(x - 22, -190), (x + 22, -190), (x + 12, -104), (x + bend + 9, -16), (x + bend - 9, -16), (x - 12, -104)], color, 4.4, (-5, -3))
        solid(d, [(x + bend - 20, -2), (x + bend - 16, -18), (x + bend + 12, -18), (x + bend + 18, 2), (x + bend - 18, 4)], dark, 3.4, None)
    shadow(d, 176, 16)
    long_leg(dark, -50, 10), long_leg(dark, 118, -8)
    d.ink([(150, -236), (172, -196), (162, -150 + 10 * t)], 12, (1, 0.8, 0.9), INK), d.ink([(150, -236), (171, -196), (162, -154 + 10 * t)], 7, (1, 0.8, 0.9), fur)
    long_leg(fur, -82, -8), long_leg(fur, 98, 8)
    neck = [(-72, -200), (-126, -178), (-160, -214), (-166, -290)]
    d.ink(neck, 69, (1, 0.9, 0.7, 0.6), INK), d.ink(neck, 60, (1, 0.9, 0.7, 0.6), fur)
    solid(d, [(-108, -212), (-70, -256), (-52, -312), (-22, -318), (-2, -268), (24, -262), (44, -314), (76, -318), (98, -264), (142, -250), (158, -208), (134, -166), (40, -154), (-60, -152), (-104, -172)], fur, 4.8, (-8, -12), 0.22)
    d.ink([(-82, -196), (-124, -180), (-156, -214), (-165, -280)], 46, (1, 1, 0.9, 0.7), fur)
    for x in (-40, 60):
        for dx in (-12, 0, 12):
            line(d, [(x + dx, -312), (x + dx + 3, -298), (x + dx, -284)], 4, 0.5)
    solid(d, head((-140, -322), (-172, -334), (-204, -322), (-238, -302), (-240, -282), (-216, -274), (-182, -276), (-146, -286)), fur, 4.6, (-5, -6))
    solid(d, head((-206, -312), (-238, -300), (-239, -284), (-216, -275), (-198, -284)), pale, 3, None), line(d, head((-236, -288), (-220, -286), (-206, -292 + 5 * t)), 3.2, 0.9), line(d, head((-232, -299), (-227, -296), (-222, -299)), 4, 1)
    solid(d, head((-150, -324), (-146, -348), (-134, -352), (-132, -328), (-138, -316)), dark, 3.4, None)
    eye(d, *head((-184, -309))[0], 6.6), line(d, head((-197, -317), (-185, -322), (-172, -315)), 5, 1)
    d.ink(head((-204, -320), (-200, -296), (-196, -276)), 7, (1, 1), STRAP), d.ink(head((-200, -300), (-168, -302), (-142, -318)), 6, (1, 1), STRAP)
    solid(d, [(-150, -196), (-134, -196), (-130, -172), (-126, -164), (-158, -164), (-154, -172)], "#d3a94a", 3.6, (-4, 0))
    if loads:
        solid(d, [(-14, -272), (-14, -272), (36, -270), (36, -270), (52, -176), (52, -176), (-28, -174), (-28, -174)], "#8f3d36", 4, (-6, -5)), d.ink([(-26, -184), (12, -182), (50, -186)], 7, (1, 1, 1), "#d2a24c")
        for x, color in ((-12, "#7d8971"), (36, "#c7b48c")):
            solid(d, [(x - 24, -244), (x, -252), (x + 24, -244), (x + 28, -200), (x + 14, -184), (x - 16, -184), (x - 28, -202)], color, 4.2, (-6, -5)), d.ink([(x - 26, -218), (x, -214), (x + 27, -218)], 5, (1, 1, 1), INK)
    return company.finished(d)
