#pragma once

#include "engine/canvas/Input.h"
#include "foundation/Logger.h"
#include "screens/development/stage/WidgetDevelopmentStep.h"

#include <fmt/format.h>

namespace bwk {

/// For trying out `FocusSliders` without a game behind them: logs where they stand whenever the pointer is let go.
class UIPrototypeDevelopmentStage : public Component {
public:
    void start() override {
        for (std::size_t index = 0; index < FOCUS_AREA_COUNT; ++index)
            step.sliderAt(index).SetSliderLabel(fmt::format("Research Item {}", index + 1));
        step.SetSliderRawValues(WidgetDevelopmentStep::CENTERED);
    }

    void update() override {
        if (Input::current().touchEnded())
            logger.InfoDefault(fmt::format("SliderValues: {}", fmt::join(step.GetSliderValues(), ", ")));
    }

private:
    static constexpr Logger logger{"bwk::UIPrototypeDevelopmentStage"};
    WidgetDevelopmentStep& step = attach<WidgetDevelopmentStep>("developmentStep");
};

} // namespace bwk
