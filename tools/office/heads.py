"""The twelve heads, drawn round the middle of the skull: from the front looking right, from behind looking left."""

from typing import NamedTuple

from drawing.svg import AMBER, INK, RED, TEAL, WHITE, YELLOW, blend, circle, ellipse, group, path, rect, shade, stroke

FAIR, DARK, TAN, ROSY, BROWN = "#f7cfa8", "#94603f", "#dea672", "#fbd9bf", "#b4774c"
LIP = "#8c3a35"


class Hair(NamedTuple):
    behind_face: str
    over_face: str
    from_behind: str


class Head(NamedTuple):
    skin: str
    colour: str
    style: object
    extras: tuple = ()


# Hair

CROWN = "M-24 8C-33 -14 -20 -30 1 -30C20 -30 30 -17 25 -1"
BACK_OF_HEAD = "M-25 -5C-29 -37 29 -38 27 -3C27 11 19 20 7 20C-1 20 -6 16 -8 9C-10 1 -17 -1 -25 -5z"


def shine(colour):
    return stroke("M-15 -19Q-8 -26 2 -25", blend(colour, WHITE, 0.28), 3.4)


def fringe(colour, hairline):
    """The hairline runs from the far temple to the near ear."""
    shadow = path(f"M23 -1{hairline}L-16 -14L18 -18z", "#7a3c1c", fill_opacity=0.16, transform="translate(0 2.4)")
    return shadow + path(f"{CROWN}{hairline}z", colour) + shine(colour)


def from_behind(colour, outline=BACK_OF_HEAD):
    nape = path("M26.6 -4C26 11 19 20 7 20C0 20 -4 17 -6 13C10 16 22 8 26.6 -4z", shade(colour, 0.82))
    return path(outline, colour) + (nape if outline == BACK_OF_HEAD else "") + shine(colour)


def curls(colour, places, radius):
    light = blend(colour, WHITE, 0.16)
    rounds = "".join(circle(x, y, radius, colour) for x, y in places)
    return rounds + "".join(stroke(f"M{x - 4} {y - 1}q2 -4 6 -3", light, 1.7) for x, y in places[::2])


def side_parting(colour):
    quiff = path("M-6 -27Q14 -40 29 -24Q31 -15 22 -11z", colour)
    hairline = "Q24 -9 20 -12Q4 -7 -8 -14Q-10 -5 -15 -2L-16 7Q-19 0 -24 8"
    return Hair("", quiff + fringe(colour, hairline), group(quiff, "scale(-1 1)") + from_behind(colour))


def curly(colour):
    top = [(-22, -7), (-19, -19), (-9, -26), (3, -28), (14, -25), (21, -17), (9, -18), (-2, -17), (-12, -14)]
    rear = [*top[1:], (22, -6), (19, 6), (10, 12), (0, 10), (-3, -2), (9, -3), (-19, -11)]
    return Hair(curls(colour, [(-21, 3)], 7), curls(colour, top, 9), from_behind(colour) + curls(colour, rear, 9))


def spiky(colour):
    spikes = path("M-25 -8L-31 -22L-20 -22L-21 -35L-9 -29L-3 -41L5 -30L17 -38L17 -26L30 -26L24 -12z", colour)
    hairline = "L21 -11L16 -7L12 -14L5 -8L1 -15L-7 -9L-11 -12L-15 -2L-16 6Q-19 0 -24 8"
    return Hair("", spikes + fringe(colour, hairline), group(spikes, "scale(-1 1)") + from_behind(colour))


def afro(colour):
    ring = [(-23, 0), (-25, -12), (-19, -24), (-8, -31), (5, -32), (17, -27), (23, -17), (22, -7)]
    hairline = "Q23 -13 14 -14Q0 -16 -10 -12Q-15 -8 -16 5Q-19 0 -24 8"
    rear = curls(colour, [*ring[1:], (22, 3), (12, 9), (3, 7)], 11) + from_behind(colour)
    return Hair(curls(colour, ring, 11), fringe(colour, hairline), rear)


def mop(colour):
    hairline = "Q21 -4 19 -10Q16 -6 11 -6L9 -11Q4 -5 -3 -6L-4 -11Q-9 -4 -15 -3L-16 7Q-19 0 -24 8"
    tuft = stroke("M-1 -28q-2 -7 -8 -7M0 -28q2 -7 7 -7", colour, 3.2)
    return Hair("", tuft + fringe(colour, hairline), tuft + from_behind(colour))


def bald(colour):
    gleam = stroke("M-10 -17Q-4 -22 4 -21", WHITE, 3.4, stroke_opacity=0.55)
    temple = path("M-23 8Q-29 -5 -21 -13Q-14 -10 -15 6Q-19 0 -23 8z", colour)
    rear = path("M-17 -5Q6 6 25 -8Q29 17 7 20Q-6 20 -8 9Q-10 2 -17 -5z", colour)
    return Hair(ellipse(22, -5, 4, 7, colour), temple + gleam, rear + gleam)


def beanie(colour):
    def hat(brim):
        dome = circle(-1, -34, 6, WHITE) + path("M-25 -7C-27 -41 26 -42 25 -10z", AMBER)
        ribs = stroke("M-12 -14Q-12 -24 -7 -29M0 -14V-30M12 -14Q12 -24 7 -29", shade(AMBER, 0.88), 1.4)
        return dome + ribs + stroke(brim, shade(AMBER, 0.84), 9)

    temple = path("M-24 8V-6H-14L-16 8Q-19 0 -24 8z", colour)
    return Hair("", temple + hat("M-22 -7Q2 -17 22 -12"), from_behind(colour) + hat("M-22 -10Q2 -4 23 -7"))


def headphones(colour):
    def cup(x):
        return ellipse(x, 4, 8.5, 11, RED) + ellipse(x - 1.5, 4, 4.5, 6.5, WHITE)

    hairline = "Q24 -10 18 -14Q10 -11 5 -17Q-6 -8 -15 -6L-16 7Q-19 0 -24 8"
    front = fringe(colour, hairline) + stroke("M-21 0C-22 -30 2 -37 16 -27", RED, 5) + cup(-21)
    rear = ellipse(25, -3, 6, 10, shade(RED, 0.8)) + from_behind(colour)
    return Hair(
        ellipse(24, 0, 5, 9, shade(RED, 0.8)), front, rear + stroke("M-17 0C-18 -36 20 -39 26 -10", RED, 5) + cup(-17)
    )


def ponytail(colour):
    tail = path("M-16 -22C-34 -36 -46 -16 -39 2C-37 10 -38 18 -42 24C-26 22 -22 6 -22 -8z", shade(colour, 0.92))
    hairline = "Q22 -10 13 -16Q2 -4 -14 -3L-16 9Q-19 0 -24 8"
    rear_tail = path("M9 -15C26 -24 37 -6 31 10C29 18 30 24 34 30C16 28 9 10 9 -15z", shade(colour, 0.88))
    band = ellipse(-22, -19, 3.5, 6, TEAL, transform="rotate(35 -22 -19)")
    return Hair(tail, fringe(colour, hairline) + band, from_behind(colour) + circle(12, -13, 5.5, TEAL) + rear_tail)


def bob(colour):
    mass = path("M-28 -6C-28 -36 29 -36 29 -6C31 8 31 19 22 22H-18C-31 22 -30 8 -28 -6z", shade(colour, 0.78))
    lock = path("M-27 -10C-32 8 -31 25 -12 24C-17 14 -16 2 -13 -9z", colour)
    rear = "M-26 -5C-29 -37 29 -38 28 -3C32 14 28 25 8 26C-8 27 -16 24 -19 19C-17 10 -19 1 -26 -5z"
    return Hair(mass, fringe(colour, "L23 -8Q4 -11 -14 -7L-16 7") + lock, from_behind(colour, rear))


def long_hair(colour):
    far = path("M18 -18C34 -10 28 12 32 30Q24 38 15 30z", shade(colour, 0.78))
    lock = path("M-26 -12C-34 8 -28 22 -33 36Q-22 46 -12 37C-17 22 -17 4 -12 -9z", colour)
    band = stroke("M-23 -6C-20 -24 4 -32 19 -21", YELLOW, 4)
    rear = "M-26 -5C-29 -37 29 -38 28 -3C30 12 27 24 28 36Q8 48 -13 39C-12 24 -14 4 -26 -5z"
    strands = stroke("M4 6Q6 22 3 36M16 2Q19 18 16 34", shade(colour, 0.8), 1.6)
    return Hair(
        far + rect(-20, 0, 40, 28, shade(colour, 0.7), 6),
        fringe(colour, "Q20 -8 9 -17Q0 -6 -14 -3L-16 7") + lock + band,
        from_behind(colour, rear) + strands + stroke("M-20 -4C-18 -28 10 -35 23 -18", YELLOW, 4),
    )


def puffs(colour):
    buns = curls(colour, [(-22, -27)], 13) + curls(colour, [(19, -30)], 12)
    ties = stroke("M-25 -16L-13 -27M10 -28L22 -19", "#f06ba0", 5)
    hairline = "Q22 -13 6 -17Q-10 -14 -15 -2L-16 6Q-19 0 -24 8"
    return Hair(buns + ties, fringe(colour, hairline), buns + ties + from_behind(colour))


# What else is on a face


def glasses(_):
    lens = {"stroke": INK, "stroke_width": 1.7, "fill_opacity": 0.25}
    lenses = circle(-3, 3.5, 7.2, WHITE, **lens) + ellipse(15, 2.5, 6.4, 7, WHITE, **lens)
    return lenses + stroke("M4.2 2.5H8.6M-10 2L-19 0", INK, 1.7)


def beard(head):
    outline = "M-17 4Q-13 14 -4 13Q7 8 16 12Q22 11 24 5Q25 28 6 29Q-17 28 -17 4z"
    return path(outline, head.colour) + ellipse(6.5, 16, 6.5, 3.8, head.skin)


def freckles(head):
    places = [(-10, 10), (-7, 12), (-11, 13), (18, 9), (20, 11)]
    return "".join(circle(x, y, 0.9, shade(head.skin, 0.62)) for x, y in places)


def lashes(_):
    return stroke("M-5 1.5l-2.8 -1.6M16.8 0.6l2.4 -1.6", INK, 1.4)


def earring(_):
    return circle(-21, 15, 4, "none", stroke=YELLOW, stroke_width=1.8)


HEADS = {
    1: Head(FAIR, "#6b4129", side_parting),
    2: Head(FAIR, "#d9682f", curly, (freckles,)),
    3: Head(FAIR, "#eebd4a", spiky),
    4: Head(DARK, "#2e2329", afro),
    5: Head(TAN, "#272a3d", mop, (glasses,)),
    6: Head(FAIR, "#a5a7b3", bald, (beard, glasses)),
    7: Head(DARK, "#33262a", beanie, (beard,)),
    8: Head(TAN, "#46322b", headphones),
    9: Head(ROSY, "#f2c45c", ponytail, (lashes,)),
    10: Head(ROSY, "#b2402f", bob, (glasses,)),
    11: Head(ROSY, "#4b3a78", long_hair, (lashes,)),
    12: Head(BROWN, "#33222a", puffs, (lashes, earring)),
}

SMILE = stroke("M2 14.5Q6.5 18.5 11 14", LIP, 1.7)
GRIN = path("M1 13.5Q6.5 14.8 12 13Q11 20 6.5 20Q2 20 1 13.5z", LIP) + path("M2.4 14.2Q6.5 15 10.8 13.8V16H3z", WHITE)
LEVEL_BROWS = "M-7 -4Q-3 -6.4 1 -4.6M11.5 -5.2Q15 -7 18.5 -5"
# Brows, where the eyes look (None when they are shut), and mouth.
MOODS = {
    "calm": (LEVEL_BROWS, (0, 0), SMILE),
    "blinking": (LEVEL_BROWS, None, SMILE),
    "glad": (LEVEL_BROWS, (0, 0), GRIN),
    "busy": ("M-7 -3.6Q-3 -5.4 1 -4M11.5 -4.6Q15 -6 18.5 -4.4", (0.8, 1), stroke("M3.5 15.5Q7 17 10 15", LIP, 1.7)),
    "pondering": ("M-7 -4L1 -4.4M11.5 -7.5Q15 -9.6 18.5 -7", (1, -1.6), ellipse(8, 15.5, 2.2, 1.7, LIP)),
}


def _eyes(gaze):
    if gaze is None:
        return stroke("M-6 4Q-3 6.4 0 4M12.2 3Q15 5.4 17.6 3", INK, 1.7)
    places = [(-3 + gaze[0], 3.5 + gaze[1]), (14.8 + gaze[0], 2.5 + gaze[1])]
    return "".join(ellipse(x, y, 2.7, 3.7, "#22202e") + circle(x + 0.9, y - 1.4, 1.05, WHITE) for x, y in places)


def _ear(x, y, skin):
    return ellipse(x, y, 4.4, 5.4, skin) + ellipse(x, y, 2, 3, shade(skin, 0.87))


def front(head, mood="calm"):
    hair = head.style(head.colour)
    brows, gaze, mouth = MOODS[mood]
    blush = blend(head.skin, "#f0605a", 0.3)
    drawing = hair.behind_face + rect(-6.5, 14, 14, 17, shade(head.skin, 0.86), 6.5)
    drawing += path("M-23 -2C-23 -32 24 -32 24.5 -2C26 14 18 24 4 24C-12 24 -23 14 -23 -2z", head.skin)
    drawing += ellipse(-8, 11.5, 4.6, 3, blush) + ellipse(19, 10, 3.2, 2.8, blush) + _ear(-21, 7, head.skin)
    drawing += _eyes(gaze) + stroke("M7.5 7Q10 9 7 10.2", shade(head.skin, 0.76), 1.5) + hair.over_face
    drawing += stroke(brows, shade(head.colour, 0.7), 1.6)
    return drawing + "".join(extra(head) for extra in head.extras) + mouth


def back(head):
    drawing = rect(-7, 12, 15, 17, shade(head.skin, 0.86), 6) + ellipse(0, -1, 24.5, 24, head.skin)
    if beard in head.extras:
        drawing += path("M-24 6Q-14 14 -9 8L-6 22Q-24 26 -24 6z", head.colour)
    if glasses in head.extras:
        drawing += stroke("M-26 -3V5M-26 0L-14 3", INK, 1.7)
    return drawing + _ear(-13, 7, shade(head.skin, 0.95)) + head.style(head.colour).from_behind
