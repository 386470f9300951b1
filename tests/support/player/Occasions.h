#pragma once

namespace bwk {

class GameApplication;
class MersenneTwister;

/// Brings about what a player at random would hardly live to see: a convention, a campaign, a stream, a visit to a lab,
/// the end of the career, or ruin. Does nothing, and answers false, unless the office is running.
bool stageAnyOccasion(GameApplication& app, MersenneTwister& chance);

} // namespace bwk
