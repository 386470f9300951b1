#pragma once

#include "simulation/records/RecordsFwd.h"

#include <set>
#include <vector>

namespace bwk {

class Tweens;
struct RulesServices;
struct UpdateFactorType;

/// The skill gains that a training has earned but not yet given. Each waits a moment in its trainee's `visualData`,
/// where a save finds it, and leaves as it is applied.
class TrainingGains {
public:
    TrainingGains(RulesServices& services, Tweens& tweens) : services(services), tweens(tweens) {}

    void animateTrainingProgress(const CharacterPtr& trainee, const std::vector<UpdateFactorType>& updates);
    /// Sets the gains of a loaded trainee going again. Those that are under way are left alone.
    void resumeTraining(const CharacterPtr& trainee);
    void clear() { underWay.clear(); }

private:
    void applySoon(const CharacterPtr& trainee, const UpdateFactorType& update);

    RulesServices& services;
    Tweens& tweens;
    /// Once for each gain.
    std::multiset<const Character*> underWay;
};

} // namespace bwk
