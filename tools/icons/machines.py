"""Forty years of computers and consoles. Those for the living room are solids; handhelds face the viewer."""

from drawing import iso
from drawing.output import fitted, rasterise, save_png
from drawing.svg import AMBER, BLUE, GREEN, ORANGE, PINK, PURPLE, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import circle, document, ellipse, group, path, placed, rect, shade, stroke, text

BEIGE, GREY, SILVER, SLATE, BLACK, PEARL = "#d9cdb0", "#c3c4c9", "#aab3c2", "#565b70", "#363949", "#e6e8ee"
SLOT, LIME, WOOD = "#1d1e29", "#8bd346", "#9a6238"


# Parts


def body(width, depth, height, colour, radius=2, top="", front="", side="", at=(0, 0, 0)):
    """A case with drawings on its three visible faces. One that stands on the ground casts a shadow."""
    x, y, z = at
    drawing = iso.shadow(x, y, width, depth, 2) if z == 0 else ""
    drawing += iso.box(x, y, z, width, depth, height, colour, radius) + iso.on_top(x, y, z + height, top)
    return drawing + iso.on_left(x, y + depth, z + height, front) + iso.on_right(x + width, y + depth, z + height, side)


def vents(x, y, count, length, colour=SLOT, step=3):
    return "".join(rect(x + index * step, y, 1.2, length, colour, 0.6, opacity=0.5) for index in range(count))


def ports(x, y, count, step=10):
    return "".join(rect(x + index * step, y, 7, 4, SLOT, 1.5) for index in range(count))


def disc_lid(x, y, radius, colour):
    return (
        circle(x, y, radius, shade(colour, 0.8))
        + circle(x, y, radius - 1.2, colour)
        + circle(x, y, 3, shade(colour, 0.8))
    )


def cross(x, y, size, colour=SLOT):
    arm = size / 3
    return rect(x - size / 2, y - arm / 2, size, arm, colour, 0.5) + rect(
        x - arm / 2, y - size / 2, arm, size, colour, 0.5
    )


def buttons(x, y, size, colours):
    places = [(-1, 0.5), (1, -0.5)] if len(colours) == 2 else [(-1.3, 0), (1.3, 0), (0, -1.3), (0, 1.3)]
    return "".join(
        circle(x + dx * size * 1.3, y + dy * size * 1.3, size, fill) for (dx, dy), fill in zip(places, colours)
    )


def game_picture(x, y, width, height, sky=SKY, land="#4caf6e", sun=YELLOW):
    hills = f"M{x} {y + height}v{-height * 0.3}q{width * 0.25} {-height * 0.45} {width * 0.5} 0"
    hills += f"q{width * 0.2} {-height * 0.3} {width * 0.5} {-height * 0.1}V{y + height}z"
    hero = rect(x + width * 0.45, y + height * 0.4, height * 0.13, height * 0.2, sun, 0.4)
    return (
        rect(x, y, width, height, sky)
        + circle(x + width * 0.78, y + height * 0.24, min(width, height) * 0.11, sun)
        + path(hills, land)
        + hero
    )


def keys(columns, rows, colour, size=4):
    return "".join(
        rect(2 + column * (size + 1), 2 + row * (size + 1), size, size, colour, 0.8)
        for column in range(columns)
        for row in range(rows)
    )


def pad(colour, accents, wired=True, grips=False, radius=6):
    """A controller lying in front of the machine."""
    x, y = 20, 62
    controls = cross(7, 7, 7, SLOT if colour not in (BLACK, SLATE) else GREY) + buttons(26, 7, 1.6, accents)
    drawing = iso.on_top(0, 0, 0, stroke(f"M{x + 16} {y}c0 -8 -20 -2 -22 -14", SLOT, 1)) if wired else ""
    drawing += body(33, 14, 4, colour, radius, at=(x, y, 0))
    if grips:
        drawing += iso.box(x, y + 5, 0, 10, 17, 4, colour, 5) + iso.box(x + 23, y + 5, 0, 10, 17, 4, colour, 5)
        controls += circle(13.5, 10, 2.2, SLOT) + circle(19.5, 10, 2.2, SLOT)
    return drawing + iso.on_top(x, y, 4, controls)


def cartridge(x, y, z, label, colour=SLATE):
    return body(30, 5, 14, colour, 1, front=rect(4, 2, 22, 10, label, 1) + circle(15, 7, 2.6, WHITE), at=(x, y, z))


def slab(width, height, colour, radius, face, turn=-8):
    """A handheld, centred on the origin."""
    shell = rect(1.5, 3.5, width, height, shade(colour, 0.72), radius) + rect(0, 0, width, height, colour, radius)
    return placed(placed(shell + face, -width / 2, -height / 2), 0, 0, turn=turn)


def apps(x, y, columns, rows, size, radius):
    colours = [RED, AMBER, LIME, SKY, PINK, WHITE, PURPLE]
    cells = [(column, row) for row in range(rows) for column in range(columns)]
    step = size * 1.3
    return "".join(
        rect(x + column * step, y + row * step, size, size, colours[index % 7], radius)
        for index, (column, row) in enumerate(cells)
    )


FOUR = [RED, BLUE, YELLOW, LIME]


# Computers


def desktop_computer():
    drives = rect(34, 3, 22, 3, SLOT) + rect(34, 8, 22, 3, SLOT) + vents(5, 3, 6, 8) + circle(29, 10, 1.2, RED)
    prompt = rect(4, 4, 34, 26, "#14261c", 4) + stroke("M8 10h14M8 15h22M8 20h9M8 25h2", LIME, 1.6)
    monitor = body(42, 32, 35, BEIGE, front=prompt, side=vents(10, 6, 6, 16), at=(9, 6, 15))
    return (
        body(60, 44, 14, BEIGE, front=drives)
        + monitor
        + body(54, 19, 3, BEIGE, top=keys(10, 3, "#f3ecd9"), at=(3, 52, 0))
    )


def tower_computer(colour, monitor, front):
    tower = body(20, 42, 54, colour, front=front, side=vents(8, 32, 8, 14), at=(58, 0, 0))
    return monitor + tower + body(54, 19, 2.5, colour, top=keys(10, 3, shade(colour, 1.25)), at=(0, 52, 0))


def multimedia_computer():
    monitor = body(26, 24, 5, GREY, at=(11, 12, 0)) + body(
        48, 34, 40, GREY, 3, front=game_picture(5, 4, 38, 30), at=(0, 6, 5)
    )
    return tower_computer(
        GREY,
        monitor,
        rect(3, 4, 14, 5, PEARL) + rect(3, 11, 14, 5, PEARL) + rect(5, 20, 10, 1.5, SLOT) + circle(10, 34, 2.5, BLUE),
    )


def gaming_computer():
    screen = game_picture(2, 2, 58, 32, "#3b2f7a", TEAL, PINK)
    monitor = (
        body(22, 14, 2, BLACK, at=(10, 22, 0))
        + iso.box(18, 26, 2, 6, 3, 10, BLACK)
        + body(62, 3, 36, BLACK, 1, front=screen, at=(-10, 29, 10))
    )
    fans = "".join(
        circle(10, y, 6, "none", stroke=glow, stroke_width=1.8) for y, glow in ((11, SKY), (27, PINK), (43, SKY))
    )
    return tower_computer(BLACK, monitor, fans)


def home_computer():
    stripes = "".join(rect(52 + 4 * index, 3, 4, 6, fill) for index, fill in enumerate([RED, ORANGE, YELLOW, GREEN]))
    machine = body(
        76,
        40,
        8,
        "#b9a583",
        3,
        top=stripes + vents(5, 3, 12, 6) + placed(keys(13, 4, "#5a4632") + rect(16, 22, 36, 4, "#5a4632", 1), 3, 11),
    )
    stick = body(17, 17, 6, BLACK, 3, top=circle(4, 13, 2.3, RED), at=(48, 52, 0)) + iso.cylinder(
        57, 60, 6, 1.6, 15, SLATE
    )
    return machine + stick + circle(*iso.project(57, 60, 22), 5, RED)


def headset():
    strap = stroke("M-40 -4C-44 -50 44 -50 40 -4", SLATE, 8) + stroke("M0 -38V-14", BLACK, 9)
    visor = "M-34 -18h68q14 0 14 14v18q0 14 -14 14h-18q-8 0 -10 -7q-6 -8 -12 0q-2 7 -10 7h-18q-14 0 -14 -14v-18q0 -14 14 -14z"
    glass = rect(-40, -11, 80, 20, BLACK, 9) + stroke("M-30 -1h60", SKY, 2.5)
    return placed(strap + placed(path(visor, shade(PEARL, 0.72)), 1.5, 3.5) + path(visor, PEARL) + glass, 0, 0, turn=-8)


def any_platform():
    return body(64, 46, 14, SILVER, 5, top=text(32, 37, "?", 40, WHITE), front=ports(8, 5, 2)) + pad(
        SILVER, [WHITE, WHITE]
    )


# Consoles of the cartridge years


def cartridge_console(colour, top, front, label, controller, radius=2, height=14):
    slot = rect(15, 11, 34, 9, SLOT, 1.5)
    return (
        body(64, 46, height, colour, radius, top + slot, front, vents(10, 4, 8, 6))
        + cartridge(17, 13, height, label)
        + controller
    )


def double_screen_handheld():
    lid = rect(0, -40, 70, 40, shade(SKY, 0.9), 6) + rect(13, -36, 44, 31, SLOT, 2) + game_picture(15, -34, 40, 27)
    touch = rect(17, 6, 36, 28, SLOT, 2) + rect(19, 8, 32, 24, PEARL) + stroke("M24 26q5 -16 10 -6t12 -7", RED, 1.5)
    return slab(
        70,
        40,
        SKY,
        6,
        lid
        + rect(6, -3, 58, 5, shade(SKY, 0.75), 2.5)
        + touch
        + cross(8.5, 19, 10)
        + buttons(61.5, 19, 1.9, [WHITE] * 4),
    )


def hybrid_handheld():
    grips = rect(0, 0, 24, 46, AMBER, 11) + rect(84, 0, 24, 46, TEAL, 11) + rect(17, 0, 74, 46, BLACK)
    controls = (
        circle(8.5, 13, 4.3, SLOT)
        + cross(8.5, 30, 9)
        + buttons(99.5, 14, 1.8, [SLOT] * 4)
        + circle(99.5, 31, 4.3, SLOT)
    )
    return slab(108, 46, BLACK, 11, grips + game_picture(21, 4, 66, 38) + controls)


def disc_console(colour, lid, accent, controller, radius=3):
    top = disc_lid(32, 22, 18, lid) + circle(7, 38, 3.5, accent) + circle(57, 38, 3.5, shade(colour, 0.8))
    return body(64, 46, 11, colour, radius, top, ports(14, 4, 4), vents(10, 3, 8, 5)) + controller


def flat_console(colour, top, front, controller, radius=2, height=11):
    return body(68, 46, height, colour, radius, top, front, vents(8, 3, 10, height - 6)) + controller


def upright_console(colour, front, side, controller, width=16, height=56, radius=3):
    return (
        body(width, 44, height, colour, radius, vents(width / 2 - 5, 8, 4, 28), front, side, at=(26, 2, 0)) + controller
    )


def power_ring(x, y, colour, radius=3):
    return circle(x, y, radius, "none", stroke=colour, stroke_width=radius / 2.2)


def wand():
    return body(
        36,
        9,
        5,
        PEARL,
        3,
        top=cross(7, 4.5, 6) + circle(16, 4.5, 2.2, SKY) + circle(26, 4.5, 1.3, SLATE) + circle(30, 4.5, 1.3, SLATE),
        at=(16, 58, 0),
    )


def screen_pad():
    face = game_picture(11, 4, 32, 20) + circle(5.5, 8, 2.6, SLOT) + cross(5.5, 18, 6) + buttons(48.5, 16, 1.2, FOUR)
    return body(54, 28, 4, PEARL, 7, top=face, at=(8, 56, 0))


def layered_console():
    lower = body(64, 44, 6, BLACK, 1, front=ports(44, 1, 2, 9))
    return (
        lower
        + iso.box(2, 2, 6, 62, 42, 2, BLUE, 1)
        + body(64, 46, 6, BLACK, 1, top=rect(18, 0, 1.4, 46, SKY), at=(3, 0, 8))
        + pad(BLACK, [SKY] * 4, False, True)
    )


def finned_console():
    core = body(12, 40, 58, BLACK, 2, front=stroke("M1.5 3v50M10.5 3v50", SKY, 1), at=(28, 4, 0))
    fin = body(
        3, 46, 65, PEARL, 1.5, side=stroke("M8 56q16 -30 30 -48", SILVER, 1) + circle(10, 9, 2.4, BLUE), at=(40, 1, 0)
    )
    return body(3, 46, 65, PEARL, 1.5, at=(25, 1, 0)) + core + fin + pad(PEARL, [BLUE] * 4, False, True)


MACHINES = {
    "any": any_platform,
    "pc": desktop_computer,
    "pc2": multimedia_computer,
    "pc3": gaming_computer,
    "g64": home_computer,
    "tes": lambda: cartridge_console(
        GREY,
        vents(52, 3, 4, 40) + rect(6, 32, 12, 7, RED, 1) + rect(21, 32, 12, 7, SLATE, 1),
        rect(0, 7, 63, 7, SLATE) + ports(38, 8, 2),
        RED,
        pad(GREY, [RED, RED], radius=1),
    ),
    "masterv": lambda: cartridge_console(
        BLACK,
        rect(3, 28, 58, 13, RED) + stroke("M26 31l6 7l6 -7", WHITE, 2),
        ports(22, 4, 2),
        WHITE,
        pad(BLACK, [RED, RED], radius=1),
        0,
        11,
    ),
    "vena_oasis": lambda: cartridge_console(
        BLACK,
        ellipse(32, 34, 22, 7, TEAL) + text(32, 37.5, "16", 10, YELLOW),
        ports(22, 4, 2),
        TEAL,
        pad(BLACK, [TEAL, TEAL], radius=7),
        9,
        10,
    ),
    "super_tes": lambda: cartridge_console(
        PEARL,
        rect(8, 28, 48, 13, SILVER, 4) + buttons(46, 34, 1.9, FOUR) + rect(13, 32, 16, 5, PURPLE, 2),
        ports(14, 5, 2, 28),
        PURPLE,
        pad(PEARL, FOUR, radius=7),
        6,
    ),
    "tes64": lambda: cartridge_console(
        "#3d5fa8",
        rect(8, 30, 9, 9, GREY, 4) + rect(47, 30, 9, 9, GREY, 4) + text(32, 40, "64", 14, YELLOW),
        ports(13, 5, 4),
        YELLOW,
        pad(GREY, FOUR, grips=True),
        11,
    ),
    "playsystema": lambda: cartridge_console(
        BEIGE,
        disc_lid(32, 34, 10, SILVER),
        rect(12, 6, 40, 6, SLATE, 1) + rect(15, 8, 34, 1.5, SLOT),
        AMBER,
        pad(BEIGE, FOUR),
        3,
        18,
    ),
    "gameling": lambda: slab(
        48,
        78,
        "#d6d3c4",
        6,
        rect(4, 5, 40, 34, SLATE, 3)
        + game_picture(10, 9, 28, 26, "#b5c47a", "#5d7442", "#34472f")
        + cross(13, 54, 14)
        + buttons(35, 54, 3.4, [PINK, PINK])
        + vents(30, 66, 4, 8),
    ),
    "vena_gear": lambda: slab(
        96,
        52,
        BLACK,
        18,
        rect(24, 4, 48, 42, SLOT, 8)
        + game_picture(30, 10, 36, 28)
        + cross(12, 24, 14, GREY)
        + buttons(84, 27, 3.2, [RED, BLUE]),
    ),
    "gs": double_screen_handheld,
    "pps": lambda: slab(
        106,
        44,
        SILVER,
        20,
        rect(20, 3, 66, 38, SLOT, 2)
        + game_picture(22, 5, 62, 34, "#3b2f7a", TEAL, AMBER)
        + cross(11, 19, 11)
        + circle(12, 32, 3, SLATE)
        + buttons(95, 21, 2, [SLOT] * 4),
    ),
    "swap": hybrid_handheld,
    "grphone": lambda: slab(
        42,
        82,
        BLACK,
        8,
        rect(3, 10, 36, 60, "#274a86")
        + apps(6, 14, 3, 5, 8.3, 2.4)
        + power_ring(21, 76, GREY, 2.6)
        + rect(16, 4.5, 10, 1.5, GREY, 1),
    ),
    "grpad": lambda: slab(
        68, 88, PEARL, 6, game_picture(5, 8, 58, 70) + apps(10, 66, 5, 1, 7.8, 2.2) + power_ring(34, 83, SILVER, 2.2)
    ),
    "mpad": lambda: body(76, 3, 46, BLACK, 1, front=rect(3, 3, 70, 39, BLUE) + apps(7, 6, 5, 3, 9.4, 0))
    + body(76, 30, 1.5, TEAL, 2, top=placed(keys(14, 4, shade(TEAL, 1.3)), 1, 1), at=(0, 4, 0)),
    "visorius": headset,
    "playsystem": lambda: disc_console(GREY, GREY, TEAL, pad(GREY, [TEAL, PINK, BLUE, RED], grips=True), 1),
    "dreamvast": lambda: disc_console(PEARL, "#f6c89f", ORANGE, pad(PEARL, FOUR, grips=True), 10),
    "gamesphere": lambda: iso.shadow(14, 4, 38, 38, 1)
    + iso.cylinder(33, 23, 0, 25, 26, PURPLE)
    + iso.on_top(0, 0, 26, disc_lid(33, 23, 18, SLATE))
    + iso.on_left(24, 49, 14, ports(0, 0, 2))
    + pad(PURPLE, FOUR, grips=True),
    "playsystem2": lambda: upright_console(
        BLACK,
        vents(3, 4, 4, 30, SLATE) + rect(3, 42, 10, 10, BLUE, 1),
        stroke("M8 10h28M8 16h28M8 22h28", BLUE, 1.4),
        pad(BLACK, FOUR, grips=True),
        radius=0,
    ),
    "playsystem3": lambda: flat_console(
        BLACK,
        rect(6, 6, 56, 34, SLATE, 10) + rect(6, 26, 56, 2, SILVER),
        rect(26, 4, 30, 2, SILVER),
        pad(SILVER, FOUR, False, True),
        12,
        15,
    ),
    "playsystem4": layered_console,
    "playsystem5": finned_console,
    "mbox": lambda: flat_console(
        BLACK,
        vents(5, 5, 5, 36) + vents(50, 5, 5, 36) + rect(23, 12, 22, 22, GREEN, 5) + text(34, 29, "m", 20, LIME),
        ports(6, 11, 2) + ports(45, 11, 2) + rect(8, 3, 30, 4, SLATE),
        pad(BLACK, FOUR, grips=True),
        3,
        19,
    ),
    "mbox360": lambda: upright_console(
        PEARL,
        rect(6, 4, 4, 24, SILVER, 1) + power_ring(9, 39, LIME, 4),
        power_ring(22, 26, SILVER, 11),
        pad(PEARL, FOUR, False, True),
        18,
        radius=6,
    ),
    "mbox_one": lambda: flat_console(
        BLACK,
        rect(34, 1, 33, 44, SLATE) + vents(37, 4, 10, 38),
        rect(4, 6, 26, 1.5, SILVER) + power_ring(59, 7, LIME),
        pad(BLACK, FOUR, False, True),
        0,
        15,
    ),
    "mbox_next": lambda: body(
        32,
        32,
        58,
        BLACK,
        2,
        disc_lid(16, 16, 13, LIME) + vents(7, 5, 7, 22),
        power_ring(7, 7, WHITE, 2.4) + rect(6, 26, 1.5, 26, SLOT),
        at=(16, 10, 0),
    )
    + pad(BLACK, [LIME] * 4, False, True),
    "nuu": lambda: upright_console(
        PEARL, rect(7, 8, 2, 32, SKY, 1) + circle(3.5, 4, 1.2, LIME), rect(0, 42, 44, 6, SKY), wand(), 12, 48, 1
    ),
    "wuu": lambda: flat_console(PEARL, "", rect(14, 3, 38, 1.8, SLOT) + circle(9, 7, 1.4, BLUE), screen_pad(), 7),
    "oya": lambda: body(
        26, 26, 26, SILVER, 6, power_ring(13, 13, ORANGE, 5), text(13, 16, "OYA", 7, SLOT), at=(24, 22, 0)
    )
    + pad(SILVER, FOUR, False, True),
}


# The player's own consoles: four designs, each in a few finishes.


def classic_design(colour, accent):
    return flat_console(
        colour,
        rect(0, 30, 68, 5, accent) + vents(6, 5, 19, 18),
        rect(8, 5, 28, 2, SLOT) + power_ring(57, 7, accent),
        pad(colour, [accent] * 4, False, True),
        2,
        14,
    )


def tower_design(colour, accent):
    return upright_console(
        colour,
        rect(9, 6, 2.5, 36, accent, 1) + power_ring(10, 50, accent),
        stroke("M10 44l12 -32l12 32", accent, 3),
        pad(colour, [accent] * 4, False, True),
        20,
        58,
        5,
    )


def disc_design(colour, accent):
    tiers = (
        iso.cylinder(33, 21, 0, 29, 6, colour)
        + iso.cylinder(33, 21, 6, 27, 2.5, accent)
        + iso.cylinder(33, 21, 8.5, 29, 6, colour)
    )
    return (
        iso.shadow(11, -1, 44, 44, 2)
        + tiers
        + iso.on_top(0, 0, 14.5, power_ring(33, 21, accent, 8))
        + pad(colour, [accent] * 4, False, True)
    )


def stacked_design(colour, accent):
    steps = [(50, 0, colour), (42, 11, accent), (38, 14, colour), (28, 25, accent), (24, 28, colour)]
    drawing = "".join(
        body(size, size, 3 if fill == accent else 11, fill, 3, at=(33 - size / 2, 22 - size / 2, z))
        for size, z, fill in steps
    )
    return drawing + iso.on_top(0, 0, 39, power_ring(33, 22, accent, 5)) + pad(colour, [accent] * 4, False, True)


OWN_DESIGNS = [
    (classic_design, [(BLACK, AMBER), (PEARL, TEAL), (WOOD, YELLOW)]),
    (tower_design, [(PEARL, RED), (BLACK, LIME), (BLUE, WHITE)]),
    (disc_design, [(SLATE, SKY), (PEARL, PINK), (RED, YELLOW)]),
    (stacked_design, [(BLACK, AMBER), (PEARL, PURPLE)]),
]


def save(name, drawing):
    picture = rasterise(document(group(drawing), 300, 300, -150, -150), zoom=6)
    save_png(f"icons/platforms/icon_platform_{name}", fitted(picture, 400, 300))


def build():
    for name, draw in MACHINES.items():
        save(name, draw())
    for design, (draw, finishes) in enumerate(OWN_DESIGNS, start=1):
        for variation, finish in enumerate(finishes, start=1):
            save(f"custom{design}v{variation}", draw(*finish))
