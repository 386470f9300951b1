/*
 * Advances one member of staff by the game time since their last tick. tick measures that time
 * once and hands it in turn to energy, work, boost and the figure on screen, so efficiency lost in
 * a tick already slows the work of the same tick. Idle people first look for something to do, and
 * the work itself is done in StaffWork. The remaining methods turn level, boost and training into
 * the factors by which that work is scaled.
 */
#include "catalogue/research/ResearchItem.h"
#include "catalogue/research/TrainingAnimationData.h"
#include "config/GameConfig.h"
#include "events/tutorial/Tutorial.h"
#include "market/contracts/ProjectContract.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

constexpr double FADE_DURATION = 3'000;
constexpr double VACATION_ALPHA = 0.5;
constexpr double BASE_QUALITY = 0.3;
/// The founder's enthusiasm makes up for inexperience, less with each level.
constexpr double BOSS_BASE_QUALITY_BY_LEVEL[] = {0.6, 0.5, 0.4};

/// A game comes before an engine, and an engine before a contract.
void pickUpWork(RulesServices& services, Character& person) {
    const GameManager& manager = services.gameManager;
    // A feature at progress 1 is finished, so an idle person passes it over and looks for an
    // engine or a contract.
    if (manager.currentFeature && manager.currentFeature->progress < 1) {
        // Someone who still holds a share goes back to it. A new one would wipe out the count of
        // points they have already spawned.
        if (!person.currentFeature) {
            person.bugFixingDelta = 0;
            StaffWork::takeShareOfWorkItem(services, person);
        }
        person.state = CharacterState::Working;
    } else if (manager.currentEngineDev) {
        person.engineProgress = {};
        person.state = CharacterState::CreateEngine;
    } else if (manager.currentContract && manager.currentContract->isGenericContract) {
        person.contractProgress = {};
        person.state = CharacterState::WorkOnContract;
    } else {
        // startWorking is skipped, the person stays idle, and the next tick asks again.
        return;
    }
    person.startWorking();
}

// Points into the person, so that the caller can raise the skill in place. An unknown letter gives
// null.
double* skillOf(Character& person, std::string_view letter) {
    if (letter == Character::TRAINING_T)
        return &person.technologyFactor;
    if (letter == Character::TRAINING_D)
        return &person.designFactor;
    if (letter == Character::TRAINING_S)
        return &person.speedFactor;
    return letter == Character::TRAINING_R ? &person.researchFactor : nullptr;
}

/// Raises a skill, and notes the rise for the figure to show.
void UpdateFactor(double& factor, double gain, TrainingAnimationData& shown) {
    // Must be read before the gain is added: a skill of 0.5 with a gain of 0.02 is shown as 0.5,
    // 0.02 and 0.52.
    shown.valueCurrent = factor;
    shown.valueBonus = gain;
    factor += gain;
    shown.valueTarget = factor;
}

} // namespace

void Character::tick() {
    const double now = services.gameManager.gameTime;
    // The exchange stores the new time and hands back the old one. On the first tick there is no
    // old one, so delta is 0.
    const double delta = now - std::exchange(lastUpdate, now).value_or(now);
    updateEnergy(delta);
    work(delta);
    updateBoost(delta);
    fadeFigure(delta);
}

void Character::updateEnergy(double delta) {
    // Once a vacation is overdue, efficiency drains at the same rate at which it otherwise
    // recovers. The founder is exempt, and so is anyone on fire: they recover even when overdue.
    if (!IsBoss() && !onFire && flags.nextVacation < services.gameManager.gameTime) {
        flags.needsVacation = true;
        adjustEfficiency(-delta / EFFICIENCY_RECHARGE_DURATION);
        services.tutorial.needsAHoliday();
    } else if (efficiency != 1) {
        adjustEfficiency(delta / EFFICIENCY_RECHARGE_DURATION);
    }
}

void Character::work(double delta) {
    // Has to come before the switch, because it may change the state. The new work then gets this
    // tick's time.
    if (isIdle())
        pickUpWork(services, *this);
    switch (state) {
        case CharacterState::Working: StaffWork::developGame(services, *this, delta); break;
        case CharacterState::Researching: StaffWork::research(services, *this, delta); break;
        case CharacterState::CreateEngine: StaffWork::buildEngine(services, *this, delta); break;
        case CharacterState::WorkOnContract: StaffWork::workOnContract(services, *this, delta); break;
        case CharacterState::Vacation: StaffWork::relax(*this, delta); break;
        case CharacterState::Idle:
        case CharacterState::Training: break;
    }
}

void Character::updateBoost(double delta) {
    // While the person is on fire, boostRechargeProgress runs down instead of up, and each time it
    // is used up a level is burnt. With no level left, the fire goes out.
    if (onFire && currentAnimation != ANIMATION_NAME_THINKING) {
        const double left = boostRechargeProgress - delta / ON_FIRE_DURATION;
        if (left > 0) {
            boostRechargeProgress = left;
        } else if (boostLevel > 0) {
            --boostLevel.value();
            boostRechargeProgress = 1 - left;
        } else {
            services.office.figureOf(*this).setOnFire(false);
            boostLevel = 0;
            onFire = false;
        }
    } else if (boostLevel && *boostLevel < maxBoostLevel) {
        // An idle person needs twice BOOST_RECHARGE_DURATION for a level. Someone without a
        // boostLevel does not get here and charges nothing.
        boostRechargeProgress += delta / BOOST_RECHARGE_DURATION * (isIdle() ? 0.5 : 1);
        if (boostRechargeProgress >= 1) {
            ++*boostLevel;
            boostRechargeProgress = 0;
        }
    }
}

void Character::fadeFigure(double delta) {
    IStaffFigure* figure = currentAnimation == ANIMATION_NAME_SIT_BACK ? services.office.findFigure(*this) : nullptr;
    if (!figure)
        return;
    const double alpha = figure->sitBackAlpha();
    // On vacation the figure fades from 1 to 0.5, which takes 1,500, half of FADE_DURATION. The
    // first time it sits back outside a vacation it is shown in full at once; after that it fades
    // back in step by step.
    if (state == CharacterState::Vacation)
        figure->setSitBackAlpha(std::max(VACATION_ALPHA, alpha - delta / FADE_DURATION));
    else if (!std::exchange(initAlphaSet, true))
        figure->setSitBackAlpha(1);
    else if (alpha < 1)
        figure->setSitBackAlpha(std::min(1.0, alpha + delta / FADE_DURATION));
}

double Character::getCurrentQualityFactor() const {
    const auto levelsGained = static_cast<std::size_t>(getLevel()) - 1;
    // Levels count from 1, so a founder at level 2 reads index 1 and starts from 0.5. From level 4
    // on the table has run out, and the founder gets the same base as everyone else.
    const bool isEagerFounder = IsBoss() && levelsGained < std::size(BOSS_BASE_QUALITY_BY_LEVEL);
    const double quality = (isEagerFounder ? BOSS_BASE_QUALITY_BY_LEVEL[levelsGained] : BASE_QUALITY) + qualityFactor;
    // What goes beyond 1 counts half: 1.4 becomes 1.2.
    return quality > 1 ? (quality - 1) * 0.5 + 1 : quality;
}

double Character::getBoostFactor() const {
    // On fire, level 0 gives 1.25 and level 1 gives 1.5. A missing level counts as 1.
    return onFire ? (boostLevel.value_or(1) + 1) * 0.25 + 1 : 1;
}

// The gain arrives in skill points and is divided down to the scale of the factors. The skill
// rises even when there is no figure to show it.
void Character::applyTrainingUpdate(const UpdateFactorType& update) {
    TrainingAnimationData shown{.icon = services.gameConfig.GetTrainingIcon(update.t)};
    if (double* skill = skillOf(*this, update.t))
        UpdateFactor(*skill, update.p / SKILL_POINTS_PER_FACTOR, shown);
    if (IStaffFigure* figure = services.office.findFigure(*this))
        figure->showSkillGain(shown);
}

} // namespace bwk
