#pragma once

#include "ui/controls/BWKToggleContainer.h"

namespace bwk {

/// One of the three audiences, with its letter on a badge that takes the audience's colour while it is selected.
class WidgetTargetAudienceToggle : public BWKToggleContainer {
public:
    void SetTextShort(const std::string& letter) { textShortLabel.setText(letter); }
    void SetColor(Color color) { object().set("badgeColor", color); }

private:
    Label& textShortLabel = attach<Label>("textShortLabel");
};

} // namespace bwk
