#pragma once

#include <string>

namespace bwk {

class GameApplication;

namespace Player {

/// Picks a game on the open history screen, turning pages if need be, and confirms. An empty title takes the newest.
void pickFromHistory(GameApplication& app, const std::string& title = {});

} // namespace Player
} // namespace bwk
