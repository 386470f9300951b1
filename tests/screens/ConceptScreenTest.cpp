/*
 * Plays through the design of a new game, from the empty concept to the paid order, and checks the
 * Game, the company's cash and the texts on screen. A test first shapes the company with growUp(),
 * addEngine(), addShow() or addReleasedGame(), then calls openConcept(), which returns the
 * company's current game. Taps change that same object, so expectations can read it directly, and
 * some tests write to it to skip steps on screen. The tests of ConceptPicturesTest run once for
 * each window shape and take screenshots on the way, while the others run in the small window. The
 * history of games is covered too, as sequels are picked from it.
 */
#include "../market/LighthouseShow.h"
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/Topics.h"
#include "engine/canvas/widgets/Picture.h"
#include "events/Notification.h"
#include "events/tutorial/TutorialMessages.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/Json.h"
#include "market/contracts/ProjectContract.h"
#include "market/licences/LicenceCatalogue.h"
#include "platform/achievements/AchievementIds.h"
#include "platform/achievements/Achievements.h"
#include "screens/menus/notifications/PanelTutorial.h"
#include "shell/GameController.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/player/Choices.h"
#include "support/player/Concept.h"
#include "support/player/History.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "ui/facade/EnterParams.h"

#include <set>

namespace bwk {
namespace {

using namespace Player;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class ConceptScreenTest : public testing::Test {
protected:
    explicit ConceptScreenTest(Vec2 window = TestApplication::SMALL_WINDOW)
        : app(GameApplication::Start::Now, window) {}

    // Goes through the manager's state instead of opening the screen directly, so the current game
    // is set up as in play. The reference belongs to this one concept: after closing it, take a
    // new one from the next call.
    Game& openConcept() {
        manager.transitionToState(GameManagerState::CreateGame);
        EXPECT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
        app.advance(0.6);
        return *company.currentGame;
    }

    /// A rich studio in its eighth year that has researched every kind of game. No show is on offer yet.
    void growUp() {
        manager.playerPause = true;
        // Week and game time are two records of the same moment and are set together. Half a year
        // past the seventh leaves room on both sides for release dates.
        company.currentWeek = 7.5 * Date::TIME_WEEKS_YEAR;
        manager.gameTime = company.currentWeek * GameManager::MILLISECONDS_PER_WEEK;
        company.setCash(50'000'000);
        // Moves the shows of the catalogue out of reach, so that a test sees the ones it adds. A
        // test that wants a shipped show sets its release date back.
        for (MovieLicenceData* shipped : services.licences.MovieLicenses())
            shipped->releaseDate.year += 10;
        const Research& research = services.research;
        company.researchCompleted = {research.MediumSizeGames, research.LargeSizeGames, research.AAA,
                                     research.MultiGenre,      research.MultiPlatform,  research.MMO,
                                     research.TargetAudience,  research.CasualGames};
        // Tests rely on this split: the first three platforms can be picked at once, while the two
        // from Vena first need a licence to be bought.
        company.licencedPlatforms = {platform("PC"), platform("Gameling"), platform("Super TES")};
        company.availablePlatforms = {platform("Vena Gear"), platform("Vena Oasis")};
        company.topics = BWKExtensions::slice(services.general.GetTopicOrder(company), 0, 12);
    }

    // Id and tech level both follow from the number of engines the company has. With none yet, the
    // first gets 1 and the next 2, so an engine added later is the more advanced one.
    EnginePtr addEngine(const std::string& name, const std::vector<std::string>& partIds) {
        const auto engine = std::make_shared<EngineType>();
        engine->id = static_cast<int>(company.engines.size()) + 1;
        engine->name = name;
        engine->techLevel = engine->id;
        engine->convertedParts = BWKExtensions::map(partIds, [this](const std::string& id) { return feature(id); });
        company.engines.push_back(engine);
        return engine;
    }

    /// The newest show on offer. It borrows its texts and its picture.
    MovieLicenceData& addShow(TopicPreference restrictions) {
        LicensedShow show = Json::read<LicensedShow>(LighthouseShow::DATA);
        // The size of the catalogue before adding serves as a suffix, so that several shows made
        // from the same data get different ids.
        show.licence.id += std::to_string(services.licences.MovieLicenses().size());
        show.licence.name = "lic_tut_menu_header";
        show.licence.description = "lic_tut_menu_text";
        show.licence.icon = "icon_streamers";
        show.licence.releaseDate = {5, 1, 1};
        show.licence.restrictions = std::move(restrictions);
        // The catalogue owns the show, and the company holds only a pointer to it. The returned
        // reference is to that same entry, so a test can still change its date, cost or
        // restrictions afterwards.
        MovieLicenceData& licence = services.licences.add(std::move(show));
        company.movieLicenses.push_back(&licence);
        return licence;
    }

    // Most figures depend on how many games the log already holds, which makes each entry
    // different and predictable. The first gets week 10 and a revenue of 100,000, the sixteenth
    // week 310 and 1,600,000. Topics and genres repeat in turn, so the company must have at least
    // one topic.
    GamePtr addReleasedGame(const std::string& title) {
        const auto game = std::make_shared<Game>(services, company);
        const std::size_t number = company.gameLog.size();
        // No engine is set, so a test that compares engines has to add one itself.
        game->title = title;
        game->topic = company.topics[number % company.topics.size()];
        game->genre = services.gameGenre.GetFromIndex(static_cast<int>(number % 5));
        game->platforms = {platform("PC")};
        game->releaseWeek = static_cast<int>(10 + 20 * number);
        game->costs = 200'000;
        game->stageCosts = 40'000;
        game->revenue = 100'000.0 * static_cast<double>(number + 1);
        game->unitsSold = game->revenue / 7;
        game->fansChanged = 1234;
        game->topSalesRank = static_cast<double>(number);
        game->reviewMessageDisplayed = game->soldOut = true;
        game->reviews.resize(2);
        game->reviews[0].score = 7;
        game->reviews[1].score = 8;
        company.gameLog.push_back(game);
        return game;
    }

    // The index chooses among several objects of the same name, such as the slots for genres or
    // platforms. If fewer are found, at() throws and the test fails at the tap instead of further
    // on.
    void tapAndWait(std::string_view name, std::size_t index = 0) {
        app.tap(*app.findAll(name).at(index));
        app.advance(0.6);
    }

    PlatformPtr platform(const std::string& id) const { return services.platforms.findById(id); }
    ResearchItemPtr feature(const std::string& id) const { return services.research.findById(id); }
    std::string topicName(std::size_t index) const { return company.topics.at(index)->NameLocalized(); }

    // Members are initialised in this order: the application must exist before its services can be
    // referred to, and the company is founded before a test body runs. The company reference is
    // not renewed when a test starts or loads another game.
    GameApplication app;
    PresentationServices& services = app.services;
    GameManager& manager = services.gameManager;
    Company& company = app.foundCompany();
};

class ConceptPicturesTest : public ConceptScreenTest, public testing::WithParamInterface<Vec2> {
protected:
    // The window has to reach the base class, because the application is created there and opens
    // at that size.
    ConceptPicturesTest() : ConceptScreenTest(GetParam()) {}

    // The width becomes part of the name, as in "history-1024". Two window shapes of equal width
    // would therefore share one name.
    void shoot(const std::string& name) {
        app.advance(1.5);
        app.screenshot(name + "-" + std::to_string(static_cast<int>(GetParam().x)));
    }

    // Returns with the back key, so the caller is on the concept page again and can go on to the
    // next button.
    void shootPage(std::string_view button, const std::string& name, std::size_t index = 0) {
        tapAndWait(button, index);
        shoot(name);
        app.pressBack();
    }
};

// Besides the two reference sizes there is a narrow window at 4:3 and a wide one at 7:3.
INSTANTIATE_TEST_SUITE_P(WindowShapes, ConceptPicturesTest,
                         testing::Values(TestApplication::SMALL_WINDOW, TestApplication::LARGE_WINDOW, Vec2{1024, 768},
                                         Vec2{1750, 750}));

// A new studio sees only the simplest form of the concept. The test follows it through both pages
// to the payment and back to the running game.
TEST_P(ConceptPicturesTest, TheFirstGameIsDesignedAndPaidFor) {
    // Taken before the concept opens, so the last comparison also covers anything charged on the
    // way.
    const double cash = company.cash();
    Game& game = openConcept();
    shoot("concept-first");
    // One slot for a genre and one for a platform make two. Further slots would appear here as
    // extra finds.
    EXPECT_EQ(app.findAll("buttonGenre").size() + app.findAll("buttonPlatform").size(), 2U);
    for (const char* locked : {"buttonSize", "buttonAudience", "buttonEngine", "buttonMMO"})
        EXPECT_FALSE(app.isShown(locked)) << locked;
    shootPage("buttonTopic", "concept-first-topics");
    shootPage("buttonPlatform", "concept-first-platforms");

    // The title contains something that looks like markup. It must reach the game exactly as
    // typed.
    fillConcept(app, {.title = "Moon <b>Miner", .topic = topicName(1), .genre = "RPG", .platforms = {"PC"}});
    shoot("concept-first-filled");
    tapAndWait("buttonNext");
    shoot("concept-first-graphics");
    tapAndWait("pageGraphics/buttonConfirm");

    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_FALSE(manager.isGamePaused());
    EXPECT_EQ(game.title, "Moon <b>Miner");
    EXPECT_THAT(game.platforms, ElementsAre(platform("PC")));
    EXPECT_THAT(game.features, ElementsAre(feature("Text Based")));
    EXPECT_EQ(game.costs, 5000 + services.research.getDevCost(*game.features[0], &game));
    EXPECT_EQ(company.cash(), cash - game.costs);
    EXPECT_TRUE(game.flags.hasCustomName && game.flags.isNewTopic && game.flags.isNewCombination);
}

// Pressing Next reports one conflict at a time. The test settles each before it asks again, so the
// order is part of what is checked: first the size, then the platform, then the engine.
TEST_P(ConceptPicturesTest, AnMmoForThreePlatformsWaitsUntilItsChoicesAgree) {
    growUp();
    addEngine("Tin Kettle", {"2D Graphics V2"});
    addEngine("Wide Wild World Mk W", {"2D Graphics V3", "3D Graphics V1", "3D Graphics V2", "mmoSupport"});
    company.specialItems = {feature("ProductPlacement1")};
    // Fills in what the company knows about audiences and genres, so that the hints on the cards
    // have something to show in the screenshots.
    for (const char* audience : {"young", "everyone", "mature"}) {
        services.knowledge.setTopicAudienceWeightingKnowledge(company, *company.topics[0], audience);
        services.knowledge.setPlatformAudienceWeightingKnowledge(company, *platform("Vena Oasis"), audience);
    }
    for (int genre = 0; genre < 4; ++genre)
        services.knowledge.setPlatformGenreWeightingKnowledge(company, *platform("Vena Oasis"),
                                                              services.gameGenre.GetFromIndex(genre));
    Game& game = openConcept();
    shoot("concept-full-empty");
    fillConcept(app, {.title = "The Wonderful World of Wim Wombat 2",
                      .topic = topicName(0),
                      .genre = "Simulation",
                      .secondGenre = "Adventure",
                      .platforms = {"PC", "Super TES", "Gameling"},
                      .engine = "Tin Kettle",
                      .audience = TargetAudience::mature,
                      .mmo = true});
    // This knowledge is about the game's own combination, so it can be recorded only once topic
    // and genres are chosen. The combo hint checked further down needs it.
    services.knowledge.setComboKnowledge(company, game);
    shootPage("buttonTopic", "concept-topics");
    shootPage("buttonGenre", "concept-genres", 1);
    shootPage("buttonPlatform", "concept-platforms", 2);
    shootPage("buttonEngine", "concept-engines");

    // Expects Next to be refused: the concept page must still be open for its warning to be read.
    const auto warning = [&] {
        tapAndWait("buttonNext");
        return app.textOf("textWarning");
    };
    EXPECT_EQ(warning(), "MMOs cannot be small or medium.");
    // The sizes run from small at index 0 to large at index 2. Large settles the MMO's complaint
    // but rules out the Gameling in the third slot.
    tapAndWait("buttonSize", 2);
    EXPECT_EQ(warning(), "Gameling does not support large games!");
    app.screenshot("concept-warning-" + std::to_string(static_cast<int>(GetParam().x)));
    // Takes the Gameling's place in the third slot and leaves the other two platforms as they are.
    pickPlatform(app, "Vena Oasis", 2);
    EXPECT_EQ(warning(), "Engine does not support MMO.");
    pickEngine(app, "Wide Wild World Mk W");
    shoot("concept-full");
    EXPECT_THAT(app.textOf("hintCombo"), HasSubstr("Combo"));

    tapAndWait("buttonNext");
    tapAndWait("buttonSpecialItem");
    tapChoice(app, "pageGraphics", "3D Graphics V2");
    shoot("concept-graphics");
    // Read while the choices are still open on the page, since confirming ends the concept.
    const double featureCosts = services.gameController._getGameFeatureCosts();
    tapAndWait("pageGraphics/buttonConfirm");
    // The factor for several platforms applies to the sum of 1,595,000 but not to the features,
    // and the MMO multiplies both by four. With a factor of 1 and features of 10,000 the result
    // would be 4 * 1,605,000, or 6,420,000.
    EXPECT_DOUBLE_EQ(
        game.costs,
        4 * ((1'500'000 + 5000 + 50'000 + 40'000) * services.general.getMultiPlatformCostFactor(game) + featureCosts));
    EXPECT_EQ(game.flags.techLevel, 3);
    EXPECT_EQ(game.targetAudience, "mature");
    EXPECT_TRUE(game.flags.isNewBetterEngine);
}

// A show overrides choices made before it and locks those it prescribes. Choosing a plain topic
// afterwards must lift the locks and take the licence off the bill.
TEST_P(ConceptPicturesTest, AShowPrescribesItsChoicesUntilAPlainTopicReplacesIt) {
    growUp();
    addShow({.genres = {EGenre::Action},
             .audience = {TargetAudience::young},
             .platform = {"Vena Oasis", "PC"},
             .prerequisite = {{EPrerequisite::GameSize, EOperation::GreaterOrEquals, "large"}}});
    // Two more shows, dated years before and years after the studio's present, so that the list
    // holds different cases beside the one that is picked.
    addShow({}).releaseDate = {2, 1, 1};
    addShow({}).releaseDate = {25, 1, 1};
    Game& game = openConcept();
    // These choices conflict with the show on purpose: its only genre stands in the second slot,
    // and the Gameling is not among its platforms.
    pickGenre(app, "RPG");
    pickGenre(app, "Action", 1);
    pickPlatform(app, "Gameling");
    // Only the first topic gets a hint. The two rows compared below therefore differ in that, and
    // their names must still stand at the same height.
    services.knowledge.setTopicAudienceWeightingKnowledge(company, *company.topics[0], "young");
    tapAndWait("buttonTopic");
    shoot("concept-topics-with-tabs");
    const auto topics = Player::listedRows(app, "pageTopic/rows");
    EXPECT_EQ(topics.at(0)->find("text").position(), topics.at(1)->find("text").position()) << "hint or not";
    tapAndWait("tabsBar/tabButton", 1);
    shoot("concept-licences");
    EXPECT_EQ(app.textOf("restrictionText"),
              "Genre: Action\nAudience: Young\nPlatforms: Vena Oasis, PC\nGame size: Large or bigger");
    tapAndWait("buttonSelectLicence");
    // Both taps should have no effect: medium is below the size the show demands, and its genre is
    // fixed, so no page of genres opens.
    tapAndWait("buttonSize", 1);
    tapAndWait("buttonGenre");
    shoot("concept-licensed");

    EXPECT_TRUE(app.isShown("pageConcept"));
    EXPECT_EQ(game.genre, &services.gameGenre.Action);
    // Action has moved to the first slot and RPG is gone, so the second one is left empty.
    EXPECT_EQ(game.secondGenre, nullptr);
    EXPECT_EQ(game.targetAudience, "young");
    EXPECT_EQ(game.gameSize, "large");
    EXPECT_EQ(game.LicenseCost, 1000);
    EXPECT_THAT(game.platforms, ElementsAre(platform("Vena Oasis"), platform("PC")));

    pickTopic(app);
    // The same tap that was refused under the licence now works.
    tapAndWait("buttonSize", 1);
    EXPECT_EQ(game.gameSize, "medium");
    EXPECT_EQ(game.LicenseId, "");
    EXPECT_EQ(game.LicenseCost, 0);
}

// Uses a show from the catalogue instead of one made by addShow(), to check that the shipped data
// leads through the whole path.
TEST_P(ConceptPicturesTest, AShippedShowLeadsToItsFocus) {
    growUp();
    MovieLicenceData& show = *services.licences.find("ossery");
    // growUp() has put the show ten years off, so it is brought back into the past.
    show.releaseDate = {1, 1, 1};
    const Game& game = openConcept();
    tapAndWait("buttonTopic");
    tapAndWait("tabsBar/tabButton", 1);
    shoot("concept-shipped-show");
    tapAndWait("buttonSelectLicence");
    designGame(app);
    // The texts below exist only on this screen, so there is no point in going on without it.
    ASSERT_EQ(app.screen(), GameStates::LicenseFocusStage);
    shoot("concept-shipped-show-focus");
    EXPECT_EQ(game.genre, &services.gameGenre.Adventure);
    EXPECT_THAT(app.textOf("PanelDevelopmentStage"), HasSubstr(show.NameLocalized()));
    EXPECT_EQ(app.textOf("textGameName"), game.title);
}

// The log gets seventeen entries, but the expansion pack is not listed. That leaves sixteen games:
// fifteen on the first page and one on the last.
TEST_P(ConceptPicturesTest, TheHistoryShowsFifteenGamesToAPage) {
    growUp();
    for (int number = 1; number <= 15; ++number)
        addReleasedGame("Star Shepherd " + std::to_string(number));
    const GamePtr newest = addReleasedGame("The Wonderful World of Wim Wombat 2");
    // The newest game is given long names, three platforms, a second genre and no revenue, to see
    // how the widest and emptiest values fit in their row.
    newest->platforms = {platform("Super TES"), platform("Vena Oasis"), platform("Gameling")};
    newest->secondGenre = &services.gameGenre.Casual;
    newest->revenue = 0;
    newest->reviewMessageDisplayed = false;
    addReleasedGame("A pack")->flags.isExtensionPack = true;
    // A loss of fans, with enough digits to need a separator. The oldest game is the one that ends
    // up alone on the last page.
    company.gameLog.front()->fansChanged = -174'148;

    app.open(GameStates::GameHistory, GameHistoryEnterParams{});
    shoot("history");
    EXPECT_EQ(app.findAll("PanelGameHistory/textTitle").size(), 15U);
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), Not(HasSubstr("A pack")));
    EXPECT_FALSE(app.isShown("pagePrevious"));
    tapAndWait("pageNext/buttonSwitch");
    shoot("history-last-page");
    // The line break after the 1 tells this title from those of games 10 to 15.
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("Star Shepherd 1\n"));
    // The reviews of 7 and 8 average 7.5, and the decimals stand on a line of their own.
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("7\n.50"));
    // Costs are the 200,000 of the game plus 40,000 for its stages. Against a revenue of 100,000
    // that is a loss of 140,000.
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("Costs:\n240K"));
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("Loss:\n-140K"));
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("Fans:\n-174,148"));
    // This game's best rank was recorded as 0, which is shown as outside the top hundred.
    EXPECT_THAT(app.textOf("PanelGameHistory/rows"), HasSubstr("100+"));
    EXPECT_FALSE(app.isShown("pageNext"));
}

// The lesson explains the buttons for audiences, so its note has to end above them.
TEST_F(ConceptScreenTest, TheLessonOnAudiencesLeavesThemInView) {
    growUp();
    openConcept();
    app.panel<PanelTutorial>().ShowMessage({std::make_shared<Notification>(
        TutorialMessages::find("targetAudience").value().heading, "You can now aim a game at one age.")});
    app.advance(3);
    app.screenshot("concept-lesson-on-audiences");
    EXPECT_LT(app.find("PanelTutorial/note").canvasRect().bottom(), app.find("buttonAudience").canvasRect().y);
}

// The callback runs once for each visit, also when the history is closed with the back key after a
// row was selected. Two visits therefore give two entries.
TEST_F(ConceptScreenTest, TheHistoryHandsItsPickToTheCallerUnlessItIsClosed) {
    // One game more than fits on a page, so the oldest, "Game 1", has to be fetched from the
    // second.
    for (int number = 1; number <= 16; ++number)
        addReleasedGame("Game " + std::to_string(number));
    std::vector<std::string> picks;
    const GameHistoryEnterParams params{.callback = [&] { picks.push_back(manager.flags.selectedGameId); },
                                        .forSequel = true};
    manager.flags.selectGameActive = true;

    app.open(GameStates::GameHistory, params);
    app.advance(1);
    // Confirming before anything is selected must not close the history.
    tapAndWait("PanelGameHistory/buttonConfirm");
    EXPECT_EQ(app.screen(), GameStates::GameHistory);
    tapAndWait("PanelGameHistory/textTitle");
    app.screenshot("history-pick");
    app.pressBack();
    app.open(GameStates::GameHistory, params);
    pickFromHistory(app, "Game 1");

    EXPECT_THAT(picks, ElementsAre("", company.gameLog.front()->id));
    EXPECT_FALSE(manager.isGamePaused());
}

TEST_F(ConceptScreenTest, TheBackKeyLeavesAPageFirstAndThenDropsTheGame) {
    openConcept();
    // An empty concept cannot go on to the graphics, so Next leaves the page where it is.
    tapAndWait("buttonNext");
    EXPECT_TRUE(app.isShown("pageConcept"));
    fillConcept(app, {});
    // Both kinds of inner page are tried: a list that belongs to one button, and the page of
    // graphics that follows the concept.
    for (const char* button : {"buttonTopic", "buttonNext"}) {
        tapAndWait(button);
        EXPECT_FALSE(app.isShown("pageConcept"));
        app.pressBack();
        EXPECT_TRUE(app.isShown("pageConcept"));
    }
    // With no inner page left to close, the same key now gives up the game and sets the clock
    // going again.
    app.pressBack();
    app.advance(0.6);
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_EQ(company.currentGame, nullptr);
    EXPECT_TRUE(manager.IsIdle() && !manager.isGamePaused());

    // Closing while a list is still filling leaves nothing behind for the next visit.
    openConcept();
    tapAndWait("buttonTopic");
    tapAndWait("PanelDevelopNewGame/buttonClose");
    openConcept();
    designGame(app);
    EXPECT_FALSE(company.currentGame->flags.hasCustomName);
}

// Genres and platforms are kept without gaps. A later slot cannot be opened before the earlier
// ones are filled, and emptying one moves the rest up.
TEST_F(ConceptScreenTest, SlotsFillInOrderAndCloseUpWhenOneIsEmptied) {
    growUp();
    Game& game = openConcept();
    tapAndWait("buttonGenre", 1);
    tapAndWait("buttonPlatform", 2);
    EXPECT_TRUE(app.isShown("pageConcept"));

    fillConcept(app, {.genre = "Action", .secondGenre = "RPG", .platforms = {"PC", "Gameling", "Super TES"}});
    // RPG already stands in the second slot, so it is refused for the first and the page stays
    // open.
    pickGenre(app, "RPG");
    EXPECT_TRUE(app.isShown("pageGenre"));
    // Choosing what the slot already holds empties it. RPG then moves up from the second slot, and
    // PC is removed from the platforms in the same way below.
    tapChoice(app, "pageGenre", "Action");
    pickPlatform(app, "PC");
    EXPECT_EQ(game.genre, &services.gameGenre.RPG);
    EXPECT_EQ(game.secondGenre, nullptr);
    EXPECT_THAT(game.platforms, ElementsAre(platform("Gameling"), platform("Super TES")));
}

// Selecting such a platform asks a question first, and the game gets it only after the answer is
// yes.
TEST_F(ConceptScreenTest, AnUnlicensedPlatformIsPickedOnlyByBuyingItsLicence) {
    growUp();
    company.setCash(100'000);
    manager.setHintsEnabled(false);
    Game& game = openConcept();
    tapAndWait("buttonPlatform");
    tapChoice(app, "pagePlatform", "Vena Oasis");
    app.screenshot("concept-platforms-without-hints");
    EXPECT_FALSE(app.isShown("prompt"));
    // Set directly while the page is open, so that the next question has to mention the size the
    // platform lacks.
    game.gameSize = "large";
    tapChoice(app, "pagePlatform", "Vena Gear");
    EXPECT_THAT(app.textOf("prompt/question"), HasSubstr("Vena Gear does not support large games!"));
    app.screenshot("concept-licence-for-a-small-platform");
    tapAndWait("prompt/buttonNo");
    EXPECT_TRUE(game.platforms.empty());

    game.gameSize = "medium";
    // The platform is still selected after the refusal, so the button asks about it again, this
    // time without the warning.
    tapAndWait("buttonBuyLicense");
    EXPECT_THAT(app.textOf("prompt/question"), Not(HasSubstr("does not support")));
    tapAndWait("prompt/buttonYes");
    EXPECT_EQ(ConceptRules::platformInSlot(game, 0), platform("Vena Gear"));
    // The licence has cost 60,000 of the 100,000.
    EXPECT_EQ(company.cash(), 40'000);
}

TEST_F(ConceptScreenTest, TheSlotsOwnPlatformAndThePlaceholderAskForNoLicence) {
    growUp();
    Game& game = openConcept();
    pickPlatform(app, "Gameling");
    // Takes the licence away while the platform stays in its slot. Tapping it again must then
    // empty the slot, not offer the licence for sale.
    std::erase(company.licencedPlatforms, platform("Gameling"));
    company.availablePlatforms.push_back(platform("Gameling"));
    tapAndWait("buttonPlatform");
    tapChoice(app, "pagePlatform", "Gameling");
    EXPECT_FALSE(app.isShown("prompt"));
    EXPECT_EQ(ConceptRules::platformInSlot(game, 0), nullptr);

    // The placeholder stands only in an empty market, which is worth an error of its own.
    const ExpectedError emptyMarket("totalMarketSize is zero");
    game.platforms.clear();
    company.licencedPlatforms.clear();
    company.availablePlatforms.clear();
    tapAndWait("buttonPlatform");
    app.screenshot("concept-no-platform-left");
    tapChoice(app, "pagePlatform", services.platforms.noPlatformsAvailablePlatform->NameLocalized());
    EXPECT_FALSE(app.isShown("prompt"));
    EXPECT_EQ(ConceptRules::platformInSlot(game, 0), nullptr);
}

// The two engines have no graphics in common, so a choice made for the first cannot be kept for
// the second.
TEST_F(ConceptScreenTest, ChangingTheEngineDropsGraphicsThatItLacks) {
    addEngine("Flat", {"2D Graphics V2"});
    addEngine("Deep", {"3D Graphics V1"});
    Game& game = openConcept();
    fillConcept(app, {.engine = "Flat"});
    tapAndWait("buttonNext");
    tapChoice(app, "pageGraphics", "2D Graphics V2");
    app.pressBack();
    pickEngine(app, "Deep");
    startDevelopment(app, "3D Graphics V1");
    // Exactly one feature: the graphics chosen for the old engine must not be paid for along with
    // the new.
    EXPECT_THAT(game.features, ElementsAre(feature("3D Graphics V1")));
}

TEST_F(ConceptScreenTest, TheEnginesOfACareerAreToldApartByTheirPictures) {
    // The engines have no parts, so they differ only in name, id and tech level.
    constexpr int ENGINES = 15;
    for (int number = 1; number <= ENGINES; ++number)
        addEngine("Mk " + std::to_string(number), {});
    openConcept();
    tapAndWait("buttonEngine");
    std::set<std::string> pictures;
    for (SceneObject* row : listedRows(app, "pageEngine/rows"))
        pictures.insert(row->find("icon").get<std::string>("source"));
    app.screenshot("concept-engines-of-a-career");
    // A set keeps equal sources once, so its size reaches the number of engines only if no two
    // share a picture. Each source must also lead to a picture that exists.
    EXPECT_THAT(pictures, testing::AllOf(testing::SizeIs(ENGINES), testing::Each(testing::Truly(Picture::exists))));
}

TEST_F(ConceptScreenTest, TheVersionsOfGraphicsAreToldApartByTheirPictures) {
    ResearchItems graphics = services.research.getAllItems();
    // Leaves only the kinds of graphics. The engine gets all of them, so the page has a row for
    // each one in the catalogue, including any added later.
    std::erase_if(graphics, [](const ResearchItemPtr& item) { return item->group != "graphic-type"; });
    addEngine("Paintbox", BWKExtensions::map(graphics, [](const ResearchItemPtr& item) { return item->id; }));
    openConcept();
    fillConcept(app, {.engine = "Paintbox"});
    tapAndWait("buttonNext");
    std::set<std::string> pictures;
    for (SceneObject* row : listedRows(app, "pageGraphics/rows"))
        pictures.insert(row->find("icon").get<std::string>("source"));
    app.screenshot("concept-all-graphics");
    EXPECT_THAT(pictures,
                testing::AllOf(testing::SizeIs(graphics.size()), testing::Each(testing::Truly(Picture::exists))));
}

TEST_F(ConceptScreenTest, TheSpecialItemIsTickedOnlyWhileItIsChosen) {
    company.specialItems = {feature("ProductPlacement1")};
    // Moves from the concept to the graphics and reads the tick there, so it needs a filled
    // concept and has to be called from its page.
    const auto isTickedOnNextPage = [this] {
        tapAndWait("buttonNext");
        return app.find("buttonSpecialItem").get<bool>("selected");
    };
    openConcept();
    fillConcept(app, {});
    EXPECT_FALSE(isTickedOnNextPage());
    tapAndWait("buttonSpecialItem");
    // Going back is not giving up: the choice is kept within the same concept, whereas closing the
    // panel drops it.
    app.pressBack();
    EXPECT_TRUE(isTickedOnNextPage());

    tapAndWait("PanelDevelopNewGame/buttonClose");
    openConcept();
    fillConcept(app, {});
    EXPECT_FALSE(isTickedOnNextPage());
}

// Follows the player's way: the command for a sequel opens the history, and the game picked there
// fills in the new concept.
TEST_F(ConceptScreenTest, ASequelIsPickedFromTheHistoryAndStartsFromItsPredecessor) {
    const GamePtr first = addReleasedGame("Star Shepherd");
    // The first game has no engine, so any engine chosen for the sequel counts as better.
    addEngine("Flat", {"2D Graphics V2"});
    company.researchCompleted.push_back(services.research.Sequels);
    // Entering the idle state again comes after the research, so that the commands on offer
    // include the sequel.
    manager.transitionToState(GameManagerState::Idle);
    app.advance(1);
    ASSERT_TRUE(giveCommand(app, "icon_sequel"));
    pickFromHistory(app, "Star Shepherd");
    EXPECT_EQ(app.textOf("PanelDevelopNewGame/textHeader"), "Sequel to Star Shepherd");
    designGame(app);

    const Game& sequel = *company.currentGame;
    // The test chose no topic itself, so this one can only come from the predecessor.
    EXPECT_EQ(sequel.topic, first->topic);
    EXPECT_TRUE(sequel.flags.hasBetterEngineThanSequel);
    EXPECT_FALSE(sequel.flags.isExtensionPack || sequel.flags.isNewCombination);
}

// The licence is carried by the topic of the first game, and its restriction has to hold for the
// sequel as well.
TEST_F(ConceptScreenTest, TheSequelToALicensedGameKeepsTheGenreOfItsShow) {
    growUp();
    const GamePtr first = addReleasedGame("Night Train");
    first->topic = addShow({.genres = {EGenre::Action}}).ToTopic();
    company.researchCompleted.push_back(services.research.Sequels);
    manager.transitionToState(GameManagerState::Idle);
    app.advance(1);
    ASSERT_TRUE(giveCommand(app, "icon_sequel"));
    pickFromHistory(app, "Night Train");
    tapAndWait("buttonGenre");
    EXPECT_TRUE(app.isShown("pageConcept")) << "whatever is picked here would be taken back";
    EXPECT_EQ(company.currentGame->genre, &services.gameGenre.Action);
}

// A pack takes topic, genre, platform and MMO from its base game, and none of the four may change
// on the way through the screen.
TEST_F(ConceptScreenTest, AnExpansionPackKeepsItsLocks) {
    growUp();
    const GamePtr base = addReleasedGame("Realm");
    base->engine = addEngine("Shard", {"mmoSupport", "3D Graphics V1"});
    // Has to be set before the state changes, because the new game is created then.
    manager.flags.createPack = true;
    manager.transitionToState(GameManagerState::CreateGame);
    Game& game = *company.currentGame;
    // openConcept() is not used here: the base game and the locks have to be in place before the
    // screen appears.
    game.sequelTo = base->id;
    game.topic = base->topic;
    game.genre = base->genre;
    game.platforms = base->platforms;
    // An MMO is refused below this size, and it needs the engine part given to the base game
    // above.
    game.gameSize = "large";
    game.flags.mmo = true;
    game.flags.lockedSettings = {.topic = true, .genre = true, .platform = true, .mmo = true};

    fillConcept(app, {});
    // Would switch the MMO off if it were not locked. The last checks show that it is still on.
    tapAndWait("buttonMMO");
    EXPECT_EQ(app.textOf("PanelDevelopNewGame/textHeader"), "Realm Expansion Pack");
    startDevelopment(app);
    EXPECT_TRUE(game.flags.mmo && game.flags.isExtensionPack && game.flags.usesSameEngineAsSequel);
    EXPECT_FALSE(game.flags.isNewCombination || game.flags.isNewTopic || game.flags.isNewBetterEngine);
}

// First a licensed game is begun and given up, then a contract starts the next one. Neither the
// show nor a flag left over from a pack may affect it.
TEST_F(ConceptScreenTest, APublishingDealInheritsNothingFromTheGameBefore) {
    growUp();
    addShow({.allowOnlyOneGenre = true, .platform = {"Gameling"}});
    Game& licensed = openConcept();
    pickGenre(app, "RPG");
    pickGenre(app, "Action", 1);
    pickShow(app);
    // The show allows one genre only, so taking it clears the second slot.
    EXPECT_EQ(licensed.secondGenre, nullptr);
    app.pressBack();

    // Stands for a flag left from an earlier command. The contract has to win over it, which the
    // last line checks.
    manager.flags.createPack = true;
    manager.currentContract = std::make_shared<ProjectContract>();
    manager.currentContract->type = ProjectContract::typeGameContract;
    manager.currentContract->genre = "Strategy";
    manager.currentContract->gameSize = "medium";
    Game& game = openConcept();
    tapAndWait("buttonTopic");
    EXPECT_TRUE(app.isShown("pageTopic"));
    // Under a contract there are no tabs, so no licence can be chosen.
    EXPECT_FALSE(app.isShown("tabsBar"));
    tapChoice(app, "pageTopic", "");
    // Asks for a small game although the contract says medium, and the contract's size must stay.
    designGame(app, {.platforms = {"PC"}, .size = GameSize::small});
    EXPECT_EQ(game.gameSize, "medium");
    EXPECT_EQ(game.genre, &services.gameGenre.Strategy);
    EXPECT_FALSE(game.flags.isExtensionPack);
}

// Goes through the reasons for refusing a show one by one: the team, the price for an MMO, the
// money left after a platform licence, and the player's own no.
TEST_F(ConceptScreenTest, AShowNeedsItsTeamItsPriceAndAPlatformLicence) {
    growUp();
    MovieLicenceData& show = addShow(
        {.platform = {"Vena Gear"}, .prerequisite = {{EPrerequisite::Employees, EOperation::GreaterThan, "1"}}});
    Game& game = openConcept();
    pickShow(app);
    app.screenshot("concept-licence-refused");
    EXPECT_EQ(app.textOf("restrictionText"), "Platforms: Vena Gear\nA team of more than 1");
    // Changes the catalogue's entry while the page is open, so the card has to be chosen again to
    // show the new state.
    show.restrictions.prerequisite.clear();
    game.flags.mmo = true;
    // Enough for an ordinary game, but an MMO needs four times the cost.
    company.setCash(2 * show.cost);
    tapChoice(app, "pageLicence", "");
    tapAndWait("buttonSelectLicence");
    EXPECT_FALSE(app.isShown("prompt")) << "an MMO pays four times as much";
    show.cost = 50'000;
    // One more than the show costs an MMO: 4 * 50,000 + 1 makes 200,001. The platform licence is
    // bought first, and what remains is no longer enough.
    company.setCash(4 * show.cost + 1);
    tapChoice(app, "pageLicence", "");
    tapAndWait("buttonSelectLicence");
    tapAndWait("prompt/buttonYes");
    EXPECT_TRUE(game.LicenseId.empty()) << "the platform's licence has taken the money for the show";
    // Undoes the purchase, so that the next attempt has to ask about the platform again.
    std::erase(company.licencedPlatforms, platform("Vena Gear"));
    company.availablePlatforms.push_back(platform("Vena Gear"));
    game.flags.mmo = false;

    company.setCash(1'000'000);
    tapChoice(app, "pageLicence", "");
    tapAndWait("buttonSelectLicence");
    tapAndWait("prompt/buttonNo");
    // Refusing the platform licence refuses the show too, and the game stays without a topic.
    EXPECT_EQ(game.topic, nullptr);
    tapAndWait("buttonSelectLicence");
    tapAndWait("prompt/buttonYes");
    EXPECT_EQ(game.LicenseId, show.id);

    designGame(app);
    EXPECT_EQ(app.screen(), GameStates::LicenseFocusStage);
}

// Reads each card in turn, so a show added to the data is covered without a change here.
TEST_F(ConceptScreenTest, EveryShippedShowCanBeReadOnItsCard) {
    growUp();
    const std::vector<MovieLicenceData*> shows = services.licences.MovieLicenses();
    ASSERT_FALSE(shows.empty());
    for (MovieLicenceData* show : shows)
        show->releaseDate = {1, 1, 1};
    openConcept();
    tapAndWait("buttonTopic");
    tapAndWait("tabsBar/tabButton", 1);
    for (const MovieLicenceData* show : shows) {
        tapChoice(app, "pageLicence", show->NameLocalized());
        app.screenshot("concept-show-" + show->id);
        // A brace or a text key on the card means that a placeholder was not filled in or a
        // translation was not found.
        EXPECT_THAT(app.textOf("licenceInfo"), Not(testing::AnyOf(HasSubstr("{"), HasSubstr("lic_")))) << show->id;
        // A game has two slots for genres, or one if the show allows no more.
        EXPECT_LE(show->restrictions.genres.size(), show->restrictions.allowOnlyOneGenre ? 1U : 2U)
            << show->id << " names genres that a game of it cannot have";
    }
}

// Reading the lesson must leave the player on the licences it explains. A company founded
// afterwards has none, so its list has to open on the plain topics again.
TEST_F(ConceptScreenTest, TheLicencesStayOpenForTheirLessonButNotForTheNextCompany) {
    growUp();
    const MovieLicenceData& show = addShow({});
    const GamePtr hit = addReleasedGame("Foghorn");
    hit->LicenseId = show.id;
    hit->state = GameState::released;
    hit->score = 9;
    hit->awardedMovieLicenceRewardForThisRelease = true;
    // Release week plus cooldown comes to nine weeks from now, whatever cooldown the show's data
    // contains.
    hit->releaseWeek = static_cast<int>(company.currentWeek) + 9 - show.cooldownAfterSuccessfulReleaseInWeeks;
    openConcept();
    // Switched on only now that the concept is open, so that the lesson waited for is the one on
    // licences.
    services.gameFlags.TUTORIAL_DISABLED = false;
    tapAndWait("buttonTopic");
    tapAndWait("tabsBar/tabButton", 1);
    ASSERT_TRUE(app.advanceUntil([this] { return isTutorialOpen(app); }, 5));
    readTutorial(app);
    app.advance(1);
    app.screenshot("concept-licence-cooldown");
    EXPECT_EQ(app.textOf("cooldownText"), "Y0 M2 W2");
    EXPECT_TRUE(manager.isGamePaused());

    services.gameFlags.TUTORIAL_DISABLED = true;
    app.open(GameStates::Main);
    // openConcept() cannot be used from here on, as it reads the current game through the
    // reference to the first company.
    manager._setupNewGame();
    manager.state = GameManagerState::Idle;
    manager.transitionToState(GameManagerState::CreateGame);
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
    app.advance(0.6);
    tapAndWait("buttonTopic");
    EXPECT_TRUE(app.isShown("pageTopic"));
}

TEST_F(ConceptScreenTest, AConceptSavedHalfwayIsFinishedAfterLoading) {
    openConcept();
    pickPlatform(app, "PC");
    // Saved with one platform chosen and the rest still open. The concept is then dropped, so what
    // appears later can only come from the save.
    manager.Save("1");
    app.advance(1);
    app.pressBack();
    manager.ReloadGame("1");
    ASSERT_TRUE(app.advanceToScreen(GameStates::DevelopNewGame));
    app.advance(2);
    EXPECT_THAT(app.textOf("buttonPlatform"), HasSubstr("PC"));

    designGame(app);
    // Asks the manager for the game and the services for the company, because loading may have
    // replaced the objects the fixture refers to.
    EXPECT_THAT(manager.CurrentGame()->platforms, ElementsAre(platform("PC")));
    // A leftover request to define a game would open the concept a second time. The list is
    // checked first, and then three more seconds are given for it to happen.
    for (const NotificationPtr& due : services.company().activeNotifications)
        EXPECT_NE(due->header, Notification::tagGameDefinition);
    EXPECT_FALSE(app.advanceToScreen(GameStates::DevelopNewGame, 3));
}

// The two checks stand at 59 and 61 seconds, one on each side of the minute.
TEST_F(ConceptScreenTest, StaringAtTheNameForAMinuteIsWritersBlock) {
    openConcept();
    app.tap("inputName");
    app.advance(59);
    EXPECT_FALSE(services.achievements.hasAchieved(AchievementIds::writersBlock));
    app.advance(2);
    EXPECT_TRUE(services.achievements.hasAchieved(AchievementIds::writersBlock));
    // The first press only leaves the name, so the concept is still open.
    app.pressBack();
    EXPECT_EQ(app.screen(), GameStates::DevelopNewGame);
}

// Compares the price on each card with how much the total really rises when it is chosen. A large
// MMO is used so that its multiplier has to be included in the prices shown.
TEST_F(ConceptScreenTest, EachCardNamesWhatItAddsToTheCost) {
    growUp();
    // Enough for everything, so that no choice is refused for its price.
    company.setCash(1e9);
    company.specialItems = {feature("ProductPlacement1")};
    // Otherwise the page of graphics opens with a choice that the next one replaces.
    manager.uiSettings.selectedGameFeatures.clear();
    addShow({}).cost = 50'000;
    Game& game = openConcept();
    game.gameSize = "large";
    game.flags.mmo = true;
    // Adds up the game as it stands, including graphics and special item that are chosen but not
    // yet paid for.
    const auto total = [&] {
        return ConceptRules::costOf(game, services.gameController._getGameFeatureCosts(), services);
    };
    // The price is read from the card before the choice is made. Both sides are compared in their
    // short form, so they agree to the digits a player sees.
    const auto expectRise = [&](const std::string& price, auto choose) {
        const double before = total();
        choose();
        EXPECT_EQ(price, BWKExtensions::ToShortNumberString(total() - before));
    };
    const auto expectPlatformPrice = [&](const std::string& name, int slot) {
        tapAndWait("buttonPlatform", static_cast<std::size_t>(slot));
        for (const SceneObject* row : listedRows(app, "pagePlatform/rows"))
            if (app.textOf(row->find("text")) == name)
                expectRise(app.textOf(row->find("devCosts/value")), [&] { tapChoice(app, "pagePlatform", name); });
        // Also catches a name that no row carries, for which the loop would have compared nothing.
        EXPECT_EQ(ConceptRules::platformInSlot(game, slot), platform(name));
    };

    expectPlatformPrice("PC", 0);
    expectPlatformPrice("Super TES", 1);
    tapAndWait("buttonTopic");
    tapAndWait("tabsBar/tabButton", 1);
    // Has to be read before the tap, since taking the licence closes the page.
    const std::string offer = app.textOf("buttonSelectLicence");
    const double before = total();
    tapAndWait("buttonSelectLicence");
    EXPECT_THAT(offer, HasSubstr(StringFormattingUtility::ToCurrencyString(total() - before)));

    fillConcept(app, {});
    tapAndWait("buttonNext");
    expectRise(app.textOf("buttonSpecialItem/textCosts"), [&] { tapAndWait("buttonSpecialItem"); });
    expectRise(app.textOf(listedRows(app, "pageGraphics/rows").at(0)->find("textCost")),
               [&] { tapChoice(app, "pageGraphics", ""); });
    app.pressBack();
    // The third platform comes last, so its price is checked with licence, graphics and special
    // item already in the total.
    expectPlatformPrice("Gameling", 2);
}

// A game with no platform pays for its size and licence alone. Of the 200,000 the licence is
// 50,000, and the 9,000 for features does not appear. The MMO multiplies the whole by four, which
// gives 800,000.
TEST_F(ConceptScreenTest, WithoutAPlatformSlotFeaturesAreNotCounted) {
    Game& game = *company.createNewGame();
    game.gameSize = "medium";
    game.LicenseCost = 50'000;
    EXPECT_EQ(ConceptRules::costOf(game, 9000, services), 200'000);
    game.flags.mmo = true;
    EXPECT_EQ(ConceptRules::costOf(game, 9000, services), 800'000);
}

} // namespace
} // namespace bwk
