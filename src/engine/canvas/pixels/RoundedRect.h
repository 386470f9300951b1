#pragma once

#include <QRectF>

#include <algorithm>
#include <cmath>

namespace bwk {

/// Private to the engine: a rectangle with round corners, and how much of each pixel it covers.
struct RoundedRect {
    QRectF rect;
    qreal radius = 0;

    /// From 0 to 1.
    qreal coverage(int x, int y) const {
        const qreal square = overlap(x, rect.left(), rect.right()) * overlap(y, rect.top(), rect.bottom());
        const qreal across = intoCorner(x, rect.left(), rect.right());
        const qreal down = intoCorner(y, rect.top(), rect.bottom());
        if (across <= 0 || down <= 0 || radius <= 0)
            return square;
        return std::clamp(radius + 0.5 - std::sqrt(across * across + down * down), 0.0, square);
    }

    // Columns of a row, from the first up to the second.
    /// Those that are covered at all.
    std::pair<int, int> reach(int y) const {
        const qreal inset = insetOfArc(y, radius + 0.5);
        return {static_cast<int>(std::floor(rect.left() + inset)), static_cast<int>(std::ceil(rect.right() - inset))};
    }
    /// Those that are all covered alike.
    std::pair<int, int> evenStretch(int y) const {
        const qreal inset = insetOfArc(y, radius - 0.5);
        return {static_cast<int>(std::ceil(rect.left() + inset)), static_cast<int>(std::floor(rect.right() - inset))};
    }

private:
    /// How far from the side a row meets a circle about the centre of the corner's arc.
    qreal insetOfArc(int y, qreal circleRadius) const {
        const qreal down = intoCorner(y, rect.top(), rect.bottom());
        if (down <= 0)
            return 0;
        return down >= circleRadius ? radius
                                    : std::max(radius - std::sqrt(circleRadius * circleRadius - down * down), 0.0);
    }
    static qreal overlap(int pixel, qreal from, qreal to) {
        return std::max(std::min<qreal>(pixel + 1, to) - std::max<qreal>(pixel, from), 0.0);
    }
    /// How far the middle of a pixel lies beyond the centre of the nearer corner's arc.
    qreal intoCorner(int pixel, qreal from, qreal to) const {
        return std::max(from + radius - (pixel + 0.5), pixel + 0.5 - (to - radius));
    }
};

} // namespace bwk
