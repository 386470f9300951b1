/*
 * Reads and sets the positions of the focus sliders, converts them to the stored scale, and draws
 * the resulting split of time. A moved slider first redraws the shares and then raises
 * `OnChanged`, so listeners find the display up to date. Setting positions from code redraws too,
 * but does not raise the event here.
 */
#include "screens/development/stage/WidgetDevelopmentStep.h"

#include "catalogue/topics/TopicSliderValue.h"

namespace bwk {

namespace {

constexpr float STORED_SCALE = 100;
constexpr float UNSET_STORED_VALUE = STORED_SCALE / FOCUS_AREA_COUNT;

} // namespace

WidgetDevelopmentStep::WidgetDevelopmentStep() {
    for (WidgetDevelopmentSlider* area : developmentSliders) {
        listen(area->slider.onChanged, [this](float) {
            OnUpdateTimeAllocations();
            OnChanged();
        });
    }
}

FocusValues WidgetDevelopmentStep::GetSliderValues() const {
    FocusValues positions{};
    for (std::size_t index = 0; index < positions.size(); ++index)
        positions[index] = sliderAt(index).slider.value();
    return positions;
}

void WidgetDevelopmentStep::SetSliderRawValues(const FocusValues& positions) {
    for (std::size_t index = 0; index < positions.size(); ++index)
        sliderAt(index).slider.setValueSilently(positions[index]);
    // Redrawn once, after the last position is in place, because the silent setter leaves this to
    // the caller.
    OnUpdateTimeAllocations();
}

TopicSliderValue WidgetDevelopmentStep::asFocusChoice() const {
    const FocusValues positions = GetSliderValues();
    TopicSliderValue choice;
    choice.xValue = positions[0];
    choice.yValue = positions[1];
    choice.zValue = positions[2];
    return choice;
}

FocusValues WidgetDevelopmentStep::storedValues() const {
    FocusValues stored = GetSliderValues();
    for (float& value : stored)
        value *= STORED_SCALE;
    return stored;
}

void WidgetDevelopmentStep::SetSliderValues(const std::vector<float>& stored) {
    FocusValues positions{};
    // A stored 50 becomes 0.5, and a missing entry about 33.3 / 100 = 0.333. Surplus entries are
    // ignored.
    for (std::size_t index = 0; index < positions.size(); ++index)
        positions[index] = (index < stored.size() ? stored[index] : UNSET_STORED_VALUE) / STORED_SCALE;
    SetSliderRawValues(positions);
}

void WidgetDevelopmentStep::OnUpdateTimeAllocations() {
    const FocusValues percentages = shares();
    float filled = 0;
    for (std::size_t index = 0; index < percentages.size(); ++index) {
        sliderAt(index).ShowShare(percentages[index]);
        filled += percentages[index] / 100;
        // Shares of 20, 30 and 50 give fills of 0.2, 0.5 and 1, for bars 2, 1 and 0. The longest
        // lies at the bottom, so each shorter one stays visible on top.
        timeAllocation.at(percentages.size() - 1 - index)->setFill(filled);
    }
}

} // namespace bwk
