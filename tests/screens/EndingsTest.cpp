/*
 * Plays a company's two endings, bankruptcy and the final score, through the real screens with
 * taps and simulated time. Each test changes the company or its games directly, brings up an
 * ending, and then checks both what is shown and what is left in the company, the saves or the
 * high scores. The bonuses behind the final score are also checked without the screen, by reading
 * the generated items as a map from label to value. That same map supplies the total the end
 * screen has to reach. The whole suite runs at two window sizes.
 */
#include "support/player/Endings.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/TopicType.h"
#include "engine/canvas/Markup.h"
#include "events/Notification.h"
#include "market/news/Media.h"
#include "office/VisualsManager.h"
#include "persistence/DataStore.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "screens/menus/endings/PanelGameEnd.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/GameApplication.h"
#include "support/player/Messages.h"
#include "ui/UI.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::HasSubstr;

// The parameter is the window size. The company is founded anew for each test, before its body
// starts.
class EndingsTest : public testing::TestWithParam<Vec2> {
protected:
    /// Its topic suits its genre perfectly.
    GamePtr release(std::string title, std::string size, double score, std::size_t topic = 0) {
        // Money follows the score, so the expected bonuses can be worked out by hand: a score of 9
        // gives 54'000 in costs, 36'000 in stage costs and 900'000 units, with sales cash equal to
        // units.
        const auto game = std::make_shared<Game>(app.services, company);
        game->title = std::move(title);
        game->gameSize = std::move(size);
        game->score = score;
        game->genre = manager.GetAvailableGenres().front();
        // The game gets its own TopicType object, because the next line changes its weightings and
        // the company's topic is also handed to other games.
        game->topic = std::make_shared<TopicType>(*company.topics.at(topic));
        game->topic->genreWeightings.value().set(GameGenre::getIndexOf(game->genre), 1);
        game->platforms = {company.licencedPlatforms.front()};
        game->soldOut = true;
        game->designPoints = 100;
        game->costs = 6'000 * score;
        game->stageCosts = 4'000 * score;
        game->totalSalesCash = game->unitsSold = 100'000 * score;
        company.gameLog.push_back(game);
        return game;
    }

    // Labels lose their markup before they become keys. Two items with the same label would
    // collapse into one, so the size of the map counts distinct labels. The items are generated on
    // each call, which lets a test compare before and after a change.
    std::map<std::string, double> statistics() const {
        std::map<std::string, double> bonuses;
        for (const auto& item : CareerStatistics::generateAnimationItems(company))
            bonuses[Markup::strip(item.label)] = item.value;
        return bonuses;
    }

    // Sets the debt and the flag by hand instead of playing until the money runs out. A failed
    // ASSERT_TRUE leaves only this helper, not the test that called it.
    void goBankrupt() {
        company.setCash(-5'000'000);
        app.services.gameController.IsBankrupt = true;
        ASSERT_TRUE(app.advanceToScreen(GameStates::Bankruptcy));
    }
    // The window width goes into the name, so that runs at different widths do not overwrite each
    // other's pictures.
    void shoot(const std::string& name) { app.screenshot(name + "_" + std::to_string(static_cast<int>(GetParam().x))); }

    // Declaration order matters here: app must be built first, since the two references below are
    // obtained through it.
    GameApplication app{GameApplication::Start::Now, GetParam()};
    Company& company = app.foundCompany();
    GameManager& manager = app.services.gameManager;
};

TEST_P(EndingsTest, ABankruptCompanyHearsItsFateAndRestartsItsLevel) {
    company.name = "Moss & Pebble Works";
    company.slot = "2";
    // The save has to exist before the failure, because starting over at the end is expected to
    // bring this state back.
    manager.Save("2L1");
    app.advance(1);
    const double cashAtStart = company.cash();
    release("Pebbles", "small", 3);
    goBankrupt();

    const std::vector<std::string> pages = Player::readBankruptcy(app);
    // Must stop the test on failure, since the pages are indexed below. The test further down that
    // releases no game expects three pages instead of four.
    ASSERT_EQ(pages.size(), 4u);
    EXPECT_THAT(pages[1], HasSubstr("Gobblestone Amusements"));
    EXPECT_THAT(pages[2], HasSubstr("many fans of Moss & Pebble Works"));
    EXPECT_TRUE(manager.isGamePaused());
    app.advance(0.3);
    shoot("bankruptcy");
    EXPECT_LT(app.find("PanelBankruptcy/textMessage").canvasRect().height, 150)
        << "the card is no larger than its text";

    app.tap("PanelBankruptcy/buttonMainMenu");
    ASSERT_TRUE(app.advanceToScreen(GameStates::MainMenu));
    app.advance(0.6);
    app.tap("buttonLoad");
    app.advance(0.6);
    // Back is pressed twice: once to leave what buttonLoad opened, once to leave the main menu,
    // which returns to the bankruptcy rather than to the office.
    app.pressBack();
    app.advance(0.6);
    app.pressBack();
    ASSERT_TRUE(app.advanceToScreen(GameStates::Bankruptcy));
    app.advance(0.6);
    // Leaving for the menu and coming back must not lose the blur or the pause that belong to this
    // screen.
    EXPECT_TRUE(app.services.visualsManager.gameCamera.IsBlurEnabled());
    EXPECT_TRUE(manager.isGamePaused());
    EXPECT_EQ(app.textOf("PanelBankruptcy/buttonNewGame"), "Start Over");

    app.tap("PanelBankruptcy/buttonConfirm");
    app.advance(2);
    EXPECT_EQ(app.screen(), GameStates::Main);
    // The debt of five million is gone, which shows that the saved state was loaded and not merely
    // the flag cleared.
    EXPECT_EQ(app.services.company().cash(), cashAtStart);
    EXPECT_EQ(app.services.company().name, "Moss & Pebble Works");
    EXPECT_FALSE(app.services.gameController.IsBankrupt || app.services.ui.isTransitionVisible());
    EXPECT_FALSE(manager.isGamePaused());
}

TEST_P(EndingsTest, ABankruptcyIsReadAsQuicklyAsAnyMessage) {
    goBankrupt();
    app.advance(0.6);
    const Rect message = app.find("PanelBankruptcy/textMessage").canvasRect();
    // The tap lands 40 units below the text, so it is not aimed at any button. It has to finish
    // the page, which the confirm button shows by appearing; the next tap then turns the page and
    // hides the button again.
    app.tapAt({message.center().x, message.bottom() + 40});
    ASSERT_TRUE(app.advanceUntil([this] { return app.isShown("PanelBankruptcy/buttonConfirm"); }));
    app.tapAgain(0.5);
    EXPECT_FALSE(app.isShown("PanelBankruptcy/buttonConfirm")) << "its only answer turns the page";
}

TEST_P(EndingsTest, StartingOverOrLackingEverySaveFoundsANewCompany) {
    // Nothing has been saved here, so both buttons end at the form for a new company. Only the
    // confirm button asks first, hence the extra dialog. The uid is read inside the loop because
    // the first round has already replaced the company.
    for (const bool restarts : {false, true}) {
        const std::string failedCompany = app.services.company().uid;
        app.open(GameStates::Bankruptcy);
        EXPECT_EQ(Player::readBankruptcy(app).size(), 3u);
        app.tap(restarts ? "PanelBankruptcy/buttonConfirm" : "PanelBankruptcy/buttonNewGame");
        if (restarts)
            Player::answerDialog(app);
        EXPECT_TRUE(app.advanceToScreen(GameStates::CreateNewCompany));
        EXPECT_NE(app.services.company().uid, failedCompany);
    }
}

TEST_P(EndingsTest, WhoeverStartsOverIsWelcomedInFrontOfTheGarage) {
    // Samples one pixel of the backdrop next to the form, after two seconds for the picture to
    // settle. It uses EXPECT_TRUE because ASSERT_TRUE cannot be used in a function that returns a
    // value.
    const auto besideTheForm = [this] {
        EXPECT_TRUE(app.advanceToScreen(GameStates::CreateNewCompany));
        app.advance(2);
        return app.colorAt({100, 450}).hex();
    };
    // The company fails in the office of level 2, so a backdrop left over from there could show up
    // as a different colour.
    company.currentLevel = 2;
    app.services.gameController.loadOfficeResources(2, [this] { app.services.visualsManager.reset(); });
    app.advance(1);
    goBankrupt();
    Player::readBankruptcy(app);
    app.tap("PanelBankruptcy/buttonMainMenu");
    ASSERT_TRUE(app.advanceToScreen(GameStates::MainMenu));
    app.advance(0.6);
    app.pressBack();
    ASSERT_TRUE(app.advanceToScreen(GameStates::Bankruptcy));
    app.advance(0.6);
    app.tap("PanelBankruptcy/buttonNewGame");
    const std::string afterBankruptcy = besideTheForm();
    shoot("starting-over");

    // The ordinary way to a new game supplies the colour to compare with, so no fixed colour has
    // to be kept in the test.
    app.open(GameStates::WelcomeNewGame);
    EXPECT_EQ(afterBankruptcy, besideTheForm());
}

TEST_P(EndingsTest, EveryAchievementOfACareerHasItsWorth) {
    using testing::AllOf;
    using testing::Contains;
    using testing::Field;
    using testing::Key;
    using testing::Pair;
    company.setCash(-10);
    EXPECT_EQ(statistics().size(), 15u);
    // Debt is worth nothing; it does not reduce the score.
    EXPECT_THAT(statistics(), Contains(Pair(HasSubstr("Cash"), 0)));

    // The title contains something that looks like markup. It must still be readable after the
    // label has been stripped, and unchanged in the holder field.
    release("Moss: <b>Two", "small", 9);
    EXPECT_THAT(statistics(), Contains(Key(HasSubstr("Most expensive (Moss: <b>Two)"))));
    using Item = CareerStatistics::AnimationItem;
    EXPECT_THAT(CareerStatistics::generateAnimationItems(company),
                Contains(AllOf(Field(&Item::name, "Best seller"), Field(&Item::holder, "Moss: <b>Two"),
                               Field(&Item::figure, "900K units"))));
    // A single game gives nothing to compare, so neither the least profitable game nor a most used
    // entry is listed.
    EXPECT_THAT(statistics(), Not(Contains(Key(testing::AnyOf(HasSubstr("Least"), HasSubstr("Most used"))))));

    // Fern and Oak share topic 1 while Moss and Yew use topic 0, so the two topics tie at two
    // games each and both are named. The royalty rate makes Fern the one game with a publisher.
    release("Fern", "medium", 7.6, 1)->flags.royaltyRate = 0.1;
    release("Oak", "large", 8, 1);
    release("Yew", "aaa", 2);
    company.setCash(1e9);
    const std::string topics = company.topics[0]->NameLocalized() + ", " + company.topics[1]->NameLocalized();
    // The size bonuses equal the score times a rate: 9 x 100, 7.6 x 5'000, 8 x 10'000 and 2 x
    // 50'000. Four games with 100 design points each make 400, worth ten apiece. Fern is least
    // profitable although Yew sold fewer units, so the royalty must count.
    const std::pair<std::string, double> expected[] = {
        {"Most used topic (" + topics + "): 2", 0},
        {"Design points generated: 400", 4'000},
        {"Small games: 1", 900},
        {"Medium games: 1", 38'000},
        {"Large games: 1", 80'000},
        {"AAA games: 1", 100'000},
        {"Good games: 1", 100'000},
        {"Top hits: 1", 2'000'000},
        {"Games with a publisher: 1", 1'000},
        {"Self-published games: 3", 15'000},
        {"Least profitable (Fern)", 0},
        {"Best seller: Moss", 9'000'000},
        {"Cash:", 5'555'555},
    };
    for (const auto& [label, bonus] : expected)
        EXPECT_THAT(statistics(), Contains(Pair(HasSubstr(label), testing::DoubleEq(bonus))));
}

TEST_P(EndingsTest, TheLastMessageLeadsToTheFinalScoreAndPlayGoesOn) {
    company.name = "Moss & Pebble Works";
    release("The Extraordinarily Long Adventure 2", "aaa", 9.5);
    release("Fern", "medium", 8);
    // A copy, so that the platform the games were released on is not turned into a custom console
    // as well.
    const auto console = std::make_shared<PlatformType>(*company.licencedPlatforms.front());
    console->isCustom = true;
    console->successFactor = 0.75;
    company.licencedPlatforms.push_back(console);
    // The source id is what leads from this message to the end screen. The text has two parts
    // around {n}, and it is answered twice.
    const auto finish = std::make_shared<Notification>("Game finished", "Congratulations.{n}Now for the score.");
    finish->sourceId = Media::idMessageGameFinish;
    finish->isMandatory = true;
    manager.ScheduleActiveNotification(finish);
    Player::answerDialog(app);
    Player::answerDialog(app);
    ASSERT_TRUE(app.advanceToScreen(GameStates::GameEnd));

    // Added up before the screen counts, from the same items it should use.
    double total = 0;
    for (const auto& [label, bonus] : statistics())
        total += bonus;
    app.advance(15.4);
    shoot("game_end_counting");
    // Halfway through the count nothing may be recorded yet: no high score and no automatic save.
    EXPECT_TRUE(app.services.dataStore.getHighScoreList().empty());
    EXPECT_TRUE(app.services.dataStore.GetValue(DataStore::SAVE_SLOT_AUTO).empty());
    Player::watchFinalScore(app);
    ASSERT_EQ(app.services.dataStore.getHighScoreList().size(), 1u);
    // The map adds its values in label order, so the sum may differ in the last digits from one
    // made in another order.
    EXPECT_DOUBLE_EQ(app.services.dataStore.getHighScoreList().front().score, total);
    EXPECT_TRUE(app.services.achievements.hasAchieved(AchievementIds::finishedGame));
    app.advance(8);
    EXPECT_FALSE(app.services.dataStore.GetValue(DataStore::SAVE_SLOT_AUTO).empty()) << "a kill must not take it back";
    // The display holds whole numbers, so the fraction of the total is cut off before comparing.
    EXPECT_EQ(std::stoll(app.panel<PanelGameEnd>().object().componentInChildren<OldNumberDisplay>()->Text()),
              static_cast<long long>(total));
    shoot("game_end");

    app.tap("PanelGameEnd/buttonConfirm");
    app.advance(0.5);
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_FALSE(manager.isGamePaused());
}

INSTANTIATE_TEST_SUITE_P(Windows, EndingsTest,
                         testing::Values(TestApplication::SMALL_WINDOW, TestApplication::LARGE_WINDOW));

} // namespace
} // namespace bwk
