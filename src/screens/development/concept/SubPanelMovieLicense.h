#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "screens/development/concept/WidgetLicenceInfo.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemMovieLicense.h"

namespace bwk {

/// Picks a licensed show as the game's topic. A row fills the card beside the list, whose button does the picking.
class SubPanelMovieLicense : public AbstractSubPanel {
private:
    void OnEnter() override;
    void OnLeave() override { widgetLicenceInfo.setActive(false); }
    std::vector<const MovieLicenceData*> showsInListOrder() const;
    void OnItemSelected(const MovieLicenceData& licence);
    void OnItemSelectionConfirmed(const MovieLicenceData& licence);

    SelectionListController<SelectionItemMovieLicense> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    WidgetLicenceInfo& widgetLicenceInfo = attach<WidgetLicenceInfo>("licenceInfo");
    float listItemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
