#pragma once

#include <functional>
#include <string>

namespace bwk {

/// One line of the menu that a tap on the office opens.
struct MenuCommand {
    /// The name of its picture, by which tests know it too.
    std::string icon;
    /// Translated.
    std::string caption;
    bool isAvailable = false;
    std::function<void()> action;
    /// Nothing is left to choose or to confirm.
    bool actsAtOnce = false;
};

} // namespace bwk
