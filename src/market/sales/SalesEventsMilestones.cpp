/*
 * Finds a sales milestone that a game has passed, posts a story about it and returns its factor.
 * getSaleRecord tries the company's records first and the industry's only when there is none.
 * Flags in two places keep milestones from repeating: the company's are shared by its games, the
 * industry's belong to the single game. Both tables are searched from the top, so a game that
 * leaps past several milestones in one table gets one story, for the highest.
 */
#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "market/Story.h"
#include "market/sales/SalesEvents.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

struct Milestone {
    // Sales must exceed this number; reaching it exactly is not enough.
    double units;
    /// Saved in the sale flags, so the same in every language.
    const char* key;
    double factor;
    // Null where the story makes no comparison with a music record.
    const char* musicStatus = nullptr;
};

// drawCongratulation finds its special lines by comparing units with this and the next constant
// for equality, so the table must use the same two.
constexpr double LEGENDARY_UNITS = 50'000'000;
constexpr double DIAMOND_UNITS = 10'000'000;

// Both from the highest down.
constexpr Milestone COMPANY_MILESTONES[] = {
    {100'000, "game100Ksales", 0.3},
    {50'000, "game50Ksales", 0.2},
    {10'000, "game10Ksales", 0.1},
};
constexpr Milestone INDUSTRY_MILESTONES[] = {
    {100'000'000, "game100Msales", 0.9},
    {LEGENDARY_UNITS, "game50Msales", 0.8},
    {DIAMOND_UNITS, "game10Msales", 0.7, translatable("Diamond")},
    {5'000'000, "game5Msales", 0.6},
    {1'000'000, "game1Msales", 0.5, translatable("Platinum")},
    {500'000, "game500Ksales", 0.4, translatable("Gold")},
};

void celebrate(Company& company, const std::string& header, const std::string& text, NotificationIconType icon) {
    post(company, {.header = header,
                   .text = text,
                   .icon = icon,
                   .category = NotificationCategory::CompanyMilestones,
                   .alert = true,
                   .preview = "Sales Record"});
}

std::optional<double> breakCompanyRecord(Company& company, const Game& game) {
    SaleFlags& passed = company.flags.saleFlags;
    // Takes the highest milestone not yet flagged for the company. At 60,000 units that is at best
    // the one for 50,000.
    const auto* record = std::ranges::find_if(COMPANY_MILESTONES, [&](const Milestone& milestone) {
        return game.unitsSold > milestone.units && !passed.GetSaleFlag(milestone.key);
    });
    if (company.flags.game100Ksales || record == std::end(COMPANY_MILESTONES))
        return std::nullopt;

    // Lower milestones are marked too; otherwise the same 60,000 units could bring the record for
    // 10,000 at the next call.
    for (const Milestone* milestone = record; milestone != std::end(COMPANY_MILESTONES); ++milestone)
        passed.SetSaleFlag(milestone->key, true);
    celebrate(company, localize("Sales Record", "heading"),
              format(localize("{0} has achieved a company sales record with over {1} units sold!\nThis is an important "
                              "milestone in the history of {2}!"),
                     printedTitle(game), ToShortNumberString(record->units), printedName(company)),
              NotificationIconType::Info);
    return record->factor;
}

std::string drawCongratulation(Company& company, const Milestone& milestone) {
    using Texts = std::vector<const char*>;
    if (milestone.units == LEGENDARY_UNITS)
        return format(localize("Only a true master of the industry could achieve such a milestone. {0} will forever be "
                               "remembered in gaming history for this."),
                      printedFounder(company));
    const Texts lines =
        milestone.units == DIAMOND_UNITS
            ? Texts{"An incredible achievement", "This is an unbelievably high number.",
                    "This game truly deserves to be called AAA."}
            : Texts{"The excitement around the game seems to have no end.", "We wonder how many more it will sell.",
                    "Competitors have been observed muttering jealous remarks.", "Go {0}! Well done!"};
    return format(localize(pickRandom(lines, company)), printedName(company));
}

/// Each event that the game has had before takes some of the shine off the next.
std::optional<double> passIndustryMilestone(Company& company, Game& game) {
    // Finds the highest row by units alone and leaves the flag to the test below. At 1,200,000
    // units that is the row for 1,000,000, so a skipped 500,000 is not celebrated afterwards.
    const auto* milestone = std::ranges::find_if(
        INDUSTRY_MILESTONES, [&](const Milestone& candidate) { return game.unitsSold > candidate.units; });
    if (milestone == std::end(INDUSTRY_MILESTONES) || game.flags.saleFlags.GetSaleFlag(milestone->key))
        return std::nullopt;

    std::string text = format(localize("We just got word that {0} which was recently released by {1} has racked up "
                                       "over {2} in sales."),
                              printedTitle(game), printedName(company), ToShortNumberString(milestone->units)) +
                       "\n";
    // No draw is spent on milestones without a music status.
    if (milestone->musicStatus && company.getRandom() > 0.5)
        text += format(localize("If the game were a music record it would have {0} status.{n}"),
                       localize(milestone->musicStatus, "music record status"));
    text += drawCongratulation(company, *milestone);
    celebrate(company, localize("Industry News", "heading"), text, NotificationIconType::IndustryNews);
    game.flags.saleFlags.SetSaleFlag(milestone->key, true);
    // With two earlier records on this game, 0.7 becomes 0.7 / 3, about 0.23. getSalesAnomaly
    // raises the count once this has returned.
    return milestone->factor / (game.flags.salesAnomaly + 1);
}

} // namespace

/// The records of a published game go to its publisher.
std::optional<double> SalesEvents::getSaleRecord(Company& company, Game& game) {
    if (game.flags.royaltyRate)
        return std::nullopt;
    // An industry milestone passed at the same time keeps its flag unset and so waits. A game with
    // 600,000 units and no earlier records can first bring 0.3 for the company record, then at the
    // next call 0.4 / 2 = 0.2.
    if (const auto factor = breakCompanyRecord(company, game))
        return factor;
    return passIndustryMilestone(company, game);
}

} // namespace bwk
