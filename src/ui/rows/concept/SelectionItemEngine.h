#pragma once

#include "simulation/GameManager.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// One of the company's engines.
class SelectionItemEngine : public AbstractSelectionItem<EnginePtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/EngineRow";

private:
    void OnSetContent(const EnginePtr& engine, const std::any& /*setContentParams*/) override {
        text.setPlainText(engine->name);
        const GamePtr game = services.gameManager.CurrentGame();
        SetIsSelected(game && game->engine && game->engine->id == engine->id);
    }

    Label& text = attach<Label>("text");
};

} // namespace bwk
