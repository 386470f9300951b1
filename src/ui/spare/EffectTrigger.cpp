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

EffectTrigger* EffectTrigger::TriggerManual(Vec2 canvasPoint) {
    if (settings.effectTriggerType == EffectTriggerType::ShowSceneObject) {
        show();
        return nullptr;
    }
    auto& copy = object().parent()->spawn<EffectTrigger>(object().source(), settings);
    copy.object().setCanvasCenter(canvasPoint);
    copy.show();
    return &copy;
}

EffectTrigger* EffectTrigger::TriggerManual(SceneObject& spawnTarget) {
    EffectTrigger* copy = TriggerManual(spawnTarget.canvasRect().center());
    if (copy) {
        copy->object().setParent(spawnTarget, true);
        if (!settings.worldPositionStays)
            copy->object().setPosition({});
    }
    return copy;
}

void EffectTrigger::show() {
    setActive(true);
    if (settings.timeActive > 0)
        startRoutine(callAfter(waitScaled(settings.timeActive),
                               [this] { settings.destroyAfterLifetime ? object().destroy() : setActive(false); }));
}

AnimationEventHook::AnimationEventHook() {
    listen(attachHere<Animator>().onCue, [this](const std::string& cue) { OnAnimationEvent(cue); });
}

EffectTriggerAnimatorConfig::EffectTriggerAnimatorConfig(std::vector<EffectConfig> configs)
    : configs(std::move(configs)) {
    listen(attachHere<AnimationEventHook>().OnAnimationEvent, [this](const std::string& name) { fire(name); });
}

EffectTrigger* EffectTriggerAnimatorConfig::GetEffectFromList(std::size_t index) const {
    if (index < configs.size() && configs[index].effectTrigger)
        return configs[index].effectTrigger.get();
    logger.ErrorDefault("There is no effect with the index " + std::to_string(index));
    return nullptr;
}

EffectTrigger* EffectTriggerAnimatorConfig::GetEffectFromAnimationEvent(const std::string& animationEventName) const {
    const EffectConfig* config = configFor(animationEventName);
    return config ? config->effectTrigger.get() : nullptr;
}

const EffectConfig* EffectTriggerAnimatorConfig::configFor(const std::string& animationEventName) const {
    const auto config = std::ranges::find(configs, animationEventName, &EffectConfig::animationEventMethod);
    if (config != configs.end() && config->effectTrigger)
        return &*config;
    logger.ErrorDefault("Failed to find effect for animation event '" + animationEventName + "' in effect config.");
    return nullptr;
}

void EffectTriggerAnimatorConfig::fire(const std::string& animationEventName) {
    if (const EffectConfig* config = configFor(animationEventName)) {
        const std::string& path = config->pathToSpawnTarget;
        config->effectTrigger->TriggerManual(path.empty() ? object() : child(path));
    }
}

} // namespace bwk
