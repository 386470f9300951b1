/*
 * Posts the notices that mark a career: the welcome, the moves to bigger offices, the opening of
 * the labs and the end of the game. Each method builds its text from the company's present state
 * and queues it at once, with delays that spread out notices posted together. The two lab methods
 * guard against a second call through flags on the company; the others keep no such record, so
 * their callers decide how often they run.
 */
#include "catalogue/platforms/PlatformType.h"
#include "engine/system/UnreplayedRandom.h"
#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/news/Media.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr float CALENDAR_YEARS = 30;
constexpr double LAB_WELCOME_DELAY = 0.35;
constexpr double RESEARCH_IDEA_DELAY = 2;

/// The best designer among the employees speaks; in an empty office the founder thinks aloud.
void suggestResearchLab(Company& company) {
    const auto employees = skip(company.staff, 1);
    // std::ranges::max must not be given an empty range, hence the test. Among equal designFactor
    // values the first in the staff list speaks.
    const CharacterPtr speaker =
        employees.empty() ? company.PlayerCharacter() : std::ranges::max(employees, {}, &Character::designFactor);
    post(company, {.header = TextTags::plainName(speaker->NameLocalized()),
                   .text = Localized("news/researchIdea"),
                   .icon = NotificationIconType::GamersEnquiry,
                   .delay = RESEARCH_IDEA_DELAY,
                   .mandatory = true})
        .setFlag("dTSpecialistTrainingEnabled", true);
}

void inviteToTeach(Company& company) {
    // A company that bears the usual university's name gets its letter from another one, so that
    // it is not invited by its namesake. The comparison is exact, capitals included.
    const char* university = company.name == "Corvantis" ? "Lone Tree" : "Corvantis";
    post(company, {.header = localize("Training", "heading"),
                   .text = format(Localized("news/universityLetter"), printedName(company), university),
                   .icon = NotificationIconType::Training,
                   .delay = 0.5,
                   .mandatory = true})
        .setFlag("trainingV3Enabled", true);
}

std::string lifetimeAward(const Company& company, int careerYears) {
    const GamePtr bestSeller = company.getBestSeller();
    // The arguments go by number and not by order of appearance: {3}, the years, stands before
    // {2}, the best seller. A company without a best seller is known for "nothing".
    std::string text = format(
        localize("The worldwide game developers guild has awarded {0}, CEO of {1} the lifetime achievement award for "
                 "contributions to the game industry. {0} has, during a stunning {3} year career at {1} delivered many "
                 "ground breaking games.{n}The company is most recently known for {2}."),
        printedFounder(company), printedName(company), bestSeller ? printedTitle(*bestSeller) : localize("nothing"),
        careerYears);
    if (const PlatformPtr console = company.getLatestCustomConsole())
        text += " " + format(localize("They are also known for their console {0} which has done very well on the "
                                      "market."),
                             TextTags::plainName(console->name));
    return text;
}

} // namespace

void Media::createWelcomeNotifications() {
    Company& company = services.company();
    // Turning tutorials off drops the greeting alone; the request for the company name is posted
    // either way, after the greeting.
    if (!services.gameFlags.TUTORIAL_DISABLED)
        post(company, {.header = localize("Welcome", "heading to greet the player"),
                       .text = LocalizeOriginal("welcome_bwk"),
                       .mandatory = true})
            .isOverlayTutorial = true;
    post(company, {.header = Notification::tagEnterCompanyName, .mandatory = true});
}

void Media::createLevel2Notifications() {
    post(services.company(), {.header = localize("New Office"),
                              .text = localize("Welcome to your new office!\nNow that you have a bigger office you can "
                                               "also hire staff and forge a world-class development team to make even "
                                               "better games."),
                              .icon = NotificationIconType::NewOffice,
                              .delay = 0.3,
                              .alert = true,
                              .preview = "New Opportunities"});
}

void Media::createLevel2OfficeStory() {
    Company& company = services.company();
    // An empty log leaves no game to name, and std::ranges::max needs at least one element.
    if (company.gameLog.empty())
        return;
    // The game with the highest fansChanged, or the earliest such entry in the log on a tie.
    const std::string bestLoved = printedTitle(*std::ranges::max(company.gameLog, {}, &Game::fansChanged));
    // The title is passed twice to fill both {1} and {2}. A draw of 0.5 gives a delay of 0.5 * 1.5
    // + 0.5 = 1.25, and the draw does not go through company.getRandom().
    post(company, {.header = localize("News", "heading"),
                   .text = format(Localized("news/officeStory"), printedName(company), bestLoved, bestLoved),
                   .icon = NotificationIconType::IndustryNews,
                   .delay = UnreplayedRandom::value() * 1.5 + 0.5,
                   .alert = true,
                   .preview = "Industry News"});
}

void Media::createLevel4Notifications() {
    Company& company = services.company();
    post(company, {.header = localize("New Office"),
                   .text = format(localize("Welcome to the new headquarters of {0}!\nWe now have more space so you can "
                                           "increase the team further. The new office is also close to some renowned "
                                           "universities which gives us great access to new talent."),
                                  printedName(company)),
                   .icon = NotificationIconType::NewOffice,
                   .mandatory = true});
    suggestResearchLab(company);
    // The tutorial gets the same delay as the research notice, so that the two stay together in
    // time.
    services.tutorial.designSpecialist(RESEARCH_IDEA_DELAY);
    inviteToTeach(company);
    // A draw of 0.5 gives 0.5 * 3 + 4 = 5.5.
    services.gameManager.enableLargeContracts(company.getRandom() * 3 + 4);
}

void Media::enterRndLab(Company& company) {
    // std::exchange sets the flag and returns its old value, so the first call goes on and each
    // later one stops here.
    if (std::exchange(company.flags.enterRndLab, true))
        return;
    post(company, {.header = localize("R&D lab"),
                   .text = Localized("news/rndLabWelcome"),
                   .icon = NotificationIconType::GamersEnquiry,
                   .delay = LAB_WELCOME_DELAY,
                   .mandatory = true});
    services.tutorial.rndLab(LAB_WELCOME_DELAY);
}

void Media::enterHwLab(Company& company) {
    // The same latch as for the R&D lab, on a flag of its own.
    if (std::exchange(company.flags.enterHwLab, true))
        return;
    post(company,
         {.header = localize("Hardware lab"),
          .text = format(localize("Welcome to our very own hardware lab! This is the place where we will create "
                                  "our own game console. Before you start, make sure you have a lot of cash "
                                  "saved up. Building a console isn't cheap. When you are ready to start "
                                  "simply {0} on the screen to access the action menu."),
                         Tutorial::getClickVerb()),
          .delay = LAB_WELCOME_DELAY,
          .alert = true,
          .preview = "Hardware lab"});
}

void Media::createFinishGameStories() {
    Company& company = services.company();
    // Rounded down to whole years: a modifier of 0.75 gives 22.5 and so 22, one of 1 gives 30.
    const int careerYears = FloorToInt(services.gameManager.GameLengthModifier() * CALENDAR_YEARS);
    post(company, {.header = IndustryNewsHeadline(),
                   .text = lifetimeAward(company, careerYears),
                   .icon = NotificationIconType::IndustryNews,
                   .mandatory = true});
    // The delay places this behind the award, which has none. The source id lets the notice be
    // recognised whatever language its header is in.
    post(company, {.header = localize("Game finished"),
                   .text = localize("Congratulations. You have finished Brindlewick. We will now calculate your final "
                                    "score and show you some statistics. You may continue playing after that."),
                   .icon = NotificationIconType::Award,
                   .category = NotificationCategory::CompanyMilestones,
                   .delay = 0.35,
                   .mandatory = true})
        .sourceId = idMessageGameFinish;
}

void Media::createEndOfGameStories() {
    // The farewell is a decision notification, built for the company as it stands now and
    // scheduled through the game manager instead of post.
    const auto& farewell = services.decisionNotifications.event(EventIds::END_OF_GAME_NATIVE);
    services.gameManager.ScheduleCompanyNotification(farewell.getNotification(services.company()));
}

} // namespace bwk
