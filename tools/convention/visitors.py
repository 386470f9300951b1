"""The crowd: people who look at the booth, and so turn their backs on us, and people who stroll past it."""

from typing import NamedTuple

from drawing.svg import circle, ellipse, group, path, rect, shade, stroke

SIZE = (130, 300)
INK, CANVAS = "#2b2d42", "#f3e6cc"
FAR_SIDE = 0.82

CROP = "M-25 44Q-28 13 0 13Q28 13 25 36L8 30L-4 46L-14 60Q-24 56-25 44z"
BUN = CROP + "M-20 14a13 13 0 1 1 26 0a13 13 0 1 1-26 0z"
CURLS = "M-14 66A33 33 0 1 1 29 30L8 32L-2 48z"
CAP = "M-26 42Q-26 10 2 12Q24 14 25 28L46 32Q46 38 24 38z"
LONG = "M-26 40Q-26 12 0 13Q26 12 26 34L6 32L-2 52L0 92H-32z"


class Look(NamedTuple):
    skin: str
    hair: str
    haircut: str
    top: str
    trousers: str


LOOKS = [
    Look("#f2c9a5", "#5b3a29", CROP, "#3f7fc4", "#343a5c"),
    Look("#c68a5e", "#26222e", BUN, "#e9a23f", "#46527d"),
    Look("#8a5a3c", "#26222e", CURLS, "#e8e2d6", "#3b5f8a"),
    Look("#f2c9a5", "#cf4f45", CAP, "#4b5578", "#8a7660"),
    Look("#f7d7bb", "#dcae55", LONG, "#3d9c86", "#343a5c"),
    Look("#8a5a3c", "#26222e", CROP, "#d9655a", "#2f3147"),
    Look("#f7d7bb", "#b5562f", BUN, "#7d63b8", "#2f3147"),
    Look("#e0ac82", "#6e4a33", CURLS, "#6aa85c", "#46527d"),
    Look("#c68a5e", "#3f7fc4", CAP, "#f0cf6b", "#343a5c"),
    Look("#e0ac82", "#35283a", LONG, "#df86a6", "#3b5f8a"),
]


def _leg(hip, knee, foot, toe, colour):
    return stroke(f"M{hip} 172L{knee} 228L{foot} 278", colour, 21) + stroke(f"M{foot} 286h{toe}", INK, 15)


def _arm(shoulder, elbow, hand, look):
    line = "M{} {}L{} {}L{} {}".format(*shoulder, *elbow, *hand)
    return stroke(line, shade(look.top, FAR_SIDE), 16) + circle(*hand, 9, look.skin)


def _body(shoulders, legs, look):
    shadow = ellipse(0, 288, 44, 9, INK, opacity=0.16)
    neck = rect(-8, 60, 16, 24, shade(look.skin, 0.9))
    return shadow + legs + neck + rect(-shoulders, 78, 2 * shoulders, 106, look.top, 18)


def _hair_from_behind(look):
    skull = ellipse(0, 38, 25, 26, look.hair)
    return {
        BUN: skull + circle(0, 13, 13, shade(look.hair, 1.15)),
        CURLS: circle(0, 36, 32, look.hair),
        CAP: path("M-26 46Q-27 11 0 11Q27 11 26 46z", look.hair),
        LONG: skull + rect(-26, 34, 52, 66, look.hair, 12),
    }.get(look.haircut, skull)


def watching(variant, look):
    resting, cheering, on_hip = ((36, 130), (42, 166)), ((50, 62), (50, 20)), ((50, 130), (28, 160))
    left, right = [(resting, resting), (resting, cheering), (on_hip, on_hip)][variant % 3]
    arms = group(_arm((26, 92), *left, look), "scale(-1 1)") + _arm((26, 92), *right, look)
    legs = _leg(-15, -16, -17, -5, look.trousers) + _leg(15, 16, 17, 5, look.trousers)
    head = ellipse(0, 47, 28, 7, look.skin) + ellipse(0, 44, 23, 26, look.skin) + _hair_from_behind(look)
    tote_bag = stroke("M34 190L42 168L50 190", CANVAS, 3) + rect(24, 188, 36, 44, CANVAS, 3)
    return arms + _body(29, legs, look) + head + (tote_bag if variant % 3 == 0 else "")


def strolling(variant, look):
    far_trousers = shade(look.trousers, FAR_SIDE)
    if variant % 2:
        legs = _leg(-6, -7, -8, 10, far_trousers) + _leg(6, 9, 12, 12, look.trousers)
        carried = rect(48, 58, 8, 26, INK, 2) + _arm((2, 94), (30, 118), (50, 86), look)
    else:
        legs = _leg(-4, -12, -32, 10, far_trousers) + _leg(6, 22, 24, 12, look.trousers)
        carried = rect(-46, 88, 30, 66, look.trousers, 13) + _arm((2, 94), (12, 132), (36, 156), look)
    face = ellipse(0, 44, 23, 26, look.skin) + circle(22, 50, 5, look.skin) + circle(13, 44, 2.6, INK)
    return _body(21, legs, look) + carried + face + path(look.haircut, look.hair)


def figures():
    """The drawings by the way they face, each with its middle at x = 0."""
    facing_right = [strolling(variant, look) for variant, look in enumerate(LOOKS)]
    return {
        "front": [watching(variant, look) for variant, look in enumerate(LOOKS)],
        "left": [group(drawing, "scale(-1 1)") for drawing in facing_right],
        "right": facing_right,
    }
