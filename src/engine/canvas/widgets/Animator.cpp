/*
 * Moves clips along and tells listeners of the cues they pass. The constructor collects the item's
 * children that have `cues` and reads their keys and cues once; `duration` and `loops` are read
 * anew at each step. `update` calls `advance` for the clips that play, which writes `progress` and
 * `value` back to the layout's clip and then raises the events.
 */
#include "engine/canvas/widgets/Animator.h"

#include "engine/core/Curve.h"
#include "engine/core/Engine.h"
#include "engine/system/QtText.h"

#include <QJSValue>
#include <QPointer>
#include <QQuickItem>

namespace bwk {

namespace {

// A script array or object can arrive wrapped in a `QJSValue`; unwrapped, it reads as a plain list
// or map.
QVariant scriptProperty(const QObject& object, const char* name) {
    const QVariant value = object.property(name);
    return value.metaType() == QMetaType::fromType<QJSValue>() ? value.value<QJSValue>().toVariant() : value;
}

Curve curveOf(const QObject& clip) {
    std::vector<double> pairs;
    for (const QVariant& number : scriptProperty(clip, "keys").toList())
        pairs.push_back(number.toDouble());
    return Curve::fromPairs(pairs, clip.property("linear").toBool() ? Curve::Shape::Linear : Curve::Shape::Smooth);
}

} // namespace

struct Animator::Playback {
    void show(float newProgress) {
        progress = newProgress;
        if (clip) {
            clip->setProperty("progress", progress);
            clip->setProperty("value", curve.evaluate(progress));
        }
    }

    // Becomes null when the layout destroys the clip. `show` then only notes the progress, and
    // `update` passes the clip over.
    QPointer<QObject> clip;
    std::string name;
    Curve curve;
    QVariantMap cues;
    float progress = 0;
    bool playing = false;
};

Animator::Animator() {
    for (QObject* clip : object().item().children())
        if (clip->property("cues").isValid())
            playbacks.push_back(
                {clip, fromQt(clip->objectName()), curveOf(*clip), scriptProperty(*clip, "cues").toMap()});
}

Animator::~Animator() = default;

const Animator::Playback* Animator::tryFind(std::string_view name) const {
    const auto found = std::ranges::find(playbacks, name, &Playback::name);
    return found == playbacks.end() ? nullptr : &*found;
}

// For callers that need the clip to exist, where `tryFind` returns null instead. Of several clips
// with one name, both find the first.
Animator::Playback& Animator::find(std::string_view name) {
    const auto found = std::ranges::find(playbacks, name, &Playback::name);
    if (found == playbacks.end())
        throw SceneError("No clip named '" + std::string(name) + "' on " + object().path());
    return *found;
}

bool Animator::hasClip(std::string_view name) const {
    return tryFind(name) != nullptr;
}

void Animator::play(std::string_view name) {
    // Must come first, because `seek` also stops the clip.
    seek(name, 0);
    find(name).playing = true;
}

bool Animator::isPlaying(std::string_view name) const {
    return hasClip(name) && tryFind(name)->playing;
}

void Animator::seek(std::string_view name, float progress) {
    Playback& playback = find(name);
    playback.playing = false;
    playback.show(progress);
}

void Animator::onEnable() {
    for (const Playback& playback : playbacks)
        if (playback.clip && playback.clip->property("autoPlay").toBool())
            play(playback.name);
}

void Animator::update() {
    for (Playback& playback : playbacks)
        if (playback.playing && playback.clip)
            advance(playback, Engine::current().deltaTime() * speed);
}

void Animator::advance(Playback& playback, float seconds) {
    const float duration = playback.clip->property("duration").toFloat();
    const float before = playback.progress;
    // Without a duration the clip is at its end at once.
    const float after = duration > 0 ? before + seconds / duration : 1;
    const bool loops = playback.clip->property("loops").toBool();
    const bool finished = after >= 1 && !loops;
    // Set before any event is raised, so that a listener to `onFinished` can play the clip again.
    playback.playing = !finished;
    playback.show(finished ? 1 : std::fmod(after, 1.0f));

    for (const auto& [cue, value] : playback.cues.asKeyValueRange()) {
        const float at = value.toFloat();
        // A cue counts from `before` up to but not including `after`, so one that falls on a
        // frame's end waits for the next frame and is not raised twice. When a loop goes from 0.9
        // to 1.1, cues at 0.95 and, one round on, at 0.05 are passed. A finishing clip raises all
        // that remain, even one at 1.
        const bool passed = at >= before ? at < after || finished : loops && at + 1 < after;
        if (passed)
            onCue(fromQt(cue));
    }
    if (finished)
        onFinished(playback.name);
}

} // namespace bwk
