#include "screens/main/commands/PanelProject.h"

#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "ui/facade/EnterParams.h"

namespace bwk {

void PanelProject::OnInitOnce() {
    AbstractBWKPanel::OnInitOnce();
    buttonOk.SetCallback([this] { OnButtonConfirm(); });
}

void PanelProject::OnEnter(const std::any& onEnterParams) {
    AbstractBWKPanel::OnEnter(onEnterParams);
    select(nullptr);
    const std::optional<int> zone = paramsAs<std::optional<int>>(onEnterParams).value_or(std::nullopt);
    list.Populate(SelectionItemProject::LAYOUT, contentTransform,
                  services.general.getAvailableProjects(services.company(), zone.value_or(GameManager::RND_LAB_ZONE)),
                  0, [this](SelectionItemProject& row) { select(row.Content()); });
}

void PanelProject::OnLeave() {
    AbstractBWKPanel::OnLeave();
    select(nullptr);
}

void PanelProject::OnButtonClose() {
    ChangeStateNoFade(GameStates::Main);
}

void PanelProject::select(ResearchItemPtr project) {
    selectedProject = std::move(project);
    buttonOk.SetIsInteractable(selectedProject != nullptr);
}

void PanelProject::OnButtonConfirm() {
    if (!selectedProject) {
        buttonOk.Shake();
        return;
    }
    services.gameManager.startProject(*selectedProject);
    ChangeStateNoFade(GameStates::Main);
}

} // namespace bwk
