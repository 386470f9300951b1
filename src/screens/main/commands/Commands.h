#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/core/Lifetime.h"
#include "screens/main/commands/MenuCommand.h"
#include "simulation/records/RecordsFwd.h"

#include <vector>

namespace bwk {

struct GameHistoryEnterParams;
struct PresentationServices;

/// Everything that the player can start from the office: when it is on offer, and what it does.
class Commands {
public:
    explicit Commands(PresentationServices& services) : services(services) {}

    // Each list is in the order of the menu, and includes what is not on offer now.
    std::vector<MenuCommand> forCompany();
    /// Null stands for nobody, for whom nothing is on offer.
    std::vector<MenuCommand> forPerson(const CharacterPtr& person);
    std::vector<MenuCommand> forLab(int zone);

    /// Whether a new game, engine or contract could begin.
    bool isStudioIdle() const;

private:
    enum class FollowUp { Sequel, ExpansionPack };

    void openScreen(const char* header, const std::string& title = {}) const;

    void openMarketing() const;
    void developNewGame() const;
    void chooseGameToFollow(FollowUp followUp);
    void startFollowUp() const;
    void openStreamers() const;
    void findContractWork() const;
    void findPublishingDeal() const;
    void openGameHistory() const;
    void pickGame(GameHistoryEnterParams request, std::function<void()> onLeft);

    void developPatch(const Character& person) const;
    void openResearch(const Character& person) const;
    void chooseGameToReportOn(const CharacterPtr& person);
    void openTraining(const Character& person) const;
    void sendOnVacation(Character& person) const;

    void askToCancel(const ResearchItemPtr& project) const;
    void developConsole() const;

    PresentationServices& services;
    Lifetime lifetime;
};

} // namespace bwk
