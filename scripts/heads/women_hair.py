"""How the women of the rivers and lakes wear their hair."""
from hair import *


def maiden():
    """Two loops with ribbons."""
    def front(d):
        coil(d, [(268, 108), (218, 96), (206, 56), (240, 36), (271, 64), (276, 104)], 23)
        coil(d, [(372, 112), (390, 68), (432, 52), (452, 92), (424, 126), (386, 122)], 23)
        pulled_up(d, line="soft", to=(322, 94), knot=False)
        ring(d, 272, 110, 34, 14, "#c97b6b")
        ring(d, 380, 120, 36, 14, "#c97b6b")
        temple_locks(d, length=0.6, width=10)
    def middle(d):
        ribbon(d, [(390, 122), (430, 180), (438, 260), (460, 340)], "#c97b6b", 9)
    def back(d):
        ribbon(d, [(264, 112), (212, 170), (196, 240), (176, 310)], "#c97b6b", 9)
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), draw(middle), "soft")


def high_bun():
    """Wound high, with gold and a peony."""
    def front(d):
        coil(d, [(340, 106), (394, 100), (402, 66), (366, 47), (312, 47), (278, 70), (292, 101), (330, 108)], 31)
        bun(d, 338, 79, 66, 44, turn=-0.15)
        pulled_up(d, line="soft")
        pin(d, (320, 92), (226, 70), GOLD, 5, "drop")
        pin(d, (350, 88), (438, 52), GOLD, 5, "pearl")
        flower(d, 290, 92, 19, "#c4584a")
        flower(d, 268, 108, 11, "#e0a593")
    return Style(draw(front), nape(), None, "soft")


def half_up():
    """A jade pin, and the rest falls over the back."""
    def front(d):
        coil(d, [(326, 100), (284, 82), (272, 50), (304, 40), (326, 66), (332, 98)], 21)
        coil(d, [(338, 100), (380, 80), (390, 46), (356, 36), (334, 64), (332, 98)], 21, seed=5)
        pulled_up(d, line="soft")
        ring(d, 332, 99, 40, 15, JADE)
        pin(d, (272, 92), (402, 74), JADE, 5.5)
        temple_locks(d, length=1.5, width=13)
    def middle(d):
        lock(d, [(404, 300), (418, 372), (404, 450), (418, 540)], 30, hairs=5)
    return Style(draw(front), falling(width=0.7, seed=12), draw(middle), "soft")


def heroine():
    """A high tail, tied in red."""
    def front(d):
        pulled_up(d, line="peak", to=(352, 100))
        ring(d, 356, 98, 50, 21, CINNABAR)
        lock(d, [(268, 168), (246, 190), (230, 222), (232, 252)], 12)
        temple_locks(d, length=0.9, width=10)
    def back(d):
        mass(d, [(344, 92), (370, 40), (428, 44), (462, 110), (470, 210), (452, 310), (478, 420), (470, 480)],
             [(366, 104), (392, 84), (416, 102), (428, 170), (424, 250), (412, 340), (436, 430), (440, 490)], count=20, tips=46)
        ribbon(d, [(372, 92), (424, 118), (470, 190), (488, 290), (520, 350)], CINNABAR, 11)
        ribbon(d, [(370, 94), (412, 140), (436, 220), (440, 320)], "#8c3325", 11)
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), line="peak")


def side_bun():
    """A loose knot that leans over one ear."""
    def front(d):
        fill, dark, light = BLACK
        pulled_up(d, line="soft", to=(392, 120))
        bun(d, 432, 114, 92, 88, turn=0.25)
        coil(d, [(390, 128), (398, 84), (440, 66), (480, 92), (478, 140), (438, 160), (398, 146)], 26)
        flower(d, 386, 150, 17, "#f1e6d6", "#d9a441")
        flower(d, 372, 172, 11, "#f1e6d6", "#d9a441")
        pin(d, (420, 100), (486, 70), GOLD, 4.5, "drop")
        lock(d, [(369, 236), (374, 290), (364, 332), (372, 392)], 11)
    return Style(draw(front), nape(), None, "soft")


def kerchief():
    """A village woman's cloth with white flowers."""
    def front(d):
        pulled_up(d, line="soft")
        wrap = [(210, 206), (202, 150), (224, 108), (300, 80), (380, 94), (420, 150), (424, 226), (404, 244), (372, 192), (316, 160), (252, 168)]
        inside = cloth(d, wrap, "#5d7690", 0.25, 0.3)
        for i, (x, y) in enumerate([(232, 150), (268, 122), (306, 104), (310, 140), (350, 116), (356, 152), (392, 142), (396, 184), (274, 150), (236, 182)]):
            r = 4.4
            d.raw("<g fill=\"#e9e1d0\">" + "".join(
                f'<circle cx="{x + math.cos(a) * r:.1f}" cy="{y + math.sin(a) * r:.1f}" r="2.7"/>' for a in [k * math.tau / 5 for k in range(5)]) + "</g>")
        d.ink(wrap + wrap[:1], 2.1, (0.8, 1, 0.8))
        d.ink([(214, 186), (280, 142), (356, 150), (412, 206)], 1.4, (0.2, 1, 0.2), opacity=0.6)
        lock(d, [(369, 236), (374, 290), (366, 320), (372, 356)], 10)
    def back(d):
        tail = [(396, 200), (440, 230), (452, 290), (430, 330), (404, 300), (390, 250)]
        cloth(d, tail, "#516a84")
        d.ink(tail + tail[:1], 1.9, (0.8, 1, 0.8))
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), None, "soft")


def braids():
    """A fringe and two plaits over the shoulders."""
    def front(d):
        pulled_up(d, line="soft", seed=6, knot=False)
        for x, low, width in ((350, 226, 22), (228, 236, 20), (333, 236, 25), (243, 228, 24), (313, 229, 22), (262, 238, 26), (295, 238, 24), (279, 230, 22)):
            top = 300 + (x - 290) * 0.4
            lock(d, [(top, 106), (x + 8, 172), (x + 2, 204), (x - 4, low)], width, pressure=(0.4, 1, 1, 0.1), hairs=4)
        lock(d, [(369, 220), (376, 280), (372, 320), (378, 352)], 14)
    def middle(d):
        braid(d, [(398, 310), (420, 370), (428, 440), (414, 520), (420, 590)], 30)
        braid(d, [(262, 396), (236, 440), (222, 500), (232, 560), (226, 600)], 28)
        for x, y in ((417, 566), (230, 578)):
            ring(d, x, y, 26, 13, CINNABAR)
    def back(d):
        mass(d, [(396, 190), (410, 250), (402, 300), (396, 330)], [(418, 200), (424, 260), (420, 310), (408, 346)], count=7)
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), draw(middle), "soft")


def cloud_bun():
    """Broad like a cloud, with combs."""
    def front(d):
        coil(d, [(300, 104), (238, 112), (204, 84), (218, 48), (264, 44), (300, 72), (310, 100)], 30)
        coil(d, [(362, 104), (420, 120), (456, 96), (446, 56), (402, 44), (364, 70), (352, 100)], 30, seed=5)
        bun(d, 332, 62, 84, 66, turn=0.05)
        pulled_up(d, line="soft")
        comb = [(296, 96), (304, 74), (332, 66), (360, 74), (368, 98), (332, 90)]
        d.wash(comb, GOLD)
        d.ink(comb + comb[:1], 1.6, (0.8, 1, 0.8))
        for x, y in ((312, 82), (332, 77), (352, 82)):
            d.raw(f'<circle cx="{x}" cy="{y}" r="4.6" fill="{CINNABAR}" stroke="{INK}" stroke-width="1.1"/>')
        pin(d, (238, 88), (186, 96), GOLD, 4.5, "drop")
        pin(d, (420, 84), (472, 92), GOLD, 4.5, "drop")
    return Style(draw(front), nape(), None, "soft")


def nun():
    """A white cloth that covers all hair."""
    def front(d):
        veil = [(206, 232), (200, 160), (226, 104), (306, 78), (388, 98), (426, 160), (432, 250), (422, 330), (404, 372), (384, 330), (374, 250), (356, 198), (308, 166), (252, 170), (226, 196)]
        cloth(d, veil, "#b7b4ab", 0.5, 0.35)
        d.ink(veil + veil[:1], 2.2, (0.8, 1, 0.8))
        d.ink([(224, 190), (254, 158), (310, 152), (366, 186), (388, 250)], 1.6, (0.3, 1, 0.3), opacity=0.75)
        d.ink([(400, 170), (414, 240), (408, 320)], 1.6, (0.1, 1, 0.2), opacity=0.6)
        d.ink([(380, 130), (402, 180), (400, 240)], 1.4, (0.1, 1, 0.1), opacity=0.5)
    def back(d):
        fall = [(380, 200), (424, 250), (440, 340), (470, 430), (460, 520), (380, 520), (300, 470), (290, 400)]
        cloth(d, fall, "#a5a299", 0.3, 0.4)
        d.ink(fall[1:5], 2.1, (0.4, 1, 0.8))
    return Style(draw(front), draw(back))


def loose():
    """Parted in the middle, falling free."""
    def front(d):
        mass(d, [(279, 99), (240, 114), (211, 178), (204, 250), (204, 330), (194, 400)], [(286, 104), (278, 140), (258, 170), (232, 198), (219, 260), (216, 330), (210, 404)], count=11, tips=44)
        mass(d, [(279, 104), (288, 140), (312, 166), (346, 190), (367, 240), (376, 320), (376, 430)], [(277, 98), (344, 90), (404, 130), (424, 220), (424, 330), (418, 436)], count=24, tips=56)
        d.raw(f'<path d="M224 168Q252 128 281 130Q344 134 406 196" fill="none" stroke="{GOLD}" stroke-width="3.4" stroke-linejoin="round"/>')
        d.raw(f'<path d="M280 128l7 11l-7 14l-7 -14z" fill="{JADE}" stroke="{INK}" stroke-width="1.2"/>')
    return Style(draw(front), falling(width=0.9, seed=21), None, "parted")


def crop():
    """Cut at the chin, with a fringe: she has no time for more."""
    def front(d):
        pulled_up(d, BROWN, "soft", (330, 104), seed=6, knot=False)
        mass(d, [(299, 97), (240, 110), (208, 176), (203, 262), (214, 334)], [(304, 100), (256, 140), (226, 196), (218, 268), (228, 330)], BROWN, 12, tips=18)
        mass(d, [(318, 100), (352, 136), (362, 190), (368, 240), (370, 300), (362, 346)], [(300, 96), (356, 92), (408, 134), (424, 220), (422, 296), (404, 354)], BROWN, 24, tips=20)
        for x, low, width in ((356, 236, 22), (230, 230, 20), (338, 232, 26), (246, 226, 24), (316, 226, 24), (264, 230, 26), (297, 228, 25), (281, 224, 23)):
            top = 306 + (x - 290) * 0.34
            lock(d, [(top, 100), (x + 6, 164), (x + 2, 200), (x - 4, low)], width, BROWN, (0.4, 1, 1, 0.1), 4)
    def back(d):
        mass(d, [(300, 200), (300, 330), (330, 368)], [(416, 200), (424, 300), (402, 368)], BROWN, 14)
    return Style(draw(front), draw(back), None, "soft", BROWN)


def low_bun():
    """Married, and plain."""
    def front(d):
        inside = pulled_up(d, line="soft", to=(404, 190), count=110)
        ribbon_line = [(386, 256), (376, 196), (350, 142), (304, 98)]
        d.ink(ribbon_line, 10, (1, 1, 1), "#7f9c98", clip=inside)
        for side in (5, -5):
            d.ink(beside(ribbon_line, side), 1.3, (1, 1, 1), clip=inside)
    def back(d):
        bun(d, 430, 264, 74, 84, turn=0.15)
        pin(d, (404, 226), (474, 296), WOOD, 5)
        d.shapes += nape().shapes
    return Style(draw(front), draw(back), None, "soft")


def matron():
    """Grey, under a band with a jade."""
    def front(d):
        bun(d, 344, 70, 82, 58, GREY, turn=0.1)
        pulled_up(d, GREY, "soft")
        pin(d, (296, 84), (404, 58), GOLD, 5, "pearl")
        band = [(212, 216), (234, 178), (280, 158), (330, 160), (366, 184), (386, 226), (372, 236), (350, 206), (318, 186), (274, 184), (240, 200), (222, 228)]
        cloth(d, band, "#4d3b45", 0.2, 0.2)
        d.ink(band + band[:1], 1.8, (0.8, 1, 0.8))
        d.raw(f'<ellipse cx="268" cy="172" rx="9" ry="10" fill="{JADE}" stroke="{INK}" stroke-width="1.4"/>')
    return Style(draw(front), nape(GREY), None, "soft", GREY)


def grandmother():
    def front(d):
        bun(d, 340, 74, 68, 50, WHITE)
        pulled_up(d, WHITE, "soft", count=46)
        ring(d, 340, 98, 52, 13, "#6d5a4a")
        pin(d, (292, 82), (394, 66), SILVER, 5)
        lock(d, [(369, 236), (374, 280), (367, 316), (373, 348)], 9, WHITE)
    return Style(draw(front), nape(WHITE), None, "soft", WHITE)


WOMEN = [maiden(), high_bun(), half_up(), heroine(), side_bun(), kerchief(), braids(), cloud_bun(), nun(), loose(), crop(), low_bun(),
         grandmother(), matron()]
