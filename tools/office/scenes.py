"""Puts staffed offices together from the saved files, as the game does. The save slots' pictures are made this way."""

import functools
import json

from PIL import Image

from drawing.output import ART, fitted
from office import labs, staff
from office.levels import SLOTS_FACING_FRONT
from office.rooms import OFFICES
from office.sheets import DATA, save_small

SCREEN_OFFSETS = {1: (-0.681, -0.622), 2: (-0.681, -0.622), 3: (-0.681, -0.622), 4: (-0.624, -0.83)}
HANDS = {4: 4, 7: 4, 5: 5, 8: 5, 9: 9, 10: 9, 11: 9, 12: 12}
CAST = [(1, "typing"), (10, "typing"), (4, "thinking"), (8, "notepad"), (9, "typing"), (12, "idle"), (6, "notepad")]
SLOT_PICTURE_SIZE = (400, 300)


@functools.cache
def _data(name):
    return json.loads((DATA / f"{name}.json").read_text())


@functools.cache
def _picture(name):
    return Image.open(ART / f"{name}.png").convert("RGBA")


class Scene:
    def __init__(self):
        self.sprites = []

    def add_picture(self, placed, pixels_per_unit):
        self.sprites.append((placed["order"], _picture(placed["picture"]), placed["position"], pixels_per_unit))

    def add_record(self, name, position, order, frame=6):
        record = next(record for record in _data("animations")["records"] if record["name"] == name)
        atlas = json.loads((ART / f"{record['atlas']}.json").read_text())
        x, y, width, height, *pivot = atlas["frames"][f"{record['clip']}_{frame % record['count']}"]
        corner = [along - offset / atlas["pixelsPerUnit"] for along, offset in zip(position, pivot)]
        self.sprites.append(
            (order, _picture(record["atlas"]).crop((x, y, x + width, y + height)), corner, atlas["pixelsPerUnit"])
        )

    def add_figure(self, look, pose, front, position, frame=6):
        hand = HANDS.get(look, 1)
        hand = staff.FRONT_HAND_OWNERS[hand] if front else hand
        layers = ["C1_chair", f"C{1 if look < 9 else 9}_pants", f"C{hand}_hand", f"C{look}_body", f"C{look}_head"]
        for layer, order in zip(layers, (0, 0, 2000, 2000, 2000) if front else [4000] * 5):
            self.add_record(f"{pose}{'Front' if front else 'Back'}{layer}", position, order, frame)

    def render(self, size, pixels_per_unit, centre=(0, 0)):
        page = Image.new("RGBA", size)
        for _, picture, corner, density in sorted(self.sprites, key=lambda sprite: sprite[0]):
            scaled = picture.resize(
                [max(1, round(side * pixels_per_unit / density)) for side in picture.size], Image.LANCZOS
            )
            layer = Image.new("RGBA", size)
            layer.paste(
                scaled, [round((corner[axis] - centre[axis]) * pixels_per_unit + size[axis] / 2) for axis in (0, 1)]
            )
            page.alpha_composite(layer)
        return page


def _add_staff(scene, level):
    for slot, (desk, (look, pose)) in enumerate(zip(level["desks"], CAST)):
        front, position = slot in SLOTS_FACING_FRONT, desk["position"]
        for piece in desk["computer"]:
            scene.add_picture(piece, level["pixelsPerUnit"])
        if not front:
            screen = [along + offset for along, offset in zip(position, SCREEN_OFFSETS[level["level"]])]
            scene.add_record(f"typingScreenL{level['level']}", screen, 4000)
        scene.add_figure(look, pose, front, position)
        if front or pose != "notepad":
            scene.add_record("teaCupImage" if front else "notepadImage", position, 4000)


def _add_labs(scene, level):
    for zone, crew in zip(level["zones"][::2], (labs.HARDWARE_CREW, labs.RESEARCH_CREW)):
        for piece in zone["pictures"]:
            scene.add_picture(piece, level["pixelsPerUnit"])
        for worker, place in zip(crew, zone["workers"]):
            for suffix in ("_pants", "_body") if worker.split else ("",):
                scene.add_record(worker.record + suffix, place, 1000)


def staffed(number, with_labs=False):
    level, scene = _data("office")["levels"][number - 1], Scene()
    for piece in level["pictures"]:
        scene.add_picture(piece, level["pixelsPerUnit"])
    _add_staff(scene, level)
    if with_labs:
        _add_labs(scene, level)
    for prop in level["props"].values():
        scene.add_record(prop["record"], prop["position"], prop["order"])
    return scene


def build_slot_pictures():
    for level in OFFICES:
        save_small(
            f"icons/offices/office_level{level}", fitted(staffed(level).render((900, 640), 50), *SLOT_PICTURE_SIZE)
        )
