"""How the men of the rivers and lakes wear their hair."""
from brush import mixed
from hair import *

STRAW = "#cdb07a"


def topknot():
    def front(d):
        bun(d, 334, 64, 76, 66)
        pulled_up(d)
        ring(d, 334, 98, 66, 20, CINNABAR)
        pin(d, (276, 82), (396, 64), WOOD)
    return Style(draw(front), nape())


def wanderer():
    """Half bound up, the rest down the back; a band around the forehead."""
    def front(d):
        bun(d, 336, 72, 56, 50)
        pulled_up(d, line="peak")
        ring(d, 336, 98, 50, 15, "#39454d")
        headband(d, "#39454d")
        temple_locks(d)
    def middle(d):
        ribbon(d, [(408, 238), (438, 280), (446, 340), (470, 392)], "#39454d", 12)
        ribbon(d, [(408, 240), (426, 300), (424, 360), (438, 420)], "#39454d", 11)
    return Style(draw(front), falling(), draw(middle), "peak")


def swordsman():
    """A high tail that swings behind him, and locks in the face."""
    def front(d):
        pulled_up(d, line="peak", to=(352, 100))
        ring(d, 356, 98, 52, 22, CINNABAR)
        lock(d, [(266, 168), (250, 196), (228, 222), (222, 262)], 13)
        lock(d, [(276, 170), (272, 196), (262, 216), (262, 238)], 9)
        temple_locks(d, length=0.7)
    def back(d):
        mass(d, [(346, 92), (372, 44), (430, 52), (470, 120), (484, 220), (470, 320), (492, 410)],
             [(366, 102), (392, 86), (420, 104), (434, 170), (436, 250), (428, 340), (446, 420)], count=20, tips=46)
        ribbon(d, [(372, 92), (420, 130), (450, 190), (500, 230)], CINNABAR, 11)
        d.shapes += nape_into(d)
    return Style(draw(front), draw(back), line="peak")


def nape_into(d):
    n = nape()
    return n.shapes


def scholar():
    """A square cloth cap with two tails."""
    def front(d):
        pulled_up(d)
        cap = [(212, 190), (206, 130), (214, 66), (300, 44), (396, 52), (412, 120), (416, 196), (372, 166), (312, 150), (252, 158)]
        shape = []
        for i, p in enumerate(cap):
            shape += [p]
        inside = cloth(d, shape, "#3d4a52", 0.25, 0.3)
        d.ink(cap + cap[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(300, 46), (296, 100), (304, 150)], 1.6, (0.3, 1, 0.5), opacity=0.8)
        d.ink([(214, 180), (252, 150), (312, 140), (374, 156), (414, 186)], 1.6, (0.4, 1, 0.4), opacity=0.8)
        d.raw(f'<rect x="258" y="140" width="17" height="21" rx="3" fill="{JADE}" stroke="{INK}" stroke-width="1.4" transform="rotate(-8 266 150)"/>')
    def back(d):
        ribbon(d, [(404, 180), (436, 240), (440, 320), (466, 400)], "#3d4a52", 20)
        ribbon(d, [(398, 190), (418, 260), (414, 340), (430, 424)], "#34404a", 20)
        d.shapes += nape_into(d)
    return Style(draw(front), draw(back))


def young_master():
    def front(d):
        bun(d, 334, 66, 64, 56)
        pulled_up(d, line="peak")
        small_crown(d, 334, 88)
        temple_locks(d, length=1.2, width=12)
    return Style(draw(front), falling(width=0.8), None, "peak")


def unbound():
    """Nobody has combed this for years."""
    def front(d):
        pulled_up(d, line="high", to=(300, 100), count=40, seed=9)
        for spine, width in (([(290, 100), (236, 116), (206, 190), (196, 270), (210, 340)], 34), ([(300, 98), (262, 140), (238, 190), (232, 236)], 24),
                             ([(310, 98), (292, 150), (280, 196), (286, 226)], 20), ([(322, 98), (356, 150), (372, 220), (380, 290), (370, 370)], 34),
                             ([(330, 98), (390, 120), (424, 200), (424, 290), (444, 370)], 40), ([(314, 98), (330, 140), (338, 180), (330, 214)], 18),
                             ([(296, 102), (226, 108), (192, 160), (186, 220), (172, 262)], 20)):
            lock(d, spine, width, pressure=(0.5, 1, 0.9, 0.05), hairs=4)
        for spine, width in (([(306, 102), (296, 82), (278, 70), (262, 72)], 15), ([(316, 100), (318, 76), (306, 56), (292, 52)], 17),
                             ([(324, 100), (338, 78), (342, 58), (334, 44)], 16), ([(332, 102), (356, 86), (376, 82), (394, 90)], 15)):
            lock(d, spine, width, hairs=2)
        ring(d, 320, 104, 44, 13, "#7a6a50")
    return Style(draw(front), falling(width=1.1, seed=11), None, "high")


def official():
    """A black gauze cap with two stiff wings."""
    def front(d):
        pulled_up(d)
        low = [(208, 194), (204, 140), (236, 100), (312, 86), (386, 104), (418, 150), (418, 208), (372, 170), (312, 154), (252, 162)]
        high = [(262, 108), (262, 56), (312, 34), (376, 46), (396, 100), (330, 92)]
        cloth(d, high, "#2b2a2c", 0.3, 0.2)
        d.ink(high + high[:1], 2.1, (0.8, 1, 0.8))
        cloth(d, low, "#333234", 0.3, 0.2)
        d.ink(low + low[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(212, 184), (252, 152), (312, 143), (372, 158), (416, 196)], 2.4, (0.4, 1, 0.4), "#8d877e", 0.8)
        d.raw(f'<rect x="254" y="118" width="22" height="16" rx="4" fill="{GOLD}" stroke="{INK}" stroke-width="1.4" transform="rotate(-10 265 126)"/>')
    def back(d):
        for points in ([(410, 172), (458, 160), (506, 162), (536, 174)], [(214, 176), (168, 164), (120, 166), (90, 177)]):
            d.fill(outline(points, 21, (0.4, 0.8, 1, 0.9)), "#333234")
            d.ink(beside(points, 9.5), 1.6, (0.4, 1, 0.8))
            d.ink(beside(points, -9.5), 1.6, (0.4, 1, 0.8))
        d.shapes += nape_into(d)
    return Style(draw(front), draw(back))


def boatman(color=BLACK, wound="#8a7a5e"):
    """A cloth wound around the head."""
    def front(d):
        pulled_up(d, color)
        wrap = [(210, 206), (204, 150), (228, 106), (300, 82), (376, 98), (416, 150), (418, 214), (372, 180), (312, 166), (250, 174)]
        cloth(d, wrap, wound, 0.3, 0.3)
        d.ink(wrap + wrap[:1], 2.2, (0.8, 1, 0.8))
        for fold in ([(212, 190), (280, 146), (360, 150), (416, 196)], [(208, 164), (280, 120), (370, 128), (414, 170)], [(222, 124), (300, 100), (380, 116)]):
            d.ink(fold, 1.6, (0.2, 1, 0.2), opacity=0.75)
        knot_ = [(244, 110), (222, 84), (206, 92), (226, 116)]
        cloth(d, knot_, mixed(wound, INK, 0.12))
        d.ink(knot_ + knot_[:1], 1.8, (0.8, 1, 0.8))
        other = [(250, 104), (256, 72), (276, 70), (266, 102)]
        cloth(d, other, wound)
        d.ink(other + other[:1], 1.8, (0.8, 1, 0.8))
    return Style(draw(front), nape(color), color=color)


def straw_hat(color=BLACK):
    """Against the sun, the rain and whoever would like to see his face."""
    def front(d):
        pulled_up(d, color)
        for line in ([(214, 190), (222, 262), (240, 336), (270, 388)], [(404, 196), (396, 280), (350, 352), (278, 390)]):
            d.ink(line, 5, (0.8, 1, 0.8), "#6d5236", 0.9)
        hat = [(118, 190), (206, 128), (282, 62), (318, 30), (354, 62), (430, 128), (520, 184), (430, 204), (316, 212), (206, 206)]
        inside = cloth(d, hat, STRAW, 0.25, 0.35)
        d.strokes([[(318, 34), (318 + (x - 318) * 0.5, 112), (x, 208 - abs(x - 316) * 0.09)] for x in range(132, 516, 16)], 2.2, (0.3, 1, 0.8), "#8a6b3c", 0.65, inside)
        for height, wide in ((78, 52), (122, 104), (164, 158)):
            d.ink([(318 - wide, height), (318, height + 16), (318 + wide, height)], 2.2, (0.5, 1, 0.5), "#6d5236", 0.7)
        d.ink(hat + hat[:1], 2.3, (0.8, 1, 0.8))
    return Style(draw(front), nape(color), color=color)


def monk():
    def front(d):
        inside = d.clip(polygon(smooth([(222, 180), (268, 166), (318, 168), (356, 190), (378, 236), (394, 246), (395, 186), (362, 136), (302, 112), (250, 130)], True)))
        d.glow(318, 138, 92, 46, "#6c7a7d", 0.4, inside)
        for x, y in ((256, 152), (276, 146), (297, 143), (262, 170), (282, 164), (303, 161)):
            d.raw(f'<circle cx="{x}" cy="{y}" r="4" fill="#c98a6a" stroke="#8b5a42" stroke-width="1.2"/>')
        d.glow(250, 136, 22, 12, "#fffaf0", 0.6, inside, -40)
    return Style(draw(front), None)


def taoist():
    def front(d):
        bun(d, 334, 62, 68, 62, turn=0.1)
        pulled_up(d)
        crown = [(298, 98), (290, 70), (306, 80), (318, 56), (334, 74), (352, 56), (362, 80), (378, 70), (370, 98), (334, 106)]
        d.fill("M" + "L".join(place(*p) for p in crown) + "Z", "#46545a")
        d.raw(f'<path d="M{"L".join(place(*p) for p in crown)}Z" fill="none" stroke="{INK}" stroke-width="1.8" stroke-linejoin="round"/>')
        pin(d, (268, 92), (404, 78), WOOD, 5.5)
        temple_locks(d, length=0.5, width=9)
    return Style(draw(front), nape())


def parted():
    """Long and parted in the middle, bound low at the back."""
    def front(d):
        fill, dark, light = BLACK
        mass(d, [(273, 103), (238, 120), (212, 178), (206, 240), (208, 300), (200, 350)], [(280, 108), (275, 140), (256, 170), (232, 198), (220, 250), (212, 350)], count=10, tips=40)
        mass(d, [(274, 108), (284, 140), (308, 166), (346, 192), (368, 240), (376, 380)], [(271, 102), (340, 92), (400, 130), (420, 214), (418, 310), (408, 384)], count=22, tips=46)
    def back(d):
        mass(d, [(250, 190), (276, 330), (280, 400), (236, 480), (214, 600)], [(404, 150), (424, 240), (430, 330), (462, 430), (470, 600)], count=30)
    return Style(draw(front), falling(width=0.9, seed=8), None, "parted")


def young_rogue():
    """Short over the forehead, a small tail at the neck."""
    def front(d):
        pulled_up(d, BROWN, to=(346, 110), seed=5, knot=False)
        for spine, width in (([(330, 104), (282, 118), (240, 160), (216, 214), (222, 246)], 26), ([(334, 104), (296, 136), (262, 180), (248, 226)], 24),
                             ([(338, 106), (316, 144), (290, 184), (282, 222)], 22), ([(342, 106), (338, 150), (322, 190), (318, 220)], 21),
                             ([(346, 108), (362, 150), (358, 196), (350, 226)], 20), ([(350, 110), (384, 160), (384, 220), (374, 268)], 22)):
            lock(d, spine, width, BROWN, (0.4, 1, 0.9, 0.05))
    def back(d):
        mass(d, [(400, 250), (430, 300), (452, 360), (444, 420)], [(390, 290), (406, 330), (420, 380), (434, 424)], BROWN, 9, tips=30)
        n = nape(BROWN)
        d.shapes += n.shapes
    return Style(draw(front), draw(back), color=BROWN)


def elder(color=WHITE):
    def front(d):
        bun(d, 334, 72, 58, 48, color)
        pulled_up(d, color, "high", count=44)
        ring(d, 334, 98, 50, 14, "#5b4a3a")
        pin(d, (286, 84), (388, 70), JADE, 5.5)
        temple_locks(d, color, 0.8, 12)
    return Style(draw(front), nape(color), None, "high", color)


def sage():
    """White and long, and not much left on top: what there is he combs back over the ears."""
    def front(d):
        for spine, width in (([(358, 160), (384, 176), (404, 214), (414, 262)], 30), ([(364, 196), (384, 214), (402, 246), (412, 288)], 28),
                             ([(368, 226), (380, 240), (396, 264), (408, 306)], 22), ([(340, 134), (376, 142), (406, 186), (417, 244)], 20)):
            lock(d, spine, width, WHITE, (0.15, 0.9, 1, 0.5), hairs=5)
        lock(d, [(367, 232), (371, 268), (366, 300), (371, 330)], 9, WHITE)
        lock(d, [(226, 178), (215, 206), (211, 238), (216, 262)], 11, WHITE, (0.2, 1, 0.7, 0.05))
        wisps = [[(262, 132), (300, 112), (350, 130), (392, 176)], [(250, 142), (290, 120), (344, 136), (388, 190)], [(300, 118), (346, 124), (386, 160), (408, 206)],
                 [(244, 150), (232, 166), (222, 190)], [(320, 122), (360, 140), (396, 186)]]
        d.strokes(wisps, 1.6, (0.1, 1, 0.6), "#d8d0c4", 0.75)
    return Style(draw(front), falling(WHITE, width=0.5, seed=6, top=186), None, None, WHITE)


def grey_general():
    def front(d):
        bun(d, 334, 66, 66, 58, GREY)
        pulled_up(d, GREY, "peak")
        small_crown(d, 334, 88, "#8f7a4a", "#3f5d68")
    return Style(draw(front), nape(GREY), None, "peak", GREY)


def servant():
    """Grey, and tied with what there was: a strip of cloth and a twig."""
    def front(d):
        bun(d, 334, 74, 54, 44, GREY)
        pulled_up(d, GREY, "high", count=44)
        ring(d, 334, 99, 48, 17, "#7d6f5c")
        d.strokes([[(312, 98), (296, 108), (288, 124)], [(310, 101), (300, 116), (303, 131)]], 5, (1, 0.8, 0.5), "#7d6f5c")
        pin(d, (290, 86), (382, 66), WOOD, 5)
        temple_locks(d, GREY, 1.1, 14)
    return Style(draw(front), nape(GREY), None, "high", GREY)


MEN = [topknot(), wanderer(), swordsman(), scholar(), young_master(), unbound(), official(), boatman(), monk(), taoist(), parted(),
       young_rogue(), elder(), sage(), grey_general(), servant(),
       boatman(WHITE, "#5f7380"), straw_hat(), boatman(wound="#84503c"), straw_hat(WHITE), boatman(wound="#4f6470")]
