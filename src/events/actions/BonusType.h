#pragma once

#include <string>

namespace bwk {

/// One line of the experience bonuses that a finished game earns.
struct BonusType {
    double bonus = 0;
    std::string label;
};

} // namespace bwk
