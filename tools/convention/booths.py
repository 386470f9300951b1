"""The four booths as a visitor sees them, from a pop-up stand to a show of one's own."""

import random

from drawing.svg import AMBER, INK, PAPER, PINK, SKY, TEAL, WHITE, YELLOW
from drawing.svg import blend, circle, ellipse, path, placed, polygon, rect, shade, stroke
from office.fittings import AZURE, BRIGHT, CORAL, MINT, PEARL, STEEL, VIOLET, palm
from office.furniture import GLASS, GRAPHITE
from office.garments import GARMENTS, torso
from office.heads import HEADS, front
from office.props import platform_game

WIDTH, HEIGHT = 800, 500
MIDDLE = WIDTH / 2
NIGHT = "#232842"


class Booth:
    """A picture, and the places on it that the game fills in."""

    def __init__(self, drawing, visitor_area):
        self.drawing = drawing
        self.visitor_area = visitor_area
        self.signs = {"companySigns": [], "gameSigns": []}
        self.icons = []

    def add(self, *drawings):
        self.drawing += "".join(drawings)

    def sign(self, kind, area, board, frame, lettering):
        x, y, width, height = area
        self.add(rect(x - 4, y - 4, width + 8, height + 8, frame, 10), rect(*area, board, 7))
        self.signs[kind].append({"area": [x + 10, y + 4, width - 20, height - 8], "color": lettering})

    def showcase(self, x, y, width, glow):
        """A lit niche for a console."""
        height = width * 3 // 4
        self.add(
            rect(x - 8, y - 8, width + 16, height + 16, glow, 12), rect(x - 4, y - 4, width + 8, height + 8, PAPER, 9)
        )
        self.icons.append([x, y, width, height])


def hall(wall, floor, horizon):
    boards = "".join(f"M{MIDDLE + step * 70} {horizon}L{MIDDLE + step * 130} {HEIGHT}" for step in range(-6, 7))
    pillars = "".join(rect(x, 0, 26, horizon, shade(wall, 0.92)) for x in range(40, WIDTH, 174))
    drawing = rect(0, 0, WIDTH, HEIGHT, wall) + pillars + rect(0, horizon, WIDTH, HEIGHT, floor)
    return drawing + stroke(boards, shade(floor, 0.94), 2) + rect(0, horizon - 6, WIDTH, 8, shade(wall, 0.8))


def carpet(left, right, top, bottom, colour):
    spread = (bottom - top) * 0.7
    return polygon([(left, top), (right, top), (right + spread, bottom), (left - spread, bottom)], colour)


def truss(left, right, y):
    lattice = "".join(f"M{x} {y}l10 16l10 -16" for x in range(left, right - 10, 20))
    return stroke(lattice, shade(STEEL, 0.85), 2) + stroke(f"M{left} {y}H{right}M{left} {y + 16}H{right}", STEEL, 4)


def spotlight(x, y, target_x, floor, colour):
    beam = polygon([(x - 6, y), (x + 6, y), (target_x + 52, floor), (target_x - 52, floor)], colour, fill_opacity=0.15)
    return beam + rect(x - 9, y - 14, 18, 17, GLASS, 4) + ellipse(x, y + 2, 8, 4, blend(colour, WHITE, 0.5))


def bunting(y):
    flags = [(x, y + 34 * (1 - (x % 400 / 200 - 1) ** 2)) for x in range(0, WIDTH + 1, 25)]
    string = stroke("M" + "L".join(f"{x} {top:.1f}" for x, top in flags), GRAPHITE, 1.4)
    return string + "".join(
        polygon([(x - 9, top), (x + 9, top), (x, top + 20)], BRIGHT[index % 7]) for index, (x, top) in enumerate(flags)
    )


def screen(x, y, width, height, phase=0.2):
    return rect(x - 5, y - 5, width + 10, height + 10, GLASS, 5) + placed(platform_game(width, height, phase), x, y)


def host(look, x, y, scale):
    """Someone from the studio, from the waist up."""
    garment, head = GARMENTS[look], HEADS[look]
    arms = circle(40, -8, 6, head.skin) + stroke(
        "M-16 12L-24 44M15 9L33 20L39 0", shade(garment.sleeves or garment.colour, 0.88), 11
    )
    return placed(arms + torso(garment, True) + placed(front(head, "glad"), 0, -24), x, y, scale)


def counter(x, y, width, height, colour):
    ground = ellipse(x + width / 2, y + height, width * 0.58, height * 0.1, "#1a1430", fill_opacity=0.18)
    body = rect(x, y, width, height, colour, 4) + rect(
        x, y + height * 0.62, width, height * 0.12, WHITE, fill_opacity=0.75
    )
    return (
        ground
        + body
        + rect(x, y, width, height * 0.16, shade(colour, 0.8))
        + rect(x - 6, y - 5, width + 12, 10, PEARL, 4)
    )


def demo_station(x, floor, scale, colour, phase):
    column = rect(-24, -112, 48, 112, colour, 4) + rect(-34, -8, 68, 8, GRAPHITE, 3) + rect(-38, -84, 76, 8, PEARL, 3)
    pad = rect(-14, -95, 28, 11, GRAPHITE, 5) + circle(7, -90, 2, YELLOW) + circle(-7, -90, 2, WHITE)
    return placed(column + pad + screen(-42, -166, 84, 54, phase), x, floor, scale)


def balloons(x, y):
    bunch = ((-20, 8, CORAL), (20, 2, AZURE), (0, -22, YELLOW))
    return "".join(
        stroke(f"M{x + dx} {y + dy + 24}L{x} {y + 130}", WHITE, 1.2)
        + ellipse(x + dx, y + dy, 20, 25, colour)
        + ellipse(x + dx - 7, y + dy - 9, 4, 7, WHITE, fill_opacity=0.5)
        for dx, dy, colour in bunch
    )


def small():
    booth = Booth(hall("#c9cfe4", "#b9b4c6", 360) + bunting(6), (70, 410, 660, 50))
    booth.add(
        carpet(170, 630, 360, 450, "#5f79b8"), rect(180, 78, 440, 300, STEEL, 8), rect(186, 84, 428, 290, "#4f9ea0", 5)
    )
    booth.add(path("M186 290Q300 220 400 280T614 250V374H186z", "#3f8a8d"))
    booth.sign("companySigns", (214, 100, 372, 56), PAPER, AMBER, INK)
    booth.sign("gameSigns", (244, 174, 312, 42), NIGHT, NIGHT, YELLOW)
    booth.add(
        host(1, 328, 290, 1.25),
        rect(452, 310, 44, 28, GRAPHITE),
        screen(424, 252, 100, 66),
        counter(250, 340, 300, 86, CORAL),
    )
    booth.add("".join(rect(x, 316, 18, 20, colour, 2) for x, colour in ((258, YELLOW), (386, AZURE))))
    booth.add(
        rect(62, 170, 92, 226, PAPER, 4), placed(platform_game(80, 80, 0.3), 68, 176), rect(54, 392, 108, 10, STEEL, 4)
    )
    booth.add(stroke("M78 278H138M78 296H124M78 314H132", STEEL, 6), balloons(690, 200), placed(palm(), 690, 410, 1.1))
    return booth


def medium():
    booth = Booth(hall("#7f88b8", "#c3bfd2", 370), (50, 400, 700, 50))
    booth.add(
        carpet(70, 730, 370, 460, "#d9705c"),
        rect(66, 70, 668, 310, PEARL, 10),
        rect(300, 70, 200, 310, "#39466e"),
        truss(0, WIDTH, 10),
    )
    for x, colour, phase in ((82, AZURE, 0.2), (514, VIOLET, 0.65)):
        booth.add(rect(x, 126, 204, 254, colour, 8), path(f"M{x} 380V320L{x + 204} 250V380z", shade(colour, 0.88)))
        booth.sign("gameSigns", (x + 12, 140, 180, 52), NIGHT, WHITE, WHITE)
        booth.showcase(x + 50, 212, 104, YELLOW)
        booth.add(demo_station(x + (6 if x < MIDDLE else 198), 410, 0.82, AMBER, phase))
    booth.add(
        screen(318, 146, 164, 104), *(spotlight(x, 42, x + lean, 420, "#fff1b8") for x, lean in ((110, 50), (690, -50)))
    )
    booth.sign("companySigns", (190, 48, 420, 62), NIGHT, AMBER, YELLOW)
    booth.add(host(9, 356, 312, 0.85), host(4, 436, 312, 0.85), counter(306, 348, 188, 60, TEAL))
    booth.add(placed(palm(), 232, 396, 0.75), placed(palm(), 568, 396, 0.75))
    return booth


def large():
    """Two wings that run away from the viewer to a tower of screens."""
    booth = Booth(hall("#39406b", "#cfcbe0", 420), (20, 416, 760, 20))
    booth.add(carpet(350, 450, 420, 500, CORAL), truss(0, WIDTH, 8))
    for side, colour in ((-1, AZURE), (1, VIOLET)):

        def wing(*points):
            return [(MIDDLE + side * out, y) for out, y in points]

        booth.add(polygon(wing((120, 190), (400, 120), (400, 456), (120, 426)), colour))
        booth.add(polygon(wing((120, 318), (400, 300), (400, 314), (120, 326)), PEARL))
        booth.add(polygon(wing((120, 326), (400, 314), (400, 456), (120, 426)), blend(colour, WHITE, 0.6)))
        booth.add(polygon(wing((120, 190), (400, 120), (400, 130), (120, 196)), YELLOW))
        for index, (out, scale) in enumerate(((152, 0.34), (204, 0.4), (266, 0.47), (342, 0.55))):
            booth.add(demo_station(MIDDLE + side * out, 412 + out * 0.12, scale, BRIGHT[index * 2 % 7], index / 4))
        booth.add(screen(MIDDLE + side * 262 - 78, 196, 156, 90, 0.45 + side * 0.25))
        booth.add(
            spotlight(MIDDLE + side * 150, 40, MIDDLE + side * 70, 430, SKY),
            stroke(f"M{MIDDLE + side * 190} 24V60M{MIDDLE + side * 340} 24V60", STEEL, 2),
        )
        booth.sign("companySigns", (MIDDLE + side * 265 - 118, 58, 236, 52), PAPER, AMBER, INK)
    booth.add(rect(272, 96, 256, 332, NIGHT, 14), rect(280, 104, 240, 324, "#4a4f86", 9), screen(296, 184, 208, 112))
    booth.sign("gameSigns", (292, 116, 216, 50), NIGHT, YELLOW, YELLOW)
    booth.showcase(354, 320, 92, SKY)
    booth.add(
        rect(330, 400, 140, 14, PEARL, 4),
        rect(310, 414, 180, 14, STEEL, 4),
        placed(palm(), 300, 430, 0.45),
        placed(palm(), 500, 430, 0.45),
    )
    return booth


def own_show():
    booth = Booth(hall("#2b2a58", "#bdb6e4", 330), (10, 350, 780, 110))
    booth.add(carpet(330, 470, 330, 500, "#f08a9f"), rect(226, 96, 348, 210, VIOLET, 14), screen(244, 124, 312, 150))
    booth.add(truss(0, WIDTH, 8), rect(0, 300, WIDTH, 14, PEARL), rect(0, 314, WIDTH, 26, NIGHT))
    booth.add("".join(circle(x, 327, 4, (YELLOW, SKY, PINK)[x // 32 % 3]) for x in range(16, WIDTH, 32)))
    for x, colour in ((22, AZURE), (594, CORAL)):
        booth.add(rect(x, 84, 184, 216, colour, 10), path(f"M{x} 300V260L{x + 184} 190V300z", shade(colour, 0.88)))
        booth.sign("gameSigns", (x + 10, 96, 164, 56), NIGHT, WHITE, WHITE)
        booth.showcase(x + 30, 180, 124, YELLOW)
    lamps = ((60, 260, PINK), (160, 380, SKY), (640, 420, YELLOW), (740, 540, MINT))
    booth.add(*(spotlight(x, 40, target, 304, colour) for x, target, colour in lamps))
    booth.add(host(5, 396, 258, 0.55), counter(378, 278, 44, 26, AMBER))
    chance = random.Random(3)
    for _ in range(60):
        booth.add(
            placed(
                rect(-3, -1.5, 6, 3, chance.choice(BRIGHT)),
                chance.uniform(210, 590),
                chance.uniform(30, 200),
                1,
                chance.randint(0, 180),
            )
        )
    booth.sign("companySigns", (204, 36, 392, 62), NIGHT, YELLOW, YELLOW)
    return booth


BOOTHS = (small, medium, large, own_show)
