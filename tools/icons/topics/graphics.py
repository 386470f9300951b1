"""The kinds of graphics, each as a screen that shows the same quest: in words, in pixels and in depth.

The versions of a kind differ in their number and its paint.
"""

from drawing.glyphs import digit
from drawing.solids import ball, box, lathe, rod, slab
from drawing.svg import AMBER, INK, RED, SKY, WHITE, YELLOW
from icons.topics.kit import IVORY, LEAF, OAK, SLATE, STEEL, STONE, TURF, WOOD

PAINTS = ("#3f8fe0", "#e04a3c", "#35a866", "#8d68dc", AMBER, "#e8649c", "#25aaa6")
BEIGE, PHOSPHOR, DUSK, HILLS = "#e2d5b8", "#7fe08a", "#4a4f86", "#6a6fb0"

PIXELS = [
    "................",
    ".............yy.",
    "......www....yy.",
    ".....wwwww......",
    "..r.............",
    ".s.s.s..........",
    ".sssss..a.......",
    ".ss.ss.rrr......",
    ".sssss..r.......",
    ".sskss.k.k......",
    "gggggggggggggggg",
    "dddddddddddddddd",
]
PALETTE = {"w": WHITE, "y": YELLOW, "r": RED, "a": AMBER, "k": INK, "s": STONE, "g": TURF, "d": WOOD}


def screen(colour):
    stand = box(SLATE, 46, 28, 5, radius=2) + box(STEEL, 14, 8, 16, 0, -4, 4)
    frame = box(SLATE, 98, 10, 77, z=15, radius=4)
    return stand + frame + box(colour, 88, 3, 66, 0, 4.5, 20.5, radius=0.6)


def numbered(picture, version):
    number = slab(PAINTS[version - 1], digit(version, 52), 14, 36, 24, 1, radius=2).grow(1)
    return (picture + number).turn(z=28)


def words():
    """On a terminal of the first hour."""
    shell = box(BEIGE, 88, 58, 72, z=10, radius=7) + box(SLATE, 70, 46, 12, radius=3)
    shell += box(STONE, 74, 4, 54, 0, 28, 20, radius=3) + box("#16301f", 68, 4, 48, 0, 29, 23, radius=3)
    for row, lengths in enumerate([(20, 12, 18), (10, 30, 8), (24, 14), (), (4, 14)]):
        start = -28
        for length in lengths:
            shell += box(PHOSPHOR, length, 2, 4, start + length / 2, 31, 61 - 8 * row, radius=0.8)
            start += length + 4
    keys = box(BEIGE, 80, 24, 6, 0, 52, radius=2)
    for row in range(3):
        for column in range(10):
            keys += box(IVORY, 5.6, 5, 3, -32 + 7.1 * column, 45 + 6.6 * row, 5, radius=0.8)
    return (shell + keys).turn(z=28)


def pixels(version):
    width, height = 88 / 16, 66 / 12
    picture = screen(SKY)
    for row, marks in enumerate(PIXELS):
        for column, mark in enumerate(marks):
            if mark != ".":
                x, z = (column - 7.5) * width, 20.5 + (11 - row) * height
                picture += box(PALETTE[mark], width, 4, height, x, 6, z, radius=0.4)
    return numbered(picture, version)


def depth(version):
    """Which comes out of the screen."""
    hills = slab(HILLS, "M-43 22V44L-28 62L-14 46L6 70L24 48L34 56L43 46V22z", 2, 0, 6.5, radius=0.5)
    sun = ball(YELLOW, (7, 4, 7), 30, 7, 76)
    land = rod(WOOD, 29, 7, -12, 8, 15, edge=2) + rod(TURF, 32, 5, -12, 8, 21, edge=2)
    tower = rod(STONE, 11, 27, -18, 12, 25) + rod(STONE, 13, 5, -18, 12, 48) + lathe(RED, "M0 0H15L0 24z", -18, 12, 53)
    tower += box(INK, 7, 4, 13, -18, 22, 25, radius=1.5)
    tree = rod(OAK, 2, 8, 3, 20, 25) + lathe(LEAF, "M0 0H8L0 17z", 3, 20, 31)
    return numbered(screen(DUSK) + hills + sun + land + tower + tree, version)
