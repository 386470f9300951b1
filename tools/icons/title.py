"""The title: a garage with the light still on, and the town behind it at nightfall."""

import random

from drawing import iso
from drawing.output import rasterise, save_png
from drawing.svg import PAPER, RED, TEAL, WHITE, YELLOW
from drawing.svg import circle, clipped, document, element, group, path, placed, polygon, rect, shade, stroke
from office import fittings, furniture, garments, heads, poses
from office.figure import FLOOR, Figure
from office.furniture import DESK_HEIGHT, at
from office.room import Room, paint, tiles

LAMPLIGHT, LAWN, PAVING, TRIM = "#ffd98a", "#3f7d68", "#77739a", "#f3e6d0"
HOUSE, HOUSE_TILES, GARAGE, GARAGE_TILES = "#dcbba6", "#bd5350", "#4f9a98", "#dd8a52"

# The plot, and on it the house with the garage at its side. They share a front and a back.
PLOT_WIDTH, PLOT_DEPTH, BACK, FRONT = 600, 420, 24, 232
HOUSE_X, HOUSE_WIDTH, HOUSE_HEIGHT, HOUSE_RISE = 36, 224, 250, 92
GARAGE_X, GARAGE_WIDTH, GARAGE_HEIGHT = HOUSE_X + HOUSE_WIDTH, 290, 224
DOOR_X, DOOR_WIDTH, DOOR_HEIGHT = GARAGE_X + 24, 242, 204
ROOM_DEPTH = 118

SKY_WIDTH, SKY_HEIGHT = 2100, 900


def face(corners, colour, **more):
    return polygon([iso.project(*corner) for corner in corners], colour, **more)


def line(*points):
    return "M" + "L".join("{:.1f} {:.1f}".format(*iso.project(*point)) for point in points)


def gabled_roof(x, width, z, rise, wall, tiling, left_eave=12):
    """Its gable looks to the front. Without a left eave it can lean on a neighbour's wall."""
    ridge, out, right_eave = x + width / 2, FRONT + 10, 12
    slope = rise / (width / 2)
    left, right = (x - left_eave, z - slope * left_eave), (x + width + right_eave, z - slope * right_eave)

    def side(edge, light):
        across, low = edge
        return face(
            [(ridge, BACK, z + rise), (ridge, out, z + rise), (across, out, low), (across, BACK, low)],
            shade(tiling, light),
        )

    rows = ""
    for share in (0.14, 0.28, 0.42, 0.56, 0.7, 0.84):
        across, up = ridge + (right[0] - ridge) * share, z + rise + (right[1] - z - rise) * share
        rows += stroke(line((across, BACK, up), (across, out, up)), shade(tiling, 0.78), 1.8)

    gable = face([(x, FRONT, z - 1), (x + width, FRONT, z - 1), (ridge, FRONT, z + rise)], shade(wall, iso.LEFT))
    boards = stroke(line((left[0], out, left[1]), (ridge, out, z + rise), (right[0], out, right[1])), TRIM, 8)
    ridge_tiles = stroke(line((ridge, BACK, z + rise), (ridge, out, z + rise)), shade(tiling, 1.2), 5)
    return side(left, 1.1) + gable + side(right, iso.LEFT) + rows + ridge_tiles + boards


def window(x, y, width, height, lit=True):
    glass = rect(x, y, width, height, LAMPLIGHT if lit else "#5a6aa0")
    for edge, inwards in ((x, 1), (x + width, -1)):
        fold = f"M{edge} {y}h{inwards * width * 0.34}q0 {height * 0.6} {-inwards * width * 0.34} {height * 0.8}z"
        glass += path(fold, "#f0a08a" if lit else "#7484b8")
    bars = stroke(f"M{x + width / 2} {y}v{height}M{x} {y + height * 0.45}h{width}", TRIM, 3.4)
    sill = rect(x - 9, y + height + 3, width + 18, 7, TRIM, 2)
    return rect(x - 5, y - 5, width + 10, height + 10, TRIM, 2) + glass + bars + sill


def front_door(x, y):
    panels = rect(x + 9, y + 12, 34, 38, "#2c7478", 2) + rect(x + 9, y + 60, 34, 44, "#2c7478", 2)
    lamp = circle(x - 26, y + 22, 24, LAMPLIGHT, opacity=0.25) + rect(x - 31, y + 12, 10, 17, LAMPLIGHT, 3)
    return (
        rect(x - 6, y - 6, 64, 124, TRIM, 3)
        + rect(x, y, 52, 118, TEAL)
        + panels
        + circle(x + 44, y + 60, 3, YELLOW)
        + lamp
    )


def tree(x, y, size):
    crown = [(-26, -16, 38, "#2c6155"), (27, -20, 40, "#27564e"), (0, -56, 44, "#3a7a63"), (-14, -70, 18, "#4a9173")]
    trunk = at(x, y, fittings.round_shadow(24) + iso.cylinder(0, 0, 0, 7, 52, "#6b4a3a"))
    return trunk + at(x, y, group("".join(circle(*ball) for ball in crown), f"translate(0 -52) scale({size})"))


def bush(size):
    balls = ((-15, -10, 16, 0.8), (14, -9, 15, 0.74), (0, -20, 18, 1))
    return fittings.round_shadow(20 * size) + group(
        "".join(circle(x, y, r, shade("#3a7a63", light)) for x, y, r, light in balls), f"scale({size})"
    )


def founder():
    """Seated at the origin, and at work."""
    look, figure = 1, Figure(True, poses.typing(0.1, True))
    desk = furniture.table(30, -44, 74, 80, DESK_HEIGHT, *furniture.TRESTLE[:2])
    computer = furniture.monitor(True, furniture.Computer(furniture.BEIGE, True))
    person = figure.chair() + figure.seated_legs(1)
    upper = figure.upper_half(heads.HEADS[look], garments.GARMENTS[look])
    things = furniture.mug(44, 28, DESK_HEIGHT, RED)
    return placed(person, 0, -FLOOR) + desk + at(0, 12, computer) + things + placed(upper, 0, -FLOOR)


def garage_room():
    walls = paint(ROOM_DEPTH, "#f2b56c", "#9a6238"), paint(DOOR_WIDTH, "#ffd98a", "#9a6238")
    room = Room(DOOR_WIDTH, ROOM_DEPTH, tiles(DOOR_WIDTH, ROOM_DEPTH, "#dfb78f", 60), *walls)
    room.put(120, 2, fittings.bookcase(96, 2))
    room.put(22, 78, founder())
    return room.drawing


def doorway():
    opening = [(DOOR_X, 0), (DOOR_X + DOOR_WIDTH, 0), (DOOR_X + DOOR_WIDTH, DOOR_HEIGHT), (DOOR_X, DOOR_HEIGHT)]
    corners = [(x, FRONT, z) for x, z in opening]
    inside = at(DOOR_X, FRONT - ROOM_DEPTH, garage_room())
    rolled_up = rect(0, 0, DOOR_WIDTH, 16, "#d8d2c6") + stroke(f"M0 5h{DOOR_WIDTH}M0 11h{DOOR_WIDTH}", "#a9a193", 1.6)
    frame = stroke(line(corners[0], corners[3], corners[2], corners[1]), TRIM, 9)
    return clipped("doorway", face(corners, WHITE), inside) + iso.on_left(DOOR_X, FRONT, DOOR_HEIGHT, rolled_up) + frame


def plot():
    soil = iso.box(0, 0, -46, PLOT_WIDTH, PLOT_DEPTH, 38, "#5b4636", 26)
    lawn = iso.box(0, 0, -8, PLOT_WIDTH, PLOT_DEPTH, 8, LAWN, 26)
    drive = rect(DOOR_X - 6, FRONT, DOOR_WIDTH + 12, PLOT_DEPTH - FRONT, PAVING)
    steps = "".join(rect(HOUSE_X + 130, y, 50, 28, PAVING, 8) for y in range(FRONT + 16, PLOT_DEPTH - 30, 42))
    shadow = furniture.shadow(HOUSE_X, BACK, HOUSE_WIDTH + GARAGE_WIDTH, FRONT - BACK, 14)
    return soil + lawn + iso.on_top(0, 0, 0, drive + steps) + shadow


def house():
    walls = iso.box(HOUSE_X, BACK, 0, HOUSE_WIDTH, FRONT - BACK, HOUSE_HEIGHT, HOUSE)
    front = window(20, 28, 54, 62) + window(140, 28, 54, 62, False) + window(20, 142, 54, 62) + front_door(138, 132)
    roof = gabled_roof(HOUSE_X, HOUSE_WIDTH, HOUSE_HEIGHT, HOUSE_RISE, HOUSE, HOUSE_TILES)
    aerial = stroke("M0 0V-74M-24 -66L24 -54M-18 -50L18 -41M-20 -72l-8 12M24 -60l-8 12", "#b9bdd3", 3)
    aerial = at(HOUSE_X + HOUSE_WIDTH / 2, 186, aerial, HOUSE_HEIGHT + HOUSE_RISE)
    return walls + iso.on_left(HOUSE_X, FRONT, HOUSE_HEIGHT, front) + roof + aerial


def garage():
    walls = iso.box(GARAGE_X, BACK, 0, GARAGE_WIDTH, FRONT - BACK, GARAGE_HEIGHT, GARAGE)
    side = iso.on_right(GARAGE_X + GARAGE_WIDTH, FRONT, GARAGE_HEIGHT, window(70, 60, 74, 58))
    roof = gabled_roof(GARAGE_X, GARAGE_WIDTH, GARAGE_HEIGHT, 66, GARAGE, GARAGE_TILES, left_eave=0)
    return walls + side + roof + doorway()


def lamplight():
    """What falls out of the door onto the drive."""
    stops = "".join(
        element("stop", offset=offset, stop_color=LAMPLIGHT, stop_opacity=opacity)
        for offset, opacity in ((0, 0.75), (1, 0))
    )
    patch = rect(0, 0, DOOR_WIDTH, PLOT_DEPTH - FRONT, "url(#lamplight)")
    return element("linearGradient", stops, id="lamplight", x2=0, y2=1) + iso.on_top(DOOR_X, FRONT, 0, patch)


def yard():
    bushes = "".join(at(HOUSE_X + x, FRONT + 12, bush(size)) for x, size in ((16, 1), (50, 0.8), (84, 1)))
    boxes = at(534, FRONT + 12, fittings.carton(44, 40, 34)) + at(538, FRONT + 15, fittings.carton(34, 30, 24, 34))
    letterbox = iso.box(0, 0, 0, 6, 6, 50, "#6b4a3a") + iso.box(-8, -14, 50, 22, 36, 20, RED, 5)
    drawing = at(392, 330, fittings.sleeping_cat()) + bushes + boxes + tree(64, 348, 1.5)
    drawing += at(566, 62, furniture.mirrored(fittings.bicycle()))
    return drawing + at(246, 384, fittings.round_shadow(12) + letterbox)


def block_of_flats(chance, x, width, top, colour, light):
    """One building of the skyline. Its windows stand in rows, and a few of them are lit."""
    shape = chance.choice(("flat", "flat", "stepped", "slanted", "mast", "tank"))
    drawing = rect(x, top, width + 0.5, SKY_HEIGHT - top, colour)
    middle = x + width / 2
    if shape == "stepped":
        drawing += rect(x + width * 0.2, top - 16, width * 0.6, 17, colour)
        drawing += rect(x + width * 0.36, top - 30, width * 0.28, 15, colour)
    elif shape == "slanted":
        drawing += polygon([(x, top + 1), (x, top - 26), (x + width, top + 1)], colour)
    elif shape == "mast":
        drawing += stroke(f"M{middle} {top}v-44M{middle - 7} {top - 18}h14", colour, 3)
        drawing += circle(middle, top - 46, 2.6, RED)
    elif shape == "tank":
        drawing += stroke(f"M{middle - 9} {top}v-12M{middle + 9} {top}v-12", colour, 3)
        drawing += path(f"M{middle - 14} {top - 10}v-18l14 -9l14 9v18z", colour)
    columns = int((width - 14) // 15)
    margin = (width - 15 * columns + 7) / 2
    for column in range(columns):
        for y in range(round(top) + 14, SKY_HEIGHT, 20):
            if chance.random() < 0.3:
                drawing += rect(round(x + margin + 15 * column, 1), y, 8, 10, light)
    return drawing


def clear_of_lettering(x, y):
    """Whatever the window's shape, the logo stands in the left half and the company's name, higher up, in the right."""
    return y < (95 if 1030 < x < 1800 else 235)


def night_sky():
    chance = random.Random(7)
    stops = ((0, "#1f2547"), (0.42, "#3a3763"), (0.66, "#6a4f80"), (0.86, "#b8708a"), (1, "#e39a86"))
    colours = "".join(element("stop", offset=offset, stop_color=colour) for offset, colour in stops)
    drawing = element("linearGradient", colours, id="dusk", x2=0, y2=1) + rect(
        0, 0, SKY_WIDTH, SKY_HEIGHT, "url(#dusk)"
    )
    for _ in range(190):
        x, y, size = SKY_WIDTH * chance.random(), 235 * chance.random() ** 1.3, 0.8 + 1.7 * chance.random()
        if clear_of_lettering(x, y):
            drawing += circle(round(x), round(y), round(size, 1), PAPER, opacity=round(0.3 + 0.6 * chance.random(), 2))
    for colour, light, lowest, tallest in (("#564677", "#c79a92", 130, 285), ("#2e2b50", "#f5c878", 50, 165)):
        drawing += rect(0, SKY_HEIGHT - lowest, SKY_WIDTH, lowest, colour)
        x = -20
        while x < SKY_WIDTH:
            width = chance.randint(4, 8) * 15
            drawing += block_of_flats(chance, x, width, SKY_HEIGHT - chance.randint(lowest, tallest), colour, light)
            x += width + chance.choice((0, 0, 6, 14))
    return drawing


def build():
    drawing = plot() + tree(576, 40, 1.25) + house() + garage() + lamplight() + yard()
    picture = rasterise(document(drawing, 1400, 1300, -600, -600), zoom=1.4)
    save_png("icons/brand/title_picture", picture.crop(picture.getbbox()))
    save_png("icons/brand/title_sky", rasterise(document(night_sky(), SKY_WIDTH, SKY_HEIGHT)))
