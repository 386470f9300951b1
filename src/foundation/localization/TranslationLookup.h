#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace bwk::StringExtension {

/// The hash under which a localisation key is found. It runs over the UTF-16 code units of the text.
std::uint64_t GetKnuthHash(std::string_view text);

} // namespace bwk::StringExtension

/// The texts of the current language, by key ("ui/btn_ok") or its hash. A missing text is empty.
namespace bwk::TranslationLookup {

std::string GetTranslationByKey(std::string_view key);
std::string GetTranslationByHash(std::uint64_t hash);

// For `LocalizationManager`, which keeps the table in step with the language.
void InitHashedCache();
void Clear();

} // namespace bwk::TranslationLookup
