#pragma once

#include "config/GameConfig.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"

namespace bwk {

/// Tints its object's picture in the colour of whatever is selected.
class ApplyConfigSelectionColor : public UIComponent {
public:
    void start() override { image.setTint(services.gameConfig.colorSelectedItem); }

private:
    Picture& image = attachHere<Picture>();
};

} // namespace bwk
