#pragma once

#include <span>
#include <string_view>
#include <vector>

namespace bwk {

class JsonFields;

enum class ERatingType { Weak, Average, Strong };
std::span<const std::string_view> jsonEnumNames(ERatingType);

/// One band of review scores.
struct GameRating {
    int starting = 0;
    int ending = 0;
    ERatingType typeOfRating = ERatingType::Weak;

    void describe(JsonFields& fields);
};

/// The bands that turn a review score into a verdict.
struct GameRatingConfig {
    std::vector<GameRating> ratings;

    void describe(JsonFields& fields);
};

} // namespace bwk
