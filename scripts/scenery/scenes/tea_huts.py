"""Who sits below the straw by the road, and what stands on his sign."""
import things
from bodies import Pose
from ink import smooth
from leader import leader
from letters import columns
from moments import FIRE, dim, draw, figure, person, shine, table, vapour
from strange_meetings import bronze_buddha
from wayside import from_behind, tea_hut

LEADER = leader()


def board(words, x, y, size=38, tall=4):
    """On a post, so that it can be read from the road."""
    wide, high = size * (0.9 + 1.6 * words.count("/")), size * (tall * 1.08 + 0.7)

    def paint(sheet, _):
        sheet.stroke([(x, y), (x + 2, y - 60), (x, y - 130)], 13, (112, 74, 50), start=1, end=1)
        corners = [(x - wide / 2 - 16, y - 126 - high), (x + wide / 2 + 14, y - 130 - high), (x + wide / 2 + 18, y - 122), (x - wide / 2 - 12, y - 118)]
        sheet.shape(corners, (232, 208, 160)), sheet.stroke([*corners, corners[0]], 6, (84, 56, 40), start=1, end=1)
        columns(sheet, words, x + size * 0.8 * words.count("/"), y - 126 - high + size * 0.9, size, apart=1.6)
    return paint


def listens_for_a_coin(picture):
    """He gives no advice, and passes nothing on."""
    tea_hut(picture, 1291)
    person(picture, figure("sleep1", "听人说话的人"), 420, 560, 0.94)
    draw(picture, board("听人说话/一文一炷", 560, 610), lambda s, r: things.burner(s, 290, 604, 0.42)), vapour(picture, 290, 536, 170, 12, strength=0.5)
    dim(picture, (255, 242, 224))


def through_a_third(picture):
    """He tells you to tell her. She tells you to tell him. They stand a yard apart."""
    tea_hut(picture, 1295)
    person(picture, figure("cook1", "dress", "rose", "woman"), 300, 560, 0.84), person(picture, figure("stand1", "jacket", "brown", "boatman"), 560, 560, 0.86, turned=True)
    person(picture, LEADER, 430, 700, 0.92)
    dim(picture, (255, 242, 224))


def owes_him_since_last_night(picture):
    """Three coins, lent in a dream. He holds on to your sleeve until he is awake."""
    tea_hut(picture, 1299)
    person(picture, figure(Pose((-24, -190), (-98, -214)), "梦里的债主"), 470, 580, 0.9)
    person(picture, LEADER, 330, 660, 0.92)
    dim(picture, (255, 242, 224))


def heard_at_the_next_table(picture):
    """They know everything about your mountain. One of them has even been there."""
    tea_hut(picture, 1303)
    for pose, cut, hue, face, x, turned in (("drink1", "jacket", "brown", "boatman", 300, True), ("talk1", "robe", "green", "scholar", 400, False), ("bowl1", "robe", "grey", "elder", 560, False)):
        person(picture, figure(pose, cut, hue, face), x, 540, 0.74, turned=turned)
    draw(picture, lambda s, r: table(s, 230, 620, 500, (156, 104, 66), 54), lambda s, r: [things.cup(s, x, 536, 0.42) for x in (290, 400, 520)])
    person(picture, LEADER, 690, 690, 0.9)
    dim(picture, (255, 242, 224))


def noodles_beside_the_buddha(picture):
    """Nobody carries him any more. He has an umbrella, and gets the first bowl."""
    tea_hut(picture, 1307)

    def guest(sheet, _):
        sheet.canvas.save()
        sheet.canvas.translate(540, 590), sheet.canvas.scale(0.92, 0.92), sheet.canvas.translate(-440, -520)
        bronze_buddha(sheet)
        sheet.canvas.restore()
        sheet.stroke([(630, 590), (634, 420), (630, 250)], 10, (112, 74, 50), start=1, end=1)
        shade = smooth([(396, 286), (440, 214), (540, 178), (640, 214), (690, 286), (640, 270), (590, 284), (540, 268), (490, 284), (440, 270), (396, 286)], 90)
        sheet.shape(shade, (186, 62, 46)), sheet.stroke(shade, 6, (64, 36, 32), start=1, end=1)
        for x in (444, 492, 588, 638):
            sheet.stroke(smooth([(540, 180), ((540 + x) / 2, 214), (x, 276)], 20), 3.4, (112, 40, 34), start=1, end=1)
        things.bowl(sheet, 540, 616, 0.5)
    person(picture, figure("cook1", "老和尚"), 330, 580, 0.9)
    draw(picture, guest), vapour(picture, 540, 560, 150, 14, strength=0.5), vapour(picture, 216, 470, 220, 20, strength=0.5)
    dim(picture, (255, 242, 224))


def bring_your_own_bowl(picture):
    """Who hasn't got one finds one at the door. She has counted them."""
    tea_hut(picture, 1311)
    person(picture, figure("talk1", "阿枣"), 380, 540, 0.84)
    draw(picture, lambda s, r: table(s, 250, 560, 490, (156, 104, 66), 50), lambda s, r: [things.bowl(s, x, 530, 0.3, rice=x < 400, chopsticks=False) for x in (300, 370, 440, 510)], board("碗自己带", 620, 590, 36))
    from_behind(picture, ((270, 700), (420, 706), (560, 700)), 0.72, (1,)), person(picture, LEADER, 720, 690, 0.86)
    dim(picture, (255, 242, 224)), shine(picture, 160, 460, 130, FIRE, 0.25)


PLACES = {"听人说话": listens_for_a_coin, "传话": through_a_third, "梦里三文": owes_him_since_last_night, "茶棚": heard_at_the_next_table, "佛的面摊": noodles_beside_the_buddha, "碗自己带": bring_your_own_bowl}
