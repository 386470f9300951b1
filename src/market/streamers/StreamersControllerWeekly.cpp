/*
 * Runs the weekly side of the streamer business. Each step first lets at most one new streamer get
 * in touch, then renews the tastes of audiences whose time is up, and last pays back streams that
 * a sold-out or trashed game has missed. All three work on the company's saved records, which the
 * booking and price queries read as well. Initialize has to run once for the steps to happen.
 */
#include "catalogue/genres/GameGenre.h"
#include "config/GameConfig.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "engine/core/Log.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;
using namespace GlobalLocalizationsDefinition;

namespace {

constexpr int SHORTEST_CRAZE_WEEKS = 4;
constexpr int LONGEST_CRAZE_WEEKS = 8;

// Counts unlocked records, not all of them, because a mere lookup can create a record for a
// streamer who is still unknown.
int countMet(const Company& company) {
    return count(company.flags.streamers, [](const auto& entry) { return entry.second.isUnlocked; });
}

// Takes a translation key for the header but finished text for the body, since callers have filled
// in the tags by then. The story goes straight into the active notifications.
void showAtOnce(Company& company, const char* headerKey, const std::string& text) {
    company.activeNotifications.push_back(Story{.header = Localized(headerKey), .text = text}.toNotification());
}

} // namespace

void StreamersController::Initialize() {
    // The callback captures this, so the controller must stay in place for as long as the
    // subscription held in weekly is active.
    weekly = services.general.OnTimeUpdated.subscribe([this](const Date&) { OnTimeUpdated(); });
}

void StreamersController::OnTimeUpdated() {
    const auto company = services.gameManager.company;
    if (!company)
        return;
    // Contacts come before audiences: a newcomer's first story sets a taste that lasts some weeks,
    // so changeAudiences then leaves it alone.
    makeFirstContact(*company);
    changeAudiences(*company);
    for (const GamePtr& game : concat(filter(company->gameLog, &Game::soldOut), company->trashedGames))
        refundMissedStreams(*company, *game);
}

/// One streamer a week at most, and only while the studio has a game out that could have caught their eye.
void StreamersController::makeFirstContact(Company& company) {
    const auto& streamers = services.streamers.streamers;
    // Contact dates are written for the default game length. If the current modifier is twice the
    // default, a date in week 50 falls due in week 100.
    const float stretch = services.gameManager.GameLengthModifier() / services.gameConfig.defaultGameLengthModifier;
    const int due = count(streamers, [&](const Streamer& streamer) {
        return company.getCurrentDate().GetTotalWeek() >= streamer.firstContact.GetTotalWeek() * stretch;
    });
    // Compares totals, so missed contacts are caught up one step at a time: with 5 due and 3 met,
    // the next two steps with a game on sale each bring one.
    if (countMet(company) >= due || services.streamController.FindGamesOnSale().empty())
        return;
    // Takes the first unmet streamer in the catalogue without looking at their own date, so the
    // list has to be sorted by first contact.
    const auto stranger = std::ranges::find_if(
        streamers, [&](const Streamer& streamer) { return !FindStreamerSaveData(streamer.id)->isUnlocked; });
    if (stranger != streamers.end())
        meet(company, *stranger);
}

void StreamersController::meet(Company& company, const Streamer& streamer) {
    SaveDataStreamer& saved = *FindStreamerSaveData(streamer.id);
    // The record is updated before the story is made, because the story counts the streamers met
    // so far, this one included. Meeting a known streamer again restarts their following from the
    // current week.
    saved.isUnlocked = true;
    saved.unlockWeek = company.currentWeek;
    CreateFirstContactStory(company, streamer);
}

void StreamersController::CreateFirstContactStory(Company& company, const Streamer& streamer) {
    // Without a notification the audience gets no taste here; its next change week is then still
    // the default 0, so the weekly step picks one.
    const auto story = services.decisionNotifications.event(EventIds::STREAMER_FIRST_CONTACT).getNotification(company);
    if (!story)
        return;
    const GameList onSale = services.streamController.FindGamesOnSale();
    // The weekly path arrives with a game on sale, but the debug unlock may not. Then the last
    // logged game lends its name to the text, and the tag becomes empty if there is none.
    const GamePtr noticed = onSale.empty() ? last(company.gameLog) : onSale.front();
    // The reroll comes before the text, which names the genre it picks. Only a game on sale steers
    // the choice; otherwise it is random. Taking the front is valid because the list is empty only
    // without a company.
    const EGenre craze = RerollAudiencePreferences(streamer.id, onSale.empty() ? nullptr : noticed.get()).front();

    std::string text = Localized(streamer.storyFirstContactText);
    text = ReplaceTag(text, GAME_NAME_TAG_STR, noticed ? printedTitle(*noticed) : "");
    text = TextTags::SetProperCompanyTitleTags(text, company.name);
    story->text = ReplaceTag(text, STREAMER_AUDIENCE_TAG_STR, services.gameGenre.GetNameLocalized(craze));
    story->header = Localized(Streamers::storyFirstContactHeader);
    story->id = streamer.id;
    // True only for the very first streamer, whom meet has already counted.
    story->isMandatory = countMet(company) == 1;
    services.gameManager.ScheduleActiveNotification(story);
}

void StreamersController::CompleteFirstContact(const std::string& streamerId) {
    Log::info("DeclineStreamOnFirstContact(" + streamerId + ")");
    // The streamer was unlocked when the message was made, so reading it changes no record and
    // only moves the tutorial on.
    services.tutorial.StreamerFirstContact();
}

/// An audience keeps its taste while a stream is booked, so that the player gets what they paid for.
void StreamersController::changeAudiences(Company& company) {
    // The ids come from the map being walked, so the reroll finds an existing record and does not
    // insert one during the loop.
    for (const auto& [streamerId, saved] : company.flags.streamers) {
        // A change that falls due during a booking is put off, not dropped: the week stays in the
        // past, so the first step after the booking ends makes it.
        if (saved.nextAudiencePreferenceWeek <= company.currentWeek && !IsScheduledForUpcomingStream(streamerId))
            RerollAudiencePreferences(streamerId);
    }
}

std::vector<EGenre> StreamersController::RerollAudiencePreferences(const std::string& streamerId, const Game* game) {
    SaveDataStreamer* saved = FindStreamerSaveData(streamerId);
    if (!saved)
        return {};
    // Replaces the old taste with a single genre. For a game this is its main genre, and the
    // second one is ignored.
    saved->audienceGenrePreferences = {game ? game->genre->GenreType() : RandomTools::GetRandomElement(ALL_GENRES)};
    // A reroll in week 100 sets the next change between weeks 104 and 108.
    saved->nextAudiencePreferenceWeek =
        services.company().currentWeek + UnreplayedRandom::range(SHORTEST_CRAZE_WEEKS, LONGEST_CRAZE_WEEKS + 1);
    return saved->audienceGenrePreferences;
}

void StreamersController::refundMissedStreams(Company& company, Game& game) {
    const StreamController& streams = services.streamController;
    // Covers every booked streamer whose stream is not over, including streams that were announced
    // but never took place.
    const auto missed = filter(game.streamers, [&](const auto& id) { return !streams.IsStreamOver(id, game.id); });
    const double refund = sum(missed, [&](const auto& id) { return streams.FindCost(id, game.id); });
    // Taking the missed streamers off the game is what stops the next weekly step from refunding
    // them again. It comes before the early return so that entries without a fee are cleared as
    // well.
    game.streamers = except(game.streamers, missed);
    if (refund <= 0)
        return;

    // The refund lowers the game's costs and raises the company's cash by the same sum: missed
    // fees of 40,000 and 25,000 move 65,000 in both.
    game.costs -= refund;
    company.adjustCash(refund, Localized(Streamers::refundDash));
    const std::string text = TextTags::SetProperGameTitleTags(Localized(Streamers::refundText), game.title);
    showAtOnce(company, Streamers::refundHeader, ReplaceTag(text, EXPENSES_TAG_STR, ToShortNumberString(refund)));
}

void StreamersController::DebugUnlockFirstStreamer() {
    // Goes straight to meet, past the checks for a due date and a game on sale.
    if (services.gameManager.company && !services.streamers.streamers.empty())
        meet(services.company(), services.streamers.streamers.front());
}

void StreamersController::DebugReachGrownStory() {
    // Picks from the whole catalogue, so the story can be about a streamer the company has not
    // met.
    const Streamer* streamer = DebugFindRandomStreamer();
    if (!streamer || !services.gameManager.company)
        return;
    std::string text = Localized(Streamers::storyHighestReachText);
    text = ReplaceTag(text, STREAMER_NAME_TAG_STR, streamer->NameLocalized());
    text = ReplaceTag(text, FOLLOWERS_COUNT_TAG_STR, ToShortNumberString(FindReach(streamer->id)));
    showAtOnce(services.company(), Streamers::storyHighestReachHeader, text);
}

} // namespace bwk
