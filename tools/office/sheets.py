"""Renders drawings to trimmed pictures and packed atlases. A drawing is 100 of its own units to the scene unit."""

import json
import math
import re
import subprocess
from typing import NamedTuple

from PIL import Image, ImageChops

from drawing.output import ART, rasterise, save_png
from drawing.svg import document, group

DRAWING_UNITS = 100
SHEET_PIXELS_PER_UNIT = 120
GUTTER = 2
OVERSAMPLING = 3
DATA = ART.parent / "data"


class Frame(NamedTuple):
    """Frames that differ only in their shift share their pixels. The cut is erased, to show the layer beneath."""

    drawing: str
    shift: tuple = (0, 0)
    cut: str = ""


def in_scene_units(point):
    return [round(value / DRAWING_UNITS, 3) for value in point]


def save_small(name, picture):
    """Saves with a palette, unless that would show."""
    save_png(name, picture)
    command = ["pngquant", "--quality=85-100", "--nofs", "--strip", "--force", "--ext=.png", ART / f"{name}.png"]
    quality_too_low = 99
    result = subprocess.run(command)
    if result.returncode != quality_too_low:
        result.check_returncode()


def save_data(name, text):
    (DATA / f"{name}.json").write_text(text + "\n")


def save_json(name, value):
    """Indented, with each list of numbers kept on one line."""
    indented = json.dumps(value, indent=2)
    save_data(name, re.sub(r"\[[-\d.,\s]+\]", lambda numbers: json.dumps(json.loads(numbers[0])), indented))


def render(drawing, bounds, zoom=1):
    left, top, width, height = bounds
    return rasterise(document(drawing, width, height, left, top), zoom)


def save_trimmed(name, drawing, bounds, pixels_per_unit):
    """Returns where the top left corner of what is left lies in the drawing."""
    zoom = pixels_per_unit / DRAWING_UNITS
    # Drawn large and reduced, which hides the seams between the facets of round things.
    picture = render(drawing, bounds, zoom * OVERSAMPLING).reduce(OVERSAMPLING)
    content = picture.getbbox()
    save_small(name, picture.crop(content))
    return bounds[0] + content[0] / zoom, bounds[1] + content[1] / zoom


def _render_each(drawings, bounds, zoom):
    """Renders them side by side in one go, which is many times faster than one by one."""
    left, top, width, height = bounds
    columns = math.ceil(math.sqrt(len(drawings)))
    corners = [(index % columns * width, index // columns * height) for index in range(len(drawings))]
    grid = "".join(group(drawing, f"translate({x - left} {y - top})") for drawing, (x, y) in zip(drawings, corners))
    page = render(grid, (0, 0, columns * width, corners[-1][1] + height), zoom)
    cells = [[round(edge * zoom) for edge in (x, y, x + width, y + height)] for x, y in corners]
    return {drawing: page.crop(cell) for drawing, cell in zip(drawings, cells)}


def _without(picture, cut):
    result = picture.copy()
    result.putalpha(ImageChops.multiply(picture.getchannel("A"), ImageChops.invert(cut.getchannel("A"))))
    return result


def _pack(pictures):
    """Lays the pictures out in rows, tallest first. Returns the sheet and the corner of each."""
    area = sum((picture.width + GUTTER) * (picture.height + GUTTER) for picture in pictures.values())
    row_width = max(math.sqrt(area) * 1.1, *(picture.width for picture in pictures.values()))
    corners, x, y, bottom, right = {}, 0, 0, 0, 0
    for key, picture in sorted(pictures.items(), key=lambda entry: -entry[1].height):
        if x + picture.width > row_width:
            x, y = 0, bottom + GUTTER
        corners[key] = x, y
        right, bottom = max(right, x + picture.width), max(bottom, y + picture.height)
        x += picture.width + GUTTER
    sheet = Image.new("RGBA", (right, bottom))
    for key, corner in corners.items():
        sheet.paste(pictures[key], corner)
    return sheet, corners


def save_atlas(name, clips, bounds):
    """Clips are lists of frames by name, all within the bounds. The drawings' (0, 0) becomes the pivot."""
    zoom = SHEET_PIXELS_PER_UNIT / DRAWING_UNITS
    frames = {f"{clip}_{index}": frame for clip, listed in clips.items() for index, frame in enumerate(listed)}
    distinct = list(dict.fromkeys((frame.drawing, frame.cut) for frame in frames.values()))
    rendered = _render_each(list(dict.fromkeys(part for pair in distinct for part in pair)), bounds, zoom)
    whole = {(drawing, cut): _without(rendered[drawing], rendered[cut]) for drawing, cut in distinct}
    boxes = {key: picture.getchannel("A").getbbox() or (0, 0, 1, 1) for key, picture in whole.items()}
    sheet, corners = _pack({key: picture.crop(boxes[key]) for key, picture in whole.items()})
    save_small(name, sheet)

    def numbers(frame):
        key = frame.drawing, frame.cut
        left, top, right, bottom = boxes[key]
        pivot = [-(bounds[axis] + frame.shift[axis]) * zoom - edge for axis, edge in enumerate((left, top))]
        return [*corners[key], right - left, bottom - top, *(round(value, 1) for value in pivot)]

    lines = ",\n".join(f'  "{label}": {json.dumps(numbers(frame))}' for label, frame in frames.items())
    (ART / f"{name}.json").write_text(f'{{"pixelsPerUnit": {SHEET_PIXELS_PER_UNIT}, "frames": {{\n{lines}\n}}}}\n')
