#pragma once

#include "framework/panels/AbstractUIPanel.h"

namespace bwk {

/// The base of every role: an interface through which a folder asks something of a panel that lies above it, without
/// knowing its class. The panel derives from the role, and `AbstractGameController::panelInRole` finds it.
class PanelRole {
public:
    virtual ~PanelRole() = default;

    /// The panel itself, to show, hide or place it.
    AbstractUIPanel& panel() {
        if (!self)
            self = &dynamic_cast<AbstractUIPanel&>(*this);
        return *self;
    }

private:
    AbstractUIPanel* self = nullptr;
};

} // namespace bwk
