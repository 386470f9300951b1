"""Makes the convention's booths and visitors, and the data that says where signs and people go."""

import sys
from pathlib import Path

sys.path.append(str(Path(__file__).resolve().parents[1]))

from convention import booths, visitors  # noqa: E402
from drawing.svg import WHITE, clipped, rect  # noqa: E402
from office.sheets import render, save_json, save_small  # noqa: E402

BOOTH_ZOOM, VISITOR_ZOOM, CORNER_RADIUS = 1.5, 1.25, 16


def save_booth(number, booth):
    name, bounds = f"convention/booth{number}", (0, 0, booths.WIDTH, booths.HEIGHT)
    save_small(name, render(clipped("card", rect(*bounds, WHITE, CORNER_RADIUS), booth.drawing), bounds, BOOTH_ZOOM))
    return {
        "id": number,
        "picture": name,
        **booth.signs,
        "platformIcons": booth.icons,
        "crowds": [{"area": area, "figureHeight": height} for area, height in booth.crowds],
    }


def save_visitor(name, drawing):
    width, height = visitors.SIZE
    save_small(name, render(drawing, (-width / 2, visitors.GROUND - height, width, height), VISITOR_ZOOM))
    return name


people = {
    facing: [
        save_visitor(f"convention/visitor_{facing}{number}", drawing) for number, drawing in enumerate(drawings, 1)
    ]
    for facing, drawings in visitors.figures().items()
}
described = [save_booth(number, draw()) for number, draw in enumerate(booths.BOOTHS, 1)]
save_json(
    "booths",
    {"visitorSize": visitors.SIZE, "visitors": people, "booths": described},
)
