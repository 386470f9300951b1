#pragma once

#include <optional>
#include <vector>

namespace bwk {

/// Where a topic changes how much a focus area matters: a row for each genre, and a column for each area in the order
/// of `Missions::DevMissions`. A cell that is 0 or missing changes nothing.
struct MissionOverrides {
    std::vector<std::vector<double>> data;

    std::optional<double> at(std::size_t genre, std::size_t area) const {
        if (genre >= data.size() || area >= data[genre].size() || data[genre][area] == 0) {
            return std::nullopt;
        }
        return data[genre][area];
    }
};

} // namespace bwk
