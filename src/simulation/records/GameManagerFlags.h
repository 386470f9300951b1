#pragma once

#include <string>

namespace bwk {

class JsonFields;

/// The flags of the running game, saved with it.
struct GameManagerFlags {
    /// 1 for a game of 30 years. Single precision matters: 1.4f times 30 is exactly 42.
    float gameLengthModifier = 0;
    bool achievementsDisabled = false;

    // The next game as a sequel or an expansion pack.
    bool selectGameActive = false;
    bool sequel = false; ///< Read and saved, but never set: a game names its predecessor itself.
    bool createPack = false;
    std::string selectedGameId;

    void describe(JsonFields& fields);
};

} // namespace bwk
