#pragma once

#include "catalogue/CatalogueFwd.h"

#include <string>

namespace bwk {

/// The engine under construction.
struct EngineDevType {
    std::string name;
    double progress = 0;
    double cost = 0;
    double technologyPoints = 0;
    double remainingPoints = 0;        ///< Not yet made by the staff.
    double remainingPointsDisplay = 0; ///< Not yet arrived as bubbles.
    /// In the player's order. After a load they are copies of the catalogue's records, so compare by id.
    ResearchItems parts;
    ResearchItemPtr currentPart;

    void describe(JsonFields& fields);
};

} // namespace bwk
