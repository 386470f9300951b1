#pragma once

#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace bwk {

enum class EffectTriggerType { SpawnTemplate, ShowSceneObject };

/// A decoration that waits out of sight until it is fired. To spawn copies, it must have been made from a template.
class EffectTrigger : public Component {
public:
    struct Settings {
        EffectTriggerType effectTriggerType = EffectTriggerType::SpawnTemplate;
        /// Seconds until it is taken away again; 0 for never.
        float timeActive = 0;
        /// Otherwise it is only hidden.
        bool destroyAfterLifetime = false;
        bool hideOnAwake = true;
        /// Otherwise a copy starts at its target's corner.
        bool worldPositionStays = true;
    };

    explicit EffectTrigger(Settings settings) : settings(settings) {}

    // Firing. Each answers the copy, or null when the effect was shown in its own place.
    EffectTrigger* TriggerManual(Vec2 canvasPoint);
    /// The copy moves with the target from then on.
    EffectTrigger* TriggerManual(SceneObject& spawnTarget);

    void awake() override;

private:
    void show();

    Settings settings;
};

/// Hands the cues of its object's clips to whoever listens to it, as animation events.
class AnimationEventHook : public Component {
public:
    AnimationEventHook();

    Event<const std::string&> OnAnimationEvent;
};

/// Which effect an animation event fires, and at which part of the layout.
struct EffectConfig {
    std::string animationEventMethod;
    Handle<EffectTrigger> effectTrigger;
    /// Empty for the animated object itself.
    std::string pathToSpawnTarget{};
};

/// Fires effects on the cues of its object's clips.
class EffectTriggerAnimatorConfig : public Component {
public:
    explicit EffectTriggerAnimatorConfig(std::vector<EffectConfig> configs);

    // Null, with an error logged, when there is none.
    EffectTrigger* GetEffectFromList(std::size_t index) const;
    EffectTrigger* GetEffectFromAnimationEvent(const std::string& animationEventName) const;

private:
    const EffectConfig* configFor(const std::string& animationEventName) const;
    void fire(const std::string& animationEventName);

    std::vector<EffectConfig> configs;
};

} // namespace bwk
