"""Sport and play."""

import math

import numpy as np

from drawing.solids import ball, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import INK, ORANGE, RED, WHITE, YELLOW
from icons.topics.kit import IVORY, STAR, STEEL, TURF, wheels


def board_games():
    pips = ball(INK, 5, 0, 0, 44)
    for step in (-11, 11):
        pips += ball(INK, 5, step, 22, 22 + step) + ball(INK, 5, step, 22, 22 - step)
    pips += ball(INK, 5, 0, 22, 22)
    pawn = lathe(RED, "M0 0H17V6C17 10 8 12 7 28L10 31V34H0z") + ball(RED, 11, z=42)
    die = box(IVORY, 44, 44, 44, radius=6).paint(pips, INK)
    return (die + pawn.move(-36, 26)).turn(z=45)


def boxing():
    mitt = ball(RED, (25, 20, 22), z=62) + ball(RED, (20, 17, 22), z=42)
    thumb = limb(RED, (14, 10, 32, 8), (26, 12, 44, 9), (26, 13, 52, 8.5))
    cuff = lathe(WHITE, "M0 0H17L19 4L17 21H0z", radius=1.5) + hoop(RED, 18.5, 1.8, z=10)
    return ((mitt.melt(12) + thumb).melt(4) + cuff).turn(y=-10, z=10)


def football():
    """A ball on the grass beside the corner flag."""
    ratio = (1 + math.sqrt(5)) / 2
    corners = [(0, a, b) for a in (-1, 1) for b in (-ratio, ratio)]
    corners = np.array([turned for x, y, z in corners for turned in ((x, y, z), (y, z, x), (z, x, y))], np.float32)

    def nearness(p):
        """To the middles of the black patches, the nearest last."""
        return np.sort(corners @ p / np.linalg.norm(p, axis=0), 0)

    def patch(p):
        nearest = nearness(p)
        return 0.36 + nearest[-2] - nearest[-1]

    def seam(p):
        nearest = nearness(p)
        return nearest[-3] - nearest[-4] - 0.045

    leather = ball(IVORY, 26).paint(region(seam), STEEL).paint(region(patch), INK).turn(-18, 10, 0).move(-6, 10, 32)
    turf = box(TURF, 76, 60, 7, radius=3)
    flag = rod(IVORY, 2.2, 78, 30, -20, 6) + slab(RED, "M0 0L-36 -13L0 -26z", 2, 30, -20, 83)
    return (turf + leather + flag).turn(z=20)


def skateboarding():
    deck = "M-42 -6C-50 -3 -54 2 -58 8L-55 10C-50 5 -46 0 -40 -1H40C46 0 50 5 55 10L58 8C54 2 50 -3 42 -6z"
    badge = slab(YELLOW, STAR, 40).scale(1.5).turn(x=90)
    board = slab(INK, deck, 34, z=19.5, radius=1) + slab(ORANGE, deck, 34, z=17, radius=1).paint(badge, YELLOW)
    axle = box(STEEL, 10, 26, 7, 31, 0, 5)
    board += (wheels(9, 10, 31, 28, z=5, tyre=YELLOW, hub=WHITE) + axle).twins()
    return board.turn(x=62, y=-48, z=20).move(z=60)
