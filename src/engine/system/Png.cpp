/*
 * Lets Qt recognise and decode the bytes, then encodes the image again into a buffer in memory.
 */
#include "engine/system/Png.h"

#include "engine/system/QtText.h"

#include <QBuffer>
#include <QImage>

namespace bwk::Png {

std::optional<std::string> encode(std::string_view picture) {
    const QImage image = QImage::fromData(toBytes(picture));
    QBuffer png;
    if (image.isNull() || !image.save(&png, "PNG"))
        return std::nullopt;
    return png.data().toStdString();
}

} // namespace bwk::Png
