/*
 * Carries out the queries and consequences that the event functions share, working directly on the
 * company, its flags and the services that the context refers to. Random choices draw from the
 * company's generator, so the number and order of calls influence what later draws return.
 * Messages leave by three routes: filed among the notifications, put at the head of the active
 * ones, or handed to the decision dialog.
 */
#include "events/themes/EventContext.h"

#include "config/GameConfig.h"
#include "events/DecisionNotifications.h"
#include "events/themes/Theme.h"
#include "market/sales/SalesEvents.h"

namespace bwk {

double EventContext::now() const {
    return services.gameManager.gameTime;
}

double EventContext::weeks(double count) {
    return count * GameManager::MILLISECONDS_PER_WEEK;
}

// The founder is the first of the staff and is skipped. With nobody else to pick, the founder is
// returned, so the reference is valid as long as the staff is not empty.
Character& EventContext::randomEmployee() {
    const auto employee = BWKExtensions::pickRandom(BWKExtensions::skip(company.staff, 1), company);
    return employee ? *employee : founder();
}

InterviewSource EventContext::randomPressSource() {
    return BWKExtensions::pickRandom(SalesEvents::getPossibleSources(company), company);
}

std::string EventContext::companyName() const {
    return TextTags::plainName(company.name);
}

std::string EventContext::founderName() const {
    return TextTags::plainName(founder().name);
}

std::string EventContext::getCompanyNameForMediaStory() {
    constexpr double TYPO_CHANCE = 0.3;
    // A draw of 0.5 gives the plain name, while 0.3 or less gives a misspelt one.
    return draw() > TYPO_CHANCE ? companyName() : DecisionNotifications::misspell(companyName());
}

Game* EventContext::lastGame() const {
    return BWKExtensions::last(company.gameLog).get();
}

GameList EventContext::gamesOfLicence(std::string_view licenceId) const {
    return BWKExtensions::filter(company.gameLog, [&](const GamePtr& game) { return game->LicenseId == licenceId; });
}

bool EventContext::wasReleasedMoreThan(const Game& game, double weeksAgo) const {
    // The comparison is strict: with a release in week 10 and weeksAgo 5, week 15 is still too
    // early.
    return company.currentWeek > game.releaseWeek + weeksAgo;
}

bool EventContext::GetIsValidTimeForInterview() const {
    const GameConfig& config = services.gameConfig;
    return company.currentGame && company.currentGame->state == GameState::development &&
           company.isGameProgressBetween(config.notificationGameInterviewAppearProgress,
                                         config.notificationGameInterviewAppearProgressMax);
}

std::string EventContext::withNames(const std::string& text, const std::string& gameTitle) const {
    std::string filled = TextTags::SetProperCompanyTitleTags(text, company.name);
    filled = TextTags::SetProperGameTitleTags(filled, gameTitle);
    return TextTags::SetPlayerNameTags(filled, company.PlayerName());
}

void EventContext::adjustEfficiency(Who who, double change) {
    for (const auto& person : BWKExtensions::skip(company.staff, who == Who::Employees ? 1 : 0))
        person->adjustEfficiency(change);
}

void EventContext::adjustSecrecy(int change) {
    if (flags.secrecy)
        *flags.secrecy += change;
}

void EventContext::schedule(NotificationPtr message) {
    company.notifications.push_back(std::move(message));
}

void EventContext::showNext(const NotificationPtr& message) {
    const auto pages = message->split();
    // Inserting the pages as one range keeps them in reading order, which pushing them to the
    // front one by one would reverse.
    company.activeNotifications.insert(company.activeNotifications.begin(), pages.begin(), pages.end());
}

void EventContext::reply(const NotificationPtr& message) {
    services.decisionNotifications.ShowChoiceFollowUpNotification(message);
}

} // namespace bwk
