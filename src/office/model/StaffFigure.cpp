/*
 * Shows one person through four pose animations, a desk object and, where there is one, a screen,
 * all driven by game time. Starting a pose hides and pauses the others, and when an animation
 * ends, its callback either tells the character or moves on to the loop. The look is read from the
 * character's visualData on construction and written back by storeLook, which lets a new figure
 * replace an old one. Points and training gains are passed on to the office.
 */
#include "office/model/StaffFigure.h"

#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/Training.h"
#include "office/model/OfficeModel.h"
#include "office/model/animation/BitmapAnimationFactory.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

using namespace AnimationName;

/// A pose, the name by which a person knows it, and its place in a save.
struct PoseEntry {
    StaffPose pose;
    const char* name;
    // A pointer to the member, so that loading and storing walk the same table and a pose is
    // written to the field it is read from.
    std::optional<BitmapAnimationSaveState> CharacterOverlaySaveState::* saved;
};

/// In the order of `StaffPose`.
constexpr std::array<PoseEntry, 4> POSES{{
    {StaffPose::SitBack, Character::ANIMATION_NAME_SIT_BACK, &CharacterOverlaySaveState::sitBackAnimation},
    {StaffPose::Typing, Character::ANIMATION_NAME_TYPING, &CharacterOverlaySaveState::typingAnimation},
    {StaffPose::Thinking, Character::ANIMATION_NAME_THINKING, &CharacterOverlaySaveState::thinkingAnimation},
    {StaffPose::DrawNotepad, Character::ANIMATION_NAME_DRAW_NOTEPAD, &CharacterOverlaySaveState::drawNotepadAnimation},
}};

// A missing animation or an empty state changes nothing, so the figure keeps the look it was built
// with.
void load(BitmapAnimationX* animation, const std::optional<BitmapAnimationSaveState>& state) {
    if (animation && state)
        animation->loadState(*state);
}

} // namespace

StaffFigure::StaffFigure(RulesServices& services, OfficeModel& office, CharacterPtr character)
    : character(std::move(character)), services(services), office(office) {
    buildAnimations();
    // The parameter of the same name has been moved from, hence this->character. Loading must come
    // before resumeCurrentPose, which judges by the loaded state whether a pose is running.
    loadState(this->character->visualData);
    resumeCurrentPose();
    StaffFigure::setOnFire(this->character->onFire);
}

void StaffFigure::buildAnimations() {
    const int level = services.company().currentLevel;
    screenAnimation = BitmapAnimationFactory::createScreenAnimation(office.sheets, level, *character);
    if (screenAnimation) {
        screenAnimation->gotoAndStop(LOOP);
        // The list holds plain pointers to animations that the members own. Replacing one of them
        // later without updating the list would leave a dangling pointer for OnTick.
        animations.push_back(screenAnimation.get());
    }

    for (const PoseEntry& entry : POSES) {
        auto& animation = poses.at(static_cast<std::size_t>(entry.pose));
        animation = BitmapAnimationFactory::createAnimation(office.sheets, services.gameConfig, entry.pose, *character);
        animation->alpha = entry.pose == StaffPose::SitBack ? 1 : 0;
        // The callback captures the figure's address, so a figure must not be copied or moved once
        // it is built.
        animation->onAnimationEnded = [this, pose = entry.pose] { endedAnimation(pose); };
        animations.push_back(animation.get());
    }
    // Someone with no saved state starts out sitting back, the one pose that is built visible.
    animationOf(StaffPose::SitBack).gotoAndStop(LOOP);

    deskObject = BitmapAnimationFactory::createDeskObject(office.sheets, level, *character);
    deskObject->gotoAndStop(ALL);
    animations.push_back(deskObject.get());
}

void StaffFigure::loadState(const CharacterOverlaySaveState& state) {
    for (const PoseEntry& entry : POSES)
        load(&animationOf(entry.pose), state.*entry.saved);
    load(screenAnimation.get(), state.screenAnimation);
    load(deskObject.get(), state.notepadImage);
    icon = state.iconState;
}

/// A person whose pose stands still, as it does in a save made between two poses, would never work again.
void StaffFigure::resumeCurrentPose() {
    for (const PoseEntry& entry : POSES) {
        const BitmapAnimationX& animation = animationOf(entry.pose);
        // Running means neither paused nor without a current animation. If the character is typing
        // but the saved animation stands still, the pose starts again from its beginning.
        const bool isRunning = !animation.paused && !animation.currentAnimation().empty();
        if (character->currentAnimation == entry.name && !isRunning)
            StaffFigure::startPose(entry.pose);
    }
}

void StaffFigure::storeLook() {
    CharacterOverlaySaveState& state = character->visualData;
    for (const PoseEntry& entry : POSES)
        state.*entry.saved = animationOf(entry.pose).saveState();
    // Without a screen, the field is emptied, so that no state of an earlier screen stays in the
    // save.
    state.screenAnimation = screenAnimation ? std::optional(screenAnimation->saveState()) : std::nullopt;
    state.notepadImage = deskObject->saveState();
    state.iconState = icon;
}

void StaffFigure::OnTick() {
    // Animations call back from inside Tick, and that can lead to this person's dismissal. The
    // caller must hold a handle to the figure until the loop is over, as OfficeModel::tickTweens
    // does.
    for (BitmapAnimationX* animation : animations)
        animation->Tick(services.gameManager.gameTime);
}

void StaffFigure::startPose(StaffPose pose) {
    // This comes before the storyboard because it pauses every pose, including the one about to
    // start.
    showOnly(pose);
    animationOf(pose).playStoryBoard({START, LOOP});
}

void StaffFigure::startSitBackLoop() {
    showOnly(StaffPose::SitBack);
    animationOf(StaffPose::SitBack).playStoryBoard({LOOP});
}

// Only lifts the pause, so the pose goes on from where it stood, while startPose would play its
// opening again.
void StaffFigure::continuePose(StaffPose pose) {
    animationOf(pose).paused = false;
    if (pose == StaffPose::Typing)
        setScreenPaused(false);
}

void StaffFigure::endPose(StaffPose pose) {
    // The screen stops at once, while the pose still plays its closing part. The character hears
    // of the end from endedAnimation.
    setScreenPaused(true);
    animationOf(pose).playStoryBoard({END, STOP});
}

void StaffFigure::showOnly(StaffPose pose) {
    for (const auto& animation : poses) {
        animation->alpha = 0;
        animation->paused = true;
    }
    animationOf(pose).alpha = 1;
    deskObject->alpha = pose == StaffPose::DrawNotepad ? 0 : 1;
    // The screen runs only during typing, so switching to any other pose halts it.
    setScreenPaused(pose != StaffPose::Typing);
}

void StaffFigure::setScreenPaused(bool paused) {
    if (screenAnimation)
        screenAnimation->paused = paused;
}

void StaffFigure::endedAnimation(StaffPose pose) {
    BitmapAnimationX& animation = animationOf(pose);
    const std::string_view playing = animation.currentAnimation();
    // The order of the tests decides. An empty name or END means that the pose is over, even if it
    // is paused, and the character is told which one. LOOP, or a pause in any other part, counts
    // as a finished round. What remains is an opening that has run out, and it leads into the
    // loop.
    if (playing.empty() || playing == END)
        character->animationEnded(POSES.at(static_cast<std::size_t>(pose)).name);
    else if (playing == LOOP || animation.paused)
        character->loopEnded();
    else
        animation.playStoryBoard({LOOP});
}

void StaffFigure::setOnFire(bool onFire) {
    for (BitmapAnimationX* animation : animations)
        animation->onFire = onFire;
}

void StaffFigure::playPong() {
    office.playPong();
}

void StaffFigure::spawnPoint(const SpawnedPoint& point) {
    // The bubble gets the character and not this figure, so it can still credit its points after
    // the figure has been replaced.
    office.bubbles.spawnPoint(character, point);
}

void StaffFigure::spawnBugRemovePoint(const SpawnedPoint& point) {
    office.bubbles.spawnBugRemovePoint(character, point);
}

void StaffFigure::startResearching() {
    const ResearchItemPtr& activity = character->currentResearch;
    if (!activity || !activity->isTraining)
        return;
    const ResearchItemPtr training = services.training.findById(activity->id);
    // The flag is set anew from the catalogue by id, and an id that is not found there counts as
    // no skill training.
    activity->isSkillTraining = training && training->isSkillTraining;
}

void StaffFigure::finishResearching() {
    using enum CharacterIconState;
    // Other icons stay as they are, since they do not belong to the activity that has ended.
    if (icon == Research || icon == Train || icon == GameReport)
        icon = None;
}

void StaffFigure::animateTrainingProgress(const std::vector<UpdateFactorType>& updates) {
    office.trainingGains.animateTrainingProgress(character, updates);
}

} // namespace bwk
