/*
 * Lists the available languages on each visit and hands the chosen one to the game.
 */
#include "screens/menus/mainmenu/SubPanelSelectLanguage.h"

#include "foundation/localization/LocalizationService.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"

namespace bwk {

void SubPanelSelectLanguage::OnEnter() {
    list.Populate(SelectionItemLanguage::LAYOUT, rows, services.localization.AvailableLanguages(), itemFadeDelay,
                  [this](SelectionItemLanguage& row) { OnItemSelected(row.Content()); });
}

void SubPanelSelectLanguage::OnItemSelected(const LanguageType& language) {
    services.gameManager.setPreferredLanguage(language.isoCode);
    services.gameController.SetLanguageBWK(language.isoCode);
    // Comes last because the settings page reads the current language for its button when it is
    // entered.
    ChangeTo(subPanelSettings);
}

} // namespace bwk
