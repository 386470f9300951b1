#include "support/player/Choices.h"

#include "support/GameApplication.h"
#include "ui/lists/SelectionRow.h"

namespace bwk {

namespace {

/// Long enough for rows to appear and for the click lock to lift.
constexpr double SETTLING_SECONDS = 0.8;
constexpr double LONGEST_ROW_DELAY_SECONDS = 0.2;

/// The columns of a category grid count as lists too.
std::vector<SceneObject*> listsNamed(GameApplication& app, std::string_view container) {
    std::vector<SceneObject*> lists = app.findAll(container);
    if (container == "rows")
        std::ranges::copy(app.findAll("categoryRows"), std::back_inserter(lists));
    return lists;
}

} // namespace

void Player::awaitRows(GameApplication& app, std::string_view container) {
    const auto countRows = [&] {
        std::size_t count = 0;
        for (const SceneObject* list : listsNamed(app, container))
            count += std::ranges::count_if(list->children(), &SceneObject::isActiveSelf);
        return count;
    };
    std::size_t before = 0;
    for (std::size_t count = countRows(); count != before; count = countRows()) {
        before = count;
        app.advance(LONGEST_ROW_DELAY_SECONDS);
        app.frames(3);
    }
}

std::vector<SceneObject*> Player::listedRows(GameApplication& app, std::string_view container) {
    app.advance(SETTLING_SECONDS);
    awaitRows(app, container);
    std::vector<SceneObject*> rows;
    for (const SceneObject* list : listsNamed(app, container)) {
        for (SceneObject* row : list->children()) {
            if (row->isActiveSelf() && row->component<SelectionRow>())
                rows.push_back(row);
        }
    }
    return rows;
}

void Player::slideTo(GameApplication& app, std::string_view slider, float share) {
    app.scene().canvas().relayout();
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
