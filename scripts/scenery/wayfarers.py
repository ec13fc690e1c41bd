"""Those who wait beside the road, each in two moments of what he does there. `t`: 0 in the first, 1 in the second.
All look to the left, where the traveller comes from, and stand on y = 0."""
import company
import wild
from beasts import horse, ox, shadow
from bodies import PALE, Pose, bar, line, solid
from brush import INK, Drawing, mixed
from company import HUES, STRAW, known, portrait, somebody

WOOD, DARK, STEEL, GOLD, RED, LEAF = "#9c7750", "#4a3128", "#cfd3d0", "#c9a452", "#a83a29", "#6f8f5a"


# --- How they stand and sit ---

def stands(t, **more):
    """With something to say."""
    return Pose((-20, -192), (-70 - 14 * t, -206 - 34 * t), **more)


def waves(t, **more):
    return Pose((20, -186), (-84 + 12 * t, -272 - 26 * t), **more)


def leans(t, top=(-62, -212), **more):
    """On a stick."""
    return Pose((-52 + 4 * t, -206), (top[0], top[1] + 6), neck=(-8 - 3 * t, -270 + 3 * t), **more)


def sits(t, near=(10, -86), **more):
    return Pose(near, (-58 - 8 * t, -106 - 26 * t), neck=(0, -162 + 2 * t), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), **more)


def both_at_work(t, **more):
    """Sits, and has something in his lap."""
    return Pose((-30, -104 - 34 * t), (-56, -92), neck=(-4, -160 + 2 * t), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0)), **more)


# --- What they have ---

def of(*paint):
    def all_(d):
        for one in paint:
            one(d)
    return all_


def stick(x, top, foot=4, width=9):
    return lambda d: bar(d, (x + 6, top), (x, foot), width)


def round_things(color, *places, leaf=None):
    """Each: x, y, half its height."""
    def paint(d):
        for x, y, size in places:
            solid(d, [(x, y - size), (x + size * 1.1, y - size * 0.5), (x + size * 1.1, y + size * 0.6), (x, y + size), (x - size * 1.1, y + size * 0.6), (x - size * 1.1, y - size * 0.5)], color, 3.8, (-5, -6))
            for side in (-0.5, 0, 0.5):
                line(d, [(x + side * size * 0.6, y - size * 0.9), (x + side * size * 1.7, y), (x + side * size * 0.6, y + size * 0.9)], 3.4, 0.5, mixed(color, INK, 0.5))
            if leaf:
                for side in (-9, 0, 9):
                    d.ink([(x, y - size), (x + side * 0.7, y - size - 10), (x + side * 1.5, y - size - 20)], 7, (1, 0.8, 0.2), leaf)
    return paint


def box(x, y, wide, high, color=WOOD, lid=None):
    def paint(d):
        solid(d, [(x - wide, y - high), (x - wide, y - high), (x + wide, y - high), (x + wide, y - high), (x + wide, y), (x + wide, y), (x - wide, y), (x - wide, y)], color, 4.2, (-8, -5))
        bar(d, (x - wide - 3, y - high), (x + wide + 3, y - high), 11, lid or mixed(color, INK, 0.3))
        for side in (-0.55, 0.55):
            line(d, [(x + side * wide, y - high + 6), (x + side * wide, y - 4)], 4, 0.6)
    return paint


def flag(x, top, color, way=-1, wave=0.0):
    def paint(d):
        bar(d, (x, top), (x, 4), 8)
        solid(d, [(x, top + 6), (x, top + 6), (x + way * 44, top + 16 - 8 * wave), (x + way * 92, top + 12 + 12 * wave), (x + way * 92, top + 12 + 12 * wave), (x + way * 74, top + 36), (x + way * 88, top + 62 - 10 * wave), (x + way * 88, top + 62 - 10 * wave), (x + way * 40, top + 58 + 6 * wave), (x, top + 64), (x, top + 64)], color, 4, (-5, -5))
    return paint


def sheet_of_paper(x, y, wide=40, high=30, color=PALE, strokes=4):
    def paint(d):
        solid(d, [(x - wide, y - high), (x - wide, y - high), (x + wide, y - high + 4), (x + wide, y - high + 4), (x + wide - 3, y + high), (x + wide - 3, y + high), (x - wide + 3, y + high - 4), (x - wide + 3, y + high - 4)], color, 3.6, None)
        for i in range(strokes):
            line(d, [(x - wide + 12, y - high + 12 + i * 11), (x, y - high + 17 + i * 11), (x + wide - 12, y - high + 11 + i * 11)], 3, 0.6)
    return paint


def pack(d):
    """A frame taller than he is, with all that a household forgets to buy."""
    for x in (34, 96):
        bar(d, (x, -132), (x + 2, -356), 9, DARK)
    for y, color in ((-150, "#8f3d36"), (-206, "#7d8971"), (-262, "#c7b48c"), (-314, "#5d7286")):
        solid(d, [(28, y - 46), (28, y - 46), (104, y - 46), (104, y - 46), (106, y), (106, y), (26, y), (26, y)], color, 4, (-7, -4)), line(d, [(30, y - 24), (66, y - 20), (102, y - 24)], 4, 0.5)
    solid(d, [(112, -250), (124, -250), (130, -232), (124, -222), (136, -204), (126, -186), (110, -186), (102, -204), (112, -222), (106, -232)], "#c98e4a", 3.8), bar(d, (104, -262), (120, -258), 6)
    d.ink([(40, -352), (24, -386), (34, -412)], 6, (1, 1, 0.5), INK), solid(d, [(34, -416), (34, -416), (70, -404), (34, -388), (34, -388)], RED, 3.4, None)


def hoe(hand, lift):
    def paint(d):
        foot = (-128 + 20 * lift, -2 - 150 * lift)
        bar(d, (34, -232 + 22 * lift), foot, 9)
        solid(d, [(foot[0] - 5, foot[1] - 12), (foot[0] + 12, foot[1] - 6), (foot[0] + 34, foot[1] + 18), (foot[0] + 34, foot[1] + 18), (foot[0] + 16, foot[1] + 26), (foot[0] + 16, foot[1] + 26)], STEEL, 3.6, None)
    return paint


def blade(hand, tip, broad=13, hilt=DARK):
    def paint(d):
        (x, y), (u, v) = hand, tip
        size = ((u - x) ** 2 + (v - y) ** 2) ** 0.5
        at = lambda far, side: (x + (u - x) * far - (v - y) / size * side, y + (v - y) * far + (u - x) / size * side)
        solid(d, [at(0.1, -6), at(0.1, -6), at(0.6, -broad), at(1, -broad * 0.8), at(1.04, 4), at(1.04, 4), at(0.6, 7), at(0.1, 6), at(0.1, 6)], STEEL, 3.4, None)
        bar(d, at(-0.2, 0), at(0.1, 0), 10, hilt), bar(d, at(0.1, -11), at(0.1, 11), 7, GOLD)
    return paint


def halberd(x, top, tassel=RED):
    def paint(d):
        bar(d, (x, top + 40), (x, 4), 9, DARK)
        solid(d, [(x - 8, top + 46), (x - 8, top + 46), (x - 12, top + 18), (x, top - 18), (x, top - 18), (x + 12, top + 18), (x + 8, top + 46), (x + 8, top + 46)], STEEL, 3.4, None)
        for side in (-12, -4, 5, 13):
            d.ink([(x, top + 48), (x + side * 0.8, top + 64), (x + side, top + 84)], 9, (0.7, 1, 0.3), tassel)
    return paint


def shield(x, y):
    def paint(d):
        solid(d, [(x - 40, y - 66), (x, y - 80), (x + 40, y - 66), (x + 44, y + 10), (x + 26, y + 66), (x, y + 84), (x - 26, y + 66), (x - 44, y + 10)], "#8f3d36", 4.6, (-8, -6))
        solid(d, [(x - 22, y - 24), (x, y - 34), (x + 22, y - 24), (x + 22, y + 14), (x, y + 26), (x - 22, y + 14)], GOLD, 3.4, None), solid(d, [(x - 9, y - 10), (x + 9, y - 10), (x + 9, y + 6), (x - 9, y + 6)], INK, 0, None)
    return paint


def apart(text, letter):
    """Several drawings in one picture, each with its own names."""
    return text.replace('id="n', f'id="{letter}').replace("#n", f"#{letter}")


def on_the_head(paint, neck):
    """Laid over the portrait, in its own place above the neck."""
    d = Drawing()
    paint(d)
    return f'<g transform="translate({neck[0]} {neck[1]})">{apart(company.finished(d), "h")}</g>'


def fur_hat(d):
    """From where the winter lasts seven months."""
    solid(d, [(-52, -76), (-40, -112), (-4, -126), (34, -112), (48, -76), (0, -86)], "#6b767c", 4, (-7, -4)), bar(d, (-3, -124), (-3, -146), 7, GOLD)
    for side in (-9, 0, 9):
        d.ink([(-3, -144), (side - 1, -152), (side * 2.4, -138)], 9, (1, 1, 0.3), RED)
    solid(d, [(-60, -88), (-30, -100), (2, -102), (36, -98), (56, -86), (52, -66), (20, -74), (-20, -76), (-54, -66)], "#8a6d50", 4, (-5, -5))
    solid(d, [(34, -74), (54, -76), (54, -40), (42, -18), (30, -34)], "#8a6d50", 3.8, (-4, -3))
    for x in range(-50, 50, 12):
        line(d, [(x, -90), (x + 4, -80), (x + 1, -72)], 3, 0.5)


def pile_of_hats(d):
    for i in range(7):
        y, lean = -60 - i * 15, (0, 3, 5, 3, -2, -6, -8)[i]
        solid(d, [(lean - 76, y), (lean - 76, y), (lean - 30, y - 24), (lean, y - 44), (lean, y - 44), (lean + 30, y - 24), (lean + 76, y), (lean + 76, y), (lean, y + 9)], mixed(STRAW, INK, 0.05 * (i % 3)), 3.6, (-6, -3))


# --- Those whom the road brings, whoever they are ---

MERCHANT = portrait("C", hair=8, head=1, mouth=2, nose=3, eye=10, brow=2, beard=2)
VILLAGER = portrait("C", hair=27, head=7, mouth=2, nose=5, eye=6, brow=3)
HUNTER = portrait("C", hair=12, head=5, mouth=3, nose=3, eye=3, brow=5, beard=5)
LEADER = portrait("C", hair=21, head=8, mouth=2, nose=4, eye=10, brow=5, beard=4)
ROBBER = portrait("C", hair=19, head=7, mouth=7, nose=4, eye=8, brow=5, beard=4)
NORTHERNER = portrait("C", hair=10, head=8, mouth=5, nose=4, eye=3, brow=6, beard=2)
SOUTHERNER = portrait("C", hair=22, head=2, mouth=2, nose=3, eye=4, brow=3)
RIDER = portrait("C", hair=2, head=8, mouth=7, nose=4, eye=8, brow=5, beard=5)


def merchant(t):
    return somebody(waves(t, behind=pack), "jacket", HUES["green"], MERCHANT)


def villager(t):
    hands = ((-24 + 4 * t, -196), (-66 + 6 * t, -172 - 24 * t))
    return somebody(Pose(*hands, neck=(-10 + 8 * t, -270), feet=((-34, -2), (28, 0)), held=hoe(hands, t)), "jacket", HUES["straw"], VILLAGER)


def hunter(t):
    """With two pheasants, and the question whether you have seen the third."""
    def game(d):
        bar(d, (-64, -232), (118, -266), 8)
        for x, sway in ((70, 5), (98, -4)):
            solid(d, [(x - 6, -252), (x + 8, -254), (x + 20, -214), (x + 12, -176 + sway * t), (x - 6, -178 + sway * t), (x - 12, -212)], ("#a5603c", "#7a5a44")[x > 80], 3.8, (-4, -3))
            d.ink([(x + 2, -182 + sway * t), (x, -158), (x - 4 + sway, -140)], 9, (1, 1, 0.5), "#3e6b58"), d.ink([(x + 6, -250), (x + 16, -276), (x + 34, -298)], 7, (1, 0.8, 0.1), "#8a5a3a")
    return somebody(Pose((26 - 44 * t, -180 - 18 * t), (-66, -226), behind=game), "jacket", HUES["brown"], HUNTER)


def caravan(t):
    """The one in front knows the way. The one behind knows who knows it."""
    man = somebody(Pose((50, -196), (-66, -212 - 8 * t), feet=((-36, -2), (30, -3)), behind=stick(-70, -250)), "robe", HUES["rust"], LEADER)
    return f'<g transform="translate(74 0) scale(0.94)">{apart(wild.camel(t), "c")}</g><g transform="translate(-196 6) scale(0.86)">{man}</g>'


def robber(t):
    hand = (-88 + 8 * t, -226 - 40 * t)
    return somebody(Pose((36, -178), hand, feet=((-46, -2), (44, 0)), behind=blade(hand, (hand[0] - 48, hand[1] - 92), 19)), "jacket", HUES["dark"], ROBBER)


def northern_soldier(t):
    neck = (-4, -274 + 2 * t)
    return somebody(Pose((34, -180), (-74, -206 - 10 * t), neck=neck, behind=halberd(-78, -410)), "jacket", HUES["iron"], NORTHERNER) + on_the_head(fur_hat, neck)


def southern_soldier(t):
    return somebody(Pose((44, -214 - 14 * t), (-58, -176), behind=halberd(48, -400, GOLD), front=shield(-62, -150 - 4 * t)), "jacket", HUES["red"], SOUTHERNER)


def horse_bandit(t):
    """He asks politely, from above."""
    steed = apart(horse("#6d4a38", thin=False), "s")
    hand = (-74 + 10 * t, -238 - 34 * t)
    man = somebody(Pose((-44, -182), hand, behind=blade(hand, (hand[0] - 60, hand[1] - 96), 12)), "jacket", HUES["violet"], RIDER)
    leg = Drawing()
    for width, color in ((47, INK), (38, "#6b6257")):
        leg.ink([(16, -216), (-26, -188), (-12, -128)], width, (1, 1, 0.7), color)
    solid(leg, [(-28, -132), (4, -132), (8, -84), (4, -74), (-40, -72), (-44, -82), (-26, -92)], "#2f2a29", 4, None), line(leg, [(-26, -116), (-10, -112), (5, -116)], 4, 0.9, GOLD)
    return (f'{steed}<defs><clipPath id="seat"><path d="M-300-700H300V-124H-300Z"/></clipPath></defs>'
            f'<g transform="translate(14 {-70 - 3 * t}) scale(0.92)" clip-path="url(#seat)">{man}</g>{apart(company.finished(leg), "l")}')


# --- Those whom one knows from elsewhere, by their names there ---

def basket(x, y, things=GOLD, steam=0.0):
    """Hangs from his pole. What is in it is warm."""
    def paint(d):
        for side in (-30, 30):
            line(d, [(x, y - 120), (x + side * 0.6, y - 80), (x + side, y - 40)], 3.4, 1)
        round_things(things, (x - 15, y - 44, 13), (x + 13, y - 45, 13), (x, y - 56, 13))(d)
        solid(d, [(x - 36, y - 42), (x - 36, y - 42), (x + 36, y - 42), (x + 36, y - 42), (x + 28, y), (x + 28, y), (x - 28, y), (x - 28, y)], STRAW, 4.2, (-6, -4))
        for row in (-30, -15):
            line(d, [(x - 33, y + row), (x, y + row + 4), (x + 33, y + row)], 3, 0.6)
        for side in (-10, 9) if steam else ():
            line(d, [(x + side, y - 76), (x + side + 9 * steam, y - 96), (x + side - 4, y - 118)], 4, 0.3)
    return paint


def pole(t, things, steam=0.0):
    def paint(d):
        basket(-142, -34 + 6 * t, things, steam)(d), basket(142, -28 - 6 * t, things, steam)(d)
        for width, color in ((13, INK), (7, STRAW)):
            d.ink([(-148, -148 + 6 * t), (-70, -164), (10, -170), (80, -164), (148, -146 - 6 * t)], width, (0.8, 1, 0.8), color, step=30)
    return paint


def umbrella(d):
    bar(d, (52, -20), (40, -392), 9)
    solid(d, [(-136, -318), (-136, -318), (-88, -374), (-10, -410), (38, -420), (38, -420), (92, -410), (168, -372), (208, -316), (208, -316), (120, -332), (38, -338), (-60, -334)], "#b5523c", 4.6, (-14, -5), 0.25)
    for x in (-92, -46, 2, 42, 82, 128, 170):
        line(d, [(38, -416), (38 + (x - 38) * 0.6, -386), (x, -334)], 3, 0.6)


def tub(d):
    """It turns once for every handful."""
    solid(d, [(-112, -62), (-112, -62), (0, -54), (112, -62), (112, -62), (96, -6), (60, 4), (-60, 4), (-96, -6)], "#a2764b", 4.6, (-8, -5))
    for y in (-44, -18):
        line(d, [(-106, y), (0, y + 8), (106, y)], 6, 0.8)
    round_things("#7a4a52", (-70, -70, 12), (-46, -66, 12), (70, -68, 12))(d)
    for wide in (130, 104):
        line(d, [(-wide, 4), (0, 14), (wide, 4)], 3, 0.7, "#eef4f2")


def snowman(d):
    for y, size in ((-52, 56), (-136, 42), (-204, 31)):
        solid(d, [(-142, y - size), (-142 + size * 0.75, y - size * 0.7), (-142 + size, y), (-142 + size * 0.75, y + size * 0.75), (-142, y + size), (-142 - size * 0.75, y + size * 0.75), (-142 - size, y), (-142 - size * 0.75, y - size * 0.7)], "#f7f8f8", 4, (-8, -8), 0.14)
    for x, y in ((-154, -210), (-132, -210), (-142, -150), (-142, -126)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="4.4" fill="{INK}"/>')
    bar(d, (-104, -146), (-62, -186), 6), bar(d, (-180, -146), (-220, -176), 6)


def lamp(x, y):
    def paint(d):
        bar(d, (x, y), (x + 44, y + 34), 6)
        solid(d, [(x - 14, y + 14), (x + 14, y + 14), (x + 22, y + 34), (x + 14, y + 56), (x - 14, y + 56), (x - 22, y + 34)], "#ffdf9a", 3.8, None), bar(d, (x - 12, y + 13), (x + 12, y + 13), 6, RED)
    return paint


def rope(t):
    def paint(d):
        for width, color in ((9, INK), (5, STRAW)):
            d.ink([(-70, -206), (-110, -110 + 14 * t), (-150, -22), (-206 + 22 * t, -8)], width, (1, 1, 1), color, step=14)
    return paint


def chess(t):
    """The other side thinks, too."""
    def paint(d):
        box(-106, 0, 50, 46)(d), solid(d, [(-152, -62), (-152, -62), (-60, -62), (-60, -62), (-54, -50), (-54, -50), (-158, -50), (-158, -50)], "#d8b980", 3.6, None)
        for x, color in ((-138, INK), (-118, PALE), (-96, INK), (-80 - 12 * t, PALE)):
            d.raw(f'<ellipse cx="{x}" cy="-64" rx="8" ry="4.6" fill="{color}" stroke="{INK}" stroke-width="2.4"/>')
    return paint


def mirror(x, y):
    return lambda d: d.raw(f'<circle cx="{x}" cy="{y}" r="28" fill="#d3a94a" stroke="{INK}" stroke-width="4"/><circle cx="{x}" cy="{y}" r="20" fill="#f4ecd2"/><path d="M{x - 11} {y + 7}L{x + 5} {y - 12}" stroke="#fff" stroke-width="6"/>')


def bees(t):
    def paint(d):
        box(-140, 0, 34, 46, "#b98d50")(d), box(-134, -54, 30, 40, "#c9a468")(d)
        for i, (x, y) in enumerate(((-178, -120), (-150, -150), (-112, -136), (-96, -172), (-186, -84), (-128, -190))):
            d.raw(f'<ellipse cx="{x + (13 if i % 2 else -11) * t:.0f}" cy="{y - (9 if i % 3 else -8) * t:.0f}" rx="5" ry="3.6" fill="#e0a92e" stroke="{INK}" stroke-width="2"/>')
    return paint


def cards(d):
    for i, x in enumerate((-78, -68, -58)):
        solid(d, [(x - 9, -148 + 3 * i), (x - 9, -148 + 3 * i), (x + 9, -150 + 3 * i), (x + 9, -150 + 3 * i), (x + 11, -118), (x + 11, -118), (x - 7, -116), (x - 7, -116)], PALE, 3, None)


def raft(d):
    for y in (4, -10):
        bar(d, (-170, y), (170, y), 17)


def firewood(d):
    for i, (x, top) in enumerate(((44, -178), (58, -192), (72, -176), (86, -188), (98, -170))):
        bar(d, (x, -36), (x + 10, top), 13, (WOOD, "#8a6542")[i % 2])
    for y in (-140, -66):
        line(d, [(36, y), (70, y + 5), (110, y)], 7, 1, STRAW)


def railing(d):
    for x in (66, 140):
        bar(d, (x, -112), (x, 4), 15, "#a9a291")
    bar(d, (54, -104), (168, -104), 13, "#a9a291"), bar(d, (60, -58), (160, -58), 9, "#a9a291")


def beside(animal, x, size, name, pose, dx=-104):
    return lambda t: f'<g transform="translate({x} 0) scale({size})">{apart(animal(), "b")}</g><g transform="translate({dx} 6)">{known(pose(t), name, ("bitem",))}</g>'


def small(paint):
    return lambda t: f'<g transform="scale(0.76)">{paint(t)}</g>'


def somebody_known(name, pose, *put_down):
    return lambda t: known(pose(t), name, put_down or ("bitem",))


def measuring(t):
    """One length, and over it goes."""
    way = ((-230, -120 + 110 * t), (150 - 40 * t, -250 + 40 * t))
    return somebody(Pose((-14, -206), (-84, -184 + 40 * t), held=lambda d: bar(d, *way, 9, LEAF)), "jacket", HUES["hemp"], VILLAGER)


def ribbon(t):
    """Somebody has tied it there, for whoever comes after him."""
    d = Drawing()
    bar(d, (0, -214), (3, 4), 8, "#a9b46a")
    for way in ([(0, -206), (-34, -214 + 14 * t), (-66, -196 - 16 * t), (-98, -206 + 10 * t)], [(0, -202), (-26, -184 + 8 * t), (-52, -176 - 8 * t), (-70, -158)]):
        d.ink(way, 23, (0.8, 1, 0.8, 0.4), INK), d.ink(way, 16, (0.8, 1, 0.8, 0.3), RED)
    return company.finished(d)


def empty_sedan():
    d = Drawing()
    bar(d, (-190, -84), (190, -84), 10)
    solid(d, [(-70, -200), (-70, -200), (70, -200), (70, -200), (64, -12), (64, -12), (-64, -12), (-64, -12)], "#8f3d36", 4.6, (-10, -5))
    solid(d, [(-38, -176), (-38, -176), (38, -176), (38, -176), (36, -40), (36, -40), (-36, -40), (-36, -40)], "#3d2b30", 3.6, None)
    solid(d, [(-98, -196), (-98, -196), (-46, -226), (0, -256), (0, -256), (46, -226), (98, -196), (98, -196), (0, -206)], "#3b3f43", 4.4, (-6, -4)), solid(d, [(-9, -254), (0, -272), (9, -254)], GOLD, 3, None)
    for x in (-60, 60):
        bar(d, (x, -14), (x, 4), 11)
    return company.finished(d)


def bell():
    """It has been set down, and not picked up again."""
    d = Drawing()
    shadow(d, 104)
    solid(d, [(-96, 0), (-96, 0), (-84, -40), (-78, -130), (-46, -176), (0, -186), (46, -176), (78, -130), (84, -40), (96, 0), (96, 0), (0, 9)], "#6f8a78", 4.8, (-12, -5), 0.28)
    for y, wide in ((-34, 86), (-60, 83), (-138, 74)):
        line(d, [(-wide, y), (0, y + 9), (wide, y)], 5, 0.6)
    for x in (-40, 0, 40):
        for y in (-118, -92):
            d.raw(f'<circle cx="{x}" cy="{y}" r="7" fill="#8aa592" stroke="{INK}" stroke-width="2.6"/>')
    solid(d, [(-18, -182), (-20, -206), (0, -218), (20, -206), (18, -182), (8, -184), (0, -200), (-8, -184)], "#556b5d", 3.8, None)
    return company.finished(d)


def fallen_tree():
    """Its roots still hold some of the mountain."""
    d = Drawing()
    shadow(d, 210)
    for way in ([(150, -50), (204, -96), (212, -130)], [(150, -40), (220, -48), (226, -76)], [(150, -30), (206, -4), (222, -16)]):
        d.ink(way, 23, (1, 0.7, 0.2), INK), d.ink(way, 15, (1, 0.7, 0.2), "#7a5a42")
    solid(d, [(-206, -46), (-100, -66), (40, -80), (164, -92), (176, -40), (164, 2), (40, 4), (-100, 2), (-206, -8)], "#8a6848", 4.8, (-8, -14), 0.28)
    solid(d, [(-206, -48), (-192, -28), (-206, -6), (-220, -28)], "#d8b98a", 3.8, None), line(d, [(-210, -34), (-202, -28), (-209, -20)], 3, 0.7)
    for y in (-58, -38, -18):
        line(d, [(-160, y + 6), (-20, y - 4), (130, y - 6)], 3, 0.4)
    for x, top in ((-60, -140), (40, -168)):
        d.ink([(x, -64), (x - 16, -100), (x - 34, top)], 13, (1, 0.8, 0.2), "#7a5a42")
        for dx, dy in ((-34, 0), (-52, 16), (-14, 14), (-40, 34)):
            solid(d, [(x + dx - 22, top + dy), (x + dx, top + dy - 17), (x + dx + 22, top + dy), (x + dx, top + dy + 12)], LEAF, 3, (-3, -3))
    return company.finished(d)


def light_below_ice():
    d = Drawing()
    solid(d, [(-130, -16), (-70, -36), (20, -40), (110, -28), (140, -8), (70, 6), (-40, 8), (-110, 2)], "#cfe2ea", 3.8, None)
    d.glow(0, -16, 92, 22, "#fff3b0", 1, hold=0.3)
    for way in ([(-20, -18), (-60, -26), (-104, -12)], [(-6, -20), (14, -32), (52, -36)], [(10, -14), (58, -8), (112, -14)]):
        line(d, way, 3, 0.5, "#7f9fb0")
    for x, y, size in ((0, -62, 17), (-46, -46, 9), (44, -52, 10)):
        solid(d, [(x, y - size), (x, y - size), (x + size * 0.22, y - size * 0.22), (x + size, y), (x + size, y), (x + size * 0.22, y + size * 0.22), (x, y + size), (x, y + size), (x - size * 0.22, y + size * 0.22), (x - size, y), (x - size, y), (x - size * 0.22, y - size * 0.22)], "#ffe9a0", 2.6, None)
    return company.finished(d)


def hand_with_bowl():
    """The rest of him is cooler."""
    d = Drawing()
    for width, color in ((42, INK), (33, "#5d7286")):
        d.ink([(8, 4), (4, -50), (-2, -92)], width, (1, 1, 0.9), color)
    solid(d, [(-18, -88), (18, -90), (24, -120), (10, -136), (-16, -134), (-24, -114)], "#ecd0b2", 3.8, None)
    solid(d, [(-52, -172), (-52, -172), (0, -164), (52, -172), (52, -172), (36, -138), (14, -126), (-14, -126), (-36, -138)], PALE, 4.2, (-7, -4))
    solid(d, [(-84, 4), (-40, -16), (8, -22), (54, -14), (92, 4), (0, 12)], "#e2c48c", 3.8, (-4, -6))
    return company.finished(d)


def wall_of_sand():
    """Yellow, and upright. It has right of way."""
    d = Drawing()
    for x, y, wide, strength in ((0, -150, 170, 0.4), (30, -100, 190, 0.4), (-30, -230, 150, 0.4), (10, -300, 170, 0.3)):
        d.glow(x, y, wide, 92, "#dcb679", strength, hold=0.1)
    for y in range(-330, -30, 60):
        lean = 26 if y % 120 else -20
        d.ink([(-150 + lean, y), (-40, y - 16), (60, y + 6), (160 + lean, y - 12)], 5, (0.1, 1, 0.8, 0.1), "#b3823c", 0.45)
    return company.finished(d)


def purse():
    d = Drawing()
    shadow(d, 52)
    solid(d, [(-16, -62), (16, -62), (42, -36), (44, -8), (20, 2), (-20, 2), (-44, -8), (-42, -36)], "#8f3d36", 4.4, (-7, -5))
    solid(d, [(-24, -84), (-8, -74), (8, -86), (26, -76), (15, -60), (-15, -60)], "#8f3d36", 3.8, None), line(d, [(-17, -62), (0, -58), (17, -62)], 7, 1, GOLD)
    line(d, [(18, -62), (60, -34), (130, -4)], 2.6, 0.8)
    return company.finished(d)


def fishing(d):
    bar(d, (-58, -120), (-226, -236), 6, LEAF), line(d, [(-226, -236), (-230, -120), (-228, -6)], 2.4, 0.8)


MELON, RADISH = "#5f8f4e", "#f1ece0"
BY_NAME = {name: somebody_known(name, pose) for name, pose in {
    "配鞋的人": lambda t: both_at_work(t, front=of(box(-128, 0, 30, 34), lambda d: solid(d, [(-84, -96), (-62, -108), (-40, -96), (-36, -82), (-88, -80)], "#2f2a29", 3.6, None), lambda d: bar(d, (-30, -106 - 34 * t), (-62, -116 - 44 * t), 7), lambda d: bar(d, (-58, -126 - 44 * t), (-68, -104 - 44 * t), 13, STEEL))),
    "种菜的大爷": lambda t: sits(t, front=round_things(MELON, (-150, -24, 25), (-98, -24, 25), (-124, -62, 24), (-50, -20, 22))),
    "顺远镖头": lambda t: sits(t, behind=flag(74, -330, "#d3a13c", 1, t)),
    "书生": lambda t: Pose((-34, -206), (-96, -214), neck=(-8, -272 + 3 * t), front=sheet_of_paper(-66, -232 + 6 * t, 44, 32)),
    "车夫": lambda t: sits(t, behind=round_things(RADISH, (96, -20, 20), (134, -18, 19), (112, -50, 19), leaf=LEAF), front=round_things(RADISH, (-136, -19, 19), (-96, -18, 19), (-118, -48, 19), leaf=LEAF)),
    "说书人": lambda t: sits(t, behind=box(104, 0, 48, 62, "#8f3d36")),
    "收钱的人": lambda t: stands(t, behind=railing),
    "井边的婆婆": lambda t: leans(t, behind=stick(-62, -214)),
    "下棋的老人": lambda t: sits(t, front=chess(t)),
    "卖炊饼的老汉": lambda t: Pose((58, -170), (-62, -168), held=pole(t, "#e3bd7c", 1 + t)),
    "找驴的": lambda t: stands(0, behind=rope(t), neck=(-6 - 4 * t, -272)),
    "磨镜子的": lambda t: both_at_work(t, held=mirror(-58, -112)),
    "养蜂的": lambda t: stands(t, front=bees(t)),
    "借宿的货郎": lambda t: Pose((58, -170), (-62, -168), held=pole(t, "#b5523c")),
    "赶考的": lambda t: Pose((-34, -204), (-84, -206), neck=(-6 + 5 * t, -273), front=sheet_of_paper(-60, -220, 30, 24, "#4d6a80", 0)),
    "茶馆掌柜": lambda t: stands(t, behind=of(box(-122, 0, 40, 66), round_things("#a5744e", (-134, -88, 18)))),
    "伞客": lambda t: sits(t, behind=umbrella),
    "驿卒": lambda t: stands(t, behind=flag(70, -350, "#4c6079", 1, t)),
    "打更的老人": lambda t: sits(t, behind=raft, front=cards),
    "赤脚的老人": lambda t: Pose((-10, -150 - 14 * t), (-80, -212), neck=(-14, -266 + 3 * t), behind=lamp(-122, -248), front=basket(96, 0, "#b8c4c8")),
    "画雪的人": lambda t: stands(t, behind=snowman),
    "村里的猎户": lambda t: Pose((-18, -206), (-50, -204 - 12 * t), front=round_things("#dcd8c4", (-36, -222 - 8 * t, 17))),
    "背柴的老人": lambda t: sits(t, behind=firewood),
    "瀑布底下的老人": lambda t: Pose((-10, -82), (-30, -84), neck=(0, -162 + 3 * t), waist=(2, -74), sits=True, hidden=("near", "far")),
}.items()} | {
    "高个子山贼": lambda t: known(Pose((36, -178), (-88, -226 - 40 * t), feet=((-46, -2), (44, 0)), behind=blade((-88, -226 - 40 * t), (-136, -318 - 40 * t), 19)), "高个子山贼"),
    "卖伞的人": lambda t: known(stands(t), "卖伞的人", ("bitem", "hair")) + on_the_head(pile_of_hats, (0, -276)),
    "过路的": beside(ox, 70, 0.72, "过路的", stands, -120),
    "卖马的人": beside(lambda: horse(thin=False), 72, 0.86, "卖马的人", stands, -140),
    "讨水的孩子": small(somebody_known("讨水的孩子", lambda t: waves(t, behind=stick(-78, -330)))),
    "修路的石匠": lambda t: somebody(both_at_work(t, front=of(box(-112, 0, 46, 30, "#a9a291"), lambda d: bar(d, (-30, -106 - 34 * t), (-90, -96 - 70 * t), 8), lambda d: bar(d, (-98, -112 - 70 * t), (-88, -80 - 70 * t), 17, STEEL))), "jacket", HUES["grey"], portrait("C", hair=8, head=8, mouth=3, nose=3, eye=6, brow=5, beard=1)),
    "挑水的和尚": lambda t: somebody(Pose((58, -170), (-62, -168), held=pole(t, "#9fc0c6")), "robe", HUES["straw"], company.FACES["monk"]),
    "钓鱼的": lambda t: somebody(Pose((10, -86), (-58, -112), neck=(0, -162 + 4 * t), waist=(2, -74), sits=True, behind=fishing), "robe", HUES["green"], company.FACES["greybeard"]),
    "量路的人": measuring,
    "路边的孩子": small(lambda t: somebody(stands(t), "jacket", HUES["rose"], company.FACES["child"])),
    "采菱的": lambda t: somebody(sits(t, front=tub), "dress", HUES["green"], portrait("D", hair=7, head=4, mouth=6, nose=2, eye=4, brow=6)),
    "放蜂的": lambda t: somebody(stands(t, front=bees(t)), "robe", HUES["hemp"], portrait("C", hair=25, head=2, mouth=2, nose=3, eye=10, brow=3)),
}
