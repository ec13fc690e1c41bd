"""People for the pictures of scenes: those of the yard, with a portrait's head, and a traveller who is seen from behind."""
import functools
import io
import pathlib
import re
import subprocess
import sys

import numpy as np
from PIL import Image

SCRIPTS = pathlib.Path(__file__).resolve().parent.parent
PEOPLE = SCRIPTS.parent / "content/art/people"
TABLES = SCRIPTS.parent / "content/tables"
sys.path += [str(SCRIPTS / "figures"), str(SCRIPTS / "heads")]

import bodies  # noqa: E402
import faces  # noqa: E402
import features  # noqa: E402
import strangers  # noqa: E402
import templates  # noqa: E402
from brush import INK, Drawing  # noqa: E402
from rules import LAYERS  # noqa: E402

NECK, HEAD = (342, 404), 0.36  # where a portrait's neck ends, and how large the head is on a body
KINDS = {"C": templates.MEN, "D": templates.WOMEN, "E": templates.YOUTHS}
STRAW, LEATHER, RED = "#cdb07a", "#5a4534", "#a83a29"


def portrait(letter, asleep=False, **parts):
    """The head alone, put together from the numbers of its parts, and what is carried behind it."""
    pieces = {}
    for part, number in parts.items():
        kind, number = number if isinstance(number, tuple) else (letter, number)
        pieces.update({name: piece for name, piece in KINDS[kind][part][number - 1].items() if piece})
    if asleep:
        pieces.update(templates.SHUT)
    pieces = {name: features.bolder(name, piece) if name.endswith(("eye", "brow")) else piece for name, piece in pieces.items()}
    behind = [re.sub(r"s(\d)n", r"behind\1", text) for text in strangers.stack([pieces.pop(part, None) for part in ("bitem", "bhair")])]  # long hair falls behind the clothes
    over = {layer: pieces.pop(layer) for layer in LAYERS[LAYERS.index("body"):] if layer in pieces}  # a beard falls over the clothes
    definitions, face = strangers.stack([pieces[layer] for layer in LAYERS if layer in pieces])
    above = [re.sub(r"s(\d+)n", r"above\1", text) for text in strangers.stack(over.values())]
    collar = '<clipPath id="collar"><path d="M-99-99H900V900H436V416H250V900H-99Z"/></clipPath>'  # below it are the clothes
    return definitions + behind[0] + above[0] + collar, f'<g clip-path="url(#collar)">{face}</g>{above[1]}', behind[1]


@functools.cache
def portraits():
    """By name, as the game reads them: those who can join the sect, and everybody else who speaks."""
    found = {}
    for table, column in (("role_structure_table", "fixLiHui1"), ("lihui_config_table", "lihui")):
        rows = "".join(file.read_text() for file in (TABLES / f"{table}.xml", *TABLES.glob(f"{table}/*.xml")))
        found.update(re.findall(rf'<{table} key="([^"]+)"[^>]* {column}="([CDE]#[^"]+)"', rows))
    return found


def parts_of(name):
    letter, _, items = portraits()[name].split("#")
    numbers = [(item[0], int(item[2:])) if "*" in item else (letter, int(item)) for item in items.split(",")]
    return letter, dict(zip(templates.PARTS, numbers))


def speaker(name, put_down=(), asleep=False):
    """Whoever has a name has the same head in a picture as where he speaks, with all that he hasn't put down."""
    letter, parts = parts_of(name)
    return portrait(letter, asleep, **{part: number for part, number in parts.items() if number[1] and part != "body" and part not in put_down})


def clothes(name):
    """Cut and colours, from the one table that also dresses the people of the yard."""
    letter, number = parts_of(name)[1]["body"]
    look = re.search(rf'with="{letter}{number}" cut="(\w+)" robe="(\S+)" border="(\S+)" inner="(\S+)"', (SCRIPTS.parent / "content/people.xml").read_text())
    return look[1], look.groups()[1:]


def known(pose, name, put_down=None, asleep=False):
    return somebody(pose, *clothes(name), speaker(name, PUT_DOWN.get(name, ()) if put_down is None else put_down, asleep))


def on_a_neck(x, y):
    return f"translate({x} {y}) scale({HEAD}) translate({-NECK[0]} {-NECK[1]})"


def head_at(head, x, y):
    """`x`, `y`: where the neck comes out of the clothes."""
    definitions, shapes, _ = head
    return f'<defs>{definitions}</defs><g transform="{on_a_neck(x, y)}">{shapes}</g>'


def skin(head):
    """What a face is painted in. Its neck comes first, in nothing but that."""
    shades = {color for color, *_ in faces.SKINS.values()}
    return next((color for color in re.findall("#[0-9a-f]{6}", head[1]) if color in shades), bodies.SKIN)


def somebody(pose, cut, colors, head):
    """`pose`: the name of a picture, such as "tea1", or a `Pose` or a `Seat` that only this scene needs. `colors`: robe, border and what is worn below."""
    if not isinstance(pose, str):
        body, neck = finished(pose.painted(cut)), (pose.neck[0], pose.neck[1] + 6)
    else:
        body = (PEOPLE / f"{pose}-{cut}.svg").read_text()
        body = body[body.index(">") + 1:body.rindex("</svg>")]
        x, y = map(float, re.search(f'name="{pose}-{cut}".*pivot="(\\S+) (\\S+)"', (PEOPLE / "people.sheet").read_text()).groups())
        neck = bodies.LEFT + x, bodies.TOP + bodies.HEIGHT - y + 6
    text = f'<g transform="{on_a_neck(*neck)}">{head[2]}</g>' + body.replace(bodies.SKIN, skin(head)) + head_at(head, *neck)
    for old, new in zip((bodies.ROBE, bodies.BORDER, bodies.INNER), colors):
        text = text.replace(old, new)
    return text


def traveller(cloak="#5d6f7c", hat=True, umbrella=None, sword=True, bundle=None, hair="#2b2628", sits=False, loose=False):
    """From behind: a cloak in the wind, a sword across the back or a `bundle` in its cloth, and the way ahead.
    Whoever `sits` has put his legs away, and his cloak lies round him."""
    d = Drawing()
    d.glow(4, -110 if sits else 0, 74, 17, INK, 0.5, hold=0.3)
    for x, y in () if sits else ((-17, -2), (19, 0)):
        bodies.solid(d, [(x - 13, y - 74), (x + 13, y - 74), (x + 12, y - 8), (x + 15, y), (x + 15, y), (x - 15, y), (x - 15, y), (x - 12, y - 8)], "#3a3230", 3.6, None)
        bodies.line(d, [(x - 12, y - 50), (x, y - 47), (x + 12, y - 50)], 3, 0.8, "#9a8a76")
    if umbrella:
        bodies.bar(d, (34, -190), (30, -380), 7)
    hem = [(66, -170), (102, -122), (102, -122), (60, -108), (4, -104), (-54, -108), (-94, -122), (-94, -122), (-62, -170)] if sits else [
        (60, -150), (96, -74), (96, -74), (62, -62), (34, -52), (4, -46), (-28, -48), (-62, -56), (-62, -56), (-56, -140)]
    bodies.solid(d, [(-16, -276), (16, -276), (16, -276), (42, -262), (52, -222), *hem, (-50, -222), (-40, -262), (-16, -276)], cloak, 4.2, (-15, -3), 0.28)
    folds = ([(-18, -246), (-30, -170), (-52, -114)], [(6, -236), (6, -170), (4, -110)], [(24, -246), (38, -170), (70, -116)]) if sits else (
        [(-18, -246), (-26, -150), (-34, -54)], [(6, -236), (6, -140), (4, -50)], [(24, -246), (34, -150), (58, -66)], [(42, -220), (50, -150), (80, -78)])
    for fold in folds:
        bodies.line(d, fold, 3.2, 0.55)
    bodies.solid(d, [(-30, -272), (0, -262), (30, -272), (40, -256), (20, -238), (0, -232), (-22, -238), (-40, -256)], "#d9cdb4", 3.4, (-5, -4))
    if sword:
        bodies.bar(d, (-44, -304), (58, -146), 13, LEATHER)
        bodies.bar(d, (-62, -332), (-44, -304), 9, "#2f2a2a")
        bodies.bar(d, (-54, -298), (-34, -311), 8, "#c9a452")
        d.ink([(-62, -332), (-78, -316), (-74, -286)], 6, (0.5, 1, 0.9), RED, step=8)
    if bundle:
        d.ink([(-40, -262), (-6, -226), (38, -200)], 13, (1, 1, 1), bundle, step=8)
        bodies.solid(d, [(-46, -214), (-14, -236), (26, -232), (50, -206), (46, -168), (14, -152), (-26, -156), (-50, -180)], bundle, 4, (-10, -4), 0.3)
        bodies.line(d, [(-10, -232), (2, -196), (-6, -158)], 3, 0.5)
        bodies.solid(d, [(-8, -226), (-24, -246), (2, -238), (24, -250), (12, -224)], bundle, 3, None)
    bodies.solid(d, [(-13, -286), (13, -286), (11, -262), (-11, -262)], bodies.SKIN, 3, None)
    bodies.solid(d, [(-27, -312), (-20, -344), (0, -354), (20, -344), (27, -312), (18, -288), (0, -282), (-18, -288)], hair, 3.4, None)
    d.strokes([[(x, -346), (x * 1.4, -316), (x * 1.1, -288)] for x in (-14, -7, 0, 7, 14)], 2, color="#6d6870", opacity=0.8)
    if loose:
        bodies.solid(d, [(-28, -322), (-18, -350), (0, -356), (18, -350), (28, -322), (34, -262), (26, -218), (10, -206), (-8, -212), (-26, -216), (-34, -262)], hair, 3.4, (-6, -4))
        d.strokes([[(x * 0.7, -346), (x * 1.2, -290), (x * 1.1, -222)] for x in (-22, -13, -4, 5, 14, 23)], 2.4, color="#8d877e", opacity=0.8)
        d.ink([(-29, -316), (0, -322), (29, -316)], 8, (1, 1, 1)), d.ink([(0, -320), (14, -290), (12, -252)], 6, (1, 1, 0.8))
    else:
        d.ink([(0, -300), (8, -262), (2, -214), (12, -176)], 17, (0.7, 1, 0.8, 0.1), hair, step=10)
        d.ink([(-8, -293), (0, -290), (9, -293)], 8, (1, 1), RED)
    if hat:
        bodies.solid(d, [(-66, -322), (-66, -322), (-30, -350), (0, -380), (0, -380), (30, -350), (66, -322), (66, -322), (34, -310), (0, -306), (-34, -310)], STRAW, 4, (-10, -3), 0.25)
        d.strokes([[(0, -378), (x * 0.5, -346), (x, -312 - abs(x) * 0.12)] for x in (-52, -36, -20, -6, 8, 22, 38, 54)], 1.8, color="#7a6038", opacity=0.75)
        bodies.line(d, [(-42, -334), (0, -326), (42, -334)], 2, 0.5)
    if umbrella:
        bodies.solid(d, [(-108, -366), (-108, -366), (-64, -410), (24, -436), (24, -436), (112, -408), (156, -364), (156, -364), (90, -352), (24, -346), (-46, -352)], umbrella, 4.4, (-14, -5), 0.25)
        d.strokes([[(24, -434), (24 + x * 0.6, -404), (24 + x, -352 - abs(x) * 0.08)] for x in (-96, -56, -18, 22, 62, 100)], 2.6, color=INK, opacity=0.6)
    return finished(d.moved(0, 106) if sits else d)


def finished(d):
    return f"<defs>{''.join(d.definitions)}</defs>{''.join(d.shapes)}"


def in_the_water(head, robe="#5d7286"):
    """What is seen of somebody who has said that he can swim. The river closes at y = 0."""
    d = Drawing()
    for side, hand in ((1, (74, -146)), (-1, (-84, -128))):
        sleeve = [(side * 30, -12), (side * 72, -50), (hand[0] * 0.98, hand[1] + 26)]
        d.ink([*sleeve[:2], hand], 21, (1, 1, 1), INK), d.ink([*sleeve[:2], hand], 13, (1, 1, 1), bodies.SKIN)
        d.ink(sleeve, 38, (1, 1, 0.9), INK), d.ink(sleeve, 29, (1, 1, 0.9), robe)
        x, y = hand
        bodies.solid(d, [(x - 12, y + 8), (x - 17, y - 12), (x - 9, y - 27), (x + 3, y - 30), (x + 14, y - 20), (x + 13, y + 6)], bodies.SKIN, 3.6, None)
        for dx in (-5, 4):
            bodies.line(d, [(x + dx, y - 27), (x + dx, y - 18), (x + dx, y - 10)], 2.6, 0.8)
    bodies.solid(d, [(-52, 2), (-44, -22), (-16, -38), (16, -38), (44, -22), (52, 2), (0, 5)], robe, 4.2, (-10, -3), 0.25)
    return finished(d).replace(bodies.SKIN, skin(head)) + head_at(head, 0, -26)


def asleep(robe="#7d8971", quilt=None, hair="#2b2628", beard=None):
    """Lies with the feet towards us. Outside the face is below a straw hat, inside there is a quilt up to the chin."""
    d = Drawing()
    d.glow(0, -70, 74, 90, INK, 0.5, hold=0.4)
    if quilt:
        bodies.solid(d, [(-46, -198), (46, -198), (50, -166), (0, -158), (-50, -166)], "#e9dfc8", 3.8, (-4, -4))
    else:
        for side in (-1, 1):
            bodies.solid(d, [(side * x, y) for x, y in ((6, -74), (34, -74), (34, -34), (30, -12), (10, -12))], bodies.TROUSERS, 4, None)
            bodies.solid(d, [(side * x, y) for x, y in ((8, -8), (12, -36), (26, -40), (38, -28), (36, -2), (20, 4))], "#8a6a4a", 4, (-3, -3))
            bodies.line(d, [(side * 16, -24), (side * 24, -20), (side * 32, -24)], 3, 0.6)
        bodies.solid(d, [(-34, -150), (0, -156), (34, -150), (56, -118), (46, -62), (0, -56), (-46, -62), (-56, -118)], robe, 4.4, (-9, -6), 0.24)
        for side in (-1, 1):
            bodies.solid(d, [(side * x, y) for x, y in ((38, -140), (58, -112), (44, -86), (4, -82), (2, -98), (32, -106))], robe, 3.8, (-3, -5))
        bodies.solid(d, [(-12, -100), (8, -104), (18, -94), (6, -82), (-14, -84)], bodies.SKIN, 3.2, None)
    bodies.solid(d, [(-26, -170), (-20, -198), (0, -206), (20, -198), (26, -170), (14, -150), (0, -144), (-14, -150)], bodies.SKIN, 3.8, None)
    bodies.solid(d, [(-28, -176), (-24, -200), (0, -214), (24, -200), (28, -176), (12, -190), (-12, -190)], hair, 3.4, None)
    bodies.solid(d, [(-10, -210), (0, -226), (10, -210), (0, -204)], hair, 3, None)
    for side in (-1, 1):
        bodies.line(d, [(side * 6, -172), (side * 12, -168), (side * 18, -172)], 3.6, 1)
    bodies.line(d, [(-5, -156), (0, -153), (5, -156)], 3.4, 1)
    if beard:
        d.strokes([[(x, -150), (x * 0.8, -138), (x * 0.4, -126)] for x in (-8, -4, 0, 4, 8)], 5, (1, 0.3), beard)
    if quilt:
        bodies.solid(d, [(-54, -140), (0, -146), (54, -140), (62, -90), (66, -6), (66, -6), (0, 2), (-66, -6), (-66, -6), (-62, -90)], quilt, 4.6, (-11, -4), 0.24)
        bodies.solid(d, [(-55, -144), (0, -150), (55, -144), (58, -124), (0, -128), (-58, -124)], "#e9dfc8", 3.6, None)
        bodies.line(d, [(-30, -116), (-34, -60), (-30, -8)], 3.2, 0.45), bodies.line(d, [(26, -116), (36, -64), (30, -8)], 3.2, 0.45)
    else:
        bodies.solid(d, [(-52, -166), (-36, -190), (0, -204), (36, -190), (52, -166), (36, -148), (0, -142), (-36, -148)], STRAW, 4, (-6, -4), 0.22)
        d.strokes([[(0, -176), (x, -168 + y)] for x, y in ((-46, 2), (-32, -18), (0, -30), (32, -18), (46, 2), (30, 16), (0, 22), (-30, 16))], 2.4, color="#7a6038", opacity=0.75)
    return finished(d)


def painted(text, size, room=(-230, -470, 460, 500)):
    """Colour and cover, and where in it the feet stand. A body is 330 units tall."""
    left, top, width, height = room
    svg = f'<svg xmlns="http://www.w3.org/2000/svg" viewBox="{left} {top} {width} {height}" width="{width * size:.0f}" height="{height * size:.0f}">{text}</svg>'
    png = subprocess.run(["rsvg-convert"], input=svg.encode(), capture_output=True, check=True).stdout
    pixels = np.asarray(Image.open(io.BytesIO(png)).convert("RGBA")).astype(float)
    return pixels[..., :3], pixels[..., 3] / 255, (-left * size, -top * size)


HUES = {"blue": ("#5d7286", "#2e3d4b", "#f1e9d8"), "green": ("#7d8971", "#46513f", "#f1e9d8"), "brown": ("#9a8464", "#6f5c42", "#cbbd9d"), "grey": ("#a3acaa", "#3b3f43", "#f1e9d8"),
        "red": ("#9c3a2b", "#2f2a2a", "#f1e9d8"), "rose": ("#d9b7a6", "#8c4436", "#f1e6d6"), "pale": ("#e9e1d0", "#7f96a0", "#faf5ea"), "violet": ("#7d6888", "#3d3148", "#cdbfce"),
        "dark": ("#4a484e", "#8c3325", "#d8cfbc"), "hemp": ("#e6dfcd", "#cfc5ae", "#f6f0e2"), "straw": ("#b3935c", "#7d6138", "#d6d0c0"), "iron": ("#6b767c", "#33363a", "#a83a29"), "rust": ("#8f3d36", "#5f2722", "#e9e0cd")}
FACES = {  # of those who have no name
    "porter": portrait("C", hair=21, head=7, mouth=6, nose=5, eye=6, brow=3, beard=1),
    "hidden": portrait("C", hair=20, head=10, mouth=1, nose=2, eye=2, brow=11, beard=9),
    "examinee": portrait("C", hair=4, head=2, mouth=4, nose=3, eye=2, brow=2, bitem=6),
    "innkeeper": portrait("C", hair=1, head=1, mouth=2, nose=3, eye=10, brow=2, beard=2),
    "elder": portrait("C", hair=13, head=9, mouth=9, nose=4, eye=11, brow=9, beard=7),
    "boatman": portrait("C", hair=8, head=5, mouth=2, nose=2, eye=2, brow=3, beard=5),
    "sickfather": portrait("C", hair=14, head=9, mouth=7, nose=4, eye=9, brow=9, beard=9),
    "magistrate": portrait("C", hair=7, head=4, mouth=3, nose=4, eye=5, brow=3, beard=2),
    "youth": portrait("C", hair=1, head=1, mouth=2, nose=1, eye=4, brow=4),
    "swordsman": portrait("C", hair=3, head=3, mouth=5, nose=1, eye=3, brow=6),
    "scholar": portrait("C", hair=4, head=1, mouth=1, nose=1, eye=2, brow=4, beard=2),
    "heroine": portrait("D", hair=4, head=1, mouth=1, nose=1, eye=2, brow=1),
    "maid": portrait("D", hair=7, head=4, mouth=6, nose=2, eye=4, brow=6),
    "woman": portrait("D", hair=12, head=2, mouth=2, nose=1, eye=3, brow=1),
    "grandmother": portrait("D", hair=13, head=8, mouth=7, nose=2, eye=8, brow=7),
    "monk": portrait("C", hair=9, head=4, mouth=2, nose=3, eye=10, brow=3),
    "carter": portrait("C", hair=10, head=8, mouth=3, nose=3, eye=6, brow=5, beard=4),
    "bully": portrait("C", hair=1, head=7, mouth=7, nose=4, eye=8, brow=5, beard=4),
    "hireling": portrait("C", hair=5, head=2, mouth=2, nose=3, eye=4, brow=3),
    "greybeard": portrait("C", hair=15, head=9, mouth=9, nose=5, eye=11, brow=9, beard=8),
    "child": portrait("E", hair=("C", 30), head=2, mouth=2, nose=5, eye=1, brow=1),
    "aunt": portrait("D", hair=5, head=7, mouth=3, nose=2, eye=3, brow=3),
}
# What some have put down wherever they are seen.
PUT_DOWN = {name: ("bitem",) for name in ("顾长亭", "石敢", "秋白露", "陆九音", "乌啸川", "梁七", "葛三娘", "背窗户的父亲")} | {"杂货掌柜": ("fitem",), "怕生的人": ("fitem",)}


def face(name):
    """The head alone: one of FACES, or that of a name."""
    return FACES.get(name) or speaker(name, PUT_DOWN.get(name, ()))
