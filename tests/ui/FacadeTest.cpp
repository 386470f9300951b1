#include "InterfaceFixture.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "shell/PanelRoles.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct PanelNotifications : AbstractUIPanel, INotificationDialog {
    void ShowGenericNotification(NotificationPtr notification, ClickHandler onClick,
                                 std::function<void()> callback) override {
        page = notification;
        onAnswer = std::bind_front(onClick, notification, callback, 0);
    }
    void ShowReply(NotificationPtr, IGameUI::AnswerHandler) override {}
    void ShowNotification(SimpleMessage simple) override { message = std::move(simple); }
    void Redraw(NotificationPtr, const std::string&) override {}
    bool IsNotificationVisible() const override { return page != nullptr; }
    void answer() {
        page = nullptr;
        std::exchange(onAnswer, {})();
    }

    NotificationPtr page;
    SimpleMessage message;
    std::function<void()> onAnswer;
};

struct PanelSideNotifications : AbstractUIPanel, ISideNotifications {
    void Spawn(NotificationPtr notification) override { cards.push_back(notification); }
    void Clear() override { cards.clear(); }
    void Store(SaveDataSideNotification&) override {}
    void Load(const SaveDataSideNotification&) override {}
    bool isCardAboutToOpen() const override { return false; }
    bool IsNotificationPending() const override { return false; }

    NotificationList cards;
};

struct PanelDevelopmentStage : AbstractUIPanel {
    void OnEnter(const std::any& onEnterParams) override { params = onEnterParams; }
    std::any params;
};

// What the real screens need to show, and do as they close, is beside the point here.
struct PanelDevelopNewGame : AbstractUIPanel {};
struct PanelGameConvention : AbstractUIPanel {};
struct PanelTraining : AbstractUIPanel {};
struct PanelCreateCustomEngine : AbstractUIPanel {};
struct PanelCreateNewCompany : AbstractUIPanel {};

class FacadeTest : public InterfaceFixture {
protected:
    FacadeTest() {
        useBlankPanels<PanelNotifications, PanelSideNotifications, PanelDevelopmentStage, PanelDevelopNewGame,
                       PanelGameConvention, PanelTraining, PanelCreateCustomEngine, PanelCreateNewCompany>();
        start();
        cards().clear();
    }

    template <class... Panels>
    void useBlankPanels() {
        (app.game.panels.replace<Panels>("app/PanelRoot"), ...);
    }

    PanelNotifications& dialog() { return app.panel<PanelNotifications>(); }
    NotificationList& cards() { return app.panel<PanelSideNotifications>().cards; }
    const std::any& stageParams() { return app.panel<PanelDevelopmentStage>().params; }
};

TEST_F(FacadeTest, CommandsOpenTheirScreensAndStopTime) {
    services.company().createNewGame();
    const std::pair<const char*, const char*> commands[] = {{"{GameDefinition}", GameStates::DevelopNewGame},
                                                            {"{Training}", GameStates::Training},
                                                            {"{CreateEngine}", GameStates::CreateCustomEngine},
                                                            {"{enterCompanyName}", GameStates::CreateNewCompany}};
    for (const auto& [header, screen] : commands) {
        app.open(GameStates::Main);
        due().clear();
        const NotificationPtr command = makeDue(header);
        showDue();
        app.frame();
        EXPECT_EQ(app.screen(), screen);
        EXPECT_TRUE(isPaused());
        EXPECT_THAT(due(), ElementsAre(command)) << "It is the screen's to close";
    }
    EXPECT_EQ(chainsEnded, 0);
}

TEST_F(FacadeTest, ThePlayersLatestRequestComesFirst) {
    const NotificationPtr news = makeDue("News");
    const NotificationPtr research = makeDue("{Research}");
    const NotificationPtr offer = makeDue("Offer");
    const NotificationPtr hiring = makeDue("{HireStaff}");
    showDue();
    EXPECT_THAT(due(), ElementsAre(hiring, research, news, offer));
}

TEST_F(FacadeTest, MessagesAndConventionsWaitOnTheSideWhileTimeRuns) {
    const NotificationList messages{makeDue("News"), makeDue("{Unheard of}"), makeDue("{GameConferenceAnimation}")};
    showDue();
    EXPECT_EQ(cards(), messages);
    EXPECT_THAT(due(), IsEmpty());
    EXPECT_FALSE(isPaused());
    EXPECT_EQ(chainsEnded, 1);

    ui.showGenericNotification(messages.back());
    app.frame();
    EXPECT_EQ(app.screen(), GameStates::GameConvention);
}

TEST_F(FacadeTest, CommandsWithNothingToShowDoNotBlockTheList) {
    for (const char* header : {"{SupportCorvantisGames}", "{PlatformReleaseNews}", "{Reviews}"}) {
        makeDue(header, "no such platform");
        showDue();
        EXPECT_THAT(due(), IsEmpty()) << header;
        EXPECT_FALSE(isPaused()) << header;
    }
}

TEST_F(FacadeTest, AnInterviewOpensAtOnceAndPaysOnItsLastPage) {
    const double cash = services.company().cash();
    const auto interview = std::make_shared<Notification>("Interview", "One{n}Two");
    interview->skipAnimation = true;
    interview->adjustCash(500, "Fee");
    manager.ScheduleActiveNotification(interview);
    showDue();
    ASSERT_TRUE(dialog().page);
    EXPECT_EQ(dialog().page->text, "One");
    EXPECT_THAT(due(), IsEmpty());

    dialog().answer();
    EXPECT_EQ(dialog().page->text, "Two");
    EXPECT_TRUE(isPaused());
    EXPECT_EQ(services.company().cash(), cash);

    dialog().answer();
    EXPECT_FALSE(dialog().page);
    EXPECT_FALSE(isPaused());
    EXPECT_EQ(services.company().cash(), cash + 500);
    EXPECT_EQ(chainsEnded, 1);
}

TEST_F(FacadeTest, AChallengesAnswerEndsTheChain) {
    const auto challenge = std::make_shared<Notification>("Challenge");
    challenge->category = NotificationCategory::Challenges;
    const NotificationPtr waiting = makeDue("News");
    ui.notificationOKClick(challenge, [this] { ++chainsEnded; }, 0);
    EXPECT_THAT(due(), ElementsAre(waiting));
    EXPECT_EQ(chainsEnded, 1);
}

TEST_F(FacadeTest, ANewPlatformIsAnnouncedInTheDialog) {
    const PlatformPtr platform = services.platforms.allPlatforms().back();
    makeDue("{PlatformReleaseNews}", platform->id);
    showDue();
    EXPECT_THAT(dialog().message.text, HasSubstr(platform->NameLocalized()));
    EXPECT_NE(ui.GetOptionalNotificationImage(dialog().message.imageName), "");

    dialog().message.onOk();
    EXPECT_THAT(due(), IsEmpty());
}

TEST_F(FacadeTest, TheStageScreenGetsItsFocusAreasAndAWayToClose) {
    services.company().createNewGame();
    makeDue("{FeatureList}")->features = {"Engine", "Gameplay", "Story/Quests"};
    showDue();
    app.frame();
    const auto stage = paramsAs<DevelopmentStageEnterParams>(stageParams());
    ASSERT_TRUE(stage);
    EXPECT_EQ(stage.value().features.size(), 3u);
    stage.value().options.onClose();
    EXPECT_THAT(due(), testing::Not(testing::Contains(stage.value().options.notification)));
    EXPECT_EQ(chainsEnded, 1);
}

TEST_F(FacadeTest, ALicencesFocusIsStoredBesideThePlayersChoice) {
    services.company().createNewGame();
    TopicSliderValue sliders;
    sliders.xValue = 0.8f;
    makeDue("{FocusList}")->FocusValues = {sliders};
    showDue();
    app.frame();
    sliders.xValue = 0.3f;
    paramsAs<UILicenseFocusArguments>(stageParams()).value().callback(sliders);

    const Game& game = *manager.CurrentGame();
    EXPECT_EQ(game.state, GameState::development);
    EXPECT_THAT(game.FocusPreferences, ElementsAre(testing::Field(&TopicSliderValue::xValue, 0.8f),
                                                   testing::Field(&TopicSliderValue::xValue, 0.3f)));
    EXPECT_THAT(due(), IsEmpty());
}

TEST_F(FacadeTest, ReleasingWithoutAGameOnlySendsTheStaffToRest) {
    Character& boss = *services.company().staff.front();
    boss.state = CharacterState::Working;
    manager.state = GameManagerState::ReleaseGame;
    makeDue("{ReleaseGame}");
    showDue();
    EXPECT_EQ(boss.state, CharacterState::Idle);
    EXPECT_TRUE(manager.IsIdle());
    EXPECT_FALSE(isPaused());
    EXPECT_EQ(chainsEnded, 1);
}

TEST_F(FacadeTest, ALicenceIsBoughtOnlyOnYes) {
    Company& company = services.company();
    const PlatformPtr platform = std::ranges::max(services.platforms.allPlatforms(), {}, &PlatformType::licencePrize);
    company.availablePlatforms.push_back(platform);
    company.setCash(static_cast<double>(platform->licencePrize) + 5);
    std::vector<bool> answers;
    const auto offer = [&] { ui.buyPlatform(platform->name, [&](bool bought) { answers.push_back(bought); }); };

    offer();
    screenshot("interface_prompt");
    EXPECT_THAT(app.textOf("question"),
                HasSubstr(UI::getLongNumberString(static_cast<double>(platform->licencePrize))));
    app.pressBack();
    offer();
    app.tap("buttonYes");
    EXPECT_THAT(answers, ElementsAre(false, true));
    EXPECT_EQ(company.cash(), 5);
    EXPECT_FALSE(ui.prompt().IsNotificationVisible());
}

TEST_F(FacadeTest, AnMmoStaysOnTheMarketWhileItIsBeingExpanded) {
    Company& company = services.company();
    const auto mmo = std::make_shared<Game>(services, company);
    mmo->id = "mmo";
    mmo->flags.mmo = true;
    company.gameLog.push_back(mmo);
    company.createNewGame();
    company.currentGame->flags.isExtensionPack = true;
    company.currentGame->sequelTo = mmo->id;
    ui.salesContainerClick(mmo->id);
    EXPECT_FALSE(ui.prompt().IsNotificationVisible());

    company.currentGame = nullptr;
    ui.salesContainerClick(mmo->id);
    app.advance(0.3);
    app.tap("buttonYes");
    EXPECT_TRUE(mmo->flags.saleCancelled);
}

TEST_F(FacadeTest, APromptMayOpenAnother) {
    PanelPromptYesNo& prompt = ui.prompt();
    prompt.ShowNotification("", "Hungry?", "",
                            [&] {
                                prompt.ShowNotification("A birthday", "Shall we cut it?", "./images/cake.png",
                                                        "Cut the cake", "Not yet", {}, {});
                            },
                            {});
    EXPECT_FALSE(app.isShown("titleBand"));
    app.advance(0.3);
    app.tap("buttonYes");
    EXPECT_EQ(app.textOf("prompt"), "A birthday\nShall we cut it?\nNot yet\nCut the cake");
    screenshot("interface_prompt_picture");
}

TEST_F(FacadeTest, ShowingTheOverlayAgainCallsOffItsHiding) {
    ui.fadeInTransitionOverlay();
    ui.fadeOutTransitionOverlay();
    app.frame();
    ui.fadeInTransitionOverlay();
    screenshot("interface_loading");
    EXPECT_TRUE(ui.isTransitionVisible());

    ui.fadeOutTransitionOverlay();
    EXPECT_TRUE(ui.isTransitionVisible());
    app.frames(3);
    EXPECT_FALSE(ui.isTransitionVisible());
}

TEST_F(FacadeTest, OffersTheFeaturesOfACategoryWithTheBestFirst) {
    services.company().createNewGame();
    const ResearchItems graphics = ui._updateFeatureListContainer({.categories = {"Graphic"}}, true);
    EXPECT_THAT(graphics, ElementsAre(services.research.TwoDGraphicsV1, services.research.textGraphics));
    EXPECT_EQ(UI::getPercentNumberString(12.34), "12.3%");
}

} // namespace

} // namespace bwk
