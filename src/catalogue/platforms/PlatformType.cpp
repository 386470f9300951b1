/*
 * Translates platform and maker names and maps the platform records to JSON. Both names are looked
 * up under a category prefix plus the raw name. The describe methods hand each field with its key
 * to JsonFields, so a key changed here no longer matches data stored under the old one.
 */
#include "catalogue/platforms/PlatformType.h"

#include "foundation/helpers/Localize.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void MarketKeyPointType::describe(JsonFields& fields) {
    fields("date", date);
    fields("amount", amount);
}

std::string PlatformType::NameLocalized() const {
    // A player's console keeps its name even if it happens to be that of a catalogue platform.
    const std::string translated = isCustom ? name : BWKExtensions::LocalizeTerm(GetStringKey(name));
    // A catalogue name without a translation falls back to the raw name, so the result is empty
    // only when the name itself is.
    return translated.empty() ? name : translated;
}

// Unlike NameLocalized, this passes an empty translation on, so callers must be ready for it.
std::string PlatformType::CompanyLocalized() const {
    return BWKExtensions::LocalizeTerm(GetCompanyStringKey(company));
}

std::string PlatformType::ToString() const {
    return "PlatformType(id: " + id + ")";
}

void PlatformType::describe(JsonFields& fields) {
    fields("id", id);
    fields("name", name);
    fields("company", company);
    fields("startAmount", startAmount);
    fields("unitsSold", unitsSold);
    fields("licencePrize", licencePrize);
    fields("published", published);
    fields("platformRetireDate", platformRetireDate);
    fields("developmentCosts", developmentCosts);
    fields("genreWeightings", genreWeightings);
    fields("audienceWeightings", audienceWeightings);
    fields("techLevel", techLevel);
    fields("isCustom", isCustom);
    fields.nullWhenEmpty("iconUri", iconUri);
    fields("isGoodTech", isGoodTech);
    fields("featureFactor", featureFactor);
    fields("qF", qF);
    fields("successFactor", successFactor);
    fields("version", version);
    fields("saleCancelled", saleCancelled);
    fields("imageDates", imageDates);
    fields("currentSalesCash", currentSalesCash);
    fields.nullWhenEmpty("marketKeyPoints", marketKeyPoints);
    fields("soldOut", soldOut);
    fields("firstSales", firstSales);
    fields("nextSalesCash", nextSalesCash);
    fields("salesCashLog", salesCashLog);
    fields("maintenancePoints", maintenancePoints);
    fields("maintenanceLog", maintenanceLog);
    fields("repairPoints", repairPoints);
    fields.nullWhenEmpty("repairPointsLog", repairPointsLog);
    fields("currentUnitsSold", currentUnitsSold);
    fields("satisFaction", satisFaction);
    // The name goes out a second time under a capitalised key, which is not read back; reading
    // relies on the lower-case key above.
    fields.writeOnly("Name", name);
}

} // namespace bwk
