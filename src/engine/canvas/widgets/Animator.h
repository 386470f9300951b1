#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Plays the `Clip`s declared in its object's layout, on scaled time and while the object is shown. A clip has a
/// `duration` and `keys`; the layout binds whatever should move to the clip's `value` or `progress`:
///
///     Clip { id: pulse; objectName: "pulse"; duration: 0.3; keys: [0, 1, 0.5, 1.2, 1, 1] }
///     scale: pulse.value
class Animator : public Component {
public:
    Animator();
    ~Animator() override;

    bool hasClip(std::string_view name) const;
    /// Starts the clip from its beginning. Several clips can play at once.
    void play(std::string_view name);
    bool isPlaying(std::string_view name) const;
    /// Stops it and puts it at a point from 0 to 1.
    void seek(std::string_view name, float progress);
    float speed = 1;

    /// A clip passed one of its `cues`, which the layout writes as `cues: ({ "land": 0.4 })`.
    Event<const std::string&> onCue;
    /// With the clip's name. A clip that `loops` never finishes.
    Event<const std::string&> onFinished;

    /// Starts the clips marked `autoPlay`.
    void onEnable() override;
    void update() override;

private:
    struct Playback;
    const Playback* tryFind(std::string_view name) const;
    Playback& find(std::string_view name);
    void advance(Playback& playback, float seconds);

    std::vector<Playback> playbacks;
};

} // namespace bwk
