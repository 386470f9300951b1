#pragma once

#include "catalogue/CatalogueFwd.h"

namespace bwk {

class Game;
struct MovieLicenceData;
struct RulesServices;

/// The one of a show's two engine parts that this company would get. Null, and an error, when there is no such part.
ResearchItemPtr promisedEnginePart(const RulesServices& services, const MovieLicenceData& licence);

/// Has a show's owners thank the company for a game that has earned their reward. Money, fans and research points
/// arrive with their message; an engine part is granted at once.
void ShowLicenseReward(RulesServices& services, const Game& game);

} // namespace bwk
