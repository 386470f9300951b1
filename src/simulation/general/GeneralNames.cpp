/*
 * Turns name keys into names in the current language and picks a film production company to suit
 * the date. GetTranslatedName judges a key by its number of slashes and hands back the key itself
 * when no translation results. In Japanese and Chinese the family name comes first, unless the
 * caller ignores the language.
 */
#include "foundation/BWKExtensions.h"
#include "foundation/RandomTools.h"
#include "foundation/localization/LocalizationManager.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"

#include <algorithm>
#include <array>

namespace bwk {
namespace {

using BWKExtensions::LocalizeTerm;

constexpr char INTERVIEW_SOURCE[] = "interviewSource/";
constexpr std::array OLD_PRODUCTION_COMPANIES{"gilded_heron", "marrowgate", "lanternfish", "old_harbour"};
constexpr std::array NEW_PRODUCTION_COMPANIES{"velmora", "marrowgate", "lanternfish", "ninth_orchard", "tallowmere"};
constexpr int FIRST_YEAR_OF_NEW_FILM_ERA = 15;

/// Empty unless the text is a key for a given name and a key for a family name, with a blank between them.
std::string translateKeyPair(const std::string& keys, bool familyNameFirst) {
    const std::size_t blank = keys.find(' ');
    if (blank == std::string::npos)
        return {};
    const std::string given = LocalizeTerm(keys.substr(0, blank));
    const std::string family = LocalizeTerm(keys.substr(blank + 1));
    // One missing half voids the whole name, so that the caller shows the keys instead of a
    // fragment.
    if (given.empty() || family.empty())
        return {};
    return familyNameFirst ? family + " " + given : given + " " + family;
}

} // namespace

bool General::IsSpecialNameLoca() {
    const std::string code = LocalizationManager::CurrentLanguageCode();
    // The prefix test covers codes with a region or script, such as zh-CN and zh-TW.
    return code == "ja" || code.starts_with("zh");
}

std::string General::HandleSpecialName(const std::string& translatedName) {
    // Splits at the last blank, so "A B C" becomes "C A B".
    const std::size_t lastBlank = translatedName.rfind(' ');
    if (lastBlank == std::string::npos)
        return translatedName;
    return translatedName.substr(lastBlank + 1) + " " + translatedName.substr(0, lastBlank);
}

std::string General::GetTranslatedName(const std::string& nameKey, bool ignoreLanguage) {
    const bool familyNameFirst = !ignoreLanguage && IsSpecialNameLoca();
    // Two slashes stand for a pair of keys such as "given/a family/b", one slash for a single key
    // to the full name. Text with another count is returned as it stands.
    const auto keys = std::ranges::count(nameKey, '/');
    std::string name;
    if (keys == 2)
        name = translateKeyPair(nameKey, familyNameFirst);
    else if (keys == 1)
        name = familyNameFirst ? HandleSpecialName(LocalizeTerm(nameKey)) : LocalizeTerm(nameKey);
    return name.empty() ? nameKey : name;
}

std::string General::GetLocalizedInterviewSourceName(const std::string& name) {
    return LocalizeTerm(INTERVIEW_SOURCE + name);
}

std::string General::GetLocalizedInterviewSourceAuthor(const std::string& author) {
    // The prefix brings one slash, so an author without any is looked up as a full name.
    return GetTranslatedName(INTERVIEW_SOURCE + author);
}

std::string General::GetProductionCompanyBasedOnDate() const {
    // The date is normalized to the game length first, so the lists change by the normalized year:
    // 14 still picks from the old one, 15 from the new one. The pick is random, so repeated calls
    // may differ.
    const int year = CurrentDate.NormalizedToGameLength(services.gameManager.GameLengthModifier(), false).year;
    return year < FIRST_YEAR_OF_NEW_FILM_ERA ? RandomTools::GetRandomElement(OLD_PRODUCTION_COMPANIES)
                                             : RandomTools::GetRandomElement(NEW_PRODUCTION_COMPANIES);
}

} // namespace bwk
