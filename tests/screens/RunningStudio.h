/*
 * Founds a company in a test application and gives derived tests references into it, along with
 * helpers that put games, staff and offices in place directly. A new game starts as the company's
 * current one and can be moved to its log as a sold-out release. The helpers all work on the same
 * application, so each sees what the earlier ones changed.
 */
#pragma once

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/Topics.h"
#include "office/VisualsManager.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"
#include "support/player/Messages.h"
#include "ui/UI.h"

#include <gtest/gtest.h>

namespace bwk {

/// A new company on the main screen, and short cuts to its later years.
class RunningStudio : public testing::Test {
protected:
    RunningStudio() {
        company.notifications.clear();
        manager.transitionToState(GameManagerState::Idle);
    }

    // Needs at least one available genre and one licenced platform, since both front() calls take
    // the first without checking.
    GamePtr conceiveGame(const std::string& title) {
        GamePtr game = company.createNewGame();
        game->title = title;
        game->topic = services.topics.findById("Space");
        game->genre = manager.GetAvailableGenres().front();
        game->platforms = {company.licencedPlatforms.front()};
        return game;
    }

    /// It has had its day: the market leaves it alone.
    GamePtr addOldGame(const std::string& title) {
        conceiveGame(title);
        // The exchange also empties currentGame, so that the logged game is no longer the one in
        // development.
        company.gameLog.push_back(std::exchange(company.currentGame, nullptr));
        Game& game = *company.gameLog.back();
        game.state = GameState::released;
        game.soldOut = true;
        game.unitPrice = 7;
        return company.gameLog.back();
    }

    CharacterPtr hire(const std::string& name) {
        const CharacterPtr person = company.CreateInitialCharacter(name);
        person->name = name;
        // Counted before the person joins: with one on the staff, the new one gets slot 1.
        person->slot = static_cast<int>(company.staff.size());
        manager.setBodyAndHead(*person);
        company.staff.push_back(person);
        return person;
    }

    void moveToOffice(int level) {
        company.currentLevel = level;
        // Replaces the cash a test has set before.
        company.setCash(840e3);
        services.gameController.loadOfficeResources(level, [this] { services.visualsManager.reset(); });
        app.advance(3);
        Player::readMessages(app);
    }

    /// At both sizes.
    void photograph(const std::string& name) {
        app.screenshot(name);
        app.canvas().resizeWindow(TestApplication::LARGE_WINDOW);
        app.frame();
        app.screenshot(name + "-large");
        app.canvas().resizeWindow(TestApplication::SMALL_WINDOW);
        app.frame();
    }

    // Must stay first, since the references below are set from app and then from services.
    GameApplication app;
    Company& company = app.foundCompany();
    PresentationServices& services = app.services;
    GameManager& manager = services.gameManager;
};

} // namespace bwk
