#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class GameApplication;

/// How a person works the screens for engines, consoles, contracts, conventions and streams. Each starts on the open
/// screen. One that answers false has found nothing that it could pay for or accept, and has closed the screen.
namespace Player {

/// Ticks the named parts, or with none named every part that the company can pay for.
bool createEngine(GameApplication& app, const std::vector<std::string>& parts = {});
/// With the first look, and the named parts besides those that are ticked already.
bool developConsole(GameApplication& app, float budget = 0, const std::vector<std::string>& parts = {});
/// The first offer that can be accepted as it stands.
bool acceptContract(GameApplication& app);
/// From 0 for the small booth.
bool bookBooth(GameApplication& app, int size);
/// The first few who are free, for the first game.
bool bookStreamers(GameApplication& app, int count = 1);
/// Hurries a convention or a stream along, and closes it.
void watchCrowd(GameApplication& app);

} // namespace Player

} // namespace bwk
