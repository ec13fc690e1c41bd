"""Who is on the way: a hero under his own hat, the mule that carries what he eats, and somebody who waits.
All look to the left and stand on y = 0, as everybody does; whoever walks to the right is mirrored."""
import company
from beasts import HOOF, STRAP, eye, grown, shadow
from bodies import PALE, Pose, bar, line, solid
from brush import INK, Drawing, mixed

STRAW, HEMP, INDIGO, ROCK = "#cfae6c", "#b59a6a", "#4c6079", "#a9a291"


def lamp(d, x, y):
    """Hangs from a stick at (x, y). The light itself is laid upon the picture."""
    line(d, [(x, y), (x, y + 9), (x, y + 18)], 4, 1)
    solid(d, [(x - 19, y + 20), (x + 19, y + 20), (x + 29, y + 46), (x + 19, y + 72), (x - 19, y + 72), (x - 29, y + 46)], "#ffdf9a", 4, None)
    for side in (-12, 0, 12):
        line(d, [(x + side * 0.7, y + 22), (x + side * 1.2, y + 46), (x + side * 0.7, y + 70)], 2.4, 0.5, "#a8552c")
    bar(d, (x - 17, y + 18), (x + 17, y + 18), 7, STRAP), bar(d, (x - 17, y + 74), (x + 17, y + 74), 7, STRAP)


def lamp_on_a_pole():
    d = Drawing()
    bar(d, (40, 0), (28, -150), 8), bar(d, (30, -146), (-4, -152), 6), lamp(d, 0, -150)
    return company.finished(d)


def walking(step, hand=(58, -196), by_night=False):
    """`step`: how far his stride has come, from -1 to 1. One hand leads the mule, the other one has a stick or a lamp."""
    def scarf(d):
        tail = [(18, -262), (42, -254), (54, -226 + 6 * step), (72, -208 - 6 * step)]
        d.ink(tail, 25, (1, 0.9, 0.75, 0.3), INK), d.ink(tail, 17, (1, 0.9, 0.75, 0.25), STRAP)
        d.ink([(-26, -266), (-2, -252), (26, -262)], 27, (0.9, 1, 0.9), INK), d.ink([(-26, -266), (-2, -252), (26, -262)], 19, (0.9, 1, 0.9), STRAP)
        line(d, [(-18, -258), (0, -248), (18, -256)], 2.6, 0.5)

    def sword(d):
        bar(d, (-26, -176), (78, -116), 10, "#4a3128"), bar(d, (-48, -189), (-29, -178), 8, "#2f2a29"), bar(d, (-33, -170), (-24, -186), 7, "#c9a452")

    def behind(d):
        if by_night:
            bar(d, (-56, -178), (-132, -252), 8), lamp(d, -130, -250)
        else:
            bar(d, (-74, -254), (-92 + 8 * step, 2), 9)
    return Pose(hand, (-72, -200), neck=(-9, -272), waist=(0, -182), feet=((-18 - 34 * step, -2), (20 + 28 * step, -5)), behind=behind, held=sword, front=scarf)


def leg(d, color, x, top, bend, hind=False, lift=0.0):
    """As it walks: what is lifted bends at the knee."""
    knee = (x + bend * 0.55 + (12 if hind else -8 * lift), top * 0.5 - 5 * lift)
    foot = (x + bend, -8 - 15 * lift)
    solid(d, [(x - 23, top), (x + 23, top), (knee[0] + 13, knee[1]), (foot[0] + 8, foot[1] - 22), (foot[0] + 12, foot[1] - 4), (foot[0] - 11, foot[1] - 4), (foot[0] - 8, foot[1] - 22), (knee[0] - 12, knee[1])], color, 4.4, (-6, -3))
    solid(d, [(foot[0] - 10, foot[1] - 5), (foot[0] + 11, foot[1] - 5), (foot[0] + 14, foot[1] + 8), (foot[0] + 14, foot[1] + 8), (foot[0] - 14, foot[1] + 8), (foot[0] - 14, foot[1] + 8)], HOOF, 3, None)


def pannier(d, x, y, wide, high, far=False):
    """Woven, tied, and full."""
    color = mixed(STRAW, INK, 0.3) if far else STRAW
    solid(d, [(x - wide, y), (x - wide, y), (x + wide, y), (x + wide, y), (x + wide * 0.84, y + high), (x + wide * 0.6, y + high + 6), (x - wide * 0.6, y + high + 6), (x - wide * 0.84, y + high)], color, 4.6, (-8, -5), 0.26)
    if far:
        return
    rows = 6
    for row in range(rows):
        v = y + 11 + row * (high - 8) / (rows - 1)
        half = wide * (1 - 0.16 * (v - y) / high) - 4
        count = 8
        for i in range(count):
            u = x - half + 2 * half * (i + 0.5 * (row % 2)) / count
            if u + 2 * half / count * 0.7 < x + half:
                d.ink([(u, v), (u + half / count, v - 3), (u + 2 * half / count * 0.8, v)], 4, (0.4, 1, 0.4), "#8a6a38", 0.85)
    d.ink([(x - wide - 2, y + 2), (x, y + 6), (x + wide + 2, y + 2)], 14, (1, 1, 1), INK), d.ink([(x - wide, y + 2), (x, y + 6), (x + wide, y + 2)], 8, (1, 1, 1), "#a5803f")


def mule(step=1.0, color="#84654e"):
    """Its father was an argument. It carries more than a horse, on less, and has never been in a hurry."""
    d, dark, pale, mane = Drawing(), mixed(color, INK, 0.32), mixed(color, "#f4e4cc", 0.62), mixed(color, INK, 0.72)
    shadow(d, 168, 24)
    leg(d, dark, -44, -118, 26 * step, lift=max(0, -step)), leg(d, dark, 112, -124, -26 * step, True, max(0, step))
    d.ink([(146, -196), (172, -170), (174, -120), (160, -72)], 25, (0.5, 0.7, 1, 0.3), INK), d.ink([(146, -196), (170, -168), (171, -120), (159, -78)], 17, (0.5, 0.7, 1, 0.2), mane)
    pannier(d, 44, -226, 50, 60, far=True)
    leg(d, color, -64, -128, -30 * step, lift=0), leg(d, color, 128, -134, 22 * step, True)
    d.ink([(-128, -316), (-100, -300), (-68, -254), (-32, -208)], 36, (0.7, 1, 0.9, 0.3), mane)
    grown(d, color, [(-88, -180), (-44, -204), (30, -196), (104, -208), (148, -188), (154, -146), (124, -108), (40, -96), (-50, -102), (-92, -136)],
          [(-36, -202), (-70, -246), (-100, -298), (-132, -314), (-162, -292), (-196, -244), (-206, -222), (-192, -202), (-166, -206), (-134, -234), (-112, -216), (-98, -156), (-50, -136)])
    line(d, [(-76, -170), (-62, -146), (-74, -116)], 3.4, 0.45), line(d, [(112, -190), (98, -156), (112, -124)], 3.4, 0.45)
    solid(d, [(-186, -258), (-208, -228), (-200, -202), (-174, -203), (-160, -226)], pale, 3.8, None)
    line(d, [(-199, -228), (-194, -223), (-190, -228)], 4.6, 1), line(d, [(-198, -208), (-184, -209), (-173, -216)], 3.2, 0.9)
    for way, shade in (([(-120, -306), (-112, -352), (-90, -384), (-90, -384), (-84, -344), (-96, -300)], dark), ([(-138, -308), (-150, -350), (-142, -394), (-142, -394), (-118, -354), (-112, -308)], color)):
        solid(d, way, shade, 4, None)
    solid(d, [(-134, -320), (-140, -352), (-138, -374), (-126, -350), (-122, -320)], "#cfa58e", 0, None)
    d.ink([(-130, -318), (-146, -304), (-152, -284)], 14, (0.8, 1, 0.1), mane)
    d.raw(f'<ellipse cx="-151" cy="-266" rx="13" ry="12" fill="{pale}"/>'), eye(d, -152, -266, 7), line(d, [(-164, -276), (-152, -281), (-140, -275)], 4, 0.9)
    # Bridle, bell and a tassel that somebody has given it.
    d.ink([(-186, -248), (-176, -226), (-164, -214)], 7, (1, 1), STRAP), d.ink([(-178, -240), (-146, -246), (-114, -292)], 6, (1, 1), STRAP)
    d.ink([(-112, -282), (-92, -242), (-102, -196)], 10, (1, 1, 1), INK), d.ink([(-112, -282), (-92, -242), (-102, -196)], 5.5, (1, 1, 1), STRAP)
    solid(d, [(-114, -200), (-96, -200), (-92, -176), (-87, -167), (-123, -167), (-118, -176)], "#d3a94a", 3.6, (-4, 0)), d.raw(f'<circle cx="-105" cy="-162" r="5.4" fill="{INK}"/>')
    # A blanket, a pack saddle, and two baskets, of which one is seen.
    solid(d, [(-22, -204), (-22, -204), (112, -212), (112, -212), (122, -150), (122, -150), (-14, -142), (-14, -142)], "#8f3d36", 4, (-6, -6))
    d.ink([(-14, -150), (50, -152), (120, -158)], 7, (1, 1, 1), "#d2a24c")
    solid(d, [(-12, -222), (30, -246), (66, -248), (106, -230), (100, -206), (50, -214), (-8, -204)], PALE, 4, (-5, -6)), line(d, [(30, -244), (34, -226), (30, -212)], 3, 0.5), line(d, [(66, -246), (68, -228), (66, -214)], 3, 0.5)
    solid(d, [(4, -240), (12, -268), (38, -276), (58, -262), (60, -238)], "#7d8971", 4, (-5, -5)), solid(d, [(52, -240), (58, -274), (82, -282), (100, -264), (98, -234)], "#c7b48c", 4, (-5, -5))
    d.ink([(20, -272), (26, -256), (22, -240)], 4, (1, 1), "#56614c"), d.ink([(76, -280), (80, -258), (76, -238)], 4, (1, 1), "#8a774f")
    pannier(d, 46, -206, 62, 84)
    d.ink([(6, -236), (-2, -200), (2, -116)], 6, (1, 1, 1), "#6f4c33"), d.ink([(86, -238), (96, -200), (90, -116)], 6, (1, 1, 1), "#6f4c33")
    return company.finished(d)


def halter(start, end):
    """Hangs through between his hand and the mule."""
    d, middle = Drawing(), ((start[0] + end[0]) / 2, max(start[1], end[1]) + 24)
    d.ink([start, middle, end], 6, (1, 1, 1), INK), d.ink([start, middle, end], 3, (1, 1, 1), HEMP)
    return company.finished(d)


def boulder(d, wide=120, high=58):
    shadow(d, wide * 1.15)
    solid(d, [(-wide, 0), (-wide * 0.96, -high * 0.6), (-wide * 0.6, -high), (wide * 0.1, -high * 1.05), (wide * 0.7, -high * 0.94), (wide * 1.02, -high * 0.4), (wide, 2), (0, 7)], ROCK, 4.8, (-9, -12), 0.26)
    line(d, [(-wide * 0.5, -high * 0.8), (-wide * 0.36, -high * 0.4), (-wide * 0.46, -6)], 3.4, 0.5), line(d, [(wide * 0.4, -high * 0.7), (wide * 0.56, -high * 0.3), (wide * 0.5, 0)], 3.4, 0.45)
    for x, y in ((-0.8, -0.2), (-0.7, -0.08), (0.82, -0.16), (0.7, -0.04), (0.9, -0.05)):
        d.raw(f'<ellipse cx="{wide * x:.0f}" cy="{high * y:.0f}" rx="15" ry="7" fill="#7f8a5c" opacity="0.9"/>')


def covered_cage():
    """Below the cloth it is night. Somebody in there doesn't believe it."""
    d = Drawing()
    shadow(d, 66)
    solid(d, [(-50, -14), (-50, -14), (50, -14), (50, -14), (46, 0), (-46, 0)], "#8a6542", 4, None)
    for x in range(-40, 41, 16):
        bar(d, (x, -12), (x, -40), 5, "#b98d50")
    d.ink([(26, -20), (58, -12), (86, -26), (92, -58), (78, -72)], 25, (0.6, 1, 1, 0.9, 0.2), INK), d.ink([(26, -20), (58, -12), (86, -26), (91, -57), (79, -70)], 17, (0.6, 1, 1, 0.9, 0.1), "#c98a4a")
    d.ink([(92, -50), (88, -64), (79, -71)], 14, (1, 0.8, 0.1), "#f1e2c8")
    solid(d, [(-16, -142), (16, -142), (46, -124), (57, -84), (60, -34), (60, -34), (40, -26), (20, -36), (0, -26), (-22, -36), (-40, -26), (-60, -34), (-60, -34), (-57, -84), (-46, -124)], INDIGO, 4.6, (-10, -4), 0.26)
    for way in ([(-14, -138), (-26, -90), (-38, -32)], [(4, -140), (2, -90), (0, -32)], [(18, -138), (32, -90), (40, -34)]):
        line(d, way, 3, 0.5)
    for x, y in ((-36, -96), (-14, -70), (20, -98), (40, -66), (-42, -54), (10, -50)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="3.4" fill="#e6e2d2" opacity="0.8"/>')
    d.ink([(-12, -142), (0, -166), (12, -142)], 7, (1, 1, 1), "#6f4c33")
    return company.finished(d)


def gourd(d, x=-70, y=-142):
    solid(d, [(x - 6, y - 28), (x + 6, y - 28), (x + 12, y - 14), (x + 8, y - 4), (x + 19, y + 12), (x + 10, y + 30), (x - 10, y + 30), (x - 19, y + 12), (x - 8, y - 4), (x - 12, y - 14)], "#c98e4a", 4)
    line(d, [(x - 9, y - 4), (x, y - 2), (x + 9, y - 4)], 6, 1, STRAP), bar(d, (x, y - 36), (x, y - 30), 8, "#5a3b28")


WAITS = Pose((30, -70), (-62, -128), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), front=gourd)


def waits(head, colors=company.HUES["straw"], cut="robe"):
    """On a stone beside the road, with time and a gourd."""
    d = Drawing()
    boulder(d)
    body = company.somebody(WAITS, cut, colors, head)
    rename = lambda text: text.replace('id="n', 'id="r').replace("#n", "#r")  # two drawings in one picture
    return rename(company.finished(d)) + f'<g transform="translate(0 -54)">{body}</g>'


def hero(step, head, colors=company.HUES["blue"], cut="robe", by_night=False):
    return company.somebody(walking(step, by_night=by_night), cut, colors, head)
