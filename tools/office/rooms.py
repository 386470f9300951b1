"""The four offices: a cluttered garage, a rented room, the same room done up, and the headquarters."""

from typing import NamedTuple

from drawing.svg import AMBER, TEAL, WHITE, YELLOW, rect, stroke
from office import fittings, furniture, hangings
from office.fittings import AZURE, CORAL, CREAM, MINT, PEARL, VIOLET, WOOD
from office.furniture import BEIGE, GRAPHITE, Computer, mirrored
from office.poses import DESK_HEIGHT
from office.room import WALL_HEIGHT, Room, bricks, paint, planks, tiles


class Sign(NamedTuple):
    """A board on the right wall, on which the game writes the company's name."""

    x: float
    top: float
    width: int
    height: int
    board: str
    lettering: str


class Office(NamedTuple):
    room: Room
    view_size: float
    desk: furniture.DeskStyle
    computer: Computer
    # Where each member of staff sits, the founder first.
    seats: list
    # The anchor (x, y, z) of each animated prop.
    props: dict
    sign: Sign = None
    founder_clutter: str = ""


def _hang_sign(room, sign, frame):
    room.hang_right(sign.x, sign.top, hangings.framed(sign.width, sign.height, frame, sign.board, border=3))
    return sign


def _water_cooler(room, x, y):
    room.put(x, y, fittings.water_cooler())
    return x, y, fittings.COOLER_BOTTLE_HEIGHT


def garage():
    width, depth = 680, 600
    cracks = stroke("M380 600l14 -40l-12 -26l20 -30M680 430l-40 8l-18 -14", "#8b8c99", 1.6)
    floor = tiles(width, depth, "#adadb5", 170, 0.98) + cracks
    room = Room(width, depth, floor, bricks(depth, "#c47a5a"), bricks(width, "#e3d6bd", (62, 30)), "#5d5a68")
    room.hang_left(470, 188, hangings.chalkboard())
    room.hang_left(566, 184, hangings.dartboard())
    room.hang_left(296, 180, hangings.calendar())
    room.hang_left(596, 228, hangings.fairy_lights(590, 5))
    room.hang_right(84, 182, hangings.pegboard())
    room.hang_right(272, 196, hangings.window(110, 72, hangings.garden(110, 72)))
    room.hang_right(410, 200, hangings.roller_door(250, 200))
    room.hang_right(40, 176, hangings.clock(CORAL))
    room.daylight(272, 110)
    room.put(130, 230, fittings.rug(250, 250, "#3f8f92", "#f0d9a8"))
    room.put(6, 4, fittings.carton(58, 52, 48) + furniture.at(4, 3, fittings.carton(48, 44, 38, 48)))
    room.put(78, 2, fittings.workbench())
    room.put(2, 90, mirrored(fittings.steel_rack()))
    room.put(266, 2, fittings.washing_machine())
    room.put(368, 40, fittings.tyres())
    room.put(2, 244, mirrored(fittings.bookcase(70, 2)) + furniture.at(17, 34, fittings.palm(CORAL, 0.5), 86))
    television = (2, 490)
    room.put(*television, mirrored(fittings.old_television()))
    room.put(474, 36, fittings.car())
    room.put(190, 250, fittings.waste_bin())
    room.put(196, 540, fittings.beanbag(AMBER))
    room.put(356, 456, fittings.sleeping_cat())
    room.put(270, 520, fittings.pizza(0))
    room.put(600, 440, fittings.carton(56, 50, 42, label="5¼") + furniture.at(6, 4, fittings.carton(42, 40, 28, 42)))
    room.put(606, 520, fittings.carton(48, 44, 32))
    room.put(420, 572, fittings.bicycle())
    along, out, up = fittings.OLD_TV_SCREEN
    props = {"pong": (television[0] + out, television[1] + along, up)}
    clutter = furniture.books(-107, 36, DESK_HEIGHT) + furniture.mug(-73, 55, DESK_HEIGHT, WHITE)
    return Office(room, 4.9, furniture.TRESTLE, Computer(BEIGE, True), [(310, 350)], props, None, clutter)


RENTED_WIDTH, RENTED_DEPTH = 840, 700
# The founder sits apart, clear of the name tags that hang below the others' chairs.
RENTED_SEATS = [(790, 400), (410, 440), (190, 440), (410, 190), (190, 190)]
RENTED_WINDOWS = (96, 510)
AIR_CONDITIONERS = {f"airCon{index + 1}": (x + 80, 0, 214) for index, x in enumerate(RENTED_WINDOWS)}


def _rented_windows(room, blind):
    for x in RENTED_WINDOWS:
        room.hang_right(x, 186, hangings.window(160, 100, hangings.skyline(160, 100, 62), blind=blind))
        room.hang_right(x + 22, 62, hangings.radiator())
        room.daylight(x, 160)


def rented_room():
    width, depth = RENTED_WIDTH, RENTED_DEPTH
    walls = paint(depth, "#a9bf9a", "#8a6a4a", "#86a17c"), paint(width, "#efe0bd", "#8a6a4a", "#d9c496")
    room = Room(width, depth, tiles(width, depth, "#8b9bb4"), *walls, "#565a70")
    _rented_windows(room, "#e6dcc3")
    room.hang_right(730, 178, hangings.door("#b9794a"))
    room.hang_right(752, 226, hangings.clock())
    room.hang_left(660, 200, hangings.cat_pilot_poster())
    room.hang_left(574, 200, hangings.red_planet_poster())
    room.hang_left(470, 190, hangings.whiteboard())
    room.hang_left(270, 196, hangings.corkboard())
    sign = _hang_sign(room, Sign(280, 196, 206, 50, "#fffaf2", "#2b2d42"), WOOD)
    room.lay(728, 8, rect(0, 0, 88, 48, "#a8623f", 5))
    room.put(640, 300, fittings.rug(200, 210, "#b56a5a", "#e6cf9f"))
    room.put(2, 6, mirrored(fittings.bookcase()))
    room.put(2, 126, mirrored(fittings.filing_cabinet()) + furniture.at(22, 22, fittings.palm(CORAL, 0.45), 104))
    room.put(2, 174, mirrored(fittings.filing_cabinet()) + furniture.books(12, 8, 104))
    room.put(2, 250, mirrored(fittings.copier()))
    room.put(300, 2, fittings.cabinet(130, 66, "#d9c9a3") + furniture.at(12, 6, fittings.coffee_machine(66)))
    room.put(300, 2, furniture.mug(70, 26, 66, CORAL) + furniture.mug(92, 18, 66, AZURE))
    room.put(436, 2, fittings.fridge(height=96))
    props = AIR_CONDITIONERS | {"waterCooler": _water_cooler(room, 696, 26)}
    room.put(26, 400, fittings.palm(AZURE, 0.8))
    room.put(24, 474, fittings.coat_stand())
    room.put(2, 500, mirrored(fittings.sofa(160, "#b5683f", (CREAM, TEAL))))
    room.put(104, 580, mirrored(fittings.coffee_table()))
    room.put(110, 626, fittings.pizza(30))
    room.put(770, 130, fittings.carton(56, 50, 44) + furniture.at(6, 4, fittings.carton(44, 40, 32, 44)))
    room.put(776, 196, fittings.carton(50, 46, 34, label="5¼"))
    room.put(706, 176, fittings.carton(44, 44, 28))
    room.put(390, 590, fittings.waste_bin())
    room.put(800, 280, fittings.palm(CORAL, 0.85))
    room.put(500, 646, fittings.carton(60, 46, 30) + furniture.books(18, 10, 30))
    room.put(610, 660, fittings.sleeping_cat())
    room.put(800, 664, fittings.palm(size=0.8))
    clutter = furniture.books(-107, 36, DESK_HEIGHT) + furniture.mug(-73, 55, DESK_HEIGHT, WHITE)
    return Office(room, 5.6, furniture.OAK_DESK, Computer(BEIGE, True), RENTED_SEATS, props, sign, clutter)


def renovated_room():
    width, depth = RENTED_WIDTH, RENTED_DEPTH
    walls = paint(depth, "#4f9ea0", WHITE), paint(width, "#f6ecd9", WHITE)
    room = Room(width, depth, planks(width, depth, "#dcb283"), *walls)
    room.hang_right(272, WALL_HEIGHT, hangings.slats(224, WALL_HEIGHT, "#c08a52"))
    _rented_windows(room, "")
    room.hang_right(730, 178, hangings.door(TEAL))
    room.hang_right(752, 226, hangings.clock(CORAL))
    room.hang_left(660, 200, hangings.crowbar_poster())
    room.hang_left(574, 200, hangings.hospital_poster())
    room.hang_left(470, 190, hangings.whiteboard())
    room.hang_left(280, 200, hangings.awards(3))
    sign = _hang_sign(room, Sign(280, 200, 208, 52, "#2b2d42", "#ffd166"), GRAPHITE)
    room.put(636, 326, fittings.rug(200, 190, "#f2a07b", "#e07b57"))
    room.put(2, 6, mirrored(fittings.bookcase(120, 4, PEARL)))
    room.put(2, 140, mirrored(fittings.fish_tank()))
    room.put(2, 290, mirrored(fittings.cabinet(130, 56)) + fittings.trophy(22, 26, 56) + furniture.books(10, 84, 56))
    room.put(
        290, 2, fittings.cabinet(140, 68, PEARL, GRAPHITE) + furniture.at(12, 6, fittings.coffee_machine(68, CORAL))
    )
    room.put(290, 2, furniture.mug(70, 26, 68, YELLOW) + furniture.mug(92, 18, 68, WHITE))
    room.put(436, 2, fittings.fridge(MINT, 104))
    props = AIR_CONDITIONERS | {"waterCooler": _water_cooler(room, 696, 26)}
    room.put(26, 466, fittings.floor_lamp())
    room.put(2, 500, mirrored(fittings.sofa(170, "#4a63a8")))
    room.put(44, 560, fittings.sleeping_cat(), 35)
    room.put(100, 584, mirrored(fittings.coffee_table()))
    room.put(620, 130, fittings.rug(210, 180, "#8fc7c0", "#5aa5a3"))
    room.put(650, 150, fittings.arcade_machine())
    room.put(780, 210, fittings.beanbag(CORAL))
    room.put(800, 560, fittings.palm(size=0.6))
    room.put(300, 600, fittings.waste_bin(TEAL))
    room.put(470, 664, fittings.planter(170))
    room.put(800, 664, fittings.tree(PEARL, 0.75))
    clutter = furniture.desk_lamp(-98, 52, CORAL) + furniture.mug(-73, 55, DESK_HEIGHT, TEAL)
    return Office(room, 5.6, furniture.WHITE_DESK, Computer(GRAPHITE, False), RENTED_SEATS, props, sign, clutter)


WING_SIZE = 860


def headquarters():
    size = WING_SIZE
    carpet = rect(105, 80, 395, 690, "#56669a", 16) + rect(117, 92, 371, 666, "#6375ab", 10)
    walls = paint(size, "#39466e", "#262c48"), paint(size, "#f3efe8", "#565d7a")
    room = Room(size, size, planks(size, size, "#e6c9a0") + carpet, *walls, "#454b66")
    for x, span, panes in ((24, 270, 3), (590, 250, 3)):
        room.hang_right(x, 222, hangings.window(span, 196, hangings.skyline(span, 196, 120), panes, "#565d7a"))
        room.daylight(x, span, panes, 130)
    room.hang_right(310, WALL_HEIGHT, hangings.slats(264, WALL_HEIGHT, "#b9794a"))
    sign = _hang_sign(room, Sign(322, 204, 240, 58, "#232842", "#ffd166"), "#ffc93f")
    room.hang_left(846, 184, hangings.sliding_door(AMBER))
    room.hang_left(700, 192, hangings.whiteboard(190))
    room.hang_left(484, 204, hangings.awards(5))
    room.hang_left(size, 228, rect(0, 0, size, 5, AMBER))
    room.put(2, 8, mirrored(fittings.bookcase(130, 4, "#b9794a")))
    room.put(2, 150, mirrored(fittings.vending_machine()))
    room.put(2, 260, mirrored(fittings.cabinet(220, 70, PEARL, "#b9794a")))
    for index, size_of_cup in enumerate((1, 1.4, 1, 1.2, 0.9)):
        room.put(2, 260, fittings.trophy(22, 26 + 42 * index, 70, size_of_cup))
    room.put(340, 2, fittings.fish_tank())
    props = {"waterCooler": _water_cooler(room, 510, 26)}
    room.put(590, 30, fittings.tree(PEARL, 0.9))
    room.put(610, 60, fittings.rug(230, 190, "#f2c078", "#e59a4a"))
    room.put(630, 16, fittings.sofa(180, CORAL, (CREAM, "#39466e")))
    room.put(672, 122, fittings.coffee_table(PEARL))
    room.put(30, 540, fittings.palm())
    room.put(
        2,
        590,
        mirrored(fittings.cabinet(100, 62, PEARL, GRAPHITE) + furniture.at(14, 6, fittings.coffee_machine(62, CORAL))),
    )
    room.put(800, 230, fittings.beanbag(VIOLET))
    room.put(652, 330, fittings.rug(200, 210, "#7fb9b4", "#4f9ea0"))
    room.put(650, 690, fittings.pool_table())
    room.put(440, 826, fittings.planter(170))
    room.put(250, 826, fittings.sleeping_cat())
    seats = [(800, 430), (420, 420), (200, 420), (420, 180), (200, 180), (420, 660), (200, 660)]
    clutter = furniture.desk_lamp(-96, 54, AMBER) + furniture.mug(-73, 55, DESK_HEIGHT, WHITE)
    computer = Computer("#c9cedb", False, (68, 40), (-70.4, -8, 119.1))
    return Office(room, 6.1, furniture.WALNUT_DESK, computer, seats, props, sign, clutter)


OFFICES = {1: garage, 2: rented_room, 3: renovated_room, 4: headquarters}
