#pragma once

#include "debug/cheats/CheatPage.h"
#include "debug/cheats/pages/ProgressReset.h"
#include "engine/core/Lifetime.h"
#include "shell/PresentationServices.h"

namespace bwk {

/// Looks into the publisher's platform, and deletes what the game keeps there. The answers go to the log.
class VelmoraCheatView : public CheatPage {
public:
    explicit VelmoraCheatView(PresentationServices& services);

private:
    void GetSlotIds();
    /// Deletes the blobs whose ids hold this text. `afterwards` follows at once, unless the cloud has nothing.
    void deleteSlots(std::string idPart, std::function<void()> afterwards = {});
    void ListAchievements();

    VelmoraSdkMediator& mediator;
    ProgressReset reset;
    bool hasAchievementsList = false;
    Lifetime lifetime;
};

/// Loads a shared game, by its code, in place of the running one.
class SavegamesCheatView : public CheatPage {
public:
    explicit SavegamesCheatView(PresentationServices& services);

private:
    void LoadUserSharecode(const std::string& code);
    void load(const std::string& saveFile);

    PresentationServices& services;
    std::string userSharecode;
    Lifetime lifetime;
};

} // namespace bwk
