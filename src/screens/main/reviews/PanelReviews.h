#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "simulation/records/RecordsFwd.h"
#include "ui/facade/EnterParams.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/FadeCanvasGroupAlpha.h"
#include "ui/widgets/ratings/WidgetReviewItem.h"

namespace bwk {

/// Reveals the reviews of the game that was just released, faster with every tap. Confirming them pays out whatever
/// was promised for the release.
class PanelReviews : public AbstractBWKPanel {
public:
    /// Hides the reviews, and reveals them from the first.
    void replayAnimation();

private:
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnBackRequested() override;
    void OnUserClick(int clickCount) override;

    /// The office is there again at once, and this screen fades away in front of it.
    void fadeAway();
    void ResetAnimation();
    Routine DoAnimate(std::vector<ReviewType> reviews);
    void OnButtonConfirm();
    /// Null before the first release.
    GamePtr reviewedGame() const;

    Picture& imageTopic = attach<Picture>("topic");
    Picture& imagePlatform = attach<Picture>("platform");
    BWKButtonContainer& buttonConfirm = attach<BWKButtonContainer>("buttonConfirm");
    std::vector<WidgetReviewItem*> widgetsReviews = attachAll<WidgetReviewItem>("review");
    FadeCanvasGroupAlpha& fadeCanvasGroup = attachHere<FadeCanvasGroupAlpha>();
    float animationStartDelay = tuning<float>("animationStartDelay");
    float delayBetweenReviews = tuning<float>("delayBetweenReviews");

    UIModalEnterParams enterParams;
    float animationSpeedMod = 1;
};

} // namespace bwk
