"""Pictures of solids, in the light of the diagonal view."""

import math

import numpy as np
from PIL import Image

from drawing.iso import SHADOW
from drawing.solids import palette
from drawing.svg import shade

# Towards the right, the viewer and up the picture. Flat faces come out as light as those of drawing.iso.
LIGHT, AMBIENT = np.array([-0.13, 0.46, 0.27], np.float32), 0.6
BRIGHTEST = 1.6
# How far a crease reaches, and how much it darkens.
CREASES = ((2, 0.16), (6, 0.14))
SHADOW_REACH = 2.5
TILT = math.radians(30)
UP = np.array([[0], [-math.sin(TILT)], [math.cos(TILT)]], np.float32)
BACK = np.array([[0], [math.cos(TILT)], [math.sin(TILT)]], np.float32)
FAR = 200
TOLERANCE = 0.02


class View:
    """A square window on the solids."""

    def __init__(self, middle, size, pixels):
        self.middle, self.step, self.pixels = middle, size / pixels, pixels

    def origins(self, columns, rows):
        """Where the rays start: on a plane well before the solids."""
        x = (columns + 0.5 - self.pixels / 2) * self.step + self.middle[0]
        y = (self.pixels / 2 - rows - 0.5) * self.step + self.middle[1]
        origins = FAR * BACK + y * UP
        origins[0] += x
        return origins.astype(np.float32)

    def march(self, distance, columns, rows, start, near):
        """How far each ray runs until it comes that near to a surface, or infinity."""
        origins, reached = self.origins(columns, rows), np.full(len(columns), np.inf, np.float32)
        active, travelled = np.arange(len(columns)), np.array(start, np.float32)
        for _ in range(120):
            gap = distance(origins - travelled * BACK)
            hit = gap < near
            reached[active[hit]] = travelled[hit]
            travelled += np.maximum(gap, near / 2) * 0.95
            going = ~hit & (travelled < 2 * FAR)
            active, travelled, origins, gap = active[going], travelled[going], origins[:, going], gap[going]
            if not len(active):
                return reached
        # What is left runs along a surface.
        reached[active] = np.where(gap < 10 * near, travelled, np.inf)
        return reached

    def trace(self, part, block=8):
        """The pixels that show the part, and how far away it is there."""
        offsets = np.arange(block)
        corners = np.stack(np.meshgrid(*[np.arange(0, self.pixels, block)] * 2)).reshape(2, -1)
        # Grown by this, the part is no further from the middle of a block than from the rest of it.
        reach = 0.75 * block * self.step
        start = self.march(
            lambda p: part.distance(p) - reach, *corners + (block - 1) / 2, np.zeros(corners.shape[1]), reach / 2
        )
        seen = np.isfinite(start)
        pixels = corners[:, seen, None] + np.stack(np.meshgrid(offsets, offsets)).reshape(2, 1, -1)
        columns, rows = pixels.reshape(2, -1)
        depth = self.march(part.distance, columns, rows, np.repeat(start[seen], block * block), TOLERANCE)
        hit = np.isfinite(depth)
        return columns[hit], rows[hit], depth[hit]

    def shadowed(self, solid, columns, rows):
        """Whether the ground seen there lies under the solid or close beside it."""
        origins = self.origins(columns, rows)
        return _distance_up_to(2 * SHADOW_REACH, solid, origins - origins[2] / BACK[2] * BACK) < SHADOW_REACH


def _distance_up_to(limit, solid, p, run=512):
    """For many points, of which those in a row lie close together."""
    runs = [p[:, start : start + run] for start in range(0, p.shape[1], run)]
    middles = [points.mean(1, keepdims=True) for points in runs]
    sizes = np.array([np.linalg.norm(points - middle, axis=0).max() for points, middle in zip(runs, middles)])
    nearest = np.full(p.shape[1], limit, np.float32)
    for part in solid.parts:
        near = np.repeat(part.distance(np.concatenate(middles, 1)) - sizes < limit, run)[: p.shape[1]]
        if near.any():
            nearest[near] = np.minimum(nearest[near], part.distance(p[:, near]))
    return nearest


def _neighbours(mask, block=20):
    """The columns and rows that are set, block after block."""
    rows, columns = np.nonzero(mask)
    order = np.lexsort((columns // block, rows // block))
    return columns[order], rows[order]


def _filled(solid, pixels):
    """The view that the solid and its shadow fill."""
    rough = View((0, 0), 320, 320)
    ground = np.stack(_neighbours(np.ones((320, 320))))
    seen = [ground[:, rough.shadowed(solid, *ground)]] + [rough.trace(part)[:2] for part in solid.parts]
    low, high = np.concatenate(seen, 1).min(1), np.concatenate(seen, 1).max(1) + 1
    across, down = (low + high) / 2 - 160
    return View((across, -down), max(high - low) + 1, pixels)


def _normals(part, p, reach=0.25):
    corners = np.array([[1, -1, -1], [-1, -1, 1], [-1, 1, -1], [1, 1, 1]], np.float32)[..., None]
    slope = sum(corner * part.distance(p + reach * corner) for corner in corners)
    return slope / np.maximum(np.linalg.norm(slope, axis=0), 1e-9)


def _lit(colours, light):
    steps = round(100 * BRIGHTEST) + 1
    tones = [[shade(colour, step / 100) for step in range(steps)] for colour in palette]
    channels = np.array([[[int(tone[i : i + 2], 16) for i in (1, 3, 5)] for tone in row] for row in tones], np.float32)
    return channels[colours, np.clip(100 * light, 0, steps - 1).round().astype(int)]


def portrait(solid, size=320, samples=3):
    """A picture that the solid fills, with its contact shadow if it stands on the ground."""
    pixels = size * samples
    view = _filled(solid, pixels)
    depth, owner = np.full((pixels, pixels), np.inf, np.float32), np.full((pixels, pixels), -1)
    for index, part in enumerate(solid.parts):
        columns, rows, reached = view.trace(part)
        nearer = reached < depth[rows, columns]
        depth[rows[nearer], columns[nearer]], owner[rows[nearer], columns[nearer]] = reached[nearer], index

    columns, rows = _neighbours(owner >= 0)
    owners = owner[rows, columns]
    p = view.origins(columns, rows) - depth[rows, columns] * BACK
    normals, colours = np.zeros_like(p), np.zeros(len(rows), int)
    for index in np.unique(owners):
        part, own = solid.parts[index], owners == index
        normals[:, own], colours[own] = _normals(part, p[:, own]), part.colour(p[:, own])
    light = AMBIENT + LIGHT @ np.stack([normals[0], BACK[:, 0] @ normals, UP[:, 0] @ normals])
    for reach, weight in CREASES:
        light *= 1 - weight * (1 - np.maximum(_distance_up_to(reach, solid, p + reach * normals) / reach, 0))

    picture = np.zeros((pixels, pixels, 4), np.float32)
    picture[rows, columns, :3], picture[rows, columns, 3] = _lit(colours, light), 1
    columns, rows = _neighbours(owner < 0)
    picture[rows, columns, 3] = SHADOW * view.shadowed(solid, columns, rows)
    small = picture.reshape(size, samples, size, samples, 4).mean((1, 3))
    small[..., :3] /= np.maximum(small[..., 3:], 1e-6)
    small[..., 3] *= 255
    return Image.fromarray(small.round().clip(0, 255).astype(np.uint8), "RGBA")
