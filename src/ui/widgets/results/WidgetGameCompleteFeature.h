#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "ui/widgets/results/AbstractLevelUpWidget.h"

namespace bwk {

/// The experience that a finished game brought to a feature or a focus area.
class WidgetGameCompleteFeature : public AbstractLevelUpWidget {
public:
    void ApplyLevelProgressItem(const LevelProgressItem& item) override;
    void SetIcon(const std::string& picture) { imageIcon.setSource(picture); }

private:
    Picture& imageIcon = attach<Picture>("icon");
};

} // namespace bwk
