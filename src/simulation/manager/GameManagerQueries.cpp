#include "catalogue/platforms/PlatformType.h"
#include "config/GameConfig.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/sales/Sales.h"
#include "persistence/DataStore.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr std::array MALE_LOOKS{1, 2, 3, 4, 5, 6, 7, 8};
constexpr std::array FEMALE_LOOKS{9, 10, 11, 12};

/// Draws a body or a head that nobody facing the same way has, or any when all of them are taken.
int drawLook(Company& company, Sex sex, CharacterOrientation orientation, int CharacterFlagsType::* look) {
    const auto isTaken = [&](int number) {
        return std::ranges::any_of(company.staff, [&](const CharacterPtr& person) {
            return person->getOrientation() == orientation && person->flags.*look == number;
        });
    };
    const bool isFemale = sex == Sex::female;
    const bool areAllTaken =
        isFemale ? std::ranges::all_of(FEMALE_LOOKS, isTaken) : std::ranges::all_of(MALE_LOOKS, isTaken);
    while (true) {
        // The first draw is taken for a woman too: saves replay the draws by their number.
        int number = BWKExtensions::pickRandom(MALE_LOOKS, company);
        if (isFemale)
            number = BWKExtensions::pickRandom(FEMALE_LOOKS, company);
        if (areAllTaken || !isTaken(number))
            return number;
    }
}

} // namespace

std::string toString(GameLengthType length) {
    constexpr const char* names[] = {"Fast_30", "Default_35", "Slow_42"};
    return names[static_cast<int>(length)];
}

void GameManager::buyPlatform(PlatformPtr platform) {
    company->adjustCash(-static_cast<double>(platform->licencePrize),
                        platform->NameLocalized() + " " +
                            BWKExtensions::localize("dev. license", " used as {platformname} dev. license"));
    company->licencedPlatforms.push_back(platform);
    std::erase(company->availablePlatforms, platform);
    services.ui.updateStatusBar(*company);
}

void GameManager::setBodyAndHead(Character& character) {
    character.flags.body = getNewBody(character.sex, character.getOrientation());
    character.flags.head = getNewHead(character.sex, character.getOrientation());
}

int GameManager::getNewBody(Sex sex, CharacterOrientation orientation) {
    return drawLook(*company, sex, orientation, &CharacterFlagsType::body);
}

int GameManager::getNewHead(Sex sex, CharacterOrientation orientation) {
    return drawLook(*company, sex, orientation, &CharacterFlagsType::head);
}

void GameManager::SetStaffHighlighting(bool highlighted) {
    if (!company || (highlighted && company->currentLevel == OfficeLevel::GARAGE))
        return;
    for (const CharacterPtr& person : company->staff) {
        if (IStaffFigure* figure = services.office.findFigure(*person))
            figure->setHighlighted(highlighted);
    }
}

bool GameManager::IsValidStaffForCharacterCommand(const Character* staff) {
    return staff && staff->state != CharacterState::Researching && staff->state != CharacterState::Training &&
           staff->state != CharacterState::Vacation;
}

double GameManager::getUniqueSalesRank(double rank, const Game& game) const {
    if (rank > Sales::LAST_CHART_POSITION)
        return rank;
    const auto holdsRank = [&](const GamePtr& other) {
        return !other->soldOut && other->id != game.id && other->nextSalesRank == rank;
    };
    while (std::ranges::any_of(company->gameLog, holdsRank))
        ++rank;
    return rank;
}

std::vector<const GameGenreType*> GameManager::GetAvailableGenres() const {
    return services.general.getAvailableGenres(*company);
}

bool GameManager::IsValidCompany() const {
    return company && !company->slot.empty();
}

void GameManager::AppendUnlockedMovieLicense(const MovieLicenceData* licence) {
    if (company)
        company->movieLicenses.push_back(licence);
}

void GameManager::AppendLicenseChallenges(const LicenseChallengeSaveData& challenge) {
    if (!company)
        return;
    if (const GamePtr game = company->currentGame ? company->currentGame : BWKExtensions::last(company->gameLog))
        game->CompletedLicenseChallenges.push_back(challenge);
}

bool GameManager::HasAnyMovieLicensesUnlocked() const {
    return std::ranges::any_of(services.licences.MovieLicenses(), [&](const MovieLicenceData* licence) {
        return !licence->IsLocked(DateNow(), flags.gameLengthModifier);
    });
}

Date GameManager::DateNow() const {
    return company ? company->getCurrentDate() : Date{};
}

GameLengthType GameManager::GameLengthFromFloat(float modifier) const {
    const float standard = services.gameConfig.defaultGameLengthModifier;
    if (modifier == standard)
        return GameLengthType::Default_35;
    return modifier < standard ? GameLengthType::Fast_30 : GameLengthType::Slow_42;
}

bool GameManager::GetIsAutoPopup(const Notification& notification) const {
    return services.dataStore.settings.GetIsAutoPopupNotification(notification.GetEffectiveCategory());
}

void GameManager::HideLoadingScreen(Callback action) {
    services.ui.fadeOutTransitionOverlay(std::move(action));
}

} // namespace bwk
