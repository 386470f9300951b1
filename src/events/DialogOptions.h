#pragma once

#include <cstddef>

namespace bwk {

/// The dialog has buttons for so many options of one notification.
inline constexpr std::size_t MOST_OPTIONS = 4;

} // namespace bwk
