#include "InterfaceFixture.h"
#include "catalogue/research/Research.h"
#include "config/GameConfig.h"
#include "simulation/records/people/Character.h"
#include "ui/grid/AbstractScrollableCategoryGridPanel.h"
#include "ui/lists/AbstractSelectionItemResearch.h"

namespace bwk {

namespace {

class ItemRow : public AbstractSelectionItemResearch<> {
    void OnSetContent(const ResearchItemPtr& item, const std::any&) override {
        text.setText(item->NameLocalized());
        imageIcon.setSource(services.gameConfig.GetSVGForResearchCategory(Research::GetCategory(item)));
    }
};

/// Every category but the second, with at most `itemsEach` items.
class PanelResearch : public AbstractScrollableCategoryGridPanel<ItemRow> {
public:
    PanelResearch() : AbstractScrollableCategoryGridPanel(TestApplication::testLayout("ExampleRow")) {
        containerButtonConfirm = &buttonConfirm.object();
    }

    std::vector<int> selectedTabs() const {
        std::vector<int> selected;
        for (int index = 0; index < std::ssize(tabButtons); ++index) {
            if (tabButtons[index]->IsSelected())
                selected.push_back(index);
        }
        return selected;
    }

    using CategoryGridPanel::categoryGrids;
    using CategoryGridPanel::scrollRect;
    using CategoryGridPanel::StartResearch;
    std::size_t itemsEach = 4;
    int categoryCount = Research::categoryOrder.size();

private:
    void OnPopulate() override {
        for (int tab = 0; tab < categoryCount; ++tab) {
            ResearchItems items = services.research.GetByCategory(Research::categoryOrder[tab]);
            items.resize(tab == 1 ? 0 : std::min(items.size(), itemsEach));
            PopulateCategory(items, tab, Research::categoryOrder[tab]);
        }
    }
};

using testing::ElementsAre;

class CategoryGridTest : public InterfaceFixture {
protected:
    void open() {
        makeDue(Notification::tagResearch);
        showDue();
        app.advance(1);
    }
    void tapTab(int index) {
        app.tap(*app.findAll("tabButton")[index]);
        app.advance(0.6);
    }

    PanelResearch& panel = (replace<PanelResearch>("ExampleGrid"), start(), app.panel<PanelResearch>());
};

TEST_F(CategoryGridTest, TabsJumpToTheirCategoryAndFollowTheStrip) {
    open();
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(0));
    screenshot("interface_grid");

    tapTab(1);
    EXPECT_EQ(panel.scrollRect.scrollOffset(), 0) << "An empty category has a dead tab";
    tapTab(3);
    const float margin = panel.categoryGrids[3]->object().canvasRect().x - panel.scrollRect.object().canvasRect().x;
    EXPECT_NEAR(margin, 0.05 * panel.scrollRect.viewportLength(), 1);
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(3));
    app.tap(*panel.categoryGrids[3]->rows.children()[1]);
    screenshot("interface_grid_jumped");

    tapTab(8);
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(8));
    panel.scrollRect.snapTo(panel.categoryGrids[2]->object());
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(2));
}

TEST_F(CategoryGridTest, AStripNarrowerThanItsViewStaysPut) {
    panel.itemsEach = 1;
    panel.categoryCount = 3;
    open();
    tapTab(2);
    EXPECT_EQ(panel.scrollRect.scrollOffset(), 0);
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(2));
}

TEST_F(CategoryGridTest, ShortCategoriesShareColumnsWhenTheyCannotStandSideBySide) {
    panel.itemsEach = 1;
    open();
    screenshot("interface_grid_shared");
    for (ItemRow* row : app.scene().findAll<ItemRow>())
        EXPECT_TRUE(app.canTap(row->object())) << app.textOf(row->object()) << " is out of sight";
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(0));
    tapTab(2);
    EXPECT_THAT(panel.selectedTabs(), ElementsAre(2));
}

TEST_F(CategoryGridTest, RowsStayHighEnoughInALowerWindow) {
    panel.itemsEach = 10;
    app.canvas().resizeWindow({1000, 750});
    open();
    app.canvas().resizeWindow(TestApplication::SMALL_WINDOW);
    app.frame();
    EXPECT_GE(app.scene().find<ItemRow>()->object().size().y, 60);
}

TEST_F(CategoryGridTest, OneItemOfAllCategoriesCanBeConfirmed) {
    open();
    EXPECT_FALSE(app.isShown("buttonConfirm"));
    SceneObject& first = *panel.categoryGrids[0]->rows.children()[0];
    SceneObject& second = *panel.categoryGrids[2]->rows.children()[0];
    app.tap(first);
    app.tap(second);
    EXPECT_FALSE(first.get<bool>("selected"));
    EXPECT_TRUE(app.isShown("buttonConfirm"));
    app.tap(second);
    EXPECT_FALSE(app.isShown("buttonConfirm"));

    services.company().setResearchPoints(1000);
    manager.uiSettings.selectedChar = services.company().staff.front()->id;
    panel.StartResearch();
    EXPECT_THAT(manager.currentResearches, testing::IsEmpty());
    app.tap(first);
    panel.StartResearch();
    ASSERT_EQ(manager.currentResearches.size(), 1u);
    EXPECT_EQ(manager.currentResearches.front()->id, first.component<ItemRow>()->Content()->id);
}

TEST_F(CategoryGridTest, ClosingContinuesTheChainAndTheNextVisitReusesTheRows) {
    open();
    const std::vector<ItemRow*> rows = app.scene().findAll<ItemRow>();
    app.tap("buttonClose");
    EXPECT_EQ(app.screen(), GameStates::Main);
    EXPECT_FALSE(isPaused());
    EXPECT_THAT(due(), testing::IsEmpty());
    EXPECT_EQ(chainsEnded, 1);

    open();
    EXPECT_EQ(app.scene().findAll<ItemRow>(), rows);
    EXPECT_EQ(app.scene().findAll<WidgetResearchCategoryGrid>().size(), Research::categoryOrder.size());

    const auto dropped = std::exchange(manager.company, nullptr);
    app.tap("buttonClose");
    EXPECT_EQ(chainsEnded, 1) << "Without a company nothing follows";
}

} // namespace

} // namespace bwk
