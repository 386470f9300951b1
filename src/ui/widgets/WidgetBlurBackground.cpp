/*
 * Runs the opacity from one value to another over fadeDuration, checking at each step that the
 * component still exists.
 */
#include "ui/widgets/WidgetBlurBackground.h"

#include "foundation/scene/Interpolation.h"

namespace bwk {

Routine WidgetBlurBackground::Fade(float start, float end) {
    return GUITools::FromToLerpCoroutineGameTime(start, end, fadeDuration, 0, [self = Handle(this)](float alpha) {
        if (self)
            self->SetAlpha(alpha);
    });
}

} // namespace bwk
