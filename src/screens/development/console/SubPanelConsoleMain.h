#pragma once

#include "engine/canvas/widgets/Slider.h"
#include "ui/controls/BWKInputFieldRich.h"
#include "ui/lists/SelectionListController.h"
#include "ui/pages/AbstractSubPanel.h"
#include "ui/rows/SelectionItemConsole.h"

namespace bwk {

/// The first page of the console screen: name, look, and the budget for quality assurance.
class SubPanelConsoleMain : public AbstractSubPanel {
public:
    /// Starts afresh, with no look chosen.
    void Populate();

    std::string Name() const { return inputConsoleName.Text(); }
    float Budget() const { return sliderBudget.value(); }
    std::optional<ConsoleType> currentConsole;

    /// The budget or the look has changed.
    Event<> OnChanged;

private:
    void OnInit() override;

    BWKInputFieldRich& inputConsoleName =
        attach<BWKInputFieldRich>("inputName", GameConfig::TextInputLimit::ConsoleName);
    Slider& sliderBudget = attach<Slider>("sliderBudget");
    SceneObject& looks = child("looks");
    SelectionListController<SelectionItemConsole> widgetSelectionList;
};

} // namespace bwk
