"""Glyphs of the installed icon and emoji fonts, as SVG."""

import base64
import functools
import io
import re
from pathlib import Path

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont
from PIL import Image, ImageDraw, ImageFont

from drawing.svg import element, path

ICON_FONT = "/usr/share/fonts/truetype/material-design-icons-iconfont/MaterialIcons-Regular.ttf"
ICON_NAMES = Path("/usr/share/fonts-material-design-icons-iconfont/scss/_variables.scss")
TEXT_FONT = "/usr/share/fonts/truetype/lato/Lato-Black.ttf"
EMOJI_FONT = "/usr/share/fonts/truetype/noto/NotoColorEmoji.ttf"
EMOJI_POINTS = 109  # The one size that this bitmap font has.


@functools.cache
def _icon_font():
    return TTFont(ICON_FONT), dict(re.findall(r'"(\w+)": (\w+)', ICON_NAMES.read_text()))


def icon(name, x, y, size, fill):
    """A Material icon, centred on the point."""
    font, code_points = _icon_font()
    outlines = font.getGlyphSet()
    pen = SVGPathPen(outlines)
    outlines[font.getBestCmap()[int(code_points[name], 16)]].draw(pen)
    scale = size / font["head"].unitsPerEm
    return path(
        pen.getCommands(), fill, transform=f"matrix({scale:.5f} 0 0 {-scale:.5f} {x - size / 2} {y + size / 2})"
    )


def digit(number, height):
    """The outline of a digit as tall as that, standing on the origin, with y running up."""
    font = TTFont(TEXT_FONT)
    outlines, name = font.getGlyphSet(), font.getBestCmap()[ord(str(number))]
    scale = height / font["OS/2"].sCapHeight
    pen = SVGPathPen(outlines)
    outlines[name].draw(TransformPen(pen, (scale, 0, 0, scale, -scale * outlines[name].width / 2, 0)))
    return pen.getCommands()


def emoji(character, x, y, size):
    """A colour emoji, centred on the point."""
    picture = Image.new("RGBA", (160, 160))
    ImageDraw.Draw(picture).text(
        (8, 8), character, font=ImageFont.truetype(EMOJI_FONT, EMOJI_POINTS), embedded_color=True
    )
    encoded = io.BytesIO()
    picture.crop(picture.getbbox()).save(encoded, "PNG")
    address = "data:image/png;base64," + base64.b64encode(encoded.getvalue()).decode()
    return element("image", href=address, x=x - size / 2, y=y - size / 2, width=size, height=size)
