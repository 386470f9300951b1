#pragma once

#include <QRgb>

#include <algorithm>
#include <cstdint>
#include <span>

/// Private to the engine: lays premultiplied colours over a stretch of pixels.
namespace bwk::Blend {

constexpr unsigned OPAQUE = 255;

/// All four channels times `share` / 255, two at a time.
inline QRgb faded(QRgb colour, unsigned share) {
    constexpr std::uint32_t EVERY_OTHER = 0x00ff00ff;
    const auto scale = [share](std::uint32_t pair) {
        const std::uint32_t product = (pair & EVERY_OTHER) * share + 0x00800080;
        return (product + (product >> 8 & EVERY_OTHER)) >> 8 & EVERY_OTHER;
    };
    return scale(colour) | scale(colour >> 8) << 8;
}

inline void over(QRgb& pixel, QRgb colour) {
    pixel = colour + faded(pixel, OPAQUE - qAlpha(colour));
}

inline void fill(std::span<QRgb> pixels, QRgb colour) {
    if (qAlpha(colour) == OPAQUE) {
        std::ranges::fill(pixels, colour);
    } else if (colour != 0) {
        for (QRgb& pixel : pixels)
            over(pixel, colour);
    }
}

inline void copy(std::span<QRgb> pixels, const QRgb* colours, unsigned opacity) {
    for (QRgb& pixel : pixels) {
        const QRgb colour = opacity == OPAQUE ? *colours++ : faded(*colours++, opacity);
        if (qAlpha(colour) == OPAQUE)
            pixel = colour;
        else if (colour != 0)
            over(pixel, colour);
    }
}

} // namespace bwk::Blend
