#pragma once

namespace bwk {

class HeadlessGame;

/// Gives the stand-in UI the screens that a game passes on its way: concept, stages, release and reviews. They do what
/// the rules depend on, and only approximate prices and experience.
void addStandInScreens(HeadlessGame& game);

} // namespace bwk
