#include "engine/canvas/pixels/PackedImage.h"

#include <algorithm>
#include <climits>

namespace bwk {

namespace {
constexpr std::size_t LONGEST_PIECE = 127;
constexpr std::size_t FEWEST_REPEATS = 3;
constexpr std::size_t STRETCH_BYTES = LONGEST_PIECE;
} // namespace

PackedImage::PackedImage(QImage image) : bounds(image.rect()) {
    if (image.depth() < CHAR_BIT)
        image.convertTo(QImage::Format_Indexed8);
    format = image.format();
    palette = image.colorTable();
    const std::size_t rowBytes = image.width() * image.depth() / CHAR_BIT;
    for (int y = 0; y < image.height(); ++y)
        for (std::size_t begin = 0; begin < rowBytes; begin += STRETCH_BYTES)
            addStretch(std::span(image.constScanLine(y) + begin, std::min(STRETCH_BYTES, rowBytes - begin)));
    stretchStarts.shrink_to_fit();
    pieces.shrink_to_fit();
}

void PackedImage::addStretch(std::span<const uchar> row) {
    const auto repeatsAt = [row](std::size_t index, std::size_t most) {
        const std::span<const uchar> ahead = row.subspan(index, std::min(most, row.size() - index));
        const auto other = std::ranges::find_if(ahead, [&](uchar byte) { return byte != ahead.front(); });
        return static_cast<std::size_t>(other - ahead.begin());
    };
    stretchStarts.push_back(static_cast<std::uint32_t>(pieces.size()));
    for (std::size_t begin = 0, length = 0; begin < row.size(); begin += length) {
        length = repeatsAt(begin, LONGEST_PIECE);
        if (length >= FEWEST_REPEATS) {
            pieces.push_back(static_cast<uchar>(LONGEST_PIECE + length));
            pieces.push_back(row[begin]);
            continue;
        }
        const std::size_t longest = std::min(LONGEST_PIECE, row.size() - begin);
        while (length < longest && repeatsAt(begin + length, FEWEST_REPEATS) < FEWEST_REPEATS)
            ++length;
        pieces.push_back(static_cast<uchar>(length));
        pieces.insert(pieces.end(), &row[begin], &row[begin] + length);
    }
}

qsizetype PackedImage::bytes() const {
    return static_cast<qsizetype>(pieces.size() + std::span(stretchStarts).size_bytes());
}

QImage PackedImage::cut(const QRect& region) const {
    if (!bounds.contains(region))
        return {};
    QImage image(region.size(), format);
    image.setColorTable(palette);
    const std::size_t left = region.x() * image.depth() / CHAR_BIT;
    const std::size_t right = left + region.width() * image.depth() / CHAR_BIT;
    std::vector<uchar> row(right + LONGEST_PIECE);
    const std::size_t stretchesInRow = stretchStarts.size() / bounds.height();
    const std::size_t firstStretch = left / STRETCH_BYTES;
    for (int y = 0; y < region.height(); ++y) {
        const uchar* piece = &pieces[stretchStarts[(region.y() + y) * stretchesInRow + firstStretch]];
        for (std::size_t filled = firstStretch * STRETCH_BYTES; filled < right;) {
            const bool repeats = *piece > LONGEST_PIECE;
            const std::size_t length = *piece++ - (repeats ? LONGEST_PIECE : 0);
            if (repeats)
                std::fill_n(&row[filled], length, *piece);
            else
                std::copy_n(piece, length, &row[filled]);
            piece += repeats ? 1 : length;
            filled += length;
        }
        std::copy_n(&row[left], right - left, image.scanLine(y));
    }
    return image;
}

} // namespace bwk
