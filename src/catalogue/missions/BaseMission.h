#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/Weightings.h"

#include <optional>
#include <string>

namespace bwk {

/// Something a team spends time or money on while it makes a game: a focus area, the preparation, the bug fixing or a
/// marketing action.
struct BaseMission {
    static constexpr const char* TYPE_DEV = "dev";
    static constexpr const char* TYPE_PREPARATION = "preparation";
    static constexpr const char* TYPE_BUG_FIXING = "BugFixing";

    std::string id;
    std::string name;
    std::string description;
    int level = 0;
    /// Belongs to the running company: zeroed when one is founded, and saved with it.
    double experience = 0;
    double technologyFactor = 0;
    double designFactor = 0;
    /// The area's share of the current stage, 0 to 100. Saved with the company.
    double percentage = 0;
    /// How much the area matters for each genre.
    std::optional<GenreWeightings> genreWeightings;
    std::string missionType;

    std::string NameLocalized() const;

    void describe(JsonFields& fields);
};

/// One of the three focus areas of a development stage.
struct StageMission : BaseMission {};

/// A way to turn money into hype. Its `name`, `shortName` and `description` are English source texts.
struct MarketingMission : BaseMission {
    std::string shortName;
    double marketingFactor = 0;
    double cost = 0;

    void describe(JsonFields& fields);
};

} // namespace bwk
