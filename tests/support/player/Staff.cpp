/*
 * Works the staff screens by their listed rows, where an index past the end throws.
 */
#include "support/player/Staff.h"

#include "support/GameApplication.h"
#include "support/player/Choices.h"

namespace bwk {

bool Player::startStaffSearch(GameApplication& app, float budget, std::string_view test) {
    app.advance(0.6);
    slideTo(app, "sliderBudget", budget);
    if (!test.empty())
        app.tap(app.findText(test));
    return confirmOrClose(app);
}

void Player::hireApplicant(GameApplication& app, int index) {
    app.tap(*listedRows(app).at(index));
    confirmOrClose(app);
}

void Player::fireEmployee(GameApplication& app, int index) {
    // Index 0 means row 1, since the player has row 0.
    app.tap(listedRows(app).at(index + 1)->find("buttonFire"));
    app.advance(0.6);
    // The wait above gives the question time to appear.
    app.tap("buttonYes");
    app.advance(0.6);
}

} // namespace bwk
