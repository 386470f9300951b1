#pragma once

#include "office/model/OfficeModel.h"

namespace bwk {

class StandInUI;

/// A real figure that notes what it would have said.
class StandInFigure : public StaffFigure {
public:
    using StaffFigure::StaffFigure;

    void saySomething(const std::string& message, std::optional<double>) override { said.push_back(message); }
    void playPong() override { hasPlayedPong = true; }

    std::vector<std::string> said;
    bool hasPlayedPong = false;
};

/// The real office without its picture: poses, bubbles and lab crews take the very time that they take in the game.
class StandInOffice : public OfficeModel {
public:
    StandInOffice(RulesServices& services, StandInUI& ui) : OfficeModel(services), services(services), ui(ui) {}

    StandInFigure& figureOf(Character& character) override;
    void NextLevel() override { resetAllCharacters(); }
    void ForceFanCashLog() override;

    void refreshHiringButtons() override {}
    void loadStage() override {}
    void installAirCon() override {}
    void playWaterCooler() override {}
    void putConsoleToPedestal() override {}
    void updateProjectStatusCards() override {}
    void updatePoints() override {}
    void updateReleaseReadyButton(bool) override {}
    void startCreateEngine() override {}
    void updateEngineStatus() override {}
    void startContract() override {}
    void ShowResearchCashLog(int) override {}

private:
    std::shared_ptr<StaffFigure> makeFigure(CharacterPtr person) override;

    RulesServices& services;
    StandInUI& ui;
};

} // namespace bwk
