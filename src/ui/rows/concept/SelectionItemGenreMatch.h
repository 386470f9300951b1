#pragma once

#include "catalogue/genres/GameGenreType.h"
#include "config/GameConfig.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"
#include "ui/widgets/ratings/HintText.h"

namespace bwk {

/// A genre's picture with how well it matches, on a `GenreMatch`. It is faint while that is unknown.
class SelectionItemGenreMatch : public UIComponent {
public:
    void SetContent(const GameGenreType& genre, const std::optional<std::string>& matching) {
        IsMatchValid = matching.has_value();
        image.setSource(services.gameConfig.GetGenreIcon(genre.id));
        text.setText(hintText(matching.value_or("")));
        text.setActive(IsMatchValid);
        object().setOpacity(IsMatchValid ? 1 : UNKNOWN_OPACITY);
        OnAfterSetContent();
    }

    bool IsMatchValid = false;

protected:
    virtual void OnAfterSetContent() {}

private:
    static constexpr float UNKNOWN_OPACITY = 0.5f;

    Picture& image = attach<Picture>("icon");
    Label& text = attach<Label>("text");
};

} // namespace bwk
