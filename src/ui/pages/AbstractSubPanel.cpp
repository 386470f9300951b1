/*
 * Takes a page through its life under a controller: `Initialize` hides and prepares it, then
 * `Enter` and `Leave` switch its visibility before they call the page's own hook. Titles and page
 * changes go through the controller stored by `Initialize`, which must therefore come first.
 */
#include "ui/pages/AbstractSubPanel.h"

#include "foundation/localization/LocalizationService.h"
#include "framework/utilities/ClassName.h"
#include "shell/GameController.h"
#include "ui/pages/AbstractSubPanelController.h"
#include "ui/widgets/WidgetPanelHeader.h"

namespace bwk {

std::string AbstractSubPanel::Id() const {
    return className(typeid(*this));
}

void AbstractSubPanel::Initialize(AbstractSubPanelController& controller) {
    // Null comes back only on the first call, so setting the page up again adds no second pair of
    // listeners.
    const bool isFirstTime = !std::exchange(SubPanelController, &controller);
    setActive(false);
    OnInit();
    OnInitializeLocalization();
    if (isFirstTime) {
        listen(services.gameController.OnInitializeLocalization, [this] { Redraw(); });
        listen(services.localization.OnLocalizationChange, [this] { Redraw(); });
    }
}

void AbstractSubPanel::Redraw() {
    // Hidden pages hear of a language change too, and must not overwrite the title of the current
    // one.
    if (SubPanelController && SubPanelController->CurrentSubPanel() == this)
        showTitle();
    OnInitializeLocalization();
}

void AbstractSubPanel::Enter(int entryId) {
    EntryId = entryId;
    setActive(true);
    showTitle();
    OnEnter();
}

void AbstractSubPanel::Leave() {
    setActive(false);
    OnLeave();
}

void AbstractSubPanel::showTitle() const {
    if (!headerLocaKey.empty())
        WidgetPanelHeader::SetText(SubPanelController->PanelRoot(), headerLocaKey);
}

void AbstractSubPanel::ChangeToStart() {
    SubPanelController->ChangeToStart();
}

void AbstractSubPanel::ChangeTo(AbstractSubPanel& page) {
    SubPanelController->ChangeToSubPanel(page);
}

} // namespace bwk
