"""What hangs on walls, drawn flat from its top left corner."""

import math
import random

from drawing.svg import AMBER, INK, PINK, RED, SKY, WHITE, YELLOW
from drawing.svg import blend, circle, clipped, ellipse, path, placed, polygon, rect, shade, stroke, text
from office.fittings import AZURE, BRIGHT, CORAL, CREAM, MINT, STEEL, WOOD
from office.furniture import GRAPHITE


def framed(width, height, frame, ground, content="", border=4):
    drawing = rect(2, 3, width, height, "#1a1430", 2, fill_opacity=0.18) + rect(0, 0, width, height, frame, 2)
    inside = rect(border, border, width - 2 * border, height - 2 * border, ground)
    return drawing + clipped(f"frame{width}x{height}x{border}", inside, inside + content)


def skyline(width, height, tallest):
    chance, drawing = random.Random(width), rect(0, height * 0.55, width, height, "#cdeefb")
    for x in range(30, width, 110):
        drawing += stroke(f"M{x} 24h34M{x + 10} 18h13", WHITE, 9)
    for colour, scale in (("#a5cfe8", 1), ("#82b2d8", 0.62)):
        x = -6
        while x < width:
            wide, top = chance.randint(18, 32), height - chance.uniform(0.45, 1) * tallest * scale
            drawing += rect(x, top, wide, height, colour)
            lights = [(x + dx, y) for dx in range(4, wide - 5, 7) for y in range(int(top) + 5, height, 10)]
            drawing += "".join(rect(*light, 3, 4, "#dff3fc") for light in lights if chance.random() < 0.5)
            x += wide + chance.randint(1, 9)
    return drawing


def garden(width, height):
    bushes = "".join(
        circle(x, height + 2 - x * 7 % 13, 22, ("#5cb583", "#79c795")[x % 2]) for x in range(0, width + 20, 27)
    )
    return circle(width * 0.72, 20, 9, "#fff1b8") + bushes


def window(width, height, view, panes=2, frame=WHITE, blind=""):
    bars = "".join(rect(width * pane / panes - 2, 0, 4, height, frame) for pane in range(1, panes))
    gleam = polygon(
        [(width * 0.2, 0), (width * 0.36, 0), (width * 0.16, height), (0, height)], WHITE, fill_opacity=0.16
    )
    slats = (
        "".join(rect(0, y, width, 5, blind) + rect(0, y + 5, width, 1, shade(blind, 0.8)) for y in range(4, 26, 6))
        if blind
        else ""
    )
    sill = rect(-6, height - 2, width + 12, 7, shade(frame, 0.9), 1)
    return framed(width, height, frame, "#a9dcf5", view + gleam + bars + slats, 5) + sill


def door(colour, height=178, frame=WHITE):
    panels = rect(16, 18, 52, 62, "#bfe4f5", 2) + polygon(
        [(30, 18), (44, 18), (26, 80), (16, 80), (16, 66)], WHITE, fill_opacity=0.4
    )
    panels += rect(16, 104, 52, height - 120, shade(colour, 0.88), 2) + rect(11, 90, 15, 4, YELLOW, 2)
    return rect(0, 0, 84, height, frame) + rect(6, 6, 72, height - 6, colour) + panels


def sliding_door(colour):
    leaves = "".join(rect(x, 8, 49, 176, "#b5dff0") + rect(x, 92, 49, 12, colour) for x in (7, 58))
    return (
        rect(0, 0, 114, 184, "#565d7a", 3)
        + leaves
        + polygon([(26, 8), (44, 8), (14, 184), (7, 184), (7, 120)], WHITE, fill_opacity=0.35)
    )


def roller_door(width, height):
    slats = "".join(
        rect(8, y, width - 16, 21, "#dfe2ea") + rect(8, y + 18, width - 16, 3, "#b4bacb")
        for y in range(8, height - 20, 22)
    )
    panes = "".join(rect(x, 33, 34, 14, SKY, 2) for x in range(22, width - 40, 46))
    return rect(0, 0, width, height, "#6f7891") + slats + panes + rect(8, height - 7, width - 16, 7, "#fff1b8")


def clock(rim=GRAPHITE):
    marks = "".join(
        circle(18 + 12 * math.cos(hour * math.pi / 2), 18 + 12 * math.sin(hour * math.pi / 2), 1.1, INK)
        for hour in range(4)
    )
    return circle(18, 18, 18, rim) + circle(18, 18, 15, WHITE) + marks + stroke("M18 8V18L25 22", INK, 2)


def sticky_notes(columns, rows):
    colours = (YELLOW, "#ff9f8e", "#9fe0b5", "#a5d4fa")
    places = [(column, row) for column in range(columns) for row in range(rows) if (column * 2 + row) % 5 != 4]
    note = stroke("M3 5H11M3 9H8", INK, 0.8, stroke_opacity=0.4)
    return "".join(
        placed(
            rect(0, 0, 14, 14, colours[(column + row * 3) % 4]) + note,
            column * 19,
            row * 19,
            1,
            (column * 5 + row * 7) % 11 - 5,
        )
        for column, row in places
    )


def whiteboard(width=170, height=92):
    chart = stroke("M14 14V74H80", INK, 1.5) + stroke("M18 66L33 52L45 58L60 34L76 20m-9 1l9 -1l-1 9", CORAL, 2.6)
    tray = (
        rect(20, height - 2, width - 40, 5, STEEL, 1)
        + rect(36, height - 5, 14, 3, AZURE)
        + rect(56, height - 5, 14, 3, RED)
    )
    return framed(width, height, "#c5cbda", WHITE, chart + placed(sticky_notes((width - 96) // 19, 3), 92, 18)) + tray


def chalkboard():
    chalk = "#e9f2e6"
    level = stroke("M12 74H44V62H66V74H84M98 74H138M104 52H126", chalk, 1.8) + circle(
        27, 52, 4.5, "none", stroke=chalk, stroke_width=1.6
    )
    level += stroke("M27 57v9l-5 7m5 -7l5 7M21 61h12", chalk, 1.6) + stroke(
        "M58 56Q80 26 108 46", YELLOW, 1.5, stroke_dasharray="3 4"
    )
    return framed(150, 90, WOOD, "#35594d", level + text(30, 27, "v0.1", 16, chalk) + circle(118, 40, 5, YELLOW), 5)


def corkboard():
    return framed(
        96,
        68,
        WOOD,
        "#d9ae74",
        placed(sticky_notes(2, 3), 10, 8)
        + rect(54, 12, 30, 40, WHITE)
        + stroke("M59 22H79M59 29H79M59 36H72", STEEL, 1.5)
        + circle(69, 13, 2.4, RED),
    )


def pegboard(width=160):
    holes = "".join(circle(x, y, 0.9, "#a87c48") for x in range(10, width, 10) for y in range(10, 72, 10))
    hammer = stroke("M22 18V58", WOOD, 4.5) + rect(11, 12, 22, 9, GRAPHITE, 2)
    saw = (
        polygon([(44, 26), (60, 26), (55, 66), (48, 66)], "#cfd4e0")
        + rect(43, 11, 18, 16, CORAL, 4)
        + rect(48, 15, 8, 6, "#d9ae74", 2)
    )
    spanners = "".join(
        stroke(f"M{x} 20v{length}M{x - 3} 13v5h6v-5", "#7f88a0", 3.2) for x, length in ((76, 36), (90, 28), (104, 20))
    )
    return framed(
        width,
        76,
        "#b98a52",
        "#d9ae74",
        holes + hammer + saw + spanners + circle(134, 36, 15, "none", stroke="#e8833a", stroke_width=6),
        2,
    )


def dartboard():
    rings = "".join(
        circle(22, 22, radius, colour)
        for radius, colour in ((22, INK), (18, CORAL), (15, CREAM), (10, MINT), (7, CREAM), (3, CORAL))
    )
    return rings + stroke("M22 4V40M4 22H40M9 9L35 35M35 9L9 35", INK, 0.7) + stroke("M27 17l9 -3", AZURE, 2.4)


def calendar():
    days = "".join(rect(5 + 6 * column, 27 + 6 * row, 4, 4, STEEL) for column in range(5) for row in range(3))
    return framed(
        38, 50, WHITE, WHITE, rect(0, 0, 38, 22, AZURE) + polygon([(4, 22), (16, 8), (32, 22)], WHITE) + days, 1
    )


def fairy_lights(length, swags):
    step, drawing = length / swags, ""
    for swag in range(swags):
        drawing += stroke(f"M{swag * step} 0q{step / 2} 30 {step} 0", GRAPHITE, 1.3)
        for index, share in enumerate((0.14, 0.38, 0.62, 0.86)):
            x, y, colour = (swag + share) * step, 60 * share * (1 - share) + 4, (YELLOW, CORAL, SKY, MINT)[index]
            drawing += circle(x, y, 9, colour, fill_opacity=0.25) + ellipse(x, y, 3.4, 4.4, blend(colour, WHITE, 0.25))
    return drawing


def radiator(width=110):
    return rect(0, 30, width + 10, 4, "#c5cbda") + "".join(
        rect(x, 0, 9, 42, "#f1f1ee", 4) + rect(x + 6, 3, 2, 36, "#cfd0d6", 1) for x in range(0, width, 11)
    )


def awards(count):
    def disc(index):
        metal = ("#ffc93f", "#dfe3ee")[index % 2]
        return framed(
            38,
            48,
            GRAPHITE,
            CREAM,
            circle(19, 20, 12, metal) + circle(19, 20, 4, BRIGHT[index]) + rect(10, 37, 18, 3, STEEL),
            3,
        )

    return "".join(placed(disc(index), index * 47, 0) for index in range(count))


def slats(width, height, colour=WOOD):
    return rect(0, 0, width, height, shade(colour, 0.6)) + "".join(
        rect(x, 0, 9, height, shade(colour, 1 + x % 5 * 0.04)) for x in range(0, width - 8, 13)
    )


def blueprint():
    pad = stroke(
        "M34 26H86Q102 26 106 58Q104 70 92 62L82 52H38L28 62Q16 70 14 58Q18 26 34 26zM30 39H44M37 32V46M14 14H106",
        WHITE,
        1.5,
    )
    return framed(120, 80, WHITE, "#2f66b0", pad + circle(80, 41, 3, WHITE) + circle(89, 36, 3, WHITE), 2)


def padlock():
    lock = (
        stroke("M36 46V36a14 14 0 0 1 28 0V46", INK, 7)
        + rect(27, 45, 46, 34, INK, 6)
        + circle(50, 59, 5, YELLOW)
        + rect(48, 60, 4, 11, YELLOW)
    )
    return circle(50, 50, 50, INK) + circle(50, 50, 45, YELLOW) + lock


# Posters. Each hints at a classic; naming a game after it earns an achievement.


def _poster(ground, picture, lettering=WHITE):
    return framed(
        68, 96, CREAM, ground, picture + rect(14, 82, 40, 4, lettering, 2) + rect(22, 88, 24, 2, lettering, 1), 2.5
    )


def _stars():
    return "".join(
        circle(index * 37 % 64 + 2, index * 23 % 76 + 3, 0.5 + index % 3 * 0.3, WHITE) for index in range(22)
    )


def cat_pilot_poster():
    cat = polygon([(19, 34), (19, 14), (31, 24), (37, 24), (49, 14), (49, 34)], "#d9782f") + ellipse(
        34, 36, 17, 14, "#ee9a4a"
    )
    cat += (
        stroke("M23 31l7 3M45 31l-7 3M12 38l11 2M56 38l-11 2M30 44l4 -3l4 3", INK, 1.6)
        + circle(27, 35, 2, MINT)
        + circle(41, 35, 2, MINT)
    )
    wings = polygon(
        [(34, 62), (6, 58), (12, 66), (18, 66), (22, 71), (34, 74), (46, 71), (50, 66), (56, 66), (62, 58)], YELLOW
    )
    return _poster(
        "#222a55", _stars() + circle(34, 33, 24, SKY, fill_opacity=0.3) + cat + wings + circle(34, 67, 6, CORAL)
    )


def red_planet_poster():
    demon = path("M20 26Q10 20 13 7Q18 17 27 18H41Q50 17 55 7Q58 20 48 26Q52 46 34 50Q16 46 20 26z", "#5c1420")
    demon += polygon([(24, 28), (32, 33), (25, 35)], YELLOW) + polygon([(44, 28), (36, 33), (43, 35)], YELLOW)
    saw = (
        rect(26, 60, 36, 9, "#dfe3ee", 4.5, stroke=INK, stroke_width=2, stroke_dasharray="2 2")
        + rect(10, 56, 20, 16, AMBER, 3)
        + stroke("M13 56v-5h12v5", INK, 2.4)
    )
    return _poster(
        "#c9402f",
        circle(34, 34, 28, "#ee7a3c")
        + demon
        + polygon([(0, 70), (14, 62), (40, 74), (68, 60), (68, 96), (0, 96)], "#5c1420")
        + saw,
        YELLOW,
    )


def crowbar_poster():
    decay = stroke("M10 10V52H60", WHITE, 1.6) + stroke("M12 13Q20 46 58 49", INK, 2.6) + text(44, 32, "½", 27, WHITE)
    return _poster("#ee8a32", decay + stroke("M10 74L52 60q9 -2 7 8", "#a3202a", 4.4), INK)


def hospital_poster():
    ward = rect(8, 40, 52, 38, WHITE) + "".join(rect(x, 60, 7, 9, SKY) for x in (12, 22, 49))
    cross = rect(14, 44, 12, 4, "#2f9d74") + rect(18, 40, 4, 12, "#2f9d74")
    patient = (
        rect(33, 52, 12, 26, AZURE, 4) + circle(39, 30, 21, "#f7cfa8") + circle(33, 33, 2, INK) + circle(45, 33, 2, INK)
    )
    patient += (
        stroke("M21 22Q39 12 57 22", WHITE, 6) + stroke("M35 43q4 -3 8 0", INK, 1.5) + stroke("M42 43l12 4", CORAL, 2)
    )
    return _poster("#48b0a2", ward + placed(cross, -3, 4) + patient)


def ring_world_poster():
    ring = placed(
        ellipse(0, 0, 29, 13, "none", stroke="#aab3c7", stroke_width=7)
        + ellipse(0, 0, 29, 13, "none", stroke=MINT, stroke_width=3.6, stroke_dasharray="12 5"),
        34,
        30,
        1,
        -32,
    )
    helmet = rect(22, 52, 24, 26, "#62823f", 9) + rect(25, 60, 18, 8, "#ffc93f", 3)
    return _poster("#18264d", _stars() + circle(54, 54, 9, AZURE) + ring + helmet)


def fox_squadron_poster():
    fox = polygon([(14, 10), (28, 22), (40, 22), (54, 10), (53, 36), (34, 54), (15, 36)], "#e8833a") + polygon(
        [(15, 36), (29, 39), (34, 48), (39, 39), (53, 36), (34, 54)], WHITE
    )
    fox += circle(26, 33, 2.2, INK) + circle(42, 33, 2.2, INK) + circle(34, 51, 2.6, INK)
    star = polygon(
        [
            (34 + (32, 15)[tip % 2] * math.sin(tip * math.pi / 5), 36 - (32, 15)[tip % 2] * math.cos(tip * math.pi / 5))
            for tip in range(10)
        ],
        YELLOW,
    )
    ships = "".join(
        polygon([(x, y), (x + 8, y + 11), (x, y + 8), (x - 8, y + 11)], WHITE)
        for x, y in ((34, 63), (15, 67), (53, 67))
    )
    return _poster("#3a3190", _stars() + star + placed(fox, 7, 9, 0.8) + ships)


def painted_wolf_poster():
    wolf = path(
        "M12 76Q14 54 26 44L24 30L32 36L46 18L49 26L44 38Q52 52 46 76z",
        WHITE,
        stroke=INK,
        stroke_width=1.8,
        stroke_linejoin="round",
    )
    brush = stroke("M6 76Q34 68 62 76", INK, 4) + stroke("M58 44L54 66", WOOD, 2.4) + path("M52 65h5q0 7 -5 10z", INK)
    blossom = "".join(circle(x, y, 2.2, PINK) for x, y in ((9, 14), (14, 22), (8, 34), (58, 12)))
    return _poster(
        "#f0dfb8",
        circle(36, 32, 22, "#d8402f") + wolf + stroke("M28 54q8 -4 9 4t-7 5", RED, 1.8) + blossom + brush,
        INK,
    )
