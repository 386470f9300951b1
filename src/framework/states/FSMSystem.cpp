/*
 * Runs a list of states, of which one at a time gets the frame's calls. A request for a change
 * only fills a single slot, and lateUpdate empties it once the current state has finished its own
 * late update, so no state is replaced in the middle of its turn. Without a fade the slot is
 * filled at once; with one, a routine fills it when the screen is covered. The start method has to
 * run first, since it finds the fade and hands the machine to the states.
 */
#include "framework/states/FSMSystem.h"

#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "engine/scene/Scene.h"
#include "foundation/Logger.h"
#include "framework/panels/AbstractUIPanel.h"
#include "framework/states/AbstractFSMState.h"
#include "framework/states/PanelFadeState.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::FSMSystem"};

} // namespace

FSMSystem* FSMSystem::CreateFSM(const std::string& systemName, std::vector<AbstractFSMState*> states,
                                const std::string& startupState) {
    // The constructor falls back on the first state of the list, which an empty list could not
    // supply.
    if (states.empty()) {
        logger.ErrorDefault(fmt::format("Cannot create FSMSystem '{}' because given parameter states was null or "
                                        "empty. A valid list of states must be given.",
                                        systemName));
        return nullptr;
    }
    return &Scene::current().canvas().createChild("fsm_" + systemName).add<FSMSystem>(std::move(states), startupState);
}

// The member states is declared before currentState, so the list is already filled when findState
// searches it. Keep that order in the class.
FSMSystem::FSMSystem(std::vector<AbstractFSMState*> allStates, const std::string& startupState)
    : states(std::move(allStates)), currentState(findState(startupState)) {
    if (!currentState)
        currentState = states.at(0);
}

void FSMSystem::ChangeStateNoFade(const std::string& stateName, std::any onEnterParam) {
    if (accepts(stateName))
        requested = ChangeStateData{stateName, std::move(onEnterParam)};
}

// The name is checked before the fade starts, so a request for an unknown state does not cover the
// screen for nothing.
void FSMSystem::ChangeState(const std::string& stateName, const std::string& fadeGroupName, std::any onEnterParam) {
    if (!fade)
        ChangeStateNoFade(stateName, std::move(onEnterParam));
    else if (accepts(stateName))
        startRoutine(changeBehindFade({stateName, std::move(onEnterParam)}, fadeGroupName));
}

void FSMSystem::ChangeStateToNextInList(std::any onEnterParam) {
    // currentState always comes from the list, so the search cannot fail and adding one is valid.
    // With states A, B and C, a call in B asks for C, and a call in C only warns; it does not wrap
    // round to A.
    const auto next = std::ranges::find(states, currentState) + 1;
    if (next != states.end())
        ChangeStateNoFade((*next)->StateName, std::move(onEnterParam));
    else
        logger.WarnDefault(
            fmt::format("Reached last state in list ('{}'). Cannot change to next state.", CurrentStateName()));
}

bool FSMSystem::GetIsFadeInProgress() const {
    return fade && fade->IsFadeInProgress;
}

// The name is taken by value because the routine can outlive the caller's string.
Routine FSMSystem::FadeOutStateCoroutine(std::string fadeGroupName) {
    if (!fade)
        co_return;
    const float untilCovered = fade->Fade(fadeGroupName.empty() ? DefaultFadeGroupName : fadeGroupName);
    co_await waitReal(untilCovered);
}

const std::string& FSMSystem::CurrentStateName() const {
    return currentState->StateName;
}

float FSMSystem::TimeInCurrentState() const {
    return currentState->TimeInState;
}

void FSMSystem::SetAllPanelsActive(bool active) {
    for (const AbstractFSMState* state : states) {
        for (AbstractUIPanel* panel : state->MultiPanelDeclarations)
            panel->SetPanelActive(active);
    }
}

void FSMSystem::start() {
    fade = Scene::current().find<PanelFadeState>();
    // Each state knows its machine before the first one is entered, so Enter can already ask for a
    // change.
    for (AbstractFSMState* state : states)
        state->Initialize(*this);
    // The lambda reads currentState anew at each call, so after a switch it draws the new state
    // without being registered again.
    listen(Engine::current().onEndOfFrame, [this] {
        if (isActiveInHierarchy())
            currentState->DrawGUI();
    });
    currentState->Enter({});
}

void FSMSystem::update() {
    currentState->Update();
}

void FSMSystem::lateUpdate() {
    currentState->LateUpdate();
    if (requested)
        switchState();
}

AbstractFSMState* FSMSystem::findState(const std::string& name) const {
    const auto found = std::ranges::find(states, name, &AbstractFSMState::StateName);
    return found == states.end() ? nullptr : *found;
}

// A running fade or an unknown name refuses the request. A scene without a PanelFadeState is only
// reported, and the change goes ahead.
bool FSMSystem::accepts(const std::string& stateName) const {
    if (GetIsFadeInProgress()) {
        logger.WarnDefault("A state-change with fade is currently in progress. Any new state-change request is "
                           "blocked until this fade has finished.");
        return false;
    }
    if (!fade)
        logger.ErrorDefault("PanelFadeState not found in scene. Doing regular Change without fade");
    if (!findState(stateName)) {
        logger.ErrorDefault(
            fmt::format("Cannot switch to given state '{}'. It doesn't exist in the state machine system.", stateName));
        return false;
    }
    return true;
}

Routine FSMSystem::changeBehindFade(ChangeStateData change, std::string fadeGroupName) {
    co_await FadeOutStateCoroutine(fadeGroupName);
    // Written straight to the slot, because the second half of the fade is still running and
    // accepts would refuse the request.
    requested = std::move(change);
}

// The exchange leaves the slot filled with an empty name until the reset. That reset drops only
// what Leave asked for: a request made by a listener or by Enter comes after it, stays in the slot
// and is carried out by the next lateUpdate.
void FSMSystem::switchState() {
    // Taken out first: the hooks and listeners below may ask for another change, with another screen's parameters.
    const ChangeStateData change = std::exchange(requested.value(), {});
    previousStateName = CurrentStateName();
    guarded("leaving a screen", [this] { currentState->Leave(); });
    currentState = findState(change.State);
    // A screen that is closing has no say in which one follows it.
    requested.reset();
    OnStateEnter.raiseGuarded("a change of screen", change.State);
    currentState->Enter(change.OnEnterParams);
}

} // namespace bwk
