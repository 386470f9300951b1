"""Distances to flat shapes, whose outlines are SVG paths with y running up."""

import functools

import numpy as np
from fontTools.pens.recordingPen import DecomposingRecordingPen
from fontTools.svgLib.path import parse_path

CELLS, MARGIN = 200, 10


def curve(points, steps=24):
    """What follows the first point of a Bézier curve."""
    found = []
    for share in np.arange(1, steps + 1) / steps:
        level = np.array(points, float)
        while len(level) > 1:
            level = level[:-1] + (level[1:] - level[:-1]) * share
        found.append(tuple(level[0]))
    return found


def _contours(outline):
    pen = DecomposingRecordingPen(None)
    parse_path(outline, pen)
    found = []
    for command, points in pen.value:
        if command == "moveTo":
            found.append([points[0]])
        elif points:
            found[-1] += curve([found[-1][-1], *points]) if len(points) > 1 else points
    return [np.array(contour) for contour in found]


@functools.cache
def _grid(outline):
    """Distances all over the shape and a margin around it, with the place of the first and the step to the next."""
    contours = _contours(outline)
    low, high = np.concatenate(contours).min(0), np.concatenate(contours).max(0)
    step = (high - low).max() / (CELLS - 2 * MARGIN)
    low = low - MARGIN * step
    columns, rows = np.ceil((high - low) / step).astype(int) + MARGIN + 1
    x, y = np.meshgrid(low[0] + step * np.arange(columns), low[1] + step * np.arange(rows))
    nearest, inside = np.full(x.shape, np.inf), np.zeros(x.shape, bool)
    for contour in contours:
        for (ax, ay), (bx, by) in zip(contour, np.roll(contour, -1, 0)):
            length = (bx - ax) ** 2 + (by - ay) ** 2
            if length == 0:
                continue
            along = np.clip(((x - ax) * (bx - ax) + (y - ay) * (by - ay)) / length, 0, 1)
            nearest = np.minimum(nearest, np.hypot(x - ax - along * (bx - ax), y - ay - along * (by - ay)))
            if ay != by:
                inside ^= ((ay > y) != (by > y)) & (x < ax + (y - ay) * (bx - ax) / (by - ay))
    return np.where(inside, -nearest, nearest).astype(np.float32), low.astype(np.float32), np.float32(step)


def distance(outline, x, y):
    """Negative inside the shape."""
    grid, low, step = _grid(outline)
    column, row = (x - low[0]) / step, (y - low[1]) / step
    near_column, near_row = np.clip(column, 0, grid.shape[1] - 1.001), np.clip(row, 0, grid.shape[0] - 1.001)
    left, bottom = near_column.astype(np.int32), near_row.astype(np.int32)
    across, up = near_column - left, near_row - bottom

    def between(place):
        return grid.ravel()[place] * (1 - across) + grid.ravel()[place + 1] * across

    place = bottom * grid.shape[1] + left
    on_grid = between(place) * (1 - up) + between(place + grid.shape[1]) * up
    off_grid = np.hypot(column - near_column, row - near_row) * step
    # No point of the shape is nearer than this.
    return np.where(off_grid > 0, np.hypot(on_grid, off_grid), on_grid)
