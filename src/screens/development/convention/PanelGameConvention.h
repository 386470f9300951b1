#pragma once

#include "screens/development/convention/WidgetConventionBooth.h"
#include "simulation/records/company/Company.h"
#include "ui/panels/AbstractCrowdPanel.h"

namespace bwk {

/// Convention day: credits what the visitors bring, and shows them streaming to the company's booth.
class PanelGameConvention : public AbstractCrowdPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnCountStarted() override;
    void OnBonusesUnveiled() override { EnableButton(); }

    Booth bookedBooth() const;
    Routine SpawnVisitors();

    WidgetConventionBooth& boothPicture = attach<WidgetConventionBooth>("booth");
    Booth booth;
    double visitors = 0;
};

} // namespace bwk
