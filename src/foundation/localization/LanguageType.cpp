/*
 * Turns a language's name into a translation key and looks up the text for it, either in the
 * current language or in the language itself.
 */
#include "foundation/localization/LanguageType.h"

#include "engine/system/Unicode.h"
#include "foundation/StringExtensions.h"
#include "foundation/localization/LocalizationManager.h"
#include "foundation/localization/TranslationLookup.h"

namespace bwk {

std::string LanguageType::NameLocalized() const {
    // A language without a name stands for the current one.
    const std::string name =
        providerLanguageName.empty() ? LocalizationManager::CurrentLanguage() : providerLanguageName;
    return TranslationLookup::GetTranslationByKey(GetStringKey(name));
}

std::string LanguageType::NativeLanguageName() const {
    // The second argument asks for the text in that language rather than the current one.
    return LocalizationManager::GetTermTranslation(GetStringKey(providerLanguageName), providerLanguageName);
}

std::string LanguageType::GetStringKey(std::string_view name) {
    return "languages/" + StringExtensions::Replace(Unicode::toLower(name), " ", "");
}

} // namespace bwk
