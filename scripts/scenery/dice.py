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


def glow():
    picture = Picture(SIZE, SIZE)
    rows, columns = np.mgrid[0:SIZE, 0:SIZE] - SIZE / 2 + 0.5
    away = np.hypot(rows, columns) / (SIZE / 2)
    picture.lay(np.array((255, 232, 170.0)), 0.95 * step(1.0, 0.35, away))
    return picture
