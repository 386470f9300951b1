#pragma once

#include <QImage>

#include <cstdint>
#include <span>
#include <vector>

namespace bwk {

/// Private to the engine: scales an image one row at a time, so that neither it nor the result is ever held
/// in full colour. It averages where it shrinks and interpolates where it enlarges.
class Resampler {
public:
    /// A null image counts as transparent.
    Resampler(const QImage& source, QSize size);

    /// Premultiplied, and valid until the next call.
    std::span<QRgb> row(int y);

private:
    /// A colour with sixteen bits to each channel, so that one multiplication weighs all four.
    using Wide = std::uint64_t;

    /// For each pixel along one side of the result, the `count` source pixels from `first` on that make it.
    struct Taps {
        Taps(int from, int to);

        int count;
        std::vector<int> first;
        std::vector<std::uint16_t> weights;
    };

    void addSourceRow(int y, unsigned weight);

    QImage image;
    std::vector<Wide> palette;
    Taps across;
    Taps down;
    std::vector<Wide> sums;
    std::vector<QRgb> result;
};

} // namespace bwk
