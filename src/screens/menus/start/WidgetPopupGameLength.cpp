/*
 * Offers the game lengths as buttons, all driven by one table that ties each length to its button
 * and caption. A press closes the popup and then raises onChosen; marking the chosen button is
 * left to the caller.
 */
#include "screens/menus/start/WidgetPopupGameLength.h"

#include "foundation/BWKExtensions.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"

namespace bwk {
namespace {

struct Choice {
    GameLengthType length;
    const char* button;
    const char* caption;
};

// A further length needs a row here and a button of that name in the popup.
constexpr Choice CHOICES[] = {
    {GameLengthType::Fast_30, "buttonFast", "30 years (fast-paced)"},
    {GameLengthType::Default_35, "buttonDefault", "35 years (recommended)"},
    {GameLengthType::Slow_42, "buttonLong", "42 years"},
};

// The result of the search is used unchecked, so the length must be one of those in the table.
const Choice& choiceOf(GameLengthType length) {
    return *std::ranges::find(CHOICES, length, &Choice::length);
}

} // namespace

WidgetPopupGameLength::WidgetPopupGameLength() {
    for (const Choice& choice : CHOICES) {
        buttonOf(choice.length).SetCallback([this, length = choice.length] {
            // Closes first, so that listeners find the popup already gone.
            Close();
            onChosen(length);
        });
    }
    listen(services.gameController.OnInitializeLocalization, [this] { OnInitializeLocalization(); });
    // The event reports later changes of language, so the first texts are set here.
    OnInitializeLocalization();
}

std::string WidgetPopupGameLength::GetGameLengthString(GameLengthType length) {
    return BWKExtensions::localize(choiceOf(length).caption);
}

void WidgetPopupGameLength::markChosen(GameLengthType length) {
    // Goes through all the buttons, which also clears the mark of the previous choice.
    for (const Choice& choice : CHOICES)
        buttonOf(choice.length).button.setSelected(choice.length == length);
}

void WidgetPopupGameLength::OnInitializeLocalization() {
    for (const Choice& choice : CHOICES)
        buttonOf(choice.length).SetText(GetGameLengthString(choice.length));
}

BWKButtonContainer& WidgetPopupGameLength::buttonOf(GameLengthType length) {
    return attach<BWKButtonContainer>(choiceOf(length).button);
}

} // namespace bwk
