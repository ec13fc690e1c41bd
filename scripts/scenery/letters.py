"""Large letters from the brush: ink that pools, bristles that run dry, and edges that bleed into the paper."""
import cairo
import numpy as np
from PIL import Image, ImageDraw, ImageFont
from scipy import ndimage

from ink import Picture, blur, clouds, noise, step

BRUSHES = {"broad": "kouzan-mouhitsu/kouzan-mouhitsu.ttf", "swift": "aoyagi-kouzan-t/AoyagiKouzanT.ttf"}
PRINTED, HASTY = "LXGW WenKai", "KouzanBrushFontSousyo"

# What is on a paper whose words no scene tells: in a hand that few can read, and true wherever it lies.
GREETING = "見字如面久未問安/山上風大夜裏添衣/火尚温飯留一碗/門前石階掃了又掃/君若得空回来坐坐/不必回信"
EXERCISE = "天地玄黄宇宙洪荒/日月盈昃辰宿列張/寒来暑往秋收冬藏/閏余成歳律呂調陽/雲騰致雨露結為霜/金生麗水玉出崑岡/剣号巨闕珠"


def glyph(text, height, brush):
    """The shape of a text, cut to its edges, so many pixels high."""
    font = ImageFont.truetype(f"/usr/share/fonts/truetype/{BRUSHES[brush]}", height)
    image = Image.new("L", (height * (len(text) + 1), height * 2), 0)
    ImageDraw.Draw(image).text((height // 2, height // 2), text, 255, font)
    image = image.crop(image.getbbox())
    return image.resize((round(image.width * height / image.height), height), Image.LANCZOS)


def columns(sheet, text, x, y, size, color=(44, 38, 36), lean=0.0, apart=1.35, hand=PRINTED):
    """From above to below, the next column (after a /) to the left of the last."""
    canvas = sheet.canvas
    canvas.select_font_face(hand, cairo.FONT_SLANT_NORMAL, cairo.FONT_WEIGHT_BOLD)
    canvas.set_font_size(size)
    sheet.color(color)
    for column, words in enumerate(text.split("/")):
        for row, letter in enumerate(words):
            canvas.save()
            canvas.translate(x - column * size * apart + row * size * lean, y + row * size * 1.08)
            canvas.rotate(-lean)
            canvas.move_to(-size / 2, size * 0.38)
            canvas.show_text(letter)
            canvas.restore()


def board(sheet, text, x, y, size, color=(44, 38, 36)):
    """The name over a door, from left to right around x."""
    for place, letter in enumerate(text):
        columns(sheet, letter, x + (place - (len(text) - 1) / 2) * size * 1.2, y, size, color)


def hard(height):
    """难, which the typeface lacks: 又 and 隹 side by side."""
    image = Image.new("L", (1020, 1000), 0)
    image.paste(glyph("又", 1000, "broad").resize((430, 720)), (0, 190))
    bird = glyph("隹", 1000, "broad").resize((640, 1000))
    image.paste(255, (385, 0), bird)
    return image.resize((round(1.02 * height), height), Image.LANCZOS)


def along(shape, values, reach):
    """Draws the values out along the strokes of the shape, as bristles do."""
    slope_y, slope_x = np.gradient(blur(shape, reach / 7))
    xx, yy, xy = (blur(part, reach / 4) for part in (slope_x ** 2, slope_y ** 2, slope_x * slope_y))
    angle = 0.5 * np.arctan2(2 * xy, xx - yy) + np.pi / 2
    way_y, way_x = np.sin(angle), np.cos(angle)
    total = values.copy()
    rows, columns = np.mgrid[0:shape.shape[0], 0:shape.shape[1]].astype(float)
    for sign in (-1, 1):
        y, x, last_y, last_x = rows.copy(), columns.copy(), sign * way_y, sign * way_x
        for _ in range(int(reach / 3)):
            there = (np.clip(y, 0, shape.shape[0] - 1).astype(int), np.clip(x, 0, shape.shape[1] - 1).astype(int))
            next_y, next_x = way_y[there], way_x[there]
            turn = np.where(next_y * last_y + next_x * last_x < 0, -1, 1)  # a line has no direction, a way has
            last_y, last_x = next_y * turn, next_x * turn
            y, x = y + 3 * last_y, x + 3 * last_x
            total += ndimage.map_coordinates(values, [y, x], order=0, mode="nearest")
    return total / (2 * int(reach / 3) + 1)


def written(shape, seed, dry=0.6, margin=0.06):
    """The cover of that shape when it is written on paper."""
    edge = round(shape.height * margin)
    letters = np.pad(np.asarray(shape, float) / 255, edge)
    height, width = letters.shape
    fine = height / 500
    ragged = blur(letters, 1.8 * fine) + 0.18 * (clouds(height, width, 7 * fine, 7 * fine, seed, 3) - 0.5)
    body = step(0.42, 0.56, ragged)
    bristles = along(letters, noise(height, width, 2.4 * fine, 2.4 * fine, seed + 5), 46 * fine)
    bristles = (bristles - bristles.mean()) / bristles.std()
    fast = step(0.40, 0.75, clouds(height, width, 110 * fine, 110 * fine, seed + 9, 2))
    gaps = dry * fast * step(0.5, 1.5, bristles)
    pool = 0.9 + 0.1 * clouds(height, width, 60 * fine, 60 * fine, seed + 11, 3)
    return np.maximum(body * (1 - gaps) * pool, np.clip(0.12 * blur(letters, 5 * fine) - 0.03, 0, 1))


def stamp(text, color, seed, size=132):
    """One letter, left white in the print of a seal that has seen some years."""
    sheet = Image.new("L", (size, size), 0)
    ImageDraw.Draw(sheet).rounded_rectangle((5, 5, size - 6, size - 6), size // 9, 255)
    shape = glyph(text, round(size * 0.7), "broad")
    shape.thumbnail((round(size * 0.74), round(size * 0.7)), Image.LANCZOS)
    sheet.paste(0, ((size - shape.width) // 2, (size - shape.height) // 2), shape)
    worn = blur(np.asarray(sheet, float) / 255, 1.2) + 0.26 * (clouds(size, size, 6, 6, seed, 3) - 0.5)
    picture = Picture(size, size)
    picture.lay(np.array(color, float), step(0.4, 0.6, worn) * (0.86 + 0.14 * clouds(size, size, 24, 24, seed + 1, 2)))
    return picture
