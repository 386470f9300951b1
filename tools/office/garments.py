"""What people wear, drawn round the base of the neck. All sleeves are long, so that any head fits any body."""

from typing import NamedTuple

from drawing.svg import AMBER, INK, RED, WHITE, YELLOW, circle, clipped, ellipse, path, polygon, rect, shade, stroke

BROAD = "M-8 -1Q-22 2 -22 15L-20 44Q-2 57 20 43L21 9Q20 -4 7 -3z"
SLIM = "M-7 -1Q-20 2 -20 14Q-16 30 -19 44Q-2 56 19 43Q16 28 19 9Q18 -3 7 -3z"
CREAM, COAT = "#fdf3df", "#f1f4fa"


class Garment(NamedTuple):
    colour: str
    trim: str
    cut: object
    outline: str = BROAD
    sleeves: str = ""


def _neckband(colour, front):
    return ellipse(1, 1, 11, 8 if front else 5, colour)


def _buttons(colour):
    return "".join(circle(4, y, 1.3, colour) for y in (18, 26, 34, 42))


def _collar(colour, front):
    if not front:
        return stroke("M-9 2Q0 7 10 0", colour, 6)
    return polygon([(-10, -1), (3, 8), (-4, 15)], colour) + polygon([(12, -3), (3, 8), (11, 12)], colour)


def hoodie(garment, front):
    dark = shade(garment.colour, 0.82)
    if not front:
        return path("M-14 0Q-13 22 3 22Q17 20 15 -3z", dark) + stroke("M-9 5Q2 15 11 3", garment.colour, 2)
    pocket = path("M-7 32L14 29L17 41L-10 45z", dark)
    return ellipse(0, 2, 16, 10, dark) + pocket + stroke("M-2 11V23M8 10V21", garment.trim, 1.8)


def stripes(garment, front):
    bands = "".join(f"M-24 {y}Q0 {y + 8} 24 {y - 4}" for y in (12, 22, 32, 42))
    return stroke(bands, garment.trim, 4.4) + _neckband(garment.trim, front)


def checks(garment, front):
    lines = "".join(f"M-24 {y}Q0 {y + 6} 24 {y - 4}M{y - 27} -5V56" for y in (11, 22, 33, 44))
    return stroke(lines, garment.trim, 4.4, stroke_opacity=0.4) + _collar(shade(garment.colour, 0.7), front)


def shirt_and_tie(garment, front):
    tie = polygon([(1, 8), (6, 8), (5.5, 13), (9, 34), (4.5, 40), (0, 35), (2, 13)], garment.trim)
    braces = stroke("M-12 0L-9 52M14 -2L15 48" if front else "M-12 0L9 50M14 -2L-5 52", INK, 3)
    return braces + (tie if front else "") + _collar(WHITE, front)


def jacket(garment, front):
    dark = shade(garment.colour, 0.78)
    if not front:
        return stroke("M2 12V52", dark, 1.2) + _collar(dark, front)
    lapels = stroke("M-8 2L-2 26L-3 52M12 0L11 24L12 50", dark, 3)
    return polygon([(-8, -2), (12, -4), (12, 54), (-3, 54), (-2, 26)], garment.trim) + lapels


def emblem(garment, front):
    star = [(0, -9), (2.6, -3), (9, -3), (4, 1.5), (6, 8), (0, 4), (-6, 8), (-4, 1.5), (-9, -3), (-2.6, -3)]
    badge = polygon([(x + 4, y + (24 if front else 17)) for x, y in star], garment.trim)
    return badge + _neckband(garment.trim, front)


def tank_top(garment, front):
    diamonds = "".join(polygon([(x, 20), (x + 5, 26), (x, 32), (x - 5, 26)], garment.trim) for x in range(-16, 25, 10))
    return diamonds + _collar(garment.sleeves, front)


def track_top(garment, front):
    chevron = stroke("M-24 13L3 22L24 9", garment.trim, 7)
    return chevron + (stroke("M3.5 8V52", INK, 1.2) if front else "") + _neckband(shade(garment.colour, 0.75), front)


def dots(garment, front):
    places = [(x + row % 2 * 5, 10 + row * 8) for row in range(5) for x in range(-18, 22, 10)]
    return "".join(circle(x, y, 1.9, garment.trim) for x, y in places) + _collar(garment.trim, front)


def dungarees(garment, front):
    bib = path("M-9 20L15 17L16 34L24 34V60H-24V38L-10 37z", garment.trim)
    fasteners = circle(-6, 23, 1.8, YELLOW) + circle(12, 20, 1.8, YELLOW) if front else ""
    return bib + stroke("M-11 1L-6 22M13 -1L12 19", garment.trim, 4.5) + fasteners


def scarf(garment, front):
    loose_end = stroke("M8 8L10 28", shade(garment.trim, 0.9), 7)
    return (_buttons(CREAM) if front else "") + loose_end + stroke("M-9 4Q1 13 11 2", garment.trim, 9)


GARMENTS = {
    1: Garment("#e2574c", CREAM, hoodie),
    2: Garment("#3d8fdc", CREAM, stripes),
    3: Garment("#3fa372", "#173f35", checks),
    4: Garment("#dbe8f7", RED, shirt_and_tie),
    5: Garment("#39466e", AMBER, jacket),
    6: Garment("#8462cc", YELLOW, emblem, sleeves="#d9d3ea"),
    7: Garment("#9a6238", YELLOW, tank_top, sleeves=CREAM),
    8: Garment("#f5a03a", WHITE, track_top),
    9: Garment("#e86a9a", WHITE, dots, SLIM),
    10: Garment("#ffcd57", "#3f6db3", dungarees, SLIM),
    11: Garment("#2aa5a0", "#f2795a", scarf, SLIM),
    12: Garment("#b03a55", CREAM, jacket, SLIM),
}


def lab_coat(shirt, outline=BROAD):
    return Garment(COAT, shirt, jacket, outline)


def coat_tails(front):
    """What hangs below the waist of a standing person's lab coat, drawn round the figure's origin."""
    opening = (
        polygon([(-2, 0), (11, 0), (14, 39), (-4, 41)], "#3a4060") if front else stroke("M2 22V41", "#b9c2d8", 1.4)
    )
    shaded_side = path("M13 -10H19L23 34Q19 38 14 39z", "#1d1e40", fill_opacity=0.16)
    return path("M-19 -10H19L23 34Q0 48 -23 35z", COAT) + shaded_side + opening


def torso(garment, front):
    shaded_side = path("M14 -6Q19 24 9 56H30V-6z", "#1d1e40", fill_opacity=0.16)
    cloth = rect(-30, -10, 60, 70, garment.colour) + garment.cut(garment, front) + shaded_side
    return clipped("slim" if garment.outline == SLIM else "broad", path(garment.outline, WHITE), cloth)
