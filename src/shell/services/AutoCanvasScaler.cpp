/*
 * Picks the reference size by a single test, tablet or not, and CheckUIScale alone writes it to
 * the current canvas; asking for the size changes nothing there.
 */
#include "shell/services/AutoCanvasScaler.h"

#include "config/GameConfig.h"
#include "engine/canvas/Canvas.h"
#include "shell/GameController.h"

namespace bwk::AutoCanvasScaler {

Vec2 GetReferenceResolution() {
    if (GameController::GetIsTablet())
        return {GameConfig::DEFAULT_CONTENT_WIDTH_TABLET, GameConfig::DEFAULT_CONTENT_HEIGHT_TABLET};
    return {GameConfig::DEFAULT_CONTENT_WIDTH, GameConfig::DEFAULT_CONTENT_HEIGHT};
}

void CheckUIScale() {
    Canvas::current().referenceSize = GetReferenceResolution();
}

} // namespace bwk::AutoCanvasScaler
