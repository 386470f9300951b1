#pragma once

#include "persistence/records/SaveDataCharacter.h"
#include "persistence/records/SaveDataGame.h"
#include "persistence/records/SaveDataSideNotification.h"
#include "simulation/records/company/CompanyRecord.h"
#include "simulation/records/company/EngineType.h"

#include <cstdint>

namespace bwk {

/// A company as a save holds it. It shares notifications and consoles with the living company, so write it at once.
struct SaveDataCompany : CompanyRecord {
    double cash = 0;
    std::int64_t fans = 0;
    int researchPoints = 0;

    std::vector<SaveDataCharacter> staff;
    std::optional<SaveDataGame> currentGame;
    std::vector<SaveDataGame> gameLog;
    std::vector<SaveDataGame> trashedGames;

    std::vector<std::string> availableResearch;
    std::vector<std::string> researchCompleted;
    std::vector<EngineType> engines;
    std::vector<std::string> engineParts;
    std::vector<SavedFeature> specialItems;
    std::vector<SavedFeature> features;

    SaveDataSideNotification sideNotifications;

    /// The company without its people, games, research and engines. It shares the notifications and consoles.
    SaveDataCompany Copy() const;

    void describe(JsonFields& fields);
};

} // namespace bwk
