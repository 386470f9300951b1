#pragma once

#include "ui/UIComponent.h"

namespace bwk {

class BWKFilledImage;
class WidgetCashLog;
struct CashLogEntry;

/// The gains and losses of the last moments: each on a line of its own or, in the compact form, added up.
class WidgetCashLogList : public UIComponent {
public:
    WidgetCashLogList();

    /// Slides it in above the earlier ones. It leaves by itself.
    void show(const CashLogEntry& entry);
    void showTotals(double earnings, double expenses);
    void clear();
    void SetIsCompact(bool compact);

private:
    struct Slot {
        WidgetCashLog* widget;
        RoutineHandle playing{};
    };

    Slot& freeSlot();
    Routine play(WidgetCashLog& widget) const;

    SceneObject& layoutCashLog = child("entries");
    SceneObject& containerCashLogCompact = child("totals");
    BWKFilledImage& cashEarnings;
    BWKFilledImage& cashExpenses;
    float cashLogStayTime = tuning<float>("cashLogStayTime");
    float cashLogFadeDuration = tuning<float>("cashLogFadeDuration");
    float cashHeightResetDuration = tuning<float>("cashHeightResetDuration");
    std::vector<Slot> slots;
};

} // namespace bwk
