#pragma once

#include <QImage>

#include <cstdint>
#include <span>
#include <vector>

namespace bwk {

/// Private to the engine: a picture at the size it is shown, kept as runs of pixels. The game's art is mostly flat
/// colour and empty corners, which this way take next to no room.
class Stamp {
public:
    static constexpr int LARGEST_SIDE = 8192;

    explicit Stamp(int width) : width(width) {}

    // Making one, from the top down, of premultiplied pixels.
    void addRow(std::span<const QRgb> row);
    void finish();

    QSize size() const { return {width, static_cast<int>(rowStarts.size()) - 1}; }
    qsizetype bytes() const;

    /// Lays a row over `pixels`, beginning with its column `left`.
    void drawRow(int y, int left, std::span<QRgb> pixels, unsigned opacity) const;
    QImage toImage() const;

private:
    enum class Kind : std::uint16_t { Flat, Opaque, Translucent };
    struct Run {
        std::uint16_t begin;
        std::uint16_t end : 14;
        Kind kind : 2;
        /// The colour of a flat run, and otherwise where its pixels are in `details`.
        std::uint32_t content;
    };

    void addDetail(std::span<const QRgb> row, std::size_t begin, std::size_t end);

    int width;
    std::vector<Run> runs;
    std::vector<std::uint32_t> rowStarts{0};
    std::vector<QRgb> details;
};

} // namespace bwk
