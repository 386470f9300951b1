/*
 * Shows an engine's name and picture when content is set, then marks the row if the current game
 * uses that engine.
 */
#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "simulation/GameManager.h"
#include "simulation/records/game/Game.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/rows/concept/EnginePicture.h"

namespace bwk {

/// One of the company's engines.
class SelectionItemEngine : public AbstractSelectionItem<EnginePtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/PictureRow";

private:
    void OnSetContent(const EnginePtr& engine, const std::any& /*setContentParams*/) override {
        text.setPlainText(engine->name);
        icon.setSource(pictureOf(*engine));
        const GamePtr game = services.gameManager.CurrentGame();
        // Engines are compared by id, not by pointer. Without a current game, or while it has no
        // engine, the row is not selected.
        SetIsSelected(game && game->engine && game->engine->id == engine->id);
    }

    Label& text = attach<Label>("text");
    Picture& icon = attach<Picture>("icon");
};

} // namespace bwk
