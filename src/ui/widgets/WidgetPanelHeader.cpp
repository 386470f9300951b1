/*
 * Puts a title on a header, translated first in the SetText forms; the static forms look for the
 * header below a panel and do nothing for a null panel or one without a header.
 */
#include "ui/widgets/WidgetPanelHeader.h"

#include "foundation/helpers/Localize.h"

namespace bwk {

void WidgetPanelHeader::SetText(const std::string& locaKey) {
    SetTextNoLoca(BWKExtensions::localize(locaKey));
}

void WidgetPanelHeader::SetText(const Component* panelRoot, const std::string& locaKey) {
    SetTextNoLoca(panelRoot, BWKExtensions::localize(locaKey));
}

void WidgetPanelHeader::SetTextNoLoca(const Component* panelRoot, const std::string& text) {
    if (auto* header = panelRoot ? panelRoot->object().componentInChildren<WidgetPanelHeader>() : nullptr)
        header->SetTextNoLoca(text);
}

} // namespace bwk
