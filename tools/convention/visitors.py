"""The crowd: white silhouettes, which the game tints."""

from drawing.svg import WHITE, circle, ellipse, group, path, rect, stroke

SIZE = (130, 300)
HAIR = [
    "",
    circle(0, 12, 13, WHITE),
    circle(0, 38, 33, WHITE),
    path("M-26 36Q-24 10 2 12Q24 14 25 28L46 32Q46 38 24 38z", WHITE),
    path("M-26 40Q-26 12 0 13Q26 12 26 40L29 84H-32z", WHITE),
]
BACKPACK = rect(-48, 88, 34, 66, WHITE, 13)
TOTE_BAG = stroke("M34 190L42 168L50 190", WHITE, 3) + rect(24, 188, 36, 44, WHITE, 3)


def _person(shoulders, arms, legs, hair, carried=""):
    head = ellipse(0, 44, 23, 26, WHITE) + rect(-8, 60, 16, 24, WHITE)
    trunk = rect(-shoulders, 78, 2 * shoulders, 106, WHITE, 18)
    return head + hair + trunk + stroke(arms, WHITE, 16) + stroke(legs, WHITE, 21) + carried


def facing_front(variant):
    arms = [
        "M-26 92L-40 168M26 92L42 166",
        "M-26 92L-40 168M26 92L52 62L50 18",
        "M-26 92L-50 132L-26 160M26 92L50 132L26 160",
    ]
    legs = "M-15 170L-17 284h-5M15 170L17 284h5"
    return _person(29, arms[variant % 3], legs, HAIR[variant], TOTE_BAG if variant % 3 == 0 else "")


def facing_right(variant):
    arms = ["M0 94L-14 134L-8 172M4 94L18 132L40 156", "M2 94L30 118L50 86"]
    legs = ["M-4 172L-12 230L-32 282l10 3M6 172L22 226L24 284h12", "M-6 172L-8 284h10M6 172L12 284h12"]
    nose = path("M20 38L29 51L19 55z", WHITE)
    carried = rect(48, 58, 8, 26, WHITE, 2) if variant % 2 else BACKPACK
    return _person(21, arms[variant % 2], legs[variant % 2], HAIR[variant] + nose, carried)


def silhouettes():
    """The drawings by the way they face, each with its middle at x = 0."""
    variants = range(len(HAIR))
    return {
        "front": [facing_front(variant) for variant in variants],
        "left": [group(facing_right(variant), "scale(-1 1)") for variant in variants],
        "right": [facing_right(variant) for variant in variants],
    }
