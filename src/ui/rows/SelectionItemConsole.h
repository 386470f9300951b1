/*
 * Fills a row from a console look, with its number in the caption and its sprite name choosing the
 * icon.
 */
#pragma once

#include "config/GameConfig.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/BWKExtensions.h"
#include "foundation/ConsoleType.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// One look for a console of the company's own.
class SelectionItemConsole : public AbstractSelectionItem<ConsoleType> {
public:
    static constexpr char LAYOUT[] = "ui/rows/ConsoleRow";

private:
    void OnSetContent(const ConsoleType& look, const std::any&) override {
        // The pattern is translated before the number goes in, so a language can place {0} where
        // it likes. A displayCount of 2 gives "Variation 2" in English.
        text.setPlainText(BWKExtensions::format(BWKExtensions::localize("Variation {0}"), look.displayCount));
        image.setSource(services.gameConfig.GetPlatformIcon(look.GetSpriteName()));
    }

    Label& text = attach<Label>("text");
    Picture& image = attach<Picture>("icon");
};

} // namespace bwk
