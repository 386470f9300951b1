#include "InterfaceFixture.h"
#include "catalogue/missions/Missions.h"
#include "simulation/records/LevelCalculator.h"
#include "support/ExpectedError.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/controls/BWKToggleContainer.h"
#include "ui/controls/TextLink.h"
#include "ui/layout/AutoScrollVertical.h"
#include "ui/pages/ControllerForPages.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/spare/BWKInputField.h"
#include "ui/widgets/results/WidgetGameCompleteFeature.h"

namespace bwk {

namespace {

struct PanelFindStaff : AbstractBWKPanel {
    void OnInitOnce() override {
        AbstractBWKPanel::OnInitOnce();
        controller.Initialize(pages, *this);
        BWKToggleContainer::Group(sizes);
        for (BWKToggleContainer* size : sizes)
            size->SetCallback([size] { size->SetIsSelected(true); });
    }
    void OnEnter(const std::any& params) override {
        AbstractBWKPanel::OnEnter(params);
        controller.ChangeToStart();
    }

    std::vector<AbstractSubPanel*> pages = attachAll<AbstractSubPanel>("page");
    ControllerForPages controller;
    BWKInputFieldRich& name = attach<BWKInputFieldRich>("name", GameConfig::TextInputLimit::CompanyName);
    BWKInputField& plain = attach<BWKInputField>("plain");
    std::vector<BWKToggleContainer*> sizes = attachAll<BWKToggleContainer>("size");
    BWKButtonContainer& confirm = attach<BWKButtonContainer>("buttonConfirm");
    BWKButtonContainer& other = attach<BWKButtonContainer>("other");
    std::vector<WidgetGameCompleteFeature*> levels = attachAll<WidgetGameCompleteFeature>("level");
    TextLink& link = attach<TextLink>("link");
    AutoScrollVertical& credits = attach<AutoScrollVertical>("credits");
};

class ControlsTest : public InterfaceFixture {
protected:
    ControlsTest() {
        manager.playerPause = true;
        app.open(GameStates::FindStaff);
        app.advance(0.3);
    }

    PanelFindStaff& form = (replace<PanelFindStaff>("ExampleForm"), start(), app.panel<PanelFindStaff>());
};

TEST_F(ControlsTest, ConfirmingLocksEveryButtonForAMoment) {
    int confirmed = 0;
    int others = 0;
    form.confirm.SetCallback([&] { form.confirm.LockInvokeUnlock([&] { ++confirmed; }); });
    form.other.SetCallback([&] { ++others; });
    app.tap("buttonConfirm");
    app.tap("buttonConfirm");
    app.tap("other");
    EXPECT_EQ(confirmed, 1);
    EXPECT_EQ(others, 0);

    app.advance(0.5);
    app.tap("other");
    EXPECT_EQ(others, 1);
}

TEST_F(ControlsTest, OnlyAHardDisabledButtonIsDeaf) {
    std::string heard;
    form.other.SetCallback([&, word = std::string("an action that replaces itself")] {
        form.other.SetCallback([&] { heard = "second"; });
        heard = word;
    });
    form.other.SetIsInteractable(false);
    app.tap("other");
    form.other.SetInteractive(false);
    app.tapAt(form.other.object().canvasRect().center());
    EXPECT_EQ(heard, "an action that replaces itself");

    const ExpectedError refused("call == null");
    form.other.SetCallback(nullptr);
}

TEST_F(ControlsTest, AToggleGroupAlwaysHasOneSelected) {
    app.tap(form.sizes[0]->object());
    app.tap(form.sizes[1]->object());
    form.sizes[1]->SetIsSelected(false);
    EXPECT_FALSE(form.sizes[0]->IsSelected());
    EXPECT_TRUE(form.sizes[1]->IsSelected());
}

TEST_F(ControlsTest, ASuggestedNameMakesWayAndATypedOneStays) {
    const auto edit = [this](std::string_view keys) {
        app.tap("name");
        app.type(keys);
        return form.name.Text();
    };
    form.name.SetText("Game #1");
    EXPECT_EQ(edit("  \n"), "Game #1");
    EXPECT_EQ(edit("Orbit\n"), "Orbit");
    EXPECT_EQ(edit(" Raiders of the Lost Comet\n"), "Orbit Raiders of the");

    form.name.SetText("Game #2");
    EXPECT_EQ(edit("Comet \n"), "Comet");

    form.name.SetText("Game #2");
    EXPECT_EQ(edit("1234567890123456789🚀\n"), "1234567890123456789") << "The limit never splits a character";
}

TEST_F(ControlsTest, APlainFieldOnlyRestoresAnEmptyText) {
    form.plain.inputField.setText("code");
    app.tap("plain");
    app.type("\n");
    EXPECT_EQ(form.plain.inputField.text(), "code");
    app.tap("plain");
    app.type(" \n");
    EXPECT_EQ(form.plain.inputField.text(), " ");
}

TEST_F(ControlsTest, TabLeadsFromOneFieldToTheNext) {
    form.name.SetText("Company Name");
    app.type("\tNothing");
    app.tap("name");
    app.type("Copper Kettle\tMara\n");
    EXPECT_EQ(form.name.Text(), "Copper Kettle");
    EXPECT_EQ(form.plain.inputField.text(), "Mara");
}

TEST_F(ControlsTest, PagesFollowEachOtherAndSetTheTitle) {
    ControllerForPages& pages = form.controller;
    EXPECT_TRUE(pages.GetIsInStartPanel());
    EXPECT_EQ(form.pages[0]->EntryId, ControllerForPages::START_ENTRY_ID);

    pages.ChangeToNextPage();
    EXPECT_EQ(app.findAll("page"), std::vector{&form.pages[1]->object()});
    EXPECT_EQ(app.textOf("textHeader"), "Controls") << "A page without a title keeps the one before";

    pages.ChangeToNextPage();
    pages.ChangeToNextPage();
    services.gameController.OnInitializeLocalization();
    EXPECT_TRUE(pages.IsFinalPage());
    EXPECT_EQ(pages.PageId(), 2);
    EXPECT_EQ(app.textOf("textHeader"), "Last");
}

TEST_F(ControlsTest, CreditsRollFollowAFingerAndStartOver) {
    form.controller.ChangeToNextPage();
    const auto rolled = [this] { return -form.credits.object().offset().y; };
    app.advance(1);
    EXPECT_NEAR(rolled(), 40, 2);

    app.press({600, 600});
    app.moveTo({600, 300});
    EXPECT_NEAR(rolled(), 340, 4);
    app.release();
    EXPECT_LT(rolled(), 4);
}

TEST_F(ControlsTest, OnlyTheFirstLinkOfATextOpensItsAddress) {
    form.link.text.setText("<link=\"terms\">Our terms</link> and <link=\"more\">more of them</link>");
    app.frame();
    const Rect place = form.link.object().canvasRect();
    EXPECT_TRUE(form.link.isOnFirstLink({place.x + 20, place.center().y}));
    EXPECT_FALSE(form.link.isOnFirstLink({place.x + 180, place.center().y}));
}

TEST_F(ControlsTest, AWidgetLetsTapsThroughOnlyOnceItHasFadedAway) {
    AbstractBWKWidget& widget = *form.levels[0];
    widget.AnimateFadeAlphaTo(0);
    app.advance(0.1);
    EXPECT_TRUE(widget.object().blocksInput());
    app.advance(0.2);
    EXPECT_FALSE(widget.object().blocksInput());

    widget.AnimateFadeAlphaScaleable(0, 1, [] { return 1.0f; });
    widget.StopAndSetAlpha(0.25f);
    app.advance(1);
    EXPECT_EQ(widget.Alpha(), 0.25f);
}

TEST_F(ControlsTest, ALevelBarWrapsAroundAndAnnouncesTheNewLevel) {
    struct Gain {
        double before;
        float target;
        float after;
        bool isLevelUp;
    };
    const Gain gains[] = {{20, 0.7f, 0.7f, false}, {80, 0.5f, 0.5f, false}, {60, 1.3f, 0.3f, true}};
    for (std::size_t index = 0; index < std::size(gains); ++index) {
        BaseMission* focusArea = services.missions.DevMissions()[index * 2];
        WidgetGameCompleteFeature& row = *form.levels[index];
        row.ApplyLevelProgressItem({.originalItem = focusArea,
                                    .name = focusArea->name,
                                    .subCategory = "",
                                    .level = 2,
                                    .progress = gains[index].before,
                                    .newLevel = 3.4,
                                    .apply = {}});
        row.AnimateProgress(gains[index].target);
        app.advance(1);
        EXPECT_NEAR(row.Progress(), gains[index].after, 1e-4);
        EXPECT_EQ(row.IsLevelUp(), gains[index].isLevelUp);
    }
    EXPECT_EQ(app.textOf("levelUp"), "Lvl. 3");

    form.name.SetText("Orbit Raiders");
    form.sizes[0]->SetIsSelected(true);
    form.sizes[2]->SetIsInteractable(false);
    form.link.text.setText("Read <link=\"terms\">our terms</link> first.");
    screenshot("interface_controls");
}

} // namespace

} // namespace bwk
