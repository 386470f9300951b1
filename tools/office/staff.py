"""The staff's sheets, one to a layer, look and facing; their portraits; and the layers of the founder's preview."""

from drawing.svg import QUIET, WHITE, blend, circle, clipped, group, path, placed, rect, shade, stroke
from office import furniture, heads, poses
from office.figure import Figure, desk_notepad, on_floor
from office.garments import BROAD, GARMENTS, SLIM, Garment, jacket
from office.heads import HEADS
from office.sheets import Frame, render, save_atlas, save_small

FIGURE_BOUNDS = (-110, -130, 220, 260)
HEAD_BOUNDS = (-90, -70, 180, 170)
PORTRAIT_BOUNDS = (-50, -50, 100, 100)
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


def _portrait_layer(drawing):
    """What a portrait shows of it: a rounded tile."""
    return render(clipped("tile", rect(-50, -50, 100, 100, WHITE, 16), drawing), PORTRAIT_BOUNDS, 2.4)


def _bust(garment, ground):
    """Shoulders and chest before a ground of their own."""
    figure = Figure(True, poses.ARMS_DOWN)
    x, y = figure.neck
    wall = rect(-50, -50, 100, 100, blend(ground, WHITE, 0.6)) + circle(0, -2, 43, blend(ground, WHITE, 0.76))
    return wall + group(figure.body(garment).drawing, f"translate(-1 24) scale(1.32) translate({-x} {-y})")


def _face(head, mood):
    return placed(heads.front(head, mood), -1, 1, 0.97)


def _applicant(head, outline):
    """Nobody knows yet who will turn up, so this is only the faded photograph that came with the letter."""
    suit = Garment("#8c6f5e", "#fff6e6", jacket, outline)
    photograph = rect(-12, -15, 9, 10, "#d8cfc0", 1) + circle(-7.5, -11.4, 2.3, QUIET)
    photograph += path("M-11.3 -5q0 -4 3.8 -4t3.8 4z", QUIET)
    lines = stroke("M1 -13H10M1 -9H8M-11 0H9M-11 5H9M-11 10H3", "#b3ab9c", 1.8)
    letter = rect(-15, -18, 30, 48, "#cfc5b4", 2) + rect(-16, -19, 30, 48, WHITE, 2) + photograph + lines
    return _bust(suit, "#d9b98a") + _face(head, "calm") + placed(letter, 29, 38, turn=9)


def build_portraits():
    def save(name, drawing):
        save_small(f"icons/faces/{name}", _portrait_layer(drawing))

    for look, head in HEADS.items():
        save(f"se_head{look}", _face(head, "glad"))
        save(f"nw_head{look}", _face(head, "calm"))
    for look, garment in GARMENTS.items():
        save(f"portrait_body{look}", _bust(garment, shade(garment.colour, 0.86)))
    skin, hair = "#f3dcc0", "#a98b70"
    save("face_generic_male", _applicant(heads.Head(skin, hair, heads.side_parting), BROAD))
    save("face_generic_female", _applicant(heads.Head(skin, hair, heads.bob, (heads.lashes,)), SLIM))


def build_preview():
    figure = Figure(True, poses.Stance(mood="glad"))
    place = furniture.DESK_NEAR, -56, 42, 112
    desk = furniture.table_without_shadow(*place, poses.DESK_HEIGHT, *furniture.TRESTLE[:2])
    desk += furniture.keyboard(True, "#e6e8ee") + desk_notepad(True)
    # The desk is drawn over the founder's legs, but its shadow lies beneath their shoes.
    layers = {"chair": on_floor(furniture.shadow(*place)) + figure.chair()}
    layers |= {"pants": figure.seated_legs(1), "pants9": figure.seated_legs(9)}
    layers["desk"] = on_floor(desk + furniture.mug(65, -24, poses.DESK_HEIGHT, "#e2574c"))
    layers |= {f"hands{look}": figure.hands(HEADS[look].skin) for look in HAND_OWNERS}
    layers |= {f"body{look}": figure.body(garment).drawing for look, garment in GARMENTS.items()}
    faces = {look: figure.head(head) for look, head in HEADS.items()}
    layers |= {f"head{look}": placed(face.drawing, *face.shift) for look, face in faces.items()}
    for name, drawing in layers.items():
        save_small(f"images/player/{name}", render(drawing, PREVIEW_BOUNDS, 2))
