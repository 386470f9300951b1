"""The kinds of game. Each has the colour of its genre."""

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, PINK, PURPLE, RED, YELLOW
from icons.topics.kit import GOLD, IVORY, OAK, SLATE, STEEL, WOOD


def action():
    """A bomb, about to go off."""
    shell = ball(RED, 32, z=32) + rod(SLATE, 10, 9, z=60, edge=2)
    fuse = bend(WOOD, (0, 0, 68, 2.4), (2, 0, 78, 2.4), (14, 0, 84, 2.4), (22, 0, 78, 2.4))
    spark = lathe(YELLOW, "M0 0H4.5L0 16z").turn(x=-90).ring(8).turn(x=90) + ball(ORANGE, 7)
    stripe = region(lambda p: np.abs(p[2] - 32) - 5)
    return (shell.paint(stripe, IVORY) + fuse + spark.move(25, 3, 76)).turn(y=14).turn(z=20)


def adventure():
    """A compass."""
    case = lathe(GREEN, "M0 0H40L42 3V11L40 14H36V8H0z", radius=1) + rod(IVORY, 36, 3, z=8)
    marks = box(SLATE, 3, 8, 2, 0, 29, 10, radius=0.5).ring(4) + box(STEEL, 2, 5, 2, 0, 30, 10, radius=0.5).ring(4, 45)
    needle = slab(RED, "M-6 0H6L0 29z", 4, radius=0.8) + slab(BLUE, "M-6 0H6L0 -29z", 4, radius=0.8)
    needle = needle.turn(x=-90, z=-38).move(0, 0, 15) + ball(GOLD, (4, 4, 3), 0, 0, 17)
    loop = hoop(GOLD, 8, 2.4).move(0, -51, 7) + rod(GOLD, 5, 8, 0, -42, 3)
    return (case + marks + needle + loop).turn(x=-28).turn(z=20).move(z=40)


def rpg():
    """Two swords behind a shield."""
    hilt = box(GOLD, 24, 6, 6, z=-4, radius=2.5) + limb(OAK, (0, 0, -6, 3), (0, 0, -20, 3)) + ball(GOLD, 4.6, z=-23)
    sword = (hilt + slab(STEEL, "M-5.5 0H5.5V82L0 94L-5.5 82z", 3.6, radius=1.5)).move(z=-40)
    swords = sword.turn(y=42).move(y=-8) + sword.turn(y=-42).move(y=-13)
    rim = "M0 34C-12 28 -22 28 -30 30C-32 2 -24 -22 0 -38C24 -22 32 2 30 30C22 28 12 28 0 34z"
    shield = slab(GOLD, rim, 7, radius=2) + slab(PURPLE, rim, 7, radius=2).scale(0.83).move(0, 2)
    gem = lathe(YELLOW, "M0 -11L9 0L0 11z").stretch(y=0.5).move(0, 5)
    return (swords + (shield + gem).scale(0.9)).turn(x=22).turn(z=16).move(z=80)


def simulation():
    """A desk of switches."""
    desk = box(BLUE, 84, 62, 12, radius=4)
    for x, at, colour in ((-30, 10, YELLOW), (-15, -6, RED), (0, 4, YELLOW)):
        desk += box(SLATE, 4, 42, 1, x, 0, 11.6, radius=0.4) + box(colour, 11, 9, 9, x, at, 12, radius=2.5)
    dial = rod(IVORY, 10, 7, 24, 14, 11.5, edge=2) + box(RED, 2.4, 9, 1.6, 24, 18, 18, radius=0.6)
    lever = limb(STEEL, (24, -14, 12, 2.6), (30, -16, 40, 2.6)) + ball(RED, 7.5, 31, -16, 44)
    lever += ball(SLATE, (8, 8, 4), 24, -14, 12)
    return (desk + dial + lever).turn(x=-26).turn(z=30).move(z=40)


def strategy():
    """A knight of chess."""
    foot = lathe(AMBER, "M0 0H26V7C24 12 18 12 17 18L20 21V25H0z", radius=0.8)
    outline = "M-15 22C-17 42 0 46 -3 56C-12 54 -16 50 -24 50C-30 52 -32 60 -28 64L-14 78C-12 84 -8 88 -4 94L2 86C20 84 26 56 18 22z"
    head = slab(AMBER, outline, 20, radius=6)
    mane = slab("#a8601c", "M2 88C24 84 30 56 22 24L15 24C20 54 14 76 0 80z", 9, radius=2)
    eye = ball(INK, 2.6, -10, 9.4, 72) + ball(INK, 1.6, -25, 8, 57)
    return (foot + head + mane + eye).turn(z=-28)


def casual():
    """A piece of a jigsaw."""
    outline = "M-26 -26H-8C-2 -26 -6 -32 -7 -36C-8 -46 8 -46 7 -36C6 -32 2 -26 8 -26H26V-8C26 -2 32 -6 36 -7C46 -8 46 8 36 7C32 6 26 2 26 8V26H8C2 26 6 20 7 16C8 6 -8 6 -7 16C-6 20 -2 26 -8 26H-26V8C-26 2 -20 6 -16 7C-6 8 -6 -8 -16 -7C-20 -6 -26 -2 -26 -8z"
    return slab(PINK, outline, 15, radius=3.5).turn(x=24, y=14).turn(z=20).move(z=60)
