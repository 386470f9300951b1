#pragma once

#include "ui/pages/ControllerForSubMenus.h"

namespace bwk {

/// For trying out a layout without a screen behind it: shows the start page among the parts named "page".
class UIPrototypeSubMenus : public Component {
public:
    void start() override {
        controller.Initialize(menus, *this);
        controller.ChangeToStart();
    }

    ControllerForSubMenus controller;

private:
    std::vector<AbstractSubPanel*> menus = attachAll<AbstractSubPanel>("page");
};

} // namespace bwk
