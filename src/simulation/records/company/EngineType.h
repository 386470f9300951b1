#pragma once

#include "catalogue/CatalogueFwd.h"

#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// A custom engine that the company has built.
struct EngineType {
    int id = 0;
    std::string name;
    double progress = 0;
    double techLevel = 0;
    double costs = 0;
    double releaseWeek = 0;
    bool isSold = false;
    /// The catalogue's own records.
    ResearchItems convertedParts;
    /// What a save keeps of the parts.
    std::vector<std::string> partsIds;

    const std::string& Name() const { return name; }
    const std::string& NameLocalized() const { return name; }

    void describe(JsonFields& fields);
};

} // namespace bwk
