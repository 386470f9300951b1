#include "engine/canvas/pixels/Surface.h"

#include "engine/canvas/pixels/Blend.h"
#include "engine/canvas/pixels/Stamp.h"

#include <QPainter>
#include <QPainterPath>

#include <cmath>

namespace bwk {

namespace {

QImage* writableImage(QPaintDevice& device) {
    auto* image = device.devType() == QInternal::Image ? static_cast<QImage*>(&device) : nullptr;
    const QImage::Format format = image ? image->format() : QImage::Format_Invalid;
    return format == QImage::Format_RGB32 || format == QImage::Format_ARGB32_Premultiplied ? image : nullptr;
}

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

/// Only the ends of a row need working out pixel by pixel.
void fillRow(const RoundedRect& shape, const RoundedRect& hole, QRgb colour, int y, int left, std::span<QRgb> pixels) {
    const bool hasHole = !hole.rect.isEmpty() && y + 1 > hole.rect.top() && y < hole.rect.bottom();
    const auto colourAt = [&](int x) {
        return Blend::faded(colour, toByte(shape.coverage(x, y) - (hasHole ? hole.coverage(x, y) : 0)));
    };
    const auto [shapeBegin, shapeEnd] = shape.evenStretch(y);
    const auto [holeBegin, holeEnd] = (hasHole ? hole : shape).evenStretch(y);
    const auto [reachBegin, reachEnd] = shape.reach(y);
    const int first = std::max(reachBegin, left);
    const int last = std::min(reachEnd, left + static_cast<int>(pixels.size()));
    if (first >= last)
        return;
    const int begin = std::clamp(std::max(shapeBegin, holeBegin), first, last);
    const int end = std::clamp(std::min(shapeEnd, holeEnd), begin, last);

    for (const auto& [from, to] : {std::pair(first, begin), std::pair(end, last)})
        for (int x = from; x < to; ++x)
            Blend::over(pixels[x - left], colourAt(x));
    Blend::fill(pixels.subspan(begin - left, end - begin), colourAt(begin));
}

} // namespace

Surface::Surface(QPainter& painter, const QRegion& dirty, const QTransform& toWindow, qreal opacity)
    : painter(painter), window(writableImage(*painter.device())),
      windowToPixels(QTransform::fromScale(painter.device()->devicePixelRatio(), painter.device()->devicePixelRatio())),
      toPixels(toWindow * windowToPixels), clip(windowToPixels.map(dirty)), opacity(opacity) {}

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

QSizeF Surface::inPixels(QSizeF size) const {
    return {size.width() * std::hypot(toPixels.m11(), toPixels.m12()),
            size.height() * std::hypot(toPixels.m21(), toPixels.m22())};
}

QSize Surface::windowPixels() const {
    return {painter.device()->width(), painter.device()->height()};
}

QImage Surface::drawnSoFar() const {
    // An image that is being painted on would copy all its pixels wherever it is passed.
    return window ? QImage(window->constBits(), window->width(), window->height(), window->bytesPerLine(),
                           window->format())
                  : QImage();
}

void Surface::fill(const RoundedRect& shape, const QColor& colour, const RoundedRect& hole) {
    const bool isSquare = shape.radius <= 0;
    const bool keepsCornersRound = isSquare || qFuzzyCompare(float(toPixels.m11()), float(toPixels.m22()));
    if (!isDirect() || !keepsCornersRound) {
        const QPainterPath outline = outlineOf(shape);
        preparedPainter().fillPath(hole.rect.isEmpty() ? outline : outline - outlineOf(hole), colour);
        return;
    }
    const RoundedRect outer = inPixels(shape, isSquare);
    const RoundedRect inner = hole.rect.isEmpty() ? RoundedRect() : inPixels(hole, isSquare);
    const QRgb shade = Blend::faded(qPremultiply(colour.rgba()), toByte(opacity));
    forEachRow(outer.rect.toAlignedRect(),
               [&](int y, int left, std::span<QRgb> pixels) { fillRow(outer, inner, shade, y, left, pixels); });
}

void Surface::draw(const QRectF& target, const Stamp& stamp) {
    if (!isDirect() || inPixels(target.size()).toSize() != stamp.size())
        return draw(target, stamp.toImage());
    // Copying whole pixels is both sharper and several times faster than resampling them.
    const QPoint corner = toPixels.map(target.topLeft()).toPoint();
    forEachRow({corner, stamp.size()}, [&, share = toByte(opacity)](int y, int left, std::span<QRgb> pixels) {
        stamp.drawRow(y - corner.y(), left - corner.x(), pixels, share);
    });
}

void Surface::draw(const QRectF& target, const QImage& image) {
    preparedPainter().drawImage(target, image);
}

bool Surface::isDirect() const {
    return window && toPixels.type() <= QTransform::TxScale && toPixels.m11() > 0 && toPixels.m22() > 0;
}

RoundedRect Surface::inPixels(const RoundedRect& shape, bool snapped) const {
    const QRectF area = toPixels.mapRect(shape.rect);
    return {snapped ? QRectF(nearestPixels(area)) : area, shape.radius * toPixels.m11()};
}

template <class PaintRow>
void Surface::forEachRow(const QRect& area, PaintRow paintRow) {
    if (area.isEmpty())
        return;
    const QRect inWindow = area & window->rect();
    auto* const pixels = reinterpret_cast<QRgb*>(window->bits());
    const qsizetype stride = window->bytesPerLine() / qsizetype{sizeof(QRgb)};
    for (const QRect& piece : clip) {
        const QRect part = piece & inWindow;
        for (int y = part.top(); y <= part.bottom(); ++y)
            paintRow(y, part.left(), std::span(pixels + y * stride + part.left(), part.width()));
    }
}

QPainter& Surface::preparedPainter() {
    const QTransform pixelsToWindow = windowToPixels.inverted();
    painter.setTransform(pixelsToWindow);
    painter.setClipRegion(clip);
    painter.setTransform(toPixels * pixelsToWindow);
    painter.setOpacity(opacity);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    return painter;
}

} // namespace bwk
