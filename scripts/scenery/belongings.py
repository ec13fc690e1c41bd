"""What people carry along, sit in or sell beside the road, in the same line and colours as they are. It is put into
its place by `moments.person`, stands on y = 0, and is seen from 230 on the left to 230 on the right."""
import company
from beasts import both, shadow
from bodies import SKIN, bar, line, solid
from brush import INK, Drawing, mixed

WOOD, DARKWOOD, STRAW, RED, GOLD, LINEN = "#a5764c", "#6f4c33", "#d3b577", "#b0382c", "#d2a24c", "#efe6d2"


def board(d, left, top, right, low, color, width=4.0, shade=(-6, -4)):
    solid(d, [corner for corner in ((left, top), (right, top), (right, low), (left, low)) for _ in (0, 1)], color, width, shade)


def sedan(sweet=True):
    """Red, with a curtain at its side. Whoever sits in it has been told not to look out, and doesn't."""
    d = Drawing()
    shadow(d, 150)
    bar(d, (-226, -150), (226, -150), 13, DARKWOOD)
    board(d, -92, -268, 92, -14, RED, 5, (-14, -6)), board(d, -104, -22, 104, -4, DARKWOOD)
    board(d, -58, -226, 58, -96, mixed(RED, INK, 0.55), 4, None)
    solid(d, [(-62, -230), (-62, -230), (62, -230), (62, -230), (56, -160), (64, -92), (30, -98), (0, -92), (-30, -98), (-64, -92), (-56, -160)], "#cf5a42", 4, (-10, 0), 0.25)
    for x in (-36, -12, 12, 36):
        line(d, [(x, -224), (x * 1.06, -160), (x * 1.1, -98)], 3.4, 0.5)
    for side in (-1, 1):
        line(d, [(side * 76, -250), (side * 77, -130), (side * 76, -30)], 5, 0.9, GOLD)
    line(d, [(-84, -70), (0, -68), (84, -70)], 5, 0.9, GOLD), line(d, [(-84, -40), (0, -38), (84, -40)], 5, 0.9, GOLD)
    solid(d, both([(0, -344), (-34, -324), (-86, -292), (-132, -282), (-132, -282), (-112, -262), (0, -256)]), mixed(RED, INK, 0.18), 5, (-12, -8), 0.25)
    d.strokes([[(0, -342), (x * 0.4, -312), (x, -264)] for x in (-84, -42, 0, 42, 84)], 3.4, color=GOLD, opacity=0.8)
    d.strokes([[(x, -262), (x + 1, -250), (x, -238)] for x in range(-104, 105, 13)], 5, (1, 0.5), GOLD)
    d.raw(f'<circle cx="0" cy="-352" r="14" fill="{GOLD}" stroke="{INK}" stroke-width="4"/>')
    if sweet:
        solid(d, [(34, -156), (70, -166), (104, -160), (108, -140), (72, -130), (36, -126)], "#b4302a", 4, (-3, -8)), d.ink([(102, -163), (106, -150), (104, -137)], 9, (1, 1), GOLD)
        solid(d, [(106, -160), (128, -164), (150, -156), (152, -148), (132, -142), (108, -138)], SKIN, 3.6, None), line(d, [(128, -150), (142, -149), (151, -150)], 2.6, 0.7)
        solid(d, [(126, -166), (130, -184), (148, -186), (154, -170), (144, -160)], "#fff3f0", 3.6, (-3, -3)), line(d, [(134, -178), (141, -172), (148, -176)], 3, 0.9, "#e0705e")
        d.strokes([[(141 + x, -200 - y), (141 + x * 1.5, -210 - y * 1.3)] for x, y in ((-20, -6), (0, 2), (20, -6))], 4, (1, 0.6), GOLD)
    return company.finished(d)


def stall(cloth=RED, word="饼", loaves=(6, 5, 4)):
    """Two posts, a roof of cloth, and what came out of the oven just now."""
    d = Drawing()
    shadow(d, 180)
    for x in (-164, 164):
        bar(d, (x, 0), (x, -330), 13, DARKWOOD)
    solid(d, [(-196, -352), (-196, -352), (196, -352), (196, -352), (216, -284), (172, -270), (130, -284), (86, -270), (43, -284), (0, -270), (-43, -284), (-86, -270), (-130, -284), (-172, -270), (-216, -284)], cloth, 4.6, (-10, -8))
    for i in range(-4, 5, 2):
        solid(d, [(i * 43 - 18, -350), (i * 43 + 18, -350), (i * 44 + 21, -284), (i * 44, -276), (i * 44 - 21, -284)], LINEN, 2.4, None)
    board(d, -186, -118, 186, -92, WOOD), board(d, -170, -92, 170, -8, mixed(WOOD, INK, 0.25), 4, (-12, 0))
    d.raw(f'<circle cx="0" cy="-50" r="33" fill="{LINEN}" stroke="{INK}" stroke-width="4"/><text x="0" y="-34" font-size="46" font-family="LXGW WenKai" font-weight="bold" text-anchor="middle" fill="{INK}">{word}</text>')
    for row, count in enumerate(loaves):
        for i in range(count):
            x, y = (i - (count - 1) / 2) * 42 + 52, -126 - row * 15
            d.raw(f'<ellipse cx="{x}" cy="{y}" rx="23" ry="10" fill="#dcae68" stroke="{INK}" stroke-width="3.2"/><ellipse cx="{x}" cy="{y - 3}" rx="14" ry="4" fill="#c08642"/>')
    return company.finished(d)


def brazier():
    """There is only one."""
    d = Drawing()
    shadow(d, 110)
    for x in (-62, 62):
        bar(d, (x, 0), (x * 0.8, -44), 10, "#4a4038")
    for x, tall in ((-44, 42), (-14, 62), (18, 52), (48, 36)):
        d.ink([(x, -76), (x - 8, -84 - tall * 0.4), (x + 8, -88 - tall), (x + 2, -100 - tall * 1.3)], 36, (0.9, 1, 0.4, 0.02), "#f08a3c"), d.ink([(x, -76), (x - 2, -84 - tall * 0.3), (x + 3, -88 - tall * 0.8)], 17, (0.9, 1, 0.05), "#ffd98a")
    solid(d, [(-92, -82), (-92, -82), (92, -82), (92, -82), (70, -36), (0, -24), (-70, -36)], "#6a5648", 4.6, (-6, -10), 0.3)
    for x in (-62, -34, -6, 22, 52):
        d.raw(f'<ellipse cx="{x}" cy="-86" rx="19" ry="10" fill="#5a2c20" stroke="#e8743a" stroke-width="4"/>')
    return company.finished(d)


def melon(cut=False):
    d, green = Drawing(), "#6f9450"
    shadow(d, 62)
    d.raw(f'<ellipse cx="0" cy="-46" rx="62" ry="47" fill="{green}" stroke="{INK}" stroke-width="5"/>')
    d.strokes([[(x * 0.3, -91), (x, -46), (x * 0.3, -2)] for x in (-46, -18, 18, 46)], 8, (0.5, 1, 0.5), mixed(green, INK, 0.4))
    if cut:
        d.raw(f'<ellipse cx="-10" cy="-48" rx="42" ry="38" fill="{LINEN}" stroke="{INK}" stroke-width="3.4"/><ellipse cx="-10" cy="-48" rx="34" ry="30" fill="#d9553f"/>')
        d.strokes([[(-10 + x, -52 + y), (-10 + x, -44 + y)] for x, y in ((-16, -8), (2, -14), (16, 0), (-6, 8), (10, 14), (-22, 8))], 5, (1, 0.6), "#33241e")
    else:
        d.ink([(2, -92), (8, -106), (20, -110)], 7, (1, 0.7), "#56733c")
    return company.finished(d)


def sacks(rows=(5, 4, 3)):
    """Sand, which weighs more with every hour."""
    d = Drawing()
    shadow(d, 210)
    for row, count in enumerate(rows):
        for i in range(count):
            x, y, color = (i - (count - 1) / 2) * 86, -row * 42, ("#b8a37c", "#a8936c", "#c2ae88")[(i + row) % 3]
            solid(d, [(x - 44, y - 10), (x - 38, y - 42), (x, y - 50), (x + 38, y - 44), (x + 45, y - 12), (x + 30, y), (x - 30, y)], color, 4.2, (-5, -8), 0.26)
            line(d, [(x - 20, y - 38), (x - 24, y - 24), (x - 18, y - 10)], 3, 0.5), line(d, [(x + 32, y - 36), (x + 40, y - 26), (x + 34, y - 14)], 4, 0.7, LINEN)
    return company.finished(d)


def boat(color="#80583a"):
    """Its near side. Whoever travels in it is painted first."""
    d = Drawing()
    solid(d, [(-226, -66), (-226, -66), (-150, -34), (-60, -24), (60, -24), (150, -34), (228, -70), (228, -70), (176, 2), (90, 18), (-90, 18), (-176, 4)], color, 5, (-4, -14), 0.3)
    line(d, [(-204, -42), (-100, -6), (100, -6), (206, -44)], 4, 0.8, mixed(color, "#fff0d8", 0.35)), line(d, [(-184, -16), (-90, 8), (90, 8), (186, -18)], 3.4, 0.6)
    return company.finished(d)


def hat():
    d = Drawing()
    solid(d, [(-72, -4), (-72, -4), (-30, -36), (2, -66), (2, -66), (34, -36), (72, -4), (72, -4), (34, 8), (0, 12), (-34, 8)], STRAW, 4.2, (-8, -3))
    d.strokes([[(2, -62), (x * 0.5, -32), (x, 6 - abs(x) * 0.12)] for x in (-56, -38, -20, 0, 20, 38, 56)], 2.2, color="#7a6038", opacity=0.75)
    return company.finished(d)


def scarecrow():
    """Somebody has given it a good jacket. The birds appreciate that. Its hat goes on at y = -296."""
    d = Drawing()
    shadow(d, 50)
    bar(d, (0, 0), (0, -300), 12, DARKWOOD), bar(d, (-150, -216), (150, -216), 10, DARKWOOD)
    for side in (-1, 1):
        d.strokes([[(side * 134, -216), (side * 156, -212 + dy), (side * 172, -206 + dy * 2)] for dy in (-12, -5, 2, 9, 16)], 7, (1, 0.2), STRAW)
        solid(d, [(side * x, y) for x, y in ((20, -240), (136, -232), (136, -232), (138, -190), (138, -190), (30, -196))], "#8c6a56", 4.2, (-4, -7))
    d.strokes([[(x, -100), (x * 1.1, -78), (x * 1.3, -52)] for x in range(-42, 43, 9)], 8, (1, 0.2), STRAW)
    solid(d, both([(0, -250), (-30, -246), (-46, -200), (-54, -92), (-54, -92), (0, -86)]), "#8c6a56", 4.6, (-9, -4))
    board(d, 10, -160, 38, -128, "#5d7286", 3, None), line(d, [(0, -240), (3, -170), (0, -92)], 3.4, 0.7), d.ink([(-50, -168), (0, -162), (50, -168)], 10, (1, 1), RED)
    solid(d, both([(0, -318), (-32, -308), (-38, -278), (-24, -250), (0, -244)]), "#dcc493", 4.4, (-6, -3))
    for side in (-1, 1):
        line(d, [(side * 8, -290), (side * 13, -283), (side * 18, -276)], 4, 1), line(d, [(side * 18, -290), (side * 13, -283), (side * 8, -276)], 4, 1)
    line(d, [(-14, -264), (0, -257), (14, -264)], 4, 1)
    return company.finished(d)


def turned_umbrella(color=RED):
    """The wind has had an idea. It stands where `company.traveller` holds his."""
    d = Drawing()
    bar(d, (34, -190), (30, -352), 7)
    solid(d, [(30, -346), (-8, -366), (-50, -410), (-78, -462), (-78, -462), (-40, -446), (-24, -468), (-24, -468), (12, -448), (34, -470), (34, -470), (60, -448), (92, -466), (92, -466), (104, -444), (142, -454), (142, -454), (112, -398), (70, -362)], color, 4.4, (-10, -4), 0.28)
    d.strokes([[(30, -350), (30 + x * 0.45, -390), (30 + x, -452)] for x in (-96, -50, 4, 58, 100)], 3.4, color=INK, opacity=0.7)
    return company.finished(d)


def inside_of_a_boat():
    """Its far side, behind whoever travels in it."""
    d = Drawing()
    solid(d, [(-226, -66), (-226, -66), (-120, -62), (0, -58), (120, -62), (228, -70), (228, -70), (150, -30), (60, -18), (-60, -18), (-150, -30)], "#5c4030", 4.4, None)
    return company.finished(d)


def boot(wet=False):
    d = Drawing()
    solid(d, [(-14, -78), (-14, -78), (22, -78), (22, -78), (24, -30), (24, 0), (24, 0), (-48, 2), (-54, -14), (-40, -26), (-14, -34)], "#4e4038", 4, (-5, -5), 0.3)
    d.raw(f'<ellipse cx="4" cy="-78" rx="18" ry="6" fill="#241f1e" stroke="{INK}" stroke-width="3"/>'), line(d, [(-50, -4), (-10, -3), (22, -5)], 5, 1, "#a89478")
    if wet:
        d.strokes([[(x, 8), (x + 1, 20), (x, 32)] for x in (-30, -6, 14)], 5, (0.3, 1), "#cfe2e6")
    return company.finished(d)


def clay_god():
    """Somebody has drawn his eyebrows again with charcoal. They have become a little stern."""
    d, robe, clay = Drawing(), "#a8563f", "#d9b28c"
    shadow(d, 130)
    solid(d, both([(0, -210), (-50, -200), (-84, -150), (-96, -80), (-130, -30), (-120, 0), (-120, 0), (0, 4)]), robe, 5, (-12, -8), 0.3)
    for side in (-1, 1):
        line(d, [(side * 60, -150), (side * 46, -90), (side * 70, -20)], 4, 0.6), line(d, [(side * 20, -70), (side * 50, -30), (side * 100, -14)], 4, 0.5)
    d.ink([(-30, -200), (0, -150), (30, -200)], 13, (1, 1, 1), GOLD), solid(d, both([(0, -118), (-30, -112), (-34, -88), (0, -78)]), clay, 4, None)
    solid(d, both([(0, -322), (-44, -308), (-58, -266), (-46, -222), (0, -200)]), clay, 5, (-9, -5), 0.22)
    solid(d, both([(0, -228), (-26, -226), (-24, -190), (0, -150)]), "#efe6d2", 4, (-4, -4))
    for side in (-1, 1):
        d.ink([(side * 8, -276), (side * 26, -288), (side * 46, -296)], 12, (0.5, 1, 0.6), INK), line(d, [(side * 14, -264), (side * 25, -259), (side * 36, -264)], 4.6, 1)
        solid(d, [(side * x, y) for x, y in ((56, -276), (72, -270), (66, -240), (52, -244))], clay, 3.8, None)
    line(d, [(-12, -240), (0, -236), (12, -240)], 4, 0.9), line(d, [(40, -310), (30, -290), (44, -276)], 3, 0.5), line(d, [(-90, -110), (-70, -94), (-80, -76)], 3, 0.5)
    return company.finished(d)


def tub():
    """Hot to the rim."""
    d = Drawing()
    shadow(d, 130)
    solid(d, [(-120, -96), (-120, -96), (120, -96), (120, -96), (104, -6), (60, 4), (-60, 4), (-104, -6)], WOOD, 5, (-14, -3), 0.28)
    for x in (-74, -38, 0, 38, 74):
        line(d, [(x * 1.1, -90), (x * 1.04, -50), (x * 0.95, 0)], 3, 0.5)
    for y in (-66, -20):
        d.ink([(-114 - y * 0.06, y), (0, y + 10), (114 + y * 0.06, y)], 9, (1, 1, 1), DARKWOOD)
    d.raw(f'<ellipse cx="0" cy="-97" rx="120" ry="27" fill="{WOOD}" stroke="{INK}" stroke-width="5"/><ellipse cx="0" cy="-95" rx="106" ry="20" fill="#a9cbd0" stroke="{INK}" stroke-width="3"/>')
    d.strokes([[(x - 20, y), (x, y + 3), (x + 20, y)] for x, y in ((-40, -100), (34, -92), (0, -84))], 4, (0.3, 1, 0.3), "#f4fbfa")
    return company.finished(d)
