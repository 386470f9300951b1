/*
 * Follows the company's licences from the day a show comes on offer to the game made of it.
 * Initialize hooks the service to the game's events; the weekly step then announces shows that
 * have unlocked. SetActiveLicense ties a licence to the game in development and fills
 * pendingChallenges, which the stage handlers later use up, and Invalidate undoes that. Most steps
 * depend on the current company and game, either of which may be absent.
 */
#include "market/licences/MovieLicenseService.h"

#include "engine/system/Preferences.h"
#include "events/Notification.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {

using namespace BWKExtensions;

namespace {

/// A tutorial id, and also the preference which says that some show has been announced on this device.
constexpr char CATALOGUE_TUTORIAL[] = "movie_license_catalogue_tutorial";

// An empty id counts as no releases; without that test it would match every logged game whose
// LicenseId is empty.
int countReleases(const Company* company, const std::string& licenseId) {
    if (!company || licenseId.empty())
        return 0;
    return count(company->gameLog, [&](const GamePtr& game) { return game->LicenseId == licenseId; });
}

} // namespace

// Call once: a second call would subscribe each handler again. The handlers capture this, so the
// service must stay at the same address and outlive its subscriptions.
void MovieLicenseService::Initialize() {
    GameManager& manager = services.gameManager;
    subscriptions.push_back(services.general.OnTimeUpdated.subscribe([this](const Date&) { OnTimeUpdateHandler(); }));
    subscriptions.push_back(manager.OnCompanyInitialized.subscribe([this] { OnCompanyInitializedHandler(); }));
    subscriptions.push_back(manager.OnGameReady.subscribe([this] { OnGameReleased(); }));
    subscriptions.push_back(manager.OnExecuteStage.subscribe(
        [this](int stage, const auto& missions) { OnStageExecutionHandler(stage, !missions.empty()); }));
}

void MovieLicenseService::OnTimeUpdateHandler() {
    const auto company = services.gameManager.company;
    if (!company)
        return;
    // A show already in the company's movieLicenses is passed over, so it is not announced again
    // while it stays there. Several shows can unlock in the same step, each with its own news.
    for (const MovieLicenceData* licence : services.licences.MovieLicenses()) {
        if (contains(company->movieLicenses, licence) ||
            licence->IsLocked(company->getCurrentDate(), services.gameManager.GameLengthModifier()))
            continue;
        announce(*licence);
        services.gameManager.AppendUnlockedMovieLicense(licence);
    }
}

void MovieLicenseService::announce(const MovieLicenceData& licence) {
    const NotificationPtr news = licence.ToNotification();
    // Read before the preference is written at the end of this method. The first announcement on a
    // device is therefore mandatory and later ones are not; with the order reversed, none would
    // be.
    news->isMandatory = !Preferences::has(CATALOGUE_TUTORIAL);
    // Naming the source and then calling restoreEffects attaches the close action by the same path
    // that a loaded announcement takes, so the two behave alike.
    news->effectSource = EffectSource{.kind = EffectSource::Kind::Announcement};
    restoreEffects(*news);
    services.gameManager.ScheduleActiveNotification(news);
    Preferences::setInt(CATALOGUE_TUTORIAL, 1);
}

const MovieLicenceData* MovieLicenseService::HasTopicId(const std::string& topicId) const {
    const auto& company = services.gameManager.company;
    const MovieLicenceData* licence = services.licences.find(topicId);
    return company && contains(company->movieLicenses, licence) ? licence : nullptr;
}

bool MovieLicenseService::IsFirstAttemptAtLicense(const std::string& licenseId) const {
    return countReleases(services.gameManager.company.get(), licenseId) == 0;
}

bool MovieLicenseService::IsSecondAttemptAtLicense(const std::string& licenseId) const {
    return countReleases(services.gameManager.company.get(), licenseId) > 1;
}

Game* MovieLicenseService::gameInDevelopment() const {
    const auto& company = services.gameManager.company;
    Game* game = company ? company->currentGame.get() : nullptr;
    // A current game that is already released counts as none, so callers never change its licence
    // fields.
    return game && game->state != GameState::released ? game : nullptr;
}

Game* MovieLicenseService::licensedGame() const {
    Game* game = gameInDevelopment();
    return game && activeLicense && game->LicenseId == activeLicense->id ? game : nullptr;
}

// Replaces whatever licence was active before. Challenges are lined up only while no game of the
// licence has been released, so a sequel starts with an empty list. With no game in development,
// the licence and its challenges are still kept, but no game fields are set.
void MovieLicenseService::SetActiveLicense(const MovieLicenceData* licence) {
    if (!licence) {
        Invalidate();
        return;
    }
    activeLicense = licence;
    pendingChallenges.clear();
    if (IsFirstAttemptAtLicense(licence->id))
        pendingChallenges = services.licences.ChallengesByTopicId(licence->id, 1);

    Game* game = gameInDevelopment();
    if (!game)
        return;
    const Company& company = services.company();
    // A studio that has since let everyone go keeps its old speaker, or the questions would name nobody.
    if (const CharacterPtr speaker = pendingChallenges.empty() ? nullptr : company.GetAnyNpcEmployee())
        game->NpcCharacterForChallenge = speaker;
    game->ChallengeId = {licence->id, false};
    // The interview is given out once per licence: if a logged game already holds this licence's
    // id in InterviewId, the new game gets an empty id and true, the same pair that Invalidate
    // writes. Otherwise it gets the licence's id and false.
    const bool wasInterviewed =
        std::ranges::any_of(company.gameLog, [&](const GamePtr& old) { return old->InterviewId.first == licence->id; });
    game->InterviewId = {wasInterviewed ? "" : licence->id, wasInterviewed};
}

// Clears both the service's own state and the marks that SetActiveLicense left on the game, along
// with any challenge answers recorded there. A released game keeps its marks.
void MovieLicenseService::Invalidate() {
    activeLicense = nullptr;
    hasActiveChallenge = false;
    pendingChallenges.clear();
    if (Game* game = gameInDevelopment()) {
        game->NpcCharacterForChallenge = nullptr;
        game->InterviewId = game->ChallengeId = {"", true};
        game->CompletedLicenseChallenges.clear();
    }
}

void MovieLicenseService::RequestMovieNewsTutorial() {
    ScheduleTutorial("movie_news_tutorial", "lic_tut_news_header", "lic_tut_news_text");
}

void MovieLicenseService::RequestCatalogueTutorial() {
    ScheduleTutorial(CATALOGUE_TUTORIAL, "lic_tut_menu_header", "lic_tut_menu_text");
}

void MovieLicenseService::RequestLicenseFocusTutorial() {
    ScheduleTutorial("license_focus_tutorial", "lic_tut_sliders_header", "lic_tut_sliders_text");
}

void MovieLicenseService::RequestIndustryReviewTutorial() {
    ScheduleTutorial("industry_review_tutorial", "lic_tut_challenges_header", "lic_tut_challenges_text");
}

void MovieLicenseService::ScheduleTutorial(const std::string& id, const std::string& headerKey,
                                           const std::string& textKey) {
    Tutorial& tutorial = services.tutorial;
    // Checked before the tag below is invalidated, so a tutorial that will not be shown has no
    // side effect.
    if (!tutorial.IsTutorialEnabled() || !tutorial.CanShowMessage(id))
        return;
    // Showing the tutorial would otherwise open the concept screen a second time.
    services.gameManager.InvalidateGameDefinitionTag();
    tutorial.ShowMessageInstantly(
        {id, LocalizeTerm(headerKey, "movie_license"), LocalizeTerm(textKey, "movie_license"), TutorialStyle::Overlay});
}

} // namespace bwk
