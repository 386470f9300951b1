/*
 * Reads three balancing files into the catalogues, in the order research, training, platforms. The
 * file names come from the game's configuration, which must therefore be loaded beforehand. A
 * failure stops the sequence, and the catalogues after it stay as they were.
 */
#include "config/BalancingData.h"

#include "config/BalancingImporters.h"
#include "config/GameConfig.h"
#include "foundation/json/JsonAssets.h"
#include "simulation/RulesServices.h"

namespace bwk {
namespace {

template <class Catalogue>
void importItems(const std::string& asset, Catalogue& catalogue) {
    const auto missingKeys = Json::readAsset<ItemsImportable<Catalogue>>(asset).ToImportedType(catalogue);
    // The catalogue has already been overwritten by now, with null for each missing item, so it
    // must not be used after this error. Only the first missing key is named.
    if (!missingKeys.empty())
        throw JsonError(asset + ": the item " + missingKeys.front() + " is missing");
}

} // namespace

void BalancingData::Initialize() {
    const GameConfig& config = services.gameConfig;
    importItems(config.balancingResearch, services.research);
    importItems(config.balancingTraining, services.training);
    Json::readAsset<PlatformsImportable>(config.balancingPlatforms).ToImportedType(services.platforms);
}

} // namespace bwk
