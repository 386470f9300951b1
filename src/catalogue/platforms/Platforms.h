#pragma once

#include "catalogue/platforms/PlatformType.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Company;
struct RulesServices;
struct TimelineExportElement;

/// The machines of the game world: when they are sold, how large their markets are and which games suit them.
/// Weeks are those of the running game, so catalogue dates are stretched to its length.
class Platforms {
public:
    static constexpr const char* PC_STR = "PC";
    /// The market size of a platform whose amount is 1.
    static constexpr double MARKET_UNIT = 5'000'000;

    explicit Platforms(RulesServices& services) : services(services) {}

    // Finding platforms.
    PlatformList allPlatforms() const;
    /// Null when no catalogue platform has the id.
    PlatformPtr findById(std::string_view id) const;
    /// The platforms the company may license (or else the whole catalogue), followed by those it has licensed.
    PlatformList getPlatforms(const Company& company, bool includeInactive = false) const;
    PlatformList getPlatformsOnMarket(const Company& company) const;
    /// The catalogue platforms with these ids that are on the market, in the order of the ids.
    PlatformList GetAvailablePlatformsFromExisting(const Company& company, const std::vector<std::string>& ids) const;

    // Launch and retirement.
    int getPublishDate(const PlatformType& platform) const;
    /// For a platform that never retires, a week that keeps ahead of the current one.
    double getRetireDate(const PlatformType& platform) const;
    std::vector<TimelineExportElement> GetTimeline() const;

    // The market. Grid, the company's own shop, enlarges the strongest of the PC and the own consoles.
    double getMarketSize(const PlatformType& platform, const Company& company) const;
    double getMarketSizeForWeek(const PlatformType& platform, double week, const Company& company,
                                bool withoutGrid = false) const;
    bool isStrongestPlatform(const PlatformType& platform, double week, const Company& company) const;
    double getTotalMarketSizePercent(const PlatformType& platform, const Company& company) const;

    // How well platforms suit a game. In a list the first platform counts most, and empty slots do not count.
    static double getNormalizedGenreWeighting(double weighting);
    static double getNormGenreWeighting(const std::optional<GenreWeightings>& weightings, const GameGenreType* genre,
                                        const GameGenreType* secondGenre = nullptr);
    double getGenreWeighting(const PlatformList& platforms, const GameGenreType* genre,
                             const GameGenreType* secondGenre = nullptr) const;
    static double getNormalizedAudienceWeighting(double weighting);
    static double getPlatformsAudienceWeighting(const std::optional<AudienceWeightings>& weightings,
                                                std::string_view audience, bool useRawData = false);
    double getAudienceWeighting(const PlatformList& platforms, std::string_view audience,
                                bool useRawData = false) const;
    static bool doesPlatformSupportGameSize(const PlatformType& platform, std::string_view gameSize);

    /// The path of the picture that shows a platform as it looks in a week; empty for no platform.
    std::string getPlatformImage(const PlatformType* platform, double week) const;
    std::string getPlatformImage(const PlatformPtr& platform, double week) const {
        return getPlatformImage(platform.get(), week);
    }

    /// What the platform picker shows when there is nothing to pick.
    PlatformPtr noPlatformsAvailablePlatform;
    PlatformList earlyPlatforms;
    PlatformList laterPlatforms;

private:
    int weekOf(const Date& date) const;
    double currentWeek() const;
    double catalogueMarketSize(const PlatformType& platform, double week, double gridFactor) const;

    RulesServices& services;
};

} // namespace bwk
