#pragma once

#include "office/model/tweens/DisplayObject.h"
#include "simulation/records/RecordsFwd.h"

#include <memory>
#include <string>
#include <vector>

namespace bwk {

class MersenneTwister;
class OfficeScenery;
class Tween;
class Tweens;
struct RulesServices;
struct SpawnedPoint;

/// One bubble on the canvas.
struct SpawnedPointVisuals : DisplayObject {
    std::string type;
    /// How many points it stands for.
    int weight = 1;
    /// Who made them, and the ids of those that have not been credited yet. A lab's bubbles carry none.
    CharacterPtr maker;
    std::vector<int> ids;
    /// Until it sets off for its counter, more points of its type may join it.
    bool isRising = false;
    bool destroyed = false;
};

/// The bubbles that rise from the desks and fly to their counters. A point counts when its bubble arrives, whatever has
/// become of its maker's figure meanwhile.
class PointBubbles {
public:
    using Bubble = std::shared_ptr<SpawnedPointVisuals>;

    PointBubbles(RulesServices& services, OfficeScenery& scenery, Tweens& tweens)
        : services(services), scenery(scenery), tweens(tweens) {}

    // A staff member's pending points. One that is already on its way is not launched a second time.
    void spawnPoint(const CharacterPtr& maker, const SpawnedPoint& point);
    /// It rises and fades, and counts at the top.
    void spawnBugRemovePoint(const CharacterPtr& maker, const SpawnedPoint& point);
    /// Only for show, since lab workers credit their points themselves.
    void spawnLabPoint(int zone, int workerId, const std::string& type, MersenneTwister& jitter);

    /// Oldest first.
    const std::vector<Bubble>& all() const { return bubbles; }
    void dropFinished();
    void clear() { bubbles.clear(); }

private:
    bool isOnItsWay(const Character& maker, int pointId) const;
    bool joinRisingBubble(const Character& maker, const SpawnedPoint& point);
    Bubble add(const std::string& type);
    Bubble carry(const CharacterPtr& maker, const SpawnedPoint& point);
    void fadeAndGrow(const Bubble& bubble, double delay, double duration, double lifeTime);
    void creditAtEnd(Tween& movement, const Bubble& bubble);
    void playSoundIn(int zone, const std::string& type, bool hasArrived) const;

    RulesServices& services;
    OfficeScenery& scenery;
    Tweens& tweens;
    std::vector<Bubble> bubbles;
};

} // namespace bwk
