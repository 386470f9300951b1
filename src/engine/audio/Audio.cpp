#include "engine/audio/Audio.h"

#include "engine/audio/Speaker.h"
#include "engine/core/Log.h"
#include "engine/system/Assets.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <algorithm>
#include <cmath>
#include <list>

namespace bwk {
namespace {

constexpr const char* CATALOGUE = "audio/catalogue.json";
constexpr int DEFAULT_INSTANCE_LIMIT = 20;

struct Category {
    float volume = 1;
    bool streamed = false;
};

struct Item {
    std::string id;
    std::string asset;
    const Category* category = nullptr;
    bool loop = false;
    int instanceLimit = DEFAULT_INSTANCE_LIMIT;
    std::optional<float> length;
};

/// One playing of an item.
struct Voice {
    const Item* item;
    Playback playback;
    bool isMusic;
    /// Negative while the delay lasts.
    double elapsed;
    /// From 1 down to 0 while fading out.
    float fade = 1;
    std::optional<float> fadeSeconds;
    std::unique_ptr<SpeakerChannel> channel;

    bool isCurrentMusic() const { return isMusic && !fadeSeconds; }
};

} // namespace

struct Audio::State {
    std::function<std::unique_ptr<Speaker>(double realSeconds)> findSpeaker;
    std::unique_ptr<Speaker> speaker;
    std::map<std::string, Category> categories;
    std::map<std::string, Item> items;
    std::list<Voice> voices;
    float masterVolume = 1;

    void loadCatalogue() {
        const auto catalogue = nlohmann::json::parse(Assets::read(CATALOGUE));
        for (const auto& [name, entry] : catalogue.items()) {
            Category& category = categories[name] = {entry.at("volume"), entry.value("streamed", false)};
            for (const auto& item : entry.at("items")) {
                const std::string id = item.at("id");
                items[id] = {id, fmt::format("audio/{}/{}.ogg", name, id), &category, item.value("loop", false)};
            }
        }
    }

    std::optional<float> start(const std::string& id, const Playback& playback, bool isMusic) {
        const auto found = items.find(id);
        if (found == items.end()) {
            Log::error(fmt::format("The sound catalogue has no item \"{}\"", id));
            return std::nullopt;
        }
        Item& item = found->second;
        try {
            if (!item.length)
                item.length = VorbisFile(item.asset).length();
            makeRoomFor(item);
            Voice voice{&item, playback, isMusic, -playback.delay};
            connect(voice);
            if (advance(voice, 0))
                voices.push_back(std::move(voice));
        } catch (const FileError& failure) {
            Log::error(failure.what());
        }
        return item.length;
    }

    /// Looks for a speaker while there is none. What is playing then joins in where it has got to.
    void keepSpeaker(double seconds) {
        if (speaker && !speaker->isConnected()) {
            for (Voice& voice : voices)
                voice.channel.reset();
            speaker.reset();
        }
        if (speaker)
            return;
        speaker = findSpeaker(seconds);
        if (!speaker)
            return;
        for (Voice& voice : voices)
            connect(voice);
    }

    void connect(Voice& voice) const {
        if (!speaker)
            return;
        const Item& item = *voice.item;
        float offset = voice.playback.offset + static_cast<float>(std::max(voice.elapsed, 0.0));
        if (item.loop)
            offset = std::fmod(offset, item.length.value());
        voice.channel = item.category->streamed
                            ? std::make_unique<SpeakerChannel>(item.asset, item.loop, offset)
                            : std::make_unique<SpeakerChannel>(speaker->effect(item.asset), item.loop, offset);
    }

    void makeRoomFor(const Item& item) {
        while (std::ranges::count(voices, &item, &Voice::item) >= item.instanceLimit)
            voices.erase(std::ranges::find(voices, &item, &Voice::item));
    }

    /// False once the voice has ended.
    bool advance(Voice& voice, double seconds) const {
        voice.elapsed += seconds;
        if (voice.fadeSeconds)
            voice.fade -= static_cast<float>(seconds) / *voice.fadeSeconds;
        if (voice.fade <= 0)
            return false;
        if (voice.elapsed < 0)
            return true;
        if (voice.channel)
            return voice.channel->sustain(masterVolume * voice.item->category->volume * voice.playback.volume *
                                          voice.fade);
        return voice.item->loop || voice.playback.offset + voice.elapsed <= voice.item->length.value();
    }

    template <class Predicate>
    void stopWhere(float fadeSeconds, Predicate matches) {
        if (fadeSeconds <= 0) {
            voices.remove_if(matches);
            return;
        }
        for (Voice& voice : voices) {
            if (matches(voice))
                voice.fadeSeconds = fadeSeconds;
        }
    }
};

Audio::Audio()
    : Audio([finder = std::make_shared<SpeakerFinder>()](double realSeconds) { return finder->take(realSeconds); }) {}

Audio::Audio(std::function<std::unique_ptr<Speaker>(double realSeconds)> findSpeaker)
    : state(std::make_unique<State>()) {
    state->findSpeaker = std::move(findSpeaker);
    try {
        state->loadCatalogue();
    } catch (const nlohmann::json::exception& failure) {
        throw FileError(fmt::format("The asset \"{}\" is malformed: {}", CATALOGUE, failure.what()));
    }
}

Audio::~Audio() = default;

void Audio::update(double realSeconds) {
    state->keepSpeaker(realSeconds);
    state->voices.remove_if([&](Voice& voice) { return !state->advance(voice, realSeconds); });
}

std::optional<float> Audio::play(const std::string& id, const Playback& playback) {
    return state->start(id, playback, false);
}

std::optional<float> Audio::playMusic(const std::string& id, const Playback& playback) {
    stopMusic();
    return state->start(id, playback, true);
}

void Audio::stop(const std::string& id, float fadeSeconds) {
    state->stopWhere(fadeSeconds, [&](const Voice& voice) { return voice.item->id == id; });
}

void Audio::stopMusic(float fadeSeconds) {
    state->stopWhere(fadeSeconds, std::mem_fn(&Voice::isCurrentMusic));
}

float Audio::masterVolume() const {
    return state->masterVolume;
}

void Audio::setMasterVolume(float volume) {
    state->masterVolume = std::clamp(volume, 0.0f, 1.0f);
}

float Audio::categoryVolume(const std::string& category) const {
    return state->categories.at(category).volume;
}

void Audio::setCategoryVolume(const std::string& category, float volume) {
    state->categories.at(category).volume = std::clamp(volume, 0.0f, 1.0f);
}

bool Audio::has(const std::string& id) const {
    return state->items.contains(id);
}

bool Audio::setInstanceLimit(const std::string& id, int limit) {
    if (!has(id))
        return false;
    state->items.at(id).instanceLimit = std::max(limit, 1);
    return true;
}

int Audio::playingCount(const std::string& id) const {
    return static_cast<int>(
        std::ranges::count_if(state->voices, [&](const Voice& voice) { return voice.item->id == id; }));
}

std::optional<std::string> Audio::currentMusic() const {
    const auto voice = std::ranges::find_if(state->voices, &Voice::isCurrentMusic);
    return voice == state->voices.end() ? std::nullopt : std::optional(voice->item->id);
}

} // namespace bwk
