#pragma once

#include "catalogue/genres/Weightings.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// One thing the player has found out. Each kind of item leaves empty what it has no use for.
struct KnowledgeItemType {
    std::string topicId;
    std::string genreId;
    std::string secondGenreId;
    std::string missionId;
    /// The platform, topic, training or streamer that the item is about.
    std::string id;
    /// The values learned so far; 0 stands for one not learned.
    std::optional<GenreWeightings> genreWeightings;
    std::optional<AudienceWeightings> audienceWeightings;

    void describe(JsonFields& fields);
};

/// All that a company, or the player across companies, has found out. Hold it by `shared_ptr`: a company that starts
/// with the player's hints shares the record with the player.
struct KnowledgeType {
    std::vector<KnowledgeItemType> combos;
    std::vector<KnowledgeItemType> missionWeightings;
    std::vector<KnowledgeItemType> platformKnowledge;
    std::vector<KnowledgeItemType> topicKnowledge;
    std::vector<KnowledgeItemType> trainingKnowledge;
    std::vector<KnowledgeItemType> streamerKnowledge;

    void describe(JsonFields& fields);
};

} // namespace bwk
