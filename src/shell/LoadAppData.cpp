#include "shell/LoadAppData.h"

#include "framework/scenes/MultiSceneController.h"

#include <algorithm>

namespace bwk {

LoadAppData::LoadAppData(MultiSceneController& loader) {
    SetLoadProgress(initialProgress);
    listen(loader.OnAsyncLoadingProgressChanged,
           [this](float loaded) { SetLoadProgress(std::lerp(initialProgress, 1.0f, std::clamp(loaded, 0.0f, 1.0f))); });
}

void LoadAppData::SetLoadProgress(float progress, std::string_view status) {
    imageLoadingBar.setFill(progress);
    SetLoadStatus(status);
}

void LoadAppData::SetLoadStatus(std::string_view status) {
    if (textLoadingStatus)
        textLoadingStatus->setPlainText(status);
}

} // namespace bwk
