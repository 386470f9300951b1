#pragma once

#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/rows/SelectionItemProject.h"

namespace bwk {

/// Picks the next project of a lab, whose zone it is entered with.
class PanelProject : public AbstractBWKPanel {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnButtonClose() override;

    void select(ResearchItemPtr project);
    void OnButtonConfirm();

    SceneObject& contentTransform = child("rows");
    BWKButtonContainer& buttonOk = attach<BWKButtonContainer>("buttonConfirm");
    SelectionListController<SelectionItemProject> list;
    ResearchItemPtr selectedProject;
};

} // namespace bwk
