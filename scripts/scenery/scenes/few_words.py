"""Papers of which a scene reads every word, and there aren't many."""
import more_things
import things
from at_home import lamp, letter
from by_lamplight import paper_and_brush, tabletop
from ink import smooth
from letters import columns
from moments import LAMP, dim, draw, shine

INK_OF_TODAY = (44, 36, 34)


def on_one_sheet(words="", size=110, x=470, y=330):
    """Written large by somebody in a good mood, or not written at all."""
    def paint(picture):
        letter(picture, " ", greasy=False)
        if words:
            draw(picture, lambda s, r: columns(s, words, x, y, size, INK_OF_TODAY, lean=0.12, apart=1.4))
    return paint


def unfinished_recipe(picture):
    """The last one begins, and then the ink gives out."""
    letter(picture, "当归三钱/川芎二钱/白芍三钱")

    def last(sheet, _):
        columns(sheet, "廿", 330, 334, 40, (70, 60, 56), lean=0.12)
        sheet.stroke(smooth([(322, 354), (327, 376), (325, 400)], 16), 6, (110, 98, 90), 0.7, start=0.8, end=0.05)
    draw(picture, last)


def blot_in_the_list(picture):
    """One line has been struck out, slowly. It can still be read."""
    paper_and_brush(picture)

    def strike(sheet, random):
        sheet.stroke(smooth([(410, 216), (416, 330), (424, 440), (430, 520)], 40), 5, INK_OF_TODAY, start=0.5, end=1)
        sheet.shape(smooth([(404, 520), (414, 498), (438, 494), (456, 512), (450, 536), (426, 544), (408, 536), (404, 520)], 40), INK_OF_TODAY)
        for _ in range(5):
            sheet.shape(things.ring(random.uniform(390, 476), random.uniform(490, 556), 3.4, 3), INK_OF_TODAY, 0.8)
    draw(picture, strike)


def not_to_be_lent(picture):
    """Thirty years ago he read on all the same."""
    tabletop(picture, 150, (128, 86, 60))

    def open_at_the_first_page(sheet, _):
        sheet.shape([(90, 560), (110, 250), (700, 250), (740, 560), (420, 590)], (50, 32, 26), 0.4)
        more_things.book(sheet, 410, 410, 1.08, written=False)
        columns(sheet, "此书不借", 560, 306, 44, INK_OF_TODAY, apart=1.14), lamp(sheet, 796, 320, 1.4)
    draw(picture, open_at_the_first_page)
    dim(picture, (170, 144, 142)), shine(picture, 796, 268, 400, LAMP, 0.85), shine(picture, 796, 260, 50, LAMP, 0.8)


PLACES = {"胡闹": on_one_sheet("胡闹", 126), "白信": on_one_sheet(), "天凉加衣": on_one_sheet("天凉了/加衣", 76, 510, 310), "旧方子": unfinished_recipe, "葱油饼": lambda picture: paper_and_brush(picture, "今晚吃葱油饼"),
          "名册·墨点": blot_in_the_list, "此书不借": not_to_be_lent}
