#pragma once

#include <map>
#include <string>

namespace bwk {

class JsonFields;

/// The sales milestones that a company or a game has passed.
struct SaleFlags {
    std::map<std::string, bool> flags;

    bool GetSaleFlag(const std::string& key) const;
    void SetSaleFlag(const std::string& key, bool value) { flags[key] = value; }

    void describe(JsonFields& fields);
};

} // namespace bwk
