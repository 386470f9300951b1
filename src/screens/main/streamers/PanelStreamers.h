#pragma once

#include "engine/canvas/widgets/ScrollView.h"
#include "screens/main/streamers/SelectionItemGameForStream.h"
#include "screens/main/streamers/SelectionItemStreamer.h"
#include "ui/lists/SelectionListController.h"
#include "ui/panels/AbstractBWKSelectionPanel.h"

namespace bwk {

/// Books any number of streamers to play one of the company's games.
class PanelStreamers : public AbstractBWKSelectionPanel {
    void OnInitOnce() override;
    void OnEnter(const std::any& onEnterParams) override;
    void OnLeave() override;
    void OnButtonConfirm() override;

    void PopulateGames();
    void PopulateStreamers();
    void OnGameSelected(const GamePtr& game);
    double GetSelectedFeaturesCost() const;
    void UpdateButtonConfirm();

    SceneObject& contentTransformGames = child("games");
    Label& textStreamersSelected = attach<Label>("textStreamersSelected");
    std::vector<ScrollView*> lists = attachAll<ScrollView>("list");
    SelectionListController<SelectionItemGameForStream> selectionListGames;
    SelectionListController<SelectionItemStreamer> selectionListStreamers;
    GamePtr selectedGame;
    /// Their ids, in the order in which they were picked.
    std::vector<std::string> SelectedStreamers;
};

} // namespace bwk
