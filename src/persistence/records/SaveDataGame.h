#pragma once

#include "catalogue/genres/Weightings.h"
#include "persistence/records/SaveSerializers.h"
#include "simulation/records/game/GameRecord.h"
#include "simulation/records/people/CharacterRecord.h"

namespace bwk {

/// A game as a save holds it: its plain fields, and ids in place of the catalogue's records.
struct SaveDataGame : GameRecord {
    std::string genre;
    std::string secondGenre;
    std::string topic;
    /// Only for a licensed show, whose audiences a decision can change for this one game.
    std::optional<AudienceWeightings> topicAudienceWeightings;
    std::vector<std::string> platforms;
    int engine_id = 0;
    std::vector<SavedFeature> features;
    std::vector<SavedWorkItem> featureLog;
    std::vector<std::string> missionLog;
    std::optional<CharacterRecord> NpcCharacterForChallenge;
    /// The genre that a show's owners brought up, to which later questions refer.
    std::optional<std::string> randomGenre;
    // Stand for `revenue` and `soldOut`, which older saves lack.
    std::optional<double> knownRevenue;
    std::optional<bool> knownSoldOut;

    void describe(JsonFields& fields);
};

} // namespace bwk
