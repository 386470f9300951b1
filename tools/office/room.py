"""The shell of a room: two walls and a floor, and where things in it lie in the scene."""

import random

from drawing import iso
from drawing.svg import WHITE, clipped, polygon, rect, shade, stroke
from office.furniture import at

WALL_HEIGHT, WALL_THICKNESS, SLAB = 236, 14, 20
# Rooms sit a little low in the view, because the top of it is taken by the display.
LOWERED = 16


def planks(width, depth, colour, board=35):
    chance, drawing = random.Random(1), ""
    for y in range(0, depth, board):
        x = -chance.randint(0, 150)
        while x < width:
            length = chance.randint(150, 260)
            drawing += rect(
                x,
                y,
                length,
                board,
                shade(colour, chance.uniform(0.965, 1.03)),
                stroke=shade(colour, 0.9),
                stroke_width=1,
            )
            x += length
    return drawing


def tiles(width, depth, colour, size=70, contrast=0.97):
    return "".join(
        rect(
            x,
            y,
            size,
            size,
            shade(colour, contrast if (x + y) // size % 2 else 1),
            stroke=shade(colour, 0.92),
            stroke_width=1,
        )
        for x in range(0, width, size)
        for y in range(0, depth, size)
    )


def bricks(length, colour, size=(46, 19)):
    chance, (wide, high) = random.Random(2), size
    return rect(0, 0, length, WALL_HEIGHT, shade(colour, 0.9)) + "".join(
        rect(x - row % 2 * wide / 2, row * high, wide - 2, high - 2, shade(colour, chance.uniform(0.96, 1.04)), 1.5)
        for row in range(WALL_HEIGHT // high + 1)
        for x in range(0, length + wide, wide)
    )


def paint(length, colour, skirting, dado=""):
    lower = rect(0, WALL_HEIGHT - 72, length, 72, dado) + rect(0, WALL_HEIGHT - 75, length, 4, skirting) if dado else ""
    return rect(0, 0, length, WALL_HEIGHT, colour) + lower + rect(0, WALL_HEIGHT - 12, length, 12, skirting)


def panels(length, colour, stripe):
    seams = stroke("".join(f"M{x} 0V{WALL_HEIGHT}" for x in range(86, length, 86)), shade(colour, 0.93), 1.5)
    return paint(length, colour, "#565d7a") + seams + rect(0, 10, length, 8, stripe)


class Room:
    """x runs along the right wall and y along the left, both from the far corner. Add things from back to front."""

    def __init__(self, width, depth, floor, left_wall, right_wall, base="#6b5548", centre_x=0):
        self.width, self.depth = width, depth
        height = (width + depth) / 2 + SLAB - WALL_HEIGHT * iso.HEIGHT_SCALE
        self.corner = centre_x - (width - depth) / 2, LOWERED - height / 2
        self.drawing = self._shell(floor, left_wall, right_wall, base)

    def _shell(self, floor, left_wall, right_wall, base):
        width, depth, thick = self.width, self.depth, WALL_THICKNESS
        drawing = iso.box(-thick, -thick, -SLAB, width + thick, depth + thick, SLAB, base)
        dusk = "".join(
            polygon(
                [(0, 0), (width, 0), (width, reach), (reach, reach), (reach, depth), (0, depth)],
                "#1a1430",
                fill_opacity=0.04,
            )
            for reach in (8, 18, 32)
        )
        drawing += iso.on_top(0, 0, 0, clipped("floor", rect(0, 0, width, depth, WHITE), floor + dusk))
        drawing += iso.box(-thick, -thick, 0, width + thick, thick, WALL_HEIGHT, "#f3ead9")
        drawing += iso.box(-thick, 0, 0, thick, depth, WALL_HEIGHT, "#f3ead9")
        left_wall += rect(0, 0, depth, WALL_HEIGHT, "#1a1430", fill_opacity=0.07)
        drawing += iso.on_right(
            0, depth, WALL_HEIGHT, clipped("left", rect(0, 0, depth, WALL_HEIGHT, WHITE), left_wall)
        )
        return drawing + iso.on_left(
            0, 0, WALL_HEIGHT, clipped("right", rect(0, 0, width, WALL_HEIGHT, WHITE), right_wall)
        )

    def hang_left(self, y, top, drawing):
        """The drawing's left edge is at y, and it runs from there towards the far corner."""
        self.drawing += iso.on_right(0, y, top, drawing)

    def hang_right(self, x, top, drawing):
        self.drawing += iso.on_left(x, 0, top, drawing)

    def lay(self, x, y, drawing):
        self.drawing += iso.on_top(x, y, 0, drawing)

    def daylight(self, x, width, panes=2, reach=170):
        pane = width / panes
        for index in range(panes):
            corners = [(0, 0), (pane - 8, 0), (pane - 8 - reach * 0.3, reach), (-reach * 0.3, reach)]
            self.lay(x + index * pane - 10, 46, polygon(corners, "#fff6d6", fill_opacity=0.2))

    def put(self, x, y, drawing, z=0):
        self.drawing += at(x, y, drawing, z)

    def in_scene(self, x, y, z=0):
        left, top = iso.project(x, y, z)
        return self.corner[0] + left, self.corner[1] + top

    def bounds(self):
        margin = 40
        top = round(WALL_HEIGHT * iso.HEIGHT_SCALE) + margin
        return (
            -self.depth - margin,
            -top,
            self.width + self.depth + 2 * margin,
            top + (self.width + self.depth) // 2 + margin,
        )
