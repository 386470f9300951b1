/*
 * Runs the company's weekly step and the money and news that go with it. proceedOneWeek drives it:
 * above week zero it steps the calendar, books sales, charges monthly costs and pays dividends.
 * Then, at week zero as well, it adds newly published platforms to the company's lists and
 * announces retirements. CurrentDate is shared state and has to move on before OnTimeUpdated is
 * raised. News goes straight into the active notifications, whereas updateNotifications only
 * counts down the pending ones.
 */
#include "catalogue/platforms/Platforms.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "market/news/Media.h"
#include "market/sales/Sales.h"
#include "simulation/BWK.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/GameTrends.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/general/Convention.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr float STANDARD_CAREER_YEARS = 30;
constexpr double NOTIFICATION_STEP_WEEKS = 0.1;
constexpr double SOLAR_POWER_SAVING_FACTOR = 0.8;
constexpr float DIVIDEND_PERCENT = 20;
constexpr double RETIREMENT_NOTICE_WEEKS = 8;

double rentOf(int officeLevel) {
    switch (officeLevel) {
        case OfficeLevel::OFFICE:
        case OfficeLevel::RENOVATED_OFFICE: return 32'000;
        case OfficeLevel::HEADQUARTERS: return 64'000;
        default: return 8'000;
    }
}

// Charges rent and salaries, then any card damages and lab costs. The current game bears only rent
// and salaries, because its costs are raised before the lab costs join the sum. The log gets a
// single entry for rent, salaries and labs together; the card damages are booked apart and stay
// out of it.
void payMonthlyCosts(Company& company) {
    CompanyFlagsType& flags = company.flags;
    double costs = General::getMonthlyCosts(company);
    company.setCash(company.cash() - costs);
    if (company.currentGame)
        company.currentGame->costs += costs;

    // A third of the damages, rounded down, is taken each month until the card is switched: 1,000
    // costs 333 a month.
    if (flags.creditCardStolen && !flags.creditCardSwitched)
        company.adjustCash(-std::floor(flags.creditCardDamages / 3), localize("unknown", "dash message"));

    if (company.currentLevel >= OfficeLevel::HEADQUARTERS) {
        // Reading the two running totals also resets them, so no lab cost is charged twice. Below
        // headquarters level they are left untouched.
        const double labCosts =
            std::exchange(flags.fractionalHwLabCosts, 0) + std::exchange(flags.fractionalRndLabCosts, 0);
        company.setCash(company.cash() - labCosts);
        costs += labCosts;
    }
    company.cashLog.push_back({-costs, localize("monthly costs", "heading")});
}

// The gain is the change in cash over the whole week, so a week that loses money or breaks even
// pays nothing.
void payDividends(Company& company, double gain) {
    if (!company.flags.pirateMode || company.flags.sharesSold < 1 || gain <= 0)
        return;
    // The rate scales with the shares sold: 50 shares give 10 percent, so a gain of 1,000 pays out
    // 100.
    const float percent = DIVIDEND_PERCENT * (static_cast<float>(company.flags.sharesSold) / 100);
    company.adjustCash(-(gain / 100 * percent), localize("Dividends", "heading"));
}

// Platforms are matched by id rather than by handle, and empty entries in the list are skipped.
bool holds(const PlatformList& platforms, const PlatformType& wanted) {
    return std::ranges::any_of(platforms, [&](const PlatformPtr& held) { return held && held->id == wanted.id; });
}

// The list shares ownership of the news, so callers can go on to set its category or image through
// the returned reference.
Notification& breakNews(Company& company, std::string text, NotificationIconType icon) {
    const auto news = std::make_shared<Notification>(localize("News", "heading"), std::move(text));
    news->iconType = icon;
    company.activeNotifications.push_back(news);
    return *news;
}

void announceRetirement(Company& company, const PlatformType& platform) {
    // Extension packs are left out of both the number of games and the revenue.
    const GameList games = BWKExtensions::filter(company.gameLog, [&](const GamePtr& game) {
        return !game->flags.isExtensionPack && holds(game->platforms, platform);
    });
    const std::string name = TextTags::plainName(platform.NameLocalized());
    if (games.empty()) {
        breakNews(company, format(localize("{0} is no longer supported."), name), NotificationIconType::Info);
        return;
    }
    const std::string text =
        games.size() == 1
            ? localize(
                  "{0} is no longer supported.\nYou've released {1} game for the platform and earned a total of {2}!")
            : localize(
                  "{0} is no longer supported.\nYou've released {1} games for the platform and earned a total of {2}!");
    const std::string revenue = BWKExtensions::ToShortNumberString(BWKExtensions::sum(games, &Game::revenue));
    breakNews(company, format(text, name, games.size(), revenue), NotificationIconType::Info).category =
        NotificationCategory::SalesReports;
}

/// A retired platform stays in the company's lists; it is its market that dries up.
void announceRetirements(const Platforms& catalogue, Company& company, double week) {
    for (const PlatformPtr& platform : BWKExtensions::concat(company.licencedPlatforms, company.availablePlatforms)) {
        if (!platform)
            continue;
        // Exact matches keep each announcement to one week. For a retire date of 100, week 92.4 is
        // floored to 92 and gives the two months' notice, and week 100 brings the farewell.
        const double weeksLeft = catalogue.getRetireDate(*platform) - std::floor(week);
        if (weeksLeft == RETIREMENT_NOTICE_WEEKS) {
            breakNews(company,
                      format(localize("In two months the {0} will be taken off the market!"),
                             TextTags::plainName(platform->NameLocalized())),
                      NotificationIconType::IndustryNews);
        } else if (weeksLeft == 0) {
            announceRetirement(company, *platform);
        }
    }
}

} // namespace

void General::Initialize() {
    companyInitialized =
        services.gameManager.OnCompanyInitialized.subscribe([this] { CurrentDate = services.gameManager.DateNow(); });
}

// Ignoring the modifier reads the date on the unstretched calendar, as if the modifier were 1.
double General::getWeekFromDateString(const Date& date, bool ignoreGameLengthModifier) const {
    return date.weekNumber(ignoreGameLengthModifier ? 1.0f : services.gameManager.GameLengthModifier());
}

// Text without exactly two separators is not parsed at all and counts as week 0.
double General::getWeekFromDateString(const std::string& text, bool ignoreGameLengthModifier) const {
    if (std::ranges::count(text, Date::separator) != 2)
        return 0;
    return getWeekFromDateString(Date::FromString(text), ignoreGameLengthModifier);
}

// One tick of the clock can cross several weeks, and each is passed in here in turn. Going from
// 3.9 to 6.1 gives 4.9, 5.9 and 6.9 while company.currentWeek is already 6.1, so the date has to
// come from the argument.
void General::proceedOneWeek(Company& company, std::optional<double> fractionalWeek) {
    const double week = fractionalWeek.value_or(company.currentWeek);
    if (week > 0)
        stepCalendarWeek(company, week);
    releaseNewPlatforms(company, week);
    OnTimeUpdated(CurrentDate);
    announceRetirements(services.platforms, company, week);
}

void General::stepCalendarWeek(Company& company, double week) {
    CurrentDate = Company::getDate(week);
    const float lastYear = services.gameManager.GameLengthModifier() * STANDARD_CAREER_YEARS;
    // The limit stretches with the game length: at a modifier of 2 the stories come once the year
    // is past 60. The flag keeps them from being made again every week after that.
    if (static_cast<float>(CurrentDate.year) > lastYear && !company.flags.endGameShown) {
        services.media.createFinishGameStories();
        company.flags.endGameShown = true;
    }

    // Taken before any sales or costs, so that dividends are worked out on the week's net result:
    // 50,000 of sales less 30,000 of costs is a gain of 20,000. Anything that should count towards
    // the gain belongs between here and payDividends.
    const double cashBefore = company.cash();
    services.sales.processSales(company);
    if (CurrentDate.week == 1) {
        payMonthlyCosts(company);
        services.sales.sellSDKs(company);
        services.sales.applyGridSales(company);
    }
    payDividends(company, company.cash() - cashBefore);

    services.gameTrends.updateTrends(company);
    if (!services.gameFlags.CONFERENCE_DISABLED)
        Convention::stepWeek(company, CurrentDate);
    services.hooks.fire(BWK::Gameplay::WEEK_PROCEEDED);
}

// Adds each platform whose publish date has come and which is in neither list yet, so later weeks
// don't add it again. One without a licence price is licensed at once; the others become available
// to buy.
void General::releaseNewPlatforms(Company& company, double week) {
    const Platforms& catalogue = services.platforms;
    for (const PlatformPtr& platform : catalogue.allPlatforms()) {
        if (catalogue.getPublishDate(*platform) > std::floor(week) || holds(company.licencedPlatforms, *platform) ||
            holds(company.availablePlatforms, *platform))
            continue;
        (platform->licencePrize != 0 ? company.availablePlatforms : company.licencedPlatforms).push_back(platform);
        // What is already on the market when the company is founded is no news.
        if (week < 1)
            continue;
        const std::string text = format(localize("Today the new game platform {0} by {1} has been released."),
                                        platform->NameLocalized(), platform->CompanyLocalized());
        breakNews(company, text, NotificationIconType::PlatformRelease).image =
            catalogue.getPlatformImage(platform, company.currentWeek);
        // Setting the expiry just before the present game time makes it already past when it is
        // next compared with the clock.
        if (company.flags.contractspublisher)
            company.flags.contractspublisher->expireBy = services.gameManager.gameTime - 1;
    }
}

// Solar power lowers the rent but not the salaries: a rent of 32,000 becomes 25,600.
double General::getMonthlyCosts(const Company& company) {
    const double rent = rentOf(company.currentLevel);
    return (company.flags.solarPowerInstalled ? rent * SOLAR_POWER_SAVING_FACTOR : rent) +
           BWKExtensions::sum(company.staff, &Character::salary);
}

// The step must match the clock, which calls this when a tick passes into a new tenth of a week.
void General::updateNotifications(Company& company) {
    for (const NotificationPtr& pending : company.notifications)
        pending->weeksUntilFired -= NOTIFICATION_STEP_WEEKS;
}

} // namespace bwk
