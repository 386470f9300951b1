/*
 * Finds the board for a contract type and looks after the seed from which a board draws its
 * offers. A board fetches its settings, then asks for the seed, which may first begin a new
 * period, and feeds it to a generator that the helpers here draw from. Filling the survey lists
 * has to come after `getSeed`, because a new period clears them.
 */
#include "market/contracts/ProjectContracts.h"

#include "engine/system/UnreplayedRandom.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/GenericProjectContracts.h"
#include "market/contracts/PublisherProjectContracts.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

namespace bwk {

std::vector<ProjectContract> ProjectContracts::getAvailable(Company& company, const std::string& type) {
    for (ProjectContractsCollection* board : getAllContracts()) {
        if (board->type == type)
            return board->getContract(company);
    }
    return {};
}

std::array<ProjectContractsCollection*, 2> ProjectContracts::getAllContracts() {
    return {&services.genericContracts, &services.publisherContracts};
}

ProjectContractSettings& ProjectContracts::getGenericContractsSettings(Company& company, const std::string& name) {
    const std::string id = "contracts" + name;
    ProjectContractSettings& settings = company.flags.projectContractSettings[id];
    settings.id = id;
    return settings;
}

std::uint64_t ProjectContracts::getSeed(ProjectContractSettings& settings) const {
    if (!settings.seed || settings.expireBy <= services.gameManager.gameTime) {
        // Must come before the new seed is set: the missing seed is what tells a first period from
        // a later one.
        settings.initialSettings = !settings.seed;
        generateNewSeed(settings);
    }
    return static_cast<std::uint64_t>(settings.seed.value());
}

void ProjectContracts::generateNewSeed(ProjectContractSettings& settings) const {
    constexpr double WEEKS_PER_PERIOD = 24;
    settings.seed = drawSerialNumber();
    settings.expireBy = services.gameManager.gameTime + WEEKS_PER_PERIOD * GameManager::MILLISECONDS_PER_WEEK;
    settings.contractsDone.clear();
    // Absent lists make the publishers survey the company again; empty ones would pass for a
    // survey that found nothing.
    settings.topics = settings.researchedTopics = settings.platforms = std::nullopt;
    settings.excludes.clear();
}

int ProjectContracts::getRandomInt(MersenneTwister& generator, int max) {
    return static_cast<int>(BWKExtensions::indexOfDraw(generator.random(), max));
}

int ProjectContracts::drawOfferCount(MersenneTwister& generator, const ProjectContractSettings& settings, int max) {
    // With a `max` of 5 the draw gives 0 to 4; a first period turns 0 into 1 and leaves the rest.
    return std::max(getRandomInt(generator, max), settings.initialSettings ? 1 : 0);
}

int ProjectContracts::drawSerialNumber() {
    return UnreplayedRandom::range(0, 65'536);
}

} // namespace bwk
