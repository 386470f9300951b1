/*
 * Builds the stories that depend on the state of a company rather than on a calendar date. Each
 * entry joins an id, a test on the company and a function that writes the notification, so a test
 * can run without any text being built. makeTriggeredStories assembles the list from the free
 * functions above it and from two lambdas that need the data store. Two letters also carry a flag
 * that opens up something new. The thank-you records that it was given; the other tests keep no
 * record and hold as long as the company's state does.
 */
#include "catalogue/platforms/PlatformShim.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/news/Media.h"
#include "market/sales/Sales.h"
#include "persistence/DataStore.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

/// In the data store, because one player is thanked once, however many companies they found.
constexpr char THANKED_KEY[] = "thankYouMessageShown";

// Accepts free functions, lambdas and pointers to const members of Company alike, because
// std::function calls a member pointer on the company it is handed. The arguments are taken by
// value and moved on, so temporaries cost no extra copy.
TriggerNotification story(std::string id, std::function<bool(Company&)> trigger,
                          std::function<NotificationPtr(Company&)> write) {
    TriggerNotification result;
    result.id = std::move(id);
    result.trigger = std::move(trigger);
    result.getNotification = std::move(write);
    return result;
}

// The lambdas copy their captures, since they run long after this call has returned. For `text`
// that copies the pointer and not the characters, so pass a string literal. The comparison is
// strict, in line with "more than" in the messages: with a target of 1,000, a company with 1,000
// fans still waits and one with 1,001 gets the story.
TriggerNotification fanGoal(std::string id, bool (Company::*canDevelop)() const, int fans, const char* text) {
    return story(
        std::move(id), [=](Company& company) { return (company.*canDevelop)() && company.fans() > fans; },
        [=](Company&) {
            // Localized when the story is written, not when the list is built. The number in the
            // text is the one the trigger compares with, so the two cannot drift apart.
            return Story{.header = localize("Goal reached"),
                         .text = format(localize(text), ToLongNumberString(fans)),
                         .icon = NotificationIconType::GamersEnquiry,
                         .category = NotificationCategory::CompanyMilestones,
                         .mandatory = true}
                .toNotification();
        });
}

// The flag is put on the notification; the company itself is not touched here. `flag` has to match
// the name that the rest of the game checks.
NotificationPtr unlocking(const char* flag, const Story& letter) {
    NotificationPtr notification = letter.toNotification();
    notification->setFlag(flag, true);
    return notification;
}

// The heading is used twice: translated as the header, and untranslated as the preview.
NotificationPtr hint(const char* heading, const char* text, NotificationIconType icon) {
    return Story{.header = localize(heading), .text = localize(text), .icon = icon, .alert = true, .preview = heading}
        .toNotification();
}

// Levels are compared by their order, so offices above OFFICE qualify too. This relies on the
// enumerators of OfficeLevel running from small to large.
bool deservesBooth(Company& company) {
    return company.currentLevel >= OfficeLevel::OFFICE && company.isLaterOrEqualThan(8, 2, 1);
}

NotificationPtr conventionInvitation(Company& company) {
    return Story{.header = localize("Game Convention"),
                 .text = format(Localized("news/gameConvention"), printedName(company)),
                 .icon = NotificationIconType::GameConvention,
                 .category = NotificationCategory::CompanyMilestones,
                 .mandatory = true}
        .toNotification();
}

// The limit of 1,000,000 is also written out in the text of officeHint, so change both together. A
// company with 999,999 in cash still gets the hint; with exactly 1,000,000 it does not.
bool isStuckInGarage(Company& company) {
    return company.currentLevel == OfficeLevel::GARAGE && company.cash() < 1'000'000 &&
           company.isLaterOrEqualThan(4, 7, 2);
}

// The parameter is unused, but keeps the signature that story() expects of a writer.
NotificationPtr officeHint(Company&) {
    return hint("Goal Hint",
                "If you have more than 1M in cash you will be able to move to the next level. This might sound a lot "
                "but don't worry. Once you release a hit game you will get to this amount easily.",
                NotificationIconType::NewOffice);
}

// A single custom engine is enough to rule the reminder out, whatever the date.
bool lacksEngine(Company& company) {
    return company.engines.empty() && company.isLaterOrEqualThan(3, 1, 2);
}

NotificationPtr engineHint(Company&) {
    return hint("Engine Reminder",
                "Don't forget creating custom game engines. This will improve your games a lot! You can create your "
                "custom engine through the action menu once you have researched the Custom Engine.",
                NotificationIconType::Info);
}

// Sent as soon as the company can develop medium games. The medium fan goal has the same condition
// plus a number of fans, so this letter may well come first.
NotificationPtr agentsLetter(Company& company) {
    return unlocking("publishersEnabled",
                     {.header = localize("Publishing Contracts"),
                      .text = format(Localized("news/publisherUnlock"), printedFounder(company), printedName(company)),
                      .icon = NotificationIconType::PublisherContracts,
                      .mandatory = true});
}

/// A studio learns from its game reports or, failing that, with age.
bool hasLearnedFromPorts(Company& company) {
    // Worked out once, as the date is the same for all games in the log.
    const bool isVeteran = company.isLaterOrEqualThan(24, 2, 1);
    // A game counts when it came out on two or more platforms and either its report is finished or
    // the company is old enough to do without.
    const auto isLesson = [&](const GamePtr& game) {
        return game->platforms.size() >= 2 && (game->flags.postMortemCompleted || isVeteran);
    };
    // Two such games are needed. With three multi-platform games of which one has a report, the
    // count is 1 and nothing happens; once the company is a veteran all three count and the
    // insight arrives. The log is not searched while multi-platform development is still out of
    // reach.
    return company.canDevelopMultiPlatform() && count(company.gameLog, isLesson) > 1;
}

// Carries the flag for the research that the text hints at, so the letter and the unlocking arrive
// together.
NotificationPtr portingInsight(Company&) {
    return unlocking("multiPlatformOptimizeResearchAvailable",
                     {.header = localize("New Insight"),
                      .text = localize("Looking at our past multi-platform games it becomes clear that we should be "
                                       "able to drastically reduce the cost of developing a single game for multiple "
                                       "platforms if we could better optimize our game engines for multi-platform "
                                       "development."),
                      .icon = NotificationIconType::GamersEnquiry,
                      .delay = 2,
                      .mandatory = true});
}

} // namespace

// Two of the entries hold lambdas that capture `this`, so the returned list must not be used after
// this Media object is gone.
std::vector<TriggerNotification> Media::makeTriggeredStories() {
    // An empty value means that nothing was stored yet; any other text counts as thanked.
    const auto isOwedThanks = [this](Company& company) {
        return company.isLaterOrEqualThan(1, 12, 3) && services.dataStore.GetValue(THANKED_KEY).empty();
    };
    // Writing this notification has a lasting effect, because it marks the player as thanked. Call
    // it when the story is really going to be shown, not to look at the text.
    const auto thanks = [this](Company& company) {
        services.dataStore.setValue(THANKED_KEY, true);
        return getThanksForPurchasingNotification(company.PlayerName());
    };
    return {
        fanGoal("mediumFansTargetReached", &Company::canDevelopMediumGames, Sales::MediumTargetFans,
                "You now have more than {0} fans! With such a big fan base you should now be able to self-publish "
                "medium games."),
        fanGoal("largeFansTargetReached", &Company::canDevelopLargeGames, Sales::LargeTargetFans,
                "You now have more than {0} fans! With such a big fan base you should now be able to self-publish "
                "large games."),
        story("gameConvention", deservesBooth, conventionInvitation),
        story("level2Guide", isStuckInGarage, officeHint),
        story("engineHint", lacksEngine, engineHint),
        story("thankYou", isOwedThanks, thanks),
        story("publisherUnlock", &Company::canDevelopMediumGames, agentsLetter),
        story("multiplatformOptimizationUnlock", hasLearnedFromPorts, portingInsight),
    };
}

NotificationPtr Media::getThanksForPurchasingNotification(const std::string& playerName) {
    // A player who kept the user name of the platform counts as nameless and is addressed with the
    // localized "you".
    const bool isNameless = playerName.empty() || playerName == PlatformShim::getUserName();
    const std::string addressee = isNameless ? localize("you") : TextTags::plainName(playerName);
    // The signature is appended after formatting, so it is the same in each language and plays no
    // part in the placeholders.
    NotificationPtr thanks = Story{.header = localize("Thank you", "heading"),
                                   .text = format(LocalizeOriginal("cvg_thank_msg"), addressee) +
                                           "\n\nMaren & Tobin Corvane\nCorvantis Games",
                                   .icon = NotificationIconType::ThankYou,
                                   .delay = 1,
                                   .image = "./images/corvantis.png"}
                                 .toNotification();
    // The two founders are now fans of the player's.
    thanks->adjustFans(2);
    return thanks;
}

} // namespace bwk
