#pragma once

#include "platform/achievements/AchievementType.h"

#include <vector>

namespace bwk {

/// Every achievement with its condition, in the order in which they are checked and shown.
std::vector<AchievementType> buildAchievementCatalogue();

} // namespace bwk
