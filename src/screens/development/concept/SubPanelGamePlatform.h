#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemPlatform.h"

namespace bwk {

/// Picks the platform of the slot named by its entry id. Picking the same again removes it, and the others move up.
class SubPanelGamePlatform : public AbstractSubPanel {
public:
    /// Those that a licensed show prescribes; empty for all.
    PlatformList allowedPlatforms;

private:
    void OnEnter() override;
    PlatformPtr platformInSlot() const;
    PlatformList platformsOnOffer() const;
    void OnItemSelected(const PlatformPtr& platform);

    SelectionListController<SelectionItemPlatform> widgetSelectionList;
    ScrollView& scrollRect = attach<ScrollView>("list");
    SceneObject& rows = child("rows");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
