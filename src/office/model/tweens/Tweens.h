#pragma once

#include "office/model/tweens/Tween.h"

namespace bwk {

class OfficeScenery;

/// Every running tween.
class Tweens {
public:
    explicit Tweens(const OfficeScenery& scenery) : scenery(scenery) {}

    /// It runs from the next `Tick`. Where several move one value, the one that was started first wins.
    Tween& start(std::shared_ptr<DisplayObject> target = nullptr);
    /// Calls may start tweens, or clear them.
    void Tick(double delta);
    /// Drops them all, with the calls that they have not made yet.
    void Clear() { running.clear(); }
    bool hasActiveTweens() const { return !running.empty(); }

private:
    const OfficeScenery& scenery;
    std::vector<std::shared_ptr<Tween>> running;
};

} // namespace bwk
