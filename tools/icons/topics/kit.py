"""What the emblems are made of."""

import numpy as np

from drawing.solids import ball, region, rod, slab
from drawing.svg import INK

IVORY, STEEL, IRON, SLATE = "#e3e1ea", "#aab3c2", "#565b70", "#3a3d50"
GOLD, BRASS, COPPER = "#f5b53a", "#c98f3a", "#b8693c"
WOOD, OAK, LEATHER = "#b5773f", "#7d5233", "#8a5a3b"
STONE, SAND, BRICK = "#b9bccb", "#ecc98a", "#c2583f"
TURF, LEAF, OLIVE = "#54b06a", "#3c8f5a", "#7d8c4e"
GLASS, WATER, MIST = "#9ad6f2", "#3f9fe0", "#dbe6f5"
SKIN, BONE = "#f0bd9c", "#f1e9d6"

STAR = "M0 9L2.5 3H9L3.8 -1.2L5.8 -8L0 -4L-5.8 -8L-3.8 -1.2L-9 3H-2.5z"


def wheel(radius, width, x=0, y=0, z=None, tyre=SLATE, hub=STEEL):
    """For a vehicle that runs to the left or right."""
    disc = rod(tyre, radius, width, edge=2) + rod(hub, 0.55 * radius, width + 1.5, z=-0.75)
    disc += rod(tyre, 0.15 * radius, width + 3, z=-1.5)
    return disc.turn(x=90).move(x, y + width / 2, radius if z is None else z)


def wheels(radius, width, x, track, **more):
    """The pair at the ends of an axle."""
    return wheel(radius, width, x, track / 2, **more).flanks()


def smoke(colour, x, y, z, size=1):
    """Three puffs, drifting right."""
    puffs = ball(colour, 7) + ball(colour, 9, 6, 0, 8) + ball(colour, 7, 17, 0, 14)
    return puffs.melt(3).scale(size).move(x, y, z)


def folds(count):
    """Wedges around the z axis, to paint every other stripe of a tent or a dress."""
    return region(lambda p: np.cos(count * np.arctan2(p[0], p[1])))


def panes(width, depth, low, high, step=9, pane=(5, 5.5)):
    """Rows of windows on the sides of a building that stands in the middle."""

    def field(p):
        rows = np.maximum(
            np.abs((p[2] - low) % step - step / 2) - pane[1] / 2, np.abs(p[2] - (low + high) / 2) - (high - low) / 2
        )
        sides = []
        for along, length in ((p[0], width), (p[1], depth)):
            count = int((length - 4) / step)
            off_middle = (along + count * step / 2) % step - step / 2
            sides.append(np.maximum(np.abs(off_middle) - pane[0] / 2, np.abs(along) - count * step / 2))
        return np.maximum(rows, np.minimum(*sides))

    return region(field)


def smile(x, z, width=8):
    """To paint on a face, which is turned to the viewer."""
    return slab(
        INK, f"M{x - width} {z + 3}Q{x} {z - 6} {x + width} {z + 3}Q{x} {z - 2.5} {x - width} {z + 3}z", 50, 0, 26
    )


def cloud(colour, x=0, y=0, z=0, size=1):
    puffs = (
        ball(colour, 13, -24, 0, 11)
        + ball(colour, 19, -4, -4, 16)
        + ball(colour, 15, 17, 2, 12)
        + ball(colour, 9, 33, 3, 8)
    )
    return (puffs + ball(colour, 11, -8, 14, 8) + ball(colour, 10, 12, 14, 8)).melt(4).scale(size).move(x, y, z)
