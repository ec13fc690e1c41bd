"""What people carry on their backs, and what they hold: it tells more of them than their clothes."""
from hair import *


def pole(d, points, width=14, color="#a07a4c"):
    """Bamboo, with a knot now and then."""
    d.ink(points, width + 3.4, (1, 1, 1), INK, step=9)
    d.ink(points, width, (1, 1, 1), color, step=9)
    line = smooth(points, step=48)
    for (x, y), (x2, y2) in list(zip(line, line[1:]))[1:]:
        dx, dy = x2 - x, y2 - y
        size = math.hypot(dx, dy) or 1
        d.ink([(x - dy / size * width * 0.5, y + dx / size * width * 0.5), (x + dy / size * width * 0.5, y - dx / size * width * 0.5)], 2.6, (1, 1), "#5f4426")


def plate(d, points, color, width=2.1, light=0.25, dark=0.3):
    """A flat thing with corners: a point given twice."""
    inside = cloth(d, points, color, light, dark)
    d.ink(points + points[:1], width, (0.9, 1, 0.9), step=9)
    return inside


def firewood(d):
    """Two days of it."""
    rng = random.Random(4)
    for i, x in enumerate((118, 150, 184, 222, 262, 306, 350, 392, 432, 470, 506)):
        top, lean, wide = 132 + rng.uniform(-26, 30) + abs(x - 312) * 0.1, rng.uniform(-5, 5), rng.uniform(15, 20)
        color = ("#8b6442", "#a37b52", "#77553a")[i % 3]
        plate(d, [(x - wide, 500), (x - wide, 500), (x - wide + lean, top), (x - wide + lean, top), (x + wide + lean, top), (x + wide + lean, top), (x + wide, 500), (x + wide, 500)], color)
        d.strokes([[(x + k + lean, top + 16), (x + k * 1.1, 300), (x + k, 490)] for k in (-8, 2, 9)], 2, color="#4a3322", opacity=0.6)
        d.raw(f'<ellipse cx="{x + lean:.0f}" cy="{top:.0f}" rx="{wide:.0f}" ry="8" fill="#dcb988" stroke="{INK}" stroke-width="1.9"/><ellipse cx="{x + lean:.0f}" cy="{top:.0f}" rx="{wide * 0.5:.0f}" ry="3.6" fill="none" stroke="#8b6442" stroke-width="1.8"/>')
    for y in (250, 268):
        d.ink([(98, y + 8), (312, y), (526, y + 10)], 11, (1, 1, 1), "#d2b27a"), d.ink([(98, y + 14), (312, y + 6), (526, y + 16)], 1.6, (1, 1, 1))


def books(d):
    """All that he knows, and an umbrella for it. He himself gets wet."""
    plate(d, [(452, 150), (470, 50), (486, 44), (494, 150)], "#8c3a30"), d.ink([(478, 44), (480, 24)], 6, (1, 1), "#6b4a30")
    for x, top, color in ((424, 158, "#e6d6b4"), (446, 132, "#cdb98e"), (504, 140, "#e6d6b4"), (526, 164, "#cdb98e")):
        plate(d, [(x - 12, 250), (x - 12, 250), (x - 12, top), (x + 12, top), (x + 12, 250), (x + 12, 250)], color)
        d.raw(f'<ellipse cx="{x}" cy="{top}" rx="12" ry="6" fill="#f6ead0" stroke="{INK}" stroke-width="1.7"/>')
    inside = plate(d, [(402, 210), (402, 210), (548, 214), (548, 214), (552, 500), (552, 500), (396, 500), (396, 500)], "#b08d56", 2.3)
    d.strokes([[(x, 216), (x - 3, 350), (x - 2, 500)] for x in range(412, 550, 17)], 2.6, (1, 1, 1), "#6b4f2a", 0.8, inside)
    d.strokes([[(398, y), (474, y + 5), (552, y + 2)] for y in range(232, 500, 19)], 2.6, (1, 1, 1), "#6b4f2a", 0.6, inside)
    d.ink([(398, 214), (474, 218), (552, 216)], 14, (1, 1, 1), "#7a5a34")


def broom(d):
    """Twenty years of leaves."""
    pole(d, [(384, 500), (430, 376), (470, 262)], 13)
    rng = random.Random(9)
    twigs = []
    for i in range(34):
        t = i / 33 * 2 - 1
        twigs.append([(474 + t * 12, 258 - 4 * abs(t)), (492 + t * 34, 168 + rng.uniform(-8, 8)), (506 + t * 62, 66 + 40 * t * t + rng.uniform(-16, 16))])
    d.strokes(twigs, 7.6, (0.9, 1, 0.35), INK, step=20)
    d.strokes(twigs, 5, (0.9, 1, 0.25), "#b3935c", step=20)
    d.strokes(twigs[::3], 1.8, (0.6, 1, 0.2), "#6d5430", 0.9, step=24)
    for x, y in ((476, 246), (484, 220)):
        d.ink([(x - 23, y - 8), (x, y), (x + 23, y + 8)], 10, (1, 1, 1), "#8c3325"), d.ink([(x - 23, y - 3), (x, y + 5), (x + 23, y + 13)], 1.4, (1, 1, 1))


def wok(d):
    """Whoever carries his pot with him is nowhere late for dinner."""
    for turn in (-1.2, 2.3):
        x, y = 392 + 138 * math.cos(turn), 318 + 138 * math.sin(turn)
        d.raw(f'<circle cx="{x:.0f}" cy="{y:.0f}" r="21" fill="none" stroke="{INK}" stroke-width="12"/><circle cx="{x:.0f}" cy="{y:.0f}" r="21" fill="none" stroke="#5c5a5c" stroke-width="9"/>')
    inside = d.clip("M254 318a138 138 0 1 0 276 0a138 138 0 1 0 -276 0Z")
    d.raw(f'<circle cx="392" cy="318" r="138" fill="{d.fade(270, 200, 500, 440, (0, "#77767c", 1), (0.5, "#4a494f", 1), (1, "#2b2a30", 1))}" stroke="{INK}" stroke-width="3"/>'
          '<circle cx="392" cy="318" r="122" fill="none" stroke="#8d8b90" stroke-width="3.4" opacity="0.8"/>')
    d.glow(468, 240, 46, 34, "#d8d5d2", 0.5, inside, 40)
    d.ink([(470, 396), (494, 350), (500, 306)], 4, (0.1, 1, 0.1), "#8d8b90", 0.7)


def oar(d):
    pole(d, [(420, 500), (456, 350), (486, 214)], 13, "#8a623e")
    blade = [(478, 220), (470, 150), (478, 66), (496, 40), (518, 46), (528, 76), (516, 160), (496, 226)]
    plate(d, blade, "#a87a4e", 2.3)
    d.ink([(488, 214), (498, 140), (506, 60)], 2.6, (0.4, 1, 0.3), "#5c3d24", 0.9), d.ink([(506, 200), (514, 130), (518, 70)], 2, (0.1, 1, 0.1), "#5c3d24", 0.7)


def sabre(d):
    """Broad, with a ring at its end and a rag in the ring."""
    for tail, width in (([(508, 172), (532, 196), (522, 250), (540, 296), (532, 346)], 26), ([(500, 176), (508, 226), (494, 276), (506, 330)], 22)):
        ribbon(d, tail, CINNABAR, width, (0.5, 1, 1, 0.9)), d.ink(tail, 2.2, (0.1, 1, 0.2), "#6d1f1a", 0.7)
    for a, b, width, color in (((380, 500), (446, 336), 40, "#53302a"), ((452, 322), (492, 222), 24, "#8c3325")):
        d.ink([a, b], width + 6, (1, 1), INK), d.ink([a, b], width, (1, 1), color)
    d.strokes([[(447 + 8 * i, 318 - 20 * i), (473 + 8 * i, 322 - 20 * i)] for i in range(5)], 3, (1, 1), "#4f1813")
    d.ink([(416, 316), (484, 344)], 25, (1, 1), INK), d.ink([(418, 317), (482, 343)], 18, (1, 1), "#a9a79f")
    d.raw(f'<circle cx="504" cy="192" r="27" fill="none" stroke="{INK}" stroke-width="12.6"/><circle cx="504" cy="192" r="27" fill="none" stroke="#b9b7ae" stroke-width="11"/>')


def flags(d):
    """Four of them: a general without an army."""
    for tip, tail, color in (((110, 214), (92, 340), "#3f7f7a"), ((520, 214), (531, 340), "#3f7f7a"), ((166, 46), (92, 186), "#b4342c"), ((470, 46), (531, 186), "#b4342c")):
        foot = (318 + (tip[0] - 318) * 0.44, 440 + (tip[1] - 440) * 0.44)
        d.ink([(318, 440), tip], 9, (1, 1), "#6b4a30")
        flag = [tip, tip, tail, tail, foot, foot]
        plate(d, flag, color, 2.2)
        middle = [sum(p[i] for p in (tip, tail, foot)) / 3 for i in (0, 1)]
        inner = [(x + (middle[0] - x) * 0.3, y + (middle[1] - y) * 0.3) for x, y in flag]
        d.ink(inner + inner[:1], 4.4, (1, 1, 1), "#e2bd6c")
        d.raw(f'<circle cx="{tip[0]}" cy="{tip[1]}" r="9" fill="{GOLD}" stroke="{INK}" stroke-width="1.6"/>')


def toy_sword(d):
    """He has carved it himself. One sees that."""
    plate(d, [(388, 500), (396, 500), (474, 250), (462, 238), (446, 246)], "#c9a06a")
    plate(d, [(436, 232), (436, 232), (506, 254), (506, 254), (502, 272), (502, 272), (430, 250), (430, 250)], "#b0854e")
    plate(d, [(470, 240), (486, 180), (504, 184), (490, 246)], "#c9a06a")
    d.strokes([[(478, 222), (498, 228)], [(482, 206), (502, 212)]], 4, (1, 1), CINNABAR)


def hat_behind(d):
    """A straw hat that has slipped down. It hangs by its string."""
    brim = [(402, 250), (470, 236), (536, 282), (562, 360), (550, 446), (490, 500), (380, 500), (340, 420), (350, 320)]
    inside = plate(d, brim, "#cdb07a", 2.4)
    d.strokes([[(452, 372), (452 + 64 * math.cos(a), 372 + 70 * math.sin(a)), (452 + 130 * math.cos(a), 372 + 144 * math.sin(a))] for a in [i * math.tau / 20 for i in range(20)]], 2.4, (0.6, 1, 0.8), "#7a6038", 0.8, inside)
    for r in (34, 68, 100):
        d.raw(f'<ellipse cx="452" cy="372" rx="{r}" ry="{r * 1.12:.0f}" fill="none" stroke="#7a6038" stroke-width="2.2" opacity="0.7" clip-path="url(#{inside})"/>')


def pennant(d):
    """Whoever sees it makes way, or should."""
    pole(d, [(436, 500), (462, 300), (478, 44)], 10, "#7a4e32")
    flag = [(478, 66), (478, 66), (548, 96), (548, 96), (520, 130), (548, 166), (548, 166), (470, 190), (470, 190)]
    plate(d, flag, "#d3a13c", 2.2)
    d.ink([(482, 86), (524, 102), (504, 130), (524, 158), (476, 172)], 4, (1, 1, 1), CINNABAR)
    d.strokes([[(478, 44), (486 + k, 58), (492 + 2 * k, 84)] for k in (-8, -3, 2, 7)], 6, (0.9, 1, 0.3), CINNABAR)


def saw(d):
    """A frame, a blade, and the string that keeps both from quarrelling."""
    d.ink([(396, 470), (452, 330), (500, 190)], 4, (1, 1, 1), "#6b4a30")
    for a, b in (((424, 180), (548, 232)), ((352, 410), (486, 470))):
        d.ink([a, b], 23, (1, 1), INK), d.ink([a, b], 17, (1, 1), "#9a6c42")
    d.ink([(420, 440), (472, 330), (508, 216)], 20, (1, 1, 1), INK, step=8), d.ink([(420, 440), (472, 330), (508, 216)], 14, (1, 1, 1), "#b5895a", step=8)
    blade = [(522, 226), (544, 234), (478, 458), (456, 450)]
    d.raw(f'<path d="M{"L".join(place(*p) for p in blade)}Z" fill="#c4c9c8" stroke="{INK}" stroke-width="1.9"/>')
    d.strokes([[(544 - 66 * t, 234 + 224 * t), (554 - 66 * t, 244 + 224 * t), (542 - 66 * t, 248 + 224 * t)] for t in [i / 14 for i in range(14)]], 3.4, (1, 1, 1), INK)
    d.ink([(430, 186), (392, 300), (360, 408)], 6, (1, 1, 1), "#d9c294")


def whisk(d):
    """For flies, and for looking like somebody who minds none."""
    pole(d, [(424, 500), (462, 330), (486, 200)], 11, "#5a3a2a")
    hairs = [[(488 + k * 0.3, 196), (498 + k, 130 - abs(k) * 0.4), (520 + k * 0.7, 200), (526 + k * 1.1, 320), (520 + k * 1.4, 420)] for k in range(-20, 22, 4)]
    d.strokes(hairs, 11, (0.7, 1, 1, 0.3), INK, step=20)
    d.strokes(hairs, 7, (0.7, 1, 1, 0.25), "#efe9dc", step=20)
    d.strokes(hairs[::2], 1.8, (0.3, 1, 0.3), "#9d958a", 0.8, step=24)
    d.ink([(478, 208), (488, 196), (500, 204)], 13, (1, 1, 1), GOLD)


def bier(d):
    """One of the four ends."""
    pole(d, [(98, 400), (312, 378), (524, 350)], 27, "#9a7a4e")
    for x in (130, 478):
        y = 398 - (x - 100) * 0.11
        for k in (-13, 0, 13):
            d.ink([(x + k - 3, y - 20), (x + k + 3, y + 20)], 11, (1, 1), INK), d.ink([(x + k - 3, y - 18), (x + k + 3, y + 18)], 6.5, (1, 1), "#e6dcc4")
    d.ink([(478, 376), (482, 430), (476, 500)], 11, (1, 1, 1), INK), d.ink([(478, 376), (482, 430), (476, 500)], 6.5, (1, 1, 1), "#e6dcc4")


def bow(d):
    """And seven arrows. He has had seven for years."""
    arch = [(404, 500), (500, 430), (512, 330), (470, 262), (508, 190), (500, 106), (428, 40)]
    d.ink([(404, 500), (430, 270), (428, 40)], 3, (1, 1, 1), "#efe6d2")
    d.ink(arch, 19, (0.5, 1, 1, 1, 0.5), INK, step=9), d.ink(arch, 12, (0.4, 1, 1, 1, 0.4), "#8c4a30", step=9)
    d.ink([(497, 296), (478, 262), (492, 226)], 19, (1, 1, 1), "#2f2a2a", step=8)
    for x, y in ((418, 196), (438, 178), (460, 184), (480, 200)):
        d.ink([(420 + (x - 440) * 0.4, 420), (x, y)], 5, (1, 1), "#b89058")
        for k in (-1, 1):
            plate(d, [(x, y + 6), (x + k * 12, y - 4), (x + k * 11, y + 32), (x, y + 44)], "#efe6d2" if k > 0 else "#a83a29", 1.4)
    plate(d, [(382, 300), (382, 300), (462, 290), (462, 290), (470, 500), (470, 500), (376, 500), (376, 500)], "#6b4a34", 2.3), d.ink([(380, 322), (420, 318), (464, 312)], 10, (1, 1, 1), "#a83a29")


def net(d):
    """It dries on the way."""
    shape = [(396, 300), (430, 200), (478, 160), (526, 176), (546, 260), (546, 500), (400, 500)]
    plate(d, shape, "#6f7f78", 2.3, 0.25, 0.4)
    inside = d.clip_shape(shape)
    for lean in (-1, 1):
        d.strokes([[(x, 150), (x + lean * 90, 330), (x + lean * 170, 500)] for x in range(230, 760, 24)], 2.6, (1, 1, 1), "#dfe3d6", 0.8, inside)
    for x, y in ((402, 292), (428, 206), (474, 162), (524, 178), (545, 250)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="11" fill="#b06a3c" stroke="{INK}" stroke-width="1.8"/>')


def boathook(d):
    """He stood on the river with it before he stood above the road."""
    pole(d, [(410, 500), (446, 330), (478, 150)], 16)
    d.ink([(484, 116), (512, 116), (526, 142), (514, 168)], 19, (1, 1, 0.9, 0.3), INK, step=7), d.ink([(484, 116), (510, 118), (521, 142), (512, 162)], 11, (1, 1, 0.9, 0.3), "#8d9294", step=7)
    plate(d, [(466, 156), (474, 100), (486, 50), (498, 102), (492, 160)], "#a4a9a9", 2.2)
    d.ink([(466, 172), (480, 176), (494, 178)], 15, (1, 1, 1), "#8c3325")


def poker(d):
    """Forty-seven dinners have shortened it by a hand."""
    stick = [(402, 500), (430, 390), (446, 290), (486, 180)]
    d.ink(stick, 27, (1, 1, 0.95, 0.9), INK, step=9), d.ink(stick, 20, (1, 1, 0.95, 0.9), "#6b4a34", step=9)
    d.ink([(448, 290), (466, 240), (486, 180)], 20, (0.3, 1, 1), "#2f2622", step=9)
    d.glow(487, 172, 40, 40, "#ff9a3c", 0.75), d.glow(487, 174, 17, 17, "#ffe2a0", 1)
    for line in ([(488, 158), (476, 130), (496, 104), (484, 76)], [(496, 162), (512, 138), (502, 116)]):
        d.ink(line, 6, (0.6, 1, 0.2), "#e9e1d0", 0.6)


def lantern(d):
    """Whoever sees it knows how late it is, and that somebody is awake."""
    pole(d, [(404, 500), (436, 300), (462, 130), (500, 112)], 9, "#7a4e32")
    d.ink([(496, 114), (495, 150)], 2.3, (1, 1))
    d.glow(495, 226, 66, 82, "#ffd98a", 0.55)
    plate(d, [(495, 156), (528, 182), (532, 230), (520, 276), (495, 290), (468, 276), (458, 230), (464, 182)], "#f0c878", 2.2, 0.4, 0.2)
    d.strokes([[(495, 158), (495 + x, 224), (495, 288)] for x in (-24, -9, 9, 24)], 2.2, (1, 1, 1), "#a8703a", 0.8)
    for y in (158, 288):
        d.ink([(476, y), (495, y + 2), (514, y)], 11, (1, 1, 1), "#8c3325")
    d.strokes([[(495, 296), (495 + k, 322), (495 + k * 1.4, 350)] for k in (-5, 0, 5)], 4.5, (0.8, 1, 0.3), CINNABAR)


def great_brush(d):
    """For the margins of other people's books."""
    pole(d, [(404, 500), (440, 380), (466, 270)], 19, "#b08d56")
    d.ink([(458, 288), (472, 244)], 35, (1, 1), INK), d.ink([(459, 285), (471, 247)], 27, (1, 1), "#8c3325")
    plate(d, [(452, 246), (446, 200), (470, 150), (504, 104), (508, 160), (502, 214), (488, 254)], "#e9e1d0", 2.3)
    plate(d, [(468, 156), (504, 104), (507, 152), (490, 168)], "#2b2622", 1.4)
    d.strokes([[(464 + 7 * i, 244), (466 + 8 * i, 200), (498, 124)] for i in range(4)], 2, (1, 1, 0.3), "#9d958a", 0.8)


def rock(d):
    """Half of him, and what grows on it."""
    d.ink([(474, 214), (492, 176), (488, 140)], 13, (1, 0.9, 0.6), "#5f4635")
    for x, y, wide in ((470, 132, 40), (498, 148, 32), (482, 106, 34)):
        d.wash([(x - wide, y + 12), (x - wide * 0.5, y - 12), (x, y - 17), (x + wide * 0.6, y - 10), (min(x + wide, 531), y + 10), (x, y + 16)], "#4f6b4a")
        d.strokes([[(x + k, y + 12), (x + k * 1.1, y), (x + k * 1.2, y - 14)] for k in range(-int(wide) + 8, int(wide) - 6, 8)], 2.6, color="#2f4432", opacity=0.8)
    shape = [(94, 500), (92, 420), (92, 420), (124, 330), (112, 280), (112, 280), (156, 214), (196, 196), (196, 196), (250, 130), (400, 140), (400, 140), (446, 208), (486, 214), (486, 214), (506, 296), (530, 360), (530, 360), (530, 500)]
    plate(d, shape, "#8f938e", 2.7, 0.25, 0.4)
    for crack in ([(156, 216), (170, 300), (140, 380), (152, 470)], [(446, 212), (452, 300), (486, 350), (478, 460)], [(112, 284), (134, 300), (170, 298)]):
        d.ink(crack, 2.3, (0.4, 1, 0.3), opacity=0.7)
    for x, y, wide in ((128, 322, 26), (482, 224, 30), (512, 372, 17), (204, 206, 20)):
        d.glow(x, y, wide, 10, "#6f8f5e", 0.9)


def window(d):
    """Twelve years old, with a letter for paper."""
    plate(d, [(372, 132), (372, 132), (528, 112), (528, 112), (530, 500), (530, 500), (380, 500), (380, 500)], "#7a4e32", 2.7)
    plate(d, [(392, 152), (392, 152), (510, 136), (510, 136), (512, 500), (512, 500), (398, 500), (398, 500)], "#efe2c0", 2, 0.2, 0.15)
    d.strokes([[(408 + 21 * i, 160 + 9 * (i % 2)), (410 + 21 * i, 260), (409 + 21 * i, 350 + 22 * (i % 3))] for i in range(5)], 3, (1, 0.8, 1), "#4a4038", 0.55)
    for a, b in (((431, 144), (434, 500)), ((471, 140), (474, 500)), ((390, 250), (512, 238)), ((392, 350), (513, 342))):
        d.ink([a, b], 13, (1, 1), INK), d.ink([a, b], 8, (1, 1), "#8a5a3a")


# --- In front ---

def fan(d):
    """Open where the story stops, closed where the money comes."""
    foot, ribs = (206, 500), 11
    spots = [(foot[0] + 126 * math.cos(a), foot[1] + 140 * math.sin(a)) for a in [math.radians(-168 + i * 118 / (ribs - 1)) for i in range(ribs)]]
    near = [(foot[0] + (x - foot[0]) * 0.42, foot[1] + (y - foot[1]) * 0.42) for x, y in spots]
    inside = plate(d, [spots[0]] + spots + [spots[-1], near[-1]] + near[::-1] + [near[0]], "#f1e7d0", 2.2, 0.3, 0.12)
    d.ink([(116, 446), (156, 412), (204, 400), (252, 414)], 7, (0.1, 1, 0.4, 0.1), "#5f6f72", 0.7, inside), d.ink([(134, 456), (178, 430), (232, 430)], 5, (0.1, 1, 0.1), "#5f6f72", 0.5, inside)
    d.raw(f'<circle cx="222" cy="384" r="8" fill="{CINNABAR}" opacity="0.85"/>')
    d.strokes([[a, b] for a, b in zip(near, spots)], 2, (1, 1), "#8a7350", 0.8)
    d.strokes([[foot, p] for p in near], 6, (1, 1), "#6b4a30")


def borrowed_bowl(d):
    """Ten years old, and cleaner than on the first day."""
    plate(d, [(92, 404), (92, 404), (106, 452), (140, 486), (184, 486), (214, 452), (226, 404), (226, 404)], "#e9e4d6", 2.3, 0.3, 0.25)
    d.raw(f'<ellipse cx="159" cy="404" rx="67" ry="15" fill="#f6f0e0" stroke="{INK}" stroke-width="2.2"/><ellipse cx="159" cy="407" rx="54" ry="9" fill="#c9c0aa"/>')
    d.ink([(104, 434), (159, 448), (216, 434)], 5, (0.6, 1, 0.6), "#5f7f9c")
    d.ink([(196, 410), (202, 428), (194, 444), (200, 462)], 1.6, (1, 1, 0.3), opacity=0.7)


def abacus(d):
    """It knows the answer already."""
    plate(d, [(90, 392), (90, 392), (262, 412), (262, 412), (254, 500), (254, 500), (88, 500), (88, 500)], "#7a4a30", 2.4)
    plate(d, [(104, 408), (104, 408), (248, 425), (248, 425), (242, 500), (242, 500), (102, 500), (102, 500)], "#d9cbb0", 1.8, 0.1, 0.1)
    for i in range(7):
        x = 114 + 20 * i
        d.ink([(x, 410 + 2.3 * i), (x - 1, 500)], 3, (1, 1), "#5d4632")
        for y in (426, 450, 464) if i % 3 else (418, 436, 464):
            d.raw(f'<ellipse cx="{x}" cy="{y + 2.3 * i:.0f}" rx="9" ry="6" fill="#8c3325" stroke="{INK}" stroke-width="1.4"/>')


def cabbage(d):
    """The donkey has chosen it from among two hundred."""
    for turn, color in ((-1, "#6f9a5c"), (1, "#7fa868")):
        leaf = [(160, 480), (160 + turn * 40, 448), (160 + turn * 74, 420), (160 + turn * 66, 384), (160 + turn * 34, 372), (160 + turn * 8, 400)]
        plate(d, leaf, color, 2.2), d.ink([(160, 474), (160 + turn * 34, 430), (160 + turn * 56, 394)], 4, (1, 0.8, 0.2), "#e6eed6")
    plate(d, [(160, 500), (116, 470), (112, 420), (134, 382), (164, 372), (194, 384), (210, 422), (204, 470)], "#b9d29a", 2.3, 0.35, 0.25)
    for line in ([(160, 492), (150, 440), (136, 396)], [(162, 492), (166, 430), (164, 384)], [(164, 492), (184, 440), (192, 400)]):
        d.ink(line, 5, (1, 0.8, 0.2), "#f1f4e2"), d.ink(line, 1.2, (0.6, 1, 0.2), opacity=0.4)


def slipped_mask(d):
    """Meant for the face. He has forgotten to tie it."""
    shape = [(222, 390), (222, 390), (262, 408), (312, 404), (362, 380), (404, 338), (404, 338), (402, 398), (364, 446), (306, 500), (306, 500), (250, 452)]
    inside = plate(d, shape, "#5f7386", 2.2, 0.35, 0.3)
    for x, y in ((256, 424), (290, 430), (326, 422), (360, 404), (386, 380), (276, 452), (312, 454), (346, 438)):
        d.raw(f'<circle cx="{x}" cy="{y}" r="4.6" fill="#e6dcc4" opacity="0.85" clip-path="url(#{inside})"/>')
    d.ink([(226, 394), (262, 414), (312, 411), (364, 388), (402, 348)], 1.7, (0.3, 1, 0.3), opacity=0.7)
    d.ink([(262, 420), (290, 456), (304, 490)], 1.6, (0.1, 1, 0.1), opacity=0.6)


def straw_in_the_mouth(d):
    d.ink([(252, 347), (214, 356), (172, 344), (146, 318)], 5.4, (1, 1, 0.8), INK), d.ink([(252, 347), (214, 356), (172, 344), (148, 320)], 2.8, (1, 1, 0.8), "#c9b465")
    d.strokes([[(150, 322), (140 + k, 306), (134 + 2 * k, 288)] for k in (-8, 0, 8)], 5, (0.6, 1, 0.2), "#b59a4a")


def mynah(d):
    """It does the talking, and it knows."""
    wood, black = "#7a5232", "#2a2830"
    d.ink([(178, 226), (178, 244), (178, 262)], 12, (1, 1, 1), INK), d.ink([(178, 226), (178, 244), (178, 262)], 7, (1, 1, 1), wood)
    plate(d, [(92, 500), (92, 500), (92, 346), (112, 296), (178, 258), (244, 296), (264, 346), (264, 500), (264, 500)], "#efe2c4", 2, 0.1, 0.1)
    for x in (106, 250):
        d.ink([(178, 262), (x, 316), (x, 500)], 3.4, (1, 1, 1), wood)
    plate(d, [(128, 500), (124, 456), (138, 416), (170, 396), (208, 404), (232, 440), (238, 500)], black, 2.3, 0.2, 0.35)
    d.ink([(206, 424), (222, 456), (224, 498)], 5, (0.3, 1, 0.4), "#6d6a78", 0.8), d.ink([(188, 430), (204, 464), (206, 500)], 4, (0.3, 1, 0.4), "#6d6a78", 0.7)
    plate(d, [(122, 372), (132, 344), (160, 330), (190, 342), (202, 372), (190, 408), (156, 418), (130, 402)], black, 2.3, 0.25, 0.3)
    for crest in ([(150, 338), (138, 320), (142, 306)], [(164, 334), (158, 314), (166, 300)], [(176, 338), (178, 320), (190, 310)]):
        d.ink(crest, 9, (1, 0.9, 0.2), black)
    plate(d, [(126, 364), (126, 364), (98, 352), (74, 352), (74, 352), (100, 372), (128, 380), (128, 380)], "#e9a23a", 2, 0.3, 0.2)
    plate(d, [(128, 386), (128, 386), (104, 392), (86, 406), (86, 406), (112, 406), (134, 398), (134, 398)], "#d98c2c", 2, 0.3, 0.2)
    d.raw(f'<circle cx="154" cy="366" r="13" fill="#f2c14e"/><circle cx="152" cy="366" r="8" fill="{black}"/><circle cx="149" cy="363" r="2.8" fill="#fffaf0"/>')
    d.ink([(168, 376), (184, 382), (192, 394)], 7, (0.8, 1, 0.2), "#f2c14e")
    for x in (178, 214):
        d.ink([(178, 262), (178 + (x - 178) * 0.9, 300), (x, 350), (x, 500)], 3, (1, 1, 1, 1), wood, 0.9)
    d.ink([(92, 346), (178, 352), (264, 346)], 6, (1, 1, 1), wood)


# --- Women ---

def woven(d):
    inside = plate(d, [(404, 300), (404, 300), (556, 304), (556, 304), (540, 500), (540, 500), (410, 500), (410, 500)], "#b08d56", 2.3)
    d.strokes([[(x, 300), (x - 4, 400), (x, 500)] for x in range(414, 556, 16)], 2.6, (1, 1, 1), "#6b4f2a", 0.8, inside)
    d.strokes([[(402, y), (480, y + 6), (556, y)] for y in range(322, 500, 20)], 2.6, (1, 1, 1), "#6b4f2a", 0.6, inside)


def rim(d):
    d.ink([(400, 304), (480, 310), (558, 306)], 15, (1, 1, 1), "#7a5a34")


def herbs(d):
    """Ten kinds. He can name nine, and has tasted the other one."""
    woven(d)
    for foot, tip, color in ((424, (410, 196), "#6f8f5e"), (446, (440, 160), "#86a06a"), (470, (474, 176), "#5f7a4c"), (496, (508, 150), "#7fa070"), (520, (542, 190), "#6f8f5e"), (536, (556, 236), "#86a06a")):
        d.ink([(foot, 306), ((foot + tip[0]) / 2, 250), tip], 5, (1, 0.9, 0.4), "#4a6140")
        for t in (0.35, 0.55, 0.75, 0.95):
            x, y = foot + (tip[0] - foot) * t, 306 + (tip[1] - 306) * t
            for side in (-1, 1):
                leaf = [(x, y), (x + side * 13, y - 15), (x + side * 25, y - 13), (x + side * 14, y + 1)]
                d.wash(leaf, color), d.ink(leaf + leaf[:1], 1.4, (0.8, 1, 0.8), step=7)
    rim(d)


def basket(d):
    """What is in flower today."""
    woven(d)
    d.strokes([[(480, 300), (x, y)] for x, y in ((430, 220), (470, 190), (510, 200), (544, 240), (450, 250))], 6, (1, 0.6), "#5f7a4c")
    for x, y, r, color in ((418, 270, 24, "#e9b9a0"), (432, 214, 26, "#c4584a"), (476, 182, 25, "#f1e6d6"), (520, 206, 26, "#d9796a"), (540, 262, 24, "#f1e6d6"), (456, 250, 25, "#e6c36a"), (500, 254, 26, "#c4584a")):
        flower(d, x, y, r, color)
    rim(d)


def ladle(d):
    """Taller than she is, until she finds her brick."""
    d.ink([(398, 500), (440, 340), (474, 190)], 22, (1, 1, 1), INK, step=9), d.ink([(398, 500), (440, 340), (474, 190)], 15, (1, 1, 1), "#a87a4e", step=9)
    plate(d, [(426, 134), (436, 184), (474, 206), (512, 188), (530, 140), (530, 140), (480, 116)], "#8d8f90", 2.4, 0.35, 0.35)
    d.raw(f'<ellipse cx="478" cy="136" rx="52" ry="19" fill="#5c5e61" stroke="{INK}" stroke-width="2.3"/><ellipse cx="474" cy="140" rx="40" ry="12" fill="#e6d6b4"/>')


def scales(d):
    """The weight is fair. The beam has been over many shoulders."""
    d.ink([(392, 480), (452, 330), (516, 156)], 13, (1, 0.9, 0.6), INK, step=9), d.ink([(392, 480), (452, 330), (516, 156)], 8, (1, 0.9, 0.6), "#6b3a28", step=9)
    for i in range(9):
        t = i / 9
        d.raw(f'<circle cx="{452 + 60 * t:.0f}" cy="{330 - 164 * t:.0f}" r="2.2" fill="#e6c36a"/>')
    for x in (458, 492, 526):
        d.ink([(510, 172), (x, 316)], 2.6, (1, 1), "#d9c294")
    plate(d, [(450, 314), (450, 314), (462, 334), (492, 342), (522, 334), (532, 314), (532, 314)], "#b98f45", 2.2)
    d.raw(f'<ellipse cx="491" cy="314" rx="41" ry="10" fill="#dcb76a" stroke="{INK}" stroke-width="1.9"/>')
    for x, y in ((474, 308), (492, 304), (508, 309)):
        d.ink([(x - 9, y + 4), (x, y - 9), (x + 9, y + 3)], 7, (0.6, 1, 0.4), "#6f8f5e")
    d.ink([(440, 356), (438, 392)], 2.6, (1, 1), "#d9c294"), plate(d, [(426, 392), (450, 392), (454, 424), (438, 434), (422, 424)], "#77777a", 1.9)


def hammer(d):
    """A hundred blows. She saves one of them."""
    d.ink([(404, 500), (442, 360), (476, 210)], 24, (1, 1, 1), INK, step=9), d.ink([(404, 500), (442, 360), (476, 210)], 17, (1, 1, 1), "#a87a4e", step=9)
    plate(d, [(424, 136), (424, 136), (526, 162), (526, 162), (510, 226), (510, 226), (408, 200), (408, 200)], "#77797c", 2.7, 0.35, 0.35)
    d.ink([(440, 144), (426, 200)], 4, (1, 1), "#c4c7c6", 0.7)


def whetstone(d):
    """Three counties on her back, and thinner in the middle."""
    plate(d, [(404, 190), (404, 190), (512, 176), (512, 176), (500, 300), (528, 420), (528, 500), (400, 500), (414, 330)], "#9aa0a0", 2.7, 0.3, 0.35)
    d.wash([(424, 206), (492, 198), (484, 300), (500, 410), (430, 410), (436, 310)], "#b7bcba", 0.8)
    d.strokes([[(432, y), (462, y - 5), (490, y)] for y in (240, 276, 318, 352)], 2.4, color="#6b7070", opacity=0.7)
    for y in (222, 380):
        d.ink([(402, y + 6), (460, y), (522, y + 2)], 15, (1, 1, 1), INK), d.ink([(402, y + 6), (460, y), (522, y + 2)], 9, (1, 1, 1), "#c9a06a")


def distaff(d):
    """Red silk, and at each end of it somebody who doesn't know yet."""
    pole(d, [(410, 500), (444, 360), (470, 250)], 9, "#7a4e32")
    plate(d, [(480, 118), (518, 150), (524, 204), (496, 256), (458, 262), (430, 222), (434, 162)], "#b4342c", 2.3, 0.3, 0.4)
    d.strokes([[(436 + 4 * i, 170 + 9 * i), (478, 160 + 12 * i), (520, 176 + 8 * i)] for i in range(7)] + [[(450 + 11 * i, 132), (446 + 12 * i, 190), (456 + 9 * i, 254)] for i in range(5)], 2.4, color="#6d1f1a", opacity=0.75)
    d.ink([(436, 232), (380, 300), (250, 330), (150, 250), (96, 300)], 3.4, (1, 1, 1), "#b4342c"), d.ink([(500, 254), (526, 330), (500, 420), (520, 500)], 3.4, (1, 1, 1), "#b4342c")


def lute(d):
    """Four strings, a belly, and a neck that is bent back because it has heard everything."""
    plate(d, [(452, 250), (452, 250), (474, 96), (500, 60), (516, 66), (500, 108), (482, 256), (482, 256)], "#5d3a2a", 2.3)
    for x, y, side in ((478, 118, -1), (482, 92, -1), (506, 104, 1), (500, 130, 1)):
        d.ink([(x, y), (x + side * 30, y - 5)], 11, (0.7, 1), INK), d.ink([(x, y), (x + side * 28, y - 5)], 6, (0.7, 1), "#e6dcc4")
    belly = [(452, 236), (418, 310), (376, 396), (372, 500), (500, 500), (526, 420), (508, 320), (484, 238)]
    plate(d, belly, "#c08a52", 2.4, 0.35, 0.35)
    d.strokes([[(459 + 6 * i, 130), (455 + 7 * i, 300), (432 + 14 * i, 500)] for i in range(4)], 2, (1, 1, 1), "#f6ecd8", 0.95)
    for y in (262, 282, 302, 322):
        d.ink([(450 - (y - 262) * 0.2, y), (487 + (y - 262) * 0.2, y + 3)], 6, (1, 1), "#5d3a2a")


def one(paint, left=0, down=0):
    d = Drawing()
    paint(d)
    return d.moved(-left, down)


BACK_MEN = [one(firewood), one(books, 24), one(broom, 16, 38), one(wok), one(oar, 4, 44), one(sabre, 24), one(flags), one(toy_sword), one(hat_behind, 36), one(pennant, 20), one(saw, 26),
            one(whisk, 30), one(bier), one(net, 42), one(bow),
             one(boathook), one(poker), one(lantern), one(great_brush), one(rock), one(window), one(herbs, 48)]
FRONT_MEN = [one(fan), one(slipped_mask), one(straw_in_the_mouth), one(borrowed_bowl), one(abacus), one(cabbage), one(mynah)]
BACK_WOMEN = [one(basket, 30), one(lute), one(ladle), one(scales), one(hammer), one(whetstone), one(distaff)]
