#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/widgets/AbstractBWKWidget.h"

#include <functional>
#include <string>

namespace bwk {

/// A round badge that counts up to a game's points, and marks them if they are the company's best yet.
class WidgetBadgeNewBest : public AbstractBWKWidget {
public:
    void SetValue(int value);
    void SetIsNewBest(bool isNewBest);
    void SetImageIcon(const std::string& picture) { image.setSource(picture); }

    /// From 0, at a speed that is asked for every frame. The mark comes at the end.
    void AnimateCountUp(int finalValue, float duration, bool isNewRecord, std::function<float()> timeScale = {});

private:
    Label& textValue = attach<Label>("textValue");
    Picture& image = attach<Picture>("image");
    RoutineHandle counting;
};

} // namespace bwk
