"""Turns SVG documents into the files under assets/art/."""

import io
import subprocess
from pathlib import Path

from PIL import Image

ART = Path(__file__).resolve().parents[2] / "assets" / "art"


def rasterise(document, zoom=1):
    command = ["rsvg-convert", f"--zoom={zoom}"]
    png = subprocess.run(command, input=document.encode(), check=True, capture_output=True).stdout
    return Image.open(io.BytesIO(png)).convert("RGBA")


def fitted(picture, width, height):
    """The picture's content, centred and as large as a frame of this size allows."""
    content = picture.crop(picture.getbbox())
    content.thumbnail((width, height), Image.LANCZOS)
    frame = Image.new("RGBA", (width, height))
    frame.paste(content, ((width - content.width) // 2, (height - content.height) // 2))
    return frame


def _target(name, suffix):
    target = ART / (name + suffix)
    target.parent.mkdir(parents=True, exist_ok=True)
    return target


def save_png(name, picture):
    picture.save(_target(name, ".png"), optimize=True)


def save_svg(name, document):
    _target(name, ".svg").write_text(document)
