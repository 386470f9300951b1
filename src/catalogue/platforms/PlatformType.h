#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/Weightings.h"
#include "simulation/records/Date.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

/// One point of a platform's market curve.
struct MarketKeyPointType {
    Date date;
    double amount = 0;

    void describe(JsonFields& fields);
};

/// A machine that games are made for: one of the catalogue, or a console that the company has built itself.
/// Market amounts are in units of `Platforms::MARKET_UNIT`; dates are those of a 30-year game.
struct PlatformType {
    static constexpr const char* CATEGORY_STR = "platforms/";
    static constexpr const char* COMPANY_CATEGORY_STR = "game_companies/";

    static std::string GetStringKey(const std::string& name) { return CATEGORY_STR + name; }
    static std::string GetCompanyStringKey(const std::string& name) { return COMPANY_CATEGORY_STR + name; }

    /// The raw name when there is no translation, as for an own console.
    std::string NameLocalized() const;
    /// Empty when there is no translation.
    std::string CompanyLocalized() const;
    std::string ToString() const;
    void describe(JsonFields& fields);

    std::string id;
    std::string name;
    std::string company;
    /// The market amount at launch.
    double startAmount = 0;
    /// The market amount at retirement, not a total.
    double unitsSold = 0;
    /// A platform without a price is licensed as soon as it is released.
    std::int64_t licencePrize = 0;
    Date published;
    /// A platform without a date, or with "260/12/4", never retires.
    std::optional<Date> platformRetireDate;
    std::int64_t developmentCosts = 0;
    std::optional<GenreWeightings> genreWeightings;
    std::optional<AudienceWeightings> audienceWeightings;
    int techLevel = 0;
    /// A picture that takes the place of the one named after the id.
    std::string iconUri;
    /// The dates from which the first, second, ... picture applies.
    std::vector<std::string> imageDates;
    /// The market curve between launch and retirement, in order of date.
    std::vector<MarketKeyPointType> marketKeyPoints;

    // An own console: how it turned out.
    bool isCustom = false;
    bool isGoodTech = false;
    double featureFactor = 0;
    double qF = 0;
    double successFactor = 0;
    int version = 0;

    // An own console: its sales.
    bool saleCancelled = false;
    bool soldOut = false;
    bool firstSales = false;
    double currentSalesCash = 0;
    std::optional<double> nextSalesCash;
    std::vector<double> salesCashLog;
    double currentUnitsSold = 0;

    // An own console: its upkeep.
    std::optional<double> maintenancePoints;
    std::vector<double> maintenanceLog;
    double repairPoints = 0;
    std::vector<double> repairPointsLog;
    double satisFaction = 1;
};

} // namespace bwk
