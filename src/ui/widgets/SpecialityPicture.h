#pragma once

#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "simulation/records/people/Character.h"

namespace bwk {

/// The name of the picture of the focus area in which someone is an expert; empty for anyone else.
inline std::string specialityPicture(const Character& person, const GameConfig& config) {
    const std::string& area = person.flags.expert;
    return area.empty() ? "" : config.GetSVGForResearchCategory(Research::GetCategory(area));
}

} // namespace bwk
