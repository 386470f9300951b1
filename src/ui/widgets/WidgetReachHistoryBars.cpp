/*
 * Draws each reach as a bar scaled against the highest one, reusing bars from earlier calls and
 * hiding those left over.
 */
#include "ui/widgets/WidgetReachHistoryBars.h"

#include "ui/widgets/WidgetSaleBar.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr double SHORTEST_BAR = 0.05;

} // namespace

void WidgetReachHistoryBars::Set(const std::vector<double>& reaches) {
    if (reaches.empty())
        return;
    object().set("count", static_cast<int>(reaches.size()));
    while (bars.size() < reaches.size())
        bars.push_back(&transformContent.spawn<WidgetSaleBar>(templateBar));

    // At least 1, so that a list of zeros does not divide by zero. Reaches of 4, 50 and 200 give
    // 0.02, raised to 0.05, then 0.25 and 1.
    const double peak = std::max(1.0, std::ranges::max(reaches));
    for (std::size_t index = 0; index < bars.size(); ++index) {
        bars[index]->SetEnabled(index < reaches.size());
        if (index < reaches.size())
            bars[index]->setScaleY(std::max(SHORTEST_BAR, reaches[index] / peak));
    }
}

} // namespace bwk
