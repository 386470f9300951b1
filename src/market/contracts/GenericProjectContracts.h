#pragma once

#include "market/contracts/ProjectContractsCollection.h"

#include <map>

namespace bwk {

class JsonFields;
struct JobSize;
struct RulesServices;

/// A kind of job, and the proportions of technology, design and research in it.
struct GenericContractTemplate {
    /// English source texts.
    std::string name;
    std::string description;
    double tF = 0;
    double dF = 0;
    double rF = 0;

    void describe(JsonFields& fields);
};

/// The board of odd jobs: so many design and technology points by a deadline, for a fee or a penalty.
class GenericProjectContracts : public ProjectContractsCollection {
public:
    static constexpr char ID[] = "genericContracts";
    static constexpr char TYPE[] = "generic";

    explicit GenericProjectContracts(RulesServices& services);
    /// Reads `assets/data/contracts.json`.
    void Initialize();

    std::vector<ProjectContract> getContract(Company& company) override;
    void complete(Company& company, bool success, const ProjectContract& contract) override;

private:
    std::vector<ProjectContract> generateContracts(Company& company, const JobSize& size) const;

    RulesServices& services;
    std::map<std::string, std::vector<GenericContractTemplate>> templatesBySize;
};

} // namespace bwk
