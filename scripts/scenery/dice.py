"""Wooden dice for contests, seen from above: the better ones have more pins and a nobler rim."""
import numpy as np

from ink import CINNABAR, INK, Picture, Sheet, clouds, step

SIZE = 256
RIMS = ((150, 116, 78), (104, 84, 62), (79, 115, 88), (178, 132, 58), tuple(CINNABAR))


def square(sheet, inset, corner, color, alpha=1.0):
    canvas, far = sheet.canvas, SIZE - inset
    canvas.new_path()
    for x, y, first in ((far - corner, inset + corner, -0.5), (far - corner, far - corner, 0), (inset + corner, far - corner, 0.5), (inset + corner, inset + corner, 1)):
        canvas.arc(x, y, corner, first * np.pi, (first + 0.5) * np.pi)
    canvas.close_path()
    sheet.color(color, alpha)
    canvas.fill()


def die(level):
    picture, rim = Picture(SIZE, SIZE), np.array(RIMS[level - 1], float)
    shadow = Sheet(SIZE, SIZE)
    square(shadow, 22, 40, INK, 0.34)
    color, cover = shadow.dry()
    picture.lay(color, np.roll(cover, 10, 0))
    sheet = Sheet(SIZE, SIZE)
    square(sheet, 16, 40, INK * 0.75)
    square(sheet, 22, 36, rim)
    square(sheet, 40, 26, rim * 0.72)
    square(sheet, 46, 22, (226, 206, 168))
    for pin in range(level):
        x = SIZE / 2 + (pin - (level - 1) / 2) * 26
        sheet.canvas.arc(x, 31, 5, 0, 2 * np.pi)
        sheet.color((244, 224, 160))
        sheet.canvas.fill()
    color, cover = sheet.dry(0.9, seed=level)
    grain = clouds(SIZE, SIZE, 70, 5, 90 + level, 3) - 0.5
    rows, columns = np.mgrid[0:SIZE, 0:SIZE] / SIZE
    light = 1.07 - 0.16 * (rows + columns) / 2
    picture.lay(np.clip(color * (light + 0.30 * grain)[..., None], 0, 255), cover)
    return picture


def table():
    """Indigo cloth with woven coins in a wooden frame, lit by a lamp above its middle."""
    height, width, frame = 720, 960, 30
    rows, columns = np.mgrid[0:height, 0:width].astype(float)
    edge = np.minimum(np.minimum(rows, height - 1 - rows), np.minimum(columns, width - 1 - columns))
    lamp = np.hypot((columns - width / 2) / width, (rows - height * 0.44) / height)
    weave = 0.05 * (clouds(height, width, 5, 5, 41, 2) - 0.5) + 0.10 * (clouds(height, width, 220, 220, 42) - 0.5)
    coins = 0  # circles that overlap: where two meet there is a leaf, and between four of them a hole
    for shift in (0, 40):
        x, y = (columns + shift) % 80 - 40, (rows + shift) % 80 - 40
        coins = np.maximum(coins, np.exp(-np.abs(np.hypot(x, y) - 40) / 1.3))
    weave = weave + 0.10 * coins * (0.6 + 0.8 * clouds(height, width, 90, 90, 47, 2))
    below_rim = 1 - 0.42 * np.exp(-np.maximum(0, edge - frame) / 20)  # the frame throws a shadow
    cloth = np.array((66, 84, 108.0)) * ((1.12 - 0.62 * lamp ** 1.3 + weave) * below_rim)[..., None]
    lies = np.abs(rows - height / 2) * width > np.abs(columns - width / 2) * height  # boards on top and below
    grain = np.where(lies, clouds(height, width, 5, 120, 43), clouds(height, width, 120, 5, 44)) - 0.5
    rounded = np.sin(np.pi * np.clip(edge / frame, 0, 1))
    wood = np.array((104, 74, 50.0)) * (0.72 + 0.42 * rounded + 0.35 * grain)[..., None]
    picture = Picture(height, width)
    picture.lay(np.clip(np.where((edge < frame)[..., None], wood, cloth), 0, 255), np.ones((height, width)))
    seam = np.exp(-np.abs(edge - frame) / 1.6) + np.exp(-edge / 1.6)
    picture.lay(INK * 0.6, np.clip(seam, 0, 0.9))
    sheet = Sheet(height, width)
    for x, turn_x in ((0, 1), (width, -1)):  # brass holds the corners
        for y, turn_y in ((0, 1), (height, -1)):
            corner = [(x + turn_x * dx, y + turn_y * dy) for dx, dy in ((3, 3), (74, 3), (66, 27), (27, 27), (27, 66), (3, 74))]
            sheet.shape(corner, (184, 142, 72)), sheet.stroke([*corner, corner[0]], 3, (84, 58, 34), start=1, end=1)
            for dx, dy in ((50, 14), (14, 50), (14, 14)):
                sheet.canvas.arc(x + turn_x * dx, y + turn_y * dy, 4, 0, 7), sheet.color((238, 206, 136)), sheet.canvas.fill()
    picture.lay(*sheet.dry())
    return picture


def glow():
    picture = Picture(SIZE, SIZE)
    rows, columns = np.mgrid[0:SIZE, 0:SIZE] - SIZE / 2 + 0.5
    away = np.hypot(rows, columns) / (SIZE / 2)
    picture.lay(np.array((255, 232, 170.0)), 0.95 * step(1.0, 0.35, away))
    return picture
