#pragma once

#include "screens/development/stage/WidgetDevelopmentStep.h"
#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

class TextAnimator;

/// Asks the player, inside a message, to weigh three things against each other. Its layout is `SliderAdjustment`.
class WidgetSliderAdjustmentNotification : public Component {
public:
    WidgetSliderAdjustmentNotification();

    /// Centres the sliders and names them after `values`. `onFinish` runs at once, while the message is still typed.
    void Show(const TopicSliderValue& values, const std::string& message, const std::function<void()>& onFinish = {});
    void Hide() { setActive(false); }
    /// The action gets the sliders' positions, from 0 to 1.
    void SetButtonAction(std::function<void(const TopicSliderValue& choice)> action);

private:
    WidgetDevelopmentStep& sliders = attach<WidgetDevelopmentStep>("developmentStep");
    TextAnimator& slidePanelTxtAnim;
    BWKButtonContainer& button = attach<BWKButtonContainer>("sliderConfirm");
};

} // namespace bwk
