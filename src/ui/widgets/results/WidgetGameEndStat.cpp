/*
 * Writes one statistic into its line, without making the content visible.
 */
#include "ui/widgets/results/WidgetGameEndStat.h"

#include "foundation/BWKExtensions.h"

#include <cmath>

namespace bwk {

void WidgetGameEndStat::SetStat(const CareerStatistics::AnimationItem& stat) {
    textName.setPlainText(stat.name);
    textFigure.setPlainText(stat.figure);
    // A bonus of 12.9 reads as +12; a line that does not score clears the text.
    textBonus.setPlainText(stat.scores() ? "+" + BWKExtensions::ToLongNumberString(std::floor(stat.value)) : "");
    if (textHolder)
        textHolder->setPlainText(stat.holder);
}

} // namespace bwk
