"""Beasts as an old album has them: what was drawn as a shape is painted again, hair by hair."""
import re

import numpy as np

from ink import Sheet, blur, clouds, step

PUPIL = 36, 31, 30
GEAR = (168, 58, 41), (211, 169, 74), (143, 61, 54), (205, 176, 122), (244, 236, 220), (125, 137, 113), (199, 180, 140), (111, 76, 51)  # straps, bells, and what is carried


def quiet(text):
    """Eyes without a ring of white around them, half closed: it has seen people before."""
    def lidded(found):
        x, y, size = map(float, found.groups())
        return (f'<ellipse cx="{x:g}" cy="{y:g}" rx="{size * 0.72:.1f}" ry="{size * 0.55:.1f}" fill="#241f1e"/>'
                f'<path d="M{x - size:g} {y:g}q{size * 0.8:g} {-size * 1.1:g} {size * 2:g} {-size * 0.1:g}" fill="none" stroke="#241f1e" stroke-width="{size * 0.3:.1f}" stroke-linecap="round"/>')
    eye = r'<circle cx="(\S+)" cy="(\S+)" r="(\S+)" fill="#241f1e"/><circle [^>]*fill="#fffaf0"/>'
    return re.sub(eye, lidded, re.sub(r'<ellipse [^>]*/>(?=' + eye + ")", "", text))


def lie(cover):
    """How hair lies at each point: along the back, over the flanks, and down the legs."""
    soft = blur(cover, 7)
    down, right = np.gradient(soft)
    size = np.hypot(down, right)
    along = np.stack([-down, right], -1) / (size[..., None] + 1e-6)
    along *= np.where(along @ (0.8, 0.6) < 0, -1, 1)[..., None]
    share = step(0.008, 0.03, size)[..., None]
    way = along * share + np.array((0.84, 0.54)) * (1 - share)
    return way / np.hypot(way[..., 0], way[..., 1])[..., None], down


FUR, SCALES = (6, 15), (2, 5)  # how long a stroke is on each coat


def furred(color, cover, seed=4, long=FUR, dense=0.16):
    """The light comes from above, and the outline is lost and found again. Eyes and noses stay as they are."""
    height, width = cover.shape
    drawn, color = color, color + 0.16 * (color.mean(-1, keepdims=True) * (1.04, 1, 0.92) - color)  # paper drinks some of it
    random, sheet = np.random.default_rng(seed), Sheet(height, width, 3)
    way, above = lie(cover)
    lit = np.clip(0.98 + 7 * above, 0.72, 1.26)[..., None]
    local = blur(color * cover[..., None], (0.8, 0.8, 0)) / np.maximum(blur(cover, 0.8), 0.05)[..., None]
    washed = color * (0.5 + 0.5 * lit) * (0.94 + 0.12 * clouds(height, width, 20, 30, seed, 3))[..., None]
    count = int(height * width * dense)
    hairs = zip(random.uniform(0, height, count), random.uniform(0, width, count), random.uniform(*long, count), random.normal(0, 0.16, (count, 2)), random.choice((0.72, 0.86, 1.0, 1.14, 1.26), count), random.uniform(0.8, 1.7, count))
    for y, x, size, stray, light, wide in hairs:  # as many wherever it stands, so that its coat is the same in each moment
        row, column = int(y), int(x)
        if cover[row, column] < 0.6:
            continue
        dx, dy = way[row, column]
        if cover[int(min(height - 1, max(0, y + dy * size))), int(min(width - 1, max(0, x + dx * size)))] < 0.5:
            size *= 0.45  # only a little beyond the edge
        dx, dy = (dx, dy) + stray
        sheet.stroke([(x, y), (x + dx * size * 0.5, y + dy * size * 0.5 + 0.6), (x + dx * size, y + dy * size + 1.6)], wide, np.clip(local[row, column] * lit[row, column] * light, 0, 255), 0.62, start=0.8, end=0.1)
    hair, thick = sheet.dry()
    kept = np.min([np.abs(drawn - tone).max(-1) for tone in (PUPIL, *GEAR)], 0) < 9
    thick = thick * (1 - 0.92 * step(0.3, 0.6, blur(kept.astype(float), 0.9)))
    total = thick + cover * (1 - thick)
    mixed = (hair * thick[..., None] + washed * (cover * (1 - thick))[..., None]) / np.maximum(total, 1e-4)[..., None]
    return mixed, total
