#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// The ground of one category of a grid, with its name and picture. It lights up when its tab is pressed.
class WidgetCategoryBackground : public CachedComponentsBehaviour {
public:
    std::string TextCategory() const { return textCategory.text(); }
    void SetTextCategory(const std::string& name) { textCategory.setText(name); }
    void SetImageCategory(const std::string& picture) { imageCategory.setSource(picture); }

    /// Lights up at once, and fades after so many seconds of real time.
    void AnimateSelection(float delayForFadeOut);

    void onEnable() override { imageCategoryFocus.setOpacity(0); }

private:
    Label& textCategory = attach<Label>("textCategory");
    Picture& imageCategory = attach<Picture>("imageCategory");
    SceneObject& imageCategoryFocus = child("categoryFocus");
};

} // namespace bwk
