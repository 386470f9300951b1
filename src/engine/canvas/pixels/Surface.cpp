/*
 * Paints one item, either straight into the window's pixels or through the painter. `toPixels`
 * leads from the item's coordinates to device pixels, and `clip` is kept in device pixels too, so
 * later transforms do not move it. Each call that paints through the painter sets it up afresh in
 * `preparedPainter`, because other surfaces share it. Transforms, fades and clips add to what was
 * set before, and a clip can only shrink.
 */
#include "engine/canvas/pixels/Surface.h"

#include "engine/canvas/pixels/Blend.h"
#include "engine/canvas/pixels/Stamp.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

namespace bwk {

namespace {

// Only formats whose 32-bit pixels can take premultiplied colours as they are. For any other
// device the result is null and all painting goes through the painter.
QImage* writableImage(QPaintDevice& device) {
    auto* image = device.devType() == QInternal::Image ? static_cast<QImage*>(&device) : nullptr;
    const QImage::Format format = image ? image->format() : QImage::Format_Invalid;
    return format == QImage::Format_RGB32 || format == QImage::Format_ARGB32_Premultiplied ? image : nullptr;
}

// The corner is inclusive, hence the one taken off. Edges at 0.4 and 10.6 round to 0 and 11, which
// gives columns 0 to 10; two areas that share an edge round it alike and so neither overlap nor
// leave a gap.
QRect nearestPixels(const QRectF& area) {
    return {area.topLeft().toPoint(), area.bottomRight().toPoint() - QPoint(1, 1)};
}

unsigned toByte(qreal share) {
    return static_cast<unsigned>(std::lround(std::clamp(share, 0.0, 1.0) * Blend::OPAQUE));
}

QPainterPath outlineOf(const RoundedRect& shape) {
    QPainterPath outline;
    outline.addRoundedRect(shape.rect, shape.radius, shape.radius);
    return outline;
}

} // namespace

Surface::Surface(QPainter& painter, const QRegion& dirty, const QTransform& toWindow, qreal opacity)
    : painter(painter), window(writableImage(*painter.device())),
      windowToPixels(QTransform::fromScale(painter.device()->devicePixelRatio(), painter.device()->devicePixelRatio())),
      toPixels(toWindow * windowToPixels), clip(windowToPixels.map(dirty)), opacity(opacity),
      windowSize(painter.device()->width(), painter.device()->height()) {}

// The left factor applies first: a point goes through `inner`, then through what was set before.
void Surface::transform(const QTransform& inner) {
    toPixels = inner * toPixels;
}

void Surface::clipTo(const QRectF& area) {
    clip &= toPixels.isRotating() ? QRegion(toPixels.map(QPolygonF(area)).toPolygon())
                                  : QRegion(nearestPixels(toPixels.mapRect(area)));
}

void Surface::clipTo(const QPainterPath& area) {
    clip &= QRegion(area.toFillPolygon(toPixels).toPolygon());
}

// The lengths of the two mapped unit vectors, so turning does not change the result. At a scale of
// 2 and a quarter turn, `m11` is 0 and `m12` is 2 or -2, and a width of 10 still takes 20 pixels.
QSizeF Surface::inPixels(QSizeF size) const {
    return {size.width() * std::hypot(toPixels.m11(), toPixels.m12()),
            size.height() * std::hypot(toPixels.m21(), toPixels.m22())};
}

QImage Surface::drawnSoFar() const {
    // An image that is being painted on would copy all its pixels wherever it is passed.
    return window ? QImage(window->constBits(), window->width(), window->height(), window->bytesPerLine(),
                           window->format())
                  : QImage();
}

void Surface::fill(const RoundedRect& shape, const QColor& colour, const RoundedRect& hole) {
    // Where both have the same edge, the two directions cancel each other out to the last smoothed pixel.
    QPainterPath outline = outlineOf(shape);
    outline.addPath(outlineOf(hole).toReversed());
    outline.setFillRule(Qt::WindingFill);
    QPainter& prepared = preparedPainter();
    prepared.setRenderHint(QPainter::Antialiasing, shape.radius > 0 || toPixels.isRotating());
    prepared.fillPath(outline, colour);
}

void Surface::draw(const QRectF& target, const Stamp& stamp) {
    if (!isDirect() || inPixels(target.size()).toSize() != stamp.size())
        return draw(target, stamp.toImage());
    // Copying whole pixels is both sharper and several times faster than resampling them.
    const QPoint corner = toPixels.map(target.topLeft()).toPoint();
    const QRect area = QRect(corner, stamp.size()) & window->rect();
    auto* const pixels = reinterpret_cast<QRgb*>(window->bits());
    const qsizetype stride = window->bytesPerLine() / qsizetype{sizeof(QRgb)};
    // The rectangles of a region never overlap, so a translucent pixel is blended only once. A
    // piece outside `area` gives an empty part, whose bottom lies above its top, and the loop does
    // not run.
    for (const QRect& piece : clip) {
        const QRect part = piece & area;
        for (int y = part.top(); y <= part.bottom(); ++y)
            stamp.drawRow(y - corner.y(), part.left() - corner.x(),
                          std::span(pixels + y * stride + part.left(), part.width()), toByte(opacity));
    }
}

void Surface::draw(const QRectF& target, const QImage& image) {
    preparedPainter().drawImage(target, image);
}

void Surface::drawUncovered(const QRectF& area, const Painting& painting, const Painting& cover) {
    // The margin leaves room for smoothed edges, and the clip keeps the two images no larger than
    // what can show.
    const QRect pixels = toPixels.mapRect(area).toAlignedRect().adjusted(-1, -1, 1, 1) & clip.boundingRect();
    if (pixels.isEmpty())
        return;
    const auto paintApart = [&](QImage& image, const Painting& paint) {
        image.fill(Qt::transparent);
        QPainter imagePainter(&image);
        // Full opacity here, because this surface's own is applied once, when the result is drawn
        // at the end.
        Surface apart(imagePainter, image.rect(), toPixels * QTransform::fromTranslate(-pixels.x(), -pixels.y()), 1);
        // Otherwise `windowPixels` would tell the painting the size of the small image.
        apart.windowSize = windowSize;
        paint(apart);
    };
    QImage uncovered(pixels.size(), QImage::Format_ARGB32_Premultiplied);
    QImage hidden(pixels.size(), QImage::Format_ARGB32_Premultiplied);
    paintApart(uncovered, painting);
    paintApart(hidden, cover);
    QPainter eraser(&uncovered);
    // Takes away what is painted by the alpha of the cover: an opaque cover leaves nothing, a half
    // transparent one leaves half.
    eraser.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    eraser.drawImage(0, 0, hidden);
    eraser.end();

    Surface whole = *this;
    // `pixels` is already in device pixels, so no transform may apply; the copy keeps the clip and
    // opacity.
    whole.toPixels = {};
    whole.draw(pixels, uncovered);
}

// Only scaling and moving, without mirroring: stamp rows are laid left to right and top to bottom.
bool Surface::isDirect() const {
    return window && toPixels.type() <= QTransform::TxScale && toPixels.m11() > 0 && toPixels.m22() > 0;
}

QPainter& Surface::preparedPainter() {
    const QTransform pixelsToWindow = windowToPixels.inverted();
    // The painter reads a clip in the coordinates in force when it is set, so those must be device
    // pixels first and the item's own only afterwards.
    painter.setTransform(pixelsToWindow);
    painter.setClipRegion(clip);
    painter.setTransform(toPixels * pixelsToWindow);
    // In whole steps, as stamps are faded, so that what is nearly opaque hides all that is behind it.
    painter.setOpacity(toByte(opacity) / qreal{Blend::OPAQUE});
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    return painter;
}

} // namespace bwk
