#pragma once

#include <string>
#include <string_view>

namespace bwk {

class GameApplication;

/// How a person gets into a game, and works the main menu. Each waits as long as it has to, and throws if that is in
/// vain.
namespace Player {

struct CompanyChoices {
    /// An empty name leaves the suggested one.
    std::string companyName = "Lantern Games";
    std::string playerName = "Robin";
    bool female = false;
    /// 30, 35 or 42.
    int years = 35;
    bool pirateMode = false;
    /// The answer, should the game offer the hints of earlier companies.
    bool importHints = false;
};

// Getting into a game.
void awaitTitle(GameApplication& app);
void tapTitle(GameApplication& app);
/// Reads the welcome story, until the new-company screen is up.
void readWelcome(GameApplication& app);
void fillInCompany(GameApplication& app, const CompanyChoices& choices = {});
/// Fills in the new-company screen and confirms it. With every slot taken, the first listed is given up.
void foundCompany(GameApplication& app, const CompanyChoices& choices = {});
/// All the way from the title screen of a new player to the office.
void startFirstCompany(GameApplication& app, const CompanyChoices& choices = {});
/// From the title screen into the newest saved game.
void continueFromTitle(GameApplication& app);
/// Until the main screen is up and the loading overlay has gone.
void awaitOffice(GameApplication& app);

// The main menu. Those that leave a company with unsaved progress save it, or else go on without.
void openMainMenu(GameApplication& app);
void startNewGame(GameApplication& app);
/// Says yes to whatever is asked before a company is left.
void agreeToLeave(GameApplication& app);
void saveGame(GameApplication& app);
/// "auto", or "1" to "5".
void loadGame(GameApplication& app, std::string_view slot);

} // namespace Player
} // namespace bwk
