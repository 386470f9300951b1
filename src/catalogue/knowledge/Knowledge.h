#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/knowledge/KnowledgeHints.h"
#include "catalogue/knowledge/KnowledgeType.h"
#include "engine/core/Event.h"
#include "engine/core/Lifetime.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Company;
class Game;
class GameManager;
struct RulesServices;
struct Streamer;

/// What the player has found out about the hidden weightings, and the ratings and hints that show it without numbers.
/// Everything but trainings is recorded twice: for the company, and for the player, who may bring it to the next one.
class Knowledge {
public:
    static constexpr const char* KNOWLEDGE_STR = "knowledge";

    explicit Knowledge(RulesServices& services) : services(services) {}

    // The player's knowledge.
    /// Raises `OnLoad` when it is done, whether or not there was anything to load.
    void LoadPlayerKnowledge();
    /// Calls back even when the write fails, because saving a game waits for it.
    void SavePlayerKnowledge(std::function<void()> callback = {});
    bool isPlayerKnowledgeAvailable() const;
    /// From now on the company and the player share one record.
    void UsePlayerKnowledge(Company& company) const;

    // Learning. A mission id names a focus area or one of a licensed show's sliders.
    void setComboKnowledge(Company& company, const Game& game);
    void setMissionWeightingKnowledge(Company& company, const std::string& missionId, const Game& game);
    void setPlatformGenreWeightingKnowledge(Company& company, const PlatformType& platform, const GameGenreType* genre);
    void setPlatformAudienceWeightingKnowledge(Company& company, const PlatformType& platform,
                                               std::string_view audience);
    void setTopicAudienceWeightingKnowledge(Company& company, const TopicType& topic, std::string_view audience);
    void SetStreamerTopicKnowledge(Company& company, const Streamer& streamer);
    void SetStreamerGenreWeightingKnowledge(Company& company, const Streamer& streamer, const GameGenreType* genre);
    void setTrainingKnowledge(const ResearchItem& training);

    // What a company knows. A game with one genre matches what was learned with any second genre.
    static bool hasComboKnowledge(const Company& company, const Game& game, const KnowledgeType* source = nullptr);
    static bool hasMissionWeightingKnowledge(const Company& company, std::string_view missionId, const Game& game,
                                             bool ignoreTopic = false, const KnowledgeType* source = nullptr);
    /// For a slider of the licensed show now in development, which matters the same whatever the first genre.
    static bool HasMissionWeightingKnowledge(std::string_view missionId, const GameManager& gameManager);
    static bool hasPlatformGenreWeightingKnowledge(const Company& company, const PlatformType& platform,
                                                   const GameGenreType* genre);
    static bool hasPlatformAudienceWeightingKnowledge(const Company& company, const PlatformType& platform,
                                                      std::string_view audience);
    /// Without an audience, whether any is known.
    static bool hasTopicAudienceWeightingKnowledge(const Company& company, const TopicType& topic,
                                                   std::optional<std::string_view> audience = std::nullopt);
    static bool HasStreamerTopicKnowledge(const Company& company, const Streamer& streamer);
    static bool HasStreamerGenreWeightingKnowledge(const Company& company, const Streamer& streamer,
                                                   const GameGenreType* genre);
    bool hasTrainingKnowledge(const ResearchItem& training) const;

    // The values learned so far.
    static std::optional<GenreWeightings> getPlatformGenreWeightingKnowledge(const Company& company,
                                                                             const PlatformType& platform);
    static std::optional<AudienceWeightings> getPlatformAudienceWeightingKnowledge(const Company& company,
                                                                                   const PlatformType& platform);
    static std::optional<AudienceWeightings> getTopicAudienceWeightingKnowledge(const Company& company,
                                                                                const TopicType& topic);
    static std::optional<GenreWeightings> GetStreamerGenreWeightingKnowledge(const Company& company,
                                                                             const Streamer& streamer);

    // Rating a match: as a symbol from "+++" to "---", or verbosely as a word.
    static ComboRating GetComboRating(double factor);
    static ComboRating GetComboRating(const Game& game);
    static std::string getFactorAdj(double factor, bool verbose = false);
    static std::string getComboHintText(const Game& game);
    static std::string getComboHintTextForNewGame(const Game& game);
    /// A sentence with "{0}" for the topic and "{1}" for the genre.
    static std::string getComboHintTextForPostMortem(const Game& game);
    static std::string GetStreamerGenreMatchLocalized(double factor, bool verbose = false);
    static std::string GetStreamerTopicMatchLocalized();

    // Rating how much something matters: a licensed show's slider, a focus area, a training's effect on a skill.
    static std::string GetFocusWeightingDisplayText(double value);
    static std::string GetFocusWeightingVerboslessDisplayText(double value);
    static std::string getMissionWeightingDisplayText(double weighting, bool verbose = false);
    static std::string getAdj(double value);

    // Hints, each absent while nothing is known.
    std::optional<MissionWeightingHintType> getMissionWeightingHint(const BaseMission& mission, const Game& game) const;
    /// A match as a green or red symbol in rich text.
    static std::optional<std::string> getItemHtmlHint(double weighting);
    static std::optional<AudienceHints> getAudienceHintHtml(const std::optional<AudienceWeightings>& weightings);
    static std::optional<AudienceHints> getPlatformAudienceHintHtml(const Company& company,
                                                                    const PlatformType& platform);
    static std::optional<AudienceHints> getTopicAudienceHtml(const Company& company, const TopicType& topic);
    std::optional<GenreHints> getPlatformGenreHintHtml(const Company& company, const PlatformType& platform) const;
    std::optional<GenreHints> GetStreamerGenreHintHtml(const Company& company, const Streamer& streamer) const;
    /// The four skills, the one it teaches most first.
    std::optional<std::vector<TrainingWeightingHintType>> getTrainingKnowledgeHtml(const ResearchItem& training) const;

    std::shared_ptr<KnowledgeType> playerKnowledge = std::make_shared<KnowledgeType>();
    Event<> OnLoad;

private:
    void readPlayerKnowledge(const std::string& text);
    void record(Company& company, const std::function<void(KnowledgeType&)>& write);
    std::optional<GenreHints> GetGenreHintHtml(const Company& company,
                                               const std::optional<GenreWeightings>& learned) const;

    RulesServices& services;
    Lifetime lifetime;
};

} // namespace bwk
