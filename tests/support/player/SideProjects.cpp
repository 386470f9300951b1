/*
 * Works each side-project screen by tapping its listed rows, then leaves the verdict to
 * confirmOrClose, whose answer most of these functions pass on. Rows are toggles, so their
 * "selected" state is read around the taps.
 */
#include "support/player/SideProjects.h"

#include "support/GameApplication.h"
#include "support/player/Choices.h"

#include <algorithm>
#include <stdexcept>

namespace bwk {

namespace {

bool isTicked(const SceneObject& row) {
    return row.get<bool>("selected");
}

// Rows already ticked are left alone, since a tap would untick them. A name that matches no row is
// passed over in silence.
void tickParts(GameApplication& app, const std::vector<std::string>& parts) {
    for (SceneObject* row : Player::listedRows(app, "categoryRows")) {
        if (!isTicked(*row) && std::ranges::count(parts, app.textOf(row->find("text"))) > 0)
            app.tap(*row);
    }
}

// Keeps a tick only while the screen can still be confirmed, so earlier rows win. If a total of 10
// can be paid, parts of 6, 5 and 4 end with 6 and 4 ticked.
void tickAffordableParts(GameApplication& app) {
    for (SceneObject* row : Player::listedRows(app, "categoryRows")) {
        if (!isTicked(*row))
            app.tap(*row);
        if (isTicked(*row) && !Player::canConfirm(app))
            app.tap(*row);
    }
}

} // namespace

bool Player::createEngine(GameApplication& app, const std::vector<std::string>& parts) {
    if (parts.empty())
        tickAffordableParts(app);
    else
        tickParts(app, parts);
    return confirmOrClose(app);
}

bool Player::developConsole(GameApplication& app, float budget, const std::vector<std::string>& parts) {
    app.tap(*listedRows(app, "looks").at(0));
    slideTo(app, "sliderBudget", budget);
    app.tap("buttonNext");
    tickParts(app, parts);
    return confirmOrClose(app);
}

bool Player::acceptContract(GameApplication& app) {
    for (SceneObject* row : listedRows(app)) {
        // Once an offer can be confirmed, the later rows are left untouched.
        if (!canConfirm(app))
            app.tap(row->find("textPay"));
    }
    return confirmOrClose(app);
}

bool Player::bookBooth(GameApplication& app, int size) {
    app.tap(*listedRows(app).at(size));
    return confirmOrClose(app);
}

bool Player::bookStreamers(GameApplication& app, int count) {
    for (SceneObject* row : listedRows(app)) {
        if (count > 0)
            app.tap(*row);
        // Only a tick that took hold counts: asked for two, with the second of three rows
        // refusing, the count goes 1, 1, 0.
        count -= isTicked(*row);
    }
    return confirmOrClose(app);
}

void Player::watchCrowd(GameApplication& app) {
    app.advance(0.6);
    app.tap("numberDisplay");
    if (!app.advanceUntil([&] { return app.isShown("buttonConfirm"); }, 10))
        throw std::runtime_error("The crowd is never counted");
    confirmOrClose(app);
}

} // namespace bwk
