/*
 * Declares pages for the game's settings, its language and the cheat menu itself, with entries set
 * up by the constructors.
 */
#pragma once

#include "debug/cheats/CheatPage.h"
#include "debug/cheats/pages/ProgressReset.h"
#include "shell/PresentationServices.h"

namespace bwk {

class CheatService;

class GameSettingsCheatView : public CheatPage {
public:
    explicit GameSettingsCheatView(PresentationServices& services);

private:
    void declareProgress(PresentationServices& services);
    void declareFrameRate();

    // A member, because the write block it takes must outlast the call to `ResetProgress` and hold
    // until the game has quit.
    ProgressReset reset;
    Event<> OnSavePermitionTogge;
    Event<> OnTargetFPSChange;
};

class LocalizationCheat : public CheatPage {
public:
    explicit LocalizationCheat(PresentationServices& services);
};

/// The menu's own setting, and a report on the device.
class CheatSettingsCheatView : public CheatPage {
public:
    explicit CheatSettingsCheatView(CheatService& registry);
};

} // namespace bwk
