#include "support/player/Endings.h"

#include "support/GameApplication.h"

namespace bwk::Player {
namespace {

/// Long enough for a screen to take a tap as meant for it.
constexpr double GLANCE_SECONDS = 0.6;

void hurryUntilShown(GameApplication& app, std::string_view emptySpot, const std::string& button) {
    app.advance(GLANCE_SECONDS);
    app.tapAt(app.find(emptySpot).canvasRect().center());
    if (!app.advanceUntil([&] { return app.isShown(button); }))
        throw std::runtime_error("Waited in vain for " + button);
}

} // namespace

std::vector<std::string> readBankruptcy(GameApplication& app) {
    std::vector<std::string> pages;
    while (true) {
        hurryUntilShown(app, "PanelBankruptcy/textTitle", "PanelBankruptcy/buttonConfirm");
        pages.push_back(app.textOf("PanelBankruptcy/textMessage"));
        if (app.isShown("PanelBankruptcy/buttonNewGame"))
            return pages;
        app.tap("PanelBankruptcy/buttonConfirm");
    }
}

void watchFinalScore(GameApplication& app) {
    hurryUntilShown(app, "PanelGameEnd/textCompanyName", "PanelGameEnd/buttonConfirm");
}

} // namespace bwk::Player
