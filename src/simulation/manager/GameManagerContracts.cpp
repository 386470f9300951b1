/*
 * Takes a contract from offer to outcome, and sends the letters that open up contract work.
 * startContract puts a copy of the offer in currentContract, the slot that the other steps work
 * on. Generic work is then checked against its requirements and deadline by
 * updateContractProgress, while a publishing deal pays up front, shapes its game through
 * setContractRequirements and ends with that game. finishContract and contractCancelled both empty
 * the slot, but only the first reports to the contract boards. The letters wait in the company's
 * pending notifications until their delay has run down.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/Topics.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContracts.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStatusBar.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <utility>

namespace bwk {
namespace {

using BWKExtensions::localize;

constexpr char CONTRACT_WORK[] = "Contract Work";
// In weeks, or about three steps of the notification countdown.
constexpr double VERDICT_DELAY = 0.3;

/// Queues a letter from Osric, who brokers the contract work.
Notification& sendLetter(Company& company, std::string text, double weeksUntilFired) {
    const auto letter = std::make_shared<Notification>(localize(CONTRACT_WORK), std::move(text),
                                                       Notification::tagDefaultButtonOK, weeksUntilFired);
    letter->iconType = NotificationIconType::GenericContracts;
    letter->isStoryAlert = true;
    letter->previewTextLocaKey = CONTRACT_WORK;
    company.notifications.push_back(letter);
    // The queue shares ownership of the letter, so callers can still attach a flag to it through
    // this reference.
    return *letter;
}

std::string firstVerdict(bool success) {
    if (success) {
        return localize("Osric here. The client has just signed off on the job: all present, all correct and all on "
                        "time. That is rarer than you would think. Well done!");
    }
    return localize("Osric here. The deadline has come and gone, and the client is still empty-handed. Do look before "
                    "you sign: those penalties pile up faster than you would believe.{n}Still, I have never been one "
                    "for grudges. Have another go whenever you like.");
}

std::string complimentOn(const Game& game) {
    constexpr char context[] = "contractDescrFragment";
    // Tested from the top down: an 8 is loved, a 7.9 impresses, and anything below 5 has
    // potential.
    if (game.score >= 8)
        return localize("I love your work", context);
    if (game.score >= 5)
        return localize("I am impressed by your talent", context);
    return localize("I think you have potential", context);
}

} // namespace

void GameManager::startContract(const ProjectContract& offer) {
    // The copy keeps the countdown of the remaining work off the offer itself.
    const auto contract = std::make_shared<ProjectContract>(offer);
    // One nonzero requirement is enough to make the contract generic. The visual counters start
    // level with the real ones, and startTime is the point from which the deadline is measured.
    if (contract->requiredD != 0 || contract->requiredT != 0) {
        contract->isGenericContract = true;
        contract->remainingD = contract->visualDRemaining = contract->requiredD;
        contract->remainingT = contract->visualTRemaining = contract->requiredT;
        contract->startTime = gameTime;
    }
    currentContract = contract;

    // A publishing deal pays at once and leads to the creation of a game. Other contracts go
    // straight to the office to be worked on.
    if (contract->type == ProjectContract::typeGameContract) {
        company->adjustCash(contract->payment, localize("Up-front payment"));
        services.ui.updateStatusBar(*company);
        transitionToState(GameManagerState::CreateGame);
    } else {
        services.office.startContract();
    }
    services.hooks.fire(BWK::Gameplay::CONTRACT_STARTED);
    services.statusBar.updateProgress(1, false, std::nullopt);
}

void GameManager::updateContractProgress() {
    // A publishing deal ends with its game.
    if (!currentContract || currentContract->weeksToFinish == 0 || CurrentGame())
        return;
    // Refers to the object in currentContract, which finishContract lets go of, so nothing may
    // read it after either of those calls.
    const ProjectContract& contract = *currentContract;
    // The share of the deadline used up: after 3 of 4 weeks it is 0.75, and the bar shows the
    // remaining 0.25.
    const double timeUsed = (gameTime - contract.startTime) / (contract.weeksToFinish * MILLISECONDS_PER_WEEK);
    // Completion is tested before the deadline, so work that is done in the tick when time runs
    // out still succeeds. The visual counters decide, so the contract stays open until they have
    // run down too.
    if (contract.visualDRemaining <= 0 && contract.visualTRemaining <= 0)
        finishContract(false);
    else if (timeUsed >= 1)
        finishContract(true);
    else
        services.statusBar.updateProgress(1 - timeUsed, true, 1);
}

void GameManager::finishContract(bool failed) {
    // The slot is emptied before anyone is told, so the boards and hooks already find no contract
    // running, and a second call returns without doing anything.
    const auto contract = std::exchange(currentContract, nullptr);
    if (!contract)
        return;
    if (contract->isGenericContract)
        services.statusBar.finishContract();
    for (ProjectContractsCollection* board : services.projectContracts.getAllContracts()) {
        // Only boards with the contract's id are told. They expect success, hence the negation.
        if (board->id == contract->id)
            board->complete(*company, !failed, *contract);
    }
    services.hooks.fire(BWK::Gameplay::CONTRACT_FINISHED);
}

// Frees the people who were working on the contract and leaves the rest of the staff as they are.
void GameManager::contractFinished(bool success) {
    for (const CharacterPtr& person : company->staff) {
        if (person->state == CharacterState::WorkOnContract) {
            person->state = CharacterState::Idle;
            person->endWorking();
        }
    }
    // Osric comments on the first result only, good or bad. The exchange sets the flag and tells
    // whether it was set before.
    if (!std::exchange(company->flags.contractFinishedShown, true)) {
        sendLetter(*company,
                   firstVerdict(success) + "\n" +
                       localize("Usually I have new contracts every six months so check back some time."),
                   VERDICT_DELAY);
    }
}

// Needs a running contract. The up-front payment of a publishing deal is taken back, and unlike
// finishContract this neither informs the boards nor fires the finishing hook.
void GameManager::contractCancelled() {
    const auto contract = std::exchange(currentContract, nullptr);
    if (contract->type == ProjectContract::typeGameContract)
        company->adjustCash(-contract->payment, localize("Contract Refund"));
    services.statusBar.updateProgress(std::nullopt, false, std::nullopt);
}

// Writes the terms of the current contract, which must exist, into the game and locks what they
// fix. A term left empty stays the player's choice and isn't locked. The locks start afresh,
// replacing any the game had.
void GameManager::setContractRequirements(Game& game) {
    const ProjectContract& contract = *currentContract;
    LockedSettingsType& locked = game.flags.lockedSettings.emplace();
    if (!contract.topic.empty()) {
        game.topic = services.topics.findById(contract.topic);
        locked.topic = true;
    }
    if (!contract.genre.empty()) {
        game.genre = services.gameGenre.findById(contract.genre);
        locked.genre = true;
    }
    if (!contract.secondGenre.empty()) {
        game.secondGenre = services.gameGenre.findById(contract.secondGenre);
        locked.secondGenre = true;
    }
    if (!contract.platform.empty()) {
        game.platforms = BWKExtensions::filter(company->licencedPlatforms, [&](const PlatformPtr& platform) {
            return platform && platform->id == contract.platform;
        });
        locked.platform = true;
    }
    if (!contract.gameAudience.empty()) {
        game.targetAudience = contract.gameAudience;
        locked.targetAudience = true;
    }
    if (!contract.gameSize.empty()) {
        game.gameSize = contract.gameSize;
        // Each size is locked, not just the agreed one, so that no other can be picked in its
        // place.
        for (auto& [size, isLocked] : locked.gameSize)
            isLocked = true;
    }
    // Kept on the game because currentContract is emptied when the game is released or trashed.
    game.flags.contractId = contract.refNumber;
    game.flags.royaltyRate = contract.royaltyRate;
}

// Needs at least one logged game, since the letter names the latest and praises it by its score.
// The delay is 2 weeks plus twice the random value, so 0.5 gives 3 weeks.
void GameManager::enableContracts() {
    const double delay = 2 * company->getRandom() + 2;
    const Game& lastGame = *company->gameLog.back();
    const std::string text = BWKExtensions::format(
        localize("Hello!\nI played {0} to the very end last night, and I have to tell you: {1}.\nI am in the "
                 "contracting business. People bring me jobs, and I find clever people to do them. If money is ever "
                 "tight, look me up and I will find you something.\nOsric"),
        TextTags::plainName(lastGame.title), complimentOn(lastGame));
    // The flag travels with the letter; the company's own flag isn't changed here.
    sendLetter(*company, text, delay).setFlag("contractsEnabled", true);
}

void GameManager::enableMediumContracts() {
    // Marks the letter as scheduled straight away, so further calls while it is still waiting
    // don't queue another.
    if (std::exchange(company->flags.mediumContractsScheduled, true))
        return;
    // A random value of 0.5 makes this 5.5 weeks.
    const double delay = 3 * company->getRandom() + 4;
    const std::string text = localize("Hello again!\nWord has reached me that business is good and that you are no "
                                      "longer working alone. I have moved you up my list: you will find some "
                                      "weightier clients on it now.\nOsric") +
                             "{n}" + localize("Medium sized contracts have been unlocked.");
    sendLetter(*company, text, delay).setFlag("mediumContractsEnabled", true);
}

// Sends its letter once, like the one for medium contracts, but the caller sets the delay.
void GameManager::enableLargeContracts(double weeksUntilFired) {
    if (std::exchange(company->flags.largeContractsScheduled, true))
        return;
    const std::string text = localize("Well, look at you!\nI have seen the pictures of the new office, and it is "
                                      "magnificent. It cannot have been cheap. Should the budget need topping up, I "
                                      "have a couple of really big jobs in my drawer.\nOsric") +
                             "{n}" + localize("Large contracts have been unlocked.");
    sendLetter(*company, text, weeksUntilFired).setFlag("largeContractsEnabled", true);
}

} // namespace bwk
