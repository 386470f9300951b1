#pragma once

#include "ui/pages/AbstractSubPanel.h"

namespace bwk {

/// The best final scores of the player's companies.
class SubPanelHighscore : public AbstractSubPanel {
public:
    static constexpr std::size_t maxHighscoreCount = 10;

private:
    void OnEnter() override;

    SceneObject& rows = child("rows");
    SceneObject& textNoScoresYet = child("textNoScoresYet");
    Template rowTemplate = childTemplate("row");
};

} // namespace bwk
