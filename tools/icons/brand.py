"""The game's own face: its logo and icon, the title picture, the studio's mark and the cake."""

import random

from drawing import iso
from drawing.output import fitted, rasterise, save_png
from drawing.svg import AMBER, BLUE, INK, ORANGE, PAPER, PINK, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import circle, document, ellipse, gradient, group, path, placed, polygon, rect, shade, stroke, text

DUSK, NIGHTFALL = "#2d3555", "#4a4468"
LAMPLIGHT, LAWN, PAVING = "#ffd98a", "#3f7d68", "#8a86a3"


def flame():
    """Its base is at the origin."""
    outer = "M0 0C-20 0 -26 -22 -12 -38C-6 -45 0 -52 1 -64C16 -50 24 -34 21 -19C19 -8 12 0 0 0z"
    inner = "M0 -3C-10 -3 -12 -14 -6 -22C-3 -26 0 -29 1 -34C8 -27 11 -20 10 -13C9 -7 6 -3 0 -3z"
    return path(outer, ORANGE) + path(inner, YELLOW)


def candle_joystick():
    """The emblem: a joystick whose stick is a candle, for all the late nights."""
    base = iso.box(-26, -26, 0, 52, 52, 17, TEAL, 9) + iso.cylinder(0, 0, 17, 11, 2, shade(TEAL, 0.7))
    button = iso.cylinder(-13, 15, 17, 5.5, 3, RED)
    candle = iso.cylinder(0, 0, 19, 7, 36, "#f1e3c6") + stroke("M0 -62v-8", INK, 2.2)
    return base + candle + button + circle(0, -88, 34, YELLOW, opacity=0.14) + placed(flame(), 0, -67, 0.72)


def logo():
    def word(drop, fill):
        return text(0, drop, "Brindlewick", 150, fill, anchor="start", letter_spacing=-2)

    return placed(candle_joystick(), -100, -8, 1.45) + word(9, "#b9770e") + word(0, PAPER)


def application_icon():
    ground = gradient("dusk", DUSK, NIGHTFALL) + rect(8, 8, 240, 240, "url(#dusk)", 52)
    return ground + placed(candle_joystick(), 128, 194, 1.42)


def studio_mark():
    """A crow with a gem in its beak."""
    crow = "M-62 38L-30 8C-30 -20 -12 -30 2 -32C6 -52 34 -54 40 -36L62 -28L40 -22C42 14 20 34 -12 30L-44 48z"
    drawing = (
        circle(0, 0, 86, AMBER) + path(crow, INK) + path("M-26 12C-14 -18 22 -14 16 4C10 20 -10 20 -34 26z", NIGHTFALL)
    )
    drawing += circle(26, -36, 3.6, PAPER) + stroke("M0 30v24h9M14 26v28h9", INK, 4)
    return drawing + polygon([(60, -24), (68, -14), (60, -2), (52, -14)], PAPER)


def start_up_picture():
    return placed(studio_mark(), 0, -60, 1.5) + text(0, 150, "Corvantis Games", 64, PAPER)


def cake():
    drawing = iso.cylinder(0, 0, 0, 48, 3, "#dfe3ee")
    for z, height, colour in ((3, 11, "#7a4a2b"), (14, 4, "#f6e7cf"), (18, 11, "#7a4a2b"), (29, 6, "#f4a9c4")):
        drawing += iso.cylinder(0, 0, z, 38, height, colour)
    for x, y in ((-20, -20), (-28, 0), (0, -28), (-20, 20), (20, -20), (0, 28), (28, 0), (20, 20)):
        left, top = iso.project(x, y, 35)
        drawing += ellipse(left, top - 1, 7, 4.5, WHITE) + circle(left, top - 6, 4.5, RED)
    return drawing + iso.cylinder(0, 0, 35, 2.4, 22, SKY) + placed(flame(), 0, -65, 0.3)


# The title picture: a garage at dusk, with the light still on.


def tree(x, y, size):
    left, top = iso.project(x, y, 22 * size)
    crown = circle(-13, -8, 19, "#2c6155") + circle(13, -10, 20, "#27564e") + circle(0, -28, 22, "#3a7a63")
    trunk = iso.shadow(x - 8, y - 8, 16, 16) + iso.cylinder(x, y, 0, 3 * size, 24 * size, "#6b4a3a")
    return trunk + placed(crown + circle(-7, -35, 9, "#4a9173"), left, top, size)


def gabled_roof(x, y, z, width, depth, rise, wall, tiles):
    def surface(colour, *corners):
        return polygon([iso.project(*corner) for corner in corners], colour)

    ridge, front, back, eave = x + width / 2, y + depth + 5, y - 5, 7
    low = z - rise * eave / (width / 2)
    drawing = ""
    for edge, light in ((x - eave, iso.TOP), (x + width + eave, iso.LEFT)):
        corners = [(ridge, back, z + rise), (ridge, front, z + rise), (edge, front, low), (edge, back, low)]
        if edge > x:
            drawing += surface(
                shade(wall, iso.LEFT), (x, y + depth, z), (x + width, y + depth, z), (ridge, y + depth, z + rise)
            )
        drawing += surface(shade(tiles, light), *corners)
    for row in range(1, 6):
        across, up = ridge + (width / 2 + eave) * row / 6, z + rise + (low - z - rise) * row / 6
        drawing += stroke(line((across, back, up), (across, front, up)), shade(tiles, 0.78), 0.8)
    return drawing + stroke(
        line((x - eave, front, low), (ridge, front, z + rise), (x + width + eave, front, low)), "#e9e0d1", 3
    )


def line(*points):
    return "M" + "L".join("{:.1f} {:.1f}".format(*iso.project(*point)) for point in points)


def window(x, y, width, height, glass):
    bars = stroke(f"M{x + width / 2} {y}v{height}M{x} {y + height / 2}h{width}", "#e9e0d1", 1.4)
    return rect(x - 2, y - 2, width + 4, height + 4, "#e9e0d1", 1) + rect(x, y, width, height, glass) + bars


def open_garage_door():
    """Seen through the doorway: somebody at a desk, still working."""
    room = rect(10, 10, 72, 44, LAMPLIGHT) + rect(10, 48, 72, 6, "#e0a95c")
    shelves = rect(13, 28, 15, 1.6, "#9a6238") + "".join(
        rect(14 + 3.4 * index, 21, 2.6, 7, fill) for index, fill in enumerate([RED, BLUE, TEAL, PINK])
    )
    desk = rect(44, 38, 34, 2.5, "#7a4a2b") + rect(46, 40, 2, 12, "#7a4a2b") + rect(74, 40, 2, 12, "#7a4a2b")
    computer = (
        rect(56, 23, 18, 15, "#8b8574", 2)
        + rect(58, 25, 14, 10, "#14261c", 1)
        + stroke("M60 28h6M60 31h9", "#8bd346", 1)
    )
    chair = stroke("M31 33v11h11M36 44v8M32 52h8", INK, 2)
    person = stroke("M37 42h8v9", "#39406b", 4) + stroke("M36 41l2 -9", RED, 7) + stroke("M39 33l5 3.5h6", RED, 2.6)
    head = circle(39.5, 24.5, 4.8, "#e9b48a") + path("M34.5 26c-1 -9 10 -9 10 -3c-4 -1 -6 0 -7 4z", "#4a2f23")
    door = rect(10, 8, 72, 8, "#d8d2c6") + stroke("M10 11h72M10 14h72", "#b3ab9c", 0.7)
    return (
        rect(7.5, 5.5, 77, 48.5, "#e9e0d1")
        + room
        + shelves
        + rect(14, 41, 12, 10, "#c08a4e")
        + desk
        + computer
        + chair
        + person
        + head
        + door
    )


def homestead():
    wall, garage = "#7f86b8", "#5fa3a3"
    drawing = iso.box(-10, -10, -14, 250, 200, 11, "#5b4636", 10) + iso.box(-10, -10, -3, 250, 200, 3, LAWN, 10)
    drawing += iso.on_top(
        0, 0, 0, rect(112, 100, 82, 90, PAVING) + "".join(rect(46, y, 18, 11, PAVING, 3) for y in range(108, 180, 16))
    )
    drawing += tree(222, 8, 1.1) + iso.shadow(14, 10, 186, 92) + iso.box(14, 10, 0, 92, 92, 92, wall)
    house_front = (
        window(12, 12, 20, 22, NIGHTFALL) + window(58, 12, 20, 22, NIGHTFALL) + window(62, 54, 20, 20, NIGHTFALL)
    )
    drawing += iso.on_left(
        14,
        102,
        92,
        house_front + rect(29, 52, 24, 40, "#e9e0d1") + rect(31, 54, 20, 38, "#a8503f") + circle(47, 74, 1.3, YELLOW),
    )
    drawing += gabled_roof(14, 10, 92, 92, 92, 34, wall, "#4b4f7c") + iso.box(106, 22, 0, 92, 88, 54, garage)
    drawing += iso.on_left(106, 110, 54, open_garage_door()) + iso.on_right(
        198, 110, 54, window(28, 16, 30, 18, LAMPLIGHT)
    )
    drawing += gabled_roof(106, 22, 54, 92, 88, 22, garage, "#b5584a")
    drawing += iso.on_top(0, 0, 0, polygon([(116, 110), (188, 110), (206, 182), (100, 182)], LAMPLIGHT, opacity=0.38))
    drawing += (
        iso.shadow(204, 112, 16, 16, 1)
        + iso.box(204, 112, 0, 16, 16, 13, "#c08a4e")
        + iso.box(206, 114, 13, 11, 11, 9, "#d39f63")
    )
    post = iso.box(90, 172, 0, 2.5, 2.5, 18, "#6b4a3a") + iso.box(87, 167, 18, 8, 13, 7, RED, 2)
    return drawing + tree(8, 150, 1.25) + post


def night_sky():
    chance = random.Random(7)
    drawing = gradient("sky", "#232a4a", "#5d4d78") + rect(0, 0, 2100, 900, "url(#sky)")
    for _ in range(130):
        x, y, size = 2100 * chance.random(), 560 * chance.random(), 0.8 + 1.6 * chance.random()
        drawing += circle(x, y, size, PAPER, opacity=0.25 + 0.6 * chance.random())
    for colour, tallest in (("#4d4570", 260), ("#3d3a61", 150)):
        x = -20
        while x < 2100:
            width, height = 50 + 70 * chance.random(), tallest * (0.35 + 0.65 * chance.random())
            drawing += rect(x, 900 - height, width + 1, height, colour)
            lit = [(x + 10 + (width - 26) * chance.random(), 912 - height * chance.random()) for _ in range(3)]
            drawing += group("".join(rect(left, top, 6, 8, LAMPLIGHT) for left, top in lit), opacity=0.3)
            x += width
    return drawing


def save_trimmed(name, drawing, zoom):
    picture = rasterise(document(drawing, 1400, 700, -400, -350), zoom)
    save_png(f"icons/brand/{name}", picture.crop(picture.getbbox()))


def build():
    save_trimmed("logo", logo(), 1.2)
    save_trimmed("title_picture", homestead(), 2.6)
    save_trimmed("start_up_picture", start_up_picture(), 1.2)
    save_trimmed("corvantis", studio_mark(), 2)
    save_png("icons/brand/title_sky", rasterise(document(night_sky(), 2100, 900)))
    save_png("icons/brand/app_icon", rasterise(document(application_icon(), 256, 256)))
    save_png("icons/brand/cake", fitted(rasterise(document(cake(), 200, 200, -100, -120), 4), 400, 300))
