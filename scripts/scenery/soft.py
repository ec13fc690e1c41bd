"""Stones, water, steam and wood as the countries around them are painted: by light and shade, without a line around them."""
import cairo
import numpy as np

from ink import smooth


def graded(sheet, points, upper, lower, aside=0.0):
    """A shape that is lit from above, and from the left by as much as `aside` says."""
    points = np.array(points, float)
    (left, top), (right, low) = points.min(0), points.max(0)
    shade = cairo.LinearGradient(left, top, left + aside * (right - left), low if aside < 1 else top)
    for at, color in ((0, upper), (1, lower)):
        shade.add_color_stop_rgba(at, *(min(max(part, 0), 255) / 255 for part in color), 1)
    sheet.canvas.move_to(*points[0])
    for point in points[1:]:
        sheet.canvas.line_to(*point)
    sheet.canvas.close_path()
    sheet.canvas.set_source(shade)
    sheet.canvas.fill()


def glow(sheet, x, y, wide, high, color, alpha):
    """Thick in the middle, and nowhere is it seen where it ends."""
    canvas = sheet.canvas
    canvas.save()
    canvas.translate(x, y)
    canvas.scale(wide, high)
    light = cairo.RadialGradient(0, 0, 0, 0, 0, 1)
    for at in np.linspace(0, 1, 9):
        light.add_color_stop_rgba(at, *(part / 255 for part in color), alpha * (1 - at * at) ** 2)
    canvas.set_source(light)
    canvas.arc(0, 0, 1, 0, 7)
    canvas.fill()
    canvas.restore()


def stone(sheet, random, x, y, wide, high, tone=(168, 162, 148)):
    """Sits in the ground: broad below, with a top that catches the light and a few cracks."""
    tone = np.array(tone, float) * random.uniform(0.9, 1.08)
    jag = lambda dx, dy: (x + wide * (dx + random.uniform(-0.07, 0.07)), y - high * (dy + random.uniform(-0.06, 0.06)))
    glow(sheet, x + wide * 0.12, y + high * 0.06, wide * 1.3, high * 0.34 + 2, (52, 50, 40), 0.5)
    left, top, right = jag(-0.98, 0.06), jag(-0.2, 0.98), jag(1, 0.04)
    shape = smooth([left, jag(-0.84, 0.56), jag(-0.52, 0.88), top, jag(0.42, 0.9), jag(0.82, 0.5), right, (x + wide * 0.6, y + high * 0.08), (x - wide * 0.6, y + high * 0.1), left], 54)
    graded(sheet, shape, tone * 1.14, tone * 0.62, 0.5)
    ridge = jag(0.16, 0.62)
    graded(sheet, smooth([(x - wide * 0.78, y - high * 0.54), (x - wide * 0.46, y - high * 0.82), top, (x + wide * 0.36, y - high * 0.82), ridge, (x - wide * 0.3, y - high * 0.5), (x - wide * 0.78, y - high * 0.54)], 36), tone * 1.26, tone * 1.06)
    for _ in range(int(2 + wide / 6)):
        dx, dy = random.uniform(-0.5, 0.75), random.uniform(0.15, 0.6)
        sheet.stroke(smooth([(x + wide * dx, y - high * dy), (x + wide * (dx + 0.06), y - high * (dy - 0.12)), (x + wide * (dx + 0.03), y - high * (dy - 0.26))], 9), 1.5, tone * 0.5, random.uniform(0.2, 0.5), start=0.7, end=0.1)


def steam(sheet, random, x, y, high, wide=30.0, count=46, strength=0.15):
    """Leaves the water in wisps that grow broad, lean with the wind and are gone."""
    for up in np.sort(random.uniform(0, 1, count) ** 1.3):
        sway = wide * (0.5 * np.sin(up * 5 + x) + up * 0.9)
        size = wide * (0.34 + 0.95 * up) * random.uniform(0.7, 1.2)
        glow(sheet, x + sway + random.uniform(-0.3, 0.3) * size, y - high * up, size, size * random.uniform(0.9, 1.5), (252, 251, 246), strength * min(1, 0.35 + 3 * up) * (1 - up) ** 0.7)


def blades(sheet, random, places, tall=20.0, color=(112, 122, 72)):
    """Tufts of grass: each blade in a green of its own."""
    for x, y in places:
        for _ in range(4):
            high, lean = tall * random.uniform(0.4, 1.1), random.uniform(-0.4, 0.6)
            foot = x + random.uniform(-3, 3)
            sheet.stroke(smooth([(foot, y), (foot + lean * high * 0.3, y - high * 0.6), (foot + lean * high, y - high)], 10), random.uniform(1.2, 2.4), np.array(color) * random.uniform(0.72, 1.24), 0.85, start=1, end=0.1)


def meadow(sheet, random, x, y, wide, high, color=(150, 146, 100), tall=16.0, count=150):
    """Ground of its own for what grows where the country is paved."""
    for _ in range(26):
        turn, away = random.uniform(0, 6.3), random.uniform(0, 0.62)
        glow(sheet, x + wide * away * np.cos(turn), y + high * away * np.sin(turn), wide * random.uniform(0.3, 0.5), high * random.uniform(0.4, 0.62), np.array(color) * random.uniform(0.86, 1.08), 0.5)
    turn, away = random.uniform(0, 6.3, count), random.uniform(0, 1, count) ** 0.5 * 0.9
    places = np.stack([x + wide * away * np.cos(turn), y + high * away * np.sin(turn)], 1)
    blades(sheet, random, places[np.argsort(places[:, 1])], tall, np.array(color) * 0.82)


def post(sheet, foot, top, wide, color=(128, 92, 62), pointed=0.0):
    """A trunk that is round: light on its left, dark on its right."""
    (x, y), (x2, y2) = foot, top
    color = np.array(color, float)
    shape = [(x - wide / 2, y), (x2 - wide / 2, y2), (x2, y2 - pointed), (x2 + wide / 2, y2), (x + wide / 2, y)]
    graded(sheet, shape, color * 1.24, color * 0.6, 1.0)
    if pointed:
        sheet.shape([(x2 - wide / 2, y2 + 1), (x2, y2 - pointed), (x2 + wide * 0.2, y2 + 2)], color * 1.5, 0.8)


def reeds(first, last, y, count, tall, shade=(112, 112, 66)):
    """They bend with the stream's wind; some of them carry plumes."""
    def paint(sheet, random):
        for x in random.uniform(first, last, count):
            high, foot = tall * random.uniform(0.45, 1.1), y + random.uniform(-10, 24)
            tip = x + high * random.uniform(0.16, 0.34), foot - high
            color = np.array(shade) * random.uniform(0.65, 1.2)
            sheet.stroke(smooth([(x, foot), (x + 2, foot - high * 0.6), tip], 20), 3.2, color, 0.95, start=1, end=0.3)
            if random.random() < 0.28:
                sheet.stroke(smooth([tip, (tip[0] + 9, tip[1] - 7), (tip[0] + 22, tip[1] - 1)], 14), 5.5, (214, 192, 156), 0.85, start=0.6, end=0.1)
            elif random.random() < 0.6:
                sheet.stroke(smooth([(x + 1, foot - high * 0.4), (x + high * 0.22, foot - high * 0.66), (x + high * 0.42, foot - high * 0.5)], 14), 4.5, color, 0.9, start=0.7, end=0.05)
    return paint
