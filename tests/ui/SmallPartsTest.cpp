#include "InterfaceFixture.h"
#include "screens/development/stage/UIPrototypeDevelopmentStage.h"
#include "ui/controls/BWKIconContainer.h"
#include "ui/controls/BWKSocialAuthButton.h"
#include "ui/controls/ButtonPointerDown.h"
#include "ui/controls/WidgetImageToggle.h"
#include "ui/effects/AudioItemPlay.h"
#include "ui/layout/ResetLayoutOnEnable.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/SubPanelPageView.h"
#include "ui/rows/SelectionItemDefault.h"
#include "ui/widgets/WidgetBlurBackground.h"
#include "ui/widgets/ratings/WidgetStarsRating.h"

namespace bwk {

namespace {

class SmallPartsTest : public InterfaceFixture {
protected:
    SceneObject& showParts() {
        start();
        SceneObject& parts = app.show(TestApplication::testLayout("SmallParts"));
        app.advance(0.5);
        return parts;
    }

    SceneObject& root = showParts();
};

TEST_F(SmallPartsTest, TwoPointsMakeAStar) {
    auto& rating = root.find("stars").add<WidgetStarsRating>();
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
    app.release();
    EXPECT_EQ(clicks, 1);
}

TEST_F(SmallPartsTest, WrappersFindTheirPartsInALayout) {
    root.find("price").add<BWKIconContainer>().SetText("1.2M");
    EXPECT_EQ(app.textOf("price"), "1.2M");

    root.find("account").add<BWKSocialAuthButton>().SetIsAuthenticated(false);
    EXPECT_FALSE(root.find("account").add<WidgetImageToggle>().IsOn());

    SelectionListController<SelectionItemDefault> list;
    list.Populate(root.findTemplate("plainRow"), root.find("rows"), {"Tea", "<b>"}, 0, {});
    EXPECT_EQ(app.textOf("rows"), "Tea\n<b>");
}

TEST_F(SmallPartsTest, APageSaysWhenItComesAndGoes) {
    auto& page = root.add<SubPanelPageView>();
    root.add<ResetLayoutOnEnable>();
    root.add<AudioItemPlay>("levelUp", true);
    std::vector<bool> wasShown;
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

} // namespace

} // namespace bwk
