// The screen that docs/screens.md walks through, and with it what all selection screens do.

#include "InterfaceFixture.h"
#include "catalogue/topics/TopicType.h"
#include "catalogue/topics/Topics.h"
#include "config/GameConfig.h"
#include "ui/layout/ScrollRectVelocity.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk {

namespace {

class TopicRow : public AbstractSelectionItem<TopicPtr> {
    void OnSetContent(const TopicPtr& topic, const std::any&) override {
        button->SetText(topic->NameLocalized());
        button->SetIcon(services.gameConfig.GetTopicIconSprite(topic->id));
    }
};

/// Its name makes it the panel of the marketing state.
class PanelMarketing : public AbstractBWKSelectionPanel {
public:
    TopicPtr chosen;
    int userClicks = 0;

private:
    void OnEnter(const std::any& params) override {
        AbstractBWKSelectionPanel::OnEnter(params);
        buttonConfirm.SetIsInteractable(false);
        list.Populate(TestApplication::testLayout("ExampleRow"), contentTransform, services.topics.topics,
                      itemFadeDelay, [this](TopicRow&) { buttonConfirm.SetIsInteractable(true); });
    }

    void OnButtonConfirm() override {
        if (!buttonConfirm.IsInteractable())
            return buttonConfirm.Shake();
        buttonConfirm.LockInvokeUnlock([this] {
            chosen = list.SelectedItem()->Content();
            ChangeStateNoFade(GameStates::Main);
        });
    }

    void OnUserClick(int clickCount) override { userClicks = clickCount; }

    SelectionListController<TopicRow> list;
};

class ExampleScreenTest : public InterfaceFixture {
protected:
    ExampleScreenTest() {
        replace<PanelMarketing>("ExampleScreen");
        start();
    }

    void open(double seconds = 2.5) {
        makeDue(Notification::tagMarketingList);
        showDue();
        app.advance(seconds);
    }

    static constexpr Vec2 BACKDROP{40, 400};
};

TEST_F(ExampleScreenTest, ADueCommandOpensItAndConfirmingContinuesTheChain) {
    open();
    EXPECT_EQ(app.screen(), GameStates::Marketing);
    EXPECT_EQ(app.textOf("textHeader"), "Pick Topic");
    EXPECT_TRUE(isPaused());
    screenshot("interface_list");

    app.tap("buttonConfirm");
    app.frame();
    EXPECT_NE(app.find("buttonConfirm").offset().x, 0) << "With nothing chosen it shakes";
    app.tap("item_006");
    screenshot("interface_list_selected");
    EXPECT_EQ(chainsEnded, 0);
    app.tap("buttonConfirm");

    EXPECT_EQ(app.panel<PanelMarketing>().chosen, services.topics.topics[6]);
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_FALSE(isPaused());
    EXPECT_THAT(due(), testing::IsEmpty());
    EXPECT_EQ(chainsEnded, 1);
}

TEST_F(ExampleScreenTest, RowsAreKeptUntilTheScreenHasLongBeenClosed) {
    open(30);
    const Handle<SceneObject> row(app.find("item_006"));
    app.tap("buttonClose");
    app.advance(5);
    open(30);
    EXPECT_TRUE(row);

    app.tap("buttonClose");
    app.advance(30);
    EXPECT_FALSE(row);

    open();
    app.tap("item_006");
    app.tap("buttonConfirm");
    EXPECT_EQ(app.panel<PanelMarketing>().chosen, services.topics.topics[6]);
}

TEST_F(ExampleScreenTest, LeavingWithoutACompanySkipsTheCallback) {
    open(0.5);
    const auto dropped = std::exchange(manager.company, nullptr);
    app.tap("buttonClose");
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_EQ(chainsEnded, 0);
}

TEST_F(ExampleScreenTest, OnlyDeliberateTapsOutsideButtonsCount) {
    const int& clicks = app.panel<PanelMarketing>().userClicks;
    app.press(BACKDROP);
    open(0.5);
    app.release();
    EXPECT_EQ(clicks, 0) << "The finger was down before the screen opened";

    app.tap("item_000");
    EXPECT_EQ(clicks, 0);
    app.tapAt(BACKDROP);
    app.tap("textHeader");
    EXPECT_EQ(clicks, 2);
}

TEST_F(ExampleScreenTest, TheBackKeyAnswersAPromptWithoutClosingTheScreenBeneath) {
    open(0.5);
    bool declined = false;
    ui.prompt().ShowNotification("", "Really?", "", {}, [&] { declined = true; });
    app.pressBack();
    app.frame();
    EXPECT_TRUE(declined);
    EXPECT_EQ(app.screen(), GameStates::Marketing);

    ui.prompt().ShowNotification("", "Really?", "", {}, {}, false);
    app.pressBack();
    EXPECT_TRUE(ui.prompt().IsNotificationVisible());
}

TEST_F(ExampleScreenTest, ASecondQuickSwipeGlidesFaster) {
    open();
    const ScrollView& view = *app.find("list").component<ScrollView>();
    const auto swipe = [&] {
        app.drag(Vec2{600, 500}, Vec2{600, 420}, 0.15);
        return view.velocity();
    };
    const float first = swipe();
    ASSERT_GT(first, 100);
    EXPECT_NEAR(swipe() / first, 2.2, 0.1);
}

TEST_F(ExampleScreenTest, AnAutoHidingBarShowsWhileAVerticalListIsDragged) {
    app.panel<PanelMarketing>().object().componentInChildren<ScrollRectVelocity>()->settings.isScrollbarsAutoHiding =
        true;
    open();
    const SceneObject& bar = app.find("list").find("scrollbar");
    EXPECT_EQ(bar.opacity(), 0);
    app.drag(Vec2{600, 600}, Vec2{600, 300}, 0.5);
    EXPECT_GT(bar.opacity(), 0.5);
    app.advance(1);
    EXPECT_EQ(bar.opacity(), 0);
}

} // namespace

} // namespace bwk
