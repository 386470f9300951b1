/*
 * Runs a level row from its state before a gain to its state after it. ApplyLevelProgressItem sets
 * the bars and stores the level to announce, so it belongs before AnimateProgress. The animation
 * then sends each value to showAnimatedProgress, which wraps the bar at 1 and announces the stored
 * level once.
 */
#include "ui/widgets/results/AbstractLevelUpWidget.h"

#include "engine/core/Curve.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "shell/Sound.h"
#include "simulation/records/LevelCalculator.h"

namespace bwk {

namespace {

constexpr double VOLUME_LEVEL_UP = 0.25;

} // namespace

void AbstractLevelUpWidget::ApplyLevelProgressItem(const LevelProgressItem& item) {
    SetTextName(item.name);
    // Turns a percentage into a share: 40 fills 0.4 of the bar.
    SetProgress(static_cast<float>(item.progress / 100));
    SetLevelUpLevel(item.level);
    LevelUpNewLevel = item.newLevel;
}

void AbstractLevelUpWidget::SetProgress(float progress) {
    imageProgressBar.setFill(progress);
    imageProgressBarDifference.setFill(progress);
    goLevelUpContainer.setActive(progress >= 1);
}

void AbstractLevelUpWidget::SetIsLevelUp(bool isLevelUp) {
    goLevelUpContainer.setActive(isLevelUp);
    if (isLevelUp)
        SetLevelUpLevel(LevelUpNewLevel);
}

void AbstractLevelUpWidget::SetLevelUpLevel(double level) {
    textLevelUp.setText(BWKExtensions::localize("Lvl. ") + std::to_string(BWKExtensions::FloorToInt(level)));
}

void AbstractLevelUpWidget::AnimateProgress(float targetValue, std::function<float()> timeScale) {
    // A target below the bar lies in a new level, which starts from empty.
    const float start = targetValue < Progress() ? 0 : Progress();
    SetProgress(start);
    // Hides the announcement of an earlier run; while it is active, showAnimatedProgress would not
    // announce again.
    SetIsLevelUp(false);
    imageProgressBarDifference.setActive(true);

    const auto fill = [this, start, targetValue, easing = Curve::easeInOut()](float progress) {
        showAnimatedProgress(std::lerp(start, targetValue, easing.evaluate(progress)));
    };
    startRoutine(IEnumeratorExtensions::LerpScaleable(0, 1, animateProgressDuration, fill, std::move(timeScale)));
}

void AbstractLevelUpWidget::showAnimatedProgress(float value) {
    // Keeps only the part within the level: a value of 1.25 fills a quarter of the bar, and
    // exactly 1 leaves it empty.
    imageProgressBar.setFill(std::fmod(value, 1.0f));
    // SetIsLevelUp makes IsLevelUp true, so later values above 1 do not repeat the sound.
    if (value >= 1 && !IsLevelUp()) {
        SetIsLevelUp(true);
        imageProgressBarDifference.setActive(false);
        services.sound.playSoundOnce("levelUp", VOLUME_LEVEL_UP);
    }
}

} // namespace bwk
