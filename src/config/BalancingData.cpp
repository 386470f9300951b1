#include "config/BalancingData.h"

#include "config/BalancingImporters.h"
#include "config/GameConfig.h"
#include "engine/system/Assets.h"
#include "foundation/json/JsonError.h"
#include "simulation/RulesServices.h"

namespace bwk {
namespace {

template <class Importable>
Importable parse(const std::string& asset) {
    try {
        return Importable(Assets::read(asset));
    } catch (const JsonError& error) {
        throw JsonError(asset + ": " + error.what());
    }
}

template <class Catalogue>
void importItems(const std::string& asset, Catalogue& catalogue) {
    const auto missingKeys = parse<ItemsImportable<Catalogue>>(asset).ToImportedType(catalogue);
    if (!missingKeys.empty())
        throw JsonError(asset + ": the item " + missingKeys.front() + " is missing");
}

} // namespace

void BalancingData::Initialize() {
    const GameConfig& config = services.gameConfig;
    importItems(config.balancingResearch, services.research);
    importItems(config.balancingTraining, services.training);
    parse<PlatformsImportable>(config.balancingPlatforms).ToImportedType(services.platforms);
}

} // namespace bwk
