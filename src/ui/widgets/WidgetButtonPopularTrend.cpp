/*
 * Shows the current trend as a labelled button, which stays hidden until SetTrend brings a trend
 * with a label. The label last shown is kept to tell whether anything has changed. A tap fades in
 * the description, and a timer takes it away again.
 */
#include "ui/widgets/WidgetButtonPopularTrend.h"

#include "config/GameConfig.h"
#include "simulation/GameTrends.h"
#include "simulation/General.h"

namespace bwk {

WidgetButtonPopularTrend::WidgetButtonPopularTrend() {
    SetEnabled(false);
    widgetDescription.SetEnabled(false);
    buttonDescription.SetCallback([this] { OnButtonDescription(); });
}

void WidgetButtonPopularTrend::SetTrend(const std::optional<TrendType>& trend) {
    const std::string label = trend ? services.gameTrends.getLabel(*trend) : std::string();
    // Trends are compared by label alone, so one with the same label leaves the icon and badge
    // untouched.
    if (std::exchange(shownLabel, label) == label)
        return;
    SetEnabled(!label.empty());
    if (!trend || label.empty())
        return;

    buttonDescription.TextComponent().setPlainText(label);
    buttonDescription.SetIcon(pictureOf(*trend));
    const bool isAudience = trend->type == "audience";
    audienceBadge.setActive(isAudience);
    if (isAudience) {
        audienceBadge.set("letter", General::GetShortAudienceLabel(trend->audience));
        audienceBadge.set("color", services.gameConfig.GetAudienceColor(trend->audience));
    }
}

// Gives an empty name for other types, such as "audience", which is shown by the badge instead.
std::string WidgetButtonPopularTrend::pictureOf(const TrendType& trend) const {
    if (trend.type == "genre")
        return services.gameConfig.GetGenreIcon(trend.genre);
    if (trend.type == "newTopics")
        return "icon_new_topics";
    if (trend.type == "strangeCombos")
        return "icon_strange_combos";
    return {};
}

void WidgetButtonPopularTrend::OnButtonDescription() {
    // Taps are ignored while the description is open, so that no second timer can cut a later
    // showing short.
    if (widgetDescription.isActiveSelf())
        return;
    widgetDescription.SetEnabled(true);
    widgetDescription.AnimateFadeAlpha(0, 1);
    schedule(callAfter(waitScaled(durationDescription), [this] { widgetDescription.SetEnabled(false); }));
}

} // namespace bwk
