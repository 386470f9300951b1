#pragma once

#include "catalogue/research/TrainingAnimationData.h"
#include "engine/canvas/widgets/Animator.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/ProgressBar.h"
#include "simulation/records/RecordsFwd.h"
#include "simulation/records/people/VisualState.h"
#include "ui/UIComponent.h"

#include <deque>

namespace bwk {

enum class CharacterOrientation;

/// What the player sees of someone beside their figure: one tag with their name, bars, icons and boost button, and the
/// remarks and skill gains that rise from their head.
class WidgetCharacterOverlay : public UIComponent {
public:
    static constexpr char LAYOUT[] = "office/WidgetCharacterOverlay";

    /// Null for a lab worker.
    explicit WidgetCharacterOverlay(const CharacterPtr& owner);

    // The owner calls these every frame; they do nothing while nothing changes.
    void follow(Vec2 figure, CharacterOrientation facing);
    /// Of research or training; none hides the bar.
    void showProgress(std::optional<double> progress);
    void showEfficiency(double efficiency, double barAlpha);
    void SetIconState(CharacterIconState state);

    /// The player goes without a name; an expert wears the icon of their field.
    void refreshName(const Character& character);
    void saySomething(const std::string& message);
    /// Gains appear one after another.
    void SpawnTrainingStat(const TrainingAnimationData& gain);
    /// Points the person out, after a moment. False only calls off what has not begun.
    void SetIsCharacterHighlighted(bool highlighted);

private:
    /// Whatever a colleague's remark should leave in sight, on the canvas.
    std::vector<Rect> faceAndTag() const;
    float roomiestRemarkShift() const;
    Routine showTrainingStats();

    Animator& animator = attachHere<Animator>();
    SceneObject& tag = child("tag");
    SceneObject& remark = child("remark");
    Label& textSpeechBubble = attach<Label>("textSpeechBubble");
    ProgressBar& progressBar = attach<ProgressBar>("progressBar");
    ProgressBar& efficiencyBar = attach<ProgressBar>("efficiencyBar");
    Picture& imageState = attach<Picture>("imageState");
    Label& textName = attach<Label>("textName");
    Picture& iconExpert = attach<Picture>("iconExpert");
    SceneObject& gains = child("gains");
    float timeMinBetweenTrainingWidgets = tuning<float>("timeMinBetweenTrainingWidgets");
    float characterHighlightDelay = tuning<float>("characterHighlightDelay");

    Vec2 shownPosition;
    float shownDrop = 0;
    std::optional<float> shownProgress;
    float shownEfficiency = -1;
    double shownBarAlpha = 0;
    CharacterIconState iconState = CharacterIconState::None;
    std::deque<TrainingAnimationData> trainingAnimationQueue;
    RoutineHandle showingTrainingStats;
    RoutineHandle coroutineCharacterHighlight;
};

} // namespace bwk
