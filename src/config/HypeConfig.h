#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class JsonFields;

enum class EHypeLevel { High, Medium, Low };
std::span<const std::string_view> jsonEnumNames(EHypeLevel);

/// The range of hype that counts as one level, and the key of that level's name.
struct HypeData {
    static constexpr char KEY_PREDICATE[] = "hype_";

    EHypeLevel hypeLevel = EHypeLevel::High;
    std::string localizationKey = KEY_PREDICATE;
    float startingValue = 0;
    float endingValue = 0;

    /// "hype_high", "hype_medium" or "hype_low".
    std::string GetDefaultLocalizationKey() const;

    void describe(JsonFields& fields);
};

struct HypeConfig {
    std::vector<HypeData> hypes;

    void describe(JsonFields& fields);
};

} // namespace bwk
