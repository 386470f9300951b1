#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/concept/SelectionItemGenre.h"

namespace bwk {

/// Picks the game's first genre (entry id 0) or its second (1). Picking the same again empties the slot.
class SubPanelGameGenre : public AbstractSubPanel {
public:
    SubPanelGameGenre() { attachAll<SelectionItemGenre>("genre"); }

private:
    void OnEnter() override;
    const GameGenreType*& slot() const;
    void SetOrReset(const GameGenreType* genre);

    SelectionListController<SelectionItemGenre> widgetSelectionList;
    SceneObject& rows = child("rows");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
