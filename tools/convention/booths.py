"""The four booths as a visitor sees them, from a pop-up stand to a show of one's own."""

import random

from convention.visitors import person
from drawing import gameplay
from drawing.gameplay import alien
from drawing.svg import AMBER, INK, PAPER, PINK, SKY, TEAL, WHITE, YELLOW
from drawing.svg import blend, circle, element, ellipse, path, placed, polygon, rect, shade, stroke
from office.fittings import AZURE, BRIGHT, CORAL, MINT, PEARL, STEEL, VIOLET, palm
from office.furniture import GLASS, GRAPHITE
from office.garments import GARMENTS, torso
from office.heads import HEADS, front

WIDTH, HEIGHT = 800, 500
MIDDLE = WIDTH / 2
NIGHT = "#232842"
GAMES = list(gameplay.SCENES)


class Booth:
    """A picture, and the places on it that the game fills in."""

    def __init__(self, drawing, *crowds):
        """Each crowd has an area, and the height of its figures at scale 1."""
        self.drawing = drawing
        self.crowds = crowds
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


def screen(x, y, width, height, genre):
    """Shows a game in play."""
    frame = {"x": x, "y": y, "width": width, "height": height, "preserveAspectRatio": "xMidYMid slice"}
    picture = element("svg", gameplay.scene(genre), viewBox=f"0 0 {gameplay.WIDTH} {gameplay.HEIGHT}", **frame)
    return rect(x - 5, y - 5, width + 10, height + 10, GLASS, 5) + picture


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


def demo_station(x, floor, scale, colour, genre):
    column = rect(-24, -112, 48, 112, colour, 4) + rect(-34, -8, 68, 8, GRAPHITE, 3) + rect(-38, -84, 76, 8, PEARL, 3)
    pad = rect(-14, -95, 28, 11, GRAPHITE, 5) + circle(7, -90, 2, YELLOW) + circle(-7, -90, 2, WHITE)
    return placed(column + pad + screen(-42, -166, 84, 54, genre), x, floor, scale)


def balloons(x, y):
    bunch = ((-20, 8, CORAL), (20, 2, AZURE), (0, -22, YELLOW))
    return "".join(
        stroke(f"M{x + dx} {y + dy + 24}L{x} {y + 130}", WHITE, 1.2)
        + ellipse(x + dx, y + dy, 20, 25, colour)
        + ellipse(x + dx - 7, y + dy - 9, 4, 7, WHITE, fill_opacity=0.5)
        for dx, dy, colour in bunch
    )


def small():
    booth = Booth(hall("#c9cfe4", "#b9b4c6", 360) + bunting(6), ((60, 404, 680, 70), 232))
    booth.add(
        carpet(170, 630, 360, 450, "#5f79b8"), rect(180, 78, 440, 300, STEEL, 8), rect(186, 84, 428, 290, "#4f9ea0", 5)
    )
    booth.add(path("M186 290Q300 220 400 280T614 250V374H186z", "#3f8a8d"))
    booth.sign("companySigns", (214, 100, 372, 56), PAPER, AMBER, INK)
    booth.sign("gameSigns", (244, 174, 312, 42), NIGHT, NIGHT, YELLOW)
    booth.add(
        host(1, 328, 290, 1.25),
        rect(452, 310, 44, 28, GRAPHITE),
        screen(424, 252, 100, 66, "casual"),
        counter(250, 340, 300, 86, CORAL),
    )
    booth.add("".join(rect(x, 316, 18, 20, colour, 2) for x, colour in ((258, YELLOW), (386, AZURE))))
    booth.add(rect(62, 170, 92, 226, PAPER, 4), screen(73, 181, 70, 70, "rpg"), rect(54, 392, 108, 10, STEEL, 4))
    booth.add(stroke("M78 278H138M78 296H124M78 314H132", STEEL, 6), balloons(690, 200), placed(palm(), 690, 410, 1.1))
    return booth


def medium():
    booth = Booth(hall("#7f88b8", "#c3bfd2", 370), ((40, 384, 720, 84), 236))
    booth.add(
        carpet(70, 730, 370, 460, "#d9705c"),
        rect(66, 70, 668, 310, PEARL, 10),
        rect(300, 70, 200, 310, "#39466e"),
        truss(0, WIDTH, 10),
    )
    for x, colour, genre in ((82, AZURE, "adventure"), (514, VIOLET, "strategy")):
        booth.add(rect(x, 126, 204, 254, colour, 8), path(f"M{x} 380V320L{x + 204} 250V380z", shade(colour, 0.88)))
        booth.sign("gameSigns", (x + 12, 140, 180, 52), NIGHT, WHITE, WHITE)
        booth.showcase(x + 50, 212, 104, YELLOW)
        booth.add(demo_station(x + (6 if x < MIDDLE else 198), 410, 0.82, AMBER, genre))
    booth.add(
        screen(318, 146, 164, 104, "rpg"),
        *(spotlight(x, 42, x + lean, 420, "#fff1b8") for x, lean in ((110, 50), (690, -50))),
    )
    booth.sign("companySigns", (190, 48, 420, 62), NIGHT, AMBER, YELLOW)
    booth.add(host(9, 356, 312, 0.85), host(4, 436, 312, 0.85), counter(306, 348, 188, 60, TEAL))
    booth.add(placed(palm(), 232, 396, 0.75), placed(palm(), 568, 396, 0.75))
    return booth


def large():
    """Two wings that run away from the viewer to a stage under a tower of screens."""
    # The crowd fills the hall in rows, of which the nearer ones look larger.
    rows = [((20, 352 + 12 * row, 760, 20), 440 + 62 * row) for row in range(10)]
    booth = Booth(hall("#2f3561", "#cfcbe0", 336), *rows)
    booth.add(carpet(340, 460, 336, 500, CORAL), truss(0, WIDTH, 4), truss(0, WIDTH, 34))
    for side, colour, genres in ((-1, AZURE, ("rpg", "simulation")), (1, VIOLET, ("strategy", "casual"))):

        def wing(*points):
            return [(MIDDLE + side * out, y) for out, y in points]

        booth.add(polygon(wing((130, 150), (400, 96), (400, 402), (130, 346)), colour))
        booth.add(polygon(wing((130, 262), (400, 254), (400, 402), (130, 346)), blend(colour, WHITE, 0.6)))
        booth.add(polygon(wing((130, 256), (400, 244), (400, 258), (130, 264)), PEARL))
        booth.add(polygon(wing((130, 150), (400, 96), (400, 106), (130, 156)), YELLOW))
        for (out, width), genre in zip(((186, 82), (306, 120)), genres):
            booth.add(screen(MIDDLE + side * out - width / 2, 262 - width * 1.02, width, width * 0.72, genre))
        for index, (out, scale) in enumerate(((212, 0.5), (278, 0.62), (350, 0.76))):
            x, floor = MIDDLE + side * out, 322 + out * 0.17
            guide = person(3 * index + 10 * (side > 0), True)
            booth.add(
                demo_station(x + side * 14 * scale, floor, scale, BRIGHT[index * 2 % 7], GAMES[(index + side) % 6])
            )
            booth.add(placed(guide, x - side * 46 * scale, floor + 4, 0.72 * scale))
        booth.add(stroke(f"M{MIDDLE + side * 190} 50V66M{MIDDLE + side * 350} 50V66", STEEL, 2))
        booth.sign("companySigns", (MIDDLE + side * 268 - 116, 62, 232, 50), PAPER, AMBER, INK)
    lamps = ((36, 150, PINK), (250, 190, SKY), (550, 610, SKY), (764, 650, YELLOW))
    booth.add(*(spotlight(x, 60, target, 350, colour) for x, target, colour in lamps))
    booth.add(
        rect(262, 40, 276, 300, NIGHT, 14), rect(270, 48, 260, 290, "#4a4f86", 9), screen(284, 116, 232, 130, "action")
    )
    for x, colour in ((246, MINT), (554, CORAL)):
        booth.add(ellipse(x, 338, 38, 7, INK, opacity=0.2), placed(alien(colour), x, 308, 2.3))
    booth.sign("gameSigns", (284, 58, 232, 44), NIGHT, YELLOW, YELLOW)
    booth.showcase(358, 262, 84, SKY)
    booth.add(host(9, 314, 300, 0.72), host(4, 488, 300, 0.72))
    booth.add(rect(272, 328, 256, 12, PEARL, 4), rect(262, 338, 276, 14, STEEL, 4))
    booth.add("".join(circle(x, 345, 3, (YELLOW, SKY, PINK)[x // 20 % 3]) for x in range(274, 534, 20)))
    return booth


def own_show():
    booth = Booth(hall("#2b2a58", "#bdb6e4", 330), ((10, 346, 780, 120), 260))
    booth.add(
        carpet(330, 470, 330, 500, "#f08a9f"), rect(226, 96, 348, 210, VIOLET, 14), screen(244, 124, 312, 150, "action")
    )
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
