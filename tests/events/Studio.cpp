/*
 * Writes company state by hand and passes events through the game's own services. The
 * scene-setting methods share the company and its clock and simulate none of the weeks they skip.
 * The event methods form a chain: an event is raised into a message, its pages are answered
 * through the general service, and whatever that queues is then read until both message lists are
 * empty.
 */
#include "Studio.h"

#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/Json.h"
#include "simulation/General.h"
#include "simulation/records/company/EngineType.h"

#include <utility>

namespace bwk {

Studio::Studio(const HeadlessOptions& options) : HeadlessGame(options) {
    company().setCash(CASH);
    company().setFans(FANS);
}

// Moves by the difference between the first week of that year and the current week, so a year
// already behind turns the clock back.
void Studio::setYear(int year) {
    pass(Date{year, 1, 1}.weekNumber() - company().currentWeek);
}

void Studio::pass(double weeks) {
    company().currentWeek += weeks;
    // Derived from the week total rather than added to, so the two clocks cannot drift apart over
    // many small steps.
    manager.gameTime = company().currentWeek * GameManager::MILLISECONDS_PER_WEEK;
}

void Studio::growTo(int level, int employees) {
    company().currentLevel = level;
    for (int i = 0; i < employees; ++i)
        hire()->efficiency = 0.5;
    boss().efficiency = 0.5;
}

GamePtr Studio::makeGame() {
    const GamePtr game = company().createNewGame();
    game->title = "Moss " + std::to_string(company().gameLog.size() + 1);
    game->topic = company().topics.at(0);
    game->genre = manager.GetAvailableGenres().at(0);
    game->platforms = {company().licencedPlatforms.at(0)};
    game->unitPrice = 7;
    return game;
}

GamePtr Studio::addRelease(double score, std::string licenceId) {
    // makeGame() goes through createNewGame(), so the current game is put back afterwards and a
    // release can be added while another game is in development.
    const GamePtr inDevelopment = company().currentGame;
    const GamePtr game = makeGame();
    company().currentGame = inDevelopment;
    game->state = GameState::released;
    game->releaseWeek = static_cast<int>(company().currentWeek);
    game->score = score;
    game->LicenseId = std::move(licenceId);
    game->costs = 100'000;
    game->totalSalesCash = 1'000'000;
    game->unitsSold = 1000;
    game->fansChanged = 2000;
    game->currentSalesRank = 8;
    company().gameLog.push_back(game);
    return game;
}

GamePtr Studio::addGameInDevelopment() {
    const GamePtr game = makeGame();
    game->state = GameState::development;
    manager.currentFeature = std::make_shared<ResearchItem>();
    manager.currentFeature->duration = services.general.getPlannedDuration(*game) / 5;
    manager.currentFeature->progress = 1;
    return game;
}

EnginePtr Studio::addEngine() {
    const auto built = std::make_shared<EngineType>();
    built->id = static_cast<int>(company().engines.size()) + 1;
    built->name = "Bellows";
    built->releaseWeek = company().currentWeek;
    company().engines.push_back(built);
    return built;
}

void Studio::addEnginePart(const std::string& id) {
    company().engineParts.push_back(services.research.findById(id));
}

void Studio::reloadFlagsAndMessages() {
    flags() = Json::read<CompanyFlagsType>(Json::write(flags()));
    company().notifications = Json::read<NotificationList>(Json::write(company().notifications));
}

bool Studio::isDue(std::string_view id) {
    return services.decisionNotifications.isAvailable(services.decisionNotifications.event(id), company());
}

NotificationPtr Studio::raise(std::string_view id) {
    // Counted before the message is built, so the event's own code already sees this occurrence.
    // isDue() is not asked, which lets a test raise an event out of season.
    ++company().eventTriggerCounts[std::string(id)];
    return services.decisionNotifications.event(id).getNotification(company());
}

void Studio::answer(const NotificationPtr& message, int option) {
    for (const auto& page : message->split()) {
        ui.shown.push_back(page);
        // Pages with a successor are dismissed with option 0. For three pages and option 2 the
        // service receives 0, 0 and 2.
        services.general.notificationShown(page, page->multiPageNext ? 0 : option, false);
    }
    ui.react();
}

void Studio::readEverything() {
    while (true) {
        // Chosen afresh on each pass, because an answer may queue more messages; active ones go
        // first. Shifting an empty list gives null, which ends the loop.
        auto& list = company().activeNotifications.empty() ? company().notifications : company().activeNotifications;
        const NotificationPtr message = BWKExtensions::shift(list);
        if (!message)
            return;
        answer(message, ui.choose ? ui.choose(*message) : 0);
    }
}

void Studio::play(std::string_view id, int option) {
    answer(raise(id), option);
    readEverything();
}

} // namespace bwk
