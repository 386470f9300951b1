#pragma once

#include "market/contracts/ProjectContractsCollection.h"

namespace bwk {

struct ProjectContractSettings;
struct RulesServices;

/// The board of publishing deals: an advance and a royalty for a game made to order that reaches a minimum score.
class PublisherProjectContracts : public ProjectContractsCollection {
public:
    static constexpr char ID[] = "publisherContracts";

    explicit PublisherProjectContracts(RulesServices& services);

    std::vector<ProjectContract> getContract(Company& company) override;
    /// Sends the publisher's letter, which on failure brings the penalty.
    void complete(Company& company, bool success, const ProjectContract& contract) override;

    /// The period's offers: fewer than `maxNumber`.
    std::vector<ProjectContract> generatePublisherContracts(Company& company, ProjectContractSettings& settings,
                                                            int maxNumber);

private:
    RulesServices& services;
};

} // namespace bwk
