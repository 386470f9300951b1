"""Beasts, wild, tame and made up."""

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import AMBER, GREEN, INK, ORANGE, PINK, RED, TEAL, WHITE, YELLOW
from icons.topics.kit import BRASS, GOLD, IVORY, LEAF, OAK, SAND, SLATE, STEEL, TURF


def eyes(x, y, z, size=3.2, white=False):
    """A pair, with a glint."""
    pupil = ball(INK, size, x, y, z) + ball(WHITE, 0.38 * size, x - 0.25 * size, y + 0.75 * size, z + 0.5 * size)
    whites = ball(WHITE, 1.5 * size, x, y - 0.9 * size, z)
    return (pupil + whites if white else pupil).twins()


def ghosts():
    sheet = "#e6e8f6"
    body = lathe(sheet, "M0 8H25C28 26 26 46 21 58C15 72 6 75 0 75z") + ball(sheet, 7.5, 0, 19, 9).ring(8)
    arm = limb(sheet, (20, 6, 42, 6), (33, 14, 50, 5))
    face = ball(INK, (4, 3, 6), 8.5, 19.5, 52).twins()
    mouth = ball(INK, (4.5, 12, 6), 0, 24, 36)
    blush = ball(PINK, (4, 2, 2.5), 15, 17.5, 43).twins()
    return ((body + arm.twins()).melt(5).paint(mouth, INK) + face + blush).turn(x=6, y=8).turn(z=18).move(z=24)


def pets():
    fur, patch = "#e8b06a", "#8f5a35"
    body = (
        ball(fur, (17, 15, 23), 0, -2, 22)
        + limb(fur, (8, 9, 24, 7), (9, 13, 4, 6)).twins()
        + ball(fur, (9, 13, 10), 16, 2, 9).twins()
    )
    body = body.melt(5) + ball(WHITE, (7, 8, 4.5), 9, 16, 4).twins()
    head = (ball(fur, (22, 18, 19), 0, 6, 58) + ball(WHITE, (11, 9, 8.5), 0, 22, 51)).melt(3)
    ear = bend(patch, (15, 4, 72, 6), (26, 6, 65, 7.5), (28, 9, 48, 6)).stretch(y=0.8)
    nose = ball(INK, (4.5, 3, 3.2), 0, 31, 55) + ball(PINK, (4, 3, 5), 0, 28, 43)
    collar = hoop(RED, 15, 3.4, 0, 3, 41) + rod(GOLD, 5, 3).turn(x=90).move(0, 21, 35)
    tail = bend(fur, (10, -14, 8, 5), (24, -18, 18, 4.5), (28, -16, 32, 3.5))
    return (body + head + ear.twins() + nose + eyes(9, 22.5, 61) + collar + tail).turn(z=22)


def zoo():
    hide, patch = "#f6c65b", "#a9602f"

    def spots(p):
        across = np.sin(0.42 * p[0] + 0.9 * np.sin(0.3 * p[2]))
        down = np.sin(0.42 * p[2] + 0.8 * np.sin(0.35 * p[0] + 0.3 * p[1]))
        return 0.28 - np.abs(across * down)

    trunk = ball(hide, (23, 13, 15), 6, 0, 44) + limb(hide, (-10, 0, 48, 10), (-24, 0, 92, 6.5))
    legs = (limb(hide, (19, 7, 40, 5.5), (21, 7, 4, 4)) + limb(hide, (-9, 7, 40, 5.5), (-11, 7, 4, 4))).flanks()
    coat = (trunk + legs).melt(5).paint(region(spots), patch).paint(box(OAK, 90, 60, 8), OAK)
    head = (ball(hide, (10, 9, 9), -27, 0, 98) + ball(IVORY, (9, 7, 6.5), -39, 0, 93)).melt(4)
    horns = (limb(hide, (-23, 4, 104, 1.8), (-21, 5, 113, 1.8)) + ball(OAK, 3, -21, 5, 114)).flanks()
    ears = ball(hide, (4, 8, 3.5), -19, 12, 102).flanks()
    eye = ball(INK, 2.8, -31, 8, 100) + ball(WHITE, 1, -32.5, 10.2, 101.2) + ball(OAK, 1.4, -46, 4, 95)
    mane = bend(OAK, (-17, 0, 102, 2.6), (-12, 0, 82, 3), (1, 0, 56, 3))
    tail = limb(hide, (27, 0, 50, 2), (34, 0, 32, 1.6)) + ball(OAK, (3, 3, 6), 35, 0, 28)
    return (coat + head + horns + ears + eye + mane + tail).turn(z=-25)


def dinosaurs():
    skin, belly = "#69b04a", "#d9e3a1"
    back = bend(skin, (62, 0, 26, 2), (40, 0, 24, 8), (14, 0, 34, 17), (-8, 0, 54, 14), (-16, 0, 72, 11))
    skull = box(skin, 40, 22, 17, -28, 0, 70, radius=7) + ball(skin, 10, -18, 0, 82)
    body = (back + skull).melt(5).paint(ball(belly, (20, 30, 34), -18, 0, 30), belly)
    stripes = region(lambda p: np.maximum(np.cos(0.5 * p[0]) + 0.45, 38 - p[2] - 0.25 * np.abs(p[0] - 14)))
    body = body.paint(stripes, LEAF)
    jaw = box(skin, 30, 18, 7, -27, 0, 58, radius=3.4) + box("#b5473f", 26, 14, 4, -28, 0, 63, radius=1.5)
    for x in range(-44, -16, 6):
        jaw += lathe(WHITE, "M0 -5L2.4 1H0z", x, 9, 70).flanks()
    eye = ball(YELLOW, 4.4, -20, 9, 84) + ball(INK, 2.4, -21.5, 12, 84.5)
    arms = limb(skin, (-14, 12, 48, 3.6), (-24, 15, 42, 3), (-29, 14, 46, 2.4))
    leg = ball(skin, (13, 8, 16), 14, 13, 28) + limb(skin, (15, 15, 20, 7), (21, 16, 10, 5), (14, 16, 4, 5))
    leg = leg.melt(4) + ball(skin, (11, 7, 4.5), 6, 17, 4)
    far = limb(skin, (14, -13, 26, 9), (18, -15, 10, 5), (10, -15, 4, 5))
    return (body + jaw + eye + arms + leg + far).turn(z=-28)


def dragons():
    skin, belly = "#d4453a", "#f7c667"
    body = ball(skin, (19, 17, 22), 0, 0, 24) + limb(skin, (0, 2, 38, 12), (0, 6, 58, 10))
    head = ball(skin, (17, 15, 14), 0, 8, 70) + ball(skin, (12, 12, 9), 0, 22, 64)
    chest = region(lambda p: np.maximum(np.hypot(p[0] / 11, (p[2] - 22) / 21) - 1, 6 - p[1]))
    body = (body + head).melt(6).paint(chest, belly)
    horns = bend(IVORY, (10, 2, 80, 4), (15, -3, 90, 3), (13, -5, 99, 1)).twins()
    nose = ball(INK, 1.8, 5, 33, 67).twins()
    sail = "M0 0C14 26 30 38 56 42C52 30 54 20 58 10C48 12 42 6 40 -4C32 2 24 0 20 -10C14 -4 6 -6 0 -12z"
    wing = slab(AMBER, sail, 3) + bend(skin, (0, 0, 0, 4), (18, 0, 26, 3.4), (56, 0, 43, 2))
    wing += limb(skin, (20, 0, 27, 2), (57, 0, 10, 1.4)) + limb(skin, (18, 0, 26, 2), (40, 0, -4, 1.4))
    wings = wing.scale(0.88).turn(z=16).move(12, -8, 40).twins()
    legs = (ball(skin, (9, 13, 10), 16, 6, 9) + ball(skin, (7, 9, 5), 16, 17, 4)).melt(3).twins()
    arms = limb(skin, (15, 8, 34, 5), (17, 18, 26, 4), (11, 23, 27, 4)).twins()
    tail = bend(skin, (8, -10, 10, 9), (32, -6, 7, 6), (48, 8, 6, 4), (44, 22, 6, 2.5))
    tail += lathe(AMBER, "M0 0H8L0 14z").turn(x=-90, z=20).move(43, 22, 7)
    face = nose + eyes(8.5, 20, 75, 3.4, True) + slab(AMBER, "M-4 0H4L0 9z", 3, 0, 2, 82)
    return (body + horns + face + wings + legs + arms + tail).turn(z=18)


def monster_taming():
    fur = "#8b5fd3"
    body = ball(fur, (30, 26, 30), z=33) + ball(fur, (11, 13, 7), 14, 12, 6).twins()
    arms = limb(fur, (26, 6, 32, 7), (37, 14, 22, 6.5)).twins()
    shag = ball(fur, 6, 0, 24, 14).ring(11)
    eye = ball(WHITE, 13, 0, 16, 50) + ball(TEAL, 8, -1, 23, 50.5)
    eye += ball(INK, 4.8, -1.5, 27.8, 51) + ball(WHITE, 1.8, -4, 30.5, 54)
    mouth = region(lambda p: np.maximum(np.hypot(p[0] / 15, (p[2] - 35) / 11) - 1, np.maximum(p[2] - 35, -p[1])))
    coat = (body + arms + shag).melt(5).paint(mouth, "#5b2340")
    fangs = lathe(WHITE, "M0 -7L3.4 1H0z", 8, 25.5, 34.5).twins()
    horns = bend(GOLD, (15, 0, 56, 6), (24, 0, 66, 4.5), (23, 0, 77, 1.2)).twins()
    collar = hoop(RED, 30.5, 3, z=17).stretch(y=0.97) + rod(GOLD, 6, 3.5).turn(x=90).move(0, 34, 11)
    leash = bend(RED, (26, 10, 17, 2), (44, 20, 10, 2), (52, 8, 30, 2), (48, 0, 58, 2))
    leash += hoop(RED, 7, 2).turn(x=90).move(48, 0, 66)
    return (coat + eye + fangs + horns + collar + leash).turn(z=18)


def fantasy():
    """A unicorn."""
    coat, mane = "#f1edf8", "#e16ea6"
    neck = bend(coat, (2, 0, 66, 13), (16, 0, 40, 15), (18, 0, 16, 20), steps=14)
    head = ball(coat, (16, 12, 14), -4, 0, 72) + limb(coat, (-12, 0, 66, 10), (-31, 0, 52, 8.5))
    bust = (neck + head).melt(6).cut(box(INK, 120, 120, 60, z=-57)).paint(ball(SAND, 12, -38, 0, 49), "#f3cfd6")
    thread = region(lambda p: np.sin(0.9 * p[2] + np.arctan2(p[0], p[1])) - 0.55)
    horn = lathe(GOLD, "M0 0H5.5L0 36z").paint(thread, BRASS)
    ears = lathe(coat, "M0 0H5L0 15z").stretch(y=0.7).turn(y=14).move(3, 8, 82).flanks()
    hair = ball(mane, (9, 9, 8), -3, 0, 86)
    for x, z, size in ((8, 84, 10), (19, 74, 11), (27, 60, 12), (33, 44, 12), (38, 26, 11), (41, 10, 9)):
        hair += ball(mane if z % 4 else "#9d6fd6", size, x, 0, z)
    eye = ball(INK, (3, 2.4, 4), -12, 10.6, 72) + ball(WHITE, 1.1, -13.4, 13, 74) + ball(OAK, 1.6, -36, 6, 54)
    return (bust + horn.turn(y=-32).move(-11, 0, 82) + ears + hair + eye).turn(z=-25)


def fairy_tale():
    """The prince, before the kiss."""
    skin, pale = "#6cbb4c", "#d6e8a0"
    body = ball(skin, (27, 24, 19), 0, 0, 24) + ball(skin, (25, 19, 15), 0, 9, 41) + ball(skin, 9.5, 14, 11, 54).twins()
    body = body.melt(5).paint(ball(pale, (20, 20, 24), 0, 22, 16), pale)
    mouth = bend(OAK, (0, 29.5, 37, 1.1), (10, 26.5, 38, 1.1), (19, 18.5, 41.5, 1.1)).twins()
    gaze = (ball(WHITE, 7.4, 14.5, 15, 55.5) + ball(INK, 4.4, 14, 19.6, 56) + ball(WHITE, 1.5, 12.5, 23, 58)).twins()
    legs = ball(skin, (11, 16, 12), 27, 0, 14).twins() + limb(skin, (14, 17, 20, 5), (17, 24, 6, 4.5)).twins()
    feet = ball(skin, (8, 9, 3.4), 17, 28, 7).twins() + ball(skin, (12, 9, 3.4), 31, 17, 7).twins()
    crown = rod(GOLD, 13, 7, 0, 4, 56, edge=1).cut(rod(INK, 10.5, 20, 0, 4, 58))
    crown += lathe(GOLD, "M0 0H4L0 13z", 0, 11.5, 0).ring(6).move(0, 4, 62)
    crown += ball(RED, 2.4, 0, 11.5, 13).ring(6).move(0, 4, 62)
    leaf = rod(LEAF, 44, 5, edge=2) + hoop(TURF, 42, 1.6, z=4.4)
    return (body + mouth + gaze + legs + feet + crown + leaf).turn(z=22)


def stone_age():
    """A mammoth."""
    fur, dark = "#9a6440", "#74462c"
    body = ball(fur, (32, 21, 24), 12, 0, 38) + ball(fur, (17, 15, 17), -3, 0, 56)
    head = ball(fur, (17, 16, 19), -24, 0, 50) + ball(fur, (10, 10, 9), -22, 0, 68)
    legs = (rod(dark, 8.5, 26, -10, 10, edge=3) + rod(dark, 8.5, 26, 31, 10, edge=3)).flanks()
    fleece = (body + head + legs).melt(5).paint(region(lambda p: p[2] - 27 - 3 * np.sin(0.9 * p[0] + 0.5 * p[1])), dark)
    trunk = bend(fur, (-37, 0, 48, 8), (-47, 0, 30, 6.5), (-50, 0, 13, 5), (-60, 0, 9, 4), (-64, 0, 17, 3.4))
    tusks = bend(IVORY, (-33, 10, 38, 4), (-46, 15, 22, 3.8), (-60, 15, 22, 3), (-68, 11, 36, 1)).flanks()
    ear = ball(dark, (7, 4, 10), -14, 16.5, 50)
    eye = ball(INK, 2.6, -33, 12.5, 54) + ball(WHITE, 0.9, -34.5, 14.5, 55)
    toes = ball(IVORY, (2.6, 2, 2), -16, 16, 2) + ball(IVORY, (2.6, 2, 2), -10, 18.5, 2)
    toes += toes.move(41)
    tail = bend(dark, (43, 0, 42, 3), (51, 0, 34, 2.4), (52, 0, 22, 3))
    return (fleece + trunk + tusks + ear + eye + toes + tail).turn(z=-32)


def robots():
    tin = "#6fb7c4"
    head = box(tin, 40, 32, 28, 0, 0, 60, radius=6) + box(SLATE, 32, 4, 15, 0, 15, 66, radius=3)
    lamps = ball(YELLOW, (5, 3, 5), 8, 17, 73.5).twins() + rod(STEEL, 4, 5).turn(y=90).move(20, 0, 74).twins()
    aerial = rod(STEEL, 1.6, 12, z=87) + ball(RED, 4.4, 0, 0, 101)
    grin = box(WHITE, 18, 3, 3.4, 0, 16, 62.6, radius=1)
    trunk = box(tin, 46, 32, 34, 0, 0, 22, radius=5) + rod(STEEL, 8, 6, z=55)
    panel = box(IVORY, 30, 3, 20, 0, 16, 29, radius=1.5) + box(SLATE, 22, 3, 4, 0, 16.6, 33, radius=0.8)
    panel += ball(RED, 3, -8, 17.5, 43) + ball(GOLD, 3, 0, 17.5, 43) + ball(GREEN, 3, 8, 17.5, 43)
    arm = ball(STEEL, 7, 26, 0, 48) + limb(SLATE, (28, 0, 46, 4), (36, 4, 32, 4))
    arm += hoop(ORANGE, 6, 2.6).cut(box(INK, 7, 30, 30, 0, 8, -15)).turn(x=70).move(38, 8, 24)
    leg = rod(SLATE, 5, 16, 11, 0, 8) + box(ORANGE, 17, 25, 10, 11, 3, 0, radius=4)
    return (head + lamps + aerial + grin + trunk + panel + arm.twins() + leg.twins()).turn(z=25)
