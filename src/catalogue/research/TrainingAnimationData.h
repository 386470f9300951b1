#pragma once

#include <string>

namespace bwk {

/// One skill gain, as it is shown above a staff member.
struct TrainingAnimationData {
    std::string icon;
    double valueCurrent = 100;
    double valueTarget = 105;
    double valueBonus = 5;
};

} // namespace bwk
