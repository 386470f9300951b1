#pragma once

#include <string>
#include <vector>

namespace bwk {

class Company;

/// What a company has done in its life, and what that is worth.
namespace CareerStatistics {

struct AnimationItem {
    /// Rich text, with the figures set off from the words.
    std::string label;
    /// Its bonus.
    double value = 0;
    // The parts of the label, as plain text, such as "Most expensive" and "95K".
    std::string name;
    std::string figure;
    /// Of a record: the game, topic or genre.
    std::string holder;

    /// A bonus below 1 is shown, but not counted.
    bool scores() const { return value >= 1; }
};

/// The lines of the final screen, in order.
std::vector<AnimationItem> generateAnimationItems(const Company& company);

} // namespace CareerStatistics
} // namespace bwk
