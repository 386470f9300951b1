"""The posters of the licensed shows. They hold no words, since the game writes a show's name beside its poster."""

import math

from drawing.output import rasterise, save_png
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, PAPER, PINK, PURPLE, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import circle, clipped, document, ellipse, gradient, group, path, placed, polygon, rect, shade
from drawing.svg import stroke, text

SIZE = 240
GOLD, WOOD, SKIN = "#f5bd3a", "#8a5a3b", "#f0bd9c"


def sky(top, bottom):
    return gradient("sky", top, bottom) + rect(0, 0, SIZE, SIZE, "url(#sky)")


def stars(*places):
    return "".join(circle(x, y, 1.6, PAPER) for x, y in places)


def waves(y, colour, shift=0):
    return path(f"M{shift - 40} {y}" + "q10 10 20 0" * 16 + f"V{SIZE}H-40z", colour)


def coin(x, y, radius):
    return circle(x, y, radius, shade(GOLD, 0.75)) + circle(x, y, radius * 0.75, GOLD)


def parsnip():
    tiles = "".join(stroke(f"M{step} 0V240M0 {step}H240", "#bfe4f2", 2) for step in range(30, SIZE, 45))
    leaves = "".join(placed(ellipse(0, -20, 7, 22, "#4caf62"), 0, -58, turn=turn) for turn in (-35, 0, 35))
    admiral = (
        leaves
        + stroke("M-24 16l-22 -12l8 -20M24 16l22 8", "#dcc088", 6)
        + path("M-32 -30Q-34 30 0 92Q34 30 32 -30z", "#f3dfae")
        + stroke("M-22 30h12M8 42h10M-12 54h9", "#d2b478", 3)
        + path("M-54 -26L0 -68L54 -26z", WHITE)
        + path("M-58 -34H58l-6 12H-52z", BLUE)
        + circle(0, -46, 7, RED)
        + "".join(circle(x, -8, 8, WHITE) + circle(x + 2, -7, 3.5, INK) for x in (-12, 12))
        + path("M0 4q-14 -4 -24 10q16 4 24 -4q8 8 24 4q-10 -14 -24 -10z", WOOD)
    )
    duck = (
        path("M-22 -8q8 6 18 2h20q6 22 -16 22t-22 -24z", YELLOW)
        + circle(8, -14, 11, YELLOW)
        + path("M17 -17l12 4l-12 5z", ORANGE)
        + circle(11, -17, 2, INK)
    )
    boat = (
        path("M-26 -4L0 -28L26 -4z", WHITE)
        + path("M-30 -8H30L18 16H-18z", PAPER)
        + path("M0 -8H30L18 16H0z", "#dfe3ee")
        + stroke("M0 -28v-12", INK, 2)
        + path("M0 -42h16l-5 5l5 5H0z", RED)
    )
    bubbles = ((24, 96, 10), (42, 62, 6), (212, 60, 12), (198, 28, 6))
    return (
        sky("#e3f5fb", "#cdebf6")
        + tiles
        + "".join(circle(*bubble, WHITE, stroke=SKY, stroke_width=2) for bubble in bubbles)
        + waves(178, SKY, 10)
        + placed(admiral, 116, 126, 1.22, turn=-7)
        + placed(duck, 204, 178, 1.1)
        + placed(boat, 34, 176)
        + waves(194, "#4aa5dc")
        + waves(216, "#3587c0", 12)
    )


def ossery():
    inspector = (
        path("M62 140q0 -34 30 -36q30 2 30 36z", INK)
        + circle(92, 88, 16, INK)
        + path("M104 84l12 10l-12 3z", INK)
        + path("M75 78q0 -24 17 -24t17 24z", INK)
        + stroke("M68 78h48M116 122l16 -6", INK, 5)
        + path("M130 104h20q0 16 -10 16t-10 -16z", INK)
        + stroke("M150 107q8 3 -2 8M137 97q-4 -6 1 -11t0 -10", INK, 2.5)
    )
    tortoise = (
        path("M152 136q2 -20 18 -20t18 20z", GREEN)
        + stroke("M157 136v3M183 136v3M188 132l7 -5", shade(GREEN, 0.7), 6)
        + stroke("M162 122l4 12M178 122l-4 12", "#7cc79b", 2)
    )
    clock = (
        circle(0, 0, 29, INK)
        + circle(0, 0, 25, PAPER)
        + "".join(placed(rect(-1, -22, 2, 5, INK), 0, 0, turn=turn) for turn in range(0, 360, 30))
        + placed(stroke("M0 3V-12", INK, 4), 0, 0, turn=247)
        + placed(stroke("M0 3V-18", INK, 2.5), 0, 0, turn=84)
        + circle(0, 0, 3, RED)
    )
    wheel = circle(0, 0, 19, "#121527") + circle(0, 0, 13, "#59617f") + circle(0, 0, 4, "#121527")
    carriage = (
        rect(-10, 24, 260, 158, "#7d2635")
        + rect(-10, 20, 260, 13, "#4b1722")
        + "".join(rect(x, 46, 168, 96, YELLOW, 14, stroke=GOLD, stroke_width=4) for x in (-150, 36, 222))
        + inspector
        + tortoise
        + stroke("M0 156H240", GOLD, 3)
        + rect(-10, 174, 260, 10, "#4b1722")
    )
    return (
        sky("#1b2147", "#39406b")
        + stars((20, 12), (62, 30), (98, 11), (136, 26), (160, 8), (232, 40))
        + rect(0, 214, SIZE, 26, "#232946")
        + placed(carriage, 0, 32)
        + "".join(placed(wheel, x, 218) for x in (32, 78, 162, 208))
        + rect(0, 235, SIZE, 5, "#8d94a8")
        + stroke("M198 -4V14", INK, 5)
        + placed(clock, 198, 38)
    )


def sister(colour, hair):
    return (
        stroke("M16 -50V14", INK, 2.5)
        + path("M-24 70L-10 -2H10L24 70z", shade(colour, 0.6))
        + circle(0, -20, 16, hair)
        + circle(0, -15, 12, SKIN)
        + path("M-14 -18q4 -18 28 0q-2 -18 -14 -18t-14 18z", hair)
        + stroke("M-8 -16l5 2M8 -16l-5 2", INK, 2)
        + stroke("M-3 -7h6", RED, 2.5)
        + circle(16, 14, 4, SKIN)
        + path("M-36 -42q4 -34 44 -34t44 34q-11 -9 -22 0q-11 -9 -22 0q-11 -9 -22 0q-11 -9 -22 0z", colour)
        + stroke("M8 -76v-8M8 -76q-18 10 -22 34M8 -76q18 10 22 34", shade(colour, 0.7), 2)
    )


def gimbrel():
    rain = "".join(
        stroke(f"M{x + y % 17} {y}l-4 11", WHITE, 1.5, opacity=0.45)
        for x in range(4, SIZE, 26)
        for y in range(4, SIZE, 30)
    )
    return (
        sky("#4a5578", "#a9b4cc")
        + polygon([(214, 0), (196, 30), (208, 30), (194, 58), (226, 22), (213, 22), (228, 0)], YELLOW)
        + rain
        + rect(0, 214, SIZE, 26, "#39425f")
        + "".join(ellipse(x, 228, 44, 6, "#7f8cad") for x in (34, 118, 206))
        + placed(sister(TEAL, WOOD), 44, 158, 0.98, -5)
        + placed(sister(AMBER, "#e8d08a"), 192, 158, 0.98, 5)
        + placed(sister(RED, INK), 116, 134, 1.32)
    )


def mowdown():
    stripes = "".join(
        polygon([(x, 146), (x + 24, 146), (3 * x - 168, SIZE), (3 * x - 240, SIZE)], "#6cc261")
        for x in range(0, SIZE, 48)
    )
    wheels = "".join(
        circle(x, y, radius, INK) + circle(x, y, radius * 0.45, YELLOW)
        for x, y, radius in ((-34, 22, 24), (46, 31, 15))
    )
    mower = (
        path("M-52 -14l-44 -12l14 14l-26 4l26 8l-12 12l42 -10z", ORANGE)
        + path("M-52 -11l-26 1l26 9z", YELLOW)
        + rect(-30, -46, 26, 42, BLUE, 11)
        + stroke("M-12 -34l24 4", BLUE, 8)
        + stroke("M24 -10l-10 -22", INK, 4)
        + circle(-14, -56, 12, SKIN)
        + rect(-14, -61, 14, 7, INK, 3)
        + placed(ellipse(0, 0, 22, 4, "#e0b45c") + path("M-11 0q0 -14 11 -14t11 14z", "#efc977"), -44, -72, turn=-28)
        + path("M-54 -18h22l8 14H8l8 -12h36q14 2 14 20v20H-54z", RED)
        + circle(30, 4, 11, WHITE)
        + text(30, 10, "7", 16, INK)
        + wheels
    )
    clippings = "".join(
        placed(rect(0, 0, 9, 3, GREEN, 1), 8 + step * 17 % 66, 172 + step * 13 % 44, 1.2, turn=step * 50)
        for step in range(12)
    )
    return (
        sky(SKY, "#e3f5fb")
        + circle(208, 30, 18, YELLOW)
        + "".join(circle(x, 144, 20, GREEN) for x in range(0, SIZE + 1, 30))
        + rect(0, 146, SIZE, 94, "#4fa84f")
        + stripes
        + clippings
        + placed(mower, 138, 148, 1.25, -14)
    )


def quellon():
    towers = ((0, 92), (26, 66), (52, 100), (164, 96), (190, 58), (216, 86))
    city = "".join(
        path(f"M{x} {SIZE}V{top}l13 -22l13 22V{SIZE}z", "#43285c") + rect(x + 9, top + 8, 6, 10, YELLOW, 3)
        for x, top in towers
    )
    page = path("M120 132q-40 -18 -78 -6l-12 46q46 -10 90 6z", PAPER) + stroke(
        "M52 137q28 -6 56 4M49 148q30 -6 59 4M46 159q30 -6 62 4", "#b9a98c", 2.5
    )
    sword = (
        path("M112 62h16v72l-8 16l-8 -16z", "#e6ebf2")
        + path("M120 62h8v72l-8 16z", "#aeb8c9")
        + rect(115, 28, 10, 30, WOOD)
        + rect(92, 54, 56, 10, GOLD, 5)
        + coin(120, 24, 9)
    )
    book = (
        path("M36 130L22 180H218L204 130z", RED)
        + page
        + group(page, f"matrix(-1 0 0 1 {SIZE} 0)")
        + stroke("M134 151q28 -9 58 -4", RED, 3)
    )
    return (
        sky("#5b3a8c", "#f08a5d")
        + circle(120, 112, 66, YELLOW, opacity=0.55)
        + city
        + rect(0, 176, SIZE, 64, "#2a173d")
        + group(book + sword, "translate(-19 12) scale(1.16)")
    )


def subbasement():
    glow, dark = "#c8f0b0", "#0c1416"
    shelves = "".join(
        rect(x, y, 44, 4, "#2d4447") + rect(x + 4, y - 18, 16, 18, "#3c5a58") + rect(x + 24, y - 12, 15, 12, "#4d6b60")
        for x in (6, 190)
        for y in (70, 112, 154)
    )
    eyes = "".join(ellipse(x, 98, 4.5, 3, glow) for x in (112, 128))
    ticket = path("M0 0l10 -11h34v22H10z", PAPER) + circle(10, 0, 2.5, dark)
    ticket += circle(29, -3.5, 4, RED) + path("M21 8q0 -8 8 -8t8 8z", RED)
    keys = circle(0, 0, 7, "none", stroke=GOLD, stroke_width=3) + stroke("M-7 0h-22v6M-22 0v5", GOLD, 3)
    return (
        sky("#101c1f", "#1d3133")
        + shelves
        + rect(58, 48, 124, 148, "#4d6b60", 3)
        + rect(65, 55, 110, 141, "#33504e")
        + rect(101, 55, 38, 141, dark)
        + eyes
        + "".join(rect(133, y, 13, 4.5, glow, 2) for y in (122, 129, 136))
        + circle(120, 25, 23, glow, opacity=0.15)
        + circle(120, 25, 17, glow)
        + text(120, 33, "-9", 22, dark)
        + rect(0, 196, SIZE, 44, "#16262a")
        + polygon([(101, 196), (139, 196), (190, SIZE), (50, SIZE)], glow, opacity=0.2)
        + placed(keys + placed(ticket, 8, 0), 108, 219, 1.2, turn=-6)
    )


def felgrin():
    hide, belly = "#2f9e8f", "#f7e3b5"
    dragon = (
        stroke("M70 168q-52 8 -50 -30", hide, 13)
        + polygon([(10, 140), (20, 118), (31, 140)], PINK)
        + path("M84 112L34 44Q26 74 8 88q22 0 26 18q20 -4 28 18z", PURPLE)
        + ellipse(90, 146, 40, 44, hide)
        + stroke("M98 126q-10 -40 10 -62", hide, 32)
        + ellipse(104, 152, 20, 32, belly)
        + stroke("M90 140h28M88 154h32M90 168h28", shade(belly, 0.85), 2)
        + path("M98 44L82 16l28 20zM114 36l-6 -26l20 26z", belly)
        + ellipse(116, 56, 27, 23, hide)
        + placed(rect(0, -14, 48, 30, hide, 14), 120, 60, turn=14)
        + circle(124, 53, 10, WHITE, stroke=GOLD, stroke_width=2.5)
        + circle(127, 56, 3.5, INK)
        + stroke("M112 41l20 -3", WHITE, 4)
        + circle(157, 64, 2, INK)
        + stroke("M132 70q10 8 24 7", shade(hide, 0.55), 2.5)
        + stroke("M112 124q24 14 50 0", shade(hide, 0.85), 12)
    )
    rays = "".join(
        stroke(
            f"M{172 + 17 * math.cos(turn):.1f} {112 + 17 * math.sin(turn):.1f}"
            f"l{6 * math.cos(turn):.1f} {6 * math.sin(turn):.1f}",
            WHITE,
            2.5,
        )
        for turn in (-2.2, -1.4, -0.6, 0.2)
    )
    child = (
        path("M194 178l6 -26h14l6 26z", RED)
        + stroke("M201 156l-11 -16", SKIN, 4)
        + circle(207, 143, 9, SKIN)
        + path("M197 142q2 -14 14 -10q8 4 5 16q-4 -10 -19 -6z", WOOD)
    )
    hoard = ellipse(70, 246, 118, 44, shade(GOLD, 0.75)) + "".join(
        coin(x, 240 - 36 * math.sqrt(1 - ((x - 70) / 118) ** 2) + drop, 11)
        for drop in (0, 14, 28)
        for x in range(-2 + drop // 2, 180, 19)
    )
    return (
        sky("#f79d7b", "#ffe3a3")
        + ellipse(200, 40, 30, 9, WHITE, opacity=0.6)
        + ellipse(190, 226, 130, 34, "#6cc261")
        + placed(dragon + rays + coin(172, 112, 12), -4, 6, 1.1)
        + placed(child, -28, -8, 1.14)
        + hoard
    )


POSTERS = (parsnip, ossery, gimbrel, mowdown, quellon, subbasement, felgrin)


def build():
    for scene in POSTERS:
        poster = document(clipped("poster", rect(0, 0, SIZE, SIZE, WHITE, 14), scene()), SIZE, SIZE)
        save_png(f"icons/licences/icon_licence_{scene.__name__}", rasterise(poster, zoom=1.5))
