"""The tools of a trade."""

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import BLUE, GREEN, INK, PINK, PURPLE, RED, SKY, TEAL, WHITE, YELLOW
from icons.topics.kit import BRASS, GOLD, IRON, IVORY, LEATHER, OAK, SAND, SLATE, STEEL, WOOD

TICK = "M-12 0L-3 -9L13 8L8.5 12L-3 0.5L-7.5 4.5z"


def coin(x, y, z, radius=8):
    return rod(GOLD, radius, 3.4, x, y, z, edge=1) + rod(BRASS, 0.6 * radius, 3.8, x, y, z, edge=0.4)


def clinic():
    """A first aid case and a pill."""
    case = box(IVORY, 78, 32, 54, radius=7).paint(box(TEAL, 90, 50, 5, z=38), TEAL)
    cross = box(TEAL, 11, 4, 32, 0, 16, 8, radius=1.5) + box(TEAL, 32, 4, 11, 0, 16, 18.5, radius=1.5)
    handle = bend(SLATE, (13, 0, 53, 3), (13, 0, 64, 3), (0, 0, 66, 3)).twins()
    clasps = box(STEEL, 8, 4, 10, 26, 16, 36).twins()
    pill = limb(RED, (-11, 0, 0, 7.5), (11, 0, 0, 7.5)).paint(box(WHITE, 30, 30, 30, 15, 0, -15), WHITE)
    return (case + cross + handle + clasps + pill.turn(z=30).move(18, 36, 7.5)).turn(z=30)


def cooking():
    pan = lathe(SLATE, "M0 0H32L38 14L35 14L30 4H0z", radius=1)
    handle = limb(SLATE, (37, 0, 12, 3.5), (50, 0, 16, 3.5)) + limb(RED, (50, 0, 16, 5), (84, 0, 24, 5.5))
    white = ball(WHITE, (16, 14, 3), -2, 2, 5) + ball(WHITE, (12, 12, 3), 11, -6, 5)
    white += ball(WHITE, (11, 10, 3), -12, -8, 5) + ball(WHITE, (9, 8, 3), 8, 14, 5)
    yolk = ball(GOLD, (8.5, 8.5, 6), 0, -1, 8)
    return (pan + handle + white.melt(4) + yolk).turn(x=-22).turn(z=-42).move(z=50)


def courtroom():
    head = rod(WOOD, 15, 46, z=-23, edge=3) + rod(GOLD, 15.8, 5, z=-15) + rod(GOLD, 15.8, 5, z=10)
    gavel = head.turn(y=90) + limb(OAK, (0, 0, -10, 4), (0, 0, -62, 5)) + ball(GOLD, 6, 0, 0, -64)
    block = lathe(WOOD, "M0 0H28V7L24 13H0z", radius=1) + rod(GOLD, 24, 1.5, z=13.4, edge=0.5)
    return block.move(-20, 8) + gavel.turn(x=-62, y=0).turn(y=26).turn(z=-55).move(-18, 6, 36)


def detective():
    """A magnifying glass finds a fingerprint."""

    def ridges(p):
        reach = np.hypot(p[0] * 1.25, p[2] + 3 + 0.08 * np.abs(p[0]) ** 1.4)
        return np.maximum(np.cos(reach * 1.25), np.hypot(p[0] * 1.2, p[2]) - 20)

    lens = rod("#d8f0fa", 29, 4, z=-2).turn(x=90).paint(region(ridges), BLUE)
    frame = hoop(GOLD, 30, 4.2).turn(x=90)
    handle = rod(BRASS, 5, 10, z=-44) + lathe(LEATHER, "M0 0C10 0 9 12 7 34L6 36H0z", 0, 0, -80)
    return (lens + frame + handle).turn(x=12, y=-38).turn(z=10).move(z=90)


def fishing():
    pole = bend(OAK, (34, 0, 0, 3.2), (34, 0, 40, 2.6), (24, 0, 78, 2), (-4, 0, 98, 1.4), (-16, 0, 95, 1.2))
    grip = limb(RED, (34, 0, 0, 4.2), (34, 0, 18, 4.2)) + rod(STEEL, 7, 9, z=-4.5).turn(x=90).move(25, 2, 24)
    grip += limb(SLATE, (25, 8, 24, 1.5), (18, 8, 20, 1.5)) + ball(SLATE, 2.6, 18, 9, 20)
    line = limb(STEEL, (-16, 0, 95, 0.8), (-16, 0, 72, 0.8))
    fish = ball(SKY, (14, 9, 25)).paint(ball(WHITE, (10, 20, 24), 13, 0, -3), WHITE)
    tail = slab(BLUE, "M-3 -19L-15 -40Q0 -33 15 -40L3 -19z", 4, radius=1.5)
    fins = slab(BLUE, "M-10 12Q-24 4 -22 -10L-10 -8z", 4, radius=1.5)
    fins += slab(BLUE, "M4 2Q-4 -8 0 -14Q8 -10 10 0z", 3, 0, 9)
    eye = ball(WHITE, 4, 5, 6.5, 13) + ball(INK, 2.4, 5.5, 9, 13.5)
    return (pole + grip + line + (fish + tail + fins + eye).turn(y=-6).move(-16, 0, 46)).turn(z=18).move(z=10)


def game_dev():
    shell = "M-30 22C-14 26 14 26 30 22C46 20 54 -6 52 -22C50 -36 36 -34 28 -20L20 -10H-20L-28 -20C-36 -34 -50 -36 -52 -22C-54 -6 -46 20 -30 22z"
    pad = slab(PURPLE, shell, 17, radius=5.5)
    cross = box(SLATE, 20, 5, 7, -30, 9, 2.5) + box(SLATE, 7, 5, 20, -30, 9, -4)
    knobs = box(IVORY, 8, 4, 4, -7, 8.5, 8) + box(IVORY, 8, 4, 4, 7, 8.5, 8)
    for colour, x, z in ((YELLOW, 30, 14), (RED, 38, 6), (GREEN, 30, -2), (SKY, 22, 6)):
        knobs += ball(colour, (4.6, 4, 4.6), x, 9, z)
    stick = rod(SLATE, 7, 5, edge=1.5) + rod(IRON, 8, 5, z=5, edge=2)
    sticks = stick.turn(x=-90).move(13, 6, -9).twins()
    return (pad + cross + knobs + sticks).turn(x=35, y=-12).turn(z=14).move(z=70)


def hackers():
    base = box(SLATE, 92, 60, 6, radius=2.5)
    keys = region(lambda p: np.maximum(np.maximum(abs(p[0] % 7 - 3.5), abs(p[1] % 7 - 3.5)) - 2.6, abs(p[0]) - 38.5))
    base += box(INK, 80, 30, 1.5, 0, -8, 5.4, radius=0.6).paint(keys, "#4ec46f")
    base += box(IRON, 26, 13, 1, 0, 19, 5.6, radius=0.4)
    screen = box(SLATE, 92, 5, 62, radius=2.5) + box("#101c1a", 84, 2, 53, 0, 2.2, 5, radius=0.5)
    for row, (start, length) in enumerate([(0, 30), (6, 44), (12, 24), (12, 36), (6, 18), (0, 10)]):
        screen += box("#5fe38a", length, 2, 3.4, -37 + start + length / 2, 3.4, 50 - 8 * row, radius=0.8)
    return (base + screen.turn(x=-14).move(0, -29, 4)).turn(z=30)


def heist():
    """A safe, open."""
    shell = box(IRON, 64, 50, 66, radius=4).cut(box(INK, 50, 50, 52, 0, 9, 7))
    inside = box(SLATE, 52, 4, 54, 0, -17, 6)
    bar = slab(GOLD, "M-8 0H8L5.5 7H-5.5z", 26, radius=0.8)
    bars = bar.move(-15, 10, 7) + bar.move(2, 10, 7) + bar.move(-6.5, 10, 14) + bar.move(18, 10, 7)
    bars += bar.move(10.5, 10, 14) + bar.move(2, 10, 21)
    door = box(STEEL, 62, 9, 62, radius=3) + box(IRON, 48, 3, 48, 0, -5, 7)
    for z in (14, 31, 48):
        door += limb(STEEL, (24, 0, z, 3), (37, 0, z, 3))
    door += (hoop(GOLD, 10, 2.2) + limb(GOLD, (-13, 0, 0, 1.8), (13, 0, 0, 1.8))).turn(x=90).move(0, -8, 31)
    door = door.move(31).turn(z=108).move(-33, 27, 2)
    return (shell + inside + bars + door).turn(z=25)


def hotel():
    """The bell at the desk, and a key."""
    bell = lathe(GOLD, "M0 0H34V4C32 24 18 34 0 35z", 0, 0, 11, radius=0.8) + hoop(BRASS, 34.5, 1.8, z=12)
    knob = rod(BRASS, 3, 8, z=45) + ball(GOLD, (8, 8, 5), z=54)
    base = lathe(OAK, "M0 0H40V6L37 10H0z", radius=1)
    key = hoop(STEEL, 6, 2, -8) + limb(STEEL, (-2, 0, 0, 1.8), (20, 0, 0, 1.8))
    key += box(STEEL, 3, 7, 3, 18, 3, -1.5) + box(STEEL, 3, 6, 3, 12, 3, -1.5)
    key += box(RED, 20, 13, 3.4, -25, 0, -1.7, radius=1.5) + hoop(STEEL, 3.4, 1, -14)
    return bell + knob + base + key.turn(z=-14).move(8, 50, 3)


def love_story():
    heart = limb(RED, (14, 0, 12, 17), (1, 0, -20, 5)) + limb(RED, (-14, 0, 12, 17), (-1, 0, -20, 5))
    heart = heart.melt(7).stretch(y=0.75)
    shaft = limb(WOOD, (-48, 0, 0, 2.2), (46, 0, 0, 2.2))
    tip = slab(STEEL, "M44 -8L60 0L44 8L47 0z", 4)
    feathers = slab(YELLOW, "M-56 9L-44 9L-36 0L-44 -9H-56L-48 0z", 4)
    arrow = (shaft + tip + feathers).turn(y=32).turn(z=-24)
    return (heart + arrow).turn(x=20).turn(z=10).move(z=70)


def politics():
    """A vote goes into the box."""
    urn = box(BLUE, 64, 46, 46, radius=3) + box(BLUE, 70, 52, 8, z=44, radius=2.5)
    urn = urn.paint(box(INK, 44, 6, 20, z=45), INK)
    paper = box(WHITE, 36, 1.8, 44, radius=0.6).paint(slab(GREEN, TICK, 20, z=28), GREEN)
    sign = rod(WHITE, 14, 2, edge=0.6).turn(x=90).move(0, 24, 22) + slab(RED, TICK, 3, 0, 25, 21)
    return (urn + paper.turn(y=6).move(0, 0, 44) + sign).turn(z=35)


def rock_band():
    shape = "M-9 8C-24 18 -30 4 -22 -8C-18 -16 -20 -20 -25 -28C-32 -46 -16 -54 0 -52C18 -54 32 -44 25 -28C20 -20 20 -16 23 -6C27 6 20 16 12 8C8 2 -4 2 -9 8z"
    body = slab(RED, shape, 12, radius=2.5)
    shape = "M-6 6C-16 2 -14 -10 -14 -18C-16 -34 -8 -42 4 -42C18 -42 18 -30 14 -22C10 -14 14 -4 8 4z"
    guard = slab(IVORY, shape, 2, 0, 6.4, radius=0.6)
    neck = box(OAK, 9, 6, 54, 0, 6, -10) + slab(SAND, "M-6 42L-8 64L4 68L8 64L6 42z", 6, 0, 6)
    frets = region(lambda p: np.maximum(abs(p[2] % 7 - 3.5) - 0.5, abs(p[2] - 23) - 19))
    parts = box(SLATE, 16, 4, 5, 0, 8, -20) + box(SLATE, 16, 4, 5, 0, 8, -31) + box(STEEL, 18, 4, 5, 0, 8, -42)
    knobs = ball(GOLD, 3, 14, 8, -36) + ball(GOLD, 3, 16, 8, -27)
    pegs = (ball(STEEL, 2.8, 10, 6, 49) + ball(STEEL, 2.8, 10.5, 6, 58)).twins()
    strings = limb(WHITE, (2.4, 10.4, -40, 0.6), (2.4, 9.6, 46, 0.6)).twins()
    guitar = body + guard + neck.paint(frets, STEEL) + parts + knobs + pegs + strings
    return guitar.turn(x=18, y=34, z=12).move(z=90)


def stock_market():
    bars = box(SLATE, 88, 36, 5, radius=2)
    for index, height in enumerate((16, 28, 24, 46)):
        bars += box("#4cbf7a", 15, 18, height, -31 + 20.5 * index, 2, 4, radius=1.5)
    line = [(-38, 30), (-14, 46), (4, 40), (30, 70)]
    arrow = limb(RED, *((x, 2, z, 3.4) for x, z in line)) + slab(RED, "M19 76L38 60L43 86z", 8, 0, 2, radius=1.5)
    coins = coin(-30, 30, 0) + coin(-30, 30, 3.4) + coin(-28, 31, 6.8) + coin(-13, 34, 0)
    return (bars + arrow + coins).turn(z=22)


def treasure_hunt():
    """A chest, found."""
    trunk = box(WOOD, 74, 46, 30, radius=2).paint(region(lambda p: 28 - abs(p[0])), GOLD)
    trunk += box(GOLD, 77, 49, 5, z=27, radius=1.5)
    planks = region(lambda p: np.maximum(abs(p[2] % 9 - 4.5) - 0.6, abs(p[0]) - 27.5))
    trunk = trunk.paint(planks, OAK)
    lid = rod(WOOD, 24, 74, z=-37, edge=2).cut(rod(INK, 19, 68, z=-34)).turn(y=90).cut(box(INK, 90, 60, 40, z=-40))
    lid = lid.paint(region(lambda p: 28 - abs(p[0])), GOLD)
    lock = box(IRON, 14, 5, 16, 0, 25, 17, radius=2) + ball(INK, 2.5, 0, 27, 26)
    hoard = ball(GOLD, (32, 19, 12), z=30)
    for x, y, z, lean in ((-20, 10, 35, 30), (-6, 14, 37, -25), (10, 12, 38, 20), (22, 6, 35, -30), (0, 2, 42, 10)):
        hoard += coin(0, 0, 0, 7).turn(x=25, y=lean).move(x, y, z)
    cut = "M0 -8L8 1L5 6H0z"
    gems = lathe(PINK, cut).turn(x=25).move(12, 4, 47) + lathe(SKY, cut).turn(x=30, y=-20).move(-22, 6, 46)
    return (trunk + lid.turn(x=72).move(0, -22, 32) + lock + hoard + gems).turn(z=30)
