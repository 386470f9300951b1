#pragma once

#include "catalogue/CatalogueFwd.h"
#include "simulation/records/RecordsFwd.h"

#include <cstdint>
#include <string>

namespace bwk {
struct MovieLicenceData;
struct RulesServices;
} // namespace bwk

/// What a game's concept may be and what it costs. While it is being designed, its platform slots may be empty.
namespace bwk::ConceptRules {

inline constexpr int PLATFORM_SLOTS = 3;

// Platform slots.
/// Null for an empty slot, and for one beyond the list.
PlatformPtr platformInSlot(const Game& game, int slot);

// Cost.
std::int64_t GetBaseCostForGameSize(const std::string& size);
/// What those of the features cost that the game does not have yet.
double featureCosts(const Game& game, const ResearchItems& features, const RulesServices& services);
/// Features count only once the platform page has been used.
double costOf(const Game& game, double featureCosts, const RulesServices& services);

// What one choice adds to the cost, which depends on the others.
/// The platform stands in for `current`, the one in its slot now, which may be null.
double costOfPlatform(const Game& game, const PlatformPtr& platform, const PlatformPtr& current,
                      const ResearchItems& features, const RulesServices& services);
double costOfFeature(const Game& game, const ResearchItemPtr& feature, const RulesServices& services);
/// The price of the show alone, without what it prescribes.
double costOfLicence(const Game& game, const MovieLicenceData& licence, const RulesServices& services);

/// Why the platform cannot run a game of this size; empty when it can.
std::string GetSizeWarning(const Game& game, const PlatformType& platform);
/// Why the choices do not go together; empty when they do.
std::string GetCompatibilityWarning(const Game& game);

// Licensed shows.
void baseOnLicence(Game& game, const MovieLicenceData& licence);
/// Leaves the topic to the caller.
void removeLicence(Game& game);
/// Replaces the game's locks by those of its topic, and makes the choices that the topic prescribes. Gives the
/// platforms that the player may pick from, or none when there is no limit.
PlatformList applyTopicRestrictions(Game& game, const RulesServices& services);

/// The game's technology level is the average of those features that have one.
void chooseFeatures(Game& game, const ResearchItems& features);

/// Notes what is new or improved about the game, compared with all that the company has begun before.
void noteNovelties(Game& game, const Company& company);

} // namespace bwk::ConceptRules
