#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace bwk {

/// After a delay, draws the children of its object to a point: those far away creep, and those nearby rush in.
class ParticleEffectPullToPosition : public Component {
public:
    /// In the object's own units.
    Vec2 TargetPosition;
    Vec2 positionOffset;
    float delay = 1;
    float particleVelocityMultiplicator = 2.5f;
    /// Keeps them moving while the engine's time stands still.
    bool usesUnscaledTime = false;
    /// Raised once, for the first to arrive.
    Event<> OnParticlesReachedTarget;

    void start() override { startRoutine(pull()); }

private:
    struct Particle {
        Handle<SceneObject> item;
        float velocityFactor = 1;
    };

    Routine pull();
    /// Answers whether it has arrived.
    bool move(const Particle& particle, float seconds) const;
};

} // namespace bwk
