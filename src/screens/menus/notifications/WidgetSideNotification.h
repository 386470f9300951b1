#pragma once

#include "engine/canvas/widgets/Animator.h"
#include "engine/canvas/widgets/Button.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/core/Curve.h"
#include "events/EventsFwd.h"
#include "foundation/scene/Interpolation.h"
#include "ui/UIComponent.h"

#include <optional>

namespace bwk {

/// One card of the stack at the side of the office. It moves on game time, so it stands still during a pause.
class WidgetSideNotification : public UIComponent {
public:
    WidgetSideNotification();

    /// Makes it a fresh card for this message. A mandatory one takes no taps, since it opens by itself.
    void Initialize(NotificationPtr message, bool mandatory);
    const NotificationPtr& Message() const { return notification; }
    bool IsMandatoryNotification() const { return isMandatoryNotification; }

    // Moving. Places are its top left corner within the stack.
    void FadeIn(Vec2 spawnPlace, Vec2 slot);
    /// Puts it there as a card that arrived earlier, without sound or preview.
    void placeAt(Vec2 slot, double arrivalTime);
    void Reorder(Vec2 slot);
    /// Only the first call acts.
    void FadeOut(float exitX);
    /// In milliseconds of game time; none while it is still sliding in.
    std::optional<double> TimeGameAtFadeInFinish() const { return timeGameAtFadeInFinish; }

    // Growing old. Again only the first call acts.
    /// Draws the preview back in, and then marks a story or an interview.
    void TextPreviewFadeOut();
    void startBlinking();
    /// In seconds.
    float WarningFadeDuration() const { return warningFadeDuration; }

    Event<WidgetSideNotification&> OnUserClick;
    /// It has slid out, and can be used again.
    Event<WidgetSideNotification&> OnFinish;

private:
    void dress();
    void FadeVertical(Vec2 slot, float duration, float delay);
    void finishFadeIn();
    RoutineHandle animate(float duration, float delay, LerpUpdate step, LerpFinish finish = {});
    void stopAnimations();
    Curve curve(const char* name) const { return Curve::fromPairs(tuning<std::vector<double>>(name)); }

    Button& button = attach<Button>("buttonCard");
    Picture& imageIcon = attach<Picture>("icon");
    Label& textPreview = attach<Label>("textPreview");
    Label& textExcerpt = attach<Label>("textExcerpt");
    Animator& animationMandatory = attachHere<Animator>();

    // In seconds of game time.
    float spawnDuration = tuning<float>("spawnDuration");
    float despawnDuration = tuning<float>("despawnDuration");
    float reorderDelay = tuning<float>("reorderDelay");
    float warningFadeDuration = tuning<float>("warningFadeDuration");
    float durationPreviewTextFade = tuning<float>("durationPreviewTextFade");
    Curve spawnCurve = curve("spawnCurve");
    Curve despawnCurve = curve("despawnCurve");
    Curve warningFadeCurve = curve("warningFadeCurve");

    NotificationPtr notification;
    std::optional<float> spawnY;
    std::optional<double> timeGameAtFadeInFinish;
    bool isMandatoryNotification = false;
    bool isTextPreviewFadeOutTriggered = false;
    bool isBlinking = false;
    bool isFadingOut = false;
    RoutineHandle moving;
    RoutineHandle blinking;
    RoutineHandle previewFading;
};

} // namespace bwk
