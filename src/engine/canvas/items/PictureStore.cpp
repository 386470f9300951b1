/*
 * Finds pictures by name, and keeps them decoded, scaled and coloured for drawing. A name is
 * resolved once into a `Source`. `draw` then looks for a stamp of the exact region, pixel size and
 * colouring, and on a miss has the picture decoded or set, resampled, recoloured row by row and
 * packed into a new one. Three caches with limits in bytes hold atlases, whole files and stamps,
 * and what they drop is made again when needed. All of this is shared without a lock, so calls
 * belong on one thread.
 */
#include "engine/canvas/items/PictureStore.h"

#include "engine/canvas/pixels/PackedImage.h"
#include "engine/canvas/pixels/Resampler.h"
#include "engine/canvas/pixels/Stamp.h"
#include "engine/canvas/pixels/Surface.h"
#include "engine/core/Log.h"
#include "engine/system/Assets.h"
#include "engine/system/QtText.h"

#include <QCache>
#include <QFileInfo>
#include <QFontDatabase>
#include <QFontMetricsF>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

namespace bwk::PictureStore {

namespace {

constexpr QLatin1StringView GLYPH_PREFIX("glyph:");
constexpr QLatin1StringView EMOJI_PREFIX("emoji:");
constexpr QChar LAYER_SEPARATOR('+');
constexpr char GLYPH_FONT[] = "Material Icons";
constexpr int GLYPH_SIZE = 96;
/// The one size that the emoji font has its pictures in, and the square that holds them.
constexpr int EMOJI_FONT_SIZE = 109;
constexpr int EMOJI_SIZE = 136;
/// Room for the atlases of the staffed headquarters, and for a lab that is still locked.
constexpr qsizetype LOADED_CACHE_BYTES = 5 << 20;
/// Room for the file of an icon or two, which is needed again for each size while the icon grows.
constexpr qsizetype FILE_CACHE_BYTES = 1 << 20;
/// Room for nearly all of the headquarters with its staff and a screen over it, which grow with the window.
constexpr qsizetype STAMP_CACHE_BASE_BYTES = 1 << 20;
constexpr qsizetype STAMP_CACHE_BYTES_PER_WINDOW_PIXEL = 5;

enum class Kind { Missing, Glyph, Emoji, Vector, Bitmap, Layers };

struct Source {
    Kind kind = Kind::Missing;
    /// The file, the text to set in a font, or the names of the layers.
    QString content;
    /// Read when first needed.
    std::optional<QSizeF> size;
};

// Without font merging, a character that the font lacks is not borrowed from another one, so
// `isGlyphName` measures this font alone.
QFont fontOf(const char* family, int pixelSize) {
    QFont font(family);
    font.setPixelSize(pixelSize);
    font.setHintingPreference(QFont::PreferNoHinting);
    font.setStyleStrategy(QFont::StyleStrategy(QFont::NoFontMerging | QFont::NoSubpixelAntialias));
    return font;
}

QFont glyphFont() {
    return fontOf(GLYPH_FONT, GLYPH_SIZE);
}

/// The icon font joins the letters of a name it knows into one square glyph.
bool isGlyphName(const QString& name) {
    return name.size() > 1 && qRound(QFontMetricsF(glyphFont()).horizontalAdvance(name)) == GLYPH_SIZE;
}

QString findFile(const QString& name) {
    // Listed once, at the first lookup, so icons added later are not seen. Of two files with the
    // same base name, the one listed last wins.
    static const QHash<QString, QString> icons = [] {
        QHash<QString, QString> byName;
        for (const std::string& asset : Assets::list("art/icons"))
            if (asset.ends_with(".svg") || asset.ends_with(".png"))
                byName.insert(QFileInfo(toQt(asset)).completeBaseName(), toQt(Assets::path(asset)));
        return byName;
    }();
    // Icons go before other files. A name with two dots in a row is not looked for on disk.
    if (icons.contains(name) || name.contains(u".."))
        return icons.value(name);
    // The bare name comes first, for names that bring their extension: "ui/button" is tried as it
    // is, then with .svg, then with .png.
    for (const char* extension : {"", ".svg", ".png"})
        if (const QString file = toQt(Assets::path("art/" + fromQt(name) + extension)); QFileInfo(file).isFile())
            return file;
    return {};
}

Source locate(const QString& name) {
    // Has to come before the prefixes, since each layer may have its own, as in "glyph:a+glyph:b".
    // The first layer gives the size of the whole.
    if (name.contains(LAYER_SEPARATOR)) {
        const QStringList layers = name.split(LAYER_SEPARATOR);
        return {std::ranges::all_of(layers, exists) ? Kind::Layers : Kind::Missing, name, naturalSize(layers.front())};
    }
    if (name.startsWith(GLYPH_PREFIX)) {
        const QString glyph = name.mid(GLYPH_PREFIX.size());
        return isGlyphName(glyph) ? Source{Kind::Glyph, glyph, QSizeF(GLYPH_SIZE, GLYPH_SIZE)} : Source();
    }
    // Any text after the prefix counts as found, without asking the font.
    if (name.startsWith(EMOJI_PREFIX))
        return {Kind::Emoji, name.mid(EMOJI_PREFIX.size()), QSizeF(EMOJI_SIZE, EMOJI_SIZE)};
    const QString file = findFile(name);
    return {file.isEmpty() ? Kind::Missing : file.endsWith(u".svg") ? Kind::Vector : Kind::Bitmap, file};
}

Source& sourceOf(const QString& name) {
    // A map, because its references stay valid while other names are added, which happens when
    // `locate` looks up layers. Missing names are remembered too, so a file that turns up later is
    // not found.
    static std::map<QString, Source> sources;
    const auto known = sources.find(name);
    return known != sources.end() ? known->second : sources[name] = locate(name);
}

/// One look at one size.
struct StampKey {
    // The region is in the picture's own pixels, and empty for the whole picture, while the size
    // is in pixels of the window.
    QString name;
    QRect region;
    QSize size;
    QRgb tint;
    bool grey;

    bool operator==(const StampKey&) const = default;
};

std::size_t qHash(const StampKey& key, std::size_t seed) {
    return qHashMulti(seed, key.name, key.region, key.size, key.tint, key.grey);
}

// Decoded, by the picture's name.
/// Atlases, and whatever has been loaded ahead of its first drawing.
QCache<QString, PackedImage>& loaded() {
    static QCache<QString, PackedImage> cache(LOADED_CACHE_BYTES);
    return cache;
}

/// Files that are drawn whole.
QCache<QString, QImage>& files() {
    static QCache<QString, QImage> cache(FILE_CACHE_BYTES);
    return cache;
}

QCache<StampKey, Stamp>& stamps() {
    static QCache<StampKey, Stamp> cache(STAMP_CACHE_BASE_BYTES);
    return cache;
}

template <class Paint>
QImage painted(QSize size, Paint paint) {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds whatever was in its memory.
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    paint(painter);
    return image;
}

QImage emojiBitmap(const QString& emoji) {
    return painted({EMOJI_SIZE, EMOJI_SIZE}, [&](QPainter& painter) {
        painter.setFont(fontOf("Noto Color Emoji", EMOJI_FONT_SIZE));
        painter.drawText(QRect(0, 0, EMOJI_SIZE, EMOJI_SIZE), Qt::AlignCenter, emoji);
    });
}

QImage wholeFile(const QString& name) {
    if (const QImage* known = files().object(name))
        return *known;
    // Once it has been drawn, what was loaded for that would only take up room.
    const std::unique_ptr<PackedImage> ahead(loaded().take(name));
    const QImage image = ahead ? ahead->cut(ahead->rect()) : QImage(sourceOf(name).content);
    // The cache deletes at once what exceeds its limit: 600 by 600 pixels of four bytes are
    // 1,440,000, more than its 1,048,576. The caller therefore gets an image of its own, which
    // shares the pixels.
    files().insert(name, new QImage(image), image.sizeInBytes());
    return image;
}

QImage atlasFrame(const QString& name, const QRect& region) {
    // Brings the atlas back if the cache has dropped it since.
    load(name);
    const PackedImage* atlas = loaded().object(name);
    return atlas ? atlas->cut(region) : QImage();
}

QImage drawnOutlines(const Source& source, const QRectF& whole, const QRectF& region, QSize size) {
    return painted(size, [&](QPainter& painter) {
        // The painter applies these in reverse: the region's corner moves to the origin, and the
        // region is then enlarged to fill the image. A region of 24 by 24 at a size of 48 by 48 is
        // doubled.
        painter.scale(size.width() / region.width(), size.height() / region.height());
        painter.translate(-region.topLeft());
        if (source.kind == Kind::Vector)
            return QSvgRenderer(source.content).render(&painter, whole);
        painter.setFont(glyphFont());
        // White, so that multiplying by the tint gives exactly the tint.
        painter.setPen(Qt::white);
        painter.drawText(whole, Qt::AlignCenter, source.content);
    });
}

QImage imageOf(const StampKey& key);

// Later layers lie on top, and each is stretched to the size of the first.
QImage stacked(const QStringList& layers, const QRect& whole) {
    return painted(whole.size(), [&](QPainter& painter) {
        for (const QString& layer : layers)
            painter.drawImage(whole, imageOf({.name = layer, .size = whole.size()}));
    });
}

/// At whatever size it comes in.
QImage imageOf(const StampKey& key) {
    const Source& source = sourceOf(key.name);
    const QRect whole(QPoint(), naturalSize(key.name).toSize());
    const QRect region = key.region.isEmpty() ? whole : key.region & whole;
    switch (source.kind) {
        case Kind::Emoji: return emojiBitmap(source.content).copy(region);
        case Kind::Layers: return stacked(source.content.split(LAYER_SEPARATOR), whole).copy(region);
        // Whole pictures and cut-out frames go through different caches, since an atlas is kept
        // packed and only the frame is unpacked.
        case Kind::Bitmap: return key.region.isEmpty() ? wholeFile(key.name) : atlasFrame(key.name, region);
        // Outlines are drawn at the final size straight away, so enlarging them does not blur
        // them.
        default: return drawnOutlines(source, whole, region, key.size);
    }
}

// Multiplies each channel by the tint and keeps the alpha: (200, 100, 50) with a tint of (255,
// 128, 0) becomes (200, 50, 0). With `grey`, all three channels start from the pixel's brightness.
void recolour(std::span<QRgb> row, QRgb tint, bool grey) {
    if (!grey && tint == qRgb(255, 255, 255))
        return;
    for (QRgb& pixel : row) {
        const auto channel = [&](int (*of)(QRgb)) { return (grey ? qGray(pixel) : of(pixel)) * of(tint) / 255; };
        pixel = qRgba(channel(qRed), channel(qGreen), channel(qBlue), qAlpha(pixel));
    }
}

std::unique_ptr<Stamp> makeStamp(const StampKey& key) {
    auto stamp = std::make_unique<Stamp>(key.size.width());
    Resampler rows(imageOf(key), key.size);
    for (int y = 0; y < key.size.height(); ++y) {
        const std::span<QRgb> row = rows.row(y);
        recolour(row, key.tint, key.grey);
        stamp->addRow(row);
    }
    stamp->finish();
    return stamp;
}

// Goes through every key in the cache. The list is a copy, so `release` can remove stamps while it
// walks along it.
QList<StampKey> stampsOf(const QString& name) {
    QList<StampKey> keys = stamps().keys();
    keys.removeIf([&](const StampKey& key) { return key.name != name; });
    return keys;
}

} // namespace

bool exists(const QString& name) {
    return sourceOf(name).kind != Kind::Missing;
}

void check(const QString& name) {
    // A font that is not installed is reported once, and not for each of its icons.
    const bool isExplained = name.contains(GLYPH_PREFIX) && !QFontDatabase::hasFamily(GLYPH_FONT);
    if (!name.isEmpty() && !exists(name) && !isExplained)
        Log::error("No picture named '" + fromQt(name) + "'");
}

QSizeF naturalSize(const QString& name) {
    Source& source = sourceOf(name);
    if (source.kind == Kind::Missing)
        return {};
    // A size that cannot be read is stored as well, so the error is logged once and `load` and
    // `draw` then pass the picture by.
    if (!source.size) {
        const bool isVector = source.kind == Kind::Vector;
        source.size = isVector ? QSvgRenderer(source.content).defaultSize() : QImageReader(source.content).size();
        if (source.size->isEmpty())
            Log::error("Cannot read the picture " + fromQt(source.content));
    }
    return *source.size;
}

bool load(const QString& name) {
    if (naturalSize(name).isEmpty())
        return false;
    const Source& source = sourceOf(name);
    // Glyphs, emoji, vectors and layers have nothing to load ahead, and count as a success.
    if (source.kind != Kind::Bitmap || loaded().contains(name))
        return true;
    // The cache takes ownership. An atlas of 8 MiB is entered as 5 MiB, the whole limit, and so
    // pushes out all the others.
    auto* picture = new PackedImage(QImage(source.content));
    // The cache would turn away one that is larger than itself.
    loaded().insert(name, picture, std::min(picture->bytes(), LOADED_CACHE_BYTES));
    return true;
}

// The `Source` stays, so the name is not looked up again. Stamps of layered pictures go by their
// joined name and are not removed with a single layer.
void release(const QString& name) {
    loaded().remove(name);
    files().remove(name);
    for (const StampKey& key : stampsOf(name))
        stamps().remove(key);
}

bool isInMemory(const QString& name) {
    return loaded().contains(name) || files().contains(name) || !stampsOf(name).isEmpty();
}

void draw(Surface& surface, const QRectF& target, const Look& look) {
    // A picture larger than a stamp can be is made at the largest size and stretched over the
    // target.
    const QSize size = surface.inPixels(target.size()).boundedTo({Stamp::LARGEST_SIDE, Stamp::LARGEST_SIDE}).toSize();
    if (size.isEmpty() || naturalSize(look.name).isEmpty())
        return;

    // The tint's alpha is applied here and left out of the key, so a picture that fades keeps
    // using one stamp.
    surface.fade(look.tint.alphaF());
    const StampKey key{look.name, look.region.toRect(), size, look.tint.rgb(), look.grey};
    if (const Stamp* known = stamps().object(key))
        return surface.draw(target, *known);

    std::unique_ptr<Stamp> stamp = makeStamp(key);
    // Drawn before it is cached, since the cache may delete it on insertion.
    surface.draw(target, *stamp);
    const QSize window = surface.windowPixels();
    // The limit follows the window: 1920 by 1080 gives 10,368,000 bytes on top of the base,
    // 11,416,576 in all.
    stamps().setMaxCost(STAMP_CACHE_BASE_BYTES + STAMP_CACHE_BYTES_PER_WINDOW_PIXEL * window.width() * window.height());
    // Read beforehand, because `release` could empty the pointer before another argument of the
    // same call is worked out.
    const qsizetype bytes = stamp->bytes();
    stamps().insert(key, stamp.release(), bytes);
}

} // namespace bwk::PictureStore
