#pragma once

#include <QColor>
#include <QImage>
#include <QString>

namespace bwk {
class Surface;
}

/// Private to the engine: finds pictures by name (see `Picture`) and draws them.
namespace bwk::PictureStore {

/// One way of showing a picture.
struct Look {
    QString name;
    /// In the picture's own pixels. Empty for all of it.
    QRectF region;
    QColor tint = Qt::white;
    bool grey = false;

    bool operator==(const Look&) const = default;
};

bool exists(const QString& name);
/// Logs an error that names a picture that does not exist. An empty name is no picture, and no error.
void check(const QString& name);
/// Empty when it does not exist.
QSizeF naturalSize(const QString& name);
/// Decodes a picture that will be drawn, whole or in parts, so that its first drawing is quicker. False when it cannot.
bool load(const QString& name);
/// Drops every image that has been made of it.
void release(const QString& name);
bool isInMemory(const QString& name);

/// Fills `target` with the picture, rasterised for the pixels that this covers and kept for the next time.
void draw(Surface& surface, const QRectF& target, const Look& look);

} // namespace bwk::PictureStore
