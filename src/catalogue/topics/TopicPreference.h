#pragma once

#include "catalogue/genres/EGenre.h"
#include "simulation/records/game/GameEnums.h"

#include <string>
#include <vector>

namespace bwk {

enum class EPrerequisite { Employees, GameSize };

std::span<const std::string_view> jsonEnumNames(EPrerequisite);

enum class EOperation { GreaterThan = 0, Equals = 1, GreaterOrEquals = 2, NotEquals = 3, Less = 8, LessEquals = 9 };

std::span<const std::string_view> jsonEnumNames(EOperation);

/// A condition that a company must meet before it may license a show.
struct LicencePrerequisite {
    EPrerequisite prerequisite = EPrerequisite::Employees;
    EOperation operation = EOperation::GreaterThan;
    /// A head count, or the name of a game size.
    std::string value;

    GameSize gameSize() const;
    /// Whether a head count meets the condition. Only `GreaterThan` and `Equals` can be met.
    bool HandlePrerequisiteOperation(int currentValue) const;

    void describe(JsonFields& fields);
};

/// What a game about a licensed show must respect. An empty list restricts nothing.
struct TopicPreference {
    std::vector<EGenre> genres;
    bool allowOnlyOneGenre = false;
    /// The first entry becomes the game's audience.
    std::vector<TargetAudience> audience;
    std::vector<std::string> platform;
    /// The "movie_license" term shown in place of the list of platforms.
    std::string platformLocaKey;
    std::vector<LicencePrerequisite> prerequisite;

    void describe(JsonFields& fields);
};

} // namespace bwk
