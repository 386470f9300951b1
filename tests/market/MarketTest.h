#pragma once

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "market/sales/Sales.h"
#include "simulation/GameTrends.h"
#include "support/HeadlessGame.h"

#include <gmock/gmock.h>

namespace bwk {

/// A new company and hand-made games, whose figures can be worked out on paper. No two fits are equal: for an action
/// game for everyone the topic has 0.9 and 0.8, and the platform 0.95 and 1.1.
class MarketTest : public testing::Test {
protected:
    MarketTest() {
        // The first trend is drawn on demand, which would shift the draws that a test looks ahead at.
        services.gameTrends.getSettings(company());
        headless.resetLuck();
        company().notifications.clear();
    }

    Company& company() { return headless.company(); }

    /// A market of five million that never changes.
    static PlatformPtr platform(const std::string& id, int techLevel = 1) {
        auto made = std::make_shared<PlatformType>();
        made->id = made->name = id;
        made->techLevel = techLevel;
        made->startAmount = made->unitsSold = 1;
        made->genreWeightings = {0.7, 0.6, 1, 0.9, 0.8, 0.6};
        made->audienceWeightings = {0.8, 0.9, 1};
        made->published = {1, 1, 1};
        made->platformRetireDate = Date{99, 1, 1};
        return made;
    }

    /// The company's new current game.
    Game& newGame(const std::string& size = "small") {
        Game& game = *company().createNewGame();
        game.title = "Moss";
        game.flags.hasCustomName = true;
        game.gameSize = size;
        game.unitPrice = Sales::getUnitPrice(game);
        game.genre = &services.gameGenre.Action;
        game.topic = std::make_shared<TopicType>();
        game.topic->genreWeightings = {0.9, 0.6, 1, 0.7, 0.8, 0.6};
        game.topic->audienceWeightings = {0.9, 0.8, 1};
        game.platforms = {platform("Box")};
        return game;
    }

    /// A game that comes out this week and will make so much money.
    Game& releasedGame(double totalCash, const std::string& size = "small") {
        Game& game = newGame(size);
        game.state = GameState::released;
        game.releaseWeek = static_cast<int>(company().currentWeek);
        game.score = 7;
        game.totalSalesCash = totalCash;
        game.initialSalesRank = Sales::NOT_IN_CHARTS;
        company().gameLog.push_back(std::exchange(company().currentGame, nullptr));
        return game;
    }

    /// The company's next random numbers, without using them up.
    std::vector<double> nextDraws(int count) {
        const int drawn = company().randomCalled;
        std::vector<double> draws(count);
        for (double& draw : draws)
            draw = company().getRandom();
        company().randomCalled = drawn;
        company().restartRandom();
        return draws;
    }

    void sellOneWeek() {
        headless.jumpToWeek(company().currentWeek + 1);
        services.sales.processSales(company());
    }

    Notification& lastPosted() { return *company().notifications.at(company().notifications.size() - 1); }

    HeadlessGame headless;
    RulesServices& services = headless.services;
};

} // namespace bwk
