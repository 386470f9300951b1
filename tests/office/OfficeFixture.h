#pragma once

#include "office/VisualsManager.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"
#include "support/GameApplication.h"

#include <gtest/gtest.h>

namespace bwk {

/// The real game on its main screen, with a rich company that no story interrupts.
class OfficeFixture : public testing::Test {
protected:
    OfficeFixture() {
        Company& founded = app.foundCompany();
        founded.name = "Thistledown Games";
        founded.setCash(1e6);
        founded.flags.enterHwLab = founded.flags.enterRndLab = true;
        services.gameFlags.GAME_OVER_DISABLED = true;
        manager.RemoveTickListener(manager);
        manager.AddTickListener(clock);
    }
    ~OfficeFixture() override { manager.RemoveTickListener(clock); }

    Company& company() const { return services.company(); }
    Character& boss() const { return *company().staff.front(); }

    void moveTo(int level, bool withLabs = false) {
        company().currentLevel = level;
        company().flags.hwLabUnlocked = company().flags.rndLabUnlocked = withLabs;
        office.reset();
        app.frame();
    }

    CharacterPtr hire() {
        static constexpr const char* NAMES[] = {"Ada Quill",   "Bram Holloway", "Cleo Marsh",
                                                "Devin Okoro", "Elke Varga",    "Fitzwilliam Featherstonehaugh"};
        const auto person = std::make_shared<Character>(services);
        person->slot = static_cast<int>(company().staff.size());
        person->id = "employee" + std::to_string(person->slot);
        person->name = NAMES[person->slot - 1];
        person->sex = person->slot % 2 ? Sex::female : Sex::male;
        person->designFactor = person->technologyFactor = person->speedFactor = person->researchFactor = 0.5;
        person->qualityFactor = 0.4;
        person->salary = 21'000;
        person->flags.nextVacation = manager.gameTime + Character::TIME_BETWEEN_VACATIONS;
        person->Initialize();
        manager.setBodyAndHead(*person);
        company().staff.push_back(person);
        office.reloadAllCharacters();
        person->startAnimations();
        office.addComputer(*person);
        office.refreshHiringButtons();
        return person;
    }

    Vec2 onCanvas(const Character& person) const {
        return office.gameCamera.WorldToScreenPoint(
            office.stage.GetTablePositionWorld(company().currentLevel, person.slot));
    }

    GameApplication app;
    PresentationServices& services = app.services;
    GameManager& manager = services.gameManager;
    VisualsManager& office = services.visualsManager;

private:
    /// Game time for the staff and the labs, without the calendar and its news.
    struct OfficeClock : ITickListener {
        explicit OfficeClock(PresentationServices& services) : services(services) {}
        bool isGameTime() const override { return true; }
        void tick(double milliseconds) override {
            services.gameManager.gameTime += milliseconds;
            for (const CharacterPtr& person : services.company().staff)
                person->tick();
            services.visualsManager.tickLabCrews();
        }
        PresentationServices& services;
    } clock{services};
};

} // namespace bwk
