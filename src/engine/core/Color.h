#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace bwk {

/// Red, green, blue and opacity, each from 0 to 1. Opaque white unless said otherwise.
struct Color {
    float r = 1;
    float g = 1;
    float b = 1;
    float a = 1;

    /// `Color::rgb(0xf2a541)`
    static constexpr Color rgb(std::uint32_t value) {
        const auto channel = [value](int shift) { return static_cast<float>(value >> shift & 0xff) / 255; };
        return {channel(16), channel(8), channel(0), 1};
    }
    /// Reads "#rrggbb" or "#rrggbbaa"; the "#" may be left out.
    static std::optional<Color> parse(std::string_view text);
    /// "#rrggbb", or "#rrggbbaa" when it is not opaque.
    std::string hex() const;

    constexpr Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
    bool operator==(const Color&) const = default;
};

/// Blends channel by channel; `share` is clamped to 0..1.
Color lerp(Color from, Color to, float share);

} // namespace bwk
