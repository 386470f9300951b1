/*
 * Looks platforms up, decides which are on the market and when they launch and retire, and picks
 * their pictures. The catalogue is two lists, early and later, searched in that order, while own
 * consoles are reached through the company's licensed platforms. Dates pass through weekOf to
 * become weeks of the running game, and the current week is read from the company at call time, so
 * results can change as time passes.
 */
#include "catalogue/platforms/Platforms.h"

#include "catalogue/FindById.h"
#include "foundation/helpers/Lists.h"
#include "market/news/TimelineExportElement.h"
#include "simulation/GameFlags.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <cmath>

namespace bwk {
namespace {

constexpr Date NEVER{260, 12, 4};
/// How far ahead the retirement of a platform that never retires always lies.
constexpr double OPEN_END_WEEKS = 1000;

constexpr const char* EARLY_PICTURES = "./images/platforms/";
constexpr const char* LATER_PICTURES = "./images/platforms/superb/";

} // namespace

PlatformList Platforms::allPlatforms() const {
    return BWKExtensions::concat(earlyPlatforms, laterPlatforms);
}

PlatformPtr Platforms::findById(std::string_view id) const {
    const PlatformPtr early = bwk::findById(earlyPlatforms, id);
    return early ? early : bwk::findById(laterPlatforms, id);
}

PlatformList Platforms::getPlatforms(const Company& company, bool includeInactive) const {
    return BWKExtensions::concat(includeInactive ? allPlatforms() : company.availablePlatforms,
                                 company.licencedPlatforms);
}

PlatformList Platforms::getPlatformsOnMarket(const Company& company) const {
    const double week = currentWeek();
    return BWKExtensions::filter(getPlatforms(company), [&](const PlatformPtr& platform) {
        if (!platform)
            return false;
        // An own console leaves the market by selling out, and its launch week has to be past
        // before it counts.
        if (platform->isCustom)
            return week > getPublishDate(*platform) && !platform->soldOut;
        // A catalogue platform is gone as soon as its retirement week begins: with week 100 it is
        // still listed at 99.9 but not at 100.
        return getRetireDate(*platform) > std::floor(week);
    });
}

PlatformList Platforms::GetAvailablePlatformsFromExisting(const Company& company,
                                                          const std::vector<std::string>& ids) const {
    const PlatformList onMarket = getPlatformsOnMarket(company);
    PlatformList found;
    for (const std::string& id : ids) {
        // An unknown id gives null, which getPlatformsOnMarket has filtered out of its list, so
        // the id is skipped.
        if (const PlatformPtr platform = findById(id); BWKExtensions::contains(onMarket, platform))
            found.push_back(platform);
    }
    return found;
}

int Platforms::getPublishDate(const PlatformType& platform) const {
    return weekOf(platform.published);
}

double Platforms::getRetireDate(const PlatformType& platform) const {
    // The end is counted from the current week, not from the launch, so it moves along as time
    // passes.
    if (platform.isCustom)
        return currentWeek() + services.gameFlags.CONSOLE_SALES_LENGTH;
    const Date date = platform.platformRetireDate.value_or(NEVER);
    return date == NEVER ? currentWeek() + OPEN_END_WEEKS : weekOf(date);
}

std::vector<TimelineExportElement> Platforms::GetTimeline() const {
    std::vector<TimelineExportElement> rows;
    for (const PlatformPtr& platform : allPlatforms()) {
        rows.push_back({platform->name, "Platform", platform->published, "Launch"});
        rows.push_back({platform->name, "Platform", platform->platformRetireDate.value_or(NEVER), "Retire"});
    }
    return rows;
}

std::string Platforms::getPlatformImage(const PlatformType* platform, double week) const {
    if (!platform)
        return {};
    if (!platform->iconUri.empty())
        return platform->iconUri;

    // Pictures count from 1. The last date in the list already reached decides: with two dates
    // reached the file name ends in -2, while one or none gives the plain name. Week 0 skips the
    // dates.
    std::size_t picture = 1;
    for (std::size_t index = 0; week != 0 && index < platform->imageDates.size(); ++index) {
        if (weekOf(Date::FromString(platform->imageDates[index])) <= week)
            picture = index + 1;
    }
    // From its second picture on, the PC takes its files from the later folder even when it is
    // listed as an early platform.
    const bool isLaterPc = picture > 1 && platform->id == PC_STR;
    const bool isEarly = bwk::findById(earlyPlatforms, platform->id) && !isLaterPc;
    const std::string suffix = picture > 1 ? "-" + std::to_string(picture) : "";
    return (isEarly ? EARLY_PICTURES : LATER_PICTURES) + platform->id + suffix + ".png";
}

int Platforms::weekOf(const Date& date) const {
    return static_cast<int>(services.general.getWeekFromDateString(date));
}

double Platforms::currentWeek() const {
    return services.company().currentWeek;
}

} // namespace bwk
