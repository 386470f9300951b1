#pragma once

#include "engine/audio/Audio.h"
#include "ui/UIComponent.h"

namespace bwk {

/// Plays a sound on request, or whenever its object is shown.
class AudioItemPlay : public UIComponent {
public:
    AudioItemPlay(std::string audioItemName, bool playOnEnable)
        : audioItemName(std::move(audioItemName)), playOnEnable(playOnEnable) {}

    void Play() { services.audio.play(audioItemName); }

    void onEnable() override {
        if (playOnEnable)
            Play();
    }

private:
    std::string audioItemName;
    bool playOnEnable;
};

} // namespace bwk
