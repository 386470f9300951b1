"""What a game of each genre looks like while it is played: its world, and the controls and figures before that."""

import math
import random

from drawing import iso
from drawing.svg import AMBER, INK, PAPER, PINK, PURPLE, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import blend, circle, ellipse, gradient, path, placed, polygon, rect, shade, stroke, text

WIDTH, HEIGHT = 320, 200
GRASS, SOIL, STONE, GOLD, NIGHT = "#6cc592", "#a86f42", "#8d94b0", "#f5bd3a", "#20264a"
HEART = "M0 5C-9 -1 -7 -9 -2.5 -8Q0 -7 0 -4Q0 -7 2.5 -8C7 -9 9 -1 0 5z"


def _bar(x, y, width, share, colour):
    return rect(x, y, width, 9, INK, 4.5) + rect(x + 2, y + 2, (width - 4) * share, 5, colour, 2.5)


def _figures(x, y, words, size=15, colour=WHITE):
    return text(x + 1, y + 1.5, words, size, INK) + text(x, y, words, size, colour)


def alien(colour="#5cc394"):
    return (
        path("M-17 6Q-20 -16 0 -16Q20 -16 17 6L10 12L5 6L0 13L-5 6L-10 12z", colour)
        + stroke("M-9 -14L-13 -23M9 -14L13 -23", colour, 3)
        + "".join(circle(x, -4, 5, WHITE) + circle(x - 1.5, -3.5, 2.4, INK) for x in (-6, 7))
    )


def action():
    """A spaceship against a swarm."""
    chance = random.Random(5)
    space = gradient("space", "#161a3d", "#4b2f70") + rect(0, 0, WIDTH, HEIGHT, "url(#space)")
    stars = "".join(
        circle(chance.uniform(0, WIDTH), chance.uniform(0, HEIGHT), chance.uniform(0.5, 1.5), PAPER) for _ in range(60)
    )
    planet = circle(262, 206, 74, "#d9705c") + path("M190 190Q250 168 334 186L336 206Q250 184 188 214z", "#e99a6c")
    hull = path("M-30 -9L10 -10Q34 -6 42 2Q34 9 10 11L-30 10z", "#e9ecf3") + path(
        "M-30 1H42Q34 9 10 11L-30 10z", "#b9c2d8"
    )
    ship = (
        path("M-30 -4L-54 1L-30 6z", AMBER)
        + path("M-30 -2L-44 1L-30 4z", YELLOW)
        + path("M-26 -9L-38 -26L-8 -10z", RED)
        + path("M-26 10L-38 27L-8 11z", shade(RED, 0.8))
        + hull
        + ellipse(12, -4, 11, 5, "#3d8fdc")
        + ellipse(10, -5.5, 5, 1.8, SKY)
    )
    blast = "".join(
        polygon(
            [
                (
                    radius * (1 if step % 2 else 0.55) * math.cos(step * math.pi / 9),
                    radius * (1 if step % 2 else 0.55) * math.sin(step * math.pi / 9),
                )
                for step in range(18)
            ],
            colour,
        )
        for radius, colour in ((30, RED), (23, AMBER), (14, YELLOW), (7, WHITE))
    )
    shots = stroke("M142 92H166M184 92H208M142 116H166M184 116H196", "#7ff0e0", 4)
    swarm = placed(blast, 226, 98) + "".join(
        placed(alien(), x, y, size) for x, y, size in ((276, 44, 1), (292, 92, 1.1), (238, 36, 0.8), (270, 142, 0.95))
    )
    lives = "".join(placed(path(HEART, RED), 18 + 20 * life, 17, 1.15) for life in range(3))
    world = space + stars + planet + shots + swarm + placed(ship, 92, 104, 1.15)
    return world, lives + _figures(160, 22, "048 250")


def adventure():
    """A lantern in the woods, and a door that ought not to be there."""
    trees = "".join(
        rect(x, 0, width, 168, colour) + stroke(f"M{x + width / 2} 60L{x + width + 24} 22", colour, width / 3)
        for x, width, colour in ((14, 26, "#1d3548"), (70, 14, "#28475c"), (206, 16, "#28475c"), (284, 30, "#1d3548"))
    )
    ground = path("M0 152Q90 136 180 150T320 146V200H0z", "#2f6154") + path(
        "M110 200Q170 168 222 150H252Q210 176 190 200z", "#c7a66b"
    )
    door = (
        circle(238, 116, 56, "#ffe9a8", opacity=0.13)
        + path("M212 156V104Q212 78 238 78Q264 78 264 104V156z", "#5f6685")
        + path("M219 156V106Q219 86 238 86Q257 86 257 106V156z", "#b5563f")
        + stroke("M238 88V155M226 94V155M250 94V155", "#8f3f30", 2)
        + circle(251, 124, 3, GOLD)
    )
    hero = (
        ellipse(0, 40, 22, 5, INK, opacity=0.25)
        + path("M-12 -4Q0 -16 12 -4L17 38H-17z", "#3d6fb3")
        + circle(0, -18, 12, "#f2c9a5")
        + path("M-15 -16Q-12 -36 2 -34Q16 -32 14 -16Q4 -24 -15 -16z", "#d9563f")
        + stroke("M9 4L28 8", "#3d6fb3", 7)
        + stroke("M30 8V16", INK, 2)
    )
    lantern = (
        circle(0, 0, 34, YELLOW, opacity=0.2)
        + circle(0, 0, 18, YELLOW, opacity=0.3)
        + rect(-5, -7, 10, 14, YELLOW, 3)
        + rect(-6, -9, 12, 3, INK)
    )
    moon = circle(150, 34, 17, "#f6efd2") + circle(157, 30, 14, "#31587a")
    eyes = "".join(circle(x, y, 2, YELLOW) for x, y in ((40, 92), (49, 92), (296, 70), (304, 70)))
    items = (
        path("M-8 6L4 -6M1 -3l4 4M-2 0l3 3", "none", stroke=GOLD, stroke_width=3),
        circle(0, 0, 7, RED),
        rect(-7, -5, 14, 11, "#efe2c0", 1),
    )
    pockets = "".join(
        rect(112 + 34 * slot, 170, 28, 26, "#1b2233", 6, stroke="#c7a66b", stroke_width=2)
        + (placed(items[slot], 126 + 34 * slot, 183) if slot < 3 else "")
        for slot in range(4)
    )
    world = (
        gradient("wood", "#27456b", "#4f8c8a")
        + rect(0, 0, WIDTH, HEIGHT, "url(#wood)")
        + moon
        + trees
        + eyes
        + ground
        + door
        + placed(hero, 104, 116, 1.1)
        + placed(lantern, 137, 138)
    )
    return world, pockets


def rpg():
    """A knight, a dragon and a great deal of damage."""
    cave = rect(0, 0, WIDTH, HEIGHT, "#3a2c52") + path(
        "M0 0H320V60L290 30L268 66L236 24L200 52L160 20L120 50L86 24L52 62L26 30L0 66z", "#261c3b"
    )
    floor = path("M0 150Q160 130 320 150V200H0z", "#5a4576") + "".join(
        ellipse(x, y, 16, 5, GOLD) + circle(x - 6, y - 4, 4, YELLOW) + circle(x + 5, y - 5, 4, AMBER)
        for x, y in ((296, 172), (262, 184), (190, 180))
    )
    wing = path("M0 0Q-6 -64 58 -66L44 -40L62 -34L44 -18L54 -4z", "#b03a55")
    dragon = (
        placed(wing, 10, -6)
        + stroke("M34 38Q78 44 84 8", "#d9563f", 14)
        + path("M84 -8L96 10L74 12z", "#b03a55")
        + path("M-22 44Q-34 -8 4 -24Q44 -26 46 18Q46 44 34 50H-12z", "#d9563f")
        + path("M-16 46Q-22 6 -2 -6Q12 8 10 48z", "#f6c98a")
        + stroke("M-4 -16Q-18 -38 -26 -44", "#d9563f", 22)
        + path("M-62 -46Q-56 -66 -30 -66Q-10 -64 -14 -42Q-20 -30 -40 -32L-62 -34z", "#d9563f")
        + path("M-22 -64L-8 -82L-10 -58zM-34 -66L-28 -82L-22 -64z", "#f6efdd")
        + circle(-34, -54, 5, YELLOW)
        + circle(-36, -54, 2.4, INK)
        + path("M-62 -38l5 8l4 -7l5 7l4 -7z", WHITE)
        + rect(-16, 44, 18, 9, "#b03a55", 4)
        + rect(18, 44, 18, 9, "#b03a55", 4)
    )
    fire = path("M0 0Q-30 -16 -62 2Q-44 4 -58 16Q-36 12 -40 24Q-12 22 0 6z", AMBER) + path(
        "M-2 2Q-24 -4 -42 6Q-26 14 -2 6z", YELLOW
    )
    knight = (
        ellipse(0, 38, 24, 5, INK, opacity=0.3)
        + path("M-10 -8L-26 32H-6z", "#3d6fb3")
        + rect(-12, -8, 26, 30, "#c9cfe4", 7)
        + rect(-11, 18, 10, 20, "#8d94b0", 3)
        + rect(3, 18, 10, 20, "#8d94b0", 3)
        + rect(-11, -34, 25, 26, "#dfe3ee", 10)
        + rect(0, -25, 14, 5, INK)
        + path("M-2 -34Q-18 -50 -22 -32z", RED)
        + stroke("M14 2L40 -26", WHITE, 5)
        + stroke("M14 -8L26 4", GOLD, 4)
        + path("M8 0H30V14Q28 26 19 30Q9 26 8 14z", "#3d6fb3")
        + stroke("M19 4V24M12 12H26", YELLOW, 3)
    )
    hearts = _bar(16, 16, 92, 0.7, "#5cc394") + _bar(16, 29, 70, 0.45, "#3d8fdc") + _bar(196, 16, 108, 0.35, RED)
    world = cave + floor + placed(dragon, 224, 118) + placed(fire, 164, 82) + placed(knight, 76, 130, 1.1)
    return world + _figures(176, 46, "-128", 20, YELLOW), hearts


def simulation():
    """A small town that somebody is proud of."""
    town = iso.box(-100, -100, -8, 200, 200, 8, GRASS)
    for along in (-34, 42):
        town += iso.on_top(
            -100, along, 0, rect(0, 0, 200, 16, "#7f86a3") + stroke("M6 8H196", PAPER, 1.4, stroke_dasharray="8 8")
        )
    town += iso.on_top(
        0, -100, 0, rect(0, 0, 16, 200, "#7f86a3") + stroke("M8 6V196", PAPER, 1.4, stroke_dasharray="8 8")
    )

    def house(x, y, wall, roof, height=24):
        windows = "".join(rect(column, 6, 6, 8, "#ffe9a8") for column in (5, 17))
        drawing = (
            iso.shadow(x, y, 30, 30) + iso.box(x, y, 0, 30, 30, height, wall) + iso.on_left(x, y + 30, height, windows)
        )
        drawing += iso.on_right(x + 30, y + 30, height, windows)
        if height > 30:
            return (
                drawing
                + iso.on_left(x, y + 30, height - 16, windows)
                + iso.on_right(x + 30, y + 30, height - 16, windows)
                + iso.box(x + 8, y + 8, height, 12, 12, 6, roof)
            )
        peak = iso.project(x + 15, y + 15, height + 20)
        eaves = [iso.project(*corner, height) for corner in ((x - 3, y + 33), (x + 33, y + 33), (x + 33, y - 3))]
        return drawing + polygon([*eaves[:2], peak], roof) + polygon([*eaves[1:], peak], shade(roof, 0.8))

    def tree(x, y):
        return (
            iso.shadow(x, y, 10, 10)
            + iso.box(x + 3, y + 3, 0, 4, 4, 8, SOIL)
            + placed(circle(0, -8, 10, "#3f9a68") + circle(-3, -11, 5, "#5cb884"), *iso.project(x + 5, y + 5, 8))
        )

    field = iso.on_top(
        30,
        66,
        0,
        rect(0, 0, 60, 30, "#c99a5b") + stroke("M4 6H56M4 15H56M4 24H56", "#f0cf6b", 4, stroke_dasharray="1 6"),
    )
    town += (
        tree(-92, -92)
        + house(-78, -80, "#e9ecf3", TEAL, 52)
        + house(-40, -82, "#c9a6e0", PURPLE, 40)
        + house(36, -82, "#f6efdd", RED)
    )
    town += (
        tree(76, -84)
        + house(-84, -12, "#f3d0a8", "#c0563f")
        + tree(-44, -8)
        + house(34, -10, "#dbe8f7", "#3d6fb3")
        + tree(78, -6)
    )
    town += iso.box(-60, 47, 0, 16, 8, 7, RED, 2) + iso.box(3, 18, 0, 9, 16, 7, YELLOW, 2)
    town += house(-86, 64, "#f6efdd", AMBER) + tree(-46, 70) + tree(-26, 80) + field
    panel = rect(12, 10, 84, 24, INK, 12) + circle(25, 22, 7, GOLD) + text(58, 27, "12 480", 14, WHITE)
    tools = "".join(
        rect(238 + 25 * index, 10, 21, 21, WHITE, 6) + circle(248.5 + 25 * index, 20.5, 5, colour)
        for index, colour in enumerate((RED, TEAL, AMBER))
    )
    return rect(0, 0, WIDTH, HEIGHT, "#9ad7e8") + placed(town, 160, 106, 0.86), panel + tools


def strategy():
    """Two banners on one map."""
    chance = random.Random(11)
    side, tiles = 23, ""
    kinds = {"grass": "#7cbf7a", "wood": "#4f9a68", "sand": "#e6cf94", "sea": "#4aa5dc", "hill": "#b09a80"}
    for row in range(-1, 7):
        for column in range(-1, 9):
            x, y = (column + row % 2 / 2) * side * math.sqrt(3) + 8, row * side * 1.5 + 14
            shore = x / WIDTH + y / HEIGHT
            if shore < 0.42 or shore > 1.72:
                kind = "sea"
            elif shore < 0.58:
                kind = "sand"
            else:
                kind = chance.choice(("grass", "grass", "wood", "grass", "hill"))
            corners = [
                (x + side * math.sin(turn * math.pi / 3), y - side * math.cos(turn * math.pi / 3)) for turn in range(6)
            ]
            tiles += polygon(corners, kinds[kind], stroke=shade(kinds[kind], 0.86), stroke_width=1.6)
            if kind == "wood":
                tiles += "".join(path(f"M{x + dx} {y - 13 + dy}l7 15h-14z", "#2f6f4c") for dx, dy in ((-7, 0), (6, 3)))
            elif kind == "hill":
                tiles += path(f"M{x - 14} {y + 8}L{x - 2} {y - 12}L{x + 14} {y + 8}z", "#8a7660") + path(
                    f"M{x - 6} {y - 5}L{x - 2} {y - 12}L{x + 3} {y - 5}z", WHITE
                )

    def castle(colour):
        towers = "".join(
            rect(x, -22, 11, 30, "#dfe3ee") + path(f"M{x - 2} -22l7.5 -12l7.5 12z", colour) for x in (-20, 9)
        )
        return (
            ellipse(0, 9, 26, 6, INK, opacity=0.2)
            + rect(-14, -12, 28, 20, "#c9cfe4")
            + towers
            + rect(-4, -3, 8, 11, INK, 3)
        )

    def troop(colour):
        flag = stroke("M0 -4V-26", INK, 2) + path("M1 -26H16L12 -20L16 -14H1z", colour)
        men = "".join(
            ellipse(x, y, 5, 6, colour) + circle(x, y - 8, 3.6, "#f2c9a5") for x, y in ((-9, 0), (9, 0), (0, 4))
        )
        return ellipse(0, 8, 18, 5, INK, opacity=0.2) + flag + men

    march = stroke("M116 122Q150 96 186 104", WHITE, 4, stroke_dasharray="2 9") + path("M184 96l14 9l-15 8z", WHITE)
    armies = placed(castle(RED), 84, 130, 1.25) + placed(castle("#3d6fb3"), 248, 74, 1.25) + march
    armies += (
        placed(troop(RED), 128, 150)
        + placed(troop(RED), 160, 70, 0.9)
        + placed(troop("#3d6fb3"), 222, 120)
        + placed(troop("#3d6fb3"), 272, 134, 0.9)
    )
    chart = (
        rect(262, 148, 50, 44, INK, 6)
        + rect(266, 152, 42, 36, "#7cbf7a", 3)
        + circle(276, 176, 4, RED)
        + circle(297, 161, 4, "#3d6fb3")
    )
    purse = rect(10, 10, 118, 22, INK, 11) + circle(23, 21, 6, GOLD) + text(45, 26, "340", 13, WHITE)
    return tiles + armies, chart + purse + rect(70, 15, 12, 12, SOIL, 3) + text(102, 26, "95", 13, WHITE)


def casual():
    """Sweets in a row."""
    sweets = (
        lambda colour: circle(0, 0, 11, colour) + path("M-7 -4Q-4 -9 2 -8", "none", stroke=WHITE, stroke_width=2.6),
        lambda colour: polygon([(0, -13), (12, 0), (0, 13), (-12, 0)], colour)
        + polygon([(0, -13), (12, 0), (0, 0)], blend(colour, WHITE, 0.35)),
        lambda colour: rect(-10.5, -10.5, 21, 21, colour, 6) + rect(-6, -7, 12, 4, blend(colour, WHITE, 0.5), 2),
        lambda colour: path("M0 11C-20 -2 -14 -14 -6 -12Q0 -11 0 -5Q0 -11 6 -12C14 -14 20 -2 0 11z", colour),
        lambda colour: polygon(
            [
                (
                    (13 if step % 2 == 0 else 6.5) * math.sin(step * math.pi / 5),
                    -(13 if step % 2 == 0 else 6.5) * math.cos(step * math.pi / 5),
                )
                for step in range(10)
            ],
            colour,
        ),
    )
    colours = ("#3d8fdc", "#5cc394", PURPLE, PINK, GOLD)
    board, chance = "", random.Random(8)
    for row in range(6):
        for column in range(7):
            kind = 4 if row == 3 and 2 <= column <= 4 else chance.randrange(4)
            x, y = 91 + 29 * column, 28 + 29 * row
            board += rect(x - 13.5, y - 13.5, 27, 27, WHITE, 6, fill_opacity=0.45 if kind < 4 else 0.95) + placed(
                sweets[kind](colours[kind]), x, y, 1 if kind < 4 else 1.15
            )
    side = rect(8, 14, 58, 172, WHITE, 14, fill_opacity=0.85) + _figures(37, 46, "8 640", 17, PINK)
    side += "".join(placed(sweets[4](GOLD if star else "#d9d3ea"), 37, 166 - 34 * star, 1.1) for star in (1, 2, 0))
    hills = circle(40, 230, 90, "#f9c6d8") + circle(290, 236, 100, "#f9c6d8")
    return gradient("candy", "#ffd9b8", "#f7a8c8") + rect(0, 0, WIDTH, HEIGHT, "url(#candy)") + hills, side + board


SCENES = {draw.__name__: draw for draw in (action, adventure, rpg, simulation, strategy, casual)}


def scene(genre):
    return "".join(SCENES[genre]())
