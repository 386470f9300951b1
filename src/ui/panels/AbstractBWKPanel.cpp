/*
 * Gives screens their shared behaviour. `OnInitOnce` subscribes to language changes and wires the
 * optional header and buttons, `OnEnter` resets the tap state, and `OnUpdate` turns each frame's
 * input into `OnUserClick` and `OnBackRequested`. The tap count and the touch flag link `OnEnter`
 * with `OnUpdate`, so an override that skips the base call leaves them stale.
 */
#include "ui/panels/AbstractBWKPanel.h"

#include "engine/core/Engine.h"
#include "engine/scene/Scene.h"
#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/Sound.h"
#include "shell/services/InputTools.h"
#include "simulation/BWK.h"
#include "simulation/ports/GameStates.h"
#include "ui/controls/TouchWrapper.h"
#include "ui/layout/BlurBehindQuillmoor.h"
#include "ui/layout/ScrollRectVelocity.h"

namespace bwk {

namespace {

/// In seconds of real time: how long after entering a tap is still taken for a slip.
constexpr float THRESHOLD_CLICK_DETECTION = 0.1f;

// Climbs through the parents until one has a part named "inactive", the mark by which
// `SelectionRow` also knows a button. A null object, passed in or reached above the root, ends the
// climb with false.
bool isPartOfButton(const SceneObject* object) {
    return object && (object->has("inactive") || isPartOfButton(object->parent()));
}

/// In step with the blur behind it, which is there already when one screen follows another.
void fadeBackdropIn(const SceneObject& panel) {
    SceneObject* part = panel.tryFind("backdrop");
    const auto* blur = part ? Scene::current().find<BlurBehindQuillmoor>() : nullptr;
    if (!blur)
        return;
    auto& backdrop = part->getOrAdd<WidgetBlurBackground>();
    // Starting from the blur's present alpha avoids a dip: if the blur is at 1 already, the fade
    // runs from 1 to 1.
    backdrop.startRoutine(backdrop.Fade(blur->Alpha(), 1));
}

} // namespace

void AbstractBWKPanel::SetVisible(bool visible) {
    // Tested before `SetPanelActive` changes the state. Hiding a panel that is already hidden
    // keeps the earlier time.
    if (!visible && isActiveInHierarchy())
        timeRealLastVisibleFalse = Engine::current().realTime();
    SetPanelActive(visible);
}

double AbstractBWKPanel::TimeSinceVisibleFalse() const {
    // Infinite until `OnInitOnce` stores a first time, so a test for a minimum pause passes.
    return timeRealLastVisibleFalse ? Engine::current().realTime() - *timeRealLastVisibleFalse
                                    : std::numeric_limits<double>::infinity();
}

void AbstractBWKPanel::OnInitOnce() {
    listen(services.gameController.OnInitializeLocalization, [this] { OnInitializeLocalization(); });
    timeRealLastVisibleFalse = Engine::current().realTime();
    ScrollRectVelocity::addToAllIn(object());

    if (panelHeader)
        panelHeader->SetIsButtonBackEnabled(false);
    if (widgetButtonClose) {
        widgetButtonClose->button.setAction([this] {
            services.sound.click();
            OnButtonClose();
        });
    }
    OnInitializeLocalization();
    if (widgetButtonMainMenu)
        widgetButtonMainMenu->SetCallback([this] { OnButtonMainMenu(); });
}

void AbstractBWKPanel::OnEnter(const std::any&) {
    clickCount = 0;
    // A finger still down from the previous screen must not count as a tap here when it lifts.
    isTouchingSinceEnter = TouchWrapper::IsTouching();
    fadeBackdropIn(object());
    services.hooks.fire(BWK::Ui::DIALOG_OPEN);
}

void AbstractBWKPanel::OnUpdate() {
    // Judged before the flag below is cleared. Otherwise the release of a touch held since
    // entering could clear the flag and then count as a tap in the same frame.
    if (isTapOutsideButtons())
        OnUserClick(++clickCount);
    if (!TouchWrapper::IsTouching())
        isTouchingSinceEnter = false;
    if (IsBackRequested())
        OnBackRequested();
}

bool AbstractBWKPanel::isTapOutsideButtons() const {
    const Input& input = Input::current();
    // Taps count on release: one at 0.05 seconds after entering is dropped, one at 0.15 passes.
    if (!input.touchEnded() || isTouchingSinceEnter || TimeInStateRealTime() <= THRESHOLD_CLICK_DETECTION)
        return false;
    // A button that was tapped may have gone by now, so where the touch began counts too.
    return !services.gameController.panelInRole<ITutorialOverlay>().isInTheWay() && !input.touchBeganOnControl() &&
           !isPartOfButton(input.objectUnderPointer());
}

void AbstractBWKPanel::OnLeave() {
    services.hooks.fire(BWK::Ui::DIALOG_CLOSE);
}

void AbstractBWKPanel::OnButtonMainMenu() {
    // Checked before the sound, so a locked button stays silent.
    if (services.gameController.GetIsMainMenuButtonLocked())
        return;
    services.sound.click();
    ChangeStateNoFade(GameStates::MainMenu);
}

void AbstractBWKPanel::OnInitializeLocalization() {
    if (panelHeader && !headerLocaKey.empty())
        panelHeader->SetText(headerLocaKey);
}

bool AbstractBWKPanel::IsBackRequested() const {
    return InputTools::IsBackDown(TimeInStateRealTime()) && services.gameController.GetIsBackButtonAllowed() &&
           !services.gameController.panelInRole<ITutorialOverlay>().isInTheWay();
}

void AbstractBWKPanel::EnableBackgroundPanels(bool enabled) {
    services.gameController.panelInRole<IEventsHud>().panel().SetVisible(enabled);
    services.gameController.panelInRole<IProjectHud>().panel().SetVisible(enabled);
}

} // namespace bwk
