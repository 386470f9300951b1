#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"
#include "ui/rows/SelectionItemContract.h"

namespace bwk {

/// Lists the contract work or the publishing deals on offer, whichever the player asked for, and starts one.
class PanelContractWork : public AbstractBWKSelectionPanel {
    void OnEnter(const std::any& onEnterParams) override;
    void OnButtonConfirm() override;
    void OnInitializeLocalization() override;

    std::string contractType() const;
    bool showsContractWork() const;
    void listOffers(const std::vector<std::shared_ptr<ProjectContract>>& offers);
    void select(std::shared_ptr<ProjectContract> offer);

    ScrollView& list = attach<ScrollView>("list");
    SceneObject& goNoContracts = child("noContracts");
    SelectionListController<SelectionItemContractGeneric> widgetSelectionListGeneric;
    SelectionListController<SelectionItemContractProject> widgetSelectionListProject;
    std::shared_ptr<ProjectContract> selectedContract;
};

} // namespace bwk
