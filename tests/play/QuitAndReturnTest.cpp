/*
 * Checks that closing the window at an awkward moment changes nothing in what the player is told,
 * asked or paid afterwards. `play` brings a new company to one of the `SITUATIONS`, restarts the
 * game there if asked to, and lets a `Reader` go on for some weeks and keep a diary. The test
 * plays each situation twice, once staying and once returning, and expects the same diary. This
 * works only if an arrangement is repeatable and the reader picks its answers by a fixed rule.
 */
#include "catalogue/genres/GameGenre.h"
#include "engine/system/Files.h"
#include "events/Notification.h"
#include "events/actions/DecisionActionFactory.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/Recruitment.h"
#include "support/GameApplication.h"
#include "support/player/Endings.h"
#include "support/player/Menus.h"
#include "support/player/Messages.h"

#include <fmt/format.h>
#include <gmock/gmock.h>

namespace bwk {
namespace {

/// A moment at which the player may close the window. To add one is to add a row to `SITUATIONS`.
struct Situation {
    // Becomes part of the test's name, so it must be unique and made of letters and digits alone.
    const char* name;
    /// Brings a new company to that moment. The game is on the main screen, with time running and nothing to read.
    void (*arrange)(GameApplication& app);
    /// How long the player then goes on, taking the first option of every question.
    double weeks = 3;
};

// GoogleTest finds this by its name and signature. Without it, a failing case would be printed as
// the raw bytes of the struct.
void PrintTo(const Situation& situation, std::ostream* out) {
    *out << situation.name;
}

/// What the player was told or asked, and what each answer brought.
using Diary = std::vector<std::string>;

/// What an answer can pay, or cost.
std::map<std::string, double> booksOf(const Company& company) {
    // Fans are summed with `fansChange`, so a gain counts as soon as it is entered there, and its
    // later passage from one to the other is no second payment.
    std::map<std::string, double> books{
        {"cash", company.cash()},
        {"fans", company.fans() + company.fansChange},
        {"research points", company.researchPoints()},
    };
    for (const CharacterPtr& person : company.staff)
        books["experience of " + person->id] = person->experience.value_or(0);
    return books;
}

/// Reads and answers all that comes, and writes it down.
class Reader {
public:
    explicit Reader(GameApplication& app) : app(app) {}

    Diary playUntil(double week) {
        // Bankruptcy has to end the loop by itself, as the week waited for may then never come.
        while (app.services.company().currentWeek < week && !isOver)
            doNextThing();
        return diary;
    }

private:
    void doNextThing() {
        // What lies on top is dealt with first: a lesson, then a question, then a screen other
        // than the main one. Time moves on only when there is also no card to open, so nothing is
        // passed over unread.
        if (Player::isTutorialOpen(app))
            readLessonPage();
        else if (Player::isDialogOpen(app))
            answerQuestion();
        else if (app.screen() == GameStates::Bankruptcy)
            readGameOver();
        else if (app.screen() != GameStates::Main)
            leaveScreen();
        else if (!Player::openCard(app))
            app.advance(0.1);
    }

    void readLessonPage() {
        const auto isTyped = [this] { return app.isShown("PanelTutorial/textTapToContinue"); };
        // The page is written down only when its last letter has appeared. Otherwise the diary
        // would hold as much of it as happened to be typed, and two runs would differ.
        if (!app.advanceUntil(isTyped))
            throw std::runtime_error("A lesson is never typed to its end");
        diary.push_back(app.textOf("PanelTutorial/textMessage"));
        app.tap("PanelTutorial/buttonContinue");
    }

    /// The clock stands still until the answer has paid, so that nothing else gets into the books.
    void answerQuestion() {
        GameManager& manager = app.services.gameManager;
        // Shared ownership keeps the company alive for the second look at the books, even if the
        // answer makes the manager let go of it.
        const std::shared_ptr<Company> company = manager.company;
        Player::readPage(app);
        // Copied before the answer, because that closes the dialog.
        std::string entry = app.textOf("PanelNotifications/notification");
        const auto before = booksOf(*company);
        manager.playerPause = true;
        Player::answerDialog(app);
        // Only differences are noted: cash that goes from 1,000 to 41,000 adds the line "-> +40000
        // cash". The answer must not bring in a new employee, for whom `before.at` would find no
        // entry and throw.
        for (const auto& [what, amount] : booksOf(*company)) {
            if (const double paid = amount - before.at(what); paid != 0)
                entry += fmt::format("\n-> {:+.0f} {}", paid, what);
        }
        manager.playerPause = false;
        diary.push_back(entry);
    }

    void readGameOver() {
        for (const std::string& page : Player::readBankruptcy(app))
            diary.push_back(page);
        isOver = true;
    }

    void leaveScreen() {
        // The name of the screen stands in for its content, so the diary shows that the player
        // came here, and in what order.
        diary.push_back(app.screen());
        app.advance(0.6);
        app.pressBack();
        app.advance(0.5);
    }

    GameApplication& app;
    Diary diary;
    bool isOver = false;
};

void returnToCompany(GameApplication& app) {
    Player::tapTitle(app);
    // The company alone is not enough: it can exist while the title or the loading panel still
    // covers the office, and the reader would then take the title for a screen to leave.
    const auto isBack = [&app] {
        return app.services.gameManager.company && app.screen() != GameStates::SplashScreen &&
               !app.isShown("PanelLoading");
    };
    if (!app.advanceUntil(isBack))
        throw std::runtime_error("The company does not come back");
}

Diary play(const Situation& situation, bool quits) {
    // Both runs start from an empty folder, so nothing that the first one saved can reach the
    // second.
    Files::remove(Files::dataFolder());
    auto app = std::make_unique<GameApplication>();
    app->foundCompany().notifications.clear();
    app->services.gameManager.transitionToState(GameManagerState::Idle);
    situation.arrange(*app);
    // Fixed before the restart, so both diaries end in the same week. A company arranged in week 0
    // is followed to week 3 by default.
    const double end = app->services.company().currentWeek + situation.weeks;
    if (quits) {
        app->quit();
        // Destroyed before its successor is built, so that two applications never share the data
        // folder and the new one knows only what was saved.
        app.reset();
        app = std::make_unique<GameApplication>();
        app->services.gameFlags.TUTORIAL_DISABLED = true;
        returnToCompany(*app);
    }
    return Reader(*app).playUntil(end);
}

// The situations.

void await(GameApplication& app, bool (*hasCome)(GameApplication&)) {
    // `hasCome` is a plain function pointer, so a lambda passed here cannot capture anything and
    // gets the game as its argument.
    if (!app.advanceUntil([&] { return hasCome(app); }))
        throw std::runtime_error("The moment never comes");
}

void send(GameApplication& app, const NotificationPtr& message) {
    // Scheduling only puts the message in line; the second call brings it up now rather than when
    // the game would get to it.
    app.services.gameManager.ScheduleActiveNotification(message);
    app.services.gameManager.showPendingNotifications();
}

// Common ground of two situations. With this debt, `checkGameOver` leads to the offer of credit,
// while a `bailoutAmount` that is already set leads to bankruptcy.
void overdrawAccount(GameApplication& app) {
    Company& company = app.services.company();
    company.flags.lvl1BankruptWarning = true;
    company.setCash(-60'000);
}

/// The next account is due as soon as time runs on.
void beOfferedCredit(GameApplication& app) {
    overdrawAccount(app);
    app.services.gameManager.checkGameOver();
    await(app, Player::isDialogOpen);
    // One millisecond short of a full week, and set only once the offer is open, so that the
    // account falls due after the answer.
    app.services.gameManager.gameTime = GameManager::MILLISECONDS_PER_WEEK - 1;
}

/// On the very day, a customer pays a bill that would have saved the company.
void goBankrupt(GameApplication& app) {
    overdrawAccount(app);
    app.services.company().flags.bailoutAmount = 1;
    await(app, [](GameApplication& game) { return game.screen() == GameStates::Bankruptcy; });
    const auto payment = std::make_shared<Notification>("Letter", "We found your bill behind the radiator.");
    payment->adjustCash(1'000'000);
    payment->isMandatory = true;
    // Added only when the game is already over. With 1,000,000 against a debt of 60,000 it would
    // turn the balance, so a return that opened the letter first would show in the diary.
    app.services.company().notifications.push_back(payment);
}

/// Under a message that is still open.
void receiveLongStory(GameApplication& app) {
    const auto open = std::make_shared<Notification>("Letter", "The radiator has been repaired.");
    open->isMandatory = true;
    send(app, open);
    await(app, Player::isDialogOpen);
    // Two `{n}` marks make three pages. The money must come once, however many pages have been
    // read when the window closes.
    const auto story = std::make_shared<Notification>("News", "A game was copied.{n}It was ours.{n}They have paid.");
    story->isMandatory = true;
    story->adjustCash(40'000);
    // Only scheduled, not shown: the first letter is still open, and the story has to wait behind
    // it.
    app.services.gameManager.ScheduleActiveNotification(story);
}

void openLesson(GameApplication& app) {
    const auto lesson = std::make_shared<Notification>("Tutorial", "Plants need water.{n}So do programmers.");
    // The overlay flag sends the message to the tutorial panel and not to the dialog, which is why
    // the wait below asks for the former.
    lesson->isOverlayTutorial = lesson->isMandatory = true;
    send(app, lesson);
    await(app, Player::isTutorialOpen);
}

/// It offers experience to an employee whom it names.
void beAskedMoreAboutAShow(GameApplication& app) {
    Company& company = app.services.company();
    const GamePtr game = company.createNewGame();
    game->topic = company.topics.front();
    game->genre = &app.services.gameGenre.Action;
    game->platforms = {company.licencedPlatforms.front()};
    DecisionType followUp;
    followUp.abilityType = EAbility::DialogView;
    followUp.stringKey = "challenge_gimbrel_coat_header";
    // `CreateDecisionAction` returns a function, and the last pair of brackets runs it on the
    // spot, as if the question had just come due.
    DecisionActionFactory(app.services).CreateDecisionAction(followUp)();
}

void chooseConventionBooth(GameApplication& app) {
    const auto invitation = std::make_shared<Notification>(Notification::tagBoothPicker);
    invitation->isMandatory = true;
    send(app, invitation);
    await(app, [](GameApplication& game) { return game.screen() == GameStates::GameConventionBooth; });
}

/// The search is paid for.
void receiveApplicants(GameApplication& app) {
    Recruitment::startSearch(app.services, 1, 0, "");
    await(app, [](GameApplication& game) { return game.screen() == GameStates::HireStaff; });
}

/// The game leaves the market in the next week.
void sellTheLastCopy(GameApplication& app) {
    Company& company = app.services.company();
    const GamePtr game = company.createNewGame();
    game->title = "Moss";
    game->releaseWeek = -1;
    game->state = GameState::released;
    // Equal figures mean that everything the game will ever sell has been sold.
    game->currentSalesCash = game->totalSalesCash = 50'000;
    // The exchange empties `currentGame` as it fills the log, so the game is not in development
    // and on the market at once.
    company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
}

void beOfferedCreditBeforeALesson(GameApplication& app) {
    beOfferedCredit(app);
    const auto lesson = std::make_shared<Notification>("Tutorial", "Banks need interest.");
    lesson->isOverlayTutorial = lesson->isMandatory = true;
    send(app, lesson);
}

constexpr Situation SITUATIONS[] = {
    {"TheBankOffersCredit", beOfferedCredit},
    {"TheCompanyIsBankrupt", goBankrupt},
    {"AStoryOfThreePagesIsDue", receiveLongStory},
    {"ALessonIsOpen", openLesson},
    {"ALessonWaitsForAnAnswer", beOfferedCreditBeforeALesson},
    {"AShowAsksAFollowUpQuestion", beAskedMoreAboutAShow},
    {"TheConventionBoothsAreOnOffer", chooseConventionBooth},
    {"ApplicantsHaveCome", receiveApplicants},
    {"AGameHasSoldItsLastCopy", sellTheLastCopy},
};

class QuitAndReturn : public testing::TestWithParam<Situation> {};

TEST_P(QuitAndReturn, ChangesNothingThatThePlayerMeets) {
    const Diary stayed = play(GetParam(), false);
    // Two empty diaries would be equal and prove nothing.
    EXPECT_THAT(stayed, testing::Not(testing::IsEmpty()));
    // A set drops repeats, so four entries with two alike give 3 against 4 and fail. As screens
    // are entered by name, coming to the same one twice fails as well.
    EXPECT_EQ(std::set(stayed.begin(), stayed.end()).size(), stayed.size()) << "something came twice";
    EXPECT_EQ(play(GetParam(), true), stayed);
}

INSTANTIATE_TEST_SUITE_P(Situations, QuitAndReturn, testing::ValuesIn(SITUATIONS),
                         [](const auto& row) { return std::string(row.param.name); });

} // namespace
} // namespace bwk
