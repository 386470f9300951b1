#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "ui/widgets/AbstractBWKWidget.h"

namespace bwk {

struct LevelProgressItem;

/// A `LevelRow`: a bar of experience that fills, starts over when a level is reached, and then announces that level.
class AbstractLevelUpWidget : public AbstractBWKWidget {
public:
    static constexpr char LAYOUT[] = "ui/LevelRow";

    /// Shows where the item stood before its gain.
    virtual void ApplyLevelProgressItem(const LevelProgressItem& item);
    /// A target above 1 passes a level on the way. The speed is asked for every frame.
    void AnimateProgress(float targetValue, std::function<float()> timeScale = {});

    float Progress() const { return imageProgressBar.fill(); }
    void SetProgress(float progress);
    void SetTextName(const std::string& name) { textName.setPlainText(name); }
    bool IsLevelUp() const { return goLevelUpContainer.isActiveSelf(); }
    void SetIsLevelUp(bool isLevelUp);
    void SetLevelUpLevel(double level);

    /// The level to announce.
    double LevelUpNewLevel = 0;

    void awake() override { goLevelUpContainer.setActive(false); }

private:
    void showAnimatedProgress(float value);

    ProgressBar& imageProgressBar = attach<ProgressBar>("progress");
    /// Keeps showing where the bar started from.
    ProgressBar& imageProgressBarDifference = attach<ProgressBar>("progressBefore");
    Label& textName = attach<Label>("textName");
    SceneObject& goLevelUpContainer = child("levelUp");
    Label& textLevelUp = attach<Label>("textLevelUp");
    float animateProgressDuration = tuning<float>("animateProgressDuration", 0.1f);
};

} // namespace bwk
