#include "ui/effects/EffectTrigger.h"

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

void EffectTriggerAnimatorConfig::fire(const std::string& animationEventName) {
    const auto config = std::ranges::find(configs, animationEventName, &EffectConfig::animationEventMethod);
    if (config == configs.end() || !config->effectTrigger)
        return logger.ErrorDefault("Failed to find effect for animation event '" + animationEventName +
                                   "' in effect config.");
    config->effectTrigger->TriggerManual(config->pathToSpawnTarget.empty() ? object()
                                                                           : child(config->pathToSpawnTarget));
}

} // namespace bwk
