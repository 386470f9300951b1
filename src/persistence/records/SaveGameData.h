#pragma once

#include "persistence/records/SaveTime.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// Where a stored value was found.
enum class EDataSource : std::uint8_t { Local = 0, Global = 127, Cloud = 255 };

/// The player's choice between two copies of a save.
enum class MismatchResolution { None, UseLocal, UseCloud };

struct Mod {
    std::string id;
    std::string name;
    std::string author;
    std::string version;

    void describe(JsonFields& fields);
};

/// The header of a save slot: what the lists of saved games show without reading the game itself.
struct SaveGameData {
    /// In bytes, with wide room above what a player can type. The title screen would take minutes to lay out a name of
    /// many thousand letters.
    static constexpr std::size_t LONGEST_NAME = 500;

    std::string slot;
    std::string companyName;
    double cash = 0;
    std::int64_t fans = 0;
    double currentWeek = 0;
    SaveTime saveTime;
    int level = 0;
    bool pirateMode = false;
    std::vector<Mod> mods;
    /// Set by whoever read the header, and not stored.
    EDataSource DataSource = EDataSource::Local;

    bool HasMods() const { return !mods.empty(); }

    // Comparing headers.
    /// The later of the two; the first on a tie.
    static std::optional<SaveGameData> GetFreshSaveData(const std::optional<SaveGameData>& first,
                                                        const std::optional<SaveGameData>& second);
    /// Whether only one exists, or they are the same company in the same slot saved at different times.
    static bool HasSaveConflict(const std::optional<SaveGameData>& first, const std::optional<SaveGameData>& second);
    /// Whether name, fans, whole cash or whole week differ.
    static bool IsDataDifferent(const SaveGameData& first, const SaveGameData& second);

    // The text form.
    /// Absent for an empty text, and for one that is no header, which is logged.
    static std::optional<SaveGameData> FromJSON(const std::string& text);
    std::string ToJSON() const;
    void describe(JsonFields& fields);
};

} // namespace bwk
