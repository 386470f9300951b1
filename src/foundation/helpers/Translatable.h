#pragma once

namespace bwk {

/// Marks an English word that is handed to `localize` later, such as one in a table, so that `scripts/texts` finds it.
/// Phrases of several words are found without it.
constexpr const char* translatable(const char* english) {
    return english;
}

} // namespace bwk
