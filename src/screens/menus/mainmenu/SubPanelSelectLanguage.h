#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/SelectionItemLanguage.h"

namespace bwk {

/// Lists the languages on offer. Choosing one applies it, and returns to the settings.
class SubPanelSelectLanguage : public AbstractSubPanel {
public:
    explicit SubPanelSelectLanguage(AbstractSubPanel& subPanelSettings) : subPanelSettings(subPanelSettings) {}

private:
    void OnEnter() override;
    void OnItemSelected(const LanguageType& language);

    AbstractSubPanel& subPanelSettings;
    SelectionListController<SelectionItemLanguage> list;
    SceneObject& rows = child("rows");
    float itemFadeDelay = tuning<float>("itemFadeDelay");
};

} // namespace bwk
