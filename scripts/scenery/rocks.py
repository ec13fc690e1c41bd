"""Peaks as old masters saw them: steep, with moss on their heads and their feet in the mist.

A range is a height field that is looked at from the front. From it come outlines where one ridge stands before
another, shade on the sides that turn away from the light, and the way in which each stroke runs down the rock.
"""
import numpy as np
from scipy import ndimage

from ink import INK, PAPER, Sheet, blur, clouds, step

DEPTH = 260


def heights(width, peaks, seed, folds, terrace):
    """Each peak: where it stands, its height, half its width, and how far back."""
    x, z = np.arange(width)[None, :].astype(float), np.arange(DEPTH)[:, None].astype(float)
    bent_x = x + 112 * (clouds(DEPTH, width, 80, 80, seed + 50) - 0.5)
    bent_z = z + 80 * (clouds(DEPTH, width, 60, 60, seed + 60) - 0.5)
    ground = np.zeros((DEPTH, width))
    for place, height, half, back in peaks:
        away = np.hypot((bent_x - place) / half, (bent_z - back) / (half * 0.6))
        ground = np.maximum(ground, height * (1 - 0.4 * away ** 1.6) * step(1.5, 0.78, away))
    backs = 1 - np.abs(2 * clouds(DEPTH, width, 52, 38, seed + 19, 5, 0.55) - 1)
    swell = clouds(DEPTH, width, 110, 90, seed + 23, 3) - 0.5
    crags = 68 * (clouds(DEPTH, width, 22, 18, seed + 9, 4) - 0.5) * np.clip(ground / 160, 0, 1)
    ground = ground * (1 + folds * (0.34 * (backs - 0.72) + 0.3 * swell)) + crags
    if terrace:
        place, half, height = terrace
        level = step(half * 1.25, half * 0.8, np.abs(x - place))
        ground = np.where(ground > height, ground * (1 - level) + level * (height + 0.06 * (ground - height)), ground)
    return np.clip(ground, 0, None)


class Range:
    def __init__(self, height, width, peaks, foot, seed, folds=1.0, terrace=None):
        self.height, self.width, self.foot, self.seed = height, width, foot, seed
        ground = heights(width, peaks, seed, folds, terrace)
        self._look(ground)
        slope_z, slope_x = np.gradient(blur(ground, 1.8))
        place = [np.clip(self.depth, 0, None), np.broadcast_to(np.arange(width)[None, :].astype(float), self.depth.shape)]
        self.slope_x = ndimage.map_coordinates(slope_x, place, order=1)
        self.slope_z = ndimage.map_coordinates(slope_z, place, order=1)

    def _look(self, ground, tilt=0.55):
        """How far back the rock lies that is seen at each point; -1 for none."""
        y = np.arange(self.height)[:, None].astype(float)
        self.depth = np.full((self.height, self.width), -1.0)
        seen = np.full(self.width, float(self.height))
        before = None
        for z in range(len(ground)):
            top = np.where(ground[z] < 14, 1e9, self.foot - z * tilt - ground[z])
            before = top if before is None else before
            low, high = (np.clip(np.floor(line), 0, self.height).astype(int) for line in (top, seen))
            columns = np.where(high > low)[0]
            if len(columns):
                rows = slice(low[columns].min(), high[columns].max())
                mask = (y[rows] >= low) & (y[rows] < high)
                part = np.clip((before - y[rows]) / np.maximum(before - top, 1e-3), 0, 1) if z else 1
                self.depth[rows] = np.where(mask, z - 1 + part, self.depth[rows])
            seen, before = np.minimum(seen, top), top
        self.top = seen
        self.is_rock = self.depth >= 0
        behind = np.where(self.is_rock, self.depth, DEPTH * 1.5)
        self.edge = np.clip((np.roll(behind, 2, 0) - behind - 4) / 30, 0, 1) * self.is_rock
        self.side = np.clip((np.abs(np.roll(behind, 2, 1) - np.roll(behind, -2, 1)) - 12) / 50, 0, 1)
        self.below_edge = np.zeros_like(self.depth)
        below = np.full(self.width, 999.0)
        for row in range(self.height):
            below = np.where(self.edge[row] > 0.35, 0, below + 1)
            self.below_edge[row] = below

    def paint(self, strength, mist, size=1.0, moss=1.0):
        """Colour and cover. `mist`: how high it stands; `size`: of the strokes."""
        rise = np.clip(self.foot - np.arange(self.height)[:, None], 0, None) + 0 * self.depth
        clear = step(0.03, 0.92, 1 - np.exp(-rise / mist))
        wisps = clouds(self.height, self.width, 60, 300, self.seed + 5) - 0.5
        clear = np.clip(clear + 5 * wisps * clear * (1 - clear), 0, 1)
        shade = blur(1 / (1 + np.exp(-1.3 * self.slope_x)), 2.4)

        strokes = self._strokes(shade, clear, size)
        dots = self._moss(clear, size) * moss
        press = clouds(self.height, self.width, 70, 70, self.seed + 71)
        line = np.maximum(self.edge, 0.5 * self.side)
        outline = np.maximum(blur(np.clip(line * 1.6, 0, 1), 0.75 * size), 1.2 * blur(line, 2 * size) * step(0.5, 0.75, press))
        outline = np.clip(outline * (0.2 + 1.05 * step(0.3, 0.7, press)), 0, 1)
        wash = 0.04 + 0.34 * blur(shade, 7) ** 1.7 + 0.26 * np.exp(-self.below_edge / (60 * size)) * step(0.25, 0.8, shade + 0.3)
        wash *= 0.7 + 0.6 * clouds(self.height, self.width, 110, 110, self.seed + 41)

        ink = np.clip(strength * (1 - (1 - wash) * (1 - strokes) * (1 - 0.8 * outline)), 0, 1) * clear
        ink = 1 - (1 - ink) * (1 - dots * min(1, strength * 1.1))
        cover = np.maximum(blur(self.is_rock.astype(float), 0.7) * step(0, 0.5, clear), dots)
        return PAPER * 0.985 * (1 - ink[..., None]) + INK * ink[..., None], cover

    def _strokes(self, shade, clear, size):
        """Dry strokes that run down the slopes, most of them on the dark sides and below the edges."""
        random = np.random.default_rng(self.seed)
        sheet = Sheet(self.height, self.width, 1)
        rows, columns = np.where(self.is_rock & (clear > 0.03))
        for i in random.integers(0, len(rows), int(len(rows) / 120 / size)):
            y, x = rows[i], columns[i]
            dark, near = shade[y, x], np.exp(-self.below_edge[y, x] / 50)
            if random.random() > 0.1 + 0.9 * dark ** 1.8 + 0.35 * near:
                continue
            length = size * random.uniform(14, 64) * (0.5 + 0.7 * dark)
            width = size * random.uniform(0.8, 4.2) * (0.45 + 0.9 * dark)
            alpha = clear[y, x] * (0.05 + 0.34 * dark ** 2 + 0.14 * near) * random.uniform(0.3, 1.2)
            line = self._way_down(float(x), float(y), length, 4 * size, random.normal() * 0.06)
            sheet.stroke(line, width, alpha=min(1, alpha))
        return sheet.dry()[1]

    def _way_down(self, x, y, length, pace, bend):
        line, depth = [(x, y)], self.depth[int(y), int(x)]
        for i in range(max(4, int(length / pace))):
            row, column = int(y), int(x)
            if not (0 <= row < self.height and 0 <= column < self.width) or abs(self.depth[row, column] - depth) > 14:
                break
            depth, across, back = self.depth[row, column], self.slope_x[row, column], self.slope_z[row, column]
            down = across ** 2 + back ** 2 + 0.7
            far = np.hypot(across, down)
            x, y = x - across / far * pace + bend * i, y + down / far * pace
            line.append((x, y))
        return line

    def _moss(self, clear, size):
        random = np.random.default_rng(self.seed + 1)
        sheet = Sheet(self.height, self.width, 1)
        grows = clouds(self.height, self.width, 50, 50, self.seed + 91, 2)
        rows, columns = np.where((self.edge > 0.4) & (clear > 0.15))
        for i in random.integers(0, len(rows), int(len(rows) * 0.16 / size)):
            y, x = rows[i], columns[i]
            if grows[y, x] < 0.45:
                continue
            for _ in range(random.integers(1, 5)):
                canvas = sheet.canvas
                canvas.save()
                canvas.translate(x + random.normal() * 5 * size, y + random.uniform(-3, 9) * size)
                canvas.scale(1.5, 1)
                canvas.arc(0, 0, size * random.uniform(0.9, 3), 0, 7)
                canvas.restore()
                sheet.color(INK, random.uniform(0.35, 0.85) * clear[y, x])
                canvas.fill()
        return sheet.dry()[1]
