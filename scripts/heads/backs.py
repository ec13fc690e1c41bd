"""Heads from behind: what is seen of the hair that a portrait shows from the front. They fit on the same neck."""
import random
import re

import hats
import men_hair
import women_hair
from brush import Drawing, polygon, smooth
from hair import BLACK

MIDDLE = 322  # of a skull, from left to right
SKIN, SHADE = "#efd3b6", "#c99a78"


def skull(d, colors=BLACK, to=(334, 98), aside=True, seed=3):
    """All hair goes up to one point. `aside`: an ear and the line of a cheek are seen."""
    fill, dark, light = colors
    d.wash([(300, 300), (300, 300), (298, 420), (298, 420), (376, 420), (376, 420), (374, 300), (374, 300)], SKIN, step=8)
    d.wash([(300, 318), (374, 318), (376, 372), (340, 356), (298, 380)], SHADE, 0.55)
    d.ink([(298, 330), (299, 372), (296, 418)], 3, (0.5, 1, 0.8)), d.ink([(375, 330), (374, 372), (378, 418)], 3, (0.5, 1, 0.8))
    if aside:
        cheek = [(246, 214), (232, 256), (234, 304), (252, 344), (288, 368), (326, 352), (326, 230)]
        d.wash(cheek, SKIN), d.ink(cheek[:5], 3, (0.3, 1, 1, 0.8))
        edge = [(240, 232), (222, 196), (230, 146), (270, 110), (330, 98), (388, 116), (420, 164), (424, 226), (412, 284), (392, 326), (362, 346), (330, 344), (308, 326), (300, 300), (294, 262), (282, 238), (262, 240), (254, 262)]
    else:
        for side in (-1, 1):
            d.wash([(322 + side * 92, 240), (322 + side * 112, 236), (322 + side * 112, 274), (322 + side * 94, 288)], SKIN)
            d.ink([(322 + side * 96, 236), (322 + side * 113, 240), (322 + side * 109, 276), (322 + side * 94, 288)], 3, (0.6, 1, 0.6))
        edge = [(224, 236), (224, 170), (262, 116), (322, 98), (382, 116), (420, 170), (420, 236), (406, 292), (376, 334), (334, 346), (290, 334), (240, 292)]
    path = polygon(smooth(edge, True, 8))
    d.fill(path, fill)
    inside = d.clip(path)
    rng, lines = random.Random(seed), []
    rim = smooth(edge + edge[:1], step=9)
    for x, y in rim + rim:
        x, y = x + rng.uniform(-4, 4), y + rng.uniform(-4, 4)
        out = 1.12 + 0.3 * rng.random()
        lines.append([(x, y), (330 + ((x + to[0]) / 2 - 330) * out, 210 + ((y + to[1]) / 2 - 210) * 0.96), (to[0] + (x - 322) * 0.16, to[1] + rng.uniform(0, 12))])
    d.form([([(396, 150), (440, 200), (420, 320), (350, 360), (300, 340), (380, 290)], dark, 0.9)], 9, inside)
    d.strokes(lines, [rng.uniform(1, 2.6) for _ in lines], color=dark, opacity=0.7, clip=inside)
    d.strokes(lines[::3], 2.4, color=d.halo(310, 250, 108, 30, light), opacity=0.85, clip=inside)
    d.raw(f'<path d="{path}" fill="none" stroke="{dark}" stroke-width="3.4" stroke-linejoin="round"/>')
    if aside:
        ear = [(270, 244), (286, 238), (296, 254), (292, 284), (280, 302), (270, 288)]
        d.wash(ear, SKIN), d.ink(ear + ear[:1], 2.6, (0.8, 1, 0.8)), d.ink([(280, 252), (287, 266), (280, 286)], 2.2, (0.4, 1, 0.4), SHADE)
    return inside


def behind(style, is_hat):
    """What is bound up looks the same from both sides; what falls lies before him now. A hat sits on all of it."""
    d, head = Drawing(), Drawing()
    skull(head, style.color)
    layers = [style.front, head, style.back] if not is_hat else [head, style.back, style.front]
    for name, drawing in zip("abc", layers):
        if drawing:
            lay(d, drawing, name, drawing is not head)
    return d


def lay(d, drawing, name, mirrored):
    """Each drawing counts its own names from 1."""
    own = lambda text: re.sub(r'(id="|url\(#|href="#)n', rf"\1{name}", text)
    d.definitions += map(own, drawing.definitions)
    d.shapes.append(f'<g transform="translate({2 * MIDDLE} 0) scale(-1 1)">' if mirrored else "<g>")
    d.shapes += map(own, drawing.shapes)
    d.shapes.append("</g>")


COVERED = "C4", "C7", "C8", "C17", "C18", "C19", "C20", "C21", "D6", "D9"  # who wear a cap or a cloth, and all hats


def all_backs():
    """By the letter and the number of the hair, as portraits name them."""
    found = {}
    for letter, hair, covered in (("C", men_hair.MEN, hats.MEN), ("D", women_hair.WOMEN, hats.WOMEN)):
        for number, style in enumerate(hair + covered, 1):
            name = f"{letter}{number}"
            found[name] = behind(style, name in COVERED or number > len(hair))
    return found
