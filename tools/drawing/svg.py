"""Flat shapes as SVG text, and the game's palette. Shapes are joined with +; later ones lie on top."""

import colorsys
from xml.sax.saxutils import escape

INK, QUIET, PAPER, WHITE = "#2b2d42", "#62657d", "#fffaf2", "#ffffff"
RED, ORANGE, AMBER, YELLOW = "#cf3f36", "#e2703a", "#f2a541", "#ffd166"
GREEN, TEAL, BLUE, SKY, PURPLE, PINK = "#1b7f53", "#1f8a8a", "#1f6fb5", "#8ed1f0", "#7353ba", "#d9568b"


def _channels(colour):
    return [int(colour[index : index + 2], 16) / 255 for index in (1, 3, 5)]


def _colour(channels):
    return "#" + "".join(f"{round(channel * 255):02x}" for channel in channels)


def shade(colour, factor):
    """The colour with its lightness multiplied."""
    hue, lightness, saturation = colorsys.rgb_to_hls(*_channels(colour))
    return _colour(colorsys.hls_to_rgb(hue, min(1, lightness * factor), saturation * min(1, factor)))


def blend(colour, other, share):
    return _colour(a + (b - a) * share for a, b in zip(_channels(colour), _channels(other)))


def element(tag, content="", **attributes):
    """Underscores in attribute names become hyphens, and attributes that are None are left out."""
    listed = "".join(
        f' {name.replace("_", "-")}="{round(value, 3) if isinstance(value, float) else value}"'
        for name, value in attributes.items()
        if value is not None
    )
    return f"<{tag}{listed}>{content}</{tag}>" if content else f"<{tag}{listed}/>"


def rect(x, y, width, height, fill, radius=0, **more):
    return element("rect", x=x, y=y, width=width, height=height, rx=radius or None, fill=fill, **more)


def circle(x, y, radius, fill, **more):
    return element("circle", cx=x, cy=y, r=radius, fill=fill, **more)


def ellipse(x, y, radius_x, radius_y, fill, **more):
    return element("ellipse", cx=x, cy=y, rx=radius_x, ry=radius_y, fill=fill, **more)


def polygon(points, fill, **more):
    return element("polygon", points=" ".join(f"{x:.2f},{y:.2f}" for x, y in points), fill=fill, **more)


def path(outline, fill, **more):
    return element("path", d=outline, fill=fill, **more)


def stroke(outline, colour, width, **more):
    return path(
        outline, "none", stroke=colour, stroke_width=width, stroke_linecap="round", stroke_linejoin="round", **more
    )


def text(x, y, words, size, fill, anchor="middle", **more):
    font = {"font_family": "Lato", "font_weight": 900, "font_size": size, "text_anchor": anchor}
    return element("text", escape(words), x=x, y=y, fill=fill, **font, **more)


def group(content, transform=None, **more):
    return element("g", content, transform=transform, **more)


def placed(content, x, y, scale=1, turn=0):
    return group(content, f"translate({x:.2f} {y:.2f}) rotate({turn}) scale({scale})")


def gradient(name, top, bottom):
    """Defines a vertical gradient; fill with "url(#name)"."""
    stops = element("stop", offset=0, stop_color=top) + element("stop", offset=1, stop_color=bottom)
    return element("linearGradient", stops, id=name, x2=0, y2=1)


def clipped(name, outline, content):
    return element("clipPath", outline, id=name) + group(content, clip_path=f"url(#{name})")


def document(content, width, height, left=0, top=0):
    size = {"width": width, "height": height, "viewBox": f"{left} {top} {width} {height}"}
    return element("svg", content, xmlns="http://www.w3.org/2000/svg", **size) + "\n"
