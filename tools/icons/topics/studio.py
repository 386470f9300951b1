"""What a studio builds, and how it makes its games known."""

import numpy as np

from drawing.solids import ball, bend, box, hoop, lathe, limb, region, rod, slab
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, PINK, PURPLE, RED, TEAL, WHITE, YELLOW
from icons.topics import people
from icons.topics.kit import GOLD, IRON, IVORY, LEAF, MIST, SKIN, SLATE, STEEL, WATER

ENGINE_PAINTS = (BLUE, RED, GREEN, PURPLE, AMBER)
ENGINE_CYLINDERS = (12, 10, 8.6)  # The more there are, the slimmer.


def cog(colour, radius, teeth, x, z):
    """On the front of the engine."""
    tooth = box(colour, 0.36 * radius, 0.4 * radius, 7, 0, 0.98 * radius, radius=1.2)
    disc = rod(colour, radius, 7, edge=1.2) + tooth.ring(teeth) + rod(SLATE, 0.36 * radius, 9, z=-1, edge=1)
    return disc.turn(x=90).move(x, 27, z)


def engine(number):
    """Each differs from its neighbours in paint and in cylinders."""
    paint, count = ENGINE_PAINTS[number % len(ENGINE_PAINTS)], (number - 1) % len(ENGINE_CYLINDERS) + 1
    radius = ENGINE_CYLINDERS[count - 1]
    block = box(paint, 64, 38, 42, z=8, radius=5) + box(SLATE, 74, 46, 8, radius=2.5)
    block += box(STEEL, 68, 42, 5, z=48, radius=2)
    cylinder = rod(paint, radius, 24, z=52, edge=2.5) + ball(GOLD, 0.42 * radius, z=77)
    for z in (56, 62, 68):
        cylinder += rod(STEEL, radius + 1.4, 3, z=z, edge=1)
    for place in range(count):
        block += cylinder.move((place - (count - 1) / 2) * (2 * radius + 1.6))
    cogs = cog(GOLD, 15, 10, -12, 29) + cog(STEEL, 9, 7, 15.5, 23)
    pipe = bend(STEEL, (32, 0, 34, 5), (44, 0, 34, 5), (48, 0, 44, 5), (48, 0, 76, 5.4))
    pipe += hoop(SLATE, 4.5, 1.8, 48, 0, 80)
    return (block + cogs + pipe).turn(z=32)


def magazine_adverts():
    """A magazine with a game on its cover."""
    pages = box(IVORY, 58, 5, 76, z=2, radius=1) + box(RED, 60, 2, 80, 0, 3, radius=0.8).flanks()
    title = box(WHITE, 48, 2, 12, 0, 3.6, 62, radius=0.8)
    pad = "M-14 9C-22 9 -26 -10 -20 -13C-15 -15 -12 -6 -8 -6H8C12 -6 15 -15 20 -13C26 -10 22 9 14 9z"
    advert = box(YELLOW, 48, 2, 46, 0, 3.6, 9, radius=0.8) + slab(PURPLE, pad, 5, 0, 5, 33, radius=1.5)
    advert += ball(WHITE, (3, 2, 3), 11, 7.5, 35).twins()
    return (pages + title + advert).turn(x=14, y=8).turn(z=24).move(z=40)


def playable_demo():
    """A disc comes out of its case."""
    case = box(TEAL, 72, 9, 72, radius=2.5) + box(IVORY, 60, 2, 50, 3, 4.6, 8, radius=0.6)
    case += box(SLATE, 6, 10, 72, -33, 0, 0, radius=1.5)
    disc = rod(MIST, 33, 3, edge=0.8) + rod(AMBER, 24, 3.8, z=-0.4, edge=0.8) + rod(IVORY, 9, 4.4, z=-0.7, edge=0.8)
    disc = disc.cut(rod(INK, 4, 20, z=-10)).turn(x=90)
    return (case + disc.move(12, 10, 50)).turn(x=14, y=-6).turn(z=24).move(z=40)


def press_tour():
    """A reporter's microphone."""
    mesh = region(lambda p: np.minimum(np.abs(p[2] % 5 - 2.5), np.abs((p[0] + 30) % 5 - 2.5)) - 0.6)
    head = ball(STEEL, 17, z=72).paint(mesh, IRON) + rod(SLATE, 17.6, 5, z=66, edge=1.5)
    sign = box(RED, 30, 30, 20, z=34, radius=3) + box(WHITE, 20, 32, 4, z=45, radius=1) + box(WHITE, 20, 32, 4, z=39)
    grip = limb(SLATE, (0, 0, 58, 11), (0, 0, -14, 6.5))
    return (head + sign + grip).turn(x=10, y=34).turn(z=18).move(z=50)


def worldwide_campaign():
    """Pins all over a globe."""
    land = ball(LEAF, 15, -18, 24, 16) + ball(LEAF, 11, -10, 28, 0) + ball(LEAF, 10, -4, 28, -18)
    land += ball(LEAF, 14, 20, 20, 20) + ball(LEAF, 12, 26, 18, 2) + ball(LEAF, 9, 18, 26, -14) + ball(LEAF, 12, z=36)
    coast = region(lambda p: land.distance(p) + 2.5 * np.sin(p[0] / 3) * np.cos(p[2] / 4))
    globe = ball(WATER, 36).paint(coast, LEAF)
    pin = limb(STEEL, (0, 0, 34, 1.2), (0, 0, 46, 1.2)) + ball(RED, 6.5, z=50)
    pins = pin.turn(x=-60, z=28) + pin.turn(x=-35, z=-40) + pin.turn(x=-88, z=-30)
    return (globe + pins).move(z=70)


def pointing_hand():
    hand = (box(SKIN, 42, 17, 32, 1, 0, 4, radius=8) + limb(SKIN, (-13, 0, 26, 7.6), (-13, 0, 64, 7))).melt(3)
    for x, z in ((1, 36), (12, 34), (21, 30)):
        hand += limb(SKIN, (x, 0, z - 3, 6.4), (x, 8, z, 6.4), (x, 10, z - 8, 5.5))
    thumb = limb(SKIN, (-15, 4, 10, 7), (-18, 11, 22, 6), (-2, 16, 27, 5.6))
    sleeve = rod(BLUE, 20, 22, z=-24, edge=3) + rod(WHITE, 21.5, 8, z=-5, edge=2)
    return (hand + thumb + sleeve.stretch(y=0.75)).turn(z=10).move(z=70)


def top_score():
    """A crown."""
    crown = slab(GOLD, "M-30 0H30L40 40L19 22L0 52L-19 22L-40 40z", 14, radius=4)
    crown += box(AMBER, 64, 18, 10, z=-5, radius=3) + ball(RED, 7, z=54) + ball(RED, 7, 40, 0, 42).twins()
    return crown.turn(x=10, z=14).move(z=40)


def pirate_mode():
    return people.skull().turn(x=12, z=12).move(z=40)


def new_topics():
    """A light goes on."""
    glass = (ball(YELLOW, 26, z=62) + rod(YELLOW, 13, 24, z=26, edge=4)).melt(14)
    wire = bend(ORANGE, (6, 26, 44, 1.6), (8, 26, 58, 1.6), (0, 27, 52, 1.6)).twins()
    socket = rod(STEEL, 13, 18, z=10, edge=3) + rod(SLATE, 7, 6, z=5, edge=2)
    for z in (14, 20, 26):
        socket += hoop(IRON, 13, 1.8, z=z)
    return (glass + wire + socket).turn(x=10, y=14).move(z=40)


def strange_combos():
    """A brew of two things that were never mixed before."""
    flask = lathe(MIST, "M0 0H28C34 0 36 6 33 11L11 46V66H0z", radius=1)
    brew = region(lambda p: p[2] - 27 - 1.5 * np.sin(p[0] / 4))
    flask = flask.paint(brew, PURPLE) + hoop(STEEL, 11, 3, z=66)
    bubbles = ball(PURPLE, 6, -2, 0, 78) + ball(PINK, 4.5, 8, 0, 88) + ball(PURPLE, 3, -1, 0, 95)
    return flask + bubbles
