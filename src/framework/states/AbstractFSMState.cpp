/*
 * Passes each phase of a state's life to its panels, in the order of their list, and then to the
 * state's own hook. Initialize has to come first, as it sets the machine and clears null panels
 * from the list that the other phases walk through.
 */
#include "framework/states/AbstractFSMState.h"

#include "engine/core/Engine.h"
#include "engine/core/Guarded.h"
#include "foundation/Logger.h"
#include "framework/panels/AbstractUIPanel.h"
#include "framework/states/FSMSystem.h"
#include "framework/utilities/ClassName.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::AbstractFSMState"};

} // namespace

/// A panel that throws must not leave the others half way through a change of screen.
template <class Step>
void AbstractFSMState::forEachPanel(Step step) const {
    // Each panel gets a guard of its own, so the loop goes on with the next one after a failure.
    // The list must hold no null by now, since the name is read through the pointer.
    for (AbstractUIPanel* panel : MultiPanelDeclarations)
        guarded(panel->ClassName().c_str(), [&] { step(*panel); });
}

bool AbstractFSMState::IsCurrentlyInState() const {
    // States are compared by name, so two states of one machine must not share one. Before
    // Initialize the answer is false.
    return FsmSystem && FsmSystem->CurrentStateName() == StateName;
}

float AbstractFSMState::TimeInStateRealTime() const {
    // The subtraction is done in double and only the short difference is narrowed, which keeps it
    // exact enough after a long run.
    return static_cast<float>(Engine::current().realTime() - timeRealOnStateEnter);
}

void AbstractFSMState::ResetTimeInStateCounters() {
    TimeInState = 0;
    timeRealOnStateEnter = Engine::current().realTime();
}

RoutineHandle AbstractFSMState::StartCoroutine(Routine routine) const {
    return machine().startRoutine(std::move(routine));
}

void AbstractFSMState::StopAllCoroutines() const {
    // The routines belong to the machine, so this also ends those that its other states have
    // started.
    machine().stopAllRoutines();
}

void AbstractFSMState::Initialize(FSMSystem& fsmSystem) {
    FsmSystem = &fsmSystem;
    // Nulls must go before the loop below, which dereferences every entry.
    if (const std::size_t removed = std::erase(MultiPanelDeclarations, nullptr))
        logger.WarnDefault(
            fmt::format("Removed {} panels from gamestate {} because they where null.", removed, StateName));
    // Passing true hands showing and hiding to the machine. A panel listed in several states comes
    // through here once for each.
    forEachPanel([&](AbstractUIPanel& panel) { panel.PanelInitialize(fsmSystem, true, *this); });
    OnInitialize();
}

void AbstractFSMState::Enter(const std::any& onEnterParams) {
    // The counters are reset before the panels are entered, so that their OnEnter already sees a
    // time of 0.
    ResetTimeInStateCounters();
    forEachPanel([&](AbstractUIPanel& panel) { panel.PanelEnter(onEnterParams); });
    OnEnter(onEnterParams);
}

void AbstractFSMState::Update() {
    // The frame's time is added first, so the first update after entering sees one delta and not
    // 0.
    TimeInState += Engine::current().deltaTime();
    forEachPanel([](AbstractUIPanel& panel) { panel.OnUpdate(); });
    OnUpdate();
}

void AbstractFSMState::LateUpdate() {
    forEachPanel([](AbstractUIPanel& panel) { panel.OnLateUpdate(); });
    OnLateUpdate();
}

void AbstractFSMState::DrawGUI() {
    forEachPanel([](AbstractUIPanel& panel) { panel.OnGUICustom(); });
    OnGUI();
}

void AbstractFSMState::Leave() {
    forEachPanel([](AbstractUIPanel& panel) { panel.PanelLeave(); });
    OnLeave();
}

AbstractUIPanel* AbstractFSMState::panelOfType(const std::type_info& type) const {
    // The match is on the exact class, which is what makes the static_cast in GetPanel valid.
    AbstractUIPanel* panel = AbstractUIPanel::firstOfType(MultiPanelDeclarations, type);
    if (!panel)
        logger.ErrorServices(fmt::format("Panel of type {} does not exist in state {}", className(type), StateName));
    return panel;
}

} // namespace bwk
