#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// The title and the back button of a screen, on a `PanelHeader`.
class WidgetPanelHeader : public CachedComponentsBehaviour {
public:
    /// Translates an English title.
    void SetText(const std::string& locaKey);
    /// Shown letter for letter.
    void SetTextNoLoca(const std::string& text) { textHeader.setPlainText(text); }

    // The same for whichever header a panel has, if it has one.
    static void SetText(const Component* panelRoot, const std::string& locaKey);
    static void SetTextNoLoca(const Component* panelRoot, const std::string& text);

    // A disabled back button is hidden.
    bool IsButtonBackEnabled() const { return buttonBack.isActiveSelf(); }
    void SetIsButtonBackEnabled(bool enabled) { buttonBack.setActive(enabled); }

    BWKButtonContainer& buttonBack = attach<BWKButtonContainer>("buttonBack");

private:
    Label& textHeader = attach<Label>("textHeader");
};

} // namespace bwk
