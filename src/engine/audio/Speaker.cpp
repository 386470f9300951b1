#include "engine/audio/Speaker.h"

namespace bwk {
namespace {

constexpr float STREAM_BUFFER_SECONDS = 0.25f;

ALint property(ALuint source, ALenum name) {
    ALint value = 0;
    alGetSourcei(source, name, &value);
    return value;
}

} // namespace

SpeakerChannel::SpeakerChannel(ALuint buffer, bool loop, float offset) : loop(loop) {
    alGenSources(1, &source);
    alSourcei(source, AL_BUFFER, static_cast<ALint>(buffer));
    alSourcei(source, AL_LOOPING, loop ? AL_TRUE : AL_FALSE);
    alSourcef(source, AL_SEC_OFFSET, offset);
}

SpeakerChannel::SpeakerChannel(const std::string& asset, bool loop, float offset)
    : loop(loop), stream(std::make_unique<VorbisFile>(asset)) {
    alGenSources(1, &source);
    alGenBuffers(STREAM_BUFFERS, streamBuffers.data());
    stream->seek(offset);
    for (const ALuint buffer : streamBuffers)
        queue(buffer);
}

SpeakerChannel::~SpeakerChannel() {
    alDeleteSources(1, &source);
    if (stream)
        alDeleteBuffers(STREAM_BUFFERS, streamBuffers.data());
}

void SpeakerChannel::queue(ALuint buffer) {
    if (stream->decodeInto(buffer, STREAM_BUFFER_SECONDS, loop))
        alSourceQueueBuffers(source, 1, &buffer);
}

bool SpeakerChannel::sustain(float volume) {
    alSourcef(source, AL_GAIN, volume);
    const bool playing = property(source, AL_SOURCE_STATE) == AL_PLAYING;
    for (ALint played = stream ? property(source, AL_BUFFERS_PROCESSED) : 0; played > 0; --played) {
        ALuint buffer = 0;
        alSourceUnqueueBuffers(source, 1, &buffer);
        queue(buffer);
    }
    if (playing)
        return true;

    // After a very long frame a stream has run dry and stopped, although there is more to play.
    const bool hasMore = stream ? property(source, AL_BUFFERS_QUEUED) > 0 : !started;
    if (hasMore)
        alSourcePlay(source);
    started = true;
    return hasMore;
}

std::unique_ptr<Speaker> Speaker::open() {
    ALCdevice* device = alcOpenDevice(nullptr);
    if (!device)
        return nullptr;
    ALCcontext* context = alcCreateContext(device, nullptr);
    if (!context) {
        alcCloseDevice(device);
        return nullptr;
    }
    alcMakeContextCurrent(context);
    return std::make_unique<Speaker>(device, context);
}

Speaker::~Speaker() {
    for (const auto& [asset, buffer] : effects)
        alDeleteBuffers(1, &buffer);
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(context);
    alcCloseDevice(device);
}

ALuint Speaker::effect(const std::string& asset) {
    if (const auto known = effects.find(asset); known != effects.end())
        return known->second;
    VorbisFile file(asset);
    ALuint& buffer = effects[asset];
    alGenBuffers(1, &buffer);
    file.decodeInto(buffer, file.length(), false);
    return buffer;
}

} // namespace bwk
