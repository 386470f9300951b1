/*
 * Scales an image by box averaging, one result row per call. The constructor works out once, for
 * each side, which source pixels make each result pixel and with what weights. A call to `row`
 * then sums the weighted source rows into `sums`, rounds them, and does the same along that line
 * into `result`. Both buffers are reused, so a returned row is overwritten by the next call.
 */
#include "engine/canvas/pixels/Resampler.h"

#include <algorithm>
#include <cmath>

namespace bwk {

namespace {

/// What the weights of one pixel add up to.
constexpr int WHOLE = 256;
constexpr std::size_t PALETTE_SIZE = 256;

// Blue, red, green and alpha go to bits 0, 16, 32 and 48, which leaves eight spare bits above each
// for the weighting.
std::uint64_t widened(QRgb colour) {
    return (colour & 0x00ff00ff) | std::uint64_t{colour & 0xff00ff00} << 24;
}

/// From a weighted sum back to one byte a channel.
std::uint64_t averaged(std::uint64_t sum) {
    // Adding 128 first rounds to nearest. A channel reaches at most 255 * 256 + 128 = 65408, so
    // nothing carries into its neighbour.
    return (sum + 0x0080008000800080) >> 8 & 0x00ff00ff00ff00ff;
}

QRgb narrowed(std::uint64_t colour) {
    return static_cast<QRgb>(colour | colour >> 24);
}

} // namespace

/// Each pixel takes the mean of a window on the source that is as wide as itself, but at least one source pixel.
Resampler::Taps::Taps(int from, int to) {
    const double step = static_cast<double>(from) / to;
    const double window = std::max(step, 1.0);
    count = std::min(static_cast<int>(std::ceil(window)) + 1, from);
    for (int pixel = 0; pixel < to; ++pixel) {
        const double start = std::max(std::min((pixel + 0.5) * step - window / 2, from - window), 0.0);
        // The window is kept inside the source at both ends. From 4 pixels to 2, the second starts
        // at 2, but `first` is 1 so that three taps fit, weighted 0, 128, 128.
        first.push_back(std::min(static_cast<int>(start), from - count));
        const auto weightBefore = [&](int tap) {
            return qRound(WHOLE * std::clamp((first.back() + tap - start) / window, 0.0, 1.0));
        };
        // Differences of rounded running totals add up to exactly `WHOLE`, which weights rounded
        // one by one might not.
        for (int tap = 0; tap < count; ++tap)
            weights.push_back(static_cast<std::uint16_t>(weightBefore(tap + 1) - weightBefore(tap)));
    }
}

Resampler::Resampler(const QImage& source, QSize size)
    : image(source), across(std::max(source.width(), 1), size.width()),
      down(std::max(source.height(), 1), size.height()), sums(std::max(source.width(), 1)), result(size.width()) {
    if (image.format() == QImage::Format_Indexed8) {
        for (const QRgb colour : image.colorTable())
            palette.push_back(widened(qPremultiply(colour)));
        // Any byte can then serve as an index: entries that the colour table lacks are
        // transparent.
        palette.resize(PALETTE_SIZE);
    } else {
        image.convertTo(QImage::Format_ARGB32_Premultiplied);
    }
}

void Resampler::addSourceRow(int y, unsigned weight) {
    if (weight == 0 || image.isNull())
        return;
    const uchar* line = image.constScanLine(y);
    if (palette.empty()) {
        const auto* colour = reinterpret_cast<const QRgb*>(line);
        for (Wide& sum : sums)
            sum += widened(*colour++) * weight;
    } else {
        const Wide* colours = palette.data();
        for (Wide& sum : sums)
            sum += colours[*line++] * weight;
    }
}

std::span<QRgb> Resampler::row(int y) {
    std::ranges::fill(sums, 0);
    for (int tap = 0; tap < down.count; ++tap)
        addSourceRow(down.first[y] + tap, down.weights[y * down.count + tap]);
    std::ranges::transform(sums, sums.begin(), averaged);

    const std::uint16_t* weight = across.weights.data();
    const int count = across.count;
    std::ranges::transform(across.first, result.begin(), [&](int first) {
        Wide sum = 0;
        for (const Wide colour : std::span(sums).subspan(first, count))
            sum += colour * *weight++;
        return narrowed(averaged(sum));
    });
    return result;
}

} // namespace bwk
