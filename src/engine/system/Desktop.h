#pragma once

#include <string>

/// What the game asks of the desktop around it.
namespace bwk::Desktop {

/// Does nothing without a window.
void setClipboardText(const std::string& text);

/// Whether `openAddress` would accept it: only http, https and mailto addresses are.
bool isOpenable(const std::string& address);

/// Hands an address to the player's browser or mail program, and tells whether that worked.
bool openAddress(const std::string& address);

/// Such as "Debian GNU/Linux 12 (bookworm)".
std::string operatingSystem();

} // namespace bwk::Desktop
