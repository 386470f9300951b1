#pragma once

#include "catalogue/missions/BaseMission.h"

#include <string>
#include <string_view>

namespace bwk {
class General;
struct ResearchItem;
} // namespace bwk

/// The words that tell one kind of work record from another. Saves hold them, so their spellings are fixed.
namespace bwk::WorkItems {

// Values of `ResearchItem::type`.
inline constexpr char TYPE_FOCUS[] = "focus";
inline constexpr char TYPE_FEATURE[] = "feature";
inline constexpr char TYPE_RESEARCH[] = "research";
inline constexpr char TYPE_TRAINING[] = "training";
inline constexpr char TYPE_SPECIAL_TRAINING[] = "specialTraining";

/// The `missionType` of the work on a focus area.
inline constexpr char MISSION[] = "mission";
/// The id of the graphics focus area, which is also the category of its features.
inline constexpr char GRAPHIC[] = "Graphic";

inline constexpr int MISSIONS_PER_STAGE = 3;

constexpr bool isPreparationOrBugFixing(std::string_view missionType) {
    return missionType == BaseMission::TYPE_PREPARATION || missionType == BaseMission::TYPE_BUG_FIXING;
}

/// What the status bar says while the item is worked on.
std::string describeProgress(const ResearchItem& item, const General& general);

} // namespace bwk::WorkItems
