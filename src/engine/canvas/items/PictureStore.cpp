#include "engine/canvas/items/PictureStore.h"

#include "engine/core/Log.h"
#include "engine/system/Assets.h"
#include "engine/system/QtText.h"

#include <QCache>
#include <QFileInfo>
#include <QFontMetricsF>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

namespace bwk::PictureStore {

namespace {

constexpr QLatin1StringView GLYPH_PREFIX("glyph:");
constexpr QLatin1StringView EMOJI_PREFIX("emoji:");
constexpr int GLYPH_SIZE = 96;
/// The one size that the emoji font has its pictures in, and the square that holds them.
constexpr int EMOJI_FONT_SIZE = 109;
constexpr int EMOJI_SIZE = 136;
/// The cache holds the headquarters with its staff and a screen over it, which grow with the window.
constexpr qsizetype CACHE_BASE_BYTES = 24 << 20;
constexpr qsizetype CACHE_BYTES_PER_WINDOW_PIXEL = 20;
constexpr int LARGEST_SIDE = 8192;

enum class Kind { Missing, Glyph, Emoji, Vector, Bitmap };

struct Source {
    Kind kind = Kind::Missing;
    /// The file, or the text to set in a font.
    QString content;
    /// Read when first needed.
    std::optional<QSizeF> size;
};

QFont fontOf(const char* family, int pixelSize) {
    QFont font(family);
    font.setPixelSize(pixelSize);
    font.setHintingPreference(QFont::PreferNoHinting);
    font.setStyleStrategy(QFont::StyleStrategy(QFont::NoFontMerging | QFont::NoSubpixelAntialias));
    return font;
}

QFont glyphFont() {
    return fontOf("Material Icons", GLYPH_SIZE);
}

/// The icon font joins the letters of a name it knows into one square glyph.
bool isGlyphName(const QString& name) {
    return name.size() > 1 && qRound(QFontMetricsF(glyphFont()).horizontalAdvance(name)) == GLYPH_SIZE;
}

QString findFile(const QString& name) {
    static const QHash<QString, QString> icons = [] {
        QHash<QString, QString> byName;
        for (const std::string& asset : Assets::list("art/icons"))
            if (asset.ends_with(".svg") || asset.ends_with(".png"))
                byName.insert(QFileInfo(toQt(asset)).completeBaseName(), toQt(Assets::path(asset)));
        return byName;
    }();
    if (icons.contains(name) || name.contains(u".."))
        return icons.value(name);
    for (const char* extension : {"", ".svg", ".png"})
        if (const QString file = toQt(Assets::path("art/" + fromQt(name) + extension)); QFileInfo(file).isFile())
            return file;
    return {};
}

Source locate(const QString& name) {
    if (name.startsWith(GLYPH_PREFIX)) {
        const QString glyph = name.mid(GLYPH_PREFIX.size());
        return isGlyphName(glyph) ? Source{Kind::Glyph, glyph, QSizeF(GLYPH_SIZE, GLYPH_SIZE)} : Source();
    }
    if (name.startsWith(EMOJI_PREFIX))
        return {Kind::Emoji, name.mid(EMOJI_PREFIX.size()), QSizeF(EMOJI_SIZE, EMOJI_SIZE)};
    const QString file = findFile(name);
    return {file.isEmpty() ? Kind::Missing : file.endsWith(u".svg") ? Kind::Vector : Kind::Bitmap, file};
}

Source& sourceOf(const QString& name) {
    static std::map<QString, Source> sources;
    const auto known = sources.find(name);
    return known != sources.end() ? known->second : sources[name] = locate(name);
}

QCache<QString, QImage>& imageCache() {
    static QCache<QString, QImage> images(CACHE_BASE_BYTES);
    return images;
}

template <class Make>
QImage cached(const QString& key, Make make) {
    QCache<QString, QImage>& images = imageCache();
    if (const QImage* known = images.object(key))
        return *known;
    const QImage made = make();
    images.insert(key, new QImage(made), made.sizeInBytes());
    return made;
}

template <class Paint>
QImage painted(QSize size, Paint paint) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    paint(painter);
    return image;
}

QImage fullBitmap(const Source& source) {
    if (source.kind == Kind::Emoji)
        return painted({EMOJI_SIZE, EMOJI_SIZE}, [&](QPainter& painter) {
            painter.setFont(fontOf("Noto Color Emoji", EMOJI_FONT_SIZE));
            painter.drawText(QRect(0, 0, EMOJI_SIZE, EMOJI_SIZE), Qt::AlignCenter, source.content);
        });
    // As the file has it: most have a palette, and so take a quarter of the room that they would when drawn.
    return cached(source.content, [&] { return QImage(source.content); });
}

QImage scaledBitmap(const Source& source, const QRect& region, QSize size) {
    QImage image = fullBitmap(source);
    if (region != image.rect())
        image = image.copy(region);
    return image.convertToFormat(image.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32)
        .scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

QImage rasterise(const Look& look, QSize size) {
    const Source& source = sourceOf(look.name);
    const QRectF whole(QPointF(), naturalSize(look.name));
    const QRectF region = look.region.isEmpty() ? whole : look.region;
    if (source.kind == Kind::Emoji || source.kind == Kind::Bitmap)
        return scaledBitmap(source, region.toRect(), size);

    return painted(size, [&](QPainter& painter) {
        painter.scale(size.width() / region.width(), size.height() / region.height());
        painter.translate(-region.topLeft());
        if (source.kind == Kind::Vector)
            return QSvgRenderer(source.content).render(&painter, whole);
        painter.setFont(glyphFont());
        painter.setPen(Qt::white);
        painter.drawText(whole, Qt::AlignCenter, source.content);
    });
}

QImage recoloured(QImage image, QRgb tint, bool grey) {
    if (!grey && tint == qRgb(255, 255, 255))
        return image;
    for (int y = 0; y < image.height(); ++y) {
        for (QRgb& pixel : std::span(reinterpret_cast<QRgb*>(image.scanLine(y)), image.width())) {
            const auto channel = [&](int (*of)(QRgb)) { return (grey ? qGray(pixel) : of(pixel)) * of(tint) / 255; };
            pixel = qRgba(channel(qRed), channel(qGreen), channel(qBlue), qAlpha(pixel));
        }
    }
    return image;
}

QImage imageFor(const Look& look, QSize size) {
    const QRect region = look.region.toRect();
    const QString key =
        look.name + QString::asprintf("|%d,%d,%d,%d|%dx%d|%x|%d", region.x(), region.y(), region.width(),
                                      region.height(), size.width(), size.height(), look.tint.rgb(), look.grey);
    return cached(key, [&] { return recoloured(rasterise(look, size), look.tint.rgb(), look.grey); });
}

/// The keys of its decoded file and of each size and look made from it.
QStringList cachedImagesOf(const QString& name) {
    const QString file = sourceOf(name).content;
    const QString prefix = name + '|';
    QStringList keys = imageCache().keys();
    keys.removeIf([&](const QString& key) { return key != file && !key.startsWith(prefix); });
    return keys;
}

} // namespace

bool exists(const QString& name) {
    return sourceOf(name).kind != Kind::Missing;
}

void check(const QString& name) {
    if (!name.isEmpty() && !exists(name))
        Log::error("No picture named '" + fromQt(name) + "'");
}

QSizeF naturalSize(const QString& name) {
    Source& source = sourceOf(name);
    if (source.kind == Kind::Missing)
        return {};
    if (!source.size) {
        const bool isVector = source.kind == Kind::Vector;
        source.size = isVector ? QSvgRenderer(source.content).defaultSize() : QImageReader(source.content).size();
        if (source.size->isEmpty())
            Log::error("Cannot read the picture " + fromQt(source.content));
    }
    return *source.size;
}

void release(const QString& name) {
    for (const QString& key : cachedImagesOf(name))
        imageCache().remove(key);
}

bool isInMemory(const QString& name) {
    return !cachedImagesOf(name).isEmpty();
}

void draw(QPainter& painter, const QRectF& target, const Look& look) {
    const QTransform toPixels = painter.deviceTransform();
    const QSizeF exactSize(target.width() * std::hypot(toPixels.m11(), toPixels.m12()),
                           target.height() * std::hypot(toPixels.m21(), toPixels.m22()));
    const QSize size = exactSize.boundedTo({LARGEST_SIDE, LARGEST_SIDE}).toSize();
    if (size.isEmpty() || naturalSize(look.name).isEmpty())
        return;

    const qreal windowPixels =
        painter.device()->width() * painter.device()->height() * std::pow(painter.device()->devicePixelRatioF(), 2);
    imageCache().setMaxCost(CACHE_BASE_BYTES + qRound64(windowPixels) * CACHE_BYTES_PER_WINDOW_PIXEL);
    const QImage image = imageFor(look, size);
    painter.save();
    painter.setOpacity(painter.opacity() * look.tint.alphaF());
    const bool upright = !toPixels.isRotating() && toPixels.m11() > 0 && toPixels.m22() > 0;
    if (upright && size == exactSize.toSize()) {
        // Copying whole pixels is both sharper and several times faster than resampling them.
        const qreal pixel = 1 / painter.device()->devicePixelRatioF();
        painter.setTransform(QTransform::fromScale(pixel, pixel));
        painter.drawImage(toPixels.map(target.topLeft()).toPoint(), image);
    } else {
        painter.drawImage(target, image);
    }
    painter.restore();
}

} // namespace bwk::PictureStore
