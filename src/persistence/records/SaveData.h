#pragma once

#include "config/UISettings.h"
#include "persistence/records/SaveDataCompany.h"
#include "persistence/records/SaveGameData.h"
#include "simulation/records/GameManagerFlags.h"
#include "simulation/records/GameManagerState.h"
#include "simulation/records/WorkInProgress.h"

namespace bwk {

/// What the company has learned of one focus area or marketing action.
struct SavedMission {
    std::string id;
    double percentage = 0;
    double xp = 0;

    void describe(JsonFields& fields);
};

/// The body of a save slot: a whole running game.
struct SaveData : WorkInProgress {
    /// All that the player is told of a save that cannot be loaded. The details are for the log.
    static constexpr const char* CORRUPT_SLOT = "This save slot is corrupt, please try restarting your game.";

    int version = 0;
    std::string appPlatform = "mobile";
    /// The company's manual slot, also in an autosave or a snapshot.
    std::string slot;
    std::optional<SaveDataCompany> company;
    GameManagerFlags flags;
    GameManagerState state = GameManagerState::GameStarting;
    UISettings uiSettings;
    /// Only an autosave can be: the player has yet to answer the bankruptcy screen.
    bool isBankrupt = false;

    // The clock.
    double gameTime = 0;
    bool playerPause = false;
    // Only earlier versions read these. Now whatever is open stops the clock.
    double timeModifier = 1;
    double oldTimeModifier = 1;
    bool systemPause = false;

    // Experience, which lives in the catalogue.
    std::vector<SavedMission> missionXP;
    std::vector<SavedFeature> featureXP;

    /// The header that describes this game; absent without a company. A time that does not parse is logged.
    std::optional<SaveGameData> ToSaveGameData(const std::string& creationTime = {}) const;

    // The text form. Reading looks records up in the catalogue and changes nothing in it.
    /// Throws `JsonError` for a text that is no save, or holds values that no game can reach.
    static SaveData FromJSON(const std::string& text, RulesServices& services);
    /// Null unless the text is a sound save with a company.
    static std::shared_ptr<SaveData> tryFromJSON(const std::string& text, RulesServices& services);
    /// The header that belongs to a save's text. Absent when that is no saved game.
    static std::optional<SaveGameData> headerOf(const std::string& text, const std::string& timeStamp,
                                                RulesServices& services);
    std::string ToJSON(RulesServices& services) const;
    void describe(JsonFields& fields);
};

namespace SaveGameMigrator {
/// Brings a record of another version up to date. No version so far needs any change.
inline void migrate(SaveData&) {}
} // namespace SaveGameMigrator

} // namespace bwk
