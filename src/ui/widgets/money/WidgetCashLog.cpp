/*
 * Fills one row of the cash log and marks it as a loss or a gain for the layout.
 */
#include "ui/widgets/money/WidgetCashLog.h"

#include "simulation/records/company/CompanyRecord.h"
#include "ui/UI.h"

#include <algorithm>

namespace bwk {

void WidgetCashLog::SetCashLogEntry(const CashLogEntry& entry) {
    object().set("loss", entry.amount < 0);
    // Rounds towards the lower whole number: 0.5 becomes 0, but -0.5 becomes -1.
    textAmount.setPlainText(UI::getShortNumberString(std::floor(entry.amount)));
    textLabel.setPlainText(entry.label);
}

void WidgetCashLog::SetHeight01(float share) {
    object().set("heightShare", std::clamp(share, 0.0f, 1.0f));
}

} // namespace bwk
