#pragma once

#include "foundation/MersenneTwister.h"
#include "simulation/records/people/Hiring.h"

#include <optional>
#include <vector>

namespace bwk {

class Company;

/// Makes up the people who answer one job advertisement. A save keeps only the seed, so the order of the draws must
/// never change.
class ApplicantPool {
public:
    /// A quality of 1 is this level.
    static constexpr double LEVELS = 5;

    ApplicantPool(const Company& company, double budget, HireTest test, int seed);

    /// From two to five of them, more for a larger budget.
    std::vector<ApplicantData> draw();

private:
    /// None when the candidate is too ordinary for the budget, and may be passed over.
    std::optional<ApplicantData> drawCandidate(bool mayPassOver);
    std::string drawFreeName(const ApplicantData& applicant);
    std::string drawName(const ApplicantData& applicant);
    std::string drawTerm(const char* category);
    double drawSalary(double level);

    double budget;
    HireTest test;
    double shareOfWomen;
    /// How far above the least quality a candidate can be.
    double qualityRange;
    std::vector<std::string> takenNames;
    MersenneTwister generator;
};

} // namespace bwk
