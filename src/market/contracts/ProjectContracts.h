#pragma once

#include "market/contracts/ProjectContract.h"
#include "market/contracts/ProjectContractSettings.h"
#include "market/contracts/ProjectContractsCollection.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

namespace bwk {

class Company;
class MersenneTwister;
struct RulesServices;

/// The contract boards. Each grows its offers from a seed that lasts 24 weeks, so they stay put between visits.
class ProjectContracts {
public:
    explicit ProjectContracts(RulesServices& services) : services(services) {}

    // For the contract screen and the game manager.
    /// The offers of a type: "generic" or "gameContract".
    std::vector<ProjectContract> getAvailable(Company& company, const std::string& type);
    std::array<ProjectContractsCollection*, 2> getAllContracts();

    // For the boards.
    /// The saved state of the board "small", "medium", "large" or "publisher"; made on first use.
    static ProjectContractSettings& getGenericContractsSettings(Company& company, const std::string& name);
    /// The seed of the board's period, which starts anew if it has run out.
    std::uint64_t getSeed(ProjectContractSettings& settings) const;
    void generateNewSeed(ProjectContractSettings& settings) const;
    /// A whole number from 0 to `max` - 1.
    static int getRandomInt(MersenneTwister& generator, int max);
    /// How many offers the period has: fewer than `max`, and in a board's first period at least one.
    static int drawOfferCount(MersenneTwister& generator, const ProjectContractSettings& settings, int max);
    /// A seed or a reference number, which a loaded game does not replay.
    static int drawSerialNumber();

private:
    RulesServices& services;
};

} // namespace bwk
