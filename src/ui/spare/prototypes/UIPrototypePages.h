#pragma once

#include "ui/controls/BWKButtonContainer.h"
#include "ui/pages/ControllerForPages.h"

namespace bwk {

/// For trying out a layout without a screen behind it: its "buttonConfirm" leads through the parts named "page".
class UIPrototypePages : public Component {
public:
    void awake() override {
        controller.Initialize(pages, *this);
        controller.ChangeToStart();
        buttonNext.SetCallback([this] { controller.ChangeToNextPage(); });
    }

    ControllerForPages controller;

private:
    std::vector<AbstractSubPanel*> pages = attachAll<AbstractSubPanel>("page");
    BWKButtonContainer& buttonNext = attach<BWKButtonContainer>("buttonConfirm");
};

} // namespace bwk
