/*
 * Moves a person between sitting back, typing, thinking and drawing on the notepad. The figure
 * reports the end of a loop to loopEnded, which either continues the pose or ends it, with
 * nextAnimation naming what should follow. animationEnded then starts that pose, or has the person
 * sit back at the end of the frame if there is no more work. The game manager is told through
 * workEnded when someone idle finishes a loop or sits down.
 */
#include "foundation/MathHelpers.h"
#include "foundation/RandomTools.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameController.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <array>
#include <utility>

namespace bwk {
namespace {

constexpr std::array WORK_ANIMATIONS{Character::ANIMATION_NAME_TYPING, Character::ANIMATION_NAME_THINKING,
                                     Character::ANIMATION_NAME_DRAW_NOTEPAD};

// Any other name, the empty one included, counts as sitting back.
StaffPose poseOf(std::string_view animation) {
    if (animation == Character::ANIMATION_NAME_TYPING)
        return StaffPose::Typing;
    if (animation == Character::ANIMATION_NAME_THINKING)
        return StaffPose::Thinking;
    return animation == Character::ANIMATION_NAME_DRAW_NOTEPAD ? StaffPose::DrawNotepad : StaffPose::SitBack;
}

/// Quick people stop to think less often, and those on fire never.
bool takesUp(const Character& person, StaffPose pose, Company& company) {
    if (pose == StaffPose::DrawNotepad)
        return company.getRandom() > 0.5;
    // The chance falls with speed: 0.3 at a speed of 0, 0.2 at 0.4, and 0.05 from 1 upwards.
    if (pose == StaffPose::Thinking)
        return !person.onFire && company.getRandom() < 0.3 - MathHelpers::Clamp(person.speedFactor * 0.25, 0, 0.25);
    return true;
}

// Picks again until a pose is accepted. The loop relies on typing being in the list and accepted
// by takesUp every time; the refusals of the other two make typing the most frequent result.
const char* drawNextAnimation(const Character& person, Company& company) {
    while (true) {
        const char* animation = RandomTools::GetRandomElement(WORK_ANIMATIONS);
        if (takesUp(person, poseOf(animation), company))
            return animation;
    }
}

} // namespace

void Character::startAnimations() {
    currentAnimation = ANIMATION_NAME_SIT_BACK;
    services.office.figureOf(*this).startSitBackLoop();
}

// More than a query: someone who has work but still sits back gets the pose continued, which leads
// on towards typing through loopEnded. Thinking does not count as working, so fixBugs gathers no
// time during it.
bool Character::isWorking() {
    if (working && currentAnimation == ANIMATION_NAME_SIT_BACK) {
        if (IStaffFigure* figure = services.office.findFigure(*this))
            figure->continuePose(StaffPose::SitBack);
    }
    return currentAnimation == ANIMATION_NAME_TYPING || currentAnimation == ANIMATION_NAME_DRAW_NOTEPAD;
}

void Character::loopEnded() {
    IStaffFigure* figure = services.office.findFigure(*this);
    if (!figure || currentAnimation.empty() || !services.gameManager.company)
        return;
    const StaffPose pose = poseOf(currentAnimation);
    if (pose == StaffPose::Typing && working) {
        typingLoopEnded(*figure);
    } else if (pose == StaffPose::Typing) {
        figure->endPose(pose);
        services.gameManager.workEnded(*this);
    } else if (pose == StaffPose::SitBack && !working) {
        // The figure keeps sitting before the manager hears of it, so a new task given in
        // workEnded meets a figure whose loop is running.
        figure->continuePose(pose);
        services.gameManager.workEnded(*this);
    } else {
        // Reached after thinking or drawing, and by someone sitting back who now has work. All of
        // them go on to typing; if the work has ended meanwhile, animationEnded makes them sit
        // back instead.
        nextAnimation = ANIMATION_NAME_TYPING;
        figure->endPose(pose);
    }
}

void Character::typingLoopEnded(IStaffFigure& figure) {
    // While switching is not allowed the person simply types on, and no random numbers are drawn.
    const bool maySwitch = services.gameManager.isAnimationSwitchAllowed(*this);
    const char* next = maySwitch ? drawNextAnimation(*this, services.company()) : ANIMATION_NAME_TYPING;
    if (poseOf(next) == StaffPose::Typing) {
        figure.continuePose(StaffPose::Typing);
        return;
    }
    nextAnimation = next;
    figure.endPose(StaffPose::Typing);
}

void Character::animationEnded(const std::string& animation) {
    // A late report about an animation that has since been replaced must not disturb the current
    // one.
    if (animation != currentAnimation)
        return;
    if (!working) {
        sitBackAtEndOfFrame();
        return;
    }
    // The exchange empties nextAnimation, so a planned pose is used once and typing is the
    // fallback afterwards.
    currentAnimation = nextAnimation.empty() ? ANIMATION_NAME_TYPING : std::exchange(nextAnimation, {});
    if (IStaffFigure* figure = services.office.findFigure(*this))
        figure->startPose(poseOf(currentAnimation));
}

void Character::sitBackAtEndOfFrame() {
    // The flag allows one pending callback at a time; further calls before it runs do nothing.
    if (std::exchange(delayedSitBackStarted, true))
        return;
    // The callback holds a weak pointer, so it neither keeps the person alive nor touches one who
    // is gone by the end of the frame.
    services.controller.invokeAtEndOfFrame([weakSelf = weak_from_this()] {
        const CharacterPtr self = weakSelf.lock();
        if (!self)
            return;
        // Cleared before the figure is looked up, as otherwise a person without a figure could not
        // schedule sitting back again.
        self->delayedSitBackStarted = false;
        // No figure means that the person has been dismissed, or belongs to a company that is gone.
        if (IStaffFigure* figure = self->services.office.findFigure(*self)) {
            // The pose is set before workEnded, so that whatever the manager starts there builds
            // on a person already sitting back and is not overwritten.
            self->currentAnimation = ANIMATION_NAME_SIT_BACK;
            figure->startPose(StaffPose::SitBack);
            self->services.gameManager.workEnded(*self);
        }
    });
}

} // namespace bwk
