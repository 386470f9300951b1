/*
 * Answers the notifications that would open a screen by doing at once what a player would have
 * done there, as laid down in the headless game's plan. addStandInScreens ties each handler to a
 * notification tag, and a game passes through them from concept to stages, release and reviews.
 * They share the company's currentGame, which the concept fills in and the later stages build on.
 * The handlers for concept, stages and release end by handing control back to the manager, without
 * which the simulation would wait for an answer.
 */
#include "support/standins/StandInScreens.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/MovieLicenceData.h"
#include "market/licences/MovieLicenseService.h"
#include "market/sales/Sales.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameExperience.h"
#include "simulation/General.h"
#include "support/HeadlessGame.h"

#include <algorithm>

namespace bwk {
namespace {

// The first genre wins a tie, and at least one must be available.
const GameGenreType* bestGenreFor(const TopicType& topic, const GameManager& manager) {
    return std::ranges::max(manager.GetAvailableGenres(), {}, [&](const GameGenreType* genre) {
        return GameGenre::getGenreWeighting(topic.genreWeightings, genre);
    });
}

PlatformPtr largestLicensedPlatform(const RulesServices& services, const Game& game) {
    const Company& company = services.company();
    return std::ranges::max(company.licencedPlatforms, {}, [&](const PlatformPtr& platform) {
        // An unsuitable platform ranks at -1, below even an empty market. If none fits, the first
        // licensed one is still returned, so the list must not be empty.
        const bool fits = Platforms::doesPlatformSupportGameSize(*platform, game.gameSize);
        return fits ? services.platforms.getMarketSize(*platform, company) : -1;
    });
}

// Settings locked in the game win over the plan, and the plan over the defaults. The order
// matters: the default genre needs the topic, and the default platform needs the size.
void chooseConcept(RulesServices& services, Game& game, const GameConcept& plan) {
    const Company& company = services.company();
    const LockedSettingsType locked = game.flags.lockedSettings.value_or(LockedSettingsType{});
    if (!plan.title.empty())
        game.title = plan.title;
    // A licence takes the place of the whole choice of topic, so the lock is not consulted.
    if (plan.licence) {
        ConceptRules::baseOnLicence(game, *plan.licence);
    } else if (!locked.topic) {
        // Goes round the topics as games are made: with 3 topics and 4 games in the log, the next
        // is at index 1. The company needs at least one topic.
        game.topic = plan.topic ? plan.topic : company.topics[company.gameLog.size() % company.topics.size()];
    }
    services.movieLicenseService.SetActiveLicense(plan.licence);
    if (!locked.genre)
        game.genre = plan.genre ? plan.genre : bestGenreFor(*game.topic, services.gameManager);
    if (!locked.gameSize.at(GameSize::small))
        game.gameSize = plan.size;
    if (!locked.targetAudience)
        game.targetAudience = plan.audience;
    // Platforms that the game already has are kept, even if the plan names others.
    if (game.platforms.empty())
        game.platforms =
            plan.platforms.empty() ? PlatformList{largestLicensedPlatform(services, game)} : plan.platforms;
    game.engine = plan.engine;
    game.features = plan.features;
    // A plan without features still gets the plainest graphics and sound.
    if (game.features.empty())
        game.features = {services.research.TwoDGraphicsV1, services.research.simpleSounds};
    // Comes last, so that a test has the final word on the concept. Pricing follows, and so takes
    // these changes into account.
    if (plan.adjust)
        plan.adjust(game);
}

void priceAndRate(RulesServices& services, Game& game) {
    const double features = BWKExtensions::sum(
        game.features, [&](const ResearchItemPtr& feature) { return services.research.getDevCost(*feature, &game); });
    // Needs the finished concept, since features, size and platforms have to be settled before
    // anything is priced.
    game.costs = ConceptRules::costOf(game, features, services);
    game.unitPrice = Sales::getUnitPrice(game);
    ConceptRules::chooseFeatures(game, game.features);
    ConceptRules::noteNovelties(game, services.company());
}

void defineGame(HeadlessGame& headless) {
    // Leaves before currentGame is touched.
    if (headless.plan.cancel) {
        headless.manager.gameDefinitionCancelled();
        return;
    }
    Game& game = *headless.company().currentGame;
    chooseConcept(headless.services, game, headless.plan);
    priceAndRate(headless.services, game);
    // The manager is notified while the screen still reads DevelopNewGame, and Main follows only
    // afterwards. Swapping these lines would change what code run by that call sees.
    headless.controller.screen = GameStates::DevelopNewGame;
    headless.manager.notifyIdleState();
    headless.controller.screen = GameStates::Main;
}

void followLicenceFocus(HeadlessGame& headless, const Notification& command) {
    // One value serves for both preferences. Without any, the game keeps those it has.
    if (!command.FocusValues.empty())
        headless.company().currentGame->SaveFocusPreferences(
            {command.FocusValues.front(), command.FocusValues.front()});
    headless.manager.transitionToState(GameManagerState::ExecuteWorkItems);
}

/// Puts whoever has least to do in charge of the area.
void assignResponsibility(Company& company, const StageMission& mission) {
    const CharacterPtr owner = std::ranges::min(
        company.staff, {}, [](const CharacterPtr& person) { return person->flags.workload.value_or(0); });
    // Added at once so that the next area sees it. With two idle people and areas of 50, 30 and
    // 20, the first takes 50 and the second 30 and then 20.
    owner->flags.workload = owner->flags.workload.value_or(0) + mission.percentage;
    company.currentGame->flags.featureResponsibility[mission.id] = owner->id;
}

// Takes two passes, because an area's percentage depends on all three sliders and cannot be known
// before the last is set.
void planStage(HeadlessGame& headless, const Notification& command) {
    Game& game = *headless.company().currentGame;
    std::vector<StageMission> missions;
    std::array<float, 3> sliders{};
    for (std::size_t index = 0; index < sliders.size(); ++index) {
        // The command must name three areas, or at() throws.
        missions.push_back({*headless.services.general.getMission(command.features.at(index))});
        const double importance = headless.services.missions.getGenreWeighting(missions.back(), game);
        // An importance of 1 gives 100, 0.8 gives 50, and 0.6 or less gives 1. The floor keeps
        // every area above zero.
        sliders[index] = static_cast<float>(std::max(1.0, (importance - 0.6) * 250));
    }

    // Drops any owners left over from before, as nobody is put in charge in such a game.
    if (!game.isStaffResponsibilityEnabled())
        game.flags.featureResponsibility.clear();
    for (int index = 0; index < 3; ++index) {
        // Sliders in the plan replace the calculated ones as a set, never one by one.
        missions[index].percentage = TopicSliderValue::Percentage(headless.plan.sliders.value_or(sliders), index);
        if (game.isStaffResponsibilityEnabled())
            assignResponsibility(headless.company(), missions[index]);
    }
    headless.manager.executeFeatures(missions);
}

void completeGame(HeadlessGame& headless) {
    Company& company = headless.company();
    for (const CharacterPtr& person : company.staff) {
        // Only those at work are set idle. People in any other state stay in it, but everyone
        // loses their leftover points.
        if (person->state == CharacterState::Working) {
            person->state = CharacterState::Idle;
            person->currentFeature = nullptr;
        }
        person->resetLeftOverPoints();
    }
    if (company.currentGame) {
        // Credited for a trashed game too, and before the game is handed on to be trashed or
        // released.
        GameExperience(headless.services, *company.currentGame).credit();
        if (headless.plan.trash)
            headless.services.general.trashGame(company);
        else
            headless.services.general.releaseGame(company);
    }
    headless.services.research.checkForNewResearch();
    // Drops release notices still waiting, so that the game just dealt with is not completed a
    // second time.
    std::erase_if(company.notifications,
                  [](const auto& pending) { return pending->header == Notification::tagReleaseGame; });
    headless.manager.notifyIdleState();
}

void confirmReviews(HeadlessGame& headless) {
    // Needs a game in the log, and takes the latest to be the one reviewed.
    headless.company().gameLog.back()->reviewMessageDisplayed = true;
    DecisionActionFactory(headless.services).applyDelayedGains();
}

} // namespace

// The handlers keep a reference to the game, so it must outlive them. Calling this again merely
// replaces them.
void addStandInScreens(HeadlessGame& game) {
    auto& screens = game.ui.screens;
    screens[Notification::tagGameDefinition] = [&game](const Notification&) { defineGame(game); };
    screens[Notification::TAG_FEATURE_FOCUS_LIST] = [&game](const Notification& command) {
        followLicenceFocus(game, command);
    };
    screens[Notification::tagFeatureList] = [&game](const Notification& command) { planStage(game, command); };
    screens[Notification::tagReleaseGame] = [&game](const Notification&) { completeGame(game); };
    screens[Notification::tagReviews] = [&game](const Notification&) { confirmReviews(game); };
}

} // namespace bwk
