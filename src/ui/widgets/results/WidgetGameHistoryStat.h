#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"

#include <string>

namespace bwk {

enum class GameHistoryStatType { UnitsSold, Costs, Income, Profit, Released, Fans, TopSalesRank };

/// One figure on the card of a released game.
class WidgetGameHistoryStat : public UIComponent {
public:
    void SetLabel(const std::string& text) { textLabel.setPlainText(text); }
    void SetValue(const std::string& text) { textValue.setPlainText(text); }
    void SetValueColor(Color color) { textValue.setColor(color); }

    /// An empty name hides the picture.
    void SetImageIcon(const std::string& picture);
    /// Shows the picture that goes with this kind of figure, if there is one.
    void SetType(GameHistoryStatType statType);

private:
    Label& textLabel = attach<Label>("textLabel");
    Label& textValue = attach<Label>("textValue");
    Picture& imageIcon = attach<Picture>("icon");
};

} // namespace bwk
