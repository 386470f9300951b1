/*
 * Runs animations, layout helpers, hierarchy searches, the on-screen console and localized labels
 * inside a test application whose clock moves only as the tests step it. The fixture builds a
 * panel with one element and a behaviour on the panel that owns the routines. Tests start
 * something, step frames or seconds, and then read the objects back. Label settings are static and
 * therefore restored after each test.
 */
#include "foundation/diagnostics/OnScreenConsole.h"
#include "foundation/helpers/Lists.h"
#include "foundation/online/BrowserPerformanceTweaks.h"
#include "foundation/scene/AnimationDelay.h"
#include "foundation/scene/CachedComponentsBehaviour.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "foundation/scene/SceneHierarchyTools.h"
#include "foundation/scene/TextLocalizerUI.h"
#include "foundation/scene/UIHelpers.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using IEnumeratorExtensions::Shake;
using testing::ElementsAre;

struct SceneHelpersTest : testing::Test {
    // Eight frames make one second. An eighth has an exact binary form, so adding up frame times
    // brings no rounding error.
    SceneHelpersTest() { app.frameSeconds = 0.125; }
    ~SceneHelpersTest() override {
        AbstractTextLocalizer::IsRightToLeft = false;
        // The warning for early labels appears once per count, so a count left over from one test
        // would silence it in the next.
        AbstractTextLocalizer::autoLocaListWarningCount = 0;
    }

    TestApplication app;
    SceneObject& panel = app.scene().canvas().createChild("panel");
    SceneObject& element = panel.createChild("element");
    CachedComponentsBehaviour& owner = panel.add<CachedComponentsBehaviour>();
};

TEST_F(SceneHelpersTest, AShakeSwingsOnceAtATimeAndComesToRest) {
    element.setOffset({3, 4});
    Shake(owner, element, 1);
    app.frames(2);
    EXPECT_EQ(element.offset(), (Vec2{13, 4}));
    // The second call arrives while the element is 10 units out. It must not take 13 for the
    // resting place, or the element would end there instead of at 3.
    Shake(owner, element, 5);
    app.advance(2);
    EXPECT_EQ(element.offset(), (Vec2{3, 4}));
}

TEST_F(SceneHelpersTest, AStoppedShakePutsTheElementBackAndCanRunAgain) {
    for (int round = 0; round < 2; ++round) {
        const RoutineHandle shake = Shake(owner, element, 1);
        app.frames(2);
        EXPECT_EQ(element.offset().x, 10);
        // Stopping puts the element back at once, without another frame. The second round shows
        // that a stopped shake doesn't block the next one.
        shake.stop();
        EXPECT_EQ(element.offset().x, 0);
    }
    owner.SetEnabled(false);
    // A disabled owner runs no routines, so the handle that comes back is already finished.
    EXPECT_FALSE(Shake(owner, element, 1).isRunning());
}

TEST_F(SceneHelpersTest, AnimationsEndQuietlyWithTheirObject) {
    bool blinking = false;
    const RoutineHandle shake = Shake(owner, element, 1);
    BWKExtensions::BumpAnimation(element, 1, 0.2f);
    IEnumeratorExtensions::Blink(owner, 1, [&] { blinking = true; }, [&] { blinking = false; });
    app.frames(2);
    panel.destroy();
    // These two are checked before another frame runs: destroying the panel disables its behaviour
    // and ends the routine immediately.
    EXPECT_FALSE(owner.IsEnabled());
    EXPECT_FALSE(shake.isRunning());
    app.advance(2);
    // Still true after two more seconds: the callback that would switch it off is not run once the
    // owner is gone.
    EXPECT_TRUE(blinking);
}

TEST_F(SceneHelpersTest, ABumpPeaksHalfway) {
    BWKExtensions::BumpAnimation(element, 1, 0.2f);
    // Half of a one-second bump is four steps of 0.125 s. The peak of 1 + 0.2 in the fifth frame
    // means that the first frame only shows the start.
    app.frames(5);
    EXPECT_FLOAT_EQ(element.scale().x, 1.2f);
    app.advance(1);
    EXPECT_EQ(element.scale(), (Vec2{1, 1}));
}

TEST_F(SceneHelpersTest, APopUpIsPushedBackOntoTheScreen) {
    const auto clamped = [&](Vec2 size, Vec2 position) {
        element.setSize(size);
        element.setPosition(position);
        BWKExtensions::ClampElementToScreen(element);
        return element.position();
    };
    EXPECT_EQ(clamped({300, 200}, {500, 300}), (Vec2{500, 300}));
    // The screen is 1334 by 750 here, so the furthest left edge for a width of 300 is 1334 - 300 =
    // 1034, and the furthest top edge for a height of 200 is 750 - 200 = 550.
    EXPECT_EQ(clamped({300, 200}, {1200, -50}), (Vec2{1034, 0}));
    EXPECT_EQ(clamped({300, 200}, {-10, 700}), (Vec2{0, 550}));
    // An element larger than the screen can't fit: across, its right edge is kept on the screen,
    // 1334 - 1434 = -100, while downwards it starts at 0 and not at 750 - 850 = -100.
    EXPECT_EQ(clamped({1434, 850}, {20, 20}), (Vec2{-100, 0}));

    app.canvas().referenceSize = {1600, 1200};
    // At 1600 to 1200, a height of 750 takes up a width of 1000. That leaves 167 on either side of
    // the window, and 167 + 1000 - 300 = 867.
    EXPECT_EQ(clamped({300, 200}, {1200, -50}), (Vec2{867, 0})) << "a squarer screen fills the middle of the window";
}

TEST_F(SceneHelpersTest, TheHierarchyIsWalkedInAFixedOrder) {
    using namespace SceneHierarchyTools;
    element.createChild("x");
    panel.createChild("other").createChild("x");
    const auto paths = [&](const std::vector<SceneObject*>& objects) {
        return BWKExtensions::map(objects, [&](SceneObject* object) { return GetHierachyPath(panel, *object); });
    };
    // The search by name reaches the later child first, whereas the full listing goes level by
    // level in the order of creation. Callers that take the first match depend on this.
    EXPECT_THAT(paths(FindChildrenExtended(panel, "x", true)), ElementsAre("other/x", "element/x"));
    EXPECT_THAT(paths(GetAllChildObjects(panel, false)), ElementsAre("element", "other", "element/x", "other/x"));
    EXPECT_EQ(FindParent<CachedComponentsBehaviour>(element), &owner);
    // The search begins above the given object, so the panel's own behaviour doesn't count.
    EXPECT_EQ(FindParent<CachedComponentsBehaviour>(panel), nullptr);

    const ExpectedError missing("Unable to find component 'bwk::Label' as child within 'element'");
    EXPECT_EQ(GetComponentInChildren<Label>(panel, "element"), nullptr);
}

TEST_F(SceneHelpersTest, ACallbackWaitsForTheEndOfAClip) {
    Animator& animator = app.show(TestApplication::testLayout("Decorations")).find("animated").add<Animator>();
    animator.play("jump");
    int calls = 0;
    owner.startRoutine(GUITools::DelayUntilAnimationFinished(animator, "jump", [&calls] { ++calls; }));
    // The clip ends between the two steps, after 0.75 s and before 1.25 s have passed.
    app.advance(0.75);
    EXPECT_EQ(calls, 0);
    app.advance(0.5);
    EXPECT_EQ(calls, 1);
}

TEST_F(SceneHelpersTest, TheBrowserTweaksNoteTheScreenAndSwitchVerticalSyncOff) {
    bool isSynced = true;
    const auto& tweaks = panel.add<BrowserPerformanceTweaks>([&isSynced](bool value) { isSynced = value; });
    app.frame();
    EXPECT_EQ(tweaks.ScreenRect.size(), TestApplication::SMALL_WINDOW);
    EXPECT_FALSE(isSynced);
}

TEST_F(SceneHelpersTest, TheConsoleOpensAtItsEndWithStripedLines) {
    using enum Logger::MessageType;
    auto& console = app.scene().canvas().spawn<OnScreenConsole>("foundation/OnScreenConsole");
    EXPECT_FALSE(console.Enabled());
    // All 48 lines are added while the console is still closed, so opening it has to show what was
    // gathered before.
    for (int i = 0; i < 12; ++i)
        for (const auto& [type, text] :
             {std::pair(Warning, "A slider has no handle"), std::pair(Error, "A picture is missing"),
              std::pair(Debug, "  rocket, in the title"), std::pair(Fatal, "<b>The disk</b> is full")})
            console.AddLine(text, type);
    console.ToggleEnabled();
    app.frame();
    const auto labels = console.object().componentsInChildren<Label>();
    EXPECT_THAT(BWKExtensions::map(std::span(labels).first(4), [](const Label* label) { return label->color().hex(); }),
                ElementsAre("#a6a6a6", "#ffff4d", "#a60000", "#a60000"));
    EXPECT_EQ(console.object().find("scroll").component<ScrollView>()->normalizedPosition(), 1);
    app.screenshot("on_screen_console");
}

TEST_F(SceneHelpersTest, ALabelAnnouncesItselfAndItsEnd) {
    std::vector<std::string> heard;
    const auto adding = AbstractTextLocalizer::OnAddLabelToAutoLocaList().subscribe(
        [&](AbstractTextLocalizer& label, const std::string& code, const std::string&) {
            heard.push_back(code + ": " + label.GetText());
            // The listener changes the label while it is being announced. The farewell below then
            // has to carry the new text, "Spielen", and not the one from the layout.
            label.AssignText("Spielen");
            label.OverrideFont("Lato");
        });
    const auto removing = AbstractTextLocalizer::OnRemoveLabelFromAutoLocaList().subscribe(
        [&](AbstractTextLocalizer& label) { heard.push_back("gone: " + label.GetText()); });

    panel.spawn<TextLocalizerUI>(TestApplication::testLayout("CodedLabel")).object().destroy();
    app.frame();
    EXPECT_THAT(heard, ElementsAre("play: Play", "gone: Spielen"));
}

TEST_F(SceneHelpersTest, EarlyLabelsWarnOnceAndStillMirror) {
    constexpr int ALIGN_RIGHT = 2;
    AbstractTextLocalizer::IsRightToLeft = true;
    LogCapture log;
    // Nobody listens for new labels here, which is what the warning is about. Two labels are made
    // to show that it comes once, and that both are still aligned to the right.
    for (int i = 0; i < 2; ++i) {
        const auto& label = panel.spawn<TextLocalizerUI>(TestApplication::testLayout("CodedLabel"));
        EXPECT_EQ(label.object().get<int>("horizontalAlignment"), ALIGN_RIGHT);
    }
    EXPECT_EQ(log.lines.size(), 1u);
}

} // namespace
} // namespace bwk
