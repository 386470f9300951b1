#pragma once

#include <functional>
#include <string>

namespace bwk {

class Company;

/// One achievement of the catalogue. Its texts are English; screens translate them.
struct AchievementType {
    std::string id;
    std::string title;
    std::string description;
    std::string tint;
    /// Points, as the platform counts them.
    int value = 0;
    /// The condition; empty for an achievement that is only granted from outside.
    std::function<bool(Company&)> IsAchieved;
    /// Listed only once it is achieved.
    bool hidden = false;
    /// Completing it also grants "easterEggs".
    bool isPoster = false;

    bool GetIsAchieved(Company& company) const { return IsAchieved && IsAchieved(company); }
};

} // namespace bwk
