#include "screens/main/hud/WidgetCashLogList.h"

#include "foundation/scene/Interpolation.h"
#include "ui/UI.h"
#include "ui/controls/BWKFilledImage.h"
#include "ui/widgets/money/WidgetCashLog.h"

#include <algorithm>

namespace bwk {

WidgetCashLogList::WidgetCashLogList()
    : cashEarnings(attach<BWKFilledImage>("earnings")), cashExpenses(attach<BWKFilledImage>("expenses")) {}

void WidgetCashLogList::SetIsCompact(bool compact) {
    containerCashLogCompact.setActive(compact);
    layoutCashLog.setActive(!compact);
}

void WidgetCashLogList::show(const CashLogEntry& entry) {
    Slot& slot = freeSlot();
    slot.widget->object().setSiblingIndex(0);
    slot.widget->SetCashLogEntry(entry);
    slot.playing = schedule(play(*slot.widget));
}

WidgetCashLogList::Slot& WidgetCashLogList::freeSlot() {
    const auto idle = std::ranges::find_if(slots, [](const Slot& slot) { return !slot.playing.isRunning(); });
    if (idle != slots.end())
        return *idle;
    slots.push_back({&layoutCashLog.spawn<WidgetCashLog>(WidgetCashLog::LAYOUT)});
    return slots.back();
}

Routine WidgetCashLogList::play(WidgetCashLog& widget) const {
    const LerpUpdate slide = [&widget](float arrival) { widget.UpdateAnimation(arrival); };
    const LerpUpdate collapse = [&widget](float share) { widget.SetHeight01(share); };
    const LerpFinish nothing;

    // What changes hands behind a message is seen after it.
    co_await waitUntil([this] { return isActiveInHierarchy(); });
    widget.SetHeight01(1);
    widget.SetEnabled(true);
    co_await GUITools::FromToLerpCoroutineGameTime(0, 1, cashLogFadeDuration, 0, slide, nothing);
    co_await waitScaled(cashLogStayTime);
    co_await GUITools::FromToLerpCoroutineGameTime(1, 0, cashLogFadeDuration, 0, slide, nothing);
    co_await GUITools::FromToLerpCoroutineGameTime(1, 0, cashHeightResetDuration, 0, collapse, nothing);
    widget.SetEnabled(false);
}

void WidgetCashLogList::showTotals(double earnings, double expenses) {
    const double larger = std::max(earnings, expenses);
    cashEarnings.SetText(UI::getShortNumberString(earnings));
    cashEarnings.SetProgress(larger > 0 ? earnings / larger : 0);
    cashExpenses.SetText(UI::getShortNumberString(expenses > 0 ? -expenses : 0));
    cashExpenses.SetProgress(larger > 0 ? expenses / larger : 0);
    containerCashLogCompact.set("balance", UI::getShortNumberString(earnings - expenses));
}

void WidgetCashLogList::clear() {
    for (const Slot& slot : slots) {
        slot.playing.stop();
        slot.widget->SetEnabled(false);
    }
    for (BWKFilledImage* total : {&cashEarnings, &cashExpenses}) {
        total->SetText({});
        total->SetFill(0);
    }
    containerCashLogCompact.set("balance", "");
}

} // namespace bwk
