#include "persistence/records/SaveConverters.h"

#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/Topics.h"
#include "foundation/json/JsonFields.h"
#include "market/licences/LicenceCatalogue.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/CompanyRecord.h"

namespace bwk::SaveConverters {
namespace {

/// In bytes. The game's longest messages have about a tenth when they are full of the longest names.
constexpr std::size_t LONGEST_TEXT = 10'000;

void convertPlatform(const Platforms& catalogue, JsonValue& value, PlatformPtr& platform) {
    if (value.writing() && platform && !platform->isCustom)
        return value.writeId(platform->id);
    value.unconverted(platform);
    if (value.reading() && platform && !platform->isCustom)
        platform = catalogue.findById(platform->id);
}

} // namespace

JsonContext forCatalogue(RulesServices& services) {
    JsonContext context;
    context.longestText = LONGEST_TEXT;
    context.convert<PlatformPtr>(
        [&services](JsonValue& value, PlatformPtr& platform) { convertPlatform(services.platforms, value, platform); });
    context.convertById<TopicPtr>([&services](const std::string& id) { return services.topics.findById(id); });
    context.convertById<decltype(CompanyRecord::movieLicenses)::value_type>(
        [&services](const std::string& id) { return services.licences.find(id); });
    return context;
}

void textOrList(JsonValue& value, std::vector<std::string>& texts) {
    if (value.writing())
        return value.unconverted(texts);
    std::vector<std::optional<std::string>> entries;
    if (value.isString())
        value(entries.emplace_back());
    else
        value(entries);
    texts.clear();
    for (auto entry = entries.begin(); entry != entries.end() && *entry; ++entry)
        texts.push_back(entry->value());
}

} // namespace bwk::SaveConverters
