#pragma once

#include "simulation/records/RecordsFwd.h"

#include <vector>

namespace bwk {

struct RulesServices;

/// A raise that comes with a new level.
struct SalaryAdjustmentData {
    CharacterPtr staff;
    /// Per month.
    double value = 0;
};

/// Turns experience into better work, and into the raises and courses that come with a new level.
class Promotions {
public:
    explicit Promotions(RulesServices& services) : services(services) {}

    void giveExperience(const CharacterPtr& person, double gain);
    /// Tells the player of the raises and the new trainings that the experience has brought.
    void announce() const;

private:
    RulesServices& services;
    std::vector<SalaryAdjustmentData> salaryAdjustmentsLog;
    std::vector<CharacterPtr> newTrainingAvailable;
};

} // namespace bwk
