#include "ui/grid/WidgetCategoryBackground.h"

#include "foundation/scene/Interpolation.h"

namespace bwk {

void WidgetCategoryBackground::AnimateSelection(float delayForFadeOut) {
    constexpr float FADE_SECONDS = 1;
    stopAllRoutines();
    startRoutine(GUITools::FromToLerpCoroutineRealTime(1, 0, FADE_SECONDS, delayForFadeOut,
                                                       [this](float alpha) { imageCategoryFocus.setOpacity(alpha); }));
}

} // namespace bwk
