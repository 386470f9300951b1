#pragma once

#include <string>
#include <vector>

namespace bwk {

class GameApplication;

/// How a person gets through the screens that end a company or a career.
namespace Player {

/// Reads on to the choice between "buttonConfirm" (restart the level) and "buttonNewGame". Gives the pages' texts.
std::vector<std::string> readBankruptcy(GameApplication& app);
/// Hurries the final score up, and waits for its "buttonConfirm".
void watchFinalScore(GameApplication& app);

} // namespace Player
} // namespace bwk
