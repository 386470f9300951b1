/*
 * Draws the object's children to a point, frame by frame. After the delay, pull collects them once
 * and then loops, while move advances each one and reports whether it has arrived.
 */
#include "ui/spare/ParticleEffectPullToPosition.h"

#include "engine/core/Engine.h"
#include "engine/system/UnreplayedRandom.h"

#include <algorithm>

namespace bwk {

namespace {

/// The pull is measured in steps of this many units.
constexpr float UNITS_PER_STEP = 100;
constexpr float ARRIVAL_DISTANCE_SQUARED = 0.1f;
constexpr float PULL = 10;
constexpr float SLOWEST = 0.1f;
constexpr float FASTEST = 100;

} // namespace

Routine ParticleEffectPullToPosition::pull() {
    co_await (usesUnscaledTime ? waitReal : waitScaled)(delay);
    std::vector<Particle> particles;
    for (SceneObject* item : object().children())
        particles.push_back({*item, UnreplayedRandom::range(1.0f, 2.0f)});

    // The flag outlives the frames, so the event is raised once, while the loop goes on moving
    // items after their arrival.
    for (bool hasAnyArrived = false;;) {
        const Engine& engine = Engine::current();
        for (const Particle& particle : particles) {
            const bool hasArrived =
                particle.item && move(particle, usesUnscaledTime ? engine.realDeltaTime() : engine.deltaTime());
            if (hasArrived && !std::exchange(hasAnyArrived, true))
                OnParticlesReachedTarget();
        }
        co_await nextFrame();
    }
}

bool ParticleEffectPullToPosition::move(const Particle& particle, float seconds) const {
    const Vec2 position = particle.item->position();
    const Vec2 target = TargetPosition + positionOffset;
    const float distance = (target - position).length() / UNITS_PER_STEP;
    const float squared = distance * distance;
    const bool hasArrived = squared <= ARRIVAL_DISTANCE_SQUARED;
    // With both factors at 1, 500 units are 5 steps, and the speed is 10 / 25 = 0.4. The arrived
    // case also keeps a distance of 0 out of the division.
    const float speed =
        hasArrived
            ? 1
            : std::clamp(PULL / squared * particle.velocityFactor * particleVelocityMultiplicator, SLOWEST, FASTEST);
    // The cap of 1 stops a fast item or a long frame from overshooting.
    particle.item->setPosition(lerp(position, target, std::min(1.0f, speed * seconds)));
    return hasArrived;
}

} // namespace bwk
