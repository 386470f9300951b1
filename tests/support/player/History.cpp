#include "support/player/History.h"

#include "support/GameApplication.h"
#include "support/player/Choices.h"

namespace bwk::Player {
namespace {

/// Long enough for a page of cards to appear, and for the click lock to run out.
constexpr double PAUSE_SECONDS = 0.8;

SceneObject* findCard(GameApplication& app, const std::string& title) {
    for (SceneObject* card : app.find("PanelGameHistory/rows").children()) {
        const SceneObject* label = card->tryFind("textTitle");
        if (label && (title.empty() || app.textOf(*label) == title))
            return card;
    }
    return nullptr;
}

} // namespace

void pickFromHistory(GameApplication& app, const std::string& title) {
    app.advance(PAUSE_SECONDS);
    for (awaitRows(app); !findCard(app, title); awaitRows(app)) {
        app.tap("pageNext/buttonSwitch");
        app.advance(PAUSE_SECONDS);
    }
    app.tap(*findCard(app, title));
    app.tap("PanelGameHistory/buttonConfirm");
    app.advance(PAUSE_SECONDS);
}

} // namespace bwk::Player
