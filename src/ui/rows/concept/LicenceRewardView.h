#pragma once

#include <optional>
#include <string>

namespace bwk {

struct MovieLicenceData;
struct RulesServices;

/// What a licensed show would give this company for a well-reviewed game, ready to be shown.
struct LicenceRewardView {
    /// Absent, with an error logged, when the show promises an engine part that does not exist.
    static std::optional<LicenceRewardView> of(const MovieLicenceData& licence, const RulesServices& services);

    std::string picture{};
    /// An engine part is not named, so that it stays a surprise.
    std::string amount{};
};

} // namespace bwk
