#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "engine/canvas/widgets/Slider.h"
#include "ui/UIComponent.h"

namespace bwk {

/// The status card of one lab: its budget and its project. A tap takes the camera there, and the card then grows to
/// offer the budget's slider.
class WidgetLabsButton : public UIComponent {
public:
    explicit WidgetLabsButton(int zone);

    /// Shows the card if the lab is open, with the lab as it is now. It writes only what has changed.
    void updateStatusCard();
    /// Grows while the player looks at this card's lab.
    void Inspect(int zoneInView);

private:
    bool isHardwareLab() const;
    double& budgetShare() const;
    void ShowProject(ResearchItemPtr running);
    void updateProjectProgress();
    void updateBudget();
    void InitializeLoca();

    int zone;
    Picture& projectIcon = attach<Picture>("projectIcon");
    Label& textZoneName = attach<Label>("textZoneName");
    Label& textBudget = attach<Label>("textBudget");
    Label& textProjectTitle = attach<Label>("textProjectTitle");
    Label& textProjectCounter = attach<Label>("textProjectCounter");
    ProgressBar& imageProjectProgress = attach<ProgressBar>("imageProjectProgress");
    Slider& sliderBudget = attach<Slider>("sliderBudget");

    // What is shown.
    ResearchItemPtr project;
    std::optional<double> pointsRemaining;
    double budget = 0;
    std::optional<double> sliderShare;
    bool isInspected = false;
};

} // namespace bwk
