#pragma once

#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// Names of other game companies.
class CompanyNames {
public:
    void Initialize();
    void describe(JsonFields& fields);

    /// Invented rivals, for the news.
    std::vector<std::string> InGameCompanyNames;
    /// Studios of the real world. Naming a company after one earns an achievement.
    std::vector<std::string> RealCompanyNames;
};

} // namespace bwk
