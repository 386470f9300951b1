#pragma once

#include <string_view>
#include <vector>

namespace bwk {

class GameApplication;
class SceneObject;

/// What a person does alike on every screen that offers a choice.
namespace Player {

/// Lists fill a row at a time. Waits until those of the open screen have stopped growing.
void awaitRows(GameApplication& app, std::string_view container = "rows");
/// The rows of the open screen's lists, or of one list by the name of its container, once all have appeared.
std::vector<SceneObject*> listedRows(GameApplication& app, std::string_view container = "rows");
/// Taps a lying slider at a share of its travel.
void slideTo(GameApplication& app, std::string_view slider, float share);
bool canConfirm(GameApplication& app);
/// Confirms if the screen allows it, and otherwise closes the screen and answers false.
bool confirmOrClose(GameApplication& app);

} // namespace Player

} // namespace bwk
