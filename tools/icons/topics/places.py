"""Buildings and places."""

import math

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, PINK, PURPLE, RED, SKY, TEAL, YELLOW
from icons.topics.kit import BRICK, GLASS, GOLD, IRON, IVORY, LEAF, MIST, OAK, SAND, SLATE, STEEL, STONE, TURF
from icons.topics.kit import WATER, WOOD, cloud, folds, panes, smoke, wheels


def circus():
    roof = lathe(IVORY, "M0 36H46C34 54 16 60 5 84L0 86z", radius=1).paint(folds(8), RED)
    wall = rod(IVORY, 40, 38).paint(folds(8), RED)
    door = slab(INK, "M-9 0H9V16C9 24 4 28 0 31C-4 28 -9 24 -9 16z", 14, 0, 37)
    drapes = slab(YELLOW, "M-13 0H-8C-9 14 -5 22 0 29L0 35C-8 31 -13 24 -13 12z", 4, 0, 41.5).twins()
    frill = ball(YELLOW, 4.5, 0, 45.5, 35).ring(16)
    flag = rod(OAK, 2, 26, z=82) + slab(YELLOW, "M0 0L24 -8L0 -16z", 2, 0, 0, 108)
    return (roof + wall + door + drapes + frill + flag).turn(z=18)


def city_planning():
    """Houses that rise from the plan, and the pencil that drew it."""
    plan = box("#2f6fc0", 92, 92, 5, radius=2)
    plan = plan.paint(region(lambda p: 6.2 - np.maximum(abs(p[0] % 14 - 7), abs(p[1] % 14 - 7))), "#8fbdf0")

    def house(colour, width, depth, height, x, y, glass=GLASS):
        walls = box(colour, width, depth, height, radius=1)
        return walls.paint(panes(width, depth, 5, height - 4), glass).move(x, y, 5)

    tower = house(IVORY, 24, 24, 72, -22, -22, "#5f93cf") + box(STEEL, 10, 10, 6, -22, -22, 77)
    blocks = house(ORANGE, 24, 24, 44, 18, -24, YELLOW) + house(TEAL, 24, 24, 26, -24, 18)
    tree = rod(OAK, 2, 8, 4, 4, 5) + ball(LEAF, 7, 4, 4, 17)
    pencil = rod(YELLOW, 5, 56).paint(box(PINK, 11, 11, 7, z=50), PINK)
    pencil += lathe(SAND, "M0 -14L5 0H0z").paint(ball(INK, 6, z=-14), INK)
    return (plan + tower + blocks + tree + pencil.turn(x=90).turn(z=-80).move(-24, 38, 10)).turn(z=45)


def factory():
    hall = slab(BRICK, "M-30 0H46V44L21 30V44L-4 30V44L-30 30z", 50, radius=0.8)
    hall = hall.paint(panes(70, 30, 4, 24, 12, (8, 9)).move(8), YELLOW)
    gate = box(SLATE, 16, 2, 20, 30, 25, 0)
    chimney = lathe(IVORY, "M0 0H9L6.5 76H0z").paint(region(lambda p: abs(p[2] % 24 - 12) - 6), RED)
    chimneys = chimney.move(-42, 8) + chimney.scale(0.82).move(-42, -16)
    return (hall + gate + chimneys + smoke(STONE, -40, 8, 84, 1.1) + smoke(STONE, -40, -16, 68, 0.8)).turn(z=35)


def castaway():
    sea = rod(WATER, 46, 5, edge=2.5) + rod("#b8e4f6", 38, 5.6, edge=2)
    beach = ball(SAND, (33, 33, 13), z=4)
    trunk = bend(WOOD, (4, 0, 8, 5), (0, 0, 28, 4), (2, 0, 48, 3.4), (10, 0, 66, 3))
    leaf = bend(LEAF, (0, 0, 0, 3), (0, 14, 8, 5.5), (0, 27, 5, 5), (0, 38, -9, 1)).stretch(z=0.75)
    nuts = ball(OAK, 4.5, 0, 6, -5).ring(3, 10)
    crown = (leaf.ring(7, 8) + nuts).move(10, 0, 66)
    bottle = lathe(TEAL, "M0 0H5V12C5 15 2 15 2 20H0z", radius=0.8) + rod(SAND, 2, 4, z=19.5)
    return (sea + beach + trunk + crown + bottle.turn(x=-62).turn(z=35).move(-22, 16, 12)).turn(z=10)


def theme_park():
    """A big wheel."""
    rim = hoop(PURPLE, 40, 2, z=7) + limb(IVORY, (0, 0, 7, 1.3), (0, 40, 7, 1.3)).ring(8)
    wheel = rim.turn(x=-90).flanks() + rod(GOLD, 7, 20, z=-10).turn(x=90)
    for index, colour in enumerate([RED, YELLOW, TEAL, ORANGE, BLUE, PINK, GREEN, AMBER]):
        angle = math.radians(45 * index + 22.5)
        cabin = box(colour, 13, 13, 7, z=-11, radius=2.5) + rod(SLATE, 4.5, 7, z=-6) + box(IVORY, 15, 15, 3, radius=1.4)
        wheel += cabin.move(40 * math.cos(angle), 0, 40 * math.sin(angle) + 1)
    legs = limb(BLUE, (0, 13, 0, 2.6), (26, 15, -54, 3)).twins().flanks()
    return (wheel + legs + box(SLATE, 72, 44, 5, z=-58, radius=2)).turn(z=25).move(z=58)


def mythology():
    """A temple above the clouds."""
    steps = box(IVORY, 78, 50, 5, z=0, radius=1) + box(IVORY, 70, 42, 5, z=5, radius=1)
    column = lathe(IVORY, "M0 0H6V3H4.6L4 30H6V33H0z", 28, 16, 10)
    row = (column + column.move(-19)).twins()
    hall = box(SAND, 50, 22, 32, 0, -6, 10)
    roof = box(IVORY, 72, 44, 5, z=43, radius=1) + slab(GOLD, "M-38 0H38L0 19z", 46, z=48)
    roof += slab(IVORY, "M-29 3H29L0 15z", 48, z=48)
    bolt = slab(YELLOW, "M8 0L-12 -26H0L-8 -50L18 -18H5L16 0z", 7, radius=2)
    clouds = cloud(MIST, -16, 26, -12, 1.1) + cloud(MIST, 22, 24, -16, 1.0) + cloud(MIST, 20, -16, -14, 1.2)
    return (steps + row + hall + roof + clouds).turn(z=30).move(z=60) + bolt.turn(y=8).move(-30, 50, 66)


def mining():
    """A mine cart full of ore, with a pickaxe."""
    tub = slab(IRON, "M-27 0H27L34 32H-34z", 44, radius=2) + box(STEEL, 74, 49, 5, z=30, radius=2)
    tub += box(STEEL, 5, 46, 32, 16).twins()
    lumps = ball(SLATE, 10, 20, 7, 34).twins() + ball(SLATE, 12, 0, 8, 34) + ball(SLATE, 14, 6, -8, 36)
    gem = lathe(SKY, "M0 -9L8 3L5 8H0z")
    gems = gem.turn(x=20, y=20).move(-10, 12, 42) + lathe(GOLD, "M0 -7L8 0L5 7H0z").turn(x=30).move(12, 14, 42)
    gems += lathe(PINK, "M0 -9L8 3L5 8H0z").turn(y=-20).move(-24, -2, 41)
    head = slab(STEEL, "M-30 -10C-18 4 -8 7 0 7C8 7 18 4 30 -10C16 0 8 1 0 1C-8 1 -16 0 -30 -10z", 7, z=0, radius=1.5)
    pick = limb(WOOD, (0, 0, -44, 3.4), (0, 0, 8, 3)) + head.grow(1) + box(IRON, 9, 9, 9, z=-0.5)
    rails = box(OAK, 9, 64, 4, -24, 0, -13) + box(OAK, 9, 64, 4, 0, 0, -13) + box(OAK, 9, 64, 4, 24, 0, -13)
    rails += box(STEEL, 80, 4, 4, 0, 20, -9).flanks()
    running = wheels(9, 7, -17, 40, z=3) + wheels(9, 7, 17, 40, z=3)
    return (tub + lumps + gems + pick.turn(y=22).move(14, -12, 66) + rails + running).turn(z=-35).move(z=13)


def undead():
    """A hand out of a grave."""
    stone = slab(STONE, "M-21 0H21V40C21 66 -21 66 -21 40z", 12, -16, -14, radius=2.5)
    carving = "M0 0V13H6C12 13 12 5.8 7.6 5.2L11 0H7.2L4 5H3.4V0zM3.4 10.2V7.8H5.8C7.4 7.8 7.4 10.2 5.8 10.2z"
    carving += "M14 0H17.4V13H14zM20.4 0V13H26.4C32.4 13 32.4 4.6 26.4 4.6H23.8V0zM23.8 10.2V7.4H26.2C28 7.4 28 10.2 26.2 10.2z"
    stone = stone.paint(slab(IRON, carving, 60, -31.5, 0, 33), IRON)
    earth = (ball("#6b4a3a", (24, 17, 11), 16, 10, 0) + ball("#6b4a3a", (15, 13, 8), -8, 10, 0)).melt(5)
    tuft = lathe(TURF, "M0 0H2.6L0 13z")
    grass = tuft.turn(y=-14).move(-40) + tuft.turn(y=12).move(-34) + tuft.scale(0.8).move(-37, 4) + tuft.move(43, 4)
    skin = "#86b957"
    arm = limb(skin, (0, 0, 0, 7), (1, 0, 22, 6)) + ball(skin, (10, 6, 10), 1, 0, 30)
    for x, lean, length in ((-8, -7, 12), (-2.5, -2, 16), (3.5, 2, 16), (9, 6, 12)):
        arm += limb(skin, (x, 0, 35, 3), (x + lean * 0.6, 1, 35 + length * 0.6, 2.8), (x + lean, 6, 35 + length, 2.4))
    thumb = limb(skin, (-7, 2, 26, 3.2), (-16, 4, 31, 3), (-19, 8, 37, 2.4))
    cuff = lathe("#5d5d86", "M0 0H10L9 12L0 12z", z=2)
    hand = ((arm + thumb).melt(2.5) + cuff).scale(1.15).turn(y=10)
    return (stone + earth + grass + hand.move(19, 12, 6)).turn(z=15)


def wasteland():
    """A leaking barrel in the desert."""

    def blades(p):
        """The sign for radiation, on the front."""
        reach, angle = np.hypot(p[0], p[2] - 30), np.arctan2(p[0], p[2] - 30)
        blade = np.maximum(np.cos(3 * angle), np.maximum(5 - reach, reach - 14))
        return np.maximum(np.minimum(blade, reach - 3), -p[1])

    barrel = rod(YELLOW, 22, 60, edge=2).paint(region(blades), INK)
    barrel += hoop(AMBER, 22, 2, z=12) + hoop(AMBER, 22, 2, z=49) + rod(SLATE, 19, 1, z=59.6)
    slime = "#8edb4a"
    spill = ball(slime, (11, 11, 4), 13, 13, 60)
    for angle, low in ((25, 48), (45, 30), (66, 50)):
        x, y = 22 * math.sin(math.radians(angle)), 22 * math.cos(math.radians(angle))
        spill += limb(slime, (x, y, 59, 4.5), (x, y, low, 3.6))
    pool = ball(slime, (22, 15, 4), 22, 26, 6) + ball(slime, (10, 8, 4), 38, 14, 6) + ball(slime, (8, 7, 3), 4, 34, 6)
    dune = (ball(SAND, (17, 14, 8), -34, 6, 0) + ball(SAND, (20, 14, 6), -16, 12, 0)).melt(4)
    cactus = bend(LEAF, (0, 0, 0, 5), (0, 0, 34, 5)) + bend(LEAF, (0, 0, 14, 4), (-12, 0, 15, 4), (-13, 0, 26, 4))
    drum = (barrel.turn(z=-8) + spill.melt(5)).turn(y=11).move(6, -2, 1)
    return (dune + drum + pool.melt(4).move(z=-5) + cactus.scale(1.2).move(-35, 5, 5)).turn(z=10)
