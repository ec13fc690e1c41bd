"""Where the leader teaches many at once, and where they cross swords with each other. Who has come, the game knows: nobody stands in these pictures."""
import seasons
import things
from gate import box, pine
from ink import smooth
from last_lessons import INKY, PAGE, YARD, YARD_NEAR, closed_book, post
from letters import columns
from moments import DAWN, DAY, LAMP, beam_of_light, dim, disc, draw, land, mist, ridges, room, shine, sky, table, water

WALL, TILES, WOOD = (222, 208, 182), (70, 64, 64), (126, 82, 54)


def wall_and_paving(sheet):
    """The same yard for whoever learns in it and whoever fights."""
    box(sheet, -10, 292, 900, 140, WALL), box(sheet, -10, 268, 900, 30, TILES)
    for x in range(2, 890, 26):
        sheet.stroke([(x, 270), (x + 1, 282), (x, 296)], 7, (100, 92, 92), start=1, end=1)
    for row in range(5):
        y = 440 + row * 18 + row ** 2 * 6
        sheet.stroke([(0, y), (440, y + 1), (880, y)], 2.4, (146, 128, 104), 0.6, start=1, end=1)
        for x in range(-60 + 70 * (row % 2), 940, 140):
            sheet.stroke([(x, y), (x + (x - 440) * 0.02, y + 12), (x + (x - 440) * 0.04, y + 18 + 11 * row)], 2.2, (146, 128, 104), 0.5, start=1, end=1)


def in_the_morning(picture, seed):
    sky(picture, DAY, 300, seed), disc(picture, 200, 150, 34, (255, 240, 206)), ridges(picture, DAY, 310, seed + 4, 4, 190), land(picture, 424, YARD, YARD_NEAR, seed + 6, 6)


def class_in_the_yard(picture):
    """Two posts that have stood still through every lesson."""
    in_the_morning(picture, 5401)
    draw(picture, lambda s, r: [seasons.tree(s, x, 400, size, s.season, r, lean) for x, size, lean in ((150, 1.5, 0.1), (700, 1.8, -0.1))], lambda s, r: wall_and_paving(s), lambda s, r: post(s, 60, 520), lambda s, r: post(s, 836, 520))
    dim(picture, (255, 246, 232)), shine(picture, 200, 150, 260, LAMP, 0.14)


SEATS = [(x, 606) for x in (150, 295, 440, 585, 730)] + [(x, 540) for x in (222, 367, 512, 657)]


def class_on_cushions(picture):
    """One more than there are people, and still one too few."""
    sky(picture, DAWN, 330, 5411), disc(picture, 300, 210, 40, (255, 236, 198)), ridges(picture, DAWN, 330, 5415, 4, 170), water(picture, 344, (196, 206, 206)), mist(picture, 338, 16, (255, 244, 228), 0.6)
    land(picture, 424, (204, 186, 150), (176, 154, 118), 5417, 8)

    def cushions(sheet, _):
        for x, y in sorted(SEATS, key=lambda seat: seat[1]):
            size = 0.9 if y > 580 else 0.76
            sheet.shape(things.ring(x, y + 7, 66 * size, 15 * size), (98, 78, 58), 0.5), sheet.shape(things.ring(x, y, 62 * size, 15 * size), (214, 172, 98)), sheet.stroke(things.ring(x, y, 62 * size, 15 * size), 4, (98, 66, 44), start=1, end=1)
            sheet.stroke(things.ring(x, y - 1, 36 * size, 8 * size), 3, (156, 112, 62), start=1, end=1)
    draw(picture, lambda s, r: pine(s, 830, 470, 2.4, seed=7), cushions)
    dim(picture, (255, 238, 222)), shine(picture, 300, 210, 300, LAMP, 0.2)


def class_at_the_tables(picture):
    """What the leader has written on the wall, and as far as the others have come."""
    room(picture, (214, 190, 152), 390, (150, 190, 84, 70))

    def writing(sheet, _):
        box(sheet, 322, 104, 236, 250, (96, 60, 42)), box(sheet, 332, 114, 216, 230, PAGE)
        for i, text in enumerate(("人之初", "性本善")):
            columns(sheet, text, 492 - i * 104, 146, 56)
        box(sheet, 640, 120, 150, 210, (98, 62, 44))
        for row in range(3):
            box(sheet, 650, 130 + row * 66, 130, 56, (66, 44, 36))
            for i in range(4):
                box(sheet, 656 + i * 30, 146 + row * 66 + 6 * (i % 2), 26, 40 - 6 * (i % 2), ((232, 218, 186), (94, 116, 134), (166, 84, 62), (214, 200, 168))[(i + row) % 4])

    def desk(sheet, _):
        table(sheet, -60, 940, 440, (156, 102, 66), 130), sheet.shape([(0, 586), (880, 586), (880, 640), (0, 640)], (96, 60, 42))
        for x in (96, 280, 600, 784):
            sheet.shape([(x - 50, 476), (x + 44, 474), (x + 56, 532), (x - 60, 535)], PAGE), sheet.stroke([(x - 50, 476), (x + 44, 474), (x + 56, 532), (x - 60, 535), (x - 50, 476)], 2.6, (150, 126, 96), start=1, end=1)
            sheet.stroke([(x + 74, 534), (x + 66, 500), (x + 60, 468)], 6, (132, 92, 54), start=1, end=0.7)
        columns(sheet, "人人人", 254, 484, 14), columns(sheet, "大", 588, 490, 34), columns(sheet, "人之初", 760, 482, 14)
        # a tortoise, where others have written their name
        sheet.stroke(things.ring(96, 506, 19, 11), 3.2, INKY, start=1, end=1), sheet.stroke([(115, 506), (122, 502), (126, 505)], 3.4, INKY, start=1, end=1)
        for dx, dy in ((-12, 12), (11, 12), (-14, -10), (12, -11)):
            sheet.stroke([(96 + dx * 0.9, 506 + dy * 0.8), (96 + dx * 1.2, 506 + dy * 1.2)], 3, INKY, start=1, end=1)
        closed_book(sheet, 440, 520, "书")
    draw(picture, writing), draw(picture, desk)
    dim(picture, (250, 232, 210)), beam_of_light(picture, (150, 190), (420, 600), 240, strength=0.26)


def between_the_quilts(picture):
    """It is the first fine day, so everybody's quilt hangs in the yard, and everybody has something to do there."""
    in_the_morning(picture, 5431)

    def washing(sheet, random):
        wall_and_paving(sheet)
        for x in (70, 450, 826):
            sheet.stroke([(x, 452), (x + 1, 350), (x, 232)], 11, (84, 56, 40), start=1, end=1), sheet.stroke([(x, 452), (x + 1, 350), (x, 234)], 6, WOOD, start=1, end=1)
        for left, right in ((70, 450), (450, 826)):
            sheet.stroke(smooth([(left, 240), ((left + right) / 2, 256), (right, 240)], 20), 4, (110, 90, 70), start=1, end=1)
        for x, wide, color in ((100, 130, (92, 118, 140)), (262, 150, (186, 92, 74)), (486, 132, (216, 190, 128)), (648, 140, (112, 136, 108))):
            sway = random.uniform(-5, 5)
            hem = [(x + wide + sway, 402), (x + wide / 2, 408), (x + sway, 400)]
            quilt = [(x, 248), (x + wide / 2, 253), (x + wide, 248), *hem]
            sheet.shape(quilt, color), sheet.stroke([*quilt, quilt[0]], 4, (66, 54, 52), start=1, end=1)
            for row in range(3):
                for column in range(3):
                    sheet.stroke(things.ring(x + wide * (column + 0.6) / 3.2 + sway / 2, 282 + row * 40, 9, 9), 3, (244, 234, 212), 0.8, start=1, end=1)
    draw(picture, washing, lambda s, _: things.bowl(s, 807, 268, 0.18, rice=False, chopsticks=False))
    dim(picture, (255, 248, 236)), shine(picture, 200, 150, 260, LAMP, 0.12)


PLACES = {"大课·木桩": class_in_the_yard, "大课·蒲团": class_on_cushions, "大课·书案": class_at_the_tables, "院里过招": between_the_quilts}
