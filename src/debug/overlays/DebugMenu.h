#pragma once

#include "debug/overlays/FastForwardTime.h"
#include "shell/PresentationServices.h"

#include <string>

namespace bwk {

class ImmediateGui;
class PanelMain;

/// The overlay of the main screen: ten rows of buttons that poke the running game.
class DebugMenu {
public:
    explicit DebugMenu(PresentationServices& services) : services(services) {}

    void draw(ImmediateGui& gui, PanelMain& panel);

    // What it has switched on stays when it is closed.
    bool debugShowPermanentDebugMenu = false;
    bool isFPSCounterEnabled = false;
    FastForwardTime fastForward;

private:
    void drawSaveReload(ImmediateGui& strip, PanelMain& panel);

    // The rows, from the top.
    void drawTimeModifiers(ImmediateGui& row);
    void drawFlags(ImmediateGui& row);
    void drawTestSaves(ImmediateGui& row);
    void drawReports(ImmediateGui& row);
    void drawResearch(ImmediateGui& row);
    void drawOffice(ImmediateGui& row);
    void drawSwitches(ImmediateGui& row);
    void drawClipboard(ImmediateGui& row);
    void drawClose(ImmediateGui& row);
    void drawSpeech(ImmediateGui& row);

    void drawLabs(ImmediateGui& row);
    void drawHudSwitches(ImmediateGui& row);
    void loadTestSave(const std::string& file);
    void writeIdleReport();
    void trainFounder();

    PresentationServices& services;
    int debugSaveDataPage = 6;
    std::string debugSpeechBubbleText = "This game will be awesome!";
};

} // namespace bwk
