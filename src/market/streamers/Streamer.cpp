/*
 * Holds one streamer's catalogue entry: its translated name, its taste in topics and its JSON
 * fields. Fields read with required have to be in the data, while the others can fall back on the
 * defaults in the struct.
 */
#include "market/streamers/Streamer.h"

#include "catalogue/topics/TopicType.h"
#include "engine/core/Log.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

std::string Streamer::NameLocalized() const {
    // A blank translation counts as a missing one, so the raw term is shown instead of an empty
    // name.
    std::string translated = BWKExtensions::LocalizeTerm(name, "streamers");
    if (!StringExtensions::IsNullOrWhiteSpace(translated))
        return translated;
    Log::warning("Localization not found for streamer " + name);
    return name;
}

bool Streamer::IsFavoriteTopic(const TopicType* topic) const {
    // A null topic gives false, so callers may pass a game's topic before it is chosen.
    return topic && topic->id == favoriteTopicId;
}

void Streamer::describe(JsonFields& fields) {
    fields.required("id", id);
    fields.required("name", name);
    fields.required("firstContact", firstContact);
    fields.required("genreWeightings", genreWeightings);
    // A span left at 0 is read as one week when the followers are worked out.
    fields("curveFollowersTimeSpan", curveFollowersTimeSpan);
    fields("curveFollowers", curveFollowers);
    fields("favoriteTopicId", favoriteTopicId);
    fields("storyFirstContactText", storyFirstContactText);
    fields("topicPreferenceLoca", topicPreferenceLoca);
    fields("streamerFace", streamerFace);
}

} // namespace bwk
