#include "engine/canvas/Input.h"
#include "engine/canvas/Markup.h"
#include "engine/canvas/widgets/Animator.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "engine/canvas/widgets/Slider.h"
#include "engine/canvas/widgets/TextField.h"
#include "engine/canvas/widgets/Toggle.h"
#include "support/TestApplication.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;

struct TopicTile : Button {
    Label& text = attach<Label>("text");
    Picture& icon = attach<Picture>("icon");
};

struct Gallery : Component {
    Gallery() {
        const std::pair<const char*, const char*> topics[] = {
            {"Space", "🚀"}, {"Castles", "🏰"}, {"Racing", "🏎️"}, {"Robots", "🤖"}};
        for (std::size_t i = 0; i < 15; ++i) {
            TopicTile& tile = child("tiles").spawn<TopicTile>(childTemplate("tile"));
            tile.text.setText(topics[i % 4].first);
            tile.icon.setSource(std::string("emoji:") + topics[i % 4].second);
            tile.setInactive(i == 3);
            tile.object().set("locked", i == 4);
            tile.setAction([&tile] { tile.setSelected(true); });
            tiles.push_back(&tile);
        }
        bar.setFill(0.65f);
        rich.setText("<link=\"help\">Help</link> is <b>bold</b>, <color=#cf3f36>red</color>,\n<size=45>large</size> "
                     "<style=\"QUIET\">or quiet</style>");
        typed.setPlainText("<b>Typed</b> out & cut here: never seen");
        typed.setVisibleCharacters(28);
    }

    Button& confirm = attach<Button>("confirm");
    Toggle& toggle = attach<Toggle>("toggle");
    Slider& slider = attach<Slider>("slider");
    Slider& upright = attach<Slider>("upright");
    TextField& field = attach<TextField>("field");
    ProgressBar& bar = attach<ProgressBar>("bar");
    ScrollView& scroll = attach<ScrollView>("scroll");
    Label& rich = attach<Label>("rich");
    Label& typed = attach<Label>("typed");
    Touchable& face = attach<Touchable>("face");
    Animator& animator = attach<Animator>("face");
    Touchable& slot = attach<Touchable>("slot");
    std::vector<TopicTile*> tiles;
};

class GalleryTest : public testing::TestWithParam<int> {
public:
    template <class... Args>
    void note(Event<Args...>& event, const std::string& name) {
        gallery.listen(event, [this, name](Args...) { notes.push_back(name); });
    }

    std::vector<std::string> notes;
    TestApplication app{GetParam() == 750 ? TestApplication::SMALL_WINDOW : TestApplication::LARGE_WINDOW};
    Gallery& gallery = app.scene().canvas().spawn<Gallery>(TestApplication::testLayout("Gallery"));
};

INSTANTIATE_TEST_SUITE_P(WindowHeights, GalleryTest, testing::Values(750, 1080), testing::PrintToStringParamName());

TEST_P(GalleryTest, EveryControlAnswersToTouch) {
    app.tap(app.findText("Space"));
    EXPECT_TRUE(gallery.tiles[0]->isSelected());
    app.tap("toggle");
    EXPECT_TRUE(gallery.toggle.isOn());
    app.tap("slider");
    EXPECT_EQ(gallery.slider.value(), 5);
    const Rect upright = gallery.upright.object().canvasRect();
    app.drag(upright.center(), {0, upright.y - 50});
    EXPECT_EQ(gallery.upright.value(), 1);

    app.advance(0.5);
    app.screenshot("gallery-" + std::to_string(GetParam()));
    EXPECT_EQ(app.colorAt(gallery.confirm.object().toCanvas({20, 30})).hex(), "#18754c");
}

TEST_P(GalleryTest, OnlyAPressAndReleaseOnAReachableButtonIsATap) {
    note(gallery.confirm.onTapped, "confirm");
    note(app.find("inactive").add<Button>().onTapped, "inactive");
    note(app.find("disabled").add<Button>().onTapped, "disabled");
    app.tap("inactive");
    app.tap("disabled");
    app.drag(gallery.confirm.object(), app.find("title"));

    SceneObject& scrim = gallery.object().find("scrim");
    scrim.setActive(true);
    EXPECT_THROW(app.tap("confirm"), SceneError);
    EXPECT_TRUE(app.tappableControls().empty());
    app.tapAt(gallery.confirm.object().canvasRect().center());
    EXPECT_TRUE(Input::current().touchEnded());
    EXPECT_FALSE(Input::current().touchBeganOnControl());

    scrim.setBlocksInput(false);
    app.tap("confirm");
    EXPECT_THAT(notes, ElementsAre("inactive", "confirm"));
}

TEST_P(GalleryTest, ATouchWhoseReleaseGotLostIsNoTap) {
    note(gallery.confirm.onTapped, "confirm");
    const Vec2 button = gallery.confirm.object().canvasRect().center();
    app.press(button);
    app.press(button);
    EXPECT_TRUE(notes.empty());
    app.release();
    EXPECT_THAT(notes, ElementsAre("confirm"));
}

TEST_P(GalleryTest, ATouchThatTheSystemTakesBackIsNoTap) {
    note(gallery.confirm.onTapped, "confirm");
    app.press(gallery.confirm.object().canvasRect().center());
    app.takeTouchBack();
    EXPECT_TRUE(notes.empty());
    EXPECT_FALSE(gallery.confirm.isPressed());
    EXPECT_FALSE(Input::current().touchEnded()) << "nor is it one for the world behind";
    app.tap("confirm");
    EXPECT_THAT(notes, ElementsAre("confirm"));
    EXPECT_TRUE(Input::current().touchEnded());
}

TEST_P(GalleryTest, ADoubleClickIsForOneControlOnly) {
    note(gallery.confirm.onTapped, "confirm");
    SceneObject& button = gallery.confirm.object();
    SceneObject& cover = gallery.tiles[0]->object();
    note(gallery.tiles[0]->onTapped, "cover");
    cover.setActive(false);
    cover.setParent(gallery.object(), false);
    cover.setCanvasCenter(button.canvasRect().center());
    app.tap(button);
    app.tapAgain();
    note(gallery.tiles[1]->onTapped, "tile");
    app.moveTo(gallery.tiles[1]->object().canvasRect().center());
    app.tapAgain();
    EXPECT_THAT(notes, ElementsAre("confirm", "confirm", "tile")) << "quick taps on one button count, as on two";
    notes.clear();

    const auto tapsAgainAfter = [&](const std::function<void()>& change) {
        app.tap(button);
        change();
        app.tapAgain();
        const bool isTouch = Input::current().touchEnded();
        const bool counts = notes.size() > 1;
        EXPECT_EQ(isTouch, counts);
        cover.setActive(false);
        notes.clear();
        return counts;
    };
    EXPECT_FALSE(tapsAgainAfter([&] { cover.setActive(true); }));
    EXPECT_FALSE(tapsAgainAfter([&] {
        button.setActive(false);
        button.setActive(true);
    })) << "it has come back for something else";
    EXPECT_FALSE(tapsAgainAfter([&] { gallery.confirm.setSelected(true); })) << "it would deselect it at once";
    EXPECT_FALSE(tapsAgainAfter([&] { gallery.setActive(false); })) << "nor is it for the world behind";
    gallery.setActive(true);

    for (const bool decisive : {false, true}) {
        cover.set("decisive", decisive);
        app.tap(button);
        cover.setActive(true);
        app.tapAgain(0.5);
        EXPECT_EQ(notes.size(), decisive ? 1 : 2) << "what has no way back waits for a slow double click, too";
        cover.setActive(false);
        notes.clear();
    }

    app.tap(button);
    cover.setActive(true);
    app.tap(cover);
    EXPECT_THAT(notes, ElementsAre("confirm", "cover")) << "after a look, any tap counts";
    cover.setActive(false);
    notes.clear();

    const Vec2 corner = button.canvasRect().position();
    const auto tapsAgainAfterANearMiss = [&] {
        app.tapAt(corner - Vec2{5, 5});
        app.moveTo(corner + Vec2{10, 10});
        app.tapAgain();
        return !notes.empty();
    };
    button.setActive(false);
    button.setActive(true);
    EXPECT_FALSE(tapsAgainAfterANearMiss()) << "the miss may have brought the button";
    app.advance(1);
    EXPECT_TRUE(tapsAgainAfterANearMiss());
}

TEST_P(GalleryTest, AFieldKeepsItsLimitAndTakesEscapeForItself) {
    note(gallery.field.onEditingBegan, "began");
    note(gallery.field.onEditingEnded, "ended");
    gallery.field.setCharacterLimit(6);
    app.tap("field");
    app.type("Zoë <3 games\b\n");
    EXPECT_EQ(gallery.field.text(), "Zoë <");

    app.tap("field");
    app.pressBack();
    EXPECT_FALSE(Input::current().backPressed());
    app.pressBack();
    EXPECT_TRUE(Input::current().backPressed());
    app.tap("field");
    app.tap("confirm");
    EXPECT_THAT(notes, ElementsAre("began", "ended", "began", "ended", "began", "ended"));
}

TEST_P(GalleryTest, AFieldHoldsOneLineOfWholeCharacters) {
    TextField& field = gallery.field;
    field.setText("\nTwo\r\nlines\u2028or three\n");
    EXPECT_EQ(field.text(), "Two lines or three");

    // The last place is half of what the emoji needs.
    field.setCharacterLimit(6);
    field.setText("Moths");
    app.tap("field");
    app.find("field/editor").set("cursorPosition", 2);
    app.type("🎮");
    EXPECT_EQ(field.text(), "Moths");
    app.type("u");
    EXPECT_EQ(field.text(), "Mouths");
}

TEST_P(GalleryTest, AListScrollsByDragWheelAndBarWithoutTappingItsRows) {
    ScrollView& scroll = gallery.scroll;
    EXPECT_FALSE(app.canTap(gallery.tiles.back()->object()));
    const Vec2 start = gallery.tiles[0]->object().canvasRect().center();
    app.drag(start, start - Vec2{0, 60});
    EXPECT_FALSE(gallery.tiles[0]->isSelected());
    ASSERT_TRUE(app.advanceUntil([&] { return scroll.velocity() == 0; }, 3));
    EXPECT_GT(scroll.scrollOffset(), 90);

    app.turnWheel(start, 20);
    EXPECT_EQ(scroll.scrollOffset(), 0);
    const Vec2 bar = app.find("scrollbar").canvasRect().center();
    app.drag(bar, bar + Vec2{0, 400});
    EXPECT_EQ(scroll.normalizedPosition(), 1);
    app.tap(gallery.tiles[1]->object());
    EXPECT_TRUE(gallery.tiles[1]->isSelected());
}

TEST_P(GalleryTest, NothingScrolledOutOfSightIsDrawn) {
    gallery.object().relayout();
    const Vec2 aboveTheList = gallery.tiles[1]->object().toCanvas({20, -100});
    const Color before = app.colorAt(aboveTheList);
    gallery.scroll.setScrollOffset(240);
    EXPECT_EQ(app.colorAt(aboveTheList), before);
}

TEST_P(GalleryTest, ADraggedObjectIsDroppedOnWhatLiesBeneathIt) {
    SceneObject& face = gallery.face.object();
    gallery.listen(gallery.face.onDragBegan, [&](Vec2) { face.setParent(gallery.object(), true); });
    gallery.listen(gallery.face.onDragged, [&](Vec2 point) { face.setCanvasCenter(point); });
    gallery.listen(gallery.slot.onDropped, [&](SceneObject& dropped) { notes.push_back(dropped.name()); });
    note(gallery.slot.onEntered, "entered");
    note(gallery.face.onDragEnded, "ended");
    app.drag(face, gallery.slot.object());
    EXPECT_THAT(notes, ElementsAre("entered", "face", "ended"));
    EXPECT_LT((face.canvasRect().center() - gallery.slot.object().canvasRect().center()).length(), 0.1f);
}

TEST_P(GalleryTest, AClipPlaysAtItsAnimatorsSpeed) {
    note(gallery.animator.onCue, "peak");
    note(gallery.animator.onFinished, "finished");
    gallery.animator.speed = 0.5f;
    gallery.animator.play("pulse");
    app.advance(0.5);
    EXPECT_NEAR(gallery.face.object().scale().x, 1.2f, 0.01f);
    app.advance(0.6);
    EXPECT_THAT(notes, ElementsAre("peak", "finished"));
}

TEST_P(GalleryTest, LabelsTranslateAndKnowTheirLinks) {
    app.canvas().setTranslator([](const std::string& key) { return key + "!"; });
    EXPECT_EQ(app.textOf("title"), "Controls!");
    EXPECT_EQ(app.textOf("rich"), "Help is bold, red,\nlarge or quiet");
    gallery.object().relayout();
    EXPECT_EQ(gallery.rich.linkAt(gallery.rich.object().toCanvas({10, 10})), "help");
    EXPECT_FALSE(gallery.rich.linkAt(gallery.rich.object().toCanvas({100, 10})));
}

TEST(MarkupTest, WhatAPlayerTypedIsNeverATag) {
    for (const std::string typed : {"<b>bold</b>", "</noparse><img src=\"http://x\">", "a < b & é", "<noparse>", "<"}) {
        EXPECT_EQ(Markup::strip("<i>" + Markup::escape(typed) + "</i>"), typed);
        EXPECT_EQ(Markup::toStyledText(Markup::escape(typed)).find('<'), std::string::npos);
    }
    EXPECT_EQ(Markup::toStyledText("<img src=x>"), "&lt;img src=x&gt;");
    EXPECT_EQ(Markup::length("<b>é</b><br>x"), 3);
    EXPECT_EQ(Markup::toStyledText("<color=green>+</color>"), "<font color=\"#18754c\">+</font>");
}

} // namespace
} // namespace bwk
