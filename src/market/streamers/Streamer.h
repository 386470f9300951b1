#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/Weightings.h"
#include "market/streamers/LinearCurve.h"
#include "simulation/records/Date.h"

#include <string>

namespace bwk {

class JsonFields;

/// Someone who plays games in front of an audience, and will play yours for a fee.
struct Streamer {
    std::string id;
    /// A term of the category "streamers".
    std::string name;
    /// On the calendar of the default game length.
    Date firstContact;
    GenreWeightings genreWeightings;
    /// Followers over time, where time 1 lies `curveFollowersTimeSpan` weeks after first contact.
    LinearCurve curveFollowers{{0, 0.5f}, {1, 1}};
    double curveFollowersTimeSpan = 0;
    std::string favoriteTopicId = "Farming";
    /// Translation keys.
    std::string storyFirstContactText;
    std::string topicPreferenceLoca;
    /// The name of the portrait.
    std::string streamerFace;

    std::string NameLocalized() const;
    bool IsFavoriteTopic(const TopicType* topic) const;

    void describe(JsonFields& fields);
};

} // namespace bwk
