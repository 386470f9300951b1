#include "screens/menus/notifications/WidgetSideNotification.h"

#include "config/GameConfig.h"
#include "events/Notification.h"
#include "foundation/helpers/Localize.h"
#include "screens/main/cards/GameClock.h"
#include "shell/Sound.h"
#include "simulation/GameManager.h"

#include <algorithm>
#include <cmath>
#include <sstream>
#include <utility>

namespace bwk {
namespace {

constexpr char ATTENTION_CLIP[] = "attention";
/// A new card comes out of thin air over this share of its way.
constexpr float APPEARING_SHARE = 0.15f;

float share(const Curve& curve, float progress) {
    return std::clamp(curve.evaluate(progress), 0.0f, 1.0f);
}

/// The first line that tells something, which in a letter comes after the greeting. A command to open a screen has no
/// text for the player.
std::string excerptOf(const Notification& message) {
    if (message.header.starts_with('{'))
        return {};
    std::istringstream lines(message.text);
    std::string line;
    while (std::getline(lines, line) && (line.empty() || line.ends_with(',')))
        ;
    return line;
}

} // namespace

WidgetSideNotification::WidgetSideNotification() {
    button.setAction([this] {
        if (!isMandatoryNotification)
            OnUserClick(*this);
    });
    listen(services.gameManager.OnResume, [this] {
        if (isMandatoryNotification && !timeGameAtFadeInFinish)
            animationMandatory.play(ATTENTION_CLIP);
    });
}

void WidgetSideNotification::Initialize(NotificationPtr message, bool mandatory) {
    stopAnimations();
    notification = std::move(message);
    isMandatoryNotification = mandatory;
    spawnY.reset();
    timeGameAtFadeInFinish.reset();
    isTextPreviewFadeOutTriggered = isBlinking = isFadingOut = false;

    object().setOpacity(1);
    object().setBlocksInput(true);
    object().set("presence", 1.0f);
    object().set("previewShare", 0.0f);
    object().set("isStoryAlert", false);
    dress();
    setActive(true);
    if (mandatory)
        animationMandatory.play(ATTENTION_CLIP);
}

void WidgetSideNotification::dress() {
    const NotificationIconType icon = notification->iconType;
    const GameConfig& config = services.gameConfig;
    const std::string platform = notification->image.empty() ? "" : config.GetPlatformIcon(notification->image);
    imageIcon.setSource(platform.empty() ? config.GetSpriteForNotificationItem(icon) : platform);

    object().set("isPlatform", !platform.empty());
    object().set("isMandatory", isMandatoryNotification);
    object().set("isChoice",
                 notification->lastPage()->IsDecisionNotification() || icon == NotificationIconType::IllegalActivities);
    object().set("style", static_cast<int>(Notification::GetStyleFromIcon(icon)));

    const std::string& previewKey = notification->previewTextLocaKey;
    textPreview.setPlainText(previewKey.empty() ? "" : BWKExtensions::localize(previewKey, "heading"));
    textExcerpt.setPlainText(excerptOf(*notification));
}

void WidgetSideNotification::FadeIn(Vec2 spawnPlace, Vec2 slot) {
    spawnY = spawnPlace.y;
    object().setPosition(spawnPlace);
    object().set("presence", 0.0f);
    FadeVertical(slot, spawnDuration, 0);
}

void WidgetSideNotification::placeAt(Vec2 slot, double arrivalTime) {
    object().setPosition(slot);
    timeGameAtFadeInFinish = arrivalTime;
}

void WidgetSideNotification::Reorder(Vec2 slot) {
    const float shareOfWay = spawnY ? std::abs((object().position().y - slot.y) / (*spawnY - slot.y)) : 1;
    FadeVertical(slot, spawnDuration * std::min(shareOfWay, 1.0f), timeGameAtFadeInFinish ? reorderDelay : 0);
}

void WidgetSideNotification::FadeVertical(Vec2 slot, float duration, float delay) {
    const float startY = object().position().y;
    const auto step = [this, startY, slot, presence = object().get<float>("presence")](float progress) {
        object().setPosition({slot.x, std::lerp(startY, slot.y, share(spawnCurve, progress))});
        object().set("presence", std::min(presence + progress / APPEARING_SHARE, 1.0f));
    };
    moving.stop();
    moving = animate(duration, delay, step, [this] { finishFadeIn(); });
}

void WidgetSideNotification::finishFadeIn() {
    if (timeGameAtFadeInFinish)
        return;
    timeGameAtFadeInFinish = services.gameManager.gameTime;
    services.sound.playNewNotification();
    if (!textPreview.text().empty())
        previewFading = animate(durationPreviewTextFade, 0, [this](float out) { object().set("previewShare", out); });
}

void WidgetSideNotification::FadeOut(float exitX) {
    if (std::exchange(isFadingOut, true))
        return;
    stopAnimations();
    object().setBlocksInput(false);
    const auto step = [this, start = object().position(), exitX](float progress) {
        object().setPosition({std::lerp(start.x, exitX, share(despawnCurve, progress)), start.y});
        object().setOpacity(1 - progress);
    };
    moving = animate(despawnDuration, 0, step, [this] {
        setActive(false);
        notification.reset();
        OnFinish(*this);
    });
}

void WidgetSideNotification::TextPreviewFadeOut() {
    if (std::exchange(isTextPreviewFadeOutTriggered, true))
        return;
    const auto step = [this, shown = object().get<float>("previewShare")](float progress) {
        object().set("previewShare", shown * (1 - progress));
    };
    previewFading.stop();
    previewFading = animate(durationPreviewTextFade, 0, step, [this] {
        object().set("isStoryAlert", notification->isStoryAlert || notification->isGameInterview);
    });
}

void WidgetSideNotification::startBlinking() {
    if (std::exchange(isBlinking, true))
        return;
    const auto step = [this](float progress) { object().setOpacity(warningFadeCurve.evaluate(progress)); };
    blinking = animate(warningFadeDuration, 0, step, [this] { object().setOpacity(1); });
}

RoutineHandle WidgetSideNotification::animate(float duration, float delay, LerpUpdate step, LerpFinish finish) {
    return schedule(BWKExtensions::FromToLerpCoroutineCustomTime(gameClock(services.gameManager), 0, 1, duration, delay,
                                                                 std::move(step), std::move(finish)));
}

void WidgetSideNotification::stopAnimations() {
    moving.stop();
    blinking.stop();
    previewFading.stop();
}

} // namespace bwk
