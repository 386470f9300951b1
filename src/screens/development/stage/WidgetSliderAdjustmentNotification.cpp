/*
 * Sets up a question with three sliders and hands the player's answer to a callback. Showing it
 * starts the message, names and centres the sliders, and then calls `onFinish`; the confirm button
 * reads the positions only when it is pressed.
 */
#include "screens/development/stage/WidgetSliderAdjustmentNotification.h"

#include "catalogue/topics/TopicSliderValue.h"
#include "foundation/BWKExtensions.h"
#include "ui/widgets/TextAnimator.h"

namespace bwk {

namespace {

std::array<std::string, FOCUS_AREA_COUNT> sliderNames(const TopicSliderValue& values) {
    using BWKExtensions::localize;
    // The first name alone decides: if it is empty, the other two are ignored as well and the
    // standard names are used.
    if (values.xName.empty())
        return {localize("Story"), localize("Gameplay"), localize("Atmosphere")};
    return {values.xNameLocalized(), values.yNameLocalized(), values.zNameLocalized()};
}

} // namespace

WidgetSliderAdjustmentNotification::WidgetSliderAdjustmentNotification()
    : slidePanelTxtAnim(attach<TextAnimator>("sliderMessage")) {}

void WidgetSliderAdjustmentNotification::Show(const TopicSliderValue& values, const std::string& message,
                                              const std::function<void()>& onFinish) {
    setActive(true);
    slidePanelTxtAnim.setActive(!message.empty());
    if (!message.empty())
        slidePanelTxtAnim.WriteText(message, {});

    const auto names = sliderNames(values);
    for (std::size_t index = 0; index < names.size(); ++index)
        sliders.sliderAt(index).SetSliderLabel(names[index]);
    sliders.SetSliderRawValues(WidgetDevelopmentStep::CENTERED);

    if (onFinish)
        onFinish();
}

void WidgetSliderAdjustmentNotification::SetButtonAction(std::function<void(const TopicSliderValue&)> action) {
    button.SetCallback([this, action = std::move(action)] {
        button.LockInvokeUnlock([this, action] {
            // The answer holds just the three positions; the names given to `Show` are not copied
            // into it.
            if (action)
                action(sliders.asFocusChoice());
        });
    });
}

} // namespace bwk
