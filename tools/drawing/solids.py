"""Round solids, for what flat faces cannot show. Here x runs right, y towards the viewer and z up.

A solid is made of parts, and a part is a distance field: how far a point lies outside its surface. The points come as an
array with a row for each axis.
"""

import functools
import math

import numpy as np

from drawing import outlines

palette = {}


class Part:
    def __init__(self, distance, colour):
        """Both are functions of points. That of the colour gives places in the palette."""
        self.distance, self.colour = distance, colour


def _plain(colour):
    place = palette.setdefault(colour, len(palette))
    return lambda p: np.full(p.shape[1], place)


class Solid:
    def __init__(self, *parts):
        self.parts = parts

    def __add__(self, other):
        return Solid(*self.parts, *other.parts)

    def distance(self, p):
        return functools.reduce(np.minimum, (part.distance(p) for part in self.parts))

    # Where it is

    def warp(self, place, scale=1):
        """Shows at each point what lies at another. Where that spreads points out, the scale makes up for it."""

        def warped(part):
            return Part(lambda p: part.distance(place(p)) * scale, lambda p: part.colour(place(p)))

        return Solid(*map(warped, self.parts))

    def move(self, x=0, y=0, z=0):
        offset = np.array([[x], [y], [z]], np.float32)
        return self.warp(lambda p: p - offset)

    def turn(self, x=0, y=0, z=0):
        """In degrees: x leans it back, then y leans it to the right, and z turns its front to the left."""
        (cx, sx), (cy, sy), (cz, sz) = ((math.cos(math.radians(a)), math.sin(math.radians(a))) for a in (x, y, z))
        leaning_back = np.array([[1, 0, 0], [0, cx, -sx], [0, sx, cx]])
        leaning_right = np.array([[cy, 0, sy], [0, 1, 0], [-sy, 0, cy]])
        turning_left = np.array([[cz, -sz, 0], [sz, cz, 0], [0, 0, 1]])
        undo = (turning_left @ leaning_right @ leaning_back).T.astype(np.float32)
        return self.warp(lambda p: undo @ p)

    def scale(self, size):
        return self.stretch(size, size, size)

    def stretch(self, x=1, y=1, z=1):
        factors = np.array([[x], [y], [z]], np.float32)
        return self.warp(lambda p: p / factors, min(x, y, z))

    def twins(self):
        """Itself on the right, and mirrored on the left."""
        return self.warp(lambda p: np.stack([np.abs(p[0]), p[1], p[2]]))

    def flanks(self):
        """Itself in front, and mirrored behind."""
        return self.warp(lambda p: np.stack([p[0], np.abs(p[1]), p[2]]))

    def ring(self, count, first=0):
        """Itself in front, and copies all around the z axis."""
        apart = 2 * math.pi / count

        def place(p):
            angle = np.arctan2(p[0], p[1]) - math.radians(first)
            angle -= np.round(angle / apart) * apart
            reach = np.hypot(p[0], p[1])
            return np.stack([reach * np.sin(angle), reach * np.cos(angle), p[2]]).astype(np.float32)

        return self.warp(place)

    # What it looks like

    def _reshaped(self, field):
        """The field is a function of a part's own distances and the points."""

        def reshaped(part):
            return Part(lambda p: field(part.distance(p), p), part.colour)

        return Solid(*map(reshaped, self.parts))

    def cut(self, region):
        return self._reshaped(lambda distance, p: np.maximum(distance, -region.distance(p)))

    def within(self, region):
        return self._reshaped(lambda distance, p: np.maximum(distance, region.distance(p)))

    def grow(self, by):
        return self._reshaped(lambda distance, p: distance - by)

    def paint(self, region, colour):
        """Colours what lies within another solid."""
        paint = _plain(colour)

        def painted(part):
            return Part(part.distance, lambda p: np.where(region.distance(p) < 0, paint(p), part.colour(p)))

        return Solid(*map(painted, self.parts))

    def melt(self, softness):
        """Joins its parts as if they were of clay."""

        def join(one, other):
            overlap = np.maximum(softness - np.abs(one - other), 0)
            return np.minimum(one, other) - overlap * overlap / (4 * softness)

        def colour(p):
            nearest = np.argmin([part.distance(p) for part in self.parts], 0)
            return np.choose(nearest, [part.colour(p) for part in self.parts])

        return Solid(Part(lambda p: functools.reduce(join, (part.distance(p) for part in self.parts)), colour))


def region(distance):
    """To cut or to paint with: where a function of the points is negative."""
    return Solid(Part(distance, _plain("#000000")))


def _length(*axes):
    return np.sqrt(sum(axis * axis for axis in axes))


def _rounded(axes, radius):
    """A box, or anything else with flat ends, from the distances along its axes."""
    return np.minimum(functools.reduce(np.maximum, axes), 0) + _length(*(np.maximum(axis, 0) for axis in axes)) - radius


def ball(colour, radius, x=0, y=0, z=0):
    """The radius may be one for each axis."""
    rx, ry, rz = (radius,) * 3 if isinstance(radius, (int, float)) else radius

    def distance(p):
        px, py, pz = p[0] - x, p[1] - y, p[2] - z
        if rx == ry == rz:
            return _length(px, py, pz) - rx
        near = _length(px / rx, py / ry, pz / rz)
        return near * (near - 1) / np.maximum(_length(px / rx**2, py / ry**2, pz / rz**2), 1e-6)

    return Solid(Part(distance, _plain(colour)))


def box(colour, width, depth, height, x=0, y=0, z=0, radius=1.5):
    """Centred on x and y, and standing on z."""
    axes = ((x, width), (y, depth), (z + height / 2, height))

    def distance(p):
        return _rounded([np.abs(p[i] - middle) - size / 2 + radius for i, (middle, size) in enumerate(axes)], radius)

    return Solid(Part(distance, _plain(colour)))


def rod(colour, radius, height, x=0, y=0, z=0, edge=1):
    """An upright cylinder that stands on z."""

    def distance(p):
        across = _length(p[0] - x, p[1] - y) - radius + edge
        return _rounded([across, np.abs(p[2] - z - height / 2) - height / 2 + edge], edge)

    return Solid(Part(distance, _plain(colour)))


def hoop(colour, radius, thickness, x=0, y=0, z=0):
    """A lying ring."""

    def distance(p):
        return _length(_length(p[0] - x, p[1] - y) - radius, p[2] - z) - thickness

    return Solid(Part(distance, _plain(colour)))


def slab(colour, outline, depth, x=0, y=0, z=0, radius=1.2):
    """A flat shape that faces the viewer."""

    def distance(p):
        face = outlines.distance(outline, p[0] - x, p[2] - z) + radius
        return _rounded([face, np.abs(p[1] - y) - depth / 2 + radius], radius)

    return Solid(Part(distance, _plain(colour)))


def lathe(colour, outline, x=0, y=0, z=0, radius=0):
    """Turned about its z axis. The outline is the right half of its section."""

    def distance(p):
        return outlines.distance(outline, _length(p[0] - x, p[1] - y), p[2] - z) - radius

    return Solid(Part(distance, _plain(colour)))


def _limb_piece(start, end):
    (x, y, z, radius), axis = start, np.subtract(end[:3], start[:3]).astype(np.float32)
    length = max(float(np.linalg.norm(axis)), 1e-3)
    growth = max(-0.99, min(0.99, (end[3] - radius) / length))
    lead = growth / math.sqrt(1 - growth**2)

    def distance(p):
        px, py, pz = p[0] - x, p[1] - y, p[2] - z
        along = (px * axis[0] + py * axis[1] + pz * axis[2]) / length
        across = np.sqrt(np.maximum(px * px + py * py + pz * pz - along * along, 0))
        # The nearest of the balls that make up the piece lies towards its thicker end.
        nearest = np.clip(along + lead * across, 0, length)
        return _length(across, along - nearest) - radius - growth * nearest

    return distance


def limb(colour, *joints):
    """A round bar through joints, each an (x, y, z, radius)."""
    pieces = [_limb_piece(start, end) for start, end in zip(joints, joints[1:])]
    return Solid(Part(lambda p: functools.reduce(np.minimum, (piece(p) for piece in pieces)), _plain(colour)))


def bend(colour, *joints, steps=5):
    """A limb that runs through its joints in a curve."""
    ends = np.array([joints[0], *joints, joints[-1]], float)
    way = [joints[0]]
    for before, start, end, after in zip(ends, ends[1:], ends[2:], ends[3:]):
        way += outlines.curve([start, start + (end - before) / 6, end - (after - start) / 6, end], steps)
    return limb(colour, *way)
