#include "foundation/json/Json.h"
#include "market/licences/LicenceCatalogue.h"
#include "persistence/DataStore.h"
#include "support/GameApplication.h"
#include "support/HeadlessCareer.h"
#include "support/player/Menus.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

namespace bwk {
namespace {

using Tree = nlohmann::ordered_json;

/// Leaves an autosave of a late studio with its labs and streamers, in the middle of a licensed game.
void saveLateStudio() {
    HeadlessGame game({.seed = 2});
    HeadlessCareer career(game, 2);
    career.hasPatron = true;
    Company& company = game.company();
    company.slot = "1";
    for (int year = 2; company.flags.streams.empty() || !company.flags.rndLabUnlocked; ++year) {
        ASSERT_LT(year, 35);
        career.playUntilYear(year);
    }
    const MovieLicenceData* licence = game.services.licences.MovieLicenses().at(0);
    company.movieLicenses = {licence};
    game.startGame({.licence = licence});
    game.advanceWeeks(1);
    game.manager.AutoSave();
    ASSERT_TRUE(game.engine.advanceUntil([&game] { return !game.services.dataStore.isBusy(); }));
}

/// Without what a load starts afresh: a pause, the licence's challenges, the poses, and the bubbles in the air, whose
/// new flights take random draws. The cards at the sides come and go by the clock, and shorten the logs of what they
/// show.
Tree stateOf(GameApplication& app) {
    Tree save = Json::parseTree(app.services.gameManager.GetCurrentGamePersistableDataString());
    save.erase("playerPause");
    Tree& company = save["company"];
    company.erase("timePlayed");
    company.erase("randomCalled");
    company.erase("sideNotifications");
    for (const char* products : {"licencedPlatforms", "gameLog"}) {
        for (Tree& product : company[products]) {
            for (const char* log : {"salesCashLog", "salesLog", "maintenanceLog", "repairPointsLog"})
                product.erase(log);
        }
    }
    for (const char* key : {"NpcCharacterForChallenge", "ChallengeId", "InterviewId"})
        company["currentGame"].erase(key);
    for (Tree& member : company["staff"]) {
        member.erase("visual");
        for (Tree& bubble : member["spawnedPoints"])
            bubble.erase("gameTime");
    }
    return save;
}

TEST(SavedStudio, ComesBackIntoItsOfficeAsItWasLeft) {
    ASSERT_NO_FATAL_FAILURE(saveLateStudio());
    Tree asLeft;
    {
        GameApplication app;
        Player::continueFromTitle(app);
        app.advance(2);
        app.services.gameManager.playerPause = true;
        app.quit();
        asLeft = stateOf(app);
    }
    EXPECT_FALSE(asLeft["company"]["rndCrew"].empty());
    EXPECT_TRUE(asLeft["company"]["currentGame"]["LicenseId"].is_string());

    GameApplication app;
    Player::continueFromTitle(app);
    EXPECT_EQ(Tree::diff(asLeft, stateOf(app)).dump(), "[]");
}

} // namespace
} // namespace bwk
