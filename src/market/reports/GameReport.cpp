/*
 * Sets an employee to analyse a released game and turns the findings into a notification. start
 * notes the game on the analyst and launches the research; publish collects the insights and
 * schedules the message. composeBody gives each category its own numbered list, and all pages
 * travel in one string, divided by SPLIT_STR_KEY.
 */
#include "market/reports/GameReport.h"

#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "engine/system/Unicode.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <optional>

namespace bwk::GameReport {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;
using GlobalLocalizationsDefinition::SPLIT_STR_KEY;
using Messages = std::vector<std::string>;

constexpr Logger logger{"bwk::GameReport"};

constexpr std::size_t ENTRIES_PER_PAGE = 4;
// Measured in UTF-16 units, not in bytes.
constexpr std::size_t CHARACTERS_PER_LINE = 64;
/// The entry that always costs its page some room, however short it is.
constexpr std::size_t CROWDING_ENTRY = 3;

/// In the order in which the categories first occur.
std::vector<Messages> groupByCategory(const std::vector<Insight>& insights) {
    // The two vectors run in parallel: groups[i] holds the messages of categories[i]. Categories
    // 1, 2, 1 give two groups, the first with two messages.
    std::vector<std::string> categories;
    std::vector<Messages> groups;
    for (const Insight& insight : insights) {
        const std::size_t index = std::ranges::find(categories, insight.category) - categories.begin();
        // A failed search yields the end, so the index equals the size and points at the group
        // that is appended next.
        if (index == categories.size()) {
            categories.push_back(insight.category);
            groups.emplace_back();
        }
        groups[index].push_back(insight.msg);
    }
    return groups;
}

/// How many entries stay on the first page, when they do not all fit. Each long one pushes another over the edge.
std::optional<std::size_t> entriesBeforeBreak(const Messages& messages) {
    std::vector<std::size_t> crowding;
    for (std::size_t number = 1; number <= std::min(messages.size(), ENTRIES_PER_PAGE); ++number) {
        if (number == CROWDING_ENTRY || Unicode::lengthInUtf16(messages[number - 1]) >= CHARACTERS_PER_LINE)
            crowding.push_back(number);
    }
    // Five short entries: only the third crowds, 5 exceeds 4, and the break comes after 4 - 1 = 3.
    // Four entries with a long first one: the first and third crowd, 4 exceeds 3, and the break
    // comes after two.
    if (crowding.empty() || messages.size() <= (crowding.size() == 1 ? ENTRIES_PER_PAGE : crowding.back()))
        return std::nullopt;
    return ENTRIES_PER_PAGE - crowding.size();
}

std::string numberedLines(const Messages& messages) {
    const std::optional<std::size_t> pageBreak = entriesBeforeBreak(messages);
    std::string lines;
    for (std::size_t index = 0; index < messages.size(); ++index) {
        // An empty optional equals no index, so a list that fits gets no break. Numbering runs on
        // across the break.
        if (index == pageBreak)
            lines += std::string("\n...") + SPLIT_STR_KEY + "...";
        lines += "\n" + format("{0}. {1}", index + 1, messages[index]);
    }
    return lines;
}

} // namespace

// Both checks come before the first change, so a refused start leaves no trace but the warning.
void start(RulesServices& services, const std::string& gameId, Character* analyst) {
    const GamePtr game = services.company().getGameById(gameId);
    if (!game || !game->canDoPostMortem())
        return;
    if (!analyst) {
        logger.WarnDefault("Failed to find free staff for creating gamereport.");
        return;
    }
    GameManager& manager = services.gameManager;
    manager.uiSettings.selectedChar = analyst->id;
    analyst->flags.postMortemGameId = gameId;
    ResearchItem& analysis = *services.training.postMortem;
    // Derived from baseDuration each time, because the item is shared: scaling `duration` itself
    // by 1.5 twice would give 2.25.
    analysis.duration = analysis.baseDuration * services.general.GetGameSizeDurationFactor(game->gameSize);
    manager.doResearch(analysis, WorkItems::TYPE_TRAINING);
}

void publish(RulesServices& services, const Game& game) {
    // Records what it finds, so call publish once per finished analysis.
    const std::vector<Insight> insights = getPostMortemResult(services, game);
    const std::string opening =
        format(localize("Our post-release analysis of {0} is complete and we got the following results:"),
               TextTags::plainName(game.title));
    const std::string body = insights.empty() ? localize("No new insights") : composeBody(insights);

    const auto report = std::make_shared<Notification>(localize("Game Report"), opening + "\n" + body, game.title);
    report->iconType = NotificationIconType::GameReport;
    report->id = Notification::tagPostMortemComplete;
    services.gameManager.ScheduleCompanyNotification(report);
}

std::string composeBody(const std::vector<Insight>& insights) {
    std::string body;
    for (const Messages& messages : groupByCategory(insights)) {
        // Each group holds at least one message, so the body is empty only before the first group,
        // which needs no heading.
        if (!body.empty())
            body += SPLIT_STR_KEY + localize("We have some additional insights:") + "\n";
        body += numberedLines(messages);
    }
    return body;
}

} // namespace bwk::GameReport
