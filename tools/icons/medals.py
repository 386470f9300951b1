"""The medals of the achievements. Each metal has a shape of its own, because a medal is grey until it is earned."""

import math

from drawing.glyphs import emoji
from drawing.output import rasterise, save_png
from drawing.svg import BLUE, INK, PAPER, PURPLE, RED, TEAL, WHITE
from drawing.svg import circle, document, path, placed, polygon, rect, shade, text

BRONZE, SILVER, GOLD, PLATINUM = "#c98450", "#aeb8c6", "#f0b429", "#d3deee"
RIBBONS = {BRONZE: TEAL, SILVER: BLUE, GOLD: RED, PLATINUM: PURPLE}


def star(points, outer, inner, colour):
    turns = [math.pi * (step / points - 0.5) for step in range(2 * points)]
    reaches = [(turn, inner if step % 2 else outer) for step, turn in enumerate(turns)]
    return polygon([(reach * math.cos(turn), reach * math.sin(turn)) for turn, reach in reaches], colour)


def rim(metal, colour):
    """Round for bronze, scalloped for silver, a sun for gold and a compass rose for platinum."""
    if metal == BRONZE:
        return circle(0, 0, 58, colour)
    if metal == SILVER:
        petals = [2 * math.pi * step / 14 for step in range(14)]
        return "".join(circle(50 * math.cos(turn), 50 * math.sin(turn), 13, colour) for turn in petals)
    if metal == GOLD:
        return star(20, 66, 54, colour)
    return star(8, 72, 54, shade(colour, 0.9)) + star(4, 72, 51, colour)


def record(colour):
    """Of the kind that hangs on the wall of whoever sold many."""
    rings = ((31, 0.62), (29, 1), (25, 0.86), (23.5, 1), (19.5, 0.86), (18, 1))
    shine = path("M0 0L-24 -15A28 28 0 0 1 -13 -25zM0 0L24 15A28 28 0 0 1 13 25z", WHITE, fill_opacity=0.65)
    disc = "".join(circle(0, 0, radius, shade(colour, light)) for radius, light in rings) + shine
    return disc + circle(0, 0, 10, RED) + circle(0, 0, 2.8, PAPER)


def records():
    return placed(record(PLATINUM), 13, -4, 0.9) + placed(record(PLATINUM), -13, 2, 0.9)


# An emblem, the medal's metal, and a caption where several medals share an emblem.
ACHIEVEMENTS = {
    "goodCombo": ("👍", BRONZE),
    "cult": ("🔥", SILVER),
    "engine100K": ("⚙️", BRONZE, "100K"),
    "engine500K": ("⚙️", SILVER, "500K"),
    "engine1M": ("⚙️", GOLD, "1M"),
    "gold": (record(GOLD), GOLD, "500K"),
    "platinum": (records(), PLATINUM, "1M"),
    "diamond": ("💎", PLATINUM, "10M"),
    "unobtainium": ("☄️", PLATINUM, "100M"),
    "professional": ("💼", BRONZE),
    "legend": ("👑", GOLD),
    "diversity": ("👫", BRONZE),
    "hireSomeoneFamous": ("🌟", SILVER),
    "fullHouse": ("🏢", SILVER),
    "finishedGame": ("🏁", GOLD),
    "perfectGame": ("🏆", GOLD, "10"),
    "perfectGame11": ("🔊", GOLD, "11"),
    "easterEggs": ("🔍", SILVER),
    "lvl1EasterEgg": ("🏓", SILVER),
    "lvl2Poster1": ("😼", SILVER),
    "lvl2Poster2": ("👹", SILVER),
    "lvl3Poster1": ("🚝", SILVER),
    "lvl3Poster2": ("🏥", SILVER),
    "lvl4Poster1": ("🪐", SILVER),
    "lvl4Poster2": ("🦊", SILVER),
    "lvl4Poster3": ("🐺", SILVER),
    "inception": ("🪆", GOLD),
    "fanBoy": ("😍", BRONZE),
    "versatile": ("🤹", SILVER),
    "cake": ("🍰", SILVER),
    "admirer": ("💌", BRONZE),
    "writersBlock": ("✏️", BRONZE),
    "piracyLevel2": ("🦜", SILVER),
    "againstAllOdds": ("☠️", GOLD),
}


def medal(emblem, metal, caption=None):
    ribbon = RIBBONS[metal]
    tail = [(-38, 96), (-6, 110), (-26, 159), (-38, 143), (-58, 146)]
    drawing = polygon([(80 + x, y) for x, y in tail], ribbon)
    drawing += polygon([(80 - x, y) for x, y in tail], shade(ribbon, 0.85))
    drawing += placed(rim(metal, shade(metal, 0.72)), 80, 76) + placed(rim(metal, metal), 80, 72)
    drawing += circle(80, 72, 50, shade(metal, 0.82)) + circle(80, 73, 47, PAPER)
    drawing += placed(emblem, 80, 72) if emblem.startswith("<") else emoji(emblem, 80, 72, 66)
    if caption:
        drawing += rect(40, 104, 80, 33, INK, 16.5) + text(80, 129, caption, 24, WHITE)
    return drawing


def build():
    for achievement, design in ACHIEVEMENTS.items():
        picture = rasterise(document(medal(*design), 160, 160))
        save_png(f"icons/achievements/achievement_{achievement.lower()}", picture)
