"""The streamers, as their viewers see them: head and shoulders before the camera."""

from dataclasses import dataclass

from drawing.output import rasterise, save_png
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, PINK, PURPLE, RED, SKY, TEAL, WHITE, YELLOW
from drawing.svg import blend, circle, clipped, document, ellipse, group, path, rect, shade, stroke

FAIR, ROSY, TAN, BROWN, DEEP = "#f6d3b3", "#f0bd9c", "#d9a06f", "#a9704a", "#74492f"

# Hair, as outlines behind the head and over the brow.
LONG = "M50 80C48 30 152 30 150 80L158 166H42z"
BOB = "M48 84C46 28 154 28 152 84L154 130Q100 146 46 130z"
PARTED = "M56 88C50 30 150 30 144 88C132 78 112 66 104 54C94 70 72 80 56 88z"
FRINGE = "M56 90C48 28 152 28 144 90L138 74H62z"
SWEPT = "M56 112C40 26 156 26 144 86L130 66C116 86 84 106 56 112z"
SHORT = "M57 86C50 32 150 32 143 86L136 66Q100 56 64 66z"
SPIKY = "M57 86L50 52l14 4l2 -24l16 12l12 -22l12 20l18 -16l2 22l20 -4l-4 20l1 22L134 66H66z"

SMILE = stroke("M88 119q12 10 24 0", "#7a3030", 3.5)
GRIN = path("M84 115h32q-2 16 -16 16t-16 -16z", "#7a3030") + path("M86 115h28l-2 6h-24z", WHITE)
SHOUT = ellipse(100, 123, 12, 10, "#7a3030") + ellipse(100, 128, 7, 4, "#e8797f")
CALM = stroke("M91 121h18", "#7a3030", 3.5)


def mirrored(drawing):
    return drawing + group(drawing, "matrix(-1 0 0 1 200 0)")


def headphones(colour):
    cup = rect(44, 80, 17, 36, colour, 8)
    return (
        stroke("M52 88C48 20 152 20 148 88", INK, 7)
        + mirrored(cup)
        + stroke("M52 114q2 18 24 16", INK, 3)
        + circle(77, 130, 4, INK)
    )


def glasses(colour, roundness):
    return mirrored(rect(69, 84, 26, 23, "none", roundness, stroke=colour, stroke_width=3)) + stroke(
        "M95 94h10", colour, 3
    )


def straw_hat():
    return (
        ellipse(100, 60, 74, 14, "#e0b45c")
        + path("M64 58C62 12 138 12 136 58z", "#efc977")
        + path("M64 46h72v11q-36 7 -72 0z", PURPLE)
    )


def cap():
    return (
        path("M56 68C54 18 146 18 144 68z", "#55693d")
        + path("M52 72q48 -22 96 0q-48 -6 -96 0z", "#3e4f2c")
        + circle(100, 44, 7, YELLOW)
    )


def top_hat():
    moustache = mirrored(path("M100 110c-10 -6 -16 8 -30 -2c2 14 20 14 30 8z", "#d5d5dc"))
    monocle = circle(118, 95, 12, "none", stroke=AMBER, stroke_width=3) + stroke("M129 100q10 30 2 52", AMBER, 1.5)
    return rect(68, 8, 64, 50, INK, 6) + rect(68, 42, 64, 10, RED) + rect(48, 54, 104, 9, INK, 4) + moustache + monocle


def dog():
    ears = ellipse(133, 158, 9, 19, "#7a4a2b") + ellipse(181, 158, 9, 19, "#7a4a2b")
    face = circle(147, 156, 3.2, INK) + circle(167, 156, 3.2, INK) + ellipse(157, 172, 14, 11, "#fbeedb")
    return (
        circle(157, 162, 26, "#d9a05b")
        + ears
        + face
        + ellipse(157, 184, 4.5, 7, "#e8797f")
        + ellipse(157, 167, 5.5, 4, INK)
    )


@dataclass
class Portrait:
    ground: str
    skin: str
    shirt: str
    hair: str
    brow: str
    mouth: str
    behind: str = ""
    extras: str = ""

    def draw(self):
        shoulders = path("M26 200C28 160 60 150 100 150S172 160 174 200z", self.shirt)
        neck = rect(86, 126, 28, 38, shade(self.skin, 0.88), 14)
        head = mirrored(circle(57, 98, 8, shade(self.skin, 0.94))) + rect(58, 46, 84, 96, self.skin, 41)
        eye = (
            ellipse(82, 96, 4.5, 5.5, INK)
            + circle(83.5, 94, 1.5, WHITE)
            + stroke("M74 84q8 -5 16 -1", shade(self.hair, 0.7), 3)
        )
        face = mirrored(eye + ellipse(73, 111, 7, 4.5, RED, opacity=0.16)) + stroke(
            "M97 108q3 3 6 0", shade(self.skin, 0.72), 2.5
        )
        ground = rect(0, 0, 200, 200, blend(self.ground, WHITE, 0.5)) + circle(
            100, 104, 84, blend(self.ground, WHITE, 0.68)
        )
        figure = self.behind + shoulders + neck + head + face + self.mouth + path(self.brow, self.hair) + self.extras
        return clipped("frame", rect(0, 0, 200, 200, WHITE, 32), ground + figure)


STREAMERS = {
    "turnip_tess": Portrait(
        GREEN, ROSY, BLUE, "#c4622d", PARTED, GRIN, mirrored(stroke("M56 96q-14 30 -4 66", "#c4622d", 17)), straw_hat()
    ),
    "captain_clutch": Portrait(ORANGE, BROWN, "#55693d", "#2a1d18", SHORT, SHOUT, "", cap() + headphones(ORANGE)),
    "lorelei_lore": Portrait(
        PURPLE,
        FAIR,
        GREEN,
        "#e3bd6a",
        PARTED,
        SMILE,
        path(LONG, "#d1a851"),
        stroke("M62 64q38 14 76 0", "#aab3c2", 4) + circle(100, 72, 6, TEAL),
    ),
    "spreadsheet_sven": Portrait(
        SKY, FAIR, WHITE, "#a9824f", SHORT, CALM, "", glasses(INK, 4) + path("M94 164h12l5 36h-22z", BLUE)
    ),
    "granny_gigabyte": Portrait(
        PINK, TAN, PURPLE, "#dcdde6", PARTED, GRIN, circle(100, 30, 21, "#c9cad6"), glasses(RED, 11) + headphones(PINK)
    ),
    "moth_at_midnight": Portrait(
        INK,
        FAIR,
        INK,
        "#4b3b86",
        SWEPT,
        CALM,
        path(BOB, "#3a2d6b"),
        mirrored(path("M100 182l-20 -10q-4 18 20 14z", YELLOW)),
    ),
    "baron_von_turn": Portrait(
        RED, ROSY, "#39406b", "#d5d5dc", SHORT, CALM, "", top_hat() + mirrored(path("M100 170l-18 -9v18z", RED))
    ),
    "zippy_frames": Portrait(
        YELLOW,
        TAN,
        RED,
        "#22b5c4",
        SPIKY,
        GRIN,
        "",
        rect(57, 64, 86, 11, YELLOW, 4) + stroke("M48 170l14 30M152 170l-14 30", WHITE, 6),
    ),
    "biscuit_and_bo": Portrait(TEAL, DEEP, AMBER, "#1f1714", FRINGE, GRIN, circle(100, 76, 60, "#1f1714"), dog()),
}


def build():
    for name, portrait in STREAMERS.items():
        save_png(f"icons/streamers/streamer_{name}", rasterise(document(portrait.draw(), 200, 200), zoom=1.5))
