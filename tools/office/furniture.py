"""Desks and what stands on them. A desk is drawn round its sitter, who faces +x (front) or -x (back)."""

from typing import NamedTuple

from drawing import iso
from drawing.svg import AMBER, GREEN, RED, WHITE, circle, ellipse, group, polygon, rect, shade, stroke
from office.poses import DESK_HEIGHT

DESK_NEAR, DESK_DEPTH, DESK_WIDTH = 32, 77, 132
BEIGE, GRAPHITE, GLASS = "#ded3b8", "#3a3f55", "#1a2138"


class DeskStyle(NamedTuple):
    top: str
    frame: str
    drawers: str = ""


class Computer(NamedTuple):
    case: str
    tube: bool
    # The screen's size, and its centre as seen from a sitter who faces away.
    size: tuple = (50, 35)
    centre: tuple = (-68.1, 0, 105.1)


TRESTLE = DeskStyle("#c08a52", "#8a5c36")
OAK_DESK = DeskStyle("#d9a66b", "#6d7388", "#9aa1b4")
WHITE_DESK = DeskStyle("#eef0f4", "#41465c", "#f2a541")
WALNUT_DESK = DeskStyle("#b9794a", "#2f3347", "#e9ebf1")


def at(x, y, drawing, z=0):
    left, top = iso.project(x, y, z)
    return group(drawing, f"translate({left:.1f} {top:.1f})")


def mirrored(drawing):
    """Turns what stands against the right wall so that it stands against the left."""
    return group(drawing, "scale(-1 1)")


def shadow(x, y, width, depth, spread=4):
    ground = iso.outline(x - spread, y - spread, width + 2 * spread, depth + 2 * spread, 2 * spread)
    return polygon([iso.project(*point) for point in ground], "#1a1430", fill_opacity=iso.SHADOW)


def block(x, y, z, width, depth, height, colour, front="", side="", top="", radius=0):
    """A box with drawings on its faces: the front looks along +y and the side along +x."""
    drawing = iso.box(x, y, z, width, depth, height, colour, radius) + iso.on_top(x, y, z + height, top)
    return drawing + iso.on_left(x, y + depth, z + height, front) + iso.on_right(x + width, y + depth, z + height, side)


def rod(start, end, colour, width):
    return stroke("M{:.1f} {:.1f}L{:.1f} {:.1f}".format(*iso.project(*start), *iso.project(*end)), colour, width)


def table(x, y, width, depth, *design, **more):
    return shadow(x, y, width, depth) + table_without_shadow(x, y, width, depth, *design, **more)


def table_without_shadow(x, y, width, depth, height, top, frame, beneath="", leg=6):
    corners = [(x + dx, y + dy) for dx in (3, width - leg - 3) for dy in (3, depth - leg - 3)]
    legs = [iso.box(*corner, 0, leg, leg, height - 5, frame) for corner in corners]
    board = iso.box(x, y, height - 5, width, depth, 5, top, 2)
    return legs[0] + beneath + "".join(legs[1:]) + board


def mug(x, y, z, colour, drink="#6b4129"):
    handle = stroke("M6 -10q7 0 6 4t-6 3", shade(colour, 0.8), 2.2)
    cup = iso.cylinder(0, 0, 0, 5, 11, colour) + ellipse(0, -12.3, 5.4, 2.6, drink)
    return at(x, y, ellipse(0, 1, 9, 4.5, "#000000", fill_opacity=0.12) + handle + cup, z)


def papers(x, y, z):
    lines = stroke("M4 5H15M4 9H17M4 13H12M4 17H16", "#a9b2c9", 1.1)
    sheets = group(rect(0, 0, 21, 27, "#dfe3ee"), "rotate(-14)") + rect(0, 0, 21, 27, WHITE) + lines
    return iso.on_top(x, y, z, sheets)


def books(x, y, z, colours=("#3d8fdc", RED, AMBER)):
    pages = rect(1.5, 1.2, 22, 2.8, "#f6efdd")
    return "".join(
        block(x + index % 2 * 2, y, z + 5 * index, 18, 25, 5, colour, side=pages)
        for index, colour in enumerate(colours)
    )


def _span(front, near, depth):
    """The least x of something that lies this far ahead of the sitter."""
    return near if front else -near - depth


def desk(front, style):
    x = _span(front, DESK_NEAR, DESK_DEPTH)
    handles = "".join(
        rect(20, y, 16, 2.5, shade(style.frame, 0.9), 1) + rect(0, y + 10, 56, 1, style.frame) for y in (7, 24, 41)
    )
    drawers = block(x + 10, 26, 4, 56, 30, 54, style.drawers, front=handles) if style.drawers and front else ""
    return table(x, -DESK_WIDTH / 2, DESK_DEPTH, DESK_WIDTH, DESK_HEIGHT, style.top, style.frame, drawers)


def keyboard(front, colour):
    key = shade(colour, 0.78 if colour != GRAPHITE else 1.6)
    keys = "".join(rect(2 + row * 4.6, 2 + column * 4.7, 3.4, 3.5, key, 0.6) for row in range(3) for column in range(9))
    x = _span(front, 36, 17)
    mouse = iso.on_top(x - 2, -52, DESK_HEIGHT, rect(0, 0, 22, 22, "#4d6fa8", 3))
    mouse += iso.box(x + 4, -45, DESK_HEIGHT, 11, 7, 3.5, colour, 3)
    return mouse + block(x, -23, DESK_HEIGHT, 17, 46, 3, colour, top=keys)


def _tube_monitor(front, computer):
    case, (width, height) = computer.case, computer.size
    x, y = _span(front, 68, 38), -42 if front else -30
    slots = rect(34, 4, 20, 2.2, GLASS) + rect(34, 8.5, 20, 2.2, GLASS) + circle(7, 7, 1.7, GREEN)
    grille = "".join(rect(6 + 5 * index, 5, 2, 14, shade(case, 0.6), 1) for index in range(5))
    base = block(
        x, y, DESK_HEIGHT, 38, 60, 14, shade(case, 0.95), side=grille.replace('"14"', '"6"') if front else slots
    )
    glass = rect(28 - width / 2, 21 - height / 2, width + 4, height + 4, shade(case, 0.6), 4)
    glass += rect(30 - width / 2, 23 - height / 2, width, height, GLASS, 3)
    bezel = block(_span(front, 68, 14), y, 81, 14, 60, 47, case, side="" if front else glass, radius=2)
    tube = block(_span(front, 82, 22), y + 8, 80, 22, 44, 40, case, side=grille if front else "", radius=3)
    return base + (bezel + tube if front else tube + bezel)


def _flat_monitor(front, computer):
    case, (width, height), (centre_x, centre_y, centre_z) = computer.case, computer.size, computer.centre
    if front:
        centre_y, centre_z = -16, 102
    x = _span(front, -centre_x, 4)
    foot = iso.box(x - 8, centre_y - 13, DESK_HEIGHT, 20, 26, 2, shade(case, 0.9), 4)
    neck = iso.box(x + (4 if front else -4), centre_y - 4, DESK_HEIGHT + 2, 4, 8, 36, shade(case, 0.85))
    face = circle(width / 2 + 3, 9, 3, WHITE, fill_opacity=0.6) if front else rect(3, 3, width, height, GLASS, 1)
    panel = block(x, centre_y - width / 2 - 3, centre_z - height / 2 - 3, 4, width + 6, height + 6, case, side=face)
    return foot + (panel + neck if front else neck + panel)


def monitor(front, computer):
    return (_tube_monitor if computer.tube else _flat_monitor)(front, computer)


def desk_lamp(x, y, colour):
    arm = stroke("M0 -2L-7 -30L10 -50", shade(colour, 0.7), 3)
    hood = polygon([(6, -57), (14, -58), (28, -43), (8, -36)], colour) + ellipse(18, -39, 7, 3, "#fff1b8")
    return at(x, y, iso.cylinder(0, 0, 0, 8, 3, colour) + arm + hood, DESK_HEIGHT)
