/*
 * Asks the player before progress is overwritten, and runs the caller's callback only if nothing
 * would be lost or the player agrees. Both questions get their facts from the game manager.
 * Leaving can take two prompts: an offer to save first and then, if that is declined or the saving
 * fails, a warning that spells out the loss. A company that cannot be saved goes straight to the
 * warning.
 */
#include "screens/menus/saves/UnsavedProgress.h"

#include "engine/canvas/Markup.h"
#include "foundation/BWKExtensions.h"
#include "persistence/flows/UnsavedCompany.h"
#include "persistence/records/SaveData.h"
#include "screens/menus/saves/WidgetSaveSlot.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"
#include "ui/panels/PanelPromptYesNo.h"

namespace bwk::UnsavedProgress {
namespace {

using BWKExtensions::localize;

/// Fills in the company, its date and that of its saved game.
std::string tell(const UnsavedCompany& company, const std::string& text) {
    // Without a saved game the third value is an empty string; describeLoss then picks a text that
    // has no {2}. The name is escaped so that markup typed into it is not taken for formatting.
    return BWKExtensions::format(text, Markup::escape(company.latest.companyName),
                                 WidgetSaveSlot::dateOf(company.latest),
                                 company.remaining ? WidgetSaveSlot::dateOf(*company.remaining) : std::string());
}

std::string describeLoss(const UnsavedCompany& company) {
    return tell(company,
                company.remaining
                    ? localize("{0} has reached {1}.\nIf you go on, only its saved game from {2} is left.")
                    : localize("{0} has reached {1}, and has no saved game.\nIf you go on, it is gone for good."));
}

} // namespace

void askBeforeLeaving(PresentationServices& services, const std::string& nextSlot, std::function<void()> leave) {
    const auto unsaved = services.gameManager.findUnsavedCompany(nextSlot);
    if (!unsaved)
        return leave();

    // The failure text goes in front of the warning, and is empty unless saving was tried. What
    // the prompt needs later is captured by value, because it can outlast this call.
    const auto askToGoOn = [&services, leave, unsaved](const std::string& failure) {
        services.ui.prompt().ShowWarning(localize("Go on without saving?"), failure + describeLoss(*unsaved), leave);
    };
    if (!unsaved->canBeSaved)
        return askToGoOn({});

    const auto saveFirst = [&services, leave, askToGoOn] {
        services.ui.fadeInTransitionOverlay();
        // On failure the overlay raised above is lifted again before the player is asked whether
        // to go on regardless.
        services.gameManager.saveToOwnSlot(leave, [&services, askToGoOn](const std::string&) {
            services.ui.fadeOutTransitionOverlay();
            askToGoOn(localize("The game could not be saved") + ".\n\n");
        });
    };
    services.ui.prompt().ShowNotification(localize("Save first?"),
                                          tell(*unsaved, localize("{0} has reached {1}.\nIts saved game is from {2}.")),
                                          "", saveFirst, [askToGoOn] { askToGoOn({}); });
    services.ui.prompt().LetBackButtonCancel();
}

void askBeforeSaving(PresentationServices& services, std::function<void()> save) {
    const std::optional<SaveGameData> lost = services.gameManager.findSaveToLose();
    if (!lost)
        return save();
    // Relies on the running company having data whenever a save to lose was found: value() throws
    // on an empty result.
    const SaveGameData current = services.gameManager.getCurrentGamePersistableData().ToSaveGameData().value();
    services.ui.prompt().ShowWarning(
        localize("Replace the saved game?"),
        BWKExtensions::format(localize("{0} has reached {1}.\nYou would lose the saved game of {2} from {3}."),
                              Markup::escape(current.companyName), WidgetSaveSlot::dateOf(current),
                              Markup::escape(lost->companyName), WidgetSaveSlot::dateOf(*lost)),
        std::move(save));
}

} // namespace bwk::UnsavedProgress
