#pragma once

#include "engine/canvas/widgets/ProgressBar.h"
#include "screens/development/stage/FocusShares.h"
#include "screens/development/stage/WidgetDevelopmentSlider.h"

namespace bwk {

struct TopicSliderValue;

/// Three focus sliders, and the bar that shows how they split the time.
class WidgetDevelopmentStep : public Component {
public:
    static constexpr FocusValues CENTERED{0.5f, 0.5f, 0.5f};

    WidgetDevelopmentStep();

    WidgetDevelopmentSlider& sliderAt(std::size_t index) const { return *developmentSliders.at(index); }

    // The sliders' positions, from 0 to 1.
    FocusValues GetSliderValues() const;
    void SetSliderRawValues(const FocusValues& positions);
    /// As an answer about a licensed show.
    TopicSliderValue asFocusChoice() const;
    Event<> OnChanged;

    // The same from 0 to 100, as they are remembered from game to game.
    FocusValues storedValues() const;
    /// A slider that has no value yet starts at a third.
    void SetSliderValues(const std::vector<float>& stored);

    /// In percent of the time.
    FocusValues shares() const { return ConvertToDisplayValues(storedValues()); }

private:
    void OnUpdateTimeAllocations();

    std::vector<WidgetDevelopmentSlider*> developmentSliders = attachAll<WidgetDevelopmentSlider>("focusSlider");
    /// Drawn over each other, so the last slider's comes first.
    std::vector<ProgressBar*> timeAllocation = attachAll<ProgressBar>("timeSlot");
};

} // namespace bwk
