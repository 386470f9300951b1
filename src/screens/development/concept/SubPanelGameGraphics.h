#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "ui/controls/ButtonSpecialItem.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemGraphicStyle.h"

namespace bwk {

/// The last step of a concept: picks its graphics, and a special item if one is on offer, into the controller's
/// `selectedGameFeatures`.
class SubPanelGameGraphics : public AbstractSubPanel {
public:
    Event<> OnSelectionChanged;
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");

private:
    void OnInit() override;
    void OnEnter() override;
    ResearchItems& selectedFeatures() const;
    ResearchItemPtr previousChoiceAmong(const ResearchItems& features) const;
    void showSpecialItem();
    void OnItemSelected(const SelectionItemGraphicStyle& row);
    void OnButtonToggleExplodingBarrels();

    SelectionListController<SelectionItemGraphicStyle> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    ButtonSpecialItem& selectionItemSpecialItem = attach<ButtonSpecialItem>("buttonSpecialItem");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
    ResearchItemPtr researchItemExplodingBarrels;
};

} // namespace bwk
