#pragma once

#include <map>
#include <optional>
#include <string>

namespace bwk {

/// Named values that a launcher may hand to the application.
struct ApplicationParameters {
    std::map<std::string, std::string> Parameters;

    std::optional<std::string> GetValue(const std::string& key) const {
        const auto found = Parameters.find(key);
        return found == Parameters.end() ? std::nullopt : std::optional(found->second);
    }
};

} // namespace bwk
