/*
 * Works out the figures and texts of a research item. Most figures can come from two sources: a
 * row of the balance table, chosen by `v`, or a value set on the item itself. Which source wins
 * differs from getter to getter, so an item that has both needs care. Nothing is cached, and a
 * changed `v` or explicit value shows at the next call.
 */
#include "catalogue/research/ResearchItem.h"

#include "foundation/Logger.h"
#include "foundation/helpers/Formatting.h"
#include "foundation/helpers/Localize.h"

#include <algorithm>
#include <array>
#include <stdexcept>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::ResearchItem"};

struct BalanceClass {
    int v;
    int researchPoints;
    double duration;
    double devCost;
    int enginePoints;
    double engineCost;
};

// The classes are not consecutive: after 1 they are even numbers up to 14. A row is found by its
// `v`, not by its position.
constexpr BalanceClass BALANCE_CLASSES[]{
    {1, 10, 8'000, 5'000, 10, 10'000},        //
    {2, 15, 10'000, 10'000, 15, 30'000},      //
    {4, 40, 12'000, 30'000, 30, 50'000},      //
    {6, 80, 14'000, 60'000, 40, 100'000},     //
    {8, 100, 16'000, 100'000, 80, 140'000},   //
    {10, 150, 20'000, 150'000, 120, 180'000}, //
    {12, 250, 25'000, 300'000, 200, 350'000}, //
    {14, 300, 30'000, 400'000, 300, 500'000},
};

/// Researching a feature costs as much as using it in this many small games.
constexpr double RESEARCH_COST_FACTOR = 4;

const BalanceClass& classOf(const ResearchItem& item) {
    return BALANCE_CLASSES[item.getBalanceClassIndex()];
}

} // namespace

// The class is twice the version, so version 3 gets class 6. Versions 1 to 7 lead to an existing
// class; with 8, the getters that read the table would throw.
ResearchItemPtr ResearchItem::GetDrmResearchItem(int version) {
    auto item = std::make_shared<ResearchItem>();
    item->id = "DRMV" + std::to_string(version);
    item->name = BWKExtensions::format(BWKExtensions::localize(DRM_NAME), version);
    item->v = 2 * version;
    item->category = "DRM";
    item->subCategory = "DRM";
    item->showXPGain = false;
    return item;
}

std::string ResearchItem::NameLocalized() const {
    const std::string translated = BWKExtensions::LocalizeTerm(GetStringKey(name));
    return translated.empty() ? name : BWKExtensions::format(translated, requiredD, requiredT);
}

// Unlike `NameLocalized`, this does not fall back to the untranslated text.
std::string ResearchItem::DescriptionLocalized() const {
    return BWKExtensions::LocalizeTerm(GetStringKey(description));
}

std::string ResearchItem::ToString() const {
    return BWKExtensions::format("ResearchItem(name: {0}, id: {1}, type: {2}, d: {3}, t: {4}, r: {5}, currentD: {6}, "
                                 "currentT: {7}, currentR: {8}, currentDf: {9}, currentTf: {10}, currentRf: {11}, "
                                 "duration: {12}, progress: {13}, staffId: {14})",
                                 name, id, type, d, t, r, currentD, currentT, currentR, currentDf, currentTf, currentRf,
                                 duration, progress, staffId);
}

// Class 4 gives index 2. `v` must be set, or `value()` throws `std::bad_optional_access`; the
// getters below check that before they come here.
int ResearchItem::getBalanceClassIndex() const {
    const auto* found = std::ranges::find(BALANCE_CLASSES, v.value(), &BalanceClass::v);
    if (found == std::end(BALANCE_CLASSES))
        throw std::invalid_argument("Invalid balancing factor. Value was " + std::to_string(v.value()));
    return static_cast<int>(found - BALANCE_CLASSES);
}

// The class wins over an explicit value, whose fraction would be cut off. With neither, `value()`
// throws; `getDuration` behaves the same way.
int ResearchItem::getPointsCost() const {
    return v ? classOf(*this).researchPoints : static_cast<int>(pointsCost.value());
}

double ResearchItem::getDuration() const {
    return v ? classOf(*this).duration : duration.value();
}

// Here the explicit `cost` wins, while `getDevCost` prefers the class. An item of class 4 with a
// cost of 50,000 takes 50,000 to research but 30,000 to use; without that cost, research takes 4 ×
// 30,000 = 120,000.
double ResearchItem::getResearchCost() const {
    return cost ? *cost : RESEARCH_COST_FACTOR * getDevCost();
}

double ResearchItem::getDevCost() const {
    return v ? classOf(*this).devCost : cost.value_or(0);
}

int ResearchItem::getEnginePoints() const {
    if (enginePoints)
        return *enginePoints;
    return v ? classOf(*this).enginePoints : 0;
}

double ResearchItem::getEngineCost() const {
    // True only for an explicit 0, as an absent number does not equal 0. It comes first, so such a
    // part is free even if an `engineCost` is set.
    if (enginePoints == 0)
        return 0;
    if (engineCost)
        return *engineCost;
    return v ? classOf(*this).engineCost : 0;
}

// An unknown key is logged and gives 0, which the caller cannot tell from a factor that is 0.
double ResearchItem::GetTrainingValueByKey(std::string_view key) const {
    const std::pair<std::string_view, double> factors[]{{"tF", tF}, {"dF", dF}, {"rF", rF}, {"sF", sF}};
    for (const auto& [factorKey, factor] : factors) {
        if (factorKey == key)
            return factor;
    }
    logger.ErrorDefault("Training Key: " + std::string(key) + " not found!");
    return 0;
}

} // namespace bwk
