#include "engine/system/Files.h"
#include "simulation/GameManager.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/SavedCareer.h"
#include "support/Soak.h"
#include "support/player/Menus.h"
#include "support/player/RandomPlayer.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

/// scripts/soak counts on this.
constexpr int ACTIONS_PER_ROUND = 500;

void playAtRandom(const std::optional<SavedCareer>& saved) {
    const ExpectedError licenceTutorials("Failed to find tutorial message", ExpectedError::Occurs::Perhaps);
    Soak::forEachSeed(1, [&saved](int seed) {
        saved ? saved->folder.restore() : Files::remove(Files::dataFolder());
        GameApplication app;
        app.frameSeconds = 0.05;
        app.clock.origin += std::chrono::days(30);
        RandomPlayer player(app, seed);
        if (saved)
            Player::continueFromTitle(app);
        if (saved && seed % 2 == 0)
            app.services.gameManager.loadActionData(saved->busyBody, {}, {});
        for (int action = 0; action < ACTIONS_PER_ROUND; ++action)
            player.act();
        player.returnToOffice();
    });
}

TEST(RandomPlay, FromAnEmptyDataFolder) {
    playAtRandom(std::nullopt);
}

TEST(RandomPlay, FromAnEarlySave) {
    playAtRandom(SavedCareer(SavedCareer::Age::Early));
}

TEST(RandomPlay, FromAMiddleSave) {
    playAtRandom(SavedCareer(SavedCareer::Age::Middle));
}

TEST(RandomPlay, FromALateSave) {
    playAtRandom(SavedCareer(SavedCareer::Age::Late));
}

} // namespace
} // namespace bwk
