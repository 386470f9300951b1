#pragma once

#include "catalogue/research/ResearchCategory.h"
#include "catalogue/research/ResearchItem.h"

#include <string>
#include <string_view>

namespace bwk {

struct RulesServices;

/// The courses that staff can take, who may take them and what they bring.
/// `TrainingImportable` fills the named items; `Initialize` must follow every import.
class Training {
public:
    explicit Training(RulesServices& services) : services(services) {}

    /// Attaches the rules and effects.
    void Initialize();

    // Lists. The specialisations in them are new records on every call: hold the handle while one of its rules runs.
    ResearchItems getAllTrainings() const;
    /// One training for each focus area, which makes a staff member an expert in it.
    ResearchItems getSpecializationTrainings() const;
    /// What the training screen lists for a staff member, including what they cannot start yet.
    ResearchItems getAvailableTraining(const Character& staff) const;
    /// Null when `getAllTrainings` has no training with the id.
    ResearchItemPtr findById(std::string_view id) const;

    // Categories.
    ResearchItems GetByCategory(TrainingCategory category) const;
    static TrainingCategory GetCategory(const ResearchItem& item);
    static TrainingCategory GetCategory(const ResearchItemPtr& item);
    static std::string GetCategoryDisplayName(TrainingCategory category);

    ResearchItemPtr managementL1, WelcomeTraining;
    /// Never on the training screen: the main screen, the game report and an event start them.
    ResearchItemPtr patchGame, postMortem, codingContest;
    ResearchItemPtr designSpecialist, techSpecialist, boostL1, boostL2;
    ResearchItemPtr designTraining3, techTraining3, speedTraining3, researchTraining3;
    ResearchItemPtr designTraining2, techTraining2, holisticTraining2, speedTraining2, researchTraining2;
    ResearchItemPtr holisticTraining, researchTraining, designTraining, speedTraining, techTraining;

private:
    ResearchItems catalogueTrainings() const;

    RulesServices& services;
};

} // namespace bwk
