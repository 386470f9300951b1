"""Heroes, villains and their hats."""

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import BLUE, INK, RED, TEAL, WHITE, YELLOW
from icons.topics.creatures import eyes
from icons.topics.kit import BONE, BRASS, COPPER, GLASS, GOLD, IRON, IVORY, OAK, SKIN, SLATE, STEEL, WATER, WOOD
from icons.topics.kit import STAR, smile


def curled(solid, rise, reach):
    """Bent up towards the left and right, as the brim of a hat."""

    def flat(p):
        return np.stack([p[0], p[1], p[2] - rise * (p[0] / reach) ** 2])

    return solid.warp(flat, 0.75)


def ancient_rome():
    dome = ball(GOLD, (24, 27, 26), z=46).cut(box(INK, 80, 80, 60, z=-18)) + hoop(BRASS, 25, 2.4, z=43).stretch(y=1.1)
    head = ball("#3b2c33", (21, 24, 22), z=40) + box("#3b2c33", 30, 30, 20, 0, 0, 16, radius=8)
    neck = lathe(GOLD, "M22 44L25 44L36 20L33 19z").within(box(INK, 90, 40, 60, 0, -24, 0))
    cheek = slab(GOLD, "M-10 2H12L11 -20C9 -30 2 -34 -4 -30L-9 -14z", 4).turn(z=-78).move(22.5, 9, 42).twins()
    rim = bend(GOLD, (0, 31, 47, 3), (14, 27, 47, 3), (25, 12, 46, 2.6)).twins()
    brush = "M-33 34C-42 66 -26 96 4 97C32 98 46 76 42 46L31 44C28 58 18 69 2 69C-14 69 -24 58 -23 36z"
    plume = slab(RED, brush, 13, radius=3)
    plume = plume.paint(region(lambda p: np.cos(26 * np.arctan2(p[0] - 2, p[2] - 46)) - 0.72), "#9f2c2c").turn(z=90)
    return (dome + head + neck + cheek + rim + plume.move(z=4) + box(GOLD, 8, 50, 9, z=69, radius=2)).turn(z=64)


def caped_heroes():
    suit, cloak = "#2f7fd0", "#d8413a"
    torso = lathe(suit, "M0 24H12L15 50C14 56 8 58 0 58z").stretch(y=0.75)
    legs = limb(suit, (8, 0, 28, 7), (11, 0, 8, 6)).twins() + limb(cloak, (11, 0, 13, 7), (11.5, 1, 6, 6.6)).twins()
    boots = ball(cloak, (7, 10, 5), 12, 4, 4).twins() + hoop(GOLD, 12.5, 2.6, z=27).stretch(y=0.8)
    arms = limb(suit, (15, 0, 51, 5.5), (28, 0, 40, 5), (17, 5, 30, 4.6)).twins() + ball(cloak, 6, 17, 5, 30).twins()
    badge = slab(GOLD, STAR, 4, 0, 10, 45)
    head = ball(SKIN, (20, 18, 19), z=76) + ball(SKIN, 4, 20, 0, 74).twins()
    mask = region(lambda p: np.maximum(np.abs(p[2] - 77) - 6.5 + 0.1 * np.abs(p[0]), -p[1]))
    hair = (ball(INK, (21.5, 19, 17), 0, -3, 83) + ball(INK, 7, -8, 13, 93) + ball(INK, 6, 4, 15, 94)).melt(3)
    hair = hair.cut(box(INK, 60, 30, 40, 0, 18, 47))
    cape = slab(cloak, "M-12 56H12C22 40 34 20 44 4C30 -2 16 6 6 0C-6 -4 -20 4 -32 -2C-26 20 -18 40 -12 56z", 4, 0, -11)
    head = head.paint(mask, cloak).paint(smile(0, 66), "#8a3b2f") + hair + eyes(8, 16.6, 77, 3)
    return (torso + legs + boots + arms + badge + head + cape).turn(z=20)


def cowboys():
    felt = "#a8683a"
    brim = curled(rod(felt, 44, 4, edge=1.9).stretch(y=0.8), 17, 44)
    crown = lathe(felt, "M0 0H24C23 16 22 30 17 36C10 40 4 39 0 39z", radius=0.5).stretch(x=1.05, y=0.85)
    crown = crown.cut(limb(INK, (0, -30, 46, 10), (0, 30, 40, 10)))
    band = hoop("#5b3420", 24.4, 2.6, z=6).stretch(x=1.05, y=0.86)
    badge = slab(GOLD, STAR, 3).scale(1.4)
    return (brim + crown + band + badge.turn(x=10).move(0, 23, 13)).turn(x=-6).turn(z=20).move(z=40)


def gangsters():
    """A felt hat and what came out of the violin case."""
    gun = box(IRON, 40, 8, 12, radius=2)
    gun += limb(SLATE, (-18, 0, 7, 3), (-56, 0, 7, 3)) + limb(STEEL, (-50, 0, 7, 4), (-58, 0, 7, 4))
    for x in range(-42, -22, 5):
        gun += rod(STEEL, 4.6, 2).turn(y=90).move(x, 0, 7)
    gun += (rod(SLATE, 14, 11, z=-5.5, edge=2.5) + rod(IRON, 8, 13, z=-6.5)).turn(x=90).move(-9, 0, -10)
    gun += limb(WOOD, (-30, 0, 0, 3.6), (-32, 0, -12, 4)) + limb(WOOD, (12, 0, 0, 4), (16, 0, -14, 4))
    gun += slab(WOOD, "M19 10L50 6V-14L40 -14L19 1z", 8, radius=2.5)
    felt = "#4a4e68"
    hat = curled(rod(felt, 34, 3.4, edge=1.6).stretch(y=0.8), 5, 34)
    top = lathe(felt, "M0 0H20L18 22C14 27 6 28 0 28z").stretch(y=0.85).cut(limb(INK, (0, -20, 34, 8), (0, 26, 28, 8)))
    hat += top + rod(IVORY, 21, 7, z=1.5).stretch(y=0.86)
    return (gun.turn(y=-14).move(0, 18, 22) + hat.scale(1.25).turn(x=-6).move(2, -8, 44)).turn(z=14)


def knights():
    helm = lathe(STEEL, "M0 8H23C25 24 26 44 24 54C20 66 10 70 0 71z", radius=1).stretch(y=1.08)
    slot = region(lambda p: np.maximum(np.abs(p[2] - 46) - 2.4, 8 - p[1]))
    holes = region(lambda p: np.hypot(p[0] % 6 - 3, p[2] % 6 - 3) - 1.3).within(box(INK, 30, 50, 18, 0, 29, 15))
    helm = helm.paint(slot, INK).paint(holes, INK)
    cross = bend(GOLD, (0, 28.5, 52.5, 2.2), (15, 23, 52.5, 2.2), (25, 6, 52.5, 2.2)).twins()
    cross += box(GOLD, 5, 10, 48, 0, 24, 14, radius=1.5)
    collar = lathe(IRON, "M0 0H28L30 4L25 11H0z", radius=1).stretch(y=1.05) + hoop(GOLD, 29, 1.6, z=3).stretch(y=1.05)
    feather = ((4, 70, 4), (0, 88, 8), (-14, 98, 9), (-30, 92, 8), (-38, 76, 5), (-38, 64, 2))
    feather = bend(BLUE, *((0, *joint) for joint in feather))
    return (helm + cross + collar + feather).turn(z=32)


def samurai():
    lacquer, cord = "#b9352f", "#2b2d42"
    ribs = region(lambda p: 0.9 - np.cos(14 * np.arctan2(p[0], p[1])))
    bowl = ball(cord, (26, 28, 25), z=52).cut(box(INK, 90, 90, 60, z=-10)).paint(ribs, GOLD)
    guard = lathe(lacquer, "M25 50H29L44 24L40 22z").paint(region(lambda p: np.abs((p[2] - 24) % 9 - 1) - 1), GOLD)
    guard = guard.cut(slab(INK, "M-26 0H26L20 60H-20z", 90, 0, 45))
    peak = bend(GOLD, (0, 33, 50, 3), (16, 27, 51, 3), (26, 12, 52, 2.4)).twins()
    crescent = "M0 56C-24 58 -40 76 -38 106C-32 88 -18 76 0 74C18 76 32 88 38 106C40 76 24 58 0 56z"
    horns = slab(GOLD, crescent, 4.5, 0, 28)
    disc = rod(lacquer, 8, 4).turn(x=90).move(0, 33, 66) + rod(GOLD, 4, 5).turn(x=90).move(0, 34, 66)
    face = ball("#39313b", (21, 22, 24), 0, 2, 38) + ball(lacquer, (19, 18, 14), 0, 8, 24)
    nose = limb(lacquer, (0, 23, 41, 2), (0, 25, 33, 4))
    tash = bend(WHITE, (2, 26.5, 27, 2.4), (10, 25, 25, 2), (15, 20, 19, 1)).twins()
    gaze = ball(WHITE, (4.2, 2.5, 2), 8.5, 21.6, 42).twins()
    return (bowl + guard + peak + horns + disc + face + nose + tash + gaze).turn(z=20)


def pharaohs():
    gold, blue = "#f7c463", "#2f6fb8"
    cloth = region(lambda p: np.abs((p[2] + 0.35 * np.abs(p[0])) % 9 - 4.5) - 2.2)
    shape = "M0 88C-22 88 -27 72 -28 56C-30 44 -40 30 -42 14H-22L-16 40H16L22 14H42C40 30 30 44 28 56C27 72 22 88 0 88z"
    hood = slab(GOLD, shape, 30, radius=9) + slab(GOLD, "M14 46H29L27 0H13z", 9, 0, 13, radius=2.5).twins()
    hood = hood.paint(cloth, blue)
    face = (ball(gold, (17, 15, 21), 0, 12, 55) + ball(gold, (10, 8, 8), 0, 20, 40)).melt(6)
    band = bend(GOLD, (0, 25, 74, 3), (14, 20, 74, 3), (22, 8, 70, 3)).twins()
    cobra = bend(GOLD, (0, 26, 74, 3), (0, 31, 82, 4.5), (0, 30, 90, 4), (0, 35, 93, 3))
    cobra += ball(RED, 1.6, 2, 37.5, 94).twins()
    eye = ball(WHITE, (4.6, 2, 2.6), 7.5, 25.4, 58) + ball(INK, 2.3, 7.5, 26.6, 58)
    eye += bend(INK, (3, 27, 61.4, 1), (8, 26.8, 63, 1.1), (15.5, 21, 60, 1))
    eye += limb(INK, (11, 24.6, 57, 1), (16.5, 19, 56, 1))
    nose = limb(gold, (0, 26.5, 59, 1.6), (0, 29, 50, 3)) + ball("#c8643c", (5, 2, 1.7), 0, 27.6, 43)
    rings = region(lambda p: np.abs(p[2] % 5.5 - 2.7) - 1.1)
    beard = lathe(blue, "M0 0H5L3.6 24H0z").paint(rings, GOLD).turn(x=-8).move(0, 30, 13)
    chest = lathe(blue, "M0 0H40L30 12L16 18H0z", z=-2).stretch(y=0.55).paint(rings, GOLD)
    return (hood + face + band + cobra + eye.twins() + nose + beard + chest).turn(z=18)


def skull():
    head = (ball(BONE, (24, 23, 21), z=52) + box(BONE, 26, 22, 18, 0, 7, 24, radius=6)).melt(8)
    sockets = ball(INK, (7, 8, 7.5), 9.5, 20, 48)
    nose = region(lambda p: np.maximum(np.abs(p[0]) * 1.3 + np.abs(p[2] - 37) - 4.2, -p[1]))
    teeth = region(lambda p: np.abs(p[0] % 6 - 3) - 0.7).within(box(INK, 20, 40, 8, 0, 20, 22))
    return head.cut(sockets.twins()).paint(sockets.grow(0.3).twins(), INK).paint(nose, INK).paint(teeth, INK)


def pirates():
    felt = "#3a3550"
    patch = ball(SLATE, (8.5, 3.5, 8.5), 10, 20.5, 48)
    patch += bend(SLATE, (20, 14, 54, 1.5), (10, 21, 52, 1.5), (-6, 22, 60, 1.5), (-18, 14, 66, 1.5))
    front = "M-46 62C-30 56 -14 60 0 60C14 60 30 56 46 62C38 72 32 94 0 96C-32 94 -38 72 -46 62z"
    trim = "M-48 60C-30 54 -14 58 0 58C14 58 30 54 48 60L46 65C30 60 14 63 0 63C-14 63 -30 60 -46 65z"
    hat = slab(felt, front, 8, 0, 17, radius=3) + slab(GOLD, trim, 10, 0, 17) + ball(felt, (25, 22, 20), 0, -2, 68)
    hat += slab(felt, "M-40 62H40C32 74 26 86 0 88C-26 86 -32 74 -40 62z", 8, 0, -18, radius=3)
    bones = limb(BONE, (-40, 0, 13, 4.6), (40, 0, -13, 4.6))
    bones += ball(BONE, 6, 40, 0, -17) + ball(BONE, 6, 45, 0, -9) + ball(BONE, 6, -40, 0, 17) + ball(BONE, 6, -45, 0, 9)
    bones += bones.turn(z=180).move(y=-4)
    mark = ball(BONE, (6, 3, 5.5), 0, 21, 80) + bones.scale(0.24).move(0, 21, 73)
    return (skull() + patch + hat + mark + bones.move(0, -6, 25)).turn(x=8).turn(z=18).move(z=14)


def secret_agent():
    suit = "#343a56"
    chest = (ball(suit, (33, 18, 22), z=18) + ball(suit, 11, 27, 0, 22).twins()).melt(6)
    shirt = region(lambda p: np.maximum(np.abs(p[0]) - 0.42 * (p[2] - 6), 4 - p[1]))
    chest = chest.cut(box(INK, 120, 90, 40, z=-38)).paint(shirt, WHITE)
    bow = slab(RED, "M0 0L10 -6V6z", 5, radius=1.4).twins() + ball(RED, 2.8, 0, 1)
    neck = rod(SKIN, 9, 16, z=34) + hoop(WHITE, 10, 2.6, z=38)
    head = (ball(SKIN, (20, 18, 20), z=66) + ball(SKIN, (14, 13, 10), 0, 4, 54)).melt(6)
    head = head.paint(smile(2, 54, 6), "#8a3b2f") + ball(SKIN, (4, 4, 5.5), 20.5, 0, 64).twins()
    hair = ball("#4a2f23", (21.5, 20, 17), 0, -3, 75).cut(box(INK, 60, 26, 40, 0, 17, 35))
    quiff = bend("#4a2f23", (14, 13, 82, 6), (0, 16, 86, 7), (-15, 12, 80, 5))
    shades = slab(INK, "M-18 6H18L17 -2C15 -8 5 -8 3 -1L0 2L-3 -1C-5 -8 -15 -8 -17 -2z", 4, 0, 18.5, 66)
    shades += limb(INK, (18, 17, 70, 1.6), (21, 0, 69, 1.6)).twins()
    glint = slab(GLASS, "M8 3L12 3L9 -4L6 -2z", 1, 0, 20.9, 66, radius=0.3)
    shades += glint + glint.move(-19)
    return (chest + bow.move(0, 15, 36) + neck + head + hair + quiff + shades).turn(z=20)


def steampunk():
    """A top hat with goggles, and a cog."""
    hide = "#7a4b35"
    hat = curled(rod(hide, 40, 4, edge=1.9).stretch(y=0.85), 6, 40)
    hat += (lathe(hide, "M0 0H24C22 20 23 36 27 48H0z", radius=1) + rod("#4b2c22", 25, 9, z=3)).stretch(y=0.92)
    lens = hoop(BRASS, 9.5, 3.4) + rod(BRASS, 10, 8, z=-8) + ball("#49b8a8", (8.5, 8.5, 4))
    goggles = lens.turn(x=-84, z=-22).move(12, 24.5, 15).twins() + rod(COPPER, 4, 8, z=-4).turn(y=90).move(0, 27, 15)
    cog = (rod(GOLD, 9, 4) + box(GOLD, 4.4, 5, 4, 0, 9.5, 0, radius=0.8).ring(8)).cut(rod(INK, 3.5, 12, z=-4))
    return (hat + goggles + cog.turn(x=90).turn(y=10).move(8, 27.5, 36)).turn(x=-4).turn(z=20).move(z=40)


def vikings():
    """A longship."""
    hull = ball(WOOD, (50, 17, 24), z=24).cut(box(INK, 120, 60, 60, z=25)).cut(box(INK, 78, 22, 20, z=17, radius=9))
    hull = hull.paint(region(lambda p: np.abs(p[2] % 6 - 3) - 0.7), OAK)
    stem = bend(WOOD, (-44, 0, 22, 4), (-56, 0, 34, 4.6), (-56, 0, 54, 4.2), (-64, 0, 62, 4), (-72, 0, 58, 3))
    stem += bend(WOOD, (44, 0, 22, 4), (56, 0, 34, 4), (58, 0, 50, 3), (50, 0, 56, 2))
    stem += ball(INK, 1.6, -65, 3.6, 63) + lathe(GOLD, "M0 0H3L0 9z", -60, 0, 64)
    for index, x in enumerate((-30, -15, 0, 15, 30)):
        shield = rod((RED, YELLOW)[index % 2], 7.6, 3, edge=1.2) + ball(STEEL, 3, z=3)
        stem += shield.turn(x=-78).move(x, 17.5 - 0.006 * x * x, 24)
    mast = rod(OAK, 2.4, 84, z=8) + limb(OAK, (-32, 2, 84, 2), (32, 2, 84, 2))

    def flat(p):
        return np.stack([p[0], p[1] - 10 * np.cos(0.045 * (p[2] - 62)) * np.cos(0.03 * p[0]) + 2, p[2]])

    sail = slab(IVORY, "M-30 0H30L34 -42Q0 -50 -34 -42z", 3, z=84).paint(region(lambda p: np.cos(0.42 * p[0])), RED)
    waves = rod(WATER, 60, 6, z=2, edge=3).stretch(y=0.55)
    return (hull + stem + mast + sail.warp(flat, 0.8) + waves).turn(z=-30)


def wizard_school():
    """A pointed hat on a pile of books."""
    cloth = "#4f5fc4"
    brim = curled(rod(cloth, 34, 4, edge=1.9), 3, 34)
    cone = bend(cloth, (0, 0, 2, 22), (0, 0, 22, 16), (3, 0, 42, 9.5), (13, 0, 56, 5), (25, 0, 58, 2))
    stars = slab(YELLOW, STAR, 60, -7, 30, 17) + slab(YELLOW, STAR, 60, 8, 30, 28)
    hat = brim + cone.cut(box(INK, 90, 90, 60, z=-60)).paint(stars, YELLOW) + hoop(GOLD, 21.5, 2.6, z=5)

    def book(colour, width, depth, z, turn):
        cover = box(colour, width, depth, 12, radius=1.5).cut(box(INK, width, depth, 7.6, 4, 4, 2.2, radius=0.5))
        return (cover + box(IVORY, width - 6, depth - 6, 8, z=2, radius=0.5)).turn(z=turn).move(z=z)

    wand = limb(OAK, (0, 0, 0, 2.2), (44, 0, 0, 1.8)) + limb(IVORY, (40, 0, 0, 2.2), (48, 0, 0, 2))
    wand += slab(YELLOW, STAR, 5, 54)
    books = book(RED, 68, 52, 0, 0) + book(TEAL, 62, 48, 12, 12)
    return (books + hat.move(z=24) + wand.move(-20, 38, 4)).turn(z=25)
