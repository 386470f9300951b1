#pragma once

// Private to the engine.

#include "engine/audio/VorbisFile.h"

#include <AL/alc.h>

#include <array>
#include <map>
#include <memory>
#include <string>

namespace bwk {

/// One sound on its way out of the speaker. Destroying it silences it.
class SpeakerChannel {
public:
    /// Plays an effect that is already decoded.
    SpeakerChannel(ALuint buffer, bool loop, float offset);
    /// Plays a file, decoding a little ahead.
    SpeakerChannel(const std::string& asset, bool loop, float offset);
    SpeakerChannel(const SpeakerChannel&) = delete;
    SpeakerChannel& operator=(const SpeakerChannel&) = delete;
    ~SpeakerChannel();

    /// Starts the sound or keeps it going at this volume. False once it has ended.
    bool sustain(float volume);

private:
    static constexpr int STREAM_BUFFERS = 6;

    void queue(ALuint buffer);

    ALuint source = 0;
    bool loop;
    bool started = false;
    std::unique_ptr<VorbisFile> stream;
    std::array<ALuint, STREAM_BUFFERS> streamBuffers{};
};

/// The sound device, with the effects that have been decoded for it.
class Speaker {
public:
    /// None if the machine has no sound device.
    static std::unique_ptr<Speaker> open();

    Speaker(ALCdevice* device, ALCcontext* context) : device(device), context(context) {}
    Speaker(const Speaker&) = delete;
    Speaker& operator=(const Speaker&) = delete;
    ~Speaker();

    /// The buffer that holds the whole of a short sound.
    ALuint effect(const std::string& asset);

private:
    ALCdevice* device;
    ALCcontext* context;
    std::map<std::string, ALuint> effects;
};

} // namespace bwk
