#pragma once

#include "catalogue/CatalogueFwd.h"
#include "foundation/ConsoleType.h"

#include <string>
#include <vector>

namespace bwk {

class Company;

/// What the player has chosen for a console of the company's own.
struct ConsoleDesign {
    /// The looks of the first two designs that no console has had. Once all have been used, they start over.
    static std::vector<ConsoleType> getUnusedCustomConsoles(Company& company);

    /// A name that none of the company's consoles has.
    static std::string suggestName(const Company& company);

    static double costOf(const ResearchItemPtr& part);
    /// The machine and its quality assurance, without any parts.
    double baseCost() const;
    double totalCost() const;
    /// The work for the hardware lab.
    ResearchItem toProject(const Company& company) const;

    std::string name;
    ConsoleType look;
    /// The slider for quality assurance, from 0 to 1.
    float budget = 0;
    ResearchItems parts;
};

} // namespace bwk
