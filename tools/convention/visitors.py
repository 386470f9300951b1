"""The crowd: people who look at the booth, and so turn their backs on us, and people who stroll past it."""

from typing import NamedTuple

from drawing.svg import AMBER, INK, PAPER, RED, TEAL, WHITE, YELLOW, group, path, placed, rect, shade, stroke
from office import garments, heads
from office.figure import FLOOR, STANDING_LIFT, Figure
from office.garments import SLIM, Garment
from office.heads import BROWN, DARK, FAIR, ROSY, TAN, Head
from office.poses import ARMS_DOWN

SIZE = (150, 260)
# From the feet to the lower edge.
GROUND = 18
BLACK, CHESTNUT, GINGER, BLOND, GREY = "#2b2530", "#6b4129", "#c9572c", "#e8bb55", "#a5a7b3"
CORAL, AZURE, MINT, VIOLET, ROSE, MOSS, SAND = (
    "#e8644f",
    "#3d8fdc",
    "#4fb58b",
    "#8462cc",
    "#e586a8",
    "#6d9a4a",
    "#e6cf9f",
)


class Visitor(NamedTuple):
    head: Head
    garment: Garment
    height: float = 1


VISITORS = [
    Visitor(Head(FAIR, CHESTNUT, heads.curly), Garment(AZURE, WHITE, garments.hoodie)),
    Visitor(Head(DARK, BLACK, heads.puffs, (heads.lashes,)), Garment(YELLOW, CORAL, garments.dots, SLIM), 0.94),
    Visitor(Head(TAN, BLACK, heads.side_parting), Garment(MINT, PAPER, garments.stripes)),
    Visitor(Head(ROSY, GINGER, heads.long_hair, (heads.freckles,)), Garment(VIOLET, YELLOW, garments.emblem, SLIM)),
    Visitor(Head(BROWN, BLACK, heads.beanie, (heads.beard,)), Garment(SAND, "#7a5a3c", garments.checks), 1.05),
    Visitor(Head(FAIR, BLOND, heads.bob, (heads.glasses,)), Garment(CORAL, PAPER, garments.track_top, SLIM)),
    Visitor(Head(DARK, BLACK, heads.headphones), Garment(PAPER, TEAL, garments.emblem)),
    Visitor(Head(ROSY, CHESTNUT, heads.ponytail, (heads.lashes,)), Garment(TEAL, AMBER, garments.scarf, SLIM), 0.97),
    Visitor(Head(FAIR, GREY, heads.bald, (heads.glasses,)), Garment("#7c5a48", PAPER, garments.jacket), 1.03),
    Visitor(Head(TAN, "#5a3f9a", heads.spiky), Garment("#39466e", ROSE, garments.hoodie)),
    Visitor(Head(BROWN, "#33222a", heads.afro, (heads.earring,)), Garment(ROSE, PAPER, garments.stripes, SLIM)),
    Visitor(Head(ROSY, "#5fa8c9", heads.mop), Garment(MOSS, YELLOW, garments.checks), 0.9),
    Visitor(Head(TAN, CHESTNUT, heads.long_hair, (heads.glasses,)), Garment(PAPER, AZURE, garments.dungarees, SLIM)),
    Visitor(Head(FAIR, BLACK, heads.mop, (heads.freckles,)), Garment(AMBER, "#39466e", garments.track_top)),
    Visitor(Head(DARK, BLACK, heads.bald, (heads.beard,)), Garment(VIOLET, PAPER, garments.hoodie), 1.05),
    Visitor(Head(ROSY, BLOND, heads.puffs, (heads.lashes,)), Garment(MINT, WHITE, garments.dots, SLIM), 0.9),
    Visitor(Head(BROWN, BLACK, heads.side_parting, (heads.glasses,)), Garment(AZURE, RED, garments.shirt_and_tie)),
    Visitor(Head(FAIR, GINGER, heads.beanie), Garment("#4a5472", AMBER, garments.stripes)),
    Visitor(Head(TAN, BLACK, heads.bob, (heads.lashes,)), Garment(RED, PAPER, garments.jacket, SLIM), 0.96),
    Visitor(Head(ROSY, BLOND, heads.curly), Garment(TEAL, YELLOW, garments.emblem), 1.02),
    Visitor(Head(DARK, "#4a2f2a", heads.ponytail, (heads.earring,)), Garment(AMBER, PAPER, garments.hoodie, SLIM)),
    Visitor(Head(FAIR, CHESTNUT, heads.headphones, (heads.beard,)), Garment(MOSS, PAPER, garments.jacket), 1.04),
    Visitor(Head(BROWN, BLACK, heads.spiky), Garment(CORAL, YELLOW, garments.checks), 0.92),
    Visitor(Head(ROSY, GREY, heads.bob, (heads.glasses,)), Garment(ROSE, VIOLET, garments.scarf, SLIM), 0.95),
]

WAVING = ARMS_DOWN._replace(near_elbow=(6, 36, 98), near_hand=(10, 42, 132), mood="glad")
CHEERING = WAVING._replace(far_elbow=(6, -38, 88), far_hand=(10, -42, 122))
FILMING = ARMS_DOWN._replace(near_elbow=(22, 22, 88), near_hand=(38, 10, 118), mood="glad")
CHATTING = ARMS_DOWN._replace(far_elbow=(10, -24, 66), far_hand=(30, -20, 82), mood="glad")
STANCES = [ARMS_DOWN, CHEERING, FILMING, ARMS_DOWN._replace(mood="glad"), WAVING, CHATTING]


def _phone(figure):
    x, y = figure.point(figure.stance.near_hand)
    return rect(x - 6, y - 19, 12, 20, INK, 2.5) + rect(x - 4.5, y - 17, 9, 15, "#8ed1f0", 1)


def _tote_bag(figure, colour):
    x, y = figure.point(figure.stance.near_hand)
    bag = rect(x - 15, y + 16, 30, 32, colour, 3) + rect(x - 7, y + 25, 14, 12, shade(colour, 0.8), 3)
    return stroke(f"M{x - 9} {y + 17}L{x} {y}L{x + 9} {y + 17}", shade(colour, 0.8), 2.6) + bag


def _backpack(figure, colour):
    x, y = figure.neck
    pocket = rect(-10, 26, 20, 14, shade(colour, 0.82), 4) + stroke("M-9 14H9", shade(colour, 0.7), 2)
    return placed(path("M-15 14Q-15 4 0 4Q15 4 15 14V40Q15 46 9 46H-9Q-15 46 -15 40z", colour) + pocket, x, y + 3)


def person(number, front):
    """Drawn round the point between the feet."""
    visitor = VISITORS[number]
    # The two facings of one visitor differ in what they do.
    stance = STANCES[(number + (3 if front else 0)) % len(STANCES)]
    figure, colour = Figure(front, stance), (CORAL, TEAL, AMBER, VIOLET, AZURE)[number % 5]
    upper = figure.upper_half(visitor.head, visitor.garment)
    if stance == FILMING:
        upper = upper + _phone(figure) if front else _phone(figure) + upper
    elif stance == ARMS_DOWN:
        upper += _tote_bag(figure, SAND)
    if not front and number % 3 == 0:
        upper += _backpack(figure, colour)
    legs = figure.standing_legs((1, 9)[number % 2])
    return placed(legs + placed(upper, 0, -STANDING_LIFT), 0, -FLOOR * visitor.height, visitor.height)


def figures():
    """The drawings by the way they face."""
    watching, strolling = ([person(number, front) for number in range(len(VISITORS))] for front in (False, True))
    return {
        # They look to the booth from either side.
        "front": [group(drawing, f"scale({1 - number % 2 * 2} 1)") for number, drawing in enumerate(watching)],
        "left": [group(drawing, "scale(-1 1)") for drawing in strolling],
        "right": strolling,
    }
