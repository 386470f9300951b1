/*
 * Fires effects on request or on animation cues. A cue name is looked up in the configs, and the
 * effect found there goes through TriggerManual to fire, which either shows it in place or spawns
 * a copy, centres that and shows it. Showing also starts the timer that later hides or destroys
 * it. AnimationEventHook works apart from this and hands cues to the receivers on another object.
 */
#include "ui/spare/EffectTrigger.h"

#include "engine/canvas/widgets/Animator.h"
#include "foundation/Logger.h"

#include <algorithm>

namespace bwk {

namespace {

constexpr Logger logger{"bwk::EffectTrigger"};

} // namespace

void EffectTrigger::awake() {
    if (settings.hideOnAwake)
        setActive(false);
}

EffectTrigger* EffectTrigger::TriggerManual(EffectTrigger* effectTrigger, Vec2 canvasPoint) {
    if (effectTrigger)
        return effectTrigger->fire(canvasPoint);
    // The exchange clears the flag as it reads it, so later calls stay silent until something sets
    // the flag again.
    if (std::exchange(printEffectNullErrorOnce, false))
        logger.ErrorDefault("effectTrigger == null. Not spawning effect");
    return nullptr;
}

EffectTrigger* EffectTrigger::TriggerManual(EffectTrigger* effectTrigger, SceneObject* spawnTarget) {
    if (!spawnTarget) {
        logger.ErrorDefault("spawnTarget == null. Use the overloaded method instead that requires a Vec2 instead of a "
                            "SceneObject for positioning.");
        return nullptr;
    }
    EffectTrigger* copy = TriggerManual(effectTrigger, spawnTarget->canvasRect().center());
    // There is no copy if the effect was missing or was shown in place, and then nothing is moved
    // under the target.
    if (copy) {
        // The copy is already centred on the target, and the move under it keeps that place unless
        // the position is zeroed next.
        copy->object().setParent(*spawnTarget, true);
        if (!copy->settings.worldPositionStays)
            copy->object().setPosition({});
    }
    return copy;
}

EffectTrigger* EffectTrigger::fire(Vec2 canvasPoint) {
    if (settings.effectTriggerType == EffectTriggerType::ShowSceneObject) {
        show();
        return nullptr;
    }
    // The copy becomes a sibling of the original and takes its settings, so it runs its own
    // lifetime. An effect that spawns copies therefore needs a parent.
    auto& copy = object().parent()->spawn<EffectTrigger>(object().source(), settings);
    copy.object().setCanvasCenter(canvasPoint);
    copy.show();
    return &copy;
}

void EffectTrigger::show() {
    setActive(true);
    if (settings.timeActive > 0)
        startRoutine(callAfter(waitScaled(settings.timeActive),
                               [this] { settings.destroyAfterLifetime ? object().destroy() : setActive(false); }));
}

AnimationEventHook::AnimationEventHook(SceneObject* receiver) : receiver(receiver ? receiver : object().parent()) {
    listen(attachHere<Animator>().onCue, [this](const std::string& cue) { OnAnimationEvent(cue); });
}

void AnimationEventHook::BroadcastAnimationEvent(const AnimationEventReceiver::Parameter& param) {
    if (!receiver)
        return;
    // The search covers the whole subtree, so the comparison leaves out receivers that sit on
    // objects further down.
    for (auto* listener : receiver->componentsInChildren<AnimationEventReceiver>())
        if (&listener->object() == receiver.get())
            listener->OnAnimationEvent(param);
}

EffectTriggerAnimatorConfig::EffectTriggerAnimatorConfig(std::vector<EffectConfig> configs)
    : configs(std::move(configs)) {
    listen(attachHere<Animator>().onCue, [this](const std::string& name) { fire(name); });
}

EffectTrigger* EffectTriggerAnimatorConfig::GetEffectFromList(std::size_t index) const {
    if (index >= configs.size()) {
        logger.ErrorDefault("Index out of range. Index: " + std::to_string(index));
        return nullptr;
    }
    EffectTrigger* effect = configs[index].effectTrigger.get();
    if (!effect)
        logger.ErrorDefault("Failed to find effect for animation event with index '" + std::to_string(index) +
                            "' in effect config.");
    return effect;
}

EffectTrigger* EffectTriggerAnimatorConfig::GetEffectFromAnimationEvent(const std::string& animationEventName) const {
    const EffectConfig* config = configFor(animationEventName);
    return config ? config->effectTrigger.get() : nullptr;
}

// Only the first config with the name is considered. If its effect is gone, the lookup fails, even
// if a later config has the same name.
const EffectConfig* EffectTriggerAnimatorConfig::configFor(const std::string& animationEventName) const {
    const auto config = std::ranges::find(configs, animationEventName, &EffectConfig::animationEventMethod);
    if (config != configs.end() && config->effectTrigger)
        return &*config;
    logger.ErrorDefault("Failed to find effect for animation event '" + animationEventName + "' in effect config.");
    return nullptr;
}

void EffectTriggerAnimatorConfig::fire(const std::string& animationEventName) {
    // A failed lookup has already been logged by configFor, and a config that comes back has a
    // live effect.
    if (const EffectConfig* config = configFor(animationEventName)) {
        const std::string& path = config->pathToSpawnTarget;
        EffectTrigger::TriggerManual(config->effectTrigger.get(), path.empty() ? &object() : &child(path));
    }
}

} // namespace bwk
