#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "market/reviews/ReviewType.h"
#include "ui/UIComponent.h"
#include "ui/widgets/ratings/WidgetRatingStar.h"

namespace bwk {

/// One review, on a `ReviewCard`: the score flickers and settles, the stars light up, and then comes the verdict.
class WidgetReviewItem : public UIComponent {
public:
    using TimeScale = IEnumeratorExtensions::TimeScale;

    void ResetAnimation();
    /// The card must be shown.
    void DoAnimate(ReviewType review, TimeScale timeScale);

private:
    Routine reveal(int score, TimeScale timeScale);
    Routine flickerTowards(int score, TimeScale timeScale);
    Routine lightStars(int score, TimeScale timeScale);
    void play(const char* sound);

    Label& textScore = attach<Label>("textScore");
    SceneObject& goTextContainer = child("verdict");
    Label& textReview = attach<Label>("textReview");
    Label& textMagazine = attach<Label>("textMagazine");
    SceneObject& goHighscoreIcon = child("topScore");
    std::vector<WidgetRatingStar*> widgetsStars = attachAll<WidgetRatingStar>("star");
    float starStepInterval = tuning<float>("starStepInterval");
    float starsStartDelay = tuning<float>("starsStartDelay");
};

} // namespace bwk
