"""What rolls, sails and flies, mostly to the left."""

from drawing.solids import ball, bend, box, hoop, lathe, limb, rod, slab
from drawing.svg import AMBER, BLUE, GREEN, INK, ORANGE, RED, WHITE, YELLOW
from icons.topics.kit import BRASS, GLASS, IRON, IVORY, MIST, OLIVE, SLATE, STAR, STEEL, smoke, wheel, wheels


def motorsport():
    shell = slab(RED, "M-56 7L-20 15L-4 19H8C12 34 18 36 22 34L48 20V7z", 17, radius=3)
    pods = box(RED, 40, 42, 13, 16, 0, 6, radius=4).paint(box(WHITE, 12, 60, 30, 20), WHITE)
    front = box(IVORY, 12, 54, 3, -52, 0, 4) + box(RED, 12, 3, 10, -52, 26, 3).flanks()
    rear = box(IVORY, 13, 44, 4, 50, 0, 36) + box(RED, 14, 3, 18, 50, 22, 25).flanks()
    driver = ball(YELLOW, 7.5, 0, 0, 25).paint(box(INK, 9, 20, 5, -6, 0, 24), INK)
    tyres = wheels(12, 12, -30, 46, hub=YELLOW) + wheels(14, 14, 38, 46, hub=YELLOW)
    return (shell + pods + front + rear + box(IRON, 6, 8, 20, 46, 0, 18) + driver + tyres).turn(z=-35)


def military():
    hull = slab(OLIVE, "M-46 20L-36 12H40L48 20L42 29H-32z", 40)
    track = slab(SLATE, "M-38 0H38C46 0 50 8 50 13C50 20 46 23 40 23H-40C-48 23 -50 18 -50 13C-50 8 -46 0 -38 0z", 13)
    for x in (-34, -17, 0, 17, 34):
        track += wheel(7.5, 13, x, 1, 9.5, STEEL, OLIVE)
    tracks = (track + box(OLIVE, 96, 15, 4, 0, 0, 22)).move(0, 23).flanks()
    turret = slab(OLIVE, "M-22 29L-26 38L-16 48H18L26 40L24 29z", 34, radius=3)
    turret = turret.paint(slab(WHITE, STAR, 90, 2, 0, 38), WHITE)
    gun = limb(OLIVE, (-20, 0, 39, 4), (-66, 0, 43, 3)) + limb(SLATE, (-62, 0, 42.7, 4.6), (-69, 0, 43.3, 4.6))
    hatch = rod(OLIVE, 9, 5, 8, -3, 47)
    return (hull + tracks + turret + gun + hatch).turn(z=-35)


def farming():
    bonnet = box(GREEN, 46, 24, 22, -24, 0, 18, radius=4).paint(box(AMBER, 60, 30, 4, -20, 0, 22), AMBER)
    grille = box(SLATE, 3, 18, 14, -46.5, 0, 21)
    cab = box(GLASS, 32, 30, 34, 16, 0, 34, radius=3)
    posts = box(GREEN, 3.5, 3.5, 36, 15, 14.5, 34).twins().flanks().move(16)
    roof = box(IVORY, 42, 38, 6, 16, 0, 68, radius=3)
    chassis = box(GREEN, 44, 30, 18, 16, 0, 18, radius=3) + box(IRON, 70, 16, 8, -10, 0, 12)
    pipe = rod(IRON, 2.5, 26, -30, 6, 38)
    mudguard = slab(GREEN, "M-8 26C-6 48 0 56 20 56C38 56 46 46 48 30L43 30C41 42 34 50 20 50C6 50 0 42 -2 26z", 14, 2)
    tyres = wheels(23, 14, 22, 50, hub=AMBER) + wheels(13, 10, -32, 36, hub=AMBER)
    return (bonnet + grille + cab + posts + roof + chassis + pipe + mudguard.move(0, 25) + tyres).turn(z=-35)


def firefighters():
    cab = box(RED, 28, 40, 40, -40, 0, 10, radius=4)
    cab = cab.paint(box(GLASS, 20, 60, 14, -42, 0, 30), GLASS).paint(box(GLASS, 10, 34, 16, -54, 0, 29), GLASS)
    body = box(RED, 68, 40, 32, 12, 0, 10, radius=3)
    panels = box(STEEL, 17, 2, 16, -10, 20, 21) + box(STEEL, 17, 2, 16, 10, 20, 21) + box(STEEL, 17, 2, 16, 30, 20, 21)
    stripe = box(IVORY, 98, 41, 4, -3, 0, 14)
    lights = box(BLUE, 8, 30, 6, -40, 0, 50, radius=2.5)
    bumper = box(STEEL, 6, 42, 7, -54, 0, 8) + ball(YELLOW, 3, -54.5, 13, 18).flanks()
    ladder = box(IVORY, 92, 3.5, 4, 0, 8).flanks()
    for x in range(-40, 41, 10):
        ladder += box(IVORY, 3, 16, 3, x, 0, 0.5)
    ladder = ladder.turn(y=-17).move(-6, 0, 60) + rod(IRON, 11, 8, 32, 0, 42)
    tyres = wheels(10, 9, -38, 34) + wheels(10, 9, 28, 34)
    return (cab + body + panels + stripe + lights + bumper + ladder + tyres).turn(z=-35)


def railway():
    boiler = rod(GREEN, 15, 62, edge=2) + rod(SLATE, 15.5, 8, z=58)
    boiler += rod(BRASS, 15.8, 3, z=14) + rod(BRASS, 15.8, 3, z=40)
    boiler = boiler.turn(y=-90).move(20, 0, 33)
    front = ball(BRASS, 4, -46, 0, 33) + ball(YELLOW, 5, -44, 0, 50)
    cab = box(RED, 30, 36, 44, 32, 0, 16).paint(box(INK, 14, 60, 14, 32, 0, 38), INK)
    cab += box(SLATE, 40, 44, 5, 32, 0, 59, 2)
    funnel = lathe(SLATE, "M0 0H5V14L9 24V27H0z", -31, 0, 46) + smoke(IVORY, -29, 0, 80)
    domes = lathe(BRASS, "M0 0H7V8C6 13 3 14 0 14z", -8, 0, 45)
    frame = box(SLATE, 92, 26, 8, 2, 0, 12)
    catcher = slab(RED, "M-42 16L-56 2H-42z", 30)
    running = wheels(11, 6, 36, 32, tyre=RED, hub=SLATE) + wheels(11, 6, 12, 32, tyre=RED, hub=SLATE)
    running += wheels(7.5, 6, -12, 32, tyre=RED, hub=SLATE) + wheels(7.5, 6, -30, 32, tyre=RED, hub=SLATE)
    rods = box(STEEL, 34, 3, 4, 24, 21, 9, radius=1.4)
    return (boiler + front + cab + funnel + domes + frame + catcher + running + rods).turn(z=-35)


def aviation():
    """A little propeller plane, banking."""
    fuselage = lathe(RED, "M0 -42C5 -42 7 -30 9 -14C12 2 12 16 11 26L8 30H0z").turn(y=-90)
    cowl = rod(IVORY, 11.5, 7, edge=2.5).turn(y=-90).move(-24)
    wing = slab(IVORY, "M-17 -56C-17 -62 -1 -62 0 -56L4 0L0 56C-1 62 -17 62 -17 56L-18 0z", 4.5, radius=2).turn(x=90)
    wing = wing.paint(box(RED, 80, 9, 40, 0, 44, -20).flanks(), RED).move(-2, 0, -4)
    tail = slab(IVORY, "M28 -21C28 -24 40 -24 40 -21V21C40 24 28 24 28 21z", 3.5).turn(x=90)
    tail += slab(IVORY, "M25 4L38 24H44L42 2z", 3.5)
    glass = ball(GLASS, (12, 7, 8), -1, 0, 10)
    blades = limb(SLATE, (0, 0, -24, 2), (0, 0, 0, 3.2), (0, 0, 24, 2)).stretch(0.6).turn(x=35).move(-33)
    nose = ball(YELLOW, (7, 5, 5), -32)
    gear = wheels(5.5, 4, -14, 28, z=-18) + limb(IRON, (-14, 12, -18, 1.4), (-12, 5, -6, 1.4)).flanks()
    return (fuselage + cowl + wing + tail + glass + blades + nose + gear).turn(x=-28, y=-8).turn(z=-38).move(z=90)


def space():
    body = lathe(IVORY, "M0 0H11C18 14 20 30 18 46C15 64 6 76 0 82z", radius=1)
    body = body.paint(box(RED, 60, 60, 40, z=62), RED).paint(box(RED, 60, 60, 5, z=8), RED)
    porthole = hoop(STEEL, 7, 2.4).turn(x=90).move(0, 18, 44) + ball(BLUE, (7, 3, 7), 0, 17, 44)
    fin = slab(RED, "M14 30C26 26 34 12 32 -8C26 2 20 4 12 4z", 5, radius=2)
    fins = fin.turn(z=90).ring(3, 60)
    fire = lathe(ORANGE, "M0 0H10C12 -12 6 -24 0 -34z") + lathe(YELLOW, "M0 0H6C8 -8 4 -14 0 -20z").move(0, 6, -2)
    return (body + porthole + fins + rod(IRON, 10, 6, z=-4) + fire).turn(x=-4, y=32).move(z=70)


def deep_sea():
    """A research submarine."""
    hull = ball(YELLOW, (46, 23, 24)) + box(YELLOW, 34, 20, 34, 6, 0, 10, radius=9)
    window = rod(BRASS, 13, 5, edge=2).turn(y=-90).move(-36) + ball(GLASS, (9, 10.5, 10.5), -37)
    port = hoop(BRASS, 5.5, 2.2).turn(x=90) + ball(GLASS, (5, 2, 5))
    ports = port.turn(x=4).move(-10, 22.5, 2) + port.turn(x=4).move(8, 22.5, 2) + port.turn(x=4, z=-6).move(25, 19.5, 2)
    periscope = limb(IRON, (10, 0, 42, 2.6), (10, 0, 62, 2.6), (0, 0, 62, 2.6)) + ball(GLASS, 2.4, -2, 0, 62)
    fins = slab(ORANGE, "M34 -4L58 -24V24L34 4z", 4) + slab(ORANGE, "M34 -4L58 -24V24L34 4z", 4).turn(x=90)
    screw = ball(BRASS, (2.5, 10, 4), 0, 10).turn(y=90).ring(3).turn(y=90).move(60)
    bubbles = ball(MIST, 4, -48, 0, 34) + ball(MIST, 6, -38, 0, 48) + ball(MIST, 3, -30, 0, 37)
    return (hull.melt(7) + window + ports + periscope + fins + screw + bubbles).turn(z=-35).move(z=80)


def alien_invasion():
    """Its pilot looks out."""
    disc = lathe(STEEL, "M0 -10H16L46 0C51 3 51 5 46 7L20 15H0z", radius=1)
    lamps = ball(YELLOW, (4, 4, 3), 0, 37, 10).ring(12)
    rim = hoop(IRON, 19, 3, z=16)
    skin = "#7ccf52"
    head = ball(skin, (17, 14, 15), z=38) + ball(skin, (9, 9, 10), z=26)
    eye = ball(INK, (4.5, 3, 7)).turn(y=-24).move(8, 12.5, 36)
    feeler = bend(skin, (6, 0, 50, 1.6), (9, 0, 58, 1.4), (14, 0, 63, 1.4)) + ball(YELLOW, 3.4, 15, 0, 64)
    leg = limb(IRON, (0, 20, -8, 2.5), (0, 30, -26, 2)) + ball(IRON, (6, 6, 3), 0, 31, -27)
    return (disc + lamps + rim + head.melt(5) + eye.twins() + feeler.twins() + leg.ring(3, 62)).turn(z=25).move(z=28)
