/*
 * Defines a small palette and ready pairs of its colours that pages and entries of the cheat menu
 * can take as their scheme, all of them compile-time constants that the including files share.
 */
#pragma once

#include "engine/core/Color.h"

#include <optional>

namespace bwk {

/// The face of a view, and the ink on it.
struct CheatColorSchemeSettings {
    Color PrimaryColor;
    Color SecondaryColor;
};

/// None leaves a view the colours of its template.
using CheatColorScheme = std::optional<CheatColorSchemeSettings>;

namespace CheatColorsPallet {
inline constexpr Color White{1, 1, 1, 1};
// A dark grey rather than full black: 0.196 of 255 is about 50 for each channel.
inline constexpr Color Black{0.196f, 0.196f, 0.196f, 1};
inline constexpr Color Red{1, 0.2f, 0.3f, 1};
inline constexpr Color Blue{0.24f, 0.5f, 0.77f, 1};
inline constexpr Color Green{0, 0.99f, 0.2f, 1};
inline constexpr Color Orange{1, 0.5f, 0.125f, 1};
} // namespace CheatColorsPallet

namespace CheatColorSchemes {
// The first colour is the face and the second the ink, so this one is white ink on red.
inline constexpr CheatColorSchemeSettings RedAndWhite{CheatColorsPallet::Red, CheatColorsPallet::White};
inline constexpr CheatColorSchemeSettings BlueAndWhite{CheatColorsPallet::Blue, CheatColorsPallet::White};
inline constexpr CheatColorSchemeSettings GreenAndWhite{CheatColorsPallet::Green, CheatColorsPallet::White};
inline constexpr CheatColorSchemeSettings GreenAndBlack{CheatColorsPallet::Green, CheatColorsPallet::Black};
inline constexpr CheatColorSchemeSettings OrangeAndBlack{CheatColorsPallet::Orange, CheatColorsPallet::Black};
inline constexpr CheatColorSchemeSettings OrangeAndWhite{CheatColorsPallet::Orange, CheatColorsPallet::White};
} // namespace CheatColorSchemes

} // namespace bwk
