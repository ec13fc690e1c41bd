"""Which parts a head can have: C for men, D for women, E for youths, who share hair and clothes with both."""
import beards
import burdens
import clothes
import faces
import features
import hats
import men_hair
import ornaments
import women_hair

PARTS = ("hair", "head", "body", "mouth", "nose", "eye", "brow", "beard", "fitem", "bitem")


def hair(styles):
    return [{"bhair": s.back, "mhair": s.middle, "fhair": s.front, "fhairshadow": s.shadow() if s.back else None} for s in styles]


def body(pairs):
    return [{"body": d, "fbody": front} for d, front in pairs]


def single(piece, drawings):
    return [{piece: d} for d in drawings]


def pairs(piece, paint, kinds):
    """The far one is the left one, as seen."""
    return [{"l" + piece: paint(kind, False), "r" + piece: paint(kind, True)} for kind in kinds]


def brows(kinds):
    return pairs("brow", lambda kind, near: features.brow(kind[0], near, kind[1]), kinds)


def dark(*kinds):
    return [(kind, features.BLACK) for kind in kinds]


MOUTHS = {"C": ("calm", "smile", "stern", "full", "smirk", "thin", "grim", "laugh", "old", "gap"),
          "D": ("cherry", "rose", "natural", "petal", "cool", "giggle", "aged"),
          "E": ("boyish", "smile", "smirk", "earnest", "thin", "laugh")}
EYES = {"C": ("phoenix", "calm", "sharp", "bright", "stern", "small", "droopy", "fierce", "weary", "smiling", "aged"),
        "D": ("apricot", "peach", "willow", "dewy", "fox", "phoenix", "merry", "aged"),
        "E": ("bright", "phoenix", "droopy", "calm", "sharp", "smiling")}
BROWS = {"C": dark("sword", "level", "thick", "soft", "angry", "broken", "worried", "sparse") +
              [("thick", features.WHITE), ("level", features.WHITE), ("sword", features.GREY)],
         "D": dark("leaf", "crescent", "plain", "proud", "moth", "soft") + [("plain", features.GREY), ("leaf", features.GREY)],
         "E": dark("soft", "sword", "young", "level", "worried")}

MEN = {
    "hair": hair(men_hair.MEN + hats.MEN),
    "head": single("head", faces.MEN),
    "body": body(clothes.MEN),
    "mouth": single("mouth", [features.MOUTHS[m]() for m in MOUTHS["C"]]),
    "nose": single("nose", [features.NOSES[n]() for n in ("straight", "high", "broad", "hooked", "bulb", "small")]),
    "eye": pairs("eye", features.eye, EYES["C"]),
    "brow": brows(BROWS["C"]),
    "beard": single("beard", [grown() for grown in beards.MEN]),
    "fitem": single("fitem", ornaments.FRONT_MEN + burdens.FRONT_MEN),
    "bitem": single("bitem", ornaments.BACK_MEN + burdens.BACK_MEN),
}
WOMEN = {
    "hair": hair(women_hair.WOMEN + hats.WOMEN),
    "head": single("head", faces.WOMEN),
    "body": body(clothes.WOMEN),
    "mouth": single("mouth", [features.MOUTHS[m]() for m in MOUTHS["D"]]),
    "nose": single("nose", [features.NOSES[n]() for n in ("fine", "small", "proud", "button", "straight")]),
    "eye": pairs("eye", features.eye, EYES["D"]),
    "brow": brows(BROWS["D"]),
    "beard": single("beard", beards.WOMEN),
    "fitem": single("fitem", ornaments.FRONT_WOMEN),
    "bitem": single("bitem", ornaments.BACK_WOMEN + burdens.BACK_WOMEN),
}
YOUTHS = {
    "hair": [], "body": [], "fitem": [], "bitem": [],
    "head": single("head", faces.YOUTHS),
    "mouth": single("mouth", [features.MOUTHS[m]() for m in MOUTHS["E"]]),
    "nose": single("nose", [features.NOSES[n]() for n in ("straight", "small", "fine", "high", "button")]),
    "eye": pairs("eye", features.eye, EYES["E"]),
    "brow": brows(BROWS["E"]),
    "beard": single("beard", [grown() for grown in beards.YOUTHS]),
}
SHUT = pairs("eye", features.eye, ("shut",))[0]  # while somebody blinks
