#pragma once

#include <memory>
#include <vector>

namespace bwk {

class AudienceWeightings;
class GameGenre;
class GenreWeightings;
class JsonFields;
class Knowledge;
class Missions;
class Platforms;
class Research;
class Topics;
class Training;
struct BaseMission;
struct GameGenreType;
struct KnowledgeType;
struct MarketingMission;
struct MissionSettings;
struct PlatformType;
struct ResearchItem;
struct StageMission;
struct TopicType;

// Catalogue records stand in the same lists as records made in play (licensed shows, own consoles, work in progress),
// so all of them are shared. Two handles are equal when they name the same record.
using PlatformPtr = std::shared_ptr<PlatformType>;
using PlatformList = std::vector<PlatformPtr>;
using ResearchItemPtr = std::shared_ptr<ResearchItem>;
using ResearchItems = std::vector<ResearchItemPtr>;
using TopicPtr = std::shared_ptr<TopicType>;
using TopicList = std::vector<TopicPtr>;

} // namespace bwk
