#pragma once

namespace bwk {

class HeadlessGame;

/// Gives the stand-in UI the screens that a game passes on its way: concept, stages, release and reviews. Prices
/// and experience are those of the real ones.
void addStandInScreens(HeadlessGame& game);

} // namespace bwk
