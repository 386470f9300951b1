#pragma once

#include <QColor>
#include <QImage>
#include <QRegion>
#include <QTransform>

#include <functional>

class QPainter;
class QPainterPath;

namespace bwk {

class Stamp;

/// A rectangle with round corners.
struct RoundedRect {
    QRectF rect;
    qreal radius = 0;
};

/// Private to the engine: what one item paints on, in its own coordinates. Upright stamps are written straight into the
/// window's pixels, and the rest goes through the painter.
class Surface {
public:
    /// Only `dirty`, in the window's coordinates, is painted.
    Surface(QPainter& painter, const QRegion& dirty, const QTransform& toWindow, qreal opacity);

    // Settings for all that follows.
    void transform(const QTransform& inner);
    void fade(qreal share) { opacity *= share; }
    void clipTo(const QRectF& area);
    void clipTo(const QPainterPath& area);

    /// How many pixels across and down something of that size takes.
    QSizeF inPixels(QSizeF size) const;
    QSize windowPixels() const { return windowSize; }
    /// The window as far as it has been drawn, not a copy. Null where its pixels cannot be read.
    QImage drawnSoFar() const;

    /// All of `shape` but the hole within it. Square corners are sharp: such a shape is moved to whole pixels.
    void fill(const RoundedRect& shape, const QColor& colour, const RoundedRect& hole = {});
    /// Quick when the stamp has as many pixels as the target.
    void draw(const QRectF& target, const Stamp& stamp);
    void draw(const QRectF& target, const QImage& image);

    using Painting = std::function<void(const Surface&)>;
    /// What the first paints in that area, less what the second would hide of it.
    void drawUncovered(const QRectF& area, const Painting& painting, const Painting& cover);

private:
    bool isDirect() const;
    QPainter& preparedPainter();

    QPainter& painter;
    /// Null when the window's pixels are not of the kind that is written here.
    QImage* window;
    QTransform windowToPixels;
    QTransform toPixels;
    /// In pixels.
    QRegion clip;
    qreal opacity;
    QSize windowSize;
};

} // namespace bwk
