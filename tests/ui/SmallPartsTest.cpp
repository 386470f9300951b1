/*
 * Drives the small interface widgets inside a running test application and checks what ends up in
 * the scene: texts, tints, alpha values and the order of events. One fixture shows its layout
 * before each test body runs, and the tests then attach components to named objects in it. The
 * other leaves starting to the test, so that one helper can fill, photograph and remove the same
 * layout repeatedly with different contents.
 */
#include "InterfaceFixture.h"
#include "screens/development/stage/UIPrototypeDevelopmentStage.h"
#include "ui/lists/SelectionListController.h"
#include "ui/spare/ApplyConfigSelectionColor.h"
#include "ui/spare/AudioItemPlay.h"
#include "ui/spare/BWKIconContainer.h"
#include "ui/spare/BWKSocialAuthButton.h"
#include "ui/spare/Bars.h"
#include "ui/spare/ButtonPointerDown.h"
#include "ui/spare/Leaderboard.h"
#include "ui/spare/ResetLayoutOnEnable.h"
#include "ui/spare/SelectionItemDefault.h"
#include "ui/spare/SetParent.h"
#include "ui/spare/SubPanelPageView.h"
#include "ui/spare/WidgetFadingInfoMessage.h"
#include "ui/spare/WidgetImageToggle.h"
#include "ui/spare/WidgetStarsRating.h"
#include "ui/widgets/WidgetBlurBackground.h"
#include "ui/widgets/WidgetPanelHeader.h"

namespace bwk {

namespace {

class SmallPartsTest : public InterfaceFixture {
protected:
    // The application must be started before a layout can be shown; the half second then gives the
    // layout time to settle before a test touches it.
    SceneObject& showParts() {
        start();
        SceneObject& parts = app.show(TestApplication::testLayout("SmallParts"));
        app.advance(0.5);
        return parts;
    }

    // This initializer runs during construction, after the InterfaceFixture base is ready, so each
    // test body finds the layout already on screen.
    SceneObject& root = showParts();
};

TEST_F(SmallPartsTest, TwoPointsMakeAStar) {
    auto& rating = root.find("stars").add<WidgetStarsRating>();
    // Each star takes up to two points, filled from the first: 7 gives 2, 2, 2, 1, 0. A score of
    // 15 exceeds the ten points five stars can hold and stops at all full.
    for (const auto& [score, expected] : {std::pair{15, "22222"}, {0, "00000"}, {1, "10000"}, {7, "22210"}}) {
        rating.SetRating(score);
        std::string halves;
        for (const SceneObject* star : root.findAll("star"))
            halves += std::to_string(star->get<int>("halves"));
        EXPECT_EQ(halves, expected);
    }
}

TEST_F(SmallPartsTest, APressButtonActsBeforeItIsLetGo) {
    auto& pad = root.find("pad").add<ButtonPointerDown>();
    int clicks = 0;
    pad.listen(pad.onClick, [&] { ++clicks; });
    app.press(pad.object().canvasRect().center());
    EXPECT_EQ(clicks, 1);
    // The count must stay at 1 here, since letting go may not count as a second click.
    app.release();
    EXPECT_EQ(clicks, 1);
}

TEST_F(SmallPartsTest, WrappersFindTheirPartsInALayout) {
    root.find("price").add<BWKIconContainer>().SetText("1.2M");
    EXPECT_EQ(app.textOf("price"), "1.2M");

    root.find("account").add<BWKSocialAuthButton>().SetIsAuthenticated(false);
    // The toggle is added to the same object after the button, so it has to read the state the
    // button left there.
    EXPECT_FALSE(root.find("account").add<WidgetImageToggle>().IsOn());
    root.find("imageOn").add<ApplyConfigSelectionColor>().setActive(true);
    root.add<SetParent>(root.find("pad"), root.find("account"));
    app.frame();
    // Looking up imageOn by a path through pad ties the tint check to the result of SetParent as
    // well.
    EXPECT_EQ(root.find("pad/imageOn").get<Color>("tint"), services.gameConfig.colorSelectedItem);

    SelectionListController<SelectionItemDefault> list;
    list.Populate(root.findTemplate("plainRow"), root.find("rows"), {"Tea", "<b>"}, 0, {});
    // The row text must come out literally, so "<b>" may not be swallowed as markup.
    EXPECT_EQ(app.textOf("rows"), "Tea\n<b>");
}

TEST_F(SmallPartsTest, APageSaysWhenItComesAndGoes) {
    auto& page = root.add<SubPanelPageView>();
    root.add<ResetLayoutOnEnable>();
    root.add<AudioItemPlay>("levelUp", true);
    std::vector<bool> wasShown;
    // Records the page's active state at the moment of each event, so false then true proves that
    // both events fire after the state has changed.
    const auto note = [&](SubPanelPageView& view) { wasShown.push_back(view.isActiveSelf()); };
    const Subscription hiding = page.OnPageHide.subscribe(note);
    const Subscription showing = page.OnPageVisible.subscribe(note);
    page.Hide();
    page.Show();
    app.frames(3);
    EXPECT_THAT(wasShown, testing::ElementsAre(false, true));
}

TEST_F(SmallPartsTest, ABackdropFadesInAndOut) {
    auto& backdrop = app.show("ui/Backdrop").add<WidgetBlurBackground>();
    // Fading out comes first so that the later fade in has a distance to cover. Both must land
    // exactly on their end value within 0.3 seconds.
    backdrop.startRoutine(backdrop.FadeOut());
    app.advance(0.3);
    EXPECT_EQ(backdrop.Alpha(), 0);
    backdrop.startRoutine(backdrop.FadeIn());
    app.advance(0.3);
    EXPECT_EQ(backdrop.Alpha(), 1);
}

TEST_F(SmallPartsTest, FocusSlidersCanBeTriedWithoutAGame) {
    root.add<UIPrototypeDevelopmentStage>();
    root.find("stars").add<WidgetStarsRating>().SetRating(7);
    screenshot("interface_small_parts");
    app.tap("slider");
    EXPECT_THAT(app.textOf("developmentStep"), testing::HasSubstr("Research Item 3"));
}

class SpareWidgetsTest : public InterfaceFixture {
protected:
    struct Board : AbstractWidgetLeaderboard {
        void OnClear() override {}
    };

    void showWith(const std::string& picture, const std::string& name, int rank, int score) {
        SceneObject& root = app.show(TestApplication::testLayout("SpareWidgets"));
        root.find("panelHeader").add<WidgetPanelHeader>().SetTextNoLoca(name);
        auto& board = root.find("board").add<Board>();
        // Integer division makes the scores fall with each place: 48200 gives 48200, 24100, 16066,
        // 12050 and 9640. The player's own entry, at a ninth, is 5355 and stays below them all.
        for (int place = 0; place < 5; ++place)
            board.Entries.push_back(LeaderboardEntry::FromIntScore(place, name, score / (place + 1), true));
        board.PlayerEntry = LeaderboardEntry::FromIntScore(rank, name, score / 9, true);
        board.GenerateUI();
        auto& country = root.find("country").add<WidgetLeaderboardEntryFlag>();
        country.SetFlag("emoji:🏁");
        country.SetCountryName(name);

        root.find("stars").add<WidgetStarsRating>().SetRating(7);
        root.find("life").add<WidgetLifeBar>().SetLife(0.756f, "% " + name);
        root.find("value").add<WidgetValueBar>().SetValue(12, 30, " " + name);
        root.find("price").add<BWKIconContainer>().SetText(std::to_string(score));
        root.find("account").add<BWKSocialAuthButton>().SetText(name);
        root.spawn<WidgetFadingInfoMessage>(root.findTemplate("remark")).SetText(name, Color{0, 0, 0, 1});
        SelectionListController<SelectionItemDefault> list;
        list.Populate(root.findTemplate("plainRow"), root.find("rows"), {name}, 0, {});

        screenshot(picture);
        // Ranks are stored from zero but displayed from one, so rank 11 must read 12.
        EXPECT_THAT(app.textOf("playerEntry"), testing::StartsWith(std::to_string(rank + 1) + "\n" + name));
        EXPECT_EQ(app.textOf("country"), name);
        // Clears the layout before returning, so the next call's lookups by name don't meet the
        // previous contents.
        root.destroy();
        app.frame();
    }
};

TEST_F(SpareWidgetsTest, ShowOrdinaryAndLongContents) {
    // Started once here because showWith runs twice in the same application. The second call
    // stretches the layout with a long name, a five-digit rank and a nine-digit score that still
    // fits a 32-bit int.
    start();
    showWith("interface_spare_widgets", "Ada Quill", 11, 48'200);
    showWith("longest_spare_widgets", "Wilhelmina Wommbacom", 88'887, 888'888'888);
}

} // namespace

} // namespace bwk
