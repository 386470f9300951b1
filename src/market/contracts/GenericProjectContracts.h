#pragma once

#include "market/contracts/ProjectContractsCollection.h"

namespace bwk {

struct RulesServices;

/// The board of odd jobs: so many design and technology points by a deadline, for a fee or a penalty.
class GenericProjectContracts : public ProjectContractsCollection {
public:
    static constexpr char ID[] = "genericContracts";
    static constexpr char TYPE[] = "generic";

    explicit GenericProjectContracts(RulesServices& services);

    std::vector<ProjectContract> getContract(Company& company) override;
    void complete(Company& company, bool success, const ProjectContract& contract) override;

private:
    RulesServices& services;
};

} // namespace bwk
