/*
 * Plays a career one step at a time until an outcome is set. Each step first checks progress, then
 * deals with one thing: an open message before all else, then the office on the main screen, or
 * else the work of the screen that is open. The office asks the agenda for an errand and starts
 * it. The errand then waits in a member until its screen has risen, where a later step finishes
 * it. Trouble leaves as an exception, not as an outcome.
 */
#include "support/player/career/Career.h"

#include "engine/system/UnreplayedRandom.h"
#include "events/EventIds.h"
#include "events/Notification.h"
#include "screens/menus/notifications/PanelNotifications.h"
#include "screens/menus/notifications/PanelSideNotifications.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/GameApplication.h"
#include "support/player/Endings.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "support/player/SideProjects.h"
#include "support/player/Stages.h"

namespace bwk {
namespace {

// Passed to the clock whenever there is nothing to do yet, and before each screen is worked.
constexpr double GLANCE_SECONDS = 0.3;
/// Far more than the busiest week takes.
constexpr int MOST_STEPS_IN_A_WEEK = 400;
// Counted from the newest release, or from week 0 when no game is out. Without a release, week 241
// is the first to fail, since 241 > 0 + 240.
constexpr double MOST_WEEKS_WITHOUT_A_RELEASE = 48 * 5;
// Asked for on top of the table's 1'000'000 for the same move, and only in pirate mode.
constexpr double PIRATE_SAVINGS_TO_MOVE = 2'500'000;

// One row of the table below, matched by the id of the question's source. The savings of 0 that a
// row gets by default still go through canSpare().
struct StandingAnswer {
    const char* eventId;
    int option;
    /// With less spare cash than this, the last option is taken instead.
    double savings = 0;
};

/// What a careful player answers. Any other question gets its first option.
constexpr StandingAnswer STANDING_ANSWERS[]{
    {EventIds::MOVE_TO_LEVEL_2, 0, 1'000'000},
    {EventIds::UNLOCK_RND_LAB, 0, 12'000'000},
    {EventIds::UNLOCK_HW_LAB, 0, 40'000'000},
    {EventIds::INVESTMENT_SCAM, 1},
    {EventIds::INDUSTRIAL_SPY_TOPIC, 1},
    {EventIds::INDUSTRIAL_SABOTAGE, 1},
    {EventIds::STREAMER_SCAMMER, 1},
    {EventIds::PIRACY, 1},
    {EventIds::FAN_GAME, 1},
    {EventIds::GAME_INTERVIEW_Q1, 1},
    {EventIds::OLD_ENGINE, 1},
    {EventIds::WOMEN_IN_TECH, 0, 1'000'000},
    {EventIds::SOLAR_POWER, 0, 1'000'000},
    {EventIds::BUY_BACK_SHARES, 0, 4'000'000},
    {EventIds::FELGRIN_RECKONING, 0, 400'000'000},
};

} // namespace

// Members are set up in the order of their declaration, not of this list. The designer and the
// agenda are built between the judgement and the dialog and take references to what comes before
// them, so app and judgement must stay declared above both, and each side panel member above the
// one that uses it.
Career::Career(GameApplication& app, CareerSettings settings)
    : app(app), services(app.services), settings(settings), judgement(services, settings.skill, settings.seed),
      dialog(app.panel<PanelNotifications>()), tutorial(app.panel<PanelTutorial>().object()),
      sideStack(app.panel<PanelSideNotifications>()), sideCards(sideStack.object().find("cards")) {}

// The seed is set before the company is founded, and it is the same one that the judgement was
// built with.
void Career::begin() {
    UnreplayedRandom::seed(settings.seed);
    Player::startFirstCompany(app, {.years = settings.years, .pirateMode = settings.pirateMode});
}

void Career::resume() {
    Player::tapTitle(app);
    // All three must hold: a company exists, the splash screen is gone and the loading panel no
    // longer covers the screen.
    const auto isBack = [this] {
        return services.gameManager.company && app.screen() != GameStates::SplashScreen && !app.isShown("PanelLoading");
    };
    if (!app.advanceUntil(isBack))
        throw std::runtime_error("There is no saved game to continue");
}

// Returns at once if an outcome is already set. A stall ends the loop by throwing from
// watchProgress().
CareerOutcome Career::play() {
    while (!outcome)
        step();
    return *outcome;
}

void Career::step() {
    watchProgress();
    activities.observe(app);
    // Kept as it was before any tapping, so that the handler below can tell whether the screen has
    // changed since.
    const std::string screen = app.screen();
    try {
        if (hasMessage())
            readMessage();
        else if (screen == GameStates::Main)
            runOffice();
        else
            workScreen(screen);
    } catch (const SceneError&) {
        // A message or a screen can come up between looking and tapping.
        const bool wasOvertaken =
            screen == GameStates::Main && (app.screen() != screen || sideStack.IsNotificationPending());
        // A failed tap is forgiven when a message is up, or when the step began in the office and
        // the screen changed or a side notification came in. The next step then looks afresh. Any
        // other failure is passed on.
        if (!hasMessage() && !wasOvertaken)
            throw;
    }
}

void Career::watchProgress() {
    const Company& company = services.company();
    const Date today = company.getCurrentDate();
    // The exchange stores the new level and yields the old one, so a move counts just once. The
    // level starts at 0, so a career resumed at level 3 compares 0 with 2 and records nothing, and
    // founding at level 1 is ruled out by the second test.
    if (std::exchange(officeLevel, company.currentLevel) == company.currentLevel - 1 && company.currentLevel > 1)
        officeYears.push_back(today.year);
    if (settings.stopYear && today.year >= *settings.stopYear)
        outcome = CareerOutcome::Stopped;

    // Weeks pass in fractions, and the whole week is what tells one week from the next.
    const double week = std::floor(company.currentWeek);
    // Counts up while the week stays the same and falls back to 0 in a new one. The limit is
    // exceeded when the count reaches 401.
    stepsInThisWeek = std::exchange(lastWeek, week) == week ? stepsInThisWeek + 1 : 0;
    const double lastRelease = company.gameLog.empty() ? 0 : company.gameLog.back()->releaseWeek;
    if (stepsInThisWeek > MOST_STEPS_IN_A_WEEK || week > lastRelease + MOST_WEEKS_WITHOUT_A_RELEASE)
        throw std::runtime_error("The career has stalled on " + app.screen() + ", " + today.ToString());
}

bool Career::hasMessage() const {
    return tutorial.isActiveInHierarchy() || dialog.IsNotificationVisible();
}

// The tutorial goes first when both are open. A page that is missing or asks nothing is answered
// with option 0.
void Career::readMessage() {
    if (tutorial.isActiveInHierarchy())
        return Player::readTutorial(app);
    const NotificationPtr page = dialog.ActiveNotification();
    Player::answerDialog(app, page && page->IsDecisionNotification() ? chooseAnswer(*page) : 0);
}

// The order matters: a careless player picks at random before any rule applies, then come the two
// special cases, then the table, and option 0 is left for questions that nothing else covers.
int Career::chooseAnswer(const Notification& question) {
    if (judgement.isCareless())
        return judgement.pick(question.options.size());
    const double savingsToMove = settings.pirateMode ? PIRATE_SAVINGS_TO_MOVE : 0;
    // Only refuses. A player who passes goes on to the table and must meet its savings as well.
    // With 2'000'000 to spare in pirate mode, the table would agree to the move, but this check
    // has already turned it down.
    if (question.sourceId == EventIds::MOVE_TO_LEVEL_2 &&
        (judgement.isHomebody() || !judgement.canSpare(savingsToMove)))
        return question.GetDefaultOption();
    // Option 0 is taken only when spare cash is negative.
    if (question.sourceId == EventIds::BUY_SHARES_OFFER)
        return judgement.spareCash() < 0 ? 0 : question.GetDefaultOption();
    for (const StandingAnswer& answer : STANDING_ANSWERS)
        if (question.sourceId == answer.eventId)
            return judgement.canSpare(answer.savings) ? answer.option : question.GetDefaultOption();
    return 0;
}

void Career::workScreen(const std::string& screen) {
    // A screen rises into place, and its tutorial may follow it.
    app.advance(GLANCE_SECONDS);
    // Leaves the screen to the next step, which looks again and handles the message or the new
    // screen.
    if (hasMessage() || app.screen() != screen)
        return;

    // An errand comes before the screen's usual work. If another screen is open, it keeps waiting.
    if (errand && errand->screen == screen) {
        // The member is emptied before the work starts, so an errand that throws halfway is not
        // run a second time.
        std::exchange(errand, std::nullopt).value().work();
    } else if (screen == GameStates::DevelopNewGame) {
        designer.designGame();
    } else if (screen == GameStates::DevelopmentStage || screen == GameStates::LicenseFocusStage) {
        designer.planStage();
    } else if (screen == GameStates::GameComplete) {
        agenda.wantsToThrowGameAway() ? Player::throwFinishedGameAway(app) : Player::releaseFinishedGame(app);
    } else if (screen == GameStates::Reviews) {
        Player::readReviews(app);
    } else if (screen == GameStates::HireStaff) {
        agenda.hireBestApplicant();
    } else if (screen == GameStates::GameConventionBooth) {
        agenda.bookBooth();
    } else if (screen == GameStates::GameConvention || screen == GameStates::WatchStream) {
        Player::watchCrowd(app);
    } else if (screen == GameStates::Bankruptcy) {
        Player::readBankruptcy(app);
        outcome = CareerOutcome::Bankrupt;
    } else if (screen == GameStates::GameEnd) {
        Player::watchFinalScore(app);
        app.tap("PanelGameEnd/buttonConfirm");
        outcome = CareerOutcome::Finished;
    } else if (screen != GameStates::Loading) {
        // Closes a screen that nobody has business on. While loading, the wait at the top is all
        // that happens.
        app.pressBack();
    }
}

void Career::runOffice() {
    // A question that a message has come in front of is still waiting.
    if (services.gameManager.isGamePaused() && app.isShown("PanelPromptYesNo/prompt"))
        return app.tap("PanelPromptYesNo/buttonYes");
    // No errand is started while the game is paused or a side notification is due. An open menu is
    // closed first, otherwise time passes.
    if (services.gameManager.isGamePaused() || sideStack.IsNotificationPending())
        return app.isShown("contextMenu") ? Player::closeMenu(app) : app.advance(GLANCE_SECONDS);
    if (std::ranges::any_of(sideCards.children(), &SceneObject::isActiveSelf) && Player::openCard(app))
        return;

    std::optional<Errand> next = agenda.next();
    if (!next)
        return app.advance(GLANCE_SECONDS);
    // An errand with its own way to begin uses that. The rest are given as a command, to a person
    // if one is named.
    const bool hasBegun = next->begin ? next->begin() : Player::giveCommand(app, next->command, next->person.get());
    // What a message has interrupted is worth another try.
    if (hasBegun || !services.gameManager.isGamePaused())
        agenda.noteBegun(*next);
    // Comes after noteBegun(), which still reads the errand that is moved from here.
    if (hasBegun)
        errand = std::move(next);
    app.frame();
}

} // namespace bwk
