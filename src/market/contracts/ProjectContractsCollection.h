#pragma once

#include "market/contracts/ProjectContract.h"

#include <string>
#include <utility>
#include <vector>

namespace bwk {

class Company;

/// A board on which one kind of contract is offered.
class ProjectContractsCollection {
public:
    virtual ~ProjectContractsCollection() = default;

    /// Today's offers. Asking again within the board's period gives the same ones.
    virtual std::vector<ProjectContract> getContract(Company& company) = 0;
    /// Settles a contract taken from this board.
    virtual void complete(Company& company, bool success, const ProjectContract& contract) = 0;

    /// What the board's offers carry as their `id`.
    const std::string id;
    /// What the contract screen asks for to see this board.
    const std::string type;

protected:
    ProjectContractsCollection(std::string id, std::string type) : id(std::move(id)), type(std::move(type)) {}
};

} // namespace bwk
