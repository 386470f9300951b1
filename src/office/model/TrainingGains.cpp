/*
 * Holds back each skill gain for 700 ms before the trainee gets it. A gain is appended to
 * `currentTraining` in the trainee's `visualData` and given a tween; when that fires, the record
 * is struck off and the gain applied. `underWay` has an entry for each scheduled gain, which is
 * how a resume tells that a trainee's gains are already running.
 */
#include "office/model/TrainingGains.h"

#include "office/model/tweens/Tweens.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr double MILLISECONDS_UNTIL_APPLIED = 700;

int skillPoints(const Character& person, std::string_view letter) {
    if (letter == Character::TRAINING_D)
        return person.getDesignSkillPoints();
    if (letter == Character::TRAINING_T)
        return person.getTechnologySkillPoints();
    return letter == Character::TRAINING_S ? person.getSpeedSkillPoints() : person.getResearchSkillPoints();
}

// Erases only the first record with the same `t` and `p`, so of two equal gains one stays waiting.
// `o` takes no part in the match.
void strikeOff(std::optional<TrainingStateSaveData>& waiting, const UpdateFactorType& applied) {
    if (!waiting)
        return;
    const auto found = std::ranges::find_if(waiting->updates, [&](const UpdateFactorType& update) {
        return update.t == applied.t && update.p == applied.p;
    });
    if (found != waiting->updates.end())
        waiting->updates.erase(found);
    if (waiting->updates.empty())
        waiting.reset();
}

} // namespace

void TrainingGains::animateTrainingProgress(const CharacterPtr& trainee, const std::vector<UpdateFactorType>& updates) {
    std::optional<TrainingStateSaveData>& waiting = trainee->visualData.currentTraining;
    for (UpdateFactorType update : updates) {
        if (!waiting)
            waiting.emplace().start = services.gameManager.gameTime;
        // The gains of one batch all record the points from before any of them is applied, as
        // applying is only queued here.
        update.o = skillPoints(*trainee, update.t);
        waiting->updates.push_back(update);
        applySoon(trainee, update);
    }
}

void TrainingGains::resumeTraining(const CharacterPtr& trainee) {
    const std::optional<TrainingStateSaveData>& waiting = trainee->visualData.currentTraining;
    if (!waiting || underWay.contains(trainee.get()))
        return;
    for (const UpdateFactorType& update : waiting->updates)
        applySoon(trainee, update);
}

void TrainingGains::applySoon(const CharacterPtr& trainee, const UpdateFactorType& update) {
    underWay.insert(trainee.get());
    tweens.start().wait(MILLISECONDS_UNTIL_APPLIED).call([this, trainee, update](Tween&) {
        // `extract` takes out a single entry, where `erase` by key would also drop those of the
        // trainee's other gains.
        underWay.extract(trainee.get());
        strikeOff(trainee->visualData.currentTraining, update);
        trainee->applyTrainingUpdate(update);
    });
}

} // namespace bwk
