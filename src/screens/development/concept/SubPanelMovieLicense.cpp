/*
 * Lists the licensed shows and turns a confirmed choice into a change to the current game.
 * Entering the page orders the shows and preselects the one the game already uses. Selecting a row
 * fills the card and hands it a callback, which takes or gives up the licence when the card runs
 * it and then leaves for the start page.
 */
#include "screens/development/concept/SubPanelMovieLicense.h"

#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void SubPanelMovieLicense::OnEnter() {
    const std::vector<const MovieLicenceData*> shows = showsInListOrder();
    const MovieLicenceData* preselected = services.licences.find(services.gameManager.CurrentGame()->LicenseId);
    // A game whose licence id finds no show starts on the first row; with an empty list nothing is
    // preselected.
    if (!preselected && !shows.empty())
        preselected = shows.front();

    widgetSelectionList.Populate(
        SelectionItemMovieLicense::LAYOUT, rows, shows, listItemFadeDelay,
        [this](SelectionItemMovieLicense& row) { OnItemSelected(*row.Content()); },
        {.setContentParams = preselected, .autoScrollToItem = preselected, .scrollRect = &scrollRect});
    scrollRect.scrollToStart();
}

/// Those on offer, the newest first, and then those to come, the next first.
std::vector<const MovieLicenceData*> SubPanelMovieLicense::showsInListOrder() const {
    const std::vector<MovieLicenceData*> byDate = services.licences.MovieLicensesArranged();
    std::vector<const MovieLicenceData*> shows(byDate.begin(), byDate.end());
    // Stable, so the locked shows keep the catalogue's order and only the front part is sorted
    // again. If A and B are out and C and D are to come, A B C D becomes B A C D.
    const auto toCome = std::ranges::stable_partition(shows, [this](const MovieLicenceData* show) {
        return !show->IsLocked(services.company().getCurrentDate(), services.gameManager.GameLengthModifier());
    });
    std::ranges::stable_sort(shows.begin(), toCome.begin(), std::greater{}, &MovieLicenceData::releaseDate);
    return shows;
}

void SubPanelMovieLicense::OnItemSelected(const MovieLicenceData& licence) {
    widgetLicenceInfo.setActive(true);
    widgetLicenceInfo.SetMovieLicenceInfo(licence, [this, &licence] { OnItemSelectionConfirmed(licence); });
}

void SubPanelMovieLicense::OnItemSelectionConfirmed(const MovieLicenceData& licence) {
    Game& game = *services.gameManager.CurrentGame();
    // Confirming the show the game already has works as a toggle and gives it up, topic included.
    if (game.LicenseId == licence.id) {
        services.movieLicenseService.SetActiveLicense(nullptr);
        game.topic = nullptr;
        ConceptRules::removeLicence(game);
    } else {
        services.movieLicenseService.SetActiveLicense(&licence);
        ConceptRules::baseOnLicence(game, licence);
    }
    ChangeToStart();
}

} // namespace bwk
