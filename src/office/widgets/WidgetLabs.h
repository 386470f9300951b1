#pragma once

#include "office/widgets/WidgetLabsButton.h"
#include "simulation/GameManager.h"

namespace bwk {

/// The status cards of the two labs, at the foot of the screen.
class WidgetLabs : public Component {
public:
    static constexpr char LAYOUT[] = "office/WidgetLabs";

    void updateStatusCards() {
        hwStatusCard.updateStatusCard();
        rndStatusCard.updateStatusCard();
    }
    void _zoneChanged(int zone) {
        hwStatusCard.Inspect(zone);
        rndStatusCard.Inspect(zone);
    }

private:
    WidgetLabsButton& hwStatusCard = attach<WidgetLabsButton>("hwCard", GameManager::HW_LAB_ZONE);
    WidgetLabsButton& rndStatusCard = attach<WidgetLabsButton>("rndCard", GameManager::RND_LAB_ZONE);
};

} // namespace bwk
