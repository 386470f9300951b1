#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/ScrollView.h"
#include "ui/facade/EnterParams.h"
#include "ui/grid/WidgetResearchCategoryGrid.h"
#include "ui/panels/AbstractBWKPanel.h"

#include <variant>

namespace bwk {

/// The strip, the tabs and the opening and closing of a grid screen, whatever its rows. Screens derive from
/// `AbstractScrollableCategoryGridPanel`.
class CategoryGridPanel : public AbstractBWKPanel {
protected:
    void OnInitOnce() override;
    /// Builds the strip anew through `OnPopulate`.
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    /// Closes the notification and returns to the main screen.
    void OnButtonClose() override;

    // Filling the strip. A category without items is hidden and its tab disabled.
    virtual void OnPopulate() {}
    WidgetResearchCategoryGrid& PopulateCategory(const ResearchItems& items, int tabId, ResearchCategory category);
    WidgetResearchCategoryGrid& PopulateCategory(const ResearchItems& items, int tabId, const std::string& categoryName,
                                                 const std::string& icon);
    void Clear();

    // Moving about in it.
    void SnapTo(const WidgetResearchCategoryGrid& grid);
    /// Null for none.
    void SetSelectedCategory(const WidgetResearchCategoryGrid* selected);

    // Confirming.
    /// Shows or hides "containerButtonConfirm", if the layout has one.
    void SetButtonConfirmActive(bool active);
    /// Starts researching or training what was selected last.
    void StartResearch();

    ScrollView& scrollRect = attach<ScrollView>("strip");
    SceneObject& contentTransform = child("categories");
    std::vector<WidgetCategoryTabButton*> tabButtons = attachAll<WidgetCategoryTabButton>("tabButton");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    SceneObject* containerButtonConfirm = object().tryFind("containerButtonConfirm");

    std::vector<WidgetResearchCategoryGrid*> categoryGrids;
    std::variant<std::monostate, ResearchItemPtr, TopicPtr> lastSelectedItem;
    bool isTraining = false;
    std::optional<UIModalEnterParams> enterParams;
    /// The one that opened the screen.
    NotificationPtr notification;

    virtual void fillRows(SceneObject& container, const ResearchItems& items, float delay) = 0;
    virtual void takeBackRows(const SceneObject& container) = 0;

private:
    /// Brings as much into sight as it can.
    void arrange();
    void linkTab(WidgetCategoryTabButton& tab, WidgetResearchCategoryGrid& grid, bool hasItems);
    void OnTabButton(WidgetResearchCategoryGrid& grid);
    void OnScrollViewChanged();
    /// The room that stays free at the left of a category that was jumped to.
    float defaultOffset() const;

    /// The `CategoryGrids` of the layout, which holds the tuning values.
    SceneObject& layoutOfGrids = child("categoryGrids");
    Template gridCategoryTemplate = childTemplate("categoryGrid");
    RoutineHandle snapping;
};

} // namespace bwk
