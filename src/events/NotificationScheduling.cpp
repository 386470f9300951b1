// The game manager's and `General`'s share of a notification's road: filling its tags, filing it, answering it unread.

#include "catalogue/genres/GameGenreType.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

using namespace TextTags;

constexpr Logger logger{"bwk::General"};

// Finds the first logged game with this title, so of two games with the same title the earlier
// entry in gameLog wins. An empty title or one that is not in the log gives null. The log keeps
// ownership of the result.
const Game* findRelease(const Company& company, const std::string& title) {
    const auto found = std::ranges::find(company.gameLog, title, &Game::title);
    return title.empty() || found == company.gameLog.end() ? nullptr : found->get();
}

/// The tags that may stand in a header as well as in a body.
std::string withNames(std::string text, const Company& company, const std::string& gameTitle, const Game* release) {
    text = SetProperCompanyTitleTags(text, company.name);
    text = SetProperGameTitleTags(text, gameTitle);
    // Without an interview source both tags stay in the text, since no name is at hand for them.
    if (const auto& source = company.flags.interviewSource) {
        text = SetPublicationNameTag(text, General::GetLocalizedInterviewSourceName(source->name));
        text = SetJournalistTag(text, General::GetLocalizedInterviewSourceAuthor(source->author));
    }
    if (release && release->NpcCharacterForChallenge)
        text = SetNpcNameTags(text, release->NpcCharacterForChallenge->NameLocalized());
    return text;
}

// Queues a notification page by page. The callers fill the tags first, so the pages are cut from
// finished text.
void makeDue(Company& company, Notification& notification) {
    for (auto& page : notification.split())
        company.activeNotifications.push_back(std::move(page));
}

} // namespace

// Fills the tags in place, so everyone who holds this notification sees the new text. A title that
// is missing from the log still fills the game's name, but the tags that need the release itself
// stay.
void GameManager::SetNotificationStrings(Notification& notification, const std::string& gameTitle) {
    Company& running = services.company();
    const Game* release = findRelease(running, gameTitle);
    notification.header = withNames(notification.header, running, gameTitle, release);

    std::string& text = notification.text;
    // Expenses first: they may cut a sentence, and a name with a full stop in it must not count as one.
    text = SetExpensesTags(text, &running, release);
    text = withNames(text, running, gameTitle, release);
    text = SetCurrentPlatformTags(text, release);
    text = SetCurrentGameEngineTags(text, release);
    text = SetRandomGenreTags(text, *this);
    text = SetPlayerNameTags(text, running.PlayerName());
}

// Fills what needs the game itself, then leaves the rest to the overload above. The expenses tag
// is gone by then, so that overload does not book the refund a second time.
void GameManager::SetNotificationStrings(Notification& notification, const Game& game) {
    std::string& text = notification.text;
    text = SetExpensesTags(text, company.get(), &game);
    if (game.genre)
        text = SetProperGenreTags(text, game.genre->NameLocalized());
    // This must come before the call below, which may draw a new random genre and overwrite the
    // one remembered on the game in development.
    text = SetPreviousRandomGenreTags(text, &game);
    text = SetCurrentGameEngineTags(text, &game);
    text = SetCurrentPlatformTags(text, &game);
    SetNotificationStrings(notification, game.title);
}

// Files the notification whole in the company's notifications; ScheduleActiveNotification splits
// it into pages and puts them among the active ones.
void GameManager::ScheduleCompanyNotification(const NotificationPtr& notification, const std::string& gameTitle) {
    SetNotificationStrings(*notification, gameTitle);
    company->notifications.push_back(notification);
}

void GameManager::ScheduleCompanyNotification(const NotificationPtr& notification, const Game& game) {
    SetNotificationStrings(*notification, game);
    company->notifications.push_back(notification);
}

void GameManager::ScheduleActiveNotification(const NotificationPtr& notification, const std::string& gameTitle) {
    SetNotificationStrings(*notification, gameTitle);
    makeDue(*company, *notification);
}

void GameManager::ScheduleActiveNotification(const NotificationPtr& notification, const Game& game) {
    SetNotificationStrings(*notification, game);
    makeDue(*company, *notification);
}

// Drops due pages whose header is exactly this tag. Notifications that are not yet due are left
// alone.
void GameManager::InvalidateGameDefinitionTag() {
    std::erase_if(services.company().activeNotifications,
                  [](const NotificationPtr& due) { return due->header == Notification::tagGameDefinition; });
}

// Adding the same message twice leaves one entry, and without a game in development nothing is
// stored.
void GameManager::AddReviewMessage(const std::string& message) {
    const auto game = CurrentGame();
    if (!game || std::ranges::count(game->PreferredReviews, message, &ReviewType::message) > 0)
        return;
    game->PreferredReviews.emplace_back().message = message;
}

// Answers a chain of pages as if the player had taken the default option of its last page, which
// is the one that holds the question. The card is taken by value because erasing from
// activeNotifications would otherwise disturb a reference into that list.
void General::autoAnswerNotification(NotificationPtr card) {
    const NotificationPtr question = card->lastPage();
    if (question->IsDecisionNotification())
        logger.InfoDefault("Decision notification not opened by user. Automatically selecting last decision.\n"
                           "Notification:" +
                           question->ToString());
    notificationShown(question, question->GetDefaultOption(), true);

    // Every page has its own entry among the active ones, so a card of three pages needs three
    // removals.
    if (const auto company = services.gameManager.company)
        for (auto page = card; page; page = page->multiPageNext)
            std::erase(company->activeNotifications, page);
}

} // namespace bwk
