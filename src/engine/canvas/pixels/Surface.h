#pragma once

#include "engine/canvas/pixels/RoundedRect.h"

#include <QColor>
#include <QImage>
#include <QRegion>
#include <QTransform>

#include <span>

class QPainter;
class QPainterPath;

namespace bwk {

class Stamp;

/// Private to the engine: what one item paints on, in its own coordinates. Whatever stands upright is written straight
/// into the window's pixels, with no outline to trace and no empty pixel to visit. The rest goes through the painter.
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
    QSize windowPixels() const;
    /// The window as far as it has been drawn, not a copy. Null where its pixels cannot be read.
    QImage drawnSoFar() const;

    /// All of `shape` but the hole. Square corners are sharp: such a shape is moved to whole pixels.
    void fill(const RoundedRect& shape, const QColor& colour, const RoundedRect& hole = {});
    /// Quick when the stamp has as many pixels as the target.
    void draw(const QRectF& target, const Stamp& stamp);
    void draw(const QRectF& target, const QImage& image);

private:
    bool isDirect() const;
    RoundedRect inPixels(const RoundedRect& shape, bool snapped) const;
    template <class PaintRow>
    void forEachRow(const QRect& area, PaintRow paintRow);
    QPainter& preparedPainter();

    QPainter& painter;
    /// Null when the window's pixels are not of the kind that is written here.
    QImage* window;
    QTransform windowToPixels;
    QTransform toPixels;
    /// In pixels.
    QRegion clip;
    qreal opacity;
};

} // namespace bwk
