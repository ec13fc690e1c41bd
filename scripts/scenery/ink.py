"""What all scenery is painted with: the noise and the colours of the theme, and a brush that leaves one shape a stroke."""
import importlib.util
import pathlib
from importlib.machinery import SourceFileLoader

import cairo
import numpy as np
from scipy import ndimage

HOME = pathlib.Path(__file__).resolve().parent.parent.parent

_loader = SourceFileLoader("theme", str(HOME / "scripts/paint-theme"))
theme = importlib.util.module_from_spec(importlib.util.spec_from_loader("theme", _loader))
_loader.exec_module(theme)

noise, step = theme.noise, theme.step
INK, PAPER, CINNABAR = (np.array(color, float) for color in (theme.INK, theme.PAPER, theme.CINNABAR))


def clouds(height, width, cell_y, cell_x, seed, layers=5, gain=0.5):
    """Noise upon finer noise, from 0 to 1."""
    total = weight = 0
    for layer in range(layers):
        part = gain ** layer
        total = total + part * noise(height, width, max(2, cell_y / 2 ** layer), max(2, cell_x / 2 ** layer), seed + layer)
        weight += part
    return total / weight


def blur(values, radius):
    return ndimage.gaussian_filter(values, radius)


class Sheet:
    """Takes drawing in colours, a few times finer than its size, and gives colour and cover."""
    season = "summer"

    def __init__(self, height, width, fineness=2):
        self.height, self.width, self.fineness = height, width, fineness
        self.surface = cairo.ImageSurface(cairo.FORMAT_ARGB32, width * fineness, height * fineness)
        self.canvas = cairo.Context(self.surface)
        self.canvas.scale(fineness, fineness)
        self.canvas.set_line_cap(cairo.LINE_CAP_ROUND)
        self.canvas.set_line_join(cairo.LINE_JOIN_ROUND)

    def color(self, color, alpha=1.0):
        self.canvas.set_source_rgba(*(part / 255 for part in color), alpha)

    def shape(self, points, color, alpha=1.0):
        self.canvas.move_to(*points[0])
        for point in points[1:]:
            self.canvas.line_to(*point)
        self.canvas.close_path()
        self.color(color, alpha)
        self.canvas.fill()

    def stroke(self, points, width, color=INK, alpha=1.0, start=0.35, end=0.1):
        """The brush comes down, presses and leaves; `start` and `end` are what is left of its width there."""
        line = np.array(points, float)
        if len(line) < 3:
            return
        way = np.gradient(line, axis=0)
        side = np.stack([-way[:, 1], way[:, 0]], 1) / np.maximum(np.hypot(way[:, 0], way[:, 1])[:, None], 1e-6)
        t = np.linspace(0, 1, len(line))
        press = np.minimum(start + (1 - start) * step(0, 0.3, t), end + (1 - end) * step(1, 0.45, t))
        half = (width * press / 2)[:, None]
        self.shape(np.concatenate([line + side * half, (line - side * half)[::-1]]), color, alpha)

    def dry(self, shake=0.0, cell=8, seed=0):
        """Colour and cover at the sheet's size. A shaking hand bends every line a little."""
        self.surface.flush()
        height, width, n = self.height, self.width, self.fineness
        pixels = np.ndarray((height * n, width * n, 4), np.uint8, self.surface.get_data()).astype(float)
        pixels = pixels.reshape(height, n, width, n, 4).mean((1, 3))[..., [2, 1, 0, 3]]
        if shake:
            y, x = np.mgrid[0:height, 0:width].astype(float)
            place = [y + 2 * shake * (clouds(height, width, cell, cell, seed, 2) - 0.5),
                     x + 2 * shake * (clouds(height, width, cell, cell, seed + 7, 2) - 0.5)]
            pixels = np.stack([ndimage.map_coordinates(pixels[..., i], place, order=1) for i in range(4)], -1)
        cover = pixels[..., 3] / 255
        return pixels[..., :3] / np.maximum(cover[..., None], 1e-3), np.clip(cover, 0, 1)


def smooth(points, count=60):
    """A curve through points, without their corners."""
    points = np.array(points, float)
    t = np.linspace(0, len(points) - 1, count)
    line = np.stack([np.interp(t, range(len(points)), points[:, i]) for i in (0, 1)], 1)
    window = max(3, count // len(points) | 1)
    kernel = np.ones(window) / window
    curve = np.stack([np.convolve(np.pad(line[:, i], window // 2, "edge"), kernel, "valid") for i in (0, 1)], 1)
    curve[0], curve[-1] = points[0], points[-1]
    return curve


class Picture:
    """Layers upon each other, from back to front. Without a ground, what nobody paints stays clear."""
    season = "summer"  # in which the land of a scene is painted

    def __init__(self, height, width, ground=None):
        self.color = np.zeros((height, width, 3)) + (PAPER if ground is None else ground)
        self.cover = np.zeros((height, width)) if ground is None else np.ones((height, width))

    def lay(self, color, cover):
        total = cover + self.cover * (1 - cover)
        share = np.where(total > 0, cover / np.maximum(total, 1e-6), 0)[..., None]
        self.color = self.color * (1 - share) + color * share
        self.cover = total

    def wash(self, strength, color=INK):
        self.lay(color, strength)
