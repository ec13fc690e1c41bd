"""What lies below the blue cloth. 画眉, the thrush, is written "painted brow", and somebody took it at its word."""
import io
import subprocess

import numpy as np
from PIL import Image

import company  # noqa: F401: knows where figures are drawn
from beasts import both
from bodies import SKIN, bar, line, solid
from brush import INK, Drawing, mixed, polygon, smooth, strands
from ink import blur, step
from moments import COLUMNS, HEIGHT, ROWS, WIDTH, draw, land, mist, ridges, sky, tufts, willow
from wheel import DAWN

FUR, CHALK, BAMBOO, INDIGO, SLEEVE, NIGHT = "#d0783a", "#fbf5e6", "#c99c5a", "#465d7c", "#5d7286", "#2a211f"


def moved(points, x, y, size=1.0):
    return [(x + px * size, y + py * size) for px, py in points]


def face(d, x, y, size):
    """It looks at whoever looks at it, and sees no reason to be ashamed."""
    at = lambda *points: moved(points, x, y, size)
    whole = lambda *half: moved(both(list(half)), x, y, size)
    for side in (-1, 1):
        ear = [(side * u, v) for u, v in ((26, -58), (40, -112), (82, -166), (82, -166), (108, -112), (106, -36))]
        solid(d, at(*ear), FUR, 5, (-7 * size, -3), 0.24)
        solid(d, at(*[(side * u, v) for u, v in ((50, -66), (58, -104), (80, -140), (80, -140), (92, -104), (90, -54))]), "#5b3830", 0, None)
        d.strokes([at(*[(side * u, v) for u, v in hair]) for hair in (((56, -60), (62, -92), (74, -118)), ((64, -56), (72, -84), (80, -108)), ((74, -52), (80, -78), (84, -98)))], 4.4, (1, 0.7, 0.1), CHALK, 0.85)
    head = whole((0, -84), (44, -77), (84, -50), (108, -14), (122, 16), (146, 40), (146, 40), (120, 46), (128, 68), (128, 68), (92, 68), (60, 86), (30, 112), (0, 122))
    solid(d, head, FUR, 5.4, None)
    inside = d.clip_shape(head)
    d.form([(at((-130, 30), (-100, -70), (-60, -74), (-84, -10), (-70, 60)), INK, 0.2), (at((40, -70), (100, -40), (116, 10), (70, -20)), "#ffd9a0", 0.42)], 12 * size, inside)
    for side in (-1, 1):
        cheek = [(side * u, v) for u, v in ((12, 62), (22, 36), (56, 24), (96, 20), (126, 22), (150, 40), (130, 80), (80, 90), (34, 124), (0, 130), (0, 74))]
        d.wash(at(*cheek), CHALK, 1, clip=inside)
        d.strokes([at(*[(side * u, v) for u, v in hair]) for hair in (((64, 19), (74, 27), (90, 31)), ((84, 16), (94, 23), (110, 27)), ((104, 16), (112, 22), (126, 26)))], 7, (1, 0.8, 0.1), FUR, 1, inside)
    d.form([(at((-120, 70), (-60, 74), (0, 108), (60, 82), (40, 130), (-60, 130)), "#8d6a58", 0.36)], 9 * size, inside)
    for seed, side in ((3, -1), (5, 1)):
        d.strokes(strands(at((side * 8, -66), (side * 6, -30), (side * 7, 20)), at((side * 78, -46), (side * 92, -16), (side * 110, 16)), 15, seed, cut=0.5), 2.2, color=mixed(FUR, INK, 0.5), opacity=0.42, clip=inside)
    d.ink(at((0, -40), (0, 10), (0, 62)), 26 * size, (0.1, 0.8, 1, 0.7), mixed(FUR, "#ffe2b0", 0.3), 0.45)
    for side in (-1, 1):
        way = lambda *points: at(*[(side * u, v) for u, v in points])
        eye = way((18, 15), (18, 15), (32, -4), (54, -11), (78, -2), (78, -2), (62, 13), (40, 19))
        solid(d, eye, "#e2aa3e", 3.4, None)
        within = d.clip_shape(eye)
        d.form([(way((14, 0), (48, -22), (84, -10), (60, -3), (30, 8)), "#5a2c14", 0.75)], 3.5 * size, within)
        px, py = way((47, 3))[0]
        d.raw(f'<ellipse cx="{px:.1f}" cy="{py:.1f}" rx="{7.4 * size:.1f}" ry="{13 * size:.1f}" fill="#1d1614" clip-path="url(#{within})"/>')
        d.raw(f'<circle cx="{px + 5 * size:.1f}" cy="{py - 5 * size:.1f}" r="{3.6 * size:.1f}" fill="#fffaf0"/>')
        d.ink(way((14, 19), (31, -5), (55, -13), (86, -4)), 8.5 * size, (0.35, 0.9, 1, 0.1))
        # What he painted this morning. It was still wet when the cloth came down.
        brow = way((18, -36), (42, -56), (74, -57), (112, -30))
        d.ink(brow, 24 * size, (0.55, 1, 0.9, 0.12), mixed(FUR, INK, 0.55), 0.55), d.ink(brow, 20 * size, (0.55, 1, 0.9, 0.1), "#fffdf4", wobble=0.2)
        d.strokes([way((32, -51), (62, -61), (98, -44)), way((36, -45), (66, -53), (94, -40))], 2, color="#c9bda6", opacity=0.8)
        for u, v in ((40, 76), (52, 70), (46, 84)):
            d.raw('<circle cx="{:.1f}" cy="{:.1f}" r="2.4" fill="#6d5a50"/>'.format(*way((u, v))[0]))
        d.strokes([way((48, 78), (92, 78), (134, 92)), way((52, 72), (98, 66), (142, 72)), way((46, 84), (84, 92), (118, 112))], 2.2, color=INK, opacity=0.55)
    drop = at((-88, -50), (-91, -34), (-90, -22))
    d.ink(drop, 6.5 * size, (0.8, 0.6, 1), "#fffdf4")
    solid(d, at((-17, 66), (0, 61), (17, 66), (12, 80), (0, 87), (-12, 80)), "#2b2020", 3, None)
    d.raw('<ellipse cx="{:.1f}" cy="{:.1f}" rx="{:.1f}" ry="{:.1f}" fill="#fff" opacity="0.5"/>'.format(*at((4, 68))[0], 6 * size, 2.6 * size))
    d.ink(at((0, 86), (0, 93), (0, 97)), 3.6, (1, 1)), d.ink(at((-38, 88), (-24, 101), (-8, 102), (0, 96), (8, 102), (26, 100), (42, 84)), 4.2, (0.1, 1, 0.8, 1, 0.8, 1, 0.1))


def cage(d, x, low, half, high):
    """Two of its bars have been bent for some time."""
    top = low - high
    dome = [(x - half, low), (x - half, low), (x - half, top + 190), (x - half * 0.72, top + 62), (x, top), (x + half * 0.72, top + 62), (x + half, top + 190), (x + half, low), (x + half, low)]
    solid(d, dome, NIGHT, 5, None)
    inside = d.clip_shape(dome)
    d.form([([(x - 150, low - 40), (x - 60, low - 190), (x + 90, low - 190), (x + 150, low - 40), (x, low + 30)], "#8a5a38", 0.55)], 34, inside)
    chest = [(x - 92, low), (x - 92, low), (x - 96, low - 90), (x - 50, low - 170), (x + 50, low - 170), (x + 104, low - 90), (x + 100, low), (x + 100, low)]
    solid(d, chest, mixed(FUR, INK, 0.34), 5, None)
    solid(d, [(x - 46, low - 150), (x + 50, low - 150), (x + 56, low - 70), (x + 22, low - 34), (x + 4, low - 10), (x - 18, low - 36), (x - 50, low - 70)], mixed(CHALK, INK, 0.16), 0, None)
    d.strokes([[(x + u, low - 120), (x + u * 1.1, low - 80), (x + u * 0.7, low - 44)] for u in (-36, -22, -8, 8, 22, 38)], 3, color="#7d6a5c", opacity=0.6)
    for u, bend in ((-half + 6, 0), (-half + 46, -10), (-half + 92, -52), (half - 92, 52), (half - 46, 10), (half - 6, 0)):
        way = [(x + u * 0.93, top + 96), (x + u + bend * 0.5, top + 190), (x + u + bend, low - 190), (x + u + bend * 0.4, low - 90), (x + u, low - 8)]
        d.ink(way, 17, (1, 1, 1), INK), d.ink(way, 10.5, (1, 1, 1), BAMBOO)
        d.ink([(px + 2.5, py) for px, py in way], 2.6, (1, 1, 1), "#f0d59a", 0.8)
        for k in (1, 3):
            px, py = way[k]
            d.ink([(px - 8, py), (px, py + 2), (px + 8, py)], 4.5, (1, 1, 1), "#6f4c2a")


def paw(d, x, y):
    solid(d, [(x - 25, y + 12), (x - 27, y - 8), (x - 20, y - 54), (x + 20, y - 54), (x + 27, y - 8), (x + 25, y + 12), (x, y + 17)], "#3a2a27", 4.6, (-5, -3), 0.3)
    for u in (-9, 9):
        line(d, [(x + u, y - 6), (x + u * 1.1, y + 5), (x + u, y + 14)], 3.4, 0.9, "#8d7468")


def cloth(d, hand):
    """Indigo, with white dots. It is held up by a corner."""
    u, v = hand
    front = [(u, v + 6), (u, v + 6), (262, 226), (352, 190), (470, 172), (580, 196), (636, 270), (660, 390), (664, 500), (676, 586), (676, 586), (712, 596), (752, 580), (772, 582), (772, 582)]
    back = [(758, 440), (738, 290), (682, 158), (584, 82), (476, 56), (380, 74), (296, 124), (u + 40, v - 46), (u - 8, v - 14), (u - 8, v - 14)]
    solid(d, front + back, INDIGO, 5.4, (-14, 8), 0.3)
    inside = d.clip_shape(front + back)
    d.form([([(520, 70), (640, 110), (740, 280), (764, 470), (720, 470), (690, 290), (610, 150)], "#b9cbd8", 0.5), ([(u, v + 10), (300, 222), (470, 186), (600, 216), (660, 400), (650, 420), (560, 250), (420, 220)], "#131a28", 0.5)], 15, inside)
    for fold in ([(u + 12, v - 4), (300, 170), (430, 92)], [(u + 16, v + 2), (320, 192), (470, 128), (560, 110)], [(480, 62), (610, 150), (676, 300), (694, 560)], [(540, 74), (680, 200), (720, 380), (734, 570)], [(476, 62), (560, 130), (632, 240)]):
        d.ink(fold, 5, (0.1, 1, 0.7, 0.1), "#1c2434", 0.6, step=26)
    spots = [(px, py) for row in range(14) for px, py in ((190 + 46 * k + 23 * (row % 2), 70 + 40 * row) for k in range(14))]
    d.raw(f'<g clip-path="url(#{inside})">' + "".join(f'<circle cx="{px + 5 * np.sin(py * 0.07):.0f}" cy="{py + 9 * np.sin(px * 0.021):.0f}" r="4.6" fill="#e9e6d8" opacity="0.82"/>' for px, py in spots) + "</g>")
    d.raw(f'<path d="{polygon(smooth(front + back, True, 26))}" fill="none" stroke="{INK}" stroke-width="5.4" stroke-linejoin="round"/>')
    hem = [(px - 3, py + 1) for px, py in front[1:10]]
    d.ink([(px + 7, py - 8) for px, py in hem], 4.5, (0.6, 1, 1, 1), "#dfe0d6", 0.8)


def fingers(d, x, y):
    """His sleeve comes in from the left. He has been told not to ask."""
    solid(d, [(-30, y + 24), (-30, y + 24), (54, y - 8), (x - 46, y - 24), (x - 46, y - 24), (x - 26, y + 38), (x - 26, y + 38), (50, y + 128), (-30, y + 196), (-30, y + 196)], SLEEVE, 5.4, (-6, -16), 0.28)
    line(d, [(-20, y + 70), (50, y + 34), (x - 44, y + 2)], 4.4, 0.55), line(d, [(-16, y + 130), (44, y + 82), (x - 50, y + 26)], 4, 0.45)
    d.ink([(x - 47, y - 24), (x - 34, y + 6), (x - 27, y + 38)], 17, (1, 1, 1), INK), d.ink([(x - 47, y - 22), (x - 35, y + 6), (x - 28, y + 36)], 10, (1, 1, 1), "#f1e9d8")
    solid(d, [(x - 40, y - 16), (x - 14, y - 30), (x + 14, y - 26), (x + 24, y - 12), (x + 20, y + 16), (x + 2, y + 30), (x - 30, y + 28)], SKIN, 4.6, (-3, -9), 0.2)
    for k, (u, v) in enumerate(((2, -19), (8, -7), (7, 5), (2, 16))):
        solid(d, [(x + u - 20, y + v - 6), (x + u + 8, y + v - 8), (x + u + 18, y + v), (x + u + 8, y + v + 7), (x + u - 20, y + v + 6)], SKIN, 3.4, None)
    solid(d, [(x - 22, y - 24), (x + 6, y - 38), (x + 25, y - 33), (x + 23, y - 22), (x + 2, y - 17), (x - 14, y - 8)], SKIN, 3.8, (0, -5), 0.16)


def lifted_cloth():
    d, x, low = Drawing(), 468, 592
    hand = (196, 214)
    d.glow(x, low + 12, 330, 34, "#1d2418", 0.7, hold=0.3)
    # The cloth from within, behind the bars.
    solid(d, [hand, hand, (300, 180), (360, 200), (330, 420), (318, 540), (300, 470), (270, 340)], mixed(INDIGO, INK, 0.5), 4.6, None)
    tail = [(690, 566), (768, 582), (824, 540), (834, 462), (800, 416)]
    d.ink(tail, 70, (0.5, 1, 1, 0.8, 0.16), INK), d.ink(tail, 60, (0.5, 1, 1, 0.78, 0.12), FUR)
    d.ink([(837, 486), (829, 438), (799, 413)], 50, (0.1, 1, 0.75, 0.1), CHALK)
    d.strokes([[(740, 560), (790, 566), (818, 528)], [(752, 586), (810, 566), (836, 520)], [(828, 520), (838, 480), (826, 446)]], 3.6, color=mixed(FUR, INK, 0.5), opacity=0.6)
    cage(d, x, low, 188, 500)
    bar(d, (x - 214, low + 4), (x + 214, low + 4), 27, "#a87843")
    line(d, [(x - 200, low), (x, low - 2), (x + 200, low)], 3, 0.8, "#e6c48a")
    face(d, x - 4, 392, 1.06)
    paw(d, x - 56, low + 2), paw(d, x + 58, low + 4)
    cloth(d, hand)
    ring = [(x - 20, 62), (x - 24, 34), (x + 4, 20), (x + 30, 34), (x + 26, 62)]
    d.ink(ring, 17, (1, 1, 1), INK), d.ink(ring, 10, (1, 1, 1), BAMBOO)
    fingers(d, *hand)
    png = subprocess.run(["rsvg-convert"], input=d.svg(0, 0, WIDTH, HEIGHT).encode(), capture_output=True, check=True).stdout
    pixels = np.asarray(Image.open(io.BytesIO(png)).convert("RGBA")).astype(float)
    return pixels[..., :3], pixels[..., 3] / 255


def painted_brow(picture):
    sky(picture, DAWN, 420, 5), ridges(picture, DAWN, 400, 8, 4, 230), mist(picture, 400, 60, (254, 236, 208), 0.8)
    land(picture, 430, (176, 178, 112), (104, 122, 62)), draw(picture, willow(120, 470, 1.9), willow(800, 452, 1.2))
    picture.color = np.stack([blur(picture.color[..., i], 5) for i in range(3)], -1)  # all that is far
    picture.lay(np.array((255, 214, 160.0)), 0.55 * np.exp(-np.hypot((COLUMNS - 800) / 300, (ROWS - 130) / 240) ** 2))
    draw(picture, tufts(0, WIDTH, 545, 40, 160, 34, (118, 134, 66)))
    color, cover = lifted_cloth()
    away = blur(np.roll(cover, -8, 1), 5)
    warm = np.clip(cover - away, 0, 1) * step(30, 110, color.mean(-1))
    picture.lay(np.clip(color * (1 + 0.22 * warm[..., None]) + warm[..., None] * np.array((64, 42, 18)), 0, 255), cover)
    draw(picture, tufts(0, WIDTH, 606, 44, 210, 44, (96, 116, 52)), seed=8)


PLACES = {"画眉": painted_brow}
