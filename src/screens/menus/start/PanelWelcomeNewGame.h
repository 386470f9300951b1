#pragma once

#include "ui/panels/AbstractBWKPanel.h"

namespace bwk {

/// The blurred garage behind the welcome story. Entering it puts a fresh company in place of the running one.
class PanelWelcomeNewGame : public AbstractBWKPanel {
private:
    void OnEnter(const std::any& onEnterParams) override;
    void OnInitOnce() override;
};

} // namespace bwk
