/*
 * Keeps a figure for each staff member, found by the character's address and made on first
 * request, and passes game time on to tweens, bubbles and figures. A reset clears what is in
 * flight, zeroes the count of spawned points, rebuilds the figures from the staff list and then
 * restores the lab crews. Old figures write their look into their characters before they go, and
 * new ones read it back as they are built.
 */
#include "office/model/OfficeModel.h"

#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {

std::shared_ptr<StaffFigure> OfficeModel::makeFigure(CharacterPtr person) {
    return std::make_shared<StaffFigure>(rules, *this, std::move(person));
}

StaffFigure& OfficeModel::figureOf(Character& character) {
    if (StaffFigure* figure = findFigure(character))
        return *figure;
    // The figure lives on the heap, so the reference survives growth of the vector, but not the
    // removal of the figure.
    return *figures.emplace_back(makeFigure(character.shared_from_this()));
}

StaffFigure* OfficeModel::findFigure(const Character& character) {
    const auto found =
        std::ranges::find_if(figures, [&](const auto& figure) { return figure->character.get() == &character; });
    return found == figures.end() ? nullptr : found->get();
}

void OfficeModel::removeStaff(Character& character) {
    // Bubbles hold their own handle to the maker, so points in flight do not need this figure.
    std::erase_if(figures, [&](const auto& figure) { return figure->character.get() == &character; });
}

void OfficeModel::reloadAllCharacters() {
    if (!rules.gameManager.company)
        return;
    for (const CharacterPtr& person : rules.company().staff) {
        figureOf(*person);
        person->refreshPoints();
    }
}

void OfficeModel::resetAllCharacters() {
    for (const auto& figure : figures)
        figure->storeLook();
    figures.clear();
    reloadAllCharacters();
    refreshTrainingOverlays();
    refreshHiringButtons();
}

void OfficeModel::refreshTrainingOverlays() {
    for (const auto& figure : figures)
        trainingGains.resumeTraining(figure->character);
}

void OfficeModel::reset() {
    if (!rules.gameManager.company)
        return;
    // The count of bubbles starts from nothing before the pending ones are launched, or no stage could ever finish.
    clearTweens();
    finishEngine();
    resetAllCharacters();
    labCrews.restore();
    onCrewsRebuilt();
}

void OfficeModel::finishEngine() {
    rules.gameManager.spawnedPoints = 0;
}

void OfficeModel::tickTweens(double gameMilliseconds) {
    tweens.Tick(gameMilliseconds);
    // This follows the tweens because their callbacks mark bubbles as destroyed and empty their
    // ids, and a bubble is dropped only after both.
    bubbles.dropFinished();

    // By index and by handle, because the end of a pose can lead to a dismissal.
    const GameManager& manager = rules.gameManager;
    // Company and load flag are tested again before each figure, so the walk stops once a figure's
    // tick ends the company or begins a load.
    for (std::size_t index = 0; index < figures.size() && manager.company && !manager.loadInProgress; ++index) {
        const std::shared_ptr<StaffFigure> figure = figures[index];
        figure->OnTick();
    }
}

void OfficeModel::clearTweens() {
    tweens.Clear();
    bubbles.clear();
    trainingGains.clear();
}

void OfficeModel::refreshLabCrew() {
    labCrews.hireAfresh();
    onCrewsRebuilt();
}

} // namespace bwk
