"""The headquarters' two labs, open and locked, and their crews."""

from typing import NamedTuple

from drawing import iso
from drawing.svg import AMBER, SKY, TEAL, WHITE, YELLOW, circle, clipped, path, placed, polygon, rect, stroke
from office import fittings, furniture, hangings, poses
from office.figure import FLOOR, STANDING_LIFT, Figure
from office.fittings import AZURE, BENCH_HEIGHT, CORAL, MINT, PEARL, VIOLET
from office.furniture import DESK_NEAR, GLASS, GRAPHITE, block, mirrored
from office.garments import BROAD, SLIM, Garment, coat_tails, dots, lab_coat
from office.heads import BROWN, DARK, FAIR, HEADS, ROSY, TAN
from office.room import SLAB, Room, paint, panels, tiles
from office.rooms import WING_SIZE
from office.sheets import Frame

ZONE_SPACING = 1800


class Worker(NamedTuple):
    record: str
    place: tuple
    front: bool
    pose: object
    look: int
    skin: str
    hair: str
    behind_bench: bool = False
    # Legs and body are separate records.
    split: bool = False


class Lab(NamedTuple):
    room: Room
    props: dict
    pedestal: tuple = None


BLACK, BROWN_HAIR, BLOND, GINGER, GREY = "#2e2329", "#6b4129", "#eebd4a", "#c85a2c", "#c9cbd6"
# In the order in which a growing budget brings them in.
HARDWARE_CREW = [
    Worker("hwFrontFemale1", (560, 110), True, poses.talking, 9, TAN, BROWN_HAIR),
    Worker("hwBackMale2", (482, 355), False, poses.typing, 1, FAIR, BLACK),
    Worker("hwBackFemale2", (134, 310), False, poses.typing, 10, ROSY, BLOND),
    Worker("hwBackMale1", (482, 725), False, poses.notepad, 4, DARK, BLACK),
    Worker("hwFrontMale2", (308, 215), True, poses.notepad, 6, BROWN, GREY, True),
    Worker("hwFrontMale3", (308, 585), True, poses.typing, 5, FAIR, GINGER, True),
    Worker("hwBackFemale3", (104, 700), False, poses.typing, 12, DARK, BLACK),
    Worker("hwBackFemale4", (482, 585), False, poses.thinking, 9, FAIR, GINGER),
    Worker("hwFrontFemale2", (308, 355), True, poses.typing, 11, BROWN, BLACK, True),
    Worker("hwFrontMale4", (660, 660), True, poses.thinking, 2, TAN, BROWN_HAIR),
    Worker("hwFrontFemale4", (308, 725), True, poses.notepad, 10, TAN, BLACK, True),
    Worker("hwBackFemale1", (482, 215), False, poses.typing, 11, ROSY, BROWN_HAIR),
]
RESEARCH_CREW = [
    Worker("rndFemaleTypingBack1", (104, 250), False, poses.typing, 9, BROWN, BLACK),
    Worker("rndMaleTypingBack1", (104, 530), False, poses.typing, 3, FAIR, BROWN_HAIR),
    Worker("rndOperator1", (806, 170), False, poses.typing, 8, DARK, BLACK),
    Worker("rndActor1", (560, 120), True, poses.dancing, 1, TAN, BLACK),
    Worker("rndFemaleBoardBack1", (50, 790), False, poses.pointing, 10, ROSY, BLACK),
    Worker("rndFemaleTableBack1", (622, 590), False, poses.notepad, 11, FAIR, GINGER),
    Worker("rndMaleFrontTable1", (428, 450), True, poses.talking, 6, FAIR, GREY, True, True),
    Worker("rndMaleTableBack1", (622, 730), False, poses.thinking, 2, BROWN, BLACK),
    Worker("rndMaleTableBack2", (622, 450), False, poses.typing, 5, FAIR, BLOND),
    Worker("rndFemaleTableFront1", (428, 590), True, poses.thinking, 12, TAN, BROWN_HAIR, True, True),
    Worker("rndMaleFrontTable2", (428, 730), True, poses.notepad, 4, DARK, BLACK, True, True),
    Worker("rndMaleBoardFront1", (60, 660), True, poses.talking, 3, ROSY, GINGER),
]
MOTION_SUIT = Garment("#2f3347", WHITE, dots)


def worker_clips(worker):
    """The loop of each of the worker's records."""
    female = worker.look >= 9
    head = HEADS[worker.look]._replace(skin=worker.skin, colour=worker.hair)
    shirt = (CORAL, AZURE, MINT, VIOLET, AMBER)[worker.look % 5]
    garment = MOTION_SUIT if worker.pose is poses.dancing else lab_coat(shirt, SLIM if female else BROAD)
    legs = Figure(worker.front, poses.REST).standing_legs(9 if female else 1)
    if garment is not MOTION_SUIT:
        legs += coat_tails(worker.front)
    if worker.behind_bench:
        # The bench is part of the backdrop, so what it hides is left out of the worker.
        edge = [iso.project(DESK_NEAR, y, BENCH_HEIGHT) for y in (-60, 90)]
        legs = clipped("bench", polygon([(x, y + FLOOR) for x, y in edge] + [(-60, -100), (60, -100)], WHITE), legs)
    lift = -STANDING_LIFT * iso.HEIGHT_SCALE
    bodies = [
        placed(Figure(worker.front, stance).upper_half(head, garment), 0, lift)
        for stance in poses.loop(worker.pose, worker.front)
    ]
    if worker.split:
        return {
            f"{worker.record}_body": [Frame(body) for body in bodies],
            f"{worker.record}_pants": [Frame(legs)] * len(bodies),
        }
    return {worker.record: [Frame(legs + body) for body in bodies]}


def _wing(floor, wall, stripe, centre_x):
    walls = panels(WING_SIZE, wall, stripe)
    return Room(WING_SIZE, WING_SIZE, floor, walls, walls, "#454b66", centre_x)


def _keyboard(x, y):
    return furniture.at(x, y, furniture.keyboard(False, GRAPHITE), BENCH_HEIGHT - poses.DESK_HEIGHT)


def _dark_screen(width, height):
    return rect(-width / 2 - 4, -height / 2 - 4, width + 8, height + 8, GRAPHITE, 3) + rect(
        -width / 2, -height / 2, width, height, GLASS
    )


SCREEN_WALL, LAB_TV, PRINTER_SCREEN = (270, 102), (150, 84), (84, 52)


def hardware_lab():
    size, top = WING_SIZE, BENCH_HEIGHT
    lanes = rect(240, 110, 310, 720, "none", 14, stroke=YELLOW, stroke_width=7, stroke_dasharray="30 16")
    room = _wing(tiles(size, size, "#bcc8d6", 86) + lanes, "#dfe8f2", AZURE, -ZONE_SPACING)
    props = {"hwLabScreenWall": (0, 296, 160), "hwTV": (690, 0, 146)}
    room.hang_left(296, 160, _dark_screen(*SCREEN_WALL))
    room.hang_right(690, 146, _dark_screen(*LAB_TV))
    room.hang_left(790, 190, hangings.pegboard())
    room.hang_left(610, 196, hangings.clock())
    room.hang_right(230, 200, hangings.blueprint())
    room.hang_right(380, 190, hangings.window(150, 90, hangings.skyline(150, 90, 50), frame="#565d7a"))
    room.daylight(380, 150, reach=90)
    for x in (8, 68, 128):
        room.put(x, 2, fittings.server_rack())
    room.put(
        220,
        2,
        fittings.cabinet(140, 70, AZURE, PEARL)
        + furniture.at(14, 4, fittings.carton(44, 34, 26, 70))
        + fittings.circuit_board(84, 10, 70),
    )
    room.put(660, 380, fittings.robot_arm())
    room.put(
        610,
        2,
        fittings.cabinet(160, 50, GRAPHITE, PEARL)
        + fittings.gamepad(24, 18, 50)
        + block(80, 8, 50, 50, 30, 11, CORAL, rect(8, 4, 22, 2, GLASS)),
    )
    room.put(820, 34, fittings.palm())
    room.put(
        40,
        220,
        fittings.bench(62, 220, "#565d7a")
        + _keyboard(94, 90)
        + furniture.mug(30, 180, top, CORAL)
        + furniture.papers(16, 20, top),
    )
    room.put(2, 470, mirrored(fittings.steel_rack()))
    room.put(
        2,
        620,
        fittings.bench(70, 190, AZURE)
        + fittings.oscilloscope(6, 12, top)
        + fittings.circuit_board(28, 68, top)
        + fittings.oscilloscope(6, 136, top),
    )
    for y in (145, 515):
        mats = "".join(iso.on_top(6, offset, top, rect(0, 0, 98, 84, "#8fc3d9", 5)) for offset in (28, 168))
        work = "".join(fittings.circuit_board(x, offset, top) for x in (10, 66) for offset in (58, 198))
        room.put(
            340,
            y,
            fittings.bench(110, 280, AZURE)
            + mats
            + work
            + fittings.gamepad(44, 132, top, CORAL)
            + fittings.oscilloscope(60, 238, top),
        )
    room.put(670, 150, fittings.rug(170, 150, "#8fa6d6", "#5f79b8"))
    room.put(750, 220, fittings.beanbag(AMBER))
    for x, y, z in ((770, 350, 0), (770, 404, 0), (774, 376, 36)):
        room.put(x, y, fittings.carton(56, 48, 36, z))
    room.lay(
        760,
        610,
        circle(0, 0, 84, "#fff6d6", fill_opacity=0.45) + circle(0, 0, 84, "none", stroke=AZURE, stroke_width=5),
    )
    plinth = (
        iso.cylinder(0, 0, 0, 46, 8, GRAPHITE)
        + iso.cylinder(0, 0, 8, 38, 50, PEARL)
        + iso.cylinder(0, 0, 58, 48, 5, SKY)
        + iso.cylinder(0, 0, 63, 48, 6, PEARL)
    )
    room.put(760, 610, fittings.round_shadow(52) + plinth)
    room.put(640, 818, fittings.planter(190))
    return Lab(room, props, (760, 610, 96))


def _hologram():
    beam = polygon([(-16, 0), (16, 0), (38, -64), (-38, -64)], SKY, fill_opacity=0.25)
    gem = stroke("M0 -84L22 -62L0 -30L-22 -62zM-22 -62L0 -54L22 -62M0 -84V-30", "#2bb5e0", 2)
    return iso.cylinder(0, 0, 0, 14, 4, GRAPHITE) + beam + gem


def research_lab():
    size, top = WING_SIZE, BENCH_HEIGHT
    room = _wing(
        tiles(size, size, "#d5d0e4", 86) + rect(370, 340, 330, 490, "#a79bd1", 30), "#ece8f5", VIOLET, ZONE_SPACING
    )
    props = {"printer": (40, 390, 60), "rndPrinterRightScreen": (0, 250, 146), "rndPrinterLeftScreen": (0, 520, 146)}
    for x, poster in (
        (110, hangings.ring_world_poster),
        (200, hangings.fox_squadron_poster),
        (290, hangings.painted_wolf_poster),
    ):
        room.hang_right(x, 196, poster())
    marks = stroke("".join(f"M{x - 5} {y}h10m-5 -5v10" for x in range(40, 260, 60) for y in (40, 100, 160)), WHITE, 1.6)
    room.hang_right(420, 210, rect(0, 0, 260, 210, "#4cc07c") + marks + rect(-6, -4, 272, 8, GRAPHITE, 3))
    room.lay(420, 0, rect(0, 0, 260, 220, "#5bcd8a") + circle(140, 120, 56, "none", stroke=WHITE, stroke_width=3))
    room.hang_right(706, 190, hangings.window(134, 90, hangings.skyline(134, 90, 50), frame="#565d7a"))
    room.hang_left(844, 184, hangings.whiteboard(190, 100))
    for y in (250, 520):
        room.hang_left(y, 146, _dark_screen(*PRINTER_SCREEN))
    room.put(2, 6, mirrored(fittings.server_rack()))
    room.put(2, 70, mirrored(fittings.bookcase(100, 4, PEARL)))
    room.put(
        110,
        2,
        fittings.cabinet(250, 62, VIOLET, PEARL)
        + fittings.flasks(40, 12, 62)
        + furniture.books(110, 10, 62)
        + fittings.flasks(200, 10, 62),
    )
    room.put(2, 190, fittings.bench(70, 120, VIOLET) + _keyboard(102, 60))
    room.put(
        2,
        335,
        furniture.shadow(0, 0, 76, 110)
        + block(0, 0, 0, 76, 110, 60, "#565d7a", side=rect(12, 12, 40, 14, GLASS, 2) + circle(86, 19, 5, MINT)),
    )
    room.put(2, 470, fittings.bench(70, 120, VIOLET) + _keyboard(102, 60))
    room.put(410, 220, fittings.tripod_camera())
    room.put(714, 110, fittings.bench(60, 120, "#565d7a") + fittings.laptop(26, 42, top))
    desk_things = furniture.papers(14, 80, top) + fittings.laptop(94, 52, top) + furniture.at(65, 140, _hologram(), top)
    desk_things += furniture.books(20, 196, top) + furniture.papers(96, 236, top) + furniture.mug(70, 290, top, YELLOW)
    desk_things += furniture.papers(12, 376, top) + fittings.flasks(76, 380, top)
    room.put(460, 380, fittings.bench(130, 420, VIOLET) + desk_things)
    room.put(816, 380, fittings.tree(VIOLET, 0.9))
    room.put(800, 560, fittings.beanbag(TEAL))
    room.put(200, 820, fittings.planter(150))
    room.put(816, 816, fittings.palm(size=0.9))
    return Lab(room, props)


def landing():
    """The corner of floor that joins the office's right corner to the next wing, drawn from that corner."""
    gap, size = ZONE_SPACING // 2 - WING_SIZE, 190
    floor = rect(0, 0, size, size, "#aab1c9") + path(
        f"M0 {gap + 75}H{gap + 75}V0", "none", stroke="#6375ab", stroke_width=70
    )
    return block(0, -gap, -SLAB, size, size, SLAB, "#454b66", top=floor) + furniture.at(
        gap, 0, fittings.tree(PEARL, 0.8)
    )


def locked_lab():
    size = WING_SIZE
    wall = paint(size, "#73789a", "#565d7a") + "".join(
        rect(x, 50 + x % 70, 90, 60, "#7f84a4", 6) for x in (90, 380, 700)
    )
    room = Room(size, size, tiles(size, size, "#666b8a", 86), wall, wall, "#3a3f58")
    room.hang_right(380, 196, hangings.padlock())
    room.hang_left(480, 196, hangings.padlock())
    for x, y, shape in (
        (30, 20, (170, 60, 150)),
        (600, 20, (180, 70, 80)),
        (20, 580, (70, 200, 90)),
        (320, 260, (120, 260, 86)),
    ):
        room.put(x, y, fittings.dust_sheet(*shape))
    room.put(150, 330, fittings.stepladder())
    room.put(600, 260, fittings.carton(64, 56, 48) + furniture.at(6, 6, fittings.carton(50, 44, 36, 48)))
    room.put(676, 280, fittings.carton())
    room.put(300, 680, fittings.tin(0, 0, 0, CORAL) + fittings.tin(30, 12, 0, AZURE))
    room.put(720, 500, mirrored(fittings.barrier(200)))
    room.put(490, 730, fittings.barrier(200))
    return room
