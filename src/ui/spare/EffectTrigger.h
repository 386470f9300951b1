#pragma once

#include "engine/scene/Component.h"

#include <string>
#include <variant>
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

    // Firing. Each answers the copy, or null when the effect was shown in its own place. Without an effect or a target
    // nothing happens, and that is logged.
    static EffectTrigger* TriggerManual(EffectTrigger* effectTrigger, Vec2 canvasPoint);
    /// The copy moves with the target from then on.
    static EffectTrigger* TriggerManual(EffectTrigger* effectTrigger, SceneObject* spawnTarget);
    /// Cleared by the first missing effect, since an animation may ask for it in every loop.
    static inline bool printEffectNullErrorOnce = true;

    void awake() override;

private:
    EffectTrigger* fire(Vec2 canvasPoint);
    void show();

    Settings settings;
};

/// A component that is told of animation events by the hooks below it.
class AnimationEventReceiver : public Component {
public:
    using Parameter = std::variant<std::string, int>;

    virtual void OnAnimationEvent(const Parameter& param) = 0;
};

/// Passes animation events on to every receiver on another object: its parent, unless it is given one. The cues of its
/// own object's clips are such events.
class AnimationEventHook : public Component {
public:
    explicit AnimationEventHook(SceneObject* receiver = nullptr);

    void OnAnimationEvent(const std::string& param) { BroadcastAnimationEvent(param); }
    void OnAnimationEventASD(int param) { BroadcastAnimationEvent(param); }

private:
    void BroadcastAnimationEvent(const AnimationEventReceiver::Parameter& param);

    Handle<SceneObject> receiver;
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
