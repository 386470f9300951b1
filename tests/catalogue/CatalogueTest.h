/*
 * Gives the catalogue tests a company in a headless game, with short names for the services they
 * use. A test usually takes a game from startGame, changes it or the company, and asks a service
 * for the result. Time moves on only where a helper such as finishWrites advances the game.
 */
#pragma once

#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/Topics.h"
#include "persistence/DataStore.h"
#include "simulation/records/LevelCalculator.h"
#include "support/HeadlessGame.h"

#include <gtest/gtest.h>

namespace bwk {

/// A new company over the shipped catalogue, with the clock standing still.
class CatalogueTest : public testing::Test {
protected:
    CatalogueTest() {
        company.notifications.clear();
        services.gameManager.playerPause = true;
    }

    TopicPtr topic(std::string_view id) const { return services.topics.findById(id); }
    PlatformPtr platform(std::string_view id) const { return platforms.findById(id); }
    Character& hire() { return *headless.hire(); }

    /// Makes a military action game for the PC the current game, with no work done on it.
    Game& startGame() {
        company.currentGame = company.createNewGame();
        Game& game = *company.currentGame;
        game.topic = topic("Military");
        game.genre = &genres.Action;
        game.platforms = {platform("PC")};
        return game;
    }

    // A failed ASSERT_TRUE leaves only this helper, so the calling test runs on after it.
    void finishWrites() {
        ASSERT_TRUE(headless.advanceUntil([this] { return !services.dataStore.isBusy(); }));
    }

    // Must stay the first member: the references below are bound in order of declaration and all
    // reach into it.
    HeadlessGame headless;
    RulesServices& services = headless.services;
    Company& company = headless.company();
    const GameGenre& genres = services.gameGenre;
    Missions& missions = services.missions;
    Platforms& platforms = services.platforms;
    Research& research = services.research;
    Training& training = services.training;
};

} // namespace bwk
