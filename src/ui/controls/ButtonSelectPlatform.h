#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// A platform slot of the concept screen. It shows either its caption or, in "textPlatformName", the chosen platform.
class ButtonSelectPlatform : public BWKButtonContainer {
public:
    void SetIsPlatformSelected(bool selected) {
        TextComponent().setActive(!selected);
        textPlatformName.setActive(selected);
    }

private:
    void OnSetText(const std::string& text) override { textPlatformName.setText(text); }

    Label& textPlatformName = attach<Label>("textPlatformName");
};

} // namespace bwk
