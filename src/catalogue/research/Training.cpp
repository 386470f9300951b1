#include "catalogue/research/Training.h"

#include "catalogue/FindById.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/TrainingRules.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "foundation/StringExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Training"};

struct CourseCategory {
    std::string_view name;
    std::string_view displayName;
};

/// In the order of `TrainingCategory`.
constexpr CourseCategory COURSE_CATEGORIES[]{
    {"Management", translatable("Management")},
    {"Specialists", translatable("Specialists")},
    {"TeachAndLearn", "Teach and learn"},
    {"PracticePracticePractice", "Practice, Practice, Practice"},
    {"BookStudies", "Book studies"},
};

constexpr int EXPERT_LEVEL = 7;
/// The skill points that an expert needs, shared between design and technology as the focus area is.
constexpr double EXPERT_SKILL_POINTS = 900;
constexpr double EXPERT_COST = 5'000'000;
constexpr double EXPERT_RESEARCH_POINTS = 200;
constexpr double EXPERT_DURATION = 20'000;

void logInvalid(TrainingCategory category) {
    logger.ErrorDefault("Invalid category: " + std::to_string(static_cast<int>(category)));
}

ResearchItemPtr makeSpecialization(const BaseMission& area, IOfficeView& office) {
    const int design = BWKExtensions::RoundToInt(area.designFactor * EXPERT_SKILL_POINTS);
    const int technology = BWKExtensions::RoundToInt(area.technologyFactor * EXPERT_SKILL_POINTS);

    auto training = std::make_shared<ResearchItem>();
    training->id = "specialization_" + area.id;
    training->name = BWKExtensions::format(BWKExtensions::localize("specialist_mission_requirement"),
                                           area.NameLocalized(), design, technology);
    training->category = "Specialists";
    training->cost = EXPERT_COST;
    training->pointsCost = EXPERT_RESEARCH_POINTS;
    training->duration = EXPERT_DURATION;
    training->isTraining = true;
    training->requiredD = design;
    training->requiredT = technology;
    training->canSee = [](const Character& staff, const Company&) {
        return staff.getLevel() >= EXPERT_LEVEL && StringExtensions::IsNullOrWhiteSpace(staff.flags.expert);
    };
    training->canUseTraining = [design, technology](const Character& staff, const Company&) {
        return staff.getDesignSkillPoints() >= design && staff.getTechnologySkillPoints() >= technology;
    };
    training->completeTraining = [&office, areaId = area.id](Character& staff) {
        staff.flags.expert = areaId;
        office.figureOf(staff).refreshName();
    };
    return training;
}

/// A training with a rule for being seen is listed as a goal even while it cannot be started.
bool isListed(const ResearchItem& training, const Character& staff, const Company& company) {
    if (!training.canUseTraining)
        return true;
    return training.canSee ? training.canSee(staff, company) : training.canUseTraining(staff, company);
}

} // namespace

void Training::Initialize() {
    attachTrainingRules(*this, services);
    for (const ResearchItemPtr& training : catalogueTrainings())
        training->isTraining = true;
}

ResearchItems Training::catalogueTrainings() const {
    ResearchItems trainings{boostL1,    boostL2,          managementL1,   WelcomeTraining, patchGame,
                            postMortem, designSpecialist, techSpecialist, codingContest};
    for (const auto tier :
         {TrainingCategory::TeachAndLearn, TrainingCategory::PracticePracticePractice, TrainingCategory::BookStudies})
        trainings = BWKExtensions::concat(std::move(trainings), GetByCategory(tier));
    std::erase_if(trainings, [](const ResearchItemPtr& training) {
        return StringExtensions::IsNullOrWhiteSpace(training->id) || !training->pointsCost || !training->duration;
    });
    return trainings;
}

ResearchItems Training::getAllTrainings() const {
    return BWKExtensions::concat(catalogueTrainings(), getSpecializationTrainings());
}

ResearchItems Training::getSpecializationTrainings() const {
    ResearchItems trainings;
    for (const BaseMission* area : services.missions.getAllMissions()) {
        if (area->missionType == BaseMission::TYPE_DEV)
            trainings.push_back(makeSpecialization(*area, services.office));
    }
    return trainings;
}

ResearchItems Training::getAvailableTraining(const Character& staff) const {
    const Company& company = services.company();
    return BWKExtensions::filter(getAllTrainings(),
                                 [&](const ResearchItemPtr& training) { return isListed(*training, staff, company); });
}

ResearchItemPtr Training::findById(std::string_view id) const {
    // A running training is looked up on every frame, so the specialisations are only made when they are wanted.
    const ResearchItemPtr training = bwk::findById(catalogueTrainings(), id);
    return training ? training : bwk::findById(getSpecializationTrainings(), id);
}

ResearchItems Training::GetByCategory(TrainingCategory category) const {
    switch (category) {
        case TrainingCategory::Management: return {managementL1, WelcomeTraining, patchGame, postMortem};
        case TrainingCategory::Specialists: return {designSpecialist, techSpecialist, boostL1, boostL2};
        case TrainingCategory::TeachAndLearn:
            return {designTraining3, techTraining3, speedTraining3, researchTraining3};
        case TrainingCategory::PracticePracticePractice:
            return {designTraining2, techTraining2, holisticTraining2, speedTraining2, researchTraining2};
        case TrainingCategory::BookStudies:
            return {holisticTraining, researchTraining, designTraining, speedTraining, techTraining};
    }
    logInvalid(category);
    return {};
}

TrainingCategory Training::GetCategory(const ResearchItem& item) {
    if (item.category.empty())
        logger.ErrorDefault("Failed to parse category for researchitem " + item.ToString());
    const std::string name = StringExtensions::Replace(StringExtensions::Replace(item.category, " ", ""), ",", "");
    const auto* found = std::ranges::find_if(COURSE_CATEGORIES, [&](const CourseCategory& info) {
        return info.displayName == item.category || info.name == name;
    });
    return found == std::end(COURSE_CATEGORIES) ? TrainingCategory::Management
                                                : static_cast<TrainingCategory>(found - COURSE_CATEGORIES);
}

TrainingCategory Training::GetCategory(const ResearchItemPtr& item) {
    if (item)
        return GetCategory(*item);
    logger.ErrorDefault("item == null. Cannot evaluate category properly.");
    return TrainingCategory::Management;
}

std::string Training::GetCategoryDisplayName(TrainingCategory category) {
    if (const auto index = static_cast<std::size_t>(category); index < std::size(COURSE_CATEGORIES))
        return BWKExtensions::localize(COURSE_CATEGORIES[index].displayName);
    logInvalid(category);
    return {};
}

} // namespace bwk
