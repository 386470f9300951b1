#pragma once

#include <string>

/// Defaults that depend on the player's device.
namespace bwk::PlatformShim {

inline constexpr bool ISLOWRES = false;
inline constexpr bool ISWIN8 = false;

/// The name of a player who has not given one.
std::string getUserName();

} // namespace bwk::PlatformShim
