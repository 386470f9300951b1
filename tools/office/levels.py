"""Saves each office's pictures, and works out where the game is to put them and the people among them."""

import re

from drawing import iso
from office import furniture, labs, props
from office.figure import ORIGIN_HEIGHT, desk_notepad
from office.rooms import OFFICES
from office.sheets import in_scene_units, save_json, save_trimmed

BACKDROP, PROPS, PEDESTAL, DESKS, KEYBOARDS, MONITORS = -100, -50, 600, 1000, 1500, 3000
DESK_BOUNDS = (-200, -240, 400, 360)
LANDING_BOUNDS = (-200, -160, 480, 380)
# The garage is seen from closer up.
PIXELS_PER_UNIT = {1: 120, 2: 100, 3: 100, 4: 100}
SLOTS_FACING_FRONT = (2, 4, 6)
CREW_PLACES = 13


class Picture:
    """A drawing saved for one level, which can then be placed any number of times."""

    def __init__(self, level, name, drawing, bounds=DESK_BOUNDS):
        self.name = f"images/levels/level{level}_{name}"
        self.corner = save_trimmed(self.name, drawing, bounds, PIXELS_PER_UNIT[level])

    def at(self, point, order):
        position = in_scene_units((point[0] + self.corner[0], point[1] + self.corner[1]))
        return {"picture": self.name, "position": position, "order": order}


def _backdrop(level, name, room):
    return Picture(level, name, room.drawing, room.bounds()).at(room.corner, BACKDROP)


def _props(room, anchors):
    return {
        name: {"record": re.sub(r"\d$", "", name), "position": in_scene_units(room.in_scene(*anchor)), "order": PROPS}
        for name, anchor in anchors.items()
    }


def _panel(centre, width, height, shear, colour):
    size = in_scene_units((width, height * iso.HEIGHT_SCALE))
    return {"position": in_scene_units(centre), "size": size, "shear": shear, "color": colour}


def _workplaces(level, office):
    """Returns the desks that are drawn over people's legs, and each slot's seat and computer."""
    room, computer = office.room, office.computer
    seen_from_behind = furniture.monitor(False, computer) + furniture.keyboard(False, computer.case)
    room.put(*office.seats[0], furniture.desk(False, office.desk) + seen_from_behind + office.founder_clutter)
    slots = [{"position": in_scene_units(room.in_scene(*seat, ORIGIN_HEIGHT)), "computer": []} for seat in office.seats]
    if len(slots) == 1:
        return [], slots

    front_desk = Picture(level, "desk_front", furniture.desk(True, office.desk))
    back_desk = Picture(level, "desk_back", furniture.desk(False, office.desk))
    keyboard = Picture(level, "keyboard_front", furniture.keyboard(True, computer.case) + desk_notepad(True))
    front_monitor = Picture(level, "computer_front", furniture.monitor(True, computer))
    back_computer = Picture(
        level, "computer_back", seen_from_behind + furniture.papers(-100, 36, furniture.DESK_HEIGHT)
    )
    desks = []
    for slot, seat in list(enumerate(office.seats))[1:]:
        point = room.in_scene(*seat)
        # Desks stand in pairs, and the one whose sitter faces away is the nearer.
        if slot in SLOTS_FACING_FRONT:
            desks.append(front_desk.at(point, DESKS))
            slots[slot]["computer"] = [keyboard.at(point, KEYBOARDS), front_monitor.at(point, MONITORS)]
        else:
            desks.append(back_desk.at(point, DESKS + 10))
            slots[slot]["computer"] = [back_computer.at(point, MONITORS + 10)]
    return desks, slots


def _zone(pictures=(), locked=(), workers=()):
    return {"pictures": pictures, "locked": locked, "workers": workers}


def _add_labs(level, office_room, described):
    wings = (
        ("hardware_lab", labs.hardware_lab(), labs.HARDWARE_CREW, -labs.ZONE_SPACING),
        ("research_lab", labs.research_lab(), labs.RESEARCH_CREW, labs.ZONE_SPACING),
    )
    empty = labs.locked_lab()
    locked = Picture(level, "locked_lab", empty.drawing, empty.bounds())
    zones = []
    for name, lab, crew, centre_x in wings:
        places = [in_scene_units(lab.room.in_scene(*worker.place, ORIGIN_HEIGHT)) for worker in crew]
        # No budget ever pays for the last of the crew, who needs no place of their own.
        places += places[-1:] * (CREW_PLACES - len(places))
        zones.append(_zone([_backdrop(level, name, lab.room)], [locked.at(lab.room.corner, BACKDROP)], places))
        described["props"] |= _props(lab.room, lab.props)
        if lab.pedestal:
            position = in_scene_units(lab.room.in_scene(*lab.pedestal))
            described["pedestal"] = {"position": position, "size": [1.4, 1.05], "order": PEDESTAL}
    landing = Picture(level, "landing", labs.landing(), LANDING_BOUNDS)
    x, y = office_room.in_scene(office_room.width, 0)
    described["pictures"] += [landing.at((x - shift, y), BACKDROP + 1) for shift in (0, labs.ZONE_SPACING)]
    described["zones"] = [zones[0], _zone(), zones[1]]


def build_level(level):
    office = OFFICES[level]()
    room, sign = office.room, office.sign
    desks, slots = _workplaces(level, office)
    width, height = office.computer.size
    strip_centre = 0, (props.TEXT_STRIP + 2 - height) / 2 * iso.HEIGHT_SCALE
    described = {
        "level": level,
        "orthographicSize": office.view_size,
        "pixelsPerUnit": PIXELS_PER_UNIT[level],
        "pictures": [_backdrop(level, "room", room), *desks],
        "desks": slots,
        "zones": [_zone()],
        "props": _props(room, office.props),
        "screenText": _panel(strip_centre, width - 8, props.TEXT_STRIP - 2, -0.5, props.SCREEN_COLOURS[level][1][0]),
    }
    if sign:
        centre = room.in_scene(sign.x + sign.width / 2, 0, sign.top - sign.height / 2)
        described["sign"] = _panel(centre, sign.width - 20, sign.height - 12, 0.5, sign.lettering)
    if level == max(OFFICES):
        _add_labs(level, room, described)
    return described


def save_geometry(levels):
    geometry = {
        "zoneCenters": [in_scene_units((side * labs.ZONE_SPACING, 0)) for side in (-1, 0, 1)],
        "figure": {"tapRadius": 0.95, "labelAbove": [0, -0.86], "labelBelow": [0, 1.12]},
        "pongCues": props.rally_cues(),
        "levels": levels,
    }
    save_json("office", geometry)
