"""Animals that a traveller meets, in the same line and colours as people. Each stands on y = 0 and looks to the left,
or at whoever looks at the picture; `moments.person` puts it into its place."""
import math

import company
from bodies import line, solid
from brush import INK, Drawing, mixed

HORN, HOOF, EYE, STRAP = "#d8cdb4", "#3a322e", "#241f1e", "#a83a29"
OCHRE, BUFFALO, CHALK, CREAM = "#b98c58", "#7f7770", "#ece6d8", "#d9b07a"


def both(half):
    """The left half of something that is the same on both sides, from top to bottom, becomes the whole."""
    return half + [(-x, y) for x, y in reversed(half)]


def about(x, y, degrees):
    """Turns points about that one; a head that looks to the left rises."""
    sine, cosine = math.sin(math.radians(degrees)), math.cos(math.radians(degrees))
    return lambda *points: [(x + (px - x) * cosine - (py - y) * sine, y + (px - x) * sine + (py - y) * cosine) for px, py in points]


def shadow(d, wide, x=0):
    d.glow(x, 0, wide, wide * 0.16, INK, 0.5, hold=0.3)


def eye(d, x, y, size=6.0):
    d.raw(f'<circle cx="{x}" cy="{y}" r="{size}" fill="{EYE}"/><circle cx="{x - size * 0.3}" cy="{y - size * 0.35}" r="{size * 0.34}" fill="#fffaf0"/>')


def grown(d, color, *parts, width=4.6, shade=(-7, -12)):
    """Parts that belong to one another: the line of ink goes round all of them."""
    for points in parts:
        solid(d, points, color, 2 * width, None)
    for points in parts:
        solid(d, points, color, 0, shade, 0.2)


def leg(x, top, half=13, lean=0):
    return [(x - half - 3, top), (x + half + 3, top), (x + half, top / 2), (x + half - 3 + lean, -14), (x - half + 3 + lean, -14), (x - half, top / 2)]


def hoof(d, x, half=13, lean=0):
    solid(d, [(x - half + 2 + lean, -16), (x + half - 2 + lean, -16), (x + half + 1 + lean, 0), (x + half + 1 + lean, 0), (x - half - 2 + lean, 0), (x - half - 2 + lean, 0)], HOOF, 3, None)


def ox(color=OCHRE):
    """It knows the way home, and has time."""
    d, dark, pale = Drawing(), mixed(color, INK, 0.3), mixed(color, "#fff4e0", 0.45)
    shadow(d, 190, 10)
    grown(d, dark, leg(-62, -96), leg(128, -100)), hoof(d, -62), hoof(d, 128)
    d.ink([(170, -178), (196, -140), (186, -72)], 9, (1, 0.8, 0.8), dark), solid(d, [(186, -84), (196, -58), (184, -36), (174, -58)], HOOF, 3, None)
    grown(d, color, leg(-96, -110), leg(98, -114), [(-128, -196), (-92, -228), (-40, -216), (40, -204), (120, -214), (166, -194), (174, -140), (150, -92), (60, -76), (-40, -70), (-100, -84), (-134, -128)],
          [(-100, -214), (-150, -220), (-180, -206), (-206, -160), (-214, -124), (-198, -106), (-174, -112), (-150, -140), (-122, -104), (-90, -120)])
    line(d, [(96, -176), (76, -136), (82, -96)], 3.4, 0.5), line(d, [(-78, -186), (-60, -140), (-76, -92)], 3.4, 0.5), line(d, [(-150, -146), (-132, -156), (-126, -180)], 3.2, 0.5)
    hoof(d, -96), hoof(d, 98)
    solid(d, [(-204, -146), (-186, -138), (-182, -116), (-198, -104), (-216, -112), (-216, -130)], pale, 3.6, None)
    line(d, [(-206, -128), (-202, -125), (-199, -128)], 4, 1), line(d, [(-212, -114), (-200, -113), (-190, -117)], 3, 0.8)
    solid(d, [(-142, -210), (-118, -222), (-100, -208), (-118, -196)], dark, 3.6, None)
    solid(d, [(-166, -208), (-176, -236), (-164, -262), (-164, -262), (-152, -236), (-150, -210)], HORN, 3.6, (-3, 0))
    eye(d, -178, -178, 7)
    return company.finished(d)


def ox_that_stands(color=OCHRE):
    """In the middle of the road, and it looks at you. One cannot say that it is listening."""
    d, dark, pale = Drawing(), mixed(color, INK, 0.3), mixed(color, "#fff4e0", 0.45)
    shadow(d, 130)
    grown(d, dark, leg(-66, -96), leg(66, -96)), hoof(d, -66), hoof(d, 66)
    grown(d, color, leg(-40, -120, 16), leg(40, -120, 16), both([(0, -262), (-60, -256), (-100, -216), (-108, -150), (-88, -92), (0, -70)]))
    for side in (-1, 1):
        hoof(d, side * 40, 16), line(d, [(side * 66, -150), (side * 56, -110), (side * 58, -74)], 3.4, 0.5)
    solid(d, both([(-40, -262), (-84, -274), (-118, -258), (-84, -238)]), dark, 3.6, None)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((34, -284), (74, -300), (84, -338), (84, -338), (104, -300), (76, -268), (36, -262))], HORN, 3.8, None)
    solid(d, both([(0, -296), (-44, -288), (-56, -250), (-44, -196), (-40, -160), (0, -142)]), color, 4.6, (-8, -4), 0.18)
    solid(d, both([(0, -196), (-34, -190), (-46, -166), (-32, -142), (0, -136)]), pale, 3.8, None)
    for side in (-1, 1):
        line(d, [(side * 20, -172), (side * 14, -166), (side * 19, -162)], 5, 1), eye(d, side * 34, -236, 7), line(d, [(side * 24, -250), (side * 35, -253), (side * 46, -246)], 4, 0.9)
    line(d, [(-16, -148), (0, -145), (16, -148)], 3, 0.9)
    solid(d, both([(0, -302), (-20, -292), (-12, -268), (0, -262)]), dark, 3, None)
    return company.finished(d)


def ox_from_behind(color=OCHRE, sway=1):
    """What one sees of it for a whole afternoon."""
    d, dark = Drawing(), mixed(color, INK, 0.3)
    shadow(d, 96)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((22, -228), (58, -246), (64, -284), (64, -284), (82, -248), (56, -216), (24, -208))], HORN, 3.6, None)
        solid(d, [(side * x, y) for x, y in ((30, -214), (66, -222), (88, -206), (60, -194))], dark, 3.4, None)
    solid(d, both([(0, -244), (-32, -236), (-38, -200), (0, -180)]), dark, 4, None)
    grown(d, color, leg(-44, -110, 17), leg(44, -110, 17), both([(0, -212), (-46, -206), (-82, -174), (-88, -116), (-66, -66), (-22, -60), (0, -76)])), hoof(d, -44, 17), hoof(d, 44, 17)
    line(d, [(-62, -186), (-42, -160), (-44, -122)], 3.2, 0.45), line(d, [(62, -186), (42, -160), (44, -122)], 3.2, 0.45), line(d, [(0, -74), (0, -96), (0, -118)], 3, 0.6)
    d.ink([(0, -202), (4 * sway, -140), (16 * sway, -84)], 13, (1, 0.8, 0.8), INK), d.ink([(0, -202), (4 * sway, -140), (16 * sway, -84)], 8, (1, 0.8, 0.8), dark)
    solid(d, [(16 * sway, -92), (28 * sway, -62), (18 * sway, -36), (6 * sway, -60)], HOOF, 3, None)
    return company.finished(d)


def horse_from_behind(color="#8d6244"):
    """It has carried an urgent letter, and now walks beside it."""
    d, dark = Drawing(), mixed(color, INK, 0.5)
    shadow(d, 84)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((8, -316), (14, -352), (26, -362), (26, -362), (30, -336), (24, -308))], color, 3.8, None)
    solid(d, both([(0, -330), (-22, -322), (-27, -290), (-30, -250), (-44, -214), (0, -200)]), color, 4.4, (-6, -4), 0.22)
    d.ink([(2, -340), (5, -300), (0, -256), (4, -214)], 24, (0.7, 1, 1), dark)
    grown(d, color, leg(-36, -120, 15), leg(36, -120, 15), both([(0, -232), (-40, -224), (-66, -188), (-70, -136), (-54, -92), (-18, -84), (0, -96)])), hoof(d, -36, 15), hoof(d, 36, 15)
    solid(d, [(-44, -236), (0, -246), (44, -236), (52, -202), (0, -194), (-52, -202)], STRAP, 4, (-6, -4))
    d.ink([(0, -206), (3, -140), (-4, -54)], 30, (0.6, 1, 0.5), INK), d.ink([(0, -206), (3, -140), (-4, -58)], 22, (0.6, 1, 0.5), dark)
    return company.finished(d)


def slender_leg(d, color, x, top, bend=0, hind=False):
    """Knee, fetlock and hoof. `bend`: how far the foot is set before or behind the body; a hind leg has its hock behind."""
    knee = x + bend * 0.4 + (11 if hind else -2)
    solid(d, [(x - 20, top), (x + 20, top), (knee + 12, top * 0.52), (x + bend + 8, -30), (x + bend + 12, -12), (x + bend - 11, -12), (x + bend - 8, -30), (knee - 11, top * 0.52)], color, 4.4, (-6, -3))
    hoof(d, x + bend, 11)


def horse(color="#96684a", thin=True):
    """With bright eyes. It has an opinion about its price."""
    d, dark, mane = Drawing(), mixed(color, INK, 0.28), mixed(color, INK, 0.72)
    shadow(d, 150, 30)
    slender_leg(d, dark, -34, -128, 12), slender_leg(d, dark, 108, -134, -6, True)
    d.ink([(136, -204), (168, -184), (176, -130), (160, -66)], 30, (0.5, 1, 1, 0.3), INK), d.ink([(138, -202), (166, -182), (173, -130), (160, -72)], 22, (0.5, 1, 1, 0.3), mane)
    slender_leg(d, color, -58, -140, -8), slender_leg(d, color, 128, -146, 8, True)
    grown(d, color, [(-84, -190), (-44, -214), (6, -202), (60, -200), (106, -218), (146, -200), (154, -156), (128, -116), (70, -112), (10, -104), (-50, -110), (-88, -140)],
          [(-30, -210), (-62, -254), (-92, -304), (-120, -330), (-144, -322), (-164, -290), (-192, -252), (-200, -232), (-190, -216), (-170, -216), (-150, -240), (-122, -254), (-106, -232), (-100, -190), (-84, -140), (-44, -150)])
    for x in (-18, 4, 26, 48) if thin else ():  # one could count its ribs
        line(d, [(x, -184), (x - 9, -156), (x - 1, -126)], 4, 0.42)
    line(d, [(104, -196), (88, -160), (104, -124)], 3.4, 0.5), line(d, [(-74, -186), (-58, -156), (-72, -124)], 3.4, 0.45), line(d, [(-120, -254), (-112, -276), (-118, -296)], 3.2, 0.45)
    for x, y, fall in ((-112, -330, 26), (-98, -314, 34), (-84, -292, 38), (-70, -268, 40), (-56, -246, 40), (-42, -226, 34)):
        d.ink([(x - 4, y), (x + 16, y + 6), (x + 22, y + fall)], 21, (0.8, 1, 0.15), mane)
    solid(d, [(-126, -322), (-134, -356), (-124, -374), (-124, -374), (-110, -350), (-106, -324)], color, 3.8, (-3, 0))
    d.ink([(-122, -340), (-142, -328), (-150, -302)], 13, (0.7, 1, 0.1), mane)
    solid(d, [(-184, -262), (-200, -238), (-196, -216), (-176, -214), (-164, -232)], mixed(color, "#f0d8c0", 0.4), 3.4, None)
    line(d, [(-193, -238), (-189, -234), (-186, -238)], 4.4, 1), line(d, [(-194, -221), (-184, -223), (-175, -229)], 3, 0.9)
    d.ink([(-176, -272), (-164, -252), (-154, -238)], 7, (1, 1), STRAP), d.ink([(-168, -266), (-140, -288), (-116, -312)], 6, (1, 1), STRAP)
    eye(d, -144, -296, 7.4), line(d, [(-156, -304), (-146, -309), (-135, -304)], 3.4, 0.9)
    return company.finished(d)


def horse_at_full_speed(color="#8d6244"):
    """It carries somebody, and something that can't wait."""
    d, dark, mane = Drawing(), mixed(color, INK, 0.28), mixed(color, INK, 0.72)
    shadow(d, 190, 20)
    stretched = lambda shade, *ways: [(d.ink(way, 33, (1, 0.8, 0.5), INK), d.ink(way, 24, (1, 0.8, 0.5), shade), solid(d, [(way[-1][0] + x, way[-1][1] + y) for x, y in ((-11, -7), (9, -9), (12, 8), (-12, 9))], INK, 3, None)) for way in ways]
    stretched(dark, [(-60, -150), (-132, -132), (-176, -84)], [(112, -150), (176, -112), (232, -104)])
    d.ink([(136, -206), (190, -222), (250, -198), (280, -206)], 30, (0.5, 1, 1, 0.2), INK), d.ink([(138, -206), (190, -220), (248, -198), (274, -205)], 22, (0.5, 1, 1, 0.2), mane)
    stretched(color, [(-66, -146), (-150, -160), (-214, -128)], [(120, -146), (160, -84), (216, -58)])
    grown(d, color, [(-84, -190), (-44, -214), (6, -206), (60, -204), (106, -218), (146, -200), (154, -160), (128, -124), (70, -120), (10, -112), (-50, -116), (-88, -144)],
          [(-30, -208), (-76, -240), (-120, -276), (-156, -292), (-184, -280), (-216, -246), (-240, -218), (-238, -200), (-216, -196), (-186, -212), (-152, -222), (-120, -212), (-100, -176), (-84, -146), (-44, -150)])
    line(d, [(104, -196), (88, -164), (104, -130)], 3.4, 0.5)
    for x, y in ((-150, -296), (-128, -282), (-104, -264), (-78, -244), (-52, -226)):
        d.ink([(x - 4, y), (x + 22, y - 8), (x + 52, y - 2)], 21, (0.8, 1, 0.15), mane)
    solid(d, [(-158, -288), (-152, -320), (-136, -332), (-136, -332), (-130, -306), (-136, -284)], color, 3.8, (-3, 0))
    d.ink([(-206, -256), (-192, -236), (-178, -214)], 7, (1, 1), STRAP), d.ink([(-194, -240), (-120, -238), (-50, -246)], 5, (1, 1), STRAP)
    eye(d, -180, -262, 7.4), line(d, [(-232, -204), (-222, -206), (-212, -210)], 3, 0.9)
    solid(d, [(-34, -216), (30, -218), (44, -176), (-40, -176)], STRAP, 4, (-6, -4))
    return company.finished(d)


def donkey(color="#8d837c", bell=True):
    """It knows the house, and the hour at which everybody sleeps."""
    d, dark, pale = Drawing(), mixed(color, INK, 0.3), mixed(color, "#fff6e6", 0.72)
    shadow(d, 140, 20)
    slender_leg(d, dark, -40, -104, 18), slender_leg(d, dark, 98, -108, -14, True)
    d.ink([(134, -170), (158, -136), (152, -92)], 10, (1, 0.8, 0.7), INK), d.ink([(134, -170), (158, -136), (152, -92)], 5, (1, 0.8, 0.7), color)
    solid(d, [(152, -100), (164, -74), (152, -48), (140, -72)], mixed(color, INK, 0.7), 3.2, None)
    slender_leg(d, color, -62, -112, -20), slender_leg(d, color, 114, -116, 14, True)
    d.ink([(-112, -264), (-84, -246), (-56, -208), (-22, -176)], 34, (0.7, 1, 0.9, 0.3), mixed(color, INK, 0.65))
    grown(d, color, [(-84, -158), (-40, -180), (40, -174), (100, -184), (140, -164), (142, -124), (112, -92), (30, -82), (-50, -88), (-88, -118)],
          [(-34, -178), (-66, -214), (-94, -254), (-126, -262), (-154, -240), (-186, -204), (-194, -184), (-180, -168), (-156, -172), (-124, -196), (-104, -180), (-92, -134), (-50, -120)])
    solid(d, [(-70, -98), (0, -96), (90, -102), (60, -84), (0, -82), (-50, -88)], pale, 0, None)
    d.ink([(-26, -180), (-18, -150), (-24, -122)], 9, (1, 0.8, 0.3), mixed(color, INK, 0.6))
    solid(d, [(-176, -216), (-196, -190), (-188, -168), (-164, -170), (-152, -190)], pale, 3.6, None)
    line(d, [(-188, -190), (-184, -186), (-180, -190)], 4.4, 1), line(d, [(-186, -174), (-174, -176), (-164, -182)], 3, 0.9)
    for way, shade in (([(-116, -254), (-112, -300), (-92, -338), (-92, -338), (-84, -300), (-92, -250)], dark), ([(-134, -256), (-142, -304), (-128, -348), (-128, -348), (-108, -308), (-108, -256)], color)):
        solid(d, way, shade, 3.8, None)
    solid(d, [(-128, -268), (-132, -304), (-126, -328), (-117, -304), (-116, -268)], "#d9b3a2", 0, None)
    d.raw(f'<ellipse cx="-144" cy="-222" rx="12" ry="11" fill="{pale}"/>'), eye(d, -145, -222, 6.6)
    if bell:
        d.ink([(-106, -236), (-88, -204), (-94, -168)], 9, (1, 1, 1), STRAP)
        solid(d, [(-106, -172), (-90, -172), (-86, -150), (-82, -142), (-114, -142), (-110, -150)], "#d3a94a", 3.4, (-4, 0)), d.raw(f'<circle cx="-98" cy="-138" r="5" fill="{INK}"/>')
    return company.finished(d)


def deer(color="#b8804f", spots=True, nod=0):
    """She looks at whoever has put his bow away."""
    d, dark, pale, head = Drawing(), mixed(color, INK, 0.28), mixed(color, "#fff6e6", 0.75), about(-56, -150, nod)
    shadow(d, 104, 16)

    def thin_leg(shade, x, top, bend, hind=False):
        knee = x + bend * 0.4 + (9 if hind else -1)
        solid(d, [(x - 15, top), (x + 15, top), (knee + 7, top * 0.5), (x + bend + 5, -14), (x + bend - 5, -14), (knee - 6, top * 0.5)], shade, 4, (-4, -2)), hoof(d, x + bend, 6)
    thin_leg(dark, -34, -112, 12), thin_leg(dark, 78, -116, -8, True), thin_leg(color, -54, -118, -6), thin_leg(color, 96, -124, 6, True)
    solid(d, [(104, -166), (128, -178), (136, -160), (120, -140)], pale, 3.6, None)
    grown(d, color, [(-78, -152), (-40, -172), (10, -164), (60, -164), (100, -174), (120, -152), (112, -116), (70, -102), (0, -100), (-50, -106), (-80, -128)],
          head((-34, -168), (-54, -206), (-70, -250), (-84, -280), (-108, -288), (-130, -272), (-158, -250), (-166, -238), (-156, -228), (-128, -232), (-108, -232), (-100, -200), (-92, -160), (-78, -126), (-46, -124)))
    solid(d, head((-104, -226), (-96, -190), (-88, -150), (-74, -136), (-76, -176), (-90, -220)), pale, 0, None)
    solid(d, [(-30, -102), (20, -98), (70, -102), (40, -92), (-6, -92)], pale, 0, None)
    for x, y in ((0, -150), (26, -142), (52, -152), (78, -146), (96, -158), (14, -128), (66, -126), (40, -122)) if spots else ():
        d.raw(f'<ellipse cx="{x}" cy="{y}" rx="5.4" ry="4.4" fill="{pale}"/>')
    for way, shade in (([(-92, -284), (-84, -316), (-58, -332), (-58, -332), (-62, -300), (-78, -276)], dark), ([(-106, -286), (-116, -318), (-106, -344), (-106, -344), (-90, -316), (-92, -284)], color)):
        solid(d, head(*way), shade, 3.8, (-3, -2))
    solid(d, head((-160, -250), (-172, -240), (-164, -230), (-150, -236)), INK, 2.4, None)
    eye(d, *head((-120, -262))[0], 7.2), line(d, head((-154, -232), (-142, -234), (-132, -238)), 3, 0.8)
    return company.finished(d)


def goat():
    """It has been on this path before you, and means to be on it after you."""
    d, shade = Drawing(), mixed(CHALK, INK, 0.22)
    shadow(d, 84)
    grown(d, shade, leg(-40, -80, 8), leg(40, -80, 8)), hoof(d, -40, 8), hoof(d, 40, 8)
    grown(d, CHALK, leg(-22, -96, 10), leg(22, -96, 10), both([(0, -206), (-40, -200), (-66, -160), (-66, -112), (-44, -78), (0, -66)])), hoof(d, -22, 10), hoof(d, 22, 10)
    d.strokes([[(x, -118 + abs(x) * 0.3), (x * 1.1, -100), (x * 0.9, -82)] for x in (-34, -18, 0, 18, 34)], 3, color="#9d9484", opacity=0.8)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((10, -252), (24, -300), (62, -332), (62, -332), (48, -296), (32, -250))], "#8a7a66", 3.8, None)
        line(d, [(side * 24, -276), (side * 32, -280), (side * 38, -276)], 3, 0.7), line(d, [(side * 32, -296), (side * 40, -302), (side * 47, -299)], 3, 0.7)
        solid(d, [(side * x, y) for x, y in ((30, -244), (66, -246), (92, -222), (60, -218), (32, -226))], shade, 3.6, None)
    solid(d, both([(0, -268), (-32, -258), (-38, -224), (-24, -180), (0, -166)]), CHALK, 4.4, (-6, -3), 0.16)
    solid(d, [(-12, -172), (12, -172), (8, -146), (-3, -118), (-3, -118), (-10, -146)], mixed(CHALK, INK, 0.1), 3.4, None)
    for side in (-1, 1):
        d.raw(f'<ellipse cx="{side * 22}" cy="-232" rx="9" ry="7" fill="#e2bf62" stroke="{INK}" stroke-width="3"/><rect x="{side * 22 - 7}" y="-234.5" width="14" height="5" fill="{EYE}"/>')
        line(d, [(side * 10, -188), (side * 5, -183), (side * 2, -186)], 3.6, 1)
    line(d, [(-11, -174), (0, -177), (11, -174)], 3.2, 1)
    return company.finished(d)


def dog_from_behind(color=CREAM):
    """It has done what it could, and sits down to watch."""
    d, dark = Drawing(), mixed(color, INK, 0.28)
    shadow(d, 84)
    solid(d, [(34, -26), (84, -24), (116, -46), (112, -76), (112, -76), (130, -44), (110, -8), (60, 0), (30, -4)], color, 4.2, (-4, -8))
    solid(d, both([(0, -184), (-34, -170), (-48, -120), (-68, -60), (-62, -12), (-30, 2), (0, -4)]), color, 4.6, (-10, -4), 0.22)
    line(d, [(-44, -66), (-22, -44), (-26, -6)], 3.2, 0.6), line(d, [(44, -66), (22, -44), (26, -6)], 3.2, 0.6), line(d, [(0, -160), (2, -110), (0, -60)], 3, 0.35)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((10, -250), (24, -288), (42, -300), (42, -300), (50, -262), (44, -226))], dark, 3.8, None)
    solid(d, both([(0, -262), (-34, -252), (-50, -216), (-36, -180), (0, -168)]), color, 4.4, (-8, -4), 0.2)
    return company.finished(d)


def dog(color=CREAM, basket=False):
    """On its way, because somebody has told it where."""
    d, dark, pale = Drawing(), mixed(color, INK, 0.28), mixed(color, "#fff8ea", 0.6)
    shadow(d, 130)
    for x, lean in ((-44, 10), (88, -12)):
        grown(d, dark, leg(x, -70, 9, lean)), hoof(d, x, 8, lean)
    solid(d, [(92, -126), (124, -150), (130, -188), (104, -206), (104, -206), (150, -204), (158, -156), (116, -102)], color, 4.2, (-4, -5))
    grown(d, color, leg(-66, -86, 10, -12), leg(66, -86, 12, 14), [(-86, -116), (-40, -144), (40, -136), (100, -142), (118, -110), (96, -70), (40, -72), (-30, -58), (-78, -70)],
          [(-40, -142), (-84, -190), (-120, -198), (-146, -178), (-178, -162), (-184, -146), (-170, -136), (-130, -134), (-106, -112), (-80, -84), (-40, -100)])
    hoof(d, -66, 9, -12), hoof(d, 66, 10, 14), line(d, [(60, -122), (46, -96), (56, -72)], 3.2, 0.5)
    solid(d, [(-150, -158), (-182, -158), (-186, -146), (-170, -136), (-134, -136)], pale, 3.2, None)
    solid(d, [(-100, -190), (-98, -222), (-86, -238), (-86, -238), (-70, -210), (-74, -180)], dark, 3.8, None)
    eye(d, -134, -172, 6), d.raw(f'<ellipse cx="-184" cy="-157" rx="7" ry="6" fill="{EYE}"/>')
    if basket:
        d.ink([(-214, -92), (-208, -134), (-176, -140), (-146, -134), (-140, -92)], 8, (1, 1, 1), "#6f4c30")
        solid(d, [(-222, -96), (-222, -96), (-132, -96), (-132, -96), (-142, -42), (-142, -42), (-212, -42), (-212, -42)], "#b98a54", 4, (-6, -4))
        for y in (-84, -70, -56):
            line(d, [(-216, y), (-176, y + 3), (-138, y)], 2.6, 0.6)
        solid(d, [(-226, -100), (-206, -116), (-170, -112), (-140, -116), (-126, -98), (-176, -88)], "#f1ebdd", 3.4, None)
    return company.finished(d)


def monkey(holds=None, wild=False):
    """In a red waistcoat, unless it is `wild`. It holds a plate and a gong, or a fruit that it means to throw."""
    d, fur, skin = Drawing(), "#8f6947", "#e6b998"
    shadow(d, 66)
    d.ink([(26, -40), (78, -34), (92, -84), (70, -112)], 15, (1, 1, 1, 0.6), INK), d.ink([(26, -40), (78, -34), (92, -84), (70, -112)], 9, (1, 1, 1, 0.6), fur)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((6, -62), (40, -60), (44, -28), (40, -2), (40, -2), (10, 0), (10, 0), (14, -28))], fur, 4, None)
        solid(d, [(side * x, y) for x, y in ((6, -10), (30, -14), (50, -4), (48, 3), (8, 3))], skin, 3.2, None)
    solid(d, both([(0, -156), (-34, -150), (-46, -110), (-42, -58), (0, -46)]), fur if wild else "#b23a2c", 4.4, (-8, -3), 0.2)
    solid(d, both([(0, -152), (-12, -146), (-14, -100), (-10, -52), (0, -50)]), "#c9a57c", 3, None)
    reach = {"plate": [(-38, -134), (-76, -118), (-98, -138)], "fruit": [(-38, -138), (-80, -164), (-96, -206)]}.get(holds, [(-38, -134), (-62, -100), (-40, -74)])
    for way in (reach, [(38, -134), (62, -104), (74, -140) if holds == "plate" else (44, -74)]):
        d.ink(way, 25, (1, 1, 1), INK), d.ink(way, 17, (1, 1, 1), fur)
        d.raw(f'<circle cx="{way[-1][0]}" cy="{way[-1][1]}" r="11" fill="{skin}" stroke="{INK}" stroke-width="3.2"/>')
    for side in (-1, 1):
        d.raw(f'<circle cx="{side * 47}" cy="-196" r="16" fill="{skin}" stroke="{INK}" stroke-width="3.8"/>')
    solid(d, both([(0, -244), (-34, -234), (-50, -200), (-38, -164), (0, -148)]), fur, 4.4, (-7, -3), 0.2)
    solid(d, both([(0, -212), (-18, -222), (-36, -208), (-32, -182), (-26, -162), (0, -152)]), skin, 3.2, None)
    for side in (-1, 1):
        eye(d, side * 15, -197, 6.4), line(d, [(side * 4, -178), (side * 3, -175), (side * 5, -174)], 3, 1), line(d, [(side * 7, -212), (side * 15, -216), (side * 24, -211)], 3, 0.8)
    line(d, [(-13, -167), (0, -162), (13, -167)], 3.4, 1)
    if holds == "plate":
        d.raw(f'<ellipse cx="-106" cy="-150" rx="46" ry="13" fill="#c9a452" stroke="{INK}" stroke-width="4"/><ellipse cx="-106" cy="-153" rx="34" ry="7" fill="#8f6f2e"/>')
        for x in (-120, -104, -92):
            d.raw(f'<ellipse cx="{x}" cy="-156" rx="8" ry="4.4" fill="#e8cf8a" stroke="{INK}" stroke-width="2"/>')
        d.raw(f'<circle cx="96" cy="-136" r="32" fill="#d3a94a" stroke="{INK}" stroke-width="4"/><circle cx="96" cy="-136" r="20" fill="none" stroke="#8f6f2e" stroke-width="3"/>')
    if holds == "fruit":
        d.raw(f'<circle cx="-98" cy="-226" r="17" fill="#cf5a3c" stroke="{INK}" stroke-width="3.4"/><circle cx="-110" cy="-233" r="8" fill="#f6e6c4"/>')
    return company.finished(d)


def goose(angry=False, color=CHALK):
    """A neck, a temper, and wings to make both look larger."""
    d, grey = Drawing(), mixed(color, INK, 0.16)
    shadow(d, 100)
    for x, way in ((-6, -22), (34, 12)):
        d.ink([(x, -50), (x + way * 0.4, -26), (x + way, -4)], 11, (1, 1, 1), INK), d.ink([(x, -50), (x + way * 0.4, -26), (x + way, -4)], 6, (1, 1, 1), "#dd8a3c")
        solid(d, [(x + way + 8, -8), (x + way - 22, -4), (x + way - 24, 3), (x + way + 10, 2)], "#dd8a3c", 3, None)
    if angry:
        solid(d, [(10, -110), (30, -190), (86, -252), (86, -252), (92, -214), (122, -222), (122, -222), (116, -186), (146, -184), (146, -184), (120, -140), (76, -96)], grey, 4.2, (-6, -4))
    solid(d, [(-72, -92), (-40, -126), (30, -130), (96, -122), (142, -136), (142, -136), (120, -84), (70, -48), (0, -42), (-52, -56)], color, 4.6, (-5, -12), 0.2)
    if angry:
        solid(d, [(-20, -112), (-30, -196), (4, -276), (4, -276), (20, -236), (46, -252), (46, -252), (48, -212), (78, -212), (78, -212), (66, -150), (40, -94)], color, 4.4, (-8, -3), 0.16)
        for way in ([(4, -236), (-2, -170), (10, -112)], [(34, -220), (28, -166), (24, -112)], [(62, -190), (48, -150), (34, -112)]):
            line(d, way, 3, 0.55)
        neck, head = [(-54, -84), (-104, -114), (-156, -118)], (-172, -122)
    else:
        solid(d, [(-20, -108), (40, -112), (104, -110), (70, -76), (10, -70)], grey, 3.6, None)
        neck, head = [(-54, -84), (-84, -140), (-64, -190), (-78, -232)], (-84, -240)
    d.ink(neck, 45, (0.9, 0.8, 0.7), INK), d.ink([(-20, -84), *neck], 36, (0.9, 1, 0.8, 0.75), color)
    x, y = head
    solid(d, [(x - 20, y - 12), (x + 4, y - 21), (x + 24, y - 8), (x + 20, y + 14), (x - 10, y + 15)], color, 4, None)
    solid(d, [(x - 17, y - 10), (x - 52, y - (12 if angry else -2)), (x - 52, y - (12 if angry else -2)), (x - 22, y + 1)], "#dd8a3c", 3.2, None)
    solid(d, [(x - 19, y + 3), (x - 46, y + (14 if angry else 6)), (x - 46, y + (14 if angry else 6)), (x - 16, y + 13)], "#c4722e", 3.2, None)
    eye(d, x - 3, y - 5, 4.6)
    if angry:
        line(d, [(x - 14, y - 14), (x - 4, y - 13), (x + 5, y - 8)], 4, 1)
    return company.finished(d)


def hen(color="#c98a4a"):
    d, dark = Drawing(), mixed(color, INK, 0.35)
    shadow(d, 60)
    for x in (-8, 16):
        d.ink([(x, -36), (x - 2, -18), (x - 4, -2)], 6, (1, 1), "#c98a2e"), d.ink([(x - 16, 0), (x - 4, -2), (x + 8, 0)], 5, (1, 1), "#c98a2e")
    solid(d, [(44, -86), (66, -140), (96, -142), (96, -142), (92, -92), (58, -50)], dark, 4, None)
    solid(d, [(-58, -84), (-62, -126), (-44, -142), (-24, -126), (0, -96), (60, -96), (62, -58), (24, -32), (-26, -34), (-54, -56)], color, 4.4, (-5, -9), 0.22)
    solid(d, [(-6, -84), (34, -84), (52, -68), (22, -52), (-4, -60)], dark, 3.2, None)
    solid(d, [(-56, -138), (-60, -156), (-48, -148), (-42, -160), (-34, -148), (-26, -150), (-30, -132)], "#c23b2c", 3, None)
    solid(d, [(-62, -122), (-84, -112), (-84, -112), (-60, -106)], "#dca23c", 3, None), solid(d, [(-60, -106), (-50, -104), (-52, -88), (-62, -90)], "#c23b2c", 2.6, None)
    eye(d, -48, -122, 4.4)
    return company.finished(d)


def pig():
    """It went on board at once. It was the only one who did."""
    d, skin, dark = Drawing(), "#e3b09c", "#c08a78"
    shadow(d, 140)
    for x in (-50, 84):
        grown(d, dark, leg(x, -50, 12)), hoof(d, x, 12)
    d.ink([(128, -116), (150, -130), (142, -148), (130, -136), (152, -122)], 7, (1, 1, 1), INK)
    grown(d, skin, leg(-74, -60), leg(60, -60), [(-96, -140), (-30, -162), (60, -160), (124, -136), (136, -90), (108, -44), (30, -32), (-50, -34), (-104, -60)],
          [(-56, -150), (-100, -156), (-136, -134), (-152, -108), (-166, -92), (-158, -68), (-130, -60), (-92, -46), (-52, -60)])
    hoof(d, -74), hoof(d, 60), line(d, [(-92, -66), (-74, -84), (-72, -112)], 3.2, 0.5)
    solid(d, [(-154, -106), (-174, -100), (-174, -76), (-154, -70), (-146, -88)], "#d6988a", 3.8, None)
    for y in (-94, -82):
        d.raw(f'<ellipse cx="-164" cy="{y}" rx="3" ry="3.6" fill="{EYE}"/>')
    solid(d, [(-84, -152), (-74, -186), (-112, -172), (-124, -146), (-104, -136)], dark, 3.8, None)
    line(d, [(-138, -112), (-130, -117), (-122, -111)], 4.4, 1), line(d, [(-148, -68), (-134, -66), (-122, -74)], 3.4, 0.9)
    return company.finished(d)


def cormorant():
    """It holds a fish, and waits for an offer."""
    d, black, sheen = Drawing(), "#35383e", "#5a6570"
    shadow(d, 50)
    for x in (-6, 14):
        d.ink([(x, -26), (x - 2, -12), (x - 6, 0)], 9, (1, 1), "#4a4238")
    solid(d, [(-34, -120), (-4, -148), (26, -124), (40, -70), (62, -16), (62, -16), (22, -26), (-16, -26), (-38, -66)], black, 4.2, None)
    solid(d, [(2, -122), (24, -108), (36, -64), (46, -30), (12, -52), (-4, -90)], sheen, 3, None)
    d.ink([(-14, -120), (-34, -162), (-14, -194), (-24, -216)], 30, (1, 0.8, 0.7), black)
    solid(d, [(-44, -222), (-24, -236), (-4, -222), (-10, -202), (-36, -204)], black, 3.6, None)
    solid(d, [(-40, -218), (-84, -212), (-94, -204), (-84, -200), (-40, -205)], "#dca23c", 3.2, None)
    solid(d, [(-112, -202), (-84, -222), (-48, -214), (-28, -226), (-30, -196), (-48, -204), (-84, -188)], "#b8c4c8", 3.6, (-2, -5)), eye(d, -98, -204, 3.6)
    d.raw(f'<circle cx="-22" cy="-221" r="5" fill="#7fb3a2"/><circle cx="-22" cy="-221" r="2.6" fill="{EYE}"/>')
    return company.finished(d)


def cat_asleep(color="#8f8a86"):
    """Rolled up on what is yours."""
    d, dark = Drawing(), mixed(color, INK, 0.35)
    shadow(d, 96)
    solid(d, [(-84, -34), (-66, -74), (-10, -92), (56, -80), (88, -42), (72, -8), (0, 2), (-66, -4)], color, 4.4, (-6, -10), 0.22)
    for way in ([(0, -90), (10, -72), (6, -58)], [(26, -88), (36, -70), (30, -54)], [(50, -80), (58, -62), (50, -48)]):
        d.ink(way, 10, (1, 0.4), dark)
    d.ink([(82, -30), (60, 0), (-10, 2), (-60, -4)], 27, (1, 1, 0.9), INK), d.ink([(82, -30), (60, 0), (-10, 2), (-60, -4)], 19, (1, 1, 0.9), color)
    for x in (-86, -50):
        solid(d, [(x - 12, -58), (x - 8, -88), (x - 8, -88), (x + 14, -64)], dark, 3.6, None)
    solid(d, [(-104, -44), (-88, -70), (-56, -70), (-38, -42), (-56, -16), (-88, -16)], color, 4.2, (-4, -4))
    for x in (-86, -56):
        line(d, [(x - 8, -42), (x, -37), (x + 8, -42)], 4, 1)
    line(d, [(-75, -32), (-71, -29), (-67, -32)], 4, 1)
    return company.finished(d)


def sparrow(color="#9a7656"):
    """It hasn't been frightened since spring."""
    d, dark = Drawing(), mixed(color, INK, 0.4)
    for x in (-6, 8):
        d.ink([(x, -16), (x, -8), (x, 0)], 5, (1, 1), "#6a4c34")
    solid(d, [(34, -44), (72, -58), (76, -46), (36, -26)], dark, 3.6, None)
    solid(d, [(-38, -52), (-30, -74), (-6, -76), (18, -58), (46, -42), (26, -16), (-10, -12), (-34, -28)], color, 4.4, (-4, -8), 0.2)
    solid(d, [(0, -52), (28, -46), (40, -32), (10, -26)], dark, 3, None), solid(d, [(-36, -58), (-54, -52), (-36, -48)], "#d9a03c", 3, None), eye(d, -24, -58, 4.4)
    return company.finished(d)


def bat(stuck=False):
    """On its way out. The one that is `stuck` has had a good summer."""
    d, fur, skin = Drawing(), "#5b4a58", "#8b6f7c"
    for side in (-1, 1):
        wing = [(10, -104), (24, -150), (44, -196), (44, -196), (56, -160), (52, -128), (52, -128), (40, -112)] if stuck else [
            (12, -112), (58, -158), (116, -166), (176, -126), (176, -126), (146, -126), (128, -96), (128, -96), (104, -116), (84, -82), (84, -82), (62, -104), (40, -72), (40, -72), (14, -84)]
        solid(d, [(side * x, y) for x, y in wing], skin, 4.2, (-4, -6))
        for way in () if stuck else ([(24, -112), (80, -132), (128, -98)], [(24, -108), (60, -112), (84, -84)]):
            line(d, [(side * x, y) for x, y in way], 3.6, 0.7)
    solid(d, both([(0, -140), (-40, -132), (-64, -92), (-58, -48), (-30, -24), (0, -18)]) if stuck else both([(0, -136), (-24, -126), (-30, -94), (-18, -66), (0, -58)]), fur, 4.4, (-7, -4), 0.2)
    if stuck:
        solid(d, both([(0, -102), (-28, -94), (-38, -66), (-24, -40), (0, -34)]), skin, 0, None)
    for side in (-1, 1):
        solid(d, [(side * x, y) for x, y in ((4, -158), (12, -188), (22, -206), (22, -206), (32, -178), (28, -150))], fur, 4, None)
        solid(d, [(side * x, y) for x, y in ((12, -164), (20, -190), (26, -166))], skin, 0, None)
    solid(d, both([(0, -174), (-24, -166), (-32, -146), (-20, -124), (0, -118)]), fur, 4.2, (-5, -3), 0.18)
    for side in (-1, 1):
        d.raw(f'<circle cx="{side * 12}" cy="-148" r="8.4" fill="#f6ecc8"/>'), eye(d, side * 12 - (3 if not stuck else 0), -147 if not stuck else -150, 5)
    line(d, [(-7, -131), (0, -134 if stuck else -128), (7, -131)], 3.4, 1)
    if not stuck:
        for side in (-1, 1):
            solid(d, [(side * 5, -130), (side * 2, -130), (side * 3.5, -122)], "#fffaf0", 0, None)
    return company.finished(d)
