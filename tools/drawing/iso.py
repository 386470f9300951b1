"""Solids in the 2:1 diagonal view: x runs down and right, y down and left, z up. Draw from back to front."""

import math

from drawing.svg import group, polygon, shade

HEIGHT_SCALE = 1.12
TOP, LEFT, RIGHT = 1.06, 0.90, 0.76
SHADOW = 0.16


def project(x, y, z=0):
    return x - y, (x + y) / 2 - HEIGHT_SCALE * z


def outline(x, y, width, depth, radius=0):
    """A rectangle on the ground, its corners rounded."""
    corners = [(x + width - radius, y + depth - radius), (x + radius, y + depth - radius)]
    corners += [(x + radius, y + radius), (x + width - radius, y + radius)]
    steps = range(0, 91, 10) if radius else [0]
    angles = [(corner, math.radians(90 * quarter + step)) for quarter, corner in enumerate(corners) for step in steps]
    return [(cx + radius * math.cos(angle), cy + radius * math.sin(angle)) for (cx, cy), angle in angles]


def prism(footprint, z, height, colour):
    """Raises a convex footprint whose points run from +x towards +y."""

    def face(corners, light):
        tone = shade(colour, light)
        # A hair of stroke in the same colour hides the seams between neighbouring faces.
        return polygon(
            [project(*corner) for corner in corners], tone, stroke=tone, stroke_width=0.25, stroke_linejoin="round"
        )

    sides = ""
    for start, end in zip(footprint, footprint[1:] + footprint[:1]):
        outward_x, outward_y = end[1] - start[1], start[0] - end[0]
        if outward_x + outward_y > 1e-6:
            leftness = math.atan2(outward_y, outward_x) / (math.pi / 2)
            corners = [(*start, z), (*end, z), (*end, z + height), (*start, z + height)]
            sides += face(corners, RIGHT + (LEFT - RIGHT) * leftness)
    return sides + face([(*point, z + height) for point in footprint], TOP)


def box(x, y, z, width, depth, height, colour, radius=0):
    return prism(outline(x, y, width, depth, radius), z, height, colour)


def cylinder(x, y, z, radius, height, colour):
    return box(x - radius, y - radius, z, 2 * radius, 2 * radius, height, colour, radius)


def shadow(x, y, width, depth, spread=3):
    ground = outline(x - spread, y - spread, width + 2 * spread, depth + 2 * spread, 2 * spread)
    return polygon([project(*point) for point in ground], "#000000", opacity=SHADOW)


def _on_plane(origin, across, down, content):
    (left, top), (ax, ay), (dx, dy) = project(*origin), project(*across), project(*down)
    return group(content, f"matrix({ax} {ay} {dx} {dy} {left:.2f} {top:.2f})")


# Flat drawings laid on a face. The point given is where the drawing's top left corner goes.
def on_top(x, y, z, content):
    return _on_plane((x, y, z), (1, 0, 0), (0, 1, 0), content)


def on_left(x, y, z, content):
    return _on_plane((x, y, z), (1, 0, 0), (0, 0, -1), content)


def on_right(x, y, z, content):
    return _on_plane((x, y, z), (0, -1, 0), (0, 0, -1), content)
