/*
 * Gives tests a founded company and the means to bring it to the moment they need: a chosen week,
 * a game already on sale, or one command waiting to be handled. A test usually prepares the
 * company, calls command() to have the UI act on a notification, works on the screen that opens,
 * and ends with expectBackAtWork().
 */
#pragma once

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/Topics.h"
#include "events/Notification.h"
#include "simulation/GameManager.h"
#include "simulation/ports/GameStates.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/GameApplication.h"
#include "support/player/Choices.h"
#include "ui/UI.h"

#include <gtest/gtest.h>

namespace bwk {

/// A company with money in its first office, whose screens are opened as the game opens them.
class CompanyScreensFixture : public testing::Test {
protected:
    CompanyScreensFixture() {
        company.name = "Wonderful Workshops";
        company.currentLevel = 2;
        company.maxStaff = 5;
        manager.setBodyAndHead(*company.PlayerCharacter());
        company.setCash(5'000'000);
        // Whatever founding the company left waiting is dropped, so that it cannot come up before
        // a test's own command.
        company.notifications.clear();
        company.activeNotifications.clear();
        manager.state = GameManagerState::Idle;
        services.office.reset();
    }

    // Replaces the whole active list, so the given command is the only one due when the UI is
    // asked to show notifications.
    void command(const char* header, const std::string& id = {}) {
        company.activeNotifications = {std::make_shared<Notification>(header)};
        company.activeNotifications.front()->id = id;
        services.ui.showNotifications({});
        app.advance(0.8);
    }

    /// Without stepping the weeks between.
    void jumpToWeek(double week) {
        company.currentWeek = week;
        manager.gameTime = week * GameManager::MILLISECONDS_PER_WEEK;
    }

    /// Released in week 1, and on sale.
    GamePtr release(const std::string& title) {
        const GamePtr game = company.createNewGame();
        // The game goes to the log as a released one, so it must not stay the game in development.
        company.currentGame = nullptr;
        game->title = title;
        game->topic = services.topics.findById("Farming");
        game->genre = &services.gameGenre.Simulation;
        game->platforms = {company.licencedPlatforms.front()};
        game->state = GameState::released;
        game->releaseWeek = 1;
        game->score = 9;
        game->unitPrice = 7;
        game->currentSalesCash = 1'000;
        game->nextSalesCash = 1'000;
        game->totalSalesCash = 1'000'000;
        return company.gameLog.emplace_back(game);
    }

    void expectBackAtWork() {
        app.frames(2);
        EXPECT_EQ(app.screen(), GameStates::Main);
        EXPECT_FALSE(manager.isGamePaused());
        // A header that starts with a brace marks a command still waiting, which would open
        // another screen.
        for (const NotificationPtr& due : company.activeNotifications)
            EXPECT_FALSE(due->header.starts_with('{')) << due->header;
    }

    /// At both reference sizes, and at 4:3.
    void screenshot(const std::string& name) {
        app.advance(0.3);
        app.screenshot(name);
        app.canvas().resizeWindow(TestApplication::LARGE_WINDOW);
        app.frames(2);
        app.screenshot(name + "_large");
        app.canvas().resizeWindow({1024, 768});
        app.frames(2);
        app.screenshot(name + "_square");
        app.canvas().resizeWindow(TestApplication::SMALL_WINDOW);
        // Ends in the small window, so that later steps do not run at 4:3.
        app.frames(2);
    }

    // Declared first because the references below are taken from it.
    GameApplication app;
    PresentationServices& services = app.services;
    GameManager& manager = services.gameManager;
    Company& company = app.foundCompany();
};

} // namespace bwk
