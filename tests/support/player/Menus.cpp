#include "support/player/Menus.h"

#include "simulation/ports/GameStates.h"
#include "support/GameApplication.h"
#include "support/player/Messages.h"

namespace bwk::Player {
namespace {

/// Long enough for a card to rise into place, and for the click lock to run out.
constexpr double SETTLE_SECONDS = 0.5;

void waitFor(GameApplication& app, const char* what, const std::function<bool()>& condition) {
    if (!app.advanceUntil(condition))
        throw std::runtime_error(std::string("Waited in vain for ") + what + " on " + app.screen());
}

void press(GameApplication& app, std::string_view control) {
    app.tap(control);
    app.advance(SETTLE_SECONDS);
}

void enterName(GameApplication& app, std::string_view field, const std::string& name) {
    if (name.empty())
        return;
    app.tap(field);
    app.type(name + "\n");
}

void chooseAdvancedOptions(GameApplication& app, const CompanyChoices& choices) {
    if (!app.isShown("advancedOptions"))
        app.tap("toggleSettings");
    press(app, "buttonGameLength");
    app.tap(choices.years < 35 ? "buttonFast" : choices.years > 35 ? "buttonLong" : "buttonDefault");
    if (choices.pirateMode) {
        press(app, "buttonPirateMode");
        app.tap("buttonOnOff");
    }
}

} // namespace

void awaitTitle(GameApplication& app) {
    waitFor(app, "the title screen", [&] { return app.isShown("textTapToStart"); });
}

void tapTitle(GameApplication& app) {
    awaitTitle(app);
    app.tap("PanelSplashScreen/buttonStart");
}

void readWelcome(GameApplication& app) {
    const auto isFormUp = [&] { return app.isShown("inputCompanyName"); };
    do {
        waitFor(app, "the welcome", [&] { return isFormUp() || isTutorialOpen(app); });
        app.advance(SETTLE_SECONDS);
        readMessages(app);
    } while (!isFormUp());
    app.advance(SETTLE_SECONDS);
}

void fillInCompany(GameApplication& app, const CompanyChoices& choices) {
    enterName(app, "inputCompanyName", choices.companyName);
    enterName(app, "inputPlayerName", choices.playerName);
    app.tap(choices.female ? "toggleFemale" : "toggleMale");
    if (choices.years != 35 || choices.pirateMode)
        chooseAdvancedOptions(app, choices);
}

void foundCompany(GameApplication& app, const CompanyChoices& choices) {
    fillInCompany(app, choices);
    press(app, "PanelCreateNewCompany/buttonContinue");
    if (app.isShown("PanelPromptYesNo/prompt"))
        press(app, choices.importHints ? "PanelPromptYesNo/buttonYes" : "PanelPromptYesNo/buttonNo");
    if (app.isShown("saveHint")) {
        press(app, "PanelSaveGamesView/textName");
        press(app, "PanelPromptYesNo/buttonYes");
    }
    awaitOffice(app);
}

void startFirstCompany(GameApplication& app, const CompanyChoices& choices) {
    tapTitle(app);
    readWelcome(app);
    foundCompany(app, choices);
}

void continueFromTitle(GameApplication& app) {
    tapTitle(app);
    awaitOffice(app);
}

void awaitOffice(GameApplication& app) {
    waitFor(app, "the office", [&] { return app.screen() == GameStates::Main && !app.isShown("PanelLoading"); });
}

void openMainMenu(GameApplication& app) {
    if (app.screen() != GameStates::MainMenu)
        press(app, "buttonMainMenu");
}

void startNewGame(GameApplication& app) {
    openMainMenu(app);
    press(app, "PanelMainMenu/buttonNew");
    agreeToLeave(app);
}

void agreeToLeave(GameApplication& app) {
    while (app.isShown("PanelPromptYesNo/prompt"))
        press(app, "PanelPromptYesNo/buttonYes");
}

void saveGame(GameApplication& app) {
    openMainMenu(app);
    press(app, "PanelMainMenu/buttonSave");
}

void loadGame(GameApplication& app, std::string_view slot) {
    openMainMenu(app);
    press(app, "PanelMainMenu/buttonLoad");
    press(app, "PanelSaveGamesView/slot_" + std::string(slot));
    agreeToLeave(app);
    waitFor(app, "the saved game", [&] { return !app.isShown("PanelSaveGamesView") && !app.isShown("PanelLoading"); });
}

} // namespace bwk::Player
