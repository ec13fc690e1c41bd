"""What people of the road wear on their heads: one knows from afar who comes there."""
from hair import *


def felt_hat():
    """White felt against rain and sun, with a red tassel: whoever rides for others wears it."""
    def front(d):
        pulled_up(d)
        for line in ([(220, 200), (211, 280), (214, 340), (238, 388)], [(398, 206), (394, 296), (368, 356), (300, 400)]):
            d.ink(line, 4, (0.8, 1, 0.8), CINNABAR, 0.9)
        brim = [(126, 182), (190, 150), (312, 138), (438, 156), (508, 196), (440, 214), (312, 200), (200, 202)]
        cloth(d, brim, "#d9cdb6", 0.3, 0.3)
        d.ink([(150, 188), (230, 190), (316, 186), (430, 200), (486, 198)], 2, (0.1, 1, 0.1), "#8a7a62", 0.8)
        d.ink(brim + brim[:1], 2.2, (0.8, 1, 0.8))
        dome = [(214, 164), (222, 106), (262, 70), (318, 60), (374, 72), (410, 112), (414, 170), (312, 154)]
        cloth(d, dome, "#e4dac6", 0.35, 0.32)
        d.ink(dome + dome[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(216, 152), (262, 142), (316, 141), (374, 146), (413, 160)], 8, (0.8, 1, 0.8), "#7a4030")
        d.strokes([[(318, 54), (318 + k * 1.8, 40), (322 + k * 5.6, 62 + abs(k) * 3), (326 + k * 7, 96 + abs(k) * 3)] for k in (-9, -6, -3, 0, 3, 6, 9)], 10, (0.8, 1, 0.3), CINNABAR)
        d.raw(f'<circle cx="318" cy="52" r="9" fill="{GOLD}" stroke="{INK}" stroke-width="1.7"/>')
    return Style(draw(front), nape())


def shopkeeper(color=BLACK, silk="#34333a"):
    """Six pieces of black silk and a button: nobody works with his hands below it."""
    def front(d):
        pulled_up(d, color)
        cap = [(208, 200), (206, 148), (236, 102), (312, 82), (384, 100), (418, 150), (419, 212), (372, 178), (312, 162), (252, 170)]
        inside = cloth(d, cap, silk, 0.25, 0.2)
        d.strokes([[(314, 84), (240 + 36 * i, 116 + 4 * abs(i - 2)), (214 + 50 * i, 196)] for i in range(5)], 2.2, (0.6, 1, 1), "#16141a", 0.9, inside)
        d.ink([(210, 190), (252, 160), (312, 152), (372, 167), (417, 200)], 17, (0.9, 1, 0.9), "#5d2c28")
        d.ink(cap + cap[:1], 2.2, (0.8, 1, 0.8))
        d.raw(f'<circle cx="314" cy="76" r="12" fill="{CINNABAR}" stroke="{INK}" stroke-width="1.8"/><ellipse cx="264" cy="161" rx="9" ry="10" fill="{JADE}" stroke="{INK}" stroke-width="1.4"/>')
    return Style(draw(front), nape(color), color=color)


def poet(color="#e2dccd", hair=WHITE):
    """A cap as high as his opinion of verses, with a second one around it."""
    def front(d):
        pulled_up(d, hair)
        high = [(222, 150), (222, 150), (230, 38), (230, 38), (316, 26), (400, 42), (400, 42), (408, 160), (408, 160)]
        cloth(d, high, color, 0.3, 0.25)
        d.ink(high + high[:1], 2.1, (0.8, 1, 0.8))
        fold = [(206, 196), (202, 92), (202, 92), (262, 104), (290, 80), (290, 80), (400, 92), (428, 100), (428, 100), (420, 208), (372, 172), (312, 156), (252, 164)]
        cloth(d, fold, mixed(color, INK, 0.16), 0.3, 0.3)
        d.ink(fold + fold[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(290, 82), (284, 120), (286, 156)], 1.8, (0.5, 1, 0.6))
        d.ink([(208, 184), (252, 153), (312, 145), (372, 161), (419, 196)], 1.4, (0.4, 1, 0.4), opacity=0.7)
    return Style(draw(front), nape(hair), color=hair)


def hood(color="#5f6f7c", hair=WHITE, deep=False):
    """Cloth over head and neck, against the wind or against being known. A `deep` one leaves little of him."""
    def front(d):
        if not deep:
            pulled_up(d, hair)
        top = 62 if deep else 80
        opening = [(226, 240), (222, 196), (254, 168), (312, 160), (360, 184), (380, 244), (386, 312)]
        if deep:
            opening = [(212, 300), (208, 226), (240, 186), (306, 174), (362, 196), (384, 254), (384, 330)]
        outside = [(414, 384), (436, 318), (440, 226), (420, 146), (376, 94), (306, top), (236, 98), (204, 164), (202, 226)] + ([(200, 310)] if deep else [(214, 262)])
        cloth(d, opening + outside, color, 0.35, 0.45)
        d.ink(opening, 11, (0.7, 1, 1, 0.8), mixed(color, INK, 0.42))
        d.ink(outside, 2.3, (0.8, 1, 1, 0.8))
        for fold in ([(396, 330), (412, 250), (394, 176)], [(300, 84), (352, 108), (388, 160)], [(214, 176), (240, 128), (290, 104)]):
            d.ink(fold, 1.6, (0.1, 1, 0.2), opacity=0.65)
    def back(d):
        fall = [(220, 220), (400, 220), (442, 330), (474, 420), (486, 520), (180, 520), (196, 420), (208, 320)]
        cloth(d, fall, mixed(color, INK, 0.3), 0.1, 0.5)
        d.ink(fall[2:5], 2.2, (0.4, 1, 1)), d.ink(fall[5:], 2.2, (1, 1, 0.4))
    return Style(draw(front), draw(back), None, None, hair)


def towel(hair=BLACK, color="#e6dcc8", knot=True):
    """Twisted around the brow, so that the sweat stays out of the eyes. Above it the hair does what it likes."""
    def front(d):
        pulled_up(d, hair, "round", to=(326, 84), count=44, seed=4)
        if knot:
            bun(d, 330, 70, 52, 42, hair)
        else:
            for spine, width in (([(304, 100), (288, 82), (268, 78)], 13), ([(314, 98), (304, 74), (288, 62)], 14), ([(324, 98), (324, 70), (314, 48)], 15),
                                 ([(334, 98), (346, 72), (346, 52)], 14), ([(344, 100), (366, 82), (376, 64)], 13)):
                lock(d, spine, width, hair, hairs=2)
        upper = [(209, 190), (234, 166), (278, 154), (324, 155), (366, 169), (398, 193), (414, 214)]
        lower = [(413, 247), (392, 228), (360, 203), (322, 188), (276, 187), (234, 200), (205, 226)]
        inside = cloth(d, upper + lower, color, 0.3, 0.3)
        d.strokes([[(x - 12, y + 32), (x + 6, y + 16), (x + 16, y - 3)] for x, y in smooth(upper, step=25)], 2.2, color=INK, opacity=0.55, clip=inside)
        d.ink(upper, 1.9, (0.7, 1, 0.8)), d.ink(lower, 1.9, (0.8, 1, 0.7))
        for end in ([(232, 176), (206, 150), (190, 156), (214, 184)], [(240, 172), (232, 138), (250, 130), (256, 168)]):
            cloth(d, end, color)
            d.ink(end + end[:1], 1.8, (0.8, 1, 0.8))
    return Style(draw(front), nape(hair), None, "round", hair)


def mourner():
    """White hemp around the brow, for a brother."""
    def front(d):
        bun(d, 334, 70, 60, 50)
        pulled_up(d)
        ring(d, 334, 98, 56, 17, "#efe9db")
        headband(d, "#efe9db", y=-4)
        temple_locks(d, length=0.4)
    def middle(d):
        for points in ([(404, 228), (440, 290), (452, 370), (476, 470)], [(402, 232), (426, 310), (428, 390), (440, 480)]):
            ribbon(d, points, "#efe9db", 22)
    return Style(draw(front), nape(), draw(middle))


def child():
    """Two horns, bound by somebody in a hurry."""
    def front(d):
        bun(d, 240, 96, 62, 58, BROWN, turn=-0.1), bun(d, 388, 104, 62, 58, BROWN, turn=0.15)
        pulled_up(d, BROWN, "soft", to=(316, 96), knot=False)
        ring(d, 252, 124, 42, 13, CINNABAR), ring(d, 380, 130, 42, 13, CINNABAR)
        for x, low, width in ((240, 216, 22), (258, 226, 24), (278, 220, 22), (300, 228, 24), (322, 216, 22)):
            lock(d, [(302 + (x - 290) * 0.3, 112), (x + 10, 170), (x, low)], width, BROWN, (0.4, 1, 1, 0.1), 3)
        lock(d, [(258, 78), (246, 58), (250, 44)], 8, BROWN), lock(d, [(396, 82), (412, 66), (414, 50)], 8, BROWN)
    return Style(draw(front), nape(BROWN), None, "soft", BROWN)


def sleeps_outside():
    """White, loose over the shoulders, and held by a black band: who has slept outside for twenty years."""
    def front(d):
        mass(d, [(279, 99), (240, 110), (208, 172), (200, 250), (196, 330), (176, 420)], [(286, 104), (278, 140), (256, 170), (230, 198), (217, 250), (214, 330), (204, 428)], WHITE, 12, tips=40)
        mass(d, [(279, 104), (290, 140), (314, 166), (346, 190), (368, 240), (384, 330), (398, 430)], [(277, 98), (344, 86), (408, 126), (432, 214), (440, 320), (462, 430)], WHITE, 26, tips=54)
        lock(d, [(286, 104), (252, 150), (234, 204), (238, 262)], 15, WHITE)
        band = [(192, 228), (206, 214), (232, 198), (276, 187), (322, 188), (368, 202), (406, 222), (448, 250)]
        hair = d.clip(polygon(smooth([(200, 300), (200, 250), (208, 172), (240, 110), (279, 99)], step=10) + smooth([(277, 98), (344, 86), (408, 126), (432, 214), (439, 300)], step=10)))
        d.ink(band, 21, (0.7, 0.9, 1, 1, 0.9, 0.7), "#2c2a2e", clip=hair, step=10), d.ink(beside(band, -5), 1.8, (0.1, 1, 0.1), "#77737c", 0.7, hair)
    def middle(d):
        for points in ([(430, 238), (462, 252), (492, 300), (512, 350)], [(430, 242), (456, 284), (474, 340), (480, 400)]):
            ribbon(d, points, "#2c2a2e", 14)
    def back(d):
        mass(d, [(344, 190), (344, 330), (348, 440), (360, 600)], [(386, 150), (411, 240), (426, 330), (458, 420), (482, 500), (472, 600)], WHITE, 22, 15, tips=34)
    return Style(draw(front), draw(back), draw(middle), "parted", WHITE)


def lotus_leaf():
    """It keeps the waterfall off his nose."""
    def front(d):
        mass(d, [(230, 158), (204, 200), (196, 290), (202, 350), (188, 410)], [(240, 160), (226, 216), (216, 280), (220, 350), (206, 414)], WHITE, 8, tips=40)
        mass(d, [(352, 150), (364, 206), (370, 280), (384, 350), (380, 420)], [(368, 140), (410, 184), (424, 260), (434, 350), (432, 426)], WHITE, 15, tips=46)
        leaf = [(146, 190), (168, 128), (232, 76), (318, 56), (404, 78), (470, 132), (494, 204), (448, 186), (418, 214), (370, 186), (322, 204), (272, 176), (226, 202), (190, 174)]
        cloth(d, leaf, "#6f8f5e", 0.35, 0.35)
        d.strokes([[(318, 84), ((318 + x) / 2, (84 + y) / 2 - 12), (x, y)] for x, y in ((160, 180), (194, 172), (232, 192), (274, 174), (322, 196), (370, 182), (416, 204), (450, 182), (484, 190))],
                  3, (1, 0.8, 0.3), "#3f5c3a", 0.85)
        d.ink(leaf + leaf[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(318, 82), (322, 50), (344, 28)], 9, (1, 0.9, 0.8), "#55754a")
        for x, y in ((214, 140), (388, 128), (436, 164)):
            d.raw(f'<ellipse cx="{x}" cy="{y}" rx="7" ry="5" fill="#eaf4f2" opacity="0.9"/>')
    return Style(draw(front), falling(WHITE, width=0.9, seed=16, top=210), None, None, WHITE)


def laureate():
    """His old cap, and a flower on either side: one was for the examination, the other one is from his landlady."""
    def front(d):
        pulled_up(d)
        cap = [(208, 194), (204, 140), (232, 96), (312, 84), (388, 100), (418, 146), (418, 208), (372, 172), (312, 156), (252, 164)]
        for wing in ([(240, 110), (226, 60), (254, 34), (290, 52), (302, 92)], [(322, 92), (340, 46), (380, 34), (402, 66), (386, 110)]):
            cloth(d, wing, "#2f3a44", 0.3, 0.2)
            d.ink(wing + wing[:1], 2.1, (0.8, 1, 0.8))
        cloth(d, cap, "#3a4853", 0.3, 0.25)
        d.ink(cap + cap[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(212, 184), (252, 154), (312, 145), (372, 160), (416, 197)], 2.4, (0.4, 1, 0.4), GOLD)
        for x, y, size in ((214, 128, 27), (412, 132, 30)):
            d.strokes([[(x, y), (x + k * 12, y - 26), (x + k * 24, y - 62 + 5 * abs(k))] for k in (-1, 0, 1)], 9, (1, 0.9, 0.2), GOLD)
            flower(d, x, y, size, "#c4433a", petals=7)
    return Style(draw(front), nape())


def candidate():
    """Where others have a pin he has two brushes, so that he can't lose them as well."""
    def brush(d, start, end, color):
        pin(d, start, end, "#b98f55", 13)
        (x, y), (ex, ey) = start, end
        way = ((ex - x) / math.dist(start, end), (ey - y) / math.dist(start, end))
        at = lambda along, aside: (ex + way[0] * along - way[1] * aside, ey + way[1] * along + way[0] * aside)
        d.ink([at(-22, 0), at(0, 0)], 16, (1, 1), color)
        tip = [at(0, -9), at(22, -10), at(52, 0), at(52, 0), at(22, 10), at(0, 9)]
        d.wash(tip, "#f2ead8"), d.ink([at(26, 0), at(52, 0)], 12, (1, 0.2)), d.ink(tip + tip[:1], 1.8, (0.8, 1, 0.8))
    def front(d):
        brush(d, (426, 122), (278, 62), "#4f6f8a")
        bun(d, 334, 66, 82, 66)
        pulled_up(d)
        ring(d, 334, 98, 66, 20, "#4f6f8a")
        brush(d, (240, 112), (402, 66), CINNABAR)
        for points in ([(264, 166), (250, 190), (246, 216)], [(284, 166), (276, 186), (276, 204)], [(300, 66), (280, 52), (276, 38)], [(372, 78), (396, 86), (404, 100)]):
            lock(d, points, 7)
        temple_locks(d, length=0.4, width=8)
    return Style(draw(front), nape())


def pompoms(d, rows):
    for x, y, r, color in rows:
        d.raw(f'<circle cx="{x}" cy="{y}" r="{r}" fill="{color}" stroke="{INK}" stroke-width="1.6"/><circle cx="{x - r * 0.3:.1f}" cy="{y - r * 0.3:.1f}" r="{r * 0.34:.1f}" fill="#fff6e4" opacity="0.6"/>')


def stage():
    """A general's helmet. He has forgotten that he still wears it."""
    def front(d):
        pulled_up(d, line="high")
        headband(d, "#26232a", y=-26)
        dome = [(208, 182), (200, 128), (226, 78), (312, 54), (398, 78), (430, 128), (424, 200), (366, 166), (304, 154), (248, 162)]
        cloth(d, dome, "#3f6f7a", 0.3, 0.3)
        d.ink(dome + dome[:1], 2.2, (0.8, 1, 0.8))
        pompoms(d, [(x, y, r, (CINNABAR, "#efe6d2")[(i + row) % 2]) for row, (first, last, top, count, r) in enumerate(((258, 370, 54, 5, 15), (224, 404, 84, 7, 15), (212, 422, 114, 7, 15)))
                    for i in range(count) for x, y in [(round(first + (last - first) * i / (count - 1)), round(top + 22 * (2 * i / (count - 1) - 1) ** 2))]])
        d.ink([(204, 168), (250, 146), (306, 138), (368, 150), (427, 184)], 21, (0.9, 1, 0.9), INK), d.ink([(204, 168), (250, 146), (306, 138), (368, 150), (427, 184)], 15, (0.9, 1, 0.9), "#d0a24a")
        for x, y in ((226, 155), (304, 138), (346, 143), (390, 160)):
            d.raw(f'<circle cx="{x}" cy="{y}" r="4.4" fill="{CINNABAR}" stroke="{INK}" stroke-width="1.1"/>')
        d.raw(f'<ellipse cx="264" cy="142" rx="13" ry="15" fill="#efe6d2" stroke="{INK}" stroke-width="1.7"/><ellipse cx="264" cy="142" rx="6" ry="7" fill="{CINNABAR}"/>')
    return Style(draw(front), nape(), None, "high")


MEN = [felt_hat(), shopkeeper(), poet(), hood(), hood("#3d3a40", BLACK, True), towel(), towel(WHITE, "#8fa0a6", False), mourner(), child(), sleeps_outside(),
       lotus_leaf(), laureate(), stage(), poet("#5f7a6c", BLACK), shopkeeper(WHITE, "#5f4a3a"), candidate()]


# --- Women ---

def bride():
    """Kingfisher blue, pearls, and the red cloth thrown back: one runs better when one sees the way."""
    def front(d):
        pulled_up(d, line="soft")
        crown = [(212, 178), (198, 130), (216, 82), (262, 56), (316, 44), (374, 56), (418, 88), (434, 136), (422, 188), (366, 150), (306, 138), (250, 150)]
        cloth(d, crown, "#3f7f86", 0.35, 0.3)
        d.ink(crown + crown[:1], 2.1, (0.8, 1, 0.8))
        for x, y, size, color in ((238, 104, 15, "#7fb4b4"), (392, 112, 16, "#7fb4b4"), (276, 78, 14, "#e2bd6c"), (354, 80, 14, "#e2bd6c"), (316, 104, 20, "#e2bd6c"), (264, 120, 12, "#7fb4b4"), (364, 124, 12, "#7fb4b4")):
            flower(d, x, y, size, color, CINNABAR, 6)
        for x, y in smooth([(212, 166), (200, 130), (218, 84), (262, 58), (316, 46), (374, 58), (416, 90), (432, 136), (424, 176)], step=15):
            d.raw(f'<circle cx="{number(x)}" cy="{number(y)}" r="6" fill="#f6efe1" stroke="{INK}" stroke-width="1.2"/>')
        d.ink([(212, 176), (250, 148), (306, 136), (366, 148), (422, 186)], 9, (0.9, 1, 0.9), "#d8ab52")
        for x, y, long in ((210, 180, 9), (226, 172, 6), (400, 182, 7), (416, 190, 12)):
            for i in range(long):
                d.raw(f'<circle cx="{x}" cy="{y + 11 * i}" r="4.2" fill="{"#f6efe1" if i < long - 1 else CINNABAR}" stroke="{INK}" stroke-width="1.1"/>')
    def back(d):
        veil = [(262, 96), (334, 40), (418, 70), (462, 150), (470, 270), (496, 390), (516, 520), (330, 520), (180, 520), (186, 400), (196, 260), (206, 150)]
        cloth(d, veil, "#b4302a", 0.25, 0.5)
        d.ink(veil + veil[:1], 2.2, (0.8, 1, 0.8))
        for fold in ([(446, 160), (446, 300), (482, 470)], [(424, 260), (426, 360), (452, 480)], [(200, 280), (198, 380), (190, 470)]):
            d.ink(fold, 1.8, (0.1, 1, 0.5), opacity=0.6)
        d.ink([(462, 152), (470, 270), (496, 390), (514, 510)], 5, (0.6, 1, 1), "#d8ab52")
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), None, "soft")


def winter_hood():
    """Wool and marten, against a snow that lasts longer than the bearers."""
    def front(d):
        pulled_up(d, WHITE, "soft", count=40)
        opening = [(212, 300), (204, 226), (228, 176), (300, 154), (362, 178), (390, 244), (392, 330), (372, 392)]
        outside = [(424, 400), (448, 320), (448, 216), (424, 134), (372, 84), (306, 66), (232, 88), (190, 160), (180, 236), (192, 308)]
        cloth(d, opening + outside, "#6b5a78", 0.3, 0.4)
        d.ink(outside, 2.3, (0.8, 1, 1, 0.8))
        d.ink([(404, 330), (422, 240), (398, 160)], 1.7, (0.1, 1, 0.2), opacity=0.65), d.ink([(220, 150), (260, 104), (320, 90)], 1.7, (0.1, 1, 0.2), opacity=0.65)
        rng = random.Random(12)
        tufts = []
        for x, y in smooth(opening, step=5):
            for _ in range(3):
                a, far = rng.uniform(0, math.tau), rng.uniform(12, 23)
                tufts.append([(x, y), (x + math.cos(a) * far * 0.6, y + math.sin(a) * far * 0.6), (x + math.cos(a + 0.3) * far, y + math.sin(a + 0.3) * far)])
        d.strokes(tufts, 8, (1, 0.7, 0.05), "#8f7860", step=9)
        d.strokes(tufts[::4], 1.5, (0.2, 1, 0.2), "#4f3f30", 0.8, step=9)
    return Style(draw(front), None, None, "soft", WHITE)


def well_side():
    """A cloth against sixty summers."""
    def front(d):
        pulled_up(d, GREY, "soft")
        wrap = [(196, 224), (194, 160), (222, 104), (300, 78), (384, 94), (428, 152), (436, 232), (408, 252), (374, 200), (316, 168), (252, 176), (216, 206)]
        cloth(d, wrap, "#e8e0cf", 0.3, 0.35)
        d.ink(wrap + wrap[:1], 2.2, (0.8, 1, 0.8))
        for fold in ([(204, 206), (270, 148), (356, 154), (420, 214)], [(206, 160), (280, 116), (380, 132), (426, 190)]):
            d.ink(fold, 1.6, (0.1, 1, 0.2), opacity=0.6)
        d.strokes([[(198, 196), (264, 136), (360, 142), (432, 206)]], 6, (0.8, 1, 0.8), "#54738a", 0.85)
        lock(d, [(369, 236), (374, 290), (366, 320), (372, 350)], 9, GREY)
    def back(d):
        for tail in ([(396, 220), (446, 236), (482, 290), (474, 340), (430, 310), (392, 260)], [(390, 230), (420, 290), (428, 360), (402, 372), (384, 300)]):
            cloth(d, tail, "#d6cdb9", 0.2, 0.3)
            d.ink(tail + tail[:1], 2.1, (0.8, 1, 0.8))
        d.shapes += nape(GREY).shapes
    return Style(draw(front), draw(back), None, "soft", GREY)


def waiting():
    """White, down over one shoulder, as he liked it."""
    def front(d):
        pulled_up(d, WHITE, "soft", to=(404, 190), count=54)
        flower(d, 396, 176, 19, "#d9796a"), flower(d, 410, 204, 12, "#e9b9a0")
    def middle(d):
        braid(d, [(404, 250), (424, 310), (426, 380), (404, 450), (396, 540)], 44, WHITE)
    def back(d):
        mass(d, [(392, 180), (398, 240), (392, 300), (396, 330)], [(420, 190), (438, 250), (440, 310), (430, 350)], WHITE, 9)
        d.shapes += nape(WHITE).shapes
    return Style(draw(front), draw(back), draw(middle), "soft", WHITE)


def runner():
    """What was left of the wedding dress keeps the hair out of her eyes."""
    def front(d):
        pulled_up(d, line="soft", to=(344, 100))
        headband(d, "#b4302a", y=-8)
        ring(d, 348, 98, 50, 21, "#d8ab52")
        lock(d, [(262, 176), (246, 200), (238, 230), (242, 252)], 11), temple_locks(d, length=0.3, width=9)
    def back(d):
        for spine, width in (([(350, 94), (392, 62), (446, 72), (474, 122)], 36), ([(352, 98), (404, 82), (446, 110), (454, 168)], 34), ([(346, 92), (372, 58), (414, 52), (456, 74)], 26)):
            lock(d, spine, width, pressure=(0.6, 1, 0.9, 0.05), hairs=4)
        for points in ([(404, 226), (448, 236), (486, 280), (514, 290)], [(404, 230), (436, 262), (460, 320), (490, 350)]):
            ribbon(d, points, "#b4302a", 17)
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), None, "soft")


WOMEN = [bride(), winter_hood(), well_side(), waiting(), runner()]
