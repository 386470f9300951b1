#pragma once

#include "simulation/records/people/CharacterRecord.h"

#include <string>

namespace bwk {

/// Someone who answered a job advertisement.
struct ApplicantData {
    std::string name;
    double qualityFactor = 0;
    double technologyFactor = 0;
    double designFactor = 0;
    double researchFactor = 0;
    double speedFactor = 0;
    double salary = 0;
    bool isFamous = false;
    Sex sex = Sex::male;
};

/// A test for applicants, which asks for a least share of technology or design skill.
struct HireTest {
    std::string id;
    std::string name;
    double minT = 0;
    double minD = 0;
};

} // namespace bwk
