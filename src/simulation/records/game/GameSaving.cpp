/*
 * Converts a game to its save record and back. Both sides share `GameRecord`, so the plain data is
 * copied in one assignment, while genres, topic, platforms, engine and logs are reduced to ids or
 * saved forms. Loading runs in three steps: copy the plain data, look up the references, then
 * derive the values that the save lacks. The lookups use both the catalogues and the company, so
 * the company's engines, licensed platforms and staff must be in place before its games are
 * loaded.
 */
#include "catalogue/FindById.h"
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/Topics.h"
#include "foundation/BWKExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/sales/Sales.h"
#include "persistence/records/SaveDataGame.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

using BWKExtensions::map;

// An unset reference becomes an empty id rather than a crash.
constexpr auto idOf = [](const auto& record) { return record ? record->id : std::string(); };

EnginePtr findEngine(const Company& company, int id) {
    const auto found = std::ranges::find(company.engines, id, &EngineType::id);
    return found == company.engines.end() ? nullptr : *found;
}

/// A topic of the catalogue, or the game's own topic made of a licensed show.
TopicPtr loadTopic(RulesServices& services, const SaveDataGame& data) {
    // The catalogue is asked first, then the licences. An id that neither knows leaves the game
    // without a topic.
    if (TopicPtr topic = services.topics.findById(data.topic))
        return topic;
    const MovieLicenceData* licence = services.licences.find(data.topic);
    if (!licence)
        return nullptr;
    TopicPtr topic = licence->ToTopic();
    // Saved weightings replace those that the licence supplies, so the game keeps the ones it had
    // when it was saved.
    if (data.topicAudienceWeightings)
        topic->audienceWeightings = data.topicAudienceWeightings;
    return topic;
}

} // namespace

SaveDataGame Game::save() const {
    SaveDataGame data;
    // The cast limits the assignment to the shared base; the members that only the save record has
    // are filled in below.
    static_cast<GameRecord&>(data) = *this;
    // A price of 0 makes `fillInWhatWasNotSaved` ask `Sales` for the price again on loading.
    data.unitPrice = 0;
    // This and the next value are optional in the save, which lets loading tell a recorded value
    // from one that it must estimate.
    data.knownRevenue = revenue;
    data.knownSoldOut = soldOut;
    data.genre = idOf(genre);
    data.secondGenre = idOf(secondGenre);
    if (RandomGenre)
        data.randomGenre = idOf(RandomGenre);
    data.topic = idOf(topic);
    // Only a topic outside the catalogue needs its weightings saved, since a catalogue topic can
    // be looked up by its id.
    if (topic && !services.topics.findById(topic->id))
        data.topicAudienceWeightings = topic->audienceWeightings;
    data.platforms = map(platforms, idOf);
    // 0 stands for no engine, and `findReferences` reads it that way.
    data.engine_id = engine ? engine->id : 0;
    data.features = map(features, [](const ResearchItemPtr& feature) { return SavedFeature{.id = feature->id}; });
    data.featureLog = CompanyFeatureSerializer::save(featureLog);
    data.missionLog = map(missionLog, idOf);
    if (NpcCharacterForChallenge)
        data.NpcCharacterForChallenge = *NpcCharacterForChallenge;
    return data;
}

GamePtr Game::load(RulesServices& services, const SaveDataGame& data, Company& company) {
    auto game = std::make_shared<Game>(services, company);
    static_cast<GameRecord&>(*game) = data;
    // The price calculation in the next step receives the whole game, so the references are
    // restored first.
    game->findReferences(data, company);
    game->fillInWhatWasNotSaved(data);
    return game;
}

// The challenge's speaker is rebuilt from the save as a separate `Character`, even when that
// person is still on the staff. Someone who has left is replaced by the last member of the staff,
// which requires `company.staff` not to be empty.
void Game::findReferences(const SaveDataGame& data, const Company& company) {
    genre = services.gameGenre.findById(data.genre);
    secondGenre = services.gameGenre.findById(data.secondGenre);
    if (data.randomGenre)
        RandomGenre = services.gameGenre.findById(*data.randomGenre);
    topic = loadTopic(services, data);
    platforms = map(data.platforms, [&](const std::string& platformId) {
        // The catalogue takes precedence; the company's licensed platforms are searched only for
        // ids that it does not know.
        const PlatformPtr platform = services.platforms.findById(platformId);
        return platform ? platform : findById(company.licencedPlatforms, platformId);
    });
    engine = data.engine_id == 0 ? nullptr : findEngine(company, data.engine_id);
    features = FeatureSerializer::load(services.research, data.features);
    featureLog = CompanyFeatureSerializer::load(data.featureLog);
    missionLog =
        map(data.missionLog, [this](const std::string& missionId) { return services.missions.findById(missionId); });
    // Older saves may name someone who has left.
    if (const auto& speaker = data.NpcCharacterForChallenge)
        NpcCharacterForChallenge = company.ExistsStaffWithId(speaker->id)
                                       ? std::make_shared<Character>(services, *speaker)
                                       : company.staff.back();
}

void Game::fillInWhatWasNotSaved(const SaveDataGame& data) {
    if (id.empty())
        id = Company::getGUID();
    if (unitPrice == 0)
        unitPrice = Sales::getUnitPrice(*this);
    // Needs the unit price settled above. Without a recorded revenue, 150 units at 6.99 make
    // 1048.5, which is rounded down to 1048.
    revenue = data.knownRevenue.value_or(std::floor(unitsSold * unitPrice));
    // A game that has earned its last cent leaves the market only a week later, and the player is told.
    soldOut = data.knownSoldOut.value_or(currentSalesCash != 0 && currentSalesCash >= totalSalesCash);
    // An expansion pack that never entered the charts used to hold its MMO's position there for good.
    if (initialSalesRank == Sales::NOT_IN_CHARTS)
        initialSalesRank = topSalesRank;
}

} // namespace bwk
