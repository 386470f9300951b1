/*
 * Shows a fading group for its whole duration and tells the caller after how long the screen is
 * covered. IsFadeInProgress stays set until the group is hidden again, which is what makes
 * FSMSystem refuse requests meanwhile.
 */
#include "framework/states/PanelFadeState.h"

#include "foundation/Logger.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::PanelFadeState"};

} // namespace

// Every child is hidden here, even one that cannot serve as a group. When two groups share a name,
// emplace keeps the first.
PanelFadeState::PanelFadeState() {
    for (SceneObject* part : object().children()) {
        if (part->has(StateChangeFadingGroup::DURATION_PROPERTY) || part->component<StateChangeFadingGroup>())
            fadingGroups.emplace(part->name(), &part->getOrAdd<StateChangeFadingGroup>());
        else
            logger.ErrorDefault(part->name() +
                                " does not have a StateChangeFadingGroup component attached. It will not work for "
                                "fading.");
        part->setActive(false);
    }
}

float PanelFadeState::Fade(const std::string& fadingGroupName) {
    StateChangeFadingGroup* group = findGroup(fadingGroupName);
    if (!group)
        return 0;
    group->setActive(true);
    IsFadeInProgress = true;
    startRoutine(DeactivateFadeGroupDelayed(group));
    // The caller waits only for the covered moment: with a duration of 2 the answer is 1, and the
    // routine hides the group a second after that.
    return group->TotalFadeDuration / 2;
}

float PanelFadeState::GetHalfFadeDuration(const std::string& fadingGroupName) const {
    const StateChangeFadingGroup* group = findGroup(fadingGroupName);
    return group ? group->TotalFadeDuration / 2 : 0;
}

StateChangeFadingGroup* PanelFadeState::findGroup(const std::string& name) const {
    if (const auto found = fadingGroups.find(name); found != fadingGroups.end())
        return found->second;
    logger.ErrorDefault("No fading group added for name " + name);
    return nullptr;
}

// The time is real time, as in FadeOutStateCoroutine, so both waits run on the same clock.
Routine PanelFadeState::DeactivateFadeGroupDelayed(StateChangeFadingGroup* group) {
    co_await waitReal(group->TotalFadeDuration);
    group->setActive(false);
    IsFadeInProgress = false;
}

} // namespace bwk
