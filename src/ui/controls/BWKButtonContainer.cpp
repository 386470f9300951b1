#include "ui/controls/BWKButtonContainer.h"

#include "config/GameConfig.h"
#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "shell/Sound.h"
#include "ui/UI.h"
#include "ui/widgets/Pulse.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::BWKButtonContainer"};

} // namespace

BWKButtonContainer::BWKButtonContainer()
    : button(object().has("inactive") ? attachHere<Button>() : attach<Button>("button")) {
    listen(button.onTapped, [this] { onTapped(); });
}

void BWKButtonContainer::onTapped() {
    if (!action || services.ui.clickLock.isLocked())
        return;
    services.sound.click();
    // Copies, because an action may replace itself.
    Callback{action}();
    CommonExtensions::InvokeSafeNoWarning(Callback(OnButtonClick));
}

void BWKButtonContainer::SetCallback(Callback call) {
    if (!call)
        logger.ErrorDefault("call == null. This is not allowed.");
    action = std::move(call);
}

void BWKButtonContainer::LockInvokeUnlock(Callback confirmingAction) {
    services.ui.clickLock.lock(services.gameConfig.buttonLockDurationAfterClick);
    CommonExtensions::InvokeSafe(confirmingAction);
}

void BWKButtonContainer::SetText(const std::string& text) {
    TextComponent().setText(text);
    OnSetText(text);
}

void BWKButtonContainer::SetIcon(const std::string& picture) {
    ImageIcon().setSource(picture);
    ImageIcon().setActive(!picture.empty());
}

void BWKButtonContainer::SetIsInteractable(bool interactable) {
    inactive = !interactable;
    button.setInactive(inactive);
}

void BWKButtonContainer::Shake() {
    IEnumeratorExtensions::Shake(*this, object(), services.gameConfig.buttonShakeDuration);
}

void BWKButtonContainer::Pulsate() {
    schedule(pulse(object(), services.gameConfig.buttonPulsateDuration));
}

} // namespace bwk
