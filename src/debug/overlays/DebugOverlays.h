#pragma once

#include "debug/overlays/DebugMenu.h"
#include "engine/scene/Component.h"

namespace bwk {

class AbstractUIPanel;
class BwkWebservice;
class PanelDevelopNewGame;
class PanelGameEvents;
class PanelSaveGamesView;

/// Draws the developers' overlays for the panels of the current screen, at the end of every frame. Until one of them
/// is switched on, it makes nothing.
class DebugOverlays : public Component {
public:
    DebugOverlays();

    void draw();

private:
    void drawPanels(ImmediateGui& corner, PanelSaveGamesView* saves);
    template <class Panel>
    Panel* current() const;

    void drawStartScreens(ImmediateGui& corner);
    void drawReplays(ImmediateGui& corner);
    void drawHud(PanelGameEvents& hud);
    void drawConcept(PanelDevelopNewGame& panel);
    void drawSaveView(ImmediateGui& corner, PanelSaveGamesView& view);
    static void drawWebservice(ImmediateGui& corner, BwkWebservice& webservice);

    PresentationServices& services = service<PresentationServices>();
    Handle<ImmediateGui> gui;
    DebugMenu menu{services};
    bool debugIsEarlyGame = false;
    std::string debugShareLoadCode = "BWK-3f9a61c0";
};

} // namespace bwk
