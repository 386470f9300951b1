#pragma once

#include <optional>
#include <string>

namespace bwk {

class JsonFields;

/// What the market fancies at the moment.
struct TrendType {
    std::string type;
    std::string genre;
    std::string label;
    std::string audience;
    double strength = 0;

    void describe(JsonFields& fields);
};

/// The running trend, if any, and when the market next changes its mind.
struct TrendSettings {
    double expireBy = 0;
    std::optional<TrendType> currentTrend;

    void describe(JsonFields& fields);
};

} // namespace bwk
