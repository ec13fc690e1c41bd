"""Writes those who fight as the game files them: `robe-sword-rd-1`, with the places where the head and the weapon go."""
import concurrent.futures
import io
import math
import subprocess

from PIL import Image

import arms
import backs
import fights
from brush import Drawing
from fighters import VIEWS, Body

CUTS = "robe", "jacket", "dress"
NAMES = {"Down": "d", "RightDown": "rd", "Right": "r", "RightUp": "ru", "Up": "u"}
MIDDLE, FINE = (311, 306), 0.5  # of a portrait; and how many pixels a unit of it gets
CANVAS = (-330, -480, 660, 600)


def bounds(text):
    """The part of the canvas that is painted on."""
    x, y, width, height = CANVAS
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width / 2}" height="{height / 2}" viewBox="{x} {y} {width} {height}">{text}</svg>'
    png = subprocess.run(["rsvg-convert"], input=svg.encode(), capture_output=True, check=True)
    left, top, right, bottom = (2 * edge for edge in Image.open(io.BytesIO(png.stdout)).getchannel("A").getbbox())
    return x + left - 2, y + top - 2, right - left + 4, bottom - top + 4


def write(folder, name, text):
    """Its line in the sheet: the pivot is where he stands, or holds it."""
    x, y, width, height = bounds(text)
    (folder / f"{name}.svg").write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{x} {y} {width} {height}">{text}</svg>\n')
    return f'    <frame name="{name}" file="{name}.svg" pivot="{-x} {y + height}"/>\n'


def plain(drawing: Drawing, more=""):
    return f"<g{more}><defs>{''.join(drawing.definitions)}</defs>{''.join(drawing.shapes)}</g>"


def body(pose, cut, turn):
    return plain(Body(pose, cut, turn).paint(), f' transform="rotate({-pose.roll} 0 -14) scale(-1 1)"')


def places(name, pose, turn):
    """From where he stands, y upwards; the head's and the weapon's angle counter-clockwise."""
    man = Body(pose, "robe", turn)
    (nx, ny), (hx, hy) = man.place(man.pose.neck), man.place(man.pose.right)
    text = f'    <place of="{name}" neck="{nx:.0f} {-ny:.0f}" tilt="{pose.roll - pose.tilt if turn not in (0, 180) else pose.roll:g}" hand="{hx:.0f} {-hy:.0f}"'
    if pose.tip:
        tx, ty = man.place(man.pose.tip)
        length = math.dist(man.pose.right, man.pose.tip) or 1
        angle = math.degrees(math.atan2(hy - ty, tx - hx))
        text += f' points="{angle:.0f}" length="{max(0.3, math.hypot(tx - hx, ty - hy) / length):.2f}"'
    lx, ly = man.place(man.pose.left)
    return text + f' left="{lx:.0f} {-ly:.0f}" inFront="{str(man.holds_in_front()).lower()}"/>\n'


def back(folder, name, drawing):
    """A head from behind, as large as it is ever seen."""
    x, y, width, height = bounds_of(drawing)
    file = folder / f"{name}-back.png"
    subprocess.run(["rsvg-convert", "-w", str(round(width * FINE)), "-h", str(round(height * FINE)), "-o", str(file)], input=drawing.svg(x, y, width, height).encode(), check=True)
    Image.open(file).quantize(128, Image.Quantize.FASTOCTREE).save(file, optimize=True)
    return f'    <frame name="Avata-{name}-back" file="{name}-back.png" size="{width} {height}" pivot="{MIDDLE[0] - x} {y + height - MIDDLE[1]}"/>\n'


def bounds_of(drawing, canvas=(-60, -60, 740, 740)):
    x, y, width, height = canvas
    png = subprocess.run(["rsvg-convert"], input=drawing.svg(x, y, width, height).encode(), capture_output=True, check=True)
    left, top, right, bottom = Image.open(io.BytesIO(png.stdout)).getchannel("A").getbbox()
    return x + left - 1, y + top - 1, right - left + 2, bottom - top + 2


def paint(folder, wanted):
    folder.mkdir(exist_ok=True)
    jobs, lines = [], []
    for move, moments in fights.MOVES.items():
        for view, turn in VIEWS.items():
            for i, pose in enumerate(moments, 1):
                lines.append(places(f"{move}-{NAMES[view]}-{i}", pose, turn))
                jobs += [(f"{cut}-{move}-{NAMES[view]}-{i}", pose, cut, turn) for cut in CUTS]
    if wanted:
        jobs = [job for job in jobs if job[0].split("-")[1] in wanted]
    with concurrent.futures.ThreadPoolExecutor() as pool:
        frames = list(pool.map(lambda job: write(folder, job[0], body(*job[1:])), jobs))
        frames += pool.map(lambda item: write(folder, item[0], plain(item[1])), arms.ARMS.items())
    if not wanted or "backs" in wanted:
        with concurrent.futures.ThreadPoolExecutor() as pool:
            rows = list(pool.map(lambda item: back(folder, *item), backs.all_backs().items()))
        (folder / "backs.sheet").write_text("<!-- Heads from behind, by the hair of the portrait. Painted by scripts/paint-people. -->\n<sheet>\n" + "".join(rows) + "</sheet>\n")
    if not wanted:
        (folder / "fighters.sheet").write_text("<!-- Those who fight, without heads, and what they hold. Painted by scripts/paint-people. -->\n<sheet>\n" + "".join(frames) + "</sheet>\n")
    (folder / "places.xml").write_text("<!-- Where the head and the weapon go, in units of the drawings. Written by scripts/paint-people. -->\n<FighterPlaces>\n" + "".join(lines) + "</FighterPlaces>\n")
