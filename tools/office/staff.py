"""The staff's sheets, one to a layer, look and facing; their portraits; and the layers of the founder's preview."""

from drawing.svg import QUIET, ellipse, path, placed, rect
from office import furniture, heads, poses
from office.figure import Figure, desk_notepad, on_floor
from office.garments import GARMENTS
from office.heads import HEADS
from office.sheets import Frame, render, save_atlas, save_small

FIGURE_BOUNDS = (-110, -130, 220, 260)
HEAD_BOUNDS = (-90, -70, 180, 170)
PORTRAIT_BOUNDS = (-50, -46, 96, 96)
PREVIEW_BOUNDS = (-95, -100, 260, 260)
# The head whose skin each pair of hands has. Hands 4 and 5 change places when seen from the front.
HAND_OWNERS = {1: 1, 4: 4, 5: 5, 9: 9, 10: 10, 12: 12}
FRONT_HAND_OWNERS = HAND_OWNERS | {4: 5, 5: 4}
LAYERS = (
    [("body", look) for look in GARMENTS]
    + [("chair", 1)]
    + [("hand", look) for look in HAND_OWNERS]
    + [("head", look) for look in HEADS]
    + [("pants", 1), ("pants", 9)]
)


def atlas_name(front, layer, look):
    return f"office/staff/{'front' if front else 'back'}_{layer}{look}"


def _frame(figure, pose, layer, look):
    if layer == "body":
        return figure.body(GARMENTS[look])
    if layer == "head":
        return figure.head(HEADS[look])
    if layer == "hand":
        return Frame(figure.hands(HEADS[(FRONT_HAND_OWNERS if figure.front else HAND_OWNERS)[look]].skin))
    if layer == "pants":
        return Frame(figure.seated_legs(look))
    # The game hides the desk's own notepad while it is in use.
    return Frame(figure.chair() + (on_floor(desk_notepad(False)) if pose == "notepad" and not figure.front else ""))


def build_sheet(front, layer, look):
    clips = {
        name: [_frame(Figure(front, stance), name, layer, look) for stance in poses.from_rest_to_rest(pose, front)]
        for name, pose in poses.DESK_POSES.items()
    }
    save_atlas(atlas_name(front, layer, look), clips, HEAD_BOUNDS if layer == "head" else FIGURE_BOUNDS)


def _nobody(hair):
    grey = "#a9adc2"
    shoulders = path("M-30 50Q-30 26 -2 26Q26 26 26 50z", QUIET)
    return hair + shoulders + rect(-9, 12, 14, 20, grey, 6) + ellipse(-2, -2, 22, 24, grey)


def build_portraits():
    def save(name, drawing):
        save_small(f"icons/faces/{name}", render(drawing, PORTRAIT_BOUNDS, 2.5))

    for look, head in HEADS.items():
        # No clothes: a portrait goes with whichever body its owner has.
        save(f"se_head{look}", placed(heads.front(head, "glad"), 2, 3, 1.08))
        save(f"nw_head{look}", placed(heads.front(head, "calm"), 2, 3, 1.08))
    short = path("M-25 0C-34 -40 30 -40 21 0Q20 -12 12 -14Q-4 -8 -18 -13z", QUIET)
    parted = path("M-26 4C-34 -38 30 -38 22 4Q16 -8 4 -16Q-8 -4 -26 4z", QUIET)
    save("face_generic_male", _nobody("") + short)
    save("face_generic_female", _nobody(path("M-29 -4C-29 -38 25 -38 25 -4L29 26H-33z", QUIET)) + parted)


def build_preview():
    figure = Figure(True, poses.Stance(mood="glad"))
    desk = furniture.table(furniture.DESK_NEAR, -56, 42, 112, poses.DESK_HEIGHT, *furniture.TRESTLE[:2])
    desk += furniture.keyboard(True, "#e6e8ee") + desk_notepad(True)
    layers = {"chair": figure.chair(), "pants": figure.seated_legs(1), "pants9": figure.seated_legs(9)}
    layers["desk"] = on_floor(desk + furniture.mug(65, -24, poses.DESK_HEIGHT, "#e2574c"))
    layers |= {f"hands{look}": figure.hands(HEADS[look].skin) for look in HAND_OWNERS}
    layers |= {f"body{look}": figure.body(garment).drawing for look, garment in GARMENTS.items()}
    faces = {look: figure.head(head) for look, head in HEADS.items()}
    layers |= {f"head{look}": placed(face.drawing, *face.shift) for look, face in faces.items()}
    for name, drawing in layers.items():
        save_small(f"images/player/{name}", render(drawing, PREVIEW_BOUNDS, 2))
