/*
 * Converts colors to and from hex text, and blends them.
 */
#include "engine/core/Color.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

namespace bwk {

std::optional<Color> Color::parse(std::string_view text) {
    if (text.starts_with('#'))
        text.remove_prefix(1);
    std::uint32_t value = 0;
    const char* begin = text.data();
    const char* end = begin + text.size();
    // Parsing stops at the first character that is no hex digit, so it must reach the end. At most
    // eight digits always fit 32 bits.
    if ((text.size() != 6 && text.size() != 8) || std::from_chars(begin, end, value, 16).ptr != end)
        return std::nullopt;
    // With eight digits the lowest byte is the opacity: 80 gives 128 / 255, about 0.5.
    return text.size() == 6 ? rgb(value) : rgb(value >> 8).withAlpha(static_cast<float>(value & 0xff) / 255);
}

std::string Color::hex() const {
    // Clamping keeps each channel to two digits.
    const auto byte = [](float channel) { return std::lround(std::clamp(channel, 0.0f, 1.0f) * 255); };
    const std::string opaque = fmt::format("#{:02x}{:02x}{:02x}", byte(r), byte(g), byte(b));
    return a < 1 ? fmt::format("{}{:02x}", opaque, byte(a)) : opaque;
}

Color lerp(Color from, Color to, float share) {
    share = std::clamp(share, 0.0f, 1.0f);
    return {std::lerp(from.r, to.r, share), std::lerp(from.g, to.g, share), std::lerp(from.b, to.b, share),
            std::lerp(from.a, to.a, share)};
}

} // namespace bwk
