/*
 * Runs a small game of three states through the state machine and checks the order in which panels
 * and states are left and entered, and what becomes of late, unknown or failing requests. Panels
 * and states log their calls into one shared list, which the tests compare with the expected
 * sequence. A request is only noted when made, so tests ask first, then advance the application
 * and then look. The last tests turn to the controller's delayed calls, nested parts and
 * screenshots.
 */
#include "engine/system/Files.h"
#include "framework/AbstractGameController.h"
#include "framework/panels/AbstractUIPanel.h"
#include "framework/panels/ComponentRef.h"
#include "framework/states/AbstractFSMState.h"
#include "framework/states/FSMSystem.h"
#include "framework/states/PanelFadeState.h"
#include "framework/utilities/BuildInfo.h"
#include "support/ExpectedError.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

#include <filesystem>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Calls = std::vector<std::string>;

class RecordingPanel : public AbstractUIPanel {
public:
    explicit RecordingPanel(Calls& calls) : calls(calls) {}

    // The hooks run after the log entry is written, so one that throws still leaves its trace.
    std::function<void()> whileEntering = [] {};
    std::function<void()> whileLeaving = [] {};
    int setUps = 0;

private:
    void OnInitOnce() override { ++setUps; }
    void OnEnter(const std::any& onEnterParams) override {
        // The pointer form of any_cast gives null when there is no int inside, so entering without
        // parameters logs the bare name instead of throwing.
        const auto* number = std::any_cast<int>(&onEnterParams);
        calls.push_back("enter " + ClassName() + (number ? " " + std::to_string(*number) : ""));
        whileEntering();
    }
    void OnLeave() override {
        calls.push_back("leave " + ClassName());
        whileLeaving();
    }

    Calls& calls;
};

// The subclasses add nothing but a class name of their own, by which the controller is told which
// panels belong to a state.
struct Desk : RecordingPanel {
    using RecordingPanel::RecordingPanel;
};
struct Shop : RecordingPanel {
    using RecordingPanel::RecordingPanel;
};
struct Purse : RecordingPanel {
    using RecordingPanel::RecordingPanel;
};

class RecordingState : public AbstractFSMState {
public:
    RecordingState(std::string name, Calls& calls) : AbstractFSMState(std::move(name)), calls(calls) {}

private:
    void OnEnter(const std::any&) override { calls.push_back("enter " + StateName); }
    void OnLeave() override {
        calls.push_back("leave " + StateName);
        if (StateName == "street")
            throw std::runtime_error("lost");
    }

    Calls& calls;
};

/// An office and a market that share a purse, and a street that has no panels.
struct SmallController : AbstractGameController {
    explicit SmallController(Calls& calls) {
        RegisterGameStateWithPanels(std::make_unique<RecordingState>("office", calls), {"Desk"});
        AddPanelToState(RegisterGameStateWithPanels(std::make_unique<RecordingState>("market", calls), {}), "Shop");
        // Order matters: this reaches the states registered so far, office and market. The street
        // is registered afterwards and so stays without the purse.
        AddPanelToAllStates("Purse");
        RegisterGameStateWithPanels(std::make_unique<RecordingState>("street", calls), {});
        Start();
    }
    std::string StartupGameState() const override { return "office"; }
    using AbstractGameController::Awake;
    using AbstractGameController::Update;
};

class StateMachine : public testing::Test {
protected:
    // The members below are built before this body runs, so the panels exist and the controller
    // has started by now. After one frame the log moves to startUp, and each test begins with an
    // empty one.
    StateMachine() {
        SceneObject& fader = app.scene().canvas().createChild("fader");
        fader.createChild("default").add<StateChangeFadingGroup>();
        fader.add<PanelFadeState>();
        app.frame();
        startUp = std::exchange(calls, {});
    }
    // Clears the scene while the log, the controller and the application still exist, since the
    // panels in it hold a reference to the log.
    ~StateMachine() override { app.scene().clear(); }

    template <class Panel>
    Panel& make() {
        return app.scene().canvas().createChild("panel").add<Panel>(calls);
    }

    // Declaration order is construction order. The panels need the scene and the log, so both come
    // first; the controller, which starts itself when built, comes after the panels it names.
    TestApplication app;
    Calls calls;
    Calls startUp;
    Desk& desk = make<Desk>();
    Shop& shop = make<Shop>();
    Purse& purse = make<Purse>();
    SmallController controller{calls};
    FSMSystem& machine = *controller.FsmSystem();
};

TEST_F(StateMachine, StartsWithOnlyTheFirstStatesPanelsShownAndEachSetUpOnce) {
    EXPECT_THAT(startUp, ElementsAre("enter Desk", "enter Purse", "enter office"));
    EXPECT_TRUE(desk.IsVisible());
    EXPECT_FALSE(shop.IsVisible());
    EXPECT_EQ(purse.setUps, 1);
}

TEST_F(StateMachine, SwitchesAtTheEndOfTheFrameWithPanelsBeforeTheirState) {
    const Subscription listener =
        machine.OnStateEnter.subscribe([this](const std::string& name) { calls.push_back("announce " + name); });
    controller.ChangeStateNoFade("market", 7);
    EXPECT_THAT(calls, IsEmpty());

    app.frame();
    // The old panels leave before the old state. The new state is announced before its panels
    // enter, and the state itself enters last. The 7 reaches both panels of the market.
    EXPECT_THAT(calls, ElementsAre("leave Desk", "leave Purse", "leave office", "announce market", "enter Shop 7",
                                   "enter Purse 7", "enter market"));
    EXPECT_EQ(machine.PreviousStateName(), "office");
    EXPECT_EQ(purse.State->StateName, "market");
}

TEST_F(StateMachine, TheLastValidRequestOfAFrameWins) {
    const ExpectedError unknown("'moon'");
    machine.ChangeStateNoFade("market");
    machine.ChangeStateNoFade("street");
    // An unknown name is reported and does not replace the waiting request, so the street still
    // wins over the market, which is never entered.
    machine.ChangeStateNoFade("moon");
    app.frames(2);
    EXPECT_THAT(calls, ElementsAre("leave Desk", "leave Purse", "leave office", "enter street"));
}

TEST_F(StateMachine, AStateThatFailsToLeaveIsLeftAllTheSame) {
    const ExpectedError lost("lost");
    machine.ChangeStateNoFade("street");
    app.frame();
    machine.ChangeStateNoFade("market");
    app.frames(2);
    EXPECT_EQ(machine.CurrentStateName(), "market");
    EXPECT_THAT(calls, testing::Contains("enter market"));
}

TEST_F(StateMachine, ARequestFromALeavingPanelIsDroppedWithItsParameters) {
    // Made while the change to the market is already running, this request is lost for good: three
    // frames later the market is still current, and the shop got 7, not 99.
    desk.whileLeaving = [this] { desk.ChangeStateNoFade("street", 99); };
    machine.ChangeStateNoFade("market", 7);
    app.frames(3);
    EXPECT_THAT(calls, testing::Contains("enter Shop 7"));
    EXPECT_EQ(machine.CurrentStateName(), "market");
}

TEST_F(StateMachine, ARequestMadeWhileEnteringWaitsAFrameAndKeepsItsOwnParameters) {
    // The shop enters before the purse, which still gets 7, so the new 99 does not overwrite the
    // parameters in use. The return to the office, with 99, follows one frame later.
    shop.whileEntering = [this] { shop.ChangeStateToPrevious(99); };
    machine.ChangeStateNoFade("market", 7);
    app.frame();
    EXPECT_THAT(calls, testing::Contains("enter Purse 7"));
    EXPECT_EQ(machine.CurrentStateName(), "market");

    app.frame();
    EXPECT_THAT(calls, testing::Contains("enter Desk 99"));
}

TEST_F(StateMachine, APanelThatThrowsDoesNotStopTheChange) {
    const ExpectedError thrown("shop on fire");
    shop.whileEntering = [] { throw std::runtime_error("shop on fire"); };
    machine.ChangeStateToNextInList();
    app.frame();
    EXPECT_TRUE(purse.IsVisible());
    EXPECT_EQ(calls.back(), "enter market");
}

TEST_F(StateMachine, AFadeSwitchesHalfWayInRealTimeAndRefusesRequestsThroughout) {
    // With game time stopped only real time can move the fade. The request for the street at 1.1
    // seconds comes during the fade and is refused, so at 2.1 seconds the market is current.
    app.engine.timeScale = 0;
    machine.ChangeState("market");
    app.advance(0.9);
    EXPECT_EQ(machine.CurrentStateName(), "office");

    app.advance(0.2);
    machine.ChangeStateNoFade("street");
    app.advance(1);
    EXPECT_EQ(machine.CurrentStateName(), "market");
    EXPECT_FALSE(machine.GetIsFadeInProgress());
}

TEST_F(StateMachine, AnUnknownFadeStillChangesTheScreen) {
    const ExpectedError unknown("No fading group added for name swirl");
    machine.ChangeState("market", "swirl");
    app.frames(2);
    EXPECT_EQ(machine.CurrentStateName(), "market");
}

TEST_F(StateMachine, PanelsAreFoundByTheirExactClassOnly) {
    EXPECT_EQ(controller.GetUIPanel<Shop>(), &shop);
    EXPECT_EQ(controller.GetUIPanel<RecordingPanel>(), nullptr);
    EXPECT_EQ(machine.CurrentState().GetPanel<Desk>(), &desk);

    const ExpectedError missing("Panel of type Shop does not exist in state office");
    EXPECT_EQ(machine.CurrentState().GetPanel<Shop>(), nullptr);
}

TEST_F(StateMachine, DelayedCallsFollowTheirOwnClocks) {
    const auto note = [this](const char* text) { return [this, text] { calls.push_back(text); }; };
    bool isReady = false;
    app.engine.timeScale = 0;
    controller.InvokeDelayedByFrames(note("at once"), 0);
    controller.InvokeDelayedByFrames(note("next frame"), 1);
    controller.InvokeDelayedBySeconds(note("scaled"), 0.5f);
    controller.InvokeDelayedBySecondsRealTime(note("real"), 0.5f);
    controller.InvokeDelayedByCondition(note("ready"), [&isReady] { return isReady; });
    EXPECT_THAT(calls, ElementsAre("at once"));

    app.advance(1);
    // The scaled call made no progress while the time scale was 0, and the condition was not yet
    // true. Both run only after the two lines below release them.
    EXPECT_THAT(calls, ElementsAre("at once", "next frame", "real"));

    isReady = true;
    app.engine.timeScale = 1;
    app.advance(1);
    EXPECT_THAT(calls, ElementsAre("at once", "next frame", "real", "ready", "scaled"));
}

TEST_F(StateMachine, APanelFindsANestedPartWhenItIsAnnounced) {
    const WrappedRef<SceneObject> drawer("drawer");
    desk.LoadNested(drawer);
    app.frames(2);
    EXPECT_EQ(drawer.Reference(), nullptr);

    SceneObject& part = desk.object().createChild("drawer");
    desk.Inject(part);
    app.frame();
    EXPECT_EQ(drawer.Reference(), &part);
}

TEST_F(StateMachine, APartCanBeLoadedFromATemplateOfAnotherName) {
    const ComponentRef<StateChangeFadingGroup> lamp("lamp");
    const WrappedRef<StateChangeFadingGroup> spare("spare");
    lamp.SetActive(false);
    desk.Inject(desk.object().createChild("lamp"));
    auto& light = desk.GetInjectedGO("lamp")->add<StateChangeFadingGroup>();
    lamp.LoadRef(desk);
    // The reference is called spare but is looked up as lamp, so both references end up at the
    // same light.
    LoadNested(desk, "lamp", spare);
    EXPECT_EQ(lamp.object(), &light.object());
    EXPECT_EQ(spare.Reference(), &light);
    lamp.SetActive(false);
    EXPECT_FALSE(light.isActiveSelf());
}

TEST_F(StateMachine, ItsControllerSwitchesOnWhatWasLeftOffAmongTheScreens) {
    SceneObject& sign = app.scene().canvas().createChild("panels").createChild("sign");
    sign.setActive(false);
    controller.Awake();
    EXPECT_TRUE(sign.isActiveSelf());
}

TEST_F(StateMachine, TheScreenshotKeyWritesAnEnlargedPicture) {
    const Subscription frames = app.engine.onUpdate.subscribe([this] { controller.Update(); });
    const std::filesystem::path folder = Files::dataFolder() + "/shots";
    controller.screenshotPath = folder;
    controller.screenshotKey = "Return";
    controller.screenshotSuperSize = 2;
    std::filesystem::create_directories(folder);
    app.pressBack();
    EXPECT_TRUE(std::filesystem::is_empty(folder));

    app.type("\n");
    ASSERT_FALSE(std::filesystem::is_empty(folder));
    const std::string png = Files::read(std::filesystem::directory_iterator(folder)->path()).value();
    // In a PNG the bytes from 16 to 23 hold width and height, big-endian: 0x0a6c is 2668 and
    // 0x05dc is 1500. The length 8 is given because the text contains zero bytes, at which it
    // would otherwise end.
    EXPECT_EQ(png.substr(16, 8), std::string("\0\0\x0a\x6c\0\0\x05\xdc", 8)) << "2668 x 1500";
}

TEST_F(StateMachine, IgnoreListsRemoveThePartsThatThisBuildDoesWithout) {
    controller.GetBuildInfo().buildConfiguration = "demo";
    // Each row gives the builds, whether they are a white list, and whether the part survives in
    // the demo build. A white list keeps a part only where the build is named; the other kind
    // removes it there. Comma and semicolon both separate names.
    for (const auto& [builds, isWhiteList, survives] : {std::tuple{"full,demo", true, true},
                                                        {"full", true, false},
                                                        {"full;demo", false, false},
                                                        {"full", false, true}}) {
        SceneObject& part = desk.object().createChild("part");
        PanelIgnoreList::ApplyIgnoreList({{builds, isWhiteList, {&part}}});
        EXPECT_EQ(part.isDestroyed(), !survives) << builds << ' ' << isWhiteList;
    }
}

} // namespace
} // namespace bwk
