#include "catalogue/knowledge/Knowledge.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/StringExtensions.h"
#include "market/streamers/Streamer.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>

namespace bwk {
namespace {

using Items = std::vector<KnowledgeItemType>;

/// The item with this id, or an empty one.
const KnowledgeItemType& itemOf(const Items& items, std::string_view id) {
    static const KnowledgeItemType nothing;
    const auto found = std::ranges::find(items, id, &KnowledgeItemType::id);
    return found == items.end() ? nothing : *found;
}

KnowledgeItemType& findOrAddItem(Items& items, const std::string& id) {
    if (const auto found = std::ranges::find(items, id, &KnowledgeItemType::id); found != items.end())
        return *found;
    KnowledgeItemType& added = items.emplace_back();
    added.id = id;
    return added;
}

template <typename Weightings>
void learn(std::optional<Weightings>& learned, int index, double value) {
    (learned ? *learned : learned.emplace()).set(index, value);
}

template <typename Weightings>
bool isLearned(const std::optional<Weightings>& learned, int index) {
    return learned && learned->valueOrZero(index) != 0;
}

KnowledgeItemType conceptOf(const Game& game) {
    KnowledgeItemType item;
    item.topicId = game.topic->id;
    item.genreId = game.genre->id;
    item.secondGenreId = game.secondGenre ? game.secondGenre->id : "";
    return item;
}

// The concept screen asks about games that have no topic or genre yet.
bool sameTopic(const KnowledgeItemType& item, const Game& game) {
    return game.topic && item.topicId == game.topic->id;
}

bool sameSecondGenre(const KnowledgeItemType& item, const Game& game) {
    return !game.secondGenre || item.secondGenreId == game.secondGenre->id;
}

bool sameGenres(const KnowledgeItemType& item, const Game& game) {
    return game.genre && item.genreId == game.genre->id && sameSecondGenre(item, game);
}

} // namespace

bool Knowledge::isPlayerKnowledgeAvailable() const {
    const KnowledgeType& known = *playerKnowledge;
    return !(known.combos.empty() && known.missionWeightings.empty() && known.platformKnowledge.empty() &&
             known.topicKnowledge.empty() && known.streamerKnowledge.empty());
}

void Knowledge::UsePlayerKnowledge(Company& company) const {
    company.knowledge = playerKnowledge;
}

void Knowledge::record(Company& company, const std::function<void(KnowledgeType&)>& write) {
    write(*company.knowledge);
    write(*playerKnowledge);
}

void Knowledge::setComboKnowledge(Company& company, const Game& game) {
    record(company, [&](KnowledgeType& known) {
        if (!hasComboKnowledge(company, game, &known))
            known.combos.push_back(conceptOf(game));
    });
}

void Knowledge::setMissionWeightingKnowledge(Company& company, const std::string& missionId, const Game& game) {
    record(company, [&](KnowledgeType& known) {
        if (!hasMissionWeightingKnowledge(company, missionId, game, false, &known))
            known.missionWeightings.emplace_back(conceptOf(game)).missionId = missionId;
    });
}

void Knowledge::setPlatformGenreWeightingKnowledge(Company& company, const PlatformType& platform,
                                                   const GameGenreType* genre) {
    const double weighting = GameGenre::getGenreWeighting(platform.genreWeightings, genre);
    record(company, [&](KnowledgeType& known) {
        learn(findOrAddItem(known.platformKnowledge, platform.id).genreWeightings, GameGenre::getIndexOf(genre),
              weighting);
    });
}

void Knowledge::setPlatformAudienceWeightingKnowledge(Company& company, const PlatformType& platform,
                                                      std::string_view audience) {
    const double weighting = Platforms::getPlatformsAudienceWeighting(platform.audienceWeightings, audience, true);
    record(company, [&](KnowledgeType& known) {
        learn(findOrAddItem(known.platformKnowledge, platform.id).audienceWeightings, audienceIndex(audience),
              weighting);
    });
}

void Knowledge::setTopicAudienceWeightingKnowledge(Company& company, const TopicType& topic,
                                                   std::string_view audience) {
    const double weighting = General::GetAudienceWeighting(topic.audienceWeightings, std::string(audience));
    record(company, [&](KnowledgeType& known) {
        learn(findOrAddItem(known.topicKnowledge, topic.id).audienceWeightings, audienceIndex(audience), weighting);
    });
}

void Knowledge::SetStreamerTopicKnowledge(Company& company, const Streamer& streamer) {
    record(company, [&](KnowledgeType& known) {
        findOrAddItem(known.streamerKnowledge, streamer.id).topicId = streamer.favoriteTopicId;
    });
}

void Knowledge::SetStreamerGenreWeightingKnowledge(Company& company, const Streamer& streamer,
                                                   const GameGenreType* genre) {
    const double weighting = GameGenre::getGenreWeighting(streamer.genreWeightings, genre);
    record(company, [&](KnowledgeType& known) {
        learn(findOrAddItem(known.streamerKnowledge, streamer.id).genreWeightings, GameGenre::getIndexOf(genre),
              weighting);
    });
}

void Knowledge::setTrainingKnowledge(const ResearchItem& training) {
    findOrAddItem(services.company().knowledge->trainingKnowledge, training.id);
}

bool Knowledge::hasComboKnowledge(const Company& company, const Game& game, const KnowledgeType* source) {
    const KnowledgeType& known = source ? *source : *company.knowledge;
    return std::ranges::any_of(
        known.combos, [&](const KnowledgeItemType& item) { return sameTopic(item, game) && sameGenres(item, game); });
}

bool Knowledge::hasMissionWeightingKnowledge(const Company& company, std::string_view missionId, const Game& game,
                                             bool ignoreTopic, const KnowledgeType* source) {
    const KnowledgeType& known = source ? *source : *company.knowledge;
    return std::ranges::any_of(known.missionWeightings, [&](const KnowledgeItemType& item) {
        return item.missionId == missionId && (ignoreTopic || sameTopic(item, game)) && sameGenres(item, game);
    });
}

bool Knowledge::HasMissionWeightingKnowledge(std::string_view missionId, const GameManager& gameManager) {
    const auto& company = gameManager.company;
    if (!company || !company->currentGame)
        return false;
    const Game& game = *company->currentGame;
    return std::ranges::any_of(company->knowledge->missionWeightings, [&](const KnowledgeItemType& item) {
        return item.missionId == missionId && sameTopic(item, game) && sameSecondGenre(item, game);
    });
}

bool Knowledge::hasPlatformGenreWeightingKnowledge(const Company& company, const PlatformType& platform,
                                                   const GameGenreType* genre) {
    return isLearned(getPlatformGenreWeightingKnowledge(company, platform), GameGenre::getIndexOf(genre));
}

bool Knowledge::hasPlatformAudienceWeightingKnowledge(const Company& company, const PlatformType& platform,
                                                      std::string_view audience) {
    return isLearned(getPlatformAudienceWeightingKnowledge(company, platform), audienceIndex(audience));
}

bool Knowledge::hasTopicAudienceWeightingKnowledge(const Company& company, const TopicType& topic,
                                                   std::optional<std::string_view> audience) {
    const auto learned = getTopicAudienceWeightingKnowledge(company, topic);
    return audience ? isLearned(learned, audienceIndex(*audience)) : learned && learned->sum() != 0;
}

bool Knowledge::HasStreamerTopicKnowledge(const Company& company, const Streamer& streamer) {
    return !StringExtensions::IsNullOrWhiteSpace(itemOf(company.knowledge->streamerKnowledge, streamer.id).topicId);
}

bool Knowledge::HasStreamerGenreWeightingKnowledge(const Company& company, const Streamer& streamer,
                                                   const GameGenreType* genre) {
    return isLearned(GetStreamerGenreWeightingKnowledge(company, streamer), GameGenre::getIndexOf(genre));
}

bool Knowledge::hasTrainingKnowledge(const ResearchItem& training) const {
    return !itemOf(services.company().knowledge->trainingKnowledge, training.id).id.empty();
}

std::optional<GenreWeightings> Knowledge::getPlatformGenreWeightingKnowledge(const Company& company,
                                                                             const PlatformType& platform) {
    return itemOf(company.knowledge->platformKnowledge, platform.id).genreWeightings;
}

std::optional<AudienceWeightings> Knowledge::getPlatformAudienceWeightingKnowledge(const Company& company,
                                                                                   const PlatformType& platform) {
    return itemOf(company.knowledge->platformKnowledge, platform.id).audienceWeightings;
}

std::optional<AudienceWeightings> Knowledge::getTopicAudienceWeightingKnowledge(const Company& company,
                                                                                const TopicType& topic) {
    return itemOf(company.knowledge->topicKnowledge, topic.id).audienceWeightings;
}

std::optional<GenreWeightings> Knowledge::GetStreamerGenreWeightingKnowledge(const Company& company,
                                                                             const Streamer& streamer) {
    return itemOf(company.knowledge->streamerKnowledge, streamer.id).genreWeightings;
}

} // namespace bwk
