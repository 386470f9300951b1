#pragma once

#include "engine/core/routines/Scheduler.h"
#include "simulation/general/ConventionEffect.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"
#include "ui/widgets/counters/OldNumberDisplay.h"
#include "ui/widgets/results/WidgetGameConventionStat.h"

namespace bwk {

/// The base of the convention and the stream screen, whose layouts have a `CrowdResults`. It counts a crowd and what
/// the crowd has brought. All of that has been credited already, so a tap may hurry it.
class AbstractCrowdPanel : public AbstractBWKSelectionPanel {
protected:
    void OnEnter(const std::any& onEnterParams) override;
    void OnBackRequested() override;
    void OnLeave() override;
    void OnUserClick(int clickCount) override;
    void OnButtonConfirm() override;

    void StartCounting(double crowd, CrowdBonus bonus);
    virtual void OnCountStarted() {}
    virtual void OnCountVisitorsFinished() {}
    /// The last result has appeared, though it is still counting.
    virtual void OnBonusesUnveiled() {}
    /// Close and the back key work only once this has been called.
    void EnableButton() { buttonConfirm.setActive(true); }

    /// How much faster than usual everything runs.
    float animationSpeedMod = 1;
    /// They end when the screen is left.
    RoutineGroup animations;

private:
    Routine wait(float seconds);
    Routine CountCoroutine(double crowd, CrowdBonus bonus);
    Routine CountVisitors(double crowd);
    Routine CountBonus(CrowdBonus bonus);
    Routine CountBonusCoroutine(WidgetGameConventionStat* row, double value, bool isPercentage);

    OldNumberDisplay& numberDisplay = attach<OldNumberDisplay>("numberDisplay");
    /// Hype, fans and sales.
    std::vector<WidgetGameConventionStat*> stats = attachAll<WidgetGameConventionStat>("stat");
};

} // namespace bwk
