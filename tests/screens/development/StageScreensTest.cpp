/*
 * Plays the development stages and the screens around them: completion, reviews, research,
 * training and marketing. The fixture founds a rich company in a complete application, and its
 * helpers build staff and games directly in the records, so a test can start in the middle of a
 * project. A screen is then opened by openStage or by a notification through command, used with
 * taps and drags, and compared with the records behind it. Staff must be hired before
 * finishedGame, which gives workloads and contributions to those present.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/TopicType.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/system/Assets.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "platform/achievements/Achievements.h"
#include "screens/development/stage/FocusShares.h"
#include "shell/GameController.h"
#include "simulation/GameExperience.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Messages.h"
#include "support/player/Office.h"
#include "support/player/Stages.h"
#include "ui/UI.h"
#include "ui/lists/SelectionRow.h"
#include "ui/rows/concept/TopicPicture.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::FloatNear;
using testing::HasSubstr;
using testing::Not;

constexpr char LONG_TITLE[] = "The Wonderful Moles of Mount Wombat";

// Each area gets 10 and the remaining 70 is split by its part of the sum. {0.2, 0.2, 0.6} gives 10
// + 14 = 24 twice and 10 + 42 = 52. With a sum of zero there is nothing to divide by, and the
// areas share equally.
TEST(FocusSharesTest, EveryAreaKeepsATenth) {
    EXPECT_THAT(ConvertToDisplayValues({0, 0, 0}), ElementsAre(33.333332f, 33.333332f, 33.333332f));
    EXPECT_THAT(ConvertToDisplayValues({100, 0, 0}), ElementsAre(80, 10, 10));
    EXPECT_THAT(ConvertToDisplayValues({0.2f, 0.2f, 0.6f}),
                ElementsAre(FloatNear(24, 1e-4), FloatNear(24, 1e-4), FloatNear(52, 1e-4)));
}

class StageScreensTest : public testing::Test {
protected:
    StageScreensTest() {
        company.setCash(5'000'000);
        manager.transitionToState(GameManagerState::Idle);
        company.name = "Moonjam";
        company.slot = "1";
        company.staff[0]->flags.head = company.staff[0]->flags.body = 1;
    }

    // Takes one picture in the current window and three in other shapes, so "stage_1" also yields
    // "stage_1_large", "stage_1_4x3" and "stage_1_21x9". Each resize needs a frame before the
    // layout is worth a picture. The window is small again afterwards, so places measured before
    // the call may have moved if it was not small at the start.
    void picture(const std::string& name) {
        app.advance(0.6);
        app.screenshot(name);
        for (const auto& [shape, size] :
             {std::pair("_large", TestApplication::LARGE_WINDOW), {"_4x3", {1440, 1080}}, {"_21x9", {2520, 1080}}}) {
            app.canvas().resizeWindow(size);
            app.frame();
            app.screenshot(name + shape);
        }
        app.canvas().resizeWindow(TestApplication::SMALL_WINDOW);
        app.frame();
    }

    // Adds people who differ in a predictable way. Id and name are the same string, which is why
    // tests can compare a responsible person's id with a name.
    void hire(std::initializer_list<const char*> names) {
        for (const char* name : names) {
            // The cast copies just the record part of the founder; the overrides below replace
            // what must not be shared.
            const auto person =
                std::make_shared<Character>(services, static_cast<const CharacterRecord&>(*company.staff[0]));
            person->id = person->name = name;
            // Taken before the person joins, so the slot equals the later index in the staff list.
            person->slot = static_cast<int>(company.staff.size());
            person->salary = 20'000;
            // Design rises with the slot and technology falls, always adding up to 2.9: slot 1 has
            // 0.37 and 2.53, slot 2 has 0.74 and 2.16.
            person->designFactor = 0.37 * person->slot;
            person->technologyFactor = 2.9 - person->designFactor;
            // Slot 2 alone is an expert; in the full team that is Ada Quill.
            person->flags.expert = person->slot == 2 ? "Engine" : "";
            manager.setBodyAndHead(*person);
            company.staff.push_back(person);
        }
    }
    // Makes seven people with the founder. Index 1 is Maximiliana, 2 Ada, 3 Ben, 4 Chiyo, 5 Dev
    // and 6 Edda, and the staff cards follow the same order.
    void hireFullTeam() {
        company.currentLevel = 4;
        hire({"Maximiliana Featherstonehaugh", "Ada Quill", "Ben Okoro", "Chiyo Mori", "Dev Anand", "Edda Lund"});
    }

    // Starts a new current game with the first topic, genre and platform at hand. The basic
    // graphics are already among its features, which matters wherever stage costs are checked. The
    // reference stays good as long as the company holds the game.
    Game& conceive(const std::string& size = "small") {
        Game& game = *company.createNewGame();
        game.title = "Orbit Raiders";
        game.gameSize = size;
        game.topic = company.topics.front();
        game.genre = services.gameGenre.getAll().front();
        game.platforms = {company.licencedPlatforms.front()};
        game.features = {services.research.TwoDGraphicsV1};
        game.flags.isNewTopic = game.flags.isNewCombination = true;
        return game;
    }
    // Gives the engine every research item and keeps the list of ids in the same order as the
    // parts.
    void useEngineWithEverything(Game& game) {
        game.engine = std::make_shared<EngineType>();
        game.engine->convertedParts = services.research.getAllItems();
        for (const ResearchItemPtr& part : game.engine->convertedParts)
            game.engine->partsIds.push_back(part->id);
    }
    // Writes the log of a game under way: one preparation step, then the given number of areas in
    // development order. A stage has three areas, so 6 stands for two finished stages and 9 for
    // all three.
    void logSteps(Game& game, std::size_t areas) {
        game.featureLog.push_back(std::make_shared<ResearchItem>());
        game.featureLog.back()->missionType = BaseMission::TYPE_PREPARATION;
        for (std::size_t index = 0; index < areas; ++index) {
            game.featureLog.push_back(std::make_shared<ResearchItem>());
            game.featureLog.back()->id = services.missions.DevMissions()[index]->id;
            game.featureLog.back()->missionType = "mission";
        }
    }
    // Builds a game that is ready for release, without playing it. Everyone on the staff has
    // contributed for the whole development time and carries an equal load of 300 divided by the
    // best team size. Tests that need an exception change these entries afterwards.
    Game& finishedGame(const std::string& size) {
        Game& game = conceive(size);
        logSteps(game, 9);
        game.designPoints = 412;
        game.technologyPoints = 1280;
        game.flags.devTime = 1000;
        for (const CharacterPtr& person : company.staff) {
            game.flags.staffContribution[person->id] = 1000;
            person->flags.workload = 300.0 / General::GetOptimalTeamSize(game);
        }
        return game;
    }

    // Opens a screen the way the game does, through a notification. Side notifications are cleared
    // and the active ones replaced, so nothing else can come up first. The waits before and after
    // let an earlier screen leave and the new one settle.
    void command(const char* tag, std::vector<TopicSliderValue> focus = {}) {
        app.advance(0.5);
        const auto notification = std::make_shared<Notification>(tag);
        notification->FocusValues = std::move(focus);
        app.services.ui.clearSideNotifications();
        company.activeNotifications = {notification};
        manager.showPendingNotifications();
        app.advance(0.6);
    }
    // The stage number goes in through the log alone: stage 1 logs no area, stage 3 logs six, and
    // showFeatureList goes on from there.
    void openStage(Game& game, int stage) {
        logSteps(game, 3 * (stage - 1));
        manager.showFeatureList();
        reach(GameStates::DevelopmentStage);
        app.advance(0.6);
    }
    // Reads whatever messages are in the way, for up to 60 rounds. A failed ASSERT ends just this
    // helper, and the test goes on after it.
    void reach(const char* screen) {
        for (int second = 0; second < 60 && !app.advanceToScreen(screen, 1); ++second)
            Player::readMessages(app);
        ASSERT_EQ(app.screen(), screen);
    }
    void expectBackAtWork() {
        app.frame();
        EXPECT_EQ(app.screen(), GameStates::Main);
        EXPECT_FALSE(manager.isGamePaused());
    }

    // The order of these members matters: the references are bound from top to bottom, and each
    // depends on the application above them.
    GameApplication app;
    PresentationServices& services = app.services;
    Company& company = app.foundCompany();
    GameManager& manager = services.gameManager;
};

TEST_F(StageScreensTest, NestedLayoutsAreInOrderWhenTheyAreDrawn) {
    const auto placesOfTexts = [this] {
        return BWKExtensions::map(RemoteControl::shownTexts(app.scene().canvas()),
                                  [](const SceneObject* text) { return text->canvasRect(); });
    };
    hireFullTeam();
    logSteps(conceive(), 0);
    // Built by hand, and hiding the helper of the same name, because that helper would let time
    // pass and miss the first frames.
    const auto command = std::make_shared<Notification>(Notification::TAG_FEATURE_FOCUS_LIST);
    command->FocusValues = {{.xName = "Engine", .yName = "Gameplay", .zName = "Sound"}};
    company.activeNotifications.push_back(command);
    app.services.ui.showNotifications({});

    for (int frame = 0; frame < 3; ++frame) {
        // Asking for a colour needs a drawn picture, so the places read next are those that were
        // drawn. A further layout must not move them; if it does, one pass was not enough for the
        // nested layouts.
        app.colorAt({});
        const std::vector<Rect> drawn = placesOfTexts();
        app.scene().canvas().relayout();
        EXPECT_TRUE(drawn == placesOfTexts()) << "in frame " << frame;
        app.frame();
    }
}

TEST_F(StageScreensTest, AFirstGameGoesThroughItsStagesToItsReviews) {
    const Game& game = conceive();
    // From the finished definition, the idle notice sends the game into its first stage.
    manager.state = GameManagerState::GameDefinition;
    manager.notifyIdleState();
    for (int stage = 1; stage <= 3; ++stage) {
        reach(GameStates::DevelopmentStage);
        EXPECT_EQ(app.textOf("PanelDevelopmentStage/textHeader"), "Development Stage " + std::to_string(stage));
        // With the founder alone there is nobody to assign.
        EXPECT_FALSE(app.isShown("staffSlot"));
        for (const SceneObject* area : app.findAll("focusSlider")) {
            const auto picture = area->find("icon").get<std::string>("source");
            // The icon's drawing must contain the very colour that the slider uses, so the two
            // cannot drift apart.
            EXPECT_THAT(Assets::read("art/icons/categories/" + picture + ".svg"),
                        HasSubstr(area->get<Color>("tone").hex()));
        }
        picture("stage_" + std::to_string(stage));
        Player::confirmStage(app, {.sliders = {{1, 0, 0}}});
    }
    // The mission stores the displayed share, the settings the raw slider. A slider at full with
    // the others at nothing gives 10 + 70 = 80 for the first and 100 for the second.
    EXPECT_NEAR(services.missions.Stage2Missions[0].percentage, 80, 0.5);
    EXPECT_NEAR(manager.uiSettings.stage3SliderValues.at(0), 100, 0.5);
    EXPECT_THAT(manager.uiSettings.selectedGameFeatures, Contains(services.research.TwoDGraphicsV1->id));

    ASSERT_TRUE(app.advanceUntil([&] { return Player::canFinishGame(app); }, 60));
    Player::finishGame(app);
    reach(GameStates::GameComplete);
    // Early enough to catch the figures while they are still counting.
    app.advance(5.6);
    app.screenshot("game_complete_counting");
    Player::watchGameComplete(app);
    picture("game_complete");
    // Finishing the show teaches nothing yet; experience is given on release, and more of it to
    // the area that had the larger focus.
    EXPECT_EQ(services.missions.Stage1Missions[0].experience, 0);
    Player::releaseFinishedGame(app);
    EXPECT_GT(services.missions.Stage1Missions[0].experience, services.missions.Stage1Missions[1].experience);

    company.setCash(50'000); // No landlord calls.
    ASSERT_TRUE(app.advanceUntil([&] { return Player::isDialogOpen(app); }));
    Player::readPage(app);
    picture("reviews_came_in");
    EXPECT_EQ(app.find("imageOptional").get<std::string>("source"), pictureOf(*game.topic, services.gameConfig));
    reach(GameStates::Reviews);
    EXPECT_TRUE(manager.IsIdle());
    // Back must not skip the reviews: 4.3 seconds later there is still no button to leave with.
    app.pressBack();
    app.advance(4.3);
    app.screenshot("reviews_revealing");
    ASSERT_FALSE(app.isShown("PanelReviews/buttonConfirm"));
    app.advance(5);
    picture("reviews");
    for (const ReviewType& review : game.reviews)
        EXPECT_THAT(app.textOf("PanelReviews"), HasSubstr(review.message));
    Player::readReviews(app);
    EXPECT_EQ(app.screen(), GameStates::Main);
}

TEST_F(StageScreensTest, StaffAreDraggedToTheirAreas) {
    hireFullTeam();
    Game& game = conceive("medium");
    useEngineWithEverything(game);
    openStage(game, 1);
    const auto cards = app.findAll("staffCard");
    const auto slots = app.findAll("staffSlot");
    const auto responsible = [&](int area) {
        return game.flags.featureResponsibility[services.missions.Stage1Missions[area].id];
    };
    const Vec2 nowhere = app.find("PanelDevelopmentStage/textHeader").canvasRect().center();

    // Trace of the drops: the first lands nowhere and does nothing. Maximiliana takes area 0 and
    // Ada replaces her, then Ben takes area 1. Dragging slot 0 onto slot 1 swaps the two, so Ben
    // has area 0 and Ada area 1. Dropping a slot on the header or on another person's card changes
    // nothing.
    app.drag(cards[1]->canvasRect().center(), nowhere);
    app.drag(*cards[1], *slots[0]);
    app.drag(*cards[2], *slots[0]);
    app.drag(*cards[3], *slots[1]);
    app.drag(*slots[0], *slots[1]);
    app.drag(slots[0]->canvasRect().center(), nowhere);
    app.drag(*slots[1], *cards[4]);
    EXPECT_EQ(responsible(0), "Ben Okoro");
    EXPECT_EQ(responsible(1), "Ada Quill");
    EXPECT_FALSE(app.isShown("draggedFace"));

    app.tap("PanelDevelopmentStage/buttonConfirm");
    app.advance(0.6);
    ASSERT_EQ(app.screen(), GameStates::DevelopmentStage) << "one area has nobody";

    Player::setFocusSliders(app, {0, 1, 0});
    // Done in single steps to take a picture in mid-drag. The drop is off the slot's centre and
    // must still count, which gives Ada area 2 besides area 1.
    app.press(cards[2]->canvasRect().center());
    app.moveTo(nowhere);
    app.moveTo(slots[2]->canvasRect().center() + Vec2{40, 20});
    app.screenshot("stage_dragging");
    app.release();
    picture("stage_team");
    EXPECT_GE(app.find("item_000").size().y, 56) << "a feature is too low to be tapped with ease";
    // Ada holds the second and third areas, whose shares are 80 and 10.
    EXPECT_EQ(app.textOf(cards[2]->find("textWorkLoad")), "90%");
    EXPECT_FALSE(company.staff[2]->flags.workload) << "the preview commits nothing";
    app.tap("PanelDevelopmentStage/buttonConfirm");
    EXPECT_NEAR(company.staff[2]->flags.workload.value(), 90, 0.5);
    // Maximiliana was replaced in her area, so confirming sets her load to zero instead of leaving
    // it unset.
    EXPECT_EQ(company.staff[1]->flags.workload, 0);
    expectBackAtWork();
}

TEST_F(StageScreensTest, FeaturesArePaidForOnceAndTheGraphicsStayChosen) {
    Game& game = conceive();
    useEngineWithEverything(game);
    // Without remembered choices, both features have to be tapped.
    manager.uiSettings.selectedGameFeatures.clear();
    manager.setHintsEnabled(true);
    // What the company knows about one area accounts for the single hint expected below.
    services.knowledge.setMissionWeightingKnowledge(company, "Graphic", game);
    openStage(game, 3);
    const ResearchItemPtr graphics = services.research.TwoDGraphicsV1;
    const ResearchItemPtr sound = services.research.simpleSounds;

    app.tap(app.findText(graphics->NameLocalized()));
    app.tap(app.findText(sound->NameLocalized()));
    EXPECT_THAT(services.gameController.selectedGameFeatures, ElementsAre(graphics, sound));
    EXPECT_EQ(app.findAll("PanelDevelopmentStage/hint").size(), 1);
    Player::setFocusSliders(app, {0, 1, 0.5f});
    // Chosen to see the forecast for its area, then taken back before confirming, so it must
    // appear neither in the features nor in the costs.
    app.tap(app.findText("Living World"));
    EXPECT_THAT(app.textOf("PanelDevelopmentStage/categories"), testing::ContainsRegex("World Design [0-9]+%"));
    picture("stage_features");
    app.tap(app.findText("Living World"));

    const double cash = company.cash();
    Player::confirmStage(app);
    EXPECT_THAT(game.features, ElementsAre(graphics, sound));
    // Graphics were in the game from the start and cost nothing here; the sound is the one new
    // expense, and the same sum is noted as the cost of the stage.
    EXPECT_EQ(cash - company.cash(), services.research.getDevCost(*sound, &game));
    EXPECT_EQ(cash - company.cash(), game.stageCosts);
}

TEST_F(StageScreensTest, EachAreaOfAMiddlingEngineStandsInAColumnInSight) {
    hireFullTeam();
    Game& game = conceive("medium");
    useEngineWithEverything(game);
    std::map<std::string, int> partsOfArea;
    // Keeps the first two parts of each category. The counts live outside the predicate, so they
    // survive if the algorithm copies it. This has to happen before the stage lists the parts.
    std::erase_if(game.engine->convertedParts, [&](const auto& part) { return ++partsOfArea[part->category] > 2; });
    openStage(game, 2);
    picture("stage_middling_engine");
    EXPECT_EQ(app.findAll("PanelDevelopmentStage/categoryBackground").size(), 3);
    EXPECT_FALSE(app.isShown("PanelDevelopmentStage/scrollbar")) << "something is out of sight";
}

TEST_F(StageScreensTest, AssignmentsOutlastAVisitToTheMainMenu) {
    hireFullTeam();
    openStage(conceive("large"), 2);
    // Ada gets the area that the next line puts at full focus.
    app.drag(*app.findAll("staffCard")[2], *app.findAll("staffSlot")[1]);
    Player::setFocusSliders(app, {0, 1, 0});
    app.tap("PanelDevelopmentStage/buttonMainMenu");
    app.advance(0.6);
    app.tap(app.findText("Continue"));
    reach(GameStates::DevelopmentStage);
    picture("stage_staff_only");
    // Cards and slots are looked up again, as the stage was opened anew.
    EXPECT_EQ(app.textOf(*app.findAll("staffSlot")[1]), "A. Quill");
    // Her area has a share of 80, which weighs 133% in a large game: 80 times five thirds.
    EXPECT_EQ(app.textOf(app.findAll("staffCard")[2]->find("textWorkLoad")), "133%");
}

TEST_F(StageScreensTest, TheLicenceFocusLeavesTheStagesAlone) {
    Game& game = conceive();
    // A copy, since the settings themselves are compared with it after the sliders have moved.
    const std::vector<float> remembered = manager.uiSettings.stage1SliderValues;
    const TopicSliderValue show{.xName = "lic_quellon_focus_vengeance",
                                .xValue = 0.8f,
                                .yName = "lic_quellon_focus_fellowship",
                                .zName = "lic_quellon_focus_sorcery"};
    command(Notification::TAG_FEATURE_FOCUS_LIST, {show});
    Player::setFocusSliders(app, {1, 0.5f, 0});
    picture("stage_licence_focus");
    app.tap("PanelDevelopmentStage/buttonMainMenu");
    app.frame();
    EXPECT_EQ(manager.uiSettings.stage1SliderValues, remembered);

    app.open(GameStates::Main);
    reach(GameStates::LicenseFocusStage);
    // Tapped in the moment the screen arrives; the same button works 0.3 seconds later.
    app.tapAt(app.find("PanelDevelopmentStage/buttonConfirm").canvasRect().center());
    ASSERT_TRUE(game.FocusPreferences.empty()) << "the tap was meant for what was there before";
    app.advance(0.3);
    app.tap("PanelDevelopmentStage/buttonConfirm");
    ASSERT_EQ(game.FocusPreferences.size(), 2);
    EXPECT_NEAR(game.FocusPreferences[1].xValue, 1, 0.01);
    // The licence page comes ahead of the ordinary stage and does not replace it.
    reach(GameStates::DevelopmentStage);
    Player::confirmStage(app);
    EXPECT_NE(manager.currentFeature, nullptr);
}

TEST_F(StageScreensTest, ExperienceDependsOnBonusesAndWorkload) {
    hire({"Unassigned", "Absent"});
    Game& game = finishedGame("small");
    // One person keeps a contribution but has no workload, the other has a workload but no
    // contribution. The first still learns a little, the second is left out, which makes two items
    // with the founder.
    company.staff[1]->flags.workload.reset();
    game.flags.staffContribution.erase("Absent");

    const GameExperience gains(services, game);
    EXPECT_EQ(gains.xpBonusModifiers.size(), 2) << "a small game needs no management";
    ASSERT_EQ(gains.staffItems.size(), 2);
    const double atFactorOne = 0.75 * 1.5;
    // The centre is 96 × 1.5 × 1.125 = 162 with 27 to either side, as the gain varies by chance.
    // Without a workload the 1.5 becomes 0.1, which gives 10.8 with 1.8 to either side.
    EXPECT_NEAR(gains.staffItems[0].xpGain, 96 * 1.5 * atFactorOne, 16 * 1.5 * atFactorOne);
    EXPECT_NEAR(gains.staffItems[1].xpGain, 96 * 0.1 * atFactorOne, 16 * 0.1 * atFactorOne);
    EXPECT_EQ(gains.featureItems.size(), 10);
    // Working the gains out a second time must give the same result, so what is shown and what is
    // granted agree.
    EXPECT_EQ(GameExperience(services, game).featureItems.back().xpGain, gains.featureItems.back().xpGain);
}

TEST_F(StageScreensTest, NewLevelsBringRaisesAndTheGameCanBeRenamed) {
    hireFullTeam();
    // One point short of level 5, so the smallest gain lifts everybody.
    for (const CharacterPtr& person : company.staff)
        person->experience = LevelCalculator::getXpForIntLevel(5) - 1;
    // An earlier game goes into the log, then a second becomes the current one. The conversion
    // turns the plain reference back into a shared owner.
    company.gameLog.push_back(conceive().shared_from_this());
    const Game& game = finishedGame("large");
    command(Notification::tagReleaseGame);
    Player::watchGameComplete(app);
    app.tap("inputGameName");
    app.screenshot("game_complete_renaming");
    EXPECT_FALSE(app.isShown("PanelGameComplete/textHeader"));
    app.type(std::string(LONG_TITLE) + "\n");
    services.ui.showAchievements({&services.achievements.AllAchievements().front()});
    app.advance(1);
    // The achievement card may drop in while the page is open, but has to stay below its header.
    EXPECT_GT(app.find("PanelAchievements/card").canvasRect().y,
              app.find("PanelGameComplete/panelHeader").canvasRect().bottom());
    picture("game_complete_team");
    EXPECT_EQ(app.findAll("staffLines/speciality").size(), 1) << "only the expert wears a badge";
    EXPECT_THAT(app.textOf("PanelGameComplete"), HasSubstr("Good Management"));
    app.tap("PanelGameComplete/buttonConfirm");

    EXPECT_EQ(game.title, LONG_TITLE);
    EXPECT_TRUE(game.flags.hasCustomName);
    // The founder draws no salary, and a new level must not change that.
    EXPECT_EQ(company.staff[0]->salary, 0);
    EXPECT_EQ(company.staff[0]->qualityFactor, 1);
    EXPECT_NEAR(company.staff[1]->salary, 32'000, 2'000);
    // Found by its header, because other news may be in the list as well.
    const auto raises = std::ranges::find(company.notifications, "Salary Increase", &Notification::header);
    ASSERT_NE(raises, company.notifications.end());
    EXPECT_THAT((*raises)->text, HasSubstr("{n}Dev Anand"));
}

TEST_F(StageScreensTest, TheTutorialHoldsTheShow) {
    finishedGame("small");
    services.gameFlags.TUTORIAL_DISABLED = false;
    manager.releaseGame();
    ASSERT_TRUE(
        app.advanceUntil([&] { return app.screen() == GameStates::GameComplete && Player::isTutorialOpen(app); }));
    // Long enough for the show to have ended if it were running. The first badge is there but the
    // experience is not, so it waits for the tutorial.
    app.advance(15);
    picture("game_complete_tutorial");
    EXPECT_TRUE(app.isShown("PanelGameComplete/badgeDesign"));
    EXPECT_FALSE(app.isShown("PanelGameComplete/experience"));
    Player::releaseFinishedGame(app);
    EXPECT_EQ(company.gameLog.size(), 1);
}

TEST_F(StageScreensTest, AGameThatIsThrownAwayStillTeaches) {
    finishedGame("small");
    manager.currentContract = std::make_shared<ProjectContract>();
    manager.currentContract->penalty = 345'000;
    command(Notification::tagReleaseGame);
    Player::watchGameComplete(app);
    // The answers are tried in this order because yes ends the game. The check at the top of the
    // second round proves that no has taught nothing.
    for (const char* answer : {"buttonNo", "buttonYes"}) {
        EXPECT_EQ(services.research.TwoDGraphicsV1->experience, 0);
        app.tap("buttonTrash");
        app.advance(0.6);
        app.screenshot("throw_away_a_publishers_game");
        EXPECT_THAT(app.textOf("PanelPromptYesNo"), HasSubstr("A penalty of 345K"));
        app.tap(std::string("PanelPromptYesNo/") + answer);
        app.advance(0.6);
    }
    EXPECT_GT(services.research.TwoDGraphicsV1->experience, 0);
    EXPECT_EQ(company.currentGame, nullptr);
    EXPECT_TRUE(company.gameLog.empty());
    EXPECT_EQ(app.screen(), GameStates::Main);
}

TEST_F(StageScreensTest, StarsShowEveryScore) {
    Game& game = conceive();
    game.title = LONG_TITLE;
    game.reviews = {
        {"Pixel Weekly", 11, "We had to invent a new number."},
        {"Joystick Journal", 10, "Hard to put down."},
        {"Button Masher", 7,
         "Good, with a few rough edges, and a middle act that goes on rather longer than the story can carry."},
        {"High Score Times", 1, "No."}};
    // Moves the game into the log and leaves no current one, as after a release.
    company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
    command(Notification::tagReviews);
    app.advance(8);
    picture("reviews_extremes");

    EXPECT_EQ(app.find("PanelReviews/topic").get<std::string>("source"),
              pictureOf(*company.gameLog.back()->topic, services.gameConfig));
    EXPECT_NE(app.find("PanelReviews/platform").get<std::string>("source"), "");
    std::set<std::string> boards;
    // Sampled 30 below the centre to hit the board and not the digits. Four scores give three
    // colours, since 11 and 10 share theirs.
    for (const SceneObject* score : app.findAll("textScore"))
        boards.insert(app.colorAt(score->canvasRect().center() + Vec2{0, 30}).hex());
    EXPECT_EQ(boards.size(), 3) << "a triumph, a middling game and a flop";

    std::vector<int> halves;
    for (SceneObject* card : app.findAll("review")) {
        halves.push_back(0);
        // Each star counts in halves, so five full ones make 10. A score of 11 stops there too,
        // and 7 is three and a half stars.
        for (SceneObject* star : card->findAll("star"))
            halves.back() += star->get<int>("halves");
    }
    EXPECT_THAT(halves, ElementsAre(10, 10, 7, 1));
    EXPECT_EQ(app.findAll("topScore").size(), 2);
    app.pressBack();
    app.frame();
    EXPECT_EQ(app.screen(), GameStates::Main);
    // The state has already changed while the panel is still fading: visible after 0.1 seconds,
    // gone 0.2 seconds later.
    app.advance(0.1);
    app.screenshot("reviews_fading");
    EXPECT_TRUE(app.isShown("PanelReviews"));
    EXPECT_TRUE(app.canTap(app.find("buttonMainMenu"))) << "what is left of the reviews is in nobody's way";
    app.advance(0.2);
    EXPECT_FALSE(app.isShown("PanelReviews"));
    expectBackAtWork();
}

TEST_F(StageScreensTest, ResearchNeedsPointsAndIsNotOfferedTwice) {
    const Research& research = services.research;
    company.availableResearch = research.getAllItems();
    // Shortens the list to 30, counting on at least that many items; a shorter one would be filled
    // up with null pointers. The topic item may fall to the cut and is put back only if it did, so
    // it never stands there twice.
    company.availableResearch.resize(30);
    if (std::ranges::count(company.availableResearch, research.ResearchTopicItem) == 0)
        company.availableResearch.push_back(research.ResearchTopicItem);
    const ResearchItemPtr item = research.engineItems().front();
    manager.uiSettings.selectedChar = Character::BOSS_ID;
    command(Notification::tagResearch);
    // There are no points yet, so the attempt fails and the page closes without starting anything.
    EXPECT_FALSE(Player::research(app, item->NameLocalized()));
    expectBackAtWork();

    company.setResearchPoints(item->getPointsCost() + 20);
    command(Notification::tagResearch);
    picture("research");
    EXPECT_TRUE(Player::research(app, item->NameLocalized()));
    ASSERT_EQ(manager.currentResearches.size(), 1);

    app.advance(0.6);
    command(Notification::tagResearch);
    // The item is still being worked on, and that alone must take it off the list.
    EXPECT_THAT(app.textOf("PanelResearch"), Not(HasSubstr(item->NameLocalized())));
    app.pressBack();
    expectBackAtWork();
}

TEST_F(StageScreensTest, ATopicIsPickedOnItsOwnPage) {
    company.availableResearch = {services.research.ResearchTopicItem};
    company.setResearchPoints(50);
    manager.uiSettings.selectedChar = Character::BOSS_ID;
    company.topics = services.general.GetTopicOrder(company);
    // Cutting the topics to 24 leaves the others open for research, so the available ones must be
    // asked for after this.
    company.topics.resize(24);
    const TopicPtr topic = services.general.GetTopicsAvailableForResearch(company).front();
    command(Notification::tagResearch);
    app.advance(0.5);
    EXPECT_LT(app.find("categoryBackground").canvasRect().height, app.find("strip").canvasRect().height / 2)
        << "a single row has a panel of its size";
    app.tap(app.findText("New Topic"));
    app.advance(0.5);
    const Rect view = app.find("pageTopic").canvasRect();
    const Rect caption = app.findText(topic->NameLocalized()).canvasRect();
    // The caption lies wholly inside the page, so the topic can be reached without scrolling.
    EXPECT_TRUE(caption.y > view.y && caption.bottom() < view.bottom());
    picture("research_topics");
    // Back leads from the topics to the list, not out of the research screen, and with nothing
    // chosen there is no button to confirm.
    app.pressBack();
    EXPECT_EQ(app.screen(), GameStates::Research);
    EXPECT_FALSE(app.isShown("PanelResearch/buttonConfirm"));

    ASSERT_TRUE(Player::researchTopic(app, topic->NameLocalized()));
    EXPECT_EQ(manager.currentResearches.at(0)->topicId, topic->id);
}

TEST_F(StageScreensTest, ACourseIsStartedForTheSelectedPerson) {
    company.currentLevel = 3;
    hire({"Ada Quill"});
    Character& trainee = *company.staff[1];
    trainee.experience = LevelCalculator::getXpForIntLevel(7);
    trainee.flags.didWelcomeTraining = true;
    trainee.designFactor = 2;
    trainee.technologyFactor = 1;
    company.setResearchPoints(100);
    manager.uiSettings.selectedChar = trainee.id;
    const ResearchItemPtr course = services.training.designTraining;
    services.knowledge.setTrainingKnowledge(*course);
    command(Notification::tagTraining);
    // With no course chosen the button must do nothing; the screen is checked after the pictures.
    app.tap("PanelTraining/buttonConfirm");
    const SceneObject& name = app.findText(services.training.findById("specialization_Engine")->NameLocalized());
    const SceneObject& outOfReach = name.componentInParents<SelectionRow>()->object();
    // Measured before the pictures resize the window, because a resize would lay the rows out
    // again and hide a wrong first width.
    const float widthAtFirst = outOfReach.size().x;
    picture("training");
    ASSERT_EQ(app.screen(), GameStates::Training);
    EXPECT_EQ(outOfReach.size().x, widthAtFirst) << "The courses have room from the start, not only in a new window";
    EXPECT_TRUE(outOfReach.get<bool>("inactive")) << "technology is short";

    ASSERT_TRUE(Player::train(app, course->NameLocalized()));
    EXPECT_EQ(trainee.currentResearch->id, course->id);
    expectBackAtWork();
}

TEST_F(StageScreensTest, MarketingCanTakeTheLastCoin) {
    Game& game = conceive();
    // Four areas logged puts the game into its second stage.
    logSteps(game, 4);
    const auto& actions = services.missions.MarketingMissions;
    // Exactly the price of one action: the dearer one is refused, and this one must go through and
    // leave zero.
    company.setCash(actions[1].cost);
    command(Notification::tagMarketingList);
    EXPECT_FALSE(Player::market(app, actions[2].name));
    expectBackAtWork();

    command(Notification::tagMarketingList);
    app.tap(app.findText(actions[1].name));
    picture("marketing");
    EXPECT_TRUE(Player::market(app, actions[1].name));
    EXPECT_EQ(company.cash(), 0);
    EXPECT_EQ(game.featureLog.back()->id, actions[1].id);
}

} // namespace
} // namespace bwk
