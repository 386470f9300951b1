#pragma once

#include <optional>
#include <string>
#include <vector>

namespace bwk {

enum class CharacterIconState;
struct SpawnedPoint;
struct TrainingAnimationData;
struct UpdateFactorType;

/// What a figure can be seen doing at its desk.
enum class StaffPose { SitBack, Typing, Thinking, DrawNotepad };

/// The figure of one staff member. It drives the person's work: it calls `Character::loopEnded` after each pass of a
/// pose's loop, `Character::animationEnded` when a pose has been left, and `Character::pointsArrived` for its bubbles.
class IStaffFigure {
public:
    virtual ~IStaffFigure() = default;

    // Poses. Each has a lead-in, a loop and a lead-out.
    virtual void startPose(StaffPose pose) = 0;
    /// Leans back without the lead-in.
    virtual void startSitBackLoop() = 0;
    virtual void continuePose(StaffPose pose) = 0;
    virtual void endPose(StaffPose pose) = 0;
    /// The opacity of the leaning figure, which fades during a vacation.
    virtual double sitBackAlpha() const = 0;
    virtual void setSitBackAlpha(double alpha) = 0;
    virtual void setOnFire(bool onFire) = 0;
    virtual void playPong() = 0;

    // Point bubbles. The figure tells `GameManager::increaseSpawnedPoints` of each.
    virtual void spawnPoint(const SpawnedPoint& point) = 0;
    virtual void spawnBugRemovePoint(const SpawnedPoint& point) = 0;

    // Research and training.
    virtual void startResearching() = 0;
    virtual void finishResearching() = 0;
    /// Shows the gains, and hands each to `Character::applyTrainingUpdate` as it does.
    virtual void animateTrainingProgress(const std::vector<UpdateFactorType>& updates) = 0;
    virtual void showSkillGain(const TrainingAnimationData& gain) = 0;

    // Labels and icons.
    virtual void saySomething(const std::string& message, std::optional<double> milliseconds) = 0;
    virtual void refreshName() = 0;
    virtual CharacterIconState iconState() const = 0;
    virtual void setIconState(CharacterIconState state) = 0;
    virtual void setHighlighted(bool highlighted) = 0;

    /// Writes the figure's present look into its person's `visualData`, ready to be saved.
    virtual void storeLook() = 0;
};

} // namespace bwk
