"""The small animations: monitors, machines and what lies on a desk. Each is drawn round its anchor."""

import math
import random

from drawing import iso
from drawing.svg import AMBER, PINK, SKY, WHITE, YELLOW, circle, path, placed, polygon, rect, stroke
from office.figure import desk_notepad, on_floor
from office.fittings import AZURE, CORAL, MINT, PEARL, STEEL, VIOLET
from office.furniture import GRAPHITE, block, mug
from office.labs import LAB_TV, PRINTER_SCREEN, SCREEN_WALL
from office.poses import DESK_HEIGHT, LOOP_FRAMES

# The top of every monitor is left free for the text that the game types there.
TEXT_STRIP = 10
SCREEN_COLOURS = {
    1: ("#12261f", ["#6be38f"]),
    2: ("#1f3a93", [WHITE, YELLOW, SKY]),
    3: ("#1d2542", [SKY, AMBER, MINT, PINK]),
    4: ("#1d2136", [SKY, AMBER, MINT, PINK]),
}
RALLY_FRAMES, CROSSING_FRAMES = 60, 10


def _centred(size, ground, content):
    width, height = size
    return placed(rect(0, 0, width, height, ground, 1.5) + content, -width / 2, -height / 2)


def _facing_x(drawing):
    return iso.on_right(0, 0, 0, drawing)


def _code(width, top, bottom, scroll, colours):
    drawing = ""
    for row, y in enumerate(range(top, bottom, 4)):
        chance = random.Random((row + scroll) % LOOP_FRAMES)
        x = 4 + chance.choice((0, 4, 4, 8))
        for _ in range(chance.randint(1, 3)):
            length = min(chance.uniform(0.12, 0.3) * width, width - 4 - x)
            drawing += rect(x, y, length, 2, chance.choice(colours), 1) if length > 2 else ""
            x += length + 2
    return drawing


def platform_game(width, height, phase):
    unit = height / 20
    hills = path(
        f"M0 {16 * unit}Q{width * 0.2} {6 * unit} {width * 0.45} {16 * unit}Q{width * 0.75} {9 * unit} {width} {16 * unit}z",
        "#6cc592",
    )
    drawing = (
        rect(0, 0, width, height, SKY)
        + hills
        + rect(0, 16 * unit, width, 4 * unit, "#a86f42")
        + rect(0, 16 * unit, width, unit, "#3fa372")
    )
    hop = abs(math.sin(phase * 2 * math.pi)) * 6 * unit
    hero = rect(0, 0, 3, 3.5, CORAL, 1) + "".join(
        circle(x, 1.3, 0.55, WHITE) + circle(x + 0.15, 1.3, 0.28, GRAPHITE) for x in (1.1, 2.3)
    )
    cloud = stroke("M0 0h4M1.4 -0.9h1.4", WHITE, 1.6)
    ledge = rect(0, 0, 5, 1.3, "#a86f42", 0.4) + "".join(circle(x, -1.4, 0.7, AMBER) for x in (1.3, 3.7))
    drawing += placed(cloud, width * 0.12, 4 * unit, unit) + placed(ledge, width * 0.72, 10 * unit, unit)
    drawing += placed(hero, width * (0.4 - 0.2 * math.cos(phase * 2 * math.pi)), 12.5 * unit - hop, unit)
    return drawing + circle(width * 0.82, 3.6 * unit, 1.8 * unit, YELLOW)


def monitor(level, size, frame):
    (width, height), (ground, colours) = size, SCREEN_COLOURS[level]
    preview_width = 26 if level == 4 else 0
    content = _code(width - preview_width, TEXT_STRIP + 2, height - 3, frame, colours)
    if preview_width:
        content += placed(
            platform_game(preview_width - 2, 24, frame / LOOP_FRAMES), width - preview_width, TEXT_STRIP + 2
        )
    return _facing_x(_centred(size, ground, content))


def table_tennis(frame):
    def height(moment):
        return 17 + 10 * math.sin(moment * 0.42)

    crossing, progress = divmod(frame / CROSSING_FRAMES, 1)
    ball = rect(6 + 29 * (1 - progress if crossing % 2 else progress), height(frame) - 1.5, 3, 3, WHITE)
    bats = "".join(rect(x, height(frame + lag) - 5, 2.4, 10, WHITE) for x, lag in ((3.5, -0.8), (38, 0.8)))
    net = "".join(rect(21.5, y, 1, 2.5, WHITE) for y in range(2, 33, 5))
    return _facing_x(_centred((44, 34), "#14231f", net + bats + ball))


def rally_cues():
    hits = range(CROSSING_FRAMES, RALLY_FRAMES, CROSSING_FRAMES)
    return [{"frame": frame, "sound": ("ping", "pong")[index % 2]} for index, frame in enumerate(hits)]


def cooler_bubbles(frame):
    rises = [(x, (frame - delay) / 6, radius) for x, delay, radius in ((0, 0, 4), (-7, 2, 2.6), (7, 3, 3), (2, 5, 2.2))]
    return "".join(
        circle(x + math.sin(rise * 6), -4 - 26 * rise, radius, "#e6f7ff") for x, rise, radius in rises if 0 <= rise <= 1
    )


def air_conditioner(frame):
    front = rect(6, 18, 78, 6, GRAPHITE, 2) + circle(80, 8, 2, MINT) + rect(6, 7, 24, 2, STEEL)
    flutter = [4 * math.sin(2 * math.pi * frame / LOOP_FRAMES * 2 + ribbon * 2) for ribbon in range(3)]
    ribbons = "".join(
        stroke(f"M{22 + 22 * index} 22q{sway - 3:.1f} 8 -5 12t{-sway - 3:.1f} 10", AZURE, 2)
        for index, sway in enumerate(flutter)
    )
    return block(-45, 0, -14, 90, 18, 28, PEARL, front + ribbons, radius=3)


def lab_television(frame):
    return iso.on_left(0, 0, 0, _centred(LAB_TV, SKY, platform_game(*LAB_TV, frame / LOOP_FRAMES)))


def _bars(count, floor, tallest, phase):
    heights = [tallest * (0.6 + 0.4 * math.sin(2 * math.pi * phase + bar * 1.3)) for bar in range(count)]
    return "".join(
        rect(8 + 10 * bar, floor - height, 7, height, (MINT, SKY)[bar % 2], 1) for bar, height in enumerate(heights)
    )


def _wireframe(x, y, radius, phase):
    corners = [
        (x + radius * math.cos(turn), y + radius * 0.35 * math.sin(turn))
        for turn in ((phase + corner) * math.pi / 2 for corner in range(4))
    ]
    edges = "".join(f"M{x} {y - radius}L{left:.1f} {top:.1f}L{x} {y + radius}" for left, top in corners)
    return stroke(edges, SKY, 1.3) + polygon(corners, SKY, fill_opacity=0.3, stroke=SKY)


def screen_wall(frame):
    phase, (width, height) = frame / LOOP_FRAMES, SCREEN_WALL
    wave = "M" + "L".join(f"{x} {76 + 14 * math.sin(x / 7 + 2 * math.pi * phase):.1f}" for x in range(6, 86, 2))
    content = _bars(8, 45, 36, phase) + stroke(wave, AMBER, 2) + _wireframe(135, 51, 38, phase)
    content += placed(_code(84, 6, 46, frame, SCREEN_COLOURS[4][1]), 183, 0) + placed(
        platform_game(86, 47, phase), 182, 53
    )
    seams = stroke(f"M90 0V{height}M180 0V{height}M0 51H90M180 51H{width}", GRAPHITE, 2.5)
    return _facing_x(_centred(SCREEN_WALL, "#17305c", content + seams))


def model_screen(frame):
    return _facing_x(_centred(PRINTER_SCREEN, "#2a2560", _wireframe(42, 26, 21, frame / LOOP_FRAMES)))


def chart_screen(frame):
    return _facing_x(_centred(PRINTER_SCREEN, "#2a2560", _bars(7, 46, 38, frame / LOOP_FRAMES)))


def printer(frame):
    """It prints models, in a frame of four posts."""
    y = 16 * math.sin(2 * math.pi * frame / LOOP_FRAMES)
    posts = [iso.box(x, y_post, 0, 5, 5, 84, PEARL) for x in (-34, 29) for y_post in (-50, 45)]
    model = (
        iso.box(-26, -40, 0, 52, 80, 4, GRAPHITE)
        + iso.cylinder(0, 0, 4, 16, 10, CORAL)
        + iso.cylinder(0, 0, 14, 10, 16, CORAL)
    )
    nozzle = (
        iso.box(-2, -48, 58, 4, 96, 4, STEEL)
        + iso.box(-2, y - 2, 36, 4, 4, 12, YELLOW)
        + iso.box(-8, y - 8, 48, 16, 16, 17, VIOLET)
    )
    rails = iso.box(-34, -50, 84, 68, 5, 5, PEARL) + iso.box(-34, -50, 84, 5, 100, 5, PEARL)
    near_rails = iso.box(29, -50, 84, 5, 100, 5, PEARL) + iso.box(-34, 45, 84, 68, 5, 5, PEARL)
    return "".join(posts[:3]) + rails + model + nozzle + posts[3] + near_rails


def notepad():
    return on_floor(desk_notepad(False))


def tea_cup(colour):
    steam = stroke("M-2 -18q-3 -4 0 -7t0 -7M3 -18q-2 -3 0 -6", WHITE, 1.4, stroke_opacity=0.6)
    return on_floor(mug(84, 48, DESK_HEIGHT, colour, "#b9703a") + placed(steam, *iso.project(84, 48, DESK_HEIGHT)))
