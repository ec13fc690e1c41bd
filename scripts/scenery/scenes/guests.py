"""Who sleeps in the guest house tonight. By his hat, his coat and what he has put down one knows him again."""
import numpy as np

import company
import more_things
import things
from gate import box
from ink import smooth
from leader import leader
from letters import columns
from moments import DARK_PANES, LAMP, dim, draw, person, room, shine, table, vapour

INK_LINE, IRON, BRASS, STRAW, WOOD = (56, 42, 38), (98, 102, 108), (206, 164, 86), (214, 184, 120), (150, 108, 72)


def outlined(sheet, points, color, line=4):
    sheet.shape(points, color), sheet.stroke([*points, points[0]], line, INK_LINE, start=1, end=1)


def round_thing(sheet, x, y, wide, high, color, line=4):
    sheet.shape(things.ring(x, y, wide, high), color), sheet.stroke(things.ring(x, y, wide, high), line, INK_LINE, start=1, end=1)


# --- What he has with him: it lies on the floor before him, around (760, 590) ---

def hides(sheet, _):
    for i, color in enumerate(((122, 84, 58), (176, 140, 98), (92, 72, 62), (198, 176, 148))):
        y = 606 - i * 24
        outlined(sheet, smooth([(668, y), (690, y - 26), (760, y - 32), (836, y - 24), (850, y), (760, y + 8), (668, y)], 50), color)
        for x in range(690, 840, 17):
            sheet.stroke([(x, y - 18), (x - 3, y - 10), (x - 2, y - 2)], 3, np.array(color) * 0.7, start=0.9, end=0.2)


def locks(sheet, _):
    sheet.stroke([(664, 470), (760, 466), (856, 470)], 9, WOOD, start=1, end=1)
    for x in (672, 848):
        sheet.stroke([(x, 470), (x, 540), (x, 612)], 9, WOOD, start=1, end=1)
    for i, x in enumerate((698, 738, 780, 820)):
        sheet.stroke(things.ring(x, 502, 13, 17, 0.5, 1), 6, IRON, start=1, end=1), sheet.stroke([(x, 470), (x, 480), (x, 486)], 3, INK_LINE, start=1, end=1)
        outlined(sheet, [(x - 18, 502), (x + 18, 502), (x + 18, 534 + 6 * (i % 2)), (x - 18, 534 + 6 * (i % 2))], (BRASS, IRON)[i % 2], 3), sheet.shape(things.ring(x, 518, 3, 6), INK_LINE)


def worn_sandals(sheet, _):
    things.sandals(sheet, 752, 604, 0.36)
    sheet.stroke([(836, 300), (828, 460), (818, 612)], 11, WOOD, start=1, end=0.8)


def signs_of_fortune(sheet, _):
    sheet.stroke([(792, 190), (794, 400), (796, 614)], 9, WOOD, start=1, end=1)
    outlined(sheet, [(742, 214), (846, 214), (846, 428), (794, 452), (742, 428)], (238, 226, 192))
    columns(sheet, "一卦/三文", 816, 244, 40)


def mirrors(sheet, _):
    for x, y, size in ((716, 560, 44), (800, 548, 54)):
        round_thing(sheet, x, y, size, size, BRASS, 5), sheet.shape(things.ring(x, y, size - 10, size - 10), (214, 222, 220)), sheet.stroke([(x - size * 0.4, y + size * 0.3), (x, y - size * 0.1), (x + size * 0.4, y - size * 0.4)], 6, (250, 252, 250), 0.8, start=0.2, end=0.2)


def pickles(sheet, _):
    things.jar(sheet, 768, 610, 0.82, (120, 96, 74), "菜")


def seventh_time(sheet, _):
    for i, x in enumerate((700, 756, 812)):
        more_things.book(sheet, x, 606 - 12 * (i % 2), 0.2)
    for i in range(5):
        box(sheet, 716 + 3 * (i % 2), 566 - i * 17, 96, 15, ((92, 122, 140), (170, 70, 56), (206, 176, 110), (108, 140, 112), (150, 120, 150))[i]), box(sheet, 716 + 3 * (i % 2), 578 - i * 17, 96, 3, (240, 230, 206))


def door_god(sheet, _):
    outlined(sheet, [(694, 404), (836, 400), (842, 606), (698, 610)], (206, 70, 52))
    round_thing(sheet, 768, 452, 26, 27, (232, 190, 160), 3), outlined(sheet, [(736, 432), (768, 412), (800, 432)], BRASS, 3)
    for dx in (-9, 9):
        sheet.shape(things.ring(768 + dx, 450, 4, 5), INK_LINE)
    sheet.stroke(smooth([(752, 466), (768, 500), (786, 466)], 16), 9, INK_LINE, start=0.8, end=0.8), outlined(sheet, [(724, 486), (814, 484), (828, 590), (712, 594)], (70, 106, 120), 3)
    sheet.stroke([(812, 420), (808, 500), (802, 592)], 7, BRASS, start=1, end=1)


def gong(sheet, _):
    for x in (686, 834):
        sheet.stroke([(x, 400), (x, 500), (x, 612)], 11, (130, 60, 46), start=1, end=1)
    sheet.stroke([(676, 404), (760, 400), (844, 404)], 12, (130, 60, 46), start=1, end=1)
    round_thing(sheet, 760, 496, 58, 60, BRASS, 5), round_thing(sheet, 760, 496, 22, 23, (226, 190, 112), 3)


def hive(sheet, random):
    for i, y in enumerate((600, 562, 524)):
        outlined(sheet, smooth([(694 + 9 * i, y), (690 + 10 * i, y - 18), (700 + 10 * i, y - 36), (828 - 10 * i, y - 36), (838 - 10 * i, y - 18), (834 - 9 * i, y), (694 + 9 * i, y)], 50), STRAW)
    sheet.shape(things.ring(764, 588, 15, 9), INK_LINE)
    for _ in range(26):
        x, y = 764 + random.normal() * 80, 460 + random.normal() * 70
        sheet.shape(things.ring(x, y, 5, 3.6), BRASS), sheet.stroke([(x - 1, y - 3), (x, y), (x + 1, y + 3)], 2.4, INK_LINE, start=1, end=1), sheet.shape(things.ring(x + 2, y - 5, 4, 2.4), (250, 250, 246), 0.8)


def flour(sheet, random):
    outlined(sheet, smooth([(700, 606), (694, 540), (722, 492), (744, 476), (790, 476), (812, 494), (838, 544), (832, 606), (700, 606)], 60), (236, 228, 210))
    sheet.stroke([(736, 490), (768, 496), (800, 490)], 8, WOOD, start=1, end=1)
    for _ in range(60):  # on his sleeves, too
        x, y = (random.uniform(560, 700), random.uniform(424, 520)) if random.random() < 0.6 else (random.uniform(680, 860), random.uniform(596, 620))
        sheet.shape(things.ring(x, y, random.uniform(2, 6), random.uniform(1.4, 3.4)), (252, 250, 244), 0.8)


def measuring_rod(sheet, _):
    sheet.stroke([(838, 190), (824, 400), (808, 612)], 15, INK_LINE, start=1, end=1), sheet.stroke([(838, 192), (824, 400), (808, 610)], 10, (232, 214, 170), start=1, end=1)
    for i in range(12):
        y = 210 + i * 34
        sheet.stroke([(x - (y - 190) * 0.07, y) for x in (830, 836, 844)], 5, (190, 50, 40), start=1, end=1)
    for r in (40, 30, 20):
        sheet.stroke(things.ring(736, 586, r, r * 0.5), 8, (196, 164, 112), start=1, end=1)


def grooms_flower(sheet, _):
    for turn in np.linspace(0, 2 * np.pi, 9)[:-1]:
        sheet.shape(things.ring(612 + 17 * np.cos(turn), 424 + 17 * np.sin(turn), 13, 13), (214, 62, 48)), sheet.stroke(things.ring(612 + 17 * np.cos(turn), 424 + 17 * np.sin(turn), 13, 13), 2.4, (120, 28, 26), start=1, end=1)
    sheet.stroke(smooth([(604, 440), (590, 474), (598, 512)], 16), 11, (214, 62, 48), start=1, end=0.6), sheet.stroke(smooth([(620, 440), (636, 474), (628, 512)], 16), 11, (214, 62, 48), start=1, end=0.6)


def halter(sheet, _):
    for way in ([(700, 600), (690, 548), (742, 520), (800, 540), (806, 592), (752, 610), (700, 600)], [(742, 520), (760, 470), (820, 452), (850, 500), (840, 606)]):
        sheet.stroke(smooth(way, 40), 12, INK_LINE, start=1, end=1), sheet.stroke(smooth(way, 40), 8, (196, 156, 100), start=1, end=1)
    round_thing(sheet, 742, 524, 13, 14, BRASS, 3)


GUESTS = {  # under which name he speaks, and what he carries
    "贩皮子": ("贩皮子的", hides), "卖锁": ("卖锁的", locks), "三年路": ("走了三年的人", worn_sandals), "算命": ("算命的", signs_of_fortune),
    "磨镜子": ("磨镜子的", mirrors), "看女儿": ("看女儿的老人", pickles), "考了七回": ("赶考的", seventh_time), "画门神": ("画门神的", door_god),
    "敲锣": ("敲锣的", gong), "养蜂": ("养蜂的", hive), "袖口的面": ("过路的", flour), "量地": ("量地的", measuring_rod),
    "逃婚": ("新郎", grooms_flower), "找驴": ("找驴的", halter),
}


def guest_room(picture):
    room(picture, (178, 146, 114), 440, (400, 210, 150, 86), DARK_PANES)


def guest(name, luggage):
    def paint(picture):
        guest_room(picture)
        person(picture, company.known("drink1", name, ["bitem"]), 600, 556, 1.0)
        draw(picture, luggage, lambda s, r: table(s, 270, 560, 500, deep=56), lambda s, r: things.jar(s, 410, 540, 0.66), lambda s, r: things.cup(s, 330, 544, 0.5), lambda s, r: things.cup(s, 496, 544, 0.5))
        person(picture, leader(), 190, 770, 1.05)
        dim(picture, (206, 172, 152)), shine(picture, 430, 330, 330, LAMP, 0.5), shine(picture, 750, 520, 170, LAMP, 0.22)
    return paint


def between_the_two(picture):
    """The jar, two cups and a few coins. What he tells belongs to nobody else."""
    guest_room(picture)
    draw(picture, lambda s, r: table(s, -80, 960, 390, (146, 96, 62), 260), lambda s, r: things.jar(s, 440, 520, 1.25), lambda s, r: things.cup(s, 220, 560, 1.0), lambda s, r: things.cup(s, 660, 560, 1.0),
         lambda s, r: [round_thing(s, x, y, 17, 8, BRASS, 3) for x, y in ((760, 580), (792, 566), (806, 590))])
    dim(picture, (198, 164, 148)), shine(picture, 440, 330, 360, LAMP, 0.6)
    vapour(picture, 220, 496, 170, 14, strength=0.35), vapour(picture, 660, 496, 170, 14, strength=0.35)


PLACES = {"住客": between_the_two} | {f"住客·{name}": guest(*who) for name, who in GUESTS.items()}
