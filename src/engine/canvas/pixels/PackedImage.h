#pragma once

#include <QImage>

#include <cstdint>
#include <span>
#include <vector>

namespace bwk {

/// Private to the engine: a decoded file with its repeated bytes counted instead of kept. Unlike the file itself, it
/// gives up any part at once, as an atlas must for each new frame.
class PackedImage {
public:
    explicit PackedImage(QImage image);

    QRect rect() const { return bounds; }
    qsizetype bytes() const;
    /// In the file's own format. Null unless the region lies within the image.
    QImage cut(const QRect& region) const;

private:
    void addStretch(std::span<const uchar> row);

    QRect bounds;
    QImage::Format format;
    QList<QRgb> palette;
    /// Pieces that each begin with their length. Up to `LONGEST_PIECE` that many bytes follow; a length beyond it
    /// counts the repeats of the one byte that follows.
    std::vector<uchar> pieces;
    /// Each row is packed in stretches, so that it need not be read from its start. This is where they are.
    std::vector<std::uint32_t> stretchStarts;
};

} // namespace bwk
