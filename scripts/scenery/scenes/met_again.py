"""People of the road whom the leader meets once more, each at what has become of him."""
import beasts
import belongings
import more_things
import things
from bodies import Pose
from by_lamplight import silver, turned
from gate import box
from ink import smooth
from leader import leader
from letters import columns
from late_in_the_year import white_road
from moments import DARK_PANES, DAY, EVENING, LAMP, crags, dim, disc, draw, figure, house, land, person, ridges, room, shine, sky, snow, table, tufts, vapour, way, willow
from on_the_road import LEADER, market_street, open_road
from strange_meetings import in_the_wood
from wayside import from_behind, sheep


def stone_roller(sheet, _):
    """Meant for threshing. Below him it looks like a footstool."""
    shape = [(360, 520), (540, 520), (540, 592), (360, 592)]
    sheet.shape(things.ring(450, 600, 130, 13), (70, 60, 50), 0.4), sheet.shape(shape, (160, 152, 138)), sheet.shape(things.ring(540, 556, 19, 36), (186, 178, 162)), sheet.shape(things.ring(360, 556, 19, 36), (160, 152, 138))
    sheet.stroke([(360, 520), (450, 519), (540, 520)], 5, (70, 64, 58), start=1, end=1), sheet.stroke([(360, 592), (450, 593), (540, 592)], 5, (70, 64, 58), start=1, end=1), sheet.stroke(things.ring(540, 556, 19, 36), 5, (70, 64, 58), start=1, end=1), sheet.stroke(things.ring(360, 556, 19, 36, 0.25, 0.75), 5, (70, 64, 58), start=1, end=1)
    for x in range(380, 530, 26):
        sheet.stroke([(x, 524), (x + 2, 556), (x, 588)], 3, (124, 116, 104), start=0.8, end=0.8)


def three_ways_to_write_home(picture):
    """The teacher wants to know which is the best. The pupils hold their breath."""
    sky(picture, DAY, 360, 5701), ridges(picture, DAY, 360, 5705, 3, 150)
    land(picture, 400, (190, 186, 128), (158, 154, 98), 5707, 12)
    draw(picture, house("灶房", 730, 440, 0.74), willow(90, 440, 1.1), tufts(0, 880, 480, 140, 200, 22), stone_roller)
    person(picture, figure(Pose((-40, -104), (-70, -110), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0))), "豆子"), 450, 556, 1.24)
    for i, (x, hue, lean) in enumerate(((130, "red", -0.08), (262, "blue", 0.14), (640, "green", 0.03))):
        person(picture, figure("bowl1", "jacket", hue, "youth"), x, 612, 0.5, turned=x < 440)

        def paper(sheet, _):
            sheet.shape([(-34, -40), (34, -40), (34, 40), (-34, 40)], (250, 244, 226)), sheet.stroke([(-34, -40), (34, -40), (34, 40), (-34, 40), (-34, -40)], 3.4, (110, 90, 72), start=1, end=1), columns(sheet, "回", 0, 0, 56 - 5 * i)
        draw(picture, lambda s, r: turned(s, x, 520, lean, lambda: paper(s, r)))
    person(picture, LEADER, 790, 660, 0.88)
    dim(picture, (255, 244, 224))


def mends_what_he_could_open(picture):
    """One bolt after the other, and quietly, since people are asleep."""
    room(picture, (176, 146, 114), 470)

    def corridor(sheet, _):
        for x in (130, 350, 570):
            box(sheet, x, 120, 170, 352, (104, 66, 48)), box(sheet, x + 10, 130, 150, 342, (156, 108, 74))
            for k in range(4):
                box(sheet, x + 22 + k * 33, 146, 27, 150, (240, 226, 190)), box(sheet, x + 22 + k * 33, 218, 27, 5, (104, 66, 48))
            box(sheet, x + 20, 330, 130, 17, (206, 160, 104)), box(sheet, x + 20, 344, 130, 4, (104, 66, 48))
        box(sheet, 800, 430, 30, 40, (104, 66, 48))
    draw(picture, corridor)
    person(picture, figure(Pose((-60, -150), (-86, -164), neck=(0, -162), waist=(2, -74), sits=True, feet=((-20, 0), (22, 0))), "修门闩的贼"), 560, 580, 0.98)

    def tools(sheet, _):
        sheet.stroke([(462, 440), (478, 420), (490, 404)], 9, (122, 78, 52), start=1, end=1), sheet.stroke([(476, 396), (490, 404), (504, 412)], 17, (84, 88, 96), start=1, end=1)
        things.cup(sheet, 420, 606, 0.4), sheet.stroke(smooth([(420, 584), (416, 566), (424, 548)], 14), 17, (255, 208, 120), start=0.9, end=0.05)
    draw(picture, tools)
    person(picture, leader("#48586a", hat=None), 230, 700, 0.98)
    dim(picture, (132, 122, 146)), shine(picture, 440, 540, 300, LAMP, 0.75)


def shoes_for_a_boy_of_thirty(picture):
    """He knows how large the foot was at twelve."""
    market_street(picture)

    def stall(sheet, _):
        box(sheet, 500, 260, 330, 22, (176, 56, 42))
        for x in (512, 808):
            box(sheet, x, 270, 12, 330, (112, 74, 50))
        box(sheet, 490, 480, 350, 100, (134, 88, 60)), box(sheet, 480, 470, 370, 16, (186, 134, 92)), columns(sheet, "鞋", 665, 530, 62, (240, 222, 180))
        for row, y in enumerate((340, 400, 462)):
            for k in range(4 if row < 2 else 5):
                x, hue = 556 + k * (70 if row < 2 else 56), ((62, 74, 92), (150, 52, 42), (96, 118, 84), (206, 170, 104))[(k + row) % 4]
                shoe = smooth([(x - 24, y), (x - 23, y - 17), (x - 6, y - 20), (x + 5, y - 9), (x + 26, y - 6), (x + 29, y), (x - 24, y)], 40)
                sheet.shape(shoe, hue), sheet.stroke(shoe, 3, (44, 36, 36), start=1, end=1), sheet.stroke([(x - 25, y + 2), (x, y + 3), (x + 30, y + 2)], 5, (240, 230, 206), start=1, end=1)
            if row < 2:
                sheet.stroke([(524, y + 6), (665, y + 7), (806, y + 6)], 6, (112, 74, 50), start=1, end=1)
    draw(picture, stall)
    person(picture, figure(Pose((-30, -196), (-66, -204)), "四指人"), 430, 606, 0.98)

    def new_ones(sheet, _):
        for x, y in ((356, 408), (386, 420)):
            shoe = smooth([(x - 24, y), (x - 23, y - 17), (x - 6, y - 20), (x + 5, y - 9), (x + 26, y - 6), (x + 29, y), (x - 24, y)], 40)
            sheet.shape(shoe, (92, 110, 132)), sheet.stroke(shoe, 3.4, (44, 36, 36), start=1, end=1), sheet.stroke([(x - 25, y + 3), (x, y + 4), (x + 30, y + 3)], 8 if x > 370 else 5, (240, 230, 206), start=1, end=1)
    draw(picture, new_ones)
    person(picture, LEADER, 180, 670, 0.94)
    dim(picture, (255, 242, 222))


def eight_li_a_day(picture, not_for_sale=False):
    """Both have their eyes shut. Nobody has been cheated this time."""
    sky(picture, EVENING, 380, 5711), disc(picture, 690, 230, 46, (255, 226, 170)), ridges(picture, EVENING, 380, 5715, 3, 160)
    land(picture, 404, (186, 170, 116), (146, 130, 84), 5717, 16)
    draw(picture, way((120, 408, 6), (160, 440, 24), (240, 520, 80), (260, 660, 200), color=(214, 184, 138)), willow(820, 450, 1.2), tufts(380, 880, 500, 130, 260, 32, (160, 144, 88)))
    person(picture, f'<g transform="scale(1.22 1.06)">{beasts.donkey()}</g>', 480, 596, 0.96)

    def lid(sheet, _):
        x, y = 480 - 145 * 1.22 * 0.96, 596 - 222 * 1.06 * 0.96
        sheet.shape(things.ring(x, y, 17, 15), (206, 200, 190)), sheet.stroke(smooth([(x - 13, y - 1), (x, y + 6), (x + 13, y - 1)], 14), 5, (40, 34, 34), start=0.7, end=0.7)
        if not_for_sale:
            sheet.stroke(smooth([(440, 400), (500, 440), (560, 404)], 20), 5, (112, 80, 52), start=1, end=1)
            sheet.shape([(452, 424), (552, 420), (554, 482), (454, 486)], (236, 214, 168)), sheet.stroke([(452, 424), (552, 420), (554, 482), (454, 486), (452, 424)], 4, (84, 56, 40), start=1, end=1)
            for x, letter in ((480, "不"), (526, "卖")):
                columns(sheet, letter, x, 453, 40)
    draw(picture, lid)
    person(picture, figure("stand1" if not_for_sale else "sleep1", "卖马的人"), 700, 600, 0.84)
    person(picture, LEADER, 160, 650, 0.86)
    dim(picture, (255, 224, 200))


def tells_of_a_supper(picture):
    """He has come to the third bowl. The whole room swallows."""
    room(picture, (178, 144, 112), 430, (640, 210, 130, 90), DARK_PANES)
    draw(picture, lambda s, r: table(s, 250, 630, 470, (150, 96, 62), 60))
    person(picture, figure(Pose((-60, -226), (-96, -206)), "来晚的人"), 450, 520, 0.94)
    draw(picture, lambda s, r: table(s, 250, 630, 470, (150, 96, 62), 60), lambda s, r: [things.bowl(s, x, 516, 0.34, rice=False, chopsticks=False) for x in (330, 440, 550)])
    from_behind(picture, ((90, 700), (230, 716), (620, 716), (760, 700)), 0.78, (2,)), person(picture, leader(), 430, 742, 0.9)
    dim(picture, (206, 172, 152)), shine(picture, 450, 370, 300, LAMP, 0.6), vapour(picture, 440, 480, 190, 18, strength=0.3)


def beam_of_his_own_house(picture):
    """Four carry it, and keep step. The one in front was half a man when it rained."""
    sky(picture, DAY, 380, 6001), ridges(picture, DAY, 380, 6005, 4, 180)
    land(picture, 404, (176, 178, 122), (146, 148, 92), 6007, 16)
    draw(picture, way((880, 420, 10), (700, 450, 30), (440, 560, 80), (200, 680, 200), color=(212, 186, 142)), willow(90, 440, 1.0), tufts(560, 880, 520, 110, 200, 28))
    for x, y, size, hue, face in ((760, 536, 0.66, "green", "carter"), (630, 556, 0.72, "blue", "innkeeper"), (480, 580, 0.79, "brown", "boatman"), (310, 606, 0.87, "red", "youth")):
        person(picture, figure("stand1", "jacket", hue, face), x, y, size)

    def beam(sheet, _):
        sheet.shape([(216, 392), (838, 368), (842, 402), (220, 440)], (186, 136, 88)), sheet.shape([(216, 392), (838, 368), (838, 376), (217, 404)], (226, 178, 126))
        for way_ in ([(240, 418), (500, 406), (820, 390)], [(280, 428), (560, 412), (760, 400)]):
            sheet.stroke(smooth(way_, 40), 3, (132, 90, 58), 0.8, start=0.3, end=0.3)
        sheet.shape(things.ring(217, 416, 13, 25), (236, 200, 150)), sheet.stroke(things.ring(217, 416, 13, 25), 5, (84, 56, 40), start=1, end=1), sheet.stroke(things.ring(217, 416, 6, 13), 3, (176, 128, 84), start=1, end=1)
        sheet.stroke([(216, 391), (530, 379), (838, 367)], 5, (84, 56, 40), start=1, end=1), sheet.stroke([(220, 441), (530, 422), (842, 403)], 5, (84, 56, 40), start=1, end=1)
        for x, y in ((326, 410), (494, 402), (642, 394), (770, 386)):
            sheet.shape(things.ring(x, y, 13, 17), (228, 190, 156)), sheet.stroke(things.ring(x, y, 13, 17), 4, (50, 38, 36), start=1, end=1)
        columns(sheet, "喜", 560, 399, 30, (186, 46, 38))
    draw(picture, beam)
    person(picture, LEADER, 104, 664, 0.88)
    dim(picture, (255, 242, 222))


def feet_off_the_ground(picture):
    """She reads what others have written. Her chair is too high, and her sign is a piece of a window."""
    market_street(picture)

    def behind_her(sheet, _):
        box(sheet, 560, 250, 128, 128, (112, 70, 48)), box(sheet, 570, 260, 108, 108, (246, 234, 204)), columns(sheet, "灯", 624, 314, 78, (60, 46, 42))
        for x in (569, 623, 676):
            box(sheet, x, 252, 6, 124, (112, 70, 48))
        sheet.stroke([(624, 378), (626, 480), (624, 600)], 11, (112, 70, 48), start=1, end=1)
    draw(picture, behind_her)
    person(picture, figure("stand1", "背窗户的父亲"), 700, 606, 0.86), person(picture, figure("read1", "jacket", "red", "maid"), 440, 530, 0.66)

    def desk(sheet, random):
        table(sheet, 300, 560, 480, (156, 104, 66), 50)
        for x in (322, 530):
            box(sheet, x, 546, 13, 66, (112, 70, 48))
        for x, y, lean in ((360, 506, -0.1), (500, 508, 0.12)):
            turned(sheet, x, y, lean, lambda: (sheet.shape([(-26, -12), (26, -12), (30, 12), (-30, 12)], (250, 242, 220)), sheet.stroke([(-26, -12), (26, -12), (30, 12), (-30, 12), (-26, -12)], 2.6, (110, 84, 64), start=1, end=1)))
    draw(picture, desk)
    person(picture, LEADER, 200, 660, 0.9)
    dim(picture, (255, 242, 222))


def deepest_bowl(picture):
    """He knocks at each of them, and listens."""
    market_street(picture)
    person(picture, figure("stand1", "jacket", "hemp", "elder"), 690, 560, 0.78)
    person(picture, figure("rest1", "乌啸川"), 350, 596, 0.98)

    def rows(sheet, _):
        box(sheet, 470, 500, 370, 20, (186, 134, 92)), box(sheet, 480, 520, 350, 90, (134, 88, 60))
        for k in range(6):
            things.bowl(sheet, 510 + k * 58, 502, 0.25 + 0.03 * (k % 3), rice=False, chopsticks=False)
        for k, x in enumerate((250, 330, 420)):
            things.bowl(sheet, x, 634, 0.34 + 0.06 * k, rice=False, chopsticks=False)
    draw(picture, rows)
    person(picture, LEADER, 150, 670, 0.9)
    dim(picture, (255, 242, 222))


def looks_at_everybody(picture):
    """It has won, and got a house of its own for it. Five small ones learn the trade."""
    market_street(picture)

    def house_of_boards(sheet, _):
        box(sheet, 590, 430, 210, 150, (176, 128, 84)), sheet.shape([(566, 436), (695, 350), (824, 436)], (150, 60, 46)), box(sheet, 650, 480, 88, 100, (62, 44, 36))
        for y in (460, 500, 540):
            sheet.stroke([(592, y), (695, y + 1), (798, y)], 3, (112, 74, 50), start=1, end=1)
        sheet.stroke([(566, 436), (695, 350), (824, 436)], 7, (74, 40, 34), start=1, end=1)
    draw(picture, house_of_boards)
    person(picture, beasts.goose(), 520, 610, 0.86)
    for i in range(5):
        person(picture, beasts.goose(color="#e8cf7a"), 596 + 46 * i, 624 - 5 * (i % 2), 0.26)
    person(picture, LEADER, 240, 650, 0.9), from_behind(picture, ((110, 690),), 0.74, ())
    dim(picture, (255, 242, 222))


def runs_before_her_chair(picture):
    """The two who once ran away carry it behind her. It is empty, and she is faster."""
    white_road(picture)
    person(picture, belongings.sedan(sweet=False), 600, 560, 0.95)
    for x, hue, face in ((456, "brown", "porter"), (770, "blue", "hireling")):
        person(picture, figure("stick1", "jacket", hue, face), x, 574, 0.6)
    person(picture, figure("leave1", "轿子里的婆婆"), 300, 604, 0.74)
    person(picture, leader("#5a6f84"), 120, 636, 0.8)
    dim(picture, (226, 232, 248)), snow(picture)


def watches_over_her_bearers(picture):
    """They are warm inside. Somebody has to stay awake."""
    white_road(picture)

    def chair(sheet, _):
        sheet.stroke([(250, 560), (460, 552), (690, 544)], 11, (120, 72, 48), start=1, end=1)
        box(sheet, 350, 340, 230, 250, (150, 46, 38)), box(sheet, 376, 380, 178, 190, (62, 38, 36))
        sheet.shape([(320, 346), (465, 262), (612, 346)], (176, 60, 46)), sheet.shape(smooth([(312, 348), (390, 294), (465, 250), (540, 292), (620, 348), (465, 276), (312, 348)], 60), (246, 248, 250))
    draw(picture, chair)
    for x, hue, face in ((428, "brown", "porter"), (506, "blue", "hireling")):
        person(picture, figure("rest1", "jacket", hue, face), x, 572, 0.46, turned=x > 460)
    draw(picture, lambda s, _: [box(s, 350, 568, 230, 26, (112, 34, 30)), s.shape(things.ring(465, 566, 34, 9), (70, 50, 48)), s.shape(things.ring(465, 563, 27, 6), (255, 156, 78))])
    person(picture, figure("stand1", "轿子里的婆婆"), 680, 616, 0.76)
    person(picture, leader("#5a6f84"), 180, 640, 0.82)
    dim(picture, (214, 220, 242)), shine(picture, 465, 540, 130, LAMP, 0.8), snow(picture)


def one_liang_left(picture):
    """It can't be divided. They have scars from trying."""
    in_the_wood(picture)
    person(picture, figure("lead1", "高个子山贼"), 440, 500, 0.7)
    draw(picture, lambda s, _: [s.shape(things.ring(440, 606, 200, 16), (70, 56, 44), 0.5), more_things.open_chest(s, 440, 604, lambda inside: silver(inside, 372, 500, 0.46), 0.62)])
    person(picture, figure("talk1", "jacket", "rust", "bully"), 650, 600, 0.7), person(picture, figure("talk2", "jacket", "violet", "elder"), 226, 600, 0.7, turned=True)
    dim(picture, (236, 206, 194)), shine(picture, 440, 500, 120, LAMP, 0.4)


def divides_for_others(picture):
    """Whoever inherits a pot with his brother may come to them. They don't charge for what comes out uneven."""
    in_the_wood(picture)
    for x, who in ((330, ("jacket", "violet", "elder")), (450, ("高个子山贼",)), (570, ("jacket", "rust", "bully"))):
        person(picture, figure("talk1", *who), x, 500, 0.66)

    def stall(sheet, random):
        table(sheet, 210, 690, 430, (150, 104, 70), 60), box(sheet, 228, 506, 444, 74, (118, 78, 54))
        box(sheet, 300, 448, 300, 42, (250, 240, 216)), sheet.stroke([(300, 448), (600, 448), (600, 490), (300, 490), (300, 448)], 3, (110, 78, 54), start=1, end=1)
        for i, letter in enumerate("代分家产"):
            columns(sheet, letter, 345 + i * 70, 469, 32, (60, 44, 42))
        things.cauldron(sheet, 450, 636, 0.3)
    draw(picture, stall)
    person(picture, leader(), 130, 640, 0.84)
    dim(picture, (250, 232, 212))


def bowl_before_the_den(picture):
    """He has come without his bow, and waits as one does for somebody who is shy."""
    sky(picture, EVENING, 380, 5811), ridges(picture, EVENING, 380, 5815, 3, 160)
    crags(picture, EVENING, [(560, 640, 260, 40), (820, 600, 170, 50), (300, 420, 130, 60)], 560, 5817, 1.0)
    land(picture, 470, (150, 134, 100), (116, 100, 76), 5819, 20)

    def den(sheet, _):
        sheet.shape(smooth([(520, 510), (516, 440), (560, 384), (640, 366), (720, 392), (760, 450), (756, 510), (520, 510)], 90), (38, 32, 40))
        for x in (616, 650):
            sheet.shape(things.ring(x, 456, 8, 6), (250, 216, 120)), sheet.shape(things.ring(x, 456, 2.6, 5), (40, 34, 30))
        things.bowl(sheet, 590, 566, 0.36, chopsticks=False)
    draw(picture, den, tufts(0, 300, 500, 120, 200, 34, (140, 126, 80)))
    person(picture, figure("rest1", "村里的猎户·空手"), 330, 606, 0.86, turned=True)
    dim(picture, (236, 204, 194))


def nobody_counts_them(picture):
    """Six more than yesterday. One of them knows his shoes."""
    sky(picture, DAY, 360, 5821), ridges(picture, DAY, 360, 5825, 3, 150)
    land(picture, 400, (176, 182, 118), (138, 146, 88), 5827, 12)
    flock = ((300, 470, 0.7, 1), (420, 456, 0.64, -1), (560, 474, 0.74, 1), (690, 500, 0.86, -1), (480, 540, 0.96, -1), (330, 606, 1.16, -1))
    draw(picture, house("灶房", 690, 424, 0.8), house("灶房", 120, 418, 0.6), tufts(0, 880, 420, 200, 280, 18), lambda s, _: [sheep(s, *place) for place in flock])
    person(picture, leader(), 180, 632, 0.84)
    dim(picture, (255, 246, 226))


def quarrel_on_paper(picture):
    """Two who don't talk. It is getting loud."""
    open_road(picture)
    for x, cloak, flipped, letter in ((350, ("brown", "hidden"), True, "慢"), (540, ("grey", "hireling"), False, "走")):
        person(picture, figure("bowl1", "jacket", *cloak), x, 612, 0.8, turned=flipped)
        page = x + (44 if flipped else -44)
        draw(picture, lambda s, _, page=page, letter=letter: [box(s, page - 34, 452, 68, 80, (250, 244, 226)), s.stroke([(page - 34, 452), (page + 34, 452), (page + 34, 532), (page - 34, 532), (page - 34, 452)], 3, (110, 90, 72), start=1, end=1), columns(s, letter, page, 492, 52)])
    person(picture, LEADER, 130, 650, 0.86)
    dim(picture, (255, 238, 216))


PLACES = {"抬梁": beam_of_his_own_house, "念信": feet_off_the_ground, "碗摊": deepest_bowl, "镇口的鹅": looks_at_everybody, "三个回字": three_ways_to_write_home, "修门闩": mends_what_he_could_open, "鞋摊": shoes_for_a_boy_of_thirty, "日行八里": eight_li_a_day, "不卖的驴": lambda picture: eight_li_a_day(picture, not_for_sale=True),
          "讲饭": tells_of_a_supper,
          "空轿子": runs_before_her_chair, "轿子里烤火": watches_over_her_bearers, "一两银子": one_liang_left, "代分家产": divides_for_others, "狼窝·碗": bowl_before_the_den, "多出来的羊": nobody_counts_them,
          "写着吵架": quarrel_on_paper}
