#include "engine/audio/Speaker.h"

#include <AL/alext.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <thread>

namespace bwk {
namespace {

using namespace std::chrono_literals;

constexpr float STREAM_BUFFER_SECONDS = 0.25f;
constexpr auto PATIENCE_WITH_SERVER = 1s;

ALint property(ALuint source, ALenum name) {
    ALint value = 0;
    alGetSourcei(source, name, &value);
    return value;
}

/// For whatever waits for the sound server: one that hangs never answers.
template <class Work>
auto onThreadOfItsOwn(Work work) {
    std::packaged_task<std::invoke_result_t<Work>()> task(std::move(work));
    auto result = task.get_future();
    std::thread(std::move(task)).detach();
    return result;
}

template <class Result>
void waitBriefly(std::future<Result> work) {
    if (work.wait_for(PATIENCE_WITH_SERVER) == std::future_status::ready) {
        work.get(); // Or its thread might be the last to hold a speaker, and close it while the program ends.
        return;
    }
    // The thread is still inside libraries that an orderly exit would take down around it.
    ::on_exit([](int status, void*) { ::_exit(status); }, nullptr);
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
    return std::make_unique<Speaker>(device, context);
}

Speaker::Speaker(ALCdevice* device, ALCcontext* context) : device(device), context(context) {
    alcMakeContextCurrent(context);
}

Speaker::~Speaker() {
    for (const auto& [asset, buffer] : effects)
        alDeleteBuffers(1, &buffer);
    alcMakeContextCurrent(nullptr);
    waitBriefly(onThreadOfItsOwn([device = device, context = context] {
        alcDestroyContext(context);
        alcCloseDevice(device);
    }));
}

bool Speaker::isConnected() const {
    ALCint connected = ALC_TRUE;
    alcGetIntegerv(device, ALC_CONNECTED, 1, &connected);
    return connected == ALC_TRUE;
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

SpeakerFinder::SpeakerFinder(std::function<std::unique_ptr<Speaker>()> open)
    : open(std::move(open)), opening(onThreadOfItsOwn(this->open)) {}

SpeakerFinder::~SpeakerFinder() {
    if (opening.valid())
        waitBriefly(std::move(opening));
}

std::unique_ptr<Speaker> SpeakerFinder::take(double realSeconds) {
    if (opening.valid()) {
        if (opening.wait_for(0s) != std::future_status::ready)
            return nullptr;
        std::unique_ptr<Speaker> speaker = opening.get();
        hasFoundOne |= speaker != nullptr;
        pause = speaker ? SHORTEST_PAUSE : std::min(pause * 2, LONGEST_PAUSE);
        untilNextSearch = pause;
        return speaker;
    }
    untilNextSearch -= realSeconds;
    if (hasFoundOne && untilNextSearch <= 0)
        opening = onThreadOfItsOwn(open);
    return nullptr;
}

} // namespace bwk
