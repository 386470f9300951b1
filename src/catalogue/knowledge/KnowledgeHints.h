#pragma once

#include "catalogue/CatalogueFwd.h"

#include <array>
#include <map>
#include <optional>
#include <string>

namespace bwk {

enum class ComboRating { Great, Good, Okay, Bad, Terrible };

/// One line of a game report.
struct Insight {
    /// "1" for something learned, "2" for advice.
    std::string category;
    std::string msg;
};

/// How much a focus area matters, as far as the company knows.
struct MissionWeightingHintType {
    std::string hint;
    /// False when it is only known for the game's genres with another topic.
    bool exactMatch = false;
};

/// How much a training teaches of one skill.
struct TrainingWeightingHintType {
    /// "tF", "dF", "rF" or "sF".
    std::string key;
    std::string name;
    std::optional<std::string> value;
};

/// Coloured symbols for the young, everyone and the mature; absent where nothing is known.
using AudienceHints = std::array<std::optional<std::string>, 3>;
/// Coloured symbols for the genres that the company can make; absent where nothing is known.
using GenreHints = std::map<const GameGenreType*, std::optional<std::string>>;

} // namespace bwk
