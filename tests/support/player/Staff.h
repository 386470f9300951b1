#pragma once

#include <string_view>

namespace bwk {

class GameApplication;

/// How a person works the staff screens. Each starts on the open screen.
namespace Player {

/// With a budget from 0 to 1, and a test by its name. False, with the screen closed, when it is too dear.
bool startStaffSearch(GameApplication& app, float budget, std::string_view test = {});
/// By their place in the list, from 0.
void hireApplicant(GameApplication& app, int index = 0);
/// From the staff list; 0 is the first employee after the player.
void fireEmployee(GameApplication& app, int index);

} // namespace Player

} // namespace bwk
