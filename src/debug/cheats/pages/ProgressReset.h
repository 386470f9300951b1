#pragma once

#include "engine/system/WriteBlock.h"

#include <optional>

namespace bwk {

struct RulesServices;

/// Deletes all that the game has stored on this computer, and quits.
class ProgressReset {
public:
    explicit ProgressReset(RulesServices& services) : services(services) {}

    /// Throws when a file cannot be deleted, and when the data folder is not plainly the game's own.
    void ResetProgress();

private:
    RulesServices& services;
    /// The game saves as it closes, which would bring everything back.
    std::optional<WriteBlock> noMoreSaving;
};

} // namespace bwk
