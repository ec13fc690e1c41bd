"""Brush and wash for vector drawings: lines that swell and thin out like ink, flat colours, fine hair."""
import base64
import io
import math
import random

from PIL import Image, ImageDraw, ImageFilter

INK = "#2b2622"


def smooth(points, closed=False, step=7.0):
    """Points along a soft curve through the given ones. A point given twice is a corner."""
    points = [tuple(map(float, p[:2])) for p in points]
    if len(points) == 2 and not closed:
        (x0, y0), (x1, y1) = points
        n = max(2, round(math.hypot(x1 - x0, y1 - y0) / step))
        return [(x0 + (x1 - x0) * i / n, y0 + (y1 - y0) * i / n) for i in range(n + 1)]
    if closed:
        points = [points[-1]] + points + points[:2]
    else:
        points = [points[0]] + points + [points[-1]]
    out = []
    for a, b, c, d in zip(points, points[1:], points[2:], points[3:]):
        if b == c:
            continue
        # Centripetal Catmull-Rom: no loops, however uneven the points lie.
        def knot(t, p, q):
            return t + max(math.hypot(q[0] - p[0], q[1] - p[1]), 1e-9) ** 0.5
        if a == b:
            a = (2 * b[0] - c[0], 2 * b[1] - c[1])
        if c == d:
            d = (2 * c[0] - b[0], 2 * c[1] - b[1])
        t0 = 0.0
        t1 = knot(t0, a, b)
        t2 = knot(t1, b, c)
        t3 = knot(t2, c, d)
        n = max(1, round(math.hypot(c[0] - b[0], c[1] - b[1]) / step))
        for i in range(n):
            t = t1 + (t2 - t1) * i / n
            def mix(p, q, u, v):
                return tuple((v - t) / (v - u) * p[k] + (t - u) / (v - u) * q[k] for k in (0, 1))
            a1, a2, a3 = mix(a, b, t0, t1), mix(b, c, t1, t2), mix(c, d, t2, t3)
            b1, b2 = mix(a1, a2, t0, t2), mix(a2, a3, t1, t3)
            out.append(mix(b1, b2, t1, t2))
    if not closed:
        out.append(points[-2])
    return out


def number(value):
    text = f"{value:.1f}"
    return text[:-2] if text.endswith(".0") else text


def place(x, y):
    return f"{number(x)} {number(y)}"


def short(values):
    """Numbers in tenths, written as tightly as a path allows."""
    text = ""
    for value in values:
        sign, value = ("-" if value < 0 else ""), abs(value)
        word = f"{value // 10 or ''}.{value % 10}" if value % 10 else str(value // 10)
        if text and not sign and not (word[0] == "." and "." in text.split(" ")[-1].split("-")[-1]):
            text += " "
        text += sign + word
    return text


def polygon(points, closed=True):
    """A path through many close points, drawn as soft curves: a third of the data of straight pieces."""
    n = len(points)
    at = tuple(round(v * 10) for v in points[0])
    parts = ["M" + short(at) + "c"]
    last = n if closed else n - 1
    curves = []
    for i in range(last):
        p0 = points[(i - 1) % n] if closed or i > 0 else points[0]
        p1, p2 = points[i % n], points[(i + 1) % n]
        p3 = points[(i + 2) % n] if closed or i + 2 < n else points[-1]
        if math.hypot(p2[0] - p1[0], p2[1] - p1[1]) < 0.15:
            continue
        reach = math.hypot(p2[0] - p1[0], p2[1] - p1[1]) / 2
        (ax, ay), (bx, by) = lean(p0, p1, p2, reach), lean(p1, p2, p3, reach)
        to = tuple(round(v * 10) for v in p2)
        curves.append(short((round((p1[0] + ax) * 10) - at[0], round((p1[1] + ay) * 10) - at[1], round((p2[0] - bx) * 10) - at[0],
                             round((p2[1] - by) * 10) - at[1], to[0] - at[0], to[1] - at[1])))
        at = to
    return parts[0] + " ".join(curves).replace(" -", "-") + ("Z" if closed else "")


def lean(a, b, c, reach):
    """The direction of the curve at b. A sharp turn is a corner, not a bend."""
    ax, ay, bx, by = b[0] - a[0], b[1] - a[1], c[0] - b[0], c[1] - b[1]
    la, lb = math.hypot(ax, ay), math.hypot(bx, by)
    if la < 1e-6 or lb < 1e-6 or (ax * bx + ay * by) / (la * lb) < 0.35:
        return 0, 0
    x, y = (c[0] - a[0]) / 6, (c[1] - a[1]) / 6
    length = math.hypot(x, y)
    return (x, y) if length <= reach else (x * reach / length, y * reach / length)


def thread(points, reach=34):
    """A line without a width, with as few numbers as it can be written."""
    kept = [points[0]]
    for point in points[1:-1]:
        if len(points) < 4 or math.dist(point, kept[-1]) > reach:
            kept.append(point)
    kept.append(points[-1])
    if len(kept) > 3:
        return polygon(kept, False)
    (x, y), end = kept[0], kept[-1]
    tenths = lambda *values: short([round(v * 10) for v in values])
    if len(kept) == 2:
        return "M" + tenths(x, y) + "l" + tenths(end[0] - x, end[1] - y)
    bend = [2 * m - (a + b) / 2 for a, m, b in zip(*kept)]
    return "M" + tenths(x, y) + "q" + tenths(bend[0] - x, bend[1] - y, end[0] - x, end[1] - y)


def mixed(color, other, share):
    return "#" + "".join(f"{round(int(color[i:i + 2], 16) * (1 - share) + int(other[i:i + 2], 16) * share):02x}" for i in (1, 3, 5))


def sampled(values, t):
    """A profile given by some values from start to end, read at t from 0 to 1."""
    if len(values) == 1:
        return values[0]
    place_ = t * (len(values) - 1)
    i = min(int(place_), len(values) - 2)
    f = place_ - i
    f = f * f * (3 - 2 * f)
    return values[i] * (1 - f) + values[i + 1] * f


def outline(*how, **more):
    """One brush stroke as a path."""
    return polygon(stroke(*how, **more))


def stroke(points, width, pressure=(0.25, 1, 0.9, 0.15), step=7.0, wobble=0.0, seed=0):
    """The shape of one brush stroke through the points; `pressure` says how full it is along the way."""
    line = smooth(points, step=step)
    rng = random.Random(seed)
    lengths = [0.0]
    for a, b in zip(line, line[1:]):
        lengths.append(lengths[-1] + math.hypot(b[0] - a[0], b[1] - a[1]))
    total = lengths[-1] or 1
    left, right = [], []
    for i, (x, y) in enumerate(line):
        a, b = line[max(i - 1, 0)], line[min(i + 1, len(line) - 1)]
        dx, dy = b[0] - a[0], b[1] - a[1]
        size = math.hypot(dx, dy) or 1
        half = width * sampled(pressure, lengths[i] / total) / 2 * (1 + wobble * (rng.random() - 0.5))
        nx, ny = -dy / size * half, dx / size * half
        left.append((x + nx, y + ny))
        right.append((x - nx, y - ny))
    return left + right[::-1]


class Drawing:
    """Collects the shapes of one picture, in the order in which they are painted."""

    def __init__(self):
        self.shapes = []
        self.definitions = []
        self.names = 0
        self.glows = {}  # the gradients of those so far

    def raw(self, text):
        self.shapes.append(text)
        return self

    def name(self):
        self.names += 1
        return f"n{self.names}"

    def wash(self, points, color, opacity=1, closed=True, clip=None, step=14.0):
        """A flat colour inside a soft outline."""
        return self.fill(polygon(smooth(points, closed, step), True), color, opacity, clip)

    def fill(self, path, color, opacity=1, clip=None, rule=None):
        more = "" if opacity == 1 else f' opacity="{opacity:g}"'
        more += "" if clip is None else f' clip-path="url(#{clip})"'
        more += "" if rule is None else f' fill-rule="{rule}"'
        return self.raw(f'<path d="{path}" fill="{color}"{more}/>')

    def ink(self, points, width=3.0, pressure=(0.25, 1, 0.9, 0.15), color=INK, opacity=1, clip=None, step=13.0,
            wobble=0.12):
        """One stroke of the brush."""
        seed = len(self.shapes) * 7 + int(points[0][0])
        return self.fill(outline(points, width, pressure, step, wobble, seed), color, opacity, clip)

    def strokes(self, lines, width, pressure=(0.2, 1, 0.1), color=INK, opacity=1, clip=None, step=14.0):
        """Many strokes of one colour in a single shape: hair, folds, patterns. What is as fine as a hair needs no outline."""
        widths = width if isinstance(width, (list, tuple)) else [width] * len(lines)
        if lines and max(widths) <= 3:
            return self.hairs(lines, widths, color, opacity, clip)
        return self.each([outline(line, w, pressure, step) for line, w in zip(lines, widths)], f'fill="{color}"', opacity, clip)

    def hairs(self, lines, widths, color, opacity, clip):
        """Thin and thick ones, each kind in one go."""
        middle = sorted(widths)[len(widths) // 2]
        for kind in (False, True):
            some = [(line, w) for line, w in zip(lines, widths) if (w > middle) == kind]
            if some:
                size = sum(w for _, w in some) / len(some) * 0.8
                self.each([thread(line) for line, _ in some], f'fill="none" stroke="{color}" stroke-width="{size:.1f}" stroke-linecap="round"', opacity, clip)
        return self

    def each(self, paths, look, opacity, clip=None):
        """All in one layer, so that none shines through another. Few share a path: where hundreds cross within one, whoever paints the
        drawing takes three times as long to find out where."""
        if not paths:
            return self
        more = ("" if opacity == 1 else f' opacity="{opacity:g}"') + ("" if clip is None else f' clip-path="url(#{clip})"')
        inside = "".join(f'<path d="{"".join(paths[i:i + 4])}"/>' for i in range(0, len(paths), 4))
        return self.raw(f"<g {look}{more}>{inside}</g>")

    def form(self, shapes, blur, clip=None):
        """Light and shade that give a flat colour its roundness: (points, colour, opacity), all as soft as each other."""
        return self.washed([(smooth(points, True, 6), color, opacity) for points, color, opacity in shapes], blur, clip)

    def washed(self, shapes, blur, clip=None, opacity=1):
        """Wet edges as a small picture, stretched: whoever paints the drawing would take ten times as long to blur them himself."""
        xs, ys = zip(*(point for points, _, _ in shapes for point in points))
        dot, fine = blur * 0.6, 2  # so far apart the dots of a blur can lie, and so much finer it is painted first
        left, top = min(xs) - 3 * blur, min(ys) - 3 * blur
        size = math.ceil((max(xs) + 3 * blur - left) / dot), math.ceil((max(ys) + 3 * blur - top) / dot)
        picture = Image.new("RGBA", (size[0] * fine, size[1] * fine))
        for points, color, thick in shapes:
            cover = Image.new("L", picture.size)
            ImageDraw.Draw(cover).polygon([((x - left) / dot * fine, (y - top) / dot * fine) for x, y in points], round(255 * thick))
            layer = Image.new("RGBA", picture.size, color)
            layer.putalpha(cover)
            picture.alpha_composite(layer)
        soft = picture.convert("RGBa").filter(ImageFilter.GaussianBlur(blur / dot * fine)).resize(size, Image.BOX).convert("RGBA")
        if len({color for _, color, _ in shapes}) == 1:  # a third of the data
            soft = Image.merge("RGBA", [*Image.new("RGB", size, shapes[0][1]).split(), soft.getchannel("A")])
        file = io.BytesIO()
        soft.save(file, "PNG", optimize=True)
        more = ("" if opacity == 1 else f' opacity="{opacity:g}"') + ("" if clip is None else f' clip-path="url(#{clip})"')
        picture = (f'<image x="{number(left)}" y="{number(top)}" width="{number(size[0] * dot)}" height="{number(size[1] * dot)}" preserveAspectRatio="none" '
                   f'href="data:image/png;base64,{base64.b64encode(file.getvalue()).decode()}"/>')
        return self.raw(f"<g{more}>{picture}</g>" if more else picture)

    def clip(self, path):
        name = self.name()
        self.definitions.append(f'<clipPath id="{name}"><path d="{path}"/></clipPath>')
        return name

    def clip_shape(self, points, closed=True, step=16.0):
        return self.clip(polygon(smooth(points, closed, step), True))

    def glow(self, x, y, rx, ry, color, opacity, clip=None, turn=0, hold=0.0):
        """A wash that fades out towards its edge."""
        if (color, hold) not in self.glows:
            name = self.glows[color, hold] = self.name()
            self.definitions.append(
                f'<radialGradient id="{name}">' +
                "".join(f'<stop offset="{hold + (1 - hold) * t:.3g}" stop-color="{color}" stop-opacity="{a:.3g}"/>'
                        for t, a in ((0, 1), (0.25, 0.86), (0.5, 0.5), (0.75, 0.14), (1, 0))) + "</radialGradient>")
        more = "" if clip is None else f' clip-path="url(#{clip})"'
        body = (f'<ellipse cx="{number(x)}" cy="{number(y)}" rx="{number(rx)}" ry="{number(ry)}" opacity="{opacity:.3g}" '
                f'fill="url(#{self.glows[color, hold]})"' + (f' transform="rotate({turn} {number(x)} {number(y)})"' if turn else "") + "/>")
        return self.raw(f"<g{more}>{body}</g>" if clip else body)

    def soft(self, points, width, color, opacity, blur=5.0, pressure=(0.1, 0.9, 1, 0.9, 0.2)):
        """A stroke with a wet brush: its edges run."""
        return self.washed([(stroke(points, width, pressure, 12), color, 1)], blur, opacity=opacity)

    def fade(self, x0, y0, x1, y1, *stops):
        """A colour that changes along a line; each stop is (place, colour, opacity). To be used as a fill."""
        name = self.name()
        inside = "".join(f'<stop offset="{o:g}" stop-color="{c}"' + ("" if a == 1 else f' stop-opacity="{a:g}"') + "/>"
                         for o, c, a in stops)
        self.definitions.append(
            f'<linearGradient id="{name}" gradientUnits="userSpaceOnUse" x1="{number(x0)}" y1="{number(y0)}" '
            f'x2="{number(x1)}" y2="{number(y1)}">{inside}</linearGradient>')
        return f"url(#{name})"

    def halo(self, x, y, radius, width, color):
        """A colour that is seen only at some distance from a point: the light on hair. To be used as a fill."""
        name, far = self.name(), radius + width
        stops = "".join(f'<stop offset="{(radius + width * t) / far:.3g}" stop-color="{color}" stop-opacity="{a:g}"/>'
                        for t, a in ((-1, 0), (-0.5, 0.45), (-0.1, 1), (0.3, 0.7), (1, 0)))
        self.definitions.append(f'<radialGradient id="{name}" gradientUnits="userSpaceOnUse" cx="{x}" cy="{y}" r="{far:g}">{stops}</radialGradient>')
        return f"url(#{name})"

    def moved(self, x, y, size=1.0, around=(0, 0)):
        """All that is painted so far, moved, and made larger around a point."""
        if size != 1:
            x, y = x + around[0] * (1 - size), y + around[1] * (1 - size)
        larger = "" if size == 1 else f" scale({size:g})"
        self.shapes = [f'<g transform="translate({number(x)} {number(y)}){larger}">{"".join(self.shapes)}</g>']
        return self

    def svg(self, x, y, width, height):
        definitions = f"<defs>{''.join(self.definitions)}</defs>" if self.definitions else ""
        return (f'<svg xmlns="http://www.w3.org/2000/svg" width="{number(width)}" height="{number(height)}" '
                f'viewBox="{number(x)} {number(y)} {number(width)} {number(height)}">'
                f"{definitions}{''.join(self.shapes)}</svg>\n")


def between(first, second, t):
    """A line that lies between two others, at t from 0 to 1."""
    a, b = smooth(first), smooth(second)
    n = 12
    out = []
    for i in range(n + 1):
        p = a[round(i / n * (len(a) - 1))]
        q = b[round(i / n * (len(b) - 1))]
        out.append((p[0] + (q[0] - p[0]) * t, p[1] + (q[1] - p[1]) * t))
    return out


def strands(first, second, count, seed=1, jitter=0.35, cut=0.12):
    """Hairs that flow from one guiding line to the other. Each begins and ends a little differently."""
    rng = random.Random(seed)
    lines = []
    for i in range(count):
        t = (i + 0.5 + jitter * (rng.random() - 0.5) * 2) / count
        line = smooth(between(first, second, min(max(t, 0), 1)), step=12)
        n = len(line) - 1
        start, end = int(rng.random() * cut * n), n - int(rng.random() * cut * n)
        piece = line[start:end + 1]
        if len(piece) > 3:
            lines.append(piece[::2] + ([piece[-1]] if len(piece) % 2 == 0 else []))
    return lines
