#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/ProgressBar.h"

namespace bwk {

class MultiSceneController;

/// The loading screen, whose bar follows the scene loader.
class LoadAppData : public Component {
public:
    /// The bar is never quite empty, so that it looks alive from the start.
    static constexpr float initialProgress = 0.1f;

    explicit LoadAppData(MultiSceneController& loader);

    void SetLoadProgress(float progress, std::string_view status = {});
    void SetLoadStatus(std::string_view status);

private:
    ProgressBar& imageLoadingBar = attach<ProgressBar>("imageLoadingBar");
    Label* textLoadingStatus = attachOptional<Label>("textLoadingStatus");
};

} // namespace bwk
