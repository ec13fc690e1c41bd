"""What a head gets that is drawn by chance. By hand one may choose anything.

Whoever draws wants to be a hero: dark hair, clothes in which one travels, a face that goes with both. And nobody takes him
for another: people of the stories are known by their hair and clothes, or hair and skin, so these pairs are left to them.
His mouth is calm, since he will have sad things to say as well as merry ones.
"""
import templates
from templates import PARTS

# By template. Under "hair" stands what only goes with some hairstyles.
CHANCE = {
    "C": {
        "hair": {1: {"head": [3, 6], "body": [1, 9], "beard": [1, 5]}, 2: {"head": [1, 6], "body": [9, 11]}, 3: {"head": [1, 6], "body": [9, 11]},
                 5: {"head": [1, 3], "body": [1, 11]}, 6: {"head": [1, 3, 6], "body": [1, 2]},
                 10: {"head": [1, 3, 6], "body": [1, 9, 11], "beard": [1, 6]}},
        "body": [10, 12], "mouth": [1, 4, 6], "nose": [1, 2, 4, 6], "eye": [1, 2, 3, 4, 5], "brow": [1, 2, 4],
    },
    "D": {
        "hair": {1: {"head": [1, 2, 5], "body": [3]}, 2: {"head": [1, 2, 3, 5], "body": [3, 4, 7]}, 3: {"head": [1, 3, 5], "body": [2, 9]},
                 4: {"head": [1, 2, 3, 5], "body": [2, 4]}, 5: {"head": [1, 2, 5], "body": [3, 7]}, 7: {"head": [1, 2, 3, 5], "body": [2, 9]},
                 8: {"head": [2, 3, 5], "body": [3, 4]}, 12: {"head": [1, 3, 5], "body": [4, 7]}},
        "body": [1, 5], "mouth": [1, 2, 3, 5], "eye": [1, 2, 3, 4, 5, 6], "brow": [1, 2, 3, 6],
    },
    "E": {"hair": {}, "head": [1, 2, 3, 4], "mouth": [1, 4, 5], "eye": [1, 2, 3, 4, 5], "brow": [1, 2, 3, 4]},
}
# Which other back hair a hairstyle may have.
BACK_HAIR = {
    "C": {1: [2, 3, 11], 2: [1, 3], 3: [1, 2], 5: [1, 3], 6: [1, 3], 8: [2, 3], 10: [2, 3], 11: [3], 13: [14], 14: [13]},
    "D": {1: [3, 4, 12], 2: [3, 12], 3: [2, 4, 12], 4: [2, 3], 5: [3, 7], 6: [3, 7], 7: [2, 3], 8: [3, 4], 10: [4], 12: [2, 3]},
    "E": {},
}
# hair, head, body, mouth, nose, eye, brow, beard, fitem, bitem; then other back hair
PRESETS = {
    "C": [
        (3, 1, 10, 5, 1, 3, 6, 0, 0, 1), (5, 1, 10, 2, 2, 2, 4, 0, 0, 0), (1, 4, 9, 3, 2, 5, 3, 5, 0, 1), (2, 1, 2, 1, 1, 1, 1, 0, 0, 0),
        (4, 3, 10, 1, 6, 2, 2, 2, 0, 0), (6, 5, 3, 6, 5, 8, 5, 4, 0, 3), (18, 4, 11, 2, 3, 2, 3, 0, 0, 0), (17, 9, 6, 9, 4, 11, 9, 7, 0, 0),
        (15, 8, 5, 3, 2, 5, 11, 10, 0, 1), (12, 7, 9, 5, 6, 4, 3, 0, 0, 0),
    ],
    "D": [
        (4, 1, 2, 1, 1, 2, 1, 0, 0, 1), (11, 2, 5, 3, 3, 3, 1, 0, 0, 0), (1, 2, 1, 2, 4, 1, 3, 0, 0, 0), (8, 3, 3, 4, 1, 2, 5, 1, 0, 0),
        (7, 4, 5, 6, 2, 4, 6, 0, 0, 0), (5, 5, 4, 2, 3, 5, 4, 0, 0, 0), (12, 6, 7, 5, 1, 6, 4, 0, 0, 0), (13, 8, 10, 7, 2, 8, 7, 0, 0, 0),
    ],
    "E": [
        ("C*5", 2, "C*10", 1, 1, 2, 1, 0, 0, 0), ("C*12", 3, "C*10", 2, 2, 1, 1, 0, 0, 0), ("C*3", 1, "C*9", 3, 4, 5, 2, 0, 0, "C*1"),
        ("C*4", 4, "C*1", 1, 3, 4, 3, 0, 0, 0), ("C*2", 1, "C*9", 4, 3, 2, 2, 0, 0, 0), ("C*10", 5, "C*3", 1, 5, 4, 1, 0, 0, 0),
    ],
}
# How far each slider moves things, in the order in which the game reads them.
ADJUSTS = (12, 9, 16, 16, 14, 14, -30, -24, 14, 14, 0.36, 16, 0.36, 10, 14, 0.4, 30, 30)
HIDEABLE = ("beard", "fitem", "bitem")
ORNAMENTS = ("fitem", "bitem")


# From back to front.
LAYERS = ("bitem", "bhair", "head", "fhairshadow", "cheeks", "mouth", "nose", "leye", "reye", "lbrow", "rbrow", "body", "beard", "mhair",
          "fhair", "fbody", "fitem")
# What turns first when somebody looks elsewhere, and what stays when he moves his head; by template, which front ornaments do.
FACE = ("cheeks", "mouth", "nose", "leye", "reye", "lbrow", "rbrow", "beard")
BODY = ("bitem", "body", "fbody")
HELD = {"C": (5, 6, 8, 9, 10, 11), "D": (), "E": ()}


def numbers(values):
    return " ".join(map(str, values))


def template(name):
    parts = {"C": templates.MEN, "D": templates.WOMEN, "E": templates.YOUTHS}[name]
    counts = [len(parts[part]) for part in PARTS]
    chance = CHANCE[name]
    bound = {"beard", *ORNAMENTS, *(part for part in chance if chance[part])}
    for others in chance["hair"].values():
        bound.update(others)
    presets = []
    for preset in PRESETS[name]:
        items = [value if isinstance(value, str) else f"{name}*{value}" for value in preset]
        presets.append(f"{name}#{','.join(['0.50'] * 12 + ['0.00'] * 2)}#{','.join(items)}")
    lines = [f'    <avata_template name="{name}" partnumber="{numbers(counts)}"',
             f'                    canhide="{numbers(int(part in HIDEABLE) for part in PARTS)}"',
             f'                    bindmode="{numbers(int(part in bound) for part in PARTS)}"',
             f'                    adjusts="{numbers(ADJUSTS)}"',
             '                    winkIndex="shut" banWink="{}"'.format({"C": "10", "D": "7", "E": "6"}[name]),
             f'                    held="{numbers(HELD[name])}"',
             '                    preset="' + "\n                            ".join(presets) + '">']
    # The editor takes the ornaments of the back from the second rule.
    for part in ORNAMENTS:
        lines.append(f'        <bind part="{part}" index="{numbers(range(1, len(parts[part]) + 1))}"/>')
    for part, variants in chance.items():
        if variants:
            lines.append(f'        <bind part="{part}" index="{numbers(variants)}"/>')
    for hair, others in chance["hair"].items():
        for part, variants in others.items():
            lines.append(f'        <bind part="{part}" index="{numbers(variants)}" condition="hair={hair}"/>')
    for hair, others in BACK_HAIR[name].items():
        lines.append(f'        <bhair index="{hair}" support="{numbers(others)}"/>')
    return "\n".join(lines + ["    </avata_template>"])


def templates_file():
    return ("<!-- How heads are put together, written by scripts/paint-heads. Numbers are in the order hair, head, body, mouth,\n"
            "     nose, eye, brow, beard, front ornament, back ornament. -->\n"
            f'<HeadAvataTemplates layers="{" ".join(LAYERS)}"\n'
            f'                    face="{" ".join(FACE)}" body="{" ".join(BODY)}">\n' +
            "\n".join(map(template, "CDE")) + "\n</HeadAvataTemplates>\n")
