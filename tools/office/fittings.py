"""What stands about in rooms. Each thing is drawn from its far corner and faces +y, its back to the right wall."""

import math
import random

from drawing import iso
from drawing.svg import AMBER, INK, PINK, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import blend, circle, ellipse, group, path, placed, polygon, rect, shade, stroke, text
from office.furniture import BEIGE, GLASS, GRAPHITE, at, block, mug, rod, shadow, table

WOOD, CARDBOARD, STEEL, PEARL, LEAF = "#a86f42", "#d2a56c", "#9aa3b8", "#e9ecf3", "#45a56f"
CORAL, AZURE, MINT, VIOLET, CREAM = "#e8644f", "#3d8fdc", "#5cc394", "#8462cc", "#f6efdd"
BRIGHT = (CORAL, AZURE, YELLOW, MINT, CREAM, VIOLET, AMBER)


def round_shadow(radius):
    return ellipse(0, 0, radius * 1.41, radius * 0.71, "#1a1430", fill_opacity=iso.SHADOW)


# Plants


def _pot(colour, radius, height):
    soil = ellipse(0, -height * iso.HEIGHT_SCALE, radius * 1.2, radius * 0.58, "#54392b")
    return round_shadow(radius + 4) + iso.cylinder(0, 0, 0, radius, height, colour) + soil


def palm(pot=PEARL, size=1):
    leaves = ""
    for index, (turn, length) in enumerate(
        [(-14, 1.2), (17, 1.1), (-42, 1), (44, 0.95), (-68, 0.75), (70, 0.7), (2, 0.8)]
    ):
        green = shade(LEAF, 0.72 + 0.07 * index)
        leaf = stroke("M0 0V-30", shade(LEAF, 0.6), 2.4) + path(
            "M0 -22C-19 -38 -13 -68 0 -84C13 -68 19 -38 0 -22z", green
        )
        leaves += placed(leaf + stroke("M0 -24V-70", shade(green, 0.84), 1.2), 0, -36, length, turn)
    return placed(_pot(pot, 17, 32) + leaves, 0, 0, size)


def tree(pot=CORAL, size=1):
    crown = [(-18, -92, 23, 0.74), (19, -96, 24, 0.8), (0, -122, 26, 0.94), (-6, -92, 22, 1), (12, -112, 15, 1.14)]
    foliage = "".join(circle(x, y, radius, shade(LEAF, light)) for x, y, radius, light in crown)
    return placed(_pot(pot, 16, 30) + stroke("M0 -34Q-3 -60 1 -84", "#7a5134", 5) + foliage, 0, 0, size)


def planter(length, colour=PEARL):
    tufts = "".join(
        at(
            x,
            15,
            "".join(
                placed(path("M0 0Q-9 -22 0 -42Q9 -22 0 0z", shade(LEAF, light)), 0, 0, light, turn)
                for turn, light in ((-32, 0.8), (30, 0.9), (0, 1.05))
            ),
            32,
        )
        for x in range(14, length - 6, 19)
    )
    return (
        shadow(0, 0, length, 30)
        + block(0, 0, 0, length, 30, 32, colour, top=rect(3, 3, length - 6, 24, "#54392b"))
        + tufts
    )


# Storage


def carton(width=48, depth=42, height=36, z=0, label=""):
    tape = rect(width / 2 - 4, 0, 8, depth, "#ecd2a0")
    front = rect(width / 2 - 4, 0, 8, 10, "#d9bd88") + text(width / 2, height - 9, label, 10, "#6d4a2a")
    return (shadow(0, 0, width, depth) if z == 0 else "") + block(
        0, 0, z, width, depth, height, CARDBOARD, front, top=tape
    )


def _row_of_books(chance, width, floor):
    row, x = "", 7
    while x < width - 16:
        thickness, height = chance.randint(6, 10), chance.randint(20, 29)
        if chance.random() > 0.14:
            colour = chance.choice(BRIGHT)
            row += rect(x, floor - height, thickness, height, colour, 1)
            row += rect(x + 1, floor - height + 5, thickness - 2, 2, shade(colour, 0.7))
        x += thickness + 1
    return row


def bookcase(width=110, shelves=4, colour=WOOD):
    chance, height = random.Random(width + shelves), shelves * 39 + 8
    front = "".join(
        rect(5, 5 + 39 * shelf, width - 10, 34, shade(colour, 0.52)) + _row_of_books(chance, width, 39 * (shelf + 1))
        for shelf in range(shelves)
    )
    return shadow(0, 0, width, 34) + block(0, 0, 0, width, 34, height, colour, front)


def tin(x, y, z, colour):
    return (
        iso.cylinder(x, y, z, 10, 5, STEEL)
        + iso.cylinder(x, y, z + 5, 10, 12, colour)
        + iso.cylinder(x, y, z + 17, 10, 3, STEEL)
    )


def steel_rack(width=130, frame="#6f7891"):
    loads = [
        at(8, 3, carton(50, 34, 30, 12)) + block(68, 6, 12, 50, 28, 22, AZURE, rect(17, 6, 16, 4, GLASS, 2)),
        tin(20, 24, 58, CORAL) + tin(46, 26, 58, YELLOW) + at(72, 4, carton(44, 32, 26, 58)),
        block(8, 8, 104, 52, 26, 20, RED, rect(0, 6, 52, 1.5, GLASS) + rect(22, 4, 8, 6, PEARL))
        + tin(82, 26, 104, MINT)
        + tin(108, 24, 104, CREAM),
        at(10, 3, carton(56, 34, 30, 150))
        + at(96, 20, circle(0, -15, 15, "#e8833a") + stroke("M-15 -15H15M0 -30Q-8 -15 0 0", "#8a4518", 1.2), 150),
    ]
    drawing = shadow(0, 0, width, 40) + "".join(iso.box(x, 0, 0, 4, 4, 150, frame) for x in (0, width - 4))
    for level, load in enumerate(loads):
        drawing += iso.box(0, 0, 8 + 46 * level, width, 40, 4, STEEL) + load
    return drawing + "".join(iso.box(x, 37, 0, 4, 4, 150, frame) for x in (0, width - 4))


def cabinet(width, height=70, colour=PEARL, top=WOOD, depth=44):
    doors = max(1, round(width / 46))
    step = (width - 4) / doors
    front = "".join(
        rect(4 + step * door, 4, step - 4, height - 15, shade(colour, 0.96), 2)
        + rect(step * (door + 0.5) - 5, 10, 14, 2.6, GRAPHITE, 1)
        for door in range(doors)
    )
    drawing = shadow(0, 0, width, depth) + block(0, 0, 0, width, depth, height - 4, colour, front)
    return drawing + iso.box(-1, 0, height - 4, width + 2, depth + 2, 4, top)


def filing_cabinet(colour="#8d9aa8"):
    front = "".join(
        rect(4, y, 36, 29, shade(colour, 1.0), 2) + rect(15, y + 6, 14, 6, WHITE) + rect(13, y + 17, 18, 3, GRAPHITE, 1)
        for y in (4, 37, 70)
    )
    return shadow(0, 0, 44, 46) + block(0, 0, 0, 44, 46, 104, colour, front)


def trophy(x, y, z, size=1):
    cup = stroke("M-9 -27q-9 1 -1 10M9 -27q9 1 1 10", "#dc9a28", 2) + path(
        "M-10 -31H10Q10 -14 2 -12V-6H-2V-12Q-10 -14 -10 -31z", "#ffc93f"
    )
    return at(
        x, y, placed(rect(-7, -7, 14, 7, INK, 1) + cup + stroke("M-6 -28Q-6 -20 -3 -17", "#fff1b8", 1.8), 0, 0, size), z
    )


def server_rack():
    chance = random.Random(4)
    front = "".join(
        rect(5, y, 46, 13, "#262a3d", 1)
        + rect(26, y + 5, 21, 2.5, "#565d7a")
        + "".join(circle(x, y + 6.5, 1.8, chance.choice((MINT, MINT, SKY, AMBER))) for x in (10, 16))
        for y in range(6, 150, 16)
    )
    return shadow(0, 0, 56, 52) + block(0, 0, 0, 56, 52, 160, "#454b66", front)


# Comfort


def sofa(width, colour, cushions=(YELLOW, CREAM)):
    seat = (width - 32) / 2
    drawing = shadow(0, 0, width, 68) + iso.box(0, 0, 4, width, 66, 18, shade(colour, 0.85), 4)
    drawing += iso.box(0, 0, 22, width, 18, 50, colour, 6) + iso.box(0, 14, 22, 16, 54, 28, colour, 6)
    for index, cushion in enumerate(cushions):
        x = 16 + seat * index
        drawing += iso.box(x + 0.5, 18, 22, seat - 1, 50, 13, shade(colour, 1.1), 6)
        drawing += iso.on_left(
            x + 8 + index * (seat - 46), 27, 62, group(rect(0, 0, 29, 27, cushion, 7), f"rotate({8 - 14 * index})")
        )
    return drawing + iso.box(width - 16, 14, 22, 16, 54, 28, colour, 6)


def beanbag(colour):
    back = path("M-40 -14C-44 -44 -14 -80 14 -74C40 -68 52 -30 45 -6C36 18 -30 18 -40 -14z", shade(colour, 0.86))
    seat = path("M-48 -8C-50 -28 -26 -38 -6 -32C10 -28 22 -24 34 -28C44 -6 26 18 -8 18C-30 18 -46 8 -48 -8z", colour)
    creases = stroke("M-8 -34Q0 -48 12 -54M8 -30Q16 -40 26 -44", shade(colour, 0.72), 2)
    return (
        round_shadow(38) + back + seat + creases + stroke("M-38 -14Q-30 -26 -14 -24", blend(colour, WHITE, 0.35), 3.5)
    )


def coat_stand():
    pole = stroke("M0 -8V-176M-16 -176L0 -158L16 -176M-18 4L0 -12L18 4", "#7a5134", 4.5)
    coat = path("M-12 -168Q-32 -150 -30 -76H2Q4 -150 -12 -168z", AMBER) + stroke(
        "M-13 -160V-78", shade(AMBER, 0.75), 1.6
    )
    return round_shadow(16) + pole + coat + stroke("M13 -170Q20 -140 14 -108", CORAL, 8)


def rug(width, depth, colour, border):
    pattern = rect(0, 0, width, depth, border, 10) + rect(9, 9, width - 18, depth - 18, colour, 6)
    dashes = {"stroke": border, "stroke_width": 3, "stroke_dasharray": "10 7"}
    return iso.on_top(0, 0, 0, pattern + rect(21, 21, width - 42, depth - 42, "none", 4, **dashes))


def pizza(z):
    toppings = "".join(circle(x, y, 2.6, RED) for x, y in ((12, 13), (22, 10), (11, 24), (19, 19), (28, 16)))
    slices = circle(20, 20, 17, "#d8923f") + circle(20, 20, 14.5, YELLOW) + toppings
    return block(0, 0, z, 40, 40, 4, CREAM, top=slices + polygon([(20, 20), (39, 24), (39, 39), (22, 39)], CREAM))


def gamepad(x, y, z, colour=GRAPHITE):
    face = stroke("M3 6H9M6 3V9", WHITE, 1.6) + circle(17, 7, 1.6, CORAL) + circle(21, 5, 1.6, YELLOW)
    return block(x, y, z, 25, 12, 3, colour, top=face, radius=4)


def coffee_table(top=WOOD):
    return table(0, 0, 96, 52, 30, top, GRAPHITE, leg=4) + gamepad(12, 22, 30) + mug(72, 26, 30, WHITE)


def floor_lamp(colour=YELLOW):
    glow = circle(0, -160, 46, "#fff1b8", fill_opacity=0.16) + circle(0, -160, 32, "#fff1b8", fill_opacity=0.18)
    lampshade = path("M-14 -182Q0 -188 14 -182L23 -146Q0 -136 -23 -146z", colour) + ellipse(0, -182, 14, 4, "#fff6d6")
    return (
        round_shadow(15)
        + iso.cylinder(0, 0, 0, 12, 3, GRAPHITE)
        + stroke("M0 -4V-146", GRAPHITE, 3.4)
        + glow
        + lampshade
    )


def waste_bin(colour=STEEL):
    crumpled = circle(-4, -33, 6, WHITE) + circle(5, -31, 5, "#dfe3ee") + circle(27, 6, 5, WHITE)
    return (
        round_shadow(14)
        + iso.cylinder(0, 0, 0, 12, 27, colour)
        + ellipse(0, -30, 14, 6.6, shade(colour, 0.5))
        + crumpled
    )


COOLER_BOTTLE_HEIGHT = 80


def water_cooler():
    taps = rect(6, 12, 22, 24, "#aab3c7", 2) + rect(9, 14, 5, 8, AZURE, 1) + rect(20, 14, 5, 8, CORAL, 1)
    bottle = (
        rect(-18, -48, 36, 47, "#8fd3f4", 11)
        + rect(-18, -36, 36, 35, "#58b5ea", 10)
        + ellipse(0, -34, 17.6, 5, "#a9e0f9")
    )
    bottle += stroke("M-11 -38V-14", WHITE, 3, stroke_opacity=0.6)
    return (
        shadow(-17, -17, 34, 34)
        + block(-17, -17, 0, 34, 34, COOLER_BOTTLE_HEIGHT, PEARL, taps, radius=3)
        + at(0, 0, bottle, COOLER_BOTTLE_HEIGHT - 2)
    )


def coffee_machine(z, colour=GRAPHITE):
    front = (
        rect(5, 14, 24, 21, GLASS, 2)
        + rect(12, 25, 10, 10, WHITE, 2)
        + circle(9, 7, 2, MINT)
        + rect(15, 5, 13, 4, STEEL, 1)
    )
    return block(0, 0, z, 34, 28, 39, colour, front, radius=2)


def fridge(colour=PEARL, height=128):
    front = rect(0, 42, 52, 1.6, shade(colour, 0.6)) + rect(6, 18, 3, 17, GRAPHITE, 1) + rect(6, 51, 3, 26, GRAPHITE, 1)
    front += rect(24, 56, 14, 16, YELLOW) + rect(30, 14, 12, 12, PINK)
    return shadow(0, 0, 52, 48) + block(0, 0, 0, 52, 48, height, colour, front, radius=3)


def vending_machine():
    snacks = "".join(
        rect(9 + 11 * column, 15 + 21 * row, 8, 14, BRIGHT[(row * 3 + column) % 7], 2)
        for row in range(4)
        for column in range(4)
    )
    front = rect(5, 9, 49, 92, "#233052", 3) + snacks + rect(58, 20, 10, 26, PEARL, 1) + rect(9, 114, 42, 14, GLASS, 2)
    return shadow(0, 0, 72, 50) + block(
        0, 0, 0, 72, 50, 146, AMBER, front, circle(25, 50, 16, CREAM) + circle(25, 50, 9, CORAL), radius=2
    )


def arcade_machine(colour=VIOLET):
    invaders = "".join(
        rect(11 + 8 * column, 25 + 7 * row, 5, 4, (MINT, PINK)[row]) for row in range(2) for column in range(4)
    )
    front = (
        rect(3, 3, 46, 13, YELLOW, 2)
        + rect(5, 20, 42, 36, GLASS, 3)
        + invaders
        + polygon([(22, 52), (26, 45), (30, 52)], SKY)
    )
    controls = circle(28, 11, 3, CORAL) + circle(37, 11, 3, YELLOW) + circle(13, 11, 4, GLASS)
    drawing = shadow(0, 0, 52, 58) + block(
        0, 0, 0, 52, 38, 138, colour, front, stroke("M8 16L28 46L10 60L30 100", YELLOW, 4)
    )
    drawing += block(
        0, 38, 0, 52, 20, 76, colour, rect(17, 24, 18, 24, GLASS, 2) + rect(22, 29, 8, 4, AMBER), top=controls
    )
    return drawing + rod((13, 49, 76), (13, 49, 86), STEEL, 2) + at(13, 49, circle(0, 0, 3.6, RED), 87)


def copier():
    front = (
        rect(6, 26, 50, 1.5, STEEL)
        + rect(6, 48, 50, 1.5, STEEL)
        + rect(24, 33, 14, 3, GRAPHITE)
        + rect(8, 6, 46, 9, GRAPHITE, 2)
    )
    panel = rect(6, 37, 20, 8, MINT) + circle(50, 41, 3, CORAL)
    return (
        shadow(0, 0, 62, 48)
        + block(0, 0, 0, 62, 48, 76, BEIGE, front, top=panel)
        + iso.box(2, 2, 76, 58, 32, 6, "#8d94a8")
    )


def pool_table():
    pockets = "".join(circle(x, y, 5, GLASS) for x in (10, 90, 170) for y in (10, 94))
    drawing = table(6, 6, 168, 92, 48, WOOD, "#6b4129", leg=12)
    drawing += block(0, 0, 44, 180, 104, 14, "#8a5633", top=rect(9, 9, 162, 86, "#2f9d74", 3) + pockets, radius=6)
    places = [(130, 52), (140, 44), (141, 60), (110, 26), (96, 74), (150, 78), (46, 50)]
    balls = "".join(
        at(x, y, circle(0, -4, 4.6, colour) + circle(-1.4, -5.6, 1.3, WHITE), 58)
        for (x, y), colour in zip(places, (*BRIGHT[:3], INK, VIOLET, AMBER, WHITE))
    )
    return drawing + balls + rod((20, 84, 60), (104, 56, 60), "#ecd2a0", 2.6)


def fish_tank():
    fish = "".join(
        ellipse(x, y, 7, 4, colour) + polygon([(x + 5, y), (x + 12, y - 4), (x + 12, y + 4)], colour)
        for x, y, colour in ((26, 16, AMBER), (58, 27, CORAL), (84, 14, YELLOW))
    )
    water = (
        rect(0, 42, 112, 8, "#ecd2a0")
        + stroke("M12 44q-6 -10 0 -18M18 44q5 -8 1 -14M98 44q-6 -12 1 -22", "#2f9d74", 3.4)
        + fish
    )
    return (
        cabinet(120, 58, GRAPHITE, GRAPHITE)
        + block(4, 4, 58, 112, 36, 50, "#7ccdf0", water)
        + iso.box(3, 3, 108, 114, 38, 4, GRAPHITE)
    )


def sleeping_cat(fur="#ee9a4a"):
    dark = shade(fur, 0.8)
    body = (
        ellipse(4, -11, 25, 15, fur)
        + stroke("M2 -24v8M10 -23v8M18 -20v7", dark, 2.6)
        + stroke("M27 -6Q20 8 -4 4", dark, 7)
    )
    head = polygon([(-30, -14), (-29, -28), (-20, -20), (-11, -27), (-8, -13)], dark) + ellipse(-19, -10, 13, 11, fur)
    return (
        round_shadow(21)
        + body
        + head
        + stroke("M-27 -10q2 2.4 5 0M-17 -10q2 2.4 5 0", INK, 1.2)
        + circle(-19.5, -6, 1.2, PINK)
    )


# The garage


def _wheel(x, y, radius):
    return circle(x, y, radius, "#262838") + circle(x, y, radius * 0.56, "#cfd4e0") + circle(x, y, radius * 0.2, STEEL)


def _extruded(profile, x, width, colours):
    """A side view of (y, z) points, from the tail over the roof to the nose, drawn out along x."""
    drawing = ""
    for (start, end), colour in zip(zip(profile, profile[1:]), colours):
        corners = [(x, *start), (x + width, *start), (x + width, *end), (x, *end)]
        drawing += polygon(
            [iso.project(*corner) for corner in corners], colour, stroke=colour, stroke_width=3, stroke_linejoin="round"
        )
    side = shade(colours[0], 0.78)
    return drawing + polygon(
        [iso.project(x + width, *point) for point in profile],
        side,
        stroke=side,
        stroke_width=3,
        stroke_linejoin="round",
    )


def car(paint="#e2574c"):
    length, width, pane = 310, 140, "#a9d8ee"
    hull = [(0, 20), (0, 72), (215, 72), (298, 64), (length, 54), (length, 20)]
    drawing = shadow(0, 0, width, length, 9) + iso.on_right(22, length, 27, _wheel(58, 0, 27))
    drawing += _extruded(hull, 0, width, [paint, shade(paint, 1.08), shade(paint, 1.06), paint, shade(paint, 0.9)])
    drawing += _extruded([(10, 73), (42, 118), (172, 118), (214, 73)], 7, width - 14, [paint, CREAM, paint])
    windscreen = [(14, 176, 114), (width - 14, 176, 114), (width - 14, 211, 77), (14, 211, 77)]
    gleam = [(40, 176, 114), (62, 176, 114), (44, 211, 77), (22, 211, 77)]
    drawing += polygon([iso.project(*point) for point in windscreen], pane) + polygon(
        [iso.project(*point) for point in gleam], "#d5eefa"
    )
    windows = polygon([(108, 43), (141, 6), (196, 6), (196, 43)], shade(pane, 0.88)) + polygon(
        [(203, 43), (203, 6), (264, 6), (289, 43)], shade(pane, 0.88)
    )
    drawing += iso.on_right(width - 7, length, 118, windows)
    for offset in (52, 76):
        drawing += polygon(
            [iso.project(offset + dx, y, z) for dx, y, z in ((0, 217, 72), (12, 217, 72), (12, 298, 65), (0, 298, 65))],
            CREAM,
        )
    flank = stroke("M104 2V46H200V2", shade(paint, 0.6), 1.4) + rect(178, 9, 16, 4, PEARL, 2)
    flank += "".join(
        path(f"M{x - 33} 53v-8a33 33 0 0 1 66 0v8z", shade(paint, 0.4)) + _wheel(x, 46, 27) for x in (58, 252)
    )
    lamps = "".join(circle(x, 11, 11, "#cfd4e0") + circle(x, 11, 8, "#fff6d6") for x in (20, width - 20))
    nose = rect(38, 3, 64, 17, GLASS, 4) + stroke("M43 8H97M43 14H97", STEEL, 1.6) + lamps
    drawing += iso.on_right(width, length, 72, flank) + iso.on_left(0, length + 1, 54, nose)
    return drawing + block(-3, length, 16, width + 6, 8, 11, "#cfd4e0", rect(55, 0, 36, 11, YELLOW, 1), radius=3)


def bicycle(colour=TEAL):
    def wheel(x):
        spokes = "".join(
            f"M{x} 50l{27 * math.cos(turn * 0.524):.1f} {27 * math.sin(turn * 0.524):.1f}" for turn in range(12)
        )
        return stroke(spokes, "#cfd4e0", 0.8) + circle(x, 50, 28, "none", stroke="#262838", stroke_width=4.5)

    frame = stroke("M30 50L52 14H100L66 52zM48 6L66 52M116 50L96 2", colour, 4.4)
    return shadow(4, -3, 140, 8) + iso.on_left(
        0, 0, 80, wheel(30) + wheel(116) + frame + stroke("M39 4H57M96 2l-3 -7h-12", INK, 5) + circle(66, 52, 6, STEEL)
    )


def workbench(width=170):
    vice = iso.box(width - 34, 34, 76, 20, 16, 13, AZURE) + rod((width - 24, 50, 82), (width - 24, 62, 82), STEEL, 3)
    radio = block(
        14, 8, 76, 48, 16, 25, GRAPHITE, circle(12, 14, 8, STEEL) + circle(36, 14, 8, STEEL) + rect(20, 3, 8, 4, AMBER)
    )
    beneath = at(16, 8, carton(50, 36, 34)) + tin(96, 32, 0, AZURE) + tin(124, 36, 0, CORAL)
    return (
        table(0, 0, width, 52, 76, "#c08a52", "#8a5c36", beneath, 8)
        + radio
        + rod((56, 12, 101), (72, 12, 130), STEEL, 1.4)
        + circuit_board(78, 14, 76)
        + vice
    )


def washing_machine():
    front = (
        rect(0, 15, 60, 1.4, STEEL)
        + circle(48, 8, 4, STEEL)
        + rect(6, 5, 20, 6, "#cfd4e0")
        + circle(30, 45, 20, STEEL)
        + circle(30, 45, 15, "#41598a")
    )
    front += path("M17 48q7 -7 13 0t13 0a13 13 0 0 1 -26 0z", PINK)
    return (
        shadow(0, 0, 60, 54)
        + block(0, 0, 0, 60, 54, 78, PEARL, front, radius=2)
        + block(10, 12, 78, 22, 14, 28, AMBER, circle(11, 14, 7, WHITE))
    )


def tyres(count=3):
    stack = "".join(iso.cylinder(0, 0, 17 * level, 27, 15, "#3b3e52") for level in range(count))
    return round_shadow(31) + stack + ellipse(0, -(17 * count - 2) * iso.HEIGHT_SCALE, 21, 10, "#1d1e29")


# The middle of the old television's glass, from the far corner of its crate.
OLD_TV_SCREEN = (33, 48, 66)


def old_television():
    slats = "".join(rect(0, y, 80, 2, "#8a5c36") for y in (11, 24))
    front = (
        rect(4, 5, 52, 42, "#2b2433", 7)
        + rect(7, 8, 46, 36, "#39485a", 7)
        + circle(65, 13, 4.4, CREAM)
        + circle(65, 25, 4.4, CREAM)
    )
    front += stroke("M60 36H70M60 40H70M60 44H70", "#54392b", 1.4) + stroke(
        "M13 20q1 -7 8 -7", WHITE, 2, stroke_opacity=0.3
    )
    aerial = at(40, 26, stroke("M-20 -36L0 0L24 -32", STEEL, 1.8) + ellipse(0, 0, 7, 4, INK), 92)
    console = block(22, 66, 0, 38, 24, 8, GRAPHITE, rect(0, 2, 38, 5, WOOD), top=rect(10, 5, 18, 5, GLASS))
    return (
        shadow(0, 0, 80, 50)
        + block(0, 0, 0, 80, 50, 40, "#c08a52", slats)
        + block(3, 6, 40, 74, 42, 52, "#9a6238", front, radius=3)
        + aerial
        + console
        + gamepad(48, 102, 0)
    )


# The labs


def circuit_board(x, y, z):
    tracks = stroke("M3 5H12L16 9H32M3 21H20L24 17H32M28 3V22", YELLOW, 0.9)
    return block(x, y, z, 36, 26, 1.5, "#2f9d74", top=tracks + rect(7, 9, 11, 9, GLASS) + rect(23, 11, 8, 4, GLASS))


def oscilloscope(x, y, z):
    face = (
        rect(3, 3, 22, 18, GLASS, 2)
        + stroke("M5 12q3 -12 6 0t6 0t6 0", MINT, 1.3)
        + circle(31, 8, 2.6, CORAL)
        + circle(31, 17, 2.6, GRAPHITE)
    )
    return block(x, y, z, 24, 38, 24, "#c5cbda", side=face, radius=1)


def laptop(x, y, z):
    screen = rect(2, 2, 30, 20, "#284a7a") + stroke("M5 7H18M8 12H26M8 17H20", SKY, 1.6)
    return block(x, y, z, 2, 34, 24, GRAPHITE, side=screen) + block(
        x + 2, y, z, 22, 34, 2, "#c5cbda", top=rect(2, 3, 12, 28, GRAPHITE)
    )


def flasks(x, y, z):
    def flask(colour):
        return path("M-3 -26H3V-16L11 -2Q0 4 -11 -2L-3 -16z", "#d5eefa") + path("M-7 -9H7L11 -2Q0 4 -11 -2z", colour)

    return at(x, y, flask(PINK), z) + at(x + 4, y + 22, flask(MINT), z)


BENCH_HEIGHT = 90


def bench(width, depth, colour, top="#dcc29a"):
    """Solid to the floor, because it has to hide the legs of those who stand behind it."""
    doors = "".join(
        rect(y + 5, 8, 40, 62, shade(colour, 0.84), 3) + rect(y + 17, 15, 16, 3, PEARL, 1)
        for y in range(4, depth - 44, 45)
    )
    band = rect(0, 12, width, 7, WHITE, fill_opacity=0.7)
    drawing = shadow(0, 0, width, depth) + block(2, 2, 0, width - 4, depth - 4, BENCH_HEIGHT - 6, colour, band, doors)
    return drawing + iso.box(0, 0, BENCH_HEIGHT - 6, width, depth, 6, top, 2)


def robot_arm():
    arm = stroke("M0 -30L-22 -96L36 -132", shade(AMBER, 0.85), 18) + stroke("M-2 -31L-24 -97L35 -134", AMBER, 12)
    joints = "".join(circle(x, y, 11, GRAPHITE) + circle(x, y, 4, STEEL) for x, y in ((0, -32), (-22, -96), (36, -132)))
    claw = stroke("M38 -128L50 -108M42 -92l-2 -13l18 -7l8 11", GRAPHITE, 5)
    return round_shadow(32) + iso.cylinder(0, 0, 0, 27, 22, "#565d7a") + arm + claw + joints


def tripod_camera():
    legs = stroke("M0 -100L-24 4M0 -100L24 4M0 -100L2 -14", GRAPHITE, 3.4)
    return (
        round_shadow(20)
        + legs
        + block(-14, -9, 88, 28, 18, 19, GRAPHITE, circle(21, 6, 2.4, RED))
        + iso.box(-8, -19, 92, 14, 10, 11, GLASS)
    )


def dust_sheet(width, depth, height):
    cloth = "#c3c6d6"

    def folds(length):
        return "".join(
            polygon([(x, 2), (x - 5, height), (x + 7, height)], "#1d1e40", fill_opacity=0.1)
            for x in range(20, length - 10, 34)
        )

    return shadow(0, 0, width, depth, 6) + block(
        0, 0, 0, width, depth, height, cloth, folds(width), folds(depth), radius=8
    )


def stepladder():
    rungs = "".join(
        rod((0, 34 - step * 6.5, step * 27), (38, 34 - step * 6.5, step * 27), "#cfd4e0", 5) for step in range(1, 5)
    )
    rear = "".join(rod((x, -34, 0), (x, 0, 140), shade(AMBER, 0.7), 5) for x in (0, 38))
    return (
        shadow(0, -34, 38, 68)
        + rear
        + rungs
        + "".join(rod((x, 34, 0), (x, 0, 140), AMBER, 5) for x in (0, 38))
        + iso.box(-3, -6, 138, 44, 12, 4, GRAPHITE)
    )


def barrier(length):
    stripes = "".join(
        polygon([(x, 20), (x + 12, 0), (x + 26, 0), (x + 14, 20)], INK) for x in range(4, length - 26, 30)
    )
    posts = "".join(
        iso.box(x - 3, -16, 0, 12, 36, 5, GRAPHITE) + iso.box(x, -2, 5, 6, 4, 74, PEARL) for x in (10, length - 16)
    )
    return shadow(0, -6, length, 14) + posts + block(0, 2, 52, length, 3, 20, YELLOW, stripes)
