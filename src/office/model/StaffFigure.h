#pragma once

#include "office/model/animation/BitmapAnimationX.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/RecordsFwd.h"

#include <array>

namespace bwk {

class OfficeModel;
struct RulesServices;

/// A staff member at a desk. It plays the poses that the person asks for, and reports their ends, which is what starts
/// and ends work. `CharacterOverlay` adds everything that is only seen.
class StaffFigure : public IStaffFigure {
public:
    /// Goes on from the look that was stored in the person, if there is one.
    StaffFigure(RulesServices& services, OfficeModel& office, CharacterPtr character);

    const CharacterPtr character;

    /// Moves every animation on to the present game time.
    void OnTick();

    void startPose(StaffPose pose) override;
    void startSitBackLoop() override;
    void continuePose(StaffPose pose) override;
    void endPose(StaffPose pose) override;
    double sitBackAlpha() const override { return animationOf(StaffPose::SitBack).alpha; }
    void setSitBackAlpha(double alpha) override { animationOf(StaffPose::SitBack).alpha = alpha; }
    void setOnFire(bool onFire) override;
    void playPong() override;

    void spawnPoint(const SpawnedPoint& point) override;
    void spawnBugRemovePoint(const SpawnedPoint& point) override;

    void startResearching() override;
    void finishResearching() override;
    void animateTrainingProgress(const std::vector<UpdateFactorType>& updates) override;

    CharacterIconState iconState() const override { return icon; }
    void setIconState(CharacterIconState state) override { icon = state; }
    void storeLook() override;

    // Nobody sees these until the figure is drawn.
    void showSkillGain(const TrainingAnimationData&) override {}
    void saySomething(const std::string&, std::optional<double>) override {}
    void refreshName() override {}
    void setHighlighted(bool) override {}

protected:
    /// From back to front.
    std::vector<BitmapAnimationX*> animations;
    /// Null when the monitor faces away.
    std::unique_ptr<BitmapAnimationX> screenAnimation;

private:
    BitmapAnimationX& animationOf(StaffPose pose) const { return *poses.at(static_cast<std::size_t>(pose)); }
    void buildAnimations();
    void loadState(const CharacterOverlaySaveState& state);
    void resumeCurrentPose();
    void showOnly(StaffPose pose);
    void setScreenPaused(bool paused);
    void endedAnimation(StaffPose pose);

    RulesServices& services;
    OfficeModel& office;
    std::array<std::unique_ptr<BitmapAnimationX>, 4> poses;
    /// The notepad or the tea cup.
    std::unique_ptr<BitmapAnimationX> deskObject;
    CharacterIconState icon = CharacterIconState::None;
};

} // namespace bwk
