/*
 * Lets a random player loose on an empty folder and on careers of three ages; whatever breaks on
 * the way is the finding. The seed drives the player and the occasions staged for it, so a round
 * can be repeated.
 */
#include "engine/system/Files.h"
#include "simulation/GameManager.h"
#include "support/GameApplication.h"
#include "support/SavedCareer.h"
#include "support/Soak.h"
#include "support/player/Menus.h"
#include "support/player/Occasions.h"
#include "support/player/RandomPlayer.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

/// scripts/soak counts on this.
constexpr int ACTIONS_PER_ROUND = 500;
constexpr int ACTIONS_BETWEEN_OCCASIONS = 60;

void playAtRandom(const std::optional<SavedCareer>& saved) {
    Soak::forEachSeed(1, [&saved](int seed) {
        saved ? saved->folder.restore() : Files::remove(Files::dataFolder());
        GameApplication app;
        app.frameSeconds = 0.05;
        app.clock.origin += std::chrono::days(30);
        RandomPlayer player(app, seed);
        if (saved)
            Player::continueFromTitle(app);
        // Even seeds load a second save over the game that is already running, with no callbacks
        // to wait for.
        if (saved && seed % 2 == 0)
            app.services.gameManager.loadActionData(saved->busyBody, {}, {});
        MersenneTwister fate(seed);
        for (int action = 0, nextOccasion = 0; action < ACTIONS_PER_ROUND; ++action) {
            // The pause counts only from an occasion that could be staged. One at action 7 puts
            // off the next to 67; a failed attempt is repeated at the following action.
            if (saved && action >= nextOccasion && stageAnyOccasion(app, fate))
                nextOccasion = action + ACTIONS_BETWEEN_OCCASIONS;
            player.act();
        }
        player.returnToOffice();

        Soak::tally("random actions", ACTIONS_PER_ROUND);
        for (const auto& [place, actions] : player.actionsByPlace)
            Soak::tally("random actions: " + place, actions);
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
