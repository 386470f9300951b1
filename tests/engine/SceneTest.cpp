#include "engine/canvas/RemoteControl.h"
#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "support/ExpectedError.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

#include <csignal>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

using Notes = std::vector<std::string>;

class Probe : public Component {
public:
    void awake() override { notes.push_back("awake"); }
    void onEnable() override { notes.push_back("enable"); }
    void start() override { notes.push_back("start"); }
    void onDisable() override { notes.push_back("disable"); }
    void onDestroy() override { notes.push_back("destroy"); }
    Routine noteLater(std::string note) {
        co_await nextFrame();
        notes.push_back(note);
    }

    Notes& notes = service<Notes>();

private:
    void update() override { notes.push_back("update"); }
};

struct Panel : Component {
    Label& text = attach<Label>("text");
    Button& button = attach<Button>("button");
    std::vector<Component*> rows = attachAll<Component>("row");
    float delay = tuning<float>("delay");
};

struct PanelWithTypo : Component {
    Button& button = attach<Button>("button");
    Label& text = attach<Label>("txet");
};

class SceneTest : public testing::Test {
public:
    SceneTest() { app.scene().provide(notes); }
    Notes takeNotes() { return std::exchange(notes, {}); }

    Notes notes;
    TestApplication app;
    SceneObject& root = app.show(TestApplication::testLayout("Nested"));
};

TEST_F(SceneTest, ComponentsFollowTheirObjectThroughItsLife) {
    Probe& probe = root.find("list").add<Probe>();
    app.frame();
    EXPECT_THAT(takeNotes(), ElementsAre("awake", "enable", "start", "update"));

    probe.startRoutine(probe.noteLater("routine"));
    probe.schedule(probe.noteLater("scheduled"));
    root.setActive(false);
    app.frame();
    EXPECT_THAT(takeNotes(), ElementsAre("disable", "scheduled"));

    root.setActive(true);
    root.destroy();
    app.frame();
    EXPECT_THAT(takeNotes(), ElementsAre("enable", "disable", "destroy"));
}

TEST_F(SceneTest, NothingOfADestroyedObjectRuns) {
    Event<> event;
    Probe& probe = root.createChild("probe").add<Probe>();
    const Handle<Probe> handle = probe;
    probe.listen(event, [&] { notes.push_back("event"); });
    probe.schedule(probe.noteLater("scheduled"));
    takeNotes();

    root.destroy();
    EXPECT_FALSE(handle);
    event();
    app.frames(2);
    event();
    EXPECT_THAT(notes, ElementsAre("disable", "destroy"));
    EXPECT_TRUE(app.scene().canvas().children().empty());
}

TEST_F(SceneTest, AHandleThatHasOutlivedItsObjectThrowsWhenUsed) {
    const Handle<SceneObject> handle = root;
    root.destroy();
    EXPECT_THROW(handle->name(), std::logic_error);
}

TEST_F(SceneTest, AChildMadeUnderADestroyedParentGoesBeforeItsOwner) {
    struct Owner : Component {
        ~Owner() override { notes.push_back("owner deleted"); }
        Notes& notes = service<Notes>();
    };
    root.add<Owner>();
    root.destroy();
    root.createChild("late").createChild("later").add<Probe>();
    takeNotes();
    app.frame();
    EXPECT_THAT(notes, ElementsAre("destroy", "owner deleted"));
}

TEST_F(SceneTest, AHandlerMayDestroyItsOwnButton) {
    Button& button = root.add<Panel>().button;
    button.setAction([&, note = std::string(100, 'x')] {
        root.destroy();
        button.setAction({});
        notes.push_back(note);
    });
    app.tap("button");
    app.tapAt({10, 10});
    EXPECT_EQ(notes.size(), 1u);
}

TEST_F(SceneTest, APanelTakesItsOwnPartsBeforeThoseOfItsControls) {
    const Panel& panel = root.add<Panel>();
    EXPECT_EQ(panel.text.text(), "Own");
    EXPECT_EQ(app.textOf(root.find("button/text")), "Inner");
    EXPECT_EQ(panel.rows.size(), 2u);
    EXPECT_EQ(panel.delay, 0.25f);
    EXPECT_THAT(root.get<std::vector<double>>("steps"), ElementsAre(1, 2.5));
    EXPECT_EQ(panel.text.object().componentInParents<Panel>(), &panel);
    EXPECT_EQ(app.scene().find<Button>(), &panel.button);
}

TEST_F(SceneTest, WhatIsMissingIsNamed) {
    EXPECT_THAT([&] { app.show("screens/Nowhere"); }, ThrowsMessage<SceneError>(HasSubstr("screens/Nowhere.qml")));
    EXPECT_THAT([&] { root.set("speed", 1); }, ThrowsMessage<SceneError>(HasSubstr("'speed'")));
    const ExpectedError picture("no_such_picture");
    const ExpectedError glyph("no_such_glyph");
    root.find("backdrop").add<Picture>().setSource("no_such_picture");
    root.find("backdrop").set("source", "glyph:no_such_glyph");
    EXPECT_THAT([&] { root.add<PanelWithTypo>(); },
                ThrowsMessage<SceneError>(testing::AllOf(HasSubstr("'txet'"), HasSubstr("Nested.qml"))));
    app.frame();
}

TEST_F(SceneTest, AWarningFromALayoutIsAnError) {
    const ExpectedError expected("Nested.qml");
    root.find("backdrop").setParent(root.find("list"));
    root.relayout();
}

TEST_F(SceneTest, AnObjectKnowsItsOwnFlagUnderAHiddenParent) {
    root.find("text").add<Probe>();
    root.find("page").setActive(false);
    root.setActive(false);
    takeNotes();
    EXPECT_TRUE(root.find("text").isActiveSelf());
    EXPECT_FALSE(root.find("hidden").isActiveSelf());
    app.frame();
    EXPECT_TRUE(notes.empty());
    root.setActive(true);
    EXPECT_FALSE(root.find("text").isActiveInHierarchy());
}

TEST_F(SceneTest, SiblingOrderDecidesThePlaceInAColumn) {
    SceneObject& text = root.find("text");
    text.setAsLastSibling();
    text.relayout();
    EXPECT_EQ(text.canvasRect().y, 140);

    text.setOffset({10, 0});
    text.setParent(root, true);
    EXPECT_EQ(text.canvasRect().position(), (Vec2{10, 140}));
    text.detach();
    EXPECT_FALSE(text.isActiveInHierarchy());
    EXPECT_EQ(text.parent(), nullptr);
}

TEST_F(SceneTest, AnItemThatItsLayoutDeletesTakesItsComponentsAlong) {
    const Handle<Probe> probe = root.findAll("row").back()->add<Probe>();
    root.find("repeater").set("model", 0);
    app.frames(2);
    EXPECT_FALSE(probe);
    EXPECT_EQ(notes.back(), "destroy");
}

TEST_F(SceneTest, NamedScenesLoadOnceAndFillTheCanvasInAnyWindow) {
    int builds = 0;
    app.scene().define("menus", [&](SceneObject&) { ++builds; });
    app.scene().load("menus");
    SceneObject& menus = app.scene().load("menus");
    EXPECT_EQ(builds, 1);

    app.canvas().resizeWindow({2520, 1080});
    app.frame();
    EXPECT_EQ(menus.size(), (Vec2{1750, 750}));
    app.canvas().resizeWindow({1024, 768});
    app.frame();
    EXPECT_EQ(menus.size(), (Vec2{1334, 1000.5f}));
    app.scene().unload("menus");
    EXPECT_FALSE(app.scene().isLoaded("menus"));
}

TEST_F(SceneTest, ASceneThatCouldNotBeBuiltIsNotLoaded) {
    app.scene().define("ruin", [](SceneObject&) { throw std::runtime_error("no bricks"); });
    for (int attempt = 0; attempt < 2; ++attempt) {
        EXPECT_THROW(app.scene().load("ruin"), std::runtime_error);
        EXPECT_FALSE(app.scene().isLoaded("ruin"));
    }
}

TEST_F(SceneTest, ClosingTheWindowGivesTheGameOneTurnToSave) {
    const Subscription quitting = app.engine.onQuit.subscribe([&] { notes.push_back("save"); });
    EXPECT_TRUE(app.engine.isFocused());
    RemoteControl::closeWindow();
    app.frames(2);
    EXPECT_THAT(notes, ElementsAre("save"));
}

TEST_F(SceneTest, AWindowRestsOnceNobodyHasAttendedToItForAWhile) {
    const auto isResting = [&] { return app.engine.secondsPerFrame() > 0.05; };
    app.advance(60);
    EXPECT_FALSE(isResting());
    app.engine.setFocused(false);
    app.advance(4);
    EXPECT_FALSE(isResting());
    app.advance(2);
    EXPECT_TRUE(isResting());
    RemoteControl::move({600, 300});
    EXPECT_FALSE(isResting());
    app.advance(6);
    EXPECT_TRUE(isResting());
    app.engine.setFocused(true);
    EXPECT_FALSE(isResting());
    app.engine.setPaused(true);
    app.advance(6);
    EXPECT_TRUE(isResting()) << "minimised";
}

TEST(Signals, ThatEndAProgramGiveTheGameOneTurnToSave) {
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) {
        std::signal(signal, SIG_DFL);
        const SystemClock clock;
        Engine engine(clock);
        Application application(engine, {.offscreen = true});
        const Subscription frames = engine.onEndOfFrame.subscribe([signal] { std::raise(signal); });
        int saves = 0;
        const Subscription quitting = engine.onQuit.subscribe([&saves] { ++saves; });
        application.run();
        EXPECT_EQ(saves, 1) << signal;
    }
}

} // namespace
} // namespace bwk
