/*
 * Moves a person's research or training on by one tick. research turns the time into effort and
 * the effort into progress. For a training, train first looks at how long it has run and from time
 * to time lets rollGains draw what was learnt. The gains go to the figure as a list and are not
 * added to the skills here; Character::applyTrainingUpdate is what adds a gain to its skill.
 */
#include "catalogue/research/Training.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace bwk::StaffWork {
namespace {

constexpr double TIME_BETWEEN_GAINS = 2'000;
/// A training that follows another within this time teaches less.
constexpr double TRAINING_FATIGUE_TIME = 40'000;
/// So does one in a studio that has not released anything for this long.
constexpr double WEEKS_UNTIL_RUSTY = 22;
constexpr double LEAST_RECEPTIVENESS = 0.3;
constexpr double CHANCE_TO_PASS_CAP = 0.1;

// One row ties the letter of a gain to its weight in the training and to the factor that is
// checked against the cap.
struct TaughtSkill {
    const char* letter;
    double ResearchItem::* weight;
    double CharacterRecord::* factor;
    // Whether a gain may land exactly on the cap or has to stay below it.
    bool mayReachCap;
};

constexpr std::array<TaughtSkill, 4> TAUGHT_SKILLS{{
    {Character::TRAINING_T, &ResearchItem::tF, &CharacterRecord::technologyFactor, true},
    {Character::TRAINING_D, &ResearchItem::dF, &CharacterRecord::designFactor, true},
    {Character::TRAINING_R, &ResearchItem::rF, &CharacterRecord::researchFactor, false},
    {Character::TRAINING_S, &ResearchItem::sF, &CharacterRecord::speedFactor, false},
}};

/// How much of a training the person takes in. Those who have had a break forget what they trained last.
double receptiveness(RulesServices& services, Character& trainee, const ResearchItem& training) {
    double value = trainee.efficiency * trainee.getBoostFactor();
    // For someone on fire only efficiency and boost count, and their training history is neither
    // read nor cleared.
    if (!trainee.onFire) {
        CharacterFlagsType& flags = trainee.flags;
        // A timestamp of 0 means that there was no earlier training. From a value of 1, repeating
        // the last training within the fatigue time leaves 1 - 0.2 - 0.3 = 0.5, or 0.4 if it was
        // the one before that as well.
        if (flags.lastTrainingTimestamp != 0 &&
            services.gameManager.gameTime - flags.lastTrainingTimestamp < TRAINING_FATIGUE_TIME) {
            value -= 0.2;
        } else {
            // With the ids cleared, neither check below can match, so a repeat after a break costs
            // nothing.
            flags.lastTrainingId.clear();
            flags.secondLastTrainingId.clear();
        }
        if (flags.secondLastTrainingId == training.id)
            value -= 0.1;
        if (flags.lastTrainingId == training.id)
            value -= 0.3;
        const Company& company = services.company();
        if (!company.gameLog.empty() && company.currentWeek - company.gameLog.back()->releaseWeek > WEEKS_UNTIL_RUSTY)
            value -= 0.2;
    }
    // The deductions add up to 0.8 at most, so a value of 1 would drop to 0.2 without this limit.
    return std::max(LEAST_RECEPTIVENESS, value);
}

void rollGains(RulesServices& services, Character& trainee, const ResearchItem& activity,
               const ResearchItem& training) {
    Company& company = services.company();
    const double potential = receptiveness(services, trainee, training) * static_cast<double>(training.basePoints);
    std::array<double, TAUGHT_SKILLS.size()> luck{};
    // Each skill has its own luck, but a single further draw decides for all four whether the cap
    // is ignored.
    for (double& draw : luck)
        draw = company.getRandom();
    const bool ignoresCap = company.getRandom() < CHANCE_TO_PASS_CAP;
    const double cap = training.maxP / Character::SKILL_POINTS_PER_FACTOR;

    std::vector<UpdateFactorType> gains;
    for (std::size_t index = 0; index < TAUGHT_SKILLS.size(); ++index) {
        const TaughtSkill& skill = TAUGHT_SKILLS[index];
        // A potential of 20, a weight of 0.5 and a luck of 0.75 give floor(7.5) = 7 points.
        const double gain = std::floor(potential * training.*skill.weight * luck[index]);
        const double raised = gain / Character::SKILL_POINTS_PER_FACTOR + trainee.*skill.factor;
        // A gain that would pass the cap is dropped whole, not trimmed. With a cap of 500 points
        // and a skill at 490, a gain of 15 is lost; one of 10 lands on the cap, which is enough
        // for technology and design but not for research and speed.
        const bool isWithinCap = skill.mayReachCap ? raised <= cap : raised < cap;
        if (gain == 0 || !(ignoresCap || isWithinCap))
            continue;
        gains.push_back({.p = gain, .t = skill.letter});
        // The pointer comparison picks out the research row. In a special training its gain also
        // rises as research points.
        if (skill.factor == &CharacterRecord::researchFactor && activity.type == WorkItems::TYPE_SPECIAL_TRAINING)
            trainee.spawnPoints(gain, Point::RESEARCH);
    }
    services.office.figureOf(trainee).animateTrainingProgress(gains);
}

void train(RulesServices& services, Character& trainee, ResearchItem& activity, double delta) {
    const ResearchItemPtr training = services.training.findById(activity.id);
    if (!training)
        return;
    // Rests on the progress of earlier ticks, because research adds this tick's share only after
    // train has returned.
    const double timeTrained = activity.progress * activity.duration.value();
    // A training with a tick of its own replaces the rolls altogether.
    if (training->tick) {
        training->tick(trainee, delta);
    } else if (!activity.lastSpawnTick) {
        // The first tick only sets the mark, so the first roll comes after 2,000 of training. If
        // that roll falls at 2,030, the next one comes at 4,030 or later.
        activity.lastSpawnTick = 0;
    } else if (timeTrained - *activity.lastSpawnTick >= TIME_BETWEEN_GAINS) {
        activity.lastSpawnTick = timeTrained;
        rollGains(services, trainee, activity, *training);
    }
}

} // namespace

void research(RulesServices& services, Character& person, double delta) {
    if (delta <= 0 || !person.isWorking())
        return;
    // Even an exhausted person researches at half speed.
    const double effort = delta - delta * 0.5 * (1 - person.efficiency);
    const ResearchItemPtr activity = person.currentResearch;
    // An efficiency of 0.5 turns a delta of 40 into an effort of 30; with a duration of 3,000 and
    // a boost of 1.5 the gain is 0.015. Without an activity the effort is not divided by a
    // duration.
    const double gain = effort / (activity ? activity->duration.value() : 1) * person.getBoostFactor();
    // Gets the effort without the boost, which enters the gains through receptiveness instead.
    if (activity && activity->isTraining)
        train(services, person, *activity, effort);
    services.gameManager.increaseResearchProgress(person, gain);
}

} // namespace bwk::StaffWork
