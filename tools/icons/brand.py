"""The game's own face: its logo and icon, the studio's mark and the cake."""

from drawing import iso
from drawing.output import fitted, rasterise, save_png
from drawing.svg import AMBER, INK, ORANGE, PAPER, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import circle, document, ellipse, gradient, group, path, placed, polygon, rect, shade, stroke, text

DUSK, NIGHTFALL = "#2d3555", "#4a4468"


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
    crow = (
        "M-62 38L-30 8C-30 -20 -12 -30 2 -32C6 -52 34 -54 40 -38L67 -32L44 -26L61 -14L39 -18C39 14 20 34 -12 30L-44 48z"
    )
    gem = polygon([(63, -38), (75, -24), (63, -8), (51, -24)], PAPER)
    wing = path("M-26 12C-14 -18 22 -14 16 4C10 20 -10 20 -34 26z", NIGHTFALL)
    eye, legs = circle(26, -36, 3.6, PAPER), stroke("M0 30v24h9M14 26v28h9", INK, 4)
    return circle(0, 0, 86, AMBER) + gem + path(crow, INK) + wing + eye + legs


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


def trophy():
    """For a whole career: a golden cup between laurels."""
    gold, dark, light = "#f5bd3a", "#c98a1e", "#ffe08a"
    leaves = "".join(
        placed(path("M0 0Q-9 -14 0 -30Q9 -14 0 0z", "#6fbf86" if step % 2 else "#4fa06c"), *place, turn=turn)
        for step, (place, turn) in enumerate(
            (((-34, 66), -78), ((-58, 50), -58), ((-74, 26), -34), ((-80, -2), -14), ((-76, -30), 4), ((-64, -56), 24))
        )
    )
    branch = stroke("M-20 72Q-78 52 -80 -8Q-80 -44 -62 -70", "#3f8259", 4) + leaves
    handle = stroke("M-36 -52H-54Q-60 -14 -26 -4", dark, 10) + stroke("M-36 -54H-53Q-58 -17 -26 -7", gold, 6)
    bowl = path("M-42 -66H42Q42 12 0 20Q-42 12 -42 -66z", gold)
    shine = path("M-32 -60H-18Q-18 -10 -8 12Q-32 0 -32 -60z", light) + path("M24 -62H42Q42 8 4 19Q26 0 24 -62z", dark)
    star = [(0, -16), (4.6, -5), (16, -5), (7, 2.6), (10, 14), (0, 7), (-10, 14), (-7, 2.6), (-16, -5), (-4.6, -5)]
    foot = path("M-7 16H7L11 42H-11z", dark) + ellipse(0, 22, 12, 5, gold) + rect(-24, 40, 48, 9, gold, 4)
    plinth = rect(-32, 48, 64, 26, "#5b3a29", 4) + rect(-18, 55, 36, 12, light, 2)
    return (
        branch
        + group(branch, "scale(-1 1)")
        + handle
        + group(handle, "scale(-1 1)")
        + bowl
        + shine
        + ellipse(0, -66, 44, 8, light)
        + ellipse(0, -66, 36, 5, dark)
        + placed(polygon(star, WHITE), 2, -24, 1.1)
        + foot
        + plinth
    )


def save_trimmed(name, drawing, zoom):
    picture = rasterise(document(drawing, 1400, 700, -400, -350), zoom)
    save_png(f"icons/brand/{name}", picture.crop(picture.getbbox()))


def build():
    save_trimmed("trophy", trophy(), 1.6)
    save_trimmed("logo", logo(), 1.2)
    save_trimmed("start_up_picture", start_up_picture(), 1.2)
    save_trimmed("corvantis", studio_mark(), 2)
    save_png("icons/brand/app_icon", rasterise(document(application_icon(), 256, 256)))
    save_png("icons/brand/cake", fitted(rasterise(document(cake(), 200, 200, -100, -120), 4), 400, 300))
