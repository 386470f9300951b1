/*
 * Ties the languages on offer to the one that `LocalizationManager` has loaded. The constructor
 * turns the configured codes into pairs of code and name, lets the manager choose the start-up
 * language, and selects it here if it is on offer. From then on `SetGlobalLanguage` switches the
 * manager first and raises the event second. The two sides are matched by language name, and the
 * manager's state is shared by the whole program, so destroying a service resets it for everyone.
 */
#include "foundation/localization/LocalizationService.h"

#include "engine/system/Assets.h"
#include "foundation/Logger.h"
#include "foundation/helpers/Lists.h"
#include "foundation/helpers/Localize.h"
#include "foundation/localization/LocalizationManager.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::LocalizationService"};
constexpr auto CONFIG_ASSET = "data/LangugesConfig.json";

} // namespace

// Invalid JSON, a missing "Languages" member and an entry that is not text all end in the same
// way: an error in the log and an empty list.
LanguagesConfig LanguagesConfig::Load() {
    try {
        return {nlohmann::json::parse(Assets::read(CONFIG_ASSET)).at("Languages").get<std::vector<std::string>>()};
    } catch (const std::exception& failure) {
        logger.ErrorServices(
            fmt::format("Unable to read the list of languages in {}: {}", CONFIG_ASSET, failure.what()));
        return {};
    }
}

LocalizationService::LocalizationService(const LanguagesConfig& config) {
    for (const std::string& code : config.Languages) {
        availableLanguages.push_back({code, LocalizationManager::GetLanguageFromCode(code)});
        if (availableLanguages.back().providerLanguageName.empty())
            logger.ErrorServices("data/languageNames.json has no name for: " + code);
    }

    LocalizationManager::SelectStartupLanguage();
    // If the start-up language is not on offer, the manager keeps it, `CurrentLocalization` stays
    // empty and `CurrentLanguage` throws. The qualified call makes plain that no override in a
    // derived class can run during construction.
    if (const LanguageType* language = findLoadedLanguage())
        LocalizationService::SetGlobalLanguage(*language);
}

LocalizationService::~LocalizationService() {
    LocalizationManager::Reset();
}

std::string LocalizationService::GetTranslation(std::string_view key) const {
    return BWKExtensions::LocalizeTerm(key);
}

std::string LocalizationService::GetUiStringTranslation(std::string_view term) const {
    return BWKExtensions::LocalizeTerm(term, "ui");
}

std::vector<std::string> LocalizationService::AvailableIsoCodes() const {
    return BWKExtensions::map(availableLanguages, &LanguageType::isoCode);
}

const LanguageType& LocalizationService::CurrentLanguage() const {
    if (const LanguageType* language = findLoadedLanguage())
        return *language;
    throw std::out_of_range("The current language is not on offer");
}

void LocalizationService::SetGlobalLanguage(const LanguageType& language) {
    currentLocalization = language;
    LocalizationManager::SetLanguage(language.providerLanguageName);
    // Raised last, so that listeners who fetch their texts again already get the new language.
    OnLocalizationChange();
}

// The pointer leads into `availableLanguages`, which is filled only in the constructor, so it
// stays good as long as the service lives.
const LanguageType* LocalizationService::findLoadedLanguage() const {
    const auto found = std::ranges::find(availableLanguages, LocalizationManager::CurrentLanguage(),
                                         &LanguageType::providerLanguageName);
    return found == availableLanguages.end() ? nullptr : &*found;
}

} // namespace bwk
