#include "support/player/Choices.h"

#include "support/GameApplication.h"
#include "ui/lists/SelectionRow.h"

namespace bwk {

namespace {

/// Long enough for rows to appear and for the click lock to lift.
constexpr double SETTLING_SECONDS = 0.8;

} // namespace

std::vector<SceneObject*> Player::listedRows(GameApplication& app, std::string_view container) {
    app.advance(SETTLING_SECONDS);
    std::vector<SceneObject*> rows;
    for (const SceneObject* list : app.findAll(container)) {
        for (SceneObject* row : list->children()) {
            if (row->isActiveSelf() && row->component<SelectionRow>())
                rows.push_back(row);
        }
    }
    return rows;
}

void Player::slideTo(GameApplication& app, std::string_view slider, float share) {
    const SceneObject& track = app.find(slider);
    app.tapAt(track.toCanvas({track.get<float>("inset") + share * track.get<float>("travel"), track.size().y / 2}));
}

bool Player::canConfirm(GameApplication& app) {
    const SceneObject* button = app.tryFind("buttonConfirm");
    return button && !button->get<bool>("inactive");
}

bool Player::confirmOrClose(GameApplication& app) {
    const bool confirms = canConfirm(app);
    app.tap(confirms ? "buttonConfirm" : "buttonClose");
    app.advance(SETTLING_SECONDS);
    return confirms;
}

} // namespace bwk
