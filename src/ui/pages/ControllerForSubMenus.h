#pragma once

#include "ui/pages/AbstractSubPanelController.h"

namespace bwk {

/// For a menu whose pages are opened in any order.
class ControllerForSubMenus : public AbstractSubPanelController {};

} // namespace bwk
