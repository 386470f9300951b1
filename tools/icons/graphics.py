"""The three kinds of graphics, each as a monitor that shows the same quest: in words, in pixels and in depth."""

from drawing import iso
from drawing.output import save_svg
from drawing.svg import AMBER, INK, QUIET, RED, SKY, WHITE, YELLOW
from drawing.svg import circle, document, placed, polygon, rect, shade, stroke

SIZE = 160
SCREEN_WIDTH, SCREEN_HEIGHT = 144, 108
PHOSPHOR, GRASS, SOIL, STONE, DUSK = "#7fe08a", "#56b65a", "#a9713f", "#c9cfe4", "#4a4f86"

PIXELS = [
    "................",
    ".ww..........yy.",
    "wwww.........yy.",
    "................",
    "..........r.....",
    ".........s.s.s..",
    "...a.....sssss..",
    "..rrr....ss.ss..",
    "...r.....sssss..",
    "..k.k....sskss..",
    "gggggggggggggggg",
    "dddddddddddddddd",
]
PALETTE = {"w": WHITE, "y": YELLOW, "r": RED, "a": AMBER, "k": INK, "s": QUIET, "g": GRASS, "d": SOIL}


def backdrop(colour):
    return rect(0, 0, SCREEN_WIDTH, SCREEN_HEIGHT, colour)


def words():
    lines = "M16 20h34m10 0h22m10 0h34M16 38h20m10 0h44m10 0h16M16 56h40m10 0h26"
    prompt = stroke("M17 76l10 8l-10 8M40 84h30", WHITE, 6) + rect(80, 74, 12, 20, WHITE)
    return backdrop("#16301f") + stroke(lines, PHOSPHOR, 6) + prompt


def pixels():
    side = SCREEN_WIDTH / len(PIXELS[0])
    cells = [(column, row, mark) for row, marks in enumerate(PIXELS) for column, mark in enumerate(marks)]
    # Each overlaps the next by a hair, or the sky would show between them.
    return backdrop(SKY) + "".join(
        rect(column * side, row * side, side + 1, side + 1, PALETTE[mark]) for column, row, mark in cells if mark != "."
    )


def depth():
    island = iso.box(-30, -30, -8, 60, 60, 6, SOIL) + iso.box(-30, -30, -2, 60, 60, 2, GRASS)
    tower = iso.shadow(-20, -20, 22, 22) + iso.box(-20, -20, 0, 22, 22, 26, STONE)
    eaves = [iso.project(x, y, 26) for x, y in ((-23, 5), (5, 5), (5, -23))]
    peak = iso.project(-9, -9, 46)
    roof = polygon([*eaves[:2], peak], RED) + polygon([*eaves[1:], peak], shade(RED, iso.RIGHT))
    door = iso.on_left(-13, 2, 13, rect(0, 0, 8, 13, INK))
    scene = island + tower + door + roof + iso.box(12, -14, 0, 11, 11, 9, AMBER)
    return backdrop(DUSK) + circle(122, 20, 9, YELLOW) + placed(scene, SCREEN_WIDTH / 2, 66)


def monitor(picture):
    stand = rect(66, 128, 28, 18, QUIET) + rect(44, 142, 72, 10, INK, 5)
    frame = rect(5, 13, SCREEN_WIDTH + 6, SCREEN_HEIGHT + 6, "none", 10, stroke=INK, stroke_width=9)
    return stand + placed(picture, 8, 16) + frame


def build():
    for dimensions, picture in enumerate((words, pixels, depth), 1):
        save_svg(f"icons/commands/icon_graphic{dimensions}d", document(monitor(picture()), SIZE, SIZE))
