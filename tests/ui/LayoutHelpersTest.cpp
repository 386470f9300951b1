#include "InterfaceFixture.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "ui/spare/BorderSafeZone.h"
#include "ui/spare/ContentFitterHelper.h"
#include "ui/spare/prototypes/UIPrototypePages.h"
#include "ui/spare/prototypes/UIPrototypeSelectionList.h"
#include "ui/spare/prototypes/UIPrototypeSubMenus.h"

namespace bwk {

namespace {

class NameRow : public AbstractSelectionItem<ResearchItemPtr> {
    void OnSetContent(const ResearchItemPtr& item, const std::any&) override { button->SetText(item->name); }
};

class LayoutHelpersTest : public InterfaceFixture {
protected:
    LayoutHelpersTest() { start(); }
};

TEST_F(LayoutHelpersTest, PagesCanBeTriedWithoutAScreen) {
    SceneObject& form = app.show(TestApplication::testLayout("ExampleForm"));
    const auto& prototype = form.add<UIPrototypePages>();
    app.advance(0.3);
    app.tap("buttonConfirm");
    EXPECT_EQ(prototype.controller.PageId(), 1);

    form.destroy();
    app.show(TestApplication::testLayout("ExampleForm")).add<UIPrototypeSubMenus>();
    app.advance(0.3);
    EXPECT_EQ(app.findAll("page").size(), 1u);
}

TEST_F(LayoutHelpersTest, RowsCanBeTriedWithoutAScreen) {
    SceneObject& screen = app.show(TestApplication::testLayout("ExampleScreen"));
    screen.add<UIPrototypeSelectionList<NameRow>>(TestApplication::testLayout("ExampleRow"));
    app.advance(0.3);
    EXPECT_EQ(app.textOf("item_009"), "ResearchItem9");
}

TEST_F(LayoutHelpersTest, AFillerLetsTheLastItemReachTheStartOfTheView) {
    SceneObject& screen = app.show(TestApplication::testLayout("ExampleGrid"));
    SceneObject& row = screen.find("categories");
    row.instantiate(TestApplication::testLayout("ExampleRow"));
    const SceneObject& last = row.instantiate(TestApplication::testLayout("ExampleRow"));
    ScrollView& view = screen.find("strip").getOrAdd<ScrollView>();
    row.add<ContentFitterHelper>(&view.object());
    app.advance(0.3);
    view.setNormalizedPosition(1);
    EXPECT_FLOAT_EQ(last.canvasRect().x, view.object().canvasRect().x);
}

TEST_F(LayoutHelpersTest, OnlyRoundedCornersMoveAnElement) {
    SceneObject& element = app.show("ui/MainMenuButton");
    element.add<BorderSafeZone>(BorderSafeZone::Edge::Left);
    EXPECT_EQ(element.offset().x, 0);
    element.add<BorderSafeZone>(BorderSafeZone::Edge::Right, true);
    EXPECT_EQ(element.offset().x, -55);
}

} // namespace

} // namespace bwk
