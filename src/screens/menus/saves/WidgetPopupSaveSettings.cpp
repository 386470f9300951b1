/*
 * Passes the presses of three buttons on to the share controller, and enables just the buttons
 * that the given slot actions allow before it opens.
 */
#include "screens/menus/saves/WidgetPopupSaveSettings.h"

#include "persistence/sharing/ShareGameController.h"

namespace bwk {

// The callbacks keep a reference to the controller, which must therefore outlive them.
WidgetPopupSaveSettings::WidgetPopupSaveSettings(ShareGameController& controller) {
    buttonShare.SetCallback([&controller] { controller.OnButtonShare(); });
    buttonGetSharedGame.SetCallback([&controller] { controller.OnButtonDownloadShare(); });
    buttonDelete.SetCallback([&controller] { controller.OnButtonDelete(); });
}

void WidgetPopupSaveSettings::show(const SlotActions& actions) {
    textTitle.setPlainText(actions.title);
    buttonShare.SetEnabled(actions.canShare);
    buttonGetSharedGame.SetEnabled(actions.canDownload);
    buttonDelete.SetEnabled(actions.canDelete);
    Open();
}

} // namespace bwk
