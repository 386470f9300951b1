/*
 * Finds texts by the 64-bit hash of their key in one table for the whole program. The table holds
 * only the current language and is emptied and refilled at each switch. A lookup first makes sure
 * that the manager is initialised, which fills the table if need be.
 */
#include "foundation/localization/TranslationLookup.h"

#include "engine/system/Unicode.h"
#include "foundation/localization/LocalizationManager.h"

#include <unordered_map>

namespace bwk::StringExtension {

std::uint64_t GetKnuthHash(std::string_view text) {
    constexpr std::uint64_t START = 3074457345618258791;
    constexpr std::uint64_t MULTIPLIER = 3074457345618258799;

    std::uint64_t hash = START;
    // The product wraps modulo 2^64, which is defined for unsigned numbers and part of the result.
    // Multiplying after each unit makes the order of the characters count.
    for (const char16_t unit : Unicode::toUtf16(text))
        hash = (hash + unit) * MULTIPLIER;
    return hash;
}

} // namespace bwk::StringExtension

namespace bwk::TranslationLookup {
namespace {

std::unordered_map<std::uint64_t, std::string>& hashedKeyValues() {
    static std::unordered_map<std::uint64_t, std::string> table;
    return table;
}

} // namespace

std::string GetTranslationByKey(std::string_view key) {
    return key.empty() ? std::string() : GetTranslationByHash(StringExtension::GetKnuthHash(key));
}

std::string GetTranslationByHash(std::uint64_t hash) {
    LocalizationManager::InitializeIfNeeded();
    const auto entry = hashedKeyValues().find(hash);
    return entry == hashedKeyValues().end() ? std::string() : entry->second;
}

void InitHashedCache() {
    // Emptied first, or a key that the new language lacks would still show the old language's
    // text.
    Clear();
    for (const Term& term : LocalizationManager::CurrentTerms())
        hashedKeyValues()[StringExtension::GetKnuthHash(term.key)] = term.text;
}

void Clear() {
    hashedKeyValues().clear();
}

} // namespace bwk::TranslationLookup
