"""She has a ladle that is taller than she is, and he has an empty bowl."""
import things
from at_home import lamp
from bodies import Pose
from days_on_the_water import ferry, river
from gate import box
from ink import smooth
from leader import leader
from moments import DARK_PANES, DAWN, FIRE, LAMP, dim, disc, draw, figure, person, room, shine, vapour
from on_the_mountain import by_the_gate

COOK, SON, STOKER = "葛三娘", "乌啸川", "梁七"
CARRIES = Pose((82, -200), (-52, -128))


def ladle(x, y, lean, size=1.0):
    """Its foot is at x, y."""
    def paint(sheet, _):
        top = (x + lean * size, y - 330 * size)
        for thick, color in ((17, (50, 38, 34)), (11, (134, 96, 64))):
            sheet.stroke([(x, y), ((x + top[0]) / 2, (y + top[1]) / 2), top], thick * size, color, start=1, end=1)
        sheet.shape(smooth([(top[0] - 46 * size, top[1] - 6 * size), (top[0] - 34 * size, top[1] + 40 * size), (top[0], top[1] + 52 * size), (top[0] + 36 * size, top[1] + 36 * size), (top[0] + 44 * size, top[1] - 8 * size), (top[0] - 46 * size, top[1] - 6 * size)], 50), (84, 80, 80))
        sheet.shape(things.ring(*top, 46 * size, 13 * size), (126, 120, 116)), sheet.stroke(things.ring(*top, 46 * size, 13 * size), 4 * size, (50, 44, 44), start=1, end=1)
    return paint


def nobody_knows_for_how_long(picture):
    """Three hundred men are afraid of him. He stands in his mother's door with an empty bowl."""
    room(picture, (148, 118, 94), 470, (150, 200, 84, 80), DARK_PANES)
    draw(picture, lambda s, r: (box(s, 360, 110, 250, 400, (62, 52, 62)), box(s, 346, 96, 278, 22, (122, 60, 44)), box(s, 346, 100, 20, 410, (122, 60, 44)), box(s, 604, 100, 20, 410, (122, 60, 44))))
    person(picture, figure("bowl1", SON), 490, 560, 1.22), draw(picture, lambda s, r: (s.shape(things.ring(450, 266, 38, 8), (226, 216, 194)), things.bowl(s, 450, 292, 0.4, rice=False, chopsticks=False)))
    draw(picture, lambda s, r: (box(s, 0, 440, 230, 200, (168, 134, 102)), s.shape(things.ring(110, 442, 116, 24), (60, 54, 52)), s.shape(things.ring(110, 438, 98, 17), (226, 214, 186)), lamp(s, 760, 440, 1.1), box(s, 690, 452, 150, 18, (146, 98, 66))))
    vapour(picture, 80, 430, 300, 30, strength=0.5), vapour(picture, 140, 430, 300, 30, strength=0.5)
    person(picture, leader(), 300, 770, 1.0)
    dim(picture, (186, 158, 156)), shine(picture, 110, 520, 170, FIRE, 0.4), shine(picture, 760, 400, 300, LAMP, 0.7), shine(picture, 760, 394, 42, LAMP, 0.7)


def up_to_the_loose_brick(picture, with_him=True):
    """He has carried the ladle. He goes no farther."""
    by_the_gate(picture)
    person(picture, figure("stand1" if with_him else "talk1", COOK), 400, 556, 0.78)
    if with_him:
        draw(picture, ladle(690, 600, 84, 0.94)), person(picture, figure(CARRIES, SON), 650, 626, 0.94)
    else:
        draw(picture, lambda s, r: s.shape(things.ring(400, 560, 40, 8), (120, 104, 84), 0.3))


def robbers_make_room(picture):
    """One old woman and a ladle. It is the ladle."""
    river(picture, DAWN, (160, 178, 186), 9601), disc(picture, 650, 210, 44, (255, 226, 180))
    draw(picture, ladle(560, 500, 40, 0.9))
    ferry(picture, 430, 540, 1.5, [(-150, figure("stick1", "jacket", "brown", "boatman"), 0.48, False), (60, figure("sleep1", COOK), 0.56, False)])
    dim(picture, (255, 238, 222))


def you_have_grown_smaller(picture):
    """Twenty years, and two boats in the middle of the river."""
    river(picture, DAWN, (160, 178, 186), 9605), disc(picture, 440, 200, 44, (255, 226, 180))
    draw(picture, ladle(700, 490, 30, 0.74))
    ferry(picture, 640, 470, 1.0, [(0, figure("talk1", COOK), 0.72, False)]), ferry(picture, 250, 580, 1.25, [(30, figure(Pose((-24, -178), (-58, -176)), STOKER), 0.62, True)])
    draw(picture, lambda s, r: (s.shape(smooth([(298, 396), (290, 428), (320, 446), (350, 428), (342, 396), (298, 396)], 40), (150, 96, 66)), s.shape(things.ring(320, 396, 22, 6), FIRE))), shine(picture, 320, 392, 44, FIRE, 0.5)
    dim(picture, (255, 238, 222))


PLACES = {"端着空碗": nobody_knows_for_how_long, "到了山门": up_to_the_loose_brick, "来看看勺": lambda picture: up_to_the_loose_brick(picture, with_him=False), "江上·勺": robbers_make_room, "江心·两条船": you_have_grown_smaller}
