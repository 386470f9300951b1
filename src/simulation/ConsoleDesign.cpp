/*
 * Works out which looks a new console can have, suggests a free name, prices the chosen design and
 * turns it into a project for the hardware lab. The used flags in the company decide which looks
 * are on offer. The total is a base cost, which follows the budget slider, plus the price of the
 * parts, while the project takes its points and technology level from those parts.
 */
#include "simulation/ConsoleDesign.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "simulation/BudgetCurve.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr int DESIGN_COUNT = 4;
constexpr std::size_t LOOKS_ON_OFFER = 6;
constexpr double MACHINE_COST = 10'000'000;
constexpr double QA_BUDGET_STEP = 1'000'000;
constexpr double MAX_QA_BUDGET = 20'000'000;
/// Building a feature in silicon costs this many times as much as adding it to an engine.
constexpr double PART_COST_FACTOR = 100;
constexpr double POINTS_PER_TECH_LEVEL = 500;

std::string usedFlagOf(int design) {
    return "console" + std::to_string(design) + "Used";
}

std::vector<ConsoleType> unusedLooks(const Company& company) {
    std::vector<ConsoleType> looks;
    // The limit is checked only between designs, so no design is offered in part. With designs 1
    // and 2 unused there are six looks; with only 3 and 4 left, five.
    for (int design = 1; design <= DESIGN_COUNT && looks.size() < LOOKS_ON_OFFER; ++design) {
        // A design without a flag counts as unused.
        const auto used = company.flags.boolFlags.find(usedFlagOf(design));
        if (used != company.flags.boolFlags.end() && used->second)
            continue;
        const int variations = design == DESIGN_COUNT ? 2 : 3;
        for (int variation = 1; variation <= variations; ++variation)
            looks.push_back({design, variation, static_cast<int>(looks.size()) + 1});
    }
    return looks;
}

} // namespace

std::vector<ConsoleType> ConsoleDesign::getUnusedCustomConsoles(Company& company) {
    // The flags are cleared in the company itself, so the second call finds every design free
    // again.
    if (unusedLooks(company).empty()) {
        for (int design = 1; design <= DESIGN_COUNT; ++design)
            company.flags.boolFlags[usedFlagOf(design)] = false;
    }
    return unusedLooks(company);
}

std::string ConsoleDesign::suggestName(const Company& company) {
    const std::string brand = localize("Console Name");
    const auto taken = map(company.licencedPlatforms, &PlatformType::name);
    std::string name = brand;
    // The bare brand is tried first, then the brand with 2, 3 and so on.
    for (int generation = 2; contains(taken, name); ++generation)
        name = brand + " " + std::to_string(generation);
    return name;
}

double ConsoleDesign::costOf(const ResearchItemPtr& part) {
    return part->getEngineCost() * PART_COST_FACTOR;
}

double ConsoleDesign::baseCost() const {
    // An eased value of 0 gives 1 step, 0.5 gives floor(10.5) = 10 and 1 gives 20, so the base
    // cost runs from 11 to 30 million.
    const double steps = std::floor(costSliderEase(budget) * (MAX_QA_BUDGET / QA_BUDGET_STEP - 1) + 1);
    return MACHINE_COST + steps * QA_BUDGET_STEP;
}

double ConsoleDesign::totalCost() const {
    return baseCost() + sum(parts, costOf);
}

ResearchItem ConsoleDesign::toProject(const Company& company) const {
    // Parts without a technology level must go first, because the average reads the optional
    // unchecked.
    const ResearchItems rated = filter(parts, [](const ResearchItemPtr& part) { return part->techLevel.has_value(); });
    const double techLevel = average(rated, [](const ResearchItemPtr& part) { return *part->techLevel; });

    ResearchItem project;
    project.id = GameManager::CUSTOM_CONSOLE_ID;
    project.name = name;
    // The points use the unrounded average, the level below drops its fraction: parts of levels 2
    // and 3 give 1250 points and level 2.
    project.pointsCost = std::floor(POINTS_PER_TECH_LEVEL * techLevel);
    project.iconUri = look.GetSpriteName();
    project.targetZone = ResearchItem::HARDWARE_LAB_ZONE;
    project.techLevel = static_cast<int>(techLevel);
    // With two custom consoles among the licenced platforms, this one is version 3.
    project.version = 1 + static_cast<int>(std::ranges::count_if(company.licencedPlatforms, &PlatformType::isCustom));
    project.variation = look.variation;
    project.consoleId = look.id;
    // This is the slider's position, not an amount of money.
    project.qF = budget;
    project.features = map(parts, &ResearchItem::id);
    return project;
}

} // namespace bwk
